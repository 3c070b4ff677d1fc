/*
 * Supplies a frozen sea and the pieces of a whale's appearance as separate named drawings. Body,
 * faces, floes, spout and foam are meant to be laid over one another: they share the same origin
 * and shrink by the same factor, so they fit without offsets. Body has no face, and Face paints
 * only eyes, cheeks and mouth, so that a mood can change while the body stays. Sea and the rainbow
 * don't go through that shrinking.
 */
namespace Brindlemoor.Art;

/// <summary>What lives below the ice of the sea, and only wants to see who walks about up there. (0, 0) is the hole on its head.</summary>
static class WhaleArt
{
    /// <summary>It is so much smaller here than it is shown.</summary>
    const double Size = 0.3;
    const float Sharp = 2.6f;
    /// <summary>
    /// The eye's distance from the middle and its height, before shrinking. Blush and puffed cheeks
    /// are placed from them too, but the mouths have fixed numbers and don't follow.
    /// </summary>
    const double EyeX = 318, EyeY = 218;

    /// <summary>
    /// Scale is the fish's tone. In the initializers below, the same word sets the Drawing's own
    /// member.
    /// </summary>
    static readonly Tone Skin = new("#7FD3E8", "#3BA0C8", "#2A74A8", "#1C4A80"), Belly = new("#FFFFFF", "#E6F6FA", "#B2D8E8", "#78AECB"), Water = new("#FFFFFF",
        "#C8F4FF", "#7FD8F2", "#3FA4D4"), Scale = new("#FFC161", "#F7912F", "#C9612A", "#8A3A26");

    /// <summary>
    /// The mood is both the end of the drawing's name and the key that Face compares, so a new one
    /// needs its branches there as well. The rainbow sets its own Scale in place of Sharp.
    /// </summary>
    public static IEnumerable<Drawing> All =>
    [
        RevealArt.Place("Sea", Sea), Part("Whale", Body), .. new[] { "Sly", "Full", "Glad" }.Select(static mood => Part("Whale_" + mood, () => Face(mood))),
        Part("Whale_Floes", Floes), Part("Whale_Shadow", Shadow), Part("Spout", Spout), Part("Foam", Foam), Part("Cracks", Cracks),
        new("Place/Rainbow", Rainbow) { Whole = true, Scale = 0.4f, Soft = 2 }, Part("Fish", Fish),
    ];

    /// <summary>
    /// Shrinks around (0, 0), which keeps the hole in place: the body's half width of 590 becomes
    /// 177.
    /// </summary>
    static Drawing Part(string name, Func<Pic> draw) => new("Place/" + name, () => new Pic().Add(draw(), 0, 0, scale: Size)) { Scale = Sharp };

