namespace Brindlemoor.Art;

/// <summary>The old woods around Kindle, which have never been felled.</summary>
public static partial class Land
{
    /// <summary>The first rows have all their colours. What stands behind them is seen through cold air, and so is its snow.</summary>
    static readonly Tone Deepwood = new("#4E9C8E", "#2B746F", "#1F5868", "#16405A"),
        Remote = new("#C6D8F2", "#6F9CBC", "#8FB2D4", "#A9C4E6"), Behind = new("#9CB8E0", "#45788F", "#4F7CA4", "#7499C8");

    /// <summary>No two neighbours are alike: some are as green as moss, and some nearly as dark as the night.</summary>
    static readonly Tone[] Needles = [Deepwood, new("#74B084", "#3F8264", "#285F56", "#174046"), new("#3E8088", "#215A66", "#18465C", "#10304A")];

    /// <summary>Half their width, their height, and how many of their rows are lost in the haze: none of those before the village.</summary>
    static readonly (double Half, double High, int Hazy)[] Thickets =
    [
        (240, 440, 2), (220, 380, 2), (170, 320, 2), (240, 430, Rows), (240, 430, 2), (220, 400, 2), (160, 330, 2), (170, 500, Rows), (240, 420, 0), (230, 400, 0),
    ];
    const int Rows = 3;

    static IEnumerable<(string, Func<Pic>)> Elders => Thickets.Select((one, i) => ($"Elders{i}", (Func<Pic>)(() => Thicket(one.Half, one.High, i + 1, one.Hazy))));

    /// <summary>The moon on the woods, from the old ones to those at their edge.</summary>
    internal static IEnumerable<(string Name, Func<Pic> Make)> WoodsByNight =>
    [
        .. Thickets.Select((one, i) => ($"Elders{i}", (Func<Pic>)(() => Asleep(one.Half, one.High, i + 1, one.Hazy == Rows)))),
        .. Edges.Select((trees, i) => ($"Firs{i / 2}{"ab"[i % 2]}", (Func<Pic>)(() =>
            InMoonlight([.. trees.OrderBy(static one => one.Y).Select(static one => (Wild(one.Kind, one.High, 0), new P(one.X, one.Y)))])))),
        .. Both("Spruces", SprucesByNight),
        .. Bamboo.Where(static one => one.Name != "Wellspring").Select(static one => (one.Name, (Func<Pic>)(() => InMoonlight([(one.Make(), default)], 1.4)))),
    ];

    /// <param name="Row">From the back, where the giants stand; seedlings grow along the edge.</param>
    readonly record struct Stem(Pic Tree, P At, double High, int Row);

    /// <summary>Few and broad, and each by itself: one looks out above all others, and some carry more snow than others.</summary>
    static IEnumerable<Stem> Standing(double half, double high, int seed)
    {
        double Chance(int i, int radix) => Ground.Halton(seed * 29 + i, radix);
        double summit = 0.9 * Chance(3, 2) - 0.45;
        int n = 0;
        foreach (var (row, (count, least, more)) in new[] { (3, 0.78, 0.22), (3, 0.5, 0.26), (3, 0.2, 0.16) }.Index())
            for (int i = 0; i < count; i++, n++)
            {
                double t = (i + 0.5 + 0.7 * (Chance(n + 5, 2) - 0.5)) / count * 2 - 1, age = Chance(n + 9, 3);
                double tall = high * (1 - 0.3 * Math.Pow(Math.Abs(t - summit), 1.4)) * (least + more * age), broad = Math.Min(22, 0.12 * tall);
                var needles = Needles[(2 * n + seed) % Needles.Length];
                var tree = (n + seed) % 4 == 1 ? Laden(tall, tall * 0.25 + broad, needles)
                    : Spire(tall, tall * ((n + seed) % 4 == 3 ? 0.17 : 0.28) + broad, needles, bough: tall < 100 ? 26 : Math.Max(44, tall / 4.6));
                yield return new(tree, new(t * half * (row == 2 ? 1.04 : 0.9), -84 + 44 * row + 16 * Chance(n + 7, 5)), tall, row);
            }
    }

    static Pic Thicket(double half, double high, int seed, int hazy)
    {
        var wood = new Pic();
        foreach (var one in Standing(half, high, seed))
            wood.Add(one.Row < hazy ? InHaze(one, hazy == Rows ? 0.5 : 0, hazy == Rows || one.Row == 0 ? Remote : Behind) : hazy == 0 && one.Row < 2 ? Massed(one)
                : new Pic().Add(hazy == 0 ? InShade(one) : one.Tree, 0, 0).Outline(2.6, SoftInk), one.At.X, one.At.Y);
        return wood;
    }

    /// <summary>Past the nearest trees one looks at the bright village: each row is darker than the one behind it.</summary>
    static Pic InShade(Stem one) => one.Tree.Dyed(colour => Pal.Mix(colour, "#1038A4", 0.5 + 0.08 * one.Row));

    /// <summary>What stands behind those is one dark mass, in which the eye rests.</summary>
    static Pic Massed(Stem one) => one.Tree.Flat(one.Row == 0 ? "#2A559C" : "#244A90", one.Row == 0 ? "#7896D4" : "#6484CA");

    /// <summary>It is lost in the haze towards its foot.</summary>
    static Pic InHaze(Stem one, double far, Tone air)
    {
        string Fading(string tip, string foot) => Defs.Along(new(0, -one.High), new(0, 0), (0, tip, 1), (0.35, tip, 1), (1, foot, 1));
        string needles = Pal.Mix(Pal.Mix(air.Base, Deepwood.Base, 0.34), air.Shade, far);
        return one.Tree.Flat(Fading(needles, air.Shade), Fading(Pal.Mix(air.Light, needles, far), air.Deep));
    }

    static Pic Asleep(double half, double high, int seed, bool isRemote)
    {
        var wood = InMoonlight([.. Standing(half, high, seed).Select(static one => (one.Tree, one.At))], isRemote ? 0.4 : 1);
        // somebody looks at the village
        if (seed == 1) foreach (int eye in new[] { -1, 1 }) wood.Fill(Eye(new(half * 0.3 + 18 * eye, -high * 0.42), eye), Pal.FireYellow);
        return wood;
    }

    /// <summary>It draws the edge of each tree on the side where it stands, and dim caps on its boughs.</summary>
    static Pic InMoonlight((Pic Tree, P At)[] trees, double strength = 1)
    {
        string edge = Pal.Mix("#000000", "#7CA0F0", 0.7 * strength), cap = Pal.Mix("#000000", "#6C8CE8", 0.3 * strength);
        var wood = new Pic { Shines = true };
        foreach (var (tree, at) in trees) wood.Add(tree.Flat(edge, edge), at.X, at.Y).Add(tree.Flat("#000000", cap), at.X + 3.4, at.Y + 1.6);
        return wood;
    }

    /// <summary>Round below, and slanting towards the other one.</summary>
    static string Eye(P at, int side) => G.Blob(at + new P(-12 * side, -1), at + new P(2 * side, -6), at + new P(13 * side, -11), at + new P(11 * side, 3),
        at + new P(0, 10), at + new P(-10 * side, 7));
}
