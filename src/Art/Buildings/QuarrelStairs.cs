namespace Brindlemoor.Art;

/// <summary>Quarrel's great stairs come out towards whoever climbs them, between two walls that go down with them step by step.</summary>
public sealed partial class Ground
{
    const int GreatSteps = 5;

    /// <summary>So far the middle of a step lies before its ends.</summary>
    /// <param name="across">From -1 at its left end to 1 at its right one.</param>
    static double Bowed(double step, double across) => (9 + 5 * step) * (1 - across * across);

    /// <summary>Half the width of such stairs at a step, as a share of what they have room for.</summary>
    static double Flared(double step) => 0.8 + 0.056 * step;

    void GreatStairs(Pic p, P top, double wide)
    {
        const double high = Rise / GreatSteps;
        P On(double step, double across) => top + new P(wide * Flared(step) * across, step * high + Bowed(step, across));
        P[] Arc(double step, double from = -1, double to = 1) => [.. Enumerable.Range(0, 17).Select(i => On(step, from + (to - from) * i / 16))];
        string Between(double upper, double lower, double from = -1, double to = 1) => G.Poly([.. Arc(upper, from, to), .. Arc(lower, from, to).Reverse()]);
        P left = On(0, -1), right = On(0, 1);
        // the lowest throws its shade on the paving
        foreach (var (deep, strong) in new[] { (26.0, 0.12), (13, 0.2) })
            p.Fill(G.Poly([.. Arc(GreatSteps - 0.4), .. Arc(GreatSteps).Select(q => q + new P(0.4 * deep, deep)).Reverse()]), "#4A3A80", strong);
        p.Fill(G.Poly([left - new P(0, 18), right - new P(0, 18), .. Arc(0).Reverse()]), "#FFF4E6");
        for (int n = 0; n < GreatSteps; n++)
        {
            string tread = Pal.Mix("#FFF3E4", "#D9C6D8", 0.1 * n), front = Between(n + Tread, n + 1);
            p.Fill(front, Defs.Along(left, right, (0, "#C08C92", 1), (0.5, "#A5839E", 1), (1, "#8088BC", 1))).Fill(Between(n, n + Tread + 0.06), tread);
            // the step above lies in its own shade on this one
            p.Fill(Between(n, n + 0.16), "#6A4F86", 0.3).Line(G.Line(Arc(n + Tread)), "#FFFFFF", 3);
            foreach (double joint in new[] { -0.82, -0.5, 0.46, 0.78 })
                if (joint + 0.09 * (n % 2) is var at) p.Line(G.Line(On(n + Tread + 0.08, at), On(n + 0.97, at)), "#5E4878", 3, 0.5);
            // where nobody goes some has stayed
            if (n % 2 == 0 && (n % 4 == 0 ? 1 : -1) is var side)
                p.Fill(G.Blob([.. Arc(n + 0.1, side, side * 0.7), .. Arc(n + Tread - 0.06, side, side * 0.76).Reverse()]), "#FFFFFF");
        }
        // the wall in the west throws its shade on all of them
        p.Fill(G.Poly([.. Enumerable.Range(0, 2 * GreatSteps + 1).Select(i => On(i / 2.0, -1)), .. Enumerable.Range(0, 2 * GreatSteps + 1).Reverse()
            .Select(i => On(i / 2.0, -0.72))]), "#6A4F96", 0.24);
        // whoever comes home by night sees from afar where it goes to the fire
        if (_isByNight)
            p.Add(Enumerable.Range(0, GreatSteps).Aggregate(new Pic { Shines = true },
                (lit, n) => lit.Fill(Between(n, n + Tread), Pal.Mix("#8A5630", "#6A3C2C", (double)n / GreatSteps))
                .Line(G.Line(Arc(n + Tread)), "#C08850", 3)), 0, 0);
        foreach (int side in new[] { -1, 1 }) Cheek(p, On, side);
    }

