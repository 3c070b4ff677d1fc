namespace Brindlemoor.Game;

/// <summary>A stat: both a value and a change of another one.</summary>
public sealed class StatData : BaseLootData<StatData>
{
    public StatType Type { get; set; }
    public Calculate Calculate { get; set; }

    public StatData() { }

    // Levels have thousands of these, so the usual form "Profit;Percent;2" is read without cutting it into texts.
    public StatData(string? text, int start = 0)
    {
        Span<Range> parts = stackalloc Range[4];
        if (start > 0 || text is null || text.Contains('#') || text.AsSpan().Split(parts, ';') != 3)
        {
            Parse(text, start);
            return;
        }
        Content = text;
        Type = Read.Member<StatType>(SharedTexts.Get(text.AsSpan(parts[0])));
        Calculate = Read.Member<Calculate>(SharedTexts.Get(text.AsSpan(parts[1])));
        Value = Read.Double(text.AsSpan(parts[2]));
    }

    public StatData(StatType type, double value, Calculate calculate = Calculate.Flat)
    {
        (Type, Value, Calculate) = (type, value, calculate);
    }

    protected override LootType Kind => LootType.Stat;

    public override void Set(string[] fields, int start)
    {
        Type = Read.Member<StatType>(Field(fields, start));
        var counted = fields.Length - start == 3;
        if (counted) Calculate = Read.Member<Calculate>(Field(fields, start + 1));
        Value = Read.Double(Field(fields, start + (counted ? 2 : 1)));
    }

    public StatData Set(StatData data)
    {
        (Type, Calculate, Value) = (data.Type, data.Calculate, data.Value);
        return this;
    }

    public override bool Same(StatData target) => target.Type == Type && target.Calculate == Calculate;

    /// <summary>Changes this stat by another. Shares are taken from the origin, or from the stat itself when it is -1.</summary>
    public StatData Apply(StatData item, double origin = -1)
    {
        switch (item.Calculate)
        {
            case Calculate.Flat: Increase(item.Value, true); break;
            case Calculate.Percent: Increase((origin == -1 ? Value : origin) / 100 * item.Value, true); break;
            case Calculate.Multiply: Multiply(item.Value); break;
            case Calculate.Device when item.Value != 0: Multiply(1 / item.Value); break;
        }
        return this;
    }

    /// <summary>
    /// What undoes this change. A share taken from an origin is given back from the same origin; one taken from the stat
    /// itself is undone from what it became.
    /// </summary>
    public StatData Revert(double origin = -1)
    {
        var undo = Clone();
        undo.Value = Calculate switch
        {
            Calculate.Flat => -Value,
            Calculate.Percent when origin != -1 => -Value,
            Calculate.Percent => Value == -100 ? 0 : -100 * Value / (100 + Value),
            _ => Value == 0 ? 0 : 1 / Value,
        };
        return undo;
    }
}
