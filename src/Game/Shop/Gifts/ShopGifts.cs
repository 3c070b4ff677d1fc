using Brindlemoor.Platform;

namespace Brindlemoor.Game;

/// <summary>Something that costs nothing now: what it holds, and what gives it.</summary>
sealed record ShopGift(string Name, IReadOnlyList<LootData> Holds, Action Take)
{
    /// <summary>It stands among the chests.</summary>
    public bool IsChest { get; init; }
}

/// <summary>All that can be had for nothing now, wherever in the shop it lies.</summary>
static class ShopGifts
{
    static DatasaveManager Save => DataManager.Save;

    /// <summary>When the next of what comes every day is there.</summary>
    public static TimeSpan Next
    {
        get
        {
            var next = Save.Day.Next;
            if (Save.Tutorial.Has(Lesson.HeroesOpen) && Save.Chest.FreeOpenTime < next) next = Save.Chest.FreeOpenTime;
            return !Save.Ad.IsShowReward && UIGemPackOnlyAdsItem.Next < next ? UIGemPackOnlyAdsItem.Next : next;
        }
    }

    public static IEnumerable<ShopGift> Ready()
    {
        if (Save.Day.IsBenefit) yield return new("day", [UIDailyBenefit.Gems], UIDailyBenefit.Claim);
        if (Save.GemMonth is { IsEnable: true, IsDaily: true }) yield return new("month", [UIMonthGem.Daily], UIMonthGem.Claim);
        if (Store.IsReady(Products.GemMonth)) yield return Product(Products.GemMonth, [UIMonthGem.Once]);
        foreach (var pack in Packs()) yield return pack;
        foreach (var type in Assets.Get<SOPackageActive>().Active)
            if (DataManager.Base.Package.Dictionary[type] is var row && Store.IsReady(row.ProductId)) yield return Product(row.ProductId, row.Reward);
        // On days without scenes nothing is asked for what else comes after one.
        var isSceneless = !Save.Ad.IsShowReward;
        if (isSceneless && Save.Shop.IsAdsGemAvailable) yield return new("gems", [UIGemPackOnlyAdsItem.Reward.ToLootData()], Skipping(AdLocation.R_Gem, static () => UIGemPackOnlyAdsItem.Give()));
        if (Save.Tutorial.Has(Lesson.HeroesOpen) && FreeChest is { } chest)
        {
            if (Save.Chest.FreeAvailable) yield return new("chest", [new ChestData { Type = chest, Value = 1 }.ToLootData()], () => UIChestDetail.OpenFree(chest)) { IsChest = true };
            else if (isSceneless && Save.Chest.AdsAvailable >= 1)
                yield return new($"chest {Save.Chest.AdsAvailable}", [UIChestDetail.ForScene(chest).ToLootData()], Skipping(AdLocation.R_UnlockChest, () => UIChestDetail.OpenForScene(chest))) { IsChest = true };
        }
        foreach (var box in DataManager.Base.Gear.Box.Values)
            if (UIShopGearBoxItem.IsFreeNow(box)) yield return new($"{box.Rarity} {Save.GearBoxes.Box[box.Rarity]}", [UIShopGearBoxItem.Box(box)], () => UIShopGearBoxItem.OpenNext(box));
    }

    /// <summary>Takes all of it at once, with what ripens by that: nobody should find the same button again behind it.</summary>
    public static bool TakeAll()
    {
        if (!Ready().Any()) return false;
        SOLootShow.Instance?.Together(Location.Purchase, "Gifts", Localisation.Get("Shop/Today"), static () =>
        {
            HashSet<string> taken = [];
            while (Ready().FirstOrDefault(gift => taken.Add(gift.Name)) is { } gift) gift.Take();
        });
        return true;
    }

    /// <summary>The scene isn't shown, but tasks that ask for some count it.</summary>
    static Action Skipping(AdPlacement scene, Action give) => () => AdManager.RewardVideo.Show(scene, _ => give());

    static ChestType? FreeChest
    {
        get
        {
            foreach (var (type, chest) in DataManager.Base.Chest.Dictionary)
                if (chest.Requires.Exists(static require => require.Type == RequireType.Ads)) return type;
            return null;
        }
    }

    /// <summary>What comes on top of the first pack is there once, however many are full.</summary>
    static IEnumerable<ShopGift> Packs()
    {
        var isFirst = Save.Shop.IsFirstPurchaseGem;
        foreach (var pack in DataManager.Base.GemPack.Dictionary.Values)
        {
            if (!Store.IsReady(pack.ProductId)) continue;
            yield return Product(pack.ProductId, [new MaterialData { Type = MaterialType.Gem, Value = pack.Reward.Value + pack.OnTop(isFirst) }.ToLootData()]);
            isFirst = false;
        }
    }

    static ShopGift Product(string product, IReadOnlyList<LootData> holds) => new(product, holds, () => Store.Take(product));
}
