namespace Brindlemoor.Art;

/// <summary>
/// Light and motion have no ink outline: a white heart, a clear colour around it, a soft end. Things that fly are
/// things, and keep theirs. All point to the left, as the figures do, with (0, 0) where they hit.
/// </summary>
public static class Effects
{
    public static readonly (string Name, Func<Pic> Make)[] All =
    [
        ("Arrow", Arrow), ("Fireball", Fireball), ("IceShard", IceShard), ("Slash", Slash), ("Hit", () => Hit(Pal.Yellow)), ("Hit_Red", () => Hit(Pal.Red)),
        ("Hit_Blue", () => Hit(Pal.Ice)), ("Heal", Heal), ("Puff", Puff), ("Ring", Ring),
        ("Ring_Green", () => Aura("#5FB548", "#A6DE62")), ("Ring_Blue", () => Aura("#3F8BE8", "#9FE0F7")), ("Ring_Red", () => Aura("#E8503F", "#FF8C6B")),
        ("Spear", () => new Pic().Add(Goods.Spear(), 40, 0, -48)), ("Bomb", Bomb), ("Bubble", Bubble),
        // single grains, of which the game throws many
        ("Smoke", () => new Pic().Fill(G.Circle(0, 0, 26), "#FFFFFF", 0.75)),
        ("Steam", () => new Pic().Fill(G.Circle(0, 0, 30), Defs.Radial((0, "#FFFFFF", 0.9), (0.6, "#FFFFFF", 0.5), (1, "#FFFFFF", 0)), solid: false)),
        ("Spark", () => new Pic().Fill(G.Poly(new(0, -16), new(3.5, -3.5), new(16, 0), new(3.5, 3.5), new(0, 16), new(-3.5, 3.5), new(-16, 0), new(-3.5, -3.5)),
            "#FFFFFF")),
        ("Ember", () => new Pic().Fill(G.Circle(0, 0, 9), Pal.FireOrange).Fill(G.Circle(-1, -1, 5), Pal.FireWhite)), ("Flame", () => new Pic().Add(Mark.Flame(Pal.FireOrange), 0, 0, scale: 1.6)),
        ("Snow", () => new Pic().Fill(G.Circle(0, 0, 8), "#FFFFFF")), ("Snowflake", () => new Pic().Add(Borrowed.Glyph("ph/snowflake", 44), 0, 0)),
        ("Dust", () => new Pic().Fill(G.Blob(new(-16, 4), new(-8, -9), new(8, -10), new(17, 2), new(6, 10), new(-8, 10)), "#E9E1DD", 0.9)),
        ("Drop", () => new Pic().Fill(G.Blob(new(0, -13), new(8, 3), new(0, 12), new(-8, 3)), Pal.Ice.Base)),
        ("Chip", () => new Pic().Fill(G.Poly(new(-13, -4), new(11, -8), new(14, 3), new(-9, 7)), Pal.Hide.Base)
            .Fill(G.Poly(new(-9, 7), new(14, 3), new(13, 7), new(-8, 11)), Pal.Wood.Shade)),
        ("Pebble", () => new Pic().Fill(G.Poly(new(-10, 3), new(-5, -9), new(7, -8), new(11, 3), new(2, 10)), Pal.Stone.Base).Fill(G.Poly(new(-5, -9), new(7, -8), new(1, 0)), Pal.Stone.Light)),
        ("Leaf", () => new Pic().Add(Mark.Leaf(Pal.Green.Base), 0, 0)), ("Heart", () => new Pic().Add(Mark.Heart(), 0, 0)),
        ("Note", () => new Pic().Add(Borrowed.Glyph("ph/music-notes", 44), 0, 0)), ("Zzz", () => Borrowed.Emoji("fluent/zzz", 56)),
        ("Sweat", () => new Pic().Fill(G.Blob(new(0, -15), new(9, 4), new(0, 14), new(-9, 4)), Pal.Ice.Light).Outline(2.4)),
        .. new[] { ("Red", Pal.Red), ("Yellow", Pal.Yellow), ("Blue", Pal.Blue), ("Green", Pal.Green),
            ("Pink", Pal.Pink) }.Select(c => ("Confetti_" + c.Item1,
                (Func<Pic>)(() => new Pic().Fill(G.Rect(-10, -6, 20, 12, 2), c.Item2.Base).Fill(G.Rect(-10, -6, 10, 12, 2), c.Item2.Light)))),
        ("Star", () => new Pic().Fill(Icons.StarPath(0, 0, 18), Pal.Yellow.Light)),
        ("Ray", () => new Pic().Fill(G.Poly(new(-5, 0), new(5, 0), new(22, -200), new(-22, -200)), Defs.Down((0, "#FFF6C2", 0), (1, "#FFF6C2", 0.7)), solid: false)),
        ("Bolt", () => new Pic().Fill(G.Poly(new(8, -90), new(-22, -24), new(-2, -28), new(-16, 20), new(-6, 14), new(-2, 40), new(22, -44), new(4, -38), new(20, -84)),
            "#FFFFFF")),
        // the light of a lamp that hangs above somebody, down to the ground around him
        ("Beam", Beam), ("Swoosh", Swoosh), ("Impact", () => Impact("#FFFFFF")),
        ("Drift", Drift), ("Plume0", () => Plume(1)), ("Plume1", () => Plume(-1)),
        ("Curl0", () => Curl(1)), ("Curl1", () => Curl(-1)), ("Billow0", () => Billow(0)), ("Billow1", () => Billow(1)), ("Billow2", () => Billow(2)),
        // warmth on its way over the snow: a bright rim, and the glow that it leaves behind
        ("Wave", () => new Pic().Fill(G.Circle(0, 0, 240),
            Defs.Radial((0, "#FF9CB0", 0), (0.5, "#FF9CB0", 0.04), (0.74, "#FFAC90", 0.28), (0.86, "#FFE0A0", 0.85), (0.91, "#FFB0A0", 0.5), (1, "#C070E8", 0)),
            solid: false)),
        ("Coin", () => new Pic().Add(new Pic().Two(G.Circle(0, 0, 20), Pal.Yellow, 4).Line(G.Circle(0, 0, 11), Pal.Yellow.Shade, 3).Outline(3.2), 0, 0)),
        ("Shadow", () => new Pic().Fill(G.Ellipse(0, 0, 40, 13), "#5B7FC0", 0.36)),
    ];

