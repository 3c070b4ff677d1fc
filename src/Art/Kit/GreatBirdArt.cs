/*
 * Supplies the bird as separate parts, so that body, wing, head and claw can be put together and
 * moved around their joints, plus a heart that stands alone. Part gives the bird's pieces a common
 * name prefix and scale, and All lists them. The head is one method with two looks, chosen by a
 * string. In body and head the outline is applied before the finer details, so plumage and eyes
 * have no contour of their own.
 */
namespace Brindlemoor.Art;

/// <summary>
/// The storm bird before the moon, and how else it can look. Its measures are those of
/// heroes, one of whom it carries before its belly. Each part is drawn around its joint.
/// </summary>
static class GreatBirdArt
{
    /// <summary>
    /// The last colour of Down is the second of Blue, which ties the pale belly to the plumage
    /// around it.
    /// </summary>
    static readonly Tone Blue = new("#9DB4FF", "#5C78F2", "#3B4DC4", "#222C86"), Down = new("#E6EEFF", "#BFD0FF", "#92A8EE", "#5C78F2");
    const string Glow = "#FFE373";

    /// <summary>
    /// Both heads share their skull and beak, so they can be exchanged without a jump. The heart
    /// does not go through Part, since it has neither the Bird_ prefix nor the same scale.
    /// </summary>
    public static IEnumerable<Drawing> All => [Part("Body", Body), Part("Wing", Wing), Part("Head", static () => Head("")), Part("Head_Kind", static () => Head("Kind")),
        Part("Claw", Claw), new("Place/Heart", static () => new Pic().Add(Mark.Heart(Pal.Red.Base), 0, 0).Outline(4)) { Scale = 3 }];

    static Drawing Part(string name, Func<Pic> draw) => new($"Place/Bird_{name}", draw) { Scale = 4 };

    static Pic Body()
    {
        var p = new Pic();
        // The tail feathers are drawn pointing up and then turned. The outer ones come first and
        // the one at 180 last, so it lies on top. Its tip reaches y = -34 + 54 = 20, while the
        // body, drawn next, covers the roots.
        foreach (int turn in new[] { 140, 220, 160, 200, 180 })
            p.Add(new Pic().Two(G.Round(0.6, new(-13, 0), new(-15, -36), new(0, -54), new(15, -36), new(13, 0)), Blue, 4).Outline(3.2), 0, -34, turn);
        string rim = G.Blob(new(-46, -138), new(0, -154), new(46, -138), new(66, -80), new(52, -18), new(0, -4), new(-52, -18), new(-66, -80));
        // The body is outlined in a picture of its own. The belly is clipped to the same rim and
        // added afterwards, so it gets no contour.
        p.Add(new Pic().Two(rim, Blue, 8).Outline(3.6), 0, 0).Inside(rim, G.Ellipse(0, -62, 44, 60), Down.Base);
        foreach (var (x, y) in new[] { (-22.0, -92.0), (0, -88), (22, -92), (-30, -66), (-10, -62), (12, -62), (31, -66), (-20, -38), (2, -34),
            (22, -38) }) p.Line(G.Curve(new(x - 7, y - 4), new(x, y + 5), new(x + 7, y - 4)), Down.Shade, 3.4);
        return p;
    }

    /// <summary>The one to the right, stretched out; its joint is the shoulder.</summary>
    static Pic Wing()
    {
        // The points go once round the wing: out along the upper edge to the tip, then back in a
        // zigzag whose outer points are the feather ends. Keep them in this order, since the
        // outline joins neighbours.
        P[] rim = [new(-12, 6), new(20, -34), new(74, -74), new(150, -92), new(236, -84), new(214, -58), new(232, -34), new(196, -24), new(204, 4), new(166, 6),
            new(166, 34), new(128, 28), new(120, 54), new(84, 42), new(66, 60), new(30, 48), new(-4, 34)];
        var p = new Pic().Two(G.Round(0.35, rim), Blue, 8);
        // Only the end of a quill is given; its start and bend are computed from it. (210, -54)
        // yields a start near (88, -28) and a bend near (151, -56), so the lines fan out from the
        // upper edge.
        foreach (var (x, y) in new[] { (210.0, -54.0), (190, -20), (154, 8), (114, 30), (66, 40) }) p.Line(
            G.Curve(new(x * 0.42, -36 + x * 0.04), new(x * 0.72, (y - 40) * 0.6), new(x, y)), Blue.Deep, 4);
        return p.Line(G.Curve(new(10, -10), new(76, -58), new(170, -76)), Blue.Light, 7).Outline(3.6);
    }

    /// <summary>Its joint is the neck, its beak reaches down before it.</summary>
    static Pic Head(string mood)
    {
        var p = new Pic();
        // The crest comes first so that the skull, whose top is at -66, hides the feather roots at
        // -50.
        foreach (var (x, y) in new[] { (-34.0, -74.0), (34, -74), (-13, -88), (13, -88) }) p.Two(G.Round(0.3, new(x * 0.5 - 12, -50), new(x, y), new(x * 0.5 + 12, -50)), Blue, 3);
        p.Two(G.Ellipse(0, -24, 48, 42), Blue, 6).Outline(3.6);
        foreach (int side in new[] { -1, 1 })
        {
            p.Fill(G.Ellipse(side * 21, -32, 19, 19), Down.Light);
            // Any mood except "Kind" gets the fierce look. There the brow is drawn over the
            // glowing eye and cuts off its top, falling from -56 outside to -30 at the beak.
            if (mood == "Kind") p.Line(G.Curve(new(side * 21 - 12, -30), new(side * 21, -46), new(side * 21 + 12, -30)), Pal.Ink, 5).Fill(G.Ellipse(side * 37, -16, 8, 5), Pal.Pink.Base, 0.8);
            else p.Fill(G.Ellipse(side * 20, -27, 14, 14), Glow).Fill(G.Ellipse(side * 17, -26, 5, 8), Pal.Ink)
                .Fill(G.Poly(new(side * 2, -30), new(side * 44, -56), new(side * 42, -36)), Blue.Shade)
                .Line(G.Line(new(side * 3, -31), new(side * 41, -44)), Pal.Ink, 4.4);
        }
        // The beak comes last, with its own outline, and covers the inner ends of the brows.
        return p.Add(new Pic().Two(G.Round(0.35, new(-15, -20), new(0, -28), new(15, -20), new(8, 4), new(0, 17), new(-8, 4)), Pal.Yellow, 3.4)
            .Line(G.Curve(new(-11, -6), new(0, -2), new(11, -6)), Pal.Yellow.Deep, 2.8).Outline(3.2),
            0, 0);
    }

    /// <summary>Lies over a shoulder of whom it carries, from behind.</summary>
    static Pic Claw()
    {
        var p = new Pic();
        // Toes are closer at the root than at the tip: for x = 8 the root is centred on 5.6 and
        // the tip on 9.2.
        foreach (int x in new[] { -8, 0, 8 }) p.Two(G.Round(0.5, new(x * 0.7 - 4.5, -8), new(x * 0.7 + 4.5, -8), new(x + 4, 3), new(x * 1.15, 13), new(x - 4, 3)), Pal.Orange, 2);
        return p.Outline(3.2);
    }
}
