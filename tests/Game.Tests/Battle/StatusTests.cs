/*
 * Puts statuses on one fighter and checks how they stack, what they lock and what is left when
 * they end. The constructor sets up a source with 100 damage and the agent who receives, two apart
 * in an open fight. Add wraps a status in a Template and gives it to the agent in the source's
 * name; the tests then run the game for a while and look at the agent. Locks and immunities have
 * to be counted per holder, since several statuses may hold the same one.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class StatusTests : IDisposable
{
    readonly GameRun _game = GameRun.Bare();
    readonly Agent _source, _agent;

    public StatusTests()
    {
        var fight = TrialFight.Open();
        _source = PlainFighter.Add(fight, TrialFight.Ours, new(-1, 0), damage: 100);
        _agent = PlainFighter.Add(fight, TrialFight.Theirs, new(1, 0));
        _game.Run(0.1);
    }

    /// <summary>
    /// Looks for errors before the run is closed, so a test fails for an error that its own checks
    /// miss.
    /// </summary>
    public void Dispose()
    {
        Assert.Empty(_game.Errors);
        _game.Dispose();
    }

    IStatus Statuses => _agent.StatusEngine;
    /// <summary>
    /// Takes a function and not a status, so that each object the template makes gets a new one.
    /// The result is null when the agent takes no status.
    /// </summary>
    StatusBase? Add(Func<StatusBase> status) => Statuses.AddStatus(_source, new Template("", () => new SceneObject("Status") { Components = { status() } }));
    static Stat For(float seconds) => new(seconds);

    [Fact]
    public void A_new_one_takes_the_place_of_its_kind_or_stands_beside_it()
    {
        for (var i = 0; i < 3; i++) Add(() => new Stun { Duration = For(5) });
        Assert.Equal(1, Statuses.CountStatus<Stun>());

        static StatStatus Weaker() => new() { Duration = For(5), Override = false, MaxStack = 2, ModifierData = new(Stat.Damage, new(-1, StatModType.Flat, null)) };
        for (var i = 0; i < 3; i++) Add(Weaker);
        // The stack of 2 counts for each giver apart: three from the source leave two, one from
        // the agent himself makes three, so 10 - 3 = 7. Clearing the source's leaves 10 - 1 = 9.
        Statuses.AddStatus(_agent, new Template("", () => new SceneObject("Status") { Components = { Weaker() } }));
        Assert.Equal(7, _agent.StatEngine.GetValue(Stat.Damage));
        Statuses.ClearStatuses<StatStatus>(_source, false);
        Assert.Equal(9, _agent.StatEngine.GetValue(Stat.Damage));
    }

    [Fact]
    public void Of_two_that_hold_somebody_the_first_to_end_frees_nobody()
    {
        Add(() => new Stun { Duration = For(0.5f) });
        Add(() => new Freeze { Duration = For(1) });
        // A skill that goes on sets its own pace.
        ((SkeletalAnimation)_agent.AnimationEngine).Skeleton.TimeScale = 2;
        // At 0.7 s the stun is over and the freeze is not, so the locks must hold and the pace set
        // from outside must be back at 0. By 1.2 s both are over.
        _game.Run(0.7);
        Assert.Equal(0, ((SkeletalAnimation)_agent.AnimationEngine).Skeleton.TimeScale);
        Assert.True(_agent.MovementEngine.Locked && _agent.SkillCaster.Locked && Statuses.IsImmune(nameof(Knockback)));
        Assert.Equal(0, _agent.AnimationEngine.TimeScale);
        _game.Run(0.5);
        Assert.False(_agent.MovementEngine.Locked || _agent.SkillCaster.Locked || Statuses.IsImmune(nameof(Knockback)));
        Assert.Equal(1, _agent.AnimationEngine.TimeScale);
    }

    [Fact]
    public void One_that_is_ended_early_ends_once()
    {
        var ends = 0;
        // A stun brings this immunity too, so its end must not take away the one that was set
        // here.
        Statuses.SetImmune<Knockback>(true);
        Add(() => new Stun { Duration = For(5), _onStop = () => ends++ });
        Statuses.ClearAllStatus(false);
        // Runs on after the clearing, so that a second end would be counted.
        _game.Run(0.2);
        Assert.Equal((1, 0), (ends, Statuses.Statuses.Count));
        Assert.True(Statuses.IsImmune(nameof(Knockback)));
    }

    [Fact]
    public void A_push_moves_him_away_and_stops_with_the_status()
    {
        Add(() => new Knockback { Duration = For(0.2f), _distance = 2 });
        _game.Run(0.3);
        // Pushed away from the source at -1, he goes from 1 to 3.
        Assert.Equal(3, _agent.Transform.Position.X, 2);
        Add(() => new Knockback { Duration = For(0.5f), _distance = 2 });
        _game.Run(0.1);
        Statuses.ClearAllStatus(false);
        // The second push would end at 5. It is cut off after 0.1 of 0.5 s, and from then on he
        // may not move at all.
        var stopped = _agent.Transform.Position.X;
        _game.Run(0.5);
        Assert.InRange(stopped, 3.1f, 4.9f);
        Assert.Equal(stopped, _agent.Transform.Position.X);
        Assert.False(_agent.MovementEngine.Locked);
    }

    [Theory]
    [InlineData(3.5f, 3)]
    [InlineData(3, 3)]
    [InlineData(0.5f, 0)]
    public void Poison_strikes_whenever_a_period_has_gone_by(float seconds, int strikes)
    {
        // A strike takes a tenth of the source's 100 damage, which is 10, at the end of each full
        // second: 3.5 s gives three, exactly 3 s still gives three, 0.5 s none.
        Add(() => new DamageAgentOvertime { Duration = For(seconds), DamagePerSecond = 0.1f });
        _game.Run(seconds + 0.1);
        Assert.Equal(100 - 10 * strikes, _agent.HealthEngine.CurrentHealth);
    }

    [Fact]
    public void A_heal_is_worth_what_the_healer_is()
    {
        _source.StatEngine.AddStat(Stat.SkillDamage, 1.5f);
        _source.StatEngine.AddStat(Stat.HpRegen, 0.1f);
        _source.StatEngine.AddStat(Stat.ReduceHeal, 0.5f);
        _agent.HealthEngine.CurrentHealth = 50;
        // 100 damage * 1.5 * 0.5 * 0.1 * 0.5 is 3.75, which counts as 4 on top of 50. All these
        // stats are the healer's.
        Add(() => new HealingByDamage { HealthPercentage = 0.5f });
        Assert.Equal(54, _agent.HealthEngine.CurrentHealth);
    }

    [Fact]
    public void A_drain_can_kill()
    {
        // The negative share turns the heal into a loss of half the full health, and two of those
        // are enough.
        Add(() => new HealingByHp { Duration = For(9) }.SetHealthPercentage(-0.5f).SetOnce(false));
        _game.Run(2.1);
        Assert.True(_agent.IsDead && _agent.StateMachine.IsCurrentState<AgentDieState>());
    }

    [Fact]
    public void A_shield_that_ends_leaves_what_others_gave()
    {
        var health = _agent.HealthEngine;
        Add(() => new HealthShield { Duration = For(5), _shieldBuff = 30 });
        Add(() => new DamageShield { Duration = For(0.2f), _shieldHpPercentage = 2 });
        Assert.Equal(50, health.GetShieldDamageType(DamageType.Physical));
        health.Damage(10, DamageType.Physical);
        // The 10 of harm came out of the shield of 20 that ends here; its rest goes with it and
        // the other 30 stay whole.
        _game.Run(0.3);
        Assert.Equal((30, 100), (health.GetShieldDamageType(DamageType.Physical), health.CurrentHealth));
        health.Damage(40, DamageType.Physical);
        _game.Run(0.1);
        // Of 40, the shield takes 30 and health 10. The used-up shield leaves at once, though its
        // 5 s are not over.
        Assert.Equal((0, 90, 0), (health.GetShieldDamageType(DamageType.Physical), health.CurrentHealth, Statuses.Statuses.Count));
    }

    [Fact]
    public void Several_in_a_row_come_one_after_another_and_he_decides_nothing_meanwhile()
    {
        Template Short(Func<StatusBase> make) => new("", () => new SceneObject("Status") { Components = { make() } });
        Add(() => new ParallelStatus { _subStatuses = [Short(() => new Stun { Duration = For(0.2f) }), Short(() => new Silent { Duration = For(0.2f) })] });
        Assert.True(Statuses.HasStatus<Stun>() && _agent.BrainEngine.Locked);
        // The stun ends at 0.2 s and the silence takes over until 0.4 s. The brain stays locked
        // across the change, as that lock lasts for the whole row.
        _game.Run(0.3);
        Assert.True(!Statuses.HasStatus<Stun>() && Statuses.HasStatus<Silent>() && _agent.BrainEngine.Locked);
        _game.Run(0.3);
        Assert.False(Statuses.Statuses.Count > 0 || _agent.BrainEngine.Locked);
    }

    [Fact]
    public void The_fallen_get_none_and_lose_theirs()
    {
        Add(() => new Stun { Duration = For(5) });
        _agent.StateMachine.ChangeState<AgentDieState>();
        // The stun given before the fall goes too, within 0.2 s and long before its 5 s are over.
        Assert.Null(Add(() => new Stun { Duration = For(5) }));
        _game.Run(0.2);
        Assert.Empty(Statuses.Statuses);
    }
}