    /// <summary>Smoke of which one sees no end: each grain lies within the next, and only their blue shade shows on snow.</summary>
    static Pic Plume(int side)
    {
        var p = new Pic();
        foreach (var (colour, aside, down, r, strong) in new[] { ("#A8BDE6", 5.0, 6.0, 30.0, 0.9), ("#F4F8FF", -5, -5, 25, 1) })
            p.Fill(G.Ellipse(side * 3 + aside, down, r, r * 0.92), Defs.Radial((0, colour, strong), (0.5, colour, strong * 0.72), (1, colour, 0)), solid: false);
        return p;
    }

    /// <summary>A wisp of steam: it sways as it rises, and nobody sees where it begins or ends.</summary>
    static Pic Curl(int side)
    {
        var p = new Pic();
        foreach (var (colour, aside, down) in new[] { ("#A8BDE6", 3.0, 3.0), ("#FAFDFF", 0, 0) })
            for (int i = 0; i <= 18; i++)
            {
                double up = i / 18.0, thick = Math.Sin(Math.PI * (0.12 + 0.8 * up));
                p.Fill(G.Circle(side * 11 * Math.Sin(7.4 * up - 0.6) + aside, 44 - 88 * up + down, 4 + 11 * thick),
                    Defs.Radial((0, colour, 0.34 * thick), (0.5, colour, 0.22 * thick), (1, colour, 0)), solid: false);
            }
        return p;
    }

