namespace Brindlemoor.Art;

/// <summary>The kitchen garden beside the glasshouse, where its friends stand between raised beds. Places count from the middle of the house.</summary>
public static class FriendsGarden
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

    public static Pic Lawn(int map)
    {
        var whole = new Pic(2.3 * HalfWidth, 2.8 * HalfDepth);
        P mid = new(whole.W / 2, whole.H / 2), house = mid - Middle;
        whole.Add(Ground(Art.Ground.Lands[map]), house.X, house.Y);
        whole.Points["House"] = house;
        foreach (var (i, at) in Stands.Index()) whole.Points[$"Stand {i}"] = house + at;
        foreach (var (i, at) in Lamps.Index()) whole.Points[$"Lamp {i}"] = house + at;
        return whole;
    }

    /// <summary>What grows there, alike in all villages: by night its own colours would be lost between the snow.</summary>
    public static Pic Leaves() => Lawn(0).Dark();

    static Pic Ground(Art.Ground.Land land)
    {
        var p = new Pic();
        // snow is cleared out of it, and lies around it as a bank
        p.Fill(Plot(34, 1), land.Drift, 0.6).Fill(Plot(22, 3), "#FFFFFF").Fill(Plot(8, 2), Pal.Mix(land.Clear, "#5470BE", 0.34)).Shifted(Plot(8, 2), 1, 11, Pal.Mix(land.Clear, land.Path, 0.24));
        p.Fill(G.Ellipse(26, 50, 124, 74), Defs.Radial((0, land.Grass, 1), (0.7, land.Grass, 0.9), (1, land.Grass, 0)), solid: false);
        string home = G.Curve(new(-12, 88), new(-20, 110), new(-36, 140));
        foreach (var (wide, colour) in new[] { (42.0, Pal.Mix(land.Path, land.PathEdge, 0.75)), (34, land.Path) }) p.Line(home, Defs.Along(new(0, 96), new(0, 152), (0, colour, 1), (1, colour, 0)), wide);
        // from the step of the glasshouse along the fence, and up between the beds
        P[][] ways = [[new(-16, 92), new(30, 92), On(-150, -Deep + 34), On(0, -Deep + 30), On(Wide - 50, -Deep + 34)], [On(0, -Deep + 30), On(-3, -90), On(3, 60), On(0, Deep - 40)]];
        foreach (var (wide, colour) in new[] { (42.0, Pal.Mix(land.Path, "#B07A48", 0.5)), (34, Sand) })
            foreach (var way in ways) p.Line(G.Curve([.. way.Select(q => q + new P(0, wide > 40 ? -2 : 1))]), colour, wide);
        Art.Ground.Fenced(p, Fence(Deep), default);
        foreach (var (row, crop) in new Func<Pic>[] { Kale, Cabbage(Red), Cabbage(Art.Land.Hedgerow) }.Index())
            foreach (double from in new[] { 34 - Wide, 28 }) Bed(p, from, (1 - row) * Row + Behind, crop, land);
        foreach (P at in Stands.OrderBy(static at => at.Y)) p.Fill(G.Ellipse(at.X, at.Y + 3, 37, 17), Pal.Stone.Shade).Fill(G.Ellipse(at.X, at.Y, 36, 16), Pal.Stone.Light);
        Art.Ground.Fenced(p, Fence(-Deep), default);
        return p;
    }

    /// <summary>Its ground, so much larger than the fence: nearly square.</summary>
    static string Plot(double more, int wave) => G.Blob([.. Enumerable.Range(0, 40).Select(i => Math.Tau * i / 40).Select(a => (A: a, Far: more + 5 * Math.Sin(5 * a + wave) + 4 * Math.Sin(9 * a + 2 * wave))).Select(q => On((Wide + q.Far) * Square(Math.Cos(q.A)), (Deep + q.Far) * Square(Math.Sin(q.A))))]);
    static double Square(double t) => Math.Sign(t) * Math.Pow(Math.Abs(t), 0.36);

    /// <summary>One half of the posts: those behind the beds, or those before them. The glasshouse and its door are left free.</summary>
    static P[] Fence(double side)
    {
        P[] corner = side > 0 ? [On(-Wide, -20), On(-Wide, Deep), On(Wide, Deep)] : [On(-Wide + 106, -Deep), On(Wide, -Deep), On(Wide, Deep)];
        return [default, .. corner.Zip(corner.Skip(1)).SelectMany(static part => Enumerable.Range(0, (int)((part.Second - part.First).Length / 46)) is var steps ? steps.Select(i => P.Mix(part.First, part.Second, (double)i / steps.Count())) : []), corner[^1]];
    }

    /// <summary>It lies far from the fire, in blue air: whatever shall be warm there has to be warmer by itself.</summary>
    const string Sand = "#F8CC94";
    /// <summary>Cabbages that are called so.</summary>
    static readonly Tone Red = new("#E8AACB", "#B86AA6", "#824A84", "#50305E"), Curly = new("#A8DC94", "#5FA876", "#37756A", "#22504F");

    /// <summary>Earth between boards, warm enough that whatever grows there looks out of the snow.</summary>
    static void Bed(Pic p, double x, double y, Func<Pic> crop, Art.Ground.Land land)
    {
        const double wide = Wide - 62, deep = 56, high = 17;
        const int plants = 4;
        var bed = new Pic().Box(Pal.Wood, x, y, 0, wide, deep, high).Fill(Part.Plot(x + 7, y + 7, wide - 14, deep - 14, 6, high), Pal.Soil.Base);
        // the far side of the earth is still white
        bed.Fill(Part.Plot(x + 7, y + deep * 0.56, wide - 14, deep * 0.44 - 5, 6, high), "#FFFFFF");
        for (int i = 0; i < plants; i++) bed.Stand(crop(), x + wide * (i + 0.5) / plants, y + deep * 0.36, 1, 0, high);
        p.Add(new Pic().Fill(Part.Plot(x + 4, y - 10, wide + 6, deep, 12), Iso.ShadowTone, 0.28, solid: false).Add(bed.Outline(2.8, Art.Land.SoftInk), 0, 0), Middle.X, Middle.Y);
    }

    static Func<Pic> Cabbage(Tone leaves) => () =>
    {
        var p = new Pic { Shines = true };
        foreach (var (x, y, turn) in new[] { (-13.0, -8.0, -54.0), (13, -8, 54), (-8, -1, -24), (9, -1, 26) }) p.Add(new Pic().Two(G.Round(0.9, new(0, 6), new(-13, -6), new(-9, -22), new(0, -26), new(9, -22), new(13, -6)), leaves with { Base = leaves.Shade, Shade = leaves.Deep }, 3), x, y, turn);
        p.Two(G.Circle(0, -16, 15.5), leaves, 5).Line(G.Curve(new(-1, -3), new(-3, -14), new(-9, -22)), leaves.Light, 3).Line(G.Curve(new(-1, -8), new(5, -16), new(10, -18)), leaves.Light, 2.6);
        return new Pic().Add(p, 0, 0).Fill(G.Blob(new(-11, -27), new(-4, -34), new(7, -32), new(12, -25), new(4, -27), new(-3, -24)), "#FFFFFF");
    };

    /// <summary>It stands upright, and is sweeter after each frost.</summary>
    static Pic Kale()
    {
        var p = new Pic { Shines = true };
        foreach (var (x, y, w) in new[] { (-20.0, -30.0, 9.0), (20, -28, 9), (-9, -43, 10), (11, -42, 10), (0, -26, 11) })
            p.Two(G.Round(0.8, new(-3, 2), new(x * 0.6 - w, y * 0.5), new(x - w, y), new(x, y - 9), new(x + w, y), new(x * 0.6 + w, y * 0.5), new(3, 2)), Curly, 4).Line(G.Line(new(x * 0.3, y * 0.3), new(x, y)), Curly.Light, 2.4);
        return new Pic().Add(p, 0, 0).Fill(G.Ellipse(-9, -50, 8, 4), "#FFFFFF").Fill(G.Ellipse(12, -49, 7, 3.6), "#FFFFFF");
    }

    /// <summary>A friend who still sleeps: all that looks out of the snow is his cap.</summary>
    static Pic Asleep(Tone cap)
    {
        Tone snow = new("#FFFFFF", "#F8FAFF", "#B9CDF0", "#86AEDB");
        var p = new Pic().Two(G.Round(0.7, new(-45, -22), new(-36, -50), new(-10, -55), new(22, -44), new(40, -20), new(10, -18), new(-20, -16)), cap, 5).Two(G.Circle(39, -20, 8), Pal.White, 3);
        return new Pic().Add(p.Two(G.Blob(new(-58, 4), new(-53, -15), new(-38, -27), new(-20, -24), new(-4, -30), new(16, -27), new(30, -14), new(47, -12), new(56, 4), new(34, 13), new(-30, 13)), snow, 7).Outline(3.2, Art.Land.SoftInk), 0, 0, scale: 0.8);
    }

    /// <summary>Neighbours wear different ones.</summary>
    public static (string Name, Func<Pic> Make)[] Sleepers => [.. new[] { Pal.Red, Pal.Yellow, Pal.Teal }.Select((cap, i) => ($"Asleep{i}", (Func<Pic>)(() => Asleep(cap))))];
}
