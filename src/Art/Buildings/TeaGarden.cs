namespace Brindlemoor.Art;

/// <summary>What Warmwater drinks grows above its eastern homes: round bushes on terraces, each held by a wall of field stones.</summary>
public sealed partial class Ground
{
    static readonly Glade TeaGarden = new(new(1316, -690), 236, 122);

    /// <summary>How far before its middle each terrace ends, as a share of its depth.</summary>
    static readonly double[] TeaRows = [-0.64, 0, 0.64];

    static readonly Tone TeaLeaves = new("#C6F08E", "#7CCB6A", "#429A62", "#2A6A58"), TeaSoil = Pal.Mix(Pal.Soil, Pal.Hide, 0.36);

    /// <summary>On the edge of a terrace, from -1 to 1, and so far above it on the picture: the slope comes towards us in its middle.</summary>
    static P Terraced(int row, double along, double up = 0) =>
        TeaGarden.At + new P(along * TeaGarden.Rx * (0.7 + 0.15 * row), TeaRows[row] * TeaGarden.Ry + 26 * (1 - along * along) - up);

    /// <summary>No two bushes are of one age.</summary>
    static IEnumerable<(P At, double Size, int Number)> TeaBushes(int row)
    {
        int bushes = 4 + row;
        for (int i = 0; i < bushes; i++) yield return (Terraced(row, 0.9 * ((2 * i + 1.0) / bushes - 1), 14), 1.24 - 0.1 * ((i * 2 + row) % 3), i);
    }

    /// <summary>By night one sees the backs of its bushes, which the moon finds, and near the lanterns they are warm.</summary>
    static void MoonlitTea(Pic p, P mid)
    {
        for (int row = 0; row < TeaRows.Length; row++)
            foreach (var (at, size, i) in TeaBushes(row))
                p.Line(G.Curve([.. new P[] { new(-19, -24), new(-8, -35), new(7, -36), new(19, -25) }.Select(q => at + mid + q * size)]),
                    i == 0 || i == 3 + row ? "#E0A050" : "#5CA8A0", 8, 0.42);
    }

    /// <summary>One hill of dark earth in three steps.</summary>
    void Tea(Pic p, P mid)
    {
        const double high = 22, deep = 56;
        P On(int row, double along, double up) => Terraced(row, along, up) + mid;
        double[] along = [.. Enumerable.Range(0, 13).Select(static i => i / 6.0 - 1)];
        string hill = G.Blob([.. along.Select(t => On(2, 0.94 * t, -high)), On(1, 1.08, -high), On(0, 1.1, 0),
            .. along.Reverse().Select(t => On(0, 0.9 * t, deep)), On(0, -1.1, 0), On(1, -1.08, -high)]);
        var steps = new Pic();
        for (int row = 0; row < TeaRows.Length; row++) Walled(steps, row, high, mid);
        p.Shifted(hill, 5, 13, "#3F8A68").Line(hill, Art.Land.SoftInk, 5.4).Fill(hill, TeaSoil.Base).Clipped(steps, 0, 0, hill);
        // at both ends grass grows over each step
        for (int row = 0; row < TeaRows.Length; row++)
            foreach (int side in new[] { -1, 1 })
            {
                double rx = 36 + 5 * row + 3 * side;
                P end = On(row, 1.06 * side, 6);
                p.Fill(Rough(end + new P(3, 8), rx, 0.6 * rx, rx, 0.1), "#4F9F6C", 0.8).Fill(Rough(end, rx, 0.6 * rx, rx, 0.1), Lush);
                Tuft(p, end + new P(8 * side, 6), 0.9, "#3F9A62");
                if (row == 2) Stone(p, end + new P(-0.7 * side * rx, 22), 12);
            }
        for (int row = 0; row < TeaRows.Length; row++)
            foreach (var (at, size, i) in TeaBushes(row))
                p.Fill(G.Ellipse(at.X + mid.X + 9, at.Y + mid.Y + 2, 33 * size, 10), TeaSoil.Deep, 0.5)
                    .Add(TeaBush((i + row) % 4 == 1).Outline(2.8, Art.Land.SoftInk), at.X + mid.X, at.Y + mid.Y, scale: size);
    }

    /// <summary>The front of a step: field stones, no two of one width.</summary>
    void Walled(Pic p, int row, double high, P mid)
    {
        const double end = 1.3;
        P On(double t, double up) => Terraced(row, t, up) + mid;
        string Band(double from, double to) => Enumerable.Range(0, 27).Select(static i => (i / 13.0 - 1) * end).ToArray() is var along
            ? G.Poly([.. along.Select(t => On(t, from)), .. along.Reverse().Select(t => On(t, to))]) : "";
        p.Fill(Band(-high, -high - 12), TeaSoil.Deep, 0.5).Fill(Band(3, -high), Art.Land.SoftInk).Fill(Band(0, -high), Sinter.Deep);
        for (double from = -end, to; from < end; from = to)
        {
            to = from + 0.16 + 0.12 * Chance((int)(from * 90) + 40 * row + 8800);
            string stone = G.Round(0.5, On(from + 0.012, -2), On(to - 0.012, -2), On(to - 0.014, 3 - high), On(from + 0.014, 3 - high));
            double tone = Chance((int)(from * 90) + 40 * row + 8900);
            p.Fill(stone, tone < 0.4 ? Sinter.Base : Sinter.Shade).Inside(stone, Band(0, -8), Sinter.Light, tone is > 0.3 and < 0.6 ? 0.95 : 0.3);
        }
    }

    /// <summary>Clipped as round as a cushion, with young leaves on its sunny side.</summary>
    static Pic TeaBush(bool isSnowy)
    {
        var p = new Pic().Two(G.Blob(new(-28, -10), new(-25, -26), new(-12, -38), new(6, -40), new(22, -31), new(29, -13), new(20, 2),
            new(0, 5), new(-20, 2)), TeaLeaves, 7);
        if (isSnowy) return p.Fill(G.Blob(new(-21, -27), new(-11, -39), new(6, -42), new(19, -34), new(12, -28), new(2, -31), new(-8, -25)), "#FFFFFF");
        foreach (var (x, y) in new[] { (-12.0, -25.0), (4, -31), (-2, -14), (13, -19) })
            p.Fill(G.Blob(new(x - 7, y + 1), new(x, y - 5), new(x + 7, y), new(x, y + 3)), TeaLeaves.Light);
        return p;
    }
}
