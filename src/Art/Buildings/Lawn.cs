namespace Brindlemoor.Art;

/// <summary>The meadow around Haymoor's fire, mown round and round.</summary>
public sealed partial class Ground
{
    /// <summary>Where it ends once the fire is large: below the wall of the wheat, at the hunters' hedge, along the road that goes all round, and before the hospital.</summary>
    static readonly P[] Verge =
    [
        new(1004, -60), new(968, 70), new(880, 190), new(876, 330), new(900, 470), new(880, 590), new(780, 626), new(604, 612), new(456, 650), new(270, 660), new(90, 652), new(-140, 644), new(-368, 620),
        new(-560, 570), new(-668, 460), new(-700, 330), new(-722, 206), new(-840, 140), new(-960, 70), new(-996, -60), new(-986, -200), new(-920, -330), new(-790, -392), new(-690, -430), new(-640, -520), new(-560, -580),
        new(-400, -580), new(-120, -572), new(160, -576), new(420, -590), new(590, -590), new(690, -520), new(770, -420), new(890, -330), new(980, -210),
    ];

    /// <summary>The fire of that picture melts so much more than what is drawn.</summary>
    const double Melting = 5 / 3.0, LawnWide = 600, LawnDeep = 400;

    static readonly (double Turn, double Far)[] Verges = [.. Along([.. Verge, Verge[0]], 8).Select(static q => new P(q.X / LawnWide, q.Y / LawnDeep) * (1 / Melting)).Select(static q => ((Math.Atan2(q.Y, q.X) + Math.Tau) % Math.Tau, q.Length)).OrderBy(static q => q.Item1)];

    static double Melts(double turn)
    {
        turn = (turn % Math.Tau + Math.Tau) % Math.Tau;
        int next = Array.FindIndex(Verges, q => q.Turn > turn);
        var (from, to) = next <= 0 ? (Verges[^1], Verges[0]) : (Verges[next - 1], Verges[next]);
        double step = (to.Turn - from.Turn + Math.Tau) % Math.Tau, gone = (turn - from.Turn + Math.Tau) % Math.Tau;
        return step == 0 ? from.Far : from.Far + (to.Far - from.Far) * gone / step;
    }

    /// <summary>Whoever mows begins at the fire and walks around it until the grass ends: from afar one sees his rounds.</summary>
    /// <param name="isRim">Only the thin snow around it, through which straw is seen.</param>
    Pic Swaths(bool isRim = false)
    {
        var p = new Pic(2.7 * LawnWide, 2.6 * LawnDeep);
        P mid = new(p.W / 2, p.H / 2);
        P At(double turn, double far) => mid + new P(Math.Cos(turn) * LawnWide * far, Math.Sin(turn) * LawnDeep * far);
        double Reach(double turn) => Melts(turn) + 0.016 * Wave(turn * 9, 2) + 0.01 * Wave(turn * 23, 5);
        // the nearer to the fire, the rounder
        double Round(double turn, double far) => far * (0.92 + (Reach(turn) - 0.92) * far * far);
        // it gives way here more and there less
        string Ring(double more, double ragged, double seed) => G.Blob([.. Enumerable.Range(0, 260).Select(i => Math.Tau * i / 260).Select(turn => At(turn, Reach(turn)) + new P(Math.Cos(turn), Math.Sin(turn) * 0.7) * (more + ragged * Wave(turn * 11, seed) + 0.5 * ragged * Wave(turn * 31, seed + 2)))]);
        if (isRim) return p.Fill(Ring(26, 14, 1), "#F6F1DC", 0.75).Fill(Ring(14, 12, 3), "#E6E6BC", 0.85);
        var grass = new Pic().Fill(G.Rect(0, 0, p.W, p.H), "#7CBA5E");
        const int rounds = 7;
        for (int i = 0; i < rounds; i++)
        {
            // as a mower sways, so do his rounds
            double far = 0.975 - 0.09 * i, warm = i / (rounds - 1.0);
            grass.Fill(G.Blob([.. Enumerable.Range(0, 72).Select(k => Math.Tau * k / 72).Select(turn => At(turn, Round(turn, far)))]), Pal.Mix(i % 2 == 0 ? "#86C062" : "#90C868", i % 2 == 0 ? "#A2D068" : "#AED870", warm));
        }
        p.Fill(Ring(5, 7, 6), "#BFD07C").Clipped(grass, 0, 0, Ring(-3, 5, 8));
        Aftermath(p, At, Round);
        Strokes(p, At, Round);
        Edge(p, turn => At(turn, Reach(turn)));
        // the scythe has gone round what will flower
        foreach (var (i, at) in new[] { new P(-0.6, -0.42), new P(-0.3, 0.66) }.Index())
            for (int k = 0; k < 6; k++)
                Tuft(p, mid + new P(at.X * LawnWide + 34 * Math.Cos(2.4 * k) * Math.Sqrt(k), at.Y * LawnDeep + 15 * Math.Sin(2.4 * k) * Math.Sqrt(k)), 0.7 + 0.4 * Chance(i * 9 + k + 3700), k % 2 == 0 ? "#5FA84C" : "#4A9448");
        // behind the furnace it is dark, so that copper and gold stand out
        return p.Fill(G.Ellipse(mid.X, mid.Y - 160, 320, 170), Defs.Radial((0, "#3C8A4A", 0.5), (0.5, "#3C8A4A", 0.36), (1, "#3C8A4A", 0)), solid: false);
    }

