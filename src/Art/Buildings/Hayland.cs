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
        // what has fallen lies before it
        foreach (var (near, strong) in new[] { (0.2, 0.4), (0.12, 0.5) })
            p.Fill(G.Round(0.6, [.. Enumerable.Range(0, 25).Select(i => mid + Wheat.At(i / 24.0, -near - 0.08 * Scattered(i + 5))), .. Enumerable.Range(0, 25).Reverse().Select(i => mid + Wheat.At(i / 24.0, 0.2))]), Ripened.Light, strong);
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

    /// <summary>Straw lies between the rows in the snow, and no line parts the field from the land.</summary>
    void Stubble(Pic p, P mid)
    {
        for (int i = 0; i < 8; i++) p.Fill(Mown.Earth(mid, 60 - 30 * i, 3), Pal.Mix(Shorn.Light, "#FFFDF8", 0.6), 0.15);
        // the farther from the wagon, the more snow has come since
        string Drifted(string straw, double strength) => Defs.Around(mid + Wagon - new P(60, -20), 1240, 340, (0, straw, strength), (0.6, straw, 0.85 * strength), (1, straw, 0));
        string rows = string.Concat(Enumerable.Range(0, Furrows).Select(row => G.Blob([.. Enumerable.Range(0, 9).Select(i => mid + Furrow(row, i / 8.0) - new P(6 + 1.6 * i, 0)), .. Enumerable.Range(0, 9).Reverse().Select(i => mid + Furrow(row, i / 8.0) + new P(6 + 1.6 * i, 0))])));
        p.Fill(rows, Drifted(Pal.Mix(Shorn.Light, Shorn.Base, 0.6), 0.8), solid: false);
        var (all, sunny) = Stalks(mid);
        p.Fill(all, Drifted(Pal.Mix(Shorn.Base, Shorn.Shade, 0.5), 1), solid: false).Fill(sunny, Drifted(Shorn.Light, 1), solid: false);
    }

    static double Scattered(int i) => Halton(i + 1, 2);

    /// <summary>It was sown in beds of so many ears, with bare earth between them. Somebody has begun to mow one, and gone home so deep in it.</summary>
    const int Beds = 16, Ears = 4, Begun = 8;
    const double Evening = 0.82;

    /// <summary>The mown lane parts it in two: from which bed to which, and the lowest place of its foot.</summary>
    readonly record struct Crop(int From, int To, P At);
    static readonly Crop[] Crops = [new(0, Begun + 1, new(-340, -600)), new(Begun + 1, Beds, new(330, -600))];

    /// <summary>How the sun finds each half; so far along it and so deep in it.</summary>
    internal static IEnumerable<(string Name, Func<Pic> Make)> Ripe => Crops.Select(static (half, i) => ($"Wheat{i}", (Func<Pic>)(() => Grown(half, static (along, deep) => Pal.Mix(Pal.Mix(Ripened, Misty, deep), Windblown, 0.25 + 0.25 * Math.Sin(along * 17 - deep * 5 + 2)), "#8C5C36"))));

    /// <summary>By night it is blue, and gold only towards the fire and where somebody has left a lamp.</summary>
    internal static IEnumerable<(string Name, Func<Pic> Make)> RipeByNight => Crops.Select(static (half, i) => ($"Wheat{i}", (Func<Pic>)(() => Grown(half, static (along, deep) => Pal.Mix(Pal.Mix(Dusky, Moonlit, deep), Lanternlit, Shone(along, deep)), "#38284A"))));

    static double Shone(double along, double deep) =>
        new (double At, double Wide, double Strong)[] { (0.13, 0.09, 1), (0.46, 0.09, 1), (0.56, 0.3, 0.6) }.Max(lamp => lamp.Strong * Math.Exp(-Math.Pow((along - lamp.At) / lamp.Wide, 2) - Math.Pow(deep / 0.5, 2)));

    /// <summary>The farther from the fire, the closer its rows and the smaller its ears: it is a field, and ends far away.</summary>
    static Pic Grown(Crop half, Func<double, double, Tone> gold, string earth)
    {
        const int rows = 11;
        var p = new Pic();
        double from = Math.Max(0.035, (double)half.From / Beds), to = Math.Min(0.965, (double)half.To / Beds);
        p.Fill(G.Poly([.. Enumerable.Range(0, 13).Select(i => Wheat.At(from + (to - from) * i / 12, 0.04) - half.At), .. Enumerable.Range(0, 13).Reverse().Select(i => Wheat.At(from + (to - from) * i / 12, 0.8) - half.At)]), earth);
        Stubble(p, half, gold(0.5, 0));
        for (int row = rows - 1; row >= 0; row--)
        {
            double far = row / (rows - 1.0);
            Row(p, half, row, far * (1.3 - 0.3 * far), gold);
            // what he has bound stands behind him, ever smaller
            if (half.To == Begun + 1 && row is 1 or 4 or 7) Bound(p, Wheat.At((Begun + (row == 4 ? 0.64 : 0.36)) / Beds, far) - half.At, 0.78 - 0.45 * far, Pal.Mix(gold((double)Begun / Beds, far), Thatch, 0.5));
        }
        return p;
    }

    /// <summary>How much of it the wind and the birds have left at its ends and at its back: nobody has sown along a line.</summary>
    static double Left(double along, double deep) => Math.Min(Math.Min(along, 1 - along) + 0.02 * Wave(deep * 9, along < 0.5 ? 1 : 4), 0.5 * (1 - deep) + 0.05 + 0.09 * Wave(along * 17, 2));

    /// <summary>Short stalks along its foot, and in rows where it is mown.</summary>
    static void Stubble(Pic p, Crop half, Tone straw)
    {
        var (dark, pale) = ("", "");
        void Stalk(double along, double deep, int seed)
        {
            P foot = Wheat.At(along, deep) - half.At, tip = foot + new P(6 * Scattered(seed + 9) - 3, -8 - 7 * Scattered(seed + 3));
            if (seed % 3 == 0) pale += G.Line(foot, tip);
            else dark += G.Line(foot, tip);
        }
        if (half.To == Begun + 1)
        {
            P[] Side(double aside) => [.. Enumerable.Range(0, 6).Select(i => Wheat.At((Begun + aside) / Beds, (Evening + 0.05) * i / 5) - half.At)];
            p.Fill(G.Poly([.. Side(-0.12), .. Side(1.12).Reverse()]), Pal.Mix(straw.Base, straw.Shade, 0.4));
            for (int i = 0; i < 45; i++) Stalk((Begun + 0.1 + 0.2 * (i % 5)) / Beds, 0.02 + 0.09 * (i / 5), i);
        }
        for (int i = 0; i < 220; i++)
            if ((i + Scattered(i + 40)) / 220 is var along && along * Beds >= half.From && along * Beds < half.To) Stalk(along, -0.02 - 0.13 * Scattered(i), i);
        p.Line(dark, straw.Shade, 3.6).Line(pale, straw.Base, 3.6);
    }

    /// <summary>Three sheaves that hold each other up.</summary>
    static void Bound(Pic p, P at, double size, Tone straw)
    {
        var sheaves = new Pic();
        foreach (var (x, y, lean) in new[] { (-17.0, -4.0, 9.0), (18, -4, -10), (0, 4, 0) }) sheaves.Add(Sheaf(straw), x, y, lean);
        p.Fill(G.Ellipse(at.X + 14 * size, at.Y + 3, 46 * size, 14 * size), straw.Deep, 0.5).Add(new Pic().Add(sheaves, 0, 0, scale: size).Outline(3), at.X, at.Y);
    }

    /// <summary>As high as a child, with heavy ears that the wind bends, one wave after the other.</summary>
    static void Row(Pic p, Crop half, int row, double deep, Func<double, double, Tone> gold)
    {
        // towards the back the beds run together
        double small = 1 - 0.42 * deep, apart = (Wheat.At(1, deep) - Wheat.At(0, deep)).Length / (Beds * Ears), tight = 0.68 + 0.31 * deep;
        var (between, stalks, beards, ears, sunny, grains) = ("", "", "", "", "", "");
        for (int i = half.From * Ears; i < half.To * Ears; i++)
        {
            int bed = i / Ears, seed = i + 60 * row;
            if (bed == Begun && deep < Evening) continue;
            // towards its ends it stands lower
            double along = (bed + 0.5 + (i % Ears - (Ears - 1) / 2.0) * tight / Ears) / Beds, low = small * Math.Clamp(0.6 + 4 * Left(along, deep), 0.5, 1), wind = Wave(along * 5.4 + row * 0.4, 4), lean = 6 + 8 * wind + 5 * Scattered(seed + 17), size = low * (0.74 + 0.14 * Scattered(seed + 11));
            if (Left(along, deep) < 0.012) continue;
            P foot = Wheat.At(along, deep) - half.At + new P(0, 8 * small * Scattered(seed + 2)), head = foot + new P(lean * 0.6, -(44 + 6 * wind + 10 * Scattered(seed)) * low);
            P Ear(double x, double y) => head + new P(x * Math.Cos(lean / 57) - y * Math.Sin(lean / 57), x * Math.Sin(lean / 57) + y * Math.Cos(lean / 57)) * size;
            between += G.Poly(head + new P(-apart * 0.6, 0), head + new P(apart * 0.6, 0), foot + new P(apart * 0.6, -3), foot + new P(-apart * 0.6, -6));
            foreach (double aside in new[] { -0.3, 0.2 }) stalks += G.Curve(foot + new P(apart * aside, 8 * Scattered(seed + 5)), P.Mix(foot, head, 0.6) + new P(apart * aside - 2, 0), head);
            beards += G.Line(Ear(-5, -30), Ear(-11, -54)) + G.Line(Ear(0, -36), Ear(1, -60)) + G.Line(Ear(5, -30), Ear(12, -52));
            ears += G.Round(0.5, Ear(0, 9), Ear(10, 2), Ear(8, -5), Ear(12, -10), Ear(9, -18), Ear(11, -23), Ear(7, -33), Ear(0, -42), Ear(-7, -33), Ear(-11, -23), Ear(-9, -18), Ear(-12, -10), Ear(-8, -5), Ear(-10, 2));
            sunny += G.Round(0.5, Ear(-1, 5), Ear(-8, 1), Ear(-6, -5), Ear(-10, -10), Ear(-7, -18), Ear(-9, -23), Ear(-5, -32), Ear(-1, -36));
            foreach (double y in new[] { -3.0, -16, -28 }) grains += G.Line(Ear(-8, y - 6), Ear(0, y), Ear(8, y - 6));
        }
        string Paint(Func<Tone, string> step) => Defs.Along(Wheat.At(0, deep) - half.At, Wheat.At(1, deep) - half.At, [.. from bed in Enumerable.Range(0, Beds) from t in new[] { 0.12, 0.5, 0.88 } let at = (bed + t) / Beds select (at, step(Pal.Mix(gold(at, deep), Shady, 0.4 * t * t)), 1.0)]);
        // one doesn't tell ear from ear there
        double blurred = Math.Min(1, deep * 1.6);
        string deepest = Paint(t => Pal.Mix(t.Shade, t.Deep, 0.6 - 0.5 * blurred)), shade = Paint(t => Pal.Mix(t.Shade, t.Base, 0.3 * blurred)), edge = Paint(t => Pal.Mix(t.Deep, t.Shade, blurred));
        p.Fill(between, deepest).Line(stalks, shade, 4.4 * small).Line(beards, shade, 2.8 * small).Line(ears, edge, 4 * small).Fill(ears, Paint(static t => t.Base)).Fill(sunny, Paint(static t => t.Light)).Line(grains, shade, 2.6 * small, 1 - 0.7 * blurred);
    }

    /// <summary>The blue air of a winter's day takes some of it, and where the wind lays it down it is darker.</summary>
    static readonly Tone Ripened = new("#FFEE84", "#FFDA50", "#F4AE34", "#B06C22"), Misty = new("#FFF8CC", "#FFEC9E", "#F2CC74", "#D4A468"), Windblown = new("#FFD454", "#FBBE3C", "#E29830", "#A46424"), Shady = new("#E8A838", "#C8842C", "#9E6028", "#74441E");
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
        foreach (var (at, wide) in new[] { (Wagon + new P(10, 0), 560.0), (Sheaves + new P(20, 90), 330) })
        {
            P pool = mid + at;
            string Lit(string gold, double strength) => Defs.Around(pool, wide, 0.42 * wide, (0, gold, strength), (0.45, gold, 0.7 * strength), (1, gold, 0));
            string around = G.Ellipse(pool.X, pool.Y, wide, 0.42 * wide);
            p.Fill(around, Lit("#FFBE68", 0.9)).Inside(around, mown.All, Lit("#FFD86C", 0.9)).Inside(around, mown.Sunny, Lit("#FFF8C8", 0.9));
        }
        LitWalls(p, mid, gold => Defs.Around(fire, 2300, 1500, (0.3, gold, 0.6), (0.6, gold, 0.36), (0.9, gold, 0)));
        P manger = InFold(0, 0) + mid;
        p.Fill(G.Ellipse(manger.X, manger.Y, 180, 114), Defs.Around(manger, 180, 114, (0, "#FFD890", 0.6), (0.5, "#FFD890", 0.5), (1, "#FFD890", 0)));
        return p;
    }
}
