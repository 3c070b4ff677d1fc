namespace Brindlemoor.Art;

/// <summary>The rocks from which Quarrel's two falls come. Neither side would have the other's: the red ones are steps of old sand, the blue ones splinters of ice.</summary>
public static partial class Land
{
    /// <summary>One of the red ones, measured from the foot of the fall: its middle, its foot, the left and the right end of its head, and half its width.</summary>
    readonly record struct Block(double X, double Foot, double Left, double Right, double Half);

    /// <summary>Those behind first; between them the water comes over the lowest.</summary>
    static readonly Block[] Sandstones =
    [
        new(-76, -20, -254, -284, 54), new(152, -20, -244, -206, 50), new(108, -20, -296, -262, 38), new(22, -8, -166, -166, 66),
        new(-128, 6, -176, -208, 50), new(184, 0, -170, -136, 48), new(-186, 24, -104, -136, 48), new(232, 12, -96, -66, 38), new(-92, 18, -74, -98, 44), new(136, 14, -96, -68, 46),
    ];

    /// <summary>A blue one, measured in the same way.</summary>
    /// <param name="Lean">How far its tip stands beside its middle.</param>
    readonly record struct Splinter(double X, double Foot, double Top, double Half, double Lean);

    static readonly Splinter[] Splinters =
    [
        new(-66, -60, -264, 46, -6), new(28, -60, -238, 48, 4), new(-128, -6, -286, 46, -12), new(92, -8, -338, 50, 12), new(148, 2, -244, 42, 20),
        new(-184, 8, -196, 40, -22), new(196, 12, -156, 38, 24), new(-230, 18, -116, 30, -22), new(236, 20, -88, 28, 20),
        new(-122, 20, -96, 30, -10), new(100, 20, -110, 30, 10),
    ];

    static Pic Sandrock()
    {
        // nearer than the wall, and a little stronger
        Tone rock = Pal.Mix(Pal.Mix(Ground.RockOf(1), Ground.Sandstone, 0.94), Ground.Rosy, 0.2);
        var p = new Pic();
        foreach (var (i, block) in Sandstones.Index()) Hewn(p, block, rock, i);
        return Snowbound(p, 1);
    }

    static Pic Icerock()
    {
        Tone rock = Pal.Mix(Ground.RockOf(1), new("#BCE6FF", "#5CB0FF", "#2F78EA", "#1C469E"), 0.94);
        string sill = G.Poly(new(-112, 10), new(-112, -140), new(-70, -164), new(26, -160), new(78, -136), new(78, 10));
        var p = new Pic();
        foreach (var one in Splinters[..4]) Split(p, one, rock);
        p.Line(sill, rock.Deep, 7).Fill(sill, rock.Shade);
        if (G.Blob(new(-118, -130), new(-112, -160), new(-66, -184), new(24, -180), new(80, -156), new(84, -126), new(52, -134), new(14, -128), new(-60, -132),
            new(-90, -122)) is var cap) p.Fill(cap, Pal.Snow.Shade).Shifted(cap, -2, -6, "#FFFFFF");
        foreach (var one in Splinters[4..]) Split(p, one, rock);
        // ice lets through what glows in the fall
        p.Add(new Pic { IsGlow = true }.Inside(string.Concat(Splinters.Select(Around)) + sill, G.Ellipse(-24, -110, 250, 260),
            Defs.Radial((0, "#3C9CF0", 0.85), (0.5, "#2C70D0", 0.6), (1, "#1C3C90", 0.2))),
            0, 0);
        return Snowbound(p, -1);
    }

    /// <summary>The wind has piled up snow at their feet.</summary>
    static Pic Snowbound(Pic p, int side)
    {
        foreach (var (x, y, wide) in new[] { (-176.0, 24.0, 78.0), (-92, 20, 56), (138, 14, 62), (218, 12, 66) })
            if (G.Blob(new(side * x - wide, y + 4), new(side * x - wide * 0.5, y - 15), new(side * x + wide * 0.2, y - 20), new(side * x + wide, y + 3), new(side * x, y + 13)) is var drift)
                p.Fill(drift, Pal.Snow.Shade).Shifted(drift, -2, -6, "#FFFFFF");
        return p;
    }

    static P At(this Splinter one, double across, double up) => new(one.X + one.Half * across + one.Lean * up, one.Foot + (one.Top - one.Foot) * up);
    static string Around(Splinter one) => G.Poly(one.At(-1, 0), one.At(-0.84, 0.7), one.At(-0.1, 1), one.At(0.9, 0.82), one.At(1, 0));

