/*
 * Supplies the pictures of a forest scene as named drawings, to be placed one by one over a wide
 * background. All pairs each name with a method that paints it, and Part wraps the movable ones so
 * that they can be designed large and shrunk together. The painting methods start from an empty
 * Pic, add shapes from back to front and mostly close with an outline around the whole. Grove
 * differs: it paints the background onto a Pic it is given, at full size.
 */
namespace Brindlemoor.Art;

/// <summary>A wood that looks at whoever comes, and who that is once there is light: owls, and two chicks on an old tree. All is measured from the ground below its middle.</summary>
static class WatchfulWoodArt
{
    const double Size = 0.3;
    const float Sharp = 2.6f;

    /// <summary>
    /// Bark colours the owl as well as the trees, so a change here shows on both.
    /// </summary>
    static readonly Tone Bark = new("#C98F6B", "#96604C", "#6B3F40", "#452838"), Down = new("#FFFFFF", "#F3E6DA", "#D3B8AE", "#9C7E80");

    /// <summary>
    /// Each read builds the list anew, and the painting waits until a drawing's delegate is called.
    /// The petal bypasses Part and so keeps its size. In Chicks the second bird is added later and
    /// thus sits in front of the first, tilted and a little smaller.
    /// </summary>
    public static IEnumerable<Drawing> All =>
    [
        RevealArt.Place("Grove", Grove), Part("OldTree", OldTree), Part("Bloom", Bloom),
        new("Place/Petal", static () => new Pic().Fill(G.Blob(new(-20, 0), new(-6, -13), new(16, -9), new(22, 4), new(2, 12)), "#FFFFFF")),
        Part("Owl", Owl), Part("Chick", Chick),
        Part("Glare", static () => Glare(62, 46, 22)), Part("Glare_Great", static () => Glare(0, 104, 26)), Part("Chicks", static () => new Pic().Add(Chick(), 0, -96).Add(Chick(), 10, -262, 7, 0.86)),
    ];

    /// <summary>
    /// The outer Pic is there to shrink the finished part around its own (0, 0), outline included:
    /// the old tree's roots at 560 end up at 168.
    /// </summary>
    static Drawing Part(string name, Func<Pic> draw) => new("Place/" + name, () => new Pic().Add(draw(), 0, 0, scale: Size)) { Scale = Sharp };

