namespace Brindlemoor.Art;

/// <summary>What newcomers bring along, and what happens to it.</summary>
static class RevealProps
{
    static readonly Person Kavi = Woodfolk.All.First(static hero => hero.Id == 5).Look, Wim = Woodfolk.All.First(static hero => hero.Id == 2).Look;

    /// <summary>What those whom one meets often carry into the village: so much of it that only their legs are seen.</summary>
    static readonly (int Hero, string Good)[] Loads =
    [
        (3, "Medicine"), (4, "Wood"), (6, "StoneAxe"), (7, "Food"), (8, "Meat"), (10, "Stone"), (12, "Trough"), (16, "IronOre"), (18, "WroughtIron"), (19, "CubicStone"),
        (26, "TreasureMap"), (29, "GlassPlate"), (31, "Lenses"), (32, "Binoculars"), (35, "WoolYarn"), (37, "Raincoat"), (40, "Magnet"), (44, "Potato"), (46, "RabbitTrap"), (47, "ClayPot"),
    ];

    /// <summary>What legends have in their hand until there is something to be done.</summary>
    static readonly (int Hero, string Good)[] Keeps =
    [
        (13, "FlyingPotion"), (21, "Latex"), (33, "Certificate"), (39, "Honey"), (45, "Cash"),
        (100, "Pillow"), (101, "Medicine"), (102, "Plank"), (103, "Dollar"), (104, "Corn"), (105, "Bone"), (106, "Crystal"), (107, "Food"), (108, "Wool"), (109, "Rose"), (110, "TreasureMap"),
    ];

    /// <summary>Weapons that are long enough to stand in the snow.</summary>
    static readonly string[] Planting = ["Sword", "Crescent", "Staff", "Hoe", "Spear"];

    public static IEnumerable<Drawing> All =>
    [
        Big("Load/2", static () => Snowy(new Pic().Add(Wares.Hay(), 0, 46, scale: 1.06))),
        .. Loads.Select(static load => Big($"Load/{load.Hero}", () => Snowy(Studio.Good(load.Good)))),
        Big("Keep/27", Cup), .. Keeps.Select(static keep => Big($"Keep/{keep.Hero}", () => new Pic().Add(Studio.Good(keep.Good), 0, -17, scale: 0.34))),
        .. Planting.Select(static weapon => Big("Planted/" + weapon, () => Planted(weapon))),
        Big("Place/Peek", Peek), new("Place/Plan", static () => Plan(isEaten: false)), new("Place/Plan_Eaten", static () => Plan(isEaten: true)), new("Place/PlanEater", PlanEater) { Scale = 1.5f },
        Big("Place/Grip", static () => Limbs.Fingers(Wim).Outline(2)), new("Place/GreatBird", static () => new Pic().Add(GreatBird(), 0, 0, scale: 0.4)) { Scale = 2 }, Big("Place/SmallBird", SmallBird),
    ];

    static Drawing Big(string name, Func<Pic> draw) => new(name, draw) { Scale = 5 };

    static Pic Snowy(Pic thing) => new Pic().Add(thing, 0, 0).Add(new Pic().Two(G.Blob(new(-24, -34), new(-20, -48), new(-6, -55), new(10, -54), new(23, -46), new(25, -33), new(14, -38), new(4, -32), new(-8, -39)), Pal.Snow, 4).Outline(3.2), 0, 0);

    /// <summary>Somebody looks out of what he carries.</summary>
    static Pic Peek()
    {
        var p = new Pic().Fill(G.Ellipse(0, 0, 27, 12), "#2A1B3D").Line(G.Ellipse(0, 0, 27, 12), Pal.Ink, 3);
        foreach (int x in new[] { -11, 11 }) p.Fill(G.Ellipse(x, 0, 7, 8), "#FFFFFF").Fill(G.Ellipse(x - 1.6, 0.6, 3.6, 4.6), Pal.Ink).Fill(G.Circle(x - 2.8, -1.4, 1.3), "#FFFFFF");
        return p;
    }

    static readonly string Sheet = G.Round(0.06, new(-206, -212), new(0, -206), new(210, -214), new(204, 0), new(212, 210), new(0, 216), new(-210, 208), new(-204, 0));
    static readonly string Hole = G.Poly(new(-128, 60), new(-104, 22), new(-112, -8), new(-70, -20), new(-52, -52), new(-10, -40), new(24, -60), new(54, -32), new(96, -30), new(104, 10), new(136, 36), new(118, 78), new(134, 118), new(96, 138), new(78, 172), new(34, 162), new(2, 184), new(-34, 164), new(-80, 168), new(-92, 130), new(-130, 108));

