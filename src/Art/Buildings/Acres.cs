namespace Brindlemoor.Art;

/// <summary>Haymoor's other fields, beyond its green: each is a bed of its own, of warm earth between rows of snow.</summary>
public sealed partial class Ground
{
    /// <summary>Between them the snow is calm. Corn stands on the first one; the others are cut, with a hedge behind it against the wind.</summary>
    (P At, double Rx, double Ry)[] Acres => _map == 1 ?
    [
        (new(750, 815), 420, 138),
        (new(1990, 380), 270, 112), (new(-2130, 470), 250, 104), (new(-2010, -560), 210, 84),
    ] : [];
    const int Uncut = 1;

    /// <summary>How far inside its nearest acre a place lies, from 1 in the middle to 0 at the edge.</summary>
    double InAcre(P q)
    {
        double most = 0;
        foreach (var (at, rx, ry) in Acres)
            most = Math.Max(most, 1 - Math.Pow(Math.Pow(Math.Abs(q.X - at.X) / rx, 4) + Math.Pow(Math.Abs(q.Y - Fall(q.X - at.X, at.Y).Y) / ry, 4), 0.25));
        return most;
    }

    /// <summary>Bleached stubble with snow on it: gold is for what stands.</summary>
    static readonly Tone Tilled = new("#FBF3E6", "#EFE2D0", "#CBB19A", "#B09A90");

    void Mown(Pic p, P mid)
    {
        foreach (var (n, (at, rx, ry)) in Acres.Index())
        {
            string bed = Acre(n, mid, 0);
            p.Fill(Acre(n, mid + new P(3, 9), 14), Shaded, 0.45).Fill(Acre(n, mid, 11), "#FFFFFF").Fill(Acre(n, mid, 3), Tilled.Deep).Fill(bed, Tilled.Base);
            Stubble(p, bed, at, rx, ry, mid);
            if (n >= Uncut) Hedge(p, [.. Outline(n, 44)[27..].Select(q => q + mid)]);
        }
    }

    /// <summary>All fields lie as the land falls.</summary>
    static P Fall(double x, double y) => new(x, y - 0.16 * x + 5 * Math.Sin(x / 120));

    /// <summary>Its outline, so many pixels larger.</summary>
    string Acre(int acre, P mid, double more) => G.Blob([.. Outline(acre, more).Select(q => q + mid)]);

    /// <summary>From the right by way of the front, and back behind it.</summary>
    P[] Outline(int acre, double more)
    {
        var (at, rx, ry) = Acres[acre];
        return [.. Enumerable.Range(0, 60).Select(i => Math.Tau * i / 60)
            .Select(turn => at + Fall((rx + more + 5 * Wave(turn * 2, acre)) * Corner(Math.Cos(turn)), (ry + more + 4 * Wave(turn * 3, acre + 2)) * Corner(Math.Sin(turn))))];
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
            p.Inside(bed, G.Blob([.. along.Select(q => q + mid - new P(0, 4)), .. along.Reverse().Select(q => q + mid + new P(0, 4))]), "#FFFFFF", 0.85);
            string stalks = string.Concat(Evenly(along, 19).Where(q => InAcre(q + new P(0, 16)) > 0.05).Select((q, i) => G.Line(q + mid + new P(0, 20), q + mid + new P(i % 3 - 1, 6 - i % 2 * 4))));
            if (stalks == "") continue;
            p.Line(stalks, Tilled.Shade, 5);
        }
    }
}
