/*
 * Dresses villagers by combining small drawing routines with tables of looks. Routines of the
 * shape (Pic, Person) are stored in a look's slots, such as Hat, Pack or Mark, and run when that
 * look is drawn, so a table row holds a recipe and no picture. The tables are built once and read
 * anew whenever Portraits, Neighbours or Wearers is enumerated. A row's position becomes part of
 * the names those hand out, which makes row order part of the data. Within a routine later strokes
 * cover earlier ones, and a smaller y lies higher up.
 */
namespace Brindlemoor.Art;

/// <summary>The outfits of the villagers, in the order of their ids: even ones for men, odd ones for women.</summary>
public static class Villagers
{
    /// <summary>
    /// Builds a fresh look from skin, hair and plain eyes; the rows then copy it through "with" and
    /// set what differs. What neither names keeps the default of Person.
    /// </summary>
    static Person Man(Tone skin, Tone hair) => new() { Skin = skin, Hair = hair, Eyes = Faces.Plain };
    /// <summary>
    /// Differs from Man in Lashes alone. As "with" copies that too, the variants made by Others and
    /// Gloved keep the lashes of the look they start from.
    /// </summary>
    static Person Woman(Tone skin, Tone hair) => new() { Skin = skin, Hair = hair, Eyes = Faces.Plain, Lashes = true };

    /// <summary>
    /// The shell has fixed tones and leaves k unread; the parameter is there so that the method
    /// fits the Hat slot. HatTone on the wearer's row would not change it.
    /// </summary>
    static void Eggshell(Pic p, Person k)
    {
        // The first nine points run left to right and form the cracked rim, with y going up and
        // down between about -20 and -36. The last five return right to left over the dome, whose
        // top is at -100. Points must stay in this order, or the outline crosses itself.
        p.Two(G.Poly(new(-62, -22), new(-44, -36), new(-28, -20), new(-10, -36), new(8, -20), new(26, -36), new(44, -20), new(60, -34), new(70, -20), new(64, -60),
            new(40, -90), new(4, -100), new(-34, -90), new(-58, -60)),
            Pal.White, 9);
        // The spots come after the shell, which would otherwise hide them. Their ellipses stay
        // above the rim: the lowest, centred at y -50 with a radius of 6, ends at -44, while the
        // teeth reach up to -36.
        p.Fill(G.Ellipse(-26, -64, 9, 7), Pal.Green.Base).Fill(G.Ellipse(22, -76, 10, 7), Pal.Green.Base).Fill(G.Ellipse(44, -50, 7, 6), Pal.Green.Base);
    }

    /// <summary>
    /// Only the carving is done here; the rind comes from Rind, so a change of its outline shows on
    /// both the carved and the plain side.
    /// </summary>
    internal static void Pumpkin(Pic p, Person k)
    {
        // The rind has to be there first, since the face is dark shapes laid on top of it and not
        // holes cut into it.
        Rind(p, k);
        // Eyes and mouth are centred on x = 2: the tips of the eyes are at -16 and 20, the corners
        // of the mouth at -22 and 26. The mouth's lowest point, -38, is just above the middle of
        // the rind's lower edge at -34, so moving the face down by more than 4 would take it off
        // the rind.
        p.Fill(G.Poly(new(-24, -58), new(-8, -58), new(-16, -74)), "#3B1A3A").Fill(G.Poly(new(12, -58), new(28, -58), new(20, -74)), "#3B1A3A")
            .Fill(G.Poly(new(-22, -50), new(-10, -46), new(-4, -51), new(4, -46), new(12, -51), new(26, -50), new(2, -38)), "#3B1A3A");
    }