    /// <summary>Hay gets into the barn, and one animal doesn't get any. It has seen the plan.</summary>
    static Pic Plan(bool isEaten)
    {
        var goat = Beasts.Tame.First(static beast => beast.Name == "Goat");
        var drawn = new Pic().Add(Wares.Hay(), -62, -72, scale: 1.05).Add(Buildings.Cottage(1), 132, -82, scale: 0.6).Line("M8 -122H62M40 -144L64 -122L40 -100", Pal.Red.Base, 14)
            .Add(new Pic().Add(Beasts.GoatHead(new()).Outline(4), 0, 0).Add(Eye(goat), 0, 0), 6, 72, scale: 1.9).Line(G.Circle(0, 74, 104), Pal.Red.Base, 20).Line(G.Line(new(-74, 0), new(74, 148)), Pal.Red.Base, 20);
        var whole = new Pic().Add(new Pic().Two(Sheet, Pal.Hide, 9).Inside(Sheet, G.Poly(new(-220, -220), new(220, -220), new(220, -196), new(-220, -190)), Pal.Hide.Light).Outline(7), 0, 0).Clipped(drawn, 0, 0, Sheet);
        return isEaten ? new Pic().Around(whole, Hole).Line(Hole, Pal.Ink, 7).Line(Hole, Pal.Hide.Light, 3) : whole;
    }

    static Pic Eye(Beast beast)
    {
        var p = new Pic();
        foreach (var (at, r) in beast.Eyes) p.Fill(G.Ellipse(at.X, at.Y, r, r * 1.3), Pal.Ink).Fill(G.Circle(at.X - r * 0.3, at.Y - r * 0.5, r * 0.42), "#FFFFFF");
        return p;
    }

    /// <summary>She looks through the hole that she has eaten, with the rest in her mouth.</summary>
    static Pic PlanEater()
    {
        var goat = Beasts.Tame.First(static beast => beast.Name == "Goat");
        var scrap = new Pic().Two(G.Poly(new(-30, 2), new(-62, -10), new(-58, 2), new(-70, 14), new(-52, 20), new(-46, 32), new(-24, 18)), Pal.Hide, 3).Line(G.Curve(new(-58, -2), new(-46, 8), new(-48, 24)), Pal.Red.Base, 6);
        return new Pic().Add(new Pic().Add(scrap.Outline(2.4), 0, 0).Add(Beasts.GoatHead(new()).Outline(2.8), 0, 0).Add(Eye(goat), 0, 0), 0, 0, scale: 3.3);
    }

    static readonly Tone Storm = new("#6E7BE8", "#3D4AB8", "#27307F", "#171C52"), Breast = new("#E9F6FF", "#B9D6F7", "#7FA6E0", "#4A6BB5"), Dread = new("#3C3A94", "#1F1D63", "#141248", "#0B0A2E");

    /// <summary>What the village sees before the moon.</summary>
    static Pic GreatBird()
    {
        var p = new Pic();
        foreach (int side in new[] { -1, 1 })
        {
            P[] rim = [new(60, -40), new(200, -210), new(470, -350), new(800, -360), new(730, -268), new(800, -214), new(684, -176), new(728, -104), new(590, -84), new(606, -6), new(460, -8), new(450, 72), new(320, 50), new(270, 120), new(90, 100)];
            p.Two(G.Round(0.25, [.. rim.Select(q => new P(side * q.X, q.Y))]), Dread, 14);
            foreach (var (x, y) in new[] { (690.0, -200.0), (600, -110), (470, -30), (330, 30) }) p.Line(G.Curve(new(side * 170, -110), new(side * (x * 0.6), y - 70), new(side * x, y)), Dread.Deep, 9);
            p.Two(G.Poly(new(side * 40, 190), new(side * 150, 330), new(side * 60, 300), new(0, 350)), Dread, 8);
        }
        p.Two(G.Blob(new(-150, -60), new(0, -150), new(150, -60), new(170, 100), new(0, 260), new(-170, 100)), Dread, 12);
        foreach (var (x, y) in new[] { (-96.0, -330.0), (-34, -372), (34, -372), (96, -330) }) p.Two(G.Poly(new(x * 0.5 - 30, -230), new(x, y), new(x * 0.5 + 30, -230)), Dread, 6);
        p.Two(G.Circle(0, -170, 112), Dread, 12);
        p.Outline(8, "#A9B4FF");
        foreach (int side in new[] { -1, 1 })
            p.Fill(G.Circle(side * 48, -186, 70), Defs.Radial((0, "#FFE373", 0.7), (0.4, "#FFB03A", 0.3), (1, "#FFB03A", 0)), solid: false).Fill(G.Round(0.4, new(side * 14, -170), new(side * 90, -222), new(side * 84, -160), new(side * 42, -148)), "#FFE373").Fill(G.Ellipse(side * 46, -178, 9, 17), Pal.Ink);
        return p.Two(G.Round(0.3, new(-34, -140), new(34, -140), new(0, -52)), Pal.Orange, 6).Line(G.Line(new(-44, 10), new(-10, 70), new(20, 50), new(4, 130)), "#C9D2FF", 12);
    }

