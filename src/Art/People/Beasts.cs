/*
 * Describes animals as records of measurements and drawing actions, and builds skeletons with
 * pictures and animations from them. Prey, Troops, Tame and FullGoat supply the records. Rig turns
 * one into bones, slots and attachments, drawing the parts through Drawn, Leg and Eye and storing
 * them in the given Wardrobe; the animations come from BeastMoves.Of. Perched and Portrait make
 * single still pictures instead, without a skeleton. The arrays are made once, from top to bottom,
 * when Beasts is initialised, while the drawing actions run anew for each picture.
 */
using Brindlemoor.Engine;

namespace Brindlemoor.Art;

/// <summary>
/// An animal of cut-out parts that looks to the left. The body is drawn from the middle between its legs, where they begin;
/// the head from its neck, wings and tail from where they are fixed.
/// </summary>
public sealed record Beast(string Name, double Legs, double Front, double Rear, Tone Coat, Tone Hoof, Action<Pic> Body, P Neck, Action<Pic> Head)
{
    /// <summary>
    /// Width of a leg; Leg works with half of it. At 18 a four-legged animal's thigh reaches 10.35
    /// to either side of the joint, and the hoof 11.7 to the front.
    /// </summary>
    public double Thick { get; init; } = 18;
    /// <summary>Where the eyes are on the head, and how large.</summary>
    public (P At, double Size)[] Eyes { get; init; } = [];
    /// <summary>
    /// Puts a slanting brow over each open eye; shut eyes have none.
    /// </summary>
    public bool Angry { get; init; } = true;
    /// <summary>
    /// Null means no tail: Rig makes no bone for it and BeastMoves no keys. The point counts from
    /// the Body's origin, and the action draws around that point.
    /// </summary>
    public (P At, Action<Pic> Draw)? Tail { get; init; }
    /// <summary>
    /// One drawing serves both wings in Rig, the far one shifted by (-10, -4). A wing alone does
    /// not make an animal fly; that hangs on Flies.
    /// </summary>
    public (P At, Action<Pic> Draw)? Wing { get; init; }
    /// <summary>Height above the ground at which it flies.</summary>
    public double Flies { get; init; }
    /// <summary>
    /// Sets the shadow, drawn at Breadth / 30, and below 30 also selects a thinner outline: the hen
    /// with 24 gets 3.2 instead of 4.
    /// </summary>
    public double Breadth { get; init; } = 70;
    /// <summary>
    /// Scales the Root bone, and with it the shadow and the parts. Measures such as Legs are given
    /// before this scaling.
    /// </summary>
    public double Size { get; init; } = 1;
    /// <summary>Birds have only the pair in the middle.</summary>
    public bool TwoLegs { get; init; }
    /// <summary>
    /// Multiplies the length of a stride and not its time: 1.3 with legs of 20 gives a walking
    /// stride of about 34. Hovering movements do not use it.
    /// </summary>
    public double Step { get; init; } = 1;
}

/// <summary>Prey of the hunting grounds, and the animals that live with the villagers.</summary>
public static class Beasts
{
    const double Line = 4;
    /// <summary>
    /// These stand above Prey, Dog and Tame because static fields are set from top to bottom, and a
    /// record stores its Coat and Hoof at once. Placed below, they would still be unset at that
    /// moment.
    /// </summary>
    static readonly Tone Wool = new("#FFFFFF", "#F0F3FB", "#C5D1EA", "#8C9CC8"), Hog = new("#F4BC86", "#D48F56", "#A36644", "#663C36"),
        Shaggy = new("#FFF2D8", "#F2D5A8", "#CFA37C", "#8A6450"),
        Reindeer = new("#D8A880", "#A87650", "#7A503E", "#4A2F30"), Deep = new("#6C8ED6", "#4563AE", "#2F4583", "#1D2B57"), Scale = new("#B5E073", "#74B84D", "#4B8A45",
            "#2B5A3C"), Grey = new("#C9CEDF", "#949CB8", "#666F92", "#40486C"), Dun = new("#D8D9E4", "#A9ACC2", "#7A7F9E", "#4F5476"), Kid = new("#D9A06B",
                "#AF7447", "#7F4F36", "#513027");

    /// <summary>
    /// Joins the circles into one path, so that a fleece of many balls can be painted as a single
    /// shape.
    /// </summary>
    static string Cloud(params (double X, double Y, double R)[] c) => string.Concat(c.Select(q => G.Circle(q.X, q.Y, q.R)));
    /// <summary>
    /// A row of spikes along a back, filled before the body so that the body hides its lower edge.
    /// It needs at least one point, as the first is read without a check.
    /// </summary>
    static string Spikes(double height, params P[] along)
    {
        List<P> q = [along[0]];
        // Between two neighbours goes a tip, at their 0.75 mix, pushed 6 to the right and raised
        // by height. Five points thus give four spikes and, with the two closing corners, a
        // polygon of eleven points.
        for (int i = 0; i < along.Length - 1; i++) { P m = P.Mix(along[i], along[i + 1], 0.75); q.Add(m + new P(6, -height)); q.Add(along[i + 1]); }
        return G.Poly([.. q, along[^1] + new P(-10, 24), along[0] + new P(10, 24)]);
    }

