namespace Brindlemoor.Art;

/// <summary>Haymoor's two faces of hay: the meadow around its fire, mown round and round, and the field before the village, of which the snow has left the stubble.</summary>
public sealed partial class Ground
{
    /// <summary>Whoever mows begins at the fire and walks around it until the grass ends: from afar one sees his rounds. At its rim it is white with frost.</summary>
    Pic Swaths()
    {
        const double rx = 600, ry = 400;
        var p = new Pic(2.7 * rx, 2.6 * ry);
        P mid = new(p.W / 2, p.H / 2);
        P At(double turn, double far) => mid + new P(Math.Cos(turn) * rx * far, Math.Sin(turn) * ry * far);
        double Reach(double turn) => 0.92 + 0.04 * Math.Sin(2 * turn + 2) + 0.03 * Math.Sin(3 * turn + 2) + 1.5 * Bays(turn);
        string Ring(double more, double far = 1) => G.Blob([.. Enumerable.Range(0, 160).Select(i => Math.Tau * i / 160).Select(turn => At(turn, Reach(turn) * far) + new P(Math.Cos(turn), Math.Sin(turn) * 0.7) * more)]);
        // the nearer to the fire, the rounder
        double Round(double turn, double far) => far * (0.92 + (Reach(turn) - 0.92) * far * far);
        // the snow grows thin, then grass looks through the rime
        p.Fill(Ring(34), "#FFFFFF", 0.5).Fill(Ring(20), "#FFFFFF").Fill(Ring(7), "#E3EFE6").Fill(Ring(-6), "#C6DFB8").Fill(Ring(-22), "#A6CC88");
        const int rounds = 11;
        for (int i = 0; i < rounds; i++)
        {
            // as a mower sways, so do his rounds
            double far = 0.95 - 0.058 * i, warm = i / (rounds - 1.0);
            string grass = Pal.Mix(i % 2 == 0 ? "#84BE5E" : "#95CB6A", i % 2 == 0 ? "#9CCB62" : "#B0D872", warm);
            p.Fill(G.Blob([.. Enumerable.Range(0, 72).Select(k => Math.Tau * k / 72).Select(turn => At(turn, Round(turn, far)))]), grass);
        }
        // short strokes of the scythe along them
        var (dark, pale) = ("", "");
        for (int i = 0; i < 150; i++)
        {
            int round = i % rounds;
            double turn = 2.4 * i, far = 0.92 - 0.058 * round, length = 0.05 + 0.05 * Chance(i + 3600);
            string stroke = G.Curve([.. Enumerable.Range(0, 4).Select(k => At(turn + length * k / 3, Round(turn + length * k / 3, far)))]);
            if (i % 3 == 0) pale += stroke;
            else dark += stroke;
        }
        p.Line(dark, "#6BA552", 4, 0.55).Line(pale, "#C6E48C", 4, 0.6);
        // behind the furnace it is dark, so that copper and gold stand out
        p.Fill(G.Ellipse(mid.X, mid.Y - 160, 320, 170), Defs.Radial((0, "#3C8A4A", 0.5), (0.5, "#3C8A4A", 0.36), (1, "#3C8A4A", 0)), solid: false);
        return p;
    }

    /// <summary>Where the stubble looks out of the snow, from 1 in the middle of a field to 0 at its edge.</summary>
    static double Golden(P q)
    {
        double most = -1;
        foreach (var (at, rx, ry) in new[] { (new P(140, 910), 900.0, 236.0) })
            most = Math.Max(most, 1 - Math.Pow(Math.Pow(Math.Abs(q.X - at.X) / (rx + 0.5 * (q.Y - at.Y)), 4) + Math.Pow(Math.Abs(q.Y - at.Y) / ry, 4), 0.25));
        return most;
    }

    /// <summary>All of Haymoor's land is ploughed towards its fire: furrows under the snow, and gold wherever the wind has swept them.</summary>
    void Gleaned(Pic p, P mid)
    {
        if (_map != 1) return;
        const int rows = 132;
        const double step = 14;
        for (int row = 0; row < rows; row++)
        {
            double turn = Math.Tau * row / rows;
            P On(double far) => new(far * Math.Cos(turn + 0.012 * Math.Sin(far / 170 + row)), 60 + 0.66 * far * Math.Sin(turn + 0.012 * Math.Sin(far / 170 + row)));
            List<P> along = [];
            for (double far = 780 + 50 * Chance(row + 3300); far < 2300; far += step)
            {
                P q = On(far);
                bool open = IsOpenSnow(q) && !BesideHouse(q) && Chance(row * 40 + (int)(far / 240)) > 0.12 && !(Golden(q) < 0.02 && Golden(q) > -0.12);
                if (open) along.Add(q);
                if (open && far + step < 2300) continue;
                if (along.Count > 9) Plough(p, mid, along, row);
                along.Clear();
            }
        }
    }

    void Plough(Pic p, P mid, List<P> along, int row)
    {
        P[] line = [.. along.Where((_, i) => i % 4 == 0), along[^1]];
        bool gold = along.TrueForAll(static q => Golden(q) > 0);
        // it lies deeper towards the viewer
        double Near(P q) => 0.8 + Math.Clamp(q.Y / 1400, -0.3, 0.5);
        string Swept(double half, P aside) => Strip([.. line.Select(q => q + mid + aside)], (q, far) => half * Near(q - mid) * (0.8 + 0.3 * Wave(far / 50, row)));
        double air = gold ? 1 : 0.75 * Math.Clamp(1.5 - new P(line[0].X / 1900, line[0].Y / 1200).Length, 0, 1);
        p.Fill(Swept(gold ? 13 : 9, new(-3, -3)), "#FFFFFF", air).Fill(Swept(gold ? 10 : 6, new(2, 2)), Pal.Mix(_land.Clear, "#7C98E8", 0.6), 0.8 * air);
        if (!gold) return;
        p.Fill(Swept(7, new(2, 3)), Shorn.Base);
        var (dark, pale) = ("", "");
        foreach (var (i, on) in along.Index())
        {
            P q = on + mid;
            double size = Near(on) * (0.7 + 0.5 * Chance(row * 90 + i));
            dark += G.Line(q + new P(5 * size, 3), q + new P(8 * size, -13 * size));
            pale += G.Line(q + new P(-4 * size, 3), q + new P(-7 * size, -17 * size));
        }
        p.Line(dark, Shorn.Shade, 4.4).Line(pale, Shorn.Light, 4.4);
    }
}
