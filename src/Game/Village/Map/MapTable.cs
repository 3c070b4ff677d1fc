/*
 * Builds the maps from the database tables and hands them out by id. InitDatabase reads one table
 * after another: the first pass makes the maps, and later ones find their map, building or part
 * through the private lookups and add to it. A row whose owner isn't there yet ends in a
 * FormatException, so the order of the passes matters. LiveUpdate needs the finished maps, and
 * only replaces materials inside the entities that are already there.
 */
namespace Brindlemoor.Game;

/// <summary>All maps with everything that belongs to them.</summary>
public sealed class MapTable : BaseDataBase, ILiveUpdate
{
    /// <summary>
    /// Ids from here on go to UniverseMaps: 99 would still be a village of the road, 100 is a side
    /// village.
    /// </summary>
    const int FirstUniverse = 100;

    /// <summary>
    /// Holds maps of both kinds. The same MapEntity also stands in one of the two dictionaries
    /// below, so a change to it is seen through both.
    /// </summary>
    public OrderedDictionary<int, MapEntity> Dictionary { get; } = [];
    /// <summary>The villages of the road.</summary>
    public OrderedDictionary<int, MapEntity> NormalMaps { get; } = [];
    /// <summary>The side villages.</summary>
    public OrderedDictionary<int, MapEntity> UniverseMaps { get; } = [];
    /// <summary>On which village of the road each kind of building is new.</summary>
    public OrderedDictionary<ConstructionType, int> ConstructionMapUnlock { get; } = [];

    /// <summary>The map on which the player is.</summary>
    public MapEntity Data => Dictionary[DataManager.Save.Map.Id];
    /// <summary>The player's village of the road, also while visiting a side village.</summary>
    public MapEntity DataNormal => Dictionary[DataManager.Save.MapNormal.Id];
    /// <summary>The side village of the running event; while there is none, map 0.</summary>
    public MapEntity DataUniverse => Dictionary[DataManager.Save.MapUniverse.Id];

    public override void InitDatabase()
    {
        DB_Map.ForEachEntity(AddMap);
        // Must be over before a row asks for a building or a market. MapEntity.GetConstructions
        // keeps the list from its first call for a type, so a building added after that would be
        // missing from it.
        DB_Construction.ForEachEntity(AddConstruction);
        DB_BuildConstruction.ForEachEntity(row => Construction(row.MapId, row.ConstructionId).AddBuild(row));
        DB_TierConstruction.ForEachEntity(row => Construction(row.MapId, row.ConstructionId).AddTier(row));
        DB_MachineConstruction.ForEachEntity(row => Construction(row.MapId, row.Construction).AddMachine(row));
        DB_Mission.ForEachEntity(row => Map(row.MapId).AddMission(row));
        // FuelOf takes the place in the list as the tier, so a map's rows must come in the order
        // of tiers, from 0.
        DB_FurnaceSupply.ForEachEntity(row => Map(row.MapId).AddFurnaceSupply(row));
        DB_FoodOffer.ForEachEntity(row => Map(row.MapId).SetFoodOffer(row));
        AddMarkets();
        DB_ProductBonusConstruction.ForEachEntity(row => Construction(row.MapId, row.Construction).SetProductBonus(row));
        AddSlotMachines();
        DB_CurrencyMilestone.ForEachEntity(row => Map(row.MapId).AddCurrencyMilestone(row));
        // GetLeaderboardMilestone compares each bracket with the next one, so a map's rows must
        // come with rising positions.
        DB_LeaderboardMilestone.ForEachEntity(row => Map(row.MapId).AddLeaderBoardMilestone(row));
        DB_SkillUniverse.ForEachEntity(row => Map(row.MapId).AddSkillUniverse(row));
        DB_UpgradeSkillUniverse.ForEachEntity(row => Skill(row.MapId, row.SkillId).AddUpgrade(row));
        DB_BazaarShopItem.ForEachEntity(row => Map(row.MapId).AddBazaarShopItem(row));
        DB_GroundHuntingConstruction.ForEachEntity(row => Map(row.MapId).SetGroundHunting(row));
        DB_MissionMilestone.ForEachEntity(row => Map(row.MapId).AddMissionMilestone(row));
        DB_SideQuestMission.ForEachEntity(row => Map(row.MapId).AddSideQuestMission(row));
        AddBaseDurings();
        DB_StrangerRewardConfig.ForEachEntity(row => Map(row.MapId).AddStrangerRewardConfig(row));
        AddRaces();
        DB_RewardMaterialMap.ForEachEntity(row => Map(row.MapId).AddConfigRewardMaterialMap(row));
        AddClimbs();
        AddMoonPriestesses();
        DB_ConstructionAutomate.ForEachEntity(row => Construction(row.MapId, row.ConstructionId).SetAutomate(row));
        // Only a map's first condition makes the elixir; further rows change nothing. The levels
        // in the next pass need it.
        DB_AutomateAdsElixirCondition.ForEachEntity(row => Map(row.MapId).AutomateAdsElixir ??= new(row));
        DB_AutomateAdsElixir.ForEachEntity(row => Part(Map(row.MapId).AutomateAdsElixir, "condition for the elixir").AddLevel(row));
        DB_GoldenBoostNew.ForEachEntity(row => (Map(row.MapId).GoldenBoostNew ??= new()).AddReward(row));
    }

