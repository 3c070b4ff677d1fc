/*
 * Draws trade goods as vector pictures, one parameterless method for each, by chaining shapes onto
 * a new Pic. Coordinates are centred on the origin with y growing downwards, as in SVG, and a
 * later shape covers an earlier one, so the order of the calls is the order of depth. Private
 * helpers supply parts that are used more than once or with other sizes and colours, such as logs,
 * arrow shafts, pails and shards. Many goods are drawn upright and tilted at the end by Turned,
 * which takes an angle, a scale and a shift and acts on what has been drawn so far. Stacked boxes
 * are placed in three dimensions, with Iso.At giving the matching points for details on their
 * faces. The methods share no state and may be called in any order.
 */
namespace Brindlemoor.Art;

/// <summary>What is cut, dug, picked and made in the villages of the Lamp Road. Drawn like Icons: within 52 to each side.</summary>
public static class Goods
{
    /// <summary>
    /// Drawn lying flat around the origin, then turned and moved in one go, so x and y say where
    /// the middle of the log ends up.
    /// </summary>
    static Pic Log(double x, double y, double turn) => new Pic().Two(G.Rect(-50, -13, 100, 26, 9), Pal.Wood, 4)
        .Fill(G.Poly(new(-44, -13), new(46, -13), new(40, 1), new(-48, 1)), Pal.Hide.Light)
        .Line(G.Line(new(-26, -6), new(12, -6)), Pal.Hide.Shade, 3.5).Turned(turn, 1, x, y);
    /// <summary>
    /// The flat log goes first and the two leaning ones cross over it; 38 and -38 degrees make them
    /// mirror each other.
    /// </summary>
    public static Pic Firewood() => new Pic().Add(Log(0, 30, 0), 0, 0).Add(Log(0, 4, -38), 0, 0).Add(Log(0, 0, 38), 0, 0).Done();

    /// <summary>
    /// The string is drawn first, so the wood covers its ends near y -47 and 47.
    /// </summary>
    public static Pic Bow() => new Pic().Fill(G.Rect(-21, -47, 4, 94), Pal.White.Base).Two(Shapes.Band(9, 9, new(-22, -50), new(8, -34), new(24, 0), new(8, 34), new(-22, 50)), Pal.Wood, 4)
        .Two(G.Rect(14, -15, 19, 30, 6), Pal.Red, 4).Turned(-38, 1.05, -4, -4).Done();
    /// <summary>
    /// The two limbs are the same points with the sign of y changed, and both run from tip to grip
    /// so that their widths, 8 and 15, fall alike. A change to one limb must be made to the other.
    /// The grip covers the place where they meet at y 0.
    /// </summary>
    public static Pic BowIron() => new Pic().Fill(G.Rect(-30, -46, 4, 92), Pal.Yellow.Light).Two(Shapes.Band(8, 15, new(-34, -54), new(-20, -50), new(4, -40), new(18, -20), new(10, 0)), Pal.Iron, 4)
        .Two(Shapes.Band(8, 15, new(-34, 54), new(-20, 50), new(4, 40), new(18, 20), new(10, 0)), Pal.Iron, 4).Two(G.Rect(0, -14, 22, 28, 6), Pal.Yellow, 4).Turned(38, 1, 6, 0).Done();
    /// <summary>
    /// The string is a thin V from the bow's ends to y 8 at the middle, and the bolt's rod ends at
    /// that same y 8, so it seems to rest on the drawn string. Move the two together.
    /// </summary>
    public static Pic Crossbow() => new Pic().Two(G.Round(0.5, new(-9, -40), new(9, -40), new(11, 20), new(20, 50), new(-6, 50), new(-11, 20)), Pal.Wood, 5)
        .Two(Shapes.Band(8, 8, new(-52, -8), new(-32, -26), new(0, -34), new(32, -26), new(52, -8)), Pal.Iron, 4)
        .Fill(G.Poly(new(-50, -9), new(0, 8), new(50, -9), new(50, -5), new(0, 13), new(-50, -5)), Pal.White.Base)
        .Fill(G.Poly(new(-9, -38), new(0, -56), new(9, -38)), Pal.Red.Base).Rod(new(0, -38), new(0, 8), 6, Pal.Yellow).Turned(32, 0.98).Done();

    /// <summary>
    /// Shaft and Head share the axis x 0 and are made to be added at the same spot: the rod starts
    /// at y -30, just where the head, from -58 to -26, covers it.
    /// </summary>
    static Pic Shaft(Tone feathers) => new Pic().Rod(new(0, -30), new(0, 48), 8, Pal.Wood).Two(G.Poly(new(0, 18), new(15, 30), new(15, 54), new(0, 42), new(-15, 54), new(-15, 30)), feathers, 4);
    static Pic Head(Tone t) => new Pic().Two(G.Poly(new(0, -58), new(19, -26), new(0, -33), new(-19, -26)), t, 5);
    /// <summary>
    /// Turned acts on the first arrow alone because the second is added after it. The second gets
    /// its own -20 degrees through Add, which makes the pair cross; adding it before Turned would
    /// tilt it twice.
    /// </summary>
    public static Pic Arrow() => new Pic().Add(Shaft(Pal.Red), 0, 0).Add(Head(Pal.White), 0, 0).Turned(20, 0.95, 14)
        .Add(new Pic().Add(Shaft(Pal.Red), 0, 0).Add(Head(Pal.White), 0, 0), -14, 0, -20, 0.95).Done();
    /// <summary>
    /// A flame takes the place of Head. The shaft is moved down by 4 to leave room for it.
    /// </summary>
    public static Pic FireArrow() => new Pic().Add(Shaft(Pal.Purple), 0, 4).Add(Mark.Flame(Pal.FireRed), 0, -26, scale: 2.1).Turned(42, 1.02, -4, 4).Done();
    /// <summary>
    /// Upright it runs from y -66 to 62, longer than the icon allows. Leaning by 42 degrees brings
    /// the tip to about 44 across and 49 up, so a steeper angle would push it out of bounds.
    /// </summary>
    public static Pic Spear() => new Pic().Rod(new(0, -20), new(0, 62), 10, Pal.DarkWood)
        .Two(G.Round(0.7, new(0, -66), new(17, -36), new(10, -16), new(-10, -16), new(-17, -36)), Pal.Iron, 6).Line(G.Line(new(0, -56), new(0, -24)), Pal.Iron.Light, 4)
        .Two(G.Poly(new(-12, -18), new(12, -18), new(16, 8), new(4, 0), new(-6, 10), new(-16, 4)), Pal.Teal, 4).Turned(-42).Done();

