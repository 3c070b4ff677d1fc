namespace Brindlemoor.Game;

/// <summary>One building of one map: what it makes, what it costs and how it grows.</summary>
public sealed class ConstructionEntity(DB_Construction row)
{
    // For each machine, how long the present group of levels is and where it began.
    readonly Dictionary<int, (int Length, int Start)> _machineProgress = [];

    public int Id { get; } = row.ConstructionId;
    public ConstructionType Type { get; } = Read.Member<ConstructionType>(row.Type);
    /// <summary>Names its pictures and its upgrade screen.</summary>
    public string Source { get; } = row.Source.Length > 0 ? row.Source : Read.Member<ConstructionType>(row.Type).ToString();
    public List<StatData> Stats { get; } = row.Stat.Stats();
    /// <summary>What one cycle of work makes, before any bonus.</summary>
    public MaterialData? Product { get; } = row.Product.MaterialOrNone();
    /// <summary>The hero level that each work place asks for; none when no place asks for one.</summary>
    public int[]? WorkerSlotRequire { get; } = row.WorkerSlotRequire is { Length: > 0 } levels ? levels : null;
    /// <summary>The hero who can lead the work, -1 for none.</summary>
    public int Hero { get; } = row.Hero;
    /// <summary>How likely a stranger's reward is this product.</summary>
    public float Stranger { get; } = row.Stranger;
    /// <summary>How likely a drawn good is this product.</summary>
    public float RandomMaterialRatio { get; } = row.RandomMaterialRatio;

    public BuildConstructionEntity Build { get; private set; } = null!;
    /// <summary>Entry t leads from tier t to the next.</summary>
    public List<TierConstructionEntity> Tier { get; } = [];
    /// <summary>The levels of each machine; entry l leads from level l to the next.</summary>
    public OrderedDictionary<int, List<MachineConstructionEntity>> Machine { get; } = [];
    /// <summary>What it makes besides.</summary>
    public MaterialData? ProductBonus { get; private set; }
    public AutomateConstructionEntity? Automate { get; private set; }

    public void AddBuild(DB_BuildConstruction build) => Build = new(build);
    public void AddTier(DB_TierConstruction tier) => Tier.Add(new(tier));
    public void SetProductBonus(DB_ProductBonusConstruction bonus) => ProductBonus = new(bonus.Product);
    public void SetAutomate(DB_ConstructionAutomate automate) => Automate = new(automate);

    /// <summary>Levels are shown in groups: a bar fills up, then a new one begins.</summary>
    public void AddMachine(DB_MachineConstruction row)
    {
        var machine = row.Machine;
        var levels = Machine.ListOf(machine);
        var level = new MachineConstructionEntity(row);
        var group = _machineProgress.GetValueOrDefault(machine);
        if (level.Progress != group.Length) group = (level.Progress, levels.Count);
        level.Fill = levels.Count - group.Start;
        if (level.Fill >= level.Progress - 1) group = (level.Progress, levels.Count + 1);
        _machineProgress[machine] = group;
        levels.Add(level);
    }
}

/// <summary>The prey of a map's hunting ground.</summary>
public sealed class GroundHuntingConstructionEntity(DB_GroundHuntingConstruction row)
{
    public int Monster { get; } = row.Monster;
}

/// <summary>What it takes for a building to work by itself.</summary>
public sealed class AutomateConstructionEntity(DB_ConstructionAutomate row)
{
    public int ConstructionId { get; } = row.ConstructionId;
    public int RequireLevelHero { get; } = row.RequireLevelHero;
    public MaterialData RequireMaterial { get; } = new(row.RequireMaterial);
    /// <summary>How likely a drawn fragment is for this building.</summary>
    public float Gacha { get; } = row.Gacha;
    /// <summary>When the building takes part in that draw; none for always.</summary>
    public RequireData? ConditionRequire { get; } = row.GachaCondition.RequireOrNone();
    /// <summary>Gems for each fragment that is missing.</summary>
    public double BuyWithGems { get; } = row.BuyWithGems;
}
