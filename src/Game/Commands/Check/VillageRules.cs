/*
 * Checks the tables that describe a map: its buildings, machines, markets, missions and the needs
 * of its people. Check runs the groups one after the other, and each hands its rules to Rows,
 * which reports what they find. Rules often start from a table row and look up the entity made
 * from it through Of or DataManager.Base, so the data must be loaded first. Maps below 100 are the
 * normal villages, counted without gaps; from 100 on they are side villages, numbered by theme.
 */
namespace Brindlemoor.Game;

/// <summary>What the buildings, goods and missions of a map rely on.</summary>
static class VillageRules
{
    // The game asks for "the" building of these kinds.
    static readonly ConstructionType[] Single =
    [
        ConstructionType.Furnace, ConstructionType.Canteen, ConstructionType.Hospital, ConstructionType.Hunting,
        ConstructionType.HuntingGround, ConstructionType.Market, ConstructionType.Tower, ConstructionType.SlotMachine,
        ConstructionType.BaseDuring,
    ];

    static DatabaseManager Base => DataManager.Base;

    public static void Check()
    {
        CheckMaps();
        CheckBeginning();
        CheckConstructions();
        CheckMachines();
        CheckMarkets();
        CheckMissions();
        CheckNeeds();
    }

    static void CheckMaps()
    {
        // Map 0 and the side villages are exempt; map 5 needs a normal map 4, which in turn needs
        // 3.
        Rows.Each((DB_Map row) => row.MapId is 0 || row.MapId >= 100 || Base.Map.NormalMaps.ContainsKey(row.MapId - 1) ? null : $"there is no map {row.MapId - 1}");
        // Map 300 belongs to the theme with the number 3, which must be defined. 350 fails, as it
        // isn't a multiple of 100.
        Rows.Each((DB_Map row) => row.MapId < 100 || row.MapId % 100 == 0 && Enum.IsDefined((RemoteEventType)(row.MapId / 100)) ? null : "a side village has the number of its theme, times 100");
        // FirstOrDefault gives null when no name reaches 100, and then the row is good.
        Rows.Each((DB_Map row) => row.Infinity.FirstOrDefault(name => (int)Read.Member<MaterialType>(name) >= 100) is { } currency
            ? $"{currency} belongs to the player and can't be without end" : null);
        Rows.Each((DB_Map row) => DB_LoadingTips.FindEntity(tips => tips.TipId == row.Scene) is not null ? null : $"nothing is told while {row.Scene} loads: it has no row in LoadingTips");
        // Stranger is an index into the missions, so with 10 of them 9 is the highest. A map
        // without missions counts as having 0 and fails, unless it is a side village.
        Rows.Each((DB_Map row) => row.Stranger >= 0 && row.Stranger < (Base.Map.Dictionary[row.MapId].Mission?.Data.Count ?? 0) || row.MapId >= 100 ? null : $"there is no mission {row.Stranger}");
        // There is a row for the state before the first tier, too, so 5 tiers need 6 rows. Maps
        // without a furnace pass.
        Rows.Each((DB_FurnaceSupply row) => FurnaceOf(row.MapId) is not { } furnace || Base.Map.Dictionary[row.MapId].FurnaceSupply.Count > furnace.Tier.Count
            ? null
            : $"a furnace of {furnace.Tier.Count} tiers needs {furnace.Tier.Count + 1} rows");
    }

    /// <summary>New players meet these before they can choose anything.</summary>
    static void CheckBeginning()
    {
        // Applies to buildings 0 and 4 of the first map: each must be a generator with a build
        // time of zero and at least one slot open at the start.
        Rows.Each((DB_Construction row) => row.MapId > 0 || row.ConstructionId is not (0 or 4) || Of(row) is { Type: ConstructionType.Generator, Build: { StartSlot: > 0, Time.Ticks: 0 } }
            ? null
            : "the first villagers live here from the start");
        Rows.Whole<DB_Construction>(
            Base.Map.NormalMaps.Values.All(map => map.Construction.Values.Any(building => building is { RandomMaterialRatio: > 0, Stranger: > 0 })),
            "each village needs a workshop whose goods can be drawn");
        // Read once and outside any rule, so map 1 must have missions and the configured index
        // must lie among them.
        var first = Base.Map.Dictionary[1].Mission!.Data[DataManager.Live.Config.Tutorial_HeroIndexMission];
        var hero = DataManager.Live.Config.Tutorial_HeroIdHero;
        // Just the first reward of the mission is looked at, so a chest further back doesn't
        // count.
        Rows.Whole<DB_Mission>(first.Reward is [{ Data: ChestData { Loot: { } loot } }, ..] && loot.Exists(part => part.Data is HeroFragmentData fragment && fragment.Hero == hero),
            $"mission {first.Index} of map 1 must pay a chest with fragments of hero {hero}, or nobody learns to lead heroes");
    }

