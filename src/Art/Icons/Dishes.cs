/*
 * Builds three dishes from shared helpers that paint onto one Pic. Each dish begins with Steam,
 * which makes the picture and so lies behind everything. Large food follows, then the bowl or dish
 * that hides its lower parts, and last the small pieces on top. Bowl, Coin and Peas change the
 * picture they are given and return nothing, while Leaf returns it so that a chain can end there.
 */
namespace Brindlemoor.Art;

/// <summary>What the canteen serves, as it comes to the table: each dish is fuller than the one before.</summary>
static class Dishes
{
    static readonly Tone Roast = new("#F2A55E", "#D0713A", "#9C4530", "#5E261F"), Crust = new("#F6D08C", "#DE9F55", "#AE6A35", "#6E3D22"), Carrot = new("#FFB15C", "#F58A2C", "#CC5D22", "#8A3A26");

    public static readonly (string Name, Func<Pic> Make)[] All = [("Food/0", Soup), ("Food/1", Stew), ("Food/2", Feast)];

    /// <summary>Vegetable soup in a wooden bowl, with a slice of bread.</summary>
    static Pic Soup()
    {
        // The bread goes in before the bowl, whose rim then covers its lower corner.
        var p = Steam(-14, -34, 2).Add(Bread(), 46, -24, 16);
        Bowl(p, Pal.Wood, Pal.Yellow.Base, 60);
        Coin(p, -30, -4); Coin(p, 24, 3); Coin(p, -2, -9);
        Peas(p, (-12, 2), (8, -3), (36, -5), (-42, 1), (2, 6));
        return Leaf(p, -20, 5).Done();
    }

    /// <summary>A drumstick on potatoes and peas.</summary>
    static Pic Stew()
    {
        // Potatoes and meat stand behind the rim and must be added before Bowl, or they would
        // float in front of it. Carrots and peas come after it, since its broth would bury them.
        var p = Steam(-30, -46, 2);
        p.Add(Potato(), -34, -16, -12).Add(Potato(), 40, -14, 20).Add(Potato(), 4, -14, 4, 0.9);
        p.Add(Icons.Meat(), 8, -36, -34, 0.82);
        Bowl(p, Pal.Blue, Carrot.Shade, 64);
        Coin(p, -38, -3); Coin(p, 30, 2);
        Peas(p, (-22, 3), (-10, -2), (8, 4), (44, -3), (18, -5), (-50, -2));
        return Leaf(p, -2, 1).Done();
    }

    /// <summary>A whole roast among carrots and potatoes, on the good dish.</summary>
    static Pic Feast()
    {
        var p = Steam(-6, -66, 3);
        // side is -1 and then 1: it flips both place and turn, so the vegetables lean outwards at
        // left and right alike.
        foreach (var side in new[] { -1, 1 })
            p.Add(Root(), side * 58, -10, side * 62).Add(Root(), side * 40, -14, side * 36, 0.9).Add(Potato(), side * 50, 2, side * 10, 0.92);
        var bird = new Pic().Two(G.Blob(new(-50, 6), new(-44, -26), (new(-14, -46)), new(20, -44), new(46, -24), new(52, 6), new(26, 18), new(-26, 18)), Roast, 9);
        // The legs are added to the bird itself before it gets its outline below, so that one line
        // runs round the whole roast.
        foreach (var side in new[] { -1, 1 })
            bird.Add(new Pic().Fill(G.Rect(-6, -34, 12, 26, 5), Pal.White.Base).Two(G.Circle(-5, -36, 7), Pal.White, 2).Two(G.Circle(6, -36, 7), Pal.White, 2)
                .Two(G.Blob(new(-17, 12), new(-14, -10), new(0, -18), new(14, -10), new(17, 12), new(0, 24)), Roast, 6).Outline(4),
                side * 34, -4, side * 34);
        bird.Line(G.Curve(new(-26, -28), new(-8, -37), new(14, -37)), "#FBD09A", 7).Line(G.Curve(new(-10, -12), new(4, -8), new(18, -12)), Roast.Shade, 4);
        p.Add(bird.Outline(4.5), 0, -18);
        const string dish = "M-82 6C-82 2 82 2 82 6C82 26 50 40 0 40C-50 40 -82 26 -82 6Z";
        // The dish hides the lower ends of roots and potatoes, and therefore follows them and the
        // bird.
        p.Two(dish, Pal.Yellow, 6).Line(G.Curve(new(-66, 16), new(-44, 27), new(-12, 32)), Pal.Yellow.Light, 5);
        // The leaves follow the curve of the dish: y 3 at the sides, 9 further in and 11 in the
        // middle.
        foreach (var (x, y) in new[] { (-62.0, 3.0), (-30, 9), (0, 11), (32, 9), (62, 3) }) Leaf(p, x, y);
        Peas(p, (-46, 7), (-14, 11), (16, 12), (48, 7));
        return p.Done();
    }

