/*
 * Draws four clocks as functions in one array, ordered from the least time to the most. Three are
 * built here from shapes and the alarm clock comes from Borrowed. Cuckoo and Grandfather paint
 * their case first and hand it to Dial, which lays the face on top.
 */
namespace Brindlemoor.Art;

/// <summary>The shop's clocks. The more time they skip, the larger is the kind: nobody has to count them.</summary>
static class Clocks
{
    internal static readonly Func<Pic>[] All = [SandTimer, static () => Borrowed.Emoji("fluent/alarm-clock", 112), Cuckoo, Grandfather];

    static Pic SandTimer()
    {
        var glass = "M-25 -38H25C25 -12 7 -8 7 0C7 8 25 12 25 38H-25C-25 12 -7 8 -7 0C-7 -8 -25 -12 -25 -38Z";
        // Order matters: the caps come last and hide the ends of the rods and of the glass at y
        // -38 and 38. The lower sand reaches down to y 64 and relies on Inside to keep it within
        // the glass.
        return new Pic().Rod(new(-31, -38), new(-31, 38), 8, Pal.Wood).Rod(new(31, -38), new(31, 38), 8, Pal.Wood).Two(glass, Pal.Ice, 4)
            .Inside(glass, G.Poly(new(-30, -20), new(30, -20), new(0, 8)), Pal.Yellow.Base).Inside(glass, G.Ellipse(0, 42, 27, 22), Pal.Yellow.Base)
            .Line(G.Line(new(0, 0), new(0, 24)), Pal.Yellow.Base, 4).Line(G.Line(new(-16, -32), new(-14, -20)), Pal.White.Light, 5)
            .Two(G.Rect(-40, -51, 80, 15, 6), Pal.Red, 4).Two(G.Rect(-40, 36, 80, 15, 6), Pal.Red, 4);
    }

    /// <summary>A little house with its bird at the window.</summary>
    static Pic Cuckoo()
    {
        var p = new Pic().Two(G.Rect(-36, -22, 72, 66, 4), Pal.Wood, 5).Two(G.Rect(-45, 39, 90, 12, 5), Pal.DarkWood, 3)
            .Two("M-52 -12L0 -52L52 -12L44 -2L0 -34L-44 -2Z", Pal.Green, 5).Fill(G.Circle(0, -17, 9), Pal.DarkWood.Deep).Two(G.Circle(0, -16, 6.5), Pal.Yellow, 2)
            .Fill(G.Poly(new(-3, -15), new(3, -15), new(0, -8)), Pal.Orange.Base);
        return Dial(p, 0, 15, 22);
    }

    /// <summary>As tall as a cupboard, with its pendulum behind glass.</summary>
    static Pic Grandfather()
    {
        var p = new Pic().Two(G.Rect(-19, -18, 38, 58, 3), Pal.Wood, 5).Two(G.Rect(-27, 34, 54, 17, 4), Pal.Wood, 4)
            .Two("M-27 -8V-36C-27 -42 -20 -42 -14 -46C-6 -53 6 -53 14 -46C20 -42 27 -42 27 -36V-8Z", Pal.Wood, 5)
            .Fill(G.Rect(-11, -3, 22, 34, 4), Pal.DarkWood.Deep).Line(G.Line(new(0, -3), new(0, 18)), Pal.Yellow.Base, 3.4).Two(G.Circle(0, 20, 7), Pal.Yellow, 3);
        return Dial(p, 0, -27, 16);
    }

    /// <summary>
    /// All measures follow from size, so that one face fits both clocks: at 22 the white disc is
    /// 17.6 wide from its centre and the long hand 12.1. Both hands are a single line bent at the
    /// centre, showing about four o'clock.
    /// </summary>
    static Pic Dial(Pic clock, double x, double y, double size) => clock.Two(G.Circle(x, y, size), Pal.Yellow, 2).Fill(G.Circle(x, y, size * 0.8), Pal.White.Light)
        .Line(G.Line(new(x, y - size * 0.55), new(x, y), new(x + size * 0.4, y + size * 0.2)), Pal.Ink, size * 0.16);
}