    /// <summary>A bird that sits, with its wings folded.</summary>
    public static Pic Perched(Beast bird)
    {
        var (p, head, wing) = (new Pic(), new Pic(), new Pic());
        bird.Body(p);
        bird.Head(head);
        foreach (var (at, size) in bird.Eyes) head.Fill(G.Circle(at.X, at.Y, size), Pal.Ink);
        // Needs a bird with a wing: Value throws InvalidOperationException on null. The wing's own
        // fixing point is not used, since the folded wing goes to (-8, -20).
        bird.Wing!.Value.Draw(wing);
        return p.Add(head, bird.Neck.X, bird.Neck.Y).Add(wing, -8, -20, 68, 0.8);
    }

    /// <summary>
    /// Later shapes cover earlier ones: the ear comes first so that the skull hides its root, and
    /// the snout has to precede its nostrils.
    /// </summary>
    static void HogHead(Pic p) => p
        .Two(G.Blob(new(10, -44), new(30, -76), new(38, -38)), Hog, 5)
        .Two(G.Blob(new(24, -34), new(-10, -50), new(-44, -32), new(-66, -6), new(-60, 22), new(-20, 34), new(18, 28), new(36, 0)), Hog, 8)
        .Two(G.Ellipse(-62, 6, 15, 19), Pal.Pink, 5).Fill(G.Ellipse(-67, 3, 3.4, 6), Pal.Pink.Deep).Fill(G.Ellipse(-57, 3, 3.4, 6), Pal.Pink.Deep)
        .Two(G.Blob(new(-44, 24), new(-56, 12), new(-60, -14), new(-46, 2), new(-32, 20)), Folk.Fur, 3).Two(G.Blob(new(-14, 28), new(-20, 10), new(-14, -8), new(-4, 10), new(0, 26)), Folk.Fur, 3);

    /// <summary>
    /// A horn rolled around (x, y). The offsets are multiples of r, so it can be made in any size,
    /// while the line widths stay fixed; with r = 25 the inner line starts 2.5 right of the middle.
    /// </summary>
    static void Curl(Pic p, double x, double y, double r, Tone t) => p.Two(G.Circle(x, y, r), t, 5)
        .Line(G.Curve(new(x + r * 0.1, y), new(x - r * 0.35, y + r * 0.25), new(x - r * 0.1, y + r * 0.6), new(x + r * 0.5, y + r * 0.35), new(x + r * 0.5, y - r * 0.35),
            new(x - r * 0.1, y - r * 0.6), new(x - r * 0.7, y - r * 0.1)),
            t.Deep, 4);

    /// <summary>
    /// s stretches x alone, and heights stay as they are. A negative s mirrors the antler: the
    /// reindeer takes 1 for one side and -0.85 for the other, a little narrower.
    /// </summary>
    static void Antler(Pic p, double x, double y, double s)
    {
        P a = new(x, y), b = new(x + 22 * s, y - 40), c = new(x + 50 * s, y - 74), d = new(x + 54 * s, y - 44), e = new(x + 10 * s, y - 72), f = new(x + 66 * s, y - 54);
        // The whole antler is drawn in ink at 17 and then in fur at 9, leaving a rim of 4 on
        // either side. Doing both stroke by stroke would put ink across the forks.
        foreach (var (width, paint) in new[] { (17.0, Pal.Ink), (9.0, Folk.Fur.Base) }) p.Line(G.Curve(a, b, c), paint, width).Line(G.Line(b, e), paint, width)
            .Line(G.Line(P.Mix(b, c, 0.5), f), paint, width);
        // Two icicles, each an ink triangle 24 long with a smaller one of ice, 17 long, inside it.
        foreach (var at in new[] { P.Mix(b, c, 0.45), P.Mix(a, b, 0.7) })
            p.Fill(G.Poly(at + new P(-6, 0), at + new P(6, 0), at + new P(0, 24)), Pal.Ink)
                .Fill(G.Poly(at + new P(-3, 1), at + new P(3, 1), at + new P(0, 17)), Pal.Ice.Base);
    }

