namespace Brindlemoor.Game;

/// <summary>A building that the trading house promotes.</summary>
public sealed class ConfigBaseDuringEntity(DB_ConfigBaseDuring row)
{
    public int Construction { get; } = row.Construction;
    /// <summary>The levels at which its bar starts anew, ascending.</summary>
    public int[] Stage { get; } = row.Stage;
}

/// <summary>One level of such a building.</summary>
public sealed class UpgradeBaseDuringEntity(DB_UpgradeBaseDuring row)
{
    public int Construction { get; } = row.Construction;
    /// <summary>Cash for the step to the next level.</summary>
    public double Consume { get; } = row.Consume;
    /// <summary>The factor on its second product.</summary>
    public double Value { get; } = row.Value;
}

/// <summary>One round of the trading house: so many levels, then everything begins again with a better bonus.</summary>
public sealed class ResetBaseDuringEntity(DB_ResetBaseDuring row)
{
    public int Max { get; } = row.Max;
    public double Bonus { get; } = row.Bonus;
}

/// <summary>The trading house of a map.</summary>
public sealed class BaseDuringEntity
{
    /// <summary>The buildings as its screen lists them.</summary>
    public List<ConfigBaseDuringEntity> Config { get; } = [];
    /// <summary>The levels of each building.</summary>
    public OrderedDictionary<int, List<UpgradeBaseDuringEntity>> Upgrade { get; } = [];
    public List<ResetBaseDuringEntity> Reset { get; } = [];
    /// <summary>For each building its evolutions by the tier that they open.</summary>
    public OrderedDictionary<int, OrderedDictionary<int, EvolveTierConstructionEntity>> Evolve { get; } = [];
    /// <summary>The same as one list for each building, in the order of the table.</summary>
    public List<List<EvolveTierConstructionEntity>> EvolveList { get; } = [];

    public void AddConfig(DB_ConfigBaseDuring row) => Config.Add(new(row));
    public void AddUpgrade(DB_UpgradeBaseDuring row) => Upgrade.ListOf(row.Construction).Add(new(row));
    public void AddReset(DB_ResetBaseDuring row) => Reset.Add(new(row));

    public void AddEvolveEntity(DB_EvolveTierConstruction row)
    {
        var step = new EvolveTierConstructionEntity(row);
        if (!Evolve.TryGetValue(step.ConstructionId, out var steps)) Evolve.Add(step.ConstructionId, steps = []);
        steps.Add(step.LockedTier, step);
    }

    public void ConvertEvolveEntityIntoList()
    {
        foreach (var steps in Evolve.Values) EvolveList.Add([.. steps.Values]);
    }
}
