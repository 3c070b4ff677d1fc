namespace Brindlemoor.Art;

/// <summary>What the furnace has laid bare.</summary>
public sealed partial class Ground
{
    /// <summary>The cut edge of deep snow, and the line below its lip.</summary>
    string Side => Pal.Mix(_land.Clear, _map < 100 ? "#5470BE" : Pal.Ink, _map < 100 ? 0.5 : 0.2);
    string Lip => _map < 100 ? "#FFFFFF" : _land.Drift;
    /// <summary>The same where the snow has melted from below, in the shade of its lip.</summary>
    string Thawed => Pal.Mix(_land.Clear, "#3F6FD0", 0.62);
    string Seam => Pal.Mix(_land.Clear, "#3A4688", _map < 100 ? 0.78 : 0.4);

    /// <summary>To be shown larger the warmer it is: a meadow from which the snow has melted, thinner and paler towards its rim.</summary>
    public static Pic Thaw(int map) => map switch { 0 => Slush(), 1 => Of(map).Swaths(), 3 => Summer(), _ => Of(map).Thaw() };

    /// <summary>Its one green, also along warm water.</summary>
    string Lush => _map == 2 ? "#86CC74" : Moist;
    const string Moist = "#86CC7C";

    /// <summary>The edge of the snow around a meadow, which the night tints like all snow, and not like grass.</summary>
    public static Pic Rim(int map) => map == 1 ? Of(map).Swaths(true) : Of(map).Thaw(true);

    /// <summary>Half the meadow, if it were even, and the picture of it.</summary>
    const double MeadowWide = 600, MeadowDeep = 400;
    static Pic MeadowSheet => new(2.7 * MeadowWide, 2.6 * MeadowDeep);

    /// <summary>Quarrel's lawn is one calm green: deep bays of snow would be stains on it.</summary>
    Melt Meadowland(P mid) => Melted(mid, MeadowWide, MeadowDeep, MeadowReach, _map == 2 ? q => 0.12 * Patches(q) : null);

    double MeadowReach(double turn) => 0.88 + 0.04 * Math.Sin(2 * turn + _map + 1) + 0.03 * Math.Sin(3 * turn + _map * 2);

    Pic Thaw(bool isRim = false)
    {
        const double rx = MeadowWide, ry = MeadowDeep;
        var p = MeadowSheet;
        P mid = new(p.W / 2, p.H / 2);
        string lush = Pal.Mix(Lush, "#3F9A48", 0.3);
        P At(double turn, double far) => mid + new P(Math.Cos(turn) * rx * far, Math.Sin(turn) * ry * far);
        var melt = Meadowland(mid);
        if (isRim)
        {
            Soaked(p, melt);
            return p.Fill(melt.Edge(11, new(-1, -3), 9), Lip, 0.85);
        }
        var meadow = Firelit(p, mid);
        Knolls(meadow, mid);
        Lawn(meadow, At, lush);
        // the sun lies on its upper left
        meadow.Fill(G.Ellipse(mid.X - 150, mid.Y - 110, 520, 330), Defs.Radial((0, "#FFF6B0", 0.5), (1, "#FFF6B0", 0)), solid: false);
        Thawing(p, melt, meadow, "#A8AC88");
        Leftovers(p, (turn, far) => At(turn, far * MeadowReach(turn)));
        return p;
    }

    /// <summary>Around the fire it is summer, and farther out spring: one kind of grass grows into the other, a little golden in the west and cool in the
    /// east.</summary>
    Pic Firelit(Pic p, P mid)
    {
        string Sided(string west, string middle, string east) => Defs.Along(mid - new P(460, 0), mid + new P(460, 0), (0, west, 1), (0.5, middle, 1), (1, east, 1));
        string around = Sided("#86B25E", "#62AC66", "#4F9F7C");
        var meadow = new Pic().Fill(G.Rect(0, 0, p.W, p.H), around);
        foreach (var (rx, ry, grass) in new[] { (490.0, 312.0, Sided("#9AC466", "#7CBE6A", "#66B284")), (352, 232, Sided("#B2D26A", "#A0D06C", "#84C67E")),
            (226, 148, Sided("#CEE07A", "#CEE47C", "#B4DA7E")) })
        {
            P at = mid + new P(0, 40);
            meadow.Fill(Rough(at, rx, ry, rx, 0.07), grass);
            // behind it stands up before what is farther, and before it the next kind does
            var (behind, before) = ("", "");
            int tufts = (int)(rx / 2.6);
            for (int i = 0; i < tufts; i++)
            {
                double turn = Math.Tau * (i + 0.7 * Halton(i + 1, 3)) / tufts, size = 0.7 + 0.7 * Halton(i + 1, 2);
                P root = Ragged(at, rx, ry, turn, rx);
                bool isBehind = Math.Sin(turn) < 0;
                string blades = string.Concat(new[] { (-8.0, -13.0), (-1, -20), (8, -12) }
                    .Select(tip => G.Curve(root + new P(0.3 * tip.Item1, 4), root + new P(0.5 * tip.Item1, 0.6 * tip.Item2) * size,
                    root + new P(tip.Item1, tip.Item2) * size)));
                if (isBehind) behind += blades;
                else before += blades;
            }
            meadow.Line(behind, grass, 6).Line(before, around, 6);
            around = grass;
        }
        return meadow;
    }

