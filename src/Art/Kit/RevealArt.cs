/*
 * Paints the backdrops, props and light effects for meeting a newcomer, and the plates behind his
 * name, as vector shapes. All gathers them with the sets of other classes, giving each Drawing a
 * name and a function that builds its Pic. A scene method paints from far to near, since later
 * shapes cover earlier ones, in coordinates where the feet are at (0, 0) and y grows downward;
 * Place then moves the result onto a fixed canvas and clips it. Sky, Stars, Ridge, Glow and Aurora
 * are the shared pieces. Variety comes from arithmetic on loop indexes instead of random numbers,
 * so a scene comes out alike on every build.
 */
namespace Brindlemoor.Art;

/// <summary>
/// Where newcomers are met, as wide as the widest usual window: the lantern before the village, the frozen lake below the northern
/// lights, the Lamp Road at sunrise, without its lamps. The newcomer's feet are at (0, 0); whoever shows a place puts its middle there.
/// </summary>
static class RevealArt
{
    /// <summary>
    /// With the origin in the middle and 1380 below the top, a scene shows x from -1720 to 1720 and
    /// y from -1380 to 820.
    /// </summary>
    const double Wide = 3440, High = 2200, Above = 1380;

    /// <summary>
    /// Every read builds the whole list anew and walks through the spread sets, so a caller that
    /// needs it often should keep the result. The Pics are not built here; the entries hold the
    /// functions that make them.
    /// </summary>
    public static IEnumerable<Drawing> All =>
    [
        Place("Village", Village), Place("Morning", Morning), Place("Lake", Lake), Place("Road", Road),
        Tall("Lantern", Lantern, 420, 1.2f), new("Place/Fire", Fire) { Scale = 1.2f }, new("Place/Halo", Halo) { Whole = true, Scale = 0.25f },
        new("Place/Gloom", Gloom) { Whole = true, Scale = 0.25f },
        new("Place/GreatLamp", static () => new Pic().Fill(G.Ellipse(50, 6, 150, 20), "#9A62B8", 0.4).Add(GreatLamp(), 0, 0)) { Scale = 1.6f }, .. Confetti,
        new("Place/Clump", Clump), new("Place/Cut", Cut) { Scale = 1.5f }, new("Place/Swing", Swing) { Scale = 2 },
        new("Place/Shock", Shock) { Whole = true, Scale = 0.5f }, new("Place/Bolt", Bolt) { Scale = 2 }, new("Place/Sun", Sun) { Whole = true, Scale = 0.3f },
        new("Place/Rays", Rays) { Whole = true, Scale = 0.4f, Soft = 3 },
        .. ColossusArt.All, .. HungryFurnaceArt.All, .. WhaleArt.All, .. WatchfulWoodArt.All, .. SnowballArt.All, .. MoleArt.All, .. GreatBirdArt.All, .. RevealProps.All,
        .. EntranceArt.All, .. RevealPosterArt.All,
        new("Kit/Plate_Common", static () => Plate(Pal.Blue, static (_, _) => { })) { Whole = true },
        new("Kit/Plate_Epic", static () => Plate(Pal.Purple, Gem)) { Whole = true }, new("Kit/Plate_Legend", static () => Plate(Pal.Yellow, Laurel)) { Whole = true },
    ];

    /// <summary>
    /// The place of a tone in this array becomes the number in its name: yellow is Confetti_0,
    /// white Confetti_3. Changing the order changes the colour behind a name. The lighter second
    /// shape covers the upper part of each scrap.
    /// </summary>
    static IEnumerable<Drawing> Confetti =>
        new[] { Pal.Yellow, Pal.Pink, Pal.Teal, Pal.White }.Select(static (tone, i) => new Drawing($"Place/Confetti_{i}",
            () => new Pic().Fill(G.Round(0.3, new(-24, -12), new(20, -16), new(25, 11), new(-20, 15)), tone.Base)
                .Fill(G.Round(0.3, new(-24, -12), new(20, -16), new(22, 0), new(-22, 2)), tone.Light)));

    /// <summary>
    /// A scene draws into a Pic without bounds and may run over the edges, as Ridge does on
    /// purpose; the clip here cuts that off. Draw functions therefore need no edge checks of their
    /// own.
    /// </summary>
    public static Drawing Place(string name, Action<Pic> draw) => new($"Place/{name}", () =>
    {
        var made = new Pic();
        draw(made);
        // Moves the scene's (0, 0) to (1720, 1380) on the canvas, the point that whoever shows the
        // place has to aim at.
        return new Pic(Wide, High).Clipped(new Pic().Add(made, Wide / 2, Above), 0, 0, G.Rect(0, 0, Wide, High));
    }) { Whole = true, Scale = 0.6f };

    /// <summary>Too large to be cut out: its foot is so far above the lower edge.</summary>
    public const double Foot = 60;
    /// <summary>
    /// The foot lands at y = 1020 in the middle of the width. For the lantern, 420 wide, the lamp's
    /// left end at x = -200 comes to 10, so a narrower canvas would soon cut it.
    /// </summary>
    static Drawing Tall(string name, Func<Pic> draw, double wide, float scale) => new($"Place/{name}", () => new Pic(wide, 1080).Add(draw(), wide / 2, 1080 - Foot)) { Whole = true, Scale = scale };

