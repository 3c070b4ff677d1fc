namespace Brindlemoor.Art;

/// <summary>
/// Quarrel stands on one broad terrace. Its castle is in the middle, all that is red to its left and all that is blue to its right, along one street;
/// a carpet leads down the rock, and a paved way from there to the snow that nobody owns.
/// </summary>
public sealed partial class Ground
{
    /// <summary>The edge of the terrace: it comes out towards us, and bends back at both ends.</summary>
    P[] Brow
    {
        get
        {
            int half = (int)(_w / Column / 2) - 3;
            return [.. Enumerable.Range(-half, 2 * half + 1).Select(static i => (double)i * Column).Select(static x =>
                new P(x, 292 + 84 * Ease((Math.Abs(x) - 260) / 700) - 250 * Ease((Math.Abs(x) - 1500) / 1100) + 10 * Wave(x / 210, 3)))];
        }
    }

    /// <summary>
    /// One street runs along the edge from the last red door to the last blue one, past the fire; steps lead down from it in the middle and at both ends.
    /// </summary>
    void Terraced(P[] doors)
    {
        const int street = Busiest, lane = 6, path = 2;
        int fire = Array.FindIndex(_houses, static house => house.Length < 10);
        P west = new(-1304, 250), east = new(1310, 250), foot = new(-16, 470), smithies = Borrowing, truce = new(-12, 930);
        foreach (var (busy, way) in new (int, P[])[]
        {
            (street, [new(-1650, 226), doors[6], west, doors[8]]), (street, [doors[8], new(-984, 252), doors[0]]),
            (street, [doors[0], new(-690, 250), new(-588, 200), new(-516, 128), new(-455, 74), new(-396, 26), new(-330, 40), doors[fire]]),
            (street, [doors[fire], new(330, 112), new(470, 176), new(610, 234), doors[17]]), (street, [doors[17], new(946, 252), doors[13]]),
            (street, [doors[13], east, doors[20]]), (lane, [doors[20], new(1640, 196), new(1860, 70), new(2200, -40)]),
            // down the stairs, and from the way below straight to the little fire in the west and past the kitchen to the smiths in the east
            (lane, [doors[fire], new(0, 300), foot, new(-14, 640), Crossroads]),
            (street, [Crossroads, new(-170, 792), new(-380, 766)]), (street, [Crossroads, new(240, 818), new(500, 834), new(860, 836)]),
            (lane, [new(-660, 770), new(-790, 792), doors[3]]),
            (lane, [west, new(-1304, 600), new(-1262, 730), new(-1190, 812), doors[3]]), (lane, [new(-1190, 812), new(-1240, 814), doors[7]]),
            (lane, [new(860, 836), new(1060, 790), smithies]), (lane, [east, new(1310, 590), new(1270, 690), smithies]),
            (path, [smithies, new(1216, 850), new(1272, 904), doors[26]]), (path, [smithies, new(1160, 860), new(1100, 944), new(1010, 972), doors[24]]),
            (lane, [new(1160, 860), new(1140, 1000), new(1130, 1240), new(1150, 1500), doors[18]]),
            // behind the rows
            (lane, [doors[2], new(-606, -250), new(-572, -110), new(-566, 60), new(-588, 200)]), (path, [doors[19], new(-980, -256), new(-820, -290), doors[2]]),
            (lane, [doors[15], new(900, -264), new(760, -254), new(666, -170), new(626, -30), new(606, 110), new(610, 234)]), (path, [doors[4], new(630, -300), new(706, -212)]),
            // and up the slope
            (lane, [doors[9], new(-960, -720), new(-890, -560), new(-846, -400), doors[2]]), (path, [doors[11], new(-240, -920), new(-620, -930), new(-880, -860), doors[9]]),
            (path, [doors[21], new(-1210, -850), doors[9]]), (path, [doors[23], new(-1560, -860), doors[21]]),
            // below, where one comes from the road
            (lane, [truce, new(-20, 1200), new(-50, 1400), new(-90, 1560), new(-120, 1700)]), (path, [doors[22], new(-120, 1700), doors[14]]), (path, [doors[14], new(340, 1706), doors[16]]),
            (path, [doors[12], new(-520, 1500), new(-430, 1600), doors[22]]), (path, [doors[12], new(-900, 1440), doors[10]]), (path, [doors[10], new(-1340, 1400), doors[25]]),
            (path, [doors[10], new(-1286, 1480), new(-1280, 1640), doors[27]]), (path, [doors[3], new(-950, 1000), new(-936, 1220), new(-900, 1440)]),
        })
        {
            _streets.Add(way);
            _busy = [.. _busy, busy];
        }
    }

