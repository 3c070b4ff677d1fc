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

    /// <summary>As it lies on its slope: towards the back it grows narrower, and so do its rows.</summary>
    static readonly Acre Tilled = new(Wheat.Near, [new(-520, -788), new(-340, -832), new(-130, -862), new(90, -866), new(300, -850), new(470, -826), new(584, -786)]);

    /// <summary>Beds beside each other, rows that run up the hill, and how often each of them is seen above the ears before it.</summary>
    const int Sown = 3, Ridges = 30, Ranks = 12;
    static double Small(double deep) => 1.06 - 0.66 * deep;

    /// <summary>The farther it is, the closer it seems to what stands before it.</summary>
    static double Back(int rank) => 1 - Math.Pow(1 - (double)rank / (Ranks - 1), 1.5);

    internal static Pic Ripe() => Grown(static (along, deep) => Windy(Pal.Mix(Ripened, Misty, deep), along, deep), Pal.Ink);

    /// <summary>The wind goes over it in broad waves of light and shade.</summary>
    static Tone Windy(Tone ears, double along, double deep) => Wave(12 * along - 5 * deep, 2) is var wave && wave > 0
        ? ears with { Base = Pal.Mix(ears.Base, ears.Light, wave) }
        : ears with { Base = Pal.Mix(ears.Base, ears.Shade, -0.75 * wave), Light = Pal.Mix(ears.Light, ears.Base, -0.8 * wave) };

    /// <summary>By night it is as blue as the land, and golden only around its lanterns and towards the great fire.</summary>
    internal static Pic RipeByNight() => Grown(static (along, deep) =>
        Windy(Pal.Mix(Dreaming, Lanternlit, Ease(Shone(Tilled.At(along, deep)))), along, deep), "#000000");

    /// <summary>The last sun comes from behind and lies on the ears, brightest at the top of the hill and in the west.</summary>
    internal static Pic LastLit()
    {
        var field = new Pic();
        for (int bed = 0; bed < Sown; bed++)
            for (int rank = Ranks - 1; rank >= Ranks - 8; rank--)
            {
                double lit = Math.Clamp((rank - Ranks + 8.0) / 6, 0, 1);
                Rank(field, bed, rank, (along, _) => Pal.Mix(Unlit, LastGold, lit * (1 - 0.3 * along)));
            }
        field.Add(Art.Land.Scarecrow().Flat("#000000", "#000000"), Watch.X, Watch.Y);
        return OnHill(field);
    }

    static Pic OnHill(Pic field) => new Pic(HillWide, HillHigh).Add(field, HillWide / 2 - WheatHill.X, HillHigh / 2 - WheatHill.Y);

    /// <summary>Lanterns find the ears around them: softly, or they would be stains.</summary>
    static double Shone(P at) => Math.Max(Lights.Max(lamp => Math.Exp(-Math.Pow((at.X - lamp.X) / 170, 2) - Math.Pow((at.Y - lamp.Y) / 90, 2))),
        0.9 * Math.Exp(-Math.Pow((at.X - 20) / 300, 2) - Math.Pow((at.Y + 590) / 70, 2)));

    /// <summary>Where the scarecrow stands in it with his lantern, and where lamps stand in the snow at its ends.</summary>
    const double Watched = 0.14;
    static readonly P Watch = Tilled.At(0.4, Watched) - new P(0, 16);
    static readonly P[] Lamps = [new(-716, -600), new(726, -650)], Lights = [.. Lamps, Watch + new P(46, 0)];

    static Pic Grown(Func<double, double, Tone> gold, string ink)
    {
        bool isLit = ink != Pal.Ink;
        var field = new Pic();
        for (int bed = 0; bed < Sown && !isLit; bed++) field.Fill(Foot(bed, 11, 4), Iso.ShadowTone, 0.24, solid: false);
        for (int bed = 0; bed < Sown; bed++)
        {
            // snow lies between the last ears, and no line parts them from it
            string edge = isLit ? Dreaming.Shade : Defs.Along(In(bed, 0.5, 0), In(bed, 0.5, 1), (0, "#A4602C", 1), (0.5, "#C4843C", 1), (0.8, "#E8B868", 0));
            field.Add(Standing(bed, gold, ink).Outline(2.4, edge), 0, 0);
            Drifted(field, bed, isLit ? ink : "#FFFFFF");
            Reaped(field, bed, gold, isLit);
        }
        var p = OnHill(field);
        p.Points["Lantern"] = new P(HillWide / 2, HillHigh / 2) - WheatHill + Watch + new P(51, -55);
        return p;
    }

    /// <summary>Between two beds people have trodden a path, from the green up to the road behind.</summary>
    static IEnumerable<P[]> Balks => from lane in Enumerable.Range(1, Sown - 1)
        select new[] { -0.2, 0, 0.25, 0.5, 0.75, 1, lane == 1 ? 1.3 : 1.66 }.Select(deep => P.Mix(In(lane - 1, 1, deep), In(lane, 0, deep), 0.55)).ToArray();

    /// <summary>So far along the field a bed ends and the next one begins, with a path between them. Only the outer corners of the field are round.</summary>
    static double Across(int bed, double aside, double deep)
    {
        double corner = 0.05 * (1 - Ease(Math.Min(1.4 * deep, 1 - deep) / 0.4)), path = 0.025 - 0.01 * deep;
        double Border(int lane, double room) => lane switch
        {
            0 => corner,
            Sown => 1 - corner,
            _ => (lane == 1 ? 0.3 : 0.67) + (lane == 1 ? 0.016 : -0.012) * Math.Sin(4.4 * deep + 2.6) + room,
        };
        return Border(bed, path) * (1 - aside) + Border(bed + 1, -path) * aside;
    }

    static P In(int bed, double aside, double deep) => Rolling(Across(bed, aside, deep), deep);

    /// <summary>The hill isn't even.</summary>
    static P Rolling(double along, double deep) =>
        Tilled.At(along, deep) + new P(0, 16 * Wave(along * 6, 4) * Math.Pow(1 - deep, 2) + 12 * Wave(along * 5, 1) * deep);

    static string Foot(int bed, double right, double down)
    {
        double[] steps = [.. Enumerable.Range(0, 9).Select(static i => i / 8.0)];
        return G.Blob([.. steps.Select(t => In(bed, t, 0) + new P(right, down)), .. steps.Select(t => In(bed, 1, t) + new P(right, down)),
            .. steps.Reverse().Select(t => In(bed, t, 1)), .. steps.Reverse().Select(t => In(bed, 0, t))]);
    }

    /// <summary>Ears before ears, with the shade of their stalks between them.</summary>
    static Pic Standing(int bed, Func<double, double, Tone> gold, string ink)
    {
        var p = new Pic();
        Strays(p, bed, gold);
        for (int rank = Ranks - 1; rank >= 0; rank--)
        {
            // whoever stands in it is seen from the waist up
            if (bed == 1 && Back(rank) < Watched && Back(rank + 1) >= Watched)
                p.Add(new Pic().Add(Art.Land.Scarecrow(), 0, 0).Outline(3.6, ink), Watch.X, Watch.Y);
            Rank(p, bed, rank, gold);
        }
        return p;
    }

    /// <summary>Nobody sowed it with a ruler: some ears stand beside the bed, ever farther apart.</summary>
    static void Strays(Pic p, int bed, Func<double, double, Tone> gold)
    {
        for (int i = 0; i < 44; i++)
        {
            double far = Math.Pow(Halton(90 * bed + i + 1, 3), 1.6), deep = Halton(90 * bed + i + 1, 2);
            double aside = i % 2;
            P away = new((2 * aside - 1) * (3 + 20 * far), 0), root = In(bed, aside, deep) + away;
            double size = Small(deep) * (0.8 + 0.3 * Halton(i + 1, 5)), lean = 0.02 * away.X;
            Tone ears = gold(Across(bed, aside, deep), deep);
            p.Line(G.Line(root, root - new P(0, 22 * size)), ears.Shade, 3 * size).Fill(Ear(root - new P(0, 18 * size), lean, 0.9 * size), Pal.Mix(ears.Base, ears.Shade, 0.5));
        }
    }

    /// <summary>Between two rows.</summary>
    static string Straw(Tone ears) => Pal.Mix(ears.Shade, ears.Deep, 0.2);

    static void Rank(Pic p, int bed, int rank, Func<double, double, Tone> gold)
    {
        double deep = Back(rank), small = Small(deep);
        int rows = (int)Math.Round(Ridges * (Across(bed, 1, 0) - Across(bed, 0, 0)));
        double High(double aside) => small * (44 - 12 * Math.Pow(Math.Abs(2 * aside - 1), 8) + 4 * Wave(Across(bed, aside, deep) * 12 + rank, 3));
        string Paint(Func<Tone, string> tone) => Defs.Along(In(bed, 0, deep), In(bed, 1, deep),
            [.. from i in Enumerable.Range(0, 13) let t = i / 12.0 select (t, tone(gold(Across(bed, t, deep), deep)), 1.0)]);
        P[] foot = [.. Enumerable.Range(0, 41).Select(i => In(bed, (0.3 + i / 40.0 * (rows - 0.6)) / rows, deep) - new P(0, rank == 0 ? 4 : 0))];
        if (rank < Ranks - 1) p.Fill(G.Round(0.8, [.. foot, .. foot.Select((q, i) => q - new P(0, High(i / 40.0) - 8)).Reverse()]), Paint(Straw));
        if (rank == 0) Stalks(p, bed, High, Paint);
        Tufts(p, bed, rank, rows, High, Paint);
    }

    /// <summary>A tuft in each row: the sun stands in the west, and the last ear of each lies in the shade.</summary>
    static void Tufts(Pic p, int bed, int rank, int rows, Func<double, double> high, Func<Func<Tone, string>, string> paint)
    {
        double deep = Back(rank), small = Small(deep);
        // at the top of the hill there are fewer and fewer
        double Stands(double along) => 1 - Math.Clamp(8 * Math.Max(0, deep - 0.9) * (0.5 + Wave(along * 22, 5)), 0, 0.8);
        var (shade, full, lit) = ("", "", "");
        int ears = (int)(5 + 2.4 * deep);
        for (int i = 0; i < rows * ears; i++)
        {
            int seed = bed * 500 + rank * 40 + i + 1;
            // from the middle of its row to one side, where they are lower and hang out
            double apart = (i % ears + 0.5) / ears * 2 - 1, aside = (i / ears + 0.5 + 0.4 * apart) / rows, along = Across(bed, aside, deep);
            if (Stands(along) < Halton(seed, 7)) continue;
            double lean = 0.3 * apart + 0.1 * Wave(along * 4.8 + deep * 1.8, 1), size = small * (0.9 + 0.12 * Halton(seed, 5));
            P root = In(bed, aside, deep) - new P(0, high(aside) - 18 - 9 * small * apart * apart + 5 * small * Halton(seed, 3));
            if (i % ears == ears - 1) shade += Ear(root, lean, size);
            else full += Ear(root, lean, size);
            if (i % ears < ears / 2) lit += Shine(root, lean, size);
        }
        p.Fill(shade, paint(static t => Pal.Mix(t.Base, t.Shade, 0.8))).Fill(full, paint(static t => t.Base))
            .Fill(lit, paint(static t => Pal.Mix(t.Base, t.Light, 0.5)));
    }

    /// <summary>Below the first ears one sees what they stand on.</summary>
    static void Stalks(Pic p, int bed, Func<double, double> high, Func<Func<Tone, string>, string> paint)
    {
        string lit = "";
        int count = (int)(110 * (Across(bed, 1, 0) - Across(bed, 0, 0)));
        for (int i = 0; i < count; i++)
        {
            double aside = (i + 0.3 + 0.4 * Halton(i + 1, 2)) / count;
            P root = In(bed, aside, 0) - new P(0, 6);
            lit += G.Line(root, root - new P(0, 0.7 * high(aside)));
        }
        p.Line(lit, paint(static t => Pal.Mix(t.Base, t.Shade, 0.8)), 5);
    }

    /// <summary>Snow has drifted against it, in a few long waves.</summary>
    static void Drifted(Pic p, int bed, string snow)
    {
        P[] foot = [.. Enumerable.Range(0, 33).Select(i => In(bed, i / 32.0, 0))];
        double High(int i) => 17 * Math.Max(0, Math.Sin(Across(bed, i / 32.0, 0) * 30 + 1) - 0.2) * Swell(i / 16.0 - 1);
        p.Fill(G.Blob([.. foot.Select((q, i) => q - new P(0, High(i))), .. foot.Select((q, i) => q + new P(0, 0.8 * High(i))).Reverse()]), snow, solid: false);
    }

    /// <summary>Whoever reaped it was not done when the snow came: before it stubble is left, with stalks that he has missed.</summary>
    static void Reaped(Pic p, int bed, Func<double, double, Tone> gold, bool isLit)
    {
        var (dark, pale, ears) = ("", "", "");
        int count = (int)(170 * (Across(bed, 1, 0) - Across(bed, 0, 0)));
        for (int i = 0; i < count; i++)
        {
            double far = Halton(i + 1, 3), aside = (i + Halton(i + 1, 2)) / count;
            // fewer and fewer, in bays
            if (far > 0.55 + 0.45 * Wave(Across(bed, aside, 0) * 40, bed)) continue;
            P root = In(bed, aside, 0) + new P(0, 4 + 40 * far);
            foreach (int k in new[] { -1, 0, 1 })
            {
                string stalk = G.Line(root + new P(5 * k, 0), root + new P(8 * k, -13 + 3 * Math.Abs(k)));
                if (k > 0) dark += stalk;
                else pale += stalk;
            }
            if (i % 7 == 3) ears += G.Line(root + new P(2, 0), root + new P(4, -20)) + Ear(root + new P(4, -18), 0.2, 0.8);
        }
        string Paint(Func<Tone, string> tone) => Defs.Along(In(bed, 0, 0), In(bed, 1, 0),
            [.. from i in Enumerable.Range(0, 9) let t = i / 8.0 select (t, tone(gold(Across(bed, t, 0), 0)), 1.0)]);
        p.Line(dark, Paint(static t => t.Shade), 4).Line(pale, Paint(static t => t.Base), 4)
            .Line(ears, Paint(static t => t.Base), 3).Fill(ears, Paint(static t => t.Base));
        foreach (var (aside, down, size) in Sheaves[bed])
            if (In(bed, aside, 0) + new P(0, down) is var at)
            {
                if (!isLit) p.Fill(G.Ellipse(at.X + 12, at.Y + 2, 30 * size, 9 * size), Iso.ShadowTone, 0.34, solid: false);
                p.Add(Sheaf(gold(Across(bed, aside, 0), 0)).Outline(2.6, isLit ? "#382A20" : "#8A5430"), at.X, at.Y, scale: size);
            }
    }

    /// <summary>How far along each bed they stand, how far before it, and how large.</summary>
    static readonly (double Aside, double Down, double Size)[][] Sheaves =
        [[(0.14, 16, 0.94), (0.24, 26, 1.04)], [(0.2, 28, 1.08), (0.84, 22, 0.94)], []];

    /// <summary>Bound in the middle, so that it stands by itself.</summary>
    internal static Pic Sheaf(Tone ears)
    {
        var p = new Pic().Two(G.Round(0.5, new(-18, 2), new(-8, -27), new(-15, -46), new(15, -46), new(8, -27), new(18, 2), new(0, 6)), ears, 5);
        foreach (var (up, half, size) in new[] { (44.0, 17.0, 1.0), (36, 12, 0.84) })
            for (double x = -half; x <= half; x += half / 2)
                if (Ear(new(x, -up), x / 60, size) is var ear) p.Line(ear, ears.Shade, 3).Fill(ear, x > 4 ? ears.Base : Pal.Mix(ears.Base, ears.Light, 0.6));
        foreach (double x in new[] { -9.0, 0, 9 }) p.Line(G.Line(new(0.5 * x, -22), new(x, -2)), ears.Shade, 3);
        return p.Line(G.Curve(new(-9, -28), new(0, -25), new(9, -28)), ears.Deep, 5);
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
    static readonly Tone Ripened = new("#FFEFA6", "#FDD168", "#EBA947", "#B87438"), Misty = new("#FFF0BC", "#FCDD90", "#F3C06C", "#E0A25C");
    static readonly Tone Dreaming = new("#BCD4FF", "#6C8CD4", "#2A4A84", "#163264"),
        Lanternlit = new("#FFDC84", "#F4B448", "#C47A30", "#7C442C"), LastGold = new("#FFF4B8", "#FFD45C", "#F09C38", "#B05C28");

    /// <summary>What hides a light, and gives none.</summary>
    internal static readonly Tone Unlit = new("#000000", "#000000", "#000000", "#000000");
}
