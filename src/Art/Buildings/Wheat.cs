namespace Brindlemoor.Art;

/// <summary>Behind Haymoor the wheat still stands on its hill. Somebody had begun at the gate when the snow came.</summary>
public sealed partial class Ground
{
    static readonly Acre Wheat = new([new(-660, -672), new(-520, -632), new(-340, -618), new(-100, -614), new(160, -618), new(400, -632), new(570, -672)], [new(-760, -822), new(-580, -850), new(-370, -866), new(-150, -874), new(90, -884), new(350, -896), new(640, -880)]);

    /// <summary>So close to each other that nobody walks between them. Who stood in the stubble before it would stand on the weathercock.</summary>
    IEnumerable<P[]> Untrodden => _map != 1 ? [] : [.. from deep in new[] { 0, 0.34, 0.67, 1 } select Enumerable.Range(0, 9).Select(i => Wheat.At(i / 8.0, deep)).ToArray(), .. from y in new[] { -560, -520, -480 } select new P[] { new(-80, y), new(10, y), new(100, y) }];

    /// <summary>Two backs, the higher one towards the sun, and a hollow between them.</summary>
    static double Back(double along) => Math.Exp(-Math.Pow((along - 0.4) / 0.17, 2)) + 0.8 * Math.Exp(-Math.Pow((along - 0.84) / 0.13, 2));

    /// <summary>It begins behind its wall, and the farther up, the closer lie its rows, which bend with the hill.</summary>
    static P OnHill(double along, double deep) => Wheat.At(0.5 + (along - 0.5) * (1 - 0.36 * deep), 0.2 + 0.8 * deep) + new P(30 * deep * Math.Sin(2.4 * deep + 8 * along), deep * (30 - 66 * Back(along)));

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

    /// <summary>So many rows lead up the hill, and each is drawn in so many steps.</summary>
    const int Sown = 27, Steps = 20;

    static double Scattered(int i) => Halton(i + 1, 2);

    /// <summary>Row beside row up the slope, with snow between them. What stands farther up is smaller and paler.</summary>
    static Pic Grown(Crop half, Func<double, double, Tone> gold, string snow)
    {
        var p = new Pic();
        int[] rows = [.. Enumerable.Range(1, Sown - 1).Where(row => Sowed(row) >= half.From && Sowed(row) < half.To)];
        foreach (int row in rows) Tilth(p, half, row, gold(0.5, 0.3));
        for (int step = Steps - 1; step >= 0; step--)
        {
            Ears(p, half, rows, step, gold);
            // what has been bound stands where it was cut, ever smaller
            if (half.From == 0)
                foreach (var (at, along) in new[] { (2, 0.1), (8, 0.165), (11, 0.09) }.Where(sheaf => sheaf.Item1 == step))
                    Bound(p, half.On(along, Up(at)), 0.92 - 0.5 * Up(at), gold(0.1, 0), snow);
        }
        return p;
    }

    static double Sowed(int row) => (row + 0.5) / Sown;
    static double Up(double step) => step / (Steps - 1) is var far ? far * (1.32 - 0.32 * far) : 0;

    /// <summary>Nobody mows along a line: where the rows still begin.</summary>
    static double Bitten(double deep) => 0.24 + 0.03 * Wave(deep * 5, 3);

    /// <summary>How high it stands: the wind, the birds and the snow have been at its edges, and at each row's end.</summary>
    static double Left(double along, double deep, int row) => Ease((0.99 - along) / 0.06 + 0.3 * Wave(deep * 7, row)) * Ease((1.04 - deep - 0.1 * Scattered(row)) / 0.4);

    /// <summary>The earth of a row shows along its foot, and ends before the row does.</summary>
    static void Tilth(Pic p, Crop half, int row, Tone gold)
    {
        P[] Side(double aside) => [.. Enumerable.Range(0, 15).Select(i => i / 14.0).Select(t => half.On(Sowed(row) + aside * (0.75 + 0.25 * Wave(t * 9, row)) * Ease((1 - t) / 0.5) / Sown, 0.86 * t) + new P(3, 5 * (1 - t)))];
        p.Fill(G.Round(0.7, [.. Side(-0.4), .. Side(0.46).Reverse()]), Pal.Mix(gold.Deep, gold.Shade, 0.35), Sowed(row) < Bitten(0) ? 0.26 : 0.5);
    }

