/*
 * Holds the people of the game as fixed tables: heroes who fight, gardeners, enemies, and who
 * joins or has reached which star in each land. The tables refer to one another by number or
 * position, so a hero's number, his place in Fighters and the entries that mean him have to change
 * together. A land, counted from 0, is a row in Joining and OldFriends and a place among the
 * bosses. Boss and IsBoss look from the end of Foes, KnownIn builds on LandOf, and NextStar makes
 * reward texts, which the milestone prizes in Rows use.
 */
using Brindlemoor.Game;

namespace Brindlemoor.Economy;

/// <summary>A hero who works and fights. The skill in battle has the hero's number.</summary>
record Fighter(int Id, string Name, Rarity Rarity, Job Job, int Map, HeroBattleFaction Folk, HeroBattleRole Role, string Attack, int Troop);

/// <summary>A hero of the Hidden Garden, who helps the whole village.</summary>
record Gardener(int Id, string Name, int Map, StatType Skill, StatType Passive);

/// <summary>An enemy; its skill is that of the hero with this number.</summary>
record Foe(int Id, string Name, HeroBattleFaction Folk, HeroBattleRole Role, bool Shoots, int Skill)
{
    /// <summary>What the Court calls him when it has many of him: "Frost Clerk" is a clerk.</summary>
    public string Kind => Name.Split(' ')[^1].ToLowerInvariant();
}

