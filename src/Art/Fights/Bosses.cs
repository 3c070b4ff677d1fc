/*
 * Draws the ground marks, thrown things, leftovers and entrance props of the boss fights as vector
 * pictures. Three tables pair an id or a name with functions that build a Pic only when they are
 * called, so each call gives a fresh one. The helpers below write path strings, partly through G,
 * and lay fills and pens over one another, so the order of calls decides what covers what. Fill,
 * Line and Add change the Pic they are called on and also return it, which is why loops may drop
 * the result while other code chains it. Negative y is up and negative x is ahead of the boss.
 */
namespace Brindlemoor.Art;

/// <summary>
/// What comes with the eight bosses: a mark on the ground in the shape of each great blow, and the things of their entrances. All
/// look to the left; (0, 0) is the ground at whoever is meant, or at the boss's own feet.
/// </summary>
static class Bosses
{
    /// <summary>
    /// Rim goes down first with a pen 6 wider than the Danger pen that follows on the same path (15
    /// under 9, 13 under 7), so 3 units of dark edge show on either side.
    /// </summary>
    const string Danger = "#E8342F", Rim = "#8F1230";

    /// <summary>
    /// The sizes are set by hand, not measured from the drawing, so a mark that grows needs a
    /// larger one here. 4104, for example, reaches 480 up and down plus half its 9-wide pen, within
    /// the 490 that a height of 980 gives. Ids 4105 and 4106 also stand in Blows and must agree
    /// with it.
    /// </summary>
    public static readonly (int Id, Func<Pic> Make)[] Marks =
    [
        (4101, Around(240, 110, () => Ring(96, 1).Add(Stars(96, 8), 0, 0))), (4102, Around(800, 780, Coins)), (4103, Around(1000, 360, Arcs)), (4104, Around(1100, 980, Stripe)),
        (4105, Around(200, 96, () => new Pic().Fill(Flat(86), "#27408F", 0.8).Fill(Flat(60), "#16265F", 0.8).Line(Flat(86), Danger, 11))),
        (4106, Around(1500, 190, Furrow)), (4107, Around(200, 480, Beads)), (4108, Around(300, 140, Sheet)),
    ];

    /// <summary>In the middle of a picture of this size.</summary>
    static Func<Pic> Around(double w, double h, Func<Pic> make) => () => new Pic(w, h).Add(make(), w / 2, h / 2);

    /// <summary>What two of them throw is their own: the picture, and the trace that it leaves.</summary>
    public static readonly (int Id, Func<Pic> Picture, Func<Pic> Trace)[] Blows =
    [
        (4105, () => Inked(new Pic().Fill(G.Poly(new(-26, -230), new(26, -230), new(0, 6)), Pal.Ice.Base)
            .Fill(G.Poly(new(0, -230), new(26, -230), new(0, 6)), Pal.Ice.Shade).Fill(G.Poly(new(-16, -222), new(-6, -222), new(-5, -90)), "#FFFFFF")),
            () => new Pic().Add(new Pic().Around(7, G.Poly(new(-8, -8), new(8, -8), new(0, -44)), Pal.Ice.Light), 0, 0).Line(Flat(40), Pal.Ice.Shade, 5)),
        (4106, () => Inked(new Pic().Two(G.Circle(0, -92, 92), Pal.Snow, 22).Line(G.Curve(new(-56, -96), new(-10, -60), new(52, -82)), Pal.Snow.Deep, 8)
            .Line(G.Curve(new(-30, -148), new(14, -126), new(50, -138)), Pal.Snow.Deep, 7).Add(Land.Pine(0, 0.55), 40, -128, 34)),
            () => new Pic().Fill(G.Rect(-390, -34, 400, 68, 34), "#8FB2DA", 0.8).Fill(G.Rect(-380, -20, 380, 44, 22), "#6F95C6", 0.8)),
    ];

    /// <summary>What is left of a mark when somebody has stopped the blow.</summary>
    public static Pic Broken()
    {
        var p = new Pic();
        // Each shard has the same four corners, written once for the fill and once for the edge,
        // so change both together. Only place and turn differ, and the last one lies near the
        // middle, over its neighbours.
        foreach (var (x, y, turn) in new[] { (-62.0, -8.0, 10.0), (-20, 14, -30), (26, -16, 40), (64, 8, 80),
            (2, -2, 160) }) p.Add(new Pic().Fill(G.Poly(new(-24, 6), new(-6, -13), new(26, -3), new(8, 12)), Pal.Ice.Light)
                .Line(G.Poly(new(-24, 6), new(-6, -13), new(26, -3), new(8, 12)), Danger, 4),
                x, y, turn);
        return p;
    }

