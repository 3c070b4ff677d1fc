namespace Brindlemoor.Game;

/// <summary>Ways out of a shortage through the shop and its offers. Each says what it gives, and is listed only while it can be had.</summary>
static class ShopWays
{
    static DatasaveManager Save => DataManager.Save;

    public static IEnumerable<Solution> Chests()
    {
        if (ShopQuestions.IsOpen) yield return new("GetMore/Chest", Localisation.Get("Open Chest In Shop"), static () => UIMarket.Open(MarketStatus.Chest));
    }

    /// <summary>The shelf of gems; and from it the gem month, or while that runs the smallest pack that is enough.</summary>
    public static IEnumerable<Solution> Gems(DataGetMore lack)
    {
        if (!ShopQuestions.IsOpen) yield break;
        yield return new("GemPack/Gem", Localisation.Get("Purchase In Shop"), static () =>
        {
            GameScene.Instance!.GetEngine<HideViewEngine>()?.HideUntil<UIMarket>();
            UIMarket.OpenGems();
        });
        if (Store.IsReady(Products.GemMonth)) yield return Take("Shop/MonthGem", "Shop/Month", DataManager.Live.Config.MonthGem_OneTime, Products.GemMonth);
        else if (PackFor((lack.Data as MaterialData)?.Value ?? 0) is { } pack) yield return Take($"GemPack/{pack.Id}", "Shop/Pack", GemsIn(pack), pack.ProductId);
    }

    /// <summary>Baskets that hold what is missing.</summary>
    public static IEnumerable<Solution> Offers(IReadOnlyList<LootData> missing)
    {
        foreach (var type in Assets.Get<SOPackageActive>().Active)
        {
            var row = DataManager.Base.Package.Dictionary[type];
            if (!Store.IsReady(row.ProductId) || !row.Reward.Exists(gift => missing.Any(gift.Same))) continue;
            yield return new Solution(PackagePictures.NameOf(row), Localisation.Get($"Package_Name/{type}"),
                () => GameScene.Instance?.Show<UIPackage>(new UIPackageData(PackageType.OnlyOne, row.Pool, type)));
        }
    }

    static GemPackEntity? PackFor(double needed)
    {
        var missing = needed - Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value;
        var ready = DataManager.Base.GemPack.Dictionary.Values.Where(static pack => Store.IsReady(pack.ProductId)).ToList();
        return ready.Find(pack => GemsIn(pack) > missing) ?? ready.LastOrDefault();
    }

    /// <summary>With what comes on top.</summary>
    static double GemsIn(GemPackEntity pack) => pack.Reward.Value + pack.OnTop(Save.Shop.IsFirstPurchaseGem);

    static Solution Take(string icon, string term, double gems, string productId) =>
        new(icon, string.Format(Localisation.Get("Shop/GivesGems"), Localisation.Get(term), gems.Show()), () => Store.Take(productId), Button: "Shop/Take");
}