    /// <summary>
    /// Edges of the visible part as seen from the feet: -1720 and -1380. The right edge is written
    /// as -Left, which holds because the origin is in the middle.
    /// </summary>
    public const double Left = -Wide / 2, Top = -Above;

    /// <summary>
    /// Fills only from the top to the given y, which must be below Top; land painted afterwards has
    /// to cover the rest. The colours are offset, colour and opacity, from top to bottom.
    /// </summary>
    public static void Sky(Pic p, double down, params (double, string, double)[] colors) => p.Fill(G.Rect(Left, Top, Wide, down - Top), Defs.Down(colors));

    /// <summary>
    /// Call it after Sky, which would otherwise cover the stars, and before the land, which hides
    /// those that fall behind it.
    /// </summary>
    public static void Stars(Pic p, double down, int count)
    {
        // The fractions of i times two unrelated factors spread the points evenly without clusters
        // or visible rows. Operators run from left to right, so % 1 applies before the width: for
        // i = 1 x is -1720 + 0.618034 * 3440, about 406. Radii run from 2.4 to 5.4, opacities are
        // 0.35, 0.57 or 0.79.
        for (int i = 0; i < count; i++) p.Fill(G.Circle(Left + i * 0.618034 % 1 * Wide, Top + i * 0.7548777 % 1 * (down - Top), 2.4 + i % 4), "#FFF9E4", 0.35 + i % 3 * 0.22);
    }

    /// <summary>Land from edge to edge: its line is given by heights above 0, and it goes down as far as one sees.</summary>
    public static string Ridge(double tension, params double[] heights)
    {
        // The outline begins and ends at y = 1000, below the visible 820, and 200 beyond the
        // sides, so that its rounded corners stay out of sight.
        var points = new List<P> { new(Left - 200, 1000) };
        // Heights are spread evenly from x = -1820 to 1820, so eleven of them stand 364 apart.
        // Give at least two: a single one divides zero by zero and yields a point that is not a
        // number.
        for (int i = 0; i < heights.Length; i++) points.Add(new(Left - 100 + i * (Wide + 200) / (heights.Length - 1), -heights[i]));
        return G.Round(tension, [.. points, new(-Left + 200, 1000)]);
    }

    /// <summary>
    /// The opacity falls to 45 % of the strength at 0.45 of the way and to zero at the rim, so the
    /// ellipse shows no edge. It tints what is already painted, hence it is called after the things
    /// it should light.
    /// </summary>
    public static void Glow(Pic p, double x, double y, double wide, double high, string color, double strength) =>
        p.Fill(G.Ellipse(x, y, wide, high), Defs.Radial((0, color, strength), (0.45, color, strength * 0.45), (1, color, 0)), solid: false);

    /// <summary>What a blow sends out over the ground and through the air.</summary>
    static Pic Shock() => new Pic(1000, 1000).Fill(G.Circle(500, 500, 500),
        Defs.Radial((0, "#FFFFFF", 0), (0.72, "#FFFFFF", 0), (0.86, "#FFFFFF", 0.55), (0.93, "#FFFFFF", 1), (0.96, "#FFFFFF", 1), (1, "#FFFFFF", 0)), solid: false);

