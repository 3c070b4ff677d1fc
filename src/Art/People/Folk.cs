/*
 * Builds whole villagers out of jointed parts: a Look says what somebody wears and carries, a
 * Stance how he is turned. Make draws each part around its own joint, hangs arms and head on the
 * torso, sets that on the hip above the legs and lays a shadow beneath. Since turns are nested,
 * leaning the body takes arms, head and tool along but leaves the legs. Within a part shapes are
 * painted from back to front, so their order decides what covers what. Village and Poses list
 * ready looks and stances, and Walk works out a stance for a moment of the step.
 */
namespace Brindlemoor.Art;

/// <summary>
/// Helmet, Goggles, Circlet and Horns have fixed colours; the other hats take theirs from HatTone.
/// None has no case in Head, which leaves the hair bare.
/// </summary>
public enum Hat { Beanie, FurCap, Hood, Kerchief, Helmet, None, Goggles, Circlet, Horns }
public enum Tool { None, Axe, Pick, Ladle, Sword, Bow, Staff }

/// <summary>
/// Without a Scarf the mittens take HatTone, so that tone matters even for somebody without a hat.
/// Bald removes the hair of the head but neither beard nor braids.
/// </summary>
public sealed record Look(Tone Coat, Tone Trim, Hat Hat, Tone HatTone, Tone Skin, Tone Hair, Tone? Scarf = null, Tool Tool = Tool.None, bool Beard = false, bool Braids = false, bool Apron = false, bool Bald = false);

/// <summary>Turns in degrees, clockwise; a limb at 0 hangs straight down. Lift raises the whole figure.</summary>
public sealed record Stance(double ArmNear = 8, double ArmFar = -8, double LegNear = 0, double LegFar = 0, double Body = 0, double Head = 0, double Lift = 0, string Face = "Normal", double Lie = 0);

/// <summary>A villager of cut-out parts. It looks to the left; (0, 0) is between its feet. Each part is drawn around its joint.</summary>
public static class Folk
{
    /// <summary>
    /// Width of the outline, shared by limbs, torso, head and tools so that they look cut from one
    /// sheet.
    /// </summary>
    const double Line = 3.2;

    /// <summary>
    /// Each tone runs from its lightest colour to its darkest. These fields must stay above
    /// Village: static fields are set in the order of the text, and Village would otherwise read
    /// them before they have a value.
    /// </summary>
    public static readonly Tone Pale = new("#FFE3CC", "#FBCBA7", "#E09E80", "#A5604F"), Tan = new("#F2C091", "#DF9F6C", "#B97450", "#7F4538"), Brown = new("#B87A55", "#96593D", "#6F3D30", "#472424");
    public static readonly Tone Ginger = new("#F6A04D", "#DC7530", "#A94D2A", "#6B2D22"), Black = new("#55507A", "#3A3459", "#282342", "#1B1730"), Grey = new("#F1F2F8", "#CBD0E2", "#9DA3C2", "#6C7297"), Blond = new("#FFE08A", "#F3BE4E", "#C98A34", "#845326"), Chestnut = new("#A5663F", "#7C4730", "#583028", "#3A1E20");
    public static readonly Tone Fur = new("#FFF7E8", "#F3E2C7", "#CFB594", "#927661");

    /// <summary>
    /// The hip is at (0, 0) and the sole at about 24. Make puts the hip at -22, so the boot ends
    /// near the ground; a longer leg needs a higher hip there. The toe points left, the way the
    /// figure looks.
    /// </summary>
    public static Pic Leg(Look k) => new Pic()
        .Two(G.Rect(-7.5, -4, 15, 22, 6), Pal.Iron, 3)
        .Two(G.Blob(new(-7.5, 11), new(7.5, 11), new(8.5, 22), new(0, 24), new(-13, 23.5), new(-12, 17)), Pal.DarkWood, 3).Outline(Line);

    /// <summary>
    /// The tool goes in before the sleeve, so that the mitten closes over its handle. Tools are
    /// drawn hanging down from the grip, and the last number turns them clockwise: at 62 an axe
    /// points down to the left while the arm hangs, at 126 the staff's knob points up to the left.
    /// Being part of the arm, the tool follows each swing.
    /// </summary>
    public static Pic Arm(Look k)
    {
        var p = new Pic();
        if (k.Tool == Tool.Axe) p.Add(AxeTool(), -1, 29, 62);
        if (k.Tool == Tool.Pick) p.Add(PickTool(), -1, 29, 62);
        if (k.Tool == Tool.Ladle) p.Add(LadleTool(), -1, 29, 70);
        if (k.Tool == Tool.Sword) p.Add(SwordTool(), -1, 29, 100);
        // At -90 the belly of the bow faces away from the shoulder and the string lies towards it,
        // so an arm raised to 90 aims to the left.
        if (k.Tool == Tool.Bow) p.Add(BowTool(), -1, 32, -90);
        if (k.Tool == Tool.Staff) p.Add(StaffTool(), -1, 29, 126);
        return p.Add(Sleeve(k), 0, 0);
    }

