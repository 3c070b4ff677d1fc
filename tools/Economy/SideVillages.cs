/*
 * Holds the side villages as data: for each theme its workshops in the order they open, and what
 * the canteen cooks. SideTown turns a SideVillage into rows of the sheets, and there a workshop's
 * index in Shops is its id, its chapter and the stage at which it starts to produce. Whether a
 * village has a market, a wheel or papers is not stored but follows from tests on the theme, so a
 * new theme needs a look at each of these tests as well as an entry in All.
 */
using Brindlemoor.Game;

namespace Brindlemoor.Economy;

/// <summary>One workshop of a side village. Each opens a chapter of its own.</summary>
/// <param name="From">What a unit is made of; nothing for what grows by itself.</param>
/// <param name="Hero">Who runs it.</param>
record Shop(ConstructionType Type, MaterialType Good, string From = "", int Hero = -1)
{
    /// <summary>
    /// True as well for workshops that earn Cash, since they name no recipe either; FindBase
    /// therefore asks IsAutomatic before this. Only a workshop with a recipe may get as far as the
    /// splitting of From, where each part is read as a good and an amount.
    /// </summary>
    public bool IsRaw => From == "";
}

/// <summary>A holiday with work in it. What its people pay with follows from its theme.</summary>
/// <param name="Meal">What the canteen cooks; nothing where nobody eats.</param>
record SideVillage(RemoteEventType Theme, MaterialType? Meal, Shop[] Shops)
{
    /// <summary>
    /// The number of the theme is part of the data: Sources looks up its panels by this value as
    /// text, "100" to "700", and uses Normal for others, and SideTown builds template numbers from
    /// it. Renumbering RemoteEventType would change both. Map 0 has to stay free of villages,
    /// because goods that several maps share are filed there.
    /// </summary>
    public int Map => (int)Theme * 100;

    /// <summary>Buildings run by themselves, earn money instead of goods and are renovated.</summary>
    public bool IsAutomatic => Theme is RemoteEventType.Forest or RemoteEventType.Dragon;

    /// <summary>
    /// SideTown opens the market with the second workshop and gives it as many places as there are
    /// workshops, 7 in both of these villages. A theme added here needs at least two workshops, as
    /// the market's row names the one with index 1.
    /// </summary>
    public bool HasMarket => Theme is RemoteEventType.Autumn or RemoteEventType.SkyIsland;

    /// <summary>New homes ask for papers, which the wheel gives.</summary>
    public bool HasCertificates => Theme is RemoteEventType.Forge or RemoteEventType.Sea;

    /// <summary>
    /// Themes with certificates must stay among these, or their homes from the third on would ask
    /// for papers that no wheel gives. The wheel comes with the third workshop.
    /// </summary>
    public bool HasWheel => Theme != RemoteEventType.Dragon;

    /// <summary>Where skills are learned from pages of their own instead of one kind of material.</summary>
    public bool HasPages => Theme is RemoteEventType.Forge or RemoteEventType.Sea or RemoteEventType.Wish;

