namespace Brindlemoor.Game;

/// <summary>What red dots and ways to the shop ask of it.</summary>
static class ShopQuestions
{
    static DatasaveManager Save => DataManager.Save;

    /// <summary>The first village has no shop yet.</summary>
    public static bool IsOpen => Features.IsBuilt(Feature.Shop) && Save.Map.Id > 0;

    /// <summary>Gems, a basket or VIP days lie there for the taking. Crates that fill every few hours call nobody.</summary>
    public static bool HasGift => Save.Day.IsBenefit || HasMonthGems || HasBasket || Store.IsReady(Products.Vip);

    /// <summary>Who is in the shop already hears of crates, too.</summary>
    public static bool HasFreeWares => Save.Day.IsBenefit || HasMonthGems || HasBasket || HasGems || Save.Tutorial.Has(Lesson.HeroesOpen) && (Save.Chest.FreeAvailable || !Save.Ad.IsShowReward && Save.Chest.AdsAvailable >= 1);

    /// <summary>Days of all kinds that bring something, and the gems of such a day.</summary>
    public static bool HasFreeExtras => Store.IsReady(Products.Vip) || HasQuietDays || HasMonthGems || !Save.GemMonth.IsEnable && Store.IsReady(Products.GemMonth);

    static bool HasMonthGems => Save.GemMonth is { IsEnable: true, IsDaily: true };

    /// <summary>A neighbour has brought one that wasn't taken yet. The box of tickets, which is always there, is none.</summary>
    public static bool HasBasket
    {
        get
        {
            var active = Assets.Get<SOPackageActive>().Active;
            for (var i = 0; i < active.Count; i++)
                if (DataManager.Base.Package.Dictionary[active[i]] is { ShowTime: true, ProductId: var product } && Store.IsReady(product)) return true;
            return false;
        }
    }

    /// <summary>A purse is full, or gems that else cost a scene come without one.</summary>
    public static bool HasGems
    {
        get
        {
            foreach (var (_, pack) in DataManager.Base.GemPack.Dictionary)
                if (Store.IsReady(pack.ProductId)) return true;
            return !Save.Ad.IsShowReward && Save.Shop.IsAdsGemAvailable;
        }
    }

    public static bool HasQuietDays
    {
        get
        {
            foreach (var (_, days) in DataManager.Base.RemoveAd.Dictionary)
                if (Store.IsReady(days.Product)) return true;
            return false;
        }
    }

    public static bool HasQuietOffer(UIPackageData show)
    {
        var active = Assets.Get<SOPackageActive>().Active;
        // Asked often: going through it otherwise would allocate.
        for (var i = 0; i < active.Count; i++)
            if (PackageSelection.Fits(active[i], show) && DataManager.Base.Package.Dictionary[active[i]].Save is { IsNoti: true }) return true;
        return false;
    }
}
