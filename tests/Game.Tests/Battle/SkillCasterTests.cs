/*
 * Checks cooldowns, priorities, locks and holds of a SkillCaster with a handful of skills and no
 * fight around them. Caster builds the smallest scene that will do: an agent, below it the caster,
 * below that the skills. Time passes either through Pass, which calls the caster's OnExecute by
 * hand, or through the game's own Run where the tasks in a skill's body have to run too. A cast is
 * asked for first and taken up by a later OnExecute.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>When a skill can be cast, what it waits for and what cuts it short.</summary>
[Collection("Game")]
public sealed class SkillCasterTests : IDisposable
{
    readonly GameRun _game = GameRun.Bare();

    public void Dispose() => _game.Dispose();

    /// <summary>A body that lasts until somebody ends it.</summary>
    static T Lasting<T>(T skill) where T : SkillMultiTask
    {
        // Putting the skill into an object sets its Object, and by that Caster later takes the
        // whole body along instead of wrapping the bare skill in a new object.
        _ = new SceneObject { Components = { skill, new TaskExecutor(), new WaitForSecondsTask { _duration = 1000 } } };
        return skill;
    }

    static SkillCaster Caster(params Skill[] skills)
    {
        var caster = new SkillCaster();
        Scenes.Active.Add(new SceneObject { Components = { new Agent(), new TaskRunner() },
            Children = { new SceneObject { Components = { caster },
                Children = { skills.Select(skill => skill.Object ?? new SceneObject { Components = { skill } }) } } } });
        return caster;
    }

    static void Pass(SkillCaster caster, float seconds)
    {
        // A negative time runs no step: a wait of 0 or 0.02 gives -0.05 or -0.03 in the cooldown
        // test, which then looks at the skill before any step.
        for (var i = 0; i < seconds / Time.FixedDelta; i++) caster.OnExecute();
    }

    /// <summary>Each next cooldown begins at 0, and a start beyond the whole one counts as the whole one.</summary>
    [Theory]
    [InlineData(5, 2, 3), InlineData(5, 0, 0), InlineData(5, 7, 0.02f)]
    public void The_first_cooldown_has_a_head_start(float cooldown, float start, float wait)
    {
        var skill = new Skill { _id = 0, _cooldown = cooldown };
        var caster = Caster(skill);
        // Without a start the skill can be cast at once. With 2 of 5 it is still barred after 2.95
        // s and free by 3.05 s; with 7 it still needs a step.
        if (start > 0) skill.StartingCooldown = start;
        Pass(caster, wait - 0.05f);
        Assert.Equal(wait <= 0, skill.CanCast);
        Pass(caster, 0.1f);
        Assert.True(skill.CanCast);
        skill.Cast();
        // There is no body to end this cast, so it is ended by hand. After 4.9 of 5 s the skill
        // must still be barred, which shows that the head start is not given again.
        skill.IsExecuting = false;
        Pass(caster, cooldown - 0.1f);
        Assert.False(skill.CanCast);
    }

    [Fact]
    public void The_normal_attack_gives_way_to_a_skill_and_not_the_other_way_round()
    {
        var (attack, skill) = (Lasting(new SkillMultiTask { _priority = 1 }), Lasting(new SkillMultiTask { _id = 0 }));
        var caster = Caster(attack, skill);
        Assert.True(caster.CastSkillById(-1));
        caster.OnExecute();
        Assert.True(caster.CastSkillById(0));
        Assert.False(attack.IsExecuting);
        // Asked for again before its turn.
        Assert.False(caster.CastSkillById(0));
        Pass(caster, 0.1f);
        Assert.Same(skill, caster.CurrentSkill);
        attack.ResetCooldown();
        // The answer is not looked at; what counts is that the running skill goes on.
        caster.CastSkillById(-1);
        Assert.True(skill.IsExecuting);
    }

    [Fact]
    public void A_body_that_is_over_ends_its_skill_once()
    {
        var exits = 0;
        var skill = new SkillMultiTask { _id = 0, _onExit = () => exits++ };
        _ = new SceneObject { Components = { skill, new TaskExecutor(), new WaitForSecondsTask { _duration = 0.1f } } };
        var caster = Caster(skill);
        caster.CastSkillById(0);
        // Runs well past the 0.1 s of the body, so that a second exit would be counted as well.
        _game.Run(0.5);
        Assert.Equal((false, 1), (skill.IsExecuting, exits));
        Assert.Null(caster.CurrentSkill);
    }

    [Fact]
    public void A_locked_skill_is_not_offered_and_a_held_caster_stands_still()
    {
        var skill = new Skill { _id = 0, _cooldown = 1, _isLocked = true };
        var other = new Skill { _id = 3, _cooldown = 1 };
        var caster = Caster(skill, other);
        caster.OnExecute();
        Assert.False(caster.CastSkillById(0));
        caster.Hold(this);
        Assert.False(caster.CastRandomAvailableSkill());
        caster.Release(this);
        // With the other skill locked there is one left to choose, so the random choice is
        // certain.
        Assert.True(caster.CastRandomAvailableSkill());
        caster.OnExecute();
        Assert.True(other.IsExecuting);
        caster.SetLockSkill(0, false);
        Assert.True(skill.CanCast);
    }

    [Fact]
    public void A_passive_skill_keeps_its_owner_from_nothing()
    {
        // The passive skill begins on the first step without being asked for, and the plain one
        // has the id -1 by default.
        var caster = Caster(new SkillPassive { _id = 5 }, new Skill());
        caster.OnExecute();
        Assert.Equal((true, false), (caster.IsExecuting, caster.IsBusy));
        Assert.True(caster.CastSkillById(-1));
    }
}
