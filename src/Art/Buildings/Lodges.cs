/*
 * Draws the hunting lodge of each village as one picture that grows with its tier. The public
 * overloads let the cover choose the village, and the village one of four builders. Each builder
 * works out its measures from the tier around a middle at the origin, puts down what stands
 * farther back before what stands nearer, and hangs the same antlers on its front. All end in
 * Hunted, which joins house and shadow, names the places for door and light, and adds the drying
 * hide.
 */
namespace Brindlemoor.Art;

/// <summary>Where hunters meet: everywhere antlers hang over the door and a hide dries beside it, and nowhere else is it the same house.</summary>
public static partial class Buildings
{
    public static Pic HuntingLodge(int tier) => HuntingLodge(tier, null);

    /// <summary>
    /// Villages 1 to 3 have their own house; every other number, 0 too, gets the log one.
    /// </summary>
    public static Pic HuntingLodge(int tier, Tone? cover) => VillageOf(cover) switch { 1 => ThatchedLodge(tier), 2 => TimberLodge(tier), 3 => StiltLodge(tier), _ => LogLodge(tier) };

    static Pic LogLodge(int tier)
    {
        var b = new Pic();
        // Half of w and d to each side of the origin puts the middle of the front at x = 0, where
        // the door goes. Tier 1 gives w = 138, h = 35 and z = 0, right on the ground; from tier 2
        // on, z = 14 leaves room for a stone base.
        double w = 124 + 14 * tier, d = 122 + 10 * tier, h = 20 + 15 * tier, z = tier == 1 ? 0 : 14, x = -w / 2, y = -d / 2, rise = 94 + 13 * tier;
        Turret(b, tier, Pal.DarkWood, Ground.Lands[0].Work, x - 14, 10, 32, tier > 2 ? h + 84 : h + 32);
        if (tier > 1) b.Walls(Wall.Stone, Pal.Stone, x - 6, y - 6, 0, w + 12, d + 12, z);
        b.Walls(Wall.Logs, Pal.DarkWood, x, y, z, w, d, h).Roof(tier == 1 ? Pal.Brick : Ground.Lands[0].Work, Wall.Planks, Pal.DarkWood, x, y, w, d, z + h, rise, alongFront: false, seed: 3);
        b.OnFront(Part.Door(46, 62, Pal.Wood), new(0, y, z));
        // Both keep 26 from their corner: at tier 2, w is 152 and they sit at -50 and 50, clear of
        // the door.
        if (tier > 1) b.OnFront(Part.Window(24, 26), new(x + 26, y, z + 16)).OnFront(Part.Window(24, 26), new(x + w - 26, y, z + 16));
        // antlers over the door reach past the gable
        P peak = Iso.At(0, y - 16, z + h + rise * 0.62);
        b.Add(Ware(tier, Antlers()), peak.X, peak.Y, scale: 0.62 + 0.07 * tier);
        if (tier > 2)
        {
            Lights(b, new Frame(x, y, z, w, d, h, rise, true));
            b.Lamp(x - 10, y - 30);
        }
        return Hunted(b, new Pic().Shadow(x, y, w, d, h + 70), Iso.At(0, y, 0) + new P(-6, 12));
    }

