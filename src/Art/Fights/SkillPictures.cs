/*
 * Draws, as vector pictures in code, what each skill shows in the air and leaves on the ground,
 * and what hangs about a fighter under a condition. The two tables hold functions and not finished
 * pictures, so nothing is drawn until a caller invokes an entry, and each invocation builds its
 * picture anew. Calls such as Fill, Line and Add change the Pic they are called on and hand it
 * back, so the order of calls is the order of painting and later shapes cover earlier ones. The
 * small parts are shared by many skills, and the larger methods further down mostly serve one
 * each. Frozen works apart from all this: it takes finished SVG text and exchanges colours in it.
 */
namespace Brindlemoor.Art;

/// <summary>
/// What one sees of each skill: its picture, and the trace that it leaves on the ground. All look to the left; (0, 0) is the
/// ground below whoever is struck, or the feet of the fighter where something spreads from him. Light has no outline, things do.
/// </summary>
static class SkillPictures
{
    /// <summary>
    /// The entries run from 0 to 49 without a gap, so an entry's position equals its Id; put new
    /// ones at the end to keep that true. Methods without parameters stand here by name, the others
    /// are wrapped in a lambda that fixes their colours and sizes.
    /// </summary>
    public static readonly (int Id, Func<Pic> Picture, Func<Pic> Trace)[] All =
    [
        (0, () => Hearts(Pal.Teal), () => Ring(Pal.Teal)),
        (1, () => Thing("FireArrow", 0.9, 45), () => Spot(Pal.FireOrange, Pal.FireYellow)),
        (2, Haystack, () => Strewn(Straw, 14)),
        (3, Hug, () => Strewn(p => p.Add(Mark.Heart(Pal.Pink.Base), 0, 0, scale: 0.6), 9)),
        (4, Fir, () => Long(Pal.Ice.Shade).Add(Strewn(p => p.Line("M0 0L9 -5", Pal.Green.Shade, 3), 18, 170), -210, 0)),
        (5, Glider, () => new Pic().Fill(G.Ellipse(0, 0, 90, 20), "#5B7FC0", 0.5)),
        (6, () => Effects.Bomb(), () => Soot().Add(Strewn(p => p.Fill(G.Circle(0, 0, 4), Pal.Yellow.Shade), 8), 0, 0)),
        (7, Soup, () => Puddle(Pal.Orange, -100)),
        (8, () => Arrow(Pal.Green), () => Standing(Pal.Green)),
        (9, () => Fire(330), () => Puddle(Pal.Iron, -150)),
        (10, () => Dust(Pal.Stone), () => Tracks(Pal.Stone.Shade, 160, 2)),
        (11, () => Hearts(Pal.Purple), () => Ring(Pal.Purple)),
        (12, Chalk, () => Cross("#FFFFFF", 34)),
        (13, () => Cloud(Pal.Purple), () => Ring(Pal.Purple)),
        (14, Poison, () => Strewn(Drop(Pal.Green), 9)),
        (15, Vines, () => Thorns(Pal.Green)),
        (16, Candle, () => Hills(4)),
        (17, () => Embers(9), () => Strewn(p => p.Fill(G.Ellipse(0, 0, 12, 5), Pal.Iron.Deep).Fill(G.Ellipse(0, 0, 5, 2), Pal.FireOrange), 9)),
        (18, () => Flow(Pal.Orange, Pal.Yellow), () => Flow(Pal.Iron, Pal.Orange)),
        (19, Crack, () => Strewn(p => p.Fill(G.Poly(new(-5, 2), new(0, -5), new(6, 2)), "#FFFFFF"), 12)),
        (20, () => Effects.Hit(Pal.Orange).Raised(70, 1.5), Anvil),
        (21, Bucket, () => Ring(Pal.Blue)),
        (22, () => Chorus().Raised(150), () => Strewn(Feather(Pal.Blue), 5)),
        (23, Quill, () => Blot(Pal.Iron.Deep)),
        (24, Paw, () => Emoji("paw-prints", 70, ("#533566", Pal.Ice.Shade), ("#321B41", Pal.Ice.Shade)).Outline(0)),
        (25, () => Emoji("swan", 88), () => Strewn(p => p.Fill(G.Poly(new(-7, -3), new(6, -5), new(7, 4), new(-5, 3)), "#FFFFFF"), 10)),
        (26, () => Arrow(Pal.Blue), () => Dashes(Pal.Red).Add(Cross(Pal.Red.Base, 16), -100, 0)),
        (27, Crescents, () => Swirl(Pal.Red)),
        (28, SandWall, () => Waves(Pal.Hide.Shade)),
        (29, Bubbles, () => Ring(Pal.Pink).Add(Ring(Pal.Teal), 0, 0, scale: 0.8).Add(Ring(Pal.Yellow), 0, 0, scale: 0.6)),
        (30, Bolt, () => Tracks(Pal.Ice.Shade, 160, 2)),
        (31, Beam, () => Long(Pal.Iron.Base)),
        (32, () => Target(Pal.Red).Raised(70), () => Cross(Pal.Red.Base, 26)),
        (33, () => Emoji("love-letter", 76).Raised(60), () => Strewn(p => p.Fill(G.Rect(-9, -6, 18, 12, 2), "#FFFFFF").Line("M-8 -5L0 1L8 -5", Pal.Red.Base, 2), 5)),
        (34, () => Emoji("rocket", 92).Turned(-135), Confetti),
        (35, Thread, () => Thing("WoolYarn", 0.4)),
        (36, Board, () => Long(Pal.Ice.Light)),
        (37, Rain, () => Rings(Pal.Ice.Base)),
        (38, () => Emoji("gear", 104, ("#998EA4", Pal.Yellow.Shade), ("#B4ACBC", Pal.Yellow.Base), ("#CDC4D6", Pal.Yellow.Light)), () => Dashes(Pal.Yellow)),
        (39, Bear, Cracked),
        (40, Field, () => Tracks(Pal.Red.Shade, 220, 3)),
        (41, Earth, () => new Pic().Fill(G.Ellipse(0, 0, 54, 20), Pal.Soil.Deep).Fill(G.Ellipse(0, 3, 42, 14), Pal.Ink)),
        (42, Horn, () => Waves(Pal.Ice.Shade)),
        (43, () => new Pic().Add(new Pic().Two(G.Circle(0, 0, 24), Pal.Iron, 7).Outline(3.2), 0, 0), () => Soot().Add(Puddle(Pal.Ice, 0), 0, 0, scale: 0.5)),
        (44, () => Pig().Raised(50), () => Dashes(Pal.Soil)),
        (45, Thief, () => Emoji("paw-prints", 50).Outline(0)),
        (46, () => Thing("Carrot", 0.75), () => Thing("RabbitTrap", 0.7)),
        (47, Mending, () => Strewn(p => p.Fill(G.Circle(0, 0, 5), Pal.Brick.Base), 12)),
        (48, Stamp, () => Blot(Pal.Red.Base)),
        (49, Needle, () => Strewn(p => p.Line("M0 4L2 -22", Pal.Red.Base, 2.5), 6)),
    ];

