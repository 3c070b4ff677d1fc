namespace Brindlemoor.Art;

/// <summary>Kindle's market place: they sweep it each morning, from the fire to the last stall, and what they have swept lies around it.</summary>
public sealed partial class Ground
{
    /// <summary>Below the great fir and the stalls, as far as the doors behind them.</summary>
    static readonly P[] Marketplace =
    [
        new(220, -130), new(330, -226), new(440, -262), new(560, -322), new(700, -346), new(850, -306), new(968, -226), new(994, -130), new(946, -40), new(900, 50),
        new(858, 130), new(760, 166), new(630, 140), new(500, 112), new(320, 120),
    ];

    /// <summary>How deep a place lies in it, in pixels from where the snow begins.</summary>
    double Swept(P q)
    {
        double round = -Beyond(q - new P(0.1, 34.1), 424, 276), market = Distance(q, [.. Marketplace, Marketplace[0]]) * (Holds(Marketplace, q) ? 1 : -1);
        double joined = Math.Max(90 - Math.Abs(round - market), 0) / 90;
        return Math.Max(round, market) + 22 * joined * joined - 0.7 * Lobed(q);
    }

    /// <summary>With each tier of the furnace more stones stay dry, and they sweep more of it: so many pictures there are, that without a fire among them.</summary>
    public const int Sweepings = 9;

    /// <summary>Half of how far it is swept, and how much farther towards the market than elsewhere.</summary>
    static readonly (double Rx, double Ry, double Market)[] SweptFor =
        [(170, 106, 1), (262, 166, 1), (306, 202, 1.16), (356, 236, 1.5), (410, 268, 1.9), (450, 300, 2.3)];

    /// <summary>So many fires lay the whole square bare. What comes after them belongs to moss.</summary>
    const int Whole = 6;

    /// <summary>How deep a place lies in what has been swept for so many fires.</summary>
    double Open(P q, int fires)
    {
        double swept = Swept(q), east = Math.Max(0, q.X);
        if (fires >= Whole) return swept + 8 * (fires - Whole + 1) * Ease((ToLane(q) + 4) / 40);
        var (rx, ry, market) = SweptFor[fires];
        double round = -Beyond(new P(q.X - east + east / market + 0.1, q.Y - 34 + 0.18 * (market - 1) * east), rx, ry) - 0.5 * Lobed(q), lane = -ToLane(q),
            joined = Math.Max(60 - Math.Abs(round - lane), 0) / 60;
        return Math.Min(swept, Math.Max(round, lane) + 15 * joined * joined);
    }

    /// <summary>How far it is to the next road across the square.</summary>
    double ToLane(P q) => Through.Min(trail => Distance(q, trail.Way) - trail.Half - 8);
    Trail[]? _through;
    Trail[] Through => _through ??= [.. Trails.Where(static trail => trail.Half > SideTrack && (trail.Way[0].Length < 160 || trail.Way[^1].Length < 160))];

    const string Unswept = "#F7F9FF";

    void MarketSquare(Pic p, P mid, int fires)
    {
        string Edge(Func<P, double> height, P moved = default) =>
            string.Concat(Contour(height, new(-620, -480), new(1180, 460), 9).Select(edge => G.Blob([.. Evenly([.. edge, edge[0]], 12).Select(q => q + mid + moved)])));
        // roads come in through gaps in the bank
        double OffRoad(P q) => Swept(q) is < 40 and var near
            ? Ease((-Everywhere.DeepAt(q) - 2) / 26) * Math.Min(1, 1 - near / 40) + Ease(near / 90) : Ease(Swept(q) / 90);
        double Hole(P q) => Open(q, fires);
        double Bank(P q) => Hole(q) + (24 + 0.5 * Lobed(q)) * OffRoad(q);
        // what is still to be swept lies there as it fell
        foreach (double more in new[] { 20.0, 12, 4 })
            p.Fill(Edge(q => Swept(q) is < 40 and var near ? Math.Min(near + more, -4 - Everywhere.DeepAt(q)) : 40), Unswept, more == 4 ? 1 : 0.4);
        foreach (var (at, half) in new[] { (new P(640, -170), 170.0), (new P(800, 10), 190), (new P(-250, -150), 120), (new P(90, 262), 150), (new P(420, 40), 130) })
            p.Fill(G.Ellipse(at.X + mid.X, at.Y + mid.Y, half, 0.36 * half), Defs.Radial((0, "#D6E2F8", 0.8), (0.5, "#D6E2F8", 0.5), (1, "#D6E2F8", 0)), solid: false);
        p.Fill(Edge(q => Bank(q) + 4, new(9, 19)), Pal.Mix(_land.Clear, "#5470BE", 0.44), 0.5).Fill(Edge(Bank, new(2, 7)), Pal.Mix(_land.Clear, "#7C9CE4", 0.4))
            .Fill(Edge(q => Bank(q) - 3, new(-1, -2)), Lip);
        // here and there so much of it that it has become a heap
        foreach (var (x, y, size) in new[] { (-430.0, -76.0, 44.0), (-196, -222, 52), (60, -262, 40), (-60, 322, 46), (20, 330, 26), (610, 166, 44), (1000, -200, 50), (1010, -60, 30) })
            Lump(p, mid + new P(x, y), size);
        string rim = Edge(Hole), floor = Edge(q => Hole(q - new P(4, 15) * OffRoad(q)));
        var stones = Cobbles(mid, fires);
        if (fires >= Whole) stones = Mosses(mid).Clipped(stones, 0, 0, Edge(q => Swept(q) - 4));
        foreach (var (at, size, since) in Puddles) if (fires >= since) Puddled(stones, mid + at, size);
        p.Clipped(new Pic().Fill(rim, Pal.Mix(_land.Clear, "#5C78CC", 0.5)).Clipped(stones, 0, 0, floor), 0, 0, rim);
        foreach (var bed in Beds) if (fires >= bed.Since) Planted(p, mid, bed);
    }

