namespace Brindlemoor.Art;

/// <summary>Between Warmwater's summer and its winter lies a strip of spring: the snow gets thinner and wetter, until grass comes through.</summary>
public sealed partial class Ground
{
    /// <summary>Where green land ends, in wide bays and single spots.</summary>
    /// <param name="green">How far a place lies in it, in pixels; less than nothing outside.</param>
    /// <param name="most">It is never green beyond that.</param>
    Melt Thaw(P mid, Func<P, double> green, Func<P, double>? most = null)
    {
        Dictionary<P, double> known = [];
        return new(mid, q => known.TryGetValue(q, out double bare) ? bare : known[q] = Bare(q)) { Smallest = 12 };

        double Bare(P q) => green(q) is var far && Math.Abs(far) > 130 ? far : Math.Min(far + OffRock(q) * Patches(q), most?.Invoke(q) ?? far + 99);
    }

    /// <summary>So far beyond the edge of the grass the snow is still wet.</summary>
    const double Wettest = 44;

    /// <summary>From the grass to the snow: how far within its edge each step begins, and how much of what lies below one sees no more.</summary>
    static readonly (double Far, double Strong)[] Thinner = [(46, 0.2), (24, 0.3), (4, 0.42), (-18, 0.5), (-34, 0.66)];

    const string Slushy = "#EEF5F6";

    void Thawing(Pic p, Melt melt, Pic meadow)
    {
        P mid = melt.Mid;
        p.Clipped(meadow, 0, 0, melt.Edge(Wettest));
        foreach (var (i, (far, strong)) in Thinner.Index())
        {
            // none of them ends where another does
            var strip = melt with { Bare = q => Math.Min(far - melt.Bare(q), melt.Bare(q) + Wettest + 6 + 5 * i) };
            p.Fill(strip.Edge(0, default, 5 + i), i < 2 ? "#DDE8B4" : Slushy, strong);
        }
        // what is left of the one lies in the other
        for (int i = 0; i < 1500; i++)
        {
            P q = new(1500 * (2 * Halton(i + 1, 2) - 1), 1150 * (2 * Halton(i + 1, 3) - 1));
            double bare = melt.Bare(q), size = 12 + 18 * Chance(i + 15_000);
            if (bare is < -42 or > 66 || OffRock(q) < 0.7 || FromWater(q) < 16 || OnWay(q) || BesideHouse(q)
                || SteppingStones.Any(way => Distance(q, way) < 56)) continue;
            if (bare > 10) Heap(p, q + mid, 1.5 * size * (1.2 - bare / 110));
            else if (bare < -10)
            {
                p.Fill(Rough(q + mid, size + 6, 0.5 * size + 4, i, 0.1), "#D4E3C4").Fill(Rough(q + mid, size, 0.46 * size, i, 0.1), "#A9CB8C");
                Tuft(p, q + mid + new P(0, 3), 0.6 + 0.02 * size, i % 2 == 0 ? "#6FB466" : "#9DB85C");
            }
        }
    }
}
