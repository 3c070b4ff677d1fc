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
        new(0, -800, 170, 56, 20),
        new(1, -1130, 250, 90, 10), new(1, -2050, 260, 80, 30), new(1, 800, 200, 70, 0),
        new(2, -900, 300, 90, 40), new(2, 700, 320, 110, 40), new(3, -600, 300, 110, 30), new(3, 900, 320, 100, 30),
    ];

    /// <summary>Where one could go up without steps, and half the width between the rocks.</summary>
    static readonly (int Cliff, double X, double Half)[] Filled =
    [
        (0, -1700, 580), (0, 1560, 440), (1, -1620, 80), (1, 1500, 560), (2, -200, 90), (2, 1500, 84), (3, 200, 90),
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

    bool IsFilled(P[] cliff, double x, double room) => Filled.Any(one => cliff == Cliffs[one.Cliff] && Math.Abs(x - one.X) < one.Half + room);

    /// <summary>From 0 where the rock is as high as ever to where the snow has all but covered it.</summary>
    double Sunk(P[] cliff, double x) => 0.94 * Filled.Where(one => cliff == Cliffs[one.Cliff]).Max(one => Ease(1 - (Math.Abs(x - one.X) - one.Half) / Sinking));

    /// <summary>So long before a gully the rock begins to go down.</summary>
    const double Sinking = 320;

    /// <summary>The rock from one gully to the next.</summary>
    List<double[]> Runs(P[] cliff, double[] across)
    {
        List<double[]> runs = [];
        for (int from = 0, to; from < across.Length; from = to)
        {
            bool isFilled = IsFilled(cliff, across[from], 0);
            for (to = from + 1; to < across.Length && IsFilled(cliff, across[to], 0) == isFilled;) to++;
            if (!isFilled) runs.Add(across[from..to]);
        }
        return runs;
    }

    /// <summary>The wind has filled them up to the edge, and the rock on both sides goes down into that snow.</summary>
    void Gullies(Pic p, P[] cliff, double[] across, Func<double, P> foot, Func<double, P> rim)
    {
        const int shades = 8;
        string rest = Pal.Mix(_land.Clear, "#FFFFFF", 0.5);
        foreach (var (which, middle, half) in Filled)
        {
            if (cliff != Cliffs[which]) continue;
            double[] part = [.. across.Where(x => Math.Abs(x - middle) < half + Sinking)];
            // it comes to rest farthest out in the middle
            string Slope(double from, double beyond) => G.Poly([.. part.Select(x => P.Mix(rim(x) - new P(0, 12), foot(x), from)),
                .. part.Reverse().Select(x => foot(x) + new P(0, beyond * Ease(1 - (Math.Abs(x - middle) - half) / Sinking) * (1 + 0.2 * Wave(x / 60, middle))))]);
            foreach (var (beyond, strong) in new[] { (76.0, 0.3), (58, 0.4), (40, 0.5) }) p.Fill(Slope(0.5, beyond), rest, strong);
            for (int n = 0; n < shades; n++) p.Fill(Slope((double)n / shades, 24), Pal.Mix("#FFFFFF", rest, (double)n / (shades - 1)));
        }
    }
}
