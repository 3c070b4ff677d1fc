namespace Brindlemoor.Art;

/// <summary>The kitchen garden beside the glasshouse, where its friends stand between raised beds. Places count from the middle of the house.</summary>
public static partial class FriendsGarden
{
    /// <summary>Where it lies: nothing else may grow there.</summary>
    public static readonly P Middle = new(316, 14);
    public const double HalfWidth = 370, HalfDepth = 205;

    /// <summary>It lies as all houses stand. From its middle to its fence, to the right and away from the viewer.</summary>
    const double Wide = 262, Deep = 258;
    /// <summary>From one friend to the next, from one row to the next, and how far a bed lies behind whoever stands before it.</summary>
    const double Apart = 126, Row = 176, Behind = 44;

    /// <summary>So many places to the right of the middle, and so many rows behind it.</summary>
    static P Place(double right, double back) => On(right * Apart, back * Row);
    static P On(double x, double y) => Middle + Iso.At(x, y, 0);

    /// <summary>A slab for each friend; whoever is taller stands behind. The first four are those whom everybody meets first.</summary>
    public static readonly P[] Stands =
    [
        Place(0.5, -1), Place(1.5, -1), Place(0.5, 0), Place(-0.5, -1),
        Place(1.5, 0), Place(-0.5, 0), Place(-1.5, 0), Place(-1.5, 1),
        Place(-0.5, 1), Place(0.5, 1), Place(1.5, 1),
    ];

    /// <summary>Beside the gate, on the way between the beds, and at the corners behind everybody.</summary>
    static readonly P[] Lamps = [On(-Wide + 106, -Deep - 16), On(4, 30), On(-Wide + 40, Deep + 8), On(Wide - 10, Deep + 10)];

    /// <summary>What shines there by night. Warmwater has paper lanterns.</summary>
    static (string Kind, IEnumerable<P> Places)[] Lights(int map) => map switch
    {
        // no lamp stands before a lantern
        1 => [("Lamp", Corners), .. Faces.Select(static (_, kind) => ($"CarvedPumpkin{kind}", Carved.Where(one => one.Kind == kind).Select(static one => one.At)))],
        3 => [("PaperLight", [Lamps[0]])],
        _ => [("FieldLamp", Lamps)],
    };

    static (Pic Whole, P House) Canvas()
    {
        var whole = new Pic(2.3 * HalfWidth, 2.8 * HalfDepth);
        return (whole, new P(whole.W / 2, whole.H / 2) - Middle);
    }

    public static Pic Lawn(int map)
    {
        var (whole, house) = Canvas();
        whole.Add(map == 1 ? PumpkinPatch() : Ground(Art.Ground.Lands[map]), house.X, house.Y);
        whole.Points["House"] = house;
        foreach (var (i, at) in (map == 1 ? Rows : Stands).Index()) whole.Points[$"Stand {i}"] = house + at;
        foreach (var (kind, places) in Lights(map))
            foreach (var (i, at) in places.Index()) whole.Points[$"{kind} {i}"] = house + at;
        return whole;
    }