    /// <summary>A round cloud of thick smoke, heaped up of smaller ones: white towards the light, blue below, and soft only at its rim.</summary>
    static Pic Billow(int kind)
    {
        var p = new Pic();
        P[] heaps = [.. Enumerable.Range(0, 5).Select(i => i * Math.Tau / 5 + kind * 0.7).Select(static turn => new P(13 * Math.Cos(turn), 11 * Math.Sin(turn))), default];
        foreach (var (colour, aside, down, r) in new[] { ("#A6B8DE", 3.0, 4.0, 18.0), ("#D3DEF4", 0, 0, 17), ("#FAFCFF", -4, -4.5, 13.5) })
            foreach (var at in heaps) p.Fill(G.Circle(at.X + aside, at.Y + down, r), Defs.Radial((0, colour, 1), (0.72, colour, 1), (1, colour, 0)), solid: false);
        return p;
    }

    static Pic Aura(string outer, string inner) => new Pic().Fill(G.Ellipse(0, 0, 66, 30), Defs.Radial((0.55, inner, 0), (0.8, outer, 0.75), (0.9, "#FFFFFF", 0.95), (1, outer, 0)), solid: false);
    public static Pic Bomb() => new Pic().Add(new Pic().Line(G.Curve(new(14, -18), new(24, -32), new(38, -34)), Pal.Hide.Base, 6).Two(G.Circle(4, 4, 26), Pal.Iron, 6)
        .Fill(G.Ellipse(-5, -6, 7, 5), "#FFFFFF", 0.8, solid: false).Outline(3.2),
        0, 0).Fill(Icons.StarPath(40, -34, 14, 0.42), Pal.FireOrange).Fill(Icons.StarPath(40, -34, 8, 0.42), Pal.FireWhite);
    public static Pic Bubble() => new Pic().Fill(G.Circle(0, 0, 76), Pal.Ice.Base, 0.28).Line(G.Circle(0, 0, 76), Pal.Ice.Light, 6, 0.9)
        .Line(G.Curve(new(-54, -16), new(-42, -40), new(-18, -55)), "#FFFFFF", 10, 0.9);

    /// <summary>Over a whole village: its rim steps back, so that the middle is looked at.</summary>
    public static Pic Depth() => new Pic(320, 320).Fill(G.Rect(0, 0, 320, 320), Defs.Radial((0, "#22337C", 0), (0.56, "#22337C", 0), (0.8, "#22337C", 0.07), (1, "#22337C", 0.2)), solid: false);

    /// <summary>Air that leaves a clearing around the fire.</summary>
    public static Pic Clearing() => Clearing("");

    /// <summary>And one above Haymoor's pumpkins, whose candles would be brown behind it.</summary>
    public static Pic LitClearing() =>
        Clearing(G.Blob([.. Enumerable.Range(0, 24).Select(static i => -Math.Tau * i / 24)
            .Select(static turn => new P(158 + 11 * Math.Cos(turn), 105 + 15 * Math.Sin(turn)))]));

    static Pic Clearing(string free) => new Pic(256, 256).Fill(G.Rect(0, 0, 256, 256) + free,
        Defs.Radial((0, "#FFFFFF", 0), (0.12, "#FFFFFF", 0), (0.2, "#FFFFFF", 0.45), (0.28, "#FFFFFF", 0.85), (0.36, "#FFFFFF", 1), (1, "#FFFFFF", 1)), solid: false);

    /// <summary>Snow in the air, which leaves the middle of what is seen half free.</summary>
    public static Pic Veil() => new Pic(320, 320).Fill(G.Rect(0, 0, 320, 320),
        Defs.Radial((0, "#93A9DB", 0.12), (0.25, "#93A9DB", 0.2), (0.45, "#93A9DB", 0.42), (0.75, "#93A9DB", 0.8), (1, "#93A9DB", 1)), solid: false);

