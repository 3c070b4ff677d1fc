namespace Brindlemoor.Art;

/// <summary>Warmwater's grass: one green from the fire to the snow.</summary>
public sealed partial class Ground
{
    /// <summary>
    /// From there to the snow; less than nothing in it. It melts in a few wide bays, and in each of them here sooner and there later,
    /// but nowhere beyond the basin.
    /// </summary>
    static double ToSnow(P q) =>
        -ColdAt(q) - OffRock(q) * Math.Max(14, 34 + 26 * (Wave(q.X / 330, 3) + Wave(q.Y / 250, 6)) + 9 * (Wave(q.X / 80, 2) + Wave(q.Y / 70, 5)));

    /// <summary>Below the rock the grass ends where that stands, and before the bath at the wall: from 0 there to 1 where nothing holds it.</summary>
    static double OffRock(P q) => Ease((new[] { Scarp, FarScarp, Bathside }.Min(edge => Distance(q, edge)) - 40) / 130);

    /// <summary>The edges of all land in the basin on which something is more than nothing.</summary>
    static string Spread(Func<P, double> height, P moved) =>
        string.Concat(Contour(height, new(-1500, -1150), new(1310, 950), 18).Select(edge => G.Blob([.. edge.Select(q => q + moved)])));

    /// <summary>Without a fire snow covers the whole basin, and all that is wet with it.</summary>
    Melt Summery(P mid) => Thaw(mid, static q => q is { X: > -1500 and < 1310, Y: > -1150 and < 950 } ? ToSnow(q) - 12 : -999,
        static q => -ColdAt(q) - 58 * OffRock(q));

    Pic Lawn(P mid)
    {
        var grass = new Pic().Fill(Spread(static q => ToSnow(q) + 90, mid), "#A4D678")
            .Fill(Spread(q => 42 - FromWater(q), mid), "#7EC26C");
        // around the pit and the field everybody treads on it
        grass.Fill(G.Ellipse(mid.X + 452, mid.Y - 566, 440, 150), Defs.Radial((0, "#C0B87C", 0.7), (0.6, "#C0B87C", 0.5), (1, "#C0B87C", 0)), solid: false);
        // white porcelain before dark leaves
        grass.Fill(G.Ellipse(mid.X + 10, mid.Y - 390, 520, 270), Defs.Radial((0, "#2F8464", 0.8), (0.55, "#2F8464", 0.66), (1, "#2F8464", 0)), solid: false);
        Sunspots(grass, mid);
        Shades(grass, mid);
        Tufts(grass, mid);
        Strewn(grass, mid);
        var p = new Pic();
        Thawing(p, Summery(mid), grass);
        return Sprouting(p, mid);
    }

    /// <summary>It is cool below trees, and behind the houses.</summary>
    void Shades(Pic p, P mid)
    {
        foreach (var (at, rx, ry) in new[] { (new P(860, 416), 210.0, 80.0), (Siesta + new P(20, 4), 230, 84), (new(-1170, 170), 250, 110), (new(-440, -790), 190, 80),
            (new(230, -800), 190, 76) }
            .Concat(_houses.Where(static house => house.Length > 300 && ColdAt(house) < -60).Select(static house => (house + new P(56, 40), 250.0, 104.0))))
            p.Fill(G.Ellipse(at.X + mid.X, at.Y + mid.Y, rx, ry), Defs.Radial((0, "#3F946C", 0.6), (0.5, "#3F946C", 0.42), (1, "#3F946C", 0)), solid: false);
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
                Tuft(p, at + mid + new P(x, y), size, dry < 100 ? "#34885C" : "#5CAE6C");
        }
    }
}
