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
        new(1, -1130, 320, 60, 10), new(1, -2050, 260, 80, 30), new(1, 800, 260, 40, 0),
        new(2, -900, 300, 90, 40), new(2, 700, 320, 110, 40), new(3, -600, 300, 110, 30), new(3, 900, 320, 100, 30),
    ];

    /// <summary>Where one could go up without steps, half the width between the rocks, and so long before it they begin to go down.</summary>
    static readonly (int Cliff, double X, double Half, double Sinking)[] Filled =
    [
        (0, -1700, 580, 320), (0, 1560, 440, 320), (1, -1620, 80, 320), Backdrop, (1, 1500, 560, 320), (2, -200, 90, 320), (2, 1500, 84, 320), (3, 200, 90, 320),
    ];

    /// <summary>From the great fall to the steps: the furnace's towers and flags stand before calm snow.</summary>
    static (int Cliff, double X, double Half, double Sinking) Backdrop => (1, 40, 278, 90);

    /// <summary>So much farther down the snow behind the furnace reaches.</summary>
    static double Apron(double x) => Math.Clamp((328 - x) / 150, 0, 1) is var t ? (230 + 16 * Wave(x / 34, 2)) * Ease((x + 330) / 60) * Math.Sqrt(t * (2 - t)) : 0;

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

    /// <summary>From 0 where the rock is as high as ever to where the snow has covered it.</summary>
    double Sunk(P[] cliff, double x) => Filled.Where(one => cliff == Cliffs[one.Cliff]).Max(one => Ease(1 - (Math.Abs(x - one.X) - one.Half) / one.Sinking));

    /// <summary>The rock from one gully to the next.</summary>
    static List<double[]> Runs(double[] across, Predicate<double> isRock)
    {
        List<double[]> runs = [];
        for (int from = 0, to; from < across.Length; from = to)
        {
            bool isRun = isRock(across[from]);
            for (to = from + 1; to < across.Length && isRock(across[to]) == isRun;) to++;
            if (isRun) runs.Add(across[from..to]);
        }
        return runs;
    }

    /// <summary>The wind has filled them up to the edge, and the rock on both sides goes down into that snow.</summary>
    void Gullies(Pic p, P[] cliff, double[] across, Func<double, P> foot, Func<double, P> rim, bool isBare)
    {
        const int shades = 8;
        foreach (var gully in Filled)
        {
            var (which, middle, half, sinking) = gully;
            string rest = Pal.Mix(middle < 0 ? "#F6DDE0" : _land.Clear, "#FFFFFF", 0.4);
            if (cliff != Cliffs[which]) continue;
            double[] part = [.. across.Where(x => Math.Abs(x - middle) < half + sinking)];
            // it comes to rest farthest out in the middle
            string Slope(double from, double beyond) => G.Poly([.. part.Select(x => P.Mix(rim(x) - new P(0, 12), foot(x), from)),
                .. part.Reverse().Select(x => foot(x) + new P(0, beyond * Ease(1 - (Math.Abs(x - middle) - half) / sinking) * (1 + 0.2 * Wave(x / 60, middle))))]);
            // on grass it ends at once, as thin snow would be a film there
            if (isBare && gully == Backdrop) p.Line(Slope(0.5, 30), Thawed, 26).Line(Slope(0.5, 26), Lip, 16);
            else foreach (var (beyond, strong) in new[] { (76.0, 0.3), (58, 0.4), (40, 0.5) }) p.Fill(Slope(0.5, beyond), rest, strong);
            for (int n = 0; n < shades; n++) p.Fill(Slope((double)n / shades, 24), Pal.Mix("#FFFFFF", rest, (double)n / (shades - 1)));
        }
    }

    /// <summary>White smoke and the snow on the towers are seen before a back of the land that lies in the shade.</summary>
    void Hill(Pic p, P mid)
    {
        const double top = -690, foot = -350;
        string dim = Pal.Mix(_land.Clear, "#6F8FD6", 0.55);
        P[] back = [new(-340, -500), new(-276, -572), new(-196, -612), new(-120, -668), new(-56, -686), new(16, -652), new(84, -632), new(160, -648), new(270, -690), new(240, foot), new(-300, foot)];
        string Shape(P[] side) => G.Round(0.8, [.. side.Select(q => q + mid)]);
        p.Line(Shape(back[..^2]), "#FFFFFF", 22);
        p.Fill(Shape(back), Defs.Along(mid + new P(0, top), mid + new P(0, foot), (0, dim, 1), (0.5, dim, 0.85), (1, dim, 0)));
        // the low sun still finds what looks west
        P[][] sunny = [[.. back[..5], new(-92, -624), new(-66, -586), new(-140, -540), new(-180, -470), new(-290, -440)], [.. back[6..9], new(226, -622), new(196, -560), new(110, -570)]];
        foreach (P[] side in sunny) p.Fill(Shape(side), Defs.Along(mid + new P(0, top), mid + new P(0, foot), (0, "#FBF4F8", 1), (0.5, "#FBF4F8", 0.8), (1, "#FBF4F8", 0)));
    }
}
