/*
 * Turns the adventure's table rows into entities and looks them up for the running game.
 * InitDatabase reads stages before the enemies that are attached to them, and units before their
 * upgrades; cards, rewards and card choices follow. Rewards and choices are keyed by difficulty
 * and then by stage. A stage keeps only its enemies itself and fetches its loot and card choices
 * back from the shared database, under the difficulty in the save. So one stage object gives other
 * answers once the saved difficulty changes, and those properties need both database and save to
 * be loaded.
 */
namespace Brindlemoor.Game;

/// <summary>What a stage of the adventure is about.</summary>
public enum MapType
{
    Battle = 0, Collect = 1, Rescue = 2,
}

/// <summary>Who is met on the way.</summary>
public enum UnitType
{
    Farmer = 0, Animal = 1,
}

/// <summary>When a card does its work.</summary>
public enum TriggerBuffLocation
{
    /// <summary>
    /// The values are written out and leave 5 free: OnCastSkill stands sixth, and counting from 0
    /// would give it 5 instead of 6.
    /// </summary>
    OnKill = 0, OnDeath = 1, OnSelect = 2, OnCast = 3, OnStartBattle = 4, OnCastSkill = 6, OnEndBattle = 7,
}

/// <summary>Whom a card is for.</summary>
public enum ObjectApplicable
{
    LowestHP = 0, All = 1, Random = 2, Faction = 3, Opposite = 4,
}

/// <summary>A stage of the adventure. What it holds depends on the difficulty that the player has chosen.</summary>
public sealed class AdventureMapEntity(DB_AdventureMap row)
{
    public int MapID { get; } = row.MapId;
    public MapType MapType { get; } = Read.Member<MapType>(row.Type);
    public OrderedDictionary<DifficultyType, List<SpawnEnemyEntity>> SpawnEnemies { get; } = [];

    /// <summary>
    /// Read from the save at each call, so nothing that depends on it may be cached here.
    /// </summary>
    public DifficultyType Difficulty => DataManager.Save.Adventure.Difficulty;
    /// <summary>
    /// Throws if no enemy was added for this stage at the chosen difficulty. The list is the stored
    /// one, not a copy.
    /// </summary>
    public List<SpawnEnemyEntity> SpawnEnemyEntities => SpawnEnemies[Difficulty];
    public List<LootData> LootData => DataManager.Base.Adventure.Reward[Difficulty][MapID].Rewards;
    public List<BuffChoiceEntity> BuffChoiceEntities => DataManager.Base.Adventure.BuffChoice[Difficulty][MapID];
    /// <summary>
    /// Stage counts the wins, so this takes stage ids to run from 0: with Stage at 3, ids 0, 1 and
    /// 2 are complete and 3 is the one to play.
    /// </summary>
    public bool IsComplete => MapID < DataManager.Save.Adventure.Stage;

    /// <summary>
    /// Null when the slot is empty at the chosen difficulty; the first match counts if a slot is
    /// listed twice.
    /// </summary>
    public SpawnEnemyEntity? GetSpawnEnemyEntity(int slotId) => SpawnEnemyEntities.Find(enemy => enemy.SlotID == slotId);
    /// <summary>
    /// The enemy's own difficulty picks the list, not the player's, so the enemies of all
    /// difficulties lie side by side.
    /// </summary>
    public void AddSpawnEnemy(SpawnEnemyEntity enemy) => SpawnEnemies.ListOf(enemy.Difficulty).Add(enemy);
}

/// <summary>An enemy in its place on a stage.</summary>
public sealed class SpawnEnemyEntity(DB_AdventureSpawnEnemy row)
{
    public int MapID { get; } = row.MapId;
    public int SlotID { get; } = row.SlotId;
    public int EnemyID { get; } = row.EnemyId;
    public int Level { get; } = row.Level;
    public int SkillLevel { get; } = row.LevelSkill;
    public int Star { get; } = row.Star;
    public DifficultyType Difficulty { get; } = Read.Member<DifficultyType>(row.Difficulty);
}

