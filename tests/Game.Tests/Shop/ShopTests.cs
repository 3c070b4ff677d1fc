/*
 * Plays the shop in a simulated village and compares what its cards, signs and marks show with
 * what the save holds afterwards. Haymoor builds a settled village with a known stock; a test then
 * opens UIMarket or another view, lets simulated seconds pass with village.Run.Run so that shelves
 * and popups can catch up, and reads page and save again. TakeAll clicks through the cards of a
 * view and measures the gains with Owned. The save and GameScene.Instance are static, so a village
 * has to stand before they are touched, and the shared xUnit collection keeps these tests from
 * running side by side.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>What stands in the shop, and that each card gives what it shows.</summary>
[Collection("Game")]
public sealed class ShopTests
{
    /// <summary>
    /// Looked up at every use instead of being kept, so it follows whichever save DataManager holds
    /// at that moment.
    /// </summary>
    static DatasaveManager Save => DataManager.Save;

    /// <summary>Every offer of the villages, from its card.</summary>
    [Fact]
    public void Every_offer_gives_what_its_card_shows()
    {
        using var village = Haymoor();
        // Packages of events and types that aren't built are passed over, and so is the first
        // purchase, which the tests of the welcome basket cover.
        foreach (var row in DataManager.Base.Package.Dictionary.Values.Where(row => row.Event == RemoteEventType.None && row.Type.IsBuilt() && row.Type != PackageType.FirstPurchase))
        {
            if (!Assets.Get<SOPackageActive>().Active.Contains(row.Type)) Assets.Get<SOPackageOpen>().Open(row.Type);
            GameScene.Instance!.Show<UIPackage>(new UIPackageData(PackageType.Fixed, -1, row.Type));
            village.Run.Run(0.5);
            // At least one card has to be taken from each package, so a view that shows no loot
            // fails instead of passing unnoticed.
            TakeAll(village, GameScene.Instance.View<UIPackage>()!, 1);
            village.Run.Run(0.1);
            // Popups left by the rewards are closed before the next package is shown. The matches
            // are copied first because hiding a view may change the list that is being walked.
            foreach (var view in GameScene.Instance.Views.Where(view => view is { IsPopup: true, IsShow: true }).ToArray()) view.Hide();
        }
    }

    [Fact]
    public void Shelves_keep_their_columns_while_one_looks_and_the_scenes_gems_say_when_scenes_are_skipped()
    {
        using var village = Haymoor();
        Screen.Window = new PlayArea(1280, 720).Window;
        var page = UIMarket.Open(MarketStatus.Chest)!;
        village.Run.Run(1);
        // Columns notes the X of each visible shelf by its status; two distinct values mean two
        // columns.
        var before = Columns();
        Assert.Equal(2, before.Values.Distinct().Count());
        Assert.True(Announces());
        UIMarket.Open(MarketStatus.Privilege);
        // Seven days without scenes begin while the other page is open. Back on the chest page the
        // gem shelf must have dropped its line about them, though no shelf may have changed
        // columns.
        Save.Ad.SetLastTimeRemainRemoveAd(7);
        village.Run.Run(3);
        UIMarket.Open(MarketStatus.Chest);
        village.Run.Run(1);
        // Walks the shelves visible now: one that wasn't there before makes the lookup fail, while
        // one that has gone isn't compared.
        Assert.All(Columns(), shelf => Assert.Equal(before[shelf.Key], shelf.Value));
        Assert.False(Announces());

        // What was taken leaves room, which is evened out until the next visit.
        ShopGifts.TakeAll();
        GameScene.Instance!.Hide<UIMarket>();
        UIMarket.Open(MarketStatus.Chest);
        village.Run.Run(3);
        var shelves = page.DicItem.Values.Where(static shelf => shelf is { Object.Active: true } and not UIGemPacks).Select(static shelf => shelf.Object.Rect).ToList();
        // How far down a shelf's lower edge lies, counted as a positive number. With a height of
        // 200, a pivot of 1 and a Y of -300 that is 200 * 1 + 300 = 500.
        float End(RectTransform shelf) => shelf.Size.Y * shelf.Pivot.Y - shelf.AnchoredPosition.Y;
        // Without its last shelf the fullest column is no fuller than the other.
        var columns = shelves.GroupBy(static shelf => shelf.AnchoredPosition.X).Select(column => column.Select(End).Order().ToList()).OrderBy(static ends => ends[^1]).ToList();
        // Columns are sorted by their lowest edge, so the last is the fullest. With edges at 300,
        // 700, 900 against 400, 750, the 700 above the last shelf is within 750 and passes;
        // against 400, 650 it would fail, as the last shelf should have gone to the other side. A
        // column of one shelf yields 0.
        Assert.InRange(columns[^1].SkipLast(1).LastOrDefault(), 0, columns[0][^1]);

        // Gems have a row for themselves.
        Dictionary<ShopStatus, float> Columns() => page.DicItem.Where(static shelf => shelf.Value is { Object.Active: true } and not UIGemPacks)
            .ToDictionary(static shelf => shelf.Key, static shelf => shelf.Value.Object.Rect.AnchoredPosition.X);
        // Looks for a word of the displayed text in any case, so rewording the gem shelf's
        // announcement means changing this too.
        bool Announces() => page.DicItem[ShopStatus.GemPack].GetAllInChildren<Label>().Any(static words => words.Text.Contains("theatre", StringComparison.OrdinalIgnoreCase));
    }

    [Fact]
    public void Signs_below_the_first_table_stay_where_they_are_whatever_is_taken()
    {
        using var village = Haymoor();
        Screen.Window = new PlayArea(1280, 800).Window;
        var page = UIMarket.Open(MarketStatus.Chest)!;
        village.Run.Run(1);
        // The buttons are gathered once, so both calls of Places list the same signs in the same
        // order.
        var signs = page.GetInChildren<ShopBoard>()!.GetAllInChildren<Button>().Select(static sign => sign.Object).ToList();
        var before = Places();
        var baskets = page.DicItem[ShopStatus.Package].Object;
        Assert.True(baskets.Active);
        // Switches the shelf off directly, which tests the layout alone, without taking anything
        // from the shelf.
        baskets.Active = false;
        village.Run.Run(3);
        Assert.Equal(before, Places());

        // A hidden sign counts as an empty rectangle, so one that appears or disappears is a
        // difference just like one that moves.
        List<Rect> Places() => signs.ConvertAll(static sign => sign.IsActive ? sign.Rect.Rect.Through(sign.Rect.Matrix) : default);
    }

    [Fact]
    public void A_game_that_starts_anew_leaves_half_filled_shelves_behind()
    {
        using var village = Haymoor();
        UIMarket.Open(MarketStatus.Privilege);
        // No time passes between opening the page and loading the scene, so work the page has put
        // off to later frames meets a scene that is being replaced. The second afterwards gives
        // such work time to show up in Errors.
        Scenes.Load(SceneNames.Normal);
        village.Run.Run(1);
        Assert.Empty(village.Run.Errors);
    }

    /// <summary>What is free has a green button, and without that the best of what can be bought.</summary>
    [Fact]
    public void Free_things_in_the_shop_call_before_others()
    {
        using var village = Haymoor();
        // Save on a loot object leads to the stored amount of its type, so this sets the purse
        // itself. A fixed 120 gems keep the chest expected at the end from depending on the
        // village's stock.
        new MaterialData { Type = MaterialType.Gem }.Save.Value = 120;
        var button = Sprites.Find("Kit/Button_Green_Small");
        // A tag calls if it is active and wears the green button; it is named after the object it
        // hangs on. The comparisons below also hold the order in which FindAll returns the tags.
        string[] Calling() => [.. Scenes.FindAll<PriceTag>().Where(tag => tag.Object.IsActive && tag.Object.Get<Image>()!.Sprite == button).Select(static tag => tag.Object.Parent!.Name)];
        UIMarket.Open(MarketStatus.Chest);
        village.Run.Run(2);
        Assert.Equal(["Gems", "WoodChest"], Calling());
        ShopGifts.TakeAll();
        village.Run.Run(1);
        // Taking the gifts can leave views above the shop. They are hidden one by one, with a
        // second for the next to come up, until the market is the final view or none is left.
        while (GameScene.Instance!.GetEngine<FinalViewEngine>()?.Final is { } view and not UIMarket)
        {
            view.Hide();
            village.Run.Run(1);
        }
        Assert.Equal(["RareChest"], Calling());
    }

    /// <summary>Every card of every page, on a day on which all of them are ripe.</summary>
    [Fact]
    public void Everything_on_the_shelves_gives_what_its_card_shows()
    {
        using var village = Haymoor();
        // StoreTests has gempack5 ripen after 120 days, the longest first wait it lists; 130 days
        // go past that.
        village.Run.UtcNow += TimeSpan.FromDays(130);
        village.Run.Run(1);
        UIMarket.Open(MarketStatus.Chest);
        village.Run.Run(0.5);
        // The ticket box; the packs and the scene's gems have tests of their own.
        TakeAll(village, GameScene.Instance!.View<UIMarket>()!.Navigation.GetView<UIMarketTabView>(MarketStatus.Chest)!, 1);
        var privileges = UIMarket.Open(MarketStatus.Privilege)!;
        village.Run.Run(0.5);
        // Remaining times are read before anything is taken and must be zero or less. The 30 days
        // at the end then come from these clicks alone, not from time that was left.
        var (vip, month) = (Save.Vip.TimeRemainVip, Save.GemMonth.TimeRemain);
        TakeAll(village, privileges, 1);
        ((UIVipShop)privileges.DicItem[ShopStatus.Vip])._obtain.OnClick();
        Assert.True(vip <= TimeSpan.Zero && month <= TimeSpan.Zero);
        // Rounded to whole days, since the clock has moved on a little since the clicks and the
        // exact remainder is just under 30.
        Assert.Equal((30, 30), (Math.Round(Save.Vip.TimeRemainVip.TotalDays), Math.Round(Save.GemMonth.TimeRemain.TotalDays)));
    }

    [Fact]
    public void Offers_turn_by_themselves_but_not_under_the_pointer()
    {
        using var village = Haymoor(isWelcome: true);
        // Two offers are opened so that the carousel has another card to turn to.
        foreach (var offer in new[] { PackageType.Starter, PackageType.Map9P2 }) Assets.Get<SOPackageOpen>().Open(offer);
        var cards = ((UIShopPack)UIMarket.Open(MarketStatus.Chest, ShopStatus.Package)!.DicItem[ShopStatus.Package])._carousel;
        village.Run.Run(2);
        // The corner of the window lies off the carousel, so it may turn; the centre of its
        // rectangle, carried through its matrix, lies on it and must hold it still.
        Assert.True(Turns(Vector2.Zero));
        var rect = cards.Object.Rect;
        Assert.False(Turns(rect.Rect.Through(rect.Matrix).Center));

        bool Turns(Vector2 pointer)
        {
            Input.Push(InputEvent.Move(pointer));
            // What had begun ends first.
            village.Run.Run(1);
            var before = cards.Centered;
            // Just start and end are compared: the carousel has to turn within four seconds, but
            // not so often that the first card is back in the centre.
            village.Run.Run(4);
            return cards.Centered != before;
        }
    }

    /// <summary>The light behind what is free had a turn of its own: an empty place between two arrows.</summary>
    [Fact]
    public void Nothing_but_offers_takes_its_turn()
    {
        using var village = Haymoor(isWelcome: true);
        foreach (var offer in new[] { PackageType.Starter, PackageType.Map9P2 }) Assets.Get<SOPackageOpen>().Open(offer);
        var page = UIMarket.Open(MarketStatus.Chest, ShopStatus.Package)!;
        village.Run.Run(2);
        var shelf = (UIShopPack)page.DicItem[ShopStatus.Package];
        // Hangs the highlight on the shelf's pick by hand, then lets the carousel gather its cards
        // again. If the highlight were counted as a card, Count would exceed the number of offers
        // in Top.
        page._pick.Mark(shelf.Pick);
        shelf._carousel.Collect();
        // Without an active highlight the count below would prove nothing.
        Assert.True(page._pick.Object.IsActive);
        Assert.Equal(shelf.Top.Count, shelf._carousel.Count);
    }

    [Fact]
    public void Some_gems_can_be_taken_every_day()
    {
        using var village = Haymoor();
        var shelf = (UIDailyBenefit)UIMarket.Open(MarketStatus.Chest)!.DicItem[ShopStatus.DailyBenefit];
        village.Run.Run(1);
        var gems = Owned(MaterialType.Gem);
        // The click takes the day's gems. The direct Claim after it must be refused, with the
        // refusal as the latest toast, and the gain is measured after both, so a second helping
        // would show.
        shelf.OnClick();
        Assert.False(UIDailyBenefit.Claim());
        Assert.Equal(Localisation.Get("Market/NotClaimDailyBenefit"), Scenes.FindAll<UIToastItem>().Last().txtContent.Text);
        Assert.Equal(DataManager.Live.Config.DailyBenefit_Gem, Owned(MaterialType.Gem) - gems);
        Assert.False(shelf._tag.Object.Active);
        // One calendar day later the tag has to come back by itself, with the page still open.
        village.Run.UtcNow += TimeSpan.FromDays(1);
        village.Run.Run(2);
        Assert.True(shelf._tag.Object.Active);
    }

    [Fact]
    public void On_days_without_scenes_what_comes_after_one_is_free()
    {
        // The welcome basket is left open here, and a week without scenes is taken from the store,
        // so the gifts are gathered in the state that a real taking leaves behind.
        using var village = Haymoor(isWelcome: false);
        Save.Tutorial.Complete.Add(Lesson.HeroesOpen);
        Store.Take(DataManager.Base.RemoveAd.Dictionary[RemoveAdType.Week].Product);
        // The second chest and the last gear box come after one, too.
        var scenes = Save.Ad.Dictionary[AdType.Reward].Count + Save.Shop.NumberAdsGemRemaining + 2;
        ShopGifts.TakeAll();
        Assert.Equal((0, 0, false, 0), (Save.Shop.NumberAdsGemRemaining, Save.Chest.AdsAvailable, Save.Chest.FreeAvailable, Save.GearBoxes.Box[GearBoxRarity.Common]));
        // Skipped scenes are still counted as seen. With 1 counted before and 3 helpings of gems
        // left, the expected count is 1 + 3 + 2 = 6.
        Assert.Equal(scenes, Save.Ad.Dictionary[AdType.Reward].Count);
    }

    [Fact]
    public void Between_fights_the_shop_gives_as_much_as_at_home()
    {
        using var village = Haymoor(isWelcome: false);
        SettledVillage.Staff();
        var machine = DataManager.Base.TimeMachine.Dictionary[1];
        // Notes by type what one machine gives at home, to be held against the same machine in the
        // battle scene, where the village's buildings aren't loaded in the same way.
        var goods = TimeMachineGains.Of(machine, 1).Select(static gain => gain.Data).OfType<MaterialData>().ToDictionary(static good => good.Type, static good => good.Value);
        Travel(SceneNames.Battle);
        foreach (var gain in TimeMachineGains.Of(machine, 1).Select(static gain => gain.Data).OfType<MaterialData>()) Assert.Equal(goods[gain.Type], gain.Value, gain.Value * 0.01);
        // The loop above checks just what is listed, so a good missing in battle would slip
        // through it. Equal counts catch that.
        Assert.Equal(goods.Count, TimeMachineGains.Of(machine, 1).Count);
        Assert.True(Store.Take(DataManager.Base.RemoveAd.Dictionary[RemoveAdType.Week].Product));
        Assert.True(Save.Ad.IsFirstBuy);
        // The neighbours' baskets lie there too.
        var gems = Owned(MaterialType.Gem);
        Assert.True(Store.IsReady(DataManager.Base.Package.Dictionary[PackageType.TimeTicketGetmore].ProductId));
        ShopGifts.TakeAll();
        Assert.True(Owned(MaterialType.Gem) > gems);
        Travel(SceneNames.Normal);
        // The week taken in battle also earned the welcome basket; it is handed over once the
        // village scene is back, within five seconds.
        village.Run.RunUntil(static () => Save.FirstPurchase.IsSuccess, 5);

        void Travel(string scene)
        {
            // Everything of the running scene is killed before the next is loaded, and a second
            // passes so that the new scene can start up.
            GameManager.Instance.KillAll();
            MonoScene.Instance.Load(scene);
            village.Run.Run(1);
        }
    }

    [Fact]
    public void Who_returns_reads_what_happened_meanwhile_before_he_is_given_more()
    {
        using var village = Haymoor(isWelcome: false);
        SettledVillage.Staff();
        // Moving the last offline time back by five hours makes the game treat the player as
        // returning, which holds back the welcome basket earned on the next line.
        Save.Offline.LastTimeOffline -= TimeSpan.FromHours(5);
        Assert.True(Store.Take(DataManager.Base.RemoveAd.Dictionary[RemoveAdType.Week].Product));
        village.Run.Run(6);
        Assert.False(Save.FirstPurchase.IsSuccess);
        // Sets the offline time anew, after which nothing stands in the basket's way and it has to
        // arrive.
        Save.Offline.ForceSetLastTimeOffline();
        village.Run.RunUntil(static () => Save.FirstPurchase.IsSuccess, 5);
    }

    /// <summary>
    /// Leaves the shop at two moments of the scrolling: almost at once, and after 0.4 seconds.
    /// </summary>
    [Theory]
    [InlineData(0.05), InlineData(0.4)]
    public void Who_leaves_the_shop_on_the_way_to_its_gems_can_look_around_the_next_time(double after)
    {
        using var village = Haymoor();
        UIMarket.OpenGems();
        village.Run.Run(after);
        GameScene.Instance!.Hide<UIMarket>();
        village.Run.Run(0.1);
        var page = UIMarket.Open(MarketStatus.Chest)!;
        // Noted right after reopening. If the broken-off way to the gems went on, the container
        // would have moved two seconds later; if it had left its lock behind, the ScrollRect would
        // still be disabled.
        var top = page._scroll._container.AnchoredPosition;
        village.Run.Run(2);
        Assert.True(page._scroll.ScrollRect.Enabled);
        Assert.Equal(top, page._scroll._container.AnchoredPosition);
    }

    /// <summary>All purses are in sight, and nothing of what stands above them.</summary>
    [Fact]
    public void The_way_to_gems_leads_to_their_shelf()
    {
        using var village = Haymoor();
        Screen.Window = new PlayArea(1280, 720).Window;
        UIMarket.OpenGems();
        village.Run.Run(2);
        var page = GameScene.Instance!.View<UIMarket>()!.Navigation.GetView<UIMarketTabView>(MarketStatus.Chest)!;
        var purses = page.DicItem[ShopStatus.GemPack];
        // Both rectangles are as seen on the screen, with Y as the lower edge and Top as the upper
        // one. The gem shelf must lie wholly inside the scroll area.
        var (place, seen) = (LessonRoom.Seen(purses.Object), LessonRoom.Seen(page._scroll.Object));
        Assert.True(place.Y >= seen.Y && place.Top <= seen.Top);
        // Each other visible shelf has to end above the scroll area; one unit is allowed for
        // rounding.
        Assert.All(page.DicItem.Values.Where(shelf => shelf != purses && shelf.Object.Active), shelf => Assert.True(LessonRoom.Seen(shelf.Object).Y >= seen.Top - 1));
    }

    /// <summary>What is free goes first; who has taken it all is shown the chest that holds most, and none before he can pay for that.</summary>
    [Fact]
    public void One_thing_stands_out_in_the_shop()
    {
        using var village = Haymoor();
        Save.Tutorial.Complete.Add(Lesson.HeroesOpen);
        var page = UIMarket.Open(MarketStatus.Chest)!;
        village.Run.Run(1);
        // While something is free the mark stands on it without a reason beside it; the reason
        // appears with the chest below.
        Assert.Equal(("Gems", false), (page._pick.Object.Parent!.Name, page._pick._why.Active));
        ShopGifts.TakeAll();
        new MaterialData { Type = MaterialType.Gem }.Save.Value = 150;
        village.Run.Run(2);
        Assert.Equal(("Most hero pieces", "RareChest"), (page._pick._txtWhy.Text, page._pick.Object.Parent!.Name));
        // 150 gems were enough for the mark to recommend a chest. With 60 it has to vanish, not
        // move on to some cheaper ware.
        new MaterialData { Type = MaterialType.Gem }.Save.Value = 60;
        village.Run.Run(2);
        Assert.False(page._pick.Object.Active);
    }

    [Fact]
    public void The_way_to_time_machines_leads_to_the_table_that_they_share()
    {
        using var village = Haymoor();
        UITimeMachine? found = null;
        // The callback receives the shelf once the way there is done, so found stays null until
        // time has passed.
        var page = UIMarket.Open(MarketStatus.Chest, ShopStatus.TimeMachine, shelf => found = (UITimeMachine)shelf)!;
        village.Run.Run(2);
        // The shared table stands at the top of the page, so the way to it needs no scrolling.
        Assert.Equal(0, page._scroll._container.AnchoredPosition.Y);
        found!.Items[0].OnClick();
        Assert.True(GameScene.Instance!.IsShow<UIInfoTimeMachine>());
    }

    [Fact]
    public void Prices_are_red_when_the_gems_are_gone_and_the_shop_stays_open()
    {
        using var village = Haymoor();
        UIMarket.Open(MarketStatus.Chest);
        village.Run.Run(1);
        // Free things are taken first so that the machine's tag shows a price in gems.
        ShopGifts.TakeAll();
        village.Run.Run(2);
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.Gem, Value = 1000 });
        Assert.Equal(Color.White, Price().Number);
        // Spends exactly what is there. No time passes before Price reads the tag, so the tag has
        // to follow the inventory at once, not at the next refresh.
        Save.MaterialInventory.Subtract(new MaterialData { Type = MaterialType.Gem, Value = Owned(MaterialType.Gem) });
        Assert.Equal((Sprites.Find("Kit/Counter"), PanelParts.Alarming), Price());

        static (Sprite? Ground, Color Number) Price()
        {
            var price = Scenes.FindAll<UITimeMachineItem>()[0]._price;
            return (price.Get<Image>()!.Sprite, price.GetInChildren<Label>()!.Color);
        }
    }

    [Fact]
    public void A_free_crate_alone_calls_where_the_chests_are()
    {
        using var village = Haymoor();
        Save.Tutorial.Complete.Add(Lesson.HeroesOpen);
        ShopGifts.TakeAll();
        // Everything free has been taken; setting the last free opening back by a day makes the
        // crate the one gift left.
        Save.Chest.LastFreeOpenTime = village.Run.UtcNow.AddDays(-1);
        var page = UIMarket.Open(MarketStatus.Chest)!;
        village.Run.Run(1);
        Assert.True(page._pick.Object.Parent!.Get<UIChestCard>()!.IsFreeNow);
        // Shows that the mark comes from the crate and not from the daily gems.
        Assert.False(((UIDailyBenefit)page.DicItem[ShopStatus.DailyBenefit])._tag.Object.Active);
    }

    [Fact]
    public void In_a_wide_shop_a_board_leads_to_its_other_pages()
    {
        using var village = Haymoor();
        Screen.Window = new PlayArea(1280, 800).Window;
        UIMarket.Open(MarketStatus.Chest);
        village.Run.Run(1);
        // Taps the sign by its visible words, so the way through input and button is tested along
        // with the change of page.
        village.Run.Tap("VIP Days");
        village.Run.Run(1);
        Assert.True(GameScene.Instance!.View<UIMarket>()!.Navigation.GetView<UIMarketTabView>(MarketStatus.Privilege)!.Object.Active);
    }

    [Fact]
    public void Nothing_calls_while_one_can_only_wait()
    {
        using var village = Haymoor();
        var page = UIMarket.Open(MarketStatus.Privilege)!;
        village.Run.Run(1);
        foreach (var gift in page.GetAllInChildren<UIButtonObtain>()) gift.OnClick();
        village.Run.Run(2);
        // The smallest wait is above zero, so every button on the page is waiting and there is
        // nothing for the mark to point to.
        Assert.True(page.GetAllInChildren<UIButtonObtain>().Min(static gift => gift.Wait) > TimeSpan.Zero);
        Assert.False(page._pick.Object.Active);
    }

    [Fact]
    public void Packs_of_gems_hold_the_number_on_them()
    {
        using var village = Haymoor();
        village.Run.UtcNow += TimeSpan.FromDays(130);
        village.Run.Run(1);
        var shelf = (UIGemPacks)UIMarket.Open(MarketStatus.Chest)!.DicItem[ShopStatus.GemPack];
        village.Run.Run(0.5);
        foreach (var pack in shelf._items.OfType<UIGemPackPurchaseItem>())
        {
            var before = Owned(MaterialType.Gem);
            pack._obtain.OnClick();
            // The second click falls in the same instant and must give nothing: the gain below has
            // to match the printed number once, not twice.
            pack._obtain.OnClick();
            Assert.Equal(double.Parse(pack._txtTotal.Text), Owned(MaterialType.Gem) - before);
        }
    }

    [Fact]
    public void What_was_taken_keeps_its_place_until_the_player_leaves()
    {
        using var village = Haymoor();
        village.Run.UtcNow += TimeSpan.FromDays(130);
        village.Run.Run(1);
        var page = UIMarket.Open(MarketStatus.Chest)!;
        village.Run.Run(1);
        var (offers, purses) = (page.DicItem[ShopStatus.Package], (UIGemPacks)page.DicItem[ShopStatus.GemPack]);
        // Reads the heights of the purses, which would shift if something above them collapsed.
        float[] Places() => [.. purses._items.Select(static purse => purse.Transform.Position.Y)];
        var before = Places();
        offers.GetInChildren<UIButtonObtain>()!.OnClick();
        foreach (var purse in purses._items.OfType<UIGemPackPurchaseItem>()) purse._obtain.OnClick();
        village.Run.Run(2);
        // A wait proves that the offer was really taken; otherwise unchanged places would mean
        // nothing.
        Assert.True(offers.GetInChildren<UIButtonObtain>()!.Wait > TimeSpan.Zero);
        Assert.Equal(before, Places());
        GameScene.Instance!.Hide<UIMarket>();
        UIMarket.Open(MarketStatus.Chest);
        village.Run.Run(1);
        // The room is given up at the next visit: the emptied shelf is gone after closing and
        // reopening.
        Assert.False(offers.Object.Active);
    }

    /// <summary>A dot means something that can be taken now, and goes with it.</summary>
    [Fact]
    public void Dots_in_the_shop_go_out_with_what_is_free()
    {
        using var village = Haymoor(isWelcome: true);
        Assets.Get<SOPackageOpen>().Open(PackageType.Map9P2);
        Assert.True(ShopQuestions.HasBasket);
        ShopGifts.TakeAll();
        // What comes after a scene calls as soon as scenes are skipped.
        Assert.True(Save.Ad.IsShowReward && Save.Shop.IsAdsGemAvailable);
        // Gems behind a scene are still to be had at this point, yet no dot may show for them.
        Assert.False(ShopQuestions.HasBasket || ShopQuestions.HasFreeWares || ShopQuestions.HasGearBox);
        Save.Ad.SetLastTimeRemainRemoveAd(1);
        Assert.True(ShopQuestions.HasFreeWares && ShopQuestions.HasGearBox);
        ShopGifts.TakeAll();
        Assert.False(ShopQuestions.HasFreeWares || ShopQuestions.HasGearBox);
        // Nobody is called to days without plays: many like those best.
        Assert.Contains(DataManager.Base.RemoveAd.Dictionary.Values, static days => Store.IsReady(days.Product));
        foreach (var product in new[] { Products.Vip, Products.GemMonth })
            if (Store.IsReady(product)) Store.Take(product);
        // The two products are taken just if they are ripe, so the expected dot is read from the
        // save: it shows if a gem month runs and today's part is open.
        Assert.Equal(Save.GemMonth is { IsEnable: true, IsDaily: true }, ShopQuestions.HasFreeExtras);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void One_tap_takes_all_that_is_free_and_one_list_tells_of_it(bool isSceneless)
    {
        using var village = Haymoor();
        Save.Tutorial.Complete.Add(Lesson.HeroesOpen);
        if (isSceneless) Save.Ad.SetLastTimeRemainRemoveAd(7);
        Assets.Get<SOPackageOpen>().Open(PackageType.Map4P1);
        UIMarket.Open(MarketStatus.Chest);
        village.Run.Run(1);
        var before = Owned(MaterialType.Gem);
        Scenes.FindAll<UIDailyBenefit>()[0]._all.Get<Button>()!.Click();
        // After one click nothing free remains, and the views that open chests and gear boxes one
        // at a time must stay away.
        Assert.Equal((0, false, false), (FreeGifts.Count, ShopQuestions.HasFreeWares, ShopQuestions.HasGearBox));
        Assert.False(GameScene.Instance!.IsShow<UIOpenChest>() || GameScene.Instance.IsShow<UIOpenGearBox>());
        var listed = GameScene.Instance.View<UILoot>()!;
        village.Run.Run(4);
        // Single demands one entry for all gems, however many gifts held some, and its amount must
        // equal the whole gain.
        Assert.Equal(Owned(MaterialType.Gem) - before, listed._reward.ListItems.Select(static item => item.Shown).OfType<MaterialData>().Single(static good => good.Type == MaterialType.Gem).Value);
        Assert.False(Scenes.FindAll<UIDailyBenefit>()[0]._all.Active);
    }

    /// <summary>
    /// With none owned, the machine is paid for: 500 - 480 leaves 20 gems. With five owned, three
    /// are used, two remain and the 500 gems stay untouched. Both cases need a purse that is empty
    /// before the 500 are added.
    /// </summary>
    [Theory]
    [InlineData(0, 480)]
    [InlineData(5, 0)]
    public void A_time_machine_brings_what_it_shows_for_its_price(int owned, double gems)
    {
        using var village = Haymoor();
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.Gem, Value = 500 });
        Save.TimeMachine.Dictionary[3].Value = owned;
        var view = GameScene.Instance!.Show<UIInfoTimeMachine>(3)!;
        if (owned > 0)
        {
            village.Run.Run(0.5);
            village.Run.Tap("Max");
            Assert.Equal($"{owned}", view._txtCount.Text);
            // Max has just shown all five; going down to three makes the remainder of two
            // distinguishable from using one or all.
            view.SetCount(3);
        }
        var shown = view._reward.ListItems.Select(icon => (MaterialData)icon.Shown!).ToList();
        Assert.NotEmpty(shown);
        var before = shown.ToDictionary(good => good.Type, good => Owned(good.Type));
        village.Run.Run(0.5);
        village.Run.Tap(owned > 0 ? "Use" : "480");
        // The village goes on working meanwhile, so a gain may differ by one percent plus 20: for
        // 2000 shown, by up to 40.
        foreach (var good in shown) Assert.Equal(good.Value, Owned(good.Type) - before[good.Type], good.Value * 0.01 + 20);
        Assert.Equal(500 - gems, Owned(MaterialType.Gem));
        Assert.Equal(owned > 0 ? 2 : 0, Save.TimeMachine.Dictionary[3].Value);
    }

    /// <summary>Half of what they would bring home meanwhile.</summary>
    [Fact]
    public void An_hour_of_hunters_is_an_hour_in_which_they_hunt()
    {
        using var village = Haymoor();
        var lodge = SOConstruction.Instance!.GetOnly(ConstructionType.Hunting)!;
        // Yield of one round times the rounds in an hour, halved. A yield of 10 with rounds of 60
        // seconds would give 10 * 3600 / 60 / 2 = 300.
        double Half(int hunters) => lodge.Data.GetProduct(hunters)!.Value * 3600 / HuntingConstruction.RoundSeconds / 2;
        Assert.Equal(Half(lodge.Actors.Count), new MaterialMinuteData { Type = MaterialType.Meat, Value = 60 }.ToMaterialData().Value, 0.01);
        var machine = TimeMachineGains.Of(DataManager.Base.TimeMachine.Dictionary[2], 1);
        // Sixty minutes of meat count the hunters at work now, but the machine counts with a fully
        // staffed lodge, hence MaxActor here.
        Assert.Equal(Half(lodge.MaxActor()), machine.Select(static gain => gain.Data).OfType<MaterialData>().Single(static good => good.Type == MaterialType.Meat).Value, 0.01);
    }

    [Fact]
    public void The_welcome_basket_comes_once_and_also_after_a_kill()
    {
        using var village = Haymoor(isWelcome: false);
        var before = Owned(MaterialType.Gem);
        Assert.True(Store.Take(ProductData.IdOf("gempack0")));
        village.Run.Run(0.3);
        // Restarts 0.3 seconds after the taking, before the basket has been shown; the claim has
        // to survive and the basket has to appear afterwards.
        village.Restart();
        village.Run.RunUntil(static () => GameScene.Instance!.IsShow<UIRewardFullScreen>(), 8);
        // The pack brings 10, its first taking 20 more, and the basket 30.
        Assert.Equal(before + 10 + 20 + 30, Owned(MaterialType.Gem));
        village.Run.UtcNow += TimeSpan.FromDays(1);
        Assert.True(Store.Take(ProductData.IdOf("gempack0")));
        village.Run.Run(4);
        // 60 from the first day plus the pack's plain 10: neither the first-time extra nor the
        // basket comes again.
        Assert.Equal(before + 70, Owned(MaterialType.Gem));
    }

    [Fact]
    public void The_welcome_basket_waits_until_a_lesson_is_over()
    {
        using var village = Haymoor(isWelcome: false);
        Save.Tutorial.CurTut = Lesson.PinkAgain;
        Assert.True(Store.Take(ProductData.IdOf("gempack0")));
        // Eight seconds is also the limit given to the basket after the lesson, so its absence
        // here isn't mere slowness.
        village.Run.Run(8);
        Assert.False(GameScene.Instance!.IsShow<UIRewardFullScreen>());
        Save.Tutorial.CurTut = 0;
        village.Run.RunUntil(static () => GameScene.Instance!.IsShow<UIRewardFullScreen>(), 8);
    }

    [Fact]
    public void The_welcome_basket_waits_for_the_second_village_and_leaves_the_scenes_as_they_are()
    {
        // The first village is disposed of at the end of this block, before the next one takes
        // over the shared save.
        using (var first = new Village())
        {
            Assets.Get<SOPackageOpen>().Open(PackageType.Map11P1);
            Assert.True(Store.Take(DataManager.Base.Package.Dictionary[PackageType.Map11P1].ProductId));
            first.Run.Run(8);
            // In the first village the basket is claimed but neither shown nor marked as given.
            Assert.Equal((false, true, false), (GameScene.Instance!.IsShow<UIRewardFullScreen>(), Save.FirstPurchase.IsClaim, Save.FirstPurchase.IsSuccess));
        }
        using var village = Haymoor(isWelcome: false);
        // The second village has a save of its own, so the claim is set by hand; loading the scene
        // again makes the game look at it on arrival.
        Save.FirstPurchase.SetClaim(true);
        GameManager.Instance.KillAll();
        MonoScene.Instance.Load(SceneNames.Normal);
        village.Run.RunUntil(static () => GameScene.Instance!.IsShow<UIRewardFullScreen>(), 20);
        Assert.False(village.Run.Find<UIRewardFullScreen>()!._quiet.Active);
        // Getting the basket must not switch off the scenes.
        Assert.True(Save.Ad.IsShowReward);
    }

    /// <summary>
    /// Builds the second village, settled and stocked. isWelcome tells whether the welcome basket
    /// counts as already given; tests of the basket itself pass false, since it would otherwise not
    /// come.
    /// </summary>
    static Village Haymoor(bool isWelcome = true)
    {
        var village = new Village(map: 1);
        SettledVillage.Settle(8, seconds => village.Run.Run(seconds, 0.05));
        // Goods numbered 0 to 89 get 1000 each; the same range is summed in Owned for random
        // goods.
        foreach (var good in Enum.GetValues<MaterialType>().Where(type => (int)type is >= 0 and < 90)) Save.MaterialProduct.GetMaterial(good).Value = 1000;
        Save.FirstPurchase.SetSuccess(isWelcome);
        Save.Ad.Tracking(AdType.Reward);
        // Collects the gems tied to the first purchase as well, so they don't turn up later among
        // a test's gains.
        if (isWelcome) Save.Shop.CollectFirstPurchaseGem();
        return village;
    }

    /// <summary>Takes whatever has a button and shows rewards beside it, and compares them with the stores.</summary>
    static void TakeAll(Village village, Component screen, int atLeast)
    {
        var taken = 0;
        foreach (var button in screen.GetAllInChildren<UIButtonObtain>())
        {
            // The button of a gem month sits deeper in its card, so the card is looked for
            // upwards; elsewhere the button's parent is the card.
            var card = button.GetInParent<UIMonthGem>()?.Object ?? button.Object.Parent!;
            var shown = card.GetAllInChildren<UILootItem>().Select(icon => icon.Shown!).ToList();
            // A button without loot beside it has nothing to compare, so it is neither clicked nor
            // counted.
            if (shown.Count == 0) continue;
            // Of a gem month only the first part comes at once.
            if (card.Get<UIMonthGem>() != null) shown.RemoveAt(1);
            // Amounts are noted for the whole card before the click, in the order of shown; this
            // has to follow the removal above, or the indices would no longer match.
            var before = shown.ConvertAll(Owned);
            button.OnClick();
            // A chest may add to its neighbours: 25 gained passes for 20 shown beside a chest, but
            // fails on a card without one.
            var isMore = shown.Exists(loot => loot is ChestData);
            for (var i = 0; i < shown.Count; i++)
                Assert.True(IsGiven(shown[i], Owned(shown[i]) - before[i], isMore),
                    $"{card.Name}: {shown[i].ToLootData().Type} {shown[i].Value} gave {Owned(shown[i]) - before[i]}");
            taken++;
            village.Run.Run(0.05);
        }
        Assert.True(taken >= atLeast, $"{screen.Name}: {taken}");
    }

    /// <summary>What a good by the minute and a chest are worth is drawn; a chest can also hold more of what lies beside it.</summary>
    static bool IsGiven(BaseLootData shown, double more, bool isMore) => shown is RandomMaterialMinuteData or MaterialMinuteData or ChestData
        ? more > 0 : more == shown.Value || isMore && more > shown.Value;

    static double Owned(MaterialType type) => Owned(new MaterialData { Type = type });

    /// <summary>
    /// Measures the stock that a piece of loot adds to. Where the receiver is drawn by chance, the
    /// sum over all candidates is taken, so the gain shows whoever gets it. The arm for a named
    /// hero must stand before the general one, and loot of an unknown kind throws, so a new kind
    /// needs an arm here.
    /// </summary>
    static double Owned(BaseLootData loot) => loot switch
    {
        MaterialData good => good.Save.Value,
        TimeTicketData => Save.TimeTicket.Data.Value,
        RandomMaterialMinuteData => Enum.GetValues<MaterialType>().Where(type => (int)type is >= 0 and < 90).Sum(Owned),
        MaterialMinuteData minutes => Owned(minutes.Type),
        HeroFragmentData { IsRandom: false } hero => Cards(Save.HeroNormal.Dictionary[hero.Hero]),
        HeroFragmentData or ChestData => Save.HeroNormal.Dictionary.Values.Sum(Cards),
        _ => throw new NotSupportedException(loot.GetType().Name),
    };

    /// <summary>
    /// Pieces spent on collecting a hero still count. With a cost of 10, going from 8 pieces to a
    /// collected hero with 3 left is 3 + 10 - 8 = 5 gained, not a loss.
    /// </summary>
    static double Cards(HeroSave hero) => hero.Fragment + (hero.IsCollected ? hero.Entity.Craft : 0);
}
