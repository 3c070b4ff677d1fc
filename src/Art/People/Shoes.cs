namespace Brindlemoor.Art;

/// <summary>What is worn on the feet, around the hip of a leg 22 long.</summary>
public static class Shoes
{
    static readonly string Foot = G.Blob(new(-7.5, 11), new(7.5, 11), new(8.5, 21), new(0, 23), new(-13, 22.5), new(-12, 16));

    public static void Boots(Pic p, Person k) => p.Two(Foot, k.Boots, 3);
    /// <summary>With a broad edge of fur.</summary>
    public static void Furred(Pic p, Person k) => p.Two(Foot, k.Boots, 3).Two(G.Rect(-10, 6, 20, 7.6, 3.8), Folk.Fur, 2);
    /// <summary>Up to the knee, with a light sole.</summary>
    public static void Wellies(Pic p, Person k) => p.Two(G.Round(0.7, new(-8.4, 1), new(8.4, 1), new(8.8, 22), new(-13, 22.5), new(-12, 15), new(-8.4, 12)), k.Boots, 3)
        .Fill(G.Rect(-13, 19.6, 22, 3.6, 1.8), k.Boots.Light).Line(G.Line(new(-7, 4.6), new(7, 4.6)), k.Boots.Light, 1.8);
    /// <summary>Fine ones, with a buckle above a stocking.</summary>
    public static void Buckled(Pic p, Person k) => p.Two(G.Rect(-6.4, 8, 12.8, 10, 3), Pal.White, 2)
        .Two(G.Blob(new(-6, 15), new(7.5, 14), new(8.5, 21.5), new(0, 23), new(-13, 22.5), new(-11, 17.5)), k.Boots, 2.4)
        .Fill(G.Rect(-7, 15.4, 6, 4.6, 1.2), Pal.Yellow.Base);
    /// <summary>Their tips curl up.</summary>
    public static void Curled(Pic p, Person k) => p.Two(G.Blob(new(-7, 12), new(7.5, 12), new(8.5, 21), new(0, 23), new(-11, 22.5), new(-17, 17), new(-16, 11), new(-12.6, 15)), k.Boots, 3);
}
