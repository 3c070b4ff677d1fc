namespace Brindlemoor.Art;

/// <summary>What the furnace has laid bare.</summary>
public sealed partial class Ground
{
    /// <summary>The cut edge of deep snow, and the line below its lip.</summary>
    string Side => Pal.Mix(_land.Clear, _map < 100 ? "#5470BE" : Pal.Ink, _map < 100 ? 0.5 : 0.2);
    string Lip => _map < 100 ? "#FFFFFF" : _land.Drift;
    string Seam => Pal.Mix(_land.Clear, "#3A4688", _map < 100 ? 0.78 : 0.4);

    /// <summary>To be shown larger the warmer it is: a meadow in a hollow of the snow, whose edge is as thick as a step is high.</summary>
    public static Pic Thaw(int map) => Of(map).Thaw();

    Pic Thaw()
    {
        const double rx = 600, ry = 400;
        var p = new Pic(2.4 * rx, 2.5 * ry);
        P mid = new(p.W / 2, p.H / 2);
        string grass = _map switch { 0 => "#98D27C", 1 => "#FADB88", 2 => "#90CE80", 3 => "#74C795", _ => _land.Grass };
        // Haymoor has cut its grain there
        string thin = Pal.Mix(grass, _land.Mud, 0.42), lush = Pal.Mix(grass, "#4E9A4A", _map == 1 ? 0 : 0.16), sunny = Pal.Mix(grass, "#FFF3A8", 0.3);
        P At(double turn, double far) => mid + new P(Math.Cos(turn) * rx * far, Math.Sin(turn) * ry * far);
        // wide lobes of snow with narrow notches between them
        double Bays(double turn) => _map > 0 ? 0.055 * Math.Sin(5 * turn + _map) + 0.03 * Math.Sin(8 * turn) - 0.05 : 0;
        // all of the fountain stands in the green
        double Around(double turn) => _map == 3 ? 0.17 * Math.Exp(-Math.Pow(Math.Sin((turn - 0.1) / 2) * 2 / 0.42, 2)) : 0;
        double Reach(double turn) => 0.95 + Around(turn) + Bays(turn) + 0.04 * Math.Sin(2 * turn + _map + 1) + 0.035 * Math.Sin(3 * turn + _map * 2) - (0.05 + 0.025 * Math.Sin(4 * turn)) * Math.Abs(Math.Sin(11 * turn + 1.6 * Math.Sin(2 * turn + _map)));
        string Ring(double k) => G.Blob([.. Enumerable.Range(0, 240).Select(i => Math.Tau * i / 240).Select(a => At(a, k * Reach(a)))]);
        string edge = Ring(1);
        // no two of the bands by which snow turns into grass are parallel: each reaches out here and draws back there
        string Frayed(double k, int seed) => G.Blob([.. Enumerable.Range(0, 300).Select(i => Math.Tau * i / 300).Select(a => At(a, k * Reach(a) + 0.02 * Math.Sin(9 * a + seed * 2.1 + 1.6 * Math.Sin(3 * a + seed)) + 0.011 * Math.Sin(23 * a + seed * 1.3 + Math.Sin(5 * a))))]);
        // snow that settles, slush with water in it, last year's grass; brown earth would look like dirt
        foreach (var (k, colour) in new[] { (1.03, "#FFFFFF"), (0.995, "#D3E8FA"), (0.965, "#AFD4EE"), (0.935, Pal.Mix(thin, "#B4DCE8", 0.62)), (0.9, Pal.Mix(thin, "#E4F0D8", 0.4)), (0.87, Pal.Mix(grass, "#E4F0D8", 0.3)) })
            p.Fill(Frayed(k, (int)(k * 100)), colour);
        var meadow = new Pic().Fill(Frayed(0.84, 5), grass).Fill(Frayed(0.6, 8), lush);
        if (_map == 1) Mown(meadow, mid, Ring(0.93), grass, sunny);
        for (int i = 0; i < 15 && _map != 1; i++)
        {
            double size = 34 + 52 * Chance(i * 3 + 902);
            meadow.Fill(Rough(At(Math.Tau * (i + 0.7 * Chance(i * 3 + 900)) / 15, 0.5 + 0.3 * Chance(i * 3 + 901)), size, size * 0.3, i, 0.12), i % 3 == 0 ? lush : sunny);
        }
        if (_map == 0) Blossoms(meadow, At);
        p.Clipped(meadow, 0, 0, edge);
        Slush(p, (turn, far) => At(turn, far * Reach(turn)));
        if (_map == 1) Unmown(p, turn => At(turn, Reach(turn)), mid);
        for (int i = 0; i < 34; i++) if (_map == 2 || _map != 1 && i % 3 == 0) Tuft(p, At(Math.Tau * (i + 0.8 * Chance(i + 1200)) / 34, 0.52 + 0.36 * Chance(i + 1240)), 0.8 + 0.5 * Chance(i + 1280), Pal.Mix(_land.Grass, "#1F6A4C", 0.62));
        // snow still reaches in from outside, here in a tongue and there in a patch
        for (int i = 0; i < 44; i += _map == 1 ? 2 : 4)
        {
            double turn = Math.Tau * (i + 0.9 * Chance(i + 1600)) / 44, size = 24 + 50 * Chance(i + 1630) * Chance(i + 1640);
            Heap(p, At(turn, (0.96 + 0.08 * Chance(i + 1660)) * Reach(turn)), size);
        }
        return p;
    }

