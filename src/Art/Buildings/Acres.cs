namespace Brindlemoor.Art;

/// <summary>Haymoor's other fields, beyond its green: ploughed before the frost, and the snow lies on their ridges alone.</summary>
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

    /// <summary>Broad rows, all of them as the land falls; they run out softly before the field ends.</summary>
    void Mown(Pic p, P mid)
    {
        const double row = 72, step = 17;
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
                    if (x <= rx && InAcre(q) > 0.06 + 0.1 * Chance((int)y + n * 50 + 7300) && IsOpenSnow(q)) run.Add(q + mid);
                    else
                    {
                        if (run.Count > 9) Furrow(p, [.. run]);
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

    /// <summary>Earth in the furrow, snow on the ridge above it, and what the scythe has left sticking out of that.</summary>
    void Furrow(Pic p, P[] row)
    {
        double Thick(int i) => Ease(Math.Min(i, row.Length - 1 - i) / 4.0);
        // here and there the wind has filled it
        double Open(int i) => Thick(i) * Ease(1.5 + 1.6 * Wave(row[i].X / 190, row[i].Y / 80));
        string Band(double up, double down, Func<int, double> wide) =>
            G.Blob([.. row.Select((q, i) => q - new P(0, up * wide(i) + 2 * Wave(q.X / 13, 1))), .. row.Select((q, i) => q + new P(0, down * wide(i) + 2 * Wave(q.X / 11, 3))).Reverse()]);
        p.Fill(Band(34, 22, Thick), Shaded, 0.3).Fill(Band(36, -8, Thick), "#FFFFFF", 0.9);
        p.Fill(Band(12, 13, Open), Pal.Soil.Light).Fill(Band(12, 7, Open), Pal.Soil.Base).Fill(Band(12, -3, Open), Pal.Soil.Shade);
        foreach (var (i, q) in Along(row, 1).Index())
            if (Open(i) > 0.3 && Chance((int)q.X * 3 + (int)q.Y + 7600) < 0.8)
                foreach (double x in new[] { 0.0, 7 }) p.Line(G.Line(q + new P(x, -13), q + new P(x + 3 * Chance((int)q.X + 7650) - 1, -25 - 6 * Chance((int)q.X + 7700))), "#C2924C", 4);
    }
}
