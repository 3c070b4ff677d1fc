namespace Brindlemoor.Art;

/// <summary>Where water goes over an edge: it has cut into the rock, and comes from somewhere.</summary>
public static partial class Land
{
    /// <summary>The rock stands back behind a fall, in its own shade.</summary>
    static void Notch(Pic p, P lip, double half, double high, Tone rock)
    {
        string Cut(double more) => G.Poly(lip + new P(-half - 8 - more, -8), lip + new P(half + 8 + more, -8), lip + new P(half + 16 + more, high * 0.3),
            lip + new P(half + 12 + more, high * 0.55), lip + new P(half + 30 + more, high), lip + new P(-half - 30 - more, high),
            lip + new P(-half - 14 - more, high * 0.62), lip + new P(-half - 18 - more, high * 0.34));
        p.Fill(Cut(9), rock.Shade, solid: false).Fill(Cut(0), rock.Deep, solid: false);
    }

    /// <summary>A short stream behind the edge: it comes around a bend, out from under the snow.</summary>
    /// <param name="side">From the left (-1) or from the right (1).</param>
    /// <param name="water">From its banks to its middle.</param>
    static void Headwater(Pic p, P lip, double half, int side, string[] water)
    {
        P Q(double x, double y) => lip + new P(side * x, y);
        string Stream(double more, double down = 0) => G.Round(0.8, Q(-half - more, 8), Q(-half * 0.94 - more, -10 + down), Q(-half * 0.5 - more, -25 - more / 2 + down),
            Q(half * 0.3, -35 - more / 2 + down), Q(half + 20, -39 - more / 2 + down), Q(half + 70 + more, -47 + down / 2), Q(half + 34, -32 + more / 2),
            Q(half + 6 + more / 2, -23 + more / 2), Q(half * 0.94 + more, -10), Q(half + more, 8));
        p.Fill(Stream(8), Pal.Snow.Base, solid: false);
        var stream = new Pic { Shines = true }.Fill(Stream(0), water[0]).Fill(Stream(-3, 5), water[1]);
        foreach (var (x, y, wide) in new[] { (-8.0, -12.0, 12.0), (12, -23, 13), (44, -31, 8) })
            stream.Line(G.Curve(Q(x - wide, y), Q(x, y - 3), Q(x + wide, y)), water[2], 4);
        p.Add(stream, 0, 0);
    }

    /// <summary>Snow hangs over the edge on both sides, and over the outermost water.</summary>
    static void Shoulders(Pic p, P lip, double half)
    {
        foreach (int side in new[] { -1, 1 })
        {
            P Q(double x, double y) => lip + new P(side * (half + x), y);
            string snow = G.Blob(Q(-9, 2), Q(-5, -7), Q(9, -8), Q(24, -2), Q(30, 7), Q(20, 13), Q(8, 19), Q(-3, 14));
            p.Fill(snow, Pal.Snow.Shade, solid: false).Shifted(snow, 0, -4, Pal.Snow.Base);
        }
    }
}
