namespace Brindlemoor.Art;

/// <summary>
/// Pieces of the interface. Each fills its size to the edge, ink included, so that a layout can place it by its rectangle.
/// </summary>
public static class Kit
{
    public const string Dark = "#343A6B", DarkLight = "#4B5390", Night = "#2F3667", NightLine = "#5560A8", DimColor = "#171338";
    /// <summary>For what is closed or still to come: it lies in the blue of the night, not in grey.</summary>
    public static readonly Tone Dull = new("#C3CEF4", "#98A6DC", "#6B7BBB", "#434F8C");
    /// <summary>For buttons that do nothing now. Their white words are as easy to read as on all others.</summary>
    public static readonly Tone Asleep = new("#7683BE", "#6875B2", "#4B578F", "#343E72");
    /// <summary>For what may be done, but seldom is.</summary>
    public static readonly Tone Quiet = new("#C9DCF6", "#A9C5EC", "#7D9FD0", "#4F6FA3");
    static readonly Tone Paper = Ui.Paper;

    /// <summary>A body with its ink rim inside the size.</summary>
    static Pic Inked(double w, double h, double r, string fill, double ink = 4, string? rim = null) =>
        new Pic(w, h).Fill(G.Rect(0, 0, w, h, r), rim ?? Pal.Ink).Fill(G.Rect(ink, ink, w - 2 * ink, h - 2 * ink, r - ink), fill);

    /// <summary>Round at the top only: heads and tabs stand on what lies below them.</summary>
    static string Arch(double x, double y, double w, double h, double r) =>
        $"M{G.N(x)} {G.N(y + h)}V{G.N(y + r)}A{G.N(r)} {G.N(r)} 0 0 1 {G.N(x + r)} {G.N(y)}H{G.N(x + w - r)}A{G.N(r)} {G.N(r)} 0 0 1 {G.N(x + w)} {G.N(y + r)}V{G.N(y + h)}Z";

    /// <summary>The body lies on a lip of 8; pressed it has gone down onto it.</summary>
    public static Pic Button(double w, double h, Tone t, bool pressed = false)
    {
        double r = Math.Min(30, h * 0.36), down = pressed ? 6 : 0, lip = pressed ? 2 : 8;
        var p = new Pic(w, h).Fill(G.Rect(0, down, w, h - down, r), Pal.Ink).Fill(G.Rect(4, 4 + down, w - 8, h - 8 - down, r - 4), t.Shade);
        string body = G.Rect(4, 4 + down, w - 8, h - 8 - down - lip, r - 4);
        p.Fill(body, pressed ? Pal.Mix(t.Base, t.Shade, 0.35) : t.Base);
        return p.Inside(G.Rect(9, 9 + down, w - 18, h - 26, r - 9), G.Rect(0, 0, w, h * 0.46), t.Light, pressed ? 0.35 : 0.75);
    }

    public static Pic Panel(double w, double h) =>
        Inked(w, h, 38, Paper.Shade).Fill(G.Rect(4, 4, w - 8, h - 16, 34), Paper.Base).Line($"M10 38A28 28 0 0 1 38 8H{G.N(w - 38)}", "#FFFFFF", 4);

    /// <summary>Paper in a wooden frame, a shade deeper than a panel, so that the rows on it stand out.</summary>
    public static Pic Window(double w, double h) =>
        Inked(w, h, 38, Pal.Wood.Shade).Fill(G.Rect(4, 4, w - 8, h - 16, 34), Pal.Wood.Base).Fill(G.Rect(7, 7, w - 14, h - 23, 31), Pal.Wood.Light)
            .Fill(G.Rect(10, 10, w - 20, h - 26, 28), Pal.Wood.Base)
            .Fill(G.Rect(16, 16, w - 32, h - 38, 24), Pal.Wood.Deep).Fill(G.Rect(19, 19, w - 38, h - 44, 21), "#D9E7FA");

    public static Pic Pantry(double w, double h) =>
        Inked(w, h, 38, Pal.Wood.Shade).Fill(G.Rect(4, 4, w - 8, h - 16, 34), Pal.Wood.Base).Line($"M10 38A28 28 0 0 1 38 8H{G.N(w - 38)}", Pal.Wood.Light, 4)
            .Fill(G.Rect(20, 18, w - 40, h - 46, 22), Pal.Wood.Deep).Fill(G.Rect(24, 32, w - 48, h - 64, 18), "#E0C19B");

    /// <summary>A board seen from a little above, with its shadow on the wall below, which hides the seam where two boards meet.</summary>
    public static Pic Shelf(double w, double h, Tone t) => new Pic(w, h).Fill(G.Rect(0, h - 14, w, 14), "#966E54", solid: false)
        .Fill(G.Rect(0, 0, w, h - 14), t.Deep).Fill(G.Rect(0, 3, w, 13), t.Light).Fill(G.Rect(0, 16, w, h - 33), t.Base).Fill(G.Rect(0, h - 23, w, 6), t.Shade);

