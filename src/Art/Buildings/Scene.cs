/*
 * Paints three kinds of picture: a stretch of a village, the light that belongs over it by night,
 * and the controls around the game. Village and Lights take the same map, houses, size and middle,
 * and lie exactly on each other only if they are given the same values. Both turn map places into
 * picture places by adding half the size less the middle, and both get their buildings from House.
 * Interface depends on none of this: its places are fixed for 1080 x 1920.
 */
namespace Brindlemoor.Art;

/// <summary>The village as the player sees it, 1080 x 1920, with its interface.</summary>
public static class Scene
{
    const string Drift = "#D9E8F8";

    /// <summary>
    /// A village as its tables place it, around a point of the map. The look of each building is its own choice: a tier, or 0
    /// for an empty plot and -1 for a building site.
    /// </summary>
    public static Pic Village(int map, IReadOnlyList<(string Type, P At, int Look)> houses, double w, double h, P middle = default, bool people = true)
    {
        // Where the map's origin falls on the picture. With 1080 x 1920 and a middle of (100, 0)
        // it is (440, 960), so that a house at (100, 0) stands at (540, 960), the centre.
        P mid = new P(w / 2, h / 2) - middle;
        var s = new Pic(w, h).Fill(G.Rect(0, 0, w, h), Ground.Lands[map].Plain);
        var ground = Ground.Draw(map);
        s.Add(ground, mid.X - ground.W / 2, mid.Y - ground.H / 2);
        s.Halo(mid + new P(0, 50), 420, 290);
        // Houses, land and people share one list, so that they can be sorted together by the
        // height of their feet.
        List<(P At, Pic Pic, bool Flip, double Scale)> things = [];
        foreach (var (type, at, look) in houses) things.Add((at, House(type, look), false, 1.12));
        var land = Land.All.ToDictionary(l => l.Name, l => l.Make);
        // A key is a kind and a number, as "Torch 12"; the first word finds the maker, and a kind
        // that Land.All lacks throws. Points count from the ground's corner, so half its size is
        // taken off to reach map places.
        foreach (var (name, at) in ground.Points) things.Add((at - new P(ground.W / 2, ground.H / 2), land[name.Split(' ')[0]](), false, 1));
        if (people) things.AddRange(People());
        // Whatever stands lower is drawn later and covers what is behind it. The 400 beyond each
        // edge keep things whose foot is outside but whose top or side still reaches in.
        foreach (var t in things.OrderBy(t => t.At.Y).Where(t => Math.Abs(t.At.X - middle.X) < w / 2 + 400 && Math.Abs(t.At.Y - middle.Y) < h / 2 + 400))
        {
            P q = t.At + mid;
            s.Add(t.Pic, q.X, q.Y, scale: t.Scale, flip: t.Flip);
            if (t.Pic.Points.TryGetValue("Smoke", out var smoke)) s.Add(new Pic().Smoke(smoke), q.X, q.Y, scale: t.Scale);
        }
        // Flakes come last, over everything. Their places follow from the index alone, so the same
        // size gives the same snow: 1080 x 1920 gets 35, with radii of 3, 4.6 and 6.2 in turn.
        for (int i = 0; i < w * h / 60000; i++) { double x = i * 397 % w, y = i * 613 % h; s.Fill(G.Circle(x, y, 3 + i % 3 * 1.6), "#FFFFFF", 0.85); }
        return s;
    }

    /// <summary>
    /// The furnace has neither plot nor building site: a look of 0 or -1 gives its first tier. For
    /// others 0 makes a ghost of the first tier, and an unknown type throws.
    /// </summary>
    static Pic House(string type, int look)
    {
        if (type == "Furnace") return Buildings.Furnace(Math.Max(1, look));
        var c = Buildings.All.Concat(Buildings.Others).First(b => b.Name == type);
        return look switch { 0 => Buildings.Ghost(c.Make(1)), < 0 => Buildings.Site(c), _ => c.Make(look) };
    }

    static IEnumerable<(P, Pic, bool, double)> People()
    {
        Pose step = new() { Near = -6, Far = 8, LegNear = 26, LegFar = -26 }, cold = new() { Near = -52, Far = 56, Body = -4, Head = -6 };
        return [(new(50, 270), Human.Still(Villagers.All[0], step, "Axe"), true, 0.9), (new(214, 30), Human.Still(Villagers.All[1], step, "Ladle"), true, 0.9),
            (new(-190, 130), Human.Still(Villagers.All[2]), true, 0.9),
            (new(-236, 20), Human.Still(Villagers.All[3], step), false, 0.9), (new(180, 170), Human.Still(Villagers.All[4], cold, mood: "Cold"), false, 0.9)];
    }

