namespace Brindlemoor.Art;

/// <summary>What Quarrel's east has against the dark: candles in blocks of ice beside its ways, and snow so smooth that one sees the stars in it.</summary>
public sealed partial class Ground
{
    P[]? _iceLights;
    P[] IceLights => _iceLights ??= _map == 2 ? [.. FindIceLights()] : [];

    IEnumerable<P> FindIceLights()
    {
        const double apart = 124, west = 420;
        List<P> found = [];
        foreach (var trail in Trails.Where(static trail => trail.Half > SideTrack))
        {
            P[] way = [.. Along(trail.Way, 12)];
            foreach (var (from, to) in way.Zip(way.Skip(1)))
            {
                P along = to - from, aside = new P(-along.Y, along.X) * ((trail.Half + 18) / Math.Max(1, along.Length));
                if (new[] { to + aside, to - aside }.OrderBy(static q => q.Y).FirstOrDefault(IsFree) is not { X: > 0 } q) continue;
                found.Add(q);
                yield return q;
            }
        }

        bool IsFree(P q) => q.X > west && found.TrueForAll(other => (other - q).Length > apart) && !OnRock(q) && !HasHouse(q, 140, 130, 100) && !OnPlaza(q) && Trails.All(other => Distance(q, other.Way) > other.Half + 4);

        bool OnRock(P q) => Cliffs.Any(cliff => !IsFilled(cliff, q.X, 0) && Edge(cliff, q.X) is var edge && q.Y > edge - 20 && q.Y < edge + Drop + 20);
    }

    /// <summary>By day they are only neat, and draw no eye.</summary>
    void Blocks(Pic p, P mid)
    {
        foreach (P light in IceLights)
            if (light + mid is var q)
                p.Fill(G.Ellipse(q.X + 7, q.Y + 3, 17, 6), Pal.Mix(_land.Clear, "#4A63B4", 0.5), 0.5).Fill(G.Rect(q.X - 10, q.Y - 15, 20, 18, 4), Pal.Mix(Glacier.Light, _land.Clear, 0.2)).Fill(G.Rect(q.X + 3, q.Y - 14, 7, 17, 3), Pal.Mix(Glacier.Base, _land.Clear, 0.5)).Fill(G.Rect(q.X - 10, q.Y - 18, 20, 8, 4), "#FFFFFF");
    }

    /// <summary>On what is seen of the land by night.</summary>
    Pic Starlit(Pic p)
    {
        P mid = new(p.W / 2, p.H / 2);
        foreach (var (x, y, rx, strong) in new[] { (1080.0, 380.0, 620.0, 0.16), (1420, -420, 560, 0.16), (1540, 600, 420, 0.14), (700, 1000, 520, 0.14) })
            p.Fill(G.Ellipse(mid.X + x, mid.Y + y, rx, rx * 0.56), Defs.Radial((0, "#3CA0FF", strong), (0.5, "#3C90FF", 0.6 * strong), (1, "#3C80FF", 0)), solid: false);
        for (int i = 0; i < 420; i++)
        {
            P q = new(240 + 1760 * Halton(i + 9, 2), -820 + 2000 * Halton(i + 9, 3));
            if (!IsOpenSnow(q) || IsMelted(q)) continue;
            double size = i % 7 == 0 ? 13 : i % 3 == 0 ? 8 : 5;
            p.Fill(G.Circle(mid.X + q.X, mid.Y + q.Y, size * 1.8), Defs.Radial((0, "#8CC8FF", 0.5), (1, "#8CC8FF", 0)), solid: false).Fill(Icons.StarPath(mid.X + q.X, mid.Y + q.Y, size), "#D8ECFF", 0.85, solid: false);
        }
        foreach (P light in IceLights)
            if (light + mid is var q)
                p.Fill(G.Ellipse(q.X, q.Y, 80, 48), Defs.Radial((0, "#50A8FF", 0.85), (0.4, "#50A0FF", 0.4), (1, "#5098FF", 0)), solid: false).Fill(G.Rect(q.X - 9, q.Y - 15, 18, 17, 4), "#B4E0FF", solid: false).Fill(G.Circle(q.X, q.Y - 6, 5), "#FFFFFF", solid: false);
        return p;
    }
}
