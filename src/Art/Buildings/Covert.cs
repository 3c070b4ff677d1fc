namespace Brindlemoor.Art;

/// <summary>Where Kindle's boars come out of the wood: a storm has laid an old fir over, and they have turned up the snow before its roots.</summary>
public static partial class Land
{
    static readonly Tone Soil = new("#C4AAA8", "#A48A90", "#806A7C", "#54425C");
    /// <summary>Old roots and what frost holds between them: far darker than the boars that stand before it.</summary>
    static readonly Tone Den = new("#84708E", "#5E4B6C", "#463659", "#2E2444");

    /// <summary>The plate of its roots stands up, with the hollow below it in which they sleep.</summary>
    static Pic Covert()
    {
        var p = new Pic();
        P[] roots = [new(-84, -22), new(-96, -64), new(-72, -112), new(-30, -134), new(20, -146), new(66, -128), new(96, -96)];
        P heart = new(4, -56);
        p.Rod(new(30, -44), new(206, -72), 46, Pal.DarkWood).Rod(new(128, -66), new(146, -116), 11, Pal.DarkWood)
            .Rod(new(170, -74), new(204, -112), 9, Pal.DarkWood);
        p.Two(G.Blob(new(30, -72), new(70, -84), new(130, -90), new(192, -98), new(216, -88), new(190, -80), new(150, -82), new(110, -72), new(70, -72)), Pal.Snow, 5);
        foreach (P tip in roots) p.Rod(P.Mix(heart, tip, 0.4), tip, 13, Den)
            .Rod(P.Mix(heart, tip, 0.72), tip + new P(0.22 * (tip.Y - heart.Y), 10), 8, Den);
        p.Two(G.Blob(new(-54, 4), new(-54, -44), new(-36, -82), new(4, -100), new(44, -84), new(60, -46), new(58, 4), new(4, 10)), Den, 9);
        // the thickest of them run over its face
        foreach (P tip in new[] { roots[1], roots[2], roots[5] }) p.Rod(P.Mix(heart, tip, 0.34), P.Mix(heart, tip, 0.74), 10, Den);
        p.Fill(G.Round(0.8, new(-34, 5), new(-30, -26), new(2, -46), new(36, -28), new(42, 5)), Pal.Ink).Fill(G.Ellipse(6, 1, 34, 7), Den.Deep);
        p.Two(G.Blob(new(-46, -92), new(-26, -116), new(8, -128), new(42, -116), new(62, -92), new(40, -98), new(22, -92), new(2, -104), new(-20, -92)), Pal.Snow, 6);
        var fallen = Still(p);
        fallen.Points["Room"] = new(80, 30);
        return fallen;
    }

    /// <summary>It lies in the ground, and is lit as the snow around it is.</summary>
    static Pic RootedEarth()
    {
        const string churned = "#FFFFFF";
        static string Blot(P at, double rx, double ry, double seed) =>
            G.Blob([.. Enumerable.Range(0, 26).Select(i => Math.Tau * i / 26)
                .Select(a => at + new P(Math.Cos(a) * rx * (1 + 0.13 * Math.Sin(3 * a + seed) + 0.08 * Math.Sin(7 * a + 2 * seed)),
                    Math.Sin(a) * ry * (1 + 0.12 * Math.Sin(4 * a + seed))))]);
        var p = new Pic();
        // only where their snouts are: on earth nobody would see them
        (P At, double Wide)[] dug = [(new(8, 14), 62), (new(-112, 88), 34), (new(190, 92), 36)];
        foreach (var (i, (at, wide)) in dug.Index())
        {
            double deep = 0.4 * wide;
            // what they have pushed aside lies before it, earth on snow
            p.Fill(Blot(at + new P(4, 7), wide * 1.1, deep * 1.16, i), churned, solid: false).Fill(Blot(at, wide, deep, i + 1), Soil.Shade, solid: false)
                .Fill(Blot(at + new P(4, 6), wide * 0.9, deep * 0.8, i + 1), Soil.Base, solid: false);
            for (int k = 0; k < wide / 13; k++)
            {
                double turn = k * 2.4 + i, far = Math.Sqrt((k + 0.5) / (wide / 13));
                P clod = at + new P(Math.Cos(turn) * wide * far, Math.Sin(turn) * deep * far + 4);
                p.Fill(G.Ellipse(clod.X + 2, clod.Y + 3, 9, 6), Soil.Deep, solid: false)
                    .Fill(G.Ellipse(clod.X, clod.Y, 8, 5.4), k % 3 == 0 ? churned : Soil.Light, solid: false);
            }
        }
        return p;
    }
}
