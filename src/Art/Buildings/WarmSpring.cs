namespace Brindlemoor.Art;

/// <summary>Where all of Warmwater's water is born: pools in the rock of the hill, each of which spills into the next.</summary>
public sealed partial class Ground
{
    /// <summary>Pools, the lowest first, and how high each step stands above the next.</summary>
    static readonly (double High, (P At, double Rx)[] Pools)[] Source =
    [
        (42, [(new(-206, -640), 176)]),
        (50, [(new(-300, -732), 100), (new(-110, -730), 200)]),
        (54, [(new(64, -822), 90), (new(-84, -826), 176)]),
    ];

    /// <summary>The rock above the highest of them.</summary>
    static readonly P Spring = new(-60, -874);

    /// <summary>Where they spill over: the step, how far aside, and half as wide.</summary>
    static readonly (int Step, double X, double Half)[] Spills = [(0, -284, 36), (1, -318, 20), (1, -140, 42), (2, -196, 22), (2, -20, 38)];

    /// <summary>Wet rock is dark, and the water in it the deeper for that.</summary>
    static readonly Tone WetRock = new("#D8CCC4", "#A69CA6", "#736E8C", "#474870");

    void Cascade(Pic p, P mid)
    {
        var rock = new Pic();
        foreach (var (order, (high, pools)) in Source.Index()) Tarn(rock, order, high, pools);
        p.Add(rock.Outline(2.8, Art.Land.SoftInk), mid.X, mid.Y);
        // on both sides ferns grow in the spray
        foreach (var (high, pools) in Source)
            foreach (int side in new[] { -1, 1 })
            {
                var (at, rx) = pools.MaxBy(pool => side * pool.At.X + pool.Rx);
                P end = at + mid + new P(side * rx * 1.04, high * 0.8);
                Fern(p, end + new P(side * 36, 2), high > 42 ? 1 : 0.76);
                if (side < 0) Fern(p, end + new P(-6, 12), 0.7);
            }
    }

    /// <summary>The pools of one step, which have grown into each other, in a wall of boulders.</summary>
    void Tarn(Pic p, int order, double high, (P At, double Rx)[] pools)
    {
        // as one sees a round pool
        const double flat = 0.38;
        P On((P At, double Rx) pool, double turn, double k = 1, double down = 0)
        {
            double ragged = 1 + 0.06 * Math.Sin(3 * turn + pool.At.X) + 0.045 * Math.Sin(5 * turn + pool.At.Y) + 0.02 * Math.Sin(9 * turn + pool.Rx);
            return pool.At + new P(Math.Cos(turn) * pool.Rx * k * ragged, Math.Sin(turn) * pool.Rx * flat * k * ragged + down);
        }
        string All(double k, double down) => string.Concat(pools.Select(pool => G.Blob([.. Enumerable.Range(0, 40).Select(i => On(pool, Math.Tau * i / 40, k, down))])));
        // it stands in its own shade on the water below
        p.Fill(All(1.1, high + 6), "#0F5A84", 0.45, solid: false).Fill(All(1.06, high * 0.5), WetRock.Deep).Fill(All(1.08, 0), WetRock.Shade);
        var falls = Spills.Where(spill => spill.Step == order).ToArray();
        // what holds the water: no two stones alike, and none where it runs over
        List<(P Foot, double Half)> wall = [];
        foreach (var pool in pools)
            for (int stones = (int)(pool.Rx / 13), i = 0; i < stones; i++)
                if (-0.12 + 3.4 * i / stones is var turn && !IsInOther(pool, On(pool, turn), 0.96))
                    wall.Add((On(pool, turn, 1.05, high), 19 + 15 * Chance((int)(turn * 40 + pool.Rx) + 16_000)));
        foreach (var (i, (foot, half)) in wall.OrderBy(static stone => stone.Foot.Y).Index())
            if (!falls.Any(spill => Math.Abs(spill.X - foot.X) < spill.Half + half * 0.5))
                Crag(p, foot, half, high * (0.9 + 0.3 * Chance(i + 10 * order + 16_100)), (i + order) % 3 == 1);
        // its far edge is wet stone, its near one lies between the boulders
        var water = new Pic { Shines = true }.Fill(All(0.99, 1), "#B4FFF0").Fill(All(0.95, 2), "#4FE0DC").Fill(All(0.86, 3), "#1FBECB").Fill(All(0.6, 4), "#0F9DB8");
        foreach (var (at, rx) in pools)
            foreach (var (x, y, wide) in new[] { (-0.42, 0.1, 0.16), (0.3, -0.14, 0.12), (0.1, 0.2, 0.2) })
                water.Line(G.Curve(at + new P(rx * (x - wide), rx * y + 2), at + new P(rx * x, rx * y - 3), at + new P(rx * (x + wide), rx * y + 1)), "#DFFFF8", 3.4, 0.85);
        p.Add(water, 0, 0);
        // single stones stand up out of its rim
        foreach (var (i, pool) in pools.Index())
            foreach (double turn in new[] { 0.22, 0.62, 2.6, 3.02, 4.1, 5.4 })
                if (On(pool, turn + 0.2 * Chance(i + order + 16_200), 1.02) is var at && !falls.Any(spill => Math.Abs(spill.X - at.X) < spill.Half + 16 && at.Y > pool.At.Y)
                    && !IsInOther(pool, at, 1.04))
                    Crag(p, at + new P(0, 8), 15 + 9 * Chance(i + order + (int)(turn * 30) + 16_300), 22, i == 1);
        foreach (var (_, x, half) in falls)
            Fall(p, new(x, pools.Max(pool => pool.At.Y + flat * pool.Rx * Math.Sqrt(Math.Max(0, 1 - Math.Pow((x - pool.At.X) / pool.Rx, 2))))), half, high);

        bool IsInOther((P At, double Rx) pool, P q, double k) =>
            pools.Any(other => other != pool && new P((q.X - other.At.X) / other.Rx, (q.Y - other.At.Y) / (flat * other.Rx)).Length < k);
    }

