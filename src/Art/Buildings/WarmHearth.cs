/*
 * Draws two places on the basin's ground, each straight onto the picture it is given. The hearth
 * is laid out in turns and shares of one ellipse, so floor, slabs, embers' hollow and kerb keep a
 * common middle. The sand is a bed which then clips its furrows and rings. In both, later fills
 * hide parts of earlier ones, so the order of painting matters.
 */
namespace Brindlemoor.Art;

/// <summary>Where Warmwater eats: a round floor of stones around its little fire. Farther out somebody rakes the sand every morning.</summary>
public sealed partial class Ground
{
    /// <summary>Two rings of slabs, gold where the fire is and rosy outside, within a kerb of round stones from the brook.</summary>
    void Hearthstones(Pic p, P at)
    {
        // Turn is in radians, and far is a share of the floor's half width and depth: 1 lies on
        // the kerb.
        P Q(double turn, double far) => at + new P(Math.Cos(turn) * SupperWide * far, 6 + Math.Sin(turn) * SupperDeep * far);
        string Floor(double far) => G.Blob([.. Enumerable.Range(0, 24).Select(i => Q(Math.Tau * i / 24, far))]);
        p.Fill(Floor(0.99), Pal.Mix(Sinter.Shade, "#B88474", 0.4));
        foreach (var (inner, outer, count, colour, shift) in new[] { (0.33, 0.62, 9, "#F6DDB4", 0.2), (0.66, 0.94, 14, "#EBBFA8", 0.0) })
            for (int i = 0; i < count; i++)
            {
                // no two are equally wide
                double Seam(int n) => Math.Tau * (n + shift + 0.24 * Chance(n % count + 60 * count)) / count;
                // Dividing by outer makes gaps equally wide in both rings: 0.029 radians at 0.62,
                // 0.019 at 0.94. The last seam wraps to the first one's chance, so the ring
                // closes.
                double gap = 0.018 / outer, from = Seam(i) + gap, to = Seam(i + 1) + (i == count - 1 ? 0 : -gap), middle = (from + to) / 2;
                p.Fill(G.Round(0.16, Q(from, inner), Q(middle, inner), Q(to, inner), Q(to, outer), Q(middle, outer * 1.015), Q(from, outer)),
                    Pal.Mix(colour, i % 3 == 0 ? "#FFF6E6" : "#D8A494", 0.12 + 0.2 * Chance(i + 70 * count)));
            }
        // Painted after the slabs, it covers their inner ends, which begin at 0.33.
        p.Fill(Floor(0.36), Defs.Around(at + new P(0, 6), 62, 45, (0, "#7C6470", 1), (0.6, "#A88478", 1), (1, "#C8A08C", 1)));
        const int stones = 38;
        // Sorted by sine, stones farther down come later and overlap those behind.
        foreach (int i in Enumerable.Range(0, stones).OrderBy(static i => Math.Sin(Math.Tau * i / stones)))
            if (Q(Math.Tau * i / stones, 1) is var q && 12 + 4 * Chance(i + 17_000) is var half)
                p.Fill(G.Ellipse(q.X + 3, q.Y + 6, half + 3, 0.66 * half + 3), "#5C6CA8", 0.5).Fill(G.Ellipse(q.X, q.Y, half + 2.4, 0.7 * half + 2.4), Art.Land.SoftInk)
                    .Fill(G.Ellipse(q.X, q.Y, half, 0.7 * half), Sinter.Shade)
                    .Fill(G.Ellipse(q.X - 1.4, q.Y - 2.4, half - 2, 0.7 * half - 2), i % 3 == 0 ? Sinter.Light : Sinter.Base);
    }

    /// <summary>
    /// Measured from the basin's middle; MoonlitSnow darkens an ellipse here with the same 176 and
    /// 74 as the bed.
    /// </summary>
    static readonly P Raked = new(-1236, 678);

    /// <summary>Furrows run past three rocks as water would, and nobody treads on them.</summary>
    void RakedSand(Pic p, P mid)
    {
        const double wide = 176, deep = 74;
        const string sand = "#F6EAD6";
        P at = Raked + mid;
        (P At, double Size)[] rocks = [(new(-74, -14), 0.62), (new(-28, 4), 0.4), (new(82, 16), 0.5)];
        string bed = Rough(at, wide, deep, 3, 0.03);
        p.Fill(Rough(at + new P(5, 9), wide + 10, deep + 8, 3, 0.03), Pal.Mix(_land.Clear, "#5C8AE0", 0.4), 0.6)
            .Fill(Rough(at, wide + 9, deep + 7, 3, 0.03), "#FFFFFF").Fill(bed, sand);
        const string furrow = "#D2B698";
        // Points reach 180 to either side, and the bed cuts off what is over.
        for (double y = -deep; y < deep; y += 15)
            p.Inside(bed, Strip([.. Enumerable.Range(-9, 19).Select(i => at + new P(i * 20, y + 5 * Math.Sin(i * 0.5)))], static (_, _) => 2.2, default), furrow);
        // From large to small: each sand ellipse wipes out the furrows within, leaving a thin line
        // that a larger one would bury.
        foreach (var (rock, size) in rocks)
            foreach (double ring in new[] { 66.0, 50, 34 })
                p.Inside(bed, G.Ellipse(at.X + rock.X, at.Y + rock.Y, ring * (0.5 + size), ring * 0.52 * (0.5 + size)), furrow)
                    .Inside(bed, G.Ellipse(at.X + rock.X, at.Y + rock.Y, ring * (0.5 + size) - 4, ring * 0.52 * (0.5 + size) - 3.4), sand);
        // A loop of its own, so no ring's sand covers a rock.
        foreach (var (rock, size) in rocks)
            p.Fill(G.Ellipse(at.X + rock.X + 12 * size, at.Y + rock.Y + 5 * size, 56 * size, 17 * size), "#5C7CC8", 0.5)
                .Add(new Pic().Rock(0, 0, size).Outline(3, Art.Land.SoftInk), at.X + rock.X, at.Y + rock.Y);
    }
}