    /// <summary>
    /// Names equal the index, and Troops reads Prey[2], so entries have to keep their places. In
    /// the drawings x is negative toward the front and y negative upward, with the Body's origin at
    /// the Hip. Shapes are painted in the order written. In Rig, Coat colours the legs and may
    /// differ from the body, as in entry "2" with Pal.Iron below Wool.
    /// </summary>
    public static readonly Beast[] Prey =
    [
        new("0", 30, -42, 42, Hog, Pal.DarkWood,
            p => { p.Fill(Spikes(20, new(-52, -72), new(-28, -84), new(0, -90), new(28, -86), new(54, -74)), Shaggy.Base); string b = G.Blob(new(-72, -30), new(-56, -74),
                new(-8, -92), new(48, -84), new(80, -48), new(76, -8), new(40, 12), new(-40, 12),
                new(-70, 0)); p.Two(b, Hog, 11).Inside(b, G.Blob(new(-80, 0), new(-40, -10), new(-10, 2), new(30, -12), new(80, -4), new(80, 30), new(-80, 30)),
                    Shaggy.Base).Inside(b, G.Ellipse(34, -50, 16, 10), Hog.Deep, 0.5); },
            new(-50, -38),
            HogHead) { Eyes = [(new(-24, -10), 6)],
                Tail = (new(76, -46), p => p.Line(G.Curve(new(0, 0), new(16, -10), new(12, -22), new(2, -16), new(12, -6)), Pal.Ink, 13)
                    .Line(G.Curve(new(0, 0), new(16, -10), new(12, -22), new(2, -16), new(12, -6)), Hog.Light, 6)),
                Thick = 21 },
        new("1", 26, -6, 16, Pal.Orange, Pal.Orange,
            p => p.Two(G.Blob(new(-44, -24), new(-20, -42), new(20, -38), new(60, -18), new(90, -22), new(70, 0), new(20, 8), new(-26, 4)), Dun, 8),
            new(-38, -22), p => p.Two(G.Blob(new(8, 4), new(-6, -24), new(-30, -44), new(-46, -40), new(-34, -20), new(-12, 10)), Dun, 6)
                .Two(G.Blob(new(-30, -50), new(-14, -74), new(8, -78), new(-6, -58), new(-20, -44)), Pal.Red, 4)
                .Two(G.Blob(new(-30, -60), new(-56, -62), new(-68, -44), new(-54, -30), new(-32, -32), new(-22, -46)), Dun, 6)
                .Two(G.Poly(new(-58, -56), new(-106, -36), new(-56, -34)), Pal.Orange, 4).Line(G.Line(new(-62, -42), new(-96, -37)), Pal.Orange.Deep, 3))
        {
            // Hovers with the Hip 118 above the ground, 92 plus legs of 26. Having two legs, it is
            // built with Front and RearFar, the pair for which Hover has keys.
            Eyes = [(new(-48, -48), 5)], Flies = 92, TwoLegs = true, Thick = 8, Breadth = 56,
            Wing = (new(-4, -26),
                p => p.Two(G.Round(0.7, new(-24, 6), new(-34, -40), new(-10, -104), new(30, -120), new(64, -92), new(52, -70), new(78, -58), new(58, -38), new(76, -16),
                    new(40, -8), new(26, 8)),
                    Dun, 8).Line(G.Curve(new(-14, 0), new(-4, -60), new(28, -112)), Dun.Deep, 4).Line(G.Line(new(0, 0), new(54, -68)), Dun.Deep, 3.4)
                    .Line(G.Line(new(6, 2), new(56, -36)), Dun.Deep, 3.4)),
        },
        new("2", 34, -34, 34, Pal.Iron, Folk.Black,
            p => p.Two(Cloud((-48, -36, 32), (-28, -66, 32), (6, -76, 34), (40, -66, 32), (60, -36, 32), (44, -8, 28), (4, -2, 30), (-36, -8, 28), (0, -36, 46)), Wool,
                10).Line(G.Curve(new(-22, -72), new(-10, -84), new(4, -76)), Wool.Shade, 5).Line(G.Curve(new(24, -50), new(38, -60), new(50, -48)), Wool.Shade, 5)
                .Line(G.Curve(new(-16, -26), new(0, -36), new(14, -24)), Wool.Shade, 5),
            new(-54, -44), p => { p.Two(G.Blob(new(14, -24), new(-12, -34), new(-32, -14), new(-40, 16), new(-26, 30), new(-8, 24), new(14, 8)), Pal.Iron, 7)
                .Fill(G.Ellipse(-34, 16, 4, 3), Pal.Ink); Curl(p, 10, -8, 25, Pal.Hide); p.Two(Cloud((-20, -34, 13), (-4, -40, 14), (12, -38, 13)), Wool,
                    5); }) { Eyes = [(new(-21, -6), 5.4)], Thick = 11, Breadth = 66 },
        new("3", 22, -26, 30, Scale, Scale,
            p => { p.Fill(Spikes(20, new(2, -116), new(30, -108), new(52, -86), new(66, -58), new(72, -30)), Pal.Orange.Base); string b = G.Blob(new(-52, -20),
                new(-48, -70), new(-20, -112), new(18, -114), new(56, -82), new(70, -36), new(60, 4), new(20, 14),
                new(-34, 10)); p.Two(b, Scale, 11).Inside(b, G.Ellipse(-34, -34, 42, 52), Pal.Yellow.Light); foreach (double y in new[] { -62.0, -44, -26, -8 })
                    p.Inside(b, G.Round(0.9, new(-80, y), new(-30, y + 6), new(6, y), new(6, y + 4), new(-30, y + 10), new(-80, y + 4)), Pal.Yellow.Shade, 0.7); },
            new(-22, -100), p => p.Two(G.Blob(new(8, -42), new(28, -66), new(26, -34)), Pal.Orange, 4)
                .Two(G.Blob(new(26, 8), new(30, -30), new(0, -48), new(-34, -42), new(-62, -16), new(-64, 12), new(-34, 24), new(4, 22)), Scale, 8)
                .Fill(G.Ellipse(-58, -8, 3.6, 2.8), Scale.Deep).Fill(G.Ellipse(-48, -12, 3.6, 2.8), Scale.Deep)
                .Line(G.Curve(new(-54, 8), new(-32, 14), new(-10, 2), new(-6, -4)), Scale.Deep, 5).Fill(G.Ellipse(-4, 4, 9, 6), "#F2726B", 0.5))
        {
            // Flies stays 0 here, so in spite of its wing this animal uses the walking movements,
            // where Flap beats it gently. Step 0.8 shortens its stride.
            Eyes = [(new(-16, -20), 8)], Angry = false, Thick = 26, Breadth = 62, Step = 0.8,
            Tail = (new(60, -10), p => p.Two(G.Blob(new(-20, -20), new(20, -10), new(58, -22), new(84, -46), new(76, -8), new(40, 16), new(-20, 16)), Scale, 6)
                .Fill(G.Poly(new(72, -44), new(92, -64), new(96, -38)), Pal.Orange.Base)),
            Wing = (new(34, -72), p => p.Two(G.Round(0.7, new(-8, 8), new(-4, -30), new(26, -44), new(44, -28), new(34, -16), new(44, -4), new(24, -2), new(18, 10)),
                Pal.Orange, 5).Line(G.Line(new(0, 2), new(24, -34)), Pal.Orange.Deep, 3)),
        },
        new("4", 62, -34, 38, Reindeer, Pal.DarkWood,
            p => p.Two(G.Blob(new(-62, -92), new(-36, -96), new(-18, -58), new(30, -56), new(60, -40), new(58, -4), new(30, 12), new(-28, 12), new(-52, -12),
                new(-60, -50)),
                Reindeer, 9).Two(Cloud((-52, -46, 15), (-44, -28, 16), (-50, -66, 14), (-34, -14, 14)), Wool, 6)
                // its village has taken sides, and so has it
                .Two(G.Round(0.5, new(-50, -70), new(-28, -72), new(-14, -24), new(-38, -18)), Ground.Scarlet, 5)
                .Two(G.Round(0.6, new(-73, -84), new(-48, -78), new(-22, -84), new(-18, -62), new(-46, -52), new(-73, -62)), Ground.Scarlet, 6),
            new(-50, -90), p => { Antler(p, 4, -36, 1); Antler(p, -10, -38, -0.85); p.Two(G.Blob(new(16, -30), new(38, -40), new(30, -20)), Reindeer, 4)
                .Two(G.Blob(new(20, 6), new(16, -32), new(-12, -42), new(-40, -22), new(-58, 4), new(-50, 20), new(-24, 18), new(0, 16)), Reindeer, 7)
                .Two(G.Blob(new(-46, 2), new(-62, 2), new(-62, 16), new(-48, 22), new(-38, 12)), Pal.DarkWood, 3); }) { Eyes = [(new(-14, -14), 6)], Angry = false,
                    Thick = 14, Breadth = 60, Step = 1.1, Tail = (new(58, -36), p => p.Two(G.Blob(new(-8, -8), new(14, -8), new(20, 8), new(4, 12)), Wool, 3)) },
        new("5", 20, -26, 26, Wool, Wool,
            p => p.Two(G.Blob(new(-46, -24), new(-34, -56), new(4, -66), new(44, -56), new(60, -24), new(50, 4), new(10, 10), new(-36, 8)), Wool, 9)
                .Two(G.Blob(new(10, -30), new(40, -36), new(54, -12), new(44, 10), new(12, 8), new(0, -10)), Wool, 6),
            new(-36, -48), p => p.Two(G.Blob(new(4, -30), new(0, -70), new(14, -100), new(26, -70), new(20, -28)), Wool, 5)
                .Fill(G.Blob(new(4, -76), new(14, -100), new(25, -74), new(14, -80)), Folk.Black.Base)
                .Two(G.Blob(new(-16, -32), new(-28, -70), new(-20, -102), new(-4, -74), new(0, -34)), Wool, 5)
                .Fill(G.Blob(new(-28, -76), new(-20, -102), new(-6, -76), new(-17, -82)), Folk.Black.Base)
                .Two(G.Blob(new(22, 2), new(18, -30), new(-8, -40), new(-36, -24), new(-46, 0), new(-28, 18), new(4, 18)), Wool, 7)
                .Fill(G.Ellipse(-44, -6, 5, 4), Pal.Pink.Base).Line(G.Curve(new(-40, 4), new(-32, 8), new(-24, 4)), Wool.Deep, 3.4)
                .Fill(G.Ellipse(-14, 4, 8, 5), "#F2726B", 0.4)) { Eyes = [(new(-20, -8), 6)], Thick = 19, Breadth = 52, Step = 1.3,
                    Tail = (new(56, -26), p => p.Two(Cloud((4, 0, 13), (10, -8, 10)), Wool, 4)) },
        new("6", 32, -44, 50, Deep, Pal.DarkWood,
            p => { string b = G.Blob(new(-84, -30), new(-76, -90), new(-34, -128), new(8, -112), new(54, -80), new(86, -50), new(82, -6), new(46, 12), new(-40, 14),
                new(-76, 6)); p.Two(b, Deep, 12); p.Two(G.Round(0.9, new(-78, -84), new(-56, -118), new(-30, -136), new(8, -120), new(52, -90), new(40, -74),
                    new(22, -86), new(8, -78), new(-8, -98), new(-26, -90), new(-40, -104), new(-56, -88)),
                    Pal.Snow, 7); },
            new(-66, -46), p => p.Two(G.Blob(new(6, -34), new(26, -54), new(22, -78), new(42, -60), new(36, -28)), Folk.Fur, 4)
                .Two(G.Blob(new(34, 8), new(28, -32), new(-4, -44), new(-36, -30), new(-48, 4), new(-34, 32), new(0, 36)), Deep, 8)
                .Two(G.Blob(new(-20, -34), new(-44, -48), new(-46, -74), new(-60, -52), new(-42, -26)), Folk.Fur, 4)
                .Two(G.Blob(new(-44, 10), new(-30, 2), new(-14, 12), new(-18, 30), new(-38, 32)), Pal.Iron, 5)
                .Two(G.Round(0.6, new(-22, 32), new(12, 30), new(8, 50), new(-4, 62), new(-14, 50)), Deep, 4)
                .Two(Cloud((-18, -38, 12), (0, -42, 13), (16, -38, 12)), Deep, 4)) { Eyes = [(new(-20, -8), 6)], Thick = 23, Breadth = 84,
                    Tail = (new(82, -46), p => p.Line(G.Curve(new(0, 0), new(16, 10), new(18, 34)), Pal.Ink, 14)
                        .Line(G.Curve(new(0, 0), new(16, 10), new(18, 34)), Deep.Base, 7).Two(G.Ellipse(18, 38, 8, 12), Deep, 3)) },
    ];

