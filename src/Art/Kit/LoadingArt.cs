/*
 * Builds the pictures for the loading screen in code, along with the logo, the road's lanterns and
 * the window icon. Screen has Draw paint one landscape in fixed land coordinates, then shifts and
 * clips it to the chosen View, so the tall and the wide window share one set of positions. Draw
 * works from back to front, and what is painted later covers what came before, so the order of its
 * calls is part of the picture. A Sky gives the colours and a Feast, which paints what hangs in
 * the air before the mountains go over it. Nothing is random: variety comes from sines and
 * remainders of position or index, so the same input gives the same picture.
 */
namespace Brindlemoor.Art;

/// <summary>What fills the screen while a scene loads: the village under another sky, with room for the logo above and the bar below.</summary>
public static partial class LoadingArt
{
    /// <summary>What of the land is seen: all of a tall window, or all of a wide one. The play area lies from (0, 0) to (1080, 1920).</summary>
    public sealed record View(double Left, double Top, double Right, double Bottom)
    {
        /// <summary>
        /// Both hold the whole play area. Tall adds 480 above and 480 below, which makes 1080 by
        /// 2880; Wide adds 1760 on either side, which makes 4600 by 1920. Draw tells them apart by
        /// a width above 1080, so a tall view must not be wider than that.
        /// </summary>
        public static readonly View Tall = new(0, -480, 1080, 2400), Wide = new(-1760, 0, 2840, 1920);

        public double Width => Right - Left;
        public double Height => Bottom - Top;
    }

    /// <summary>
    /// Low is used twice, for the bottom of the sky and for the haze at the mountains' feet, so
    /// that they melt into each other. Snow likewise colours both the caps and the field in front.
    /// </summary>
    public sealed record Sky(string Name, string Top, string Low, string Far, string Near, string Snow, Action<Pic, View> Feast);

    /// <summary>One for each loading view, by its name.</summary>
    public static readonly Sky[] All =
    [
        new("UILoading", "#5C8FE0", "#D6ECFF", "#A9C6EE", "#8FB0E2", "#E4F0FD", static (p, _) => Moon(p, 840, 300, 84, "#FFF3C4")),
        new("UILoadingFirst", "#1F2560", "#F3996B", "#7A6BAE", "#57508F", "#C9D3F3", Stars),
        new("UILoadingLunarNewYear", "#3B1D52", "#E8634F", "#7B3A66", "#5C2C58", "#EBD3E6", Lanterns),
        new("UILoading2025", "#0E1440", "#5E7FD0", "#3A4C9C", "#2B3A7E", "#C3D2F6", NorthernLights),
        new("UILoadingChristmas", "#16324F", "#4FA39B", "#2F6D78", "#245563", "#D3E9EE", static (p, view) => { Stars(p, view); Moon(p, 250, 330, 70, "#FFF6D8"); }),
    ];

    /// <summary>
    /// Draw also measures from Furnace: its glow lies 90 below this point, and figures less than
    /// 450 to either side of it are drawn larger.
    /// </summary>
    public static readonly P Furnace = new(540, 1430), Aside = new(-170, 1560);
    const double Near = 1.8;

    /// <summary>
    /// X and Y are the summit. Snow is no length in the land: Mountains divides it by 150 to get
    /// the share of the height that is white, so 66 gives 0.44.
    /// </summary>
    static readonly (double X, double Y, double Snow)[] Peaks =
    [
        (-1900, 860, 44), (-1640, 790, 54), (-1330, 900, 40), (-1000, 700, 64), (-640, 880, 42), (-280, 780, 52), (120, 860, 40), (380, 740, 56), (660, 850, 40), (930, 800, 50),
        (1280, 690, 66), (1610, 870, 42), (1960, 750, 56), (2300, 890, 40), (2660, 770, 54), (2960, 880, 40),
    ];