    public static Pic Food()
    {
        var p = new Pic();
        // Steam goes first: its strands start at y -16, and the bowl's rim, drawn later and rising
        // to about -20 in the middle, hides their lower ends.
        foreach (double x in new[] { -22.0, 2, 26 }) p.Fill(Shapes.Band(9, 3, new(x, -16), new(x - 7, -28), new(x + 3, -40), new(x - 3, -54)), "#FFFFFF");
        // The soup's ellipse is smaller than the rim's by 8 across and 4 down, which leaves a ring
        // of the lighter red as the bowl's edge.
        p.Two("M-50 -4H50C50 26 32 44 14 46V50H-14V46C-32 44 -50 26 -50 -4Z", Pal.Red, 8).Fill(G.Ellipse(0, -5, 50, 15), Pal.Red.Light).Fill(G.Ellipse(0, -4, 42, 11), Pal.Orange.Base);
        // The three pieces lie inside the soup's ellipse, which spans 42 to each side, so they
        // need no clipping.
        foreach (var (x, y, c) in new[] { (-20.0, -6.0, Pal.Yellow.Light), (6, -1, Pal.Green.Light), (24, -6, Pal.Red.Base) }) p.Fill(G.Ellipse(x, y, 9, 5), c);
        return p.Line(G.Curve(new(-36, 14), new(-28, 26), new(-16, 34)), Pal.Red.Light, 6).Done();
    }

    /// <summary>
    /// The outline is mirrored about x 0: each point on the right has its partner on the left with
    /// x negated. Edit them in pairs to keep the skin even.
    /// </summary>
    public static Pic Hide() =>
        new Pic().Two(G.Round(0.9, new(0, -50), new(14, -34), new(44, -44), new(48, -28), new(28, -12), new(30, 12), new(48, 34), new(38, 46), new(16, 32), new(0, 50),
            new(-16, 32), new(-38, 46), new(-48, 34), new(-30, 12), new(-28, -12), new(-48, -28), new(-44, -44), new(-14, -34)),
            Pal.Hide, 6)
        .Fill(G.Blob(new(0, -24), new(17, -8), new(14, 16), new(0, 26), new(-14, 16), new(-17, -8)), Pal.Hide.Light).Line(G.Line(new(-6, -4), new(4, 8)), Pal.Hide.Shade, 4).Done();
    /// <summary>
    /// The circle is the end of the roll, with the spiral drawn on it. The straps run from y -27 to
    /// 29 and so stand 3 out above and below the roll, which spans -24 to 26.
    /// </summary>
    public static Pic Leather() => new Pic().Two(G.Rect(-44, -24, 78, 50, 8), Pal.DarkWood, 8).Fill(G.Circle(34, 1, 25), Pal.DarkWood.Light)
        .Line(G.Curve(new(34, -14), new(48, 0), new(34, 14), new(22, 2), new(34, -4)), Pal.DarkWood.Deep, 4.5)
        .Two(G.Rect(-26, -27, 13, 56, 4), Pal.Yellow, 3).Two(G.Rect(2, -27, 13, 56, 4), Pal.Yellow, 3).Turned(-24, 1.02).Done();

    /// <summary>
    /// A handle for both axes, with its middle points off the axis by 2 so that it is slightly
    /// bent. It is drawn before the blade, which hides its upper part.
    /// </summary>
    static Pic Helve(Tone t) => new Pic().Two(Shapes.Band(12, 15, new(0, -46), new(2, 0), new(-2, 52)), t, 4);
    /// <summary>
    /// The two pale lines cross over blade and handle as a lashing, so they have to follow both.
    /// </summary>
    public static Pic StoneAxe() => new Pic().Add(Helve(Pal.Wood), 0, 0)
        .Two(G.Round(0.45, new(28, -42), new(32, -20), new(8, -17), new(-16, -6), new(-36, 16), new(-54, -16), new(-52, -48), new(-36, -60), new(-14, -47), new(8, -44)),
            Pal.Stone, 6).Line(G.Curve(new(-42, -46), new(-44, -20), new(-34, 2)), Pal.Stone.Light, 5)
        .Line(G.Line(new(-10, -44), new(12, -12)), Pal.Hide.Light, 7).Line(G.Line(new(12, -44), new(-10, -12)), Pal.Hide.Light, 7).Turned(34, 1, 2, 4).Done();
    /// <summary>
    /// The second blade and its bright edge repeat the first with x negated. Their inner edges stop
    /// at -8 and 8, and the collar, 12 to each side, is drawn last to cover both and the handle
    /// between them.
    /// </summary>
    public static Pic IronAxe() => new Pic().Add(Helve(Pal.Red), 0, 0)
        .Two(G.Round(0.55, new(-8, -42), new(-28, -50), new(-48, -52), new(-54, -22), new(-42, 6), new(-26, -6), new(-8, -12)), Pal.Iron, 6)
        .Two(G.Round(0.55, new(8, -42), new(28, -50), new(48, -52), new(54, -22), new(42, 6), new(26, -6), new(8, -12)), Pal.Iron, 6)
        .Line(G.Curve(new(-47, -46), new(-48, -22), new(-41, -2)), Pal.White.Base, 7).Line(G.Curve(new(47, -46), new(48, -22), new(41, -2)), Pal.White.Base, 7)
        .Two(G.Rect(-12, -44, 24, 34, 5), Pal.Iron, 4).Turned(-8, 0.94, 0, 4).Done();

