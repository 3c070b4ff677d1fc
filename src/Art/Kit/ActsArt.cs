/*
 * Draws the props of daily work and mishaps, such as a chopping block, sacks and a cauldron, as
 * drawings named Act/. The ground is y = 0 and height runs to negative y. Shapes added later cover
 * earlier ones, so each method works from back to front and its calls can't be reordered freely.
 * Standing adds the shadow and the outer line; All wraps it around plain props, Pot calls it
 * itself, and Spilt and Dizzy do without it.
 */
namespace Brindlemoor.Art;

/// <summary>What people have to do with in pictures of their day, as large as they are seen there. Each stands on (0, 0).</summary>
static class ActsArt
{
    /// <summary>
    /// The line around a whole prop; loose pieces within one use thinner lines of 4 to 5.
    /// </summary>
    const double Line = 6;

    public static IEnumerable<Drawing> All =>
    [
        new("Act/Block", static () => Standing(Block(), 96)), new("Act/Missing", static () => Standing(Missing(), 120)), new("Act/Sacks", static () => Standing(Sacks(), 130)),
        new("Act/Spilt", Spilt), new("Act/Dizzy", Dizzy), new("Act/Woodpile", static () => Standing(new Pic().LogPile(-84, 0, 168, 3), 110)),
        new("Act/Cauldron", static () => Standing(Cauldron(), 110)), new("Act/Snowman", static () => Standing(Snowman(), 70)), new("Act/Pot", Pot),
    ];

    /// <summary>
    /// The shadow goes in first to lie underneath, and only the thing is outlined. It is centred 10
    /// to the right and wide is half its width: 96 reaches from -86 to 106.
    /// </summary>
    static Pic Standing(Pic thing, double wide) => new Pic().Fill(G.Ellipse(10, 2, wide, 15), Iso.ShadowTone, 0.34, solid: false).Add(thing.Outline(Line), 0, 0);

    /// <summary>A round of wood seen from a little above: its bark, and the rings where it was cut.</summary>
    internal static Pic Round(double x, double foot, double wide, double high)
    {
        // Half the height of the cut face. The bark's lower curve uses it too, so the wood hangs
        // below foot: with wide 62 and foot -4 it ends at -4 + 18.6 = 14.6.
        var flat = wide * 0.3;
        var bark = $"M{G.N(x - wide)} {G.N(foot - high)}V{G.N(foot)}A{G.N(wide)} {G.N(flat)} 0 0 0 {G.N(x + wide)} {G.N(foot)}V{G.N(foot - high)}Z";
        var p = new Pic().Two(bark, Pal.Wood, wide * 0.3);
        foreach (var at in new[] { -0.55, -0.1, 0.42 }) p.Line(G.Line(new(x + at * wide, foot - high * 0.62), new(x + at * wide, foot - high * 0.2)), Pal.Wood.Deep, 4);
        // Drawn after the bark to cover its straight upper edge.
        return p.Two(G.Ellipse(x, foot - high, wide, flat), Pal.Hide, 4).Line(G.Ellipse(x, foot - high, wide * 0.56, flat * 0.56), Pal.Wood.Base, 4);
    }

    /// <summary>One log is about to be split, and others have been.</summary>
    static Pic Block()
    {
        // The centre of the top is at -4 - 50 = -54, which is where the log below has its foot.
        var p = Round(0, -4, 62, 50);
        foreach (var (x, y, turn) in new[] { (-72.0, 6.0, -10.0), (70, 10, 12) })
            p.Add(new Pic().Two(G.Round(0.3, new(-34, -16), new(30, -20), new(36, 0), new(30, 12), new(-34, 14)), Pal.Hide, 5)
                .Fill(G.Rect(-34, 4, 66, 10, 4), Pal.Wood.Shade).Outline(5), x, y, turn, 0.84);
        // If the block's foot or height changes, this -54 must follow, or the log floats or sinks
        // in. The crack starts on the cut face, around -120, and runs down the bark.
        p.Add(new Pic().Add(Round(0, -54, 31, 66), 0, 0).Line(G.Line(new(3, -126), new(-3, -108), new(5, -92), new(0, -74)), Pal.Wood.Deep, 6).Outline(5), 0, 0);
        // Chips come last, so they fly in front of the log.
        foreach (var (x, y, turn) in new[] { (-60.0, -132.0, 20.0), (54, -146, -30), (76, -104, 50), (-82, -92, -40) })
            p.Add(new Pic().Fill(G.Rect(-9, -4, 18, 8, 3), Pal.Hide.Light).Outline(4), x, y, turn);
        return p;
    }

