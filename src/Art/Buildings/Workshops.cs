/*
 * Paints the workshops, which gain in size, base and goods with the tier. Most methods let House
 * or Shed paint the building and hand back its Frame, measure openings, sign and yard goods from
 * that frame, and finish with Done. Buildings of an odd shape, such as the hive, the kiln and the
 * barrel, are put together here and finish with Whole, which gets the shadow, the picture and
 * named places such as Door and Light. Later calls paint over earlier ones, so their order decides
 * what covers what. A lower y is nearer to the viewer, and Iso.At turns a place into a point of
 * the picture.
 */
namespace Brindlemoor.Art;

/// <summary>
/// Workshops. What they make stands on the roof, larger than life, and the work before the door: seen small, that tells them
/// apart.
/// </summary>
public static partial class Buildings
{
    /// <summary>Signs are large enough to be known from afar, and small enough that the house comes first.</summary>
    const double Modest = 0.74;

    /// <summary>Puts the ware on the ridge (or before the gable), where it breaks the line of the roof.</summary>
    static void Crown(Pic b, Frame f, int tier, Pic ware, double along = 0.36, double scale = 0.95, double sink = 10)
    {
        // The sign grows slowly with the house. With the usual scale of 0.95 it comes to 0.74 *
        // 0.95 * 0.98, about 0.69, at tier 1 and to about 0.80 at tier 3.
        double size = Modest * scale * (0.9 + 0.08 * tier);
        ware = Ware(tier, ware);
        // Where the gable faces the viewer the sign does not go on the ridge: it hangs 18 before
        // the front, at 42 hundredths of the roof's rise, and "along" has no effect. A larger sink
        // moves it down in both cases.
        if (!f.Gable) { Seat(b, ware, f.Ridge(along), size, Modest * sink); return; }
        P at = Iso.At(0, f.Y - 18, f.Z + f.H + f.Rise * 0.42);
        b.Add(ware, at.X, at.Y + Modest * sink, scale: size);
    }

    /// <summary>A sign on a ridge: it stands on a beam of its own, with snow around its foot.</summary>
    static void Seat(Pic b, Pic sign, V ridge, double scale, double sink = 5, bool across = false)
    {
        // The beam grows with the sign: at a scale of 0.69 it is about 47 long. It reaches from 6
        // below the ridge to 6 above, and so looks sunk into the roof.
        double half = 34 * scale;
        // On a ridge that runs from front to back the beam must lie the other way, so its length
        // goes into y instead of x.
        if (across) b.Box(Pal.DarkWood, ridge.X - 6, ridge.Y - half, ridge.Z - 6, 12, 2 * half, 12);
        else b.Box(Pal.DarkWood, ridge.X - half, ridge.Y - 6, ridge.Z - 6, 2 * half, 12, 12);
        P at = Iso.At(ridge + new V(0, 0, 4));
        b.Add(sign, at.X, at.Y + sink, scale: scale);
        // The snow comes after the sign, because it has to cover the sign's foot and the beam.
        Heap(b, at + new P(-15, 6), 0.4);
        Heap(b, at + new P(13, 8), 0.5);
    }

    /// <summary>Snow at the foot of a sign, which fades into that of the roof.</summary>
    static Pic Heap(Pic p, P at, double size) =>
        p.Fill(G.Blob([.. new P[] { new(-46, 10), new(-18, -5), new(2, -10), new(20, -4), new(48, 10), new(0, 16) }.Select(q => at + q * size)]),
            Defs.Along(at - new P(0, 10 * size), at + new P(0, 14 * size), (0, Pal.Snow.Base, 0.9), (0.4, Pal.Snow.Shade, 0.6), (1, Pal.Snow.Shade, 0)));

    /// <summary>
    /// The flames are drawn first, so that the pot hides their tips. The foot lies near (0, 0),
    /// which lets callers stand the kettle on the ground like a ware.
    /// </summary>
    static Pic Kettle() => new Pic().Add(Part.Flame(0.5), -8, 2).Add(Part.Flame(0.5), 10, 4)
        .Fill(G.Blob(new(-26, -36), new(26, -36), new(22, -12), new(0, -4), new(-22, -12)), Pal.Iron.Shade)
        .Fill(G.Blob(new(-24, -36), new(8, -36), new(4, -14), new(-6, -8), new(-20, -14)), Pal.Iron.Base)
        .Fill(G.Ellipse(0, -37, 29, 12), Pal.Iron.Light).Fill(G.Ellipse(0, -37, 22, 8), Pal.Orange.Base).Fill(G.Ellipse(-5, -38, 9, 3), Pal.Yellow.Light);

    /// <summary>
    /// Door and window share the front at 0.26 and 0.74 of its width, with the window 18 up, and
    /// one more window goes into the middle of the side. Call it before Crown and the yard goods,
    /// which may cover the front.
    /// </summary>
    static void Openings(Pic b, Frame f, double door = 0.26, Tone? doorTone = null)
    {
        b.OnFront(Part.Door(40, 52, doorTone), f.Front(door)).OnFront(Part.Window(32, 30), f.Front(0.74, 18)).OnSide(Part.Window(30, 30), f.Side(0.5, 20));
    }

    /// <summary>Who fells trees has a roof of their bark, and who saws them one of fresh shingles: red is where people eat.</summary>
    static readonly Tone Bark = new("#D9A070", "#AD7048", "#7E4B38", "#4E2E2C"), Shingles = new("#FFD488", "#F2AC4C", "#C47A38", "#7C4730");

