namespace Brindlemoor.Art;

/// <summary>The same lands as the campaign shows them, with a road through each.</summary>
partial record BattleLand
{
    const double MapWidth = 1080, MapHeight = 1600, MapFoot = 190;

    /// <summary>The middles of the road's rows, from below, and the foot of the wall behind them.</summary>
    static readonly double[] WideRows = [WideHeight / 2 + 220, WideHeight / 2 + 17, WideHeight / 2 - 186];
    const double WideHeight = 1500, WideFoot = WideHeight / 2 - 275, BrookAt = Width / 2 + 142;

    /// <summary>The same land on the map of the campaign. The game draws the road and its fights.</summary>
    public Pic Map()
    {
        // From its end to its end, so that its light is seen above the road.
        var land = new Pic().Add(Made(Wall), MapWidth / 2, MapFoot, scale: MapWidth / Width);
        // Nothing lies on a bridge.
        if (Across is null) Swell(land, MapWidth, MapHeight, MapFoot + 60, 18);
        foreach (var (i, (x, y)) in new[] { (570.0, 552.0), (510, 899), (570, 1240) }.Index())
        {
            land.Fill(G.Ellipse(x, y - 4, 300, 78), Defs.Radial((0, Pal.Snow.Light, 0.9), (0.6, Pal.Snow.Light, 0.7), (1, Pal.Snow.Light, 0)), solid: false)
                .Fill(G.Ellipse(x, y - 30, 330, 150), Pal.Halo, 0.5, solid: false).Add(Places[i](), x, y, scale: 0.84);
        }
        var sights = new Pic();
        foreach (var (i, (x, y)) in new[] { (150.0, 1252.0), (930, 917), (150, 567) }.Index()) See(sights, i, x, y, 1.12);
        // The last fight is at the Court's own gate.
        sights.Fill(G.Ellipse(168, 380, 190, 120), Pal.Halo, 0.7, solid: false).Add(RaidGate.Whole(), 166, 384, scale: 0.6);
        var map = AtDusk(new Pic().Add(Made(Whole ?? Floor), MapWidth / 2, MapHeight / 2), land, MapWidth, MapHeight, MapFoot, sights);
        // There the road is of planks, which the game only colours.
        if (Across is not null) map.Points["Planks"] = default;
        return map;
    }

    /// <summary>The way south is long, and lamps are worth more when it gets dark.</summary>
    Pic AtDusk(Pic ground, Pic land, double width, double height, double foot, Pic? company = null)
    {
        var all = new Pic().Add(ground.Dyed(InEvening), 0, 0).Fill(G.Rect(0, 0, width, foot), Defs.Down((0, Sky[0], 1), (1, Sky[1], 1))).Add(land.Dyed(InEvening), 0, 0)
            .Add(company ?? new Pic(), 0, 0);
        return new Pic(width, height).Clipped(all, 0, 0, G.Rect(0, 0, width, height));
    }

    /// <summary>The ground rises and falls, so softly that nothing on it competes with the road.</summary>
    void Swell(Pic all, double width, double height, double from, int count)
    {
        foreach (var (i, at) in Enumerable.Range(7, count).Select(i => new P(width * Art.Ground.Halton(i, 2), from + (height - from) * Art.Ground.Halton(i, 3))).OrderBy(static at => at.Y).Index())
        {
            double half = (110 + 150 * Chance(i + 60)) * (0.7 + 0.5 * at.Y / height), high = half * (0.2 + 0.08 * Chance(i));
            all.Fill(G.Ellipse(at.X + half * 0.12, at.Y + high * 0.5, half, high), Lee, 0.22, solid: false).Fill(G.Ellipse(at.X, at.Y, half * 0.94, high * 0.9), Trodden, 0.2, solid: false);
        }
    }

