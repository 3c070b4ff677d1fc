namespace Brindlemoor.Game;

/// <summary>What red dots ask of the shop.</summary>
static class ShopQuestions
{
    static DatasaveManager Save => DataManager.Save;
    static bool HasChests => Save.Tutorial.Has(Lesson.HeroesOpen) && Templates.Has("Views/UIChestDetail");

    public static bool HasGift => Save.Day.IsBenefit || Save.GemMonth is { IsEnable: true, IsDaily: true } || Save.Chest.FreeAvailable && HasChests;
    public static bool HasScene => Save.Shop.IsAdsGemAvailable || Save.Chest.AdsAvailable > 0 && HasChests;

    public static bool HasQuietOffer(UIPackageData show)
    {
        var active = Assets.Get<SOPackageActive>().Active;
        // Asked often: going through it otherwise would allocate.
        for (var i = 0; i < active.Count; i++)
            if (PackageSelection.Fits(active[i], show) && DataManager.Base.Package.Dictionary[active[i]].Save is { IsNoti: true }) return true;
        return false;
    }
}
