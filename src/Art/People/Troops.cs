/*
 * Draws the ten human troops and the small badges for all troops. Each entry in All describes a
 * Person, a weapon and a fighting style; Troop turns it into a Hero with the size, colour and
 * calmer eyes that the troops share. Badges then takes these heroes and the animals from
 * Beasts.Troops and shrinks every portrait through Face, so both kinds end up under names of one
 * pattern. BeeVeil and the lambdas within All are drawing steps that a Person carries along.
 */
namespace Brindlemoor.Art;

/// <summary>The twelve kinds of troops that follow heroes, under their ids; two of them go on four legs.</summary>
static class Troops
{
    /// <summary>
    /// Serves 10009 as both skin and trim, so face and clothes match. It has to stand above All,
    /// whose initializer reads it.
    /// </summary>
    static readonly Tone Sack = new("#F1DDB0", "#DDBE84", "#B18E58", "#775A38");

    static void BeeVeil(Pic p, Person k)
    {
        p.Fill(G.Round(0.9, new(-64, -30), new(4, -40), new(70, -28), new(72, 50), new(4, 76), new(-66, 50)), "#FFFFFF", 0.45, solid: true)
            .Line("M-40 -30V60M-12 -34V70M18 -34V70M46 -30V60M-62 0H70M-62 32H70", Pal.Ink, 2.4, 0.3);
        // The hat comes last so that its brim lies over the top edge of the veil.
        Hats.Straw(p, k);
    }

    /// <summary>
    /// Size is set here for all, so a Size written in an entry of All is lost. Only Bright eyes are
    /// swapped for Plain; the Wide ones of 10009 stay.
    /// </summary>
    static Hero Troop(int id, Person look, string weapon, Style style = Style.Swing) =>
        new(id, Pal.Green, look with { Size = 0.82, Eyes = look.Eyes == Faces.Bright ? Faces.Plain : look.Eyes }, weapon, style);

    /// <summary>
    /// The ids leave out 10003 and 10006, so look a troop up by Id and not by position: 10004 is at
    /// index 2.
    /// </summary>
    public static readonly Hero[] All =
    [
        Troop(10001, new() { Skin = Folk.Pale, Hair = Folk.Ginger, Cut = Hair.Fringe, Hat = Hats.Beanie, HatTone = Pal.Blue, HatTrim = Pal.White, Cloth = Pal.Blue,
            Trim = Pal.White, Scarf = Pal.Red, Mouth = Faces.Grin },
            "Snowball", Style.Cast),
        Troop(10002, new() { Skin = Folk.Brown, Hair = Folk.Black, Shape = Heads.Square, Beard = Beards.Short, Hat = Hats.Helmet, HatTone = Pal.Iron,
            Mouth = Faces.Hidden, Cloth = Pal.DarkWood, Trim = Pal.Stone, Garment = Garments.Armour, Wide = 1.2 },
            "Shovel"),
        Troop(10004, new() { Skin = Folk.Dark, Hair = Folk.Black, Cut = Hair.Curls, Hat = Hats.Kerchief, HatTone = Pal.Red, Cloth = Pal.Orange, Trim = Pal.White,
            Garment = Garments.Apron, Lashes = true },
            "Pan"),
        Troop(10005, new() { Skin = Folk.Tan, Hair = Folk.Ginger, Cut = Hair.Wild, Hat = Hats.Goggles, Cloth = Pal.Brick, Trim = Pal.Yellow, Garment = Garments.Vest,
            Mouth = Faces.Grin },
            "Lantern", Style.Cast),
        Troop(10007, new() { Skin = Folk.Tan, Hair = Folk.Black, Cut = Hair.Crop, Beard = Beards.Drooping, Hat = Seafolk.SailorHat, Mouth = Faces.Hidden,
            Cloth = Pal.White, Trim = Pal.Blue, Garment = Garments.Stripes, Legs = Pal.Blue },
            "Net", Style.Cast),
        Troop(10008, new() { Skin = Folk.Brown, Hair = Folk.Black, Behind = Hats.HoodBack, Hat = Hats.HoodRing, HatTone = Pal.Teal, HatTrim = Pal.Stone, Cloth = Pal.Teal,
            Trim = Pal.Stone, Hands = Pal.DarkWood },
            "Spear", Style.Cast),
        Troop(10009, new() { Skin = Sack, Hair = Folk.Blond, Cut = Hair.Fringe, Hat = Hats.Witch, HatTone = Pal.DarkWood, HatTrim = Pal.Red, Eyes = Faces.Wide,
            Mouth = (p, k) => p.Line("M-30 38L22 38M-22 32V44M-8 32V44M8 32V44", Pal.Ink, 4), Cloth = Pal.Purple, Trim = Sack, Hands = Folk.Blond,
            Garment = Garments.Checks, Wide = 1.2 },
            "Broom"),
        Troop(10010, new() { Skin = Folk.Pale, Hair = Folk.Chestnut, Cut = Hair.Crop, Hat = BeeVeil, HatTone = Pal.White, Cloth = Pal.White, Trim = Pal.Yellow,
            Hands = Pal.Yellow },
            "Hive", Style.Cast),
        Troop(10011, new() { Skin = Folk.Pale, Hair = Folk.Grey, Cut = Hair.Parted, Hat = Hats.Earmuffs, HatTrim = Pal.Red, Cloth = Pal.Purple, Trim = Pal.Yellow,
            Garment = Garments.Robe, Wide = 1.1 },
            "Bell"),
        Troop(10012, new() { Skin = Folk.Tan, Hair = Folk.Black, Shape = Heads.Long, Cut = Hair.Bob,
            Hat = (p, k) => { p.Two(G.Blob(new(20, -60), new(56, -112), new(98, -118), new(90, -80), new(50, -48)), Pal.White, 6); Hats.Cap(p, k); }, HatTone = Pal.Green,
            HatTrim = Pal.Green, Cloth = Pal.Green, Trim = Pal.White, Garment = Garments.Suit },
            "Bow", Style.Shoot),
    ];

    /// <summary>A badge of half the size of a hero's portrait.</summary>
    static Drawing Face(string id, Func<Pic> portrait) => new($"TroopFace/{id}", () => new Pic(128, 128).Add(portrait(), 0, 0, scale: 0.5)) { Whole = true };

    /// <summary>
    /// Every read builds a new list of drawings, so keep the result if you need it twice. Heroes
    /// bring their own frame, but a beast's picture is shifted by 14 and 12 and framed here, in the
    /// green that Troop gives to people.
    /// </summary>
    public static IEnumerable<Drawing> Badges => [.. All.Select(t => Face($"{t.Id}", () => t.Portrait())),
        .. Beasts.Troops.Select(b => Face(b.Name, () => Portraits.Framed(new Pic().Add(Beasts.Portrait(b), 14, 12), Pal.Green, 18, 2.5)))];
}
