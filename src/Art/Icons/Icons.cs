/*
 * Draws the material icons, flasks and stars as stacks of vector shapes, back to front, so that a
 * shape added later covers what lies under it. All pairs names with functions, and a picture is
 * made only when its function is called, as a new Pic each time. The public drawing methods finish
 * through Done, while Rock hands back an unfinished body for Stone and IronOre to mark first.
 * StarPath gives the stars their shape, here and in Machines.
 */
namespace Brindlemoor.Art;

/// <summary>Materials: 128 x 128, drawn around the middle within 52 to each side, outline 5, readable at 40 pixels.</summary>
public static class Icons
{
    /// <summary>
    /// The name is a key and need not describe the picture: YellowStar is drawn by LevelFlask, a
    /// green flask with an arrow. Flask takes a tone, so its own entry wraps it in a lambda.
    /// </summary>
    public static readonly (string Name, Func<Pic> Make)[] All =
    [
        ("Wood", Wood), ("Grass", Grass), ("Meat", Meat), ("Fish", Fish), ("IronOre", IronOre), ("Stone", Stone),
        ("Cash", Cash), ("Gem", Gem), ("OrangeElixir", () => Flask(Pal.Orange)), ("Honey", Honey), ("YellowStar", LevelFlask), ("MagicOrb", Orb),
    ];

    /// <summary>
    /// Comes after the shapes, since an outline made earlier would not go round parts added later.
    /// LevelFlask may still add its arrow afterwards because the arrow lies wholly inside the
    /// flask.
    /// </summary>
    static Pic Done(Pic p) => p.Outline(5);

    public static Pic Wood()
    {
        var p = new Pic();
        foreach (var (x, y) in new[] { (-12.0, 22.0), (16.0, 22.0), (2.0, -6.0) })
        {
            // a is the far end of the log and b the near, cut end. For (-12, 22) they are (4, -4)
            // and (-26, 30). The upper log comes last in the list, so it lies over the other two.
            P a = new(x + 16, y - 26), b = new(x - 14, y + 8);
            p.Fill(G.Poly(a + new P(-17, -9), a + new P(15, 10), b + new P(16, 10), b + new P(-16, -9)), Pal.Wood.Shade);
            p.Fill(G.Poly(a + new P(-17, -9), a + new P(2, -2), b + new P(2, 2), b + new P(-16, -9)), Pal.Wood.Base);
            p.Fill(G.Circle(b.X, b.Y, 19), Pal.Wood.Deep).Fill(G.Circle(b.X, b.Y, 15.5), Pal.Hide.Light).Line(G.Circle(b.X, b.Y, 8.5), Pal.Wood.Base, 3.6).Fill(G.Circle(b.X, b.Y, 2.6), Pal.Wood.Base);
        }
        return Done(p);
    }

    public static Pic Grass()
    {
        var p = new Pic();
        (double X, double Y, Tone T)[] blades = [(-40, -30, Pal.Teal), (38, -34, Pal.Teal), (-24, -48, Pal.Green), (24, -48, Pal.Green), (0, -54, Pal.Green)];
        // The root moves by 0.2 of the tip's x and the middle by 0.62, which bends the blade
        // outwards. A tip at x -40 has its root centred on -8 and its middle near -25. Teal blades
        // come first and stay behind the green.
        foreach (var (x, y, t) in blades) p.Two(G.Round(0.9, new(-9 + x * 0.2, 26), new(x * 0.62 - 9, -8), new(x, y), new(x * 0.62 + 9, -6), new(9 + x * 0.2, 26)), t, 5);
        p.Two(G.Blob(new(-20, 24), new(20, 24), new(30, 50), new(0, 46), new(-30, 50)), Pal.Green, 5);
        // The red band spans y 14 to 29 and hides the seam where the blades end at 26 and the
        // lower tuft begins at 24.
        return Done(p.Two(G.Rect(-22, 14, 44, 15, 7), Pal.Red, 4));
    }

    public static Pic Meat()
    {
        var p = new Pic();
        p.Line(G.Line(new(14, 14), new(34, 34)), Pal.White.Base, 15);
        // The knobs reach 42 + 10 = 52, the limit for an icon. The bone is drawn before the meat,
        // which then hides its inner end.
        p.Fill(G.Poly(new(8, 20), new(20, 8), new(42, 30), new(30, 42)), Pal.White.Base).Two(G.Circle(42, 30, 10), Pal.White, 3).Two(G.Circle(30, 42, 10), Pal.White, 3);
        p.Two(G.Blob(new(-38, -34), new(-8, -48), new(24, -28), new(28, 6), new(12, 22), new(-14, 26), new(-40, 8), new(-48, -14)), new("#F4A26B", "#CF6238", "#98392F", "#5E1F2A"), 9);
        return Done(p.Line(G.Curve(new(-36, -12), new(-28, -28), new(-10, -36)), "#F9C08D", 8));
    }