    public static Pic Woodshed(int tier)
    {
        var b = new Pic();
        var f = Shed(b, tier, Pal.DarkWood, Bark, 118, 56, 3);
        // split wood fills the shed to the roof
        for (int row = 0; row < 3 + tier / 2; row++)
            for (int i = 0; i < 5 + tier; i++)
            {
                // The logs share out the width, so more of them means closer ones: the first lies
                // 20 from the left end and the last 16 from the right, at whatever tier. Rows are
                // 17 apart and logs 18 across, so no gap shows. The row count uses whole division:
                // 3 at tier 1, then 4.
                P q = Iso.At(f.X + 20 + i * (f.W - 36) / (4.0 + tier), f.Y + 8, 8 + row * 17);
                b.Fill(G.Circle(q.X, q.Y, 9), Pal.Wood.Deep).Fill(G.Circle(q.X, q.Y, 7), (i + row) % 3 == 0 ? Pal.Hide.Light : Pal.Hide.Base).Fill(G.Circle(q.X, q.Y, 2.4), Pal.Wood.Base);
            }
        Decked(b, f);
        Crown(b, f, tier, Wares.Firewood(), 0.4, 0.9);
        foreach (var (dx, dy) in new[] { (0.86, -34.0), (1.02, -40), (0.94, -58) }.Take(tier))
        {
            // One loose log for each tier, placed as a share of the shed's width, so that they
            // stay at its right end when it grows.
            P q = Iso.At(f.X + f.W * dx, f.Y + dy, 0);
            b.Add(new Pic().Two(G.Rect(-24, -15, 48, 15, 5), Pal.Wood, 4).Fill(G.Rect(-24, -15, 10, 15, 4), Pal.Hide.Light), q.X, q.Y, -12);
        }
        // Done gets this point and four more that are measured from it, so moving it moves them
        // all. The other sheds do the same.
        P near = Iso.At(f.X + f.W * 0.34, f.Y - 62, 0) + new P(64, 34);
        // On its right the sawyers fell their trees.
        return Done(b, f, near, near + new P(-140, -32), near + new P(60, 66), near + new P(-70, 78), near + new P(-206, 40));
    }

    public static Pic RopeWalk(int tier)
    {
        var b = new Pic();
        // The shed is long and shallow, 176 by 44, to suit the rope before it. Both ends of the
        // rope are measured from its frame, 34 before the front and 34 up.
        var f = Shed(b, tier, FarmWalls(tier, 0), Boards(Pal.Straw), 176, 44, 5);
        // the rope runs the whole length, from wheel to hook
        P a = Iso.At(f.X + 14, f.Y - 34, 34), c = Iso.At(f.X + f.W - 8, f.Y - 34, 34);
        // The same post and disc stand at either end, and only the tone differs: red for the wheel
        // on the left, wood on the right.
        foreach (var (at, t) in new[] { (a, Pal.Red), (c, Pal.Wood) }) b.Rod(at + new P(0, 30), at + new P(0, -10), 9, Pal.DarkWood)
            .Two(G.Circle(at.X, at.Y - 6, 17), t, 4).Fill(G.Circle(at.X, at.Y - 6, 5), Pal.DarkWood.Deep);
        // Two strokes on the same line: the ink is 13 wide and the straw 7, which leaves an edge
        // of 3 on either side. Drawn after the wheels, the rope lies over them.
        b.Line(G.Line(a + new P(0, -6), c + new P(0, -6)), Pal.Ink, 13).Line(G.Line(a + new P(0, -6), c + new P(0, -6)), Pal.Straw.Base, 7);
        Crown(b, f, tier, Wares.Rope(), 0.36, 0.82, 14);
        if (tier > 1) b.Stand(Wares.Rope(), f.X + f.W + 6, f.Y - 60, 0.42);
        // Taken from the middle of the rope and not from a corner of the shed, so it stays centred
        // if the width changes.
        P near = P.Mix(a, c, 0.5) + new P(18, 62);
        return Done(b, f, near, near + new P(-78, -30), near + new P(74, 28), near + new P(-20, 40), near + new P(150, 10));
    }

    public static Pic PlankYard(int tier) => PlankYard(tier, null);

    public static Pic PlankYard(int tier, Tone? cover)
    {
        var b = new Pic();
        // The cover is not painted itself: it only tells the village, whose own work tone then
        // goes on the roof. Without a cover the roof is the slate of the western workshops.
        var f = Shed(b, tier, Pal.DarkWood, cover == null ? Slate(Ground.WestWork, Pal.Yellow) : Ground.Lands[VillageOf(cover)].Work, 140, 60, 7);
        Crown(b, f, tier, Wares.Plank(), 0.34, 0.86, 12);
        // Boards are 9 thick and lie 10 apart, and every second one is pushed 6 to the right, so
        // the pile looks stacked by hand. Tier 3 has five, with the top at 49; the pile on the
        // right has one fewer and shifts by 4.
        for (int i = 0; i < 2 + tier; i++) b.Box(i % 2 == 0 ? Pal.Hide : Pal.Wood, f.X + 8 + i % 2 * 6, f.Y - 74, i * 10, 88, 34, 9);
        for (int i = 0; i < 1 + tier; i++) b.Box(i % 2 == 0 ? Pal.Wood : Pal.Hide, f.X + f.W - 36 + i % 2 * 4, f.Y - 50, i * 10, 66, 30, 9);
        P near = Iso.At(f.X + 110, f.Y - 100, 0);
        return Done(b, f, near, near + new P(-112, -38), near + new P(92, 34), near + new P(-56, 20), near + new P(160, 0));
    }

