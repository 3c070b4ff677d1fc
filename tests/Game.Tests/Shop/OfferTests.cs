/*
 * Follows offers from the event or call that opens them, through their time, purchase or end, to
 * the next one in line. The tests open offers through SOPackageOpen or raise the game's named
 * events, move the clock, and compare the active list with what the buttons, the drawer and the
 * package window show. Purchases go through Store or directly through SOPackageBuy. After a change
 * of the clock a short run is needed before ended offers leave the list.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>When offers come and go, and what is left of them.</summary>
[Collection("Game")]
public sealed class OfferTests
{
    static SOPackageOpen Offers => Assets.Get<SOPackageOpen>();
    static IReadOnlyList<PackageType> Active => Assets.Get<SOPackageActive>().Active;
    static PackageSave SaveOf(PackageType type) => DataManager.Save.PackageNormal.Dictionary[type];
    /// <summary>
    /// Raises the event asset by its name, so the triggers react without anyone tapping through the
    /// screens.
    /// </summary>
    static void Raise<T>(string name, T value) => Assets.Get<Event<T>>(name).Raise(value);
    /// <summary>
    /// Buys by the product id from the table, and the result tells whether the store let it
    /// through.
    /// </summary>
    static bool Take(PackageType type) => Store.Take(DataManager.Base.Package.Dictionary[type].ProductId);
    static double Gems => DataManager.Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value;

    [Fact]
    public void Warming_up_brings_a_basket_and_putting_it_away_the_next()
    {
        using var village = new Village();
        // Tier 4 is one short. The same event at tier 5 opens the offer, so the tier decides and
        // not the event alone.
        DataManager.Save.Construction.Dictionary[1].Tier = 4;
        Raise("evtUpgradeDoneConstruction", 1);
        Assert.DoesNotContain(PackageType.Starter, Active);
        DataManager.Save.Construction.Dictionary[1].Tier = 5;
        Raise("evtUpgradeDoneConstruction", 1);
        Assert.Contains(PackageType.Starter, Active);
        // It waits in the drawer: in the first village nothing opens unasked, and nothing hurries.
        village.Run.Run(12);
        Assert.False(GameScene.Instance!.IsShow<UIPackage>());
        Assert.True(Scenes.Find<UIDrawer>()!.HasNews);
        UIButtonPackage.Of(new UIPackageData(PackageType.Starter))!.OnClick();
        Assert.False(GameScene.Instance.View<UIPackage>()!._carousel.Centered!.Get<UIPackageItem>()!._clock.Active);
        var before = Gems;
        // Nobody has read it yet: that tap was meant for the village.
        village.Run.Run(0.3);
        village.Run.Tap("Take it");
        Assert.Equal(before, Gems);
        village.Run.Run(1);
        // Two taps at once may pay only once: 20 gems, not 40. The offer behind must not be taken
        // by the second.
        village.Run.TapTogether("Take it", "Take it");
        Assert.Equal(before + 20, Gems);
        // Buying the first opens the next at once, and the first is gone from the list.
        Assert.Equal([PackageType.NewStarter], Active.Where(type => type is PackageType.Starter or PackageType.NewStarter));
        village.Run.Run(1.2);
        // Whoever is still there finds it behind the first.
        Assert.Equal(PackageType.NewStarter, GameScene.Instance.View<UIPackage>()!._carousel.Centered!.Get<UIPackageItem>()!.Row.Type);
    }

    [Fact]
    public void An_offer_waits_until_the_player_has_a_moment()
    {
        using var village = new Village(map: 1);
        village.Run.Run(8);
        var isShown = false;
        GameScene.Instance!.AddAction(() => isShown = true, Priority.Package, isDoneContinue: true);
        // Taps come two seconds apart, and with so little rest between them the queue must hold
        // back. Back closes whatever a tap has opened, so that no popup is the reason.
        for (var taps = 0; taps < 4; taps++)
        {
            village.Run.Tap(new System.Numerics.Vector2(540, 1100));
            village.Run.Run(0.5);
            if (GameScene.Instance.CountPopup > 0) village.Run.Press(Key.Back);
            village.Run.Run(1.5);
            Assert.False(isShown);
        }
        // Whoever has just closed a window goes on with what he did before.
        GameScene.Instance.Show<UISetting>();
        // Six seconds with a window open don't count as rest. After it closes, 3 seconds are too
        // few and 7 are enough.
        village.Run.Run(6);
        GameScene.Instance.Hide<UISetting>();
        village.Run.Run(3);
        Assert.False(isShown);
        village.Run.Run(4);
        Assert.True(isShown);
    }

    [Fact]
    public void A_pool_has_one_offer_at_a_time()
    {
        using var village = new Village();
        Offers.Open(PackageType.Map4P1);
        // Opening the second of the pool pushes the first out.
        Offers.Open(PackageType.Map4P2);
        Assert.DoesNotContain(PackageType.Map4P1, Active);
        // Past the end of the second offer, so the third follows by itself.
        village.Run.UtcNow += TimeSpan.FromDays(14.1);
        village.Run.Run(0.1);
        Assert.Equal([PackageType.Map4P3], Active.Where(type => type.ToString().StartsWith("Map4", StringComparison.Ordinal)));
        // An old one that a letter brings doesn't begin the row anew.
        SOPackageBuy.Instance!.Buy(PackageType.Map4P1);
        Assert.Contains(PackageType.Map4P3, Active);
        Assert.DoesNotContain(PackageType.Map4P2, Active);
    }

    /// <summary>A save adds the offers of a newer version at its end, wherever these stand in the table.</summary>
    [Fact]
    public void Offers_of_a_pool_keep_the_order_of_the_table_in_old_saves()
    {
        using var village = new Village();
        var save = DataManager.Save.PackageNormal;
        // Turns the stored order round to imitate a save whose entries don't follow the table. The
        // restart makes the game work from that order.
        save.Dictionary = new(save.Dictionary.Reverse());
        save.Save();
        village.Run.Run(0.1);
        village.Restart();
        Offers.Open(PackageType.Map4P1);
        Offers.Open(PackageType.Map4P2);
        // If the stored order counted, the later offer might not replace the earlier. The outcome
        // has to be the same as with an orderly save.
        Assert.Equal([PackageType.Map4P2], Active.Where(type => type.ToString().StartsWith("Map4", StringComparison.Ordinal)));
    }

    [Fact]
    public void What_ended_while_nobody_played_makes_room_for_the_next()
    {
        using var village = new Village();
        Offers.Open(PackageType.Starter);
        village.Run.Run(1);
        // The offer runs out during the 20 days away. Loading has to mark it finished and open its
        // successor without any event.
        village.Restart(TimeSpan.FromDays(20));
        Assert.Equal([PackageType.NewStarter], Active.Where(type => type is PackageType.Starter or PackageType.NewStarter));
        Assert.True(SaveOf(PackageType.Starter).IsFinish);
    }

    [Fact]
    public void Help_comes_once_a_week_and_with_a_full_count()
    {
        using var village = new Village();
        var people = DataManager.Save.Worker;
        // Fills the village up to 16 people. Ids from 1000 on keep the added ones apart from each
        // other.
        for (var i = people.Dictionary.Count; i < 16; i++) people.Add(new WorkerSave { Id = 1000 + i });
        // Neither adding with true nor removing with false opens the offer. Only adding with false
        // does.
        Raise("evtAddWorkerClicked", true);
        Raise("evtRemoveWorkerClicked", false);
        Assert.DoesNotContain(PackageType.Map12P1, Active);
        Raise("evtAddWorkerClicked", false);
        Assert.Contains(PackageType.Map12P1, Active);
        Assert.True(Take(PackageType.Map12P1));
        // Bought and gone, it stays away at 6.9 days. With 0.2 more, 7.1 days have passed and the
        // same event brings it back.
        village.Run.UtcNow += TimeSpan.FromDays(6.9);
        Raise("evtAddWorkerClicked", false);
        Assert.DoesNotContain(PackageType.Map12P1, Active);
        village.Run.UtcNow += TimeSpan.FromDays(0.2);
        Raise("evtAddWorkerClicked", false);
        // Counted and not merely looked for, since a second opening must not list it twice.
        Assert.Equal(1, Active.Count(type => type == PackageType.Map12P1));
        Assert.True(Take(PackageType.Map12P1));
    }

    [Fact]
    public void An_offer_that_ends_while_it_is_open_closes_its_popup()
    {
        using var village = new Village();
        Offers.Open(PackageType.Map9P2);
        GameScene.Instance!.Show<UIPackage>(new UIPackageData(PackageType.OnlyOne, -1, PackageType.Map9P2));
        village.Run.Run(1);
        Assert.True(GameScene.Instance.IsShow<UIPackage>());
        // Beyond the offer's time. The window has to close by itself within the short run that
        // follows.
        village.Run.UtcNow += TimeSpan.FromDays(15);
        village.Run.Run(0.2);
        Assert.False(GameScene.Instance.IsShow<UIPackage>());
        // Asking for an offer that has ended opens no window at all, not even an empty one.
        GameScene.Instance.Show<UIPackage>(new UIPackageData(PackageType.OnlyOne, -1, PackageType.Map9P2));
        Assert.False(GameScene.Instance.IsShow<UIPackage>());
    }

    [Fact]
    public void A_basket_in_the_shop_opens_with_the_latest_offer_and_a_tap_beside_it_closes_it()
    {
        using var village = new Village();
        // The offer with the higher number opens first and the other an hour later, so the latest
        // can't be mistaken for the last by name.
        foreach (var type in new[] { PackageType.Map9P2, PackageType.Map9P1 })
        {
            Offers.Open(type);
            village.Run.UtcNow += TimeSpan.FromHours(1);
            village.Run.Run(0.1);
        }
        UIMarket.Open(MarketStatus.Chest);
        village.Run.Run(0.5);
        var button = UIButtonPackage.Of(new UIPackageData(PackageType.All))!;
        // The button's First is the older offer, while the end of the active list is the newer.
        // The window must go by the latter.
        Assert.Equal((PackageType.Map9P2, PackageType.Map9P1), (button.First, Active[^1]));
        button.OnClick();
        village.Run.Run(1.2);
        Assert.Equal(PackageType.Map9P1, GameScene.Instance!.View<UIPackage>()!._carousel.Centered!.Get<UIPackageItem>()!.Row.Type);
        village.Run.Tap(new System.Numerics.Vector2(540, 60));
        village.Run.Run(1);
        Assert.False(GameScene.Instance.IsShow<UIPackage>());
    }

    [Fact]
    public void A_basket_closed_with_its_gift_in_it_has_a_dot_until_that_is_taken()
    {
        using var village = new Village();
        var drawer = Scenes.Find<UIDrawer>()!;
        Offers.Open(PackageType.Map11P1);
        village.Run.Run(0.5);
        var button = UIButtonPackage.Of(new UIPackageData(PackageType.All))!;
        var dot = button.Object.Get<UIBadge>()!.content!;
        button.OnClick();
        village.Run.Run(1.2);
        // While the window is open the basket is missing from its button.
        Assert.False(button._basket.Active);
        GameScene.Instance!.View<UIPackage>()!.Back();
        village.Run.Run(0.7);
        Assert.False(GameScene.Instance.IsShow<UIPackage>());
        // The window is gone after 0.7 seconds, but the basket returns to the button only in the
        // next half second. Checking for it too early would fail.
        Assert.False(button._basket.Active);
        village.Run.Run(0.5);
        Assert.True(button._basket.Active);
        Assert.True(dot.Active);
        // Having looked into the drawer isn't enough.
        drawer.Toggle();
        drawer.Close();
        Assert.True(drawer.HasNews);
        Assert.True(Take(PackageType.Map11P1));
        village.Run.Run(0.2);
        Assert.False(drawer.HasNews);
    }

    [Fact]
    public void A_stored_offer_that_no_table_knows_keeps_nobody_from_the_others()
    {
        using var village = new Village();
        // Open and with the latest possible time, so it can't simply lapse before the restart
        // reads it.
        DataManager.Save.PackageNormal.Dictionary[PackageType.BattlePassSpin] = new PackageSave { IsOpen = true, LastTime = DateTime.MaxValue };
        DataManager.Save.PackageNormal.Save();
        village.Run.Run(0.2);
        village.Restart();
        // The other offers still open after loading, and the unknown one is left out of the list.
        Assert.Contains(PackageType.TimeTicketGetmore, Active);
        Assert.DoesNotContain(PackageType.BattlePassSpin, Active);
    }

    /// <summary>Each kind of requirement has its trigger, and each trigger names the one that it serves.</summary>
    [Fact]
    public void Everything_that_a_row_asks_for_is_watched()
    {
        using var village = new Village();
        foreach (var row in DataManager.Base.Package.Dictionary.Values)
        {
            // A row without a requirement counts as None, and even None needs a trigger: a null
            // from Make fails the comparison.
            var wanted = row.Require?.Type ?? RequireType.None;
            Assert.Equal(wanted, PackageTriggers.Make(wanted)?.RequireType);
        }
    }
}
