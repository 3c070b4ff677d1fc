namespace Brindlemoor.Art;

/// <summary>Haymoor's is a field like all others there: long beds side by side, and its friends between the pumpkins.</summary>
public static partial class FriendsGarden
{
    /// <summary>From its middle to its fence, and from its front to its back.</summary>
    const double Long = 226, Far = 306;
    /// <summary>From one friend to the next, and from one row to the next.</summary>
    const double Beside = 104, Between = 96;

    /// <summary>So far to the right of its middle, and so far behind its front.</summary>
    static P In(double right, double back) => new(352 + right * (1 - 0.12 * back / Far), 152 - back);

    /// <summary>Whoever is taller stands behind; the first four are those whom everybody meets first.</summary>
    static readonly P[] Rows = [.. new[] { (0.5, 0), (1.5, 0), (0.5, 1), (-0.5, 0), (1.5, 1), (-0.5, 1), (-1.5, 1), (-1.5, 2), (-0.5, 2), (0.5, 2), (1.5, 2) }
        .Select(static place => In(place.Item1 * Beside, 26 + place.Item2 * Between))];

    static readonly P[] Corners = [In(-Long + 30, -18), In(-Long - 4, Far + 8), In(Long + 4, Far + 10)];

    static Pic PumpkinPatch()
    {
        var p = new Pic();
        string Plot(double more) => G.Round(0.5, [.. new[] { (-1, 0.0), (0, -0.01), (1, 0.0), (1.01, 0.5), (1, 1.0), (0, 1.01), (-1, 1.0), (-1.01, 0.5) }
            .Select(q => In(q.Item1 * (Long + more), q.Item2 * (Far + 2 * more) - more))]);
        string way = G.Curve(new(-22, 146), new(-12, 116), new(26, 108), new(86, 130), In(-Long + 30, 4));
        foreach (var (wide, colour) in new[] { (32.0, Pal.Mix(Village.Path, Village.Clear, 0.3)), (25, Village.Path) }) p.Line(way, colour, wide);
        p.Fill(Plot(26), "#FFFFFF").Fill(Plot(12), Pal.Mix(Village.Clear, "#5470BE", 0.34)).Shifted(Plot(12), 3, 9, "#E9D8C4");
        Art.Ground.Fenced(p, [default, .. Posts(In(-Long, 0), In(-Long, Far)), .. Posts(In(-Long, Far), In(Long, Far)),
            .. Posts(In(Long, Far), In(Long, 0)), In(Long, 0)], default);
        for (int row = 2; row >= 0; row--) LongBed(p, row);
        Art.Ground.Fenced(p, [default, .. Posts(In(-Long + 66, 0), In(Long, 0)), In(Long, 0)], default);
        return p;
    }

    static Ground.Land Village => Art.Ground.Lands[1];

    static IEnumerable<P> Posts(P from, P to) =>
        (int)Math.Round((to - from).Length / 74) is var steps ? Enumerable.Range(0, steps).Select(i => P.Mix(from, to, (double)i / steps)) : [];

    /// <summary>The earth behind a row of friends, and vines from pumpkin to pumpkin.</summary>
    static void LongBed(Pic p, int row)
    {
        const double half = Long - 22, deep = 25;
        string Earth(double more) => G.Blob([.. Enumerable.Range(0, 48).Select(i => Math.Tau * i / 48)
            .Select(a => In((half + more) * Square(Math.Cos(a)), Lies(row) + (deep + more + 2 * Math.Sin(7 * a + row)) * Square(Math.Sin(a))))]);
        p.Fill(Earth(8), "#FFFFFF").Fill(Earth(2), Earthen.Shade).Shifted(Earth(2), 2, 6, Earthen.Base);
        P Along(double t) => In((2 * t - 1) * (half - 14), Lies(row) + 9 * Math.Sin(13 * t + row));
        p.Line(G.Curve([.. Enumerable.Range(0, 17).Select(i => Along(i / 16.0))]), Leaves.Shade, 5);
        for (int i = 0; i < 17; i++)
            if (Along((i + 0.5) / 17) + new P(0, i % 2 == 0 ? -8 : 8) is var leaf)
                p.Fill(G.Ellipse(leaf.X, leaf.Y, 13, 8), Leaves.Shade).Fill(G.Ellipse(leaf.X - 1, leaf.Y - 2, 11, 6.4), i % 3 == 0 ? Leaves.Light : Leaves.Base);
        // they are seen between the friends
        foreach (var (at, size) in Uncarved(row))
            p.Fill(G.Ellipse(at.X + 15 * size, at.Y + 3, 49 * size, 15 * size), Iso.ShadowTone, 0.3, solid: false).Add(Pumpkin(size), at.X, at.Y);
    }