    public static Pic Plank()
    {
        var p = new Pic();
        // Box takes a corner and then the sizes along x, y and z. With y lowered by 6, the two
        // lower boards lie at -20 to -2 and 2 to 20, leaving a gap of 4, and the third is drawn
        // last because it rests on top.
        foreach (var (x, y, z) in new[] { (-46.0, -14.0, -18.0), (-46, 8, -18), (-44, -4, 0) }) p.Box(Pal.Wood, x, y - 6, z, 92, 18, 13, Pal.Hide);
        return new Pic().Add(p, 0, 6, scale: 1).Done();
    }
    public static Pic CubicStone()
    {
        // A tone of its own, listed from light to dark.
        Tone cut = new("#DDE1F0", "#B0B7D4", "#858DB2", "#5E6690");
        var p = new Pic();
        // Back row first, then front, then the block on top, since a box painted later covers the
        // one behind it. The blocks are 36 wide and set 38 apart, which leaves a joint of 2; the
        // lower ones end at height 6 and the upper starts at 8, for a joint of the same size.
        foreach (var (x, y, z) in new[] { (-34.0, 4.0, -24.0), (4, 4, -24), (-34, -34, -24), (4, -34, -24), (-14, -14, 8) }) p.Box(cut, x, y, z, 36, 36, 30);
        // The highlight lies on the upper block's front face, at y -14, so it must move with that
        // block.
        return new Pic().Add(p.Line(G.Line(Iso.At(-8, -14, 24), Iso.At(4, -14, 24)), cut.Light, 4.5), 0, 4).Done();
    }
    public static Pic WroughtIron()
    {
        Tone t = new("#C3CBE2", "#7E88B0", "#545C86", "#383E63");
        var p = new Pic();
        // Again the bar behind, the bar before it, then the upper one. The top bar spans y -14 to
        // 14 and so bridges the gap between the lower two, which runs from -4 to 4.
        foreach (var (x, y, z) in new[] { (-40.0, 4.0, -20.0), (-40, -32, -20), (-40, -14, 2) }) p.Box(t, x, y, z, 74, 28, 18);
        return new Pic().Add(p, 2, 2, scale: 1.02).Done();
    }
    public static Pic Trough()
    {
        // The box starts at height -18 and is 32 high, so its top lies at 14. The opening below is
        // drawn at that height.
        var p = new Pic().Box(Pal.Wood, -46, -20, -18, 92, 42, 32, Pal.Hide);
        // The opening keeps 8 from the ends and 7 from the long sides, which is the thickness of
        // the walls.
        P[] hole = [Iso.At(-38, -13, 14), Iso.At(38, -13, 14), Iso.At(38, 15, 14), Iso.At(-38, 15, 14)];
        // The dark opening is filled first and the water laid over it, at heights of 10 to 13
        // instead of 14, so a strip of the dark wall stays visible and the water looks sunken.
        p.Fill(G.Poly(hole), Pal.DarkWood.Shade).Fill(G.Poly(Iso.At(-34, -9, 10), Iso.At(36, -9, 10), Iso.At(37, 14, 13), Iso.At(-37, 14, 13)), Pal.Ice.Base)
            .Line(G.Line(Iso.At(-20, 4, 12), Iso.At(2, 4, 12)), "#FFFFFF", 5);
        // The seam runs along the front face at height -2, halfway between -18 and 14.
        return new Pic().Add(p.Line(G.Line(Iso.At(-46, -20, -2), Iso.At(46, -20, -2)), Pal.Wood.Deep, 4), 0, 4, scale: 1.02).Done();
    }

    /// <summary>
    /// Drawn with the grip up and the edge down. The lower edge slants from y 50 to 56, and the
    /// bright line above it slants the same way.
    /// </summary>
    public static Pic Chisel() => new Pic().Two(G.Rect(-13, -54, 26, 50, 11), Pal.Red, 5).Two(G.Rect(-15, -56, 30, 12, 5), Pal.Yellow, 3)
        .Two(G.Poly(new(-8, -6), new(8, -6), new(15, 36), new(15, 50), new(-15, 56), new(-15, 36)), Pal.Iron, 5)
        .Line(G.Line(new(-12, 50), new(12, 45)), Pal.White.Base, 6).Turned(-42).Done();
    public static Pic Clay()
    {
        var p = new Pic().Box(Pal.Brick, -24, -18, -20, 56, 52, 44);
        // The grooves lie on the top of the block: height -20 plus 44 gives the 24 used here.
        // Changing the block's height means changing this too.
        foreach (int x in new[] { -8, 8, 24 }) p.Line(G.Line(Iso.At(x, -6, 24), Iso.At(x + 4, 20, 24)), Pal.Brick.Shade, 7);
        // The angle is 0, so Turned serves only to enlarge and shift the picture. The ball of clay
        // comes after the block and lies in front of it.
        return p.Two(G.Circle(-32, 26, 20), Pal.Brick, 6).Line(G.Curve(new(-42, 22), new(-38, 15), new(-31, 12)), Pal.Brick.Light, 5).Turned(0, 1.06, 2, -2).Done();
    }
    /// <summary>
    /// The painted band starts where the pot is widest, near y -2, and its corners follow the sides
    /// from 42 in to 41. The zigzag stays between y 0 and 8, inside the band. The neck is drawn
    /// after the body to hide its flat top edge.
    /// </summary>
    public static Pic ClayPot() =>
        new Pic().Two(G.Round(0.9, new(-24, -30), new(24, -30), new(42, -2), new(36, 28), new(18, 46), new(-18, 46), new(-36, 28), new(-42, -2)), Pal.Brick, 9)
            .Fill(G.Poly(new(-42, -3), new(42, -3), new(41, 12), new(-41, 12)), Pal.Hide.Light, solid: false)
            .Line("M-36 8L-24 0L-12 8L0 0L12 8L24 0L36 8", Pal.Brick.Shade, 4.5)
        .Two(G.Rect(-33, -44, 66, 17, 7), Pal.Brick, 4).Line(G.Curve(new(-30, 22), new(-25, 32), new(-18, 38)), Pal.Brick.Light, 6).Done();

    /// <summary>
    /// w is half the width at the ends, h half the height, and belly is added to w at the middle.
    /// Widths of 28 and 12 thus make 40 to each side at the waist.
    /// </summary>
    static Pic Staves(double w, double h, double belly) =>
        new Pic().Two(G.Round(0.8, new(-w, -h), new(0, -h), new(w, -h), new(w + belly, 0), new(w, h), new(0, h), new(-w, h), new(-w - belly, 0)), Pal.Wood, 9);
    /// <summary>
    /// The hoops are 39 to each side, fitted to the waist of 40, and the lid uses the same 28 and
    /// 46 as the staves. These numbers do not follow the arguments by themselves.
    /// </summary>
    public static Pic WoodenBarrel() => new Pic().Add(Staves(28, 46, 12), 0, 0).Line(G.Line(new(-12, -40), new(-15, 0), new(-12, 40)), Pal.Wood.Shade, 4)
        .Line(G.Line(new(12, -40), new(15, 0), new(12, 40)), Pal.Wood.Deep, 4).Two(G.Rect(-39, -29, 78, 12, 4), Pal.Iron, 3).Two(G.Rect(-39, 18, 78, 12, 4), Pal.Iron, 3)
        .Fill(G.Ellipse(0, -46, 28, 8), Pal.Hide.Base).Done();
    /// <summary>
    /// The barrel is seen from its end, so its body is a circle. The drop's lowest point is y 62;
    /// the closing scale of 0.94 and the lift of 4 bring it up to about 54.
    /// </summary>
    public static Pic WineBarrel() => new Pic().Two(G.Circle(0, -2, 46), Pal.DarkWood, 7).Fill(G.Circle(0, -2, 36), Pal.Wood.Base)
        .Line(G.Line(new(-13, -34), new(-13, 30)), Pal.Wood.Shade, 4).Line(G.Line(new(13, -34), new(13, 30)), Pal.Wood.Shade, 4)
        .Add(new Pic().Fill(G.Circle(-9, -8, 9), Pal.Purple.Base).Fill(G.Circle(9, -8, 9), Pal.Purple.Base).Fill(G.Circle(0, 6, 9), Pal.Purple.Shade)
            .Fill(G.Blob(new(0, -30), new(16, -24), new(2, -14)), Pal.Green.Base),
            0, -10, scale: 1.25).Two(G.Rect(-8, 24, 16, 22, 5), Pal.Yellow, 3).Fill(G.Blob(new(0, 44), new(8, 56), new(0, 62), new(-8, 56)), Pal.Purple.Base).Turned(0, 0.94, 0, -4).Done();

