/*
 * Builds the pictures of cabins for sleeping guests and of the things in their yards. Drawings
 * crosses shape, tier, side and look, and gives each name a function that builds its picture on
 * demand. That function asks a shape method for a bare cabin together with the path of its
 * opening, and Stand turns the pair into the shut, open or front layer. Both lamplit layers use
 * the same path, so they fit over each other. Mirroring for the right side comes last, which is
 * why shape methods swap their light and dark tones beforehand. Yard things share only the
 * projection and palette, and go their own way.
 */
namespace Brindlemoor.Art;

/// <summary>
/// Where people sleep around their house: "Generator/{shape}{tier}", its door to the lower left, ".../Right" to the lower right, so
/// that they look into one yard. While somebody sleeps one looks into ".../Open", where a bed stands in lamplight; ".../Front" is what hides the sleeper's feet.
/// "Yard/..." is what a household leaves outside.
/// </summary>
public static class Cabins
{
    /// <summary>
    /// Depth runs from Front = -25 at the gable to 25 at the back, and x from Left = -69 to 69.
    /// Post = -61 is the left jamb of the openings made in Below; its negative is the right one.
    /// </summary>
    const double Wide = 138, Deep = 50, Left = -Wide / 2, Front = -Deep / 2, Post = Left + 8;

    /// <summary>
    /// Zipped by position with a village's row in Shapes, so the order decides which outline a name
    /// gets, and a name without a partner there would yield no drawings.
    /// </summary>
    static readonly string[] Names = ["Bed", "Tent", "Sleigh"];

    /// <summary>Each village builds its own: told apart by their outlines.</summary>
    static readonly Func<int, Tone, bool, (Pic Cabin, string Opening)>[][] Shapes = [[Pointed, Pointed, Pointed], [Barn, Barn, Barn], [Stepped, Chapel, Stepped], [Pavilion, Cask, Pavilion]];

    /// <summary>"Theme/{village}/Generator/..."; those of the first village stand wherever there are no others.</summary>
    public static IEnumerable<Drawing> Drawings(int village) =>
        from shape in Names.Zip(Shapes[village], (name, make) => (Name: name, Make: make))
        from tier in new[] { 1, 2, 3 }
        from right in new[] { false, true }
        from look in new[] { "", "/Open", "/Front" }
        select new Drawing($"{(village == 0 ? "" : $"Theme/{village}/")}Generator/{shape.Name}{tier}{(right ? "/Right" : "")}{look}", () => Stand(tier, shape.Make(tier, Buildings.CottageRoof(tier, Ground.Lands[village].Roof), right), right, look));

    /// <summary>
    /// Holds functions rather than pictures, so each call of Make draws afresh and nothing is built
    /// when the class loads.
    /// </summary>
    public static readonly (string Name, Func<Pic> Make)[] Yard =
        [("Washing", Washing), ("Firewood", () => Still(new Pic().LogPile(-34, 0, 66))), ("Snowman", Land.Snowman), ("Sledge", Land.Sledge), ("Barrels", () => Still(new Pic().Barrel(-14, 8, 0.9).Barrel(20, 0, 1))), ("Skis", Skis), ("Lantern", Lantern),
            ("Tub", Tub), ("Fish", Fish), ("Kennel", Kennel), ("Swing", Swing), ("Pot", Pot)];

    /// <summary>
    /// Expects the cabin already toned for its side, because the flip at the end mirrors shapes but
    /// does not relight them.
    /// </summary>
    static Pic Stand(int tier, (Pic Cabin, string Opening) shape, bool right, string look)
    {
        var (cabin, opening) = shape;
        // Offset the other way for the right side: the mirroring turns -12 back into 12, so the
        // shadow falls to the same side of both.
        var shadow = new Pic().Fill(G.Ellipse(right ? -12 : 12, 4, 86, 32), "#5B7FC0", 0.33);
        // The front layer leaves out both the shadow and the room, since it is laid over a picture
        // that has them; a second shadow would darken the snow twice. Any other look falls through
        // to the shut cabin.
        var seen = look switch
        {
            "/Front" => new Pic().Around(cabin.Outline(3.2), opening),
            "/Open" => shadow.Add(cabin.Outline(3.2), 0, 0).Clipped(Inside(tier, opening), 0, 0, opening),
            _ => shadow.Add(Shut(cabin).Outline(3.2), 0, 0),
        };
        return new Pic().Add(seen, right ? 7 : -7, 0, flip: right);
    }

