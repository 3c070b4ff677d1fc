namespace Brindlemoor.Art;

/// <summary>Warmwater's clock: it is right every quarter of an hour. What it throws up gathers around its foot, and runs on to the spring around the fire.</summary>
public static partial class Land
{
    static (string Name, Func<Pic> Make)[] Fountain =>
    [
        ("Geyser", Geyser), ("Column", Column),
        // white water before dark needles
        ("Windbreak", () => Group([(-8, -24, 276), (-72, -12, 214), (56, -12, 232), (-112, 8, 148), (26, 12, 138)], false,
            static (high, shade, _) => Spire(high, high * 0.22 + 14, Pal.Mix(Pine2, Gloom, shade * 0.3)), isOne: true)),
    ];

    /// <summary>Lime and iron that hot water has laid down: cream where it runs over, and as pale as old stone below, or it would outshine the furnace.</summary>
    static readonly Tone Sinter = new("#FBF6E8", "#EADFC8", "#C6B29A", "#8D7C78");
    static readonly Tone Spray = new("#FFFFFF", "#F4FDFF", "#A4E4F2", "#5CC4E0");

    /// <summary>Where its water comes out.</summary>
    static readonly P Vent = new(0, -62);

    /// <summary>The stones around it, those behind first, with half their width and their height.</summary>
    static readonly (P At, double Half, double High)[] Heap =
    [
        (new(-42, -26), 36, 46), (new(40, -30), 38, 52), (new(-88, -2), 33, 34), (new(86, -4), 35, 36), (new(0, -10), 42, 54), (new(-50, 22), 36, 34), (new(52, 24), 32, 30),
        (new(6, 32), 30, 24), (new(-104, 26), 20, 17), (new(104, 26), 22, 18),
    ];

    /// <summary>No more than a few mossy stones: the eye is to go to the fire and to the bath.</summary>
    static Pic Geyser()
    {
        var stones = new Pic();
        foreach (var (i, (at, half, high)) in Heap.Index()) Ground.Crag(stones, at, half, high, i % 2 == 0, Ground.Mossy);
        foreach (var (lip, half, high) in new[] { (Vent + new P(-12, 10), 13.0, 40.0), (new(24, 2), 9, 24) }) Ground.Fall(stones, lip, half, high);
        var shadow = new Pic().Cast(new Pic().Fill(G.Blob(new(-110, 0), new(-50, -60), new(40, -70), new(110, 0)), Pal.Ink));
        return Shining(new Pic().Add(shadow, 0, 20).Add(stones.Outline(2.8, SoftInk), 0, 0), new P(0, -30), ("Column", Vent), ("Mist0", new P(-120, 40)), ("Mist1", new P(112, 10)));
    }

    /// <summary>The water itself, which is never still: one thick column opens into a cloud of spray, from which drops rain down. It stands on (0, 0).</summary>
    static Pic Column()
    {
        var mist = new Pic { Shines = true };
        foreach (var (x, y, r) in new[] { (-84.0, -300.0, 74.0), (92, -316, 80), (-40, -390, 84), (60, -400, 88), (8, -440, 70) })
            mist.Fill(G.Circle(x, y, r), Defs.Radial((0, "#FFFFFF", 0.6), (0.5, "#FFFFFF", 0.4), (1, "#FFFFFF", 0)), solid: false);
        Pic shade = new() { Shines = true }, water = new() { Shines = true };
        string Trunk(double more) => G.Blob(new(-34 - more, 2), new(-24 - more, -70), new(-22 - more, -170), new(-34 - more, -260), new(-52, -330), new(56, -330),
            new(36 + more, -260), new(23 + more, -170), new(25 + more, -70), new(34 + more, 2));
        shade.Fill(Trunk(6), Spray.Shade, solid: false);
        water.Fill(Trunk(0), Spray.Base, solid: false);
        // it rises in strands, as blue as the pools below it
        foreach (var (foot, top, wide, colour) in new[] { (-17.0, -36.0, 7.0, Spray.Shade), (17, 36, 9, Spray.Deep), (3, 8, 6, Spray.Shade) })
            water.Line(G.Curve(new(foot, -12), new(foot * 0.8, -130), new(top * 0.74, -230), new(top, -300)), colour, wide, 0.7);
        foreach (var (x, y, r) in new[] { (-62.0, -306.0, 30.0), (66, -312, 32), (-36, -346, 38), (42, -352, 40), (2, -378, 44), (0, -320, 44) })
        {
            shade.Fill(G.Circle(x + 3, y + 5, r + 5), Spray.Shade, solid: false);
            water.Fill(G.Circle(x, y, r), Spray.Light, solid: false);
        }
        foreach (var (x, y, r) in new[] { (-44.0, -322.0, 22.0), (14, -334, 27), (58, -318, 18) })
            water.Line(G.Curve(new(x - r, y + 2), new(x - 0.6 * r, y + 0.7 * r), new(x + 0.2 * r, y + r), new(x + r, y + 0.5 * r)), Spray.Shade, 6, 0.8);
        // what falls is smaller the lower it is, and never in a row
        foreach (var (x, y, r) in new[] { (-88.0, -262.0, 9.0), (-66, -238, 7), (-100, -214, 6), (-78, -178, 5), (92, -268, 9),
            (70, -236, 6.4), (106, -222, 6), (84, -186, 5), (-56, -284, 8), (54, -280, 8) })
        {
            shade.Fill(G.Ellipse(x, y, r + 2.4, 1.5 * r + 2.4), Spray.Shade, solid: false);
            water.Fill(G.Ellipse(x, y, r, 1.5 * r), Spray.Light, solid: false);
        }
        foreach (var (x, y, rx) in new[] { (-38.0, 4.0, 26.0), (38, 4, 26), (0, 9, 42), (-14, -4, 24), (18, -4, 22) })
            water.Fill(G.Ellipse(x, y, rx, rx * 0.42), Spray.Light, solid: false);
        return Sized(new Pic().Add(mist, 0, 0).Add(shade, 0, 0).Add(water, 0, 0), 0.29);
    }
}