    /// <summary>Houses with light in their windows, small up on the slope and large beside the road.</summary>
    static readonly (double X, double Y, double Scale, Func<int, Tone?, Pic> Make, int Tier, Tone? Cover)[] Houses =
    [
        (-1440, 1236, 0.5, Buildings.Cottage, 2, Pal.Red), (-830, 1226, 0.48, Buildings.Longhouse, 2, null), (-215, 1232, 0.5, Buildings.Cottage, 2, Pal.Teal),
        (1210, 1234, 0.5, Buildings.Longhouse, 2, Pal.Red), (1800, 1226, 0.48, Buildings.Roundhouse, 2, null), (2500, 1236, 0.5, Buildings.Cottage, 2, Pal.Teal),
        (440, 1256, 0.5, Buildings.Cottage, 2, Pal.Red), (656, 1252, 0.46, Buildings.Longhouse, 2, Pal.Teal),
        (322, 1290, 0.72, Buildings.Towerhouse, 2, Pal.Purple), (770, 1288, 0.7, Buildings.Cottage, 3, Pal.Blue),
        (150, 1342, 1.02, Buildings.Longhouse, 3, Pal.Blue), (936, 1342, 1.02, Buildings.Farmhouse, 2, Pal.Red),
        (-1650, 1370, 1.15, Buildings.Farmhouse, 3, Pal.Straw), (-1130, 1340, 0.95, Buildings.Roundhouse, 2, Pal.Orange), (-470, 1372, 1.2, Buildings.Canteen, 2, null),
        (1520, 1376, 1.25, Buildings.Cottage, 3, null), (2120, 1338, 0.95, Buildings.Longhouse, 3, Pal.Orange), (2700, 1370, 1.15, Buildings.Cottage, 3, Pal.Red),
    ];

    /// <summary>Some warm their hands at the furnace and some at a campfire, others have found the fir and a snowman; one pulls a sledge.</summary>
    static readonly (double X, double Y, int Who, double Arm, bool LooksLeft)[] Crowd =
    [
        (126, 1462, 1, 150, false), (262, 1502, 0, 40, false), (818, 1498, 2, 150, true), (950, 1458, 3, 40, true), (-760, 1592, 4, 46, false), (-530, 1596, 5, 46, true), (-640, 1536, 7, 40, true),
        (1250, 1600, 6, 150, false), (1540, 1606, 8, 150, true), (1970, 1612, 9, 60, true), (-1060, 1616, 10, -30, false),
    ];

    /// <summary>
    /// Y also chooses the layer. Trees above 1600 are painted before the furnace and the people,
    /// those below it after them as a dark foreground. A tree at exactly 1600 would be in neither
    /// pass.
    /// </summary>
    static readonly (double X, double Y, double Scale)[] Woods =
    [
        (2, 1440, 1.5), (1080, 1460, 1.7),
        (-70, 1330, 1.2), (-170, 1380, 1.5), (-740, 1330, 1.25), (-840, 1376, 1.6), (-930, 1330, 1), (-1360, 1366, 1.5), (-1300, 1320, 1.1), (1080, 1330, 1.2),
        (1190, 1384, 1.5), (1800, 1372, 1.6), (1880, 1320, 1.1), (2380, 1368, 1.6), (2460, 1326, 1.2),
        (-1580, 1900, 4), (-1120, 1990, 3.2), (2220, 2000, 3.3), (2700, 1900, 4.1),
    ];

    /// <summary>
    /// The shift by -Left and -Top brings the view's corner to (0, 0). The furnace at (540, 1430)
    /// thus lands at (540, 1910) in Tall and at (2300, 1430) in Wide, in the middle of the width
    /// both times. The clip cuts off what Draw paints beyond the edges.
    /// </summary>
    public static Pic Screen(Sky s, View view)
    {
        var land = new Pic();
        Draw(land, s, view);
        return new Pic(view.Width, view.Height).Clipped(new Pic().Add(land, -view.Left, -view.Top), 0, 0, G.Rect(0, 0, view.Width, view.Height));
    }

