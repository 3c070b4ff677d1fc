/*
 * Draws the outdoor work places as layered pictures whose size, stock and decoration depend on a
 * tier. Most of the public methods put what lies flat into one picture and what stands up into
 * another, then pass both to Open, which lays the ground below the body and adds named points for
 * door, light and work. Roost and HerbGarden go to Whole directly, with a shadow and the points of
 * Yard. Later calls paint over earlier ones, so what is farther away (larger y) has to come before
 * what is nearer.
 */
namespace Brindlemoor.Art;

/// <summary>Work under the open sky: fields, pits, pens and groves. Their ground is part of them, so they need no shadow of a house.</summary>
public static partial class Buildings
{
    /// <summary>A sign on two posts with what grows or lives here.</summary>
    internal static void Sign(Pic b, double x, double y, Pic ware, double scale = 0.62)
    {
        // Only this foot point goes through Iso.At. The rest is offset from it in pixels, so the
        // board faces the viewer and keeps its size wherever it stands. The ware's origin lands at
        // -42, just above the lower edge of the light panel at -90 + 50 = -40.
        P a = Iso.At(x, y, 0);
        b.Rod(a + new P(-30, 0), a + new P(-30, -100), 8, Pal.Wood).Rod(a + new P(30, 4), a + new P(30, -96), 8, Pal.Wood);
        b.Two(G.Rect(a.X - 48, a.Y - 98, 96, 66, 8), Pal.Wood, 6).Fill(G.Rect(a.X - 39, a.Y - 90, 78, 50, 5), Pal.Hide.Light);
        b.Fill(G.Blob(new(a.X - 52, a.Y - 95), new(a.X - 20, a.Y - 108), new(a.X + 20, a.Y - 107), new(a.X + 52, a.Y - 95), new(a.X, a.Y - 92)), Pal.Snow.Light);
        b.Add(ware, a.X, a.Y - 42, scale: scale);
    }

    /// <summary>A field of w x d with its work places between the rows.</summary>
    static Pic Open(Pic ground, Pic body, double w, double d, Pic? shadow = null, P[]? work = null) => Whole(new Pic().Add(shadow ?? new Pic(), 0, 0).Add(ground, 0, 0), body,
        [("Door", Iso.At(0, -d / 2 - 16, 0)), ("Light", Iso.At(0, 0, 20)),
            .. (work
                ?? [.. new[] { (-0.1, -0.28), (0.3, -0.02), (-0.34, 0.06), (0.1, 0.28),
                    (0.42, -0.34) }.Select(p => Iso.At(p.Item1 * w, p.Item2 * d, 0))]).Select(static (at, i) => ($"Work{i}", at))]);

    /// <summary>
    /// The hide's floor lies at z = 36 + 18 * tier, so 54 at tier 1 and 90 at tier 3, and posts,
    /// walls, roof, board and ladder are measured from it. Bushes are counted by Take(tier - 1):
    /// none at tier 1, one at tier 2, both at tier 3.
    /// </summary>
    public static Pic HuntingGround(int tier)
    {
        double w = 250, d = 190;
        var b = new Pic();
        // a raised hide to wait in
        double z = 36 + 18 * tier;
        // The posts end at z, where the walls begin, and stand inside the cabin's footprint (x -34
        // to 34, y 38 to 92), so the cabin juts out over them on each side.
        foreach (var (x, y) in new[] { (-26.0, 44.0), (26, 44), (26, 86), (-26, 86) }) b.Rod(Iso.At(x, y, 0), Iso.At(x, y, z), 8, Pal.Wood);
        // Walls of 32 and a roof of 36 put the ridge at z + 68, halfway back at y = 38 + 27 = 65.
        // The board below repeats both numbers, so it has to move when the cabin changes.
        b.Walls(Wall.Planks, Pal.Wood, -34, 38, z, 68, 54, 32).Roof(tier == 1 ? Pal.Hide : Pal.Green, Wall.Planks, Pal.Wood, -34, 38, 68, 54, z + 32, 36, over: 9, snow: 0.5);
        b.OnFront(new Pic().Fill(G.Rect(-24, -22, 48, 16, 4), Pal.Ink), new(0, 38, z));
        // on a post of its own somebody would stand behind it
        b.Add(Part.Board(new Pic().Add(Paw(), 0, 18), 36), Iso.At(0, 65, z + 68).X, Iso.At(0, 65, z + 68).Y - 24);
        // Foot and head are guide points and not the rails themselves: the rails run beside them
        // at -5 and +9, and the rungs reuse the same two offsets to end on the rails.
        P foot = Iso.At(-34, 30, 0), head = Iso.At(-20, 38, z);
        b.Rod(foot + new P(-5, 0), head + new P(-5, 0), 5, Pal.DarkWood).Rod(foot + new P(9, 2), head + new P(9, 2), 5, Pal.DarkWood);
        // The rungs sit at 0.2, 0.4, 0.6 and 0.8 of the way, which leaves both ends of the ladder
        // free.
        for (int i = 1; i < 5; i++) b.Line(G.Line(P.Mix(foot, head, i / 5.0) + new P(-5, 0), P.Mix(foot, head, i / 5.0) + new P(9, 2)), Pal.DarkWood.Light, 4);
        // apart from each other, and none beside the hide
        foreach (var (x, y, k) in new[] { (-136.0, -48.0, 0.7), (-195, 25, 0.6) }.Take(tier - 1)) b.Stand(Land.Bush(tier > 1), x, y, k);
        // No ground of its own is painted here. Without a work list Open spreads five places as
        // fractions of w and d; the first is (-0.1 * 250, -0.28 * 190), that is (-25, -53.2).
        return Open(new Pic(), b, w, d);
    }

    /// <summary>Whose ground it is: nobody wants to see beside a sheep what becomes of it.</summary>
    static Pic Paw()
    {
        // The pad lies wholly above y = 0, between about -7 and -26, which is why the board adds
        // the paw 18 pixels lower to bring it to its middle.
        var p = new Pic().Fill(G.Blob(new(-16, -14), new(-9, -26), new(9, -26), new(16, -14), new(9, -7), new(0, -10), new(-9, -7)), Pal.Wood.Deep);
        foreach (var (x, y) in new[] { (-21.0, -27.0), (-8, -38), (8, -38), (21, -27) }) p.Fill(G.Ellipse(x, y, 5.6, 7.4), Pal.Wood.Deep);
        return p;
    }

