/*
 * Paints the backdrops of the building sheets, each 980 x 300, with the main things towards the
 * right. Indoors, one Room overload furnishes and adds the night lamp, and the other lays wall,
 * floor and light around that, shrinks it and clips it. Room coordinates have x = 0 in the middle
 * of the stage and y = 0 where things stand, while outdoor scenes use the stage's own measure from
 * its upper left corner. Those start from Outdoors, and some go on drawing into the picture it
 * returns.
 */
namespace Brindlemoor.Art;

/// <summary>Where the people of a building are seen at their work, for its sheet: words stand on the left, people on the right.</summary>
static class StagesArt
{
    /// <summary>
    /// Near is the scale from room to stage: a height of 300 is about 714 in a room, so Foot comes
    /// to about 224 and Half to about 1167.
    /// </summary>
    const double Wide = 980, High = 300, Near = 0.42;
    /// <summary>In the measure of the rooms: half the width, the upper edge, and the lower one.</summary>
    const double Half = Wide / 2 / Near, Top = -490, Foot = Top + High / Near;

    public static IEnumerable<Drawing> All =>
    [
        .. Rooms.SelectMany(static room => new[] { Stage(room.Name, () => Room(isDay: true, room.Furnish)),
            Stage(room.Name + "_Night", () => Room(isDay: false, room.Furnish)) }),
        Stage("Canteen_Empty", static () => Room(isDay: true, static (room, isDay) => Canteen(room, isDay, hasGuests: false))), Stage("Bedroom", Bedroom),
        Stage("Woods", Woods), Stage("Sawmill", Sawmill), Stage("Quarry", Quarry), Stage("Field", Field), Stage("Pen", Pen), Stage("Hunt", Hunt),
        Stage("Square", static () => Square(Kit.Hour.Evening)), Stage("Square_Night", static () => Square(Kit.Hour.Night)),
    ];

    /// <summary>
    /// Each entry yields two drawings, one by day and one with _Night added to its name. The
    /// canteen has guests only by day, so Canteen_Empty is needed just for a day without them.
    /// </summary>
    static readonly (string Name, Action<Pic, bool> Furnish)[] Rooms =
        [("Joinery", Joinery), ("Forge", Forge), ("Tailor", Tailor), ("Kitchen", Kitchen),
            ("Canteen", static (room, isDay) => Canteen(room, isDay, hasGuests: isDay)), ("Ward", Ward)];

    static Drawing Stage(string name, Func<Pic> make) => new($"Stage/{name}", make) { Whole = true };

    /// <summary>By night whoever works there has a lamp on the wall.</summary>
    static Pic Room(bool isDay, Action<Pic, bool> furnish) => Room(room =>
    {
        // Furniture comes first so that the glow falls on it, and the lantern last so that it
        // stays on top of its own light.
        furnish(room, isDay);
        if (isDay) return;
        room.Fill(G.Circle(430, -330, 560), Defs.Radial((0, "#FFE9A8", 0.9), (0.4, "#FFC070", 0.4), (1, "#FFC070", 0)), solid: false)
            .Add(new Pic().Add(LoadingArt.Lantern().Bare(), 0, 0).Outline(8), 430, -290, scale: 0.8);
    });

    static Pic Room(Action<Pic> things)
    {
        var room = new Pic();
        WardrobeArt.Wall(room);
        // Starts left of the visible edge, which is at about -1167, and 16 above the upper one, so
        // its beginning is cut off.
        room.Add(WardrobeArt.Lights(), -1400, Top - 16, scale: 1);
        WardrobeArt.Planks(room, Foot);
        things(room);
        // Comes after the things, so this warm light lies on the furniture too.
        room.Fill(G.Ellipse(260, 60, 900, 150), Defs.Radial((0, "#FFE9A8", 0.5), (1, "#FFC070", 0)), solid: false);
        // Room (0, 0) lands on (490, 205.8). Top then falls on 0 and Foot on 300, so wall and
        // floor fill the height exactly.
        return new Pic(Wide, High).Clipped(new Pic().Add(room, 0, 0, scale: Near), Wide / 2, -Top * Near, G.Rect(0, 0, Wide, High));
    }

