/*
 * Draws the square avatar frames, one for each pairing of a tone with an ornament in the table.
 * Drawings hands out named entries whose pictures are built only when their delegates run. Make
 * then paints the band in the tone and lets the ornament method add to a second, empty picture,
 * which is laid over the band. The ornaments place themselves by the shared measures and by
 * Corners, so a change to those moves band and ornaments together.
 */
namespace Brindlemoor.Art;

/// <summary>Frames around the player's picture, 24 wider than it on each side. Each tells at a glance where it was won.</summary>
static class AvatarFrames
{
    /// <summary>
    /// The band covers 16 to 44 from each edge.
    /// </summary>
    const double Size = 304, Rim = 16, Band = 28, Corner = 56;
    /// <summary>
    /// Near (30) and Far (274) are the band's centre lines, good for x and y alike because the
    /// frame is square.
    /// </summary>
    const double Middle = Size / 2, Near = Rim + Band / 2, Far = Size - Near;

    /// <summary>
    /// The place in this list becomes the drawing's name: Wood is FrameAvatar/0. Add new frames at
    /// the end, or the later ones change names.
    /// </summary>
    static readonly (Tone Tone, Action<Pic> Ornament)[] All =
    [
        (Pal.Wood, Nails), (Pal.Green, Needles), (Pal.Orange, Rivets), (Pal.Stone, Snowflakes), (Pal.Red, Shield),
        (Pal.Yellow, Laurels), (Pal.Teal, Crystals), (Pal.Blue, p => Pieces(p, Pal.Green, Pal.Orange)), (Pal.Purple, Royal),
    ];

    public static IEnumerable<Drawing> Drawings => All.Select((frame, i) => new Drawing($"FrameAvatar/{i}", () => Make(frame.Tone, frame.Ornament)) { Whole = true });

    static Pic Make(Tone tone, Action<Pic> ornament)
    {
        string band = Studio.Hollow(Rim, Size, Size, Corner, Band);
        // Each radius is Corner less the line's distance from the band's outer edge (56 - 6 = 50,
        // 56 - 23 = 33), which keeps the curves concentric.
        var body = new Pic(Size, Size).Fill(band, tone.Base).Line(G.Rect(Rim + 6, Rim + 6, Size - 2 * Rim - 12, Size - 2 * Rim - 12, Corner - 6), tone.Light, 5)
            .Line(G.Rect(Rim + Band - 5, Rim + Band - 5, Size - 2 * (Rim + Band) + 10, Size - 2 * (Rim + Band) + 10, Corner - Band + 5), tone.Shade, 6);
        var all = new Pic(Size, Size).Add(body.Outline(4), 0, 0);
        // Ornaments get a picture of their own so that their outline also runs where they lie on
        // the band.
        var parts = new Pic(Size, Size);
        ornament(parts);
        return all.Add(parts.Outline(4), 0, 0);
    }

    /// <summary>
    /// Goes row by row: top left, top right, bottom left, bottom right. Pieces relies on this
    /// order.
    /// </summary>
    static IEnumerable<P> Corners(double inset) => from y in new[] { inset, Size - inset } from x in new[] { inset, Size - inset } select new P(x, y);

    static void Nails(Pic p)
    {
        foreach (var at in Corners(42)) p.Fill(G.Circle(at.X, at.Y, 8), Pal.Iron.Base).Fill(G.Circle(at.X - 2, at.Y - 2, 3.5), Pal.Iron.Light);
    }

    static void Needles(Pic p)
    {
        foreach (var (x, turn) in new[] { (60.0, -1), (Size - 60, 1) })
            for (int i = 0; i < 3; i++)
                p.Two(G.Round(0.9, new(x + turn * i * 13, Near - 20 + i * 4), new(x + turn * (26 + i * 13), Near + 2 + i * 9), new(x + turn * i * 6, Near + 12 + i * 5)),
                    i % 2 == 0 ? Pal.Teal : Pal.Green, 4);
        p.Two(G.Blob(new(Middle - 62, Near - 3), new(Middle - 30, Near - 21), new(Middle + 8, Near - 17), new(Middle + 44, Near - 20), new(Middle + 64, Near - 2),
            new(Middle + 28, Near + 9), new(Middle - 4, Near + 3), new(Middle - 34, Near + 11)),
            Pal.Snow, 5);
    }

