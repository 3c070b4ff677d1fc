namespace Brindlemoor.Art;

/// <summary>The carpet of the great stairs, and the place farther down where both sides meet.</summary>
public sealed partial class Ground
{
    /// <summary>Half its width before the fire and at its end: the nearer, the broader.</summary>
    const double Farthest = 38, Nearest = 76;
    /// <summary>The same so far below the middle of the square.</summary>
    static double Broad(double down) => Farthest + (Nearest - Farthest) * Math.Pow(Math.Clamp((down - 40) / (Truce.Y - 74), 0, 1), 1.3);

    /// <summary>How broad its border is, as a share of its half.</summary>
    const double Hem = 0.15;

    /// <summary>The gold of its hem, and of what is woven into it.</summary>
    const string Gilt = "#F6D48E";

    /// <summary>Between the walls of their children: as large as a table at which both sides would have room.</summary>
    static P Truce => SnowWar - new P(0, 36);

    /// <summary>Feet and the sun have taken some of it: beside the castle, its fire and the flags all else is quiet.</summary>
    static Tone Faded(Tone dye) => Pal.Mix(dye, dye == Scarlet ? Rosy : Haze, 0.25);

    /// <param name="foot">Of the lowest step.</param>
    void Runner(Pic p, P mid, double foot)
    {
        const int rows = 7;
        Star(p, Truce + mid + new P(0, 16));
        // by night the lamps beside the stairs find the stones below them
        if (_isByNight && mid + new P(0, foot + 110) is var lit)
            p.Add(new Pic { Shines = true }.Fill(G.Ellipse(lit.X, lit.Y, 260, 170), Defs.Radial((0, "#FF9C48", 0.34), (0.5, "#FF9040", 0.2), (1, "#FF8438", 0)),
                solid: false), 0, 0);
        // it lies on the stones before the lowest step, and there it ends: more of it would be trodden to rags
        double from = foot + Bowed(GreatSteps, 0) - 6;
        P[] way = [.. Enumerable.Range(0, rows + 1).Select(i => mid + new P(0, from + 92.0 * i / rows))];
        double Half(P q) => Broad(q.Y - mid.Y) * (1 + Hem);
        string Between(double left, double right, double down) =>
            G.Poly([.. way.Select(q => q + new P(-Half(q) - left, down)), .. way.Select(q => q + new P(Half(q) + right, down)).Reverse()]);
        // it is as thick as a hand, and its shade falls to the right
        p.Fill(Between(-4, 9, 7), Pal.Ink, 0.34).Fill(Between(1, 3, 5), Pal.Mix(Pal.Ink, "#5A4A8C", 0.5));
        Weave(p, mid, way);
        Tassels(p, way[^1], Half(way[^1]));
        foreach (double t in new[] { 0.34, 0.58 })
            foreach (int side in new[] { -1, 1 })
                if (P.Mix(Parting[0], Parting[^1], t) is var at) Footlight(p, mid + at + new P(side * (Strolled(at) + 2), 0));
    }

    /// <summary>A candle in a bowl, as low as a boot: whoever comes up by night sees where the way ends.</summary>
    void Footlight(Pic p, P at)
    {
        string Bowl(double half, double top, double foot) =>
            G.Round(0.5, at + new P(-half, top), at + new P(half, top), at + new P(half - 4, foot), at + new P(4 - half, foot));
        if (_isByNight)
            p.Add(new Pic { Shines = true }.Fill(G.Ellipse(at.X, at.Y - 4, 64, 42),
                Defs.Radial((0, "#FFC068", 0.8), (0.4, "#FFA440", 0.4), (1, "#FF8A2C", 0)), solid: false), 0, 0);
        p.Fill(G.Ellipse(at.X + 5, at.Y + 4, 13, 6), Pal.Ink, 0.3).Fill(Bowl(11, -10, 5), Pal.Ink).Fill(Bowl(8, -8, 3), "#C99A5E")
            .Add(new Pic { Shines = true }.Fill(G.Ellipse(at.X, at.Y - 11, 8, 5), "#FFC860").Fill(G.Ellipse(at.X, at.Y - 13, 4, 6), "#FFF2C0"), 0, 0);
    }

