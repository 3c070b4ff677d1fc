/*
 * Paints a wooden room from back to front onto a Pic that the caller hands in. Draw sets the
 * order: the wall and its light, what hangs on it, the floor, the rug and last the four boards, so
 * that later layers cover the edges of earlier ones. The wall, windows, lights and floor can also
 * be drawn singly for other rooms. They share the constants for the room's edges, with x = 0 in
 * the middle and y growing downwards.
 */
namespace Brindlemoor.Art;

/// <summary>
/// The cabin in which heroes dress, behind whoever stands at (0, 0). Beside him hang four boards for what he takes to fights; each
/// shows the shape of what belongs there. Its right half lies behind the bag.
/// </summary>
static class WardrobeArt
{
    /// <summary>
    /// The room is -2 * Left = 2800 wide, which 25 wall boards of 112, 16 planks of 175 and 10
    /// light strings of 280 fill exactly. With another Left the last board may stick out, and the
    /// strings, fixed at 10, no longer end at the wall's edge.
    /// </summary>
    const double Left = -1400, Top = -1160, Floor = -46, Foot = 100, Board = 363;
    const string Burnt = "#4A291C";
    /// <summary>
    /// The three tones share one Deep, so the seams look alike between them. Planks takes these
    /// even when the wall is painted.
    /// </summary>
    static readonly Tone[] Boards = [new("#D9A06A", "#C88B57", "#A46B42", "#7A4A30"), new("#D29861", "#BF814E", "#9C633C", "#7A4A30"), new("#E0AA75", "#CF9460", "#AC7349", "#7A4A30")];

    /// <summary>What hangs on it is of wood, and stands off it.</summary>
    static readonly Tone[] Painted = [new("#6FB58C", "#569C76", "#43826A", "#2C5C4C"), new("#68AD85", "#50946F", "#43826A", "#2C5C4C"), new("#77BC93", "#5DA37C", "#43826A", "#2C5C4C")];

    public static void Draw(Pic p)
    {
        // Handing over tones also turns the dusk in Wall from purple to blue.
        Wall(p, Painted);
        Window(p, 830, -740);
        Window(p, -830, -740);
        Lights(p);
        Shelf(p, 1210);
        Shelf(p, -1210);
        Planks(p);
        // Goes before the boards: it reaches x = 310, while the lower boards begin at 363 - 104 =
        // 259 and have to hang in front of its ends.
        p.Add(Rug(), 0, 14);
        // Each shape is drawn around (0, 0), the middle of the board's recess, and has to keep
        // within 88 to the sides and 86 up and down.
        Place(p, -Board, -462,
            static b => b.Add(new Pic().Fill(G.Poly(new(-9, 34), new(-11, -52), new(0, -72), new(11, -52), new(9, 34)), Burnt).Fill(G.Rect(-30, 30, 60, 12, 5), Burnt)
                .Fill(G.Rect(-7, 40, 14, 32, 5), Burnt),
                0, 0, 38));
        Place(p, Board, -462,
            static b => b.Fill(G.Round(0.3, new(-22, -54), new(22, -54), new(62, -28), new(46, 6), new(32, -4), new(32, 60), new(-32, 60), new(-32, -4),
                new(-46, 6), new(-62, -28)),
                Burnt));
        Place(p, -Board, -98, static b => b.Fill(G.Round(0.75, new(-26, 34), new(-36, -34), new(-18, -64), new(12, -66), new(34, -44), new(32, 34)), Burnt)
            .Fill(G.Round(0.8, new(-26, 22), new(-62, -4), new(-58, -28), new(-40, -28), new(-24, -8)), Burnt).Fill(G.Rect(-34, 40, 74, 24, 8), Burnt));
        Place(p, Board, -98, static b => b.Line(G.Curve(new(-40, -58), new(-26, -10), new(0, 12), new(26, -10), new(40, -58)), Burnt, 8)
            .Fill(G.Round(0.6, new(-18, 10), new(18, 10), new(15, 40), new(0, 66), new(-15, 40)), Burnt));
    }

