namespace Brindlemoor.Art;

/// <summary>Where somebody new is presented. Epic and legendary heroes have a ground, a sky and a wheel behind them of their own.</summary>
static class RevealArt
{
    const double Wide = 1040, High = 420, X = Wide / 2, Y = 170;

    public static IEnumerable<Drawing> All =>
    [
        Whole("Beam", Beam, 0.4f), Whole("Stage_Common", Snow), Whole("Stage_Epic", CrystalGround), Whole("Stage_Legend", GoldenSteps), Whole("Wheel_Epic", Crystals), Whole("Wheel_Legend", Sun),
        Whole("Plate_Common", () => Plate(Pal.Blue, static (_, _) => { })), Whole("Plate_Epic", () => Plate(Pal.Purple, Gem)), Whole("Plate_Legend", () => Plate(Pal.Yellow, Laurel)),
        Sky("Epic", "#120A38", "#3B1A86", "#8A3CC8", "#E58AE0"), Sky("Legend", "#2B0E33", "#7C1E45", "#E0592F", "#FFD25A"),
    ];

    static Drawing Whole(string name, Func<Pic> make, float scale = 1) => new("Kit/" + name, make) { Whole = true, Scale = scale };

    static Drawing Sky(string name, string top, string high, string low, string bottom) =>
        new("Kit/Night_" + name, () => new Pic(24, 640).Fill(G.Rect(0, 0, 24, 640), Defs.Down((0, top, 1), (0.4, high, 1), (0.75, low, 1), (1, bottom, 1)), solid: true)) { Whole = true, Border = (4, 0, 4, 0) };

    /// <summary>Light from above onto one place; white, to be tinted.</summary>
    static Pic Beam() => new Pic(900, 1300)
        .Fill(G.Poly(new(330, 0), new(570, 0), new(880, 1230), new(20, 1230)), Defs.Down((0, "#FFFFFF", 0.5), (0.7, "#FFFFFF", 0.28), (1, "#FFFFFF", 0.06)), solid: false)
        .Fill(G.Poly(new(390, 0), new(510, 0), new(700, 1230), new(200, 1230)), Defs.Down((0, "#FFFFFF", 0.55), (0.8, "#FFFFFF", 0.25), (1, "#FFFFFF", 0.05)), solid: false)
        .Fill(G.Ellipse(450, 1225, 430, 72), "#FFFFFF", 0.22).Fill(G.Ellipse(450, 1225, 270, 44), "#FFFFFF", 0.3);

    /// <summary>A round step: its side and what one stands on.</summary>
    static void Step(Pic p, double y, double wide, double deep, double high, Tone side, string top)
    {
        const int flutes = 30;
        string wall = G.Rect(X - wide, y, 2 * wide, high), foot = G.Ellipse(X, y + high, wide, deep);
        p.Fill(foot, side.Base).Fill(wall, side.Base);
        for (int i = 0; i < flutes; i++)
        {
            double left = X - wide * Math.Cos(Math.PI * i / flutes), right = X - wide * Math.Cos(Math.PI * (i + 1) / flutes);
            string flute = G.Rect(left, y, right - left + 0.5, high + deep);
            // rounder and rounder towards the dark side, with a fine groove at every second one
            foreach (string part in new[] { wall, foot }) p.Inside(part, flute, side.Shade, Math.Clamp((i - flutes * 0.4) / (flutes * 0.5), 0, 0.9) + (i % 2 == 0 ? 0.1 : 0));
        }
        p.Fill(G.Ellipse(X, y, wide, deep), top);
    }

    static void Spike(Pic p, double x, double y, double wide, double high, double lean, Tone t)
    {
        P tip = new(x + lean, y - high), left = new(x - wide, y - high * 0.62), right = new(x + wide, y - high * 0.55);
        p.Fill(G.Poly(tip, right, new(x + wide * 0.8, y), new(x - wide * 0.8, y), left), t.Base).Fill(G.Poly(tip, right, new(x + wide * 0.8, y), new(x + wide * 0.2, y), new(x + wide * 0.25, y - high * 0.5)), t.Shade).Fill(G.Poly(tip, new(x + wide * 0.25, y - high * 0.5), left), t.Light);
    }