/// <summary>What a stage pays.</summary>
public sealed class RewardEntity(DB_AdventureReward row)
{
    public int MapId { get; } = row.MapId;
    public DifficultyType Difficulty { get; } = Read.Member<DifficultyType>(row.Difficulty);
    public List<LootData> Rewards { get; } = row.Reward.Loots();
}

/// <summary>A card that helps on the way.</summary>
public sealed class BuffEntity(DB_AdventureBuff row, int buffIndex)
{
    /// <summary>
    /// Equals the card's position in AdventureDatabase.Buff, handed in while that list is filled.
    /// </summary>
    public int BuffIndex { get; } = buffIndex;
    public string DescKey { get; } = row.DescKey;
    public float Chance { get; } = row.Chance;
    public StatBattleData BuffData { get; } = new(row.BuffParams);
    public ObjectApplicable ObjectApplicable { get; } = Read.Member<ObjectApplicable>(row.ObjectApplicable);
    public TriggerBuffLocation TriggerBuffLocation { get; } = Read.Member<TriggerBuffLocation>(row.TriggerBuffLocation);
    public BuffPurpose BuffPurpose { get; } = Read.Member<BuffPurpose>(row.BuffPurpose);
    /// <summary>Whose heroes it is for; none for all.</summary>
    public HeroBattleFaction Faction { get; } = row.Faction.MemberOr(HeroBattleFaction.None);
    public StatModType StatModType { get; } = row.StatModType.MemberOr(StatModType.Flat);
    public Rarity Rarity { get; } = Read.Member<Rarity>(row.Rarity);
    public string Icon { get; } = row.Icon;
}

/// <summary>A card that a stage may offer.</summary>
public sealed class BuffChoiceEntity(DB_AdventureBuffChoice row)
{
    public int MapID { get; } = row.MapId;
    public DifficultyType Difficulty { get; } = Read.Member<DifficultyType>(row.Difficulty);
    /// <summary>The card's place in the list of cards.</summary>
    public int BuffId { get; } = row.BuffId;
    public float Chance { get; } = row.Chance;
}

/// <summary>How the picture of somebody met sits on a card.</summary>
public sealed class AdventureCardDimensionData : BaseCommonData
{
    public float ScaleSize { get; private set; }
    public int Rotate { get; private set; }
    public Vector2 Position { get; private set; }
    /// <summary>
    /// Only exactly -1 flips; any other number, 0 included, leaves the picture as it is.
    /// </summary>
    public bool IsFlip => Rotate == -1;

    public AdventureCardDimensionData(string? text, int start = 0) => Parse(text, start);

    // The fields between are labels for those who write the table.
    public override void Set(string[] fields, int start)
    {
        // Offsets count from start and skip the labels: with start 0, the scale is field 1, the
        // rotation field 3 and the position fields 5 and 6.
        ScaleSize = Read.Float(Field(fields, start + 1));
        Rotate = Read.Int(Field(fields, start + 3));
        Position = new(Read.Float(Field(fields, start + 5)), Read.Float(Field(fields, start + 6)));
    }
}

/// <summary>Somebody met on the way.</summary>
public sealed class UnitEntity(DB_AdventureUnit row)
{
    /// <summary>
    /// Kept in the order of arrival, which stands for the levels: the first entry is the gain of
    /// level 1.
    /// </summary>
    readonly List<UnitUpgradeEntity> _upgrades = [];

    public int UnitID { get; } = row.UnitId;
    public UnitType UnitType { get; } = Read.Member<UnitType>(row.UnitType);
    public Rarity Rarity { get; } = Read.Member<Rarity>(row.Rarity);
    public string BuffID { get; } = row.BuffId;
    public int EnemyID { get; } = row.EnemyId;
    public int SkillLevel { get; } = row.SkillLevel;
    public float Chance { get; } = row.Chance;
    public string I2NameKey { get; } = row.I2NameKey;
    public string SkeletonPath { get; } = row.SkeletonPath;
    public string ResourcePath { get; } = row.ResourcePath;
    public BattleStats BaseStats { get; } = row.BaseStat.BattleStats();
    public AdventureCardDimensionData CardDimension { get; } = new(row.CardDimension);

    public void AddUpgrade(UnitUpgradeEntity upgrade) => _upgrades.Add(upgrade);

