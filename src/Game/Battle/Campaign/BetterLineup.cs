namespace Brindlemoor.Game.Battle;

/// <summary>A line-up that does better than the present one: for whose sake, why, and who is sent for.</summary>
public sealed record BetterLineup(int Hero, string Why, string Who, List<int> Team)
{
    /// <summary>Others must be so much stronger to be worth a word, and the right folk may be so much weaker.</summary>
    const float Stronger = 1.02f, Enough = 0.95f;
    const int Few = 3;

    /// <summary>The folk for whose sake it is, if it is for one.</summary>
    public HeroBattleFaction Folk { get; init; } = HeroBattleFaction.None;

    /// <summary>A free place and a missing guard come first, then stronger heroes, then the folk that does best against those who wait.</summary>
    public static BetterLineup? Find(SOBattleQuickDeploy heroes)
    {
        var all = heroes.GetListHeroBattleSortByPower(true).ToLookup(static hero => DataManager.Save.BattleLocation.IsSelectHero(hero.HeroId));
        List<HeroBattleEntity> sent = [.. all[true]], home = [.. all[false]];
        List<int> Place(IEnumerable<HeroBattleEntity> team) => heroes.GetFiveListHeroBattleSortByRoleData([.. team]);
        if (sent.Count < DataManager.Live.Config.Max_Slot_Battle && home is [var free, ..]) return With(free, "Battle/EmptyPlace", Place([.. sent, free]));
        // Whose place he takes is missed least.
        if (!sent.Exists(IsGuard) && home.Find(IsGuard) is { } guard)
            return With(guard, "Battle/NoGuard", sent.Select(leaves => Place([.. sent.Where(hero => hero != leaves), guard])).MaxBy(heroes.GetPower)!);
        var power = heroes.GetPower(sent.ConvertAll(static hero => hero.HeroId));
        var best = heroes.GetFiveListHeroBattleSortByRole();
        if (heroes.GetPower(best) > Stronger * power) return new(best.Find(hero => !IsSent(hero)), Localisation.Get("Battle/BestAtHome"), Localisation.Get("Battle/Best"), best);
        var folk = DataManager.Base.BattleMap.Level.BestFolk;
        var right = heroes.GetFiveListHeroBattleOfFolk(folk);
        if (sent.Count(IsRight) >= Few || right.Count(hero => IsRight(RowOf(hero))) < Few || heroes.GetPower(right) < Enough * power) return null;
        var name = Localisation.Get($"Battle/Folk_{folk}");
        return new(right.Find(hero => IsRight(RowOf(hero)) && !IsSent(hero)), Localisation.Get("Battle/BestFolk", name), name, right) { Folk = folk };

        bool IsRight(HeroBattleEntity hero) => hero.Faction == folk;
        bool IsSent(int hero) => sent.Exists(row => row.HeroId == hero);
    }

    static HeroBattleEntity RowOf(int id) => DataManager.Base.HeroBattle.Dictionary[id];
    static bool IsGuard(HeroBattleEntity hero) => hero.Role == HeroBattleRole.Tank;

    static BetterLineup With(HeroBattleEntity hero, string why, List<int> team)
    {
        var name = Localisation.Get($"Hero_Name/{hero.HeroId}");
        return new(hero.HeroId, Localisation.Get(why, name), name, team);
    }
}
