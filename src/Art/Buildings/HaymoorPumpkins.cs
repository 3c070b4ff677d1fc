namespace Brindlemoor.Art;

/// <summary>Haymoor's is a field like all others there, above a wall: its beds run up the slope, and great pumpkins lie between its friends.</summary>
public static partial class FriendsGarden
{
    /// <summary>From its middle to its fence on the left, on the right and at the back, and to the open side before it.</summary>
    const double West = -222, East = 246, North = 250, South = -190;
    /// <summary>Its middle, and from one friend to the next: all of it is seen beside the screen's buttons.</summary>
    const double Heart = 326, Elbows = 95;

    /// <summary>So far to the right of its middle, and so far up the slope.</summary>
    static P In(double right, double back) => new P(Heart, 30) + Iso.At(right, back, 0);

    /// <summary>Whoever is taller stands behind; the first four are those whom everybody meets first.</summary>
    static readonly P[] Rows = [.. new[] { (0.5, 0), (1.5, 0), (0.5, 1), (-0.5, 0), (1.5, 1), (-0.5, 1), (-1.5, 1), (-1.5, 2), (-0.5, 2), (0.5, 2), (1.5, 2) }
        .Select(static place => (Right: place.Item1, Back: 26 + 96 * place.Item2))
        .Select(static place => new P(Heart + Elbows * place.Right * (1 - 0.12 * place.Back / 306), 152 - place.Back + Bent(Elbows * place.Right)))];

    /// <summary>Where its lamps stand: beside the way that leads in, and behind.</summary>
    static readonly P[] Corners = [new(140, 146), In(West, North + 8), In(East + 6, North)];

    static Pic PumpkinPatch()
    {
        var p = new Pic();
        // the wall is its border in front
        string Plot(double more) => G.Round(0.4, In(West - more, South - more), In(West - more, North + more), In(East + more, North + more),
            new(524 + more, 148 + 0.5 * more), new(312, 148 + 0.5 * more));
        p.Fill(Plot(24), "#FFFFFF").Fill(Plot(10), Pal.Mix(Village.Clear, "#5470BE", 0.34)).Shifted(Plot(10), 3, 9, "#F8F1EA");
        // the village's own path goes on to its beds
        string way = G.Curve(new(-24, 140), new(-20, 118), new(24, 102), new(110, 108), new(206, 100)), worn = Pal.Mix(Village.Path, Village.Clear, 0.08);
        p.Line(way, Pal.Mix(Village.PathEdge, "#7C84C4", 0.4), 31, xf: "translate(0 -3)").Line(way, worn, 29);
        string soil = Plot(-22);
        foreach (double back in new[] { 218.0, 122, 26 }) LongBed(p, 142 - back, soil);
        Art.Ground.Fenced(p, [default, .. Posts(In(West, -60), In(West, North)), .. Posts(In(West, North), In(East, North)),
            .. Posts(In(East, North), In(East, -48)), In(East, -48)], default);
        return p;
    }

    static Ground.Land Village => Art.Ground.Lands[1];

    static IEnumerable<P> Posts(P from, P to) =>
        (int)Math.Round((to - from).Length / 74) is var steps ? Enumerable.Range(0, steps).Select(i => P.Mix(from, to, (double)i / steps)) : [];

    /// <summary>Its beds lie round the hill, as the wall before them does.</summary>
    static double Bent(double aside) => 16 * Math.Pow(aside / 200, 2);

    /// <summary>A ridge of earth, from fence to fence.</summary>
    static void LongBed(Pic p, double down, string soil)
    {
        double[] steps = [.. Enumerable.Range(-6, 13).Select(static i => 60.0 * i)];
        string Ridge(double half, double more) => G.Blob([.. steps.Select(x => new P(Heart + x, down + more + Bent(x) - half + 4 * Math.Sin(x / 70 + down))),
            .. steps.Reverse().Select(x => new P(Heart + x, down + more + Bent(x) + half + 4 * Math.Sin(x / 50 + down)))]);
        p.Inside(soil, Ridge(24, 0), Earthen.Shade).Inside(soil, Ridge(20, -4), Earthen.Base);
    }

    static readonly Tone Earthen = Pal.Mix(Pal.Soil, Pal.Orange, 0.2);

    /// <summary>All have a candle in them. One keeps watch before the gate.</summary>
    static readonly (P At, int Kind)[] Carved =
        [(In(43, -70), 2), (In(218, 50), 1), (In(-43, -130), 0), (In(-127, 14), 1), (In(43, 122), 0), (In(130, 185), 2), (In(-213, 175), 0), (new(70, 168), 1)];

    /// <summary>Who sleeps there is no larger than what grows beside him.</summary>
    static Pic Unripe() => new Pic().Add(Asleep(Crown()), 0, 0, scale: 0.78);

    /// <summary>The small ones are afraid of the dark, and the great ones laugh at it.</summary>
    static readonly (double Size, string Face)[] Faces =
    [
        (0.6, G.Circle(-9, -10, 4.6) + G.Circle(9, -10, 4.6) + G.Ellipse(0, 1, 4.4, 5)),
        (0.74, Art.Land.Grin),
        (0.92, G.Blob(new(-14, -7), new(-9, -14), new(-4, -7), new(-9, -9)) + G.Blob(new(4, -7), new(9, -14), new(14, -7), new(9, -9))
            + G.Poly(new(-17, -4), new(-5, -1),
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
            face.Fill(Flesh, Defs.Around(new(0, -16), 42, 34, (0, "#FFA434", 1), (0.5, "#C4561E", 1), (1, "#5C2844", 1)))
                .Add(new Pic().Line(carved, Pal.Orange.Deep, 3).Fill(carved, "#FFE45C"), 0, -17, scale: 1.4);
        var whole = new Pic().Fill(G.Ellipse(21 * size, 9 * size, 69 * size, 20 * size), Iso.ShadowTone, 0.3, solid: false)
            .Add(Pumpkin(size), 0, 0).Add(face, 0, 0, scale: size);
        whole.Points["Lantern"] = new(0, -20 * size);
        return whole;
    }
}
