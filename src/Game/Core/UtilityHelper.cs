namespace Brindlemoor.Game;

partial class UtilityHelper
{
    /// <summary>What a stat makes of a value.</summary>
    public static double Calculator(StatData data, double origin) => data.Calculate switch
    {
        Calculate.Flat => data.Value,
        Calculate.Percent => data.Value * origin / 100,
        Calculate.Multiply => data.Value * origin,
        _ => 0,
    };

    /// <summary>Adds a stat that isn't there yet; one that is keeps its value.</summary>
    public static void Add(Dictionary<StatType, StatData> stats, StatType type, double value) => stats.TryAdd(type, new StatData { Type = type, Value = value });

    public static void Add(Dictionary<StatType, StatData> stats, StatData stat) => Add(stats, stat.Type, stat.Value);

    /// <summary>How warm a furnace of this tier makes the village when nothing else does; -1 is its present one.</summary>
    public static float GetBaseTemperature(ConstructionSave save, int level = -1)
    {
        var config = DataManager.Live.Config;
        return DataManager.Base.Map.Data.Temperature + config.Temperature + config.Temperature_Tier * config.Temperature_Rate * (level == -1 ? save.Tier : level);
    }

    /// <summary>Whether a building stands and has grown as far as asked.</summary>
    public static bool IsBuild(UpgradeConstructionData? data) =>
        data is null || DataManager.Save.Construction.Dictionary.GetValueOrDefault(data.Construction) is { Lock: false } save && save.Tier >= data.Tier;

    /// <summary>Where an object hangs, as "/Root/Panel/Button".</summary>
    public static string GetScenePath(SceneObject? obj) => obj is null ? "" : $"{GetScenePath(obj.Parent)}/{obj.Name}";

    /// <summary>A place in a ranking: 1st, 2nd, 11th.</summary>
    public static string AddOrdinal(int num) => num < 1 ? $"{num}" : num + (num % 100 is 11 or 12 or 13 ? "th" : (num % 10) switch { 1 => "st", 2 => "nd", 3 => "rd", _ => "th" });
}