    /// <summary>Snow stays where the wind doesn't reach it.</summary>
    static void Drift(Pic all, double x, double y, double half, int seed)
    {
        string Rim(double down) => G.Blob([.. Enumerable.Range(0, 10).Select(k =>
        {
            var (sin, cos) = Math.SinCos(k * Math.PI / 5);
            double far = half * (0.68 + 0.5 * Chance(seed + k * 3));
            return new P(x + far * cos, y + down + far * 0.3 * sin);
        })]);
        all.Fill(Rim(9), Pal.Snow.Deep, 0.75, solid: false).Fill(Rim(0), Pal.Snow.Light, solid: false);
    }

    /// <summary>Some of what grows and lies about in this land, close together, the farther ones first.</summary>
    void Group(Pic all, double x, double y, double size, int seed)
    {
        int count = 2 + (int)(2 * Chance(seed));
        Drift(all, x, y + 7 * size * count, size * (44 + 34 * count), seed);
        for (int i = 0; i < count; i++)
            all.Add(Grows[(seed + i * 2) % Grows.Length](), x + 78 * size * (i - (count - 1) / 2.0) + 20 * Chance(seed + i), y + 14 * size * i, scale: size * (0.8 + 0.35 * Chance(seed + i + 9)));
    }

    /// <summary>
    /// The same land for a wide window, where the road goes to and fro in three rows: each runs along a step of the slope, and a brook
    /// falls down between them. The game draws the road, its bridges and its fights.
    /// </summary>
    public Pic WideMap()
    {
        var (ground, land) = (new Pic(), new Pic());
        Round(ground, Across ?? Whole ?? Floor, 0);
        // Far away, so that all of it is seen; but not so far that its sun comes round again.
        var (wall, far) = (Made(Wall), Sun == 0 ? 0.5 : 0.75);
        if (IsSnowy)
            land.Fill(G.Round(0.8, [new(-200, WideFoot - 14), new(Width + 200, WideFoot - 14),
                .. Enumerable.Range(-1, 12).Select(i => new P(Width + 60 - i * 240, WideFoot + 26 + 26 * Chance(i + 31)))]),
                Pal.Snow.Light);
        foreach (double aside in new[] { -1, 0, 1 }) land.Add(wall, (0.5 + aside * far) * Width, WideFoot, scale: far);
        Swell(land, Width, WideHeight, WideFoot + 50, 24);
        // The road climbs on the right first, then on the left.
        Step(land, WideRows[2], 330, Width + 300, 5);
        Step(land, WideRows[1], -300, Width - 330, 23);
        Step(land, WideRows[0], -300, Width + 300, 47);
        // Between the rows there is room above each place of a fight, but not where the brook runs.
        foreach (var (i, (row, place)) in new[] { (2, -2.0), (1, -3.1), (0, 3.2) }.Index()) Group(land, Width / 2 + 285 * place, WideRows[row] + (row == 0 ? 165 : 138), 0.6, i * 7);
        foreach (var (i, (row, place)) in new[] { (2, -0.9), (1, -1.5), (1, -0.1) }.Index()) land.Add(Places[i](), Width / 2 + 285 * place, WideRows[row] + 138, scale: 0.5);
        if (Brook is { } water) Run(land, water);
        Enliven(land);
        var sights = Company();
        // Before the road and behind its last bend there is room for large ones.
        See(sights, 0, 215, WideRows[0] + 215, 0.9);
        See(sights, 2, Width / 2 + 940, WideRows[2] + 70, 0.7);
        return AtDusk(ground, land, Width, WideHeight, WideFoot, sights);
    }

    /// <summary>There is a stall at the road, in each land another, and the Court's own gate behind its boss.</summary>
    void Enliven(Pic all)
    {
        string[] stalls = ["Cocoa", "Bakery", "Toys"];
        all.Add(Piece(stalls[Array.IndexOf(All, this) % stalls.Length]), Width / 2 - 565, WideRows[0] + 165, scale: 0.8)
            .Add(RaidGate.Whole(), Width / 2 + 576, WideRows[2] + 12, scale: 0.8);
    }

