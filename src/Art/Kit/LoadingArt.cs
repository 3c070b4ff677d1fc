namespace Brindlemoor.Art;

/// <summary>What fills the screen while a scene loads: the village under another sky, with room for the logo above and the bar below.</summary>
public static class LoadingArt
{
    public sealed record Sky(string Name, string Top, string Low, string Far, string Near, string Snow, Action<Pic> Feast);

    /// <summary>One for each loading view, by its name.</summary>
    public static readonly Sky[] All =
    [
        new("UILoading", "#5C8FE0", "#D6ECFF", "#A9C6EE", "#8FB0E2", "#E4F0FD", p => Moon(p, 840, 300, 84, "#FFF3C4")),
        new("UILoadingFirst", "#1F2560", "#F3996B", "#7A6BAE", "#57508F", "#C9D3F3", Stars),
        new("UILoadingLunarNewYear", "#3B1D52", "#E8634F", "#7B3A66", "#5C2C58", "#EBD3E6", Lanterns),
        new("UILoading2025", "#141A4A", "#4B62B8", "#37458F", "#2B3678", "#B9C8F0", Fireworks),
        new("UILoadingChristmas", "#16324F", "#4FA39B", "#2F6D78", "#245563", "#D3E9EE", p => { Stars(p); Moon(p, 250, 330, 70, "#FFF6D8"); }),
    ];

    static readonly P Furnace = new(540, 1430);
    const double Near = 1.8;
    /// <summary>The furnace's mouth, from the middle of the screen.</summary>
    public static P Fire => Furnace + Buildings.Furnace(2).Points["Fire"] * Near - new P(540, 960);

    /// <summary>The outermost points of the picture at the left and at the right, without what stands there: a wide window draws them out.</summary>
    public static Pic Sides(Sky s)
    {
        const double w = 8;
        Pic land = Screen(s with { Feast = static _ => { } }, isBare: true), both = new(2 * w, 1920);
        return both.Add(land, 2 * w - 1080, 0).Clipped(land, 0, 0, G.Rect(0, 0, w, 1920));
    }

    public static Pic Screen(Sky s) => Screen(s, isBare: false);

    static Pic Screen(Sky s, bool isBare)
    {
        var p = new Pic(1080, 1920).Fill(G.Rect(0, 0, 1080, 1920), Defs.Down((0, s.Top, 1), (0.62, s.Low, 1), (1, s.Low, 1)));
        s.Feast(p);
        p.Fill(G.Poly(new(-20, 1120), new(120, 860), new(210, 960), new(380, 740), new(520, 930), new(640, 840), new(800, 1000), new(930, 800), new(1100, 1040), new(1100, 1400), new(-20, 1400)), s.Far);
        foreach (var (x, y, w) in new[] { (120.0, 860.0, 40.0), (380, 740, 56), (930, 800, 50) })
            p.Fill(G.Poly(new(x, y), new(x + w, y + w * 1.25), new(x + w * 0.45, y + w), new(x, y + w * 1.5), new(x - w * 0.4, y + w), new(x - w * 0.8, y + w * 1.45)), s.Snow);
        p.Fill(G.Blob(new(-60, 1130), new(220, 1040), new(560, 1100), new(860, 1030), new(1140, 1120), new(1140, 1980), new(-60, 1980)), s.Near);
        if (!isBare) foreach (var (x, y, k) in new[] { (70.0, 1130.0, 0.8), (160, 1096, 0.7), (250, 1110, 0.85), (820, 1080, 0.75), (910, 1094, 0.9), (1010, 1116, 0.8) }) p.Add(Land.Pine((int)x % 2, k), x, y);
        p.Fill(G.Blob(new(-80, 1270), new(240, 1180), new(620, 1230), new(900, 1190), new(1160, 1280), new(1160, 2000), new(-80, 2000)), s.Snow);
        p.Fill(G.Ellipse(540, 1370, 470, 200), Pal.Halo, solid: false);
        p.Fill(G.Blob(new(440, 1400), new(640, 1400), new(700, 1600), new(860, 1960), new(220, 1960), new(390, 1600)), "#DCCBC3", 0.8);
        if (!isBare) p.Add(Land.Pine(1, 1.5), 120, 1440).Add(Land.Pine(0, 1.7), 960, 1460).Add(Land.Pine(0, 1.15), 250, 1330).Add(Land.Pine(1, 1.1), 850, 1340);
        p.Add(Buildings.Furnace(2), Furnace.X, Furnace.Y, scale: Near);
        if (!isBare && s.Name != "UILoadingFirst")
            foreach (var (x, y, who, arm) in new[] { (176, 1500, 1, 150.0), (274, 1526, 0, 40), (808, 1524, 2, 150), (904, 1498, 3, 40) })
                p.Add(Human.Still(Villagers.All[who], new Pose { Near = arm, Far = arm > 90 ? -arm : 36, Head = 4 }), x, y, scale: 1.5, flip: x < Furnace.X);
        // The tip and the bar lie between the outer ones.
        foreach (var (x, y, scale) in new[] { (190, 1520, 1.2), (494, 1760, 2.2) })
            foreach (int side in new[] { -1, 1 }) p.Add(Lamp(), 540 + side * x, y, scale: scale);
        return p.Fill(G.Rect(0, 1560, 1080, 360), Defs.Down((0, "#171338", 0), (1, "#171338", 0.75)), solid: false);
    }

