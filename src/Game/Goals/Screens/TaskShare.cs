namespace Brindlemoor.Game;

/// <summary>How much of an open task is done, from 0 to 1. What is bought in one go counts by what lies in store for it.</summary>
static class TaskShare
{
    public static double Of(int index)
    {
        var (task, goal) = (DataManager.Save.Mission.List[index], DataManager.Save.Mission.Table!.Data[index].Mission);
        if (task.State != MissionState.Process) return 1;
        return (goal.Type, goal.Data) switch
        {
            (RequireType.Build, int id) when Find(id) is { } plot && plot.Build != null => plot.Save.IsBuilding ? 1 : Stored(plot.Build!.MaterialRequire),
            // The tiers after the next one have yet to be begun.
            (RequireType.UpgradeTier, UpgradeConstructionData tier) when Find(tier.Construction) is { } building => OfStep(building) / Math.Max(1, task.Max - task.Process),
            _ => task.Max > 0 ? Math.Clamp(task.Process / task.Max, 0, 1) : 0,
        };
    }

    static BaseConstruction? Find(int id) => SOConstruction.Instance?.Get(id);

    /// <summary>A tier asks for goods and for the level of a machine: the one that lacks most tells how far it is.</summary>
    static double OfStep(BaseConstruction building)
    {
        if (building.Save.IsUpgrading) return 1;
        if (building.UpgradeTier == null || building.UpgradeTier!.Entity is not { } next) return 0;
        var level = next.Level > 0 ? Math.Min(1, (double)building.Save.Machines.GetValueOrDefault(0) / next.Level) : 1;
        return building.Save.Lock ? 0 : Math.Min(level, Stored(next.Material));
    }

    /// <summary>The share of a price that is there. Plenty of one good doesn't make up for another.</summary>
    static double Stored(IReadOnlyList<MaterialData> price) => price.Count == 0 ? 1 : price.Average(static good => good.Value > 0 ? Math.Min(1, good.Save.Value / good.Value) : 1);
}