    static void Village(Pic p)
    {
        Sky(p, -200, (0, "#0F1745", 1), (0.45, "#27408F", 1), (0.8, "#6385CC", 1), (1, "#A9BDE8", 1));
        Stars(p, -620, 90);
        p.Fill(Ridge(0.5, 470, 640, 520, 700, 560, 620, 480, 690, 540, 650, 500), "#4663B4").Fill(Ridge(0.8, 360, 470, 400, 450, 380, 440, 400, 480, 390, 450, 380), "#3A559F");
        // Remainders of i shift each tree a little: i = 1 stands at x = -1596, y = -334 with scale
        // 0.84. The last, i = 45, is at x = 1704, so 46 trees just fill the width; a wider step
        // would need fewer, a narrower one more.
        for (int i = 0; i < 46; i++) p.Add(Land.Pine(i % 2, 0.72 + i % 3 * 0.12), Left + 40 + i * 75 + i % 4 * 9, -352 + i * 7 % 5 * 9, opacity: 0.99);
        // A veil over all that is painted so far, which pushes sky, mountains and the tree row
        // into the distance. Whatever is moved above this line is tinted by it too.
        p.Fill(G.Rect(Left, Top, Wide, High), "#2E4796", 0.42);
        p.Fill(Ridge(1, 250, 330, 290, 350, 300, 320, 290, 360, 300, 340, 260), "#89A4DF");
        foreach (var (x, y, s) in new[] { (-1490.0, -262.0, 1.3), (-1130, -300, 1.1), (-800, -268, 1.45), (-405, -284, 1.25), (455, -292, 1.2), (830, -270, 1.5),
            (1190, -306, 1.15), (1530, -262, 1.35) })
        {
            // The kind of house, 1 to 3, is taken from its scale: 1.25 gives 25, remainder 1, kind
            // 2; 1.5 gives 30, remainder 0, kind 1. Changing a size by 0.05 therefore also changes
            // the house.
            p.Add(Buildings.Cottage(1 + (int)(s * 20) % 3), x, y, scale: s);
            // Painted over the house, with offsets and size that grow with it, so the light stays
            // on the same part of the front.
            Glow(p, x - 20 * s, y - 40 * s, 230 * s, 170 * s, "#FFC45E", 0.5);
        }
        // The sign is taken off x before the remainder, since in C# -985 % 2 is -1 and Pine is
        // given 0 or 1 here.
        foreach (var (x, y, s) in new[] { (-1650.0, -232.0, 1.7), (-1300, -246, 1.4), (-985, -236, 1.7), (-590, -232, 1.7), (-250, -262, 1.2), (270, -262, 1.3),
            (630, -236, 1.8), (1010, -240, 1.5), (1370, -240, 1.7), (1680, -230, 1.6) }) p.Add(Land.Pine((int)Math.Abs(x) % 2, s), x, y);
        p.Fill(Ridge(1, 150, 205, 165, 210, 180, 185, 180, 215, 165, 200, 150), "#B4C8F0").Fill(Ridge(1, 60, 105, 130, 100, 92, 88, 96, 110, 130, 96, 70), "#CBDBF8");
        // the way that he comes
        p.Fill(G.Blob(new(-1900, -58), new(-1200, -40), new(-600, -34), new(-120, -46), new(330, -30), new(360, 40), new(-100, 66), new(-640, 44), new(-1200, 46), new(-1900, 20)), "#B3B6E0", 0.75);
        // Seventeen marks, alternately at y = -14 and y = 16, from x = -1640 to -136. They stop
        // short of the feet at 0, where the newcomer has arrived.
        for (int i = 0; i < 17; i++) p.Fill(G.Ellipse(-1640 + i * 94, i % 2 * 30 - 14, 26, 9), "#8E96CE", 0.8);
        Glow(p, 120, 20, 900, 190, "#FFE3A0", 1);
        // Negative heights lie below the feet: -210 becomes y = 210. These two banks are thus
        // nearer to the viewer than the newcomer's place, and come after the glow so that they
        // cover its lower part.
        p.Fill(Ridge(1, -210, -170, -230, -190, -240, -230, -240, -190, -230, -170, -210), "#9DB6E8").Fill(Ridge(1, -440, -400, -460, -420, -480, -450, -470, -420, -460, -400, -430), "#7C97D6");
        // These x values are whole tens and would all be even, so they are divided by ten first:
        // 1560 gives 156 and kind 0, 1010 gives 101 and kind 1.
        foreach (var (x, y, s) in new[] { (-1560.0, 250.0, 3.6), (-1010, 330, 2.6), (1080, 330, 2.9), (1600, 240, 3.8) }) p.Add(Land.Pine((int)Math.Abs(x) / 10 % 2, s), x, y);
    }

    /// <summary>The edge of the village on a fine day.</summary>
    static void Morning(Pic p)
    {
        // The sky may end at -160 because the second ridge behind the houses has no height under
        // 190 and so covers the seam.
        Sky(p, -160, (0, "#3B93EC", 1), (0.55, "#8ACDFB", 1), (1, "#FFF3D0", 1));
        foreach (var (x, y, s) in new[] { (-1250.0, -900.0, 1.5), (-330, -1090, 0.9), (640, -860, 1.2), (1480, -1080, 1.5) })
            p.Fill(G.Blob(new(x - 190 * s, y), new(x - 120 * s, y - 60 * s), new(x - 20 * s, y - 90 * s), new(x + 90 * s, y - 64 * s), new(x + 200 * s, y), new(x, y + 16 * s)), "#FFFFFF", 0.9);
        p.Fill(Ridge(1, 330, 420, 350, 440, 380, 330, 390, 450, 350, 430, 340), "#B9D9F8").Fill(Ridge(1, 230, 300, 260, 290, 230, 190, 240, 300, 260, 300, 230), "#DCECFC");
        // One list serves both sides by mirroring x; the kind of pine differs by side, so that the
        // halves do not look like copies.
        foreach (int side in new[] { -1, 1 })
            foreach (var (x, y, s) in new[] { (690.0, -190.0, 1.6), (1180, -160, 1.9), (1640, -110, 2.6) }) p.Add(Land.Pine(side > 0 ? 0 : 1, s), side * x, y);
        // Here the kind of house is given outright, as the third value, and does not follow from
        // the scale as it does in Village.
        foreach (var (x, s, tier) in new[] { (-440.0, 1.9, 2), (455, 1.7, 3), (-930, 2.2, 3), (960, 2.3, 2), (1420, 2.2, 1), (-1420, 2.2, 1) }) p.Add(Buildings.Cottage(tier), x, -190, scale: s);
        p.Fill(Ridge(1, 100, 130, 120, 150, 130, 120, 130, 150, 120, 130, 100), "#FFFFFF").Fill(G.Ellipse(0, 10, 620, 70), "#DCE9FA");
        p.Fill(Ridge(1, -210, -170, -230, -190, -240, -230, -240, -190, -230, -170, -210), "#E2EEFB").Fill(Ridge(1, -440, -400, -460, -420, -480, -450, -470, -420, -460, -400, -430), "#C4DAF1");
    }