    /// <summary>
    /// The shoulder is at (0, 0). The cuff covers the end of the sleeve, and the mitten, from 25 to
    /// 36, surrounds the grip at 29 that Arm uses.
    /// </summary>
    static Pic Sleeve(Look k) => new Pic()
        .Two(G.Blob(new(-7, -5), new(0, -8), new(7, -4), new(8.5, 12), new(7.5, 22), new(-7.5, 22), new(-8.5, 10)), k.Coat, 3)
        .Two(G.Rect(-9, 18, 18, 8, 4), k.Trim, 2)
        .Two(G.Blob(new(-7, 25), new(6.5, 25), new(7, 32), new(0, 36), new(-7, 33)), k.Scarf ?? k.HatTone, 3).Outline(Line);

    /// <summary>
    /// The hip is at (0, 0), and the coat reaches up to -41. Shoulders and neck in Make are
    /// measured from the same point, so a change of height here must be followed there.
    /// </summary>
    public static Pic Torso(Look k)
    {
        string coat = G.Round(0.9, new(-14, -38), new(0, -41), new(14, -38), new(20, -22), new(24, 2), new(0, 7), new(-24, 2), new(-20, -22));
        var p = new Pic().Two(coat, k.Coat, 5);
        // An apron takes the place of seam and buttons, which it would cover.
        if (k.Apron) p.Two(G.Round(0.8, new(-17, -26), new(4, -26), new(9, -8), new(9, 5), new(-8, 6), new(-20, 3)), Pal.White, 3);
        else p.Line(G.Curve(new(-8, -38), new(-10, -16), new(-9, 5)), k.Coat.Deep, 2.4).Fill(G.Circle(-14, -20, 2.3), k.Trim.Light).Fill(G.Circle(-14.5, -8, 2.3), k.Trim.Light);
        // The hem follows the apron, to cover its lower edge as well as that of the coat.
        string hem = G.Round(0.9, new(-25, -3), new(0, 2), new(25, -3), new(26, 4), new(0, 10), new(-26, 4));
        p.Two(hem, k.Trim, 2.5);
        // The scarf comes last: one piece around the neck, over the collar, and one end hanging
        // down in front.
        if (k.Scarf is { } s) p.Two(G.Blob(new(-18, -42), new(0, -45), new(17, -42), new(18, -34), new(0, -30), new(-19, -34)), s, 3).Two(G.Blob(new(-12, -35), new(-3, -34), new(-4, -17), new(-14, -16)), s, 3);
        return p.Outline(Line);
    }

