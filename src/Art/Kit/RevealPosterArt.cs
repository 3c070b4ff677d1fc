/*
 * Supplies the pictures for a newcomer's poster: a white hill, the snow along its edge, a village
 * for three grades of newcomer and three square frames. All pairs names with the functions that
 * build them. Hill and Snow both follow the curve of Edge, so they fit when laid over one another
 * at the same place. Band and InCorners draw the frames beyond their square, and Card then cuts
 * them to size.
 */
namespace Brindlemoor.Art;

/// <summary>What makes a poster of a newcomer: a hill on which he stands, and a frame like that of a card. What is white takes the colour of his kind.</summary>
static class RevealPosterArt
{
    const double Wide = 1200, High = 1100, Cap = 120;

    public static IEnumerable<Drawing> All => [new("Place/Hill", Hill) { Whole = true, Scale = 0.5f }, new("Place/Hill_Snow", Snow) { Whole = true },
        .. Below, Card("Common", Common), Card("Epic", Epic), Card("Legend", Legend)];

    /// <summary>Frames keep their corners and grow between them.</summary>
    const double Side = 840, Corner = 400;

    /// <summary>
    /// Of the side of 840, 400 stay fixed at both ends and 40 between them may stretch. An ornament
    /// that reached past 400 would be stretched too.
    /// </summary>
    static Drawing Card(string name, Action<Pic> draw) => new("Place/Card_" + name, () =>
    {
        var drawn = new Pic();
        draw(drawn);
        return new Pic(Side, Side).Clipped(drawn, 0, 0, G.Rect(0, 0, Side, Side));
    }) { Whole = true, Border = (Corner, Corner, Corner, Corner) };

    /// <summary>All around, its light edge outside.</summary>
    static void Band(Pic p, double wide, Tone t)
    {
        static string Round(double inside) => G.Rect(inside, inside, Side - 2 * inside, Side - 2 * inside, 30);
        // Card cuts away the outer half of these strokes. With wide = 58 that leaves 68 of ink, 58
        // of shade, 43.5 of base and 14.5 of light, measured from the edge. The widest has to come
        // first, or it would hide the others.
        p.Line(Round(0), Pal.Ink, 2 * wide + 20).Line(Round(0), t.Shade, 2 * wide).Line(Round(0), t.Base, 1.5 * wide).Line(Round(0), t.Light, 0.5 * wide);
    }

    static void InCorners(Pic p, Func<Pic> make)
    {
        // Ornaments are drawn for the upper left corner, growing right and down; the quarter turns
        // keep them pointing inwards at the others.
        foreach (var (x, y, turn) in new[] { (0.0, 0.0, 0.0), (Side, 0, 90), (Side, Side, 180), (0, Side, 270) }) p.Add(make(), x, y, turn);
    }

    /// <summary>Wood from the village's own saw, with painted corners.</summary>
    static void Common(Pic p)
    {
        Band(p, 58, Pal.Wood);
        InCorners(p, static () => new Pic().Two(G.Round(0.3, new(-20, -20), new(196, -20), new(206, 44), new(150, 66), new(66, 150), new(44, 206), new(-20, 196)), Pal.Blue, 9).Outline(9)
            .Add(new Pic().Fill(Icons.StarPath(64, 64, 38, 0.5), Pal.White.Light).Outline(7, Pal.Blue.Deep), 0, 0));
    }

    static void Epic(Pic p)
    {
        Band(p, 56, Pal.Purple);
        InCorners(p, static () => new Pic().Two(G.Round(0.2, new(-20, -20), new(210, -20), new(150, 70), new(70, 150), new(-20, 210)), Pal.Purple, 8).Outline(9)
            .Add(new Pic().Fill(G.Poly(new(62, 18), new(106, 62), new(62, 106), new(18, 62)), Pal.Ice.Base).Fill(G.Poly(new(62, 18), new(62, 62), new(18, 62)), "#FFFFFF")
                .Fill(G.Poly(new(62, 106), new(62, 62), new(106, 62)), Pal.Ice.Shade).Outline(7),
                0, 0));
    }

    static void Legend(Pic p)
    {
        Band(p, 84, Pal.Yellow);
        static Pic Leaf(double x, double y, double turn, double high) =>
            new Pic().Add(new Pic().Two(G.Blob(new(0, 0), new(34, -high * 0.4), new(16, -high * 0.85), new(0, -high), new(-22, -high * 0.45)), Pal.Yellow, 8)
                .Outline(8),
                x, y, turn);
        // The outer leaves come first and the middle one last, over its neighbours. The disc then
        // hides the feet of the inner three.
        InCorners(p, static () => new Pic().Add(Leaf(250, 66, 100, 130), 0, 0).Add(Leaf(66, 250, 170, 130), 0, 0).Add(Leaf(170, 90, 112, 150), 0, 0)
            .Add(Leaf(90, 170, 158, 150), 0, 0).Add(Leaf(110, 110, 135, 170), 0, 0)
            .Add(new Pic().Two(G.Circle(88, 88, 84), Pal.Yellow, 10).Outline(9), 0, 0)
            .Add(new Pic().Fill(G.Poly(new(88, 34), new(142, 88), new(88, 142), new(34, 88)), Pal.Red.Base)
                .Fill(G.Poly(new(88, 34), new(88, 88), new(34, 88)), Pal.Red.Light).Fill(G.Poly(new(88, 142), new(88, 88), new(142, 88)), Pal.Red.Shade).Outline(7),
                0, 0));
    }