    static Pic Lamp() => new Pic().Fill(G.Circle(0, -62, 56), Pal.Halo, 0.9, solid: false).Add(new Pic().Lamp(0, 0).Outline(3.5), 0, 0);

    static void Moon(Pic p, double x, double y, double r, string color) => p.Fill(G.Circle(x, y, r * 2.4), Defs.Radial((0, color, 0.7), (1, color, 0)), solid: false).Fill(G.Circle(x, y, r), color).Fill(G.Circle(x + r * 0.3, y - r * 0.2, r * 0.16), "#E9D9A0", 0.7).Fill(G.Circle(x - r * 0.3, y + r * 0.3, r * 0.22), "#E9D9A0", 0.7);

    static void Stars(Pic p)
    {
        for (int i = 0; i < 60; i++) p.Fill(Icons.StarPath(i * 0.618 % 1 * 1080, 40 + i * 0.7549 % 1 * 900, 4 + i % 5 * 2, 0.4), "#FFF6D8", 0.9);
    }

    static void Lanterns(Pic p)
    {
        Stars(p);
        foreach (var (y, sag) in new[] { (180.0, 120.0), (420, 150) })
        {
            p.Line(G.Curve(new(-20, y), new(270, y + sag * 0.75), new(540, y + sag), new(810, y + sag * 0.75), new(1100, y)), Pal.Ink, 5);
            for (int i = 0; i < 6; i++)
            {
                double x = 90 + i * 180, t = (x - 540) / 560;
                var l = new Pic().Two(G.Ellipse(0, 52, 42, 36), Pal.Red, 8).Two(G.Rect(-20, 8, 40, 14, 4), Pal.Yellow, 3).Two(G.Rect(-20, 82, 40, 14, 4), Pal.Yellow, 3).Fill(G.Rect(-4, 92, 8, 36, 4), Pal.Yellow.Base);
                p.Fill(G.Circle(x, y + sag * (1 - t * t) + 52, 90), Defs.Radial((0, "#FFB05A", 0.6), (1, "#FFB05A", 0)), solid: false).Add(l.Outline(4), x, y + sag * (1 - t * t));
            }
        }
    }

    static void Fireworks(Pic p)
    {
        Stars(p);
        foreach (var (x, y, r, c) in new[] { (250.0, 330.0, 190.0, "#FFD24A"), (800, 240, 220, "#F47BA0"), (560, 600, 160, "#7BE0CF"), (960, 620, 120, "#FFC161"), (120, 690, 120, "#C99BFF") })
        {
            p.Fill(G.Circle(x, y, r * 1.2), Defs.Radial((0, c, 0.5), (1, c, 0)), solid: false);
            for (int i = 0; i < 16; i++)
            {
                double a = Math.PI * i / 8, k = i % 2 == 0 ? 1 : 0.72;
                P d = new(Math.Cos(a) * r * k, Math.Sin(a) * r * k), o = new(x, y);
                p.Line(G.Line(o + d * 0.35, o + d * 0.85), c, 8).Fill(G.Circle(x + d.X, y + d.Y, 8), "#FFFFFF");
            }
        }
    }