    internal static void Wall(Pic p, Tone[]? boards = null)
    {
        const double wide = 112;
        for (int i = 0; i * wide < -2 * Left; i++)
        {
            double x = Left + i * wide;
            // Steps through the tones as 0, 2, 1, while the floor goes 0, 1, 2.
            var t = (boards ?? Boards)[i * 2 % 3];
            p.Fill(G.Rect(x, Top, wide, Floor - Top), t.Base).Fill(G.Rect(x, Top, 9, Floor - Top), t.Light).Fill(G.Rect(x + wide - 6, Top, 6, Floor - Top), t.Deep);
            for (int n = 0; n < 3; n++) p.Line(G.Line(new(x + 30 + 17 * n, Top + 130 * n + 70 * (i % 5)), new(x + 30 + 17 * n, Top + 130 * n + 70 * (i % 5) + 190)), t.Shade, 4, 0.5);
        }
        // Where the fire's light doesn't reach, it is dusk.
        string dusk = boards is null ? "#5A2F4E" : "#1C3F5E";
        p.Fill(G.Rect(Left, Top, -2 * Left, Floor - Top), Defs.Down((0, dusk, 0.55), (0.45, dusk, 0.16), (1, dusk, 0)), solid: false);
        // The glow reaches down to y = 240, past Floor, so Planks has to come later to cover it
        // there.
        p.Fill(G.Ellipse(0, -380, 760, 620), Defs.Radial((0, "#FFE9A8", 0.75), (0.5, "#FFD58A", 0.36), (1, "#FFC070", 0)), solid: false);
        p.Add(new Pic().Two(G.Rect(Left, -1010, -2 * Left, 62, 10), Pal.DarkWood, 9).Outline(4), 0, 0).Add(new Pic().Two(G.Rect(Left, Floor - 34, -2 * Left, 38, 4), Pal.DarkWood, 6).Outline(4), 0, 0);
    }

    /// <summary>Outside it snows as ever.</summary>
    internal static void Window(Pic p, double x, double y, bool isDay = false)
    {
        var w = new Pic().Two(G.Rect(-236, -176, 472, 352, 14), Pal.DarkWood, 9)
            .Fill(G.Rect(-212, -152, 424, 304, 6), isDay ? Defs.Down((0, "#6FBBFF", 1), (1, "#DDF3FF", 1)) : Defs.Down((0, "#1F2F78", 1), (1, "#6F8FDC", 1)));
        w.Fill(G.Circle(110, -84, 34), isDay ? "#FFF3B8" : "#F6F1FF").Fill(G.Blob(new(-212, 152), new(-212, 70), new(-90, 36), new(40, 84), new(212, 52), new(212, 152)), Pal.Snow.Base);
        // The multiples' fractions scatter the flakes evenly and alike on each run. For i = 1 they
        // give x = 47.2 and y = 48.7; no flake leaves the pane.
        for (int i = 0; i < 26; i++) w.Fill(G.Circle(-200 + 400 * (i * 0.618 % 1), -140 + 250 * (i * 0.7548 % 1), 3 + i % 3 * 1.6), "#FFFFFF", 0.9);
        w.Line("M0 -152V152M-212 0H212", Pal.DarkWood.Base, 15).Fill(G.Round(0.7, new(-222, 158), new(-150, 128), new(-40, 146), new(70, 130), new(222, 158)), Pal.Snow.Light);
        foreach (double side in new[] { -1.0, 1 })
            w.Two(G.Round(0.35, new(side * 250, -186), new(side * 132, -186), new(side * 168, -20), new(side * 214, 60), new(side * 226, 190), new(side * 262, 190)),
                Pal.Red, 8);
        // The rod comes after the curtains, since it hides their upper edge: it spans y = -206 to
        // -180 and they start at -186.
        p.Add(w.Two(G.Rect(-280, -206, 560, 26, 12), Pal.Wood, 5).Outline(4), x, y);
    }

    /// <summary>The same string of lights for other walls.</summary>
    public static Pic Lights()
    {
        var lights = new Pic();
        Lights(lights);
        // Moves the room's coordinates into a strip that starts at (0, 0): the string's ends go
        // from y = -944 to 16, and the lowest glow ends at -834 + 960 = 126, just inside the 130.
        // Lanterns hung lower would be cut off.
        return new Pic(-2 * Left, 130).Clipped(new Pic().Add(lights, -Left, 960), 0, 0, G.Rect(0, 0, -2 * Left, 130));
    }

