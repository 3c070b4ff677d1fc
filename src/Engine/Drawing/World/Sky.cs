namespace Brindlemoor.Engine;

/// <summary>What gives a land a night of its own, besides the colour of its light.</summary>
public sealed record Sky
{
    public static readonly Sky Plain = new();

    /// <summary>How much of the land that lies in the sun by day stands out from the dark by night.</summary>
    public float NightReach { get; init; } = 0.82f;
    /// <summary>By day the sun lies on the village, and the far land in the blue shade of a winter's day.</summary>
    public Color Shade { get; init; } = Color.Hex("#7C9CF2");
    /// <summary>What the far land keeps of the night's light.</summary>
    public Color Distant { get; init; } = new(0.44f, 0.52f, 0.7f);
    /// <summary>The bright places between the clouds, and those below the northern lights.</summary>
    public Color Moon { get; init; } = Color.Hex("#A8D2FF");
    public Color North { get; init; } = Color.Hex("#6FF2C4");
    public Color OtherNorth { get; init; } = Color.Hex("#D59CFF");
    /// <summary>How strong both are.</summary>
    public float Glow { get; init; } = 0.55f;
    /// <summary>Whether the two northern lights stand on either side of the land; else they take turns.</summary>
    public bool IsSplit { get; init; }
    /// <summary>Multiplied into the light of all lamps and fires.</summary>
    public Color Flame { get; init; } = Color.White;
    /// <summary>How much of the low sun's tint is taken from all that stands on the land.</summary>
    public float Clear { get; init; }
    /// <summary>What the snow looks like where the evening sun itself lies on it.</summary>
    public Color Evening { get; init; } = Color.Hex("#FFC49C");
    /// <summary>What is left of the evening's light where something stands before the sun.</summary>
    public Color EveningShadow { get; init; } = Color.Hex("#9488FF");
    /// <summary>How clear shadows are by day.</summary>
    public float Shadows { get; init; } = 0.64f;
    /// <summary>How clear the long shadows are as long as a strong low sun lies on the land, however dark the sky is by then.</summary>
    public float LongShadows { get; init; }
}
