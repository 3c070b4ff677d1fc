namespace Brindlemoor.Art;

/// <summary>The one brook of Quarrel: it comes out of the woods, passes the fire on its red side and falls over the edge of the terrace.</summary>
public sealed partial class Ground
{
    /// <summary>It comes up among the trees behind the sawmill.</summary>
    static readonly P Headwater = new(-404, -596);

    P[][]? _brooks;
    /// <summary>Frozen all the way: from among the trees past the square and over the edge.</summary>
    P[][] Brooks => _brooks ??= _map == 2 ? [
        [Headwater + new P(-10, 30), new(-430, -486), new(-380, -390), new(-400, -290), new(-470, -180), new(-486, -50), new(-484, 34), new(-426, 104), new(-390, 160),
            new(-404, 214), new(-378, Edge(Cliffs[0], -372) - 46), new(-372, Edge(Cliffs[0], -372) - 4)]] : [];

    /// <summary>Where it gathers below the edge, between rocks and reeds.</summary>
    P Pond => Brooks[0][^1] + new P(26, Drop + 62);

    /// <summary>Half of the brook's ice, so many pixels below its source.</summary>
    static double Iced(double far) => 28 + 14 * Ease(far % 2000 / 420) + 7 * Wave(far / 110, 4);

    const double PondWide = 142, PondDeep = 58, SourceWide = 124, SourceDeep = 46;

    /// <summary>The outlines of the ice. Nobody is so heavy or so foolish as to try it.</summary>
    IEnumerable<P[]> Shores => Brooks.Length == 0 ? [] :
    [
        Outline([.. Brooks[0], Pond], static (_, far) => Iced(far)), Oval(Pond, PondWide, PondDeep), Oval(Headwater, SourceWide, SourceDeep),
    ];

    /// <summary>By night it is as dark as the sky, but for what glints on it: nothing outshines the castle.</summary>
    public static Pic NightOnIce()
    {
        var p = new Pic(1300, 1400);
        foreach (P[] shore in Of(2).Shores) p.Fill(G.Blob([.. shore.Select(q => q + new P(p.W / 2, p.H / 2))]), "#16296C");
        return new Pic(p.W, p.H).Add(p, 0, 0, opacity: 0.64);
    }

    static P[] Oval(P at, double rx, double ry) =>
        [.. Enumerable.Range(0, 24).Select(static i => Math.Tau * i / 24).Select(a => at + new P(rx * Math.Cos(a), ry * Math.Sin(a)))];

    /// <summary>Ice glows less by night than the fire and the edges of the rock.</summary>
    bool _isByNight;

