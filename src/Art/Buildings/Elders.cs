namespace Brindlemoor.Art;

/// <summary>The old woods around Kindle, which have never been felled.</summary>
public static partial class Land
{
    static readonly Tone Deepwood = new("#4E9C8E", "#2B746F", "#1F5868", "#16405A");

    /// <summary>No two neighbours are alike: some are as green as moss, and some nearly as dark as the night.</summary>
    static readonly Tone[] Needles = [Deepwood, new("#7CBC80", "#358158", "#225C50", "#123E40"), new("#3E8088", "#215A66", "#18465C", "#10304A")];

    static readonly Tone LateLarch = new("#F0C070", "#C08848", "#8E5E44", "#5A3A3E");

    /// <summary>Before the village they stand between it and whoever looks, and lie in their own shade; some are far behind it.</summary>
    enum Stand { Before, Beside, Behind }

    /// <summary>Half their width, their height, and from where one sees them.</summary>
    static readonly (double Half, double High, Stand Where)[] Thickets =
    [
        (240, 440, Stand.Beside), (220, 380, Stand.Beside), (170, 320, Stand.Beside), (240, 430, Stand.Behind), (240, 430, Stand.Beside), (220, 400, Stand.Beside),
        (160, 330, Stand.Beside), (170, 500, Stand.Behind), (240, 420, Stand.Before), (230, 400, Stand.Before),
    ];

    static IEnumerable<(string, Func<Pic>)> Elders => Thickets.Select((one, i) => ($"Elders{i}", (Func<Pic>)(() => Thicket(one.Half, one.High, i + 1, one.Where))));

    /// <summary>The moon on the woods, from the old ones to those at their edge.</summary>
    internal static IEnumerable<(string Name, Func<Pic> Make)> WoodsByNight =>
    [
        .. Thickets.Select((one, i) => ($"Elders{i}", (Func<Pic>)(() => Asleep(one.Half, one.High, i + 1, one.Where == Stand.Behind)))),
        .. Edges.Select((trees, i) => ($"Firs{i / 2}{"ab"[i % 2]}", (Func<Pic>)(() =>
            InMoonlight([.. trees.OrderBy(static one => one.Y).Select(static one => (Wild(one.Kind, one.High, 0), new P(one.X, one.Y), one.High))])))),
        .. Both("Spruces", SprucesByNight), .. Both("Russets", SprucesByNight),
        .. Broadleaved.Select(static one => (one.Name, (Func<Pic>)(() => InMoonlight([(one.Make(), default, 0)], 1.2, 0.7)))),
        .. Bamboo.Where(static one => one.Name != "Wellspring").Select(static one => (one.Name, (Func<Pic>)(() => InMoonlight([(one.Make(), default, 0)], 1.4)))),
    ];

