/*
 * Draws the currencies and tokens of the game as layered shapes around (0, 0), where what is
 * painted later covers what came before. Themes holds the colours and sign of each side village,
 * and Cash, Elixir and Orb need one of them. Dollar, Hammer and Certificate also accept null and
 * then fall back on neutral colours. The remaining drawings take no theme and stand for
 * themselves.
 */
namespace Brindlemoor.Art;

/// <summary>Money, elixirs, orbs and papers. Those that a side village has of its own share a shape and take its colours.</summary>
public static class Coins
{
    /// <summary>What marks a side village at a glance: its colour and its sign.</summary>
    public sealed record Theme(string Name, Tone Tone, Tone Second, Func<Pic> Sign);

    /// <summary>
    /// The names are keys: Cash chooses its shape by them, so a renamed village falls back to the
    /// plain coin without an error. Sign is a function, and each call paints a new picture that its
    /// user may place and scale. The signs reach about 16 from the centre, which the scales
    /// elsewhere count on.
    /// </summary>
    public static readonly Theme[] Themes =
    [
        new("Autumn", Pal.Orange, Pal.Red, () => Mark.Leaf("#8A3A26")),
        new("Forge", Pal.Red, Pal.Iron, () => HammerSign("#771F3B")),
        new("SkyIsland", Pal.Ice, Pal.Blue,
            () => new Pic().Fill(G.Circle(-8, 3, 8), "#2F6FB3").Fill(G.Circle(2, -4, 10), "#2F6FB3").Fill(G.Circle(11, 4, 7), "#2F6FB3")
                .Fill(G.Rect(-10, 2, 22, 9, 4), "#2F6FB3")),
        new("Sea", Pal.Blue, Pal.Teal, () => new Pic().Line("M-15 -5Q-10 -12 -5 -5T5 -5T15 -5M-15 7Q-10 0 -5 7T5 7T15 7", "#243B84", 5)),
        new("Forest", Pal.Green, Pal.Purple, () => new Pic().Fill(G.Poly(new(-15, 11), new(15, 11), new(8, 5), new(2, -16), new(-8, 5)), "#1F5745")),
        new("Wish", Pal.Pink, Pal.Purple, () => new Pic().Fill("M6 -15A16 16 0 1 0 6 15A13 13 0 0 1 6 -15Z", "#842F60")),
        new("Dragon", Pal.Purple, Pal.Red, () => new Pic().Fill(G.Round(0.8, new(0, -16), new(13, 0), new(0, 16), new(-13, 0)), "#40267A").Fill(G.Ellipse(0, 0, 3, 11), Pal.Yellow.Base)),
    ];

    /// <summary>
    /// Head and handle are painted upright and then turned together by 40 degrees. The colour is a
    /// parameter because the Forge's sign is dark while its money glows.
    /// </summary>
    static Pic HammerSign(string color) => new Pic().Fill(G.Rect(-15, -14, 30, 14, 4), color).Fill(G.Rect(-4, -4, 8, 22, 3), color).Turned(40);

    /// <summary>
    /// The first disc, moved by 5, is the thickness of the coin. The inner disc of 32 sits 2 right
    /// and 2 down within the ring of 34, so a dark crescent nearly 5 wide stays at the upper left
    /// and the middle looks sunken. At the usual scale a sign of 16 reaches 21.6.
    /// </summary>
    static Pic Coin(Tone t, Pic sign, double scale = 1.35) => new Pic().Fill(G.Circle(5, 5, 44), t.Shade).Fill(G.Circle(0, 0, 45), t.Base)
        .Fill(G.Circle(0, 0, 34), t.Shade, solid: false).Fill(G.Circle(2, 2, 32), Pal.Mix(t.Base, t.Light, 0.5), solid: false).Add(sign, 1, 1, scale: scale)
        .Shine(new(-38, -12), new(-30, -26), new(-14, -37)).Done();