    /// <summary>The side on which nothing is carved.</summary>
    internal static void Rind(Pic p, Person k)
    {
        // The lower edge rises from about -20 at the sides to -34 in the middle, which arches the
        // pumpkin over the face like a hat pulled down.
        p.Two(G.Blob(new(-64, -22), new(-74, -60), new(-46, -92), new(4, -98), new(56, -90), new(82, -56), new(70, -20), new(4, -34)), Pal.Orange, 9);
        // Two ribs in the deep tone, drawn at part strength, after the body so that they show and
        // before the stem so that it stays on top.
        p.Line(G.Curve(new(-30, -34), new(-38, -62), new(-22, -90)), Pal.Orange.Deep, 4, 0.6).Line(G.Curve(new(38, -34), new(48, -62), new(32, -90)), Pal.Orange.Deep, 4, 0.6);
        // The stem starts at y -94, a little below the body's top point at -98. That overlap keeps
        // it from floating above the rind.
        p.Two(G.Blob(new(-4, -94), new(2, -116), new(16, -118), new(12, -94)), Pal.Green, 4);
    }

    /// <summary>
    /// The one routine here that takes its colour from the wearer: the scarf's tone if there is
    /// one, else the trim. Outfit 18 has an iron scarf and orange trim, so its cape is iron.
    /// Changing a row's Scarf therefore recolours the cape too.
    /// </summary>
    public static void Cape(Pic p, Person k) => p.Two(G.Round(0.9, new(-22, -8), new(4, -12), new(20, -8), new(31, 24), new(30, 40), new(0, 36), new(-34, 40), new(-32, 20)), k.Scarf ?? k.Trim, 5);

    /// <summary>
    /// Adds the mask to what Tube draws. The tube is a method of its own, so it can be drawn
    /// without the mask.
    /// </summary>
    internal static void Snorkel(Pic p, Person k)
    {
        // Passes the same picture and wearer on, so the tube lands in the same coordinates as the
        // mask.
        Tube(p, k);
        // The orange frame goes down first and the pane on top. Each corner of the pane lies
        // inside the frame's, for example (-36, -50) against (-46, -54), and the orange left
        // between them is the rim. Reshape both together, or the rim becomes uneven.
        p.Two(G.Round(0.8, new(-46, -54), new(-4, -66), new(40, -54), new(38, -28), new(-4, -38), new(-44, -28)), Pal.Orange, 4)
            .Fill(G.Round(0.8, new(-36, -50), new(-4, -58), new(30, -50), new(28, -35), new(-4, -44), new(-34, -35)), Pal.Ice.Base);
    }

    /// <summary>
    /// One curve is drawn twice, 14 wide in the shade tone and then 9 wide in the base tone, which
    /// leaves a dark edge of 2.5 on either side. The two curves must keep equal points, and the
    /// wide one must come first.
    /// </summary>
    internal static void Tube(Pic p, Person k) => p.Line(G.Curve(new(68, 4), new(82, -30), new(80, -92)), Pal.Orange.Shade, 14)
        .Line(G.Curve(new(68, 4), new(82, -30), new(80, -92)), Pal.Orange.Base, 9);

    /// <summary>
    /// The feather alone, without a hat. Outfit 14 joins it to a cap through With, feather first,
    /// so that the cap covers it where they overlap.
    /// </summary>
    static void Feather(Pic p, Person k) => p.Two(G.Blob(new(24, -62), new(58, -96), new(92, -108), new(84, -78), new(44, -52)), Pal.Yellow, 6)
        .Line(G.Line(new(30, -60), new(80, -98)), Pal.Yellow.Deep, 4);
    /// <summary>
    /// Both smudges are held within an ellipse of 55 by 58 around the origin. The left one needs
    /// it: centred at x -46 with a radius of 12 it reaches -58, past the ellipse's edge. The
    /// ellipse is written out here and does not follow k.Shape; outfit 12, which wears the soot,
    /// sets no Shape.
    /// </summary>
    static void Soot(Pic p, Person k) => p.Inside(G.Ellipse(0, 0, 55, 58), G.Blob(new(14, 26), new(34, 18), new(48, 30), new(30, 44)), Pal.Iron.Deep, 0.5)
        .Inside(G.Ellipse(0, 0, 55, 58), G.Ellipse(-46, -20, 12, 8), Pal.Iron.Deep, 0.5);
    /// <summary>
    /// Seven circles are joined into one string and drawn by a single call. The first five hang in
    /// a bow from (-20, -36) through (0, -31) to (20, -36), the other two fill in above. Neighbours
    /// on the bow are at most about 11 apart and each circle is 14 across, so they overlap without
    /// gaps.
    /// </summary>
    static void FluffyCollar(Pic p, Person k) =>
        p.Two(string.Concat(new[] { (-20.0, -36.0), (-11, -33), (0, -31), (11, -33), (20, -36), (-6, -39), (8, -39) }.Select(c => G.Circle(c.Item1, c.Item2, 7))),
            Pal.White, 3);

