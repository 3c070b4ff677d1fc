namespace Brindlemoor.Art;

/// <summary>The carpet of the great stairs goes on over the snow, towards those who fight about it.</summary>
public sealed partial class Ground
{
    /// <summary>Half its width where the steps begin, the border beside that, and how much broader it is on each step towards whoever looks.</summary>
    const double Carpet = 38, Hem = 11, Flare = 6;

    /// <summary>Half its width before the fire, and where the children fight: it lies on the ground, and doesn't hang there.</summary>
    const double Farthest = 31, Nearest = 80;

    /// <summary>The gold of its hem, and of what is woven into it.</summary>
    const string Gilt = "#F6D48E";

    /// <param name="foot">Of the lowest step.</param>
    void Runner(Pic p, P mid, double foot)
    {
        const double half = Carpet + Flare * GreatSteps;
        // it bends once, towards the children, and ends under the rim of their floor
        double end = Truce.Y - 108;
        P[] way = [.. Enumerable.Range(0, 25).Select(static i => i / 24.0).Select(t => mid + new P(Truce.X * t * t * (0.5 + 0.5 * t), foot - 4 + (end - foot + 4) * t))];
        double Half(int i) => half + (Nearest - half) * i / (way.Length - 1.0);
        string Between(double left, double right) => G.Poly([.. way.Select((q, i) => q + new P(-Half(i) - left, 4)), .. way.Select((q, i) => q + new P(Half(i) + right, 4)).Reverse()]);
        p.Fill(Between(Hem + 20, Hem + 30), Pal.Mix(_land.Clear, "#4A63B4", 0.5), 0.7);
        Kerbs(p, way, mid, i => Half(i) + Hem + 3);
        p.Fill(Between(Hem + 3, Hem + 5), Pal.Mix(_land.Clear, "#33468C", 0.7));
        Weave(p, way, half, Nearest, 22);
        // the rock throws its shade on it
        if (!_isByNight) p.Fill(Between(Hem, Hem), Defs.Along(way[0], way[14], (0, "#2B2458", 0.46), (0.3, "#2B2458", 0.26), (1, "#2B2458", 0)), solid: false);
        // it has slipped a little, and lies in a fold before the lowest step
        foreach (var (down, high, dark) in new[] { (12.0, 7.0, true), (5, 6, false) })
            foreach (var (side, dye) in new[] { (-1, Scarlet), (1, Azure) })
                p.Fill(G.Blob(way[0] + new P(0, down), way[0] + new P(side * half * 0.5, down + 3), way[0] + new P(side * half, down), way[0] + new P(side * half, down + high), way[0] + new P(side * half * 0.5, down + high + 3), way[0] + new P(0, down + high)), dark ? dye.Shade : Pal.Mix(dye.Base, dye.Light, 0.6));
        Drifted(p, way, i => Half(i) + Hem + 22);
        Round(p, Truce + mid);
    }

    /// <summary>The wind has blown a little snow against both of its kerbs, and here and there over them.</summary>
    void Drifted(Pic p, P[] way, Func<int, double> aside)
    {
        foreach (int side in new[] { -1, 1 })
            if (way.Select((q, i) => q + new P(side * aside(i), 0)).ToArray() is var edge)
                foreach (var (down, colour) in new[] { (3, Pal.Mix(_land.Clear, Shaded, 0.6)), (0, "#FFFFFF") })
                    p.Fill(Strip(edge, (_, far) => Math.Max(2, 6 + 9 * Wave(far / 84, 3 + side)), new(down, down)), colour);
    }

    /// <summary>Two cloths whose threads bite into each other: where one side has pulled harder, the seam has moved.</summary>
    /// <param name="far">Half its width at the beginning of the way.</param>
    /// <param name="near">And at its end.</param>
    /// <param name="pull">So far from the middle at most.</param>
    void Weave(Pic p, P[] way, double far, double near, double pull)
    {
        double last = way.Length - 1;
        double Half(int i) => far + (near - far) * i / last;
        P[] seam = [.. way.Select((q, i) => q + new P(pull * Math.Sin(i / last * Math.Tau) + (i % 2 == 0 ? 9 : -9), 0))];
        string Strip(Func<int, double> from, Func<int, double> to) => G.Poly([.. way.Select((q, i) => q + new P(from(i), 0)), .. way.Select((q, i) => q + new P(to(i), 0)).Reverse()]);
        p.Fill(Strip(i => -Half(i) - Hem, i => Half(i) + Hem), Gilt);
        var lit = new Pic { Shines = true };
        foreach (var (side, dye) in new[] { (-1, Scarlet), (1, Azure) })
        {
            string cloth = G.Poly([.. way.Select((q, i) => q + new P(side * Half(i), 0)), .. seam.Reverse()]);
            p.Fill(cloth, dye.Base).Fill(Strip(i => side * Half(i), i => side * (Half(i) - 8)), dye.Shade);
            lit.Fill(cloth, Pal.Mix("#000000", dye.Base, 0.5));
            for (int i = 2; i < last; i += 4)
            {
                string sign = Sign(side, way[i] + new P(side * Half(i) * 0.6, 0), Half(i) / 62);
                p.Fill(sign, Gilt);
                lit.Fill(sign, Pal.Mix("#000000", Gilt, 0.55));
            }
        }
        p.Line(G.Line(seam), Gilt, 4);
        if (_isByNight) p.Add(lit.Line(G.Line(seam), Pal.Mix("#000000", Gilt, 0.55), 4), 0, 0);
    }

