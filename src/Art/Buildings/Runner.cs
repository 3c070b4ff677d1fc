namespace Brindlemoor.Art;

/// <summary>The carpet of the great stairs goes on over the snow, towards those who fight about it.</summary>
public sealed partial class Ground
{
    /// <param name="foot">Of the lowest step.</param>
    void Runner(Pic p, P mid, double foot)
    {
        const double half = 30;
        P end = SnowWar - new P(12, 168);
        P[] way = [.. Along([new(0, foot - 4), new(0, foot + 60), new(16, foot + 170), new(44, foot + 270), end], 8).Select(q => q + mid)];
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
        Rolled(p, end + mid, half + 6);
        for (int i = 2; i < way.Length - 3; i += 3)
            foreach (int step in new[] { -1, 1 }) p.Fill(G.Ellipse(way[i].X + 13 * Wave(i, 2) + step * 8, way[i].Y + step * 4, 6, 3.6), "#F2F6FF", 0.85);
    }

    /// <summary>What is left of it, until somebody gives in.</summary>
    void Rolled(Pic p, P at, double half)
    {
        const double thick = 17;
        string roll = G.Rect(at.X - half, at.Y - thick, 2 * half, 2 * thick, 12);
        p.Fill(G.Ellipse(at.X + 12, at.Y + thick, half + 10, 11), Pal.Mix(_land.Clear, "#4A63B4", 0.6), 0.8).Line(roll, Pal.Ink, 6).Fill(roll, "#F0CC8C");
        foreach (var (side, dye) in new[] { (-1, Scarlet), (1, Azure) })
        {
            string cloth = G.Rect(side < 0 ? at.X - half + 6 : at.X, at.Y - thick, half - 6, 2 * thick, 0);
            p.Inside(roll, cloth, dye.Base).Inside(roll, G.Rect(side < 0 ? at.X - half + 6 : at.X, at.Y - thick + 5, half - 6, 7), dye.Light).Inside(roll, G.Rect(side < 0 ? at.X - half + 6 : at.X, at.Y + 4, half - 6, thick), dye.Shade);
            if (_isByNight) p.Add(new Pic { Shines = true }.Inside(roll, cloth, Pal.Mix("#000000", dye.Base, 0.5)), 0, 0);
        }
        p.Fill(G.Blob(at + new P(-half + 4, -thick + 3), at + new P(-half + 16, -thick - 7), at + new P(-8, -thick - 6), at + new P(2, -thick + 4), at + new P(-12, -thick + 8), at + new P(-half + 14, -thick + 7)), "#FFFFFF");
    }
}
