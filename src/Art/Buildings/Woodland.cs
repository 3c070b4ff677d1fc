namespace Brindlemoor.Art;

/// <summary>What is found between Kindle's last houses and its woods.</summary>
public static partial class Land
{
    static readonly Tone Deerskin = new("#DDAE80", "#B58056", "#875639", "#54352C");

    static (string Name, Func<Pic> Make)[] Woodland => [("Deer", Deer)];

    /// <summary>They have come as far as the last trees, to see who makes all that light.</summary>
    static Pic Deer() => Moonlit(new Pic().Add(Stag(), -26, 0, scale: 0.82).Add(Fawn(), 84, 18, scale: 0.82), 0.7);

    static Pic Stag()
    {
        Tone horn = new(Pal.Hide.Light, Pal.Hide.Base, Pal.Hide.Shade, Pal.Hide.Deep);
        var p = new Pic();
        foreach (var (from, to) in new[] { (new P(-50, -146), new P(-38, -176)), (new(-38, -176), new(-52, -204)), (new(-42, -166), new(-16, -182)),
            (new(-16, -182), new(-12, -206)), (new(-66, -144), new(-78, -172)), (new(-78, -172), new(-74, -202)),
            (new(-76, -166), new(-98, -180)) }) p.Rod(from, to, 8, horn);
        foreach (double x in new[] { -22.0, 40 }) p.Rod(new(x, -54), new(x - 4, 0), 11, Pal.Mix(Deerskin, Pal.DarkWood, 0.5));
        p.Two(G.Blob(new(48, -92), new(66, -100), new(70, -84), new(58, -74)), Pal.White, 3);
        p.Two(G.Round(0.9, new(-52, -64), new(-68, -118), new(-58, -140), new(-38, -130), new(-24, -94), new(14, -90), new(50, -94), new(62, -72), new(54, -46),
            new(14, -40), new(-34, -40)),
            Deerskin, 9);
        foreach (double x in new[] { -38.0, 50 }) p.Rod(new(x, -56), new(x, 2), 12, Deerskin);
        p.Two(G.Blob(new(-38, -138), new(-24, -156), new(-14, -150), new(-26, -134)), Deerskin, 3);
        p.Two(G.Round(0.8, new(-44, -146), new(-70, -150), new(-100, -128), new(-102, -114), new(-82, -110), new(-50, -116)), Deerskin, 6);
        return p.Fill(G.Ellipse(-99, -121, 6, 5), Pal.Ink).Fill(G.Circle(-72, -132, 4.4), Pal.Ink)
            .Two(G.Blob(new(-62, -108), new(-46, -100), new(-42, -70), new(-52, -60), new(-60, -84)), Pal.White, 4);
    }

    static Pic Fawn()
    {
        var p = new Pic();
        foreach (double x in new[] { -14.0, 22 }) p.Rod(new(x, -32), new(x - 2, 0), 8, Pal.Mix(Deerskin, Pal.DarkWood, 0.5));
        p.Two(G.Round(0.9, new(-30, -38), new(-40, -70), new(-28, -78), new(-12, -56), new(24, -56), new(38, -42), new(30, -26), new(-20, -24)), Deerskin, 6);
        foreach (double x in new[] { -22.0, 28 }) p.Rod(new(x, -32), new(x, 2), 8, Deerskin);
        foreach (var (x, y) in new[] { (-6.0, -47.0), (6, -42), (14, -49), (25, -44) }) p.Fill(G.Circle(x, y, 3), Pal.White.Base);
        p.Two(G.Blob(new(-22, -80), new(-10, -96), new(-4, -88), new(-14, -76)), Deerskin, 2).Two(G.Blob(new(-36, -84), new(-34, -102), new(-24, -98), new(-26, -82)), Deerskin, 2);
        return p.Two(G.Round(0.8, new(-20, -84), new(-40, -88), new(-62, -74), new(-60, -64), new(-40, -60), new(-20, -66)), Deerskin, 5)
            .Fill(G.Ellipse(-60, -70, 4.6, 4), Pal.Ink).Fill(G.Circle(-42, -76, 3.8), Pal.Ink);
    }

    /// <summary>In the line of houses and people. The village's lamps don't reach it: by night half of its own colour is left, and the moon draws its back.</summary>
    static Pic Moonlit(Pic body, double edged = 1)
    {
        const string moon = "#A8C8FF";
        var edge = new Pic { IsGlow = true }.Add(body.Flat(moon, moon), 0, 0).Add(body.Dyed(static colour => Pal.IsSnow(colour) ? "#5070BC" : Pal.Mix(colour, "#000000", 0.5)), 2.4 * edged, 3 * edged);
        return new Pic().Cast(body).Add(body.Outline(3.2), 0, 0).Add(edge, 0, 0);
    }
}
