namespace Brindlemoor.Art;

/// <summary>Warmwater lies on a warm hillside. Its water is born behind the furnace and goes down in steps, and whatever it passes is green.</summary>
public sealed partial class Ground
{
    /// <summary>The bath lies a step lower than all else, in the bend of a low bank.</summary>
    /// <param name="High">From its edge to its foot.</param>
    /// <param name="Stones">What holds it.</param>
    /// <param name="IsSnowy">Else moss hangs over it.</param>
    readonly record struct Brink(P[] Edge, double High, Tone Stones, bool IsSnowy = true);

    /// <summary>Behind all that people dig for, the hill breaks off, and snow lies only above.</summary>
    static readonly P[] Scarp = [new(226, -668), new(268, -706), new(340, -736), new(430, -752), new(530, -756), new(620, -754), new(700, -748)],
        FarScarp = [new(790, -752), new(850, -752), new(904, -742), new(956, -718), new(996, -686)];

    /// <summary>The bath lies below it in the snow.</summary>
    static readonly P[] Bathside =
        [new(140, 524), new(196, 462), new(276, 412), new(380, 380), new(500, 368), new(630, 378), new(744, 408), new(830, 456), new(886, 516)];

    Brink[] Brinks => _land.Moat ?
    [
        new(Bathside, 58, Pal.Stone, false),
        new(Scarp, 92, WetRock), new(FarScarp, 92, WetRock),
    ] : [];

    /// <summary>Where nobody walks: through the pools and the tea, over the bank, and where the snow falls away.</summary>
    IEnumerable<P[]> Drops =>
        (from step in Source from pool in step.Pools select new[] { pool.At - new P(0.9 * pool.Rx, 0),
            pool.At + new P(0.9 * pool.Rx, 0) }).Concat(TeaRows.Select(static v => new[] { TeaGarden.Point(-0.8, v), TeaGarden.Point(0.8, v) }))
            .Concat(Brinks.Select(static brink => brink.Edge[1..^1].Select(q => q + new P(0, brink.High / 2)).ToArray())).Concat(Untouched);

    /// <summary>How high a bank stands at one of its places: it rises out of the slope, and where people go up it is trodden down.</summary>
    double High(Brink bank, P q)
    {
        // in the east the rock runs out in a long slope
        double slope = bank.IsSnowy ? 70 : 280, last = bank.Edge == FarScarp ? 230 : slope;
        return bank.High * Ease((q - bank.Edge[0]).Length / slope) * Ease((q - bank.Edge[^1]).Length / last)
            * Ease((Trails.Min(trail => Distance(q, trail.Way) - trail.Half) - 16) / 60);
    }

    static (P At, double Size)[] Cornerstones(Brink rock) => rock.Edge == Scarp
        ? [(Scarp[0] + new P(34, 2), 34), (Scarp[0] + new P(2, 26), 24), (Scarp[^1] + new P(-22, 16), 27)]
        : [(FarScarp[0] + new P(24, 18), 30), (FarScarp[^1] + new P(-24, 10), 28)];

    /// <summary>From there to the rock below the snow, or to a boulder beside it.</summary>
    double ToRock(P q) => Math.Min(RockFaces.Min(face => Distance(q, face.Top, face.Foot)) - 8,
        Brinks.Where(static brink => brink.IsSnowy).SelectMany(Cornerstones).Min(stone => (q - stone.At).Length - stone.Size));

