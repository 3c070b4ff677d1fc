namespace Brindlemoor.Art;

/// <summary>Bamboo stands where the ground is warm, and bends under what snow reaches it.</summary>
public static partial class Land
{
    static readonly Tone Cane = new("#C9E27C", "#8FBE58", "#5E9450", "#35624C"), Blade = new("#9AD07C", "#5DA865", "#3C8260", "#245A50");

    static (string Name, Func<Pic> Make)[] Bamboo =>
    [
        ("Bamboo0", () => Canes((-58, -20, 196, -0.14), (-26, -30, 262, -0.05), (8, -24, 286, 0.05), (40, -26, 236, 0.1), (-42, 0, 150, -0.2), (20, 4, 186, 0.02), (66, -4, 168, 0.2))),
        ("Bamboo1", () => Canes((-30, -12, 172, -0.14), (-14, -24, 238, -0.05), (0, -18, 214, 0.02), (18, -26, 196, 0.07), (30, -8, 176, 0.14), (-44, 0, 128, -0.2),
            (-8, 6, 118, -0.06), (48, 2, 122, 0.22))),
        ("Thicket0", () => Thicket((-150, -34, 300, -0.16), (-112, -50, 366, -0.1), (-70, -40, 330, -0.05), (-30, -56, 410, 0), (14, -44, 372, 0.03), (56, -52, 392, 0.08),
            (98, -38, 330, 0.12), (140, -30, 290, 0.2), (-128, -6, 236, -0.22), (-52, -4, 262, -0.06), (30, -2, 250, 0.05), (112, 0, 226, 0.2))),
        ("Thicket1", () => Thicket((-96, -30, 286, -0.16), (-56, -44, 350, -0.08), (-14, -36, 316, -0.02), (30, -46, 370, 0.05), (72, -34, 300, 0.13),
            (-72, -2, 220, -0.2), (6, 0, 240, 0.02), (92, 2, 206, 0.22))),
        ("Wellspring", Wellspring),
    ];

    /// <summary>In the foreground, past which one looks at the bright village, it stands so close that nobody sees through it.</summary>
    static Pic Thicket(params (double X, double Y, double High, double Lean)[] canes)
    {
        var depth = new Pic();
        foreach (var (x, y, high, lean) in canes)
            foreach (double up in new[] { 0.5, 0.74, 0.94 }) depth.Fill(G.Ellipse(x + lean * high * up * up, y - high * up, 44, 34), up > 0.8 ? "#4E9A66" : "#357A60");
        return new Pic().Add(depth.Outline(2.6, SoftInk), 0, 0).Add(Canes(canes), 0, 0)
            .Dyed(static colour => Pal.Mix(colour, "#1E3C80", Pal.IsSnow(colour) ? 0.1 : 0.05));
    }

    /// <param name="canes">Where each stands, how high it is, and how far it leans for each unit of that.</param>
    static Pic Canes(params (double X, double Y, double High, double Lean)[] canes)
    {
        var p = new Pic();
        foreach (var (x, y, high, lean) in canes.OrderBy(static cane => cane.Y))
        {
            P On(double t) => new(x + lean * high * t * t, y - high * t);
            const int joints = 6;
            for (int i = 0; i < joints; i++) p.Rod(On((double)i / joints), On((i + 1.0) / joints), 10 - 0.8 * i, Cane);
            for (int i = 1; i < joints; i++) p.Line(G.Line(On((double)i / joints) - new P(5, 0), On((double)i / joints) + new P(5, 0)), Cane.Deep, 3);
            foreach (var (t, side, size) in new[] { (0.6, -1, 0.9), (0.74, 1, 1.05), (0.9, -1, 1.1), (1, 1, 1.05) }) Leaves(On(t), side, size * (0.7 + high / 700));
            Sprouts(new(x, y + 3));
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

        // young ones hide where an old one comes out of the ground
        void Sprouts(P at)
        {
            foreach (double turn in new[] { -1.2, 1.1, -0.5, 0.4 })
            {
                P d = new P(Math.Sin(turn), -Math.Cos(turn)) * 25, n = new P(-d.Y, d.X) * 0.2;
                p.Two(G.Round(0.7, at, at + d * 0.45 + n, at + d, at + d * 0.45 - n), Blade, 3);
            }
        }

        void Leaves(P at, int side, double size)
        {
            foreach (var (turn, far) in new[] { (-0.5, 40.0), (0.1, 48), (0.7, 40) })
            {
                P d = new P(side * Math.Cos(turn), Math.Sin(turn)) * (far * size), n = new P(-d.Y, d.X) * 0.17;
                p.Two(G.Round(0.7, at, at + d * 0.45 + n, at + d, at + d * 0.45 - n), Blade, 3);
            }
            // a little snow lies on the topmost
            if (side < 0) return;
            P tip = at + new P(side * 20, -9) * size;
            p.Fill(G.Blob(tip + new P(-15, 3) * size, tip + new P(-7, -6) * size, tip + new P(8, -6) * size, tip + new P(16, 4) * size, tip + new P(2, 2) * size), Pal.Snow.Light);
        }
    }

    /// <summary>The rock from which Warmwater's water comes. Its pools lie in the ground before it, and somebody's wishes float in them.</summary>
    static Pic Wellspring()
    {
        var p = new Pic().Add(Still(Boulders((-66, 4, 0.7), (-22, -8, 1.05), (34, -6, 0.9), (74, 6, 0.56))), 0, 0);
        Afloat(p, [new(-54, 50), new(26, 154), new(-118, 240)]);
        return Steaming(p, new P(10, 36));
    }
}