    /// <summary>What is seen on somebody as long as he is stunned, frozen, strengthened.</summary>
    public static readonly (string Name, Func<Pic> Make)[] Conditions =
    [
        ("Stars", () => new Pic().Add(Star(), -44, 4, -12, 0.8).Add(Star(), 0, -9).Add(Star(), 44, 4, 12, 0.8)),
        ("Ice", () => new Pic().Fill(G.Round(0.4, new(-74, 96), new(-84, 10), new(-60, -84), new(-10, -104), new(50, -90), new(80, -14), new(76, 96)), Pal.Ice.Base, 0.62)
            .Line(G.Round(0.4, new(-74, 96), new(-84, 10), new(-60, -84), new(-10, -104), new(50, -90), new(80, -14), new(76, 96)), Pal.Ice.Light, 6)
            .Line("M-52 -40L-34 -72M-58 6L-52 -16M40 60L58 30", "#FFFFFF", 8, 0.9)),
        ("Shield", () => Effects.Bubble().Raised(0, 1.25)),
        ("Mute", () => new Pic().Fill(G.Circle(0, -4, 30), "#FFFFFF").Fill(G.Poly(new(4, 18), new(24, 14), new(26, 40)), "#FFFFFF")
            .Line(G.Line(new(-14, -18), new(14, 10)), Pal.Red.Base, 11).Line(G.Line(new(14, -18), new(-14, 10)), Pal.Red.Base, 11).Outline(4)),
        ("Up", () => Chevrons(Pal.White, 1)),
        ("Down", () => Chevrons(Pal.Purple, -1)),
    ];

    /// <summary>
    /// The smaller star lies 2 up and 2 to the left of the larger, which leaves more of the darker
    /// yellow showing at the lower right.
    /// </summary>
    static Pic Star() => new Pic().Fill(Icons.StarPath(0, 0, 21), Pal.Yellow.Base).Fill(Icons.StarPath(-2, -2, 11), Pal.Yellow.Light).Outline(3);
    /// <summary>
    /// The sign of up turns the whole shape over. With 1 the first tip is at y = -12 above arms at
    /// 2, and with -1 it is at 12 below arms at -2. Both strokes must follow the same path: 13 wide
    /// in ink under 7 wide in colour leaves a rim of 3 on either side.
    /// </summary>
    static Pic Chevrons(Tone t, double up) =>
        new Pic().Line($"M-15 {G.N(up * 2)}L0 {G.N(up * -12)}L15 {G.N(up * 2)}M-15 {G.N(up * 18)}L0 {G.N(up * 4)}L15 {G.N(up * 18)}", Pal.Ink, 13)
            .Line($"M-15 {G.N(up * 2)}L0 {G.N(up * -12)}L15 {G.N(up * 2)}M-15 {G.N(up * 18)}L0 {G.N(up * 4)}L15 {G.N(up * 18)}", t.Light, 7);

    /// <summary>What the Court has borrowed is made of ice; only its outline stays.</summary>
    public static string Frozen(string svg)
    {
        // The replacement is plain, case-sensitive text search, so a colour is found only if the
        // SVG spells it just as the palette does. The steps run one after another over the whole
        // text, so an ice colour put in early would be changed again if a later tone contained the
        // same value. The four steps of each tone keep their order from light to dark.
        foreach (var tone in Warm)
            svg = svg.Replace(tone.Light, Pal.Ice.Light).Replace(tone.Base, Pal.Ice.Base).Replace(tone.Shade, Pal.Ice.Shade).Replace(tone.Deep, Pal.Blue.Shade);
        // The fire colours are single strings and not tones, so the loop above does not go through
        // them. They are paired from the hottest to the coolest with white down to the ice shade,
        // so a flame keeps its bright heart and darker rim.
        foreach (var (fire, ice) in new[] { (Pal.FireWhite, "#FFFFFF"), (Pal.FireYellow, Pal.Ice.Light), (Pal.FireOrange, Pal.Ice.Base), (Pal.FireRed, Pal.Ice.Shade) }) svg = svg.Replace(fire, ice);
        return svg;
    }

    /// <summary>
    /// Only tones in this list are exchanged by Frozen. Cold or neutral ones such as Ice, Blue,
    /// Iron, Steel and Stone are left out and keep their colours, and a new warm tone used in a
    /// picture has to be entered here to turn to ice.
    /// </summary>
    static readonly Tone[] Warm = [Pal.Red, Pal.Orange, Pal.Yellow, Pal.Straw, Pal.Wood, Pal.DarkWood, Pal.Hide, Pal.Brick, Pal.Pink, Pal.Green, Pal.Purple, Pal.Soil, Pal.Teal];

    // parts

    static Pic Emoji(string name, double size, params (string From, string To)[] swap) => Borrowed.Emoji("fluent/" + name, size, swap).Outline(4);
    /// <summary>
    /// The turn comes before the scale when Add is called by position, but after it in this
    /// method's own parameters.
    /// </summary>
    static Pic Thing(string good, double scale, double turn = 0) => new Pic().Add(Studio.Good(good), 0, 0, turn, scale);
    /// <summary>
    /// Y grows downwards, so raising by 70 places the picture at y = -70.
    /// </summary>
    static Pic Raised(this Pic p, double by, double scale = 1) => new Pic().Add(p, 0, -by, scale: scale);
    /// <summary>
    /// The wrapper keeps the outline to what was passed in. Anything chained after this call goes
    /// on the wrapper and stays without an outline, as the eyes in Pig and the heart in Thread do.
    /// </summary>
    static Pic Outlined(Pic p) => new Pic().Add(p.Outline(4), 0, 0);
    /// <summary>
    /// The opacity falls from inner at the white middle to three quarters of it at 0.4 of the
    /// radius, and to nothing at the rim, so no edge shows. With inner at 0.8 the colour stands at
    /// 0.6 there.
    /// </summary>
    static string Soft(string color, double inner = 0.9) => Defs.Radial((0, "#FFFFFF", inner), (0.4, color, inner * 0.75), (1, color, 0));
    /// <summary>
    /// Scatters without a random generator: the same index gives the same number again, so a
    /// picture comes out alike each time it is built. The result is at least 0 and below 1, since
    /// Abs removes the sign before the remainder is taken.
    /// </summary>
    static double Chance(int i) => Math.Abs(Math.Sin(i * 12.9898 + 4.1) * 43758.5453) % 1;

