/*
 * Gives each building type a picture for its sign and draws the board on which it hangs. All holds
 * pairs of a type and a function, so a picture is made when somebody calls the function and not
 * when the list is built. Good and E make such functions for the two usual sources, while a few
 * buildings have a lambda of their own. Board then takes a finished picture and sets it on the
 * board; All doesn't do this itself, so its pictures come without one.
 */
namespace Brindlemoor.Art;

/// <summary>The sign of each building, hung under a small roof: what it makes, or what one goes there for.</summary>
public static class Signboards
{
    /// <summary>
    /// Returns a function that remembers the name. A wrong name is therefore noticed when that sign
    /// is drawn, not when All is filled.
    /// </summary>
    static Func<Pic> Good(string name) => () => Studio.Good(name);
    /// <summary>
    /// Works as Good does, for emoji; the folder is added here, so the list names just the picture.
    /// </summary>
    static Func<Pic> E(string emoji) => () => Borrowed.Emoji("fluent/" + emoji);

    /// <summary>
    /// Filled once, when the class is first used. The first rows name one building each. The second
    /// part goes the other way round, from a good to the types that make it, separated by single
    /// spaces: ("Chicken", "ChickenCop ChickenSlaughter") becomes two entries, both with the
    /// chicken. Two spaces in a row would give an entry with an empty type. An array doesn't reject
    /// a type that is listed twice, so look for it in both parts before adding one.
    /// </summary>
    public static readonly (string Type, Func<Pic> Sign)[] All =
    [
        ("Furnace", () => new Pic().Add(Mark.Flame(), 0, 0, scale: 3)), ("WoodCutter", Good("Wood")), ("Generator", E("bed")), ("Canteen", Good("Food")),
        ("Hunting", Good("Meat")), ("HuntingGround", E("bullseye")), ("ChopWood", Good("Firewood")), ("Hospital", () => new Pic().Add(Mark.Heart(), 0, 0, scale: 2.8)),
        ("Tower", E("telescope")), ("SlotMachine", E("slot-machine")), ("Market", Good("Cash")),
        ("BaseDuring", () => new Pic().Add(Coins.Themes[2].Sign(), 0, 4, scale: 2.9)), ("StonePillar", Good("CubicStone")), ("MoonPriestess", E("crescent-moon")),
        ("DragonStatue", Good("DragonScale")), ("GoldenBoostStatue", () => Icons.Star(Pal.Yellow)), ("Garden", E("potted-plant")),
        .. new (string Good, string Types)[]
        {
            ("Grass", "GrassCutter"), ("Chicken", "ChickenCop ChickenSlaughter"), ("Bow", "BowMaking"), ("Arrow", "ArrowMaking"), ("Hide", "FlyingDinosaur"),
            ("StoneAxe", "StoneAxeMaking"), ("Stone", "StoneDigging"), ("Plank", "WoodenPlankMaking"), ("Trough", "TroughMaking"), ("Chisel", "ChiselMaking"),
            ("Potato", "GrowPotato"), ("Grape", "GrowGrape GrowGrapeWish"), ("Clay", "ClayMine"), ("ClayPot", "ClayPotMaking PotteryHouse"),
            ("WineBarrel", "WineBarrelMaking"), ("Leather", "LeatherMaking RefinedLeatherMaking"), ("Garment", "GarmentMaking"), ("Rope", "RopeMaking"),
            ("Needle", "NeedleMaking"), ("Herb", "HerbGarden"),
            ("Medicine", "MedicineMaker"), ("FlyingPotion", "PotionKitchen FlyingPotionMaking"), ("Wheat", "WheatField GrowWheat"), ("Corn", "CornField"),
            ("Flour", "FlourMaking"), ("SunFlower", "SunFlowerGarden GrowSunflower"), ("CookingOil", "CookingOilMaking"), ("FriedChicken", "FriedChicken"),
            ("WoodenWheel", "WoodenWheelMaking"), ("Roller", "RollerMaking"),
            ("Tapper", "TapperMaking"), ("Latex", "LatexMaking"), ("RubberSheet", "RubberSheetMaking"), ("PineResin", "PineResinHarvesting"),
            ("PineGlue", "PineGlueMaking"), ("WoodenBarrel", "WoodenBarrelMaking BurnBarrelMaking"), ("BeeHive", "BeeHiveMaking"), ("Honey", "HoneyMaking"),
            ("Bone", "BoneExcavation"), ("Crossbow", "CrossbowMaking"),
            ("BoneMace", "BoneMaceMaking"), ("WroughtIron", "WroughtIron IronFragmentMaking"), ("BowIron", "BowIron"), ("Dagger", "DaggerMaking"),
            ("Sword", "SwordMaking"), ("IronAxe", "IronAxeMaking"), ("Silk", "SilkMaking"), ("Scissor", "ScissorMaking"), ("Cloth", "ClothMaking"),
            ("Wool", "WoolMaking"), ("Pillow", "PillowMaking"),
            ("GemStone", "GemStoneMining"), ("DragonScale", "DragonScaleHarvesting"), ("Nectar", "NectarHarvesting"), ("FloatingFabric", "FloatingFabricMaking"),
            ("MagicCarpet", "MagicCarpetMaking"), ("LevitatingCloak", "LevitatingCloakMaking"), ("IronOre", "IronOreMaking"), ("CubicStone", "CubicStoneMaking"),
            ("Charcoal", "CharcoalMaking"),
            ("BirdCage", "BirdCageMaking"), ("Feather", "FeatherBirdCageMaking"), ("QuillPen", "QuillPenMaking"), ("Paper", "PaperMaking"),
            ("TreasureMap", "DrawTreasureMapMaking"), ("Sand", "DiggingSandMaking"), ("GlassPlate", "GlassPlateMaking"), ("Lenses", "LensesMaking"),
            ("Binoculars", "BinocularsMaking"),
            ("FishingBuoy", "FishingBuoyMaking"), ("MonofilamentWire", "MonofilamentWireMaking"), ("FishingNet", "FishingNetMaking"), ("Nail", "NailMaking"),
            ("SailWheel", "SailWheelMaking"), ("Plastic", "PlasticMaking"), ("Sails", "SailsMaking"), ("AnchorCape", "AnchorCapeMaking"), ("LifeBuoy", "LifeBuoyMaking"),
            ("WoolYarn", "WoolYarnMaking"),
            ("Nitre", "NitreMaking"), ("Pyroxylin", "PyroxylinMaking"), ("Firework", "FireworkMaking"), ("ThornyVines", "ThornyVines"), ("Pumpkin", "Pumpkin"),
            ("Mushroom", "Mushroom"), ("SpiderSilk", "SpiderSilk"), ("Venom", "Venom"), ("OwlFeather", "OwlFeather"), ("MagicStick", "MagicStick"),
            ("StrawDoll", "StrawDoll"), ("MagicBroom", "MagicBroom"),
            ("Raincoat", "RaincoatMaking"), ("Gear", "GearMaking"), ("Magnet", "MagnetMaking"), ("RareEarthMetals", "RareEarthMetalsMaking"),
            ("Compass", "CompassMaking"), ("Apple", "GrowApple"), ("Iris", "GrowIris"), ("Daffodils", "GrowDaffodils"), ("ButterflyFlower", "ButterflyFlower"),
            ("Rose", "GrowRose"), ("Chrysanthemum", "GrowChrysanthemum"),
            ("Meat", "RaisePigs"), ("Carrot", "GrowCarrot"), ("RabbitTrap", "RabbitTrapMaking"), ("FireStone", "FireStoneQuarry"), ("Spear", "SpearForge"),
            ("FireArrow", "FireArrowWorkshop"), ("DragonArmor", "DragonArmory DragonArmory2"), ("TreeRoots", "TreeRoots"), ("Carnivorous", "Carnivorous"),
        }.SelectMany(g => g.Types.Split(' ').Select(t => (t, Good(g.Good)))),
    ];

    /// <summary>
    /// Draws sign on a framed board below a small red roof, all around (0, 0). States uses it too,
    /// for the mark of a finished building, so changes show there as well.
    /// </summary>
    public static Pic Board(Pic sign)
    {
        // The pale panel is 66 by 54 and its middle lies at y = 11. The sign is put at 10, so it
        // sits in the panel and not in the middle of the whole picture.
        var p = new Pic().Two(G.Rect(-40, -22, 80, 68, 14), Pal.Hide, 5).Fill(G.Rect(-33, -16, 66, 54, 9), "#FFF6E2", solid: false);
        // The roof comes after the board, as its eaves at -4 hang over the board's upper edge at
        // -22.
        p.Two(G.Round(0.35, new(-50, -14), new(0, -50), new(50, -14), new(42, -4), new(0, -32), new(-42, -4)), Pal.Red, 4);
        // The sign is added to an outer picture and not to p, which has its own outline. At 0.56 a
        // sign 100 wide becomes 56 and stays within the panel; a wider one, from about 118 on,
        // would cover its frame.
        return new Pic().Add(p.Outline(4), 0, 0).Add(sign, 0, 10, scale: 0.56);
    }
}
