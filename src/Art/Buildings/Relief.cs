namespace Brindlemoor.Art;

/// <summary>The shape of the land: slopes in light and shade, what the wind drew on the snow, the dark ground of the woods.</summary>
public sealed partial class Ground
{
    /// <summary>Long backs of the land lie together; between such groups the snow is calm.</summary>
    void Relief(Pic p, P mid)
    {
        foreach (var (at, half, seed) in Dunes)
        {
            double far = 1 - Math.Clamp(1.2 * Math.Pow(Math.Abs(at.X) / mid.X, 2) + Math.Pow(at.Y / mid.Y, 2) - 0.2, 0, 1);
            Drift(p, at + mid, half, (_map is 0 or 2 ? 0.95 : 0.7) * far, seed);
        }
    }

    (P At, double Half, int Seed)[] Dunes => _dunes ??= [.. FindDunes()];
    (P At, double Half, int Seed)[]? _dunes;

    List<(P At, double Half, int Seed)> FindDunes()
    {
        List<(P At, double Half, int Seed)> found = [];
        if (_map >= 100) return found;
        found.AddRange(Backs);
        // Haymoor's fields are level
        if (_map == 1) return found;
        // the largest first: what is smaller finds room between them
        foreach (double size in new[] { 460.0, 330 })
            for (int i = 0; i < _w * _h / 16_000; i++)
            {
                P q = new((Halton(i + 3, 2) - 0.5) * (_w - 900), (Halton(i + 3, 3) - 0.5) * (_h - 700));
                double half = size * (0.85 + 0.3 * Chance(i * 7 + 11));
                // between the houses it is trodden flat
                if (Math.Pow(q.X / 1150, 2) + Math.Pow(q.Y / 620, 2) < 1 || _map == 0 && Math.Abs(q.Y) < 1250 || Wave(q.X / 330, _map + 1) + Wave(q.Y / 230, _map + 4) < 0.1
                    || found.Any(d => Math.Abs(d.At.X - q.X) < 0.8 * (d.Half + half) && Math.Abs(d.At.Y - q.Y) < 0.4 * (d.Half + half))
                    || _map == 3 && Untouched.Any(edge => Distance(q, edge) < half)
                    || new[] { -0.8, -0.4, 0, 0.4, 0.8 }.Any(t => !IsOpenSnow(q + new P(half * t, 10)))) continue;
                found.Add((q, half, i));
            }
        return found;
    }

    /// <summary>Where the eye would find nothing at all between the houses, the wind has been at work.</summary>
    (P At, double Half, int Seed)[] Backs => _map switch
    {
        0 => [(new(-1580, 150), 170, 22), (new(-1420, 480), 190, 33), (new(-1230, -320), 150, 43),
            (new(340, 850), 150, 45), (new(1190, 780), 190, 25), (new(1540, 200), 190, 41), (new(1640, 470), 160, 47)],
        1 => [(new(-1500, 60), 210, 22), (new(1630, -20), 220, 24), (new(1240, 660), 230, 33), (new(1750, 330), 190, 26), (new(1700, 560), 210, 35),
            (new(-1490, -280), 170, 43), (new(-950, 160), 110, 44), (new(700, -730), 100, 45),
            (new(-1300, -330), 170, 36), (new(-1730, 330), 140, 25)],
        2 => [(new(-1420, 130), 230, 25), (new(-1390, -110), 280, 41), (new(1300, -110), 290, 44), (new(1640, -130), 190, 47),
            (new(1650, -690), 330, 31), (new(1180, -740), 260, 33), (new(640, -800), 240, 35), (new(1500, 330), 260, 36), (new(560, 470), 220, 38)],
        3 => [(new(1300, -120), 130, 4),
            (new(-1640, 650), 220, 7), (new(-1180, 640), 150, 9), (new(1420, 960), 220, 15), (new(-1560, 960), 240, 17)],
        _ => [],
    };

