namespace Brindlemoor.Art;

/// <summary>Parts of whoever has a page of his own, many times as large as in the village: boots that stand on their soles, cloth with folds, and hands with fingers.</summary>
static class Near
{
    /// <summary>From the hip to the joint of the foot, and how far its sole turns back towards the ground when the leg is stretched out.</summary>
    public const double Ankle = 15, Level = 0.75;
    const string Shade = "#2B1E5C";

    static readonly string Boot = G.Blob(new(-7.2, -4), new(0, -7.6), new(7.2, -4), new(8.4, 1), new(8.6, 6), new(-16, 6), new(-18, 2), new(-13.6, -2.6)),
        Sole = G.Round(0.35, new(-18.2, 3.6), new(9, 3.6), new(9.4, 8), new(2.4, 8), new(1, 6.4), new(-3, 6.4), new(-4.4, 8), new(-17.4, 8)),
        Tip = G.Blob(new(-13, 4), new(-20, 2), new(-22.6, -5), new(-18.4, -8.6), new(-17.4, -4), new(-12, -2));

    /// <summary>So large, a hard edge would be a thing of its own: it fades in a few steps.</summary>
    public static Pic Shadow()
    {
        var shadow = new Pic();
        for (var step = 0; step < 9; step++) shadow.Fill(G.Ellipse(4, 0, 31 - 1.5 * step, 9.5 - 0.54 * step), "#5A4A96", 0.05);
        return shadow;
    }

    static Tone Ground(Person k) => k.Boots == Pal.DarkWood ? Pal.Hide : Pal.DarkWood;

    /// <summary>The leg with the shaft of its boot, which the foot goes on below.</summary>
    public static Pic Leg(Person k)
    {
        var p = new Pic().Two(G.Rect(-7.5, -4, 15, 21, 6), k.Legs, 3).Line(G.Curve(new(-5, 4.4), new(0, 6), new(5.4, 3.6)), k.Legs.Deep, 2, 0.6);
        if (k.Shoe == Shoes.Buckled) return p.Two(G.Rect(-6.8, 4.6, 13.6, 14, 4), Pal.White, 3).Outline(3.2);
        double top = k.Shoe == Shoes.Wellies ? 1 : 6.6;
        string shaft = G.Rect(-8, top, 16, 19.6 - top, 4);
        p.Two(shaft, k.Boots, 3).Inside(shaft, G.Rect(3.4, top, 6, 30), Shade, 0.16);
        if (k.Shoe == Shoes.Furred) p.Two(G.Round(0.8, new(-10, 5), new(-5, 3.6), new(0, 4.8), new(5, 3.6), new(10, 5), new(10, 10), new(5, 12), new(0, 10.6), new(-5, 12), new(-10, 10)), Folk.Fur, 2);
        else p.Two(G.Rect(-8.8, top, 17.6, 3.8, 1.9), k.Boots, 1.4).Line(G.Line(new(-7.4, top + 4.4), new(7.4, top + 4.4)), k.Boots.Deep, 1.6);
        return p.Outline(3.2);
    }

    static string Shape(Person k) => k.Shoe == Shoes.Curled ? Boot + Tip : Boot;

    /// <summary>Behind the leg, for the outline of both.</summary>
    public static Pic FootEdge(Person k) => new Pic().Fill(Shape(k) + Sole, Pal.Ink).Outline(3.2);

    /// <summary>Around its joint, on a sole with a heel.</summary>
    public static Pic Foot(Person k)
    {
        string boot = Shape(k);
        var p = new Pic().Two(boot, k.Boots, 3).Inside(boot, G.Blob(new(3, -9), new(12, -8), new(12, 8), new(1, 8), new(4.6, 0)), Shade, 0.16).Two(Sole, Ground(k), 1.6);
        p.Line(G.Line(new(-17, 3.8), new(8.4, 3.8)), k.Boots.Deep, 1.6).Line(G.Curve(new(-10.6, -3), new(-8.6, 0), new(-9.6, 3.4)), k.Boots.Deep, 2).Line(G.Curve(new(-15.4, 0.6), new(-13.8, -0.9), new(-12.4, -1.2)), k.Boots.Light, 3);
        if (k.Shoe == Shoes.Buckled) return p.Two(G.Rect(-7.4, -4, 7, 5.4, 1.4), Pal.Yellow, 1.2);
        foreach (var y in new[] { -4.6, -1.8 }) p.Line(G.Curve(new(-7, y + 0.8), new(-3.6, y + 1.4), new(-0.6, y)), k.Boots.Light, 2);
        return p;
    }

    /// <summary>Four fingers that are spread, and the thumb.</summary>
    public static readonly string[] Fingers = [.. new[] { (-5.8, 17.0, -9.8, 29.0), (-2, 18, -3.8, 32.6), (2.2, 18, 3, 32.4), (6, 17, 9.2, 28.6) }
        .Select(static at => Finger(new(at.Item1, at.Item2), new(at.Item3, at.Item4), 2.5))];
    public static readonly string Thumb = Finger(new(-4.4, 13), new(-14, 19.6), 2.9);

    static string Finger(P root, P tip, double half)
    {
        P along = tip - root, aside = new P(-along.Y, along.X) * (half / along.Length), round = along * (half / along.Length);
        return G.Blob(root + aside, tip + aside - round * 0.4, tip + round, tip - aside - round * 0.4, root - aside);
    }

    /// <summary>Light from the left, shade on the right, and folds where the arms and the hips pull at the cloth.</summary>
    public static void Drape(Pic p, string body)
    {
        p.Inside(body, G.Blob(new(9, -44), new(30, -40), new(32, 12), new(8, 14), new(14, -8)), Shade, 0.17)
            .Inside(body, G.Blob(new(-30, -44), new(-11, -42), new(-15, -22), new(-19, 8), new(-32, 8)), "#FFFFFF", 0.2);
        foreach (var fold in new P[][] { [new(-15, -25), new(-11, -21), new(-9, -15)], [new(16, -26), new(12, -21), new(11, -14)], [new(-13, 4), new(-12.6, -3), new(-10, -9)],
            [new(11, 4), new(11.6, -4), new(9, -11)] })
            p.Line(G.Curve(fold), Shade, 2.2, 0.34);
    }

    /// <summary>The side of a head that is turned away from the light.</summary>
    public static void Shaded(Pic p, string face) => p.Inside(face, G.Blob(new(26, -74), new(80, -50), new(80, 50), new(0, 76), new(32, 36), new(43, -8)), Shade, 0.13);
}
