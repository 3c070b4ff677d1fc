namespace Brindlemoor.Art;

/// <summary>Quarrel's feud goes on in its gardens: all that blooms west of the fire is red, and all that blooms east of it is blue.</summary>
public sealed partial class Ground
{
    /// <summary>Behind the last homes of each side lies its garden. They have been measured, more than once: both are the same.</summary>
    static readonly P RedGarden = new(-846, -150), BlueGarden = new(892, -146);

    /// <summary>What grows wild took sides by itself.</summary>
    /// <param name="Half">Half its width where it is widest.</param>
    readonly record struct Wildflowers(double Half, params P[] Spine)
    {
        /// <summary>At its far end: there the snow goes last.</summary>
        public P Foot => new(Spine.Average(static q => q.X), Spine.Min(static q => q.Y));
    }

    static readonly Wildflowers FarPoppies = new(36, new(-282, -452), new(-334, -350)),
        NearPoppies = new(27, new(-296, -170), new(-356, -84)),
        Cornflowers = new(46, new(374, -540), new(520, -530)),
        FarCornflowers = new(34, new(760, -170), new(690, -60)), NearCornflowers = new(30, new(430, 30), new(560, 70));

    static readonly Wildflowers[] Strips = [FarPoppies, NearPoppies, Cornflowers, FarCornflowers, NearCornflowers];

    /// <summary>They bloom as soon as the snow has gone.</summary>
    internal static (string Name, Func<Pic> Make)[] Flowerbeds() =>
    [
        ("FlowerbedRed", static () => Parterre(Scarlet)), ("FlowerbedBlue", static () => Parterre(Azure)),
        ("FlowerbedFar", static () => Wild(FarPoppies, Poppy)), ("FlowerbedNear", static () => Wild(NearPoppies, Poppy)),
        ("FlowerbedWild", static () => Wild(Cornflowers, Cornflower)),
        ("FlowerbedEast", static () => Wild(FarCornflowers, Cornflower)), ("FlowerbedStreet", static () => Wild(NearCornflowers, Cornflower)),
    ];

    /// <summary>On grass what is red has to be clear, or it is brown.</summary>
    static readonly Tone Poppy = new("#FF9A86", "#F2564C", "#C23446", "#6A1C38"), Cornflower = new("#A8CCFF", "#5C94F0", "#3560BE", "#213A7C");

    static (string Kind, P At)[] Gardens =>
        [("FlowerbedRed", RedGarden), ("FlowerbedBlue", BlueGarden), ("FlowerbedFar", FarPoppies.Foot),
            ("FlowerbedNear", NearPoppies.Foot), ("FlowerbedWild", Cornflowers.Foot),
            ("FlowerbedEast", FarCornflowers.Foot), ("FlowerbedStreet", NearCornflowers.Foot)];

    static readonly Tone Hedge = new("#A2DA78", "#5FB45C", "#35835A", "#23604E");

    /// <summary>Flowers of all sizes within a low hedge that nobody has cut since the first frost. It lies as the houses stand.</summary>
    static Pic Parterre(Tone dye)
    {
        const double wide = 134, deep = 62;
        const int bushes = 28, rows = 3, plants = 10;
        // round at its ends
        P Rim(double turn, double far) => Iso.At(wide * far * Soft(Math.Cos(turn)), deep * far * Soft(Math.Sin(turn)), 0);
        var body = new Pic().Fill(G.Blob([.. Enumerable.Range(0, 24).Select(i => Rim(Math.Tau * i / 24, 1))]), Hedge.Shade);
        var hedge = Enumerable.Range(0, bushes).Select(i =>
            (At: Rim(Math.Tau * (i + 0.5 * Halton(i + 1, 3)) / bushes, 0.98 + 0.08 * Halton(i + 1, 5)), I: i, IsBush: true));
        var flowers = Enumerable.Range(0, rows * plants).Select(i => (At: Iso.At(wide * 0.84 * (2 * (i / rows + Halton(i + 1, 2)) / plants - 1),
            deep * 0.8 * (2 * (i % rows + Halton(i + 1, 3)) / rows - 1), 0), I: i, IsBush: false));
        foreach (var (at, i, isBush) in hedge.Concat(flowers).OrderBy(static one => one.At.Y))
            if (isBush) Bush(body, at, 11 + 8 * Halton(i + 1, 2), i);
            else
            {
                Tuft(body, at - new P(i % 2 == 0 ? 7 : -7, 4), 0.6, Hedge.Base);
                Flower(body, at - new P(0, 14), 9 + 7 * Halton(i + 1, 7), i % 6 == 0 ? Pal.Mix(dye, Pal.White, 0.5) : dye);
            }
        return InSpring(new Pic().Cast(body).Add(body.Outline(2.6, Art.Land.SoftInk), 0, 0));

        static double Soft(double part) => Math.Sign(part) * Math.Pow(Math.Abs(part), 0.6);
    }

