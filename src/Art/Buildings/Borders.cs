namespace Brindlemoor.Art;

/// <summary>What closes the view at the edge of a land, and what parts its fields.</summary>
public static partial class Land
{
    static readonly Tone Olive = new("#A9C97A", "#749F5C", "#4A7854", "#2F554C");
    internal static readonly Tone Hedgerow = new("#7FB26A", "#4E8A55", "#2F6450", "#1D4745");
    internal static readonly Tone Cliff = new("#B9B1D6", "#8A81B2", "#5A5289", "#382F62");
    static readonly Tone Sinter = new("#FFF8EC", "#F3E0C8", "#D3AD92", "#9C7468");

    public static (string Name, Func<Pic> Make)[] Borders =>
    [
        ("Poplar1", () => Poplar(1.2)),
        ("Massif0", () => Massif(1.45, (-120, -34, 96, 190), (96, -40, 110, 216), (-14, -22, 120, 268), (-156, 0, 84, 112), (74, 4, 100, 138), (168, 10, 70, 76), (-66, 16, 88, 92))),
        ("Massif1", () => Massif(1.3, (70, -30, 104, 232), (-74, -24, 110, 178), (0, 0, 96, 134), (140, 4, 84, 118), (-134, 10, 80, 84), (62, 20, 74, 64))),
        ("Scarp0", () => Scarp(-128, (-86, -4, 84, 70), (-14, -12, 98, 112), (66, -4, 92, 82), (120, 4, 56, 44), (26, 8, 60, 42))),
        ("Elder", () => Elder(1)), ("Drift", Drift),
        ("Basins", () => Basins(1)), ("Basins1", () => Basins(0.74)),
    ];

    public static Pic Poplar(double s) => Still(new Pic().Add(Poplar(Olive), 0, 0, scale: s));

    /// <summary>Tall and narrow, planted against the wind.</summary>
    static Pic Poplar(Tone green)
    {
        var p = new Pic().Two(G.Rect(-8, -30, 16, 32, 4), Pal.DarkWood, 4);
        string leaves = G.Round(0.9, new(0, -226), new(22, -184), new(33, -118), new(30, -56), new(12, -20), new(-12, -20), new(-30, -56), new(-33, -118), new(-22, -184));
        p.Two(leaves, green, 13);
        foreach (var (x, y, h) in new[] { (-14.0, -70.0, 52.0), (2, -112, 60), (-8, -166, 34), (12, -44, 30) }) p.Line(G.Curve(new(x, y), new(x - 3, y - h / 2), new(x + 2, y - h)), green.Shade, 4.4, 0.8);
        return p.Fill(G.Round(0.9, new(0, -230), new(17, -196), new(20, -176), new(8, -184), new(-4, -166), new(-16, -176), new(-27, -146), new(-21, -194)), Pal.Snow.Light);
    }

    /// <summary>As slender as a candle: snow slides off it.</summary>
    static Pic Fir(double s)
    {
        Tone needles = new("#6FA7B8", "#3F788F", "#2A5673", "#1B3A57");
        var p = new Pic().Two(G.Rect(-7, -24, 14, 26, 4), Pal.DarkWood, 4);
        foreach (var (y, w, h) in new[] { (-14.0, 34.0, 60.0), (-52, 30, 58), (-90, 25, 56), (-126, 20, 54), (-160, 14, 50) }) Boughs(p, y, w, h, needles);
        return Grown(p, 30, 206, s);
    }

    /// <summary>Broad and dark, its lowest boughs on the ground: it has seen every winter.</summary>
    static Pic Elder(double s)
    {
        Tone needles = new("#4F9A86", "#2A6F68", "#1D5159", "#163848");
        var p = new Pic().Two(G.Rect(-12, -20, 24, 24, 4), Pal.DarkWood, 5);
        foreach (var (y, w, h) in new[] { (-8.0, 84.0, 76.0), (-46, 74, 70), (-84, 62, 66), (-120, 49, 60), (-154, 36, 54), (-184, 23, 46) }) Boughs(p, y, w, h, needles);
        return Grown(p, 74, 226, s);
    }

