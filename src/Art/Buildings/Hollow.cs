namespace Brindlemoor.Art;

/// <summary>Kindle lies in a hollow of the woods, out of the wind: banks of rock and frozen earth stand around it, and on them the trees.</summary>
public sealed partial class Ground
{
    /// <summary>Grey as smoke, with the violet of the evening in it.</summary>
    static readonly Tone Slate = new("#CFC8E0", "#A29AC0", "#746C98", "#484270");

    /// <summary>The upper edges of the banks, from west to east. The road comes down between them.</summary>
    static readonly P[][] Rims =
    [
        [new(-2150, -190), new(-1980, -200), new(-1800, -222), new(-1660, -290), new(-1560, -390), new(-1440, -456), new(-1290, -470), new(-1160, -500), new(-1060, -570), new(-970, -650), new(-890, -736), new(-790, -800), new(-690, -838), new(-540, -850), new(-400, -842), new(-260, -850), new(-130, -836)],
        [new(104, -836), new(230, -850), new(360, -842), new(500, -850), new(640, -822), new(790, -838), new(930, -800), new(1070, -776), new(1180, -700), new(1270, -580), new(1370, -480), new(1490, -430), new(1610, -400), new(1710, -320), new(1790, -210), new(1910, -150), new(2150, -130)],
    ];

    /// <summary>A place on the upper edge of a bank, and the one below it where the rock ends.</summary>
    /// <param name="Up">How much of it stands out of the snow: it sinks into that at both ends.</param>
    /// <param name="Block">Each block has one side in the sun, up to its corner, and one in the shade.</param>
    readonly record struct Slope(P Top, P Foot, double Up, int Block, bool IsSunny);

    Slope[][] Slopes => _slopes ??= _map == 0 ? [.. Rims.Select((rim, i) => Sloping(rim, i * 40))] : [];
    Slope[][]? _slopes;

    Slope[] Sloping(P[] edge, int seed)
    {
        P[] q = [.. Along(edge, 24)];
        double far = 0, length = Enumerable.Range(1, q.Length - 1).Sum(i => (q[i] - q[i - 1]).Length), from = 0, corner = 0, to = 0;
        int block = seed;
        List<Slope> found = [];
        for (int i = 0; i < q.Length; i++)
        {
            P d = q[Math.Min(i + 1, q.Length - 1)] - q[Math.Max(i - 1, 0)], down = new P(-d.Y, d.X) * (1 / d.Length);
            if (i > 0) far += (q[i] - q[i - 1]).Length;
            if (far >= to && 150 + 150 * Chance(++block + 1300) is var wide) (from, corner, to) = (to, to + wide * (0.5 + 0.2 * Chance(block + 1340)), to + wide);
            // the nearer, the higher
            double high = 84 + 44 * Ease((q[i].Y + 840) / 300), up = Ease(Math.Min(far, length - far) / 120), before = far < corner ? (far - from) / (corner - from) : (to - far) / (to - corner);
            P foot = q[i] + down * (0.3 * high) + new P(0, high);
            found.Add(new(P.Mix(foot, q[i], 0.4 + 0.6 * up), P.Mix(q[i], foot + (down + new P(0, 0.5)) * (0.26 * high * before * up), 0.6 + 0.4 * up), up, block, far < corner));
        }
        return [.. found];
    }

    /// <summary>Nobody climbs them.</summary>
    IEnumerable<P[]> Steep => from bank in Slopes from down in new[] { 0.2, 0.9 } select bank.Where((one, i) => one.Up > 0.4 && i % 8 == 0).Select(one => P.Mix(one.Top, one.Foot, down)).ToArray();

    void Hollow(Pic p, P mid)
    {
        if (Slopes.Length > 0) Runs(p, mid);
        foreach (var (i, bank) in Slopes.Index()) Bank(p, [.. bank.Select(one => one with { Top = one.Top + mid, Foot = one.Foot + mid })], i * 50);
    }