    /// <summary>Where the street below the rock crosses the way from the stairs.</summary>
    static readonly P Crossroads = new(-12, 800);

    /// <summary>From there on each smith goes to his own door, through a yard that both have trodden.</summary>
    static readonly P Borrowing = new(1204, 766);

    /// <summary>Spruces frame the village, dark behind its towers and at both sides; within them nothing stands in the way of the eye.</summary>
    static readonly (string Kind, P At)[] Framing =
    [
        ("Spruces0a", new(-130, -640)), ("Spruces0b", new(230, -590)), ("Spruces1a", new(420, -650)), ("Spruces0a", new(900, -640)), ("Spruces1b", new(1250, -610)),
        ("Spruces0b", new(1420, -580)), ("Spruces0a", new(1760, -520)), ("Spruces1a", new(1860, -300)), ("Spruces1b", new(1890, 420)), ("Spruces0b", new(1640, 600)),
        ("Spruces0a", new(-1330, -610)), ("Spruces0b", new(-1680, -560)), ("Spruces1a", new(-1780, -300)), ("Spruces0a", new(-1830, -20)), ("Spruces1b", new(-1870, 190)),
        ("Spruces2a", new(-560, -700)), ("Spruces1b", new(-1880, 470)),
        // past the oldest trees, in the dark front corner, one looks at the bright village
        ("Elders8", new(2010, 1010)), ("Elders9", new(1780, 1166)), ("Elders8", new(2060, 1300)), ("Spruces1a", new(1890, 640)),
        // one stands before each half of the rock, or it would be a wall
        ("Spruce2", new(1128, 572)), ("Spruce", new(-1148, 536)),
        // the road to the east is lost between them, and in a wide window they go on
        ("Spruces0b", new(2180, 50)), ("Spruces1a", new(2090, -190)), ("Spruces0a", new(2130, 300)), ("Spruces1b", new(2080, 560)),
        ("Spruces0b", new(-2080, 330)), ("Spruces1a", new(-2060, -190)), ("Spruces0a", new(-2110, 640)),
    ];