    /// <summary>
    /// Makes one feature of two for a slot that holds only one. The order of the arguments is the
    /// order of painting, so b ends up over a: the collar over the robe, the cap over the feather.
    /// Nothing is drawn until the result is called, so a null argument would fail only then.
    /// </summary>
    static Feature With(Feature a, Feature b) => (p, k) => { a(p, k); b(p, k); };

    /// <summary>
    /// The index is the id: it names the portrait, picks its ground and starts the keys of Wearers.
    /// A row inserted in the middle would shift all those behind it, so new ones belong at the end,
    /// from 24 on, a man first. Rows 0 to 5 also lend their look to others. A row with a Beard
    /// hides the mouth as well.
    /// </summary>
    public static readonly Person[] All =
    [
        Man(Folk.Pale, Folk.Ginger) with { Cut = Hair.Crop, Beard = Beards.Full, Mouth = Faces.Hidden, Hat = Hats.Beanie, Cloth = Pal.Red, Hands = Pal.Red },
        Woman(Folk.Pale, Folk.Chestnut) with { Cut = Hair.Swept, Hat = Hats.Kerchief, HatTone = Pal.Yellow, Garment = Garments.Apron, Trim = Pal.White, Hands = Pal.Yellow },
        Man(Folk.Brown, Folk.Black) with { Behind = Hats.HoodBack, Hat = Hats.HoodRing, HatTone = Pal.Green, Cloth = Pal.Green, Hands = Pal.Orange },
        Woman(Folk.Tan, Folk.Chestnut) with { Cut = Hair.Swept, Behind = Hair.OnePlait, Hat = Hats.FurCap, HatTone = Pal.Teal, Cloth = Pal.White, Trim = Pal.Teal, Hands = Pal.Red },
        Man(Folk.Tan, Folk.Black) with { Cut = Hair.Crop, Hat = Hats.Helmet, HatTone = Pal.Yellow, Cloth = Pal.Orange, Trim = Pal.DarkWood, Scarf = Pal.Teal, Hands = Pal.Teal },
        Woman(Folk.Brown, Folk.Black) with { Cut = Hair.Swept, Behind = Hair.Tail, Hat = Hats.Helmet, HatTone = Pal.Yellow, Cloth = Pal.DarkWood, Trim = Pal.Hide, Hands = Pal.Green },
        Man(Folk.Pale, Folk.Grey) with { Cut = Hair.Sides, Beard = Beards.Full, Mouth = Faces.Hidden, Hat = Hats.FurCap, HatTone = Pal.Purple, Cloth = Pal.Purple, Hands = Pal.Purple },
        Woman(Folk.Pale, Folk.Grey) with { Shape = Heads.Chubby, Cut = Hair.Swept, Behind = Hair.Bun, Garment = Garments.Shawl, Cloth = Pal.Pink, Trim = Pal.Purple, Hands = Pal.Purple },
        Man(Folk.Tan, Folk.Chestnut) with { Cut = Hair.Fringe, Hat = Hats.Nightcap, HatTone = Pal.Blue, HatTrim = Pal.White, Garment = Garments.Stripes,
            Cloth = Pal.White, Trim = Pal.Blue, Sleeves = Pal.Hide, Legs = Pal.Blue, Boots = Pal.Pink },
        Woman(Folk.Dark, Folk.Black) with { Cut = Hair.Curls, Hat = Hats.Earmuffs, HatTrim = Pal.White, Cloth = Pal.White, Trim = Pal.White, Scarf = Pal.Pink, Hands = Pal.Pink },
        Man(Folk.Tan, Folk.Blond) with { Cut = Hair.Wild, Hat = Hats.Straw, HatTone = Pal.Red, Garment = Garments.Checks, Cloth = Pal.Orange, Trim = Pal.Brick, Legs = Pal.Blue },
        Woman(Folk.Pale, Folk.Ginger) with { Cut = Hair.Swept, Hat = Hats.Kerchief, HatTone = Pal.Red, Garment = Garments.Apron, Cloth = Pal.Green, Trim = Pal.Hide },
        Man(Folk.Brown, Folk.Black) with { Cut = Hair.Crop, Beard = Beards.Short, Mouth = Faces.Hidden, Hat = Hats.Headband, HatTone = Pal.Red, Mark = Soot,
            Garment = Garments.Apron, Cloth = Pal.White, Trim = Pal.DarkWood, Sleeves = Folk.Brown, Hands = Pal.DarkWood },
        Woman(Folk.Pale, new("#F0935A", "#C9602F", "#94402A", "#5C281F")) with { Cut = Hair.Swept, Behind = Hair.OnePlait, Hat = Hats.Goggles, Garment = Garments.Apron,
            Cloth = Pal.Teal, Trim = Pal.DarkWood, Hands = Pal.DarkWood },
        Man(Folk.Pale, Folk.Blond) with { Cut = Hair.Fringe, Hat = With(Feather, Hats.Cap), HatTone = Pal.Blue, HatTrim = Pal.Blue, Garment = Garments.Vest,
            Cloth = Pal.Ice, Trim = Pal.White, Sleeves = Pal.White, Legs = Pal.DarkWood },
        Woman(Folk.Brown, Folk.Black) with { Cut = Hair.Parted, Behind = Hair.Pigtails, Garment = new(Garments.Coat.Bust, With(Garments.Robe.Torso, FluffyCollar)),
            Cloth = Pal.Ice, Trim = Pal.White, Legs = Pal.White },
        Man(Folk.Dark, Folk.Black) with { Cut = Hair.Crop, Hat = Hats.Headband, HatTone = Pal.White, Garment = Garments.Stripes, Cloth = Pal.White, Trim = Pal.Blue,
            Scarf = Pal.Red, Sleeves = Folk.Dark, Legs = Pal.Blue },
        Woman(Folk.Tan, Folk.Black) with { Cut = Hair.Bob, Hat = Snorkel, Garment = Garments.Vest, Cloth = Pal.Teal, Trim = Pal.Orange, Sleeves = Folk.Tan, Legs = Folk.Tan, Boots = Pal.Teal },
        Man(Folk.Pale, Folk.Black) with { Cut = Hair.Crop, Hat = Pumpkin, Cloth = Pal.Iron, Trim = Pal.Orange, Scarf = Pal.Iron, Pack = Cape, Hands = Pal.Orange },
        Woman(Folk.Pale, Folk.Ginger) with { Cut = Hair.Curls, Hat = Hats.Witch, HatTone = Pal.Purple, HatTrim = Pal.Orange, Garment = Garments.Robe, Cloth = Pal.Purple,
            Trim = Pal.Green, Legs = Pal.Orange },
        Man(Folk.Tan, Folk.Black) with { Cut = Hair.Parted, Garment = Garments.Robe, Cloth = new("#5C74C8", "#35489A", "#24316F", "#161F4C"), Trim = Pal.Yellow, Legs = Pal.Blue, Pack = LanternStick },
        Woman(Folk.Dark, Folk.Black) with { Cut = Hair.Swept, Back = Hair.Long, Hat = Hats.Flowers, Garment = Garments.Robe, Cloth = Pal.Pink, Trim = Pal.White },
        Man(Folk.Pale, Folk.Chestnut) with { Cut = Hair.Crop, Hat = Eggshell, Garment = Garments.Shawl, Cloth = Pal.Hide, Trim = Pal.Brick, Scarf = Pal.Red, Hands = Pal.Hide },
        Woman(Folk.Tan, Pal.Teal) with { Cut = Hair.Parted, Behind = Hair.Tail, Hat = Hats.Headband, HatTone = Pal.Yellow, Garment = Garments.Armour,
            Cloth = Pal.DarkWood, Trim = Pal.Green, Scarf = Pal.Green, Pack = Cape, Hands = Pal.Green },
    ];