    /// <summary>What is left of the snow: large pieces at the edge, ever smaller ones farther in, and melt water between them.</summary>
    void Slush(Pic p, Func<double, double, P> at)
    {
        for (int i = 0; i < 26; i++)
        {
            P q = at(Math.Tau * (i + 0.8 * Chance(i + 1400)) / 26, 0.9 + 0.07 * Chance(i + 1430));
            double size = 16 + 26 * Chance(i + 1460);
            p.Fill(Rough(q, size, size * 0.3, i, 0.1), "#8DB9DA").Shifted(Rough(q, size, size * 0.3, i, 0.1), 0, 4, "#BFE0F0").Line(G.Line(q - new P(size * 0.4, 1), q + new P(size * 0.1, -1)), "#FFFFFF", 3);
        }
        for (int i = 0; i < 150; i++)
        {
            double deep = Math.Pow(Chance(i + 2600), 1.6), size = 5 + 26 * (1 - deep) * Chance(i + 2800);
            P q = at(Math.Tau * (i + 0.9 * Chance(i + 3000)) / 150, 0.99 - 0.19 * deep);
            p.Fill(Rough(q + new P(2, 4), size, size * 0.4, i, 0.14), "#4E6A9A", 0.26).Fill(Rough(q, size, size * 0.4, i, 0.14), Lip);
        }
    }

    /// <summary>Haymoor's: mown in long swaths, all the way across, as its fields are.</summary>
    static void Mown(Pic p, P mid, string green, string grass, string sunny)
    {
        p.Inside(green, G.Rect(mid.X - 700, mid.Y - 500, 1400, 1000), grass);
        for (int i = -8; i < 9; i += 2) p.Inside(green, Swath(mid + new P(0, i * 62), 700, 31), sunny, 0.34);
        for (int i = -7; i < 9; i += 2) p.Inside(green, Swath(mid + new P(0, i * 62), 700, 31), Pal.Mix(grass, "#C98F4A", 0.4), 0.4);
        // they end before the snow does
        p.Inside(green, G.Rect(mid.X - 700, mid.Y - 500, 1400, 1000), Defs.Radial((0, grass, 0), (0.5, grass, 0), (0.8, grass, 1), (1, grass, 1)));
        // the sun lies on its upper left
        p.Inside(green, G.Ellipse(mid.X - 170, mid.Y - 120, 460, 300), Defs.Radial((0, "#FFF6C0", 0.42), (1, "#FFF6C0", 0)));
    }

