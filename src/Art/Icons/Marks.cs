/*
 * Builds small signs as bare fills and strokes with no outline of their own, so a larger picture
 * such as FireStone can outline them together with the rest.
 */
namespace Brindlemoor.Art;

/// <summary>Flat one-colour signs, about 34 wide around (0, 0): for boards, badges and buttons.</summary>
public static class Mark
{
    public static Pic Flame(string c = "#F2502C") => new Pic().Fill(G.Blob(new(1, -18), new(9, -6), new(12, 5), new(7, 15), new(-7, 15), new(-12, 4), new(-5, -3)), c)
        .Fill(G.Blob(new(1, -3), new(5, 6), new(3, 13), new(-4, 13), new(-5, 6)), Pal.FireYellow);
    public static Pic Leaf(string c = "#1F5745") => new Pic().Fill(G.Blob(new(14, -14), new(13, 3), new(0, 12), new(-11, 9), new(-11, -4), new(0, -13)), c)
        .Line(G.Line(new(-15, 14), new(6, -6)), c, 4);
    public static Pic Heart(string c = "#E8503F") => new Pic().Fill("M0 15C-22 0 -17 -15 -8 -15C-3 -15 0 -11 0 -8C0 -11 3 -15 8 -15C17 -15 22 0 0 15Z", c);
    /// <summary>
    /// The bars cross at the middle, each two thirds of r thick: r 15 gives 30 long and 10 wide.
    /// </summary>
    public static Pic Plus(string c = "#FFFFFF", double r = 15) => new Pic().Fill(G.Rect(-r / 3, -r, r / 1.5, r * 2, 3), c).Fill(G.Rect(-r, -r / 3, r * 2, r / 1.5, 3), c);
}
