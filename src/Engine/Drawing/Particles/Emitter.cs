using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>A value that is drawn anew for each particle.</summary>
public readonly record struct Spread(float Least, float Most)
{
    public static implicit operator Spread(float value) => new(value, value);
    internal float Pick(Random random) => Least + (Most - Least) * random.NextSingle();
}

/// <summary>What an effect of many small pictures is like. Lengths are in the units of sprites, y up.</summary>
public sealed record Emitter
{
    /// <summary>Names of the pictures, of which each particle gets one; none: a soft white spot.</summary>
    public string[] Pictures { get; init; } = [];
    /// <summary>How many come at once when it starts, and then each second while it lasts.</summary>
    public int Burst { get; init; }
    public float Rate { get; init; }
    /// <summary>Seconds for which it throws; 0: until it is stopped.</summary>
    public float Lasts { get; init; }
    /// <summary>Seconds that a particle lives.</summary>
    public Spread Life { get; init; } = 1;
    /// <summary>Particles begin in a box of this size around the object.</summary>
    public Vector2 Area { get; init; }
    /// <summary>Where they fly: degrees, counter-clockwise from the right, and units a second.</summary>
    public Spread Direction { get; init; } = 90;
    public Spread Speed { get; init; }
    /// <summary>How their speed changes each second: weight, wind.</summary>
    public Vector2 Pull { get; init; }
    /// <summary>Units by which they swing to both sides on their way.</summary>
    public float Sway { get; init; }
    /// <summary>Width, and how many times as wide they are at the end of their life.</summary>
    public Spread Size { get; init; } = 20;
    public float Growth { get; init; } = 1;
    /// <summary>Degrees a second; any other than 0 begins at any angle.</summary>
    public Spread Spin { get; init; }
    /// <summary>Seconds of its flight that a particle's picture is drawn out over, as a streak; it points where it flies.</summary>
    public float Streak { get; init; }
    /// <summary>Over a particle's life.</summary>
    public Gradient Colors { get; init; } = Gradient.White;
    /// <summary>They stay where they are when their object moves on, as smoke does.</summary>
    public bool StaysBehind { get; init; }
    /// <summary>Fills the whole view wherever the camera looks: who leaves on one side comes back on the other.</summary>
    public bool FillsView { get; init; }
    /// <summary>So near to the middle of the picture, where the player looks, only half of them are to be seen; 0: all are.</summary>
    public float Clearing { get; init; }
    /// <summary>They rise from something: once that lies below the picture, they would come out of whatever stands at its edge, and fade.</summary>
    public bool HasSource { get; init; }
    /// <summary>By night they come out of this light, and lose it on their way.</summary>
    public Color? LitFromBelow { get; init; }
    /// <summary>No more than this live at a time.</summary>
    public int Most { get; init; } = 100;

    /// <summary>Seconds from the start to the end of the last particle; endless ones tell a particle's life.</summary>
    public float Duration => Lasts + Life.Most;
}

/// <summary>The effects that everybody needs.</summary>
public static class Emitters
{
    static readonly Gradient FadingWhite = new((0, Color.Clear), (0.1f, Color.White), (0.85f, Color.White), (1, Color.Clear));

    public static readonly Emitter Snow = new()
    {
        FillsView = true, Burst = 90, Rate = 9, Life = new(8, 12), Direction = new(250, 275), Speed = new(60, 130), Sway = 18,
        Size = new(7, 17), Colors = FadingWhite, Most = 110,
    };

    public static readonly Emitter SnowStorm = Snow with
    {
        Burst = 200, Rate = 48, Life = new(3, 5), Direction = new(194, 212), Speed = new(600, 1200), Size = new(5, 13), Sway = 60, Streak = 0.05f, Most = 250, Clearing = 950,
    };

    /// <summary>Loose snow that the wind drives over the land in long, soft veils.</summary>
    public static readonly Emitter SnowDrift = SnowStorm with
    {
        Burst = 12, Rate = 3, Life = new(4, 6), Speed = new(420, 700), Size = new(700, 1300), Sway = 40, Streak = 0.3f, Most = 16,
        Colors = new((0, Color.Clear), (0.35f, Color.Hex("#F2F7FF70")), (0.65f, Color.Hex("#F2F7FF70")), (1, Color.Clear)), Pictures = ["Effect/Drift"],
    };

    /// <summary>Soft grains so close to each other that they are one plume. It widens, thins out and bends with the wind.</summary>
    public static readonly Emitter Smoke = new()
    {
        StaysBehind = true, HasSource = true, LitFromBelow = Light.Firelight, Rate = 2.6f, Life = new(3.9f, 4.1f), Area = new(3, 0), Direction = new(86, 90), Speed = new(37, 39), Pull = new(13, -1),
        Size = new(25, 29), Growth = 4, Colors = new((0, Color.Hex("#FFFFFF00")), (0.05f, Color.Hex("#FFFFFFC0")), (0.35f, Color.Hex("#FFFFFF90")),
            (0.7f, Color.Hex("#FFFFFF3C")), (1, Color.Hex("#FFFFFF00"))),
        Most = 11,
        Pictures = ["Effect/Plume0", "Effect/Plume1"],
    };

    public static readonly Emitter Sparks = new()
    {
        Burst = 4, Rate = 7, Life = new(0.6f, 1.2f), Area = new(30, 8), Direction = new(60, 120), Speed = new(90, 190), Pull = new(0, -60), Sway = 5,
        Size = new(6, 11), Growth = 0.3f, Colors = new((0, Color.Hex("#FFF6C2")), (0.4f, Color.Hex("#FFD24A")), (1, Color.Hex("#F2502C00"))), Most = 20,
    };

    public static readonly Emitter Confetti = new()
    {
        Burst = 60, Life = new(1.4f, 2.6f), Area = new(60, 10), Direction = new(50, 130), Speed = new(500, 1250), Pull = new(0, -900), Sway = 14,
        Size = new(16, 30), Spin = new(-420, 420), Colors = new((0, Color.White), (0.8f, Color.White), (1, Color.Clear)), Most = 60,
        Pictures = ["Effect/Confetti_Red", "Effect/Confetti_Yellow", "Effect/Confetti_Blue", "Effect/Confetti_Green", "Effect/Confetti_Pink"],
    };
}