    /// <summary>
    /// The band is clear up to half the radius, strongest at 0.9 and gone at the rim, so the ground
    /// shows through the middle. The ellipse is 74 by 28, a circle seen at about the 0.38 that Flat
    /// uses.
    /// </summary>
    static Pic Ring(Tone t) => new Pic().Fill(G.Ellipse(0, 0, 74, 28), Defs.Radial((0.5, t.Light, 0), (0.78, t.Base, 0.85), (0.9, t.Light, 1), (1, t.Base, 0)), solid: false);
    /// <summary>
    /// The reverse of Ring: full in the middle and fading outwards. The colour of the rim is passed
    /// first, that of the middle second.
    /// </summary>
    static Pic Spot(string edge, string heart) => new Pic().Fill(G.Ellipse(0, 0, 62, 24), Defs.Radial((0, heart, 1), (0.5, edge, 0.8), (1, edge, 0)), solid: false);
    /// <summary>
    /// The spikes are drawn at full height and pressed down afterwards by Flat: 74 becomes about
    /// 28, which matches the half height of Ring.
    /// </summary>
    static Pic Soot() => new Pic().Add(new Pic().Around(9, G.Poly(new(-11, 0), new(11, 0), new(0, -74)), Pal.Iron.Deep), 0, 0, scale: 1).Flat();
    /// <summary>
    /// Reaches from the origin 390 to the left, pointed at both ends. Skill 4 centres its needles
    /// at -210 with a spread of 170, which keeps them between about -378 and -42 and so within the
    /// streak.
    /// </summary>
    static Pic Long(string color) => new Pic().Fill(G.Round(0.6, new(-390, 0), new(-300, -13), new(-40, -11), new(0, 0), new(-40, 11), new(-300, 13)), color, 0.9);
    /// <summary>
    /// All points hang on x, so the puddle can be shifted without changing its shape. With -100 it
    /// covers about -192 to -12, to the left of the origin.
    /// </summary>
    static Pic Puddle(Tone t, double x) =>
        new Pic().Fill(G.Blob(new(x - 92, 2), new(x - 40, -20), new(x + 20, -16), new(x + 88, -6), new(x + 70, 16), new(x - 10, 22), new(x - 60, 15)), t.Base)
            .Fill(G.Ellipse(x - 22, -5, 34, 6), t.Light, 0.8, solid: false);
    /// <summary>
    /// The two small ellipses at 78 and -74 lie beyond the blob's outermost points at 62 and -56,
    /// and so read as separate splashes.
    /// </summary>
    static Pic Blot(string c) => new Pic().Fill(G.Blob(new(-56, 0), new(-30, -17), new(6, -20), new(46, -13), new(62, 3), new(30, 17), new(-14, 20), new(-40, 13)), c)
        .Fill(G.Ellipse(78, 9, 8, 4), c).Fill(G.Ellipse(-74, -9, 7, 3.5), c);
    /// <summary>
    /// The height is 0.4 of the width, so the cross seems to lie on the ground: with r at 34 it
    /// reaches 34 to each side but only 13.6 up and down.
    /// </summary>
    static Pic Cross(string c, double r) => new Pic().Line($"M{-r} {-r * 0.4}L{r} {r * 0.4}M{-r} {r * 0.4}L{r} {-r * 0.4}", c, 9);

    /// <summary>Things that lie about on the ground.</summary>
    static Pic Strewn(Action<Pic> one, int n, double wide = 84)
    {
        var p = new Pic();
        for (var i = 0; i < n; i++)
        {
            // Each piece gets a Pic of its own, drawn around (0, 0), so that it can be placed and
            // tilted as a whole. The callback runs n times and is not told which piece it is
            // drawing.
            var thing = new Pic();
            one(thing);
            // A sunflower pattern: 2.4 radians is close to the golden angle of 137.5 degrees, so
            // neighbours do not line up in spokes, and the square root spreads the pieces evenly
            // over the area instead of crowding the middle. With n = 9, far runs from about 0.26
            // to 0.98. It stays below 1, so no centre lies beyond wide. With n = 0 the loop does
            // not run and the division is not reached.
            double turn = i * 2.4, far = Math.Sqrt((i + 0.6) / n);
            // The depth of 26 is fixed, so a larger wide stretches the patch sideways only. The
            // tilt lies between -40 and 40 degrees.
            p.Add(thing, Math.Cos(turn) * far * wide, Math.Sin(turn) * far * 26, Chance(i) * 80 - 40);
        }
        return p;
    }

    /// <summary>
    /// The two last arguments are the directions that x and y take: x is kept and y shrinks to
    /// 0.38, so an upright drawing lies down on the ground.
    /// </summary>
    static Pic Flat(this Pic p) => new Pic().AddOn(p, default, new(1, 0), new(0, 0.38));
    /// <summary>
    /// The thinner light stroke runs 1 higher than the dark one, which leaves most of the dark
    /// showing underneath as shadow. The signature fits Strewn, so the method is passed by name.
    /// </summary>
    static void Straw(Pic p) => p.Line("M-11 3Q0 -5 12 2", Pal.Straw.Shade, 4).Line("M-11 2Q0 -6 12 1", Pal.Straw.Base, 2.4);
    /// <summary>
    /// Gives back a drawing function and not a Pic, because Strewn has to draw the piece afresh for
    /// each place; the tone is carried along in the closure.
    /// </summary>
    static Action<Pic> Drop(Tone t) => p => p.Fill(G.Ellipse(0, 0, 9, 5), t.Base).Fill(G.Ellipse(-2, -1, 3, 1.6), t.Light);
    static Action<Pic> Feather(Tone t) => p => p.Fill(G.Blob(new(-13, 0), new(0, -6), new(13, -2), new(2, 4)), t.Light).Line("M-15 1L12 -2", t.Deep, 1.8);

    static Pic Confetti()
    {
        var p = new Pic();
        // Strewn lays out the same four places for each colour, since its pattern depends only on
        // index and count. The offsets from -18 to 18 across and -4 to 4 down, with scales from
        // 0.7 to 1.1, keep the five colours from covering one another exactly.
        foreach (var (i, t) in new[] { Pal.Red, Pal.Yellow, Pal.Blue, Pal.Green, Pal.Pink }.Index()) p.Add(Strewn(q => q.Fill(G.Rect(-7, -3, 14, 7, 1), t.Base), 4),
            i * 9 - 18, i % 3 * 4 - 4, scale: 0.7 + i * 0.1);
        return p;
    }

    /// <summary>
    /// The streaks are 16 apart and each is added below the last: two lie around y = -8 and 8, a
    /// third at 24. They end at x = 0 and stretch to the left by length.
    /// </summary>
    static Pic Tracks(string c, double length, int n)
    {
        var p = new Pic();
        for (var i = 0; i < n; i++) p.Fill(G.Round(0.5, new(-length, i * 16 - 8), new(-length / 2, i * 16 - 13), new(0, i * 16 - 8), new(-length / 2, i * 16 - 4)), c, 0.9);
        return p;
    }

    /// <summary>
    /// Seven spots from 0 to -204, in turn 5 above and 5 below the line, like steps of a left and a
    /// right foot.
    /// </summary>
    static Pic Dashes(Tone t)
    {
        var p = new Pic();
        for (var i = 0; i < 7; i++) p.Fill(G.Ellipse(-i * 34, i % 2 * 10 - 5, 11, 5), t.Shade);
        return p;
    }

    /// <summary>
    /// The middle point of each arc lies 14 further left than its ends, so the arcs bulge to the
    /// left, the way the skill travels.
    /// </summary>
    static Pic Waves(string c)
    {
        var p = new Pic();
        for (var i = 0; i < 6; i++) p.Line(G.Curve(new(-30 - i * 42, -22), new(-44 - i * 42, -2), new(-30 - i * 42, 22)), c, 7, 0.9);
        return p;
    }

    static Pic Rings(string c)
    {
        var p = new Pic();
        // One row with decimal points is enough to make the array one of doubles; the whole
        // numbers in the other rows are converted. The 0.38 is the same flattening as in Flat.
        foreach (var (x, y, r) in new[] { (-62.0, -6.0, 22.0), (10, 8, 30), (70, -8, 18), (-14, -16, 14) }) p.Line(G.Ellipse(x, y, r, r * 0.38), c, 4);
        return p;
    }