    public static Pic Fish()
    {
        var p = new Pic();
        // Tail and fin go first so that the body covers their roots.
        p.Two(G.Round(0.8, new(26, 0), new(52, -26), new(46, 0), new(52, 26)), Pal.Blue, 5).Two(G.Round(0.9, new(-8, -24), new(8, -44), new(24, -18)), Pal.Blue, 4);
        string body = G.Blob(new(-50, 4), new(-30, -22), new(2, -28), new(34, -4), new(34, 6), new(4, 28), new(-30, 24));
        // The white belly runs down to y 40, past the body's 28, and relies on Inside to keep it
        // within the body's path.
        p.Two(body, Pal.Ice, 7).Inside(body, G.Blob(new(-54, 8), new(-20, 14), new(36, 6), new(10, 40), new(-40, 36)), "#FFFFFF", 0.75);
        p.Line(G.Curve(new(-16, -18), new(-9, 0), new(-16, 18)), Pal.Ice.Deep, 4).Fill(G.Circle(-30, -4, 6), Pal.Ink).Fill(G.Circle(-32, -6, 2.2), "#FFFFFF");
        return Done(p.Fill(G.Blob(new(0, 4), new(16, 4), new(10, 16)), Pal.Blue.Base));
    }

    /// <summary>
    /// Draws on the Pic it is given and returns that same Pic without an outline. The whole rock is
    /// filled with the base tone first, so the face left between the light and shaded ones needs no
    /// polygon.
    /// </summary>
    static Pic Rock(Pic p, Tone t)
    {
        P a = new(-46, 28), b = new(-38, -10), c = new(-10, -38), d = new(22, -34), e = new(46, -2), f = new(42, 30), g = new(0, 42), m = new(-6, -2), n = new(20, 4);
        p.Fill(G.Poly(a, b, c, d, e, f, g), t.Base).Fill(G.Poly(b, c, d, n, m), t.Light).Fill(G.Poly(d, e, f, g, n), t.Shade);
        return p;
    }
    public static Pic Stone() => Done(Rock(new Pic(), Pal.Stone).Line(G.Line(new(-30, 12), new(-20, 20)), Pal.Stone.Deep, 4));
    public static Pic IronOre()
    {
        var p = Rock(new Pic(), Pal.Iron);
        // The doubles in the first tuples make the last one, written in whole numbers, a double as
        // well. Corners scale with r: for (-24, 12, 11) the first two are (-35, 12) and (-27.3,
        // 1), and the yellow facet shares them.
        foreach (var (x, y, r) in new[] { (-24.0, 12.0, 11.0), (6.0, -18.0, 12.0), (26.0, 14.0, 10.0), (-2, 26, 7) })
            p.Fill(G.Poly(new(x - r, y), new(x - r * 0.3, y - r), new(x + r, y - r * 0.4), new(x + r * 0.7, y + r * 0.7), new(x - r * 0.5, y + r)), Pal.Orange.Base)
                .Fill(G.Poly(new(x - r, y), new(x - r * 0.3, y - r), new(x + r * 0.2, y - r * 0.1)), Pal.Yellow.Light);
        return Done(p);
    }

    public static Pic Cash()
    {
        var p = new Pic();
        // The circle moved by 5 gives the coin its thickness. Moving the inner face by 2 leaves a
        // dark crescent at the upper left, so the middle looks sunken.
        p.Fill(G.Circle(5, 5, 44), Pal.Yellow.Shade).Fill(G.Circle(0, 0, 45), Pal.Yellow.Base).Fill(G.Circle(0, 0, 34), Pal.Yellow.Shade).Fill(G.Circle(2, 2, 32), "#F5B52E");
        p.Fill(StarPath(0, 1, 24), Pal.Yellow.Light);
        return Done(p.Line(G.Curve(new(-38, -12), new(-30, -26), new(-14, -37)), "#FFF8D2", 6));
    }

    public static Pic Gem()
    {
        var t = Pal.Blue; P l = new(-48, -12), tl = new(-26, -40), tr = new(26, -40), r = new(48, -12), b = new(0, 46), ml = new(-18, -12), mr = new(18, -12);
        // The whole gem is filled before its facets, so no gap can show between them. ml and mr
        // lie at y -12 like l and r, where the upper and lower facets meet.
        var p = new Pic().Fill(G.Poly(l, tl, tr, r, b), t.Base).Fill(G.Poly(l, tl, ml), "#C7ECFF").Fill(G.Poly(tl, tr, mr, ml), t.Light).Fill(G.Poly(tr, r, mr), t.Base);
        p.Fill(G.Poly(l, ml, b), t.Light).Fill(G.Poly(ml, mr, b), t.Base).Fill(G.Poly(mr, r, b), t.Shade);
        return Done(p.Fill(G.Poly(new(-18, -34), new(-4, -34), new(-12, -20), new(-22, -20)), "#FFFFFF", 0.85));
    }

