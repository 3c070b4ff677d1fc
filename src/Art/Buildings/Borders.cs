namespace Brindlemoor.Art;

/// <summary>What closes the view at the edge of a land, and what parts its fields.</summary>
public static partial class Land
{
    internal static readonly Tone Hedgerow = new("#7FB26A", "#4E8A55", "#2F6450", "#1D4745");
    internal static readonly Tone Cliff = new("#D0D1EA", "#A9ABD2", "#7F81B4", "#57588F");

    public static (string Name, Func<Pic> Make)[] Borders =>
    [
        ("Poplar1", () => Poplar(1.2)),
        ("Elder", () => Elder(1)),
    ];

    public static Pic Poplar(double s) => Still(new Pic().Add(Poplar(230, Russet), 0, 0, scale: s));

    static readonly Tone Russet = new("#FFE08A", "#F5B640", "#CF7F38", "#7C4634");

    /// <summary>Tall, with all its boughs held up: the frost came before its leaves could fall.</summary>
    static Pic Poplar(double high, Tone leaves)
    {
        double half = 20 + high * 0.09;
        P Q(double x, double up) => new(half * x, -high * up);
        var p = new Pic().Two(G.Round(0.4, Q(-0.2, -0.01), Q(-0.12, 0.3), Q(0.12, 0.3), Q(0.2, -0.01)), Pal.DarkWood, 4);
        // all its boughs grow upwards, the higher ones behind
        foreach (var (i, (x, up, wide, thick)) in new[] { (0, 0.83, 0.38, 0.17), (0.26, 0.66, 0.5, 0.17), (-0.26, 0.6, 0.56, 0.18), (0.4, 0.43, 0.54, 0.17), (-0.4, 0.38, 0.56, 0.18), (0.02, 0.42, 0.5, 0.16), (0.36, 0.25, 0.56, 0.14), (-0.24, 0.22, 0.62, 0.13) }.Index())
        {
            P On(double across, double high) => Q(x + wide * across, up + thick * high);
            p.Two(G.Blob(On(-0.96, -0.3), On(-0.84, 0.3), On(-0.42, 0.76), On(0.06, 1), On(0.5, 0.7), On(0.88, 0.24), On(0.96, -0.34), On(0.4, -0.84), On(-0.4, -0.84)), leaves, half * 0.2);
            if (x < 0.1) p.Fill(G.Blob(On(-0.76, 0), On(-0.62, 0.42), On(-0.1, 0.84), On(0.1, 0.7), On(-0.34, 0.34)), leaves.Light);
            if (i is 0 or 4) p.Fill(G.Blob(On(-0.7, 0.5), On(-0.34, 0.88), On(0.06, 1.06), On(0.52, 0.72), On(0.16, 0.74), On(-0.24, 0.56)), Pal.Snow.Light);
        }
        return p;
    }

    /// <summary>Nobody has picked the last ones.</summary>
    static Pic AppleTree()
    {
        var p = Leafy(Hedgerow);
        foreach (var (x, y) in new[] { (-42.0, -66.0), (-8, -46), (30, -52), (50, -76), (4, -84) }) p.Fill(G.Circle(x, y, 10), Pal.Red.Shade).Fill(G.Circle(x - 1, y - 1.6, 8.4), Pal.Red.Base).Fill(G.Circle(x - 3, y - 4, 2.6), Pal.Red.Light);
        return p;
    }

    /// <summary>A round crown, with snow on its top alone.</summary>
    static Pic Round(double high, Tone leaves)
    {
        double r = high * 0.39, y = -high + r * 0.96;
        P Q(double across, double up) => new(r * across, y - r * up);
        var p = new Pic().Two(G.Round(0.4, new(-high * 0.06, 3), new(-high * 0.04, y), new(high * 0.04, y), new(high * 0.07, 3)), Pal.DarkWood, 4);
        string crown = G.Blob(Q(-1.06, -0.1), Q(-0.98, 0.4), Q(-0.6, 0.78), Q(-0.1, 0.96), Q(0.46, 0.84), Q(0.92, 0.46), Q(1.08, -0.1), Q(0.9, -0.56), Q(0.42, -0.78), Q(0, -0.7), Q(-0.5, -0.8), Q(-0.92, -0.54));
        p.Two(crown, leaves, r * 0.22);
        // boughs stand out from it in the sun
        foreach (var (x, up, size) in new[] { (-0.46, 0.06, 0.34), (0.2, -0.24, 0.3) }) p.Fill(G.Blob(Q(x - size, up), Q(x - size * 0.5, up + size * 0.7), Q(x + size * 0.5, up + size * 0.66), Q(x + size, up - 0.04), Q(x, up + size * 0.2)), Pal.Mix(leaves.Base, leaves.Light, 0.6));
        return p.Fill(G.Blob(Q(-0.66, 0.66), Q(-0.3, 0.98), Q(0.2, 1.04), Q(0.66, 0.74), Q(0.4, 0.66), Q(0.12, 0.5), Q(-0.14, 0.7), Q(-0.4, 0.54)), Pal.Snow.Light);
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
}
