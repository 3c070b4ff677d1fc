namespace Brindlemoor.Art;

/// <summary>Where Warmwater's snow ends: it thins out over wet earth and the first grass, and all of that lies on one level.</summary>
public sealed partial class Ground
{
    /// <summary>Between two places of an edge.</summary>
    const double Stitch = 9;

    /// <summary>How ragged the lawn's edge is.</summary>
    const double Thawing = 12;

    /// <summary>A place of the snow's edge, and which way the snow lies.</summary>
    readonly record struct Fringe(P At, P Snow);

    /// <summary>A line between deep snow and grass: so many pixels into the snow, here so much more and there less.</summary>
    readonly record struct Melt(double Far, double Ragged, int Seed);

    /// <summary>From the snow inwards. They cross each other: each band is broken here and there.</summary>
    static readonly Melt ThinSnow = new(15, 13, 1), WetEarth = new(5, 10, 3), FirstGrass = new(0, 6, 4), OldGrass = new(-11, 7, 5);

    Fringe[][] Fringes => _fringes ??= [.. from edge in Edges(16, Thawing) where edge.Length > 24 select Fringed(edge)];
    Fringe[][]? _fringes;

    static Fringe[] Fringed(P[] edge)
    {
        P[] even = [.. Evenly([.. edge, edge[0]], Stitch)];
        // the mean of nine neighbours: on a crooked line the bands would cut through themselves
        P[] calm = [.. Enumerable.Range(0, even.Length).Select(i => Enumerable.Range(-4, 9).Aggregate(new P(0, 0), (sum, k) => sum + even[(i + k + even.Length) % even.Length]) * (1 / 9.0))];
        return [.. calm.Select((at, i) => calm[(i + 2) % calm.Length] - calm[(i + calm.Length - 2) % calm.Length] is var d ? new Fringe(at, new P(d.Y, -d.X) * (1 / Math.Max(d.Length, 0.01))) : default)];
    }

    string Snowline(P mid, Melt melt) => string.Concat(Fringes.Select(edge => Sewn(edge, mid, melt)));

    static string Sewn(Fringe[] edge, P mid, Melt melt)
    {
        // in whole waves, or it would jump where the edge closes
        double Swing(int i, double wide) => Math.Tau * i / edge.Length * Math.Max(1, (int)(edge.Length * Stitch / wide));
        double Out(int i) => 0.6 * Math.Sin(Swing(i, 180) + melt.Seed + 1.7 * Math.Sin(Swing(i, 510) + 2 * melt.Seed)) + 0.4 * Math.Sin(Swing(i, 71) + 3.1 * melt.Seed);
        return G.Blob([.. edge.Select((one, i) => one.At + mid + one.Snow * (melt.Far + melt.Ragged * Out(i)))]);
    }

    /// <summary>Grass is seen through thin snow, and then the earth that it has left wet.</summary>
    static Pic Brim(Pic p, Func<Melt, string> edge) => p.Fill(edge(ThinSnow), "#CFE3C4", 0.9).Fill(edge(WetEarth), "#A8957C");

    /// <summary>What grows within it, pale where it is young.</summary>
    static Pic Grown(Pic p, Func<Melt, string> edge, Pic grass) => p.Fill(edge(FirstGrass), "#A8D48C").Clipped(grass, 0, 0, edge(OldGrass));

    /// <summary>Along the edge tufts come up, here and there already in the snow, and some of that still lies in the grass.</summary>
    void Sprouts(Pic p, P mid)
    {
        foreach (var edge in Fringes)
            for (int i = 3; i < edge.Length; i += 6 + (int)(8 * Chance(i + edge.Length)))
            {
                if (OnWay(edge[i].At)) continue;
                P In(double far) => edge[i].At + mid + edge[i].Snow * far;
                double kind = Chance(i + edge.Length + 40);
                if (kind < 0.2) Patches(p, In(-34));
                else if (kind < 0.34) p.Fill(Rough(In(36), 21, 8, i, 0.1), "#B4D89A").Fill(Rough(In(36) + new P(30, 7), 9, 4, i, 0.1), "#B4D89A");
                if (kind > 0.24)
                    foreach (var (x, size) in new[] { (-8.0, 0.9), (10, 0.66) }) Tuft(p, In(kind < 0.34 ? 34 : -12) + new P(x, 6), size, "#4A9C68");
            }
    }
}
