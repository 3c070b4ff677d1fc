/*
 * Describes eight lands by colours, numbers and drawing functions, and composes four pictures from
 * them: Field and Near for fights, Map and WideMap for the campaign. The functions draw round
 * their own (0, 0); Made runs one on an empty picture, and Round or Add moves the result into
 * place. Field and the maps go from the ground to the sky over its upper part, then to what stands
 * there, and end with a cut to the frame. Brook marks a land out of doors, IsSnowy brings banks
 * and waves, and Way, Whole and Across alter the ground for particular pictures.
 */
namespace Brindlemoor.Art;

/// <summary>
/// The eight lands in which one fights the Court. (0, 0) is the middle of the field. Behind it stands a wall of things that only
/// this land has, before it lies its own edge; between them is nothing that anybody could hide behind.
/// </summary>
/// <param name="Sky">Its light, from above down to the foot of the wall.</param>
/// <param name="Trodden">The colour to which the ground is worn where they fight.</param>
/// <param name="Floor">The ground, over the whole picture.</param>
/// <param name="Wall">What stands behind the field, on y = 0.</param>
/// <param name="Edge">What lies before it, on y = 0; low, as it must not hide anybody's feet.</param>
/// <param name="Finds">What stands between the bends of the road on the land's map.</param>
public sealed partial record BattleLand(string[] Sky, string Trodden, Action<Pic> Floor, Action<Pic> Wall, Action<Pic> Edge, Func<Pic>[] Finds)
{
    /// <summary>After this the picture begins anew, so that it fills the widest window.</summary>
    public const double Width = 2160;
    /// <summary>
    /// Foot and Rim are measured from the middle of the picture, not from its top: the wall stands
    /// at 1280 - 472 = 808 and the edge at 1280 + 585 = 1865.
    /// </summary>
    const double Height = 2560, Foot = -472, Rim = 585;
    /// <summary>
    /// Unlike Foot, MapFoot is measured from the top of the map.
    /// </summary>
    const double MapWidth = 1080, MapHeight = 1600, MapFoot = 190;

    /// <summary>
    /// These calls run before Planks and WideRows are filled, as static fields are initialised in
    /// the order of the text. It works because the lands read those two inside drawing functions
    /// that run later; a maker that used Planks at once would meet null. The order of the lands
    /// matters as well, since Enliven picks a stall by it.
    /// </summary>
    public static readonly BattleLand[] All = [Path(), Bridge(), Wood(), Files(), Row(), Pass(), House(), Stairs()];

    /// <summary>The ground of a fight.</summary>
    public Pic Field()
    {
        // The ground is gathered on its own so that it can be dyed as one. What goes straight into
        // the other picture, such as the sky, keeps its colours.
        var (ground, all) = (new Pic(), new Pic());
        Round(ground, Floor, 0);
        // The way lies over the floor but under the worn strip, the snow and the shadows that
        // follow. A way that paints the full ground, as that of the stairs does, replaces the
        // floor here.
        if (Way is { } way) Round(ground, way, 0);
        // The strip reaches from the foot of the wall to the rim, 1057 high. Its colour comes in
        // over the first 14 per cent, stays at Worn and is gone again at the lower end, so that no
        // edge shows.
        ground.Fill(G.Rect(0, Height / 2 + Foot, Width, Rim - Foot), Defs.Down((0, Trodden, 0), (0.14, Trodden, Worn), (0.8, Trodden, Worn), (1, Trodden, 0)), solid: false);
        if (IsSnowy) Bank(ground);
        // Shadows come after the snow, because they have to fall on it too.
        Shadow(ground);
        all.Add(ground.Dyed(InEvening), 0, 0);
        Illuminate(all);
        // The ground was painted over the whole height, so the sky now covers the part above the
        // foot of the wall. It must come before the wall, which rises into it.
        all.Fill(G.Rect(0, 0, Width, Height / 2 + Foot), Defs.Down((0.3, Sky[0], 1), (1, Sky[1], 1)));
        // The wall is dyed on its own because the ground has had its dye already. Round runs this
        // function once and repeats the result, so the wall isn't drawn three times over.
        Round(all, p => p.Add(Made(Wall).Dyed(InEvening), 0, 0), Foot);
        Round(all, p => p.Add(Made(Edge).Dyed(InEvening), 0, 0), Rim);
        // The copies that Round sets to the left and right reach far beyond the frame, and here
        // they are cut off.
        return new Pic(Width, Height).Clipped(all, 0, 0, G.Rect(0, 0, Width, Height));
    }

    /// <summary>
    /// What a wide window shows before those who fight, with the edge of their ground near its top: there the picture of the field is too
    /// deep to be seen to its end.
    /// </summary>
    public Pic Near()
    {
        var (land, all) = (new Pic(), new Pic());
        if (IsSnowy)
        {
            // Both waves end at the height of this lower picture instead of that of the field. The
            // farther one comes first, as the nearer one has to cover its foot.
            Wave(land, NearEdge - 54, 46, 3, Pal.Snow.Light, Pal.Snow.Shade, NearHeight);
            Wave(land, NearEdge + 64, 60, 17, Pal.Snow.Light, Pal.Snow.Deep, NearHeight);
        }
        // Round adds half the height to y, so half is taken off beforehand: 160 - 320 + 320 leaves
        // the edge at 160, or at 110 in snow, where it stands in the first wave.
        Round(land, Edge, NearEdge - NearHeight / 2 - (IsSnowy ? 50 : 0), NearHeight);
        all.Add(land.Dyed(InEvening), 0, 0);
        // Whoever looks stands in the dusk.
        all.Fill(G.Rect(0, NearEdge, Width, NearHeight - NearEdge), Defs.Down((0, Dusk, 0), (0.25, Dusk, 0.1), (0.7, Dusk, 0.5), (1, Dusk, 0.6)), solid: false);
        return new Pic(Width, NearHeight).Clipped(all, 0, 0, G.Rect(0, 0, Width, NearHeight));
    }

    /// <summary>
    /// NearEdge is the line, from the top, on which the edge stands and from which the dusk deepens
    /// downwards.
    /// </summary>
    const double NearHeight = 640, NearEdge = 160;

    /// <summary>Deep snow frames the place where they fight: behind them at the foot of the wall, and in long waves before them.</summary>
    static void Bank(Pic all)
    {
        const double middle = Height / 2;
        // The outline starts with its straight upper side, from left to right at 20 above the foot
        // of the wall. The loop then adds the wavy lower side from right to left, so that the two
        // make one closed shape without crossing.
        List<P> back = [new(-200, middle + Foot - 20), new(Width + 200, middle + Foot - 20)];
        for (int i = Bends; i >= -1; i--) back.Add(new(i * Width / (Bends - 1), middle + Foot + 52 + 56 * Chance(i + 31)));
        // The same outline, moved down by 11 and half transparent, goes first and leaves a thin
        // shadow below the snow.
        all.Fill(G.Round(0.8, [.. back.Select(at => at with { Y = at.Y + 11 })]), Pal.Snow.Deep, 0.5, solid: false).Fill(G.Round(0.8, [.. back]), Pal.Snow.Light);
        // Three waves from the farthest to the nearest, at 1652, 1785 and 1970. A wave fills
        // everything down to the end of the picture, so the opposite order would bury the farther
        // ones.
        Wave(all, middle + 372, 70, 3, Pal.Snow.Light, Pal.Snow.Shade);
        Wave(all, middle + 505, 90, 17, Pal.Snow.Light, Pal.Snow.Shade);
        Wave(all, middle + 690, 110, 40, Pal.Snow.Light, Pal.Snow.Deep);
    }

    /// <summary>
    /// Nine bends make eight stretches of 2160 / 8 = 270. Wave takes its heights modulo 8, so bend
    /// 8 has the height of bend 0, and the bends just outside, -1 and 9, repeat 7 and 1. Thus
    /// height and slope both meet where the picture begins anew.
    /// </summary>
    const int Bends = 9;

    /// <summary>Snow from a crest down to the end of the picture.</summary>
    static void Wave(Pic all, double y, double high, int seed, string crest, string foot, double end = Height)
    {
        // Its last bend is its first again.
        P[] line = [.. Enumerable.Range(-1, Bends + 2).Select(i => new P(i * Width / (Bends - 1), y + high * (Chance(seed + (i + Bends - 1) % (Bends - 1)) - 0.5)))];
        // The curve is closed by hand: down to the end, back to the x of its first bend, and up.
        // The colour changes from the top of the crest to 230 below y and stays the same from
        // there on.
        all.Fill(G.Curve(line) + $"V{G.N(end)}H{G.N(line[0].X)}Z", Defs.Along(new(0, y - high / 2), new(0, y + 230), (0, crest, 1), (1, foot, 1)), solid: false);
    }

    /// <summary>What stands before the light throws long shadows over the field, away from it.</summary>
    void Shadow(Pic all)
    {
        const double top = Height / 2 + Foot, length = 620, spread = 0.55;
        // The casts are given in the wall's own measure, with 0 in the middle. A land that sets
        // none has an empty list and gets no shadows.
        foreach (var (x, wide) in Casts)
        {
            // The shadow leans away from the sun by 0.55 of the distance between them. For the
            // barn at -820 with the sun at -300 that is -520 * 0.55 = -286, so its far end lies
            // 286 further left, and is 1.35 times as wide.
            double from = x + Width / 2, away = (x - Sun) * spread;
            all.Fill(G.Poly(new(from - wide, top), new(from + wide, top), new(from + wide * 1.35 + away, top + length), new(from - wide * 1.35 + away, top + length)),
                Defs.Down((0, Dusk, 0.36), (0.45, Dusk, 0.2), (1, Dusk, 0)), solid: false);
        }
    }

    /// <summary>What hangs over one side comes in at the other.</summary>
    static void Round(Pic all, Action<Pic> draw, double y, double height = Height)
    {
        // Drawn once and used three times, so the copies are alike and what is cut off on one side
        // continues on the other. The functions must therefore keep to a width of 2160 round 0.
        var part = Made(draw);
        // The middle copy is added last and lies over what hangs in from the two beside it.
        foreach (double x in new[] { -0.5, 1.5, 0.5 }) all.Add(part, x * Width, y + height / 2);
    }

    /// <summary>The same land on the map of the campaign. The game draws the road and its fights.</summary>
    public Pic Map()
    {
        // The wall isn't made smaller here. The map is half as wide as the wall, so its middle,
        // from -540 to 540, is what remains after the cut.
        var land = new Pic().Add(Made(Wall), MapWidth / 2, MapFoot);
        // Nothing lies on a bridge.
        if (Across is null) Swell(land, MapWidth, MapHeight, MapFoot + 60, 40);
        // The places go down the map, and the index times 5 is the seed of a group, so that
        // neighbouring groups differ but a land looks the same whenever it is drawn.
        foreach (var (i, (x, y)) in new[] { (690.0, 470.0), (440, 500), (330, 862), (610, 838), (430, 1222), (720, 1196), (480, 1560) }.Index()) Group(land, x, y, 0.8, i * 5);
        // The remainder lets a land have fewer finds than there are places; then they begin again.
        // An empty list would fail here.
        foreach (var (i, (x, y)) in new[] { (150.0, 1240.0), (930, 880), (150, 505), (930, 1545) }.Index()) land.Add(Finds[i % Finds.Length](), x, y, scale: 1.15);
        // The map's own ground, if the land has one, takes the place of the fight's.
        return AtDusk(new Pic().Add(Made(Whole ?? Floor), MapWidth / 2, MapHeight / 2), land, MapWidth, MapHeight, MapFoot);
    }

