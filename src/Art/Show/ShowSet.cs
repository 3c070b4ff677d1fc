namespace Brindlemoor.Art;

/// <summary>Where the village shows its wares: a snowy evening at its edge, and the market's cart.</summary>
public static class ShowSet
{
    /// <summary>How much larger than in the village everybody is seen.</summary>
    public const double Near = 2.5;

    public static Pic Evening() => Evening(isBare: false);

    /// <summary>The outermost points of the evening, left and right: a wide window draws them out.</summary>
    public static Pic Sides()
    {
        const double w = 8;
        Pic land = Evening(isBare: true), both = new(2 * w, 1920);
        return both.Add(land, 2 * w - 1080, 0).Clipped(land, 0, 0, G.Rect(0, 0, w, 1920));
    }

    static Pic Evening(bool isBare)
    {
        var p = new Pic(1080, 1920).Fill(G.Rect(0, 0, 1080, 1920), Defs.Down((0, "#252A66", 1), (0.34, "#6C5AA8", 1), (0.56, "#F0A287", 1), (1, "#F0A287", 1)));
        if (!isBare) for (int i = 0; i < 42; i++) p.Fill(Icons.StarPath(i * 0.618 % 1 * 1080, 30 + i * 0.7549 % 1 * 560, 4 + i % 4 * 2, 0.4), "#FFF6D8", 0.85);
        p.Fill(G.Poly(new(-20, 960), new(130, 760), new(230, 860), new(400, 690), new(560, 850), new(690, 770), new(850, 900), new(960, 740), new(1100, 930), new(1100, 1300), new(-20, 1300)), "#7F6FB4");
        p.Fill(G.Blob(new(-60, 1000), new(200, 930), new(540, 985), new(840, 925), new(1140, 1000), new(1140, 1980), new(-60, 1980)), "#9C93CE");
        if (!isBare)
        {
            foreach (var (x, y, s) in new[] { (250.0, 968.0, 0.5), (330, 984, 0.42), (905, 958, 0.46) }) p.Add(Buildings.Cottage(2), x, y, scale: s);
            foreach (var (x, y, s) in new[] { (60.0, 1010.0, 0.8), (140, 990, 0.66), (420, 1000, 0.6), (800, 985, 0.62), (1010, 1000, 0.8) }) p.Add(Land.Pine((int)x % 2, s), x, y);
        }
        p.Fill(G.Blob(new(-80, 1080), new(220, 1030), new(600, 1066), new(900, 1036), new(1160, 1090), new(1160, 2000), new(-80, 2000)), "#C7CBEE");
        if (!isBare) p.Add(Fence(), 160, 1148).Add(Fence(), 530, 1140).Add(Land.Pine(1, 2.1), 70, 1176).Add(Land.Pine(0, 1.8), 985, 1160);
        p.Fill(G.Blob(new(-80, 1190), new(260, 1160), new(640, 1180), new(900, 1160), new(1160, 1200), new(1160, 2000), new(-80, 2000)), "#DADDF5");
        p.Fill(G.Blob(new(-80, 1560), new(300, 1500), new(700, 1540), new(1160, 1500), new(1160, 2000), new(-80, 2000)), "#C9CEEF");
        return p.Fill(G.Rect(0, 1500, 1080, 420), Defs.Down((0, "#3A3470", 0), (1, "#2A2558", 0.8)), solid: false);
    }

    static Pic Fence()
    {
        var p = new Pic().Rod(new(-150, -54), new(150, -50), 13, Pal.Wood).Rod(new(-150, -24), new(150, -22), 13, Pal.Wood);
        for (int i = -2; i < 3; i++) p.Two(G.Rect(i * 66 - 10, -84, 20, 88, 6), Pal.DarkWood, 5).Fill(G.Ellipse(i * 66, -84, 17, 9), Pal.Snow.Light);
        return new Pic().Fill(G.Ellipse(16, 4, 172, 12), "#5B7FC0", 0.3).Add(p.Outline(4), 0, 0);
    }

