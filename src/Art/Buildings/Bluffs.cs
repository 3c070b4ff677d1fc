namespace Brindlemoor.Art;

/// <summary>The rock around Kindle's hollow: bluffs that jut out and others that have sunk, with snow on them, and between them places where it has filled all.</summary>
public sealed partial class Ground
{
    /// <summary>Earth and rock that frost has broken: grey, with a little of the evening in its shade.</summary>
    static readonly Tone Slate = new("#ECD0C8", "#A88EA6", "#5F5288", "#332B60");

    /// <summary>Where the wind has filled the rock up to its edge: logs and sledges come down there.</summary>
    static readonly (P At, double Half)[] Ramps = [(new(-842, -772), 110), (new(-1390, -450), 180), (new(1900, -156), 170),
        (new(1490, 652), 130), (new(-130, 906), 190)];

    /// <summary>A place on the upper edge of a bank, and the one below it where the rock ends.</summary>
    /// <param name="Up">How much of it stands out of the snow: it sinks into that at both ends, and where that has filled it.</param>
    /// <param name="Block">Each block has one side in the sun, up to its corner, and one in the shade.</param>
    readonly record struct Slope(P Top, P Foot, double Up, int Block, bool IsSunny);

    Slope[][] Slopes => _slopes ??= _map == 0 ? [.. Rims.Select((rim, i) => Sloping(rim, i * 40))] : [];
    Slope[][]? _slopes;

    Slope[] Sloping(P[] edge, int seed)
    {
        P[] q = [.. Along(edge, 24)];
        double far = 0, length = Enumerable.Range(1, q.Length - 1).Sum(i => (q[i] - q[i - 1]).Length), from = 0, corner = 0, to = 0, tall = 1, last = 1;
        int block = seed;
        List<Slope> found = [];
        for (int i = 0; i < q.Length; i++)
        {
            P d = q[Math.Min(i + 1, q.Length - 1)] - q[Math.Max(i - 1, 0)], down = new P(-d.Y, d.X) * (1 / d.Length);
            if (i > 0) far += (q[i] - q[i - 1]).Length;
            if (far >= to && 120 + 230 * Chance(++block + 1300) is var wide)
                (from, corner, to, last, tall) = (to, to + wide * (0.4 + 0.3 * Chance(block + 1340)), to + wide, tall, 0.7 + 0.75 * Chance(block + 1500));
            double open = Ramps.Min(ramp => Ease((q[i] - ramp.At).Length / ramp.Half - 0.45));
            // the nearer, the higher
            double up = Ease(Math.Min(far, length - far) / 120) * open, before = far < corner
                ? (far - from) / (corner - from)
                : (to - far) / (to - corner), tallness = last + (tall - last) * Ease((far - from) / 44),
                high = (112 + 34 * Ease((q[i].Y + 840) / 300) - 50 * Ease(q[i].Y / 400)) * tallness;
            // a bluff stands out into the hollow, and a little above its neighbours, but not where the edge runs steeply down the picture
            double free = up * Ease((down.Y - 0.62) / 0.3);
            P top = q[i] + new P(0, (0.4 * high * before - 46 * (tallness - 0.9)) * free), foot = top + down * (0.3 * high) + new P(0, high);
            found.Add(new(P.Mix(foot, top, 0.4 + 0.6 * up), P.Mix(top, foot + (down + new P(0, 0.5)) * (0.16 * high * before * up), 0.6 + 0.4 * up), up, block, far < corner));
        }
        P[] tops = [.. found.Select(static one => one.Top)], feet = [.. found.Select(static one => one.Foot)];
        // snow levels what lies below the rock, and its corners would hang down into that as fangs
        return [.. found.Select((one, i) => one with { Top = Worn(tops, i, 4), Foot = Worn(feet, i, Math.Min(44, Math.Min(i, feet.Length - 1 - i))) })];
    }

