/*
 * Checks the battle damage rules end to end: each test opens a bare game run, stands up fighters
 * with chosen stats, sends a blow through DealDamage and compares the hit result, the health left
 * or the events raised. The run is opened before any fighter is made and is disposed when the test
 * ends. Blow builds the damage for all the tests, so its defaults shape every expected number.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>
/// xUnit runs tests of one collection one after another, which matters here because events are
/// fetched by name through the static Assets.
/// </summary>
[Collection("Game")]
public sealed class DamageTests
{
    /// <summary>A stat that makes a blow of 100 into another one; nobody is lucky here.</summary>
    [Theory]
    [InlineData(100, DamageSourceDeal.Normal)]
    [InlineData(75, DamageSourceDeal.Normal, "DamageReduction 0.25")]
    [InlineData(0, DamageSourceDeal.Normal, "DamageReduction 1.5")]
    [InlineData(135, DamageSourceDeal.Skill, "DamageReduction 0.25", "MoreDamageAllSource 0.2", "MoreDamageSkill 0.5")]
    [InlineData(90, DamageSourceDeal.Normal, "DamageReduction 0.25", "MoreDamageAllSource 0.2", "MoreDamageSkill 0.5")]
    [InlineData(0, DamageSourceDeal.Normal, "Evasion 1")]
    [InlineData(100, DamageSourceDeal.Skill, "Evasion 1")]
    [InlineData(150, DamageSourceDeal.Normal, "CritChance 1", "CritDamageMul 1.5")]
    public void A_blow_takes_what_the_rules_say(float expected, DamageSourceDeal deal, params string[] stats)
    {
        using var game = GameRun.Bare();
        (string, float)[] all = [(Stat.MaxHp, 1000), .. stats.Select(stat => (stat.Split(' ')[0], float.Parse(stat.Split(' ')[1])))];
        // Both sides carry the same stats, so a row does not show whose stat counted. 1000 health
        // leaves room for the largest blow, 150.
        var (attacker, defender) = (Fighters.Stand(all), Fighters.Stand(all));
        // Modifiers multiply: a skill blow gives 100 * 0.75 * 1.2 * 1.5 = 135, while a normal one
        // skips the skill factor and gives 90. Reduction above 1 stops at 0 instead of healing.
        var hit = Blow(100, deal).DealDamage(attacker, defender);
        // An evaded blow still counts as a success, with 0 damage.
        Assert.Equal((true, expected), (hit.Success, hit.Damage));
        Assert.Equal(1000 - expected, defender.HealthEngine.CurrentHealth);
    }

    [Fact]
    public void Shields_of_the_right_kind_are_struck_first_and_a_block_stops_one_whole_hit()
    {
        using var game = GameRun.Bare();
        var (attacker, defender) = (Fighters.Stand(), Fighters.Stand((Stat.MaxHp, 100)));
        var health = defender.HealthEngine;
        health.AddShieldDamageType(DamageType.Physical, 20);
        health.AddShieldDamageType(DamageType.Magic, 50);
        health.AddShieldBlockHit(1, stackable: false);
        // Not stackable, so the second call adds no second block; otherwise the next blow would be
        // stopped too.
        health.AddShieldBlockHit(1, stackable: false);

        Assert.Equal(0, Blow(30).DealDamage(attacker, defender).Damage);
        Assert.Equal(100, health.CurrentHealth);
        // The block left the shields whole, so the physical one takes 20 of 30 and health loses
        // 10. Magic stays at 50.
        Blow(30).DealDamage(attacker, defender);
        Assert.Equal((90, 0, 50), (health.CurrentHealth, health.GetShieldDamageType(DamageType.Physical), health.GetShieldDamageType(DamageType.Magic)));
    }

    [Fact]
    public void A_part_of_a_blow_comes_back_once()
    {
        using var game = GameRun.Bare();
        (string, float)[] thorny = [(Stat.MaxHp, 100), (Stat.ReflectDmgPercentage, 0.5f)];
        var (attacker, defender) = (Fighters.Stand(thorny), Fighters.Stand(thorny));
        // The defender loses 10 and returns 5. Were that reflected again, the defender would end
        // at 87.5, not 90.
        Blow(10).DealDamage(attacker, defender);
        Assert.Equal((95, 90), (attacker.HealthEngine.CurrentHealth, defender.HealthEngine.CurrentHealth));
    }

    [Fact]
    public void The_last_hit_is_told_once_and_the_dead_are_left_alone()
    {
        using var game = GameRun.Bare();
        var (attacker, defender) = (Fighters.Stand(), Fighters.Stand((Stat.MaxHp, 10)));
        var told = new List<string>();
        Assets.Get<Event<DamageAfterHit>>("eventDamageAfterHit").AddListener(hit => told.Add($"hit {hit.HitResult.Damage}"));
        Assets.Get<Event<DamageLastHit>>("eventDamageLastHit").AddListener(hit => told.Add("last"));
        Assets.Get<Event<AgentArgs>>("eventHealthZero").AddListener(_ => told.Add("zero"));
        Blow(10).DealDamage(attacker, defender);
        // The dead defender yields FailedResult, and the list below shows no further events.
        Assert.Equal(HitResult.FailedResult, Blow(10).DealDamage(attacker, defender));
        Assert.True(defender.IsDead);
        Assert.Equal(["zero", "hit 10", "last"], told);
    }

    [Fact]
    public void An_attacker_who_has_gone_still_hits_and_nothing_strikes_back()
    {
        using var game = GameRun.Bare();
        var (attacker, defender) = (Fighters.Stand((Stat.MaxHp, 10)), Fighters.Stand((Stat.MaxHp, 100), (Stat.ReflectDmgPercentage, 1)));
        attacker.Object.Destroy();
        // Runs a frame so the blow comes after the destruction; full reflection then has no one to
        // strike.
        game.Frame();
        Assert.Equal(10, Blow(10).DealDamage(attacker, defender).Damage);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Nobody_falls_who_may_not()
    {
        using var game = GameRun.Bare();
        var defender = Fighters.Stand((Stat.MaxHp, 10));
        var health = defender.HealthEngine;
        health.MinHealth = 1;
        Blow(50).DealDamage(null, defender);
        Assert.Equal(1, health.CurrentHealth);
        (health.MinHealth, health.DenyDeath) = (0, true);
        // Health goes from 1 to 0.1, since DenyDeath holds it just above zero even with MinHealth
        // at 0.
        Blow(50).DealDamage(null, defender);
        Assert.Equal((0.1f, false), (health.CurrentHealth, defender.IsDead));
        health.Invincible = true;
        Assert.True(Blow(50).DealDamage(null, defender).Immune);
    }

    /// <summary>
    /// The nested initializer fills the DamageSource that Damage already holds, so unset members,
    /// damage type included, keep their defaults.
    /// </summary>
    static Damage Blow(float strength, DamageSourceDeal deal = DamageSourceDeal.Normal) => new() { DamageSource = { Value = strength, DamageSourceDeal = deal } };
}
