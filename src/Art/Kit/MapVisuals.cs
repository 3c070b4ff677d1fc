namespace Brindlemoor.Art;

/// <summary>The villages of the road as small pictures: what one sees of them from the last hill.</summary>
public static class MapVisuals
{
    const double Width = 400, Height = 250;
    /// <summary>The tier of the furnaces: each village's own is known by then.</summary>
    const int Grown = 8;

    sealed record Village(string Top, string Low, string Far, string House);

    static readonly Village[] All =
    [
        new("#8DB6F2", "#F6D9C9", "#B6CBEF", "WoodCutter"),
        new("#F3B98A", "#FCE9C9", "#D9B9C4", "GrassCutter"),
        new("#7C86D8", "#D9CDF2", "#9C9BD6", "WoodenPlankMaking"),
        new("#5FB3B8", "#E3F4E4", "#9ED0CC", "ClayMine"),
    ];

    public static IEnumerable<(string Name, Func<Pic> Make)> Pictures =>
    [
        .. All.Select(static (village, i) => ($"{i}", (Func<Pic>)(() => Draw(village, i)))),
        ("Hidden", Hidden), ("Across", Across), ("Upwards", Upwards), ("Print", Print), ("PlaceHidden", Beyond),
        .. All.Select(static (village, i) => ($"Place{i}", (Func<Pic>)(() => Place(village, i)))), .. All.Select(static (_, i) => ($"PlaceHidden{i}", (Func<Pic>)(() => Ahead(i)))),
        .. Outings.Select(static (outing, i) => ($"Outing{i}", (Func<Pic>)(() => new Pic(480, 320).Add(Piece(outing.Name), 240, 268, scale: Beside[i])))),
        ("Lamp", static () => Lamp(false)), ("Lamp_Lit", static () => Lamp(true)),
    ];

    static Pic Draw(Village village, int number)
    {
        var face = Ground.Lands[number];
        var frame = G.Rect(4, 4, Width - 8, Height - 8, 34);
        var land = new Pic().Fill(G.Rect(0, 0, Width, Height), Defs.Down((0, village.Top, 1), (0.7, village.Low, 1)));
        land.Fill(G.Poly(new(-10, 130), new(60, 64), new(120, 108), new(190, 44), new(262, 106), new(330, 58), new(410, 124), new(410, 260), new(-10, 260)), village.Far);
        land.Fill(G.Blob(new(-40, 150), new(120, 124), new(260, 140), new(440, 122), new(440, 300), new(-40, 300)), face.Clear);
        land.Fill(G.Ellipse(200, 200, 120, 44), Pal.Halo, solid: false);
        foreach (var (x, y) in new[] { (20.0, 150.0), (168, 134), (238, 132), (384, 148) }) land.Add(Piece(face.Trees[0]), x, y, scale: 0.6);
        land.Add(Buildings.All.First(b => b.Name == village.House).Make(2), 94, 180, scale: 0.5).Add(Piece(face.Landmark!), 314, 206, scale: 0.44);
        land.Add(Buildings.Furnace(Grown, number), 204, 214, scale: 0.46);
        return Framed(frame, land);
    }

    /// <summary>A thing of the land; a mill has its sails.</summary>
    internal static Pic Piece(string name) => Land.All.First(l => l.Name == name).Make() is var p && p.Points.TryGetValue("Sails", out var hub) ? p.Add(Piece("Sails"), hub.X, hub.Y, 20) : p;

