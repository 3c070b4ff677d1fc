namespace Brindlemoor.Art;

/// <summary>What makes a poster of a newcomer: flat beams behind him, and a hill on which he stands and which has his name on it. What is white takes the colour of his folk.</summary>
static class RevealPosterArt
{
    const double Wide = 1200, High = 1100, Cap = 120;

    public static IEnumerable<Drawing> All => [new("Place/Beams", Beams) { Whole = true, Scale = 0.7f }, new("Place/Hill", Hill) { Whole = true, Scale = 0.5f }, new("Place/Hill_Snow", Snow) { Whole = true }];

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
