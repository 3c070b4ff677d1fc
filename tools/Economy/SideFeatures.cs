/*
 * Turns one side village into rows of many tables, with Write as the way in. Write chooses the Add
 * methods by the village's flags and theme. They take many of their prices from SideTown.Income
 * and hand the rows to the shared Sheets, which keeps them in memory until its Save. Sheets names
 * a row by its table and a running number, so the order of calls and loops settles the names.
 * Skills, races and wishes are also referred to by their place in a list here, so inserting one
 * shifts those after it.
 */
using Brindlemoor.Game;

namespace Brindlemoor.Economy;

/// <summary>What a side village has besides buildings: its map, tasks, skills, wheel, races and prizes.</summary>
static class SideFeatures
{
    /// <summary>
    /// Steps on the money track, spread evenly over the income range of the village's shops.
    /// </summary>
    const int Milestones = 12;

    public static void Write(SideVillage village, SideTown town, Sheets sheets)
    {
        AddMap(village, sheets);
        AddTasks(village, town, sheets);
        AddMilestones(village, sheets);
        AddHeroes(village, sheets);
        // Skills, the golden boost and races come with the wheel, so a village without one gets no
        // rows for them.
        if (village.HasWheel)
        {
            Wheels.Write(village, town, sheets);
            AddSkills(village, sheets);
            AddGoldenBoost(village, sheets);
            AddRaces(village, sheets);
        }
        AddShop(village, sheets);
        AddBalloon(village, sheets);
        if (village.IsAutomatic) AddAutomation(village, sheets);
        if (village.Theme == RemoteEventType.SkyIsland) AddEngine(village, sheets);
        if (village.Theme == RemoteEventType.Wish) AddMoon(village, town, sheets);
    }

    static void AddMap(SideVillage village, Sheets sheets)
    {
        // A single text already joined with bars, the same form Sheets gives to a list.
        var goods = village.Theme switch
        {
            RemoteEventType.Autumn => "RawFood|CookedFood|Currency|SlotMachine",
            RemoteEventType.SkyIsland => "RawFood|CookedFood|Dollar|BonusProduct|SlotMachine",
            RemoteEventType.Dragon => "Currency",
            RemoteEventType.Forest => "Currency|SlotMachine",
            _ => "RawFood|CookedFood|BonusProduct|SlotMachine",
        };
        var first = village.Shops[0].Good;
        // What players start with, in the good of the first shop. Automatic villages get half as
        // much, and Autumn adds cash.
        string[] start = [$"Material;{first};{(village.IsAutomatic ? 50 : 100)}", "Material;MagicOrb;20",
            .. village.Theme == RemoteEventType.Autumn ? new[] { "Material;Cash;100" } : []];
        sheets.Add("Map", village.Map, 0, village.IsAutomatic ? "Working" : "Working|CantWork|Exhausted|Unassigned|Hungry|Rest", goods, "", 3,
            start, "", 0, "", village.Theme, village.Theme);
    }

    /// <summary>Three chains: what opens, what grows, what is special here.</summary>
    static void AddTasks(SideVillage village, SideTown town, Sheets sheets)
    {
        // Each task pays orbs and a page from the pool of its own chain, so the pool number is
        // both the chain and the page's source.
        void Add(int pool, string goal, int orbs) =>
            sheets.Add("Mission", village.Map, goal, $"Material;MagicOrb;{orbs}|{Pages(village, pool)}", pool);

        // Every shop adds four tasks: one for building it, two for levels 10 and 20, and one
        // special. For the second shop they pay 12, 12, 14 and 14 orbs.
        for (var shop = 0; shop < village.Shops.Length; shop++)
        {
            Add(0, $"Build;{SideTown.IdOf(shop)}", 10 + 2 * shop);
            for (var ten = 1; ten <= 2; ten++) Add(1, $"UpgradeMachine;{SideTown.IdOf(shop)};0;{10 * ten}", 8 + 2 * (shop + ten));
            var good = village.Shops[shop].Good;
            // The first matching arm wins, so a theme goes before IsAutomatic. Every third shop
            // from the first asks for any building or upgrade, and the one after it for what the
            // theme offers. The rest, and themes without an arm, ask for ten times what Made gives
            // for the shop's good. The arm with shop - 1 can't go below zero, because it needs a
            // remainder of 1.
            Add(2, (shop % 3, village.Theme) switch
            {
                (0, _) => $"BuildOrUpgradeAnyConstruction;None;{2 + shop}",
                (1, RemoteEventType.Autumn) => $"MarketOpen;{Math.Min(shop, village.Shops.Length - 1)}",
                (1, RemoteEventType.SkyIsland) => $"Evolve;{SideTown.IdOf(shop)};1",
                (1, RemoteEventType.Wish) => $"CompleteWish;{shop}",
                (1, _) when village.IsAutomatic => $"AutomateConstruction;{SideTown.IdOf(shop - 1)}",
                _ => $"Loot;Material;{good};{Text.Nice(town.Made(good, shop) * 10):0}",
            }, 12 + 2 * shop);
        }
    }