    /// <summary>
    /// The order of workshops carries meaning. What a recipe names must be made further up in the
    /// same list: the crossbow at index 5 finds Bone at 0 and WroughtIron at 4. An input placed
    /// later would count as 0 when the base is worked out, and the workshop would fall to the least
    /// base of 1. Adding a workshop also moves the end of the village, and with it the number of
    /// levels of the last workshops, the chapters of homes and the ids of other buildings. Villages
    /// without a meal are those whose workshops earn Cash.
    /// </summary>
    public static readonly SideVillage[] All =
    [
        new(RemoteEventType.Autumn, MaterialType.Corn,
        [
            new(ConstructionType.WheatField, MaterialType.Wheat, Hero: 2),
            new(ConstructionType.CornField, MaterialType.Corn, Hero: 5),
            new(ConstructionType.FlourMaking, MaterialType.Flour, "Wheat;2", 12),
            new(ConstructionType.SunFlowerGarden, MaterialType.SunFlower, Hero: 13),
            new(ConstructionType.CookingOilMaking, MaterialType.CookingOil, "SunFlower;2", 6),
            new(ConstructionType.ChickenSlaughter, MaterialType.Chicken, "Corn;2", 8),
            new(ConstructionType.FriedChicken, MaterialType.FriedChicken, "Chicken;1|Flour;1|CookingOil;1", 7),
        ]),
        new(RemoteEventType.Forge, MaterialType.Potato,
        [
            new(ConstructionType.BoneExcavation, MaterialType.Bone, Hero: 10),
            new(ConstructionType.GrowPotato, MaterialType.Potato, Hero: 15),
            new(ConstructionType.BoneMaceMaking, MaterialType.BoneMace, "Bone;3", 18),
            new(ConstructionType.IronOreMaking, MaterialType.IronOre, Hero: 16),
            new(ConstructionType.WroughtIron, MaterialType.WroughtIron, "IronOre;2", 20),
            new(ConstructionType.CrossbowMaking, MaterialType.Crossbow, "Bone;2|WroughtIron;1", 1),
            new(ConstructionType.DaggerMaking, MaterialType.Dagger, "WroughtIron;2", 19),
            new(ConstructionType.IronAxeMaking, MaterialType.IronAxe, "WroughtIron;3|Bone;1", 4),
            new(ConstructionType.SwordMaking, MaterialType.Sword, "WroughtIron;4|Dagger;1", 9),
        ]),
        new(RemoteEventType.SkyIsland, MaterialType.Nectar,
        [
            new(ConstructionType.GemStoneMining, MaterialType.GemStone, Hero: 10),
            new(ConstructionType.NectarHarvesting, MaterialType.Nectar, Hero: 13),
            new(ConstructionType.DragonScaleHarvesting, MaterialType.DragonScale, Hero: 5),
            new(ConstructionType.FlyingPotionMaking, MaterialType.FlyingPotion, "Nectar;2", 14),
            new(ConstructionType.FloatingFabricMaking, MaterialType.FloatingFabric, "DragonScale;2|FlyingPotion;1", 11),
            new(ConstructionType.MagicCarpetMaking, MaterialType.MagicCarpet, "FloatingFabric;2|GemStone;1", 12),
            new(ConstructionType.LevitatingCloakMaking, MaterialType.LevitatingCloak, "FloatingFabric;3|GemStone;2", 6),
        ]),
        new(RemoteEventType.Sea, MaterialType.Potato,
        [
            new(ConstructionType.WoodCutter, MaterialType.Wood, Hero: 4),
            new(ConstructionType.GrowPotato, MaterialType.Potato, Hero: 6),
            new(ConstructionType.FishingBuoyMaking, MaterialType.FishingBuoy, "Wood;2", 26),
            new(ConstructionType.PlasticMaking, MaterialType.Plastic, Hero: 43),
            new(ConstructionType.MonofilamentWireMaking, MaterialType.MonofilamentWire, "Plastic;2", 32),
            new(ConstructionType.FishingNetMaking, MaterialType.FishingNet, "MonofilamentWire;2|FishingBuoy;1", 2),
            new(ConstructionType.NailMaking, MaterialType.Nail, Hero: 20),
            new(ConstructionType.SailWheelMaking, MaterialType.SailWheel, "Wood;3|Nail;2", 12),
            new(ConstructionType.SailsMaking, MaterialType.Sails, "MonofilamentWire;3", 35),
            new(ConstructionType.AnchorCapeMaking, MaterialType.AnchorCape, "Nail;3|MonofilamentWire;1", 18),
            new(ConstructionType.LifeBuoyMaking, MaterialType.LifeBuoy, "Plastic;3|FishingBuoy;1", 1),
        ]),
        new(RemoteEventType.Forest, null,
        [
            new(ConstructionType.ThornyVines, MaterialType.Cash, Hero: 2),
            new(ConstructionType.Pumpkin, MaterialType.Cash, Hero: 5),
            new(ConstructionType.Mushroom, MaterialType.Cash, Hero: 14),
            new(ConstructionType.SpiderSilk, MaterialType.Cash, Hero: 35),
            new(ConstructionType.Venom, MaterialType.Cash, Hero: 0),
            new(ConstructionType.OwlFeather, MaterialType.Cash, Hero: 22),
            new(ConstructionType.MagicStick, MaterialType.Cash, Hero: 12),
            new(ConstructionType.StrawDoll, MaterialType.Cash, Hero: 6),
            new(ConstructionType.MagicBroom, MaterialType.Cash, Hero: 4),
            new(ConstructionType.TreeRoots, MaterialType.Cash, Hero: 39),
            new(ConstructionType.Carnivorous, MaterialType.Cash, Hero: 13),
        ]),
        new(RemoteEventType.Wish, MaterialType.Apple,
        [
            new(ConstructionType.ButterflyFlower, MaterialType.ButterflyFlower, Hero: 2),
            new(ConstructionType.GrowApple, MaterialType.Apple, Hero: 5),
            new(ConstructionType.GrowWheat, MaterialType.Wheat, Hero: 8),
            new(ConstructionType.GrowRose, MaterialType.Rose, Hero: 13),
            new(ConstructionType.GrowIris, MaterialType.Iris, Hero: 15),
            new(ConstructionType.GrowSunflower, MaterialType.SunFlower, Hero: 44),
            new(ConstructionType.GrowDaffodils, MaterialType.Daffodils, Hero: 35),
            new(ConstructionType.GrowChrysanthemum, MaterialType.Chrysanthemum, Hero: 22),
            new(ConstructionType.GrowGrapeWish, MaterialType.Grape, Hero: 11),
        ]),
        new(RemoteEventType.Dragon, null,
        [
            new(ConstructionType.FireStoneQuarry, MaterialType.Cash, Hero: 10),
            new(ConstructionType.SpearForge, MaterialType.Cash, Hero: 20),
            new(ConstructionType.FireArrowWorkshop, MaterialType.Cash, Hero: 34),
            new(ConstructionType.DragonArmory, MaterialType.Cash, Hero: 18),
            new(ConstructionType.DragonArmory2, MaterialType.Cash, Hero: 49),
        ]),
    ];
}
