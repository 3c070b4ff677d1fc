namespace Brindlemoor.Art;

/// <summary>The old woods around Kindle, which have never been felled.</summary>
public static partial class Land
{
    /// <summary>What no sun reaches: blue where it is deepest, green where a little light comes in, and brown where a tree is dying.</summary>
    static readonly Tone[] Deepwood = [new("#B4D6EA", "#1D5A6C", "#184668", "#0E2C4A"), new("#A8DCD4", "#256B62", "#1A4C60", "#0E2C4A"), new("#C4D4E6", "#3C6374", "#28486C", "#142C4C")];

    /// <summary>Half their width, their height, and on which side of them the fire burns. Those in the west come first.</summary>
    static readonly (double Half, double High, int Fire)[] Thickets =
        [(240, 440, 1), (220, 380, 1), (160, 320, 1), (230, 410, 1), (240, 430, -1), (220, 400, -1), (160, 330, -1), (230, 410, -1)];

    static IEnumerable<(string, Func<Pic>)> Elders => Thickets.Select((one, i) => ($"Elders{i}", (Func<Pic>)(() => Thicket(one.Half, one.High, i + 1, one.Fire))));

    /// <summary>
    /// Trees as close as they grow by themselves, of every age: one looks out above all others, younger ones fill the gaps, and some carry more snow than others.
    /// By night the moon draws the edge of each on one side, and the great fire on the other.
    /// </summary>
    static Pic Thicket(double half, double high, int seed, int fire)
    {
        double Chance(int i, int radix) => Ground.Halton(seed * 29 + i, radix);
        double summit = 0.9 * Chance(3, 2) - 0.45;
        var (wood, night) = (new Pic(), new Pic { IsGlow = true });
        int n = 0;
        // a few giants behind, what grows between them, and seedlings along the edge
        foreach (var (row, (count, least, more)) in new[] { (3, 0.7, 0.3), (4, 0.5, 0.3), (3, 0.3, 0.34), (5, 0.14, 0.16) }.Index())
            for (int i = 0; i < count; i++, n++)
            {
                double t = (i + 0.5 + 0.8 * (Chance(n + 5, 2) - 0.5)) / count * 2 - 1, age = Chance(n + 9, 3);
                double tall = high * (1 - 0.3 * Math.Pow(Math.Abs(t - summit), 1.4)) * (least + more * age);
                P at = new(t * half * (row == 3 ? 1.06 : 0.92), -92 + 34 * row + 14 * Chance(n + 7, 5));
                var tone = Deepwood[(n * 2 + seed) % 3];
                bool isSnowy = (n + seed) % 4 == 1;
                // few boughs, and broad ones: a wood isn't a pattern
                var tree = isSnowy ? Laden(tall, tall * 0.24 + 20, tone) : Spire(tall, tall * ((n + seed) % 4 == 3 ? 0.15 : 0.27) + 18, tone, bough: Math.Max(40, tall / 4.6));
                string Fading(string tip, string foot, double down) => Defs.Along(new(-0.12 * tall, -tall), new(0.1 * tall, (down - 1) * tall), (0, tip, 1), (1, foot, 1));
                string needles = Pal.Mix(tone.Shade, tone.Base, 0.1 + row * 0.3), foot = Pal.Mix(needles, tone.Deep, 0.8), snow = Pal.Mix(needles, tone.Light, isSnowy ? 0.9 : 0.1 + 0.5 * Math.Pow(Chance(n + 13, 7), 2));
                wood.Add(tree.Flat(Fading(needles, foot, 0.8), Fading(snow, Pal.Mix(snow, foot, 0.6), isSnowy ? 1 : 0.5)), at.X, at.Y);
                string moon = Fading("#6F9CFF", "#000000", 0.5), glow = Fading("#8C4A20", "#FF9A48", 0.6);
                night.Add(tree.Flat(glow, glow), at.X + 3 * fire, at.Y).Add(tree.Flat(moon, moon), at.X - 3 * fire, at.Y - 1).Add(tree.Flat("#000000", "#000000"), at.X, at.Y + 2);
            }
        // somebody looks at the village
        if (seed % 3 == 1) foreach (int eye in new[] { -1, 1 }) night.Fill(G.Circle(half * 0.3 * fire + 11 * eye, -high * 0.42, 8), Pal.FireYellow).Fill(G.Circle(half * 0.3 * fire + 11 * eye, -high * 0.42, 3.4), "#000000");
        return new Pic().Add(wood, 0, 0).Add(night, 0, 0);
    }
}