    /// <summary>
    /// The pool matters only in villages with pages; the others get a fixed amount of elixir or one
    /// skill, whatever is passed. AddShop uses it for that fallback too.
    /// </summary>
    static string Pages(SideVillage village, int pool) =>
        village.HasPages ? $"SkillFragment;{pool};1" : village.IsAutomatic ? "Material;OrangeElixir;25" : "Material;Skill;1";

    /// <summary>Money earned since the village opened, and who earned more of it.</summary>
    static void AddMilestones(SideVillage village, Sheets sheets)
    {
        string[] free = ["Material;Gem;20", "TimeTicket;2", "RandomMaterialMinute;30", "Chest;Common;1", "Material;YellowStar;150",
            "Material;RedStar;10"];
        string[] paid = ["Material;Gem;60", "Chest;Rare;1", "HeroFragment;Epic;4", "Material;MagicOrb;60", "Chest;Epic;1", "HeroFragment;Legend;2"];
        for (var step = 0; step < Milestones; step++)
        {
            // The step is stretched over the number of shops, and the cast keeps the fraction.
            // With 6 shops, step 4 asks for three times Income(2), and step 1 for three times
            // Income(0.5).
            var money = Text.Nice(SideTown.Income(village.Shops.Length * step / (double)Milestones) * 3);
            // Both lists wrap round, so twelve steps go through their six prizes twice.
            var (prize, better) = (free[step % free.Length], paid[step % paid.Length]);
            // Whole division: steps 0 to 3 give one box, 4 to 7 two and 8 to 11 three.
            var boxes = 1 + step / 4;
            // Free and paid prizes are each written twice, and the second version swaps every
            // third step for puzzle boxes. Steps 2, 5, 8 and 11 thus give 1, 2, 3 and 3 boxes, of
            // a higher kind on the paid side.
            sheets.Add("CurrencyMilestone", village.Map, $"Cash;{money:0}", $"-1!{prize}", $"-1!{(step % 3 == 2 ? $"PuzzleBox;1;{boxes}" : prize)}",
                $"-1!{better}", $"-1!{(step % 3 == 2 ? $"PuzzleBox;3;{boxes}" : better)}");
        }

        (int Place, string Prize, string Puzzle)[] places =
        [
            (0, "Material;Gem;500|Chest;Legendary;1", "Material;Gem;500|PuzzleBox;4;2"),
            (1, "Material;Gem;350|Chest;Epic;2", "Material;Gem;350|PuzzleBox;4;1"),
            (2, "Material;Gem;250|Chest;Epic;1", "Material;Gem;250|PuzzleBox;3;1"),
            (3, "Material;Gem;150|Chest;Rare;2", "Material;Gem;150|PuzzleBox;2;2"),
            (10, "Material;Gem;80|Chest;Rare;1", "Material;Gem;80|PuzzleBox;2;1"), (25, "Material;Gem;40", "Material;Gem;40|PuzzleBox;1;1"),
            (50, "", ""),
        ];
        // The gems are equal in both versions of a place and just the box differs. The last row,
        // at 50, carries no prize.
        foreach (var (place, prize, puzzle) in places) sheets.Add("LeaderboardMilestone", village.Map, place, prize, puzzle);
    }

    /// <summary>
    /// Levels are written from 0 to 29 for each rarity.
    /// </summary>
    const int HeroLevels = 30;