    /// <summary>The way south is long, and lamps are worth more when it gets dark.</summary>
    Pic AtDusk(Pic ground, Pic land, double width, double height, double foot, Pic? company = null)
    {
        // Ground and land are dyed separately because the undyed sky has to come between them:
        // over the ground, but behind the wall. The company comes last and without dye, so that
        // those at the fire keep their warm colours.
        var all = new Pic().Add(ground.Dyed(InEvening), 0, 0).Fill(G.Rect(0, 0, width, foot), Defs.Down((0, Sky[0], 1), (1, Sky[1], 1))).Add(land.Dyed(InEvening), 0, 0).Add(company ?? new Pic(), 0, 0);
        return new Pic(width, height).Clipped(all, 0, 0, G.Rect(0, 0, width, height));
    }

    /// <summary>The wind has piled up the ground of a map, wherever there is wind.</summary>
    void Swell(Pic all, double width, double height, double from, int count)
    {
        // A land without a brook is indoors or in a street, and has no dunes.
        if (Brook is null) return;
        // The places are sorted by y so that nearer dunes cover farther ones; the index is counted
        // after that and serves as their seed. Art.Ground has to be written out, as this record
        // has a method Ground that hides the class.
        foreach (var (i, at) in Enumerable.Range(7, count).Select(i => new P(width * Art.Ground.Halton(i, 2), from + (height - from) * Art.Ground.Halton(i, 3))).OrderBy(static at => at.Y).Index())
        {
            // Half the width is between 60 and 190, then grows with y from 0.7 times at the top
            // towards 1.2 times at the bottom, as nearer things look larger.
            double half = (60 + 130 * Chance(i + 60)) * (0.7 + 0.5 * at.Y / height);
            Art.Ground.Dune(all, at, half, half * (0.24 + 0.1 * Chance(i)), 0.85, i, Pal.Snow.Light, Lee);
        }
    }

    /// <summary>Some of what grows and lies about in this land, close together, the farther ones first.</summary>
    void Group(Pic all, double x, double y, double size, int seed)
    {
        // Chance stays below 1, so this is 2 or 3.
        int count = 2 + (int)(2 * Chance(seed));
        // The row is centred on x: three things at size 0.6 stand at -46.8, 0 and 46.8, each
        // pushed up to 20 to the right. Each stands a little lower than the one before and so
        // covers it. Where a land names nothing that grows, its finds are used.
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
        // Round keeps the height of the field here, so the ground's (0, 0) lies at y = 1280
        // although this map is 1500 high. Whatever a ground draws to fit the rows must take 1280
        // off.
        Round(ground, Across ?? Whole ?? Floor, 0);
        // Far away, so that all of it is seen; but not so far that its sun comes round again.
        var (wall, far) = (Made(Wall), Sun == 0 ? 0.5 : 0.75);
        // The snow is laid before the wall, so that the wall stands on it. Its lower side runs
        // from right to left to close the outline.
        if (IsSnowy) land.Fill(G.Round(0.8, [new(-200, WideFoot - 14), new(Width + 200, WideFoot - 14), .. Enumerable.Range(-1, 12).Select(i => new P(Width + 60 - i * 240, WideFoot + 26 + 26 * Chance(i + 31)))]), Pal.Snow.Light);
        // The copies stand as far apart as one is wide after scaling, so they join. At 0.75 a sun
        // at -300 is seen at 855, and its copies at -765 and 2475 are outside; at 0.5 the next one
        // would be at 2010, within the picture.
        foreach (double aside in new[] { -1, 0, 1 }) land.Add(wall, (0.5 + aside * far) * Width, WideFoot, scale: far);
        Swell(land, Width, WideHeight, WideFoot + 50, 46);
        // The road climbs on the right first, then on the left.
        Step(land, WideRows[2], 330, Width + 300, 5);
        // The steps go from the farthest row to the nearest, and the two upper ones stop 330 short
        // of the side on which the road climbs past them.
        Step(land, WideRows[1], -300, Width - 330, 23);
        Step(land, WideRows[0], -300, Width + 300, 47);
        // Between the rows there is room above each place of a fight, but not where the brook runs.
        foreach (var (i, (row, place)) in new[] { (2, -2.0), (2, -0.9), (2, 3.34), (1, -3.1), (1, -1.05), (1, 0), (1, 2), (0, -2.1), (0, -0.9), (0, 3.2) }.Index().Where(group => Brook is null || group.Index is not (6 or 7 or 8))) Group(land, Width / 2 + 285 * place, WideRows[row] + (row == 0 ? 165 : 138), 0.6, i * 7);
        // The water comes after the steps and groups, because it has to cut through them, and
        // before the stall and the gate.
        if (Brook is { } water) Run(land, water);
        if (Brook is not null) Enliven(land);
        // The index is taken before the filter, so a find that is left out doesn't change the
        // others. With a brook the first one is dropped, since the Court's gate stands there, at
        // 1950.
        foreach (var (i, (x, y, size)) in new[] { (1985.0, WideRows[2] + 10, 1.3), (215, WideRows[0] + 215, 1.05), (560, WideRows[0] + 230, 1), (118, WideRows[0] - 10, 0.8) }.Index().Where(find => Brook is null || find.Index > 0)) land.Add(Finds[i % Finds.Length](), x, y, scale: size);
        return AtDusk(ground, land, Width, WideHeight, WideFoot, Brook is null ? null : Company());
    }

    /// <summary>Under the open sky there is a stall at the road, in each land another, a snowman farther on, and the Court's own gate behind its boss.</summary>
    void Enliven(Pic all)
    {
        string[] stalls = ["Cocoa", "Bakery", "Toys"];
        // The land has to be found in All, or the index is -1 and the lookup fails. The places 0,
        // 1, 2 and 5 give Cocoa, Bakery, Toys and Toys. WideMap keeps these spots free: the groups
        // it leaves out would stand at 481.5 and 1650, and these two stand at 480 and 1650.
        all.Add(Piece(stalls[Array.IndexOf(All, this) % stalls.Length]), Width / 2 - 600, WideRows[0] + 165, scale: 0.8).Add(Piece("Playground"), Width / 2 + 570, WideRows[1] + 138, scale: 0.8);
        all.Add(RaidGate.Whole(), 1950, WideRows[2] + 36, scale: 0.72);
    }

    /// <summary>Whoever stays at home comes as far as this with them, and sits in the light of a fire.</summary>
    static Pic Company()
    {
        // The middle of the fire, at (780, 1160).
        const double x = Width / 2 - 300, y = WideHeight / 2 + 410;
        static Pic One(int who, double near, double far) => Human.Still(Villagers.All[who], new() { Near = near, Far = far }, mood: "Glad");
        // The glow comes first, then the two behind the fire, the fire, and the two before it, so
        // that the flames stand between them. Those on the left are flipped and so turn the other
        // way from those on the right.
        return new Pic().Fill(G.Ellipse(x, y, 330, 130), Pal.Halo, solid: false).Add(One(3, 146, -138), x - 82, y - 10, scale: 0.86, flip: true).Add(One(7, 50, -30), x + 84, y - 14, scale: 0.86)
            .Add(Piece("Bonfire"), x, y + 14, scale: 1.05).Add(One(0, 132, -24), x - 132, y + 30, scale: 0.92, flip: true).Add(One(9, 60, -146), x + 138, y + 34, scale: 0.92);
    }

    /// <summary>The middles of the road's rows, from below, and the foot of the wall behind them.</summary>
    static readonly double[] WideRows = [WideHeight / 2 + 220, WideHeight / 2 + 17, WideHeight / 2 - 186];
    /// <summary>
    /// Counted from the top of the wide map: the foot of the wall is at 475, and the rows are at
    /// 970, 767 and 564. The brook runs at 1222, a little to the right of the middle.
    /// </summary>
    const double WideHeight = 1500, WideFoot = WideHeight / 2 - 275, BrookAt = Width / 2 + 142;

    /// <summary>The edge of the step on which a row of the road runs. Where the road climbs it flattens out.</summary>
    void Step(Pic all, double row, double from, double to, int seed)
    {
        // A step has a point every 60. Lip is the wavy upper line, between 49 and 67 below the
        // row. Drop is how far the slope goes down from there: 0 at both ends, at most 58, reached
        // no sooner than 260 from an end, and 0 again wherever its sine is low enough.
        const double apart = 60, high = 58, flat = 260;
        double[] places = [.. Enumerable.Range(0, (int)((to - from) / apart) + 1).Select(i => from + i * apart)];
        double Lip(double x) => row + 58 + 9 * Math.Sin(x / 170 + seed);
        // Here and there the slope is gentle, so that one sees hills and no stripes.
        double Drop(double x) => high * Math.Clamp(Math.Min(x - from, to - x) / flat, 0, 1) * Math.Clamp(0.5 + 0.9 * Math.Sin(x / 230 + seed * 1.7), 0, 1);
        // A land with its own ground for the wide map takes the colours of snow and water; the
        // others mix theirs from the trodden ground.
        var isIcy = Across is not null;
        var (light, shade) = (isIcy ? Pal.Snow.Light : Pal.Mix(Trodden, "#FFFFFF", 0.2), isIcy ? Water.Shade : Pal.Mix(Trodden, "#4A3B7E", 0.45));
        // The upper line goes from left to right and the lower one comes back, which makes one
        // closed band. The two may touch where Drop is 0.
        string Band(Func<double, double> upper, Func<double, double> lower) => G.Round(0.7, [.. places.Select(x => new P(x, upper(x))), .. places.Reverse().Select(x => new P(x, lower(x)))]);
        // The wider, fainter band lies below the narrower one, so the shade fades out downwards
        // instead of ending in a line.
        all.Fill(Band(Lip, x => Lip(x) + Drop(x) * 1.5), shade, 0.2, solid: false).Fill(Band(Lip, x => Lip(x) + Drop(x)), shade, 0.35, solid: false);
        // Only a little light on its lip: white ones looked like tears in the picture.
        all.Fill(Band(x => Lip(x) - Drop(x) * 0.2, x => Lip(x) + Drop(x) * 0.1), light, 0.6, solid: false);
    }

    /// <summary>From a thread far away down to the edge of the picture, wider with each step.</summary>
    static void Run(Pic all, Tone water)
    {
        (double Y, double Half)[] way = [(WideFoot + 8, 2), (WideFoot + 36, 16), (WideRows[2], 34), (WideRows[2] + 100, 38), (WideRows[1], 40), (WideRows[1] + 100, 46), (WideRows[0], 48), (WideRows[0] + 110, 56), (WideHeight + 60, 90)];
        // Down the left bank and back up the right one. The index is taken before the reversal, so
        // both banks sway by the same amount at the same height and the water keeps its width. A
        // positive rim widens the bed, a negative one narrows it.
        string Bed(double rim) => G.Round(0.8, [.. way.Select((at, i) => new P(BrookAt + 12 * Math.Sin(i * 2) - at.Half - rim, at.Y)), .. way.Select((at, i) => new P(BrookAt + 12 * Math.Sin(i * 2) + at.Half + rim, at.Y)).Reverse()]);
        // Three beds, from wide to narrow: what still shows of each is a bank of snow, a dark rim
        // and the water itself.
        all.Fill(Bed(11), Pal.Snow.Light).Fill(Bed(0), water.Shade).Fill(Bed(-7), water.Base);
        // The first point is skipped, as the water there is hardly wider than a thread. The
        // ripples end in turn at the middle and a little beyond it.
        foreach (var (i, (y, half)) in way.Skip(1).Index()) all.Line(G.Line(new(BrookAt - half * 0.4, y + 22), new(BrookAt + half * 0.2 * (i % 2), y + 22)), water.Light, 6);
    }

