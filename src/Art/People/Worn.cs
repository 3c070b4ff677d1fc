using Brindlemoor.Engine;

namespace Brindlemoor.Art;

/// <summary>Gear as it is seen on whoever wears it. It is white: the game colours it by what it is worth.</summary>
static class Worn
{
    const double Line = 3;
    static readonly Tone Plain = Folk.White;

    /// <summary>Quilted, over the coat.</summary>
    static Pic Vest() => new Pic().Two(G.Round(0.9, new(-15, -38), new(-7, -32), new(0, -30), new(7, -32), new(15, -38), new(20, -22), new(22, -7), new(0, -2), new(-22, -7), new(-20, -22)), Plain, 3)
        .Line(G.Curve(new(-19, -24), new(0, -19), new(19, -24)), Plain.Deep, 2).Line(G.Curve(new(-20, -14), new(0, -9), new(20, -14)), Plain.Deep, 2).Line(G.Line(new(-2, -30), new(-3, -4)), Plain.Deep, 2.4).Outline(Line);

    static Pic Glove() => new Pic().Two(G.Blob(new(-8.4, 9), new(7.8, 9), new(9.6, 15.5), new(8, 22), new(0, 24.6), new(-8, 22.4)), Plain, 3).Two(G.Blob(new(-4, 10), new(-10.6, 11.5), new(-11.4, 17), new(-7, 20), new(-3.6, 15.5)), Plain, 2)
        .Two(G.Round(0.7, new(-9, 2), new(9, 2), new(11, 11), new(0, 13), new(-11, 11)), Plain, 2.4).Line(G.Curve(new(-8, 6), new(0, 7.5), new(8, 6)), Plain.Deep, 1.6).Outline(Line);

    static Pic Amulet() => new Pic().Line(G.Curve(new(-12, -38), new(-3, -25), new(10, -38)), Pal.Ink, 5).Line(G.Curve(new(-12, -38), new(-3, -25), new(10, -38)), Plain.Light, 2.2)
        .Add(new Pic().Two(G.Poly(new(-3, -30), new(5, -21), new(-3, -11), new(-11, -21)), Plain, 3).Fill(G.Circle(-6, -23, 1.8), "#FFFFFF").Outline(Line), 0, 0);

    /// <summary>The lid of a large pot keeps much away.</summary>
    static Pic Lid() => new Pic().Two(G.Circle(0, 3, 21), Plain, 4).Line(G.Circle(0, 3, 14.5), Plain.Deep, 2.4).Two(G.Rect(-8, -1, 16, 7, 3.4), Pal.Wood, 2).Outline(Line);

    /// <summary>Places on the figure before the arms, and what lies over a hand.</summary>
    public static readonly RigSlot Armor = new("Armor", "Body"), Accessory = new("Accessory", "Body"), GloveNear = new("GloveNear", "ElbowNear"), GloveFar = new("GloveFar", "ElbowFar"), Shield = new("Shield", "HandFar");

    /// <summary>Everybody has the same; the breadth is the wearer's.</summary>
    public static IEnumerable<RigAttachment> All(Wardrobe sprites, double wide)
    {
        RigAttachment On(RigSlot slot, string name, Pic pic, double scale = 1) => new(slot.Name, name, sprites.Add(name, pic), ScaleX: (float)scale);
        yield return On(Armor, "Armor", Vest(), wide);
        yield return On(Accessory, "Accessory", Amulet(), wide);
        yield return On(GloveNear, "Hand", Glove());
        yield return On(GloveFar, "Hand", Glove());
        yield return On(Shield, "Lid", Lid());
        foreach (string name in new[] { "Saw", "Ladle" })
            if (Tools.All.First(t => t.Name == name) is var tool) yield return new("ToolFar", $"Worn{name}", sprites.Add(name, tool.Make()), Turn: (float)tool.Turn);
    }
}
