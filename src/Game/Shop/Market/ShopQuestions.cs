namespace Brindlemoor.Game;

/// <summary>What red dots and ways to the shop ask of it.</summary>
static class ShopQuestions
{
    static DatasaveManager Save => DataManager.Save;

    /// <summary>The first village has no shop yet.</summary>
    public static bool IsOpen => Features.IsBuilt(Feature.Shop) && Save.Map.Id > 0;

    /// <summary>Gems, a basket or VIP days lie there for the taking. Crates that fill every few hours call nobody.</summary>
    public static bool HasGift => Save.Day.IsBenefit || Save.GemMonth is { IsEnable: true, IsDaily: true } || HasBasket || Store.IsReady(Products.Vip);

    /// <summary>Who is in the shop already hears of crates, too.</summary>
    public static bool HasFreeWares => Save.Day.IsBenefit || Save.GemMonth is { IsEnable: true, IsDaily: true } || HasBasket || Save.Tutorial.Has(Lesson.HeroesOpen) && Save.Chest.FreeAvailable
        || !Save.Ad.IsShowReward && (Save.Shop.IsAdsGemAvailable || Save.Tutorial.Has(Lesson.HeroesOpen) && Save.Chest.AdsAvailable >= 1);

    /// <summary>The box of tickets, which is always there, is none.</summary>
    static bool HasBasket
    {
        get
        {
            var active = Assets.Get<SOPackageActive>().Active;
            for (var i = 0; i < active.Count; i++)
                if (DataManager.Base.Package.Dictionary[active[i]].ShowTime) return true;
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