/// <summary>
/// Two rules decide from which land on KnownIn counts a hero. A row in Joining goes first: Tolvar
/// has map 2 but stands in row 5, so he is known from land 5. Without a row, 2 * Map - 3 decides:
/// Juna with map 1 gets -1 and is there from the start, Lio with map 2 gets 1, and Pellam with map
/// 3 gets 3. Legends are left out, whatever their map. So land 0 knows fourteen heroes: the ten of
/// map 1 and the four of the first row, and land 1 adds Lio, Ottil and the four of the second.
/// </summary>
static class Roster
{
    /// <summary>
    /// The number of each hero is also his index, from 0 to 49, and NextStar relies on it when it
    /// looks up the rarity with Fighters[friend.Hero]. A new hero therefore goes to the end with
    /// the next number; one put in between would give those after him the wrong rarity. The skills
    /// of the foes, the rows of Joining and the constants below use the same numbers. Attack does
    /// not follow from the role: Captain Bess is a tank with "Melee", while the other tanks have
    /// "Tank". Troop is no key either, as Wim, Osko and Hedda share 10002.
    /// </summary>
    public static readonly Fighter[] Fighters =
    [
        new(0, "Mirren", Rarity.Epic, Job.Doctor, 1, HeroBattleFaction.Sea, HeroBattleRole.Support, "Range", 10011),
        new(1, "Juna", Rarity.Epic, Job.Hunter, 1, HeroBattleFaction.Mountain, HeroBattleRole.Damage, "Range", 10001),
        new(2, "Wim", Rarity.Common, Job.Farmer, 1, HeroBattleFaction.Jungle, HeroBattleRole.Tank, "Tank", 10002),
        new(3, "Osko", Rarity.Common, Job.Doctor, 3, HeroBattleFaction.Mountain, HeroBattleRole.Support, "Range", 10002),
        new(4, "Hedda", Rarity.Common, Job.Miner, 1, HeroBattleFaction.Jungle, HeroBattleRole.Damage, "Melee", 10002),
        new(5, "Kavi", Rarity.Epic, Job.Farmer, 1, HeroBattleFaction.Jungle, HeroBattleRole.Support, "Range", 10012),
        new(6, "Nell", Rarity.Common, Job.Blacksmith, 1, HeroBattleFaction.Mountain, HeroBattleRole.Damage, "Range", 10005),
        new(7, "Gusta", Rarity.Common, Job.Chef, 1, HeroBattleFaction.Sea, HeroBattleRole.Tank, "Tank", 10004),
        new(8, "Fenn", Rarity.Common, Job.Hunter, 1, HeroBattleFaction.Jungle, HeroBattleRole.Damage, "Range", 10001),
        new(9, "Oru", Rarity.Epic, Job.Furnace, 1, HeroBattleFaction.Mountain, HeroBattleRole.Damage, "Melee", 10005),
        new(10, "Gorm", Rarity.Common, Job.Miner, 1, HeroBattleFaction.Mountain, HeroBattleRole.Tank, "Tank", 10002),
        new(11, "Lio", Rarity.Epic, Job.Blacksmith, 2, HeroBattleFaction.Sea, HeroBattleRole.Support, "Range", 10007),
        new(12, "Ottil", Rarity.Common, Job.Blacksmith, 2, HeroBattleFaction.Jungle, HeroBattleRole.Damage, "Melee", 10004),
        new(13, "Ayola", Rarity.Legend, Job.Farmer, 3, HeroBattleFaction.Jungle, HeroBattleRole.Support, "Range", 10010),
        new(14, "Pellam", Rarity.Epic, Job.Doctor, 3, HeroBattleFaction.Sea, HeroBattleRole.Damage, "Range", 10007),
        new(15, "Sorrel", Rarity.Epic, Job.Farmer, 3, HeroBattleFaction.Jungle, HeroBattleRole.Damage, "Range", 10010),
        new(16, "Kettil", Rarity.Common, Job.Miner, 3, HeroBattleFaction.Mountain, HeroBattleRole.Tank, "Tank", 10002),
        new(17, "Morwa", Rarity.Epic, Job.Furnace, 3, HeroBattleFaction.Mountain, HeroBattleRole.Damage, "Range", 10005),
        new(18, "Radek", Rarity.Common, Job.Blacksmith, 3, HeroBattleFaction.Mountain, HeroBattleRole.Tank, "Tank", 10004),
        new(19, "Pela", Rarity.Common, Job.Miner, 3, HeroBattleFaction.Mountain, HeroBattleRole.Damage, "Melee", 10002),
        new(20, "Tolvar", Rarity.Epic, Job.Blacksmith, 2, HeroBattleFaction.Mountain, HeroBattleRole.Damage, "Melee", 10004),
        new(21, "Sir Pail", Rarity.Legend, Job.Hunter, 3, HeroBattleFaction.Mountain, HeroBattleRole.Tank, "Tank", 10006),
        new(22, "Imani", Rarity.Epic, Job.Farmer, 3, HeroBattleFaction.Jungle, HeroBattleRole.Support, "Range", 10012),
        new(23, "Vesper", Rarity.Epic, Job.Blacksmith, 3, HeroBattleFaction.Sea, HeroBattleRole.Damage, "Range", 10012),
        new(24, "Hrok", Rarity.Epic, Job.Hunter, 3, HeroBattleFaction.Mountain, HeroBattleRole.Damage, "Melee", 10003),
        new(25, "Dame Orla", Rarity.Epic, Job.Blacksmith, 3, HeroBattleFaction.Sea, HeroBattleRole.Support, "Range", 10011),
        new(26, "Marlo", Rarity.Common, Job.Miner, 3, HeroBattleFaction.Sea, HeroBattleRole.Damage, "Range", 10007),
        new(27, "Suri", Rarity.Legend, Job.Hunter, 3, HeroBattleFaction.Jungle, HeroBattleRole.Damage, "Melee", 10008),
        new(28, "Dunya", Rarity.Epic, Job.Miner, 3, HeroBattleFaction.Sea, HeroBattleRole.Damage, "Range", 10007),
        new(29, "Fenno", Rarity.Common, Job.Blacksmith, 3, HeroBattleFaction.Sea, HeroBattleRole.Support, "Range", 10005),
        new(30, "Ix and Ox", Rarity.Epic, Job.Hunter, 3, HeroBattleFaction.Jungle, HeroBattleRole.Damage, "Range", 10001),
        new(31, "Oma Lint", Rarity.Common, Job.Blacksmith, 3, HeroBattleFaction.Mountain, HeroBattleRole.Damage, "Range", 10005),
        new(32, "Tiko", Rarity.Common, Job.Hunter, 3, HeroBattleFaction.Sea, HeroBattleRole.Support, "Range", 10008),
        new(33, "Miss Parcel", Rarity.Legend, Job.Hunter, 3, HeroBattleFaction.Sea, HeroBattleRole.Support, "Melee", 10003),
        new(34, "Poppi", Rarity.Epic, Job.Blacksmith, 3, HeroBattleFaction.Sea, HeroBattleRole.Damage, "Range", 10005),
        new(35, "Nan Purl", Rarity.Common, Job.Farmer, 3, HeroBattleFaction.Jungle, HeroBattleRole.Support, "Range", 10010),
        new(36, "Drift", Rarity.Epic, Job.Hunter, 3, HeroBattleFaction.Sea, HeroBattleRole.Damage, "Melee", 10003),
        new(37, "Mizzle", Rarity.Common, Job.Blacksmith, 3, HeroBattleFaction.Sea, HeroBattleRole.Tank, "Tank", 10009),
        new(38, "Anselm", Rarity.Epic, Job.Blacksmith, 3, HeroBattleFaction.Mountain, HeroBattleRole.Support, "Melee", 10011),
        new(39, "Mosswick", Rarity.Legend, Job.Hunter, 3, HeroBattleFaction.Jungle, HeroBattleRole.Tank, "Tank", 10009),
        new(40, "Tinna", Rarity.Common, Job.Miner, 3, HeroBattleFaction.Mountain, HeroBattleRole.Tank, "Tank", 10002),
        new(41, "Old Mull", Rarity.Epic, Job.Miner, 3, HeroBattleFaction.Mountain, HeroBattleRole.Damage, "Melee", 10008),
        new(42, "Ludmi", Rarity.Epic, Job.Hunter, 3, HeroBattleFaction.Jungle, HeroBattleRole.Support, "Range", 10011),
        new(43, "Captain Bess", Rarity.Epic, Job.Miner, 3, HeroBattleFaction.Sea, HeroBattleRole.Tank, "Melee", 10008),
        new(44, "Hob", Rarity.Common, Job.Farmer, 3, HeroBattleFaction.Jungle, HeroBattleRole.Tank, "Tank", 10006),
        new(45, "Sixpence", Rarity.Legend, Job.Hunter, 3, HeroBattleFaction.Sea, HeroBattleRole.Damage, "Melee", 10007),
        new(46, "Tam", Rarity.Common, Job.Hunter, 3, HeroBattleFaction.Jungle, HeroBattleRole.Damage, "Range", 10003),
        new(47, "Urna", Rarity.Common, Job.Blacksmith, 3, HeroBattleFaction.Jungle, HeroBattleRole.Support, "Range", 10009),
        new(48, "Mr Rimely", Rarity.Epic, Job.Hunter, 3, HeroBattleFaction.Mountain, HeroBattleRole.Support, "Range", 10012),
        new(49, "Sandor", Rarity.Epic, Job.Blacksmith, 3, HeroBattleFaction.Sea, HeroBattleRole.Damage, "Range", 10012),
    ];

