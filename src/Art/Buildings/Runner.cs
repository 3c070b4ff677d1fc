namespace Brindlemoor.Art;

/// <summary>The carpet of the great stairs goes on over the snow, towards those who fight about it.</summary>
public sealed partial class Ground
{
    /// <param name="foot">Of the lowest step.</param>
    void Runner(Pic p, P mid, double foot)
    {
        const double half = 30;
        Round(p, Truce + mid);
        P[] way = [.. Along([new(0, foot - 4), new(-4, foot + 70), new(6, foot + 170), new(44, foot + 270), new(66, foot + 350), Truce - new P(0, 70)], 8).Select(q => q + mid)];
        // from the middle line so far to the left and to the right
        string Cloth(double left, double right, double down = 0) => G.Poly([.. way.Select(q => q + new P(left, down)), .. way.Reverse().Select(q => q + new P(right, down))]);
        p.Fill(Cloth(-half - 6, half + 12, 7), Pal.Mix(_land.Clear, "#4A63B4", 0.55), 0.8).Fill(Cloth(-half - 6, half + 6), "#F0CC8C");
        foreach (var (side, dye) in new[] { (-1, Scarlet), (1, Azure) })
        {
            string cloth = Cloth(0, side * half);
            p.Fill(cloth, dye.Base);
            // it lies in soft folds
            foreach (var (i, q) in way.Index())
                if (i % 5 == 2) p.Inside(cloth, G.Ellipse(q.X, q.Y, half + 8, 9), dye.Shade, 0.45).Inside(cloth, G.Ellipse(q.X - 3, q.Y - 10, half + 8, 6), dye.Light, 0.5);
            if (_isByNight) p.Add(new Pic { Shines = true }.Fill(cloth, Pal.Mix("#000000", dye.Base, 0.55)), 0, 0);
        }
        // nobody sweeps the other one's half
        foreach (var (at, side, wide) in new[] { (5, -1, 24.0), (13, 1, 30), (22, -1, 27) })
            if (way[Math.Min(at, way.Length - 1)] + new P(side * (half + 8), 0) is var q)
                p.Fill(Rough(q + new P(2, 4), wide, wide * 0.4, at, 0.08), Pal.Mix(_land.Clear, Shaded, 0.5)).Fill(Rough(q, wide, wide * 0.36, at, 0.08), "#FFFFFF");
        for (int i = 2; i < way.Length - 3; i += 3)
            foreach (int step in new[] { -1, 1 }) p.Fill(G.Ellipse(way[i].X + 13 * Wave(i, 2) + step * 8, way[i].Y + step * 4, 6, 3.6), "#F2F6FF", 0.85);
    }

    /// <summary>Where the children meet it ends in a round floor of dyed stones. They have laid it together, each side its own half, and one ring the wrong way round.</summary>
    void Round(Pic p, P at)
    {
        const double rx = 196, ry = 92, rim = 0.9;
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
