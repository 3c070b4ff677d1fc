namespace Brindlemoor.Art;

/// <summary>Behind Haymoor the wheat still stands on its hill: one field, into which they had only begun to reap a bay.</summary>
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
    static readonly Acre Tilled = new([new(-690, -596), new(-470, -622), new(-230, -644), new(0, -652), new(230, -648), new(470, -630), new(700, -602)],
        [new(-560, -786), new(-400, -846), new(-200, -878), new(0, -872), new(150, -856), new(320, -876), new(450, -852), new(580, -786)]);

    internal static Pic Ripe() => Grown(static (along, deep) => Windy(Pal.Mix(Ripened, Misty, deep), along, deep), Pal.Ink);

    /// <summary>The wind goes over it in broad waves of light and shade.</summary>
    static Tone Windy(Tone ears, double along, double deep) => Math.Sin(17 * along + 5 * deep + 1.4 * Math.Sin(5 * along)) is var wave && wave > 0
        ? ears with { Base = Pal.Mix(ears.Base, ears.Light, 0.5 * wave) }
        : ears with { Base = Pal.Mix(ears.Base, ears.Shade, -0.45 * wave), Light = Pal.Mix(ears.Light, ears.Base, -0.7 * wave) };

    /// <summary>By night it is a warm brown, dark gold around the lanterns, and the moon finds its hindmost ears.</summary>
    internal static Pic RipeByNight() =>
        Grown(static (along, deep) => Windy(Pal.Mix(deep > 0.97 ? Silvered : Slumbering, Lanternlit, Ease(Shone(Tilled.At(along, deep)))), along, deep), "#000000");

    /// <summary>In the evening the low sun still finds its western end.</summary>
    internal static Pic LastLit() => Grown(static (along, deep) => Windy(Pal.Mix(LowSun, Unlit, Ease((along - 0.02) / 0.4)), along, deep), "#000000");

    /// <summary>Lanterns find the ears around them, and the great fire those before it.</summary>
    static double Shone(P at) => Math.Max(Lights.Max(lamp => 1.5 * Math.Exp(-Math.Pow((at.X - lamp.X) / 240, 2) - Math.Pow((at.Y - lamp.Y) / 160, 2))),
        0.4 * Math.Exp(-Math.Pow((at.X - 20) / 420, 2) - Math.Pow((at.Y + 600) / 90, 2)));

    /// <summary>Where the scarecrow stands with his lantern, and where lamps stand in the snow at its ends.</summary>
    internal static readonly P Watch = new(-112, -668);
    static readonly P[] Lamps = [new(-716, -600), new(726, -650)], Lights = [.. Lamps, Watch + new P(66, -60)];

    /// <summary>On both sides of the path. Wind and hill have laid it in long swathes, of which one sees the crests.</summary>
    static Pic Grown(Func<double, double, Tone> gold, string ink)
    {
        var p = new Pic(HillWide, HillHigh);
        foreach (int wing in new[] { 0, 1 })
        {
            var field = new Pic();
            for (int crest = Billows.Length - 1; crest > 0; crest--) Swathe(field, wing, crest, gold);
            Foremost(field, wing, gold, ink == Pal.Ink);
            p.Add(field.Outline(2.4, ink == Pal.Ink ? "#A8682C" : ink), HillWide / 2 - WheatHill.X, HillHigh / 2 - WheatHill.Y);
        }
        return p;
    }

    /// <summary>So far along the field runs the path, from the mown bay to the road behind.</summary>
    static double Lane(double deep) => 0.555 + 0.026 * Math.Sin(7 * deep - 3) + 0.11 * Ease((deep - 1) / 0.7);

    static IEnumerable<P[]> Balks => [[.. new[] { -0.3, 0, 0.25, 0.4, 0.55, 0.7, 0.85, 1, 1.3, 1.66 }.Select(static deep => Tilled.At(Lane(deep), deep))]];

    /// <summary>So deep into the field they have reaped.</summary>
    const double Reaped = 0.5;
    static double Bay(double along) => Reaped * Ease((along - 0.35) / 0.09) * Ease((0.69 - along) / 0.1) + 0.05 * Math.Max(0, Wave(along * 22, 2));

    /// <summary>Its ends are as round as the hill, and nobody has ever drawn a line there.</summary>
    static double Ragged(double far, int seed) => 0.07 * far * far * far + 0.028 * (1 + Wave(far * 9, seed));

    /// <summary>From the foremost to the hindmost, as shares of the field.</summary>
    static readonly double[] Billows = [0, 0.25, 0.37, 0.54, 0.64, 0.8, 0.88, 1];

    /// <summary>A place on a crest, between both ends of a wing. Crests come close to each other and part again.</summary>
    static (double Along, double Deep) On(int wing, int crest, double aside)
    {
        double far = Billows[crest], lane = Math.Max(far, Reaped), path = 0.034 - 0.012 * lane;
        double along = wing == 0 ? double.Lerp(Ragged(far, 2), Lane(lane) - path, aside) : double.Lerp(Lane(lane) + path, 1 - Ragged(far, 5), aside);
        // the wind has pressed down some of the hindmost
        double laid = far < 1 ? 0 : 0.16 * Math.Max(0, Wave(along * 15, 3));
        return (along, Math.Max(Bay(along), far - laid + 0.15 * Math.Sin(Math.PI * far) * Math.Sin(7 * along + 4 * far)));
    }

    /// <summary>The farther away, the smaller.</summary>
    static double Small(double deep) => 1.15 - 0.5 * deep;
    static P Up((double Along, double Deep) at, double high) => Tilled.At(at.Along, at.Deep) - new P(0, high * Small(at.Deep));

    const int Fine = 48;
    static IEnumerable<(double Along, double Deep)> Line(int wing, int crest) => Enumerable.Range(0, Fine + 1).Select(i => On(wing, crest, (double)i / Fine));

    /// <summary>All that stands before a crest, from so high above its foot.</summary>
    static string Before(int wing, int crest, double high, double sway = 0) => G.Round(0.3,
        [.. Line(wing, crest).Select(at => Up(at, high + sway * Wave(at.Along * 14 + 3 * crest, crest))), .. Line(wing, 0).Reverse().Select(static at => Up(at, Drift(at.Along)))]);

    static string Paint(int wing, int crest, Func<double, double, Tone> gold, Func<Tone, string> tone) =>
        Defs.Along(Tilled.At(On(wing, crest, 0).Along, Billows[crest]), Tilled.At(On(wing, crest, 1).Along, Billows[crest]),
            [.. Line(wing, crest).Index().Where(static one => one.Index % 2 == 0).Select(one => ((double)one.Index / Fine, tone(gold(one.Item.Along, Billows[crest])), 1.0))]);

    /// <summary>Where it stands, where its ear grows, and how the wind blows there, from -1 to 1.</summary>
    readonly record struct Stalk((double Along, double Deep) At, P Root, double Wind, int Seed)
    {
        public string Ear(P[] part, double size, P moved = default) => Ground.Ear(part, Root + moved, 0.08 + 0.5 * Wind + 0.2 * (Halton(Seed, 3) - 0.5), size);
    }

    static IEnumerable<Stalk> Stalks(int wing, int crest, double high, double apart)
    {
        int count = (int)((Up(On(wing, crest, 1), 0) - Up(On(wing, crest, 0), 0)).Length / (apart * Small(Billows[crest])));
        for (int i = 0; i < count; i++)
        {
            int seed = wing * 900 + crest * 110 + i + 1;
            var at = On(wing, crest, (i + 0.5 + 0.7 * (Halton(seed, 2) - 0.5)) / count);
            yield return new(at, Up(at, high + 7 * Halton(seed, 5)), Wave(at.Along * 11 + 2 * Billows[crest], crest), seed);
        }
    }

    /// <summary>A soft mass, out of which ears look only where the wind lifts them, and at its ends.</summary>
    static void Swathe(Pic p, int wing, int crest, Func<double, double, Tone> gold)
    {
        var (ears, lit) = ("", "");
        foreach (var stalk in Stalks(wing, crest, 30, 13))
        {
            bool isEdge = crest == Billows.Length - 1 || Math.Min(stalk.At.Along, 1 - stalk.At.Along) < 0.1;
            double size = isEdge ? 0.9 * Small(stalk.At.Deep) : Math.Max(0.1, 0.46 + 0.62 * stalk.Wind);
            ears += stalk.Ear(Grains, size);
            if (stalk.Wind + Halton(stalk.Seed, 7) > 0.7) lit += stalk.Ear(Sunside, size);
        }
        string top = Paint(wing, crest, gold, static t => Pal.Mix(t.Base, t.Light, 0.35));
        p.Fill(ears, top).Fill(Before(wing, crest, 36), top).Fill(Before(wing, crest, 27, 8), Paint(wing, crest, gold, static t => t.Base), solid: false)
            .Fill(Before(wing, crest, 13, 9), Paint(wing, crest, gold, static t => Pal.Mix(t.Base, t.Shade, 0.5)), solid: false).Fill(lit, Paint(wing, crest, gold, static t => t.Light), solid: false);
    }

    /// <summary>Towards the village one sees single ears on their stalks, and poppies between them.</summary>
    static void Foremost(Pic p, int wing, Func<double, double, Tone> gold, bool isDay)
    {
        var (ears, lit, shade, stalks, poppies) = ("", "", "", "", "");
        foreach (var stalk in Stalks(wing, 0, 22, 16))
        {
            double size = 0.9 * Small(stalk.At.Deep);
            ears += stalk.Ear(Grains, size);
            lit += stalk.Ear(Sunside, size);
            shade += stalk.Ear(Grains, size, new(4, 3));
            stalks += G.Line(stalk.Root, Up(stalk.At, 6 + Drift(stalk.At.Along)));
            if (Wave(stalk.At.Along * 31, 4) > 0.22) poppies += G.Ellipse(stalk.Root.X + 7, stalk.Root.Y - 20 + 30 * Halton(stalk.Seed, 7), 9, 7.4);
        }
        string Tinted(Func<Tone, string> tone) => Paint(wing, 0, gold, tone);
        p.Fill(Before(wing, 0, 27), Tinted(static t => Pal.Mix(t.Shade, t.Deep, 0.3))).Line(stalks, Tinted(static t => t.Shade), 5).Fill(shade, Tinted(static t => t.Shade))
            .Fill(ears, Tinted(static t => t.Base)).Fill(lit, Tinted(static t => t.Light), solid: false);
        if (isDay) p.Fill(poppies, "#F0543C", solid: false);
    }

    /// <summary>So high the snow has drifted against its foot.</summary>
    static double Drift(double along) => 2 + 30 * Math.Max(0, Wave(along * 26, 1));

    /// <summary>Whoever reaped it was not done when the snow came: the bay in it and a strip before it lie in stubble, under snow that has not closed yet.</summary>
    static void Stubbly(Pic p, P mid)
    {
        double[] along = [.. Enumerable.Range(0, 121).Select(static i => i / 120.0)];
        P Edge(double at) => mid + Tilled.At(at, Bay(at));
        // it ends in bays
        P Snow(double at, double more) => mid + Tilled.At(at, 0) + new P(0, Math.Max(2, 30 + 22 * Wave(at * 24, 2) + 13 * Wave(at * 70, 5) + more));
        foreach (var (more, colour, strong) in new[] { (20, "#FFFFFF", 0.9), (4, Shady, 0.34), (0, "#DDBF94", 1) })
            p.Fill(G.Round(0.8, [.. along.Select(at => Snow(at, more)), .. along.Reverse().Select(at => Edge(at) - new P(0, 20))]), colour, strong, solid: false);
        Gleanings(p, mid);
        // in the shade of the first ears
        p.Fill(G.Round(0.8, [.. along.Select(at => Edge(at) + new P(5, 13)), .. along.Reverse().Select(at => Edge(at) - new P(0, 20))]), "#6C5A9C", 0.5, solid: false);
        var (dark, pale, white) = ("", "", "");
        for (int row = 0; row < 8; row++)
            for (int i = 0; i < 100; i++)
            {
                double at = (i + 0.5 * (row % 2) + 0.3 * Halton(i + 1, 2)) / 100;
                P root = Edge(at) + new P(0, 18 + 19 * row);
                if (root.Y > Snow(at, 12).Y) continue;
                dark += G.Line(root, root + new P(5, -10));
                pale += G.Line(root, root + new P(-3, -12));
                if (Wave(at * 30 + row, row) > 0 && root.Y < Snow(at, -16).Y) white += G.Line(root + new P(-8, 7), root + new P(8, 7));
            }
        p.Line(white, "#FFFFFF", 8).Line(dark, "#B4824C", 4).Line(pale, "#F6D894", 4);
        // drifts lean against it
        p.Fill(G.Round(0.8, [.. along.Select(at => Edge(at) + new P(0, 1.3 * Drift(at) - 6)), .. along.Reverse().Select(at => Edge(at) - new P(0, 40))]), "#FFFFFF", solid: false);
    }

    /// <summary>Beside its ends single stalks look out of the snow, the fewer the farther away.</summary>
    static void Gleanings(Pic p, P mid)
    {
        var (shade, straw) = ("", "");
        for (int i = 1; i <= 220; i++)
        {
            double deep = Halton(i, 2), end = i % 2 == 0 ? Ragged(deep, 2) : 1 - Ragged(deep, 5);
            P edge = Tilled.At(end, deep), root = mid + edge + (edge - Tilled.At(end + (i % 2 == 0 ? 0.05 : -0.05), deep)) * (1.1 * Math.Pow(Halton(i, 3), 1.6));
            shade += G.Line(root, root + new P(9, 4));
            straw += G.Line(root, root + new P(8 * (Halton(i, 5) - 0.5), -9 - 6 * Halton(i, 7)));
        }
        p.Line(shade, Shady, 4, 0.5).Line(straw, "#D8A45C", 4.4);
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

    /// <summary>An ear grain by grain, and its side towards the sun, both from its root upwards.</summary>
    static readonly P[] Grains = [new(0, -2), new(6, 4), new(7.6, 11), new(5.4, 14), new(7.8, 21), new(5, 24), new(6, 31), new(0, 42), new(-6, 31), new(-5, 24),
            new(-7.8, 21), new(-5.4, 14), new(-7.6, 11), new(-6, 4)],
        Sunside = [new(-4, 4), new(-6, 11), new(-4, 14), new(-6, 21), new(-4, 25), new(-4.6, 31), new(0, 40), new(0.6, 26), new(-1, 14)];

    /// <summary>One of them, bent by its weight.</summary>
    static string Ear(P[] part, P root, double lean, double size) =>
        G.Round(0.8, [.. part.Select(q => root + new P(q.X + lean * q.Y * (1 + q.Y / 40), -q.Y) * size)]);

    static readonly Tone Ripened = new("#FFEA94", "#FDC444", "#DC8E34", "#8E5630"), Misty = new("#FFF0B4", "#FFD060", "#E4A444", "#B47C48");
    internal static readonly Tone Dreaming = new("#DCE4FF", "#B8904A", "#6C4C3C", "#2C2C50");
    static readonly Tone Silvered = new("#B8CCFF", "#706488", "#54403C", "#34283C"), LowSun = new("#FFEAA0", "#FFC45C", "#D87C40", "#6C3C3C");
    static readonly Tone Slumbering = new("#A06828", "#6C401C", "#442818", "#342430"), Lanternlit = new("#FFE884", "#FFB438", "#C07424", "#6C3C2C");

    /// <summary>What hides a light, and gives none.</summary>
    internal static readonly Tone Unlit = new("#000000", "#000000", "#000000", "#000000");
}