    /// <summary>A bust in each outfit. The ground tells where it comes from: from home, the season, the puzzle or a side village.</summary>
    public static IEnumerable<Drawing> Portraits => All.Select((look, i) =>
        new Drawing($"SkinVillageAvatar/{i}", () => Art.Portraits.Make(look, i < 2 ? Pal.Green : i < 8 ? Pal.Purple : i < 10 ? Pal.Blue : Pal.Orange, 14, 0.92)) { Whole = true });

    /// <summary>Outfits of every day, which half a village may wear at once. Costumes look best on whom they were made for.</summary>
    const int Everyday = 6;

    /// <summary>What everybody brought along. In their own clothes no two look alike, nor like an outfit that has yet to be found.</summary>
    static readonly Person[] Men =
    [
        Man(Folk.Brown, Folk.Black) with { Cut = Hair.Crop, Beard = Beards.Short, Mouth = Faces.Hidden, Hat = Hats.FurCap, HatTone = Pal.Teal, Cloth = Pal.Teal, Scarf = Pal.Yellow },
        Man(Folk.Pale, Folk.Chestnut) with { Cut = Hair.Curls, Cloth = Pal.Purple, Scarf = Pal.Yellow, Hands = Pal.Teal },
        Man(Folk.Tan, Folk.Black) with { Cut = Hair.Crop, Beard = Beards.Curled, Mouth = Faces.Hidden, Hat = Hats.Cap, HatTone = Pal.DarkWood, HatTrim = Pal.Wood,
            Garment = Garments.Vest, Cloth = Pal.Brick, Trim = Pal.Hide, Sleeves = Pal.White },
        Man(Folk.Dark, Folk.Black) with { Behind = Hats.HoodBack, Hat = Hats.HoodRing, HatTone = Pal.Orange, Cloth = Pal.Orange, Hands = Pal.Blue },
        Man(Folk.Pale, Folk.Grey) with { Shape = Heads.Chubby, Cut = Hair.Sides, Beard = Beards.Plaited, Mouth = Faces.Hidden, Cloth = Pal.Blue, Trim = Pal.White, Wide = 1.12 },
        Man(Folk.Tan, Folk.Chestnut) with { Cut = Hair.Fringe, Hat = Hats.Straw, HatTone = Pal.Green, Garment = Garments.Checks, Cloth = Pal.Green, Trim = Pal.Teal, Legs = Pal.Blue },
        Man(Folk.Brown, Folk.Black) with { Cut = Hair.Crop, Hat = Hats.Beanie, HatTone = Pal.Yellow, HatTrim = Pal.Orange, Garment = Garments.Stripes, Cloth = Pal.White,
            Trim = Pal.Orange, Sleeves = Pal.Orange },
        Man(Folk.Pale, Folk.Ginger) with { Cut = Hair.Mohawk, Hat = Hats.Earmuffs, HatTrim = Pal.Blue, Cloth = Pal.Iron, Scarf = Pal.Red },
        Man(Folk.Pale, Folk.Black) with { Shape = Heads.Long, Cut = Hair.Crop, Beard = Beards.Thin, Mouth = Faces.Hidden, Hat = Hats.TopHat, HatTone = Pal.Iron,
            HatTrim = Pal.Red, Cloth = Pal.Iron, Trim = Pal.White },
        Man(Folk.Brown, Folk.Black) with { Beard = Beards.Full, Mouth = Faces.Hidden, Hat = Hats.Wrap, HatTone = Pal.White, Garment = Garments.Robe, Cloth = Pal.Green, Trim = Pal.Yellow },
        Man(Folk.Tan, Folk.Grey) with { Cut = Hair.Sides, Beard = Beards.Drooping, Mouth = Faces.Hidden, Hat = Hats.Nightcap, HatTone = Pal.Pink, HatTrim = Pal.White,
            Cloth = Pal.Hide, Trim = Pal.Pink },
        Man(Folk.Pale, Folk.Chestnut) with { Cut = Hair.Swept, Behind = Hair.Topknot, Beard = Beards.Flat, Mouth = Faces.Hidden, Garment = Garments.Shawl, Cloth = Pal.DarkWood, Trim = Pal.Green },
        Man(Folk.Brown, Folk.Grey) with { Cut = Hair.Curls, Beard = Beards.Whiskers, Garment = Garments.Checks, Cloth = Pal.Yellow, Trim = Pal.Red, Legs = Pal.DarkWood },
        Man(Folk.Pale, Folk.Blond) with { Shape = Heads.Square, Cut = Hair.Crop, Hat = Hats.Headband, HatTone = Pal.Blue, Garment = Garments.Apron, Cloth = Pal.White,
            Trim = Pal.DarkWood, Sleeves = Pal.Blue, Wide = 1.15 },
        Man(Folk.Tan, Folk.Black) with { Shape = Heads.BigEars, Cut = Hair.Parted, Cloth = Pal.Pink, Trim = Pal.White, Scarf = Pal.Blue },
    ];

