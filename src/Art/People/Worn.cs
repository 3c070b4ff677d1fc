using Brindlemoor.Engine;

namespace Brindlemoor.Art;

/// <summary>Gear as it is seen on whoever wears it. It is white: the game gives it the colour of its kind.</summary>
static class Worn
{
    const double Line = 3;
    static readonly Tone Plain = Folk.White;

    static readonly string Quilt = G.Round(0.9, new(-15, -38), new(-7, -32), new(0, -30), new(7, -32), new(15, -38), new(20, -22), new(22, -7), new(0, -2), new(-22, -7), new(-20, -22)),
        Cord = G.Curve(new(-12, -38), new(-3, -25), new(10, -38)), Round = G.Circle(0, 3, 21);

    /// <summary>Quilted, over the coat.</summary>
    static Pic Vest() => new Pic().Two(Quilt, Plain, 3)
        .Line(G.Curve(new(-19, -24), new(0, -19), new(19, -24)), Plain.Deep, 2).Line(G.Curve(new(-20, -14), new(0, -9), new(20, -14)), Plain.Deep, 2)
        .Line(G.Line(new(-2, -30), new(-3, -4)), Plain.Deep, 2.4);

    /// <summary>What hangs on a cord around the neck.</summary>
    static readonly (string Name, string Shape)[] Charms =
    [
        ("Brick", G.Rect(-12, -28, 18, 11, 2)), ("Tooth", "M-9 -29Q-3 -32 4 -29Q5 -17 -7 -7Q-5 -18 -9 -29Z"), ("Lamp", G.Rect(-10, -28, 14, 16, 5)),
    ];

    static Pic Charm(string shape) => new Pic().Line(Cord, Plain.Light, 2.2).Two(shape, Plain, 3);

    /// <summary>The lid of a large pot keeps much away.</summary>
    static Pic Lid() => new Pic().Two(Round, Plain, 4).Line(G.Circle(0, 3, 14.5), Plain.Deep, 2.4).Two(G.Rect(-8, -1, 16, 7, 3.4), Pal.Wood, 2);

    static Pic Ink(string shape) => new Pic().Fill(shape, Pal.Ink).Outline(Line);

    /// <summary>Places on the figure before the arms, and what lies over a hand.</summary>
    public static readonly RigSlot Armor = new("Armor", "Body"), Accessory = new("Accessory", "Body"), GloveNear = new("GloveNear",
        "ElbowNear"), GloveFar = new("GloveFar", "ElbowFar"), GloveFingers = new("GloveFingers", "Hand"), Shield = new("Shield", "HandFar");

    /// <summary>What lies behind a piece and is never coloured: ink is the same around everything.</summary>
    public static RigSlot Edge(RigSlot piece) => new(piece.Name + "Edge", piece.Bone);

    /// <summary>Everybody has the same; the breadth is the wearer's, and how his fingers lie around his weapon.</summary>
    public static IEnumerable<RigAttachment> All(Wardrobe sprites, Person wearer, double grip)
    {
        RigAttachment On(RigSlot slot, string name, Pic pic, double scale = 1) => new(slot.Name, name, sprites.Add(name, pic), ScaleX: (float)scale);
        yield return On(Edge(Armor), "ArmorEdge", Ink(Quilt), wearer.Wide);
        yield return On(Armor, "Armor", Vest(), wearer.Wide);
        foreach (var (name, shape) in Charms)
        {
            yield return On(Edge(Accessory), name + "Edge", new Pic().Line(Cord, Pal.Ink, 5).Add(Ink(shape), 0, 0), wearer.Wide);
            yield return On(Accessory, name, Charm(shape), wearer.Wide);
        }
        yield return On(Edge(GloveNear), "HandEdge", Limbs.GloveEdge());
        yield return On(GloveNear, "Hand", Limbs.Glove(Plain));
        yield return On(GloveFingers, "Fingers", Limbs.Fingers(Plain)) with { Turn = (float)grip };
        // What the other hand would hold would float beside whoever has none.
        if (wearer.OneArm) yield break;
        yield return On(Edge(GloveFar), "HandEdge", Limbs.GloveEdge(open: true, wearer.IsNear));
        yield return On(GloveFar, "Hand", Limbs.Glove(Plain, open: true, wearer.IsNear));
        yield return On(Edge(Shield), "LidEdge", Ink(Round));
        yield return On(Shield, "Lid", Lid());
        foreach (string name in new[] { "Saw", "Ladle" })
            if (Tools.All.First(t => t.Name == name) is var tool) yield return new("ToolFar", $"Worn{name}", sprites.Add(name, tool.Make()), Turn: (float)tool.Turn);
    }
}
