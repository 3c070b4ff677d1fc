namespace Brindlemoor.Art;

/// <summary>Haymoor's land: the meadow around its fire, mown round and round, stubble in the snow before the village, and behind it the wheat that nobody got round to.</summary>
public sealed partial class Ground
{
    /// <summary>Whoever mows begins at the fire and walks around it until the grass ends: from afar one sees his rounds. All around it the snow ends in a lip.</summary>
    Pic Swaths(bool isRim = false)
    {
        const double rx = 600, ry = 400;
        var p = new Pic(2.7 * rx, 2.6 * ry);
        P mid = new(p.W / 2, p.H / 2);
        P At(double turn, double far) => mid + new P(Math.Cos(turn) * rx * far, Math.Sin(turn) * ry * far);
        // it ends before the sheep's fence
        double Reach(double turn) => 0.92 + 0.04 * Math.Sin(2 * turn + 2) + 0.03 * Math.Sin(3 * turn + 2) + 1.5 * Bays(turn) - 0.09 * Math.Exp(-Math.Pow((turn - 2.55) / 0.32, 2));
        // where it melts, snow draws back in bows
        double Bow(double turn) => 0.04 * Math.Abs(Math.Sin(8 * turn + 0.9 * Math.Sin(3 * turn)));
        string Ring(double more, double far = 1) => G.Blob([.. Enumerable.Range(0, 160).Select(i => Math.Tau * i / 160).Select(turn => At(turn, (Reach(turn) + Bow(turn)) * far) + new P(Math.Cos(turn), Math.Sin(turn) * 0.7) * more)]);
        // the nearer to the fire, the rounder
        double Round(double turn, double far) => far * (0.92 + (Reach(turn) - 0.92) * far * far);
        if (isRim) return p.Fill(Ring(12), Lip).Fill(Ring(0), Thawed);
        var grass = new Pic().Fill(G.Rect(0, 0, p.W, p.H), "#7CBA5E");
        const int rounds = 7;
        for (int i = 0; i < rounds; i++)
        {
            // as a mower sways, so do his rounds
            double far = 0.975 - 0.09 * i, warm = i / (rounds - 1.0);
            grass.Fill(G.Blob([.. Enumerable.Range(0, 72).Select(k => Math.Tau * k / 72).Select(turn => At(turn, Round(turn, far)))]), Pal.Mix(i % 2 == 0 ? "#86C062" : "#90C868", i % 2 == 0 ? "#A2D068" : "#AED870", warm));
        }
        // the cut edge of the snow throws its shade on it
        p.Clipped(new Pic().Clipped(grass, 0, 0, Ring(-5)), 4, 12, Ring(0));
        Aftermath(p, At, Round);
        // short strokes of the scythe along them
        var (dark, pale) = ("", "");
        for (int i = 0; i < 70; i++)
        {
            int round = i % rounds;
            double turn = 2.4 * i, far = 0.905 - 0.09 * round, length = 0.05 + 0.05 * Chance(i + 3600);
            string stroke = G.Curve([.. Enumerable.Range(0, 4).Select(k => At(turn + length * k / 3, Round(turn + length * k / 3, far)))]);
            if (i % 3 == 0) pale += stroke;
            else dark += stroke;
        }
        p.Line(dark, "#6BA552", 4, 0.55).Line(pale, "#C6E48C", 4, 0.6);
        // the scythe has gone round what will flower
        foreach (var (i, at) in new[] { new P(-0.6, -0.42), new P(-0.3, 0.66) }.Index())
            for (int k = 0; k < 6; k++)
                Tuft(p, mid + new P(at.X * rx + 34 * Math.Cos(2.4 * k) * Math.Sqrt(k), at.Y * ry + 15 * Math.Sin(2.4 * k) * Math.Sqrt(k)), 0.7 + 0.4 * Chance(i * 9 + k + 3700), k % 2 == 0 ? "#5FA84C" : "#4A9448");
        // behind the furnace it is dark, so that copper and gold stand out
        p.Fill(G.Ellipse(mid.X, mid.Y - 160, 320, 170), Defs.Radial((0, "#3C8A4A", 0.5), (0.5, "#3C8A4A", 0.36), (1, "#3C8A4A", 0)), solid: false);
        return p;
    }

