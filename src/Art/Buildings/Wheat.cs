namespace Brindlemoor.Art;

/// <summary>Behind Haymoor the wheat still stands along its hill, up to its knees in snow. Somebody had begun to mow it when that came.</summary>
public sealed partial class Ground
{
    static readonly Acre Wheat = new([new(-636, -612), new(-500, -646), new(-256, -668), new(0, -676), new(250, -670), new(450, -646), new(610, -604)],
        [new(-676, -668), new(-540, -768), new(-280, -826), new(0, -842), new(270, -828), new(480, -770), new(640, -664)]);

    /// <summary>So close to each other that nobody walks between them. Who stood before it would stand on the weathercock, or in the furnace's smoke.</summary>
    IEnumerable<P[]> Untrodden => _map != 1
        ? [] : [.. from deep in new[] { 0, 0.34, 0.67, 1 } select Enumerable.Range(0, 9).Select(i => Wheat.At(i / 8.0, deep)).ToArray(),
            .. from y in new[] { -560, -520, -480 } select new P[] { new(-80, y), new(10, y), new(100, y) },
            .. from y in new[] { -640, -600 } select new P[] { new(-80, y), new(10, y), new(100, y), new(190, y) }];

    /// <summary>The middle of its picture, and how large that is.</summary>
    internal static readonly P WheatHill = new(-16, -790);
    const double HillWide = 1320, HillHigh = 420;

    /// <summary>So many rows lie along the hill, one above the other. Those farther up are closer to each other.</summary>
    const int Sown = 6;
    static double Up(int row) => row / (Sown - 1.0) is var far ? 0.96 * far * (1.3 - 0.3 * far) : 0;
    static double Small(double deep) => 1.28 - 0.46 * deep;

    /// <summary>Nobody mows along a line: where the standing wheat begins.</summary>
    static double Bitten(double deep) => 0.2 + 0.03 * Wave(deep * 6, 3);

    internal static Pic Ripe() => Grown(static (along, deep) => Pal.Mix(Ripened, Misty, 0.8 * deep), "#8E5634", "#FFFFFF");

    /// <summary>By night it is dull honey, and gold around its two lanterns.</summary>
    internal static Pic RipeByNight() =>
        Grown(static (along, deep) => Pal.Mix(Pal.Mix(Honey, Dusky, 0.5 * deep), Lanternlit, Shone(Wheat.At(along, deep))), "#2E2A58", "#A8B4EC");

    static double Shone(P at) => new[] { Watch + new P(40, 0), Lamp }
        .Max(lamp => Math.Exp(-Math.Pow((at.X - lamp.X) / 210, 2) - Math.Pow((at.Y - lamp.Y) / 100, 2)));

    /// <summary>Where the scarecrow stands in it, and where a lamp before it.</summary>
    static readonly P Watch = Wheat.At(0.67, Up(3)), Lamp = new(-664, -640);

    static Pic Grown(Func<double, double, Tone> gold, string ink, string snow)
    {
        var standing = new Pic();
        for (int row = Sown - 1; row >= 0; row--)
        {
            Ears(standing, row, gold);
            if (row == 3) standing.Add(Art.Land.Scarecrow(), Watch.X, Watch.Y - 16);
        }
        var field = new Pic();
        for (int row = Sown - 1; row >= 0; row--) Stubs(field, row, gold);
        field.Clipped(standing.Outline(2.6, ink), 0, 0, AboveSnow);
        Strays(field, gold);
        foreach (var (along, deep) in new[] { (0.13, 0.8), (0.17, 0.34), (0.075, 0.36) })
            Bound(field, Wheat.At(along, deep), 0.84 * Small(deep), gold(along, 0), snow);
        var p = new Pic(HillWide, HillHigh);
        P mid = new P(HillWide / 2, HillHigh / 2) - WheatHill;
        p.Points["Lantern"] = mid + Watch + new P(51, -79);
        return p.Add(field, mid.X, mid.Y);
    }

