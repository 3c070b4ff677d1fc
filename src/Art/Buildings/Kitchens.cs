/*
 * Draws a village's kitchen at a given tier in one of four shapes: log house, barn, tavern or
 * round steam house. Canteen picks the builder by the village of the cover; the builder derives
 * its measures from the tier and paints in layers, since later parts cover earlier ones. Hatch
 * gives all four their lit counter. Each builder ends in Served, which joins house and shadow and
 * names the points for smoke, door, light and workers. Barn and tavern are drawn about their own
 * middle and then moved aside, to make room for a silo or a turret.
 */
namespace Brindlemoor.Art;

/// <summary>
/// Where a village eats: a house as only this village builds it. Everywhere there is a lit counter, and
/// dinner on the roof.
/// </summary>
public static partial class Buildings
{
    public static Pic Canteen(int tier) => Canteen(tier, null);

    /// <summary>
    /// Only 1, 2 and 3 have a house of their own. Any other number, 0 included, gives the log inn.
    /// </summary>
    public static Pic Canteen(int tier, Tone? cover) => VillageOf(cover) switch { 1 => BarnKitchen(tier), 2 => Tavern(tier), 3 => SteamKitchen(tier), _ => LogInn(tier) };

    /// <summary>The measures of all kitchens in their last tier: cooks and guests stand around them.</summary>
    const double Wide = 228, Deep = 136;

    /// <summary>Kindle's: long logs with crossed ends, and a porch on posts before the door.</summary>
    static Pic LogInn(int tier)
    {
        var b = new Pic();
        // The middle of the house stays at 0, so it grows to both sides. At tier 3 w is 222, h
        // 113, x -111, and the door is at -61, 50 in from the left corner as at each tier. At tier
        // 1 z is 0, and the stone base is left out.
        double w = 168 + 18 * tier, d = 128, h = 92 + 7 * tier, z = tier == 1 ? 0 : 14, x = -w / 2, y = -d / 2, rise = 96 + 4 * tier, wide = 74, deep = 50, door = x + 50;
        Tone logs = tier == 1 ? Pal.Wood : Pal.Mix(Pal.Wood, Pal.DarkWood, 0.4), roof = tier == 1 ? Pal.Orange : Pal.Red;
        if (z > 0) b.Walls(Wall.Stone, Pal.Stone, x - 6, y - 6, 0, w + 12, d + 12, z);
        b.Walls(Wall.Logs, logs, x, y, z, w, d, h).Roof(roof, Wall.Logs, logs, x, y, w, d, z + h, rise, snow: 0.42);
        // The hatch takes the room that the door leaves: w - 128 is 58 at tier 1 and 94 at tier 3.
        // Its middle stays at 40, because x + w / 2 is 0.
        b.OnFront(Part.Door(42, 56, Pal.Green), new(door, y, z)).OnFront(Hatch(w - 128, 40), new(x + w / 2 + 40, y, z + 20))
            .OnSide(Part.Window(34, 34), new(x + w, -26, z + 24)).OnSide(Part.Window(34, 34), new(x + w, 30, z + 24));
        if (tier > 1) LogEnds(b, logs, x + w, y, z, h);
        if (tier > 2) Lights(b, new Frame(x + 92, y, z, w - 96, d, h - 4, 0, false));
        double low = z + h - 22;
        // The last pair is the height of the eaves and the pitch of the main roof, its rise over
        // half its depth: at tier 3 that is 108 / 64, about 1.69.
        Porch(b, roof, logs, door, y, z, wide, deep, low, (z + h, 2 * rise / d));
        b.OnFront(new Pic().Fill(G.Circle(0, 0, 11), Pal.DarkWood.Deep).Fill(G.Circle(0, 0, 8), Pal.Window), new(door, y - deep - 1, low + 16));
        b.Chimney(x + w * 0.92, 0, z + h + rise * 0.55, 50, Pal.Stone, 36);
        var f = Raised(b, new Frame(x, y, z, w, d, h, rise, false), tier, roof, logs, Wall.Logs, 0.74, 0.14);
        // Raised must come before this, since the dish sits on the ridge of the frame that it
        // returns.
        Seat(b, Ware(tier, Wares.Meal()), f.Ridge(0.4), 0.58 + 0.04 * tier);
        // The smoke starts 9 above the chimney, so 59 belongs to the 50 given to Chimney above.
        // Barn and tavern keep the same rule with 40 and 49, and with 58 and 67: change both
        // numbers together.
        return Served(b, new Pic().Shadow(x, y - deep - 6, w, d + deep, h + 56), Iso.At(x + w * 0.92, 0, z + h + rise * 0.55 + 59));
    }