    /// <summary>A saw-horse on which only the place of a log is seen.</summary>
    static Pic Missing()
    {
        var p = new Pic();
        foreach (var x in new[] { -74.0, 74 })
            p.Rod(new(x - 34, 0), new(x + 30, -108), 17, Pal.DarkWood).Rod(new(x + 34, 0), new(x - 30, -108), 17, Pal.Wood);
        // The legs cross at about -57, so the beam joins them just below and leaves the forks
        // above open and empty.
        return p.Rod(new(-78, -48), new(78, -48), 15, Pal.Wood);
    }

    static Pic Sacks()
    {
        var p = new Pic();
        // The third sack rests on the other two and must come last to overlap their necks. In
        // each, the red tie at -93 hides the seam between body and neck.
        foreach (var (x, y, size, tone) in new[] { (62.0, -4.0, 1.1, Pal.Hide), (-52, 0, 1.0, Pal.Straw), (8, -86, 0.94, Pal.Hide) })
            p.Add(new Pic().Two(G.Round(0.75, new(-66, -8), new(-60, -70), new(-24, -96), new(26, -96), new(62, -68), new(66, -8), new(40, 2), new(-42, 2)), tone, 13)
                .Two(G.Round(0.6, new(-26, -92), new(-36, -124), new(-8, -116), new(12, -128), new(34, -120), new(26, -92)), tone, 6)
                .Line(G.Line(new(-26, -93), new(27, -93)), Pal.Red.Base, 9).Line(G.Curve(new(-38, -58), new(-30, -34), new(-36, -14)), tone.Deep, 4).Outline(5),
                x, y, scale: size);
        return p;
    }

    /// <summary>What he carried until then.</summary>
    static Pic Spilt()
    {
        var p = new Pic().Fill(G.Ellipse(8, 4, 104, 14), Iso.ShadowTone, 0.34, solid: false);
        // The end face has a radius of 12.5, half the log's thickness of 25; change both together.
        // Each log has its own outline, so overlapping ones stay distinct.
        foreach (var (x, y, turn) in new[] { (-50.0, -12.0, -14.0), (36, -8, 12), (84, -20, -28) })
            p.Add(new Pic().Rod(new(-40, 0), new(36, 0), 25, Pal.Wood).Two(G.Ellipse(-40, 0, 8, 12.5), Pal.Hide, 2)
                .Line(G.Ellipse(-40, 0, 3.5, 6), Pal.Wood.Base, 2.5).Outline(5), x, y, turn);
        return p;
    }

    /// <summary>It turns around whoever has fallen.</summary>
    static Pic Dizzy()
    {
        var p = new Pic().Line(G.Ellipse(0, 0, 66, 17), "#FFFFFF", 5, 0.75);
        // Stars grow with y, 14 at -8, 17 at -2 and 20 at 15, so the lower ones seem nearer and
        // the ring looks tilted.
        foreach (var (x, y, r) in new[] { (-60.0, -2.0, 17.0), (10, 15, 20), (56, -8, 14) }) p.Add(new Pic().Two(Icons.StarPath(x, y, r, 0.5), Pal.Yellow, 3).Outline(4.5), 0, 0);
        return p;
    }

