namespace Brindlemoor.Art;

/// <summary>Quarrel's great stairs come out towards whoever climbs them, between two walls that slope down beside them.</summary>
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

    void GreatStairs(Pic p, P top, double wide)
    {
        const double high = Rise / GreatSteps;
        P On(double step, double across) => top + new P(wide * Flared(step) * across, step * high + Bowed(step, across));
        P[] Arc(double step, double from = -1, double to = 1) => [.. Enumerable.Range(0, 17).Select(i => On(step, from + (to - from) * i / 16))];
        string Between(double upper, double lower, double from = -1, double to = 1) => G.Poly([.. Arc(upper, from, to), .. Arc(lower, from, to).Reverse()]);
        P left = On(0, -1), right = On(0, 1);
        // the lowest throws its shade on the paving
        foreach (var (deep, strong) in new[] { (26.0, 0.14), (13, 0.26) })
            p.Fill(G.Poly([.. Arc(GreatSteps - 0.4), .. Arc(GreatSteps).Select(q => q + new P(0.4 * deep, deep)).Reverse()]), "#4A3A80", strong);
        // the ground before the uppermost one is of the same stone
        p.Line(Between(0, GreatSteps), Pal.Ink, 8).Fill(G.Poly([left - new P(0, 18), right - new P(0, 18), .. Arc(0).Reverse()]), "#EBD3BE");
        for (int n = 0; n < GreatSteps; n++)
        {
            string tread = Between(n, n + Tread), front = Between(n + Tread, n + 1);
            p.Fill(front, Defs.Along(left, right, (0, "#A0707E", 1), (0.5, "#86688E", 1), (1, "#6672AC", 1)))
                .Fill(tread, Defs.Along(left, right, (0, "#F6D9BE", 1), (0.5, "#EFDCCE", 1), (1, "#D5D6EA", 1)));
            // whoever comes home by night sees from afar where it goes to the fire
            if (_isByNight)
                p.Add(new Pic { Shines = true }.Fill(front, "#2A1A2C").Fill(tread, Pal.Mix("#B4703C", "#84503A", (double)n / GreatSteps))
                    .Line(G.Line(Arc(n + Tread - 0.05)), "#E8A860", 3.4), 0, 0);
            else
                // the step above lies in its own shade on this one
                p.Fill(Between(n, n + 0.18), "#6A4F86", 0.34).Line(G.Line(Arc(n + Tread - 0.06)), "#FFFBF0", 4);
            // cut blocks, no joint above another
            foreach (double joint in new[] { -0.82, 0.66 })
                if (joint + 0.16 * (n % 2) is var at) p.Line(G.Line(On(n + 0.04, at), On(n + 0.97, at)), StepInk, 2.6, 0.6);
            p.Line(G.Line(Arc(n + Tread + 0.03)), StepInk, 2.6).Line(G.Line(Arc(n + 1)), StepInk, 4);
            // where nobody goes some has stayed
            if (n % 2 == 0 && On(n + Tread - 0.04, n == 2 ? -0.9 : 0.88) is var heap)
            {
                string Snow(double half, double high) =>
                    G.Blob(heap - new P(half, 0), heap + new P(-half * 0.4, -high), heap + new P(half * 0.5, -high * 0.8), heap + new P(half, 0));
                p.Fill(Snow(17, 13), Pal.Mix(_land.Clear, Shaded, 0.8)).Fill(Snow(15, 12), "#FFFFFF");
                if (_isByNight) p.Add(new Pic { Shines = true }.Fill(Snow(15, 12), "#7C686C"), 0, 0);
            }
        }
        // the wall in the west throws its shade on all of them
        if (!_isByNight)
            p.Fill(G.Poly([.. Enumerable.Range(0, 2 * GreatSteps + 1).Select(i => On(i / 2.0, -1)), .. Enumerable.Range(0, 2 * GreatSteps + 1).Reverse()
                .Select(i => On(i / 2.0, -0.86))]), "#5A3F86", 0.26);
        foreach (int side in new[] { -1, 1 }) Cheek(p, On, side);
    }

    /// <summary>It slopes from the square down to a front that stands on the paving. Snow lies on it, and leaves its rims free.</summary>
    /// <param name="on">Where a step is, so far across.</param>
    void Cheek(Pic p, Func<double, double, P> on, int side)
    {
        const double above = 34, half = 20, first = -0.6, length = GreatSteps + 0.75 - first;
        Tone stone = Pal.Mix(Pal.Mix(Pal.Stone, Rock, 0.4), Flagging, 0.5);
        P At(double along, double across) => on(first + along * length, side) + new P(side * half + across * (half + 4 * along), -above);
        P ground = new(0, above);
        string top = G.Poly(At(0, -1), At(0, 1), At(1, 1), At(1, -1)), front = G.Poly(At(1, -1), At(1, 1), At(1, 1) + ground, At(1, -1) + ground),
            inner = G.Poly(At(0, -side), At(1, -side), At(1, -side) + ground, At(0, -side) + ground);
        double[] rim = [0.72, 0.62, 0.76, 0.6, 0.7, 0.78];
        string Snow(double down) => G.Round(0.6, [At(0, 0) - new P(0, 5 - down), .. rim.Select((wide, i) => At(0.02 + 0.19 * i, wide) + new P(0, down)),
            At(1, 0.5) + new P(0, 11 + down), At(1, 0.1) + new P(0, 5 + down), At(1, -0.4) + new P(0, 9 + down),
            .. rim.Select((wide, i) => At(0.97 - 0.19 * i, -wide) + new P(0, down))]);
        p.Line(inner + front + top, Pal.Ink, 8).Fill(inner, stone.Deep).Fill(front, side < 0 ? stone.Base : stone.Shade).Fill(top, stone.Light);
        if (_isByNight)
            p.Add(new Pic { Shines = true }.Fill(inner, "#2A1A2C").Fill(front, side < 0 ? "#5C3C3C" : "#38385C").Fill(top, side < 0 ? "#7A5450" : "#50507A"), 0, 0);
        foreach (double joint in new[] { 0.26, 0.5, 0.74 }) p.Line(G.Line(At(joint, -1), At(joint, 1)), stone.Deep, 3);
        p.Line(G.Line(At(1, -1), At(1, 1)), stone.Deep, 3).Line(G.Line(At(1, -1) + ground * 0.55, At(1, 1) + ground * 0.55), stone.Deep, 3)
            .Fill(Snow(4), Pal.Mix(_land.Clear, Shaded, 0.9)).Fill(Snow(0), "#FFFFFF");
        if (_isByNight) p.Add(new Pic { Shines = true }.Fill(Snow(4), "#3C3450").Fill(Snow(0), "#7C686C"), 0, 0);
    }

    /// <summary>The same alone, to lie above the light of all fires and lamps: in that its lines would be as pale as its stones.</summary>
    public static Pic StairsByNight()
    {
        var land = Of(2);
        var (top, wide) = land.Climbs().First(static climb => climb.Top.Length < 500);
        Pic stairs = new(440, 1160), p = new(stairs.W, stairs.H);
        P mid = new(p.W / 2, p.H / 2);
        land.GreatStairs(stairs, top + mid, wide);
        land.Folded(stairs, mid, Edge(land.Cliffs[0], 0) + Sill);
        // what lies before the uppermost step belongs to the square
        P[] edge = [.. Enumerable.Range(-8, 17).Select(i => i / 8.0).Select(across => top + mid + new P(wide * Flared(0) * across, Bowed(0, across)))];
        return p.Clipped(stairs, 0, 0, G.Poly([edge[0] with { Y = 0 }, .. edge, edge[^1] with { Y = 0 }, new(p.W, 0), new(p.W, p.H), new(0, p.H), default]));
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
