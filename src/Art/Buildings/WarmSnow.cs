namespace Brindlemoor.Art;

/// <summary>Warmwater's open snow: outside its basin the land falls away in long soft backs, and below the eastern one lies a wide calm field in the sun.</summary>
public sealed partial class Ground
{
    static readonly Shelf[] Backlands =
    [
        new([new(1350, 290), new(1420, 320), new(1510, 352), new(1630, 380), new(1760, 400), new(1900, 416), new(2060, 424), new(2240, 424)], 124, 3),
        new([new(-2240, 384), new(-1990, 396), new(-1840, 404), new(-1700, 414), new(-1560, 430), new(-1440, 456), new(-1340, 490), new(-1240, 540)], 96, 8),
    ];

    /// <summary>Nobody climbs them, or treads on the field.</summary>
    static readonly P[][] Untouched =
    [
        [new(1400, 335), new(1510, 379), new(1630, 417), new(1760, 443), new(1900, 459)], [new(1500, 605), new(1610, 645), new(1730, 673), new(1860, 687)],
        [new(-1840, 430), new(-1700, 440), new(-1560, 454), new(-1440, 476), new(-1340, 510)],
    ];

    /// <summary>Where the rock behind the clay ends.</summary>
    static readonly (P At, double Half, double High)[] Drifts = [(new(232, -672), 100, 64), (new(1040, -618), 90, 66)];

    /// <summary>After the fire the eye goes to the bath: it lies in a broad pale shore of its own lime.</summary>
    static void Apron(Pic p, P mid)
    {
        string Shore(double more, double down) => Rough(Lagoon.At + mid + new P(0, down), Lagoon.Rx + more, Lagoon.Ry + 0.72 * more, 1, 0.014);
        p.Fill(Shore(70, 24), "#3A6C9C", 0.34).Line(Shore(62, 13), Art.Land.SoftInk, 6).Line(Shore(62, 0), Art.Land.SoftInk, 6).Fill(Shore(62, 13), Sinter.Shade)
            .Fill(Shore(62, 0), Sinter.Base).Fill(Shore(54, -3), Sinter.Light).Fill(Shore(34, 0), Pal.Mix(Sinter.Base, Depths[1], 0.3));
    }

    void Calm(Pic p, P mid)
    {
        Shelved(p, mid, Backlands);
        // beside the way it begins with a heap and two stones
        P start = Backlands[0].Edge[0] + mid;
        Heaped(p, start + new P(30, 4), 60, 44, Lee, 0.6);
        Boulder(p, start + new P(66, 32), 19);
        Boulder(p, start + new P(98, 44), 11);
        p.Fill(G.Ellipse(mid.X + 1420, mid.Y + 536, 460, 156), Defs.Radial((0, Warmth, 1), (0.5, Warmth, 0.8), (1, Warmth, 0)), solid: false);
    }

    /// <summary>By night the moon lies along their crests.</summary>
    static void MoonlitBacks(Pic p, P mid)
    {
        foreach (var shelf in Backlands)
        {
            var (crest, foot) = Formed(shelf, mid);
            foreach (var (back, strong) in new[] { (-1.2, 0.06), (-0.7, 0.05), (-0.24, 0.04) }) p.Fill(Between(crest, foot, back, 0.14), "#8CACF0", strong);
        }
    }
}
