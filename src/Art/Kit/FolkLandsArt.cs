/*
 * Paints three wide landscapes, one method each, straight into the picture that the caller hands
 * over. Wood, Mountain and Harbour work from back to front: pale distant shapes first, then the
 * near ones, and a strip of snow last. Pine returns a picture of its own to be placed, while Peak,
 * Window and Ground add to the given one. Rows and scattered things get their variety from
 * remainders of the loop counter, not from chance, so a scene comes out the same every time.
 */
namespace Brindlemoor.Art;

/// <summary>
/// Where each folk lives, as it stands behind a newcomer on his poster: the wood with its tree houses, the mountain with its
/// gate, the harbour with its light. (0, 0) is where he stands; the sky is left free. What is high stands to both sides of him.
/// </summary>
static class FolkLandsArt
{
    /// <summary>
    /// Lit colours the windows, the glow of the gate, the lighthouse and the portholes alike, so a
    /// change here shows in all three scenes.
    /// </summary>
    const string Lit = "#FFE38A", Glass = "#FFF6C2";

    /// <summary>
    /// The colours of a tone run from light to dark. Far and FarRock are paler versions of Needles
    /// and Rock, which is what makes trees and peaks look distant.
    /// </summary>
    internal static readonly Tone Needles = new("#6FC9A0", "#3F9A80", "#2C7A72", "#1F5A60"), Far = new("#A9DCD0", "#86C3BE", "#6FADB0", "#5C979E"), Trunk = new("#D6A07A",
        "#A8704F", "#7F5042", "#573640"),
        Rock = new("#C9D6F0", "#9FB2DA", "#7B8FC2", "#5B6CA2"), FarRock = new("#D9E6FA", "#BCD0F0", "#A2B9E2", "#8BA3D0"), Sea = new("#8FE3EA", "#4FBBD6", "#3796C0", "#2A749F");

    /// <summary>Snow from edge to edge, in front of what stands there.</summary>
    static void Ground(Pic p, params double[] heights) => p.Fill(RevealArt.Ridge(1, heights), "#FFFFFF");

    /// <summary>
    /// The foot is at (0, 0) and all measures are shares of the height, so a tree keeps its
    /// proportions at any size.
    /// </summary>
    internal static Pic Pine(double high, Tone t)
    {
        // The trunk goes a little below the foot: at a height of 1000 it runs from -200 to 20.
        var p = new Pic().Fill(G.Rect(-high * 0.04, -high * 0.2, high * 0.08, high * 0.22), Trunk.Shade);
        // Four tiers from the bottom up, each over the one before. At i = 3 the tier begins at 0.7
        // of the height and its last measure is 0.3, which together make the full height.
        for (int i = 0; i < 4; i++) Land.Boughs(p, -high * (0.1 + 0.2 * i), high * (0.3 - 0.052 * i), high * (0.36 - 0.02 * i), t);
        return p;
    }

   

    /// <summary>
    /// From the outside in: glow, frame, pane, glint and crossbars. At r = 40 the glow reaches 104
    /// from the centre and the frame 50, so leave room around a window for its light.
    /// </summary>
    static void Window(Pic p, double x, double y, double r) => p.Fill(G.Circle(x, y, r * 2.6), Defs.Radial((0, Lit, 0.7), (1, Lit, 0)), solid: false)
        .Fill(G.Circle(x, y, r * 1.25), Trunk.Deep).Fill(G.Circle(x, y, r), Lit).Fill(G.Circle(x - r * 0.2, y - r * 0.2, r * 0.5), Glass)
        .Line(G.Line(new(x - r, y), new(x + r, y)), Trunk.Deep, r * 0.18).Line(G.Line(new(x, y - r), new(x, y + r)), Trunk.Deep, r * 0.18);