    /// <summary>The stove is lit, the bed is free.</summary>
    static Pic Shut(Pic cabin) => cabin.OnFront(Part.Door(28, 38), new(-24, Front, 3)).OnFront(Part.Window(20, 17), new(22, Front, 20));

    /// <summary>
    /// Tiers above 2 share the white walls. Barn and the stone shapes choose their walls elsewhere.
    /// </summary>
    static Tone Walls(int tier, bool flipped) => Lit(tier switch { 1 => Pal.Wood, 2 => Pal.Hide, _ => Pal.White }, flipped);

    /// <summary>Whatever is mirrored afterwards has its sunny side on the other one.</summary>
    static Tone Lit(Tone t, bool flipped) => flipped ? t with { Base = t.Shade, Shade = t.Base } : t;

    /// <summary>
    /// Corners lie in the plane of the front wall, x across and z up, and must follow the outline
    /// in order, as they become one closed polygon.
    /// </summary>
    static string Opening(params (double X, double Z)[] corners) => G.Poly([.. corners.Select(c => Iso.At(c.X, Front, c.Z))]);

    /// <summary>Lamplight and a bed.</summary>
    static Pic Inside(int tier, string opening)
    {
        var quilt = tier switch { 1 => Pal.Red, 2 => Pal.Teal, _ => Pal.Purple };
        // Fills the whole opening with light first, then lays the floor at height 3, on which the
        // bed stands.
        var inside = new Pic { Shines = true }.Fill(opening, Pal.Window).Fill(Part.Plot(Left, Front, Wide, Deep, 0, 3), Pal.Orange.Shade);
        // Stacked by height: the frame reaches 3 + 9 = 12, where the mattress begins, and that
        // ends at 12 + 6 = 18, where the pillow begins.
        inside.Box(Pal.Wood, Post + 4, Front + 4, 3, 112, Deep - 8, 9).Box(Pal.White, Post + 5, Front + 5, 12, 110, Deep - 10, 6).Box(Pal.White, Post + 9, Front + 9, 18, 28, 30, 8);
        // The quilt's top is at 10 + 13 = 23, so the turned-down sheet and the stripes are laid at
        // 23. Change one and the others must follow.
        inside.Box(quilt, -22, Front + 3, 10, 74, Deep - 6, 13).Fill(Part.Plot(-22, Front + 3, 14, Deep - 6, 4, 23), Pal.White.Light);
        foreach (double x in new[] { 8.0, 30 }) inside.Fill(Part.Plot(x, Front + 3, 8, Deep - 6, 1, 23), Pal.Yellow.Base);
        // thick curtains, tied back until somebody sleeps
        foreach (int side in new[] { -1, 1 })
        {
            // Here x counts outwards from the middle, and side mirrors it, so one set of points
            // serves both curtains.
            P At(double x, double z) => Iso.At(side * x, Front, z);
            // The curtains almost meet at the top, 4 from the middle, and are 46 from it at the
            // floor. They reach out to the wall's edge, beyond the opening, and rely on Stand to
            // clip them.
            inside.Two(G.Round(0.5, At(-Left, 0), At(-Left, 100), At(4, 100), At(16, 74), At(46, 44), At(50, 34), At(46, 0)), Pal.Red, 6).Line(G.Line(At(44, 38), At(-Left, 32)), Pal.Yellow.Base, 6);
        }
        return inside;
    }

    /// <summary>Nothing but a roof, down to the snow.</summary>
    static (Pic, string) Pointed(int tier, Tone roof, bool flipped)
    {
        // Wider than the other cabins because the roof starts at height 6 and its slopes take the
        // place of walls: 160 across, rising 134 to a ridge at 140.
        const double wide = Wide + 22;
        var b = new Pic().Roof(roof, Wall.Planks, Walls(tier, flipped), -wide / 2, Front, wide, Deep, 6, 134, alongFront: false, over: 5, snow: 0.42, seed: tier + 3, flipped: flipped);
        // Sits at height 86, just above the opening's upper edge at 80, and a little before the
        // gable.
        P beam = Iso.At(0, Front - 6, 86);
        return (b.Rod(beam + new P(-26, -10), beam + new P(26, 10), 7, Pal.DarkWood), Opening((Post - 2, 5), (-20, 80), (20, 80), (-Post + 2, 5)));
    }

    /// <summary>Haymoor's: its roof bends half-way up, as on any barn.</summary>
    static (Pic, string) Barn(int tier, Tone roof, bool flipped) => Below(new(), roof, Wall.Planks, Lit(Buildings.BarnWalls(tier), flipped), 0, 44, flipped, [(-80, 36), (-54, 92), (0, 122), (54, 92), (80, 36)]);

