/*
 * Makes the table of things that people hold or carry. An entry of Held joins a name and a turn
 * with a function that draws the thing anew on each call, so building the tables paints nothing.
 * The helpers Handle, Laden, Drawn, Bubble and Blade start a picture with the parts that several
 * things share or that need some arithmetic, and the entry goes on drawing on what they return. T
 * then wraps the function so that the outline is added last; every entry but LitBomb passes
 * through it. Loads is built in the same way, and some of its entries add At, the place where the
 * load lies.
 */
namespace Brindlemoor.Art;

/// <summary>Something that a hand holds: drawn around the grip, pointing down; the turn is how it lies in a hanging hand.</summary>
public sealed record Held(string Name, double Turn, Func<Pic> Make)
{
    /// <summary>For loads: where they lie, from the hip.</summary>
    public P At { get; init; }
}

/// <summary>Tools, weapons and loads. Every trade has its own, so that work can be told by what is in the hand.</summary>
public static class Tools
{
    /// <summary>
    /// The outline width that T gives to whatever it wraps, in the same units as the coordinates of
    /// the drawings. One value keeps the edges of all these things alike, so change it here and not
    /// in a single entry. Some shapes carry inner ink of their own, drawn as a wide dark line under
    /// a narrower coloured one; these widths do not follow this constant. Vine, for example, has
    /// ink 12 under wood 6, which leaves 3 on either side, close to this value. If you alter the
    /// constant much, look at those entries as well.
    /// </summary>
    const double Line = 3.2;

    /// <summary>
    /// A straight shaft on the line x = 0. The hand is at y 0, so a negative from is the piece that
    /// sticks out behind the grip, and to is the piece towards the head of the tool. The axe uses
    /// -12 and 34: a shaft 46 long, with the blade then drawn over y 20 to 40 so that it covers the
    /// end. Each call makes a new Pic, which the caller may go on drawing on. The tone defaults to
    /// null and is replaced by Pal.Wood inside, because a default argument has to be a compile-time
    /// constant and a tone is not one.
    /// </summary>
    static Pic Handle(double from, double to, double width = 5, Tone? wood = null) => new Pic().Rod(new(0, from), new(0, to), width, wood ?? Pal.Wood);
    /// <summary>
    /// Wraps make instead of calling it: the picture is drawn when someone calls Make, and each
    /// call gives a new one, so a caller may change its copy without touching the next. Outline
    /// comes after everything that make draws, so blade, grip and trimmings share one edge round
    /// the whole; a part added to the result later would have none from here. The turn is passed on
    /// untouched and not applied to the drawing, which is why the entries are all drawn pointing
    /// down, whether they turn by 0 like the bucket or by 126 like the staff.
    /// </summary>
    static Held T(string name, double turn, Func<Pic> make) => new(name, turn, () => make().Outline(Line));

    /// <summary>
    /// The shared body of CoalShovel and Spade, which differ only in the two colours of the heap.
    /// The order matters: the heap is painted before the blade, so the blade, y 10 to 35, hides its
    /// upper part and the rest looks out beyond the edge, down to y 49. The three lumps are one
    /// path and get one colour, with smaller light spots over them. The shaft runs from -32 to 16
    /// with a crossbar at its end, so the grip at y 0 falls well inside it and the load stays near
    /// the hand. Lump and light are single colours, not tones.
    /// </summary>
    static Pic Laden(string lump, string light) => Handle(-32, 16).Rod(new(-8, -33), new(8, -33), 5, Pal.Wood)
        .Fill(G.Circle(-8, 34, 8) + G.Circle(8, 34, 8) + G.Circle(0, 40, 9), lump).Fill(G.Circle(-9, 35, 3) + G.Circle(1, 42, 4) + G.Circle(9, 34, 3), light)
        .Two(G.Round(0.5, new(-13, 10), new(13, 10), new(16, 31), new(0, 35), new(-16, 31)), Pal.Iron, 4);

    /// <summary>The string is at the cheek and an arrow on it.</summary>
    static Pic Drawn(Action<Pic> tip)
    {
        // Where the string is pulled to. The corner of the string, the rear end of the shaft and
        // all six points of the feathers are measured from it, so the draw is changed in this one
        // place. With 43 the string runs from (16, -31) to (43, 0) and on to (16, 31), and the
        // feathers reach from x 29 to 46. The front end of the shaft, at -42, does not depend on
        // it: a larger value makes the arrow longer instead of sliding it back. The bow at rest
        // has its string straight at x 6.
        const double nock = 43;
        // Painted from back to front: the string, then the wood that covers its two ends, then the
        // shaft across the grip, then the feathers on the shaft. The wood is one closed shape that
        // goes down the outer curve through (-11, 0) and returns up the inner one through (-4, 0),
        // so it is 7 thick in the middle and thin at the tips. Its tips lie at x 18, where those
        // of the resting bow lie at 6, and this makes the limbs look bent. The bow lies on its
        // side here, with the arrow along x; the entries turn it by -90.
        var p = new Pic().Line(G.Line(new(16, -31), new(nock, 0)) + G.Line(new(nock, 0), new(16, 31)), Pal.White.Base, 1.8)
            .Fill(G.Blob(new(18, -34), new(-4, -24), new(-11, 0), new(-4, 24), new(18, 34), new(3, 19), new(-4, 0), new(3, -19)), Pal.Wood.Base)
            .Rod(new(-42, 0), new(nock, 0), 3.6, Pal.Hide).Fill(G.Poly(new(nock - 3, 0), new(nock + 3, -6), new(nock - 9, -6), new(nock - 14, 0), new(nock - 9, 6), new(nock + 3, 6)), Pal.Red.Base);
        // The tip is drawn on this same picture, in place, which is why the action returns
        // nothing. It comes last so that it covers the front end of the shaft, and still before T
        // adds the outline, so the edge goes round bow and tip together. A tip has to use the
        // coordinates of this method: the arrow flies towards negative x and its shaft ends at
        // -42. The stone head spans x -56 to -39 and so overlaps the shaft by 3; the flame of
        // FireBow reaches back to -21. A head that began in front of -42 would float free of the
        // arrow.
        tip(p);
        return p;
    }

