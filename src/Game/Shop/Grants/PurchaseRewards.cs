/*
 * Makes the rewards that PurchaseRewardFactory keeps in a dictionary by OfferKey. All reads the
 * tables and builds the whole list on each call, so they have to be loaded first. Keys must be
 * unique across the whole list, as ToDictionary throws on a second one. Products holds the ids
 * that come from no table row, for All and for those who ask the Store about them.
 */
namespace Brindlemoor.Game;

/// <summary>Everything that can be taken, made from the tables.</summary>
static class PurchaseRewards
{
    static DatabaseManager Base => DataManager.Base;

    /// <summary>
    /// A discount is a second key for the same row and gives the same days. Statue gifts pass
    /// through Distinct because one id named on two maps would otherwise be added twice.
    /// </summary>
    public static IEnumerable<PurchaseReward> All() =>
    [
        .. Base.GemPack.Dictionary.Values.Select(pack => new GemPurchaseReward(pack)),
        new GemMonthPurchaseReward(Products.GemMonth), new VipPurchaseReward(Products.Vip),
        .. Base.RemoveAd.Dictionary.Values.Select(row => new RemoveAdPurchaseReward(row, row.Product)),
        .. Base.RemoveAd.Dictionary.Values.Where(row => row.ProductDiscount is not null).Select(row => new RemoveAdPurchaseReward(row, row.ProductDiscount!)),
        new RemoveAdPurchaseInter(Products.RemoveAdInter), new RemoveAdPurchaseInter(Products.RemoveAdInterDiscount),
        .. Base.Package.Dictionary.Values.SelectMany(row => row.ProductIds.Select(id => new PackagePurchaseReward(row, id))),
        .. Base.PickOne.PackageTier.Values.SelectMany(tier => tier.PickOnePackageDictionary.Values).Select(choice => new PickOnePackagePurchaseReward(choice)),
        .. Base.Map.UniverseMaps.Values.SelectMany(map => map.GoldenBoostNew?.Rewards ?? []).Select(gift => gift.RequireReward?.Data).OfType<string>().Distinct()
            .Select(id => new PackagePurchaseRewardGoldenBoostNew(id)),
        .. Enum.GetValues<RemoteEventType>().Where(type => type != RemoteEventType.None).Select(type => new EventPremiumPurchaseReward(Products.Milestone(type))),
        .. Base.BattlePass.Dictionary.Values.SelectMany(season => season.Production.Values).Select(track => new BattlePassPurchaseReward(track)),
    ];
}

/// <summary>Products that no table names.</summary>
public static class Products
{
    public static readonly string GemMonth = ProductData.IdOf("monthgem"), Vip = ProductData.IdOf("vip");
    /// <summary>
    /// Both ids switch off the same kind of advertisement, so taking either uses up both.
    /// </summary>
    public static readonly string RemoveAdInter = ProductData.IdOf("removead_inter"), RemoveAdInterDiscount = ProductData.IdOf("removead_inter_discount");

    /// <summary>The further rewards along the way of a side village.</summary>
    public static string Milestone(RemoteEventType type) => ProductData.IdOf($"milestone_{type.ToString().ToLowerInvariant()}");
}
