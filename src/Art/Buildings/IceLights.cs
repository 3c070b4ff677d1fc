/*
 * Paints a night over the land: blue washes first, then glints on open snow, then candles above
 * both. The candles' places are searched for along the wider trails of map 2 and kept for later
 * reads; other maps get none. Places count from the middle of the land, so painting adds half the
 * picture's size.
 */
namespace Brindlemoor.Art;

/// <summary>What Quarrel's east has against the dark: candles in the snow beside its ways, and here and there ice that glints.</summary>
public sealed partial class Ground
{
    P[]? _iceLights;
    P[] IceLights => _iceLights ??= _map == 2 ? [.. FindIceLights()] : [];

    IEnumerable<P> FindIceLights()
    {
        const double apart = 190, west = 420;
        List<P> found = [];
        foreach (var trail in Trails.Where(static trail => trail.Half > SideTrack))
        {
            P[] way = [.. Along(trail.Way, 12)];
            foreach (var (from, to) in way.Zip(way.Skip(1)))
            {
                // Square to the step, 18 beyond the trail's edge; the 1 keeps a repeated point
                // from dividing by zero.
                P along = to - from, aside = new P(-along.Y, along.X) * ((trail.Half + 18) / Math.Max(1, along.Length));
                // The smaller Y is tried first. A free spot has X above 420, so X > 0 fails only
                // when neither side was free.
                if (new[] { to + aside, to - aside }.OrderBy(static q => q.Y).FirstOrDefault(IsFree) is not { X: > 0 } q) continue;
                found.Add(q);
                yield return q;
            }
        }

        // Earlier finds keep later ones at a distance, across trails too; side tracks carry no
        // candles but must stay clear.
        bool IsFree(P q) => q.X > west && found.TrueForAll(other => (other - q).Length > apart) && !OnRock(q) && !HasHouse(q, 140, 130, 100) && !OnPlaza(q) && Trails.All(other => Distance(q, other.Way) > other.Half + 4);

        bool OnRock(P q) => Cliffs.Any(cliff => !IsFilled(cliff, q.X, 0) && Edge(cliff, q.X) is var edge && q.Y > edge - 20 && q.Y < edge + Drop + 20);
    }

    /// <summary>On what is seen of the land by night.</summary>
    Pic Starlit(Pic p)
    {
        P mid = new(p.W / 2, p.H / 2);
        foreach (var (x, y, rx, strong) in new[] { (1080.0, 380.0, 620.0, 0.16), (1420, -420, 560, 0.16), (1540, 600, 420, 0.14), (700, 1000, 520, 0.14) })
            p.Fill(G.Ellipse(mid.X + x, mid.Y + y, rx, rx * 0.56), Defs.Radial((0, "#3CA0FF", strong), (0.5, "#3C90FF", 0.6 * strong), (1, "#3C80FF", 0)), solid: false);
        for (int i = 0; i < 130; i++)
        {
            // The same points each time, as they depend on i alone.
            P q = new(240 + 1760 * Halton(i + 9, 2), -820 + 2000 * Halton(i + 9, 3));
            if (!IsOpenSnow(q) || IsMelted(q)) continue;
            p.Fill(G.Ellipse(mid.X + q.X, mid.Y + q.Y, i % 3 == 0 ? 4.4 : 3, 2.4), "#B4D8FF", 0.7, solid: false);
        }
        foreach (P light in IceLights)
            if (light + mid is var q)
                p.Fill(G.Ellipse(q.X, q.Y, 80, 48), Defs.Radial((0, "#50A8FF", 0.85), (0.4, "#50A0FF", 0.4), (1, "#5098FF", 0)), solid: false).Fill(G.Circle(q.X, q.Y - 4, 7), "#B4E0FF", solid: false).Fill(G.Circle(q.X, q.Y - 4, 4), "#FFFFFF", solid: false);
        return p;
    }
}
