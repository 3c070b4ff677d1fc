namespace Brindlemoor.Game;

/// <summary>How warm the village is and what that does to its work. Everybody who warms or cools it adds his own share.</summary>
public sealed class SOTemperature : SODictionary<StatType, StatData>
{
    Event<StatData> evtChangeTemperature = null!;

    public double GetStat(StatType type) => Get(type)?.Value ?? 1;

    /// <summary>Begins a stat; one that exists stays as it is.</summary>
    public void Add(StatType type, double value)
    {
        if (!ContainKey(type)) Add(type, new StatData(type, value));
    }

    /// <summary>Replaces a share of the stat by another.</summary>
    public void Flat(StatType type, double old, double value)
    {
        if (old == value || Get(type) is not { } stat) return;
        stat.Value += value - old;
        evtChangeTemperature.Raise(stat);
    }
}
