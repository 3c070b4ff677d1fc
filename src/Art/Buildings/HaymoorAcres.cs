namespace Brindlemoor.Art;

/// <summary>Haymoor's land is a patchwork: between its roads and walls each acre lies under thin snow in the colour of what was grown there.</summary>
public sealed partial class Ground
{
    /// <param name="Row">What has been sown or left, where it looks out of the snow.</param>
    /// <param name="High">Its blades or straws; a plough leaves none.</param>
    readonly record struct Crop(string Row, string Light, double High);

    static readonly Crop Rye = new("#9DBFA4", "#B9D4AC", 17), Stubbled = new("#E6C598", "#F6D59A", 20), Ploughed = new("#BFB0BE", "#D2C2C8", 0);

    /// <summary>So many rows run from its near edge to its far one.</summary>
    sealed record Tilled(Acre Land, Crop Crop, int Rows, int Seed);

    static readonly Tilled[] Acres =
    [
        // two between the wheat and the garden, with a hedge where one ends
        new(new([new(874, -752), new(1000, -758), new(1120, -758), new(1246, -752)], [new(896, -900), new(1006, -906), new(1108, -906), new(1218, -900)]), Rye, 6, 7),
        new(new([new(790, -368), new(880, -362), new(970, -362), new(1066, -368)], [new(846, -566), new(896, -572), new(946, -572), new(1000, -566)]), Rye, 5, 1),
        // below the garden, where the fletcher lives
        new(new([new(1170, -176), new(1400, -64), new(1660, 56), new(1980, 150)], [new(1166, -376), new(1420, -404), new(1700, -394), new(1990, -354)]), Stubbled, 11, 4),
        // in the south-east, as far as the wall
        new(new([new(1340, 706), new(1500, 740), new(1660, 850), new(1860, 900)], [new(1480, 600), new(1680, 500), new(1810, 410), new(2010, 310)]), Ploughed, 6, 2),
        // around the last home in the west
        new(new([new(-2060, 540), new(-1800, 546), new(-1560, 552), new(-1344, 540)], [new(-1900, 320), new(-1730, 250), new(-1560, 210), new(-1400, 230)]), Rye, 8, 3),
        new(new([new(-2060, 1010), new(-1700, 1010), new(-1200, 1010), new(-760, 1000)], [new(-1960, 664), new(-1640, 656), new(-1300, 680), new(-990, 706)]),
            Ploughed, 10, 5),
    ];

    void Patchwork(Pic p, P mid)
    {
        Bank(p, Bed(Wheat, mid, 1));
        foreach (var patch in Acres) Sow(p, patch, mid);
        // from the last home's door to the road
        p.Fill(Strip([new P(-1674, 416) + mid, new P(-1702, 456) + mid, new P(-1706, 500) + mid, new P(-1680, 560) + mid], 22, 0.13, 2), _land.Path);
        p.Line(G.Line([.. Bushes(mid).Select(static at => at + new P(12, 4))]), Lee, 24, 0.5).Line(Clipped(mid, 14, 18), Art.Land.SoftInk, 6);
        p.Fill(Clipped(mid, 14, 18), Beech.Shade).Fill(Clipped(mid, 18, 15), Beech.Base)
            .Fill(Clipped(mid, 26, 12), Pal.Snow.Shade).Fill(Clipped(mid, 28, 11), "#FFFFFF");
    }

    static P[] Bushes(P mid) => [.. Evenly([.. Along([new P(836, -578) + mid, new P(926, -584) + mid, new P(1012, -578) + mid], 12)], 19)];

    /// <summary>Beeches, clipped as high as a hare: they keep their copper all winter.</summary>
    static string Clipped(P mid, double up, double size) =>
        string.Concat(Bushes(mid).Select((at, i) => G.Circle(at.X - 0.2 * up, at.Y - up, size + 3 * Wave(i * 2.3, 1))));

    static readonly Tone Beech = new("#E89A64", "#C46E48", "#8E4A46", "#5F3340");

    /// <summary>Snow lies around it, as high as the boots of whoever has cleared it.</summary>
    void Bank(Pic p, string bed) => p.Line(bed, Pal.Mix(_land.Clear, "#5470BE", 0.34), 30, xf: "translate(4 6)").Line(bed, "#FFFFFF", 28);

