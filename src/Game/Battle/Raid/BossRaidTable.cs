namespace Brindlemoor.Game;

/// <summary>What a card or a condition of battle does.</summary>
public enum BuffPurpose
{
    BuffStat = 0, Health = 1, Shield = 2, Silent = 3, ShieldOneHit = 4, BuffReward = 5, ReduceHeal = 6, DealDamage = 7, Reward = 8,
    RegenHealthPerSecond = 9, SubtractHealth = 10,
}

/// <summary>Whether a condition of battle helps or harms.</summary>
public enum ChangeProperty
{
    Buff = 0, Nerf = 1,
}

/// <summary>A condition under which a raid is fought.</summary>
public sealed class BossRaidBuffEntity(DB_BossRaidBuff row, int buffIndex)
{
    public int BuffIndex { get; } = buffIndex;
    public StatBattleData BuffData { get; } = new(row.BuffParams);
    public BuffPurpose BuffPurpose { get; } = Read.Member<BuffPurpose>(row.BuffPurpose);
    /// <summary>Whose heroes it is about; none for all.</summary>
    public HeroBattleFaction Faction { get; } = row.Faction.MemberOr(HeroBattleFaction.None);
    public StatModType StatModType { get; } = row.StatModType.MemberOr(StatModType.Flat);
    public ChangeProperty ChangeProperty { get; } = Read.Member<ChangeProperty>(row.ChangeProperty);
    /// <summary>The key of its text.</summary>
    public string BuffDescription { get; } = row.KeyDescription;
}

/// <summary>One wave of a raid.</summary>
public sealed class BossRaidLevelEntity(DB_BossRaidEnemyWave row)
{
    public int MapId { get; } = row.MapId;
    public int Level { get; } = row.Level;
    public OrderedDictionary<int, CompetitorEntity> DictionaryCompetitor { get; } = [];
    public List<CompetitorEntity> ListCompetitor { get; } = [];

    public void AddCompetitor(DB_BossRaidEnemyWave row)
    {
        var competitor = new CompetitorEntity(row);
        DictionaryCompetitor.TryAdd(competitor.SlotId, competitor);
        ListCompetitor.Add(competitor);
    }
}

/// <summary>One raid: waves under conditions, and what clearing them pays.</summary>
public sealed class BossRaidMapEntity(DB_BossRaidEnemyWave row)
{
    public int MapId { get; } = row.MapId;
    public int[] BuffIndexList { get; } = row.Buff;
    /// <summary>The waves by their number.</summary>
    public OrderedDictionary<int, BossRaidLevelEntity> BossRaidMapDictionary { get; } = [];
    public List<LootData> Rewards { get; private set; } = [];

    public void AddLevel(DB_BossRaidEnemyWave row)
    {
        if (!BossRaidMapDictionary.TryGetValue(row.Level, out var wave)) BossRaidMapDictionary.Add(row.Level, wave = new(row));
        wave.AddCompetitor(row);
    }

    public void AddReward(DB_BossRaidReward row)
    {
        if (row.Rewards.Length > 0) Rewards = row.Rewards.Loots();
    }
}

/// <summary>The raids, and where the player stands in them.</summary>
public sealed class BossRaidTable : BaseDataBase
{
    public OrderedDictionary<int, BossRaidMapEntity> Dictionary { get; } = [];
    public List<BossRaidBuffEntity> BuffEntities { get; } = [];

    static BossRaidSave Save => DataManager.Save.BossRaid;
    int LastMap => Dictionary.Keys.Max();

    public override void InitDatabase()
    {
        DB_BossRaidEnemyWave.ForEachEntity(row =>
        {
            if (!Dictionary.TryGetValue(row.MapId, out var map)) Dictionary.Add(row.MapId, map = new(row));
            map.AddLevel(row);
        });
        DB_BossRaidBuff.ForEachEntity(row => BuffEntities.Add(new(row, BuffEntities.Count)));
        DB_BossRaidReward.ForEachEntity(row => Dictionary.GetValueOrDefault(row.MapId)?.AddReward(row));
    }

    public BossRaidLevelEntity GetCurrentLevel() => GetLevel(Save.Map, Save.Wave);

    /// <summary>A wave; the very first where there is none.</summary>
    public BossRaidLevelEntity GetLevel(int mapId, int level) =>
        Dictionary.TryGetValue(mapId, out var map) && map.BossRaidMapDictionary.TryGetValue(level, out var wave) ? wave : Dictionary[0].BossRaidMapDictionary[0];

    /// <summary>All waves of the raid are won.</summary>
    public bool IsLastWave() => Save.Wave >= (Dictionary.GetValueOrDefault(Save.Map)?.BossRaidMapDictionary.Count ?? 0);
    public bool IsLastMap() => Save.Map > LastMap || Save.Map == LastMap && IsLastWave();

    public BossRaidBuffEntity? GetBuffEntity(int buffId) => BuffEntities.ElementAtOrDefault(buffId);
    public int[] GetBuffMap() => (Dictionary.GetValueOrDefault(Save.Map) ?? Dictionary[0]).BuffIndexList;
    public List<BossRaidBuffEntity> GetMapBuffEntities() => [.. GetBuffMap().Select(GetBuffEntity).OfType<BossRaidBuffEntity>()];
}