    /// <summary>
    /// The pattern for the first entry of Troops, under another name there. It has to stand above
    /// Troops, whose initialiser copies it.
    /// </summary>
    static readonly Beast Dog = new("Dog", 26, -26, 30, Grey, Wool,
        p => p.Two(G.Blob(new(-46, -34), new(-26, -46), new(20, -42), new(44, -34), new(44, -4), new(20, 6), new(-24, 8), new(-44, -8)), Grey, 7)
            .Two(G.Blob(new(-48, -30), new(-32, -28), new(-22, 2), new(-36, 4), new(-48, -12)), Wool, 4)
            .Two(G.Round(0.8, new(-16, -46), new(4, -46), new(6, 6), new(-14, 8)), Pal.Red, 3),
        new(-36, -36), p => p.Two(G.Poly(new(2, -24), new(12, -54), new(24, -20)), Grey, 4).Two(G.Poly(new(-16, -28), new(-12, -54), new(2, -30)), Grey, 4)
            .Two(G.Blob(new(24, 4), new(20, -26), new(-4, -34), new(-26, -20), new(-44, -4), new(-42, 12), new(-18, 18), new(6, 18)), Grey, 6)
            .Two(G.Blob(new(-8, -8), new(-28, -8), new(-46, 0), new(-40, 14), new(-16, 18), new(4, 14)), Wool, 4).Fill(G.Ellipse(-43, 0, 7, 5), Pal.Ink)
            .Line(G.Curve(new(-34, 8), new(-24, 10), new(-16, 4)), Pal.Ink, 3).Fill(G.Blob(new(-28, 9), new(-20, 8), new(-20, 20), new(-27, 20)), Pal.Pink.Base))
        { Eyes = [(new(-14, -12), 4.8)], Angry = false, Thick = 12, Breadth = 46, Step = 1.1,
            Tail = (new(40, -30), p => p.Two(G.Blob(new(-6, 4), new(0, -18), new(16, -30), new(26, -18), new(16, -6), new(8, 8)), Grey, 5)) };

