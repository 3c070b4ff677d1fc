namespace Brindlemoor.Art;

/// <summary>The carpet of the great stairs goes on over the snow, to the place where both sides meet.</summary>
public sealed partial class Ground
{
    /// <summary>Half its width before the fire, where the steps begin, and at its end: it is one cloth, and as broad everywhere.</summary>
    const double Farthest = 42, Carpet = 46, Nearest = 54;

    /// <summary>How broad its border is, as a share of its half.</summary>
    const double Hem = 0.15;

    /// <summary>The gold of its hem, and of what is woven into it.</summary>
    const string Gilt = "#F6D48E";

    /// <summary>Between the walls of their children: as large as a table at which both sides would have room.</summary>
    static P Truce => SnowWar - new P(0, 36);

    /// <param name="foot">Of the lowest step.</param>
    void Runner(Pic p, P mid, double foot)
    {
        const int rows = 22;
        Meetingplace(p, Truce + mid);
        double end = Truce.Y - 34;
        P[] way = [.. Enumerable.Range(0, rows + 1).Select(static i => (double)i / rows)
            .Select(t => mid + new P(Truce.X * t + 5 * Math.Sin(6 * t), foot - 4 + (end - foot + 4) * t))];
        double Half(int i) => (Carpet + (Nearest - Carpet) * i / rows) * (1 + Hem);
        string Between(double aside, double down, int to = rows) =>
            G.Poly([.. way.Take(to + 1).Select((q, i) => q + new P(-Half(i) - aside, down)),
                .. way.Take(to + 1).Select((q, i) => q + new P(Half(i) + aside, down)).Reverse()]);
        p.Fill(Between(2, 6), Pal.Mix(_land.Clear, "#33468C", 0.7));
        Tassels(p, way[^1], Half(rows));
        Weave(p, way, Carpet, Nearest);
        // the rock throws its shade on it
        if (!_isByNight) p.Fill(Between(0, 0), Defs.Along(way[0], way[8], (0, "#2B2458", 0.2), (0.5, "#2B2458", 0.1), (1, "#2B2458", 0)), solid: false);
        Drifted(p, way[..(rows - 3)], Half);
    }

    /// <summary>A small stage of the same stones as the square around the fire, red on the one side and blue on the other.</summary>
    void Meetingplace(Pic p, P at)
    {
        P Q(double turn, double far) => at + new P(Math.Cos(turn) * 132, Math.Sin(turn) * 80)
            * (far * Math.Cos(Math.Tau / 16) / Math.Cos(turn % (Math.Tau / 8) - Math.Tau / 16));
        string Stage(double far, double down) => G.Poly([.. Enumerable.Range(0, 8).Select(i => Q(Math.Tau * i / 8, far) + new P(0, down))]);
        p.Fill(Stage(1.08, 14), Pal.Ink, 0.16).Line(Stage(1, 8), Art.Land.SoftInk, 6).Line(Stage(1, 0), Art.Land.SoftInk, 6)
            .Fill(Stage(1, 8), "#82779E").Fill(Stage(1, 0), "#B8A3AE");
        foreach (var (inner, outer, count) in new[] { (0, 0.5, 8), (0.54, 0.97, 16) })
            for (int i = 0; i < count; i++)
                if (Math.Tau * (i + 0.04) / count is var from && Math.Tau * (i + 0.96) / count is var to)
                    p.Fill(G.Poly(Q(from, inner), Q(to, inner), Q(to, outer), Q(from, outer)),
                        Pal.Mix(i % 2 == 0 ? "#FFF8EE" : "#F2E6E2", Math.Cos((from + to) / 2) < 0 ? "#F4A79C" : "#A4C6FA", inner > 0 ? 0.5 : 0.1));
        // by night it is as pale as the snow around
        if (_isByNight) p.Add(new Pic { Shines = true }.Fill(Stage(1, 0), "#1E2140"), 0, 0);
        Star(p, at + new P(0, 24));
    }

