namespace Brindlemoor.Art;

/// <summary>Quarrel's great stairs come out towards whoever climbs them, and the hill goes down beside them.</summary>
public sealed partial class Ground
{
    const int GreatSteps = 5;

    /// <summary>So far the middle of a step lies before its ends.</summary>
    /// <param name="across">From -1 at its left end to 1 at its right one.</param>
    static double Bowed(double step, double across) => (9 + 5 * step) * (1 - across * across);

    /// <summary>Between one step and the next: as dark as the lines of the castle above them.</summary>
    const string StepInk = "#43335F";

    /// <summary>Half the width of such stairs at a step, as a share of what they have room for.</summary>
    static double Flared(double step) => 0.8 + 0.056 * step;

    /// <summary>A place on a step, from the middle of the uppermost one.</summary>
    static P Step(double wide, double step, double across) => new(wide * Flared(step) * across, step * Rise / GreatSteps + Bowed(step, across) * Math.Min(1, wide / 112));

    void GreatStairs(Pic p, P top, double wide)
    {
        P On(double step, double across) => top + Step(wide, step, across);
        P[] Arc(double step, double from = -1, double to = 1) => [.. Enumerable.Range(0, 17).Select(i => On(step, from + (to - from) * i / 16))];
        string Between(double upper, double lower, double from = -1, double to = 1) => G.Poly([.. Arc(upper, from, to), .. Arc(lower, from, to).Reverse()]);
        P left = On(0, -Cleared), right = On(0, Cleared);
        // the lowest throws its shade on the paving
        foreach (var (deep, strong) in new[] { (26.0, 0.14), (13, 0.26) })
            p.Fill(G.Poly([.. Arc(GreatSteps - 0.4), .. Arc(GreatSteps).Select(q => q + new P(0.4 * deep, deep)).Reverse()]), "#4A3A80", strong);
        // the ground before the uppermost one is of the same stone
        p.Line(G.Line(Arc(GreatSteps)), Pal.Ink, 8).Fill(G.Poly([left - new P(0, 18), right - new P(0, 18), .. Arc(0, -Cleared, Cleared).Reverse()]), "#EBD3BE");
        for (int n = 0; n < GreatSteps; n++)
        {
            string tread = Between(n, n + Tread), front = Between(n + Tread, n + 1);
            p.Fill(front, Pal.Mix(Flagging.Shade, Flagging.Deep, 0.45))
                .Fill(tread, Pal.Mix(Flagging.Light, "#FFFFFF", 0.1));
            // whoever comes home by night sees from afar where it goes to the fire
            if (_isByNight)
                p.Add(new Pic { Shines = true }.Fill(front, "#2A1A2C").Fill(tread, Pal.Mix("#B4703C", "#84503A", (double)n / GreatSteps))
                    .Line(G.Line(Arc(n + Tread - 0.05)), "#E8A860", 3.4), 0, 0);
            else
                // the step above lies in its own shade on this one
                p.Fill(Between(n, n + 0.18), "#6A4F86", 0.34).Line(G.Line(Arc(n + Tread - 0.06)), "#FFFBF0", 4);
            p.Line(G.Line(Arc(n + Tread + 0.03)), Flagging.Deep, 2.4).Line(G.Line(Arc(n + 1)), StepInk, 3.4);
        }
    }

