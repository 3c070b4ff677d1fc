/*
 * Draws the small scenes beside the road on the maps. Places looks up the land's position in All
 * and gives three makers, from above, which Map and WideMap call as 0, 1 and 2, so no land may
 * have fewer. A land that isn't found gives -1 and gets the last case. Yard puts ready pieces
 * together, while Desk, FrozenFountain and Vault build theirs from shapes, with the ground near y
 * = 0. Parts are outlined on their own and then laid over each other, shadow first.
 */
namespace Brindlemoor.Art;

/// <summary>What one walks around on the upright maps: within each bend of the road there is one place, and no two are alike.</summary>
partial record BattleLand
{
    static readonly Tone Marble = new("#FFFFFF", "#EAE4F5", "#B9AEDA", "#7D70AB");

    /// <summary>From above.</summary>
    Func<Pic>[] Places => Array.IndexOf(All, this) switch
    {
        0 => [() => Yard(("Well", -130, -14, 1.3), ("Haycart", 30, 0, 1.2), ("Fox", 190, 10, 1)), () => Yard(("Farmyard", 0, 0, 1.1)),
            () => Yard(("Rick", -150, -10, 1.3), ("Stook0", -20, 0, 1.3), ("HayRack", 120, 12, 1.2), ("Hares", 240, 16, 1))],
        1 => [() => Yard(("Anglers", 168, -20, 0.8)), () => Yard(("Boat", 20, 16, 1.5)), () => Yard(("Tub", -60, 12, 1.3), ("Campfire", 100, 14, 1.3))],
        2 => [() => Yard(("Deer", 0, 0, 1.1), ("Toadstool", 170, 10, 0.9)), () => Yard(("Firewood", -90, 0, 1.2), ("Stump", 40, 8, 1), ("Fox", 170, 10, 1.1)),
            () => Yard(("Covert", -60, 0, 1.1), ("Hares", 150, 14, 1.1))],
        3 => [() => Yard(("Crates", 150, 10, 1)).Add(Desk(Pal.Blue), -40, 0), () => Yard(("Benches2", 0, 0, 1.3)),
            () => Yard(("Crates", 200, 12, 1.2)).Add(Grows[0](), -170, -8).Add(Grows[0](), -58, 0, scale: 1.15).Add(Grows[0](), 64, -4, scale: 0.95)],
        4 => [() => Yard(("Rink", 0, -50, 0.95)), () => Yard(("SnowWar", 0, 0, 0.9)), () => Yard(("Benches3", 0, 0, 1.3), ("Bonfire", 0, 16, 1.1))],
        5 => [() => Yard(("Quarriers", 0, -10, 0.9)), () => Yard(("Igloo", -90, 0, 0.8), ("Snowman", 110, 8, 1)), () => Yard(("Windbreak", -130, -10, 0.8), ("Deer", 70, 0, 1.1))],
        // A fight stands above it, and its coin is to be seen.
        6 => [Vault, () => Desk(Pal.Red), () => new Pic().Add(FrozenFountain(), 0, 30, scale: 0.8)],
        _ => [() => Yard(("Torch2", -170, 0, 1.2), ("Deer", 0, 0, 1.1), ("Torch2", 170, 0, 1.2)), FrozenFountain, () => Yard(("Rink", 0, -50, 0.95))],
    };

    /// <summary>Things that stand together, the farther ones first.</summary>
    static Pic Yard(params (string Name, double X, double Y, double Size)[] things)
    {
        var yard = new Pic();
        // Sorting by Y lets the nearer things cover the farther ones, whatever order they are
        // written in. Things with the same Y keep their order, as the deer between its two torches
        // does.
        foreach (var (name, x, y, size) in things.OrderBy(static thing => thing.Y)) yard.Add(Piece(name), x, y, scale: size);
        return yard;
    }

    static void Heap(Pic all, double x, double y, int count)
    {
        // From the bottom up, so that each coin covers the one below it but for its edge. Here y
        // is the middle of the lowest coin and each lies 11 higher: five from -92 end at -136. A
        // count of 0 draws nothing.
        for (int i = 0; i < count; i++) all.Two(G.Ellipse(x, y - i * 11, 25, 10), Pal.Yellow, 3).Line(G.Ellipse(x, y - 1 - i * 11, 14, 5), Pal.Yellow.Shade, 2.4);
    }

