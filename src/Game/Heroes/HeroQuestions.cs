namespace Brindlemoor.Game;

/// <summary>What can be done for a hero now.</summary>
static class HeroQuestions
{
    /// <summary>More than all levels.</summary>
    const int Anybody = 10_000;

    /// <summary>Whether it holds for somebody who is there.</summary>
    public static bool IsAnybody(Predicate<Hero> question)
    {
        var heroes = Assets.Get<SOHero>();
        // A list behind an interface allocates when it is enumerated.
        for (var i = 0; i < heroes.CollectedHeroes.Count; i++)
            if (question(heroes.Get(heroes.CollectedHeroes[i])!)) return true;
        return false;
    }

    /// <summary>A friend of the garden whom the player hasn't won is looked at, too; but not before the garden was announced.</summary>
    public static bool IsAnyFriend()
    {
        if (!DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.HeroGarden)) return false;
        var heroes = Assets.Get<SOHero>();
        for (var i = 0; i < heroes.ToBeCollectedHeroes.Count; i++)
            if (AnyFriend(heroes.Get(heroes.ToBeCollectedHeroes[i])!)) return true;
        return IsAnybody(static hero => AnyFriend(hero));
    }

    public static bool AnyFriend(Hero hero) => hero is { HeroEntity.Job: Job.Garden, HeroSave: { } save } && (save.IsCollected ? Any(hero) : save.IsNewCard || save.IsEnough(hero.HeroEntity.Craft));

    /// <summary>A friend of the garden whom nobody has woken yet.</summary>
    public static bool IsAsleep(Hero hero) => hero is { HeroEntity.Job: Job.Garden, HeroSave.IsCollected: false };

    public static bool LevelUp(Hero hero) => hero.HeroSave is { IsCollected: true, IsReachedLevelCapacity: false } && hero.IsLevelUpgradable();
    public static bool StarUp(Hero hero) => hero.HeroSave is { IsCollected: true, IsReachedStarCapacity: false } && hero.IsStarUpgradable();
    public static bool Any(Hero hero) => LevelUp(hero) || StarUp(hero);
    public static bool AnyAtWork(Hero hero) => hero.HeroEntity!.Job != Job.Garden && Any(hero);

    /// <summary>Whether nobody else should rise first: a star that is there for somebody, then who fights, and the lowest level, which costs the least.</summary>
    public static bool IsNext(Hero hero)
    {
        if (!AnyAtWork(hero)) return false;
        var heroes = Assets.Get<SOHero>();
        var turn = Turn(hero);
        for (var i = 0; i < heroes.CollectedHeroes.Count; i++)
            if (heroes.Get(heroes.CollectedHeroes[i])! is var other && Turn(other).CompareTo(turn) < 0 && AnyAtWork(other)) return false;
        return true;
    }

    static (int Level, int Id) Turn(Hero hero) => (StarUp(hero) ? -1 : hero.HeroSave!.Level + (Fights(hero) ? 0 : Anybody), hero.HeroEntity!.Id);

    /// <summary>Worth a look by itself: a star, or a level for one who fights. Somebody else could always have a cheap one.</summary>
    public static bool IsDue(Hero hero) => hero.HeroEntity!.Job != Job.Garden && (StarUp(hero) || LevelUp(hero) && Fights(hero));

    static bool Fights(Hero hero)
    {
        // A list's own methods would need a closure.
        var team = DataManager.Save.BattleLocation.Location;
        for (var i = 0; i < team.Count; i++)
            if (team[i].HeroId == hero.HeroEntity!.Id) return true;
        return false;
    }
}
