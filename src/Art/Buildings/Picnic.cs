/*
 * Draws the meal beside the fire in two states, by day and after dark, each offered by name with
 * the function that builds it. Both start from the same basket, lay the sleeping cat in front of
 * it, set the "Room" point and finish in Buried. What is added later covers what came before, so
 * the order of calls is also the order of depth.
 */
namespace Brindlemoor.Art;

/// <summary>Beside Haymoor's fire it is warm enough to eat outside. Nobody has done so since his grandmother was small.</summary>
public static partial class Land
{
    internal static (string Name, Func<Pic> Make)[] Picnics => [("Picnic", Picnic), ("PicnicAtNight", PackedUp)];

    static Pic Picnic()
    {
        // Slants the cloth: x and y run from -1 to 1, and y also pushes sideways, so (1, 1) lands
        // at (134, 46) but (1, -1) at (66, -46).
        static P On(double x, double y) => new(x * 100 + y * 34, y * 46);
        static string Cloth(double left, double top, double right, double low) => G.Round(0.1, On(left, top), On(right, top), On(right, low), On(left, low));
        string whole = Cloth(-1, -1, 1, 1);
        var p = new Pic().Fill(whole, "#3F8A50", 0.5, "translate(5 6)", solid: false).Fill(whole, "#FFF6EC");
        // Stripes and gaps are both 0.25 wide, and the last stripe ends at 0.85. Both layers are
        // translucent, so the red deepens where they cross.
        for (int i = 0; i < 4; i++)
            p.Fill(Cloth(-0.9 + 0.5 * i, -1, -0.65 + 0.5 * i, 1), Pal.Red.Base, 0.62, solid: false)
                .Fill(Cloth(-1, -0.9 + 0.5 * i, 1, -0.65 + 0.5 * i), Pal.Red.Base, 0.62, solid: false);
        var things = Hamper().Two(G.Ellipse(0, -27, 17, 8), Pal.Straw, 3).Two(G.Blob(new(34, 10), new(40, -3), new(58, -4), new(64, 8), new(50, 14)), Pal.Orange, 4);
        p.Add(things.Outline(2.6, SoftInk), -12, -4);
        p.Add(Lounging(Chatting with { Cloth = Pal.Teal, Scarf = Pal.White }), -72, 2, scale: 0.8, flip: true)
            .Add(Lounging(Grandchild with { Hat = Hats.Straw, HatTone = Pal.Straw, Cloth = Pal.Yellow, Scarf = Pal.Red }), 70, -12, scale: 0.72);
        // who isn't asked sleeps until somebody looks away
        p.Add(Dozing(Tan, false), 40, 44, scale: 0.9);
        p.Points["Room"] = new(110, 44);
        return Buried(p);
    }

    static Pic Hamper() => new Pic().Two(G.Round(0.5, new(-24, -26), new(24, -26), new(19, 4), new(-19, 4)), Pal.Wood, 5)
        .Line(G.Curve(new(-20, -26), new(0, -56), new(20, -26)), Pal.Wood.Shade, 5);

    /// <summary>After dark the cloth lies folded on the basket, and only the cat stays beside the fire.</summary>
    static Pic PackedUp()
    {
        // Hamper builds a new picture on each call, so the folded cloth drawn onto this one
        // doesn't show by day.
        var basket = Hamper().Two(G.Round(0.5, new(-25, -24), new(-21, -38), new(21, -38), new(25, -24)), Pal.White, 4);
        foreach (double x in new[] { -14.0, 0, 14 }) basket.Line(G.Line(new(x, -37), new(x, -25)), Pal.Red.Base, 5);
        var p = new Pic().Fill(G.Ellipse(6, 8, 30, 9), "#3F8A50", 0.5, solid: false).Add(basket.Outline(2.6, SoftInk), 0, 0).Add(Dozing(Tan, false), 56, 18, scale: 0.9);
        p.Points["Room"] = new(110, 44);
        return Buried(p);
    }

    static Pic Lounging(Person who) => Human.Still(who, new() { LegNear = 76, LegFar = 64, Near = 58, Far = 30, Body = -3 }, mood: "Glad").Outline(3.2);
}
