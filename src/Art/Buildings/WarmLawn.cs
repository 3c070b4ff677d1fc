namespace Brindlemoor.Art;

/// <summary>Warmwater's grass: rich where the ground is wet, fresh around that, and pale with rime where the last snow melts.</summary>
public sealed partial class Ground
{
    /// <summary>The last snow lies behind houses and below trees, where the sun doesn't come.</summary>
    static readonly (P At, double Rx, double Ry)[] LateSnow =
    [
        (new(-690, -700), 150, 46), (new(-1190, 20), 100, 34), (new(1010, 300), 104, 40), (new(-690, 600), 90, 26), (new(180, 640), 110, 30), (new(520, 806), 170, 36),
        (new(-930, 300), 84, 26),
    ];

    /// <summary>From there to the snow; less than nothing in it. It ends in round lobes, here near the rim of the basin and there far inside.</summary>
    double ToSnow(P q)
    {
        // below the rock it ends where that stands
        double open = Ease((Math.Min(Distance(q, Scarp), Distance(q, FarScarp)) - 40) / 130);
        double far = -ColdAt(q) - open * (48 + 34 * (Wave(q.X / 170, 3) + Wave(q.Y / 130, 6)));
        foreach (var (at, rx, ry) in LateSnow) far = Math.Min(far, Beyond(q - at, rx, ry));
        return far - open * Lobed(q);
    }

    /// <summary>The edges of all land in the basin on which something is more than nothing.</summary>
    static string Spread(Func<P, double> height, P moved) =>
        string.Concat(Contour(height, new(-1500, -1150), new(1310, 950), 18).Select(edge => G.Blob([.. edge.Select(q => q + moved)])));

    /// <summary>How deep the snow lies that one sees cut behind the grass.</summary>
    static readonly P SnowCut = new(3, 13);

    Pic Lawn(P mid)
    {
        string edge = Spread(ToSnow, mid), before = Spread(ToSnow, mid + SnowCut);
        var grass = new Pic().Fill(edge, "#6FAE98").Fill(Spread(ToSnow, mid + SnowCut + new P(5, 12)), "#BEDDC8")
            .Fill(Spread(q => ToSnow(q) - 64 - 30 * Wave(q.X / 120, 1) - 26 * Wave(q.Y / 90, 4), mid), "#9CCF9C")
            .Fill(Spread(q => ToSnow(q) - 160 - 44 * Wave(q.X / 150, 5) - 30 * Wave(q.Y / 110, 2), mid), "#8ECB84")
            .Fill(Spread(q => 104 - FromWater(q), mid), "#78C072").Fill(Spread(q => 42 - FromWater(q), mid), "#58AC68");
        // around the pit and the field everybody treads on it
        foreach (double k in new[] { 1, 0.84 }) grass.Fill(Rough(new P(452, -566) + mid, 420 * k, 140 * k, 2, 0.06), "#C0B87C", 0.45);
        Shades(grass, mid);
        Tufts(grass, mid);
        return new Pic().Clipped(new Pic().Clipped(grass, 0, 0, before), 0, 0, edge);
    }

    /// <summary>It is cool below trees, and behind the houses.</summary>
    void Shades(Pic p, P mid)
    {
        foreach (var (at, rx, ry) in new[] { (new P(880, -290), 190.0, 74.0), (new(860, 420), 150, 60), (new(-1150, 190), 190, 84), (new(-440, -790), 150, 60),
            (new(230, -800), 150, 56) }
            .Concat(_houses.Where(static house => house.Length > 300 && ColdAt(house) < -60).Select(static house => (house + new P(56, 40), 210.0, 80.0))))
            p.Fill(Rough(at + mid, rx, ry, at.X, 0.1), "#3F946C", 0.34).Fill(Rough(at + mid, 0.76 * rx, 0.72 * ry, at.Y, 0.12), "#3F946C", 0.3);
    }

    /// <summary>Grass stands in clumps, highest beside water.</summary>
    void Tufts(Pic p, P mid)
    {
        for (int i = 0; i < 150; i++)
        {
            P at = new(2500 * Chance(i + 14_000) - 1350, 1800 * Chance(i + 14_100) - 1000);
            double dry = FromWater(at);
            if (ToSnow(at) < 20 || dry < 14 || Wave(at.X / 140, 2) + Wave(at.Y / 100, 5) < 0.1 || OnWay(at) || OnPlaza(at * 0.8) || BesideHouse(at)) continue;
            foreach (var (x, y, size) in new[] { (-17.0, 3.0, 0.8), (0, 0, 1.25), (18, 6, 0.9) })
                Tuft(p, at + mid + new P(x, y), size, dry < 100 ? "#34885C" : ToSnow(at) < 70 ? "#E6F4E4" : "#62B072");
        }
    }
}