    /// <summary>Low knolls, each with its own shade behind it and taller grass at its foot.</summary>
    void Knolls(Pic p, P mid)
    {
        foreach (var (i, (x, y, half)) in new[] { (-400.0, -60.0, 90.0), (190, -236, 84), (330, -30, 92), (460, 70, 84), (-330, 90, 76) }.Index())
        {
            // Quarrel's lawn lies calm behind its castle
            if (_map == 2 && y < -200) continue;
            P at = mid + new P(x, y);
            string knoll = Rough(at, half, 0.36 * half, i, 0.05);
            p.Fill(Rough(at + new P(0.1 * half, 0.12 * half), 1.02 * half, 0.38 * half, i, 0.05), "#3F9468", 0.36).Fill(knoll, x < 0 ? "#A6CE70" : "#84C88A");
            for (int k = 0; k < 5; k++)
                Tuft(p, at + new P(half * (0.36 * k - 0.7), 0.36 * half * Math.Sqrt(1 - Math.Pow(0.36 * k - 0.7, 2))),
                    0.4 + 0.26 * Chance(i * 5 + k + 2600), k % 2 == 0 ? "#4F9F58" : "#6BB562");
        }
    }

    /// <summary>Grass that has grown taller than the rest.</summary>
    void Lawn(Pic p, Func<double, double, P> at, string lush)
    {
        for (int i = 0; i < 9; i++) Tuft(p, at(i * 2.4, 0.45 + 0.5 * Math.Sqrt(Chance(i + 1240))), 0.5 + 0.3 * Chance(i + 1280), lush);
        // where the rest moves in the wind, blades catch the light in short rows
        var (dark, pale) = ("", "");
        for (int i = 0; i < 130; i++)
        {
            P q = at(i * 2.4, 0.3 + 0.66 * Math.Sqrt(Chance(i + 2700)));
            string blades = G.Curve(q, q + new P(5, -4 - 3 * Chance(i + 2900)), q + new P(12 + 8 * Chance(i + 3100), -2));
            if (i % 2 == 0) pale += blades;
            else dark += blades;
        }
        p.Line(dark, "#4F9F62", 3, 0.5).Line(pale, "#C8E68C", 3, 0.5);
    }

    /// <summary>At the rim the year begins: melt water, the last snow, and the first flowers beside it.</summary>
    void Leftovers(Pic p, Func<double, double, P> at)
    {
        string[] petals = ["#FFFFFF", "#9A6BEA", "#FFD03C"];
        const int places = 11;
        for (int i = 0; i < places; i++)
        {
            double turn = Math.Tau * (i + 0.7 * Chance(i + 1400)) / places, size = 16 + 26 * Chance(i + 1460);
            P q = at(turn, 0.84 - 0.08 * Chance(i + 1430));
            // the snowmen stand there, and nothing else
            if (turn is < 0.5 or > 5.5) continue;
            // by night a heap in the western grass would be as green as that, and snow on the edge of the rock would bury half a flower
            if (i is 4 or 5 or 9) continue;
            if (i % 8 == 3) Puddle(p, q, 0.8 * size + 12);
            else if (i % 8 is 0 or 2 or 5)
            {
                // what is left of a drift goes in pieces
                P rim = at(turn, 0.9);
                Heap(p, rim, 1.5 * size + 12);
                Heap(p, rim + new P(1.9 * size + 16, 9 - 0.3 * size), 0.5 * size + 5);
            }
            else
                for (int k = 0; k < 5; k++)
                {
                    P stem = q + new P(46 * (Chance(i * 5 + k + 1500) - 0.5) * 2, 15 * (Chance(i * 5 + k + 1700) - 0.5) * 2);
                    Tuft(p, stem, 0.6 + 0.5 * Chance(i * 5 + k + 1900), k % 2 == 0 ? "#5FA84C" : "#4A9448");
                    if (k < 3) p.Fill(G.Ellipse(stem.X + 2, stem.Y - 19, 6.5, 7.5), petals[i % 3]).Fill(G.Circle(stem.X + 2, stem.Y - 17, 2.4), i % 3 == 0 ? "#7CC05A" : "#FFB02E");
                }
        }
    }

    /// <summary>Melt water in two hollows that have run together.</summary>
    static void Puddle(Pic p, P at, double size)
    {
        string Pool(double more) =>
            G.Blob([.. new[] { (-1.5, 0.06), (-1.16, -0.36), (-0.5, -0.42), (0.04, -0.26), (0.56, -0.5), (1.16, -0.4), (1.46, -0.02), (1.1, 0.32), (0.5, 0.3), (0, 0.46),
                (-0.7, 0.52), (-1.24, 0.4) }.Select(q => at + new P(q.Item1, q.Item2) * size * (1 + more))]);
        p.Fill(Pool(0.14), "#5E8F7A", 0.5).Fill(Pool(0), "#5FA8DC").Shifted(Pool(0), 0, 5, "#A4DDF6")
            .Line(G.Curve(at + new P(-size, 0), at + new P(-size * 0.5, -3), at + new P(0, 1)), "#FFFFFF", 4)
            .Line(G.Line(at + new P(size * 0.6, 2), at + new P(size * 0.9, 1)), "#FFFFFF", 3.4);
    }

    /// <summary>Snow that lies on grass or earth, as thick as it is.</summary>
    void Heap(Pic p, P at, double size)
    {
        string heap = Rough(at, size, size * 0.36, size, 0.1);
        p.Fill(Rough(at + new P(5, 8), size, size * 0.36, size, 0.1), Pal.Ink, 0.16).Fill(heap, Pal.Mix(_land.Clear, Shaded, 0.8)).Shifted(heap, -1, -size * 0.08 - 3, Lip);
    }

    static void Tuft(Pic p, P at, double size, string colour)
    {
        foreach (var (x, y) in new[] { (-9.0, -12.0), (-1, -19), (8, -13) }) p.Line(
            G.Curve(at + new P(x * 0.3 * size, 0), at + new P(x * 0.5 * size, y * 0.6 * size), at + new P(x * size, y * size)), colour, 4.6 * size);
    }
}