    /// <summary>A sheet of paper on two strings.</summary>
    public static Pic Tag(double w, double h)
    {
        var p = new Pic(w, h).Add(Row(w, h - 16, "#FFF8E8", "#C99B66"), 0, 16);
        foreach (var x in new[] { 32, w - 32 }) p.Fill(G.Circle(x, 28, 5), Pal.Wood.Deep).Line(G.Line(new(x, 0), new(x, 28)), "#F3D9A8", 4);
        return p;
    }

    /// <summary>Hills and firs in the paper's own blues, behind fresh snow.</summary>
    public static Pic Land()
    {
        static string Hill(params ReadOnlySpan<double> heights)
        {
            var points = new List<P> { new(-60, 260) };
            for (var i = 0; i < heights.Length; i++) points.Add(new(-40 + i * 1080.0 / (heights.Length - 1), heights[i]));
            return G.Round(1, [.. points, new(1060, 260)]);
        }
        var foot = $"M0 0H1000V159A21 21 0 0 1 979 180H21A21 21 0 0 1 0 159Z";
        var p = new Pic(1000, 180).Inside(foot, Hill(70, 40, 84, 50, 96, 30, 60), "#BFD5F5");
        foreach (var (x, y, h) in new[] { (70.0, 108.0, 62.0), (116, 116, 46), (330, 122, 54), (690, 116, 66), (742, 122, 44), (930, 104, 58) })
            p.Fill(G.Poly(new(x, y - h), new(x + h * 0.3, y - h * 0.45), new(x + h * 0.18, y - h * 0.45), new(x + h * 0.38, y), new(x - h * 0.38, y),
                new(x - h * 0.18, y - h * 0.45), new(x - h * 0.3, y - h * 0.45)),
                "#93B5E6");
        return p.Inside(foot, Hill(120, 100, 124, 108, 130, 96, 118), "#F1F7FF");
    }

    /// <summary>A bank of snow in the light of the evening. It is drawn out to any width, and so has nothing on it but waves.</summary>
    public static Pic Bank()
    {
        const double w = 1000, h = 200;
        static string Waves(double y, double high) =>
            G.Poly([.. Enumerable.Range(0, 101).Select(i => new P(i * 10, y + high * (Math.Sin(i * 0.071 + y) + 0.4 * Math.Sin(i * 0.17)))), new(w, h), new(0, h)]);
        return new Pic(w, h).Fill(Waves(20, 9), Pal.Ink, 0.25).Fill(Waves(24, 9), Defs.Down((0, "#F4F6FF", 1), (0.3, "#D3DDFB", 1), (1, "#8494DC", 1)))
            .Fill(Waves(92, 12), Defs.Down((0, "#C0CCF6", 0.8), (1, "#6E7ECC", 1)));
    }

    /// <summary>An hour of the day over snow: the sky from above, what glows in it, and the land from the mountains to the nearest snow.</summary>
    public sealed record Hour(string Top, string Middle, string Low, string Glow, string Rock, string Cap, string Pine, string Snow, string Lit, string Near)
    {
        public static readonly Hour Day = new("#5FB2FF", "#A4D6FF", "#EAF8FF", "#FFFDEE", "#9FBDEB", "#FFFFFF", "#6E9AD6", "#FFFFFF", "#FFF4D2", "#D3E6FB"),
            Evening = new("#9CC4FF", "#C9CCFF", "#FFD9B4", "#FFF1C0", "#A9A8E4", "#FFF1EC", "#7C8FD2", "#FFF3E4", "#FFE2A6", "#DCDDFB"),
            Dusk = new("#6A63CE", "#B788DC", "#FFB79C", "#FFE3A8", "#8E7CCB", "#FFDDE6", "#6C61B4", "#FFE9E6", "#FFCF96", "#D9CDF6"),
            Night = new("#141A55", "#2C3E96", "#5F7CD6", "#DCE6FF", "#3D4FA6", "#A9BDF2", "#26357E", "#9DB2EC", "#FFD48C", "#7E95DC"),
            Blaze = new("#2A1450", "#8E2A68", "#FF7A38", "#FFD86A", "#6A2A70", "#FFA878", "#4A1A54", "#FFB484", "#FFF0A8", "#D87C7C");
    }