    /// <summary>Short strokes of the scythe along its rounds.</summary>
    void Strokes(Pic p, Func<double, double, P> at, Func<double, double, double> round)
    {
        var (dark, pale) = ("", "");
        for (int i = 0; i < 70; i++)
        {
            double turn = 2.4 * i, far = 0.905 - 0.09 * (i % 7), length = 0.05 + 0.05 * Chance(i + 3600);
            string stroke = G.Curve([.. Enumerable.Range(0, 4).Select(k => at(turn + length * k / 3, round(turn + length * k / 3, far)))]);
            if (i % 3 == 0) pale += stroke;
            else dark += stroke;
        }
        p.Line(dark, "#6BA552", 4, 0.55).Line(pale, "#C6E48C", 4, 0.6);
    }

    /// <summary>Grass comes up through the last snow in tufts, and here and there a drift has not given way yet.</summary>
    void Edge(Pic p, Func<double, P> rim)
    {
        string[] blades = ["#7FB052", "#9DBE58", "#C4B65E"];
        for (int i = 0; i < 150; i++)
        {
            double turn = Math.Tau * (i + 0.9 * Chance(i + 6100)) / 150;
            if (Wave(turn * 7, 5) < -0.25) continue;
            P at = rim(turn) + new P(Math.Cos(turn), Math.Sin(turn) * 0.7) * (20 * Chance(i + 6200) - 15);
            Tuft(p, at + new P(0, 6), 0.5 + 0.4 * Chance(i + 6300), blades[(int)(3 * Chance(i + 6400))]);
        }
        for (int i = 0; i < 13; i++)
        {
            double turn = Math.Tau * (i + 0.8 * Chance(i + 6500)) / 13, size = 13 + 12 * Chance(i + 6600);
            P at = rim(turn) - new P(Math.Cos(turn), Math.Sin(turn) * 0.7) * (12 + 16 * Chance(i + 6700));
            Heap(p, at, size);
            if (i % 2 == 0) Heap(p, at + new P(1.6 * size, 5), 0.5 * size);
        }
    }

    /// <summary>Towards the woods the meadow was barley, and shines in its rounds still.</summary>
    void Aftermath(Pic p, Func<double, double, P> at, Func<double, double, double> round)
    {
        for (int i = 0; i < 6; i++)
        {
            double far = 0.86 - 0.09 * i, from = 3.42 + 0.09 * Chance(i + 5600), to = 4.14 + 0.05 * i - 0.1 * Chance(i + 5700);
            P[] Edge(double far) => [.. Enumerable.Range(0, 25).Select(k => from + (to - from) * k / 24).Select(turn => at(turn, round(turn, far)))];
            p.Fill(G.Round(0.5, [.. Edge(far), .. Edge(far - 0.084).Reverse()]), i % 2 == 0 ? "#CBDD7C" : "#BCD670");
        }
    }
}
