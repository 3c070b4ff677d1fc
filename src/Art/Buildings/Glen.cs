namespace Brindlemoor.Art;

/// <summary>Kindle's meadow: snow ends on one edge, the first grass behind it is still dark, and beside the fire it is summer.</summary>
public sealed partial class Ground
{
    Pic Glen()
    {
        const double rx = 600, ry = 400;
        var p = new Pic(2.7 * rx, 2.6 * ry);
        P mid = new(p.W / 2, p.H / 2), fire = mid + new P(0, 66);
        P At(double turn, double far) => mid + new P(Math.Cos(turn) * rx * far, Math.Sin(turn) * ry * far);
        double Reach(double turn) => 0.97 + 0.035 * Math.Sin(2 * turn + 1) + 0.03 * Math.Sin(3 * turn + 0.4);
        const string cool = "#4C9A6C";
        var meadow = new Pic().Fill(G.Rect(0, 0, p.W, p.H), "#82BC74")
            .Fill(G.Ellipse(fire.X, fire.Y, 470, 292), Defs.Radial((0, "#E0E484", 1), (0.5, "#C3D974", 1), (0.76, "#9CC970", 0.75), (1, "#82BC74", 0)), solid: false)
            .Fill(G.Rect(0, 0, p.W, p.H), Defs.Around(mid, rx, ry, (0.66, cool, 0), (0.86, cool, 0.34), (1, cool, 0.5)), solid: false);
        // last year's grass is still darker, and the new one comes up beside it
        foreach (var (turn, far, size) in new[] { (0.62, 0.7, 150.0), (1.75, 0.68, 190), (2.75, 0.72, 130), (3.7, 0.64, 160), (5.3, 0.62, 170) })
            meadow.Fill(Rough(At(turn, far), size, size * 0.36, turn), "#5FA968", 0.42).Fill(Rough(At(turn + 0.34, far - 0.04), size * 0.66, size * 0.24, turn + 2), "#D2E884", 0.5);
        for (int i = 0; i < 30; i++)
            if (At(0.4 + i / 5 * 1.05, 0.7) + new P(110 * (Chance(i + 2600) - 0.5), 50 * (Chance(i + 2640) - 0.5)) is var bloom)
                meadow.Fill(G.Ellipse(bloom.X, bloom.Y + 4, 6, 3), "#4E9460", 0.6).Fill(G.Ellipse(bloom.X, bloom.Y, 6, 5), i / 5 % 2 == 0 ? "#FFFFFF" : "#FFD84E")
                    .Fill(G.Circle(bloom.X, bloom.Y, 2), "#F7912F");
        for (int i = 0; i < 12; i++) Tuft(meadow, At(i * 2.4, 0.5 + 0.42 * Math.Sqrt(Chance(i + 1240))), 0.6 + 0.4 * Chance(i + 1280), "#6AAE7C");
        var melt = Melted(mid, rx, ry, turn => 0.95 * Reach(turn));
        // a spot of snow right beside the road to the north would be a hole in the grass
        melt = melt with { Bare = Filled(melt.Bare) };
        Soaked(p, melt);
        Thawing(p, melt, meadow, "#6FA878");
        // where it lay deepest some of it is left
        foreach (var (turn, far, size) in new[] { (0.26, 0.74, 30.0), (1.1, 0.76, 34), (2.3, 0.74, 26), (3.3, 0.74, 34), (4.22, 0.7, 28), (5.1, 0.7, 36),
            (5.7, 0.74, 28) }) Left(p, At(turn, far), size);
        return p;

        static Func<P, double> Filled(Func<P, double> bare) => q => Math.Max(bare(q), 50 - (q - new P(-46, -352)).Length);
    }

    /// <summary>A soft cushion of snow with a small one beside it.</summary>
    void Left(Pic p, P at, double size)
    {
        foreach (var (x, y, k) in new[] { (1.5, 0.16, 0.42), (0.0, 0.0, 1.0) })
        {
            P q = at + new P(x, y) * size;
            string heap = G.Blob(q + new P(-size * k, 0), q + new P(-0.6 * size * k, -0.34 * size * k), q + new P(0.1 * size * k, -0.42 * size * k),
                q + new P(0.8 * size * k, -0.22 * size * k), q + new P(size * k, 0.06 * size * k), q + new P(0.4 * size * k, 0.3 * size * k),
                q + new P(-0.5 * size * k, 0.28 * size * k));
            p.Fill(G.Ellipse(q.X + 3, q.Y + 0.2 * size * k, size * k * 1.06, size * k * 0.34), "#4E8E84", 0.28, solid: false).Fill(heap, "#B4CBEE").Shifted(heap, -1, -0.1 * size * k - 2, "#FFFFFF");
        }
    }
}
