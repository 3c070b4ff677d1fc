namespace Brindlemoor.Art;

/// <summary>What a village adds to its furnace with a new tier, so that it is seen from afar and not only in its paint.</summary>
public static partial class Buildings
{
    /// <summary>From this tier on nothing stands beside Warmwater's teapot.</summary>
    const int Potted = 9;

    /// <summary>Its part behind the furnace.</summary>
    static void Backdrop(Pic b, int village, int tier, double r, double foot, double h, Tone paint, Tone metal)
    {
        P Beside(double x, double up) => Iso.At(0, 0, foot + h * up) + new P(x * r, 0);
        P lamp = Iso.At(0, 0, foot + h + 58);
        switch (village)
        {
            case 0:
                if (tier > Fed) Rays(b, lamp, r * 0.72, 5 + 2 * (tier - Fed));
                break;
            case 1:
                if (tier > 6) foreach (int side in new[] { -1, 1 }) Sheaf(b, Beside(side * 0.7, 0.84), side);
                break;
            case 3:
                if (tier > 11) foreach (int side in new[] { -1, 1 }) Flag(b, Beside(side * 1.36, 0), h * 0.81 + 100, paint);
                break;
        }
    }

    /// <summary>Its part before the furnace and below its lamp.</summary>
    static void Finery(Pic b, int village, int tier, double r, double foot, double h, Tone paint)
    {
        if (village == 1 && tier > 4)
            foreach (int side in new[] { -1, 1 })
            {
                // the bells rang for milk that had not come yet
                if (tier < Fed) Bell(b, Iso.At(0, 0, foot + h * 0.72) + new P(side * (r + 15), 2), 1.3);
                else Can(b, Iso.At(0, 0, foot) + new P(side * (r + 23), 16));
            }
        if (village != 3) return;
        foreach (int side in new[] { -1, 1 })
        {
            P arm = Iso.At(0, 0, foot + h * 0.6) + new P(side * (r * 1.04 + 17), 0);
            if (tier > 4) Bell(b, arm + new P(0, 8), 1);
        }
        // a saucer, as the pot is hot
        if (tier > 6 && Iso.At(0, 0, foot + h + 20) is var under)
            b.Fill(G.Ellipse(under.X, under.Y + 7, r * 0.76, r * 0.3), Pal.White.Shade).Fill(G.Ellipse(under.X, under.Y + 1, r * 0.76, r * 0.3), paint.Base)
                .Fill(G.Ellipse(under.X, under.Y, r * 0.68, r * 0.25), Pal.White.Base);
    }

    /// <summary>Its part around the lamp, which stands on this place.</summary>
    static void Topping(Pic b, int village, int tier, double r, double foot, double h, P stand)
    {
        if (village == 2 && tier > 8) Balance(b, stand - new P(0, 122));
        if (village == 3 && tier >= Highest[3]) b.Two(Icons.StarPath(stand.X, stand.Y - 84 * Crowned(3), 17), Pal.Yellow, 3);
    }

    /// <summary>It hangs from where it is.</summary>
    static void Bell(Pic b, P at, double size)
    {
        P Q(double x, double y) => at + new P(x, y) * size;
        b.Fill(G.Circle(Q(0, 23).X, Q(0, 23).Y, 4 * size), Brass.Deep).Two(G.Round(0.5, Q(-5, 1), Q(5, 1), Q(8, 14), Q(12, 21), Q(-12, 21), Q(-8, 14)), Pal.Yellow, 4);
    }

    /// <summary>A milk can that hopes to be as large one day.</summary>
    static void Can(Pic b, P at)
    {
        var can = new Pic().Two(G.Round(0.4, new(-15, 0), new(-15, -27), new(-9, -36), new(-9, -44), new(9, -44), new(9, -36), new(15, -27), new(15, 0)), Pal.Steel, 5);
        can.Line(G.Line(new(-14, -11), new(14, -11)), Pal.Red.Base, 5).Two(G.Round(0.4, new(-13, -41), new(13, -41), new(11, -50), new(-11, -50)), Pal.Red, 3);
        b.Add(can.Outline(Thin), at.X, at.Y);
    }

    /// <summary>The first straw of the year, bound and leaning outwards.</summary>
    static void Sheaf(Pic b, P at, int side)
    {
        P Q(double x, double up) => at + new P(side * (x + up * 0.24), -up);
        b.Two(G.Round(0.3, Q(-9, 0), Q(-6, 30), Q(-20, 58), Q(-11, 68), Q(-5, 60), Q(0, 74), Q(6, 60), Q(13, 67), Q(19, 54), Q(6, 30), Q(9, 0)), Pal.Yellow, 5);
        foreach (double x in new[] { -8.0, 0, 8 }) b.Line(G.Line(Q(x * 0.5, 34), Q(x * 1.2, 56)), Pal.Yellow.Shade, 2.6);
        b.Line(G.Line(Q(-7, 30), Q(7, 30)), Pal.Red.Base, 6);
    }

    /// <summary>Quarrel's: a small turret on the outside of a tower, on a foot of stone that grows out of its wall.</summary>
    static void Turret(Pic tower, double high, Tone stone, Tone roof, int side)
    {
        var small = new Pic();
        P Q(double x, double y) => new(side * x, y);
        small.Two(G.Round(0.3, Q(12, 0), Q(11, 12), Q(-6, 46), Q(-16, 46), Q(-12, 0)), stone, 4).Line(G.Line(Q(8, 17), Q(-12, 17)), stone.Deep, 2.6)
            .Drum(stone, 0, 0, 0, 12, 34).Fill(G.Rect(-4, -15, 8, 11, 3), "#FFD24A", solid: false);
        small.Cone(roof, 0, 0, 34, 17, 36, 0.4, side + 3);
        tower.Add(small, side * 31, -high * 0.52);
    }

    /// <summary>At last somebody weighed who is right. It stands firmly, and hangs level.</summary>
    static void Balance(Pic b, P at)
    {
        P Q(double x, double up) => at + new P(x, -up);
        b.Two(G.Round(0.3, Q(-15, -4), Q(-9, 9), Q(9, 9), Q(15, -4)), Pal.Yellow, 3).Rod(Q(0, 6), Q(0, 56), 9, Brass).Rod(Q(-50, 46), Q(50, 46), 7, Brass)
            .Two(G.Circle(Q(0, 58).X, Q(0, 58).Y, 8), Pal.Yellow, 3);
        foreach (int side in new[] { -1, 1 })
        {
            b.Rod(Q(side * 48, 44), Q(side * 48, 20), 4, Brass);
            b.Two(G.Blob(Q(side * 48 - 21, 21), Q(side * 48 + 21, 21), Q(side * 48 + 11, 7), Q(side * 48 - 11, 7)), side < 0 ? West : East, 4);
        }
    }
}