    /// <summary>Towards the woods the meadow was barley, and shines in its rounds still.</summary>
    void Aftermath(Pic p, Func<double, double, P> at, Func<double, double, double> round)
    {
        for (int i = 0; i < 6; i++)
        {
            double far = 0.86 - 0.09 * i, from = 3.42 + 0.09 * Chance(i + 5600), to = 4.14 + 0.05 * i - 0.1 * Chance(i + 5700);
            P[] Edge(double far) => [.. Enumerable.Range(0, 25).Select(k => from + (to - from) * k / 24).Select(turn => at(turn, round(turn, far)))];
            p.Fill(G.Round(0.5, [.. Edge(far), .. Edge(far - 0.084).Reverse()]), i % 2 == 0 ? "#CBDD7C" : "#BCD670");
        }
    }

    /// <summary>A field lies along the village: its edge towards the fire, and the other one, both from the left on.</summary>
    sealed record Acre(P[] Near, P[] Far)
    {
        readonly P[] _near = [.. Along(Near, Fine)], _far = [.. Along(Far, Fine)];
        const int Fine = 12;

        static P On(P[] line, double along)
        {
            double at = Math.Clamp(along, 0, 1) * (line.Length - 1);
            int i = Math.Min((int)at, line.Length - 2);
            return P.Mix(line[i], line[i + 1], at - i);
        }

        /// <summary>From 0 at its left end to 1, and from 0 at its near edge to 1.</summary>
        public P At(double along, double deep) => P.Mix(On(_near, along), On(_far, along), deep);

        public P[] Corners { get; } = [.. Near, .. Far.Reverse()];

        /// <summary>All of it, so many pixels larger: its corners are round, and snow has come in over its edge in wide lobes.</summary>
        public string Earth(P mid, double more, double seed)
        {
            static double Corner(double t) => Math.Sign(t) * Math.Pow(Math.Abs(t), 0.6);
            P heart = At(0.5, 0.5);
            return G.Blob([.. Enumerable.Range(0, 90).Select(i => Math.Tau * i / 90).Select(turn => (Turn: turn, In: 1 - 0.07 * Math.Abs(Wave(turn * 3, seed)))).Select(q => At(0.5 + 0.5 * q.In * Corner(Math.Cos(q.Turn)), 0.5 + 0.5 * q.In * Corner(Math.Sin(q.Turn)))).Select(q => mid + q + (q - heart) * (more / (q - heart).Length))]);
        }
    }

    /// <summary>Before the village it is mown, behind it the wheat still stands.</summary>
    static readonly Acre Mown = new([new(-470, 880), new(-250, 858), new(0, 850), new(300, 852), new(600, 852), new(880, 836), new(1130, 796), new(1380, 740)], [new(-580, 1090), new(-290, 1124), new(0, 1134), new(320, 1144), new(660, 1138), new(970, 1100), new(1280, 1060), new(1560, 960)]);

    /// <summary>The last load stands in the mown one, and a lamp among the last sheaves.</summary>
    static readonly P Wagon = new(642, 922), Sheaves = new(1180, 740);

    static readonly Acre Wheat = new([new(-660, -672), new(-520, -632), new(-340, -618), new(-100, -614), new(160, -618), new(400, -632), new(570, -672)], [new(-760, -822), new(-580, -850), new(-370, -866), new(-150, -874), new(90, -884), new(350, -896), new(640, -880)]);

    /// <summary>So close to each other that nobody walks between them. Who stood in the stubble before it would stand on the weathercock.</summary>
    IEnumerable<P[]> Untrodden => _map != 1 ? [] : [.. from deep in new[] { 0, 0.34, 0.67, 1 } select Enumerable.Range(0, 9).Select(i => Wheat.At(i / 8.0, deep)).ToArray(), .. from y in new[] { -560, -520, -480 } select new P[] { new(-80, y), new(10, y), new(100, y) }];

    /// <summary>Whether a place lies in one of them, or so near.</summary>
    bool InAcre(P q, double room) => _map == 1 && new[] { Mown, Wheat }.Select(static acre => acre.Corners).Any(corners => corners.Select((a, i) => (A: a, B: corners[(i + 1) % corners.Length])).ToArray() is var sides
        && (sides.Count(side => side.A.Y > q.Y != side.B.Y > q.Y && q.X < side.A.X + (q.Y - side.A.Y) * (side.B.X - side.A.X) / (side.B.Y - side.A.Y)) % 2 == 1 || room > 0 && sides.Any(side => Distance(q, side.A, side.B) < room)));