    /// <summary>The snow outside the village, for a building and its people. In the sky is room for words.</summary>
    public static Pic Outside(Hour hour, double w, double h, double horizon, double sun)
    {
        var (p, view) = (new Pic(w, h).Fill(G.Rect(0, 0, w, h, 22), "#5B6CB8"), G.Rect(4, 4, w - 8, h - 8, 18));
        string Snow(double top, double waves) => Drifts(w, h, top, waves);
        double far = horizon / 246;
        p.Fill(view, Defs.Down((0, hour.Top, 1), (horizon / h * 0.5, hour.Middle, 1), (horizon / h, hour.Low, 1), (1, hour.Low, 1)));
        if (hour == Hour.Night)
        {
            for (int i = 0; i * 22 < w; i++) p.Inside(view, G.Circle(i * 22 + 20 * Any(i), horizon * 0.7 * Any(i * 2), 1.4 + i % 3), "#FFF6D8", 0.9);
            p.Inside(view, G.Circle(sun, horizon * 0.38, 34 * far), "#FFF6D8");
        }
        p.Inside(view, G.Circle(sun, horizon - 32 * far, 210 * far), Defs.Radial((0, hour.Glow, hour == Hour.Night ? 0.4 : 1), (0.25, hour.Glow, hour == Hour.Night ? 0.25 : 0.75), (1, hour.Glow, 0)));
        for (int i = 0; i * 130 * far < w + 60; i++)
        {
            double x = (i * 130 + 40 * Any(i)) * far, y = horizon - (76 + 66 * Any(i * 2 + 1)) * far, wide = (90 + 60 * Any(i)) * far;
            P At(double across, double down) => new(x + across * wide, y + down * far);
            p.Inside(view, G.Poly(At(0, 0), At(0.3, 40), new(x + wide, horizon + 16), new(x - wide, horizon + 16), At(-0.36, 46)), hour.Rock)
                .Inside(view, G.Poly(At(0, 0), At(0.3, 40), At(0.2, 50), At(0.03, 36), At(-0.16, 54), At(-0.36, 46)), hour.Cap);
        }
        for (int i = 0; i * 38 * far < w; i++)
        {
            double x = i * 38 * far, size = (52 + 30 * Any(i)) * far, y = horizon + 4;
            if (Math.Abs(x - sun) < 130 * far) continue;
            P At(double across, double up) => new(x + across * size, y - up * size);
            p.Inside(view, G.Poly(At(0, 1), At(0.2, 0.5), At(0.13, 0.5), At(0.32, -0.15), At(-0.32, -0.15), At(-0.13, 0.5), At(-0.2, 0.5)), hour.Pine);
        }
        return p.Inside(view, Snow(horizon - 4, 18 * far), hour.Snow)
            .Inside(view, G.Ellipse(w / 2, horizon + (h - horizon) * 0.6, w * 0.48, (h - horizon) * 0.6), Defs.Radial((0, hour.Lit, 0.9), (1, hour.Lit, 0)))
            .Inside(view, Snow(h - (h - horizon) * 0.28, 16 * far), hour.Near);
    }

    /// <summary>The same at the edge of the village: its houses have light in their windows, and stand in that of the hour.</summary>
    public static Pic Lane(Hour hour, double w, double h, double horizon, double sun)
    {
        var (view, tint) = (G.Rect(4, 4, w - 8, h - 8, 18), hour == Hour.Night ? "#8FA0EE" : hour == Hour.Blaze ? "#FFB49C" : hour == Hour.Dusk ? "#FFDCDC" : "#FFFFFF");
        var homes = new Pic();
        foreach (var (x, y, size, home) in new[]
        {
            (0.36, 6.0, 0.52, Buildings.Cottage(2, Pal.Teal)), (0.66, 8, 0.54, Buildings.Longhouse(2, Pal.Orange)),
            (0.14, 26, 0.8, Buildings.Longhouse(2, Pal.Red)), (0.88, 28, 0.84, Buildings.Cottage(3, Pal.Red)),
        })
        {
            homes.Add(home, x * w, horizon + y, scale: size * h / 480);
            if (hour != Hour.Day) homes.Fill(G.Ellipse(x * w - 10, horizon + y, 120 * size, 70 * size), Pal.Halo, 0.8, solid: false);
        }
        foreach (var (x, y, size) in new[] { (0.015, 36.0, 1.5), (0.26, 14, 0.8), (0.48, 6, 0.62), (0.54, 8, 0.74), (0.77, 16, 0.9), (0.99, 40, 1.6) })
            homes.Add(Art.Land.Pine((int)(x * 10) % 2), x * w, horizon + y, scale: size * h / 480);
        return Outside(hour, w, h, horizon, sun).Clipped(homes.Dyed(colour => Pal.Mix(Pal.Lit(colour, tint), hour.Low, 0.1)), 0, 0, view);
    }

    /// <summary>Blue paper on which builders draw.</summary>
    public static Pic Plan(double w, double h)
    {
        var p = new Pic(w, h).Fill(G.Rect(0, 0, w, h), Defs.Radial((0, "#5C93E6", 1), (1, Pal.Blue.Shade, 1)));
        for (int i = 0; i * 30 <= w; i++)
        {
            var (width, strength) = i % 5 == 0 ? (3.0, 0.5) : (1.6, 0.3);
            p.Line(G.Line(new(i * 30, 0), new(i * 30, h)), Pal.Blue.Light, width, strength);
            if (i * 30 <= h) p.Line(G.Line(new(0, i * 30 + 10), new(w, i * 30 + 10)), Pal.Blue.Light, width, strength);
        }
        return p;
    }

