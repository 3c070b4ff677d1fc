namespace Brindlemoor.Art;

/// <summary>What newcomers bring along, and what happens to it.</summary>
static class RevealProps
{
    static readonly Person Wim = Woodfolk.All.First(static hero => hero.Id == 2).Look;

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
        Big("Place/Peek", Peek), new("Place/Plan", static () => Plan(isEaten: false)) { Scale = 2 }, new("Place/Plan_Eaten", static () => Plan(isEaten: true)) { Scale = 2 },
        Big("Place/Grip", static () => Limbs.Fingers(Wim).Outline(2)), new("Place/GreatBird", static () => new Pic().Add(GreatBird(), 0, 0, scale: 0.4)) { Scale = 2 }, Big("Place/SmallBird", static () => new Pic().Add(SmallBird(), 0, 0, scale: 0.56)), Big("Place/Stuck", Stuck), Big("Place/Ouch", Ouch),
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

    static readonly string Sheet = G.Round(0.06, new(-270, -192), new(0, -186), new(272, -194), new(266, 0), new(274, 190), new(0, 196), new(-272, 188), new(-266, 0));
    /// <summary>Teeth have been here.</summary>
    static readonly string Rest = G.Poly(new(-270, -192), new(14, -187), new(40, -164), new(36, -134), new(8, -116), new(46, -100), new(58, -66), new(24, -38), new(62, -18), new(66, 18), new(28, 36), new(58, 58), new(54, 92), new(16, 104), new(36, 130), new(24, 160), new(2, 192), new(-272, 188), new(-266, 0));
    static readonly Tone Paper = new("#FFFDF2", "#FFF3D2", "#E9D3A2", "#A98550");

    /// <summary>Hay for the village, and none for one animal, who can't read. (0, 0) is the hand that holds it.</summary>
    static Pic Plan(bool isEaten)
    {
        string sheet = isEaten ? Rest : Sheet;
        var goat = Beasts.Tame.First(static beast => beast.Name == "Goat");
        var drawn = new Pic().Add(Wares.Hay(), 150, 84, scale: 1.7)
            .Add(new Pic().Add(Beasts.GoatHead(new()).Outline(3.4), 0, 0).Add(Eye(goat), 0, 0), -122, 22, scale: 2.3).Line(G.Circle(-122, 16, 122), Pal.Red.Base, 24).Line(G.Line(new(-208, -70), new(-36, 102)), Pal.Red.Base, 24);
        return new Pic().Add(new Pic().Add(new Pic().Two(sheet, Paper, 9).Outline(7), 0, 0).Clipped(drawn, 0, 0, sheet), 85, 80, scale: 0.5);
    }

    static Pic Eye(Beast beast)
    {
        var p = new Pic();
        foreach (var (at, r) in beast.Eyes) p.Fill(G.Ellipse(at.X, at.Y, r, r * 1.3), Pal.Ink).Fill(G.Circle(at.X - r * 0.3, at.Y - r * 0.5, r * 0.42), "#FFFFFF");
        return p;
    }

    static readonly Tone Storm = new("#6872E6", "#3A43B4", "#262E88", "#141A52");

    /// <summary>What the village sees before the moon.</summary>
    static Pic GreatBird()
    {
        var p = new Pic();
        foreach (int side in new[] { -1, 1 })
        {
            P[] rim = [new(60, -40), new(200, -210), new(470, -350), new(800, -360), new(730, -268), new(800, -214), new(684, -176), new(728, -104), new(590, -84), new(606, -6), new(460, -8), new(450, 72), new(320, 50), new(270, 120), new(90, 100)];
            p.Two(G.Round(0.25, [.. rim.Select(q => new P(side * q.X, q.Y))]), Storm, 14);
            foreach (var (x, y) in new[] { (690.0, -200.0), (600, -110), (470, -30), (330, 30) }) p.Line(G.Curve(new(side * 170, -110), new(side * (x * 0.6), y - 70), new(side * x, y)), Storm.Deep, 9);
            p.Two(G.Poly(new(side * 40, 190), new(side * 150, 330), new(side * 60, 300), new(0, 350)), Storm, 8);
        }
        p.Two(G.Blob(new(-150, -60), new(0, -150), new(150, -60), new(170, 100), new(0, 260), new(-170, 100)), Storm, 12);
        foreach (var (x, y) in new[] { (-96.0, -330.0), (-34, -372), (34, -372), (96, -330) }) p.Two(G.Poly(new(x * 0.5 - 30, -230), new(x, y), new(x * 0.5 + 30, -230)), Storm, 6);
        p.Two(G.Circle(0, -170, 112), Storm, 12);
        p.Outline(8, "#A9B4FF");
        foreach (int side in new[] { -1, 1 })
            p.Fill(G.Circle(side * 48, -186, 70), Defs.Radial((0, "#FFE373", 0.7), (0.4, "#FFB03A", 0.3), (1, "#FFB03A", 0)), solid: false).Fill(G.Round(0.4, new(side * 14, -170), new(side * 90, -222), new(side * 84, -160), new(side * 42, -148)), "#FFE373").Fill(G.Ellipse(side * 46, -178, 9, 17), Pal.Ink);
        return p.Two(G.Round(0.3, new(-34, -140), new(34, -140), new(0, -52)), Pal.Orange, 6).Line(G.Line(new(-44, 10), new(-10, 70), new(20, 50), new(4, 130)), "#C9D2FF", 12);
    }

