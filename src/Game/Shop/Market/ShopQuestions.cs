namespace Brindlemoor.Game;

/// <summary>What red dots ask of the shop.</summary>
static class ShopQuestions
{
    static DatasaveManager Save => DataManager.Save;
    static bool HasChests => Save.Tutorial.Has(Lesson.HeroesOpen) && Templates.Has("Views/UIChestDetail");

    public static bool HasGift => Save.Day.IsBenefit || Save.GemMonth is { IsEnable: true, IsDaily: true } || Save.Chest.FreeAvailable && HasChests || GearBoxes > 1;
    public static bool HasScene => Save.Shop.IsAdsGemAvailable || Save.Chest.AdsAvailable > 0 && HasChests || GearBoxes == 1;

    /// <summary>How many cost nothing today. The last of them comes after a scene.</summary>
    static int GearBoxes
    {
        get
        {
            var left = 0;
            if (DataManager.Live.Config.Lock_Gear) return left;
            foreach (var box in DataManager.Base.Gear.Box.Values)
                if (box.Require.Type == RequireType.Ads) left = Math.Max(left, Save.GearBoxes.Box.GetValueOrDefault(box.Rarity));
            return left;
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
