namespace Brindlemoor.Art;

/// <summary>Flat one-colour signs, about 34 wide around (0, 0): for boards, badges and buttons.</summary>
public static class Mark
{
    public static Pic Flame(string c = "#F2502C") => new Pic().Fill(G.Blob(new(1, -18), new(9, -6), new(12, 5), new(7, 15), new(-7, 15), new(-12, 4), new(-5, -3)), c).Fill(G.Blob(new(1, -3), new(5, 6), new(3, 13), new(-4, 13), new(-5, 6)), Pal.FireYellow);
    public static Pic Pot(string c = "#771F3B") => new Pic().Fill(G.Rect(-15, -4, 30, 18, 8), c).Fill(G.Rect(-18, -7, 36, 6, 3), c).Line(G.Curve(new(-6, -11), new(-3, -14), new(-6, -18)), c, 3.4).Line(G.Curve(new(4, -11), new(7, -14), new(4, -18)), c, 3.4);
    public static Pic Leaf(string c = "#1F5745") => new Pic().Fill(G.Blob(new(14, -14), new(13, 3), new(0, 12), new(-11, 9), new(-11, -4), new(0, -13)), c).Line(G.Line(new(-15, 14), new(6, -6)), c, 4);
    public static Pic Heart(string c = "#E8503F") => new Pic().Fill("M0 15C-22 0 -17 -15 -8 -15C-3 -15 0 -11 0 -8C0 -11 3 -15 8 -15C17 -15 22 0 0 15Z", c);
    public static Pic Plus(string c = "#FFFFFF", double r = 15) => new Pic().Fill(G.Rect(-r / 3, -r, r / 1.5, r * 2, 3), c).Fill(G.Rect(-r, -r / 3, r * 2, r / 1.5, 3), c);
    public static Pic Axe(string c = "#40231F") => new Pic().Line(G.Line(new(-11, 15), new(8, -13)), c, 5).Fill(G.Blob(new(2, -15), new(10, -19), new(18, -7), new(15, 3), new(9, -3), new(4, -7)), c);
    public static Pic Bow(string c = "#40231F") => new Pic().Line(G.Curve(new(-4, -17), new(10, -9), new(13, 2), new(4, 17)), c, 4.6).Line(G.Line(new(-4, -17), new(4, 17)), c, 2).Line(G.Line(new(-16, 5), new(14, -4)), c, 3.4).Fill(G.Poly(new(18, -6), new(9, -8), new(12, 2)), c);
}
