namespace Brindlemoor.Art;

/// <summary>Haymoor's other fields, beyond its green: each is a bed of its own, of warm earth between rows of snow.</summary>
public sealed partial class Ground
{
    /// <summary>Between them the snow is calm. All are cut.</summary>
    (P At, double Rx, double Ry)[] Acres => _map == 1 ?
    [
        (new(1990, 380), 270, 112), (new(-2130, 470), 250, 104), (new(-2010, -560), 210, 84),
    ] : [];

    /// <summary>How far inside its nearest acre a place lies, from 1 in the middle to 0 at the edge.</summary>
    double InAcre(P q)
    {
        double most = 0;
        foreach (var (at, rx, ry) in Acres)
            most = Math.Max(most, 1 - Math.Pow(Math.Pow(Math.Abs(q.X - at.X) / rx, 4) + Math.Pow(Math.Abs(q.Y - Fall(q.X - at.X, at.Y).Y) / ry, 4), 0.25));
        return most;
    }

    /// <summary>Bleached straw on earth.</summary>
    static readonly Tone Tilled = new("#F0D9A0", "#D9B98C", "#B98F62", "#8C6A58");

    void Mown(Pic p, P mid)
    {
        foreach (var (at, rx, ry) in Acres) Stubble(p, at, rx, ry, mid);
    }

    /// <summary>All fields lie as the land falls.</summary>
    static P Fall(double x, double y) => new(x, y - 0.16 * x + 5 * Math.Sin(x / 120));

    /// <summary>A circle's sine, for something nearly square.</summary>
    static double Corner(double t) => Math.Sign(t) * Math.Sqrt(Math.Abs(t));

    /// <summary>What the scythe has left looks out of the snow wherever the wind has swept a row: no stretch is as long as the next.</summary>
    void Stubble(Pic p, P at, double rx, double ry, P mid)
    {
        const double row = 42, stalk = 15;
        for (int line = 0; line * row < 1.8 * ry; line++)
            for (double x = -rx, wide; x < rx; x += wide + 24 + 60 * Chance(line * 40 + (int)x + 3300))
            {
                wide = 50 + 120 * Chance(line * 50 + (int)x + 3200);
                P[] along = [.. Enumerable.Range(0, 9).Select(i => at + Fall(x + wide * i / 8, line * row - 0.9 * ry + 4 * Wave(i * 0.7, line)))];
                if (along.Any(q => InAcre(q) < 0.04)) continue;
                string Swept(double half, double down) => G.Blob([.. along.Select((q, i) => q + mid + new P(0, down - half * Math.Sin((i + 0.7) / 9.4 * Math.PI))), .. along.Select((q, i) => q + mid + new P(0, down + half * Math.Sin((i + 0.7) / 9.4 * Math.PI))).Reverse()]);
                // the snow stands higher on both sides, and throws its shade on the earth
                p.Fill(Swept(14, -2), "#FFFFFF").Fill(Swept(10, 0), Pal.Mix(Tilled.Deep, Shaded, 0.5)).Fill(Swept(8, 2), Tilled.Base);
                P[] on = [.. Evenly(along, stalk).Select(q => q + mid)];
                p.Line(string.Concat(on.Select((q, i) => G.Line(q + new P(0, 5), q + new P(i % 3 * 3 - 1, -13 - i % 2 * 4)))), Tilled.Shade, 5).Line(string.Concat(on.Select((q, i) => G.Line(q + new P(-3, 4), q + new P(i % 3 * 3 - 5, -10 - i % 2 * 4)))), Tilled.Light, 3.4);
            }
    }

    /// <summary>Places so far apart along a line.</summary>
    static IEnumerable<P> Evenly(P[] line, double apart)
    {
        double next = apart / 2, far = 0;
        foreach (var (from, to) in line.Zip(line.Skip(1)))
        {
            double step = (to - from).Length;
            for (; next < far + step; next += apart) yield return P.Mix(from, to, (next - far) / step);
            far += step;
        }
    }
}