    public static Pic TroughMaker(int tier)
    {
        var b = new Pic();
        var f = Shed(b, tier, Pal.Wood, Slate(Ground.WestWork, Pal.Purple), 130, 62, 9);
        Crown(b, f, tier, Wares.Trough(), 0.4, 0.92, 8);
        // The table spans 80 by 32 from this corner, so the trough at +50 and -50 stands in its
        // middle, raised by 30 to the table's top.
        b.Table(f.X + 10, f.Y - 66, 80, 32, 30, Pal.DarkWood).Stand(Wares.Trough(), f.X + 50, f.Y - 50, 0.5, 0, 30);
        if (tier > 1) b.Stand(Wares.Trough(), f.X + f.W + 6, f.Y - 44, 0.52);
        P near = Iso.At(f.X + 104, f.Y - 86, 0);
        return Done(b, f, near, near + new P(-106, -34), near + new P(92, 34), near + new P(-50, 26), near + new P(150, 0));
    }

    public static Pic RollerWorks(int tier)
    {
        var b = new Pic();
        var f = Shed(b, tier, Pal.DarkWood, Ground.SmithBlue, 128, 64, 2, faded: 0.1);
        Crown(b, f, tier, Wares.Roller(), 0.34, 0.9, 10);
        // a lamp under the roof, which is seen on the snow before it
        P lamp = Iso.At(f.Front(0.62, 12));
        // The light fades from 0.8 to nothing, so it ends on the snow without an edge. Only the
        // panes are taken over from the second picture; its window is never added, so the open
        // shed has lit panes without a frame around them.
        b.Add(new Pic { IsGlow = true }.Fill(G.Ellipse(lamp.X, lamp.Y, 56, 24), Defs.Radial((0, Pal.FireYellow, 0.8), (0.5, Pal.FireOrange, 0.4), (1, Pal.FireOrange, 0)),
            solid: false),
            0, 0).Panes.AddRange(new Pic().OnFront(Part.Window(96, 48), f.Front(0.5, 8)).Panes);
        b.Stand(Wares.Roller(), f.X + 46, f.Y - 46, 0.62);
        b.Rock(f.X + f.W - 6, f.Y - 44, 0.62);
        if (tier > 1) b.Rock(f.X + f.W + 26, f.Y - 26, 0.5);
        P near = Iso.At(f.X + 96, f.Y - 66, 0);
        return Done(b, f, near, near + new P(-110, -26), near + new P(92, 34), near + new P(-50, 32), near + new P(150, 0));
    }

    public static Pic Fletcher(int tier)
    {
        var b = new Pic();
        // From tier 1 to 3 the width goes from 180 to 212, the depth from 89 to 99 and the wall
        // from 47 to 57. At tier 1 there is no base, so z is 0 and the walls stand on the ground.
        double w = 164 + 16 * tier, d = 84 + 5 * tier, h = 42 + 5 * tier, z = tier > 1 ? 14 : 0, rise = 40 + 4 * tier;
        // The frame is made by hand, since neither House nor Shed paints this building. It must
        // hold the same numbers as the walls and the roof below, as openings and sign are measured
        // from it.
        var f = new Frame(-w / 2, -d / 2, z, w, d, h, rise, false);
        // The base stands out by 6 on all four sides, hence the 12 more in width and depth, and
        // its height of 14 is the z on which the walls begin.
        if (tier > 1) b.Walls(Wall.Stone, Pal.Stone, f.X - 6, f.Y - 6, 0, w + 12, d + 12, z);
        b.Walls(Wall.Planks, Pal.Wood, f.X, f.Y, z, w, d, h).Roof(tier == 1 ? Pal.Mix(Yew, Pal.Hide, 0.55) : Yew, Wall.Planks, Pal.Wood, f.X, f.Y, w, d, z + h, rise, snow: 0.3, seed: 3);
        b.OnFront(Part.Door(38, 46), f.Front(0.2)).OnFront(Part.Window(30, 24), f.Front(0.5, 14)).OnFront(Part.Window(30, 24), f.Front(0.8, 14)).OnSide(Part.Window(30, 24), f.Side(0.5, 14));
        Decked(b, f);
        // an arrow flies along the ridge, in the end as long as the house
        double size = 0.7 + 0.22 * tier;
        // Two short posts carry the arrow. They end 26 above the ridge and the arrow's anchor lies
        // 28 above it, so both meet.
        foreach (double along in new[] { 0.36, 0.64 }) b.Rod(Iso.At(f.Ridge(along)), Iso.At(f.Ridge(along)) - new P(0, 26), 8, Pal.DarkWood);
        P over = Iso.At(f.Ridge(0.5)) - new P(0, 28);
        // Turned by -31 to follow the ridge. The shift is multiplied by the size, so the same
        // point of the arrow stays over the posts while it grows from 0.92 to 1.36.
        b.Add(Ware(tier, Wares.Arrow()), over.X - 2 * size, over.Y + 22 * size, -31, size);
        if (tier > 2) { Lights(b, f); b.Lamp(f.X - 10, f.Y - 34); }
        Target(b, w / 2 + 40, 60);
        b.Table(f.X + w * 0.3, f.Y - 58, 60, 26, 28);
        // The middle of the table, two above its top at 28. The arrows are laid around this point,
        // two at tier 1 and four at tier 3.
        P t = Iso.At(f.X + w * 0.3 + 30, f.Y - 46, 30);
        for (int i = 0; i < 1 + tier; i++) b.Rod(t + new P(-26, -8 + i * 5), t + new P(24, 10 + i * 5), 4, i % 2 == 0 ? Pal.Hide : Pal.Red);
        // The yard is given the measures of the third tier, 212 by about 100, at the lower tiers
        // too, so it does not change as the house grows.
        return Whole(new Pic().Shadow(f.X, f.Y, w, d, h + 40), b, [("Door", Iso.At(f.Front(0.2)) + new P(-6, 12)), ("Light", Iso.At(f.Front(0.6, 30))), .. Yard(212, 100)]);
    }

    /// <summary>Long and low under dark green: nobody takes it for the lodge beside it.</summary>
    static readonly Tone Yew = new("#6DB58C", "#3B8A60", "#28654D", "#1A4238");

