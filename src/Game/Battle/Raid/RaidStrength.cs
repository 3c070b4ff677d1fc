namespace Brindlemoor.Game.Battle;

/// <summary>How strong heroes are in a raid, with all that its rules do to them.</summary>
static class RaidStrength
{
    /// <summary>Whoever recovers does so for some time before it would be too late.</summary>
    const float Recovering = 20;
    /// <summary>Random teams win every second raid with what its row says. With so many times as much they win five of six.</summary>
    const float Sure = 1.1f;
    /// <summary>Of more heroes only the strongest come into question.</summary>
    const int Candidates = 12;
    /// <summary>What somebody of his kind makes of a team that is as strong without him. Guards and near fighters are worth less than they look; up to two who heal are worth more. Measured with random teams.</summary>
    const float Guards = 0.96f, Near = 0.98f, Heals = 1.065f;
    const int MostHealers = 2;

    /// <summary>What it takes to win a raid, and not by luck.</summary>
    public static float NeededFor(BossRaidMapEntity raid) => Sure * raid.Strength;

    /// <summary>They stand on the field: what changes their stats has done so already.</summary>
    public static float Of(IReadOnlyCollection<Agent> heroes, BossRaidMapEntity raid)
    {
        var rules = RulesOf(raid);
        return Together(heroes.Select(static hero => DataManager.Base.HeroBattle.Dictionary[hero.Identifier.Id])) * heroes.Sum(hero => hero.StatEngine.GetValue(Stat.Damage) * BattleStatUtils.DamageWorth
            + hero.StatEngine.GetValue(Stat.MaxHp) * (1 + HealthBy(rules, DataManager.Base.HeroBattle.Dictionary[hero.Identifier.Id].Faction)));
    }

    /// <summary>The heroes who have the best chances by its rules, in the order of their places.</summary>
    public static List<int> FindBest(BossRaidMapEntity raid, int places) => Assets.Get<SOBattleQuickDeploy>().GetFiveListHeroBattleSortByRoleData(BestOf(raid, places).Heroes);

    /// <summary>Of those whom one would send.</summary>
    public static float OfBest(BossRaidMapEntity raid, int places) => BestOf(raid, places).Strength;

    static (List<HeroBattleEntity> Heroes, float Strength) BestOf(BossRaidMapEntity raid, int places)
    {
        var rules = RulesOf(raid);
        var candidates = Assets.Get<SOBattleQuickDeploy>().GetListHeroBattleSortByPower(true).Select(hero => (Hero: hero, Power: PowerBy(rules, hero))).OrderByDescending(static one => one.Power).Take(Candidates).ToArray();
        var best = (Heroes: new List<HeroBattleEntity>(), Strength: 0f);
        if (candidates.Length == 0) return best;
        foreach (var group in SOBattleQuickDeploy.Groups(candidates.Length, Math.Min(places, candidates.Length)))
        {
            var strength = Together(group.Select(place => candidates[place].Hero)) * group.Sum(place => candidates[place].Power);
            if (strength > best.Strength) best = ([.. group.Select(place => candidates[place].Hero)], strength);
        }
        return best;
    }

    /// <summary>What their kinds make of their strength.</summary>
    static float Together(IEnumerable<HeroBattleEntity> heroes)
    {
        var (share, healers) = (1f, 0);
        foreach (var hero in heroes)
            share *= hero switch
            {
                { Role: HeroBattleRole.Tank } => Guards,
                { Role: HeroBattleRole.Damage, AttackType: AttackType.Melee } => Near,
                { Role: HeroBattleRole.Support } when SkillKinds.IsHealing(DataManager.Base.SkillShape.Get(hero.SkillId)) && ++healers <= MostHealers => Heals,
                _ => 1,
            };
        return share;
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

}
