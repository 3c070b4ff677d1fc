namespace Brindlemoor.Art;

/// <summary>Hot springs have melted one wide basin out of the snow: Warmwater lies in it and around it, and all its green ends at one clear edge.</summary>
public sealed partial class Ground
{
    /// <summary>From behind the springs past the clay, the fountain, the bath and the kitchen to the blossoms and back.</summary>
    static readonly P[] Basin =
    [
        new(-60, -1030), new(190, -1010), new(380, -930), new(540, -830), new(740, -800), new(890, -710), new(940, -560), new(936, -420), new(970, -290),
        new(1060, -180), new(1140, -20), new(1150, 150), new(1110, 320), new(1020, 470), new(910, 610), new(780, 730), new(620, 800), new(450, 804), new(300, 750),
        new(160, 670), new(10, 610), new(-160, 600), new(-350, 610), new(-480, 670), new(-610, 716), new(-740, 690), new(-776, 606), new(-782, 480), new(-862, 384),
        new(-1030, 352), new(-1180, 366), new(-1290, 320), new(-1340, 210), new(-1350, 80), new(-1340, -60), new(-1300, -190), new(-1210, -280), new(-1080, -322),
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

    /// <summary>How deep the snow lies that one sees cut behind the grass.</summary>
    const double BasinDeep = 36;

    /// <summary>The snow has a bright lip all around and slopes away from it; on the far side one looks at where it broke off.</summary>
    void Hillside(Pic p, P mid)
    {
        foreach (var (far, moved, strong) in new[] { (44.0, new P(20, 22), 0.3), (26, new P(13, 15), 0.45) })
            p.Fill(BasinEdge(mid + moved, far, 22, 2), Pal.Mix(_land.Clear, "#5C8AE0", 0.5), strong);
        p.Fill(BasinEdge(mid, 20, 13, 4), Lip);
        string edge = BasinEdge(mid, 0);
        p.Fill(edge, Pal.Mix(_land.Clear, "#6E9AE4", 0.55)).Shifted(edge, 0, 0.5 * BasinDeep, Pal.Mix(_land.Clear, "#5480D4", 0.75));
        p.Add(Lawn(mid), 0, 0);
        Tea(p, mid);
    }

    /// <summary>By night the moon draws the basin, where its snow faces the moon: in pieces that are thin at both ends.</summary>
    void MoonlitEdge(Pic p, P mid)
    {
        double Bright(Fringe one, double i) => (0.6 * one.Snow.X + 0.8 * one.Snow.Y) * (0.7 + 0.6 * Bay(i / Shoreline.Length, 6));
        P On(double i, double far) => Shoreline[(int)i].At + mid + Shoreline[(int)i].Snow * far;
        foreach (double[] run in Runs([.. Enumerable.Range(0, Shoreline.Length).Select(static i => (double)i)],
            i => Bright(Shoreline[(int)i], i) > 0.36 && !OnWay(Shoreline[(int)i].At)).Where(static run => run.Length > 5))
            foreach (var (wide, strong) in new[] { (26.0, 0.12), (12, 0.16) })
                p.Fill(G.Poly([.. run.Select(i => On(i, 3)), .. run.Select((i, k) => On(i, 3 + wide * Math.Sin(Math.PI * k / (run.Length - 1)))).Reverse()]),
                    "#8CACF0", strong);
    }

    /// <summary>Moss below the snow and in its shade, and grass that is brighter with each step towards the fire.</summary>
    Pic Lawn(P mid)
    {
        string inner = BasinEdge(mid, -9, 3, 5);
        Pic lawn = new Pic().Clipped(new Pic().Fill(BasinEdge(mid + new P(0, BasinDeep), 0), "#5F9470"), 0, 0, BasinEdge(mid, -2)), grass = new();
        foreach (var (far, moved, uneven, colour) in new[] { (-4.0, new P(0, BasinDeep + 9), 4.0, "#3F8674"), (-4, new(9, BasinDeep + 24), 5, "#5CA882"),
            (-52, new(8, BasinDeep + 14), 12, "#70BA80"), (-118, new(6, BasinDeep), 16, "#84C97C") })
            grass.Fill(BasinEdge(mid + moved, far, uneven, 3), colour);
        Greens(grass, mid);
        foreach (var (at, half, seed) in Hillocks) Hillock(grass, at + mid, half, seed, "#CDF08E", "#2C8460");
        lawn.Clipped(grass, 0, 0, inner);
        Tongues(lawn, mid);
        Sprouts(lawn, mid);
        return lawn;
    }

    /// <summary>Where the ground is wet grass is highest, and between it lie stones: in a few groups, with calm edges between them.</summary>
    void Sprouts(Pic p, P mid)
    {
        for (int i = 12; i < Shoreline.Length; i += 34 + (int)(40 * Chance(i + 40)))
        {
            P at = Shoreline[i].At - Shoreline[i].Snow * 30 + new P(0, Shoreline[i].Snow.Y < 0 ? BasinDeep : 0);
            if (OnWay(at)) continue;
            at += mid;
            foreach (var (x, y, size) in new[] { (-20.0, 4.0, 0.8), (-4, 0, 1.3), (14, 6, 0.9) }) Tuft(p, at + new P(x, y), size, "#3F9470");
            if (i % 2 == 0) foreach (var (x, y, size) in new[] { (34.0, 2.0, 17.0), (58, 10, 11) }) Stone(p, at + new P(x, y), size);
        }
    }

    /// <summary>Long backs where nothing stands.</summary>
    static readonly (P At, double Half, int Seed)[] Hillocks = [(new(640, 262), 170, 3), (new(-900, -110), 150, 6), (new(560, -250), 170, 9), (new(-470, 300), 130, 4)];

    /// <summary>Bright towards the sun up to its crest, and in the shade behind that.</summary>
    static void Hillock(Pic p, P at, double half, int seed, string lit, string shade)
    {
        double high = half * 0.28;
        var (_, beside) = Piled(at, half, high, seed);
        p.Inside(beside(-high * 3.6, -40), G.Ellipse(at.X - half * 0.1, at.Y - high * 0.8, half * 0.9, high * 2.2),
            Defs.Radial((0, lit, 0.7), (0.5, lit, 0.45), (1, lit, 0)));
        p.Inside(beside(high * 2.6, 60), G.Ellipse(at.X + half * 0.08, at.Y - high * 0.6, half * 0.96, high * 2),
            Defs.Radial((0, shade, 0.42), (0.5, shade, 0.28), (1, shade, 0)));
    }

    /// <summary>Around the fire it is summer, and the better that burns, the farther summer goes.</summary>
    static Pic Summer()
    {
        var p = new Pic(1320, 840);
        P mid = new(p.W / 2, p.H / 2);
        return p.Fill(G.Ellipse(mid.X, mid.Y, 640, 400),
            Defs.Radial((0, "#D6E682", 1), (0.5, "#BCDC78", 0.8), (0.78, "#A6D47A", 0.45), (1, "#84C97C", 0)), solid: false);
    }
}

public static partial class Land
{
    /// <summary>Where nobody walks low bushes bloom, in two colours; measured from behind them, so that nobody stands below them.</summary>
    static Pic Flowerbed(double wide, string one, string other)
    {
        P mid = new(0, 0.42 * wide);
        var p = new Pic().Fill(G.Ellipse(0, mid.Y + 8, wide * 1.04, wide * 0.42), "#2F7F64", 0.3, solid: false);
        int bushes = (int)(wide * 0.11);
        P At(int i) => mid + new P(Math.Cos(2.4 * i) * wide * 0.84, Math.Sin(2.4 * i) * wide * 0.3) * Math.Sqrt((i + 0.4) / bushes);
        foreach (var (i, at) in Enumerable.Range(0, bushes).Select(i => (i, At(i))).OrderBy(static bush => bush.Item2.Y))
        {
            p.Two(G.Blob(at + new P(-27, 6), at + new P(-22, -13), at + new P(0, -21), at + new P(22, -13), at + new P(27, 6), at + new P(0, 13)),
                new("#8FD07C", "#4FA468", "#2F7F5C", "#245A50"), 5);
            foreach (var (x, y) in new[] { (-15.0, -4.0), (1, -13), (16, -3), (0, 4) })
                p.Fill(G.Circle(at.X + x, at.Y + y, 8.6), i % 3 == 0 ? other : one).Fill(G.Circle(at.X + x, at.Y + y, 2.8), "#F7A62F");
        }
        return Buried(p);
    }
}