    /// <summary>A village without a frame, to stand in the wide land.</summary>
    static Pic Place(Village village, int number)
    {
        var face = Ground.Lands[number];
        // round, but not too round
        const int corners = 18;
        P Rim(int i, double wide, double high) => new P(240, 276) + new P(wide * Math.Cos(i * Math.Tau / corners),
            high * Math.Sin(i * Math.Tau / corners)) * (0.92 + 0.09 * Math.Sin(i * 2.3 + number));
        string Spot(double wide, double high) => G.Blob([.. Enumerable.Range(0, corners).Select(i => Rim(i, wide, high))]);
        var place = new Pic().Fill(Spot(236, 82), face.Hollow, 0.7).Fill(Spot(230, 76), "#FFFFFF");
        place.Fill(Spot(214, 66), face.Grass).Fill(Spot(160, 48), face.Path).Fill(G.Ellipse(240, 276, 200, 82), Pal.Halo, solid: false);
        foreach (var (x, y, size) in new[] { (52.0, 226.0, 0.5), (84, 214, 0.64), (252, 180, 0.58), (286, 188, 0.46), (376, 204, 0.6),
            (398, 222, 0.48) }) place.Add(Piece(face.Trees[0]), x, y, scale: size);
        place.Add(Buildings.Cottage(2, face.Roof), 150, 206, scale: 0.5).Add(Piece(face.Landmark!), 352, 250, scale: 0.5)
            .Add(Buildings.All.First(b => b.Name == village.House).Make(2), 104, 292, scale: 0.48);
        place.Add(Buildings.Furnace(Grown, number), 246, 308, scale: 0.52);
        // The highest sails and the widest ground have room, too.
        return new Pic(480, 360).Add(place, 6, 34, scale: 0.88);
    }

    /// <summary>Behind the last village the road goes on between clouds, and a lamp shines there.</summary>
    static Pic Beyond() => new Pic(480, 360).Add(Kit.Cloud(), 146, 226, scale: 0.32).Add(Kit.Cloud(), 384, 230, scale: 0.38)
        .Fill(G.Circle(240, 250, 110), Pal.Halo, solid: false).Add(Lamp(true), 150, 166);

    /// <summary>Of a village that the player hasn't reached he sees no more than roofs in the haze, and light in their windows.</summary>
    static Pic Ahead(int number) =>
        Clouded(new Pic(480, 360).Fill(G.Ellipse(240, 150, 220, 130), Pal.Halo, solid: false).Add(Roofs(number).Dyed(static tone => Pal.Mix(tone, "#7587C8", 0.84)), 0, 0));

    static Pic Roofs(int number)
    {
        var face = Ground.Lands[number];
        return new Pic().Add(Piece(face.Trees[0]), 96, 216, scale: 0.6).Add(Piece(face.Trees[0]), 400, 214, scale: 0.56)
            .Add(Buildings.Cottage(2, face.Roof), 150, 210, scale: 0.52).Add(Piece(face.Landmark!), 344, 216, scale: number == 1 ? 0.4 : 0.54)
            .Add(Buildings.Furnace(Grown, number), 244, 226, scale: 0.56);
    }

    static Pic Clouded(Pic sight)
    {
        foreach (var (x, y, size) in new[] { (120.0, 204.0, 0.36), (364, 212, 0.38), (236, 252, 0.46) }) sight.Add(Kit.Cloud(), x, y, scale: size);
        return sight;
    }