    /// <summary>
    /// Night is a map of light that the finished village is multiplied with: dark blue, and in it the light of fires, windows
    /// and lamps.
    /// </summary>
    public static Pic Lights(int map, IReadOnlyList<(string Type, P At, int Look)> houses, double w, double h, P middle)
    {
        // Where no glow falls, multiplying turns white snow into exactly this blue.
        var s = new Pic(w, h).Fill(G.Rect(0, 0, w, h), "#6878CE");
        string warm = Defs.Radial((0, "#FFF4DC", 1), (0.4, "#FFD9A0", 0.75), (1, "#C98A8A", 0));
        P mid = new P(w / 2, h / 2) - middle;
        void Glow(P at, double r) => s.Fill(G.Ellipse(at.X + mid.X, at.Y + mid.Y, r, r * 0.8), warm, solid: false);
        // Plots and building sites give no light. The 1.12 must match the scale of houses in
        // Village, or the glows slip off their windows: a point at (50, -100) lies at (56, -112)
        // from the foot.
        foreach (var (type, at, look) in houses.Where(q => q.Look > 0))
            foreach (var (name, point) in House(type, look).Points.Where(p => p.Key is "Light" or "Fire")) Glow(at + point * 1.12, type == "Furnace" ? 430 : 130);
        var ground = Ground.Draw(map);
        // The key ends in a number, hence only its start is compared. The extra 60 lifts the glow
        // from the lamp's foot.
        foreach (var (name, at) in ground.Points.Where(p => p.Key.StartsWith("Lamp", StringComparison.Ordinal))) Glow(at - new P(ground.W / 2, ground.H / 2 + 60), 160);
        return s;
    }

    public static Pic Interface()
    {
        var s = new Pic(1080, 1920);
        s.Add(Ui.Label("Sawmill", 3, 0.35, Icons.Wood()), 262, 452).Add(Ui.Label("Cottage", 2), 850, 452).Add(Ui.Label("Hunting Lodge", 2), 850, 960);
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
        s.Add(Ui.Bubble(Icons.Meat()), 250, 970);
        // the chosen building
        var panel = Ui.Panel(1000, 388, "Furnace");
        // One shape serves as background, outline and clip, so the furnace can't spill out of its
        // tile. Its x of 137 is the tile's middle, 26 + 222 / 2.
        string tile = G.Rect(26, 98, 222, 180, 26);
        panel.Add(new Pic().Fill(tile, "#9CC0EC").Outline(3.5, "#6E8CBF"), 0, 0).Clipped(new Pic().Fill(G.Ellipse(0, 8, 150, 60), Drift).Add(Buildings.Furnace(2), 0, 0, scale: 0.64), 137, 240, tile);
        for (int i = 0; i < 3; i++) panel.Add(heroes[i].Portrait(), 22 + i * 76, 290, scale: 0.31);
        panel.Text("Warmth", 272, 116, 30, "#3B4478", align: -1).Text("+18°", 850, 116, 30, "#3B4478", align: 1).Text("+24°", 968, 116, 30, "#2C7A45", align: 1);
        panel.Fill(G.Poly(new(862, 105), new(880, 116), new(862, 127)), "#2C7A45");
        panel.Add(Ui.Bar(700, 40, 0.6, Pal.Green, "6 / 10"), 270, 142);
        // Bar, prices and buttons all run from 270 to 970; a new width in one row means moving its
        // neighbours.
        panel.Add(Ui.Price(222, Icons.Wood(), "240"), 270, 200).Add(Ui.Price(222, Icons.Stone(), "80"), 509, 200).Add(Ui.Price(222, Icons.IronOre(), "12", false), 748, 200);
        panel.Add(Ui.Button(210, 92, Pal.Yellow, "x2", 42, Icons.Flask(Pal.Orange), 0.5), 270, 278).Add(Ui.Button(472, 92, Pal.Green, "Upgrade", 46), 498, 278);
        s.Add(panel, 40, 1326);
        // tabs
        s.Fill(G.Rect(0, 1744, 1080, 176), "#2F3667").Fill(G.Rect(0, 1744, 1080, 6), "#5560A8");
        (string, Pic)[] tabs = [("Heroes", Icons.Star(Pal.Yellow)), ("Build", Icons.Wood()), ("Village", new Pic().Add(Mark.Flame(), 0, 0, scale: 2.6)),
            ("Battle", Icons.Orb()), ("Shop", Icons.Cash())];
        for (int i = 0; i < 5; i++)
        {
            // Five tabs of 216 fill the 1080, with centres from 108 to 972. The middle one's
            // button goes in before its icon and rises 18 above the bar.
            double x = 108 + i * 216;
            if (i == 2) s.Add(Ui.Button(210, 190, Pal.Blue), x - 105, 1726);
            s.Add(tabs[i].Item2, x, i == 2 ? 1796 : 1812, scale: i == 2 ? 0.95 : 0.78).Text(tabs[i].Item1, x, 1882, 30, i == 2 ? "#FFFFFF" : "#C6D0F2", 3);
        }
        return s;
    }

    public static Pic Gear()
    {
        var p = new Pic();
        // Each tooth begins 14 from the centre: hidden under the disc of 25, yet clear of the hole
        // of 11, which it would otherwise fill.
        for (int i = 0; i < 8; i++) p.Fill(G.Rect(-7, -34, 14, 20, 4), "#FFFFFF", xf: $"rotate({i * 45})");
        return p.Fill(G.Circle(0, 0, 25) + "M11 0A11 11 0 1 0 -11 0A11 11 0 1 0 11 0Z", "#FFFFFF");
    }
}