    /// <summary>Curtains of light, told as so many thin stripes that they run into one another.</summary>
    public static void Aurora(Pic p, (double Left, double Width) sky, double y, double high, string foot, string head, double phase, double strength)
    {
        // A sky 3440 wide takes 860 stripes, so halving the step doubles the shapes. A width of
        // zero or less draws nothing.
        const int step = 4, shades = 40;
        for (int i = 0; i * step < sky.Width; i++)
        {
            // The full canvas width is one turn of the angle, counted from the left end of the
            // given sky. The fold moves the foot of the curtain by at most 136 up or down, and ray
            // stays between 0 and 1; phase makes two curtains differ.
            double x = i * step / Wide * Math.Tau, fold = Math.Sin(x * 1.7 + phase) * 90 + Math.Sin(x * 3.9 + phase * 2) * 46, ray = 0.5 + 0.5 * Math.Sin(x * 23 + phase * 5 + 3 * Math.Sin(x * 5));
            // Rounding leaves at most 41 values, and so at most 41 different gradients in a call
            // instead of one for each stripe. A ray of 0.5 gives 20 / 40 * 4.5 = 2.25.
            double bright = Math.Round(ray * shades) / shades * 4.5;
            // Between 0.54 and 1.16 of the given height, so a stripe keeps a positive height
            // whenever the argument is positive.
            double tall = high * (0.7 + 0.3 * ray + 0.16 * Math.Sin(x * 9 + phase));
            // The stripe hangs upward from its foot at y + fold. With bright at its highest, 4.5,
            // the foot reaches 0.95 of the strength, so a strength up to 1 keeps the opacities in
            // range.
            p.Fill(G.Rect(sky.Left + i * step, y + fold - tall, step, tall),
                Defs.Down((0, head, 0), (0.45, head, strength * (0.25 + 0.08 * bright)), (0.86, foot, strength * (0.5 + 0.1 * bright)), (1, foot, 0)), solid: false);
        }
    }

    /// <summary>
    /// From back to front. The index of a colour is also compared with i % 2 in Lake, so there must
    /// be two: a third row would get no tall peaks and no snow.
    /// </summary>
    static readonly string[] Ranges = ["#2B3F86", "#22306E"];

    static void Lake(Pic p)
    {
        Sky(p, -150, (0, "#070A2B", 1), (0.5, "#141F5C", 1), (0.85, "#2A4F8F", 1), (1, "#4B87B5", 1));
        Stars(p, -480, 130);
        Aurora(p, (Left, Wide), -560, 700, "#54F0C0", "#9A5CFF", 0.4, 0.62);
        Aurora(p, (Left, Wide), -760, 560, "#C06BFF", "#FF7AD0", 2.6, 0.5);
        // all who come at night are seen before it
        Glow(p, 0, -640, 900, 900, "#BFD4FF", 0.75);
        // The lighter disc is moved 60 left and 50 up but kept within the moon, which leaves a
        // darker crescent at the lower right. The craters below do the reverse, with their dark
        // edge at the upper left.
        p.Fill(G.Circle(0, -640, 400), "#F3F0FF").Inside(G.Circle(0, -640, 400), G.Circle(-60, -690, 400), "#FFFDF4");
        foreach (var (x, y, r) in new[] { (-190.0, -760.0, 62.0), (120, -850, 44), (190, -600, 74), (-90, -520, 40), (-260, -590, 30),
            (40, -700, 24) }) p.Fill(G.Circle(x, y, r), "#D6D6F2").Inside(G.Circle(x, y, r), G.Circle(x + 8, y + 8, r), "#E4E3F8");
        // The back row has its tall peaks at even i, the front row at odd i and a quarter lower,
        // so that each shows in the gaps of the other.
        foreach (var (row, color) in Ranges.Index())
        {
            var peaks = new List<P> { new(Left - 60, 0) };
            // For row 0, i = 2 is tall: 150 + 148 = 298 above the shore, y = -488, at x = -1456.
            // The sideways shift stays under 70, less than the step of 138, so the points keep
            // their order from left to right and the outline does not cross itself.
            for (int i = 0; i <= 26; i++) peaks.Add(new(Left - 60 + i * 138 + i * 59 % 70, -190 - (i % 2 == row ? 150 + i * i * 37 % 260 : 40 + i * 41 % 110) * (1 - 0.25 * row)));
            p.Fill(G.Poly([.. peaks, new(-Left + 200, 0)]), color);
            // The list starts with a corner point, so the peak made with i is at index i + 1 and
            // the parity is the opposite of the one above. Snow goes only to tall peaks that rise
            // above y = -400, such as the one at -488. The right corner and the last peak, at x =
            // 1872, are left out.
            for (int i = 1; i < peaks.Count - 1; i++)
                if (i % 2 == 1 - row && peaks[i].Y < -400)
                    p.Fill(G.Poly(peaks[i], peaks[i] + new P(46, 62), peaks[i] + new P(18, 50), peaks[i] + new P(2, 84), peaks[i] + new P(-20, 52),
                        peaks[i] + new P(-44, 66)),
                        "#A9C6F2", 0.9);
        }
        // The ice begins at -190 and covers the feet of the mountains, which reach down to 0; it
        // must therefore follow them.
        p.Fill(G.Rect(Left, -190, Wide, 1100), Defs.Down((0, "#77C9D6", 1), (0.2, "#4790C4", 1), (0.55, "#2C5AA6", 1), (1, "#1B2F74", 1)));
        // the lights once more, on the ice
        for (int i = 0; i < 60; i++)
        {
            // The same even spread as in Stars, with lengths from 160 to 399. A stripe may pass
            // the right edge, where Place clips it.
            double x = Left + i * 0.618034 % 1 * Wide, tall = 160 + i * 37 % 240;
            p.Fill(G.Rect(x, -180, 26 + i % 5 * 14, tall), Defs.Down((0, i % 3 == 0 ? "#C58BFF" : "#7FF5D0", 0.42), (1, "#7FF5D0", 0)), solid: false);
        }
        // Both side cracks begin at points of the main one, (x - 70s, y + 14s) and (x + 20s, y -
        // 8s). Move those and the branches must move as well. Line widths do not grow with the
        // scale.
        foreach (var (x, y, s) in new[] { (-1290.0, -30.0, 1.0), (-720, 80, 1.3), (560, -60, 0.9), (1150, 70, 1.4), (-300, 230, 1.5), (420, 250, 1.6) })
            p.Line(G.Line(new(x - 190 * s, y), new(x - 70 * s, y + 14 * s), new(x + 20 * s, y - 8 * s), new(x + 170 * s, y + 10 * s)), "#D8F6FF", 4, 0.7)
                .Line(G.Line(new(x - 70 * s, y + 14 * s), new(x - 30 * s, y + 44 * s), new(x + 30 * s, y + 54 * s)), "#D8F6FF", 3, 0.6)
                .Line(G.Line(new(x + 20 * s, y - 8 * s), new(x + 60 * s, y - 26 * s)), "#D8F6FF", 3, 0.6);
        Glow(p, 0, 10, 760, 170, "#E9D2FF", 0.85);
        // banks of snow, with spruces whose feet are in them
        foreach (int side in new[] { -1, 1 })
        {
            foreach (var (x, y, s) in new[] { (1560.0, -140.0, 2.3), (1330, -150, 1.9), (1120, -156, 1.5), (930, -160, 1.15), (780, -164, 0.9), (650, -168, 0.7),
                (1690, -60, 3.1) }) p.Add(Land.Pine(1, s), side * x, y);
            p.Fill(G.Blob(new(side * 560, -168), new(side * 900, -176), new(side * 1300, -160), new(side * 1800, -120), new(side * 1800, 60), new(side * 1480, 10),
                new(side * 1150, -100), new(side * 800, -140)),
                "#B9D2F4");
            // The near bank covers the feet of what stands behind it, and its own large spruce is
            // added after it so as to stand on top.
            p.Fill(G.Blob(new(side * 1800, 160), new(side * 1450, 220), new(side * 1100, 380), new(side * 760, 520), new(side * 700, 900), new(side * 1800, 900)),
                "#8FB0E6").Add(Land.Pine(1, 4), side * 1480, 330);
        }
        // Comes last, because it darkens the near banks and spruces too. It ends at y = 840, past
        // the visible 820.
        p.Fill(G.Rect(Left, 420, Wide, 420), Defs.Down((0, "#101A52", 0), (1, "#101A52", 0.75)), solid: false);
    }