    void Bank(Pic p, Slope[] bank, int seed)
    {
        P On(int i, double down) => P.Mix(bank[Math.Clamp(i, 0, bank.Length - 1)].Top, bank[Math.Clamp(i, 0, bank.Length - 1)].Foot, down);
        string Between(Func<int, P> top, Func<int, P> foot) => G.Poly([.. Enumerable.Range(0, bank.Length).Select(top), .. Enumerable.Range(0, bank.Length).Reverse().Select(foot)]);
        // its shade on the snow of the hollow
        foreach (var (deep, strong) in new[] { (100.0, 0.24), (66, 0.34), (36, 0.5) })
            p.Fill(Between(i => On(i, 1), i => On(i, 1) + new P(deep * 0.8, deep) * bank[i].Up), Lee, strong);
        string wall = Between(i => On(i, 0), i => On(i, 1));
        p.Line(G.Line([.. bank.Where(static one => one.Up > 0.5).Select(static one => one.Foot)]), Slate.Deep, 6).Fill(wall, Slate.Shade);
        foreach (var block in bank.Index().GroupBy(static one => one.Item.Block))
        {
            int from = block.First().Index, to = block.Last().Index + 1, corner = from + block.Count(static one => one.Item.IsSunny), n = block.Key;
            string lit = Pal.Mix(Slate.Base, Slate.Light, 0.5 * Chance(n + 1380)), dim = Pal.Mix(Slate.Shade, Slate.Deep, 0.3 * Chance(n + 1420));
            void Face(string colour, params (double Along, double Down)[] corners) => p.Inside(wall, G.Poly([.. corners.Select(one => (int)Math.Floor(one.Along) is var i ? P.Mix(On(i, one.Down), On(i + 1, one.Down), one.Along - i) : default)]), colour);
            double sunny = corner - from, gloomy = to - corner, lean = Chance(n + 1460) < 0.5 ? 1.4 : -1.4;
            Face(lit, (from + lean, -0.3), (corner, -0.3), (corner, 1.3), (from - lean, 1.3));
            Face(dim, (corner, -0.3), (to, -0.3), (to, 1.3), (corner, 1.3));
            // it has broken off aslant
            Face(Pal.Mix(lit, dim, 0.5), (corner - 0.34 * sunny, 1.3), (corner, 0.1), (corner, 1.3));
            Face(Pal.Mix(lit, Slate.Light, 0.5), (from + 0.1 * sunny, -0.3), (from + 0.7 * sunny, -0.3), (from + 0.4 * sunny, 0.74));
            Face(Pal.Mix(dim, Slate.Deep, 0.4), (to - 0.6 * gloomy, 1.3), (to, 0.2), (to, 1.3));
        }
        p.Inside(wall, Between(i => On(i, 0.8), i => On(i, 1.3)), Slate.Deep, 0.34);
        // snow lies on its edge in lobes, and has drifted against its foot
        string Cap(double back, double more) => G.Blob([.. Enumerable.Range(0, bank.Length).Where(static i => i % 2 == 0).Select(i => On(i, 0) - new P(0, back) * bank[i].Up), .. Enumerable.Range(0, bank.Length).Where(static i => i % 2 == 0).Reverse().Select(i => On(i, 0.15 + 0.17 * Math.Abs(Math.Sin(0.19 * i + 1.4 * Wave(i * 0.03, seed)))) + new P(0, more * bank[i].Up))]);
        p.Inside(wall, Cap(0, 13), Slate.Deep, 0.5).Fill(Cap(20, 0), Pal.Mix(_land.Clear, Shaded, 0.4)).Fill(Cap(22, -7), "#FFFFFF");
        string Drift(double up, double down) => G.Blob([.. Enumerable.Range(0, bank.Length).Where(static i => i % 3 == 0).Select(i => On(i, 1 - up * (1 + 0.5 * Wave(i * 0.4, seed + 3)))), .. Enumerable.Range(0, bank.Length).Where(static i => i % 3 == 0).Reverse().Select(i => On(i, 1) + new P(0, down) * bank[i].Up)]);
        p.Fill(Drift(0.1, 16), Pal.Mix(_land.Clear, Shaded, 0.5)).Fill(Drift(0.14, 8), Pal.Mix(_land.Clear, "#FFFFFF", 0.6));
    }

    /// <summary>By night the fire is seen on the rock all around, and the moon on the snow above it and on the backs of drifts.</summary>
    void Firelit(Pic p, P mid, double strength)
    {
        foreach (var (at, half, seed) in Slopes.Length > 0 ? Backs : [])
            p.Inside(Drifted(at + mid, half, seed)(-0.5 * half, 0), G.Ellipse(at.X + mid.X - 0.1 * half, at.Y + mid.Y - 0.2 * half, 0.9 * half, 0.36 * half), Defs.Radial((0, "#8CB0F8", 0.7 * strength), (0.5, "#8CB0F8", 0.4 * strength), (1, "#8CB0F8", 0)));
        foreach (var bank in Slopes)
        {
            Slope[] high = [.. bank.Where(static one => one.Up > 0.3)];
            string Between(IEnumerable<Slope> part, double top, double foot) => G.Poly([.. part.Select(one => P.Mix(one.Top, one.Foot, top) + mid), .. part.Reverse().Select(one => P.Mix(one.Top, one.Foot, foot) + mid)]);
            p.Fill(Between(high, -0.16, 0.14), "#9CB8F4", 0.8 * strength, solid: false);
            foreach (var side in high.GroupBy(static one => (one.Block, one.IsSunny)))
            {
                var (near, far) = side.Key.IsSunny ? (0.7, 0.36) : (0.3, 0.1);
                p.Fill(Between(side, 0.3, 1), Defs.Around(mid, 2100, 1300, (0.3, "#FFB060", strength * near), (0.6, "#E08858", strength * far), (0.9, "#E08858", 0)), solid: false);
            }
        }
    }

