namespace Brindlemoor.Art;

/// <summary>Where Warmwater's snow ends: it hangs over the thawed ground in one lip of wide lobes, and throws its shade on the grass below.</summary>
public sealed partial class Ground
{
    /// <summary>Between two places of an edge.</summary>
    const double Stitch = 9;

    /// <summary>How ragged the lawn's edge is.</summary>
    const double Thawing = 5;

    /// <summary>A place of the snow's edge, and which way the snow lies.</summary>
    readonly record struct Fringe(P At, P Snow);

    /// <summary>So many pixels into the snow, and moved: the ground lies lower than what lies on it.</summary>
    readonly record struct Melt(double Far, P Moved = default);

    static readonly Melt Lipped = new(9), Hanging = new(0), Damp = new(0, new(3, 13)), Dim = new(-4, new(4, 15)), Bright = new(-6, new(9, 28));

    Fringe[][] Fringes => _fringes ??= [.. from edge in Edges(16, Thawing) where edge.Length > 24 select Fringed(edge)];
    Fringe[][]? _fringes;

    static Fringe[] Fringed(P[] edge)
    {
        P[] even = [.. Evenly([.. edge, edge[0]], Stitch)];
        // the mean of its neighbours: on a crooked line the lobes would cut through themselves
        const int near = 7;
        P[] calm = [.. Enumerable.Range(0, even.Length)
            .Select(i => Enumerable.Range(-near, 2 * near + 1)
                .Aggregate(new P(0, 0), (sum, k) => sum + even[(i + k + even.Length) % even.Length]) * (1 / (2 * near + 1.0)))];
        return [.. calm.Select((at, i) => calm[(i + 2) % calm.Length] - calm[(i + calm.Length - 2) % calm.Length] is var d
            ? new Fringe(at, new P(d.Y, -d.X) * (1 / Math.Max(d.Length, 0.01))) : default)];
    }

    string Snowline(P mid, Melt melt) => string.Concat(Fringes.Select(edge => Sewn(edge, mid, melt)));

    static string Sewn(Fringe[] edge, P mid, Melt melt) => G.Blob([.. edge.Select((one, i) => one.At + mid + melt.Moved + one.Snow * (melt.Far + Lobe(i, edge.Length)))]);

    /// <summary>How much farther the ground is open there: snow ends in wide round lobes, no two of one width, with narrow notches between.</summary>
    static double Lobe(int i, int all)
    {
        const double wide = 124, deep = 25;
        double turn = Math.Tau * i / all, along = Math.Max(3,
            Math.Round(all * Stitch / wide)) * (turn + 0.22 * Math.Sin(2 * turn + all) + 0.1 * Math.Sin(5 * turn)) / Math.Tau, across = 2 * (along - Math.Floor(along)) - 1;
        // around a small pool they would be the points of a star
        return deep * Math.Clamp(all * Stitch / 3000, 0.16, 1) * (0.62 - Math.Sqrt(1 - 0.9 * across * across));
    }

    /// <summary>Its lip in the sun, and the cut below it that only the sky lights.</summary>
    static Pic Brim(Pic p, Func<Melt, string> edge) => p.Fill(edge(Lipped), "#FFFFFF").Fill(edge(Hanging), "#8FB4E4");

    /// <summary>The ground below the lip: wet at its foot, then grass in its shade, then in the sun.</summary>
    static Pic Grown(Pic p, Func<Melt, string> edge, Pic grass)
    {
        var ground = new Pic().Fill(edge(Damp), "#7C8F7C").Clipped(new Pic().Add(grass, 0, 0).Fill(edge(Lipped), "#2F7F7C", 0.34), 0, 0, edge(Dim)).Clipped(grass, 0, 0, edge(Bright));
        return p.Clipped(ground, 0, 0, edge(Hanging));
    }

    /// <summary>Here and there along the edge a tuft has come up, and some have found a hole in the snow.</summary>
    void Sprouts(Pic p, P mid)
    {
        foreach (var edge in Fringes)
            for (int i = 5; i < edge.Length; i += 15 + (int)(22 * Chance(i + edge.Length)))
            {
                P at = edge[i].At + mid + edge[i].Snow * (Chance(i + edge.Length + 40) < 0.3 ? 42 : -30);
                if (!OnWay(at - mid)) foreach (var (x, size) in new[] { (-8.0, 0.9), (10, 0.66) }) Tuft(p, at + new P(x, 6), size, "#4A9C68");
            }
    }
}
