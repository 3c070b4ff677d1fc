namespace Brindlemoor.Art;

/// <summary>Kindle lies on one broad step of the hillside, out of the wind: behind it rock rises to the woods, and before it the land falls away to them.</summary>
public sealed partial class Ground
{
    /// <summary>The upper edges of the banks, from west to east: two behind the village, with the road between them, and the one on which it ends.</summary>
    static readonly P[][] Rims =
    [
        [new(-2150, -190), new(-1980, -200), new(-1800, -222), new(-1660, -290), new(-1560, -390), new(-1440, -456), new(-1290, -470), new(-1160, -500), new(-1060, -570),
            new(-970, -650), new(-890, -736), new(-790, -800), new(-690, -838), new(-540, -850), new(-400, -842), new(-260, -850), new(-130, -836)],
        [new(104, -836), new(230, -850), new(360, -842), new(500, -850), new(640, -822), new(790, -838), new(930, -800), new(1070, -776), new(1180, -700),
            new(1270, -580), new(1370, -480), new(1490, -430), new(1610, -400), new(1710, -320), new(1790, -210), new(1910, -150), new(2150, -130)],
        [new(-2150, 250), new(-1960, 270), new(-1780, 310), new(-1630, 380), new(-1530, 480), new(-1450, 600), new(-1340, 690),
            new(-1190, 750), new(-1000, 790), new(-760, 820), new(-500, 850), new(-240, 890), new(20, 926), new(300, 946), new(600, 944), new(880, 908),
            new(1110, 846), new(1290, 770), new(1430, 684), new(1560, 606),
            new(1700, 520), new(1860, 470), new(2150, 440)],
    ];

    /// <summary>Nobody climbs them. Before the village one goes down where the sledges do, and not all round the land.</summary>
    IEnumerable<P[]> Steep => from bank in Slopes from part in bank == Slopes[^1] ? Parted(bank) : [bank] from down in new[] { 0.2, 0.9 }
        select part.Where((one, i) => one.Up > 0.4 && i % 8 == 0).Select(one => P.Mix(one.Top, one.Foot, down)).ToArray();

    /// <summary>Without the places where snow has filled it.</summary>
    static IEnumerable<Slope[]> Parted(Slope[] bank)
    {
        for (int from = 0, to; from < bank.Length; from = to + 1)
        {
            to = from;
            while (to < bank.Length && bank[to].Up > 0.4) to++;
            if (to - from > 8) yield return bank[from..to];
        }
    }

    /// <summary>Nobody would be seen in the furnace's steam: people go round it.</summary>
    P[][] Steam => _map == 0 ? [[new(250, -650), new(256, -480), new(246, -330), new(232, -190)]] : [];

    /// <summary>From one bank to the next, so that the snow on each has its own waves.</summary>
    const int Seeds = 50;

    void Hollow(Pic p, P mid)
    {
        if (Slopes.Length == 0) return;
        Pic land = new(p.W, p.H);
        Shadows(land, mid);
        Shelved(land, mid, Shelves);
        foreach (var (i, bank) in Slopes.Index()) Bank(land, Moved(bank, mid), i * Seeds);
        Sunbeams(land, mid);
        Heaped(land, mid);
        Runs(land, mid);
        foreach (var (i, (x, y, half)) in Sculpted.Index()) Dune(land, mid + new P(x, y), half, 0.24 * half, 0.8, i + 60, "#FFFFFF", Lee);
        foreach (var way in Paws) Tracked(land, [.. Along(way, 12).Select(q => q + mid)]);
        // its rock runs on into the woods, where nobody sees it end
        p.Fading(land, 400);
    }

    static Slope[] Moved(Slope[] bank, P mid) => [.. bank.Select(one => one with { Top = one.Top + mid, Foot = one.Foot + mid })];