    static void Grove(Pic p)
    {
        RevealArt.Sky(p, -120, (0, "#7FD0E8", 1), (0.5, "#BDEBD8", 1), (1, "#FFF6C8", 1));
        foreach (var (color, step, wide, shift) in new[] { ("#9CCFB0", 150.0, 40.0, 0.0), ("#6FA98C", 260.0, 62.0, 90.0) })
            for (double x = RevealArt.Left + shift; x < -RevealArt.Left; x += step)
                p.Fill(G.Poly(new(x - wide, -100), new(x - wide * 0.55, -1400), new(x + wide * 0.55, -1400), new(x + wide, -100)), color)
                    .Line(G.Line(new(x, -700 - x % 170), new(x + step * 0.4, -960 - x % 130)), color, wide * 0.5);
        // Blossoms are 260 wide but only 122 apart, so they overlap into a closed roof over the
        // far trunks. The remainders make its lower edge uneven: for i = 1 the left side is at
        // -1190 + 53 = -1137 and the right at -1159.
        for (int i = 0; i < 30; i++)
            p.Fill(G.Blob(new(RevealArt.Left + i * 122 - 130, -1190 + i * 53 % 90), new(RevealArt.Left + i * 122, -1390),
                new(RevealArt.Left + i * 122 + 130, -1190 + i * 31 % 90), new(RevealArt.Left + i * 122, -1130 + i * 37 % 80)),
                i % 2 == 0 ? "#F7A8C4" : "#FFC4D6");
        // The middle, between -690 and 690, stays free of near trunks.
        foreach (var (x, s) in new[] { (-1500.0, 1.3), (-1050, 1.0), (-690, 0.8), (690, 0.85), (1080, 1.05), (1540, 1.3) })
        {
            var trunk = new Pic().Two(G.Round(0.5, new(-130, 20), new(-70, -130), new(-62, -1500), new(62, -1500), new(70, -130), new(140, 20), new(0, 0)), Bark, 16);
            trunk.Line(G.Curve(new(-20, -900), new(-36, -700), new(-14, -480)), Bark.Deep, 8).Line(G.Curve(new(24, -600), new(14, -400), new(30, -240)), Bark.Deep, 8);
            // Larger trunks stand lower, as nearer ones would: scale 0.8 gives y = -70, scale 1.3
            // gives -40.
            p.Add(trunk.Outline(7), x, -70 + 60 * (s - 0.8), 0, s);
        }
        // Has to follow the trunks, because the ground from y = -60 down covers their feet.
        p.Fill(RevealArt.Ridge(1, 90, 130, 104, 126, 110, 120, 108, 130, 112, 128, 96), "#D7F0D0")
            .Fill(G.Rect(RevealArt.Left, -60, 3440, 900), Defs.Down((0, "#D7F0D0", 1), (0.35, "#9FD79A", 1), (1, "#4E9A78", 1)));
        foreach (var (x, y, wide) in new[] { (-1280.0, 90.0, 300.0), (-560, 250, 200), (620, 210, 220), (1330, 120, 320), (-1500, 420, 300), (1450, 460, 340) })
            p.Fill(G.Blob(new(x - wide, y), new(x - wide * 0.3, y - 36), new(x + wide * 0.4, y - 28), new(x + wide, y + 6), new(x, y + 40)), "#F4FBFF");
        for (int i = 0; i < 60; i++)
        {
            // Fractions of the multiples spread the flowers without rows and the same on each run.
            // The radius grows with y, so near flowers are bigger: for i = 1, y is about 402 and
            // the radius about 17.
            double x = RevealArt.Left + i * 0.618034 % 1 * 3440, y = 10 + i * 0.7548777 % 1 * 520;
            p.Fill(G.Circle(x, y, 9 + y / 50), i % 3 == 0 ? "#FFE973" : i % 3 == 1 ? "#FF9FC0" : "#FFFFFF");
        }
        RevealArt.Glow(p, 0, 10, 800, 170, "#FFFAD0", 0.9);
    }

    /// <summary>With a hollow that looks like a mouth as long as it is dark.</summary>
    static Pic OldTree()
    {
        var p = new Pic();
        // Branches come before the trunk, which then hides where they start.
        foreach (int side in new[] { -1, 1 })
            foreach (var (x, y, wide, from) in new[] { (690.0, -1280.0, 92.0, -900.0), (560, -900, 64, -700), (330, -1500, 80, -1000) })
                p.Line(G.Curve(new(side * 150, from), new(side * x * 0.66, from - 70), new(side * x, y)), Bark.Base, wide);
        p.Two(G.Round(0.6, new(-560, 10), new(-390, -130), new(-350, -560), new(-390, -980), new(-230, -1190), new(230, -1190), new(390, -980), new(350, -560),
            new(390, -130), new(560, 10), new(180, -20), new(-180, -20)),
            Bark, 26);
        foreach (var (x, y) in new[] { (-300.0, -330.0), (290, -260), (-306, -600), (300, -640), (20, -1130),
            (-80, -1070) }) p.Line(G.Curve(new(x, y), new(x + 16, y - 60), new(x - 6, y - 130)), Bark.Deep, 12);
        // One path serves as fill, as the clip for the reddish glow and as the edge line, so the
        // three can't drift apart.
        string hollow = G.Poly(new(-250, -30), new(-262, -430), new(-300, -640), new(-180, -560), new(-120, -680), new(-40, -570), new(40, -690), new(110, -565),
            new(190, -660), new(292, -620), new(258, -420), new(246, -30));
        p.Fill(hollow, "#2A1630").Inside(hollow, G.Ellipse(0, -60, 290, 330), Defs.Radial((0, "#7A3A48", 0.9), (1, "#2A1630", 0))).Line(hollow, Bark.Deep, 14);
        foreach (int side in new[] { -1, 1 }) p.Two(G.Round(0.8, new(side * 60, -776), new(side * 160, -800), new(side * 270, -778), new(side * 250, -738), new(side * 90, -738)), Bark, 8);
        return p.Outline(12);
    }

