namespace Brindlemoor.Art;

/// <summary>The old woods around Kindle, which have never been felled.</summary>
public static partial class Land
{
    /// <summary>What no sun reaches: the green of the firs before it, and deeper.</summary>
    static readonly Tone Deepwood = new("#F2F6FF", "#2C7470", "#1F5766", "#12344F");

    /// <summary>Half their width, their height, and on which side of them the fire burns; none sees it from deep in the woods.</summary>
    static readonly (double Half, double High, int Fire)[] Thickets =
        [(240, 440, 1), (220, 380, 1), (160, 320, 1), (230, 410, 0), (240, 430, -1), (220, 400, -1), (160, 330, -1), (230, 410, 0)];

    static IEnumerable<(string, Func<Pic>)> Elders => Thickets.Select((one, i) => ($"Elders{i}", (Func<Pic>)(() => Thicket(one.Half, one.High, i + 1))));

    internal static IEnumerable<(string Name, Func<Pic> Make)> EldersByNight => Thickets.Select((one, i) => ($"Elders{i}", (Func<Pic>)(() => Asleep(one.Half, one.High, i + 1, one.Fire))));

    /// <param name="Row">From the back, where the giants stand; seedlings grow along the edge.</param>
    /// <param name="Snow">How much of it the tree carries, to 1.</param>
    readonly record struct Stem(Pic Tree, P At, double High, int Row, double Snow);

    /// <summary>As close as trees grow by themselves, of every age: one looks out above all others, younger ones fill the gaps, and some carry more snow than others.</summary>
    static IEnumerable<Stem> Standing(double half, double high, int seed)
    {
        double Chance(int i, int radix) => Ground.Halton(seed * 29 + i, radix);
        double summit = 0.9 * Chance(3, 2) - 0.45;
        int n = 0;
        foreach (var (row, (count, least, more)) in new[] { (3, 0.7, 0.3), (4, 0.5, 0.3), (3, 0.3, 0.34), (5, 0.14, 0.16) }.Index())
            for (int i = 0; i < count; i++, n++)
            {
                double t = (i + 0.5 + 0.8 * (Chance(n + 5, 2) - 0.5)) / count * 2 - 1, age = Chance(n + 9, 3);
                double tall = high * (1 - 0.3 * Math.Pow(Math.Abs(t - summit), 1.4)) * (least + more * age);
                bool isSnowy = (n + seed) % 4 == 1;
                // few boughs, and broad ones: a wood isn't a pattern
                double broad = Math.Min(20, 0.12 * tall);
                var tree = isSnowy ? Laden(tall, tall * 0.24 + broad, Deepwood) : Spire(tall, tall * ((n + seed) % 4 == 3 ? 0.15 : 0.27) + broad, Deepwood,
                    bough: tall < 100 ? 24 : Math.Max(40, tall / 4.6));
                yield return new(tree, new(t * half * (row == 3 ? 1.06 : 0.92), -92 + 34 * row + 14 * Chance(n + 7, 5)), tall, row, Math.Min(1, 0.42 + 0.19 * row + (isSnowy ? 0.1 : 0)));
            }
    }

    static Pic Thicket(double half, double high, int seed)
    {
        var wood = new Pic();
        foreach (var one in Standing(half, high, seed))
        {
            string Fading(string tip, string foot, double down) => Defs.Along(new(-0.12 * one.High, -one.High), new(0.1 * one.High, (down - 1) * one.High), (0, tip, 1), (1, foot, 1));
            string needles = Pal.Mix(Deepwood.Shade, Deepwood.Base, 0.1 + one.Row * 0.3), foot = Pal.Mix(needles, Deepwood.Deep, 0.8), snow = Pal.Mix(needles, Deepwood.Light, one.Snow);
            wood.Add(one.Tree.Flat(Fading(needles, foot, 0.8), Fading(snow, Pal.Mix(snow, foot, 0.16), 1)), one.At.X, one.At.Y);
        }
        return wood;
    }

    /// <summary>By night they are one dark mass, in which only the tips are told apart; the first row has a warm side where it sees the great fire.</summary>
    static Pic Asleep(double half, double high, int seed, int fire)
    {
        const string deep = "#15235A", tip = "#2A4392", warm = "#54486E";
        var wood = new Pic();
        foreach (var one in Standing(half, high, seed))
        {
            string dark = one.Row < 2 || fire == 0
                ? Defs.Along(new(0, -one.High), new(0, -0.3 * one.High), (0, Pal.Mix(tip, deep, 0.2 * one.Row), 1), (1, deep, 1))
                : Defs.Along(new(0.28 * fire * one.High, 0), new(-0.1 * fire * one.High, -0.1 * one.High), (0, warm, 1), (1, Pal.Mix(tip, deep, 0.7), 1));
            wood.Add(one.Tree.Flat(dark, dark), one.At.X, one.At.Y);
        }
        // somebody looks at the village
        if (seed == 1) foreach (int eye in new[] { -1, 1 }) wood.Fill(Eye(new(half * 0.3 + 18 * eye, -high * 0.42), eye), Pal.FireYellow);
        return wood;
    }

    /// <summary>Round below, and slanting towards the other one.</summary>
    static string Eye(P at, int side) => G.Blob(at + new P(-12 * side, -1), at + new P(2 * side, -6), at + new P(13 * side, -11), at + new P(11 * side, 3),
        at + new P(0, 10), at + new P(-10 * side, 7));
}