    /// <summary>The light of the hour on the rock all around: firelight would be brown there, far from any lamp. None of it lies on the snow that covers rock.</summary>
    void Rocks(Pic p, P mid, double strength)
    {
        Pic lit = new(p.W, p.H);
        foreach (var (i, slopes) in Slopes.Index())
        {
            Slope[] bank = Moved(slopes, mid);
            string bare = Bare(bank, i * Seeds);
            foreach (var side in bank.Where(static one => one.Up > 0.7).GroupBy(static one => (one.Block, one.IsSunny)))
            {
                string face = G.Poly([.. side.Select(static one => one.Top), .. side.Reverse().Select(static one => one.Foot)]);
                if (side.Key.IsSunny) lit.Inside(bare, face, "#8CB0F8", 0.3 * strength);
                else lit.Inside(bare, face, "#2C2880", 0.6 * strength);
                // one thin line would be a wire
                foreach (var (wide, up, strong) in new[] { (46.0, 30.0, 0.24), (28, 20, 0.3), (14, 13, 0.5), (6, 9, 0.6) })
                    lit.Line(G.Curve([.. side.Select(one => one.Top - new P(0, up))]), "#C8DCFF", wide, strength * strong * (side.Key.IsSunny ? 1 : 0.6));
            }
        }
        p.Behind(lit, string.Concat(Heaps.Select(one => Heap(one.At + mid, one.Half, one.High))));
    }

    /// <summary>By night the moon is seen on the backs of drifts.</summary>
    void Moonlit(Pic p, P mid, double strength)
    {
        foreach (var (at, half, seed) in Backs)
        {
            double high = half * 0.28;
            var (crest, beside) = Piled(at + mid, half, high, seed);
            void Side(double deep, double aside, string colour, double strong) =>
                p.Inside(beside(deep * high, aside), G.Ellipse(at.X + mid.X, at.Y + mid.Y - 0.8 * high, 0.9 * half, 2.2 * high),
                    Defs.Radial((0, colour, strong * strength), (0.5, colour, 0.7 * strong * strength), (1, colour, 0)));
            Side(-3.6, -60, "#8CB4FF", 0.7);
            Side(2.4, 70, "#101C6C", 0.5);
            p.Fill(G.Blob([.. crest, .. crest.Reverse().Select((q, i) => q + new P(0, 11 * Math.Sin(Math.PI * i / (crest.Length - 1))))]), "#D4E4FF", 0.4 * strength);
        }
    }

    /// <summary>The sun lies on the village. What is lower lies in the blue shade of its edge, and what is higher in that of the woods.</summary>
    void Shadows(Pic p, P mid)
    {
        P[] Edge(Slope[] bank, double down) => [.. bank.Where((_, i) => i % 6 == 0).Select(one => P.Mix(one.Top, one.Foot, down) + mid)];
        P[] behind = [.. Edge(Slopes[0], 0), .. Edge(Slopes[1], 0)], before = Edge(Slopes[^1], 1);
        string shade = Pal.Mix(_land.Clear, "#4C74CC", 0.5);
        Pic dark = new(_w, _h);
        dark.Fill(G.Poly([.. before, new(_w, before[^1].Y), new(_w, _h), new(0, _h), new(0, before[0].Y)]),
            Defs.Around(mid + new P(0, 200), 2000, 1300, (0, shade, 0.9), (0.6, shade, 0.75), (1, shade, 0.6)), solid: false);
        dark.Fill(G.Poly([.. behind, new(_w, behind[^1].Y), new(_w, 0), new(0, 0), new(0, behind[0].Y)]), shade, 0.5);
        // the tall woods in the west keep the morning's cold on the snow before them
        dark.Fill(G.Ellipse(mid.X - 720, mid.Y - 290, 620, 330), Defs.Radial((0, "#B4CCF2", 0.6), (0.5, "#B4CCF2", 0.46), (1, "#B4CCF2", 0)), solid: false);
        p.Fading(dark, 200, Margin / 2);
    }

    /// <summary>Where the sun finds its way between the trees.</summary>
    static readonly (P At, double Half)[] Openings =
    [
        (new(1420, -520), 150), (new(1750, -830), 160), (new(1850, -730), 130), (new(1640, -440), 100), (new(-1290, -590), 130), (new(-1520, -480), 130),
        (new(-1450, -790), 130), (new(1660, 890), 120), (new(1790, 680), 120), (new(-1640, 760), 130),
    ];

    void Sunbeams(Pic p, P mid)
    {
        foreach (var (at, half) in Openings)
            foreach (double far in new[] { 1, 0.8, 0.56 }) p.Fill(Rough(at + mid, half * far, 0.32 * half * far, half, 0.09), "#F4F6FF", 0.4);
    }

