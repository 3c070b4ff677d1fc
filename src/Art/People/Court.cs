/*
 * Keeps the Court's enemies and bosses in one table, together with the routines that draw them.
 * Each routine that takes a Pic and a Person paints one part of a figure in layers, later shapes
 * over earlier ones, and is either stored as a delegate in a Person's slot (Shape, Hat, Mark, Pack
 * and so on) or called by another routine. Enemy and Chief build the table once, during static
 * initialisation, so the fields they read must stand above it. Rival then looks an entry up by id
 * and returns a changed copy. Y grows downwards, and faces look left.
 */
namespace Brindlemoor.Art;

/// <summary>The Cold Court: clerks of ice in blue and white, each with one warm thing that was somebody's.</summary>
static class Court
{
    /// <summary>
    /// Enemy gives Foe to its heroes and Chief gives Boss to its own. The four colours of a Tone
    /// run from light to dark, and the drawing code relies on that when it picks Light, Base, Shade
    /// or Deep.
    /// </summary>
    static readonly Tone Foe = new("#B9C6E6", "#8796C6", "#56649C", "#343F70"), Boss = new("#F2A08C", "#CF5A5A", "#8E3450", "#56203C");
    /// <summary>
    /// These tones are shared by skins, clothes and second outfits, so a change to one recolours
    /// many figures. They are read while the table All is being built and must stay above it.
    /// </summary>
    static readonly Tone Paper = new("#FFFFFF", "#EAF1FD", "#B9CBEA", "#7488B8"), Slate = new("#8FA3D0", "#6276AE", "#43528A", "#2A3460"), Grey = new("#D3D8E6",
        "#A6AEC6", "#757D9E", "#4B5275"), Navy = new("#5F78D0", "#34489C", "#232F6E", "#151D48"), Night = new("#5B4FA8", "#40367F", "#2E2661", "#1D1742");

    /// <summary>Long noses, beaks and snouts look to the left, like everybody.</summary>
    static void Cheeks(Pic p) => p.Fill(G.Ellipse(-42, 24, 12, 7), "#7FB4F2", 0.7).Fill(G.Ellipse(30, 24, 13, 7), "#7FB4F2", 0.7);
    /// <summary>
    /// Each entry becomes a triangle 18 wide whose root lies on y and whose tip hangs at y plus the
    /// length. With y 44 and the entry (-52, 40) the root runs from -61 to -43 and the tip is at
    /// (-52, 84). With no entries nothing is drawn.
    /// </summary>
    static void Icicles(Pic p, double y, params (double X, double Length)[] at)
    {
        // The second triangle covers just the right half, from the middle line to x + 9, so it has
        // to follow the full one to show as the shaded side.
        foreach (var (x, l) in at) p.Fill(G.Poly(new(x - 9, y), new(x + 9, y), new(x, y + l)), Pal.Ice.Base).Fill(G.Poly(new(x, y), new(x + 9, y), new(x, y + l)), Pal.Ice.Shade);
    }

    /// <summary>
    /// The green peak reaches out to x -84, past the left end of the yellow band, and is painted
    /// second so that it covers the band where they meet.
    /// </summary>
    static void Visor(Pic p, Person k) => p.Two(G.Round(0.8, new(-60, -40), new(4, -56), new(62, -38), new(60, -22), new(4, -36), new(-58, -24)), Pal.Yellow, 4)
        .Fill(G.Blob(new(-84, -12), new(-56, -34), new(-8, -40), new(-12, -24), new(-46, -16)), Pal.Green.Base);

    /// <summary>
    /// The outline runs down to y 96 because it is head and neck in one. The beak, with the dark
    /// line that parts it, serves as the mouth, which is why the person with this Shape has
    /// Faces.None for its Mouth.
    /// </summary>
    static void Goose(Pic p, Person k) => p
        .Two(G.Round(0.9, new(-26, 96), new(-30, 40), new(-48, 10), new(-46, -34), new(-8, -62), new(36, -48), new(48, -8), new(36, 36), new(34, 96)), k.Skin, 9)
        .Two(G.Round(0.8, new(-40, 6), new(-76, 16), new(-108, 30), new(-84, 44), new(-44, 42)), Pal.Orange, 6).Line(G.Line(new(-44, 28), new(-94, 32)), Pal.Orange.Deep, 4);

    static void CoalFace(Pic p, Person k)
    {
        // The carrot is drawn round its own origin and then placed at (-2, 16), so its tip at x
        // -64 lands at -66. As a separate Pic it gets its own outline, which sets it off from the
        // snow behind it.
        p.Two(G.Circle(2, 0, 64), k.Skin, 11).Add(new Pic().Two(G.Blob(new(0, -10), new(-30, -8), new(-64, 4), new(-30, 10), new(0, 12)), Pal.Orange, 5).Outline(4.5), -2, 16);
        // Five lumps make the mouth. The outer ones sit at y 36 and 34 and the middle one at 45,
        // and since y grows downwards that is a smile.
        foreach (var (x, y) in new[] { (-30.0, 36.0), (-16, 43), (0, 45), (16, 42), (29, 34) }) p.Fill(G.Circle(x, y, 5), Pal.Ink);
    }

    static void Rat(Pic p, Person k)
    {
        // The ears come before the head, so the head covers their lower halves and no seam shows.
        foreach (double x in new[] { -46.0, 52 }) p.Two(G.Circle(x, -50, 30), k.Skin, 6).Fill(G.Circle(x, -50, 18), Pal.Pink.Base);
        // The snout stretches the head's outline to x -76, and the pink nose sits on that point.
        // The two teeth are 9 wide and start at -50 and -41, so they touch without overlapping;
        // move both if the snout moves.
        p.Two(G.Blob(new(0, -58), new(42, -46), new(56, -8), new(44, 32), new(10, 46), new(-40, 50), new(-76, 40), new(-66, 18), new(-52, -14), new(-36, -48)), k.Skin, 9)
            .Fill(G.Circle(-76, 34, 10), Pal.Pink.Base).Fill(G.Rect(-50, 46, 9, 14, 2), "#FFFFFF").Fill(G.Rect(-41, 46, 9, 14, 2), "#FFFFFF");
        // Each whisker rises by 6 to the right: the first goes from (-30, 24) to (8, 18).
        foreach (double y in new[] { 24.0, 34 }) p.Line(G.Line(new(-30, y), new(8, y - 6)), k.Skin.Deep, 3);
    }

    static void Owl(Pic p, Person k)
    {
        p.Two(G.Blob(new(-62, -30), new(-70, -84), new(-30, -62), new(4, -66), new(38, -62), new(78, -84), new(68, -28), new(66, 28), new(30, 58), new(0, 62), new(-34, 56), new(-62, 26)), k.Skin, 9);
        // The discs have a radius of 28 round x -30 and 24, so they end at -2 and begin at -4 and
        // just overlap in the middle. The beak is painted next and covers the lower part of that
        // join.
        foreach (double x in new[] { -30.0, 24 }) p.Fill(G.Circle(x, 2, 28), Pal.White.Light).Line(G.Circle(x, 2, 28), Pal.Yellow.Shade, 6);
        p.Two(G.Poly(new(-14, 14), new(6, 14), new(-6, 38)), Pal.Orange, 3);
        // The middle point of each curve lies 6 lower than its ends, which gives three small
        // hanging feathers on the brow.
        foreach (var (x, y) in new[] { (-20.0, -46.0), (4, -50), (28, -46) }) p.Line(G.Curve(new(x - 6, y), new(x, y + 6), new(x + 6, y)), k.Skin.Deep, 4);
    }

    static void Seal(Pic p, Person k)
    {
        p.Two(G.Blob(new(0, -64), new(44, -48), new(58, 0), new(56, 40), new(10, 62), new(-40, 56), new(-64, 24), new(-54, -24), new(-34, -54)), k.Skin, 10);
        // The two whisker pads come after the head and before the nose, so the nose sits on top of
        // the place where they meet.
        p.Two(G.Ellipse(-30, 28, 26, 20), k.Skin, 5).Two(G.Ellipse(10, 28, 26, 20), k.Skin, 5).Fill(G.Ellipse(-12, 14, 12, 8), Pal.Ink);
        // The far end of a whisker moves away from y 28 by 1.6 times its distance, so the pair
        // fans out. A start at 24 ends at 17.6, and a start at 33 ends at 41.
        foreach (double y in new[] { 24.0, 33 }) p.Line(G.Line(new(-40, y), new(-82, y + (y - 28) * 1.6)), "#FFFFFF", 3.6).Line(G.Line(new(22, y), new(66, y + (y - 28) * 1.6)), "#FFFFFF", 3.6);
    }

    static void Whirl(Pic p, Person k)
    {
        // Head and curl of wind are one outline that rises to y -104. The two curves in Shade only
        // suggest the turns inside it and have to come after the fill.
        p.Two(G.Blob(new(-10, -104), new(28, -92), new(64, -56), new(74, 0), new(56, 46), new(4, 64), new(-46, 48), new(-68, 6), new(-58, -40), new(-20, -62),
            new(-26, -84)),
            k.Skin, 9).Line(G.Curve(new(-34, -32), new(0, -50), new(36, -36), new(48, -6)), k.Skin.Shade, 7).Line(G.Curve(new(-8, -96), new(16, -78), new(14, -62)), k.Skin.Shade, 6);
        // Two blown-up cheeks with a small dark hole between them make a mouth that blows, so the
        // person with this Shape needs no other Mouth.
        p.Two(G.Circle(-46, 24, 22), Pal.Ice, 5).Two(G.Circle(34, 26, 23), Pal.Ice, 5).Fill(G.Ellipse(-7, 32, 8, 9), Pal.Ink);
    }

