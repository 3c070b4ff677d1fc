namespace Brindlemoor.Game;

/// <summary>What the upgrade screen of a building is made of.</summary>
public sealed class SourceConstructionEntity(DB_SourceConstruction row)
{
    public string Source { get; } = row.Source;
    public string UpgradePanel { get; } = row.UpgradePanel;
    /// <summary>The row of a machine; "Normal" is the common one.</summary>
    public string UpgradeItem { get; } = row.UpgradeItem;
    public string UpgradeTier { get; } = row.UpgradeTier;
}

/// <summary>The parts of the upgrade screens by the source name of the building.</summary>
public sealed class ConstructionTable : BaseDataBase
{
    readonly OrderedDictionary<string, SourceConstructionEntity> _dictionary = [];

    public override void InitDatabase() => DB_SourceConstruction.ForEachEntity(row => _dictionary.Add(row.Source, new(row)));

    public SourceConstructionEntity Get(string source) => _dictionary[source];
    public bool Has(string source) => _dictionary.ContainsKey(source);
}
