/*
 * Claims the shop's free offers one after another, straight through the static methods of the
 * views and the store, without tapping. Ready lazily lists what can be had at this moment, each
 * with a name and an action. TakeAll runs the first one whose name is new and then asks again from
 * the start, because a claim may change what is ready.
 */
using Brindlemoor.Platform;

namespace Brindlemoor.Game.Tests;

/// <summary>All that can be had for nothing now, wherever in the shop it lies.</summary>
static class ShopGifts
{
    static DatasaveManager Save => DataManager.Save;

    /// <summary>Takes all of it, with what ripens by that.</summary>
    public static void TakeAll()
    {
        // An offer that stays ready under the same name is not taken twice, so it cannot hold up
        // the loop. Repeatable offers carry a counter in their name: when "gems 3" becomes "gems
        // 2", that counts as new. With nothing new left, the default tuple has a null Take and the
        // loop ends.
        HashSet<string> taken = [];
        while (Ready().FirstOrDefault(gift => taken.Add(gift.Name)) is { Take: { } take }) take();
    }

    static IEnumerable<(string Name, Action Take)> Ready()
    {
        if (Save.Day.IsBenefit) yield return ("day", static () => UIDailyBenefit.Claim());
        if (Save.GemMonth is { IsEnable: true, IsDaily: true }) yield return ("month", UIMonthGem.Claim);
        string[] products = [Products.GemMonth, .. DataManager.Base.GemPack.Dictionary.Values.Select(static pack => pack.ProductId),
            .. Assets.Get<SOPackageActive>().Active.Select(static type => DataManager.Base.Package.Dictionary[type].ProductId)];
        foreach (var product in products.Where(Store.IsReady)) yield return (product, () => Store.Take(product));
        // On days without scenes nothing is asked for what else comes after one.
        var isSceneless = !Save.Ad.IsShowReward;
        if (isSceneless && Save.Shop.IsAdsGemAvailable) yield return ($"gems {Save.Shop.NumberAdsGemRemaining}", Skipping(AdLocation.R_Gem, static () => UIGemPackOnlyAdsItem.Give()));
        if (Save.Tutorial.Has(Lesson.HeroesOpen))
        {
            var chest = DataManager.Base.Chest.Dictionary.First(static row => row.Value.Requires.Exists(static require => require.Type == RequireType.Ads)).Key;
            if (Save.Chest.FreeAvailable) yield return ("chest", () => UIChestDetail.OpenFree(chest));
            else if (isSceneless && Save.Chest.AdsAvailable >= 1) yield return ($"chest {Save.Chest.AdsAvailable}", Skipping(AdLocation.R_UnlockChest, () => UIChestDetail.OpenForScene(chest)));
        }
        foreach (var box in DataManager.Base.Gear.Box.Values)
            if (UIShopGearBoxItem.IsFreeNow(box)) yield return ($"{box.Rarity} {Save.GearBoxes.Box[box.Rarity]}", () => UIShopGearBoxItem.OpenNext(box));
    }

    static Action Skipping(AdPlacement scene, Action give) => () => AdManager.RewardVideo.Show(scene, _ => give());
}
