namespace Brindlemoor.Art;

/// <summary>Bamboo stands where the ground is warm, and bends under what snow reaches it.</summary>
public static partial class Land
{
    /// <summary>As deep and blue a green as the firs have, so that it frames the bright village.</summary>
    static readonly Tone Cane = new("#A0D4C0", "#5C9CA4", "#387088", "#204868"), Blade = new("#84C0BC", "#3F8698", "#28607E", "#1A4264");

    static (string Name, Func<Pic> Make)[] Bamboo =>
    [
        ("Bamboo0", () => Canes((-52, -14, 214, -0.12), (2, -26, 282, 0.02), (52, -10, 226, 0.14))),
        ("Bamboo1", () => Canes((-40, -10, 190, -0.16), (4, -22, 244, 0), (44, -4, 180, 0.18))),
        ("Thicket0", () => Thicket((-132, -26, 300, -0.16), (-66, -48, 384, -0.06), (2, -30, 330, 0), (70, -46, 396, 0.06), (134, -20, 292, 0.16), (-28, 6, 214, -0.1),
            (96, 8, 196, 0.1))),
        ("Thicket1", () => Thicket((-84, -24, 292, -0.14), (-20, -42, 370, -0.02), (44, -30, 318, 0.08), (94, -6, 232, 0.18), (-44, 6, 200, -0.12))),
        ("Wellspring", Wellspring),
    ];

    /// <summary>In the foreground, past which one looks at the bright village, it stands so close that nobody sees through it.</summary>
    static Pic Thicket(params (double X, double Y, double High, double Lean)[] canes)
    {
        var depth = new Pic();
        foreach (var (x, y, high, lean) in canes)
            foreach (var (up, aside) in new[] { (0.36, 30.0), (0.56, -34), (0.76, 26) }) Frond(depth, new(x + lean * high * up * up + aside, y - high * up), 0.9, false);
        return new Pic().Add(depth.Flat(Blade.Deep, Blade.Deep), 0, 0).Add(Canes(canes), 0, 0);
    }

    /// <param name="canes">Where each stands, how high it is, and how far it leans for each unit of that.</param>
    static Pic Canes(params (double X, double Y, double High, double Lean)[] canes)
    {
        var p = new Pic();
        foreach (var (x, y, high, lean) in canes.OrderBy(static cane => cane.Y))
        {
            P On(double t) => new(x + lean * high * t * t, y - high * t);
            const int joints = 5;
            for (int i = 0; i < joints; i++) p.Rod(On((double)i / joints), On((i + 1.0) / joints), 16 - 1.6 * i, Cane);
            for (int i = 1; i < joints; i++) p.Line(G.Line(On((double)i / joints) - new P(8, 0), On((double)i / joints) + new P(8, 0)), Cane.Deep, 3.4);
            double size = 0.6 + high / 620;
            Frond(p, On(0.56) + new P(lean < 0 ? -18 : 18, 0), 0.74 * size, false);
            Frond(p, On(0.78) + new P(lean < 0 ? 16 : -16, 0), 0.9 * size, false);
            Frond(p, On(1), size, true);
        }
        // the shadow of a whole thicket: those of single leaves would be dashes, and a long one would lie alone on the snow
        double left = canes.Min(static cane => cane.X), right = canes.Max(static cane => cane.X), top = 0.42 * canes.Max(static cane => cane.High);
        var thicket = new Pic().Lay(new Pic().Fill(G.Blob(new(left - 12, 0), new(left - 20, -0.5 * top), new((left + right) / 2, -0.92 * top),
            new(right + 20, -0.5 * top), new(right + 12, 0)), Pal.Ink));
        // below it the ground is dark with fallen leaves
        P foot = new((left + right) / 2, canes.Max(static cane => cane.Y));
        double half = (right - left) / 2, deep = foot.Y - canes.Min(static cane => cane.Y);
        foreach (var (more, strong) in new[] { (34.0, 0.14), (22, 0.14), (8, 0.16) })
            thicket.Fill(G.Blob(foot + new P(-half - more, -0.5 * deep),
                foot + new P(-half * 0.6, -deep - 6 - 0.3 * more), foot + new P(half * 0.6, -deep - 4 - 0.3 * more),
                foot + new P(half + more, -0.45 * deep), foot + new P(half * 0.6, 6 + 0.3 * more),
                foot + new P(-half * 0.3, 10 + 0.3 * more)), "#1F3E6E", strong, solid: false);
        return thicket.Add(p.Outline(2.6, SoftInk), 0, 0);
    }

    /// <summary>Broad leaves that hang from one joint as a single cushion; the topmost carries snow.</summary>
    static void Frond(Pic p, P at, double size, bool isTop)
    {
        P On(double turn, double far) => at + new P(Math.Sin(turn) * 62 * far, -Math.Cos(turn) * 46 * far + 12) * size;
        const int leaves = 9;
        // round above, and in long tips below
        string whole = G.Round(0.5, [.. Enumerable.Range(0, 2 * leaves).Select(static i => Math.Tau * i / (2 * leaves))
            .Select((turn, i) => On(turn, Math.Max(0, 0.25 - Math.Cos(turn)) is var low && i % 2 == 0 ? 0.82 - 0.16 * low : 0.88 + 0.42 * low))]);
        p.Line(whole, Blade.Deep, 4).Fill(whole, Blade.Shade).Shifted(whole, -6, -11, Blade.Base);
        foreach (double turn in new[] { -2.3, -1.6, 2.5 })
            p.Fill(G.Round(0.7, On(turn, 0.1), On(turn - 0.2, 0.5), On(turn, 0.94), On(turn + 0.2, 0.5)), Blade.Light, turn < 0 ? 0.8 : 0.4);
        if (!isTop) return;
        string snow = G.Blob(On(-1.1, 0.72), On(-0.6, 0.94), On(0, 0.96), On(0.6, 0.92), On(1.1, 0.7), On(0.7, 0.42), On(0.25, 0.56), On(-0.2, 0.34), On(-0.7, 0.5));
        p.Fill(snow, Pal.Snow.Shade).Shifted(snow, -2, -4, Pal.Snow.Light);
    }

    /// <summary>The rock from which Warmwater's water comes. Its pools lie in the ground before it.</summary>
    static Pic Wellspring()
    {
        var p = new Pic().Add(Still(Boulders((-66, 4, 0.7), (-22, -8, 1.05), (34, -6, 0.9), (74, 6, 0.56))), 0, 0);
        (p.Points["Curl0"], p.Points["Curl1"]) = (new(110, 60), new(-170, 236));
        return Steaming(p, new(10, 36), new(-190, 142), new(96, 130));
    }
}
