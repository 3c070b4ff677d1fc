namespace Brindlemoor.Art;

/// <summary>Behind Haymoor the wheat still stands on its hill. Somebody had begun at the gate when the snow came.</summary>
public sealed partial class Ground
{
    static readonly Acre Wheat = new([new(-660, -672), new(-520, -632), new(-340, -618), new(-100, -614), new(160, -618), new(400, -632), new(570, -672)], [new(-760, -822), new(-580, -850), new(-370, -866), new(-150, -874), new(90, -884), new(350, -896), new(640, -880)]);

    /// <summary>So close to each other that nobody walks between them. Who stood in the stubble before it would stand on the weathercock.</summary>
    IEnumerable<P[]> Untrodden => _map != 1 ? [] : [.. from deep in new[] { 0, 0.34, 0.67, 1 } select Enumerable.Range(0, 9).Select(i => Wheat.At(i / 8.0, deep)).ToArray(), .. from y in new[] { -560, -520, -480 } select new P[] { new(-80, y), new(10, y), new(100, y) }];

    /// <summary>Two backs, the higher one towards the sun, and a hollow between them.</summary>
    static double Back(double along) => Math.Exp(-Math.Pow((along - 0.4) / 0.17, 2)) + 0.8 * Math.Exp(-Math.Pow((along - 0.84) / 0.13, 2));

    /// <summary>It begins behind its wall, and the farther up, the closer lie its rows.</summary>
    static P OnHill(double along, double deep) => Wheat.At(0.5 + (along - 0.5) * (1 - 0.1 * deep), 0.16 + 0.84 * deep) + new P(0, deep * (30 - 66 * Back(along)));

    /// <summary>One picture would be too wide: from where to where it reaches, and its foot.</summary>
    readonly record struct Crop(double From, double To, P At)
    {
        public P On(double along, double deep) => OnHill(along, deep) - At;
    }
    static readonly Crop[] Crops = [new(0, 0.52, new(-340, -600)), new(0.52, 1, new(240, -600))];

    internal static IEnumerable<(string Name, Func<Pic> Make)> Ripe => Crops.Select(static (half, i) => ($"Wheat{i}", (Func<Pic>)(() => Grown(half, static (_, deep) => Pal.Mix(Ripened, Misty, deep), "#FFFFFF"))));

    /// <summary>By night it is blue, and gold only towards the fire and where somebody has left a lamp.</summary>
    internal static IEnumerable<(string Name, Func<Pic> Make)> RipeByNight => Crops.Select(static (half, i) => ($"Wheat{i}", (Func<Pic>)(() => Grown(half, static (along, deep) => Pal.Mix(Pal.Mix(Dusky, Moonlit, deep), Lanternlit, Shone(along, deep)), "#A8B4EC"))));

    static double Shone(double along, double deep) =>
        new (double At, double Wide, double Strong)[] { (0.13, 0.12, 1), (0.46, 0.12, 1), (0.54, 0.46, 0.94) }.Max(lamp => lamp.Strong * Math.Exp(-Math.Pow((along - lamp.At) / lamp.Wide, 2) - Math.Pow(deep / 0.86, 2)));

    const int Sown = 8;

    static double Scattered(int i) => Halton(i + 1, 2);

    /// <summary>Row behind row up the slope, each of them smaller and paler than the one before it.</summary>
    static Pic Grown(Crop half, Func<double, double, Tone> gold, string snow)
    {
        var p = new Pic();
        // between the rows one looks into the shade
        P[] Side(double deep) => [.. Enumerable.Range(0, 25).Select(i => Math.Max(half.From, 0.24) is var from ? half.On(from + (Math.Min(half.To + 0.01, 0.96) - from) * i / 24, deep) : default)];
        p.Fill(G.Poly([.. Side(0), .. Side(0.97).Reverse()]), Pal.Mix(gold(0.5, 0.4).Shade, gold(0.5, 0.4).Deep, 0.3));
        if (half.From == 0) Harvested(p, half, gold(0.1, 0.2), snow);
        for (int row = Sown - 1; row >= 0; row--)
        {
            Row(p, half, row, Up(row), gold);
            // what has been bound stands where it was cut, ever smaller
            if (half.From == 0)
                foreach (var (at, along) in new[] { (1, 0.1), (3, 0.155), (5, 0.08) }.Where(sheaf => sheaf.Item1 == row))
                    Bound(p, half.On(along, Up(at) - 0.06), 0.92 - 0.5 * Up(at), gold(0.1, 0), snow);
        }
        Drifted(p, half, snow);
        return p;
    }