    /// <summary>Snow takes sides too: it is white on the left, with rosy shadows, and blue on the right; palest around the fire, and darker below the rock than above.</summary>
    void Levels(Pic p, P mid)
    {
        if (Cliffs.Length == 0) return;
        P[] brow = [.. Cliffs[0].Select(q => q + mid)];
        string Land(double end, double down = 0) => G.Poly([.. brow.Select(q => q + new P(0, down)), brow[^1] with { Y = end }, brow[0] with { Y = end }]);
        string Sides(string west, string middle, string east, double half) => Defs.Along(mid - new P(half, 0), mid + new P(half, 0), (0, west, 1), (0.5, middle, 1), (1, east, 1));
        p.Fill(Land(0), Sides("#FBF0F0", "#FFFDFB", "#DCE8FD", 1500), 0.9).Fill(Land(_h, Drop), Sides("#F6E8EE", "#FFFAF6", "#CEDDFA", 1100), 0.9);
        Relief(p, mid);
        // far out it lies in the shade of the woods
        p.Fill(G.Rect(0, 0, _w, _h), Defs.Around(mid + new P(0, 60), 2300, 1400, (0.62, "#5F7CCB", 0), (0.86, "#5F7CCB", 0.4), (1, "#5F7CCB", 0.5)), solid: false);
        // in the west that is warm, too
        foreach (double down in new[] { -420.0, 420 })
            p.Fill(G.Ellipse(mid.X - 1950, mid.Y + down, 1150, 900), Defs.Radial((0, "#F0A08C", 0.2), (0.5, "#F0A08C", 0.08), (1, "#F0A08C", 0)), solid: false);
        // and the nearer snow has a breath of its side, too
        foreach (var (x, y, colour, strong) in new[]
            { (-1090.0, -90.0, "#F88C98", 0.16), (1090, -110, "#5E96FF", 0.2), (-1000, 800, "#F49AA8", 0.1), (1000, 760, "#5E96FF", 0.12) })
            p.Fill(G.Ellipse(mid.X + x, mid.Y + y, 760, 470), Defs.Radial((0, colour, strong), (0.5, colour, 0.7 * strong), (1, colour, 0)), solid: false);
        // a wide shade lies below the rock: whoever stands there stands lower
        for (double deep = 226; deep > 60; deep -= 18)
            p.Fill(G.Blob([.. brow.Where(static (_, i) => i % 3 == 0).Select(static q => q + new P(0, Drop * 0.6)),
                .. brow.Where(static (_, i) => i % 3 == 0).Reverse()
                    .Select(q => q + new P(0, Drop * 0.6 + (Drop * 0.4 + deep * (1 + 0.22 * Wave(q.X / 260, deep))) * (1 - Sunk(q.X - mid.X))))]),
                Sided(mid, "#C8A4C0", "#7C9CEC"), 0.075);
        Courts(p, mid);
        Ripples(p, mid);
        Truceland(p, mid);
        Shortcuts(p, mid);
        if (_isByNight) Snowlight(p, mid);
    }

    /// <summary>Where nobody goes the wind has drawn on the snow: a few low crests behind one another, each with its own shade.</summary>
    void Ripples(Pic p, P mid)
    {
        for (int i = 0; i < 560; i++)
        {
            P q = new((Halton(i + 1, 2) - 0.5) * 4400, (Halton(i + 1, 3) - 0.5) * 2600);
            // on the blue snow of the terrace, and on the slope behind it, they would be waves
            if (Wave(q.X / 300, 4) + Wave(q.Y / 170, 1) < -0.1 || q is { X: > 0, Y: < 260 } || !IsOpenSnow(q)) continue;
            for (int k = 0; k < 2; k++)
            {
                P at = q + mid + new P(40 * k - 50 * Chance(2 * i + k + 8100), 22 * k);
                double half = 46 + 60 * Chance(2 * i + k + 8400);
                string Crest(double high, double deep) =>
                    G.Blob(at - new P(half, 0), at + new P(-half * 0.3, -high), at + new P(half * 0.5, -high * 0.8), at + new P(half, 3),
                        at + new P(half * 0.3, deep), at + new P(-half * 0.4, deep * 0.8));
                p.Fill(Crest(6, 15), q.X < 0 ? "#D8C8DC" : "#86A8EC", 0.45).Fill(Crest(8, 1), "#FFFFFF", 0.85);
            }
        }
    }

    /// <summary>Whoever smells dinner doesn't go round by the street: from the fire and from the stairs straight to the kitchen.</summary>
    void Shortcuts(Pic p, P mid)
    {
        string deep = Pal.Mix(_land.Clear, "#5470BE", 0.44);
        foreach (P[] way in new P[][] { [new(118, 596), new(210, 622), new(300, 676), new(380, 700)], [new(-128, 640), new(-210, 636), new(-286, 668)] })
            foreach (var (i, at) in Evenly([.. Along(way, 12).Select(q => q + mid)], 23).Index())
                if (at + new P(4 * Wave(i, 3), i % 2 == 0 ? 8 : -8) is var foot)
                    p.Fill(G.Ellipse(foot.X, foot.Y, 9, 5.4), deep).Fill(G.Ellipse(foot.X + 1, foot.Y + 2.6, 7, 3), "#FFFFFF", 0.6);
    }