    /// <summary>
    /// Despite its name this goes into the Mark slot, not Hat, and it draws the long nose too.
    /// Whoever gives that person another Mark takes away hat, icicles and nose together.
    /// </summary>
    static void BentHat(Pic p, Person k)
    {
        // The icicles are drawn first, with their roots at y -20, so that the brim below can cover
        // the roots and they seem to hang from under it.
        Icicles(p, -20, (-64, 30), (-40, 44), (60, 40), (84, 28));
        // The crown comes first and the brim second, hiding the crown's open lower edge. Both use
        // HatTone, so the second outfit recolours them without any change here.
        p.Two(G.Round(0.85, new(-48, -34), new(-40, -80), new(-4, -104), new(44, -116), new(84, -92), new(94, -60), new(66, -82), new(42, -70), new(54, -32)), k.HatTone,
            9).Two(G.Blob(new(-94, -22), new(-50, -40), new(4, -44), new(62, -38), new(100, -18), new(54, -16), new(4, -24), new(-46, -16)), k.HatTone, 6);
        // The nose has a Pic of its own so that it gets its own outline over the face. Placed at
        // (-10, 10), its tip at x -62 comes to -72.
        p.Add(new Pic().Two(G.Blob(new(2, -8), new(-24, -2), new(-58, 14), new(-62, 26), new(-34, 22), new(4, 12)), k.Skin, 5).Fill(G.Circle(-40, 10, 4), k.Skin.Deep).Outline(4.5), -10, 10);
    }

    /// <summary>
    /// Replaces the whole head, face included, so the person with this Shape has Faces.None for
    /// both Eyes and Mouth; other faces there would be a second set.
    /// </summary>
    static void IceHelm(Pic p, Person k)
    {
        p.Two(G.Round(0.7, new(-62, 52), new(-66, -20), new(-44, -74), new(4, -90), new(52, -74), new(74, -20), new(70, 52), new(4, 66)), Pal.Iron, 11);
        // The window of ice is painted over the iron, then two slanted gleams over the window. The
        // eyes have to follow all three or they would vanish behind the gleams.
        p.Fill(G.Round(0.7, new(-50, -26), new(4, -36), new(58, -26), new(56, 22), new(4, 34), new(-48, 22)), Pal.Ice.Shade)
            .Fill(G.Poly(new(-46, -22), new(-10, -30), new(-30, 26), new(-44, 20)), Pal.Ice.Light)
            .Fill(G.Poly(new(20, -30), new(40, -28), new(26, 28), new(8, 31)), Pal.Ice.Light, 0.8);
        // One eye is open, with its pupil 2 further left than its white. The other is only a curve
        // that sags in the middle, from y 2 to 8 and back, which reads as shut.
        p.Fill(G.Circle(-24, -2, 12), "#FFFFFF").Fill(G.Circle(-26, -1, 6), Pal.Ink).Line(G.Curve(new(12, 2), new(24, 8), new(36, 2)), Pal.Ink, 6);
        // These hang from y 54, where the lower rim of the helmet is, and are painted after the
        // iron so their roots lie on top of it.
        Icicles(p, 54, (-44, 30), (-18, 42), (12, 34), (42, 44));
        p.Line(G.Curve(new(4, -88), new(8, -118), new(44, -112)), Pal.Red.Base, 15);
    }

    /// <summary>
    /// The G helpers return path text, so three circles and a rectangle can be joined into one
    /// string. Two then paints them as a single hat; with one call for each, every puff would be
    /// shaded on its own.
    /// </summary>
    static void ChefHat(Pic p, Person k) =>
        p.Two(string.Concat(new[] { (-34.0, -86.0, 30.0), (4, -100, 34), (42, -86, 30) }.Select(c => G.Circle(c.Item1, c.Item2, c.Item3))) + G.Rect(-46, -84, 98, 50, 8),
            Paper, 8).Two(G.Round(0.8, new(-54, -50), new(4, -60), new(62, -48), new(60, -26), new(4, -38), new(-52, -28)), Pal.Blue, 4);

    static void Wolf(Pic p, Person k)
    {
        // The ears, with their pink insides, come before the head, which then hides their lower
        // edges.
        p.Two(G.Poly(new(-56, -36), new(-62, -106), new(-10, -64)), k.Skin, 7).Two(G.Poly(new(14, -66), new(70, -106), new(64, -34)), k.Skin, 7)
            .Fill(G.Poly(new(-50, -56), new(-53, -86), new(-26, -66)), Pal.Pink.Shade).Fill(G.Poly(new(32, -68), new(60, -86), new(56, -54)), Pal.Pink.Shade);
        p.Two(G.Round(0.7, new(0, -66), new(46, -48), new(64, 2), new(78, 22), new(54, 30), new(50, 48), new(10, 54), new(-34, 56), new(-76, 44), new(-72, 20),
            new(-54, -12), new(-38, -50)),
            k.Skin, 9);
        // The pale muzzle lies over the head and carries nose, mouth line and one tooth. This is
        // the wolf's only mouth, as its person has Faces.None there.
        p.Two(G.Blob(new(-30, 8), new(8, 20), new(2, 46), new(-36, 52), new(-72, 42), new(-70, 22)), Paper, 5).Fill(G.Ellipse(-70, 24, 11, 8), Pal.Ink)
            .Line(G.Curve(new(-62, 40), new(-38, 44), new(-12, 36)), Pal.Ink, 4).Fill(G.Poly(new(-44, 43), new(-34, 42), new(-38, 54)), "#FFFFFF");
    }

    static void NurseIce(Pic p, Person k)
    {
        // The heart is written as a path of its own round x 4, the middle of the cap, so it has to
        // be moved by hand if the cap moves.
        p.Two(G.Round(0.5, new(-34, -56), new(-42, -94), new(4, -102), new(48, -94), new(40, -54), new(4, -62)), Pal.Ice, 6)
            .Fill("M4 -66C-8 -76 -12 -88 -3 -89C1 -89 3 -86 4 -84C5 -86 7 -89 11 -89C20 -88 16 -76 4 -66Z", Pal.Blue.Base);
        // The blue cheeks belong to the face but are painted from the Hat slot. Another hat for
        // this person would take them away too.
        Cheeks(p);
    }

    /// <summary>Frost that has eaten too much: spikes on its head, icicles at its brow and chin, and a jaw full of ice.</summary>
    static void FrostCrown(Pic p, Person k)
    {
        // The icicles at the chin hang from y 44, the longest to y 88.
        Icicles(p, 44, (-52, 40), (-30, 26), (34, 30), (56, 44));
        // The tip of a spike lies at x + lean and at -40 - high: (-46, -34, 66) stands on -67 to
        // -25 and ends at (-80, -106). The outer spikes come first and the tall middle one last,
        // so each inner spike overlaps its neighbours.
        foreach (var (x, lean, high) in new[] { (-46.0, -34.0, 66.0), (50, 38, 70), (-24, -14, 92), (30, 18, 96), (2, 2, 122) })
            p.Two(G.Poly(new(x - 21, -40), new(x + lean, -40 - high), new(x + 21, -40)), Pal.Ice, 7);
        // This band covers the flat feet of the spikes at y -40, so it has to follow them. The
        // icicles at the brow are drawn after it and hang from it.
        p.Two(G.Round(0.6, new(-66, -28), new(-54, -56), new(2, -66), new(58, -56), new(70, -28), new(2, -40)), Pal.Ice, 6);
        Icicles(p, -32, (-58, 22), (-14, 14), (16, 14), (62, 24));
    }

    /// <summary>
    /// The dark mouth goes down first and the zigzag of teeth over it. AsGiant puts it in the Mouth
    /// slot.
    /// </summary>
    static void IceTeeth(Pic p, Person k) => p.Fill(G.Round(0.8, new(-36, 34), new(-6, 26), new(26, 34), new(20, 52), new(-6, 47), new(-30, 52)), "#1C2568")
        .Fill("M-32 35L-25 44L-17 32L-9 43L-2 30L6 43L13 32L19 44L23 35L-4 28Z", "#FFFFFF");

    /// <summary>Whoever stands in a newcomer's way. The one that comes as a giant of frost looks like one.</summary>
    internal static Hero Rival(int hero, int id) => All.First(one => one.Id == id) is var rival && hero != 0 ? rival with { Outfits = [] } : rival with { Outfits = [], Look = AsGiant(rival.Look) };

    /// <summary>
    /// Rival calls this only when its hero argument is 0; for any other number the rival keeps its
    /// own look. The copy changes just what is named here, so Shape, Hair, Beard, Mark, Scarf and
    /// Size stay as they were, and the entry in All is left alone. Rival finds that entry with
    /// First, which throws if no hero has the id.
    /// </summary>
    static Person AsGiant(Person k) => k with
    {
        Skin = Pal.Ice, Hands = Pal.Ice, Cut = null, Hat = FrostCrown, Eyes = Faces.Narrow, Iris = "#E8503F", Lashes = false, Mouth = IceTeeth, Cloth = Navy,
        Trim = Pal.Ice, Garment = Garments.Armour, Wide = 1.35, Pack = null,
    };

    /// <summary>
    /// Builds the head from the back to the front: horns, ears, the shared round head, then snow on
    /// top. The call to Heads.Round has to stay in the middle, because it hides the roots of horns
    /// and ears and carries the snow.
    /// </summary>
    static void Imp(Pic p, Person k)
    {
        p.Two(G.Blob(new(-40, -50), new(-66, -92), new(-20, -66)), Pal.Orange, 4).Two(G.Blob(new(24, -66), new(72, -92), new(48, -48)), Pal.Orange, 4);
        p.Two(G.Blob(new(46, -6), new(96, -30), new(76, 20), new(48, 20)), k.Skin, 5).Two(G.Blob(new(-46, -6), new(-92, -28), new(-74, 20), new(-46, 20)), k.Skin, 5);
        Heads.Round(p, k);
        // Four circles are joined into one path so that the snow is painted as a single heap
        // instead of four balls.
        p.Two(string.Concat(new[] { (-34.0, -52.0, 16.0), (-8, -62, 19), (20, -60, 18), (42, -44, 15) }.Select(c => G.Circle(c.Item1, c.Item2, c.Item3))), Pal.Snow, 5);
    }
    static void WideGrin(Pic p, Person k) => p.Fill(G.Round(0.9, new(-42, 24), new(-8, 34), new(30, 24), new(22, 46), new(-8, 54), new(-34, 46)), "#35235A")
        .Fill("M-38 27L-30 38L-20 30L-10 40L0 31L10 39L18 29L27 26L-8 34Z", "#FFFFFF");

