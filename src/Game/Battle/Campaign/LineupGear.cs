namespace Brindlemoor.Game.Battle;

/// <summary>Gear in the bag that those who are sent could wear.</summary>
static class LineupGear
{
    static IEnumerable<Hero> Wearers => DataManager.Save.BattleLocation.GetAllSelect.Select(static place => Assets.Get<SOHero>().Get(place.HeroId)!).Where(UIHeroGear.IsOpenFor);

    /// <summary>The first for whom there is something better.</summary>
    public static Hero? FindBare() => Wearers.FirstOrDefault(SOWardrobe.HasBetter);

    /// <summary>All of them put on what lies unused.</summary>
    public static void Dress(SOWardrobe wardrobe)
    {
        foreach (var hero in Wearers) wardrobe.PutOnBest(hero);
        Sound.Play("Upgrade_Tier");
    }
}