    void Frozen(Pic p, P mid)
    {
        if (Brooks.Length == 0) return;
        P[][] ways = [.. Brooks.Select(way => way.Select(q => q + mid).ToArray())];
        P edge = ways[0][^1];
        (P At, double Rx, double Ry)[] pools = [(Pond + mid, PondWide, PondDeep), (Headwater + mid, SourceWide, SourceDeep)];
        string Fall(P edge, double more) => G.Round(0.5, edge + new P(-24 - more, -10), edge + new P(24 + more, -10),
            edge + new P(30 + more, Drop * 0.6), edge + new P(42 + more, Drop + 26), edge + new P(-42 - more, Drop + 26),
            edge + new P(-28 - more, Drop * 0.6));
        string Shown(string colour, double dark = 0.76) => _isByNight ? Pal.Mix(Pal.Mix(colour, "#2C7CFF", 0.5), "#000000", dark) : colour;
        // snow on the banks, a shelf of ice along them, and what shines between
        var ice = new Pic { Shines = true };
        foreach (var (more, colour, ragged) in new[] { (21.0, Pal.Mix(_land.Clear, Shaded, 0.7), 5), (15, "#FFFFFF", 5),
            (4, Pal.Mix(Shaded, Pal.Ice.Deep, 0.5), 3), (1, Pal.Ice.Light, 3), (-3, "#5A8CD2", 7), (-7, "#7CB6EE", 7), (-13, "#A8DAFA", 7),
            (-25, "#8CC8F4", 6) })
        {
            var on = more < 0 ? ice : p;
            P down = more > 20 ? new(3, 7) : new(0, more < -6 ? 4 : 0);
            foreach (P[] way in ways)
                on.Fill(Strip(way,
                    (_, far) => Math.Max(3, Iced(far) + more * (more > 4
                        ? 1 + 0.8 * Wave(far / 74, more > 15 ? 3.3 : 3) : 1) + 0.5 * ragged * Wave(far / 30, 9)),
                    down),
                    Shown(colour));
            foreach (var (at, rx, ry) in pools) on.Fill(Rough(at + down, rx + more * 1.3, ry + more, 5, 0.06), Shown(colour));
            if (more < 0) on.Fill(Fall(edge, more + 6), Shown(colour));
        }
        ice.Fill(Rough(edge + new P(20, Drop + 54), 66, 17, 2, 0.09), Shown(Pal.Ice.Light), 0.7);
        // it is dark where it hangs in the shade of the edge, and white where it goes over
        ice.Inside(Fall(edge, -6), G.Rect(edge.X - 60, edge.Y + 4, 120, Drop + 14), Shown("#1F58B0"), 0.5);
        foreach (var (x, from, to) in new[] { (-15.0, 14.0, 88.0), (0, 18, 66), (14, 22, 104) })
            ice.Line(G.Line(edge + new P(x, from), edge + new P(x * 1.4, to)), Shown("#CDE8FF", 0.5), 6, 0.9);
        ice.Fill(G.Blob(edge + new P(-36, -2), edge + new P(-20, -13), edge + new P(2, -9), edge + new P(22, -14), edge + new P(36, -2), edge + new P(28, 12),
            edge + new P(12, 7), edge + new P(-4, 15), edge + new P(-20, 8), edge + new P(-31, 13)),
            Shown("#FFFFFF"));
        foreach (var (i, q) in ways.SelectMany(static way => Along(way, 3)).Index())
            if (i % 5 == 0)
                ice.Line(G.Curve(q + new P(-13, 3), q + new P(-3, -3), q + new P(4, 2), q + new P(14, -1)), Shown("#FFFFFF", 0.3), 4, 0.9);
        if (_isByNight) Firelight(ice, ways[0], mid);
        p.Add(ice, 0, 0);
        P pond = edge + new P(26, Drop + 62);
        // spray has frozen where it came down
        p.Fill(G.Blob(edge + new P(-56, Drop + 28), edge + new P(-30, Drop + 12), edge + new P(-8, Drop + 20),
            edge + new P(14, Drop + 10), edge + new P(52, Drop + 26), edge + new P(20, Drop + 38), edge + new P(-20, Drop + 36)),
            "#FFFFFF");
        if (_isByNight) p.Add(Foam(edge, pond), 0, 0);
        Crack(p, pond + new P(-84, 16), 0.5, 90, 31);
        Crack(p, pond + new P(104, 2), 2.6, 80, 47);
        foreach (var (x, y, size) in new[] { (-112.0, -38.0, 30.0), (-78, -50, 21), (96, -48, 27), (134, -26, 20), (-146, 8, 17),
            (118, 38, 22) }) Boulder(p, pond + new P(x, y), size);
        foreach (var (x, y, size) in new[] { (-140.0, 4.0, 25.0), (-126, 34, 17), (-92, 60, 22), (152, 22, 27),
            (128, 50, 19), (94, 70, 23) }) Boulder(p, Headwater + mid + new P(x, y - 14), size);
        foreach (P[] way in ways)
            foreach (var (i, q) in Along(way, 4).Index())
                if (i % 9 == 1)
                    foreach (var (x, y, size) in new[] { (34.0, 0.0, 17.0), (20, 13, 10) })
                        Stone(p, q + new P(i % 18 == 1 ? x : -x, y), size + 4 * Chance(i + 30));
    }