    /// <summary>The round ends of the logs of the other wall, at their corner.</summary>
    static void LogEnds(Pic b, Tone t, double x, double y, double z, double h)
    {
        // Rounding to whole logs and then dividing h by the rows leaves no half log at the top: at
        // tier 2 106 / 19 rounds to 6 rows of 17.7 each, at tier 3 113 gives 6 of 18.8.
        int rows = (int)Math.Round(h / 19);
        for (int i = 0; i < rows; i++)
        {
            P q = Iso.At(x, y - 4, z + (i + 0.5) * h / rows);
            b.Fill(G.Circle(q.X, q.Y, 9.5), t.Deep).Fill(G.Circle(q.X, q.Y, 7.6), Pal.Hide.Base).Fill(G.Circle(q.X, q.Y, 3), t.Base);
        }
    }

    /// <summary>Haymoor's: the red barn of a large farm, its doors wide open, and a silo with the grain for all its bread.</summary>
    static Pic BarnKitchen(int tier)
    {
        var b = new Pic();
        double w = 138 + 13 * tier, d = Deep, h = 60 + 9 * tier, z = tier == 1 ? 0 : 12, x = -w / 2 + 22, y = -d / 2, rise = 0.58 * w, r = 30 + 3 * tier, silo = h + 16 + 26 * tier;
        Tone roof = Ground.WorkRoof, walls = FarmWalls(tier, 0);
        // The silo reaches 6 into the barn's wall, so it is drawn first and the barn covers the
        // seam.
        double sx = x - r + 6;
        b.Drum(Pal.Stone, sx, 14, 0, r + 5, 14).Drum(Pal.Hide, sx, 14, 14, r, silo);
        foreach (double up in new[] { 0.3, 0.62, 0.94 }) Band(b, sx, 14, r, 14 + silo * up, 5, Pal.Wood);
        b.Cone(roof, sx, 14, 14 + silo, r + 9, 46, 0.6, 4);
        if (tier > 2) Tip(b, Iso.At(sx, 14, 60 + silo));
        var barn = new Pic();
        if (z > 0) barn.Walls(Wall.Stone, Pal.Stone, -w / 2 - 6, y - 6, 0, w + 12, d + 12, z);
        barn.Walls(Wall.Planks, walls, -w / 2, y, z, w, d, h);
        Gambrel(barn, roof, walls, w, y, d, z + h, rise, tier);
        Corners(barn, -w / 2, y, z, w, h);
        barn.OnFront(Hatch(w * 0.4, 46, Pal.White), new(0, y, z + 14));
        foreach (int side in new[] { -1, 1 }) barn.OnFront(new Pic().Add(BarnDoor(), 0, 0, scale: 0.94), new(side * w * 0.36, y - 2, z));
        barn.OnFront(Part.Window(34, 28, Pal.White), new(0, y - 1, z + h + 16));
        barn.OnSide(Part.Window(30, 28, Pal.White), new(w / 2, 4, z + 18));
        barn.Chimney(w * 0.24, 26, z + h + rise * 0.7, 40, Pal.Brick, 30);
        Seat(barn, Ware(tier, Wares.Meal(1)), new(0, y + 22, z + h + rise), 0.58 + 0.04 * tier, across: true);
        // x + w / 2 is 22 at each tier, the step to the right that leaves room for the silo.
        P at = Iso.At(x + w / 2, 0, 0);
        b.Add(barn, at.X, at.Y);
        // The panes were noted in the barn's own measures and need the same step as its picture,
        // or their places would lie 22 beside the windows.
        b.Panes.AddRange(barn.Panes.Select(pane => pane with { At = pane.At + at }));
        if (tier > 1) b.Barrel(x - 12, y - 16, 0.86);
        if (tier > 2) b.Barrel(x - 42, y - 6, 0.86);
        return Served(b, new Pic().Shadow(sx - r, y, w + 2 * r, d, h + 60), at + Iso.At(w * 0.24, 26, z + h + rise * 0.7 + 49));
    }