    /// <summary>Small lanterns on a string along the beam.</summary>
    internal static void Lights(Pic p)
    {
        // Only compared below to choose a Tone. A string has three lanterns, so i * 3 + n numbers
        // them along the whole beam and the pattern of four runs on from one string to the next.
        string[] colors = [Pal.FireYellow, Pal.Red.Base, Pal.FireYellow, Pal.Teal.Base];
        for (int i = 0; i < 10; i++)
        {
            double x = Left + 280 * i;
            p.Line(G.Curve(new(x, -944), new(x + 140, -900), new(x + 280, -944)), Pal.Ink, 6);
            foreach (var (n, (dx, dy)) in new[] { (70.0, -914.0), (140, -900), (210, -914) }.Index())
                p.Fill(G.Circle(x + dx, dy + 20, 46), Defs.Radial((0, "#FFF0B4", 0.8), (1, "#FFD98A", 0)), solid: false)
                    .Add(new Pic().Two(G.Round(0.7, new(-12, 0), new(12, 0), new(15, 20), new(0, 38), new(-15, 20)),
                        colors[(i * 3 + n) % 4] is var c && c == Pal.FireYellow ? Pal.Yellow : c == Pal.Red.Base ? Pal.Red : Pal.Teal, 4).Outline(3),
                        x + dx, dy);
        }
    }

    /// <summary>Folded jumpers, a hat and a candle.</summary>
    static void Shelf(Pic p, double x)
    {
        var s = new Pic().Two(G.Rect(-150, 0, 300, 24, 6), Pal.DarkWood, 5);
        foreach (var (i, t) in new[] { Pal.Teal, Pal.Yellow, Pal.Red, Pal.Blue }.Index()) s.Two(G.Rect(-128 + i % 2 * 5, -30 - i * 28, 120, 29, 12), t, 5);
        s.Two(G.Round(0.7, new(24, 0), new(32, -52), new(76, -76), new(118, -52), new(128, 0)), Pal.Purple, 7).Fill(G.Circle(76, -80, 17), Pal.Snow.Light)
            .Two(G.Rect(18, -20, 116, 22, 11), Pal.Hide, 4);
        p.Add(s.Outline(4), x, -420);
    }

    /// <summary>
    /// The planks end 20 below foot, so a caller with a taller page passes a larger foot.
    /// </summary>
    internal static void Planks(Pic p, double foot = Foot)
    {
        const double wide = 175;
        // Upright, so that the floor can go on as far down as a page is high.
        for (int i = 0; i * wide < -2 * Left; i++)
        {
            var t = Boards[i % 3];
            p.Fill(G.Rect(Left + i * wide, Floor, wide, foot + 20 - Floor), t.Shade).Fill(G.Rect(Left + i * wide, Floor, 6, foot + 20 - Floor), t.Deep);
        }
        p.Fill(G.Rect(Left, Floor, -2 * Left, 40), Defs.Down((0, "#4A2438", 0.5), (1, "#4A2438", 0)), solid: false);
    }

    static Pic Rug()
    {
        var r = new Pic().Two(G.Ellipse(0, 0, 310, 46), Pal.Red, 7).Line(G.Ellipse(0, -3, 268, 36), Pal.Yellow.Light, 8).Fill(G.Ellipse(0, -3, 196, 25), Pal.Red.Light, 0.8);
        return r.Outline(4);
    }

    static void Place(Pic p, double x, double y, Action<Pic> shape)
    {
        var (board, mark) = (new Pic().Two(G.Rect(-104, -100, 208, 232, 20), Pal.Wood, 8), new Pic());
        // Both rectangles end at y = 86, but the lighter one starts 12 lower, which leaves a dark
        // strip on top and makes the board look hollowed.
        board.Fill(G.Rect(-88, -86, 176, 172, 14), "#8F5634").Fill(G.Rect(-88, -74, 176, 160, 14), "#A4663E")
            .Fill(G.Circle(-90, -88, 5) + G.Circle(90, -88, 5) + G.Circle(-90, 118, 5) + G.Circle(90, 118, 5), Pal.Yellow.Light);
        shape(mark);
        // The shadow is the board's own rectangle moved by 12 and 20, and has to be painted first.
        // The mark stays a Pic of its own so that it can be faded without the board and gets no
        // outline.
        p.Fill(G.Rect(x - 92, y - 80, 208, 232, 20), "#4A2438", 0.28).Add(board.Outline(4), x, y).Add(mark, x, y, scale: 0.95, opacity: 0.55);
    }
}