    /// <summary>
    /// As in the other rooms, isDay changes only the window here; the lamp comes from Room.
    /// </summary>
    static void Joinery(Pic room, bool isDay)
    {
        WardrobeArt.Window(room, 130, -300, isDay);
        RoomsArt.Shelf(room, 760, -280, ("Plank", 1.3), ("Rope", 1.3), ("Bow", 1.3));
        // Between what is told of a workshop and its switch for the night.
        room.Add(Part.SawBlade(90), -205, -330);
        // The bench runs from -290 to 1510, past the visible edge, so only its left end shows.
        Bench(room, Pal.Wood);
    }

    static void Forge(Pic room, bool isDay)
    {
        WardrobeArt.Window(room, 20, -300, isDay);
        RoomsArt.Shelf(room, 480, -300, ("Chisel", 1.3), ("StoneAxe", 1.3), ("Scissor", 1.3));
        Hearth(room);
    }

    /// <summary>It stands on a slab, on the same floor as whoever works there.</summary>
    static void Hearth(Pic room)
    {
        room.Fill(G.Ellipse(960, 22, 330, 26), "#4A2438", 0.4, solid: false);
        RoomsArt.Oven(room, 930, 0);
        // Added after the oven, so that the slab covers its lowest 30.
        room.Add(new Pic().Two(G.Rect(-250, -30, 500, 48, 12), Pal.Stone, 9).Outline(8), 930, 0);
    }

    static void Tailor(Pic room, bool isDay)
    {
        WardrobeArt.Window(room, 130, -300, isDay);
        RoomsArt.Shelf(room, 760, -280);
        // The shelf gets no goods of its own. These two are set at its height of -280 by hand and
        // must move with it.
        room.Add(RoomsArt.SewingMachine().Outline(7), 690, -280).Add(RoomsArt.Spools().Outline(7), 900, -280);
        Bench(room, Pal.DarkWood);
    }

    static void Kitchen(Pic room, bool isDay)
    {
        WardrobeArt.Window(room, 20, -300, isDay);
        RoomsArt.Shelf(room, 480, -300, ("Honey", 1.3), ("ClayPot", 1.3), ("Potato", 1.3));
        Hearth(room);
    }

    static void Canteen(Pic room, bool isDay, bool hasGuests)
    {
        Kitchen(room, isDay);
        (double X, int Who, bool IsTurned)[] guests = hasGuests ? [(-256, 9, true), (-96, 10, false), (64, 7, false)] : [];
        // Guests come before the table and the food after it, so they sit behind the board with
        // their meals upon it. Who is an index into Villagers.All, which must reach at least to
        // 10.
        foreach (var (x, who, isTurned) in guests)
            room.Add(Human.Still(Villagers.All[who], new() { Near = 84, Hand = -50, NearLong = 0.8, Far = -20, Shadow = 0 }, "Spoon", "Glad").Outline(3.2),
                x, -56, scale: 2.1, flip: isTurned);
        room.Fill(G.Ellipse(-90, 6, 300, 22), "#4A2438", 0.35, solid: false)
            .Add(new Pic().Rod(new(-236, 0), new(-220, -90), 24, Pal.DarkWood).Rod(new(176, 0), new(160, -90), 24, Pal.DarkWood)
                .Two(G.Rect(-290, -112, 520, 34, 12), Pal.Wood, 9).Outline(8), -60, 0);
        // The meal shifts with the way its guest is turned: -256 + 14 = -242 for the first, -96 -
        // 14 = -110 for the second.
        foreach (var (x, _, isTurned) in guests) room.Add(Goods.Food(), x + (isTurned ? 14 : -14), -142, scale: 0.66);
    }

    static void Ward(Pic room, bool isDay)
    {
        WardrobeArt.Window(room, 20, -300, isDay);
        RoomsArt.Shelf(room, 560, -300, ("Medicine", 1.3), ("Herb", 1.3), ("Honey", 1.3));
        room.Add(new Pic().Add(Wares.Heart(), 0, 0).Outline(6), 980, -250, scale: 1.9);
    }

