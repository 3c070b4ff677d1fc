/*
 * Describes the maps by hand as data from which the tools work out everything else. A Plan holds a
 * map's pace, climate, fuel and opening stock, and its Site entries hold the buildings with the
 * chapter that opens each. Atlas lists the plans, and Mission walks one chapter by chapter,
 * picking buildings through the flags and the Good of Site. Goods and amounts are packed in text:
 * ';' parts a good from its amount, '|' parts one entry from the next, and Site unpacks its own on
 * demand.
 */
namespace Brindlemoor.Economy;

/// <summary>What the designer sets for one map. Everything else follows.</summary>
/// <param name="Minutes">How long an attentive player should need for each chapter.</param>
/// <param name="Cold">Degrees that this land adds to the cold.</param>
/// <param name="Storms">Villagers from which snow storms come; 0 for none.</param>
/// <param name="Heroes">What the heroes add to all work with each chapter, as a share.</param>
/// <param name="Fuel">The good that the furnace burns; "Wood Firewood@2" changes with tier 2.</param>
partial record Plan(int Id, double[] Minutes, double Cold, int Storms, double Heroes, string Fuel, string Start, Site[] Sites);

/// <summary>One building of a map.</summary>
/// <param name="Chapter">The furnace tier that opens it.</param>
/// <param name="Makes">Product and amount of one work cycle; without an amount the model finds it.</param>
/// <param name="From">What one unit of the product is made of.</param>
/// <param name="Slots">Work places or beds at first.</param>
/// <param name="More">Further places, each with a tenth level.</param>
record Site(int Id, string Type, int Chapter, string Makes = "", string From = "",
    double Seconds = 0, int Slots = 0, int More = 0, int Hero = -1, bool Standing = false)
{
    /// <summary>
    /// Homes carry beds in Slots and make nothing. Mission.Settled counts guests from them, adding
    /// the Slots of homes that stand or belong to an earlier chapter: on map 1 at chapter 2 that is
    /// 3 + 3 + 2 = 8. More is left out of that sum.
    /// </summary>
    public bool Home => Type == "Generator";
    /// <summary>
    /// Mission takes the first site with this flag for the furnace and fails if a map has none. Its
    /// Id goes into the goal text, so the fire asked for in chapter 2 reads "UpgradeTier;1;3", and
    /// the rewards recognise a fire by that same text.
    /// </summary>
    public bool Fire => Type == "Furnace";
    /// <summary>
    /// A canteen has a product, "Food;1", and would pass for a workshop by its Makes alone. This
    /// flag keeps it out of Works, so that tasks to gather or use goods don't pick its food.
    /// </summary>
    public bool Kitchen => Type == "Canteen";
    /// <summary>
    /// The hunters' lodge still counts as Works, since it makes meat. Whoever wants workshops
    /// without it has to say so, as Mission does when it picks the good for a gift or the first
    /// lessons of a later village.
    /// </summary>
    public bool Lodge => Type == "Hunting";
    /// <summary>
    /// True for whatever has a product, except the kitchen; homes, furnace, hospital, tower and
    /// garden have an empty Makes and fall out. Mission.Newest needs at least one such site among
    /// the open ones, so every map must have one in chapter 0, as each has with its WoodCutter.
    /// </summary>
    public bool Works => Makes != "" && !Kitchen;
    /// <summary>
    /// The type alone decides, not the places: a HuntingGround has Slots and a Garden has none.
    /// </summary>
    public bool Idle => Type is "HuntingGround" or "Garden";
    /// <summary>
    /// "Wood;10" gives "Wood", and "Firewood", which names no amount, gives itself. An empty Makes
    /// gives an empty string and no error, so a search by good can run over homes as well and
    /// simply passes them by.
    /// </summary>
    public string Good => Makes.Split(';')[0];

    /// <summary>
    /// "Wood;4|Stone;2" is cut into "Wood;4" and "Stone;2", and each part goes through Text.Amount.
    /// An empty From yields no entries, which is how raw goods such as wood or clay look. The text
    /// is parsed anew at each enumeration, so keep the result where it is needed often.
    /// </summary>
    public IEnumerable<(string Good, double Amount)> Recipe =>
        From.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(Text.Amount);
}

