namespace Brindlemoor.Art;

/// <summary>What Warmwater drinks grows above its eastern homes, in rows along the warm slope.</summary>
public sealed partial class Ground
{
    static readonly Glade TeaGarden = new(new(1316, -716), 250, 92);

    /// <summary>How far before its middle each row stands, as a share of its depth.</summary>
    static readonly double[] TeaRows = [-0.44, 0.12, 0.68];

    /// <summary>How many bushes stand in it, and where each of them is, so high above the ground.</summary>
    static (int Bushes, Func<double, double, P> On) TeaRow(int row, P mid)
    {
        const double bush = 50;
        double v = TeaRows[row], half = TeaGarden.Rx * (1 - 0.3 * v * v) * (row == 1 ? 0.98 : 0.86);
        int bushes = (int)(2 * half / bush);
        return (bushes, (i, up) => TeaGarden.At + mid + new P((i / bushes * 2 - 1) * half, v * TeaGarden.Ry + 26 * Math.Pow(i / bushes * 2 - 1, 2) - up));
    }

    /// <summary>By night one sees the backs of its bushes, which the moon finds, and near the lanterns they are warm.</summary>
    static void MoonlitTea(Pic p, P mid)
    {
        for (int row = 0; row < TeaRows.Length; row++)
        {
            var (bushes, on) = TeaRow(row, mid);
            for (int i = 0; i < bushes; i++)
                p.Line(G.Curve(on(i + 0.16, 22), on(i + 0.34, 29), on(i + 0.66, 29), on(i + 0.84, 22)), i == 0 || i == bushes - 1 ? "#E0A050" : "#5CA8A0", 8, 0.62);
        }
    }

    /// <summary>Low hedges, each a little rounder than the one behind, with the last snow on their backs.</summary>
    void Tea(Pic p, P mid)
    {
        for (int row = 0; row < TeaRows.Length; row++)
        {
            var (bushes, On) = TeaRow(row, mid);
            double Round(double i) => Math.Sqrt(Math.Max(0, 1 - Math.Pow(2 * (i - Math.Floor(i)) - 1, 2)));
            // rounded off where a row ends
            double End(double i) => Math.Sqrt(Math.Clamp(Math.Min(i, bushes - i) / 0.5, 0, 1));
            string Hedge(double foot, double top) =>
                G.Poly([.. Enumerable.Range(0, bushes * 10 + 1).Select(k => k / 10.0).Select(i => On(i, foot + (top - foot + 11 * Round(i)) * End(i))),
                    .. Enumerable.Range(0, bushes * 10 + 1).Select(k => bushes - k / 10.0).Select(i => On(i, foot - 5 * Round(i)))]);
            var hedge = new Pic().Fill(Hedge(0, 19), "#2F7F60").Fill(Hedge(11, 20), "#62B46E");
            for (int i = 0; i < bushes; i++)
                if ((i + row) % 3 == 1) hedge.Fill(G.Blob(On(i + 0.1, 24), On(i + 0.36, 35), On(i + 0.72, 34), On(i + 0.92, 24), On(i + 0.62, 21), On(i + 0.36, 25)), "#FFFFFF");
                else hedge.Line(G.Curve(On(i + 0.22, 24), On(i + 0.46, 29), On(i + 0.72, 26)), "#A4DE88", 5);
            p.Fill(Hedge(-7, 0), "#3C8468", 0.55).Add(hedge.Outline(3, Art.Land.SoftInk), 0, 0);
        }
    }
}
