namespace Brindlemoor.Art;

/// <summary>What is found between Kindle's last houses and its woods.</summary>
public static partial class Land
{
    static readonly Tone Deerskin = new("#DDAE80", "#B58056", "#875639", "#54352C");

    static (string Name, Func<Pic> Make)[] Woodland => [("Deer", Deer), ("Cordwood", Cordwood), ("Trunk", Trunk)];

    /// <summary>They have come out of the woods to see what is so bright down there.</summary>
    static Pic Deer()
    {
        var p = new Pic();
        for (int i = 0; i < 9; i++) p.Fill(G.Ellipse(96 + 25 * i, 6 - 9 * i + 7 * (i % 2), 6.4, 3.8), "#A4BAE6", 0.9, solid: false);
        return p.Add(Facing(Stag(), -1), -34, 0).Add(Facing(Fawn(), -1), 74, 20);
    }

    static Pic Stag()
    {
        Tone horn = new(Pal.Hide.Light, Pal.Hide.Base, Pal.Hide.Shade, Pal.Hide.Deep);
        var p = new Pic();
        foreach (var (from, to) in new[] { (new P(-50, -146), new P(-38, -176)), (new(-38, -176), new(-52, -204)), (new(-42, -166), new(-16, -182)), (new(-16, -182), new(-12, -206)), (new(-66, -144), new(-78, -172)), (new(-78, -172), new(-74, -202)), (new(-76, -166), new(-98, -180)) }) p.Rod(from, to, 8, horn);
        foreach (double x in new[] { -22.0, 40 }) p.Rod(new(x, -54), new(x - 4, 0), 11, Pal.Mix(Deerskin, Pal.DarkWood, 0.5));
        p.Two(G.Blob(new(48, -92), new(66, -100), new(70, -84), new(58, -74)), Pal.White, 3);
        p.Two(G.Round(0.9, new(-52, -64), new(-68, -118), new(-58, -140), new(-38, -130), new(-24, -94), new(14, -90), new(50, -94), new(62, -72), new(54, -46), new(14, -40), new(-34, -40)), Deerskin, 9);
        foreach (double x in new[] { -38.0, 50 }) p.Rod(new(x, -56), new(x, 2), 12, Deerskin);
        p.Two(G.Blob(new(-38, -138), new(-24, -156), new(-14, -150), new(-26, -134)), Deerskin, 3);
        p.Two(G.Round(0.8, new(-44, -146), new(-70, -150), new(-100, -128), new(-102, -114), new(-82, -110), new(-50, -116)), Deerskin, 6);
        return p.Fill(G.Ellipse(-99, -121, 6, 5), Pal.Ink).Fill(G.Circle(-72, -132, 4.4), Pal.Ink).Two(G.Blob(new(-62, -108), new(-46, -100), new(-42, -70), new(-52, -60), new(-60, -84)), Pal.White, 4);
    }

    static Pic Fawn()
    {
        var p = new Pic();
        foreach (double x in new[] { -14.0, 22 }) p.Rod(new(x, -32), new(x - 2, 0), 8, Pal.Mix(Deerskin, Pal.DarkWood, 0.5));
        p.Two(G.Round(0.9, new(-30, -38), new(-40, -70), new(-28, -78), new(-12, -56), new(24, -56), new(38, -42), new(30, -26), new(-20, -24)), Deerskin, 6);
        foreach (double x in new[] { -22.0, 28 }) p.Rod(new(x, -32), new(x, 2), 8, Deerskin);
        foreach (var (x, y) in new[] { (-6.0, -47.0), (6, -42), (14, -49), (25, -44) }) p.Fill(G.Circle(x, y, 3), Pal.White.Base);
        p.Two(G.Blob(new(-22, -80), new(-10, -96), new(-4, -88), new(-14, -76)), Deerskin, 2).Two(G.Blob(new(-36, -84), new(-34, -102), new(-24, -98), new(-26, -82)), Deerskin, 2);
        return p.Two(G.Round(0.8, new(-20, -84), new(-40, -88), new(-62, -74), new(-60, -64), new(-40, -60), new(-20, -66)), Deerskin, 5).Fill(G.Ellipse(-60, -70, 4.6, 4), Pal.Ink).Fill(G.Circle(-42, -76, 3.8), Pal.Ink);
    }

    /// <summary>Felled, split and stacked for a whole winter: nobody here will be cold again.</summary>
    static Pic Cordwood()
    {
        var p = new Pic();
        foreach (int side in new[] { -1, 1 }) p.Rod(new(side * 112, 2), new(side * 118, -92), 11, Pal.DarkWood);
        p.Fill(G.Rect(-106, -82, 212, 84, 4), Pal.DarkWood.Deep);
        for (int row = 0; row < 4; row++)
            for (int i = 0; i < 8 - row % 2; i++)
            {
                P at = new(-92 + 26.4 * i + 13.2 * (row % 2), -12 - 22 * row);
                p.Two(G.Circle(at.X, at.Y, 13.4), (i + row) % 3 == 0 ? Pal.Hide : Pal.Wood, 3).Fill(G.Circle(at.X - 1, at.Y - 1, 8.4), (i * 3 + row) % 4 == 0 ? Pal.Wood.Light : Pal.Hide.Light);
            }
        p.Two(G.Round(0.9, new(-124, -84), new(-96, -108), new(-40, -114), new(20, -110), new(84, -114), new(122, -96), new(124, -82), new(92, -76), new(60, -86), new(24, -74), new(-14, -86), new(-56, -72), new(-92, -84)), Pal.Snow, 7);
        var whole = new Pic().Add(Facing(p, 1), 0, 0).Add(Still(Cut()), 176, 14).Add(Still(Cut()), -190, 40);
        whole.Points["Room"] = new(130, 40);
        return whole;
    }

    /// <summary>The wind has felled it, long before the snow came.</summary>
    static Pic Trunk()
    {
        var p = new Pic().Rod(new(-24, -30), new(-42, -74), 11, Pal.DarkWood).Rod(new(26, -30), new(50, -68), 9, Pal.DarkWood);
        p.Two(G.Round(0.4, new(-96, -38), new(-30, -40), new(50, -36), new(104, -30), new(104, 2), new(50, 5), new(-30, 7), new(-96, 4)), Pal.DarkWood, 7);
        p.Fill(G.Ellipse(-97, -17, 14, 21), Pal.Hide.Light).Line(G.Ellipse(-97, -17, 7, 11), Pal.Wood.Base, 3);
        p.Two(G.Round(0.9, new(-80, -42), new(-40, -50), new(10, -47), new(70, -44), new(96, -34), new(80, -22), new(56, -27), new(34, -12), new(10, -25), new(-16, -14), new(-40, -27), new(-64, -20)), Pal.Snow, 5);
        return Facing(p, -1);
    }

    /// <summary>By night it has a bright edge on the side where the great fire burns.</summary>
    static Pic Facing(Pic body, int fire)
    {
        const string warm = "#FFB070";
        var edge = new Pic { IsGlow = true }.Add(body.Flat(warm, warm), 0, 0).Add(body.Flat("#000000", "#000000"), -4.6 * fire, 2.6);
        return new Pic().Add(Still(body), 0, 0).Add(edge, 0, 0);
    }
}
