namespace Brindlemoor.Art;

/// <summary>Where Warmwater's snow ends: a thick edge with round lobes, wet earth in its shade, and then grass.</summary>
public sealed partial class Ground
{
    /// <summary>Between two places of an edge.</summary>
    const double Stitch = 9;

    /// <summary>How ragged the lawn's edge is.</summary>
    const double Thawing = 12;

    /// <summary>A place of the snow's edge, which way the snow lies, and how far that comes in there.</summary>
    readonly record struct Fringe(P At, P Snow, double Lobe);

    Fringe[][] Fringes => _fringes ??= [.. from edge in Edges(16, Thawing).Index() where edge.Item.Length > 24 select Fringed(edge.Item, edge.Index)];
    Fringe[][]? _fringes;

    Fringe[] Fringed(P[] edge, int number)
    {
        P[] even = [.. Evenly([.. edge, edge[0]], Stitch)];
        // the mean of nine neighbours: lobes on a crooked line would be teeth
        P[] calm = [.. Enumerable.Range(0, even.Length).Select(i => Enumerable.Range(-4, 9).Aggregate(new P(0, 0), (sum, k) => sum + even[(i + k + even.Length) % even.Length]) * (1 / 9.0))];
        double[] lobes = [.. Scalloped(even.Length, number * 31)];
        return [.. calm.Select((at, i) => calm[(i + 2) % calm.Length] - calm[(i + calm.Length - 2) % calm.Length] is var d ? new Fringe(at, new P(d.Y, -d.X) * (1 / Math.Max(d.Length, 0.01)), lobes[i]) : default)];
    }

    /// <summary>Wide lobes with narrow notches, no two as long as each other: how far the snow comes in at each of so many places.</summary>
    IEnumerable<double> Scalloped(int places, int seed)
    {
        for (int from = 0, n = seed; from < places; n++)
        {
            int wide = 8 + (int)(6 * Chance(n + 8700));
            // what would be left for the last one
            if (places - from - wide < 7) wide = places - from;
            for (int i = 0; i < wide; i++)
                if (2 * (i + 0.5) / wide - 1 is var across) yield return 0.3 * wide * Stitch * (Math.Sqrt(1 - 0.95 * across * across) - 0.5);
            from += wide;
        }
    }

    /// <summary>The edge of the snow, so many pixels farther out.</summary>
    string Snowline(P mid, double more) => string.Concat(Fringes.Select(edge => Sewn(edge, mid, more)));

    static string Sewn(Fringe[] edge, P mid, double more) => G.Blob([.. edge.Select(one => one.At + mid + one.Snow * (more - one.Lobe * (more > 0 ? 0.85 : 1)))]);

    /// <summary>Its lit lip, its side in the shade, and the earth that it has left wet.</summary>
    /// <param name="edge">The edge, so many pixels farther out.</param>
    Pic Brim(Pic p, Func<double, string> edge)
    {
        string within = edge(0);
        return p.Fill(edge(12), Lip).Fill(within, Thawed).Shifted(within, 2, 11, "#75625E");
    }

    /// <summary>The first tufts stand where the snow draws back farthest.</summary>
    void Sprouts(Pic p, P mid)
    {
        foreach (var edge in Fringes)
            for (int i = 1; i + 1 < edge.Length; i++)
                if (edge[i].Lobe < edge[i - 1].Lobe && edge[i].Lobe <= edge[i + 1].Lobe && Chance(i + edge.Length) < 0.42 && edge[i].At - edge[i].Snow * 26 is var at && !OnWay(at))
                    foreach (var (x, size) in new[] { (0.0, 1.0), (17, 0.7) }) Tuft(p, at + mid + new P(x, 6), size, "#4A9C68");
    }

    /// <summary>What grows within it, a little below the snow.</summary>
    static Pic Grown(Pic p, Func<double, string> edge, Pic grass) => p.Clipped(new Pic().Clipped(grass, 0, 0, edge(-9)), 4, 18, edge(0));
}
