/*
 * Draws a furnace with a face as a set of layers, together with the hall it stands in. Mouth, EyeX
 * and EyeY are shared by the body and by the layers that go over it, which is why lips, lid, fire,
 * frost and eyes fit when placed on the same spot. The layers are drawn in large measures and
 * shrunk once, in Part; the hall goes through RevealArt.Place instead. The body leaves its eye
 * sockets empty, and Eyes fills them according to a mood.
 */
namespace Brindlemoor.Art;

/// <summary>A furnace as large as a house, with a face: its mouth, what closes it, and how it feels. All is measured from the ground below its middle.</summary>
static class HungryFurnaceArt
{
    /// <summary>It is so much smaller here than it is shown.</summary>
    const double Size = 0.3;
    const float Sharp = 2.6f;
    const double Lip = -850, EyeX = 232, EyeY = -1000;

    static readonly Tone Copper = new("#FFC08A", "#DE8350", "#A8523F", "#6E2F3C"), Plate = new("#8C86BE", "#5E5890", "#423C70", "#2C2650");
    /// <summary>
    /// One outline does several jobs: it is stroked for the lips, filled for the dark throat and
    /// the lid, and used as a clip for flames and seams. Reshaping it here changes them together,
    /// but the teeth, icicles and snow have fixed positions and would have to be moved by hand.
    /// </summary>
    static readonly string Mouth = G.Round(0.35, new(-352, -64), new(-392, -420), new(-330, -790), new(0, Lip), new(330, -790), new(392, -420), new(352, -64));

    /// <summary>
    /// Some parts are moved so that their joint is at (0, 0). The lid goes down by 850, which puts
    /// the upper lip there for it to fold around, and the blaze by 64, which puts the lower corners
    /// of the mouth on the ground. The body's empty suffix makes its name just "Place/Furnace".
    /// </summary>
    public static IEnumerable<Drawing> All =>
    [
        RevealArt.Place("Hall", Hall), Part("", Body), Part("_Lid", static () => new Pic().Add(Lid(), 0, -Lip)),
        Part("_Blaze", static () => new Pic().Add(Blaze(), 0, 64)), Part("_Frost", Frost), Part("_Tongue", Tongue),
        // her lips before the fire, and the piece of them that hides where her tongue begins: whoever stands before her is beyond it
        Part("_Lips", Lips), Part("_Lip", static () => new Pic().Clipped(Lips(), 0, 0, G.Rect(-290, -152, 300, 140))),
        .. new[] { "Sleep", "Angry", "Chew", "Glad" }.Select(static mood => Part("_" + mood, () => Eyes(mood))),
    ];

    /// <summary>
    /// Shrinking happens outside the part's own drawing, so shifts made inside are shrunk too: the
    /// lid's 850 becomes 255.
    /// </summary>
    static Drawing Part(string name, Func<Pic> draw) => new("Place/Furnace" + name, () => new Pic().Add(draw(), 0, 0, scale: Size)) { Scale = Sharp };

    /// <summary>
    /// A stroke lies half inside and half outside the outline. The copper is 74 wide over a dark
    /// 92, which leaves a dark edge of 9 on both sides. The mouth is not filled, so a fire behind
    /// it stays visible.
    /// </summary>
    static Pic Lips() => Teeth(new Pic().Line(Mouth, Copper.Deep, 92).Line(Mouth, Copper.Base, 74));

    static Pic Teeth(Pic p)
    {
        // The teeth begin at -100, where the inner edge of the lower lip ends (-64 - 37 = -101),
        // so they seem to grow out of it.
        foreach (int x in new[] { -250, -85, 85, 250 }) p.Fill(G.Poly(new(x - 54, -100), new(x - 34, -150), new(x + 34, -150), new(x + 54, -100)), Copper.Light);
        return p;
    }