    internal static void Wood(Pic p)
    {
        // Remainders stand in for chance. At i = 2 the height is 330 + 134 % 150 = 464 and the
        // foot is at -30 - 58 % 40 = -48. The row runs from x = -1400 to 1425.
        for (int i = 0; i < 26; i++) p.Add(Pine(330 + i * 67 % 150, Far), -1400 + i * 113, -30 - i * 29 % 40);
        Ground(p, 60, 90, 60, 40, 60, 50, 60, 90, 60, 70, 50);
        // The gap between -690 and 700 is left for the old tree and for whoever stands at 0.
        foreach (var (x, high) in new[] { (-1240.0, 800.0), (-960, 640), (-690, 760), (700, 520), (930, 440), (1150, 560), (1340, 700) }) p.Add(Pine(high, Needles), x, 0);
        // somebody lives in the old tree
        const double at = -350;
        // The trunk runs up to -900, into the crown, which is drawn afterwards and hides its cut
        // top.
        p.Two(G.Round(0.5, new(at - 150, 30), new(at - 84, -130), new(at - 78, -620), new(at - 110, -900), new(at + 110, -900), new(at + 70, -620), new(at + 78, -130), new(at + 150, 30)), Trunk, 18)
            .Line(G.Curve(new(at + 40, -500), new(at + 150, -560), new(at + 230, -700)), Trunk.Base, 44);
        // Leaves and snow are both derived from one centre and radius. The snow rises to 0.96 r
        // and the leaves only to 0.86 r, so it lies on top of them. Each clump gets its snow at
        // once, so that a later clump can cover it.
        foreach (var (x, y, r) in new[] { (at - 150, -860.0, 150.0), (at + 20, -960, 200), (at + 200, -800, 130), (at - 30, -820, 130) })
            p.Two(G.Blob(new(x - r, y + r * 0.2), new(x - r * 0.7, y - r * 0.6), new(x, y - r * 0.86), new(x + r * 0.7, y - r * 0.6), new(x + r, y + r * 0.2), new(x, y + r * 0.55)), Needles, 22)
                .Fill(G.Blob(new(x - r * 0.8, y - r * 0.3), new(x - r * 0.5, y - r * 0.76), new(x, y - r * 0.96), new(x + r * 0.55, y - r * 0.74),
                    new(x + r * 0.6, y - r * 0.46), new(x + r * 0.1, y - r * 0.56), new(x - r * 0.3, y - r * 0.36)),
                    "#FFFFFF");
        // Floor, hut, roof and snow overlap slightly: the hut reaches 4 into the floor and the
        // roof comes 10 below the hut's top. Move them together or gaps will open.
        p.Two(G.Rect(at - 130, -420, 250, 26, 8), Trunk, 6).Two(G.Rect(at - 96, -580, 180, 164, 10), new Tone("#F2C38C", "#D99A62", "#B1744C", "#70443A"), 10)
            .Two(G.Poly(new(at - 136, -570), new(at - 6, -700), new(at + 124, -570)), Pal.Red, 10)
            .Fill(G.Round(0.5, new(at - 146, -564), new(at - 6, -714), new(at + 60, -650), new(at + 10, -650), new(at - 50, -610), new(at - 90, -580)), "#FFFFFF");
        Window(p, at - 4, -500, 40);
        Window(p, at - 10, -230, 30);
        p.Add(Pine(1010, Needles), 400, 20).Add(Pine(620, Needles), 250, 30);
        Ground(p, 0, 40, 10, 30, 10, 0, 10, 30, 10, 30, 0);
    }

    /// <summary>
    /// The summit is at (x, -high), and wide is half the width of the foot. With x = -470 and wide
    /// = 400 the foot goes from -870 to -70. It lies at y = 60, below the ground line.
    /// </summary>
    internal static void Peak(Pic p, double x, double high, double wide, Tone t)
    {
        // The shaded side and the snow reuse corners of the first polygon, such as the summit and
        // the left shoulder at -0.4 wide and -0.62 high. Change one of these corners and the
        // others must follow, or rock will show past the snow.
        p.Fill(G.Poly(new(x - wide, 60), new(x - wide * 0.4, -high * 0.62), new(x, -high), new(x + wide * 0.46, -high * 0.5), new(x + wide, 60)), t.Base)
            .Fill(G.Poly(new(x, -high), new(x + wide * 0.46, -high * 0.5), new(x + wide, 60), new(x + wide * 0.2, 60), new(x + wide * 0.08, -high * 0.4), new(x + wide * 0.16, -high * 0.66)), t.Shade)
            .Fill(G.Poly(new(x - wide * 0.4, -high * 0.62), new(x, -high), new(x + wide * 0.33, -high * 0.64), new(x + wide * 0.18, -high * 0.6),
                new(x + wide * 0.1, -high * 0.48), new(x - wide * 0.06, -high * 0.64), new(x - wide * 0.2, -high * 0.5), new(x - wide * 0.3, -high * 0.58)),
                "#FFFFFF");
    }