    /// <summary>
    /// The whole road for a wide window, from the cold on the left into the south. Each village has a fifth of it and stands at a
    /// bend, the first at a low one; the last fifth lies in the fog.
    /// </summary>
    static Pic Across()
    {
        const double stop = 500, w = 5 * stop, h = 1180, sky = 190, middle = 700, swing = 150;
        static double Chance(double i) => Math.Abs(Math.Sin(i * 12.9898 + 4.1) * 43758.5453) % 1;
        static double Way(double x) => middle + swing * Math.Cos(Math.PI * (x / stop - 0.5));
        static string Eastwards(string cold, string mild, string warm) => Defs.Along(new(0, 0), new(w, 0), (0, cold, 1), (0.45, mild, 1), (0.8, warm, 1));
        // It grows lighter downwards, and the sun stands in the south.
        var land = new Pic().Fill(G.Rect(0, 0, w, sky + 60), Defs.Down((0, "#7FA6EC", 1), (0.8, "#DCD3F4", 1)))
            .Fill(G.Ellipse(0.72 * w, sky, 900, 300), Defs.Radial((0, "#FFD9A0", 1), (0.5, "#FBD3B6", 0.6), (1, "#E6CDE6", 0)), solid: false);
        for (var i = 0; i < 15; i++)
        {
            double x = i * 180 + 60 * Chance(i), top = 24 + 70 * Chance(i + 20) + i * 3, wide = 190;
            land.Fill(G.Poly(new(x - wide, sky + 30), new(x, top), new(x + wide, sky + 30)), i % 2 == 0 ? "#8E9FD8" : "#A3B3E4")
                .Fill(G.Poly(new(x, top), new(x + 50, top + 44), new(x + 16, top + 36), new(x - 4, top + 56), new(x - 22, top + 36), new(x - 50, top + 44)), Pal.Snow.Light);
        }
        land.Fill(G.Round(1, [new(-200, h + 200), .. Enumerable.Range(-1, 13).Select(i => new P(i * 250, sky - 30 + 50 * Chance(i + 40))), new(w + 200, h + 200)]),
            Eastwards("#C4DAF1", "#DCE8F6", "#CDE8D0"));
        // The farther it lies, the lower are its drifts.
        foreach (var (i, (x, y)) in Strewn(70, 5).Select(at => (X: w * at.X, Y: sky + 60 + (h - sky) * at.Y)).OrderBy(static at => at.Y).Index())
        {
            double half = (70 + 190 * Chance(i + 2)) * (0.45 + 0.75 * y / h);
            if (Math.Abs(y - Way(x)) > 82 + half * 0.3) Ground.Dune(land, new(x, y), half, half * (0.24 + 0.1 * Chance(i)), 0.9, i, "#FDFEFF", Pal.Mix("#8FA9DC", "#9CC3B4", x / w));
        }
        var road = G.Curve([.. Enumerable.Range(-1, 53).Select(i => new P(i * 50, Way(i * 50)))]);
        Ribbon(land, road, 1);
        // Below the road somebody is out in the snow for fun. Each village has its own woods: they keep clear of all that and of each other.
        List<P> woods = [];
        foreach (var (i, (x, y)) in Strewn(100, 11).Select(at => (X: w * at.X, Y: sky + 70 + (h - sky - 130) * at.Y)).OrderBy(static at => at.Y).Index())
        {
            var (number, aside) = ((int)(x / stop), Math.Abs(x % stop - stop / 2));
            var above = Way((number + 0.5) * stop) - y;
            if (y - Way(x) is > -90 and < 170 || above is > 0 and < 460 && aside < 250) continue;
            if (woods.Exists(other => Math.Abs(other.X - x) < 150 && Math.Abs(other.Y - y) < 80) || Outings.Any(other => Math.Abs(other.X - x) < 300 && y - other.Y is > -230 and < 190)) continue;
            woods.Add(new(x, y));
            var face = Ground.Lands[Math.Min(number, All.Length - 1)];
            land.Add(Piece(face.Clusters[i % face.Clusters.Length]), x, y, scale: 0.34 + 0.3 * y / h);
        }
        foreach (var (name, x, y, size) in Outings) land.Add(Piece(name), x, y, scale: size);
        land.Fill(G.Rect(w - stop - 60, 0, stop + 60, h), Defs.Along(new(w - stop - 60, 0), new(w, 0), (0, "#E9EDFB", 0), (0.6, "#E9EDFB", 0.75), (1, "#E9EDFB", 0.95)), solid: false);
        return new Pic(w, h).Clipped(land, 0, 0, G.Rect(0, 0, w, h));
    }

    /// <summary>Each lies below its own village.</summary>
    static readonly (string Name, double X, double Y, double Size)[] Outings = [("Slope", 250, 1130, 0.8), ("GoosePond", 736, 900, 0.88), ("SnowWar", 1250, 1106, 0.82), ("Baths1", 1750, 920, 1.15)];