    /// <summary>They quarrel about everything but the ground: street, stairs, kitchen and supper share the stones of the square.</summary>
    void Paved(Pic p, P mid)
    {
        var places = PavedPlaces(mid);
        // snow that was swept off lies around what is below the rock, and nothing parts one place from the next
        foreach (var place in places.Where(static place => place.IsSwept)) p.Fill(place.Shape(28, 12), Pal.Mix(_land.Clear, Shaded, 0.7), 0.8);
        foreach (var place in places.Where(static place => place.IsSwept)) p.Fill(place.Shape(20, 2), "#FFFFFF");
        if (_isByNight) StalllitSnow(p, mid);
        foreach (var place in places) p.Fill(place.Shape(4, 7), Pal.Mix(Flagging.Shade, Flagging.Deep, 0.6));
        foreach (var place in places) p.Fill(place.Shape(0, 5), Pal.Mix(Flagging.Shade, Flagging.Base, 0.35));
        foreach (var place in places) p.Clipped(Slabs(mid, place.Near, place.Reach), 0, 0, place.Shape(-2, 4));
    }

    /// <param name="Shape">Its outline, so much wider and so much farther down.</param>
    /// <param name="Near">Its stones lie so many rows around these points.</param>
    readonly record struct PavedPlace(Func<double, double, string> Shape, P[] Near, int Reach, bool IsSwept = true);

    PavedPlace[] PavedPlaces(P mid)
    {
        PavedPlace Round(P at, double wide, double deep, int reach) =>
            new((more, down) => G.Ellipse(mid.X + at.X, mid.Y + at.Y + down, wide + more, deep + 0.7 * more), [at], reach);
        PavedPlace Way(P[] way, Func<P, double> half, double seed, bool isSwept) => new((more, down) => Strip([.. way.Select(q => q + mid)],
            (q, far) => (half(q - mid) + more) * (1 + 0.03 * Wave(far / 62, seed)), new(0, down)), [.. Along(way, 6)], 4, isSwept);
        return [.. Trails.Where(static trail => trail.Half >= Pavement).Select(trail => Way(trail.Way, q => Width(trail, q), trail.Seed, trail.Way[0].Y > 500)),
            Way(Parting, Strolled, 8, true), Round(Hearthside, Gathered, GatheredDeep, 8), Round(Crossroads, 216, 84, 8),
            Round(Truce, 168, 94, 7), Round(Queue, 186, 56, 7)];
    }

    /// <summary>From 0 where no light falls on the street to 1 below a lamp or beside a fire: one walks home from one to the next.</summary>
    double Litness(P q) => Warmths.Max(light => Math.Exp(-Math.Pow(new P(q.X - light.At.X, 1.7 * (q.Y - light.At.Y)).Length / light.Far, 2)));

    (P At, double Far)[] Warmths => _warmths ??= [.. Corners.Where(static one => one.Kind is "Lamp" or "FieldLamp").Select(static one => (one.At, 150.0)),
        (default, 420), (Hearthside, 190), (Truce, 180), (Queue + new P(20, -30), 170), .. _homes.Select(static home => (home + new P(0, 96), 130.0))];
    (P At, double Far)[]? _warmths;

