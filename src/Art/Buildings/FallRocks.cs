namespace Brindlemoor.Art;

/// <summary>The rocks from which Quarrel's two falls come: blocks that climb to a summit like steps, each with a side in the sun and snow on its head.</summary>
public static partial class Land
{
    /// <summary>One of them, measured from the foot of the fall: its middle, its foot, the left and the right end of its head, and half its width.</summary>
    readonly record struct Block(double X, double Foot, double Left, double Right, double Half);

    /// <summary>Those behind first.</summary>
    static readonly Block[] Behind = [new(-60, -20, -254, -288, 56), new(128, -20, -262, -220, 54), new(82, -20, -326, -288, 40), new(22, -10, -358, -318, 66)],
        Beside = [new(-124, 6, -176, -208, 52), new(182, 0, -184, -146, 50), new(-184, 24, -104, -136, 50), new(232, 12, -102, -70, 38), new(-90, 18, -74, -98, 46), new(134, 14, -96, -68, 48)];

    /// <summary>A shoulder of the wall, higher than the rest, so that everybody sees what the water falls from. What the red side has, the blue one has the other way round; the sun shines on both from the same side.</summary>
    static Pic Bluff(int side, Tone own)
    {
        // nearer than the wall, and a little stronger
        Tone rock = Pal.Mix(Pal.Mix(Ground.RockOf(1), own, 0.94), side < 0 ? Ground.Rosy : Pal.White, side < 0 ? 0.2 : 0.04);
        var p = new Pic();
        foreach (var (i, block) in Behind.Index()) Hewn(p, Sided(block), Pal.Mix(rock, Ground.Rosy with { Deep = rock.Deep }, i < 2 && side < 0 ? 0.12 : 0), i);
        Cave(p, new(-side * Lip.X, Lip.Y), rock);
        foreach (var (i, block) in Beside.Index()) Hewn(p, Sided(block), rock, i + 3);
        // ice lets through what glows in the fall
        if (side > 0)
            p.Add(new Pic { IsGlow = true }.Inside(string.Concat(Behind.Concat(Beside).Select(block => Sided(block)).Select(static block => G.Poly(new(block.X - block.Half, block.Left), new(block.X + block.Half, block.Right), new(block.X + block.Half, block.Foot), new(block.X - block.Half, block.Foot)))),
                G.Ellipse(-24, -110, 250, 260), Defs.Radial((0, "#3C9CF0", 0.85), (0.5, "#2C70D0", 0.6), (1, "#1C3C90", 0.2))), 0, 0);
        // the wind has buried their feet
        foreach (var (x, y, wide) in new[] { (-176.0, 24.0, 78.0), (-92, 20, 56), (138, 14, 62), (218, 12, 66) })
            if (G.Blob(new(-side * x - wide, y + 4), new(-side * x - wide * 0.5, y - 15), new(-side * x + wide * 0.2, y - 20), new(-side * x + wide, y + 3), new(-side * x, y + 13)) is var drift)
                p.Fill(drift, Pal.Snow.Shade).Shifted(drift, -2, -6, "#FFFFFF");
        return p;

        Block Sided(Block block) => side < 0 ? block : block with { X = -block.X, Left = 0.94 * block.Right, Right = 0.94 * block.Left };
    }

    /// <summary>Where a terrace ends its rock goes down to the snow in steps, away from the fire.</summary>
    static Pic Spur(int side, Tone own)
    {
        Tone rock = Pal.Mix(Pal.Mix(Ground.RockOf(0), own, 0.92), side < 0 ? Ground.Rosy : Pal.White, 0.12);
        var p = new Pic();
        foreach (var (i, (x, foot, high, half)) in new[] { (0.0, -14.0, 132.0, 44.0), (74, -4, 92, 42), (132, 6, 54, 34) }.Index())
            Hewn(p, new(side * x, foot, foot - high + 9 * side, foot - high - 9 * side, half), rock, i + 1);
        string drift = G.Blob([.. new P[] { new(-52, 2), new(0, -14), new(80, -8), new(140, -6), new(186, 10), new(90, 20), new(0, 12) }.Select(q => new P(side * q.X, q.Y))]);
        return p.Fill(drift, Pal.Snow.Shade).Shifted(drift, -2, -6, "#FFFFFF");
    }

