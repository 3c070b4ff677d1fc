namespace Brindlemoor.Art;

/// <summary>Behind Haymoor the wheat still stands on its hill, in a few broad beds with trodden paths between them.</summary>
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

    /// <summary>Towards the back it grows narrower, and so does what stands on it.</summary>
    static readonly Acre Tilled = new([new(-684, -598), new(-470, -628), new(-230, -646), new(0, -652), new(230, -648), new(470, -632), new(694, -604)],
        [new(-566, -832), new(-370, -850), new(-190, -860), new(0, -864), new(190, -860), new(380, -850), new(576, -834)]);

    /// <summary>Beds beside each other, and rows behind each other, so far apart that one sees the stalks of each above the ears before it.</summary>
    const int Sown = 3, Ranks = 6;
    static double Small(double deep) => 1.2 - 0.56 * deep;

    /// <summary>The farther it is, the closer it seems to what stands before it.</summary>
    static double Back(int rank) => 1 - Math.Pow(1 - (double)rank / (Ranks - 1), 1.3);

    internal static Pic Ripe() => Grown(static (along, deep) => Windy(Pal.Mix(Ripened, Misty, deep), along, deep), Pal.Ink);

    /// <summary>The wind goes over it in broad waves of light and shade.</summary>
    static Tone Windy(Tone ears, double along, double deep) => Wave(12 * along - 5 * deep, 2) is var wave && wave > 0
        ? ears with { Base = Pal.Mix(ears.Base, ears.Light, 0.6 * wave) }
        : ears with { Base = Pal.Mix(ears.Base, ears.Shade, -0.5 * wave) };

    /// <summary>By night it is a dusky gold with the moon on its ears, and bright only around its lanterns and towards the great fire.</summary>
    internal static Pic RipeByNight() =>
        Grown(static (along, deep) => Pal.Mix(Pal.Mix(Dreaming, Hindmost, 0.6 * deep), Lanternlit, Ease(Shone(Tilled.At(along, deep)))), "#000000");

    /// <summary>In the evening the fire finds the ears before it, and the ends of the field are as violet as the sky.</summary>
    internal static Pic LastLit() => Grown(static (along, deep) => Pal.Mix(Dusky, LastGold, Math.Exp(-Math.Pow((along - 0.47) / 0.34, 2)) * (1 - 0.6 * deep)), "#000000");

    static Pic OnHill(Pic field) => new Pic(HillWide, HillHigh).Add(field, HillWide / 2 - WheatHill.X, HillHigh / 2 - WheatHill.Y);

    /// <summary>Lanterns find the ears around them: softly, or they would be stains.</summary>
    static double Shone(P at) => Math.Max(Lights.Max(lamp => 0.8 * Math.Exp(-Math.Pow((at.X - lamp.X) / 150, 2) - Math.Pow((at.Y - lamp.Y) / 90, 2))),
        0.7 * Math.Exp(-Math.Pow((at.X - 20) / 380, 2) - Math.Pow((at.Y + 600) / 110, 2)));

    /// <summary>Where the scarecrow stands in it with his lantern, and where lamps stand in the snow at its ends.</summary>
    const double Watched = 0.3;
    static readonly P Watch = Tilled.At(0.4, Watched) - new P(0, 26);
    static readonly P[] Lamps = [new(-716, -600), new(726, -650)], Lights = [.. Lamps, Watch + new P(46, 0)];

    static Pic Grown(Func<double, double, Tone> gold, string ink)
    {
        var field = new Pic();
        for (int bed = 0; bed < Sown; bed++)
            field.Add(Standing(bed, gold, ink).Outline(2.6, ink == Pal.Ink ? Defs.Along(In(bed, 0.5, 0), In(bed, 0.5, 1), (0, "#8A5430", 1), (0.5, "#B47840", 1), (1, "#D8A458", 1)) : ink), 0, 0);
        var p = OnHill(field);
        p.Points["Lantern"] = new P(HillWide / 2, HillHigh / 2) - WheatHill + Watch + new P(51, -55);
        return p;
    }

    /// <summary>Between two beds people have trodden a path, from the green up to the road behind.</summary>
    static IEnumerable<P[]> Balks => from lane in Enumerable.Range(1, Sown - 1)
        select new[] { -0.2, 0, 0.25, 0.5, 0.75, 1, lane == 1 ? 1.3 : 1.66 }.Select(deep => P.Mix(In(lane - 1, 1, deep), In(lane, 0, deep), 0.55)).ToArray();

    /// <summary>So far along the field a bed ends and the next one begins, with a path between them.</summary>
    static double Across(int bed, double aside, double deep)
    {
        double path = 0.024 - 0.008 * deep;
        double Border(int lane, double room) => lane switch { 0 => 0, Sown => 1, _ => (lane == 1 ? 0.3 : 0.67) + room };
        return Border(bed, path) * (1 - aside) + Border(bed + 1, -path) * aside;
    }

    static P In(int bed, double aside, double deep) => Tilled.At(Across(bed, aside, deep), deep);

    /// <summary>Row behind row. Whoever stands in it is seen from the waist up.</summary>
    static Pic Standing(int bed, Func<double, double, Tone> gold, string ink)
    {
        var p = new Pic();
        for (int rank = Ranks - 1; rank >= 0; rank--)
        {
            Rank(p, bed, rank, gold, ink);
            if (bed == 1 && Back(rank) >= Watched && Back(rank - 1) < Watched) p.Add(new Pic().Add(Art.Land.Scarecrow(), 0, 0).Outline(3.6, ink), Watch.X, Watch.Y);
        }
        return p;
    }

    /// <summary>Dark stalks, and on them ears that nod away from the wind, each with its side in the light.</summary>
    static void Rank(Pic p, int bed, int rank, Func<double, double, Tone> gold, string ink)
    {
        double deep = Back(rank), small = Small(deep);
        string Paint(Func<Tone, string> tone) => Defs.Along(In(bed, 0, deep), In(bed, 1, deep),
            [.. from i in Enumerable.Range(0, 13) let t = i / 12.0 select (t, tone(gold(Across(bed, t, deep), deep)), 1.0)]);
        int count = (int)((In(bed, 1, deep) - In(bed, 0, deep)).Length / (18 * small));
        var (stalks, shade, full, lit) = ("", "", "", "");
        P[] foot = [.. Enumerable.Range(0, 25).Select(i => In(bed, 0.004 + i / 24.2, deep) - new P(0, rank == 0 ? Drift(bed, i / 24.0) : 0))];
        for (int i = 0; i < count; i++)
        {
            int seed = bed * 700 + rank * 90 + i + 1;
            double aside = (i + 0.5 + 0.3 * (Halton(seed, 2) - 0.5)) / count, lean = 0.16 + 0.14 * Wave(Across(bed, aside, deep) * 9 - 3 * deep, 1) + 0.2 * (Halton(seed, 3) - 0.5);
            P root = In(bed, aside, deep) - new P(0, small * (31 + 7 * Halton(seed, 5)));
            stalks += G.Line(root, In(bed, aside, deep) - new P(2, rank == 0 ? Drift(bed, aside) : 0));
            shade += Ear(Grains, root + new P(3, 2) * small, lean, small);
            full += Ear(Grains, root, lean, small);
            lit += Ear(ink == Pal.Ink ? Sunside : Tip, root, lean, small);
        }
        p.Fill(G.Round(0.5, [.. foot, .. foot.Reverse().Select(q => q - new P(0, 34 * small))]), ink == Pal.Ink ? Paint(static t => t.Deep) : ink)
            .Line(stalks, Paint(static t => t.Shade), 5 * small).Fill(shade, Paint(static t => Pal.Mix(t.Shade, t.Deep, 0.4))).Fill(full, Paint(static t => t.Base)).Fill(lit, Paint(static t => t.Light));
    }

    /// <summary>So high the snow has drifted against its foot.</summary>
    static double Drift(int bed, double aside) => 3 + 12 * Math.Max(0, Wave(Across(bed, aside, 0) * 26, 1));

    /// <summary>Whoever reaped it was not done when the snow came: before the last rows lies what they stood on, with stubble in it, under snow that has not closed yet.</summary>
    static void Reaped(Pic p, P mid)
    {
        P On(double along, double down) => mid + Tilled.At(along, 0) + new P(0, down);
        // it ends in bays
        double Bare(double along) => 26 + 22 * Wave(along * 24, 2) + 13 * Wave(along * 70, 5);
        string Strip(Func<double, double> near) => G.Round(0.8, [.. Enumerable.Range(0, 91).Select(i => On(i / 90.0, near(i / 90.0))), .. Enumerable.Range(0, 91).Reverse().Select(i => On(i / 90.0, -26))]);
        foreach (var (more, colour, strong) in new[] { (20, "#FFFFFF", 0.9), (4, Shady, 0.34), (0, "#D9B98C", 1) })
            p.Fill(Strip(along => Math.Max(2, Bare(along) + more)), colour, strong, solid: false);
        // in the shade of the first ears
        p.Fill(Strip(static _ => 13), "#6C5A9C", 0.5, solid: false);
        var (dark, pale) = ("", "");
        foreach (int row in new[] { 0, 1, 2 })
            for (int i = 0; i < 100; i++)
            {
                double along = (i + 0.5 * (row % 2) + 0.3 * Halton(i + 1, 2)) / 100, down = 16 + 17 * row;
                if (down > Bare(along) + 14) continue;
                P root = On(along, down);
                dark += G.Line(root, root + new P(5, -11));
                pale += G.Line(root, root + new P(-3, -13));
            }
        p.Line(dark, "#A8743C", 4).Line(pale, "#F6D894", 4);
    }

    /// <summary>Bound in the middle, so that it stands by itself.</summary>
    internal static Pic Sheaf(Tone ears)
    {
        var p = new Pic();
        // they hang out on all sides, the foremost last
        foreach (var (x, turn) in new[] { (-8.0, -46.0), (8, 48), (-5, -24), (6, 26), (0, 2) })
            p.Add(new Pic().Fill(Ear(Grains, new(2, 1), 0, 0.92), ears.Deep).Fill(Ear(Grains, default, 0, 0.92), x > 3 ? Pal.Mix(ears.Base, ears.Shade, 0.4) : ears.Base)
                .Fill(Ear(Sunside, default, 0, 0.92), x > 3 ? ears.Base : ears.Light), x, -42, turn);
        p.Two(G.Round(0.6, new(-22, 0), new(-8, -34), new(-11, -50), new(11, -50), new(8, -34), new(22, 0), new(0, 7)), ears, 6);
        foreach (double x in new[] { -13.0, -4, 6, 15 }) p.Line(G.Line(new(0.4 * x, -30), new(x, -1)), ears.Shade, 3);
        return p.Line(G.Curve(new(-9, -37), new(0, -34), new(9, -37)), "#B4483C", 6);
    }

    /// <summary>An ear grain by grain, its side towards the sun, and what the moon finds of it, all from its root upwards.</summary>
    static readonly P[] Grains = [new(0, -2), new(6, 4), new(7.6, 11), new(5.4, 14), new(7.8, 21), new(5, 24), new(6, 31), new(0, 42), new(-6, 31), new(-5, 24),
            new(-7.8, 21), new(-5.4, 14), new(-7.6, 11), new(-6, 4)],
        Sunside = [new(-4, 4), new(-6, 11), new(-4, 14), new(-6, 21), new(-4, 25), new(-4.6, 31), new(0, 40), new(0.6, 26), new(-1, 14)],
        Tip = [new(-6, 22), new(-6.4, 31), new(0, 43), new(6, 33), new(0, 33)];

    /// <summary>One of them, bent by its weight.</summary>
    static string Ear(P[] part, P root, double lean, double size) =>
        G.Round(0.8, [.. part.Select(q => root + new P(q.X + lean * q.Y * (1 + q.Y / 40), -q.Y) * size)]);

    static readonly Tone Ripened = new("#FFF0A4", "#FFCF58", "#DE9438", "#8E5630"), Misty = new("#FFF2BC", "#FBD884", "#E4AC58", "#B47C48");
    internal static readonly Tone Dreaming = new("#DCE4FF", "#B8904A", "#6C4C3C", "#2C2C50");
    static readonly Tone Hindmost = new("#B4C4F4", "#7C6454", "#4C3C50", "#2C2C50"), Lanternlit = new("#FFEBA8", "#F0B04C", "#A8642C", "#5C3830"),
        LastGold = new("#FFDC70", "#FFBC44", "#D0702C", "#6C3C3C"), Dusky = new("#C88C90", "#946478", "#5C3C6C", "#3C3068");

    /// <summary>What hides a light, and gives none.</summary>
    internal static readonly Tone Unlit = new("#000000", "#000000", "#000000", "#000000");
}