    /// <summary>Neither edge has points: they would look out of the snow that lies on it.</summary>
    static P Worn(P[] edge, int i, int near)
    {
        var (from, to) = (Math.Max(0, i - near), Math.Min(edge.Length - 1, i + near));
        return edge[from..(to + 1)].Aggregate(static (sum, q) => sum + q) * (1.0 / (to - from + 1));
    }

    void Bank(Pic p, Slope[] bank, int seed)
    {
        P On(int i, double down) => P.Mix(bank[Math.Clamp(i, 0, bank.Length - 1)].Top, bank[Math.Clamp(i, 0, bank.Length - 1)].Foot, down);
        string Between(Func<int, P> top, Func<int, P> foot) => G.Poly([.. Enumerable.Range(0, bank.Length).Select(top), .. Enumerable.Range(0, bank.Length).Reverse().Select(foot)]);
        // its shade on the snow of the hollow
        foreach (var (deep, strong) in new[] { (100.0, 0.24), (66, 0.34), (36, 0.5) })
            p.Fill(Between(i => On(i, 1), i => On(i, 1) + new P(deep * 0.8, deep) * bank[i].Up), Lee, strong);
        string wall = Between(i => On(i, 0), i => On(i, 1));
        p.Line(string.Concat(bank.Zip(bank.Skip(1)).Where(static pair => pair.First.Up > 0.5).Select(static pair => G.Line(pair.First.Foot, pair.Second.Foot))), Slate.Deep, 6).Fill(wall, Slate.Shade);
        foreach (var block in bank.Index().GroupBy(static one => one.Item.Block)) Bluff(p, wall, On, block.First().Index, block.Count(static one => one.Item.IsSunny), block.Count(), block.Key);
        p.Inside(wall, Between(i => On(i, -0.3), i => On(i, 0.36)), "#FFE6CC", 0.34).Inside(wall, Between(i => On(i, 0.74), i => On(i, 1.3)), Slate.Deep, 0.34);
        Overhang(p, bank, On, wall, seed);
        string Drift(double up, double down) =>
            G.Blob([.. Enumerable.Range(0, bank.Length).Where(static i => i % 6 == 0).Select(i => Drifted(bank[i], i, up, seed)),
                .. Enumerable.Range(0, bank.Length).Where(static i => i % 6 == 0).Reverse().Select(i => On(i, 1) + new P(0, down) * bank[i].Up)]);
        p.Fill(Drift(Deepest, 12), Pal.Mix(_land.Clear, Shaded, 0.5)).Fill(Drift(25, 16), Pal.Mix(_land.Clear, "#FFFFFF", 0.6));
        Rubble(p, bank, seed);
    }

    /// <summary>So far up its foot lies in the snow; where it ends it is buried.</summary>
    static P Drifted(Slope one, int i, double up, int seed) =>
        P.Mix(one.Top, one.Foot, 1 - 1.3 * (1 - Ease(one.Up / 0.6))) - new P(0, up * (1 + 0.6 * Wave(i * 0.09, seed + 3)));

    /// <summary>So much of it lies below the snow that hangs over its edge.</summary>
    static double Overhung(int i, int seed) =>
        0.07 + (0.1 + 0.3 * Ease(Wave(i * 0.05, seed + 7) + 0.2)) * Math.Abs(Math.Sin(0.15 * i + 1.4 * Wave(i * 0.03, seed)));

    /// <summary>What is seen of the rock, between the snow on it and the snow before it.</summary>
    static string Bare(Slope[] bank, int seed)
    {
        P Upper(int i) => P.Mix(bank[i].Top, bank[i].Foot, Overhung(i, seed));
        P Lower(int i) => Drifted(bank[i], i, Deepest, seed) is var q && Upper(i) is var least && q.Y > least.Y ? q : least;
        return G.Blob([.. Enumerable.Range(0, bank.Length).Where(static i => i % 2 == 0).Select(Upper),
            .. Enumerable.Range(0, bank.Length).Where(static i => i % 6 == 0).Reverse().Select(Lower)]);
    }

    /// <summary>How high the snow before it lies against it.</summary>
    const double Deepest = 32;

