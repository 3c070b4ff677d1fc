namespace Brindlemoor.Game.Battle;

/// <summary>How strong heroes are in a raid, with all that its rules do to them.</summary>
static class RaidStrength
{
    /// <summary>Whoever recovers does so for some time before it would be too late.</summary>
    const float Recovering = 20;
    const int MostLevels = 99;

    /// <summary>They stand on the field: what changes their stats has done so already.</summary>
    public static float Of(IEnumerable<Agent> heroes, BossRaidMapEntity raid)
    {
        var rules = RulesOf(raid);
        return heroes.Sum(hero => hero.StatEngine.GetValue(Stat.Damage) * BattleStatUtils.DamageWorth
            + hero.StatEngine.GetValue(Stat.MaxHp) * (1 + HealthBy(rules, DataManager.Base.HeroBattle.Dictionary[hero.Identifier.Id].Faction)));
    }

    /// <summary>The heroes who are strongest by its rules, in the order of their places.</summary>
    public static List<int> FindBest(BossRaidMapEntity raid, int places)
    {
        var (rules, picks) = (RulesOf(raid), Assets.Get<SOBattleQuickDeploy>());
        return picks.GetFiveListHeroBattleSortByRoleData([.. picks.GetListHeroBattleSortByPower(true).OrderByDescending(hero => PowerBy(rules, hero)).Take(places)]);
    }

    /// <summary>Of those whom one would send.</summary>
    public static float OfBest(BossRaidMapEntity raid, int places)
    {
        var rules = RulesOf(raid);
        return Assets.Get<SOBattleQuickDeploy>().GetListHeroBattleSortByPower(true).Select(hero => PowerBy(rules, hero)).OrderDescending().Take(places).Sum();
    }

    static float PowerBy(BossRaidBuffEntity[] rules, HeroBattleEntity hero)
    {
        float Share(string stat) => rules.Where(rule => rule.Faction == hero.Faction && rule.BuffPurpose == BuffPurpose.BuffStat && rule.BuffData.StatType == stat).Sum(static rule => rule.BuffData.Value);
        return Assets.Get<SOBattlePlayerStat>().GetPower(new PlayerStatData(DataManager.Save.HeroNormal.Dictionary[hero.HeroId]), Share(Stat.Damage), Share(Stat.MaxHp) + HealthBy(rules, hero.Faction));
    }

    static BossRaidBuffEntity[] RulesOf(BossRaidMapEntity raid) => [.. raid.BuffIndexList.Select(DataManager.Base.BossRaid.GetBuffEntity).OfType<BossRaidBuffEntity>()];

    /// <summary>What a folk gains or loses during the raid, as a share of its health.</summary>
    static float HealthBy(BossRaidBuffEntity[] rules, HeroBattleFaction folk) => rules.Where(rule => rule.Faction == folk).Sum(static rule => rule.BuffPurpose switch
    {
        BuffPurpose.RegenHealthPerSecond => rule.BuffData.Value * Recovering,
        BuffPurpose.SubtractHealth => -rule.BuffData.Value,
        _ => 0,
    });

    /// <summary>How many levels each of them lacks to be so many times as strong together.</summary>
    public static int LevelsMissing(IReadOnlyCollection<int> heroes, float times)
    {
        var (levels, enough) = (0, times * PowerOf(heroes));
        while (levels < MostLevels && PowerOf(heroes, levels) < enough) levels++;
        return levels;
    }

    /// <summary>By their own levels, stars and gear.</summary>
    public static float PowerOf(IReadOnlyCollection<int> heroes, int more = 0) =>
        heroes.Sum(hero => DataManager.Save.HeroNormal.Dictionary[hero] is var save ? Assets.Get<SOBattlePlayerStat>().GetPower(new PlayerStatData(save) { Level = save.Level + more }, 0, 0) : 0);
}