    static Pic Ground(Art.Ground.Land land)
    {
        var p = new Pic();
        // snow is cleared out of it, and lies around it as a bank
        p.Fill(Plot(34, 1), land.Drift, 0.6).Fill(Plot(22, 3), "#FFFFFF").Fill(Plot(8, 2), Pal.Mix(land.Clear, "#5470BE", 0.3)).Shifted(Plot(8, 2), 1, 11, Pal.Mix(land.Clear, "#FFFFFF", 0.5));
        p.Fill(G.Ellipse(26, 50, 124, 74), Defs.Radial((0, land.Grass, 1), (0.7, land.Grass, 0.9), (1, land.Grass, 0)), solid: false);
        string home = G.Curve(new(-12, 88), new(-20, 110), new(-36, 140));
        // from the step of the glasshouse along the fence
        string way = G.Curve([new(-16, 92), new(30, 92), On(-150, -Deep + 34), On(0, -Deep + 30), On(Wide - 50, -Deep + 34)]);
        foreach (var (wide, colour) in new[] { (42.0, Pal.Mix(land.Path, land.PathEdge, 0.75)), (34, land.Path) }) p.Line(home,
            Defs.Along(new(0, 96), new(0, 152), (0, colour, 1), (1, colour, 0)), wide).Line(way, colour, wide);
        double apart = IsGrove(land) ? 92 : 46;
        Art.Ground.Fenced(p, Fence(Deep, apart), default);
        for (int row = 2; row >= 0; row--)
        {
            foreach (var (at, size, fruits) in Bushes(land, row))
                    p.Fill(G.Ellipse(at.X + 12, at.Y + 5, 46, 15), Iso.ShadowTone, 0.3, solid: false)
                        .Add(new Pic().Add(IsGrove(land) ? OrangeBush(Citrus, Pal.Orange) : Bush(fruits, Fruit(land)), 0, 0, scale: size)
                            .Outline(2.8, Art.Land.SoftInk),
                            at.X, at.Y);
        }
        // picked this morning
        if (IsGrove(land))
            foreach (P at in Picked) p.Add(Art.Land.Basket(), at.X, at.Y, scale: 0.84);
        Art.Ground.Fenced(p, Fence(-Deep, apart), default);
        return p;
    }

    static readonly P[] Picked = [On(0, -186), On(-130, 6)];

    /// <summary>Its ground, so much larger than the fence: nearly square.</summary>
    static string Plot(double more, int wave) =>
        G.Blob([.. Enumerable.Range(0, 40).Select(i => Math.Tau * i / 40).Select(a => (A: a, Far: more + 5 * Math.Sin(5 * a + wave) + 4 * Math.Sin(9 * a + 2 * wave)))
            .Select(q => On((Wide + q.Far) * Square(Math.Cos(q.A)), (Deep + q.Far) * Square(Math.Sin(q.A))))]);
    static double Square(double t) => Math.Sign(t) * Math.Pow(Math.Abs(t), 0.36);

    /// <summary>One half of the posts: those behind the beds, or those before them. The glasshouse and its door are left free.</summary>
    static P[] Fence(double side, double apart)
    {
        P[] corner = side > 0 ? [On(-Wide, -20), On(-Wide, Deep), On(Wide, Deep)] : [On(-Wide + 106, -Deep), On(Wide, -Deep), On(Wide, Deep)];
        return [default, .. corner.Zip(corner.Skip(1))
            .SelectMany(part => Enumerable.Range(0, (int)((part.Second - part.First).Length / apart)) is var steps
                ? steps.Select(i => P.Mix(part.First, part.Second, (double)i / steps.Count())) : []),
            corner[^1]];
    }

    /// <summary>What ripens in the snow there, in the village's own colour.</summary>
    static Tone Fruit(Art.Ground.Land land) => Fruits[Art.Ground.Lands.First(one => one.Value == land).Key];
    static readonly Tone[] Fruits = [Pal.Red, Pal.Yellow, Pal.Purple, Pal.Orange], Caps = [Pal.Red, Pal.Green, Pal.Purple];

    /// <summary>Where they stand in a row, the farthest first, and where each bears its fruits. No two neighbours are of one age, and one has not come up.</summary>
    static IEnumerable<(P At, double Size, P[] Fruits)> Bushes(Art.Ground.Land land, int row)
    {
        // oranges are picked from a wide aisle between two rows
        if (IsGrove(land) && row == 1) yield break;
        // crowns are seen between whoever stands behind them
        int bushes = IsGrove(land) ? 4 : 5;
        double[][] sizes = [[1.06, 0.8, 1.1, 0.9, 1.04], [0.84, 1.12, 0.92, 0, 1.1], [1.08, 0.94, 0.78, 1.12, 0.86]];
        for (int i = bushes - 1; i >= 0; i--)
            // nor does a crown reach up to whoever stands behind the first row
            if (Math.Min(sizes[row][i], IsGrove(land) && row == 0 ? 0.78 : 2) is > 0 and var size)
                yield return (IsGrove(land)
                    ? On(i * Apart - 220, (row - 1) * Row + 30) : On((Wide - 62) * (2.0 * i / (bushes - 1) - 1), Back(row)),
                    size, (i + row) % 2 == 0 ? [new(-21, -24), new(4, -10), new(22, -28)] : [new(-20, -12), new(0, -29), new(22, -13)]);
    }