    /// <summary>Where the scythe doesn't reach the grass stands high, and poppies and cornflowers in it; melt water lies before it.</summary>
    void Unmown(Pic p, Func<double, P> edge, P mid)
    {
        string[] petals = ["#F0533F", "#F0533F", "#FFFFFF", "#5F7FE8"];
        foreach (double turn in new[] { 0.55, 2.5, 3.9, 5.3 })
        {
            P at = P.Mix(mid, edge(turn), 0.8);
            p.Fill(Rough(at, 62, 20, turn, 0.1), "#7FB6DC").Shifted(Rough(at, 62, 20, turn, 0.1), 0, 5, "#B9E0F2").Line(G.Curve(at + new P(-26, 1), at + new P(-6, -3), at + new P(12, 0)), "#FFFFFF", 4);
        }
        const int tufts = 150;
        for (int i = 0; i < tufts; i++)
        {
            double turn = Math.Tau * (i + 0.7 * Chance(i + 2300)) / tufts;
            if (Wave(turn * 2.2, 4) < -0.12) continue;
            P at = P.Mix(mid, edge(turn), 0.93 - 0.09 * Chance(i + 2350)) + new P(0, turn > Math.PI ? 26 : -4);
            Tuft(p, at, 0.9 + 0.6 * Chance(i + 2400), i % 3 == 0 ? "#8FA84A" : "#6F9A48");
            if (i % 2 == 0) p.Fill(G.Circle(at.X + 3, at.Y - 24, 7.5), petals[(int)(turn * 3) % 4]).Fill(G.Circle(at.X + 3, at.Y - 24, 2.6), "#3B3560");
        }
    }

    /// <summary>One cut of the scythe, so many pixels to each side.</summary>
    static string Swath(P at, double wide, double half) => G.Blob([.. Row(at, wide).Select(q => q - new P(0, half)), .. Row(at, wide).Reverse().Select(q => q + new P(0, half))]);

    /// <summary>All of Haymoor is mown the same way, as the land falls.</summary>
    static IEnumerable<P> Row(P at, double wide) => Enumerable.Range(-6, 13).Select(i => at + new P(i * wide / 6, -0.16 * i * wide / 6 + 20 * Math.Sin(i * 0.62)));

    /// <summary>Kindle's: whatever was in the seed bag, sown in one throw each.</summary>
    void Blossoms(Pic p, Func<double, double, P> at)
    {
        string[] petals = ["#FFFFFF", "#FFD84A", "#F58BAE", "#FFFFFF", "#8FA8F5"];
        const int beds = 9, flowers = 26;
        for (int i = 0; i < beds; i++)
        {
            P bed = at(Math.Tau * (i + 0.5 * Chance(i + 1700)) / beds, 0.68 + 0.1 * Chance(i + 1730));
            for (int k = 0; k < flowers; k++)
            {
                // thickest in the middle
                double turn = k * 2.4, far = Math.Sqrt((k + 0.5) / flowers);
                P q = bed + new P(96 * far * Math.Cos(turn), 34 * far * Math.Sin(turn));
                p.Fill(G.Ellipse(q.X, q.Y + 4, 11, 7), "#4E9A4A", 0.6).Fill(G.Ellipse(q.X, q.Y, 10, 8), petals[i % petals.Length]).Fill(G.Circle(q.X, q.Y, 3.4), i % petals.Length == 1 ? "#D9822E" : "#FFC93C");
            }
        }
    }

    /// <summary>Snow that lies on grass or earth, as thick as it is.</summary>
    void Heap(Pic p, P at, double size)
    {
        string heap = Rough(at, size, size * 0.36, size, 0.1);
        p.Fill(Rough(at + new P(5, 8), size, size * 0.36, size, 0.1), Pal.Ink, 0.16).Fill(heap, Pal.Mix(_land.Clear, Shaded, 0.8)).Shifted(heap, -1, -size * 0.08 - 3, Lip);
    }

    static void Tuft(Pic p, P at, double size, string colour)
    {
        foreach (var (x, y) in new[] { (-9.0, -12.0), (-1, -19), (8, -13) }) p.Line(G.Curve(at + new P(x * 0.3 * size, 0), at + new P(x * 0.5 * size, y * 0.6 * size), at + new P(x * size, y * size)), colour, 4.6 * size);
    }
}
