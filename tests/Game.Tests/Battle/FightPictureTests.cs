using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class FightPictureTests
{
    [Fact]
    public void Who_stands_in_somebody_is_drawn_beside_him()
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        var fight = TrialFight.Open();
        Agent[] crowd = [TrialLineup.Add(fight, TrialFight.Ours, 2, new(0, 0)), TrialLineup.Add(fight, TrialFight.Theirs, 4003, new(0.1f, 0))];
        fight.Begin();
        foreach (var agent in crowd) agent.BrainEngine.SetLock(true);
        game.Run(1);
        Assert.Equal([0, 0.1f], crowd.Select(agent => agent.Transform.Position.X));
        var drawn = crowd.Select(agent => agent.Object.Find("Body")!.Transform.Position.X).ToArray();
        Assert.True(drawn[1] - drawn[0] > 1, $"They are drawn {drawn[1] - drawn[0]} apart.");
    }

    /// <summary>Ten fast cuts.</summary>
    [Fact]
    public void The_blows_of_a_skill_are_told_as_one_sum()
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        var fight = TrialFight.Open();
        var (hero, enemy) = (TrialLineup.Add(fight, TrialFight.Ours, 27, new(-1, 0)), TrialLineup.Add(fight, TrialFight.Theirs, 4003, new(1, 0)));
        fight.Begin();
        foreach (var agent in fight.Agents) agent.BrainEngine.SetLock(true);
        game.Run(0.3);
        hero.SkillCaster.GetSkillById(0)!.ResetCooldown();
        hero.SkillCaster.ForceCastSkillById(0);
        var told = 0;
        for (var frames = 0; frames < 240; frames++)
        {
            game.Frame();
            foreach (var text in Scenes.FindAll<Label>())
                if (text.GetInParent<HitText>() != null && int.TryParse(text.Text, out var number)) told = Math.Max(told, -number);
        }
        Assert.Equal((int)(enemy.HealthEngine.MaxHealth - enemy.HealthEngine.CurrentHealth), told);
        Assert.Empty(game.Errors);
    }

    /// <summary>Two skills that are asked for in the same moment, and one that the player sends himself.</summary>
    [Theory]
    [InlineData(false, 0.8)]
    [InlineData(true, 0)]
    public void Skills_begin_one_after_another_unless_the_player_sends_somebody(bool isSent, double apart)
    {
        using var game = GameRun.Bare();
        DataManager.Init();
        var fight = TrialFight.Open();
        Agent[] casters = [TrialLineup.Add(fight, TrialFight.Ours, 1, new(-2, 1)), TrialLineup.Add(fight, TrialFight.Ours, 29, new(-2, -1)), TrialLineup.Add(fight, TrialFight.Theirs, 4003, new(1, 0))];
        fight.Begin();
        var begun = new List<double>();
        Assets.Get<Event<SkillSeen>>("evtSkillSeen").AddListener(_ => begun.Add(Time.FixedNow));
        foreach (var caster in casters) caster.BrainEngine.SetLock(true);
        game.Run(0.3);
        Cast(casters[0]);
        game.RunUntil(() => begun.Count > 0, 5);
        if (isSent) fight.SkillTurns.Hurry(casters[1]);
        Cast(casters[1]);
        game.Run(2);
        Assert.Equal(2, begun.Count);
        Assert.Equal(apart, begun[1] - begun[0], 0.15);
        Assert.Empty(game.Errors);

        static void Cast(Agent caster)
        {
            caster.SkillCaster.GetSkillById(0)!.ResetCooldown();
            caster.SkillCaster.ForceCastSkillById(0);
        }
    }
}
