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

    void MarketSquare(Pic p, P mid)
    {
        string Edge(Func<P, double> height, P moved = default) =>
            string.Concat(Contour(height, new(-620, -480), new(1180, 460), 9).Select(edge => G.Blob([.. Evenly([.. edge, edge[0]], 12).Select(q => q + mid + moved)])));
        // roads come in through gaps in the bank
        double OffRoad(P q) => Ease((-Everywhere.DeepAt(q) - 2) / 26);
        double Bank(P q) => Swept(q) + (24 + 0.5 * Lobed(q)) * OffRoad(q);
        p.Fill(Edge(q => Bank(q) + 4, new(9, 19)), Pal.Mix(_land.Clear, "#5470BE", 0.44), 0.5).Fill(Edge(Bank, new(2, 7)), Pal.Mix(_land.Clear, "#7C9CE4", 0.4))
            .Fill(Edge(q => Bank(q) - 3, new(-1, -2)), Lip);
        // here and there so much of it that it has become a heap
        foreach (var (x, y, size) in new[] { (-430.0, -76.0, 44.0), (-196, -222, 52), (60, -262, 40), (-60, 322, 46), (20, 330, 26), (610, 166, 44), (1000, -200, 50), (1010, -60, 30) })
            Lump(p, mid + new P(x, y), size);
        string rim = Edge(Swept);
        p.Clipped(new Pic().Fill(rim, Pal.Mix(_land.Clear, "#5C78CC", 0.5)).Clipped(Cobbles(mid), 0, 0, Edge(q => Swept(q - new P(4, 15) * OffRoad(q)))), 0, 0, rim);
    }

    /// <summary>Field stones in rings, as round as people could lay them: warm beside the fire, and the farther out the more frost lies on them.</summary>
    Pic Cobbles(P mid)
    {
        string[] near = ["#F3DCC6", "#EACFB8", "#F8E7D4", "#E6CBB8"], far = ["#D2C3D3", "#C6B7CC", "#DDD0DD", "#CCBCCF"];
        P at = mid + new P(0, 40);
        const double wide = 0.17;
        var p = new Pic().Fill(G.Rect(mid.X - 620, mid.Y - 480, 1800, 940), Defs.Around(at, 1000, 600, (0.3, "#C4A498", 1), (0.62, "#A596BA", 1), (1, "#A596BA", 1)));
        for (int ring = 0; ring < 17; ring++)
        {
            double inner = 0.5 + wide * ring, first = Chance(ring + 8200), cool = Ease((inner - 0.8) / 1.1);
            int count = (int)(36 * inner) + 6;
            for (int i = 0; i < count; i++)
            {
                double from = (first + i + 0.05 + 0.2 * Chance(ring * 90 + i)) / count, to = (first + i + 0.95 + 0.2 * Chance(ring * 90 + i + 1)) / count;
                P Q(double turn, double far_) => at + new P(Math.Cos(Math.Tau * turn) * 312, Math.Sin(Math.Tau * turn) * 188) * far_;
                P middle = Q((from + to) / 2, inner + wide / 2) - mid;
                if (Swept(middle) is not (> -40 and var deep)) continue;
                int kind = (int)(4 * Chance(ring * 90 + i + 8100));
                // a thin layer of snow is left beside the bank
                string stone = Pal.Mix(Pal.Mix(near[kind], far[kind], cool), "#E9EEFB", 0.6 * (1 - Ease(deep / 70)));
                p.Fill(G.Round(0.34, Q(from, inner + 0.012), Q((from + to) / 2, inner + 0.008), Q(to, inner + 0.012), Q(to, inner + wide - 0.012),
                    Q((from + to) / 2, inner + wide - 0.008), Q(from, inner + wide - 0.012)), stone);
            }
        }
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