    /// <summary>
    /// The neck is at (0, 0). From back to front come braid, hood or back hair, skin, beard, face,
    /// fringe and hat.
    /// </summary>
    public static Pic Head(Look k, string face = "Normal")
    {
        var p = new Pic();
        if (k.Braids) p.Two(G.Blob(new(12, -22), new(22, -18), new(24, 0), new(18, 12), new(12, 4)), k.Hair, 3);
        // A hood takes the place of the back hair, even for somebody who isn't bald.
        if (k.Hat == Hat.Hood) p.Two(G.Blob(new(0, -58), new(24, -50), new(34, -28), new(27, -5), new(4, 2), new(-20, -3), new(-29, -24), new(-22, -48)), k.HatTone, 5);
        else if (!k.Bald) p.Two(G.Blob(new(0, -50), new(20, -46), new(28, -28), new(23, -8), new(8, 0), new(-4, -3), new(-10, -30)), k.Hair, 4);
        string skin = G.Blob(new(-2, -47), new(17, -41), new(22, -24), new(15, -6), new(-4, -1), new(-21, -7), new(-26, -23), new(-20, -40));
        p.Two(skin, k.Skin, 4);
        // The beard precedes the face, or it would hide the mouths of the moods that draw one over
        // it.
        if (k.Beard) p.Two(G.Blob(new(-25, -16), new(-14, -13), new(-4, -13), new(8, -15), new(17, -22), new(17, -6), new(6, 4), new(-7, 8), new(-19, 2)), k.Hair, 4);
        p.Add(Face(k, face), 0, 0);
        // FurCap and Hood come down over the brow, so there is no fringe below them.
        if (k.Hat is not (Hat.FurCap or Hat.Hood) && !k.Bald)
            p.Two(G.Blob(new(-22, -36), new(-8, -46), new(14, -44), new(22, -32), new(19, -22), new(12, -33), new(-2, -36), new(-12, -30), new(-21, -28)), k.Hair, 3);
        switch (k.Hat)
        {
            case Hat.Beanie:
                p.Two(G.Blob(new(-24, -36), new(-18, -52), new(0, -60), new(19, -53), new(26, -34), new(0, -38)), k.HatTone, 5);
                // The turned-up brim hides the lower edge of the crown, and is itself covered by
                // nothing but hair-free space up to the pompon.
                p.Two(G.Round(0.9, new(-26, -40), new(0, -46), new(27, -38), new(28, -29), new(0, -35), new(-27, -31)), k.Trim, 3);
                p.Two(G.Circle(2, -62, 8.5), k.Trim, 3);
                break;
            case Hat.FurCap:
                p.Two(G.Blob(new(-20, -44), new(-14, -57), new(2, -62), new(20, -56), new(25, -42)), k.HatTone, 5);
                // The ear flap comes before the fur brim, which hides where it joins the cap.
                p.Two(G.Blob(new(15, -40), new(28, -38), new(31, -20), new(26, -4), new(17, -6), new(14, -20)), Fur, 4);
                p.Two(G.Blob(new(-27, -38), new(-20, -49), new(0, -53), new(20, -49), new(29, -38), new(22, -31), new(0, -35), new(-20, -30)), Fur, 4);
                break;
            case Hat.Hood:
                // Two outlines in one path: the outer runs clockwise, the inner the other way
                // round. Their windings cancel in the middle, which leaves a hole for the face.
                // Whoever changes the points must keep the directions, or a nonzero fill would
                // cover the face.
                string ring = G.Blob(new(-1, -55), new(14, -53), new(25, -42), new(30, -26), new(25, -10), new(12, 0), new(-5, 3), new(-21, -1), new(-30, -12), new(-31, -27), new(-26, -42), new(-15, -52))
                    + G.Blob(new(-3, -42), new(-16, -37), new(-22, -24), new(-17, -10), new(-4, -6), new(11, -10), new(17, -24), new(12, -38));
                p.Fill(ring + "", Fur.Base, solid: true);
                p.Line(G.Curve(new(17, -44), new(26, -26), new(18, -6)), Fur.Shade, 5);
                p.Line(G.Curve(new(-20, -43), new(-28, -26), new(-24, -10)), Fur.Light, 4);
                break;
            case Hat.Kerchief:
                p.Two(G.Blob(new(-21, -36), new(-12, -52), new(4, -57), new(22, -50), new(29, -28), new(22, -6), new(15, -4), new(15, -26), new(4, -40), new(-10, -40)), k.HatTone, 4);
                p.Two(G.Blob(new(20, -10), new(32, -8), new(30, 2), new(20, -2)), k.HatTone, 2);
                break;
            case Hat.Helmet:
                p.Two(G.Blob(new(-24, -38), new(-17, -54), new(0, -60), new(18, -54), new(26, -36), new(0, -38)), Pal.Yellow, 5);
                p.Two(G.Round(0.9, new(-32, -38), new(0, -44), new(28, -38), new(28, -33), new(0, -37), new(-32, -32)), Pal.Yellow, 2);
                p.Fill(G.Circle(-16, -47, 6.5), Pal.Iron.Base).Fill(G.Circle(-17, -47, 4), Pal.FireWhite);
                break;
            case Hat.Goggles:
                p.Line(G.Curve(new(-25, -32), new(0, -38), new(24, -32)), Pal.DarkWood.Base, 6);
                foreach (double x in new[] { -13.0, 7.0 }) p.Fill(G.Circle(x, -38, 9), Pal.Yellow.Base).Fill(G.Circle(x, -38, 6), Pal.Blue.Deep).Fill(G.Circle(x - 1.5, -39.5, 3.4), Pal.Ice.Base);
                break;
            case Hat.Circlet:
                p.Line(G.Curve(new(-25, -33), new(-3, -39), new(24, -33)), Pal.Yellow.Base, 5).Fill(G.Poly(new(-3, -48), new(3, -39), new(-3, -30), new(-9, -39)), Pal.Teal.Light);
                break;
            case Hat.Horns:
                p.Two(G.Blob(new(-20, -42), new(-32, -52), new(-34, -68), new(-24, -60), new(-12, -48)), Fur, 3).Two(G.Blob(new(18, -42), new(30, -52), new(34, -68), new(23, -60), new(10, -48)), Fur, 3);
                break;
        }
        return p.Outline(Line);
    }

