/*
 * Draws a giant snowball in separate pictures: the slope, the ball with things stuck in it, the
 * cracks and the left half. The list pairs names with drawing methods, which run only when a
 * drawing is made. Ball and Half start from the same plain sphere, while Cracks and Half share one
 * jagged line, so they fit when laid on the same origin. Within a picture, later things cover
 * earlier ones.
 */
namespace Brindlemoor.Art;

/// <summary>A snowball that has rolled through a whole valley, and the slope on which that happened. (0, 0) is its middle.</summary>
static class SnowballArt
{
    /// <summary>
    /// Shrinks whatever goes through Part, so the ball's radius of 430 becomes 129. The slope does
    /// not go through Part and keeps its own measure.
    /// </summary>
    const double Size = 0.3;
    const float Sharp = 2.6f;
    const double Wide = 430;

    public static IEnumerable<Drawing> All => [RevealArt.Place("Slope", Slope), Part("Snowball", Ball), Part("Snowball_Cracks", Cracks), Part("Snowball_Half", Half)];

    static Drawing Part(string name, Func<Pic> draw) => new("Place/" + name, () => new Pic().Add(draw(), 0, 0, scale: Size)) { Scale = Sharp };

    static void Slope(Pic p)
    {
        RevealArt.Sky(p, -160, (0, "#2F7FE0", 1), (0.55, "#7CC2FA", 1), (1, "#E4F6FF", 1));
        p.Fill(G.Circle(640, -1040, 120), "#FFF6C2");
        RevealArt.Glow(p, 640, -1040, 420, 420, "#FFF0A8", 0.7);
        // Each mountain has a middle, a height and half its width: (0, 1010, 600) rises from
        // (-600, -100) to (0, -1010) and falls to (600, -100).
        foreach (var (x, high, wide) in new[] { (-1500.0, 1000.0, 560.0), (-760, 820, 470), (0, 1010, 600), (850, 760, 470), (1540, 960, 560) })
            p.Fill(G.Poly(new(x - wide, -100), new(x, -high), new(x + wide, -100)), "#8FBBEE")
                .Fill(G.Poly(new(x, -high), new(x + wide, -100), new(x + wide * 0.1, -100), new(x + wide * 0.16, -high * 0.5)), "#6C9CDC")
                .Fill(G.Poly(new(x, -high), new(x + wide * 0.3, -high * 0.72), new(x + wide * 0.14, -high * 0.66), new(x + wide * 0.02, -high * 0.54),
                    new(x - wide * 0.12, -high * 0.68), new(x - wide * 0.3, -high * 0.71)),
                    "#FFFFFF");
        p.Fill(RevealArt.Ridge(1, 300, 380, 330, 400, 470, 520, 470, 400, 330, 380, 300), "#E6F2FF").Fill(RevealArt.Ridge(1, 180, 230, 170, 190, 240, 260, 240, 190, 170, 230, 180), "#F4FAFF");
        // where it came down
        p.Fill(G.Round(0.9, new(-20, -510), new(20, -510), new(150, -400), new(-60, -260), new(330, -60), new(340, 60), new(-340, 60), new(-200, -100), new(-250, -250), new(60, -390)), "#B9D6F6");
        // Trees run from far and small to near and large, so that nearer ones overlap. The kind is
        // compared with 0 because a remainder keeps its sign: -330 gives -33 % 2 = -1, thus kind
        // 1; only -40 gives 0.
        foreach (int side in new[] { -1, 1 })
            foreach (var (x, y, s) in new[] { (330.0, -330.0, 0.6), (440, -290, 0.8), (600, -230, 1.1), (820, -190, 1.5), (1110, -170, 1.8), (1420, -130, 2.2),
                (1660, -40, 2.9) }) p.Add(Land.Pine((int)y / 10 % 2 == 0 ? 0 : 1, s), side * x, y);
        p.Fill(RevealArt.Ridge(1, 20, 60, 40, 80, 70, 90, 70, 80, 40, 60, 20), "#FFFFFF")
            .Fill(RevealArt.Ridge(1, -250, -210, -260, -220, -270, -240, -260, -220, -260, -210, -250), "#D9E8FB")
            .Fill(RevealArt.Ridge(1, -460, -430, -480, -440, -490, -460, -480, -440, -480, -430, -460), "#B5D2F0");
    }