    /// <summary>The market's hay cart, seen from its side; Bella stands at its right.</summary>
    public static Pic Cart()
    {
        var p = new Pic().Rod(new(60, -34), new(128, -42), 6, Pal.DarkWood);
        foreach (int x in new[] { -62, 58 }) p.Rod(new(x, -40), new(x, -136), 7, Pal.Wood);
        p.Two(G.Round(0.8, new(-62, -50), new(-40, -74), new(-10, -82), new(26, -78), new(54, -64), new(62, -48)), Pal.Straw, 6).Line(G.Line(new(-30, -70), new(-20, -58)), Pal.Straw.Deep, 2.4).Line(G.Line(new(10, -74), new(16, -60)), Pal.Straw.Deep, 2.4).Line(G.Line(new(36, -66), new(34, -56)), Pal.Straw.Deep, 2.4);
        p.Two(G.Poly(new(-74, -54), new(70, -54), new(62, -20), new(-66, -20)), Pal.Wood, 5).Line(G.Line(new(-70, -38), new(64, -38)), Pal.Wood.Deep, 2.6);
        foreach (int x in new[] { -40, 36 }) Wheel(p, x, -20, 20);
        return Standing(p.Outline(3.4), 96);
    }

    /// <summary>What keeps the snow off the cart. It can be taken down.</summary>
    public static Pic Awning()
    {
        var p = new Pic();
        const int n = 7;
        for (int i = 0; i < n; i++)
        {
            double a = -84 + 168.0 * i / n, b = -84 + 168.0 * (i + 1) / n, inner = 0.8;
            var tone = i % 2 == 0 ? Pal.Red : Pal.White;
            p.Fill(G.Poly(new(a * inner, -26), new(b * inner, -26), new(b, 0), new(a, 0)), tone.Base).Fill(G.Round(1, new(a, -1), new(b, -1), new(b, 8), new((a + b) / 2, 14), new(a, 8)), tone.Shade);
        }
        return p.Fill(G.Round(0.8, new(-70, -25), new(-40, -34), new(10, -36), new(50, -33), new(70, -25), new(30, -22), new(4, -25), new(-30, -21)), Pal.Snow.Light).Outline(3.4);
    }

    public static Pic Lamp() => Standing(new Pic().Rod(new(0, 0), new(0, -128), 7, Pal.DarkWood).Rod(new(0, -124), new(22, -124), 5, Pal.DarkWood)
        .Two(G.Rect(10, -120, 24, 30, 5), Pal.Iron, 3).Fill(G.Rect(14, -115, 16, 20, 3), Pal.Window).Fill(G.Ellipse(22, -121, 16, 6), Pal.Snow.Light).Fill(G.Ellipse(0, -1, 14, 5), Pal.Snow.Light).Outline(3.4), 16);

    /// <summary>A board on two ropes, for the name of the ware. Its size is that of the screen.</summary>
    public static Pic Board()
    {
        var p = new Pic().Rod(new(-230, -420), new(-230, -60), 12, Pal.Hide).Rod(new(230, -420), new(230, -60), 12, Pal.Hide);
        p.Two(G.Round(0.4, new(-330, -70), new(0, -80), new(330, -70), new(342, 0), new(330, 72), new(0, 80), new(-330, 72), new(-342, 0)), Pal.Wood, 10);
        p.Line(G.Curve(new(-322, -16), new(-90, -24), new(150, -20), new(324, -14)), Pal.Wood.Shade, 5).Line(G.Curve(new(-320, 36), new(-60, 32), new(180, 38), new(320, 32)), Pal.Wood.Shade, 5);
        foreach (int x in new[] { -300, 300 }) p.Fill(G.Circle(x, -42, 8), Pal.Iron.Deep).Fill(G.Circle(x, 46, 8), Pal.Iron.Deep);
        p.Fill(G.Round(0.8, new(-336, -66), new(-260, -96), new(-120, -88), new(10, -100), new(160, -90), new(280, -98), new(336, -66), new(250, -58), new(190, -70), new(110, -54), new(30, -68), new(-70, -56), new(-160, -70), new(-250, -56)), Pal.Snow.Light);
        return p.Outline(6);
    }

    public static Pic Wheel(Pic p, double x, double y, double r)
    {
        p.Fill(G.Circle(x, y, r), Pal.DarkWood.Shade).Fill(G.Circle(x, y, r * 0.72), Pal.Hide.Base);
        for (int i = 0; i < 3; i++) { P u = new P(Math.Cos(i * 1.047 + 0.4), Math.Sin(i * 1.047 + 0.4)) * (r * 0.8); p.Line(G.Line(new P(x, y) - u, new P(x, y) + u), Pal.DarkWood.Base, r / 5); }
        return p.Fill(G.Circle(x, y, r * 0.24), Pal.Yellow.Base);
    }

    public static Pic Standing(Pic thing, double wide) => new Pic().Fill(G.Ellipse(wide * 0.12, 0, wide, 5 + wide * 0.08), "#5B7FC0", 0.33).Add(thing, 0, 0);
}