    static void Draw(Pic p, Sky s, View view)
    {
        // Spreads the heights evenly from 200 left of the view to 200 right of it, so that the
        // rounded ends stay out of sight. Five heights in Tall stand 370 apart: -200, 170, 540,
        // 910, 1280. It needs at least two heights, as the step divides by their count less one.
        string Across(params double[] heights) =>
            G.Blob([.. heights.Select((y, i) => new P(view.Left - 200 + i * (view.Width + 400) / (heights.Length - 1), y)), new(view.Right + 200, view.Bottom + 300),
                new(view.Left - 200, view.Bottom + 300)]);
        // The middle stop keeps the horizon at y = 1190 of the land in either view: 1670 / 2880 is
        // 0.58 in Tall, 1190 / 1920 is 0.62 in Wide.
        p.Fill(G.Rect(view.Left, view.Top, view.Width, view.Height), Defs.Down((0, s.Top, 1), ((1190 - view.Top) / view.Height, s.Low, 1), (1, s.Low, 1)));
        s.Feast(p, view);
        Mountains(p, s.Far, s.Snow, s.Low);
        var isWide = view.Width > 1080;
        p.Fill(isWide ? Across(1090, 1040, 1110, 1030, 1100, 1050, 1120, 1040, 1100, 1030, 1110, 1050, 1090) : Across(1110, 1040, 1100, 1030, 1100), s.Near);
        // The gap from 290 to 790 keeps the ground behind the furnace open. A remainder of a
        // negative x is negative in C#, hence the added 5 and 7 before the second remainder: x =
        // -1720 gives -1 for the height, which becomes 6, and so y = 1132.
        for (var x = -1720; x < 2840; x += 94)
            if (x is < 290 or > 790) p.Add(Land.Pine(x / 94 & 1, 0.7 + (x * 7 % 5 + 5) % 5 * 0.06), x, 1096 + (x * 3 % 7 + 7) % 7 * 6);
        p.Fill(isWide ? Across(1240, 1200, 1236, 1190, 1230, 1196, 1216, 1200, 1232, 1190, 1240, 1204, 1240) : Across(1240, 1190, 1226, 1192, 1246), s.Snow);
        p.Fill(G.Ellipse(540, 1370, 470, 200), Pal.Halo, solid: false);
        // In the dusk one sees the light in their windows.
        foreach (var (x, y, scale, make, tier, cover) in Houses) Home(p, make(tier, cover).Dyed(static color => Pal.Lit(color, "#959CE4")), x, y, scale);
        // Trodden snow that widens from the furnace towards the viewer. It has to come after the
        // snowfield and before the people and lamps who stand on it.
        p.Fill(G.Blob(new(440, 1400), new(640, 1400), new(700, 1600), new(860, 1960), new(220, 1960), new(390, 1600)), "#DCCBC3", 0.8);
        // The road across runs far outside the tall view, where the path alone leads to the
        // furnace.
        if (isWide)
            p.Fill(G.Blob(new(-1900, 1476), new(-900, 1452), new(0, 1484), new(440, 1470), new(640, 1470), new(1100, 1484), new(2000, 1452), new(3000, 1476),
                new(3000, 1530), new(2000, 1512), new(1100, 1546), new(540, 1560), new(0, 1546), new(-900, 1512), new(-1900, 1530)),
                "#DCCBC3", 0.8);
        foreach (var (x, y, scale) in Woods.Where(static tree => tree.Y < 1600)) p.Add(Land.Pine((int)Math.Abs(x) / 10 % 2, scale), x, y);
        // Laid down before the furnace, so that the light lies on the snow and not over the
        // building.
        RevealArt.Glow(p, Furnace.X, Furnace.Y + 90, 900, 240, "#FFC27A", 0.85);
        p.Add(Buildings.Furnace(1), Furnace.X, Furnace.Y, scale: Near);
        // These belong to the people in Crowd who stand about them, such as the sledge at -1190
        // and its puller at -1060. Move one and the other must follow.
        if (isWide)
            p.Add(Named("GreatFir"), 1390, 1580, scale: 1.2).Add(Named("Bonfire"), -640, 1600, scale: 1.5).Add(Named("Snowman"), 1850, 1610, scale: 1.5)
                .Add(Named("Sledge"), -1190, 1620, scale: 1.5);
        // No post stands before somebody's face.
        foreach (var (x, y, scale) in new[] { (911, 1540, 1.4), (1560, 1530, 1.3) }) Lamps(x, y, scale);
        // An arm above 90 is mirrored, so 150 raises both; otherwise the far arm rests at 36.
        // Figures are drawn looking left, so those who look right are flipped. Who is an index
        // into Villagers.All, which must reach as far as 10.
        foreach (var (x, y, who, arm, isLeft) in Crowd) p.Add(Human.Still(Villagers.All[who], new Pose { Near = arm, Far = arm > 90 ? -arm : 36, Head = 4 }), x, y,
            scale: Math.Abs(x - Furnace.X) < 450 ? 2 : 1.6, flip: !isLeft);
        // The tip and the bar lie between them.
        Lamps(isWide ? 660 : 494, 1760, 2.2);
        foreach (var (x, y, scale) in Woods.Where(static tree => tree.Y > 1600)) p.Add(Land.Pine((int)Math.Abs(x) / 10 % 2, scale), x, y);
        // Comes last, to darken the ground beneath the bar. The middle stop falls on y = 1920 in
        // either view: 360 / 840 is 0.43 in Tall, while in Wide 360 / 360 is 1 and meets the last
        // stop. A view that ended above 1920 would put the stops out of order.
        p.Fill(G.Rect(view.Left, 1560, view.Width, view.Bottom - 1560), Defs.Down((0, "#1C2470", 0), (360 / (view.Bottom - 1560), "#1C2470", 0.62), (1, "#171338", 0.8)), solid: false);

        // A pair, mirrored about the furnace's x of 540. An aside of 494 gives 46 and 1034, just
        // inside the tall view; 660 gives -120 and 1200, which only the wide one shows.
        void Lamps(double aside, double y, double scale) => p.Add(Lamp(), 540 - aside, y, scale: scale).Add(Lamp(), 540 + aside, y, scale: scale);
    }

