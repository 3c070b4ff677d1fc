using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>Picks a team for the player: the group that is strongest with what its folks give it, guards and near fighters first.</summary>
public sealed class SOBattleQuickDeploy : SOEntity
{
    /// <summary>Of more heroes only the strongest come into question, and the strongest of each folk: together they may beat them all.</summary>
    const int Candidates = 10;
    const int Front = 2, Most = 5;
    const int Behind = 2;
    /// <summary>By so much the team must gain before it is worth a defeated player's elixir: by one who fights already, and by one from home, whose place must then be sure unless nothing else has helped.</summary>
    internal const float Felt = 0.01f;
    const float Little = 0.025f, Clearly = 0.03f, Sure = 0.06f;

    SOBattlePlayerStat _battlePlayerStat = null!;
    SOBattleBonusStat _soBattleBonusStat = null!;

    static int Slots => DataManager.Live.Config.Max_Slot_Battle;

    /// <summary>The heroes who can fight, the strongest first; only as many as there are places unless all are asked for.</summary>
    public List<HeroBattleEntity> GetListHeroBattleSortByPower(bool isTakeAll)
    {
        var heroes = DataManager.Save.HeroNormal.Dictionary;
        var sorted = DataManager.Base.HeroBattle.Dictionary.Values
            .Where(hero => heroes.TryGetValue(hero.HeroId, out var save) && save is { IsUnlocked: true, Level: >= 0, Fragment: not -1 })
            .OrderByDescending(hero => Power(hero.HeroId, 0, 0));
        return [.. isTakeAll ? sorted : sorted.Take(Slots)];
    }

    /// <summary>The same of those who are on the day's adventure.</summary>
    public List<HeroBattleEntity> GetListHeroAdventureSortByPower(bool isTakeAll) =>
        [.. GetListHeroBattleSortByPower(true).Where(hero => DataManager.Save.Adventure.Heroes.Exists(traveller => traveller.Id == hero.HeroId))];

    /// <summary>Of heroes in the order of their strength, the group that fights best together, with what they wear: no other shows a higher number.</summary>
    public List<HeroBattleEntity> GetListHeroSortByFactionBuff(List<HeroBattleEntity> heroes) => FindGroup(TakeCandidates(heroes), static (powers, _) => new(powers, group =>
    {
        var score = 0f;
        foreach (var place in group) score += powers[place];
        return score;
    }));

    /// <summary>Those who have the best chances in the campaign's next fight, in the order of their places. The number above the field is never lower with them than with those who are sent.</summary>
    public List<int> GetFiveListHeroForNextFight() => GetFiveListHeroForNextFight(GetCandidates());

    /// <summary>Who comes into question for a fight. Whoever has to count his time asks for them first, and later for the best of them.</summary>
    internal HeroBattleEntity[] GetCandidates() => TakeCandidates(GetListHeroBattleSortByPower(true));

    internal List<int> GetFiveListHeroForNextFight(HeroBattleEntity[] candidates)
    {
        // The same sum in another order may differ by a trace.
        var least = 0.9999f * Odds.Ours;
        var besides = Array.ConvertAll(candidates, static hero => (Followers: BattleStatUtils.GetHeroTroopNumber(hero.HeroId), OfFollower: DataManager.Save.HeroNormal.Dictionary[hero.HeroId] is var save ? Odds.WorthOfFollower(hero.HeroId, save.Level, save.Star) : 0, Edge: Odds.EdgeOf(hero), hero.Role));
        var (room, counts) = (Odds.FollowersOf(int.MaxValue), Enumerable.Range(0, Slots + 1));
        var shares = counts.Select(guards => counts.Select(helpers => Odds.ShareOf(guards, helpers)).ToArray()).ToArray();
        var mostFollowers = besides.Select(static hero => hero.Followers).OrderDescending().Take(Slots).Sum();
        return GetFiveListHeroBattleSortByRoleData(FindGroup(candidates, (powers, called) =>
        {
            float Strength(int place, int more) => candidates[place].Worth * (powers[place] + Math.Min(besides[place].Followers + more, room) * besides[place].OfFollower);
            return new([.. candidates.Select((_, place) => besides[place].Edge * Strength(place, (int)(called * mostFollowers)))], group =>
            {
                var (strength, here, followers, guards, helpers) = (0f, 0f, 0, 0, 0);
                foreach (var place in group) followers += besides[place].Followers;
                var more = (int)(called * followers);
                foreach (var place in group)
                {
                    var own = Strength(place, more);
                    strength += own;
                    here += own * besides[place].Edge;
                    if (besides[place].Role == HeroBattleRole.Tank) guards++;
                    else if (besides[place].Role == HeroBattleRole.Support) helpers++;
                }
                var share = shares[guards][helpers];
                strength *= share;
                return strength < least ? strength - least : here * share;
            });
        }));
    }

