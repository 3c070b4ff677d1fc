namespace Brindlemoor.Art;

/// <summary>The carpet of the great stairs goes on over the snow, towards those who fight about it.</summary>
public sealed partial class Ground
{
    /// <summary>Half its width where the steps begin, and how much broader it is on each step towards whoever looks.</summary>
    const double Carpet = 44, Flare = 8;

    /// <summary>Half its width before the fire, and at its end: it lies on the ground, and doesn't hang there.</summary>
    const double Farthest = 32, Nearest = 132;

    /// <summary>How broad its border is, as a share of its half.</summary>
    const double Hem = 0.15;

    /// <summary>The gold of its hem, and of what is woven into it.</summary>
    const string Gilt = "#F6D48E";

    /// <param name="foot">Of the lowest step.</param>
    void Runner(Pic p, P mid, double foot)
    {
        const int rows = 28;
        const double half = Carpet + Flare * GreatSteps, nearer = 1.055;
        double end = SnowWar.Y - 92;
        // whatever is farther away lies closer together
        P[] way = [.. Enumerable.Range(0, rows + 1).Select(static i => (Math.Pow(nearer, i) - 1) / (Math.Pow(nearer, rows) - 1))
            .Select(t => mid + new P(10 * Math.Sin(5 * t) * t, foot - 4 + (end - foot + 4) * t))];
        double Half(int i) => (half + (Nearest - half) * (way[i].Y - way[0].Y) / (way[^1].Y - way[0].Y)) * (1 + Hem);
        string Between(double aside, double down) => G.Poly([.. way.Select((q, i) => q + new P(-Half(i) - aside, down)), .. way.Select((q, i) => q + new P(Half(i) + aside, down)).Reverse()]);
        // many feet have pressed the snow beside it
        foreach (var (aside, strong) in new[] { (30.0, 0.3), (17, 0.4) }) p.Fill(Between(aside, 8), Pal.Mix(_land.Clear, "#5470BE", 0.4), strong);
        p.Fill(Between(4, 9), Pal.Mix(_land.Clear, "#33468C", 0.8));
        Tassels(p, way[^1], Half(rows));
        Weave(p, way, half, Nearest, 16);
        Folds(p, way, Half);
        // the rock throws its shade on it
        if (!_isByNight) p.Fill(Between(0, 0), Defs.Along(way[0], way[12], (0, "#2B2458", 0.4), (0.4, "#2B2458", 0.2), (1, "#2B2458", 0)), solid: false);
        Drifted(p, way, Half);
    }

    /// <summary>The ground below is not even: each fold has a back in the light and a hollow behind it.</summary>
    static void Folds(Pic p, P[] way, Func<int, double> half)
    {
        foreach (int i in new[] { 3, 8, 14, 20, 25 })
        {
            double wide = half(i), deep = 0.2 * wide;
            P On(double across, double down) => way[i] + new P(across * wide, down + 0.09 * wide * (1 - across * across) + 0.03 * wide * Math.Sin(4 * across + i));
            double[] sides = [-1, -0.6, -0.2, 0.2, 0.6, 1];
            string Band(double from, double to) => G.Poly([.. sides.Select(across => On(across, from)), .. sides.Reverse().Select(across => On(across, to))]);
            P top = way[i];
            p.Fill(Band(-deep, 0), Defs.Along(top - new P(0, deep), top + new P(0, 0.1 * wide), (0, "#FFFFFF", 0), (1, "#FFFFFF", 0.42)), solid: false)
                .Fill(Band(0, 1.2 * deep), Defs.Along(top, top + new P(0, 1.3 * deep), (0, "#2B1E50", 0.5), (1, "#2B1E50", 0)), solid: false);
        }
    }

    /// <summary>Gold threads at its end, each half as long as a shoe.</summary>
    static void Tassels(Pic p, P end, double half)
    {
        const int threads = 23;
        for (int i = 0; i < threads; i++)
            if (end + new P((2 * (i + 0.5) / threads - 1) * half, 0) is var at)
                p.Line(G.Line(at, at + new P(3 * Math.Sin(i * 2.4), 19)), "#A87A48", 9).Line(G.Line(at, at + new P(3 * Math.Sin(i * 2.4), 16)), Gilt, 6);
    }

    /// <summary>Snow has been swept to both sides, and here and there it has come back over the edge.</summary>
    void Drifted(Pic p, P[] way, Func<int, double> half)
    {
        foreach (int side in new[] { -1, 1 })
            if (way.Select((q, i) => q + new P(side * half(i) * 1.05, 0)).ToArray() is var edge)
                foreach (var (down, more, colour) in new[] { (7, 3, Pal.Mix(_land.Clear, Shaded, 0.75)), (0, 0, "#FFFFFF") })
                    p.Fill(Strip(edge,
                        (q, far) => more + 0.075 * half(Array.FindIndex(way, row => row.Y >= q.Y - 1) is >= 0 and var row
                            ? row : way.Length - 1) * (1 + 1.1 * Wave(far / 96, 3 + side)),
                        new(side * down / 2.0, down)),
                        colour);
    }

    /// <summary>Two cloths whose threads bite into each other: where one side has pulled harder, the seam has moved.</summary>
    /// <param name="far">Half its width at the beginning of the way.</param>
    /// <param name="near">And at its end.</param>
    /// <param name="pull">So far from the middle at most.</param>
    void Weave(Pic p, P[] way, double far, double near, double pull)
    {
        int last = way.Length - 1;
        double Half(int i) => far + (near - far) * (way[i].Y - way[0].Y) / (way[last].Y - way[0].Y);
        P[] seam = [.. way.Select((q, i) => q + new P(pull * Math.Sin((double)i / last * Math.Tau) + Half(i) * (i % 2 == 0 ? 0.14 : -0.14), 0))];
        string Strip(Func<int, double> from, Func<int, double> to) => G.Poly([.. way.Select((q, i) => q + new P(from(i), 0)), .. way.Select((q, i) => q + new P(to(i), 0)).Reverse()]);
        p.Fill(Strip(i => -Half(i) * (1 + Hem), i => Half(i) * (1 + Hem)), Gilt);
        var lit = new Pic { Shines = true };
        foreach (var (side, dye) in new[] { (-1, Scarlet), (1, Azure) })
        {
            string cloth = G.Poly([.. way.Select((q, i) => q + new P(side * Half(i), 0)), .. seam.Reverse()]);
            p.Fill(cloth, dye.Base).Fill(Strip(i => side * Half(i), i => side * Half(i) * 0.9), dye.Shade);
            lit.Fill(cloth, Pal.Mix("#000000", dye.Base, 0.5));
            for (int i = 2; i < last; i += 4)
            {
                string sign = Sign(side, way[i] + new P(side * Half(i) * 0.58, 0), Half(i) / 56);
                p.Fill(sign, Gilt);
                lit.Fill(sign, Pal.Mix("#000000", Gilt, 0.55));
            }
        }
        p.Line(G.Line(seam), Gilt, 4);
        if (_isByNight) p.Add(lit.Line(G.Line(seam), Pal.Mix("#000000", Gilt, 0.55), 4), 0, 0);
    }

    /// <summary>Each side has woven its own into its half: the same as on its banner. It is seen at a slant.</summary>
    static string Sign(int side, P at, double size) => side > 0
        ? G.Ellipse(at.X, at.Y, 9 * size, 6 * size) : G.Poly(at - new P(10.5 * size, 0), at - new P(0, 7 * size), at + new P(10.5 * size, 0), at + new P(0, 7 * size));
}