    static void Sea(Pic p)
    {
        RevealArt.Sky(p, -180, (0, "#3E9BDC", 1), (0.4, "#7CC9EE", 1), (0.75, "#C6ECF2", 1), (1, "#FFF3D0", 1));
        foreach (var (x, y, wide) in new[] { (-1450.0, -1010.0, 380.0), (-820, -780, 300), (-260, -1080, 270), (480, -900, 330), (1050, -1080, 400), (1560, -760, 330) })
            p.Fill(G.Blob(new(x - wide, y + 10), new(x - wide * 0.6, y - 60), new(x - wide * 0.15, y - 110), new(x + wide * 0.35, y - 76), new(x + wide, y + 8), new(x, y + 26)), "#FFFFFF", 0.85);
        // ships that the sea has left where they were
        foreach (var (x, s, lean) in new[] { (-930.0, 1.0, -13.0), (1060, 1.35, 9), (-330, 0.5, 7) })
        {
            // The hull reaches 30 below its own origin and is placed at y = -200, so the two
            // larger ships dip under the ice edge at -180 and look frozen in.
            var ship = new Pic().Two(G.Round(0.3, new(-190, -70), new(170, -70), new(200, -110), new(150, 30), new(-130, 30)), Pal.DarkWood, 8)
                .Rod(new(-40, -60), new(-40, -390), 16, Pal.Wood).Rod(new(90, -60), new(90, -300), 14, Pal.Wood);
            ship.Two(G.Round(0.4, new(-34, -370), new(60, -330), new(50, -200), new(-34, -170)), Pal.Hide, 7)
                .Fill(G.Blob(new(-190, -66), new(-60, -96), new(60, -90), new(180, -104), new(100, -62)), Pal.Snow.Light);
            p.Add(ship.Outline(6), x, -200, lean, s);
        }
        // Each berg is a pale polygon with a darker one over the right of its peak. For x = 640,
        // high 300 and wide 210 the peak is at (619, -476). The feet, at -176, are 4 below the ice
        // edge.
        foreach (var (x, high, wide) in new[] { (-1560.0, 330.0, 250.0), (-1240, 190, 170), (-620, 230, 190), (440, 170, 150), (640, 300, 210), (1430, 380, 270) })
            p.Fill(G.Poly(new(x - wide, -176), new(x - wide * 0.7, -176 - high * 0.6), new(x - wide * 0.1, -176 - high), new(x + wide * 0.5, -176 - high * 0.7),
                new(x + wide, -176)),
                "#BDEBF6").Fill(G.Poly(new(x + wide, -176), new(x + wide * 0.5, -176 - high * 0.7), new(x - wide * 0.1, -176 - high), new(x + wide * 0.1, -176)), "#7CC6E2");
        // Has to come after ships and bergs, because it covers their lower edges.
        p.Fill(G.Rect(RevealArt.Left, -180, 3440, 1010), Defs.Down((0, "#E8FBFF", 1), (0.25, "#BDEBF7", 1), (1, "#5FB9DE", 1)));
        // The line repeats the lower edge 3 * s further down, which gives the floe its thickness.
        // Change the polygon and the line together.
        foreach (var (x, y, s) in new[] { (-1290.0, -60.0, 1.0), (-820, 60, 1.3), (760, -40, 1.0), (1250, 90, 1.4), (-1480, 260, 1.7), (1500, 330, 1.7), (-560, 430, 1.6),
            (520, 470, 1.6), (-270, -80, 0.6), (250, -20, 0.8), (-180, 150, 1.1), (230, 300, 1.2) })
            p.Fill(G.Poly(new(x - 200 * s, y), new(x - 60 * s, y - 34 * s), new(x + 120 * s, y - 26 * s), new(x + 210 * s, y + 12 * s), new(x + 60 * s, y + 46 * s),
                new(x - 110 * s, y + 40 * s)),
                "#F4FDFF").Line(G.Line(new(x - 110 * s, y + 43 * s), new(x + 60 * s, y + 49 * s), new(x + 210 * s, y + 15 * s)), "#7CC6E2", 9 * s);
        RevealArt.Glow(p, 0, -160, 1300, 120, "#FFF6D0", 0.9);
    }

    static Pic Body()
    {
        var p = new Pic();
        // Fins come first, so that the body hides where they join it. They carry an outline of
        // their own, since the body's later one follows the whole figure.
        foreach (int side in new[] { -1, 1 })
            p.Add(new Pic().Two(G.Round(0.9, new(side * 430, 480), new(side * 700, 330), new(side * 920, 330), new(side * 840, 470), new(side * 560, 640)), Skin, 14)
                .Outline(12),
                0, 0);
        // Also the clip for belly and folds, which are drawn larger than the body and would stick
        // out without it.
        string rim = G.Round(0.95, new(0, -8), new(290, 22), new(500, 170), new(590, 420), new(560, 900), new(0, 1000), new(-560, 900), new(-590, 420), new(-500, 170), new(-290, 22));
        p.Two(rim, Skin, 24);
        p.Inside(rim, G.Round(0.9, new(-520, 470), new(-250, 400), new(0, 380), new(250, 400), new(520, 470), new(480, 1000), new(-480, 1000)), Belly.Base);
        // Nine folds, 104 apart at the top and 92 at the bottom, so they draw together downwards.
        // The square lifts the outer ones: the middle fold starts at y = 520, the outermost at 520
        // - 64 = 456.
        for (int i = -4; i <= 4; i++) p.Inside(rim, G.Round(0.5, new(i * 104 - 7, 520 - i * i * 4), new(i * 104 + 7, 520 - i * i * 4), new(i * 92 + 7, 1000), new(i * 92 - 7, 1000)), Belly.Deep, 0.8);
        foreach (var (x, y, r) in new[] { (-395.0, 128.0, 22.0), (-440, 172, 15), (360, 96, 18), (404, 138, 25), (150, 68, 13) }) p.Fill(G.Circle(x, y, r), Belly.Shade)
            .Fill(G.Circle(x - 3, y - 3, r * 0.5), Skin.Deep);
        return p.Fill(G.Ellipse(0, 24, 84, 16), Skin.Deep).Outline(13);
    }