    internal static void Mountain(Pic p)
    {
        foreach (var (x, high, wide) in new[] { (-1250.0, 760.0, 420.0), (-800, 620, 380), (60, 700, 420), (760, 600, 360), (1270, 800, 440) }) Peak(p, x, high, wide, FarRock);
        // This peak and the next end at x = -70 and begin at 110, which keeps the middle open;
        // only a pale far peak stands there.
        Peak(p, -470, 1090, 400, Rock);
        Peak(p, 480, 930, 370, Rock);
        // windows in the rock, and a gate with its banners
        foreach (var (x, y, r) in new[] { (-360.0, -560.0, 26.0), (-440, -690, 22), (-330, -390, 30), (-470, -470, 24) }) Window(p, x, y, r);
        p.Fill(G.Round(0.5, new(250, 20), new(250, -230), new(372, -340), new(494, -230), new(494, 20)), Rock.Light)
            .Fill(G.Round(0.5, new(286, 20), new(286, -210), new(372, -290), new(458, -210), new(458, 20)), "#3B3566")
            .Fill(G.Ellipse(372, 10, 150, 200), Defs.Radial((0, Lit, 0.9), (0.4, "#FF9F4A", 0.5), (1, "#FF9F4A", 0)), solid: false);
        // Pole and cloth are both measured from x and foot. The second pole stands in front of the
        // first banner's cloth, which reaches to x = 442, so the order of the two matters.
        foreach (var (x, foot, tone) in new[] { (330.0, -560.0, Pal.Red), (430, -520, Pal.Yellow) })
            p.Line(G.Line(new(x, foot + 20), new(x, foot - 190)), Trunk.Deep, 12)
                .Two(G.Round(0.4, new(x + 4, foot - 186), new(x + 60, foot - 170), new(x + 112, foot - 190), new(x + 96, foot - 150), new(x + 112, foot - 106),
                    new(x + 60, foot - 96), new(x + 4, foot - 108)),
                    tone, 7);
        foreach (var (x, high) in new[] { (-1180.0, 300.0), (-1020, 230), (-700, 260), (-610, 200), (660, 220), (1000, 260), (1120, 330) }) p.Add(Pine(high, Needles), x, 10);
        Ground(p, 40, 60, 20, 40, 10, 0, 10, 20, 10, 40, 30);
    }