    /// <summary>They rise on both sides of him and leave his face free.</summary>
    static Pic Hearts(Tone t)
    {
        var p = new Pic().Fill(G.Ellipse(0, -40, 96, 56), Soft(t.Base, 0.7), solid: false)
            .Fill(G.Blob(new(74, -148), new(90, -112), new(74, -94), new(58, -112)), t.Base).Fill(G.Ellipse(69, -112, 4, 7), "#FFFFFF", 0.9);
        foreach (var (x, y, turn) in new[] { (-74.0, -34.0, -12.0), (76, -52, 10), (-80, -104, -8) }) p.Add(Mark.Heart(t.Light), x, y, turn, 1.15);
        return p;
    }

    // one for each skill

    static Pic Haystack() => new Pic().Add(Wares.Hay(), 0, 0, scale: 2);
    /// <summary>A heart in two mittens.</summary>
    static Pic Hug()
    {
        var p = new Pic().Fill(G.Ellipse(0, -96, 104, 100), Soft(Pal.Pink.Base, 0.8), solid: false)
            .Add(Outlined(new Pic().Add(Mark.Heart(Pal.Pink.Base), 0, 0, scale: 5)), 0, -108).Add(new Pic().Fill(G.Ellipse(0, 0, 15, 9), "#FFFFFF", 0.8), -38, -148, -36);
        // One mitten is described and used twice. Side sets the place at -62 or 62 and the
        // opposite turn, and the right one is also flipped, so that both thumbs are mirrored.
        foreach (var side in new[] { -1, 1 })
            p.Add(Outlined(new Pic().Two(G.Blob(new(-28, -10), new(-20, -36), new(8, -42), new(30, -20), new(26, 14), new(-6, 22)), Pal.Red, 6)
                .Two(G.Blob(new(6, -34), new(20, -62), new(36, -50), new(28, -24)), Pal.Red, 5).Two(G.Rect(-26, 10, 52, 20, 8), Pal.White, 4)),
                side * 62, -62, side * -24, flip: side > 0);
        return p;
    }

    /// <summary>Felled, with its trunk: without one it looked like half a tree.</summary>
    static Pic Fir() => new Pic().Two(G.Rect(-60, -17, 128, 34, 8), Pal.Wood, 6).Fill(G.Ellipse(66, 0, 8, 17), Pal.Wood.Light)
        .Clipped(new Pic().Add(Land.Pine(0), 22, 0, -90, 1.7), 0, 0, G.Rect(-420, -120, 418, 240));
    /// <summary>
    /// Painted from back to front: the far wing and the tail in shade, then body, head, beak and
    /// eye, and the near wing last, over the body.
    /// </summary>
    static Pic Glider() => Outlined(new Pic()
        .Fill(G.Round(0.8, new(8, -12), new(34, -72), new(88, -96), new(76, -44), new(40, 0)), Pal.White.Shade)
        .Fill(G.Poly(new(48, -4), new(104, -12), new(96, 4), new(108, 18), new(50, 16)), Pal.White.Shade)
        .Two(G.Blob(new(-46, -8), new(-10, -24), new(40, -14), new(64, 6), new(20, 24), new(-28, 20)), Pal.White, 6)
        .Two(G.Circle(-50, -14, 25), Pal.Teal, 6).Fill(G.Poly(new(-70, -20), new(-102, -6), new(-68, 0)), Pal.Orange.Base).Fill(G.Circle(-57, -19, 5.5), Pal.Ink).Fill(G.Circle(-59, -21, 2), "#FFFFFF")
        .Two(G.Round(0.8, new(-16, 0), new(-30, -58), new(4, -108), new(26, -64), new(38, 2), new(10, 14)), Pal.White, 7)
        .Line(G.Line(new(2, -4), new(4, -72)), Pal.White.Shade, 4).Line(G.Line(new(18, 0), new(16, -52)), Pal.White.Shade, 4));
    /// <summary>
    /// The tip is at -8 and the feathers reach 108, so the arrow flies to the left and its point is
    /// close to the origin. Head and feathers are painted after the shaft and cover its ends.
    /// </summary>
    static Pic Arrow(Tone t) => Outlined(new Pic().Rod(new(14, 0), new(92, 0), 6, Pal.Wood)
        .Fill(G.Poly(new(-8, 0), new(20, -11), new(14, 0), new(20, 11)), Pal.Steel.Base)
        .Fill(G.Poly(new(74, 0), new(84, -14), new(108, -14), new(96, 0), new(108, 14), new(84, 14)), t.Base));

    /// <summary>
    /// Each arrow is drawn upright with its foot at (0, 0), so the list needs only a place along
    /// the ground and a lean. The outline is 2.5 and not the usual 4, because the arrows are small.
    /// </summary>
    static Pic Standing(Tone t)
    {
        var p = new Pic();
        foreach (var (x, turn) in new[] { (-30.0, -14.0), (2, 6), (32, 16) }) p.Add(new Pic().Rod(new(0, 0), new(0, -34), 4, Pal.Wood)
            .Fill(G.Poly(new(-8, -28), new(0, -22), new(8, -28), new(8, -46), new(0, -40), new(-8, -46)), t.Base).Outline(2.5),
            x, 0, turn);
        return p;
    }

    /// <summary>Something thrown out of a vessel: wide at its far end.</summary>
    static Pic Fan(double far, double half, Tone a, Tone b) => new Pic()
        .Fill(G.Blob(new(-18, -58), new(-far * 0.5, -62 - half), new(-far, -70 - half * 0.6), new(-far * 1.06, -44), new(-far, -12 + half * 0.4), new(-far * 0.5, -18 + half * 0.4)), b.Base, 0.9)
        .Fill(G.Blob(new(-26, -56), new(-far * 0.5, -54 - half * 0.7), new(-far * 0.9, -58 - half * 0.3), new(-far * 0.92, -30), new(-far * 0.5, -28 + half * 0.2)), a.Base)
        .Fill(G.Blob(new(-40, -56), new(-far * 0.5, -58 - half * 0.3), new(-far * 0.76, -52), new(-far * 0.5, -40)), a.Light).Add(Strewn(Drop(a), 8, 50), -far * 1.02, -50);

    /// <summary>A wave of it, with all that is in it.</summary>
    static Pic Soup()
    {
        // The contour runs along the top of the wave from right to left and back along its
        // underside.
        var p = new Pic().Two(G.Round(0.9, new(8, -6), new(-22, -72), new(-82, -124), new(-158, -138), new(-226, -104), new(-262, -40), new(-296, 0), new(-250, 14),
            new(-190, 4), new(-208, -34), new(-186, -68), new(-146, -80), new(-98, -68), new(-56, -32), new(-26, 8)),
            Pal.Orange, 9)
            .Line(G.Curve(new(-34, -64), new(-86, -108), new(-156, -122), new(-212, -94)), Pal.Yellow.Light, 7);
        // These drops lie clear of the wave, above, below and ahead of it. The outline comes only
        // at the end, so wave and drops receive it together.
        foreach (var (x, y) in new[] { (-292.0, -44.0), (-176, -22), (-262, -104), (-130, -166), (-314, -14) }) p.Two(
            G.Blob(new(x, y - 13), new(x + 8, y + 3), new(x, y + 10), new(x - 8, y + 3)), Pal.Orange, 2);
        foreach (var (x, y) in new[] { (-66.0, -68.0), (-150, -102), (-232, -56) }) p.Fill(G.Circle(x, y, 13), Pal.Orange.Deep).Fill(G.Circle(x, y, 10), "#FF7A1F")
            .Fill(G.Circle(x, y, 4), Pal.Yellow.Base);
        foreach (var (x, y) in new[] { (-30.0, -34.0), (-108, -92), (-194, -88), (-236, -12), (-268, -6) }) p.Fill(G.Circle(x, y, 8), Pal.Green.Base).Fill(G.Circle(x - 2, y - 3, 3), Pal.Green.Light);
        return Outlined(p);
    }