    static void Ox(Pic p, Person k)
    {
        p.Two(G.Blob(new(-50, -34), new(-84, -26), new(-78, -4), new(-48, -10)), k.Skin, 4).Two(G.Blob(new(52, -34), new(90, -26), new(84, -4), new(50, -10)), k.Skin, 4);
        p.Two(G.Round(0.8, new(0, -66), new(46, -54), new(56, -10), new(46, 30), new(40, 54), new(-6, 66), new(-52, 54), new(-54, 30), new(-56, -10), new(-42, -54)), k.Skin, 9);
        // The muzzle brings nostrils and a ring through the nose but no mouth, and the person with
        // this Shape has Faces.None. The ring is a line and not a fill, so the muzzle shows
        // through it.
        p.Two(G.Blob(new(-44, 24), new(-6, 16), new(36, 24), new(38, 50), new(-6, 64), new(-50, 50)), Pal.Pink, 6).Fill(G.Ellipse(-24, 36, 5, 7), Pal.Pink.Deep)
            .Fill(G.Ellipse(12, 36, 5, 7), Pal.Pink.Deep).Line(G.Circle(-6, 52, 9), Pal.Yellow.Base, 5);
    }
    static void Plough(Pic p, Person k)
    {
        foreach (double s in new[] { -1.0, 1 }) p.Two(G.Blob(new(s * 30 + 2, -58), new(s * 62, -62), new(s * 78, -92), new(s * 58, -84), new(s * 24, -78)), Folk.Fur, 5);
        // two blades that meet in an edge and push the snow aside
        p.Fill(G.Poly(new(-116, -112), new(4, -92), new(4, -50), new(-104, -64)), Pal.Yellow.Base).Fill(G.Poly(new(4, -92), new(122, -112), new(110, -64), new(4, -50)), Pal.Yellow.Shade);
        // These stripes run down to the left, from x at the top to x - 11 at the foot. Those on
        // the other blade run down to the right, so both sets lean away from the edge at x 4 where
        // the blades meet.
        foreach (double x in new[] { -88.0, -52, -16 }) p.Fill(G.Poly(new(x, -100), new(x + 15, -98), new(x + 3, -60), new(x - 11, -62)), Pal.Ink);
        foreach (double x in new[] { 34.0, 70, 104 }) p.Fill(G.Poly(new(x - 15, -97), new(x, -100), new(x + 8, -62), new(x - 6, -60)), Pal.Ink);
    }

    static void Cricket(Pic p, Person k)
    {
        // Each feeler is drawn twice along the same curve, 12 wide in ink and then 5 wide in the
        // skin's colour, which leaves a rim of 3.5 on both sides. The three points of both curves
        // have to stay equal. The factor s mirrors it all for the other side.
        foreach (double s in new[] { -1.0, 1 })
            p.Line(G.Curve(new(s * 18, -56), new(s * 40, -104), new(s * 84, -96)), Pal.Ink, 12)
                .Line(G.Curve(new(s * 18, -56), new(s * 40, -104), new(s * 84, -96)), k.Skin.Base, 5).Fill(G.Circle(s * 84, -96, 9), Pal.Orange.Base);
        p.Two(G.Blob(new(0, -66), new(38, -56), new(54, -10), new(38, 38), new(0, 72), new(-12, 72), new(-44, 38), new(-56, -10), new(-38, -56)), k.Skin, 8)
            .Line(G.Curve(new(-24, 50), new(-8, 56), new(12, 50)), k.Skin.Deep, 4.6);
    }

    static void Pane(Pic p, Person k)
    {
        // The outline is kept in a string because it is needed three times: once to fill the pane
        // and twice to hold the gleams.
        string glass = G.Poly(new(-54, -58), new(10, -76), new(62, -50), new(54, 20), new(64, 56), new(-20, 66), new(-62, 40), new(-52, -6));
        // The gleams are drawn too long on purpose of the shape: one goes up to y -90 while the
        // glass ends at -76. Inside gets the outline along with them, so that they stop at the
        // edge of the pane.
        p.Fill(glass, Pal.Ice.Base).Inside(glass, G.Poly(new(-60, -20), new(20, -90), new(50, -90), new(-60, 14)), Pal.Ice.Light)
            .Inside(glass, G.Poly(new(-30, 70), new(70, -30), new(70, -8), new(-8, 70)), Pal.Ice.Light);
        // The white lines are a crack with one branch, which starts at (28, -44), a corner of the
        // main line. The blue zigzag is the mouth, as the person with this Shape has Faces.None
        // there.
        p.Line(G.Line(new(16, -72), new(28, -44), new(18, -30), new(40, -12)), "#FFFFFF", 5).Line(G.Line(new(28, -44), new(48, -44)), "#FFFFFF", 4)
            .Line("M-30 34L-18 42L-6 36L6 43L22 34", Pal.Blue.Deep, 5);
    }

    /// <summary>Nobody has ever seen him by day: there is a piece of the night below his cap.</summary>
    static void NoFace(Pic p, Person k)
    {
        // The outline is used twice, for the fill and for the lighter layer, so both follow if it
        // is changed. The person with this Shape has Faces.None for Eyes and Mouth, because the
        // eyes are painted below.
        string face = G.Blob(new(0, -66), new(40, -54), new(57, -14), new(50, 22), new(28, 48), new(-4, 58), new(-36, 46), new(-54, 18), new(-57, -16), new(-40, -54));
        p.Fill(face, Night.Base).Shifted(face, -8, -6, Night.Light);
        // The stars are spread round the eyes and have to come after both layers of the face, or
        // the night would cover them.
        foreach (var (x, y, r) in new[] { (34.0, -8.0, 8.0), (-40, 26, 6), (22, 34, 7), (-4, 44, 5), (42, 16, 5) }) p.Fill(Icons.StarPath(x, y, r, 0.35), "#FFFFFF", 0.9);
        // The dark slit sits 2 further left than the middle of its yellow eye, so the gaze goes
        // the way the head is turned.
        foreach (double x in new[] { -26.0, 14 }) p.Fill(G.Ellipse(x, 4, 11, 13), "#FFE98A").Fill(G.Ellipse(x - 2, 5, 5, 8), Night.Deep);
        // The cap is painted last, over the top of the face: first the crown, then its yellow
        // braid, then the peak, which sticks out on the left only.
        p.Two(G.Round(0.7, new(-50, -38), new(-54, -84), new(4, -94), new(60, -84), new(56, -36), new(4, -46)), Livery, 8)
            .Line(G.Curve(new(-50, -48), new(4, -58), new(56, -46)), Pal.Yellow.Base, 7)
            .Two(G.Blob(new(-76, -26), new(-50, -42), new(4, -48), new(8, -36), new(-40, -26)), Livery, 4);
        p.Fill(G.Circle(4, -70, 10), Pal.Yellow.Base);
    }

    /// <summary>A bell of brass on a long nose: whatever burns below it goes out.</summary>
    static void SnufferHelm(Pic p, Person k)
    {
        // The bell comes first and its rim second, so the rim hides the bell's open foot. It goes
        // into the Mark slot and brings its own nose, while the head below it is the one named in
        // Shape.
        p.Two(G.Round(0.8, new(-56, -24), new(-52, -76), new(-22, -112), new(4, -118), new(32, -112), new(62, -76), new(66, -24)), Pal.Yellow, 11)
            .Two(G.Round(0.6, new(-82, -18), new(-56, -36), new(4, -42), new(64, -36), new(92, -18), new(64, -8), new(4, -14), new(-56, -8)), Pal.Yellow, 6);
        // The ring on top is the same circle drawn twice, 18 wide in ink and 9 wide in yellow,
        // which leaves an outline of 4.5 inside and outside. It reaches above y -150, the highest
        // point of this helmet.
        p.Line(G.Curve(new(-50, -60), new(4, -72), new(60, -60)), Pal.Yellow.Deep, 5).Line(G.Circle(4, -134, 17), Pal.Ink, 18).Line(G.Circle(4, -134, 17), Pal.Yellow.Shade, 9);
        p.Add(new Pic().Two(G.Blob(new(0, -8), new(-26, -6), new(-56, 6), new(-28, 10), new(0, 10)), k.Skin, 4).Outline(4.5), -8, 18);
    }

    static void Stamps(Pic p, Person k)
    {
        // Each stamp is drawn upright round its own origin and only then placed and turned, by
        // -28, 4 and 32 degrees, so the three fan out over the head. The five circles at x -20 to
        // 20 along the upper and lower edge are joined to the sheet in one path and make its
        // scalloped border.
        foreach (var (x, y, turn, t) in new[] { (-44.0, -46.0, -28.0, Pal.Red), (4, -64, 4, Pal.Green), (52, -44, 32, Pal.Purple) })
            p.Add(new Pic().Fill(string.Concat(Enumerable.Range(0, 5)
                .Select(i => G.Circle(-20 + i * 10, -25, 5) + G.Circle(-20 + i * 10, 25, 5))) + G.Rect(-25, -26, 50, 52),
                Pal.White.Light).Fill(G.Rect(-17, -18, 34, 36), t.Base).Fill(G.Circle(0, -4, 8), t.Light).Fill(G.Rect(-11, 6, 22, 8, 4), t.Light).Outline(4.5), x, y, turn);
        // The ribbon is filled first, from y + 8 down. The seal with its radius of 17 then covers
        // the ribbon's upper end, so it seems to hang from behind.
        foreach (var (x, y) in new[] { (60.0, 10.0), (50, 44) }) p.Fill(G.Poly(new(x - 9, y + 8), new(x + 9, y + 8), new(x + 12, y + 36), new(x, y + 28),
            new(x - 12, y + 36)),
            Pal.Yellow.Base).Two(G.Circle(x, y, 17), Pal.Red, 5).Line(G.Circle(x, y, 9), Pal.Red.Deep, 3);
        Cheeks(p);
    }