    /// <summary>
    /// Only the last arm reads the theme's tone; SkyIsland lands there, as would any new name. The
    /// other arms have fixed colours, so a change in Themes does not reach them, though Forest
    /// still takes its sign from there. Dragon passes scale 1 because its own sign is already 22
    /// high from the centre. Forest's six corners start at the top, (0, -48), and go round
    /// clockwise, the next at about (41.6, -24).
    /// </summary>
    public static Pic Cash(Theme t) => t.Name switch
    {
        "Autumn" => new Pic().Two(G.Round(0.9, new(-30, -8), new(30, -8), new(26, 24), new(0, 50), new(-26, 24)), Pal.Orange, 8)
            .Two(G.Round(0.8, new(-40, -4), new(-30, -32), new(0, -42), new(30, -32), new(40, -4), new(0, 2)), Pal.DarkWood, 6)
            .Rod(new(0, -38), new(6, -54), 9, Pal.DarkWood).Shine(new(-18, 18), new(-16, 24), new(-10, 32)).Turned(14).Done(),
        "Forge" => new Pic().Two(G.Rect(-42, -42, 84, 84, 14), Pal.Iron, 7).Fill(G.Rect(-30, -30, 60, 60, 8), Pal.Iron.Light, solid: false)
            .Add(HammerSign(Pal.FireOrange), 0, 0, scale: 1.8).Turned(-10).Done(),
        "Sea" => new Pic().Two(G.Round(0.9, new(-48, 20), new(-38, -20), new(0, -36), new(38, -20), new(48, 20), new(0, 44)), Pal.Teal, 8)
            .Line(G.Line(new(-20, -20), new(-10, 20)), Pal.Teal.Shade, 5).Line(G.Line(new(20, -20), new(10, 20)), Pal.Teal.Shade, 5)
            .Two(G.Circle(0, 12, 25), Pal.White, 7).Fill(G.Circle(-8, 3, 7), "#FFFFFF").Done(),
        "Wish" => new Pic().Two(G.Round(0.9, new(0, 50), new(-34, 12), new(-36, -26), new(-8, -34), new(2, -24), new(14, -38), new(40, -24), new(34, 14)), Pal.Pink, 9)
            .Line(G.Curve(new(2, 38), new(0, 8), new(6, -14)), Pal.Pink.Light, 5).Turned(16).Done(),
        "Dragon" => Coin(new("#FFE98A", "#F5B52E", "#B8701E", "#7A3E1A"), new Pic().Fill(G.Round(0.8, new(0, -22), new(18, 0), new(0, 22), new(-18, 0)), Pal.Red.Base)
            .Fill(G.Ellipse(0, 0, 4, 15), Pal.Ink),
            1),
        "Forest" => new Pic().Two(G.Poly([.. Enumerable.Range(0, 6).Select(i => new P(Math.Sin(i * Math.PI / 3) * 48, -Math.Cos(i * Math.PI / 3) * 48))]), Pal.Green, 8)
            .Add(t.Sign(), 0, 0, scale: 1.7).Done(),
        _ => Coin(t.Tone, t.Sign()),
    };

    /// <summary>Market money: a pile, so that it is not taken for the village's own coins.</summary>
    public static Pic Dollar(Theme? t)
    {
        // Tone and sign are chosen together, so that without a village a silvery pile never
        // carries a village's sign.
        var (tone, sign) = t == null ? (new Tone("#F1F4FC", "#C5CBDF", "#8C94B6", "#4C5280"), new Pic().Fill(Icons.StarPath(0, 0, 16), "#5A6390")) : (t.Tone, t.Sign());
        var p = new Pic();
        // From the bottom up, at y 28, 13 and -2. Each bar is 17 high but the step is 15, so each
        // covers 2 of the one below and no gap shows.
        for (int i = 0; i < 3; i++) p.Two(G.Rect(-46, 28 - i * 15, 66, 17, 8), tone, 4);
        // The coin comes last and hides the right end of the bars.
        return p.Add(new Pic().Fill(G.Circle(3, 3, 32), tone.Shade).Fill(G.Circle(0, 0, 33), tone.Base)
            .Fill(G.Circle(0, 0, 24), Pal.Mix(tone.Base, tone.Light, 0.6), solid: false).Add(sign, 0, 0, scale: 1.1),
            14, -16).Done();
    }

    public static Pic Elixir(Theme t) => new Pic().Add(Icons.Flask(t.Tone), 0, 0).Add(t.Sign(), 0, 21, scale: 0.9).Done();
    public static Pic Orb(Theme t)
    {
        // The foot goes first: the ball reaches down to y 38 and covers its upper edge at 30.
        var p = new Pic().Two(G.Blob(new(-26, 30), new(26, 30), new(36, 48), new(0, 52), new(-36, 48)), Pal.Yellow, 5);
        string ball = G.Circle(0, -4, 42);
        // The same outline paints the ball and bounds the wave of the second colour, so both must
        // use one string.
        p.Two(ball, t.Tone, 9).Inside(ball, G.Blob(new(-40, 10), new(-8, -6), new(10, 8), new(40, -8), new(30, 30), new(-10, 40)), t.Second.Base, 0.8);
        // The pale disc lies under the sign because the signs are dark and would be lost on the
        // ball's own colours.
        return p.Fill(G.Circle(1, -4, 19), "#FFFFFF", 0.85).Add(t.Sign(), 1, -4, scale: 0.95).Shine(new(-31, -12), new(-24, -26), new(-10, -34)).Done();
    }