    /// <summary>
    /// A mood that isn't known raises no error: it gets the eyes of "Glad" and the mouth of "Sly".
    /// </summary>
    static Pic Face(string mood)
    {
        var p = new Pic();
        foreach (int side in new[] { -1, 1 })
        {
            // Multiplying by side mirrors the eye. In "Sly" the pupils move 10 towards the middle
            // and 26 up, to look at what is above; in "Full" the lines' tips point to the middle,
            // as in eyes pressed shut.
            double x = side * EyeX;
            if (mood == "Sly")
                p.Add(new Pic().Fill(G.Ellipse(x, EyeY, 74, 82), "#FFFFFF").Outline(9), 0, 0).Fill(G.Circle(x - side * 10, EyeY - 26, 44), Pal.Ink)
                    .Fill(G.Circle(x - 26, EyeY - 46, 16), "#FFFFFF");
            else if (mood == "Full")
                p.Line(G.Line(new(x + side * 60, EyeY - 46), new(x - side * 46, EyeY), new(x + side * 60, EyeY + 42)), Pal.Ink, 22)
                    .Two(G.Circle(x + side * 44, EyeY + 170, 124), Skin, 12);
            else p.Line(G.Curve(new(x - 70, EyeY + 26), new(x, EyeY - 52), new(x + 70, EyeY + 26)), Pal.Ink, 23);
            // "Full" has no blush, because its puffed cheek already fills that place.
            if (mood != "Full") p.Fill(G.Ellipse(x + side * 60, EyeY + 124, 62, 36), Pal.Pink.Base, 0.75);
        }
        // "Glad" writes out its mouth twice, as fill and as clip for the tongue; both have to stay
        // equal or the tongue leaves the mouth.
        return mood switch
        {
            "Full" => p.Add(new Pic().Two(G.Ellipse(0, 392, 52, 44), Skin, 8).Outline(10), 0, 0).Fill(G.Ellipse(0, 394, 20, 14), Pal.Ink),
            "Glad" => p.Add(new Pic().Fill(G.Round(0.7, new(-240, 330), new(0, 372), new(240, 330), new(150, 476), new(0, 512), new(-150, 476)), "#6E2450")
                .Inside(G.Round(0.7, new(-240, 330), new(0, 372), new(240, 330), new(150, 476), new(0, 512), new(-150, 476)), G.Ellipse(0, 510, 130, 70), Pal.Pink.Base)
                .Outline(11),
                0, 0),
            _ => p.Line(G.Curve(new(-290, 352), new(-150, 416), new(0, 430), new(150, 416), new(290, 352)), Pal.Ink, 17),
        };
    }

    /// <summary>What it has broken through, around it.</summary>
    static Pic Floes()
    {
        var p = new Pic();
        p.Fill(G.Blob(new(-860, 520), new(-400, 470), new(0, 490), new(400, 470), new(860, 520), new(700, 800), new(-700, 800)), Water.Shade, solid: false)
            .Fill(G.Blob(new(-780, 556), new(-380, 516), new(0, 534), new(380, 516), new(780, 556), new(620, 820), new(-620, 820)), Water.Base, solid: false);
        // The pale top has its two lower corners pulled up, so a strip of the shade below stays
        // visible as the floe's side. Each floe is outlined before it is turned and placed.
        foreach (var (x, y, s, turn) in new[] { (-760.0, 520.0, 1.1, -18.0), (-560, 610, 1.0, 12), (780, 520, 1.15, 20), (580, 620, 0.95, -14), (-300, 690, 0.8, 8), (310, 700, 0.85, -9) })
            p.Add(new Pic().Fill(G.Poly(new(-170, 0), new(-120, -96), new(60, -124), new(170, -40), new(150, 60), new(-110, 76)), Pal.Ice.Shade)
                .Fill(G.Poly(new(-170, 0), new(-120, -96), new(60, -124), new(170, -40), new(60, 18), new(-90, 30)), "#F0FCFF").Outline(10),
                x, y, turn, s);
        return p;
    }

    static Pic Shadow()
    {
        // The whole animal from the side, head to the left and tail from x = 330 on, with the
        // origin near its middle and not at the hole.
        string whale = G.Round(0.9, new(-470, 0), new(-330, -92), new(60, -110), new(330, -40), new(470, -96), new(560, -74), new(486, -8), new(560, 66), new(470, 88),
            new(330, 34), new(60, 104), new(-330, 88));
        return new Pic().Fill(whale, "#123B74", 0.8, solid: false).Fill(G.Round(0.8, new(-110, 80), new(40, 90), new(130, 196), new(20, 180)), "#123B74", 0.8, solid: false);
    }