    static void Target(Pic b, double x, double y)
    {
        P a = Iso.At(x, y, 0);
        b.Rod(a + new P(-21, 6), a + new P(-3, -90), 8, Pal.Wood).Rod(a + new P(27, 0), a + new P(6, -90), 8, Pal.Wood);
        // The rings go from large to small, as each paints over the middle of the one before. They
        // are narrowed to 0.86 of their height, so that the target looks turned a little aside.
        foreach (var (r, c) in new[] { (37.0, Pal.White.Base), (27, Pal.Red.Base), (17, Pal.White.Base), (8, Pal.Red.Base) }) b.Fill(G.Ellipse(a.X, a.Y - 66, r * 0.86, r), c);
    }

    public static Pic AxeMaker(int tier)
    {
        var b = new Pic();
        var f = House(b, tier, Wall.Stone, Pal.Stone, Boards(Pal.Brick), 142, seed: 5);
        Openings(b, f);
        Crown(b, f, tier, Wares.StoneAxe(), 0.32, 1.02);
        // beside it: before it they would look out below the bar in the first view of Haymoor
        b.Rock(f.X + f.W + 40, f.Y + 74, 0.6);
        if (tier > 1) b.Stand(Wares.StoneAxe(), f.X + f.W + 30, f.Y + 30, 0.55);
        return Done(b, f, tier);
    }

    public static Pic Bowyer(int tier)
    {
        var b = new Pic();
        var f = House(b, tier, Wall.Planks, FarmWalls(tier, 0), Boards(Pal.Brick), 136, gable: true, seed: 8);
        Corners(b, f.X, f.Y, f.Z, f.W, f.H);
        Openings(b, f, doorTone: Pal.Wood);
        Crown(b, f, tier, Wares.Bow(), scale: 0.95, sink: 22);
        P a = Iso.At(f.X + f.W - 6, f.Y - 40, 0);
        // The rail falls from left to right by about a third of its length, and the posts differ
        // by 18 in height to match.
        b.Rod(a + new P(-30, -8), a + new P(-30, -52), 7, Pal.Wood).Rod(a + new P(26, 12), a + new P(26, -34), 7, Pal.Wood).Rod(a + new P(-34, -46), a + new P(30, -24), 7, Pal.Wood);
        // new strings dry there, each as a hank
        for (int i = 0; i < Math.Min(3, tier + 1); i++)
        {
            // Each hook lies 17 further right and 6 lower, which follows the slope of the rail.
            // The hooks number two at tier 1 and three from tier 2 on, which is all the rail has
            // room for.
            P hook = a + new P(-18 + i * 17, -40 + i * 6);
            b.Two(G.Round(0.8, hook + new P(-6, 0), hook + new P(6, 1), hook + new P(7, 26), hook + new P(0, 31), hook + new P(-7, 25)), Pal.Hide, 4)
                .Line(G.Line(hook + new P(-6, 12), hook + new P(6, 13)), Pal.Red.Base, 4);
        }
        return Done(b, f, tier);
    }

    public static Pic HoneyHouse(int tier)
    {
        var b = new Pic();
        var f = House(b, tier, Wall.Planks, Pal.Hide, Boards(Pal.Yellow), 146, seed: 11);
        Openings(b, f);
        Crown(b, f, tier, Wares.Honey(), 0.34, 0.86);
        // Two hives at tier 1 and three from then on; the cap keeps the row from growing out of
        // the yard.
        for (int i = 0; i < Math.Min(3, tier + 1); i++) b.Stand(Wares.Hive(0.42), f.X + f.W - 18 + i * 32, f.Y - 52 + i * 22);
        return Done(b, f, tier);
    }

    /// <summary>The hive maker lives in his own advertisement.</summary>
    public static Pic HiveMaker(int tier)
    {
        var b = new Pic();
        // Here h is the height of one ring of straw, not of the house: five rings make 120, and
        // the dome adds 22. The radius goes from 74 at tier 1 to 90 at tier 3.
        double r = 66 + 8 * tier, h = 24;
        if (tier > 1) b.Drum(Pal.Stone, 0, 0, 0, r + 10, 14);
        double z = tier > 1 ? 14 : 0;
        // Radii of the rings from the ground up, as shares of r. The second is the widest, and the
        // last three draw in towards the dome.
        double[] half = [1, 1.04, 1, 0.86, 0.62];
        for (int i = 0; i < half.Length; i++)
        {
            b.Drum(Pal.Straw, 0, 0, z + i * h, r * half[i], h, r * half[i] * 0.99);
            P q = Iso.At(0, 0, z + i * h + 1);
            double w = r * half[i] - 2;
            // The seam is the front half of a flattened circle: the sweep flag 0 leads the arc
            // from left to right along the lower side. It keeps 2 inside the ring, so that the
            // stroke does not stick out at the ends.
            b.Line($"M{G.N(q.X - w)} {G.N(q.Y)}A{G.N(w)} {G.N(w * Iso.Flat)} 0 0 0 {G.N(q.X + w)} {G.N(q.Y)}", Pal.Straw.Deep, 4);
        }
        b.Dome(Pal.Straw, 0, 0, z + 5 * h, r * 0.5, 22, 0.8, 4);
        if (tier > 2) Tip(b, Iso.At(0, 0, z + 5 * h + 22));
        // The foot of the front wall, to the left of the middle. Door, window and the named places
        // hang on this point, so they move together when the hive grows.
        P m = Iso.At(0, 0, z) + new P(-10, r * 0.56);
        b.Add(Part.Door(40, 54), m.X, m.Y).Add(Part.Window(26, 24), m.X + r * 0.62, m.Y - 26);
        P bee = Iso.At(0, 0, z + 3 * h) + new P(-r * 0.3, r * 0.2);
        b.Add(Bee(), bee.X - 6, bee.Y + 4, scale: 0.9 + 0.1 * tier);
        for (int i = 0; i < tier; i++) b.Stand(Wares.Hive(0.42), r * 0.72 + i * 26, -r - 8 + i * 20);
        if (tier > 2) b.Lamp(-r - 6, -r + 10);
        return Whole(new Pic().Shadow(r, 110), b, [("Door", m + new P(0, 14)), ("Light", m + new P(r * 0.62, -38)), .. Yard(2 * r, 2 * r)]);
    }