    /// <summary>There is light in its windows, and smoke over its chimney.</summary>
    static void Home(Pic p, Pic house, double x, double y, double scale)
    {
        p.Fill(G.Ellipse(x - 10, y - 30, 250 * scale, 150 * scale), Pal.Halo, 0.8, solid: false).Add(house, x, y, scale: scale);
        // A house without a "Smoke" point gets no smoke. The point is in the house's own measure,
        // so it is scaled like the house. The puffs rise evenly but drift with the square of i,
        // which bends the plume: the last is 85 aside and 150 above the first, larger and fainter.
        if (house.Points.TryGetValue("Smoke", out var chimney))
            for (int i = 0; i < 6; i++) p.Fill(G.Circle(x + (chimney.X + i * i * 3.4) * scale, y + (chimney.Y - 14 - i * 30) * scale, (11 + i * 5) * scale), "#F4F7FF", 0.5 - i * 0.07, solid: false);
    }

    /// <summary>Each has a side in the light and one in the shade, and snow that lies on both down to its gullies.</summary>
    static void Mountains(Pic p, string rock, string snow, string haze)
    {
        const double foot = 1200;
        // A smaller Y is a higher summit. The highest are painted first, and the lower ones stand
        // in front of them.
        foreach (var (x, y, cap) in Peaks.OrderBy(static peak => peak.Y))
        {
            double high = foot - y, lean = Math.Sin(x) * 0.06;
            // Places a point in shares of the mountain's height, from 0 at the summit to 1 at the
            // foot. The lean grows with the way down, so the summit itself stays on (x, y).
            P At(double across, double down) => new(x + (across + lean * down) * high, y + down * high);
            var body = G.Poly(At(0, 0), At(0.1, 0.09), At(0.17, 0.23), At(0.3, 0.31), At(0.48, 0.58), At(0.62, 0.66), At(0.95, 1), At(-1, 1), At(-0.6, 0.6),
                At(-0.45, 0.52), At(-0.29, 0.27), At(-0.19, 0.22), At(-0.08, 0.06));
            var line = cap / 150;
            // The lower edge of the snow is a zigzag: even points lie above the line, odd ones
            // hang below it by a length that differs from peak to peak. With a line of 0.44 they
            // lie at 0.40 and between 0.49 and 0.58. The upper corners lie outside the rock, and
            // Inside cuts them away.
            var white = G.Poly([At(-1, -0.1), .. Enumerable.Range(0, 17).Select(i => At(-0.64 + i * 0.08, line + (i % 2 == 0 ? -0.04 : 0.05 + 0.09 * Math.Abs(Math.Sin(i * 2.3 + x))))), At(1, -0.1)]);
            var shade = G.Poly(At(0, -0.1), At(0, 0), At(-0.03, 0.14), At(0.05, 0.27), At(-0.02, 0.43), At(0.12, 0.62), At(0.06, 0.78), At(0.2, 1), At(1.2, 1), At(1.2, -0.1));
            // Shade goes over rock and snow alike, so it follows them. The haze is last: none down
            // to 0.45 of the height, then thicker towards the foot.
            p.Fill(body, rock).Inside(body, white, snow).Inside(body, shade, "#1B1F5E", 0.3).Fill(body, Defs.Down((0, haze, 0), (0.45, haze, 0), (1, haze, 0.7)));
        }
    }