    /// <summary>Laid into its paving: half of its rays are red and half are blue.</summary>
    void Star(Pic p, P at)
    {
        P Q(double turn, double far) => at + new P(Math.Cos(turn) * 82, Math.Sin(turn) * 46) * far;
        string Shown(string colour) => _isByNight ? Pal.Mix("#000000", colour, 0.94) : colour;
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

    /// <summary>A short fringe, which both sides comb every morning, ends it.</summary>
    void Tassels(Pic p, P end, double half)
    {
        const int threads = 24;
        const double length = 13;
        string Shown(string colour) => _isByNight ? Pal.Mix("#000000", colour, 0.36) : colour;
        string Band(double top, double foot) => G.Poly(end + new P(-half, top), end + new P(half, top), end + new P(half + 1, foot), end + new P(-half - 1, foot));
        p.Fill(Band(0, length + 5), Pal.Ink, 0.3);
        var fringe = new Pic { Shines = _isByNight }.Fill(Band(-6, length), Shown(Gilt));
        for (int i = 1; i < threads; i++)
            if (end + new P(half * (2.0 * i / threads - 1), 0) is var gap) fringe.Line(G.Line(gap, gap + new P(0, length)), Shown("#B98A5C"), 2.4);
        p.Add(fringe, 0, 0);
    }

    /// <summary>Two cloths whose threads bite into each other.</summary>
    void Weave(Pic p, P mid, P[] way)
    {
        int last = way.Length - 1;
        double Half(int i) => Broad(way[i].Y - mid.Y);
        // by night it lies in the light of the furnace, of the torch, and of the small lamps between them
        string Found(string colour) => Defs.Along(mid + new P(0, 40), mid + new P(0, Truce.Y),
            [.. new[] { (0, 0.6), (0.3, 0.56), (0.5, 0.5), (0.66, 0.4), (0.82, 0.36), (1, 0.46) }
                .Select(one => (one.Item1, Pal.Mix("#000000", colour, one.Item2), 1.0))]);
        P[] seam = [.. way.Select((q, i) => q + new P(Half(i) * (i % 2 == 0 ? 0.09 : -0.09), 0))];
        string Strip(Func<int, double> from, Func<int, double> to) =>
            G.Poly([.. way.Select((q, i) => q + new P(from(i), 0)), .. way.Select((q, i) => q + new P(to(i), 0)).Reverse()]);
        p.Fill(Strip(i => -Half(i) * (1 + Hem), i => Half(i) * (1 + Hem)), Gilt);
        var lit = new Pic { Shines = true };
        foreach (var (side, dye) in new[] { (-1, Scarlet), (1, Azure) })
        {
            string cloth = G.Poly([.. way.Select((q, i) => q + new P(side * Half(i), 0)), .. seam.Reverse()]);
            p.Fill(cloth, Faded(dye).Base);
            lit.Fill(cloth, Found(dye.Base));
            for (int i = 3; i < last; i += 5)
            {
                string sign = Sign(side, way[i] + new P(side * Half(i) * 0.54, 0), Half(i) / 56);
                p.Fill(sign, Gilt);
                lit.Fill(sign, Found(Gilt));
            }
        }
        p.Line(G.Line(seam), Gilt, 3);
        if (_isByNight) p.Add(lit.Line(G.Line(seam), Found(Gilt), 3), 0, 0);
    }

    /// <summary>Each side has woven its own into its half: the same as on its banner. It is seen at a slant.</summary>
    static string Sign(int side, P at, double size) => side > 0
        ? G.Ellipse(at.X, at.Y, 9 * size, 6 * size) : G.Poly(at - new P(10.5 * size, 0), at - new P(0, 7 * size), at + new P(10.5 * size, 0), at + new P(0, 7 * size));
}