    static Pic Fire(double far)
    {
        // The glow reaches slightly past the flame at both ends: for far = 330 it spans from about
        // -366 to 3.
        var p = new Pic().Fill(G.Ellipse(-far * 0.55, -52, far * 0.56, 92), Soft(Pal.FireOrange, 0.6), solid: false);
        // Every layer starts at the same mouth at (-20, -56) and shrinks towards it with s. With
        // far = 330 the red reaches -330 and the white only -99. The list must stay from large to
        // small, or the red would cover the others.
        foreach (var (c, s) in new[] { (Pal.FireRed, 1.0), (Pal.FireOrange, 0.78), (Pal.FireYellow, 0.54), (Pal.FireWhite, 0.3) })
            p.Fill(G.Blob(new(-20, -56), new(-far * 0.34 * s, -56 - 44 * s), new(-far * 0.7 * s, -60 - 78 * s), new(-far * 0.82 * s, -56 - 30 * s),
                new(-far * s, -56 - 24 * s), new(-far * 0.88 * s, -54 + 8 * s), new(-far * 0.98 * s, -54 + 34 * s), new(-far * 0.62 * s, -54 + 44 * s),
                new(-far * 0.3 * s, -54 + 20 * s)),
                c);
        return p;
    }

    static Pic Dust(Tone t) => new Pic().Add(Effects.Puff(), 0, -62, scale: 2.1).Add(Strewn(p => p.Fill(G.Poly(new(-9, 4), new(-3, -9), new(8, -5), new(9, 5)), t.Base).Outline(2), 9, 110), 0, -56);
    /// <summary>
    /// A measuring line over the head, 172 long. The end ticks are 20 high, the middle one 16 and
    /// those between 12.
    /// </summary>
    static Pic Chalk() => new Pic().Line("M-86 -128H86M-86 -138V-118M86 -138V-118M-40 -134V-122M0 -136V-120M40 -134V-122", "#FFFFFF", 7).Add(Effects.Hit(Pal.Orange), 0, -66, scale: 1.25);

    static Pic Cloud(Tone t)
    {
        var p = new Pic();
        // All circles of one layer are painted before the next layer begins, so they merge into
        // one cloud; with the loops exchanged, the dark rim of one circle would lie over its
        // neighbour's light. The shade is 7 larger than the base and shows as a rim. The light is
        // 13 smaller and moved 7 left and 8 up, which is chosen by comparing colours, so a tone's
        // Light must differ from its Base and Shade.
        foreach (var (c, grow) in new[] { (t.Shade, 7.0), (t.Base, 0.0), (t.Light, -13.0) })
            foreach (var (x, y, r) in new[] { (-52.0, -52.0, 34.0), (-14, -84, 42), (34, -74, 38), (60, -46, 30),
                (4, -42, 44) }) p.Fill(G.Circle(x - (c == t.Light ? 7 : 0), y - (c == t.Light ? 8 : 0), r + grow), c, 0.82);
        return p;
    }

    /// <summary>Where something burst, with the snow that it threw up.</summary>
    public static Pic Boom(Tone outer, Tone inner) => new Pic().Add(Effects.Puff(), -58, -14, scale: 0.9).Add(Effects.Puff(), 60, -12, scale: 0.8)
        .Add(Effects.Hit(outer), 0, -52, scale: 1.6).Add(Effects.Hit(inner), 0, -52, 20, 0.95);

    /// <summary>Thin enough to see who stands in it, with what everybody knows from bottles.</summary>
    static Pic Poison()
    {
        var p = new Pic();
        // At 0.34 the circles let the fighter show through, and the green thickens where they
        // overlap.
        foreach (var (x, y, r) in new[] { (-54.0, -46.0, 40.0), (-18, -88, 46), (36, -78, 42), (62, -42, 36), (4, -40, 50) }) p.Fill(G.Circle(x, y, r), "#8BC34A", 0.34);
        foreach (var (x, y, r) in new[] { (-70.0, -104.0, 9.0), (74, -112, 12), (-40, -8, 8), (52, -6, 10), (10, -142, 8) }) p.Line(G.Circle(x, y, r), "#5E8F1E", 5)
            .Fill(G.Circle(x, y, r), "#D8F59A", 0.6);
        var skull = new Pic().Two(G.Round(0.8, new(-27, -64), new(-30, -94), new(0, -116), new(30, -94), new(27, -64), new(15, -58), new(15, -42), new(-15, -42), new(-15, -58)), Pal.White, 5);
        // The plus joins two ellipses into one path, so a single Fill paints both eyes.
        skull.Fill(G.Ellipse(-12, -80, 8, 10) + G.Ellipse(12, -80, 8, 10), Pal.Ink).Fill(G.Poly(new(0, -68), new(5, -60), new(-5, -60)), Pal.Ink).Line("M-5 -52v9M5 -52v9", Pal.Ink, 3);
        return p.Add(skull.Outline(4), 0, 0);
    }

    /// <summary>They grow around his legs and leave his face free.</summary>
    static Pic Vines()
    {
        var p = new Pic();
        // Each vine has its foot at x and its tip at x + bend, high above the ground. The outer
        // ones bend inwards, for instance from -78 to -62. The tallest is 68, and that limit is
        // what keeps the face clear.
        foreach (var (x, high, bend) in new[] { (-78.0, 46.0, 16.0), (74, 50, -18), (-46, 68, 20), (44, 64, -18), (0, 40, 12) })
            p.Two(G.Round(0.8, new(x - 15, 6), new(x - 12 - bend * 0.4, -high * 0.5), new(x + bend, -high), new(x + 9 - bend * 0.2, -high * 0.46), new(x + 16, 6)), Pal.Green, 5);
        return Outlined(p);
    }

    static Pic Thorns(Tone t)
    {
        var p = new Pic().Line(G.Ellipse(0, 0, 78, 26), t.Shade, 11);
        // 0.5236 radians is 30 degrees, so twelve thorns go once round the ring. They are moved
        // but not turned, so all point upwards: the fourth, at 90 degrees, stands at (0, 26) on
        // the front edge.
        for (var i = 0; i < 12; i++) p.Fill(G.Poly(new(-6, 0), new(6, 0), new(0, -17)), t.Deep, xf: $"translate({G.N(Math.Cos(i * 0.5236) * 78)} {G.N(Math.Sin(i * 0.5236) * 26)})");
        return p;
    }