    public static Pic Rope()
    {
        // The loose end goes first so that the coils lie over it.
        var p = new Pic().Two(Shapes.Band(13, 13, new(22, 22), new(44, 24), new(50, 40), new(40, 50)), Pal.Hide, 4);
        // The coils are laid from the bottom up, each covering the back of the one below.
        foreach (double y in new[] { 24.0, 4, -16 })
        {
            p.Two(G.Ellipse(0, y, 42, 21), Pal.Hide, 6);
            // Five slanting strokes mark the twist. Subtracting i * i * 1.6 lifts the outer ones
            // along the curve of the coil: at y 24 the middle stroke starts at 41 and the
            // outermost at 34.6.
            for (int i = -2; i <= 2; i++) p.Line(G.Line(new(i * 15 - 5, y + 17 - i * i * 1.6), new(i * 15 + 4, y + 7 - i * i * 1.6)), Pal.Hide.Deep, 4);
        }
        // The dark ellipse comes last, since it is the hole seen in the top coil.
        return p.Fill(G.Ellipse(0, -19, 21, 9), Pal.Hide.Deep).Done();
    }
    /// <summary>
    /// The label is exactly as wide as the bottle, 64, and its middle is at y 13, where the heart
    /// is placed.
    /// </summary>
    public static Pic Medicine() => new Pic().Two(G.Rect(-32, -22, 64, 70, 14), Pal.Brick, 8).Two(G.Rect(-16, -38, 32, 20, 4), Pal.Brick, 4)
        .Two(G.Rect(-20, -52, 40, 17, 5), Pal.Wood, 4).Fill(G.Rect(-32, -6, 64, 38, 0), Pal.White.Light, solid: false).Add(Mark.Heart(), 0, 13, scale: 1.05)
        .Line(G.Line(new(-23, 40), new(-10, 40)), Pal.Brick.Light, 5).Done();

    public static Pic Wheat()
    {
        var p = new Pic();
        // The side ears come first and the upright one last, in front of them.
        foreach (var (x, turn) in new[] { (-13.0, -24.0), (13, 24), (0, 0) })
        {
            var ear = new Pic().Rod(new(0, -6), new(0, 46), 6, Pal.Yellow);
            // Four pairs of grains climb the stalk in steps of 11, at y -8, -19, -30 and -41; a
            // single grain at -50 closes the ear.
            for (int i = 0; i < 4; i++) ear.Two(G.Ellipse(-8, -8 - i * 11, 8, 10), Pal.Yellow, 3).Two(G.Ellipse(8, -8 - i * 11, 8, 10), Pal.Yellow, 3);
            // The ear turns about its own origin before it is moved. Leaning by 24 degrees from x
            // 13 on either side, the stalks cross at about y 33.
            p.Add(ear.Two(G.Ellipse(0, -50, 7, 11), Pal.Yellow, 3), x, 4, turn);
        }
        // The tie spans y 22 to 35, over the crossing of the stalks, so a change of lean or
        // spacing calls for a new place for it.
        return p.Two(G.Rect(-15, 22, 30, 13, 5), Pal.Red, 3).Done();
    }
    /// <summary>
    /// The heap of flour is drawn after the sack but before the rolled rim, which hides its lower
    /// edge. In the rotate strings the last two numbers are the centre of the turn and repeat the
    /// ellipse's own centre, so a moved grain needs both changed.
    /// </summary>
    public static Pic Flour() => new Pic().Two(G.Round(0.8, new(-30, -20), new(30, -20), new(42, 12), new(38, 46), new(0, 50), new(-38, 46), new(-42, 12)), Pal.Hide, 8)
        .Fill(G.Blob(new(-30, -22), new(-16, -42), new(8, -48), new(28, -32), new(32, -20), new(0, -12)), "#FFFFFF")
        .Two(G.Round(0.6, new(-36, -26), new(-16, -16), new(16, -16), new(36, -26), new(36, -10), new(0, -2), new(-36, -10)), Pal.Hide, 4)
        .Fill(G.Ellipse(0, 24, 7, 17), Pal.Yellow.Base).Fill(G.Ellipse(-13, 26, 6, 13), Pal.Yellow.Shade, xf: "rotate(-24 -13 26)")
        .Fill(G.Ellipse(13, 26, 6, 13), Pal.Yellow.Shade, xf: "rotate(24 13 26)").Done();
    public static Pic CookingOil()
    {
        // Kept as a string because it is both the shape that is filled and the bound for the oil.
        string glass = G.Round(0.5, new(-9, -36), new(9, -36), new(10, -20), new(27, 0), new(29, 46), new(-29, 46), new(-27, 0), new(-10, -20));
        // The oil's rectangles are wider than the bottle, and Inside holds them to the glass. They
        // start at y -6, which sets the level of the oil. The flower's petals are set around the
        // origin, so its heart is a plain circle at 0, 0.
        return new Pic().Fill(glass, "#E8F6FF").Inside(glass, G.Rect(-40, -6, 80, 70), Pal.Yellow.Base).Inside(glass, G.Rect(8, -6, 40, 70), Pal.Yellow.Shade, 0.7)
            .Around(10, G.Ellipse(0, -12, 4, 7), "#FFFFFF").Fill(G.Circle(0, 0, 8), Pal.DarkWood.Base).Two(G.Rect(-12, -54, 24, 20, 5), Pal.Green, 4)
            .Shine(new(-19, 30), new(-20, 14), new(-17, 2)).Done();
    }
    public static Pic FriedChicken()
    {
        var p = new Pic();
        // The legs are drawn before the box, which then covers their lower parts. Each is built
        // upright and fanned out as it is added, the middle one last and so in front.
        foreach (var (x, turn) in new[] { (-22.0, -26.0), (24, 30), (0, 2) }) p.Add(new Pic().Rod(new(0, -20), new(0, -44), 9, Pal.White)
            .Two(G.Circle(-5, -47, 6), Pal.White, 2).Two(G.Circle(5, -47, 6), Pal.White, 2).Two(G.Ellipse(0, -8, 18, 22), Pal.Orange, 5),
            x, -8, turn);
        string box = G.Poly(new(-42, -8), new(42, -8), new(32, 50), new(-32, 50));
        p.Fill(box, "#FFFFFF");
        // Stepping by 2 gives three stripes with white between them. They narrow with the box: the
        // right one runs from 26 to 42 at the top and from 20 to 32 at the bottom. They also start
        // and end 2 beyond the box, which Inside cuts off, so no white shows at the edges.
        for (int i = -2; i <= 2; i += 2) p.Inside(box, G.Poly(new(i * 17 - 8, -10), new(i * 17 + 8, -10), new(i * 13 + 6, 52), new(i * 13 - 6, 52)), Pal.Red.Base);
        // The rim covers the upper edge of the box and the ends of the stripes.
        return p.Two(G.Rect(-46, -14, 92, 13, 5), Pal.Red, 3).Done();
    }

