namespace Brindlemoor.Game.Battle;

/// <summary>Shows an effect when it is told of a certain keyed moment. Layouts let the tasks of a skill tell it theirs.</summary>
public abstract class EffectSpawner : MonoEntity
{
    internal string _eventName = "";
    internal Template? _effectTemplate;
    internal Agent _agent = null!;

    public void Spawn(string eventName)
    {
        if (_eventName.Length > 0 && eventName == _eventName) OnSpawn();
    }

    protected abstract void OnSpawn();

    protected override void OnCreated()
    {
        if (_agent == null) _agent = GetInParent<Agent>(inactive: true)!;
    }

    protected List<Agent> Enemies => _agent.Identifier.Team?.Enemies ?? [];

    /// <summary>An effect that goes where somebody goes.</summary>
    protected void SpawnOn(Agent? target)
    {
        if (target == null || FightEffects.Make(_effectTemplate, default) is not { } effect) return;
        effect.SetParent(target.Object, keepWorld: false);
        effect.Transform.LocalPosition = effect.Transform.LocalEuler = default;
    }
}

/// <summary>An effect at a place of the fighter, which can take other things of the skill along.</summary>
public sealed class SpawnEffectOnAnimationEvent : EffectSpawner
{
    internal Transform? _spawnPoint;
    internal bool _isLookAtTarget, _isSetParentOtherObject;
    internal List<SceneObject> _otherObjects = [];
    internal Vector3 _offset;
    /// <summary>Also while the last one is still there.</summary>
    internal bool _isMultipleSpawn;
    /// <summary>The effect goes where the place goes.</summary>
    internal bool _isSetParentInSpawnPosition;
    SceneObject? _currentEffect;

    protected override void OnSpawn()
    {
        if (_spawnPoint is null || _currentEffect != null && !_isMultipleSpawn) return;
        var place = _spawnPoint.Position;
        _currentEffect = FightEffects.Make(_effectTemplate, place);
        if (_currentEffect != null && _isSetParentInSpawnPosition) _currentEffect.SetParent(_spawnPoint.Object);
        if (!_isLookAtTarget) return;
        var direction = (_agent.TargetFinder.PositionTarget - _agent.Transform.Position).Unit();
        if (_currentEffect != null) _currentEffect.Transform.LookAt2D(direction);
        if (!_isSetParentOtherObject) return;
        // Reckoned and not read from the effect: without a picture there is none, and a fire point may be among them.
        var offset = new Vector3(_offset.X * direction.X - _offset.Y * direction.Y, _offset.X * direction.Y + _offset.Y * direction.X, _offset.Z);
        foreach (var other in _otherObjects)
        {
            other.Transform.Position = place + offset;
            other.Transform.LookAt2D(direction);
        }
    }
}

/// <summary>An effect at a place of the fighter, turned as that is. It stays behind.</summary>
public sealed class SpawnEffectRotateByAgentOnAnimationEvent : EffectSpawner
{
    internal Transform? _spawnPoint;

    protected override void OnSpawn()
    {
        if (_spawnPoint is null || FightEffects.Make(_effectTemplate, _spawnPoint.Position) is not { } effect) return;
        effect.Transform.Angle = _spawnPoint.Angle;
    }
}

/// <summary>An effect on whom the fighter fights.</summary>
public sealed class SpawnEffectToTargetOnAnimationEvent : EffectSpawner
{
    protected override void OnSpawn() => SpawnOn(_agent.TargetFinder.AgentTarget);
}

/// <summary>An effect on the nearest enemy.</summary>
public sealed class SpawnEffectToNearestTargetOnAnimationEvent : EffectSpawner
{
    internal bool _usingTagFilter;
    internal List<string> _tagFilters = [];

    protected override void OnSpawn() => SpawnOn(Enemies.FindNearest(_agent.Transform.Position, _usingTagFilter ? _tagFilters : null));
}

/// <summary>An effect on the weakest enemy, leaders before troops. It can put other things of the skill there: a fire point.</summary>
public sealed class SpawnEffectToLowestTargetOnAnimationEvent : EffectSpawner
{
    /// <summary>The enemies are heroes.</summary>
    internal bool _targetEnemy;
    internal bool _isSetParentOtherObject;
    internal List<SceneObject> _otherObjects = [];
    internal Vector3 _offset;

    protected override void OnSpawn()
    {
        var target = FindLowestTarget(Enemies, _targetEnemy);
        if (target == null) return;
        if (_isSetParentOtherObject)
            foreach (var other in _otherObjects) other.Transform.Position = target.Transform.Position + _offset;
        FightEffects.Make(_effectTemplate, target.Transform.Position);
    }

    internal static Agent? FindLowestTarget(List<Agent> enemies, bool areHeroes)
    {
        var tag = areHeroes ? Tagger.Hero : Tagger.Enemy;
        Agent? lowest = null;
        foreach (var enemy in enemies)
            if (enemy.CanBeHit() && enemy.HasTag(tag) && (lowest == null || enemy.HealthEngine.CurrentHealth < lowest.HealthEngine.CurrentHealth)) lowest = enemy;
        return lowest ?? enemies.Find(static enemy => enemy.CanBeHit() && enemy.HasTag(Tagger.Troop));
    }
}
