namespace Brindlemoor.Game.Battle;

/// <summary>A line-up that does better than the present one: for whose sake, why, and who is sent for.</summary>
public sealed record BetterLineup(int Hero, string Why, string Who, List<int> Team)
{
    /// <summary>Others must be so much better to be worth a word: after a defeat, and while the team wins.</summary>
    const float Better = 1.02f, FarBetter = 1.05f;

    /// <summary>Their odds once they wear what they find, if they are better by that.</summary>
    public float? Outlook { get; init; }

    /// <summary>A free place comes first.</summary>
    public static BetterLineup? Find(SOBattleQuickDeploy heroes, bool hasLost) => Search(heroes, hasLost).LastOrDefault();

    /// <summary>The same for whoever has to count his time: a few tries after the others, and the last answer counts.</summary>
    public static IEnumerable<BetterLineup?> Search(SOBattleQuickDeploy heroes, bool hasLost)
    {
        var better = (BetterLineup?)null;
        foreach (var found in SearchAsTheyAre(heroes, hasLost)) yield return better = found;
        if (better is not null || !DataManager.Save.HeroGear.IsWorn) yield break;
        // Others may be better once they wear what those leave whom they replace.
        var now = DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId);
        foreach (var found in new TeamSearch(now, isRaised: false).Search(hasLost ? Better : FarBetter))
            yield return found is null ? null : Stronger(now, heroes.GetFiveListHeroBattleSortByRoleData(found.Heroes.ConvertAll(static hero => DataManager.Base.HeroBattle.Dictionary[hero]))) with { Outlook = Odds.Of(found) };
    }

    /// <summary>Of those who do better in what they wear: that is found within a few frames.</summary>
    public static IEnumerable<BetterLineup?> SearchAsTheyAre(SOBattleQuickDeploy heroes, bool hasLost)
    {
        var all = heroes.GetListHeroBattleSortByPower(true).ToLookup(static hero => DataManager.Save.BattleLocation.IsSelectHero(hero.HeroId));
        List<HeroBattleEntity> sent = [.. all[true]], home = [.. all[false]];
        var now = sent.ConvertAll(static hero => hero.HeroId);
        // The strongest of them may be a second guard, or of a folk that stands alone there.
        if (sent.Count < DataManager.Live.Config.Max_Slot_Battle && home.MaxBy(hero => Odds.Of([.. now, hero.HeroId], 0)) is { } free)
        {
            yield return new(free.HeroId, Localisation.Get("Battle/EmptyPlace", NameOf(free.HeroId)), NameOf(free.HeroId), heroes.GetFiveListHeroBattleSortByRoleData([.. sent, free]));
            yield break;
        }
        if (home.Count == 0) yield break;
        yield return null;
        var candidates = heroes.GetCandidates();
        yield return null;
        var best = heroes.GetFiveListHeroForNextFight(candidates);
        if (Odds.Of(best, 0) > (hasLost ? Better : FarBetter) * Odds.Of(now, 0)) yield return Stronger(now, best);
    }

    /// <summary>Others who are clearly stronger and do as well, though these enemies suit them less: where nothing else is left after a defeat, to try them costs nothing.</summary>
    public static BetterLineup? FindOther(SOBattleQuickDeploy heroes)
    {
        List<int> now = DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId), then = heroes.GetFiveListHeroBattleSortByRole();
        return then.Except(now).Any() && Odds.StrengthOf(then) > Better * Odds.StrengthOf(now) && Better * Odds.Of(then, 0) > Odds.Of(now, 0) ? Stronger(now, then) : null;
    }

    static BetterLineup Stronger(List<int> now, List<int> best)
    {
        List<int> come = [.. best.Except(now)], leave = [.. now.Except(best)];
        // Whose card shows less is better by what his folk gives, and one wants to know that.
        return come is [var one] && leave is [var other]
            ? new(one, Assets.Get<SOBattleQuickDeploy>() is var heroes && heroes.GetPower([one]) < heroes.GetPower([other])
                ? Localisation.Get("Battle/BetterTogether", NameOf(one), NameOf(other)) : Localisation.Get("Battle/BetterThan", NameOf(one), NameOf(other)), NameOf(one), best)
            : new(come[0], Localisation.Get("Battle/StrongerAtHome"), Localisation.Get("Battle/TheStronger"), best);
    }

    static string NameOf(int hero) => Localisation.Get($"Hero_Name/{hero}");
}
