namespace Brindlemoor.Game;

/// <summary>Answers whether requirements of one kind are met.</summary>
public abstract class SOConditionBase : SOEntity
{
    public abstract RequireType Type { get; }
    public abstract bool CheckCondition(RequireData data);
}

/// <summary>Answers requirements, each through the object that knows its kind.</summary>
public abstract class SOConditionSystemBase : SOManager
{
    readonly Dictionary<RequireType, SOConditionBase> _conditions = [];

    public override void Init()
    {
        base.Init();
        _conditions.Clear();
        foreach (var condition in GetTypes<SOConditionBase>())
            if (!_conditions.TryAdd(condition.Type, condition)) Log.Error($"[SOConditionSystemBase] Init: Duplicate condition: {condition.Type}");
    }

    /// <summary>No requirement is met always, an unknown one never.</summary>
    public bool CheckCondition(RequireData? data)
    {
        if (data is null) return true;
        if (_conditions.TryGetValue(data.Type, out var condition)) return condition.CheckCondition(data);
        Log.Error($"[SOConditionSystemBase] CheckCondition: Not found condition: {data.Type}");
        return false;
    }
}

/// <summary>A building stands.</summary>
public sealed class SOConditionConstruction : SOConditionBase
{
    public override RequireType Type => RequireType.Build;

    public override bool CheckCondition(RequireData data) =>
        data.Data is int id && DataManager.Save.Construction.Dictionary.TryGetValue(id, out var construction) && !construction.Lock;
}

/// <summary>A machine has reached a level.</summary>
public sealed class SOConditionUpgradeMachineConstruction : SOConditionBase
{
    public override RequireType Type => RequireType.UpgradeMachine;

    public override bool CheckCondition(RequireData data) =>
        data.Data is UpgradeMachineData need && DataManager.Save.Construction.Dictionary.TryGetValue(need.Construction, out var construction) && !construction.Lock
        && need.Machine < construction.Machines.Count && construction.Machines.GetValueOrDefault(need.Machine) >= need.Level;
}

/// <summary>Which heroes and buildings of the side village can be drawn.</summary>
public sealed class SOConditionGacha : SOConditionSystemBase;

/// <summary>Whether the elixir that works by itself is open.</summary>
public sealed class SOConditionAutomateAdsElixir : SOConditionSystemBase;

/// <summary>Conditions that others look up.</summary>
public sealed class SOConditionManager : SOManager;