/// <summary>
/// Position and Id both carry meaning: Mission treats Id 0 as the first village with its own list
/// of tasks, and the last entry as the end of the road, which gets further tasks in place of a
/// farewell.
/// </summary>
static class Atlas
{
    /// <summary>
    /// Minutes needs an entry for each chapter that a site names: map 0 has seven for chapters 0 to
    /// 6. Their number also counts for later maps, as Mission adds up the lengths before: map 3
    /// begins at 8 + 10 = 18, so a chapter more on map 1 raises the hero rewards of maps 2 and 3.
    /// Map 0's tasks look up Firewood, Stone, Arrow and Chicken from chapters 1, 2, 3 and 4 on, and
    /// fail if one opens later. Ids are unique within a map but not in order: map 2 lists 12
    /// between 3 and 4.
    /// </summary>
    public static readonly Plan[] Maps =
    [
        new(0, [8, 3.5, 5, 4.5, 4, 4.4, 3], -1, 12, 0, "Wood Firewood@2", "Wood;800|Meat;8",
        [
            new(0, "Generator", 0, Slots: 2, More: 2, Standing: true),
            new(1, "Furnace", 0, Standing: true),
            new(2, "WoodCutter", 0, "Wood;10", Seconds: 5, Slots: 2, More: 3),
            new(3, "Canteen", 0, "Food;1", "Meat;1", Seconds: 12, Slots: 1, More: 1),
            new(4, "Generator", 0, Slots: 2, More: 2, Standing: true),
            new(5, "Hunting", 0, "Meat;10", Seconds: 1000, Slots: 1, More: 2),
            new(6, "HuntingGround", 0, Slots: 1, More: 2),
            new(7, "Generator", 0, Slots: 2, More: 1),
            new(8, "ChopWood", 1, "Firewood", "Wood;2", Seconds: 6, Slots: 1, More: 3),
            new(9, "Generator", 1, Slots: 1, More: 1),
            new(10, "StoneDigging", 2, "Stone;10", Seconds: 8, Slots: 2, More: 3),
            new(11, "Generator", 2, Slots: 2, More: 1),
            new(12, "ArrowMaking", 3, "Arrow", "Wood;4|Stone;2", Seconds: 8, Slots: 1, More: 3),
            new(13, "Generator", 3, Slots: 1, More: 1),
            new(14, "ChickenCop", 4, "Chicken;1", Seconds: 10, Slots: 2, More: 2),
            new(15, "Generator", 4, Slots: 1, More: 1),
            new(16, "Generator", 5, Slots: 1, More: 1),
            new(17, "Generator", 6, Slots: 2),
        ]),
        new(1, [6, 14, 20, 24, 23, 20, 18, 19], -7, 12, 0.08, "Wood", "Wood;1500|Meat;20",
        [
            new(0, "Generator", 0, Slots: 3, More: 1, Standing: true),
            new(1, "Furnace", 0, Hero: 9, Standing: true),
            new(2, "WoodCutter", 0, "Wood;10", Seconds: 5, Slots: 2, More: 2, Hero: 4, Standing: true),
            new(3, "GrassCutter", 0, "Grass;10", Seconds: 5, Slots: 2, More: 2, Hero: 2),
            new(4, "Generator", 0, Slots: 3, More: 1, Standing: true),
            new(5, "Canteen", 0, "Food;1", "Meat;1", Seconds: 10, Slots: 1, More: 1, Hero: 7),
            new(6, "Hunting", 0, "Meat;10", Seconds: 1000, Slots: 2, More: 2, Hero: 8),
            new(7, "HuntingGround", 0, Slots: 2, More: 2),
            new(8, "Hospital", 0, Seconds: 60, Slots: 2, More: 2, Hero: 0),
            new(9, "RopeMaking", 1, "Rope", "Grass;2", Seconds: 6, Slots: 1, More: 2, Hero: 5),
            new(10, "Generator", 1, Slots: 2, More: 1),
            new(11, "StoneDigging", 2, "Stone;10", Seconds: 8, Slots: 2, More: 1, Hero: 10),
            new(12, "Generator", 2, Slots: 2, More: 1),
            new(13, "StoneAxeMaking", 3, "StoneAxe", "Wood;1|Stone;1", Seconds: 10, Slots: 1, More: 1, Hero: 6),
            new(14, "Generator", 3, Slots: 1, More: 1),
            new(15, "Garden", 0, Standing: true),
            new(16, "BeeHiveMaking", 4, "BeeHive", "Grass;2|Rope;1", Seconds: 10, Slots: 1, More: 1),
            new(17, "Generator", 4, Slots: 1, More: 1),
            new(18, "BowMaking", 5, "Bow", "Wood;2|Rope;1", Seconds: 12, Slots: 1, More: 1, Hero: 1),
            new(19, "Generator", 5, Slots: 1, More: 1),
            new(20, "HoneyMaking", 7, "Honey", "BeeHive;1", Seconds: 12, Slots: 1, More: 1),
            new(21, "Generator", 6, Slots: 1, More: 1),
            new(22, "Generator", 7, Slots: 2),
        ]),
        new(2, [7, 14, 26, 30, 30, 28, 27, 27, 27, 24], -7, 12, 0.08, "Wood", "Wood;2500|Meat;30",
        [
            new(0, "Generator", 0, Slots: 3, More: 1, Standing: true),
            new(1, "Furnace", 0, Hero: 9, Standing: true),
            new(2, "WoodCutter", 0, "Wood;10", Seconds: 5, Slots: 2, More: 2, Hero: 4, Standing: true),
            new(3, "StoneDigging", 0, "Stone;10", Seconds: 8, Slots: 2, More: 1, Hero: 10),
            new(12, "FlyingDinosaur", 0, "Hide;10", Seconds: 10, Slots: 2, Hero: 5),
            new(4, "Generator", 0, Slots: 3, More: 1, Standing: true),
            new(5, "Canteen", 0, "Food;1", "Meat;1", Seconds: 8, Slots: 1, More: 1, Hero: 7, Standing: true),
            new(6, "Hunting", 0, "Meat;12", Seconds: 1000, Slots: 2, More: 1, Hero: 8, Standing: true),
            new(7, "HuntingGround", 0, Slots: 2, More: 2),
            new(8, "Generator", 0, Slots: 1, More: 2),
            new(14, "LeatherMaking", 1, "Leather", "Hide;2", Seconds: 12, Slots: 1, More: 1, Hero: 2),
            new(10, "Generator", 1, Slots: 1, More: 1),
            new(11, "Hospital", 2, Seconds: 60, Slots: 2, More: 2, Hero: 0),
            new(9, "WoodenPlankMaking", 2, "Plank", "Wood;2", Seconds: 8, Slots: 1, More: 1, Hero: 6),
            new(15, "Tower", 3),
            new(16, "ChiselMaking", 4, "Chisel", "Stone;1|Plank;1", Seconds: 10, Slots: 1, More: 1, Hero: 11),
            new(13, "Generator", 4, Slots: 2, More: 1), // not with the tower, which nobody works in
            new(17, "Generator", 5, Slots: 1, More: 1),
            new(18, "Garden", 0, Standing: true),
            new(19, "TroughMaking", 5, "Trough", "Plank;2|Chisel;1", Seconds: 15, Slots: 1, More: 1, Hero: 12),
            new(20, "NeedleMaking", 6, "Needle", "Stone;1", Seconds: 12, Slots: 1),
            new(21, "Generator", 6, Slots: 1, More: 1),
            new(22, "GarmentMaking", 7, "Garment", "Leather;1|Needle;1", Seconds: 15, Slots: 1),
            new(23, "Generator", 7, Slots: 1, More: 1),
            new(24, "RollerMaking", 8, "Roller", "Plank;2|Stone;1", Seconds: 15, Slots: 1),
            new(25, "Generator", 8, Slots: 1, More: 1),
            new(26, "ScissorMaking", 9, "Scissor", "Needle;1|Chisel;1", Seconds: 15, Slots: 1),
            new(27, "Generator", 9, Slots: 1),
        ]),
        new(3, [10, 16, 26, 32, 34, 34, 33, 33, 33, 34, 35, 36], -7, 14, 0.08, "Wood", "Wood;4000|Potato;600|Clay;100",
        [
            new(0, "Generator", 0, Slots: 3, More: 1, Standing: true),
            new(1, "Furnace", 0, Hero: 9, Standing: true),
            new(2, "WoodCutter", 0, "Wood;10", Seconds: 5, Slots: 2, More: 2, Hero: 4, Standing: true),
            new(3, "GrowPotato", 0, "Potato;10", Seconds: 6, Slots: 2, More: 1, Hero: 2, Standing: true),
            new(4, "Generator", 0, Slots: 3, More: 1, Standing: true),
            new(5, "Canteen", 0, "Food;1", "Potato;30", Seconds: 8, Slots: 1, More: 1, Hero: 7, Standing: true),
            new(6, "ClayMine", 0, "Clay;10", Seconds: 8, Slots: 2, More: 1, Hero: 10),
            new(11, "HerbGarden", 0, "Herb;10", Seconds: 8, Slots: 2, Hero: 13),
            new(7, "Generator", 0, Slots: 1, More: 1),
            new(8, "ClayPotMaking", 1, "ClayPot", "Clay;2|Wood;1", Seconds: 10, Slots: 1, More: 1, Hero: 6),
            new(9, "Generator", 1, Slots: 1, More: 1),
            new(10, "Hospital", 2, Seconds: 60, Slots: 2, More: 2, Hero: 0),
            new(13, "MedicineMaker", 2, "Medicine", "Herb;2|ClayPot;1", Seconds: 15, Slots: 1, More: 1, Hero: 14),
            new(17, "GrowGrape", 3, "Grape;10", Seconds: 10, Slots: 2, Hero: 5),
            new(12, "Generator", 3, Slots: 1, More: 1),
            new(14, "Tower", 4),
            new(15, "WoodenPlankMaking", 4, "Plank", "Wood;2", Seconds: 8, Slots: 1, More: 1, Hero: 12),
            new(16, "Generator", 5, Slots: 1),
            new(18, "Garden", 0, Standing: true),
            new(19, "WoodenBarrelMaking", 5, "WoodenBarrel", "Plank;2", Seconds: 12, Slots: 1),
            new(32, "Generator", 5, Slots: 1),
            new(21, "WineBarrelMaking", 6, "WineBarrel", "Grape;3|WoodenBarrel;1", Seconds: 20, Slots: 1, More: 1, Hero: 11),
            new(20, "Generator", 6, Slots: 1, More: 1),
            new(33, "Generator", 6, Slots: 1),
            new(22, "Generator", 7, Slots: 1, More: 1),
            new(23, "ChickenCop", 7, "Chicken;1", Seconds: 10, Slots: 1),
            new(24, "WoolMaking", 8, "Wool;10", Seconds: 10, Slots: 1),
            new(25, "Generator", 8, Slots: 1, More: 1),
            new(26, "ClothMaking", 9, "Cloth", "Wool;2", Seconds: 12, Slots: 1),
            new(27, "Generator", 9, Slots: 1),
            new(28, "PineResinHarvesting", 10, "PineResin;10", Seconds: 12, Slots: 1),
            new(29, "Generator", 10, Slots: 1),
            new(30, "PineGlueMaking", 11, "PineGlue", "PineResin;2", Seconds: 15, Slots: 1),
            new(31, "PillowMaking", 11, "Pillow", "Wool;1|Cloth;1", Seconds: 20, Slots: 1),
        ]),
    ];
}