    /// <summary>One of the great lamps: a bowl on a pillar as tall as a house. (0, 0) is its foot.</summary>
    static Pic GreatLamp()
    {
        // Built upward from the foot: base, pillar, collar, bowl. The top of the rim is at y =
        // -436, which is where the origin of Fire belongs.
        var p = new Pic().Two(G.Poly(new(-62, 0), new(-46, -44), new(46, -44), new(62, 0)), Pal.Stone, 8).Two(G.Poly(new(-34, -44), new(-26, -330), new(26, -330), new(34, -44)), Pal.Stone, 8);
        foreach (int y in new[] { -110, -180, -250 }) p.Line(G.Line(new(-32 - y * -0.03 + 4, y), new(30 + y * 0.03, y)), Pal.Stone.Deep, 4);
        p.Two(G.Poly(new(-46, -352), new(46, -352), new(36, -326), new(-36, -326)), Pal.Stone, 5)
            .Two(G.Round(0.35, new(-78, -424), new(78, -424), new(52, -360), new(-52, -360)), Pal.Iron, 8).Two(G.Rect(-86, -436, 172, 18, 8), Pal.Yellow, 5);
        return p.Fill(G.Blob(new(-60, -2), new(-20, -22), new(30, -18), new(66, 0), new(10, 10)), Pal.Snow.Light).Outline(6);
    }

