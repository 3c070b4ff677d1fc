namespace Brindlemoor.Art;

/// <summary>Haymoor lies in a bowl: around its green the land falls in a few broad steps, with the sun on their backs and blue shade before them.</summary>
public sealed partial class Ground
{
    /// <summary>Where the land falls, from the left on, how far its shade reaches, and how high the snow has drifted there.</summary>
    readonly record struct Downhill(double Deep, P[] Edge, double High = 1);

    static readonly Downhill[] Downhills =
    [
        // before the quarry
        new(230, [new(-2200, -250), new(-1960, -330), new(-1700, -372), new(-1420, -350), new(-1200, -290), new(-1090, -200)]),
        // before the fletcher, and below the last farms
        new(230, [new(980, 20), new(1160, 60), new(1400, 56), new(1660, 80), new(1900, 40), new(2160, -60)], 0.7),
        new(210, [new(1330, 648), new(1460, 660), new(1650, 624), new(1860, 540), new(2160, 420)]),
    ];

    /// <summary>The one before the village was mown when the snow came.</summary>
    static readonly Acre Mown = new([new(-470, 880), new(-250, 858), new(0, 850), new(300, 852), new(600, 852), new(880, 836), new(1130, 796), new(1380, 740)],
        [new(-580, 1090), new(-290, 1124), new(0, 1134), new(320, 1144), new(660, 1138), new(970, 1100), new(1280, 1060), new(1560, 960)]);

    /// <summary>Fields sleep below them.</summary>
    static readonly (Acre Land, int Furrows, int Seed)[] Asleep =
    [
        (Mown, 6, 3),
        (new([new(-2060, 700), new(-1800, 716), new(-1560, 706), new(-1370, 660)], [new(-2000, 250), new(-1800, 200), new(-1590, 180), new(-1440, 240)]), 5, 9),
        (new([new(1250, -60), new(1420, 0), new(1660, 20), new(1960, -30)], [new(1190, -356), new(1420, -392), new(1700, -384), new(1990, -346)]), 4, 14),
        (new([new(870, -372), new(960, -352), new(1064, -356)], [new(912, -566), new(990, -578), new(1062, -566)]), 5, 21),
        (new([new(860, -770), new(1060, -786), new(1260, -800), new(1500, -800)], [new(830, -850), new(1060, -874), new(1280, -880), new(1520, -866)]), 3, 27),
    ];

    /// <summary>The highest of those steps have faces of their own, blue behind white roofs and white rock.</summary>
    static readonly Shelf[] Steps =
    [
        new([new(-2260, -250), new(-2060, -300), new(-1880, -340), new(-1700, -362), new(-1520, -356), new(-1360, -326), new(-1230, -276), new(-1130, -210)], 120, 6),
        new([new(-1790, -600), new(-1660, -690), new(-1500, -744), new(-1330, -764), new(-1160, -756), new(-1000, -716), new(-880, -650)], 110, 11),
    ];

    /// <summary>Snow that only the sky lights.</summary>
    const string Shady = "#5C80D8";

    void Bowl(Pic p, P mid)
    {
        // the sun lies in the middle of both fields before the village: in blue air alone they would be lakes
        foreach (var (at, wide, deep) in new[] { (new P(540, 950), 1000.0, 250.0), (new P(-1600, 440), 460, 260) })
            p.Fill(G.Ellipse(at.X + mid.X, at.Y + mid.Y, wide, deep), Defs.Radial((0, Sunny, 0.8), (0.5, Sunny, 0.55), (1, Sunny, 0)), solid: false);
        foreach (var (i, brow) in Falling.Index()) Falls(p, brow, mid, i);
        foreach (var (land, furrows, seed) in Asleep)
            for (int i = 0; i < furrows; i++) Furrow(p, land, (i + 0.5) / furrows, 0.2 / furrows, seed + i, mid);
        Hedgerow(p, mid);
        Stubble(p, mid);
        RowsOfCabbages(p, mid);
        foreach (var (i, (x, y, half)) in Blown.Index()) Dune(p, mid + new P(x, y), half, 0.3 * half, 1, i + 22, "#FFFFFF", "#6E88D8");
        foreach (var way in Hares) Tracked(p, [.. Along(way, 12).Select(q => q + mid)]);
    }

