namespace Brindlemoor.Art;

/// <summary>
/// The Landlord's toll keeper on the Lamp Road: a mountain of ice with the fire of a great lamp locked up in its chest. It is there
/// whole and in the pieces into which it falls. All are measured from the middle between its feet.
/// </summary>
static class ColossusArt
{
    /// <summary>It is so much smaller here than it is shown.</summary>
    const double Size = 0.4;
    const float Sharp = 2;

    static readonly Tone Ice = new("#D9F6FF", "#8FD0F0", "#4F92D2", "#2C5BA6"), Back = new("#8FD0F0", "#5FA3DC", "#3B74BE", "#264C93");

    /// <summary>Where a blade goes through it: from the left edge to the right one.</summary>
    static readonly (P From, P To) Cut = (new(-900, -900), new(900, -330));
    /// <summary>Each begins at its fire and ends in the ice.</summary>
    static readonly P[][] Cracks =
    [
        [new(-150, -650), new(-220, -730), new(-280, -680), new(-370, -780), new(-430, -750), new(-520, -850)], [new(145, -570), new(220, -500), new(275, -570), new(340, -490), new(390, -510)],
        [new(80, -690), new(130, -770), new(220, -750), new(290, -830), new(400, -800), new(480, -880)], [new(-140, -500), new(-220, -530), new(-250, -440), new(-340, -410)],
        [new(-40, -710), new(-90, -760), new(-70, -800)], [new(40, -420), new(10, -380), new(70, -340)],
    ];

    /// <summary>From the back to the front: the arm that hangs, legs, chest and shoulders.</summary>
    static readonly (Tone Tone, P[] Rim)[] Blocks =
    [
        (Back, [new(-560, -780), new(-420, -760), new(-430, -420), new(-600, -400)]), (Ice, [new(-660, -440), new(-420, -450), new(-396, -190), new(-560, -130), new(-690, -220)]),
        .. new[] { -1, 1 }.SelectMany(static side => new (Tone, P[])[]
        {
            (Back, [new(side * 90, -400), new(side * 330, -400), new(side * 300, -120), new(side * 110, -120)]),
            (Ice, [new(side * 70, -180), new(side * 330, -190), new(side * 390, 0), new(side * 50, 0)]),
        }),
        (Ice, [new(-360, -330), new(-470, -620), new(-420, -880), new(420, -880), new(470, -620), new(350, -330), new(0, -290)]),
        .. new[] { -1, 1 }.Select(static side => (Ice, new P[] { new(side * 300, -940), new(side * 520, -980), new(side * 640, -830), new(side * 560, -690), new(side * 360, -720) })),
    ];
    static readonly (Tone Tone, P[] Rim)[] Arm = [(Back, [new(410, -850), new(600, -740), new(750, -1060), new(540, -1130)]),
        (Ice, [new(500, -1080), new(560, -1280), new(730, -1290), new(780, -1120), new(690, -1000)])];
    static readonly P Shoulder = new(480, -800);
    static readonly P[] Head = [new(-190, -840), new(-220, -1010), new(-170, -1120), new(170, -1120), new(220, -1010), new(190, -840), new(0, -800)];

    public static IEnumerable<Drawing> All
    {
        get
        {
            P[][] pieces = [.. Pieces()];
            return [Part("Colossus", Whole), Part("Colossus_Arm", static () => new Pic().Add(Raised(), -Shoulder.X, -Shoulder.Y)), Part("Colossus_Eyes", Eyes),
                Part("Colossus_Cuts", Glowing), .. pieces.Select(static (rim, i) => Part($"Colossus{i}", () => Piece(rim)))];
        }
    }

    static Drawing Part(string name, Func<Pic> draw) => new($"Place/{name}", () => new Pic().Add(draw(), 0, 0, scale: Size)) { Scale = Sharp };

    static IEnumerable<P[]> Pieces()
    {
        IEnumerable<P[]> pieces = [[new(-710, 50), new(-710, -460), new(-650, -1010), new(-200, -1330), new(740, -1330), new(800, -1000), new(640, -600), new(430, 50)]];
        pieces = [.. pieces.SelectMany(static rim => new[] { Beside(rim, Cut.From, Cut.To), Beside(rim, Cut.To, Cut.From) }).Where(static rim => rim.Length > 2)];
        // Of some there is only the point of an edge.
        return pieces.Where(static rim => rim.Max(static p => p.X) - rim.Min(static p => p.X) > 120 && rim.Max(static p => p.Y) - rim.Min(static p => p.Y) > 120);
    }

    /// <summary>What of a piece lies to one side of a line.</summary>
    static P[] Beside(P[] rim, P from, P to)
    {
        double Far(P p) => (to.X - from.X) * (p.Y - from.Y) - (to.Y - from.Y) * (p.X - from.X);
        var kept = new List<P>();
        for (int i = 0; i < rim.Length; i++)
        {
            P a = rim[i], b = rim[(i + 1) % rim.Length];
            if (Far(a) >= 0) kept.Add(a);
            if (Far(a) * Far(b) < 0) kept.Add(P.Mix(a, b, Far(a) / (Far(a) - Far(b))));
        }
        return [.. kept];
    }

    /// <summary>Where it was cut it still glows.</summary>
    static Pic Piece(P[] rim) => new Pic().Clipped(new Pic().Add(Raised(), 0, 0).Add(Whole(), 0, 0), 0, 0, G.Poly(rim));