    /// <summary>
    /// Stone looks the same at every tier, so only the side matters.
    /// </summary>
    static Tone Hewn(bool flipped) => Lit(Buildings.Sandstone, flipped);

    /// <summary>Quarrel's: of stone, with steps along its gable like the house beside it.</summary>
    static (Pic, string) Stepped(int tier, Tone roof, bool flipped)
    {
        Tone stone = Hewn(flipped);
        // The gable's peak is at 66 + 66 = 132; the opening stops at 66 + 24 = 90 and stays 10
        // inside each wall, which leaves stone around it for the steps above.
        const double w = Wide - 18, high = 66, rise = 66;
        var b = new Pic().Walls(Wall.Stone, stone, -w / 2, Front, 0, w, Deep, high).Roof(roof, Wall.Stone, stone, -w / 2, Front, w, Deep, high, rise, alongFront: false, over: 5, snow: 0.4, seed: tier, flipped: flipped);
        // Draws into b itself, after the roof, so that the steps cover its front edge.
        Buildings.Stairs(b, 3, w, Front, high, rise);
        return (b, Opening((-w / 2 + 10, 3), (-w / 2 + 10, high), (0, high + 24), (w / 2 - 10, high), (w / 2 - 10, 3)));
    }

    /// <summary>Quarrel's other: steep and narrow, so that only one can have it.</summary>
    static (Pic, string) Chapel(int tier, Tone roof, bool flipped) =>
        Below(new(), roof, Wall.Stone, Hewn(flipped), 0, 40, flipped, [(-76, 30), (-66, 74), (-42, 120), (0, 164), (42, 120), (66, 74), (76, 30)]);

    /// <summary>Bathwick's: its eaves turn up, so that the snow slides into the garden.</summary>
    static (Pic, string) Pavilion(int tier, Tone roof, bool flipped)
    {
        // The eaves end at height 62 but dip to 56 further in, and that makes the upturn. With the
        // snow limit at 104 * 0.68 = 70.7, snow lies only between -46 and 46.
        var (b, opening) = Below(new(), roof, Wall.Planks, Walls(tier, flipped), 0, 54, flipped, [(-104, 62), (-82, 56), (-46, 76), (-18, 104), (0, 126), (18, 104), (46, 76), (82, 56), (104, 62)]);
        // Front - 9 is the depth of the roof's front edge in Below, and 128 is just over its peak
        // at 126; move them together.
        P tip = Iso.At(0, Front - 9, 128);
        return (b.Two(G.Blob(tip + new P(-8, 2), tip + new P(0, -18), tip + new P(8, 2), tip + new P(0, 6)), Pal.Yellow, 3), opening);
    }

    /// <summary>Bathwick's other: it held wine until somebody lit a stove in it.</summary>
    static (Pic, string) Cask(int tier, Tone roof, bool flipped)
    {
        // Handed to Below as the picture to draw on, so the two beams lie beneath the barrel.
        var cradle = new Pic().Box(Pal.DarkWood, -58, Front, 0, 26, Deep, 12).Box(Pal.DarkWood, 32, Front, 0, 26, Deep, 12);
        // Seventeen points run clockwise over the top, from lower left at 1.22π to lower right at
        // -0.22π. The middle one, i = 8, is at 0.5π and gives the peak (0, 128). Starting on the
        // left keeps the order Below needs.
        return Below(cradle, tier == 1 ? Pal.Wood : roof, Wall.Planks, Walls(tier, flipped), 8, 10, flipped, [.. Enumerable.Range(0, 17).Select(i => Math.PI * (1.22 - 1.44 * i / 16)).Select(a => (72 * Math.Cos(a), 66 + 62 * Math.Sin(a)))]);
    }