    void Fields(Pic p, P mid)
    {
        if (_map != 1) return;
        Ridges(p, mid);
        Stubble(p, mid);
    }

    /// <summary>Rows that lead towards the fire.</summary>
    const int Furrows = 27, Clumps = 22;

    /// <summary>Whoever mows a long field sways a little.</summary>
    static P Furrow(double row, double deep)
    {
        P at = Mown.At((row + 0.5) / Furrows, deep);
        return at + new P((180 - at.X) * 0.34 * (1 - deep) + 9 * Math.Sin(2.6 * deep + 0.5 * row), 0);
    }

    /// <summary>What the scythe has left, row by row. Towards the edge there is less and less of it, and here and there a drift has covered it.</summary>
    IEnumerable<(P At, double Size, int Seed)> Tufts(P mid)
    {
        for (int row = 0; row < Furrows; row++)
            for (int i = 0; i < Clumps; i++)
            {
                int seed = 3 + row * 97 + i;
                double deep = (i + 0.7 * Chance(seed + 4500)) / Clumps, aside = Math.Min(row + 0.5, Furrows - row - 0.5) / 4, inside = Math.Min(1, Math.Min(aside, Math.Min(deep, 1 - deep) * 5));
                if (inside + 0.5 * Chance(seed + 4600) > 0.55 && Wave(row * 0.5 + deep, 2) + Wave(deep * 3, row) > -0.55) yield return (mid + Furrow(row, deep), (0.5 + 0.3 * deep + 0.1 * Chance(seed + 4700)) * (0.7 + 0.3 * inside), seed);
            }
    }

    /// <summary>Stalks of all lengths that fall apart at the top, and those of them that the light finds.</summary>
    (string All, string Sunny) Stalks(P mid)
    {
        var (all, sunny) = ("", "");
        foreach (var (foot, size, seed) in Tufts(mid))
        {
            double lean = 5 * (Chance(seed + 5200) - 0.5);
            string Stalk(double x, double up, double half) => G.Poly(foot + new P(x * 0.7 - half, 3) * size, foot + new P(x * 1.3 + lean - half * 0.6, -up) * size, foot + new P(x * 1.3 + lean + half * 0.6, -up) * size, foot + new P(x * 0.7 + half, 3) * size);
            double Up(int i) => 17 + 12 * Chance(seed * 5 + i + 5300);
            all += Stalk(-12, Up(0) - 3, 4) + Stalk(4, Up(2) + 3, 4.4) + Stalk(13, Up(3) - 4, 4);
            sunny += Stalk(-4, Up(1) + 3, 4.2);
        }
        return (all, sunny);
    }

    /// <summary>It lies along the rows in the snow.</summary>
    static string Straw(P mid) => string.Concat(Enumerable.Range(0, Furrows).Select(row => G.Blob([.. Enumerable.Range(0, 9).Select(i => mid + Furrow(row, i / 8.0) - new P(6 + 1.6 * i, 0)), .. Enumerable.Range(0, 9).Reverse().Select(i => mid + Furrow(row, i / 8.0) + new P(6 + 1.6 * i, 0))])));

    /// <summary>No line parts the field from the land.</summary>
    void Stubble(Pic p, P mid)
    {
        for (int i = 0; i < 8; i++) p.Fill(Mown.Earth(mid, 60 - 30 * i, 3), Pal.Mix(Shorn.Light, "#FFFDF8", 0.6), 0.15);
        // the farther from the wagon, the more snow has come since
        string Drifted(string straw, double strength) => Defs.Around(mid + Wagon - new P(60, -20), 1240, 340, (0, straw, strength), (0.6, straw, 0.85 * strength), (1, straw, 0));
        p.Fill(Straw(mid), Drifted(Pal.Mix(Shorn.Light, Shorn.Base, 0.6), 0.8), solid: false);
        var (all, sunny) = Stalks(mid);
        p.Fill(all, Drifted(Pal.Mix(Shorn.Base, Shorn.Shade, 0.5), 1), solid: false).Fill(sunny, Drifted(Shorn.Light, 1), solid: false);
    }