    static Pic Snow()
    {
        var (snow, p) = (Pal.Snow, new Pic());
        p.Fill(G.Round(1, new(10, Y + 40), new(130, Y - 42), new(390, Y - 84), new(650, Y - 84), new(910, Y - 42), new(Wide - 10, Y + 40), new(910, Y + 122), new(X, Y + 152), new(130, Y + 122)), snow.Shade);
        p.Fill(G.Round(1, new(20, Y + 22), new(136, Y - 50), new(390, Y - 90), new(650, Y - 90), new(904, Y - 50), new(Wide - 20, Y + 22), new(860, Y + 84), new(X, Y + 104), new(170, Y + 84)), snow.Base);
        return new Pic(Wide, High).Add(p.Fill(G.Ellipse(X - 30, Y - 20, 340, 52), snow.Light).Outline(6), 0, 0);
    }

    static Pic CrystalGround()
    {
        var p = new Pic(Wide, High);
        var back = new Pic();
        foreach (var (x, high, lean, tone) in new[] { (96.0, 150.0, -34.0, Pal.Purple), (160, 104, -12, Pal.Pink), (Wide - 96, 158, 34, Pal.Purple), (Wide - 164, 100, 14, Pal.Ice) }) Spike(back, x, Y + 26, high * 0.2, high, lean, tone);
        p.Add(back.Outline(6), 0, 0);
        var ground = new Pic();
        Step(ground, Y + 4, 470, 96, 62, Pal.Purple, "#B98BFF");
        ground.Fill(G.Ellipse(X, Y - 2, 442, 84), "#DCC4FF").Line(G.Ellipse(X, Y - 2, 360, 66), "#A46BF0", 7).Line(G.Ellipse(X, Y - 2, 330, 60), "#F3E8FF", 4);
        p.Add(ground.Outline(6), 0, 0);
        var front = new Pic();
        foreach (var (x, high, lean, tone) in new[] { (150.0, 92.0, -20.0, Pal.Ice), (206, 60, -4, Pal.Purple), (Wide - 150, 96, 22, Pal.Pink), (Wide - 212, 58, 6, Pal.Purple) }) Spike(front, x, Y + 128, high * 0.22, high, lean, tone);
        return p.Add(front.Outline(6), 0, 0);
    }

    static Pic GoldenSteps()
    {
        var p = new Pic();
        Step(p, Y + 62, 506, 108, 44, Pal.Yellow, Pal.Yellow.Light);
        Step(p, Y + 4, 420, 88, 50, Pal.Yellow, "#FFF3C4");
        p.Fill(G.Ellipse(X, Y, 372, 74), Pal.Red.Base).Line(G.Ellipse(X, Y, 340, 66), Pal.Yellow.Base, 7).Line(G.Ellipse(X, Y, 318, 61), Pal.Yellow.Light, 3);
        // gems along the edge, nearest in front
        for (int i = -4; i <= 4; i++)
        {
            double a = Math.PI / 2 - i * 0.3, x = X + 420 * Math.Cos(a), y = Y + 31 + 88 * Math.Sin(a);
            p.Fill(G.Poly(new(x, y - 15), new(x + 13, y), new(x, y + 15), new(x - 13, y)), i % 2 == 0 ? Pal.Red.Base : Pal.Teal.Base).Fill(G.Poly(new(x, y - 15), new(x, y), new(x - 13, y)), i % 2 == 0 ? Pal.Red.Light : Pal.Teal.Light);
        }
        return new Pic(Wide, High).Add(p.Outline(6), 0, 0);
    }

    const double Middle = 500;

