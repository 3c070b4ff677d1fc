/*
 * Draws ferns as fans of seven leaves over a flat shadow, placed from a table of spots measured
 * from the picture's middle.
 */
namespace Brindlemoor.Art;

/// <summary>What grows beside Warmwater's water.</summary>
public sealed partial class Ground
{
    /// <summary>
    /// Sorted by Y, so a fern lower in the picture covers those behind it, whatever their order in
    /// the table.
    /// </summary>
    void Planted(Pic p, P mid)
    {
        foreach (var (at, size) in Ferns.OrderBy(static one => one.At.Y)) Fern(p, at + mid, size);
    }

    /// <summary>Where it is always wet they grow as high as a child, in a few large groups.</summary>
    static readonly (P At, double Size)[] Ferns =
    [
        (new(-452, -580), 1.2), (new(-398, -556), 0.8), (new(-486, -548), 0.7), (new(86, -664), 1.1), (new(140, -642), 0.8), (new(26, -640), 0.7),
        (new(-470, -356), 1.1), (new(-452, -318), 0.7), (new(-268, -330), 1), (new(-232, -306), 0.7),
        // and behind the highest pool
        (new(-216, -880), 0.8), (new(-178, -898), 0.6), (new(88, -896), 0.9), (new(134, -874), 0.6),
        (new(244, 300), 0.8), (new(-1090, -80), 0.9), (new(-850, -110), 0.9),
    ];

    /// <summary>
    /// All leaves spring from the foot, which callers give with the middle already added.
    /// </summary>
    static void Fern(Pic p, P at, double size)
    {
        p.Fill(G.Ellipse(at.X + 8, at.Y + 4, 44 * size, 13 * size), "#1F6A58", 0.5);
        // The outermost pair comes first and the upright leaf last, on top; even turns lean left
        // or stand straight, and get the lighter green.
        foreach (var (i, turn) in new[] { -1.36, 1.36, -0.94, 0.94, -0.5, 0.5, 0 }.Index())
        {
            // Upright, a leaf of size 1 rises 56; at 1.36 it reaches 45 sideways and only 21 up.
            P tip = new P(Math.Sin(turn) * 46, -12 - Math.Cos(turn) * 44) * size, aside = new P(Math.Cos(turn), Math.Sin(turn)) * (9 * size);
            string leaf = G.Round(0.8, at, at + tip * 0.5 - aside + new P(0, -6 * size), at + tip, at + tip * 0.5 + aside + new P(0, -6 * size));
            p.Line(leaf, "#1F6A58", 3).Fill(leaf, i % 2 == 0 ? "#4FB069" : "#358F60")
                .Line(G.Line(at + tip * 0.2, at + tip * 0.8), "#A4DC84", 2.6, i % 2 == 0 ? 0.9 : 0.4);
        }
    }
}