    static void WhiteMole(Pic p, Person k)
    {
        // The strap goes first and the lamp over it, in three shrinking circles of 23, 17 and 8.
        // Each is a little further left than the one before, which turns the lamp the way the mole
        // looks.
        p.Line(G.Curve(new(-58, -30), new(0, -46), new(60, -28)), Pal.DarkWood.Base, 13).Fill(G.Circle(-6, -46, 23), Pal.Iron.Base)
            .Fill(G.Circle(-8, -46, 17), Pal.Blue.Light).Fill(G.Circle(-10, -48, 8), "#FFFFFF");
        // The pink tip and its small light are tied by hand to the end of the snout at x -60, so
        // they have to move along with it.
        p.Two(G.Blob(new(-6, 10), new(-34, 6), new(-60, 22), new(-54, 40), new(-24, 40)), k.Skin, 5).Fill(G.Circle(-60, 28, 12), Pal.Pink.Base).Fill(G.Circle(-63, 25, 4), Pal.Pink.Light);
        foreach (double y in new[] { 28.0, 36 }) p.Line(G.Line(new(-30, y), new(4, y - 3)), k.Skin.Deep, 3.2);
    }

    /// <summary>
    /// Used in the Behind slot. The ellipse is 104 wide and 46 high to each side of (2, 58), so the
    /// ruff lies flat at the height of the neck.
    /// </summary>
    static void FrozenRuff(Pic p, Person k)
    {
        List<P> star = [];
        // Even points lie on the full ellipse and odd ones at 0.76 of it, which gives 16 spikes.
        // Point 0 is (106, 58) and point 1 about (79.5, 64.8). The number of points has to stay
        // even, or two equal ones would meet where the outline closes.
        for (int i = 0; i < 32; i++) { double a = i * Math.Tau / 32, r = i % 2 == 0 ? 1.0 : 0.76; star.Add(new(2 + Math.Cos(a) * 104 * r, 58 + Math.Sin(a) * 46 * r)); }
        p.Two(G.Poly([.. star]), Pal.Ice, 6);
    }
    static void Laurel(Pic p, Person k)
    {
        // Eight leaves go over the head from left to right, as the angle runs from 1.08 to 1.92
        // times pi. The first lands near (-56, -21) turned by -74, the last near (60, -21) turned
        // by 73. One step along the arc is 21.6 degrees and one turn 21, so the leaves go on
        // pointing outwards.
        for (int i = 0; i < 8; i++)
            { double a = Math.PI * (1.08 + i * 0.12); p.Add(new Pic().Two(G.Blob(new(0, 4), new(8, -10), new(0, -24), new(-8, -10)), Pal.Orange, 3), 2 + Math.Cos(a) * 60,
                -6 + Math.Sin(a) * 62, i * 21 - 74); }
    }

    // what stands out behind them; each land has its own outlines and one colour

    static readonly Tone Oilskin = new("#FFE37A", "#F5B92E", "#CF8423", "#8A5320"), Plum = new("#C77BD8", "#94449F", "#662C78", "#421C52"), Livery = new("#FF7D66",
        "#D83A3A", "#9C2340", "#63163A"), Coal = new("#565B7C", "#383C5A", "#262945", "#181A30");

    /// <summary>What can't be paid today is carried home.</summary>
    static void Papers(Pic p, Person k)
    {
        // Seven bundles are piled from y 24 up to -42, each over the one below. The remainder by 3
        // shifts them to x 24, 27 or 30, and the change of shade and tilt from one to the next
        // keeps the pile uneven.
        for (int i = 0; i < 7; i++)
            p.Add(new Pic().Fill(G.Rect(-19, -5, 38, 11, 2), i % 2 == 0 ? Pal.White.Light : Pal.White.Shade).Fill(G.Rect(-19, 3, 38, 3), Pal.White.Deep), 24 + i % 3 * 3,
                24 - i * 11, i % 2 == 0 ? 5 : -6);
        // The strap has to come after the loop. It runs from y -46 to 32 and so crosses all seven
        // bundles.
        p.Fill(G.Rect(20, -46, 7, 78), Pal.Red.Base);
    }

    /// <summary>
    /// The tail takes the person's Skin and lies almost wholly at positive x, behind a body that
    /// looks left.
    /// </summary>
    static void GooseTail(Pic p, Person k) => p.Two(G.Blob(new(-4, 20), new(14, 0), new(40, -2), new(58, -28), new(62, -6), new(74, -10), new(62, 14), new(44, 34), new(8, 40)), k.Skin, 6);
    /// <summary>
    /// Draws a bendy limb along the given points for tails and legs. The curve is laid down in ink
    /// 6 wider than asked and then in its colour, so a rim of 3 stays on both sides. At least one
    /// point is needed, because the last one is read for the round tip and an empty list would
    /// throw.
    /// </summary>
    static void Whip(Pic p, string color, double width, params P[] way) => p.Fill(G.Circle(way[^1].X, way[^1].Y, width * 0.7), color)
        .Line(G.Curve(way), Pal.Ink, width + 6).Line(G.Curve(way), color, width);
    static void RatTail(Pic p, Person k) => Whip(p, Pal.Pink.Base, 7, new(6, 34), new(36, 40), new(56, 18), new(44, -6), new(62, -26));

    /// <summary>
    /// Grey is fixed here instead of read from the person. It matches because the one who wears
    /// these has Grey skin and the second outfit leaves Skin alone; give either another skin and
    /// the flippers stay grey.
    /// </summary>
    static void Flippers(Pic p, Person k) => p.Two(G.Blob(new(0, 44), new(14, 12), new(42, 22), new(60, 2), new(84, 6), new(70, 22), new(80, 42), new(56, 40), new(34, 54)), Grey, 6);
    static void Sack(Pic p, Person k)
    {
        // The lumps of ice are painted before the sack, so that its upper edge covers them and
        // they look out of the opening.
        foreach (var (x, y) in new[] { (10.0, -34.0), (28, -44), (46, -34), (20, -54), (38, -58) }) p.Two(G.Circle(x, y, 11), Pal.Ice, 4);
        p.Two(G.Blob(new(-8, 46), new(-10, 0), new(4, -28), new(50, -30), new(66, 4), new(60, 46), new(26, 56)), Pal.Hide, 7)
            .Line(G.Curve(new(2, -22), new(28, -16), new(52, -24)), Pal.DarkWood.Base, 5);
    }
    /// <summary>
    /// The gust takes the colour of Cloth, so it turns from ice to slate along with the second
    /// outfit.
    /// </summary>
    static void Gust(Pic p, Person k) =>
        p.Two(G.Blob(new(-10, 52), new(-14, 4), new(16, -24), new(54, -34), new(86, -16), new(60, -10), new(42, 6), new(70, 14), new(46, 26), new(26, 36),
            new(44, 44), new(18, 54)),
            k.Cloth, 7);

    static void Quiver(Pic p, Person k)
    {
        // One number sets both place and tilt: -9, 2 and 13 put the arrows at x 19, 30 and 41 and
        // turn them by 15, 26 and 37 degrees, so they spread towards the top.
        foreach (double x in new[] { -9.0, 2, 13 })
            p.Add(new Pic().Fill(G.Rect(-2, -40, 4, 46), Pal.Wood.Base)
                .Two(G.Poly(new(-7, -58), new(0, -46), new(7, -58), new(6, -38), new(0, -30), new(-6, -38)), Pal.Orange, 2),
                28 + x, -18, 24 + x);
        // The case comes last and hides the lower ends of the shafts. Its turn of 26 is that of
        // the middle arrow, so keep the two alike.
        p.Add(new Pic().Two(G.Rect(-14, -10, 28, 58, 7), Pal.DarkWood, 4).Fill(G.Rect(-14, 2, 28, 7), Pal.Yellow.Base), 20, -10, 26);
    }
    static void OwlWings(Pic p, Person k)
    {
        // The points are written for one side and multiplied by -1 or 1, so one change alters both
        // wings. They start 6 from the middle and take the colour of Cloth.
        foreach (double side in new[] { -1.0, 1 })
            p.Two(G.Blob(new(side * 6, -8), new(side * 34, -34), new(side * 66, -40), new(side * 62, -18), new(side * 70, 0), new(side * 54, 8), new(side * 56, 28),
                new(side * 36, 24), new(side * 22, 42), new(side * 6, 26)),
                k.Cloth, 6);
    }
    /// <summary>
    /// The cloak is coloured by HatTone and not by Cloth. That is why hero 4024, who has no Hat,
    /// still sets a HatTone, and why its second outfit, which leaves HatTone alone, keeps the same
    /// cloak.
    /// </summary>
    static void Cloak(Pic p, Person k) =>
        p.Two(G.Round(0.7, new(-26, -12), new(0, -20), new(22, -12), new(44, 22), new(62, 46), new(44, 44), new(36, 54), new(18, 46), new(0, 54), new(-18, 46),
            new(-36, 52), new(-44, 40)),
            k.HatTone, 7);
    static void CricketLegs(Pic p, Person k)
    {
        // Each leg rises from the hip at y 26 to a knee at -22 and comes down to a foot at 50.
        // Whip draws the rim and the colour.
        foreach (double side in new[] { -1.0, 1 }) Whip(p, Pal.Green.Base, 9, new(side * 8, 26), new(side * 44, -22), new(side * 50, 8), new(side * 58, 50));
    }

