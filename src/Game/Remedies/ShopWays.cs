namespace Brindlemoor.Game;

/// <summary>Ways out of a shortage through the shop and its offers. Each says what it gives, and is listed only while it can be had.</summary>
static class ShopWays
{
    /// <summary>The row of the time machine, which has lessons of its own.</summary>
    public const string MachineIcon = "TimeMachine/0";

    static DatasaveManager Save => DataManager.Save;

    /// <summary>The gem month, or the smallest pack that is enough; and the shelf on which they lie.</summary>
    public static IEnumerable<Solution> Gems(DataGetMore lack)
    {
        if (!ShopQuestions.IsOpen) yield break;
        if (Store.IsReady(Products.GemMonth)) yield return Take("Shop/MonthGem", "Shop/Month", DataManager.Live.Config.MonthGem_OneTime, Products.GemMonth);
        else if (PackFor((lack.Data as MaterialData)?.Value ?? 0) is { } pack) yield return Take($"GemPack/{pack.Id}", "Shop/Pack", GemsIn(pack), pack.ProductId);
        if (Save.Shop.IsAdsGemAvailable || Save.Day.IsBenefit) yield return new Solution("GemPack/Gem", Localisation.Get("Shop/MoreGems"), Leave(UIMarket.OpenGems));
    }

    /// <summary>Baskets that hold what is missing.</summary>
    public static IEnumerable<Solution> Offers(IReadOnlyList<LootData> missing)
    {
        foreach (var type in Assets.Get<SOPackageActive>().Active)
        {
            var row = DataManager.Base.Package.Dictionary[type];
            if (!Store.IsReady(row.ProductId) || !row.Reward.Exists(gift => missing.Any(loot => Helps(gift, loot)))) continue;
            yield return new Solution(PackagePictures.NameOf(row), Localisation.Get($"Package_Name/{type}"), () => GameScene.Instance?.Show<UIPackage>(new UIPackageData(PackageType.OnlyOne, row.Pool, type)));
        }
    }

    /// <summary>What the village makes anyway comes at once.</summary>
    public static IEnumerable<Solution> TimeMachine(IReadOnlyList<LootData> missing)
    {
        if (!ShopQuestions.IsOpen || !missing.Any(static loot => loot.Data is MaterialData good && ComesWithTime(good.Type))) yield break;
        yield return new Solution(MachineIcon, Localisation.Get("Shop/SkipWait"), Leave(() => UIMarket.Open(MarketStatus.Chest, ShopStatus.TimeMachine, shelf => ((UITimeMachine)shelf).Prefer(missing))), Gain: Localisation.Get("Shop/SkipGives"));
    }

    /// <summary>A workshop that doesn't stand yet makes nothing, however much time is skipped.</summary>
    static bool ComesWithTime(MaterialType good) => good == MaterialType.YellowStar ? Solutions.KnowsJar && MinuteProduction.Of(good, 1, true) > 0
        : Assets.Get<SOVillageWork>().Skip(1).Exists(made => made.Type == good && made.Value > 0);

    static bool Helps(LootData gift, LootData loot) => gift.Same(loot) || gift.Data is MaterialMinuteData minutes && loot.Data is MaterialData good && minutes.Type == good.Type;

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

    /// <summary>What lies open closes first.</summary>
    static Action Leave(Action open) => () =>
    {
        GameScene.Instance!.GetEngine<HideViewEngine>()?.HideUntil<UIMarket>();
        open();
    };
}
