/*
 * Holds the enemies by their id, with base stats and the rows by which they grow. InitDatabase
 * first makes the enemies and then hangs the level and star rows on them through Of. Afterwards
 * GetEnemyById finds an enemy, and GetStatValueByLevel works out one of his stats.
 */
namespace Brindlemoor.Game;

/// <summary>What an enemy gains with a level.</summary>
public sealed class EnemyBattleUpgradeEntity(DB_EnemyBattleUpgrade row)
{
    public int EnemyId { get; } = row.EnemyId;
    public BattleStats UpgradeStats { get; } = row.StatUpgrade.BattleStats();
}

/// <summary>What an enemy gains with a star.</summary>
public sealed class EnemyBattleStarUpgradeEntity(DB_EnemyBattleStarUp row)
{
    public int EnemyId { get; } = row.EnemyId;
    public BattleStats UpgradeStats { get; } = row.StatUpgrade.BattleStats();
}

/// <summary>An enemy.</summary>
public sealed class EnemyBattleEntity(DB_EnemyBattle row)
{
    public int EnemyId { get; } = row.EnemyId;
    public HeroBattleFaction Faction { get; } = Read.Member<HeroBattleFaction>(row.Faction);
    public HeroBattleRole Role { get; } = Read.Member<HeroBattleRole>(row.Role);
    public Rarity Rarity { get; } = Read.Member<Rarity>(row.Rarity);
    public int SkillId { get; } = row.SkillId;
    public float SkillCooldownDelay { get; } = row.SkillCooldownDelay;
    public int TroopId { get; } = row.TroopId;
    public BattleStats BaseStats { get; } = row.BaseStat.BattleStats();
    /// <summary>
    /// The steps stand in the order in which their rows were read.
    /// </summary>
    public List<EnemyBattleUpgradeEntity> Upgrade { get; } = [];
    public List<EnemyBattleStarUpgradeEntity> StarUpgrade { get; } = [];
    readonly LevelSums _levels = new();

    public void AddUpgrade(EnemyBattleUpgradeEntity entity) => Upgrade.Add(entity);
    public void AddStarUpgrade(EnemyBattleStarUpgradeEntity entity) => StarUpgrade.Add(entity);

    /// <summary>
    /// The level part comes from LevelSums, which gets the base stats and the level rows; Grow then
    /// takes that result on with the star rows. The lambdas let the same helpers read both kinds of
    /// row.
    /// </summary>
    public float GetStatValueByLevel(string statType, int level, int star) =>
        _levels.Get(statType, level, BaseStats, Upgrade, static step => step.UpgradeStats).Grow(statType, star, StarUpgrade, static step => step.UpgradeStats);
}

/// <summary>The enemies.</summary>
public sealed class EnemyBattleTable : BaseDataBase
{
    public OrderedDictionary<int, EnemyBattleEntity> Enemy { get; } = [];

    public override void InitDatabase()
    {
        // Enemies have to come first, because an upgrade row whose enemy isn't there yet throws.
        DB_EnemyBattle.ForEachEntity(AddEntity);
        DB_EnemyBattleUpgrade.ForEachEntity(AddUpgrade);
        DB_EnemyBattleStarUp.ForEachEntity(AddStarUpgrade);
    }

    /// <summary>
    /// The first row of an id stays; a later one with the same id is ignored.
    /// </summary>
    public void AddEntity(DB_EnemyBattle entity) => Enemy.TryAdd(entity.EnemyId, new(entity));
    public void AddUpgrade(DB_EnemyBattleUpgrade entity) => Of(entity.EnemyId).AddUpgrade(new(entity));
    public void AddStarUpgrade(DB_EnemyBattleStarUp entity) => Of(entity.EnemyId).AddStarUpgrade(new(entity));
    public EnemyBattleEntity? GetEnemyById(int enemyId) => Enemy.GetValueOrDefault(enemyId);

    /// <summary>
    /// For loading, where an unknown id is an error in the data. Others use GetEnemyById, which
    /// gives null.
    /// </summary>
    EnemyBattleEntity Of(int enemyId) => GetEnemyById(enemyId) ?? throw new FormatException($"there is no enemy {enemyId}");
}