    /// <summary>
    /// Each bar passes through the hub, so three bars make six spokes. They reach 42 from the
    /// middle and their ends vanish under the wooden ring, which lies between 30 and 42; the iron
    /// ring overlaps that by 2 so that no gap opens.
    /// </summary>
    public static Pic WoodenWheel() => new Pic().Around(3, G.Rect(-6, -42, 12, 84, 2), Pal.Wood.Base).Fill(Shapes.Ring(0, 0, 50, 40), Pal.Iron.Base)
        .Fill(Shapes.Ring(0, 0, 42, 30), Pal.Wood.Base).Line(G.Curve(new(-36, 4), new(-28, -22), new(-2, -36)), Pal.Wood.Light, 5).Two(G.Circle(0, 0, 15), Pal.Iron, 4)
        .Fill(G.Circle(0, 0, 5), Pal.Iron.Deep).Done();
    /// <summary>
    /// The frame is drawn before the stone, and the pins come last, at the ends of the frame near x
    /// -40 and 40, to join the two.
    /// </summary>
    public static Pic Roller() => new Pic().Two(Shapes.Band(11, 11, new(-40, 20), new(-48, -10), new(-14, -40), new(14, -40), new(48, -10), new(40, 20)), Pal.Wood, 4)
        .Two(G.Rect(-12, -54, 24, 18, 7), Pal.Red, 4).Two(G.Rect(-38, 0, 76, 46, 12), Pal.Stone, 8).Line(G.Line(new(-18, 14), new(-6, 14)), Pal.Stone.Deep, 4)
        .Line(G.Line(new(8, 32), new(20, 32)), Pal.Stone.Deep, 4).Two(G.Circle(-41, 22, 8), Pal.Iron, 2).Two(G.Circle(41, 22, 8), Pal.Iron, 2).Done();

    /// <summary>
    /// The pail is drawn around the origin, then scaled by k and moved to x, y. Its rim lies 18 * k
    /// above that point and is 30 * k to each side.
    /// </summary>
    static Pic Pail(Tone t, double x, double y, double k = 1) => new Pic().Two(G.Poly(new(-30, -18), new(30, -18), new(22, 32), new(-22, 32)), t, 7).Turned(0, k, x, y);
    /// <summary>
    /// The sap's ellipse has to fit the pail: with k 0.82 at y 30 the rim lies at about 15 and is
    /// 24.6 to each side, hence the 15 and 24 written at the end.
    /// </summary>
    public static Pic Tapper() => new Pic().Two(G.Rect(-52, -52, 36, 104, 8), Pal.DarkWood, 7).Line(G.Line(new(-40, -30), new(-38, -6)), Pal.DarkWood.Deep, 4)
        .Line(G.Line(new(-28, 12), new(-30, 34)), Pal.DarkWood.Deep, 4).Two(G.Poly(new(-20, -34), new(26, -24), new(26, -12), new(-20, -18)), Pal.Iron, 4)
        .Fill(G.Blob(new(20, -10), new(27, 2), new(20, 9), new(13, 2)), Pal.Orange.Base).Add(Pail(Pal.Iron, 20, 30, 0.82), 0, 0)
        .Fill(G.Ellipse(20, 15, 24, 6), Pal.Iron.Light).Done();
    /// <summary>
    /// The ring stands behind the pail, so just its upper arc shows as a handle. The rim comes to y
    /// -14.5 and 37.5 to each side; the white shape starts above it and spreads to 42, so it seems
    /// to spill over.
    /// </summary>
    public static Pic Latex() => new Pic().Fill(Shapes.Ring(0, -10, 40, 33), Pal.Iron.Base).Add(Pail(Pal.Iron, 0, 8, 1.25), 0, 0)
        .Fill(G.Round(0.8, new(-42, -16), new(0, -26), new(42, -16), new(38, -2), new(30, -2), new(26, 22), new(16, 20), new(12, -2), new(-6, 2), new(-12, 14),
            new(-22, 10), new(-26, -2), new(-38, -4)),
            "#FFFFFF").Line(G.Curve(new(-26, -14), new(-10, -18), new(4, -18)), Pal.Ice.Base, 4).Done();
    /// <summary>
    /// The roll, from y -48 to -22, is drawn after the sheet and hides its upper edge, so the sheet
    /// seems to hang from it.
    /// </summary>
    public static Pic RubberSheet() => new Pic().Two(G.Poly(new(-34, -34), new(38, -34), new(46, 46), new(-42, 46)), Pal.Iron, 8)
        .Two(G.Rect(-46, -48, 92, 26, 13), Pal.Iron, 6).Fill(G.Circle(38, -35, 8), Pal.Iron.Deep).Line(G.Line(new(-32, -40), new(10, -40)), Pal.Iron.Light, 5)
        .Fill(G.Blob(new(-12, -8), new(-2, 8), new(-12, 16), new(-22, 8)), Pal.Ice.Base).Fill(G.Blob(new(18, 8), new(26, 22), new(18, 30), new(10, 22)), Pal.Ice.Base).Done();
    /// <summary>
    /// The pale cut in the bark is filled before the resin, whose upper end lies over it and seems
    /// to flow out.
    /// </summary>
    public static Pic PineResin() => new Pic().Two(G.Round(0.4, new(-44, -50), new(10, -50), new(14, 50), new(-48, 50)), Pal.DarkWood, 8)
        .Line(G.Line(new(-32, -34), new(-34, -8)), Pal.DarkWood.Deep, 5).Line(G.Line(new(-34, 14), new(-30, 38)), Pal.DarkWood.Deep, 5)
        .Fill(G.Poly(new(-22, -30), new(14, -18), new(14, -2), new(-16, -14)), Pal.Hide.Light)
        .Two(G.Blob(new(4, -24), new(25, -17), new(28, 2), new(42, 18), new(44, 36), new(27, 48), new(9, 38), new(9, 18), new(12, 2)), Pal.Orange, 7)
        .Shine(new(18, 32), new(18, 20), new(22, 10)).Done();
    /// <summary>A part drawn upright and then laid.</summary>
    internal static Pic Laid(this Pic p, string d, Tone t, double depth, double turn, double x, double y) => p.Add(new Pic().Two(d, t, depth), x, y, turn);
    /// <summary>
    /// The brush handle goes first and its foot at y -10 is hidden by the pot, whose top is at -14.
    /// The glue comes last and runs down over the front.
    /// </summary>
    public static Pic PineGlue() => new Pic().Rod(new(14, -10), new(38, -50), 11, Pal.Wood).Two(G.Rect(-40, -14, 74, 60, 12), Pal.Teal, 8)
        .Fill(G.Round(0.8, new(-44, -22), new(38, -22), new(38, -4), new(28, 16), new(18, 0), new(0, 0), new(-10, 26), new(-22, 0), new(-44, -4)), Pal.Yellow.Base)
        .Line(G.Line(new(-32, -13), new(-10, -13)), Pal.Yellow.Light, 5).Line(G.Curve(new(-30, 20), new(-30, 32), new(-26, 36)), Pal.Teal.Light, 5).Done();

