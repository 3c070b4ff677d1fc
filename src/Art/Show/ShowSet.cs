namespace Brindlemoor.Art;

/// <summary>Where the village shows its wares: a snowy evening at its edge, and the market's cart.</summary>
public static class ShowSet
{
    /// <summary>How much larger than in the village everybody is seen.</summary>
    public const double Near = 2.5;

    /// <summary>How long the land is before it repeats itself, and how far above the players' feet its picture ends.</summary>
    const double Length = 800, High = 280;
    const string Field = "#DADDF5";

    /// <summary>From the night above down to the last light behind the hills. It is drawn out to any width.</summary>
    public static Pic Sky() => new Pic(8, 400).Fill(G.Rect(0, 0, 8, 400), Defs.Down((0, "#252A66", 1), (0.42, "#4A4591", 1), (0.68, "#8A68AE", 1), (0.9, "#F0A287", 1), (1, "#FFC896", 1)));

    /// <summary>Hills, the village's last houses and the field before them. Its ends fit each other and overlap a little.</summary>
    public static Pic Hills()
    {
        var land = new Pic();
        foreach (var (x, high, half) in new[] { (40.0, 226.0, 120.0), (190, 256, 130), (335, 222, 110), (500, 244, 140), (660, 266, 130) })
        {
            double top = -high, foot = -140, cap = half * 30 / (high - 140);
            land.Fill(G.Poly(new(x - half, foot), new(x, top), new(x + half, foot)), "#7F6FB4").Fill(G.Poly(new(x + half * 0.2, foot), new(x, top), new(x + half, foot)), "#6F62A8");
            land.Fill(G.Poly(new(x, top), new(x + cap, top + 30), new(x + cap * 0.4, top + 24), new(x, top + 36), new(x - cap * 0.45, top + 25), new(x - cap, top + 30)), "#EBD0E0");
        }
        var homes = new Pic();
        foreach (var (x, y, s) in new[] { (70.0, -140.0, 0.3), (236, -146, 0.24), (350, -142, 0.27), (560, -148, 0.22), (712, -138, 0.3) }) homes.Add(Buildings.Cottage(2), x, y, scale: s);
        foreach (var (x, y, s) in new[] { (16.0, -138.0, 0.4), (126, -142, 0.34), (150, -134, 0.42), (196, -146, 0.28), (290, -146, 0.3), (412, -144, 0.32),
            (438, -138, 0.4), (610, -144, 0.32), (650, -136, 0.42), (772, -136, 0.38) }) homes.Add(Land.Pine((int)x / 2 % 2, s), x, y);
        var near = new Pic();
        foreach (var x in new[] { 90, 216, 590 }) near.Add(Fence(), x, -84, scale: 0.42);
        foreach (var (x, y, s) in new[] { (48.0, -70.0, 0.86), (690, -76, 0.8), (756, -64, 1), (0, -54, 1.1) }) near.Add(Land.Pine((int)x / 2 % 2, s), x, y);

        var p = new Pic(Length + 4, High);
        Repeated(land).Fill(Drift(164, 7, 3), "#9C93CE");
        Repeated(homes).Fill(Drift(128, 5, 2), "#C0C2EA").Fill(Drift(96, 5, 3), Field);
        return Repeated(near);

        Pic Repeated(Pic part) => p.Add(part, 2 - Length, High).Add(part, 2, High).Add(part, 2 + Length, High);
    }

    /// <summary>Snow up to a line that waves so many times along the land.</summary>
    static string Drift(double high, double swing, int waves) =>
        G.Poly([.. Enumerable.Range(-1, 103).Select(i => new P(2 + i * Length / 100, High - high + swing * Math.Sin(i * waves * Math.Tau / 100 + high))),
            new(Length + 10, High + 4), new(-10, High + 4)]);

    /// <summary>The lamp's light on the snow, where the players stand.</summary>
    public static Pic Pool() => new Pic().Fill(G.Circle(0, 0, 100), Defs.Radial((0, "#FFF0C8", 0.95), (0.55, "#FFE6C4", 0.6), (1, "#FFE6C4", 0)), solid: false);

    public static Pic Moon() => new Pic().Fill(G.Circle(0, 0, 54), Defs.Radial((0, "#FFF6D8", 0.4), (1, "#FFF6D8", 0)), solid: false)
        .Fill(G.Circle(0, 0, 20), "#FFF6D8").Fill(G.Circle(-6, -5, 4.4), "#F1DFB8").Fill(G.Circle(7, 6, 3.2), "#F1DFB8").Fill(G.Circle(-4, 10, 2.2), "#F1DFB8");

    public static Pic Star() => new Pic().Fill(Icons.StarPath(0, 0, 4, 0.42), "#FFF6D8", 0.9);