    static double Scattered(int i) => Halton(i + 1, 2);

    /// <summary>It was sown in so many beds. Somebody has begun to mow one, and gone home so deep in it.</summary>
    const int Beds = 16, Begun = 8;
    const double Evening = 0.82;

    /// <summary>The mown lane parts it in two: from which bed to which, and the lowest place of its foot.</summary>
    readonly record struct Crop(int From, int To, P At)
    {
        /// <summary>It begins behind its wall, and the farther up the slope, the closer lie its beds.</summary>
        public P On(double along, double deep) => Wheat.At(0.5 + (along - 0.5) * (1 - 0.12 * deep), 0.16 + 0.84 * deep) - At;

        public bool HasLane => To == Begun + 1;
    }
    static readonly Crop[] Crops = [new(0, Begun + 1, new(-340, -600)), new(Begun + 1, Beds, new(330, -600))];

    internal static IEnumerable<(string Name, Func<Pic> Make)> Ripe => Crops.Select(static (half, i) => ($"Wheat{i}", (Func<Pic>)(() => Grown(half, static (_, deep) => Pal.Mix(Ripened, Misty, deep), "#FFFFFF"))));

    /// <summary>By night it is blue, and gold only towards the fire and where somebody has left a lamp.</summary>
    internal static IEnumerable<(string Name, Func<Pic> Make)> RipeByNight => Crops.Select(static (half, i) => ($"Wheat{i}", (Func<Pic>)(() => Grown(half, static (along, deep) => Pal.Mix(Pal.Mix(Dusky, Moonlit, deep), Lanternlit, Shone(along, deep)), "#A8B4EC"))));

    static double Shone(double along, double deep) =>
        new (double At, double Wide, double Strong)[] { (0.13, 0.09, 1), (0.46, 0.09, 1), (0.56, 0.3, 0.6) }.Max(lamp => lamp.Strong * Math.Exp(-Math.Pow((along - lamp.At) / lamp.Wide, 2) - Math.Pow(deep / 0.5, 2)));

    /// <summary>Row behind row up a slope, each of them smaller and paler than the one before it.</summary>
    static Pic Grown(Crop half, Func<double, double, Tone> gold, string snow)
    {
        const int rows = 13;
        var p = new Pic();
        if (half.HasLane) Lane(p, half, gold((Begun + 0.5) / Beds, 0.2), snow);
        for (int row = rows - 1; row >= 0; row--)
        {
            double far = row / (rows - 1.0), deep = far * (1.36 - 0.36 * far);
            Row(p, half, row, deep, gold);
            // what he has bound stands behind him, ever smaller
            if (half.HasLane && row is 1 or 5 or 9) Bound(p, half.On((Begun + (row == 5 ? 0.64 : 0.38)) / Beds, deep), 0.8 - 0.5 * deep, gold((double)Begun / Beds, 0), snow);
        }
        return p;
    }

    /// <summary>How much of it the wind and the birds have left at its ends and at its back: nobody has sown along a line.</summary>
    static double Left(double along, double deep) => Math.Min(Math.Min(along, 1 - along) + 0.024 * Wave(deep * 9, along < 0.5 ? 1 : 4), 0.5 * (1 - deep) + 0.08 + 0.06 * Wave(along * 17, 2));

    /// <summary>Where he has been it has snowed on the stubble.</summary>
    static void Lane(Pic p, Crop half, Tone straw, string snow)
    {
        P[] Side(double aside) => [.. Enumerable.Range(0, 7).Select(i => half.On((Begun + aside) / Beds, (Evening + 0.05) * i / 6))];
        p.Fill(G.Poly([.. Side(-0.2), .. Side(1.2).Reverse()]), Pal.Mix(straw.Shade, snow, 0.6));
        string stubble = "";
        for (int i = 0; i < 50; i++)
            if (half.On((Begun + 0.1 + 0.2 * (i % 5)) / Beds, 0.02 + 0.08 * (i / 5)) is var foot) stubble += G.Line(foot, foot + new P(4 * Scattered(i + 9) - 2, -5 - 5 * Scattered(i + 3)));
        p.Line(stubble, straw.Shade, 3.4, 0.8);
    }

