namespace Brindlemoor.Art;

/// <summary>By night Kindle is known by its coloured lamps: they hang from the furnace to a mast on each side, and from there on to the market.</summary>
public static partial class Land
{
    /// <summary>From one end to the other, and how deep it hangs between them.</summary>
    const double Span = 400, Sag = 34;

    static readonly Tone[] Glasses = [Pal.Red, Pal.Yellow, Pal.Blue, Pal.Green];

    /// <summary>From (0, 0) to the right. The game lays it between two places.</summary>
    static Pic Festoon()
    {
        const int lamps = 7;
        static P On(double t) => new(Span * t, 4 * Sag * t * (1 - t));
        var p = new Pic().Line(G.Curve([.. Enumerable.Range(0, 13).Select(static i => On(i / 12.0))]), Pal.Ink, 4.4);
        Pic lit = new() { Shines = true }, glow = new() { IsGlow = true };
        for (int i = 0; i < lamps; i++)
            if (On((i + 0.5) / lamps) is var at)
            {
                p.Fill(G.Rect(at.X - 5, at.Y - 2, 10, 9, 2), Pal.Ink);
                Tone glass = Glasses[i % Glasses.Length];
                glow.Fill(G.Circle(at.X, at.Y + 19, 50), Defs.Radial((0, glass.Base, 0.8), (0.4, glass.Base, 0.34), (1, glass.Base, 0)), solid: false);
                Ball(lit, at + new P(0, 19), 20, glass);
            }
        return p.Add(glow, 0, 0).Add(lit, 0, 0);
    }

    /// <summary>Striped as the furnace's chimney is, with a star on top, and so high that people pass below the lamps.</summary>
    static Pic Mast()
    {
        const double high = 406, half = 8;
        string pole = G.Rect(-half, -high, 2 * half, high, 5);
        var p = new Pic().Fill(pole, "#FFFDF8");
        for (double y = 8; y < high + 20; y += 34) p.Inside(pole, G.Poly(new(-half, -y), new(half, -y - 14), new(half, -y - 31), new(-half, -y - 17)), Pal.Red.Base);
        p.Inside(pole, G.Rect(half * 0.3, -high, half, high), Pal.Red.Deep, 0.2);
        p.Fill(G.Blob(new(-24, 2), new(-17, -10), new(0, -16), new(17, -10), new(25, 3), new(0, 8)), Pal.Snow.Light);
        return Lit(p.Add(new Pic { Shines = true }.Two(Icons.StarPath(0, -high - 12, 21), Pal.Yellow, 4), 0, 0));
    }
}
