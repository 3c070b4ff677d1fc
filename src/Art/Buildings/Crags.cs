namespace Brindlemoor.Art;

/// <summary>What keeps Quarrel's rock from being a wall: gullies that the wind has filled with snow, and the mountain between its two falls.</summary>
public sealed partial class Ground
{
    /// <summary>Where one could go up without steps, half the width between the rocks, and so long before it they begin to go down.</summary>
    static readonly (int Cliff, double X, double Half, double Sinking)[] Filled =
    [
        (0, -1700, 580, 320), (0, 1560, 440, 320), (1, -1900, 560, 240), Backdrop, (1, 1500, 800, 150), (2, -200, 90, 320), (2, 1500, 84, 320), (3, 200, 90, 320),
    ];

    /// <summary>From the great fall to the steps: the furnace's towers and flags stand before calm snow.</summary>
    static (int Cliff, double X, double Half, double Sinking) Backdrop => (1, 0, 180, 130);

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

    /// <summary>Behind the furnace, between the red side's fall and the blue one's, and of both colours itself: white smoke and the snow on the towers are seen before it.</summary>
    void Mountain(Pic p, P mid)
    {
        const double peak = -846, foot = -430;
        P[] back = [new(-350, foot), new(-250, -560), new(-196, -640), new(-140, -676), new(-84, -778), new(-30, peak), new(26, -790), new(64, -716), new(112, -694), new(170, -612), new(250, -560), new(350, foot)],
            ridge = [new(-30, peak), new(-8, -770), new(-46, -706), new(6, -640), new(-22, -560), new(20, foot)];
        string sunny = Pal.Mix(_land.Clear, "#FFC9C4", 0.62), dim = Pal.Mix(_land.Clear, "#6F98EE", 0.5);
        string Shape(IEnumerable<P> side) => G.Poly([.. side.Select(q => q + mid)]);
        string Fade(string colour) => Defs.Along(mid + new P(0, peak), mid + new P(0, foot), (0, colour, 1), (0.5, colour, 0.8), (1, colour, 0));
        p.Fill(Shape([.. back[..6], .. ridge[1..]]), Fade(sunny)).Fill(Shape([.. ridge, .. back[6..].Reverse()]), Fade(dim));
        // each shoulder has a side of its own
        foreach (var (colour, side) in new (string, P[])[]
        {
            (Pal.Mix(sunny, "#B88498", 0.2), [new(-140, -676), new(-118, -620), new(-140, -570), new(-96, -500), new(-60, -520), new(-84, -610)]),
            (Pal.Mix(dim, "#FFFFFF", 0.5), [new(112, -694), new(92, -630), new(112, -560), new(70, -500), new(40, -560), new(60, -640)]),
        }) p.Fill(Shape(side), Fade(colour));
        // fresh snow lies on its crest
        p.Line(G.Line([.. back.Select(q => q + mid)]), Fade("#FFFFFF"), 12);
    }
}