    /// <summary>Light around a flame. Its faintest rim belongs to it: cut off, it would end in four straight seams.</summary>
    public static Pic Halo() => new Pic(180, 180).Fill(G.Circle(90, 90, 90), Defs.Radial((0, "#FFFFFF", 1), (0.35, "#FFFFFF", 0.5), (1, "#FFFFFF", 0)), solid: false);

    /// <summary>Cold air before what is far away, which is higher up in the picture.</summary>
    public static Pic Air() => new Pic(8, 400).Fill(G.Rect(0, 0, 8, 400), Defs.Down((0, "#9DBBF4", 0.12), (0.1, "#9DBBF4", 0.05), (0.22, "#9DBBF4", 0)), solid: false);

    /// <summary>Loose snow in the wind: threads that thin out to all sides, so that nobody sees where one ends.</summary>
    static Pic Drift()
    {
        var snow = Defs.Radial((0, "#FFFFFF", 0.42), (0.2, "#FFFFFF", 0.36), (0.4, "#FFFFFF", 0.23), (0.6, "#FFFFFF", 0.1), (0.8, "#FFFFFF", 0.025), (1, "#FFFFFF", 0));
        var p = new Pic();
        foreach (var (x, y, length, width) in new[] { (0.0, 0.0, 300.0, 52.0), (-90, -22, 190, 20), (70, 20, 210, 24), (130, -14, 150, 14), (-130, 16, 150, 13),
            (10, -34, 170, 11), (-30, 36, 180, 12) })
            p.Fill(G.Ellipse(x, y, length, width), snow, solid: false);
        return p;
    }

    /// <summary>Light on the ground around a fire.</summary>
    public static Pic Warmth() => new Pic().Fill(G.Ellipse(0, 0, 400, 270), Pal.Halo, solid: false);

    /// <summary>How far the ice of a corner reaches along the edges of the screen.</summary>
    public const double FrostCorner = 440;

    /// <summary>Ice that grows in from the edges of a window of any shape: its corners, and a thin rim between them.</summary>
    public static Pic Frost()
    {
        const double side = 2 * FrostCorner + 40, rim = 110;
        var p = new Pic(side, side);
        // Painted ring by ring, it would show a line wherever two of them meet.
        (double, string, double)[] rime = [.. Enumerable.Range(0, 9).Select(static i => (i / 8.0, "#7FA6EA", 0.36 * Math.Pow(1 - i / 8.0, 1.6)))];
        foreach (var (from, to, strip) in new[]
        {
            (new P(0, 0), new P(rim, 0), G.Rect(0, 0, rim, side)), (new(side, 0), new(side - rim, 0), G.Rect(side - rim, 0, rim, side)),
            (new(0, 0), new(0, rim), G.Rect(0, 0, side, rim)), (new(0, side), new(0, side - rim), G.Rect(0, side - rim, side, rim)),
        })
            p.Fill(strip, Defs.Along(from, to, rime), solid: false);
        static double Chance(int i) => Math.Abs(Math.Sin(i * 12.9898) * 43758.5453) % 1;
        // splinters stand close in the corners and grow shorter along the sides
        for (int layer = 0; layer < 2; layer++)
            for (int i = 0; i < 176; i++)
            {
                double along = Math.Pow(Chance(i + layer * 500), 1.5) * (FrostCorner - 60), corner = 1 - along / FrostCorner;
                double length = (14 + 120 * corner * corner) * (0.5 + Chance(i * 3 + layer)) * (layer == 0 ? 1 : 0.6), lean = (Chance(i * 7 + layer) - 0.5) * 0.9;
                var (edge, inward) = i % 2 == 0 ? (new P(along, 0), new P(0.5, 1)) : (new P(0, along), new P(1, 0.5));
                if (i / 2 % 2 == 0) (edge, inward) = (new(side - edge.X, edge.Y), new(-inward.X, inward.Y));
                if (i / 4 % 2 == 0) (edge, inward) = (new(edge.X, side - edge.Y), new(inward.X, -inward.Y));
                P u = inward * (1 / inward.Length), tip = new(u.X * Math.Cos(lean) - u.Y * Math.Sin(lean),
                    u.X * Math.Sin(lean) + u.Y * Math.Cos(lean)), wide = new P(-tip.Y, tip.X) * (6 + length * 0.1);
                p.Fill(G.Poly(edge - tip * 20 - wide, edge + tip * (length * 0.6) - wide * 0.7, edge + tip * length, edge + tip * (length * 0.5) + wide * 0.8,
                    edge - tip * 20 + wide),
                    layer == 0 ? Pal.Ice.Light : "#FFFFFF", layer == 0 ? 0.3 : 0.42);
            }
        return p;
    }