    static Pic Round(int count, Action<Pic, int> draw)
    {
        var all = new Pic();
        for (int i = 0; i < count; i++)
        {
            var one = new Pic();
            draw(one, i);
            all.Add(one, Middle, Middle, i * 360.0 / count);
        }
        return all;
    }

    /// <summary>Crystals in the air around whoever stands in their middle.</summary>
    static Pic Crystals() => new Pic(1000, 1000)
        .Line(G.Circle(Middle, Middle, 396), "#E7C9FF", 5, 0.55).Line(G.Circle(Middle, Middle, 372), "#E7C9FF", 2.5, 0.4)
        .Add(Round(8, static (p, i) => Spike(p, 0, -345, i % 2 == 0 ? 27 : 17, i % 2 == 0 ? 140 : 92, 0, i % 2 == 0 ? Pal.Purple : i % 4 == 1 ? Pal.Pink : Pal.Ice)).Outline(5), 0, 0);

    /// <summary>A golden sun.</summary>
    static Pic Sun() => new Pic(1000, 1000)
        .Add(Round(20, static (p, i) =>
        {
            double wide = i % 2 == 0 ? 50 : 34, high = i % 2 == 0 ? 476 : 432;
            p.Fill(G.Poly(new(-wide, -330), new(0, -high), new(wide, -330)), i % 2 == 0 ? Pal.Yellow.Base : Pal.Orange.Base).Fill(G.Poly(new(0, -330), new(0, -high), new(wide, -330)), i % 2 == 0 ? Pal.Yellow.Shade : Pal.Orange.Shade);
        }).Fill(G.Circle(Middle, Middle, 352), Pal.Yellow.Base).Outline(6), 0, 0)
        .Fill(G.Circle(Middle, Middle, 322), Defs.Radial((0, "#FFFBE0", 1), (0.6, "#FFE27A", 1), (1, "#F59A2E", 1))).Line(G.Circle(Middle, Middle, 322), Pal.Yellow.Deep, 5)
        .Add(Round(20, static (p, _) => p.Fill(G.Circle(0, -337, 7), Pal.Red.Base)), 0, 0);

    /// <summary>Behind the name of somebody who isn't seen every day.</summary>
    static Pic Plate(Tone t, Action<Pic, Tone> end)
    {
        var p = new Pic(980, 190);
        foreach (bool right in new[] { false, true })
        {
            var wing = new Pic();
            end(wing, t);
            p.Add(wing.Outline(5), right ? 842 : 138, 95, flip: right);
        }
        string plate = G.Round(0.5, new(130, 95), new(176, 30), new(490, 20), new(804, 30), new(850, 95), new(804, 160), new(490, 170), new(176, 160)), inner = G.Round(0.5, new(156, 95), new(192, 44), new(490, 35), new(788, 44), new(824, 95), new(788, 146), new(490, 155), new(192, 146));
        return p.Add(new Pic().Two(plate, t, 6).Fill(inner, t.Deep).Inside(inner, G.Rect(130, 20, 720, 70), t.Shade, 0.7).Outline(6), 0, 0);
    }

    static void Gem(Pic p, Tone t)
    {
        p.Fill(G.Poly(new(-96, 0), new(-20, -58), new(20, 0), new(-20, 58)), t.Base).Fill(G.Poly(new(-96, 0), new(-20, -58), new(-26, 0)), t.Light).Fill(G.Poly(new(-26, 0), new(20, 0), new(-20, 58)), t.Shade);
    }

    static void Laurel(Pic p, Tone t)
    {
        foreach (var (y, turn, high) in new[] { (30.0, -108.0, 92.0), (14, -80, 112), (0, -54, 116), (-10, -28, 100) })
            p.Add(new Pic().Two(G.Blob(new(0, 0), new(20, -high * 0.4), new(10, -high * 0.85), new(-4, -high), new(-18, -high * 0.45)), t, 5), 20, y, turn);
    }
}