    static void Road(Pic p)
    {
        Sky(p, -180, (0, "#2C1560", 1), (0.32, "#7A2B7E", 1), (0.6, "#E8606A", 1), (0.84, "#FFB35C", 1), (1, "#FFE9A8", 1));
        foreach (var (x, y, wide) in new[] { (-1500.0, -960.0, 330.0), (-1010, -830, 260), (-560, -1010, 300), (620, -880, 280), (1130, -1030, 340), (1560, -850, 260) })
            p.Fill(G.Blob(new(x - wide, y), new(x - wide * 0.4, y - 26), new(x + wide * 0.3, y - 34), new(x + wide, y + 4), new(x + wide * 0.2, y + 14)), "#FFC08A", 0.55);
        // The far range comes first. Each peak is a tip with a shoulder on either side; the outer
        // points of its snow, 0.24 and 0.22 of the width out, lie on those slopes, so changing a
        // shoulder means changing them as well. The feet at y = -150 are hidden by the ridges
        // painted next.
        foreach (var (color, snow, peaks) in new (string, string, (double X, double Y, double Wide)[])[]
        {
            ("#B9508A", "#FFDCC0", [(-1560, 880, 420), (-1010, 700, 380), (-560, 600, 330), (590, 640, 340), (1080, 760, 400), (1620, 900, 430)]),
            ("#7A3A86", "#FFC9B8", [(-1290, 640, 360), (-760, 480, 300), (-330, 380, 230), (360, 400, 240), (820, 520, 310), (1350, 660, 370)]),
        })
            foreach (var (x, high, wide) in peaks)
                p.Fill(G.Poly(new(x - wide, -150), new(x - wide * 0.3, -high * 0.72), new(x, -high), new(x + wide * 0.36, -high * 0.66), new(x + wide, -150)), color)
                    .Fill(G.Poly(new(x, -high), new(x + wide * 0.24, -high * 0.77), new(x + wide * 0.1, -high * 0.74), new(x + wide * 0.04, -high * 0.62),
                        new(x - wide * 0.08, -high * 0.75), new(x - wide * 0.22, -high * 0.79)),
                        snow);
        // The first ridge dips to 182 in the middle: this is the pass, and the road below starts
        // there at y = -184.
        p.Fill(Ridge(1, 420, 320, 270, 215, 190, 182, 190, 215, 280, 330, 430), "#C79AD8").Fill(Ridge(1, 150, 160, 172, 178, 182, 184, 182, 178, 172, 160, 150), "#FBE3E6");
        // Listed from far to near, so that larger trees cover smaller ones. Comparing the
        // remainder with 0 also serves negative y: -186 gives -93 and remainder -1, hence kind 1,
        // while -184 gives kind 0.
        foreach (int side in new[] { -1, 1 })
            foreach (var (x, y, s) in new[] { (240.0, -186.0, 0.55), (300, -184, 0.7), (560, -176, 1.0), (640, -168, 1.25), (960, -150, 1.5), (1080, -130, 1.8),
                (1560, -60, 2.5), (1700, 20, 3.1) }) p.Add(Land.Pine((int)y / 2 % 2 == 0 ? 0 : 1, s), side * x, y);
        p.Fill(Ridge(1, -60, -20, 20, 50, 80, 90, 80, 50, 20, -20, -60), "#FFEFEA").Fill(Ridge(1, -330, -300, -290, -270, -300, -330, -300, -270, -290, -300, -330), "#E9C8E6");
        // the road comes down from the pass between the lamps
        const double start = -184, length = 1030;
        // Half the road's width at a given y: 40 at the pass, about 712 at y = 900. The ground and
        // the slabs both use it, which keeps the slabs within the road.
        static double Half(double y) => 40 + (y - start) * 0.62;
        p.Fill(G.Poly(new(-Half(start), start), new(Half(start), start), new(Half(900), 900), new(-Half(900), 900)), "#8F5C9E");
        for (int row = 0; row < 12; row++)
        {
            // Squaring the fractions makes rows grow toward the viewer: the first is about 7 high,
            // the last about 165, ending at y = 846 below the visible edge. The gap stays small at
            // the far end, where 2 on both sides still leaves some 3 of the slab. The 12.0 keeps
            // the division from being one of whole numbers.
            double t = row / 12.0, u = (row + 1) / 12.0, y = start + length * t * t, next = start + length * u * u, gap = 2 + 7 * t;
            for (int i = 0; i < 5; i++)
            {
                // Both are fractions of the half width, with a joint of 0.03 between slabs. Odd
                // rows are shifted by 0.06, so their last slab would run from 0.65 to 1.01 and is
                // cut at 0.98 to stay on the road.
                double a = -0.97 + 0.39 * i + (row % 2 == 0 ? 0 : 0.06), b = Math.Min(0.98, a + 0.36);
                // The first test wins where both hold, as for row 0 and i = 0. Row 0 with i = 3
                // fails it and takes the second colour.
                p.Fill(G.Round(0.2, new(a * Half(y), y + gap), new(b * Half(y), y + gap), new(b * Half(next), next - gap), new(a * Half(next), next - gap)),
                    (row * 3 + i) % 4 == 0 ? "#F3B9B4" : (row + i) % 3 == 0 ? "#D593B2" : "#E3A5B2");
            }
        }
        Glow(p, 0, 6, 820, 170, "#FFF4C2", 1);
        p.Fill(G.Rect(Left, 380, Wide, 460), Defs.Down((0, "#3A1550", 0), (1, "#3A1550", 0.8)), solid: false);
    }