    /// <summary>A long back of snow with a sharp crest, as the wind leaves it.</summary>
    static Pic Drift()
    {
        P[] crest = [new(-128, 8), new(-84, -14), new(-30, -34), new(26, -40), new(74, -24), new(132, 6)];
        return new Pic().Fill(G.Ellipse(22, 16, 138, 15), Iso.ShadowTone, 0.22)
            .Fill(G.Round(0.9, [.. crest, new(60, 20), new(-50, 22)]), Pal.Snow.Deep).Fill(G.Round(0.9, [.. crest, new(52, 14), new(-50, 17)]), Pal.Snow.Shade)
            .Fill(G.Round(0.9, new(-126, 7), new(-84, -14), new(-30, -34), new(26, -40), new(6, -18), new(30, -2), new(-12, 8), new(-70, 13)), Pal.Snow.Light).Line(G.Curve(crest[1..^1]), "#FFFFFF", 6);
    }

    static Pic Hedge()
    {
        var p = new Pic().Two(G.Round(0.7, new(-78, 0), new(-80, -30), new(-58, -42), new(-20, -40), new(16, -45), new(58, -41), new(80, -28), new(78, 2), new(30, 7), new(-30, 6)), Hedgerow, 9);
        p.Fill(G.Round(0.8, new(-80, -30), new(-60, -52), new(-20, -49), new(16, -55), new(60, -50), new(81, -28), new(62, -30), new(46, -24), new(26, -33), new(2, -27), new(-22, -33), new(-44, -25), new(-62, -31)), Pal.Snow.Light);
        return Still(p);
    }

    internal static Pic Pillars((double X, double Y, double W, double H)[] pillars)
    {
        var p = new Pic();
        foreach (var (i, (x, y, w, h)) in pillars.Index())
        {
            double l = x - w / 2, r = x + w / 2, lean = w * (i % 2 == 0 ? 0.1 : -0.04);
            P[] body = [new(l - 6, y), new(l + 4, y - h * 0.62), new(l + w * 0.2 + lean, y - h), new(r - w * 0.26 + lean, y - h * 0.95), new(r - 3, y - h * 0.52), new(r + 6, y + 2), new(x, y + 12)];
            p.Fill(G.Poly(body), Cliff.Base);
            p.Fill(G.Poly(body[0], body[1], body[2], new(x - w * 0.1 + lean, y - h * 0.56), new(x - w * 0.18, y + 6)), Cliff.Light).Fill(G.Poly(body[3], body[4], body[5], body[6], new(x + w * 0.2, y - h * 0.4)), Cliff.Shade);
            p.Line(G.Line(new(x + w * 0.06, y - h * 0.3), new(x + w * 0.02, y - h * 0.14), new(x + w * 0.08, y - 4)), Cliff.Deep, 4, 0.7);
            p.Fill(G.Round(0.8, new(l + w * 0.02, y - h * 0.7), new(l + w * 0.16 + lean, y - h - 12), new(x + lean, y - h - 16), new(r - w * 0.2 + lean, y - h - 7), new(r, y - h * 0.6), new(r - w * 0.16, y - h * 0.74), new(r - w * 0.32, y - h * 0.66), new(x + w * 0.02, y - h * 0.8), new(x - w * 0.16, y - h * 0.68), new(x - w * 0.28, y - h * 0.8)), Pal.Snow.Light);
        }
        return p;
    }

    /// <summary>Rock that breaks through the snow between the houses.</summary>
    static Pic Scarp(double pine, params (double X, double Y, double W, double H)[] pillars) =>
        Nook((Still(new Pic().Add(Pillars(pillars), 0, 0, scale: 1.2)), 0, 0), (Pine(4, 0.7), pine, 4), (Pine(4, 0.46), pine + (pine < 0 ? 46 : -46), 16), (Boulder(0.46), -pine * 0.8, 20), (Boulder(0.3), -pine * 0.5, 28));

    /// <summary>Rock that stands higher than the houses, with a pine wherever one could hold on.</summary>
    static Pic Massif(double size, params (double X, double Y, double W, double H)[] pillars)
    {
        var p = Pillars(pillars);
        var (wide, low) = (pillars.Max(q => Math.Abs(q.X) + q.W / 2), pillars.Max(q => q.Y));
        (wide, low) = (wide * size, low * size);
        var whole = new Pic().Add(Still(new Pic().Add(p, 0, 0, scale: size)), 0, 0);
        foreach (var (x, y, s) in new[] { (-wide, low - 26, 1.1), (-wide * 0.84, low, 0.74), (-wide * 0.2, low + 16, 0.7), (wide * 0.5, low + 14, 1.15), (wide * 0.68, low + 22, 0.72), (wide * 0.98, low - 14, 0.86) }) whole.Add(Pine(4, s), x, y);
        return whole;
    }

