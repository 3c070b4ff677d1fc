namespace Brindlemoor.Art;

/// <summary>What keeps Quarrel's rock from being a wall: peaks that rise from its edge, and gullies that the wind has filled with snow.</summary>
public sealed partial class Ground
{
    /// <param name="Cliff">From the one below the square on.</param>
    /// <param name="Half">Half its width.</param>
    /// <param name="Up">So far it rises above the edge.</param>
    /// <param name="Down">So much deeper its foot lies.</param>
    readonly record struct Crest(int Cliff, double X, double Half, double Up, double Down);

    static readonly Crest[] Peaks =
    [
        new(0, -1640, 280, 96, 10), new(0, -800, 170, 56, 20), new(0, 1230, 240, 70, 0), new(0, 1900, 260, 90, 40),
        new(1, -1130, 250, 90, 10), new(1, -2050, 260, 80, 30), new(1, 800, 200, 70, 0), new(1, 1640, 280, 120, 30),
        new(2, -900, 300, 90, 40), new(2, 700, 320, 110, 40), new(3, -600, 300, 110, 30), new(3, 900, 320, 100, 30),
    ];

    /// <summary>Where one could go up without steps, and their width.</summary>
    static readonly (int Cliff, double X, double Half)[] Filled =
    [
        (0, -1200, 230), (0, 600, 170), (0, 1590, 220), (1, -1620, 230), (1, 1250, 210), (2, -200, 260), (2, 1500, 240), (3, 200, 260),
    ];

    /// <summary>How much the rock rises above its edge at that place, and how much deeper its foot lies.</summary>
    (double Up, double Down) Peak(P[] cliff, double x)
    {
        int which = Array.IndexOf(Cliffs, cliff);
        foreach (var one in Peaks)
            if (one.Cliff == which && Math.Abs(x - one.X) < one.Half)
            {
                double t = Math.Abs(x - one.X) / one.Half, swell = Ease(1.25 * (1 - t));
                P edge = new(one.X, Edge(cliff, one.X));
                // no way ends at its back
                double room = Math.Clamp(_streets.Min(way => Distance(edge - new P(0, one.Up), way)) - 50, 0, one.Up);
                return (room * swell, one.Down * swell);
            }
        return default;
    }

    bool IsFilled(P[] cliff, double x, double room) => Array.IndexOf(Cliffs, cliff) is var which && Filled.Any(one => one.Cliff == which && Math.Abs(x - one.X) < 0.5 * one.Half + room);

    /// <summary>Narrow where they begin and broad where the snow comes to rest; the sun lies on their left side.</summary>
    void Gullies(Pic p, P[] cliff, double[] across, Func<double, P> foot, Func<double, P> top)
    {
        foreach (var (which, middle, half) in Filled)
        {
            if (Array.IndexOf(Cliffs, cliff) != which) continue;
            double[] part = [.. across.Where(x => Math.Abs(x - middle) < half)];
            // it has come to rest in steps, and no two sides are alike
            double Full(double x) => Math.Abs(x - middle) / half is var t && t < 0.26 ? 1 : Math.Pow((1 - t) / 0.74, 1.5) * (1 + 0.12 * Wave(x / 40, middle));
            P Up(double x) => P.Mix(foot(x) + new P(0, 6), top(x) - new P(0, 30), Math.Min(1, Full(x)));
            P head = top(middle);
            string Slope(double beyond) => G.Blob([.. part.Where((_, i) => i % 2 == 0).Select(Up), .. part.Where((_, i) => i % 4 == 0).Reverse().Select(x => foot(x) + new P(0, 14 + beyond * Full(x)))]);
            string slope = Slope(12), rest = Pal.Mix(_land.Clear, "#FFFFFF", 0.5);
            foreach (var (beyond, strong) in new[] { (64.0, 0.3), (46, 0.4), (28, 0.5) }) p.Fill(Slope(beyond), rest, strong);
            p.Fill(slope, Defs.Along(head, foot(middle), (0, "#FFFFFF", 1), (1, rest, 1)));
            // it leans away from the sun towards the right
            string lee = Pal.Mix(_land.Clear, Shaded, 0.85);
            p.Inside(slope, slope, Defs.Along(new(head.X - 0.1 * half, 0), new(head.X + 0.75 * half, 0), (0, lee, 0), (0.5, lee, 0.5), (1, lee, 1)), 0.8);
            foreach (var (aside, down, size) in new[] { (0.4, 46.0, 17.0), (0.52, 36, 10) }) Boulder(p, foot(middle + aside * half) + new P(0, down), size);
        }
    }
}