    /// <summary>
    /// These numbers start at 100, apart from the fighters at 0 to 49 and the foes from 4001, so a
    /// number alone tells which table it belongs to. It is not an index here: Granny Dusk has 100
    /// but stands at 0. Waking has to name each gardener exactly once, as it does now with all
    /// eleven; a new one needs an entry there too, or the order of the campaign passes over her.
    /// That order is not the order of this table: Jigsaw, 110, comes before Barley, 104. A stat may
    /// occur twice, as ProfitBattle does with Phial and Jigsaw.
    /// </summary>
    public static readonly Gardener[] Gardeners =
    [
        new(100, "Granny Dusk", 1, StatType.ProfitOffline, StatType.TimeSleep),
        new(101, "Phial", 1, StatType.ProfitIdle, StatType.ProfitBattle),
        new(102, "Rule", 1, StatType.CostUpgradeMachine, StatType.TimeUpgradeTier),
        new(103, "Clover", 1, StatType.RatioStrangeGem, StatType.ProfitAds),
        new(104, "Barley", 2, StatType.IncreaseProfitFarmer, StatType.ReduceCostUpgradeMachineFarm),
        new(105, "Howl", 2, StatType.IncreaseProfitHunter, StatType.ReduceCostUpgradeMachineHunter),
        new(106, "Pebble", 2, StatType.IncreaseProfitMiner, StatType.ReduceCostUpgradeMachineMiner),
        new(107, "Aunt Crumb", 3, StatType.IncreaseFood, StatType.ReduceCostFood),
        new(108, "Doze", 3, StatType.PhysicalReduce, StatType.ProfitOt),
        new(109, "Velvet", 3, StatType.ProfitSkin, StatType.OfflineSkinBox),
        new(110, "Jigsaw", 3, StatType.OfflinePuzzleBox, StatType.ProfitBattle),
    ];