    /// <summary>The wind has covered the feet of its first row, here more and there less.</summary>
    static P Drifted(double along)
    {
        double heap = 14 * along + 0.8 * Math.Sin(9 * along), across = 2 * (heap - Math.Floor(heap)) - 1;
        return Wheat.At(along, 0) - new P(0, (18 + 8 * Wave(along * 9, 2)) * Math.Sqrt(1 - 0.96 * across * across));
    }

    static string AboveSnow => G.Poly([new(-900, -1100), new(-900, Wheat.At(0, 0).Y), .. Enumerable.Range(0, 241).Select(static i => Drifted(i / 240.0)),
        new(900, Wheat.At(1, 0).Y), new(900, -1100)]);

    /// <summary>No field ends in a line: a few stalks stand alone in the snow before it.</summary>
    static void Strays(Pic p, Func<double, double, Tone> gold)
    {
        for (int i = 0; i < 17; i++)
        {
            double along = 0.2 + 0.78 * (i + 0.8 * Halton(i + 1, 2)) / 17;
            var (tone, foot) = (gold(along, 0), Wheat.At(along, 0) + new P(0, 3 + 17 * Halton(i + 2, 3)));
            foreach (int stalk in Enumerable.Range(0, 1 + i % 3))
            {
                P root = foot + new P(13 * stalk, 3 * (stalk % 2)), top = root + new P(4 - 7 * stalk, -15 - 9 * Halton(i * 3 + stalk + 1, 2));
                p.Line(G.Line(root, top), tone.Shade, 4.2).Fill(Ear(top, 0.2 - 0.24 * stalk, 0.8), tone.Shade)
                    .Fill(Ear(top - new P(1, 1), 0.2 - 0.24 * stalk, 0.68), tone.Base);
            }
        }
    }

    /// <summary>Before it the snow lies in its shade.</summary>
    void BelowWheat(Pic p, P mid)
    {
        double[] steps = [.. Enumerable.Range(0, 25).Select(static i => i / 24.0)];
        foreach (double deep in new[] { 38.0, 26, 15 })
            p.Fill(G.Blob([.. steps.Select(t => mid + Wheat.At(0.17 + 0.83 * t, 0) - new P(0, 18)), .. steps.Reverse()
                .Select(t => mid + Wheat.At(0.17 + 0.83 * t, 0) + new P(10 * Swell(2 * t - 1), deep * Swell(2 * t - 1) * (1 + 0.3 * Wave(t * 14, deep))))]), Lee, 0.24);
    }

    static void Stubs(Pic p, int row, Func<double, double, Tone> gold)
    {
        double deep = Up(row), small = Small(deep);
        string stubs = "";
        for (double along = 0.02 + 0.02 * Halton(row + 1, 2); along < Bitten(deep) - 0.01; along += 0.014 * small)
            if (Wave(along * 40, row) > -0.5)
                stubs += G.Line(Wheat.At(along, deep), Wheat.At(along, deep) - new P(-2, (9 + 6 * Halton((int)(along * 999) + row, 2)) * small));
        p.Line(stubs, gold(0.1, deep).Shade, 4.6 * small);
    }

