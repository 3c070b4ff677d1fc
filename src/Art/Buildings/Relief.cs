namespace Brindlemoor.Art;

/// <summary>The shape of the land: slopes in light and shade, what the wind drew on the snow, the dark ground of the woods.</summary>
public sealed partial class Ground
{
    /// <summary>Long backs of the land lie together, with what the wind drew beside them; between such groups the snow is calm.</summary>
    void Relief(Pic p, P mid)
    {
        if (_map >= 100) return;
        List<(P At, double Half)> dunes = [];
        // nothing else lies on the field below the children's fort
        if (_map == 2)
        {
            dunes.Add((new(1330, -130), 270));
            Dune(p, dunes[0].At + mid, dunes[0].Half, 1, 8);
        }
        for (int i = 0; i < _w * _h / 9_000; i++)
        {
            P q = new((Halton(i + 3, 2) - 0.5) * (_w - 900), (Halton(i + 3, 3) - 0.5) * (_h - 700));
            double half = 170 + 230 * Chance(i * 7 + 11);
            if (Wave(q.X / 330, _map + 1) + Wave(q.Y / 230, _map + 4) < 0.42
                || dunes.Any(d => Math.Abs(d.At.X - q.X) < 0.75 * (d.Half + half) && Math.Abs(d.At.Y - q.Y) < 0.3 * (d.Half + half)) || new[] { -0.8, 0, 0.8 }.Any(t => !IsOpenSnow(q + new P(half * t, 10)) || InAcre(q + new P(half * t, 10)) > 0)) continue;
            dunes.Add((q, half));
            double far = 1 - Math.Clamp(1.2 * Math.Pow(Math.Abs(q.X) / mid.X, 2) + Math.Pow(q.Y / mid.Y, 2) - 0.2, 0, 1);
            Dune(p, q + mid, half, far * (_map is 2 or 3 ? 0.85 : 1), i);
            if (half < 300) continue;
            if (i % 3 == 0) Ridges(p, q + mid + new P(0.2 * half, 0.52 * half), 0.62 * half, i);
            else Prints(p, q + mid + new P(0, 0.4 * half), i);
        }
    }

    /// <summary>Where nothing stands, lies or leads that a dune would bury.</summary>
    bool IsOpenSnow(P q) => Clear(q, 74) && !OnPlaza(q) && !OnField(q, 24) && !OnCliff(q, 50) && !InGarden(q) && !OnStream(q, 90) && !Glades.Any(g => g.Holds(q, 40)) && !_houses.Any(h => Math.Abs(q.X - h.X) < 170 && q.Y - h.Y is > -90 and < 130);

    /// <summary>Snow that the wind has piled up: a bright back, a sharp crest and a side in the shade that runs out into the plain.</summary>
    void Dune(Pic p, P at, double half, double far, int seed) => Dune(p, at, half, half * (0.26 + 0.1 * Chance(seed + 31)), far, seed, Sunlit, Shaded);

    internal static void Dune(Pic p, P at, double half, double high, double far, int seed, string sunlit, string shaded)
    {
        // steep towards the sun, with a long back in the shade
        P Crest(double t) => at + new P(half * t, -high * Swell(t) * (1.1 - 0.4 * t) + 8 * Wave(t * 2, seed) * Swell(t));
        P[] crest = [.. Enumerable.Range(0, 25).Select(k => Crest(k / 12.0 - 1))];
        string Beside(double deep, double aside) => G.Blob([.. crest, .. Enumerable.Range(0, 25).Select(k => 1 - k / 12.0).Select(t => Crest(t) + new P(aside * Swell(t), deep * Swell(t) * (1 + 0.16 * Wave(t * 3, seed + 2))))]);
        p.Fill(Beside(-high * 0.5, -20), sunlit, 0.8 * far);
        p.Fill(Beside(high * 1.5, 60), shaded, 0.34 * far).Fill(Beside(high * 0.7, 34), shaded, 0.5 * far);
        p.Line(G.Curve([.. crest.Skip(2).SkipLast(2).Select(q => q - new P(0, 2))]), "#FFFFFF", 5, 0.6 * far);
    }