    /// <summary>Reads again what building and raising costs.</summary>
    public void LiveUpdate()
    {
        DB_BuildConstruction.ForEachEntity(row => Construction(row.MapId, row.ConstructionId).Build.Material = row.MaterialRequire.Materials());
        // Counts the rows read so far for each building, since only their order tells the tier. A
        // building's first row finds 0 and goes to Tier[0]; its third finds 2, goes to Tier[2] and
        // leaves 3. Rows of other buildings may stand between them.
        var tiers = new Dictionary<ConstructionEntity, int>();
        DB_TierConstruction.ForEachEntity(row =>
        {
            var construction = Construction(row.MapId, row.ConstructionId);
            var tier = tiers.GetValueOrDefault(construction);
            construction.Tier[tier].Material = row.MaterialRequire.Materials();
            tiers[construction] = tier + 1;
        });
    }

    void AddMap(DB_Map row)
    {
        var map = new MapEntity(row);
        Dictionary.Add(map.MapId, map);
        if (map.MapId >= FirstUniverse)
        {
            UniverseMaps.Add(map.MapId, map);
            return;
        }
        NormalMaps.Add(map.MapId, map);
        // Only villages of the road get here. The heroes must be loaded by now: any that come
        // later are not added to HeroUnlock.
        if (DataManager.Base.Hero.Data.TryGetValue(RemoteEventType.None, out var heroes))
            map.HeroUnlock.AddRange(heroes.Values.Where(hero => hero.MapUnlock == map.MapId));
    }

    void AddConstruction(DB_Construction row)
    {
        var map = Map(row.MapId);
        map.AddConstruction(row);
        if (map.MapId >= FirstUniverse) return;
        var type = Read.Member<ConstructionType>(row.Type);
        if (DataManager.Live.Config.MapProgress_NewConsutructionExcluded.Contains(type)) return;
        // TryAdd succeeds only for the first row of a type, so the order of rows decides, not the
        // lowest id: with rows for map 0 and then map 2, the type is new on 0, and map 2 doesn't
        // list it.
        if (ConstructionMapUnlock.TryAdd(type, map.MapId)) map.WorkConstructionUnlock.Add(type);
    }

    void AddMarkets()
    {
        DB_BuildMarket.ForEachEntity(row => Market(row.MapId).AddBuildMarket(row));
        DB_ConfigBuyer.ForEachEntity(row => Market(row.MapId).ConfigBuyer = new(row));
        DB_UpgradeMarket.ForEachEntity(row => Market(row.MapId).AddUpgradeMarket(row));
        DB_BuyerMarket.ForEachEntity(row => Market(row.MapId).AddBuyerMarket(row));
    }

