namespace Brindlemoor.Art;

/// <summary>What a warm furnace brings to Kindle's market place: moss between its stones, melt water that mirrors the fire, and flowers around it.</summary>
public sealed partial class Ground
{
    /// <summary>Moss between the stones and the snow.</summary>
    Pic Mosses(P mid)
    {
        var p = new Pic().Fill(G.Rect(mid.X - 620, mid.Y - 480, 1800, 940), Moss[1]);
        for (int i = 0; i < 1500; i++)
        {
            P q = new(-480 + 1520 * Halton(i + 3, 2), -380 + 720 * Halton(i + 3, 3));
            if (Swept(q) is > -50 and < 4) Tuft(p, q + mid, 0.5 + 0.4 * Chance(i + 8700), Moss[i % 3]);
        }
        return p;
    }

    static readonly string[] Moss = ["#86B26E", "#9AC27C", "#B8D48C"];

    /// <summary>Where melt water stands on the stones, and since how many fires.</summary>
    static readonly (P At, double Size, int Since)[] Puddles = [(new(-214, 190), 28, 2), (new(268, 152), 27, 3), (new(596, -44), 28, 4), (new(-304, -54), 24, 5)];

    /// <summary>One sees the stones through it, and the sky on its far side.</summary>
    static void Puddled(Pic p, P at, double size)
    {
        P Q(double x, double y) => at + new P(x, y) * size;
        string Pool(double k) => G.Blob([.. new[] { (-1.5, 0.02), (-1.1, -0.34), (-0.4, -0.4), (0.1, -0.3), (0.7, -0.44), (1.3, -0.3), (1.5, 0.04), (1, 0.36),
            (0.3, 0.34), (-0.4, 0.5), (-1.2, 0.36) }.Select(q => Q(q.Item1 * k, q.Item2 * k))]);
        p.Fill(Pool(1.16), "#8C7488", 0.3).Fill(Pool(1), "#8CB4DC", 0.5).Fill(Pool(0.7), "#E4F2FF", 0.4)
            .Line(G.Curve(Q(-0.9, 0.02), Q(-0.5, -0.06), Q(0, 0)), "#FFFFFF", 3);
    }

    /// <summary>A bed along the edge of the square, what blooms in it from one end to the other, and since how many fires there is no snow on it.</summary>
    readonly record struct Bed(P[] Way, string[] Blooms, int Since)
    {
        public IEnumerable<(string Kind, P At)> Posies
        {
            get
            {
                P[] way = [.. Along(Way, 9)];
                return Evenly(way, Length(way) / Blooms.Length).Zip(Blooms, static (at, kind) => (kind, at + new P(0, 9)));
            }
        }
    }

    static P[] Arc(double from, double to) =>
        [.. Enumerable.Range(0, 7).Select(i => Math.Tau * (from + (to - from) * i / 6)).Select(static turn => new P(446 * Math.Cos(turn), 34 + 294 * Math.Sin(turn)))];

    static readonly Bed[] Beds =
    [
        new(Arc(0.27, 0.365), ["Snowdrops", "Crocuses", "Snowdrops"], 3), new(Arc(0.23, 0.135), ["Snowdrops", "Crocuses", "Snowdrops"], 3),
        new(Arc(0.672, 0.745), ["Crocuses", "Crocuses"], 3),
        new([new(520, 136), new(580, 152), new(660, 164)], ["Crocuses", "Snowdrops"], 6),
    ];

    /// <summary>A cushion of moss in a ring of stones.</summary>
    void Planted(Pic p, P mid, Bed bed)
    {
        P[] way = [.. Along([.. bed.Way.Select(q => q + mid)], 5)];
        double length = Length(way);
        string Cushion(double wide, P moved = default) =>
            Strip(way, (_, far) => wide * Math.Sqrt(Math.Max(0.05, 1 - Math.Pow(2 * (far % 2000) / length - 1, 4))), moved);
        p.Fill(Cushion(43, new(3, 9)), "#6C84C8", 0.4).Fill(Cushion(38, new(0, 5)), "#A498B8").Fill(Cushion(38), "#E4D8E0").Fill(Cushion(28), "#6A9C60")
            .Fill(Cushion(27, new(-1, 3)), Moss[0]).Fill(Cushion(20, new(-3, 1)), Moss[1]);
        foreach (var (i, q) in Evenly(way, 17).Index()) Tuft(p, q + new P(0, i % 3 * 9 - 5), 0.5 + 0.3 * Chance(i + 8900), Moss[i % 2 * 2]);
        // the ring is made of single stones
        P[] rim = Outline([.. bed.Way.Select(q => q + mid)], (_, far) => 32 * Math.Sqrt(Math.Max(0.05, 1 - Math.Pow(2 * (far % 2000) / length - 1, 4))));
        foreach (P q in Evenly([.. rim, rim[0]], 22)) p.Line(G.Line(q - new P(0, 4), q + new P(0, 4)), "#B8A8BC", 2.4);
    }
}