    /// <summary>Laid into its paving before the carpet's end: half of its rays are red and half are blue.</summary>
    void Star(Pic p, P at)
    {
        P Q(double turn, double far) => at + new P(Math.Cos(turn) * 82, Math.Sin(turn) * 46) * far;
        string Shown(string colour) => _isByNight ? Pal.Mix("#000000", colour, 0.4) : colour;
        var star = new Pic { Shines = _isByNight }.Line(G.Ellipse(at.X, at.Y, 52, 29), Shown(Gilt), 6);
        foreach (int i in new[] { 1, 3, 5, 7, 0, 2, 4, 6 })
            foreach (int side in new[] { -1, 1 })
                if (Math.Tau * i / 8 is var turn && Q(turn + side * Math.Tau / 16, 0.34) is var notch && Q(turn, i % 2 == 0 ? 1 : 0.72) is var tip)
                {
                    Tone dye = (notch.X + 0.01 * tip.X) < 1.01 * at.X ? Scarlet : Azure;
                    star.Fill(G.Poly(at, notch, tip), Shown(side > 0 ? dye.Base : dye.Light));
                }
        p.Add(star.Fill(G.Ellipse(at.X, at.Y, 10, 6), Shown(Gilt)), 0, 0);
    }

    /// <summary>Gold threads at its end, each half as long as a shoe.</summary>
    static void Tassels(Pic p, P end, double half)
    {
        const int threads = 13;
        for (int i = 0; i < threads; i++)
            if (end + new P((2 * (i + 0.5) / threads - 1) * half, 0) is var at)
                p.Line(G.Line(at, at + new P(2 * Math.Sin(i * 2.4), 12)), "#A87A48", 7).Line(G.Line(at, at + new P(2 * Math.Sin(i * 2.4), 10)), Gilt, 4.6);
    }

    /// <summary>Snow has been swept to both sides, and here and there it has come back over the edge.</summary>
    void Drifted(Pic p, P[] way, Func<int, double> half)
    {
        foreach (int side in new[] { -1, 1 })
            if (way.Select((q, i) => q + new P(side * half(i) * 1.08, 0)).ToArray() is var edge)
                foreach (var (down, more, colour) in new[] { (6, 3, Pal.Mix(_land.Clear, Shaded, 0.6)), (0, 0, "#FFFFFF") })
                    p.Fill(Strip(edge, (q, far) => (more + 6 * (1 + 0.9 * Wave(far / 96, 3 + side))) * Thin(q), new(side * down / 2.0, down)), colour);

        // it begins and ends as thin as it is blown there
        double Thin(P q) => Math.Sin(Math.PI * Math.Clamp((q.Y - way[0].Y) / (way[^1].Y - way[0].Y), 0.06, 0.94));
    }

    /// <summary>Two cloths whose threads bite into each other.</summary>
    /// <param name="far">Half its width at the beginning of the way.</param>
    /// <param name="near">And at its end.</param>
    void Weave(Pic p, P[] way, double far, double near)
    {
        int last = way.Length - 1;
        double Half(int i) => far + (near - far) * i / last;
        P[] seam = [.. way.Select((q, i) => q + new P(Half(i) * (i % 2 == 0 ? 0.09 : -0.09), 0))];
        string Strip(Func<int, double> from, Func<int, double> to) =>
            G.Poly([.. way.Select((q, i) => q + new P(from(i), 0)), .. way.Select((q, i) => q + new P(to(i), 0)).Reverse()]);
        p.Fill(Strip(i => -Half(i) * (1 + Hem), i => Half(i) * (1 + Hem)), Gilt);
        var lit = new Pic { Shines = true };
        foreach (var (side, dye) in new[] { (-1, Scarlet), (1, Azure) })
        {
            string cloth = G.Poly([.. way.Select((q, i) => q + new P(side * Half(i), 0)), .. seam.Reverse()]);
            p.Fill(cloth, dye.Base);
            lit.Fill(cloth, Pal.Mix("#000000", dye.Base, 0.5));
            for (int i = 3; i < last; i += 5)
            {
                string sign = Sign(side, way[i] + new P(side * Half(i) * 0.54, 0), Half(i) / 56);
                p.Fill(sign, Gilt);
                lit.Fill(sign, Pal.Mix("#000000", Gilt, 0.55));
            }
        }
        p.Line(G.Line(seam), Gilt, 3);
        if (_isByNight) p.Add(lit.Line(G.Line(seam), Pal.Mix("#000000", Gilt, 0.55), 3), 0, 0);
    }

    /// <summary>Each side has woven its own into its half: the same as on its banner. It is seen at a slant.</summary>
    static string Sign(int side, P at, double size) => side > 0
        ? G.Ellipse(at.X, at.Y, 9 * size, 6 * size) : G.Poly(at - new P(10.5 * size, 0), at - new P(0, 7 * size), at + new P(10.5 * size, 0), at + new P(0, 7 * size));
}
