/*
 * Gathers the studio's icons into families of named drawings and keeps the table of goods. A
 * Drawing made here gets a name such as Material/Wood and a function that makes the picture, not a
 * finished picture. Materials is a field built once, while IconFamilies and Themed are properties
 * that build their entries anew at each read. Good takes its makers from the same Materials, so a
 * sign that shows a good changes along with that good's icon. It looks only there, takes the first
 * match and throws when no name fits: Good("Gem2") fails, since Gem2 is in Themed.
 */
namespace Brindlemoor.Art;

public static partial class Studio
{
    /// <summary>
    /// A prefix such as Stat/ or Upgrade/ keeps equal names from different tables apart. Materials
    /// and Themed share Material/, so their names must differ from each other as well: a theme with
    /// an empty name would give Material/Cash twice. Frames makes two drawings for each rarity, the
    /// bare card as Frame/X and the one with a sign as Frame/RandomX; Rarities and GearRarities are
    /// joined first, so a name found in both would come out twice. That sign sits at (64, 58) on a
    /// card of 128 by 128, central across and 6 above the middle.
    /// </summary>
    static IEnumerable<Family> IconFamilies =>
    [
        new("Materials", [.. Materials.Select(m => new Drawing("Material/" + m.Name, m.Make))], 12) { Apart = 8 },
        new("Themed", [.. Themed.Select(m => new Drawing("Material/" + m.Name, m.Make))], 8),
        new("Machines", [.. Machines.All.Select(m => new Drawing("Upgrade/" + m.Key, () => m.Make().Done()))], 12),
        new("Signboards", [.. Signboards.All.Select(c => new Drawing("ConstructionIcon/" + c.Type, () => Signboards.Board(c.Sign())))], 12),
        new("Stats", [.. Stats.All.Select(t => new Drawing("Stat/" + t.Name, () => Stats.Tile(t.Tone, t.Glyph)))], 12),
        new("Skills", [.. Stats.Skills.Select(k => new Drawing("BattleIconSkill/" + k.Id, () => Stats.Skill(k.Tone, k.Glyph, k.Deed)))], 12),
        new("Effects", [.. Effects.All.Select(e => new Drawing("Effect/" + e.Name, e.Make)), new("Effect/Glow", Effects.Halo) { Whole = true },
            new("Effect/Warmth", Effects.Warmth) { Scale = 0.25f }, new("Effect/Air", Effects.Air) { Whole = true, Border = (2, 2, 2, 2) },
            new("Effect/Clearing", Effects.Clearing) { Whole = true }, new("Effect/Clearing1", Effects.LitClearing) { Whole = true, Soft = 4 },
            new("Effect/Depth", Effects.Depth) { Whole = true, Border = (2, 2, 2, 2) }, new("Effect/Veil", Effects.Veil) { Whole = true, Border = (2, 2, 2, 2) },
            new("Effect/Frost", Effects.Frost) { Whole = true, Border = (Effects.FrostCorner, Effects.FrostCorner, Effects.FrostCorner, Effects.FrostCorner),
                Scale = 0.5f }],
            12),
        new("States", [.. States.All.Select(s => new Drawing(s.Name, s.Make)), .. States.Near.Select(s => new Drawing(s.Name, s.Make) { Scale = 2 }),
            .. Dishes.All.Select(d => new Drawing(d.Name, d.Make) { Scale = 2 }),
            .. Needs.Select(n => new Drawing("ProgressBar/Bar_" + n.Name, () => Kit.Fill(32, 26, n.Tone)) { Whole = true, Border = (13, 12, 13, 12) })],
            12),
        // What was just merged fills half the window.
        new("Emblems", [.. Emblems.All.Select(e => new Drawing(e.Name, e.Make)), .. Outfitting.All.Select(g => new Drawing(g.Name, g.Make) { Scale = 3 })], 14),
        new("Shop", [.. ShopArt.All], 10),
        new("Frames",
            [.. Rarities.Concat(GearRarities)
                .SelectMany(r => new[] { new Drawing("Frame/" + r.Name, () => Kit.Card(128, 128, r.Tone)) { Whole = true, Scale = 2 },
                    new Drawing("Frame/Random" + r.Name, () => Kit.Card(128, 128, r.Tone).Add(Borrowed.Glyph("ph/user", 104, r.Tone.Shade), 64, 58)) { Whole = true } })],
            10),
    ];

    /// <summary>Makes a good by its name: for signs of buildings and everything else that shows what it is about.</summary>
    internal static Pic Good(string name) => Materials.First(m => m.Name == name).Make();

    /// <summary>
    /// Each entry becomes a bar such as ProgressBar/Bar_Hungry. Names and tones repeat those in
    /// Stats.All, where Food is orange, Rest teal, Fight red and Gold yellow, so a bar matches the
    /// tile of its stat as long as a colour is changed in both places. The bars are made 32 by 26
    /// with borders of 13 and 12 on opposite sides, which leaves 32 - 26 = 6 by 26 - 24 = 2 in the
    /// middle; a smaller bar needs smaller borders, or nothing is left between them.
    /// </summary>
    static readonly (string Name, Tone Tone)[] Needs = [("Hungry", Pal.Orange), ("Physical", Pal.Teal), ("Temperature", Pal.Red), ("Smile", Pal.Yellow)];