    static Pic Round()
    {
        string ball = G.Circle(0, 0, Wide);
        var p = new Pic().Two(ball, Pal.Snow, 46);
        foreach (var (r, from) in new[] { (330.0, 0.3), (230, 2.4), (130, 4.4) }) p.Line(
            G.Curve([.. Enumerable.Range(0, 7).Select(i => new P((r - i * 8) * Math.Cos(from + i * 0.5), (r - i * 8) * Math.Sin(from + i * 0.5)))]), Pal.Snow.Shade, 22);
        return p;
    }

    /// <summary>What it has met on its way looks out of it.</summary>
    static Pic Ball()
    {
        var p = new Pic();
        // Each thing is drawn upright above the ball's top, then turned about (0, 0) to its place
        // on the rim. These rods start at -390, 40 inside the rim, and the ball added later hides
        // their ends.
        foreach (var (turn, tone) in new[] { (20.0, Pal.Red), (200, Pal.Green) })
            foreach (double x in new[] { -52.0, 52 })
                p.Add(new Pic().Rod(new(x, -Wide + 40), new(x * 1.3, -Wide - 88), 54, Pal.Blue)
                    .Two(G.Round(0.7, new(x * 1.3 - 42, -Wide - 80), new(x * 1.3 + 42, -Wide - 80), new(x * 1.3 + 44, -Wide - 130), new(x * 1.3 - 84, -Wide - 136),
                        new(x * 1.3 - 80, -Wide - 96)),
                        tone, 8),
                    0, 0, turn);
        foreach (double turn in new[] { 75.0, 262 }) p.Add(new Pic().Add(Land.Pine(1, 2.2), 0, -Wide + 60), 0, 0, turn);
        foreach (var (turn, tone) in new[] { (122.0, Pal.Yellow), (318, Pal.Pink) })
            p.Add(new Pic().Rod(new(0, -Wide + 40), new(0, -Wide - 96), 50, tone).Two(G.Circle(0, -Wide - 116, 42), Pal.Orange, 7)
                .Rod(new(30, -Wide - 120), new(54, -Wide - 146), 24, Pal.Orange),
                0, 0, turn);
        p.Add(new Pic().Two(G.Rect(-20, -Wide - 190, 40, 240, 8), Pal.Wood, 7)
            .Two(G.Poly(new(-120, -Wide - 200), new(90, -Wide - 200), new(140, -Wide - 150), new(90, -Wide - 100), new(-120, -Wide - 100)), Pal.Wood, 8),
            0, 0, 165);
        p.Add(Round(), 0, 0);
        // Added after the ball, or the ball would cover it. The eye has its own coordinates and
        // must be moved along with the head.
        p.Add(new Pic().Add(Beasts.GoatHead(new()).Outline(3.4), 0, 0), -130, -150, -12, 3.6).Fill(G.Circle(-176, -178, 18), Pal.Ink).Fill(G.Circle(-182, -184, 6), "#FFFFFF");
        return p.Outline(13);
    }

    /// <summary>
    /// Runs from the upper rim to the lower one, an order Half needs to close its shape on the
    /// left. Cracks takes its branches from points 2, 3 and 5, so an inserted point would shift
    /// them.
    /// </summary>
    static readonly P[] Crack = [new(-30, -Wide), new(40, -300), new(-60, -180), new(50, -60), new(-40, 70), new(60, 190), new(-30, 300), new(20, Wide)];

    static Pic Cracks()
    {
        var p = new Pic();
        foreach (var (color, wide) in new[] { (Pal.Snow.Deep, 34.0), (Pal.Ink, 15) }) p.Line(G.Line(Crack), color, wide)
            .Line(G.Line(Crack[2], new(-210, -230), new(-290, -160)), color, wide * 0.7).Line(G.Line(Crack[3], new(190, -110), new(300, -30)), color, wide * 0.7)
            .Line(G.Line(Crack[5], new(210, 230)), color, wide * 0.7);
        return p;
    }

    /// <summary>The left one.</summary>
    static Pic Half() => new Pic().Clipped(Round(), 0, 0, G.Poly([new(-Wide * 2, -Wide * 2), .. Crack, new(-Wide * 2, Wide * 2)]));
}