    /// <summary>A cabin below a roof that looks the same from end to end.</summary>
    /// <param name="line">The roof from its left eaves to its right ones.</param>
    static (Pic, string) Below(Pic b, Tone roof, Wall kind, Tone walls, double z, double high, bool flipped, (double X, double Z)[] line)
    {
        // Roof slopes take Light and Shade, where walls take Base and Shade, so this swap differs
        // from the one in Lit.
        var cover = flipped ? roof with { Light = roof.Shade, Shade = roof.Light } : roof;
        // snow slides off where it is steep
        double ridge = line.Max(static q => q.X) * 0.68;
        // Draws one strip from front to back for each piece of the line whose outer end is within
        // half of the middle, raised by more. This needs points ordered from left to right.
        void Over(Tone t, double half, double more)
        {
            foreach (var (a, c) in line.Zip(line.Skip(1)))
                if (Math.Max(-a.X, c.X) <= half) b.Face(t, new(a.X, Front - 9, a.Z + more), new(c.X, Front - 9, c.Z + more), new(c.X, -Front + 7, c.Z + more), new(a.X, -Front + 7, a.Z + more));
        }
        // The gable is filled up to the roof line, drawn in to 0.94 so that it stays behind the
        // roof's edge.
        b.Walls(kind, walls, Left, Front, z, Wide, Deep, high).Fill(G.Poly([.. line.Select(q => Iso.At(q.X * 0.94, Front, q.Z))]), walls.Base);
        // Wide = 138 is beyond the eaves of every line given here, so the whole roof is covered;
        // the snow must follow to lie on top. For Barn its limit is 80 * 0.68 = 54.4, which just
        // admits the bends at 54.
        Over(cover, Wide, 0);
        Over(Pal.Snow, ridge, 6);
        P[] edge = [.. line.Select(q => Iso.At(q.X, Front - 9, q.Z))];
        b.Line(G.Line(edge), roof.Deep, 10).Line(G.Line([.. edge.Select(q => q - new P(0, 1))]), roof.Base, 6);
        Part.SnowBand(b, [.. line.Where(q => Math.Abs(q.X) <= ridge).Select(q => Iso.At(q.X, Front - 9, q.Z + 5))], 8);
        // Follows the roof 12 lower and drawn in to 0.84, held between the jambs; points far out
        // or near the floor are dropped. For Barn, (-80, 36) goes, (-54, 92) becomes (-45.4, 80)
        // and the peak (0, 110).
        return (b, Opening([(Post, z + 2), .. line.Where(q => Math.Abs(q.X) < -Post + 12 && q.Z > z + 14).Select(q => (Math.Clamp(q.X * 0.84, Post, -Post), q.Z - 12)), (-Post, z + 2)]));
    }

    /// <summary>
    /// The shadow is cast from the bare body and laid down first, so the outline adds nothing to
    /// it.
    /// </summary>
    static Pic Still(Pic body) => new Pic().Cast(body).Add(body.Outline(3.2), 0, 0);

    /// <summary>Frozen stiff since yesterday.</summary>
    static Pic Washing()
    {
        // The right post stands 6 lower than the left, and the line falls with it; whatever hangs
        // there has to start lower towards the right.
        var p = new Pic().Rod(new(-62, 4), new(-62, -76), 7, Pal.DarkWood).Rod(new(62, 10), new(62, -70), 7, Pal.DarkWood).Rod(new(-62, -72), new(62, -66), 3, Pal.Hide);
        p.Two(G.Round(0.15, new(-50, -72), new(-22, -71), new(-14, -58), new(-24, -52), new(-24, -26), new(-48, -28), new(-48, -54), new(-58, -60)), Pal.Red, 4);
        p.Two(G.Round(0.15, new(-4, -70), new(20, -69), new(19, -30), new(10, -31), new(8, -54), new(5, -32), new(-4, -33)), Pal.Blue, 4);
        return Still(p.Two(G.Round(0.3, new(32, -68), new(44, -67), new(43, -46), new(54, -42), new(52, -34), new(33, -36)), Pal.Yellow, 3));
    }

    /// <summary>A hot bath under the sky.</summary>
    static Pic Tub()
    {
        var p = new Pic().Drum(Pal.Wood, 0, 0, 0, 44, 40, top: Pal.DarkWood);
        P top = Iso.At(0, 0, 40);
        p.Fill(G.Ellipse(top.X, top.Y, 36, 36 * Iso.Flat), Pal.Teal.Base).Fill(G.Ellipse(top.X - 6, top.Y - 3, 20, 8), Pal.Teal.Light);
        // The arc's last flag, 0, takes it from left to right below its ends, so only the near
        // half of the hoop shows.
        return Still(p.Line($"M{G.N(top.X - 43)} {G.N(top.Y + 16)}A44 26 0 0 0 {G.N(top.X + 43)} {G.N(top.Y + 16)}", Pal.Iron.Shade, 5).Box(Pal.Wood, 44, -34, 0, 30, 22, 14));
    }

