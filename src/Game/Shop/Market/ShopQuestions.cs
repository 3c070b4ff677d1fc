namespace Brindlemoor.Game;

/// <summary>What red dots and ways to the shop ask of it.</summary>
static class ShopQuestions
{
    static DatasaveManager Save => DataManager.Save;

    /// <summary>The first village has no shop, and the second none before somebody has a reason to go there.</summary>
    public static bool IsOpen => Features.IsBuilt(Feature.Shop) && Save.Map.Id > 0 && (Save.MapNormal.Id > 1 || Save.Tutorial.Has(Lesson.ShopOpens));

    /// <summary>Gems, a basket or VIP days lie there for the taking. Crates that fill every few hours call nobody.</summary>
    public static bool HasGift => Save.Day.IsBenefit || HasMonthGems || HasBasket || Store.IsReady(Products.Vip);

    /// <summary>Who is in the shop already hears of crates, too. What comes after a scene is no gift yet.</summary>
    public static bool HasFreeWares => Save.Day.IsBenefit || HasOffer || HasGems || HasCrate;

    public static bool HasCrate => Save.Tutorial.Has(Lesson.HeroesOpen) && (Save.Chest.FreeAvailable || Save.Chest.AdsAvailable > 0 && !Save.Ad.IsShowReward);

    /// <summary>A box of gear that costs nothing is left today.</summary>
    public static bool HasGearBox
    {
        get
        {
            foreach (var (_, row) in DataManager.Base.Gear.Box)
                if (UIShopGearBoxItem.IsFreeNow(row)) return true;
            return false;
        }
    }

    /// <summary>Days of all kinds that bring something, and the gems of such a day. Many like the plays best of all: days without them call nobody.</summary>
    public static bool HasFreeExtras => Store.IsReady(Products.Vip) || HasMonthGems || !Save.GemMonth.IsEnable && Store.IsReady(Products.GemMonth);

    public static bool HasMonthGems => Save.GemMonth is { IsEnable: true, IsDaily: true };

    /// <summary>A neighbour has brought one that wasn't taken yet. The box of tickets, which is always there, is none.</summary>
    public static bool HasBasket => Offers(orTickets: false);

    /// <summary>On the neighbours' shelves something can be taken.</summary>
    public static bool HasOffer => Offers(orTickets: true);

    static bool Offers(bool orTickets)
    {
        var active = Assets.Get<SOPackageActive>().Active;
        for (var i = 0; i < active.Count; i++)
            if (IsOnShelf(active[i]) && DataManager.Base.Package.Dictionary[active[i]] is var row && (orTickets || row.ShowTime) && Store.IsReady(row.ProductId)) return true;
        return false;
    }

    /// <summary>Others lie where they are used.</summary>
    public static bool IsOnShelf(PackageType offer) => !offer.IsPuzzle() && offer is not (PackageType.Mining or PackageType.GoldenBoostNew);

    /// <summary>A purse is full, or gems come without the scene that they else cost.</summary>
    public static bool HasGems
    {
        get
        {
            foreach (var (_, pack) in DataManager.Base.GemPack.Dictionary)
                if (Store.IsReady(pack.ProductId)) return true;
            return HasScenelessGems;
        }
    }

    public static bool HasScenelessGems => Save.Shop.IsAdsGemAvailable && !Save.Ad.IsShowReward;

    /// <summary>Of those behind one button, one hasn't been looked at, or can be taken where no shop calls for it.</summary>
    public static bool HasWaitingOffer(UIPackageData show)
    {
        var active = Assets.Get<SOPackageActive>().Active;
        // Asked often: going through it otherwise would allocate.
        for (var i = 0; i < active.Count; i++)
            if (PackageSelection.Fits(active[i], show) && DataManager.Base.Package.Dictionary[active[i]] is var row
                && (row.Save is { IsNoti: true } || !IsOpen && row.ShowTime && Store.IsReady(row.ProductId))) return true;
        return false;
    }
}