    /// <summary>Each side has woven its own into its half: the same as on its banner.</summary>
    static string Sign(int side, P at, double size) => side > 0 ? G.Ellipse(at.X, at.Y, 8.5 * size, 7.5 * size) : G.Poly(at - new P(10 * size, 0), at - new P(0, 9 * size), at + new P(10 * size, 0), at + new P(0, 9 * size));

    /// <summary>Bricks hold its one edge and blocks of ice the other. Where people come and go they lie in the ground.</summary>
    void Kerbs(Pic p, P[] way, P mid, Func<int, double> aside)
    {
        const double wide = 17;
        for (int i = 1; i + 2 < way.Length; i += 2)
            foreach (int side in new[] { -1, 1 })
            {
                P from = way[i] + new P(side * aside(i), 2), to = way[i + 2] + new P(side * aside(i + 2), -3);
                double high = Trails.Any(trail => Distance(P.Mix(from, to, 0.5) - mid, trail.Way) < trail.Half + 16) ? 3 : 9;
                Tone stone = side < 0 ? Sandstone : Glacier;
                P across = new(side * wide, 0), up = new(0, -high);
                p.Fill(G.Poly(from + new P(4, 4), from + across + new P(8, 4), to + across + new P(8, 7), to + new P(4, 7)), Pal.Mix(_land.Clear, "#4A63B4", 0.5), 0.7)
                    .Fill(G.Poly(from, from + across, to + across, to), stone.Shade).Fill(G.Poly(from + up, from + across + up, to + across + up, to + up), i % 4 == 1 ? stone.Light : Pal.Mix(stone.Base, stone.Light, 0.5));
            }
    }

    /// <summary>Where the children meet lies a round floor of dyed stones. They have laid it together, each side its own half, and one ring the wrong way round.</summary>
    void Round(Pic p, P at)
    {
        const double rx = 266, ry = 122, rim = 0.9;
        p.Fill(G.Ellipse(at.X + 6, at.Y + 12, rx + 14, ry + 9), Pal.Mix(_land.Clear, "#4A63B4", 0.55), 0.8).Fill(G.Ellipse(at.X, at.Y + 5, rx + 6, ry + 5), "#B98F6C").Fill(G.Ellipse(at.X, at.Y, rx + 6, ry + 4), "#F6DDA8");
        var lit = new Pic { Shines = true };
        foreach (var (ring, (inner, outer, stones)) in new[] { (0.66, rim, 22), (0.36, 0.64, 16), (0.0, 0.33, 2) }.Index())
            for (int i = 0; i < stones; i++)
            {
                double gap = stones > 2 ? 0.05 : 0.02, from = Math.Tau * (i + gap) / stones - Math.PI / 2, to = Math.Tau * (i + 1 - gap) / stones - Math.PI / 2;
                P On(double turn, double far) => at + new P(Math.Cos(turn) * rx * far, Math.Sin(turn) * ry * far);
                double[] turns = [.. Enumerable.Range(0, 9).Select(k => from + (to - from) * k / 8)];
                string stone = G.Poly([.. turns.Select(turn => On(turn, outer)), .. turns.Reverse().Select(turn => On(turn, inner))]);
                Tone dye = i < stones / 2 == (ring != 1) ? Azure : Scarlet;
                p.Fill(stone, dye.Shade).Shifted(stone, -1, -3, Pal.Mix(dye.Base, dye.Light, 0.45 * Chance(i * 3 + ring * 40 + 3300)));
                lit.Fill(stone, Pal.Mix("#000000", dye.Base, 0.85));
            }
        if (_isByNight) p.Add(lit, 0, 0);
        // snow has blown over its edge
        foreach (var (turn, wide) in new[] { (0.06, 40.0), (0.4, 34), (0.62, 44), (0.9, 30) })
            if (at + new P(Math.Cos(turn * Math.Tau) * rx, Math.Sin(turn * Math.Tau) * ry) is var q)
                p.Fill(Rough(q + new P(2, 5), wide, wide * 0.36, turn * 9, 0.08), Pal.Mix(_land.Clear, Shaded, 0.5)).Fill(Rough(q, wide, wide * 0.33, turn * 9, 0.08), "#FFFFFF");
    }
}
