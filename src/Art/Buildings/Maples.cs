namespace Brindlemoor.Art;

/// <summary>The oldest trees of Haymoor, past which one looks at the village. They have kept their leaves.</summary>
public static partial class Land
{
    static readonly (double X, double Y, double High, Kin Kind)[][] Ancient =
    [
        [(-84, -30, 290, Kin.Maple), (86, 0, 250, Kin.Beech)],
        [(-78, -10, 250, Kin.Beech), (84, -34, 300, Kin.Maple)],
        [(-80, -12, 262, Kin.Maple), (82, -30, 284, Kin.Beech)],
    ];
    static readonly Tone Russet = new("#FFB878", "#D87454", "#A44C54", "#6C3450"), Bronze = new("#FFCC84", "#E48C58", "#B05C54", "#743C50"),
        Trunk = new("#B07C5C", "#875440", "#5F3838", "#40242C"), Moonleaf = new("#7C6CAC", "#2C2450", "#000000", "#000000"),
        Sunleaf = new("#FFB040", "#582C08", "#000000", "#000000");

    /// <summary>Young ones have grown together beside a lane: a grove up the hill behind the wheat, and a hedge past the last farms.</summary>
    static readonly (double X, double Y, double High, Kin Kind)[][] Avenue =
    [
        [(34, -138, 206, Kin.Maple), (-36, -70, 190, Kin.Beech), (50, -26, 176, Kin.Maple), (-24, 6, 96, Kin.Beech)],
        [(-26, -46, 178, Kin.Maple), (42, -8, 124, Kin.Beech), (-50, 4, 84, Kin.Beech)],
    ];

    /// <summary>Where leaves hang on a tree, how wide, and whether snow lies on them: what is farther behind first.</summary>
    readonly record struct Bough(double X, double Y, double Wide, double High, bool IsSnowy);

    static readonly Bough[] OldCrown =
    [
        new(-86, -112, 48, 22, false), new(96, -102, 44, 21, false), new(8, -132, 52, 24, false), new(-116, -146, 42, 24, true), new(118, -138, 40, 23, true),
        new(-42, -170, 50, 25, false), new(56, -176, 48, 25, false), new(-82, -204, 42, 24, true), new(84, -212, 38, 23, true), new(2, -238, 46, 27, true),
    ], YoungCrown = [new(-10, -58, 38, 22, false), new(40, -76, 30, 20, true), new(-42, -84, 32, 21, true), new(8, -108, 32, 22, true), new(-8, -134, 19, 15, true)];

    /// <summary>They are dark against the village. Snow on them lies in the shade, and leaves the white to the village.</summary>
    static Pic Aged(Kin kind, double high) => Maple(high, kind == Kin.Maple ? Russet : Bronze, Trunk, Near).Dyed(static colour => Pal.IsSnow(colour) ? "#E4ECFF" : colour);

    /// <summary>Among the leaves of those that stand farthest in hangs a lantern.</summary>
    static Pic Framing(int stand)
    {
        var p = Group(Places(Ancient[stand]), false, (high, _, one) => Aged(Ancient[stand][one].Kind, high), isBroad: true);
        if (stand < 2) return p;
        P hook = new(-140, -112);
        p.Add(StableLamp(new Pic(), default).Outline(2.6, SoftInk), hook.X, hook.Y, scale: 1.2);
        p.Points["Lantern"] = hook + new P(0, 21);
        return p;
    }

    /// <summary>What lies on the snow beside a tree that has its leaves.</summary>
    static string Crown(double high) => G.Round(0.8, new(-0.06 * high, 0), new(-0.05 * high, -0.34 * high), new(-0.32 * high, -0.44 * high), new(-0.32 * high, -0.74 * high), new(0, -high),
        new(0.32 * high, -0.74 * high), new(0.32 * high, -0.44 * high), new(0.05 * high, -0.34 * high), new(0.06 * high, 0));

    /// <summary>By night they are dark, and the moon finds their upper leaves.</summary>
    static Pic Sleeping((double X, double Y, double High, Kin Kind)[] trees) => Touched(trees, Moonleaf, "#7C9CE0", Near);

    /// <summary>And the last sun those of the old trees between the fields.</summary>
    internal static IEnumerable<(string Name, Func<Pic> Make)> LastLit =>
        Left.Select(static (trees, i) => ($"Copse0{"ab"[i]}", (Func<Pic>)(() => Touched(trees, Sunleaf, "#5C3428"))));