    static void Hewn(Pic p, Block block, Tone rock, int seed)
    {
        var (x, foot, left, right, half) = block;
        // across from -1 to 1 and down from the head to the foot, which is broader
        P On(double across, double down) => new(x + half * across * (0.94 + 0.12 * down), (left + (right - left) * (across + 1) / 2) * (1 - down) + foot * down);
        double corner = seed % 2 == 0 ? 0.26 : 0.06, bend = seed % 3 * 0.05;
        string body = G.Poly(On(-1, 0), On(1, 0), On(1.02, 0.5), On(1, 1), On(-1, 1), On(-1.04, 0.44)), gloomy = G.Poly(On(corner, -0.1), On(1.2, -0.1), On(1.2, 1.1), On(corner - 0.1, 1.1), On(corner + 0.14, 0.56 + bend));
        p.Line(body, rock.Deep, 7).Fill(body, Pal.Mix(rock.Base, rock.Light, 0.24)).Inside(body, gloomy, rock.Shade);
        // it has broken aslant
        p.Inside(body, G.Poly(On(-1.1, 0), On(-0.1, 0), On(-0.5, 0.4 + bend), On(-1.1, 0.6)), Pal.Mix(rock.Base, rock.Light, 0.66));
        p.Inside(body, G.Poly(On(corner + 0.14, 0.56 + bend), On(corner - 0.1, 1.1), On(-0.7, 1.1), On(-0.3, 0.72)), rock.Base);
        p.Inside(body, G.Poly(On(corner, 0), On(1.1, 0), On(1.1, 0.3), On(corner + 0.14, 0.56 + bend)), Pal.Mix(rock.Shade, rock.Base, 0.42));
        p.Inside(body, G.Poly(On(1.1, 0.5), On(0.5, 1.1), On(1.1, 1.1)), Pal.Mix(rock.Shade, rock.Deep, 0.4));
        // the snow on its head is as thick as a mattress, and hangs over
        string Snow(double up, double down) => G.Round(0.9, On(-1.1, 0) + new P(0, 4), On(-0.94, 0) - new P(0, up * 0.8), On(-0.3, 0) - new P(0, up), On(0.5, 0) - new P(0, up * 0.9), On(1, 0) - new P(0, up * 0.6), On(1.12, 0) + new P(0, 5),
            On(0.9, 0) + new P(0, down), On(0.52, 0) + new P(0, down * 0.5), On(0.1, 0) + new P(0, down * 1.25), On(-0.4, 0) + new P(0, down * 0.6), On(-0.82, 0) + new P(0, down * 1.1));
        double thick = 12 + half * 0.16;
        p.Inside(body, Snow(thick, thick + 13), rock.Deep, 0.45).Fill(Snow(thick, thick + 2), Pal.Snow.Shade).Fill(Snow(thick, thick - 5), "#FFFFFF");
        if (seed % 2 == 0)
            foreach (var (across, length) in new[] { (0.2, 26.0), (0.44, 17), (-0.04, 15) })
                if (On(across, 0) + new P(0, thick - 2) is var root) p.Fill(G.Poly(root - new P(4.5, 0), root + new P(4.5, 0), root + new P(0, length)), Pal.Ice.Light).Fill(G.Poly(root + new P(1, 0), root + new P(4.5, 0), root + new P(0, length)), Pal.Ice.Base);
    }

    /// <summary>The water comes out of the dark.</summary>
    static void Cave(Pic p, P lip, Tone rock)
    {
        string Mouth(double more) => G.Round(0.5, [.. new P[] { new(-48, 18), new(-48, -18), new(-30, -44), new(2, -54), new(34, -42), new(50, -14), new(48, 18) }.Select(q => lip + q * (1 + more))]);
        p.Fill(Mouth(0.2), Pal.Mix(rock.Shade, rock.Deep, 0.7)).Fill(Mouth(0), Pal.Mix(rock.Deep, Pal.Ink, 0.5));
    }
}