    static Pic Cauldron()
    {
        var p = new Pic().Rod(new(-92, 0), new(-74, -176), 13, Pal.Wood).Rod(new(92, 0), new(74, -176), 13, Pal.Wood).Rod(new(-92, -170), new(92, -170), 14, Pal.DarkWood)
            .Rod(new(0, -168), new(0, -118), 7, Pal.Iron);
        // The big middle flame covers the side ones, and the pot, drawn next, covers what reaches
        // above its bottom at -38. Its rim likewise hides the end of the hook at -118.
        foreach (var (x, size) in new[] { (-30.0, 0.8), (28, 0.84), (0, 1.15) }) p.Add(Part.Flame(size), x, -4);
        p.Two(G.Round(0.75, new(-66, -112), new(66, -112), new(60, -62), new(30, -38), new(-30, -38), new(-60, -62)), Pal.Iron, 12).Two(G.Ellipse(0, -112, 68, 18), Pal.Iron, 4)
            .Fill(G.Ellipse(0, -111, 56, 12), Pal.Orange.Base).Fill(G.Circle(-22, -113, 7) + G.Circle(24, -110, 6), Pal.Yellow.Light);
        return p;
    }

    /// <summary>A full pot, in which the ladle of whoever stands behind it is lost.</summary>
    static Pic Pot()
    {
        // The food goes first, so the pot's rim at -82 cuts it off and only the heap above shows.
        // The body then hides the inner halves of the handles.
        var pot = new Pic().Two(G.Round(0.8, new(-72, -78), new(-40, -91), new(4, -95), new(44, -90), new(72, -78)), Pal.Orange, 5)
            .Fill(G.Circle(-38, -85, 8) + G.Circle(34, -85, 8), Pal.Yellow.Light).Fill(G.Circle(-4, -89, 6), Pal.Green.Light)
            .Fill(G.Ellipse(-86, -50, 13, 10), Pal.Iron.Deep).Fill(G.Ellipse(86, -50, 13, 10), Pal.Iron.Deep)
            .Two(G.Round(0.7, new(-78, -72), new(78, -72), new(80, -40), new(52, 0), new(-52, 0), new(-80, -40)), Pal.Iron, 12).Two(G.Rect(-88, -82, 176, 20, 10), Pal.Iron, 5)
            .Line(G.Curve(new(-60, -50), new(-58, -34), new(-46, -18)), Pal.Iron.Light, 7);
        var p = Standing(pot, 92);
        // Steam is added after Standing so that it gets no outline; it starts at -106, clear of
        // the heap's top at -95.
        foreach (var x in new[] { -50.0, -8 }) p.Line(G.Curve(new(x, -106), new(x - 10, -122), new(x + 8, -140), new(x - 4, -158)), "#FFFFFF", 8, 0.75);
        return p;
    }

    static Pic Snowman()
    {
        // The arms start at 34 from the middle, inside the body, which is drawn over their ends.
        var p = new Pic().Rod(new(-34, -74), new(-84, -112), 7, Pal.DarkWood).Rod(new(34, -74), new(82, -100), 7, Pal.DarkWood)
            .Two(G.Ellipse(0, -40, 58, 44), Pal.Snow, 11).Two(G.Ellipse(0, -106, 42, 38), Pal.Snow, 9);
        p.Fill(G.Circle(-16, -114, 5) + G.Circle(12, -114, 5) + G.Circle(-2, -56, 5) + G.Circle(-2, -34, 5), Pal.Ink).Two(G.Poly(new(-4, -106), new(-44, -98), new(-4, -94)), Pal.Orange, 3);
        // The scarf covers the place where head and body overlap, from -84 to -68. The brim comes
        // after the hat's crown to hide its lower edge.
        return p.Two(G.Round(0.5, new(-42, -80), new(0, -70), new(42, -80), new(40, -66), new(0, -56), new(-40, -66)), Pal.Red, 4).Two(G.Rect(14, -70, 18, 44, 6), Pal.Red, 4)
            .Two(G.Round(0.4, new(-32, -136), new(-26, -186), new(28, -186), new(32, -136)), Pal.Iron, 7).Two(G.Rect(-48, -144, 96, 14, 7), Pal.Iron, 4)
            .Fill(G.Rect(-31, -156, 62, 11, 2), Pal.Red.Base);
    }
}