    /// <summary>The moon glints all along the brook. The furnace is seen in it where it passes the bridge, and on the fall below, on the side towards the fire.</summary>
    void Firelight(Pic ice, P[] brook, P mid)
    {
        foreach (var (i, q) in Along(brook, 3).Index())
        {
            double near = 1 - Ease(((q - mid).Length - 470) / 90), w = 9 + 14 * Chance(i + 700);
            P at = q + new P(18 * Chance(i + 720), 16 * Chance(i + 740));
            ice.Fill(Glint(at, w), "#FFB45C", near);
            if (i % 2 == 0) ice.Fill(Glint(q - new P(16 * Chance(i + 760), 8), 0.8 * w), "#C4DCFF", 0.9 - 0.5 * near);
        }
        foreach (var (x, y, half) in new[] { (-70.0, -14.0, 20.0), (-44, -2, 30), (-58, 11, 16), (46, -20, 18), (62, 4, 24) })
            ice.Fill(Glint(Headwater + mid + new P(x, y), half), "#C4DCFF", 0.8);
        foreach (var (x, from, to) in new[] { (25.0, 12.0, 96.0), (14, 50, 128), (31, 74, 138) })
            ice.Line(G.Line(brook[^1] + new P(x, from), brook[^1] + new P(x * 1.2, to)), "#FFAE72", 5, 0.5);
    }

    /// <summary>Thin, and pointed at both ends.</summary>
    static string Glint(P at, double half) => G.Blob(at - new P(half, 0), at - new P(0, 3.4), at + new P(half, 0), at + new P(0, 3.4));

    /// <summary>The moon finds what falls and what has frozen where it came down, and the fire above lies on the pool.</summary>
    static Pic Foam(P edge, P pond)
    {
        const string moon = "#B4CEFF";
        var foam = new Pic { Shines = true };
        foreach (var (x, from, to, strong) in new[] { (-20.0, 6.0, 150.0, 0.5), (-8, 20, 120, 0.8), (4, 4, 158, 0.6), (17, 30, 150, 0.5) })
            foam.Line(G.Line(edge + new P(x, from), edge + new P(x * 1.4, to)), moon, 5, strong);
        foam.Fill(G.Blob(edge + new P(-34, -2), edge + new P(-18, -11), edge + new P(4, -8), edge + new P(34, -4),
            edge + new P(24, 9), edge + new P(-4, 12), edge + new P(-28, 9)), moon, 0.8)
            .Fill(G.Blob(edge + new P(-54, Drop + 28), edge + new P(-30, Drop + 14), edge + new P(-8, Drop + 21), edge + new P(14, Drop + 12), edge + new P(50, Drop + 26),
                edge + new P(20, Drop + 36), edge + new P(-20, Drop + 34)), moon, 0.9);
        foreach (var (x, y, half) in new[] { (-86.0, 6.0, 22.0), (-52, 30, 26), (-104, -14, 14) }) foam.Fill(G.Ellipse(pond.X + x, pond.Y + y, half, 3), moon, 0.6, solid: false);
        foreach (var (x, y, half) in new[] { (76.0, -22.0, 16.0), (64, -10, 28), (70, 4, 40), (58, 18, 30), (66, 31, 18) })
            foam.Fill(G.Ellipse(pond.X + x, pond.Y + y, half, 3), "#FFC478", 0.8, solid: false);
        return foam;
    }

    static void Boulder(Pic p, P at, double size, string? face = null)
    {
        string stone = G.Round(0.5, at + new P(-size, 2), at + new P(-size * 0.7, -size * 0.7), at + new P(size * 0.2, -size * 0.95),
            at + new P(size * 0.95, -size * 0.3), at + new P(size, size * 0.3), at + new P(0, size * 0.5));
        p.Fill(G.Ellipse(at.X + 8, at.Y + size * 0.25, size * 1.2, size * 0.4), Pal.Ink, 0.25).Line(stone, Pal.Ink, 6)
            .Fill(stone, Art.Land.Cliff.Shade).Shifted(stone, -size * 0.25, -size * 0.2, face ?? Art.Land.Cliff.Light)
            .Shifted(stone, -size * 0.1, -size * 0.95, "#FFFFFF");
    }
}