    /// <summary>A stepped hole with a crane over it.</summary>
    static Pic Pit(int tier, Tone earth, Pic ware, Pic lump, double crane)
    {
        // x and y are the near left corner of the plot, whose middle is (0, 0). Positions below
        // use either that corner or a fraction of w and d counted from the middle.
        double w = 190 + 12 * tier, d = 150 + 8 * tier, x = -w / 2, y = -d / 2;
        var b = new Pic();
        // Three plots, each set further in and darker than the last, suggest the steps; nothing is
        // really lowered. The large one has to come first or it would cover the others.
        b.Fill(Part.Plot(x, y, w, d, 54), earth.Base).Fill(Part.Plot(x + 16, y + 12, w - 30, d - 24, 46), earth.Shade).Fill(Part.Plot(x + 34, y + 28, w - 68, d - 56, 34), earth.Deep);
        // the far walls of the hole catch the light
        P[] far = [Iso.At(x + 16, y + 20, 0), Iso.At(x + 18, y + d - 30, 0), Iso.At(x + 50, y + d - 14, 0), Iso.At(x + w - 40, y + d - 14, 0)];
        b.Line(G.Curve(far), earth.Light, 6);
        // Rocks are placed as fractions of the plot, so they keep to its rim as the tier enlarges
        // it.
        foreach (var (px, py, k) in new[] { (-0.34, 0.3, 0.62), (0.36, 0.34, 0.7), (-0.44, -0.2, 0.5) }) b.Rock(px * w, py * d, k, earth);
        if (tier > 1) Hut(b, Ground.Lands[0].Work, -w * 0.56, d * 0.24, 44 + 8 * tier);
        // ladder
        P foot = Iso.At(w * 0.12, -d * 0.06, 0), head = Iso.At(w * 0.3, -d * 0.42, 8);
        // The ladder leads from near the middle of the hole to its front right edge, where its
        // head is 8 above the ground.
        foreach (double s in new[] { -8.0, 8 }) b.Rod(foot + new P(s, 0), head + new P(s, 0), 5.5, Pal.Wood);
        for (int i = 1; i < 5; i++) b.Line(G.Line(P.Mix(foot, head, i / 5.0) + new P(-8, 0), P.Mix(foot, head, i / 5.0) + new P(8, 0)), Pal.Wood.Light, 4.4);
        // the crane, and what it lifts
        P c = Iso.At(-w * 0.16, d * 0.36, 0), top = c + new P(0, -crane), arm = top + new P(74, 26);
        // Pixel y grows downwards, so the top is at -crane and the arm's end lies 26 below it.
        // Both legs meet at the top, and the boom starts 22 left and 8 above it, so that its line
        // crosses that same joint.
        b.Rod(c + new P(-22, 8), top, 9, Pal.Wood).Rod(c + new P(24, 8), top, 9, Pal.Wood).Rod(top + new P(-22, -8), arm, 11, Pal.DarkWood);
        // The rope is drawn twice, dark at 5 and straw at 2.4, which leaves a dark edge of 1.3 on
        // each side. The iron disc comes last to cover the joint of legs and boom.
        b.Line(G.Line(arm, arm + new P(0, 30)), Pal.Ink, 5).Line(G.Line(arm, arm + new P(0, 30)), Pal.Straw.Base, 2.4).Fill(G.Circle(top.X, top.Y, 9), Pal.Iron.Base);
        // The 30 is the length of the rope drawn above and 74 the drop from its end to the ware's
        // origin. Whoever lengthens the rope must change the 30 here as well.
        b.Add(Ware(tier, ware), arm.X, arm.Y + 30 + 74, scale: 0.92);
        // One lump for each tier, starting at the near right corner, each further right and
        // further back than the one before.
        for (int i = 0; i < tier; i++) b.Stand(lump, x + w - 6 + i * 22, y - 4 + i * 24, 0.5);
        // The rail ends at x + 0.46 * w, which is -0.04 * w, just short of the middle, where Open
        // puts the door.
        if (tier > 1) b.Rail(x + 6, y - 12, x + w * 0.46, y - 12);
        if (tier > 2) Mast(b, x - 12, y + 20);
        // Passing 0.8 of the size draws the work places inwards and sets the door near the plot's
        // front edge: at tier 1 it is at -0.4 * 158 - 16 = -79.2, and the edge is at -79.
        return Open(new Pic(), b, w * 0.8, d * 0.8);
    }

    /// <summary>Clay that has been trodden into the ground around the pit.</summary>
    static readonly string Spilt = Pal.Mix(Pal.Clay.Base, "#DCCBC3", 0.62);