    static double Any(int i) => (i * 0.618034 + 0.21) % 1;

    /// <summary>Snow from a waving line down.</summary>
    static string Drifts(double w, double h, double top, double waves) =>
        G.Round(1, [new(-60, h + 60), .. Enumerable.Range(0, 9).Select(i => new P(-40 + i * (w + 80) / 8, top + waves * (Any(i * 3) - 0.5))), new(w + 60, h + 60)]);

    /// <summary>The head of a long bed with its pillows, behind those who sleep in it.</summary>
    public static Pic Bed(double w, double h)
    {
        var p = Inked(w, h, 26, Pal.Wood.Shade).Fill(G.Rect(4, 4, w - 8, h - 12, 22), Pal.Wood.Base).Fill(G.Rect(9, 8, w - 18, 7, 3.5), Pal.Wood.Light);
        return p.Fill(G.Rect(16, 24, w - 32, h - 32, 18), Pal.Snow.Shade).Fill(G.Rect(16, 24, w - 32, h - 40, 18), "#FFFFFF");
    }

    /// <summary>What lies over them, sewn from all that was left.</summary>
    public static Pic Quilt(double w, double h)
    {
        var (p, body) = (Inked(w, h, 18, Pal.Red.Base), G.Rect(4, 4, w - 8, h - 8, 14));
        Tone[] cloth = [Pal.Red, Pal.Yellow, Pal.Teal, Pal.Purple, Pal.Orange, Pal.Blue];
        for (int i = 0; i * 54 < w; i++)
            p.Inside(body, G.Rect(i * 54, 0, 54, h), cloth[i % cloth.Length].Base).Inside(body, G.Rect(i * 54 + 9, 27, 36, h - 42, 7), cloth[i % cloth.Length].Light, 0.75);
        return p.Inside(body, G.Rect(0, 0, w, 18), "#FFFFFF").Inside(body, G.Rect(0, 15, w, 4), Pal.Snow.Shade);
    }

    /// <summary>A cabin's wall in the light of its lamp, behind what a building makes and who works there.</summary>
    public static Pic Cabin(double w, double h)
    {
        var (p, view) = (Inked(w, h, 22, "#A4663E"), G.Rect(4, 4, w - 8, h - 10, 18));
        p.Fill(view, "#F9DFAF");
        const int boards = 14;
        for (int i = 0; i < boards; i++)
        {
            double x = i * w / boards;
            if (i % 2 == 0) p.Inside(view, G.Rect(x, 0, w / boards, h), "#F5D49C");
            p.Inside(view, G.Rect(x, 0, 3, h), "#DFB073");
        }
        p.Inside(view, G.Ellipse(w / 2, h * 0.5, w * 0.5, h * 0.62), Defs.Radial((0, "#FFF8DC", 0.95), (0.6, "#FFF3CC", 0.6), (1, "#FFF3CC", 0)));
        return p.Inside(view, G.Rect(0, 0, w, 12), Pal.DarkWood.Base).Inside(view, G.Rect(0, 11, w, 3), Pal.DarkWood.Deep)
            .Inside(view, G.Rect(0, h - 19, w, 19), Pal.Wood.Base).Inside(view, G.Rect(0, h - 21, w, 3), Pal.DarkWood.Base);
    }

    /// <summary>Snow that has settled on the left end of a window's head; (0, 0) is the corner that the head would have if it weren't round.</summary>
    public static Pic Drift(double length)
    {
        double l = length;
        var p = new Pic().Fill(G.Round(0.9, new(-9, 40), new(-7, 14), new(12, -9), new(44, -15), new(l * 0.5, -12), new(l * 0.8, -7), new(l, 3),
            new(l * 0.88, 11), new(l * 0.76, 8), new(l * 0.66, 19), new(l * 0.54, 10), new(l * 0.42, 12), new(l * 0.3, 31), new(l * 0.2, 16), new(22, 22), new(14, 46), new(2, 54)), Pal.Snow.Shade);
        string top = G.Round(0.9, new(-7, 34), new(-5, 13), new(13, -8), new(44, -14), new(l * 0.5, -11), new(l * 0.8, -6), new(l * 0.97, 2),
            new(l * 0.87, 5), new(l * 0.76, 3), new(l * 0.66, 13), new(l * 0.54, 4), new(l * 0.42, 6), new(l * 0.3, 24), new(l * 0.2, 10), new(19, 14), new(10, 38), new(1, 46));
        return new Pic().Add(p.Fill(top, Pal.Snow.Light).Outline(4), 0, 0);
    }

    public static Pic DarkPanel(double w, double h, double r = 30) =>
        Inked(w, h, r, "#2A2F5C").Fill(G.Rect(4, 4, w - 8, h - 14, r - 4), Dark).Line($"M10 {G.N(r)}A{G.N(r - 10)} {G.N(r - 10)} 0 0 1 {G.N(r)} 10H{G.N(w - r)}", NightLine, 4, 0.8);