    static void CheckConstructions()
    {
        Rows.Each((DB_Construction row) => Of(row).Build is null ? "it has no row in BuildConstruction" : null);
        // More levels than work places are fine, and so is no list at all. A building without a
        // Build passes here, since the rule before reports it.
        Rows.Each((DB_Construction row) => Of(row) is { Build.Slot: var slots, WorkerSlotRequire: { } levels } && levels.Length < slots ? $"there are {slots} work places" : null);
        Rows.Each((DB_Construction row) => Base.Construction.Has(Of(row).Source) ? null : $"SourceConstruction has no {Of(row).Source}");
        Rows.Each((DB_Construction row) => row.Hero == -1 || HeroesOf(row.MapId).ContainsKey(row.Hero) ? null : $"there is no hero {row.Hero}");
        Rows.Each((DB_Construction row) => Of(row) is { Product: not null } producer && !producer.Stats.Exists(stat => stat is { Type: StatType.TimeWork, Value: > 0 })
            ? "who makes something needs a time for it: TimeWork"
            : null);
        // Filled with the kinds in Single alone, because || stops before Add for others. The first
        // building of such a kind on a map passes and the next is reported.
        var seen = new HashSet<(int, ConstructionType)>();
        Rows.Each((DB_Construction row) => !Single.Contains(Of(row).Type) || seen.Add((row.MapId, Of(row).Type)) ? null : $"map {row.MapId} has another {row.Type}");
        Rows.Each((DB_BuildConstruction row) => row.StartSlot <= row.Slot ? null : $"there are only {row.Slot} work places, and {row.StartSlot} are open at the start");
        Rows.Each((DB_GroundHuntingConstruction row) => Base.Monster.Dictionary.ContainsKey(row.Monster) ? null : $"there is no monster {row.Monster}");
        Rows.Each((DB_Monster row) => row is { HpMax: > 0, ActorMax: > 0, Capacity: > 0 } ? null : "hits, hunters and places are at least 1");
        // Compares with machine 0, the one whose level ProgressRules asks for when a tier is
        // raised. A building without that machine passes.
        Rows.Each((DB_TierConstruction row) => Of(row.MapId, row.ConstructionId).Machine.TryGetValue(0, out var levels) && row.LevelRequire > levels.Count
            ? $"the first machine has only {levels.Count} levels"
            : null);
        // Each tier must ask for a higher level than the one before; the same level twice fails.
        // For buildings without machines the row itself is the group, so that their tiers aren't
        // measured against each other.
        Rows.Rising((DB_TierConstruction row) => Of(row.MapId, row.ConstructionId).Machine.Count > 0 ? (row.MapId, row.ConstructionId) : row, row => row.LevelRequire);
        Rows.Each((DB_TierConstruction row) => row.ConstructionFragmentRequire == "" || Of(row.MapId, row.ConstructionId).Automate is not null
            ? null : "fragments need a row in ConstructionAutomate, which knows their price");
    }

    static void CheckMachines()
    {
        // Machines of a building are numbered from 0 without gaps, and may have many rows each,
        // one per level.
        Rows.Gapless((DB_MachineConstruction row) => (row.MapId, row.Construction), row => row.Machine);
        Rows.Each((DB_MachineConstruction row) => row.Progress >= 1 ? null : "a bar has at least one level");
    }

    static void CheckMarkets()
    {
        Rows.Each((DB_BuildMarket row) => Base.Map.Dictionary[row.MapId].Construction.ContainsKey(row.Construction) ? null : $"the map has no building {row.Construction}");
        Rows.Each((DB_BuildMarket row) => Base.Map.Dictionary[row.MapId].GetConstructions(ConstructionType.Market).Any() ? null : $"map {row.MapId} has no building of the kind Market");
        Rows.Each((DB_BuildMarket row) => row.Cost != "" ? null : "nothing is sold for nothing");
        Rows.Each((DB_BuildMarket row) => Base.Map.Dictionary[row.MapId].Market!.ConfigBuyer is not null ? null : $"map {row.MapId} has no row in ConfigBuyer");
        Rows.Each((DB_ConfigBaseDuring row) => Base.Map.Dictionary[row.MapId].BaseDuring!.Upgrade.ContainsKey(row.Construction) ? null : "it has no levels in UpgradeBaseDuring");
        // Compares the list with its sorted copy, so equal neighbours are allowed: 2, 2, 5 passes
        // and 5, 2 fails.
        Rows.Each((DB_ConfigBaseDuring row) => row.Stage.Length > 0 && row.Stage.Order().SequenceEqual(row.Stage) ? null : "stages go up, and there is at least one");
        // Stricter than the stages above: a tier may not stand twice for a building.
        Rows.Rising((DB_EvolveTierConstruction row) => (row.MapId, row.ConstructionId), row => row.LockedTier);
        Rows.Each((DB_EvolveTierConstruction row) => Base.Map.Dictionary[row.MapId].BaseDuring!.Config.Exists(config => config.Construction == row.ConstructionId)
            ? null : "it has no row in ConfigBaseDuring");
    }