    /// <summary>Round, with a cap of snow and a few large fruits, so that one sees from afar what it bears.</summary>
    static Pic Bush(P[] fruits, Tone fruit)
    {
        var p = new Pic().Two(Leafage, Leaves, 8);
        foreach (P at in fruits) p.Two(G.Circle(at.X, at.Y, 11), fruit, 3.4);
        return p.Fill(Snowcap, Pal.Snow.Base).Shifted(Snowcap, -2, -4, "#FFFFFF");
    }

    static readonly string Leafage = G.Blob(new(-39, -22), new(-30, -50), new(0, -64), new(30, -50), new(39, -22), new(26, 4), new(0, 10), new(-26, 4)),
        Snowcap = G.Blob(new(-33, -46), new(-20, -60), new(0, -68), new(20, -60), new(33, -46), new(22, -41), new(10, -49), new(-4, -43), new(-18, -48));

    internal static readonly Tone Citrus = new("#A4D47C", "#68AC5E", "#3C8458", "#24584F");

    /// <summary>In Warmwater the ground is so warm that oranges ripen.</summary>
    static bool IsGrove(Art.Ground.Land land) => land == Art.Ground.Lands[3];

    /// <summary>As round as its fruits, with glossy leaves and a little snow: one sees from the square what grows there.</summary>
    static Pic OrangeBush(Tone leaves, Tone fruit, string snow = "#FFFFFF")
    {
        var p = new Pic().Rod(new(0, 4), new(0, -16), 13, Pal.DarkWood)
            .Two(G.Blob([.. Enumerable.Range(0, 36).Select(static i => Math.Tau * i / 36).Select(static a => (A: a, Far: 0.92 + 0.08 * Math.Abs(Math.Sin(4.5 * a))))
                .Select(static q => new P(50 * q.Far * Math.Cos(q.A), -52 + 45 * q.Far * Math.Sin(q.A)))]), leaves, 10);
        foreach (var (x, y) in new[] { (-30.0, -66.0), (-8, -46), (14, -70), (32, -38), (-18, -22) })
            p.Fill(G.Blob(new(x - 11, y + 2), new(x - 1, y - 7), new(x + 11, y - 1), new(x, y + 4)), leaves.Light);
        p.Fill(G.Blob(new(-25, -86), new(-10, -97), new(10, -98), new(27, -87), new(14, -83), new(2, -88), new(-10, -82)), snow);
        foreach (var (x, y) in new[] { (-30.0, -44.0), (-10, -68), (6, -32), (24, -56), (-14, -16) })
            p.Two(G.Circle(x, y, 11.5), fruit, 3.4).Fill(G.Circle(x - 4, y - 4.4, 2.8), fruit.Light);
        return p;
    }

    static Pic Ripe() =>
        OrangeBush(new("#4FA07A", "#2F7A5A", "#23604F", "#1E4B4A"), new("#F0A04C", "#DC7C34", "#A8552C", "#8A3A26"), "#A9BEEC");

    /// <summary>So does the small one of a friend who still sleeps.</summary>
    public static Pic RipeForHim() => new Pic().Add(Ripe(), 0, 4, scale: 0.7);

    /// <summary>They stay green by night, and their oranges ripe.</summary>
    public static Pic Oranges()
    {
        // they grow in its lower half: so its foot lies behind them all, and who stands between them is seen before them
        var whole = new Pic(2.3 * HalfWidth, 6 * HalfDepth);
        P house = new(whole.W / 2 - Middle.X, whole.H / 2 + 1.5 * HalfDepth);
        whole.Points["House"] = house;
        foreach (var (at, size, _) in Enumerable.Range(0, 3).Reverse().SelectMany(static row => Bushes(Art.Ground.Lands[3], row)))
            whole.Add(Ripe(), house.X + at.X, house.Y + at.Y, scale: size);
        foreach (P at in Picked) whole.Add(Art.Land.Basket().Dyed(static colour => Pal.Mix(colour, "#3A2C6C", 0.4)), house.X + at.X, house.Y + at.Y, scale: 0.84);
        return whole;
    }

