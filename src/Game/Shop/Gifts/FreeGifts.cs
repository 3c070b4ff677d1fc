namespace Brindlemoor.Game;

/// <summary>What lies in the shop for the taking, wherever that is, and comes without a scene. Days of all kinds are begun one by one.</summary>
static class FreeGifts
{
    /// <summary>Of some a second one is there as soon as the first was taken.</summary>
    const int Rounds = 4;

    static DatasaveManager Save => DataManager.Save;

    public static int Count => Ready().Count();

    public static void TakeAll() => SOLootShow.Instance?.Together(static () =>
    {
        for (var round = 0; round < Rounds; round++)
            foreach (var take in Ready().ToList()) take();
    }, Location.Purchase, "TakeAll");

    static IEnumerable<Action> Ready()
    {
        if (Save.Day.IsBenefit) yield return static () => UIDailyBenefit.Claim();
        if (ShopQuestions.HasMonthGems) yield return UIMonthGem.Claim;
        if (ShopQuestions.HasScenelessGems) yield return static () => AdManager.RewardVideo.Show(AdLocation.R_Gem, static isEarned =>
        {
            if (isEarned) UIGemPackOnlyAdsItem.Give();
        });
        if (ShopQuestions.HasCrate) yield return UIChestDetail.OpenCrate;
        foreach (var box in DataManager.Base.Gear.Box.Values.Where(UIShopGearBoxItem.IsFreeNow)) yield return () => UIShopGearBoxItem.OpenNext(box);
        foreach (var product in Products().Where(Store.IsReady)) yield return () => Take(product);
    }

    static IEnumerable<string> Products() =>
        [.. DataManager.Base.GemPack.Dictionary.Values.Select(static purse => purse.ProductId),
            .. Assets.Get<SOPackageActive>().Active.Where(ShopQuestions.IsOnShelf).Select(static offer => DataManager.Base.Package.Dictionary[offer].ProductId)];

    /// <summary>One offer can end another.</summary>
    static void Take(string product)
    {
        if (Store.IsReady(product)) Store.Take(product);
    }
}
