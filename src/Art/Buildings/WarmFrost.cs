namespace Brindlemoor.Art;

/// <summary>Without a fire Warmwater's basin is a frozen hollow, green only along its water. With each tier of the furnace snow draws back from there.</summary>
public sealed partial class Ground
{
    /// <summary>As many as there are pictures of that snow: the first lies there without a fire, and after the last one all is green.</summary>
    public const int Frosts = 10;

    /// <summary>From the water to the snow, and how much farther with each tier.</summary>
    const double Thin = 30, Farther = 34;

    public static Pic Frost(int tier)
    {
        var p = new Pic(2760, 2140);
        P mid = new(p.W / 2, p.H / 2);
        var ground = Of(3);
        string Snow(double more) =>
            string.Concat(Contour(q => ground.FromWater(q) - Thin - Farther * tier - more, new(-1380, -1070), new(1180, 850), 18)
                .Select(edge => G.Blob([.. edge.Select(q => q + mid)])));
        var snow = new Pic();
        foreach (var (far, strong) in new[] { (-40.0, 0.2), (-24, 0.3), (-8, 0.45), (6, 0.6) }) snow.Fill(Snow(far), Slushy, strong);
        snow.Fill(Snow(20), Lit).Clipped(ground.Frozen(mid), 0, 0, Snow(34));
        return p.CutOut(snow, BasinEdge(mid, 14));
    }

    const string Lit = "#F6FAFF";

    /// <summary>As white as all snow around: one blue floor would be a frozen lake. Only what lies low is in a soft shade.</summary>
    Pic Frozen(P mid)
    {
        var p = new Pic().Fill(BasinEdge(mid, 18), Warmth);
        // it slopes down from its edge, and nobody sees where
        foreach (double far in new[] { 0.0, -9, -19, -30, -42, -55 }) p.Fill(BasinEdge(mid + new P(4, BasinDeep + 0.3 * far), far, 6), "#E3ECFA", 0.2);
        foreach (var (at, rx, ry) in Dips)
            p.Fill(G.Ellipse(at.X + mid.X, at.Y + mid.Y, rx, ry), Defs.Radial((0, InTheDip, 0.75), (0.4, InTheDip, 0.6), (0.75, InTheDip, 0.2), (1, InTheDip, 0)), solid: false);
        foreach (var (at, half, seed) in Hillocks.Concat(WindBlown)) Drift(p, at + mid, half, 0.8, seed);
        foreach (P[] way in Strolls) Footprints(p, [.. way.Select(q => q + mid)]);
        return p;
    }

    const string InTheDip = "#C6D8F4";

    /// <summary>By night snow is paler than anything but warm water: it would be a frozen lake otherwise.</summary>
    void MoonlitSnow(Pic p, P mid)
    {
        const string moon = "#BCC8F4";
        string snow = string.Concat(Contour(SnowByNight, new(-2300, -1500), new(2300, 1500), 20).Select(edge => G.Blob([.. edge.Select(q => q + mid)])));
        p.Inside(snow, G.Ellipse(mid.X, mid.Y, 2300, 1500), Defs.Radial((0, moon, 0.54), (0.56, moon, 0.52), (0.8, moon, 0.26), (1, moon, 0)))
            // sand is darker
            .Fill(G.Ellipse(mid.X + Raked.X, mid.Y + Raked.Y, 176, 74), "#C8CCF0", 0.3);
    }

    /// <summary>How far it is from there to whatever isn't snow once the furnace burns well.</summary>
    double SnowByNight(P q) => ((double[])
    [
        Math.Max(-ToSnow(q), FromWater(q) - Thin - Farther * (Frosts - 2)), Beyond(q - Lagoon.At, Lagoon.Rx + 66, Lagoon.Ry + 50),
        Beyond(q - Vintners, 250, 150), Distance(q, Overflow) - 40, ToBareWay(q), ToRock(q),
        .. TeaHedges.Select(hedge => Distance(q + new P(0, 12), Terraced(hedge.Row, hedge.From), Terraced(hedge.Row, hedge.To)) - 44),
    ]).Min();

    double ToBareWay(P q) => -Everywhere.DeepAt(q) - 4;

    /// <summary>Where the snow lies lower than around.</summary>
    static readonly (P At, double Rx, double Ry)[] Dips =
    [
        (new(820, -450), 260, 120), (new(-520, 560), 260, 100), (new(-700, -560), 220, 150), (new(480, -330), 240, 120), (new(700, 300), 260, 110),
        (new(-1080, 60), 260, 170), (new(-560, 60), 200, 160),
    ];

    /// <summary>Somebody has walked across, and somebody else has gone the other way.</summary>
    static readonly P[][] Strolls =
    [
        [new(752, -600), new(790, -530), new(856, -470), new(884, -390), new(868, -310), new(838, -262)],
        [new(-770, 640), new(-690, 540), new(-590, 470), new(-560, 400)],
        [new(-870, -470), new(-790, -560), new(-720, -650)],
    ];

