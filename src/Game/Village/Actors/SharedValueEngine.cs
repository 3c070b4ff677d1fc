namespace Brindlemoor.Game;

/// <summary>What tasks, buildings and spawners tell each other about an actor. Behind each: what lies there.</summary>
public enum SharedKey
{
    None = -1,
    TargetPosition = 0, // Vector3: where to go
    TargetDirection = 1, // Vector3: what to look at
    WorkConstruction = 2, // BaseWorkingConstruction
    GeneratorConstruction = 3, // the house
    WorkPosition = 4, // WorkPosition: where the actor works, or the bed of his patient
    SleepPosition = 5, // WorkPosition: the bed
    HuntingGroundConstruction = 10,
    TargetMonster = 11, // MonsterActor
    TargetActor = 12, // Actor
    CanteenConstruction = 13,
    ChairCanteen = 14,
    Construction = 15, // BaseConstruction: where the actor belongs
    GroundMonster = 16,
    IndexRandomPosition = 17, // int: the spot that was chosen last
    MainConstruction = 18,
    HospitalConstruction = 19,
    MarketConstruction = 20,
    Process = 21, // float: how far a purchase is
    Free = 22, // bool: a stranger waits to be spoken to
    SpawnTransform = 23,
    TargetConstruction = 24,
    String = 25,
    Float = 26,
}

/// <summary>An actor's notes. What isn't there, or no longer lives, reads as the type's default.</summary>
public sealed class SharedValueEngine
{
    readonly Dictionary<SharedKey, object?> _values = [];

    public T? GetShared<T>(SharedKey key) => _values.TryGetValue(key, out var held) && held.Exists() ? (T)held : default;
    public void SetShared<T>(SharedKey key, T value) => _values[key] = value;
    public void Removed(SharedKey key) => _values.Remove(key);
    public bool ContainsKey(SharedKey key) => _values.ContainsKey(key);
}