    static Pic Bee()
    {
        // Wings first, so that the body covers their roots.
        var p = new Pic().Fill(G.Ellipse(-4, -20, 13, 16), "#FFFFFF").Fill(G.Ellipse(14, -18, 12, 15), "#E2FAFF");
        string body = G.Ellipse(4, 0, 26, 18);
        // The stripes are 40 high and the body only 36, so they are bound to its shape, which cuts
        // them off along the curve.
        p.Two(body, Pal.Yellow, 5).Inside(body, G.Rect(-2, -20, 9, 40), Pal.Ink).Inside(body, G.Rect(15, -20, 8, 40), Pal.Ink);
        return p.Fill(G.Circle(-12, -4, 3.4), Pal.Ink).Outline(4);
    }

    /// <summary>
    /// Tubs are taken from a list by tier, one, two or three, so the orange one by the corner is
    /// there from the start and the green and the brown one follow.
    /// </summary>
    public static Pic Tannery(int tier)
    {
        var b = new Pic();
        var f = House(b, tier, Wall.Planks, Pal.DarkWood, Slate(Ground.EastWork, Pal.Stone), 150, seed: 6, low: 8);
        Openings(b, f);
        Crown(b, f, tier, Wares.Leather(), 0.34, 0.92, 14);
        // tubs with what stings the nose
        foreach (var (dx, dy, t) in new[] { (0.0, -40.0, Pal.Orange), (40, -20, Pal.Green), (-40, -56, Pal.Brick) }.Take(tier))
            b.Drum(Pal.Wood, f.X + f.W - 14 + dx, f.Y + dy, 0, 24, 24, top: t);
        return Done(b, f, tier);
    }

    public static Pic ChiselSmith(int tier)
    {
        var b = new Pic();
        var f = House(b, tier, Wall.Stone, Pal.Stone, Slate(Ground.EastWork, Pal.Blue), 136, seed: 9);
        Openings(b, f);
        Crown(b, f, tier, Wares.Chisel(), 0.36, 0.98);
        // The block is 36 high and the chisel stands at 38, close to the block's middle, so it
        // seems to rest on top.
        b.Box(Pal.Stone, f.X + f.W - 26, f.Y - 58, 0, 42, 36, 36);
        b.Stand(Wares.Chisel(), f.X + f.W - 4, f.Y - 42, 0.42, 0, 38);
        if (tier > 1) b.Rock(f.X + f.W + 36, f.Y - 10, 0.5);
        return Done(b, f, tier);
    }

    public static Pic NeedleMaker(int tier)
    {
        var b = new Pic();
        var f = House(b, tier, Wall.Plaster, Pal.White, Slate(Ground.EastWork, Pal.Purple), 118, gable: true, seed: 4);
        Openings(b, f);
        // it lies on the gable: upright it would stick in the roof
        P gable = Iso.At(0, f.Y - 18, f.Z + f.H + f.Rise * 0.36);
        // Crown would set the needle upright, so it is added here, turned by -58. The scale is
        // Modest * 0.9 at all tiers, without the growth that Crown gives to other signs.
        b.Add(Ware(tier, Wares.Needle()), gable.X + 46, gable.Y + 14, -58, Modest * 0.9);
        // a pincushion
        P a = Iso.At(f.X + f.W, f.Y - 42, 0);
        b.Two(G.Ellipse(a.X, a.Y - 18, 32, 20), Pal.Red, 6);
        // The pins spread like a fan: a head lies 1.4 times as far from the middle as its foot, so
        // the pin at -16 ends at about -22. The middle one, at 0, stays upright.
        foreach (var (x, t) in new[] { (-16.0, Pal.Yellow), (0, Pal.Teal), (15, Pal.White) }) b.Line(G.Line(a + new P(x, -30), a + new P(x * 1.4, -52)), Pal.Steel.Shade,
            4).Fill(G.Circle(a.X + x * 1.4, a.Y - 54, 6), t.Base);
        return Done(b, f, tier);
    }

    public static Pic Tailor(int tier)
    {
        var b = new Pic();
        var f = House(b, tier, Wall.Plaster, Pal.Hide, Slate(Ground.WestWork, Pal.Pink), 158, seed: 7);
        Openings(b, f);
        Crown(b, f, tier, Wares.Coat(), 0.32, 0.92, 8);
        // The awning begins at half the front and is 0.46 of it wide, so it covers the window and
        // leaves the door free.
        if (tier > 1) b.Awning(Pal.Red, f.X + f.W * 0.5, f.Y, f.Z + f.H - 16, f.W * 0.46);
        b.Stand(Wares.Cloth(), f.X + f.W + 4, f.Y - 42, 0.46);
        return Done(b, f, tier);
    }

