namespace Brindlemoor.Art;

/// <summary>
/// The eight lands in which one fights the Court. (0, 0) is the middle of the field. Behind it stands a wall of things that only
/// this land has. Before it lies only ground: whatever stood there would stick out behind the heroes' cards.
/// </summary>
/// <param name="Sky">Its light, from above down to the foot of the wall.</param>
/// <param name="Trodden">The colour to which the ground is worn along the road.</param>
/// <param name="Floor">The ground, over the whole picture.</param>
/// <param name="Wall">What stands behind the field, on y = 0.</param>
/// <param name="Grows">What stands about in groups on the maps.</param>
public sealed partial record BattleLand(string[] Sky, string Trodden, Action<Pic> Floor, Action<Pic> Wall, Func<Pic>[] Grows)
{
    /// <summary>After this the picture begins anew, so that it fills the widest window.</summary>
    public const double Width = 2160;
    const double Height = 2560, Foot = -472, Rim = 585;
    const double NearHeight = 640, NearEdge = 160;
    /// <summary>How far the ground is worn where they fight: nothing on it shall draw the eye from them.</summary>
    const double Worn = 0.74;
    /// <summary>The colour of long shadows, and of whatever lies before the light.</summary>
    const string Dusk = "#5A5FB8";

    public static readonly BattleLand[] All = [Path(), Bridge(), Wood(), Files(), Row(), Pass(), House(), Stairs()];

    /// <summary>The ground where they fight, at the hour of this land: cool behind warm figures, and in no two lands the same.</summary>
    public required string Calm { get; init; }

    /// <summary>What leads over the field from behind, between both sides. The maps have roads of their own.</summary>
    Action<Pic>? Way { get; init; }

    /// <summary>The ground on the map, where it isn't that of the fights.</summary>
    Action<Pic>? Whole { get; init; }

    /// <summary>The ground on the wide map, where it isn't that of the fights.</summary>
    Action<Pic>? Across { get; init; }

    /// <summary>The water that the road crosses, out of doors.</summary>
    public Tone? Brook { get; init; }

    /// <summary>The ground of the maps where it is turned away from the light.</summary>
    string Lee { get; init; } = "#93AEDD";

    /// <summary>Snow lies around the field.</summary>
    bool IsSnowy { get; init; }

    /// <summary>Where its light stands behind the wall, and what stands before it: the middle and half the width of each.</summary>
    double Sun { get; init; }
    (double X, double Wide)[] Casts { get; init; } = [];

    /// <summary>The ground of a fight.</summary>
    public Pic Field()
    {
        var (ground, all) = (new Pic(), new Pic());
        Round(ground, Floor, 0);
        if (Way is { } way) Round(ground, way, 0);
        if (IsSnowy)
        {
            Tread(ground);
            Bank(ground);
        }
        Shadow(ground);
        all.Add(ground.Dyed(InEvening), 0, 0)
            .Fill(G.Rect(0, Height / 2 + Foot, Width, Height / 2 - Foot), Defs.Down((0, Calm, 0), (0.09, Calm, Worn), (1, Calm, Worn)), solid: false);
        Illuminate(all);
        all.Fill(G.Rect(0, 0, Width, Height / 2 + Foot), Defs.Down((0.3, Sky[0], 1), (1, Sky[1], 1)));
        Round(all, p => p.Add(Made(Wall).Dyed(InEvening), 0, 0), Foot);
        return new Pic(Width, Height).Clipped(all, 0, 0, G.Rect(0, 0, Width, Height));
    }

    /// <summary>
    /// What a wide window shows before those who fight, with the edge of their ground near its top: there the picture of the field is too
    /// deep to be seen to its end.
    /// </summary>
    public Pic Near()
    {
        var (land, all) = (new Pic(), new Pic());
        if (IsSnowy)
        {
            Wave(land, NearEdge - 54, 46, 3, Pal.Snow.Light, Pal.Snow.Shade, NearHeight);
            Wave(land, NearEdge + 64, 60, 17, Pal.Snow.Light, Pal.Snow.Deep, NearHeight);
        }
        all.Add(land.Dyed(InEvening), 0, 0);
        // Whoever looks stands in the dusk.
        all.Fill(G.Rect(0, NearEdge, Width, NearHeight - NearEdge), Defs.Down((0, Dusk, 0), (0.25, Dusk, 0.1), (0.7, Dusk, 0.5), (1, Dusk, 0.6)), solid: false);
        return new Pic(Width, NearHeight).Clipped(all, 0, 0, G.Rect(0, 0, Width, NearHeight));
    }