    /// <summary>Arches of brick in which it has become cold.</summary>
    static void Hall(Pic p)
    {
        RevealArt.Sky(p, 900, (0, "#4A2A4E", 1), (0.5, "#8A4A55", 1), (0.66, "#B5685A", 1), (1, "#6E3A55", 1));
        // The test picks one or two bricks per row: i = 0 and 7 in row 0, i = 5 in row 1, i = 3 in
        // row 2. Odd rows are shifted by 190, about half a step, as in a real wall.
        for (int row = 0; row < 13; row++)
            for (int i = 0; i < 9; i++)
                if ((i * 5 + row * 3) % 7 == 0) p.Fill(G.Rect(RevealArt.Left + i * 390 + row % 2 * 190, RevealArt.Top + 30 + row * 96, 150, 62, 12), "#C97F6A", 0.35);
        foreach (double x in new[] { -1290.0, -860, 860, 1290 })
        {
            string window = G.Round(0.5, new(x - 120, -330), new(x - 120, -820), new(x, -960), new(x + 120, -820), new(x + 120, -330));
            // The pane is filled after the frame is stroked and covers its inner half, so 27 of
            // the 54 remain visible.
            p.Line(window, "#5A3048", 54).Fill(window, Defs.Down((0, "#35539E", 1), (1, "#A9C8F4", 1))).Line(G.Line(new(x, -950), new(x, -330)), "#5A3048", 18)
                .Line(G.Line(new(x - 120, -620), new(x + 120, -620)), "#5A3048", 18);
            p.Fill(G.Blob(new(x - 170, -322), new(x - 80, -372), new(x + 60, -366), new(x + 170, -322), new(x, -306)), "#E2EEFB");
        }
        foreach (int side in new[] { -1, 1 })
            foreach (double x in new[] { 640.0, 1075, 1540 })
                p.Fill(G.Poly(new(side * x - 46, -120), new(side * x - 38, -1400), new(side * x + 38, -1400), new(side * x + 46, -120)), "#713B50")
                    .Fill(G.Rect(side * x - 70, -190, 140, 80, 14), "#8F5060");
        // The floor begins at -128, above the lower ends of the pillars and their blocks, and is
        // drawn after them to hide those ends.
        p.Fill(RevealArt.Ridge(1, 130, 136, 130, 134, 130, 136, 130, 134, 130), "#A55F62")
            .Fill(G.Rect(RevealArt.Left, -128, 3440, 950), Defs.Down((0, "#C27A68", 1), (0.4, "#9A5560", 1), (1, "#56304E", 1)));
        // Squaring the row makes the gaps grow towards the viewer: the lines lie at -100, -80,
        // -20, 80, 220, 400 and 620. The next loop spreads its lines from 130 apart at the back to
        // 420 in front, which completes the perspective.
        for (int row = 0; row < 7; row++) p.Line(G.Line(new(RevealArt.Left, -100 + row * row * 20), new(-RevealArt.Left, -100 + row * row * 20)), "#70405A", 5, 0.7);
        for (int i = -9; i <= 9; i++) p.Line(G.Line(new(i * 130, -126), new(i * 420, 820)), "#70405A", 5, 0.7);
        foreach (var (x, y, wide) in new[] { (-1300.0, 40.0, 330.0), (-820, -70, 180), (900, -64, 200), (1380, 60, 340), (-430, 330, 190), (520, 380, 210) })
            p.Fill(G.Blob(new(x - wide, y + 26), new(x - wide * 0.4, y - 34), new(x + wide * 0.3, y - 40), new(x + wide, y + 24), new(x, y + 44)), "#DCE6FA");
        // The firelight comes last so that it warms floor and snow alike.
        RevealArt.Glow(p, 0, 20, 900, 200, "#FFC98A", 0.8);
    }