    /// <summary>Carries the road over the brook; (0, 0) is the middle of the road.</summary>
    public static Pic BrookBridge()
    {
        // half is half the length along the road, side half the width across it.
        const double half = 69, side = 35, high = 20;
        var p = new Pic();
        void Rail(double y)
        {
            foreach (double x in new[] { -half, 0, half }) p.Rod(new(x, y), new(x, y - high), 11, Pal.DarkWood);
            p.Rod(new(-half - 6, y - high + 6), new(half + 6, y - high + 6), 8, Pal.Wood);
            foreach (double x in new[] { -half, 0, half }) p.Fill(G.Ellipse(x, y - high - 2, 11, 6), Pal.Snow.Light);
        }
        // The far rail has to be drawn before the boards and the near one after them, or the road
        // would not lie between the two.
        Rail(-side + 4);
        // Six boards of 23 fill the length exactly: 6 * 23 = 138 = 2 * 69.
        for (int i = 0; i < 6; i++) p.Two(G.Rect(-half + i * 23, -side, 23, 2 * side + 8, 5), Planks[i % 3], 4);
        Rail(side + 8);
        // The shadow is added outside the outlined bridge, so that it gets no ink line.
        return new Pic().Fill(G.Ellipse(10, side + 16, half + 8, 16), "#3F5F86", 0.35).Add(p.Outline(4), 0, 0);
    }

    /// <summary>
    /// A property and not a field: the lands read it at once while All is being filled, and a field
    /// further down in the text would still be null then.
    /// </summary>
    static Tone Water => new("#E4FBFF", "#A6DFEE", "#6FB6D6", "#3F7FA8");

    /// <summary>
    /// Gives a drawing function an empty picture, so that the result can be dyed, scaled or added
    /// several times.
    /// </summary>
    static Pic Made(Action<Pic> draw)
    {
        var p = new Pic();
        draw(p);
        return p;
    }

    // ---- parts that several lands need --------------------------------------------------------------------------------

    const double Left = -Width / 2, Top = -Height / 2;

    /// <summary>How far: nothing on the ground shall draw the eye from those who fight.</summary>
    const double Worn = 0.4;

    /// <summary>What leads over the field from behind, between both sides. The maps have roads of their own.</summary>
    Action<Pic>? Way { get; init; }

    /// <summary>What stands about in groups on the maps.</summary>
    Func<Pic>[] Grows { get => field ?? Finds; init; }

    /// <summary>The ground on the map, where it isn't that of the fights.</summary>
    Action<Pic>? Whole { get; init; }

    /// <summary>The ground on the wide map, where it isn't that of the fights.</summary>
    Action<Pic>? Across { get; init; }

    /// <summary>The water that the road crosses, out of doors.</summary>
    public Tone? Brook { get; init; }

    /// <summary>The ground of the maps where it is turned away from the light.</summary>
    string Lee { get; init; } = "#93AEDD";

    /// <summary>Snow lies around the field.</summary>
    bool IsSnowy { get; init; }
    /// <summary>Where its light stands behind the wall, and what stands before it: the middle and half the width of each.</summary>
    double Sun { get; init; }
    (double X, double Wide)[] Casts { get; init; } = [];
    const string Dusk = "#5A5FB8";

    /// <summary>
    /// Scattered, but the same for the same i, so a picture comes out alike at each drawing. The
    /// result is at least 0 and below 1, also for a negative i. Callers add different numbers to
    /// their index to get size, place and turn independently.
    /// </summary>
    static double Chance(int i) => Math.Abs(Math.Sin(i * 12.9898 + 4.1) * 43758.5453) % 1;
    /// <summary>
    /// Makes a new picture at each call. A name that isn't in Land.All throws, so a misspelt one is
    /// noticed when the land is drawn, not when it is built.
    /// </summary>
    static Pic Piece(string name) => Land.All.First(piece => piece.Name == name).Make();
    /// <summary>
    /// Fills the full measure of the field round (0, 0), so it belongs at the beginning: it covers
    /// what was drawn before.
    /// </summary>
    static void Ground(Pic p, string color) => p.Fill(G.Rect(Left, Top, Width, Height), color);
    /// <summary>
    /// Puts the ink into a picture of its own, so that light or steam added to the result
    /// afterwards stays without a line.
    /// </summary>
    static Pic Inked(Pic p, double width = 4) => new Pic().Add(p.Outline(width), 0, 0);
    static void Shine(Pic p, double x, double y, double r, double strength = 0.9) => p.Fill(G.Ellipse(x, y, r, r * 0.8), Pal.Halo, strength, solid: false);

    /// <summary>Flat patches over the whole ground: snow, moss, worn places.</summary>
    static void Patches(Pic p, string color, int count, double size, int seed, double opacity = 1)
    {
        for (int i = 0; i < count; i++)
        {
            // Each patch has its own column of the width, so they spread evenly from side to side.
            // Downwards each goes on by 0.618 of the height, and the remainder brings it back in:
            // 1.586 becomes 0.586. Patches are 0.6 to 1.4 times size to either side.
            double x = Left + Width * ((i + 0.5) / count), y = Top + Height * (i * 0.618 + Chance(seed) * 0.7) % Height, w = size * (0.6 + 0.8 * Chance(seed + i)), h = w * 0.36;
            y = Top + (y - Top) % Height;
            p.Fill(G.Blob(new(x - w, y), new(x - w * 0.4, y - h), new(x + w * 0.3, y - h * 0.7), new(x + w, y - h * 0.1), new(x + w * 0.4, y + h * 0.9), new(x - w * 0.5, y + h * 0.7)), color, opacity);
        }
    }

