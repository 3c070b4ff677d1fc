namespace Brindlemoor.Game;

/// <summary>How a fighter hits.</summary>
public enum AttackType
{
    None = -1, Melee = 0, Range = 1, Tank = 2,
}

/// <summary>What a fighter gains with a level or a star; what doesn't change isn't there.</summary>
public sealed class HeroBattleUpgradeEntity(DB_HeroBattleUpgrade row)
{
    public int HeroId { get; } = row.HeroId;
    public BattleStats UpgradeStats { get; } = row.StatUpgrade.BattleStats();
}

/// <inheritdoc cref="HeroBattleUpgradeEntity"/>
public sealed class HeroBattleStarUpEntity(DB_HeroBattleStarUp row)
{
    public int HeroId { get; } = row.HeroId;
    public BattleStats UpgradeStats { get; } = row.StatUpgrade.BattleStats();
}

/// <summary>A hero as a fighter.</summary>
public sealed class HeroBattleEntity(DB_HeroBattle row)
{
    public int HeroId { get; } = row.HeroId;
    public HeroBattleFaction Faction { get; } = Read.Member<HeroBattleFaction>(row.Faction);
    public HeroBattleRole Role { get; } = Read.Member<HeroBattleRole>(row.Role);
    /// <summary>From epic on the hero's troop is a better one.</summary>
    public Rarity Rarity { get; } = Read.Member<Rarity>(row.Rarity);
    public AttackType AttackType { get; } = Read.Member<AttackType>(row.AttackType);
    public BattleStats BaseStats { get; } = row.BaseStat.BattleStats();
    public int TroopId { get; } = row.TroopId;
    public int TroopNumber { get; } = row.TroopNumber;
    /// <summary>Levels at which the troop grows.</summary>
    public int[] TroopNumberUpgrade { get; } = row.TroopNumberUpgrade;
    public int SkillId { get; } = row.SkillId;
    /// <summary>How much sooner than later ones the first use of the skill comes.</summary>
    public float SkillCooldownDelay { get; } = row.SkillCooldownDelay;
    /// <summary>Levels at which the skill grows, ascending.</summary>
    public int[] SkillUpgrade { get; } = row.SkillUpgrade;
    /// <summary>Entry i leads from level i to the next.</summary>
    public List<HeroBattleUpgradeEntity> Upgrade { get; } = [];
    public List<HeroBattleStarUpEntity> StarUp { get; } = [];

    readonly LevelSums _levels = new();

    public void AddUpgrade(HeroBattleUpgradeEntity entity) => Upgrade.Add(entity);
    public void AddStarUp(HeroBattleStarUpEntity entity) => StarUp.Add(entity);

    public float GetStatValueByLevel(string statType, int level, int star) =>
        _levels.Get(statType, level, BaseStats, Upgrade, static step => step.UpgradeStats).Grow(statType, star, StarUp, static step => step.UpgradeStats);
}

/// <summary>The heroes as fighters.</summary>
public sealed class HeroBattleTable : BaseDataBase
{
    public OrderedDictionary<int, HeroBattleEntity> Dictionary { get; } = [];

    public override void InitDatabase()
    {
        DB_HeroBattle.ForEachEntity(row => AddEntity(new(row)));
        DB_HeroBattleUpgrade.ForEachEntity(AddUpgrade);
        DB_HeroBattleStarUp.ForEachEntity(AddStarUp);
    }

    public void AddEntity(HeroBattleEntity entity) => Dictionary.TryAdd(entity.HeroId, entity);
    public void AddUpgrade(DB_HeroBattleUpgrade entity) => Of(entity.HeroId).AddUpgrade(new(entity));
    public void AddStarUp(DB_HeroBattleStarUp entity) => Of(entity.HeroId).AddStarUp(new(entity));
    public HeroBattleEntity? GetHeroById(int heroId) => Dictionary.GetValueOrDefault(heroId);

    HeroBattleEntity Of(int heroId) => GetHeroById(heroId) ?? throw new FormatException($"there is no fighter for hero {heroId}");
}