    (P Top, P Foot)[]? _rockFaces;
    (P Top, P Foot)[] RockFaces => _rockFaces ??= [.. from rock in Brinks where rock.IsSnowy from at in Evenly([.. Along(rock.Edge, 12)], 12)
        let high = High(rock, at) where high > 12 select (at + new P(0, 0.2 * high), at + new P(0, high))];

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
        string Band(Func<int, double> from, Func<int, double> to) =>
            string.Concat(Runs([.. Enumerable.Range(0, edge.Length).Select(static i => (double)i)], i => high[(int)i] > (bank.IsSnowy ? 1.5 : 9))
            .Select(run => G.Poly([.. run.Select(i => On((int)i, from((int)i))), .. run.Reverse().Select(i => On((int)i, to((int)i)))])));
        // moss hangs over it, least where water is near
        double[] dry = [.. edge.Select(q => Ease((Runnels.Min(way => Distance(q, way)) - 70) / 90))];
        foreach (var (deep, strong) in bank.IsSnowy ? new[] { (1.4, 0.12), (1.2, 0.18) } : [(1.9, 0.14), (1.5, 0.2)])
            p.Fill(Band(_ => 0.9, _ => deep), "#2F5F8C", strong);
        string face = Band(_ => 0, _ => 1);
        p.Line(face, Art.Land.SoftInk, bank.IsSnowy ? 3 : 6).Fill(face, bank.Stones.Shade);
        foreach (var (i, (from, to)) in folds.Index())
        {
            int last = Math.Min(to, edge.Length - 1);
            if (high[from] < 8 || high[last] < 8) continue;
            p.Fill(G.Round(0.4, On(from, 0), On(last, 0), On(last, 0.66), P.Mix(On(from, 0.8), On(last, 0.8), 0.5), On(from, 0.7)),
                i % 3 == 1 ? Pal.Mix(bank.Stones.Base, bank.Stones.Light, 0.5) : bank.Stones.Base)
                .Line(G.Line(On(from, 0.1), On(from, 0.96) + new P(12 * Chance(from + 9200) - 6, 0)), bank.Stones.Deep, 3.4);
        }
        double[] moss = [.. Enumerable.Range(0, edge.Length).Select(i => (0.4 + 0.6 * dry[i]) * Fold(i, 0.3, bank.IsSnowy ? 0.6 : 0.8))];
        // one sees how thick the snow is: its edge is white, and it hangs over the rock in its own shade
        if (bank.IsSnowy) p.Fill(Band(_ => 0, i => moss[i]), Pal.Mix(_land.Clear, "#5C8AE0", 0.6)).Fill(Band(_ => 0, i => 0.8 * moss[i]), Pal.Mix(_land.Clear, "#5C8AE0", 0.24))
            .Fill(Band(i => -0.02 - 0.14 * moss[i], i => 0.5 * moss[i]), Lip);
        // the moon lies along it, and leaves the rock dark
        if (bank.IsSnowy && _isByNight) p.Add(new Pic { Shines = true }.Fill(Band(i => -0.02 - 0.14 * moss[i], i => 0.2 * moss[i]), "#6C6892"), 0, 0);
        if (!bank.IsSnowy) p.Fill(Band(_ => -0.1, i => moss[i]), "#4F9A62").Fill(Band(_ => -0.16, i => 0.62 * moss[i]), Pal.Mix(Lush, "#4F9A62", 0.6));
        var falls = new Pic { Shines = true };
        List<P> beside = [];
        foreach (P[] way in Runnels)
        {
            int at = Enumerable.Range(0, edge.Length).MinBy(i => Distance(edge[i], way));
            if (Distance(edge[at], way) > 12 || high[at] < 10) continue;
            int half = (int)(0.8 * HalfBrook / step);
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
        foreach (P stone in beside) Boulder(p, stone, 17, Weathered);
        if (bank.IsSnowy)
        {
            // large ones stand at both ends, and on either side of the way through
            foreach (var (at, size) in Cornerstones(bank)) Boulder(p, at + mid, size, Weathered);
            return;
        }
        // stones lie where it begins and where it ends
        foreach (int end in new[] { Array.FindIndex(high, static high => high > 9), Array.FindLastIndex(high, static high => high > 9) })
            foreach (var (x, y, size) in new[] { (-18.0, 2.0, 15.0), (6, 10, 23), (30, 16, 12) }) Boulder(p, On(end, 0) + new P(x, y), size, Weathered);
    }
}