    /// <summary>Quarrel's: a tavern of cut stone, with steps along its gable, and a turret for those who want to eat alone.</summary>
    static Pic Tavern(int tier)
    {
        var b = new Pic();
        // The turret outgrows the eaves by 34 * tier - 20: 14 at tier 1, 48 at tier 2 and 82 at
        // tier 3.
        double w = 160 + 15 * tier, d = Deep, h = 70 + 11 * tier, z = 14, x = -w / 2 + 20, y = -d / 2, rise = w * 0.52, r = 28 + 3 * tier, high = h - 20 + 34 * tier;
        Tone roof = Ground.EastWork, stone = Sandstone;
        var house = new Pic().Walls(Wall.Stone, stone, -w / 2 - 7, y - 7, 0, w + 14, d + 14, z).Walls(Wall.Stone, stone, -w / 2, y, z, w, d, h);
        house.Roof(roof, Wall.Stone, stone, -w / 2, y, w, d, z + h, rise, alongFront: false, over: 6, snow: 0.4, seed: 4);
        Stairs(house, 5, w, y, z + h, rise);
        house.OnFront(Part.Door(42, 56, Pal.Blue), new(-w * 0.2, y, z)).OnFront(Hatch(w * 0.4, 38), new(w * 0.2, y, z + 18));
        foreach (double aside in new[] { -0.16, 0.16 }) house.OnFront(Part.Window(24, 28), new(w * aside, y - 9, z + h + 8));
        house.OnSide(Part.Window(30, 32), new(w / 2, -18, z + 20)).OnSide(Part.Window(30, 32), new(w / 2, 34, z + 20));
        house.Chimney(w * 0.3, 24, z + h + rise * 0.3, 58, stone, 34);
        if (tier > 1) house.Awning(Pal.Blue, -w * 0.02, y, z + h - 4, w * 0.46, 30, 16);
        Seat(house, Ware(tier, Wares.Meal(2)), new(0, y + 4, z + h + rise + 12), 0.58 + 0.04 * tier, across: true);
        P at = Iso.At(x + w / 2, 0, 0);
        b.Add(house, at.X, at.Y);
        b.Panes.AddRange(house.Panes.Select(pane => pane with { At = pane.At + at }));
        double tx = x - 2, ty = y + 6;
        b.Drum(stone, tx, ty, 0, r + 6, z).Drum(stone, tx, ty, z, r, high).Cone(roof, tx, ty, z + high, r + 11, 66 + 6 * tier, 0.5, 3);
        if (tier > 2) Tip(b, Iso.At(tx, ty, z + high + 84), roof);
        // The point of the turret's round foot nearest to the viewer. Both windows are measured
        // from here, the lower one 26 up and the upper one 14 below the top of the wall.
        P foot = Iso.At(tx, ty, z) + new P(0, r * Iso.Flat);
        b.Add(Part.Window(18, 26), foot.X + 2, foot.Y - 26).Add(Part.Window(18, 24), foot.X + 2, foot.Y - high + 14);
        if (tier > 2) b.Barrel(x + w * 0.2, y - 26, 0.8);
        return Served(b, new Pic().Shadow(x - r, y, w + r, d, h + 30), at + Iso.At(w * 0.3, 24, z + h + rise * 0.3 + 67));
    }