    /// <summary>Until the fire burns there are drifts around it, too, deep enough to be seen in the dark.</summary>
    static readonly (double X, double Y, double Half)[] Blown =
        [(-90, -430, 190), (-270, -330, 110), (-480, -130, 140), (480, -200, 150), (330, -410, 120), (-510, 320, 160), (-330, 430, 110), (250, -560, 110), (-190, 640, 130),
            // and where nobody has built they never go
            (-930, -290, 130), (-1040, -400, 90), (-1330, -420, 120)];

    /// <summary>Where hares have gone by night, from the woods to whatever people have left.</summary>
    static readonly P[][] Hares =
    [
        [new(1460, 1010), new(1330, 930), new(1180, 900), new(1060, 940), new(960, 1010), new(820, 1050)],
        [new(-1800, 640), new(-1660, 640), new(-1500, 610), new(-1420, 500), new(-1400, 400), new(-1440, 300)],
        // who looked for warmth at the cold furnace
        [new(-640, -300), new(-520, -250), new(-400, -270), new(-300, -210), new(-250, -140)], [new(520, -420), new(430, -340), new(350, -330), new(270, -260), new(220, -170)],
        [new(-1180, -300), new(-1080, -350), new(-960, -380), new(-860, -370), new(-800, -300)], [new(880, -600), new(930, -520), new(1010, -470), new(1050, -390), new(1160, -350), new(1260, -330)],
        [new(-700, 420), new(-560, 400), new(-430, 420), new(-330, 340), new(-260, 250)],
    ];

    /// <summary>The hind feet land before the fore feet.</summary>
    static void Tracked(Pic p, P[] way)
    {
        string feet = "";
        foreach (var (from, to) in Evenly(way, 46).Zip(Evenly(way, 46).Skip(1)))
        {
            P on = (to - from) * (1 / (to - from).Length), beside = new(-on.Y, 0.7 * on.X);
            foreach (var (ahead, aside, size) in new[] { (13.0, 7.0, 5.4), (13, -7, 5.4), (0, 2, 3.8), (-8, -2, 3.8) })
                if (from + on * ahead + beside * aside is var foot) feet += G.Ellipse(foot.X, foot.Y, size, 0.66 * size);
        }
        p.Fill(feet, "#7F92D6", 0.8, solid: false);
    }

    /// <summary>Where a wall holds it the land is higher on one side, too.</summary>
    static IEnumerable<Downhill> Falling => Downhills.Concat(Dykes.Select(static dyke => new Downhill(130, dyke.Way, 1.5)));

    void Falls(Pic p, Downhill brow, P mid, int seed)
    {
        for (int k = 1; k <= 4; k++) p.Fill(Sloping(brow, mid, seed, -26.0 * k), Sunny, 0.1 * brow.High, solid: false);
        const int steps = 14;
        for (int k = 1; k <= steps; k++) p.Fill(Sloping(brow, mid, seed, brow.Deep * Math.Pow((double)k / steps, 1.4)), Shady, 0.07 * brow.High, solid: false);
        p.Fill(Snowlip(brow, mid), "#FFFFFF");
    }

    /// <summary>The land below an edge, or above it, so far.</summary>
    static string Sloping(Downhill brow, P mid, int seed, double deep)
    {
        P[] edge = [.. Along(brow.Edge, 8)];
        // it runs out at both ends
        double Share(int i) => Math.Pow(Swell(2.0 * i / (edge.Length - 1) - 1), 2) * (1 + 0.2 * Wave(i * 0.22, 3 * seed + 1));
        return G.Blob([.. edge.Select(q => q + mid), .. edge.Select((q, i) => q + mid + new P(0.16 * deep, deep) * Share(i)).Reverse()]);
    }

    /// <summary>The snow has a lip there, but for where people go down.</summary>
    string Snowlip(Downhill brow, P mid)
    {
        P[] edge = [.. Along(brow.Edge, 8)];
        double High(int i) => 9 * brow.High * Swell(2.0 * i / (edge.Length - 1) - 1) * Ease((Trails.Min(trail => Distance(edge[i], trail.Way) - trail.Half) - 8) / 60);
        return G.Blob([.. edge.Select((q, i) => q + mid - new P(0, High(i))), .. edge.Select((q, i) => q + mid + new P(0, 0.4 * High(i))).Reverse()]);
    }