    /// <summary>And on who sleeps between them.</summary>
    internal static Pic Turnips() => new Pic { Shines = true }.Add(Unripe().Dyed(Candlelit), 0, 0);

    static string Candlelit(string colour) => colour switch
    {
        "#FFFFFF" or Drift => "#8088CC",
        DriftShade => "#5C64B4",
        Iso.ShadowTone or Art.Land.SoftInk => "#000000",
        _ => Pal.IsSnow(colour) ? "#8088CC" : Pal.Mix(colour, "#2C3474", 0.68),
    };

    static double Back(int row) => row * Row - Row + Behind + 28;

    static readonly Tone Leaves = new("#7DBE86", "#4B9A72", "#32705F", "#1E4B4A");

    /// <summary>A friend who still sleeps: a low drift in which one sees what he wears on his head.</summary>
    static Pic Asleep(Pic worn)
    {
        var p = new Pic().Fill(G.Ellipse(10, 5, 40, 12), Iso.ShadowTone, 0.24, solid: false).Add(worn.Outline(2.4, Art.Land.SoftInk), 0, 0, scale: 1.2);
        // as uneven as the wind left it: a flat round one would be a lid
        string drift = G.Blob(new(-38, 7), new(-31, -4), new(-19, -9), new(-10, -18), new(4, -12), new(15, -15), new(27, -6), new(37, 6), new(16, 12), new(-18, 12));
        return p.Fill(drift, DriftShade).Shifted(drift, -3, -5, Drift);
    }

    const string Drift = "#F4F8FF", DriftShade = "#A9C0E8";

    static Pic Cap(Tone wool) => new Pic().Two(G.Round(0.7, new(-14, -12), new(-9, -30), new(6, -34), new(20, -22), new(14, -10)), wool, 4).Two(G.Circle(21, -19, 6), Pal.White, 2);

    static readonly Tone Turnip = new("#C4F07C", "#84CC58", "#4A9C50", "#1F5745"), Root = new("#FFC4DC", "#E88AB4", "#B85C94", "#6E3464");

    /// <summary>Between Haymoor's pumpkins one would take them for turnips.</summary>
    static Pic Crown()
    {
        var p = new Pic().Two(G.Round(0.8, new(-23, -8), new(-20, -27), new(0, -34), new(20, -27), new(23, -8), new(0, 2)), Root, 6);
        foreach (var (x, y, wide) in new[] { (-25.0, -44.0, 7.0), (24, -46, 7), (-10, -60, 8), (11, -58, 8) })
            if (new P(x, y) is var tip && new P(wide, wide * 0.25 * Math.Sign(x)) is var aside)
                p.Two(G.Blob(new(x * 0.16, -28), P.Mix(new(0, -30), tip, 0.6) - aside, tip, P.Mix(new(0, -30), tip, 0.6) + aside), Turnip, 3);
        return p;
    }

    /// <summary>Among Warmwater's bushes he has a small one for himself.</summary>
    static Pic InLeaf() =>
        new Pic().Fill(G.Ellipse(12, 5, 40, 12), Iso.ShadowTone, 0.3, solid: false).Add(OrangeBush(Citrus, Pal.Orange).Outline(3.6, Art.Land.SoftInk), 0, 4, scale: 0.7);

    /// <summary>Each village but Warmwater has knitted them in one colour.</summary>
    public static (string Name, Func<Pic> Make)[] Sleepers =>
        [.. Caps.Select(static (cap, village) => ($"Asleep{village}", (Func<Pic>)(() => village == 1 ? Unripe() : Asleep(Cap(cap))))), ("Asleep3", InLeaf)];
}
