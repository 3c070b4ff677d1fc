namespace Brindlemoor.Art;

/// <summary>Far out, where nobody lives, the wind has filled Quarrel's land up to the edge of the rock.</summary>
public sealed partial class Ground
{
    /// <summary>Where one could go up without steps, half the width between the rocks, and so long before it they begin to go down.</summary>
    static readonly (double X, double Half, double Sinking)[] Filled = [(-2350, 600, 260), (2350, 600, 260)];

    static bool IsFilled(double x, double room) => Filled.Any(one => Math.Abs(x - one.X) < one.Half + room);

    /// <summary>From 0 where the rock is as high as ever to where the snow has covered it.</summary>
    static double Sunk(double x) => Filled.Max(one => Ease(1 - (Math.Abs(x - one.X) - one.Half) / one.Sinking));

    /// <summary>What has broken off where the rock ends lies there in the snow.</summary>
    void Fallen(Pic p, P mid, double[] across, Func<double, double> high, Func<double, P> foot, Func<double, Tone> stone)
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
    void Gullies(Pic p, double[] across, Func<double, P> foot, Func<double, P> rim)
    {
        const int shades = 8;
        foreach (var (middle, half, sinking) in Filled)
        {
            string rest = Pal.Mix(middle < 0 ? "#F6ECF8" : _land.Clear, "#FFFFFF", 0.4);
            double[] part = [.. across.Where(x => Math.Abs(x - middle) < half + sinking)];
            // it comes to rest farthest out in the middle
            string Slope(double from, double beyond) => G.Poly([.. part.Select(x => P.Mix(rim(x) - new P(0, 12), foot(x), from)),
                .. part.Reverse().Select(x => foot(x) + new P(0, beyond * Ease(1 - (Math.Abs(x - middle) - half) / sinking) * (1 + 0.2 * Wave(x / 60, middle))))]);
            foreach (var (beyond, strong) in new[] { (76.0, 0.3), (58, 0.4), (40, 0.5) }) p.Fill(Slope(0.5, beyond), rest, strong);
            for (int n = 0; n < shades; n++) p.Fill(Slope((double)n / shades, 24), Pal.Mix("#FFFFFF", rest, (double)n / (shades - 1)));
        }
    }
}
