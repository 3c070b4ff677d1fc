namespace Brindlemoor.Art;

/// <summary>The carpet of the great stairs goes on over the snow, towards those who fight about it.</summary>
public sealed partial class Ground
{
    /// <summary>Half its width, the border beside that, and how much broader it is on each step towards whoever looks.</summary>
    const double Carpet = 38, Hem = 11, Flare = 6;

    /// <param name="foot">Of the lowest step.</param>
    void Runner(Pic p, P mid, double foot)
    {
        const double half = Carpet + Flare * GreatSteps;
        // it bends once, towards the children, and ends under the rim of their floor
        double end = Truce.Y - 108;
        P[] way = [.. Enumerable.Range(0, 25).Select(static i => i / 24.0).Select(t => mid + new P(Truce.X * t * t * (0.5 + 0.5 * t), foot - 4 + (end - foot + 4) * t))];
        // from the middle line so far to the left and to the right
        string Cloth(double left, double right, double down = 0) => G.Poly([.. way.Select(q => q + new P(left, down)), .. way.Reverse().Select(q => q + new P(right, down))]);
        string Faded(string colour) => Defs.Along(way[0], way[^1], (0, Pal.Mix(colour, _land.Clear, 0.1), 1), (1, Pal.Mix(colour, _land.Clear, 0.24), 1));
        p.Fill(Cloth(-half - Hem, half + Hem + 5, 4), Pal.Mix(_land.Clear, "#4A63B4", 0.4), 0.7).Fill(Cloth(-half - Hem, half + Hem), Faded("#F6D48E"));
        foreach (var (side, dye) in new[] { (-1, Scarlet), (1, Azure) })
        {
            p.Fill(Cloth(0, side * half), Faded(dye.Base));
            // by night it is lit as far as the lamps of the stairs reach
            if (_isByNight) p.Add(new Pic { Shines = true }.Fill(Cloth(0, side * half), Defs.Along(way[0], way[^1], (0, Pal.Mix("#000000", dye.Base, 0.4), 1), (0.5, Pal.Mix("#000000", dye.Base, 0.2), 1), (1, Pal.Mix("#000000", dye.Base, 0.3), 1))), 0, 0);
        }
        // it has slipped a little, and lies in a fold before the lowest step
        foreach (var (down, high, dark) in new[] { (12.0, 7.0, true), (5, 6, false) })
            foreach (var (side, dye) in new[] { (-1, Scarlet), (1, Azure) })
                p.Fill(G.Blob(way[0] + new P(0, down), way[0] + new P(side * half * 0.5, down + 3), way[0] + new P(side * half, down), way[0] + new P(side * half, down + high), way[0] + new P(side * half * 0.5, down + high + 3), way[0] + new P(0, down + high)), dark ? dye.Shade : Pal.Mix(dye.Base, dye.Light, 0.6));
        Round(p, Truce + mid);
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