    /// <summary>Where the trees of a wood stand, and how high they are.</summary>
    internal static IEnumerable<(P Foot, double High)> Trees(string wood)
    {
        if (wood.StartsWith("Elders", StringComparison.Ordinal) && Thickets[wood[^1] - '0'] is var (half, high, _))
            return Standing(half, high, wood[^1] - '0' + 1).Select(static one => (one.At, one.High));
        var groups = wood[..^2] switch { "Firs" => Edges, "Poplars" => Planted, "Copse" => Left, "Avenue" => Avenue, _ => [] };
        return groups.Length == 0 ? [] : groups[2 * (wood[^2] - '0') + wood[^1] - 'a'].Select(static one => (new P(one.X, one.Y), one.High));
    }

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
                // here and there a larch has kept its gold
                var needles = (3 * n + seed) % 8 == 0 ? LateLarch : Needles[(2 * n + seed) % Needles.Length];
                var tree = ((2 * n + seed) % 5) switch
                {
                    0 => Laden(tall, tall * 0.25 + broad, needles),
                    1 when tall > 130 => new Pic().Add(CloudPine(needles, seed % 2 == 0), 0, 0, scale: tall / 196),
                    2 => Spire(tall, tall * 0.15 + broad, needles, bough: 40),
                    3 when row == 2 => Birch(tall * 1.3, Bark),
                    _ => Spire(tall, tall * 0.3 + broad, needles, bough: tall < 100 ? 26 : Math.Max(44, tall / 4.6)),
                };
                yield return new(new Pic().Add(tree, 0, 0, 9 * Chance(n + 11, 2) - 4.5), new(t * half * (row == 2 ? 1.04 : 0.9), -84 + 44 * row + 16 * Chance(n + 7, 5)), tall, row);
            }
    }

    /// <summary>All are whole trees. Each row is a little paler and warmer than the one before it, as there is more air and more sun between.</summary>
    static Pic Thicket(double half, double high, int seed, Stand where)
    {
        var (nearest, more) = where switch { Stand.Before => (0, 0.22), Stand.Beside => (0, 0.36), _ => (0.4, 0.2) };
        var (roots, wood) = (new Pic(), new Pic());
        foreach (var one in Standing(half, high, seed))
        {
            string Seen(string colour) => Distant(where == Stand.Before ? Shaded(colour) : colour, nearest + more * (2 - one.Row));
            roots.Fill(G.Ellipse(one.At.X + 3, one.At.Y + 1, one.High * 0.12, one.High * 0.032), Iso.ContactTone, 0.6 * Iso.Contact);
            wood.Add(new Pic().Add(one.Tree.Dyed(Seen), 0, 0).Outline(2.6, Seen(SoftInk)), one.At.X, one.At.Y);
        }
        return new Pic().Add(roots, 0, 0).Add(wood, 0, 0);

        // needles are nearly black there, and snow is still seen from afar
        static string Shaded(string colour) => Pal.IsSnow(colour) ? Pal.Mix(colour, "#7CA0F0", 0.18) : Pal.Mix(colour, "#0E2A5C", 0.42);
    }

    /// <summary>Behind the first row a wood is one soft mass: neither lines nor snow stand out in it.</summary>
    static string Distant(string colour, double far) => Pal.Mix(colour, Pal.IsSnow(colour) ? "#9CBDE6" : "#5E92BE", far);

    static Pic Asleep(double half, double high, int seed, bool isRemote)
    {
        var wood = InMoonlight([.. Standing(half, high, seed).Select(static one => (one.Tree, one.At, one.High))], isRemote ? 0.4 : 1);
        // somebody looks at the village
        if (seed == 1) foreach (int eye in new[] { -1, 1 }) wood.Fill(Eye(new(half * 0.3 + 18 * eye, -high * 0.42), eye), Pal.FireYellow);
        return wood;
    }

    /// <summary>It draws the edge of each tree on the side where it stands, and dim caps on its boughs; they are bright on the tops of those whose height is told.</summary>
    static Pic InMoonlight((Pic Tree, P At, double High)[] trees, double strength = 1, double capped = 0.3)
    {
        string edge = Pal.Mix("#000000", "#7CA0F0", 0.7 * strength), cap = Pal.Mix("#000000", "#6C8CE8", capped * strength);
        var wood = new Pic { Shines = true };
        foreach (var (tree, at, high) in trees)
        {
            wood.Add(tree.Flat(edge, edge), at.X, at.Y).Add(tree.Flat("#000000", cap), at.X + 3.4, at.Y + 1.6);
            if (high > 0) wood.Clipped(tree.Flat("#000000", Pal.Mix("#000000", "#8CB0FC", 0.56 * strength)), at.X + 3.4, at.Y + 1.6, G.Rect(-high, -1.2 * high, 2 * high, 0.6 * high));
        }
        return wood;
    }

    /// <summary>Round below, and slanting towards the other one.</summary>
    static string Eye(P at, int side) => G.Blob(at + new P(-12 * side, -1), at + new P(2 * side, -6), at + new P(13 * side, -11), at + new P(11 * side, 3),
        at + new P(0, 10), at + new P(-10 * side, 7));
}