    /// <summary>The face is a part of its own, so that moods are changed without redrawing the head.</summary>
    public static Pic Face(Look k, string face)
    {
        // Cheeks and nose belong to each mood; the switch adds eyes and mouth between them. A name
        // it doesn't know gets the default face.
        var p = new Pic();
        p.Fill(G.Ellipse(-19, -15, 4.4, 3), "#F2726B", 0.5).Fill(G.Ellipse(8, -15, 5, 3), "#F2726B", 0.5);
        switch (face)
        {
            case "Tired":
                p.Line(G.Line(new(-18, -22), new(-11, -20)), Pal.Ink, 3).Line(G.Line(new(-1, -20), new(6, -22)), Pal.Ink, 3);
                p.Line(G.Curve(new(-11, -9), new(-7, -11), new(-2, -9)), Pal.Ink, 2.4);
                break;
            case "Sleep":
                p.Line(G.Curve(new(-18, -21), new(-14.5, -18.5), new(-11, -21)), Pal.Ink, 2.6).Line(G.Curve(new(-1, -21), new(2.5, -18.5), new(6, -21)), Pal.Ink, 2.6);
                p.Fill(G.Ellipse(-6, -10, 2.6, 2.2), Pal.Ink);
                break;
            case "Cold":
                p.Line("M-18 -24L-12 -21L-18 -18", Pal.Ink, 2.6).Line("M5 -24L-1 -21L5 -18", Pal.Ink, 2.6);
                p.Line("M-12 -9L-9 -11L-6 -9L-3 -11L0 -9", Pal.Ink, 2.4);
                break;
            default:
                p.Fill(G.Ellipse(-14.5, -21, 3, 4.4), Pal.Ink).Fill(G.Ellipse(2, -21, 3.3, 4.6), Pal.Ink);
                p.Fill(G.Circle(-15.5, -22.8, 1.2), "#FFFFFF").Fill(G.Circle(1, -22.8, 1.3), "#FFFFFF");
                // A beard hides this mouth, while Tired, Sleep and Cold draw theirs regardless.
                if (!k.Beard) p.Line(G.Curve(new(-11, -11), new(-7, -8.6), new(-2, -11)), k.Skin.Deep, 2.4);
                break;
        }
        p.Line(G.Curve(new(-9, -18), new(-11, -15.5), new(-8, -14.5)), k.Skin.Shade, 2.2);
        return p;
    }

    /// <summary>
    /// The hand holds each tool at (0, 0), and its working end lies at positive y. The turns in Arm
    /// count on that.
    /// </summary>
    static Pic AxeTool() => new Pic().Rod(new(0, -12), new(0, 34), 5, Pal.Wood).Two(G.Blob(new(-2, 24), new(3, 24), new(14, 20), new(17, 30), new(13, 40), new(2, 35), new(-2, 35)), Pal.Stone, 3).Outline(Line);
    static Pic PickTool() => new Pic().Rod(new(0, -12), new(0, 34), 5, Pal.Wood).Two(G.Blob(new(-18, 24), new(0, 30), new(18, 24), new(8, 36), new(-8, 36)), Pal.Stone, 3).Outline(Line);
    /// <summary>
    /// The right half of the blade is painted again in a darker tone, which gives it a ridge, and
    /// the guard then hides where the blade begins.
    /// </summary>
    static Pic SwordTool() => new Pic().Fill(G.Poly(new(-5, 4), new(5, 4), new(5, 48), new(0, 58), new(-5, 48)), Pal.White.Base).Fill(G.Poly(new(0, 4), new(5, 4), new(5, 48), new(0, 58)), Pal.Stone.Light).Fill(G.Rect(-12, 0, 24, 6, 3), Pal.Yellow.Base).Rod(new(0, -10), new(0, 0), 6, Pal.DarkWood).Outline(Line);
    static Pic BowTool() => new Pic().Line(G.Line(new(6, -32), new(6, 32)), Pal.White.Base, 1.8).Fill(G.Blob(new(6, -34), new(-9, -20), new(-13, 0), new(-9, 20), new(6, 34), new(-4, 18), new(-7, 0), new(-4, -18)), Pal.Wood.Base).Outline(Line);
    static Pic StaffTool() => new Pic().Rod(new(0, -34), new(0, 44), 6, Pal.Wood).Two(G.Circle(0, 50, 10), Pal.Teal, 4).Outline(Line);
    static Pic LadleTool() => new Pic().Rod(new(0, -6), new(0, 26), 4, Pal.Iron).Two(G.Circle(0, 31, 7.5), Pal.Stone, 3).Outline(Line);

