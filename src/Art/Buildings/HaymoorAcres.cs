namespace Brindlemoor.Art;

/// <summary>Haymoor's land is a patchwork: between its roads and walls each acre lies under thin snow in the colour of what was grown there.</summary>
public sealed partial class Ground
{
    /// <param name="Snow">What lies between the rows.</param>
    /// <param name="Row">What has been sown or left, beside its sides in the shade and in the light.</param>
    /// <param name="Wide">The share of the land that it covers.</param>
    /// <param name="High">Its blades or straws; a plough leaves none.</param>
    readonly record struct Crop(string Snow, string Row, string Shade, string Light, double Wide, double High);

    static readonly Crop Rye = new("#EAF1F2", "#92BE84", "#6E9C80", "#C0DC9C", 0.46, 17), Stubbled = new("#FFF6E8", "#F6C274", "#E2A260", "#FFE0A0", 0.3, 20),
        Ploughed = new("#EFEFF8", "#B08C88", "#8C6E7E", "#C9A797", 0.52, 0);

    /// <summary>So many rows run from its near edge to its far one.</summary>
    sealed record Tilled(Acre Land, Crop Crop, int Rows, int Seed);

    static readonly Tilled[] Acres =
    [
        // two between the wheat and the garden, with a hedge where one ends
        new(new([new(874, -752), new(1000, -758), new(1120, -758), new(1246, -752)], [new(896, -900), new(1006, -906), new(1108, -906), new(1218, -900)]), Rye, 11, 7),
        new(new([new(790, -368), new(880, -362), new(970, -362), new(1066, -368)], [new(846, -566), new(896, -572), new(946, -572), new(1000, -566)]), Rye, 8, 1),
        // below the garden, where the fletcher lives
        new(new([new(1170, -176), new(1400, -64), new(1660, 56), new(1980, 150)], [new(1166, -376), new(1420, -404), new(1700, -394), new(1990, -354)]), Stubbled, 22, 4),
        // in the south-east, as far as the wall
        new(new([new(1340, 706), new(1500, 740), new(1660, 850), new(1860, 900)], [new(1480, 600), new(1680, 500), new(1810, 410), new(2010, 310)]), Ploughed, 10, 2),
        // behind the rope-maker's, up to where the wheat begins
        new(new([new(-1130, -580), new(-1000, -590), new(-870, -596), new(-736, -598)], [new(-1060, -838), new(-950, -844), new(-830, -844), new(-690, -842)]),
            Ploughed, 9, 6),
        // around the last home in the west
        new(new([new(-2060, 540), new(-1800, 546), new(-1560, 552), new(-1344, 540)], [new(-1900, 320), new(-1730, 250), new(-1560, 210), new(-1400, 230)]), Rye, 15, 3),
        new(new([new(-2060, 1010), new(-1700, 1010), new(-1200, 1010), new(-760, 1000)], [new(-1960, 664), new(-1640, 656), new(-1300, 680), new(-990, 706)]),
            Ploughed, 18, 5),
    ];

    void Patchwork(Pic p, P mid)
    {
        Bank(p, Bed(Wheat, mid, 1));
        foreach (var patch in Acres) Sow(p, patch, mid);
        Hedge(p, [new P(836, -578) + mid, new P(926, -584) + mid, new P(1012, -578) + mid]);
    }

    /// <summary>Beeches, clipped as high as a hare: they keep their copper all winter.</summary>
    void Hedge(Pic p, P[] way)
    {
        P[] bushes = [.. Evenly([.. Along(way, 12)], 19)];
        string Round(double up, double size) => string.Concat(bushes.Select((at, i) => G.Circle(at.X - 0.2 * up, at.Y - up, size + 3 * Wave(i * 2.3, 1))));
        p.Line(G.Line([.. bushes.Select(static at => at + new P(12, 4))]), Lee, 24, 0.5).Line(Round(14, 18), Art.Land.SoftInk, 6);
        p.Fill(Round(14, 18), Beech.Shade).Fill(Round(18, 15), Beech.Base).Fill(Round(26, 12), Pal.Snow.Shade).Fill(Round(28, 11), "#FFFFFF");
    }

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

