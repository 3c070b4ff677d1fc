namespace Brindlemoor.Art;

/// <summary>The blue side's answer to the red side's waterfall: theirs is frozen, and therefore never late.</summary>
public static partial class Land
{
    static readonly Tone Frost = new("#D6F0FF", "#8FCBFB", "#5699EA", "#2F62BE");

    /// <summary>From its left foot over the peak to the right one.</summary>
    static readonly P[] Tor = [new(-214, 8), new(-196, -74), new(-150, -116), new(-128, -196), new(-72, -252), new(-18, -318), new(34, -300), new(84, -238), new(132, -214), new(164, -124), new(206, -82), new(224, 10)];

    static Pic Frostfall()
    {
        Tone rock = Ground.Slate;
        string body = G.Poly([.. Tor, new(0, 22)]);
        var p = new Pic().Fill(body, rock.Base);
        // the sun comes from the left
        foreach (var (colour, corners) in new (string, P[])[]
        {
            (Pal.Mix(rock.Base, rock.Light, 0.45), [new(-214, 8), new(-196, -74), new(-150, -116), new(-112, -60), new(-130, 12)]),
            (Pal.Mix(rock.Base, rock.Light, 0.25), [new(-150, -116), new(-128, -196), new(-72, -252), new(-64, -130), new(-112, -60)]),
            (rock.Shade, [new(34, -300), new(84, -238), new(96, -120), new(60, -60), new(40, -200)]),
            (Pal.Mix(rock.Shade, rock.Base, 0.4), [new(84, -238), new(132, -214), new(164, -124), new(120, -90), new(96, -120)]),
            (rock.Shade, [new(120, -90), new(164, -124), new(206, -82), new(224, 10), new(150, 16)]),
            (Pal.Mix(rock.Shade, rock.Deep, 0.5), [new(96, -120), new(120, -90), new(150, 16), new(70, 20), new(60, -60)]),
        }) p.Inside(body, G.Poly(corners), colour);
        var ice = new Pic { Shines = true };
        // it came down in one stream and froze in many, the thickest last
        foreach (var (i, (x, top, foot, half)) in new[] { (-98.0, -92.0, 8.0, 17.0), (100, -84, 10, 19), (-72, -126, 16, 24), (72, -132, 18, 25), (-44, -218, 22, 23), (46, -206, 24, 22), (-16, -250, 30, 25), (20, -242, 28, 21) }.Index()) Pillar(i, x, top, foot, half);
        p.Add(ice, 0, 0);
        foreach (var (x, y, wide) in new[] { (2.0, -250.0, 48.0), (-84, -128, 34), (88, -132, 36), (-160, -88, 30), (170, -84, 28) }) Cushion(p, x, y, wide);
        // the peak has its own
        p.Two(G.Blob(new(-92, -226), new(-62, -262), new(-20, -332), new(14, -330), new(44, -302), new(78, -246), new(56, -256), new(34, -280), new(12, -274), new(-12, -290), new(-36, -254), new(-62, -244)), Pal.Snow, 6);
        foreach (var (x, y, wide) in new[] { (-160.0, 10.0, 62.0), (164, 12, 64), (-96, 20, 40), (98, 24, 42), (0, 32, 60) }) Cushion(p, x, y, wide);
        var whole = new Pic().Fill(G.Blob(new(-190, 10), new(-130, 50), new(-20, 66), new(110, 54), new(200, 14), new(0, -10)), "#FFFFFF", solid: false)
            .Fill(G.Blob(new(-130, 12), new(-92, 38), new(-10, 50), new(84, 40), new(136, 12), new(0, -4)), Frost.Base, solid: false)
            .Fill(G.Blob(new(-106, 14), new(-76, 32), new(-10, 42), new(66, 34), new(108, 14), new(0, 2)), "#BFE8FC", solid: false)
            .Cast(p).Add(p.Outline(3.4, SoftInk), 0, 0);
        whole.Points["LanternBlue"] = new(0, -70);
        return whole;

        void Pillar(int i, double x, double top, double foot, double half)
        {
            P Q(double across, double down) => new(x + half * across, top + (foot - top) * down);
            string pillar = G.Round(0.6, Q(-0.8, -0.02), Q(0.8, -0.02), Q(1, 0.4), Q(0.9, 0.7), Q(1.2, 1), Q(-1.2, 1), Q(-1, 0.66), Q(-1.05, 0.36));
            ice.Line(pillar, Frost.Deep, 3.4).Fill(pillar, i % 3 == 1 ? Pal.Mix(Frost.Base, Frost.Shade, 0.4) : i > 5 ? Pal.Mix(Frost.Base, Frost.Light, 0.6) : Frost.Base)
                .Inside(pillar, G.Rect(x + half * 0.35, top - 20, 2 * half, foot - top + 40), i > 5 ? Frost.Base : Frost.Shade);
            foreach (var (from, to) in new[] { (0.08 + 0.05 * (i % 3), 0.3 + 0.09 * (i % 4)), (0.62 + 0.05 * (i % 3), 0.82) }.Take(i % 3 == 0 ? 2 : 1)) ice.Line(G.Line(Q(-0.45, from), Q(-0.45, to)), "#FFFFFF", 6);
        }

        static void Cushion(Pic p, double x, double y, double wide) =>
            p.Two(G.Blob([.. new[] { (-1.0, 0.06), (-0.62, -0.2), (0, -0.26), (0.6, -0.2), (1, 0.08), (0.5, 0.2), (0.1, 0.12), (-0.5, 0.22) }.Select(q => new P(x + wide * q.Item1, y + wide * q.Item2))]), Pal.Snow, 5);
    }
}