    static string Glow(string c) => Defs.Radial((0, "#FFFFFF", 0.9), (0.35, c, 0.6), (1, c, 0));

    public static Pic Arrow() => new Pic().Rod(new(10, 0), new(62, 0), 5, Pal.Wood).Fill(G.Poly(new(0, 0), new(17, -8), new(13, 0), new(17, 8)), Pal.White.Base)
        .Fill(G.Poly(new(52, 0), new(60, -9), new(74, -9), new(66, 0), new(74, 9), new(60, 9)), Pal.Red.Base).Outline(3.2);
    public static Pic Fireball() => new Pic().Fill(G.Ellipse(30, 0, 74, 44), Glow(Pal.FireOrange), solid: false)
        .Fill(G.Blob(new(-2, 0), new(10, -22), new(36, -20), new(84, -15), new(62, -5), new(96, 3), new(60, 9), new(76, 19), new(34, 21), new(10, 20)), Pal.FireRed)
        .Fill(G.Blob(new(2, 0), new(12, -16), new(32, -14), new(64, -6), new(48, 2), new(58, 11), new(30, 14), new(12, 14)), Pal.FireOrange)
        .Fill(G.Ellipse(20, 0, 15, 11), Pal.FireYellow).Fill(G.Ellipse(16, -1, 9, 7), Pal.FireWhite);
    public static Pic IceShard() => new Pic().Fill(G.Poly(new(0, 0), new(30, -13), new(76, -5), new(70, 8), new(28, 12)), Pal.Ice.Base)
        .Fill(G.Poly(new(0, 0), new(30, -13), new(76, -5), new(32, -2)), Pal.Ice.Light).Outline(3.2);
    public static Pic Slash()
    {
        // Three hairs of the brush run on beside the stroke.
        static string Crescent(double x, double high, double wide) =>
            G.Round(0.9, new(x + 50, -high), new(x + 14, -high * 0.7), new(x, 0), new(x + 14, high * 0.7), new(x + 50, high), new(x + 16 + wide, high * 0.58), new(x + wide, 0), new(x + 16 + wide, -high * 0.58));
        var p = new Pic();
        foreach (var (grow, strong) in SoftCoats) p.Fill(Crescent(-46 - grow / 2, 66 + grow, 24 + grow), Pal.Ice.Base, strong * 0.8, solid: false);
        return p.Fill(Crescent(-42, 58, 13), "#FFFFFF").Fill(Crescent(-12, 44, 4), "#FFFFFF", 0.8).Fill(Crescent(2, 30, 3), Pal.Ice.Light, 0.7);
    }

    /// <summary>Where a blow meets somebody.</summary>
    public static Pic Hit(Tone t) => new Pic().Fill(G.Circle(0, 0, 74), Glow(t.Base), solid: false).Add(Impact(t.Base), 0, 0).Add(Impact("#FFFFFF"), 0, 0, 14, 0.56);

