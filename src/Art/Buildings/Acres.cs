namespace Brindlemoor.Art;

/// <summary>Haymoor's other fields, beyond its green: each is a bed of its own, of warm earth between rows of snow.</summary>
public sealed partial class Ground
{
    /// <summary>Between them the snow is calm.</summary>
    (P At, double Rx, double Ry)[] Acres => _map == 1 ?
    [
        (new(750, 815), 420, 138), (new(1640, 30), 205, 138), (new(-984, 250), 204, 92),
    ] : [];

    /// <summary>How far inside its nearest acre a place lies, from 1 in the middle to 0 at the edge.</summary>
    double InAcre(P q)
    {
        double most = 0;
        foreach (var (at, rx, ry) in Acres)
            most = Math.Max(most, 1 - Math.Pow(Math.Pow(Math.Abs(q.X - at.X) / rx, 4) + Math.Pow(Math.Abs(q.Y - Fall(q.X - at.X, at.Y).Y) / ry, 4), 0.25));
        return most;
    }

    /// <summary>Ochre, so that the village is seen to be a farm from afar, and yellower than its ways.</summary>
    static readonly Tone Tilled = new("#F4D08A", "#E2B062", "#B97F3E", "#8C5A3A");

    void Mown(Pic p, P mid)
    {
        foreach (var (n, (at, rx, ry)) in Acres.Index())
        {
            string bed = Acre(n, mid, 0);
            p.Fill(Acre(n, mid + new P(3, 9), 14), Shaded, 0.45).Fill(Acre(n, mid, 11), "#FFFFFF").Fill(Acre(n, mid, 3), Tilled.Deep).Fill(bed, Tilled.Base);
            Stubble(p, bed, at, rx, ry, mid);
            foreach (var (i, row) in Furrows[n].Index())
                if (n == 0) Sheaves(p, [.. row.Where(IsCut)], i, mid);
                else if (n == 1) Sprouts(p, row, i, mid);
            // sheep like what grows there too
            if (n > 0) Hedge(p, [.. Enumerable.Range(-8, 16).Select(i => at + mid + Fall(i * rx / 8, ry * (1.2 - 0.5 * Math.Pow(i / 8.0, 4))))]);
        }
    }

    /// <summary>Cut and bound before the frost, and set up to dry: every second row has some, with snow on their heads.</summary>
    static void Sheaves(Pic p, P[] row, int number, P mid)
    {
        if (number % 2 == 0) return;
        foreach (P on in Evenly(row, 124).Select(q => q + mid + new P(number % 4 * 13 - 26, 0)))
        {
            P Q(double x, double up) => on + new P(x, -up) * 1.3;
            string sheaf = G.Round(0.5, Q(-27, 0), Q(-9, 34), Q(-22, 62), Q(0, 70), Q(22, 62), Q(9, 34), Q(27, 0), Q(0, -6)), cap = G.Blob(Q(-20, 60), Q(-12, 73), Q(6, 76), Q(20, 63), Q(9, 58), Q(-4, 62));
            p.Fill(G.Ellipse(on.X + 24, on.Y, 46, 12), Pal.Ink, 0.22).Line(sheaf, Pal.Ink, 8).Line(cap, Pal.Ink, 8).Fill(sheaf, Dried.Base);
            p.Line(G.Line(Q(-15, 8), Q(-5, 30), Q(-13, 56)), Dried.Light, 6).Line(G.Line(Q(4, 28), Q(13, 4)) + G.Line(Q(0, 28), Q(1, 4)) + G.Line(Q(4, 38), Q(10, 56)), Dried.Shade, 5).Line(G.Line(Q(-10, 34), Q(10, 34)), Pal.Red.Base, 8).Fill(cap, "#FFFFFF");
        }
    }

    static readonly Tone Dried = new("#FFEDA0", "#FFC944", "#E0902A", "#8E5A38");

    /// <summary>Next summer's corn came up before the snow did, and waits.</summary>
    void Sprouts(Pic p, P[] row, int number, P mid)
    {
        foreach (var (i, on) in Evenly(row, 26).Index())
            if (Chance(number * 41 + i + 6100) is var chance && chance > 0.16) Tuft(p, on + mid, 0.8 + 0.4 * chance, i % 3 == 0 ? "#A9CC8C" : "#83B483");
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

    /// <summary>What the scythe has left, in rows, with snow between them.</summary>
    void Stubble(Pic p, string bed, P at, double rx, double ry, P mid)
    {
        const double row = 40;
        for (double y = row / 2 - ry; y < ry; y += row)
        {
            P[] along = [.. Enumerable.Range(-12, 25).Select(i => at + Fall(i * rx / 12, y))];
            p.Inside(bed, G.Blob([.. along.Select(q => q + mid - new P(0, 4)), .. along.Reverse().Select(q => q + mid + new P(0, 4))]), "#FFF6E4", 0.5);
            string stalks = string.Concat(Evenly(along, 19).Where(q => InAcre(q + new P(0, 16)) > 0.05).Select((q, i) => G.Line(q + mid + new P(0, 20), q + mid + new P(i % 3 - 1, 6 - i % 2 * 4))));
            if (stalks == "") continue;
            p.Line(stalks, Tilled.Shade, 5);
        }
    }
}
