/*
 * Covers reward days without scenes, the buttons that appear and go with them and with offers, and
 * bonuses bound to the calendar. The tests set a starting moment, open the shop where its buttons
 * are needed, and move time by restarting or by changing UtcNow. They then compare the save with
 * what is visible.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>Days on which rewards come without a scene, the buttons of offers, and days that a clock got wrong.</summary>
[Collection("Game")]
public class QuietDayTests
{
    static AdSave Save => DataManager.Save.Ad;

    [Fact]
    public void A_quiet_week_begins_with_a_gift_lengthens_and_ends()
    {
        using var village = new Village(map: 1);
        DataManager.Save.FirstPurchase.SetSuccess(true);
        var week = DataManager.Base.RemoveAd.Dictionary[RemoveAdType.Week];
        OpenShop(village);
        Assert.False(Scenes.Find<UIButtonAds>()!.IsShow);
        // The button for quiet days appears only after a rewarded play. Twenty seconds let that
        // play end.
        AdManager.RewardVideo.Show(AdLocation.R_Gem, null);
        village.Run.Run(20);
        Assert.True(Scenes.Find<UIButtonAds>()!.IsShow);
        GameScene.Instance!.Show<UIInfoRemoveAd>();
        village.Run.Run(1);
        Assert.True(Save.IsShowReward);
        village.Run.Tap("Free");
        village.Run.Run(1);
        Assert.False(Save.IsShowReward);
        Assert.True(Save.IsFirstBuy);
        Assert.True(GameScene.Instance.IsShow<UIRemoveAdBuySuccess>());
        // The success window takes the place of the one that offered the week, rather than lying
        // over it.
        Assert.False(GameScene.Instance.IsShow<UIInfoRemoveAd>());
        // Its gift is in the same window.
        Assert.Single(GameScene.Instance.View<UIRemoveAdBuySuccess>()!._gifts.ListItems);
        Assert.False(GameScene.Instance.IsShow<UILoot>());
        // The tolerance is in days: 0.01 is about 14 minutes, enough for the seconds that have
        // run.
        Assert.Equal(week.Day, Save.TimeRemainRemoveAd.TotalDays, 0.01);
        Assert.False(Scenes.Find<UIButtonAds>()!.IsShow);

        // A day longer than the week lasts, so it has ended and the free one is on offer again.
        village.Restart(TimeSpan.FromDays(week.Day + 1));
        Assert.True(Save.IsShowReward);
        OpenShop(village);
        Assert.True(Scenes.Find<UIButtonAds>()!.IsShow);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void Before_there_is_a_shop_gems_lead_nowhere()
    {
        using var village = new Village(map: 0);
        village.Run.Run(1);
        var gems = Scenes.Find<UIFixGem>()!;
        gems.OnClick();
        village.Run.Run(0.2);
        // In village 0 neither the plus sign nor a tap on the gems may lead to the shop.
        Assert.False(gems.objPlus.Active || GameScene.Instance!.IsShow<UIMarket>());
    }

    [Fact]
    public void An_offer_has_a_button_as_long_as_it_lasts()
    {
        using var village = new Village(map: 1);
        var type = PackageType.Starter;
        // Opened only if the village hasn't begun with it already.
        if (!Assets.Get<SOPackageActive>().Active.Contains(type)) Assets.Get<SOPackageOpen>().Open(type);
        OpenShop(village);
        Assert.Contains(Shown(), static button => button._showPackage.Show == PackageType.Starter);
        // Three seconds past the offer's full time, counted from now, so it has ended whenever it
        // began.
        village.Run.UtcNow = village.Run.UtcNow.Add(DataManager.Save.PackageNormal.Dictionary[type].Time).AddSeconds(3);
        village.Run.Run(0.2);
        // A button that still names the first offer is allowed if its successor has become active.
        Assert.DoesNotContain(Shown(), static button => button._showPackage.Show == PackageType.Starter && !Assets.Get<SOPackageActive>().Active.Contains(PackageType.NewStarter));

        static List<UIButtonPackage> Shown() => [.. Scenes.FindAll<UIButtonPackage>().Where(static button => button.IsShow == true)];
    }

    /// <summary>Days and weekends are the same for everybody: they don't follow a clock that is put right.</summary>
    [Fact]
    public void A_clock_put_back_by_hours_brings_no_gift_of_the_day_or_the_weekend_again()
    {
        // A Saturday at noon, so the bonus of the weekend is on.
        using var village = new Village(new DateTime(2030, 6, 15, 12, 0, 0, DateTimeKind.Utc), map: 1);
        var pack = ProductData.IdOf("gempack0");
        Assert.True(DataManager.Save.BonusGem.HaveBonus);
        Assert.True(Store.Take(pack));
        village.Run.Run(1);
        // The clock goes from 12:00 back to 9:00. The used bonus stays used, and the wait runs to
        // midnight: 24 - 9 = 15 hours.
        village.Restart(TimeSpan.FromHours(-3));
        Assert.True(DataManager.Save.BonusGem.HaveBonus);
        Assert.False(DataManager.Save.BonusGem.Items[0].Bonus);
        Assert.InRange(Store.Wait(pack).TotalHours, 14.9, 15);
    }

    [Fact]
    public void A_bonus_weekend_may_last_into_Monday()
    {
        using var village = new Village(new DateTime(2030, 6, 15, 12, 0, 0, DateTimeKind.Utc), map: 1);
        (DataManager.Live.Config.BonusGem_Start, DataManager.Live.Config.BonusGem_End) = (DayOfWeek.Saturday, DayOfWeek.Monday);
        foreach (var isOpen in new[] { true, false })
        {
            // From Saturday noon the first step leads to Monday, the last day of the bonus, which
            // still counts in full. The second leads to Tuesday, when it is over.
            village.Run.UtcNow = village.Run.UtcNow.AddDays(isOpen ? 2 : 1);
            village.Run.Run(0.2);
            Assert.Equal(isOpen, DataManager.Save.BonusGem.HaveBonus);
        }
    }

    /// <summary>
    /// The half second gives the shop time to appear before its buttons are looked at.
    /// </summary>
    static void OpenShop(Village village)
    {
        UIMarket.Open(MarketStatus.Chest);
        village.Run.Run(0.5);
    }
}
