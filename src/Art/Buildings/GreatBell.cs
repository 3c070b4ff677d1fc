namespace Brindlemoor.Art;

/// <summary>The red side's answer to the gate of ice: whoever lives across the stream gets up when they do.</summary>
public static partial class Land
{
    static Pic GreatBell()
    {
        Tone timber = Ground.Scarlet, brass = new("#FFE9A0", "#FBBF45", "#D98A2C", "#8C4A22");
        const double beam = -186;
        var frame = new Pic();
        foreach (int side in new[] { -1, 1 })
        {
            P Q(double x, double y) => new(side * x, y);
            // each post has a strut, as the bell is heavier than anybody had reckoned
            frame.Rod(Q(158, -2), Q(112, -104), 17, timber).Two(G.Poly(Q(92, 6), Q(122, 6), Q(114, beam), Q(88, beam)), timber, 6);
            foreach (double y in new[] { -20.0, -150 }) frame.Fill(G.Rect(side * 104 - 18, y, 36, 10, 3), Pal.Iron.Base);
        }
        frame.Two(G.Rect(-146, beam - 12, 292, 26, 6), timber, 6);
        // a roof of its own, so that it never rings hoarse
        string roof = G.Round(0.2, new(-158, beam - 12), new(-104, beam - 68), new(104, beam - 68), new(158, beam - 12));
        frame.Two(roof, Pal.Mix(timber, Pal.Mix(timber, Pal.Brick, 0.5), 0.5) with { Base = timber.Shade, Shade = timber.Deep }, 6);
        frame.Two(G.Blob(new(-136, beam - 34), new(-108, beam - 74), new(-40, beam - 82), new(50, beam - 80), new(108, beam - 74), new(140, beam - 32),
            new(112, beam - 30), new(92, beam - 44), new(52, beam - 38), new(24, beam - 26), new(-12, beam - 42), new(-52, beam - 30),
            new(-84, beam - 40), new(-112, beam - 24)),
            Pal.Snow, 6);
        // by night only its lanterns shine: brighter than all windows around, it promised that a tap would do something
        var bell = new Pic().Fill(G.Circle(0, -42, 15), brass.Deep)
            .Two(G.Round(0.5, new(-24, beam + 22), new(24, beam + 22), new(44, -128), new(50, -88), new(76, -50), new(-76, -50), new(-50, -88), new(-44, -128)), brass, 14)
            .Line(G.Curve(new(-46, -84), new(0, -78), new(46, -84)), brass.Deep, 5).Line(G.Curve(new(-66, -60), new(0, -54), new(66, -60)), brass.Shade, 5)
            .Line(G.Curve(new(-26, -142), new(-32, -120), new(-34, -100)), "#FFFFFF", 9).Fill(G.Poly(new(0, -128), new(14, -112), new(0, -96), new(-14, -112)), timber.Base);
        // the lantern below it finds its rim, and the beam's lanterns its shoulder
        string body = G.Round(0.5, new(-24, beam + 22), new(24, beam + 22), new(44, -128), new(50, -88), new(76, -50), new(-76, -50), new(-50, -88), new(-44, -128));
        bell.Add(new Pic { Shines = true }.Fill(body, Defs.Along(new(0, -46), new(0, -140), (0, "#FFD25A", 0.9), (0.4, "#FFB43C", 0.5), (1, "#FF9C34", 0.16)))
            .Line(G.Curve(new(-26, -142), new(-32, -120), new(-34, -100)), "#FFF4C8", 9).Line(G.Curve(new(-62, -55), new(-30, -50), new(8, -50)), "#FFF4C8", 5), 0, 0);
        frame.Rod(new(0, beam + 8), new(0, beam + 30), 16, Pal.Iron).Add(bell, 0, 0);
        // lanterns in their own colour hang on both ends of the beam
        var glass = new Pic { Shines = true };
        P[] lamps = [new(-134, beam + 44), new(134, beam + 44)];
        foreach (P lamp in lamps)
        {
            frame.Line(G.Line(lamp - new P(0, 32), lamp), Pal.DarkWood.Deep, 4);
            glass.Two(G.Round(0.8, lamp + new P(-13, -10), lamp + new P(0, -17), lamp + new P(13, -10), lamp + new P(14, 10), lamp + new P(0, 18), lamp + new P(-14, 10)),
                new("#FFD0A0", "#FF7A50", "#E24A3C", "#8C2A38"), 4).Fill(G.Ellipse(lamp.X, lamp.Y + 3, 6, 8), "#FFF0B8");
        }
        frame.Add(glass, 0, 0);
        var whole = new Pic().Add(Proud(frame), 0, 0).Add(Proud(new Pic().Line(G.Curve(new(0, -36), new(20, -24), new(44, -42)), Pal.Hide.Base, 6)), 0, 0)
            .Add(Human.Still(Grandchild with { Hat = Hats.Beanie, HatTone = Ground.Scarlet, Cloth = Ground.Scarlet, Scarf = Pal.Yellow, Hands = Pal.White },
                new() { Near = 110, Far = 96, Body = 8 }, mood: "Glad"),
                62, 16, scale: 0.66);
        whole.Banked((-130, 10, 44), (-92, 18, 30), (126, 12, 48), (160, 6, 30));
        foreach (var (i, lamp) in lamps.Index()) whole.Points[$"LanternRed{i}"] = lamp;
        whole.Add(Proud(StableLamp(new(), new(-24, -26))), 0, 0);
        whole.Points["LanternBelow"] = new(-24, -9);
        return whole;
    }
}