    /// <summary>
    /// Uses the inner overload directly, which adds no lamp, so it hangs its own, although the
    /// window shows day.
    /// </summary>
    static Pic Bedroom() => Room(static room =>
    {
        WardrobeArt.Window(room, -620, -320, isDay: true);
        room.Fill(G.Circle(1040, -330, 210), Defs.Radial((0, "#FFE9A8", 0.85), (1, "#FFC070", 0)), solid: false)
            .Add(new Pic().Add(LoadingArt.Lantern().Bare(), 0, 0).Outline(8), 1040, -280, scale: 0.9);
    });

    /// <summary>Along the wall, behind whoever works there.</summary>
    static void Bench(Pic room, Tone wood) => room.Add(new Pic().Two(G.Rect(-260, -130, 1700, 130, 6), Pal.DarkWood, 10).Two(G.Rect(-290, -170, 1800, 60, 12), wood, 12).Outline(8), 0, 0);

    const double Horizon = 168;

    static Pic Outdoors(Kit.Hour hour, params ReadOnlySpan<(Pic Thing, double X, double Y, double Size)> things)
    {
        // The land is 10 larger than the stage on each side, so that its own edges fall outside
        // the clip. Whatever a caller adds to the result comes after that clip and is not cut by
        // it.
        var land = new Pic().Add(Kit.Outside(hour, Wide + 20, High + 20, Horizon, 620), -10, -10);
        foreach (var (thing, x, y, size) in things) land.Add(thing, x, y, scale: size);
        return new Pic(Wide, High).Clipped(land, 0, 0, G.Rect(0, 0, Wide, High));
    }

    static Pic Woods() => Outdoors(Kit.Hour.Day, (Land.Pine(1), 415, 196, 1.3), (Land.Pine(0), 500, 206, 1.5), (Land.Pine(1), 700, 200, 1.35),
        (Land.Pine(0), 790, 208, 1.6), (Land.Pine(1), 955, 204, 1.7));

    /// <summary>Trunks wait there, the blade stands in one that is half cut, and its dust is on all the snow.</summary>
    static Pic Sawmill()
    {
        // Woods builds a new picture on each call, so drawing into it leaves the stage of that
        // name unchanged.
        var land = Woods();
        foreach (var (x, y, wide) in new[] { (410.0, 222.0, 150.0), (600, 216, 130), (900, 222, 110) })
            land.Fill(G.Ellipse(x, y, wide, 17), Pal.Hide.Base, 0.7, solid: false).Fill(G.Ellipse(x - 8, y - 3, wide * 0.7, 10), Pal.Hide.Light, 0.9, solid: false);
        var bench = new Pic().Rod(new(-76, 0), new(-70, -52), 15, Pal.DarkWood).Rod(new(76, 0), new(70, -52), 15, Pal.DarkWood).Two(G.Rect(-100, -66, 200, 22, 6), Pal.Wood, 5);
        // Behind the blade one sees into the far half; the near one has sunk a little.
        var half = new Pic().Two(G.Rect(0, -112, 122, 40, 6), Pal.Hide, 4).Line("M12 -100H114M30 -92H104", Pal.Hide.Shade, 3);
        // The near side keeps its full height up to x = 16, slopes down to 40 and goes on at -88
        // instead of -110. Over this part, sunk by 22, the far half can be seen.
        var trunk = new Pic().Two("M-128 -110H16L40 -88H118V-64H-128Z", Pal.Wood, 8).Two(G.Ellipse(-130, -87, 13, 23), Pal.Hide, 3).Line(G.Ellipse(-130, -87, 6, 11), Pal.Wood.Base, 3)
            .Line("M-96 -92H-34M-70 -78H10", Pal.Wood.Deep, 3);
        // The order puts the blade between the far half and the trunk. Bench, half and trunk share
        // the origin (432, 220), so all three must move together, and the blade with them.
        land.Add(new Pic().LogPile(-50, -20, 110, 3).Outline(4), 905, 212, scale: 1.15).Add(bench.Outline(4), 432, 220).Add(half.Outline(4), 432, 220)
            .Add(new Pic().Add(Part.SawBlade(56), 0, 0).Outline(4), 462, 124).Add(trunk.Outline(4), 432, 220);
        // It flies off where the blade bites.
        foreach (var (x, y, r) in new[] { (516.0, 92.0, 6.0), (530, 76, 5), (548, 66, 4), (542, 92, 5), (564, 84, 4), (576, 100, 3) })
            land.Fill(G.Circle(x, y, r), Pal.Hide.Light, solid: false);
        return land.Add(new Pic().Two(G.Round(0.8, new(-58, 0), new(-30, -22), new(4, -32), new(34, -18), new(58, 0)), Pal.Hide, 6).Outline(4), 512, 222);
    }