    /// <summary>For news that can't wait: among all the dark bars it has a red edge.</summary>
    public static Pic AlarmPanel(double w, double h, double r = 30) =>
        Inked(w, h, r, "#8A2338").Fill(G.Rect(4, 4, w - 8, h - 14, r - 4), "#E8604E").Fill(G.Rect(10, 10, w - 20, h - 26, r - 10), "#4A2A56");

    public static Pic Head(double w, double h, Tone t) => new Pic(w, h).Fill(Arch(0, 0, w, h, 38), Pal.Ink).Fill(Arch(4, 4, w - 8, h - 4, 34), t.Base)
        .Inside(Arch(4, 4, w - 8, h - 4, 34), G.Rect(0, 0, w, h * 0.46), t.Light, 0.6).Fill(G.Rect(4, h - 6, w - 8, 6), t.Shade);

    /// <summary>A banner whose ends are folded back: for rewards and headlines without a panel.</summary>
    public static Pic Ribbon(double w, double h, Tone t)
    {
        var p = new Pic().Fill(G.Poly(new(6, 22), new(54, 22), new(54, h - 5), new(6, h - 5), new(22, h / 2 + 9)), t.Shade)
            .Fill(G.Poly(new(w - 6, 22), new(w - 54, 22), new(w - 54, h - 5), new(w - 6, h - 5), new(w - 22, h / 2 + 9)), t.Shade);
        p.Fill(G.Poly(new(32, h - 22), new(54, h - 22), new(54, h - 6)), t.Deep).Fill(G.Poly(new(w - 32, h - 22), new(w - 54, h - 22), new(w - 54, h - 6)), t.Deep);
        p.Fill(G.Rect(32, 5, w - 64, h - 27, 10), t.Base).Fill(G.Rect(38, 9, w - 76, (h - 26) * 0.36, 6), t.Light, 0.7, solid: false);
        return new Pic(w, h).Add(p.Outline(4), 0, 0);
    }

    /// <summary>A raised card on paper: for rows, prices and lists.</summary>
    public static Pic Row(double w, double h, string fill, string rim) => new Pic(w, h).Fill(G.Rect(0, 0, w, h, 22), rim).Fill(G.Rect(3, 3, w - 6, h - 10, 19), fill);

    /// <summary>A place sunk into paper.</summary>
    public static Pic Well(double w, double h, string fill, string rim, double r = 22) => new Pic(w, h).Fill(G.Rect(0, 0, w, h, r), rim).Fill(G.Rect(3, 3, w - 6, h - 6, r - 3), fill);

    public static Pic Tab(double w, double h, bool on)
    {
        var (top, tone) = on ? (0, Pal.Orange) : (8, Pal.Blue);
        string body = Arch(4, top + 4, w - 8, h, 22);
        return new Pic(w, h).Fill(Arch(0, top, w, h, 26), Pal.Ink).Fill(body, on ? tone.Base : tone.Shade)
            .Inside(body, G.Rect(0, 0, w, on ? 38 : 30), on ? tone.Light : tone.Base, 0.8).Fill(G.Rect(0, h - 4, w, 4), Pal.Ink);
    }

    public static Pic Jewel(Tone t) => new Pic().Add(new Pic().Fill(G.Poly(new(-40, -10), new(-20, -32), new(20, -32), new(40, -10), new(0, 38)), t.Base)
        .Fill(G.Poly(new(-40, -10), new(-20, -32), new(-14, -10)), t.Light).Fill(G.Poly(new(-20, -32), new(20, -32), new(14, -10), new(-14, -10)), Pal.Mix(t.Light, "#FFFFFF", 0.5))
        .Fill(G.Poly(new(14, -10), new(40, -10), new(0, 38)), t.Shade).Outline(5), 0, 0);

    /// <summary>The hollow in which a fill runs.</summary>
    public static Pic Track(double w, double h) => Inked(w, h, h / 2, "#3A3F6E").Fill(G.Rect(8, 4, w - 16, h * 0.18, h * 0.09), "#2B2F58");

    /// <summary>As large as its track and laid over it; only the inner pill is painted.</summary>
    public static Pic Fill(double w, double h, Tone t)
    {
        double i = 6, r = h / 2 - i;
        string pill = G.Rect(i, i, w - 2 * i, h - 2 * i, r);
        return new Pic(w, h).Fill(pill, t.Base).Inside(pill, G.Rect(0, h * 0.64, w, h), t.Shade, 0.55).Fill(G.Rect(i + r * 0.6, i + r * 0.34, w - 2 * i - r * 1.2, r * 0.5, r * 0.25), t.Light);
    }

    public static Pic Ring(double size, string color, double width) => new Pic(size, size).Line(G.Circle(size / 2, size / 2, size / 2 - width / 2 - 1), color, width);

    public static Pic Counter(double w, double h) => Inked(w, h, h / 2, Dark).Fill(G.Rect(9, 8, w - 18, h * 0.34, h * 0.17), DarkLight, 0.75);

