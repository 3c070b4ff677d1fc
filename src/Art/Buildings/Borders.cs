namespace Brindlemoor.Art;

/// <summary>What closes the view at the edge of a land, and what parts its fields.</summary>
public static partial class Land
{
    static readonly Tone Olive = new("#A9C97A", "#749F5C", "#4A7854", "#2F554C");
    internal static readonly Tone Hedgerow = new("#7FB26A", "#4E8A55", "#2F6450", "#1D4745");
    internal static readonly Tone Cliff = new("#D0D1EA", "#A9ABD2", "#7F81B4", "#57588F");
    static readonly Tone Sinter = new("#FFF8EC", "#F3E0C8", "#D3AD92", "#9C7468");

    public static (string Name, Func<Pic> Make)[] Borders =>
    [
        ("Poplar1", () => Poplar(1.2)),
        ("Elder", () => Elder(1)),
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

    /// <summary>Broad and dark, its lowest boughs on the ground: it has seen every winter.</summary>
    static Pic Elder(double s)
    {
        Tone needles = new("#4F9A86", "#2A6F68", "#1D5159", "#163848");
        var p = new Pic().Two(G.Rect(-12, -20, 24, 24, 4), Pal.DarkWood, 5);
        foreach (var (y, w, h) in new[] { (-8.0, 84.0, 76.0), (-46, 74, 70), (-84, 62, 66), (-120, 49, 60), (-154, 36, 54), (-184, 23, 46) }) Boughs(p, y, w, h, needles);
        return Grown(p, 74, 226, s);
    }

    static Pic Boulders(params (double X, double Y, double Size)[] all)
    {
        var p = new Pic();
        foreach (var (x, y, size) in all) p.Add(new Pic().Rock(0, 0, size), x, y);
        return p;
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
