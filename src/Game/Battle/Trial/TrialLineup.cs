namespace Brindlemoor.Game.Battle;

/// <summary>Puts heroes, enemies and their troops into a fight that nobody plays, as strong as their rows say.</summary>
public static class TrialLineup
{
    static readonly string[] Grown = [Stat.MaxHp, Stat.Damage, Stat.MoveSpeed, Stat.AttackRange, Stat.AttackSpeed];

    /// <summary>A leader by the number of the hero or enemy. Nobody plays him, so he casts his skill by himself.</summary>
    public static Agent Add(TrialFight fight, int side, int id, Vector2 at, int level = 0, int star = 0)
    {
        var data = DataManager.Base;
        var hero = data.HeroBattle.GetHeroById(id);
        var enemy = hero is null ? data.EnemyBattle.GetEnemyById(id)! : null;
        var agent = Spawn(hero is null ? $"Battle/Enemy/Enemy_{id}" : $"Battle/Hero/Hero_{id}");
        agent.Identifier.SetId(id);
        agent.Identifier.Tagger!.AddTag(side == TrialFight.Ours ? Tagger.Hero : Tagger.Enemy);
        SetStats(agent, stat => hero?.GetStatValueByLevel(stat, level, star) ?? enemy!.GetStatValueByLevel(stat, level, star));
        AddSkillStats(agent, data.Skill.GetSkillById(hero?.SkillId ?? enemy!.SkillId)!, hero is null ? 0 : BattleStatUtils.GetSkillLevel(level, hero.SkillUpgrade), hero?.SkillCooldownDelay ?? enemy!.SkillCooldownDelay);
        Join(fight, agent, side, at);
        agent.SkillCaster.GetSkillById(0)!.Ignore = false;
        return agent;
    }

    /// <summary>Followers of a leader, in rows behind or before him.</summary>
    public static void AddTroop(TrialFight fight, int side, int leader, Vector2 at, int count, int level = 0, int star = 0)
    {
        var data = DataManager.Base;
        var hero = data.HeroBattle.GetHeroById(leader);
        var troop = hero?.TroopId ?? data.EnemyBattle.GetEnemyById(leader)!.TroopId;
        for (var i = 0; i < count; i++)
        {
            var agent = Spawn(hero is null ? $"Battle/Troop/TroopEnemy/Troop_Enemy_{leader}" : $"Battle/Troop/TroopHero/Troop_Hero_{leader}");
            agent.Identifier.SetId(leader + troop);
            agent.Identifier.Tagger!.AddTag(Tagger.Troop);
            SetStats(agent, stat => data.TroopBattle.Troop[troop].NormalBaseStats[stat].Value);
            Join(fight, agent, side, at + new Vector2(i / 3 * 0.8f, (i % 3 - 1) * 0.8f));
        }
    }

    static Agent Spawn(string template) => Templates.Find(template)!.Spawn().Get<Agent>()!;

    static void SetStats(Agent agent, Func<string, float> value)
    {
        var stats = agent.StatEngine;
        foreach (var stat in Grown) stats.AddStat(stat, value(stat));
        foreach (var (stat, start) in Constant.BaseStat) stats.AddStat(stat, start);
        stats.AddStat(Stat.Hp, stats.GetValue(Stat.MaxHp));
    }

    static void AddSkillStats(Agent agent, SkillEntity skill, int level, float delay)
    {
        foreach (var stat in skill.SkillStats.Keys) agent.StatEngine.AddStat(stat, skill.GetStatValueByLevel(stat, level));
        agent.StatEngine.AddStat(Stat.FirstTimeCoolDown, delay);
    }

    static void Join(TrialFight fight, Agent agent, int side, Vector2 at)
    {
        agent.MovementEngine.Speed = agent.StatEngine.GetValue(Stat.MoveSpeed);
        fight.Join(agent, side, at);
    }
}
