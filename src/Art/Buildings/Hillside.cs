namespace Brindlemoor.Art;

/// <summary>Warmwater lies on a warm hillside. Its water is born behind the furnace and goes down in steps, and whatever it passes is green.</summary>
public sealed partial class Ground
{
    /// <summary>Pools of lime from which everything flows, the lowest first, and how high each step stands above the next.</summary>
    static readonly (double High, (P At, double Rx)[] Pools)[] Source =
    [
        (28, [(new(-206, -588), 168)]),
        (32, [(new(-292, -680), 96), (new(-112, -676), 190)]),
        (34, [(new(78, -764), 84), (new(-72, -768), 172)]),
        (36, [(new(-14, -852), 116)]),
    ];

    /// <summary>The rock above the highest of them.</summary>
    static readonly P Spring = new(-22, -896);

    /// <summary>Here and there it only comes up to melt a hole in the snow.</summary>
    static readonly (P At, double Rx)[] Vents = [(new(930, -706), 34), (new(1016, -730), 20), (new(992, -676), 15)];

    /// <summary>And around them bamboo has come up.</summary>
    static readonly Glade BambooGrove = new(new(916, -710), 180, 66);

    /// <summary>Where the land breaks off below warm water, in a low bank of what that has left behind.</summary>
    /// <param name="High">From its edge to its foot.</param>
    readonly record struct Brink(P[] Edge, double High);

    Brink[] Brinks => _land.Moat ?
    [
        new([new(20, 452), new(110, 444), new(240, 412), new(350, 382), new(480, 364), new(620, 360), new(760, 356), new(880, 340), new(960, 316)], 54),
    ] : [];

    /// <summary>Warm places beside the water that have no pool of their own: the fountain, the monkeys, the kiln with its trees, and the vines.</summary>
    IEnumerable<Glade> Warm =>
    [
        new(new(0, 32), 500, 350), Lagoon with { Rx = Lagoon.Rx + 50, Ry = Lagoon.Ry + 34 }, Splashed with { At = Outlook + Apart + Splashed.At },
        new(new(-1018, -190), 190, 110), new(new(-1150, -20), 130, 90), new(new(-1264, 146), 262, 90), new(new(-720, -200), 190, 100), Vines, BambooGrove,
        TeaGarden with { Rx = TeaGarden.Rx + 60, Ry = TeaGarden.Ry + 34 }, new(new(740, 230), 300, 110), new(new(900, 430), 200, 84),
        new(new(190, 540), 100, 60), new(new(130, -440), 120, 60), new(new(-392, -700), 130, 46), new(new(-465, -380), 130, 110),
        new(new(-560, -60), 150, 130), new(new(900, -220), 150, 70),
        .. from step in Source from pool in step.Pools select new Glade(pool.At, pool.Rx + 40, pool.Rx * 0.4 + 40),
        .. from pool in Pools select new Glade(pool.At, pool.Rx + 26, pool.Rx * 0.5 + 20),
    ];

    /// <summary>Where nobody walks: through the pools and the tea, over the holes in the snow, and over the bank.</summary>
    IEnumerable<P[]> Drops =>
        (from step in Source from pool in step.Pools select new[] { pool.At - new P(0.9 * pool.Rx, 0),
            pool.At + new P(0.9 * pool.Rx, 0) }).Concat(TeaRows.Select(static v => new[] { TeaGarden.Point(-0.8, v), TeaGarden.Point(0.8, v) }))
            .Concat(Vents.Select(static vent => new[] { vent.At - new P(vent.Rx, 0), vent.At + new P(vent.Rx, 0) }))
            .Concat(Brinks.Select(static brink => brink.Edge[1..^1].Select(q => q + new P(0, brink.High / 2)).ToArray()));

    const double Cell = 24;
    double[,]? _cold;

    /// <summary>How far it is to warm ground from each place of a grid. Between two warm places that lie near each other no snow stays either.</summary>
    double[,] Cold
    {
        get
        {
            if (_cold != null) return _cold;
            const double near = 46, flat = 1.4;
            Glade[] warm = [.. Warm];
            (P[] Way, double Half)[] brooks = [.. Runnels.Select(way => (Along(way, 4).Select(static q => q with { Y = q.Y * flat })
                .ToArray(),
                Wide(way) + (way == Tail ? 20 : way == Vineward ? 26 : 44))),
                .. Brinks.Select(static brink => (brink.Edge.Select(static q => (q - new P(0, 30)) with { Y = (q.Y - 30) * flat }).ToArray(), 46.0))];
            _cold = new double[(int)(_w / Cell), (int)(_h / Cell)];
            Parallel.For(0, _cold.GetLength(0), i =>
            {
                for (int j = 0; j < _cold.GetLength(1); j++)
                {
                    P q = new(i * Cell - _w / 2, j * Cell - _h / 2), seen = q with { Y = q.Y * flat };
                    double sum = warm.Sum(one => Math.Exp((1 - new P((q.X - one.At.X) / one.Rx,
                        (q.Y - one.At.Y) / one.Ry).Length) * one.Ry * flat / near)) + brooks.Sum(brook => Math.Exp((brook.Half - Distance(seen, brook.Way)) / near));
                    _cold[i, j] = i == 0 || j == 0 || i == _cold.GetLength(0) - 1 || j == _cold.GetLength(1) - 1
                        ? 999 : -near * Math.Log(sum + 1e-9) + 16 * Wave(q.X / 120, 2) + 16 * Wave(q.Y / 90 + q.X / 400, 5);
                }
            });
            return _cold;
        }
    }

