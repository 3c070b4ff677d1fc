namespace Brindlemoor.Game.Battle;

/// <summary>A line-up that does better than the present one: for whose sake, why, and who is sent for.</summary>
public sealed record BetterLineup(int Hero, string Why, string Who, List<int> Team)
{
    /// <summary>Others must be so much stronger to be worth a word, and the right folk may be so much weaker.</summary>
    const float Clearly = 1.02f, Enough = 0.95f;
    const int Few = 3;

    /// <summary>The folk for whose sake it is, if it is for one.</summary>
    public HeroBattleFaction Folk { get; init; } = HeroBattleFaction.None;

    /// <summary>A free place comes first, then stronger heroes, then the folk that does best against those who wait. Guards and helpers are worth no more than others: whoever is strongest wins.</summary>
    public static BetterLineup? Find(SOBattleQuickDeploy heroes)
    {
        var all = heroes.GetListHeroBattleSortByPower(true).ToLookup(static hero => DataManager.Save.BattleLocation.IsSelectHero(hero.HeroId));
        List<HeroBattleEntity> sent = [.. all[true]], home = [.. all[false]];
        if (sent.Count < DataManager.Live.Config.Max_Slot_Battle && home is [var free, ..])
            return new(free.HeroId, Localisation.Get("Battle/EmptyPlace", NameOf(free.HeroId)), NameOf(free.HeroId), heroes.GetFiveListHeroBattleSortByRoleData([.. sent, free]));
        List<int> now = sent.ConvertAll(static hero => hero.HeroId), best = heroes.GetFiveListHeroBattleSortByRole();
        var (power, folk) = (heroes.GetPower(now), DataManager.Base.BattleMap.Level.BestFolk);
        var isRight = CountOf(folk, now) >= Few;
        // Whoever sent the right folk isn't asked to take it back for a little strength.
        if (heroes.GetPower(best) > (isRight ? 1 / Enough : Clearly) * power) return Stronger(now, best);
        var right = heroes.GetFiveListHeroBattleOfFolk(folk);
        if (isRight || CountOf(folk, right) < Few || heroes.GetPower(right) < Enough * power) return null;
        var name = Localisation.Get($"Battle/Folk_{folk}");
        return new(right.Find(hero => FolkOf(hero) == folk && !now.Contains(hero)), Localisation.Get("Battle/BestFolk", name), name, right) { Folk = folk };
    }

    /// <summary>Why the strongest who was left at home isn't missed, though he is stronger than somebody who was sent. Empty if nobody is.</summary>
    public static string WhoRests(SOBattleQuickDeploy heroes)
    {
        var all = heroes.GetListHeroBattleSortByPower(true).ConvertAll(static hero => hero.HeroId);
        var sent = all.FindAll(DataManager.Save.BattleLocation.IsSelectHero);
        var home = all.FindIndex(static hero => !DataManager.Save.BattleLocation.IsSelectHero(hero));
        if (home < 0 || sent.Count < Few || home > all.IndexOf(sent[^1])) return "";
        var folk = DataManager.Base.BattleMap.Level.BestFolk;
        if (CountOf(folk, sent) >= Few && FolkOf(all[home]) != folk) return Localisation.Get("Battle/RestsForBest", NameOf(all[home]), Localisation.Get($"Battle/Folk_{folk}"));
        // Without what a folk gives together he would only make them stronger.
        var most = sent.CountBy(FolkOf).MaxBy(static group => group.Value);
        return most.Value >= Few && heroes.GetPower([.. sent.SkipLast(1), all[home]]) < heroes.GetPower(sent) ? Localisation.Get("Battle/Rests", NameOf(all[home]), Localisation.Get($"Battle/Folk_{most.Key}")) : "";
    }

    static BetterLineup Stronger(List<int> now, List<int> best)
    {
        List<int> come = [.. best.Except(now)], leave = [.. now.Except(best)];
        return come is [var one] && leave is [var other]
            ? new(one, Localisation.Get("Battle/BetterThan", NameOf(one), NameOf(other)), NameOf(one), best)
            : new(come[0], Localisation.Get("Battle/BestAtHome"), Localisation.Get("Battle/Best"), best);
    }

    static string NameOf(int hero) => Localisation.Get($"Hero_Name/{hero}");
    static HeroBattleFaction FolkOf(int hero) => DataManager.Base.HeroBattle.Dictionary[hero].Faction;
    static int CountOf(HeroBattleFaction folk, List<int> heroes) => heroes.Count(hero => FolkOf(hero) == folk);
}
