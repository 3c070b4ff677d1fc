namespace Brindlemoor.Game.Battle;

/// <summary>Puts an object of the pool onto the field and tells of it.</summary>
public sealed class SpawnSceneObjectTask : Task
{
    internal Template _template = null!;
    /// <summary>Where; without one at the task's own place.</summary>
    internal Transform? _spawnPoint;
    internal bool _syncRotation;

    public event Action<SceneObject>? OnSpawn;

    protected override void OnBegin()
    {
        var (point, spawned) = (_spawnPoint ?? Transform, Pool.Shared.Spawn(_template));
        spawned.Transform.Position = point.Position;
        spawned.Transform.Angle = _syncRotation ? point.Angle : 0;
        OnSpawn?.Invoke(spawned);
        IsCompleted = true;
    }
}

/// <summary>Gives an object back to the pool, at once or after a while.</summary>
public sealed class DespawnSceneObject : Task
{
    internal SceneObject? _sceneObject;
    internal float _delay;

    public SceneObject? SceneObject { get => _sceneObject; set => _sceneObject = value; }

    protected override void OnBegin()
    {
        if (_delay > 0) Scheduler.Shared.Start(DespawnLater(), Segment.FixedUpdate);
        else Despawn();
    }

    IEnumerator<Wait> DespawnLater()
    {
        yield return Wait.For(_delay);
        Despawn();
    }

    void Despawn()
    {
        Pool.Shared.Despawn(_sceneObject);
        IsCompleted = true;
    }
}

/// <summary>Lets a later step take away what an earlier one has put there.</summary>
public sealed class SpawnSceneObjectDelegateAdapter : MonoEntity
{
    internal SpawnSceneObjectTask _spawnSceneObjectTask = null!;
    internal DespawnSceneObject _despawnSceneObject = null!;

    protected override void OnCreated() => _spawnSceneObjectTask.OnSpawn += OnSpawnSceneObject;

    void OnSpawnSceneObject(SceneObject spawned) => _despawnSceneObject.SceneObject = spawned;
}
