namespace Brindlemoor.Game;

/// <summary>A device that brings at once what the village makes in so many minutes.</summary>
public sealed class TimeMachineEntity(DB_TimeMachine row)
{
    public int Id { get; } = row.TimeMachineId;
    public int Minutes { get; } = row.Minutes;
    public MaterialData Gem { get; } = new() { Type = MaterialType.Gem, Value = row.Gem };
    /// <summary>The least yellow stars that one brings.</summary>
    public double Min { get; } = row.Min;
}

/// <summary>The devices that skip time.</summary>
public sealed class TimeMachineTable : BaseDataBase
{
    public OrderedDictionary<int, TimeMachineEntity> Dictionary { get; } = [];

    public override void InitDatabase() => DB_TimeMachine.ForEachEntity(row => AddEntity(new(row)));
    public void AddEntity(TimeMachineEntity e) => Dictionary.Add(e.Id, e);
}