    static void Footprints(Pic p, P[] way)
    {
        foreach (var (i, at) in Evenly([.. Along(way, 9)], 21).Index())
            if (at + new P(0, i % 2 == 0 ? -6 : 6) is var foot)
                p.Fill(G.Ellipse(foot.X, foot.Y, 8.4, 5.4), "#9DB8E4").Fill(G.Ellipse(foot.X + 1, foot.Y + 3.4, 7, 2.6), "#FFFFFF");
    }

    /// <summary>Where the wind reaches the hollow more snow lies than there are hills below.</summary>
    static readonly (P At, double Half, int Seed)[] WindBlown =
    [
        (new(170, -560), 150, 5), (new(-610, -480), 130, 7), (new(860, -560), 120, 8), (new(-1130, 260), 150, 2), (new(930, 60), 140, 4), (new(800, -390), 130, 3),
        (new(-640, 610), 150, 9),
    ];

    /// <summary>How far it is to the nearest warm water, as uneven as snow melts; less than nothing in it.</summary>
    double FromWater(P q)
    {
        IEnumerable<double> all =
        [
            Beyond(q - new P(0, 32), 486, 342), Beyond(q - Lagoon.At, Lagoon.Rx + 24, Lagoon.Ry + 20),
            // where everybody walks it melts, too, though later
            Distance(q, GardenWalk) + 80,
            .. SmallBaths.Select(bath => Beyond(q - bath.At, bath.Rx + 40, bath.Ry + 34)), .. Runnels.Select(way => Distance(q, way) - HalfBrook),
            .. Source.SelectMany(static step => step.Pools).Select(pool => Beyond(q - pool.At - new P(0, 20), pool.Rx + 12, 0.4 * pool.Rx + 34)),
        ];
        // two waters thaw the corner between them together
        const double joined = 26;
        return -joined * Math.Log(all.Sum(static far => Math.Exp(-far / joined))) + Lobed(q);
    }

    /// <summary>From a place to an ellipse, both measured from its middle.</summary>
    static double Beyond(P from, double rx, double ry) => from.Length * (1 - 1 / Math.Max(0.01, new P(from.X / rx, from.Y / ry).Length));

    /// <summary>Snow ends in round lobes with narrow notches: around each of these places it lies a little longer.</summary>
    double Lobed(P q)
    {
        const double wide = 128, deep = 92, most = 26;
        var (column, row) = ((int)Math.Floor(q.X / wide), (int)Math.Floor(q.Y / deep));
        double near = double.MaxValue;
        for (int x = column - 1; x <= column + 1; x++)
            for (int y = row - 1; y <= row + 1; y++)
            {
                int seed = 12_000 + 97 * x + 31 * y;
                P lobe = new((x + 0.2 + 0.6 * Chance(seed)) * wide, (y + 0.2 + 0.6 * Chance(seed + 5)) * deep);
                near = Math.Min(near, new P((q.X - lobe.X) / wide, (q.Y - lobe.Y) / deep).Length);
            }
        return most * (0.8 - 2 * near);
    }

    /// <summary>The edges of all land on which something is more than nothing, each of them closed.</summary>
    static IEnumerable<P[]> Contour(Func<P, double> height, P from, P to, double step)
    {
        int wide = (int)((to.X - from.X) / step), deep = (int)((to.Y - from.Y) / step);
        P At(int x, int y) => from + new P(x, y) * step;
        // around it all is nothing: no edge is left open
        double[,] heights = new double[wide + 1, deep + 1];
        for (int x = 0; x <= wide; x++)
            for (int y = 0; y <= deep; y++) heights[x, y] = x == 0 || y == 0 || x == wide || y == deep ? -1 : height(At(x, y));
        Dictionary<P, P> next = [];
        for (int x = 0; x < wide; x++)
            for (int y = 0; y < deep; y++)
            {
                if (Is((x, y)) == Is((x + 1, y)) && Is((x, y)) == Is((x, y + 1)) && Is((x, y)) == Is((x + 1, y + 1))) continue;
                (int X, int Y)[] corners = [(x, y), (x + 1, y), (x + 1, y + 1), (x, y + 1)];
                var crossed = Enumerable.Range(0, 4).Select(i => (A: corners[i], B: corners[(i + 1) % 4])).Where(side => Is(side.A) != Is(side.B)).ToArray();
                for (int i = 0; i < crossed.Length; i++)
                    if (Is(crossed[i].A)) next[Edge(crossed[i])] = Edge(crossed[(i + 1) % crossed.Length]);
            }
        while (next.Count > 0)
        {
            List<P> edge = [next.Keys.First()];
            while (next.Remove(edge[^1], out P on)) edge.Add(on);
            yield return [.. edge.SkipLast(1)];
        }

        bool Is((int X, int Y) corner) => heights[corner.X, corner.Y] > 0;

        // the same place seen from both sides
        P Edge(((int X, int Y) A, (int X, int Y) B) side)
        {
            var (a, b) = Is(side.A) ? side : (side.B, side.A);
            double up = heights[a.X, a.Y], down = heights[b.X, b.Y];
            return P.Mix(At(a.X, a.Y), At(b.X, b.Y), up / (up - down));
        }
    }
}
