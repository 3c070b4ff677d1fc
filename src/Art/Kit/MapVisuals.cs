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

    public static IEnumerable<(string Name, Func<Pic> Make)> Pictures => [.. All.Select((village, i) => ($"{i}", (Func<Pic>)(() => Draw(village, Ground.Lands[i])))), ("Hidden", Hidden), ("Road", Road), ("Lamp", () => Lamp(false)), ("Lamp_Lit", () => Lamp(true))];

    static Pic Draw(Village village, Ground.Land face)
    {
        static Pic Piece(string name) => Land.All.First(l => l.Name == name).Make() is var p && p.Points.TryGetValue("Sails", out var hub) ? p.Add(Piece("Sails"), hub.X, hub.Y, 20) : p;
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