    static Pic Body()
    {
        var p = new Pic();
        // The feet come before the belly, which covers their inner ends.
        foreach (int side in new[] { -1, 1 }) p.Two(G.Round(0.3, new(side * 300, -90), new(side * 560, -100), new(side * 590, 4), new(side * 290, 4)), Plate, 12);
        string rim = G.Round(0.85, new(-520, -40), new(-660, -380), new(-640, -860), new(-440, -1230), new(0, -1370), new(440, -1230), new(640, -860), new(660, -380), new(520, -40), new(0, -20));
        p.Two(rim, Plate, 22);
        // The band is wider than the belly and clipped to it, so it ends exactly at the curved
        // sides. The rivets that follow sit on its centre line, -1215 + 13 = -1202.
        p.Inside(rim, G.Rect(-700, -1215, 1400, 26), Plate.Deep).Inside(rim, G.Rect(-700, -1180, 1400, 10), Plate.Light, 0.5);
        foreach (int x in new[] { -480, -330, -165, 0, 165, 330, 480 }) p.Inside(rim, G.Circle(x, -1202, 15), Copper.Base);
        // The bright spot is shifted by -4 and -5 on both sides, not mirrored, so all these rivets
        // are lit from the upper left.
        foreach (int side in new[] { -1, 1 })
            foreach (int y in new[] { -160, -330, -500, -670, -840 }) p.Fill(G.Circle(side * 520, y, 17), Copper.Shade).Fill(G.Circle(side * 520 - 4, y - 5, 10), Copper.Base);
        p.Line(Mouth, Copper.Deep, 92).Line(Mouth, Copper.Base, 74).Line(G.Curve(new(-402, -420), new(-344, -800), new(0, Lip - 12), new(180, -836)), Copper.Light, 16);
        // Filling the mouth after stroking the lips hides their inner half. The separate Lips part
        // draws them at full width again, in front of the fire.
        p.Fill(Mouth, "#2B0F2C").Inside(Mouth, G.Ellipse(0, -120, 420, 300), Defs.Radial((0, "#8E2A34", 0.8), (1, "#2B0F2C", 0)));
        // Has to follow the mouth's fill, which would otherwise cover the teeth.
        Teeth(p);
        foreach (int side in new[] { -1, 1 })
            p.Fill(G.Circle(side * EyeX, EyeY, 134), Copper.Deep).Fill(G.Circle(side * EyeX, EyeY, 124), Copper.Base).Fill(G.Circle(side * EyeX, EyeY, 100), "#241A48");
        return p.Outline(12);
    }

    /// <summary>Folds up below the upper lip.</summary>
    static Pic Lid()
    {
        var p = new Pic().Two(Mouth, Plate, 16);
        // Five seams, from -740 to -220. A bright line begins 2 below each dark one, which makes
        // the plates look raised.
        for (int y = -740; y < -100; y += 130) p.Inside(Mouth, G.Rect(-420, y, 840, 16), Plate.Deep).Inside(Mouth, G.Rect(-420, y + 18, 840, 9), Plate.Light, 0.6);
        return p.Line(Mouth, Pal.Ink, 9);
    }

    static Pic Blaze()
    {
        // Nine points between the two lower corners alternate between low and high, a quarter of
        // wide apart. The high ones reach 0.86 to 1.07 of the given height: with 830 the tallest
        // is at about -888, above the lip at -850, so the result must be clipped to the mouth. The
        // 4.0 keeps the division from dropping its fraction.
        string Flames(double wide, double high) =>
            G.Blob([new(-wide, -60), .. Enumerable.Range(0, 9)
                .Select(i => new P(wide * (i / 4.0 - 1), i % 2 == 0 ? -high * (0.5 + i * 5 % 3 * 0.1) : -high * (0.86 + i * 3 % 4 * 0.07))),
                new(wide, -60), new(0, -40)]);
        // From the outside in, each flame is smaller and brighter and leaves a rim of the one
        // before.
        return new Pic().Fill(Mouth, "#F2502C").Inside(Mouth, Flames(385, 830), "#FF8F2B").Inside(Mouth, Flames(345, 640), "#FFD24A").Inside(Mouth, Flames(280, 440), "#FFF6C2");
    }