    /// <summary>How large each is beside the upright road, where there is less room.</summary>
    static readonly double[] Beside = [0.8, 0.7, 0.6, 0.9];

    /// <summary>Places between 0 and 1 that are strewn evenly and never lie in rows.</summary>
    static IEnumerable<P> Strewn(int count, int first) => Enumerable.Range(first, count).Select(static i => new P(Ground.Halton(i, 2), Ground.Halton(i, 3)));

    /// <summary>Fog, and a light far away in it.</summary>
    static Pic Hidden()
    {
        var land = new Pic().Fill(G.Rect(0, 0, Width, Height), Defs.Down((0, "#4A5192", 1), (1, "#8C96C9", 1)));
        land.Fill(G.Poly(new(-10, 160), new(90, 84), new(170, 140), new(250, 70), new(410, 160), new(410, 260), new(-10, 260)), "#5B639F").Fill(G.Circle(250, 96, 46), Pal.Halo, solid: false);
        foreach (var (x, y, w) in new[] { (90.0, 170.0, 130.0), (300, 186, 150), (180, 218, 190) }) land.Fill(G.Ellipse(x, y, w, 30), "#A9B2DC", 0.75);
        return Framed(G.Rect(4, 4, Width - 8, Height - 8, 34), land);
    }

    /// <summary>
    /// The same road for an upright window, from the cold below up into the south: one hill behind the other, with woods behind their crests. Each
    /// village has a fifth of its height and stands in a bend, the first on the left.
    /// </summary>
    static Pic Upwards()
    {
        const double w = 1008, stop = 420, stops = 5, h = stops * stop, sky = 150;
        static double Chance(double i) => Math.Abs(Math.Sin(i * 12.9898 + 4.1) * 43758.5453) % 1;
        static double Way(double y) => 250 + 140 * Math.Cos(Math.PI * ((h - y) / stop - 0.5));
        var land = new Pic().Fill(G.Rect(0, 0, w, sky + 120), Defs.Down((0, "#7FA6EC", 1), (1, "#F6DCD0", 1)))
            .Fill(G.Ellipse(300, sky, 620, 260), Defs.Radial((0, "#FFD9A0", 1), (0.5, "#FBD3B6", 0.6), (1, "#E6CDE6", 0)), solid: false);
        for (var i = 0; i < 8; i++)
        {
            double x = i * 150 + 50 * Chance(i), top = 26 + 60 * Chance(i + 20), wide = 170;
            land.Fill(G.Poly(new(x - wide, sky + 60), new(x, top), new(x + wide, sky + 60)), i % 2 == 0 ? "#8E9FD8" : "#A3B3E4")
                .Fill(G.Poly(new(x, top), new(x + 46, top + 40), new(x + 14, top + 32), new(x - 4, top + 50), new(x - 20, top + 32), new(x - 46, top + 40)), Pal.Snow.Light);
        }
        // Between what is told of two villages one sees the next hill, and the woods behind it.
        for (var hill = 0; hill < 2 * stops; hill++)
        {
            var (foot, isOpen) = (hill == 0 ? sky : hill * stop / 2 + 46, hill % 2 == 0);
            var south = 1 - foot / h;
            P[] crest = [.. Enumerable.Range(-1, 10).Select(i => new P(i * w / 7, foot - 20 + 42 * Chance(i + hill * 11)))];
            var face = Ground.Lands[Math.Clamp((int)(stops - foot / stop), 0, All.Length - 1)];
            for (var i = 0; i < 9 && isOpen; i++)
            {
                var x = 40 + i * 118 + 50 * Chance(i + hill * 3);
                // In twos and threes, with open snow between them. What is told of the villages never cuts their tops.
                if (Math.Abs(x - Way(foot - 20)) > 100 && (i * 2 + hill) % 7 > 2)
                    land.Add(Piece(face.Clusters[(i + hill) % (face.Clusters.Length / 3 * 2)]), x, foot + 14 - 16 * Chance(i + hill), scale: x > 460 ? 0.2 + 0.06 * Chance(i * 3 + hill) : 0.28 + 0.16 * Chance(i * 3 + hill));
            }
            var near = Pal.Mix("#C2D7F2", "#CBE6D6", south);
            land.Fill(G.Round(1, [new(-300, h + 300), .. crest, new(w + 300, h + 300)]), Defs.Along(new(0, foot - 20), new(0, foot + stop / 2 + 40), (0, near, 1), (1, "#F1F6FD", 1)))
                .Line(G.Curve(crest), "#FFFFFF", 7);
            for (var i = 0; i < 3; i++)
                Ground.Dune(land, new(w * (i + 0.2 + 0.5 * Chance(i + hill * 5)) / 3, foot + 90 + 60 * Chance(i + hill)), 90 + 50 * Chance(i + hill * 7), 34, 0.8, i + hill, "#FDFEFF",
                    Pal.Mix("#8FA9DC", "#9CC3B4", south));
        }
        var road = G.Curve([.. Enumerable.Range(-1, 60).Select(i => h - i * 40.0).Where(static y => y > sky + 40).Select(static y => new P(Way(y), y))]);
        Ribbon(land, road, 0.8);
        // Nobody knows yet where it goes on.
        foreach (var (x, y, size) in new[] { (-70.0, 10.0, 0.34), (84, 16, 0.3), (4, 34, 0.42) }) land.Add(Kit.Cloud(), Way(sky) + x, sky + y, scale: size);
        return new Pic(w, h).Clipped(land, 0, 0, G.Rect(0, 0, w, h));
    }

