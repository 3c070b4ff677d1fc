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

    public static Pic Poplar(double s) => Still(new Pic().Add(Upright(230), 0, 0, scale: s));

    static readonly Tone Gilded = new("#FFE596", "#F5C456", "#D6934A", "#875638");

    /// <summary>Tall, with all its boughs held up: the frost came before its leaves could fall.</summary>
    static Pic Upright(double high)
    {
        // no two neighbours lean alike
        double half = 17 + high * 0.1, side = (int)high % 4 < 2 ? 1 : -1;
        P Q(double x, double up) => new(half * x * side, -high * up);
        var p = new Pic().Two(G.Round(0.4, Q(-0.2, -0.01), Q(-0.12, 0.3), Q(0.12, 0.3), Q(0.2, -0.01)), Pal.DarkWood, 4);
        // each bough is a flame of its own, those below before those above
        foreach (var (x, up, wide, tall, lean) in new[] { (0.04, 0.7, 0.36, 0.3, 0.1), (-0.34, 0.54, 0.42, 0.29, -0.2), (0.4, 0.47, 0.42, 0.28, 0.24),
            (0, 0.42, 0.46, 0.3, 0.02), (-0.56, 0.3, 0.48, 0.28, -0.28), (0.58, 0.23, 0.46, 0.27, 0.3), (0.02, 0.2, 0.54, 0.3, -0.04), (-0.46, 0.1, 0.5, 0.23, -0.3),
            (0.42, 0.08, 0.48, 0.2, 0.26) })
        {
            string bough = G.Round(0.8, Q(x - wide * 0.6, up - 0.03), Q(x - wide, up + tall * 0.28), Q(x - wide * 0.5 + lean * 0.5, up + tall * 0.7),
                Q(x + lean, up + tall * 1.04), Q(x + wide * 0.6 + lean * 0.5, up + tall * 0.64), Q(x + wide, up + tall * 0.24), Q(x + wide * 0.56, up - 0.03));
            p.Two(bough, x * side < 0.3 ? Gilded with { Base = Pal.Mix(Gilded.Base, Gilded.Light, 0.3 - 0.3 * x * side) } : Gilded, half * 0.2);
            if (up is 0.7 or 0.54 or 0.23)
                p.Inside(bough, G.Blob(Q(x + lean - 0.34, up + tall * 0.78), Q(x + lean, up + tall * 1.2), Q(x + lean + 0.34, up + tall * 0.74),
                    Q(x + lean + 0.1, up + tall * 0.82), Q(x + lean - 0.1, up + tall * 0.7)),
                    Pal.Snow.Light);
        }
        return p;
    }

    /// <summary>Nobody has picked the last ones.</summary>
    static Pic AppleTree()
    {
        var p = Leafy(Hedgerow);
        foreach (var (x, y) in new[] { (-42.0, -66.0), (-8, -46), (30, -52), (50, -76), (4, -84) }) p.Fill(G.Circle(x, y, 10), Pal.Red.Shade)
            .Fill(G.Circle(x - 1, y - 1.6, 8.4), Pal.Red.Base).Fill(G.Circle(x - 3, y - 4, 2.6), Pal.Red.Light);
        return p;
    }

    /// <summary>A young one has one round crown, and an old one as many as it has boughs.</summary>
    static Pic Leaved(double high, Tone leaves) => high > 170 ? new Pic().Add(Spreading(leaves), 0, 0, scale: high / 230) : new Pic().Add(Leafy(leaves), 0, 0, scale: high / 141);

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