    /// <summary>Green as all that raises a level.</summary>
    public static Pic LevelFlask() => Flask(Pal.Green).Fill(G.Poly(new(0, 3), new(20, 24), new(9, 24), new(9, 43), new(-9, 43), new(-9, 24), new(-20, 24)), "#FFFFFF", solid: false);

    public static Pic Flask(Tone t)
    {
        var p = new Pic();
        // A neck 26 wide opens into the long way round a circle of radius 36, whose lowest point
        // is near y 50.
        string glass = $"M-13 -40V-20A36 36 0 1 0 13 -20V-40Z";
        p.Fill(glass, "#DDF1FF").Inside(glass, G.Blob(new(-44, 4), new(-14, -2), new(12, 8), new(44, 2), new(44, 60), new(-44, 60)), t.Base).Inside(glass, G.Ellipse(20, 30, 30, 24), t.Shade, 0.8);
        p.Fill(G.Circle(-8, 18, 5), t.Light).Fill(G.Circle(6, 26, 3.4), t.Light).Line(G.Curve(new(-27, 20), new(-28, 6), new(-19, -7)), "#FFFFFF", 6);
        return Done(p.Two(G.Rect(-18, -46, 36, 11, 4), Pal.White, 3).Two(G.Rect(-11, -57, 22, 14, 4), Pal.Wood, 3));
    }

    public static Pic Honey()
    {
        var p = new Pic();
        p.Two(G.Blob(new(-26, -24), new(26, -24), new(44, 8), new(30, 42), new(-30, 42), new(-44, 8)), Pal.Orange, 8);
        // The lower points at y 14 and 4 are the drips; the lid, drawn next, hides the upper edge.
        p.Fill(G.Blob(new(-30, -30), new(30, -30), new(34, -14), new(26, 4), new(18, -10), new(6, -8), new(-2, 14), new(-12, -8), new(-24, -6), new(-34, -14)), Pal.Yellow.Base);
        p.Two(G.Rect(-32, -42, 64, 15, 7), Pal.Wood, 4);
        return Done(p.Line(G.Curve(new(-32, 10), new(-30, 22), new(-24, 30)), Pal.Yellow.Light, 6));
    }

    /// <summary>
    /// Ten corners, 36 degrees apart, alternate between r and r * inner, starting straight up
    /// because y grows downwards. For (0, 4, 52, 0.56) the first is (0, -48) and the second about
    /// (17.1, -19.6). Outer points are 72 degrees apart, so a copy turned by 36, as in HighStar,
    /// shows its points in the gaps.
    /// </summary>
    public static string StarPath(double x, double y, double r, double inner = 0.52) =>
        G.Round(0.35,
            [.. Enumerable.Range(0, 10)
                .Select(i => { double a = Math.PI * (i / 5.0 - 0.5), q = i % 2 == 0 ? r : r * inner; return new P(x + Math.Cos(a) * q, y + Math.Sin(a) * q); })]);
    /// <summary>
    /// Shares its path with StarRim, so the two have the same silhouette; change the numbers in
    /// both together.
    /// </summary>
    public static Pic Star(Tone t) => Done(new Pic().Two(StarPath(0, 4, 52, 0.56), t, 7).Line(G.Curve(new(-24, 2), new(-14, -4), new(-8, -18)), "#FFFFFF", 6, 0.85));

    /// <summary>One that could be had: only its edge shines.</summary>
    public static Pic StarRim(Tone t) => Done(new Pic().Fill(StarPath(0, 4, 52, 0.56), t.Base).Fill(StarPath(0, 4, 35, 0.56), Pal.Ink));

    /// <summary>One of these is worth more than all plain ones: it shines on every side.</summary>
    public static Pic HighStar(Tone t) =>
        Done(new Pic().Add(new Pic().Two(StarPath(0, 0, 53, 0.6), Pal.Yellow, 6), 0, 0, 36).Add(new Pic().Two(StarPath(0, 0, 46, 0.56), t, 7).Outline(4), 0, 0)
            .Line(G.Curve(new(-20, -2), new(-12, -8), new(-7, -19)), "#FFFFFF", 6, 0.9));

    public static Pic Orb()
    {
        // The foot starts at y 30 and the ball reaches down to 38, so the ball, drawn later, sits
        // in it.
        var p = new Pic().Two(G.Blob(new(-26, 30), new(26, 30), new(36, 48), new(0, 52), new(-36, 48)), Pal.Yellow, 5);
        string ball = G.Circle(0, -4, 42);
        p.Two(ball, Pal.Purple, 9).Inside(ball, G.Blob(new(-40, 10), new(-8, -6), new(10, 8), new(40, -8), new(30, 30), new(-10, 40)), Pal.Pink.Base, 0.8);
        return Done(p.Fill(StarPath(6, -4, 13), "#FFFFFF", 0.95).Line(G.Curve(new(-31, -12), new(-24, -26), new(-10, -34)), "#FFFFFF", 6, 0.9));
    }
}
