namespace Brindlemoor.Art;

/// <summary>What the furnace has laid bare.</summary>
public sealed partial class Ground
{
    /// <summary>
    /// To be shown larger the warmer it is. From outside inwards the snow turns wet, then comes dark earth with what is left of
    /// the drifts, then thin grass, and only around the fire it is green.
    /// </summary>
    public static Pic Thaw(int map) => Of(map).Thaw();

    Pic Thaw()
    {
        const double rx = 600, ry = 400;
        var p = new Pic(2.4 * rx, 2.5 * ry);
        P mid = new(p.W / 2, p.H / 2);
        string wet = Pal.Mix(_land.Clear, "#6F8FC4", 0.38), earth = Pal.Mix(_land.Mud, _land.Grass, 0.4), thin = Pal.Mix(_land.Grass, earth, 0.22);
        P At(double turn, double far) => mid + new P(Math.Cos(turn) * rx * far, Math.Sin(turn) * ry * far);
        // capes and bays that each colour shares with the next
        double Reach(double turn, double seed) => 1 + 0.1 * Math.Sin(2 * turn + _map + 1) + 0.07 * Math.Sin(5 * turn + _map * 2) + 0.06 * Math.Sin(9 * turn + seed);
        string Ring(double k, double seed) => G.Blob([.. Enumerable.Range(0, 48).Select(i => Math.Tau * i / 48).Select(a => At(a, k * Reach(a, seed)))]);
        void Spots(int count, double from, double to, double least, double most, string colour, double strength, int seed)
        {
            for (int i = 0; i < count; i++)
            {
                double turn = Math.Tau * (i + 0.9 * Chance(seed + i * 3)) / count, far = from + (to - from) * Chance(seed + i * 3 + 1), size = least + (most - least) * Math.Pow(Chance(seed + i * 3 + 2), 2);
                p.Fill(Rough(At(turn, far * Reach(turn, 0)), size, size * 0.42, seed + i, 0.16), colour, strength);
            }
        }
        // so many thin layers that none of them has an edge
        const int layers = 16;
        for (int i = 0; i < layers; i++)
        {
            double t = i / (layers - 1.0);
            p.Fill(Ring(1.06 - 0.4 * t, 1 + i * 0.3), t < 0.45 ? Pal.Mix(wet, earth, t / 0.45) : Pal.Mix(earth, _land.Grass, (t - 0.45) / 0.55), 0.12 + 0.5 * t);
        }
        Spots(40, 0.8, 0.98, 8, 34, wet, 0.3, 300);
        Spots(60, 0.68, 0.84, 8, 36, thin, 0.5, 500);
        p.Fill(Ring(0.64, 5), _land.Grass);
        Spots(70, 0.5, 0.76, 10, 50, _land.Grass, 1, 700);
        Spots(40, 0.1, 0.66, 12, 50, Pal.Mix(_land.Grass, "#FFF3B0", 0.25), 0.8, 900);
        Spots(26, 0.3, 0.7, 12, 40, thin, 0.6, 1100);
        for (int i = 0; i < 84; i++)
        {
            double turn = Math.Tau * Chance(i * 3 + 1300), far = 0.56 + 0.44 * Math.Sqrt(Chance(i * 3 + 1301)), size = (14 + 46 * Chance(i * 3 + 1302)) * (0.5 + far * 0.6);
            P at = At(turn, far * Reach(turn, 0));
            if (i % 7 == 0 && far < 0.9) { p.Fill(Rough(at, size, size * 0.36, i), earth).Fill(Rough(at + new P(0, 1), size * 0.84, size * 0.27, i), "#9CC8EE").Fill(G.Ellipse(at.X - size * 0.2, at.Y - size * 0.07, size * 0.3, size * 0.05), "#FFFFFF", 0.8); continue; }
            // the last snow
            p.Fill(Rough(at + new P(2, 6), size, size * 0.36, i, 0.14), wet).Fill(Rough(at, size, size * 0.36, i, 0.14), Pal.Mix(_land.Drift, "#FFFFFF", 0.5));
        }
        return p;
    }
}