    /// <summary>The hill comes down beside them: a low wall with snow on its back holds the ends of the steps.</summary>
    void Shoulder(Pic p, P mid, P top, double wide, int side)
    {
        const int points = 24;
        P Inner(double t) => mid + top + Step(wide, (GreatSteps + 0.8) * t - 0.8, side * Cleared)
            + new P(0, -12 * Ease(t / 0.2) * (1 - Math.Pow(t, 3)));
        // a little broader where it begins and where it ends
        P Outer(double t) => mid + top + Step(wide, (GreatSteps + 0.8) * t - 0.8, side)
            + new P(side * (34 + 14 * Math.Pow(1 - t, 3) + 16 * Math.Pow(t, 3)), 10 * Math.Pow(1 - t, 4) + 16 * t - 20);
        P[] Row(Func<double, P> at, double from = 0) => [.. Enumerable.Range(0, points + 1).Select(i => at(from + (1 - from) * i / points))];
        string snow = G.Poly([.. Row(Inner), Inner(1) + new P(side * 26, 16), .. Row(Outer).Reverse()]);
        // its shade lies on the rock behind it, and in the west on the steps
        p.Fill(G.Poly([.. Row(Outer, 0.2), .. Row(t => Outer(t) + new P((side < 0 ? -5 : 12) * Math.Sin(Math.PI * t), 7), 0.2).Reverse()]),
            Sided(mid, RedWall.Deep, BlueWall.Deep), 0.6);
        if (side < 0) p.Fill(G.Poly([.. Row(Inner, 0.16), .. Row(t => Inner(t) + new P(13, 4), 0.16).Reverse()]), "#5A3F86", 0.3);
        // a low wall of the hill's stone goes down with the steps, and snow lies along its back
        p.Line(snow, Pal.Ink, 7).Fill(snow, Sided(mid, "#D8A49C", "#A9B4DA"));
        string Along(double inner, double outer) => G.Poly([.. Row(t => P.Mix(Inner(t), Outer(t), inner), 0.03), .. Row(t => P.Mix(Inner(t), Outer(t), outer), 0.03).Reverse()]);
        p.Fill(Along(side < 0 ? 0 : 0.72, side < 0 ? 0.28 : 1), Sided(mid, "#A97482", "#7C88BC"));
        if (_isByNight) p.Add(new Pic { Shines = true }.Line(snow, "#000000", 7).Fill(snow, Sided(mid, "#6E4048", "#4A5488")), 0, 0);
        Snowed(p, Along(0.2, 0.8), mid);
    }

    /// <summary>So much of each step is kept free, from its middle on.</summary>
    const double Cleared = 0.87;

    /// <summary>The same alone, to lie above the light of all fires and lamps: in that its lines would be as pale as its stones.</summary>
    public static Pic StairsByNight()
    {
        var land = Of(2);
        var (top, wide) = land.Climbs().First(static climb => climb.Top.Length < 500);
        Pic stairs = new(440, 1160), p = new(stairs.W, stairs.H);
        P mid = new(p.W / 2, p.H / 2);
        land.GreatStairs(stairs, top + mid, wide);
        land.Folded(stairs, mid, Edge(land.Cliffs[0], 0) + Sill);
        // the square before them and the snow on their ends lie in that light
        P On(double step, double across) => top + mid + Step(wide, step, across);
        P[] Arc(double step, double down) => [.. Enumerable.Range(-8, 17).Select(i => On(step, Cleared * i / 8) + new P(0, down))];
        return p.Clipped(stairs, 0, 0, G.Poly([.. Arc(0, 0), .. Enumerable.Range(1, GreatSteps).Select(i => On(i, Cleared)), .. Arc(GreatSteps, 3).Reverse(),
            .. Enumerable.Range(1, GreatSteps).Reverse().Select(i => On(i, -Cleared))]));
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
            p.Fill(G.Poly(Q(hem - 4, n), Q(rolled + 7, n), Q(rolled + 9, edge), Q(rolled + 6, edge), Q(rolled + 6, n + 1), Q(hem - 4, n + 1)), Pal.Ink, 0.3);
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
            foreach (int side in new[] { -1, 1 })
                p.Line(G.Line(Q(side * hem, n), Q(side * hem, edge), Q(side * rolled, edge), Q(side * rolled, n + 1)), StepInk, 3);
            p.Line(G.Line(Q(-rolled, n + 1), Q(0, n + 1), Q(rolled, n + 1)), StepInk, 3.4);
        }
    }
}
