namespace Brindlemoor.Art;

/// <summary>Quarrel's furnace: one fire in one keep, and everything else twice.</summary>
public static partial class Buildings
{
    static readonly Tone West = new("#F58068", "#D0443A", "#9C2E3E", "#5E1F3C"), East = new("#84ACFF", "#416CD2", "#2C4CA6", "#1E2C68");

    /// <summary>A tower for each side, as they never agreed on one, nor on the colour of its walls.</summary>
    static void Keep(Pic b, int tier, double r, double foot, double h, Tone body, Tone metal)
    {
        double top = foot + h;
        // one colour for both at last: the crown is painted anew with each tier
        Tone crown = tier < 2 ? Sandstone : Pal.Mix(Sandstone, body, 0.84);
        // the red one was finished first, and the blue one is a row of stones higher
        foreach (int side in new[] { -1, 1 })
            Tower(b, Corner(side, r, foot), TowerHeight(side, tier, h), side < 0 ? West : East, side, tier > (side < 0 ? 1 : 2), tier > (side < 0 ? 4 : 6), tier > 9);
        Plate(b, West, foot, r * 1.1, h, r * 0.96);
        foreach (var (from, to, colour) in new[] { (0, 0.4, East.Base), (0.4, 0.9, Pal.Mix(East.Base, East.Shade, 0.6)), (0.9, Math.PI / 2, East.Shade) })
            b.Fill(Side(from, to, foot, r * 1.1, h, r * 0.96), colour, solid: false);
        for (int row = 0; row < 5; row++)
            for (int i = -4; i < 5; i++)
            {
                double turn = 0.36 * i + row % 2 * 0.18, up = 0.06 + row * 0.18, wide = r * (1.1 - 0.14 * up);
                if ((i * 3 + row * 5 + 40) % 4 == 0 || Math.Abs(turn) > 1.35) continue;
                Tone stone = turn < 0 ? West : East;
                string block = Side(turn - 0.14, turn + 0.14, foot + h * up, wide, h * 0.13, wide - r * 0.018);
                b.Fill(block, turn > 0.4 ? stone.Deep : stone.Shade, 0.7, solid: false)
                    .Line(Hem(turn - 0.12, turn + 0.1, wide - r * 0.018, foot + h * (up + 0.13)), turn > 0.4 ? stone.Base : stone.Light, 2.4, 0.9);
            }
        Hoop(b, r * 1.01, foot + h * 0.72, 18, crown, 9);
        Plate(b, crown, top - 6, r * 1.14, 14, r * 1.14);
        Hoop(b, r * 1.14, top - 6, 8, metal, 13);
        P floor = Iso.At(0, 0, top + 7);
        b.Fill(G.Ellipse(floor.X, floor.Y, r * 0.96, r * 0.96 * Iso.Flat), crown.Shade, solid: false);
        // whoever looks over the battlements stands on his own side
        string terrace = G.Ellipse(floor.X, floor.Y + 7, r * 0.93, r * 0.85 * Iso.Flat);
        b.Fill(terrace, Pal.Mix(East.Base, East.Shade, 0.7), solid: false).Inside(terrace, G.Rect(floor.X - r, floor.Y - r, r, 2 * r), Pal.Mix(West.Base, West.Shade, 0.7));
    }

    /// <summary>They stand before whatever is on the roof.</summary>
    static void Battlements(Pic b, double r, double top)
    {
        for (int i = -3; i < 4; i++)
        {
            P at = Iso.At(0, 0, top + 8) + new P(r * 1.06 * Math.Sin(i * 0.46), r * 0.62 * Math.Cos(i * 0.46));
            b.Two(G.Rect(at.X - 12, at.Y - 20, 24, 26, 3), i == 0 ? Sandstone : i < 0 ? West : East, 4);
            b.Fill(G.Blob(at + new P(-13, -17), at + new P(-8, -25), at + new P(7, -25), at + new P(13, -17), at + new P(5, -13), at + new P(-3, -16)), Pal.Snow.Light);
        }
    }

    static P Corner(int side, double r, double foot) => Iso.At(0, 0, foot) + new P(side * r * 1.04, -10);
    static double TowerHeight(int side, int tier, double h) => h * 0.82 + 30 + 4 * Math.Min(tier, 9) + (tier < Fed ? 0 : 14) + 5 * side;

