namespace Brindlemoor.Game;

// What stats do.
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
}
