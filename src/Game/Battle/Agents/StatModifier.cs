namespace Brindlemoor.Game;

/// <summary>How a modifier changes a stat: it adds, adds a share, or multiplies. The values put them in this order.</summary>
public enum StatModType
{
    Flat = 0, PercentAdd = 100, PercentMul = 200,
}

/// <summary>A change of a fighter's stat, and who made it.</summary>
public sealed class StatModifier(float value, StatModType type, int order, object? source)
{
    public float Value { get; set; } = value;
    public StatModType Type { get; } = type;
    public int Order { get; } = order;
    public object? Source { get; set; } = source;

    public StatModifier(float value, StatModType type, object? source) : this(value, type, (int)type, source) { }
}