    /// <summary>Snow has filled it: a soft hollow is left of it, and beside that a back in the sun.</summary>
    /// <param name="half">How wide it is, as a share of its field.</param>
    static void Furrow(Pic p, Acre land, double deep, double half, int seed, P mid)
    {
        double from = 0.02 + 0.1 * Halton(seed, 2), to = 0.98 - 0.1 * Halton(seed, 3);
        P[] Side(double aside) => [.. Enumerable.Range(0, 25).Select(static i => i / 24.0)
            .Select(t => mid + land.At(from + (to - from) * t, deep + aside * half * Swell(2 * t - 1)))];
        string Band(double near, double far) => G.Blob([.. Side(near), .. Side(far).Reverse()]);
        foreach (double wide in new[] { 1.1, 0.7 }) p.Fill(Band(1.3 - wide, 1.3 + wide), "#FFF6E4", 0.4, solid: false);
        foreach (double wide in new[] { 1.2, 0.8, 0.4 }) p.Fill(Band(-0.7 - wide, -0.7 + wide), Shady, 0.12, solid: false);
    }

    /// <summary>Where the far fields in the north-east end.</summary>
    static readonly P[] Hedged = [new(810, -870), new(960, -890), new(1160, -900), new(1360, -896), new(1560, -880)];

    /// <summary>And where the stubble does in the west: young thorns, planted so close that no sheep comes through.</summary>
    static readonly P[] Thorns = [new(-970, -282), new(-938, -188), new(-906, -94)];

    static void Hedgerow(Pic p, P mid)
    {
        foreach (var (i, at) in Evenly([.. Along(Hedged, 12)], 44).Index())
            p.Fill(G.Ellipse(mid.X + at.X + 18, mid.Y + at.Y + 2, 46, 9), Shady, 0.35, solid: false).Add(Art.Land.Bush(i + 1), mid.X + at.X, mid.Y + at.Y);
    }

    /// <summary>Around the wagon it still looks out of the snow.</summary>
    static void Stubble(Pic p, P mid)
    {
        var (shade, straw) = ("", "");
        for (int i = 0; i < 7 * 26; i++)
        {
            P at = Mown.At(0.3 + 0.7 * (i % 26 + 0.5 * (i / 26 % 2) + 0.4 * Halton(i + 1, 2)) / 26, (i / 26 + 0.5) / 7), far = at - Wagon;
            if (new P((far.X - 160) / 640, far.Y / 220).Length + 0.7 * Halton(i + 1, 5) > 1) continue;
            for (int k = -2; k <= 2; k++)
            {
                string stalk = G.Line(mid + at + new P(5 * k, 4 - Math.Abs(k)), mid + at + new P(8 * k, -16 + 3 * Math.Abs(k)));
                if (k % 2 == 0) straw += stalk;
                else shade += stalk;
            }
        }
        p.Line(shade, "#D6B48C", 5).Line(straw, "#F2DAA8", 5);
    }

    /// <summary>Cabbages are sweetest after the frost. Snow lies between their rows, and on those that nobody has picked.</summary>
    static readonly Acre Cabbages = new([new(950, 2), new(1060, 14), new(1170, 10), new(1280, -8)], [new(966, -300), new(1014, -308), new(1062, -304), new(1108, -290)]);

    void RowsOfCabbages(Pic p, P mid)
    {
        const int rows = 4;
        for (int row = rows - 1; row >= 0; row--)
        {
            double deep = (row + 0.5) / rows, small = 1 - 0.34 * deep;
            P[] Side(double up) => [.. Enumerable.Range(0, 13).Select(i => mid + Cabbages.At(0.02 + 0.08 * i, deep) - new P(0, small * up))];
            p.Line(G.Curve(Side(-12)), "#FFFFFF", 40 * small).Line(G.Curve(Side(-3)), Shady, 44 * small, 0.5).Line(G.Curve(Side(-1)), "#A88478", 38 * small);
            int plants = (int)((Cabbages.At(1, deep) - Cabbages.At(0, deep)).Length / (56 * small));
            for (int i = 0; i < plants; i++)
                Cabbage(p, mid + Cabbages.At((i + 0.5) / plants, deep), small * (1.2 + 0.24 * Halton(row * 10 + i + 1, 3)), Halton(row * 10 + i + 1, 2) > 0.2);
        }
    }

