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
        string Snow(double more, P moved = default) =>
            string.Concat(Contour(q => ground.FromWater(q) - Thin - Farther * tier - more, new(-1380, -1070), new(1180, 850), 18)
                .Select(edge => G.Blob([.. edge.Select(q => q + mid + moved)])));
        var snow = new Pic().Fill(Snow(-4, new(7, 12)), "#2C7A70", 0.4).Fill(Snow(0, new(0, 5)), ground.Thawed).Fill(Snow(1), Lit);
        snow.Clipped(ground.Frozen(mid), 0, 0, Snow(17, new(3, 5)));
        return p.Clipped(snow, 0, 0, BasinEdge(mid, 1));
    }

    const string Lit = "#F6FAFF";

    /// <summary>Below its edge the hollow lies in the blue shade, and its floor rises and falls softly.</summary>
    Pic Frozen(P mid)
    {
        string Blue(double share) => Pal.Mix(_land.Clear, "#6A94E4", share);
        var p = new Pic().Fill(BasinEdge(mid, 4), Blue(0.72));
        foreach (var (far, moved, uneven, share) in new[] { (-3.0, new P(2, BasinDeep), 3.0, 0.56),
            (-12, new(12, BasinDeep + 22), 8, 0.44), (-60, new(14, BasinDeep + 26), 16, 0.32) })
            p.Fill(BasinEdge(mid + moved, far, uneven, 3), Blue(share));
        foreach (var (at, half, seed) in Hillocks.Concat(WindBlown)) Hillock(p, at + mid, half, seed, "#FFFFFF", "#5C88E0");
        return p;
    }

    /// <summary>Where the wind reaches the hollow more snow lies than there are hills below.</summary>
    static readonly (P At, double Half, int Seed)[] WindBlown =
    [
        (new(170, -560), 150, 5), (new(-610, -480), 130, 7), (new(760, -560), 150, 8), (new(-1130, 260), 150, 2), (new(930, 60), 140, 4),
    ];

    /// <summary>How far it is to the nearest warm water, as uneven as snow melts; less than nothing in it.</summary>
    double FromWater(P q)
    {
        IEnumerable<double> all =
        [
            Beyond(q - new P(0, 32), 486, 342), Beyond(q - Lagoon.At, Lagoon.Rx + 24, Lagoon.Ry + 20), Beyond(q - Shallows.At, Shallows.Rx + 20, Shallows.Ry + 18),
            .. SmallBaths.Select(bath => Beyond(q - bath.At, bath.Rx + 40, bath.Ry + 34)), .. Runnels.Select(way => Distance(q, way) - Wide(way)),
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