    /// <summary>Round, with a lit window under a pointed roof, and its side's flag on top. In the end its collar is gilded.</summary>
    static void Tower(Pic b, P at, double high, Tone stone, int side, bool hasFlag, bool hasTurret, bool isGilded)
    {
        const double r = 25;
        double z = high / Iso.Upright;
        Tone roof = side < 0 ? Ground.Scarlet : Ground.Azure;
        var tower = new Pic();
        P tip = new(0, -high - 70 * Iso.Upright);
        if (hasFlag)
        {
            P end = tip - new P(0, 40);
            // both flags show away from the other side
            P Q(double x, double y) => end + new P(side * x, y);
            tower.Rod(tip, end, 5, Pal.DarkWood).Two(G.Round(0.5, Q(2, 2), Q(42, 7), Q(31, 16), Q(42, 26), Q(2, 27)), roof, 4).Two(G.Circle(end.X, end.Y - 2, 6), Pal.Yellow, 3);
        }
        if (hasTurret) Turret(tower, high, stone, roof, side);
        tower.Drum(stone, 0, 0, 0, r, z, r - 2);
        foreach (var (x, y) in new[] { (-13.0, 0.28), (3, 0.42), (-9, 0.6), (9, 0.18) }) tower.Fill(G.Rect(x, -high * y, 11, 7, 2), stone.Shade, 0.8, solid: false);
        tower.Drum(isGilded ? Brass : stone, 0, 0, z - 12, r + 4, 12, r + 5);
        tower.Fill(G.Rect(-10, -high + 18, 15, 26, 7), stone.Deep, solid: false).Fill(G.Rect(-8, -high + 21, 11, 21, 5), "#FFD24A", solid: false);
        tower.Cone(roof, 0, 0, z, r + 11, 70, 0.5, side + 3);
        b.Add(tower, at.X, at.Y);
    }

    /// <summary>By night lamps at their feet shine up at both towers, each in the colour of its side.</summary>
    public static Pic Floodlit(int tier)
    {
        var (_, foot, h, m) = Measures(tier);
        P top = Iso.At(0, 0, foot + h);
        return new Pic().Add(Furnace(tier, 2).Dyed(ByLamps, isOut: true), 0, 0)
            .Fill(Arch(m, FurnaceMouth(tier), 10) + "Z", "#000000")
            .Fill(G.Rect(-400, top.Y - 400, 800, 900), Defs.Along(new(0, m.Y), new(0, top.Y - 120), (0, "#000000", 0.1), (0.5, "#000000", 0.24), (1, "#000000", 0.9)), solid: false);
    }

    static string ByLamps(string colour)
    {
        var (red, green, blue) = (Pal.Part(colour, 1), Pal.Part(colour, 3), Pal.Part(colour, 5));
        // neither snow nor stone, nor what is gilded
        if (Pal.Apart(colour, Pal.Ink) < 84 || Math.Abs(red - blue) < 70 || red > blue && green > 0.6 * red) return "#000000";
        return Pal.Mix(colour, red > blue ? "#FF4A20" : "#3C80FF", 0.28);
    }

    /// <summary>Its great lamp has a pane for each side; only where they meet is it golden.</summary>
    static Pic Rotunda(bool isLit)
    {
        const double r = 33, high = 57, flat = 9;
        var b = new Pic();
        P a = Iso.At(0, 0, 9);
        P Q(double x, double up) => a + new P(x * r, flat * (1 - Math.Abs(x)) - up);
        Plate(b, Brass, 0, r + 9, 10, r + 7);
        double[] posts = [-1, -0.44, 0.44, 1];
        var panes = new Pic { Shines = isLit };
        foreach (var (i, (lit, heart, dark)) in new[] { ("#E8503F", "#FFA068", "#8E5A72"), ("#FFC24A", "#FFE9A0", "#8A88AE"), ("#3F7BEA", "#9CC8FF", "#4F66A6") }.Index())
        {
            string pane = G.Poly(Q(posts[i], 0), Q(posts[i], high), Q(posts[i + 1], high), Q(posts[i + 1], 0));
            panes.Fill(pane, isLit ? lit : dark);
            if (isLit) panes.Inside(pane, G.Ellipse(a.X, a.Y - high * 0.42, r * 0.8, high * 0.4), heart);
        }
        b.Add(panes, 0, 0);
        foreach (double x in posts) b.Line(G.Line(Q(x, 0), Q(x, high)), Brass.Deep, 7).Line(G.Line(Q(x, 0), Q(x, high)), x < 0.5 ? Brass.Base : Brass.Shade, 3.6);
        double eaves = 9 + high / Iso.Upright;
        b.Cone(Brass, 0, 0, eaves, r + 9, 44, 0.5, 2);
        P tip = Iso.At(0, 0, eaves + 44);
        return b.Two(G.Circle(tip.X, tip.Y - 9, 8), Brass, 3);
    }
}
