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

    public static Pic Lawn()
    {
        var whole = new Pic(2.3 * HalfWidth, 2.4 * HalfDepth);
        P mid = new(whole.W / 2, whole.H / 2), house = mid - Middle;
        whole.Add(Ground(), house.X, house.Y);
        whole.Points["House"] = house;
        for (int i = 0; i < Stands.Length; i++) whole.Points[$"Stand {i}"] = house + Stands[i];
        return whole;
    }

    static Pic Ground()
    {
        var p = new Pic();
        string shade = Pal.Mix("#C4DAF1", "#5B7FC0", 0.45);
        p.Fill(Edge(1.07, 0), Pal.Snow.Light, 0.9).Fill(Edge(1, 0), shade).Shifted(Edge(1, 0), 0, 12, "#B9AFAE").Fill(Edge(0.93, 1), Pal.Green.Shade).Shifted(Edge(0.93, 1), 0, -7, "#9CC98C");
        // mown in stripes, as gardeners do
        string grass = Edge(0.9, 1);
        for (int i = -4; i < 5; i++) p.Inside(grass, G.Poly(Middle + new P(i * 100 - 64, -220), Middle + new P(i * 100 - 12, -220), Middle + new P(i * 100 + 50, 220), Middle + new P(i * 100 - 2, 220)), "#AAD49A", 0.8);
        foreach (P at in Stands) Slab(p, at);
        for (int i = 0; i < 38; i++)
        {
            double a = Math.Tau * i / 38;
            P at = Middle + new P(Math.Cos(a) * HalfWidth * 0.84, Math.Sin(a) * HalfDepth * 0.8 + 4);
            if (at.X < 120 && at.Y > -70) continue;
            Flower(p, at, i % 3 == 0 ? Pal.Pink : i % 3 == 1 ? Pal.Yellow : Pal.Purple, i % 2 == 0 ? 10 : 8);
        }
        return p;
    }

    static string Edge(double k, int wave) => G.Blob([.. Enumerable.Range(0, 26).Select(i =>
    {
        double a = Math.Tau * i / 26, r = k * (1 + 0.035 * Math.Sin(5 * a + wave) + 0.03 * Math.Sin(3 * a + 2));
        return Middle + new P(Math.Cos(a) * HalfWidth * r, Math.Sin(a) * HalfDepth * r);
    })]);

    static void Slab(Pic p, P at) =>
        p.Fill(G.Ellipse(at.X + 6, at.Y + 9, 42, 19), Pal.Green.Deep, 0.45).Fill(G.Ellipse(at.X, at.Y + 6, 40, 18), Pal.Stone.Deep).Fill(G.Ellipse(at.X, at.Y, 40, 18), Pal.Stone.Light).Fill(G.Ellipse(at.X + 3, at.Y + 2, 32, 13), Pal.Stone.Base);

    static void Flower(Pic p, P at, Tone tone, double size) =>
        p.Fill(G.Ellipse(at.X, at.Y + size * 0.7, size * 1.5, size * 0.7), Pal.Green.Shade).Fill(G.Circle(at.X, at.Y, size), tone.Base).Fill(G.Circle(at.X - size * 0.2, at.Y - size * 0.25, size * 0.4), tone.Light);
}
