namespace Brindlemoor.Art;

/// <summary>Haymoor's other fields, beyond its green: mown long ago, and straw still looks out of the thin snow.</summary>
public sealed partial class Ground
{
    /// <summary>Between them the snow is calm.</summary>
    (P At, double Rx, double Ry)[] Acres => _map == 1 ?
    [
        (new(-730, -262), 350, 112), (new(860, 780), 560, 168), (new(1590, 20), 220, 150), (new(20, -800), 430, 124),
            (new(-1170, 900), 330, 160), (new(-1250, -850), 380, 120), (new(240, 1210), 460, 120),
    ] : [];

    /// <summary>How far inside its nearest acre a place lies, from 1 in the middle to 0 at the edge.</summary>
    double InAcre(P q)
    {
        double most = 0;
        foreach (var (at, rx, ry) in Acres)
            most = Math.Max(most, 1 - Math.Pow(Math.Pow(Math.Abs(q.X - at.X) / rx,
                4) + Math.Pow(Math.Abs(q.Y + 0.16 * (q.X - at.X) - at.Y) / ry, 4), 0.25));
        return most;
    }

    /// <summary>Row beside row, all of them as the land falls; each shows where the wind has blown the snow away.</summary>
    void Mown(Pic p, P mid)
    {
        const double row = 56, step = 17;
        foreach (var (n, (at, rx, ry)) in Acres.Index())
        {
            foreach (var (more, colour) in new[] { (0.08, "#FAFAFA"), (0.03, "#F6F5F4"), (-0.04, "#F1EEEA") })
                p.Fill(Acre(n, mid, more), colour, 0.6);
            for (int i = 0; i < 9; i++)
                Heap(p, mid + Rim(n, Math.Tau * (i + 0.8 * Chance(i + n * 9 + 7400)) / 9, -0.02), 26 + 40 * Chance(i + n * 9 + 7500));
            for (double y = -ry; y < ry; y += row)
            {
                List<P> run = [];
                for (double x = -rx; x <= rx + step; x += step)
                {
                    P q = at + new P(x, y - 0.16 * x + 9 * Math.Sin(x / 150 + n));
                    if (x <= rx && InAcre(q) > 0.05 + 0.07 * Chance((int)y + n * 50 + 7300) && IsOpenSnow(q)
                        && Wave(x / 240 + y * 0.021, n + 5) > -0.52) run.Add(q + mid);
                    else
                    {
                        if (run.Count > 4) Straw(p, [.. run], (int)(y + 300) + n * 90);
                        run.Clear();
                    }
                }
            }
        }
    }

    /// <summary>Its outline, so much larger: the snow has eaten into it from all sides.</summary>
    string Acre(int acre, P mid, double more) =>
        G.Blob([.. Enumerable.Range(0, 150).Select(i => mid + Rim(acre, Math.Tau * i / 150, more))]);

    P Rim(int acre, double turn, double more)
    {
        var (at, rx, ry) = Acres[acre];
        P q = new P(Corner(Math.Cos(turn)) * rx, Corner(Math.Sin(turn)) * ry) * (0.97 + 1.5 * Bays(turn + acre) + more);
        return at + q - new P(0, 0.16 * q.X);
    }

    /// <summary>A circle's sine, for something nearly square.</summary>
    static double Corner(double t) => Math.Sign(t) * Math.Sqrt(Math.Abs(t));

    /// <summary>One row, thin at both ends, with snow along its upper side.</summary>
    void Straw(Pic p, P[] row, int seed)
    {
        string Band(double half, double down) =>
            G.Blob([.. row.Select((q, i) => q + new P(0, down - half * Thick(i))),
            .. row.Select((q, i) => q + new P(0, down + half * Thick(i))).Reverse()]);
        double Thick(int i) => Math.Min(1, Math.Min(i, row.Length - 1 - i) / 3.0) * (0.8 + 0.3 * Wave(i * 0.4, seed));
        p.Fill(Band(12, 4), "#C9B49C", 0.4).Fill(Band(10, 0), "#EBD3A0");
        foreach (var (i, q) in row.Index().Skip(1).SkipLast(1))
            foreach (double aside in new[] { 0, 8.5 })
                if (Chance(seed + i * 3 + (int)aside) is > 0.4 and var lot)
                    p.Line(G.Line(q + new P(aside, 3), q + new P(aside + 5 * lot - 1, -8 - 9 * lot)), lot > 0.7 ? "#F8E6B8" : "#C9A26A",
                        4);
    }
}