    /// <summary>Dug down step by step, to where the clay is wet. What has come up lies behind it in one heap, as it was thrown.</summary>
    public static Pic ClayPit(int tier)
    {
        // Unlike its neighbours the pit is laid out in plain pixels around (0, 0), with wide and
        // deep as half its width and height. Open still sets its usual door, so the assignment
        // that replaces it and adds the lantern must stay after that call.
        double wide = 112 + 8 * tier, deep = 62 + 4 * tier;
        const double step = 17;
        Tone clay = Pal.Clay;
        // An ellipse of 22 points, k times full size and moved down, with a ripple of at most 6
        // percent (0.035 + 0.025). The seed only turns the ripple, so the same three arguments
        // give the same outline again.
        string Edge(double k, double down, int seed) => G.Blob([.. Enumerable.Range(0, 22).Select(i => Math.Tau * i / 22)
            .Select(a => new P(Math.Cos(a) * wide * k, down + Math.Sin(a) * deep * k) * (1 + 0.035 * Math.Sin(3 * a + seed) + 0.025 * Math.Sin(7 * a + 2 * seed)))]);
        // The spilt clay fades to nothing at its rim, so it runs into whatever land lies below
        // without an edge.
        var ground = new Pic().Fill(G.Ellipse(0, 6, wide * 1.4, deep * 1.5), Defs.Radial((0, Spilt, 0.9), (0.7, Spilt, 0.7), (1, Spilt, 0)), solid: false);
        // From the rim inwards: k is 0.98, 0.70 and 0.42, and each ring sits 12.24 lower than the
        // last. The order matters, since each smaller hole is cut into the floor of the one
        // before.
        for (int i = 0; i < 3; i++)
        {
            string hole = Edge(0.98 - 0.28 * i, i * step * 0.72, i + 3);
            ground.Line(hole, clay.Deep, 5).Fill(hole, Pal.Mix(clay.Deep, clay.Shade, 0.3));
            // cut with a spade
            for (int k = -4; k <= 4; k++) ground.Inside(hole, G.Rect((k + 0.2 * i) * wide * 0.2, -deep * 1.2, wide * 0.11, deep * 1.2), clay.Shade);
            // The floor is the hole's own outline moved down by 17, then by 22 in a lighter
            // colour, so the wall stays visible above it. The first two floors are clay, darker
            // with depth; the third takes two blues and becomes the water.
            ground.Shifted(hole, 0, step, i == 2 ? "#4E8FA6" : Pal.Mix(clay.Base, clay.Shade, 0.3 * i)).Shifted(hole, 0, step + 5, i == 2 ? "#86C6D4" : Pal.Mix(clay.Light, clay.Base, 0.35 + 0.4 * i));
        }
        // Glints on the water, at fixed pixels. The last ring's middle is at about 24.5 and its
        // floor 17 lower, near 41, whatever the tier; if step changes, these have to follow.
        ground.Line(G.Curve(new(-24, 38), new(-10, 35), new(6, 37)), "#EAFBFF", 4).Line(G.Line(new(18, 43), new(28, 42)), "#EAFBFF", 4);
        var b = new Pic();
        double s = 0.26 + 0.04 * tier;
        P heap = new(-wide * 0.98, -deep * 0.5);
        // Turns points measured from the heap into picture points. At tier 1 s is 0.3 and the heap
        // is at (-117.6, -33), so (-82, 6) becomes (-142.2, -31.2).
        P[] At(params P[] q) => [.. q.Select(one => heap + one * s)];
        // some has slid down from it
        ground.Fill(G.Ellipse(heap.X + 4, heap.Y + 8 * s, 104 * s, 26 * s), Pal.Mix(clay.Shade, clay.Base, 0.4));
        b.Two(G.Blob(At(new(-82, 6), new(-66, -26), new(-34, -40), new(-12, -66), new(20, -70), new(44, -42), new(74, -24), new(86, 8), new(0, 16))), clay, 10);
        // wet through
        b.Line(G.Curve(At(new(-52, -18), new(-30, -30), new(-14, -48))), clay.Light, 7).Line(G.Curve(At(new(-6, -56), new(4, -61), new(12, -61))), "#FFE9DC", 6)
            .Line(G.Curve(At(new(10, -34), new(34, -22), new(50, -4))), clay.Shade, 5);
        // A tool left in the heap. The middle of the crossbar, (-44, -106), is the end of the
        // shaft; positions scale with the heap, but the thickness of 8 does not.
        b.Rod(heap + new P(-12, -42) * s, heap + new P(-44, -106) * s, 8, Pal.Wood).Rod(heap + new P(-56, -100) * s, heap + new P(-32, -112) * s, 8, Pal.DarkWood);
        P ladder = new(wide * 0.5, deep * 0.34), top = new(wide * 0.72, -deep * 0.42);
        // The rails reach 14 pixels above top, and the rungs below rise by 2 more at each step to
        // keep up with them.
        foreach (double x in new[] { -9.0, 9 }) b.Rod(ladder + new P(x, 0), top + new P(x, -14), 6, Pal.Wood);
        for (int i = 1; i < 5; i++) b.Line(G.Line(P.Mix(ladder, top, i / 5.0) + new P(-9, -i * 2), P.Mix(ladder, top, i / 5.0) + new P(9, -i * 2)), Pal.Wood.Light, 5);
        // a lantern hangs from it, and lights the steps below
        P hook = top + new P(-14, -66);
        // The post continues the ladder's right rail from (9, -14) up to the height of the hook,
        // and the arm then reaches back to the left, over the pit.
        b.Rod(top + new P(9, -14), new(top.X + 9, hook.Y), 6, Pal.Wood).Rod(new(top.X + 12, hook.Y), hook, 5, Pal.Wood);
        // The flame's middle is 11 + 14 / 2 = 18 below the hook, and the Lantern point set at the
        // end uses that same 18. Change both together.
        HangLantern(b, hook);
        // Edge(0.98, 0, 3) repeats exactly the arguments of the first ring, so the light is cut
        // off at the rim. If that ring changes, so must this. It goes into the ground picture and
        // therefore stays below the ladder and the heap.
        ground.Add(new Pic { IsGlow = true }.Inside(Edge(0.98, 0, 3), G.Ellipse(hook.X - 12, 0, wide * 1.2, deep * 1.3),
            Defs.Radial((0, "#FFC070", 0.46), (0.5, "#FFA050", 0.2), (1, "#FF8848", 0))), 0, 0);
        // One bucket for each tier, in a row behind the pit.
        for (int i = 0; i < tier; i++) b.Add(Bucket(), wide * 0.06 + i * 34, -deep * 1.06 + i * 5, scale: 0.42);
        if (tier > 2) Mast(b, wide * 1.04, 8);
        // whoever digs stands beside it, and neither in the water nor on its far wall
        var pit = Open(ground, b, wide * 1.6, deep * 2.1,
            work: [new(wide * 1.26, deep * 0.5), new(wide * 0.68, deep * 1.34), new(-wide * 0.56, deep * 1.34), new(wide * 1.42, -deep * 0.2),
                new(wide * 0.06, deep * 1.6)]);
        // nor does anybody wait before it
        (pit.Points["Lantern"], pit.Points["Door"]) = (hook + new P(0, 18), new(-wide * 0.84, deep * 1.4));
        return pit;
    }

    /// <summary>From a hook, with its flame 18 pixels below that.</summary>
    static void HangLantern(Pic b, P hook) => b.Rod(hook, hook + new P(0, 8), 4, Pal.Iron).Two(G.Rect(hook.X - 9, hook.Y + 7, 18, 22, 5), Pal.Iron, 3)
        .Fill(G.Rect(hook.X - 5.5, hook.Y + 11, 11, 14, 4), Pal.FireYellow);

    /// <summary>
    /// The foot is at y = 0, so it stands on the point it is added at. The clay covers the rim and
    /// the handle crosses the clay; Outline comes last to take in the whole shape.
    /// </summary>
    static Pic Bucket() => new Pic().Two(G.Round(0.3, new(-34, -56), new(34, -56), new(26, 0), new(-26, 0)), Pal.Wood, 6)
        .Line(G.Line(new(-30, -36), new(30, -36)), Pal.Iron.Base, 7).Two(G.Blob(new(-34, -58), new(-14, -78), new(12, -74), new(34, -58), new(0, -50)), Pal.Clay, 5)
        .Line(G.Curve(new(-32, -58), new(0, -92), new(32, -58)), Pal.Iron.Shade, 5).Outline(4);