    /// <summary>Each row is as uneven as what grows in it, and narrower the farther it is.</summary>
    void Sow(Pic p, Tilled patch, P mid)
    {
        var (land, crop, rows, seed) = patch;
        string bed = Bed(land, mid, seed);
        Bank(p, bed);
        // and throws its shade on the first rows
        p.Fill(bed, Pal.Mix(crop.Shade, "#7C90C8", 0.5)).Shifted(bed, 6, 11, crop.Snow);
        string All(double from, double to, double more) => string.Concat(Enumerable.Range(0, rows).Select(row => Row(land, rows, seed, mid, row, from, to, more)));
        double from = 0.5 - crop.Wide / 2, to = 0.5 + crop.Wide / 2, ragged = 0.17 * crop.Wide;
        p.Fill(All(from, to + 0.1, ragged), crop.Shade).Fill(All(from, to, ragged), crop.Row).Fill(All(from + 0.04, from + 0.34 * crop.Wide, ragged), crop.Light);
        Blades(p, patch, mid);
        // nothing grows where people come and go
        foreach (P yard in _houses.Where(house => Inside(land.Corners, house)).Select(house => house + mid + new P(10, 24)))
            p.Fill(Rough(yard, 212, 96, seed, 0.05), Defs.Around(yard, 218, 100, (0, Trodden, 1), (0.66, "#F2F3F8", 1), (0.86, "#F6F7FB", 0.9), (1, "#F6F7FB", 0)));
    }

    /// <summary>The smaller the farther away.</summary>
    static void Blades(Pic p, Tilled patch, P mid)
    {
        const int each = 26;
        var (dark, pale) = ("", "");
        for (int i = 0; i < patch.Rows * each && patch.Crop.High > 0; i++)
        {
            double deep = 0.05 + 0.9 * (i % each + 0.7 * Halton(i + 1, 2)) / each, aside = 0.5 + patch.Crop.Wide * 1.1 * (Halton(i + 1, 3) - 0.5);
            P foot = mid + patch.Land.At((i / each + aside) / patch.Rows, deep);
            string blade = G.Line(foot, foot + new P(i % 3 * 5 - 5, -patch.Crop.High * (1 - 0.3 * deep)));
            if (i % 2 == 0) dark += blade;
            else pale += blade;
        }
        p.Line(dark, patch.Crop.Shade, 4.4, 0.8).Line(pale, patch.Crop.Light, 4.4);
    }

    static string Row(Acre land, int rows, int seed, P mid, int row, double from, double to, double more) =>
        G.Blob([.. Enumerable.Range(0, 15).Select(i => mid + land.At((row + from - more * Ragged(row, i, seed)) / rows, Begins(row, seed) + 0.93 * i / 14)),
            .. Enumerable.Range(0, 15).Reverse().Select(i => mid + land.At((row + to + more * Ragged(row, i, seed + 3)) / rows, Begins(row, seed) + 0.93 * i / 14))]);

    /// <summary>By night all acres lie in one deep blue that hides their rows. The moon finds the far side of their banks, and the snow on the walls.</summary>
    public static Pic MoonlitAcres()
    {
        const string moon = "#A4C0FF", calm = "#24388C";
        var land = Of(1);
        Pic whole = new(4400, 2360), p = new(whole.W, whole.H);
        P mid = new(whole.W / 2, whole.H / 2);
        foreach (var (acre, _, _, seed) in Acres)
            p.Fill(Bed(acre, mid, seed), calm, 0.5)
                .Line(G.Curve([.. Enumerable.Range(1, 13).Select(i => mid + acre.At(i / 14.0, 1) - new P(0, 9 + 3 * Wave(i * 0.9, seed)))]), moon, 6, 0.34);
        foreach (var (i, dyke) in Dykes.Index()) p.Line(Top(dyke, Foot(dyke, mid), i * Others), moon, 14, 0.6, xf: "translate(-1 -3)");
        return whole.Fading(p, 200);
    }

    /// <summary>No horse turns where the last one did.</summary>
    static double Begins(int row, int seed) => 0.02 + 0.03 * Halton(row + seed + 1, 2);

    static double Ragged(int row, int step, int seed) => Wave(step * 1.3 + row * 2.1, seed + row);
}
