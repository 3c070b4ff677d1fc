namespace Brindlemoor.Game;

/// <summary>Prey of the hunting grounds.</summary>
public sealed class MonsterEntity(DB_Monster row)
{
    public int Id { get; } = row.MonsterId;
    /// <summary>Hits until it falls.</summary>
    public int HpMax { get; } = row.HpMax;
    /// <summary>How many hunters may go for it at once.</summary>
    public int ActorMax { get; } = row.ActorMax;
    /// <summary>How many work places share one.</summary>
    public int Capacity { get; } = row.Capacity;
}

/// <summary>The prey by its id.</summary>
public sealed class MonsterTable : BaseDataBase
{
    public OrderedDictionary<int, MonsterEntity> Dictionary { get; } = [];

    public override void InitDatabase() => DB_Monster.ForEachEntity(row => AddEntity(new(row)));
    public void AddEntity(MonsterEntity e) => Dictionary.Add(e.Id, e);
}
