namespace Brindlemoor.Art;

/// <summary>Behind Haymoor the wheat still stands on its hill, within its wall. Somebody had begun at the gate when the snow came.</summary>
public sealed partial class Ground
{
    static readonly Acre Wheat = new([new(-628, -722), new(-500, -678), new(-256, -658), new(0, -654), new(250, -658), new(440, -676), new(590, -730)],
        [new(-632, -794), new(-500, -852), new(-270, -882), new(0, -890), new(250, -884), new(430, -862), new(590, -800)]);

    /// <summary>So close to each other that nobody walks between them. Who stood in the stubble before it would stand on the weathercock.</summary>
    IEnumerable<P[]> Untrodden => _map != 1
        ? [] : [.. from deep in new[] { 0, 0.34, 0.67, 1 } select Enumerable.Range(0, 9).Select(i => Wheat.At(i / 8.0, deep)).ToArray(),
            .. from y in new[] { -560, -520, -480 } select new P[] { new(-80, y), new(10, y), new(100, y) }];

    /// <summary>The middle of its picture, and how large that is.</summary>
    internal static readonly P WheatHill = new(-16, -790);
    const double HillWide = 1320, HillHigh = 420;

    /// <summary>So many rows lie along the hill, one above the other. Those farther up are closer to each other.</summary>
    const int Sown = 8;
    static double Up(int row) => row / (Sown - 1.0) is var far ? 0.06 + 0.9 * far * (1.34 - 0.34 * far) : 0;
    static double Small(double deep) => 1.42 - 0.56 * deep;

    /// <summary>Nobody mows along a line: where the standing wheat begins.</summary>
    static double Bitten(double deep) => 0.235 + 0.012 * Wave(deep * 6, 3);

    internal static Pic Ripe() => Grown(static (along, deep) => Pal.Mix(Ripened, Misty, 0.8 * deep), Tilth, "#FFFFFF");

    /// <summary>By night it is as blue as the land, and gold only around the lantern in it and where the fire finds its edge.</summary>
    internal static Pic RipeByNight() =>
        Grown(static (along, deep) => Shone(Wheat.At(along, deep)) is var lit && lit < 0.5 ? Pal.Mix(Moonlit, Ember, 2 * lit) : Pal.Mix(Ember, Lanternlit, 2 * lit - 1),
            Pal.Mix(Tilth, Gloaming, 0.85), "#A8B4EC");

    static double Shone(P at)
    {
        P lamp = Watch + new P(40, 0);
        double near = new P((at.X - lamp.X) / 300, (at.Y - lamp.Y) / 130).Length, fire = new P(at.X / 560, (at.Y + 640) / 120).Length;
        return Math.Max(Math.Exp(-near * near), 0.3 * Math.Exp(-fire * fire));
    }

    /// <summary>Where the scarecrow stands in it.</summary>
    static readonly P Watch = Wheat.At(0.64, 0.36);

    static Pic Grown(Func<double, double, Tone> gold, Tone soil, string snow)
    {
        var field = new Pic();
        Bed(field, soil);
        for (int row = Sown - 1; row >= 0; row--)
        {
            Stubs(field, row, gold);
            Ears(field, row, gold);
            foreach (var (at, along) in new[] { (1, 0.1), (3, 0.165), (5, 0.085) })
                if (at == row) Bound(field, Wheat.At(along, Up(row)), 0.74 * Small(Up(row)), gold(along, 0), snow);
            if (row == 3) field.Add(Art.Land.Scarecrow(), Watch.X, Watch.Y - 20);
        }
        var p = new Pic(HillWide, HillHigh);
        P mid = new P(HillWide / 2, HillHigh / 2) - WheatHill;
        p.Points["Lantern"] = mid + Watch + new P(51, -83);
        return p.Add(field.Outline(3, soil.Deep), mid.X, mid.Y);
    }

    /// <summary>The earth on which it grows ends all round in one clean edge.</summary>
    static void Bed(Pic p, Tone soil)
    {
        string Edge(double more) =>
            G.Blob([.. Enumerable.Range(0, 48).Select(i => Math.Tau * i / 48)
                .Select(turn => (Turn: turn, At: Wheat.At(0.5 + 0.5 * Bow(Math.Cos(turn)), 0.5 + 0.5 * Bow(Math.Sin(turn)))))
                .Select(q => q.At + new P(Math.Cos(q.Turn) * more, -Math.Sin(q.Turn) * 0.6 * more))]);
        static double Bow(double t) => Math.Sign(t) * Math.Pow(Math.Abs(t), 0.7);
        p.Fill(Edge(16), soil.Shade).Shifted(Edge(16), 0, -6, soil.Base);
    }