    /// <summary>The friends who came along. Stars stay at home; levels take elixir, and hands where helpers work by themselves.</summary>
    static void AddHeroes(SideVillage village, Sheets sheets)
    {
        // First throws if a shop names a hero that is not among the Fighters, so a wrong id stops
        // the run here.
        var crew = village.Shops.Select(shop => Roster.Fighters.First(hero => hero.Id == shop.Hero)).ToList();
        foreach (var hero in crew)
            Heroes.Add(sheets, village.Theme.ToString(), hero.Id, 0, hero.Rarity, hero.Job, "Profit;110", "TimeWork;98", 0, 0);
        // Automatic villages get one more hero who works for the whole village. AddAutomation puts
        // the same id into its chest, so the choice between 15 and 1 has to stay equal in both.
        if (village.IsAutomatic)
            Heroes.Add(sheets, village.Theme.ToString(), village.Theme == RemoteEventType.Forest ? 15 : 1, 0, Rarity.Legend, Job.GlobalProfit,
                "GlobalProfit;110", "GlobalSpeed;105", 0, 0);

        // Costs hang on rarity and not on the hero, so each rarity is written once however many
        // heroes share it. Legend is added for the extra hero of automatic villages.
        var rarities = crew.Select(hero => hero.Rarity).Concat(village.IsAutomatic ? [Rarity.Legend] : []).Distinct().Order();
        foreach (var rarity in rarities)
        {
            sheets.Add("HeroStarUpConsumption", village.Theme, rarity, 0, "", 0);
            // Elixir grows by a quarter per level from a base that rises with rarity: a base of 5
            // comes to about 9.8 at level 3, before rounding. Hands start at 1 and go up every
            // third level, to 10 at level 29; they are 0 where nothing is automatic.
            for (var level = 0; level < HeroLevels; level++)
                sheets.Add("HeroLevelUpConsumption", village.Theme, rarity, level,
                    $"OrangeElixir;{Text.Nice(5 * (1 + (int)rarity) * Math.Pow(1.25, level))}", LevelBonus(level), village.IsAutomatic ? 1 + level / 3 : 0);
        }
    }

    /// <summary>
    /// Level 0 gives no bonus at all. The values are totals and not steps: level 10 has 100 percent
    /// profit and 10 percent less time.
    /// </summary>
    static string[] LevelBonus(int level) => level == 0 ? [] :
        [$"Profit;Percent;{10 * level}", $"TimeWork;Percent;-{level}", $"GlobalProfit;Percent;{10 * level}", $"GlobalSpeed;Percent;{2 * level}"];

    /// <summary>
    /// Values holds one strength per level. Pools says how many times the whole row of levels is
    /// sold, at a price that depends on the pool.
    /// </summary>
    record Skill(string Text, string Icon, double[] Values, int Pools = 1);

    static void AddSkills(SideVillage village, Sheets sheets)
    {
        double[] rise = [1.2, 1.5, 1.9, 2.4, 3];
        // Two shops may sell the same good, and a skill should name it once.
        var goods = village.Shops.Select(shop => shop.Good).Distinct().ToList();
        string Of(SkillUniverseType type, IEnumerable<MaterialType> materials) => $"{type};{string.Join(';', materials)};0";
        // The place in this list becomes the skill's number in both tables and in the fragments
        // that pay for it. The goods are halved with the larger half first: five goods split into
        // three and two.
        List<Skill> skills =
        [
            new(Of(SkillUniverseType.Quantity, goods.Take((goods.Count + 1) / 2)), "QuantityFirst", rise, 2),
            new("BuildUpgradeTier;0", "BuildUpgradeTier", [1.1, 1.2, 1.3, 1.4, 1.5]),
        ];
        // With a single good the first half already holds it, and the second skill would name no
        // goods.
        if (goods.Count > 1) skills.Add(new(Of(SkillUniverseType.Quantity, goods.Skip((goods.Count + 1) / 2)), "QuantityLast", rise, 2));
        if (village.HasMarket) skills.Add(new(Of(SkillUniverseType.Price, goods), "Price", rise));
        if (village.Theme == RemoteEventType.Autumn) skills.Add(new("SellTurn;0", "SellTurn", rise));
        if (village.HasCertificates) skills.Add(new("ExtraRoll;0", "ExtraRoll", [0.05, 0.1, 0.15, 0.2, 0.25]));
        // The wishing village ends with two skills of its own, whose values are far from the
        // gentle rise of the others.
        if (village.Theme == RemoteEventType.Wish)
        {
            skills.Add(new("Profit;Cash;0", "Profit", [10, 40, 160, 640, 2500]));
            skills.Add(new("IncreaseGhost;0", "IncreaseGhost", [1, 2, 3, 4, 5]));
        }

        for (var skill = 0; skill < skills.Count; skill++)
        {
            sheets.Add("SkillUniverse", village.Map, skill, skills[skill].Text, skills[skill].Icon);
            for (var pool = 0; pool < skills[skill].Pools; pool++)
                for (var level = 0; level < skills[skill].Values.Length; level++)
                {
                    // The very first page is what the guide asks for, so it costs the least of all.
                    var price = skill == 0 && pool == 0 && level == 0 ? 1 : 2 + level * (2 + pool) + skill / 2;
                    // From a start of 2 the price climbs by 2 a level in the first pool and by 3
                    // in the second, and every second skill adds 1. Skill 3 at level 2 in the
                    // first pool costs 2 + 4 + 1 = 7. Without pages the same number is paid in
                    // plain skills.
                    sheets.Add("UpgradeSkillUniverse", village.Map, skill, skills[skill].Values[level],
                        village.HasPages ? $"SkillFragment;{skill};{price}" : $"Material;Skill;{price}", pool);
                }
        }
    }