    /// <summary>How far its edge lies below the top of its picture.</summary>
    static double Edge(double x) => Cap * 0.25 + 50 * Math.Pow(2 * x / Wide - 1, 2);

    static string Ground(double lower)
    {
        var rim = new List<P>();
        for (double x = 0; x <= Wide; x += Wide / 12) rim.Add(new(x, Edge(x) + lower));
        return G.Poly([.. rim, new(Wide, High), new(0, High)]);
    }

    /// <summary>What one sees below the hill on which a newcomer stands: the village where he is going to live, in the light of his kind.</summary>
    static IEnumerable<Drawing> Below => new[] { ("Common", "#3D619C", "#4776C4", "#213A7C", "#C7DBFA"), ("Epic", "#45259C", "#6238C8", "#2A1468", "#B79AF5"),
        ("Legend", "#9C2A30", "#C2443A", "#561436", "#FFD9A0") }
        .Select(static grade => new Drawing("Place/Below_" + grade.Item1, () => Village(grade.Item2, grade.Item3, grade.Item4, grade.Item5)) { Whole = true, Scale = 0.8f });

    static Pic Village(string earth, string air, string dark, string snow)
    {
        const double wide = 2000, high = 820, foot = 640;
        var p = new Pic(wide, high).Fill(G.Rect(0, 0, wide, high), Defs.Down((0, earth, 1), (0.35, air, 1), (1, dark, 1)));
        // A wavy line of 12 points around height y, filled down to the bottom. It starts and ends
        // about 60 outside the picture, and from shifts the wave so that ridges differ.
        string Ridge(double y, double wave, double from) =>
            G.Round(1, [new(-60, high), .. Enumerable.Range(0, 12).Select(i => new P(-60 + i * 193, y + wave * Math.Sin(i * 1.9 + from))), new(wide + 60, high)]);
        p.Fill(Ridge(250, 46, 0), snow, 0.1).Fill(Ridge(400, 40, 2), snow, 0.14);
        // Fractions of multiples scatter the flakes without chance, so the picture stays the same
        // each time. For i = 2 they are 0.236 and 0.510, which gives x = 472 and y = 366.
        for (int i = 0; i < 90; i++) p.Fill(G.Circle(i * 0.618034 % 1 * wide, 60 + i * 0.7548777 % 1 * 600, 2.5 + i % 4 * 1.4), "#FFFFFF", 0.16 + i % 3 * 0.1);
        var homes = new[] { (190.0, 1.2, 2), (585, 1.15, 1), (1420, 1.15, 3), (1790, 1.2, 1) };
        for (int i = 0; i < 24; i++) p.Add(Land.Pine(i % 2, 0.9 + i % 3 * 0.14), 30 + i * 84, foot - 74 + i * 7 % 5 * 8);
        p.Fill(Ridge(foot - 80, 12, 1), snow, 0.5);
        foreach (var (x, scale, tier) in homes) p.Add(Buildings.Cottage(tier), x, foot, scale: scale);
        foreach (var (x, scale, _) in homes) p.Fill(G.Circle(x - 20 * scale, foot - 50 * scale, 150 * scale),
            Defs.Radial((0, "#FFD27A", 0.5), (0.45, "#FFB04A", 0.2), (1, "#FFB04A", 0)), solid: false);
        return p.Fill(Ridge(foot + 26, 14, 3), snow);
    }

    /// <summary>
    /// It starts 14 below the edge of Snow, whose blue layer is at least 16 thick and so covers the
    /// joint.
    /// </summary>
    static Pic Hill() => new Pic(Wide, High).Fill(Ground(14), "#FFFFFF");

    /// <summary>Snow hangs over its edge in wide lobes.</summary>
    static Pic Snow()
    {
        string Lobes(double thick)
        {
            var way = new List<P>();
            for (double x = -40; x <= Wide + 40; x += 20) way.Add(new(x, Edge(x)));
            // Back along the lower side, to close the shape. The root makes the wave drop steeply
            // where the sine crosses zero, which leaves narrow notches between round lobes.
            for (double x = Wide + 40; x >= -40; x -= 20)
                way.Add(new(x, Edge(x) + thick + 30 * Math.Sqrt(Math.Abs(Math.Sin(x / 84 + 0.9 * Math.Sin(x / 97) + 0.5 * Math.Sin(x / 41)))) + 12 * Math.Sin(x / 160)));
            return G.Poly([.. way]);
        }
        // The same lobes three times, thickest first, so 10 of shadow and 14 of blue show below
        // the white. The lowest point stays above 170, within the height of 200.
        return new Pic(Wide, 200).Fill(Lobes(38), Pal.Ink, 0.4).Fill(Lobes(28), "#C9D6E8").Fill(Lobes(14), "#FFFFFF");
    }
}
