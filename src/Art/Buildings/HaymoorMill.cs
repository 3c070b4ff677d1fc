namespace Brindlemoor.Art;

/// <summary>Haymoor's windmill, which is seen from everywhere.</summary>
public static partial class Land
{
    /// <summary>Old lime, paler than all around it.</summary>
    static readonly Tone Limewash = new("#FFFAEC", "#F6EAD6", "#C8B4C0", "#8E7C9C");

    /// <summary>Haymoor's mill has nothing to grind, but its sails dry the washing.</summary>
    internal static Pic Windmill()
    {
        var b = new Pic().Drum(Limewash, 0, 0, 0, 80, 34 + Walk, 68);
        Bricks(b, 76, (-0.6, 42), (-0.46, 74), (-0.64, 128), (0.56, 60), (0.44, 132), (0.66, 112));
        // from there the miller sets the sails
        b.Drum(Pal.DarkWood, 0, 0, 30 + Walk, 90, 9, top: Pal.Wood).Drum(Limewash, 0, 0, 38 + Walk, 66, Tower - Walk, 50);
        Bricks(b, 59, (-0.6, 198), (-0.64, 258), (0.5, 208), (0.62, 226), (-0.46, 276), (0.64, 290), (0.56, 340));
        P sill = Iso.At(0, 0, 8);
        b.Add(MillDoor(), sill.X - 12, sill.Y + 40).Add(Part.Window(32, 34), sill.X - 14, sill.Y - 173).Add(Part.Window(26, 28), sill.X + 12, sill.Y - 257)
            .Drum(Pal.DarkWood, 0, 0, 30 + Tower, 58, 10).Cone(Cap, 0, 0, 38 + Tower, 104, 176, 0.26);
        // below his walk hangs a lantern, for whoever brings him supper
        P hook = Iso.At(0, 0, 30 + Walk) + new P(-58, 74 * Iso.Flat), up = Iso.At(0, 0, Knoll);
        StableLamp(b, hook);
        P[] rim = [.. new[] { 0.66, 0.46, 0.26 }.Select(static turn => Iso.At(0, 0, 30 + Walk) + new P(88 * Math.Cos(turn * Math.PI), 88 * Iso.Flat * Math.Sin(turn * Math.PI) + 2))];
        foreach (P at in rim) StableLamp(b, at);
        // the sun lays its shape on the land: a shadow of its own would be a second one
        var whole = new Pic().Fill(G.Ellipse(8, 10, 118, 66), Iso.ShadowTone, 0.26)
            .Add(Raised(Pal.Mix(Pal.Stone, Ground.FieldStone, 0.5)).Add(b, up.X, up.Y).Outline(4), 0, 0);
        return Shining(whole, up + new P(-11, -70), ("Sails", up + new P(-8.7, -8 - 0.82 * Tower)), ("Glow", new(-20, 66)), ("LanternHook", up + hook + new P(0, 18)),
            ("LanternWalk0", up + rim[0] + new P(0, 18)), ("LanternWalk1", up + rim[1] + new P(0, 18)), ("LanternWalk2", up + rim[2] + new P(0, 18)),
            ("LanternDoor", up + sill + new P(-12, 2)), ("LanternRoom", up + sill + new P(-14, -191)));
    }

    /// <summary>Field stones hold the knoll on which it finds more wind.</summary>
    static Pic Raised(Tone stone)
    {
        const double wide = 106;
        var p = new Pic().Drum(stone with { Base = stone.Shade, Light = stone.Base }, 0, 0, 0, wide, Knoll, top: Pal.Mix(stone, Limewash, 0.4));
        foreach (int course in new[] { 0, 1 })
            for (int i = 0; i < 11; i++)
                if (Math.PI * (i + 0.5 + 0.5 * course) / 11.5 is var turn)
                    p.Line(G.Line([.. new[] { -0.07,
                        0.07 }.Select(t => Iso.At(0, 0, Knoll * (0.26 + 0.46 * course)) + new P(wide * Math.Cos(turn + t), wide * Iso.Flat * Math.Sin(turn + t)))]),
                        i % 4 == 1 ? stone.Light : Pal.Mix(stone.Base, stone.Light, 0.4), 7.5);
        // around its foot nobody has swept
        P top = Iso.At(0, 0, Knoll);
        return p.Line(
            G.Curve([.. Enumerable.Range(0, 9).Select(i => Math.PI * (0.56 + 0.06 * i))
                .Select(turn => top + new P(wide * 0.96 * Math.Cos(turn), wide * 0.96 * Iso.Flat * Math.Sin(turn)))]),
            Pal.Snow.Light, 9);
    }

