namespace Brindlemoor.Game;

/// <summary>What can be done for a hero now.</summary>
static class HeroQuestions
{
    /// <summary>For whom something could be done when the player last left the heroes: a star, or less.</summary>
    sealed record Looked(string Kept, int Day, HashSet<(int Id, bool IsStar)>? Sights);

    static readonly RunStatic<Looked?> Last = new();
    /// <remarks>They are kept for the day, or the same heroes would call at each return.</remarks>
    const string Entry = Badge.Entries + "Heroes";
    const char Star = '*';
    /// <summary>So few levels are soon had.</summary>
    const int FewLevels = 4;
    /// <summary>Nobody misses such a share of it.</summary>
    const double Trifle = 0.1;

    /// <summary>Something can be done for somebody, and the player hasn't seen it yet.</summary>
    public static bool HasNews => IsAnybody(static hero => IsNews(hero)) || HasGarden && IsAnybodyNear(static hero => IsNews(hero));

    /// <summary>The player has heard of the Hidden Garden.</summary>
    public static bool HasGarden => DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.HeroGarden);

    /// <summary>None before today's first look.</summary>
    static HashSet<(int Id, bool IsStar)>? Left
    {
        get
        {
            // Another game may have taken the place of this one.
            var (kept, today) = (Preferences.Shared.GetText(Entry), Badge.Today);
            if (Last.Value is not { } last || last.Day != today || !ReferenceEquals(last.Kept, kept)) Last.Value = last = new(kept, today, ReadAll(kept));
            return last.Sights;
        }
    }

    /// <summary>Whoever still waits on the next day calls again.</summary>
    static HashSet<(int Id, bool IsStar)>? ReadAll(string kept)
    {
        var words = kept.Split(' ');
        return words[0] == $"{Badge.Today}" ? [.. words.Skip(1).Select(Read)] : null;
    }

    /// <summary>The player has looked at them all and leaves them as they are. A friend on the other page calls until he is awake.</summary>
    public static void Leave()
    {
        var left = new List<string> { $"{Badge.Today}" };
        var heroes = Assets.Get<SOHero>();
        foreach (var hero in heroes.CollectedHeroes.Concat(heroes.ToBeCollectedHeroes).Select(id => heroes.Get(id)!))
            if (IsWaiting(hero) && !CanWake(hero)) left.Add(Sight(hero) is (var id, true) ? $"{id}{Star}" : $"{hero.HeroEntity!.Id}");
        Preferences.Shared.SetText(Entry, string.Join(' ', left));
    }

    static (int Id, bool IsStar) Read(string sight) => (int.TryParse(sight.TrimEnd(Star), out var id) ? id : -1, sight.EndsWith(Star));

    /// <summary>Every fight brings elixir for somebody's next level: after a look only a star or a friend calls on the same day.</summary>
    internal static bool IsNews(Hero hero) => IsWaiting(hero) && (Left is not { } left || (NeedsStar(hero) || HasGarden && AnyFriend(hero)) && !left.Contains(Sight(hero)));
    static bool IsWaiting(Hero hero) => IsDue(hero) || HasGarden && AnyFriend(hero);
    static (int Id, bool IsStar) Sight(Hero hero) => (hero.HeroEntity!.Id, NeedsStar(hero));

    /// <summary>Whether it holds for somebody who is there.</summary>
    public static bool IsAnybody(Predicate<Hero> question) => IsAnybody(Assets.Get<SOHero>().CollectedHeroes, question);
    static bool IsAnybodyNear(Predicate<Hero> question) => IsAnybody(Assets.Get<SOHero>().ToBeCollectedHeroes, question);

    static bool IsAnybody(IReadOnlyList<int> ids, Predicate<Hero> question) => First(ids, question) is not null;

    static Hero? First(IReadOnlyList<int> ids, Predicate<Hero> question)
    {
        var heroes = Assets.Get<SOHero>();
        // A list behind an interface allocates when it is enumerated.
        for (var i = 0; i < ids.Count; i++)
            if (heroes.Get(ids[i])! is var hero && question(hero)) return hero;
        return null;
    }

    /// <summary>A friend of the garden who can be woken calls, too; but not before the garden was announced.</summary>
    public static bool IsAnyFriend() => HasGarden && (IsAnybodyNear(static hero => AnyFriend(hero)) || IsAnybody(static hero => AnyFriend(hero)));

    public static bool AnyFriend(Hero hero) => hero is { HeroEntity.Job: Job.Garden, HeroSave: { } save } && (save.IsCollected ? Any(hero) : CanWake(hero));

    /// <summary>A friend of the garden whom nobody has woken yet.</summary>
    public static bool IsAsleep(Hero hero) => hero is { HeroEntity.Job: Job.Garden, HeroSave.IsCollected: false };

    /// <summary>All of his pieces are there.</summary>
    public static bool CanWake(Hero hero) => IsAsleep(hero) && hero.HeroSave!.IsEnough(hero.HeroEntity!.Craft);

    public static bool IsAnyoneToWake => ToWake is not null;

    /// <summary>The first friend of the garden whose pieces are all there.</summary>
    public static Hero? ToWake => HasGarden ? First(Assets.Get<SOHero>().ToBeCollectedHeroes, static hero => CanWake(hero)) : null;

    public static bool LevelUp(Hero hero) => hero.HeroSave is { IsCollected: true, IsReachedLevelCapacity: false } && hero.IsLevelUpgradable();
    public static bool StarUp(Hero hero) => hero.HeroSave is { IsCollected: true, IsReachedStarCapacity: false } && hero.IsStarUpgradable();
    /// <summary>
    /// A star makes whoever fights stronger at once. It opens levels, so it also helps others who are of use and have none left. Where it takes next to nothing
    /// of what others need for theirs, it needn't wait.
    /// </summary>
    public static bool NeedsStar(Hero hero) => IsWorthStar(hero) && (Fights(hero) || hero.HeroSave!.IsReachedLevelCapacity
        || hero.StarUpEntity.MaterialRequirement.TrueForAll(static good => good.Value <= Trifle * good.Save.Value));
    public static bool Any(Hero hero) => LevelUp(hero) || StarUp(hero);

    /// <summary>He fights, and what lies unspent would make him clearly stronger.</summary>
    public static bool CanGrow(Hero hero) => Fights(hero) && (StarUp(hero) || LevelUp(hero) && hero.CountLevelsWithinReach() >= FewLevels);

    /// <summary>Worth a look by itself: a star, or a level for one who fights. Somebody else could always have a cheap one.</summary>
    public static bool IsDue(Hero hero) => hero.HeroEntity!.Job != Job.Garden && (NeedsStar(hero) || LevelUp(hero) && Fights(hero));

    /// <summary>He leads a building here, stays at home and was forgotten: many levels would take next to nothing of the elixir.</summary>
    public static bool IsForgotten(Hero hero) => hero.HeroEntity!.Job != Job.Garden && !Fights(hero) && LevelUp(hero) && hero.CountLevelsWithinReach(Trifle) > FewLevels;

    /// <summary>With some elixir anybody could have a cheap level. Until there is a team, anybody is as good as another.</summary>
    public static bool IsWorthLevels(Hero hero) => LevelUp(hero) && (hero.HeroEntity!.Job == Job.Garden || Fights(hero, orNobody: true));

    /// <summary>Somebody feels it. Wherever a star calls or is led to, it is one of these; that there is one is said of everybody.</summary>
    public static bool IsWorthStar(Hero hero) => StarUp(hero) && IsUseful(hero);

    /// <summary>Somebody feels his next level now: the team, the building that he runs here, or the whole village.</summary>
    public static bool IsUseful(Hero hero) => hero.HeroEntity!.Job == Job.Garden || Fights(hero, orNobody: true) || HeroPlace.Of(hero.HeroEntity.Id) is { IsHere: true };

    /// <param name="orNobody">Also while nobody is sent.</param>
    internal static bool Fights(Hero hero, bool orNobody = false)
    {
        // A list's own methods would need a closure.
        var (team, isEmpty) = (DataManager.Save.BattleLocation.Location, true);
        for (var i = 0; i < team.Count; i++)
        {
            if (team[i].HeroId == hero.HeroEntity!.Id) return true;
            isEmpty &= !team[i].HasHero;
        }
        return orNobody && isEmpty;
    }
}
