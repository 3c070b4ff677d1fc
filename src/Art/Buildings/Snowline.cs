namespace Brindlemoor.Art;

/// <summary>Warmwater's snow ends in round bays: a bright lip, here and there wet earth, and then the grass.</summary>
public sealed partial class Ground
{
    /// <summary>Between two places of an edge.</summary>
    const double Stitch = 9;

    /// <summary>How ragged the lawn's edge is.</summary>
    const double Thawing = 5;

    /// <summary>A place of the snow's edge, and which way the snow lies.</summary>
    readonly record struct Fringe(P At, P Snow);

    /// <summary>So many pixels into the snow, and how uneven, each in a way of its own.</summary>
    readonly record struct Melt(double Far, double Uneven, int Seed);

    /// <summary>The last snow, and how far grass has come towards it: here up to its edge, and there earth lies between them.</summary>
    static readonly Melt LastSnow = new(0, 11, 4), Grassy = new(3, 17, 3);

    Fringe[][] Fringes => _fringes ??= [.. from edge in Edges(16, Thawing) where edge.Length > 24 && (Turning(edge) > 0 || edge.Length > Island) select Fringed(edge)];
    Fringe[][]? _fringes;

    /// <summary>Snow with warm ground all around it melts, unless its edge is so many places long.</summary>
    const int Island = 170;

    /// <summary>Above zero around warm ground, and below it around snow.</summary>
    static double Turning(P[] edge) => edge.Select((q, i) => edge[(i + 1) % edge.Length] is var next ? q.X * next.Y - next.X * q.Y : 0).Sum();

    static Fringe[] Fringed(P[] edge)
    {
        P[] even = [.. Evenly([.. edge, edge[0]], Stitch)];
        // the mean of its neighbours: snow melts in round bays
        const int near = 9;
        P[] calm = [.. Enumerable.Range(0, even.Length)
            .Select(i => Enumerable.Range(-near, 2 * near + 1)
                .Aggregate(new P(0, 0), (sum, k) => sum + even[(i + k + even.Length) % even.Length]) * (1 / (2 * near + 1.0)))];
        return [.. calm.Select((at, i) => calm[(i + 2) % calm.Length] - calm[(i + calm.Length - 2) % calm.Length] is var d
            ? new Fringe(at, new P(d.Y, -d.X) * (1 / Math.Max(d.Length, 0.01))) : default)];
    }

    string Snowline(P mid, Melt melt) => string.Concat(Fringes.Select(edge => Sewn(edge, mid, melt)));

    static string Sewn(Fringe[] edge, P mid, Melt melt) =>
        G.Blob([.. edge.Select((one, i) => one.At + mid + one.Snow * (melt.Far + melt.Uneven * Bay(i, edge.Length, melt.Seed)))]);

    /// <summary>Between -1 and 1, and round: once around an edge it comes back to where it began.</summary>
    static double Bay(int i, int all, int seed)
    {
        double turn = Math.Tau * i / all, wide = Math.Round(all * Stitch / 300), small = Math.Round(all * Stitch / 130);
        return 0.6 * Math.Sin(wide * turn + 1.2 * Math.Sin(2 * turn + seed) + 2 * seed) + 0.4 * Math.Sin(small * turn + 1.4 * Math.Sin(3 * turn) + 3 * seed);
    }

    /// <summary>Snow ends in one bright lip, and below it the earth is wet.</summary>
    Pic Brim(Pic p, Func<Melt, string> edge) => p.Fill(edge(LastSnow with { Far = 12, Uneven = 14 }), Lip).Fill(edge(LastSnow), "#B39C80");

    static Pic Grown(Pic p, Func<Melt, string> edge, Pic grass) => p.Clipped(new Pic().Clipped(grass, 0, 0, edge(Grassy)), 0, 0, edge(LastSnow));

    /// <summary>Grass is highest where the ground is wet, and between it lie stones and the last of the snow.</summary>
    void Sprouts(Pic p, P mid)
    {
        foreach (var edge in Fringes)
            for (int i = 5; i < edge.Length; i += 12 + (int)(24 * Chance(i + edge.Length)))
            {
                P at = edge[i].At - edge[i].Snow * (14 + 20 * Chance(i + edge.Length + 40));
                if (OnWay(at)) continue;
                at += mid;
                double kind = Chance(i + edge.Length + 60);
                if (kind < 0.2) foreach (var (x, y, size) in new[] { (-12.0, 0.0, 14.0), (9, 6, 9) }) Stone(p, at + new P(x, y), size);
                else if (kind < 0.4) Patches(p, at - edge[i].Snow * 22);
                else foreach (var (x, y, size) in new[] { (-15.0, 4.0, 0.66), (0, 0, 1.05), (15, 5, 0.8) })
                        Tuft(p, at + new P(x, y), size, kind < 0.7 ? "#4A9C68" : "#6BA85C");
            }
    }
}
