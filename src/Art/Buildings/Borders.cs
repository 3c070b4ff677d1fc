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
        double half = 15 + high * 0.088;
        P Q(double x, double up) => new(half * x, -high * up);
        var p = new Pic().Two(G.Round(0.4, Q(-0.22, -0.01), Q(-0.12, 0.3), Q(0.12, 0.3), Q(0.22, -0.01)), Pal.DarkWood, 4);
        // one flame of leaves that licks outwards where a bough ends, never on both sides at once
        string crown = G.Round(0.9, Q(-0.16, 0.08), Q(-0.84, 0.1), Q(-1.1, 0.23), Q(-0.94, 0.38), Q(-1.04, 0.47), Q(-0.78, 0.63), Q(-0.82, 0.69), Q(-0.42, 0.86), Q(0, 1.02),
            Q(0.3, 0.88), Q(0.62, 0.78), Q(0.56, 0.7), Q(0.92, 0.56), Q(0.86, 0.46), Q(1.1, 0.3), Q(1, 0.16), Q(0.5, 0.09));
        p.Two(crown, leaves, half * 0.5);
        // the sun lies on its left, in tongues
        p.Inside(crown, G.Round(0.8, Q(-1.1, 0.16), Q(-1.2, 0.5), Q(-0.8, 0.8), Q(-0.1, 0.97), Q(-0.34, 0.78), Q(-0.3, 0.7), Q(-0.5, 0.6), Q(-0.34, 0.5), Q(-0.56, 0.38), Q(-0.44, 0.3), Q(-0.74, 0.2)), Pal.Mix(leaves.Base, leaves.Light, 0.7));
        var (pale, dark) = ("", "");
        foreach (var (x, up) in new[] { (0.02, 0.66), (0.1, 0.42), (-0.14, 0.24), (0.26, 0.56) }) pale += G.Curve(Q(x, up), Q(x + 0.03, up + 0.045), Q(x - 0.05, up + 0.085));
        foreach (var (x, up) in new[] { (-0.62, 0.32), (-0.58, 0.52), (-0.4, 0.68), (0.5, 0.22), (0.6, 0.4), (0.4, 0.64), (0.12, 0.14) }) dark += G.Curve(Q(x, up), Q(x + 0.05, up + 0.045), Q(x - 0.02, up + 0.085));
        p.Line(pale, leaves.Light, half * 0.12).Line(dark, leaves.Shade, half * 0.12);
        // snow on its tip and in two forks
        p.Fill(G.Blob(Q(-0.3, 0.9), Q(0, 1.03), Q(0.26, 0.9), Q(0.1, 0.925), Q(-0.08, 0.88)), Pal.Snow.Light);
        return p.Fill(G.Blob(Q(-1.02, 0.45), Q(-0.9, 0.515), Q(-0.6, 0.52), Q(-0.3, 0.475), Q(-0.66, 0.47)), Pal.Snow.Light).Fill(G.Blob(Q(0.3, 0.55), Q(0.56, 0.6), Q(0.9, 0.56), Q(0.66, 0.545)), Pal.Snow.Light);
    }

    /// <summary>Nobody has picked the last ones.</summary>
    static Pic AppleTree()
    {
        var p = Leafy(Hedgerow);
        foreach (var (x, y) in new[] { (-42.0, -66.0), (-8, -46), (30, -52), (50, -76), (4, -84) }) p.Fill(G.Circle(x, y, 10), Pal.Red.Shade).Fill(G.Circle(x - 1, y - 1.6, 8.4), Pal.Red.Base).Fill(G.Circle(x - 3, y - 4, 2.6), Pal.Red.Light);
        return p;
    }

    /// <summary>A beech keeps its copper leaves until new ones come.</summary>
    static Pic Round(double high, Tone leaves) => new Pic().Add(Leafy(leaves, leaves.Light), 0, 0, scale: high / 141);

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