    /// <summary>Three sheaves that hold each other up, below a little snow.</summary>
    static void Bound(Pic p, P at, double size, Tone straw, string snow)
    {
        var sheaves = new Pic();
        foreach (var (x, y, lean) in new[] { (-17.0, -4.0, 9.0), (18, -4, -10), (0, 4, 0) }) sheaves.Add(Sheaf(x > 0 ? straw with { Base = Pal.Mix(straw.Base, straw.Shade, 0.7) } : straw), x, y, lean);
        sheaves.Fill(G.Blob(new(-27, -82), new(-20, -97), new(0, -104), new(20, -97), new(27, -82), new(13, -86), new(2, -78), new(-12, -85)), snow);
        p.Fill(G.Ellipse(at.X + 16 * size, at.Y + 3, 50 * size, 15 * size), straw.Deep, 0.5).Add(new Pic().Add(sheaves, 0, 0, scale: size).Outline(3), at.X, at.Y);
    }

    /// <summary>The wind runs over it in long bows: from -1, where it lies down, to 1.</summary>
    static double Gust(double along, double deep) => Math.Sin(along * 15 + 5 * deep + 1.3 * Math.Sin(along * 5 - deep * 3));

    /// <summary>From afar one sees no ears, only how the light runs over them. Those of the first rows have stalks, and those of the last stand before the sky.</summary>
    static void Row(Pic p, Crop half, int row, double deep, Func<double, double, Tone> gold)
    {
        double small = 1.16 - 0.74 * deep, from = (double)half.From / Beds, to = (half.HasLane && deep < Evening ? Begun : (double)half.To) / Beds;
        int ears = (int)((half.On(to, deep) - half.On(from, deep)).Length / (12.5 * small));
        var (stalks, beards, heads, grains) = ("", "", "", "");
        List<P> top = [], foot = [];
        for (int i = 0; i <= ears; i++)
        {
            int seed = i + 131 * row + 17 * half.From;
            double along = from + (to - from) * (i + 0.5 * Scattered(seed + 7) - 0.25) / ears, gust = Gust(along, deep), high = Ease(Left(along, deep) / 0.06);
            if (high < 0.2) continue;
            P at = half.On(along, deep), head = at + new P(5 + 5 * gust, -(40 + 5 * gust + 8 * Scattered(seed)) * high) * small;
            top.Add(head);
            foot.Add(at);
            // between the beds one looks into the shade
            double bed = (0.5 + (along - 0.5) / (1 - 0.24 * deep)) * Beds;
            if (high < 0.45 || bed - Math.Floor(bed) < 0.17) continue;
            double lean = (14 + 14 * gust + 12 * Scattered(seed + 17)) / 57, size = small * (0.8 + 0.3 * Scattered(seed + 11)) * (0.6 + 0.4 * high);
            P Ear(double x, double y) => head + new P(x * Math.Cos(lean) - y * Math.Sin(lean), x * Math.Sin(lean) + y * Math.Cos(lean)) * size;
            heads += G.Round(0.8, Ear(0, 10), Ear(6, 2), Ear(5.6, -14), Ear(0, -30), Ear(-5.6, -14), Ear(-6, 2));
            if (row < 6) foreach (double y in new[] { 0.0, -9, -18 }) grains += G.Line(Ear(-4.6, y - 5), Ear(0, y), Ear(4.6, y - 5));
            if (row < 2) foreach (double aside in new[] { -5.0, 1 }) stalks += G.Curve(at + new P(aside + 4 * Scattered(seed + 5), 5 * Scattered(seed + 3)), P.Mix(at, head, 0.6) + new P(aside * 0.6 - 2, 0), head);
            if (row < 2 || Left(along, deep) < 0.14) beards += G.Line(Ear(-3, -18), Ear(-6, -35)) + G.Line(Ear(0, -22), Ear(1, -39)) + G.Line(Ear(3, -18), Ear(7, -34));
        }
        string Paint(Func<Tone, double, string> step) => Defs.Along(half.On(0, deep), half.On(1, deep), [.. from i in Enumerable.Range(0, 41) let along = i / 40.0 select (along, step(gold(along, deep), Gust(along, deep)), 1.0)]);
        static string Wind(Tone t, double gust, double darker) => gust > 0 ? Pal.Mix(Pal.Mix(t.Base, t.Shade, darker), t.Light, 0.95 * gust * (1 - darker)) : Pal.Mix(t.Base, t.Shade, Math.Min(1, darker - 0.75 * gust));
        string deepest = Paint(static (t, _) => Pal.Mix(t.Shade, t.Deep, 0.35));
        p.Fill(G.Poly([.. top, .. foot.AsEnumerable().Reverse()]), row < 2 ? deepest : Paint((t, gust) => Wind(t, gust, 0.6 - 0.3 * deep)));
        p.Line(stalks, Paint(static (t, _) => Pal.Mix(t.Base, t.Shade, 0.5)), 3.4).Line(beards, Paint(static (t, _) => Pal.Mix(t.Base, t.Shade, 0.6)), 2.4 * small);
        p.Line(heads, deepest, 2.6 * small, 0.6 * (1 - deep)).Fill(heads, Paint(static (t, gust) => Wind(t, gust, 0))).Line(grains, Paint(static (t, _) => t.Shade), 2 * small, 0.75);
    }

