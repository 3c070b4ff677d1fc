namespace Brindlemoor.Engine;

/// <summary>Where lines stand between the sides. Start and end follow the direction of the text.</summary>
public enum TextAlign { Start, Center, End, Left, Right }

public enum TextVertical { Top, Middle, Bottom }

/// <summary>What happens to a text that is larger than its rectangle.</summary>
public enum TextOverflow
{
    /// <summary>It is shown whole, beyond the edges.</summary>
    Show,
    /// <summary>It ends in three points.</summary>
    Ellipsis,
    /// <summary>Its letters become smaller, down to the least size; then it ends in three points.</summary>
    Shrink,
}

/// <summary>How a text is set: everything that decides where its letters stand.</summary>
public readonly record struct TextStyle()
{
    /// <summary>Letter size in units.</summary>
    public float Size { get; init; } = 36;
    /// <summary>The least size that shrinking may reach.</summary>
    public float MinSize { get; init; } = 14;
    public TextAlign Align { get; init; } = TextAlign.Center;
    public TextVertical Vertical { get; init; } = TextVertical.Middle;
    /// <summary>Long lines go on below; else only the text's own line breaks count.</summary>
    public bool Wrap { get; init; }
    public TextOverflow Overflow { get; init; }
    /// <summary>Distance of lines; 1 is the font's own.</summary>
    public float LineSpacing { get; init; } = 0.9f;
    public bool Bold { get; init; }
    /// <summary>Reads marks such as &lt;b&gt;. Off for what players write.</summary>
    public bool Marks { get; init; } = true;
}

/// <summary>How letters are painted; changing it moves none of them.</summary>
public readonly record struct TextPaint()
{
    public Color Color { get; init; } = Color.White;
    /// <summary>Width of the rim around the letters, in units; 0 for none.</summary>
    public float Outline { get; init; }
    public Color OutlineColor { get; init; } = Color.Hex("#2B2448");
    /// <summary>How far a copy of the rim lies below the letters, in units; 0 for none.</summary>
    public float Drop { get; init; }
}