    /// <summary>
    /// In which order the campaign brings together their fragments: first those whom everybody has seen awake, then who brings a gift
    /// each day, and last who makes outfits better: before the fourth village nobody has any.
    /// </summary>
    public static readonly int[] Waking = [100, 103, 101, 102, 110, 104, 105, 106, 107, 108, 109];

    /// <summary>From the plainest to the worst; the last eight are bosses, one for each land.</summary>
    public static readonly Foe[] Foes =
    [
        new(4001, "Frost Clerk", HeroBattleFaction.Sea, HeroBattleRole.Damage, true, 23),
        new(4002, "Toll Goose", HeroBattleFaction.Sea, HeroBattleRole.Damage, false, 36),
        new(4003, "Snow Bailiff", HeroBattleFaction.Mountain, HeroBattleRole.Tank, false, 10),
        new(4004, "Rent Rat", HeroBattleFaction.Jungle, HeroBattleRole.Damage, false, 45),
        new(4005, "Icicle Archer", HeroBattleFaction.Jungle, HeroBattleRole.Damage, true, 8),
        new(4006, "Ledger Owl", HeroBattleFaction.Jungle, HeroBattleRole.Support, true, 22),
        new(4007, "Sergeant Seal", HeroBattleFaction.Mountain, HeroBattleRole.Tank, false, 43),
        new(4008, "Draught", HeroBattleFaction.Mountain, HeroBattleRole.Support, true, 38),
        new(4009, "Sleet Witch", HeroBattleFaction.Jungle, HeroBattleRole.Damage, true, 15),
        new(4010, "Frozen Knight", HeroBattleFaction.Jungle, HeroBattleRole.Tank, false, 21),
        new(4011, "Hail Thrower", HeroBattleFaction.Mountain, HeroBattleRole.Damage, true, 1),
        new(4012, "Cold Cook", HeroBattleFaction.Sea, HeroBattleRole.Tank, false, 7),
        new(4013, "Wolf Usher", HeroBattleFaction.Mountain, HeroBattleRole.Damage, false, 24),
        new(4014, "Chill Nurse", HeroBattleFaction.Jungle, HeroBattleRole.Support, true, 0),
        new(4015, "Powder Imp", HeroBattleFaction.Mountain, HeroBattleRole.Damage, true, 34),
        new(4016, "Plough Ox", HeroBattleFaction.Jungle, HeroBattleRole.Tank, false, 44),
        new(4017, "Rime Fiddler", HeroBattleFaction.Jungle, HeroBattleRole.Support, true, 42),
        new(4018, "Thin Ice", HeroBattleFaction.Mountain, HeroBattleRole.Damage, true, 28),
        new(4019, "Night Porter", HeroBattleFaction.Sea, HeroBattleRole.Damage, false, 16),
        new(4020, "Lamp Snuffer", HeroBattleFaction.Sea, HeroBattleRole.Damage, true, 48),
        new(4021, "Stamp Collector", HeroBattleFaction.Sea, HeroBattleRole.Support, true, 25),
        new(4022, "Anvil Twins", HeroBattleFaction.Mountain, HeroBattleRole.Damage, false, 20),
        new(4023, "Cellar Mole", HeroBattleFaction.Sea, HeroBattleRole.Damage, false, 41),
        new(4024, "Court Poet", HeroBattleFaction.Sea, HeroBattleRole.Support, true, 42),
        new(4101, "Ulm", HeroBattleFaction.Mountain, HeroBattleRole.Tank, false, 10),
        new(4102, "Toll Agatha", HeroBattleFaction.Mountain, HeroBattleRole.Tank, false, 40),
        new(4103, "Old Antlers", HeroBattleFaction.Jungle, HeroBattleRole.Support, true, 42),
        new(4104, "The Archivist", HeroBattleFaction.Sea, HeroBattleRole.Damage, true, 31),
        new(4105, "Miss Icicle", HeroBattleFaction.Mountain, HeroBattleRole.Damage, true, 49),
        new(4106, "Mother Avalanche", HeroBattleFaction.Jungle, HeroBattleRole.Damage, false, 36),
        new(4107, "The Auditor", HeroBattleFaction.Sea, HeroBattleRole.Support, true, 23),
        new(4108, "The Landlord", HeroBattleFaction.Mountain, HeroBattleRole.Tank, false, 48),
    ];

