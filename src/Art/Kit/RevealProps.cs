/*
 * Draws the goods newcomers carry and the things that stand around them, most of them built here
 * and the rest taken from Studio, Tools, Beasts and Land. All joins the single drawings with those
 * made from the tables Loads and Planting, and the names it gives are made of a group and a hero's
 * number or a thing. The pictures have no size of their own: they are drawn around (0, 0), usually
 * the point where a thing stands or is held. Later parts cover earlier ones, so the order within a
 * chain matters.
 */
namespace Brindlemoor.Art;

/// <summary>What newcomers bring along, and what happens to it.</summary>
static class RevealProps
{
    /// <summary>What they bring to the village.</summary>
    static readonly (int Hero, string Good)[] Loads =
    [
        (1, "Arrow"), (3, "Medicine"), (6, "StoneAxe"), (8, "Meat"), (10, "Stone"), (11, "Grape"), (12, "Trough"), (13, "FlyingPotion"), (14, "Medicine"), (15, "Carrot"),
        (16, "IronOre"), (17, "Charcoal"), (18, "WroughtIron"), (19, "CubicStone"),
        (20, "IronAxe"), (21, "Latex"), (23, "QuillPen"), (26, "TreasureMap"), (28, "Sand"), (29, "GlassPlate"), (30, "Crossbow"), (31, "Lenses"), (32, "Binoculars"),
        (33, "Certificate"), (34, "Firework"), (35, "WoolYarn"), (36, "Roller"),
        (37, "Raincoat"), (38, "Gear"), (39, "Honey"), (40, "Magnet"), (41, "RareEarthMetals"), (42, "Pillow"), (44, "Potato"), (45, "Cash"), (46, "RabbitTrap"), (47, "ClayPot"), (49, "Garment"),
        (100, "Pillow"), (101, "Nectar"), (102, "Plank"), (103, "Gem"), (104, "Corn"), (105, "Bone"), (106, "Crystal"), (107, "Food"), (108, "Wool"), (109, "Silk"), (110, "TreasureMap"),
    ];

    /// <summary>Weapons that are long enough to stand in the snow.</summary>
    static readonly string[] Planting = ["Sword", "Crescent", "Staff", "Hoe", "Spear"];

    /// <summary>
    /// Heroes 7, 2 and 4 have their loads here and must stay out of Loads, or two drawings would
    /// share a name. An entry (1, "Arrow") there becomes "Load/1". A word in Planting has to be the
    /// name of a tool, as First throws if it finds none.
    /// </summary>
    public static IEnumerable<Drawing> All =>
    [
        Big("Load/7", static () => Studio.Good("Food")), Big("Load/2", Plan), Big("Load/4", Fir), new("Place/ShipCloud", ShipCloud) { Scale = 2 },
        Big("Place/Anvil", Anvil), Big("Place/Blade", Blade), Big("Place/Lid", Lid), Big("Place/Mound", Mound), Big("Place/Cannon", Cannon),
        .. Loads.Select(static load => Big($"Load/{load.Hero}", () => Studio.Good(load.Good))),
        Big("Place/Meal", static () => Studio.Good("Firewood")), Big("Place/Cup", Cup),
        Big("Place/Remedy", static () => new Pic().Add(Tools.All.First(static tool => tool.Name == "Medicine").Make(), 0, -28)),
        .. Planting.Select(static weapon => Big("Planted/" + weapon, () => Planted(weapon))),
    ];

    static Drawing Big(string name, Func<Pic> draw) => new(name, draw) { Scale = 5 };

    /// <summary>
    /// About 540 by 384 around (0, 0), with sides slightly bent so that it looks like paper. Plan
    /// uses it twice, as the sheet and as the clip for what is painted on it, so the two can't
    /// drift apart.
    /// </summary>
    static readonly string Sheet = G.Round(0.06, new(-270, -192), new(0, -186), new(272, -194), new(266, 0), new(274, 190), new(0, 196), new(-272, 188), new(-266, 0));
    static readonly Tone Paper = new("#FFFDF2", "#FFF3D2", "#E9D3A2", "#A98550");

    /// <summary>Hay for the village, and none for one animal, who can't read.</summary>
    static Pic Plan()
    {
        // Needed for the places of its eyes, which Eye adds after the head has its outline; they
        // get none themselves.
        var goat = Beasts.Tame.First(static beast => beast.Name == "Goat");
        // The bar runs from 86 left and above the middle of the ring to 86 right and below it.
        // That is 121.6 from the middle, so its ends meet the ring of radius 122. Whoever moves
        // the ring must move the bar and the head with it.
        var drawn = new Pic().Add(Wares.Hay(), 150, 84, scale: 1.7)
            .Add(new Pic().Add(Beasts.GoatHead(new()).Outline(3.4), 0, 0).Add(Eye(goat), 0, 0), -122, 22, scale: 2.3).Line(G.Circle(-122, 16, 122), Pal.Red.Base, 24)
            .Line(G.Line(new(-208, -70), new(-36, 102)), Pal.Red.Base, 24);
        // Painted large and then brought down to a quarter, about 135 wide, which is the size of a
        // load.
        return new Pic().Add(new Pic().Add(new Pic().Two(Sheet, Paper, 9).Outline(7), 0, 0).Clipped(drawn, 0, 0, Sheet), 0, 0, scale: 0.25);
    }