    /// <summary>
    /// Without a pose he stands with his arms 8 degrees off the body, as the defaults of Stance
    /// have it.
    /// </summary>
    public static Pic Make(Look k, Stance? pose = null)
    {
        pose ??= new();
        var far = k with { Tool = Tool.None };
        // Up is negative, so a Lift of 3 puts the hip at -25. The shadow doesn't take part and
        // stays on the ground.
        double hip = -22 - pose.Lift;
        // the head comes last: a raised arm passes behind it and never hides the face
        var upper = new Pic().Add(Torso(k), 0, 0).Add(Arm(k), -17, -31, pose.ArmNear).Add(Sleeve(far), 16, -32, pose.ArmFar).Add(Head(k, pose.Face), -2, -38, pose.Head);
        // The legs hang on the hip beside the upper body rather than in it, so Body doesn't tilt
        // them. It is added after them and hides their upper ends.
        var figure = new Pic().Add(Leg(k), 4.5, hip, pose.LegFar).Add(Leg(k), -4.5, hip, pose.LegNear).Add(upper, 0, hip, pose.Body);
        // Lying turns the finished figure as a whole: at -82 the head comes to rest on the left.
        // The shadow isn't turned with it, but is wider and moved to the left, to lie below the
        // full length.
        return pose.Lie == 0
            ? new Pic().Fill(G.Ellipse(6, 0, 30, 10), "#5B7FC0", 0.38).Add(figure, 0, 0)
            : new Pic().Fill(G.Ellipse(-30, 26, 74, 14), "#5B7FC0", 0.38).Add(figure, 24, 0, pose.Lie);
    }

    /// <summary>
    /// The names before some values matter: Scarf, Tool and the flags are optional, and whatever is
    /// left out keeps its default, as the Hunter's empty hand does.
    /// </summary>
    public static readonly (string Name, Look Look)[] Village =
    [
        ("Woodcutter", new(Pal.Red, Fur, Hat.Beanie, Pal.Red, Pale, Ginger, Tool: Tool.Axe, Beard: true)),
        ("Cook", new(Pal.Blue, Pal.White, Hat.Kerchief, Pal.Yellow, Pale, Chestnut, Apron: true, Tool: Tool.Ladle)),
        ("Hunter", new(Pal.Green, Fur, Hat.Hood, Pal.Green, Brown, Black, Scarf: Pal.Orange)),
        ("Miner", new(Pal.Orange, Pal.DarkWood, Hat.Helmet, Pal.Yellow, Tan, Black, Scarf: Pal.Teal, Tool: Tool.Pick)),
        ("Healer", new(Pal.White, Pal.Teal, Hat.FurCap, Pal.Teal, Tan, Blond, Scarf: Pal.Red, Braids: true)),
        ("Elder", new(Pal.Purple, Fur, Hat.FurCap, Pal.Purple, Pale, Grey, Beard: true)),
    ];

    /// <summary>Walking, at a moment of the step (0 to 1): legs and arms swing against each other, the body rises twice.</summary>
    public static Stance Walk(double t)
    {
        // One full turn for t from 0 to 1, so the end meets the beginning and the step can be
        // repeated without a jerk.
        double s = Math.Sin(Math.Tau * t), c = Math.Cos(Math.Tau * t);
        // The near arm loses what the near leg gains. At 0.25 the near leg is at 30, the far one
        // at -30, the arms at -4 and 6, and the lift is 0; at 0 and 0.5 the legs pass each other
        // and the lift is 3. Squaring c is what makes the body rise twice in a step.
        return new(16 - 20 * s, -14 + 20 * s, 30 * s, -30 * s, -3 + 1.5 * c, 2 * c, 3 * c * c);
    }

    /// <summary>The ends of each movement, to judge the joints; the game turns the same parts smoothly.</summary>
    public static readonly (string Name, Stance Pose)[] Poses =
    [
        ("Idle", new()),
        ("Walk_1", Walk(0.75)), ("Walk_2", Walk(0)), ("Walk_3", Walk(0.25)),
        ("Work_up", new(128, -24, -8, 8, 5, 4)), ("Work_down", new(52, -38, -8, 8, -9, -4)),
        ("Cold", new(-52, 58, 4, -4, -4, -6, 0, "Cold")), ("Tired", new(4, -4, 0, 0, -7, -10, 0, "Tired")),
        ("Eat", new(118, -60, 0, 0, 0, -4)), ("Sleep", new(24, 14, 6, -4, 0, 6, 0, "Sleep", -82)),
    ];
}