    /// <summary>Whoever stays at home comes as far as this with them, and sits in the light of a fire, left of what the game tells of the next fight.</summary>
    static Pic Company()
    {
        const double x = Width / 2 - 565, y = WideHeight / 2 + 410;
        static Pic One(int who, double near, double far) => Human.Still(Villagers.All[who], new() { Near = near, Far = far }, mood: "Glad");
        return new Pic().Fill(G.Ellipse(x, y, 330, 130), Pal.Halo, solid: false).Add(One(3, 146, -138), x - 82, y - 10, scale: 0.86, flip: true).Add(One(7, 50, -30), x + 84, y - 14, scale: 0.86)
            .Add(Piece("Bonfire"), x, y + 14, scale: 1.05).Add(One(0, 132, -24), x - 132, y + 30, scale: 0.92, flip: true).Add(One(9, 60, -146), x + 138, y + 34, scale: 0.92);
    }

    /// <summary>The edge of the step on which a row of the road runs. Where the road climbs it flattens out.</summary>
    void Step(Pic all, double row, double from, double to, int seed)
    {
        const double apart = 60, high = 58, flat = 260;
        double[] places = [.. Enumerable.Range(0, (int)((to - from) / apart) + 1).Select(i => from + i * apart)];
        double Lip(double x) => row + 58 + 9 * Math.Sin(x / 170 + seed);
        // Here and there the slope is gentle, so that one sees hills and no stripes.
        double Drop(double x) => high * Math.Clamp(Math.Min(x - from, to - x) / flat, 0, 1) * Math.Clamp(0.5 + 0.9 * Math.Sin(x / 230 + seed * 1.7), 0, 1);
        var isIcy = Across is not null;
        var (light, shade) = (isIcy ? Pal.Snow.Light : Pal.Mix(Trodden, "#FFFFFF", 0.2), isIcy ? Water.Shade : Pal.Mix(Trodden, "#4A3B7E", 0.45));
        string Band(Func<double, double> upper, Func<double, double> lower) => G.Round(0.7, [.. places.Select(x => new P(x, upper(x))), .. places.Reverse().Select(x => new P(x, lower(x)))]);
        all.Fill(Band(Lip, x => Lip(x) + Drop(x) * 1.5), shade, 0.2, solid: false).Fill(Band(Lip, x => Lip(x) + Drop(x)), shade, 0.35, solid: false);
        // Only a little light on its lip: white ones looked like tears in the picture.
        all.Fill(Band(x => Lip(x) - Drop(x) * 0.2, x => Lip(x) + Drop(x) * 0.1), light, 0.6, solid: false);
    }

    /// <summary>From a thread far away down to the edge of the picture, wider with each step.</summary>
    static void Run(Pic all, Tone water)
    {
        (double Y, double Half)[] way = [(WideFoot + 8, 2), (WideFoot + 36, 16), (WideRows[2], 34), (WideRows[2] + 100, 38), (WideRows[1], 40), (WideRows[1] + 100, 46),
            (WideRows[0], 48), (WideRows[0] + 110, 56), (WideHeight + 60, 90)];
        string Bed(double rim) =>
            G.Round(0.8, [.. way.Select((at, i) => new P(BrookAt + 12 * Math.Sin(i * 2) - at.Half - rim, at.Y)),
                .. way.Select((at, i) => new P(BrookAt + 12 * Math.Sin(i * 2) + at.Half + rim, at.Y)).Reverse()]);
        all.Fill(Bed(11), Pal.Snow.Light).Fill(Bed(0), water.Shade).Fill(Bed(-7), water.Base);
        foreach (var (i, (y, half)) in way.Skip(1).Index()) all.Line(G.Line(new(BrookAt - half * 0.4, y + 22), new(BrookAt + half * 0.2 * (i % 2), y + 22)), water.Light, 6);
    }

    /// <summary>Carries the road over the brook; (0, 0) is the middle of the road.</summary>
    public static Pic BrookBridge()
    {
        var bridge = new Pic();
        Art.Ground.Bridge(bridge, new(0, 6), new(1, 0), half: 44, reach: 74);
        return bridge;
    }

    static Tone Water => new("#E4FBFF", "#A6DFEE", "#6FB6D6", "#3F7FA8");
}