    /// <summary>Free gifts and bought boosts by turns, each behind a further level of the first workshops.</summary>
    static void AddGoldenBoost(SideVillage village, Sheets sheets)
    {
        var goods = village.Shops.Select(shop => shop.Good).Distinct();
        // The last cell names the money the market takes and stays empty where there is no market.
        sheets.Add("GoldenBoost", village.Map, goods, !village.HasMarket ? "" : village.Theme == RemoteEventType.Autumn ? "Cash" : "Dollar");
        (string Reward, int Boost)[] steps =
            [("Material;MagicOrb;20", 0), ("", 2), ("TimeTicket;3", 0), ("", 3), ("Material;MagicOrb;60", 0), ("", 5)];
        for (var step = 0; step < steps.Length; step++)
        {
            var (reward, boost) = steps[step];
            // A boost above 0 marks a bought step: it replaces the empty reward and sets a
            // purchase as the price. Two steps share one condition: level 5 of the first shop, 10
            // of the second, 15 of the third.
            sheets.Add("GoldenBoostNew", village.Map, boost > 0 ? $"GoldenBoostNew;{boost}" : reward,
                boost > 0 ? $"Purchase;goldenboost{village.Theme.ToString().ToLowerInvariant()}_{boost}" : "",
                $"UpgradeMachine;{SideTown.IdOf(step / 2)};0;{5 + 5 * (step / 2)}");
        }
    }

    static void AddRaces(SideVillage village, Sheets sheets)
    {
        // The more orbs somebody holds and the better the last place, the faster the next field.
        (int Hours, string Field, int Top, int Orbs)[] races = [(2, "3|1|0", 2, 0), (3, "2|2|0", 1, 150), (4, "1|2|1", 0, 500)];
        for (var race = 0; race < races.Length; race++)
        {
            var (hours, field, top, orbs) = races[race];
            // The position of this row in the list is the race number that the gifts below refer
            // to.
            sheets.Add("RacingConfig", village.Map, hours, field, top, orbs, 20);
            // Whole division by the place gives 100, 50, 33 and 25 orbs in the third race. The
            // last of the four gets orbs alone; the others also get a box and 15, 10 or 5
            // SevenDay.
            for (var place = 0; place < 4; place++)
                sheets.Add("RacingGift", village.Map, race, $"Material;MagicOrb;{(40 + 30 * race) / (place + 1)}",
                    place < 3 ? $"PuzzleBox;{race};1" : "", place < 3 ? $"Material;SevenDay;{15 - 5 * place}" : "");
        }
        // Three pools of four runners, as many pools as there are numbers in a race's field. Both
        // figures rise with pool and runner, from 20 and 40 up to 85 and 196.
        for (var pool = 0; pool < 3; pool++)
            for (var runner = 0; runner < 4; runner++)
                sheets.Add("RacingBot", village.Map, pool, 20 + 25 * pool + 5 * runner, 40 + 60 * pool + 12 * runner, "0;5");
    }

    static void AddShop(SideVillage village, Sheets sheets)
    {
        (string Price, string Reward, string Limit, int Times, string Icon)[] items =
        [
            ("", "Material;MagicOrb;15", "Daily", 4, "0"), ("Gem;60", "Material;MagicOrb;50", "Daily", 3, "1"),
            ("Gem;200", "Material;MagicOrb;200", "Unlimited", 0, "2"),
            ("MagicOrb;40", "RandomMaterialMinute;60", "Daily", 3, "3"),
            ("MagicOrb;30", village.HasPages ? "RandomSkillFragment;1" : Pages(village, 0), "Event", 20, "4"),
        ];
        // The prices are the same in every village; just the last item changes, with the kind of
        // page the village has.
        foreach (var (price, reward, limit, times, icon) in items) sheets.Add("BazaarShopItem", village.Map, price, reward, limit, times, icon);
    }