    /// <summary>
    /// All sizes are shares of r, so bubbles of different size look alike. For r = 8 the light disc
    /// has radius 5.76 and the white spot radius 2 at (-2.4, 2.4). The spot stays within the light
    /// disc at any size, since its far edge is about 0.67 r from the centre and the disc ends at
    /// 0.72 r. The bubble is drawn round its own origin, and BubbleRing places three of them with
    /// Add. It has no outline of its own; that comes from T, once, for ring and bubbles together.
    /// </summary>
    static Pic Bubble(double r) => new Pic().Fill(G.Circle(0, 0, r), Pal.Ice.Base).Fill(G.Circle(0, 0, r * 0.72), Pal.Ice.Light).Fill(G.Circle(-r * 0.3, r * 0.3, r * 0.25), "#FFFFFF");

    /// <summary>
    /// Takes the corners of the blade in order round its edge; params lets the entry write them
    /// straight into the call. The middle groove does not follow from them: it is fixed at x 0 from
    /// y 16 to 50, so the corners must lie on both sides of x 0 and reach past 50, or the line runs
    /// out of the metal. The sword fits, with 5.5 to either side and its point at y 61. Its guard
    /// is added afterwards over y 8 to 15, which hides the start of the blade at 12 and ends just
    /// before the groove.
    /// </summary>
    static Pic Blade(params P[] edge) => new Pic().Two(G.Poly(edge), Pal.White, 3).Line(G.Line(new(0, 16), new(0, 50)), Pal.White.Shade, 2.4);