    /// <summary>A round body with a gloss: badges, levels, knobs, small buttons.</summary>
    public static Pic Dot(double d, Tone t, double ink = 4)
    {
        var p = new Pic(d, d).Fill(G.Circle(d / 2, d / 2, d / 2), Pal.Ink);
        string body = G.Circle(d / 2, d / 2, d / 2 - ink);
        return p.Fill(body, t.Shade).Shifted(body, 0, -d * 0.07, t.Base).Fill(G.Ellipse(d * 0.42, d * 0.28, d * 0.20, d * 0.11), t.Light, 0.85);
    }

    public static Pic Pill(double w, double h, Tone t)
    {
        string body = G.Rect(4, 4, w - 8, h - 8, h / 2 - 4);
        return Inked(w, h, h / 2, t.Shade).Shifted(body, 0, -h * 0.08, t.Base).Fill(G.Rect(h * 0.32, h * 0.2, w - h * 0.64, h * 0.16, h * 0.08), t.Light, 0.85);
    }

    public static Pic Switch(bool on) => Inked(116, 64, 32, on ? Pal.Green.Base : "#6E78A6").Fill(G.Rect(12, 8, 92, 14, 7), on ? Pal.Green.Shade : "#555E8C", 0.8);
    public static Pic Knob(double d) => new Pic(d, d).Fill(G.Circle(d / 2, d / 2, d / 2), Pal.Ink).Two(G.Circle(d / 2, d / 2, d / 2 - 4), Pal.White, 4);

    public static Pic Check(bool on)
    {
        var p = Inked(60, 60, 18, on ? Pal.Green.Shade : Paper.Shade).Fill(G.Rect(4, on ? 4 : 9, 52, on ? 47 : 47, 14), on ? Pal.Green.Base : "#FFFFFF");
        return on ? p.Line(G.Line(new(17, 29), new(27, 39), new(44, 18)), Pal.Green.Deep, 12).Line(G.Line(new(17, 28), new(27, 38), new(44, 17)), "#FFFFFF", 8) : p;
    }

    /// <summary>A card in the colour of a rarity: bright frame, a ground with light from above, a name plate at the foot.</summary>
    public static Pic Card(double w, double h, Tone t)
    {
        var p = Inked(w, h, 26, t.Shade).Fill(G.Rect(4, 4, w - 8, h - 14, 22), t.Base).Line($"M10 28A18 18 0 0 1 28 9H{G.N(w - 28)}", t.Light, 4);
        string ground = G.Rect(13, 13, w - 26, h - 32, 15);
        return p.Fill(ground, Pal.Mix(t.Light, "#FFFFFF", 0.45)).Inside(ground, G.Rect(0, h * 0.52, w, h), t.Light, 0.9);
    }

    public static Pic Speech(double w, double h) => Inked(w, h, 34, "#C9D6EC").Fill(G.Rect(4, 4, w - 8, h - 14, 30), "#FFFFFF");
    public static Pic SpeechTail() => new Pic().Add(new Pic().Fill(G.Round(0.5, new(-16, 0), new(18, 0), new(2, 16), new(-12, 30)), "#FFFFFF").Outline(4), 0, 0)
        .Fill(G.Poly(new(-18, -7), new(21, -7), new(15, 3), new(-15, 3)), "#FFFFFF");

    /// <summary>What stands over a building or a head: the icon goes into the disc.</summary>
    public static Pic Bubble(Tone? t = null)
    {
        string body = G.Circle(48, 46, 40) + "M34 78L48 106L62 78Z";
        var b = new Pic().Fill(body, t?.Base ?? "#FFFFFF").Fill(G.Circle(48, 46, 40), t?.Shade ?? "#D5E0F2").Outline(4);
        var p = new Pic(96, 112).Add(b, 0, 0).Fill("M36 80L48 102L60 80Z", t?.Shade ?? "#D5E0F2").Shifted(G.Circle(48, 46, 40), 0, -5, t?.Base ?? "#FFFFFF");
        return t == null ? p : p.Line(G.Curve(new(18, 36), new(26, 22), new(40, 14)), t.Light, 6);
    }

    /// <summary>Pointed at both ends, unlike anything that can wait.</summary>
    public static Pic Alarm(double w, double h)
    {
        string Body(double ink) => G.Round(0.2, new(ink, h / 2), new(h * 0.36, ink), new(w - h * 0.36, ink), new(w - ink, h / 2), new(w - h * 0.36, h - ink), new(h * 0.36, h - ink));
        return new Pic(w, h).Fill(Body(0), Pal.Ink).Fill(Body(5), Pal.Red.Shade).Shifted(Body(5), 0, -6, Pal.Red.Base);
    }

    /// <summary>Hangs below a sign and points at what it is about.</summary>
    public static Pic SignTail(string color) => new Pic(44, 34).Fill("M0 0H44L22 34Z", Pal.Ink).Fill("M7 0H37L22 25Z", color);