    static Pic Lantern()
    {
        var p = new Pic().Two(G.Rect(-17, -900, 34, 904, 10), Pal.DarkWood, 9).Two(G.Rect(-30, -70, 60, 74, 10), Pal.DarkWood, 8)
            .Rod(new(10, -850), new(-170, -850), 24, Pal.DarkWood).Rod(new(-8, -740), new(-96, -842), 17, Pal.DarkWood);
        // The lamp hangs at x = -150, left of the post, with its glass from y = -772 to -656. A
        // light meant to come from it belongs near (-150, -714), not above the foot.
        p.Line("M-150 -846V-792", Pal.Iron.Deep, 9).Two(G.Round(0.3, new(-200, -776), new(-176, -806), new(-124, -806), new(-100, -776)), Pal.Iron, 6)
            .Two(G.Round(0.25, new(-196, -772), new(-104, -772), new(-116, -656), new(-184, -656)), Pal.Yellow, 6)
            .Fill(G.Round(0.25, new(-184, -764), new(-116, -764), new(-126, -664), new(-174, -664)), "#FFF6C2")
            .Fill(G.Blob(new(-150, -738), new(-130, -700), new(-150, -672), new(-170, -700)), Pal.Orange.Base).Two(G.Rect(-200, -660, 100, 20, 8), Pal.Iron, 5);
        p.Fill(G.Blob(new(-30, -900), new(-14, -926), new(16, -924), new(32, -898), new(4, -890)), Pal.Snow.Light)
            .Fill(G.Blob(new(-182, -862), new(-130, -878), new(-60, -874), new(-20, -862), new(-90, -856)), Pal.Snow.Light)
            .Fill(G.Blob(new(-190, -792), new(-150, -824), new(-108, -794), new(-150, -798)), Pal.Snow.Light);
        // The mound comes after the post and covers its lower end, which goes down to y = 4.
        return p.Fill(G.Blob(new(-88, 6), new(-50, -30), new(6, -44), new(62, -26), new(96, 8), new(0, 22)), Pal.Snow.Light).Outline(7);
    }

    /// <summary>The fire in a great lamp; (0, 0) is the rim of its bowl.</summary>
    public static Pic Fire() =>
        new Pic().Fill(G.Blob(new(-70, 0), new(-76, -60), new(-44, -104), new(-34, -76), new(-12, -168), new(22, -112), new(40, -128), new(74, -56),
            new(68, 0), new(0, 14)),
            Pal.FireRed)
        .Fill(G.Blob(new(-52, 0), new(-54, -46), new(-30, -72), new(-6, -126), new(20, -76), new(52, -44), new(50, 0), new(0, 12)), Pal.FireOrange)
            .Fill(G.Blob(new(-32, 2), new(-30, -38), new(-2, -84), new(28, -36), new(30, 2), new(0, 10)), Pal.FireYellow)
            .Fill(G.Blob(new(-14, 2), new(-2, -44), new(14, 2)), "#FFF6C2").Outline(6);

    /// <summary>Light around whatever burns; white, to be tinted.</summary>
    static Pic Halo() => new Pic(1000, 1000).Fill(G.Circle(500, 500, 500), Defs.Radial((0, "#FFFFFF", 0.95), (0.25, "#FFFFFF", 0.5), (0.6, "#FFFFFF", 0.14), (1, "#FFFFFF", 0)), solid: false);

    /// <summary>The dark around the place that one looks at; white, to be tinted.</summary>
    static Pic Gloom() => new Pic(1000, 1000).Fill(G.Rect(0, 0, 1000, 1000), Defs.Radial((0, "#FFFFFF", 0), (0.4, "#FFFFFF", 0.12), (0.75, "#FFFFFF", 0.6), (1, "#FFFFFF", 0.95)), solid: false);

    /// <summary>Light that goes out from behind somebody to the edge of the window, and leaves him and the land as they are.</summary>
    static Pic Rays()
    {
        const int count = 14;
        var rays = string.Concat(Enumerable.Range(0, count).Select(static i =>
        {
            // Fourteen rays stand about 0.449 radians apart. Shifts of up to 0.06 and two widths
            // make them uneven; even the closest two, with middles 0.329 apart and half widths
            // adding up to 0.155, do not touch.
            double middle = Math.Tau * i / count + (i % 3 - 1) * 0.06, half = i % 2 == 0 ? 0.1 : 0.055;
            return G.Poly(new(900, 900), new(900 + 1200 * Math.Cos(middle - half), 900 + 1200 * Math.Sin(middle - half)),
                new(900 + 1200 * Math.Cos(middle + half), 900 + 1200 * Math.Sin(middle + half)));
        }));
        // The rays reach 1200 from the middle, and the circle of 900 cuts their straight ends. The
        // light is clear at the centre, where somebody stands, and gone again at 0.74, so the cut
        // itself does not show.
        return new Pic(1800, 1800).Inside(G.Circle(900, 900, 900), rays, Defs.Radial((0, "#FFFFFF", 0), (0.16, "#FFFFFF", 0.55), (0.5, "#FFFFFF", 0.28), (0.74, "#FFFFFF", 0)));
    }

    /// <summary>
    /// The sharp step between 0.42 and 0.45 is the rim of the disc, at a radius of about 294;
    /// beyond it the light thins out to nothing.
    /// </summary>
    static Pic Sun() => new Pic(1400, 1400).Fill(G.Circle(700, 700, 700),
        Defs.Radial((0, "#FFFDF0", 1), (0.42, "#FFF6C8", 1), (0.45, "#FFE27A", 0.85), (0.62, "#FFC04A", 0.38), (1, "#FF9A3C", 0)), solid: false);