    /// <summary>
    /// The mound is outlined in a Pic of its own, since Emoji already brings an outline for the
    /// candle.
    /// </summary>
    static Pic Candle() => new Pic().Add(new Pic().Two(G.Blob(new(-70, 8), new(-46, -28), new(0, -44), new(46, -28), new(70, 8)), Pal.Soil, 8).Outline(4), 0, 0)
        .Add(Emoji("candle", 96), 0, -84).Add(Strewn(p => p.Fill(G.Circle(0, 0, 6), Pal.Soil.Base), 9, 90), 0, -50);

    /// <summary>
    /// The first hill is at the origin and each further one 50 to the left, so four reach a centre
    /// of -150.
    /// </summary>
    static Pic Hills(int n)
    {
        var p = new Pic();
        for (var i = 0; i < n; i++) p.Fill(G.Blob(new(i * -50 - 24, 5), new(i * -50, -18), new(i * -50 + 24, 5)), Pal.Soil.Base).Fill(G.Ellipse(i * -50 - 5, -8, 8, 4), Pal.Soil.Light);
        return p;
    }

    static Pic Embers(int n)
    {
        var p = new Pic();
        for (var i = 0; i < n; i++)
        {
            // Gives x from -130 to 130 and y from -20 up to -220. The index is moved by 40 so that
            // height and side come from different numbers; with the same index the embers would
            // lie on one slanting line.
            double x = (Chance(i) - 0.5) * 260, y = -20 - Chance(i + 40) * 200;
            p.Line($"M{G.N(x)} {G.N(y)}l16 -52", Pal.Iron.Base, 8, 0.5).Fill(G.Circle(x, y, 13), Pal.FireRed).Fill(G.Circle(x - 2, y + 2, 8), Pal.FireYellow);
        }
        return p;
    }

    /// <summary>
    /// Serves as both picture and trace of skill 18. The shape is the same, so the trace in iron
    /// and orange lies exactly where the bright stream was.
    /// </summary>
    static Pic Flow(Tone a, Tone b) =>
        new Pic().Fill(G.Round(0.8, new(-6, -8), new(-70, -24), new(-150, -16), new(-214, -24), new(-236, 0), new(-206, 18), new(-130, 12), new(-60, 20), new(-8, 10)),
            a.Base).Fill(G.Round(0.8, new(-30, -2), new(-110, -9), new(-200, -8), new(-206, 3), new(-110, 5)), b.Light);
    /// <summary>
    /// The path stands here twice and has to be changed in both places: 15 wide in ink under 8 wide
    /// in white leaves a dark rim of 3.5 on each side.
    /// </summary>
    static Pic Crack() => new Pic().Line("M-8 -176L14 -140L-18 -108L12 -74L-12 -40L6 -4M14 -140L46 -126M-18 -108L-54 -98M12 -74L42 -52", Pal.Ink, 15)
        .Line("M-8 -176L14 -140L-18 -108L12 -74L-12 -40L6 -4M14 -140L46 -126M-18 -108L-54 -98M12 -74L42 -52", "#FFFFFF", 8);
    /// <summary>
    /// Only 30 high, from -12 to 18 around the ground line, as a print and not an upright anvil.
    /// </summary>
    static Pic Anvil() => new Pic().Fill(G.Poly(new(-70, -12), new(54, -12), new(70, -4), new(34, 2), new(26, 10), new(44, 18), new(-44, 18), new(-26, 10), new(-34, 0)), Pal.Iron.Deep);
    /// <summary>
    /// Upside down: the mouth, 62 to each side, is at the bottom at y = -100 and the narrower base
    /// on top at -212. The handle is painted first, so the wall and rim cover its ends and the
    /// yellow studs sit over them.
    /// </summary>
    static Pic Bucket() => Outlined(new Pic().Line(G.Curve(new(-52, -96), new(0, -36), new(52, -96)), Pal.Iron.Deep, 8)
        .Two(G.Poly(new(-62, -100), new(62, -100), new(47, -212), new(-47, -212)), Pal.Stone, 12)
        .Two(G.Rect(-69, -112, 138, 20, 8), Pal.Iron, 5).Line(G.Curve(new(-52, -168), new(0, -160), new(52, -168)), Pal.Stone.Deep, 5)
        .Fill(G.Circle(-57, -102, 6) + G.Circle(57, -102, 6), Pal.Yellow.Base));

    static Pic Pig()
    {
        var p = new Pic();
        // The legs come before the body, which hides their tops. They end at y = 52, and the table
        // raises the pig by 50, so its feet stand about on the ground.
        foreach (double x in new[] { -34.0, -8, 26, 46 }) p.Two(G.Rect(x - 9, 20, 19, 32, 6), Pal.Pink, 4);
        return Outlined(p.Line(G.Curve(new(62, -14), new(80, -24), new(74, -36), new(66, -26)), Pal.Pink.Shade, 6)
            .Two(G.Blob(new(-52, -8), new(-30, -42), (P)new(20, -44), new(62, -24), new(66, 14), new(30, 36), new(-34, 34)), Pal.Pink, 9)
            .Two(G.Blob(new(-58, -44), new(-66, -70), new(-38, -56)), Pal.Pink, 3).Two(G.Blob(new(-26, -52), new(-8, -72), new(-10, -42)), Pal.Pink, 3).Two(G.Circle(-42, -20, 35), Pal.Pink, 7)
            .Two(G.Ellipse(-62, -10, 17, 14), Pal.Pink, 3)).Fill(G.Ellipse(-68, -10, 3.2, 5) + G.Ellipse(-57, -10, 3.2, 5), Pal.Pink.Deep)
            .Fill(G.Circle(-58, -32, 4.6) + G.Circle(-34, -32, 4.6), Pal.Ink).Fill(G.Circle(-59.6, -34, 1.6) + G.Circle(-35.6, -34, 1.6), "#FFFFFF");
    }

    /// <summary>
    /// Drawn around its own middle and facing left, so that Chorus can set three about one point
    /// and the table can lift the group as a whole.
    /// </summary>
    static Pic Sparrow(Tone t) => new Pic().Two(G.Blob(new(-28, -2), new(-10, -26), new(16, -14), new(44, -24), new(32, 10), new(2, 22), new(-22, 14)), t, 5)
        .Fill(G.Ellipse(-10, 10, 14, 8), Folk.Fur.Light)
        .Two(G.Round(0.8, new(-4, -4), new(4, -34), new(26, -40), new(24, -4), new(8, 6)), t, 4).Fill(G.Poly(new(-27, -3), new(-44, 3), new(-26, 8)), Pal.Orange.Base)
        .Fill(G.Circle(-15, -7, 4), Pal.Ink).Fill(G.Circle(-16.4, -8.4, 1.4), "#FFFFFF").Outline(4.5);
    /// <summary>Three who sing.</summary>
    static Pic Chorus() => new Pic().Add(Sparrow(Pal.Wood), 34, -44, -8).Add(Sparrow(Pal.Hide), -40, -14, 6, 0.92).Add(Sparrow(Pal.Blue), 36, 26, 2, 0.86);

    static Pic Quill() => new Pic().Add(Studio.Good("QuillPen"), -6, -96, -8, 1.9);