    /// <summary>
    /// The name must be one in Land.All, or the call to Make fails. Unlike MapVisuals.Piece it adds
    /// no sails to a mill.
    /// </summary>
    static Pic Named(string name) => Array.Find(Land.All, piece => piece.Name == name).Make();

    /// <summary>One of the road's lamps on its post.</summary>
    static Pic Lamp(bool isLit = true)
    {
        // Shadow and halo stay outside the group that gets the outline, so only the post and its
        // lantern are inked.
        var p = new Pic().Fill(G.Ellipse(4, 2, 20, 6), "#8497D6", 0.6);
        if (isLit) p.Fill(G.Circle(0, -88, 64), Pal.Halo, 0.9, solid: false);
        return p.Add(new Pic().Rod(new(0, 0), new(0, -70), 8, Pal.DarkWood).Add(Lantern(isLit), 0, -68, scale: 0.24).Outline(2.2), 0, 0);
    }

    static void Moon(Pic p, double x, double y, double r, string color) => p.Fill(G.Circle(x, y, r * 2.4), Defs.Radial((0, color, 0.7), (1, color, 0)), solid: false)
        .Fill(G.Circle(x, y, r), color).Fill(G.Circle(x + r * 0.3, y - r * 0.2, r * 0.16), "#E9D9A0", 0.7)
        .Fill(G.Circle(x - r * 0.3, y + r * 0.3, r * 0.22), "#E9D9A0", 0.7);

    static void Stars(Pic p, View view)
    {
        // The count follows the width, so both views are equally dense: 60 stars in Tall, 256 in
        // Wide. The fractions of i times a constant scatter them without clumps; star 1 in Tall
        // lies at about (667, 602). They reach down to 940, where the mountains cover some.
        for (int i = 0; i < 60 * view.Width / 1080; i++)
            p.Fill(Icons.StarPath(view.Left + i * 0.618034 % 1 * view.Width, view.Top + 40 + i * 0.7549 % 1 * (900 - view.Top), 4 + i % 5 * 2, 0.4), "#FFF6D8", 0.9);
    }

    static void Lanterns(Pic p, View view)
    {
        const double wide = 1120;
        Stars(p, view);
        // Garlands hang end to end from -2260, which lies left of either view. The one from -20 to
        // 1100 spans the whole tall view.
        for (var left = -20 - 2 * wide; left < view.Right; left += wide)
            foreach (var (y, sag) in new[] { (180.0, 120.0), (420, 150) })
            {
                p.Line(G.Curve(new(left, y), new(left + wide / 4, y + sag * 0.75), new(left + wide / 2, y + sag), new(left + wide * 0.75, y + sag * 0.75), new(left + wide, y)), Pal.Ink, 5);
                for (int i = 0; i < 6; i++)
                {
                    // t runs from -1 to 1 along the garland, and 1 - t * t is the same parabola on
                    // which the rope's points lie (0.75 of the sag at a quarter). The first
                    // lantern has t = -0.8 and so hangs 42 below the rope's end when the sag is
                    // 120. Change the one and the lanterns leave the rope.
                    double x = 110 + i * 180, t = (x - wide / 2) / (wide / 2);
                    var l = new Pic().Two(G.Ellipse(0, 52, 42, 36), Pal.Red, 8).Two(G.Rect(-20, 8, 40, 14, 4), Pal.Yellow, 3)
                        .Two(G.Rect(-20, 82, 40, 14, 4), Pal.Yellow, 3).Fill(G.Rect(-4, 92, 8, 36, 4), Pal.Yellow.Base);
                    p.Fill(G.Circle(left + x, y + sag * (1 - t * t) + 52, 90), Defs.Radial((0, "#FFB05A", 0.6), (1, "#FFB05A", 0)), solid: false).Add(l.Outline(4), left + x, y + sag * (1 - t * t));
                }
            }
    }