    internal static void Harbour(Pic p)
    {
        // The horizon is at y = -250. The hills that follow have their feet at -246, slightly
        // below it, so no gap shows between them and the sea.
        p.Fill(G.Rect(-1400, -250, 2800, 400), Sea.Base).Fill(G.Rect(-1400, -250, 2800, 40), Sea.Light);
        foreach (var (x, high, wide) in new[] { (-1150.0, 200.0, 330.0), (-760, 130, 240), (900, 170, 320) }) p.Fill(
            G.Poly(new(x - wide, -246), new(x - wide * 0.5, -246 - high * 0.8), new(x, -246 - high), new(x + wide * 0.5, -246 - high * 0.5), new(x + wide, -246)),
            FarRock.Light);
        for (int i = 0; i < 34; i++)
        {
            // Multiplying by these fractions and keeping only what follows the decimal point
            // scatters the points evenly without visible rows. At i = 1, x is about 326, y about
            // -57 and wide 72. All points fall within x -1380 to 1380 and y -200 to -10.
            double x = -1380 + i * 0.618034 % 1 * 2760, y = -200 + i * 0.7548777 % 1 * 190, wide = 50 + i % 4 * 22;
            // Every third one is a white floe, the rest are ripples. For a floe wide is half its
            // width, for a ripple the whole.
            if (i % 3 == 0) p.Fill(G.Blob(new(x - wide, y), new(x - wide * 0.4, y - 18), new(x + wide * 0.6, y - 16), new(x + wide, y + 2), new(x, y + 16)), "#FFFFFF");
            else p.Line(G.Curve(new(x - wide / 2, y), new(x, y - 7), new(x + wide / 2, y)), Sea.Light, 9);
        }
        // the light on its rock
        const double at = -355;
        p.Two(G.Round(0.5, new(at - 190, 20), new(at - 150, -150), new(at - 40, -200), new(at + 100, -180), new(at + 170, 20)), Rock, 16);
        string tower = G.Poly(new(at - 92, -170), new(at - 62, -800), new(at + 62, -800), new(at + 92, -170));
        p.Fill(tower, "#FFFFFF");
        // Red stripes 105 high repeat every 210, so the white between them is as high. They are
        // wider than the tower and clipped to it, which keeps them right as it tapers.
        for (int i = 0; i < 3; i++) p.Inside(tower, G.Poly(new(at - 120, -290 - i * 210), new(at + 120, -250 - i * 210), new(at + 120, -355 - i * 210), new(at - 120, -395 - i * 210)), Pal.Red.Base);
        // One translucent strip darkens the right side; it follows the stripes so that it shades
        // red and white alike.
        p.Inside(tower, G.Rect(at + 26, -900, 90, 900), "#5A4A8A", 0.25);
        // Both beams fade to nothing 900 from the lamp although their shapes go on to 1100, so no
        // hard edge shows. The lantern comes after them and covers the point where they meet.
        p.Fill(G.Poly(new(at, -862), new(at - 1100, -1130), new(at - 1100, -760)), Defs.Along(new(at, -862), new(at - 900, -900), (0, Lit, 0.9), (1, Lit, 0)),
            solid: false).Fill(G.Poly(new(at, -862), new(at + 1100, -1130), new(at + 1100, -760)),
                Defs.Along(new(at, -862), new(at + 900, -900), (0, Lit, 0.9), (1, Lit, 0)), solid: false)
            .Two(G.Rect(at - 88, -818, 176, 28, 8), Pal.Iron, 6).Fill(G.Rect(at - 52, -912, 104, 96, 8), Lit).Fill(G.Circle(at, -862, 32), Glass)
            .Two(G.Round(0.4, new(at - 76, -908), new(at - 40, -970), new(at, -1006), new(at + 40, -970), new(at + 76, -908)), Pal.Red, 8);
        Window(p, at, -520, 24);
        // a ship that has come home
        const double ship = 400;
        // The hull comes after mast, ropes and sails because it hides the foot of the mast and the
        // lower ends of the ropes.
        p.Two(G.Rect(ship - 12, -960, 24, 860, 6), Trunk, 6).Line(G.Line(new(ship, -950), new(ship - 190, -190)), Trunk.Deep, 6).Line(G.Line(new(ship, -950), new(ship + 230, -190)), Trunk.Deep, 6)
            .Two(G.Round(0.5, new(ship - 150, -880), new(ship + 150, -880), new(ship + 190, -700), new(ship + 176, -540), new(ship - 156, -540), new(ship - 120, -700)),
                new Tone("#FFFFFF", "#FFF3DE", "#E3CDBE", "#B09A98"), 18)
            .Two(G.Round(0.5, new(ship - 176, -510), new(ship + 186, -510), new(ship + 230, -380), new(ship + 210, -240), new(ship - 190, -240), new(ship - 140, -380)),
                new Tone("#FFFFFF", "#FFF3DE", "#E3CDBE", "#B09A98"), 18)
            .Two(G.Round(0.4, new(ship + 6, -960), new(ship + 60, -976), new(ship + 116, -952), new(ship + 110, -906), new(ship + 56, -920), new(ship + 6, -906)), Pal.Blue, 6)
            .Two(G.Round(0.5, new(ship - 270, -230), new(ship - 130, -196), new(ship + 170, -196), new(ship + 330, -250), new(ship + 240, -20), new(ship - 170, -20)),
                Trunk, 18).Line(G.Curve(new(ship - 240, -176), new(ship + 20, -140), new(ship + 290, -186)), Pal.Yellow.Base, 14);
        foreach (double x in new[] { -90.0, 30, 150 }) p.Fill(G.Circle(ship + x, -96, 20), Trunk.Deep).Fill(G.Circle(ship + x, -96, 14), Lit);
        foreach (var (x, y) in new[] { (-170.0, -1040.0), (170, -1080), (760, -820), (930, -900) }) p.Line(G.Curve(new(x - 40, y - 14), new(x - 18, y - 26), new(x, y)),
            "#FFFFFF", 10).Line(G.Curve(new(x, y), new(x + 18, y - 26), new(x + 40, y - 14)), "#FFFFFF", 10);
        Ground(p, 20, 0, -20, 10, 20, 10, 20, 10, -20, 0, 20);
    }
}