    static void AddBalloon(SideVillage village, Sheets sheets)
    {
        sheets.Add("SoarNewHeightTask", village.Map, "SpendGem;SoarToTheNewHeight;1|CompleteTaskUniverse;10");
        (int Fuel, string Reward)[] stops =
        [
            (30, "Material;MagicOrb;20"), (80, "Material;Gem;20"), (150, "TimeTicket;3"), (250, "Chest;Rare;1"),
            (400, "Material;MagicOrb;100"), (600, "Chest;Epic;1|Material;Gem;100"),
        ];
        // The stops depend on nothing but the map, and their fuel figures must stay in rising
        // order as listed.
        foreach (var (fuel, reward) in stops) sheets.Add("SoarNewHeightMilestone", village.Map, fuel, reward);
    }

    /// <summary>Who can be left to work alone, what it costs, and which helpers come out of a chest.</summary>
    static void AddAutomation(SideVillage village, Sheets sheets)
    {
        for (var shop = 0; shop < village.Shops.Length; shop++)
        {
            // The first shop has no condition, as there is nothing to wait for; the others wait
            // until they are built.
            var open = shop == 0 ? "" : $"Build;{SideTown.IdOf(shop)}";
            // The first shop costs twice its income figure and the others eight times theirs, so
            // the first helper comes early.
            sheets.Add("ConstructionAutomate", village.Map, SideTown.IdOf(shop), shop == 0 ? 0 : 1,
                $"Cash;{Text.Nice(SideTown.Income(shop) * (shop == 0 ? 2 : 8)):0}", 10, open, 10 + 5 * shop);
            // The first hero of each rarity carries no condition, so a chest has someone of that
            // rarity before further shops are built. Later ones of the same rarity wait for their
            // shop.
            sheets.Add("HeroGachaAutomate", village.Map, village.Shops[shop].Hero, IsFirstOfRarity(village, shop) ? "" : open, 10);
        }
        // The same extra hero that AddHeroes writes, with a 4 in the last cell where the shops'
        // heroes have 10.
        sheets.Add("HeroGachaAutomate", village.Map, village.Theme == RemoteEventType.Forest ? 15 : 1, "", 4);
        sheets.Add("AutomateAdsElixirCondition", village.Map, $"Build;{SideTown.IdOf(1)}");
        // Six rows numbered 2 to 7, whose elixir grows by 1.7 each time, from 15 to about 213
        // before rounding.
        for (var level = 0; level < 6; level++)
            sheets.Add("AutomateAdsElixir", village.Map, 2 + level, $"Material;OrangeElixir;{Text.Nice(15 * Math.Pow(1.7, level))}");
    }

    /// <summary>
    /// For the first shop there is nobody earlier, and All on an empty range is true. Rarities of
    /// common, rare, common would give true, true, false.
    /// </summary>
    static bool IsFirstOfRarity(SideVillage village, int shop)
    {
        Rarity Of(int at) => Roster.Fighters.First(hero => hero.Id == village.Shops[at].Hero).Rarity;
        return Enumerable.Range(0, shop).All(earlier => Of(earlier) != Of(shop));
    }

    /// <summary>The engine of the island in the sky: levels for money, a fresh start now and then, and gears that last.</summary>
    static void AddEngine(SideVillage village, Sheets sheets)
    {
        // The two evolutions below are written for tiers - 1 and tiers, that is 3 and 4.
        const int tiers = 4;
        for (var shop = 0; shop < village.Shops.Length; shop++)
        {
            var id = SideTown.IdOf(shop);
            sheets.Add("ConfigBaseDuring", village.Map, id, "10|25|50|75|100");
            // Runs up to and including 100, the last mark in the row above, so a shop has 101
            // levels. The price grows by 13 percent a level and the factor by 8, so each level
            // pays back more slowly than the one before.
            for (var level = 0; level <= 100; level++)
                sheets.Add("UpgradeBaseDuring", village.Map, id, Text.Nice(SideTown.Income(shop * 0.8) * Math.Pow(1.13, level)),
                    Math.Round(Math.Pow(1.08, level), 2));
            // Crystals rise with shop and step: the third shop asks for 3 and then 6.
            for (var step = 0; step < 2; step++)
                sheets.Add("EvolveTierConstruction", village.Map, id, tiers - 1 + step, step == 0 ? 1.5 : 2.5,
                    $"Material;Crystal;{(shop + 1) * (step + 1)}");
        }
        // Each fresh start needs 30 more than the last, from 40 on, and multiplies the lasting
        // factor by 1.35: 1, 1.35, 1.82 and so on.
        for (var fresh = 0; fresh < 20; fresh++) sheets.Add("ResetBaseDuring", village.Map, 40 + 30 * fresh, Math.Round(Math.Pow(1.35, fresh), 2));
    }