    public static Pic ChickenCoop(int tier)
    {
        double w = 208 + 8 * tier, d = 150;
        var b = new Pic();
        var ground = new Pic().Fill(Part.Plot(-w / 2, -d / 2, w, d, 34), "#E4CFA6").Fill(Part.Plot(-w / 2 + 12, -d / 2 + 10, w - 24, d - 20, 30), "#F0DFB8");
        // Only the far and left rails come now, because the coop and nests must cover them. The
        // right and front rails follow once everything inside is drawn.
        b.Rail(-w / 2, d / 2, w / 2, d / 2).Rail(-w / 2, d / 2, -w / 2, -d / 2);
        // the coop stands on legs, with a ramp
        double cw = 80 + 14 * tier, cd = 62, high = 40 + 8 * tier, z = 26, x = -cw / 2 - 14, y = 2;
        // Three legs are enough: the one at the far left corner is not drawn. They are 26 high,
        // the z on which the walls rest.
        foreach (var (dx, dy) in new[] { (4.0, 4.0), (cw - 12, 4), (cw - 12, cd - 12) }) b.Box(Pal.DarkWood, x + dx, y + dy, 0, 8, 8, z);
        b.Walls(Wall.Planks, Pal.Red, x, y, z, cw, cd, high).Roof(tier == 1 ? Pal.Hide : Pal.Yellow, Wall.Planks, Pal.Red, x, y, cw, cd, z + high, 46, over: 12, seed: 5);
        // The light frame goes first and the dark opening, 5 narrower on each side, on top of it.
        // The ramp starts from this same point on the wall, so door and ramp move together only if
        // both are changed.
        b.OnFront(new Pic().Fill(G.Rect(-17, -40, 34, 40, 15), Pal.White.Base).Fill(G.Rect(-12, -35, 24, 35, 11), Pal.Ink), new(x + cw * 0.3, y, z))
            .OnFront(Part.Window(24, 22), new(x + cw * 0.74, y, z + 16));
        // The ramp falls from the door's sill at z to the ground 52 in front of the wall. Its
        // edges are 26 apart and slanted, and the slats are a little shorter so that they stay on
        // it.
        P from = Iso.At(x + cw * 0.3, y, z), to = Iso.At(x + cw * 0.3 - 4, y - 52, 0);
        b.Fill(G.Poly(from + new P(-13, -5), from + new P(13, 5), to + new P(13, 5), to + new P(-13, -5)), Pal.Wood.Light);
        for (int i = 1; i < 5; i++) b.Line(G.Line(P.Mix(from, to, i / 5.0) + new P(-11, -4), P.Mix(from, to, i / 5.0) + new P(11, 4)), Pal.Wood.Shade, 4);
        // The frame repeats the position, size and roof height of 46 given to Walls and Roof
        // above. The sign is set on the ridge of the frame that Raised returns and not on the one
        // passed in, so Raised has to run first.
        P top = Iso.At(Raised(b, new Frame(x, y, z, cw, cd, high, 46, false), tier, Pal.Yellow, Pal.Red, Wall.Planks).Ridge(0.36));
        b.Add(Ware(tier, Wares.Rooster()), top.X, top.Y + 8, scale: 0.6 + 0.05 * tier);
        foreach (var (ex, ey) in new[] { (62.0, -20.0), (80, 6), (54, 22) }.Take(tier)) b.Stand(Nest(), ex, ey);
        // The front rail leaves a gap from -0.14 to 0.16 of w, about 65 wide at tier 1, and Open's
        // door at x = 0 falls into it.
        b.Rail(w / 2, d / 2, w / 2, -d / 2).Rail(-w / 2, -d / 2, -w * 0.14, -d / 2).Rail(w * 0.16, -d / 2, w / 2, -d / 2);
        return Open(ground, b, w * 0.7, d * 0.8);
    }

    /// <summary>
    /// Eggs first, then the straw in front of them, which hides their lower halves.
    /// </summary>
    static Pic Nest() => new Pic().Fill(G.Ellipse(0, -16, 8, 10), "#FFFFFF").Fill(G.Ellipse(-10, -13, 7, 9), Folk.Fur.Light).Fill(G.Ellipse(10, -13, 7, 9), Folk.Fur.Base)
        .Two(G.Blob(new(-24, -12), new(0, -7), new(24, -12), new(17, 2), new(-17, 2)), Pal.Straw, 3);

    /// <summary>Hay below a roof of its own, which is pushed up its four poles as the stack grows.</summary>
    public static Pic HayMeadow(int tier)
    {
        // half and deep are half the stack's width and depth, and y is its middle. The stack is 78
        // high at tier 1 and 110 at tier 3; poles, roof and lantern are all measured from high, so
        // they rise with it.
        double w = 226, d = 160, high = 62 + 16 * tier, half = 58 + 4 * tier, deep = 44 + 2 * tier, y = 4;
        var ground = new Pic().Fill(Part.Plot(-w / 2, -d / 2, w, d, 44), "#E2C27A").Fill(Part.Plot(-w / 2 + 12, -d / 2 + 10, w - 24, d - 22, 38), "#EFD592");
        var b = new Pic();
        b.Box(Pal.Straw, -half, y - deep, 0, 2 * half, 2 * deep, high);
        // it is laid in layers, and trodden down
        foreach (double z in new[] { 0.3, 0.62 }) b.Line(G.Line(Iso.At(-half + 8, y - deep, high * z), Iso.At(half, y - deep, high * z), Iso.At(half, y + deep - 8, high * z)), Pal.Straw.Shade, 5);
        // The poles stand 5 outside the hay and end at high + 20, while the roof starts at high +
        // 12, so their tops disappear into it. The pole at the far left corner is not drawn.
        foreach (var (px, py) in new[] { (-half - 5, y - deep - 5), (half + 5, y - deep - 5), (half + 5, y + deep + 5) }) b.Rod(Iso.At(px, py, 0), Iso.At(px, py, high + 20), 11, Pal.DarkWood);
        // The roof reaches 20 past the stack on each side, hence the 40 added to both sizes. Its
        // peak, high + 78, is the height at which Tip is set.
        Hip(b, tier == 1 ? Pal.Wood : Ground.WorkRoof, -half - 20, y - deep - 20, 2 * half + 40, 2 * deep + 40, high + 12, 0.46, high + 78, 0.5, 4);
        if (tier > 2) Tip(b, Iso.At(0, y, high + 78));
        // whoever fetches hay in the dark finds a lantern below the eaves
        P hook = Iso.At(-half * 0.1, y - deep - 14, high + 4);
        // The hook hangs 14 before the hay, still under the eaves at 20. Glow comes first, then
        // hook, case and flame, or the light would wash over the lantern.
        if (tier > 1)
            b.Add(new Pic { IsGlow = true }.Fill(G.Ellipse(hook.X, hook.Y + 22, 86, 44),
                Defs.Radial((0, Pal.FireYellow, 0.75), (0.4, Pal.FireOrange, 0.4), (1, Pal.FireOrange, 0)), solid: false),
                0, 0).Rod(hook, hook + new P(0, 6), 4, Pal.Iron).Two(G.Rect(hook.X - 10, hook.Y + 5, 20, 25, 5), Pal.Iron, 3).Fill(G.Rect(hook.X - 6, hook.Y + 9, 12, 17, 4), Pal.FireYellow);
        b.Stand(Wares.Hay(), w * 0.34, -d * 0.36, 0.62 + 0.06 * tier);
        return Open(ground, b, w, d);
    }

