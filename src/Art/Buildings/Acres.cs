namespace Brindlemoor.Art;

/// <summary>Haymoor's other fields, beyond its green: ploughed before the frost, each a bed of its own with snow between the ridges.</summary>
public sealed partial class Ground
{
    /// <summary>Between them the snow is calm.</summary>
    (P At, double Rx, double Ry)[] Acres => _map == 1 ?
    [
        (new(750, 815), 420, 138), (new(1640, 30), 205, 138),
    ] : [];

    /// <summary>How far inside its nearest acre a place lies, from 1 in the middle to 0 at the edge.</summary>
    double InAcre(P q)
    {
        double most = 0;
        foreach (var (at, rx, ry) in Acres)
            most = Math.Max(most, 1 - Math.Pow(Math.Pow(Math.Abs(q.X - at.X) / rx, 4) + Math.Pow(Math.Abs(q.Y + 0.16 * (q.X - at.X) - at.Y) / ry, 4), 0.25));
        return most;
    }

    /// <summary>Soft and brown: neither as loud as a way nor as dark as a hole.</summary>
    static readonly Tone Tilled = new("#EDD0B0", "#D9B18C", "#B88B6C", "#926A56");

    void Mown(Pic p, P mid)
    {
        foreach (var (n, (at, rx, ry)) in Acres.Index())
        {
            string bed = Acre(n, mid, 0);
            p.Fill(Acre(n, mid + new P(3, 9), 14), Shaded, 0.45).Fill(Acre(n, mid, 11), "#FFFFFF").Fill(Acre(n, mid, 3), Tilled.Deep).Fill(bed, Tilled.Base);
            const double row = 47;
            for (double y = row / 2 - ry; y < ry - 12; y += row)
            {
                // each row ends where the bed turns round its corner
                double half = rx * Math.Pow(1 - Math.Pow(Math.Abs(y) / ry, 4), 0.25) - 34;
                if (half > 60) Ridge(p, bed, [.. Enumerable.Range(0, 25).Select(i => half * (i / 12.0 - 1)).Select(x => at + mid + Fall(x, y))], n * 40 + (int)(y / row));
            }
        }
    }

    /// <summary>All fields lie as the land falls.</summary>
    static P Fall(double x, double y) => new(x, y - 0.16 * x + 5 * Math.Sin(x / 120));

    /// <summary>Its outline, so many pixels larger.</summary>
    string Acre(int acre, P mid, double more)
    {
        var (at, rx, ry) = Acres[acre];
        return G.Blob([.. Enumerable.Range(0, 60).Select(i => Math.Tau * i / 60)
            .Select(turn => at + mid + Fall((rx + more + 5 * Wave(turn * 2, acre)) * Corner(Math.Cos(turn)), (ry + more + 4 * Wave(turn * 3, acre + 2)) * Corner(Math.Sin(turn))))]);
    }

    /// <summary>A circle's sine, for something nearly square.</summary>
    static double Corner(double t) => Math.Sign(t) * Math.Sqrt(Math.Abs(t));

    /// <summary>A round back of earth with the sun on it, snow in the furrow below, and what the scythe has left.</summary>
    void Ridge(Pic p, string bed, P[] row, int seed)
    {
        string Band(double up, double down) => G.Blob([.. row.Select((q, i) => q - new P(0, up * Thick(i))), .. row.Select((q, i) => q + new P(0, down * Thick(i))).Reverse()]);
        double Thick(int i) => Ease((1 + Math.Min(i, row.Length - 1 - i)) / 3.0);
        p.Inside(bed, Band(10, 15), Tilled.Shade).Inside(bed, Band(12, 9), Tilled.Base).Inside(bed, Band(12, -3), Tilled.Light);
        // the wind has left more of it here than there
        for (int from = 1 + (int)(4 * Chance(seed + 7300)), to; from < row.Length - 4; from = to + 1 + (int)(3 * Chance(seed + to + 7400)))
        {
            to = Math.Min(row.Length - 1, from + 6 + (int)(9 * Chance(seed + from + 7500)));
            P[] lain = [.. row[from..to]];
            string Drift(double wide, double down) => G.Blob([.. lain.Select((q, i) => q + new P(0, down - wide * Full(i))), .. lain.Select((q, i) => q + new P(0, down + wide * Full(i))).Reverse()]);
            double Full(int i) => 0.2 + Ease(Math.Min(i, lain.Length - 1 - i) / 2.5) * (0.8 + 0.3 * Wave(lain[i].X / 40, seed));
            p.Inside(bed, Drift(8, 24), Pal.Snow.Shade).Inside(bed, Drift(7, 22), "#FFFFFF");
        }
        foreach (var (i, q) in Along(row, 2).Index())
            if (i % 2 == 1 && Chance(seed + i * 3 + 7600) < 0.75)
                p.Line(G.Line(q - new P(4, 3), q - new P(6, 17)), "#D9A24A", 4.5).Line(G.Line(q + new P(4, -3), q + new P(7, -15)), "#EBC06A", 4.5);
    }
}