    /// <summary>A snowy sign on chains with a lamp above it. The name is text, so that every language can write it.</summary>
    public static Pic Logo()
    {
        var p = new Pic();
        p.Line(G.Line(new(-250, -170), new(-250, -60)), Pal.Iron.Base, 12).Line(G.Line(new(250, -170), new(250, -60)), Pal.Iron.Base, 12);
        p.Two(G.Round(0.5, new(-350, -70), new(-170, -86), new(0, -92), new(170, -86), new(350, -70), new(362, 0), new(350, 74), new(170, 84), new(0, 88), new(-170, 84), new(-350, 74), new(-362, 0)), Pal.Wood, 10);
        p.Line(G.Curve(new(-340, -14), new(-100, -24), new(160, -20), new(338, -12)), Pal.Wood.Shade, 5).Line(G.Curve(new(-336, 38), new(-60, 34), new(200, 40), new(336, 34)), Pal.Wood.Shade, 5);
        foreach (int x in new[] { -318, 318 }) p.Fill(G.Circle(x, -38, 9), Pal.Iron.Deep).Fill(G.Circle(x, 48, 9), Pal.Iron.Deep);
        p.Fill(G.Round(0.8, new(-366, -66), new(-300, -106), new(-160, -112), new(0, -124), new(170, -112), new(300, -106), new(366, -66), new(330, -44), new(296, -62), new(240, -70), new(196, -44), new(150, -66), new(40, -76), new(-10, -62), new(-70, -76), new(-170, -70), new(-214, -40), new(-262, -66), new(-322, -46)), Pal.Snow.Light);
        p.Add(Lantern(), 0, -96);
        var logo = new Pic().Fill(G.Circle(0, -180, 210), Pal.Halo, 0.9, solid: false).Add(p.Outline(6), 0, 0);
        logo.Points["Title"] = new P(0, 8);
        return logo;
    }

    /// <summary>The great lamp of the road, standing on (0, 0): what the whole journey is about.</summary>
    public static Pic Lantern(bool lit = true)
    {
        var p = new Pic().Two(G.Poly(new(-52, 4), new(52, 4), new(40, -18), new(-40, -18)), Pal.Iron, 5);
        p.Fill(G.Poly(new(-38, -18), new(38, -18), new(50, -112), new(-50, -112)), lit ? Pal.Window : Pal.Iron.Deep);
        if (lit) p.Add(Mark.Flame(Pal.FireRed), 0, -54, scale: 2.3);
        p.Line(G.Line(new(-38, -18), new(-50, -112)), Pal.Iron.Base, 9).Line(G.Line(new(38, -18), new(50, -112)), Pal.Iron.Base, 9);
        p.Two(G.Poly(new(-66, -108), new(66, -108), new(26, -148), new(-26, -148)), Pal.Iron, 6).Two(G.Circle(0, -158, 13), Pal.Yellow, 3);
        return p.Fill(G.Round(0.8, new(-62, -112), new(-28, -150), new(28, -150), new(62, -112), new(40, -122), new(14, -118), new(-16, -126), new(-36, -116)), Pal.Snow.Light);
    }

    public static Pic WindowIcon()
    {
        string tile = G.Rect(6, 6, 244, 244, 58);
        var p = new Pic(256, 256).Fill(G.Rect(0, 0, 256, 256, 64), Pal.Ink).Fill(tile, Defs.Down((0, "#3F6FD8", 1), (1, "#8FC3FF", 1)));
        p.Fill(G.Circle(128, 132, 108), Pal.Halo, solid: false).Inside(tile, G.Blob(new(-20, 206), new(70, 186), new(150, 200), new(280, 184), new(280, 300), new(-20, 300)), Pal.Snow.Light);
        return p.Add(new Pic().Add(Lantern(), 0, 0).Outline(7 / 1.22), 128, 222, scale: 1.16);
    }
}