    /// <summary>What was a storm before the moon is a blue bird in the light.</summary>
    static readonly Tone Near = new("#B9D0FF", "#6C8EFF", "#4358D6", "#232C86");

    /// <summary>How large she is: she hangs on the hand of the one whom she likes. (0, 0) is his wrist.</summary>
    static Pic SmallBird()
    {
        var p = new Pic();
        // far wing, tail and feet
        p.Add(new Pic().Two(G.Round(0.3, new(38, 14), new(58, -10), new(84, -20), new(77, -8), new(86, -2), new(73, 6), new(77, 15), new(60, 18), new(46, 30)), Near, 4).Outline(3.2), 0, 0);
        foreach (int turn in new[] { 150, 186, 168 }) p.Add(new Pic().Two(G.Round(0.6, new(-5, 0), new(-6.6, -18), new(0, -27), new(6.6, -18), new(5, 0)), Near, 3).Outline(3.2), 40, 44, turn);
        foreach (var (x, y) in new[] { (25.0, 50.0), (33, 54) }) p.Add(new Pic().Rod(new(x + 3, y - 12), new(x, y), 4, Pal.Yellow).Rod(new(x, y), new(x - 6, y + 3), 3.6, Pal.Yellow).Rod(new(x, y), new(x + 1, y + 7), 3.6, Pal.Yellow).Outline(2.8), 0, 0);
        var body = new Pic();
        foreach (var (x, y) in new[] { (25.0, -22.0), (33, -25), (41, -20), (46, -12) }) body.Two(G.Poly(new(26, -6), new(x, y), new(38, -2)), Near, 2);
        body.Two(G.Blob(new(20, 12), new(42, 6), new(52, 24), new(48, 44), new(34, 50), new(23, 40)), Near, 4).Two(G.Circle(30, 2, 15), Near, 4);
        p.Add(body.Outline(3.4), 0, 0).Fill(G.Blob(new(25, 22), new(35, 20), new(38, 32), new(32, 42), new(26, 36)), Near.Light, 0.8);
        p.Add(new Pic().Two(G.Round(0.35, new(23, -9), new(8, -17), new(-7, -12), new(-6, -6), new(10, -7), new(20, 0)), Pal.Yellow, 2.4).Two(G.Round(0.35, new(20, 2), new(9, 4), new(-3, 3), new(-1, 9), new(12, 13), new(24, 11)), Pal.Yellow, 2.4).Outline(3), 0, 0);
        // she means it kindly
        p.Fill(G.Ellipse(30, -2, 6.6, 7.2), "#FFE373").Fill(G.Ellipse(28, -1, 3, 4.4), Pal.Ink).Fill(G.Circle(27, -3, 1.4), "#FFFFFF").Line(G.Curve(new(22, -9), new(30, -11), new(38, -6)), Near.Deep, 3);
        p.Add(new Pic().Two(G.Round(0.3, new(42, 16), new(60, 30), new(74, 50), new(62, 48), new(62, 58), new(50, 50), new(46, 56), new(38, 40)), Near, 4).Outline(3.2), 0, 0);
        return p.Add(new Pic().Add(Mark.Heart(Pal.Red.Base), 0, 0).Outline(4), 52, -50, 12, 0.9);
    }

    /// <summary>Behind what has just been bitten.</summary>
    static Pic Ouch()
    {
        static string Star(double far, double near) => G.Poly([.. Enumerable.Range(0, 22).Select(i => new P(4, -2) + new P(Math.Cos(i * Math.PI / 11), Math.Sin(i * Math.PI / 11)) * (i % 2 == 0 ? far + i * 7 % 5 : near))]);
        return new Pic().Fill(Star(34, 21), Pal.Red.Base).Fill(Star(26, 17), "#FFF6C2").Outline(3);
    }

    /// <summary>It is a narrow door for so much of her. (0, 0) is the hand that holds the little house.</summary>
    static Pic Stuck()
    {
        var p = new Pic();
        foreach (int side in new[] { -1, 1 })
            p.Add(new Pic().Two(G.Round(0.3, [.. new P[] { new(6, -60), new(26, -68), new(48, -84), new(42, -70), new(54, -68), new(41, -60), new(48, -52), new(28, -50), new(6, -50) }.Select(q => new P(side * q.X, q.Y))]), Storm, 3).Outline(3.2), 0, 0);
        foreach (int turn in new[] { 152, 208, 180 }) p.Add(new Pic().Two(G.Round(0.6, new(-5, 0), new(-6.4, -20), new(0, -30), new(6.4, -20), new(5, 0)), Storm, 3).Outline(3), 0, -50, turn);
        p.Add(new Pic().Two(G.Ellipse(0, -54, 11, 10), Storm, 4).Outline(3.2), 0, 0);
        foreach (int side in new[] { -1, 1 })
            p.Add(new Pic().Rod(new(side * 6, -52), new(side * 19, -38), 4, Pal.Orange).Rod(new(side * 19, -38), new(side * 27, -38), 3.6, Pal.Orange).Rod(new(side * 19, -38), new(side * 24, -30), 3.6, Pal.Orange).Rod(new(side * 19, -38), new(side * 17, -29), 3.6, Pal.Orange).Outline(2.6), 0, 0);
        return p;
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
