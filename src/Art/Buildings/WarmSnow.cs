namespace Brindlemoor.Art;

/// <summary>Warmwater's open snow: outside its basin the land falls away in a long soft back, and below the eastern one lies a wide calm field in the sun.</summary>
public sealed partial class Ground
{
    static readonly Shelf[] Backlands =
    [
        new([new(1350, 290), new(1420, 320), new(1510, 352), new(1630, 380), new(1760, 400), new(1900, 416), new(2060, 424), new(2240, 424)], 124, 3),
    ];

    /// <summary>Nobody climbs them, or treads on the field.</summary>
    static readonly P[][] Untouched =
    [
        [new(1400, 335), new(1510, 379), new(1630, 417), new(1760, 443), new(1900, 459)], [new(1500, 605), new(1610, 645), new(1730, 673), new(1860, 687)],
    ];

    /// <summary>Stone as pale as snow would be nothing but its outline by night.</summary>
    const string Weathered = "#8A88AC";

    /// <summary>After the fire the eye goes to the bath: it lies in the ground, and the snow around it has melted.</summary>
    void Apron(Pic p, P mid)
    {
        // between the wall and the last workshop the snow is white, and nothing lies on it
        p.Inside(Spread(q => -ToSnow(q) - 60, mid), G.Ellipse(mid.X + 400, mid.Y + 640, 600, 300),
            Defs.Radial((0, "#FFFEFC", 1), (0.66, "#FFFEFC", 0.9), (1, "#FFFEFC", 0)));
        // where it is warm the snow ends in grass
        var melt = Thaw(mid, static q => Math.Min(q.Y - 452, -Beyond(q - Lagoon.At - new P(0.1, 6.1), Lagoon.Rx + 66, Lagoon.Ry + 50)));
        Thawing(p, melt, new Pic().Fill(ShoreOfBath(Lagoon.At + mid, 200), "#8CC078").Fill(ShoreOfBath(Lagoon.At + mid, 26), "#A4D07C"));
        Foreland(p, mid);
    }

    /// <summary>The edge of the great bath around a middle: as level as its water.</summary>
    static string ShoreOfBath(P at, double more, double down = 0) => Rough(at + new P(0, down), Lagoon.Rx + more, Lagoon.Ry + 0.72 * more, 0, 0.01);

    /// <summary>Where rocks break the rim of the bath, and where grass does. From its middle.</summary>
    static readonly (P Foot, double Half, double High)[] Boulders =
        [(new(112, -128), 24, 26), (new(150, -116), 17, 18), (new(-270, 30), 27, 32), (new(-248, 54), 18, 18), (new(222, 110), 28, 30), (new(188, 130), 18, 17)];
    static readonly P[] Grassy = [new(-206, 106), new(-116, 138), new(-20, 156), new(268, 22), new(12, -136), new(-262, -44)];

    /// <summary>The stones of the bath, around its middle, as they stand above the light of the water: that would wash out their lines by night.</summary>
    internal static Pic RimOfBath()
    {
        // it lies in the ground: below the stones behind one sees its wet wall
        var wall = new Pic().Line(ShoreOfBath(default, 0, 9), "#2C6478", 30).Line(ShoreOfBath(default, 0, 7), WetRock.Deep, 23);
        // where the water falls in it ends at two large stones
        var p = new Pic().Clipped(new Pic().Clipped(wall, 0, 0, ShoreOfBath(default, 4)), 0, 0,
            G.Poly(new(-400, -300), new(-198, -300), new(-230, -60), new(-40, -100), new(-104, -150), new(-96, -300), new(400, -300), new(400, 300), new(-400, 300)));
        p.Add(new Pic().Two(G.Ellipse(-204, -116, 27, 18), Sinter, 6).Two(G.Ellipse(-84, -140, 27, 18), Sinter, 6).Outline(3, Art.Land.SoftInk), 0, 0);
        Of(3).Rim(p, default(P) - Lagoon.At);
        foreach (var (i, (foot, half, high)) in Boulders.Index()) Crag(p, foot, half, high, i % 3 == 0, Pal.Stone);
        foreach (var (i, at) in Grassy.Index())
            foreach (var (x, y, size) in new[] { (-13.0, 0.0, 1.0), (12, 1, 0.9), (0, 6, 1.3) })
                Tuft(p, at + new P(x, y), size, (i + x) % 2 == 0 ? "#4C9C5E" : "#6FB466");
        return p;
    }