    static void NorthernLights(Pic p, View view)
    {
        Stars(p, view);
        RevealArt.Aurora(p, (view.Left, view.Width), 800, 760, "#54F0C0", "#7A6CFF", 0.4, 0.55);
        RevealArt.Aurora(p, (view.Left, view.Width), 560, 560, "#7BE0CF", "#C06BFF", 2.6, 0.4);
    }

    /// <summary>A snowy sign with a lamp above it, and the name painted on it by hand.</summary>
    public static Pic Logo()
    {
        var p = new Pic();
        p.Two(G.Round(0.5, new(-350, -70), new(-170, -86), new(0, -92), new(170, -86), new(350, -70), new(362, 0), new(350, 74), new(170, 84), new(0, 88), new(-170, 84),
            new(-350, 74), new(-362, 0)),
            Pal.Wood, 10);
        p.Line(G.Curve(new(-340, -14), new(-100, -24), new(160, -20), new(338, -12)), Pal.Wood.Shade, 5).Line(G.Curve(new(-336, 38), new(-60, 34), new(200, 40), new(336, 34)), Pal.Wood.Shade, 5);
        p.Fill(G.Round(0.8, new(-366, -66), new(-300, -106), new(-160, -112), new(0, -124), new(170, -112), new(300, -106), new(366, -66), new(330, -44), new(296, -62),
            new(240, -70), new(196, -44), new(150, -66), new(40, -76), new(-10, -62), new(-70, -76), new(-170, -70), new(-214, -40), new(-262, -66), new(-322, -46)),
            Pal.Snow.Light);
        p.Add(Lantern(), 0, -96);
        // The lettering is added after the board has its outline, since it brings a rim of its
        // own.
        return new Pic().Fill(G.Circle(0, -180, 210), Pal.Halo, 0.9, solid: false).Add(p.Outline(5), 0, 0).Add(Lettering(), 0, 0);
    }

    /// <summary>Each letter as strokes of a broad brush on y = 0, and how far its last one is from its first.</summary>
    static readonly Dictionary<char, (string Strokes, double Wide)> Brushed = new()
    {
        ['B'] = ("M0 0V-156M-12 -156H34A40 38 0 0 1 34 -82H0M34 -82H44A41 41 0 0 1 44 0H-12", 82), ['r'] = ("M0 0V-96M0 -56C6 -84 24 -100 46 -92", 40), ['i'] = ("M0 0V-92", 0),
        ['n'] = ("M0 0V-96M0 -54C2 -108 60 -108 60 -54V0", 60), ['d'] = ("M64 -158V0M64 -46A32 46 0 1 1 0 -46A32 46 0 1 1 64 -46", 64), ['l'] = ("M0 -158V-20Q0 0 16 -1", 10),
        ['e'] = ("M4 -50H62C64 -112 0 -112 0 -46C0 12 50 10 62 -16", 62), ['m'] = ("M0 0V-96M0 -54C2 -106 48 -106 48 -54V0M48 -54C50 -106 96 -106 96 -54V0", 96), ['o'] = ("M0 -47A35 47 0 1 1 70 -47A35 47 0 1 1 0 -47", 70),
    };