    static Pic Quarry() => Outdoors(Kit.Hour.Day, (Boulders(), 480, 200, 1.5), (Boulders(), 700, 196, 1.9), (Boulders(), 930, 204, 1.7));

    static Pic Boulders() => new Pic().Rock(-30, -10, 1.2).Rock(40, -4, 0.9).Outline(3);

    /// <summary>Something grows there in two rows, whatever it is.</summary>
    static Pic Field()
    {
        var land = Outdoors(Kit.Hour.Day, (Land.Pine(1), 420, 190, 1), (Buildings.HayMeadow(2), 820, 176, 0.7));
        var bed = G.Round(0.6, new(400, 236), new(470, 206), new(700, 198), new(990, 200), new(1010, 290), new(700, 292), new(440, 282));
        land.Fill(bed, Pal.Wood.Shade).Fill(G.Round(0.6, new(410, 234), new(476, 210), new(700, 203), new(990, 205), new(1010, 284), new(700, 285), new(446, 275)), Pal.Wood.Base);
        // The nearer row is larger and wider spaced: steps of 56 give 9 tufts from 476 to 924,
        // steps of 70 give 8 from 448 to 938.
        foreach (var (y, from, size) in new[] { (226.0, 476.0, 1.0), (262, 448, 1.25) })
            for (var x = from; x < Wide; x += 56 * size) land.Fill(G.Ellipse(x, y + 2, 24 * size, 7 * size), Pal.Wood.Deep, 0.5).Add(Buildings.Tuft(Pal.Green).Outline(3), x, y, scale: size);
        return land;
    }

    /// <summary>Trodden ground before a fence, with fodder for whoever lives there.</summary>
    static Pic Pen()
    {
        var land = Outdoors(Kit.Hour.Day, (Land.Pine(1), 420, 190, 1), (Land.Pine(0), 900, 192, 1.2));
        land.Fill(G.Round(0.6, new(400, 240), new(470, 210), new(700, 202), new(990, 204), new(1010, 290), new(700, 292), new(440, 284)), Pal.Straw.Base, 0.75);
        // Rails reach 31 to either side of a post, so a step of 62 joins them without a gap: 420 +
        // 31 = 482 - 31. The tenth and last post stands at 978, and its rails run past the stage's
        // edge.
        for (var x = 420.0; x < Wide + 60; x += 62)
            land.Add(new Pic().Rod(new(-31, -14), new(31, -14), 6, Pal.Wood).Rod(new(-31, -30), new(31, -30), 6, Pal.Wood).Rod(new(0, 0), new(0, -42), 9, Pal.Wood)
                .Fill(G.Ellipse(0, -43, 8, 5), Pal.Snow.Light).Outline(3),
                x, 212);
        foreach (var (x, y) in new[] { (500.0, 250.0), (640, 236), (770, 262), (960, 240) }) land.Fill(G.Ellipse(x, y, 26, 6), Pal.Straw.Shade, 0.6);
        return land.Add(Wares.Trough(), 880, 262, scale: 0.8);
    }

    /// <summary>
    /// Nothing is added after Outdoors here, so trees that reach beyond the stage are cut at its
    /// edge.
    /// </summary>
    static Pic Hunt() => Outdoors(Kit.Hour.Day, (Land.Pine(4), 430, 196, 1.5), (Land.Pine(4), 520, 204, 1.3), (Land.Pine(4), 690, 198, 1.7),
        (Land.Pine(4), 860, 200, 1.4), (Land.Pine(4), 940, 208, 1.8));

    /// <summary>Where the furnace stands, its light lies on the snow.</summary>
    static Pic Square(Kit.Hour hour) => Outdoors(hour)
        .Fill(G.Ellipse(Wide / 2, 220, 420, 170), Defs.Radial((0, Pal.FireYellow, 0.8), (0.5, Pal.FireOrange, 0.3), (1, Pal.FireOrange, 0)), solid: false);
}