    /// <summary>Warm water comes up beside the vines, too: one soaks there after work.</summary>
    static readonly P Vintners = new(1500, 548);

    /// <summary>The snow has melted from the vines to the bath, and all that grows there is one garden.</summary>
    /// <param name="isGreen">Only what stays green by night.</param>
    void Vineyard(Pic p, P mid, bool isGreen = false)
    {
        P[] floor = [new(1150, 700), new(1270, 690), new(1390, 620), Vintners, new(1560, 556)];
        string Green(double more, P moved = default) => string.Concat(Contour(q => 104 + more + 16 * (Wave(q.X / 90, 3) + Wave(q.Y / 70, 1)) - 1.2 * Distance(q, floor),
            new(960, 360), new(1800, 900), 18).Select(edge => G.Blob([.. edge.Select(q => q + mid + moved)])));
        if (!isGreen) p.Fill(Green(34, new(6, 12)), Pal.Mix(_land.Clear, "#5C8AE0", 0.4), 0.5).Fill(Green(26), Lip);
        p.Fill(Green(4), "#6E9C84").Fill(Green(0, new(3, 11)), "#8CC078").Fill(Green(-22, new(3, 12)), "#A4D07C");
        Stepping(p, [new(1130, 486), new(1220, 520), new(1310, 536), new(1384, 552)], mid, "#8FA8DC");
        for (int i = 0; i < 26; i++)
            if (P.Mix(floor[i % 4], floor[i % 4 + 1], Chance(i + 16_400)) + new P(0, 150 * Chance(i + 16_500) - 75) is var at
                && new P(at.X - Vintners.X, 1.8 * (at.Y - Vintners.Y)).Length > 130)
                Tuft(p, at + mid, 0.8 + 0.6 * Chance(i + 16_600), i % 3 == 0 ? "#4C9C5E" : "#6FB466");
    }

    void Calm(Pic p, P mid)
    {
        Shelved(p, mid, Backlands);
        // beside the way it begins with a heap
        Heaped(p, Backlands[0].Edge[0] + mid + new P(30, 4), 60, 44, Lee, 0.6);
        p.Fill(G.Ellipse(mid.X + 1420, mid.Y + 536, 460, 156), Defs.Radial((0, Warmth, 1), (0.5, Warmth, 0.8), (1, Warmth, 0)), solid: false);
        Vineyard(p, mid);
        RakedSand(p, mid);
        foreach (var (at, half, seed) in Windblown) Dune(p, at + mid, half, 0.2 * half, 0.85, seed, "#FFFFFF", Lee);
    }

    /// <summary>Here and there the wind has left a low drift with a sharp crest, and sometimes a small one beside it.</summary>
    (P At, double Half, int Seed)[] Windblown => field ??= [.. FindWindblown()];

    /// <summary>Half the width of each kind.</summary>
    internal const double WideDrift = 112, SmallDrift = 68;

    IEnumerable<(P At, double Half, int Seed)> FindWindblown()
    {
        List<P> found = [new(1330, 396), new(1560, 414)];
        foreach (P at in found) yield return (at, WideDrift, 8);
        for (int i = 0; i < 700; i++)
        {
            P q = new(4000 * Halton(i + 7, 2) - 2000, 2400 * Halton(i + 7, 3) - 1200);
            if (ColdAt(q) < 130 || !IsOpenSnow(q) || new P(q.X - 1400, 1.6 * (q.Y - 620)).Length < 380 || TeaGarden.Holds(q, 130) || found.Any(other => (other - q).Length < 430)) continue;
            found.Add(q);
            yield return (q, WideDrift, i);
            if (i % 2 == 0) yield return (q + new P(0.9 * WideDrift, 30), SmallDrift, i + 3);
        }
    }
}
