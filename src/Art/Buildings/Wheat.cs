namespace Brindlemoor.Art;

/// <summary>Behind Haymoor the wheat still stands on its hill, in a few broad beds with snow between them.</summary>
public sealed partial class Ground
{
    static readonly Acre Wheat = new([new(-690, -572), new(-470, -606), new(-230, -626), new(0, -632), new(230, -628), new(470, -610), new(700, -580)],
        [new(-580, -806), new(-390, -852), new(-190, -872), new(0, -878), new(190, -872), new(390, -854), new(590, -812)]);

    /// <summary>So close to each other that nobody walks between them. Who stood before it would stand on the weathercock, or in the furnace's smoke.</summary>
    IEnumerable<P[]> Untrodden => _map != 1
        ? [] : [.. from deep in new[] { 0, 0.34, 0.67, 1 } select Enumerable.Range(0, 9).Select(i => Wheat.At(i / 8.0, deep)).ToArray(),
            .. from y in new[] { -560, -520, -480 } select new P[] { new(-80, y), new(10, y), new(100, y) },
            .. from y in new[] { -640, -600 } select new P[] { new(-80, y), new(10, y), new(100, y), new(190, y) }];

    /// <summary>The middle of its picture, and how large that is.</summary>
    internal static readonly P WheatHill = new(0, -740);
    const double HillWide = 1520, HillHigh = 480;

    /// <summary>Beds beside each other, and rows of ears in each.</summary>
    const int Sown = 3, Ranks = 9;
    static double Small(double deep) => 1.06 - 0.6 * deep;

    /// <summary>Where a few stalks have broken below the first snow, so far along the field.</summary>
    static readonly (double Along, int Row)[] Holes = [(0.13, 2), (0.215, 4), (0.4, 4), (0.47, 1), (0.58, 3), (0.86, 2)];

    /// <summary>How much of a row stands there.</summary>
    static double Left(double along, double deep) =>
        Holes.Min(hole => Ease((new P((along - hole.Along) / 0.011, (deep - Back(hole.Row)) / 0.07).Length - 0.6) / 0.6));

    /// <summary>The farther a row is, the closer it seems to the one before it.</summary>
    static double Back(int row) => 1 - Math.Pow(1 - (double)row / (Ranks - 1), 1.4);

    internal static Pic Ripe() => Grown(static (along, deep) => Windy(Pal.Mix(Ripened, Misty, deep), along, deep), Pal.Ink, null);

    /// <summary>The wind goes over it in broad waves of light and shade.</summary>
    static Tone Windy(Tone ears, double along, double deep) => Wave(3.4 * along + 1.5 * deep, 2) is var wave && wave > 0
        ? ears with { Base = Pal.Mix(ears.Base, ears.Light, 0.7 * wave) }
        : ears with { Base = Pal.Mix(ears.Base, ears.Shade, -0.6 * wave), Light = Pal.Mix(ears.Light, ears.Base, -0.8 * wave) };

    /// <summary>By night it is old gold, warm towards the village and lost in the blue behind, and the moon lies on the snow between its beds.</summary>
    internal static Pic RipeByNight() => Grown(static (along, deep) =>
        Windy(Pal.Mix(Pal.Mix(OldGold, Dusky, Math.Pow(deep, 1.3)), Lanternlit, Shone(Wheat.At(along, deep))), along, deep), "#000000", "#5466B2");

    /// <summary>The last sun comes from behind and lies on the ears at the top of the hill alone, longest in the west.</summary>
    internal static Pic LastLit()
    {
        var field = new Pic();
        for (int bed = 0; bed < Sown; bed++)
            for (int row = Ranks - 1; row >= Ranks - 5; row--)
            {
                double lit = Math.Clamp((row - Ranks + 4.0) / 3, 0, 1);
                Row(field, bed, row, Back(row), (along, _) => Pal.Mix(Unlit, LastGold, lit * (1 - 0.3 * along)));
            }
        field.Add(Art.Land.Scarecrow().Flat("#000000", "#000000"), Watch.X, Watch.Y);
        return OnHill(field);
    }

    static Pic OnHill(Pic field) => new Pic(HillWide, HillHigh).Add(field, HillWide / 2 - WheatHill.X, HillHigh / 2 - WheatHill.Y);

    /// <summary>The great fire finds its first ears, and lanterns those around them: softly, or they would be stains.</summary>
    static double Shone(P at) => Math.Min(1, 0.6 * Math.Exp(-Math.Pow(at.X / 620, 2) - Math.Pow((at.Y + 610) / 90, 2))
        + Lights.Max(lamp => 0.55 * Math.Exp(-Math.Pow((at.X - lamp.X) / 170, 2) - Math.Pow((at.Y - lamp.Y) / 110, 2))));

