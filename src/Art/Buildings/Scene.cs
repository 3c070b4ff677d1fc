namespace Brindlemoor.Art;

/// <summary>The village as the player sees it, 1080 x 1920, with its interface.</summary>
public static class Scene
{
    const string Ground = "#C4DAF1", Drift = "#D9E8F8", Hollow = "#AFC9E8", Path = "#DCCBC3", PathEdge = "#A9AECB";

    public static Pic Pine(double s = 1, int seed = 0)
    {
        var p = new Pic().Two(G.Rect(-9, -26, 18, 28, 4), Pal.DarkWood, 4);
        (double Y, double W, double H)[] tiers = [(-18, 52, 66), (-58, 42, 58), (-94, 31, 54)];
        foreach (var (y, w, h) in tiers)
        {
            p.Two(G.Round(0.55, new(0, y - h), new(w * 0.55, y - h * 0.42), new(w, y), new(w * 0.5, y + 7), new(0, y + 11), new(-w * 0.5, y + 7), new(-w, y), new(-w * 0.55, y - h * 0.42)), seed % 2 == 0 ? Pine1 : Pine2, 8);
            p.Fill(G.Round(0.8, new(0, y - h - 2), new(w * 0.42, y - h * 0.46), new(w * 0.24, y - h * 0.40), new(w * 0.06, y - h * 0.24), new(-w * 0.18, y - h * 0.38), new(-w * 0.42, y - h * 0.16), new(-w * 0.66, y - h * 0.30)), Pal.Snow.Light);
        }
        return new Pic().Fill(G.Ellipse(22, 2, 50, 15), "#5B7FC0", 0.33).Add(p.Outline(4), 0, 0, scale: s);
    }
    static readonly Tone Pine1 = new("#5FB08C", "#33836F", "#235F62", "#193F50"), Pine2 = new("#58A79B", "#2F7577", "#22566A", "#193F50");

    public static Pic Boulder(double s = 1)
    {
        var p = new Pic().Fill(G.Poly(new(-42, 0), new(-36, -30), new(-8, -46), new(26, -36), new(44, -4), new(20, 8), new(-20, 8)), Pal.Stone.Base).Fill(G.Poly(new(10, -8), new(26, -36), new(44, -4), new(20, 8)), Pal.Stone.Shade);
        p.Fill(G.Blob(new(-40, -26), new(-10, -52), new(28, -40), new(34, -26), new(14, -30), new(2, -20), new(-14, -28), new(-28, -16)), Pal.Snow.Light);
        return new Pic().Fill(G.Ellipse(14, 4, 48, 14), "#5B7FC0", 0.33).Add(p.Outline(4), 0, 0, scale: s);
    }

    static Pic Land()
    {
        var p = new Pic(1080, 1920).Fill(G.Rect(0, 0, 1080, 1920), Ground);
        foreach (var (x, y, rx, ry, c) in new[] { (220.0, 520.0, 300.0, 110.0, Drift), (900, 420, 260, 90, Drift), (860, 1010, 300, 120, Drift), (160, 1060, 260, 100, Drift), (560, 1440, 420, 130, Drift), (620, 330, 330, 70, Hollow), (60, 800, 190, 70, Hollow), (1010, 760, 190, 70, Hollow), (300, 1290, 260, 60, Hollow), (930, 1290, 220, 60, Hollow) })
            p.Fill(G.Blob(new(x - rx, y), new(x - rx * 0.5, y - ry), new(x + rx * 0.2, y - ry * 0.8), new(x + rx, y - ry * 0.2), new(x + rx * 0.6, y + ry * 0.8), new(x - rx * 0.3, y + ry)), c, 0.9);
        // dusk lies on the ground only: over the figures it would grey the snow on the roofs
        p.Fill(G.Rect(0, 0, 1080, 1920), Defs.Radial((0.42, "#3E68BE", 0), (1, "#3E68BE", 0.55)), solid: false);
        P hub = new(540, 900);
        P[][] ways = [[hub, new(390, 830), new(236, 770), new(232, 690)], [hub, new(690, 820), new(726, 740), new(728, 680)], [hub, new(390, 1000), new(240, 1200), new(206, 1150)], [hub, new(690, 1060), new(730, 1180), new(800, 1160)], [hub, new(535, 1120), new(560, 1420)]];
        foreach (var w in ways) p.Line(G.Curve(w), PathEdge, 78);
        p.Fill(G.Ellipse(hub.X, hub.Y, 232, 146), PathEdge);
        foreach (var w in ways) p.Line(G.Curve([.. w.Select(q => q + new P(0, 5))]), Path, 66);
        p.Fill(G.Ellipse(hub.X, hub.Y + 5, 224, 138), Path);
        foreach (var (x, y) in new[] { (470.0, 1046.0), (610, 1030), (520, 1180), (556, 1236), (410, 820), (330, 790), (440, 960), (664, 900) }) p.Fill(G.Ellipse(x, y, 17, 8), PathEdge, 0.7);
        // a frozen pond
        string pond = G.Blob(new(250, 1268), new(330, 1230), new(440, 1240), new(470, 1280), new(400, 1322), new(290, 1316));
        p.Add(new Pic().Fill(pond, Pal.Ice.Base).Outline(9, Drift), 0, 0).Inside(pond, G.Blob(new(240, 1250), new(330, 1212), new(470, 1224), new(480, 1250), new(380, 1252), new(280, 1280)), Pal.Ice.Shade, 0.55);
        return p.Line(G.Line(new(330, 1286), new(372, 1276)), "#FFFFFF", 6, 0.9).Line(G.Line(new(392, 1294), new(412, 1289)), "#FFFFFF", 6, 0.9);
    }