    /// <summary>
    /// x is how far a blade leans and h its height. (-12, 24) is rooted between -8.6 and 1.4 and
    /// ends at (-18, -24): roots are drawn together and tips spread apart. The two tall middle
    /// blades come last, in front.
    /// </summary>
    internal static Pic Tuft(Tone t)
    {
        var p = new Pic();
        foreach (var (x, h) in new[] { (-12.0, 24.0), (12, 26), (-5, 36), (5, 33) }) p.Two(
            G.Round(0.8, new(x * 0.3 - 5, 0), new(x - 2, -h * 0.6), new(x * 1.5, -h), new(x + 4, -h * 0.5), new(x * 0.3 + 5, 0)), t, 3);
        return p;
    }

    public static Pic Roost(int tier)
    {
        var b = new Pic();
        // a crag with a nest on it, and below it what the tenants dropped
        P o = Iso.At(0, 0, 0);
        double k = 0.92 + 0.08 * tier;
        // Scales points of the crag around its foot, by 1.0 at tier 1 and 1.16 at tier 3.
        P[] At(params P[] q) => [.. q.Select(a => o + a * k)];
        // side spires first, then the one that carries the nest
        foreach (var (x, y, w, h) in new[] { (-74.0, 4.0, 40.0, 112.0), (74, -2, 44, 92) })
        {
            // For each spire x is its middle, w half its width and h its height. The shaded side
            // and the snow reuse the corners of this outline, so all three have to be changed
            // together.
            b.Fill(G.Poly(At(new(x - w, y + 22), new(x - w * 0.7, y - h * 0.5), new(x - w * 0.1, y - h), new(x + w * 0.5, y - h * 0.62), new(x + w, y + 22))), Pal.Stone.Base);
            b.Fill(G.Poly(At(new(x - w * 0.1, y - h), new(x + w * 0.5, y - h * 0.62), new(x + w, y + 22), new(x + w * 0.1, y + 22))), Pal.Stone.Shade);
            b.Fill(G.Blob(At(new(x - w * 0.62, y - h * 0.58), new(x - w * 0.12, y - h - 9), new(x + w * 0.5, y - h * 0.66), new(x + w * 0.16, y - h * 0.68),
                new(x - w * 0.2, y - h * 0.52))),
                Pal.Snow.Light);
        }
        b.Fill(G.Poly(At(new(-66, 40), new(-54, -40), new(-62, -92), new(-38, -104), new(-44, -164), new(44, -160), new(36, -112), new(56, -88), new(48, -30),
            new(70, 38), new(4, 52))),
            Pal.Stone.Base);
        // The light left side and the shaded right side share corners with the outline above; a
        // corner moved in one only would leave a gap or stick out.
        b.Fill(G.Poly(At(new(-54, -40), new(-62, -92), new(-38, -104), new(-44, -164), new(-14, -162), new(-16, -96), new(-30, -36))), Pal.Stone.Light);
        b.Fill(G.Poly(At(new(14, -160), new(44, -160), new(36, -112), new(56, -88), new(48, -30), new(70, 38), new(4, 52), new(18, -30), new(8, -100))), Pal.Stone.Shade);
        b.Fill(G.Blob(At(new(-64, -92), new(-46, -110), new(-34, -106), new(-32, -92), new(-48, -84))), Pal.Snow.Light)
            .Fill(G.Blob(At(new(34, -112), new(46, -108), new(60, -88), new(52, -80), new(36, -96))), Pal.Snow.Light);
        // The dark opening at the foot. The Light point, 20 below the crag's origin, falls inside
        // it.
        b.Fill(G.Poly(At(new(-26, 46), new(-22, 4), new(-4, -14), new(18, 4), new(22, 48))), Pal.Ink);
        // The crag's summit, scaled with it; nest and eggs are then offset in plain pixels and
        // keep their size at each tier. Tier 1 shows the left and middle egg, from tier 2 the
        // right one joins, and the middle one is last so that it stands in front.
        P top = At(new P(-4, -160))[0];
        // the nest, and eggs as large as barrels
        foreach (var (x, s, i) in new[] { (-26.0, 0.66, 1), (24, 0.66, 2), (0, 0.76, 0) }) if (i < tier + 1 && (i == 0 || tier > 1 || i == 1))
            b.Add(Ware(tier, Wares.Egg()), top.X + x, top.Y - 12, scale: s);
        // The nest comes after the eggs because its rim has to hide their lower ends; the loose
        // twigs then cross the rim.
        b.Two(G.Blob(top + new P(-72, -20), top + new P(-40, -12), new(top.X, top.Y - 6), top + new P(40, -12), top + new P(72, -20), top + new P(56, 12),
            top + new P(0, 22), top + new P(-56, 12)),
            Pal.Wood, 7);
        foreach (var (x1, y1, x2, y2) in new[] { (-80.0, -26.0, 10.0, 10.0), (84, -28, -6, 12), (-60, 8, 46, -4), (-30, 18, 62, 2) }) b.Rod(top + new P(x1, y1), top + new P(x2, y2), 6, Pal.DarkWood);
        b.Stand(Bone(), 96, -64, 0.8, -20).Stand(Bone(), -92, -78, 0.66, 24);
        if (tier > 1) b.Stand(Wares.Leather(), 118, -28, 0.62);
        if (tier > 2) Mast(b, -110, -40);
        return Whole(new Pic().Shadow(-90, -60, 180, 120, 120), b, [("Door", o + new P(0, 62)), ("Light", o + new P(0, 20)), .. Yard(190, 120)]);
    }

