namespace Brindlemoor.Art;

/// <summary>What makes a poster of a newcomer: flat beams behind him, a hill on which he stands, and a frame like that of a card. What is white takes the colour of his kind.</summary>
static class RevealPosterArt
{
    const double Wide = 1200, High = 1100, Cap = 120;

    public static IEnumerable<Drawing> All => [new("Place/Beams", Beams) { Whole = true, Scale = 0.7f }, new("Place/Hill", Hill) { Whole = true, Scale = 0.5f }, new("Place/Hill_Snow", Snow) { Whole = true },
        Card("Common", static p => Band(p, 34, Pal.Snow)), Card("Epic", Epic), Card("Legend", Legend)];

    /// <summary>Frames keep their corners and grow between them.</summary>
    const double Side = 840, Corner = 400;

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
        p.Line(Round(0), Pal.Ink, 2 * wide + 20).Line(Round(0), t.Shade, 2 * wide).Line(Round(0), t.Base, 1.5 * wide).Line(Round(0), t.Light, 0.5 * wide);
    }

    static void InCorners(Pic p, Func<Pic> make)
    {
        foreach (var (x, y, turn) in new[] { (0.0, 0.0, 0.0), (Side, 0, 90), (Side, Side, 180), (0, Side, 270) }) p.Add(make(), x, y, turn);
    }

    static void Epic(Pic p)
    {
        Band(p, 56, Pal.Purple);
        InCorners(p, static () => new Pic().Two(G.Round(0.2, new(-20, -20), new(210, -20), new(150, 70), new(70, 150), new(-20, 210)), Pal.Purple, 8).Outline(9)
            .Add(new Pic().Fill(G.Poly(new(62, 18), new(106, 62), new(62, 106), new(18, 62)), Pal.Ice.Base).Fill(G.Poly(new(62, 18), new(62, 62), new(18, 62)), "#FFFFFF").Fill(G.Poly(new(62, 106), new(62, 62), new(106, 62)), Pal.Ice.Shade).Outline(7), 0, 0));
    }

    static void Legend(Pic p)
    {
        Band(p, 84, Pal.Yellow);
        static Pic Leaf(double x, double y, double turn, double high) => new Pic().Add(new Pic().Two(G.Blob(new(0, 0), new(34, -high * 0.4), new(16, -high * 0.85), new(0, -high), new(-22, -high * 0.45)), Pal.Yellow, 8).Outline(8), x, y, turn);
        InCorners(p, static () => new Pic().Add(Leaf(250, 66, 100, 130), 0, 0).Add(Leaf(66, 250, 170, 130), 0, 0).Add(Leaf(170, 90, 112, 150), 0, 0).Add(Leaf(90, 170, 158, 150), 0, 0).Add(Leaf(110, 110, 135, 170), 0, 0)
            .Add(new Pic().Two(G.Circle(88, 88, 84), Pal.Yellow, 10).Outline(9), 0, 0)
            .Add(new Pic().Fill(G.Poly(new(88, 34), new(142, 88), new(88, 142), new(34, 88)), Pal.Red.Base).Fill(G.Poly(new(88, 34), new(88, 88), new(34, 88)), Pal.Red.Light).Fill(G.Poly(new(88, 142), new(88, 88), new(142, 88)), Pal.Red.Shade).Outline(7), 0, 0));
    }

    static Pic Beams()
    {
        const int count = 12;
        var beams = string.Concat(Enumerable.Range(0, count).Select(static i =>
        {
            double from = Math.Tau * i / count, to = from + Math.Tau / count / 2;
            return G.Poly(new(900, 900), new(900 + 1200 * Math.Cos(from), 900 + 1200 * Math.Sin(from)), new(900 + 1200 * Math.Cos(to), 900 + 1200 * Math.Sin(to)));
        }));
        return new Pic(1800, 1800).Fill(G.Circle(900, 900, 900), "#D2D2DA").Inside(G.Circle(900, 900, 900), beams, "#FFFFFF");
    }

    /// <summary>How far its edge lies below the top of its picture.</summary>
    static double Edge(double x) => Cap * 0.25 + 50 * Math.Pow(2 * x / Wide - 1, 2);

    static string Ground(double lower)
    {
        var rim = new List<P>();
        for (double x = 0; x <= Wide; x += Wide / 12) rim.Add(new(x, Edge(x) + lower));
        return G.Poly([.. rim, new(Wide, High), new(0, High)]);
    }

    static Pic Hill() => new Pic(Wide, High).Fill(Ground(14), "#FFFFFF");

    /// <summary>Snow hangs over its edge in wide lobes.</summary>
    static Pic Snow()
    {
        string Lobes(double thick)
        {
            var way = new List<P>();
            for (double x = -40; x <= Wide + 40; x += 20) way.Add(new(x, Edge(x)));
            for (double x = Wide + 40; x >= -40; x -= 20) way.Add(new(x, Edge(x) + thick + 30 * Math.Sqrt(Math.Abs(Math.Sin(x / 84 + 0.9 * Math.Sin(x / 97) + 0.5 * Math.Sin(x / 41)))) + 12 * Math.Sin(x / 160)));
            return G.Poly([.. way]);
        }
        return new Pic(Wide, 200).Fill(Lobes(38), Pal.Ink, 0.4).Fill(Lobes(28), "#C9D6E8").Fill(Lobes(14), "#FFFFFF");
    }
}
