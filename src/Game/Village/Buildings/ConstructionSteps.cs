namespace Brindlemoor.Game;

/// <summary>How a building comes to stand on its map.</summary>
public sealed class BuildConstructionEntity(DB_BuildConstruction row)
{
    /// <summary>The number of its template.</summary>
    public int Source { get; } = row.Source;
    /// <summary>Work places that are open from the start.</summary>
    public int StartSlot { get; } = row.StartSlot;
    public int Slot { get; } = row.Slot;
    /// <summary>A building that must have reached a tier before; none for nothing.</summary>
    public UpgradeConstructionData? Build { get; } = row.BuildRequire.Length == 0 ? null : new(row.BuildRequire);
    public List<MaterialData> Material { get; internal set; } = row.MaterialRequire.Materials();
    /// <summary>Without it the building stands from the start.</summary>
    public TimeSpan Time { get; } = TimeSpan.FromSeconds(row.Time);
    public Vector3 Position { get; } = new(row.Position, 0);
}

/// <summary>One step to the next tier of a building.</summary>
public sealed class TierConstructionEntity(DB_TierConstruction row)
{
    public List<MaterialData> Material { get; internal set; } = row.MaterialRequire.Materials();
    public ConstructionFragmentData? Fragment { get; } = row.ConstructionFragmentRequire.Length == 0 ? null : new(row.ConstructionFragmentRequire);
    public LootData? Bonus { get; } = row.Bonus.Length == 0 ? null : new(row.Bonus);
    /// <summary>A building that must have reached a tier before; none for nothing.</summary>
    public UpgradeConstructionData? Build { get; } = row.BuildRequire.Length == 0 ? null : new(row.BuildRequire);
    /// <summary>The level that the main machine must have.</summary>
    public int Level { get; } = row.LevelRequire;
    public TimeSpan Time { get; } = TimeSpan.FromSeconds(row.Time);
}

/// <summary>One level of a machine.</summary>
public sealed class MachineConstructionEntity(DB_MachineConstruction row)
{
    /// <summary>The tier that the building must have.</summary>
    public int Tier { get; } = row.TierRequire;
    public LootData Loot { get; } = new(row.LootRequire);
    public StatData? Reward { get; } = row.Reward.StatOrNone();
    /// <summary>Further gains: stats act on the building, everything else goes to the player.</summary>
    public List<LootData> Bonus { get; } = row.Bonus.Loots();
    /// <summary>It opens a place to work or a bed.</summary>
    public bool HasRoom => Bonus.Exists(static gain => gain.Data is StatData { Type: StatType.Slot });
    /// <summary>An extra icon beside the machine; empty for none.</summary>
    public string Icon { get; } = row.Icon;
    /// <summary>How many levels the bar of this one counts.</summary>
    public int Progress { get; } = row.Progress;
    /// <summary>How many of them come before this one.</summary>
    public int Fill { get; internal set; }
}

/// <summary>One evolution of a building in a village with a trading house.</summary>
public sealed class EvolveTierConstructionEntity(DB_EvolveTierConstruction row)
{
    public int ConstructionId { get; } = row.ConstructionId;
    /// <summary>The tier, as the player counts it, that stays closed until then.</summary>
    public int LockedTier { get; } = row.LockedTier;
    /// <summary>The factor on what its goods sell for.</summary>
    public double SellingPriceBonus { get; } = row.SellingPriceBonus;
    public LootData OpenConsume { get; } = new(row.OpenConsume);
}