    /// <summary>Where the scarecrow stands in it with his lantern, and where lamps stand in the snow at its ends.</summary>
    const double Watched = 0.5;
    static readonly P Watch = Wheat.At(0.745, Watched);
    static readonly P[] Lamps = [new(-716, -600), new(726, -650)], Lights = [.. Lamps, Watch + new P(46, 0)];

    static Pic Grown(Func<double, double, Tone> gold, string ink, string? moonlit)
    {
        var field = new Pic();
        if (moonlit != null) for (int lane = 1; lane < Sown; lane++) field.Fill(Between(lane), moonlit, solid: false);
        for (int bed = 0; bed < Sown; bed++) field.Fill(Foot(bed, 13, 10), Iso.ShadowTone, 0.3, solid: false);
        for (int bed = 0; bed < Sown; bed++) field.Add(Standing(bed, gold).Outline(4, ink), 0, 0);
        for (int bed = 0; bed < Sown; bed++)
        {
            Drifted(field, bed, moonlit ?? "#FFFFFF", moonlit is null ? "#B9CBF0" : "#3A4C9C");
            Mowed(field, bed, moonlit is null ? "#F4BC54" : "#A87C50", moonlit is null ? "#D08C3C" : "#6C5470");
        }
        var p = OnHill(field);
        p.Points["Lantern"] = new P(HillWide / 2, HillHigh / 2) - WheatHill + Watch + new P(51, -55);
        return p;
    }

    /// <summary>Snow has come as far as its first stalks, here higher and there lower, and covers what was mown before them.</summary>
    static void Drifted(Pic p, int bed, string snow, string shade)
    {
        P[] foot = [.. Enumerable.Range(0, 33).Select(i => In(bed, i / 32.0, 0))];
        double High(int i) => (4 + 24 * Math.Max(0, Wave(i * 0.15, bed + 2))) * Swell(i / 16.0 - 1);
        double Low(int i) => 10 + (16 + 13 * Wave(i * 0.17, bed + 5)) * Swell(i / 16.0 - 1);
        string Heap(double more) => G.Blob([.. foot.Select((q, i) => q - new P(0, more + High(i))), .. foot.Select((q, i) => q + new P(0, Low(i) + more)).Reverse()]);
        p.Fill(Heap(3), shade, solid: false).Fill(Heap(0), snow, solid: false);
    }

    /// <summary>Short stalks that the scythe has left, in tufts.</summary>
    static void Mowed(Pic p, int bed, string straw, string shade)
    {
        var (lit, dark) = ("", "");
        for (int i = 1; i <= 15; i++)
        {
            P root = In(bed, 0.05 + 0.9 * (i - 0.8 * Halton(i + 20 * bed, 2)) / 15, 0) + new P(0, 6 + 20 * Halton(i + 20 * bed, 3));
            for (int k = -1; k <= 1; k++)
            {
                string stalk = G.Line(root + new P(5 * k, 0), root + new P(8 * k, -13 - 5 * Halton(3 * i + k + 2, 2)));
                if (k == 0) dark += stalk;
                else lit += stalk;
            }
        }
        p.Line(dark, shade, 4.4).Line(lit, straw, 4.4);
    }

    /// <summary>So far along the field a bed ends and the next one begins, with a bend in the snow between them. Only the outer corners of the field are round.</summary>
    static double Across(int bed, double aside, double deep)
    {
        double corner = 0.034 * (1 - Ease(Math.Min(deep, 1 - deep) / 0.34));
        double Border(int lane, double room) => lane switch
        {
            0 => corner,
            Sown => 1 - corner,
            _ => (lane == 1 ? 0.29 : 0.665) + 0.03 * Math.Sin(3.4 * deep + 2.2 * lane) + room,
        };
        return Border(bed, 0.011) * (1 - aside) + Border(bed + 1, -0.011) * aside;
    }

    static P In(int bed, double aside, double deep) => Rolling(Across(bed, aside, deep), deep);

    /// <summary>The hill isn't even.</summary>
    static P Rolling(double along, double deep) =>
        Wheat.At(along, deep) + new P(0, (22 * Wave(along * 6, 4) + 9 * Wave(along * 11, 2)) * Math.Pow(1 - deep, 2) + 13 * Wave(along * 7, 1) * deep);

    static string Foot(int bed, double right, double down)
    {
        double[] steps = [.. Enumerable.Range(0, 9).Select(static i => i / 8.0)];
        return G.Blob([.. steps.Select(t => In(bed, t, 0) + new P(right, down)), .. steps.Select(t => In(bed, 1, t) + new P(right, down)),
            .. steps.Reverse().Select(t => In(bed, t, 1)), .. steps.Reverse().Select(t => In(bed, 0, t))]);
    }

    /// <summary>Snow between a bed and the one before it.</summary>
    static string Between(int bed)
    {
        double[] steps = [.. Enumerable.Range(0, 9).Select(static i => i / 8.0)];
        return G.Blob([.. steps.Select(t => In(bed - 1, 0.99, t)), .. steps.Reverse().Select(t => In(bed, 0.01, t))]);
    }

