namespace Brindlemoor.Art;

/// <summary>Hot springs have melted one wide basin out of the snow: Warmwater lies in it and around it.</summary>
public sealed partial class Ground
{
    /// <summary>From behind the springs past the clay, the garden, the wall above the bath and the kitchen to the blossoms and back.</summary>
    static readonly P[] Basin =
    [
        new(-60, -1030), new(150, -1000), new(230, -890), new(250, -760), new(290, -700), new(350, -712), new(430, -728), new(530, -732), new(640, -730),
        new(750, -726), new(850, -716), new(940, -684), new(1004, -616), new(1010, -520), new(970, -410), new(930, -290),
        new(1030, -170), new(1120, -20), new(1130, 150), new(1080, 290), new(1000, 390), new(910, 450), new(830, 470), new(744, 440), new(630, 414), new(500, 405),
        new(380, 415), new(276, 440), new(196, 490), new(130, 560), new(20, 610), new(-160, 620), new(-330, 660), new(-480, 720), new(-640, 736), new(-780, 690),
        new(-820, 600), new(-840, 500), new(-900, 420), new(-1030, 390), new(-1180, 366), new(-1290, 310), new(-1350, 200), new(-1370, 70), new(-1350, -60),
        new(-1300, -190), new(-1210, -280), new(-1080, -330),
        new(-950, -356), new(-862, -440), new(-826, -580), new(-750, -720), new(-600, -820), new(-430, -900), new(-260, -990),
    ];

    /// <summary>A place of the basin's edge, and which way the snow lies.</summary>
    readonly record struct Fringe(P At, P Snow);

    static readonly Fringe[] Shoreline = Fringed();

    static Fringe[] Fringed()
    {
        // the mean of its neighbours: snow melts in round bays
        const int near = 7;
        P[] even = [.. Evenly([.. Along([.. Basin, Basin[0]])], 9)];
        P[] calm = [.. even.Select((_, i) => Enumerable.Range(-near, 2 * near + 1)
            .Aggregate(new P(0, 0), (sum, k) => sum + even[(i + k + even.Length) % even.Length]) * (1 / (2 * near + 1.0)))];
        return [.. calm.Select((at, i) => calm[(i + 2) % calm.Length] - calm[(i + calm.Length - 2) % calm.Length] is var d
            ? new Fringe(at, new P(d.Y, -d.X) * (1 / Math.Max(d.Length, 0.01))) : default)];
    }

    /// <summary>Its edge, so many pixels farther out in the snow, and so uneven.</summary>
    static string BasinEdge(P mid, double far, double uneven = 0, int seed = 0) =>
        G.Blob([.. Shoreline.Select((one, i) => one.At + mid + one.Snow * (far + uneven * Bay((double)i / Shoreline.Length, seed)))]);

    /// <summary>Between -1 and 1, and round: once around the basin it comes back to where it began.</summary>
    static double Bay(double around, int seed) =>
        0.6 * Math.Sin(23 * Math.Tau * around + 1.2 * Math.Sin(2 * Math.Tau * around + seed) + 2 * seed) + 0.4 * Math.Sin(51 * Math.Tau * around + 3 * seed);

    /// <summary>How far it is from there to the basin; less than nothing in it.</summary>
    static double ColdAt(P q)
    {
        bool isInside = false;
        for (int i = 0; i < Basin.Length; i++)
            if (Basin[i] is var a && Basin[(i + 1) % Basin.Length] is var b && a.Y > q.Y != b.Y > q.Y
                && q.X < a.X + (b.X - a.X) * (q.Y - a.Y) / (b.Y - a.Y)) isInside = !isInside;
        double far = Math.Min(Distance(q, Basin), Distance(q, Basin[^1], Basin[0]));
        return isInside ? -far : far;
    }

    /// <summary>How far one looks down into it on its far side.</summary>
    const double BasinDeep = 36;

    /// <summary>Snow in the low sun.</summary>
    const string Warmth = "#FFF5EF";

    /// <summary>The snow slopes down to the grass: in the shade where it turns away from the sun, bright on the other side.</summary>
    void Hillside(Pic p, P mid)
    {
        foreach (double far in new[] { 150.0, 124, 100, 78, 58, 40, 24 }) p.Fill(BasinEdge(mid, far), Warmth, 0.16);
        // it is round at its edge, here more and there less
        double Round(P q) => ToSnow(q) + 26 + 20 * (Wave(q.X / 200, 4) + Wave(q.Y / 150, 1));
        p.Fill(BasinEdge(mid, 6), Warmth).Fill(Spread(q => Round(q) + 16, mid + new P(5, 7)), Pal.Mix(_land.Clear, "#5C8AE0", 0.2), 0.4)
            .Fill(Spread(Round, mid + new P(3, 5)), Pal.Mix(_land.Clear, "#5C8AE0", 0.3), 0.45);
        p.Add(Lawn(mid), 0, 0);
        Tea(p, mid);
    }

    /// <summary>Long backs where nothing stands.</summary>
    static readonly (P At, double Half, int Seed)[] Hillocks = [(new(640, 262), 170, 3), (new(-900, -110), 150, 6), (new(560, -250), 170, 9), (new(-470, 300), 130, 4)];

    /// <summary>Around the fire it is summer, and the better that burns, the farther summer goes.</summary>
    static Pic Summer()
    {
        var p = new Pic(1320, 840);
        P mid = new(p.W / 2, p.H / 2);
        return p.Fill(G.Ellipse(mid.X, mid.Y, 640, 400),
            Defs.Radial((0, "#D0E078", 0.6), (0.5, "#B4D874", 0.34), (1, "#9CCE74", 0)), solid: false);
    }
}