    static void Trunks(Pic p, Person k)
    {
        // The trunks are stacked from the bottom up and get narrower, 54, 46 and 36. The tilt
        // comes from x - 34, so they lean by 0, -2 and 2 degrees. Both straps are 5 wide and start
        // 7 from the edge, which follows from w and holds for any width.
        foreach (var (x, y, w, tone) in new[] { (34.0, 20.0, 54.0, Pal.DarkWood), (32, -14, 46, Pal.Green), (36, -42, 36, Pal.Hide) })
            p.Add(new Pic().Two(G.Rect(-w / 2, -15, w, 30, 5), tone, 5).Fill(G.Rect(-w / 2 + 7, -15, 5, 30), tone.Deep).Fill(G.Rect(w / 2 - 12, -15, 5, 30), tone.Deep), x, y, x - 34);
    }
    /// <summary>
    /// The sheet comes first, and the two rods then cover its upper and lower edge and stick out on
    /// both sides.
    /// </summary>
    static void Scroll(Pic p, Person k) => p.Two(G.Rect(-40, -34, 84, 66, 4), Pal.Hide, 4).Two(G.Rect(-48, -42, 100, 14, 7), Pal.DarkWood, 4).Two(G.Rect(-48, 26, 100, 14, 7), Pal.DarkWood, 4);

    static void Shards(Pic p, Person k)
    {
        // These are built like the icicles but stand upright, with the tip at -length and the
        // right half shaded. They share the foot y 8 and are turned from -34 to 50 degrees, so
        // they spread like a fan.
        foreach (var (x, length, turn) in new[] { (-14.0, 62.0, -34.0), (4, 84, -8), (20, 74, 20), (30, 54, 50) })
            p.Add(new Pic().Fill(G.Poly(new(-11, 0), new(0, -length), new(11, 0)), Pal.Ice.Light).Fill(G.Poly(new(0, 0), new(0, -length), new(11, 0)), Pal.Ice.Shade), x, 8, turn);
    }
    /// <summary>
    /// The tail follows Skin and changes with the second outfit, while its tip stays white. The tip
    /// is a shape of its own over the end of the tail, so both have to be moved together.
    /// </summary>
    static void WolfTail(Pic p, Person k) => p.Two(G.Blob(new(0, 40), new(20, 14), new(40, -12), new(66, -38), new(82, -24), new(74, 8), new(48, 36), new(20, 50)),
        k.Skin, 8).Fill(G.Blob(new(58, -28), new(68, -40), new(83, -24), new(78, -4), new(66, -14)), Pal.White.Base);
    static void BatWings(Pic p, Person k)
    {
        foreach (double side in new[] { -1.0, 1 })
            p.Two(G.Round(0.3, new(side * 4, -2), new(side * 30, -48), new(side * 84, -44), new(side * 70, -18), new(side * 76, 4), new(side * 54, 0), new(side * 50, 22),
                new(side * 30, 12), new(side * 10, 24)),
                Pal.Orange, 5);
    }

    static void Yoke(Pic p, Person k) => p.Two(G.Rect(-62, -26, 124, 20, 8), Pal.DarkWood, 5).Two(G.Circle(-58, -16, 15), Pal.Iron, 5)
        .Two(G.Circle(58, -16, 15), Pal.Iron, 5).Two(G.Poly(new(20, -8), new(56, -2), new(50, 50), new(14, 46)), Coal, 5);
    static void TowerShield(Pic p, Person k) => p.Two(G.Round(0.4, new(0, -52), new(60, -46), new(66, 30), new(36, 58), new(-2, 44)), Pal.Iron, 8)
        .Fill(G.Poly(new(26, -34), new(48, -32), new(22, 8), new(46, 8), new(14, 42), new(24, 16), new(8, 16)), Pal.Yellow.Base);
    static void Bottles(Pic p, Person k)
    {
        // The cap comes last and reaches from y -56 to -42, which is 2 over the shoulder of the
        // bottle, so no gap shows between them.
        foreach (double x in new[] { 12.0, 38 })
            p.Two(G.Rect(x - 13, -44, 26, 88, 12), Pal.Teal, 6).Fill(G.Rect(x - 13, -14, 26, 9), Pal.White.Base).Fill(G.Rect(x - 5, -56, 10, 14, 3), Pal.Iron.Base);
    }

    static void Lode(Pic p, Person k)
    {
        // The nuggets are drawn first, and the cart then covers their lower parts so that they
        // seem to lie in it.
        foreach (var (x, y, r) in new[] { (12.0, -36.0, 15.0), (38, -34, 16), (26, -52, 14) }) p.Two(G.Circle(x, y, r), Pal.Yellow, 5);
        p.Two(G.Round(0.6, new(-8, -28), new(60, -28), new(52, 34), new(0, 34)), Pal.DarkWood, 6).Fill(G.Rect(-4, -6, 60, 6), Pal.Iron.Base);
    }
    static void Pipes(Pic p, Person k)
    {
        // The top of each pipe comes down by 11 while its height shrinks by 11, so the feet stay
        // level. Pipe 0 runs from -90 to 10 and pipe 5 from -35 to 10, and all are then moved down
        // by 34.
        for (int i = 0; i < 6; i++) p.Add(new Pic().Two(G.Rect(-6, -90 + i * 11, 12, 100 - i * 11, 4), Pal.Yellow, 3).Fill(G.Rect(-4, -14, 8, 8, 2), Pal.Yellow.Deep), 2 + i * 12, 34);
    }
    static void Anvil(Pic p, Person k) =>
        p.Two(G.Round(0.5, new(-46, -46), new(56, -46), new(84, -36), new(52, -18), new(36, -14), new(34, 14), new(50, 30), new(-34, 30), new(-20, 14),
            new(-22, -14), new(-46, -22)),
            Coal, 7);
    /// <summary>
    /// Three puffs of steam are joined into one path and painted last, over the lid.
    /// </summary>
    static void Kettle(Pic p, Person k) => p.Two(G.Blob(new(-36, -14), new(60, -14), new(70, 20), new(40, 52), new(-16, 52), new(-46, 20)), Coal, 8)
        .Two(G.Rect(-46, -26, 116, 16, 8), Coal, 4).Two(G.Circle(0, -32, 12) + G.Circle(24, -38, 15) + G.Circle(46, -30, 11), Pal.Ice, 5);

    // the bosses

    static readonly Tone YetiFur = new("#FFFFFF", "#DCEBFB", "#9DBEE6", "#5B7FBE"), YetiSkin = new("#7FA6E8", "#4D70C4", "#34509A", "#22346B"),
        Troll = new("#A6E0B4", "#5FA587", "#39766F", "#1D4850");

    /// <summary>
    /// Returns the path of a shaggy ring round (x, y) with n tufts. It takes 2n points at steps of
    /// pi / n, the even ones at r and the odd ones at r - depth. For 80, 12 and 15 that makes 30
    /// points, 12 degrees apart, at 80 and 68 in turn. Depth has to stay below r, or the inner
    /// points reach the centre or cross it.
    /// </summary>
    static string Tufts(double r, double depth, int n, double x = 0, double y = 0) =>
        G.Round(0.5,
            [.. Enumerable.Range(0, n * 2)
                .Select(i => { double a = i * Math.PI / n, q = i % 2 == 0 ? r : r - depth; return new P(x + Math.Cos(a) * q, y + Math.Sin(a) * q); })]);

    static void Yeti(Pic p, Person k)
    {
        // The horns come before the fur, which hides their roots.
        p.Two(G.Blob(new(-46, -54), new(-84, -64), new(-96, -110), new(-68, -92), new(-30, -76)), Pal.Ice, 6)
            .Two(G.Blob(new(46, -56), new(90, -64), new(104, -108), new(74, -92), new(32, -78)), Pal.Ice, 6);
        p.Two(Tufts(80, 12, 15), YetiFur, 9)
            .Two(G.Blob(new(-56, -20), new(-32, -40), new(-8, -30), new(20, -40), new(46, -20), new(46, 22), new(20, 44), new(-8, 48), new(-38, 42), new(-56, 20)),
                YetiSkin, 6);
    }
    /// <summary>
    /// The two fangs are wide at y 37 to 40 and pointed at y 18, so they stand up from the lower
    /// jaw. They follow the dark mouth that they are painted on.
    /// </summary>
    static void Fangs(Pic p, Person k) => p.Fill(G.Round(0.8, new(-38, 18), new(-6, 24), new(28, 18), new(20, 38), new(-6, 44), new(-32, 38)), "#2A1440")
        .Fill(G.Poly(new(-30, 38), new(-20, 40), new(-26, 18)), "#FFFFFF").Fill(G.Poly(new(10, 40), new(20, 37), new(16, 18)), "#FFFFFF");
    /// <summary>
    /// This is no slot of its own. Hero 4101 wraps it in a Garment that keeps the Bust of
    /// Garments.Plain and, for the torso, calls the usual drawing first and then this, so the sash
    /// lies over the cloth and is missing from the bust. Turnstile is added to hero 4102 in the
    /// same way.
    /// </summary>
    static void Sash(Pic p, Person k) { p.Two(G.Poly(new(-17, -38), new(-8, -41), new(20, -6), new(15, 4)), Pal.Red, 3).Fill(G.Circle(4, -17, 5), Pal.Yellow.Base); }

