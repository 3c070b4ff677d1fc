namespace Brindlemoor.Art;

/// <summary>The villages of the road as small pictures: what one sees of them from the last hill.</summary>
public static class MapVisuals
{
    const double Width = 400, Height = 250;

    sealed record Village(string Top, string Low, string Far, string House);

    static readonly Village[] All =
    [
        new("#8DB6F2", "#F6D9C9", "#B6CBEF", "WoodCutter"),
        new("#F3B98A", "#FCE9C9", "#D9B9C4", "GrassCutter"),
        new("#7C86D8", "#D9CDF2", "#9C9BD6", "WoodenPlankMaking"),
        new("#5FB3B8", "#E3F4E4", "#9ED0CC", "ClayMine"),
    ];

    public static IEnumerable<(string Name, Func<Pic> Make)> Pictures => [.. All.Select((village, i) => ($"{i}", (Func<Pic>)(() => Draw(village, Ground.Lands[i])))), ("Hidden", Hidden), ("Road", Road), ("Across", Across), ("PlaceHidden", Beyond), .. All.Select((village, i) => ($"Place{i}", (Func<Pic>)(() => Place(village, i)))), ("Lamp", () => Lamp(false)), ("Lamp_Lit", () => Lamp(true))];

    static Pic Draw(Village village, Ground.Land face)
    {
        var frame = G.Rect(4, 4, Width - 8, Height - 8, 34);
        var land = new Pic().Fill(G.Rect(0, 0, Width, Height), Defs.Down((0, village.Top, 1), (0.7, village.Low, 1)));
        land.Fill(G.Poly(new(-10, 130), new(60, 64), new(120, 108), new(190, 44), new(262, 106), new(330, 58), new(410, 124), new(410, 260), new(-10, 260)), village.Far);
        land.Fill(G.Blob(new(-40, 150), new(120, 124), new(260, 140), new(440, 122), new(440, 300), new(-40, 300)), face.Clear);
        land.Fill(G.Ellipse(200, 200, 120, 44), Pal.Halo, solid: false);
        foreach (var (x, y) in new[] { (20.0, 150.0), (168, 134), (238, 132), (384, 148) }) land.Add(Piece(face.Trees[0]), x, y, scale: 0.6);
        land.Add(Buildings.All.First(b => b.Name == village.House).Make(2), 94, 180, scale: 0.5).Add(Piece(face.Landmark!), 314, 206, scale: 0.44);
        land.Add(Buildings.Furnace(1), 204, 214, scale: 0.55);
        return Framed(frame, land);
    }

    static Pic Piece(string name) => Land.All.First(l => l.Name == name).Make() is var p && p.Points.TryGetValue("Sails", out var hub) ? p.Add(Piece("Sails"), hub.X, hub.Y, 20) : p;

    /// <summary>A village without a frame, to stand in the wide land.</summary>
    static Pic Place(Village village, int number)
    {
        var face = Ground.Lands[number];
        var place = new Pic(480, 360).Fill(G.Ellipse(240, 272, 232, 82), face.Grass).Fill(G.Ellipse(240, 282, 170, 56), face.Path).Fill(G.Ellipse(240, 270, 190, 80), Pal.Halo, solid: false);
        foreach (var (x, y) in new[] { (72.0, 222.0), (250, 180), (408, 212) }) place.Add(Piece(face.Trees[0]), x, y, scale: 0.62);
        return place.Add(Buildings.Cottage(2, face.Roof), 150, 206, scale: 0.5).Add(Piece(face.Landmark!), 350, 250, scale: 0.5)
            .Add(Buildings.All.First(b => b.Name == village.House).Make(2), 106, 292, scale: 0.48).Add(Buildings.Furnace(1), 246, 304, scale: 0.6);
    }

    /// <summary>What is seen of the next lamp through the fog.</summary>
    static Pic Beyond()
    {
        var fog = new Pic(480, 360).Fill(G.Circle(240, 110, 110), Pal.Halo, solid: false).Add(Lamp(true), 159, 20, scale: 0.9, opacity: 0.55);
        foreach (var (x, y, w) in new[] { (170.0, 200.0, 150.0), (310, 236, 160), (220, 276, 200) }) fog.Fill(G.Ellipse(x, y, w, 38), Pal.Snow.Light, 0.75);
        return fog;
    }