    static void Cabbage(Pic p, P at, double size, bool isSnowy)
    {
        P Q(double x, double up) => at + new P(x, -up) * size;
        string leaves = G.Round(1, Q(-22, 4), Q(-21, 17), Q(-12, 14), Q(0, 22), Q(12, 14), Q(21, 17), Q(22, 4), Q(10, -6), Q(-10, -6)), head = G.Blob(Q(-13, 8), Q(-9, 22), Q(2, 26), Q(12, 19), Q(13, 7), Q(0, 0));
        p.Line(leaves, "#54808C", 3).Fill(leaves, "#5C9C88").Fill(head, "#8CBC80").Shifted(head, -4 * size, -4 * size, "#B8DCA0")
            .Line(G.Curve(Q(0, 1), Q(2, 10), Q(-3, 19)), "#6CA474", 2.4 * size);
        if (isSnowy) p.Fill(G.Blob(Q(-9, 20), Q(0, 30), Q(11, 20), Q(2, 18)), "#FFFFFF");
    }

    /// <summary>While the sun goes down in the west, each back and each step there has a rosy side and a blue one.</summary>
    public static Pic EveningAcres()
    {
        const string rose = "#FFD0B8", blue = "#7C8CF0";
        Pic whole = new(4400, 2360), p = new(whole.W, whole.H);
        P mid = new(whole.W / 2, whole.H / 2);
        var land = Of(1);
        // beside a road they would be holes in it
        foreach (var (at, half, seed) in land.Dunes.Where(static one => one.Half > 120)) land.Drift(p, at + mid, half, Math.Clamp(0.3 - at.X / 3600, 0.3, 0.5), seed, (rose, blue));
        foreach (var (i, brow) in Falling.Index())
        {
            for (int k = 1; k <= 5; k++) p.Fill(Sloping(brow, mid, i, -24.0 * k), rose, 0.14, solid: false);
            for (int k = 1; k <= 6; k++) p.Fill(Sloping(brow, mid, i, 0.16 * k * brow.Deep), blue, 0.06, solid: false);
        }
        // rosy stones would be lost before rosy snow
        foreach (var (i, dyke) in Dykes.Index())
        {
            P[] foot = Foot(dyke, mid);
            p.Line(G.Line([.. foot.Select(static q => q + new P(8, 12))]), blue, 26, 0.4)
                .Fill(G.Poly([.. foot, .. Enumerable.Range(0, foot.Length).Reverse().Select(step => Upon(dyke, foot, step, 1))]), "#5C3C8C", 0.52)
                .Line(Top(dyke, foot, i * Others), "#FFEAE4", 15, 0.9);
        }
        // all else is violet by now, and so would they be
        var cabbages = new Pic(whole.W, whole.H);
        land.RowsOfCabbages(cabbages, mid);
        p.Add(cabbages.Dyed(static colour => Pal.Mix(colour, "#5C48A4", 0.3)), 0, 0, opacity: 0.8);
        return whole.Fading(p, 200);
    }

    /// <summary>By night the moon hints at the snow on walls and on the edge of each step: what is brighter there than all around would need a lamp.</summary>
    public static Pic MoonlitAcres()
    {
        const string moon = "#5470C4", ink = "#18205C";
        Pic whole = new(4400, 2360), p = new(whole.W, whole.H);
        P mid = new(whole.W / 2, whole.H / 2);
        var land = Of(1);
        land.Moonbeams(p, mid, 0.6);
        foreach (var (i, brow) in Falling.Index())
        {
            for (int k = 1; k <= 5; k++) p.Fill(Sloping(brow, mid, i, -22.0 * k), "#7C9CEC", 0.05, solid: false);
            // a wall hides its own
            if (i < Downhills.Length) p.Fill(land.Snowlip(brow, mid), moon, 0.4);
        }
        // with their ink around them, or they would be lost in so much blue
        foreach (var (i, dyke) in Dykes.Index())
        {
            P[] foot = Foot(dyke, mid);
            string top = Top(dyke, foot, i * Others, Post), caps = string.Concat(Piers(dyke, mid).Select(static pier => pier.Cap));
            p.Line(G.Line(foot), ink, 7).Line(top, ink, 28);
            foreach (var (stone, tone) in land.Stones(dyke, foot, i * Others)) p.Fill(stone, Pal.Mix(tone, "#3C3C84", 0.58));
            p.Line(caps, ink, 7).Line(top, "#6C88CC", 19).Line(top, "#8CA4DC", 11, xf: "translate(-1 -3)").Fill(caps, "#8CA4DC");
        }
        return whole.Fading(p, 200);
    }
}
