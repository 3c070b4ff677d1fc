namespace Brindlemoor.Art;

/// <summary>What Warmwater drinks grows above its eastern homes, in rows along the warm slope.</summary>
public sealed partial class Ground
{
    static readonly Glade TeaGarden = new(new(1316, -716), 250, 92);

    /// <summary>Low hedges, each a little rounder than the one behind, with the last snow on their backs.</summary>
    void Tea(Pic p, P mid)
    {
        const double bush = 44;
        foreach (var (row, v) in new[] { -0.78, -0.3, 0.18, 0.66 }.Index())
        {
            double half = TeaGarden.Rx * (1 - 0.34 * v * v) * 0.94;
            int bushes = (int)(2 * half / bush);
            P On(double i, double up) => TeaGarden.At + mid + new P((i / bushes * 2 - 1) * half, v * TeaGarden.Ry + 18 * Math.Pow(i / bushes * 2 - 1, 2) - up);
            double Round(double i) => Math.Sqrt(Math.Max(0, 1 - Math.Pow(2 * (i - Math.Floor(i)) - 1, 2)));
            string Hedge(double foot, double top) => G.Poly([.. Enumerable.Range(0, bushes * 10 + 1).Select(k => k / 10.0).Select(i => On(i, top + 11 * Round(i))), .. Enumerable.Range(0, bushes * 10 + 1).Select(k => bushes - k / 10.0).Select(i => On(i, foot - 5 * Round(i)))]);
            p.Fill(Hedge(-7, 0), "#3C8468", 0.55).Fill(Hedge(0, 15), "#2F7F60").Fill(Hedge(11, 16), "#58A968");
            for (int i = 0; i < bushes; i++)
                if ((i + row) % 4 == 1) p.Fill(G.Blob(On(i + 0.14, 21), On(i + 0.4, 30), On(i + 0.74, 28), On(i + 0.9, 20), On(i + 0.6, 18), On(i + 0.36, 21)), "#FFFFFF");
                else p.Line(G.Curve(On(i + 0.24, 20), On(i + 0.46, 24), On(i + 0.7, 22)), "#9AD880", 4.4);
        }
    }
}
