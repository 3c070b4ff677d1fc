/*
 * Raises a hero by one star: three checks may refuse with a text and change nothing, then
 * materials and fragments are paid, stats are renewed, listeners told and saves written.
 */
namespace Brindlemoor.Game;

/// <summary>Raises heroes by a star.</summary>
public sealed class SOStarUpHero : SOEntity
{
    SOHero _data = null!;
    Event<int> _evtStarUpHero = null!;

    /// <summary>Answers why it can't be; empty when it is done.</summary>
    public string StarUp(int heroId)
    {
        var hero = _data.Get(heroId)!;
        var save = hero.HeroSave!;
        var price = hero.StarUpEntity;
        if (!price.MaterialRequirement.IsEnough()) return Localisation.Get("Not Enough Materials");
        if (!save.IsEnough(price.FragmentRequirement)) return Localisation.Get("Not Enough Fragments");
        if (save.IsReachedStarCapacity) return Localisation.Get("MaxStarNotifi");
        var saves = DataManager.Save;
        // save.Star is read before save.StarUp below, so this text names the star he is leaving.
        saves.MaterialInventory.Subtract(Location.UpgradeStar, $"{save.Star}", price.MaterialRequirement);
        save.StarUp(price.FragmentRequirement);
        saves.Arena.DirtyFormation();
        hero.HeroData.UpdateStat();
        // Raised only after UpdateStat, so whoever listens meets the renewed stats.
        _evtStarUpHero.Raise(heroId);
        saves.Hero.Save();
        saves.MaterialInventory.Save();
        saves.PostponeToNextFrame();
        this.PostEvent(EventID.StackMission, new MissionStackEventData(MissionStackType.UpgradeStarHero, 1));
        return "";
    }
}
