namespace Brindlemoor.Art;

/// <summary>How Haymoor's grandfathers parted their land: walls of field stones where one field ends and the next steps up.</summary>
public sealed partial class Ground
{
    /// <summary>What the plough turned up, and a hundred summers have bleached.</summary>
    internal static readonly Tone FieldStone = new("#F4E6D6", "#DECBB8", "#AE968F", "#74606E");

    /// <summary>A wall along its foot: how high it is in the middle, and at both ends.</summary>
    readonly record struct Dyke(double High, double Low, P[] Way);

    static readonly Dyke[] Dykes =
    [
        new(26, 24, [new(-1990, 272), new(-1800, 196), new(-1600, 152), new(-1450, 154), new(-1364, 208), new(-1326, 306)]),
        // pumpkins grow on the higher side
        new(50, 24, [new(1166, -414), new(1290, -432), new(1430, -440), new(1700, -430), new(2040, -380)]),
        // the mown field lies a step lower, with room before it for whoever waits at the kitchen
        new(50, 24, [new(-606, 1110), new(-628, 980), new(-600, 888), new(-520, 824), new(-400, 802), new(-160, 798), new(50, 796), new(160, 790)]),
        new(74, 24, [new(312, 772), new(620, 778), new(860, 762), new(1080, 728), new(1290, 716), new(1470, 768), new(1600, 884), new(1680, 1010)]),
    ];

    static P[] Foot(Dyke dyke, P mid) => [.. Evenly([.. Along(dyke.Way, 12).Select(q => q + mid)], 10)];

    /// <summary>So far up its face, at so many steps along its foot.</summary>
    static P Upon(Dyke dyke, P[] foot, int step, double up)
    {
        int i = Math.Clamp(step, 0, foot.Length - 1);
        return foot[i] - new P(0, up * (dyke.Low + (dyke.High - dyke.Low) * Ease(Math.Min(i, foot.Length - 1 - i) / (0.3 * foot.Length))));
    }

    /// <summary>From the seed of one wall to that of the next.</summary>
    const int Others = 200;

    /// <summary>In courses, each of another length and colour than its neighbours.</summary>
    IEnumerable<(string Stone, string Tone)> Stones(Dyke dyke, P[] foot, int seed)
    {
        int courses = dyke.High > 40 ? 3 : 2, n = 0;
        for (int course = 0; course < courses; course++)
            for (int i = 0; i < foot.Length - 1; n++)
            {
                int next = Math.Min(foot.Length - 1, i + 2 + (int)(3 * Chance(seed + n)));
                double low = (course + 0.1) / courses, high = (course + 0.87) / courses;
                P a = Upon(dyke, foot, i, low), b = Upon(dyke, foot, next, low), c = Upon(dyke, foot, next, high), d = Upon(dyke, foot, i, high),
                    gap = (b - a) * (3.4 / Math.Max(4, (b - a).Length));
                yield return (G.Round(0.5, a + gap, b - gap, c - gap, d + gap), Pal.Mix(FieldStone.Base,
                    Chance(seed + n + 50) < 0.3 ? FieldStone.Shade : FieldStone.Light, 0.7 * Chance(seed + n + 90)));
                i = next;
            }
    }

    /// <summary>Laid without mortar, each stone as it came, below what has snowed on them since.</summary>
    /// <param name="isBare">Once more above the bare ground: its shade is there already.</param>
    void Wall(Pic p, Dyke dyke, P mid, int seed, bool isBare)
    {
        const double thick = 11;
        P[] foot = Foot(dyke, mid);
        P On(int i, double up) => Upon(dyke, foot, i, up);
        string Face(int from, int to, double low, double high) =>
            G.Poly([.. Enumerable.Range(from, to - from + 1).Select(i => On(i, low)), .. Enumerable.Range(from, to - from + 1).Reverse().Select(i => On(i, high))]);
        string wall = Face(0, foot.Length - 1, 0, 1);
        if (!isBare) foreach (var (x, y, wide, strong) in new[] { (16.0, 14.0, 40.0, 0.35), (10, 9, 26, 0.6) }) p.Line(G.Line([.. foot.Select(q => q + new P(x, y))]), Lee, wide, strong);
        p.Line(wall, Outlined, 2 * thick + 8).Line(wall, FieldStone.Shade, 2 * thick).Fill(wall, FieldStone.Shade);
        foreach (var (stone, tone) in Stones(dyke, foot, seed)) p.Fill(stone, tone);
        string top = Top(dyke, foot, seed);
        p.Line(top, Pal.Mix(_land.Clear, Shaded, 0.6), 2 * thick).Line(top, "#FFFFFF", 2 * thick - 5, xf: "translate(-1 -3)");
        // no scythe comes so near
        for (int i = 5; i < foot.Length - 5; i += 6 + (int)(12 * Chance(seed + i + 400)))
            for (int k = 0; k < 3; k++) Tuft(p, foot[i] + new P(13 * k - 13, 15 + 4 * (k % 2)), 0.6 + 0.45 * Chance(seed + i * 3 + k + 500), k == 1 ? "#C9B45E" : "#A6B062");
        foreach (var pier in Piers(dyke, mid)) Pier(p, pier);
    }