    /// <summary>Crystals that ghosts grow, and what the Moonkeeper gives for them.</summary>
    static void AddMoon(SideVillage village, SideTown town, Sheets sheets)
    {
        // The slots and the amounts of the wishes both use this number, so they have to change
        // together.
        const int cycle = 60;
        // The first slot opens with the Moonkeeper's own building, the others with shops 2, 4, 6
        // and 8 counted from zero. A village with this theme therefore needs at least nine shops.
        for (var slot = 0; slot < 5; slot++)
        {
            var needs = slot == 0 ? town.IdOf(ConstructionType.MoonPriestess) : SideTown.IdOf(2 * slot);
            sheets.Add("MoonPriestessSlot", village.Map, $"Build;{needs}", $"{slot};1", cycle, 1, 10, 5);
        }

        // The guide hands out a single crystal of the first slot, so the first wish asks for just that. Half a cycle on top
        // keeps the whole number safe from rounding.
        (int From, string Slots, int Kinds, int[] Cycles, string Reward, bool Rare)[] wishes =
        [
            (0, "0", 1, [1], "Material;MagicOrb;10", false), (2, "0", 1, [6], "SkillFragment;0;1|MaterialFix;Cash;10", false),
            (2, "0", 1, [10], "RandomSkillFragment;2", false),
            (6, "0|1", 2, [12, 8], "RandomSkillFragment;2|MaterialFix;Cash;20", false), (6, "0|1", 1, [25], "Material;MagicOrb;25", false),
            (14, "0|1|2", 2, [25, 20], "RandomSkillFragment;3|MaterialFix;Cash;40", false), (14, "0|1|2", 2, [60, 40], "MoonPriestessGhost;1", true),
            (30, "0|1|2|3", 3, [50, 40, 30], "RandomSkillFragment;4|MaterialFix;Cash;80", false),
            (30, "0|1|2|3|4", 3, [120, 80, 60], "Chest;Epic;1|Material;Gem;30", true),
        ];
        // Kinds has to equal the number of cycles, as it does in every wish above. Cycles become
        // amounts: 1 gives 90 and 6 gives 390. The test on slots counts characters and not slots,
        // so "0|1" with three gives 0 and "0|1|2" with five gives 1.
        foreach (var (_, slots, kinds, cycles, reward, rare) in wishes)
            sheets.Add("MoonPriestessWish", village.Map, slots, kinds, reward, rare ? 1 : 0, slots.Length > 4 ? 1 : 0,
                cycles.Select(count => count * cycle + cycle / 2));

        // Wishes with the same From form a group and keep their place in the list as their number.
        // The groups come in order of first appearance: 0, 2, 6, 14 and 30.
        var groups = wishes.Select((wish, number) => (wish.From, Number: number, wish.Rare)).GroupBy(wish => wish.From).ToList();
        for (var group = 0; group < groups.Count; group++)
        {
            sheets.Add("MoonPriestessWishGroup", village.Map, group, group, groups[group].Key, 1);
            // Numbers and weights are two lists in the same order and belong together by position.
            // Group 14 gets 5 for its plain wish and 1 for the rare one.
            sheets.Add("MoonPriestessWishDropGroup", village.Map, groups[group].Select(wish => wish.Number),
                groups[group].Select(wish => wish.Rare ? 1 : 5));
        }
        // Two ghosts share each number from 1 to 6, while the orbs rise with every ghost, from 10
        // to 120.
        for (var ghost = 0; ghost < 12; ghost++) sheets.Add("MoonPriestessGhost", village.Map, 1 + ghost / 2, $"MagicOrb;{10 + 10 * ghost}");
    }
}