    /// <summary>Between -1 and 1: here snow has lain deeper, and there it is gone sooner. Seen aslant, as all ground is.</summary>
    static double Patchy(P q)
    {
        double u = q.X / 46 + 1.2 * Math.Sin(q.Y / 47), v = q.Y / 27 + 1.2 * Math.Sin(q.X / 83);
        return 0.62 * Math.Sin(u) * Math.Sin(v) + 0.38 * Math.Sin(1.9 * u) * Math.Sin(2.1 * v + 1);
    }

    /// <summary>The edges of all land that is no farther from warm ground than that, in patches so much farther out or in.</summary>
    List<P[]> Edges(double far, double ragged)
    {
        const int fine = 2;
        double[,] cold = new double[fine * (Cold.GetLength(0) - 1) + 1, fine * (Cold.GetLength(1) - 1) + 1];
        for (int i = 0; i < cold.GetLength(0); i++)
            for (int j = 0; j < cold.GetLength(1); j++)
                cold[i, j] = (Cold[i / fine, j / fine] + Cold[(i + 1) / fine, j / fine] + Cold[i / fine, (j + 1) / fine] + Cold[(i + 1) / fine, (j + 1) / fine]) / 4;
        double At(int i, int j) => cold[i, j] - ragged * Patchy(new(i * Cell / fine, j * Cell / fine));
        // each border of a cell that the edge crosses, with the one by which it leaves that cell
        Dictionary<(int, int, bool), (int, int, bool)> next = [];
        Dictionary<(int, int, bool), P> at = [];
        for (int i = 0; i + 1 < cold.GetLength(0); i++)
            for (int j = 0; j + 1 < cold.GetLength(1); j++)
            {
                (int X, int Y)[] corners = [(i, j), (i + 1, j), (i + 1, j + 1), (i, j + 1)];
                (int, int, bool)[] sides = [(i, j, false), (i + 1, j, true), (i, j + 1, false), (i, j, true)];
                bool[] isWarm = [.. corners.Select(c => At(c.X, c.Y) < far)];
                for (int k = 0; k < 4; k++)
                {
                    if (!isWarm[k] || isWarm[(k + 1) % 4]) continue;
                    int back = Enumerable.Range(k + 1, 4).First(n => !isWarm[n % 4] && isWarm[(n + 1) % 4]) % 4;
                    next[sides[k]] = sides[back];
                    var (a, b) = (corners[k], corners[(k + 1) % 4]);
                    double t = (far - At(a.X, a.Y)) / (At(b.X, b.Y) - At(a.X, a.Y));
                    at[sides[k]] = P.Mix(new(a.X, a.Y), new(b.X, b.Y), t) * (Cell / fine) - new P(_w / 2, _h / 2);
                }
            }
        List<P[]> edges = [];
        while (next.Count > 0)
        {
            List<P> edge = [];
            for (var side = next.Keys.First(); next.Remove(side, out var on); side = on) edge.Add(at[side]);
            if (edge.Count > 8) edges.Add([.. edge]);
        }
        return edges;
    }

    /// <summary>What is warm enough is green, and around it the snow melts.</summary>
    void Hillside(Pic p, P mid)
    {
        Brim(p, line => Snowline(mid, line));
        p.Add(Lawn(mid), 0, 0);
        Holes(p, mid, isInLawn: false);
    }

    void Holes(Pic p, P mid, bool isInLawn)
    {
        foreach (var (at, rx) in Vents.Where(vent => ColdAt(vent.At) < 16 == isInLawn))
        {
            string Hole(double more) => Rough(at + mid, rx + more, 0.5 * rx + 0.6 * more, at.X, 0.08);
            if (!isInLawn) p.Fill(Hole(30), Lip).Fill(Hole(23), "#C4E8EE");
            p.Fill(Hole(11), "#A5937C").Fill(Hole(5), Sinter.Base).Add(new Pic { Shines = true }.Fill(Hole(1), Quiet(Depths[1])).Fill(Hole(-0.3 * rx), Quiet(Depths[3])), 0, 0);
        }
    }

