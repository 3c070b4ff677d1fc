/*
 * Checks what the player really gets when loot is given. Most tests send a loot text through Grant
 * and compare the save, or the list that comes back, with what was asked. The last two put rewards
 * into the loot cache instead, and have them paid by a restart or by LootEffect. Each test builds
 * its own Village, so nothing given in one counts in the next.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class GrantTests
{
    /// <summary>
    /// Splits the text at | and gives everything in one go. The returned list is what was received,
    /// which can differ from the text: random fragments come back with named heroes, and some kinds
    /// are left out.
    /// </summary>
    static List<LootData> Grant(string loots) => SOLootSaveFactory.Instance!.Loot(LootExtension.ReadList(loots, '|'), Location.Reward, "Test", isDirty: true);
    /// <summary>
    /// Reads the stock anew at each use, so a test has to keep the number from before in a local.
    /// </summary>
    static double Gems => DataManager.Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value;

    [Fact]
    public void What_was_given_is_there_after_the_power_went()
    {
        using var village = new Village();
        var before = Gems;
        Grant("Material;Gem;100|TimeTicket;3|Chest;Common;2#Material;Gem;5");
        // Only one frame lies between the gift and the restart, so whatever has not been written
        // by then is lost. The 110 gems are 100 and twice the 5 in the two chests.
        village.Run.Frame();
        village.Restart();
        Assert.Equal(before + 110, Gems);
        Assert.Equal(3, Village.Save.TimeTicket.Data.Value);
    }

    [Fact]
    public void Every_kind_of_reward_can_be_given()
    {
        using var village = new Village();
        // One text for each kind, given one at a time, so that a failure names the text that
        // caused it. A new kind of reward belongs in this list.
        string[] kinds =
        [
            "Material;Wood;5", "Stat;Hungry;20", "HeroFragment;2;5", "HeroFragment;Common;3", "HeroFragment;Epic;3", "HeroFragment;Legend;2", "Chest;Wood;1", "Chest;Common;1",
            "Chest;Rare;1", "Chest;Epic;1", "Chest;Legendary;1", "MaterialMinute;Wood;10", "TimeMachine;0;1", "RandomMaterialMinute;5", "TimeTicket;1", "PuzzleFragment;0;0;2",
            "PuzzleFragmentRandom;-1;2", "PuzzleBox;0;1", "PuzzleBox;3;1", "PuzzleBox;4;1", "PuzzlePice;4", "BattlePassPoint;20", "SkinHero;2;1;1", "SkinVillager;3;1",
            "SkinBox;Normal;1#Material;Gem;5", "ReduceCostSlotMachine;5", "SoarToNewHeight;0;1", "CityRacePoint;3", "MaterialFix;Wood;2", "Gear;Common;0;0;1", "GearBox;Common;1",
            "GearRandom;Rare;2", "MiningTool;Drill;1", "FrameAvatar;2", "BattleTicket;Campaign;1",
        ];
        foreach (var kind in kinds)
        {
            var received = Grant(kind);
            Assert.True(received.Count > 0, kind);
            Assert.All(received, loot => Assert.NotNull(loot.Data));
        }
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void Kinds_that_features_apply_themselves_are_passed_over()
    {
        using var village = new Village();
        // The two other kinds are dropped without an error and do not keep the wood between them
        // from being given.
        Assert.Equal([LootType.Material], Grant("ProductBoost;5|Material;Wood;1|Potion;3").Select(loot => loot.Type));
    }

    [Fact]
    public void An_outfit_that_the_player_has_is_paid_in_gems_even_without_a_number()
    {
        using var village = new Village();
        Grant("SkinVillager;3");
        var before = Gems;
        // The second outfit is paid with 100 gems though its text names no amount. It still comes
        // back as SkinVillager and not as gems, so whoever shows the list can show the outfit.
        var received = Grant("SkinVillager;3");
        Assert.Equal(before + 100, Gems);
        Assert.Equal(LootType.SkinVillager, received.Single().Type);
    }

    [Fact]
    public void Fragments_of_anyone_become_whole_numbers_of_named_heroes()
    {
        using var village = new Village();
        // The 20 pieces are shared out among heroes of that rarity. The shares must add up to 20
        // again, so nothing may be lost in rounding.
        var received = Grant("HeroFragment;Common;20").ToBaseData<HeroFragmentData>();
        Assert.Equal(20, received.Sum(fragment => fragment.Value));
        Assert.All(received, fragment => Assert.Equal(Rarity.Common, Village.Save.HeroNormal.Dictionary[fragment.Hero].Rarity));
    }

    [Fact]
    public void Fragments_in_heaps_go_to_few_heroes()
    {
        using var village = new Village();
        // The last number is the size of a heap: 30 pieces in heaps of 15 can go to two heroes at
        // most.
        var received = Grant("HeroFragment;Epic;30;15").ToBaseData<HeroFragmentData>();
        Assert.Equal(30, received.Sum(fragment => fragment.Value));
        Assert.All(received, fragment => Assert.Equal(0, fragment.Value % 15));
    }

    [Fact]
    public void A_fragment_of_the_puzzle_counts_once_and_what_is_left_becomes_pieces()
    {
        using var village = new Village();
        // This record is not given to anyone. It names the same picture and place as the texts
        // below and serves to look up the stars, the save and the pieces.
        var fragment = new PuzzleFragmentData { Image = 0, Index = 0, Value = 3 };
        var worth = DataManager.Base.Puzzle.Fragment[fragment.FragmentSetup.Star].Pice;
        Grant("PuzzleFragment;0;0;3");
        Assert.True(fragment.FragmentSave.IsCollect);
        // Of three equal fragments one fills the gap and two become pieces. The second gift finds
        // the gap filled, so all three are changed, which makes 5 times the worth.
        Assert.Equal(2 * worth, fragment.CollectSave.Pice.Value);
        Grant("PuzzleFragment;0;0;3");
        Assert.Equal(5 * worth, fragment.CollectSave.Pice.Value);
    }

    [Fact]
    public void The_fourth_box_always_holds_something_new_and_the_third_something_good()
    {
        using var village = new Village();
        var collection = Village.Save.RemotePuzzleEvent.Collect!;
        while (collection.NotCollect.Count > 0)
        {
            Assert.Contains(Grant("PuzzleBox;3;1").ToBaseData<PuzzleFragmentData>(), fragment => fragment.FragmentSetup.Star >= 3);
            // The third box may have brought the last missing fragment. Then the fourth could hold
            // nothing new, and the loop has to end before it is opened.
            if (collection.NotCollect.Count is var left and > 0) Grant("PuzzleBox;4;1");
            else break;
            // This is also what ends the loop: each round must leave fewer fragments missing, or
            // the test fails here.
            Assert.True(collection.NotCollect.Count < left);
        }
    }

    [Fact]
    public void Rewards_that_wait_for_their_show_come_once_and_a_broken_one_keeps_nobody_back()
    {
        using var village = new Village();
        var before = Gems;
        // The chest of type 77 can't be paid out. It stands between two good rewards, so the 5
        // gems behind it show whether the queue gets past it.
        Village.Save.Loot.Cache([new("Material;Gem;10"), new(LootType.Chest, new ChestData { Type = (ChestType)77, Value = 1 }), new("Material;Gem;5")]);
        Village.Save.Loot.Save();
        village.Run.Frame();
        // The first restart pays 10 and 5. The second must add nothing, which shows that paid
        // rewards have left the saved queue.
        for (var i = 0; i < 2; i++)
        {
            village.Restart();
            Assert.Equal(before + 15, Gems);
        }
        Assert.Empty(Village.Save.Loot.Data);
        Assert.Equal(LootType.Chest, Village.Save.Loot.Aside.Single().Type);
    }

    [Fact]
    public void A_reward_that_can_t_be_shown_is_set_aside_and_the_others_are_paid_before_the_player_s_eyes()
    {
        using var village = new Village();
        var before = Gems;
        Village.Save.Loot.Cache([new("Material;Gem;10"), new(LootType.Chest, new ChestData { Type = (ChestType)77, Value = 1 }), new("Material;Gem;5")]);
        // Here the same queue is paid in the running village. The gems are in the stock as soon as
        // the call returns, before anything has been shown.
        var shown = Assets.Get<SOLootCache>().LootEffect();
        Assert.Equal(before + 15, Gems);
        Assert.Equal(15, shown.Sum(static loot => loot.Value));
        Assert.Equal(LootType.Chest, Village.Save.Loot.Aside.Single().Type);
        village.Run.Run(3);
        // A second call finds the queue empty, and the gems are neither shown nor paid again.
        Assert.Empty(Assets.Get<SOLootCache>().LootEffect());
        Assert.Equal(before + 15, Gems);
    }
}