    /// <summary>
    /// The shaft first, then four knobs over its ends. It is centred near its origin and has no
    /// foot at y = 0.
    /// </summary>
    internal static Pic Bone() => new Pic().Two(G.Rect(-34, -8, 68, 14, 6), Folk.Fur, 4).Two(G.Circle(-34, -9, 10), Folk.Fur, 3).Two(G.Circle(-34, 6, 10), Folk.Fur, 3)
        .Two(G.Circle(34, -9, 10), Folk.Fur, 3).Two(G.Circle(34, 6, 10), Folk.Fur, 3);

    /// <summary>Whoever works in a bed stands on the ground before it or at its end, and reaches in from there.</summary>
    static P[] Beside(double w, double d) => [Iso.At(w / 2 + 30, -d * 0.3, 0), Iso.At(-w * 0.02, -d / 2 - 26, 0), Iso.At(w / 2 + 34, d * 0.4, 0),
        Iso.At(-w * 0.42, -d / 2 - 24, 0), Iso.At(w * 0.1, d / 2 + 12, 0)];

    /// <summary>
    /// Soil, plants and loose potatoes belong to the ground picture; only the crate, its load and
    /// the mast are in the body.
    /// </summary>
    public static Pic PotatoField(int tier)
    {
        double w = 232, d = 162;
        // open earth, no box: it has no edge, only grass
        Tone soil = Pal.Mix(Pal.Mix(Pal.Soil, Pal.Hide, 0.2), Pal.Green, 0.08);
        // Pushes a circle's points out towards a rounded rectangle. At 45 degrees a cosine of 0.71
        // becomes 0.84, so the corners fill out while the sides stay where they were; the sign is
        // kept because a root needs a positive number.
        static double Corner(double t) => Math.Sign(t) * Math.Sqrt(Math.Abs(t));
        // more is both the distance beyond the field and the phase of the ripple, so the two
        // outlines below differ in shape as well as size. The ripple adds at most 9 either way.
        string Edge(double more) =>
            G.Blob([.. Enumerable.Range(0, 36).Select(i => Math.Tau * i / 36).Select(a => (A: a, Far: more + 5 * Math.Sin(5 * a + 1 + more) + 4 * Math.Sin(8 * a + more)))
                .Select(q => Iso.At((w / 2 + q.Far) * Corner(Math.Cos(q.A)), (d / 2 + q.Far) * Corner(Math.Sin(q.A)), 0))]);
        var ground = new Pic().Fill(Edge(12), soil.Light, 0.5).Fill(Edge(4), soil.Base);
        foreach (var (x, y) in new[] { (-w / 2 - 4, -d * 0.3), (-w * 0.24, -d / 2 - 8), (w * 0.12, -d / 2 - 10),
            (w / 2 + 4, -d * 0.1) }) ground.Stand(new Pic().Line(G.Curve(new(-2, 0), new(-4, -8), new(-9, -13)), Pal.Green.Shade, 4)
                .Line(G.Curve(new(0, 0), new(0, -10), new(1, -18)), Pal.Green.Base, 4).Line(G.Curve(new(2, 0), new(5, -8), new(10, -12)), Pal.Green.Shade, 4),
                x, y);
        var b = new Pic();
        const int rows = 3;
        // From the far row to the near one, so that nearer leaves overlap the row behind. At d =
        // 162 the rows begin at about 30, -20 and -69.
        for (int row = rows - 1; row >= 0; row--)
        {
            double y = -d / 2 + 12 + row * (d - 14) / rows;
            ground.Fill(Part.Plot(-w / 2 + 14, y, w - 28, 34, 15), Pal.Mix(soil.Base, soil.Shade, 0.5)).Fill(Part.Plot(-w / 2 + 16, y + 8, w - 32, 24, 11), soil.Light);
            for (int i = 0; i < 5; i++)
            {
                // Leaves room for the crate at the front right: the fourth plant would stand at x
                // = 42, and the crate begins at 46.4. In the middle row the first two places show
                // potatoes, since the pattern 0 or 1 is tested as a whole together with the row.
                if (row == 0 && i > 2) continue;
                // where somebody digs, only earth and what he has found lies around him
                if (row == 1 && i is 0 or 1) ground.Stand(Spud().Outline(2.4, soil.Deep), -w / 2 + 30 + i * 52, y + 4 + 14 * i);
                else ground.Stand(Leaves().Outline(2.6, Pal.Green.Deep), -w / 2 + 32 + i * 42, y + 18, 0.7 + 0.06 * tier);
            }
        }
        // the day's harvest
        b.Crate(w * 0.2, -d * 0.34, 36);
        // Set near the middle of the crate, whose size is 36, and drawn after it so that the
        // potatoes show above its edge.
        b.Stand(Wares.Potato(), w * 0.2 + 19, -d * 0.34 + 18, 0.32 + 0.04 * tier, 0, 24);
        if (tier > 2) Mast(b, -w / 2 - 10, 10);
        return Open(ground, b, w, d, work: Beside(w, d));
    }

    /// <summary>
    /// The upper leaf comes last and overlaps the two below it.
    /// </summary>
    internal static Pic Leaves()
    {
        var p = new Pic();
        Tone young = Pal.Mix(Pal.Green, Pal.Yellow, 0.3);
        foreach (var (x, y) in new[] { (-14.0, -10.0), (14, -10), (0, -20) }) p.Two(G.Blob(new(x - 12, y + 4), new(x, y - 12), new(x + 12, y + 4), new(x, y + 10)), young, 3);
        return p;
    }

    static Pic Spud() => new Pic().Two(G.Ellipse(0, -6, 11, 8), new("#F6D08C", "#DDA85C", "#AD7638", "#6E4526"), 3);

    /// <summary>Two rows of vines on posts, one behind the other, and the grapes hang below their leaves.</summary>
    public static Pic Vineyard(int tier)
    {
        double w = 232, d = 166;
        var ground = new Pic().Fill(Part.Plot(-w / 2, -d / 2, w, d, 34), Pal.Soil.Base).Fill(Part.Plot(-w / 2 + 10, -d / 2 + 8, w - 20, d - 18, 28), Pal.Soil.Light);
        var b = new Pic();
        // The far trellis first. Each carries four bunches at tier 1 and five from tier 2 on,
        // where Math.Min stops the count.
        foreach (double y in new[] { 50.0, -44 }) Trellis(b, y, w / 2 - 18, 3 + Math.Min(tier, 2));
        b.Stand(Wares.Grape(), w * 0.4, -d / 2 - 4, 0.38 + 0.04 * tier);
        if (tier > 2) Mast(b, -w / 2 - 10, -10);
        return Open(ground, b, w, d, work: Beside(w, d));
    }

