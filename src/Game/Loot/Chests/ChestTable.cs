namespace Brindlemoor.Game;

/// <summary>A chest: how it is opened and what is in it.</summary>
public sealed class ChestEntity(DB_ChestConfig row)
{
    public int MapId { get; } = row.MapId;
    public ChestType Type { get; } = Read.Member<ChestType>(row.Type);
    public List<RequireData> Requires { get; } = row.Requirements.Requires();
    public List<LootData> GuaranteedReward { get; } = row.GuaranteedRewards.Loots();
    public List<PossibleLootData> PossibleReward { get; } = row.PossibleRewards.PossibleLoots();
}

/// <summary>Where the chests of a side village that works by itself come from.</summary>
public enum ChestAutomateLocation
{
    Shop = 0, Mission = 1,
}

/// <summary>How much such a chest gives of one kind.</summary>
public sealed class ChestAutomateHeroConfigEntity(DB_ChestAutomateHeroConfig row)
{
    public int MapId { get; } = row.MapId;
    public LootData Reward { get; } = new(row.Reward);
    public int Min { get; } = row.Min;
    public int Max { get; } = row.Max;
    /// <summary>The chance in percent of each further one.</summary>
    public float RatioRandom { get; } = row.RatioRandom;
    public ChestAutomateLocation Location { get; } = Read.Member<ChestAutomateLocation>(row.Location);
    public ChestType ChestType { get; } = Read.Member<ChestType>(row.ChestType);
}

/// <summary>How likely a legendary fragment is for a hero.</summary>
public sealed class ChestHeroSuperManagerEntity(DB_ChestConfigSuperManager row)
{
    public int HeroId { get; } = row.HeroId;
    public float CardRate { get; } = row.CardRate;
    /// <summary>More of it in these seasons.</summary>
    public float SeasonalBuff { get; } = row.SeasonalBuff;
    public int[] SeasonActives { get; } = row.SeasonActives;
}

/// <summary>The chests.</summary>
public sealed class ChestTable : BaseDataBase
{
    readonly Dictionary<int, OrderedDictionary<ChestType, ChestEntity>> _dictionaryMap = [];

    public OrderedDictionary<int, List<ChestAutomateHeroConfigEntity>> DictionaryAutomateConfig { get; } = [];
    public List<ChestHeroSuperManagerEntity> HeroSuperManagerConfig { get; } = [];

    /// <summary>The chests of the main game.</summary>
    public OrderedDictionary<ChestType, ChestEntity> DictionaryNormal => _dictionaryMap[0];
    /// <summary>The chests of the map where the player is, or those of the main game.</summary>
    public OrderedDictionary<ChestType, ChestEntity> Dictionary =>
        DataManager.HasSave && _dictionaryMap.TryGetValue(DataManager.Save.Map.Id, out var own) ? own : DictionaryNormal;
    public bool MapHaveChest => _dictionaryMap.ContainsKey(DataManager.Save.Map.Id);

    public override void InitDatabase()
    {
        DB_ChestConfig.ForEachEntity(row => AddEntity(new(row)));
        DB_ChestAutomateHeroConfig.ForEachEntity(row => AddEntityAutomateConfig(new(row)));
        DB_ChestConfigSuperManager.ForEachEntity(row => AddHeroSuperManager(new(row)));
    }

    public void AddEntity(ChestEntity e)
    {
        if (!_dictionaryMap.TryGetValue(e.MapId, out var chests)) _dictionaryMap.Add(e.MapId, chests = []);
        chests.Add(e.Type, e);
    }

    public void AddEntityAutomateConfig(ChestAutomateHeroConfigEntity e) => DictionaryAutomateConfig.ListOf(e.MapId).Add(e);
    public void AddHeroSuperManager(ChestHeroSuperManagerEntity e) => HeroSuperManagerConfig.Add(e);
    public List<ChestAutomateHeroConfigEntity>? GetAutomateConfig(int mapId) => DictionaryAutomateConfig.GetValueOrDefault(mapId);
}