    public static Pic Hammer(Theme? t)
    {
        var head = t?.Tone ?? Pal.Iron;
        // The head is painted over the top of the handle. Its two end pieces are 13 wide and lie
        // flush with it, from -38 and from 25 to 38. The turn comes after all parts, so that they
        // stay together.
        return new Pic().Two(Shapes.Band(12, 15, new(0, -20), new(0, 56)), Pal.Wood, 4).Two(G.Rect(-38, -50, 76, 38, 9), head, 7)
            .Fill(G.Rect(-38, -50, 13, 38, 5), (t?.Second ?? Pal.Stone).Base).Fill(G.Rect(25, -50, 13, 38, 5), (t?.Second ?? Pal.Stone).Base)
            .Line(G.Line(new(-18, -42), new(10, -42)), head.Light, 5).Turned(34, 1, 2, 2).Done();
    }

    public static Pic Certificate(Theme? t)
    {
        var seal = t?.Tone ?? Pal.Red;
        var p = new Pic().Two(G.Rect(-40, -46, 72, 84, 8), Pal.Hide, 6).Line(G.Line(new(-28, -28), new(18, -28)), Pal.Hide.Deep, 5)
            .Line(G.Line(new(-28, -12), new(18, -12)), Pal.Hide.Shade, 5).Line(G.Line(new(-28, 4), new(-4, 4)), Pal.Hide.Shade, 5);
        // The ribbons must come before the seal, which hides where they begin.
        p.Fill(G.Poly(new(6, 20), new(20, 24), new(14, 56), new(4, 46), new(-6, 54)), seal.Shade).Fill(G.Poly(new(22, 24), new(36, 20), new(46, 52), new(34, 46), new(24, 56)), seal.Shade);
        // The sign is scaled to 0.85, about 13.6 from the centre, and so stays within the seal of
        // 22.
        return p.Two(G.Circle(20, 18, 22), seal, 5).Add(t?.Sign() ?? new Pic().Fill(Icons.StarPath(0, 0, 13), Pal.Yellow.Light), 20, 18, scale: 0.85).Done();
    }

    /// <summary>
    /// Both pages share the points (0, -28) and (0, 36). Move them in both or the fold opens.
    /// </summary>
    public static Pic Skill() => new Pic().Two(G.Poly(new(-50, -30), new(0, -22), new(50, -30), new(50, 36), new(0, 44), new(-50, 36)), Pal.Blue, 5)
        .Fill(G.Round(0.6, new(-44, -38), new(-20, -42), new(0, -28), new(0, 36), new(-20, 24), new(-44, 28)), "#FFFFFF")
        .Fill(G.Round(0.6, new(44, -38), new(20, -42), new(0, -28), new(0, 36), new(20, 24), new(44, 28)), Pal.White.Shade)
        .Line(G.Line(new(-34, -22), new(-14, -20)), Pal.Ice.Shade, 5).Line(G.Line(new(-34, -6), new(-14, -4)), Pal.Ice.Shade, 5).Fill(Icons.StarPath(22, -4, 18, 0.48), Pal.Yellow.Base).Done();
    public static Pic Exchange()
    {
        // One arrow, pointing right; the second use turns it by 180 degrees, so a change of shape
        // reaches both.
        static Pic One(Tone t) => new Pic().Fill(G.Round(0.4, new(-42, -8), new(10, -8), new(10, -24), new(46, 4), new(10, 30), new(10, 14), new(-42, 14)), t.Base)
            .Line(G.Line(new(-32, -1), new(12, -1)), t.Light, 5);
        return new Pic().Add(One(Pal.Green), 2, -24).Add(One(Pal.Orange), -2, 24, 180).Done();
    }
    /// <summary>
    /// The head is painted over the last point of the band, (34, -26), which lies inside its
    /// triangle.
    /// </summary>
    public static Pic Reset() =>
        new Pic().Two(Shapes.Band(14, 22, new(-14, 10), new(-6, -8), new(16, -4), new(16, 22), new(-12, 32), new(-38, 10), new(-30, -26), new(4, -40), new(34, -26)),
            Pal.Teal, 6).Two(G.Poly(new(22, -54), new(54, -18), new(14, -4)), Pal.Teal, 5).Done();