    /// <summary>A boulder with its flat top in the sun, and moss or lime on it.</summary>
    internal static void Crag(Pic p, P foot, double half, double high, bool isMossy, Tone? stone = null)
    {
        stone ??= WetRock;
        P On(double x, double up) => foot + new P(x * half, -up * high);
        string whole = G.Round(0.5, On(-1, 0.04), On(-0.94, 0.6), On(-0.5, 1), On(0.46, 0.96), On(0.96, 0.56), On(1, 0.02), On(0, -0.16));
        p.Line(whole, stone.Deep, 5).Fill(whole, stone.Shade).Inside(whole, G.Round(0.5, On(-1.1, -0.1), On(-1.1, 1.1), On(0.3, 1.1), On(0.16, 0.5), On(0.3, -0.1)), stone.Base)
            .Inside(whole, G.Round(0.8, On(-1, 0.66), On(-0.5, 1.2), On(0.6, 1.2), On(1, 0.7), On(0.3, 0.6), On(-0.3, 0.72)), isMossy ? "#8CC870" : stone.Light);
    }

    /// <summary>It bends over the edge, and ends in foam.</summary>
    internal static void Fall(Pic p, P lip, double half, double high)
    {
        P On(double x, double down) => lip + new P(x * half * (1 + 0.12 * down), high * down + 7 * (1 - x * x) - 8);
        double[] across = [-1, -0.5, 0, 0.5, 1];
        var water = new Pic { Shines = true }.Fill(G.Round(0.5, [.. across.Select(x => On(x, 0)), .. across.Reverse().Select(x => On(x, 1.12))]),
            Defs.Along(On(0, 0), On(0, 1.12), (0, "#4FE0DC", 1), (0.22, "#C8FFF6", 1), (0.55, "#8CF0EC", 1), (1, "#FFFFFF", 1)));
        foreach (double x in new[] { -0.7, -0.2, 0.36, 0.74 }) water.Line(G.Line(On(x, 0.24 + 0.2 * Math.Abs(x)), On(x, 0.9)), "#FFFFFF", 3.6, 0.9);
        foreach (var (x, wide) in new[] { (-1.1, 9.0), (-0.6, 15), (0.04, 19), (0.66, 13), (1.14, 8) }) water.Fill(G.Ellipse(On(x, 1.16).X, On(x, 1.16).Y, wide, 0.54 * wide), "#FFFFFF");
        p.Add(water, 0, 0);
    }
}