    /// <summary>Where nothing stands, lies or leads that a dune would bury.</summary>
    bool IsOpenSnow(P q) => Clear(q, 74) && !OnPlaza(q) && !OnField(q, 24) && !OnCliff(q, 50) && !InGarden(q) && !OnStream(q, 90) && !Glades.Any(g => g.Holds(q, 40))
        && !_houses.Any(h => Math.Abs(q.X - h.X) < 170 && q.Y - h.Y is > -90 and < 130);

    /// <summary>Snow that the wind has piled up: its slope towards the sun is warm and brightest at the crest, and behind that lies a clear blue shade that runs out into the plain.</summary>
    /// <param name="evening">The colours of both sides while the sun goes down.</param>
    void Drift(Pic p, P at, double half, double far, int seed, (string Sunny, string Lee)? evening = null)
    {
        double high = half * (0.24 + 0.08 * Chance(seed + 31));
        var (crest, beside) = Piled(at, half, high, seed);
        // Quarrel's west is a little rosy where the sun doesn't reach
        var (sunny, lee) = evening ?? (Sunny, _map == 2 && at.X < p.W / 2 ? "#DCC8DC" : Lee);
        p.Inside(beside(-high * 4.4, -60), G.Ellipse(at.X - half * 0.1, at.Y - high * 0.8, half * 0.86, high * 2.2), Defs.Radial((0, sunny, far), (0.5, sunny, 0.8 * far), (1, sunny, 0)));
        p.Inside(beside(high * 2.6, 70), G.Ellipse(at.X + half * 0.08, at.Y - high * 0.7, half * 0.94, high * 2),
            Defs.Radial((0, lee, far), (0.45, lee, 0.85 * far), (1, lee, 0)));
        // right below the crest it is deepest
        p.Inside(beside(high * 0.8, 40), G.Ellipse(at.X, at.Y - high * 0.9, half * 0.7, high * 1.1),
            Defs.Radial((0, Pal.Mix(lee, "#3C68CC", 0.2), 0.6 * far), (1, lee, 0)));
        // thin where it begins and ends: a line would lie on the snow like a thread
        string edge = G.Blob([.. crest, .. crest.Reverse().Select((q, i) => q + new P(0, 9 * Math.Sin(Math.PI * i / (crest.Length - 1))))]);
        p.Fill(edge, "#FFFFFF", far);
        if (_map != 2 || !_isByNight) return;
        // the moon lies on the one side, up to a sharp edge
        string slope = beside(-high * 2.4, -40);
        p.Add(new Pic { Shines = true }.Inside(slope, G.Ellipse(at.X, at.Y - high * 0.9, half * 0.9, high * 1.7),
                Defs.Radial((0, MoonOnSnow, 0.8), (0.5, MoonOnSnow, 0.4), (1, MoonOnSnow, 0)))
            .Fill(edge, Pal.Mix(MoonOnSnow, "#A8C4FF", 0.34)), 0, 0);
    }

    /// <summary>So much paler it is where Quarrel's moon finds it.</summary>
    const string MoonOnSnow = "#2C4488";

    /// <summary>The same on a map, where it is small: a bright back, a sharp crest and a side in the shade.</summary>
    internal static void Dune(Pic p, P at, double half, double high, double far, int seed, string sunlit, string shaded)
    {
        var (crest, beside) = Piled(at, half, high, seed);
        p.Fill(beside(-high * 0.5, -20), sunlit, 0.8 * far).Fill(beside(high * 1.5, 60), shaded, 0.34 * far).Fill(beside(high * 0.7, 34), shaded, 0.5 * far)
            .Line(G.Curve(crest), "#FFFFFF", 5, 0.6 * far);
    }