    /// <summary>Uneven strokes away from where it struck, and the sparks that fly off.</summary>
    static Pic Impact(string color)
    {
        const int strokes = 11;
        var p = new Pic().Fill(G.Circle(0, 0, 21), color);
        for (var i = 0; i < strokes; i++)
        {
            var (sin, cos) = Math.SinCos(i * Math.Tau / strokes + 0.2);
            P ahead = new(cos, sin), aside = new(-sin, cos);
            var length = new[] { 64.0, 42, 54, 38 }[i % 4];
            p.Fill(G.Round(0.7, ahead * 4, ahead * (length * 0.44) + aside * 7.5, ahead * length, ahead * (length * 0.44) + aside * -7.5), color);
            if (i % 2 == 1) p.Fill(G.Circle(cos * (length + 17), sin * (length + 17), 4.2 - i * 0.15), color);
        }
        return p;
    }

    /// <summary>Coats of paint, each narrower than the one below it, so that the edge is soft: how much wider, how strong.</summary>
    static readonly (double Grow, double Strong)[] SoftCoats = [(15, 0.1), (11, 0.13), (7, 0.2), (3, 0.32), (0, 1)];

    /// <summary>A stroke of the brush, its head at (0, 0), lost in single hairs behind it: to be tinted, and bent along its way.</summary>
    static Pic Swoosh()
    {
        var p = new Pic();
        foreach (var (grow, strong) in SoftCoats)
            foreach (var (at, y, wide, length) in new[] { (0.0, 0.0, 22.0, 400.0), (46, -21, 6, 300), (30, 20, 7, 350), (90, 30, 3.5, 230) })
            {
                var (head, half) = (at - grow, wide + grow);
                p.Fill(G.Round(0.8, new(head, y), new(head + half * 0.7, y - half * 0.86), new(at + length * 0.3, y - half * 0.8), new(at + length, y), new(at + length * 0.3, y + half * 0.8), new(head + half * 0.7, y + half * 0.86)),
                    Defs.Along(new(at, 0), new(at + length, 0), (0, "#FFFFFF", strong), (0.4, "#FFFFFF", strong * 0.85), (1, "#FFFFFF", 0)), solid: false);
            }
        return p;
    }

    /// <summary>It has no edge: it is one light within the other.</summary>
    static Pic Beam()
    {
        const int lights = 14;
        var p = new Pic();
        for (var i = 1; i <= lights; i++)
        {
            var k = (double)i / lights;
            p.Fill(G.Round(0.8, new(-34 * k, -360), new(34 * k, -360), new(96 * k, -8), new(62 * k, 22 * k), new(0, 30 * k), new(-62 * k, 22 * k), new(-96 * k, -8)),
                Defs.Down((0, "#FFFFFF", 0), (0.4, "#FFFFFF", 0.035), (1, "#FFFFFF", 0.1)), solid: false);
        }
        return p;
    }

    public static Pic Heal()
    {
        var p = new Pic().Fill(G.Ellipse(0, 0, 60, 60), Glow(Pal.Green.Base), 0.8, solid: false);
        foreach (var (x, y, s) in new[] { (-22.0, 14.0, 13.0), (16.0, -8.0, 18.0), (-8, -34, 11), (28, 28, 10) }) p.Add(Mark.Plus(Pal.Green.Base, s + 3), x, y).Add(Mark.Plus("#FFFFFF", s - 3), x, y);
        return p;
    }
    public static Pic Puff()
    {
        var p = new Pic();
        foreach (var (x, y, r) in new[] { (-30.0, 4.0, 17.0), (28, 6, 19), (0, -6, 25), (-14, 12, 16), (14, 14, 17) }) p.Fill(G.Circle(x, y, r), Pal.Snow.Shade, 0.9);
        foreach (var (x, y, r) in new[] { (-32.0, 0.0, 14.0), (26, 2, 16), (-2, -10, 21), (10, 8, 12) }) p.Fill(G.Circle(x, y, r), "#FFFFFF");
        return p;
    }
    public static Pic Ring() => new Pic().Fill(G.Ellipse(0, 0, 66, 30), Defs.Radial((0.55, "#FFE98A", 0), (0.8, "#FFC93C", 0.75), (0.9, "#FFFFFF", 0.95), (1, "#FFC93C", 0)), solid: false);
}