    /// <summary>
    /// How many entries at the end of Foes are bosses. The table has 32, so they fill the places 24
    /// to 31: Boss(0) takes ^8, which is Ulm, and Boss(7) takes ^1, which is The Landlord. Land 8
    /// would ask for ^0 and throw, but land -1 would quietly give Court Poet, an ordinary foe.
    /// Plain foes therefore have to be added before Ulm, and bosses have to stay in the order of
    /// their lands. Another land needs a boss at the end, a higher count here, and a row each in
    /// Joining and OldFriends.
    /// </summary>
    public const int Bosses = 8;

    /// <summary>The boss of a land.</summary>
    public static Foe Boss(int land) => Foes[^(Bosses - land)];
    /// <summary>
    /// Foe is a record, so IndexOf compares by value: an equal copy of a boss is found as well as
    /// the entry itself. A copy with any changed value, such as another skill, equals no entry and
    /// gives -1, which is below 32 - 8 = 24, so it does not count as a boss even if it was made
    /// from one. Court Poet at 23 is the last who gives false, and Ulm at 24 the first who gives
    /// true. The place in the table decides, not the number from 4101 on.
    /// </summary>
    public static bool IsBoss(Foe foe) => Array.IndexOf(Foes, foe) >= Foes.Length - Bosses;

    /// <summary>Who joins at the three elites and the boss of each land. In the villages nobody would ever meet them.</summary>
    public static readonly int[][] Joining =
    [
        [44, 26, 3, 24], [43, 47, 19, 40], [46, 30, 15, 42], [17, 25, 16, 31], [35, 29, 18, 49], [20, 41, 34, 36], [38, 22, 28, 23], [32, 37, MissParcel, 48],
    ];

    /// <summary>
    /// Old friends with whom most people fight in each land, and the star that they have by then. The fight before an elite brings all pieces for the next one:
    /// while chests alone had them, whole teams stood at their highest level, and elixir lay about.
    /// </summary>
    public static readonly (int Hero, int Star)[][] OldFriends =
    [
        [],
        [(Kavi, 1), (Oru, 1), (Wim, 1), (Hob, 2)],
        [(Kavi, 2), (Oru, 2), (Hrok, 3), (Wim, 3)],
        [(Hob, 3), (Mirren, 2), (Tam, 4), (Hrok, 4)],
        [(Hob, 4), (Wim, 5), (Hrok, 5), (Tam, 5)],
        [(Kettil, 5), (Morwa, 5), (Wim, 6), (Hrok, 6)],
        [(NanPurl, 6), (Kettil, 6), (Tolvar, 7), (Wim, 7)],
        [(OldMull, 7), (Hrok, 7), (Tolvar, 8), (Wim, 8)],
    ];

    /// <summary>
    /// Names for the numbers of heroes who are old friends in some land; Rows uses several of them
    /// for its prizes too. Nothing checks them against Fighters: a wrong number would still compile
    /// and hand out the pieces of somebody else. NextStar((Wim, 2)) gives "HeroFragment;2;" and
    /// then the count for a common hero with two stars. Two rules hold in OldFriends for these
    /// heroes: whoever has a row in Joining appears only in a later land, as Tam joins in land 2
    /// and is a friend in land 3, and stars rise from one appearance to the next, for Wim 1, 3, 5,
    /// 6, 7, 8.
    /// </summary>
    public const int Mirren = 0, Wim = 2, Kavi = 5, Oru = 9, Kettil = 16, Morwa = 17, Tolvar = 20, Hrok = 24, NanPurl = 35, OldMull = 41, Hob = 44, Tam = 46;

    /// <summary>All pieces for the next star of somebody who has so many.</summary>
    public static string NextStar((int Hero, int Star) friend) => $"HeroFragment;{friend.Hero};{Heroes.Fragments(Fighters[friend.Hero].Rarity, friend.Star)}";

    /// <summary>A chest can bring her long before.</summary>
    public const int MissParcel = 33;

    /// <summary>The land in which a hero joins; none for those who come otherwise.</summary>
    public static int? LandOf(int hero) => Array.FindIndex(Joining, land => land.Contains(hero)) is var land and >= 0 && hero != MissParcel ? land : null;

    /// <summary>Who can have come by then, without luck.</summary>
    public static IEnumerable<Fighter> KnownIn(int land) => Fighters.Where(hero => hero.Rarity != Rarity.Legend && (LandOf(hero.Id) ?? 2 * hero.Map - 3) <= land);
}