    /// <summary>Low drifts with a sharp crest, where nobody goes.</summary>
    static readonly (double X, double Y, double Half)[] Sculpted =
        [(-1130, -170, 100), (-1030, -130, 54), (1190, -240, 70), (-250, 800, 120), (-1290, 590, 110), (-1200, 626, 60)];

    /// <summary>Hares go from one wood to the next, and have danced around each other; the fox was there later.</summary>
    static readonly P[][] Paws =
    [
        [new(1880, 330), new(1790, 372), new(1700, 404), new(1620, 410), new(1530, 420), new(1460, 390), new(1390, 330), new(1300, 300)],
        [new(1560, 440), new(1610, 476), new(1680, 470), new(1710, 430), new(1670, 398)],
        [new(-1980, 330), new(-1860, 300), new(-1770, 262), new(-1660, 262), new(-1560, 300), new(-1430, 320), new(-1330, 380)],
        [new(1560, 60), new(1640, 80), new(1720, 70), new(1800, 100), new(1920, 90)],
    ];

    /// <summary>Logs go down to the sawmill by themselves, and sledges to the woods: both have worn their way into the snow.</summary>
    void Runs(Pic p, P mid)
    {
        foreach (var (apart, wide, run) in new (double, double, P[])[]
        {
            (15, 5, [new(-830, -770), new(-760, -690), new(-680, -630), new(-600, -594), new(-520, -572)]),
            (10, 4, [new(-92, 722), new(-104, 800), new(-112, 880), new(-140, 980), new(-220, 1090), new(-350, 1200), new(-520, 1290)]),
        })
        {
            P[] way = [.. Along(run, 10).Select(q => q + mid)];
            foreach (var (down, colour, more) in new[] { (-3.0, Pal.Mix(_land.Clear, "#5470BE", 0.5), 4.0), (2, "#FFFFFF", 0) })
                foreach (int side in new[] { -1, 1 }) p.Line(G.Curve([.. way.Select(q => q + new P(side * apart, -0.4 * side * apart + down))]), colour, wide + more, 0.8);
        }
    }

    /// <summary>The woods stand on the banks as a few dark masses behind a row of single trees, and in the glades between them the land goes on.</summary>
    static readonly (string Kind, P At)[] Masses =
    [
        ("Elders2", new(-1140, -620)), ("Elders1", new(-1704, -396)), ("Elders0", new(-1880, -280)), ("Elders3", new(-1500, -760)),
        ("Elders3", new(-1820, -640)), ("Elders3", new(-1190, -880)),
        ("Elders6", new(1310, -660)), ("Elders4", new(1530, -500)), ("Elders5", new(1790, -360)), ("Elders4", new(2010, -220)),
        ("Elders7", new(1700, -830)), ("Elders3", new(2030, -640)),
        ("Elders8", new(1990, 760)), ("Elders9", new(1690, 930)), ("Elders8", new(1900, 1080)),
        ("Elders8", new(-2000, 720)), ("Elders9", new(-1700, 810)), ("Elders8", new(-1880, 960)),
        ("Firs2b", new(-1080, -600)), ("Firs1a", new(-1230, -524)), ("Firs2a", new(-1470, -470)), ("Firs1a", new(-1640, -356)), ("Firs0b", new(-1840, -262)),
        ("Firs2b", new(900, -846)), ("Firs2b", new(1254, -640)), ("Firs1b", new(1610, -424)),
        ("Firs1b", new(1872, -40)), ("Firs0b", new(1690, -84)),
        ("Firs0b", new(1340, 1080)), ("Firs1a", new(1580, 1130)), ("Firs0b", new(1830, 1180)), ("Firs1a", new(-1380, 880)), ("Firs0b", new(-1620, 960)), ("Firs0a", new(-1880, 980)),
        ("Deer", new(1752, 10)), ("Reeds", new(852, 806)), ("Reeds", new(818, 838)),
    ];

    /// <summary>On both sides of the road, from the woods to the fire.</summary>
    static IEnumerable<(string Kind, P At)> Avenue =>
        from place in new (double Y, double Half)[] { (-962, 78) } from side in new[] { -1, 1 } select ("Torch4", new P(-10 + side * place.Half, place.Y));

    /// <summary>Where the hollow and its rim are seen, they leave no room for single trees.</summary>
    bool InHollow(P q) => _map == 0 && q.Y is > -1000 and < 1250 && Math.Abs(q.X) > 900;
}