    /// <summary>How large she is. (0, 0) is the neck of the one whom she likes.</summary>
    static Pic SmallBird()
    {
        var p = new Pic().Add(new Pic().Two(G.Circle(-6, -15, 6), Pal.Red, 2).Outline(2.6), 0, 0);
        // her neck comes out of the little house
        var bird = new Pic().Two(G.Round(0.8, new(-67, -41), new(-54, -38), new(-36, -32), new(-32, -13), new(-50, -22), new(-67, -30)), Storm, 3);
        bird.Two(G.Round(0.6, new(-42, -31), new(-50, -47), new(-40, -42), new(-36, -53), new(-31, -42), new(-24, -47), new(-25, -31)), Storm, 2).Two(G.Circle(-31, -22, 12.5), Breast, 3);
        bird.Two(G.Round(0.3, new(-23, -30), new(-8, -25), new(0, -15), new(-10, -18.5), new(-22, -20)), Pal.Orange, 2).Two(G.Round(0.3, new(-23, -18), new(-11, -14), new(-2, -9), new(-14, -7.4), new(-24, -11)), Pal.Yellow, 2);
        p.Add(bird.Outline(3.2), 0, 0).Fill(G.Ellipse(-29, -26, 4, 4.8), "#FFFFFF").Fill(G.Ellipse(-28, -25.4, 2.1, 2.9), Pal.Ink).Line(G.Line(new(-36, -32), new(-24, -29.4)), Pal.Ink, 2.8);
        foreach (var (from, to) in new (P, P)[] { (new(-6, -30), new(-3, -40)), (new(6, -24), new(13, -31)), (new(6, -8), new(13, -4)) }) p.Line(G.Line(from, to), Pal.Ink, 4.6).Line(G.Line(from, to), Pal.Yellow.Base, 2.6);
        return p.Add(Mark.Heart(Pal.Red.Base), -47, -60, -12, 0.5);
    }

    /// <summary>Held by its handle.</summary>
    static Pic Cup()
    {
        var p = new Pic().Line("M-8 -16C6 -20 8 2 -8 -2", Pal.Ink, 9).Line("M-8 -16C6 -20 8 2 -8 -2", Pal.Red.Base, 4.4);
        p.Add(new Pic().Two(G.Round(0.4, new(-40, -26), new(-6, -26), new(-9, 6), new(-37, 6)), Pal.Red, 5).Fill(G.Ellipse(-23, -25, 17, 4.6), Pal.White.Light).Fill(G.Ellipse(-23, -24.6, 13, 3), Pal.DarkWood.Base).Outline(3.2), 0, 0).Add(Mark.Heart("#FFFFFF"), -24, -8, 0, 0.5);
        foreach (var (x, y) in new[] { (-31.0, -34.0), (-21, -37), (-12, -33) }) p.Line(G.Curve(new(x, y), new(x - 5, y - 8), new(x + 4, y - 15), new(x - 1, y - 24)), "#FFFFFF", 4, 0.75);
        return p;
    }

    /// <summary>A weapon that isn't needed any longer, in the snow.</summary>
    static Pic Planted(string weapon)
    {
        var p = new Pic().Add(Tools.All.First(tool => tool.Name == weapon).Make(), 0, -50, 4);
        return p.Add(new Pic().Two(G.Blob(new(-15, 4), new(-9, -5), new(1, -7), new(10, -5), new(16, 4), new(0, 7)), Pal.Snow, 3).Outline(3.2), 0, 0);
    }
}
