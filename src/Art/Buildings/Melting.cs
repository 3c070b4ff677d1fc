namespace Brindlemoor.Art;

/// <summary>Where warmth ends, grass doesn't: it thins out into wet snow, with patches of the one in the other.</summary>
public sealed partial class Ground
{
    /// <summary>A meadow that reaches so far in each direction, in shares of its size.</summary>
    /// <param name="Bare">How deep a place lies in it, in pixels from where the snow begins; less than nothing on that.</param>
    sealed record Melt(P Mid, Func<P, double> Bare)
    {
        /// <summary>Around what lies alone, in steps of eight pixels: less would be a spot in the grass, or in the snow.</summary>
        public int Smallest { get; init; } = 30;

        /// <param name="uneven">So much more or less, from place to place.</param>
        public string Edge(double more, P moved = default, double uneven = 0) =>
            string.Concat(Contour(q => Bare(q) + more + (uneven == 0 ? 0 : uneven * (Wave(q.X / 52, 4) + Wave(q.Y / 44, 9))),
                new(-Mid.X, -Mid.Y), Mid, 7).Select(static edge => Evenly([.. edge, edge[0]], 8).ToArray())
                .Where(edge => edge.Length > Smallest).Select(edge => G.Blob([.. edge.Select(q => q + Mid + moved)])));
    }

    /// <param name="patches">Where more or less of it has melted, where not as on any meadow.</param>
    Melt Melted(P mid, double rx, double ry, Func<double, double> reach, Func<P, double>? patches = null)
    {
        return new(mid, q =>
        {
            const double step = 3;
            double high = High(q), steep = new P(High(q + new P(step, 0)) - high, High(q + new P(0, step)) - high).Length / step;
            // where it hardly rises mud would lie in broad patches: it is the way to the snow that counts
            return high / Math.Clamp(steep, 0.3, 1);
        });

        double High(P q)
        {
            double far = new P(q.X / rx, q.Y / ry).Length;
            // around the fire all is green
            if (far < 0.4) return 100;
            double bare = (reach((Math.Atan2(q.Y / ry, q.X / rx) + Math.Tau) % Math.Tau) / far - 1) * q.Length;
            return Math.Abs(bare) > 120 ? bare : bare * (bare > 0 ? 0.5 : 0.75) + (patches ?? Patches)(q);
        }
    }

    /// <summary>Snow melts first where a stone or a tuft is dark below it: wide bays, and spots between them.</summary>
    double Patches(P q) => 20 * Math.Sin(q.X / 88 + 1.2 * Math.Sin(q.Y / 120) + _map) * Math.Sin(q.Y / 64 + Math.Sin(q.X / 140))
        + 24 * Math.Sin(q.X / 31 + 0.9 * Math.Sin(q.Y / 41) + _map) * Math.Sin(q.Y / 20 + 0.9 * Math.Sin(q.X / 57 + _map));

    /// <summary>So far one sees the cut side of the snow below its edge.</summary>
    static readonly P Thick = new(3, 10);

    /// <summary>Snow ends in a thick edge. Below it lies what is left of it, thin and wet, then grass that has just come out of it.</summary>
    void Thawing(Pic p, Melt melt, Pic meadow, string mud)
    {
        string edge = melt.Edge(0);
        p.Clipped(new Pic().Fill(edge, Pal.Mix(Thawed, _land.Clear, 0.3))
            .Fill(melt.Edge(-1, Thick), Pal.Mix(_land.Clear, mud, 0.2)).Fill(melt.Edge(-9, Thick, 9), Pal.Mix(_land.Clear, mud, 0.5))
            .Fill(melt.Edge(-18, Thick, 12), mud).Clipped(meadow, 0, 0, melt.Edge(-25, Thick, 15)), 0, 0, edge);
        string[] blades = ["#7FAE56", "#9DB85C", "#BDB266"];
        for (int i = 0; i < 900; i++)
        {
            P at = new((2 * Halton(i + 3, 2) - 1) * melt.Mid.X, (2 * Halton(i + 3, 3) - 1) * melt.Mid.Y);
            // the farther out, the fewer
            if (melt.Bare(at) is var bare && (bare > 24 || bare < -44 * Math.Pow(Chance(i + 6100), 2))) continue;
            Tuft(p, at + melt.Mid, 0.7 + 0.6 * Chance(i + 6300), blades[i % 3]);
        }
    }

    void Soaked(Pic p, Melt melt)
    {
        p.Fill(melt.Edge(46, new(6, 8), 12), Pal.Mix(_land.Clear, "#7F9CDA", 0.34), 0.4);
        foreach (var (more, strong) in new[] { (24.0, 0.5), (12, 1) }) p.Fill(melt.Edge(more, default, 6), Lip, strong);
    }
}
