namespace Brindlemoor.Art;

/// <summary>Warmwater's clock: it is right every quarter of an hour. What it throws up runs down from pool to pool, and on to the spring around the fire.</summary>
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
    /// <summary>The fountain's is darker: the eye is to go to the fire and to the bath.</summary>
    static readonly Tone Flint = new("#CBD2DC", "#9FAAB8", "#748398", "#4C5A74");
    static readonly Tone Spray = new("#FFFFFF", "#F4FDFF", "#A4E4F2", "#5CC4E0");

    /// <summary>As they stand in the village, these are half as large again.</summary>
    const double GeyserSize = 0.54;

    /// <summary>Where its water comes out.</summary>
    static readonly P Vent = new(50, -150);

    /// <summary>The slope from its foot to the vent, long on the side of the fire and steep on the other: at each height pools that have grown into one, those behind first, and how high it stands above the next.</summary>
    static readonly (double High, (P At, double Rx)[] Pools)[] Steps =
    [
        (20, [(new(-182, 44), 86), (new(206, 46), 70), (new(108, 74), 104), (new(-54, 82), 122)]),
        (32, [(new(180, -12), 78), (new(-118, -8), 94), (new(48, 14), 126)]),
        (36, [(new(44, -96), 78), (new(126, -78), 70), (new(-32, -72), 82), (new(62, -56), 80)]),
        (34, [(Vent, 52), (Vent + new P(-44, 15), 42)]),
    ];

    /// <summary>How flat a round pool looks.</summary>
    const double Tilt = 0.37;

    static Pic Geyser()
    {
        var p = new Pic();
        foreach (var (order, (high, pools)) in Steps.Index()) Step(p, high, pools, (double)order / (Steps.Length - 1), order, stone: Flint);
        // its front pools lie before its foot, and throw none
        var shadow = new Pic().Cast(new Pic().Fill(G.Blob(new(-40, 0), new(-30, -90), new(50, -160), new(150, -100), new(250, -40), new(262, 0)), Pal.Ink));
        return Shining(Sized(new Pic().Add(shadow, 0, 50).Add(p.Outline(3.4, SoftInk), 0, 0), GeyserSize), new P(0, -60) * GeyserSize, ("Column", Vent * GeyserSize),
            ("Mist0", new P(-226, 84) * GeyserSize), ("Mist1", new P(210, 30) * GeyserSize));
    }

    /// <summary>Pools at one height. Thin water runs over their rim, and what ran there before has turned to stone, fold beside fold.</summary>
    /// <param name="milky">How much lime there is in the water.</param>
    /// <param name="rim">How wide the stone is around it, as a share of the pool.</param>
    /// <param name="dim">How dark the coolest pool is by night.</param>
    internal static void Step(Pic p, double high, (P At, double Rx)[] pools, double hot, int order, double milky = 0.8, double rim = 0.05, double dim = 0.78,
        Tone? stone = null)
    {
        stone ??= Sinter;
        double Scallop(double turn, double seed) => 0.98 + 0.035 * Math.Sin(5 * turn + seed) + 0.025 * Math.Sin(8 * turn + seed * 2.3);
        P On((P At, double Rx) pool, double turn, double k = 1, double down = 0) =>
            pool.At + new P(Math.Cos(turn) * pool.Rx * k, Math.Sin(turn) * pool.Rx * Tilt * k + down) * 1 + new P(Math.Cos(turn) * pool.Rx,
                Math.Sin(turn) * pool.Rx * Tilt) * ((Scallop(turn, pool.At.X) - 1) * k);
        string Round((P At, double Rx) pool, double k, double down = 0) => G.Blob([.. Enumerable.Range(0, 48).Select(i => On(pool, Math.Tau * i / 48, k, down))]);
        bool IsHidden((P At, double Rx) pool, P q) => pools.Any(other => other != pool && new P((q.X - other.At.X) / other.Rx, (q.Y - other.At.Y) / (other.Rx * Tilt)).Length < 1);
        // each lies in the shade of the next
        if (order > 0)
            foreach (var pool in pools) p.Fill(Round(pool, 1.05, high + 4), "#1C6C9C", 0.4, solid: false);
        Pic night = new() { IsGlow = true }, water = new() { Shines = true }, falls = new() { Shines = true };
        foreach (var pool in pools)
        {
            double[] front = [.. Enumerable.Range(0, 25).Select(static i => Math.PI * i / 24)];
            string wall = G.Poly([.. front.Select(a => On(pool, a)), .. front.Reverse().Select(a => On(pool, a, 0.98, high * (0.92 + 0.08 * Math.Sin(11 * a + order))))]);
            P top = pool.At + new P(0, pool.Rx * Tilt * 0.6), foot = top + new P(0, high + pool.Rx * Tilt * 0.4);
            p.Fill(wall, Defs.Along(top, foot, (0, stone.Base, 1), (0.45, stone.Shade, 1), (1, Pal.Mix(stone.Shade, stone.Deep, 0.75), 1)));
            int folds = (int)(pool.Rx / 28);
            for (int i = 0; i < folds; i++)
            {
                double a = Math.PI * (i + 0.5) / folds, far = high * (0.45 + 0.35 * Math.Abs(Math.Sin(i * 1.9 + order)));
                p.Inside(wall, G.Round(0.9, On(pool, a) - new P(14, 3), On(pool, a) + new P(14, -3), On(pool, a, 1, far * 0.7) + new P(11, 0), On(pool, a, 1, far),
                    On(pool, a, 1, far * 0.7) - new P(11, 0)),
                    Pal.Mix(stone.Base, stone.Shade, a < 0.9 ? 0.5 : 0.1));
            }
            night.Fill(wall, Defs.Along(top, foot, (0, "#4CE0EC", 0.4), (0.3, "#2CA8CC", 0.1), (1, "#1C6CA8", 0)), solid: false);
        }
        p.Add(night, 0, 0);
        foreach (var pool in pools)
        {
            P back = pool.At - new P(0, pool.Rx * Tilt), lip = pool.At + new P(0, pool.Rx * Tilt);
            // by night the water shines on the stone around it
            p.Fill(Round(pool, 1), stone.Light).Add(new Pic { IsGlow = true }.Fill(Round(pool, 1), "#A8F4E8", 6 * rim, solid: false), 0, 0);
            // hot and deep below the vent, and as clear as air where it runs over
            string deep = Pal.Mix(Pal.Mix("#3CCCD4", "#1092B8", hot), Ground.Milk, milky), clear = Pal.Mix(Pal.Mix("#A8F4E4", "#48CCD4", hot), Ground.Milk, milky);
            p.Fill(Round(pool, 1 - rim, -0.6), stone.Shade, solid: false);
            p.Add(new Pic { Shines = true }.Fill(Round(pool, 0.95 - rim, -1.2), clear, solid: false)
                .Fill(Round(pool, 0.85 - rim, -2), Defs.Along(back, lip, (0, deep, 1), (0.55, deep, 1), (1, clear, 1)), solid: false),
                0, 0);
        }
        foreach (var (number, pool) in pools.Index())
        {
            water.Line(G.Curve(On(pool, 1.2, 0.62), On(pool, 1.5, 0.66), On(pool, 1.9, 0.62)), "#FFFFFF", 2.6, 0.8);
            // it runs over in a few broad veils: threads beside each other look like teeth
            for (double a = 0.3 + 0.3 * Whim(number + order), wide; a < 2.9; a += wide + (64 + 60 * Whim(a * 7 + number)) / pool.Rx)
            {
                wide = (30 + 30 * Whim(a * 5 + order * 3 + number)) / pool.Rx;
                double[] turns = [.. Enumerable.Range(0, 6).Select(i => a + wide * i / 5)];
                if (turns.Any(turn => IsHidden(pool, On(pool, turn, 1.02)))) continue;
                P top = On(pool, a + wide / 2);
                falls.Fill(G.Poly([.. turns.Select(turn => On(pool, turn, 1, -2)), .. turns.Reverse().Select(turn => On(pool, turn, 1.01, high))]),
                    Defs.Along(top, top + new P(0, high), (0, "#C8FAF8", 1), (0.3, "#8CE8F0", 0.85), (0.7, "#D4F8FC", 0.9), (1, "#FFFFFF", 1)), solid: false);
                for (int i = 1; i < wide * pool.Rx / 13; i++)
                    falls.Line(G.Line(On(pool, a + i * 13 / pool.Rx, 1, high * 0.5 * Whim(i + a)),
                        On(pool, a + i * 13 / pool.Rx, 1, high * (0.6 + 0.3 * Whim(i * 3 + a)))),
                        "#FFFFFF", 2.6, 0.7);
                foreach (var (i, turn) in turns.Index())
                    if (On(pool, turn, 1.03, high + 1) is var foam) falls.Fill(G.Ellipse(foam.X, foam.Y, i % 2 == 0 ? 9 : 7, i % 2 == 0 ? 5.4 : 4), "#FFFFFF", solid: false);
            }
        }
        // by night the jet shines, and each pool below it less than the one above
        p.Add(water, 0, 0).Add(falls, 0, 0)
            .Add(new Pic { IsGlow = true }.Fill(string.Concat(from pool in pools from down in new[] { 0, 0.5, 1 } select Round(pool, 1.04, high * down)),
                "#000000", dim * (1 - hot)),
                0, 0);
    }

    /// <summary>From 0 to 1, always the same for the same number.</summary>
    static double Whim(double seed) => Math.Abs(Math.Sin(seed * 12.9898) * 43.7) % 1;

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
        return Sized(new Pic().Add(mist, 0, 0).Add(shade, 0, 0).Add(water, 0, 0), GeyserSize * 0.76);
    }
}
