/*
 * Turns the rows of the troop tables into stats that can be asked for by stat name, level, star
 * and the quality of the leader, apart for the followers of heroes and of enemies. InitDatabase
 * fills both dictionaries by TroopId, then hangs the level and star steps on the troops found
 * there. GetStatValue chooses the normal or the epic line, gives its base and level steps to
 * LevelSums, and passes the result on to Grow with the star steps.
 */
namespace Brindlemoor.Game;

/// <summary>What a troop gains with a level; one led by an epic or legendary fighter gains more.</summary>
public sealed class TroopBattleUpgradeEntity(DB_TroopBattleUpgrade row)
{
    public int TroopId { get; } = row.TroopId;
    public BattleStats NormalUpgradeStats { get; } = row.StatUpgrade.BattleStats();
    public BattleStats EpicUpgradeStats { get; } = row.EpicUpgradeStats.BattleStats();
}

/// <inheritdoc cref="TroopBattleUpgradeEntity"/>
public sealed class TroopEnemyBattleUpgradeEntity(DB_TroopEnemyBattleUpgrade row)
{
    public int TroopId { get; } = row.TroopId;
    public BattleStats NormalUpgradeStats { get; } = row.StatUpgrade.BattleStats();
    public BattleStats EpicUpgradeStats { get; } = row.EpicUpgradeStats.BattleStats();
}

/// <summary>What a troop gains with a star.</summary>
public sealed class TroopBattleStarUpEntity(DB_TroopBattleStarUp row)
{
    public int TroopId { get; } = row.TroopId;
    public BattleStats UpgradeStats { get; } = row.StatUpgrade.BattleStats();
}

/// <summary>Who follows a hero.</summary>
public sealed class TroopBattleEntity(DB_TroopBattle row)
{
    public int TroopId { get; } = row.TroopId;
    public BattleStats NormalBaseStats { get; } = row.BaseStat.BattleStats();
    public BattleStats EpicBaseStats { get; } = row.EpicBaseStat.BattleStats();
    public List<TroopBattleUpgradeEntity> Upgrade { get; } = [];
    public List<TroopBattleStarUpEntity> StarUp { get; } = [];
    /// <summary>
    /// One for each line of stats, because GetStatValue feeds them different numbers: with
    /// isBetter, _epic gets EpicBaseStats and the EpicUpgradeStats of the steps; without it,
    /// _normal gets the normal ones.
    /// </summary>
    readonly LevelSums _normal = new(), _epic = new();

    /// <summary>
    /// Steps stay in the order in which they are added. Nothing here sorts them or drops doubles,
    /// so the order of the rows is what GetStatValue hands on.
    /// </summary>
    public void AddUpgrade(TroopBattleUpgradeEntity entity) => Upgrade.Add(entity);
    public void AddStarUp(TroopBattleStarUpEntity entity) => StarUp.Add(entity);

    /// <param name="isBetter">Led by somebody epic or legendary.</param>
    public float GetStatValue(string stat, int level, int star, bool isBetter) => (isBetter
        ? _epic.Get(stat, level, EpicBaseStats, Upgrade, static step => step.EpicUpgradeStats)
        : _normal.Get(stat, level, NormalBaseStats, Upgrade, static step => step.NormalUpgradeStats)).Grow(stat, star, StarUp, static step => step.UpgradeStats);
}

/// <summary>Who follows an enemy.</summary>
public sealed class TroopEnemyBattleEntity(DB_TroopEnemyBattle row)
{
    public int TroopId { get; } = row.TroopId;
    public BattleStats NormalBaseStats { get; } = row.BaseStat.BattleStats();
    public BattleStats EpicBaseStats { get; } = row.EpicBaseStat.BattleStats();
    public List<TroopEnemyBattleUpgradeEntity> Upgrade { get; } = [];
    public List<TroopBattleStarUpEntity> StarUp { get; } = [];
    readonly LevelSums _normal = new(), _epic = new();

    public void AddUpgrade(TroopEnemyBattleUpgradeEntity entity) => Upgrade.Add(entity);
    public void AddStarUp(TroopBattleStarUpEntity entity) => StarUp.Add(entity);

    /// <param name="isBetter">Led by somebody epic or legendary.</param>
    public float GetStatValue(string stat, int level, int star, bool isBetter) => (isBetter
        ? _epic.Get(stat, level, EpicBaseStats, Upgrade, static step => step.EpicUpgradeStats)
        : _normal.Get(stat, level, NormalBaseStats, Upgrade, static step => step.NormalUpgradeStats)).Grow(stat, star, StarUp, static step => step.UpgradeStats);
}

/// <summary>The troops of both sides. Their stars stand in one table.</summary>
public sealed class TroopBattleTable : BaseDataBase
{
    public OrderedDictionary<int, TroopBattleEntity> Troop { get; } = [];
    public OrderedDictionary<int, TroopEnemyBattleEntity> TroopEnemy { get; } = [];

    public override void InitDatabase()
    {
        // Troops come before their steps: an upgrade row throws when its troop isn't there yet,
        // and a star row would be dropped without a word.
        DB_TroopBattle.ForEachEntity(row => AddTroopEntity(new(row)));
        DB_TroopBattleUpgrade.ForEachEntity(AddTroopUpgrade);
        DB_TroopBattleStarUp.ForEachEntity(AddTroopStarUp);
        DB_TroopEnemyBattle.ForEachEntity(row => AddTroopEnemyEntity(new(row)));
        DB_TroopEnemyBattleUpgrade.ForEachEntity(AddTroopEnemyUpgrade);
        // The star table is read a second time, now for the enemies, who had no entries during the
        // first pass.
        DB_TroopBattleStarUp.ForEachEntity(AddTroopEnemyStarUp);
    }

    /// <summary>
    /// The first row with an id wins. A later one is dropped, and steps go to the one that was
    /// kept.
    /// </summary>
    public void AddTroopEntity(TroopBattleEntity entity) => Troop.TryAdd(entity.TroopId, entity);
    public void AddTroopEnemyEntity(TroopEnemyBattleEntity entity) => TroopEnemy.TryAdd(entity.TroopId, entity);

    /// <summary>
    /// An upgrade for an unknown troop stops the loading with a FormatException.
    /// </summary>
    public void AddTroopUpgrade(DB_TroopBattleUpgrade entity) =>
        (Troop.GetValueOrDefault(entity.TroopId) ?? throw Missing(entity.TroopId)).AddUpgrade(new(entity));

    public void AddTroopEnemyUpgrade(DB_TroopEnemyBattleUpgrade entity) =>
        (TroopEnemy.GetValueOrDefault(entity.TroopId) ?? throw Missing(entity.TroopId)).AddUpgrade(new(entity));

    /// <summary>
    /// Unlike an upgrade, a star row without a troop is skipped, since both sides share the table:
    /// an id known only to TroopEnemy finds nothing here and is taken up by AddTroopEnemyStarUp.
    /// </summary>
    public void AddTroopStarUp(DB_TroopBattleStarUp entity) => Troop.GetValueOrDefault(entity.TroopId)?.AddStarUp(new(entity));
    public void AddTroopEnemyStarUp(DB_TroopBattleStarUp entity) => TroopEnemy.GetValueOrDefault(entity.TroopId)?.AddStarUp(new(entity));

    /// <summary>
    /// Returns the exception instead of throwing it, so that the callers can write it after ??
    /// throw.
    /// </summary>
    static FormatException Missing(int id) => new($"there is no troop {id}");
}
