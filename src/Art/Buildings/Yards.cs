namespace Brindlemoor.Art;

/// <summary>What a household leaves outside: "Yard/...".</summary>
public static class Yards
{
    public static readonly (string Name, Func<Pic> Make)[] All =
        [("Washing", Washing), ("Firewood", () => Still(new Pic().LogPile(-34, 0, 66))), ("Snowman", Land.Snowman), ("Sledge", Land.Sledge), ("Barrels", () => Still(new Pic().Barrel(-14, 8, 0.9).Barrel(20, 0, 1))), ("Skis", Skis), ("Lantern", Lantern),
            ("Tub", Tub), ("Fish", Fish), ("Kennel", Kennel), ("Swing", Swing), ("Pot", Pot)];

    static Pic Still(Pic body) => new Pic().Cast(body).Add(body.Outline(3.2), 0, 0);

    /// <summary>Frozen stiff since yesterday.</summary>
    static Pic Washing()
    {
        var p = new Pic().Rod(new(-62, 4), new(-62, -76), 7, Pal.DarkWood).Rod(new(62, 10), new(62, -70), 7, Pal.DarkWood).Rod(new(-62, -72), new(62, -66), 3, Pal.Hide);
        p.Two(G.Round(0.15, new(-50, -72), new(-22, -71), new(-14, -58), new(-24, -52), new(-24, -26), new(-48, -28), new(-48, -54), new(-58, -60)), Pal.Red, 4);
        p.Two(G.Round(0.15, new(-4, -70), new(20, -69), new(19, -30), new(10, -31), new(8, -54), new(5, -32), new(-4, -33)), Pal.Blue, 4);
        return Still(p.Two(G.Round(0.3, new(32, -68), new(44, -67), new(43, -46), new(54, -42), new(52, -34), new(33, -36)), Pal.Yellow, 3));
    }

    /// <summary>A hot bath under the sky.</summary>
    static Pic Tub()
    {
        var p = new Pic().Drum(Pal.Wood, 0, 0, 0, 44, 40, top: Pal.DarkWood);
        P top = Iso.At(0, 0, 40);
        p.Fill(G.Ellipse(top.X, top.Y, 36, 36 * Iso.Flat), Pal.Teal.Base).Fill(G.Ellipse(top.X - 6, top.Y - 3, 20, 8), Pal.Teal.Light);
        return Still(p.Line($"M{G.N(top.X - 43)} {G.N(top.Y + 16)}A44 26 0 0 0 {G.N(top.X + 43)} {G.N(top.Y + 16)}", Pal.Iron.Shade, 5).Box(Pal.Wood, 44, -34, 0, 30, 22, 14));
    }

    /// <summary>Drying in the wind.</summary>
    static Pic Fish()
    {
        var p = new Pic().Rod(new(-40, 2), new(-26, -70), 7, Pal.DarkWood).Rod(new(-10, 2), new(-26, -70), 7, Pal.DarkWood).Rod(new(24, 10), new(38, -62), 7, Pal.DarkWood).Rod(new(54, 10), new(38, -62), 7, Pal.DarkWood).Rod(new(-34, -68), new(46, -60), 6, Pal.Wood);
        foreach (double x in new[] { -12.0, 6, 24 }) p.Two(G.Round(0.8, new(x - 7, -62), new(x, -56), new(x + 7, -62), new(x + 3, -52), new(x + 8, -38), new(x, -20), new(x - 8, -38), new(x - 3, -52)), Pal.Steel, 3);
        return Still(p);
    }

    static Pic Kennel()
    {
        var p = new Pic().Walls(Wall.Planks, Pal.Red, -26, -24, 0, 52, 50, 28).Roof(Pal.DarkWood, Wall.Planks, Pal.Red, -26, -24, 52, 50, 28, 26, alongFront: false, over: 6, snow: 0.5);
        return Still(p.OnFront(new Pic().Fill("M-12 0V-16A12 12 0 0 1 12 -16V0Z", Pal.DarkWood.Deep).Fill(G.Circle(-4, -14, 2.6), Pal.White.Base).Fill(G.Circle(5, -14, 2.6), Pal.White.Base), new(0, -24, 0)));
    }

    static Pic Swing()
    {
        var p = new Pic().Rod(new(-44, 4), new(-34, -92), 8, Pal.Wood).Rod(new(44, 14), new(34, -82), 8, Pal.Wood).Rod(new(-42, -90), new(42, -80), 8, Pal.Wood);
        return Still(p.Rod(new(-14, -86), new(-18, -24), 3, Pal.Hide).Rod(new(14, -83), new(10, -21), 3, Pal.Hide).Rod(new(-22, -23), new(14, -19), 8, Pal.Red));
    }

    /// <summary>Tea for whoever comes by.</summary>
    static Pic Pot()
    {
        var p = new Pic().Rod(new(-34, 2), new(0, -76), 6, Pal.DarkWood).Rod(new(34, 6), new(0, -76), 6, Pal.DarkWood).Rod(new(0, -76), new(0, -44), 3, Pal.Iron);
        return Still(p.Add(Part.Flame(0.5), 0, 4).Two(G.Blob(new(-18, -42), new(18, -42), new(16, -22), new(0, -16), new(-16, -22)), Pal.Iron, 5));
    }

    static Pic Lantern() =>
        new Pic().Line("M-7 -16C-9 -30 9 -30 7 -16", Pal.Iron.Deep, 3).Fill(G.Rect(-10, -18, 20, 6, 3), Pal.Iron.Base).Fill(G.Rect(-8, -12, 16, 18, 4), Pal.FireYellow).Fill(G.Ellipse(0, -2, 4, 6), Pal.FireWhite).Fill(G.Rect(-10, 5, 20, 6, 3), Pal.Iron.Base).Outline(2.6);

    static Pic Skis()
    {
        var p = new Pic();
        foreach (var (x, lean, t) in new[] { (-22.0, 8.0, Pal.Teal), (2, 12, Pal.Teal), (24, -18, Pal.DarkWood), (40, -26, Pal.DarkWood) })
            if (t == Pal.DarkWood) p.Rod(new(x, 2), new(x + lean, -74), 4, t).Fill(G.Ellipse(x + lean * 0.15, -12, 7, 3), t.Base);
            else p.Two(G.Round(0.4, new(x - 6, 2), new(x + 6, 2), new(x + lean + 6, -84), new(x + lean + 12, -98), new(x + lean, -94), new(x + lean - 6, -82)), t, 4);
        return Still(p.Fill(G.Blob(new(-36, 4), new(-10, -9), new(20, -7), new(50, 4), new(6, 10)), Pal.Snow.Light));
    }
}