    /// <summary>Goes up from the hole.</summary>
    static Pic Spout()
    {
        // Starts 20 below the origin, so that its foot stands in the hole that Body paints around
        // y = 24.
        string column = G.Round(0.6, new(-66, 20), new(-88, -240), new(-74, -520), new(-112, -800), new(112, -800), new(74, -520), new(88, -240), new(66, 20));
        var p = new Pic().Two(column, Water, 14);
        // The streaks rise from y by high. The topmost ends at -620 - 170 = -790, just inside the
        // column's -800.
        foreach (var (x, y, high) in new[] { (-38.0, -90.0, 210.0), (24, -330, 260), (-20, -620, 170), (44, -60, 130) }) p.Line(G.Line(new(x, y), new(x + 4, y - high)), "#FFFFFF", 15, 0.9);
        return p.Outline(11);
    }

    static Pic Foam()
    {
        var p = new Pic();
        // Drops go before the large blob, which covers the inner side of the nearest ones.
        foreach (int side in new[] { -1, 1 })
            foreach (var (x, y, r) in new[] { (300.0, 40.0, 42.0), (330, 130, 24), (236, -14, 58) }) p.Two(G.Circle(side * x, y, r), Water, 8);
        p.Two(G.Blob(new(-250, 26), new(-224, -46), new(-130, -62), new(-60, -92), new(40, -80), new(120, -72), new(218, -52), new(252, 20), new(170, 74), new(70, 58),
            new(0, 86), new(-90, 60), new(-180, 78)),
            Water, 12);
        return p.Outline(11);
    }

    static Pic Cracks()
    {
        var p = new Pic();
        for (int i = 0; i < 11; i++)
        {
            // Remainders make angles and lengths uneven but the same on each run. For i = 1 the
            // angle is 1.14 elevenths of a turn, about 37 degrees, and far is 477; far stays
            // between 380 and 639.
            double a = Math.Tau * (i + i % 3 * 0.14) / 11, far = 380 + i * 97 % 260;
            // Gives the point at a share of the crack's length, turned off its direction by some
            // radians. The 0.26 flattens the star, so that it lies on the ice.
            P To(double way, double turn) => new(Math.Cos(a + turn) * far * way, Math.Sin(a + turn) * far * way * 0.26);
            // The side crack starts from To(0.6, -0.12), a corner of the main one; change both or
            // it comes loose.
            p.Line(G.Line(new(0, 0), To(0.3, 0.2), To(0.6, -0.12), To(1, 0.05)), "#123B74", 17).Line(G.Line(To(0.6, -0.12), To(0.86, 0.35)), "#123B74", 10);
        }
        return p;
    }

    /// <summary>It is lost above the water.</summary>
    static Pic Rainbow()
    {
        var p = new Pic(2000, 1100);
        // Radii shrink by 46 while the bands are 48 wide, so neighbours overlap by 2 and no gap
        // shows. The colour fades out between y = 700 and 1000, above the circles' middle at 1080,
        // so only the arch is seen.
        foreach (var (i, color) in new[] { "#FF7A8A", "#FFB45E", "#FFE973", "#8FE58A", "#7CC8FF", "#B79BFF" }.Index()) p.Line(
            G.Ellipse(1000, 1080, 930 - i * 46, 930 - i * 46), Defs.Along(new(0, 700), new(0, 1000), (0, color, 1), (1, color, 0)), 48, 0.72);
        return p;
    }

    /// <summary>
    /// Swims to the left: the pupil sits 4 nearer the nose than the white of the eye.
    /// </summary>
    static Pic Fish() =>
        new Pic().Two(G.Round(0.8, new(-120, 0), new(-40, -56), new(60, -34), new(104, -8), new(160, -58), new(150, 0), new(160, 56), new(104, 10),
            new(60, 36), new(-40, 54)),
            Scale, 9)
        .Fill(G.Circle(-66, -12, 18), "#FFFFFF").Fill(G.Circle(-70, -12, 9), Pal.Ink).Line(G.Curve(new(-30, -34), new(-10, 0), new(-30, 32)), Scale.Deep, 7).Outline(10);
}