    /// <summary>Paler towards the sun, and mossy away from it.</summary>
    Pic Lawn(P mid)
    {
        var lawn = new Pic();
        foreach (var (at, rx, ry) in Warm)
            lawn.Fill(Rough(at + mid + new P(rx * 0.3, ry * 0.4), rx * 0.9, ry * 0.75, at.Y, 0.1), "#5FB583", 0.3)
                .Fill(Rough(at + mid - new P(rx * 0.3, ry * 0.36), rx * 0.74, ry * 0.6, at.X + 2, 0.1), "#A4DA8C", 0.4);
        foreach (var (at, half, seed) in Hillocks) Hillock(lawn, at + mid, half, seed);
        lawn = Grown(new Pic(), line => Snowline(mid, line), new Pic().Fill(Snowline(mid, LastSnow), Lush).Add(lawn, 0, 0));
        Sprouts(lawn, mid);
        Tea(lawn, mid);
        Holes(lawn, mid, isInLawn: true);
        return lawn;
    }

    /// <summary>How far it is from there to warm ground.</summary>
    double ColdAt(P q) => Cold[Math.Clamp((int)((q.X + _w / 2) / Cell + 0.5), 0, Cold.GetLength(0) - 1), Math.Clamp((int)((q.Y + _h / 2) / Cell + 0.5), 0, Cold.GetLength(1) - 1)];

    /// <summary>How high a bank stands at one of its places: it rises out of the slope, and where people go up it is trodden down.</summary>
    double High(Brink bank, P q) => Math.Min((q - bank.Edge[0]).Length, (q - bank.Edge[^1]).Length) is var end
        ? bank.High * Ease(end / 280) * Ease((Trails.Min(trail => Distance(q, trail.Way) - trail.Half) - 16) / 60) : 0;

    void Terrace(Pic p, Brink bank, P mid)
    {
        const double step = 6;
        P[] edge = [.. Evenly([.. Along(bank.Edge, 12)], step)];
        double[] high = [.. edge.Select((q, i) => High(bank, q))];
        // it is a row of stones, no two as wide as each other
        List<(int From, int To)> folds = [];
        for (int i = 0; i < edge.Length; i = folds[^1].To) folds.Add((i, i + 5 + (int)(12 * Chance(i + 9100))));
        double Fold(int i, double least, double most) => folds.Find(fold => i < fold.To) is var (from, to)
            ? (least + (most - least) * Chance(from + (int)(most * 90))) * (0.55 + 0.45 * Math.Sqrt(Math.Max(0, 1 - Math.Pow(2 * (i + 0.5 - from) / (to - from) - 1, 2))))
            : 0;
        P On(int i, double down) => edge[i] + mid + new P(0, high[i] * down);
        string Band(Func<int, double> from, Func<int, double> to) => string.Concat(Runs([.. Enumerable.Range(0, edge.Length).Select(static i => (double)i)], i => high[(int)i] > 2)
            .Select(run => G.Poly([.. run.Select(i => On((int)i, from((int)i))), .. run.Reverse().Select(i => On((int)i, to((int)i)))])));
        // moss hangs over it, least where water is near, and in the cold snow lies on it
        double[] dry = [.. edge.Select(q => Ease((Runnels.Min(way => Distance(q, way)) - 70) / 90))], snow = [.. edge.Select(q => Ease(ColdAt(q - new P(0, 40)) / 60))];
        foreach (var (deep, strong) in new[] { (1.9, 0.14), (1.5, 0.2) }) p.Fill(Band(_ => 0.9, _ => deep), "#2F5F8C", strong);
        string face = Band(_ => 0, _ => 1);
        p.Line(face, Art.Land.SoftInk, 6).Fill(face, Pal.Stone.Shade);
        foreach (var (i, (from, to)) in folds.Index())
        {
            int last = Math.Min(to, edge.Length - 1);
            if (high[from] < 8 || high[last] < 8) continue;
            p.Fill(G.Round(0.4, On(from, 0), On(last, 0), On(last, 0.66), P.Mix(On(from, 0.8), On(last, 0.8), 0.5), On(from, 0.7)),
                i % 3 == 1 ? Pal.Mix(Pal.Stone.Base, Pal.Stone.Light, 0.5) : Pal.Stone.Base)
                .Line(G.Line(On(from, 0.1), On(from, 0.96) + new P(12 * Chance(from + 9200) - 6, 0)), Pal.Stone.Deep, 3.4);
        }
        double[] moss = [.. Enumerable.Range(0, edge.Length).Select(i => (0.4 + 0.6 * dry[i]) * Fold(i, 0.3, 0.8))];
        p.Fill(Band(_ => -0.1, i => moss[i]), "#4F9A62").Fill(Band(_ => -0.16, i => 0.62 * moss[i]), Lush);
        foreach (var (down, white) in new[] { (0.16, Pal.Mix(_land.Clear, Shaded, 0.6)), (0, Lip) }) p.Fill(
            Band(i => -0.14 * snow[i] * dry[i], i => snow[i] * dry[i] * (Fold(i, 0.4, 0.6) + down)), white);
        var falls = new Pic { Shines = true };
        List<P> beside = [];
        foreach (P[] way in Runnels)
        {
            int at = Enumerable.Range(0, edge.Length).MinBy(i => Distance(edge[i], way));
            if (Distance(edge[at], way) > 12 || high[at] < 10) continue;
            int half = (int)(0.8 * Wide(way) / step);
            int[] across = [.. Enumerable.Range(at - half, 2 * half + 1).Where(i => i >= 0 && i < edge.Length)];
            // it bends over the edge, spreads on its way down, and ends in foam on the water below
            P Down(int i, double down) => On(i, down) + new P((i - at) * step * 0.12 * down, 5 * Math.Sqrt(Math.Max(0, 1 - Math.Pow((i - at) / (half + 1.0), 2))));
            falls.Fill(G.Round(0.4, [.. across.Select(i => Down(i, -0.3)), .. across.Reverse().Select(i => Down(i, 1.1))]),
                Defs.Along(On(at, -0.3), On(at, 1.1), (0, Depths[3], 1), (0.22, Depths[1], 1), (0.5, Depths[2], 1), (1, "#FFFFFF", 1)));
            foreach (int i in across[1..^1].Where(static i => i % 2 == 0)) falls.Line(G.Line(Down(i, 0.1 + 0.2 * Chance(i)), Down(i, 0.7 + 0.3 * Chance(i + 9))), "#FFFFFF", 3.4, 0.8);
            foreach (int i in across.Where(static i => i % 3 == 0)) falls.Fill(G.Ellipse(Down(i, 1.14).X, Down(i, 1.14).Y, 15, 8), "#FFFFFF");
            // it has left the hardest stones standing on both sides
            foreach (int end in new[] { across[0], across[^1] }) beside.Add(On(end, 0) + new P(Math.Sign(end - at) * 15, 4));
        }
        p.Add(falls, 0, 0);
        foreach (P stone in beside) Boulder(p, stone, 17);
        // stones lie where it begins
        foreach (var (x, y, size) in new[] { (6.0, 4.0, 17.0), (34, 18, 24), (64, 30, 14), (-14, 14, 11) }) Boulder(p, bank.Edge[0] + mid + new P(x, y), size);
    }

