namespace Brindlemoor.Art;

/// <summary>What keeps Quarrel's rock from being a wall: gullies that the wind has filled with snow.</summary>
public sealed partial class Ground
{
    /// <summary>Where one could go up without steps, half the width between the rocks, and so long before it they begin to go down.</summary>
    static readonly (int Cliff, double X, double Half, double Sinking)[] Filled =
    [
        (0, -1640, 640, 420), (0, 1560, 440, 320), (1, -1840, 700, 240), Backdrop, (1, 1500, 800, 150), (2, -200, 90, 320), (2, 1500, 84, 320), (3, 200, 90, 320),
        (4, -1900, 1180, 560), (4, 1900, 1470, 90),
    ];

    /// <summary>From the one fall to the other: the furnace's towers, its flags and its white smoke stand before calm snow in the shade.</summary>
    static (int Cliff, double X, double Half, double Sinking) Backdrop => (1, -17, 252, 70);

    bool IsFilled(P[] cliff, double x, double room) => Filled.Any(one => cliff == Cliffs[one.Cliff] && Math.Abs(x - one.X) < one.Half + room);

    /// <summary>From 0 where the rock is as high as ever to where the snow has covered it.</summary>
    double Sunk(P[] cliff, double x) => Filled.Where(one => cliff == Cliffs[one.Cliff]).Max(one => Ease(1 - (Math.Abs(x - one.X) - one.Half) / one.Sinking));

    /// <summary>It goes down in three steps.</summary>
    static double Ledged(double high) => Math.Floor(3 * high) is var step ? (step + Ease((3 * high - step - 0.45) / 0.4)) / 3 : high;

    /// <summary>What has broken off where the rock ends lies there in the snow.</summary>
    void Fallen(Pic p, P[] cliff, P mid, double[] across, Func<double, double> high, Func<double, P> foot, Func<double, Tone> stone)
    {
        double last = double.MinValue;
        foreach (double x in across)
        {
            if (high(x) is < 0.05 or > 0.8 || x - last < 40 + 110 * Chance((int)x + 1820) || foot(x) is var at && (Outside(at) > LampsReach || OnWay(at))) continue;
            last = x;
            double size = 0.4 + 0.6 * Chance((int)x + 1700);
            P q = mid + foot(x) + new P(36 * Chance((int)x + 1780) - 18, 2 + 40 * Chance((int)x + 1740));
            p.Fill(G.Ellipse(q.X + 20 * size, q.Y + 4, 58 * size, 16 * size), Pal.Mix(_land.Clear, "#4A63B4", 0.5), 0.6)
                .Add(new Pic().Rock(0, 0, size, stone(x), isFresh: true).Outline(2.4, Art.Land.SoftInk), q.X, q.Y);
            p.Fill(Rough(q + new P(-6, 9 * size), 46 * size, 9 * size, x, 0.08), "#FFFFFF");
        }
    }

    /// <summary>Nobody sweeps below the farthest rock: the wind has heaped snow against it, here higher and there lower.</summary>
    void Heaped(Pic p, Func<double, P> foot, string snow)
    {
        const double below = 64;
        foreach (var (x, half, high) in new[] { (-500.0, 180.0, 76.0), (-60, 170, 58), (-262, 130, 40), (150, 120, 44) })
            p.Fill(G.Blob([
                .. new[] { (-1.0, 0.0), (-0.62, 0.34), (-0.2, 0.94), (0.12, 1), (0.5, 0.5), (1, 0) }.Select(q => foot(x + q.Item1 * half) - new P(0, q.Item2 * high)),
                foot(x + 0.5 * half) + new P(0, below), foot(x - 0.5 * half) + new P(0, below)]),
                // it ends without an edge
                Defs.Along(foot(x) - new P(0, high), foot(x) + new P(0, below), (0, snow, 1), (0.5, snow, 1), (0.9, snow, 0)), solid: false);
    }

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
            string rest = gully == Backdrop ? "#B4CAF6" : Pal.Mix(middle < 0 ? "#F6ECF8" : _land.Clear, "#FFFFFF", 0.4);
            if (cliff != Cliffs[which]) continue;
            double[] part = [.. across.Where(x => Math.Abs(x - middle) < half + sinking)];
            // it comes to rest farthest out in the middle
            string Slope(double from, double beyond) => G.Poly([.. part.Select(x => P.Mix(rim(x) - new P(0, 12), foot(x), from)),
                .. part.Reverse().Select(x => foot(x) + new P(0, beyond * Ease(1 - (Math.Abs(x - middle) - half) / sinking) * (1 + 0.2 * Wave(x / 60, middle))))]);
            // on grass it ends at once, as thin snow would be a film there
            if (isBare && gully == Backdrop) p.Line(Slope(0.5, 30), Thawed, 26).Line(Slope(0.5, 26), Lip, 16);
            else foreach (var (beyond, strong) in new[] { (76.0, 0.3), (58, 0.4), (40, 0.5) }) p.Fill(Slope(0.5, beyond), rest, strong);
            for (int n = 0; n < shades; n++) p.Fill(Slope((double)n / shades, 24), Pal.Mix(gully == Backdrop ? "#DCE6FC" : "#FFFFFF", rest, (double)n / (shades - 1)));
        }
    }
}
