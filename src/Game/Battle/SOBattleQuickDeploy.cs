using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>Picks a team for the player: of his strongest heroes the group that gains most by its folks, two who fight near in front.</summary>
public sealed class SOBattleQuickDeploy : SOEntity
{
    /// <summary>The first places stand before the others.</summary>
    internal const int Front = 2;
    const int Candidates = 10, Most = 5;
    /// <summary>Seconds in which somebody heals before the next enemies come.</summary>
    const float Wave = 15;

    SOBattlePlayerStat _battlePlayerStat = null!;
    SOBattleBonusStat _soBattleBonusStat = null!;
    /// <summary>Each hero's card asks for them.</summary>
    List<BossRaidBuffEntity> _rules = [];
    long _rulesAt = -1;

    static int Slots => DataManager.Live.Config.Max_Slot_Battle;

    /// <summary>The heroes who can fight, the strongest first; only as many as there are places unless all are asked for.</summary>
    public List<HeroBattleEntity> GetListHeroBattleSortByPower(bool isTakeAll)
    {
        var heroes = DataManager.Save.HeroNormal.Dictionary;
        var sorted = DataManager.Base.HeroBattle.Dictionary.Values
            .Where(hero => heroes.TryGetValue(hero.HeroId, out var save) && save is { IsUnlocked: true, Level: >= 0, Fragment: not -1 })
            .OrderByDescending(hero => Power(hero.HeroId));
        return [.. isTakeAll ? sorted : sorted.Take(Slots)];
    }

    /// <summary>The same of those who are on the day's adventure.</summary>
    public List<HeroBattleEntity> GetListHeroAdventureSortByPower(bool isTakeAll) =>
        [.. GetListHeroBattleSortByPower(true).Where(hero => DataManager.Save.Adventure.Heroes.Exists(traveller => traveller.Id == hero.HeroId))];

    /// <summary>
    /// Of heroes in the order of their strength, the group that does most in a fight with what its folks give. It may show a little less power than
    /// another: with a helper for the third guard 80 fights in a hundred were won in place of 58.
    /// </summary>
    public List<HeroBattleEntity> GetListHeroSortByFactionBuff(List<HeroBattleEntity> heroes)
    {
        HeroBattleEntity[] candidates = [.. heroes.Take(Candidates)];
        if (Slots >= candidates.Length) return heroes;
        var (best, most, group) = (Array.Empty<int>(), float.NegativeInfinity, new List<int>());
        // Hundreds of groups share a few bonuses.
        var powers = new Dictionary<(float, float), float[]>();
        foreach (var places in Groups(candidates.Length, Slots))
        {
            group.Clear();
            foreach (var place in places) group.Add(candidates[place].HeroId);
            var bonus = Bonus(group);
            if (!powers.TryGetValue(bonus, out var each)) powers[bonus] = each = Array.ConvertAll(candidates, hero => Power(hero.HeroId, bonus));
            var score = 0f;
            foreach (var place in places) score += each[place] * FightOdds.Worth(candidates[place].HeroId);
            if (score > most) (best, most) = ([.. places], score);
        }
        return [.. best.Select(place => candidates[place])];
    }

    public List<HeroBattleEntity> GetListHeroSortByFactionBuffBattle() => GetListHeroSortByFactionBuff(GetListHeroBattleSortByPower(true));
    public List<HeroBattleEntity> GetListHeroSortByFactionBuffAdventure() => GetListHeroSortByFactionBuff(GetListHeroAdventureSortByPower(false));

    /// <summary>Their ids in the order of the places: two guards or near fighters in front, then the others.</summary>
    public List<int> GetFiveListHeroBattleSortByRoleData(List<HeroBattleEntity> heroes)
    {
        var bonus = Bonus([.. heroes.Select(hero => hero.HeroId)]);
        var front = heroes.Where(static hero => hero.AttackType == AttackType.Melee || hero.Role == HeroBattleRole.Tank).OrderByDescending(hero => Power(hero.HeroId, bonus)).Take(Front).ToArray();
        var others = heroes.Except(front).OrderByDescending(hero => Power(hero.HeroId));
        return [.. front.Concat(others).Take(Most).Select(hero => hero.HeroId)];
    }

    public List<int> GetFiveListHeroBattleSortByRole() => GetFiveListHeroBattleSortByRoleData(GetListHeroSortByFactionBuffBattle());
    public List<int> GetFiveListHeroAdventureSortByRole() => GetFiveListHeroBattleSortByRoleData(GetListHeroSortByFactionBuffAdventure());

    /// <summary>The same for the raid, where folks give each other nothing.</summary>
    public List<int> GetFiveForRaid() =>
        GetFiveListHeroBattleSortByRoleData([.. GetListHeroBattleSortByPower(true).OrderByDescending(hero => WorthInRaid(hero.HeroId)).Take(Slots)]);

    /// <summary>The raid's rules that the strongest team follows. Whoever followed the others would swap somebody strong for somebody weaker.</summary>
    public List<BossRaidBuffEntity> RulesToFollow
    {
        get
        {
            if (_rulesAt == Time.Frame) return _rules;
            var (five, all) = (GetFiveForRaid(), GetListHeroBattleSortByPower(true));
            _rulesAt = Time.Frame;
            return _rules = DataManager.Base.BossRaid.GetMapBuffEntities().FindAll(rule => rule.ChangeProperty == ChangeProperty.Buff
                ? five.Exists(hero => IsOf(hero, rule)) : all.Exists(hero => hero.Faction == rule.Faction) && !five.Exists(hero => IsOf(hero, rule)));

            static bool IsOf(int hero, BossRaidBuffEntity rule) => DataManager.Base.HeroBattle.Dictionary[hero].Faction == rule.Faction;
        }
    }

    public double GetPowerStrongestFiveHero()
    {
        var group = GetListHeroSortByFactionBuffBattle();
        var bonus = Bonus([.. group.Select(hero => hero.HeroId)]);
        return GetFiveListHeroBattleSortByRoleData(group).Sum(hero => (double)Power(hero, bonus));
    }

    internal float Power(int hero, (float Damage, float Health) bonus = default) => _battlePlayerStat.GetPower(new(DataManager.Save.HeroNormal.Dictionary[hero]), bonus.Damage, bonus.Health);

    /// <summary>How much he can do in the raid, whose rules make some stronger and others weaker.</summary>
    internal float WorthInRaid(int hero)
    {
        var (damage, health) = (0f, 0f);
        foreach (var rule in DataManager.Base.BossRaid.GetMapBuffEntities())
        {
            if (rule.Faction != DataManager.Base.HeroBattle.Dictionary[hero].Faction) continue;
            if (rule.BuffData.StatType == Stat.Damage) damage += rule.BuffData.Value;
            else health += rule.BuffData.Value * rule.BuffPurpose switch { BuffPurpose.SubtractHealth => -1, BuffPurpose.RegenHealthPerSecond => Wave, _ => 1 };
        }
        return Power(hero, (damage, health)) * FightOdds.Worth(hero);
    }

    (float Damage, float Health) Bonus(List<int> heroes) => _soBattleBonusStat.OfLineup(heroes, true);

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