    /// <summary>A few are enough to tell what a round wall is made of: how far aside, from -1 to 1, and how high.</summary>
    static void Bricks(Pic p, double r, params (double Aside, double High)[] bricks)
    {
        foreach (var (aside, high) in bricks)
            p.Line(G.Line([.. new[] { -0.1, 0, 0.1 }.Select(t => Iso.At(0, 0, high) + new P(r * (aside + t), r * Iso.Flat * Math.Sqrt(1 - (aside + t) * (aside + t))))]),
                aside < 0 ? Limewash.Light : Limewash.Deep, 8, aside < 0 ? 0.8 : 0.4);
    }

    /// <summary>The miller is in: light falls through his door.</summary>
    static Pic MillDoor() => Part.Door(48, 68, Pal.Red).Fill(G.Rect(-15, -56, 30, 36, 13), Pal.Window).Line(G.Line(new(0, -56), new(0, -20)), Pal.Red.Deep, 4);

    static P Threshold => Iso.At(0, 0, 8 + Knoll) + new P(-12, 40);

    /// <summary>One finds the way home by its red cap.</summary>
    static readonly Tone Cap = new("#F58468", "#DA4A3E", "#A23040", "#681F38");

    /// <summary>Its sails turn between the furnace's flags and the hunters' tower.</summary>
    const double Tower = 350, Walk = 124, Sail = 0.96, Knoll = 18;

    /// <summary>Its points are the lamps along them.</summary>
    internal static Pic Sails()
    {
        Pic p = new(), whole = new();
        // drawn aslant, edges stay smooth in every position
        foreach (double turn in new[] { 45.0, 135, 225, 315 })
        {
            p.Add(Canvas(), 0, 0, turn);
            var (sin, cos) = Math.SinCos(turn * Math.PI / 180);
            foreach (P at in Bulbs) whole.Points[$"Bulb{whole.Points.Count}"] = new P(at.X * cos - at.Y * sin, at.X * sin + at.Y * cos) * Sail;
        }
        return whole.Add(new Pic().Add(p.Two(G.Circle(0, 0, 15), Pal.Yellow, 5), 0, 0, scale: Sail).Outline(3.6), 0, 0);
    }

    static readonly P[] Bulbs = [new(-6, -148), new(-6, -120), new(-6, -92), new(-6, -64)];

    /// <summary>Old linen on a long lattice, hemmed in red, with lamps along its bar.</summary>
    static Pic Canvas()
    {
        const string lath = "#C89C6C", frame = "#7A4A34";
        string linen = G.Poly(new(2, -26), new(40, -26), new(52, -150), new(2, -150));
        var p = new Pic().Rod(new(0, 0), new(0, -152), 9, Pal.Wood).Fill(linen, "#FFF6DC").Inside(linen, G.Rect(28, -152, 26, 128), "#F4E0B8");
        for (int i = 1; i < 6; i++) p.Line(G.Line(new(3, -26 - 20.6 * i), new(39 + 2 * i, -26 - 20.6 * i)), lath, 3);
        p.Line(G.Line(new(21, -28), new(27, -148)), lath, 3)
            .Line(G.Line(new(2, -150), new(52, -150), new(40, -26), new(2, -26)), frame, 6);
        foreach (P at in Bulbs) p.Fill(G.Circle(at.X, at.Y, 8), Pal.DarkWood.Deep).Fill(G.Circle(at.X, at.Y, 6), Pal.FireYellow);
        return p;
    }

    /// <summary>By night the great fire finds it from the left: whatever is pale is cream, and its other side is left to the night.</summary>
    internal static Pic FirelitMill() => new Pic { Shines = true }.Add(Windmill().Dyed(ByFire), 0, 0)
        .Fill(G.Rect(-10, -460, 124, 520), Defs.Along(new(-10, 0), new(64, 0), (0, "#000000", 0), (1, "#000000", 0.94)))
        // below his own lamps it is as red as by day, and somebody is at home
        .Add(MillDoor().Dyed(static colour => colour == Pal.Window ? Pal.Glare : Pal.Mix(colour, "#5C2C4C", 0.2)), Threshold.X, Threshold.Y);
    internal static Pic FirelitSails() => new Pic { Shines = true }
        .Add(Sails().Dyed(static colour => colour == Pal.FireYellow ? Pal.Glare : Pal.Lit(ByFire(colour), "#F0D4B0")), 0, 0);

    static string ByFire(string colour)
    {
        // its ink and the shadow on the ground are dark already
        if (colour is Iso.ShadowTone || Pal.Apart(colour, Pal.Ink) < 84) return "#000000";
        return Pal.Lit(colour, Pal.Mix("#7468B4", "#FFDCA4", Math.Clamp((Pal.Pale(colour) - 0.5) / 0.36, 0, 1)));
    }
}
