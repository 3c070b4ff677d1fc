namespace Brindlemoor.Game.Tests;

/// <summary>Days on which rewards come without a scene, and the buttons of offers.</summary>
[Collection("Game")]
public class QuietDayTests
{
    static AdSave Save => DataManager.Save.Ad;

    [Fact]
    public void A_quiet_week_begins_with_a_gift_lengthens_and_ends()
    {
        using var village = new Village(map: 1);
        // The welcome basket has some hours of its own.
        DataManager.Save.FirstPurchase.SetSuccess(true);
        var week = DataManager.Base.RemoveAd.Dictionary[RemoveAdType.Week];
        OpenShop(village);
        Assert.True(Scenes.Find<UIButtonAds>()!.IsShow);
        GameScene.Instance!.Show<UIInfoRemoveAd>();
        village.Run.Run(1);
        Assert.True(Save.IsShowReward);
        village.Run.Tap("Free");
        village.Run.Run(1);
        Assert.False(Save.IsShowReward);
        Assert.True(Save.IsFirstBuy);
        Assert.True(GameScene.Instance.IsShow<UIRemoveAdBuySuccess>());
        Assert.False(GameScene.Instance.IsShow<UIInfoRemoveAd>());
        Assert.Equal(week.Day, Save.TimeRemainRemoveAd.TotalDays, 0.01);
        Assert.False(Scenes.Find<UIButtonAds>()!.IsShow);

        village.Restart(TimeSpan.FromDays(week.Day + 1));
        Assert.True(Save.IsShowReward);
        OpenShop(village);
        Assert.True(Scenes.Find<UIButtonAds>()!.IsShow);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void An_offer_has_a_button_as_long_as_it_lasts()
    {
        using var village = new Village(map: 1);
        var type = PackageType.Starter;
        if (!Assets.Get<SOPackageActive>().Active.Contains(type)) Assets.Get<SOPackageOpen>().Open(type);
        OpenShop(village);
        Assert.Contains(Shown(), static button => button._showPackage.Show == PackageType.Starter);
        village.Run.UtcNow = village.Run.UtcNow.Add(DataManager.Save.PackageNormal.Dictionary[type].Time).AddSeconds(3);
        village.Run.Run(0.2);
        Assert.DoesNotContain(Shown(), static button => button._showPackage.Show == PackageType.Starter && !Assets.Get<SOPackageActive>().Active.Contains(PackageType.NewStarter));

        static List<UIButtonPackage> Shown() => [.. Scenes.FindAll<UIButtonPackage>().Where(static button => button.IsShow == true)];
    }

    static void OpenShop(Village village)
    {
        UIMarket.Open(MarketStatus.Chest);
        village.Run.Run(0.5);
    }
}