    /// <summary>
    /// Fetches an emoji at size 112, with colours swapped, then turns it and finishes it with Done.
    /// A call that lists swaps must give the turn before them, even when it is 0, as WoolYarn does.
    /// Several colours may go to one: Grape sends both #433B6B and #533566 to #6339AE, which
    /// flattens two tones into a single one. Swaps and turn also let one emoji serve two goods:
    /// Feather is the feather turned by 90 in white and blue, while OwlFeather is the same emoji as
    /// it comes. A change to that emoji therefore shows in both.
    /// </summary>
    static Pic Emoji(string name, double turn = 0, params (string From, string To)[] swap) => Borrowed.Emoji("fluent/" + name, 112, swap).Turned(turn).Done();

    /// <summary>
    /// Adds a highlight to a finished emoji, for round goods such as Potato and Apple. The three
    /// points climb from the left towards the top, since smaller y is higher, and lie about 34, 32
    /// and 28 from (0, 0). They are fixed and do not follow the outline of the picture, so they
    /// suit things that fill the upper left that far out; on a thin or hollow shape the shine would
    /// fall beside it. They are also tied to the size of 112 in Emoji: if that shrinks, bring them
    /// inwards too.
    /// </summary>
    static Pic Lit(Pic p) => p.Shine(new(-34, 2), new(-30, -12), new(-18, -22));

    /// <summary>All goods, by the names that code and tables give them.</summary>
    static readonly (string Name, Func<Pic> Make)[] Materials =
    [
        ("Wood", Icons.Wood), ("Grass", Icons.Grass), ("Firewood", Goods.Firewood), ("Bow", Goods.Bow), ("Arrow", Goods.Arrow), ("Stone", Icons.Stone), ("Meat", Icons.Meat), ("Food", Goods.Food),
        ("Chicken", () => Emoji("chicken")), ("Hide", Goods.Hide), ("StoneAxe", Goods.StoneAxe), ("Plank", Goods.Plank), ("Trough", Goods.Trough),
        ("Chisel", Goods.Chisel), ("Potato", () => Lit(Emoji("potato"))),
        ("Grape", () => Emoji("grapes", 0, ("#321B41", "#40267A"), ("#433B6B", "#6339AE"), ("#533566", "#6339AE"), ("#6B438B", "#8E5BE0"))),
        ("Clay", Goods.Clay), ("ClayPot", Goods.ClayPot), ("WineBarrel", Goods.WineBarrel), ("Leather", Goods.Leather), ("Garment", () => Emoji("coat")),
        ("Rope", Goods.Rope), ("Needle", () => Emoji("sewing-needle")), ("Herb", () => Emoji("herb")),
        ("Medicine", Goods.Medicine), ("Wheat", Goods.Wheat), ("Corn", () => Emoji("ear-of-corn")), ("Flour", Goods.Flour), ("SunFlower", () => Emoji("sunflower")),
        ("CookingOil", Goods.CookingOil), ("FriedChicken", Goods.FriedChicken), ("WoodenWheel", Goods.WoodenWheel),
        ("Roller", Goods.Roller), ("Tapper", Goods.Tapper), ("Latex", Goods.Latex), ("RubberSheet", Goods.RubberSheet), ("PineResin", Goods.PineResin),
        ("PineGlue", Goods.PineGlue), ("WoodenBarrel", Goods.WoodenBarrel), ("BeeHive", Goods.BeeHive),
        ("Honey", Icons.Honey), ("Bone", () => Emoji("bone")), ("Crossbow", Goods.Crossbow), ("BoneMace", Goods.BoneMace), ("WroughtIron", Goods.WroughtIron),
        ("BowIron", Goods.BowIron), ("Dagger", () => Emoji("dagger")), ("Sword", Goods.Sword),
        ("IronAxe", Goods.IronAxe), ("Silk", Goods.Silk), ("Scissor", () => Emoji("scissors")), ("Cloth", Goods.Cloth), ("Wool", Goods.Wool), ("Pillow", Goods.Pillow),
        ("GemStone", Goods.GemStone), ("DragonScale", Marvels.DragonScale),
        ("Nectar", Marvels.Nectar), ("FlyingPotion", Marvels.FlyingPotion), ("FloatingFabric", Marvels.FloatingFabric), ("MagicCarpet", Marvels.MagicCarpet),
        ("LevitatingCloak", Marvels.LevitatingCloak), ("IronOre", Icons.IronOre), ("CubicStone", Goods.CubicStone), ("Charcoal", Goods.Charcoal),
        ("BirdCage", Goods.BirdCage), ("Feather", () => Emoji("feather", 90, ("#F3AD61", "#FFFFFF"), ("#D3883E", "#9FE0F7"), ("#A56953", "#57AEE0"))),
        ("QuillPen", Goods.QuillPen), ("Paper", Goods.Paper), ("TreasureMap", Goods.TreasureMap), ("Sand", Goods.Sand),
        ("GlassPlate", Goods.GlassPlate), ("Lenses", Goods.Lenses),
        ("Binoculars", () => Emoji("telescope")), ("Raincoat", Goods.Raincoat), ("Gear", () => Emoji("gear")), ("Magnet", () => Emoji("magnet")),
        ("RareEarthMetals", Goods.RareEarthMetals), ("Compass", () => Emoji("compass")), ("Carrot", () => Emoji("carrot")), ("RabbitTrap", Goods.RabbitTrap),
        ("FishingBuoy", Marvels.FishingBuoy), ("MonofilamentWire", () => Emoji("thread")), ("FishingNet", Marvels.FishingNet), ("Nail", Marvels.Nail),
        ("SailWheel", Marvels.SailWheel), ("Plastic", Marvels.Plastic), ("Sails", Marvels.Sails), ("AnchorCape", () => Emoji("anchor")),
        ("LifeBuoy", () => Emoji("ring-buoy")), ("WoolYarn", () => Emoji("yarn", 0, ("#00A6ED", "#F47BA0"), ("#0074BA", "#C24C7E"))), ("Nitre", Marvels.Nitre),
        ("Pyroxylin", Marvels.Pyroxylin), ("Firework", Marvels.Firework), ("ThornyVines", Marvels.ThornyVines), ("Pumpkin", () => Lit(Emoji("jack-o-lantern"))),
        ("Mushroom", () => Lit(Emoji("mushroom"))),
        ("SpiderSilk", () => Emoji("spider-web", 0, ("#998EA4", "#FFFFFF"))), ("Venom", Marvels.Venom), ("OwlFeather", () => Emoji("feather")),
        ("MagicStick", () => Emoji("magic-wand")), ("StrawDoll", Marvels.StrawDoll), ("MagicBroom", () => Emoji("broom")), ("Apple", () => Lit(Emoji("red-apple"))),
        ("Iris", () => Emoji("hyacinth")),
        ("Daffodils", Marvels.Daffodils), ("ButterflyFlower", Marvels.ButterflyFlower), ("Rose", () => Emoji("rose")), ("Chrysanthemum", Marvels.Chrysanthemum),
        ("FireStone", Marvels.FireStone), ("Spear", Goods.Spear), ("FireArrow", Goods.FireArrow), ("DragonArmor", Marvels.DragonArmor),
        ("TreeRoots", Marvels.TreeRoots), ("Carnivorous", Marvels.Carnivorous), ("Crystal", Goods.Crystal), ("Reset", Coins.Reset), ("Hammer", () => Coins.Hammer(null)),
        ("Skill", Coins.Skill), ("Certificate", () => Coins.Certificate(null)), ("Exchange", Coins.Exchange),
        ("Dollar", () => Coins.Dollar(null)), ("Cash", Icons.Cash), ("OrangeElixir", () => Icons.Flask(Pal.Orange)), ("MagicOrb", Icons.Orb), ("Gem", Icons.Gem),
        ("YellowStar", Icons.LevelFlask), ("RedStar", Coins.RedFlask), ("GearCoin", Coins.GearCoin),
        ("ArenaCoin", Coins.ArenaCoin), ("WeeklyPoint", Coins.WeeklyPoint), ("SevenDay", Coins.SevenDay),
    ];