    static Pic Steam(double x, double y, int wisps)
    {
        var p = new Pic();
        // x is the leftmost wisp, not the middle: three from -6 stand at -6, 16 and 38. Each rises
        // from y + 12 to y - 26.
        for (var i = 0; i < wisps; i++) p.Fill(Shapes.Band(8, 3, new(x + i * 22, y + 12), new(x + i * 22 - 7, y), new(x + i * 22 + 4, y - 13), new(x + i * 22 - 2, y - 26)), "#FFFFFF");
        return p;
    }

    /// <summary>
    /// w is half the width at the rim. Only the upper part follows it; the foot stays 32 wide and
    /// ends at y 55, so the dishes stand on the same level.
    /// </summary>
    static void Bowl(Pic p, Tone t, string broth, double w)
    {
        var n = G.N(w);
        // The ellipses go from rim to broth, each within the last. The dark one has its top at
        // -13.5 and the broth at -11.5, while both end at 11.5 below: a shadow of 2 shows under
        // the far rim only.
        p.Two($"M-{n} -2H{n}C{n} 30 34 46 16 50V55H-16V50C-34 46 -{n} 30 -{n} -2Z", t, 8).Line(G.Curve(new(-w + 12, 14), new(-w + 22, 28), new(-w + 36, 37)), t.Light, 6)
            .Fill(G.Ellipse(0, -2, w, 17), t.Light).Fill(G.Ellipse(0, -1, w - 8, 12.5), t.Deep).Fill(G.Ellipse(0, 0, w - 9, 11.5), broth);
    }

    public static Pic Bread() => new Pic().Two(G.Blob(new(-26, 30), new(-28, -8), new(-20, -30), new(0, -34), new(20, -30), new(28, -8), new(26, 30)), Crust, 5)
        .Fill(G.Blob(new(-19, 26), new(-20, -6), new(-14, -23), new(0, -26), new(14, -23), new(20, -6), new(19, 26)), "#FFE9BE")
        .Line(G.Line(new(-8, -8), new(-2, -2)), Crust.Light, 4).Line(G.Line(new(6, -14), new(10, -10)), Crust.Light, 4).Outline(4.5);

    static Pic Potato() => new Pic().Two(G.Blob(new(-24, 2), new(-16, -16), new(6, -19), new(24, -8), new(22, 12), new(0, 18), new(-18, 14)), Crust, 5).Outline(4);

    /// <summary>
    /// Drawn upright, with its tip at y 32 and its green up to -44, so callers turn it around (0,
    /// 0) to lay it down.
    /// </summary>
    static Pic Root() => new Pic().Two(G.Blob(new(-11, -16), new(0, -22), new(11, -16), new(8, 12), new(0, 32), new(-8, 12)), Carrot, 4)
        .Line(G.Line(new(-6, -4), new(2, -3)), Carrot.Shade, 3).Line(G.Line(new(0, 8), new(6, 8)), Carrot.Shade, 3)
        .Two(G.Blob(new(-8, -18), new(-15, -38), new(-3, -30), new(1, -44), new(6, -30), new(16, -36), new(8, -18)), Pal.Green, 3).Outline(4);

    /// <summary>
    /// A slice of carrot. The darkest ellipse lies 2 lower and shows as its thickness, so it has to
    /// be first.
    /// </summary>
    static void Coin(Pic p, double x, double y) => p.Fill(G.Ellipse(x, y + 2, 12, 5.5), Carrot.Shade).Fill(G.Ellipse(x, y, 12, 5.5), Carrot.Base).Fill(G.Ellipse(x - 1, y - 0.6, 6, 2.6), Carrot.Light);

    static void Peas(Pic p, params ReadOnlySpan<(double X, double Y)> places)
    {
        // The small light sits up and to the left. Later places cover earlier ones where they
        // touch.
        foreach (var (x, y) in places) p.Fill(G.Circle(x, y, 4.6), Pal.Green.Base).Fill(G.Circle(x - 1.2, y - 1.4, 2), Pal.Green.Light);
    }

    /// <summary>
    /// The pale leaf lies within the dark one, which remains as its edge. The size is fixed at 20
    /// across, centred on x.
    /// </summary>
    static Pic Leaf(Pic p, double x, double y) => p.Fill(G.Blob(new(x - 10, y), new(x - 5, y - 7), new(x, y - 3), new(x + 6, y - 8), new(x + 10, y), new(x + 2, y + 4)),
        Pal.Green.Shade).Fill(G.Blob(new(x - 7, y - 1), new(x - 4, y - 5), new(x + 1, y - 2), new(x + 5, y - 6), new(x + 7, y - 1)), Pal.Green.Base);
}