    /// <summary>The crest of a drift, and the land on one side of it, so deep and so far aside.</summary>
    static (P[] Crest, Func<double, double, string> Beside) Piled(P at, double half, double high, int seed)
    {
        // steep towards the sun, with a long back in the shade
        P Crest(double t) => at + new P(half * t, -high * Swell(t) * (1.1 - 0.4 * t) + 8 * Wave(t * 2, seed) * Swell(t));
        P[] crest = [.. Enumerable.Range(0, 25).Select(k => Crest(k / 12.0 - 1))];
        return ([.. crest.Skip(2).SkipLast(2).Select(q => q - new P(0, 2))],
            (deep, aside) => G.Blob([.. crest, .. Enumerable.Range(0, 25).Select(k => 1 - k / 12.0)
                .Select(t => Crest(t) + new P(aside * Swell(t), deep * Swell(t) * (1 + 0.16 * Wave(t * 3, seed + 2))))]));
    }

    /// <summary>The land falls in broad steps: each is bright up to its rounded edge, and the next one begins in its shade.</summary>
    void Step(Pic p, P[] hill, P mid, int seed)
    {
        P[] edge = [.. hill.Where((_, i) => i % 3 == 0).Select(q => q + mid)];
        // below the square the wind has made one round back after the other: a straight edge would be a seam there
        double Back(double x) => hill[0].Y < 0 ? 0 : 70 * Math.Pow(Math.Abs(Math.Sin(x / 130 + 0.9 * Math.Sin(x / 310 + seed))), 0.8) - 40 * Math.Sin(x / 240 + seed);
        string Band(double top, double foot) =>
            G.Blob([.. edge.Select((q, i) => q + new P(0, top + 12 * Wave(i * 0.8, seed) - Back(q.X - mid.X))),
                .. edge.Select((q, i) => q + new P(0, foot + 24 * Wave(i * 0.9, seed + 3) - Back(q.X - mid.X))).Reverse()]);
        // sun and shade run into each other: one line between them would be a seam, too
        for (int i = 0; i < 6; i++) p.Fill(Band(24 * i - 200, 18 * i - 70), Sunny, 0.3);
        for (int i = 0; i < 8; i++) p.Fill(Band(16 * i - 40, 280 - 22 * i), Lee, 0.1);
    }

    static double Swell(double t) => Math.Pow(Math.Max(0, 1 - t * t), 0.8);

    /// <summary>Evenly strewn numbers between 0 and 1 that never come in rows.</summary>
    internal static double Halton(int i, int radix)
    {
        double share = 1, sum = 0;
        for (; i > 0; i /= radix) { share /= radix; sum += share * (i % radix); }
        return sum;
    }

    /// <summary>Little light and little snow come to the ground below trees.</summary>
    void Floor(Pic p, P mid, (string Name, P At)[] stands)
    {
        if (_map >= 100) return;
        string dark = Pal.Mix(Shaded, "#3E5CA8", 0.3);
        foreach (var (name, at) in stands)
        {
            // grass hides it, and what is left on the snow beside that would be a stain
            if (_land.Moat && ColdAt(at) < 60) continue;
            bool isWood = name.StartsWith("Wood", StringComparison.Ordinal)
                || name.StartsWith("Elders", StringComparison.Ordinal), isGroup = _land.Clusters.Any(one => name.StartsWith(one + " ", StringComparison.Ordinal));
            // Kindle's woods stand in one deep shade, which ends softly where they do
            if (_map == 0 && (isWood || isGroup))
                p.Fill(G.Ellipse(at.X + mid.X + 30, at.Y + mid.Y - 16, 330, 168), Defs.Radial((0, dark, 0.6), (0.4, dark, 0.42), (1, dark, 0)), solid: false);
            else if (isWood) p.Fill(Rough(at + mid + new P(14, -10), 226, 112, at.X, 0.09), dark, 0.4);
            else if (isGroup || _land.Trees.Take(2).Any(tree => name.StartsWith(tree + " ", StringComparison.Ordinal)))
                p.Fill(G.Ellipse(at.X + mid.X + 16, at.Y + mid.Y + 6, 150, 52), Defs.Radial((0, dark, 0.5), (0.5, dark, 0.36), (1, dark, 0)), solid: false);
        }
    }
}