    /// <summary>No two are alike, and on some of them snow has stayed.</summary>
    static void Bush(Pic p, P at, double size, int seed)
    {
        string Leaves(double far, P moved) => G.Blob([.. Enumerable.Range(0, 9).Select(i => Math.Tau * i / 9)
            .Select((turn, i) => at + moved + new P(Math.Cos(turn), 0.86 * Math.Sin(turn)) * (size * far * (i % 2 == 0 ? 1.1 : 0.88)))]);
        p.Fill(Leaves(1, new(0, -4)), Hedge.Shade).Fill(Leaves(0.76, new(-2, -8)), Hedge.Base).Fill(Leaves(0.34, new(-5, -11)), Hedge.Light);
        if (seed % 5 < 2)
            p.Fill(G.Ellipse(at.X - 1, at.Y - size * 0.86, size * 0.82, size * 0.42), Pal.Snow.Shade)
                .Fill(G.Ellipse(at.X - 2, at.Y - size * 0.96, size * 0.78, size * 0.38), "#FFFFFF");
    }

    /// <summary>A few low cushions of leaves, none like its neighbour, on which flowers stand in twos and threes.</summary>
    static Pic Wild(Wildflowers strip, Tone dye)
    {
        P[] middle = [.. Along(strip.Spine, 12).Select(q => q - strip.Foot)];
        var (shade, body) = (new Pic(), new Pic());
        // the oldest has two young ones at its foot
        foreach (var (i, (along, size)) in new[] { (0.1, 0.8), (0.42, 1.6), (0.92, 0.6) }.Index())
        {
            double wide = strip.Half * size;
            P at = middle[(int)(along * (middle.Length - 1))];
            shade.Fill(G.Ellipse(at.X + 5, at.Y + 10, wide * 1.12, wide * 0.46), "#2F8A5C", 0.4, solid: false);
            foreach (int k in Enumerable.Range(0, 5))
                Bush(body, at + new P((k - 2) * 0.42 * wide, k % 2 == 0 ? 2 : -7), 0.4 * wide * (k is 0 or 4 ? 0.7 : 1), 2);
            foreach (int k in Enumerable.Range(0, 4))
                Flower(body, at + new P((k - 1.5) * 0.44 * wide, -0.3 * wide - (k % 2 == 0 ? 2 : 12) + 6 * Halton(i + k + 1, 3)), 10 + 3 * Halton(k + i + 1, 2), dye);
        }
        return InSpring(new Pic().Add(shade, 0, 0).Add(body.Outline(2.6, Art.Land.SoftInk), 0, 0));
    }

    /// <summary>Five petals around its heart, those towards the sun paler than the others.</summary>
    static void Flower(Pic p, P at, double size, Tone dye)
    {
        P[] petals = [.. Enumerable.Range(0, 5).Select(static i => Math.Tau * (0.25 + i / 5.0))
            .Select(turn => at + new P(Math.Cos(turn), 0.86 * Math.Sin(turn)) * (0.56 * size))];
        foreach (P petal in petals) p.Fill(G.Circle(petal.X + 1, petal.Y + 2.4, size * 0.56), dye.Shade);
        foreach (P petal in petals) p.Fill(G.Circle(petal.X, petal.Y, size * 0.5), petal.X < at.X + 1 && petal.Y < at.Y ? Pal.Mix(dye.Base, dye.Light, 0.6) : dye.Base);
        p.Fill(G.Circle(at.X, at.Y, size * 0.3), "#FFE08A");
    }

    static Pic InSpring(Pic p)
    {
        p.Points["Buried"] = default;
        return p;
    }
}