    public static Pic BeeHive()
    {
        var p = new Pic();
        // Four bars of height 24, set 20 apart, overlap by 4 and leave no gap. The half widths 46,
        // 44, 37 and 25 shrink upwards to give the dome.
        foreach (var (y, w) in new[] { (36.0, 46.0), (16, 44), (-4, 37), (-24, 25) }) p.Two(G.Rect(-w, y - 12, w * 2, 24, 12), Pal.Yellow, 6);
        // The entrance has its centre at y 22 and lies across two of the bars, so it has to be
        // drawn after the loop.
        p.Two(G.Circle(0, -40, 10), Pal.Yellow, 3).Fill(G.Ellipse(-4, 22, 12, 13), Pal.DarkWood.Deep);
        var bee = new Pic().Fill(G.Ellipse(-2, -12, 8, 10), "#E8F6FF").Fill(G.Ellipse(0, 0, 16, 11), Pal.Yellow.Light).Fill(G.Rect(-5, -10, 5, 20), Pal.Ink)
            .Fill(G.Rect(5, -9, 5, 18), Pal.Ink).Fill(G.Circle(-12, -2, 3), Pal.Ink).Outline(4);
        // Hive and bee are each finished apart, which keeps an edge between them where the bee
        // overlaps the hive. That is why the outline around both is next to nothing.
        return new Pic().Add(p.Done(), 0, 0).Add(bee, 34, -14).Outline(0.1);
    }

    /// <summary>
    /// Around sets the seven spikes about the origin, and the first Turned then lifts them by 18,
    /// so that their centre meets the head drawn next at y -18. The head must come after that step,
    /// or it would be lifted as well. The last Turned tilts the whole mace.
    /// </summary>
    public static Pic BoneMace() => new Pic().Rod(new(0, -4), new(0, 56), 12, Pal.DarkWood).Two(G.Rect(-9, 16, 18, 20, 4), Pal.Red, 3)
        .Around(7, G.Poly(new(-9, -24), new(0, -42), new(9, -24)), Pal.White.Shade).Turned(0, 1, 0, -18).Two(G.Circle(0, -18, 27), Pal.White, 7)
        .Fill(G.Circle(-9, -18, 6), Pal.White.Deep).Fill(G.Circle(10, -18, 6), Pal.White.Deep).Turned(36, 1, -4, 4).Done();
    /// <summary>
    /// Blade, guard, grip and pommel are stacked along x 0, each later part covering the end of the
    /// one before; the tilt comes last.
    /// </summary>
    public static Pic Sword() => new Pic().Two(G.Poly(new(-11, 10), new(-11, -44), new(0, -62), new(11, -44), new(11, 10)), Pal.Ice, 5)
        .Line(G.Line(new(0, -46), new(0, 6)), "#FFFFFF", 5).Two(G.Rect(-28, 8, 56, 13, 6), Pal.Yellow, 3).Two(G.Rect(-7, 18, 14, 28, 4), Pal.Red, 3)
        .Two(G.Circle(0, 50, 10), Pal.Yellow, 3).Turned(-42, 1, 4, 4).Done();

    public static Pic Cloth()
    {
        var p = new Pic();
        // The lowest bolt is drawn first. Each is 26 high and they are set 24 apart, so each of
        // the upper ones overlaps the one below by 2.
        foreach (var (y, t) in new[] { (22.0, Pal.Green), (-2, Pal.Yellow), (-26, Pal.Blue) }) p.Two(G.Rect(-46, y, 92, 26, 12), t, 5).Line(G.Line(new(-28, y + 9), new(16, y + 9)), t.Light, 4);
        return p.Done();
    }
    /// <summary>
    /// The hanging cloth starts at y -10 or higher, and the roll, which reaches down to -4, is
    /// drawn over that edge so that the cloth seems to come out from under it.
    /// </summary>
    public static Pic Silk() => new Pic().Two(G.Round(0.9, new(-22, -10), new(34, -16), new(30, 14), new(48, 46), new(16, 40), new(-4, 52), new(-24, 40)), Pal.Pink, 8)
        .Line(G.Curve(new(4, 0), new(6, 22), new(18, 38)), Pal.Pink.Shade, 5).Line(G.Curve(new(-12, 4), new(-10, 24), new(-4, 42)), Pal.Pink.Light, 5)
        .Two(G.Rect(-48, -40, 92, 36, 16), Pal.Pink, 7).Two(G.Rect(-54, -30, 14, 16, 5), Pal.Wood, 3).Two(G.Rect(38, -30, 14, 16, 5), Pal.Wood, 3)
        .Line(G.Line(new(-30, -29), new(10, -29)), "#FFFFFF", 5, 0.8).Done();
    /// <summary>
    /// The curls are open lines laid on one rounded outline; they alone suggest the separate tufts.
    /// </summary>
    public static Pic Wool() =>
        new Pic().Two(G.Blob(new(-30, 34), new(-50, 16), new(-44, -10), new(-26, -22), new(-18, -42), new(8, -46), new(26, -32), new(46, -20), new(48, 8), new(34, 30),
            new(10, 42), new(-10, 44)),
            Pal.White, 8)
        .Line(G.Curve(new(-24, 8), new(-16, -6), new(-2, -2), new(-4, 12), new(-14, 10)), Pal.White.Deep, 5)
            .Line(G.Curve(new(10, -14), new(20, -24), new(32, -14), new(26, -2)), Pal.White.Deep, 5)
            .Line(G.Curve(new(8, 26), new(20, 28), new(28, 16)), Pal.White.Deep, 5).Done();
    public static Pic Pillow() => new Pic().Two(G.Round(0.9, new(-46, -34), new(0, -28), new(46, -34), new(42, 0), new(46, 34), new(0, 30), new(-46, 34), new(-42, 0)),
        Pal.Blue, 8).Fill(G.Round(0.9, new(-18, -30), new(0, -29), new(18, -30), new(17, 0), new(18, 31), new(0, 30), new(-18, 31), new(-17, 0)), Pal.White.Light)
        .Fill(G.Circle(0, 0, 6), Pal.Blue.Shade).Shine(new(-36, -16), new(-34, -22), new(-28, -24)).Turned(-14, 1.04).Done();