    /// <summary>So far from the front lies the middle of a bed.</summary>
    static double Lies(int row) => 64 + row * Between;

    static readonly Tone Earthen = Pal.Mix(Pal.Soil, Pal.Hide, 0.46);
    static readonly double[] Ripe = [-2 * Beside + 16, -Beside, 0, Beside, 2 * Beside - 18], Sizes = [0.62, 0.4, 0.52];
    static P Bed(int row, double x) => In(x, Lies(row) - 8);

    static IEnumerable<(P At, double Size)> Uncarved(int row) => Ripe.Select(x => Bed(row, x)).Except(Carved.Select(static one => one.At))
        .Select((at, i) => (at, Sizes[(i + 2 * row) % Sizes.Length]));

    /// <summary>By night the light of the carved ones falls on those without a face.</summary>
    public static Pic Pumpkins()
    {
        var (whole, house) = Canvas();
        foreach (var (at, size) in Enumerable.Range(0, 3).Reverse().SelectMany(Uncarved))
            whole.Add(Pumpkin(size).Dyed(Candlelit), house.X + at.X, house.Y + at.Y);
        return whole;
    }

    /// <summary>Those of the first row have a candle in them, and some behind. One keeps watch before the gate.</summary>
    static readonly (P At, int Kind)[] Carved = [(Bed(0, -Beside), 1), (Bed(0, 0), 0), (Bed(0, Beside), 2), (Bed(1, -Beside), 2), (Bed(1, Beside), 0), (Bed(2, 0), 1), (new(70, 168), 2)];

    /// <summary>Who sleeps there is no larger than what grows beside him.</summary>
    static Pic Unripe() => new Pic().Add(Asleep(Crown()), 0, 0, scale: 0.66);

    /// <summary>The small ones are afraid of the dark, and the great ones laugh at it.</summary>
    static readonly (double Size, string Face)[] Faces =
    [
        (0.42, G.Circle(-9, -10, 4.6) + G.Circle(9, -10, 4.6) + G.Ellipse(0, 1, 4.4, 5)),
        (0.54, Art.Land.Grin),
        (0.7, G.Blob(new(-14, -7), new(-9, -14), new(-4, -7), new(-9, -9)) + G.Blob(new(4, -7), new(9, -14), new(14, -7), new(9, -9)) + G.Poly(new(-17, -4), new(-5, -1),
            new(-5, 2), new(0, 2), new(0, -1), new(17, -4), new(11, 6), new(0, 9), new(-11, 6))),
    ];

    /// <summary>Haymoor's pride: one sees the whole row of them from the mill.</summary>
    static Pic Pumpkin(double size)
    {
        var p = new Pic().Two(G.Ellipse(0, 2, 46, 14), Leaves, 4).Two(Flesh, Pal.Orange, 6);
        foreach (double rib in new[] { -15.0, 15 }) p.Line(G.Curve(new(rib * 0.5, -48), new(rib * 1.3, -22), new(rib * 0.7, 3)), Pal.Orange.Shade, 3.4);
        p.Fill(G.Blob(new(-25, -38), new(-12, -50), new(10, -51), new(25, -40), new(12, -36), new(0, -40), new(-12, -34)), "#FFFFFF")
            .Line(G.Line(new(0, -48), new(5, -61)), Leaves.Shade, 9);
        return new Pic().Add(p, 0, 0, scale: size).Outline(3.2);
    }

    static readonly string Flesh = G.Ellipse(0, -22, 37, 28);

    /// <summary>By night it glows through its skin. By day one sees its back: a dark face on orange looks rotten.</summary>
    internal static (string Name, Func<Pic> Make)[] CarvedPumpkins(bool isLit) =>
        [.. Faces.Select((one, kind) => ($"CarvedPumpkin{kind}",
            (Func<Pic>)(() => isLit ? CarvedPumpkin(one.Size, one.Face, true).Dark() : CarvedPumpkin(one.Size, one.Face, false))))];

    static Pic CarvedPumpkin(double size, string carved, bool isLit)
    {
        var face = new Pic { Shines = isLit };
        if (isLit)
            face.Fill(Flesh, Defs.Around(new(0, -16), 42, 34, (0, "#FFB640", 1), (0.6, "#F47A1E", 1), (1, "#B4441C", 1)))
                .Add(new Pic().Line(carved, Pal.Orange.Deep, 3).Fill(carved, "#FFE45C"), 0, -17, scale: 1.4);
        var whole = new Pic().Fill(G.Ellipse(21 * size, 9 * size, 69 * size, 20 * size), Iso.ShadowTone, 0.3, solid: false)
            .Add(Pumpkin(size), 0, 0).Add(face, 0, 0, scale: size);
        whole.Points["Lantern"] = new(0, -20 * size);
        return whole;
    }
}