    public static Pic Village()
    {
        var s = Land();
        s.Halo(new(540, 930), 420, 290);
        List<(double X, double Y, Pic P, bool Flip, double Scale)> things =
        [
            (540, 880, Buildings.Furnace(2), false, 1.15), (270, 660, Buildings.Hospital(2), false, 1.12), (812, 646, Buildings.Canteen(2), false, 1.12),
            (238, 1112, Buildings.HuntingLodge(1), false, 1.2), (838, 1128, Buildings.Sawmill(2), false, 1.15),
        ];
        foreach (var (x, y, k) in new[] { (196.0, 402.0, 0.95), (128, 440, 1.1), (30, 500, 1.2), (372, 392, 0.95), (452, 416, 1.1), (534, 388, 0.9), (890, 396, 0.9), (960, 440, 1.1), (1050, 500, 1.2), (1044, 860, 1.1), (34, 900, 1.1), (1000, 900, 0.85), (40, 1290, 1.2), (112, 1336, 0.95), (1046, 1300, 1.2), (968, 1346, 0.95) })
            things.Add((x, y, Pine(k, (int)x), false, 1));
        things.Add((618, 452, new Pic().Add(Monsters.Yeti(), 0, 0).Add(Ui.Badge(), 62, -226, scale: 1.9), false, 0.6));
        things.Add((860, 1312, Boulder(0.8), false, 1));
        things.Add((0, 1270, Part.Fence(new(640, 10), new(820, 46)), false, 1));
        things.Add((400, 1090, new Pic().Add(new Pic().Lamp(0, 0).Outline(3.5), 0, 0).Halo(new(0, -62), 50, 50, 0.9), false, 1));
        things.Add((676, 1064, new Pic().Add(new Pic().Lamp(0, 0).Outline(3.5), 0, 0).Halo(new(0, -62), 50, 50, 0.9), false, 1));
        Pose step = new() { Near = -6, Far = 8, LegNear = 26, LegFar = -26 }, cold = new() { Near = -52, Far = 56, Body = -4, Head = -6 };
        things.AddRange([
            (590, 1160, Human.Still(Villagers.All[0], step, "Axe"), true, 0.9), (714, 800, Human.Still(Villagers.All[1], step, "Ladle"), true, 0.9), (420, 1010, Human.Still(Villagers.All[2]), true, 0.9),
            (372, 812, Human.Still(Villagers.All[3], step), false, 0.9), (694, 990, Human.Still(Villagers.All[4], cold, mood: "Cold"), false, 0.9)]);
        foreach (var t in things.OrderBy(t => t.Y))
        {
            s.Add(t.P, t.X, t.Y, scale: t.Scale, flip: t.Flip);
            if (t.P.Points.TryGetValue("Smoke", out var at)) s.Add(new Pic().Smoke(at), t.X, t.Y, scale: t.Scale);
        }
        for (int i = 0; i < 34; i++) { double x = i * 397 % 1080, y = 180 + i * 613 % 1300; s.Fill(G.Circle(x, y, 3 + i % 3 * 1.6), "#FFFFFF", 0.85); }
        return s;
    }

    /// <summary>Night is a map of light that the finished village is multiplied with: dark blue, and the lamps' light in it.</summary>
    public static Pic Lights()
    {
        var s = new Pic(1080, 1920).Fill(G.Rect(0, 0, 1080, 1920), "#6878CE");
        string warm = Defs.Radial((0, "#FFF4DC", 1), (0.4, "#FFD9A0", 0.75), (1, "#C98A8A", 0));
        foreach (var (x, y, r) in new[] { (540.0, 930.0, 430.0), (400, 1028, 150), (676, 1002, 150), (160, 640, 110), (300, 680, 120), (362, 640, 90), (760, 680, 130), (920, 620, 130), (842, 740, 120) })
            s.Fill(G.Ellipse(x, y, r, r * 0.8), warm, solid: false);
        return s;
    }