    /// <summary>
    /// No size is given here, unlike in Marks; each thing is drawn round its own (0, 0). Paths are
    /// strings, so Key joins its two teeth with + and shades them as one shape.
    /// </summary>
    public static readonly (string Name, Func<Pic> Make)[] Things =
    [
        ("Hole", () => new Pic().Fill(G.Ellipse(0, 0, 44, 17), "#5673A8", 0.85).Fill(G.Ellipse(3, 4, 35, 11), "#33497E", 0.85).Line(G.Curve(new(-44, -2), new(-12, -19), new(34, -14)), "#FFFFFF", 7)),
        ("Coin", () => Inked(new Pic().Two(G.Circle(0, 0, 42), Pal.Yellow, 8).Line(G.Circle(0, 0, 27), Pal.Yellow.Shade, 5).Fill(G.Rect(-5, -18, 10, 36, 4), Pal.Yellow.Shade))),
        ("CoinFallen", () => Inked(new Pic().Two(G.Ellipse(0, 0, 74, 27), Pal.Yellow, 8).Line(G.Ellipse(-2, -4, 48, 15), Pal.Yellow.Shade, 5))),
        ("Antlers", Antlers),
        ("Paper", () => Inked(new Pic().Fill(G.Poly(new(-52, -14), new(32, -22), new(54, 12), new(-34, 21)), "#FFFFFF").Line("M-28 -6L26 -11M-20 5L32 0", "#7F9BDA", 4))),
        ("Scratch", () => new Pic().Line("M-70 2L84 -3", "#FFFFFF", 13).Line("M-70 2L84 -3", Pal.Ice.Shade, 5).Line("M-30 -4l12 -15M10 -4l14 -17M48 -6l12 -12", "#FFFFFF", 5)),
        ("Drip", () => Inked(new Pic().Fill(G.Blob(new(0, -34), new(16, -6), new(0, 10), new(-16, -6)), Pal.Ice.Base).Fill(G.Ellipse(-5, -6, 4, 7), "#FFFFFF"))),
        ("Snowball", () => Inked(new Pic().Two(G.Circle(0, 0, 30), Pal.Snow, 9).Line(G.Curve(new(-14, -10), new(2, 2), new(16, -6)), Pal.Snow.Deep, 5))),
        ("Slide", Slide),
        ("Lamp", () => Lamp(true)), ("LampOut", () => Lamp(false)),
        ("Key", () => Inked(new Pic().Two(G.Rect(-12, -66, 24, 112, 6), Pal.Yellow, 5).Two(G.Rect(8, 10, 30, 14, 3) + G.Rect(8, 32, 22, 14, 3), Pal.Yellow, 4)
            .Two(G.Circle(0, -86, 40), Pal.Yellow, 8).Fill(G.Circle(0, -86, 18), Pal.Ink))),
        ("Frost", Frost),
        ("Gleam", () => new Pic().Fill(G.Ellipse(0, 0, 26, 120), Defs.Radial((0, "#FFFFFF", 1), (0.4, "#D8F6FF", 0.8), (1, "#9FE0F7", 0)), solid: false)
            .Fill(Icons.StarPath(0, 0, 46, 0.24), "#FFFFFF")),
        ("Flash", () => new Pic().Fill(G.Circle(0, 0, 150), Pal.Halo, solid: false).Fill(Icons.StarPath(0, 0, 70, 0.25), "#FFF6C2")),
    ];

    /// <summary>
    /// The outline goes round what p already holds, so whatever should stay without one must be
    /// added to the result instead, as Lamp does with its glow.
    /// </summary>
    static Pic Inked(Pic p) => new Pic().Add(p.Outline(4), 0, 0);
    /// <summary>
    /// A circle lying on the ground, seen at a slant: Flat(86) is 86 to each side but only about 36
    /// up and down.
    /// </summary>
    static string Flat(double r) => G.Ellipse(0, 0, r, r * 0.42);
    static Pic Ring(double r, double strength) => new Pic().Fill(Flat(r), Danger, 0.34 * strength).Line(Flat(r), Rim, 15).Line(Flat(r), Danger, 9);