    /// <summary>
    /// Entries are drawn round the grip at (0, 0), with larger y further from the hand. In a chain
    /// the later call covers the earlier, so heads come after handles and labels after bottles.
    /// Shears and Keys have real holes: the inner arcs carry sweep flag 0 and run against the outer
    /// circle, so keep that direction. Bow, DrawnBow and FireBow share the turn -90, so one can
    /// replace another in the hand without a jump. LitBomb is made with new instead of T and gets
    /// no outline here. Heroes name their weapon by these strings, so a rename must be made there
    /// too.
    /// </summary>
    public static readonly Held[] All =
    [
        T("Axe", 62, () => Handle(-12, 34).Two(G.Blob(new(-2, 24), new(3, 24), new(14, 20), new(17, 30), new(13, 40), new(2, 35), new(-2, 35)), Pal.Stone, 3)),
        T("Pick", 62, () => Handle(-12, 34).Two(G.Blob(new(-18, 24), new(0, 30), new(18, 24), new(8, 36), new(-8, 36)), Pal.Stone, 3)),
        T("Hammer", 70, () => Handle(-8, 26).Two(G.Rect(-9, 22, 22, 12, 3), Pal.Iron, 3)),
        T("Mallet", 70, () => Handle(-8, 24).Two(G.Rect(-12, 20, 24, 16, 4), Pal.Hide, 4)),
        T("Saw", 84, () => new Pic().Fill(G.Poly(new(-3, 6), new(6, 6), new(3, 48), new(-3, 48)), Pal.Stone.Light)
            .Line("M-3 8L-6 12L-3 16L-6 20L-3 24L-6 28L-3 32L-6 36L-3 40L-6 44L-3 48", Pal.Iron.Base, 2.2)
            .Two(G.Round(0.8, new(-6, -7), new(7, -7), new(9, 8), new(-6, 8)), Pal.Red, 3)),
        T("Ladle", 70, () => Handle(-6, 26, 4, Pal.Iron).Two(G.Circle(0, 32, 11), Pal.Stone, 3).Fill(G.Ellipse(0, 33, 8, 7), Pal.Iron.Deep).Fill(G.Ellipse(0, 35, 7, 4.6), Pal.Orange.Base)),
        T("Spoon", 84, () => Handle(-4, 14, 3.4).Two(G.Ellipse(0, 18, 4.6, 6), Pal.Wood, 2)),
        T("Knife", 84, () => new Pic().Fill(G.Poly(new(-4, 4), new(4, 4), new(4, 20), new(-4, 28)), Pal.White.Base).Rod(new(0, -6), new(0, 5), 7, Pal.DarkWood)),
        T("Stick", 70, () => Handle(-14, 40, 5, Pal.Hide)),
        T("Shears", 70, () => new Pic().Rod(new(-3, 4), new(4, 30), 5, Pal.Stone).Rod(new(3, 4), new(-4, 30), 5, Pal.Iron)
            .Fill(G.Circle(-6, -3, 7) + "M-6 1A4 4 0 1 0 -6 -7A4 4 0 1 0 -6 1Z", Pal.Red.Base)
            .Fill(G.Circle(7, -3, 7) + "M7 1A4 4 0 1 0 7 -7A4 4 0 1 0 7 1Z", Pal.Red.Shade)),
        T("Feathers", 60, () => new Pic().Two(G.Circle(-5, 8, 9) + G.Circle(6, 7, 9) + G.Circle(0, 15, 10), Pal.White, 4)),
        T("Shovel", 30, () => Handle(-26, 24).Rod(new(-7, -26), new(7, -26), 5, Pal.Wood).Two(G.Round(0.8, new(-9, 20), new(9, 20), new(9, 36), new(0, 43), new(-9, 36)), Pal.Iron, 3)),
        // held at the middle, with what was dug out on it
        T("CoalShovel", 96, () => Laden(Pal.FireOrange, Pal.FireYellow)), T("Spade", 96, () => Laden(Pal.DarkWood.Base, Pal.DarkWood.Light)),
        T("Fork", 48, () => Handle(-24, 32, 4.4).Two(G.Rect(-13, 30, 26, 5, 2) + G.Rect(-13, 30, 4.6, 20, 2) + G.Rect(-2.3, 30, 4.6, 22, 2) + G.Rect(8.4, 30, 4.6, 20, 2), Pal.Iron, 2)),
        T("Hoe", 48, () => Handle(-22, 34, 4.4).Two(G.Poly(new(-3, 30), new(17, 29), new(18, 40), new(-3, 38)), Pal.Iron, 3)),
        T("Sickle", 66, () => new Pic().Two("M-3 6C18 8 28 24 16 44C16 30 10 18 -3 14Z", Pal.Stone, 2).Rod(new(0, -8), new(0, 12), 6, Pal.Wood)),
        T("Needle", 96, () => new Pic().Rod(new(0, -2), new(0, 18), 3, Pal.White).Line(G.Curve(new(0, -2), new(-10, -8), new(-6, -18), new(-16, -20)), Pal.Red.Base, 2.4)),
        T("Quill", -42, () => new Pic().Fill(G.Poly(new(-1.5, 0), new(1.5, 0), new(0, 12)), Pal.Ink)
            .Two(G.Blob(new(-2, 2), new(2, 2), new(9, -16), new(5, -32), new(-5, -22), new(-6, -8)), Pal.White, 3)),
        T("Plume", -84,
            () => new Pic().Fill(G.Poly(new(-3, 0), new(3, 0), new(0, 20)), Pal.Ink)
                .Two(G.Blob(new(-3, 4), new(5, 2), new(17, -20), new(20, -46), new(30, -70), new(6, -60), new(-12, -36), new(-13, -10)), Pal.White, 4)
            .Line("M1 -8L13 -16M4 -22L17 -31M8 -36L21 -46M-1 -10L-11 -20M2 -24L-10 -36M5 -38L-3 -50", Pal.Stone.Base, 2.6)
                .Fill(G.Poly(new(22, -35), new(8, -32), new(21, -27)) + G.Poly(new(-17, -28), new(-3, -21), new(-18, -20)), Pal.Ink)
                .Line(G.Curve(new(0, 2), new(3, -24), new(24, -64)), Pal.Iron.Base, 3)),
        T("Brush", 12, () => Handle(-8, 12, 4).Two(G.Rect(-6, 10, 12, 5, 1), Pal.Yellow, 2).Two(G.Round(0.8, new(-6, 14), new(6, 14), new(5, 24), new(0, 28), new(-5, 24)), Pal.Blue, 3)),
        T("Plane", 0, () => new Pic().Two(G.Round(0.5, new(-18, 2), new(14, 2), new(18, 12), new(-20, 12)), Pal.Wood, 4)
            .Two(G.Blob(new(-16, 4), new(-17, -6), new(-8, -7), new(-8, 4)), Pal.DarkWood, 2)
            .Fill(G.Poly(new(0, 3), new(5, -6), new(9, -5), new(6, 3)), Pal.Stone.Light)),
        T("Spear", 90, () => Handle(-40, 44, 4.4).Two(G.Poly(new(-6, 42), new(0, 62), new(6, 42), new(0, 46)), Pal.Stone, 2).Fill(G.Rect(-4, 38, 8, 6, 2), Pal.Red.Base)),
        T("Crook", 90, () => Handle(-46, 46, 4.4).Line(G.Curve(new(0, 44), new(1, 58), new(-8, 66), new(-18, 60), new(-16, 50)), Pal.Wood.Base, 5)),
        T("Broom", 20, () => Handle(-34, 20, 4.4).Two(G.Round(0.7, new(-4, 18), new(4, 18), new(12, 40), new(-12, 40)), Folk.Blond, 4).Line(G.Line(new(-6, 25), new(6, 25)), Pal.Red.Base, 3)),
        T("Tongs", 84, () => new Pic().Rod(new(-4, -6), new(2, 28), 4, Pal.Iron).Rod(new(4, -6), new(-2, 28), 4, Pal.Iron).Fill(G.Rect(-9, 25, 18, 12, 3), Pal.FireOrange)
            .Fill(G.Rect(-7, 27, 10, 5, 2), Pal.FireYellow)),
        T("Bucket", 0, () => new Pic().Line(G.Curve(new(-12, 12), new(-9, 2), new(0, -1), new(9, 2), new(12, 12)), Pal.Iron.Base, 3)
            .Two(G.Poly(new(-13, 11), new(13, 11), new(10, 31), new(-10, 31)), Pal.Wood, 4).Fill(G.Rect(-12.4, 17, 24.8, 3.4), Pal.Iron.Base)
            .Fill(G.Ellipse(0, 11, 12, 3.4), Pal.Ice.Base)),
        T("WateringCan", 20, () => new Pic().Rod(new(-8, 22), new(-26, 10), 5, Pal.Teal).Fill(G.Ellipse(-27, 9, 4, 6.5), Pal.Teal.Light)
            .Two(G.Rect(-10, 8, 22, 19, 4), Pal.Teal, 4).Line(G.Curve(new(-5, 9), new(0, -2), new(9, 9)), Pal.Teal.Shade, 4)),
        T("Bellows", 84,
            () => new Pic().Rod(new(0, 26), new(0, 40), 5, Pal.Iron)
                .Two(G.Round(0.8, new(-4, -6), new(4, -6), new(13, 10), new(4, 28), new(-4, 28), new(-13, 10)), Pal.Brick, 4)
                .Line(G.Line(new(-8, 2), new(-8, 20)), Pal.Brick.Deep, 2.4).Line(G.Line(new(0, 0), new(0, 24)), Pal.Brick.Deep, 2.4)),
        T("Pestle", 0, () => new Pic().Rod(new(0, -10), new(0, 18), 8, Pal.Wood).Two(G.Circle(0, 20, 8), Pal.Wood, 3)),
        T("Pot", 96, () => new Pic().Two(G.Blob(new(-9, 2), new(9, 2), new(18, 18), new(8, 34), new(-8, 34), new(-18, 18)), Pal.Brick, 5)
            .Line("M-16 16L-11 22L-5 15L0 22L5 15L11 22L16 16", Pal.Hide.Light, 3).Two(G.Rect(-11, 33, 22, 7, 3), Pal.Brick, 3)),
        T("Roller", 90, () => new Pic().Rod(new(0, -20), new(0, 20), 4.4, Pal.DarkWood).Two(G.Rect(-7, -13, 14, 26, 5), Pal.Hide, 4)),
        T("Chisel", 20, () => new Pic().Fill(G.Rect(-3.4, 4, 6.8, 20), Pal.Stone.Light).Rod(new(0, -10), new(0, 6), 8, Pal.Wood)),
        T("Rope", 0, () => new Pic().Line(G.Curve(new(0, 0), new(-30, 10), new(-62, 4)), Pal.Ink, 10).Line(G.Curve(new(0, 0), new(-30, 10), new(-62, 4)), Pal.Hide.Base, 5)),
        T("Mitten", 0, () => new Pic().Two(G.Blob(new(-10, 4), new(10, 4), new(13, 22), new(8, 36), new(-6, 36), new(-12, 22)), Pal.Red, 4)
            .Two(G.Blob(new(9, 12), new(20, 14), new(20, 24), new(11, 26)), Pal.Red, 3).Two(G.Rect(-12, -2, 24, 10, 5), Pal.White, 3)),
        T("Bowl", -56, () => new Pic().Two("M-19 -6H19C19 9 10 16 0 16C-10 16 -19 9 -19 -6Z", Pal.Blue, 5).Fill(G.Ellipse(0, -6, 19, 6), Pal.White.Base)
            .Fill(G.Ellipse(0, -6, 15, 4), Pal.Orange.Base)),
        T("EmptyBowl", -56, () => new Pic().Two("M-19 -6H19C19 9 10 16 0 16C-10 16 -19 9 -19 -6Z", Pal.Red, 5).Fill(G.Ellipse(0, -6, 19, 6), Pal.White.Base)
            .Fill(G.Ellipse(0, -6, 15, 4), Pal.Red.Deep)),
        T("Mug", 0, () => new Pic().Line(G.Ellipse(15, 2, 8, 8), Pal.Teal.Shade, 5).Two(G.Rect(-14, -13, 28, 30, 5), Pal.Teal, 5)
            .Fill(G.Ellipse(0, -13, 14, 5), Pal.White.Base).Fill(G.Ellipse(0, -12.4, 11, 3.2), Pal.DarkWood.Base)),
        T("Basket", 0, () => new Pic().Line(G.Curve(new(-13, 14), new(0, -8), new(13, 14)), Pal.DarkWood.Base, 4)
            .Two(G.Round(0.6, new(-15, 12), new(15, 12), new(11, 30), new(-11, 30)), Pal.Hide, 4).Line(G.Line(new(-13, 20), new(13, 20)), Pal.Hide.Deep, 2.4)),
        T("Meat", 90, () => Handle(-4, 10, 4, Pal.White).Two(G.Blob(new(-4, 8), new(5, 8), new(12, 22), new(2, 32), new(-10, 22)), Pal.Brick, 4)),
        T("Lantern", 0, () => new Pic().Line(G.Curve(new(-6, 8), new(0, -1), new(6, 8)), Pal.Iron.Base, 3).Fill(G.Rect(-8, 8, 16, 18, 4), Pal.FireYellow)
            .Fill(G.Ellipse(0, 18, 4, 6), Pal.FireWhite).Two(G.Rect(-10, 6, 20, 5, 2), Pal.Iron, 2).Two(G.Rect(-10, 24, 20, 5, 2), Pal.Iron, 2)),
        T("Snowball", 0, () => new Pic().Two(G.Circle(0, 9, 9), Pal.Snow, 3)),
        T("Sword", 100, () => Blade(new(-5.5, 12), new(5.5, 12), new(5.5, 50), new(0, 61), new(-5.5, 50)).Two(G.Rect(-14, 8, 28, 7, 3.4), Pal.Yellow, 2)
            .Rod(new(0, -10), new(0, 8), 6, Pal.DarkWood).Two(G.Circle(0, -13, 5), Pal.Yellow, 2)),
        T("Cutlass", 100, () => new Pic().Two(G.Blob(new(-5, 10), new(6, 10), new(13, 34), new(8, 60), new(-4, 36)), Pal.White, 4)
            .Two(G.Round(0.8, new(-12, 6), new(10, 6), new(13, 13), new(-13, 13)), Pal.Yellow, 2)
            .Line(G.Curve(new(-11, 9), new(-16, 0), new(-4, -11)), Pal.Yellow.Base, 4).Rod(new(0, -12), new(0, 8), 6, Pal.Red)),
        T("IceBlade", 100,
            () => new Pic().Fill(G.Poly(new(-6, 10), new(6, 10), new(10, 28), new(3, 32), new(8, 48), new(0, 62), new(-7, 44), new(-3, 34), new(-9, 24)), Pal.Ice.Base)
                .Fill(G.Poly(new(0, 10), new(6, 10), new(10, 28), new(3, 32), new(8, 48), new(0, 62)), Pal.Ice.Shade).Two(G.Rect(-11, 7, 22, 6, 3), Pal.Iron, 2)
                .Rod(new(0, -11), new(0, 8), 6, Pal.Iron)),
        T("Bow", -90, () => new Pic().Line(G.Line(new(6, -32), new(6, 32)), Pal.White.Base, 1.8)
            .Fill(G.Blob(new(6, -34), new(-9, -20), new(-13, 0), new(-9, 20), new(6, 34), new(-4, 18), new(-7, 0), new(-4, -18)), Pal.Wood.Base)),
        T("DrawnBow", -90, () => Drawn(static p => p.Two(G.Poly(new(-56, 0), new(-39, -9), new(-39, 9)), Pal.Stone, 2))),
        T("FireBow", -90,
            () => Drawn(static p => p.Fill(G.Blob(new(-62, 0), new(-45, -11), new(-25, -15), new(-33, -5), new(-21, 1), new(-33, 6), new(-27, 14), new(-45, 11)),
                Pal.FireOrange).Fill(G.Blob(new(-56, 0), new(-45, -6), new(-35, 0), new(-45, 6)), Pal.FireYellow))),
        new("LitBomb", 180, static () => new Pic().Add(Effects.Bomb(), 20, 18, -158, 0.6)),
        T("Staff", 126, () => Handle(-34, 44, 6).Two(G.Circle(0, 50, 10), Pal.Teal, 4)),
        // no two who lean on something lean on the same
        T("Perch", 126, () => Handle(-34, 44, 5.4).Two(G.Rect(-13, 41, 26, 25, 2), Pal.Wood, 4).Fill(G.Circle(0, 55, 5.2), Pal.Ink)
            .Fill(G.Rect(-5, 45, 10, 3.4, 1.5), Pal.Yellow.Base).Two(G.Poly(new(-20, 63), new(20, 63), new(0, 84)), Pal.Red, 4)),
        T("Crescent", 126, () => Handle(-34, 40, 5.4, Pal.Purple).Two("M-16 38A19 19 0 1 0 16 38A13 13 0 1 1 -16 38Z", Pal.Yellow, 3)
            .Fill(G.Poly(new(0, 40), new(6, 48), new(0, 56), new(-6, 48)), Pal.Teal.Base)),
        T("Vine", 126, () => new Pic().Line(G.Curve(new(2, -34), new(-3, -10), new(4, 14), new(-2, 36), new(10, 50), new(16, 40), new(8, 36)), Pal.Ink, 12)
            .Line(G.Curve(new(2, -34), new(-3, -10), new(4, 14), new(-2, 36), new(10, 50), new(16, 40), new(8, 36)), Pal.Wood.Base, 6)
            .Two(G.Blob(new(-2, 22), new(-15, 18), new(-14, 32)), Pal.Green, 2).Two(G.Circle(-4, 44, 6), Pal.Pink, 2)),
        T("Poker", 126, () => Handle(-34, 44, 4.6, Pal.Iron).Fill(Icons.StarPath(0, 49, 17, 0.5), Pal.Orange.Base).Fill(Icons.StarPath(0, 49, 9, 0.5), Pal.FireWhite)),
        T("Branch", 126, () => Handle(-34, 44, 6).Rod(new(0, 28), new(-14, 44), 4.6, Pal.Wood).Two(G.Blob(new(-13, 41), new(-24, 46), new(-18, 56)), Pal.Green, 2)
            .Two(G.Blob(new(-2, 43), new(-8, 58), new(6, 62), new(8, 48)), Pal.Green, 3).Two(G.Blob(new(3, 24), new(16, 24), new(14, 36)), Pal.Green, 2)),
        T("Crook", 126, () => new Pic().Line("M0 -34V38C0 58 24 56 22 40", Pal.Ink, 12.4).Line("M0 -34V38C0 58 24 56 22 40", Pal.Hide.Shade, 6.4).Rod(new(-5, 22), new(5, 26), 4, Pal.Red)),
        T("BubbleRing", 96, () => Handle(-16, 26, 5, Pal.Pink).Line(G.Circle(0, 40, 12), Pal.Ink, 11).Line(G.Circle(0, 40, 12), Pal.Yellow.Base, 5)
            .Fill(G.Circle(0, 40, 9), Pal.Ice.Light, 0.5, solid: false)
            .Add(Bubble(8), 18, 62).Add(Bubble(5.5), -6, 64).Add(Bubble(5), 26, 42)),
        T("Lens", 96, () => Handle(-10, 20, 6, Pal.DarkWood).Two(G.Circle(0, 36, 18), Pal.Yellow, 3).Fill(G.Circle(0, 36, 12.5), Pal.Ice.Light)
            .Line(G.Curve(new(-7, 36), new(-5, 30), new(1, 28)), "#FFFFFF", 3)),
        T("Maul", 70, () => Handle(-12, 28, 6).Two(G.Poly(new(-19, 22), new(17, 20), new(20, 42), new(-16, 44)), Pal.Stone, 5)),
        T("HotHammer", 70, () => Handle(-10, 26, 6).Two(G.Rect(-16, 22, 30, 17, 4), Pal.Iron, 3).Fill(G.Rect(-16, 24, 9, 13, 3), Pal.Orange.Base).Fill(G.Rect(-15, 27, 4, 7, 2), Pal.FireYellow)),
        T("Wrench", 84,
            () => Handle(-8, 30, 7, Pal.Yellow)
                .Two(G.Poly(new(-12, 28), new(-5, 24), new(5, 24), new(12, 28), new(13, 44), new(5, 46), new(4, 35), new(-4, 35), new(-5, 46), new(-13, 44)),
                    Pal.Yellow, 3)),
        T("Knitting", 96, () => new Pic().Rod(new(-10, 4), new(13, 58), 4, Pal.Wood).Rod(new(10, 4), new(-13, 58), 4, Pal.Wood)
            .Two(G.Circle(14, 60, 5) + G.Circle(-14, 60, 5), Pal.Yellow, 2).Two(G.Circle(0, 24, 20), Pal.Red, 5)
            .Line(G.Curve(new(-16, 18), new(-2, 14), new(14, 30)) + G.Curve(new(-18, 27), new(-4, 23), new(8, 38)) + G.Curve(new(-8, 10), new(6, 10), new(18, 22)), Pal.Red.Light, 3)),
        T("GreatNeedle", 96, () => new Pic().Fill(G.Poly(new(0, -30), new(3.6, 4), new(4, 40), new(-4, 40), new(-3.6, 4)), Pal.Stone.Light)
            .Line(G.Ellipse(0, 50, 6, 12), Pal.Ink, 12).Line(G.Ellipse(0, 50, 6, 12), Pal.Stone.Light, 5.4)
            .Line(G.Curve(new(0, 52), new(-18, 50), new(-22, 32), new(-12, 22), new(-22, 8)), Pal.Ink, 9)
            .Line(G.Curve(new(0, 52), new(-18, 50), new(-22, 32), new(-12, 22), new(-22, 8)), Pal.Red.Base, 4.4)),
        T("Bottle", 96, () => new Pic().Two(G.Rect(-5, 34, 10, 18, 2), Pal.Purple, 3).Two(G.Rect(-6, 50, 12, 8, 2), Pal.Wood, 3)
            .Two(G.Round(0.7, new(-12, 2), new(12, 2), new(12, 28), new(6, 38), new(-6, 38), new(-12, 28)), Pal.Purple, 5).Fill(G.Rect(-12, 9, 24, 15), Pal.Hide.Light)
            .Fill(G.Circle(-3, 17, 3.4) + G.Circle(3, 17, 3.4) + G.Circle(0, 13, 3.4), Pal.Purple.Base)),
        T("Crutch", 126, () => new Pic().Rod(new(0, -34), new(0, -2), 5, Pal.Wood).Rod(new(0, -4), new(-11, 42), 5, Pal.Wood).Rod(new(0, -4), new(11, 42), 5, Pal.Wood)
            .Rod(new(-6, 18), new(6, 18), 5, Pal.DarkWood).Rod(new(-14, 44), new(14, 44), 11, Pal.Red)),
        T("BearPaw", 84,
            () => Handle(-10, 24, 6, Pal.Ice).Two(G.Circle(0, 34, 14), Pal.White, 4)
                .Fill(G.Circle(0, 32, 5) + G.Circle(-8, 42, 3) + G.Circle(0, 45, 3) + G.Circle(8, 42, 3), Pal.Blue.Base)),
        T("Trunk", 116, () => new Pic().Two(G.Round(0.6, new(-6, -10), new(6, -10), new(14, 40), new(0, 46), new(-14, 40)), Pal.DarkWood, 5)
            .Two(G.Blob(new(9, 18), new(22, 12), new(20, 26)), Pal.Green, 2).Fill(G.Ellipse(0, 41, 12, 6), Pal.Hide.Base).Line(G.Ellipse(0, 41, 6, 2.6), Pal.Wood.Base, 2)
            .Line(G.Curve(new(-6, 22), new(0, 26), new(7, 21)), Pal.DarkWood.Deep, 2.4)),
        T("Dagger", 96, () => new Pic().Fill(G.Poly(new(-5, 2), new(5, 2), new(4, 22), new(0, 32), new(-4, 22)), Pal.White.Base)
            .Fill(G.Rect(-9, -1, 18, 5, 2), Pal.Yellow.Base).Rod(new(0, -9), new(0, 0), 6, Pal.DarkWood)),
        // upright when the arm is stretched out
        T("Song", 96, () => new Pic().Two(G.Rect(-20, -2, 40, 50, 2), Pal.White, 3).Line("M-10 5V41M-2 5V41M6 5V41", Pal.White.Deep, 1.8)
            .Fill(G.Ellipse(7, 28, 5, 6.4), Pal.Ink).Line("M7 23H-13L-8 14", Pal.Ink, 3)),
        T("Carrot", 96, () => new Pic().Fill(G.Blob(new(-3, -6), new(-12, -20), new(0, -15), new(9, -22), new(4, -6)), Pal.Green.Base)
            .Two(G.Blob(new(-7, -6), new(7, -6), new(6, 12), new(0, 32), new(-6, 12)), Pal.Orange, 4).Line(G.Line(new(-5, 5), new(1, 5)), Pal.Orange.Deep, 2.4)),
        // the open end of what is poured points away from the hand
        T("Flask", 96, () => new Pic().Fill(G.Rect(-5, 28, 10, 20, 2), Pal.Ice.Light).Fill(G.Rect(-8, 33, 16, 5, 2), Pal.Ice.Base)
            .Two(G.Rect(-5.5, 45, 11, 10, 3), Pal.Wood, 2).Two(G.Circle(0, 18, 18), Pal.Ice, 4)
            .Inside(G.Circle(0, 18, 14.5), G.Rect(-20, -4, 40, 27), Pal.Green.Base).Fill(G.Ellipse(0, 23, 13.5, 3), Pal.Green.Light)
            .Fill(G.Circle(-5, 15, 2.6) + G.Circle(4, 11, 1.8) + G.Circle(3, 30, 2.4), Pal.Green.Light)
            .Line(G.Curve(new(-13, 20), new(-12, 28), new(-7, 32)), "#FFFFFF", 2.6)),
        T("Medicine", 96, () => new Pic().Two(G.Rect(-8, 38, 16, 9, 3), Pal.White, 3).Two(G.Round(0.7, new(-13, 3), new(13, 3), new(13, 32), new(7, 39), new(-7, 39), new(-13, 32)), Pal.Orange, 4)
            .Fill(G.Rect(-13, 8, 26, 21), Pal.White.Light).Fill(G.Rect(-2.7, 10, 5.4, 17, 1) + G.Rect(-8.5, 15.8, 17, 5.4, 1), Pal.Teal.Shade)),
        T("Fan", 100, () => new Pic().Fill("M0 0L-24 28A37 37 0 0 0 24 28Z", Pal.White.Light).Line("M0 2L-11 34M0 2L0 37M0 2L11 34", Pal.Pink.Base, 2.6)
            .Line("M-21 27A34 34 0 0 0 21 27", Pal.Pink.Base, 4)),
        T("Umbrella", 96, () => Handle(-14, 44, 4).Line(G.Curve(new(0, -14), new(0, -22), new(9, -21)), Pal.Wood.Deep, 4)
            .Two(G.Blob(new(-6, 8), new(6, 8), new(8, 30), new(0, 48), new(-8, 30)), Pal.Blue, 4)),
        T("OpenUmbrella", 96, () => Handle(-14, 34, 4.4).Line(G.Curve(new(0, -14), new(0, -23), new(10, -21)), Pal.Wood.Deep, 4.4).Rod(new(0, 48), new(0, 60), 4, Pal.Wood)
            .Two("M-34 24C-34 62 34 62 34 24Q28 17 22 24Q16 17 11 24Q5 17 0 24Q-5 17 -11 24Q-16 17 -22 24Q-28 17 -34 24Z", Pal.Blue, 4)
            .Fill("M-11 24C-10 40 -6 50 0 52C6 50 10 40 11 24Q5 17 0 24Q-5 17 -11 24Z", Pal.Yellow.Base)),
        T("Parcel", 0, () => new Pic().Two(G.Rect(-15, 2, 30, 24, 3), Pal.Hide, 4).Line("M0 3V25M-14 14H14", Pal.Red.Base, 3.4)),
        T("Rocket", 96, () => Handle(-22, 14, 3.4).Two(G.Rect(-7, 8, 14, 24, 3), Pal.Red, 4).Fill(G.Rect(-7, 16, 14, 6), Pal.Yellow.Base)
            .Fill(G.Poly(new(-9, 31), new(9, 31), new(0, 44)), Pal.Blue.Base)),
        T("Stamp", 20, () => new Pic().Two(G.Circle(0, -6, 8), Pal.DarkWood, 3).Rod(new(0, -4), new(0, 16), 7, Pal.DarkWood).Two(G.Rect(-13, 14, 26, 11, 3), Pal.Red, 3)),
        T("Letter", 96, () => new Pic().Two(G.Rect(-17, 0, 34, 44, 2), Pal.White, 3).Line("M-11 36H11M-11 28H11M-11 20H3", Pal.Iron.Base, 3)
            .Fill(G.Circle(8, 12, 7), Pal.Red.Base).Fill(Icons.StarPath(8, 12, 4.4), Pal.Red.Light)),
        T("Helmet", 0, () => new Pic().Two(G.Blob(new(-14, 14), new(-12, -2), new(0, -8), new(12, -2), new(14, 14)), Pal.Stone, 4).Fill(G.Rect(-15, 11, 30, 6, 2), Pal.Iron.Base)),
        T("Egg", 0, () => new Pic().Two(G.Blob(new(0, -6), new(11, 12), new(8, 24), new(0, 27), new(-8, 24), new(-11, 12)), Pal.Green, 4)
            .Fill(G.Circle(-4, 10, 2.6), Pal.Green.Light).Fill(G.Circle(3, 18, 3), Pal.Green.Light)),
        T("ViolinCase", 64,
            () => new Pic().Two(G.Blob(new(-5, -8), new(6, -8), new(8, 8), new(15, 18), new(13, 36), new(0, 40), new(-13, 36), new(-15, 18), new(-8, 8)), Pal.Brick, 4)
                .Fill(G.Poly(new(-6, 24), new(0, 16), new(6, 24), new(0, 32)), Pal.Teal.Light)),
        T("GreatQuill", 96,
            () => new Pic().Fill(G.Poly(new(-3, 30), new(3, 30), new(0, 54)), Pal.Ink)
                .Two(G.Blob(new(-3, 34), new(3, 34), new(12, 6), new(10, -24), new(0, -40), new(-11, -16), new(-10, 10)), Pal.White, 4)
                .Line(G.Line(new(0, 34), new(0, -30)), Pal.Ice.Shade, 2.6)),
        T("Door", 0, () => new Pic().Two(G.Rect(-24, -30, 44, 74, 5), Pal.Iron, 5).Line(G.Rect(-18, -24, 32, 28), Pal.Iron.Deep, 3)
            .Line(G.Rect(-18, 9, 32, 28), Pal.Iron.Deep, 3).Fill(G.Circle(-17, 7, 4), Pal.Yellow.Base)),
        T("Pouch", 10, () => new Pic().Line(G.Line(new(0, -2), new(0, 10)), Pal.DarkWood.Deep, 3)
            .Two(G.Blob(new(-6, 8), new(6, 8), new(14, 24), new(0, 34), new(-14, 24)), Pal.Brick, 4).Fill(G.Circle(0, 23, 5), Pal.Yellow.Base)),
        T("Book", 20, () => new Pic().Line(G.Line(new(0, -2), new(0, 14)), Pal.Iron.Base, 3.4).Two(G.Rect(-14, 12, 28, 32, 3), Pal.Purple, 4)
            .Fill(G.Rect(10, 14, 4, 28), Pal.White.Base).Fill(G.Rect(-8, 20, 12, 7, 2), Pal.Yellow.Base)),
        T("StampHammer", 78, () => Handle(-12, 30, 6).Two(G.Rect(-16, 26, 32, 18, 4), Pal.Yellow, 5).Fill(G.Rect(-16, 40, 32, 5, 2), Pal.Red.Base)),
        T("Fish", 84, () => new Pic().Fill(G.Poly(new(-10, -14), new(10, -14), new(0, 2)), Pal.Ice.Shade)
            .Two(G.Blob(new(0, -4), new(12, 14), new(10, 38), new(0, 50), new(-10, 38), new(-12, 14)), Pal.Ice, 5).Fill(G.Circle(-3, 38, 3), Pal.Ink)),
        T("FrostLantern", 0, () => new Pic().Line(G.Curve(new(-6, 8), new(0, -1), new(6, 8)), Pal.Iron.Base, 3).Fill(G.Rect(-8, 8, 16, 18, 4), Pal.Ice.Base)
            .Fill(G.Ellipse(0, 17, 4, 6), "#FFFFFF").Two(G.Rect(-10, 6, 20, 5, 2), Pal.Iron, 2).Two(G.Rect(-10, 24, 20, 5, 2), Pal.Iron, 2)),
        T("Bomb", 0, () => new Pic().Two(G.Circle(0, 16, 13), Pal.White, 5).Line(G.Curve(new(2, 4), new(6, -4), new(13, -5)), Pal.Wood.Base, 3.4).Fill(G.Circle(14, -6, 4), Pal.FireOrange)),
        T("Violin", 40,
            () => new Pic().Rod(new(0, -22), new(0, 8), 4, Pal.DarkWood)
                .Two(G.Blob(new(-8, 4), new(8, 4), new(7, 14), new(12, 26), new(0, 34), new(-12, 26), new(-7, 14)), Pal.Ice, 4)
                .Line(G.Line(new(0, 6), new(0, 30)), Pal.Ice.Deep, 2)),
        T("Keys", 0, () => new Pic().Fill(G.Circle(0, 8, 11) + "M0 15A7 7 0 1 0 0 1A7 7 0 1 0 0 15Z", Pal.Yellow.Base).Rod(new(-5, 17), new(-8, 36), 4, Pal.Yellow)
            .Rod(new(4, 18), new(6, 38), 4, Pal.Yellow).Fill(G.Rect(-14, 31, 7, 4), Pal.Yellow.Shade).Fill(G.Rect(6, 33, 7, 4), Pal.Yellow.Shade)),
        T("Snuffer", 84, () => Handle(-24, 30, 4.4, Pal.Iron).Two(G.Poly(new(-4, 26), new(4, 26), new(13, 52), new(-13, 52)), Pal.Yellow, 4)),
        T("Harp", 10, () => new Pic().Line("M-12 36C-18 10 -12 -14 8 -16C18 -16 16 -4 12 4L-8 36Z", Pal.Ink, 11)
            .Line("M-12 36C-18 10 -12 -14 8 -16C18 -16 16 -4 12 4L-8 36Z", Pal.Ice.Base, 5).Line("M-8 26L4 -8M-11 12L0 -10", Pal.White.Base, 1.8)),
        T("Gavel", 72, () => Handle(-12, 32, 6).Two(G.Rect(-19, 24, 38, 20, 6), Pal.Brick, 5).Fill(G.Rect(-19, 30, 38, 5), Pal.Yellow.Base)),
        T("Scroll", 84, () => new Pic().Two(G.Rect(-9, -22, 18, 62, 6), Pal.Ice, 5).Fill(G.Rect(-12, -24, 24, 7, 3), Pal.Wood.Base)
            .Fill(G.Rect(-12, 35, 24, 7, 3), Pal.Wood.Base).Fill(G.Circle(0, 9, 6), Pal.Red.Base)),
        T("Icicle", 96, () => new Pic().Fill(G.Poly(new(-8, -8), new(8, -8), new(0, 60)), Pal.Ice.Base).Fill(G.Poly(new(0, -8), new(8, -8), new(0, 60)), Pal.Ice.Shade)),
        T("Abacus", 84, () => new Pic().Two(G.Rect(-16, -4, 32, 50, 4), Pal.Iron, 4).Fill(G.Rect(-10, 2, 20, 38), Pal.Ink)
            .Line("M-10 11H10M-10 21H10M-10 31H10", Pal.Stone.Base, 2)
            .Fill(G.Circle(-5, 11, 4) + G.Circle(5, 21, 4) + G.Circle(-2, 31, 4) + G.Circle(6, 31, 3.6), Pal.Ice.Base)),
        T("Torch", 150, () => Handle(-12, 20, 6).Fill(G.Blob(new(-9, 18), new(9, 18), new(11, 32), new(0, 50), new(-11, 32)), Pal.Ice.Base).Fill(G.Ellipse(0, 28, 5, 9), "#FFFFFF")),
        T("MoonStaff", 126, () => Handle(-34, 40, 6, Pal.White).Fill("M11 40A17 17 0 1 1 -15 52A14 14 0 1 0 11 40Z", Pal.FireYellow)),
        T("Pan", 84, () => Handle(-8, 20, 5, Pal.Iron).Two(G.Circle(0, 34, 17), Pal.Iron, 5).Fill(G.Circle(0, 34, 11), Pal.Iron.Deep)),
        T("Net", 60, () => new Pic().Two(G.Blob(new(-4, -4), new(6, -4), new(24, 20), new(14, 42), new(-10, 40), new(-20, 18)), Pal.Hide, 4)
            .Line("M-14 12L16 34M-16 26L4 40M-4 2L20 22M10 4L-14 30M18 12L-8 38", Pal.Hide.Deep, 2.4)),
        T("Hive", 0, () => new Pic().Two(G.Blob(new(0, -8), new(16, 4), new(19, 24), new(0, 34), new(-19, 24), new(-16, 4)), Pal.Yellow, 5)
            .Line("M-16 6H16M-18 15H18M-17 24H17", Pal.Yellow.Deep, 2.6).Fill(G.Circle(-4, 19, 5), Pal.Ink)),
        T("Bell", 10, () => new Pic().Fill(G.Rect(-5, -8, 10, 9, 3), Pal.Wood.Base).Fill(G.Circle(0, 36, 6), Pal.Iron.Base).Two("M-9 0H9C12 14 14 22 22 32H-22C-14 22 -12 14 -9 0Z", Pal.Yellow, 5)),
        T("Club", 84, () => new Pic().Two(G.Blob(new(-3, -8), new(3, -8), new(9, 26), new(8, 40), new(-8, 40), new(-9, 26)), Pal.Wood, 4)),
    ];