    static void Trellis(Pic b, double y, double half, int bunches)
    {
        Tone leaf = Pal.Mix(Pal.Green, Pal.Teal, 0.2);
        // A point on the trellis: along runs from -1 to 1 between its ends and up is the height
        // above the ground, so posts, leaves, snow and grapes stay in one plane.
        P On(double along, double up) => Iso.At(along * half, y, up);
        foreach (double x in new[] { -0.96, 0, 0.96 }) b.Rod(On(x, 0), On(x, 108), 9, Pal.Wood);
        double[] along = [.. Enumerable.Range(0, 17).Select(static i => i / 8.0 - 1)];
        // The upper edge runs left to right, alternating between 98 and 106, and the lower one
        // back again between 62 and 52. Without Reverse the outline would cross itself. The 1.08
        // lets the leaves reach past the outer posts at 0.96.
        b.Two(G.Round(0.9, [.. along.Select((t, i) => On(1.08 * t, i % 2 == 0 ? 98 : 106)),
            .. along.Reverse().Select((t, i) => On(1.08 * t, i % 2 == 0 ? 62 : 52))]), leaf, 8);
        // a few broad leaves catch the sun, and the steam has left a little of the last snow
        foreach (var (x, up, size) in new[] { (-0.8, 86.0, 1.0), (-0.36, 92, 0.8), (0.14, 84, 1), (0.62, 91, 0.9) })
            if (On(x, up) is var on)
                b.Fill(G.Blob(on + new P(-15, 5) * size, on + new P(-6, -8) * size, on + new P(9, -7) * size, on + new P(16, 4) * size,
                    on + new P(1, 9) * size), leaf.Light);
        // The test with var holds for each entry and serves only to name the point. Snow lies at
        // 102, between the low and high points of the upper edge.
        foreach (var (x, size) in new[] { (-0.56, 1.0), (0.42, 1.2) })
            if (On(x, 102) is var on)
                b.Fill(G.Blob(on + new P(-27, 4) * size, on + new P(-13, -8) * size, on + new P(9, -8) * size,
                    on + new P(27, 5) * size, on + new P(8, 6) * size), Pal.Snow.Light);
        // Spreads the bunches evenly within -0.85 and 0.85, between the outer posts: four of them
        // hang at -0.64, -0.21, 0.21 and 0.64. They come after the leaves and start at 62, by the
        // lower edge.
        for (int i = 0; i < bunches; i++) Bunch(b, On(1.7 * (i + 0.5) / bunches - 0.85, 62), 1.06);
    }

    /// <summary>It hangs from there.</summary>
    static void Bunch(Pic b, P at, double size)
    {
        // Grapes are listed downwards to a single one at the tip, so each lower one overlaps those
        // above.
        foreach (var (x, y) in new[] { (-9.0, 6.0), (9, 6), (0, 9), (-5, 18), (6, 18), (0, 28) }) b.Two(G.Circle(at.X + x * size, at.Y + y * size, 8.4 * size), Pal.Purple, 3);
        b.Fill(G.Circle(at.X - 11 * size, at.Y + 3 * size, 2.2 * size), "#FFFFFF", 0.9);
    }

    public static Pic HerbGarden(int tier)
    {
        var b = new Pic();
        // z is the height of the stone base, h that of the glass walls and rise that of the roof
        // above them. x and y are the near left corner, so the middle of the depth is 0, where yc
        // puts the ridge.
        double w = 156 + 14 * tier, d = 118, h = 34 + 4 * tier, z = 14, rise = 62 + 4 * tier, x = -w / 2, y = -d / 2;
        b.Walls(Wall.Stone, Pal.Stone, x - 6, y - 6, 0, w + 12, d + 12, z);
        b.Box(Pal.Glass, x, y, z, w, d, h);
        // beds seen through the panes
        for (int i = 0; i < 5; i++) { P q = Iso.At(x + w * (i + 0.5) / 5, y, z + 6); b.Add(Leaves(), q.X, q.Y, scale: 0.84); }
        // This row follows the right wall, as the one before follows the front. Both are painted
        // after the glass, which would otherwise lie over them.
        for (int i = 0; i < 3; i++) { P q = Iso.At(x + w, y + d * (i + 0.5) / 3, z + 6); b.Add(Leaves(), q.X, q.Y, scale: 0.84); }
        b.Add(Part.Indoors(Iso.At(0, y, z + h), w * 0.56, h * 1.3), 0, 0);
        double yc = 0;
        // The four corners of the front roof slope: left and right eave, then right and left
        // ridge. It reaches 8 past the walls, and its eaves hang 4 below their top. Panes, glints,
        // bars and snow are all mixed from these corners.
        V el = new(x - 8, y - 8, z + h - 4), er = new(x + w + 8, y - 8, z + h - 4), rr = new(x + w + 8, yc, z + h + rise), rl = new(x - 8, yc, z + h + rise);
        b.Face(Pal.Glass, new(x + w, y, z + h), new(x + w, y + d, z + h), new(x + w, yc, z + h + rise));
        b.Fill(G.Poly(Iso.At(el), Iso.At(er), Iso.At(rr), Iso.At(rl)), Pal.Glass.Base);
        // Two reflections. Each edge moves 0.16 along the roof between eave and ridge (0.10 to
        // 0.26, 0.24 to 0.40), so both lean equally; they must come before the bars.
        b.Fill(G.Poly(Iso.At(V.Mix(el, er, 0.1)), Iso.At(V.Mix(el, er, 0.24)), Iso.At(V.Mix(rl, rr, 0.4)), Iso.At(V.Mix(rl, rr, 0.26))), "#FFFFFF", 0.7)
            .Fill(G.Poly(Iso.At(V.Mix(el, er, 0.3)), Iso.At(V.Mix(el, er, 0.35)), Iso.At(V.Mix(rl, rr, 0.51)), Iso.At(V.Mix(rl, rr, 0.46))), "#FFFFFF", 0.7);
        // Six bars for five panes, as both ends count. Each roof bar has a wall bar near it, and
        // the frame drawn afterwards covers the ends of the roof bars.
        for (int i = 0; i <= 5; i++)
        {
            b.Line(G.Line(Iso.At(V.Mix(el, er, i / 5.0)), Iso.At(V.Mix(rl, rr, i / 5.0))), Pal.White.Base, 5);
            P q = Iso.At(x + w * i / 5, y, z);
            b.Line(G.Line(q, q - new P(0, h * 0.81)), Pal.White.Base, 5);
        }
        b.Line(G.Line(Iso.At(el), Iso.At(er), Iso.At(rr), Iso.At(rl), Iso.At(el)), Pal.White.Base, 6).Line(G.Line(Iso.At(x + w, y + d / 2, z), Iso.At(rr)), Pal.White.Shade, 5);
        Part.SnowBand(b, [.. Enumerable.Range(0, 7).Select(i => Iso.At(V.Mix(rl, rr, i / 6.0)))], 9);
        P top = Iso.At(V.Mix(rl, rr, 0.36));
        b.Add(Ware(tier, Wares.Herb()), top.X, top.Y + 4, scale: 0.62 + 0.06 * tier);
        b.OnFront(Part.Door(36, 46, Pal.Green), new(x + w * 0.3, y - 2, z));
        for (int i = 0; i < tier; i++) b.Stand(Planter(), x + w - 10 + i * 30, y - 40 + i * 22);
        // Door stands before the painted door, at the same 0.3 of w; move them together.
        return Whole(new Pic().Shadow(x, y, w, d, h + 40), b, [("Door", Iso.At(x + w * 0.3, y - 16, 0)), ("Light", Iso.At(0, y, z + 24)), .. Yard(w, d)]);
    }

