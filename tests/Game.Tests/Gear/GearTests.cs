/*
 * Checks how pieces of gear are given, worn, merged and bought, and what they add to fights and
 * workshops, by driving a running game through its own assets and windows. Each test opens a
 * village first, because the helpers read the game's static state anew whenever they are called.
 * From there Give fills the bag, the wardrobe, the merge or a window acts on it, village.Run.Run
 * lets game time pass, and the bag, the worn pieces or the texts on the page are compared. Pieces
 * are told apart by their index in the bag, which a piece keeps when it is put on, when the game
 * restarts and when others are merged into it.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>What heroes wear to fights, from the box to the fight.</summary>
[Collection("Game")]
public sealed class GearTests
{
    /// <summary>
    /// The hero that Hero looks up. Kind, Give and Worn go by him, so another number here changes
    /// which trade the pieces of nearly the whole class belong to.
    /// </summary>
    const int Farmer = 2;

    /// <summary>
    /// Read through DataManager.Save at each use and not kept, so that after a restart it gives the
    /// bag of the game that runs then.
    /// </summary>
    static GearCollectionSave Bag => DataManager.Save.Gear;
    static SOWardrobe Wardrobe => Assets.Get<SOWardrobe>();
    /// <summary>
    /// The new MaterialData serves only as a key: its Save leads to the stored amount, so a value
    /// set through one call of Coins is read back through the next.
    /// </summary>
    static MaterialData Coins => new MaterialData { Type = MaterialType.GearCoin }.Save;
    static Hero Hero => Assets.Get<SOHero>().Get(Farmer)!;
    /// <summary>
    /// The text of the last toast found in the scenes, or null when there is none. Tests compare it
    /// with the localised text to see why a tap was refused.
    /// </summary>
    static string? Toast => Scenes.FindAll<UIToastItem>().LastOrDefault()?.txtContent.Text;

    /// <summary>
    /// Finds the first kind for the place whose trade lies `other` steps from the hero's own,
    /// counted round in threes. If his role were 2, other: 1 would give (2 + 1) % 3 = 0. With 0 the
    /// piece fits him, with 1 or 2 it doesn't. First throws if no kind matches.
    /// </summary>
    static GearEntity Kind(GearSlot slot, int other = 0) =>
        DataManager.Base.Gear.Gear.Values.First(kind => kind.Slot == slot && (int)kind.Role == ((int)Hero.HeroBattleEntity!.Role + other) % 3);

    /// <summary>The number of the first of the new pieces.</summary>
    static int Give(GearSlot slot, GearRarity rarity, int tier = 0, int count = 1, int other = 0)
    {
        Bag.CollectGear(new GearData { Id = Kind(slot, other).GearId, Rarity = rarity, Tier = tier, Value = count });
        // Each piece of the count gets an index of its own, and CurrentIndex is the next free one.
        // If it was 5 and three pieces are given, they get 5, 6 and 7, it becomes 8, and 8 - 3 = 5
        // is returned.
        return Bag.CurrentIndex - count;
    }

    /// <summary>
    /// Null when the place is empty, which the tests use to say that nothing was put on.
    /// </summary>
    static int? Worn(GearSlot slot) => SOWardrobe.On(Hero, slot)?.Index;

    /// <summary>
    /// Rarity counts before tier, and tier decides between equals: Rare of tier 1 beats both Common
    /// of tier 2 and Rare of tier 0. The Epic piece would beat them all, but is of another trade.
    /// </summary>
    [Fact]
    public void In_each_place_the_best_that_fits_is_put_on()
    {
        using var village = new Village();
        Give(GearSlot.Weapon, GearRarity.Epic, other: 1);
        Give(GearSlot.Weapon, GearRarity.Common, 2);
        var best = Give(GearSlot.Weapon, GearRarity.Rare, 1);
        Give(GearSlot.Weapon, GearRarity.Rare);
        var coat = Give(GearSlot.Armor, GearRarity.Common);
        Wardrobe.PutOnBest(Hero);
        // For hand and accessory nothing was given, so these places have to stay empty without
        // disturbing the other two.
        Assert.Equal((best, coat, null, null), (Worn(GearSlot.Weapon), Worn(GearSlot.Armor), Worn(GearSlot.Hand), Worn(GearSlot.Accessory)));
        // What is as good stays in the bag, and what he wears isn't offered again.
        Give(GearSlot.Weapon, GearRarity.Rare, 1);
        Wardrobe.PutOnBest(Hero);
        Assert.Equal(best, Worn(GearSlot.Weapon));
        Assert.DoesNotContain(SOWardrobe.Spare(Hero), gear => gear.Index == best || gear.Index == coat);
    }

    /// <summary>Whoever stayed at home was dressed in what the team lacked in its next fight.</summary>
    [Fact]
    public void Gear_is_advised_to_the_team_first_and_to_others_once_it_has_its_own()
    {
        using var village = new Village();
        // He has the same role as Hero, so either weapon fits both of them, and only the team can
        // decide who is advised first.
        var fighter = Assets.Get<SOHero>().Get(DataManager.Base.HeroBattle.Dictionary.Values.First(static row => row.Role == Hero.HeroBattleEntity!.Role && row.HeroId != Farmer).HeroId)!;
        foreach (var hero in new[] { Hero, fighter })
        {
            SOCollectHero.Instance!.Collect(hero.HeroEntity!.Id, 1);
            // Star counts from zero: 1 is the second star, with which the gear page opens to a
            // hero.
            hero.HeroSave!.Star = 1;
        }
        DataManager.Save.BattleLocation.Send([fighter.HeroEntity!.Id]);
        Give(GearSlot.Weapon, GearRarity.Rare);
        Give(GearSlot.Weapon, GearRarity.Common);
        // Two weapons lie there for two bare heroes, yet only the one in the team is named. Once
        // he wears the Rare one, the Common one is free for Hero, who is named next.
        Assert.Equal([fighter], SOWardrobe.FindBare());
        Wardrobe.PutOnBest(fighter);
        Assert.Equal([Hero], SOWardrobe.FindBare());
    }

    /// <summary>A reserve took the only saw from a bag that the best fighter needed.</summary>
    [Fact]
    public void Who_stays_at_home_takes_only_what_the_team_leaves_and_from_his_page_the_whole_team_is_dressed()
    {
        using var village = new Village();
        var heroes = DataManager.Base.HeroBattle.Dictionary.Values.Where(static row => row.Role == Hero.HeroBattleEntity!.Role && row.HeroId != Farmer).Take(2)
            .Select(static row => Assets.Get<SOHero>().Get(row.HeroId)!).ToList();
        var (strong, weak) = (heroes[0], heroes[1]);
        foreach (var hero in heroes.Append(Hero))
        {
            SOCollectHero.Instance!.Collect(hero.HeroEntity!.Id, 1);
            (hero.HeroSave!.Star, hero.HeroSave.Level) = (1, hero == strong ? 19 : 0);
        }
        // The weak one is sent first on purpose: if the strong one still gets the Rare weapon, it
        // is his level of 19 against 0 that counts and not his place in the team.
        DataManager.Save.BattleLocation.Send([weak.HeroEntity!.Id, strong.HeroEntity!.Id]);
        var (rare, common, last) = (Give(GearSlot.Weapon, GearRarity.Rare), Give(GearSlot.Weapon, GearRarity.Common, 1), Give(GearSlot.Weapon, GearRarity.Common));
        // Three weapons lie there for two fighters, so one would be left over. Even so he gets
        // none as long as the fighters themselves are bare.
        Wardrobe.PutOnBest(Hero);
        Assert.Null(Worn(GearSlot.Weapon));

        GameScene.Instance!.Show<UIHeroDetailNormal>(Hero)!.ShowView<UIHeroGear>();
        village.Run.Run(0.5);
        var page = GameScene.Instance.View<UIHeroGear>()!;
        // While the team lacks something the button speaks of the team, and no piece on this
        // hero's page is marked as better for him.
        Assert.Equal(("Gear/BestTeam", false), (page._txtBest.Key, IsAnyMarked(page)));
        // The first press dresses the team only: the strong one takes the Rare piece, the weak one
        // the Common piece of tier 1, and Hero still has none. Now the last piece is marked for
        // him and the button's text changes.
        page.OnQuickEquip();
        village.Run.Run(0.1);
        Assert.True(IsAnyMarked(page));
        Assert.Equal((rare, common, null), (SOWardrobe.On(strong, GearSlot.Weapon)?.Index, SOWardrobe.On(weak, GearSlot.Weapon)?.Index, Worn(GearSlot.Weapon)));
        Assert.Equal("Gear/Best", page._txtBest.Key);
        // The same button now dresses the hero of the page. With the bag empty there is nothing
        // better left, so it disappears.
        page.OnQuickEquip();
        Assert.Equal((last, false), (Worn(GearSlot.Weapon), page._best.Object.Active));
    }

    /// <summary>The player dresses one hero after the other, and his finger rests on the way back.</summary>
    [Fact]
    public void The_way_back_stays_where_it_is_whatever_lies_in_the_bag()
    {
        using var village = new Village();
        SOCollectHero.Instance!.Collect(Farmer, 1);
        Hero.HeroSave!.Star = 1;
        GameScene.Instance!.Show<UIHeroDetailNormal>(Hero)!.ShowView<UIHeroGear>();
        village.Run.Run(1);
        var page = GameScene.Instance.View<UIHeroGear>()!;
        var back = page.Object.Find("Back")!;
        var places = new List<Vector3>();
        // Time is run before the place is noted, so that it is the one where the button rests
        // after the page has changed.
        void Look()
        {
            village.Run.Run(0.5);
            places.Add(back.Transform.Position);
        }

        // Four looks follow: with an empty bag, with one piece, with that piece worn, and with a
        // bag of many kinds. Show is called again after each Give, as the pieces go into the bag
        // behind the page's back.
        Look();
        Give(GearSlot.Weapon, GearRarity.Common);
        page.Show(Hero);
        Look();
        page.OnQuickEquip();
        Look();
        foreach (var slot in Enum.GetValues<GearSlot>())
            foreach (var rarity in new[] { GearRarity.Common, GearRarity.Uncommon, GearRarity.Rare }) Give(slot, rarity);
        page.Show(Hero);
        Look();
        // Distinct compares the positions exactly, so even the smallest shift between two of the
        // looks fails the test.
        Assert.Single(places.Distinct());
    }

    /// <summary>
    /// An item counts as marked if it has a child named "Better" that is active; one without such a
    /// child counts as unmarked. It serves the hero's gear page and the merge page alike.
    /// </summary>
    static bool IsAnyMarked(UIView page) => page.Object.GetAllInChildren<UIGearItem>().Any(static item => item.Object.Find("Better") is { Active: true });

    /// <summary>Three saws became one, though three of the team had none.</summary>
    [Fact]
    public void Pieces_that_the_team_could_wear_don_t_call_to_be_merged()
    {
        using var village = new Village();
        SOCollectHero.Instance!.Collect(Farmer, 1);
        Hero.HeroSave!.Star = 1;
        // Just enough for one merge, so the mark depends on nothing but whether somebody in the
        // team could wear the pieces.
        Give(GearSlot.Weapon, GearRarity.Common, count: SOGearUpgrade.Needed);
        // Opens the page anew at each call, so that the marks are worked out for the team as it is
        // then.
        bool IsMarked()
        {
            var merge = GameScene.Instance!.Show<UIHeroGearEvolve>(Hero)!;
            village.Run.Run(0.5);
            return IsAnyMarked(merge);
        }
        Assert.True(IsMarked());
        // The pieces, the coins and the hero stay the same; only now he is in the team with an
        // empty hand, and so the mark has to go.
        DataManager.Save.BattleLocation.Send([Farmer]);
        Assert.False(IsMarked());
        // It is said for whom they are.
        var merge = GameScene.Instance!.View<UIHeroGearEvolve>()!;
        // Calls what the library calls when a piece is picked, without needing to know where the
        // piece lies on the screen.
        merge._library.Chosen!(merge._library.Gears[0]);
        Assert.StartsWith("For Wim: ", merge._nameGear.Text, StringComparison.Ordinal);
    }

    /// <summary>
    /// Both figures are told to show the same saw in the far hand. The farmer then shows it, while
    /// for the duellist Shown gives null.
    /// </summary>
    [Fact]
    public void Beside_a_hero_with_one_arm_no_second_weapon_floats()
    {
        using var village = new Village();
        const int duellist = 27;
        string? InOtherHand(int hero)
        {
            var figure = new FigureGraphic($"Stage/{hero}").Skeleton;
            figure.ShowAttachment("ToolFar", "WornSaw");
            return figure.Shown("ToolFar");
        }
        Assert.Equal(("WornSaw", null), (InOtherHand(Farmer), InOtherHand(duellist)));
    }

    /// <summary>
    /// Two heroes of one trade share the bag. The Epic piece would be better for Hero too, but it
    /// is on the other one, so he has to take the Common one.
    /// </summary>
    [Fact]
    public void On_his_page_a_hero_puts_on_the_best_of_the_bag_and_nobody_else_changes()
    {
        using var village = new Village();
        var other = DataManager.Base.HeroBattle.Dictionary.Values.First(static other => other.Role == Hero.HeroBattleEntity!.Role && other.HeroId != Farmer).HeroId;
        foreach (var hero in new[] { Farmer, other })
        {
            SOCollectHero.Instance!.Collect(hero, 1);
            DataManager.Save.HeroNormal.Dictionary[hero].Star = 1;
        }
        // The other hero is dressed before Farmer is sent to the team. Afterwards the Epic piece
        // would be held back for Farmer, whose hand is still empty.
        var theirs = Give(GearSlot.Weapon, GearRarity.Epic);
        Wardrobe.PutOnBest(Assets.Get<SOHero>().Get(other)!);
        DataManager.Save.BattleLocation.Send([Farmer]);
        var his = Give(GearSlot.Weapon, GearRarity.Common);
        GameScene.Instance!.Show<UIHeroDetailNormal>(Hero)!.ShowView<UIHeroGear>();
        village.Run.Run(0.5);
        var gear = GameScene.Instance.View<UIHeroGear>()!;
        Assert.True(gear._best.Object.Active);
        gear.OnQuickEquip();
        Assert.Equal((his, theirs, false), (Worn(GearSlot.Weapon), SOWardrobe.On(Assets.Get<SOHero>().Get(other)!, GearSlot.Weapon)?.Index, gear._best.Object.Active));
    }

    [Fact]
    public void Three_pieces_become_a_better_one_and_a_kill_right_after_changes_nothing()
    {
        using var village = new LivingVillage(6);
        // Eight pieces in all: this weapon, four more like it and three coats. The chosen weapon
        // is worn, which doesn't keep it from being the one that gets better.
        var worn = Give(GearSlot.Weapon, GearRarity.Common, 2);
        Wardrobe.PutOnBest(Hero);
        Give(GearSlot.Weapon, GearRarity.Common, 2, 4);
        Give(GearSlot.Armor, GearRarity.Common, 2, 3);
        var price = SOGearUpgrade.PriceOf(Bag.GearCollect[worn], 1).Value;
        // Enough for one merge and not for two, so that the coins that are left show how often was
        // paid.
        Coins.Value = price * 1.5;

        var upgrade = Assets.Get<SOGearUpgrade>();
        // Two merges would need 6 alike pieces and twice the price, but there are 5 and one and a
        // half. Nothing is done then, not even the one merge that could be paid.
        Assert.Empty(upgrade.Evolve(Bag.GearCollect[worn], 2));
        Assert.Single(upgrade.Evolve(Bag.GearCollect[worn], 1));
        // The weapon has just become Uncommon, and no other piece is like it any more, so the same
        // call finds nothing to merge.
        Assert.Empty(upgrade.Evolve(Bag.GearCollect[worn], 1));
        village.Run.Run(0.1);
        village.Restart();

        Assert.Equal(worn, Worn(GearSlot.Weapon));
        // Tier 2 is the last of a rarity: the next step leads to tier 0 of the rarity above. The
        // index stays, and so the hero still wears the piece.
        Assert.Equal((GearRarity.Uncommon, 0), (Bag.GearCollect[worn].Rarity, Bag.GearCollect[worn].Tier));
        // Eight pieces less the three that went in, plus the one that came out, make 6. Of 1.5
        // prices, 0.5 is left.
        Assert.Equal((6, price * 0.5), (Bag.GearCollect.Count, Coins.Value));
    }

    /// <summary>Who dresses somebody looks for a place, who merges for what is worth it. What he wears, and what can't get better, isn't there.</summary>
    [Fact]
    public void The_bag_goes_by_rarity_and_place_and_the_merge_by_level()
    {
        // The coat has the higher tier and the weapon the earlier place, so that the two orders
        // differ in just these two.
        using var village = new Village();
        var (coat, weapon, ring) = (Give(GearSlot.Armor, GearRarity.Common, 2), Give(GearSlot.Weapon, GearRarity.Common), Give(GearSlot.Accessory, GearRarity.Rare));
        var best = Give(GearSlot.Hand, GearRarity.Ultimate, 2);
        // PutOn takes the very piece it is given, without looking for the best. Being worn, this
        // Epic weapon is missing from both lists below.
        Wardrobe.PutOn(Hero, Bag.GearCollect[Give(GearSlot.Weapon, GearRarity.Epic)]);
        // By rarity from the highest, then by place: the weapon of tier 0 stands before the coat
        // of tier 2.
        Assert.Equal([best, ring, weapon, coat], SOWardrobe.Spare(Hero).Select(static gear => gear.Index));
        // Rarity still comes first, but then the tier, so the coat passes the weapon. The Ultimate
        // piece of tier 2 can't be raised and is left out.
        Assert.Equal([ring, coat, weapon], GameScene.Instance!.Show<UIHeroGearEvolve>(Hero)!._library.Gears.Select(static gear => gear.Index));
    }

    /// <summary>It showed the pieces of one trade, and what somebody had just won seemed lost.</summary>
    [Fact]
    public void Whoever_merges_finds_the_gear_of_all_trades()
    {
        using var village = new Village();
        var kind = DataManager.Base.Gear.Gear.Values.First(static row => row.Role != Hero.HeroBattleEntity!.Role);
        var other = Assets.Get<SOHero>().Get(DataManager.Base.HeroBattle.Dictionary.Values.First(row => row.Role == kind.Role).HeroId)!;
        foreach (var (hero, stars) in new[] { (Hero, 3), (other, 1) })
        {
            SOCollectHero.Instance!.Collect(hero.HeroEntity!.Id, 1);
            hero.HeroSave!.Star = stars;
        }
        // The kinds and not the pieces are noted here, because the library shows alike pieces as a
        // single entry.
        int[] his = [.. new[] { GearSlot.Weapon, GearSlot.Armor }.Select(slot => Bag.GearCollect[Give(slot, GearRarity.Common)].Id)];
        Bag.CollectGear(new GearData { Id = kind.GearId, Rarity = GearRarity.Common, Value = SOGearUpgrade.Needed });
        // Opens the merge page without naming a hero, as the shop does, so the page can't rely on
        // the trade of somebody chosen before.
        UIShopGearCoins.Merge();
        // Both sides are sorted, as only what is there matters here and not its order. The three
        // pieces of the other trade count as one entry.
        Assert.Equal([.. his.Append(kind.GearId).Order()], GameScene.Instance!.View<UIHeroGearEvolve>()!._library.Gears.Select(static gear => gear.Id).Order());
    }

    [Fact]
    public void Several_merges_are_done_at_once_as_far_as_there_are_alike_pieces_and_coins()
    {
        using var village = new Village();
        // Seven is enough for two merges with one piece over, so the number can be raised from 1
        // to 2 and no further.
        var first = Give(GearSlot.Weapon, GearRarity.Common, count: 7);
        var price = SOGearUpgrade.PriceOf(Bag.GearCollect[first], 1).Value;
        var merge = GameScene.Instance!.Show<UIHeroGearEvolve>(Hero)!;
        Assert.False(merge._btnEvolve.Active);
        // Picks the first entry of the library as it is at that moment. Picking the entry that is
        // already chosen lets go of it, which the end of this test uses.
        void Choose() => merge._library.Chosen!(merge._library.Gears[0]);
        Choose();
        Assert.Equal(("7/3", 1), (merge._valueText.Text, merge.Number));
        Assert.Matches(@"Attack: \d+<color=#7BAA42> \+\d+</color>", merge._listInfo.Text);
        // One is the least that can be merged: the number stays, and a toast tells why.
        merge.SubtractEvolve();
        Assert.Equal((1, Localisation.Get("Reach limited number")), (merge.Number, Toast));
        // The first call goes to 2 merges, which take 6 of the 7 pieces. The second would need 9
        // and changes nothing.
        merge.AddEvolve();
        merge.AddEvolve();
        Assert.Equal(("7/6", 2), (merge._valueText.Text, merge.Number));
        // Without the coins the merge is refused as a whole: all seven pieces stay.
        merge.Evolve();
        Assert.Equal((7, Localisation.Get("NOT ENOUGH RESOURCES")), (Bag.GearCollect.Count, Toast));

        Coins.Value = 2 * price;
        merge.Evolve();
        // Two merges turn six of the seven pieces into two, so 7 - 6 + 2 = 3 remain, two of them
        // of tier 1.
        Assert.Equal((0, 3, 2), (Coins.Value, Bag.GearCollect.Count, Bag.GearCollect.Values.Count(static gear => gear.Tier == 1)));
        Assert.Equal((true, false), (GameScene.Instance.IsShow<UIGearEvolveEffect>(), merge._btnEvolve.Active));
        // One of them is left, and two of the others.
        Choose();
        // The pair of tier 1 now stands first, as the library goes by tier. Two of the needed
        // three are there, shown in red, and the number falls to 0.
        Assert.Equal(("<color=#FF0000>2</color>/3", 0), (merge._valueText.Text, merge.Number));
        Choose();
        Assert.Equal("", merge._nameGear.Text);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void All_that_is_there_three_times_is_merged_in_one_go_as_far_as_the_coins_go()
    {
        using var village = new Village();
        var weapon = Bag.GearCollect[Give(GearSlot.Weapon, GearRarity.Common, count: 7)];
        // These are for another trade.
        Give(GearSlot.Armor, GearRarity.Common, count: 3, other: 1);
        // Two gloves are one too few for a merge, so they have to come through untouched.
        Give(GearSlot.Hand, GearRarity.Common, count: 2);
        var price = SOGearUpgrade.PriceOf(weapon, 1).Value;
        // The pieces would do, but there are no coins for them. The page is shown again after the
        // coins are set, so that it looks anew at what can be paid.
        Assert.False(GameScene.Instance!.Show<UIHeroGearEvolve>(Hero)!._btnAll.Active);
        // Seven weapons give two merges and three coats one, at one price each. The single coin on
        // top shows that no more than these three were paid.
        Coins.Value = 3 * price + 1;
        var merge = GameScene.Instance.Show<UIHeroGearEvolve>(Hero)!;
        village.Run.Run(0.5);
        village.Run.Tap("MergeAll");
        village.Run.Run(3);
        // One weapon and two gloves are left beside the three better pieces.
        Assert.Equal((1, 6, 3), (Coins.Value, Bag.GearCollect.Count, Bag.GearCollect.Values.Count(static gear => gear.Tier == 1)));
        Assert.Equal((false, "Better pieces: 3"), (merge._btnAll.Active, village.Run.Find<UIGearEvolveEffect>()!._txtName.Text));
        // The three better pieces are of two kinds, two weapons and a coat, and alike ones share
        // an entry.
        Assert.Equal(2, village.Run.Find<UIGearEvolveEffect>()!._all.ListItems.Count);
        Assert.DoesNotContain(GameScene.Instance!.View<UIGearEvolveEffect>()!.Content.GetAllInChildren<Label>(), static text => text.Layout.IsCut);
    }

    [Fact]
    public void What_comes_of_a_merge_is_merged_with_the_rest()
    {
        using var village = new Village();
        // Eleven pieces make three merges and leave two. The three of tier 1 that come out make
        // one of tier 2, hence 0, 0 and 2 at the end.
        Give(GearSlot.Weapon, GearRarity.Common, count: 11);
        Coins.Value = 1e6;
        var merge = GameScene.Instance!.Show<UIHeroGearEvolve>(Hero)!;
        village.Run.Run(0.5);
        // Noted before the tap, because the page changes with the merge. It has to cover the later
        // merge as well, and so is compared with all the coins that went.
        var price = merge._txtPriceAll.Text;
        village.Run.Tap("MergeAll");
        village.Run.Run(3);
        Assert.Equal([0, 0, 2], Bag.GearCollect.Values.Select(static gear => gear.Tier).Order());
        Assert.Equal((false, (1e6 - Coins.Value).Show()), (merge._btnAll.Active, price));
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void A_merge_that_is_left_early_doesn_t_disturb_the_next_one()
    {
        using var village = new Village();
        var (before, after) = (new GearData { Value = 1 }, new GearData { Tier = 1, Value = 1 });
        var merged = new DataGearEvolveEffect(before, after, 1);
        var view = GameScene.Instance!.Show<UIGearEvolveEffect>(merged)!;
        // The window is hidden while its pieces still move, and then shown again with the same
        // data, so that anything left over from the first run would show in the second.
        village.Run.Run(0.8);
        view.Hide();
        GameScene.Instance.Show<UIGearEvolveEffect>(merged);
        village.Run.Run(0.3);
        // The first three items are the pieces that go in. Each has to stand 300 from its anchor,
        // to one decimal place, as if the first run had never been.
        Assert.All(view.GetAllInChildren<UIGearItem>().Take(SOGearUpgrade.Needed), static piece => Assert.Equal(300, piece.Object.Rect.AnchoredPosition.Length(), 1));
    }

    [Fact]
    public void A_tap_leads_on_from_what_was_merged_once_it_is_seen()
    {
        using var village = new Village();
        var view = GameScene.Instance!.Show<UIGearEvolveEffect>(new DataGearEvolveEffect(new GearData { Value = 1 }, new GearData { Tier = 1, Value = 1 }, 1))!;
        // After 0.2 seconds the tap must not close the window. After 1.5 more it does.
        village.Run.Run(0.2);
        village.Run.Tap("Anywhere");
        Assert.True(view.IsShow);
        village.Run.Run(1.5);
        village.Run.Tap("Anywhere");
        Assert.False(view.IsShow);
    }

    [Fact]
    public void A_piece_that_somebody_else_wears_is_never_merged()
    {
        using var village = new Village();
        var other = Assets.Get<SOHero>().Values.First(hero => hero.HeroBattleEntity?.Role == Hero.HeroBattleEntity!.Role && hero.HeroBattleEntity.HeroId != Farmer);
        Give(GearSlot.Hand, GearRarity.Common);
        Wardrobe.PutOnBest(other);
        // Together with the one the other hero wears there are three alike pieces, and coins in
        // plenty, so only his wearing it can stand in the way.
        var first = Give(GearSlot.Hand, GearRarity.Common, count: 2);
        Coins.Value = 1e6;
        Assert.Empty(Assets.Get<SOGearUpgrade>().Evolve(Bag.GearCollect[first], 1));
        Assert.Equal((3, 1e6), (Bag.GearCollect.Count, Coins.Value));
    }

    /// <summary>Through the windows, as a player would.</summary>
    [Fact]
    public void Gear_is_found_with_the_hero_and_its_numbers_are_those_of_the_fight()
    {
        using var village = new LivingVillage(6);
        SOCollectHero.Instance!.Collect(Farmer, 1);
        village.Run.Run(3);
        // Popups that came up by themselves would lie over the page and catch the taps. ToArray
        // fixes the list before the first of them is hidden.
        foreach (var popup in GameScene.Instance!.Views.Where(static view => view is { IsPopup: true, IsShow: true }).ToArray()) popup.Hide();
        GameScene.Instance.Show<UIHeroDetailNormal>(Hero);
        village.Run.Run(0.5);
        // The same tap is tried twice: with too few stars it brings only a toast, and once Star is
        // 1 it opens the page.
        village.Run.Tap("Gear");
        Assert.Equal(Localisation.Get("Gear/Reach 2 stars Hero to unlock"), Toast);
        Hero.HeroSave!.Star = 1;
        var piece = Give(GearSlot.Weapon, GearRarity.Rare, 1);
        village.Run.Tap("Gear");
        var view = GameScene.Instance.View<UIHeroGear>()!;
        Assert.True(view.IsShow);

        // Worked out anew at each call, so the figure before and the one after can be compared.
        float Damage() => Assets.Get<SOHeroFightStat>().Get(Hero.HeroSave!, "Damage", 0);
        var before = Damage();
        GameScene.Instance.Show<UIHeroGearInfo>(new SelectGearData(Hero, Bag.GearCollect[piece]));
        village.Run.Run(0.5);
        // Opening the page of a piece only shows it. He wears it after the tap on "Equip" and not
        // before.
        Assert.Null(Worn(GearSlot.Weapon));
        village.Run.Tap("Equip");
        Assert.Equal(piece, Worn(GearSlot.Weapon));
        Assert.True(Damage() > before);
        Assert.Equal(piece, view.Slots[0].Gear?.Index);

        // The page stays, and leads to what else fits there. The buttons have just changed, and hear no hasty finger.
        var other = Give(GearSlot.Weapon, GearRarity.Common);
        village.Run.Run(0.7);
        village.Run.Tap("Swap");
        village.Run.Run(0.7);
        var list = GameScene.Instance.View<UIHeroGearList>()!;
        // Only the other weapon is offered, as the one he wears is no choice.
        Assert.Equal([other], list._grid.Gears.Select(static gear => gear.Index));
        // One pick does three things: the piece is put on, the page behind turns to it, and the
        // list closes.
        list._grid.Chosen!(list._grid.Gears[0]);
        village.Run.Run(0.7);
        Assert.Equal((other, other, false), (Worn(GearSlot.Weapon), GameScene.Instance.View<UIHeroGearInfo>()!.Gear.Index, list.IsShow));
        village.Run.Tap("Unequip");
        Assert.Null(Worn(GearSlot.Weapon));
        Assert.Empty(village.Run.Errors);
    }

    /// <summary>The shop lies above his page meanwhile.</summary>
    [Fact]
    public void Who_has_nothing_to_wear_is_sent_to_the_free_box_and_finds_on_his_page_what_was_in_it()
    {
        using var village = new LivingVillage(6, map: 1);
        SOCollectHero.Instance!.Collect(Farmer, 1);
        Hero.HeroSave!.Star = 1;
        GameScene.Instance!.Show<UIHeroDetailNormal>(Hero)!.ShowView<UIHeroGear>();
        village.Run.Run(0.5);
        var page = GameScene.Instance.View<UIHeroGear>()!;
        Assert.Contains("free gear box waits in the shop", page.Grid._empty.Get<Label>()!.Text);
        // The box is given out while the gear page is open. The page is not shown again before the
        // check, so it has to notice the new pieces by itself; the two alike ones are one entry
        // with the value 2.
        SOLootShow.Instance!.Loot([new GearData { Id = Kind(GearSlot.Accessory).GearId, Value = 2 }.ToLootData()], Location.ShopGearBox, "");
        Assert.Equal([2], page.Grid.Gears.Select(static gear => gear.Value));
        // Box holds how many openings are left today. With none left the advice can't point to the
        // shop any more, and has to name the battle instead.
        foreach (var row in DataManager.Base.Gear.Box.Values) DataManager.Save.GearBoxes.Box[row.Rarity] = 0;
        // Emptied directly, so the page is shown again below to see it.
        Bag.GearCollect.Clear();
        page.Show(Hero);
        village.Run.Run(0.5);
        Assert.Contains("waits at battle", page.Grid._empty.Get<Label>()!.Text);
    }

    [Fact]
    public void Somebody_else_whom_the_bag_can_dress_is_a_tap_away()
    {
        using var village = new LivingVillage(6, map: 1);
        var other = Kind(GearSlot.Weapon, other: 1).Role;
        // The trade is taken from the kind that Give uses for other: 1, so the piece given below
        // is sure to fit this hero.
        var friend = DataManager.Save.HeroNormal.Dictionary.Keys.Select(Hero.Own).First(hero => hero.HeroBattleEntity?.Role == other);
        foreach (var hero in new[] { Farmer, friend.HeroEntity!.Id })
        {
            SOCollectHero.Instance!.Collect(hero, 1);
            DataManager.Save.HeroNormal.Dictionary[hero].Star = 1;
        }
        // The page starts on Hero, who has this piece for himself. After the tap on the friend
        // only the friend's piece may be listed.
        Give(GearSlot.Weapon, GearRarity.Common);
        var piece = Give(GearSlot.Weapon, GearRarity.Rare, other: 1);
        var page = GameScene.Instance!.Show<UIHeroDetailNormal>(Hero)!;
        page.ShowView<UIHeroGear>();
        village.Run.Run(0.5);
        village.Run.Tap("Friend");
        Assert.Equal(friend.HeroEntity.Id, page.Hero.HeroEntity!.Id);
        Assert.Equal([piece], GameScene.Instance.View<UIHeroGear>()!.Grid.Gears.Select(static gear => gear.Index));
        // A second finger can tap the picture after it has been emptied by the first.
        GearFriend.Build(100, static _ => Assert.Fail("Nobody stands there.")).Get<Button>()!.Click();
    }

    [Fact]
    public void Who_finds_nothing_in_a_full_bag_is_led_to_the_hero_who_lacks_one_star_for_it()
    {
        using var village = new LivingVillage(6, map: 1);
        // He is of another trade and has his star, so his page opens though nothing in the bag
        // fits him. Hero could use the weapon but has Star 0.
        var friend = DataManager.Save.HeroNormal.Dictionary.Keys.Select(Hero.Own).First(hero => hero.HeroBattleEntity is { } fights && fights.Role != Hero.HeroBattleEntity!.Role);
        foreach (var hero in new[] { Farmer, friend.HeroEntity!.Id }) SOCollectHero.Instance!.Collect(hero, 1);
        (Hero.HeroSave!.Star, friend.HeroSave!.Star) = (0, 1);
        Give(GearSlot.Weapon, GearRarity.Common);
        var page = GameScene.Instance!.Show<UIHeroDetailNormal>(friend)!;
        page.ShowView<UIHeroGear>();
        village.Run.Run(0.5);
        UIHeroGearInfo.Open(friend, GearSlot.Armor);
        Assert.Contains("fits Wim with one more star", GameScene.Instance.View<UIHeroGearList>()!._grid._empty.Get<Label>()!.Text);
        GameScene.Instance.Hide<UIHeroGearList>();
        village.Run.Run(0.5);
        village.Run.Tap("To Wim");
        Assert.Equal(Farmer, page.Hero.HeroEntity!.Id);
        // The tap leads to the hero but not to his gear, as his page for it stays shut until he
        // has the star.
        Assert.False(GameScene.Instance.IsShow<UIHeroGear>());
    }

    [Fact]
    public void What_a_hero_wears_is_seen_on_him_as_long_as_he_wears_it()
    {
        using var village = new LivingVillage(6);
        SOCollectHero.Instance!.Collect(Farmer, 1);
        village.Run.Run(3);
        foreach (var popup in GameScene.Instance!.Views.Where(static view => view is { IsPopup: true, IsShow: true }).ToArray()) popup.Hide();
        // The remainder is taken first and then 2 is added, so a slot of value 0 gives rarity 2
        // and one of value 3 gives 5. The pieces thus differ in rarity from place to place.
        foreach (var slot in Enum.GetValues<GearSlot>()) Give(slot, (GearRarity)(2 + (int)slot % 4));
        GameScene.Instance.Show<UIHeroDetailNormal>(Hero);
        village.Run.Run(0.5);
        // Joins what is shown in these eight places, in this order. A place with nothing in it
        // gives null, which OfType drops, so an undressed hero gives an empty text.
        string Seen() =>
            string.Join(" ", new[] { "Shield", "ToolFar", "Armor", "GloveNear", "GloveFar", "GloveFingers", "GloveNearEdge",
                "Accessory" }.Select(village.Run.Find<UISkinHero>()!._figure.Figure.Skeleton.Shown).OfType<string>());

        Assert.Empty(Seen());
        Wardrobe.PutOnBest(Hero);
        village.Run.Run(0.5);
        Assert.Equal("Lid Armor Hand Hand Fingers HandEdge Brick", Seen());
        Wardrobe.TakeOff(Hero, GearSlot.Weapon, GearSlot.Hand);
        // No time is run after TakeOff, so the figure has to change at once and not with the next
        // frame.
        Assert.Equal("Armor Brick", Seen());
    }

    /// <summary>Each kind at each rarity, on somebody who leads a workshop: the figures on its page, to the digit.</summary>
    [Fact]
    public void Every_piece_gives_the_fight_and_the_village_what_its_page_says()
    {
        using var village = new Village(map: 1);
        // Collects which bonuses were read on at least one page. Said gives 0 for a line it can't
        // find, so without this check a changed text could pass unnoticed.
        var found = new HashSet<string>();
        // What the pages promise is gathered here first and held against a real fight in the
        // second half.
        var promised = new List<(Hero Hero, GearSlot Slot, int Piece, float Damage, float Health, double[] Odds)>();
        foreach (var kind in DataManager.Base.Gear.Gear.Values)
        {
            // The leader must have the trade of the kind, and the building must make something, or
            // there would be no output to compare.
            var workshop = SOConstruction.Instance!.All.First(building => building.Entity.Product is not null && building.Data.Hero.HeroBattleEntity?.Role == kind.Role);
            var hero = workshop.Data.Hero;
            if (!hero.HeroSave!.IsCollected) SOCollectHero.Instance!.Collect(hero.HeroData.HeroId, 1);
            foreach (var rarity in Enum.GetValues<GearRarity>())
            {
                Bag.CollectGear(new GearData { Id = kind.GearId, Rarity = rarity, Value = 1 });
                var piece = Bag.GearCollect[Bag.CurrentIndex - 1];
                var page = GameScene.Instance!.Show<UIHeroGearInfo>(new SelectGearData(hero, piece))!;
                // Measured while he is still bare: the figures to which the bonus is added.
                var (made, seconds, output, time) = (workshop.Data.GetProduct(1)!.Value, workshop.Data.GetStat(StatType.TimeWork), hero.GetStatHero(StatType.Profit),
                    hero.GetStatHero(StatType.TimeWork));
                // The page states less damage taken as a negative figure, while the fighter's stat
                // grows: where Said gives -5, the stat has to rise by 0.05. The order is the one
                // in which Odds lists them.
                promised.Add((hero, kind.Slot, piece.Index, With(StatType.ATK), With(StatType.HP), [Said("CritChance"), Said("Evasion"), -Said("DamageReduction")]));
                Wardrobe.PutOn(hero, piece);

                // The bonus is added to the leader's own figure, and the product grows in
                // proportion. With output 100, a bonus of 10 and 20 made, it has to be 20 * 110 /
                // 100 = 22.
                Assert.Equal(made * (output + Said("Profit")) / output, workshop.Data.GetProduct(1)!.Value, 1e-6);
                Assert.Equal(seconds * (time + Said("TimeWork")) / time, workshop.Data.GetStat(StatType.TimeWork), 1e-6);
                // Taken off at once, so that the next rarity is again measured on a bare hero.
                Wardrobe.TakeOff(hero, kind.Slot);

                // Asks what the stat would be with the piece in that place, which is the figure to
                // be kept in the fight.
                float With(StatType stat) => Assets.Get<SOHeroFightStat>().GetWith(hero, stat, kind.Slot, piece);

                double Said(string stat)
                {
                    var start = Localisation.Get($"Description_Gear/{stat}", "");
                    // What a higher rarity would open stands there in grey.
                    var lines = Array.FindAll(page._txtBonus.Text.Split('\n'), line => line.StartsWith(start, StringComparison.Ordinal));
                    if (lines.Length > 0) found.Add(stat);
                    // What follows the name is read as a number, so "7%" gives 7. Several lines
                    // for one stat are added up, and none at all give 0.
                    return lines.Sum(line => double.Parse(line[start.Length..].TrimEnd('%')));
                }
            }
        }

        var fight = Battle.TrialFight.Open();
        foreach (var (hero, slot, piece, damage, health, odds) in promised)
        {
            var (id, place) = (hero.HeroData.HeroId, DataManager.Save.HeroGear.GetGearSlotSave(hero.HeroData.HeroId, slot));
            // A new fighter is added for each piece, so that the bonuses of one never pile up on
            // those of another.
            var fighter = Battle.TrialLineup.Add(fight, Battle.TrialFight.Ours, id, default, hero.HeroSave!.Level, hero.HeroSave.Star);
            var bare = Odds(fighter);
            place.EquipGear(piece);
            Assets.Get<SOGearBattleStat>().AddStatModifierGear(fighter, id);
            // The place is emptied as soon as the bonuses are on the fighter, or the same hero
            // would come with this piece to his next entry.
            place.UnEquipGear();
            // Both are compared as the game writes them, so differences too small to be shown
            // don't count.
            Assert.Equal((damage.Show(), health.Show()), (fighter.StatEngine.GetValue(Battle.Stat.Damage).Show(), fighter.StatEngine.GetValue(Battle.Stat.MaxHp).Show()));
            // The stats are fractions and the page speaks in percent: 0.153 with the piece and
            // 0.05 without make 10.3. Rounding to one decimal takes away the noise of floating
            // point.
            Assert.Equal(odds, Odds(fighter).Zip(bare, static (with, without) => Math.Round((with - without) * 100, 1)));
        }
        Assert.Empty(new[] { "Profit", "CritChance", "Evasion", "DamageReduction" }.Except(found));
    }

    /// <summary>
    /// A fighter who lacks a stat counts as 0, so a bonus that first brings it can be measured too.
    /// The order must match that of the odds in the promises.
    /// </summary>
    static double[] Odds(Battle.Agent fighter) =>
        [.. new[] { "CritChance", "Evasion", "DamageReduction" }.Select(stat => fighter.StatEngine.HasStat(stat) ? (double)fighter.StatEngine.GetValue(stat) : 0)];

    [Fact]
    public void Pieces_of_a_kind_that_is_no_longer_made_are_kept_and_harm_nobody()
    {
        using var village = new LivingVillage(6);
        // Nothing in the tables is numbered 999. The three pieces get the indexes 0 to 2, and the
        // next line puts the first of them into his hand directly, past the wardrobe.
        Bag.CollectGear(new GearData { Id = 999, Rarity = GearRarity.Epic, Tier = 1, Value = 3 });
        DataManager.Save.HeroGear.GetGearSlotSave(Farmer, GearSlot.Weapon).EquipGear(0);
        // A tier far above the 2 that the other tests know. These pieces get the indexes 3 to 5.
        var far = Give(GearSlot.Weapon, GearRarity.Common, 50, 3);
        var before = Assets.Get<SOHeroFightStat>().Get(Hero.HeroSave!, "Damage", 0);
        village.Run.Run(0.5);
        village.Restart();
        // The save still points at piece 0, but a piece of no known kind counts as nothing worn,
        // and it adds nothing to his damage either.
        Assert.Null(Worn(GearSlot.Weapon));
        Assert.Equal(6, Bag.GearCollect.Count);
        Assert.Equal(before, Assets.Get<SOHeroFightStat>().Get(Hero.HeroSave!, "Damage", 0));
        Assert.Empty(Assets.Get<SOGearUpgrade>().Evolve(Bag.GearCollect[0], 1));
        Assert.Empty(Assets.Get<SOGearUpgrade>().Evolve(Bag.GearCollect[far], 1));
        GameScene.Instance!.Show<UIHeroGearEvolve>(Hero);
        Wardrobe.PutOnBest(Hero);
        village.Run.Run(0.5);
        // The Epic pieces of the unknown kind are passed over, and the known one is put on in
        // spite of its tier.
        Assert.Equal(far, Worn(GearSlot.Weapon));
        Assert.Empty(village.Run.Errors);
    }

    /// <summary>The first box of a day is free, the second for a scene, and then there is none; others cost what is on them.</summary>
    [Fact]
    public void Boxes_of_the_shop_hold_what_they_say_and_are_paid_once()
    {
        using var village = new LivingVillage(6, map: 1);
        var (plain, dear) = Boxes(village);
        Open(village, plain, "OpenBox");
        // The pieces are in the bag as soon as the box is tapped, before its opening has been
        // played. This is why the restart just after can't lose them.
        Assert.InRange(Bag.GearCollect.Count, 2, 3);
        // The power goes while it still opens.
        village.Run.Run(0.1);
        var got = Bag.GearCollect.Count;
        // One of the day's two openings is left afterwards. The shelf is fetched again below, as
        // the items found before belong to the game that ended.
        village.Restart();
        Assert.Equal((got, 1), (Bag.GearCollect.Count, DataManager.Save.GearBoxes.Box[GearBoxRarity.Common]));
        (plain, dear) = Boxes(village);
        var before = Bag.GearCollect.Count;
        Open(village, plain, "OpenBox");
        // The second opening gives nothing at the tap: the scene has to run to its end first.
        Assert.Equal(before, Bag.GearCollect.Count);
        village.Run.Run(6);
        Assert.InRange(Bag.GearCollect.Count - before, 2, 3);
        Assert.Equal(0, plain.Left);
        // The window may be gone already, hence the question mark. The time after it lets the
        // opening finish, so that "Continue" is there to be tapped.
        village.Run.Find<UIOpenGearBox>()?.OnSkip();
        village.Run.Run(12);
        village.Run.Tap("Continue");
        village.Run.Run(1);
        before = Bag.GearCollect.Count;
        Open(village, plain, "OpenBox");
        // The third tap finds no opening left: the bag stays as it is, and a toast says so.
        Assert.Equal((before, Localisation.Get("Function not ready")), (Bag.GearCollect.Count, Toast));

        var gems = new MaterialData { Type = MaterialType.Gem }.Save;
        gems.Value = 130;
        Open(village, dear, "BuyBox");
        // The box takes 120 of the 130 gems.
        Assert.Equal(10, gems.Value);
        // Pressed a second time, as a hasty finger would. Neither the gems nor the count of pieces
        // may change.
        GameScene.Instance!.View<UIInfoShopGearBox>()!._buttonConsumeMaterial.OnClick();
        Assert.Equal(10, gems.Value);
        // Skip leaves out the pieces from before, which relies on the bag listing them in the
        // order they came.
        Assert.InRange(Bag.GearCollect.Values.Skip(before).Count(), 2, 3);
        Assert.All(Bag.GearCollect.Values.Skip(before), static gear => Assert.True(gear.Rarity >= GearRarity.Uncommon));
        Assert.Empty(village.Run.Errors);
    }

    /// <summary>The box's window is back after its gift, and the first tap on another page's sign only closed that.</summary>
    [Theory, InlineData(MarketStatus.Chest), InlineData(MarketStatus.Privilege)]
    public void The_signs_of_the_shop_answer_at_once_beside_the_window_of_a_box(MarketStatus page)
    {
        using var village = new LivingVillage(6, map: 1);
        var (plain, _) = Boxes(village);
        var sign = Scenes.FindAll<UIMarketDirection>().First(sign => sign.Status == page).Object.Rect;
        plain.OnClick();
        village.Run.Run(0.6);
        // Tapped by its place on the screen while the window of the box is open. This one tap has
        // to close the window and turn the page.
        village.Run.Tap(sign.Rect.Through(sign.Matrix).Center);
        Assert.Equal((page, false), (GameScene.Instance!.View<UIMarket>()!.Navigation.Status, GameScene.Instance.IsShow<UIInfoShopGearBox>()));
    }

    [Fact]
    public void A_box_whose_scene_runs_past_midnight_is_opened_all_the_same()
    {
        using var village = new LivingVillage(6, map: 1);
        var (plain, _) = Boxes(village);
        // The free opening counts as used, so the next one is the one with a scene.
        DataManager.Save.GearBoxes.Box[GearBoxRarity.Common] = 1;
        Open(village, plain, "OpenBox");
        // The day changes while the scene runs and brings two new openings. The pieces still
        // arrive, and the opening is taken from the new day, which leaves 1.
        DataManager.Save.NextDay();
        village.Run.Run(6);
        Assert.InRange(Bag.GearCollect.Count, 2, 3);
        Assert.Equal(1, plain.Left);
    }

    [Fact]
    public void A_building_says_at_once_what_its_leader_s_gear_does_for_it()
    {
        using var village = new LivingVillage(6, map: 1);
        SOCollectHero.Instance!.Collect(Farmer, 1);
        village.Run.Run(3);
        GameScene.Instance!.Show<UIUpgradeConstruction>(SOConstruction.Instance!.GetConstructionManagedBy(Hero));
        var leader = village.Run.Find<UIUpgradeHeroInMain>()!;
        var before = leader.txtBonus.Text;
        foreach (var slot in Enum.GetValues<GearSlot>()) Give(slot, GearRarity.Ultimate);
        Wardrobe.PutOnBest(Hero);
        // No time is run between dressing him and reading the text, so the page has to follow the
        // change by itself.
        Assert.NotEqual(before, leader.txtBonus.Text);
    }

    /// <summary>
    /// Opens the window of a box from the shelf, waits until its buttons take a tap, and taps one
    /// by name: "OpenBox" for the free one and the one with a scene, "BuyBox" for gems.
    /// </summary>
    static void Open(LivingVillage village, UIShopGearBoxItem box, string button)
    {
        box.OnClick();
        village.Run.Run(0.6);
        village.Run.Tap(button);
    }

    /// <summary>
    /// The market is opened once and given half a second to build its shelf, which is then read
    /// from a second Open. The first item is the box with free openings, the second the one for
    /// gems. Call it again after a restart.
    /// </summary>
    static (UIShopGearBoxItem Plain, UIShopGearBoxItem Dear) Boxes(LivingVillage village)
    {
        UIMarket.Open(MarketStatus.GearBox);
        village.Run.Run(0.5);
        var shelf = (UIShopGearBox)UIMarket.Open(MarketStatus.GearBox)!.DicItem[ShopStatus.GearBox];
        return (shelf.Items[0], shelf.Items[1]);
    }
}