    static Pic Lettering()
    {
        const string name = "Brindlemoor";
        const double apart = 43, size = 0.66, brush = 27;
        // The last letter has no gap after it. The widths sum to 594 and the ten gaps to 430, so
        // the name is 1024 wide, or 676 once scaled, on a board of 724. Each letter needs its
        // entry in Brushed, where case counts.
        var wide = name.Sum(static letter => Brushed[letter].Wide + apart) - apart;
        // Rims and faces are gathered apart and the rims go underneath as a whole; otherwise a
        // letter's rim would cover the face of the one before it.
        var (rim, all, x) = (new Pic(), new Pic(), -wide / 2);
        var paint = Defs.Along(new(0, -160), new(0, 10), (0, "#FFFFFF", 1), (0.5, "#FFF0BE", 1), (1, "#FFBE45", 1));
        foreach (var (i, letter) in name.Index())
        {
            var (strokes, own) = Brushed[letter];
            // It rises towards the lamp, and no two stand quite alike.
            var (middle, turn) = ((x + own / 2) / wide * 2, 2.6 * Math.Sin(i * 2.3 + 1));
            // The square makes the ends hang lower than the middle: the B, with middle at -0.92,
            // lies at 79 and the l near the centre at 62.
            var y = 62 + 20 * middle * middle + 4 * Math.Sin(i * 1.9);
            rim.Add(new Pic().Line(strokes, Pal.Ink, brush + 22).Line(strokes, Pal.Ink, brush + 18, xf: "translate(0 10)"), x, y, turn);
            all.Add(new Pic().Line(strokes, Pal.Orange.Shade, brush).Line(strokes, paint, brush - 6, xf: "translate(-1 -3)"), x, y, turn);
            // The stroke of the i is only its stem; the flame is its dot. It is added without the
            // turn, so it burns upright.
            if (letter == 'i') all.Add(new Pic().Add(Mark.Flame(Pal.FireRed), 0, 0, scale: 1.5).Outline(7), x, y - 132);
            x += own + apart;
        }
        return new Pic().Add(new Pic().Add(rim, 0, 0).Add(all, 0, 0), 0, -14, scale: size);
    }

    /// <summary>The great lamp of the road, standing on (0, 0): what the whole journey is about.</summary>
    public static Pic Lantern(bool lit = true)
    {
        var p = new Pic().Two(G.Poly(new(-52, 4), new(52, 4), new(40, -18), new(-40, -18)), Pal.Iron, 5);
        // Lit or not, the frame has the same shape and size, so one picture can take the other's
        // place.
        p.Fill(G.Poly(new(-38, -18), new(38, -18), new(50, -112), new(-50, -112)), lit ? Pal.Window : Pal.Iron.Deep);
        if (lit) p.Add(Mark.Flame(Pal.FireRed), 0, -54, scale: 2.3);
        // The bars follow the flame, so that it burns behind them.
        p.Line(G.Line(new(-38, -18), new(-50, -112)), Pal.Iron.Base, 9).Line(G.Line(new(38, -18), new(50, -112)), Pal.Iron.Base, 9);
        p.Two(G.Poly(new(-66, -108), new(66, -108), new(26, -148), new(-26, -148)), Pal.Iron, 6).Two(G.Circle(0, -158, 13), Pal.Yellow, 3);
        return p.Fill(G.Round(0.8, new(-62, -112), new(-28, -150), new(28, -150), new(62, -112), new(40, -122), new(14, -118), new(-16, -126), new(-36, -116)), Pal.Snow.Light);
    }

    public static Pic WindowIcon()
    {
        // The tile leaves 6 on each side, where the ink below shows as a rim. It also cuts the
        // snow hill, which runs past both edges.
        string tile = G.Rect(6, 6, 244, 244, 58);
        var p = new Pic(256, 256).Fill(G.Rect(0, 0, 256, 256, 64), Pal.Ink).Fill(tile, Defs.Down((0, "#3F6FD8", 1), (1, "#8FC3FF", 1)));
        p.Fill(G.Circle(128, 132, 108), Pal.Halo, solid: false).Inside(tile, G.Blob(new(-20, 206), new(70, 186), new(150, 200), new(280, 184), new(280, 300), new(-20, 300)), Pal.Snow.Light);
        // The outline is made before the scaling and grows with it, to about 6.7.
        return p.Add(new Pic().Add(Lantern(), 0, 0).Outline(7 / 1.22), 128, 222, scale: 1.16);
    }
}