    static Pic Bloom()
    {
        var p = new Pic().Two(G.Blob(new(-230, 20), new(-190, -100), new(-70, -170), new(70, -180), new(190, -110), new(236, 10), new(150, 110), new(0, 140), new(-150, 110)), Pal.Pink, 22);
        foreach (var (x, y) in new[] { (-130.0, -40.0), (-40, -110), (60, -30), (130, -90), (-50, 50), (90, 60), (170, 10), (-160, 40) })
        {
            // 1.2566 is a fifth of a full turn in radians, which sets five petals in a ring. The
            // yellow middle comes afterwards, to cover where they meet.
            for (int i = 0; i < 5; i++) p.Fill(G.Circle(x + 21 * Math.Cos(i * 1.2566), y + 21 * Math.Sin(i * 1.2566), 17), "#FFE6EF");
            p.Fill(G.Circle(x, y, 12), Pal.Yellow.Base);
        }
        return p.Outline(11);
    }

    /// <summary>
    /// (0, 0) lies at the feet here, while Chick has it in the middle of the body; that is why
    /// Chicks lifts its first bird by 96.
    /// </summary>
    static Pic Owl()
    {
        var p = new Pic().Two(G.Round(0.9, new(-120, -20), new(-136, -190), new(-140, -318), new(-64, -274), new(64, -274), new(140, -318), new(136, -190), new(120, -20),
            new(0, 8)),
            Bark, 14).Fill(G.Ellipse(0, -90, 78, 82), Down.Base);
        foreach (var (x, y) in new[] { (-34.0, -110.0), (0, -104), (34, -110), (-18, -66), (18, -66) }) p.Line(G.Curve(new(x - 12, y - 6), new(x, y + 8), new(x + 12, y - 6)), Down.Deep, 6);
        // The white glint is moved left in both eyes rather than mirrored, so that the light comes
        // from one side.
        foreach (int side in new[] { -1, 1 }) p.Fill(G.Circle(side * 62, -210, 56), Down.Light).Fill(G.Circle(side * 58, -208, 32), Pal.Ink).Fill(G.Circle(side * 58 - 12, -222, 12), "#FFFFFF");
        return p.Two(G.Poly(new(-20, -190), new(20, -190), new(0, -146)), Pal.Orange, 3).Outline(10);
    }

    /// <summary>Two eyes, or one of a pair that is too far apart for one picture.</summary>
    static Pic Glare(double apart, double wide, double slit)
    {
        var p = new Pic();
        // With apart = 0 both eyes would fall on one spot and the pale halo would be laid twice,
        // so only one is drawn. For Glare(62, 46, 22) the halos have a radius of 62.1 and just
        // touch in the middle.
        foreach (int side in apart > 0 ? [-1, 1] : new[] { 1 })
            p.Fill(G.Circle(side * apart, 0, wide * 1.35), "#FFD24A", 0.25).Fill(G.Circle(side * apart, 0, wide), "#FFE34A")
                .Fill(G.Round(0.9, new(side * apart, -wide * 0.86), new(side * apart + slit / 2, 0), new(side * apart, wide * 0.86), new(side * apart - slit / 2, 0)),
                    "#1A0F2C");
        return p;
    }

    static Pic Chick()
    {
        var p = new Pic();
        // The legs start at y = 80, inside the body's radius of 104, and are drawn first so that
        // the body covers their upper ends.
        foreach (int side in new[] { -1, 1 }) p.Line(G.Line(new(side * 34, 80), new(side * 36, 118), new(side * 58, 122)), Pal.Orange.Base, 11);
        p.Two(G.Blob(new(-16, -96), new(-6, -142), new(12, -108), new(34, -130), new(26, -92)), Pal.Yellow, 4).Two(G.Circle(0, 0, 104), Pal.Yellow, 14);
        foreach (int side in new[] { -1, 1 })
            p.Two(G.Blob(new(side * 74, -20), new(side * 132, 6), new(side * 112, 50), new(side * 72, 44)), Pal.Yellow, 6).Fill(G.Circle(side * 40, -22, 15), Pal.Ink)
                .Fill(G.Circle(side * 40 - 5, -28, 5), "#FFFFFF").Fill(G.Ellipse(side * 66, 10, 18, 11), Pal.Orange.Light);
        return p.Two(G.Poly(new(-22, -6), new(22, -6), new(0, 26)), Pal.Orange, 3).Outline(10);
    }
}