    static void CheckMissions()
    {
        // Several missions may share a pool, but pools 0, 0, 2 are reported at the 2.
        Rows.Gapless((DB_Mission row) => row.MapId, row => row.Pool);
        Rows.Gapless((DB_SideQuestMission row) => row.MapId, row => row.Pool);
        Rows.Each((DB_SideQuestMission row) => !row.Mission.Contains(nameof(MaterialType.MagicOrb)) ? null : "orbs are spent in side villages, where side quests don't count");
        Rows.Each((DB_SideQuestMission row) => row.MapId == 1 ? null : "side quests belong to map 1");
        Rows.Each((DB_Mission row) => Base.Mission.Dictionary.ContainsKey(new RequireData(row.Mission).Type) ? null : "its kind has no row in MissionType");
        Rows.Each((DB_Mission row) => row.Reward.Length > 0 ? null : "it pays nothing");
        Rows.Rising((DB_MissionMilestone row) => row.MapId, row => row.Milestone);
        Rows.Each((DB_MissionMilestone row) => row.Reward.Length > 0 ? null : "the bar stops where nothing is paid");
        // Concerns the row that holds the highest milestone, which stands last as the values rise.
        // On a map with 30 missions it must be 30; a map without missions passes.
        Rows.Each((DB_MissionMilestone row) => Base.Map.Dictionary[row.MapId] is { Mission: { } missions } map
            && row.Milestone == map.MissionMilestone[^1].Milestone && row.Milestone != missions.Data.Count ? $"the last must be {missions.Data.Count}, the number of missions" : null);
    }

    static void CheckNeeds()
    {
        foreach (var mode in new[] { GameMode.Normal, GameMode.Universe })
        {
            // Mode is a text in this table, so it is compared with the name of the enum member.
            var needs = DB_Stat.FindEntities(row => row.Mode == mode.ToString()).Select(row => row.Stat);
            Rows.Whole<DB_Stat>(!new[] { "Physical", "Hungry", "Temperature" }.Except(needs).Any(), $"{mode} needs all three needs");
            Rows.Whole<DB_StrangerDaily>(Base.StrangerDaily.Dictionary.ContainsKey(mode) && Base.StrangerDaily.DictionaryConfig.ContainsKey(mode), $"{mode} has no strangers");
        }
        Rows.Each((DB_Stat row) => row.Exhausted < row.Emoji ? null : "a villager complains before collapsing");
        Rows.Each((DB_FoodOffer row) => row.MealType.Contains(nameof(MealType.SimpleMeal)) ? null : "there is no simple meal");
        // The three lists belong together by position, hence the equal lengths. Bonuses may repeat
        // but not fall.
        Rows.Each((DB_FoodOffer row) => row.OfferHungryBonus.Length == row.MealType.Length && row.HeroLevelRequire.Length == row.MealType.Length
            && row.OfferHungryBonus.Order().SequenceEqual(row.OfferHungryBonus) ? null : "each meal has its entry in all three lists, and the best stands last");
        // Collected before the rule runs, so a row for another map may stand above the one for map
        // 0.
        var known = DB_Material.FindEntities(row => row.Map == 0).Select(row => row.Result).ToHashSet();
        Rows.Each((DB_Material row) => known.Contains(row.Result) ? null : $"map 0 has no {row.Result}, and other maps look there");
        // The pattern needs three entries at least, each with a single reward: the slice in the
        // middle may be empty, and what it covers isn't tested.
        Rows.Whole<DB_StrangerRewardConfig>(
            Base.Map.Dictionary[0].StrangerRewardConfig is [{ Reward: [{ Type: LootType.Material }] }, .., { Reward: [{ Type: LootType.Material }] }, { Reward: [{ Data: MaterialData { Type: MaterialType.Gem } }] }],
            "on map 0 goods stand first, fuel last but one and gems last");
        // The semicolon ends the name: for a Result of Wood the source "Wood;2" fails, while
        // "WoodPlank;2" passes.
        Rows.Each((DB_Material row) => row.Source.Length == 0 || row.Source.Any(part => part.StartsWith(row.Result + ";", StringComparison.Ordinal)) is false ? null : "it is made of itself");
        Rows.Each((DB_StrangerDaily row) => row is { Minutes.Length: 2, Cooldown.Length: 2, Rate.Length: 2 } ? null : "each list has two entries: with advertisements and without");
    }

    static ConstructionEntity Of(DB_Construction row) => Of(row.MapId, row.ConstructionId);
    /// <summary>
    /// Both indexers throw for an unknown key, so the map and the building must exist.
    /// </summary>
    static ConstructionEntity Of(int map, int construction) => Base.Map.Dictionary[map].Construction[construction];
    static ConstructionEntity? FurnaceOf(int map) => Base.Map.Dictionary[map].GetConstructions(ConstructionType.Furnace).FirstOrDefault();
    /// <summary>
    /// Whole division gives the theme: maps 0 to 99 fall on 0 and map 300 on 3. A theme without
    /// heroes gives an empty dictionary, so the caller reports the hero as missing.
    /// </summary>
    static OrderedDictionary<int, HeroEntity> HeroesOf(int map) => Base.Hero.Data.GetValueOrDefault((RemoteEventType)(map / 100)) ?? [];
}