    /// <summary>The land falls in broad steps: each is bright up to its rounded edge, and the next one begins in its shade.</summary>
    void Step(Pic p, P[] hill, P mid, int seed)
    {
        P[] edge = [.. hill.Where((_, i) => i % 3 == 0).Select(q => q + mid)];
        string Band(double top, double foot) => G.Blob([.. edge.Select((q, i) => q + new P(0, top + 12 * Wave(i * 0.8, seed))), .. edge.Select((q, i) => q + new P(0, foot + 24 * Wave(i * 0.9, seed + 3))).Reverse()]);
        foreach (double back in new[] { -190.0, -70 }) p.Fill(Band(back, 0), "#FFFFFF", 0.5);
        foreach (double deep in new[] { 230.0, 84 }) p.Fill(Band(-6, deep), Shaded, 0.24);
    }

    static double Swell(double t) => Math.Pow(Math.Max(0, 1 - t * t), 0.8);

    /// <summary>Evenly strewn numbers between 0 and 1 that never come in rows.</summary>
    internal static double Halton(int i, int radix)
    {
        double share = 1, sum = 0;
        for (; i > 0; i /= radix) { share /= radix; sum += share * (i % radix); }
        return sum;
    }

    /// <summary>What the wind has drawn beside a dune: low ridges that run out to both ends, one behind the other.</summary>
    void Ridges(Pic p, P at, double wide, int seed)
    {
        for (int k = 0; k < 3; k++)
        {
            double half = wide * (0.4 + 0.5 * Chance(seed * 5 + k)), high = 12 + 6 * Chance(seed * 7 + k);
            P q = at + new P(0.8 * wide * (Chance(seed * 3 + k) - 0.5) + 16 * k, 27 * k - 40);
            P On(double t, double up) => q + new P(half * t, 5 * Math.Sin(t * 2.6 + seed + k) - 0.1 * half * t - up * Swell(t));
            string Between(double top, double foot) => G.Blob([.. Enumerable.Range(-6, 13).Select(i => On(i / 6.0, top)), .. Enumerable.Range(-6, 13).Select(i => On(-i / 6.0, foot))]);
            p.Fill(Between(0, -high), Defs.Down((0, Shaded, 0.75), (1, Shaded, 0.1)), solid: false).Fill(Between(high * 0.5, -1), "#FFFFFF");
        }
    }

    /// <summary>A hare was here.</summary>
    void Prints(Pic p, P at, int seed)
    {
        double turn = 0.6 * (Chance(seed) - 0.5);
        for (int k = 0; k < 7; k++)
        {
            P q = at + new P(k * 30 - 90, turn * (k * 30 - 90) + 9 * Math.Sin(k * 0.8 + seed));
            foreach (var (x, y, r) in new[] { (0.0, -3.0, 4.6), (1, 4, 4.6), (-12, 0, 2.8) }) p.Fill(G.Ellipse(q.X + x, q.Y + y, r, r * 0.55), Shaded, 0.6);
        }
    }

    /// <summary>Little light and little snow come to the ground below trees.</summary>
    void Floor(Pic p, P mid, (string Name, P At)[] stands)
    {
        if (_map >= 100) return;
        string dark = Pal.Mix(Shaded, "#3E5CA8", 0.3);
        foreach (var (name, at) in stands)
            if (name.StartsWith("Wood", StringComparison.Ordinal)) p.Fill(Rough(at + mid + new P(14, -10), 226, 112, at.X, 0.09), dark, 0.4);
            else if (_land.Trees.Take(2).Any(tree => name.StartsWith(tree + " ", StringComparison.Ordinal)) || _land.Clusters.Any(one => name.StartsWith(one + " ", StringComparison.Ordinal))) p.Fill(Rough(at + mid + new P(16, 6), 132, 44, at.X, 0.1), dark, 0.34);
    }
}