    static void TrollHead(Pic p, Person k)
    {
        p.Two(G.Blob(new(46, -14), new(86, -40), new(80, 2), new(52, 18)), k.Skin, 5).Two(G.Blob(new(-46, -14), new(-82, -38), new(-78, 2), new(-50, 18)), k.Skin, 5);
        // The nose is a second shape in the same skin colour over the head. It has to come before
        // the mouth and the teeth, which are painted over its surroundings.
        p.Two(G.Round(0.9, new(0, -60), new(48, -46), new(60, -4), new(58, 36), new(26, 64), new(-30, 64), new(-62, 36), new(-62, -4), new(-46, -46)), k.Skin, 10)
            .Two(G.Blob(new(-20, 2), new(2, 4), new(8, 24), new(-10, 34), new(-32, 24)), k.Skin, 5);
        p.Fill(G.Round(0.7, new(-44, 50), new(-34, 38), new(-6, 41), new(26, 37), new(38, 48), new(24, 57), new(-8, 54), new(-32, 58)), "#2A1440");
        // All teeth stand on y 56 and end at 56 - high. The outer two are tusks up to y 22 and 20,
        // the inner two stop at 44.
        foreach (var (x, high) in new[] { (-32.0, 34.0), (-14, 12), (4, 12), (22, 36) }) p.Two(G.Poly(new(x - 7, 56), new(x + 7, 56), new(x + 1, 56 - high)), Folk.Fur, 2);
        // The green growth comes last and covers the top of the head and the roots of the ears.
        // Its green is also the person's Hair, which Glare uses for the brow, so the two match.
        p.Two(G.Blob(new(-52, -34), new(-40, -66), new(-8, -74), new(10, -92), new(24, -72), new(52, -60), new(60, -28), new(30, -44), new(-20, -44)), Pal.Green, 7);
    }
    /// <summary>Slits that glow below one heavy brow.</summary>
    static void Glare(Pic p, Person k)
    {
        // Side is -1 for the left eye and 1 for the right and mirrors the corners. The outer
        // corner of the left slit is at (-48, -9) and the inner one at (-16, 3), so the eyes slope
        // down to the nose and look angry. Ink, iris and pupil lie on each other in that order.
        // The eyes lie evenly round x -7 and not 0, because the face is turned left.
        foreach (var (x, side) in new[] { (-31.0, -1), (17, 1) })
            p.Fill(G.Round(0.5, new(x + side * 17, -9), new(x - side * 15, 3), new(x - side * 8, 14), new(x + side * 12, 10)), Pal.Ink)
                .Fill(G.Round(0.5, new(x + side * 12, -2), new(x - side * 10, 5), new(x - side * 5, 10), new(x + side * 9, 7)), k.Iris)
                .Fill(G.Ellipse(x - side * 1.5, 4, 2.6, 5.4), Pal.Ink);
        // One brow spans both eyes, dips to y 5 between them and is painted over the tops of the
        // slits. Its colour is the person's Hair.
        p.Two(G.Round(0.5, new(-56, -25), new(-34, -23), new(-7, -8), new(20, -23), new(42, -25), new(40, -12), new(18, -8), new(-7, 5), new(-32, -8), new(-54, -12)), k.Hair, 4);
    }

    /// <summary>A broad belt, and on its buckle what one has to pass.</summary>
    static void Turnstile(Pic p, Person k) => p.Two(G.Round(0.5, new(-25, -13), new(0, -11), new(25, -13), new(25, -3), new(0, -1), new(-25, -3)), Pal.DarkWood, 2)
        .Fill(G.Circle(-3, -7, 10), Pal.DarkWood.Deep).Two(G.Circle(-3, -7, 8.6), Pal.Yellow, 2).Line("M-3 -7V-12.6M-3 -7L-7.8 -4.2M-3 -7L1.8 -4.2", Pal.Yellow.Deep, 2.4);

    static void ElkJudge(Pic p, Person k)
    {
        // Each antler is drawn whole in ink, 20 wide, and then whole in the colour of fur, 11
        // wide, which leaves a rim of 4.5. If each branch got ink and colour at once, ink lines
        // would cut across the forks.
        foreach (double s in new[] { -1.0, 1 })
            foreach (var (w, c) in new[] { (20.0, Pal.Ink), (11.0, Folk.Fur.Base) }) p.Line(G.Curve(new(s * 30, -60), new(s * 60, -88), new(s * 64, -124)), c, w)
                .Line(G.Line(new(s * 56, -84), new(s * 96, -92)), c, w).Line(G.Line(new(s * 94, -92), new(s * 102, -116)), c, w);
        p.Two(G.Round(0.8, new(0, -66), new(42, -50), new(50, 0), new(36, 50), new(-6, 72), new(-46, 54), new(-52, 0), new(-40, -50)), k.Skin, 9)
            .Two(G.Blob(new(-38, 32), new(-8, 24), new(24, 32), new(24, 58), new(-8, 72), new(-40, 58)), Pal.DarkWood, 5).Fill(G.Ellipse(-10, 38, 12, 7), Pal.Ink);
        // Twelve curls make the wig: four down each side and four along the brow. They are painted
        // after the head and cover its edge.
        foreach (var (x, y) in new[] { (-60.0, -16.0), (-66, 10), (-66, 36), (-60, 60), (62, -16), (68, 10), (68, 36), (62, 60), (-44, -44), (-16, -60), (16, -60),
            (46, -44) }) p.Two(G.Ellipse(x, y, 19, 15), Pal.White, 5).Line(G.Ellipse(x, y, 8, 5), Pal.White.Deep, 3);
    }

    static void PolarBear(Pic p, Person k)
    {
        foreach (double x in new[] { -42.0, 48 }) p.Two(G.Circle(x, -52, 20), k.Skin, 6).Fill(G.Circle(x, -50, 10), Pal.Pink.Light);
        // The muzzle, with nose and mouth, is part of the head, so the person with this Shape has
        // Faces.None for its Mouth.
        p.Two(G.Blob(new(0, -62), new(46, -48), new(64, 0), new(52, 42), new(0, 62), new(-50, 46), new(-64, 4), new(-44, -48)), k.Skin, 10)
            .Two(G.Blob(new(-34, 18), new(-10, 8), new(14, 18), new(16, 42), new(-10, 52), new(-38, 42)), Paper, 5).Fill(G.Ellipse(-12, 18, 14, 9), Pal.Ink)
            .Line(G.Curve(new(-26, 38), new(-11, 44), new(4, 38)), Pal.Ink, 4);
    }
    /// <summary>
    /// Each lens is flat at y 10 and sags to y 28, and its white is only 0.45 opaque, so the eyes
    /// stay visible. The bridge runs from -16 to 0, exactly from one lens to the other. Keep x
    /// whole: the text is put together with the current culture, which may write a fraction with a
    /// comma and so spoil the path.
    /// </summary>
    static void HalfMoons(Pic p, Person k) { foreach (double x in new[] { -34.0, 18 })
        p.Fill($"M{x - 18} 10H{x + 18}C{x + 18} 34 {x - 18} 34 {x - 18} 10Z", "#FFFFFF", 0.45)
            .Line($"M{x - 18} 10H{x + 18}C{x + 18} 34 {x - 18} 34 {x - 18} 10Z", Pal.Yellow.Shade, 5); p.Line(G.Line(new(-16, 11), new(0, 11)), Pal.Yellow.Shade, 5); }

    /// <summary>
    /// Used in the Mark slot by a person who sets no Shape; the long head is drawn here, between
    /// the spikes and the ice on the brow. The spikes have to come before Heads.Long, which hides
    /// their feet, and the ice after it.
    /// </summary>
    static void IcicleHead(Pic p, Person k)
    {
        p.Fill(G.Poly(new(-40, -40), new(4, -160), new(46, -40)), Pal.Ice.Base).Fill(G.Poly(new(4, -160), new(46, -40), new(10, -40)), Pal.Ice.Shade)
            .Fill(G.Poly(new(-58, -30), new(-44, -108), new(-22, -40)), Pal.Ice.Light).Fill(G.Poly(new(30, -40), new(54, -112), new(66, -28)), Pal.Ice.Base);
        Heads.Long(p, k);
        p.Fill(G.Round(0.6, new(-56, -8), new(-48, -50), new(4, -66), new(54, -50), new(60, -8), new(40, -34), new(4, -40), new(-34, -34)), Pal.Ice.Base)
            .Line(G.Curve(new(-38, -46), new(-16, -56), new(4, -57)), "#FFFFFF", 5);
    }

    static void Avalanche(Pic p, Person k)
    {
        p.Two(G.Blob(new(-104, 70), new(-86, 10), new(-58, -30), new(-30, -84), new(10, -122), new(40, -84), new(66, -42), new(96, 0), new(114, 70), new(0, 84)), Pal.Snow, 13);
        // Each little fir is drawn round its own foot, outlined, then placed, turned and scaled.
        // Trees at negative x lean by -16 and the others by 18, so they tip outwards with the
        // slope on either side.
        foreach (var (x, y, s) in new[] { (-54.0, -52.0, 0.8), (66, -58, 1.0), (88, -12, 0.7) }) p.Add(new Pic().Rod(new(0, -4), new(0, 8), 8, Pal.DarkWood)
            .Two(G.Poly(new(-19, 0), new(0, -44), new(19, 0)), Pal.Green, 4).Outline(4.5),
            x, y, x < 0 ? -16 : 18, s);
        p.Line(G.Curve(new(-74, 40), new(-60, 52), new(-44, 46)), Pal.Snow.Shade, 6).Line(G.Curve(new(46, 44), new(64, 54), new(82, 42)), Pal.Snow.Shade, 6);
        Cheeks(p);
    }

    static void Auditor(Pic p, Person k)
    {
        // The head has to be drawn first, as the hat is then put on it: the crown, the brim over
        // the crown, and the red band over the place where they meet.
        Heads.Long(p, k);
        p.Two(G.Round(0.6, new(-56, -36), new(-48, -72), new(4, -84), new(54, -72), new(62, -34), new(4, -46)), Grey, 8)
            .Two(G.Blob(new(-84, -24), new(-50, -40), new(4, -46), new(60, -40), new(90, -22), new(50, -20), new(4, -30), new(-46, -20)), Grey, 5)
            .Fill(G.Round(0.8, new(-55, -46), new(4, -58), new(60, -45), new(61, -35), new(4, -47), new(-55, -36)), Pal.Red.Base);
    }

    static void Landlord(Pic p, Person k)
    {
        // The collar is a ring of 18 tufts round (2, 62), with points at 108 and 94. It is drawn
        // before the head, so only what sticks out round the head remains visible.
        p.Two(Tufts(108, 14, 18, 2, 62), Folk.Fur, 9);
        Heads.Square(p, k);
        // The beard covers the lower face and ends in points at y 82, 106 and 122, the longest in
        // the middle. The person has Faces.Hidden as its Mouth to go with it.
        p.Two(G.Round(0.4, new(-64, -4), new(-44, 18), new(-6, 24), new(40, 18), new(62, -6), new(70, 30), new(56, 82), new(40, 58), new(26, 106), new(8, 70),
            new(-8, 122), new(-24, 70), new(-40, 106), new(-52, 58), new(-66, 82), new(-72, 30)),
            Pal.Ice, 9);
        // a crown of icicles that point the wrong way
        p.Two(G.Poly(new(-60, -30), new(-70, -96), new(-38, -58), new(-22, -118), new(4, -64), new(30, -122), new(44, -58), new(78, -96), new(66, -28), new(4, -42)),
            Pal.Ice, 9).Fill(G.Circle(4, -56, 9), Pal.Red.Base);
    }