    static double Up(int row) => row / (Sown - 1.0) is var far ? far * (1.32 - 0.32 * far) : 0;

    /// <summary>Nobody mows along a line: where the rows still begin.</summary>
    static double Bitten(int row) => 0.25 - 0.05 * Up(row) + 0.022 * (row * 2 % 3 - 1);

    /// <summary>How high it stands: the wind and the birds have been at its far end and at its back.</summary>
    static double Left(double along, double deep) => Ease((0.985 - along + 0.02 * Wave(deep * 9, 4)) / 0.05) * (1 - 0.3 * Ease((deep - 0.8) / 0.2) * (0.5 + 0.5 * Wave(along * 19, 2)));

    /// <summary>Short straw in rows, on which it has snowed.</summary>
    static void Harvested(Pic p, Crop half, Tone straw, string snow)
    {
        P[] Side(double deep, double from, double to) => [.. Enumerable.Range(0, 9).Select(i => half.On(from + (to - from) * i / 8, deep + 0.02 * Wave(i, deep * 9)))];
        p.Fill(G.Round(0.6, [.. Side(-0.02, 0.015, 0.3), .. Side(0.97, 0.05, 0.24).Reverse()]), Pal.Mix(straw.Base, snow, 0.62));
        string stubble = "";
        for (int row = 0; row < 2 * Sown; row++)
            for (int i = 0; i < 22; i++)
                if (half.On(0.02 + 0.0105 * i + 0.004 * Scattered(i + row * 9), Up(row / 2) + (row % 2 == 0 ? 0 : 0.07)) is var foot && Up(row / 2) < 0.93) stubble += G.Line(foot, foot + new P(4 * Scattered(i + row) - 2, -12 + 7 * Up(row / 2)));
        p.Line(stubble, Pal.Mix(straw.Base, straw.Shade, 0.5), 4.4);
    }

    /// <summary>Three sheaves that hold each other up, below a little snow.</summary>
    static void Bound(Pic p, P at, double size, Tone straw, string snow)
    {
        var sheaves = new Pic();
        foreach (var (x, y, lean) in new[] { (-17.0, -4.0, 9.0), (18, -4, -10), (0, 4, 0) }) sheaves.Add(Sheaf(x > 0 ? straw with { Base = Pal.Mix(straw.Base, straw.Shade, 0.7) } : straw), x, y, lean);
        sheaves.Fill(G.Blob(new(-27, -82), new(-20, -97), new(0, -104), new(20, -97), new(27, -82), new(13, -86), new(2, -78), new(-12, -85)), snow);
        p.Fill(G.Ellipse(at.X + 16 * size, at.Y + 3, 50 * size, 15 * size), straw.Deep, 0.5).Add(new Pic().Add(sheaves, 0, 0, scale: size).Outline(3), at.X, at.Y);
    }

    /// <summary>The wind runs over it in long bows, and the slopes towards the sun are bright: from -1 to 1.</summary>
    static double Gust(double along, double deep) => Math.Clamp(0.4 * Math.Sin(along * 15 + 5 * deep + 1.3 * Math.Sin(along * 5 - deep * 3)) + 14 * (0.2 + deep) * (Back(along + 0.02) - Back(along - 0.02)), -1, 1);

