/*
 * Checks how texts become records for loot, stats and requirements, and how amounts are then
 * merged, changed and split. Fields are parted by semicolons, and a # begins a nested part with a
 * separator of its own. These tests need neither scene nor save, so the class stays outside the
 * Game collection.
 */
namespace Brindlemoor.Game.Tests;

public class RecordTests
{
    /// <summary>
    /// Where the amount stands depends on the kind. In FrameAvatar;3 the number says which one, so
    /// the amount is 1. ConstructionFragment takes a single number as the amount, but the second
    /// one if there are two.
    /// </summary>
    [Theory]
    [InlineData("Material;Gem;5", typeof(MaterialData), 5)]
    [InlineData("Stat;SpeedWork;Percent;10", typeof(StatData), 10)]
    [InlineData("Chest;Common;2#Material;Wood;100_Material;Gem;5", typeof(ChestData), 2)]
    [InlineData("FrameAvatar;3", typeof(FrameAvatarData), 1)]
    [InlineData("SkinVillager;7", typeof(SkinVillagerData), 0)]
    [InlineData("ConstructionFragment;5", typeof(ConstructionFragmentData), 5)]
    [InlineData("ConstructionFragment;12;5", typeof(ConstructionFragmentData), 5)]
    [InlineData("PuzzleFragmentRandom;2;0.5;0.1;3;4", typeof(PuzzleFragmentRandomData), 4)]
    [InlineData("Gear;Rare;-1;3", typeof(GearData), 3)]
    [InlineData("Gear;Rare;4;2;1", typeof(GearData), 1)]
    [InlineData("Potion;3", typeof(CommonLootData), 0)]
    [InlineData("SkinBox;Gacha;4;2;3_SkinHero;1_SkinVillager", typeof(SkinBoxData), 2)]
    public void Loot_texts_give_their_record_and_amount(string text, Type record, double value)
    {
        var loot = new LootData(text);
        Assert.IsType(record, loot.Data);
        Assert.Equal(value, loot.Value);
        // The loot and the record inside it must agree, as callers read the amount from either.
        Assert.Equal(value, loot.Data!.Value);
    }

    /// <summary>
    /// An unknown kind, an unknown material, a missing amount, an amount that is no number and a
    /// nested part where none belongs: all must fail with the same exception.
    /// </summary>
    [Theory]
    [InlineData("Nothing;1")]
    [InlineData("Material;Wod;1")]
    [InlineData("Material;Wood")]
    [InlineData("Material;Wood;much")]
    [InlineData("Stat;SpeedWork;Percent;10#1")]
    public void Broken_loot_texts_fail(string text) => Assert.Throws<FormatException>(() => new LootData(text));

    [Fact]
    public void A_chest_keeps_the_loot_written_into_it()
    {
        var chest = (ChestData)new LootData("Chest;Common;2#Material;Wood;100_Material;Gem;5").Data!;
        Assert.Equal([MaterialType.Wood, MaterialType.Gem], chest.Loot!.Select(l => ((MaterialData)l.Data!).Type));
        // A chest is not the same even as itself, since its contents can't be summed like an
        // amount.
        Assert.False(chest.Same(chest));
    }

    [Fact]
    public void Merging_sums_what_is_the_same_and_leaves_the_input_alone()
    {
        var loot = LootExtension.ReadList("Material;Wood;10|Material;Gem;1|Material;Wood;5|GoldenBoostNew;1|GoldenBoostNew;1", '|');
        // Wood becomes 10 + 5 = 15 and keeps its first place in the list. The two boosts stay
        // apart although their texts are equal.
        Assert.Equal([15, 1, 1, 1], loot.Merge().Select(l => l.Value));
        // The sum has to be made on a copy, or the first wood would now read 15 here as well.
        Assert.Equal([10, 1, 5, 1, 1], loot.Select(l => l.Value));
    }

    [Fact]
    public void Fragments_of_a_named_hero_never_disappear_among_random_ones()
    {
        HeroFragmentData random = new() { Rarity = Rarity.Epic, Value = 3 }, named = new() { Hero = 7, Rarity = Rarity.Epic, Value = 5 };
        // Rarity is equal and only one of them names a hero. Both orders are tried, since a
        // comparison that asks just the first would pass in one of them.
        Assert.Equal(2, new[] { random, named }.Merge().Count);
        Assert.Equal(2, new[] { named, random }.Merge().Count);
        Assert.Equal(2, new[] { random.ToLootData(), named.ToLootData() }.Merge().Count);
    }

