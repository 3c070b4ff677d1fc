/*
 * Fills one enemy place with a leader and his followers for the campaign's current level. Build
 * keeps the competitor and calls ReBuild, which empties the place, sends the leader and matches
 * the troops, handing along SetStatEnemy and SetStatTroop to give the agents their stats. Both
 * read _competitor, so it has to be set before anybody is sent. A retry calls ReBuild alone and
 * brings the same competitor again, unless Forget has dropped him.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>A place of the other side: one of the Court as the campaign's next fight has him, with his followers.</summary>
public sealed class LocationEnemy : BaseLocation
{
    /// <summary>Who leads an elite fight towers over the others.</summary>
    const float Tall = 1.3f, Fighting = 1.15f;
    static readonly string[] Grown = [Stat.MaxHp, Stat.Damage, Stat.MoveSpeed, Stat.AttackRange, Stat.AttackSpeed];

    SOBattleBonusStat _soBattleBonusStat = null!;
    CompetitorEntity? _competitor;

    public override int HumanTeamID => 1;

    static BattleLevelEntity Level => DataManager.Base.BattleMap.Level;
    static List<int> Everybody => [.. Level.ListCompetitor.Select(competitor => competitor.EnemyId)];

    /// <summary>Whom the fight doesn't have at this place, or no row knows, leaves it empty.</summary>
    public void Build(CompetitorEntity? competitor)
    {
        // The stat methods index the enemy table by this id, so an unknown one becomes an empty
        // place here.
        _competitor = competitor is not null && DataManager.Base.EnemyBattle.GetEnemyById(competitor.EnemyId) is not null ? competitor : null;
        ReBuild();
    }

    public override void ReBuild()
    {
        Clear();
        if (_competitor is not { } enemy) return;
        Send($"Battle/Enemy/Enemy_{enemy.EnemyId}", enemy.EnemyId, Tagger.Enemy, enemy.EnemyLevel, SetStatEnemy);
        // With 3 troops and a bonus of 2 this passes 5 and 3, the raised count and the plain one.
        MatchTroops(enemy.EnemyTroopCount + BattleStatUtils.GetBonusTroopEnemyFactionBuff(), enemy.EnemyTroopCount,
            $"Battle/Troop/TroopEnemy/Troop_Enemy_{enemy.EnemyId}", enemy.SlotId + enemy.EnemyId, SetStatTroop);
    }

    /// <summary>After a victory: nobody comes back.</summary>
    public void Forget() => _competitor = null;

    void SetStatEnemy(Agent agent)
    {
        var enemy = _competitor!;
        foreach (var stat in Grown)
        {
            // Health and damage gain from the folks of the whole enemy line-up; the other three
            // stats get 0.
            var bonus = stat is Stat.MaxHp or Stat.Damage ? _soBattleBonusStat.GetStatBonusFactionBuff(Everybody, stat, false) : 0;
            SetStat(agent, stat, BattleStatUtils.GetStatValueEnemy(stat, enemy.EnemyId, enemy.EnemyLevel, enemy.EnemyStar, 0), bonus);
        }
        foreach (var stat in new[] { Stat.SkillDamage, Stat.CoolDownSkill }) SetStat(agent, stat, BattleStatUtils.GetEnemySkillStatValue(stat, enemy.SlotId, enemy.EnemyId, 0));
        // Reads back the cooldown set just above, so it must follow that loop: 8 with a delay of 3
        // gives 5.
        SetStat(agent, Stat.FirstTimeCoolDown, agent.StatEngine.GetValue(Stat.CoolDownSkill) - DataManager.Base.EnemyBattle.Enemy[enemy.EnemyId].SkillCooldownDelay);
        SetBaseStats(agent);
        FighterLooks.TellApart(agent, enemy, Level.ListCompetitor);
        if (Level.EnemyType == EnemyType.Elite && enemy == Level.ListCompetitor[0]) agent.GetInChildren<FighterRing>(inactive: true)?.Tower(Tall, Fighting);
    }

    void SetStatTroop(Agent troop)
    {
        var enemy = _competitor!;
        var row = DataManager.Base.EnemyBattle.Enemy[enemy.EnemyId].TroopId;
        foreach (var stat in Grown) SetStat(troop, stat, BattleStatUtils.GetTroopEnemyStatValue(stat, enemy.EnemyId, row, enemy.EnemyLevel, enemy.TroopStar, 0));
        SetBaseStats(troop);
    }
}