    /// <summary>
    /// Sits on the second troop. He is painted into the animal's Body picture before the wool,
    /// which therefore covers his lower part, and he moves with the Body bone, having no bones
    /// himself. The drawing in Troops calls Prey[2].Body, which is still the one without a rider.
    /// </summary>
    static readonly Person Rider = new() { Eyes = Faces.Plain, Skin = Folk.Brown, Hair = Folk.Black, Cut = Hair.Crop, Hat = Hats.Helmet, HatTone = Pal.Stone, Cloth = Pal.Green, Scarf = Pal.Red };

    /// <summary>Animals that go to battle under the ids of their troops.</summary>
    public static readonly Beast[] Troops = [Dog with { Name = "10003" },
        Prey[2] with { Name = "10006", Size = 0.8, Body = p => { p.Add(Human.Still(Rider, new() { Near = 40, Far = 30, Shadow = 0 }), 4, -58); Prey[2].Body(p); } }];

    /// <summary>
    /// FullGoat looks for "Goat" by name, and First throws if no entry has it. The hen has a wing
    /// but leaves Flies at 0, so it walks, on Front and RearFar.
    /// </summary>
    public static readonly Beast[] Tame =
    [
        new("Hen", 14, -4, 6, Pal.Orange, Pal.Orange,
            p => p.Two(G.Blob(new(-22, -16), new(-16, -36), new(8, -30), new(30, -46), new(42, -34), new(32, -8), new(12, 6), new(-12, 4)), Wool, 5),
            new(-14, -28), p => p.Fill(Cloud((-8, -30, 6), (0, -33, 6.4), (8, -29, 5.6)), Pal.Red.Base)
                .Two(G.Blob(new(10, 6), new(10, -20), new(-4, -28), new(-17, -18), new(-16, -2), new(-8, 10)), Wool, 4)
                .Fill(G.Poly(new(-15, -16), new(-28, -9), new(-14, -6)), Pal.Yellow.Base)
                .Fill(G.Ellipse(-14, -1, 3.6, 6), Pal.Red.Base)) { Eyes = [(new(-8, -14), 3)], TwoLegs = true, Thick = 5, Breadth = 24, Step = 0.6,
                    Wing = (new(8, -20), p => p.Two(G.Blob(new(-10, -4), new(6, -8), new(20, 0), new(10, 12), new(-6, 10)), Wool, 4)) },
        new("Bella", 58, -42, 44, Dun, Pal.DarkWood,
            p => p.Two(G.Blob(new(-78, -88), new(-48, -100), new(-22, -60), new(30, -62), new(66, -46), new(66, -6), new(34, 12), new(-34, 12), new(-62, -10),
                new(-70, -50)),
                Dun, 10).Two(G.Blob(new(-46, -102), new(-26, -96), new(-12, -62), new(-20, -50), new(-38, -68)), Pal.White, 5)
                .Two(G.Round(0.8, new(-16, -64), new(24, -66), new(26, -22), new(-14, -20)), Pal.Red, 5).Line(G.Line(new(-14, -28), new(26, -30)), Pal.Yellow.Base, 5),
            new(-62, -90), p => p.Two(G.Blob(new(8, -28), new(12, -54), new(24, -30)), Dun, 4)
                .Two(G.Blob(new(22, 8), new(18, -28), new(-8, -38), new(-34, -20), new(-58, 10), new(-54, 30), new(-30, 32), new(-6, 16)), Dun, 7)
                .Two(G.Blob(new(-46, 8), new(-62, 14), new(-58, 32), new(-38, 34), new(-32, 20)), Pal.Pink, 4).Fill(G.Ellipse(-52, 18, 3, 4), Pal.Pink.Deep)
                .Two(G.Blob(new(14, -38), new(-8, -46), new(-30, -28), new(-34, -6), new(-20, -8), new(-14, 2), new(-6, -10), new(6, -14)), Pal.White,
                    5)) { Eyes = [(new(-20, 4), 5)], Angry = false, Thick = 18, Breadth = 70, Step = 1.1,
                        Tail = (new(64, -44), p => p.Two(G.Blob(new(-8, -6), new(14, -4), new(24, 24), new(20, 54), new(6, 40), new(2, 10)), Pal.White, 5)) },
        new("Goat", 26, -22, 24, Kid, Pal.DarkWood,
            p => p.Two(G.Blob(new(-40, -40), new(-22, -46), new(20, -42), new(42, -30), new(40, -2), new(18, 8), new(-20, 8), new(-38, -8)), Kid, 7)
                .Inside(G.Ellipse(14, -16, 30, 30), G.Ellipse(20, -14, 14, 9), Folk.Fur.Base),
            new(-32, -36), p => GoatHead(p).Fill(G.Poly(new(-28, 4), new(-52, -4), new(-56, 14), new(-34, 18)), Pal.Hide.Light)
                .Line(G.Line(new(-48, 2), new(-36, 6)), Pal.Blue.Base, 2.6)
                .Line(G.Line(new(-48, 9), new(-38, 12)), Pal.Blue.Base, 2.6)) { Eyes = [(new(-12, -8), 4.4)], Angry = false, Thick = 10, Breadth = 40,
                    Tail = (new(40, -28), p => p.Two(G.Blob(new(-6, 4), new(2, -14), new(12, -16), new(10, 0)), Folk.Fur, 3)) },
        new("Duchess", 18, -26, 26, Pal.Pink, Pal.Brick,
            p => p.Two(G.Blob(new(-48, -24), new(-38, -52), new(0, -62), new(42, -52), new(56, -22), new(46, 4), new(10, 12), new(-36, 8)), Pal.Pink, 8)
                .Inside(G.Ellipse(4, -24, 50, 34), G.Ellipse(22, -36, 16, 11), Pal.Brick.Base, 0.6),
            new(-38, -32), p => p.Two(G.Blob(new(2, -24), new(18, -46), new(26, -20)), Pal.Pink, 4)
                .Two(G.Blob(new(22, 4), new(16, -26), new(-8, -34), new(-32, -20), new(-42, 4), new(-26, 20), new(4, 20)), Pal.Pink, 6)
                .Two(G.Ellipse(-38, 4, 10, 13), Pal.Pink, 4).Fill(G.Ellipse(-41, 2, 2.4, 4), Pal.Pink.Deep).Fill(G.Ellipse(-34, 2, 2.4, 4), Pal.Pink.Deep)
                .Fill(G.Poly(new(-10, -32), new(-16, -50), new(-4, -42), new(4, -54), new(8, -40), new(18, -46), new(12, -28)),
                    Pal.Yellow.Base)) { Eyes = [(new(-14, -6), 4.6)], Angry = false, Thick = 15, Breadth = 50, Step = 0.8,
                        Tail = (new(54, -26), p => p.Line(G.Curve(new(0, 0), new(12, -6), new(8, -16), new(2, -8), new(12, -4)), Pal.Ink, 10)
                            .Line(G.Curve(new(0, 0), new(12, -6), new(8, -16), new(2, -8), new(12, -4)), Pal.Pink.Base, 4.4)) },
    ];

