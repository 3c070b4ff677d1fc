namespace Brindlemoor.Game.Battle;

/// <summary>Puts heroes, enemies and their troops into a fight that nobody plays, as strong as their rows say.</summary>
public static class TrialLineup
{
    /// <summary>Followers stand in rows of three.</summary>
    const int RowLength = 3, EnemyTroop = 2;
    const float Apart = 0.8f;
    static readonly string[] Grown = [Stat.MaxHp, Stat.Damage, Stat.MoveSpeed, Stat.AttackRange, Stat.AttackSpeed];

    static DatabaseManager Data => DataManager.Base;

    /// <summary>A leader by the number of the hero or enemy. Nobody plays him, so he casts his skill by himself.</summary>
    /// <param name="skill">The level of an enemy's skill; that of a hero follows from his own.</param>
    /// <param name="lasts">He goes on to the next fight when this one is over.</param>
    public static Agent Add(TrialFight fight, int side, int id, Vector2 at, int level = 0, int star = 0, int skill = 0, bool lasts = false)
    {
        var agent = Data.HeroBattle.GetHeroById(id) is { } hero ? Hero(hero, side, level, star, lasts) : Enemy(Data.EnemyBattle.Enemy[id], level, star, skill);
        agent.Identifier.SetId(id);
        agent.Identifier.Tagger!.AddTag(side == TrialFight.Ours ? Tagger.Hero : Tagger.Enemy);
        Join(fight, agent, side, at);
        agent.SkillCaster.GetSkillById(0)!.Ignore = false;
        return agent;
    }

    /// <summary>Those who follow a leader; without a number as many as he has.</summary>
    public static void AddTroop(TrialFight fight, int side, int leader, Vector2 at, int? count = null, int level = 0, int star = 0) =>
        AddTroop(fight, side, leader, Enumerable.Range(0, count ?? CountOf(leader, level)).Select(i => at + Apart * new Vector2(i / RowLength, i % RowLength - 1)), level, star);

    /// <summary>One follower at each of these places.</summary>
    public static void AddTroop(TrialFight fight, int side, int leader, IEnumerable<Vector2> places, int level, int star)
    {
        var hero = Data.HeroBattle.GetHeroById(leader);
        var troop = hero?.TroopId ?? Data.EnemyBattle.Enemy[leader].TroopId;
        foreach (var at in places)
        {
            var agent = Spawn(hero is null ? $"Battle/Troop/TroopEnemy/Troop_Enemy_{leader}"
                : side == TrialFight.Ours ? $"Battle/Troop/TroopHero/Troop_Hero_{leader}" : $"Arena/Troop/TroopEnemy/Troop_Enemy_{leader}");
            agent.Identifier.SetId(leader + troop);
            agent.Identifier.Tagger!.AddTag(Tagger.Troop);
            SetStats(agent, stat => hero is null
                ? BattleStatUtils.GetTroopEnemyStatValue(stat, leader, troop, level, star, 0)
                : BattleStatUtils.GetHumanTroopStatValue(stat, leader, level, star));
            Join(fight, agent, side, at);
        }
    }

    static int CountOf(int leader, int level) => Data.HeroBattle.GetHeroById(leader) is null ? EnemyTroop : BattleStatUtils.GetHumanTroopNumber(leader, level);

    static Agent Hero(HeroBattleEntity hero, int side, int level, int star, bool lasts)
    {
        var agent = Spawn(side == TrialFight.Ours ? $"{(lasts ? "Adventure" : "Battle")}/Hero/Hero_{hero.HeroId}" : $"Arena/Enemy/Enemy_{hero.HeroId}");
        SetStats(agent, stat => hero.GetStatValueByLevel(stat, level, star));
        SetSkill(agent, hero.SkillId, BattleStatUtils.GetSkillLevel(level, hero.SkillUpgrade));
        // The first time he has waited a while already, but not in a raid; an enemy waits just so long.
        agent.StatEngine.AddStat(Stat.FirstTimeCoolDown, lasts ? 0 : hero.SkillCooldownDelay);
        return agent;
    }

    static Agent Enemy(EnemyBattleEntity enemy, int level, int star, int skill)
    {
        var agent = Spawn($"Battle/Enemy/Enemy_{enemy.EnemyId}");
        SetStats(agent, stat => enemy.GetStatValueByLevel(stat, level, star));
        SetSkill(agent, enemy.SkillId, skill);
        agent.StatEngine.AddStat(Stat.FirstTimeCoolDown, agent.StatEngine.GetValue(Stat.CoolDownSkill) - enemy.SkillCooldownDelay);
        return agent;
    }

    static Agent Spawn(string template) => Templates.Find(template)!.Spawn().Get<Agent>()!;

    static void SetStats(Agent agent, Func<string, float> value)
    {
        var stats = agent.StatEngine;
        foreach (var stat in Grown) stats.AddStat(stat, value(stat));
        foreach (var (stat, start) in Constant.BaseStat) stats.AddStat(stat, start);
        stats.AddStat(Stat.Hp, stats.GetValue(Stat.MaxHp));
    }

    static void SetSkill(Agent agent, int skill, int level)
    {
        var row = Data.Skill.SkillDictionary[skill];
        foreach (var stat in row.SkillStats.Keys) agent.StatEngine.AddStat(stat, row.GetStatValueByLevel(stat, level));
    }

    static void Join(TrialFight fight, Agent agent, int side, Vector2 at)
    {
        agent.MovementEngine.Speed = agent.StatEngine.GetValue(Stat.MoveSpeed);
        fight.Join(agent, side, at);
    }
}
