namespace Brindlemoor.Art;

/// <summary>The warm ground beside the glasshouse, where the friends of the garden stand. Places count from the middle of the house.</summary>
public static class FriendsGarden
{
    /// <summary>A slab for each friend; whoever is taller stands behind. The first four are those whom everybody meets first.</summary>
    public static readonly P[] Stands =
    [
        new(250, 112), new(368, 112), new(486, 112), new(309, 10),
        new(427, 10), new(545, 10), new(132, 118), new(191, 14),
        new(250, -90), new(368, -92), new(486, -90),
    ];

    /// <summary>Where it lies: nothing else may grow there.</summary>
    public static readonly P Middle = new(316, 14);
    public const double HalfWidth = 370, HalfDepth = 205;

    public static Pic Lawn(int map)
    {
        var whole = new Pic(2.3 * HalfWidth, 2.6 * HalfDepth);
        P mid = new(whole.W / 2, whole.H / 2), house = mid - Middle;
        whole.Add(Ground(Art.Ground.Lands[map]), house.X, house.Y);
        whole.Points["House"] = house;
        for (int i = 0; i < Stands.Length; i++) whole.Points[$"Stand {i}"] = house + Stands[i];
        return whole;
    }

    static Pic Ground(Ground.Land land)
    {
        var p = new Pic();
        string lawn = Edge(0.98, 1);
        // warm around the glasshouse alone: they sleep in the snow
        p.Fill(Edge(1.14, 0), land.Drift, 0.5).Fill(Edge(1.07, 3), land.Drift, 0.6).Fill(lawn, Pal.Mix(land.Clear, "#5470BE", 0.3)).Shifted(lawn, 0, 20, Pal.Mix(land.Drift, land.Clear, 0.4));
        p.Fill(G.Ellipse(26, 50, 124, 74), Defs.Radial((0, land.Grass, 1), (0.7, land.Grass, 0.9), (1, land.Grass, 0)), solid: false);
        // gravel to walk on, from the glasshouse between them all
        string way = G.Curve(new(40, 72), new(130, 60), new(240, 68), new(340, 56), new(450, 66), new(560, 50), new(636, 20));
        string Trodden(string colour) => Defs.Along(new(40, 0), new(636, 0), (0, colour, 1), (0.7, colour, 1), (1, colour, 0));
        p.Line(way, Trodden(Pal.Mix(land.Path, "#C88A50", 0.5)), 36).Line(way, Trodden(Sand), 29);
        // and from its step out to the street
        string home = G.Curve(new(-16, 92), new(-20, 112), new(-30, 130));
        p.Line(home, Pal.Mix(land.Path, land.PathEdge, 0.75), 40).Line(home, land.Path, 34);
        // flags that lie in it, the first before the door
        foreach (var (x, y, half) in new[] { (-16.0, 94.0, 24.0), (-20, 110, 19), (-26, 124, 17) }) p.Fill(G.Round(0.5, new(x - half, y), new(x - half + 5, y - 6), new(x + half - 4, y - 6), new(x + half, y + 1), new(x + half - 6, y + 6), new(x - half + 4, y + 6)), Pal.Mix(land.Path, "#FFFFFF", 0.4));
        foreach (var (i, at) in Stands.OrderBy(static at => at.Y).Index()) Bed(p, at, i, land.Grass);
        foreach (P at in Stands) p.Fill(G.Ellipse(at.X, at.Y + 3, 37, 17), Pal.Stone.Shade).Fill(G.Ellipse(at.X, at.Y, 36, 16), Pal.Stone.Light);
        for (int i = 0; i < 30; i++)
        {
            double a = Math.Tau * i / 30;
            P at = Middle + new P(Math.Cos(a) * HalfWidth * 0.8, Math.Sin(a) * HalfDepth * 0.74 + 10);
            if (i % 5 < 3 && at.X > 130 && Stands.All(s => (s - at).Length > 60)) Flower(p, at, i % 5 == 0 ? Pal.Pink : i % 5 == 1 ? Pal.Yellow : Pal.Purple, i % 2 == 0 ? 10 : 8);
        }
        Art.Ground.Fenced(p, [.. Enumerable.Range(0, 32).Select(i => Math.Tau * i / 32).Select(a => Middle + new P(Math.Cos(a) * HalfWidth, Math.Sin(a) * HalfDepth))], new(-20, 100));
        return p;
    }

    /// <summary>It lies far from the fire, in blue air: whatever shall be warm there has to be warmer by itself.</summary>
    const string Sand = "#FFCE8C";
    /// <summary>Cabbages that are called so.</summary>
    static readonly Tone Red = new("#E0A4C4", "#B0689C", "#80487C", "#4E2C58");

    /// <summary>Each has melted a little snow, and has cabbages for neighbours.</summary>
    static void Bed(Pic p, P at, int number, string grass)
    {
        string Patch(double more) => G.Blob([.. Enumerable.Range(0, 16).Select(i => Math.Tau * i / 16).Select(a => at + new P(Math.Cos(a) * (52 + more), Math.Sin(a) * (27 + more * 0.7)) * (1 + 0.05 * Math.Sin(3 * a + number)))]);
        p.Fill(Patch(7), "#FFFFFF").Fill(Patch(0), Pal.Mix(grass, "#2F8A5C", 0.4)).Shifted(Patch(0), 2, 5, grass);
        Cabbage(p, at + new P(number % 2 == 0 ? -44 : 43, number % 3 * 6 - 12), number % 3 == 0 ? Red : Art.Land.Hedgerow);
    }

    static void Cabbage(Pic p, P at, Tone leaves)
    {
        foreach (var (x, y) in new[] { (-13.0, 2.0), (13, 2), (0, 6) }) p.Fill(G.Ellipse(at.X + x, at.Y + y, 11, 9), leaves.Shade);
        p.Two(G.Circle(at.X, at.Y - 5, 14), leaves, 5).Fill(G.Ellipse(at.X - 1, at.Y - 14, 11, 5), "#FFFFFF");
    }

    static string Edge(double k, int wave, double down = 0) => G.Blob([.. Enumerable.Range(0, 26).Select(i =>
    {
        double a = Math.Tau * i / 26, r = k * (1 + 0.02 * Math.Sin(5 * a + wave) + 0.02 * Math.Sin(3 * a + 2));
        return Middle + new P(Math.Cos(a) * HalfWidth * r, Math.Sin(a) * HalfDepth * r + down);
    })]);

    static void Flower(Pic p, P at, Tone tone, double size) =>
        p.Fill(G.Ellipse(at.X, at.Y + size * 0.7, size * 1.5, size * 0.7), Pal.Green.Shade).Fill(G.Circle(at.X, at.Y, size), tone.Base).Fill(G.Circle(at.X - size * 0.2, at.Y - size * 0.25, size * 0.4), tone.Light);
}