    /// <summary>Haymoor's: round, below a wooden hat that nearly reaches the ground.</summary>
    static Pic ThatchedLodge(int tier)
    {
        var b = new Pic();
        double r = 62 + 8 * tier, h = 64 + 9 * tier, z = tier == 1 ? 0 : 14, rise = 100 + 12 * tier;
        Turret(b, tier, Pal.White, Ground.WorkRoof, -r - 22, 16, 27, tier > 2 ? 170 : 88);
        if (z > 0) b.Drum(Pal.Stone, 0, 0, 0, r + 10, z);
        b.Drum(Pal.White, 0, 0, z, r, h);
        P foot = Iso.At(0, 0, z);
        // Posts follow the round wall: at is the share of r to the side, and the root tells how
        // far the wall comes forward there. For 0.84 that is 0.54 of r, before Iso.Flat flattens
        // it. Beyond -1 or 1 there would be no root.
        foreach (double at in new[] { -0.88, 0.16, 0.84 }) b.Fill(G.Rect(foot.X + at * r - 4, foot.Y + r * Iso.Flat * Math.Sqrt(1 - at * at) - h + 2, 8, h - 2), Pal.DarkWood.Base);
        // The factors 0.86 and 0.72 are that same curve worked out for 0.5 and 0.69, so a window
        // that moves sideways needs a new one.
        b.Add(Part.Door(44, 56, Pal.Red), foot.X - r * 0.24, foot.Y + r * Iso.Flat - 2).Add(Part.Window(22, 24), foot.X + r * 0.5, foot.Y + r * Iso.Flat * 0.86 - 16)
            .Add(Part.Window(18, 24), foot.X - r * 0.69, foot.Y + r * Iso.Flat * 0.72 - 16);
        b.Cone(Ground.WorkRoof, 0, 0, z + h - 6, r + 26, rise, 0.56, 4);
        P brow = Iso.At(0, 0, z + h) + new P(-r * 0.24, (r + 26) * Iso.Flat - 20);
        b.Add(Ware(tier, Antlers()), brow.X, brow.Y, scale: 0.62 + 0.07 * tier);
        return Hunted(b, new Pic().Shadow(r + 6, h + 60), foot + new P(-r * 0.24, r * Iso.Flat + 12));
    }

    /// <summary>Quarrel's: a tall gable of timber and cream plaster, below a roof that nearly reaches the snow.</summary>
    static Pic TimberLodge(int tier)
    {
        var b = new Pic();
        double w = 122 + 12 * tier, d = 112 + 10 * tier, h = 26 + 12 * tier, z = tier == 1 ? 0 : 14, x = -w / 2, y = -d / 2, rise = 96 + 10 * tier;
        Turret(b, tier, Sandstone, Ground.WestWork, x - 12, 12, 28, tier > 2 ? h + 78 : h + 30);
        if (tier > 1) b.Walls(Wall.Stone, Pal.Stone, x - 6, y - 6, 0, w + 12, d + 12, z);
        b.Walls(Wall.Plaster, Cream, x, y, z, w, d, h).Roof(Ground.WestWork, Wall.Plaster, Cream, x, y, w, d, z + h, rise, alongFront: false, over: 14, snow: 0.46, seed: 3);
        // the eaves keep the light from its upper part
        var beams = new Pic().Fill(G.Poly(new(0, -h), new(w / 2, -h - rise), new(w, -h), new(w - 16, -h), new(w / 2, -h - rise + 34), new(16, -h)), Cream.Deep, 0.5);
        // Beams count from the lower left corner of the front, with up as minus, so they are hung
        // at x and not at 0. Both braces meet in the middle, at 0.6 of the rise.
        foreach (var (from, to) in new[] { (new P(0, -h), new P(w, -h)), (new P(w * 0.2, -h), new P(w * 0.5, -h - rise * 0.6)),
            (new P(w * 0.8, -h), new P(w * 0.5, -h - rise * 0.6)), (new P(4, 0), new P(4, -h)),
            (new P(w - 4, 0), new P(w - 4, -h)) }) beams.Line(G.Line(from, to), Pal.DarkWood.Base, 8);
        b.OnFront(beams, new(x, y, z)).OnFront(Part.Door(42, 52, Pal.Wood), new(-w * 0.08, y, z)).OnFront(Part.Window(20, 22), new(w * 0.32, y, z + 14));
        P peak = Iso.At(0, y - 16, z + h + rise * 0.5);
        b.Add(Ware(tier, Antlers()), peak.X, peak.Y, scale: 0.62 + 0.07 * tier);
        if (tier > 2) b.Lamp(x - 10, y - 30);
        // The share -0.08 is the door's own; change both together, or the named place no longer
        // lies before it.
        return Hunted(b, new Pic().Shadow(x, y, w, d, h + 70), Iso.At(-w * 0.08, y, 0) + new P(-6, 12));
    }

