namespace Brindlemoor.Art;

/// <summary>The blue side's answer to the red side's waterfall: theirs is frozen, and therefore never late.</summary>
public static partial class Land
{
    static readonly Tone Frost = new("#D6F0FF", "#8FCBFB", "#5699EA", "#2F62BE");

    /// <summary>From its left foot over the peak to the right one, where it runs out in low rock.</summary>
    static readonly P[] Tor = [new(-196, 10), new(-176, -52), new(-120, -88), new(-104, -178), new(-58, -246), new(-14, -312), new(32, -304), new(78, -258), new(124, -250), new(166, -210), new(226, -232), new(258, -164), new(306, -104), new(344, -92), new(378, -36), new(392, 14)];

    static Pic Frostfall()
    {
        // so far away that it draws no eye from the fire
        Tone rock = Pal.Mix(Ground.Slate, new("#DCE6FA", "#B9CBEE", "#9DB3E0", "#7890C8"), 0.42);
        string body = G.Poly([.. Tor, new(0, 22)]);
        var p = new Pic().Fill(body, rock.Base);
        // the sun comes from the left
        foreach (var (colour, corners) in new (string, P[])[]
        {
            (Pal.Mix(rock.Base, rock.Light, 0.45), [new(-196, 10), new(-176, -52), new(-120, -88), new(-96, -50), new(-120, 14)]),
            (Pal.Mix(rock.Base, rock.Light, 0.25), [new(-120, -88), new(-104, -178), new(-58, -246), new(-60, -130), new(-96, -50)]),
            (rock.Shade, [new(32, -304), new(78, -258), new(96, -120), new(60, -60), new(40, -200)]),
            (Pal.Mix(rock.Shade, rock.Base, 0.4), [new(78, -258), new(124, -250), new(166, -210), new(124, -96), new(96, -120)]),
            (Pal.Mix(rock.Base, rock.Light, 0.16), [new(166, -210), new(226, -232), new(214, -104), new(150, 18), new(124, -96)]),
            (rock.Shade, [new(226, -232), new(258, -164), new(306, -104), new(290, 14), new(150, 18), new(214, -104)]),
            (Pal.Mix(rock.Base, rock.Light, 0.1), [new(306, -104), new(344, -92), new(350, 14), new(290, 14)]),
            (rock.Shade, [new(344, -92), new(378, -36), new(392, 14), new(350, 14)]),
            (Pal.Mix(rock.Shade, rock.Deep, 0.5), [new(96, -120), new(124, -96), new(150, 18), new(70, 20), new(60, -60)]),
        }) p.Inside(body, G.Poly(corners), colour);
        var ice = new Pic { Shines = true };
        // it came down in one stream and froze in many, the thickest last
        foreach (var (i, (x, top, foot, half)) in new[] { (-98.0, -92.0, 8.0, 17.0), (100, -84, 10, 19), (-72, -126, 16, 24), (72, -132, 18, 25), (-44, -218, 22, 23), (46, -206, 24, 22), (-16, -250, 30, 25), (20, -242, 28, 21) }.Index()) Pillar(i, x, top, foot, half);
        p.Add(ice, 0, 0);
        foreach (var (x, y, wide) in new[] { (2.0, -250.0, 48.0), (-84, -128, 34), (88, -132, 36), (-146, -76, 30), (196, -222, 46), (328, -96, 34) }) Cushion(p, x, y, wide);
        // the peak has its own
        p.Two(G.Blob(new(-82, -212), new(-52, -258), new(-18, -326), new(14, -328), new(44, -304), new(80, -258), new(56, -256), new(34, -280), new(12, -274), new(-12, -290), new(-36, -254), new(-62, -244)), Pal.Snow, 6);
        foreach (var (x, y, wide) in new[] { (-160.0, 10.0, 62.0), (230, 16, 92), (356, 14, 64), (-96, 20, 40), (98, 24, 42), (0, 32, 60) }) Cushion(p, x, y, wide);
        var whole = new Pic().Fill(G.Blob(new(-190, 10), new(-130, 50), new(-20, 66), new(130, 54), new(400, 20), new(0, -10)), "#FFFFFF", solid: false)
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
