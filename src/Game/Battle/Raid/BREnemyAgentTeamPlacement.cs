namespace Brindlemoor.Game.Battle;

/// <summary>A place of the raid's other side. Nobody brings followers there.</summary>
public sealed class LocationEnemyBossRaid : BaseLocation
{
    static readonly string[] Grown = [Stat.MaxHp, Stat.Damage, Stat.MoveSpeed, Stat.AttackRange, Stat.AttackSpeed];

    /// <summary>Units a second at which a wave walks in.</summary>
    internal float _moveSpeed = 3;
    /// <summary>A boss takes his time, however near his place is.</summary>
    const float BossSeconds = 3;
    float _speed;

    public override int HumanTeamID => 1;

    /// <summary>The raid's waves come by themselves.</summary>
    public override void ReBuild() { }

    public void RemoveAgent() => Clear();

    /// <param name="spawnPosition">Where he comes in, if he doesn't stand in his place at once.</param>
    public void SpawnEnemyAgent(CompetitorEntity enemy, Transform? spawnPosition = null)
    {
        Clear();
        if (DataManager.Base.EnemyBattle.GetEnemyById(enemy.EnemyId) is not { } row) return;
        Send($"Battle/Enemy/Enemy_{enemy.EnemyId}", enemy.EnemyId, Tagger.Enemy, enemy.EnemyLevel, agent =>
        {
            if (spawnPosition != null) agent.Transform.Position = spawnPosition.Position;
            _speed = DataManager.Base.SkillShape.Get(enemy.EnemyId) is { IsBoss: true } ? Vector3.Distance(agent.Transform.Position, HumanSpawnPoint.Position) / BossSeconds : _moveSpeed;
            SetStats(agent, enemy, row);
            // Until the fight begins. What still flies of the last one doesn't count.
            agent.HealthEngine.Invincible = true;
            FighterLooks.TellApart(agent, enemy, DataManager.Base.BossRaid.GetCurrentLevel().ListCompetitor);
        });
    }

    /// <summary>Goes on towards the place for so many seconds; true when he stands there, or nobody does.</summary>
    public bool MoveToSpawnPosition(float seconds)
    {
        if (HumanAgent is not { } agent || agent == null) return true;
        var isThere = Walk.Towards(agent, HumanSpawnPoint.Position, _speed * seconds);
        // Whatever way he goes, he has an eye on the heroes.
        agent.MovementEngine.LookAt(agent.Transform.Position - Vector3.UnitX);
        return isThere;
    }

    static void SetStats(Agent agent, CompetitorEntity enemy, EnemyBattleEntity row)
    {
        foreach (var stat in Grown) SetStat(agent, stat, BattleStatUtils.GetStatValueEnemy(stat, enemy.EnemyId, enemy.EnemyLevel, enemy.EnemyStar, 0));
        var skill = DataManager.Base.Skill.SkillDictionary[row.SkillId];
        foreach (var stat in new[] { Stat.SkillDamage, Stat.CoolDownSkill }) SetStat(agent, stat, skill.GetStatValueByLevel(stat, enemy.EnemySkillLevel));
        SetStat(agent, Stat.FirstTimeCoolDown, agent.StatEngine.GetValue(Stat.CoolDownSkill) - row.SkillCooldownDelay);
        SetBaseStats(agent);
    }
}

/// <summary>The raid's other side: the wave that is fought now, and how the next one walks in out of the gate.</summary>
public sealed class BREnemyAgentTeamPlacement : MonoEntity
{
    /// <summary>Place i has whom the wave's rows put there.</summary>
    internal LocationEnemyBossRaid[] _locationEnemyBossRaids = [];
    /// <summary>The gate.</summary>
    internal Transform _defaultSpawnPosition = null!;

    /// <summary>A wave is on its way, from the moment it was sent for until everybody stands.</summary>
    public bool MoveToDefaultPosition { get; private set; }

    static BossRaidTable Table => DataManager.Base.BossRaid;

    public void Enter() => InitWave();

    public void Exit() => ClearWave();

    /// <summary>The wave stands in its places at once.</summary>
    public void InitWave() => Bring(null);

    public void ClearWave()
    {
        MoveToDefaultPosition = false;
        foreach (var place in _locationEnemyBossRaids) place.RemoveAgent();
    }

    /// <summary>The wave comes in at the gate and walks to its places.</summary>
    public void SpawnWave()
    {
        Bring(_defaultSpawnPosition);
        MoveToDefaultPosition = true;
    }

    public void Rebuild() => SpawnWave();

    public void StartBattle()
    {
        foreach (var place in _locationEnemyBossRaids) place.StartBattle();
    }

    public void EndBattle()
    {
        foreach (var place in _locationEnemyBossRaids) place.EndBattle();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!MoveToDefaultPosition || BaseGameScene.Instance is not { Arrivals.AreOver: true }) return;
        var isDone = true;
        foreach (var place in _locationEnemyBossRaids) isDone &= place.MoveToSpawnPosition(Time.Delta);
        MoveToDefaultPosition = !isDone;
    }

    void Bring(Transform? gate)
    {
        ClearWave();
        foreach (var enemy in Table.GetCurrentLevel().ListCompetitor)
            if (enemy.SlotId >= 0 && enemy.SlotId < _locationEnemyBossRaids.Length) _locationEnemyBossRaids[enemy.SlotId].SpawnEnemyAgent(enemy, gate);
    }
}

/// <summary>How fighters walk between two fights, when nobody thinks for them.</summary>
static class Walk
{
    const float Arrived = 0.01f;

    /// <summary>Goes so far towards a place, never past it; true when he stands there.</summary>
    public static bool Towards(Agent agent, Vector3 place, float far)
    {
        var left = place - agent.Transform.Position;
        var isThere = left.Length() <= Math.Max(far, Arrived);
        agent.Transform.Position = isThere ? place : agent.Transform.Position + Vector3.Normalize(left) * far;
        if (!isThere) agent.MovementEngine.LookAt(place);
        agent.AnimationEngine.Play(isThere ? "Idle" : "Run", loop: true);
        return isThere;
    }
}