    /// <summary>Goods that look different in each side village: the theme's name follows theirs.</summary>
    static IEnumerable<(string Name, Func<Pic> Make)> Themed =>
    [
        .. Coins.Themes.SelectMany(t => new (string, Func<Pic>)[]
        {
            ("Cash" + t.Name, () => Coins.Cash(t)), ("OrangeElixir" + t.Name, () => Coins.Elixir(t)), ("MagicOrb" + t.Name, () => Coins.Orb(t)),
            ("Hammer" + t.Name, () => Coins.Hammer(t)), ("Certificate" + t.Name, () => Coins.Certificate(t)), ("Dollar" + t.Name, () => Coins.Dollar(t)),
        }),
        // goods that are drawn by lot or by the minute, under the number of their village
        ("Random", () => States.With(Emoji("package"), States.Dot(Pal.Purple, "question-mark"), 0.75)),
        .. new[] { 0, 1, 2, 3, 4, 5, 6, 7, 100, 200, 300, 400, 500, 600,
            700 }.Select(map => ($"{map}", (Func<Pic>)(() => States.With(Emoji("package"), Emoji("hourglass-not-done"), 0.6)))),
        .. Coins.Themes.Select(t => ("ReduceCostSlotMachine" + t.Name, (Func<Pic>)(() => States.With(Coins.Orb(t), States.Dot(Pal.Green, "seal-percent"), 0.75)))),
        ("Gem2", () => new Pic().Add(Icons.Gem(), -30, -4, -12, 0.72).Add(Icons.Gem(), 34, -2, 12, 0.72).Add(Icons.Gem(), 0, 8, scale: 0.86)),
        ("HammerNone", () => Coins.Hammer(null)), ("CertificateNone", () => Coins.Certificate(null)), ("DollarNone", () => Coins.Dollar(null)),
    ];
}