    /// <summary>The road between its banks of snow, trodden in the middle.</summary>
    static void Ribbon(Pic land, string road, double size) =>
        land.Line(road, "#7E8FC4", 130 * size, 0.35).Line(road, "#FFFFFF", 122 * size).Line(road, "#B99A80", 102 * size).Line(road, "#EBCFA8", 90 * size).Line(road, "#DDBB92", 34 * size, 0.6);

    /// <summary>What a boot leaves on the road: its sole and its heel, pressed in towards the light.</summary>
    static Pic Print()
    {
        string boot = G.Blob(new(0, -27), new(11, -20), new(11, -6), new(6, 4), new(-6, 4), new(-10, -6), new(-10, -20)) + G.Round(0.8, new(-7, 10), new(7, 10), new(8, 20), new(0, 26), new(-8, 20));
        var print = new Pic().Fill(boot, "#FBE9CC", xf: "translate(2 2.5)").Fill(boot, "#A87C5C");
        foreach (var y in new[] { -18.0, -11, -4 }) print.Line(G.Line(new(-6, y), new(6, y)), "#C59B76", 2.6);
        return new Pic(32, 64).Add(print, 16, 32);
    }

    /// <summary>One of the eight lamps upon its stone.</summary>
    static Pic Lamp(bool lit)
    {
        var lamp = new Pic().Two(G.Round(0.5, new(-44, 0), new(-34, -40), new(34, -40), new(44, 0)), Pal.Stone, 6).Add(LoadingArt.Lantern(lit), 0, -36);
        var all = new Pic().Fill(G.Ellipse(14, 0, 58, 16), "#5B7FC0", 0.33);
        if (lit) all.Fill(G.Circle(0, -100, 120), Pal.Halo, 0.9, solid: false);
        return new Pic(180, 190).Add(all.Add(lamp.Outline(6), 0, 0), 90, 174, scale: 0.72);
    }

    static Pic Framed(string frame, Pic land) => new Pic(Width, Height).Fill(frame, Pal.Ink).Clipped(land, 0, 0, G.Rect(9, 9, Width - 18, Height - 18, 30));
}