    /// <summary>Whose water they have counted too long.</summary>
    static Pic FrozenFountain()
    {
        var all = new Pic();
        void Bowl(double y, double half, double high)
        {
            // The rim is at y, half is half its width and high the depth of the side. The ellipses
            // shrink inwards from marble to ice; the last is half * 0.27 - 13 high, so half has to
            // stay above about 48.
            all.Two(G.Round(0.6, new(-half, y), new(-half * 0.9, y + high * 0.7), new(-half * 0.5, y + high + half * 0.14), new(0, y + high + half * 0.2), new(half * 0.5, y + high + half * 0.14),
                new(half * 0.9, y + high * 0.7), new(half, y)), Marble, 9).Fill(G.Ellipse(0, y, half, half * 0.27), Marble.Light).Line(G.Ellipse(0, y, half - 3, half * 0.27 - 2), Marble.Shade, 3)
                .Fill(G.Ellipse(0, y + 2, half - 17, half * 0.27 - 8), Pal.Ice.Shade).Fill(G.Ellipse(-5, y + 5, half - 26, half * 0.27 - 13), Pal.Ice.Base);
        }
        void Fall(double y, double half, double length, int count)
        {
            for (int i = 0; i < count; i++)
            {
                // Icicles spread evenly, hanging from the front curve of the rim. With half 92 and
                // seven of them, the middle one starts 23 below y and the outermost about 12. Each
                // is 3 wider on both sides than its share, so they overlap without gaps. The half
                // step keeps x inside the rim, so the root is never taken of a negative number.
                double x = half * (2 * (i + 0.5) / count - 1), wide = half / count + 3, down = length * (0.62 + 0.38 * Chance(i + count)), top = y + half * 0.25 * Math.Sqrt(1 - x * x / half / half);
                all.Two(G.Round(0.7, new(x - wide, top), new(x + wide, top), new(x + wide * 0.5, top + down * 0.6), new(x, top + down), new(x - wide * 0.5, top + down * 0.6)), Pal.Ice, 5)
                    .Line(G.Line(new(x - wide * 0.35, top + 8), new(x - wide * 0.25, top + down * 0.5)), "#FFFFFF", 4);
            }
        }
        // From below upwards: the coins have to lie on the ice of the great bowl, the pillar
        // stands before them, and the upper bowl covers the pillar's top at -122.
        Bowl(-42, 196, 34);
        // Each coin is drawn twice, the darker one 3 lower, which gives it an edge.
        foreach (var (x, y) in new[] { (-120.0, -38.0), (-84, -24), (96, -30), (138, -42), (54, -16), (-30, -12) }) all.Fill(G.Ellipse(x, y + 3, 16, 7), Pal.Yellow.Shade).Fill(G.Ellipse(x, y, 16, 7), Pal.Yellow.Base);
        all.Two(G.Poly(new(-24, -122), new(24, -122), new(36, -36), new(-36, -36)), Marble, 8);
        Bowl(-122, 98, 16);
        // Half is 92 where the bowl has 98, so the ice hangs just inside its rim. Its length
        // varies between 38 and 62.
        Fall(-122, 92, 62, 7);
        all.Two(G.Rect(-15, -160, 30, 40, 6), Marble, 6).Two(G.Circle(0, -182, 34), Pal.Yellow, 7).Line(G.Circle(-1, -183, 22), Pal.Yellow.Shade, 4).Line("M0 -194V-171", Pal.Yellow.Shade, 6)
            .Fill(G.Blob(new(-30, -196), new(-16, -216), new(10, -219), new(30, -200), new(14, -205), new(-6, -200)), Pal.Snow.Light);
        // The shadow goes under the outlined fountain and gets no ink itself.
        return new Pic().Fill(G.Ellipse(20, 12, 218, 44), Dusk, 0.4).Add(all.Outline(4), 0, 0);
    }

    /// <summary>Whoever sits there never gets up: he counts and is made of snow.</summary>
    static Pic Desk(Tone cloth)
    {
        var desk = new Pic().Two(G.Rect(-196, -74, 392, 76, 8), Pal.DarkWood, 10).Fill(G.Rect(-196, -74, 392, 18), Pal.DarkWood.Deep, 0.5, solid: false);
        // Three drawers 108 wide with their middles 126 apart, which leaves 18 between them.
        foreach (double x in new[] { -126.0, 0, 126 }) desk.Two(G.Rect(x - 54, -50, 108, 40, 5), Pal.Wood, 5).Two(G.Rect(x - 14, -36, 28, 11, 5), Pal.Yellow, 3);
        // The top is wider in front than behind, so one looks down on it. It juts out 16 on each
        // side and overlaps the front by 4, so no gap shows. Only its covering takes the colour
        // that is handed in.
        desk.Two(G.Poly(new(-186, -112), new(186, -112), new(212, -70), new(-212, -70)), Pal.Wood, 6).Fill(G.Poly(new(-150, -106), new(150, -106), new(168, -80), new(-168, -80)), cloth.Base);
        // its beads are as many as he has fingers
        var frame = new Pic().Line("M-52 0V-74H52V0", Pal.Wood.Shade, 10).Line("M-52 -54H52M-52 -30H52", Pal.Iron.Deep, 4).Fill(G.Rect(-57, -79, 114, 10, 4), Pal.Wood.Base).Fill(G.Rect(-57, -4, 114, 10, 4), Pal.Wood.Base);
        // The first three beads go on the upper wire and the others on the lower one. The colours
        // alternate by number.
        foreach (var (i, x) in new[] { -36.0, -18, 26, -34, 14, 32 }.Index()) frame.Two(G.Ellipse(x, i < 3 ? -54 : -30, 9, 11), i % 2 == 0 ? Pal.Red : Pal.White, 3);
        // The frame, the coins and the paper are placed between -112 and -70, where the desk's top
        // is, and come after it so that they stand on it.
        desk.Add(frame, -112, -88);
        Heap(desk, 34, -92, 5);
        Heap(desk, 82, -88, 3);
        desk.Fill(G.Poly(new(-48, -100), new(-20, -95), new(8, -100), new(12, -82), new(-20, -77), new(-54, -82)), Pal.White.Light).Line("M-20 -95V-78M-42 -92L-28 -90M-44 -86L-28 -84M-12 -90L2 -92", Pal.Blue.Shade, 2.6);
        // The lamp stays a picture of its own, because the light has to come between it and the
        // desk.
        var lamp = new Pic().Two(G.Ellipse(150, -88, 22, 8), Pal.Yellow, 3).Rod(new(150, -90), new(150, -146), 7, Pal.Yellow).Two(G.Round(0.6, new(108, -138), new(122, -168), new(178, -168), new(192, -138)), Pal.Green, 6)
            .Fill(G.Ellipse(150, -138, 36, 7), Pal.FireWhite);
        // The snowman's foot is at -72 but the desk's top begins at -112, so the desk, added
        // later, hides the lowest 40 and he sits behind it.
        var all = new Pic().Fill(G.Ellipse(24, 4, 220, 24), Dusk, 0.4).Add(Piece("Snowman"), -14, -72, scale: 1.05).Add(desk.Outline(4), 0, 0);
        // The glow falls on desk and snowman; the lamp is added after it and keeps its own
        // colours.
        Shine(all, 130, -100, 150);
        return all.Add(lamp.Outline(4), 0, 0);
    }