    static Pic Frost()
    {
        var p = new Pic();
        // The roots follow the curve of the upper lip, and the tip is at y + high: the icicle at
        // -250 ends at -838 + 240 = -598. The snow drawn next hides the roots.
        foreach (var (x, y, high) in new[] { (-330.0, -800.0, 150.0), (-250, -838, 240), (-160, -860, 130), (60, -872, 170), (150, -864, 290), (246, -838, 190), (330, -800, 120) })
            p.Fill(G.Poly(new(x - 34, y), new(x + 34, y), new(x + 4, y + high)), Pal.Ice.Base).Fill(G.Poly(new(x + 4, y), new(x + 34, y), new(x + 4, y + high)), Pal.Ice.Shade);
        p.Two(G.Blob(new(-390, -800), new(-300, -880), new(0, -930), new(300, -880), new(390, -800), new(250, -806), new(120, -838), new(0, -826), new(-140, -842), new(-260, -800)), Pal.Snow, 10);
        foreach (int side in new[] { -1, 1 })
            p.Two(G.Blob(new(side * EyeX - 140, EyeY - 60), new(side * EyeX - 70, EyeY - 146), new(side * EyeX + 70, EyeY - 146), new(side * EyeX + 140, EyeY - 60),
                new(side * EyeX + 40, EyeY - 92), new(side * EyeX - 50, EyeY - 82)),
                Pal.Snow, 8);
        return p.Outline(9);
    }

    /// <summary>Lies over the lower lip; (0, 0) is where it comes out.</summary>
    static Pic Tongue() => new Pic().Two(G.Round(0.9, new(-90, 0), new(-96, -150), new(-118, -330), new(-60, -450), new(50, -460), new(112, -350), new(92, -150), new(90, 0)), Pal.Pink, 16)
        .Line(G.Curve(new(0, 0), new(4, -160), new(-6, -330)), Pal.Pink.Shade, 16).Outline(12);

    static Pic Eyes(string mood)
    {
        var p = new Pic();
        foreach (int side in new[] { -1, 1 })
        {
            double x = side * EyeX;
            // Sleep and Glad differ mainly in the arc: it sags by 36 for a closed eye and rises by
            // 72 for a smiling one. Both discs have radius 100, the same as the socket.
            if (mood == "Sleep") p.Fill(G.Circle(x, EyeY, 100), "#4A4A86").Line(G.Curve(new(x - 66, EyeY + 8), new(x, EyeY + 44), new(x + 66, EyeY + 8)), "#1E1540", 20);
            else if (mood == "Glad") p.Fill(G.Circle(x, EyeY, 100), "#FFE373").Line(G.Curve(new(x - 62, EyeY + 30), new(x, EyeY - 42), new(x + 62, EyeY + 30)), "#4A1D3A", 24);
            else
            {
                string eye = G.Circle(x, EyeY, 100);
                // The shift is not multiplied by side, so both pupils look the same way: down when
                // angry, right and up for anything else that gets here, such as "Chew". The
                // pupil's radius of 40 plus a shift of about 38 stays within the eye.
                var look = mood == "Angry" ? new P(0, 26) : new P(34, -16);
                p.Fill(eye, mood == "Angry" ? "#FFB23C" : "#FFD98A").Fill(G.Circle(x + look.X, EyeY + look.Y, 40), "#3A1430").Fill(G.Circle(x + look.X - 14, EyeY + look.Y - 16, 13), "#FFFFFF");
                // Here side does count: the lid is lowest towards the middle of the face. For the
                // right eye it falls from -1084 at x = 352 to -1006 at x = 112. The dark strip
                // follows the same slope along its edge, and both are clipped to the eye.
                if (mood == "Angry")
                    p.Inside(eye, G.Poly(new(x - side * 120, EyeY - 6), new(x + side * 120, EyeY - 84), new(x + side * 120, EyeY - 140), new(x - side * 120, EyeY - 140)),
                        Plate.Base)
                        .Inside(eye, G.Poly(new(x - side * 120, EyeY + 6), new(x + side * 120, EyeY - 72), new(x + side * 120, EyeY - 90),
                            new(x - side * 120, EyeY - 12)),
                            "#241A48");
            }
        }
        return p;
    }
}
