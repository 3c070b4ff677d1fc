namespace Brindlemoor.Art;

/// <summary>Warmwater's open snow: outside its basin the land falls away in a long soft back, and below the eastern one lies a wide calm field in the sun.</summary>
public sealed partial class Ground
{
    static readonly Shelf[] Backlands =
    [
        new([new(1350, 290), new(1420, 320), new(1510, 352), new(1630, 380), new(1760, 400), new(1900, 416), new(2060, 424), new(2240, 424)], 124, 3),
    ];

    /// <summary>Nobody climbs them, or treads on the field.</summary>
    static readonly P[][] Untouched =
    [
        [new(1400, 335), new(1510, 379), new(1630, 417), new(1760, 443), new(1900, 459)], [new(1500, 605), new(1610, 645), new(1730, 673), new(1860, 687)],
    ];

    /// <summary>Stone as pale as snow would be nothing but its outline by night.</summary>
    const string Weathered = "#8A88AC";

    /// <summary>Where the rock behind the clay begins, and where it ends.</summary>
    static readonly (P At, double Half, double High)[] Drifts = [(new(232, -672), 100, 64), (new(964, -708), 84, 54)];

    /// <summary>After the fire the eye goes to the bath: it lies in a broad pale shore of its own lime.</summary>
    void Apron(Pic p, P mid)
    {
        // between the wall and the last workshop the snow is white, and nothing lies on it
        p.Inside(Spread(q => -ToSnow(q) - 8, mid), G.Ellipse(mid.X + 400, mid.Y + 640, 600, 300),
            Defs.Radial((0, "#FFFEFC", 1), (0.66, "#FFFEFC", 0.9), (1, "#FFFEFC", 0)));
        Foreland(p, mid);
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
        Boulder(p, start + new P(66, 32), 19, Weathered);
        Boulder(p, start + new P(98, 44), 11, Weathered);
        p.Fill(G.Ellipse(mid.X + 1420, mid.Y + 536, 460, 156), Defs.Radial((0, Warmth, 1), (0.5, Warmth, 0.8), (1, Warmth, 0)), solid: false);
    }
}
