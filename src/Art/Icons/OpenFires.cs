/*
 * Draws three states of a fire from shared logs and flames. Bodies are put together without
 * contours, and Whole then outlines each once, at 4 where Done uses 5.
 */
namespace Brindlemoor.Art;

/// <summary>What burns between people, on the ground: none, a small one, and one that is higher than they are.</summary>
static class OpenFires
{
    public static Pic Unlit()
    {
        var p = new Pic().Add(Sticks(1), 0, 0);
        return Whole(p.Fill(G.Blob(new(-44, -22), new(-20, -36), new(6, -38), new(40, -24), new(22, -20), new(4, -26), new(-18, -20)), Pal.Snow.Light));
    }

    public static Pic Small() => Whole(new Pic().Add(Part.Flame(1.2), 0, -14).Add(Sticks(1), 0, 0));

    public static Pic Great()
    {
        var p = new Pic();
        // Flames go from the sides inward, leaning outward, so the tallest, at x 0, ends up in
        // front.
        foreach (var (x, size, turn) in new[] { (-128.0, 2.3, -16.0), (126, 2.1, 15), (-74, 3.4, -9), (72, 3.7, 8), (0, 5, 0) }) p.Add(Part.Flame(size), x, -30, turn: turn);
        // Tongues tear off above it.
        foreach (var (x, y, size) in new[] { (-84.0, -262.0, 0.6), (62, -290, 0.7), (116, -206, 0.5), (-132, -190, 0.5) }) p.Add(Part.Flame(size), x, y);
        return Whole(p.Add(Sticks(2.2), -70, 0).Add(Sticks(2.2), 70, 0));
    }

    static Pic Whole(Pic body) => new Pic().Add(body.Outline(4), 0, 0);

    /// <summary>
    /// Everything scales with s from (0, 0): at 2.2 the log ends lie about 97 out. The pale discs
    /// cover the lower ends as cut faces.
    /// </summary>
    static Pic Sticks(double s) => new Pic().Rod(new(-44 * s, -4 * s), new(34 * s, -26 * s), 15 * s, Pal.Wood).Rod(new(44 * s, -4 * s), new(-34 * s, -26 * s), 15 * s, Pal.Wood)
        .Fill(G.Circle(-44 * s, -4 * s, 8 * s), Pal.Hide.Light).Fill(G.Circle(44 * s, -4 * s, 8 * s), Pal.Hide.Light);
}