    /// <summary>All rows at one height of the hill: three ears to a tuft, dark at their foot. Where it is mown, only stubble is left.</summary>
    static void Ears(Pic p, Crop half, int[] rows, int step, Func<double, double, Tone> gold)
    {
        double deep = Up(step), small = 1.06 - 0.6 * deep;
        var (stalks, heads, lit, stubble) = ("", "", "", "");
        foreach (int row in rows)
        {
            int seed = row * 41 + step * 7;
            double along = Sowed(row), up = deep + 0.02 * (Scattered(seed) - 0.5), high = Left(along, deep, row);
            P foot = half.On(along, up);
            if (along < Bitten(deep))
            {
                if (high > 0.4 && along > 0.02 + 0.03 * Scattered(seed + 3)) foreach (double x in new[] { -8.0, 0, 8 }) stubble += G.Line(foot + new P(x * small, 0), foot + new P(x * small * 1.2, -(8 + 5 * Scattered(seed + (int)x + 9)) * small));
                continue;
            }
            if (high < 0.16) continue;
            double size = small * (0.3 + 0.7 * high), wind = 5 + 5 * Wave(along * 9 + deep * 3, 2);
            stalks += G.Poly(foot + new P(-10, 2) * size, foot + new P(-14 + wind * 0.4, -22) * size, foot + new P(14 + wind * 0.4, -22) * size, foot + new P(11, 2) * size);
            foreach (double x in new[] { -10.0, 10, 0 })
            {
                P head = foot + new P(x + wind * 0.5 + 4 * Scattered(seed + (int)x + 20) - 2, -14 - 9 * Scattered(seed + (int)x + 30)) * size;
                P Ear(double aside, double rise) => head + new P(aside + rise * (0.02 * wind + 0.012 * x), -rise) * size;
                heads += G.Round(0.8, Ear(0, -8), Ear(6.4, 0), Ear(5.6, 13), Ear(0, 27), Ear(-5.6, 13), Ear(-6.4, 0));
                lit += G.Round(0.8, Ear(-1, -2), Ear(1, 11), Ear(-0.6, 23), Ear(-4.2, 12), Ear(-4.4, 1));
            }
        }
        string Paint(Func<Tone, double, string> tone) => Defs.Along(half.On(0, deep), half.On(1, deep), [.. from i in Enumerable.Range(0, 41) let along = i / 40.0 select (along, tone(gold(along, deep), Sun(along, deep)), 1.0)]);
        p.Line(stubble, Paint(static (t, _) => Pal.Mix(t.Base, t.Shade, 0.4)), 4.4 * small).Fill(stalks, Paint(static (t, sun) => Pal.Mix(t.Shade, t.Deep, 0.3 - 0.3 * sun)));
        p.Fill(heads, Paint(static (t, sun) => Pal.Mix(t.Base, t.Shade, 0.4 - 0.4 * sun))).Fill(lit, Paint(static (t, sun) => sun > 0 ? Pal.Mix(t.Base, t.Light, 0.8 * sun) : Pal.Mix(t.Base, t.Shade, -0.7 * sun)));
    }

    /// <summary>The slopes towards the sun are bright, and those behind the backs lie in the shade: from -1 to 1.</summary>
    static double Sun(double along, double deep) => Math.Clamp(0.2 + 22 * (0.25 + 0.75 * deep) * (Back(along + 0.02) - Back(along - 0.02)), -1, 1);

    /// <summary>Three sheaves that hold each other up, below a little snow.</summary>
    static void Bound(Pic p, P at, double size, Tone straw, string snow)
    {
        var sheaves = new Pic();
        foreach (var (x, y, lean) in new[] { (-17.0, -4.0, 9.0), (18, -4, -10), (0, 4, 0) }) sheaves.Add(Sheaf(x > 0 ? straw with { Base = Pal.Mix(straw.Base, straw.Shade, 0.7) } : straw), x, y, lean);
        sheaves.Fill(G.Blob(new(-27, -82), new(-20, -97), new(0, -104), new(20, -97), new(27, -82), new(13, -86), new(2, -78), new(-12, -85)), snow);
        p.Fill(G.Ellipse(at.X + 16 * size, at.Y + 3, 50 * size, 15 * size), straw.Deep, 0.5).Add(new Pic().Add(sheaves, 0, 0, scale: size).Outline(3), at.X, at.Y);
    }

    /// <summary>The blue air of a winter's day takes some of it: what is pale would be khaki.</summary>
    static readonly Tone Ripened = new("#FFE67E", "#FFD058", "#EEAC4A", "#B8804C"), Misty = new("#FFEAB0", "#FBDC92", "#F0C886", "#DEBE9C");
    static readonly Tone Dusky = new("#E0A256", "#BC7C44", "#7C5046", "#40284C"), Moonlit = new("#8090D0", "#5C6AB0", "#444E90", "#2E3468"), Lanternlit = new("#FFE48C", "#FFBE48", "#E08A30", "#8E5028");
}