    /// <summary>
    /// Base value plus the gains of the first level upgrades. With a base of 100 and gains of 10,
    /// 15 and 20, level 0 gives 100, level 2 gives 125, and level 3 or more gives 145. An upgrade
    /// without this stat adds 0.
    /// </summary>
    public float GetStatValueByLevel(string statType, int level) =>
        _upgrades.Take(level).Aggregate(BaseStats[statType].Value, (value, upgrade) => value + (upgrade.GetStat(statType)?.Value ?? 0));
}

/// <summary>What somebody met gains with a level.</summary>
public sealed class UnitUpgradeEntity(DB_AdventureUnitUpgrade row)
{
    public int UnitID { get; } = row.UnitId;
    public BattleStats Stats { get; } = row.StatUpgrade.BattleStats();

    /// <summary>
    /// Null when this upgrade doesn't touch the stat.
    /// </summary>
    public StatBattleData? GetStat(string statKey) => Stats.GetValueOrDefault(statKey);
}

/// <summary>The adventure: its stages, cards and rewards.</summary>
public sealed class AdventureDatabase : BaseDataBase
{
    public OrderedDictionary<int, AdventureMapEntity> Map { get; } = [];
    public OrderedDictionary<int, UnitEntity> Unit { get; } = [];
    /// <summary>
    /// Cards are addressed by position, through BuffIndex and BuffChoiceEntity.BuffId, so sorting
    /// or removing entries would make those numbers point at other cards.
    /// </summary>
    public List<BuffEntity> Buff { get; } = [];
    public OrderedDictionary<DifficultyType, OrderedDictionary<int, RewardEntity>> Reward { get; } = [];
    public OrderedDictionary<DifficultyType, OrderedDictionary<int, List<BuffChoiceEntity>>> BuffChoice { get; } = [];

    public override void InitDatabase()
    {
        // The first row of an id wins. Map must be filled before the enemies are read, since they
        // look up their stage in it.
        DB_AdventureMap.ForEachEntity(row => Map.TryAdd(row.MapId, new(row)));
        // An enemy whose stage isn't in Map is passed over.
        DB_AdventureSpawnEnemy.ForEachEntity(row => Map.GetValueOrDefault(row.MapId)?.AddSpawnEnemy(new(row)));
        DB_AdventureUnit.ForEachEntity(row => Unit.TryAdd(row.UnitId, new(row)));
        // Needs Unit filled. The order of the rows becomes the order of the levels in
        // GetStatValueByLevel.
        DB_AdventureUnitUpgrade.ForEachEntity(row => Unit.GetValueOrDefault(row.UnitId)?.AddUpgrade(new(row)));
        // Count is read before the card is added, so the first card gets index 0.
        DB_AdventureBuff.ForEachEntity(row => Buff.Add(new(row, Buff.Count)));
        DB_AdventureReward.ForEachEntity(row => AddReward(new(row)));
        DB_AdventureBuffChoice.ForEachEntity(row => AddChoice(new(row)));
    }

    /// <summary>
    /// A count, not the last id: with ids 0 to 29 it is 30, which suits the test in
    /// AdventureSave.IsAllStagePassed.
    /// </summary>
    public int GetMaxStage() => Map.Count;
    public AdventureMapEntity? GetMapById(int mapID) => Map.GetValueOrDefault(mapID);
    public UnitEntity? GetUnitById(int unitId) => Unit.GetValueOrDefault(unitId);

    void AddReward(RewardEntity reward)
    {
        // The inner dictionary is made with the first reward of a difficulty.
        if (!Reward.TryGetValue(reward.Difficulty, out var stages)) Reward.Add(reward.Difficulty, stages = []);
        // One reward row for each stage and difficulty; a later duplicate is ignored.
        stages.TryAdd(reward.MapId, reward);
    }

    void AddChoice(BuffChoiceEntity choice)
    {
        if (!BuffChoice.TryGetValue(choice.Difficulty, out var stages)) BuffChoice.Add(choice.Difficulty, stages = []);
        // Unlike rewards, choices pile up: several rows for the same stage and difficulty are the
        // cards it may offer.
        stages.ListOf(choice.MapID).Add(choice);
    }
}
