using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>How a modifier changes a stat: it adds, adds a share, or multiplies. The values put them in this order.</summary>
public enum StatModType
{
    Flat = 0, PercentAdd = 100, PercentMul = 200,
}

/// <summary>A change of a fighter's stat, and who made it.</summary>
public sealed class StatModifier(float value, StatModType type, int order, object? source)
{
    float _value = value;

    /// <summary>The stat that it changes now; none while it belongs to nobody.</summary>
    public Stat? Stat { get; internal set; }

    public float Value
    {
        get => _value;
        set
        {
            _value = value;
            Stat?.Recalculate();
        }
    }

    public StatModType Type { get; } = type;
    public int Order { get; } = order;
    /// <summary>Compared by identity, texts too.</summary>
    public object? Source { get; set; } = source;

    public StatModifier(float value, StatModType type, object? source) : this(value, type, (int)type, source) { }

    /// <summary>The kind as tables write it. Both spellings of the factor occur.</summary>
    public static StatModType StringToType(string text) => text switch
    {
        "PercentAdd" => StatModType.PercentAdd,
        "PercentMul" or "PercentMult" => StatModType.PercentMul,
        _ => StatModType.Flat,
    };

    /// <summary>The same change for another stat, made by the stat that this one changes.</summary>
    public StatModifier Clone() => new(Value, Type, Stat);

    public override string ToString() => $"{Type} {Value} of {Source}";
}