    static void Stubs(Pic p, int row, Func<double, double, Tone> gold)
    {
        double deep = Up(row), small = Small(deep);
        string stubs = "";
        for (double along = 0.055; along < Bitten(deep) - 0.01; along += 0.0135 * small)
            stubs += G.Line(Wheat.At(along, deep), Wheat.At(along, deep) - new P(-2, (9 + 5 * Halton((int)(along * 999) + row, 2)) * small));
        p.Line(stubs, gold(0.1, deep).Shade, 4.6 * small);
    }

    /// <summary>One row: dark stalks, ears behind and ears before them, in which one sees the wind.</summary>
    static void Ears(Pic p, int row, Func<double, double, Tone> gold)
    {
        double deep = Up(row), small = Small(deep), from = Bitten(deep), to = 0.985;
        var (behind, before, lit) = ("", "", "");
        List<P> tops = [];
        int clumps = (int)((to - from) * 1160 / (25 * small));
        for (int i = 0; i <= clumps; i++)
        {
            int seed = row * 131 + i * 7;
            double along = from + (to - from) * i / clumps, lean = 0.2 + 0.24 * Wave(along * 7 - deep * 2.4, 1);
            P foot = Wheat.At(along, deep) + new P(6 * (Halton(seed + 1, 2) - 0.5), 0);
            double high = (27 + 7 * Halton(seed + 3, 3)) * small;
            tops.Add(foot + new P(lean * high, -high));
            P Root(double x, double y) => foot + new P(lean * high + x * small, -high - y * small);
            behind += Ear(Root(-9, 4), lean - 0.16, small) + Ear(Root(11, 6), lean + 0.22, small);
            before += Ear(Root(0, -8), lean, 1.12 * small);
            lit += Shine(Root(0, -8), lean, 1.12 * small);
        }
        P[] feet = [.. Enumerable.Range(0, 25).Select(i => Wheat.At(to - (to - from) * i / 24, deep))];
        string Paint(Func<Tone, double, string> tone) =>
            Defs.Along(Wheat.At(0, deep), Wheat.At(1, deep),
                [.. from i in Enumerable.Range(0, 31) let along = i / 30.0 select (along, tone(gold(along, deep), Sun(along, deep)), 1.0)]);
        p.Fill(G.Poly([.. tops, .. feet]), Paint((t, sun) => Pal.Mix(t.Deep, t.Shade, (row == 0 ? 0.35 : 0.7) + 0.3 * sun)));
        // only those of the first row are seen down to the earth
        if (row == 0)
            p.Line(string.Concat(tops.Index()
                .SelectMany(top => new[] { -17.0, -9, 0, 9, 17 }.Select(x => G.Line(top.Item + new P(x, 0),
                    top.Item + new P(x * 0.8 - 4, 26 + 5 * Halton(top.Index * 5 + (int)x + 18, 2)))))),
                Paint(static (t, _) => Pal.Mix(t.Shade, t.Base, 0.55)), 4.4);
        p.Fill(behind, Paint(static (t, sun) => Pal.Mix(t.Shade, t.Base, 0.45 + 0.35 * sun)));
        p.Fill(before, Paint(static (t, sun) => Pal.Mix(t.Shade, t.Base, 0.78 + 0.22 * sun))).Fill(lit, Paint(static (t, sun) => Pal.Mix(t.Base, t.Light, 0.45 + 0.55 * sun)));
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

    static readonly Tone Tilth = new("#D9A878", "#B9845C", "#966446", "#6A4640");
    /// <summary>The blue air of a winter's day takes some of it: what is pale would be khaki.</summary>
    static readonly Tone Ripened = new("#FFE37C", "#FFC840", "#EFA234", "#C27632"), Misty = new("#FFE294", "#FFD268", "#F2B450", "#CC8C44");
    static readonly Tone Gloaming = new("#44549C", "#34448C", "#2A3878", "#1C2658");
    static readonly Tone Moonlit = new("#5C70CC", "#3E50AC", "#2E3E8E", "#1E2A68"), Ember = new("#D4906C", "#A86450", "#6E4464", "#3E2C5C"), Lanternlit = new("#FFE894",
        "#FFC24C", "#DC8630", "#8A4A2C");
}