    static void Rivets(Pic p)
    {
        foreach (var at in Corners(42)) p.Two(G.Rect(at.X - 17, at.Y - 17, 34, 34, 9), Pal.Orange, 5).Fill(G.Circle(at.X, at.Y, 6), Pal.Orange.Deep);
    }

    static void Snowflakes(Pic p)
    {
        p.Two(G.Circle(Middle, Near, 25), Pal.Ice, 5);
        for (int i = 0; i < 3; i++)
        {
            // Three lines through the centre, at 30, 90 and 150 degrees, make six arms.
            P to = new(Math.Cos(i * Math.PI / 3 + Math.PI / 6) * 16, Math.Sin(i * Math.PI / 3 + Math.PI / 6) * 16), at = new(Middle, Near);
            p.Line(G.Line(at - to, at + to), "#FFFFFF", 5);
        }
    }

    static void Shield(Pic p)
    {
        foreach (int side in new[] { -1, 1 })
        {
            p.Rod(new(Middle - side * 44, Far + 17), new(Middle + side * 50, Far - 37), 9, Pal.Snow);
            p.Rod(new(Middle - side * 42, Far - 1), new(Middle - side * 26, Far + 23), 8, Pal.Wood);
        }
        // Comes last, to cover the place where the rods cross.
        p.Two(G.Round(0.8, new(Middle - 27, Far - 27), new(Middle + 27, Far - 27), new(Middle + 24, Far + 8), new(Middle, Far + 27), new(Middle - 24, Far + 8)), Pal.Yellow, 6);
    }

    static void Laurels(Pic p)
    {
        foreach (int side in new[] { -1, 1 })
            for (int i = 0; i < 5; i++)
            {
                // The square of i bends the row inwards as it goes down: on the left, x runs from
                // 27 at the top leaf to 65.4 at the fifth.
                P at = new(Middle + side * (Middle - Near + 3 - i * i * 2.4), 128 + i * 32);
                p.Two(G.Round(0.9, new(at.X, at.Y + 17), new(at.X + side * 19, at.Y - 2), new(at.X + side * 8, at.Y - 24), new(at.X - side * 9, at.Y - 4)), Pal.Green, 4);
            }
        Crown(p, Pal.Yellow, Pal.Red);
    }

    static void Crystals(Pic p)
    {
        // The tall crystal is last in the list, so it stands before the two short ones.
        foreach (var at in Corners(40))
            foreach (var (dx, dy, tall) in new[] { (-15.0, 7.0, 17.0), (13, 8, 15), (0, 0, 27) })
                p.Fill(G.Poly(new(at.X + dx - 9, at.Y + dy), new(at.X + dx, at.Y + dy - tall), new(at.X + dx + 9, at.Y + dy), new(at.X + dx, at.Y + dy + 15)), Pal.Ice.Base)
                    .Fill(G.Poly(new(at.X + dx - 9, at.Y + dy), new(at.X + dx, at.Y + dy - tall), new(at.X + dx, at.Y + dy + 15)), Pal.Ice.Light);
    }

    static void Pieces(Pic p, Tone one, Tone other)
    {
        foreach (var (at, i) in Corners(42).Select((at, i) => (at, i)))
        {
            // 0 and 3 are opposite corners, so neighbours differ in tone.
            var tone = i is 0 or 3 ? one : other;
            // Knob and socket both turn towards the middle of their sides. The socket is only a
            // darker circle, not a hole.
            p.Two(G.Rect(at.X - 21, at.Y - 21, 42, 42, 7), tone, 5).Two(G.Circle(at.X + (at.X < Middle ? 25 : -25), at.Y, 9), tone, 3)
                .Fill(G.Circle(at.X, at.Y + (at.Y < Middle ? 19 : -19), 8), tone.Deep);
        }
    }

    static void Royal(Pic p)
    {
        Pieces(p, Pal.Yellow, Pal.Pink);
        Crown(p, Pal.Yellow, Pal.Purple);
    }

    static void Crown(Pic p, Tone metal, Tone stone)
    {
        // The middle point reaches y = 3, so there is hardly room to make it taller.
        p.Two(G.Poly(new(Middle - 38, Near + 17), new(Middle - 44, Near - 17), new(Middle - 20, Near - 2), new(Middle, Near - 27), new(Middle + 20, Near - 2),
            new(Middle + 44, Near - 17), new(Middle + 38, Near + 17)),
            metal, 5);
        foreach (int x in new[] { -22, 0, 22 }) p.Fill(G.Circle(Middle + x, Near + 7, 5), stone.Base);
    }
}