    /// <summary>Something small at many places of the ground, in rows that nobody notices.</summary>
    static void Strew(Pic p, int columns, int rows, int seed, Action<Pic, double, double, int> one)
    {
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                // A number that no other cell of this strewing has. It seeds the place and is
                // handed on, so that the callback can choose kinds by its remainder.
                int i = seed + row * columns + column;
                // Odd rows are shifted by half a column, and each thing by up to 0.6 of a column
                // and 0.7 of a row. The last one may pass the right side a little; Round shows the
                // rest on the left.
                one(p, Left + Width * (column + 0.5 * (row % 2) + 0.6 * Chance(i)) / columns, Top + Height * (row + 0.7 * Chance(i + 500)) / rows, i);
            }
    }

    /// <summary>
    /// Chosen by a remainder of 3, so boards beside each other differ.
    /// </summary>
    static readonly Tone[] Planks = [new("#DDA873", "#C58A56", "#9C6540", "#6E452F"), new("#D19A66", "#B87C4B", "#915C39", "#6E452F"), new("#E0B080", "#CC9461", "#A56F48", "#6E452F")];

    /// <summary>From the foot of the wall towards whoever looks, wider and wider.</summary>
    static string Lane(double x, double half, double rim = 0) => Along(x, wide => -half * wide - rim, wide => half * wide + rim);

    /// <summary>What a wheel left in it, so far from its middle.</summary>
    static string Rut(double x, double half, double at) => Along(x, wide => half * wide * (at - 0.09), wide => half * wide * (at + 0.09));

    /// <summary>
    /// The shared shape of lanes and ruts: left and right get the widening, from 1 at the wall to
    /// 3.8 below the rim, and return distances from the middle. Both sides use the same sway, so a
    /// rut stays within its lane. For a half of 74, a rut at 0.55 runs from 34 to 47 at the wall.
    /// </summary>
    static string Along(double x, Func<double, double> left, Func<double, double> right)
    {
        (double Y, double Sway, double Wide)[] bends = [(Foot - 10, 0, 1), (Foot + 130, 16, 1.25), (Foot + 330, -22, 1.7), (Foot + 600, 26, 2.3), (Rim + 40, -10, 3.1), (Rim + 400, 0, 3.8)];
        return G.Round(0.8, [.. bends.Select(at => new P(x + at.Sway + left(at.Wide), at.Y)), .. bends.Reverse().Select(at => new P(x + at.Sway + right(at.Wide), at.Y))]);
    }

    static void Repeat(double step, Action<double, int> one)
    {
        // The 0.01 catches steps that are rounded: 2160 / 308.571 is slightly above 7 and would
        // otherwise give an eighth house. The first thing stands half a step from the left, so
        // steps that divide the width go on evenly across the seam.
        for (int i = 0; i < Width / step - 0.01; i++) one(Left + step * (i + 0.5), i);
    }

    /// <summary>Snow that lies along the foot of a wall.</summary>
    static void Drift(Pic p, string color, double height = 26)
    {
        // The outline goes along the top from left to right and comes back along the bottom, from
        // 1140 to 1140 - 24 * 95 = -1140, so that it closes without crossing.
        List<P> line = [];
        for (double x = Left - 60; x <= -Left + 60; x += 120) line.Add(new(x, (x / 120 % 2 == 0 ? -0.4 : -1) * height));
        // It thins out towards the field.
        for (int i = 0; i <= 24; i++) line.Add(new(-Left + 60 - i * 95, i % 2 == 0 ? 34 : 8 + 14 * Chance(i)));
        p.Fill(G.Round(0.8, [.. line]), color);
    }

    // ---- the lands ----------------------------------------------------------------------------------------------------

    /// <summary>A meadow behind barns, in a low morning sun. Every milestone has a bill.</summary>
    static BattleLand Path()
    {
        static Pic Milestone()
        {
            var p = new Pic().Two(G.Round(0.5, new(-38, 2), new(-34, -74), new(0, -98), new(34, -74), new(38, 2)), Pal.Stone, 8);
            p.Add(new Pic().Fill(G.Poly(new(-24, -32), new(22, -28), new(20, 30), new(-26, 26)), Pal.White.Light).Line("M-16 -16L12 -14M-17 -2L12 0M-18 12L2 13", Pal.Iron.Base, 4).Fill(G.Circle(-1, -28, 5), Pal.Red.Base), 2, -42, -5);
            // The shadow on the ground stays outside the outline, or it would get an ink line like
            // a solid thing. The other things with a shadow are built in the same way.
            return new Pic().Fill(G.Ellipse(18, 2, 54, 15), "#B98E4E", 0.4).Add(p.Outline(4), 0, 0);
        }
        static void Barn(Pic p, double x, double wide, Tone wall, Tone roof)
        {
            // wide is half the width, and the barn stands with the middle of its foot on (0, 0)
            // until it is added.
            var b = new Pic().Two(G.Poly(new(-wide, 0), new(-wide, -120), new(wide, -120), new(wide, 0)), wall, 12);
            for (double at = -wide + 34; at < wide; at += 44) b.Line(G.Line(new(at, -4), new(at, -116)), wall.Deep, 3.4);
            b.Two(G.Poly(new(-wide - 26, -108), new(-wide * 0.62, -226), new(wide * 0.62, -226), new(wide + 26, -108)), roof, 10);
            b.Fill(G.Round(0.7, new(-wide * 0.68, -206), new(-wide * 0.6, -240), new(wide * 0.6, -240), new(wide * 0.7, -204), new(wide * 0.3, -214), new(0, -200), new(-wide * 0.34, -214)), Pal.Snow.Light);
            // The door takes the wall's colour one step darker, so it fits whatever tone the barn
            // is given.
            b.Two(G.Rect(-34, -82, 68, 82, 4), wall with { Base = wall.Shade, Shade = wall.Deep }, 5).Line("M-30 -78L30 -4M30 -78L-30 -4", wall.Light, 6);
            p.Add(b.Outline(4), x, 4);
        }
        static void Meadow(Pic p)
        {
            // The fight's floor and the map's ground share this; only the fight adds the track.
            Ground(p, "#F0DA92");
            Patches(p, "#FBF6E6", 26, 150, 3);
            Patches(p, "#E2C272", 12, 120, 21, 0.7);
        }
        static void Stubble(Pic p) => Strew(p, 24, 30, 0, (q, x, y, i) =>
        {
            // The strip where they fight, from -330 to 400, stays free of stubble. The cells there
            // are still counted, so the numbers of the others don't depend on it.
            if (y is < -330 or > 400) q.Line($"M{G.N(x - 9)} {G.N(y)}l-4 -17M{G.N(x)} {G.N(y)}l1 -22M{G.N(x + 9)} {G.N(y)}l5 -16", i % 3 == 0 ? "#B98A34" : "#D2A33F", 5);
        });
        return new(["#6A4BA8", "#FFB98A"], "#EFD692", p =>
        {
            Meadow(p);
            // the track runs where they fight
            p.Fill(G.Round(0.8, [.. Enumerable.Range(0, 13).Select(i => new P(Left - 180 + i * 210, -92 - 34 * (i % 2))), .. Enumerable.Range(0, 13).Select(i => new P(-Left + 180 - i * 210, 96 + 34 * (i % 2)))]), "#D9A56C");
            // Two ruts, drawn over the track and within its edges, which lie near -92 and 96.
            foreach (double y in new[] { -44.0, 40 }) p.Line(G.Curve([.. Enumerable.Range(0, 13).Select(i => new P(Left - 180 + i * 210, y + 12 * (i % 2)))]), "#BC8450", 15, 0.7);
            Stubble(p);
        }, p =>
        {
            // The light is centred on x = -300, the same number as Sun below. Move one without the
            // other and the shadows no longer point away from it.
            p.Fill(G.Circle(-300, -150, 190), Defs.Radial((0, "#FFFBE0", 1), (0.3, "#FFF0B4", 0.9), (1, "#FFE9A0", 0)), solid: false).Fill(G.Circle(-300, -150, 52), "#FFFDF0");
            p.Fill(G.Blob(new(Left - 100, 20), new(-700, -86), new(-260, -46), new(180, -104), new(700, -50), new(-Left + 100, 20)), "#E9C98E");
            // The barns at -820, 60 and 640 appear again in Casts with a little less than half
            // their width. A barn that is moved needs its shadow moved too.
            Barn(p, -820, 150, Pal.Brick, Pal.Straw);
            Barn(p, 60, 190, Pal.Wood, Pal.Brick);
            Barn(p, 640, 130, Pal.Red, Pal.Straw);
            foreach (var (x, k) in new[] { (-560.0, 0.9), (-470, 0.7), (370, 0.85), (910, 0.9) }) p.Add(Piece("Rick"), x, 6, scale: k);
            Drift(p, "#FBF6E6", 14);
            Bulbs(p, -230);
            p.Add(Milestone(), -270, 44).Add(Milestone(), 480, 40);
        }, p =>
        {
            foreach (var (x, name) in new[] { (-900.0, "Grass"), (-470, "Grass"), (-60, "Grass"), (440, "Grass"), (760, "Haycart") }) p.Add(Piece(name), x, 20);
            p.Add(Milestone(), -380, 60).Add(Milestone(), 560, 70);
        }, [Milestone, () => Piece("Haycart"), () => Piece("Rick"), () => Piece("Larch")]) { Whole = p => { Meadow(p); Stubble(p); }, Grows = [() => Piece("Larch"), () => Piece("Larch"), () => Piece("Rick"), () => Piece("Grass")], Evening = "#F0B7B0", Ring = ["#FFE9B0", "#D9A05A", "#FFE9B0"], Fence = (Pal.Wood, Pal.Wood), IsSnowy = true, Lee = "#CB9F6C", Sun = -300, Brook = Water, Casts = [(-820, 130), (-560, 34), (60, 165), (370, 34), (640, 112), (910, 34)] };
    }

    /// <summary>The frozen river below the bridge, by torchlight: whoever can't pay the toll above goes to the market down here.</summary>
    static BattleLand Bridge()
    {
        static Pic Toll()
        {
            var p = new Pic().Rod(new(0, 4), new(0, -124), 14, Pal.DarkWood).Two(G.Circle(0, -130, 46), Pal.Red, 8).Fill(G.Circle(0, -130, 31), Pal.White.Light).Add(new Pic().Two(G.Circle(0, 0, 18), Pal.Yellow, 4), 0, -130);
            return new Pic().Fill(G.Ellipse(14, 4, 34, 10), "#5B7FC0", 0.35).Add(p.Outline(4), 0, 0);
        }
        // Whoever takes the toll has it warm.
        static Pic Booth()
        {
            var p = new Pic().Two(G.Rect(-92, -128, 184, 134, 5), Pal.Wood, 9);
            // Six strips, red and white in turn, with gaps of 16 through which the wood shows.
            for (int i = 0; i < 6; i++) p.Fill(G.Rect(-88 + i * 31, -34, 15, 38), i % 2 == 0 ? Pal.Red.Base : Pal.White.Light);
            p.Fill(G.Rect(-64, -112, 128, 62, 6), Pal.DarkWood.Deep).Fill(G.Rect(-56, -105, 112, 50, 4), Pal.Window).Line("M0 -105V-55M-56 -80H56", Pal.DarkWood.Base, 5).Two(G.Rect(-74, -52, 148, 15, 4), Pal.DarkWood, 4);
            p.Two(G.Poly(new(-118, -122), new(-76, -186), new(76, -186), new(118, -122)), Pal.Red, 9).Fill(G.Round(0.7, new(-96, -166), new(-84, -200), new(84, -200), new(98, -164), new(56, -174), new(20, -156), new(-30, -172), new(-62, -156)), Pal.Snow.Light);
            var all = new Pic().Fill(G.Ellipse(24, 6, 124, 20), "#5A3A4C", 0.4).Add(p.Outline(4), 0, 0);
            // The light goes on after the ink and so lies over the booth and its outline.
            Shine(all, 0, -78, 130, 0.55);
            return all;
        }
        static void River(Pic p, double from, double to)
        {
            p.Fill(G.Rect(Left, from, Width, to - from), "#A9DDE6");
            for (int i = 0; i < 26; i++)
            {
                // Place and size come from three separate rows of numbers, so a floe's size tells
                // nothing about where it lies.
                double x = Left + Width * Chance(i + 9), y = from + (to - from) * Chance(i + 70), w = 46 + 70 * Chance(i + 130);
                p.Fill(G.Poly(new(x - w, y), new(x - w * 0.4, y - w * 0.26), new(x + w * 0.5, y - w * 0.22), new(x + w, y + w * 0.06), new(x + w * 0.2, y + w * 0.3), new(x - w * 0.6, y + w * 0.2)), i % 3 == 0 ? "#F2FDFF" : "#D2F1F5");
            }
        }
        // One arch after another, and a light on each pillar.
        static void Arches(Pic p)
        {
            // 2160 / 432 gives five arches, with their pillars halfway between the middles.
            const double step = 432, deck = -262;
            Tone stone = new("#C9C2EE", "#A79FD6", "#7F77B4", "#554E88");
            Repeat(step, (x, i) =>
            {
                string gap = $"M{G.N(x - 168)} 10V-88A168 132 0 0 1 {G.N(x + 168)} -88V10Z";
                // The stone is 1 wider on either side than its step, so no seam shows between
                // neighbours. The opening isn't cut out: it is dark air painted over the stone.
                p.Fill(G.Rect(x - step / 2 - 1, deck, step + 2, -deck + 10), stone.Base).Fill(gap, Defs.Down((0, "#2B2E78", 1), (1, "#5B6FC4", 1))).Line(gap, stone.Deep, 7);
                for (int n = 0; n < 9; n++)
                {
                    // Nine joints, at 10, 30 and so on to 170 degrees, start just outside the
                    // opening and point outwards like the stones of an arch.
                    var (sin, cos) = Math.SinCos(Math.PI * (n + 0.5) / 9);
                    p.Line(G.Line(new(x + 174 * cos, -88 - 138 * sin), new(x + 200 * cos, -88 - 160 * sin)), stone.Shade, 5);
                }
                p.Fill(G.Ellipse(x, -14, 150, 90), Pal.Halo, 0.5, solid: false);
            });
            // The deck goes over the finished arches in one piece, and the lamps come after it, so
            // that they stand on it.
            p.Fill(G.Rect(Left, deck - 26, Width, 30), stone.Shade).Fill(G.Rect(Left, deck - 34, Width, 14), Pal.Snow.Light);
            Repeat(step, (x, _) =>
            {
                Shine(p, x - step / 2, deck - 62, 120, 1);
                p.Add(LoadingArt.Lantern(), x - step / 2, deck - 34, scale: 0.5);
            });
        }
        // Returns a function and not a picture, so the piece is looked up and drawn only when a
        // group needs it. The darker disc lies 10 lower and gives the floe its thickness.
        static Func<Pic> Floating(string name) => () => new Pic().Fill(G.Ellipse(0, 12, 84, 24), "#8CC4D6").Fill(G.Ellipse(0, 2, 84, 24), "#FFFFFF").Add(Piece(name), 0, 0);
        // From above it bends from bank to bank, as the fights do. What stands beside it stands on floes.
        static void Planked(Pic p)
        {
            const double half = 92, step = 46;
            P[] bends = [new(-390, 620), new(390, 520), new(390, 250), new(-390, 150), new(-390, -120), new(390, -220), new(390, -490), new(-390, -590)];
            foreach (var (x, y) in new[] { (-390.0, 440.0), (390, 80), (-390, -295), (390, 745) })
                p.Fill(G.Blob(new(x - 150, y + 14), new(x - 60, y - 44), new(x + 80, y - 40), new(x + 152, y + 12), new(x + 50, y + 52), new(x - 80, y + 50)), "#8CC4D6").Fill(G.Blob(new(x - 150, y), new(x - 60, y - 56), new(x + 80, y - 52), new(x + 152, y), new(x + 50, y + 38), new(x - 80, y + 36)), "#FFFFFF");
            // Shadows are gathered apart from the planks, so that no leg of the way throws its
            // shadow over the boards of another.
            var (planks, shade) = (new Pic(), new Pic());
            // Those that go up lie below those that go across.
            foreach (var i in new[] { 1, 3, 5, 0, 2, 4, 6 })
            {
                var (from, way) = (bends[i], bends[i + 1] - bends[i]);
                double length = Math.Sqrt(way.X * way.X + way.Y * way.Y);
                // along has the length 1 and across stands at a right angle to it, so distances
                // can be given along and beside the way, whichever direction a leg has.
                P along = way * (1 / length), across = new(-along.Y, along.X);
                // The boards begin and end nearly half a width beyond the two bends, which fills
                // the corners. The first leg is about 786 long and gets 21 boards.
                for (double at = -half + step / 2; at < length + half; at += step)
                {
                    // Grows by 46 from board to board, which leaves 1 when divided by 3, so the
                    // three tones take turns. The 900 for each leg gives its boards other uneven
                    // ends.
                    int n = (int)(at + half) + 900 * i;
                    // A board is 43 long in steps of 46, which leaves a gap of 3. Each end sticks
                    // out by its own amount, up to 12.
                    P middle = from + along * at, side = along * (step / 2 - 1.5), left = across * (half + 12 * Chance(n)), right = across * -(half + 12 * Chance(n + 7)), down = new(10, 26);
                    planks.Two(G.Poly(middle - side + left, middle + side + left, middle + side + right, middle - side + right), Planks[n % 3], 4);
                    shade.Fill(G.Poly(middle - side * 1.2 + left + down, middle + side * 1.2 + left + down, middle + side * 1.2 + right + down, middle - side * 1.2 + right + down), "#6FA3BC");
                }
            }
            p.Add(shade, 0, 0).Add(planks.Outline(4), 0, 0);
        }
        return new(["#1D2468", "#C98AC0"], "#A9DDF5", p =>
        {
            Ground(p, "#8CCBEE");
            Patches(p, "#74B6E2", 16, 210, 5, 0.8);
            Patches(p, "#C9EBFA", 14, 130, 33, 0.7);
            // What skates have drawn, and where the ice has groaned.
            Strew(p, 7, 16, 60, (q, x, y, i) =>
            {
                double w = 60 + 90 * Chance(i + 4);
                // A third of the places get a zigzag crack, the rest a flat bow as from a skate.
                if (i % 3 == 0) q.Line($"M{G.N(x - w)} {G.N(y)}l{G.N(w * 0.5)} -12l{G.N(w * 0.3)} 16l{G.N(w * 0.7)} -10", "#E6F8FF", 4, 0.8);
                else q.Line(G.Curve(new(x - w, y), new(x, y - w * 0.14), new(x + w, y + w * 0.1)), "#E6F8FF", 5, 0.55);
            });
        }, p =>
        {
            p.Fill(G.Poly(new(Left, -330), new(-900, -450), new(-620, -350), new(-380, -480), new(-90, -370), new(220, -500), new(480, -360), new(820, -470), new(-Left, -330), new(-Left, 0), new(Left, 0)), "#8E8FDE");
            // The trees stand at -270, behind the bridge, which is drawn next and hides their
            // feet.
            foreach (var (x, k) in new[] { (-950.0, 0.9), (-760, 0.7), (-250, 0.75), (330, 0.8), (720, 0.7), (960, 0.9) }) p.Add(Piece("Pine2"), x, -270, scale: k);
            Arches(p);
            Drift(p, Pal.Snow.Light, 26);
            // Light lies at the four stalls, at the same x as they have below.
            foreach (double x in new[] { -640.0, -330, 330, 640 }) p.Fill(G.Ellipse(x, 6, 210, 70), Pal.Halo, 0.8, solid: false);
            p.Add(Booth(), -640, 6, scale: 1.15).Add(Booth(), 640, 6, scale: 1.15).Add(Piece("Cocoa"), -330, 16, scale: 1.5).Add(Piece("Bakery"), 330, 16, scale: 1.5).Add(Toll(), 0, 10, scale: 1.45);
            Bulbs(p, -236);
        }, p => Repeat(540, (x, i) => p.Add(Piece(i % 2 == 0 ? "Barrels" : "Crates"), x, 56).Add(Piece("Ice"), x + 250, 66, scale: 0.8)), [() => new Pic().Add(Booth(), 0, 0, scale: 0.62), () => Piece("Barrels"), () => Piece("Crates"), Toll])
        {
            // The Court's own sign lies frozen in the ice, where it once fell off the bridge.
            Ring = ["#F0607A", "#F4FBFF", "#F0607A", "#FFD75E"],
            Evening = "#A9A8F2", IsSnowy = true,
            Grows = [Floating("Larch"), Floating("Spruce"), Floating("Ice"), Floating("Larch"), Floating("Rock0")],
            Whole = p => { River(p, Top, -Top); Planked(p); },
            // The bank of the river, with a frozen pool here and there.
            Across = p =>
            {
                Ground(p, "#DDEDF8");
                Patches(p, "#FFE3CC", 18, 190, 23, 0.75);
                Patches(p, "#8FDCE8", 20, 120, 5);
                // A white bed for each row of the road. Round will add 1280, so it is taken off
                // here: the row at 970 is drawn at -310 and ends up at 970 again.
                foreach (var (i, row) in WideRows.Index()) p.Fill(G.Round(0.8, [.. Enumerable.Range(0, 13).Select(x => new P(Left - 60 + x * 190, row - Height / 2 - 64 - 22 * Chance(x + i * 9))), .. Enumerable.Range(0, 13).Select(x => new P(-Left + 60 - x * 190, row - Height / 2 + 66 + 10 * Chance(x + i * 7)))]), "#FFFFFF");
            },
            Brook = Water,
        };
    }

    /// <summary>Green dusk below old trees; each tenth has a gate, and each gate a lantern.</summary>
    static BattleLand Wood()
    {
        Tone bark = new("#6E6157", "#4B4244", "#352F39", "#221E2B"), moss = new("#A5C66A", "#76A052", "#4C7A49", "#2E5540");
        Pic Gate()
        {
            var p = new Pic().Rod(new(-84, 4), new(-84, -150), 20, Pal.DarkWood).Rod(new(84, 4), new(84, -150), 20, Pal.DarkWood);
            for (int i = 0; i < 5; i++) p.Fill(G.Poly(new(-74 + i * 30, -70), new(-46 + i * 30, -70), new(-52 + i * 30, -48), new(-80 + i * 30, -48)), i % 2 == 0 ? Pal.Red.Base : Pal.White.Light);
            var all = new Pic().Fill(G.Ellipse(0, 4, 120, 16), "#16402F", 0.45).Add(p.Outline(4), 0, 0);
            // The glow is added after the gate's ink, and the lamp after the glow, so that the
            // lamp stays clear in its own light.
            foreach (double x in new[] { -84.0, 84 })
            {
                Shine(all, x, -168, 120);
                all.Add(Inked(new Pic().Two(G.Round(0.4, new(-18, 18), new(-20, -16), new(0, -30), new(20, -16), new(18, 18)), Pal.Iron, 4).Fill(G.Rect(-11, -13, 22, 26, 4), Pal.Window)), x, -172);
            }
            return all;
        }
        void Trunk(Pic p, double x, double w, bool isNear)
        {
            // Far trunks take a flat green instead of bark, get neither moss nor ink, and stand 26
            // higher, so that they sink back behind the near ones.
            Tone t = isNear ? bark : new("#3F6A58", "#34594E", "#284741", "#1F3834");
            var trunk = new Pic().Two(G.Round(0.6, new(-w * 1.7, 12), new(-w, -60), new(-w * 0.86, -520), new(w * 0.86, -520), new(w, -60), new(w * 1.8, 14), new(w * 0.5, 2), new(-w * 0.4, 10)), t, w * 0.3);
            if (isNear)
            {
                trunk.Line(G.Curve(new(-w * 0.3, -60), new(-w * 0.1, -170), new(-w * 0.34, -300)), t.Deep, 5).Line(G.Curve(new(w * 0.4, -90), new(w * 0.24, -200), new(w * 0.44, -290)), t.Deep, 5);
                trunk.Two(G.Blob(new(-w * 1.5, 8), new(-w * 1.05, -44), new(-w * 0.5, -20), new(0, -34), new(w * 0.2, 6)), moss, 5);
                p.Add(trunk.Outline(4), x, 0);
            }
            else p.Add(trunk, x, -26);
        }
        return new(["#12352F", "#3E7A5C"], "#76A263", p =>
        {
            Ground(p, "#5D8C5E");
            Patches(p, "#77A566", 24, 170, 5);
            Patches(p, "#467352", 18, 150, 33, 0.8);
            foreach (double x in new[] { -700.0, 0, 700 }) p.Fill(G.Ellipse(x, -330, 330, 150), Pal.Halo, 0.42, solid: false);
            // Clover, twigs and leaves take turns by the remainder of i.
            Strew(p, 13, 17, 0, (q, x, y, i) =>
            {
                if (i % 3 == 0) q.Fill(G.Ellipse(x, y, 13, 7), "#8FBF6C").Fill(G.Ellipse(x + 15, y + 5, 9, 5), "#8FBF6C");
                else if (i % 3 == 1) q.Line($"M{G.N(x)} {G.N(y)}q9 -13 23 -9", "#33583F", 5).Line($"M{G.N(x + 8)} {G.N(y - 9)}l4 -11", "#33583F", 4);
                else q.Fill(G.Blob(new(x - 10, y), new(x, y - 7), new(x + 12, y - 2), new(x + 2, y + 5)), "#A98652");
            });
        }, p =>
        {
            // The far trunks come first and closer together, so that the near ones stand before
            // them. Each is pushed to the right by its number, so the rows don't look planted.
            Repeat(154, (x, i) => Trunk(p, x + 50 * Chance(i), 20 + 13 * Chance(i + 20), false));
            Repeat(360, (x, i) => Trunk(p, x + 60 * Chance(i + 3), 44 + 15 * Chance(i + 5), true));
            // The gates stand at the same three places from which the roads start in Way; the two
            // lists have to change together.
            p.Add(Gate(), -110, 24).Add(Gate(), 640, 24).Add(Gate(), -830, 24);
            Repeat(180, (x, i) => p.Add(Piece(i % 3 == 0 ? "Fern" : i % 3 == 1 ? "Bush0" : "Tuft"), x + 40 * Chance(i), 18, scale: 0.75));
            // boughs hang into the picture
            p.Fill(G.Round(0.9, [new(Left - 90, -900), .. Enumerable.Range(0, 19).Select(i => new P(Left - 90 + i * 130, i % 2 == 0 ? -326 : -268)), new(-Left + 90, -900)]), "#1B473A").Fill(G.Round(0.9, [new(Left - 90, -900), .. Enumerable.Range(0, 19).Select(i => new P(Left - 90 + i * 130, i % 2 == 0 ? -404 : -350)), new(-Left + 90, -900)]), "#12352F");
        }, p =>
        {
            Repeat(240, (x, i) => p.Add(Piece(i % 4 == 0 ? "Toadstool" : i % 4 == 1 ? "Fern" : i % 4 == 2 ? "Stump" : "Bush1"), x + 70 * Chance(i), 40 + 40 * Chance(i + 8), scale: i % 4 == 0 ? 0.7 : 1));
        }, [Gate, () => Piece("Toadstool"), () => Piece("Stump"), () => Piece("Spruce")])
        {
            Grows = [() => Piece("Spruce"), () => Piece("Spruce"), () => Piece("Bush0"), () => Piece("Fern"), () => Piece("Toadstool")],
            // The toll is for this road.
            Way = p =>
            {
                foreach (double x in new[] { -110.0, 640, -830 })
                {
                    // From wide to narrow: a dark border 16 beyond the lane, the lane, and a
                    // lighter strip within it, 6 further left.
                    p.Fill(Lane(x, 66, 16), "#4E7A4F", 0.9).Fill(Lane(x, 66), "#B79A6A").Fill(Lane(x - 6, 44), "#CDB382", 0.8);
                    for (int i = 0; i < 26; i++)
                    {
                        // down is how near a spot is, from 0 at the wall to 1 at the front. The
                        // spread to the sides grows threefold with it, and the size of the prints
                        // too, so that they keep to the widening road.
                        double down = Chance(i + 7), y = Foot + 60 + down * 900, at = x + (Chance(i + 90) - 0.5) * 100 * (1 + 2 * down);
                        if (i % 2 == 0) p.Fill(G.Ellipse(at, y, 9 + 9 * down, 5 + 4 * down), "#9A7C50", 0.8);
                        else p.Fill(G.Blob(new(at - 12, y), new(at, y - 8), new(at + 14, y - 2), new(at + 2, y + 6)), i % 3 == 0 ? "#D98A4A" : "#8FBF6C");
                    }
                }
            },
            Evening = "#B4C4DA", Ring = ["#B7DB84", "#5D8C5E", "#B7DB84"], Fence = (Pal.DarkWood, Pal.Red), IsSnowy = true, Lee = "#2F6350", Sun = 120, Brook = Water, Casts = [(-900, 46), (-540, 50), (-330, 34), (-40, 44), (200, 50), (520, 38), (900, 50)],
        };
    }

    /// <summary>Shelves up into the dark. The floor is ice, and what lies in it has been answered.</summary>
    static BattleLand Files()
    {
        Tone shelf = new("#5873C9", "#3D54A6", "#2B3C82", "#1B275C");
        // The letter is drawn straight round its middle and turned when it is added, so it keeps
        // its place whatever the turn.
        Pic Letter(string seal, double turn) => new Pic().Add(new Pic().Fill(G.Rect(-44, -28, 88, 56, 5), "#C5DCFA").Line("M-40 -24L0 6L40 -24", "#7FA0DC", 5).Fill(G.Circle(0, 5, 9), seal), 0, 0, turn);
        Pic Cabinet()
        {
            var p = new Pic().Two(G.Rect(-52, -150, 104, 152, 6), shelf, 9);
            for (int i = 0; i < 3; i++) p.Fill(G.Rect(-40, -140 + i * 48, 80, 40, 4), shelf.Light).Fill(G.Rect(-17, -128 + i * 48, 34, 12, 3), Pal.White.Light).Fill(G.Rect(-11, -112 + i * 48, 22, 6, 3), Pal.Yellow.Base);
            return new Pic().Fill(G.Ellipse(16, 2, 74, 17), "#16235C", 0.4).Add(p.Outline(4), 0, 0);
        }
        void Lamp(Pic p, double x, double y)
        {
            // The light lies below the shade and is drawn first, so that cord and lamp stand out
            // against it.
            Shine(p, x, y + 40, 240, 1);
            p.Line(G.Line(new(x, y - 420), new(x, y - 20)), Pal.Ink, 6).Add(Inked(new Pic().Two(G.Poly(new(-54, 16), new(-22, -26), new(22, -26), new(54, 16)), Pal.Yellow, 7).Fill(G.Ellipse(0, 18, 30, 12), Pal.FireWhite)), x, y);
        }
        return new(["#0D1440", "#1D2B6E"], "#6C97E5", p =>
        {
            Ground(p, "#5B84D8");
            // 12 columns of 180 and 16 rows of 160 fill 2160 by 2560 exactly, so the tiles go on
            // across the seam.
            for (int row = 0; row < 16; row++)
                for (int column = 0; column < 12; column++)
                {
                    double x = Left + column * 180, y = Top + row * 160;
                    p.Fill(G.Rect(x + 5, y + 5, 170, 150, 12), (row + column) % 2 == 0 ? "#7AA5EE" : "#6C97E5").Fill(G.Poly(new(x + 18, y + 62), new(x + 84, y + 14), new(x + 108, y + 14), new(x + 18, y + 82)), "#A8CAFB", 0.6);
                    int i = row * 12 + column;
                    // Every third tile holds a letter, turned by up to 35 degrees and partly
                    // transparent, so that it seems to lie in the ice.
                    if (i % 3 == 1) p.Add(Letter(i % 2 == 0 ? Pal.Red.Base : Pal.Purple.Base, Chance(i) * 70 - 35), x + 92, y + 84, opacity: 0.62);
                }
            foreach (double x in new[] { -720.0, 0, 720 }) p.Fill(G.Ellipse(x, -250, 380, 230), Pal.Halo, 0.5, solid: false);
        }, p =>
        {
            p.Fill(G.Rect(Left, -820, Width, 824), shelf.Deep);
            Repeat(216, (x, i) =>
            {
                // Rows are counted from the floor upwards, and the mixing with the dark grows with
                // them: the books from 0 to 0.64, the boards from 0 to 0.56.
                for (int row = 0; row < 5; row++)
                {
                    double y = -112 - row * 128;
                    p.Fill(G.Rect(x - 98, y, 196, 104), "#141D4E");
                    for (int book = 0; book < 7; book++)
                    {
                        // Between 62 and 96, so that a book always fits below the next board,
                        // which is 104 above.
                        double tall = 62 + 34 * Chance(i * 40 + row * 7 + book);
                        string paper = ((i + row * 2 + book) % 5) switch { 0 => Pal.Red.Shade, 1 => "#DCE8FB", 2 => "#A9C0EC", 3 => "#DCE8FB", _ => "#7F9BDA" };
                        // A number of 0.14 or less leaves a gap in the row. The test uses other
                        // factors than the height, so gaps and sizes don't go together.
                        if (Chance(i * 91 + row * 13 + book) > 0.14) p.Fill(G.Rect(x - 92 + book * 26, y + 104 - tall, 23, tall, 2), Pal.Mix(paper, "#141D4E", row * 0.16)).Fill(G.Rect(x - 87 + book * 26, y + 118 - tall, 13, 14, 2), Pal.Mix("#FFFFFF", "#141D4E", 0.1 + row * 0.16));
                    }
                    p.Fill(G.Rect(x - 108, y + 104, 216, 20), Pal.Mix(shelf.Base, "#141D4E", row * 0.14));
                }
                // The upright comes after the books and boards of its shelf and covers their left
                // ends.
                p.Fill(G.Rect(x - 108, -820, 15, 824), shelf.Shade).Line(G.Line(new(x - 100, -820), new(x - 100, 0)), Pal.Ink, 3);
            });
            // heat that belongs to others leaks from these
            foreach (double x in new[] { -470.0, 340 })
            {
                p.Add(Inked(new Pic().Two(G.Rect(-30, -640, 60, 640, 8), Pal.Clay, 11).Two(G.Rect(-42, -250, 84, 34, 8), Pal.Clay, 6).Two(G.Rect(-42, -44, 84, 34, 8), Pal.Clay, 6)).Line("M-8 -196l20 22l-16 14l24 26", Pal.Ink, 8), x, 6);
                foreach (var (dx, dy, r) in new[] { (34.0, -170.0, 24.0), (66, -206, 32), (96, -256, 38) }) p.Fill(G.Circle(x + dx, dy, r), "#FFFFFF", 0.55);
            }
            // The lamps hang over the three pools of light on the floor, at the same x.
            foreach (double x in new[] { -720.0, 0, 720 }) Lamp(p, x, -150);
            p.Fill(G.Rect(Left, -4, Width, 14), Pal.Ink, 0.7).Add(Cabinet(), -250, 34).Add(Cabinet(), -142, 34).Add(Cabinet(), 560, 34);
        }, p =>
        {
            Repeat(360, (x, i) =>
            {
                // Four sheaves from the bottom up, 17 apart, each a little aside and turned by up
                // to 6 degrees.
                for (int n = 0; n < 4; n++) p.Add(Inked(new Pic().Fill(G.Rect(-58, -9, 116, 18, 4), n % 2 == 0 ? "#F2F6FF" : "#BFD2F5"), 3.4), x + 9 * Chance(i * 4 + n), 60 - n * 17, Chance(i + n * 5) * 12 - 6);
                p.Add(Inked(new Pic().Add(Letter(Pal.Red.Base, -12), 0, 0), 3.4), x + 120, 76);
            });
        }, [Cabinet, () => Inked(Letter(Pal.Red.Base, -14), 3.4), Cabinet, () => Piece("Crates")]) { Evening = "#C8C6FA", Ring = ["#7FE0FF", "#3F7BE8", "#7FE0FF", "#FFD75E"], Fence = (Pal.Blue, Pal.Yellow) };
    }

    /// <summary>A street at night. All doors are blue, one window is awake.</summary>
    static BattleLand Row()
    {
        Tone wall = new("#8C7FC4", "#6A5EA4", "#4D4383", "#2F285A"), roof = new("#4B4688", "#363168", "#27234F", "#191638");
        static Pic Lantern()
        {
            var p = new Pic().Rod(new(0, 4), new(0, -150), 12, Pal.Iron).Two(G.Round(0.4, new(-20, -150), new(-24, -188), new(0, -206), new(24, -188), new(20, -150)), Pal.Iron, 5).Fill(G.Rect(-12, -184, 24, 28, 4), "#BFE9FF");
            return new Pic().Fill(G.Circle(0, -168, 110), Defs.Radial((0, "#D8F3FF", 0.75), (1, "#9FD4FF", 0)), solid: false).Fill(G.Ellipse(12, 4, 34, 10), "#161238", 0.45).Add(p.Outline(4), 0, 0);
        }
        void House(Pic p, double x, int i)
        {
            var h = new Pic().Two(G.Rect(-130, -310, 260, 314, 4), i % 2 == 0 ? wall : new("#7C8AC8", "#5B6AAA", "#424F88", "#283260"), 12);
            h.Two(G.Poly(new(-148, -296), new(-96, -420), new(96, -420), new(148, -296)), roof, 9).Fill(G.Round(0.7, new(-104, -404), new(-90, -434), new(90, -434), new(106, -404), new(40, -412), new(-30, -398)), Pal.Snow.Light);
            h.Fill(G.Rect(-106, -150, 92, 154, 6), Pal.Blue.Deep).Two(G.Rect(-98, -142, 76, 146, 4), Pal.Blue, 7).Line(G.Rect(-86, -128, 52, 50, 4) + G.Rect(-86, -66, 52, 54, 4), Pal.Blue.Deep, 4).Fill(G.Circle(-34, -68, 6), Pal.Yellow.Base);
            // Of the seven houses the one with the index 3 is in the middle, at x = 0. Another
            // number of houses would move the lit window.
            bool awake = i == 3;
            h.Fill(G.Rect(22, -142, 86, 84, 6), roof.Deep).Fill(G.Rect(30, -134, 70, 68, 3), awake ? Pal.Window : "#39356F").Line("M65 -134V-66M30 -100H100", roof.Deep, 5);
            foreach (double wx in new[] { -66.0, 64 }) h.Fill(G.Rect(wx - 32, -264, 64, 62, 5), roof.Deep).Fill(G.Rect(wx - 25, -257, 50, 48, 3), "#39356F").Line($"M{wx} -257V-209", roof.Deep, 4);
            // icicles as long as the doors
            foreach (var (at, l) in new[] { (-128.0, 96.0), (-100, 58), (-4, 140), (22, 84), (124, 150), (96, 52) }) h.Fill(G.Poly(new(at - 12, -298), new(at + 12, -298), new(at, -298 + l)), Pal.Ice.Light).Fill(G.Poly(new(at, -298), new(at + 12, -298), new(at, -298 + l)), Pal.Ice.Base);
            p.Add(h.Outline(4), x, 0);
            // After the ink and centred on the window, whose middle is 65 to the right of the
            // house's and 100 above the ground.
            if (awake) Shine(p, x + 65, -100, 210, 1);
        }
        return new(["#0E0C30", "#2C2A6B"], "#6662A2", p =>
        {
            Ground(p, "#5B569A");
            // The stones lie flatter the further away they are; of equal ones it would be a wall.
            double y = Top / 2, high = 24;
            for (int row = 0; y < -Top; y += high, row++)
            {
                // Sets the height of this row, which the loop then adds to y. At the foot of the
                // wall it is 34, in the middle of the field 81.2, and never less than 20 or more
                // than 120.
                high = Math.Clamp(34 + (y - Foot) * 0.1, 20, 120);
                // The width is rounded so that a whole number of stones fills the picture. At y =
                // 0 it would be about 121, and 2160 / 121 rounds to 18, so the stones are 120
                // wide.
                double wide = Width / Math.Round(Width / (52 + high * 0.85)), w = wide * 0.45, h = high * 0.42, middle = y + high / 2;
                Repeat(wide, (x, i) =>
                {
                    // Every other row is shifted by half a stone, as masons do. What hangs out on
                    // the right is shown by Round on the left.
                    double at = x + row % 2 * wide / 2;
                    string stone = Pal.Mix("#6E69AE", "#827EC0", Chance(row * 31 + i));
                    p.Fill(G.Round(0.75, new(at - w, middle), new(at - w * 0.75, middle - h), new(at + w * 0.7, middle - h), new(at + w, middle), new(at + w * 0.75, middle + h), new(at - w * 0.72, middle + h)), stone)
                        .Fill(G.Ellipse(at - w * 0.3, middle - h * 0.5, w * 0.38, h * 0.2), "#A5A4DC", 0.4);
                });
            }
            Patches(p, "#CFDCFA", 9, 96, 13, 0.9);
            p.Fill(G.Ellipse(-45, -300, 420, 190), Pal.Halo, 0.5, solid: false);
            Strew(p, 9, 12, 40, (q, x, y, i) => q.Fill(Icons.StarPath(x, y, 8 + i % 3 * 4, 0.3), "#FFFFFF", 0.9));
        }, p =>
        {
            for (int i = 0; i < 40; i++) p.Fill(Icons.StarPath(Left + Width * Chance(i + 2), -440 - 380 * Chance(i + 60), 5 + i % 3 * 3, 0.35), "#E8F2FF", 0.9);
            // The second disc, in the colour of night, covers most of the first and leaves a
            // crescent.
            p.Fill(G.Circle(520, -560, 74), "#F2F7FF").Fill(G.Circle(550, -580, 66), "#1A184A");
            Repeat(308.571, (x, i) => House(p, x, i));
            Drift(p, "#CFDCFA", 10);
            Repeat(540, (x, i) => p.Add(Lantern(), x + 150, 40));
        }, p => Repeat(432, (x, i) =>
        {
            p.Add(Inked(new Pic().Two(G.Rect(-46, -44, 92, 52, 8), Pal.Stone, 7).Fill(G.Blob(new(-50, -40), new(-20, -60), new(24, -58), new(50, -40), new(10, -32)), Pal.Snow.Light)), x, 60);
            p.Add(Piece("Ice"), x + 190, 66, scale: 0.9);
        }), [Lantern, () => Piece("Ice"), () => Piece("Snowman"), () => Piece("Barrels")]) { Evening = "#D6CCFA", Ring = ["#B59BFF", "#6A55D0", "#E6C8FF"], Fence = (Pal.Iron, Pal.Ice), IsSnowy = true };
    }

    /// <summary>White light from everywhere and nowhere. What stopped here is still waiting for the plough.</summary>
    static BattleLand Pass()
    {
        Tone rock = new("#D4D8DC", "#A7ADB5", "#7C838E", "#555C69"), deep = new("#FFFFFF", "#F5F8FA", "#DDE5EA", "#B9C6D0");
        static Pic Cart()
        {
            var p = new Pic().Two(G.Poly(new(-96, -78), new(84, -92), new(96, -30), new(-80, -16)), Pal.Wood, 8).Line("M-88 -58L88 -72M-84 -36L92 -50", Pal.Wood.Deep, 4);
            p.Fill(G.Circle(58, -18, 40), Pal.DarkWood.Shade).Fill(G.Circle(58, -18, 28), Pal.Hide.Base).Line("M58 -46V10M30 -18H86M38 -38L78 2M78 -38L38 2", Pal.DarkWood.Base, 7);
            p.Two(G.Round(0.6, new(-70, -78), new(-50, -132), new(30, -140), new(62, -90)), Pal.Hide, 8);
            // The cart is tilted by 4 degrees, and the snow is laid over it without tilt or ink,
            // so that it looks sunk in.
            return new Pic().Add(p.Outline(4), 0, 0, 4).Fill(G.Blob(new(-140, 14), new(-90, -34), new(-20, -18), new(40, -12), new(130, -30), new(170, 12), new(20, 30)), "#FFFFFF");
        }
        static Pic Late()
        {
            var p = new Pic().Rod(new(0, 4), new(0, -116), 13, Pal.Wood).Two(G.Poly(new(0, -178), new(52, -126), new(0, -74), new(-52, -126)), Pal.Yellow, 7).Line("M0 -154V-120", Pal.Ink, 11).Fill(G.Circle(0, -101, 6.5), Pal.Ink);
            return new Pic().Add(p.Outline(4), 0, 0).Fill(G.Blob(new(-44, 8), new(-8, -16), new(44, 6), new(4, 16)), "#FFFFFF");
        }
        void Crag(Pic p, double x, double w, double h, int i)
        {
            // a to f go round the crag from its left foot over the top to the right one, with w as
            // half its width. mid lies inside, where the faces meet.
            P a = new(-w, 10), b = new(-w * 0.7, -h * 0.62), c = new(-w * 0.2, -h), d = new(w * 0.34, -h * 0.86), e = new(w * 0.82, -h * 0.4), f = new(w, 10), mid = new(w * (0.02 + 0.1 * Chance(i)), -h * 0.5);
            // The whole is filled first, then a light face on the left and a dark one on the right
            // are laid over it; what stays uncovered keeps the middle tone.
            var r = new Pic().Fill(G.Poly(a, b, c, d, e, f), rock.Base).Fill(G.Poly(c, d, e, f, mid), rock.Shade).Fill(G.Poly(a, b, mid), rock.Light).Line(G.Line(mid, new(w * 0.1, 0)), rock.Deep, 5);
            r.Fill(G.Round(0.6, new(-w * 0.5, -h * 0.78), c, d, new(w * 0.62, -h * 0.62), new(w * 0.2, -h * 0.72), new(0, -h * 0.6), new(-w * 0.2, -h * 0.76)), "#FFFFFF");
            p.Add(r.Outline(4, "#59606E"), x, 0);
        }
        return new(["#EDF1F3", "#FFFFFF"], "#DCE9F8", p =>
        {
            Ground(p, "#EEF2F4");
            Patches(p, "#FFFFFF", 26, 230, 8);
            Patches(p, "#D6DEE4", 22, 150, 44, 0.8);
            // drifts lie across the way, as the storm left them
            Strew(p, 6, 13, 9, (q, x, y, i) =>
            {
                double w = 100 + 90 * Chance(i + 3);
                // A grey shape first and a white one slightly above it, so that grey shows along
                // the lower side only.
                q.Fill(G.Blob(new(x - w, y + 6), new(x - w * 0.2, y - 26), new(x + w, y + 2), new(x + w * 0.1, y + 13)), "#C6D1D9").Fill(G.Blob(new(x - w, y + 2), new(x - w * 0.2, y - 28), new(x + w * 0.9, y - 3), new(x + w * 0.1, y + 2)), "#FFFFFF");
            });
            Strew(p, 5, 9, 300, (q, x, y, i) => { if (i % 3 == 0) q.Add(new Pic().Fill(G.Poly(new(-30, 8), new(-18, -16), new(10, -22), new(32, 6)), rock.Base).Fill(G.Poly(new(10, -22), new(32, 6), new(4, 8)), rock.Shade), x, y); });
        }, p =>
        {
            Repeat(270, (x, i) => p.Fill(G.Poly(new(x - 230, 20), new(x - 60, -360 - 120 * Chance(i)), new(x + 40, -300 - 110 * Chance(i + 4)), new(x + 230, 20)), "#DDE3E8"));
            // A crag is at least 268 wide and they stand 240 apart, so they overlap into one wall
            // without a gap.
            Repeat(240, (x, i) => Crag(p, x, 134 + 34 * Chance(i), 210 + 120 * Chance(i + 30), i));
            Drift(p, "#FFFFFF", 46);
            p.Add(Cart(), -250, 44).Add(Late(), 190, 34).Add(Cart(), 760, 44).Add(Late(), -700, 34);
        }, p =>
        {
            Drift(p, "#FFFFFF", 40);
            // Snow covers everything from 20 below the edge line downwards. Its 700 reach past the
            // end of the field's picture as well as that of Near.
            p.Fill(G.Rect(Left, 20, Width, 700), deep.Base);
            Repeat(432, (x, i) => p.Add(i % 2 == 0 ? Piece("Rock0") : Late(), x, 40));
        }, [Cart, Late, () => Piece("Rock2"), () => Piece("Sledge")])
        {
            Grows = [() => Piece("Spruce"), () => Piece("Rock0"), () => Piece("Spruce"), () => Piece("Rock2")],
            // Whoever got through has left ruts.
            Way = p =>
            {
                // The lanes at 980 and -980 run over the sides of the picture, and the copies of
                // Round carry them on.
                foreach (double x in new[] { -20.0, 980, -980 })
                {
                    p.Fill(Lane(x, 74, 12), "#FFFFFF").Fill(Lane(x, 74), "#C9D8E8");
                    foreach (double side in new[] { -1.0, 1 }) p.Fill(Rut(x, 74, side * 0.55), "#A3B8D0");
                    for (int i = 0; i < 18; i++)
                    {
                        // Squared below, so the footprints lie close together at the wall and
                        // further apart towards the front, where they also grow. Left and right
                        // take turns.
                        double down = (i + 0.5) / 18;
                        p.Fill(G.Ellipse(x + (i % 2 == 0 ? -16 : 16) * (1 + 2 * down), Foot + 30 + 1000 * down * down, 6 + 12 * down, 4 + 6 * down), "#B4C6DA");
                    }
                }
            },
            Evening = "#A6B2F0", Ring = ["#FFFFFF", "#8FC8FF", "#FFFFFF"], Fence = (Pal.DarkWood, Pal.Red), IsSnowy = true, Brook = Water,
        };
    }

    /// <summary>A hall for counting. Its columns are beads on rods.</summary>
    static BattleLand House()
    {
        Tone marble = new("#FFFFFF", "#E9E6E2", "#C3BEBC", "#8C878C");
        static Pic Coins()
        {
            var p = new Pic();
            // The stack at x = 2 comes last and stands 12 lower, so that it is in front of the two
            // others.
            foreach (var (x, n) in new[] { (-34.0, 4), (34, 3), (2, 6) })
                for (int i = 0; i < n; i++) p.Two(G.Ellipse(x, -8 - i * 15 + (x == 2 ? 12 : 0), 34, 15), Pal.Yellow, 4).Line(G.Ellipse(x, -9 - i * 15 + (x == 2 ? 12 : 0), 20, 8), Pal.Yellow.Shade, 3);
            return new Pic().Fill(G.Ellipse(14, 4, 84, 18), "#2A2733", 0.35).Add(p.Outline(4), 0, 0);
        }
        void Column(Pic p, double x, int i)
        {
            var c = new Pic().Two(G.Rect(-15, -900, 30, 900, 0), Pal.Iron, 8);
            Tone[] beads = [Pal.Red, marble, Pal.Iron, marble, Pal.Red, Pal.Iron, marble, marble];
            // Nine places on the rod, of which those where n + i leaves 3 when divided by 5 stay
            // empty: on the first column 3 and 8. The factor 3 starts each column at another
            // colour.
            for (int n = 0; n < 9; n++) if ((n + i) % 5 != 3) c.Two(G.Rect(-66, -126 - n * 92, 132, 82, 40), beads[(n + i * 3) % beads.Length], 14);
            c.Two(G.Rect(-88, -42, 176, 50, 8), marble, 9).Two(G.Rect(-72, -62, 144, 24, 6), marble, 6);
            p.Add(new Pic().Fill(G.Ellipse(30, 8, 118, 24), "#2A2733", 0.35).Add(c.Outline(4), 0, 0), x, 10);
        }
        return new(["#3B3944", "#6F6B76"], "#C9C6CB", p =>
        {
            // worn by feet, or nobody who stands on it would be seen
            const double w = 270, h = 176;
            Ground(p, "#E9E6E4");
            // 8 columns of 270 fill the width exactly; 15 rows of 176 are 2640 and reach a little
            // past the end.
            for (int row = 0; row < 15; row++)
                for (int column = 0; column < 8; column++)
                    if ((row + column) % 2 == 0) p.Fill(G.Rect(Left + column * w, Top + row * h, w, h), "#D3CFD6").Fill(G.Poly(new(Left + column * w + 18, Top + row * h + 78), new(Left + column * w + 108, Top + row * h + 16), new(Left + column * w + 140, Top + row * h + 16), new(Left + column * w + 18, Top + row * h + 102)), "#DEDBE0", 0.8);
            // light falls in from high windows
            foreach (double x in new[] { -820.0, -280, 260, 800 }) p.Fill(G.Poly(new(x - 90, -472), new(x + 90, -472), new(x + 270, 260), new(x + 30, 260)), Defs.Down((0, "#FFFFFF", 0.5), (1, "#FFFFFF", 0)), solid: false);
        }, p =>
        {
            p.Fill(G.Rect(Left, -820, Width, 824), "#57545F");
            Repeat(270, (x, i) => p.Fill(G.Rect(x - 125, -196, 250, 172, 4), "#494651").Fill(G.Rect(x - 108, -180, 216, 140, 4), "#65626E"));
            // The windows have the same x as the beams of light on the floor, and both lists must
            // agree.
            foreach (double x in new[] { -820.0, -280, 260, 800 })
            {
                string pane = $"M{G.N(x - 74)} -236V-470A74 74 0 0 1 {G.N(x + 74)} -470V-236Z";
                p.Fill(pane, "#DEE3EA").Line(pane, Pal.Ink, 9).Line($"M{G.N(x)} -540V-236M{G.N(x - 74)} -350H{G.N(x + 74)}M{G.N(x - 74)} -440H{G.N(x + 74)}", Pal.Ink, 6);
            }
            p.Fill(G.Rect(Left, -30, Width, 34), marble.Shade).Fill(G.Rect(Left, -30, Width, 10), marble.Base);
            Repeat(540, (x, i) => Column(p, x, i));
            p.Add(Coins(), -360, 44).Add(Coins(), 130, 44).Add(Coins(), 690, 44);
        }, p => Repeat(270, (x, i) =>
        {
            // Coins and counting boards take turns; the circles of one colour are joined into one
            // path and filled together.
            if (i % 2 == 0) p.Add(Coins(), x, 66);
            else p.Add(Inked(new Pic().Two(G.Rect(-70, -56, 140, 62, 6), Pal.DarkWood, 6).Line("M-62 -38H62M-62 -14H62", Pal.Iron.Base, 4).Fill(G.Circle(-40, -38, 11) + G.Circle(-14, -38, 11) + G.Circle(36, -38, 11), Pal.Red.Base).Fill(G.Circle(-30, -14, 11) + G.Circle(16, -14, 11) + G.Circle(42, -14, 11), marble.Base)), x, 66);
        }), [Coins, () => Inked(new Pic().Two(G.Rect(-60, -130, 120, 132, 8), Pal.DarkWood, 8).Line("M-50 -100H50M-50 -60H50M-50 -22H50", Pal.Iron.Base, 5).Fill(G.Circle(-30, -100, 14) + G.Circle(20, -60, 14) + G.Circle(-6, -22, 14), Pal.Red.Base)), Coins, () => Piece("Crates")]) { Evening = "#E8B4C0", Ring = ["#B8394A", "#F6DFA8", "#B8394A", "#FFD75E"], Fence = (Pal.Yellow, Pal.Red) };
    }

    /// <summary>Landing after landing of old ice under a red carpet, and one warm spot at the very top.</summary>
    static BattleLand Stairs()
    {
        Tone ice = new("#BDF0E6", "#7CCBC6", "#4A9AA3", "#2C6878"), gold = Pal.Yellow;
        static Pic Mat()
        {
            var p = new Pic().Two(G.Poly(new(-110, -34), new(110, -34), new(126, 34), new(-126, 34)), Pal.Hide, 6).Line(G.Poly(new(-96, -22), new(96, -22), new(108, 22), new(-108, 22)), Pal.DarkWood.Base, 5);
            // two slippers, and nobody in them
            foreach (double x in new[] { -30.0, 24 }) p.Two(G.Round(0.8, new(x - 15, 14), new(x - 13, -18), new(x + 11, -18), new(x + 15, 14), new(x, 20)), Pal.Red, 4);
            return Inked(p);
        }
        Pic Post()
        {
            var p = new Pic().Two(G.Rect(-26, -128, 52, 132, 6), ice, 8).Two(G.Rect(-38, -146, 76, 24, 6), ice, 5).Two(G.Poly(new(-22, -146), new(0, -212), new(22, -146)), ice, 6);
            return new Pic().Fill(G.Ellipse(14, 4, 46, 12), "#1D4C5C", 0.4).Add(p.Outline(4), 0, 0);
        }
        return new(["#2A4D63", "#7FA7A8"], "#7CC4C2", p =>
        {
            Ground(p, ice.Base);
            // A landing every 196, with a light edge, a dark front and a thin line. The cracks
            // start at least 84 below the edge, so most of each lies on the flat ice.
            for (double y = Top; y < -Top; y += 196)
            {
                p.Fill(G.Rect(Left, y, Width, 30), ice.Light).Fill(G.Rect(Left, y + 30, Width, 30), ice.Shade).Fill(G.Rect(Left, y + 58, Width, 5), ice.Deep);
                for (int i = 0; i < 9; i++) { double x = Left + Width * Chance(i + (int)y), at = y + 84 + 80 * Chance(i * 3 + (int)y); p.Line($"M{G.N(x)} {G.N(at)}l22 -14l14 10l26 -17", ice.Light, 5, 0.8); }
            }
            p.Fill(G.Rect(Left, -262, Width, 570), "#8E2438").Fill(G.Rect(Left, -250, Width, 546), "#C23A46").Fill(G.Rect(Left, -226, Width, 16), gold.Base).Fill(G.Rect(Left, 256, Width, 16), gold.Base);
            // The lower row of diamonds is moved by 108, half a step, so that the two rows
            // alternate.
            Repeat(216, (x, i) => { foreach (double y in new[] { -90.0, 140 }) p.Fill(G.Poly(new(x + (y > 0 ? 108 : 0), y - 40), new(x + (y > 0 ? 108 : 0) + 34, y), new(x + (y > 0 ? 108 : 0), y + 40), new(x + (y > 0 ? 108 : 0) - 34, y)), "#A92F40"); });
            for (double x = Left; x < -Left; x += 22) p.Line(G.Line(new(x, 308), new(x, 326)), gold.Shade, 5).Line(G.Line(new(x, -262), new(x, -278)), gold.Shade, 5);
        }, p =>
        {
            Repeat(360, (x, i) => p.Fill(G.Blob(new(x - 250, -560 - 60 * (i % 2)), new(x - 90, -640), new(x + 120, -620), new(x + 260, -560), new(x + 60, -520)), "#3F667C", 0.75));
            // the rest of the way up, to the last lamp
            for (int i = 0; i < 11; i++)
            {
                // Eleven steps of 46, each 88 narrower than the one below. The top is at -11 * 46
                // = -506, which is where the lantern stands.
                double y = -i * 46, half = 560 - i * 44;
                p.Fill(G.Rect(-half, y - 46, half * 2, 48), i % 2 == 0 ? ice.Shade : Pal.Mix(ice.Shade, ice.Base, 0.5)).Fill(G.Rect(-half, y - 46, half * 2, 11), ice.Light).Fill(G.Rect(-half * 0.34, y - 46, half * 0.68, 48), i % 2 == 0 ? "#A92F40" : "#C23A46");
            }
            Shine(p, 0, -560, 330, 1);
            p.Add(LoadingArt.Lantern(), 0, -506, scale: 0.8);
            // Mirrored by side; both banks are 190 high at the outer ends, so they meet at the
            // seam.
            foreach (double side in new[] { -1.0, 1 }) p.Fill(G.Poly(new(side * 590, 4), new(side * 590, -96), new(side * -Left, -190), new(side * -Left, 4)), ice.Shade).Line(G.Line(new(side * 590, -96), new(side * -Left, -190)), ice.Light, 14);
            Repeat(240, (x, i) => p.Add(Post(), x, 14));
            // The ropes hang from post to post: the posts stand at -960, -720 and so on, which is
            // 120 from the middle of a rope. The wide dark line below the red one serves as its
            // ink.
            for (double x = Left; x < -Left; x += 240) p.Line(G.Curve(new(x - 120, -110), new(x, -70), new(x + 120, -110)), Pal.Ink, 17).Line(G.Curve(new(x - 120, -110), new(x, -70), new(x + 120, -110)), Pal.Red.Base, 9);
        }, p => Repeat(360, (x, i) => { if (i % 2 == 0) p.Add(Mat(), x, 60); else p.Add(Post(), x, 90); }), [Post, Mat, Post, () => Piece("Ice")])
        {
            Evening = "#B4B8E8", Ring = ["#FFD75E", "#A92F40", "#FFD75E"], Fence = (Pal.Ice, Pal.Red),
            // The last landing. The carpet comes down to it.
            Way = p =>
            {
                // Covers the floor completely, so the carpet that runs across is seen on the maps,
                // which don't draw the way, and not in the fight.
                Ground(p, ice.Base);
                for (int i = 0; i < 8; i++)
                {
                    // The distances grow towards the front, 44, 66, 88 and on, from -452 for the
                    // first step to 318 for the last, so the stairs seem to come nearer.
                    double y = Foot + 20 + 22 * i * (i + 3) * 0.5;
                    p.Fill(G.Rect(Left, y, Width, 8 + i * 2), ice.Light, 0.8).Fill(G.Rect(Left, y + 8 + i * 2, Width, 6 + i), ice.Shade, 0.8);
                }
                // Widens to 1.9 times from the wall to below the rim. Since the strips share this
                // form, the widest can be drawn first and the narrower ones leave even borders.
                string Strip(double half) => G.Poly(new(-half, Foot - 10), new(half, Foot - 10), new(half * 1.9, Rim + 300), new(-half * 1.9, Rim + 300));
                p.Fill(Strip(190), gold.Shade).Fill(Strip(178), gold.Base).Fill(Strip(166), "#A92F40").Fill(Strip(132), "#B8394A");
            },
        };
    }
}