    public static Pic Charcoal()
    {
        var p = new Pic();
        // One lump is reused three times, and the differing turns and scales keep the copies from
        // looking alike. The tuple holds scale before turn, while Add takes turn before scale, so
        // mind the order when editing. The last lump is the upper one and covers the others.
        foreach (var (x, y, k, turn) in new[] { (-20.0, 20.0, 0.62, 0.0), (24, 20, 0.6, 40.0), (0, -14, 0.66, 90) })
            p.Add(new Pic().Fill(G.Poly(new(-44, 18), new(-30, -30), new(18, -40), new(46, -8), new(34, 34), new(-14, 42)), "#3A3F5E")
                .Fill(G.Poly(new(-30, -30), new(18, -40), new(8, -10), new(-20, -4)), "#6C7396").Line(G.Line(new(6, 20), new(18, 2), new(34, 6)), Pal.FireOrange, 8),
                x, y, turn, k);
        return p.Done();
    }
    public static Pic BirdCage()
    {
        // The arc has a radius of 36 and starts at y -6, so the top of the dome is at -42.
        string dome = "M-36 36V-6A36 36 0 0 1 36 -6V36Z";
        // The bird is added before the bars, which puts it inside the cage.
        var p = new Pic().Fill(Shapes.Ring(0, -46, 9, 4), Pal.Yellow.Base).Fill(dome, "#CFE6FA")
            .Add(new Pic().Fill(G.Blob(new(-20, 10), new(-4, -2), new(14, 10), new(22, 22), new(0, 28), new(-14, 24)), Pal.Blue.Base)
                .Fill(G.Poly(new(-18, 6), new(-30, 12), new(-17, 16)), Pal.Orange.Base).Fill(G.Circle(-9, 9, 3.4), Pal.Ink),
                2, 4);
        // The bars begin where the dome does: at -42 in the middle, and near -37 at x 18, since
        // the square root of 36 * 36 - 18 * 18 is about 31. Bars at another x need their own
        // start.
        foreach (double x in new[] { -18.0, 0, 18 }) p.Line(G.Line(new(x, x == 0 ? -42 : -38), new(x, 36)), Pal.Yellow.Shade, 5);
        // The frame repeats the dome's path without its lower side, so both strings must change
        // together. The base is drawn last and covers the feet of the bars.
        return p.Line("M-36 34V-6A36 36 0 0 1 36 -6V34", Pal.Yellow.Base, 7).Two(G.Rect(-44, 34, 88, 16, 7), Pal.Yellow, 4).Done();
    }
    /// <summary>
    /// The feather is borrowed and given other colours through the pairs. It is added first, so its
    /// tip disappears behind the ink bottle.
    /// </summary>
    public static Pic QuillPen() => new Pic().Add(Borrowed.Emoji("fluent/feather", 96, ("#F3AD61", "#FFFFFF"), ("#D3883E", "#FF8C6B"), ("#A56953", "#E8503F")), 10, -12)
        .Two(G.Round(0.7, new(-34, 8), new(6, 8), new(14, 30), new(8, 50), new(-36, 50), new(-42, 30)), Pal.Blue, 6).Two(G.Rect(-30, -2, 34, 14, 5), Pal.Iron, 3)
        .Shine(new(-30, 34), new(-29, 26), new(-25, 20)).Done();
    static Pic Sheets(Tone t) => new Pic().Two(G.Poly(new(-26, -46), new(40, -38), new(32, 48), new(-34, 40)), t, 4).Turned(6);
    /// <summary>
    /// Sheets already turns its shape by 6 degrees, so the 8 and -8 given here come to 14 for the
    /// sheet behind and -2 for the one in front. The lines are drawn afterwards and belong to the
    /// front sheet.
    /// </summary>
    public static Pic Paper() => new Pic().Add(Sheets(Pal.White), 4, 2, 8).Add(Sheets(Pal.White), -2, 0, -8).Line(G.Line(new(-16, -20), new(18, -20)), Pal.Ice.Shade, 5)
        .Line(G.Line(new(-17, -2), new(18, -2)), Pal.Ice.Shade, 5).Line(G.Line(new(-18, 16), new(6, 16)), Pal.Ice.Shade, 5).Done();
    /// <summary>
    /// The shaded middle fold uses the outline's own points at x -16 and 16, so moving a fold means
    /// changing both shapes. The three short strokes and the two crossed ones make the path and its
    /// goal.
    /// </summary>
    public static Pic TreasureMap() =>
        new Pic().Two(G.Round(0.4, new(-46, -34), new(-16, -42), new(16, -32), new(46, -40), new(44, 32), new(16, 40), new(-16, 30), new(-46, 38)), Pal.Hide, 6)
            .Fill(G.Poly(new(-16, -42), new(16, -32), new(16, 40), new(-16, 30)), Pal.Hide.Shade, 0.55, solid: false)
            .Line(G.Line(new(-34, 20), new(-26, 12)), Pal.Red.Shade, 6).Line(G.Line(new(-16, 8), new(-6, 10)), Pal.Red.Shade, 6)
            .Line(G.Line(new(4, 6), new(10, -2)), Pal.Red.Shade, 6)
        .Line(G.Line(new(14, -22), new(34, -6)), Pal.Red.Base, 9).Line(G.Line(new(34, -22), new(14, -6)), Pal.Red.Base, 9)
            .Fill(G.Poly(new(-36, -8), new(-26, -24), new(-16, -8)), Pal.Green.Shade).Done();
    /// <summary>
    /// The rod leans by about 23 degrees, from 20 across and 46 up, and the grip is laid at 22 to
    /// sit square on its end. The heap is drawn over the rod's foot.
    /// </summary>
    public static Pic Sand() => new Pic().Rod(new(10, -6), new(30, -52), 9, Pal.Wood).Laid(G.Rect(-13, -6, 26, 11, 5), Pal.Red, 3, 22, 31, -54)
        .Two(G.Round(0.8, new(-52, 38), new(-30, 10), new(-8, -14), new(12, -12), new(32, 14), new(52, 38), new(0, 46)), new("#FFEBB8", "#F2D088", "#D6A75C", "#9C7446"),
            8).Fill(G.Circle(-14, 20, 4), "#B98543").Fill(G.Circle(8, 10, 4), "#B98543").Fill(G.Circle(20, 30, 4), "#B98543")
        .Fill(G.Circle(-30, 32, 3.5), "#B98543").Done();
    /// <summary>
    /// The corners of both glints lie on the edge of the pane, at x 34 or y 38 to either side, so
    /// no clipping is needed. A pane of another size needs new corners.
    /// </summary>
    public static Pic GlassPlate() => new Pic().Fill(G.Rect(-42, -46, 84, 92, 10), Pal.Ice.Base).Fill(G.Rect(-34, -38, 68, 76, 5), Pal.Ice.Light)
        .Fill(G.Poly(new(-34, 12), new(16, -38), new(34, -38), new(-34, 30)), "#FFFFFF", solid: false)
        .Fill(G.Poly(new(-14, 38), new(34, -10), new(34, 0), new(-4, 38)), "#FFFFFF", solid: false).Turned(8).Done();
    public static Pic Lenses()
    {
        // The rim is 9 wide whatever the radius, so r has to be greater than 9; the glint grows
        // with r.
        static Pic Lens(double r) => new Pic().Two(G.Circle(0, 0, r), Pal.Yellow, 4).Fill(G.Circle(0, 0, r - 9), Pal.Ice.Base)
            .Fill(G.Ellipse(-r * 0.16, -r * 0.2, r * 0.42, r * 0.32), "#FFFFFF", 0.9, solid: false);
        // The smaller lens is added last and overlaps the larger.
        return new Pic().Add(Lens(36), 14, -12).Add(Lens(26), -24, 24).Done();
    }
    /// <summary>
    /// The hood is drawn over the collar, and its dark ellipse makes the opening. The seam runs
    /// down x 0 with the buttons 9 to its right, as on a coat that closes to one side.
    /// </summary>
    public static Pic Raincoat() =>
        new Pic().Two(G.Round(0.7, new(-20, -26), new(20, -26), new(44, 16), new(32, 26), new(28, 14), new(34, 50), new(-34, 50), new(-28, 14), new(-32, 26),
            new(-44, 16)),
            Pal.Yellow, 7).Two(G.Round(0.9, new(-24, -22), new(-20, -46), new(0, -54), new(20, -46), new(24, -22), new(0, -14)), Pal.Yellow, 5)
            .Fill(G.Ellipse(0, -30, 13, 13), Pal.Yellow.Deep).Line(G.Line(new(0, -12), new(0, 48)), Pal.Yellow.Deep, 4)
        .Fill(G.Circle(9, 6, 4), Pal.Blue.Base).Fill(G.Circle(9, 24, 4), Pal.Blue.Base).Done();
    /// <summary>
    /// The foot is at y 0 and the point at -h, so a turn given to Add swings the shard about its
    /// foot. The lighter face covers the left part, up to a tenth of w short of the middle at the
    /// foot, which makes the body look faceted.
    /// </summary>
    static Pic Shard(Tone t, double w, double h) => new Pic().Fill(G.Poly(new(-w, 0), new(-w, -h * 0.7), new(0, -h), new(w, -h * 0.66), new(w, 0)), t.Base)
        .Fill(G.Poly(new(-w, 0), new(-w, -h * 0.7), new(0, -h), new(-w * 0.1, 0)), t.Light);
    /// <summary>
    /// The shards are placed with their feet at y 8 to 10, inside the rock that is drawn after
    /// them, so their flat lower ends do not show.
    /// </summary>
    public static Pic RareEarthMetals() => new Pic().Add(Shard(Pal.Teal, 11, 54), -18, 8, -24).Add(Shard(Pal.Pink, 11, 48), 22, 10, 28)
        .Add(Shard(Pal.Yellow, 12, 62), 2, 8, 2).Fill(G.Poly(new(-50, 38), new(-40, 6), new(-8, -4), new(28, 0), new(50, 22), new(42, 46), new(-28, 48)), Pal.Iron.Base)
        .Fill(G.Poly(new(-40, 6), new(-8, -4), new(28, 0), new(6, 16), new(-26, 20)), Pal.Iron.Light).Done();
    /// <summary>
    /// There is no rock here, so the tall shard goes last to cover the inner feet of the other two.
    /// With its foot at y 44 and a height of 94 its point comes to -50.
    /// </summary>
    public static Pic Crystal() => new Pic().Add(Shard(Pal.Purple, 12, 58), -20, 40, -26).Add(Shard(Pal.Purple, 12, 54), 22, 40, 28)
        .Add(Shard(new("#F3E6FF", "#C99BFF", "#8E5BE0", "#40267A"), 17, 94), 0, 44).Add(new Pic().Fill(Icons.StarPath(0, 0, 12, 0.35), "#FFFFFF"), -2, -22).Done();
    public static Pic GemStone()
    {
        // The whole stone is filled with the base colour first, and three facets are laid on it;
        // what they leave bare serves as the middle tone.
        static Pic One(Tone t) => new Pic().Fill(G.Poly(new(-28, -8), new(-14, -26), new(14, -26), new(28, -8), new(0, 28)), t.Base)
            .Fill(G.Poly(new(-28, -8), new(-14, -26), new(-8, -8)), t.Light).Fill(G.Poly(new(-8, -8), new(8, -8), new(0, 28)), t.Light)
            .Fill(G.Poly(new(8, -8), new(28, -8), new(0, 28)), t.Shade);
        // The upper stone goes first, so the lower two lie in front of it. They lean by 10 degrees
        // to opposite sides.
        return new Pic().Add(One(Pal.Green), 0, -22, scale: 0.95).Add(One(Pal.Red), -24, 20, -10, 0.95).Add(One(Pal.Yellow), 25, 20, 10, 0.95).Done();
    }
    /// <summary>
    /// The stick is drawn after the lid and before the side wall, so it seems to prop the lid up
    /// from within. The carrot is added last and lies in front as the bait.
    /// </summary>
    public static Pic RabbitTrap() => new Pic().Two(G.Poly(new(-44, -16), new(20, -42), new(46, -8), new(-14, 24)), Pal.Wood, 6)
        .Line(G.Line(new(-30, -16), new(28, -36)), Pal.Wood.Deep, 4).Line(G.Line(new(-20, 0), new(38, -22)), Pal.Wood.Deep, 4)
        .Rod(new(30, -4), new(32, 46), 8, Pal.DarkWood).Fill(G.Poly(new(-44, -16), new(-14, 24), new(-16, 46), new(-48, 18)), Pal.Wood.Shade)
        .Add(Borrowed.Emoji("fluent/carrot", 54), 6, 30).Done();
}