    [Fact]
    public void Amounts_stop_at_both_ends()
    {
        var wood = new MaterialData { Value = 1e308 };
        // The true sum is too large for a double and would become infinity, so the value stays at
        // 1e308.
        wood.Increase(1e308);
        Assert.Equal(1e308, wood.Value);
        wood.SetValue(4);
        wood.Subtract(10, isMin0: true);
        Assert.Equal(0, wood.Value);
        wood.SetValue(2.5);
        // Goods stay in one piece whatever their amount, while tickets are split into single ones
        // and 2.5 is rounded up to 3.
        Assert.Single(wood.Extract());
        Assert.Equal(3, new TimeTicketData { Value = 2.5 }.Extract().Count);
    }

    /// <summary>
    /// A percentage is taken from the origin if there is one: 10% of 200 added to 50 gives 70. With
    /// -1 it is taken from the value itself, which gives 55. Device divides, so 50 becomes 12.5.
    /// </summary>
    [Theory]
    [InlineData("Flat;10", 50, -1, 60)]
    [InlineData("Percent;10", 50, -1, 55)]
    [InlineData("Percent;10", 50, 200, 70)]
    [InlineData("Multiply;3", 50, -1, 150)]
    [InlineData("Device;4", 50, -1, 12.5)]
    public void A_stat_change_can_be_undone(string change, double before, double origin, double after)
    {
        var stat = new StatData(StatType.Profit, before);
        var modifier = new StatData("Profit;" + change);
        Assert.Equal(after, stat.Apply(modifier, origin).Value, 9);
        // Apply changes the stat itself, so this line starts from the changed value. Revert can't
        // just turn the sign: 10% off 55 would give 49.5 and not 50.
        Assert.Equal(before, stat.Apply(modifier.Revert(origin), origin).Value, 9);
    }

    [Fact]
    public void Requirements_read_their_payload()
    {
        Assert.Equivalent(new { Construction = 7, Machine = 1, Level = 15 }, new RequireData("UpgradeMachine;7;1;15").Data);
        // Each kind has its own order of fields, and the members are compared by name. A field
        // added in the middle would shift all that follow.
        Assert.Equivalent(new { Map = 2, Construction = 7, Machine = 0, Level = 20, Package = PackageType.Starter },
            new RequireData("UpgradeMachineConstructionAndBuyPackage;2;7;0;20;Starter").Data);
        // Commas part the buildings inside one field, so the tier is still the third value after
        // the kind.
        Assert.Equivalent(new { Map = 3, Constructions = new[] { 4, 9, 12 }, Tier = 2 }, new RequireData("UpgradeAnyConstructionInList;3;4,9,12;2").Data);
        Assert.Equivalent(new { Map = 1, Construction = 4, Tier = 3, View = "UIMainGame" }, new RequireData("UpgradeConstructionDoneAfterHideView;1;4;3;UIMainGame").Data);
        Assert.Equal(5, new RequireData("WinBattle;5;9").Data);
        Assert.Equal(new Vector2(0.25f, 0.5f), new RequireData("PuzzlePart;0.25;0.5").Data);
        Assert.Equal(2, ((List<LootData>)new RequireData("Loots#Material;Wood;10|Material;Grass;5").Data!).Count);
        Assert.Equal(250, ((LootData)new RequireData("Consume;Material;Wood;250").Data!).Value);
        // Names of kinds must match in upper and lower case. An unknown one gives None and does
        // not throw, unlike a broken loot text.
        Assert.Equal(RequireType.None, new RequireData("winbattle;5").Type);
        Assert.Equal(RequireType.UpgradeTier, new RequireData("").Type);
    }

    [Fact]
    public void Milestones_ask_each_theme_for_its_own_number()
    {
        // Autumn is named twice and the first number counts, so the answer is 300 and not 9. A
        // theme that is not named gets 999.
        var milestone = (MilestoneEventData)new RequireData("MilestoneEvent#Autumn;300_Forge;450_Autumn;9").Data!;
        Assert.Equal(300, milestone.ValueOf(RemoteEventType.Autumn));
        Assert.Equal(999, milestone.ValueOf(RemoteEventType.Sea));
    }

    /// <summary>
    /// The first list locks and the second unlocks. A feature in both is taken out of the second,
    /// so locking wins.
    /// </summary>
    [Theory]
    [InlineData("Granting;Arena,CloudSave;Purchase", "Arena,CloudSave", "Purchase")]
    [InlineData("Granting;Arena;Arena", "Arena", "")]
    [InlineData("Granting;;Arena", "", "Arena")]
    [InlineData("Granting;Foo", "", "")]
    public void A_feature_named_twice_stays_locked(string text, string locked, string unlocked)
    {
        var granting = (GrantingData)new RequireData(text).Data!;
        Assert.Equal((locked, unlocked), (granting.LockString, granting.UnlockString));
    }
}