    /// <summary>In the order in which they come. Who is sent already is among them, so that nobody is sent home for a weaker team.</summary>
    static HeroBattleEntity[] TakeCandidates(List<HeroBattleEntity> heroes)
    {
        var folks = heroes.GroupBy(static hero => hero.Faction).SelectMany(static folk => folk.Take(Slots)).ToHashSet();
        return [.. heroes.Where((hero, place) => place < Candidates || folks.Contains(hero) || DataManager.Save.BattleLocation.IsSelectHero(hero.HeroId))];
    }

    /// <param name="judge">Of all groups with the same folks, by the strength of every candidate in them and the share of followers who come besides.</param>
    List<HeroBattleEntity> FindGroup(HeroBattleEntity[] candidates, Func<float[], float, GroupSearch.Mix> judge)
    {
        if (candidates.Length <= Slots) return [.. candidates];
        var bare = Array.ConvertAll(candidates, hero => Weigh(hero.HeroId));
        var byBonus = new Dictionary<(float, float), float[]>();
        return [.. GroupSearch.Find(Array.ConvertAll(candidates, static hero => hero.Faction), Slots, group =>
        {
            List<int> heroes = [.. group.Select(place => candidates[place].HeroId)];
            var bonus = Bonus(heroes);
            var powers = byBonus.GetValueOrDefault(bonus) ?? (byBonus[bonus] = Array.ConvertAll(bare, hero => hero.With(bonus.Damage, bonus.Health)));
            return judge(powers, BattleStatUtils.GetCurrentHeroFactionBuff(heroes)?.BonusTroop ?? 0);
        }).Select(place => candidates[place])];
    }

    public List<HeroBattleEntity> GetListHeroSortByFactionBuffBattle() => GetListHeroSortByFactionBuff(GetListHeroBattleSortByPower(true));
    public List<HeroBattleEntity> GetListHeroSortByFactionBuffAdventure() => GetListHeroSortByFactionBuff(GetListHeroAdventureSortByPower(false));

    /// <summary>Their ids in the order of the places: guards in front, then who fights near; helpers stand behind everybody.</summary>
    public List<int> GetFiveListHeroBattleSortByRoleData(List<HeroBattleEntity> heroes)
    {
        var (damage, health) = Bonus([.. heroes.Select(hero => hero.HeroId)]);
        var front = heroes.Where(static hero => RankInFront(hero) < Behind).OrderBy(RankInFront).ThenByDescending(hero => Power(hero.HeroId, damage, health)).Take(Front).ToArray();
        var others = heroes.Except(front).OrderBy(static hero => hero.Role == HeroBattleRole.Support).ThenByDescending(hero => Power(hero.HeroId, 0, 0));
        return [.. front.Concat(others).Take(Most).Select(hero => hero.HeroId)];
    }

    static int RankInFront(HeroBattleEntity hero) => (hero.Role, hero.AttackType) switch
    {
        (HeroBattleRole.Tank, _) => 0,
        (HeroBattleRole.Damage, AttackType.Melee) => 1,
        _ => Behind,
    };

    public List<int> GetFiveListHeroBattleSortByRole() => GetFiveListHeroBattleSortByRoleData(GetListHeroSortByFactionBuffBattle());
    public List<int> GetFiveListHeroAdventureSortByRole() => GetFiveListHeroBattleSortByRoleData(GetListHeroSortByFactionBuffAdventure());

    /// <summary>How strong they are together. Followers whom a folk brings aren't counted: in fights between high levels they decide little, and five of one folk lost where stronger friends won.</summary>
    /// <param name="levels">So many more than they have.</param>
    public float GetPower(List<int> heroes, int levels = 0) => GetPowers(heroes, levels).Sum();

    /// <summary>The same of each of them.</summary>
    public List<float> GetPowers(List<int> heroes, int levels)
    {
        var (damage, health) = Bonus(heroes);
        return heroes.ConvertAll(hero => Power(hero, damage, health, levels));
    }

    /// <summary>The same of heroes as they could be.</summary>
    internal List<float> GetPowers(List<PlayerStatData> team)
    {
        var (damage, health) = Bonus(team.ConvertAll(static one => one.HeroID));
        return team.ConvertAll(one => _battlePlayerStat.GetPower(one, damage, health));
    }

    /// <summary>How strong a hero can become now, with all that the player has for him: stars, if they are there, and levels, which cost so much elixir.</summary>
    /// <param name="more">Elixir that is still to come.</param>
    public (float Power, double Elixir, int Levels) GetPowerWithinReach(Hero hero, double more = 0)
    {
        var save = hero.HeroSave!;
        var stars = hero.CountStarsWithinReach();
        var (levels, elixir) = hero.GetLevelsWithinReach(stars, more);
        return (_battlePlayerStat.GetPower(new PlayerStatData(save) { Level = save.Level + levels, Star = save.Star + stars }, 0, 0), elixir, levels);
    }

