/*
 * Turns the campaign's rows into lands that hold battles, which in turn hold enemies, and reads
 * the player's place in that tree from the save. InitDatabase has to run first, because the
 * lookups of the current land and battle need its entries. Progress itself is changed in
 * BattleMapSave, which asks this table where a land and the campaign end. A saved land beyond
 * FinalMap means that all is won, and lookups then fall back to the last battle.
 */
using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

/// <summary>How a level is marked.</summary>
public enum EnemyType
{
    Normal = 0, Elite = 1, Boss = 2,
}

/// <summary>An enemy in its place of the formation.</summary>
public sealed class CompetitorEntity
{
    public int SlotId { get; }
    public int EnemyId { get; }
    public int EnemyLevel { get; }
    public int EnemyTroopCount { get; }
    public int EnemySkillLevel { get; }
    public int EnemyStar { get; }
    public int TroopStar { get; }

    public CompetitorEntity(DB_BattleMapSetup row)
    {
        SlotId = row.SlotId;
        EnemyId = row.EnemyId;
        EnemyLevel = row.EnemyLevel;
        EnemyTroopCount = row.EnemyTroopCount;
        EnemySkillLevel = row.EnemySkillLevel;
        EnemyStar = row.EnemyStar;
        TroopStar = row.TroopStar;
    }

    /// <summary>
    /// Raid waves set no TroopStar here, so it stays 0.
    /// </summary>
    public CompetitorEntity(DB_BossRaidEnemyWave row)
    {
        SlotId = row.SlotId;
        EnemyId = row.EnemyId;
        EnemyLevel = row.EnemyLevel;
        EnemyTroopCount = row.EnemyTroopCount;
        EnemySkillLevel = row.EnemySkillLevel;
        EnemyStar = row.EnemyStar;
    }
}

/// <summary>One battle of the campaign.</summary>
public sealed class BattleLevelEntity(DB_BattleMap row)
{
    public int MapId { get; } = row.MapId;
    public int Level { get; } = row.Level;
    public List<LootData> Rewards { get; } = row.Reward.Loots();
    /// <summary>So many times the power that the enemies show our team has to weigh for an even fight.</summary>
    public float Even { get; } = row.Even;
    /// <summary>The elixir that gathers by itself once the level is reached.</summary>
    public double Idle { get; } = row.Idle;
    public Vector2 PositionSelect { get; } = row.PositionSelect;
    public EnemyType EnemyType { get; } = Read.Member<EnemyType>(row.EnemyType);
    public OrderedDictionary<int, CompetitorEntity> DictionaryCompetitor { get; } = [];
    public List<CompetitorEntity> ListCompetitor { get; } = [];

    public void AddCompetitor(DB_BattleMapSetup entity)
    {
        var competitor = new CompetitorEntity(entity);
        // The first enemy in a slot keeps it: a second row with the same SlotId is left out here
        // without an error, but still joins the list below.
        DictionaryCompetitor.TryAdd(competitor.SlotId, competitor);
        ListCompetitor.Add(competitor);
    }
}

/// <summary>One land of the campaign.</summary>
public sealed class BattleMapEntity(DB_MapReward row)
{
    public int MapId { get; } = row.MapId;
    public Vector2 PositionBackground { get; } = row.PositionBackground;
    public List<BattleLevelEntity> List { get; } = [];

    /// <summary>
    /// A battle's index in the list comes from the order of the rows, not from its Level. The
    /// save's Level is used as that index.
    /// </summary>
    public void AddLevel(DB_BattleMap entity) => List.Add(new(entity));
}

/// <summary>The campaign, and where the player stands in it.</summary>
public sealed class BattleMapTable : BaseDataBase
{
    public OrderedDictionary<int, BattleMapEntity> Dictionary { get; } = [];
    /// <summary>
    /// Highest MapId that has a battle, or -1 before loading. A land without battles doesn't raise
    /// it.
    /// </summary>
    public int FinalMap { get; private set; } = -1;

    public BattleMapSave Save => DataManager.Save.BattleMap;
    public GameConfig GameConfig => DataManager.Live.Config;
    /// <summary>Everything is won.</summary>
    public bool IsComingSoon => Save.Map > FinalMap;
    /// <summary>
    /// Looked up by MapId, not by position. After the last victory the save stands at FinalMap + 1,
    /// which would have no entry.
    /// </summary>
    public BattleMapEntity Map => Dictionary[IsComingSoon ? FinalMap : Save.Map];
    public int FinalLevel => Map.List.Count - 1;
    public BattleLevelEntity Level => Map.List[IsComingSoon ? FinalLevel : Save.Level];

    /// <summary>The battle after this one; none when this is the last.</summary>
    public BattleLevelEntity? NextLevel
    {
        get
        {
            if (IsComingSoon || Save.IsFinalLevel && Save.IsFinalMap) return null;
            // Lands must be numbered without gaps and hold a battle each, or this step into the
            // next land throws.
            return Save.IsFinalLevel ? Dictionary[Save.Map + 1].List[0] : Map.List[Save.Level + 1];
        }
    }

    /// <summary>The next battle that gives gear.</summary>
    public BattleLevelEntity? NextWithGear => IsComingSoon ? null : Dictionary.Values.SelectMany(static map => map.List)
        .FirstOrDefault(level => (level.MapId, level.Level).CompareTo((Save.Map, Save.Level)) >= 0 && level.Rewards.Exists(static reward => reward.Type == LootType.GearBox));

    public bool IsCanAutoBattle
    {
        get
        {
            var (map, level) = GameConfig.Battle_RequireOpenAutoBattle;
            // A later land is enough whatever its level: if (1, 5) is required, (1, 4) is too
            // early, while (1, 5) and (2, 0) will do.
            return Save.Map > map || Save.Map == map && Save.Level >= level;
        }
    }

    public override void InitDatabase()
    {
        DB_MapReward.ForEachEntity(row => Dictionary.Add(row.MapId, new(row)));
        DB_BattleMap.ForEachEntity(row =>
        {
            if (!Dictionary.TryGetValue(row.MapId, out var map)) throw new FormatException($"the campaign has no map {row.MapId}");
            map.AddLevel(row);
            FinalMap = Math.Max(FinalMap, map.MapId);
        });
        // Comes after the battles, since both checks below need their lists filled. Enemies of an
        // unknown land are skipped, whereas a battle of an unknown land stops the loading.
        DB_BattleMapSetup.ForEachEntity(row =>
        {
            if (!Dictionary.TryGetValue(row.MapId, out var map)) return;
            if (row.Level < 0 || row.Level >= map.List.Count) throw new FormatException($"map {map.MapId} has no level {row.Level}");
            map.List[row.Level].AddCompetitor(row);
        });
    }

    /// <summary>How many battles are still to be won.</summary>
    public int GetRemain() => IsComingSoon
        ? 0
        : Dictionary.Values.Where(map => map.MapId >= Save.Map).Sum(map => map.List.Count) - Save.Level;
}
