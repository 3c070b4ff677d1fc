namespace Brindlemoor.Art;

/// <summary>Where stone is broken: one face of rock with the crane on its rim, and before it those who work there.</summary>
public static partial class Buildings
{
    /// <summary>Warmer than the cold boulders around: it has only just seen the light.</summary>
    internal static readonly Tone Quarried = new("#F2E4DA", "#CDB9B4", "#948394", "#544A72");

    /// <summary>The upper edge of the rock from left to right, and its foot.</summary>
    static readonly (P Top, P Foot)[] Face =
    [
        (new(-158, -30), new(-160, 8)), (new(-140, -78), new(-130, -4)), (new(-92, -92), new(-92, 4)), (new(-70, -146), new(-58, -14)), (new(-10, -160), new(-12, -20)),
        (new(52, -150), new(40, -10)), (new(74, -112), new(80, -2)), (new(120, -100), new(114, -10)), (new(142, -50), new(140, 4)), (new(166, -16), new(166, 10)),
    ];

    public static Pic StonePit(int tier)
    {
        double s = (196 + 12 * tier) / 232.0;
        P Q(double x, double y) => new P(x, y) * s;
        var ground = new Pic().Fill(G.Round(0.8, Q(-178, 8), Q(-130, -26), Q(130, -26), Q(182, 12), Q(140, 62), Q(30, 88), Q(-100, 66)),
            Pal.Mix(Quarried.Light, "#DCE4F4", 0.4));
        foreach (var (x, y, r) in new[] { (-60.0, 56.0, 9.0), (-30, 70, 6), (54, 62, 8), (108, 50, 6), (-116, 40, 7) })
            ground.Fill(G.Round(0.4, Q(x - r, y), Q(x - r * 0.4, y - r * 0.8), Q(x + r, y - r * 0.3), Q(x + r * 0.5, y + r * 0.5)), Quarried.Shade);
        var b = new Pic();
        Crane(b, Q(22, -148), tier);
        Rock(b, s);
        if (tier > 1) Scaffold(b, Q(-114, 6), Q(-114, -62));
        for (int i = 0; i <= tier; i++) b.Box(Quarried, 126 * s - i % 2 * 32, -20 * s, i / 2 * 22, 30, 26, 20);
        b.Lamp(-58 * s, -104 * s, 78);
        if (tier > 2) Tip(b, Q(-36, -156));
        return Open(ground, b, 0, 0, work: [Q(-8, 16), Q(82, 16), Q(-98, 18), Q(38, 56), Q(-52, 56)]);
    }

    /// <summary>It has swung round with what it has lifted: nothing hangs over those who work there.</summary>
    static void Crane(Pic b, P foot, int tier)
    {
        P top = foot - new P(0, 66 + 8 * tier), arm = top + new P(74, 10), hook = arm + new P(0, 14);
        b.Rod(foot + new P(-22, 10), top, 9, Pal.Wood).Rod(foot + new P(24, 10), top, 9, Pal.Wood).Rod(top + new P(-26, -5), arm, 11, Pal.DarkWood);
        b.Line(G.Line(arm, hook), Pal.Ink, 5).Line(G.Line(arm, hook), Pal.Straw.Base, 2.4).Fill(G.Circle(top.X, top.Y, 9), Pal.Iron.Base);
        b.Add(Ware(tier, Wares.Stone()), hook.X, hook.Y + 36, scale: 0.48);
    }

    /// <summary>From its boards one reaches what lies higher up, below a roof of red cloth.</summary>
    static void Scaffold(Pic b, P foot, P boards)
    {
        foreach (double x in new[] { -26.0, 26 }) b.Rod(foot + new P(x, 0), boards + new P(x, -52), 7, Pal.Wood);
        b.Rod(boards - new P(34, 0), boards + new P(34, 0), 10, Pal.Hide);
        for (int i = 1; i < 5; i++) b.Line(G.Line(P.Mix(foot, boards, i / 5.0) - new P(24, 0), P.Mix(foot, boards, i / 5.0) - new P(4, 0)), Pal.Wood.Light, 5);
        b.Rod(foot - new P(4, 0), boards - new P(4, 0), 5, Pal.Wood);
        b.Two(G.Round(0.4, boards + new P(-40, -48), boards + new P(-30, -70), boards + new P(34, -66), boards + new P(42, -44)), Ground.Lands[0].Work, 5)
            .Fill(G.Blob(boards + new P(-32, -66), boards + new P(-26, -76), boards + new P(32, -72), boards + new P(34, -62), boards + new P(8, -58)), Pal.Snow.Light);
    }

    /// <summary>Block beside block, one in the sun and the next in the shade. The lower step stands out, ore runs through both, and snow lies on top.</summary>
    static void Rock(Pic b, double s)
    {
        string whole = G.Poly([.. Face.Select(one => one.Top * s), .. Face.Reverse().Select(one => one.Foot * s)]);
        b.Fill(whole, Quarried.Base);
        foreach (var (i, (left, right)) in Face.Zip(Face.Skip(1)).Index())
        {
            P Left(double down) => P.Mix(left.Top, left.Foot, down) * s;
            P Right(double down) => P.Mix(right.Top, right.Foot, down) * s;
            var (above, below) = (i % 3) switch
            {
                0 => (Quarried.Light, Quarried.Base),
                1 => (Quarried.Base, Pal.Mix(Quarried.Base, Quarried.Shade, 0.6)),
                _ => (Quarried.Shade, Pal.Mix(Quarried.Shade, Quarried.Deep, 0.4)),
            };
            b.Fill(G.Poly(Left(0), Right(0), Right(0.56), Left(0.56)), above).Fill(G.Poly(Left(0.64), Right(0.64), Right(1), Left(1)), below)
                .Fill(G.Poly(Left(0.53), Right(0.53), Right(0.65), Left(0.65)), Pal.Mix(Quarried.Light, Pal.Snow.Light, 0.5));
        }
        foreach (var (x, y, size, ore) in new[] { (-36.0, -104.0, 1.2, Pal.Teal), (18, -58, 1.1, Pal.Teal), (62, -84, 1.1, Pal.Orange), (102, -44, 0.9, Pal.Orange) })
            foreach (var (dx, dy, k) in new[] { (0.0, 0.0, 1.0), (-15, 8, 0.66), (14, 9, 0.6) })
            {
                P at = new P(x + dx * size, y + dy * size) * s;
                double r = 11 * k * size * s;
                b.Fill(G.Poly(at + new P(-r, 0), at + new P(-r * 0.2, -r * 1.3), at + new P(r, -r * 0.3), at + new P(r * 0.3, r)), ore.Base)
                    .Fill(G.Poly(at + new P(-r, 0), at + new P(-r * 0.2, -r * 1.3), at), ore.Light);
            }
        P[] edge = [.. Face.Select(one => one.Top * s)];
        double[] deep = [3, 9, 4, 15, 6, 17, 4, 12, 6, 3];
        foreach (var (more, colour) in new[] { (6.0, Pal.Snow.Shade), (0, Pal.Snow.Light) })
            b.Fill(G.Round(0.5, [.. edge.Select(static q => q - new P(0, 6)), .. edge.Select((q, i) => q + new P(0, deep[i] + more)).Reverse()]), colour);
    }
}