    /// <summary>Only what a low light finds of them.</summary>
    static Pic Touched((double X, double Y, double High, Kin Kind)[] trees, Tone leaves, string snow, double leaf = 1)
    {
        var p = new Pic { Shines = true };
        foreach (var one in trees.OrderBy(static tree => tree.Y))
            p.Add(Maple(one.High, leaves, Ground.Unlit, leaf).Dyed(colour => Pal.IsSnow(colour) ? snow : colour), one.X, one.Y);
        return p;
    }

    /// <summary>Leaves of those that stand in front are drawn smaller, as they are seen larger.</summary>
    const double Near = 0.66;

    /// <param name="leaf">How large each leaf is, beside those of other trees.</param>
    static Pic Maple(double high, Tone leaves, Tone wood, double leaf = 1)
    {
        bool isOld = high > 170;
        var (crown, full) = isOld ? (OldCrown, 268) : (YoungCrown, 154);
        var p = new Pic();
        if (isOld) p.Two(G.Round(0.5, new(-21, 4), new(-13, -50), new(-15, -120), new(15, -120), new(14, -50), new(24, 4)), wood, 7)
            .Rod(new(-4, -62), new(-60, -112), 14, wood).Rod(new(6, -68), new(62, -112), 13, wood);
        else p.Two(G.Round(0.5, new(-11, 2), new(-8, -50), new(8, -50), new(13, 2)), wood, 4);
        // one looks past the leaves into its shade
        p.Fill(isOld ? G.Blob(new(-84, -128), new(-56, -196), new(0, -226), new(62, -200), new(86, -126), new(0, -108))
            : G.Blob(new(-30, -66), new(-26, -104), new(4, -120), new(30, -94), new(28, -64)), leaves.Deep);
        double low = crown.Max(static bough => bough.Y), deep = low - crown.Min(static bough => bough.Y);
        foreach (var (i, bough) in crown.Index()) Clump(p, bough, leaves, (low - bough.Y) / deep, leaf * (isOld ? 16 : 13) * full / high, i + (int)high);
        return new Pic().Add(p, 0, 0, scale: high / full);
    }

    /// <summary>The sun lies on the upper left of each, and less on those below.</summary>
    static void Clump(Pic p, Bough bough, Tone leaves, double sun, double leaf, int seed)
    {
        P At(double across, double up) => new(bough.X + bough.Wide * across, bough.Y - bough.High * up);
        string Leaves(double aside, double up, double wide, double high, int other) =>
            Foliage(At(-aside, up), wide * bough.Wide, high * bough.High, leaf, seed + other);
        string full = Pal.Mix(leaves.Shade, leaves.Base, 0.3 + 0.7 * sun);
        p.Fill(Leaves(0, 0, 1, 1, 0), Pal.Mix(leaves.Deep, leaves.Shade, 0.5 + 0.4 * sun)).Fill(Leaves(0.1, 0.16, 0.86, 0.8, 3), full)
            .Fill(Leaves(0.24, 0.38, 0.54, 0.46, 5), Pal.Mix(full, leaves.Light, 0.16 + 0.5 * sun));
        if (bough.IsSnowy) Capped(p, G.Blob(At(-0.8, 0.62), At(-0.44, 1.06), At(0.14, 1.2), At(0.68, 0.92), At(0.84, 0.54), At(0.5, 0.62), At(0.2, 0.74),
            At(-0.12, 0.48), At(-0.46, 0.66)), 4, leaves);
    }

    /// <summary>One of a hedge that nobody has cut for years.</summary>
    internal static Pic Bush(int seed)
    {
        double wide = 26 + 12 * Ground.Halton(seed, 2), high = 15 + 14 * Ground.Halton(seed, 3);
        var p = new Pic();
        Clump(p, new(0, -high, wide, high, true), seed % 3 == 0 ? Amber : Scarlet, 0.8, 11, seed);
        return p.Outline(2, SoftInk);
    }

    /// <summary>The tips of the leaves stand out all around, and hang where they are lowest.</summary>
    static string Foliage(P at, double wide, double high, double leaf, int seed)
    {
        int tips = Math.Max(6, (int)(2.9 * (wide + high) / leaf));
        List<P> edge = [];
        for (int i = 0; i < tips; i++)
        {
            double hanging = 0.62 + 0.38 * Math.Sin((i + 0.5) / tips * Math.Tau), far = hanging * (0.75 + 0.5 * Ground.Halton(seed * 17 + i + 1, 2));
            P On(double turn, double more) => at + new P(Math.Cos(turn * Math.Tau) * (wide + more * leaf), Math.Sin(turn * Math.Tau) * (high + more * leaf));
            edge.AddRange([On((double)i / tips, -0.14), On((i + 0.32) / tips, 0.4 * far), On((i + 0.6) / tips, 0.76 * far) + new P(0, 0.16 * leaf)]);
        }
        return G.Round(0.75, [.. edge]);
    }
}