    /// <summary>Warmwater's: round, as the pools are. Steam leaves through the lantern on its tiled roof.</summary>
    static Pic SteamKitchen(int tier)
    {
        var b = new Pic();
        double r = 80 + 8 * tier, h = 72 + 10 * tier, z = 14, eaves = z + h, small = r * 0.44, rise = 66, gap = 16 + 20 * tier;
        Tone roof = Ground.Lands[3].Work, walls = tier == 1 ? Pal.Hide : Pal.White;
        b.Drum(Pal.Stone, 0, 0, 0, r + 11, z).Drum(walls, 0, 0, z, r, h);
        Band(b, 0, 0, r + 1, eaves - 14, 10, roof);
        P foot = Iso.At(0, 0, z);
        // Height on the picture of the round wall's foot, so far to the side of its middle. Only
        // the square of along counts, so the door left of the middle can pass r * 0.5. Beyond r
        // the root is of a negative number and the result NaN; at 0.8 r it is 0.6 r before
        // flattening.
        double Front(double along) => foot.Y + Math.Sqrt(r * r - along * along) * Iso.Flat;
        b.Add(Part.Door(40, 52, Pal.Teal), foot.X - r * 0.5, Front(r * 0.5) - 1).Add(Hatch(r * 0.74, 36), foot.X + r * 0.2, Front(r * 0.2) - 18)
            .Add(Part.Window(20, 30), foot.X + r * 0.8, Front(r * 0.8) - 22);
        b.Cone(roof, 0, 0, eaves - 4, r + 22, rise * 1.75, 0.62, 3);
        double neck = eaves + rise * 0.72;
        b.Drum(Pal.DarkWood, 0, 0, neck, small, gap);
        P panes = Iso.At(0, 0, neck + 8);
        // The same circle as in Front, here in parts of the radius: at 0.62 the root gives 0.78,
        // so the outer panes sit higher than the middle one.
        foreach (double along in new[] { -0.62, 0, 0.62 })
            b.Fill(G.Rect(panes.X + along * small - 8, panes.Y + small * Iso.Flat * Math.Sqrt(1 - along * along) - 0.6 * gap, 16, 0.6 * gap - 2, 4), Pal.Window);
        b.Cone(roof, 0, 0, neck + gap - 2, small + 15, 44 + 3 * tier, 0.5, 5);
        // Exactly the top of the upper cone: it starts 2 below neck + gap and is 44 + 3 * tier
        // high, which makes 42 + 3 * tier.
        P tip = Iso.At(0, 0, neck + gap + 42 + 3 * tier);
        b.Add(Ware(tier, Wares.Meal(3)), tip.X, tip.Y + 9, scale: 0.56 + 0.04 * tier);
        if (tier > 1) b.Barrel(-r * 0.5, -r - 14, 0.9);
        return Served(b, new Pic().Shadow(r, h + 60), Iso.At(small + 10, 0, neck + 30));
    }

    /// <summary>A wide opening in which it is warm, pots hang and bowls wait.</summary>
    static Pic Hatch(double w, double h, Tone? frame = null)
    {
        frame ??= Pal.DarkWood;
        // The foot of the opening is at 0 and up is negative. Pots, board and bowls follow in that
        // order, so the bowls stand before the light.
        var p = new Pic().Fill(G.Rect(-w / 2 - 6, -h - 6, w + 12, h + 8, 6), frame.Deep).Fill(G.Rect(-w / 2, -h, w, h, 4), Pal.Window)
            .Fill(G.Poly(new(-w / 2, -h), new(-w / 2 + w * 0.4, -h), new(-w / 2, -h * 0.3)), Pal.Glare, 0.7);
        for (int i = 0; i < 3; i++)
        {
            double x = w * (-0.28 + 0.28 * i);
            p.Line(G.Line(new(x, -h), new(x, -h * 0.66)), Pal.DarkWood.Deep, 2.6).Fill(G.Rect(x - 6, -h * 0.68, 12, 9, 4), Pal.DarkWood.Deep);
        }
        p.Fill(G.Rect(-w / 2 - 10, -3, w + 20, 10, 3), Pal.Wood.Light).Fill(G.Rect(-w / 2 - 10, 3, w + 20, 5, 2), Pal.Wood.Shade);
        foreach (double x in new[] { -0.3, 0.06, 0.34 }) p.Fill(G.Round(0.6, new(x * w - 8, -11), new(x * w + 8, -11), new(x * w + 5, -3), new(x * w - 5, -3)), Pal.Red.Base);
        return p;
    }

    static Pic Served(Pic b, Pic shadow, P smoke)
    {
        // Taken from the constants and not from the tier, so that door, light and workers keep
        // their places while the house grows: Work0 is at (154, -122) for each village and tier.
        const double x = Wide / 2, y = -Deep / 2;
        return Whole(shadow, b, ("Smoke", smoke), ("Door", Iso.At(38 - x, y, 0) + new P(-6, 12)), ("Light", Iso.At(Wide * 0.16, y, 48)),
            ("Work0", Iso.At(x + 40, y - 54, 0)), ("Work1", Iso.At(Wide * 0.12, y - 56, 0)), ("Work2", Iso.At(Wide * -0.2, y - 60, 0)), ("Work3", Iso.At(x + 62, 0, 0)),
            ("Work4", Iso.At(x + 62, 50, 0)));
    }
}