    /// <summary>It has a side in the sun and one in the shade, and snow lies where it has broken off.</summary>
    static void Split(Pic p, Splinter one, Tone rock)
    {
        string body = Around(one);
        p.Line(body, rock.Deep, 7).Fill(body, rock.Base).Inside(body, G.Poly(one.At(-1.1, 0), one.At(-0.9, 0.8), one.At(-0.3, 0.8), one.At(-0.44, 0)), Pal.Mix(rock.Base, rock.Light, 0.66))
            .Inside(body, G.Poly(one.At(0.3, 0.9), one.At(1, 0.9), one.At(1.1, 0), one.At(0.14, 0)), rock.Shade)
            .Inside(body, G.Poly(one.At(0.3, 0.5), one.At(1.1, 0.24), one.At(1.1, 0), one.At(0.14, 0)), Pal.Mix(rock.Shade, rock.Deep, 0.4));
        string cap = G.Round(0.5, one.At(-0.98, 0.68), one.At(-0.16, 1.04), one.At(1, 0.84), one.At(0.94, 0.74), one.At(0.5, 0.78), one.At(0.2, 0.72), one.At(-0.2, 0.8), one.At(-0.6, 0.64));
        p.Fill(cap, Pal.Snow.Shade).Shifted(cap, -2, -6, "#FFFFFF");
    }

    static void Hewn(Pic p, Block block, Tone rock, int seed)
    {
        var (x, foot, left, right, half) = block;
        // across from -1 to 1 and down from the head to the foot, which is broader
        P On(double across, double down) => new(x + half * across * (0.94 + 0.12 * down), (left + (right - left) * (across + 1) / 2) * (1 - down) + foot * down);
        double corner = seed % 2 == 0 ? 0.26 : 0.06, bend = seed % 3 * 0.05;
        string body = G.Poly(On(-1, 0), On(1, 0), On(1.02, 0.5), On(1, 1), On(-1, 1), On(-1.04, 0.44)), gloomy = G.Poly(On(corner, -0.1), On(1.2, -0.1), On(1.2, 1.1),
            On(corner - 0.1, 1.1), On(corner + 0.14, 0.56 + bend));
        p.Line(body, rock.Deep, 7).Fill(body, Pal.Mix(rock.Base, rock.Light, 0.24)).Inside(body, gloomy, rock.Shade);
        // it has broken aslant
        p.Inside(body, G.Poly(On(-1.1, 0), On(-0.1, 0), On(-0.5, 0.4 + bend), On(-1.1, 0.6)), Pal.Mix(rock.Base, rock.Light, 0.66));
        p.Inside(body, G.Poly(On(corner + 0.14, 0.56 + bend), On(corner - 0.1, 1.1), On(-0.7, 1.1), On(-0.3, 0.72)), rock.Base);
        p.Inside(body, G.Poly(On(corner, 0), On(1.1, 0), On(1.1, 0.3), On(corner + 0.14, 0.56 + bend)), Pal.Mix(rock.Shade, rock.Base, 0.42));
        p.Inside(body, G.Poly(On(1.1, 0.5), On(0.5, 1.1), On(1.1, 1.1)), Pal.Mix(rock.Shade, rock.Deep, 0.4));
        // it has lain there layer upon layer
        foreach (double down in new[] { 0.4, 0.7 })
            p.Inside(body, G.Poly(On(-1.2, down), On(corner, down + 0.05), On(1.2, down + 0.01), On(1.2, down + 0.07), On(corner, down + 0.12), On(-1.2, down + 0.06)),
                rock.Deep, 0.3);
        // the snow on its head is as thick as a mattress, and hangs over
        string Snow(double up, double down) => G.Round(0.9, On(-1.1, 0) + new P(0, 4), On(-0.94, 0) - new P(0, up * 0.8), On(-0.3, 0) - new P(0, up),
            On(0.5, 0) - new P(0, up * 0.9), On(1, 0) - new P(0, up * 0.6), On(1.12, 0) + new P(0, 5),
            On(0.9, 0) + new P(0, down), On(0.52, 0) + new P(0, down * 0.5), On(0.1, 0) + new P(0, down * 1.25), On(-0.4, 0) + new P(0, down * 0.6), On(-0.82, 0) + new P(0, down * 1.1));
        double thick = 12 + half * 0.16;
        p.Inside(body, Snow(thick, thick + 13), rock.Deep, 0.45).Fill(Snow(thick, thick + 2), Pal.Snow.Shade).Fill(Snow(thick, thick - 5), "#FFFFFF");
        if (seed % 2 == 0)
            foreach (var (across, length) in new[] { (0.2, 26.0), (0.44, 17), (-0.04, 15) })
                if (On(across, 0) + new P(0, thick - 2) is var root)
                    p.Fill(G.Poly(root - new P(4.5, 0), root + new P(4.5, 0), root + new P(0, length)), Pal.Ice.Light)
                        .Fill(G.Poly(root + new P(1, 0), root + new P(4.5, 0), root + new P(0, length)), Pal.Ice.Base);
    }
}
