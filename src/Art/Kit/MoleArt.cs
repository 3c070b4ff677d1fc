/*
 * Offers three small drawings: the mole calm, the mole gasping and a heap of snow, each under a
 * name that starts with Place/. All hands a drawing function to Part, which wraps it in a second
 * function that adds the shapes at 0.3 of the size they are written in. In Mole and Heap the order
 * of the calls is the depth, so what comes later covers what came before, and Outline is called
 * last, on the finished figure.
 */
namespace Brindlemoor.Art;

/// <summary>A mole with a lamp on its helmet, and the heaps that it leaves in the snow. (0, 0) is on the ground.</summary>
static class MoleArt
{
    const double Size = 0.3;
    const float Sharp = 2.6f;

    static readonly Tone Velvet = new("#A58BB0", "#79608A", "#58436A", "#3B2C4C"), Paw = new("#FFD0C4", "#F7A99C", "#D07A78", "#98505C");

    public static IEnumerable<Drawing> All => [Part("Mole", static () => Mole(false)), Part("Mole_Gasp", static () => Mole(true)), Part("Heap", Heap)];

    /// <summary>
    /// Size shrinks the shapes: the top of the helmet, at -420, comes to 126 above the ground.
    /// Scale is set on the drawing and leaves them alone.
    /// </summary>
    static Drawing Part(string name, Func<Pic> draw) => new("Place/" + name, () => new Pic().Add(draw(), 0, 0, scale: Size)) { Scale = Sharp };

    static Pic Mole(bool gasps)
    {
        var p = new Pic().Two(G.Round(0.9, new(-150, 10), new(-168, -150), new(-120, -300), new(0, -350), new(120, -300), new(168, -150), new(150, 10), new(0, 30)),
            Velvet, 20).Fill(G.Ellipse(0, -40, 96, 84), Velvet.Light);
        // side flips only place and tilt; the paw keeps one shape and is not mirrored.
        foreach (int side in new[] { -1, 1 })
        {
            var paw = new Pic().Two(G.Blob(new(-56, 26), new(-62, -30), new(-20, -58), new(36, -50), new(60, 0), new(30, 44)), Paw, 8);
            foreach (double x in new[] { -38.0, 0, 36 }) paw.Two(G.Poly(new(x - 17, -42), new(x + 2, -98), new(x + 19, -44)), Pal.White, 3);
            p.Add(paw.Outline(10), side * 168, -100, side * 16);
            if (gasps) p.Fill(G.Circle(side * 60, -236, 46), "#FFFFFF").Fill(G.Circle(side * 56, -234, 17), Pal.Ink);
            else p.Fill(G.Circle(side * 62, -226, 21), Pal.Ink).Fill(G.Circle(side * 62 - 7, -234, 8), "#FFFFFF");
        }
        p.Two(G.Ellipse(0, -158, 74, 52), Velvet, 8).Two(G.Ellipse(0, -192, 40, 30), Pal.Pink, 6).Fill(G.Ellipse(-12, -202, 11, 7), "#FFFFFF");
        if (gasps) p.Fill(G.Ellipse(0, -128, 22, 26), Pal.Ink);
        else p.Line(G.Curve(new(-50, -146), new(0, -120), new(50, -146)), Pal.Ink, 8).Fill(G.Rect(-21, -130, 20, 30, 4), "#FFFFFF").Fill(G.Rect(1, -130, 20, 30, 4), "#FFFFFF");
        // After the head, so that the helmet's edge, down to -286, covers the crown at -350.
        p.Two(G.Round(0.8, new(-146, -286), new(-120, -376), new(0, -420), new(120, -376), new(146, -286), new(0, -304)), Pal.Yellow, 12)
            .Two(G.Circle(0, -346, 42), Pal.Iron, 6).Fill(G.Circle(0, -346, 29), "#FFF6C2");
        return p.Outline(11);
    }

    /// <summary>Of lumps, so that one sees that something has come up there.</summary>
    static Pic Heap()
    {
        var p = new Pic().Two(G.Round(0.9, new(-280, 20), new(-190, -84), new(-80, -140), new(70, -146), new(190, -90), new(290, 20), new(0, 56)), Pal.Snow, 22);
        // Each lump is a centre and a radius: (-190, -20, 58) reaches from -248 to -132.
        foreach (var (x, y, r) in new[] { (-190.0, -20.0, 58.0), (180, -26, 64), (-70, -118, 52), (84, -112, 60), (0, -30, 66), (-110, 22, 46),
            (110, 26, 50) }) p.Two(G.Blob(new(x - r, y + r * 0.3), new(x - r * 0.6, y - r * 0.7), new(x + r * 0.4, y - r * 0.8), new(x + r, y),
                new(x + r * 0.4, y + r * 0.8), new(x - r * 0.5, y + r * 0.8)),
                Pal.Snow, 10).Line(G.Curve(new(x - r * 0.5, y + r * 0.8), new(x + r * 0.4, y + r * 0.8), new(x + r, y)), Pal.Snow.Deep, 7);
        return p.Outline(11);
    }
}