    /// <summary>Somebody has left it open.</summary>
    static Pic Vault()
    {
        var wall = new Pic().Two(G.Round(0.4, new(-176, 2), new(-166, -134), new(-110, -186), new(110, -186), new(166, -134), new(176, 2)), Marble, 10)
            .Line("M-160 -60H-96M-150 -116H-104M100 -30H164M-130 -60V-6", Marble.Shade, 4)
            .Two(G.Circle(0, -88, 90), Pal.Iron, 8).Fill(G.Circle(0, -88, 72), Defs.Down((0, "#8A3A26", 1), (0.45, "#F7912F", 1), (1, "#FFE98A", 1)));
        // Eight rivets at 81 from the middle, halfway between the opening at 72 and the outer ring
        // at 90. The 0.4 turns them all a little.
        for (int i = 0; i < 8; i++) wall.Fill(G.Circle(81 * Math.Cos(i * Math.PI / 4 + 0.4), -88 + 81 * Math.Sin(i * Math.PI / 4 + 0.4), 5), Pal.Steel.Light);
        // The heaps at the back, at -46, come first, so that the nearer ones stand before them.
        // The tallest has six coins and ends at -89, about the middle of the opening.
        foreach (var (x, y, count) in new[] { (-34.0, -46.0, 4), (32, -46, 5), (0, -34, 6), (-26, -28, 2), (30, -28, 2) }) Heap(wall, x, y, count);
        wall.Fill(G.Round(0.8, new(-172, -128), new(-120, -194), new(0, -206), new(120, -194), new(172, -128), new(142, -140), new(108, -172), new(60, -164), new(10, -178), new(-50, -166), new(-104, -172), new(-146, -136)),
            Pal.Snow.Light);
        // it hangs at the right, and its thick edge is seen
        var door = new Pic().Two(G.Ellipse(128, -86, 46, 92), Pal.Iron, 7).Two(G.Ellipse(146, -86, 44, 90), Pal.Steel, 9).Line(G.Ellipse(146, -86, 31, 68), Pal.Steel.Shade, 5)
            .Line("M146 -122V-50M124 -102L168 -70M124 -70L168 -102", Pal.Yellow.Shade, 9).Fill(G.Circle(146, -86, 12), Pal.Yellow.Base);
        var loot = new Pic();
        // The second sack is smaller and covers part of the first. Both stand at 16, before the
        // wall, whose foot is at 2.
        foreach (var (x, size) in new[] { (-196.0, 1.0), (-142, 0.8) })
            loot.Add(new Pic().Two(G.Round(0.8, new(-40, 2), new(-42, -36), new(-14, -62), new(-20, -80), new(20, -80), new(14, -62), new(42, -36), new(40, 2)), Pal.Hide, 8).Line("M-15 -63H15", Pal.Red.Base, 7)
                .Two(G.Circle(0, -26, 15), Pal.Yellow, 3), x, 16, scale: size);
        Heap(loot, -84, 20, 2);
        Heap(loot, 60, 22, 3);
        Heap(loot, 8, 26, 1);
        var all = new Pic().Fill(G.Ellipse(24, 8, 230, 30), Dusk, 0.4);
        // Two lights: this wide one lies behind the wall and shows around it, the weaker one below
        // falls on the wall from its opening.
        Shine(all, 0, -50, 260);
        all.Add(wall.Outline(4), 0, 0);
        Shine(all, 0, -70, 110, 0.6);
        // Door and loot come after both lights, so the glow doesn't wash over them. The loot is
        // last because it lies nearest.
        return all.Add(door.Outline(4), 0, 0).Add(loot.Outline(4), 0, 0);
    }
}