    /// <summary>
    /// The whole road for a wide window, from the cold on the left into the south. Each village has a fifth of it and stands at a
    /// bend, the first at a low one; the last fifth lies in the fog.
    /// </summary>
    static Pic Across()
    {
        const double stop = 500, w = 5 * stop, h = 1180, sky = 190, swing = 110;
        static double Chance(double i) => Math.Abs(Math.Sin(i * 12.9898 + 4.1) * 43758.5453) % 1;
        static double Way(double x) => h / 2 + swing * Math.Cos(Math.PI * (x / stop - 0.5));
        static string Eastwards(string cold, string mild, string warm) => Defs.Along(new(0, 0), new(w, 0), (0, cold, 1), (0.45, mild, 1), (0.8, warm, 1));
        var land = new Pic().Fill(G.Rect(0, 0, w, h), Eastwards("#7FA6EC", "#B9B4F0", "#FBD3A6"));
        for (var i = 0; i < 15; i++)
        {
            double x = i * 180 + 60 * Chance(i), top = 24 + 70 * Chance(i + 20) + i * 3, wide = 190;
            land.Fill(G.Poly(new(x - wide, sky + 30), new(x, top), new(x + wide, sky + 30)), i % 2 == 0 ? "#8E9FD8" : "#A3B3E4")
                .Fill(G.Poly(new(x, top), new(x + 50, top + 44), new(x + 16, top + 36), new(x - 4, top + 56), new(x - 22, top + 36), new(x - 50, top + 44)), Pal.Snow.Light);
        }
        land.Fill(G.Round(1, [new(-200, h + 200), .. Enumerable.Range(-1, 13).Select(i => new P(i * 250, sky - 30 + 50 * Chance(i + 40))), new(w + 200, h + 200)]), Eastwards("#C4DAF1", "#DCE8F6", "#CDE8D0"));
        for (var i = 0; i < 26; i++) land.Fill(G.Ellipse(i * 100, sky + 80 + 880 * (i * 0.618 % 1), 110 + 90 * Chance(i), 26 + 16 * Chance(i + 7)), i % 3 == 0 ? "#AFC9E8" : Pal.Snow.Light, 0.5);
        var road = G.Curve([.. Enumerable.Range(-1, 53).Select(i => new P(i * 50, Way(i * 50)))]);
        land.Line(road, "#A9AECB", 94, 0.55).Line(road, "#B99A80", 80).Line(road, "#EBCFA8", 70).Line(road, "#DDBB92", 26, 0.6);
        // Each village has its own trees. They keep clear of it and of the road.
        foreach (var (x, y) in Enumerable.Range(0, 190).Select(i => (X: w * (i * 0.7549 % 1) + 70 * Chance(i + 3), Y: sky + 40 + (h - sky) * (i * 0.5698 % 1))).OrderBy(at => at.Y))
        {
            var (number, aside) = ((int)(x / stop), Math.Abs(x % stop - stop / 2));
            var above = Way((number + 0.5) * stop) - y;
            if (y - Way(x) is > -70 and < 190 || above is > 0 and < 400 && aside < 235 || Chance(x) < 0.3) continue;
            land.Add(Piece(Ground.Lands[Math.Min(number, All.Length - 1)].Trees[0]), x, y, scale: 0.3 + 0.3 * y / h + 0.1 * Chance(y));
        }
        land.Fill(G.Rect(w - stop - 60, 0, stop + 60, h), Defs.Along(new(w - stop - 60, 0), new(w, 0), (0, "#E9EDFB", 0), (0.6, "#E9EDFB", 0.75), (1, "#E9EDFB", 0.95)), solid: false);
        return new Pic(w, h).Clipped(land, 0, 0, G.Rect(0, 0, w, h));
    }

    /// <summary>Fog, and a light far away in it.</summary>
    static Pic Hidden()
    {
        var land = new Pic().Fill(G.Rect(0, 0, Width, Height), Defs.Down((0, "#4A5192", 1), (1, "#8C96C9", 1)));
        land.Fill(G.Poly(new(-10, 160), new(90, 84), new(170, 140), new(250, 70), new(410, 160), new(410, 260), new(-10, 260)), "#5B639F").Fill(G.Circle(250, 96, 46), Pal.Halo, solid: false);
        foreach (var (x, y, w) in new[] { (90.0, 170.0, 130.0), (300, 186, 150), (180, 218, 190) }) land.Fill(G.Ellipse(x, y, w, 30), "#A9B2DC", 0.75);
        return Framed(G.Rect(4, 4, Width - 8, Height - 8, 34), land);
    }

    /// <summary>The land between two villages. Pieces fit together upwards; the villages stand upon the road's bends.</summary>
    static Pic Road()
    {
        const double w = 1008, h = 420;
        string way = G.Curve(new(110, -170), new(170, -85), new(230, 0), new(290, 85), new(300, 210), new(170, 335), new(230, 420), new(290, 505), new(300, 600));
        var land = new Pic().Fill(G.Rect(0, 0, w, h), "#C4DAF1").Fill(G.Ellipse(700, 120, 260, 60), "#D9E8F8").Fill(G.Ellipse(520, 330, 190, 44), "#D9E8F8").Fill(G.Ellipse(900, 330, 90, 30), "#AFC9E8", 0.6);
        land.Line(way, "#A9AECB", 92, 0.55).Line(way, "#DCCBC3", 80);
        foreach (var (x, y, kind, size) in new[] { (64.0, 92.0, 0, 0.52), (112, 400, 1, 0.5), (398, 74, 1, 0.42), (446, 92, 0, 0.52), (570, 70, 0, 0.42), (976, 88, 0, 0.52), (920, 96, 1, 0.56), (690, 412, 0, 0.4), (32, 406, 0, 0.56) })
            land.Add(Land.Pine(kind, size), x, y);
        return new Pic(w, h).Clipped(land, 0, 0, G.Rect(0, 0, w, h));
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