    /// <summary>What gives a hero a star: the star stands on the flask.</summary>
    public static Pic RedFlask()
    {
        string glass = G.Round(0.45, new(-13, -38), new(13, -38), new(14, -14), new(46, 40), new(36, 50), new(-36, 50), new(-46, 40), new(-14, -14));
        // The red shapes run far past the glass, to 60 at the sides and 70 below, and Inside cuts
        // them to its outline. Thus only their upper edge, the surface, needs care.
        return new Pic().Fill(glass, "#FFE3DC").Inside(glass, G.Blob(new(-60, 2), new(-20, -8), new(10, 4), new(60, -4), new(60, 70), new(-60, 70)), Pal.Red.Base)
            .Inside(glass, G.Blob(new(10, 60), new(22, 20), new(50, 20), new(56, 60)), Pal.Red.Shade, 0.8)
            .Two(G.Rect(-18, -52, 36, 17, 5), Pal.Yellow, 4).Fill(Icons.StarPath(0, 23, 21, 0.5), "#FFFFFF", solid: false).Done();
    }

    /// <summary>
    /// The teeth reach from 22 to 52 and go first; the disc of 41 covers their roots and leaves 11
    /// of each standing out.
    /// </summary>
    public static Pic GearCoin() => new Pic().Around(8, G.Rect(-11, -52, 22, 30, 6), Pal.Orange.Shade).Two(G.Circle(0, 0, 41), Pal.Orange, 6)
        .Fill(G.Circle(0, 0, 27), Pal.Orange.Light, solid: false).Fill(Shapes.Ring(0, 0, 18, 8), Pal.Orange.Deep, solid: false).Done();
    public static Pic ArenaCoin() => new Pic().Two(G.Round(0.6, new(-40, -38), new(0, -48), new(40, -38), new(40, 4), new(0, 50), new(-40, 4)), Pal.Red, 8)
        .Add(new Pic().Line(G.Line(new(-20, -24), new(18, 20)), "#FFFFFF", 9).Line(G.Line(new(20, -24), new(-18, 20)), "#FFFFFF", 9)
            .Line(G.Line(new(6, 22), new(22, 8)), Pal.Yellow.Base, 8).Line(G.Line(new(-6, 22), new(-22, 8)), Pal.Yellow.Base, 8),
            0, -2).Done();
    /// <summary>
    /// The ribbons end beneath the medal, whose top is at y -16, so it has to follow them.
    /// </summary>
    public static Pic WeeklyPoint() => new Pic().Fill(G.Poly(new(-26, -52), new(-4, -52), new(6, -6), new(-10, -2)), Pal.Blue.Base)
        .Fill(G.Poly(new(26, -52), new(4, -52), new(-6, -6), new(10, -2)), Pal.Blue.Shade).Two(G.Circle(0, 18, 34), Pal.Yellow, 7)
        .Fill(G.Circle(0, 18, 23), Pal.Yellow.Light, solid: false).Fill(Icons.StarPath(0, 19, 18), Pal.Orange.Base, solid: false).Done();
    public static Pic SevenDay()
    {
        var p = new Pic().Two(G.Rect(-44, -38, 88, 86, 14), Pal.White, 7).Fill("M-44 -14V-24A14 14 0 0 1 -30 -38H30A14 14 0 0 1 44 -24V-14Z", Pal.Purple.Base)
            .Two(G.Rect(-28, -50, 12, 24, 5), Pal.Iron, 3).Two(G.Rect(16, -50, 12, 24, 5), Pal.Iron, 3);
        // Four days above and three below: i = 3 lands at (27, 4), i = 4 starts again at (-27,
        // 26). The seventh is orange, and the star afterwards fills the place an eighth would
        // have.
        for (int i = 0; i < 7; i++) p.Fill(G.Circle(-27 + i % 4 * 18, i < 4 ? 4 : 26, 6.5), i < 6 ? Pal.Purple.Light : Pal.Orange.Base, solid: false);
        return p.Fill(Icons.StarPath(26, 30, 20, 0.5), Pal.Yellow.Base).Done();
    }
}