    /// <summary>A round rectangle drawn the other way round: within another shape it is a hole.</summary>
    public static string Backwards(double x, double y, double w, double h, double r) =>
        $"M{G.N(x + r)} {G.N(y)}A{G.N(r)} {G.N(r)} 0 0 0 {G.N(x)} {G.N(y + r)}V{G.N(y + h - r)}A{G.N(r)} {G.N(r)} 0 0 0 {G.N(x + r)} {G.N(y + h)}H{G.N(x + w - r)}A{G.N(r)} {G.N(r)} 0 0 0 {G.N(x + w)} {G.N(y + h - r)}V{G.N(y + r)}A{G.N(r)} {G.N(r)} 0 0 0 {G.N(x + w - r)} {G.N(y)}Z";

    /// <summary>A trunk to sit on, with some snow left on it.</summary>
    public static Pic Seat()
    {
        var trunk = new Pic().Two("M-50 -21H44C60 -21 60 21 44 21H-50Z", Pal.Wood, 9).Two(G.Ellipse(-50, 0, 13, 21), Pal.Hide, 3).Line(G.Ellipse(-50, 0, 6, 11), Pal.Wood.Base, 3)
            .Line(G.Line(new(-22, 8), new(10, 8)), Pal.Wood.Deep, 3).Line(G.Line(new(22, 2), new(46, 2)), Pal.Wood.Deep, 3)
            .Fill(G.Blob(new(18, -22), new(34, -27), new(56, -21), new(50, -11), new(36, -15), new(26, -10)), Pal.Snow.Light);
        return new Pic().Add(trunk.Outline(4), 0, 0);
    }

    /// <summary>A mitten that points up and to the left; (0, 0) is the tip of its finger.</summary>
    public static Pic Hand()
    {
        var t = Pal.Red;
        var p = new Pic();
        p.Two(G.Round(0.8, new(2, 4), new(14, -4), new(30, 12), new(52, 34), new(74, 30), new(98, 52), new(100, 84), new(76, 108), new(46, 104), new(30, 84), new(16, 66),
            new(18, 52), new(30, 50), new(8, 22)),
            t, 8);
        p.Two(G.Round(0.9, new(20, 52), new(34, 48), new(52, 62), new(46, 76), new(30, 72)), t, 5);
        p.Line(G.Curve(new(34, 52), new(46, 60), new(50, 70)), t.Deep, 4).Line(G.Curve(new(12, 6), new(24, 17), new(36, 30)), t.Light, 6);
        p.Two(G.Poly(new(92, 74), new(118, 98), new(94, 124), new(66, 102)), Pal.Hide, 6).Line(G.Line(new(84, 84), new(106, 106)), Pal.Hide.Shade, 4);
        // By night the ink alone would be lost on the snow.
        return new Pic().Add(new Pic().Add(p.Outline(4.5), 0, 0).Outline(10, "#FFFFFF"), 0, 0, scale: 1.2);
    }

    /// <summary>The shape of a villager who is still missing, as high as one.</summary>
    public static Pic Vacant() => new Pic(116, 162).Add(Human.Still(Villagers.All[0], new Pose { Near = 22, Far = -22 }).Flat("#E9F1FD", "#E9F1FD")
        .Fill(G.Ellipse(0, -25, 17, 16), "#E9F1FD").Outline(5, "#5F6AA0"), 60, 152, scale: 1.1);

    public static Pic Arrow(Tone t, double turn) =>
        new Pic().Add(new Pic().Two(G.Round(0.3, new(-26, -30), new(6, -30), new(34, 0), new(6, 30), new(-26, 30), new(0, 0)), t, 5).Outline(4), 0, 0, turn);

    public static Pic Cross(double size, double width) => new Pic().Line(G.Line(new(-size / 2 + width / 2, 0), new(size / 2 - width / 2, 0)), "#FFFFFF", width)
        .Line(G.Line(new(0, -size / 2 + width / 2), new(0, size / 2 - width / 2)), "#FFFFFF", width);
    /// <summary>The keyhole and a shackle with much air below it tell a padlock from a bag. Open, one end of the shackle is free.</summary>
    public static Pic Padlock(bool open = false, string color = "#FFFFFF")
    {
        const string keyhole = "M0 5A5.6 5.6 0 0 0 -3 15.3L-4.4 22H4.4L3 15.3A5.6 5.6 0 0 0 0 5Z";
        var (x, end) = open ? (24, -12) : (0, 2);
        return new Pic().Line($"M{x - 12} 2V-14A12 12 0 0 1 {x + 12} -14V{end}", color, 7.5).Fill(G.Rect(-23, -2, 46, 31, 8) + keyhole, color);
    }
    public static Pic Chevron(double size, double width) => new Pic().Line(G.Line(new(-size / 4, -size / 2 + width / 2), new(size / 4, 0), new(-size / 4, size / 2 - width / 2)), "#FFFFFF", width);

