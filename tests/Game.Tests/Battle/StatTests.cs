/*
 * Checks how a Stat works out its value, whom it tells of changes and how its limits hold, and
 * last how one fighter's stats are copied to another. Modifiers carry a source, here the test
 * itself, so that they can be taken off together. A modifier stays tied to its stat while it is on
 * it: changing its Value changes the stat.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class StatTests
{
    [Theory]
    [InlineData(100, 234, "Flat 20", "PercentAdd 0.1", "PercentAdd 0.2", "PercentMul 1.5")]
    [InlineData(100, 110, "PercentMul 1.1")]
    [InlineData(0.125, 0.12)] // halves go to the even side
    [InlineData(0.135, 0.14)]
    [InlineData(10, 0, "Flat -20")]
    public void A_stat_is_what_its_modifiers_make_of_it(float start, float expected, params string[] changes)
    {
        // Flat parts are added first, then the PercentAdd parts as one sum, then PercentMul as a
        // factor: (100 + 20) * (1 + 0.1 + 0.2) * 1.5 = 234. The result has two decimals and does
        // not go below 0.
        var stat = new Stat(start);
        foreach (var change in changes)
        {
            var (kind, value) = (change.Split(' ')[0], float.Parse(change.Split(' ')[1]));
            stat.AddModifier(new(value, StatModifier.StringToType(kind), this));
        }
        Assert.Equal(expected, stat.Value);
        Assert.Equal(changes.Length > 0, stat.RemoveAllModifiersFromSource(this));
        // Compared with a new Stat and not with the start, because 0.125 itself reads as 0.12.
        Assert.Equal(new Stat(start).Value, stat.Value);
    }

    [Fact]
    public void Who_listens_hears_the_value_at_once_and_then_each_change_that_counts()
    {
        var stat = new Stat(10);
        var heard = new List<StatChangeInfo>();
        stat.AddListener(heard.Add);
        var modifier = new StatModifier(5, StatModType.Flat, this);
        stat.AddModifier(modifier);
        modifier.Value = 7;
        stat.BaseValue = 10;
        stat.RemoveModifier(modifier);
        modifier.Value = 100;
        // Pairs of new value and difference. Setting the base to the 10 it already has tells
        // nobody anything, and neither does changing the modifier once it is off.
        Assert.Equal([new(10, 0), new(15, 5), new(17, 2), new(10, -7)], heard);
    }

    [Fact]
    public void A_modifier_that_was_added_twice_counts_twice_until_both_are_gone()
    {
        var (stat, modifier) = (new Stat(10), new StatModifier(5, StatModType.Flat, this));
        stat.AddModifier(modifier);
        stat.AddModifier(modifier);
        Assert.Equal(20, stat.Value);
        stat.RemoveModifier(modifier);
        // The copy left behind must still pass on its changes: 10 + 6 = 16.
        modifier.Value = 6;
        Assert.Equal(16, stat.Value);
    }

    [Fact]
    public void Constraints_hold_and_never_contradict_one_another()
    {
        using var game = GameRun.Bare();
        var stat = new Stat(50, 0, 10);
        Assert.Equal(50, stat.Value);
        stat.BaseValue = 60;
        Assert.Equal(10, stat.Value);
        // A minimum of 20 above the maximum of 10 is refused with one error, and the old minimum
        // stays.
        stat.SetConstraintMin(20);
        Assert.Equal(0, stat.ConstraintMin);
        Assert.Contains("cannot be greater", Assert.Single(game.Errors));
    }

    [Fact]
    public void Stats_of_another_can_be_taken_over_in_part()
    {
        using var game = GameRun.Bare();
        var (master, double_) = (Fighters.Stand((Stat.Damage, 100), (Stat.MaxHp, 500)).StatEngine, Fighters.Stand((Stat.MaxHp, 1)).StatEngine);
        master.AddModifier(Stat.Damage, new(2, StatModType.PercentMul, null), this);
        double_.Copy(master, [], 0.5f);
        // Half of the base damage of 100 is taken, not half of the 200 the master has with his
        // modifier.
        Assert.Equal((50, 250), (double_.GetValue(Stat.Damage), double_.GetValue(Stat.MaxHp)));
        Assert.Equal(7, double_.GetValue("Luck", 7));
        Assert.Equal(200, master.GetValue(Stat.Damage));
    }
}