    public static Pic ScissorSmith(int tier)
    {
        var b = new Pic();
        var f = House(b, tier, Wall.Plaster, Pal.White, Ground.SmithBlue, 130, gable: true, seed: 10, faded: 0.1);
        Openings(b, f);
        Crown(b, f, tier, Wares.Scissors(), scale: 0.94, sink: 16);
        // an anvil on its block
        P a = Iso.At(f.X + f.W - 2, f.Y - 42, 0);
        // Block and anvil are measured from the same place. The anvil's base lies at -20, to go
        // with a block 20 high, and it is drawn second to stand on it.
        b.Drum(Pal.Wood, f.X + f.W - 2, f.Y - 42, 0, 18, 20)
            .Two(G.Round(0.4, a + new P(-36, -48), a + new P(22, -48), a + new P(22, -38), a + new P(8, -34), a + new P(12, -20), a + new P(-14, -20), a + new P(-8, -34),
                a + new P(-22, -38)),
                Pal.Iron, 4);
        return Done(b, f, tier);
    }

    /// <summary>A bottle kiln with the shop at its foot.</summary>
    public static Pic Potter(int tier)
    {
        var b = new Pic();
        double r = 54 + 5 * tier, h = 78 + 8 * tier, z = tier > 1 ? 14 : 0;
        // The shop is painted before the kiln, which therefore covers part of it. Its height stays
        // at 66 for two tiers and doubles to 132 at the third.
        Turret(b, tier, Pal.Clay, Ground.Lands[3].Work, -r - 14, 14, 28, tier > 2 ? 132 : 66);
        if (z > 0) b.Drum(Pal.Stone, 0, 0, 0, r + 12, z);
        // Each piece begins where the last one ends, both in height and in radius: 0.5 + 0.8 +
        // 0.42 makes 1.72 of h, on which the brick rim sits. Change one of these shares and the
        // pieces above it, and the Smoke place, must follow.
        b.Drum(Pal.Clay, 0, 0, z, r, h * 0.5, r * 1.04).Drum(Pal.Clay, 0, 0, z + h * 0.5, r * 1.04, h * 0.8, r * 0.34)
            .Drum(Pal.Clay, 0, 0, z + h * 1.3, r * 0.34, h * 0.42, r * 0.3).Drum(Pal.Brick, 0, 0, z + h * 1.72, r * 0.38, 10);
        P a = Iso.At(0, 0, z);
        // Bricks left of 0.2 are lighter than the clay and those to the right darker, as if the
        // light came from the left.
        foreach (var (dx, dy) in new[] { (-0.6, 0.5), (0.1, 0.72), (-0.25, 1.0), (0.55, 0.45), (0.3, 1.15) }) b.Fill(G.Rect(a.X + dx * r - 12, a.Y - dy * h, 24, 11, 4),
            dx < 0.2 ? Pal.Clay.Light : Pal.Clay.Deep, 0.75);
        // snow stays where the kiln is cool: on its shoulders
        P s = Iso.At(0, 0, z + h * 0.66);
        b.Fill(G.Blob(new(s.X - r * 0.98, s.Y + 4), new(s.X - r * 0.7, s.Y - 26), new(s.X - r * 0.42, s.Y - 44), new(s.X - r * 0.36, s.Y - 18),
            new(s.X - r * 0.6, s.Y + 6), new(s.X - r * 0.8, s.Y + 20)),
            Pal.Snow.Light);
        P m = a + new P(-8, r * 0.56);
        b.Fill(G.Ellipse(m.X, m.Y - 26, 27, 30), Pal.Clay.Deep).Fill(G.Ellipse(m.X, m.Y - 24, 20, 24), "#5B1A2E").Add(Part.Flame(0.62), m.X, m.Y - 2);
        // One pot more than the tier, so two at first and all four at the third. The second stands
        // nearer to the kiln than the first, and the third lies on the left side.
        foreach (var (dx, dy, k, t) in new[] { (r + 20, -20.0, 0.62, Pal.Clay), (r - 16, -52, 0.5, Pal.Teal), (-r - 6, -34, 0.56, Pal.Yellow),
            (r + 44, 16, 0.5, Pal.Blue) }.Take(tier + 1)) b.Stand(Wares.Pot(t), dx, dy, k);
        return Whole(new Pic().Shadow(r, h + 30), b, [("Smoke", Iso.At(0, 0, z + h * 1.72 + 10)), ("Fire", m), ("Light", m + new P(0, -20)), ("Door", m + new P(0, 14)), .. Yard(2 * r, 2 * r)]);
    }

    public static Pic Apothecary(int tier)
    {
        var b = new Pic();
        var f = House(b, tier, Wall.Plaster, Pal.White, Tile(Pal.Green), 126, gable: true, seed: 12);
        Openings(b, f, doorTone: Pal.Green);
        Crown(b, f, tier, Wares.Medicine(), scale: 0.86, sink: 22);
        b.Stand(Kettle(), f.X + f.W - 4, f.Y - 42);
        if (tier > 1) b.Stand(Wares.Herb(), f.X + f.W + 34, f.Y - 8, 0.6);
        return Done(b, f, tier);
    }