    /// <summary>With nothing in its mouth, for once.</summary>
    public static Pic GoatHead(Pic p) => p.Two(G.Blob(new(10, -22), new(14, -38), new(30, -44), new(42, -32), new(40, -18), new(34, -24), new(26, -30), new(22, -20)),
        Pal.Hide, 3).Two(G.Blob(new(-8, -24), new(-6, -40), new(8, -48), new(22, -38), new(20, -28), new(10, -36), new(4, -24)), Pal.Hide, 3)
        .Two(G.Blob(new(12, -12), new(36, -10), new(26, 2)), Kid, 3)
        .Two(G.Blob(new(18, 4), new(12, -24), new(-10, -28), new(-30, -10), new(-34, 8), new(-20, 16), new(4, 14)), Kid, 6)
        .Two(G.Poly(new(-20, 14), new(-8, 14), new(-14, 32)), Folk.Fur, 3);

    /// <summary>The same animal, with something in it that was larger than itself.</summary>
    public static Beast FullGoat => Tame.First(static beast => beast.Name == "Goat") with
    {
        Legs = 20, Breadth = 62, Neck = new(-44, -52), Tail = (new(62, -48), p => p.Two(G.Blob(new(-6, 4), new(2, -14), new(12, -16), new(10, 0)), Folk.Fur, 3)),
        Body = p => p.Two(G.Blob(new(-62, -36), new(-42, -80), new(8, -94), new(56, -76), new(70, -34), new(52, 6), new(4, 16), new(-44, 6)), Kid, 10)
            .Fill(G.Ellipse(2, -20, 44, 28), Folk.Fur.Base).Line(G.Curve(new(2, -24), new(6, -20), new(2, -16)), Kid.Deep, 4),
        Head = p => GoatHead(p).Two(G.Circle(-8, 8, 17), Kid, 4).Line(G.Curve(new(-34, 6), new(-27, 11), new(-20, 7)), Pal.Ink, 3),
    };