    static Pic Paw()
    {
        var p = new Pic().Two(G.Round(0.9, new(-50, -250), new(54, -250), new(66, -120), new(84, -50), new(52, -4), new(-52, -4), new(-84, -50), new(-62, -120)), Pal.White, 12);
        // The claws end at y = 10, a little past the ground line, so the paw seems to press into
        // it.
        foreach (var x in new[] { -50.0, -17, 17, 50 }) p.Fill(G.Ellipse(x, -26, 13, 17), Pal.Ice.Shade).Fill(G.Poly(new(x - 6, -6), new(x + 6, -6), new(x, 10)), Pal.Iron.Base);
        return Outlined(p.Fill(G.Ellipse(0, -70, 36, 24), Pal.Ice.Shade));
    }

    static Pic Crescents()
    {
        var p = new Pic();
        // The turns step by 67 and wrap at 150, which gives -75, -8, 59, -24, 43 and -40 degrees,
        // so no two crescents are parallel. They climb by 22 each, from -36 to -146, and Chance
        // moves them up to 20 sideways.
        for (var i = 0; i < 6; i++)
            p.Add(new Pic().Fill(G.Round(0.9, new(-78, 10), new(0, -20), new(78, 10), new(0, -6)), Pal.Red.Base)
                .Fill(G.Round(0.9, new(-62, 4), new(0, -17), new(62, 4), new(0, -9)), "#FFFFFF"),
                Chance(i) * 40 - 20, -36 - i * 22, i * 67 % 150 - 75, 0.95);
        return p;
    }

    static Pic Swirl(Tone t) => new Pic().Line(G.Curve(new(66, 0), new(30, 20), new(-40, 16), new(-60, -4), new(-20, -18), new(30, -10), new(14, 5)), t.Base, 10);
    static Pic SandWall()
    {
        // A wave about to break, to the left.
        var p = new Pic().Fill(G.Round(0.9, new(-96, 4), new(-60, -84), new(-70, -150), new(-132, -176), new(-104, -232), new(-20, -254), new(58, -214), new(92, -110),
            new(112, 4)),
            Pal.Hide.Base, 0.94);
        // The five lines follow the wave from its foot up into the crest that leans left, each
        // ending 9 higher than the one before, in turn light and dark.
        for (var i = 0; i < 5; i++)
            p.Line(G.Curve(new(-70 + i * 32, -6), new(-40 + i * 28, -96), new(-60 + i * 26, -168 - i * 8), new(-104 + i * 22, -190 - i * 9)),
                i % 2 == 0 ? Pal.Hide.Light : Pal.Hide.Shade, 11, 0.9);
        return p.Add(Strewn(q => q.Fill(G.Circle(0, 0, 6), Pal.Orange.Light), 12, 120), -30, -96);
    }

    static Pic Bubbles()
    {
        var p = new Pic();
        // The white arc is given in shares of r, all about 0.6 from the centre, so it stays inside
        // a bubble of any size and marks its upper left.
        foreach (var (x, y, r, t) in new[] { (-30.0, -60.0, 46.0, Pal.Pink), (36, -92, 38, Pal.Teal),
            (-8, -142, 30, Pal.Yellow) }) p.Fill(G.Circle(x, y, r), t.Base, 0.35).Line(G.Circle(x, y, r), t.Light, 6)
                .Line(G.Curve(new(x - r * 0.6, y - r * 0.1), new(x - r * 0.45, y - r * 0.45), new(x - r * 0.1, y - r * 0.6)), "#FFFFFF", 6);
        return p.Add(Mark.Heart(), -30, -58, scale: 1.2);
    }

    static Pic Bolt()
    {
        var p = new Pic().Rod(new(0, 0), new(104, 0), 9, Pal.Yellow);
        // The bands begin at 12 and repeat every 20. The fifth ends at 101, just within the
        // shaft's 104, so a sixth would need a longer one.
        for (var i = 0; i < 5; i++) p.Fill(G.Rect(12 + i * 20, -4.5, 9, 9), Pal.Red.Base);
        return Outlined(p.Fill(G.Poly(new(-22, 0), new(6, -13), new(6, 13)), Pal.Steel.Base));
    }

    /// <summary>
    /// Narrower at the ground than at the top, and nearly clear up there: the gradient runs
    /// downwards from 0.1 to full white, so the light seems to come from beyond the picture.
    /// </summary>
    static Pic Beam() => new Pic().Fill(G.Poly(new(-34, 0), new(34, 0), new(52, -400), new(-52, -400)),
        Defs.Down((0, "#FFF6C2", 0.1), (0.6, "#FFE98A", 0.75), (1, "#FFFFFF", 1)), solid: false).Fill(G.Ellipse(0, 0, 70, 24), Soft(Pal.Yellow.Base), solid: false);
    /// <summary>
    /// The cross strokes run from 104 in to 56: they cut the outer ring at 78 but stop short of the
    /// inner one at 44, which leaves the middle open.
    /// </summary>
    static Pic Target(Tone t) => new Pic().Line(G.Circle(0, 0, 78), t.Base, 12).Line(G.Circle(0, 0, 44), t.Light, 6).Line("M-104 0H-56M56 0H104M0 -104V-56M0 56V104", t.Base, 10);
    static Pic Thread()
    {
        var p = new Pic();
        // Multiplying every x by side mirrors sleeve and cuff, so no flip is needed. Both are
        // painted before the body, which covers their inner edge.
        foreach (double side in new[] { -1.0, 1 })
            p.Two(G.Round(0.6, new(side * 26, -122), new(side * 56, -108), new(side * 92, -50), new(side * 66, -36), new(side * 40, -74)), Pal.Red, 6)
                .Two(G.Round(0.5, new(side * 96, -54), new(side * 100, -42), new(side * 68, -24), new(side * 62, -38)), Pal.White, 3);
        p.Two(G.Round(0.5, new(-46, -20), new(-48, -100), new(-26, -122), new(0, -112), new(26, -122), new(48, -100), new(46, -20)), Pal.Red, 8)
            .Two(G.Rect(-50, -30, 100, 18, 7), Pal.White, 4)
            .Two(G.Round(0.8, new(-24, -126), new(0, -118), new(24, -126), new(20, -112), new(0, -104), new(-20, -112)), Pal.White, 3);
        return Outlined(p).Line("M-42 -48H42", Pal.Red.Light, 5).Add(Mark.Heart("#FFFFFF"), 0, -78, scale: 0.9);
    }

    /// <summary>
    /// The puff is added after Outlined and keeps its own look. It sits at 84, behind the board,
    /// which moves to the left.
    /// </summary>
    static Pic Board() => Outlined(new Pic().Two(G.Round(0.7, new(-112, -22), new(-92, -8), new(60, -6), new(92, -20), new(76, 6), new(-84, 8)), Pal.Ice, 4)
        .Line("M-70 0H50", Pal.Red.Base, 4)).Add(Effects.Puff(), 84, -16, scale: 0.9);

    static Pic Rain()
    {
        var p = new Pic().Add(Emoji("cloud", 210, ("#FFFFFF", Pal.Stone.Light)), 0, -210);
        // The streaks stand 15 apart from -84 to 81 and start at a height between -150 and -70.
        // Each falls 34, so the lowest ends at about -36, above the ground.
        for (var i = 0; i < 12; i++) p.Line($"M{G.N(i * 15 - 84)} {G.N(-150 + Chance(i) * 80)}l-9 34", Pal.Ice.Shade, 6);
        return p;
    }