    /// <summary>
    /// The second outfit comes from the entry in Colleagues at id - 4001, so 4004 uses entry 3. Ids
    /// must run from 4001 without a gap, in the order of that list, which has 24 entries for 4001
    /// to 4024. An id outside it throws while the class is being initialised, and then nothing in
    /// the class can be used; a new enemy therefore needs an entry there as well.
    /// </summary>
    static Hero Enemy(int id, Person look, string weapon, Style style = Style.Swing) => new(id, Foe, look, weapon, style) { Outfits = [(1, Colleagues[id - 4001](look))] };
    /// <summary>
    /// The size in a boss's look is multiplied by 1.55, so the 1.1 written for 4108 becomes 1.705.
    /// No outfits are set and Colleagues is not read, which leaves the ids of bosses free of its
    /// limits.
    /// </summary>
    static Hero Chief(int id, Person look, string weapon, Style style = Style.Swing) => new(id, Boss, look with { Size = look.Size * 1.55 }, weapon, style);

    /// <summary>Whom some of the epic heroes meet on the day they join: the one of the Court who spoils his trade, or knows him from before.</summary>
    public static readonly (int Hero, int Id)[] Rivals = [(25, 4104), (48, 4021)];

    /// <summary>Where two of a kind stand side by side, the second has the same post and other clothes.</summary>
    static readonly Func<Person, Person>[] Colleagues =
    [
        k => k with { Cloth = Plum, Hair = Navy, Eyes = Faces.Sleepy },
        k => k with { Cloth = Plum, HatTone = Plum, Eyes = Faces.Narrow },
        k => k with { HatTone = Plum, HatTrim = Pal.Yellow, Scarf = Pal.Yellow },
        k => k with { Skin = Paper, Sleeves = Paper, Legs = Paper, Cloth = Navy },
        k => k with { Cloth = Navy, HatTone = Navy, Scarf = Pal.Yellow, Eyes = Faces.Narrow },
        k => k with { Cloth = Navy, Skin = Grey, Hands = Grey },
        k => k with { Cloth = Navy, Trim = Oilskin, HatTone = Navy, HatTrim = Oilskin },
        k => k with { Scarf = Pal.Red, Cloth = Slate, Legs = Slate },
        k => k with { Cloth = Navy, HatTone = Navy, Trim = Pal.Ice, Hair = Slate },
        k => k with { Trim = Pal.Yellow, Cloth = Slate, Hands = Slate },
        k => k with { Cloth = Plum, HatTone = Plum, HatTrim = Folk.White, Hair = Slate },
        k => k with { Scarf = Pal.Blue, Trim = Pal.Red, Hair = Folk.White },
        k => k with { Skin = Paper, Cloth = Navy },
        k => k with { Cloth = Plum, Hair = Navy, Eyes = Faces.Narrow },
        k => k with { Skin = Pal.Ice, Hands = Pal.Ice, Cloth = Plum },
        k => k with { Skin = Slate, Cloth = Slate, Trim = Pal.Red },
        k => k with { Cloth = Navy, Trim = Pal.Yellow },
        k => k with { Scarf = Pal.Red },
        k => k with { Cloth = Plum, Trim = Folk.White },
        k => k with { Cloth = Plum, Hair = Folk.White, Eyes = Faces.Narrow },
        k => k with { Cloth = Pal.Ice, Trim = Plum, Eyes = Faces.Sleepy },
        k => k with { Cloth = Plum, Trim = Slate },
        k => k with { Skin = Grey, Cloth = Oilskin, Trim = Navy },
        k => k with { Cloth = Navy, Hair = Folk.White, Trim = Pal.Yellow },
    ];

    /// <summary>
    /// The common base of hero 4022 and its Twin. The Twin is a copy of this with other skin, hair
    /// and eyes, so a change here reaches both, while the clothes and the anvil are given to the
    /// first one only.
    /// </summary>
    static readonly Person Smith = new() { Skin = Folk.Frost, Hair = Navy, Cut = Hair.Crop, Beard = Beards.Full, Mouth = Faces.Hidden, Eyes = Faces.Stern, Iris = "#FFC93C" };