    /// <summary>The head alone, for a portrait.</summary>
    public static Pic Portrait(Beast b) => Drawn(b.Head).Add(Eye(b, false), 0, 0);

    /// <summary>
    /// Draws all eyes into one picture in the head's own coordinates, so that it fits when laid
    /// over the head at (0, 0). Rig makes both states and the animations switch between them.
    /// </summary>
    static Pic Eye(Beast b, bool shut)
    {
        var p = new Pic();
        foreach (var (at, r) in b.Eyes)
        {
            // A sagging lid: for r = 6 it is 12 wide, its middle point lies 3.6 lower and the line
            // is 4.2 thick. `continue` skips the pupil and the brow.
            if (shut) { p.Line(G.Curve(new(at.X - r, at.Y), new(at.X, at.Y + r * 0.6), new(at.X + r, at.Y)), Pal.Ink, r * 0.7); continue; }
            p.Fill(G.Ellipse(at.X, at.Y, r, r * 1.3), Pal.Ink).Fill(G.Circle(at.X - r * 0.3, at.Y - r * 0.5, r * 0.42), "#FFFFFF");
            // Slopes down toward the front, which gives the scowl: with r = 6 it runs from 9
            // before and 4.2 above the eye to 7.8 behind and 12.6 above.
            if (b.Angry) p.Line(G.Line(new(at.X - r * 1.5, at.Y - r * 0.7), new(at.X + r * 1.3, at.Y - r * 2.1)), Pal.Ink, r * 0.8);
        }
        return p;
    }

