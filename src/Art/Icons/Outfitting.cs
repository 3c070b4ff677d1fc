/*
 * Draws the gear pictures and offers them through All, a table of names and functions. Nothing is
 * drawn when the table is built: a picture comes into being when its Make is called, and again at
 * each further call. The private methods each return a finished, outlined Pic, either built from
 * shapes or borrowed as an emoji.
 */
namespace Brindlemoor.Art;

/// <summary>What fighters carry: household things that came to serve against the cold and worse.</summary>
static class Outfitting
{
    static Pic E(string emoji) => Borrowed.Emoji("fluent/" + emoji).Done();

    /// <summary>
    /// The discs shrink and move up by 2 each, so the dark ring between them is 4 wide at the top
    /// and 8 at the bottom.
    /// </summary>
    static Pic Lid() => new Pic().Two(G.Circle(0, 2, 48), Pal.Iron, 9).Fill(G.Circle(0, 0, 33), Pal.Iron.Shade, solid: false)
        .Fill(G.Circle(0, -2, 27), Pal.Iron.Light, 0.7, solid: false).Two(G.Rect(-22, -9, 44, 17, 8), Pal.Wood, 5)
        .Shine(new(-36, -16), new(-26, -30), new(-12, -38)).Done();
    static Pic Ladle() => new Pic().Rod(new(34, -50), new(-6, 22), 13, Pal.Iron).Two(G.Ellipse(-16, 30, 34, 22), Pal.Iron, 7)
        .Fill(G.Ellipse(-16, 23, 27, 12), Pal.Orange.Base, solid: false).Fill(G.Ellipse(-22, 20, 10, 4), Pal.Yellow.Light, solid: false).Done();
    /// <summary>
    /// The straps come first, so the barrel covers their lower ends.
    /// </summary>
    static Pic Barrel() => new Pic().Line("M-24 -34Q-30 -56 -12 -56", Pal.DarkWood.Shade, 9).Line("M24 -34Q30 -56 12 -56", Pal.DarkWood.Shade, 9)
        .Add(Studio.Good("WoodenBarrel"), 0, 8, scale: 0.9).Done();
    static Pic Vest()
    {
        var vest = new Pic().Two(G.Round(0.5, new(-24, -50), new(-8, -28), new(8, -28), new(24, -50), new(42, -36), new(34, -6), new(40, 48), new(-40, 48), new(-34, -6), new(-42, -36)), Pal.Red, 8);
        // T mirrors the control point of the curve before it: for y 14 that is (-16, 20) to (16,
        // 8), so each seam dips on the left and rises on the right.
        foreach (var y in new[] { -6, 14, 34 }) vest.Line($"M-33 {y}Q-16 {y + 6} 0 {y}T33 {y}", Pal.Red.Deep, 3.5);
        return vest.Line("M0 -28V48", Pal.Red.Deep, 5).Done();
    }
    /// <summary>Long, with a sash and the moon on it.</summary>
    static Pic Robe() =>
        new Pic().Two(G.Round(0.4, new(-20, -52), new(-40, -40), new(-56, 8), new(-38, 16), new(-30, -8), new(-40, 52), new(40, 52), new(30, -8), new(38, 16), new(56, 8),
            new(40, -40), new(20, -52)),
            Pal.Purple, 8)
        .Line("M-17 -50L1 -12L17 -50", Pal.Yellow.Base, 8).Line("M1 -12V50", Pal.Purple.Deep, 4).Fill(G.Rect(-32, -8, 64, 12, 5), Pal.Yellow.Base, solid: false).Line("M8 2L14 22", Pal.Yellow.Base, 6)
        .Fill("M-12 20A11 11 0 1 0 -12 42A14 14 0 0 1 -12 20Z", Pal.Yellow.Light, solid: false).Fill(Icons.StarPath(22, 36, 7), Pal.Yellow.Light, solid: false).Done();
    static Pic Mitt() => new Pic().Two("M-30 26V-18C-30 -58 22 -58 22 -18V-12C30 -30 52 -22 44 -2C38 12 30 18 22 26Z", Pal.Orange, 8)
        .Line("M-18 -14L10 12M10 -14L-18 12", Pal.Orange.Light, 5).Two(G.Rect(-36, 24, 64, 24, 9), Pal.White, 5).Done();
    static Pic Muff() => new Pic().Two(G.Rect(-50, -30, 100, 60, 28), Pal.White, 9).Fill(G.Ellipse(-40, 0, 11, 20), Pal.DarkWood.Deep, solid: false)
        .Fill(G.Ellipse(40, 0, 11, 20), Pal.DarkWood.Deep, solid: false)
        .Line("M-18 -10Q-12 -16 -6 -10M4 6Q10 0 16 6M-12 14Q-6 8 0 14M8 -14Q14 -20 20 -14", Pal.Stone.Shade, 4).Done();
    static Pic Brick() => new Pic().Two(G.Rect(-50, -26, 100, 54, 8), Pal.Brick, 10).Fill(Icons.StarPath(0, -2, 20), Pal.Yellow.Light, solid: false)
        .Shine(new(-40, -8), new(-38, -16), new(-28, -18)).Done();
    /// <summary>
    /// The cord's lowest point is (0, -16), where the dot sits on the tooth, so these move
    /// together.
    /// </summary>
    static Pic Tooth() => new Pic().Line("M-40 -50Q-34 -10 0 -16Q34 -10 40 -50", Pal.DarkWood.Base, 7)
        .Two("M-18 -20Q0 -30 18 -20C20 8 10 34 -8 50C-6 26 -20 8 -18 -20Z", Pal.White, 8).Fill(G.Circle(0, -16, 5), Pal.DarkWood.Deep, solid: false).Done();
    /// <summary>
    /// Cap and foot overlap the glass by 3 and 4, and the cap also hides the ends of the handle.
    /// </summary>
    static Pic Lamp() => new Pic().Line("M-16 -34Q-16 -56 0 -56T16 -34", Pal.Iron.Shade, 7).Two(G.Rect(-30, -22, 60, 56, 10), Pal.Yellow, 6)
        .Fill("M0 -14C14 2 14 22 0 24C-14 22 -14 2 0 -14Z", Pal.Orange.Base, solid: false).Two(G.Rect(-36, -36, 72, 17, 7), Pal.Iron, 5)
        .Two(G.Rect(-36, 30, 72, 18, 7), Pal.Iron, 5).Done();

    /// <summary>
    /// The number in each name is the place in the list: the lid is Gear/0, the saw Gear/1, the
    /// lamp Gear/11. An entry put in the middle renames those after it, so add new ones at the end.
    /// </summary>
    public static readonly (string Name, Func<Pic> Make)[] All =
        [.. new Func<Pic>[] { Lid, () => E("carpentry-saw"), Ladle, Barrel, Vest, Robe, Mitt, () => E("gloves"), Muff, Brick, Tooth, Lamp }.Select(static (make, id) => ($"Gear/{id}", make))];
}