    public static Pic Interface()
    {
        var s = new Pic(1080, 1920);
        s.Add(Ui.Label("Hospital", 2), 300, 452).Add(Ui.Label("Canteen", 2, 0.7, Icons.Meat()), 768, 424).Add(Ui.Label("Sawmill", 2, 0.35, Icons.Wood()), 870, 880);
        // top bar
        Hero[] heroes = [.. new[] { 1, 20, 13 }.Select(id => Heroes.All.First(h => h.Id == id))];
        s.Add(heroes[0].Portrait(), 22, 24, scale: 0.5);
        s.Add(Ui.Counter(230, Icons.Cash(), "12.4K"), 190, 34).Add(Ui.Counter(220, Icons.Gem(), "860", true), 458, 34).Add(Ui.Counter(200, Icons.Flask(Pal.Orange), "35"), 716, 34);
        s.Add(Ui.Button(96, 80, Pal.Blue, icon: Gear(), iconScale: 0.8), 958, 26);
        s.Add(Ui.Bar(300, 40, 0.62, Pal.Orange, "Day 12  Work"), 190, 112);
        s.Add(Ui.Counter(170, Mark.Flame(), "-28°", iconScale: 1.5), 520, 108);
        // features
        s.Add(Ui.Feature(Icons.Star(Pal.Yellow), Pal.Purple, "Events", "2"), 72, 262).Add(Ui.Feature(Icons.Meat(), Pal.Orange, "Daily"), 72, 412);
        s.Add(Ui.Feature(Icons.Gem(), Pal.Green, "Shop"), 1008, 262).Add(Ui.Feature(Icons.Orb(), Pal.Blue, "Boost", "!"), 1008, 412);
        s.Add(Ui.Bubble(Icons.Meat()), 300, 924);
        // the chosen building
        var panel = Ui.Panel(1000, 388, "Furnace");
        string tile = G.Rect(26, 98, 222, 180, 26);
        panel.Add(new Pic().Fill(tile, "#9CC0EC").Outline(3.5, "#6E8CBF"), 0, 0).Clipped(new Pic().Fill(G.Ellipse(0, 8, 150, 60), Drift).Add(Buildings.Furnace(2), 0, 0, scale: 0.64), 137, 240, tile);
        for (int i = 0; i < 3; i++) panel.Add(heroes[i].Portrait(), 22 + i * 76, 290, scale: 0.31);
        panel.Text("Warmth", 272, 116, 30, "#3B4478", align: -1).Text("+18°", 850, 116, 30, "#3B4478", align: 1).Text("+24°", 968, 116, 30, "#2C7A45", align: 1);
        panel.Fill(G.Poly(new(862, 105), new(880, 116), new(862, 127)), "#2C7A45");
        panel.Add(Ui.Bar(700, 40, 0.6, Pal.Green, "6 / 10"), 270, 142);
        panel.Add(Ui.Price(222, Icons.Wood(), "240"), 270, 200).Add(Ui.Price(222, Icons.Stone(), "80"), 509, 200).Add(Ui.Price(222, Icons.IronOre(), "12", false), 748, 200);
        panel.Add(Ui.Button(210, 92, Pal.Yellow, "x2", 42, Icons.Flask(Pal.Orange), 0.5), 270, 278).Add(Ui.Button(472, 92, Pal.Green, "Upgrade", 46), 498, 278);
        s.Add(panel, 40, 1326);
        // tabs
        s.Fill(G.Rect(0, 1744, 1080, 176), "#2F3667").Fill(G.Rect(0, 1744, 1080, 6), "#5560A8");
        (string, Pic)[] tabs = [("Heroes", Icons.Star(Pal.Yellow)), ("Build", Icons.Wood()), ("Village", new Pic().Add(Mark.Flame(), 0, 0, scale: 2.6)), ("Battle", Icons.Orb()), ("Shop", Icons.Cash())];
        for (int i = 0; i < 5; i++)
        {
            double x = 108 + i * 216;
            if (i == 2) s.Add(Ui.Button(210, 190, Pal.Blue), x - 105, 1726);
            s.Add(tabs[i].Item2, x, i == 2 ? 1796 : 1812, scale: i == 2 ? 0.95 : 0.78).Text(tabs[i].Item1, x, 1882, 30, i == 2 ? "#FFFFFF" : "#C6D0F2", 3);
        }
        return s;
    }

    public static Pic Gear()
    {
        var p = new Pic();
        for (int i = 0; i < 8; i++) p.Fill(G.Rect(-7, -34, 14, 20, 4), "#FFFFFF", xf: $"rotate({i * 45})");
        return p.Fill(G.Circle(0, 0, 25) + "M11 0A11 11 0 1 0 -11 0A11 11 0 1 0 11 0Z", "#FFFFFF");
    }
}