    /// <summary>Drying in the wind.</summary>
    static Pic Fish()
    {
        // Each pair of poles meets at one point, (-26, -70) and (38, -62), and the bar passes
        // close to both.
        var p = new Pic().Rod(new(-40, 2), new(-26, -70), 7, Pal.DarkWood).Rod(new(-10, 2), new(-26, -70), 7, Pal.DarkWood).Rod(new(24, 10), new(38, -62), 7, Pal.DarkWood).Rod(new(54, 10), new(38, -62), 7, Pal.DarkWood).Rod(new(-34, -68), new(46, -60), 6, Pal.Wood);
        foreach (double x in new[] { -12.0, 6, 24 }) p.Two(G.Round(0.8, new(x - 7, -62), new(x, -56), new(x + 7, -62), new(x + 3, -52), new(x + 8, -38), new(x, -20), new(x - 8, -38), new(x - 3, -52)), Pal.Steel, 3);
        return Still(p);
    }

    static Pic Kennel()
    {
        var p = new Pic().Walls(Wall.Planks, Pal.Red, -26, -24, 0, 52, 50, 28).Roof(Pal.DarkWood, Wall.Planks, Pal.Red, -26, -24, 52, 50, 28, 26, alongFront: false, over: 6, snow: 0.5);
        // The doorway is drawn around its own foot and then set on the front wall at depth -24,
        // the same depth the walls start at.
        return Still(p.OnFront(new Pic().Fill("M-12 0V-16A12 12 0 0 1 12 -16V0Z", Pal.DarkWood.Deep).Fill(G.Circle(-4, -14, 2.6), Pal.White.Base).Fill(G.Circle(5, -14, 2.6), Pal.White.Base), new(0, -24, 0)));
    }

    static Pic Swing()
    {
        var p = new Pic().Rod(new(-44, 4), new(-34, -92), 8, Pal.Wood).Rod(new(44, 14), new(34, -82), 8, Pal.Wood).Rod(new(-42, -90), new(42, -80), 8, Pal.Wood);
        // Ropes and seat hang 4 to the left of where they are tied, as if still moving. The seat
        // falls 4 from left to right, as the ropes' ends do.
        return Still(p.Rod(new(-14, -86), new(-18, -24), 3, Pal.Hide).Rod(new(14, -83), new(10, -21), 3, Pal.Hide).Rod(new(-22, -23), new(14, -19), 8, Pal.Red));
    }

    /// <summary>Tea for whoever comes by.</summary>
    static Pic Pot()
    {
        var p = new Pic().Rod(new(-34, 2), new(0, -76), 6, Pal.DarkWood).Rod(new(34, 6), new(0, -76), 6, Pal.DarkWood).Rod(new(0, -76), new(0, -44), 3, Pal.Iron);
        // The flame is added before the pot, so the pot hides its tip.
        return Still(p.Add(Part.Flame(0.5), 0, 4).Two(G.Blob(new(-18, -42), new(18, -42), new(16, -22), new(0, -16), new(-16, -22)), Pal.Iron, 5));
    }

    /// <summary>
    /// Outlined here with a thinner line and not passed through Still, so it casts no shadow.
    /// </summary>
    static Pic Lantern() =>
        new Pic().Line("M-7 -16C-9 -30 9 -30 7 -16", Pal.Iron.Deep, 3).Fill(G.Rect(-10, -18, 20, 6, 3), Pal.Iron.Base).Fill(G.Rect(-8, -12, 16, 18, 4), Pal.FireYellow).Fill(G.Ellipse(0, -2, 4, 6), Pal.FireWhite).Fill(G.Rect(-10, 5, 20, 6, 3), Pal.Iron.Base).Outline(2.6);

    static Pic Skis()
    {
        var p = new Pic();
        // The tone also decides the kind: dark wood makes a pole with a basket, anything else a
        // ski with a bent tip. A ski in dark wood would turn into a pole.
        foreach (var (x, lean, t) in new[] { (-22.0, 8.0, Pal.Teal), (2, 12, Pal.Teal), (24, -18, Pal.DarkWood), (40, -26, Pal.DarkWood) })
            if (t == Pal.DarkWood) p.Rod(new(x, 2), new(x + lean, -74), 4, t).Fill(G.Ellipse(x + lean * 0.15, -12, 7, 3), t.Base);
            else p.Two(G.Round(0.4, new(x - 6, 2), new(x + 6, 2), new(x + lean + 6, -84), new(x + lean + 12, -98), new(x + lean, -94), new(x + lean - 6, -82)), t, 4);
        // Drawn last, so that the heap covers the lower ends, which stand at y = 2.
        return Still(p.Fill(G.Blob(new(-36, 4), new(-10, -9), new(20, -7), new(50, 4), new(6, 10)), Pal.Snow.Light));
    }
}