    void Cascade(Pic p, P mid)
    {
        var steps = new Pic();
        foreach (var (order, (high, pools)) in Source.Index())
        {
            Art.Land.Step(steps, high, pools, (_isByNight ? 0.4 : 0.06) + 0.08 * order, order, milky: _isByNight ? 0.5 : 0.1, rim: 0.09);
            // thin rims part each pool into smaller ones
            foreach (var (at, rx) in pools.Where(static pool => pool.Rx > 90))
                foreach (var (from, to, far) in new[] { (0.5, 1.5, 0.66), (1.62, 2.7, 0.6), (1.1, 2.1, 0.34) })
                {
                    P[] rim = [.. Enumerable.Range(0, 9).Select(i => from + (to - from) * i / 8)
                        .Select(turn => at + new P(Math.Cos(turn) * rx, Math.Sin(turn) * rx * 0.37) * (far + 0.02 * Math.Sin(7 * turn + rx)))];
                    steps.Line(G.Curve([.. rim.Select(static q => q + new P(0, 4))]), "#4FA8B8", 4, 0.35).Line(G.Curve(rim), Sinter.Light, 4.4, 0.9);
                }
        }
        p.Add(steps.Outline(2.6, Sinter.Deep), mid.X, mid.Y);
        // on both sides the slope goes on as grass
        foreach (var (high, pools) in Source)
            foreach (int side in new[] { -1, 1 })
            {
                var (at, rx) = pools.MaxBy(pool => side * pool.At.X + pool.Rx);
                P end = at + mid + new P(side * rx * 0.98, high * 0.7);
                p.Fill(Rough(end + new P(4, 8), 50, 24, at.X, 0.1), "#4F9F6C", 0.7).Fill(Rough(end, 50, 24, at.X, 0.1), Lush).Fill(Rough(end - new P(6, 6), 36, 13, at.Y, 0.1), "#A4DA8C", 0.7);
                Tuft(p, end + new P(side * 22, 8), 0.9, "#3F9A62");
                Stone(p, end + new P(-side * 34, 14), 12);
                Stone(p, end + new P(-side * 16, 19), 8);
            }
    }
}