    /// <summary>A barrel so large that its maker moved in.</summary>
    public static Pic Cooper(int tier)
    {
        var b = new Pic();
        // The barrel lies along y, from -len / 2 at the front to len / 2 at the back. It grows
        // from 64 to 76 in radius and from 108 to 132 in length, and z lifts it off the ground.
        double r = 58 + 6 * tier, len = 96 + 12 * tier, z = 10;
        // Two beams carry it, each 16 deep and 8 in from its end. They reach 8 higher than the
        // lowest line of the barrel, which seems to lie in them.
        b.Box(Pal.DarkWood, -r * 0.8, -len / 2 + 8, 0, r * 1.6, 16, z + 8).Box(Pal.DarkWood, -r * 0.8, len / 2 - 24, 0, r * 1.6, 16, z + 8);
        // a lying barrel: the far end, the belly between the ends, the near end
        V mid(double y) => new(0, y, z + r);
        // A ring of 28 points upright around the axis at depth y; k is its share of the radius.
        // Belly, front end and rim are all made with it.
        P[] Ring(double y, double k) => [.. Enumerable.Range(0, 28).Select(i => { double a = Math.Tau * i / 28; return Iso.At(mid(y) + new V(Math.Cos(a) * r * k, 0, Math.Sin(a) * r * k)); })];
        // Thirteen discs from the back to the front. Each covers most of the one behind, and what
        // stays visible of it becomes a stave or a hoop, so the loop must count down.
        for (int i = 12; i >= 0; i--)
        {
            // The sine gives the belly: k is 0.9 at both ends and 1.04 in the middle, where i is
            // 6.
            double t = i / 12.0, y = -len / 2 + len * t, k = 0.9 + 0.14 * Math.Sin(Math.PI * t);
            bool hoop = i is 2 or 3 or 9 or 10;
            b.Fill(G.Blob(Ring(y, k)), hoop ? Pal.Iron.Base : i % 2 == 0 ? Pal.Wood.Shade : Pal.Mix(Pal.Wood.Shade, Pal.Wood.Deep, 0.25));
        }
        string end = G.Blob(Ring(-len / 2 - 2, 0.9));
        b.Fill(end, Pal.Iron.Shade).Fill(G.Blob(Ring(-len / 2 - 3, 0.8)), Pal.Wood.Base);
        // The seams between the boards must end inside the front disc of 0.8 r. At x = 0.5 r that
        // disc reaches about 0.62 r up and down, and the lines run from -0.6 to 0.62.
        foreach (double x in new[] { -0.5, 0.0, 0.5 }) b.Line(G.Line(Iso.At(x * r, -len / 2 - 3, z + r * (1 - 0.6)), Iso.At(x * r, -len / 2 - 3, z + r * (1 + 0.62))), Pal.Wood.Shade, 3.4);
        b.OnFront(Part.Door(38, 50), new(-r * 0.3, -len / 2 - 4, z + 6)).OnFront(Part.Window(24, 24), new(r * 0.36, -len / 2 - 4, z + r * 0.86));
        // snow on the back
        P[] back = [.. Enumerable.Range(0, 7).Select(i => Iso.At(mid(-len / 2 - 6 + (len + 10) * i / 6) + new V(0, 0, r * 1.02)) + new P(0, -6))];
        // This edge runs from the back to the front, against the direction of the upper one, so
        // that together they close into one shape. Its points jump between a higher and a lower
        // place on the barrel's side, which gives the snow a scalloped border.
        P[] rim = [.. Enumerable.Range(0, 9).Select(i => Iso.At(mid(len / 2 + 2 - (len + 6) * i / 8) + new V(r * (i % 2 == 0 ? 0.62 : 0.9), 0, r * (i % 2 == 0 ? 0.86 : 0.58))))];
        // The same snow twice: first in shade with the lower edge moved down by 7, then light on
        // top, which leaves a shaded band along that edge.
        b.Fill(G.Round(0.9, [.. back, .. rim.Select(q => q + new P(0, 7))]), Pal.Snow.Shade).Fill(G.Round(0.9, [.. back, .. rim]), Pal.Snow.Light);
        if (tier > 2) Tip(b, Iso.At(0, -len / 4, z + 2 * r + 4));
        b.Barrel(r + 26, -len / 2 - 4, 1.1);
        if (tier > 1) b.Barrel(r + 4, -len / 2 - 34, 1);
        if (tier > 2) b.Barrel(r + 52, -len / 2 + 26, 1).Lamp(-r - 12, -len / 2 - 20);
        return Whole(new Pic().Shadow(-r, -len / 2, 2 * r, len, 2 * r), b, [("Door", Iso.At(-r * 0.3, -len / 2 - 20, 0)), ("Light", Iso.At(r * 0.36, -len / 2, z + r)), .. Yard(2 * r, len)]);
    }

    /// <summary>A door in a hill, and behind it the best-kept temperature of the village.</summary>
    public static Pic WineCellar(int tier)
    {
        var b = new Pic();
        double r = 92 + 8 * tier, h = 74 + 8 * tier;
        b.Dome(Pal.Snow, 0, 20, 0, r, h, 0);
        P a = Iso.At(0, 20, 0), m = a + new P(-16, r * Iso.Flat * 0.9);
        foreach (var (x, y) in new[] { (0.5, 0.2), (0.7, -0.1), (-0.74, 0.0) }) b.Fill(
            G.Blob(new(a.X + x * r - 14, a.Y + y * h), new(a.X + x * r, a.Y + y * h - 10), new(a.X + x * r + 14, a.Y + y * h), new(a.X + x * r, a.Y + y * h + 5)),
            Pal.Snow.Shade);
        // An outline of two upright sides, 44 high, with a half circle of radius 42 + e above.
        // With e = 15 it is the stone frame, with e = 0 the opening, so both keep the same middle.
        string arch(double e) => $"M{G.N(m.X - 42 - e)} {G.N(m.Y)}V{G.N(m.Y - 44)}A{G.N(42 + e)} {G.N(42 + e)} 0 0 1 {G.N(m.X + 42 + e)} {G.N(m.Y - 44)}V{G.N(m.Y)}Z";
        b.Fill(arch(15), Pal.Stone.Shade).Shifted(arch(15), -5, -4, Pal.Stone.Base).Fill(arch(0), Pal.DarkWood.Deep);
        // Seven stones in the middles of seven equal parts of the half circle. Their radius of
        // 49.5 lies halfway between 42 and 57, in the centre of the stone frame.
        for (int i = 0; i < 7; i++) { double t = Math.PI * (i + 0.5) / 7; P q = m + new P(-Math.Cos(t) * 49.5, -44 - Math.Sin(t) * 49.5); b.Fill(G.Circle(q.X, q.Y, 4.6), Pal.Stone.Light); }
        b.Add(Part.Door(58, 76, Pal.Purple), m.X, m.Y);
        b.Chimney(r * 0.42, 40, h * 0.7, 40, Pal.Stone);
        // The grapes are set on the hill by hand, at 0.81 of its height, since there is no roof
        // frame for Crown to use.
        P top = a + new P(-r * 0.16, -h * 0.81);
        b.Add(Ware(tier, Wares.Grape()), top.X, top.Y + 6, scale: 0.6 + 0.05 * tier);
        foreach (var (dx, dy) in new[] { (62.0, 6.0), (96, -8), (-74, 0) }.Take(tier)) b.Add(Wares.Barrel(), m.X + dx, m.Y + dy, scale: 0.56);
        return Whole(new Pic().Shadow(-r, -r + 20, 2 * r, 2 * r, h * 0.5), b,
            [("Smoke", Iso.At(r * 0.42, 40, h * 0.7 + 49)), ("Door", m + new P(0, 14)), ("Light", m + new P(0, -40)), .. Yard(2 * r, 2 * r - 20)]);
    }

