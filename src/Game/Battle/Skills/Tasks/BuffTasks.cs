namespace Brindlemoor.Game.Battle;

/// <summary>Gives statuses to everybody of a side in reach, and takes them back when the giver falls before the step is over.</summary>
public sealed class BuffTask : SkillTask
{
    /// <summary>To himself alone.</summary>
    internal bool _selfBuff;
    internal bool _targetEnemy;
    internal float _radius;
    internal bool _usingTagFilter;
    internal string _tag = "";
    internal Template?[] _statuses = [];
    /// <summary>Shown on each of them.</summary>
    internal Template? _effBuff;
    readonly Buffs _buffs = new();

    protected override void OnBegin()
    {
        base.OnBegin();
        _buffs.Begin(_agent);
        if (_selfBuff) Give(_agent);
        else GiveAround();
        IsCompleted = true;
    }

    protected override void OnEnd()
    {
        base.OnEnd();
        _buffs.End();
    }

    void GiveAround()
    {
        var here = _agent.Transform.Position;
        var all = _targetEnemy ? Enemies : Allies;
        for (var i = all.Count - 1; i >= 0; i--)
            if (all[i] != null && all[i].Transform.Position.InsideCircle(here, _radius) && (!_usingTagFilter || all[i].HasTag(_tag)))
                Give(all[i]);
    }

    void Give(Agent agent)
    {
        _buffs.Give(agent, _statuses);
        FightEffects.Show(_effBuff, ElbowRoom.PlaceOf(agent));
    }
}

/// <summary>Gives statuses to the most wounded of a side. Leaders come first; a troop gets some when no leader is hurt.</summary>
public sealed class BuffLowerHealthTask : SkillTask
{
    internal bool _targetEnemy;
    internal int _targetNumber = 1;
    internal bool _usingTagFilter;
    internal string _tag = "";
    internal Template?[] _statuses = [];
    /// <summary>Shown on each of them.</summary>
    internal Template? _effBuff;

    protected override void OnBegin()
    {
        base.OnBegin();
        var all = _targetEnemy ? Enemies : Allies;
        var wounded = Wounded(all, static agent => agent.HasTag(Tagger.Hero) || agent.HasTag(Tagger.Enemy));
        if (wounded.Length == 0) wounded = Wounded(all, static agent => agent.HasTag(Tagger.Troop));
        foreach (var agent in wounded.Where(agent => !_usingTagFilter || agent.HasTag(_tag)).Take(_targetNumber))
        {
            agent.StatusEngine.AddStatuses(_agent, _statuses);
            FightEffects.Show(_effBuff, ElbowRoom.PlaceOf(agent));
        }
        IsCompleted = true;
    }

    /// <summary>The worst off first; of two alike the later one.</summary>
    static Agent[] Wounded(List<Agent> all, Func<Agent, bool> counts) =>
    [
        .. Enumerable.Reverse(all).Where(agent => agent.CanBeHit() && counts(agent) && agent.HealthEngine.CurrentHealth < agent.HealthEngine.MaxHealth)
            .OrderBy(agent => agent.HealthEngine.CurrentHealth),
    ];
}

/// <summary>Does nothing and is over.</summary>
public sealed class ApplyStatusTask : SkillTask
{
    protected override void OnBegin()
    {
        base.OnBegin();
        IsCompleted = true;
    }
}

/// <summary>Does nothing; it is over only as a group.</summary>
public sealed class CopyStatAgentTask : Task
{
    internal override bool CanEnd => CompleteWhenAllChildrenStop;
}

/// <summary>A place in a skill that nothing uses.</summary>
public sealed class SkillLowestTargetTask : MonoEntity;

/// <summary>Lets whoever a task summons strike as hard as the bullet that summoned him.</summary>
public sealed class CopyAgentStatEngineAdapter : MonoEntity
{
    internal SpawnSceneObjectTask _spawnSceneObjectTask = null!;
    internal Bullet2D _bullet2D = null!;

    protected override void OnCreated() => _spawnSceneObjectTask.OnSpawn += OnSpawnSceneObject;

    void OnSpawnSceneObject(SceneObject spawned)
    {
        if (spawned.Get<Agent>() is { } agent)
            agent.StatEngine.AddStat(Stat.Damage, _bullet2D.Damage.DamageSource.Value, float.MinValue, float.MaxValue);
    }
}