    /// <summary>Hot water runs from bowl to bowl, and leaves each a rim as white as milk.</summary>
    static Pic Basins(double s)
    {
        (double X, double Y, double Rx, double Ry, double High)[] bowls = [(-52, -132, 96, 34, 46), (116, -112, 128, 44, 40), (-176, -74, 92, 34, 52), (-22, -52, 116, 42, 50), (196, -26, 96, 34, 44), (-150, 26, 134, 46, 36), (86, 46, 150, 50, 34)];
        var rocks = Boulders((-150, -128, 1.4), (-84, -158, 1), (34, -148, 1.9), (252, -92, 1.8), (300, -30, 1.3), (-272, -40, 1.4), (-296, 8, 0.8));
        var whole = new Pic().Add(Bank(350, 168, -34), 0, 0, scale: s).Add(Still(new Pic().Add(rocks.Add(Bowls(bowls).Outline(3, SoftInk), 0, 0), 0, 0, scale: s)), 0, 0);
        foreach (int i in new[] { 1, 3, 5, 6 }) whole.Points[$"Mist{i}"] = new P(bowls[i].X, bowls[i].Y) * s;
        whole.Points["Room"] = new(300 * s, 130 * s);
        return whole;
    }

    static Pic Boulders(params (double X, double Y, double Size)[] all)
    {
        var p = new Pic();
        foreach (var (x, y, size) in all) p.Add(new Pic().Rock(0, 0, size), x, y);
        return p;
    }

    /// <summary>A rise in the snow that something stands on.</summary>
    static Pic Bank(double half, double high, double middle)
    {
        string Rise(double k, double down) => G.Blob([.. Enumerable.Range(0, 20).Select(i => Math.Tau * i / 20).Select(a => new P(Math.Cos(a) * half * k * (1 + 0.05 * Math.Sin(3 * a + half)), middle + down + Math.Sin(a) * high * k * (1 + 0.06 * Math.Sin(4 * a))))]);
        return new Pic().Fill(Rise(1, 18), Pal.Snow.Shade, solid: false).Fill(Rise(0.99, 6), Pal.Snow.Base, solid: false).Fill(Rise(0.95, -6), Pal.Snow.Light, solid: false);
    }

    /// <summary>Each stands so high above what lies before it.</summary>
    static Pic Bowls((double X, double Y, double Rx, double Ry, double High)[] bowls)
    {
        var p = new Pic();
        foreach (var (i, (x, y, rx, ry, high)) in bowls.Index())
        {
            string Bowl(double k, double down) => G.Blob([.. Enumerable.Range(0, 14).Select(n => { double a = Math.Tau * n / 14, r = k * (1 + 0.07 * Math.Sin(3 * a + i * 2) + 0.05 * Math.Sin(5 * a + i)); return new P(x + Math.Cos(a) * rx * r, y + down + Math.Sin(a) * ry * r); })]);
            p.Fill(G.Poly(new(x - rx, y), new(x + rx, y), new(x + rx * 0.9, y + high), new(x - rx * 0.9, y + high)), Sinter.Shade).Fill(Bowl(0.94, high), Sinter.Shade);
            foreach (double t in new[] { -0.72, -0.4, -0.06, 0.3, 0.62 }) p.Line(G.Line(new(x + rx * t, y + ry * Math.Sqrt(1 - t * t)), new(x + rx * t * 0.98, y + ry * Math.Sqrt(1 - t * t) + high * 0.72)), t is -0.06 or 0.62 ? Pal.Teal.Light : Sinter.Base, 13);
            p.Fill(Bowl(1, 0), Sinter.Light).Fill(Bowl(0.88, 2), Sinter.Deep, solid: false)
                .Add(new Pic { Shines = true }.Shifted(Bowl(0.88, 2), 0, 7, Ground.Depths[1]).Fill(Bowl(0.74, 6), Ground.Depths[2], solid: false).Fill(Bowl(0.54, 7), Ground.Depths[3], solid: false), 0, 0);
            p.Line(G.Curve(new(x - rx * 0.5, y - 2), new(x - rx * 0.3, y - 8), new(x - rx * 0.05, y - 6)), "#FFFFFF", 4, 0.9);
        }
        return p;
    }
}