    public static Pic Weaver(int tier)
    {
        var b = new Pic();
        var f = House(b, tier, Wall.Planks, Pal.Wood, Tile(Pal.Orange), 150, seed: 13);
        Openings(b, f);
        Crown(b, f, tier, Wares.Cloth(), 0.34, 0.9, 12);
        // today's length, out to bleach
        P a = Iso.At(f.X + f.W - 20, f.Y - 40, 0);
        b.Rod(a + new P(-34, -16), a + new P(-34, -74), 7, Pal.Wood).Rod(a + new P(36, 12), a + new P(36, -46), 7, Pal.Wood);
        // Four strips make one striped cloth: each begins where the last one ended, 17 further
        // right and 7 lower. The list needs as many tones as the loop has strips.
        Tone[] rows = [Pal.Teal, Pal.White, Pal.Pink, Pal.White];
        for (int i = 0; i < 4; i++)
            b.Fill(G.Poly(a + new P(-32 + i * 17, -72 + i * 7), a + new P(-15 + i * 17, -65 + i * 7), a + new P(-15 + i * 17, -15 + i * 7),
                a + new P(-32 + i * 17, -22 + i * 7)),
                rows[i].Base);
        return Done(b, f, tier);
    }

    /// <summary>A round kitchen that boils over.</summary>
    public static Pic GlueKitchen(int tier)
    {
        var b = new Pic();
        double r = 62 + 6 * tier, h = 50 + 8 * tier, z = tier > 1 ? 14 : 0;
        if (z > 0) b.Drum(Pal.Stone, 0, 0, 0, r + 12, z);
        b.Drum(Pal.DarkWood, 0, 0, z, r, h);
        P a = Iso.At(0, 0, z);
        // The seams begin on the front edge of the round wall: for a share k of the radius the
        // edge lies at Math.Sqrt(1 - k * k) of its depth, about 0.75 for k = -0.66. The shares
        // must stay between -1 and 1.
        foreach (double k in new[] { -0.66, -0.2, 0.3, 0.7 })
            b.Line(G.Line(a + new P(k * r, r * Iso.Flat * Math.Sqrt(1 - k * k) - 3), a + new P(k * r, r * Iso.Flat * Math.Sqrt(1 - k * k) - h * 0.8)),
                Pal.DarkWood.Deep, 3.4);
        b.Cone(tier == 1 ? Pal.Mix(Pal.Orange, Pal.Hide, 0.5) : Pal.Orange, 0, 0, z + h, r + 16, 74 + 6 * tier, 0.56, 6);
        P m = a + new P(-12, r * 0.57);
        b.Add(Part.Door(38, 48), m.X, m.Y).Add(Part.Window(26, 22), m.X + r * 0.64, m.Y - 22);
        // The tip of the roof. Its height of 74 + 6 * tier must be the one given to the cone
        // above, or the sign and the smoke come loose from it.
        P top = Iso.At(0, 0, z + h + 74 + 6 * tier);
        b.Add(Ware(tier, Wares.Glue()), top.X - 6, top.Y + 27, scale: 0.62 + 0.05 * tier);
        b.Stand(Kettle(), r + 6, -r * 0.8);
        if (tier > 1) b.Stand(Wares.Resin(), r + 44, -r * 0.2, 0.5);
        // The Fire place is the spot where the kettle was put, so both must be moved together.
        return Whole(new Pic().Shadow(r, h + 50), b,
            [("Smoke", top + new P(-6, -50)), ("Fire", Iso.At(r + 6, -r * 0.8, 0)), ("Door", m + new P(0, 14)),
                ("Light", m + new P(r * 0.64, -32)), .. Yard(2 * r, 2 * r)]);
    }

    /// <summary>One pillow more with each tier; the staff tests them.</summary>
    public static Pic PillowShop(int tier)
    {
        var b = new Pic();
        var f = House(b, tier, Wall.Plaster, Pal.White, Tile(Pal.Mix(Pal.Blue, Pal.Purple, 0.5)), 144, seed: 14);
        Openings(b, f, doorTone: Pal.Pink);
        P at = Iso.At(f.Ridge(0.36));
        // Each pillow lies 34 higher, is 0.05 smaller and leans the other way, which makes a
        // crooked pile. At tier 3 the scales are 0.86, 0.81 and 0.76, drawn from the bottom up.
        for (int i = 0; i < tier; i++) b.Add(Wares.Pillow(), at.X + (i % 2 == 0 ? 0 : 5), at.Y + 12 - i * 34, scale: 0.86 - 0.05 * i, turn: i % 2 == 0 ? 4 : -5);
        b.Stand(Wares.Pillow(), f.X + f.W + 2, f.Y - 42, 0.46);
        return Done(b, f, tier);
    }
}