    /// <summary>Many have fought here since it snowed: what they left of the snow is full of their steps, and lies deeper the further one is from the middle.</summary>
    static void Tread(Pic all)
    {
        const double middle = Height / 2, high = 640;
        for (var i = 1; i <= 26; i++)
        {
            double x = Width * Art.Ground.Halton(i, 2), y = middle - 340 + high * Art.Ground.Halton(i, 3), edge = Math.Abs(y - middle + 20) / (high / 2);
            var left = new Pic();
            Drift(left, x, y, 60 + 90 * edge, i * 5);
            all.Add(left, 0, 0, opacity: 0.2 + 0.5 * edge);
        }
        for (var i = 1; i <= 130; i++)
        {
            P at = new(Width * Art.Ground.Halton(i, 2), middle - 360 + 700 * Art.Ground.Halton(i, 3));
            var step = new Pic().Fill(G.Ellipse(-9, -5, 10, 5), "#6B4A6E").Fill(G.Ellipse(13, 5, 10, 5), "#6B4A6E");
            all.Add(step, at.X, at.Y, turn: 40 * Chance(i) - 20, opacity: 0.2);
        }
    }

    /// <summary>Deep snow frames the place where they fight: behind them at the foot of the wall, and in long waves before them.</summary>
    static void Bank(Pic all)
    {
        const double middle = Height / 2;
        List<P> back = [new(-200, middle + Foot - 20), new(Width + 200, middle + Foot - 20)];
        for (int i = Bends; i >= -1; i--) back.Add(new(i * Width / (Bends - 1), middle + Foot + 52 + 56 * Chance(i + 31)));
        all.Fill(G.Round(0.8, [.. back.Select(at => at with { Y = at.Y + 11 })]), Pal.Snow.Deep, 0.5, solid: false).Fill(G.Round(0.8, [.. back]), Pal.Snow.Light);
        Wave(all, middle + 372, 70, 3, Pal.Snow.Light, Pal.Snow.Shade);
        Wave(all, middle + 505, 90, 17, Pal.Snow.Light, Pal.Snow.Shade);
        Wave(all, middle + 690, 110, 40, Pal.Snow.Light, Pal.Snow.Deep);
    }

    const int Bends = 9;

    /// <summary>Snow from a crest down to the end of the picture.</summary>
    static void Wave(Pic all, double y, double high, int seed, string crest, string foot, double end = Height)
    {
        // Its last bend is its first again.
        P[] line = [.. Enumerable.Range(-1, Bends + 2).Select(i => new P(i * Width / (Bends - 1), y + high * (Chance(seed + (i + Bends - 1) % (Bends - 1)) - 0.5)))];
        all.Fill(G.Curve(line) + $"V{G.N(end)}H{G.N(line[0].X)}Z", Defs.Along(new(0, y - high / 2), new(0, y + 230), (0, crest, 1), (1, foot, 1)), solid: false);
    }

    /// <summary>What stands before the light throws long shadows over the field, away from it.</summary>
    void Shadow(Pic all)
    {
        const double top = Height / 2 + Foot, length = 620, spread = 0.55;
        foreach (var (x, wide) in Casts)
        {
            double from = x + Width / 2, away = (x - Sun) * spread;
            all.Fill(G.Poly(new(from - wide, top), new(from + wide, top), new(from + wide * 1.35 + away, top + length), new(from - wide * 1.35 + away, top + length)),
                Defs.Down((0, Dusk, 0.36), (0.45, Dusk, 0.2), (1, Dusk, 0)), solid: false);
        }
    }

    /// <summary>What hangs over one side comes in at the other.</summary>
    static void Round(Pic all, Action<Pic> draw, double y)
    {
        var part = Made(draw);
        foreach (double x in new[] { -0.5, 1.5, 0.5 }) all.Add(part, x * Width, y + Height / 2);
    }

    static Pic Made(Action<Pic> draw)
    {
        var p = new Pic();
        draw(p);
        return p;
    }
}
