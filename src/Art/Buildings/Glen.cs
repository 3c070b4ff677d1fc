namespace Brindlemoor.Art;

/// <summary>Kindle's meadow: snow ends on one edge, the first grass behind it is white with frost, and beside the fire it is summer.</summary>
public sealed partial class Ground
{
    Pic Glen()
    {
        const double rx = 600, ry = 400;
        var p = new Pic(2.7 * rx, 2.6 * ry);
        P mid = new(p.W / 2, p.H / 2), fire = mid + new P(0, 66);
        P At(double turn, double far) => mid + new P(Math.Cos(turn) * rx * far, Math.Sin(turn) * ry * far);
        double Reach(double turn) => 0.97 + 0.035 * Math.Sin(2 * turn + 1) + 0.03 * Math.Sin(3 * turn + 0.4);
        string Ring(double far, double wide, int seed, double more = 0) =>
            G.Poly([.. Open(At, turn => Reach(turn) * far, wide, seed).Select(q => q + new P((q - mid).X / rx, 0.7 * (q - mid).Y / ry) * more)]);
        string edge = Ring(1, 104, 0);
        const string frost = "#DDEFE8";
        var meadow = new Pic().Fill(G.Rect(0, 0, p.W, p.H), "#82BC74")
            .Fill(G.Ellipse(fire.X, fire.Y, 470, 292), Defs.Radial((0, "#E0E484", 1), (0.5, "#C3D974", 1), (0.76, "#9CC970", 0.75), (1, "#82BC74", 0)), solid: false)
            .Fill(G.Rect(0, 0, p.W, p.H), Defs.Around(mid, rx, ry, (0.62, frost, 0), (0.78, frost, 0.28), (0.9, frost, 0.7), (1, frost, 0.95)), solid: false);
        // last year's grass is still darker, and the new one comes up beside it
        foreach (var (turn, far, size) in new[] { (0.62, 0.7, 150.0), (1.75, 0.68, 190), (2.75, 0.72, 130), (3.7, 0.64, 160), (5.3, 0.62, 170) })
            meadow.Fill(Rough(At(turn, far), size, size * 0.36, turn), "#5FA968", 0.42).Fill(Rough(At(turn + 0.34, far - 0.04), size * 0.66, size * 0.24, turn + 2), "#D2E884", 0.5);
        for (int i = 0; i < 30; i++)
            if (At(0.4 + i / 5 * 1.05, 0.7) + new P(110 * (Chance(i + 2600) - 0.5), 50 * (Chance(i + 2640) - 0.5)) is var bloom)
                meadow.Fill(G.Ellipse(bloom.X, bloom.Y + 4, 6, 3), "#4E9460", 0.6).Fill(G.Ellipse(bloom.X, bloom.Y, 6, 5), i / 5 % 2 == 0 ? "#FFFFFF" : "#FFD84E")
                    .Fill(G.Circle(bloom.X, bloom.Y, 2), "#F7912F");
        for (int i = 0; i < 12; i++) Tuft(meadow, At(i * 2.4, 0.5 + 0.42 * Math.Sqrt(Chance(i + 1240))), 0.6 + 0.4 * Chance(i + 1280), "#6AAE7C");
        p.Fill(Ring(1, 104, 0, 12), Lip).Fill(edge, "#A9C2EE").Clipped(new Pic().Clipped(meadow, 0, 0, Ring(1, 104, 0, -2)), 2, 9, edge);
        // where it lay deepest some of it is left
        foreach (var (turn, far, size) in new[] { (0.26, 0.74, 30.0), (1.1, 0.76, 34), (2.3, 0.74, 26), (3.3, 0.74, 34), (4.22, 0.7, 28), (5.1, 0.7, 36),
            (5.7, 0.74, 28) }) Left(p, At(turn, far), size);
        return p;
    }

    /// <summary>The outline of what lies open between round cushions of snow, no two of a size, which stand side by side along its rim.</summary>
    IEnumerable<P> Open(Func<double, double, P> at, Func<double, double> reach, double wide, int seed)
    {
        List<(P At, double Half)> cushions = [];
        for (double turn = 0; turn < Math.Tau - 0.1;)
        {
            double half = wide * (0.55 + 0.95 * Chance(cushions.Count * 7 + seed + 2100));
            cushions.Add((at(turn, reach(turn)), half));
            P next = at(turn + 0.01, reach(turn)) - at(turn, reach(turn));
            turn += 0.01 * 1.24 * half / new P(next.X, next.Y / 0.62).Length;
        }
        const int steps = 720, soft = 7;
        double[] far = [.. Enumerable.Range(0, steps).Select(i => Math.Tau * i / steps).Select(Nearest)];
        // the notches between them have thawed wider
        return Enumerable.Range(0, steps).Select(i => at(Math.Tau * i / steps, Enumerable.Range(i - soft, 2 * soft + 1).Average(k => far[(k + steps) % steps])));

        double Nearest(double turn)
        {
            double far = reach(turn) * 1.02;
            while (cushions.Exists(one => new P(at(turn, far).X - one.At.X, (at(turn, far).Y - one.At.Y) / 0.62).Length < one.Half)) far -= 0.001;
            return far;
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