    /// <summary>
    /// Drawn from the joint at (0, 0) down to the ground at y = Legs. The top starts above the
    /// joint, by 6 or 12, so that it overlaps the body and no gap opens when the leg turns.
    /// </summary>
    static Pic Leg(Beast b)
    {
        double w = b.Thick / 2, h = b.Legs;
        var p = new Pic();
        // A plain shank and a foot that reaches farther forward than back: with Thick 8, from
        // -13.6 to 6.4.
        if (b.TwoLegs)
            return p.Rod(new(0, -6), new(0, h - 2), b.Thick, b.Coat)
                .Fill(G.Round(0.7, new(-w * 3.4, h + 1), new(-w, h - w * 1.6), new(w * 1.6, h - 1), new(w * 1.4, h + 2)), b.Hoof.Base).Outline(Line * 0.8);
        return p.Two(G.Round(0.7, new(-w * 1.15, -12), new(w * 1.15, -12), new(w, h * 0.6), new(w * 0.95, h - 2), new(-w * 0.95, h - 2), new(-w, h * 0.6)), b.Coat,
            w * 0.5).Two(G.Round(0.6, new(-w * 1.3, h + 2), new(-w * 1.05, h - w * 0.9), new(w * 1.0, h - w * 0.9), new(w * 1.15, h + 2)), b.Hoof, 3).Outline(Line);
    }

    /// <summary>
    /// The outline comes after the part is complete, so it takes in all its shapes together.
    /// </summary>
    static Pic Drawn(Action<Pic> part, double line = Line) { var p = new Pic(); part(p); return p.Outline(line); }

    /// <summary>
    /// The order of the Part calls is the order of painting, from the far wing up to the head.
    /// BeastMoves writes its keys for the names given here, so renaming a part on one side alone
    /// would drop its movement without an error.
    /// </summary>
    public static RigData Rig(string name, Beast b, Wardrobe sprites)
    {
        RigBone B(string bone, string? parent, P at) => new(bone, parent, (float)at.X, (float)at.Y);
        bool small = b.Breadth < 30;
        // The Hip hangs Legs + Flies above the ground, so the feet of a walking animal come to y =
        // 0. Shadow belongs to Root and not to Hip, and therefore stays on the ground when the
        // body bobs or hovers.
        List<RigBone> bones = [B("Root", null, default) with { ScaleX = (float)b.Size, ScaleY = (float)b.Size }, B("Shadow", "Root", default),
            B("Figure", "Root", default), B("Hip", "Figure", new(0, -b.Legs - b.Flies))];
        List<RigSlot> slots = [new("Shadow", "Shadow", "Shadow")];
        List<RigAttachment> worn = [new("Shadow", "Shadow", sprites.Add("Shadow", Limbs.Shadow(b.Breadth / 30)))];
        // One name serves as bone, slot and attachment, which keeps the three lists in step. What
        // sprites.Add returns is what the attachment refers to.
        void Part(string slot, string parent, P at, Pic pic)
        {
            bones.Add(B(slot, parent, at));
            slots.Add(new(slot, slot, slot));
            worn.Add(new(slot, slot, sprites.Add(slot, pic)));
        }
        double line = small ? 3.2 : Line;
        // Comes first, to lie behind everything but the shadow. Its parent Body is not in the list
        // yet, which is why the bones are sorted further down.
        if (b.Wing is { } far) Part("WingFar", "Body", far.At + new P(-10, -4), Drawn(far.Draw, line));
        if (b.Tail is { } tail) Part("Tail", "Body", tail.At, Drawn(tail.Draw, line));
        if (!b.TwoLegs) Part("FrontFar", "Hip", new(b.Front + 16, -3), Leg(b));
        // With four legs the far ones stand 16 and 14 behind the near ones and 3 higher, which
        // gives depth. With two there is no shift to the side, as Rear already places the second
        // leg.
        Part("RearFar", "Hip", new(b.Rear + (b.TwoLegs ? 0 : 14), -3), Leg(b));
        if (!b.TwoLegs) Part("Rear", "Hip", new(b.Rear, 0), Leg(b));
        Part("Front", "Hip", new(b.Front, 0), Leg(b));
        // Follows the legs so that it covers their upper ends; the near wing and the head then go
        // on top.
        Part("Body", "Hip", default, Drawn(b.Body, line));
        if (b.Wing is { } near) Part("Wing", "Body", near.At, Drawn(near.Draw, line));
        Part("Head", "Body", b.Neck, Drawn(b.Head, line));
        if (b.Eyes.Length > 0)
        {
            // Sits on the Head bone without one of its own, comes last and so over the head, and
            // starts with "Open". "Open" and "Shut" are the names that the animations ask for.
            slots.Add(new("Face", "Head", "Open"));
            worn.Add(new("Face", "Open", sprites.Add("Eye", Eye(b, false))));
            worn.Add(new("Face", "Shut", sprites.Add("Eye", Eye(b, true))));
        }
        // wings, tail and legs may be painted before the body that carries them; bones need their parent first
        bones = [.. bones.Where(x => x.Parent != "Body"), .. bones.Where(x => x.Parent == "Body")];
        // Some movements name bones regardless of the animal: "Dead" has keys for two wings and
        // four legs even when there are none. The filter below takes out what this skeleton lacks.
        var known = bones.Select(x => x.Name).ToHashSet();
        return new(name, bones, slots, [new("default", worn)], [.. BeastMoves.Of(b).Select(m => m with { Bones = [.. m.Bones.Where(k => known.Contains(k.Bone))] })]);
    }
}