    /// <summary>Each of its blocks is level, and lies lower than the one behind it.</summary>
    /// <param name="on">Where a step is, so far across.</param>
    void Cheek(Pic p, Func<double, double, P> on, int side)
    {
        const int blocks = 3;
        const double above = 30, half = 21, first = -0.7, length = (GreatSteps + 0.75 - first) / blocks;
        Tone stone = Pal.Mix(Pal.Mix(Pal.Stone, Rock, 0.4), side < 0 ? Pavers : Slates, 0.3);
        for (int n = 0; n < blocks; n++)
        {
            P back = on(first + n * length, side) + new P(side * half, -above), foot = on(first + (n + 1) * length, side) + new P(side * half, 0);
            double edge = back.Y + Tread * (foot.Y - back.Y - above), wide = half + 2 * n;
            string front = G.Poly(foot with { X = foot.X - wide, Y = edge }, foot with { X = foot.X + wide, Y = edge }, foot + new P(wide, 0), foot - new P(wide, 0)),
                top = G.Poly(back - new P(wide - 2, 0), back + new P(wide - 2, 0), foot with { X = foot.X + wide, Y = edge },
                    foot with { X = foot.X - wide, Y = edge });
            p.Line(front + top, Art.Land.SoftInk, 7).Fill(front, side < 0 ? stone.Base : stone.Shade)
                .Fill(G.Poly(foot with { X = foot.X + wide * 0.5, Y = edge }, foot with { X = foot.X + wide, Y = edge }, foot + new P(wide, 0),
                foot + new P(wide * 0.5, 0)), stone.Deep, 0.35)
                .Line(G.Line(foot + new P(-wide + 3, -16), foot + new P(wide - 3, -16)), stone.Deep, 3, 0.5);
            string Snow(double more, double down) => G.Round(0.6, back + new P(-wide - 2, 2), back + new P(0, -7), back + new P(wide + 2, 2),
                new P(foot.X + wide + 4, edge + 3 + down),
                new P(foot.X + wide * 0.4, edge + 9 + more + down), new P(foot.X - wide * 0.2, edge + 5 + down),
                    new P(foot.X - wide * 0.7, edge + 11 + more + down), new P(foot.X - wide - 4, edge + 3 + down));
            p.Fill(Snow(2 * n, 5), Pal.Mix(_land.Clear, Shaded, 0.8)).Fill(Snow(2 * n, 0), "#FFFFFF");
            if (_isByNight) p.Add(new Pic { Shines = true }.Fill(front, "#24202E").Fill(Snow(2 * n, 0), "#4C4460"), 0, 0);
        }
    }

    /// <summary>The carpet lies flat on each tread, rolls over its edge and hangs down to the next one.</summary>
    /// <param name="top">Of the uppermost step.</param>
    void Folded(Pic p, P mid, double top)
    {
        const double high = Rise / GreatSteps;
        double wide = Climbs().First(static climb => climb.Top.Length < 500).Wide;
        P Q(double x, double step) => mid + new P(x, top + step * high + Bowed(step, x / wide / Flared(step)));
        for (int n = 0; n < GreatSteps; n++)
        {
            double edge = n + Tread, half = Broad(top + edge * high), hem = half * (1 + Hem), rolled = hem + 4;
            // its shade breaks at the edge of the step as it does itself
            p.Fill(G.Poly(Q(hem - 4, n), Q(rolled + 13, n), Q(rolled + 17, edge), Q(rolled + 9, edge), Q(rolled + 9, n + 1), Q(hem - 4, n + 1)), Pal.Ink, 0.3);
            var cloth = new Pic { Shines = _isByNight };
            // by night the fire finds what lies, and not what hangs
            string Lies(string colour) => _isByNight ? Pal.Mix("#000000", colour, 0.46 - 0.04 * n) : colour;
            string Hangs(string colour) => _isByNight ? Pal.Mix("#000000", colour, 0.1) : colour;
            string Band(double from, double to, double upper, double lower) =>
                G.Poly(Q(from, upper), Q((from + to) / 2, upper), Q(to, upper), Q(to, lower), Q((from + to) / 2, lower), Q(from, lower));
            cloth.Fill(Band(-hem, hem, n, edge), Lies(Gilt)).Fill(Band(-rolled, rolled, edge, n + 1), Hangs("#B98A5C"));
            foreach (var (side, pure) in new[] { (-1, Scarlet), (1, Azure) })
            {
                Tone dye = _isByNight ? pure : Faded(pure);
                cloth.Fill(Band(0, side * half, n, edge), Lies(Pal.Mix(dye.Base, dye.Light, 0.3)))
                    .Fill(Band(0, side * (half + 3), edge, n + 1), Hangs(Pal.Mix(dye.Shade, dye.Deep, 0.2)))
                    .Line(G.Line(Q(side * 3, edge), Q(side * (half + 2), edge)), Lies(Pal.Mix(dye.Light, "#FFFFFF", 0.25)), 4);
            }
            p.Add(cloth.Line(G.Line(Q(0, n), Q(0, edge), Q(0, n + 1)), Lies(Gilt), 3), 0, 0);
        }
    }
}