    /// <summary>Somebody of the line-up who was never raised, though there is elixir for it.</summary>
    public static Hero? FindNovice() => DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => Assets.Get<SOHero>().Get(place.HeroId))
        .Find(static hero => hero is { HeroSave.Level: 0 } && hero.GetLevelsWithinReach().Levels > 0);

    public Riser? FindRiser(bool isBehind = false) => FindRiser(DataManager.Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId), isBehind);

    /// <summary>Whoever is to be raised now. Nobody while it is better to save.</summary>
    /// <param name="isBehind">They would lose as they are: then less is worth it.</param>
    /// <param name="isRaid">They don't go into the campaign's next fight, for which another team might be better.</param>
    public Riser? FindRiser(List<int> sent, bool isBehind = false, bool isRaid = false) => SearchNext(sent, isBehind, isRaid).Last() is { } next && HeroQuestions.Any(next.Hero) ? next : null;

    /// <summary>
    /// Whoever of the line-up adds most to it for his elixir, with what the jar brings until tomorrow, if that is felt. Where they lose, and others would do clearly better
    /// with the elixir that is there or comes until tomorrow, it is the first of those others.
    /// </summary>
    public Riser? FindNext(List<int> sent, bool isBehind = false) => SearchNext(sent, isBehind).Last();

    /// <summary>The same for whoever has to count his time: a few tries after the others, and the last answer counts.</summary>
    internal IEnumerable<Riser?> SearchNext(List<int> sent, bool isBehind = false, bool isRaid = false)
    {
        var (now, soon, fights) = (Odds.StrengthOf(sent), DataManager.Save.IdleElixir.Soon, DataManager.Save.BattleMap);
        isBehind |= Odds.Of(sent, 0) is > 0 and var odds && Odds.AreBad(odds);
        var (plan, times) = ((TeamPlan?)null, 1 + (fights.IsStuck ? Little : isBehind ? Clearly : Sure));
        isBehind |= fights.Defeats > 0;
        foreach (var found in isBehind ? new TeamSearch(sent, isRaised: true, isRaid: isRaid).Search(times) : [])
        {
            plan = found;
            yield return null;
        }
        if (plan is { Risers: [var first, ..] })
        {
            yield return new(first, sent) { Plan = plan };
            yield break;
        }
        var (best, most) = ((Hero?)null, 0.0);
        // Who will go home needs nothing.
        foreach (var id in plan is null ? sent : sent.Intersect(plan.Heroes))
            if (Assets.Get<SOHero>().Get(id) is { HeroSave.IsCollected: true } hero && GetPowerWithinReach(hero, soon) is var (_, elixir, levels) && hero.CountStarsWithinReach() is var stars && levels + stars > 0
                && Odds.GainOf((id, levels, stars), sent) is var gain && gain > Felt * now && gain / Math.Max(1, elixir) is var worth && worth > most) (best, most) = (hero, worth);
        yield return best is null ? null : new(best, sent);
        if (best is not null || !isBehind || soon <= 0) yield break;
        // Elixir that none of them needs is the beginning of somebody else's levels.
        foreach (var found in new TeamSearch(sent, isRaised: true, soon, isRaid).Search(times)) yield return found is { Risers: [var next, ..] } ? new(next, sent) { Plan = found, IsLater = true } : null;
    }

    /// <summary>Whoever would join the team with the elixir that is there, and make it clearly stronger. Where nobody of the team can use any, it needn't lie there until they lose.</summary>
    internal static IEnumerable<Riser?> SearchJoiner(List<int> sent)
    {
        foreach (var found in new TeamSearch(sent, isRaised: true).Search(1 + Clearly)) yield return found is { Risers: [var next, ..] } ? new(next, sent) { Plan = found } : null;
    }

    public double GetPowerStrongestFiveHero()
    {
        var group = GetListHeroSortByFactionBuffBattle();
        var (damage, health) = Bonus([.. group.Select(hero => hero.HeroId)]);
        return GetFiveListHeroBattleSortByRoleData(group).Sum(hero => (double)Power(hero, damage, health));
    }

    float Power(int hero, float damage, float health, int levels = 0) => Weigh(hero, levels).With(damage, health);

    BarePower Weigh(int hero, int levels = 0)
    {
        var save = DataManager.Save.HeroNormal.Dictionary[hero];
        return _battlePlayerStat.Weigh(new PlayerStatData(save) { Level = save.Level + levels });
    }

    (float Damage, float Health) Bonus(List<int> heroes) =>
        (_soBattleBonusStat.GetStatBonusFactionBuff(heroes, "Damage", true), _soBattleBonusStat.GetStatBonusFactionBuff(heroes, "MaxHp", true));

    /// <summary>Every choice of so many places, in order; the array is used again for the next.</summary>
    internal static IEnumerable<int[]> Groups(int count, int size)
    {
        var group = Enumerable.Range(0, size).ToArray();
        while (true)
        {
            yield return group;
            var last = size - 1;
            while (last >= 0 && group[last] == count - size + last) last--;
            if (last < 0) yield break;
            group[last]++;
            for (var i = last + 1; i < size; i++) group[i] = group[i - 1] + 1;
        }
    }
}