    static Pic Stars(double r, int n)
    {
        var p = new Pic();
        // Triangles stand round the ring with their points inward. The factors 0.38 and 0.23 are
        // about 0.42 times 0.9 and 0.56, which keeps them on the slant of Flat. With r = 96 and n
        // = 8, i = 2 gives a base at y 36.5 and a point at y 22.1.
        for (int i = 0; i < n; i++)
            { var (sin, cos) = Math.SinCos(i * Math.Tau / n); p.Fill(G.Poly(new(cos * r * 0.9 - 9, sin * r * 0.38), new(cos * r * 0.9 + 9, sin * r * 0.38),
                new(cos * r * 0.56, sin * r * 0.23)),
                Danger); }
        return p;
    }

    /// <summary>As wide as her pull reaches, to all sides alike.</summary>
    static Pic Coins()
    {
        const double r = 360;
        var p = new Pic().Fill(G.Circle(0, 0, r), Danger, 0.24).Line(G.Circle(0, 0, r), Rim, 15).Line(G.Circle(0, 0, r), Danger, 9);
        // The coins sit centred on the rim, so they reach 27 beyond r at the sides, to 387 of the
        // 400 that Marks allows.
        for (int i = 0; i < 26; i++)
            { var (sin, cos) = Math.SinCos(i * Math.Tau / 26); p.Add(new Pic().Two(G.Ellipse(0, 0, 27, 17), Pal.Yellow, 4)
                .Line(G.Ellipse(0, -1, 15, 8), Pal.Yellow.Shade, 3).Outline(3.2),
                cos * r, sin * r); }
        // it all goes to her feet
        for (int i = 0; i < 10; i++)
        {
            var (sin, cos) = Math.SinCos(i * Math.Tau / 10 + 0.2);
            // Turns a distance along the ray and a step to its side into a point, so one arrow
            // shape serves all ten directions. At angle 0.2, At(290, 0) is about (284, 58).
            P At(double far, double aside) => new(cos * far - sin * aside, sin * far + cos * aside);
            p.Line(G.Line(At(290, 0), At(170, 0)), Danger, 10).Line(G.Line(At(206, 28), At(166, 0), At(206, -28)), Danger, 10);
        }
        return p;
    }

    /// <summary>Three waves of a song, as far as it carries.</summary>
    static Pic Arcs()
    {
        // Since 0.94² + 0.34² is almost 1, both corners lie on the circle of radius far round the
        // boss. The last flag of the arc, 0, makes it bulge to the left, away from him; 1 would
        // bend it inward.
        static string Wedge(double far) => $"M0 0L{G.N(-far * 0.94)} {G.N(-far * 0.34)}A{G.N(far)} {G.N(far)} 0 0 0 {G.N(-far * 0.94)} {G.N(far * 0.34)}Z";
        var p = new Pic().Fill(Wedge(480), Danger, 0.3).Line(Wedge(480), Rim, 13).Line(Wedge(480), Danger, 7);
        foreach (double far in new[] { 180.0, 300, 420 })
            p.Line($"M{G.N(-far * 0.94)} {G.N(-far * 0.3)}A{G.N(far)} {G.N(far)} 0 0 0 {G.N(-far * 0.94)} {G.N(far * 0.3)}", "#FFD24A", 20)
                .Line($"M{G.N(-far * 0.94)} {G.N(-far * 0.3)}A{G.N(far)} {G.N(far)} 0 0 0 {G.N(-far * 0.94)} {G.N(far * 0.3)}", Danger, 8);
        return p;
    }

    /// <summary>A stripe of light as high as the field, and where it will go.</summary>
    static Pic Stripe()
    {
        const double half = 480;
        var p = new Pic().Fill(G.Rect(-130, -half, 120, 2 * half, 40), "#FFF1A8", 0.75).Line(G.Rect(-130, -half, 120, 2 * half, 40), Danger, 9);
        // Rows run from y -390 to 360 in steps of 150. In each, four arrowheads fade from 0.95 to
        // 0.41 the further left they stand.
        for (double y = -half + 90; y < half; y += 150)
            for (int i = 0; i < 4; i++) p.Line($"M{G.N(-190 - i * 96)} {G.N(y - 26)}l-34 26l34 26", Danger, 13, 0.95 - i * 0.18);
        return p;
    }

    /// <summary>The way that the ball will take: one row, across the field.</summary>
    static Pic Furrow()
    {
        // The corner radius 82 is half the height of 164, so both ends are fully round.
        string way = G.Rect(-740, -82, 740, 164, 82);
        var p = new Pic().Fill(way, Danger, 0.32).Line(way, Rim, 13).Line(way, Danger, 7);
        // The tips run from x -132 to -692, inside the lane's end at -740.
        for (int i = 0; i < 6; i++) p.Line($"M{G.N(-90 - i * 112)} -42l-42 42l42 42", Danger, 15);
        return p;
    }