    /// <summary>A row is dark between its stalks, and its ears lie in the light.</summary>
    static void Row(Pic p, Crop half, int row, double deep, Func<double, double, Tone> gold)
    {
        double small = 1.2 - 0.7 * deep, from = Math.Max(half.From, Bitten(row));
        int ears = (int)((half.On(half.To, deep) - half.On(from, deep)).Length / (12.6 * small));
        var (stalks, beards, heads, lit) = ("", "", "", "");
        List<P> top = [], foot = [];
        for (int i = 0; i <= ears; i++)
        {
            int seed = i + 131 * row + (half.From > 0 ? 57 : 0);
            double along = from + (half.To - from) * (i + 0.4 * Scattered(seed + 7) - 0.2) / ears, gust = Gust(along, deep), high = Left(along, deep) * (1 + 0.16 * Wave(along * 46, row * 1.7));
            if (high < 0.2) continue;
            P at = half.On(along, deep), head = at + new P(4 + 4 * gust, -(29 + 4 * gust + 8 * Scattered(seed)) * high) * small;
            top.Add(head);
            foot.Add(at + new P(0, 4));
            double lean = (8 + 12 * gust + 20 * Scattered(seed + 17)) / 57, size = small * (0.85 + 0.3 * Scattered(seed + 11)) * (0.5 + 0.5 * high);
            P Ear(double x, double y) => head + new P(x * Math.Cos(lean) - y * Math.Sin(lean), x * Math.Sin(lean) + y * Math.Cos(lean)) * size;
            heads += G.Round(0.8, Ear(0, 9), Ear(6.2, 1), Ear(5.8, -13), Ear(0, -28), Ear(-5.8, -13), Ear(-6.2, 1));
            lit += G.Round(0.8, Ear(-1, 3), Ear(1, -11), Ear(-0.6, -24), Ear(-4.4, -12), Ear(-4.6, -1));
            if (row == 0) foreach (double aside in new[] { -5.0, 1 }) stalks += G.Curve(at + new P(aside + 4 * Scattered(seed + 5), 5), P.Mix(at, head, 0.6) + new P(aside * 0.6 - 2, 0), head);
            if (row < 2 || row == Sown - 1) beards += G.Line(Ear(-3, -16), Ear(-6, -31)) + G.Line(Ear(0, -20), Ear(1, -34)) + G.Line(Ear(3, -16), Ear(7, -30));
        }
        string Paint(Func<Tone, double, string> step) => Defs.Along(half.On(0, deep), half.On(1, deep), [.. from i in Enumerable.Range(0, 41) let along = i / 40.0 select (along, step(gold(along, deep), Gust(along, deep)), 1.0)]);
        static string Wind(Tone t, double gust, double darker) => gust > 0 ? Pal.Mix(Pal.Mix(t.Base, t.Shade, darker), t.Light, 0.6 * gust * (1 - darker)) : Pal.Mix(t.Base, t.Shade, Math.Min(1, darker - 0.7 * gust));
        p.Fill(G.Poly([.. top, .. foot.AsEnumerable().Reverse()]), Paint((t, gust) => Pal.Mix(t.Shade, t.Deep, (0.5 - 0.3 * gust) * (1 - 0.6 * deep))));
        p.Line(stalks, Paint(static (t, _) => Pal.Mix(t.Base, t.Shade, 0.5)), 4).Line(beards, Paint(static (t, _) => Pal.Mix(t.Base, t.Shade, 0.4)), 2.6 * small);
        p.Fill(heads, Paint(static (t, gust) => Wind(t, gust, 0.3))).Fill(lit, Paint(static (t, gust) => gust > -0.3 ? Pal.Mix(t.Base, t.Light, 0.77 * (gust + 0.3)) : Pal.Mix(t.Base, t.Shade, -0.6 * (gust + 0.3))));
    }

    /// <summary>Snow has come over the wall, and lies at its foot in lobes. Before the gate it is trodden.</summary>
    static void Drifted(Pic p, Crop half, string snow)
    {
        double from = Math.Max(half.From, Bitten(0) - 0.05);
        P[] foot = [.. Enumerable.Range(0, 40).Select(i => from + (half.To - from) * i / 39).Select(along => half.On(along, 0))];
        p.Fill(G.Blob([.. foot.Select((q, i) => q - new P(0, 7 + 11 * Math.Abs(Wave(i * 0.42, half.From + 2)))), .. foot.Reverse().Select(static q => q + new P(0, 6))]), snow);
    }

    /// <summary>The blue air of a winter's day takes some of it: what is pale would be khaki.</summary>
    static readonly Tone Ripened = new("#FFE05A", "#FFC636", "#EC9628", "#A86424"), Misty = new("#FFDA52", "#FFC040", "#F2A036", "#CC8434");
    static readonly Tone Dusky = new("#E0A256", "#BC7C44", "#7C5046", "#40284C"), Moonlit = new("#8090D0", "#5C6AB0", "#444E90", "#2E3468"), Lanternlit = new("#FFE48C", "#FFBE48", "#E08A30", "#8E5028");
}
