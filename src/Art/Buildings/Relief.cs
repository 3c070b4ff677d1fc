namespace Brindlemoor.Art;

/// <summary>The shape of the land: slopes in light and shade, what the wind drew on the snow, the dark ground of the woods.</summary>
public sealed partial class Ground
{
    /// <summary>Long backs of the land. Their shade lies in layers, so that it has no edge of its own.</summary>
    void Relief(Pic p, P mid)
    {
        if (_map >= 100) return;
        List<(P At, double Half)> dunes = [];
        for (int i = 0; i < _w * _h / 16_000; i++)
        {
            // spread over the whole land, and no two of them in a row
            P q = new((Halton(i + 3, 2) - 0.5) * (_w - 900), (Halton(i + 3, 3) - 0.5) * (_h - 700));
            double half = 110 + 170 * Chance(i * 7 + 11);
            if (dunes.Any(d => Math.Abs(d.At.X - q.X) < 0.8 * (d.Half + half) && Math.Abs(d.At.Y - q.Y) < 150) || new[] { -0.8, 0, 0.8 }.Any(t => !IsOpenSnow(q + new P(half * t, 10)))) continue;
            dunes.Add((q, half));
            double far = 1 - Math.Clamp(1.2 * Math.Pow(Math.Abs(q.X) / mid.X, 2) + Math.Pow(q.Y / mid.Y, 2) - 0.2, 0, 1);
            Dune(p, q + mid, half, far, i);
        }
        for (int i = 0; i < _w * _h / 110_000; i++)
        {
            P q = new((Halton(i + 20, 2) - 0.5) * (_w - 600), (Halton(i + 20, 3) - 0.5) * (_h - 500));
            // one kind of mark in one place
            double kind = Wave(q.X / 420, _map + 1) + Wave(q.Y / 300, _map + 4);
            if (Glades.Any(g => g.Holds(q, 20)) || OnPlaza(q) || Math.Abs(kind) < 0.2) continue;
            q += mid;
            if (kind > 0.45) Ripples(p, q, i);
            else if (kind > 0) Dimples(p, q, i);
            else if (i % 5 == 0) Prints(p, q, i);
        }
    }

    /// <summary>Where nothing stands, lies or leads that a dune would bury.</summary>
    bool IsOpenSnow(P q) => Clear(q, 74) && !OnPlaza(q) && !OnField(q, 24) && !OnCliff(q, 50) && !InGarden(q) && !OnStream(q, 90) && !Glades.Any(g => g.Holds(q, 40)) && !_houses.Any(h => Math.Abs(q.X - h.X) < 170 && q.Y - h.Y is > -90 and < 130);

    /// <summary>Snow that the wind has piled up: a bright back, a sharp crest and a side in the shade.</summary>
    void Dune(Pic p, P at, double half, double far, int seed)
    {
        double high = half * (0.2 + 0.08 * Chance(seed + 31));
        // it rises slowly and falls away at once
        P Crest(double t) => at + new P(half * t, -high * Swell(t) * (0.75 + 0.5 * t) + 5 * Wave(t * 2, seed));
        P[] crest = [.. Enumerable.Range(0, 25).Select(k => Crest(k / 12.0 - 1))];
        string Below(double deep, double aside) => G.Blob([.. crest, .. Enumerable.Range(0, 25).Select(k => 1 - k / 12.0).Select(t => Crest(t) + new P(aside * Swell(t), deep * Swell(t) * (1 + 0.16 * Wave(t * 3, seed + 2))))]);
        p.Fill(Below(-high * 1.1, -30), Sunlit, 0.8 * far).Fill(Below(high * 2.1, 26), Shaded, 0.3 * far).Fill(Below(high * 1.1, 20), Shaded, 0.5 * far);
        p.Line(G.Curve([.. crest.Skip(2).SkipLast(2).Select(q => q + new P(0, 3))]), Seam, 2.6, 0.4 * far).Line(G.Curve([.. crest.Skip(2).SkipLast(2).Select(q => q - new P(0, 2))]), "#FFFFFF", 8, far);
    }

    static double Swell(double t) => Math.Pow(Math.Max(0, 1 - t * t), 0.8);

    /// <summary>Evenly strewn numbers between 0 and 1 that never come in rows.</summary>
    static double Halton(int i, int radix)
    {
        double share = 1, sum = 0;
        for (; i > 0; i /= radix) { share /= radix; sum += share * (i % radix); }
        return sum;
    }

    void Ripples(Pic p, P at, int seed)
    {
        for (int k = 0; k < 4; k++)
        {
            double w = 26 + 34 * Chance(seed * 5 + k);
            P q = at + new P(34 * (Chance(seed * 3 + k) - 0.5) + 6 * k, k * 15 - 22);
            p.Line(G.Curve(q + new P(-w, 3), q + new P(-w * 0.3, -3), q + new P(w * 0.4, 1), q + new P(w, -3)), Shaded, 3.4, 0.34).Line(G.Curve(q + new P(-w, -1), q + new P(-w * 0.3, -7), q + new P(w * 0.4, -3), q + new P(w, -7)), "#FFFFFF", 3.4, 0.7);
        }
    }

    void Dimples(Pic p, P at, int seed)
    {
        for (int k = 0; k < 3; k++)
        {
            P q = at + new P(80 * (Chance(seed * 3 + k) - 0.5), 44 * (Chance(seed * 7 + k) - 0.5));
            double r = 9 + 13 * Chance(seed + k * 5);
            p.Fill(G.Ellipse(q.X, q.Y, r, r * 0.4), Shaded, 0.3).Fill(G.Ellipse(q.X + 1, q.Y + r * 0.2, r * 0.86, r * 0.28), "#FFFFFF", 0.75);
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
        string dark = Defs.Radial((0, Pal.Mix(Shaded, "#3E5CA8", 0.35), 0.62), (0.6, Shaded, 0.42), (1, Shaded, 0));
        foreach (var (name, at) in stands)
            if (name.StartsWith("Wood", StringComparison.Ordinal) && !name.StartsWith("Woodyard", StringComparison.Ordinal)) p.Fill(G.Ellipse(at.X + mid.X + 14, at.Y + mid.Y - 14, 215, 118), dark, solid: false);
            else if (_land.Trees.Take(2).Any(tree => name.StartsWith(tree + " ", StringComparison.Ordinal)) || _land.Clusters.Any(one => name.StartsWith(one + " ", StringComparison.Ordinal))) p.Fill(G.Ellipse(at.X + mid.X + 10, at.Y + mid.Y, 120, 50), dark, 0.8, solid: false);
    }
}