    /// <summary>
    /// The pot comes second and hides the lower part of the leaves.
    /// </summary>
    static Pic Planter() => new Pic().Add(Leaves(), 0, -22, scale: 0.9).Two(G.Round(0.3, new(-18, -24), new(18, -24), new(13, 0), new(-13, 0)), Pal.Clay, 4);

    public static Pic SheepPen(int tier)
    {
        double w = 226 + 6 * tier, d = 156;
        var ground = new Pic().Fill(Part.Plot(-w / 2, -d / 2, w, d, 34), "#A5CB85").Fill(Part.Plot(-w / 2 + 12, -d / 2 + 10, w - 24, d - 20, 30), "#B9DA98");
        var b = new Pic();
        // The two rails behind the shed; those on the right and in front wait until shed and
        // baskets are drawn.
        b.Rail(-w / 2, d / 2, w / 2, d / 2).Rail(-w / 2, d / 2, -w / 2, -d / 2);
        double sw = 96 + 10 * tier, sd = 52, h = 44 + 6 * tier, x = -w / 2 + 22, y = 12;
        b.OpenShed(Pal.Wood, x, y, sw, sd, h).Roof(tier == 1 ? Pal.Hide : Pal.Blue, Wall.Planks, Pal.Wood, x, y, sw, sd, h, 38, over: 11, seed: 3);
        // The frame must match the Roof call above in place, size and height of 38. Its z is 0,
        // because the shed stands on the ground, unlike the coop.
        P top = Iso.At(Raised(b, new Frame(x, y, 0, sw, sd, h, 38, false), tier, Pal.Blue, Pal.Wood, Wall.Planks).Ridge(0.36));
        b.Add(Ware(tier, Wares.Wool()), top.X, top.Y + 8, scale: 0.66 + 0.05 * tier);
        // shorn wool in baskets
        foreach (var (px, py) in new[] { (66.0, 8.0), (84, -26), (42, 30) }.Take(tier)) b.Stand(
            new Pic().Two(G.Blob(new(-24, -18), new(-14, -36), new(8, -40), new(24, -20), new(0, -12)), Folk.Fur, 4)
                .Two(G.Round(0.3, new(-24, -20), new(24, -20), new(17, 0), new(-17, 0)), Pal.Wood, 4),
            px, py);
        // The same gap as at the chicken coop, from -0.14 to 0.16 of w, keeps the way in open.
        b.Rail(w / 2, d / 2, w / 2, -d / 2).Rail(-w / 2, -d / 2, -w * 0.14, -d / 2).Rail(w * 0.16, -d / 2, w / 2, -d / 2);
        return Open(ground, b, w * 0.76, d * 0.8);
    }

    /// <summary>Old pines with spouts, and buckets that take their time.</summary>
    public static Pic ResinGrove(int tier)
    {
        var b = new Pic();
        var shade = new Pic();
        // Whole-number division makes this three pines at tier 1 and four at tiers 2 and 3. They
        // are listed from far to near, and a new one has to be put in at its depth.
        foreach (var (x, y, k) in new[] { (-70.0, 62.0, 1.0), (66, 58, 1.05), (-6, 14, 1.2), (-96, -26, 0.95) }.Take(2 + tier / 2 + 1))
        {
            P a = Iso.At(x, y, 0);
            // Shadows go into a picture of their own, which Open lays below the body, so no tree's
            // shadow falls across another trunk.
            shade.Fill(G.Ellipse(a.X + 22, a.Y + 2, 50 * k, 16 * k), "#5B7FC0", 0.33);
            b.Add(Tapped(), a.X, a.Y, scale: k);
        }
        b.Stand(Wares.Resin(), 40, -50, 0.78 + 0.08 * tier);
        b.Barrel(26, -84, 1);
        if (tier > 1) b.Barrel(64, -84, 1);
        if (tier > 2) Mast(b, -60, -84);
        return Open(shade, b, 200, 130);
    }

    static Pic Tapped()
    {
        var p = new Pic().Two(G.Rect(-15, -84, 30, 88, 6), Pal.Wood, 6);
        p.Fill(G.Blob(new(-8, -46), new(4, -48), new(6, -30), new(-2, -16), new(-8, -30)), Pal.Orange.Base).Fill(G.Ellipse(-3, -42, 3, 4), Pal.Yellow.Light);
        // Boughs from the lowest and widest to the highest and narrowest, each overlapping the one
        // below it.
        foreach (var (y, w, h) in new[] { (-66.0, 56.0, 62.0), (-102, 43, 54), (-136, 30, 48) }) Land.Boughs(p, y, w, h, Pal.Mix(Pal.Green, Pal.Teal, 0.5));
        // The bucket is drawn after the resin and covers its lower tip, so that it seems to run
        // in; the ellipse at the rim is what has gathered.
        p.Two(G.Round(0.3, new(-18, -20), new(12, -20), new(9, 2), new(-15, 2)), Pal.Steel, 4).Fill(G.Ellipse(-3, -20, 13, 4), Pal.Orange.Light);
        return p;
    }
}