    /// <summary>One side of it lies in the sun and one in the shade; frost has broken a corner off.</summary>
    void Bluff(Pic p, string wall, Func<int, double, P> on, int from, int sunny, int count, int n)
    {
        int corner = from + sunny, to = from + count;
        string lit = Pal.Mix(Slate.Base, Slate.Light, 0.2 + 0.4 * Chance(n + 1380)), dim = Pal.Mix(Slate.Shade, Slate.Base, 0.3 * Chance(n + 1420));
        void Face(string colour, params (double Along, double Down)[] corners) =>
            p.Inside(wall, G.Poly([.. corners.Select(one => (int)Math.Floor(one.Along) is var i ? P.Mix(on(i, one.Down), on(i + 1, one.Down), one.Along - i) : default)]),
                colour);
        double gloomy = to - corner, lean = Chance(n + 1460) < 0.5 ? 2 : -2;
        Face(lit, (from + lean, -0.3), (corner, -0.3), (corner + lean, 1.3), (from - lean, 1.3));
        Face(dim, (corner, -0.3), (to, -0.3), (to, 1.3), (corner + lean, 1.3));
        Face(Pal.Mix(lit, dim, 0.55), (corner - 0.4 * sunny, 1.3), (corner, 0.1), (corner + lean, 1.3));
        Face(Pal.Mix(lit, Slate.Light, 0.6), (from + 0.1 * sunny, -0.3), (from + 0.7 * sunny, -0.3), (from + 0.4 * sunny, 0.74));
        Face(Pal.Mix(dim, Slate.Deep, 0.3), (to - 0.5 * gloomy, 1.3), (to, 0.2), (to, 1.3));
    }

    /// <summary>Snow hangs over the edge, here in a thin seam and there in a drift that will fall some day, with icicles below it.</summary>
    void Overhang(Pic p, Slope[] bank, Func<int, double, P> on, string wall, int seed)
    {
        int[] places = [.. Enumerable.Range(0, bank.Length).Where(static i => i % 2 == 0)];
        string Cap(double back, double more) => G.Blob([.. places.Select(i => on(i, 0) - new P(0, back) * bank[i].Up), .. places.Reverse().Select(i => on(i, Overhung(i, seed)) + new P(0, more * bank[i].Up))]);
        p.Inside(wall, Cap(0, 14), Slate.Deep, 0.5);
        foreach (int i in places.Where(i => bank[i].Up > 0.7 && Wave(i * 0.07, seed + 11) > 0.3 && Chance(i + seed + 1620) < 0.6))
        {
            double longest = 16 + 34 * Chance(i + seed + 1660);
            P root = on(i, Overhung(i, seed)) - new P(0, 8);
            p.Fill(G.Poly(root - new P(6, 0), root + new P(6, 0), root + new P(1, longest + 8)), "#A9D4F4")
                .Fill(G.Poly(root - new P(6, 0), root + new P(1, 0), root + new P(0, longest + 4)), "#F0FAFF");
        }
        p.Fill(Cap(20, 0), Pal.Mix(_land.Clear, Shaded, 0.4)).Fill(Cap(22, -7), "#FFFFFF");
    }

    /// <summary>What frost has broken off lies at its feet, and snow on that.</summary>
    void Rubble(Pic p, Slope[] bank, int seed)
    {
        foreach (var (i, one) in bank.Index().Where(one => one.Item.Up > 0.6 && one.Index % 9 == 4 && Wave(one.Index * 0.06, seed + 5) > 0.1))
        {
            double size = 0.3 + 0.55 * Math.Pow(Chance(i + seed + 1700), 2);
            P at = one.Foot + new P(30 * Chance(i + seed + 1740) - 15, 6 + 22 * Chance(i + seed + 1780));
            p.Fill(G.Ellipse(at.X + 26 * size, at.Y + 2, 62 * size, 18 * size), Lee, 0.7).Add(new Pic().Rock(0, 0, size, Slate).Outline(2.4, Art.Land.SoftInk), at.X, at.Y);
        }
    }
}