    static Pic Glowing()
    {
        var p = new Pic();
        foreach (var (color, wide) in new[] { (Ice.Deep, 46.0), ("#FF9A3C", 30), ("#FFF6C2", 14) })
            foreach (var crack in Cracks)
                for (int i = 1; i < crack.Length; i++) p.Line(G.Line(crack[i - 1], crack[i]), color, wide * (1.15 - 0.8 * i / (crack.Length - 1)));
        return p;
    }

    static Pic Eyes()
    {
        var p = new Pic();
        foreach (int side in new[] { -1, 1 })
            p.Fill(G.Circle(side * 72, -1000, 96), Defs.Radial((0, "#FFFFFF", 0.7), (0.4, "#9BE8FF", 0.3), (1, "#9BE8FF", 0)), solid: false)
                .Fill(G.Round(0.4, new(side * 28, -984), new(side * 118, -1034), new(side * 112, -976), new(side * 48, -962)), "#F4FDFF");
        return p;
    }

    /// <summary>A block with a bright face to the left and a dark one to the right.</summary>
    static void Block(Pic p, Tone t, P[] rim)
    {
        string shape = G.Round(0.12, rim);
        double left = rim.Min(static q => q.X), right = rim.Max(static q => q.X), top = rim.Min(static q => q.Y), low = rim.Max(static q => q.Y), wide = right - left;
        p.Fill(shape, t.Base).Inside(shape, G.Poly(new(right, top), new(right, low), new(right - wide * 0.42, low), new(right - wide * 0.26, (top + low) / 2), new(right - wide * 0.4, top)), t.Shade)
            .Inside(shape, G.Poly(new(left, top), new(left + wide * 0.3, top), new(left + wide * 0.16, (top + low) / 2), new(left + wide * 0.24, low), new(left, low)), t.Light, 0.75);
    }

    static void Snow(Pic p, double x, double y, double wide, double high) =>
        p.Fill(G.Blob(new(x - wide, y + high * 0.5), new(x - wide * 0.62, y - high * 0.5), new(x, y - high), new(x + wide * 0.6, y - high * 0.55),
            new(x + wide, y + high * 0.4), new(x + wide * 0.55, y + high * 0.9), new(x + wide * 0.2, y + high * 0.3), new(x - wide * 0.25, y + high),
            new(x - wide * 0.6, y + high * 0.35)),
            Pal.Snow.Light);

    /// <summary>The arm that comes down on whoever doesn't pay.</summary>
    static Pic Raised()
    {
        var p = new Pic();
        foreach (var (tone, rim) in Arm) Block(p, tone, rim);
        Snow(p, 640, -1290, 100, 34);
        return p.Line(G.Line(new(560, -1230), new(572, -1130)), "#FFFFFF", 15, 0.8).Outline(10);
    }

    static Pic Whole()
    {
        var p = new Pic();
        foreach (var (tone, rim) in Blocks) Block(p, tone, rim);
        // the stolen fire behind its bars
        string oven = G.Round(0.5, new(-150, -640), new(0, -720), new(150, -640), new(130, -430), new(-130, -430));
        p.Fill(oven, "#3A1D4E").Inside(oven, G.Circle(0, -520, 190), Defs.Radial((0, "#FFD24A", 0.95), (1, "#F2502C", 0.1)));
        p.Add(RevealArt.Fire(), 0, -440, scale: 1.15);
        foreach (int x in new[] { -84, 0, 84 }) p.Line(G.Line(new(x, -700 + Math.Abs(x) * 0.4), new(x, -426)), Pal.Iron.Deep, 18);
        p.Line(oven, Pal.Iron.Base, 20);
        // a crown of icicles on a head without a neck
        foreach (var (x, high) in new[] { (-150.0, 90.0), (-78, 130), (0, 190), (78, 130),
            (150, 90) }) p.Fill(G.Poly(new(x - 46, -1090), new(x + 4, -1110 - high), new(x + 46, -1090)), Ice.Light)
                .Fill(G.Poly(new(x + 6, -1090), new(x + 4, -1110 - high), new(x + 46, -1090)), Ice.Shade);
        Block(p, Ice, Head);
        foreach (int side in new[] { -1, 1 })
            p.Fill(G.Round(0.4, new(side * 14, -976), new(side * 130, -1052), new(side * 126, -960), new(side * 40, -944)), "#16305F")
                .Line(G.Line(new(side * 6, -996), new(side * 150, -1078)), Ice.Deep, 24);
        p.Fill(G.Poly(new(-110, -890), new(110, -890), new(90, -846), new(-90, -846)), "#16305F");
        foreach (int x in new[] { -78, -26, 26, 78 }) p.Fill(G.Poly(new(x - 24, -892), new(x + 24, -892), new(x, -854)), Pal.Ice.Light);
        foreach (var (x, y, wide, high) in new[] { (-470.0, -960.0, 170.0, 44.0), (470, -960, 170, 44), (0, -1112, 170, 30), (-220, -8, 230, 34), (230, -8, 230, 34) }) Snow(p, x, y, wide, high);
        foreach (var (x, y, to) in new[] { (-330.0, -800.0, -560.0), (-300, -520, -440), (-560, -400, -260), (-270, -150, -60) }) p.Line(G.Line(new(x, y), new(x + 12, to)), "#FFFFFF", 15, 0.8);
        return p.Outline(10);
    }
}