    /// <param name="from">So many steps from both ends.</param>
    static string Top(Dyke dyke, P[] foot, int seed, int from = 0) =>
        G.Curve([.. Enumerable.Range(0, foot.Length).Where(i => i % 3 == 0 && i >= from && i < foot.Length - from)
            .Select(i => Upon(dyke, foot, i, 1) + new P(0, 2 * Wave(i * 0.7, seed)))]);

    /// <summary>So dark that it is seen in the last sun, too.</summary>
    const string Outlined = "#464F8E";

    /// <summary>As many steps of a wall as its last post hides.</summary>
    const int Post = 3;

    /// <summary>No wall just ends.</summary>
    static IEnumerable<(P At, double High, string Post, string Cap)> Piers(Dyke dyke, P mid)
    {
        P[] foot = Foot(dyke, mid);
        double high = dyke.Low + 22;
        foreach (P at in new[] { foot[0], foot[^1] }.OrderBy(static q => q.Y))
        {
            P Q(double x, double up) => at + new P(PierHalf * x, -up);
            yield return (at, high, G.Round(0.2, Q(-1, -7), Q(-0.94, high), Q(0.94, high), Q(1, -7)), G.Blob(Q(-1.3, high - 4), Q(-0.9, high + 9), Q(-0.1, high + 14),
                Q(0.8, high + 10), Q(1.3, high - 3), Q(0.5, high - 7), Q(-0.4, high - 4)));
        }
    }

    const double PierHalf = 19;

    static void Pier(Pic p, (P At, double High, string Post, string Cap) pier)
    {
        var (at, high, post, cap) = pier;
        p.Line(post, Outlined, 7).Line(cap, Outlined, 7).Fill(post, FieldStone.Base)
            .Inside(post, G.Rect(at.X + 0.3 * PierHalf, at.Y - high, PierHalf, high + 9), FieldStone.Shade);
        p.Fill(G.Rect(at.X - 0.8 * PierHalf, at.Y - 0.5 * high, 0.9 * PierHalf, 9, 3), FieldStone.Light)
            .Fill(G.Rect(at.X - 0.3 * PierHalf, at.Y - 0.18 * high, 0.9 * PierHalf, 8, 3), FieldStone.Light, 0.7).Fill(cap, "#FFFFFF");
    }

    /// <summary>Nobody climbs over them, nor through a hedge.</summary>
    IEnumerable<P[]> Walls => _map != 1 ? [] : Dykes.Select(static dyke => dyke.Way).Append(Thorns).Select(static way => Along(way).ToArray());

    void Enclosures(Pic p, P mid, bool isBare)
    {
        if (_map != 1) return;
        // carts have worn it to mud
        P gap = mid + new P(238, 776);
        p.Fill(Rough(gap, 110, 55, 110, 0.08), Defs.Around(gap, 110, 55, (0, _land.Mud, 0.55), (0.55, _land.Mud, 0.4), (1, _land.Mud, 0)));
        foreach (var (i, dyke) in Dykes.Index()) Wall(p, dyke, mid, i * Others, isBare);
    }

    /// <summary>By night their stones are seen as far as the fire shines, and the snow on them a little farther.</summary>
    void LitWalls(Pic p, P mid, string light, string snow)
    {
        foreach (var (i, dyke) in Dykes.Index())
        {
            P[] foot = Foot(dyke, mid), between = [.. foot[Post..^Post]];
            double high = dyke.High + 4;
            p.Inside(G.Poly([.. between.Select(static q => q + new P(0, 4)), .. between.Reverse().Select(q => q - new P(0, high))]),
                    string.Concat(Stones(dyke, foot, i * Others).Select(static one => one.Stone)), light)
                .Line(Top(dyke, foot, i * Others, Post), snow, 16, xf: "translate(-1 -3)");
            foreach (var pier in Piers(dyke, mid)) p.Fill(pier.Post, light).Fill(pier.Cap, snow);
        }
    }
}
