namespace Brindlemoor.Game;

/// <summary>States of villagers that the list of survivors explains.</summary>
public enum PickerState
{
    None = -1, Working = 0, CantWork = 1, Exhausted = 2, Unassigned = 3, Locked = 4, Hided = 5, Strike = 6, Hungry = 7, Rest = 8,
}

/// <summary>Groups of goods that the statistics show.</summary>
public enum PrimaryGoodsType
{
    None = -1, RawFood = 0, CookedFood = 1, Fuel = 2, Currency = 3, BonusProduct = 4, SlotMachine = 5, Dollar = 6,
}

/// <summary>A map and everything that belongs to it.</summary>
public sealed class MapEntity(DB_Map row)
{
    readonly Dictionary<ConstructionType, List<ConstructionEntity>> _classify = [];

    /// <summary>Below 100 a village of the road, from 100 on a side village: its theme times 100.</summary>
    public int MapId { get; } = row.MapId;
    public float Temperature { get; } = row.Temperature;
    /// <summary>Materials that never run out here.</summary>
    public List<MaterialType> Infinity { get; } = row.Infinity.Members<MaterialType>();
    public List<PickerState> ResidentsStatus { get; } = row.ResidentsStatus.Members<PickerState>();
    public List<PrimaryGoodsType> PrimaryGoods { get; } = row.PrimaryGoods.Members<PrimaryGoodsType>();
    /// <summary>Strangers come once this mission is reached.</summary>
    public int Stranger { get; } = row.Stranger;
    /// <summary>Snow storms come from so many villagers on; 0 for never.</summary>
    public int SnowStorm { get; } = row.SnowStorm;
    public List<LootData> StartMaterial { get; } = row.StartMaterial.Loots();
    public List<LootData> StartRewards { get; } = row.StartRewards.Loots();
    public List<StatData> StatWorker { get; } = row.StatWorker.Stats();
    public string Scene { get; } = row.Scene;
    public string Music { get; } = row.Music;

    /// <summary>Heroes who can be met from here on.</summary>
    public List<HeroEntity> HeroUnlock { get; } = [];
    /// <summary>Kinds of buildings that are new here.</summary>
    public List<ConstructionType> WorkConstructionUnlock { get; } = [];

    public OrderedDictionary<int, ConstructionEntity> Construction { get; } = [];
    public MissionMap? Mission { get; private set; }
    public SideQuestMap? SideQuest { get; private set; }
    public List<MilestoneEntity> MissionMilestone { get; } = [];
    /// <summary>Entry t is the fuel of the furnace at tier t.</summary>
    public List<FurnaceSupplyEntity> FurnaceSupply { get; } = [];

    /// <summary>Beyond the last tier that the table knows, the furnace burns what it burnt there.</summary>
    public MaterialData FuelOf(int tier) => FurnaceSupply[Math.Clamp(tier, 0, FurnaceSupply.Count - 1)].Material;

    public FoodOfferEntity? FoodOffer { get; private set; }
    public MarketEntity? Market { get; private set; }
    public GroundHuntingConstructionEntity? GroundHunting { get; private set; }
    public BaseDuringEntity? BaseDuring { get; internal set; }
    public List<StrangerRewardConfigEntity> StrangerRewardConfig { get; } = [];
    /// <summary>How likely a reward pays the work of each building.</summary>
    public OrderedDictionary<int, MaterialMinuteMapEntity> DictionaryConfigRewardMaterialMap { get; } = [];

    // What only side villages have.
    public List<CurrencyMilestoneEntity> CurrencyMilestone { get; } = [];
    public OrderedDictionary<int, LeaderboardMilestoneEntity> LeaderboardMilestone { get; } = [];
    public OrderedDictionary<int, BazaarShopItemEntity> BazaarShop { get; } = [];
    public SlotMachineEntityBase? SlotMachine { get; private set; }
    public List<SkillUniverseEntity> SkillUniverse { get; } = [];
    public RacingMap? Racing { get; internal set; }
    public SoarToNewHeightEntity? SoarToNewHeight { get; internal set; }
    public MoonPriestessEntity? MoonPriestess { get; internal set; }
    public AutomateAdsElixirEntity? AutomateAdsElixir { get; internal set; }
    public GoldenBoostNewEntity? GoldenBoostNew { get; internal set; }

    public void AddConstruction(DB_Construction row)
    {
        var construction = new ConstructionEntity(row);
        Construction.Add(construction.Id, construction);
        if (construction.Type == ConstructionType.Market) Market = new() { Construction = construction.Id };
    }

    public void AddMission(DB_Mission row) => (Mission ??= new()).AddMission(row);
    public void AddSideQuestMission(DB_SideQuestMission row) => (SideQuest ??= new()).AddMission(row);
    public void AddMissionMilestone(DB_MissionMilestone row) => MissionMilestone.Add(new(MissionMilestone.Count, row.Milestone, row.Reward.Loots()));
    public void AddFurnaceSupply(DB_FurnaceSupply row) => FurnaceSupply.Add(new(row));
    public void SetFoodOffer(DB_FoodOffer row) => FoodOffer = new(row);
    public void AddCurrencyMilestone(DB_CurrencyMilestone row) => CurrencyMilestone.Add(new(row));
    public void AddLeaderBoardMilestone(DB_LeaderboardMilestone row) => LeaderboardMilestone.Add(LeaderboardMilestone.Count, new(row));
    public void AddSkillUniverse(DB_SkillUniverse row) => SkillUniverse.Add(new(row));
    public void AddBazaarShopItem(DB_BazaarShopItem row) => BazaarShop.Add(BazaarShop.Count, new(row, BazaarShop.Count));
    public void AddSlotMachine(DB_SlotMachine row) => SlotMachine = SlotMachineEntityBase.Create(row);
    public void SetGroundHunting(DB_GroundHuntingConstruction row) => GroundHunting = new(row);
    public void AddStrangerRewardConfig(DB_StrangerRewardConfig row) => StrangerRewardConfig.Add(new(row));
    public void AddConfigRewardMaterialMap(DB_RewardMaterialMap row) => DictionaryConfigRewardMaterialMap.TryAdd(row.ConstructionId, new(row));

    /// <summary>The map's buildings of a kind.</summary>
    public List<ConstructionEntity> GetConstructions(ConstructionType type)
    {
        if (!_classify.TryGetValue(type, out var found))
            _classify[type] = found = [.. Construction.Values.Where(construction => construction.Type == type)];
        return found;
    }

    /// <summary>The rewards for a place, counted from 0. A place before the first bracket gets the last one.</summary>
    public LeaderboardMilestoneEntity? GetLeaderboardMilestone(int position)
    {
        IReadOnlyList<LeaderboardMilestoneEntity> brackets = LeaderboardMilestone.Values;
        for (var i = 0; i < brackets.Count - 1; i++)
            if (brackets[i].Position <= position && position < brackets[i + 1].Position) return brackets[i];
        return brackets.LastOrDefault();
    }
}