    /// <summary>The way of a blade.</summary>
    static Pic Cut()
    {
        // The width moves only the four middle points, so all three blades share their tips. They
        // are filled from wide to narrow, which leaves the outer colours as borders around the
        // white.
        static string Blade(double wide) => G.Round(0.9, new(-400, 60), new(-180, -30 - wide), new(60, -58 - wide), new(400, 6), new(60, -58 + wide), new(-180, -30 + wide));
        return new Pic().Fill(Blade(42), "#FF7A3C", 0.35).Fill(Blade(28), "#FFC94D", 0.9).Fill(Blade(15), "#FFFFFF");
    }

    /// <summary>Where a great blow has gone: from the upper right, where it is thin, down to the left.</summary>
    static Pic Swing()
    {
        // The tips stay fixed here as well, while the other points take unequal shares of the
        // width. That makes the stroke thin at the upper right and thickest on its way down to the
        // left.
        static string Moon(double wide) => G.Round(0.95, new(350, -250), new(60, -236 - wide * 0.3), new(-200, -110 - wide * 0.5), new(-340, 80 - wide * 0.2),
            new(-390, 260), new(-290, 90 + wide * 0.3), new(-140, -40 + wide * 0.7), new(90, -190 + wide * 0.5));
        return new Pic().Fill(Moon(58), "#FF7A3C", 0.45, solid: false).Fill(Moon(40), "#FFC94D", solid: false).Fill(Moon(20), "#FFFFFF", solid: false);
    }

    /// <summary>From the sky down to (0, 0).</summary>
    static Pic Bolt()
    {
        // Points run from the sky to the ground. The two branches leave from indexes 2 and 3, so a
        // point inserted before those would move them.
        P[] way = [new(90, -480), new(10, -350), new(74, -340), new(-34, -170), new(36, -150), new(0, 0)];
        var p = new Pic();
        // The widest and faintest stroke goes first and the white core last; in the other order
        // the glow would lie over the core. Branches have half the width.
        foreach (var (color, wide, strength) in new[] { ("#9A5CFF", 64.0, 0.3), ("#C9A6FF", 34, 0.8), ("#FFFFFF", 17, 1) })
            p.Line(G.Line(way), color, wide, strength).Line(G.Line(way[2], new(150, -250), new(126, -200)), color, wide * 0.5, strength)
                .Line(G.Line(way[3], new(-120, -90)), color, wide * 0.5, strength);
        return p.Fill(G.Ellipse(0, 0, 90, 24), Defs.Radial((0, "#FFFFFF", 0.9), (0.4, "#C9A6FF", 0.6), (1, "#9A5CFF", 0)), solid: false);
    }

    static Pic Clump() => new Pic().Two(G.Blob(new(-30, 6), new(-20, -22), new(8, -26), new(30, -4), new(18, 20), new(-14, 22)), Pal.Snow, 6).Outline(4);

    /// <summary>Behind a newcomer's name; the seldomer one meets his kind, the more there is to it.</summary>
    static Pic Plate(Tone t, Action<Pic, Tone> end)
    {
        var p = new Pic();
        // The end is drawn for the left side, reaching toward negative x, and flipped for the
        // right. The two places, 138 and 842, lie evenly about the middle of the 980 wide canvas.
        // An end that draws nothing, as for the common plate, leaves the plate alone.
        foreach (bool right in new[] { false, true })
        {
            var wing = new Pic();
            end(wing, t);
            p.Add(wing.Outline(5), right ? 842 : 138, 95, flip: right);
        }
        // The plate spans x from 130 to 850 and is added after the wings, so it covers their inner
        // ends.
        string plate = G.Round(0.5, new(130, 95), new(176, 30), new(490, 20), new(804, 30), new(850, 95), new(804, 160), new(490, 170),
            new(176, 160)), inner = G.Round(0.5, new(156, 95), new(192, 44), new(490, 35), new(788, 44), new(824, 95), new(788, 146), new(490, 155), new(192, 146));
        // its feathers stand higher than itself
        return new Pic(980, 250).Add(p.Add(new Pic().Two(plate, t, 6).Fill(inner, t.Deep).Inside(inner, G.Rect(130, 20, 720, 70), t.Shade, 0.7).Outline(6), 0, 0), 0, 30);
    }

    /// <summary>
    /// Light goes on the upper left facet and shade on the lower right; the base colour shows on
    /// the other two. The right corner at x = 20 disappears behind the plate, and the tip at -96
    /// sticks out.
    /// </summary>
    static void Gem(Pic p, Tone t)
    {
        p.Fill(G.Poly(new(-96, 0), new(-20, -58), new(20, 0), new(-20, 58)), t.Base).Fill(G.Poly(new(-96, 0), new(-20, -58), new(-26, 0)), t.Light)
            .Fill(G.Poly(new(-26, 0), new(20, 0), new(-20, 58)), t.Shade);
    }

    static void Laurel(Pic p, Tone t)
    {
        // Each leaf is drawn upright with its stem at (0, 0), then turned to the left, from the
        // lowest at -108 degrees to the steepest at -28. Later leaves cover earlier ones. The
        // third value changes only the length, not the width.
        foreach (var (y, turn, high) in new[] { (30.0, -108.0, 92.0), (14, -80, 112), (0, -54, 116), (-10, -28, 100) })
            p.Add(new Pic().Two(G.Blob(new(0, 0), new(20, -high * 0.4), new(10, -high * 0.85), new(-4, -high), new(-18, -high * 0.45)), t, 5), 20, y, turn);
    }
}