    /// <summary>One row: dark stalks, and the ears above them, in which one sees the wind.</summary>
    static void Ears(Pic p, int row, Func<double, double, Tone> gold)
    {
        double deep = Up(row), small = Small(deep), from = Bitten(deep), to = 0.99 - 0.05 * Halton(row + 2, 2);
        var (behind, before, lit) = ("", "", "");
        List<P> tops = [];
        int ears = (int)((to - from) * 1260 / (11 * small));
        for (int i = 0; i <= ears; i++)
        {
            int seed = row * 131 + i * 7;
            double along = from + (to - from) * i / ears, lean = 0.14 + 0.2 * Wave(along * 7 - deep * 2.4, 1) + 0.3 * (Halton(seed + 1, 2) - 0.5);
            // it thins out towards both ends
            double size = small * (0.62 + 0.38 * Ease(Math.Min(along - from, to - along) / 0.05)), high = (row == 0 ? 23 : 17 + 7 * Halton(seed + 3, 3)) * size;
            P top = Wheat.At(along, deep) + new P(lean * high, -high);
            tops.Add(top - new P(0, 6 * size));
            if (i % 2 == 0) behind += Ear(top - new P(0, 5 * size), lean, 0.74 * size);
            else
            {
                before += Ear(top, lean, 0.8 * size);
                lit += Shine(top, lean, 0.8 * size);
            }
        }
        P[] feet = [.. Enumerable.Range(0, 25).Select(i => Wheat.At(to - (to - from) * i / 24, deep))];
        string Paint(Func<Tone, double, string> tone) =>
            Defs.Along(Wheat.At(0, deep), Wheat.At(1, deep),
                [.. from i in Enumerable.Range(0, 31) let along = i / 30.0 select (along, tone(gold(along, deep), Sun(along, deep)), 1.0)]);
        p.Fill(G.Poly([.. tops, .. feet]), Paint(static (t, sun) => Pal.Mix(t.Deep, t.Shade, 0.3 + 0.2 * sun)));
        // only the stalks of the first row are seen
        if (row == 0) p.Line(string.Concat(tops.Select(static (top, i) => G.Line(top, top + new P(-5, 30)))), Paint(static (t, _) => Pal.Mix(t.Shade, t.Base, 0.4)), 4.4);
        p.Fill(behind, Paint(static (t, sun) => Pal.Mix(t.Shade, t.Base, 0.3 + 0.3 * sun)));
        p.Fill(before, Paint(static (t, sun) => Pal.Mix(t.Shade, t.Base, 0.8 + 0.2 * sun)))
            .Fill(lit, Paint(static (t, sun) => Pal.Mix(t.Base, t.Light, 0.5 + 0.5 * sun)));
    }

    static string Ear(P root, double lean, double size)
    {
        P At(double aside, double up) => root + new P(aside + lean * up * (1 + up / 60), -up) * size;
        return G.Round(0.9, At(0, -3), At(6.6, 7), At(5.4, 20), At(0, 33), At(-5.4, 20), At(-6.6, 7));
    }

    /// <summary>Its side towards the sun.</summary>
    static string Shine(P root, double lean, double size)
    {
        P At(double aside, double up) => root + new P(aside + lean * up * (1 + up / 60), -up) * size;
        return G.Round(0.9, At(-1, 1), At(1.4, 13), At(-0.4, 28), At(-4.4, 19), At(-5.2, 8));
    }

    /// <summary>Broad waves go through it, from -1 in their hollows to 1 on their backs.</summary>
    static double Sun(double along, double deep) => Math.Clamp(1.5 * Math.Sin(9.4 * along + 2.6 * deep - 1.4), -1, 1);

    /// <summary>Three sheaves that hold each other up, below a little snow.</summary>
    static void Bound(Pic p, P at, double size, Tone straw, string snow)
    {
        var sheaves = new Pic();
        foreach (var (x, y, lean) in new[] { (-17.0, -4.0, 9.0), (18, -4, -10), (0, 4, 0) }) sheaves.Add(
            Sheaf(x > 0 ? straw with { Base = Pal.Mix(straw.Base, straw.Shade, 0.7) } : straw), x, y, lean);
        sheaves.Fill(G.Blob(new(-27, -82), new(-20, -97), new(0, -104), new(20, -97), new(27, -82), new(13, -86), new(2, -78), new(-12, -85)), snow);
        p.Fill(G.Ellipse(at.X + 16 * size, at.Y + 3, 50 * size, 15 * size), straw.Deep, 0.5).Add(new Pic().Add(sheaves, 0, 0, scale: size).Outline(3), at.X, at.Y);
    }

    /// <summary>The blue air of a winter's day takes some of it: what is pale would be khaki.</summary>
    static readonly Tone Ripened = new("#FFE37C", "#FFC840", "#EFA234", "#C27632"), Misty = new("#FFE294", "#FFD268", "#F2B450", "#CC8C44");
    static readonly Tone Honey = new("#E8B45C", "#C48C40", "#94602E", "#5C3C38"), Dusky = new("#C49C60", "#A07848", "#785440", "#4A3648"),
        Lanternlit = new("#FFE894", "#FFC24C", "#DC8630", "#8A4A2C");
}