    /// <summary>The blue air of a winter's day takes some of it.</summary>
    static readonly Tone Ripened = new("#FFEE84", "#FFD24A", "#EFA233", "#A86424"), Misty = new("#FFEFA4", "#FFDC78", "#F2BC58", "#CC9050");
    static readonly Tone Dusky = new("#D09650", "#AA6E44", "#704848", "#40284C"), Moonlit = new("#8090D0", "#5C6AB0", "#444E90", "#2E3468"), Lanternlit = new("#FFE48C", "#FFBE48", "#E08A30", "#8E5028");

    /// <summary>What the light finds on the land, to be laid over it in the colour of the hour: blue light alone would turn gold to mud. The farther from the fire, the less is seen.</summary>
    public static Pic Gold()
    {
        var p = new Pic(3800, 2500);
        var land = Of(1);
        // its middle, from that of the land
        P mid = new P(p.W / 2, p.H / 2) - new P(150, 100), fire = mid + new P(0, 60);
        // as one, or they would be brighter where they meet; people have trodden a place around their little fire
        P supper = mid + land.Supper!.Value + new P(0, 8);
        p.Fill(G.Blob([.. Enumerable.Range(0, 24).Select(i => -Math.Tau * i / 24).Select(turn => supper + new P(206 * Math.Cos(turn), 142 * Math.Sin(turn)))]) + string.Concat(land.Trails.Select(trail => Strip([.. trail.Way.Select(q => q + mid)], trail.Half - 2, 0.13, trail.Seed, new(0, 6)))), Defs.Around(fire, 2300, 1500, (0.2, "#FFC488", 0.5), (0.45, "#FFC488", 0.36), (0.8, "#FFC488", 0.08)));
        // the wagon's lantern and the lamp at the last sheaves have a pool each, and between them the night is blue
        var mown = land.Stalks(mid);
        foreach (var (at, wide) in new[] { (Wagon + new P(-110, 0), 760.0), (Sheaves + new P(20, 90), 330) })
        {
            P pool = mid + at;
            string Lit(string gold, double strength) => Defs.Around(pool, wide, 0.42 * wide, (0, gold, strength), (0.45, gold, 0.7 * strength), (1, gold, 0));
            string around = G.Ellipse(pool.X, pool.Y, wide, 0.42 * wide);
            p.Fill(around, Lit("#FFBE68", 0.9)).Inside(around, mown.All, Lit("#FFD86C", 0.9)).Inside(around, mown.Sunny, Lit("#FFF8C8", 0.9));
        }
        LitWalls(p, mid, gold => Defs.Around(fire, 2300, 1500, (0.3, gold, 0.6), (0.6, gold, 0.36), (0.9, gold, 0)));
        // the rest of the stubble would be black in the blue snow
        p.Fill(Straw(mid) + mown.All + mown.Sunny, "#E8BC70", 0.3);
        P manger = InFold(0, 0) + mid;
        p.Fill(G.Ellipse(manger.X, manger.Y, 180, 114), Defs.Around(manger, 180, 114, (0, "#FFD890", 0.6), (0.5, "#FFD890", 0.5), (1, "#FFD890", 0)));
        return p;
    }
}