    /// <summary>
    /// Has to stay the last field: static fields are set in the order of the text, and Enemy calls
    /// the functions in Colleagues at once, which read the tones. Placed higher, it would find them
    /// still unset. Ids have to be unique, as Rival takes the first match. Drop and Zoom are added
    /// after Enemy or Chief returns and leave the outfits as they are; 4105, whose spike rises to y
    /// -160, has the largest Drop, 42, and the smallest Zoom, 0.78.
    /// </summary>
    public static readonly Hero[] All =
    [
        Enemy(4001, new() { Skin = Folk.Frost, Hair = Folk.White, Shape = Heads.Long, Cut = Hair.Sides, Hat = Visor, Eyes = Faces.Narrow, Iris = "#2C5FBB",
            Mouth = Faces.Frown, Cloth = Slate, Trim = Paper, Garment = Garments.Suit, Wide = 0.8, Size = 1.08, Pack = Papers },
            "GreatQuill"),
        Enemy(4002, new() { Skin = Folk.White, Hair = Navy, Shape = Goose, Hat = Hats.Cap, HatTone = Pal.Blue, HatTrim = Navy, Eyes = Faces.Stern, Iris = "#2C5FBB",
            Mouth = Faces.None, Cloth = Pal.Blue, Trim = Folk.White, Sleeves = Folk.White, Hands = Folk.White, Boots = Pal.Orange, Legs = Pal.Orange,
            Garment = Garments.Vest, Wide = 1.15, Pack = GooseTail },
            "Pouch"),
        Enemy(4003, new() { Skin = Pal.Snow, Hair = Folk.Black, Shape = CoalFace, Hat = Hats.TopHat, HatTone = Folk.Black, HatTrim = Pal.Red, Eyes = Faces.Plain,
            Mouth = Faces.None, Cloth = Folk.White, Trim = Folk.White, Legs = Folk.White, Boots = Folk.White, Garment = Garments.Plain,
            Scarf = Pal.Red, Wide = 1.6, Size = 1.12 },
            "Door") with { Drop = 22, Zoom = 0.86 },
        Enemy(4004, new() { Skin = Grey, Hair = Folk.Black, Shape = Rat, Eyes = Faces.Narrow, Iris = "#FFC93C", Mouth = Faces.None, Cloth = Pal.Red, Trim = Pal.Yellow,
            Sleeves = Grey, Hands = Pal.Pink, Boots = Pal.Pink, Legs = Grey, Garment = Garments.Suit, Size = 0.9, Pack = RatTail },
            "Pouch"),
        Enemy(4005, new() { Skin = Folk.Frost, Hair = Folk.White,
            Mark = (p, k) => { Hats.Cowl(p, k); p.Two(G.Blob(new(-20, -86), new(30, -124), new(76, -114), new(46, -72)), k.HatTone, 6); }, HatTone = Plum,
            Eyes = Faces.Vivid, Iris = "#57AEE0", Mouth = Faces.Frown, Cloth = Plum, Trim = Folk.White, Scarf = Pal.Orange, Wide = 0.85, Pack = Quiver },
            "Bow", Style.Shoot),
        Enemy(4006, new() { Skin = Folk.White, Hair = Slate, Shape = Owl, Eyes = Faces.Vivid, Iris = "#FFC93C", Mouth = Faces.None, Cloth = Plum, Trim = Folk.White,
            Hands = Folk.White, Boots = Pal.Orange, Garment = Garments.Plain, Wide = 1.2, Pack = OwlWings },
            "Book", Style.Cast),
        Enemy(4007, new() { Skin = Grey, Hair = Folk.Black, Shape = Seal, Hat = Hats.Cap, HatTone = Oilskin, HatTrim = Navy, Eyes = Faces.Stern, Iris = "#57AEE0",
            Mouth = Faces.None, Cloth = Oilskin, Trim = Navy, Hands = Grey, Boots = Grey, Garment = Garments.Suit, Wide = 1.55, Size = 1.12, Pack = Flippers },
            "StampHammer"),
        Enemy(4008, new() { Skin = Folk.White, Hair = Slate, Shape = Whirl, Eyes = Faces.Narrow, Iris = "#2C5FBB", Mouth = Faces.None, Cloth = Pal.Ice, Trim = Folk.White,
            Hands = Folk.White, Legs = Pal.Ice, Boots = Folk.White, Scarf = Oilskin, Garment = Garments.Plain, Pack = Gust },
            "Icicle", Style.Cast) with { Drop = 8 },
        Enemy(4009, new() { Skin = Folk.Frost, Hair = Folk.White, Cut = Hair.Bob, Mark = BentHat, Eyes = Faces.Sleepy, Iris = "#FFC93C", Mouth = Faces.Frown,
            Cloth = Plum, Trim = Pal.Purple, HatTone = Plum, Garment = Garments.Shawl, Pack = Cloak },
            "Staff", Style.Cast) with { Drop = 10, Zoom = 0.94 },
        Enemy(4010, new() { Skin = Pal.Iron, Hair = Folk.Black, Shape = IceHelm, Eyes = Faces.None, Mouth = Faces.None, Cloth = Pal.Iron, Trim = Pal.Ice,
            Hands = Pal.Iron, Garment = Garments.Armour, Wide = 1.5, Size = 1.15, Pack = TowerShield },
            "Sword") with { Drop = 8, Zoom = 0.94 },
        Enemy(4011, new() { Skin = Folk.Frost, Hair = Folk.White, Shape = Heads.Square, Cut = Hair.Sides, Beard = Beards.Short, Hat = Hats.FurCap, HatTone = Oilskin,
            HatTrim = Grey, Eyes = Faces.Stern, Iris = "#2C5FBB", Mouth = Faces.Hidden, Cloth = Oilskin, Trim = Navy, Garment = Garments.Vest,
            Wide = 1.25, Size = 1.05, Pack = Sack },
            "Snowball", Style.Cast),
        Enemy(4012, new() { Skin = Folk.Frost, Hair = Navy, Shape = Heads.Chubby, Beard = Beards.Curled, Hat = ChefHat, Eyes = Faces.Narrow, Iris = "#FFC93C",
            Mouth = Faces.Frown, Cloth = Folk.White, Trim = Pal.Blue, Scarf = Pal.Red, Garment = Garments.Apron, Wide = 1.6, Size = 1.15, Pack = Kettle },
            "Fish") with { Drop = 18, Zoom = 0.9 },
        Enemy(4013, new() { Skin = Grey, Hair = Folk.Black, Shape = Wolf, Eyes = Faces.Narrow, Iris = "#FFC93C", Mouth = Faces.None, Cloth = Folk.Black, Trim = Pal.Red,
            Hands = Folk.White, Garment = Garments.Suit, Size = 1.12, Pack = WolfTail,
            Mark = (p, k) => p.Add(new Pic().Two(G.Poly(new(-30, -16), new(-30, 16), new(0, 3), new(30, 16), new(30, -16), new(0, -3)), Pal.Red, 4)
                .Fill(G.Circle(0, 0, 8), Pal.Red.Light).Outline(4.5),
                0, 84) },
            "Torch") with { Drop = 10 },
        Enemy(4014, new() { Skin = Folk.Frost, Hair = Folk.White, Cut = Hair.Bob, Hat = NurseIce, Eyes = Faces.Sleepy, Iris = "#57AEE0", Lashes = true,
            Mouth = (p, k) => p.Fill(G.Blob(new(-18, 38), new(-10, 33), new(-5, 36), new(0, 33), new(8, 38), new(-5, 46)), Pal.Blue.Base), Cloth = Pal.Teal,
            Trim = Folk.White, Garment = Garments.Apron, Pack = Bottles },
            "FrostLantern", Style.Cast) with { Drop = 8 },
        Enemy(4015, new() { Skin = Paper, Hair = Slate, Shape = Imp, Eyes = Faces.Wide, Mouth = WideGrin, Cloth = Slate, Trim = Folk.White, Hands = Paper,
            Garment = Garments.Vest, Size = 0.8, Pack = BatWings },
            "Bomb", Style.Cast),
        Enemy(4016, new() { Skin = Pal.Blue, Hair = Navy, Shape = Ox, Mark = Plough, Eyes = Faces.Stern, Iris = "#FFC93C", Mouth = Faces.None, Cloth = Pal.Blue,
            Trim = Pal.Ice, Hands = Navy, Boots = Navy, Garment = Garments.Plain, Wide = 1.65, Size = 1.25, Pack = Yoke },
            "Club") with { Drop = 12, Zoom = 0.92 },
        Enemy(4017, new() { Skin = Pal.Ice, Hair = Navy, Shape = Cricket, Eyes = Faces.Vivid, Iris = "#2C5FBB", Mouth = Faces.None, Cloth = Plum, Trim = Pal.Ice,
            Hands = Pal.Ice, Garment = Garments.Suit, Wide = 0.8, Size = 1.1, Pack = CricketLegs },
            "Violin", Style.Cast) with { Drop = 8 },
        Enemy(4018, new() { Skin = Pal.Ice, Hair = Pal.Ice, Shape = Pane, Eyes = Faces.Plain, Mouth = Faces.None, Cloth = Pal.Ice, Trim = Folk.White, Hands = Pal.Ice,
            Legs = Pal.Ice, Boots = Pal.Ice, Scarf = Pal.Yellow, Garment = Garments.Armour, Wide = 0.8, Size = 1.12, Pack = Shards },
            "Icicle"),
        Enemy(4019, new() { Skin = Night, Hair = Navy, Shape = NoFace, Eyes = Faces.None, Mouth = Faces.None, Cloth = Livery, Trim = Pal.Yellow, Hands = Folk.White,
            Garment = Garments.Robe, Pack = Trunks },
            "Keys"),
        Enemy(4020, new() { Skin = Folk.Frost, Hair = Navy, Shape = Heads.Long, Mark = SnufferHelm, Eyes = Faces.Sleepy, Iris = "#FFC93C", Mouth = Faces.Frown,
            Cloth = Coal, Trim = Pal.Yellow, Garment = Garments.Robe, Size = 1.15, Pack = Pipes },
            "Snuffer", Style.Cast) with { Drop = 16, Zoom = 0.9 },
        Enemy(4021, new() { Skin = Folk.Frost, Hair = Navy, Shape = Heads.Chubby, Mark = Stamps, Eyes = Faces.Wide, Mouth = Faces.Smile, Cloth = Paper, Trim = Livery,
            Garment = Garments.Shawl, Wide = 1.5, Pack = Scroll },
            "StampHammer", Style.Cast),
        Enemy(4022, Smith with { Twin = Smith with { Skin = Folk.White, Hair = Folk.White, Eyes = Faces.Sleepy }, Cloth = Slate, Trim = Pal.DarkWood,
            Sleeves = Folk.Frost, Hands = Pal.DarkWood, Garment = Garments.Apron, Wide = 1.6, Size = 1.12, Pack = Anvil },
            "Hammer"),
        Enemy(4023, new() { Skin = Paper, Hair = Slate, Shape = Heads.Chubby, Mark = WhiteMole, Eyes = Faces.Plain, Mouth = Faces.None, Cloth = Slate, Trim = Pal.Yellow,
            Hands = Pal.Pink, Boots = Pal.Pink, Garment = Garments.Apron, Wide = 1.25, Size = 0.92, Pack = Lode },
            "Pick"),
        Enemy(4024, new() { Skin = Folk.Frost, Hair = Pal.Ice, Cut = Hair.Curls, Behind = FrozenRuff, Mark = Laurel, Beard = Beards.Thin, Eyes = Faces.Sleepy,
            Iris = "#8E5BE0", Mouth = Faces.Smile, Cloth = Pal.Purple, Trim = Pal.Ice, Garment = Garments.Suit, Wide = 1.1, Pack = Cloak, HatTone = Coal },
            "Harp", Style.Cast),

        Chief(4101, new() { Skin = YetiFur, Hair = YetiSkin, Shape = Yeti, Eyes = Faces.Stern, Iris = "#FFD24A", Mouth = Fangs, Cloth = YetiFur, Trim = YetiSkin,
            Hands = YetiSkin, Legs = YetiFur, Boots = YetiSkin, Garment = new(Garments.Plain.Bust, (p, k) => { Garments.Plain.Torso(p, k); Sash(p, k); }), Wide = 1.45 },
            "Club") with { Drop = 10 },
        Chief(4102, new() { Skin = Troll, Hair = Pal.Green, Shape = TrollHead, Eyes = Glare, Iris = "#FFD83C", Mouth = Faces.None, Cloth = Slate,
            Trim = Pal.Hide, Hands = Troll, Sleeves = Troll, Garment = new(Garments.Vest.Bust, (p, k) => { Garments.Vest.Torso(p, k); Turnstile(p, k); }), Wide = 1.5 },
            "Club") with { Drop = 4 },
        Chief(4103, new() { Skin = Folk.Chestnut, Hair = Folk.Black, Shape = ElkJudge, Eyes = Faces.Stern, Iris = "#57AEE0", Mouth = Faces.None, Cloth = Folk.Black,
            Trim = Paper, Hands = Folk.Chestnut, Garment = Garments.Robe, Wide = 1.1 },
            "Gavel") with { Drop = 26, Zoom = 0.82 },
        Chief(4104, new() { Skin = Folk.White, Hair = Slate, Shape = PolarBear, Glasses = HalfMoons, Eyes = Faces.Plain, Mouth = Faces.None, Cloth = Pal.Brick,
            Trim = Pal.Yellow, Hands = Folk.White, Boots = Folk.White, Legs = Folk.White, Garment = Garments.Vest, Wide = 1.4 },
            "Scroll"),
        Chief(4105, new() { Skin = Pal.Ice, Hair = Pal.Ice, Mark = IcicleHead, Eyes = Faces.Narrow, Iris = "#2C5FBB", Lashes = true, Mouth = Faces.Lips, Cloth = Pal.Ice,
            Trim = Folk.White, Hands = Pal.Ice, Garment = Garments.Robe, Wide = 0.84 },
            "Icicle") with { Drop = 42, Zoom = 0.78 },
        Chief(4106, new() { Skin = Pal.Snow, Hair = Slate, Shape = Avalanche, Eyes = Faces.Stern, Iris = "#E8503F", Mouth = Faces.Frown, Cloth = Pal.Snow, Trim = Pal.Red,
            Hands = Pal.Snow, Garment = Garments.Apron, Wide = 1.6 },
            "Roller") with { Drop = 18, Zoom = 0.86 },
        Chief(4107, new() { Skin = Grey, Hair = Folk.Black, Mark = Auditor, Eyes = Faces.Narrow, Iris = "#57AEE0", Mouth = Faces.Hidden, Cloth = Grey, Trim = Pal.Red,
            Garment = Garments.Suit },
            "Abacus", Style.Cast),
        Chief(4108, new() { Skin = Folk.Frost, Hair = Folk.White, Mark = Landlord, Eyes = Faces.Sleepy, Iris = "#2C5FBB", Mouth = Faces.Hidden, Cloth = Navy,
            Trim = Folk.Fur, Hands = Folk.Frost, Boots = Pal.Red, Garment = Garments.Robe, Wide = 1.45, Size = 1.1 },
            "Staff") with { Drop = 18, Zoom = 0.86 },
    ];
}