    /// <summary>Field stones in rings, as round as people could lay them: warm beside the fire, and the farther out the more frost lies on them.</summary>
    Pic Cobbles(P mid, int fires)
    {
        string[] near = ["#F3DCC6", "#EACFB8", "#F8E7D4", "#E6CBB8"], far = ["#D2C3D3", "#C6B7CC", "#DDD0DD", "#CCBCCF"];
        P at = mid + new P(0, 40);
        const double wide = 0.17;
        double warm = fires == 0 ? 0 : 0.7 + 0.09 * fires;
        string joint = Defs.Around(at, 1000, 600, (0.4 * warm, "#C4A498", 1), (0.3 + 0.4 * warm, "#A596BA", 1), (1, "#A596BA", 1));
        Pic moss = new(), stones = new();
        for (int ring = 0; ring < 17; ring++)
        {
            double inner = 0.5 + wide * ring, first = Chance(ring + 8200), cool = Ease((inner - warm) / 1.1);
            int count = (int)(36 * inner) + 6;
            for (int i = 0; i < count; i++)
            {
                double from = (first + i + 0.05 + 0.2 * Chance(ring * 90 + i)) / count, to = (first + i + 0.95 + 0.2 * Chance(ring * 90 + i + 1)) / count;
                P Q(double turn, double far_) => at + new P(Math.Cos(Math.Tau * turn) * 312, Math.Sin(Math.Tau * turn) * 188) * far_;
                P middle = Q((from + to) / 2, inner + wide / 2) - mid;
                if (Open(middle, fires) is not (> -40 and var deep)) continue;
                int kind = (int)(4 * Chance(ring * 90 + i + 8100));
                string slab = G.Round(0.34, Q(from, inner + 0.012), Q((from + to) / 2, inner + 0.008), Q(to, inner + 0.012), Q(to, inner + wide - 0.012),
                    Q((from + to) / 2, inner + wide - 0.008), Q(from, inner + wide - 0.012));
                if (inner > 0.9 && Ease((deep - 8) / 20) * Ease((40 + 14 * fires - deep) / 40) * Ease((fires - 2) / 5.0) is > 0.02 and var green)
                    moss.Line(slab, Moss[(ring + i) % 2], 15 * green * (0.5 + Chance(ring * 90 + i + 8300)));
                // a thin layer of snow is left beside the bank
                string stone = Pal.Mix(Pal.Mix(near[kind], far[kind], cool), "#E9EEFB", 0.6 * (1 - Ease(deep / (74 - 6 * fires))));
                stones.Fill(slab, stone);
            }
        }
        return new Pic().Fill(G.Rect(mid.X - 620, mid.Y - 480, 1800, 940), joint).Add(moss, 0, 0).Add(stones, 0, 0);
    }

    /// <summary>The square as it is with so many fires, above the one that lies there without any.</summary>
    public static Pic Sweeping(int fires)
    {
        var p = new Pic(1640, 840);
        P mid = p.Points["Fire"] = new(p.W / 2 - 270, p.H / 2);
        Of(0).MarketSquare(p, mid, fires);
        foreach (var (i, puddle) in Puddles.Where(puddle => fires >= puddle.Since).Index()) p.Points[$"Mirror {i}"] = puddle.At + mid;
        return p;
    }

    /// <summary>Around the square the fire has made the snow soft.</summary>
    static Pic Slush()
    {
        const double rx = 600, ry = 400;
        var p = new Pic(2.7 * rx, 2.6 * ry);
        return p.Fill(G.Ellipse(p.W / 2, p.H / 2, rx, ry), Defs.Radial((0.5, "#FFF4E6", 0.8), (0.75, "#FFF6EC", 0.5), (1, "#FFFAF4", 0)), solid: false);
    }
}