    /// <summary>A drift before the players, with what grows through it.</summary>
    public static Pic Bank() => new Pic().Add(Land.Pine(1, 0.42), -34, -8).Add(Land.Pine(0, 0.3), -4, -10)
        .Fill(G.Round(0.9, new(-110, 8), new(-60, -18), new(-10, -12), new(44, -22), new(110, 8)), "#C4C9EE")
        .Fill(G.Round(0.9, new(-116, 12), new(-62, -12), new(-12, -4), new(38, -15), new(96, 12)), Field);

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
        p.Two(G.Round(0.8, new(-62, -50), new(-40, -74), new(-10, -82), new(26, -78), new(54, -64), new(62, -48)), Pal.Straw, 6)
            .Line(G.Line(new(-30, -70), new(-20, -58)), Pal.Straw.Deep, 2.4).Line(G.Line(new(10, -74), new(16, -60)), Pal.Straw.Deep, 2.4)
            .Line(G.Line(new(36, -66), new(34, -56)), Pal.Straw.Deep, 2.4);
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
        .Two(G.Rect(10, -120, 24, 30, 5), Pal.Iron, 3).Fill(G.Rect(14, -115, 16, 20, 3), Pal.Window).Fill(G.Ellipse(22, -121, 16, 6), Pal.Snow.Light)
        .Fill(G.Ellipse(0, -1, 14, 5), Pal.Snow.Light).Outline(3.4),
        16);

    /// <summary>A board on two ropes, for the name of the ware. Its size is that of the screen.</summary>
    public static Pic Board()
    {
        var p = new Pic().Rod(new(-230, -420), new(-230, -60), 12, Pal.Hide).Rod(new(230, -420), new(230, -60), 12, Pal.Hide);
        p.Two(G.Round(0.4, new(-330, -70), new(0, -80), new(330, -70), new(342, 0), new(330, 72), new(0, 80), new(-330, 72), new(-342, 0)), Pal.Wood, 10);
        p.Line(G.Curve(new(-322, -16), new(-90, -24), new(150, -20), new(324, -14)), Pal.Wood.Shade, 5).Line(G.Curve(new(-320, 36), new(-60, 32), new(180, 38), new(320, 32)), Pal.Wood.Shade, 5);
        foreach (int x in new[] { -300, 300 }) p.Fill(G.Circle(x, -42, 8), Pal.Iron.Deep).Fill(G.Circle(x, 46, 8), Pal.Iron.Deep);
        p.Fill(G.Round(0.8, new(-336, -66), new(-260, -96), new(-120, -88), new(10, -100), new(160, -90), new(280, -98), new(336, -66), new(250, -58), new(190, -70),
            new(110, -54), new(30, -68), new(-70, -56), new(-160, -70), new(-250, -56)),
            Pal.Snow.Light);
        return p.Outline(6);
    }

    /// <summary>A width of the theatre's curtain. It is drawn out to any height.</summary>
    public static Pic Curtain()
    {
        var p = new Pic(540, 8).Fill(G.Rect(0, 0, 540, 8), Pal.Red.Base);
        for (int i = 0; i < 6; i++)
            p.Fill(G.Rect(i * 90, 0, 34, 8), Pal.Red.Shade).Fill(G.Rect(i * 90, 0, 8, 8), Pal.Red.Deep).Fill(G.Rect(i * 90 + 56, 0, 12, 8), Pal.Red.Light, 0.55);
        return p;
    }

    /// <summary>What hangs before the curtain's rail, with golden seams.</summary>
    public static Pic Fringe()
    {
        var p = new Pic(540, 130);
        for (int i = -1; i < 4; i++) p.Fill(G.Ellipse(i * 180, 60, 97, 58), Pal.Yellow.Shade).Fill(G.Ellipse(i * 180, 52, 95, 56), Pal.Yellow.Base).Fill(G.Ellipse(i * 180, 40, 93, 56), Pal.Red.Shade);
        for (int i = 0; i < 3; i++) p.Fill(G.Ellipse(i * 180 + 90, 68, 97, 58), Pal.Yellow.Shade).Fill(G.Ellipse(i * 180 + 90, 60, 95, 56), Pal.Yellow.Base).Fill(G.Ellipse(i * 180 + 90, 48, 93, 56), Pal.Red.Base);
        return p.Fill(G.Rect(0, 0, 540, 40), Pal.Red.Base).Fill(G.Rect(0, 0, 540, 12), Pal.Red.Shade);
    }

    public static Pic Wheel(Pic p, double x, double y, double r)
    {
        p.Fill(G.Circle(x, y, r), Pal.DarkWood.Shade).Fill(G.Circle(x, y, r * 0.72), Pal.Hide.Base);
        for (int i = 0; i < 3; i++) { P u = new P(Math.Cos(i * 1.047 + 0.4), Math.Sin(i * 1.047 + 0.4)) * (r * 0.8); p.Line(G.Line(new P(x, y) - u, new P(x, y) + u), Pal.DarkWood.Base, r / 5); }
        return p.Fill(G.Circle(x, y, r * 0.24), Pal.Yellow.Base);
    }

    public static Pic Standing(Pic thing, double wide) => new Pic().Fill(G.Ellipse(wide * 0.12, 0, wide, 5 + wide * 0.08), "#5B7FC0", 0.33).Add(thing, 0, 0);
}