    /// <summary>They lie in rows as the houses stand, no two alike, and go on from one place into the next.</summary>
    Pic Slabs(P mid, P[] near, int reach)
    {
        const double wide = 52, gap = 0.03;
        P along = Iso.At(wide, 0, 0), across = Iso.At(0, wide, 0);
        double turn = along.X * across.Y - along.Y * across.X;
        double Row(int j) => j + 0.34 * Chance(j * 13 + 2900);
        double Joint(int i, int j) => i + 0.5 * (j & 1) + 0.56 * Chance(i * 17 + j * 29 + 3100);
        var stones = new Pic { Shines = _isByNight };
        foreach (var (i, j) in near.SelectMany(q => from i in Enumerable.Range(-reach, 2 * reach + 1) from j in Enumerable.Range(-reach, 2 * reach + 1)
            select ((int)Math.Floor((q.X * across.Y - q.Y * across.X) / turn) + i, (int)Math.Floor((along.X * q.Y - along.Y * q.X) / turn) + j)).Distinct())
        {
            P On(double u, double v) => along * u + across * v + mid;
            P middle = along * (i + 0.5) + across * (j + 0.5);
            string slab = G.Round(0.16, On(Joint(i, j) + gap, Row(j) + gap), On(Joint(i + 1, j) - gap, Row(j) + gap), On(Joint(i + 1, j) - gap, Row(j + 1) - gap),
                On(Joint(i, j) + gap, Row(j + 1) - gap));
            double pale = Chance(i * 31 + j * 7 + 2400);
            // by night each has its own share of the lamps, and the joints have none
            stones.Fill(slab, _isByNight && Litness(middle) is var lit ? Pal.Mix("#000000", Pal.Mix(Flagging.Base, "#FFA04C", 0.4 + 0.4 * lit), 0.18 + 0.08 * pale + 0.3 * lit)
                : Pal.Mix(Flagging.Base, Flagging.Light, 0.2 + 0.6 * pale));
        }
        return stones;
    }

    /// <summary>From the lowest step to the place where both sides meet.</summary>
    P[] Parting => _parting ??= [.. Enumerable.Range(0, 9).Select(i => i / 8.0)
        .Select(t => P.Mix(new(0, Edge(Cliffs[0], 0) + Sill + Rise), Truce, t) + new P(11 * Math.Sin(Math.Tau * t), 0))];
    P[]? _parting;

    /// <summary>Half its width there: as broad as the stairs where it begins, and a little more where the street crosses it.</summary>
    double Strolled(P q) => 104 + 62 * (1 - Ease((q.Y - Parting[0].Y) / 130));

    /// <summary>Between the kitchen's door and the street.</summary>
    static readonly P Queue = new(510, 768);

    /// <summary>So many people use a street that is paved, and half the width of one.</summary>
    const int Busiest = 20;
    const double Pavement = 44;

    /// <summary>As warm as the square before the fire, and between the snow and the houses in how dark it is.</summary>
    static readonly Tone Flagging = new("#F3DECB", "#E4C5B0", "#BF9D9A", "#7E6478");

    /// <summary>Where the children of both sides meet: straight down from the fire.</summary>
    static readonly P SnowWar = new(-12, 958);

    /// <summary>With these each side wakes the other.</summary>
    static readonly P Bell = new(-1500, -330), Horn = new(1500, -380);

    /// <summary>Only where their children fight nobody has dyed the snow.</summary>
    void Truceland(Pic p, P mid)
    {
        foreach (var (more, strong) in new[] { (36.0, 0.4), (0, 0.5) }) p.Fill(Rough(SnowWar + mid + new P(0, 10), 440 + more, 120 + more / 2, 5, 0.06), "#FFFFFF", strong);
        // as large as the game shows them
        foreach (var (at, wide) in Art.Land.FortDrifts(1.2))
            if (at + SnowWar + mid is var q)
                p.Fill(Rough(q + new P(5, 8), wide * 1.1, wide * 0.46, wide, 0.07), Pal.Mix(_land.Clear, Shaded, 0.6))
                    .Fill(Rough(q + new P(0, 3), wide, wide * 0.42, wide, 0.07), "#FFFFFF");
    }
}