    void AddSlotMachines()
    {
        DB_SlotMachine.ForEachEntity(row => Map(row.MapId).AddSlotMachine(row));
        DB_RewardSlotMachine.ForEachEntity(row => SlotMachine(row.MapId).AddReward(row));
        // Runs when all rewards are in, and before upgrades and guarantees are added. Maps without
        // a wheel are skipped.
        foreach (var map in Dictionary.Values) map.SlotMachine?.Init();
        DB_UpgradeSlotMachine.ForEachEntity(row => SlotMachine(row.MapId).AddUpgrade(row));
        DB_GuaranteeSlotMachine.ForEachEntity(row => SlotMachine(row.MapId).SetGuarantee(row));
    }

    void AddBaseDurings()
    {
        DB_ConfigBaseDuring.ForEachEntity(row => (Map(row.MapId).BaseDuring ??= new()).AddConfig(row));
        DB_UpgradeBaseDuring.ForEachEntity(row => BaseDuring(row.MapId).AddUpgrade(row));
        DB_ResetBaseDuring.ForEachEntity(row => BaseDuring(row.MapId).AddReset(row));
        DB_EvolveTierConstruction.ForEachEntity(row => BaseDuring(row.MapId).AddEvolveEntity(row));
        // Has to wait for the evolve rows of all maps, which the pass before it adds.
        foreach (var map in Dictionary.Values) map.BaseDuring?.ConvertEvolveEntityIntoList();
    }

    void AddRaces()
    {
        DB_RacingConfig.ForEachEntity(row => (Map(row.MapId).Racing ??= new()).AddConfig(row));
        DB_RacingGift.ForEachEntity(row => Racing(row.MapId).AddGift(row));
        DB_RacingBot.ForEachEntity(row => Racing(row.MapId).AddBot(row));
    }

    void AddClimbs()
    {
        DB_SoarNewHeightTask.ForEachEntity(row =>
        {
            var climb = Map(row.MapId).SoarToNewHeight = new();
            climb.AddTask(row);
        });
        DB_SoarNewHeightMilestone.ForEachEntity(row => Part(Map(row.MapId).SoarToNewHeight, "task of the climb").AddMilestone(row));
    }

    void AddMoonPriestesses()
    {
        DB_MoonPriestessSlot.ForEachEntity(row => (Map(row.MapId).MoonPriestess ??= new()).AddMoonPriestessSlotConfig(row));
        DB_MoonPriestessWishGroup.ForEachEntity(row => MoonPriestess(row.MapId).AddMoonPriestessWishGroup(row));
        DB_MoonPriestessWishDropGroup.ForEachEntity(row => MoonPriestess(row.MapId).AddMoonPriestessWishDropGroup(row));
        DB_MoonPriestessWish.ForEachEntity(row => MoonPriestess(row.MapId).AddWishEntity(row));
        DB_MoonPriestessGhost.ForEachEntity(row => MoonPriestess(row.MapId).AddGhost(row));
    }

    MapEntity Map(int id) => Dictionary.TryGetValue(id, out var map) ? map : throw new FormatException($"there is no map {id}");

    /// <summary>
    /// Building ids are looked up within their map, so two maps may use the same id.
    /// </summary>
    ConstructionEntity Construction(int map, int id) =>
        Map(map).Construction.TryGetValue(id, out var found) ? found : throw new FormatException($"map {map} has no building {id}");

    /// <summary>
    /// The id is the place in the list, in the order in which the rows were added: of three skills
    /// 0 to 2 are found, while -1 and 3 throw.
    /// </summary>
    SkillUniverseEntity Skill(int map, int id) => Map(map).SkillUniverse is var skills && id >= 0 && id < skills.Count
        ? skills[id]
        : throw new FormatException($"map {map} has no skill {id}");

    MarketEntity Market(int map) => Part(Map(map).Market, "market");
    SlotMachineEntityBase SlotMachine(int map) => Part(Map(map).SlotMachine, "wheel");
    BaseDuringEntity BaseDuring(int map) => Part(Map(map).BaseDuring, "trading house");
    RacingMap Racing(int map) => Part(Map(map).Racing, "race");
    MoonPriestessEntity MoonPriestess(int map) => Part(Map(map).MoonPriestess, "moon shrine");

    /// <summary>
    /// Stops the loading at a row whose part no earlier row has made. The name serves only the
    /// message.
    /// </summary>
    static T Part<T>(T? part, string name) where T : class => part ?? throw new FormatException($"this map has no {name}");
}