    /// <summary>As it stood in the wood a moment ago.</summary>
    static Pic Fir()
    {
        var p = new Pic().Two(G.Rect(-9, -26, 18, 28, 4), Pal.DarkWood, 4);
        // From the bottom up, so that the higher and narrower boughs lie over the tops of the
        // lower ones. Boughs draws straight into p.
        foreach (var (y, w, h) in new[] { (-18.0, 56.0, 66.0), (-58, 45, 58), (-94, 33, 54) }) Land.Boughs(p, y, w, h, Pal.Green);
        return p.Outline(4);
    }

    /// <summary>A cloud, and hardly a ship.</summary>
    static Pic ShipCloud() => new Pic()
        .Fill(G.Blob(new(-92, -34), new(-60, -44), new(-20, -36), new(24, -44), new(70, -36), new(104, -46), new(78, -4), new(30, 8), new(-30, 6), new(-72, -4)), "#FFFFFF")
        .Fill(G.Blob(new(-6, -44), new(-58, -58), new(-50, -92), new(-22, -108), new(-4, -140)), "#FFFFFF").Fill(G.Blob(new(8, -46), new(56, -58), new(52, -84), new(26, -98), new(8, -124)), "#FFFFFF")
        .Fill(G.Blob(new(-70, -12), new(-20, -4), new(40, -8), new(84, -20), new(30, 8), new(-30, 6)), "#D5E8FB");

    /// <summary>On the stump of a tree that was in no hurry either.</summary>
    static Pic Anvil() => new Pic().Two(G.Round(0.2, new(-50, 4), new(-42, -58), new(42, -58), new(50, 4), new(0, 10)), Pal.Wood, 7)
        .Fill(G.Ellipse(0, -57, 41, 9), Pal.Wood.Light).Line(G.Line(new(-20, -34), new(-22, -8)), Pal.Wood.Deep, 3.4)
        .Line(G.Line(new(16, -38), new(18, -16)), Pal.Wood.Deep, 3.4)
        .Two(G.Round(0.25, new(-104, -126), new(64, -130), new(72, -102), new(34, -92), new(28, -76), new(48, -56), new(-44, -56), new(-24, -76), new(-30, -92),
            new(-70, -102)),
            Pal.Iron, 8).Line(G.Line(new(-74, -119), new(54, -121)), Pal.Iron.Light, 6).Outline(4);

    /// <summary>It has only just become one; (0, 0) is its point.</summary>
    static Pic Blade() => new Pic().Two(G.Round(0.15, new(0, 0), new(-19, -30), new(-17, -150), new(17, -150), new(19, -30)), Pal.Orange, 6)
        .Line(G.Line(new(0, -28), new(0, -142)), Pal.Yellow.Light, 6)
        .Two(G.Rect(-42, -166, 84, 18, 8), Pal.Iron, 5).Two(G.Rect(-9, -212, 18, 48, 6), Pal.DarkWood, 4).Two(G.Circle(0, -216, 13), Pal.Iron, 4).Outline(4);

    /// <summary>It looks to the left, a little upwards; (0, 0) is below its wheel.</summary>
    static Pic Cannon()
    {
        // Carriage first, then barrel, and the wheel over both. With its middle at -36 and a
        // radius of 37 the wheel touches the ground at about 0.
        var p = new Pic().Two(G.Round(0.2, new(-30, -52), new(20, -60), new(104, -8), new(88, 4), new(-10, -20)), Pal.Wood, 5)
            .Two(G.Round(0.35, new(-112, -122), new(-94, -74), new(40, -34), new(64, -56), new(56, -84), new(40, -96)), Pal.Iron, 9)
            .Two(G.Round(0.4, new(-124, -128), new(-106, -130), new(-84, -74), new(-102, -68)), Pal.Iron, 5).Line(G.Line(new(-84, -106), new(36, -76)), Pal.Iron.Light, 6)
            .Two(G.Circle(70, -68, 11), Pal.Iron, 4)
            .Two(G.Circle(0, -36, 37), Pal.Wood, 6).Fill(G.Circle(0, -36, 25), Pal.DarkWood.Deep);
        // Three lines through the hub make six spokes, 60 degrees apart. 12.5 and 21.7 are 25
        // times the cosine and sine of 60 degrees, so the ends meet the dark disc's rim of radius
        // 25. The hub is drawn afterwards and hides the crossing.
        foreach (var (x, y) in new[] { (25.0, 0.0), (12.5, 21.7), (12.5, -21.7) }) p.Line(G.Line(new(-x, -36 - y), new(x, -36 + y)), Pal.Wood.Light, 6);
        return p.Two(G.Circle(0, -36, 9), Pal.Iron, 3).Outline(4);
    }

