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
        const string cool = "#3C9084";
        var meadow = new Pic().Fill(G.Rect(0, 0, p.W, p.H), "#82BC74")
            .Fill(G.Ellipse(fire.X, fire.Y, 570, 372), Defs.Radial((0.36, "#FBEE98", 1), (0.5, "#E2E47C", 1), (0.66, "#BCD970", 1), (0.84, "#94C872", 0.8), (1, "#7CBC78", 0)), solid: false)
            .Fill(G.Rect(0, 0, p.W, p.H), Defs.Around(mid, rx, ry, (0.6, cool, 0), (0.8, cool, 0.3), (0.94, cool, 0.55), (1, cool, 0.64)), solid: false);
        // last year's grass is still darker, and the new one comes up beside it
        foreach (var (turn, far, size) in new[] { (0.62, 0.7, 150.0), (1.75, 0.68, 190), (2.75, 0.72, 130), (3.7, 0.64, 160), (5.3, 0.62, 170) })
        {
            Soft(At(turn, far), size * 1.2, "#3F9468", 0.6);
            Soft(At(turn + 0.34, far - 0.1), size, "#E8F08C", 0.6);
        }
        Blades(meadow, At);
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

        // no patch has an edge
        void Soft(P at, double size, string colour, double strong) =>
            meadow.Fill(G.Ellipse(at.X, at.Y, size, size * 0.4), Defs.Radial((0, colour, strong), (0.5, colour, 0.6 * strong), (1, colour, 0)), solid: false);

        static Func<P, double> Filled(Func<P, double> bare) => q => Math.Max(bare(q), 50 - (q - new P(-46, -352)).Length);
    }

    /// <summary>The wind has combed the grass around the fire: short strokes, golden near it and cool where they end.</summary>
    void Blades(Pic meadow, Func<double, double, P> at)
    {
        for (int i = 0; i < 150; i++)
        {
            double turn = 2.4 * i, far = 0.42 + 0.5 * Halton(i + 4, 3), length = (0.03 + 0.05 * Chance(i + 3900)) / far;
            string stroke = G.Curve([.. Enumerable.Range(0, 4).Select(k => at(turn + length * k / 3, far + 0.006 * k))]);
            meadow.Line(stroke, i % 3 == 0 ? Pal.Mix("#5FAC5C", "#2F8078", far) : Pal.Mix("#F8F4A4", "#8CD088", far), 4, 0.5);
        }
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