    public static Pic Shine()
    {
        var rays = string.Concat(Enumerable.Range(0, 12).Select(static i =>
        {
            double a = Math.PI * i / 6, b = a + 0.17, c = a - 0.17, r = 240;
            return G.Poly(new(0, 0), new(Math.Cos(b) * r, Math.Sin(b) * r), new(Math.Cos(c) * r, Math.Sin(c) * r));
        }));
        return new Pic().Fill(rays, Defs.Radial((0, "#FFF6C2", 0.65), (0.35, "#FFF6C2", 0.42), (0.6, "#FFF6C2", 0.12), (0.82, "#FFF6C2", 0)), solid: false)
            .Fill(G.Circle(0, 0, 190), Defs.Radial((0, "#FFFFFF", 0.9), (0.5, "#FFE98A", 0.4), (1, "#FFE98A", 0)), solid: false);
    }

    /// <summary>A mound of snow for somebody to stand on, so much higher than the lowest step; (0, 0) lies between the feet.</summary>
    public static Pic Stage(double higher = 0)
    {
        const double half = 326, deep = 33;
        // Wide lobes with narrow notches hang over the side.
        static P Edge(int i)
        {
            var (sin, cos) = Math.SinCos(Math.PI * i / 60);
            return new(-half * cos, deep * sin - 4 + (8 + 5 * Math.Sin(i * 0.41)) * Math.Sqrt(Math.Abs(Math.Sin(i * 0.37 + 0.3))));
        }
        static string Side(double low) => $"M{-half} -6V{G.N(low)}A{half} 42 0 0 0 {half} {G.N(low)}V-6Z";
        var (snow, crust) = (Pal.Snow, G.Poly([.. Enumerable.Range(0, 61).Select(Edge), .. Enumerable.Range(1, 39).Select(static i => new P(half * Math.Cos(Math.PI * i / 40), -4 - deep * Math.Sin(Math.PI * i / 40)))]));
        var p = new Pic().Fill(Side(34 + higher), snow.Deep).Fill(Side(22 + higher), snow.Shade).Fill(Side(22 + higher), Defs.Along(new(-half, 0), new(half, 0), (0, snow.Base, 0.9), (0.5, snow.Base, 0)), solid: false);
        foreach (var (x, y) in new[] { (-196.0, 44.0), (-70, 52), (96, 54), (226, 42) }) p.Line($"M{x} {y}q9 5 22 6", snow.Deep, 5);
        p.Inside(Side(34 + higher), $"M{-half} 4A{half} {deep + 14} 0 0 0 {half} 4V-6H{-half}Z", snow.Deep, 0.5);
        return new Pic().Add(p.Fill(crust, snow.Base).Fill(G.Ellipse(-8, -9, 296, 23), snow.Light).Outline(6), 0, 0);
    }

    /// <summary>Nights, from above: behind what is celebrated, and behind what is dangerous.</summary>
    public static readonly string Celebrated = Defs.Down((0, "#171A40", 1), (0.45, "#262A66", 1), (0.78, "#4A3F8C", 1), (1, "#8A5FA0", 1)),
        Dangerous = Defs.Down((0, "#2A0E26", 1), (0.45, "#54162F", 1), (0.78, "#8C2A36", 1), (1, "#C4553C", 1));

    /// <summary>A night that comes softly from the left.</summary>
    public static Pic Beginning(string night)
    {
        const int wide = 200, step = 2, high = 640;
        var p = new Pic(wide, high);
        for (var x = 0; x < wide; x += step) p.Fill(G.Rect(x, 0, step, high), night, 1 - Math.Pow(1 - (x + step) / (double)wide, 2), solid: false);
        return p;
    }

    /// <summary>Three ranges in the snow, the nearest darkest. Nothing on them suffers from being stretched.</summary>
    public static Pic Hills()
    {
        static string Range(params ReadOnlySpan<double> heights)
        {
            var points = new List<P> { new(-80, 420) };
            for (var i = 0; i < heights.Length; i++) points.Add(new(-60 + i * 1200.0 / (heights.Length - 1), heights[i]));
            return G.Round(1, [.. points, new(1160, 420)]);
        }
        return new Pic(1080, 360).Fill(Range(150, 60, 130, 40, 110, 70, 160), "#5A5CA6").Fill(Range(170, 210, 130, 200, 150, 230, 140), "#3F4488")
            .Fill(Range(290, 230, 280, 250, 300, 220, 290), "#2A2E68");
    }

    public static Pic Cloud()
    {
        var p = new Pic();
        foreach (var (inset, color) in new[] { (0.0, Pal.Snow.Shade), (12, Pal.Snow.Base), (34, Pal.Snow.Light) })
            foreach (var (x, y, r) in new[] { (-170.0, 20.0, 96.0), (-70, -34, 128), (66, -20, 120), (176, 28, 92), (-60, 60, 118), (72, 66, 112) })
                p.Fill(G.Circle(x - inset * 0.4, y - inset * 0.8, r - inset), color);
        return p;
    }
}