    /// <summary>Carried with the body, not swung by a hand.</summary>
    public static readonly Held[] Loads =
    [
        T("Log", 0, () => new Pic().Two(G.Rect(-54, -9, 108, 18, 8), Pal.Wood, 5).Line(G.Line(new(30, -2), new(44, -2)), Pal.Wood.Deep, 2.4)
            .Fill(G.Ellipse(-49, 0, 6, 9), Pal.Hide.Base).Line(G.Ellipse(-49, 0, 2.8, 4.4), Pal.Wood.Shade, 2)) with { At = new(0, -43) },
        T("Sack", 0, () => new Pic().Two(G.Blob(new(-6, -22), new(7, -22), new(19, -4), new(17, 18), new(-17, 18), new(-19, -4)), Pal.Hide, 5)
            .Two(G.Blob(new(-8, -28), new(9, -28), new(6, -19), new(-6, -19)), Pal.Hide, 2)
            .Line(G.Line(new(-7, -20), new(7, -20)), Pal.Red.Base, 3.4)) with { At = new(-12, -14) },
        T("Crate", 0, () => new Pic().Two(G.Rect(-21, -17, 42, 34, 3), Pal.Wood, 4).Line(G.Rect(-17, -13, 34, 26), Pal.Wood.Deep, 2.6)
            .Line(G.Line(new(-16, 12), new(16, -12)), Pal.Wood.Deep, 2.6)) with { At = new(-12, -14) },
        T("Blanket", 0, () => new Pic().Two(G.Round(0.6, new(-27, -16), new(0, -20), new(27, -16), new(30, 22), new(0, 27), new(-30, 22)), Pal.Red, 6)
            .Fill(G.Round(0.8, new(-27, -17), new(0, -21), new(27, -17), new(28, -8), new(0, -11), new(-28, -8)), Pal.White.Base)
            .Add(new Pic().Fill(G.Rect(-7, -7, 14, 14, 2), Pal.Yellow.Base), -12, 8, 8).Add(new Pic().Fill(G.Rect(-7, -7, 14, 14, 2), Pal.Teal.Base), 12, 4, -6)),
        T("Drift", 0,
            () => new Pic().Two(G.Blob(new(-52, 17), new(-44, 9), new(-32, 8), new(-26, 0), new(-14, -5), new(-6, 1), new(3, -2), new(12, 4), new(26, 0), new(34, 9),
                new(46, 13), new(50, 19), new(30, 24), new(-4, 23), new(-36, 24)),
                Pal.Snow, 6).Fill(G.Ellipse(-16, 3, 7, 3), Pal.Snow.Light)),
        T("Backpack", 0, () => new Pic().Two(G.Round(0.7, new(-26, -34), new(24, -38), new(40, -8), new(38, 30), new(-6, 34), new(-30, 24)), Pal.Hide, 6)
            .Two(G.Rect(-22, -50, 54, 17, 8), Pal.Green, 4).Two(G.Rect(6, 4, 28, 20, 5), Pal.Wood, 3).Line(G.Line(new(20, -34), new(24, 2)), Pal.DarkWood.Base, 4)
            .Two(G.Circle(-20, -40, 8), Pal.Orange, 3)),
        T("Map", 0, () => new Pic().Fill(G.Poly(new(-25, -9), new(-8, -13), new(8, -9), new(25, -13), new(27, 9), new(9, 13), new(-8, 9), new(-27, 13)), Pal.Hide.Light)
            .Line(G.Line(new(-8, -12), new(-8, 9)), Pal.Hide.Shade, 2).Line(G.Line(new(8, -9), new(9, 12)), Pal.Hide.Shade, 2)
            .Line("M-18 4L-12 0L-4 3L3 -4", Pal.Red.Base, 2.6).Line("M12 -6L19 1M19 -6L12 1", Pal.Red.Base, 3)) with { At = new(-14, -14) },
    ];
}