    /// <summary>
    /// Row n is paired with row n of Men in Neighbours, and Zip stops at the shorter list, so a row
    /// added to one list alone would be missing there. In Wearers row 0 is "1.1", and that of Men
    /// "0.1". Each row sets Hands, Scarf or Trim, from which Gloved picks in that order: the first
    /// woman gets white gloves from her trim, the second yellow ones from her scarf.
    /// </summary>
    static readonly Person[] Women =
    [
        Woman(Folk.Brown, Folk.Black) with { Cut = Hair.Swept, Behind = Hair.OnePlait, Hat = Hats.FurCap, HatTone = Pal.Red, Cloth = Pal.Red, Trim = Pal.White },
        Woman(Folk.Tan, Folk.Black) with { Cut = Hair.Bob, Cloth = Pal.Blue, Scarf = Pal.Yellow, Legs = Pal.Red },
        Woman(Folk.Pale, Folk.Grey) with { Cut = Hair.Curls, Hat = Hats.Beanie, HatTone = Pal.Green, HatTrim = Pal.White, Garment = Garments.Checks, Cloth = Pal.Yellow, Trim = Pal.Green },
        Woman(Folk.Pale, Folk.Blond) with { Cut = Hair.Parted, Behind = Hair.Pigtails, Hat = Hats.Beanie, HatTone = Pal.Pink, HatTrim = Pal.White, Cloth = Pal.Teal, Hands = Pal.Pink },
        Woman(Folk.Dark, Folk.Black) with { Cut = Hair.Parted, Behind = Hair.OnePlait, Cloth = Pal.Orange, Trim = Pal.White, Scarf = Pal.Teal },
        Woman(Folk.Pale, Folk.Chestnut) with { Behind = Hats.HoodBack, Hat = Hats.Cowl, HatTone = Pal.Red, Garment = Garments.Robe, Cloth = Pal.Red, Trim = Pal.Hide },
        Woman(Folk.Pale, Folk.Ginger) with { Cut = Hair.Swept, Back = Hair.Long, Hat = Hats.Headband, HatTone = Pal.Green, Cloth = Pal.Green, Trim = Pal.Hide },
        Woman(Folk.Brown, Folk.Black) with { Hat = Hats.Wrap, HatTone = Pal.Purple, Garment = Garments.Robe, Cloth = Pal.Yellow, Trim = Pal.Purple },
        Woman(Folk.Tan, Folk.Chestnut) with { Shape = Heads.Chubby, Cut = Hair.Swept, Hat = Hats.Kerchief, HatTone = Pal.Blue, Garment = Garments.Apron,
            Cloth = Pal.Brick, Trim = Pal.White, Wide = 1.1 },
        Woman(Folk.Pale, Folk.Black) with { Cut = Hair.Fringe, Behind = Hair.Plaits, Hat = Hats.Straw, HatTone = Pal.Blue, Garment = Garments.Checks, Cloth = Pal.Ice, Trim = Pal.Blue },
        Woman(Folk.Tan, Folk.Blond) with { Cut = Hair.Swept, Behind = Hair.Tail, Garment = Garments.Vest, Cloth = Pal.DarkWood, Trim = Pal.Hide, Sleeves = Pal.Pink, Scarf = Pal.Pink },
        Woman(Folk.Pale, Folk.Black) with { Cut = Hair.Swept, Behind = Hair.Topknot, Garment = Garments.Stripes, Cloth = Pal.White, Trim = Pal.Red, Sleeves = Pal.Red },
        Woman(Folk.Dark, Folk.Black) with { Cut = Hair.Swept, Behind = Hair.Plaits, Hat = Hats.Cap, HatTone = Pal.Green, HatTrim = Pal.Green, Garment = Garments.Vest,
            Cloth = Pal.Green, Trim = Pal.Hide, Sleeves = Pal.White },
        Woman(Folk.Pale, Folk.Grey) with { Shape = Heads.Long, Cut = Hair.Bob, Hat = Hats.Nightcap, HatTone = Pal.Blue, HatTrim = Pal.White, Cloth = Pal.Ice, Trim = Pal.White },
        Woman(Folk.Brown, Folk.Ginger) with { Cut = Hair.Curls, Garment = Garments.Shawl, Cloth = Pal.Teal, Trim = Pal.Orange },
    ];