    static Pic Beads()
    {
        var p = Ring(84, 0.9);
        foreach (var (x, y, t) in new[] { (-52.0, -176.0, Pal.Red), (0, -206, Pal.White), (52, -176, Pal.Red) }) p.Add(
            Inked(new Pic().Two(G.Ellipse(0, 0, 29, 24), t, 7).Fill(G.Circle(0, 0, 7), Pal.Ink)), x, y);
        // The three strokes start just under the beads and end at the ring, so their ends must
        // move along with the bead positions.
        return p.Line("M-52 -150L-30 -30M0 -180V-30M52 -150L30 -30", Danger, 6, 0.8);
    }

    static Pic Sheet()
    {
        var p = new Pic().Fill(G.Round(0.5, new(-126, -34), new(-96, -50), new(112, -46), new(132, -58), new(126, 34), new(96, 50), new(-112, 46), new(-134, 56)),
            "#FFFFFF").Line(G.Round(0.5, new(-126, -34), new(-96, -50), new(112, -46), new(132, -58), new(126, 34), new(96, 50), new(-112, 46), new(-134, 56)),
                Danger, 10);
        return p.Line("M-84 -24H70M-90 -6H84M-94 12H40", "#8FA3D0", 6).Fill(G.Ellipse(76, 24, 25, 14), Danger);
    }

    /// <summary>Their shadow, which comes before him.</summary>
    static Pic Antlers()
    {
        var p = new Pic();
        // Draws one side and its mirror image: s flips x alone. With s = -1 the first tine runs
        // from (-96, -42) to (-98, -124).
        foreach (double s in new[] { -1.0, 1 })
        {
            p.Fill(Shapes.Band(30, 13, new(s * 24, 0), new(s * 92, -40), new(s * 168, -44), new(s * 226, -120)), "#2E2140", 0.8);
            foreach (var (x, y, dx, dy) in new[] { (96.0, -42.0, 2.0, -82.0), (156, -46, -4, -92), (196, -78, 58, -24) }) p.Line(G.Line(new(s * x, y), new(s * (x + dx), y + dy)), "#2E2140", 17, 0.8);
        }
        // Squeezes the heights to 0.55 and leaves the widths, so the shape lies along the ground;
        // a beam end at y -120 lands at -66.
        return new Pic().AddOn(p, default, new(1, 0), new(0, 0.55));
    }

    static Pic Slide()
    {
        var p = new Pic();
        // Later balls cover earlier ones, so the last, in the middle, lies in front of the heap.
        foreach (var (x, y, r) in new[] { (-160.0, -40.0, 70.0), (-70, -90, 96), (50, -110, 110), (160, -50, 84), (0, -30, 110) }) p.Two(G.Circle(x, y, r), Pal.Snow, 14);
        return Inked(p);
    }

    static Pic Lamp(bool isLit)
    {
        var p = new Pic();
        // The glow comes before the post and head so that it lies behind them, and outside Inked
        // so that it gets no outline.
        if (isLit) p.Fill(G.Circle(0, -150, 104), Pal.Halo, solid: false);
        return p.Add(Inked(new Pic().Rod(new(0, 2), new(0, -120), 12, Pal.Iron)
            .Two(G.Round(0.4, new(-23, -120), new(-27, -166), new(0, -186), new(27, -166), new(23, -120)), Pal.Iron, 5)
            .Fill(G.Rect(-15, -162, 30, 34, 4), isLit ? Pal.Window : "#1D1B3A")),
            0, 0);
    }

    static Pic Frost()
    {
        var p = new Pic().Fill(G.Blob(new(-190, 4), new(-110, -32), new(-10, -38), new(120, -26), new(190, 2), new(90, 34), new(-30, 38), new(-130, 28)), "#DDF7FF", 0.85);
        // The remainders vary the cracks without chance, so the picture comes out the same each
        // time. For i = 4 the stroke starts at (-42, -6) and falls by -2. Strokes are 54 long but
        // only 48 apart, so neighbours overlap a little.
        for (int i = 0; i < 7; i++) p.Line($"M{G.N(150 - i * 48)} {G.N(i % 2 * 14 - 6)}l-54 {G.N(i % 3 * 12 - 14)}m16 -3l-2 -15m-12 19l-4 13", Pal.Ice.Shade, 5);
        return p;
    }
}