    static readonly Tone Cream = new("#FFF8E6", "#FBE9C8", "#DDBE9C", "#8A6A62");

    /// <summary>Warmwater's: on posts above the wet ground, with a roof that falls to all sides.</summary>
    static Pic StiltLodge(int tier)
    {
        var b = new Pic();
        double w = 116 + 12 * tier, d = 100 + 10 * tier, z = 34, h = 44 + 8 * tier, x = -w / 2, y = -d / 2;
        Tone roof = Ground.Lands[3].Work, walls = tier == 1 ? Pal.Wood : Pal.Hide;
        // From back to front, so that nearer posts cover farther ones. They end at 34, inside the
        // floor, which reaches from 30 to 40; hence walls, door and steps all count from z + 6.
        foreach (var (px, py) in new[] { (x + w, y + d - 12), (x + w, y + d / 2), (x, y - 20), (x + w / 2, y - 20), (x + w, y - 20) }) b.Box(Pal.DarkWood, px - 6, py, 0, 12, 12, z);
        b.Box(Pal.Wood, x - 10, y - 24, z - 4, w + 20, d + 30, 10).Walls(Wall.Planks, walls, x, y, z + 6, w, d, h);
        b.OnFront(Part.Door(42, 50, Pal.Teal), new(x + w * 0.34, y, z + 6)).OnFront(Part.Window(34, 26), new(x + w * 0.76, y, z + 20)).OnSide(Part.Window(38, 26), new(x + w, 0, z + 20));
        // The roof starts at z + h, 6 below the top of the walls, so no gap shows. What comes back
        // is the height on which the tip is set.
        double top = Roofs(b, roof, x - 18, y - 18, w + 36, d + 36, z + h, tier - 1);
        if (tier > 2) Tip(b, Iso.At(0, 0, top), roof);
        // steps up to the door
        for (int i = 0; i < 4; i++) b.Box(Pal.Wood, x + w * 0.34 - 22, y - 26 - 10 * (i + 1), 0, 44, 10, (z + 6) * (4 - i) / 5);
        P peak = Iso.At(x + w * 0.5, y - 18, z + h + 12);
        b.Add(Ware(tier, Antlers()), peak.X, peak.Y - 4, scale: 0.62 + 0.07 * tier);
        if (tier > 2) b.Lamp(x - 22, y - 34, 92);
        return Hunted(b, new Pic().Shadow(x, y, w, d, h + 70), Iso.At(x + w * 0.34, y - 66, 0));
    }

    /// <summary>With a hide that dries in its frame, and everybody's place as at the first lodge.</summary>
    static Pic Hunted(Pic b, Pic shadow, P door) =>
        Whole(shadow, b, [("Door", door), ("Light", door + new P(40, -30)), .. Yard(166, 152)]).Stand(Wares.Leather(), 122, -84, 0.72);

    static Pic Antlers()
    {
        var p = new Pic();
        // One side is drawn, and s turns it over for the other.
        foreach (int s in new[] { -1, 1 })
        {
            p.Two(G.Round(0.8, new(s * 8, -4), new(s * 30, -14), new(s * 44, -40), new(s * 42, -66), new(s * 54, -40), new(s * 48, -16), new(s * 30, 0), new(s * 10, 8)), Folk.Fur, 3);
            p.Two(G.Round(0.8, new(s * 24, -12), new(s * 24, -40), new(s * 32, -52), new(s * 33, -28), new(s * 34, -10)), Folk.Fur, 3);
        }
        // The head comes after the antlers and hides their roots, which start 8 to 10 from the
        // middle, within its half width of 14.
        return p.Two(G.Blob(new(-14, -12), new(14, -12), new(12, 12), new(0, 28), new(-12, 12)), Pal.Hide, 4).Fill(G.Circle(-6, 2, 2.6), Pal.Ink)
            .Fill(G.Circle(6, 2, 2.6), Pal.Ink).Fill(G.Ellipse(0, 20, 4.5, 3.4), Pal.Ink).Outline(4);
    }
}