    /// <summary>All of them, men and women by turns.</summary>
    public static IEnumerable<Person> Neighbours => Men.Zip(Women).SelectMany(static both => new[] { both.First, both.Second });

    /// <summary>With gloves on, any clothes go with any face.</summary>
    static Person[] Gloved(Person[] people) => [.. people.Select(k => k with { Hands = k.Hands ?? k.Scarf ?? k.Trim })];

    /// <summary>Who wears them: "3" is an outfit, "3.1" to "3.3" the same on others. The first two are only what people came in.</summary>
    public static IEnumerable<(string Skin, Person Look)> Wearers =>
        All.SelectMany((look, outfit) => outfit < Everyday
            ? (outfit switch { 0 => Gloved(Men), 1 => Gloved(Women), _ => Others(look) }).Select((other, i) => ($"{outfit}.{i + 1}", other)).Prepend(($"{outfit}", look))
            : [($"{outfit}", look)]);

    /// <summary>The hat makes the outfit; what is worn below it differs, or a village looks like one family.</summary>
    static Person[] Others(Person k) =>
    [
        k with { Skin = Folk.Brown, Hair = Folk.Black, Cloth = Pal.Teal, Scarf = Pal.Yellow, Beard = k.Beard == null ? null : Beards.Short },
        k with { Skin = Folk.Pale, Hair = Folk.Blond, Cloth = Pal.Purple, Scarf = Pal.Teal, Beard = null, Mouth = Faces.Smile },
        k with { Skin = Folk.Tan, Hair = Folk.Black, Cloth = Pal.Brick, Hands = Pal.Purple },
    ];

    /// <summary>
    /// Worn in the Pack slot by outfit 20. The tones are fixed, so the wearer's colours do not
    /// reach the lantern.
    /// </summary>
    static void LanternStick(Pic p, Person k)
    {
        // The hook begins where the rod ends, at (24, -62), and comes down to (38, -54), the top
        // of the lantern. Rod, hook and lantern have to be moved together to stay joined.
        p.Rod(new(10, 20), new(24, -62), 5, Pal.Wood).Line(G.Curve(new(24, -62), new(34, -66), new(38, -54)), Pal.Wood.Deep, 4);
        // Painted from the inside of the pile outwards: the orange body, the glow on it, then the
        // red caps over its ends. The body spans y -52 to -24, and the caps, 4 high from -54 and
        // -27, cover both ends. Their left edge at 32 and width of 12 centre them on the body's x
        // of 38.
        p.Two(G.Ellipse(38, -38, 13, 14), Pal.Orange, 4).Fill(G.Ellipse(36, -39, 6, 9), Pal.FireWhite).Fill(G.Rect(32, -54, 12, 4, 1), Pal.Red.Base).Fill(G.Rect(32, -27, 12, 4, 1), Pal.Red.Base);
    }
}