    /// <summary>It keeps warm whatever is below.</summary>
    static Pic Lid() => new Pic().Two(G.Round(0.9, new(-112, -4), new(-98, -70), new(-50, -118), new(0, -130), new(50, -118), new(98, -70), new(112, -4)), Pal.Iron, 12)
        .Two(G.Round(0.5, new(-122, -14), new(122, -14), new(122, 4), new(-122, 4)), Pal.Yellow, 5)
        .Two(G.Rect(-9, -150, 18, 24, 4), Pal.Iron, 4).Two(G.Circle(0, -158, 17), Pal.Yellow, 5).Line(G.Curve(new(-84, -44), new(-66, -84), new(-32, -108)), Pal.Iron.Light, 9).Outline(4);

    /// <summary>Moss and snow have grown over it, and some of the wood.</summary>
    static Pic Mound()
    {
        // Trees come before the hill, which then hides their feet; they stand a little below its
        // crest.
        var p = new Pic().Add(Land.Pine(1, 0.5), 70, -78).Add(Land.Pine(0, 0.36), -92, -66);
        var hill = new Pic().Two(G.Round(0.9, new(-170, 8), new(-150, -48), new(-84, -88), new(0, -102), new(84, -88), new(148, -50), new(172, 8), new(0, 16)), Pal.Green, 14)
            .Two(G.Blob(new(-70, -88), new(0, -106), new(70, -94), new(46, -74), new(20, -82), new(-8, -66), new(-36, -80)), Pal.Snow, 5);
        foreach (var (x, y) in new[] { (-112.0, -26.0), (-50, -34), (20, -24), (96, -34) }) hill.Line(G.Curve(new(x - 14, y), new(x, y - 9), new(x + 14, y)), Pal.Green.Deep, 4);
        // Small mushrooms: the stalk ends 2 below y and the cap rises to 30 above it.
        foreach (var (x, y) in new[] { (-132.0, 0.0), (120, 2), (136, 8) }) hill.Two(G.Rect(x - 4, y - 16, 8, 18, 3), Pal.White, 2)
            .Two(G.Blob(new(x - 15, y - 14), new(x, y - 30), new(x + 15, y - 14)), Pal.Teal, 3);
        // The hill gets its outline before it joins the trees, so a line separates it from them.
        return p.Add(hill.Outline(4), 0, 0);
    }

    static Pic Eye(Beast beast)
    {
        var p = new Pic();
        // Taller than wide, with a glint at the upper left. For r = 10 that is 10 by 13, and a
        // glint of radius 4.2 moved 3 left and 5 up.
        foreach (var (at, r) in beast.Eyes) p.Fill(G.Ellipse(at.X, at.Y, r, r * 1.3), Pal.Ink).Fill(G.Circle(at.X - r * 0.3, at.Y - r * 0.5, r * 0.42), "#FFFFFF");
        return p;
    }

    /// <summary>Held by its handle.</summary>
    static Pic Cup()
    {
        // The same curve twice: red of 4.4 on ink of 9 leaves a dark rim of 2.3 on both sides. It
        // comes before the cup, which covers its ends, and passes close to (0, 0), where the hand
        // is.
        var p = new Pic().Line("M-8 -16C6 -20 8 2 -8 -2", Pal.Ink, 9).Line("M-8 -16C6 -20 8 2 -8 -2", Pal.Red.Base, 4.4);
        p.Add(new Pic().Two(G.Round(0.4, new(-40, -26), new(-6, -26), new(-9, 6), new(-37, 6)), Pal.Red, 5).Fill(G.Ellipse(-23, -25, 17, 4.6), Pal.White.Light)
            .Fill(G.Ellipse(-23, -24.6, 13, 3), Pal.DarkWood.Base).Outline(3.2),
            0, 0).Add(Mark.Heart("#FFFFFF"), -24, -8, 0, 0.5);
        foreach (var (x, y) in new[] { (-31.0, -34.0), (-21, -37), (-12, -33) }) p.Line(G.Curve(new(x, y), new(x - 5, y - 8), new(x + 4, y - 15), new(x - 1, y - 24)), "#FFFFFF", 4, 0.75);
        return p;
    }

    /// <summary>A weapon that isn't needed any longer, in the snow.</summary>
    static Pic Planted(string weapon)
    {
        // Raised by 50 and tilted by 4 degrees. The snow added next reaches from about -7 to 7, so
        // a weapon has to end some 43 to 57 below its own middle to vanish in it.
        var p = new Pic().Add(Tools.All.First(tool => tool.Name == weapon).Make(), 0, -50, 4);
        return p.Add(new Pic().Two(G.Blob(new(-15, 4), new(-9, -5), new(1, -7), new(10, -5), new(16, 4), new(0, 7)), Pal.Snow, 3).Outline(3.2), 0, 0);
    }
}
