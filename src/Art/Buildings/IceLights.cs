namespace Brindlemoor.Art;

/// <summary>What Quarrel's east has against the dark: candles in blocks of ice beside its ways, and snow so smooth that one sees the stars in it.</summary>
public sealed partial class Ground
{
    P[]? _iceLights;
    P[] IceLights => _iceLights ??= _map == 2 ? [.. FindIceLights()] : [];

    IEnumerable<P> FindIceLights()
    {
        const double apart = 104, west = 420;
        List<P> found = [];
        foreach (var trail in Trails.Where(static trail => trail.Half > SideTrack))
        {
            P[] way = [.. Along(trail.Way, 12)];
            foreach (var (from, to) in way.Zip(way.Skip(1)))
            {
                P along = to - from, aside = new P(-along.Y, along.X) * ((trail.Half + 14) / Math.Max(1, along.Length)), q = to + aside * (aside.Y < 0 ? 1 : -1);
                if (q.X < west || found.Any(other => (other - q).Length < apart) || OnRock(q) || HasHouse(q, 140, 130, 100) || Trails.Any(other => Distance(q, other.Way) < other.Half + 8)) continue;
                found.Add(q);
                yield return q;
            }
        }

        bool OnRock(P q) => Cliffs.Any(cliff => !IsFilled(cliff, q.X, 0) && Edge(cliff, q.X) is var edge && q.Y > edge - 20 && q.Y < edge + Drop + 20);
    }

    /// <summary>By day they are only neat.</summary>
    void Blocks(Pic p, P mid)
    {
        foreach (P light in IceLights)
            if (light + mid is var q)
                p.Fill(G.Ellipse(q.X + 8, q.Y + 4, 19, 7), Pal.Mix(_land.Clear, "#4A63B4", 0.6), 0.6).Line(G.Rect(q.X - 11, q.Y - 17, 22, 20, 3), Art.Land.SoftInk, 4)
                    .Fill(G.Rect(q.X - 11, q.Y - 17, 22, 20, 3), Glacier.Base).Fill(G.Rect(q.X + 3, q.Y - 17, 8, 20, 3), Glacier.Shade).Fill(G.Rect(q.X - 11, q.Y - 20, 22, 8, 4), "#FFFFFF");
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
