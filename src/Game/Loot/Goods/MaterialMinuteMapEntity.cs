namespace Brindlemoor.Game;

/// <summary>What makes a building likelier when a reward draws one.</summary>
public enum TriggerBonusType
{
    None = -1, HighestBuilding = 0,
}

/// <summary>How likely a reward pays the work of one building.</summary>
public sealed class MaterialMinuteMapEntity(DB_RewardMaterialMap row)
{
    public float Rate { get; } = row.Rate;
    public float BonusRate { get; } = row.BonusRate;
    public TriggerBonusType TriggerBonusType { get; } = Read.Member<TriggerBonusType>(row.TriggerBonus);
}