    /// <summary>What the wind has piled up: a back in the sun, and behind it blue shade that runs out to the lee. Some are steep on the left and some on the right, some have a second back, and all lie aslant.</summary>
    void Snowdrift(Pic p, P at, double half, int seed)
    {
        var between = Drifted(at, half, seed);
        p.Fill(G.Ellipse(at.X - 0.2 * half, at.Y - 0.3 * half, half, 0.34 * half), Defs.Radial((0, Sunlit, 0.95), (0.5, Sunlit, 0.7), (1, Sunlit, 0)), solid: false);
        for (int i = 7; i > 0; i--) p.Fill(between(0, half * 0.09 * i), Pal.Mix(Lee, "#4E7CD8", 0.3), 0.15);
        p.Fill(between(-9, 2), "#FFFFFF", 0.9);
    }

    /// <summary>What lies so far below the crest of a drift, from one depth to another.</summary>
    Func<double, double, string> Drifted(P at, double half, int seed)
    {
        double steep = 0.6 + 0.9 * Chance(seed + 41), second = 0.7 * Chance(seed + 43), aslant = 0.5 * Chance(seed + 47) - 0.25;
        P On(double t, double down)
        {
            double up = Math.Sin(Math.PI * Math.Pow(t, steep)), back = up * (1 - second * Math.Pow(Math.Sin(2 * Math.PI * t), 2));
            return at + new P(half * (2 * t - 1) + 0.5 * down * up, up * down * (1 + 0.3 * Wave(t * 4, seed + 5)) - 0.24 * half * back + aslant * half * (t - 0.5));
        }
        return (top, foot) => G.Blob([.. Enumerable.Range(0, 25).Select(i => On(i / 24.0, top)), .. Enumerable.Range(0, 25).Reverse().Select(i => On(i / 24.0, foot))]);
    }

    /// <summary>Logs are thrown over the edge and go down to the sawmill by themselves, and whoever has fed the boars goes home on skis: two runners have worn their way into the snow.</summary>
    void Runs(Pic p, P mid)
    {
        foreach (var (apart, wide, run) in new (double, double, P[])[]
        {
            (15, 5, [new(-830, -770), new(-760, -680), new(-690, -600), new(-636, -520), new(-596, -420)]),
            (8, 4, [new(1960, -70), new(1800, -20), new(1660, -24), new(1540, 30), new(1480, 130), new(1500, 240), new(1470, 350), new(1400, 420)]),
        })
        {
            P[] way = [.. Along(run, 10).Select(q => q + mid)];
            foreach (var (down, colour, more) in new[] { (-3.0, Pal.Mix(_land.Clear, "#5470BE", 0.5), 4.0), (2, "#FFFFFF", 0) })
                foreach (int side in new[] { -1, 1 }) p.Line(G.Curve([.. way.Select(q => q + new P(side * apart, -0.4 * side * apart + down))]), colour, wide + more, 0.8);
        }
    }

    /// <summary>The woods stand on the banks as a few dark masses behind a row of single trees, and in the glades between them the land goes on.</summary>
    static readonly (string Kind, P At)[] Masses =
    [
        ("Elders2", new(-1140, -600)), ("Elders0", new(-1360, -520)), ("Elders1", new(-1640, -400)), ("Elders0", new(-1880, -280)), ("Elders3", new(-1500, -760)), ("Elders3", new(-1820, -640)), ("Elders3", new(-1190, -880)),
        ("Elders2", new(1310, -660)), ("Elders0", new(1530, -500)), ("Elders1", new(1790, -360)), ("Elders0", new(2010, -220)), ("Elders3", new(1620, -800)), ("Elders3", new(1900, -680)),
        ("Elders3", new(1690, 900)), ("Elders3", new(1890, 720)), ("Elders2", new(1480, 1060)), ("Elders1", new(1740, 1130)),
        ("Elders3", new(-1690, 760)), ("Elders3", new(-1920, 660)), ("Elders2", new(-1490, 850)), ("Elders0", new(-1800, 920)),
        ("Firs2b", new(-1080, -600)), ("Firs1b", new(-1230, -530)), ("Firs0a", new(-1450, -494)), ("Firs1a", new(-1640, -356)), ("Firs0b", new(-1840, -262)),
        ("Firs2b", new(900, -846)), ("Firs2b", new(1254, -640)), ("Firs0b", new(1450, -490)), ("Firs1b", new(1640, -424)), ("Firs0a", new(1830, -290)), ("Firs1b", new(2010, -220)),
        ("Firs0b", new(1340, 1080)), ("Firs1a", new(1580, 1130)), ("Firs0b", new(1830, 1180)), ("Firs1a", new(-1380, 880)), ("Firs0b", new(-1620, 960)), ("Firs0a", new(-1880, 980)),
        ("Trunk", new(1700, 268)),
    ];

    /// <summary>On both sides of the road, from the woods to the fire.</summary>
    static IEnumerable<(string Kind, P At)> Avenue =>
        from place in new (double Y, double Half)[] { (-910, 78), (-490, 114) } from side in new[] { -1, 1 } select ("Torch4", new P(-10 + side * place.Half, place.Y));

    /// <summary>Where the hollow and its rim are seen, they leave no room for single trees.</summary>
    bool InHollow(P q) => _map == 0 && q.Y is > -1000 and < 1250 && Math.Abs(q.X) > 900;
}