    /// <summary>Row before row, with the shade of its stalks between them.</summary>
    static Pic Standing(int bed, Func<double, double, Tone> gold)
    {
        string Stalks(double deep) => Straw(gold(Across(bed, 0.5, deep), deep));
        var p = new Pic().Fill(Foot(bed, 0, 0), Defs.Along(In(bed, 0.5, 0), In(bed, 0.5, 1), (0, Stalks(0), 1), (1, Stalks(1), 1)));
        for (int row = Ranks - 1; row >= 0; row--)
        {
            double deep = Back(row);
            // whoever stands in it is seen from the waist up
            if (bed == Sown - 1 && deep < Watched && Back(row + 1) >= Watched) p.Add(Art.Land.Scarecrow(), Watch.X, Watch.Y);
            Row(p, bed, row, deep, gold);
        }
        return p;
    }

    /// <summary>Between two rows of ears.</summary>
    static string Straw(Tone ears) => Pal.Mix(ears.Shade, ears.Deep, 0.7);

    static void Row(Pic p, int bed, int row, double deep, Func<double, double, Tone> gold)
    {
        const int steps = 40;
        double small = Small(deep);
        int ears = (int)(98 * (Across(bed, 1, deep) - Across(bed, 0, deep)) / small);
        double Stands(double aside) => Left(Across(bed, aside, deep), deep);
        double High(double aside) => small * (0.35 + 0.65 * Stands(aside))
            * (46 - 14 * Math.Pow(Math.Abs(2 * aside - 1), 6) + 4 * Wave(Across(bed, aside, deep) * 12 + row, 3));
        double Wind(double aside) => Wave(Across(bed, aside, deep) * 4.8 + deep * 1.8, 1);
        string Paint(Func<Tone, string> tone) => Defs.Along(In(bed, 0, deep), In(bed, 1, deep),
            [.. from i in Enumerable.Range(0, 13) let t = i / 12.0 select (t, tone(gold(Across(bed, t, deep), deep)), 1.0)]);
        P[] foot = [.. Enumerable.Range(0, steps + 1).Select(i => In(bed, (double)i / steps, deep))];
        p.Fill(G.Round(0.8, [.. foot, .. foot.Select((q, i) => q - new P(0, High((double)i / steps) - 8)).Reverse()]), Paint(Straw));
        if (row == 0) p.Line(string.Concat(Enumerable.Range(0, 40).Select(i => (i + 0.2 + 0.6 * Halton(i + 1, 2)) / 40)
            .Select(t => G.Line(In(bed, t, 0), In(bed, t, 0) - new P(0, 0.8 * High(t))))), Paint(static t => Pal.Mix(t.Base, t.Shade, 0.6)), 4.4);
        var (shade, full, lit) = ("", "", "");
        for (int i = 0; i < ears; i++)
        {
            int seed = bed * 500 + row * 40 + i + 1;
            double aside = Math.Clamp((i + 0.5 * (row % 2) + 0.5 * Halton(seed, 2)) / ears, 0, 1);
            if (Stands(aside) < 0.2 + 0.6 * Halton(seed, 7)) continue;
            double lean = 0.3 * Math.Pow(2 * aside - 1, 5) + 0.26 * Wind(aside), size = small * (0.86 + 0.12 * Halton(seed, 5));
            // the first ones hang over the snow, each as far as it likes
            P root = In(bed, aside, deep) - new P(0, High(aside) - 18 + (row == 0 ? 14 : 5 * small) * Halton(seed, 3));
            shade += Ear(root + new P(3, 3.4), lean, 1.04 * size);
            full += Ear(root, lean, size);
            if (i % 4 != 3) lit += Shine(root, lean, size);
        }
        p.Fill(shade, Paint(static t => t.Shade)).Fill(full, Paint(static t => t.Base)).Fill(lit, Paint(static t => Pal.Mix(t.Base, t.Light, 0.65)));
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

    /// <summary>The blue air of a winter's day takes some of it: what is pale would be khaki.</summary>
    static readonly Tone Ripened = new("#FFE680", "#FFCF48", "#F0A034", "#B86A2E"), Misty = new("#FFF8C0", "#FFE890", "#FCC868", "#D89048");
    static readonly Tone OldGold = new("#E0A84C", "#BC8234", "#88562E", "#4E3440"), Dusky = new("#6E5E70", "#54486C", "#3C3668", "#242658"),
        Lanternlit = new("#FFDC84", "#F4B448", "#C47A30", "#7C442C"), LastGold = new("#FFF0B0", "#FFCC58", "#E08C34", "#944E24");

    /// <summary>What hides a light, and gives none.</summary>
    internal static readonly Tone Unlit = new("#000000", "#000000", "#000000", "#000000");
}
