namespace Brindlemoor.Art;

/// <summary>What makes a meadow of Warmwater's lawn: patches in the sun, flowers, stones to step on, and an edge at which the snow is still melting.</summary>
public sealed partial class Ground
{
    /// <summary>The edge of the grass, place by place.</summary>
    IEnumerable<P> Wetland => Contour(ToSnow, new(-1500, -1150), new(1310, 950), 18).SelectMany(static edge => Evenly(edge, 26))
        .Where(q => OffRock(q) > 0.5 && FromWater(q) > 10 && !OnWay(q) && !BesideHouse(q));

    /// <summary>It is in the sun around the fire and cooler the farther one goes, and lies in a few wide patches.</summary>
    void Sunspots(Pic p, P mid)
    {
        p.Fill(G.Ellipse(mid.X, mid.Y + 40, 1700, 1240),
            Defs.Radial((0, "#2E8478", 0), (0.32, "#2E8478", 0), (0.54, "#2E8478", 0.56), (0.76, "#2E8478", 0.84), (1, "#2E8478", 0.84)), solid: false);
        p.Fill(Spread(q => Math.Min(Math.Min(ToSnow(q) - 64, FromWater(q) - 44), 90 * (Wave(q.X / 340, 8) + Wave(q.Y / 230, 3)) - 20), mid), "#B4E894", 0.3);
        p.Fill(G.Ellipse(mid.X, mid.Y + 130, 780, 470),
            Defs.Radial((0, "#E4F498", 0.95), (0.6, "#DEF294", 0.85), (0.8, "#CCEA90", 0.4), (1, "#BCE48C", 0)), solid: false);
    }

    /// <summary>Blades stand up through the last snow, in clumps.</summary>
    Pic Sprouting(Pic p, P mid)
    {
        string[] blades = ["#5FA566", "#86BC68", "#C2B86C"];
        foreach (var (i, q) in Wetland.Index())
            if (Wave(i * 0.34, 1) > 0)
                Tuft(p, q + mid + new P(26 * Chance(i + 15_400) - 13, 20 * Chance(i + 15_500) - 6), 0.8 + 0.7 * Chance(i + 15_600), blades[i % 3]);
        return p;
    }

    /// <summary>From a way to where people want to go, over grass that is always wet.</summary>
    static readonly P[][] SteppingStones = [[new(-652, -196), new(-730, -168), new(-836, -108)],
        [new(752, 122), new(724, 168), new(676, 206)]];

    static void Stepping(Pic p, P[] way, P mid, string shade = "#35805C")
    {
        foreach (P at in Evenly([.. Along(way)], 58).Select(q => q + mid))
            p.Fill(G.Ellipse(at.X + 3, at.Y + 6, 27, 15), shade, 0.6)
                .Fill(G.Ellipse(at.X, at.Y, 25, 14), Sinter.Shade).Fill(G.Ellipse(at.X - 1, at.Y - 3, 23, 12), Sinter.Base);
    }

    /// <summary>Two trees there are just far enough from each other.</summary>
    static readonly P Siesta = new(930, 34);

    /// <summary>They line the walk on its outer side, in the colours of the cherries to which it leads.</summary>
    void Bordered(Pic p, P mid)
    {
        P[] way = [.. Evenly([.. Along(GardenWalk, 12)], 17)];
        for (int i = 8; i + 1 < way.Length; i++)
        {
            P d = way[i + 1] - way[i - 1], aside = new P(d.Y, -d.X) * (1 / d.Length);
            // in long drifts, which begin and end with single flowers
            double broad = 3.4 * Math.Sin(i * 0.3 - 2.2);
            for (int k = 0; k < broad; k++)
                if (way[i] + aside * (40 + 15 * k + 9 * Chance(3 * i + k + 17_100)) + new P(12 * Chance(3 * i + k + 17_200), 0) is var at && ToSnow(at) > 40)
                    Flower(p, at + mid, (i + k) % 3 == 0 ? "#FFFFFF" : "#FF9CC2", "#F9B232");
        }
    }

    static void Flower(Pic p, P stem, string petals, string heart) => p.Fill(G.Ellipse(stem.X + 2, stem.Y + 6, 9, 5), "#3F8F5C", 0.6)
        .Fill(G.Ellipse(stem.X, stem.Y - 2, 9, 8), petals).Fill(G.Circle(stem.X, stem.Y - 2, 3.2), heart);

    /// <summary>Flowers stand where nobody walks, each place in its own colour.</summary>
    void Strewn(Pic p, P mid)
    {
        foreach (P[] way in SteppingStones) Stepping(p, way, mid);
        Bordered(p, mid);
        string[] petals = ["#FFFFFF", "#FFC2DA", "#FFE06A"];
        List<P> beds = [];
        for (int i = 0; i < 400 && beds.Count < 8; i++)
        {
            P at = new(2500 * Halton(i + 1, 2) - 1350, 1700 * Halton(i + 1, 3) - 900);
            // between the square and the walk the lawn is open
            if (new P(at.X - 640, 1.5 * (at.Y + 130)).Length < 290 || ToSnow(at) < 60 || FromWater(at) < 56 || !Clear(at, 70) || OnPlaza(at * 0.8) || BesideHouse(at)
                || new[] { Shore, Siesta }.Any(taken => (at - taken).Length < 230)
                || SteppingStones.Any(way => Distance(at, way) < 60) || beds.Any(bed => (bed - at).Length < 250)) continue;
            beds.Add(at);
            for (int k = 0; k < 12; k++)
            {
                P stem = at + mid + new P(Math.Cos(k * 2.4) * 19 * Math.Sqrt(k), Math.Sin(k * 2.4) * 10 * Math.Sqrt(k));
                if (k % 3 == 2) Tuft(p, stem + new P(0, 8), 1.1, "#4C9C5E");
                else Flower(p, stem, petals[beds.Count % 3], beds.Count % 3 == 2 ? "#E08A2A" : "#F9B232");
            }
        }
    }
}
