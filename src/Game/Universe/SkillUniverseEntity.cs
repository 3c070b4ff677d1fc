namespace Brindlemoor.Game;

/// <summary>One level of one track of a skill.</summary>
public sealed class UpgradeSkillUniverseEntity(DB_UpgradeSkillUniverse row)
{
    public int Pool { get; } = row.Pool;
    /// <summary>The factor that the track gives at this level.</summary>
    public double Value { get; } = row.Value;
    public LootData Cost { get; } = new(row.Cost);
}

/// <summary>A skill of a side village.</summary>
public sealed class SkillUniverseEntity(DB_SkillUniverse row)
{
    /// <summary>Its place among the map's skills.</summary>
    public int Id { get; } = row.SkillId;
    public SkillUniverseData Skill { get; } = new(row.Skill);
    public string Icon { get; } = row.Icon;
    /// <summary>The levels of each track.</summary>
    public OrderedDictionary<int, List<UpgradeSkillUniverseEntity>> Upgrade { get; } = [];

    public void AddUpgrade(DB_UpgradeSkillUniverse row) => Upgrade.ListOf(row.Pool).Add(new(row));
}