    /// <summary>
    /// Takes the bear straight from Borrowed, since the Emoji helper here would add an outline. The
    /// green strokes are the same on both sides, with x reversed.
    /// </summary>
    static Pic Bear() => new Pic().Add(Borrowed.Emoji("fluent/bear", 330), 0, -235, opacity: 0.85).Line("M-176 -300l-34 -20M-186 -235h-38M176 -300l34 -20M186 -235h38", Pal.Green.Light, 11);

    /// <summary>As far as it strikes, to all sides alike: a ring lying on the ground would promise less.</summary>
    static Pic Cracked()
    {
        // Circle and cracks are both measured from this radius, so changing it moves them
        // together.
        const double far = 208;
        var p = new Pic().Fill(G.Circle(0, 0, far), Pal.Soil.Base, 0.28);
        for (var i = 0; i < 12; i++)
        {
            // Twelve cracks, 30 degrees apart; the added 0.15 turns them all a little, so none
            // runs exactly level or upright.
            var (sin, cos) = Math.SinCos(i * Math.Tau / 12 + 0.15);
            // Measures in the crack's own directions: share is the part of the radius outwards,
            // aside the distance across. Along(0.45, 12) is 93.6 out and 12 to the side.
            P Along(double share, double aside) => new(cos * far * share - sin * aside, sin * far * share + cos * aside);
            // Even cracks reach the full 208 and are 9 thick, odd ones reach 187.2 and are 6
            // thick. The side branch starts at the same point as the first bend, so it joins the
            // main crack without a gap.
            p.Line(G.Line(Along(0.2, 0), Along(0.45, 12), Along(0.7, -10), Along(i % 2 == 0 ? 1 : 0.9, 4)), Pal.Soil.Deep, 9 - i % 2 * 3)
                .Line(G.Line(Along(0.45, 12), Along(0.62, 38)), Pal.Soil.Deep, 5);
        }
        return p;
    }

    static Pic Field()
    {
        var p = new Pic();
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = Math.SinCos(i * 0.5236);
            // Lines go out from an ellipse of 60 by 26 to one of 250 by 104, both centred 50 above
            // the ground. The middle point is pushed across the line's direction, so all curve the
            // same way round: the first runs from (60, -50) through (150, -36) to (250, -50).
            p.Line(G.Curve(new(cos * 60, -50 + sin * 26), new(cos * 150 - sin * 26, -50 + sin * 64 + cos * 14), new(cos * 250, -50 + sin * 104)), i % 2 == 0 ? Pal.Red.Base : Pal.Stone.Base, 9);
        }
        return p;
    }

    static Pic Earth() =>
        Outlined(new Pic().Two(G.Round(0.7, new(-46, 6), new(-38, -80), new(-50, -128), new(-18, -186), new(8, -160), new(38, -198), new(46, -120), new(36, -70),
            new(50, 6)),
            Pal.Soil, 10)).Add(Strewn(p => p.Fill(G.Poly(new(-9, 5), new(-2, -9), new(10, 3)), Pal.Purple.Base).Outline(2), 10, 90), 0, -130);
    static Pic Horn()
    {
        var p = new Pic();
        // Each arc is 54 further left and 40 taller than the last, from 20 to 220, while the
        // stroke thins from 13 to 8, as sound spreads and weakens. The bulge stays at y = -56.
        for (var i = 0; i < 6; i++) p.Line(G.Curve(new(-44 - i * 54, -66 - i * 22), new(-76 - i * 58, -56), new(-44 - i * 54, -46 + i * 18)), i % 2 == 0 ? Pal.Orange.Base : Pal.Yellow.Base, 13 - i);
        return p;
    }

    /// <summary>A glove that takes a coin. The coin keeps its own gold, also with the Court.</summary>
    static Pic Thief()
    {
        // Written out and not taken from Pal, because Frozen searches for the palette's values: a
        // coin in Pal.Yellow would turn to ice with the rest.
        const string gold = "#FFC83B", rim = "#C98320";
        var hand = new Pic();
        // The fingers are painted before the palm, which hides their lower ends; the thumb comes
        // after it and lies on top.
        foreach (var (x, y, turn) in new[] { (-46.0, -66.0, -24.0), (-16, -82, -8), (18, -82, 8) }) hand.Add(new Pic().Two(G.Rect(-15, -40, 30, 74, 15), Pal.DarkWood, 5), x, y, turn);
        hand.Two(G.Blob(new(-58, -44), new(0, -62), new(50, -44), new(52, 4), new(28, 40), new(-34, 40), new(-58, 4)), Pal.DarkWood, 8)
            .Add(new Pic().Two(G.Rect(-15, -42, 30, 70, 15), Pal.DarkWood, 5), 60, -38, 44).Two(G.Rect(-42, 30, 76, 30, 10), Pal.Red, 5);
        return new Pic().Add(Cloud(Pal.Iron), 0, 30, scale: 0.8).Add(Outlined(hand), 0, -66)
            .Add(new Pic().Fill(G.Circle(0, 0, 34), rim).Fill(G.Circle(-3, -3, 29), gold).Line(G.Circle(-2, -2, 17), rim, 5).Outline(4), 0, -96);
    }

    /// <summary>
    /// The crack lines appear twice and must stay alike: 12 wide in shade under 6 wide in light
    /// leaves 3 on each side.
    /// </summary>
    static Pic Mending() => new Pic().Fill(G.Ellipse(0, -84, 70, 96), Soft(Pal.Yellow.Base, 0.8), solid: false)
        .Line("M-34 -150L-12 -116L-38 -88L-10 -62L-28 -26M20 -148L34 -108L14 -82L38 -46", Pal.Yellow.Shade, 12)
        .Line("M-34 -150L-12 -116L-38 -88L-10 -62L-28 -26M20 -148L34 -108L14 -82L38 -46", Pal.Yellow.Light, 6);
    /// <summary>
    /// The red plate ends at y = -30, so the stamp hovers above the mark that Blot leaves.
    /// </summary>
    static Pic Stamp() => Outlined(new Pic().Two(G.Rect(-15, -206, 30, 96, 8), Pal.DarkWood, 6).Two(G.Ellipse(0, -214, 34, 26), Pal.DarkWood, 7)
        .Two(G.Rect(-82, -118, 164, 62, 10), Pal.Ice, 8).Two(G.Rect(-92, -60, 184, 30, 6), Pal.Red, 6));
    /// <summary>
    /// The point goes to y = 4, just into the ground. The thread starts at the eye at y = -130 and
    /// is drawn outside the inner Pic, so only the needle has an outline.
    /// </summary>
    static Pic Needle() => new Pic().Line(G.Curve(new(0, -130), new(26, -176), new(-16, -214), new(14, -260)), Pal.Red.Base, 5)
        .Add(new Pic().Fill(G.Poly(new(-7, -130), new(7, -130), new(0, 4)), Pal.Steel.Base).Fill(G.Ellipse(0, -130, 7, 12), Pal.Steel.Light).Outline(3.2), 0, 0);
}