    /// <summary>The outline of an acre, as straight as somebody who follows a horse.</summary>
    static string Bed(Acre land, P mid, double seed)
    {
        double[] steps = [.. Enumerable.Range(1, 13).Select(static i => i / 14.0)];
        P[] round = [.. steps.Select(t => land.At(t, 0)), .. steps.Select(t => land.At(1, t)),
            .. steps.Select(t => land.At(1 - t, 1)), .. steps.Select(t => land.At(0, 1 - t))];
        return G.Blob([.. round.Select((q, i) => mid + q + new P(5 * Wave(i * 0.9, seed), 5 * Wave(i * 0.9, seed + 4)))]);
    }

    /// <summary>Snow has almost filled the furrows. Here and there a row still looks out of it.</summary>
    void Sow(Pic p, Tilled patch, P mid)
    {
        var (land, crop, rows, seed) = patch;
        string All(double from, double to) => string.Concat(Enumerable.Range(0, rows).Select(row => Row(land, rows, seed, mid, row, from, to, 0.07)));
        p.Fill(All(0.3, 0.72), "#8FA2DC", 0.2).Fill(All(0.14, 0.34), "#FFFFFF", 0.66);
        var (low, blades) = ("", "");
        foreach (var (row, deep, wide) in Blown(patch))
        {
            P At(double aside, double along) => mid + land.At((row + 0.5 + aside * wide) / rows, deep + along);
            low += G.Blob(At(0, -0.07), At(-0.14, -0.03), At(-0.12, 0.04), At(0.02, 0.07), At(0.15, 0.03), At(0.12, -0.04));
            for (int i = 0; i < 5 && crop.High > 0; i++)
                blades += G.Line(At(0.07 * (i % 3 - 1), 0.026 * (i - 2)), At(0.07 * (i % 3 - 1), 0.026 * (i - 2)) + new P(i % 3 * 5 - 5, -crop.High * (1 - 0.3 * deep)));
        }
        p.Fill(low, crop.Row, 0.7).Line(blades, crop.Row, 4.4).Line(blades, crop.Light, 3, xf: "translate(-1.6 0)");
        // nothing grows where people come and go
        foreach (P yard in _houses.Where(house => Inside(land.Corners, house)).Select(house => house + mid + new P(10, 24)))
            p.Fill(Rough(yard, 212, 96, seed, 0.05), Defs.Around(yard, 218, 100, (0, Trodden, 1), (0.7, "#E6EAF6", 1), (1, "#EEF1FA", 0)));
    }

    /// <summary>Where the wind has taken the snow from a row, and how much of it.</summary>
    static IEnumerable<(int Row, double Deep, double Wide)> Blown(Tilled patch)
    {
        const int steps = 9;
        for (int row = 0; row < patch.Rows; row++)
            for (int i = 0; i < steps; i++)
                if (Wave(row * 1.1 + i * 0.8, patch.Seed) is > 0.2 and var bare) yield return (row, 0.09 + 0.82 * i / (steps - 1), 0.6 + 0.5 * bare);
    }

    static string Row(Acre land, int rows, int seed, P mid, int row, double from, double to, double more) =>
        G.Blob([.. Enumerable.Range(0, 15).Select(i => mid + land.At((row + from - more * Ragged(row, i, seed)) / rows, Begins(row, seed) + 0.93 * i / 14)),
            .. Enumerable.Range(0, 15).Reverse().Select(i => mid + land.At((row + to + more * Ragged(row, i, seed + 3)) / rows, Begins(row, seed) + 0.93 * i / 14))]);

    /// <summary>By night the moon finds the snow on hedge and walls.</summary>
    public static Pic MoonlitAcres()
    {
        const string moon = "#A4C0FF";
        Pic whole = new(4400, 2360), p = new(whole.W, whole.H);
        P mid = new(whole.W / 2, whole.H / 2);
        p.Fill(Clipped(mid, 27, 13), "#6C8CE4").Fill(Clipped(mid, 30, 9), moon);
        foreach (var (i, dyke) in Dykes.Index())
            p.Line(Top(dyke, Foot(dyke, mid), i * Others, Post), moon, 14, 0.6, xf: "translate(-1 -3)")
                .Fill(string.Concat(Piers(dyke, mid).Select(static pier => pier.Cap)), moon, 0.6);
        return whole.Fading(p, 200);
    }

    /// <summary>No horse turns where the last one did.</summary>
    static double Begins(int row, int seed) => 0.02 + 0.03 * Halton(row + seed + 1, 2);

    static double Ragged(int row, int step, int seed) => Wave(step * 1.3 + row * 2.1, seed + row);
}
