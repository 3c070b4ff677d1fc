namespace Brindlemoor.Game;

/// <summary>What the mine consists of.</summary>
public enum MiningCellType
{
    Empty = 0, Soil = 1, Rock = 2,
}

/// <summary>A tool of the mine.</summary>
public sealed class MiningToolEntity(DB_MiningTool row)
{
    public MiningToolType Type { get; } = Read.Member<MiningToolType>(row.Type);
    /// <summary>Advertisements a day, and how many tools one brings.</summary>
    public int AdsCount { get; } = row.AdsCount;
    public int AdsReward { get; } = row.AdsReward;
    /// <summary>Up to so many come back by themselves, one in so many seconds.</summary>
    public int Max { get; } = row.Max;
    public int Cooldown { get; } = row.Cooldown;
    public int Damage { get; } = row.Damage;
    public int Start { get; } = row.Start;
}

/// <summary>How much a kind of cell withstands.</summary>
public sealed class MiningCellTypeEntity(DB_MiningCell row)
{
    public MiningCellType Type { get; } = Read.Member<MiningCellType>(row.Type);
    public int Health { get; } = row.Health;
}

/// <summary>A cell and what it hides.</summary>
public sealed class MiningCellEntity : BaseCommonData
{
    public MiningCellType Type { get; private set; }
    public LootData? Reward { get; private set; }

    public MiningCellEntity(string? text, int start = 0) => Parse(text, start);

    public override void Set(string[] fields, int start)
    {
        Type = Read.Member<MiningCellType>(Field(fields, start));
        if (fields.Length > start + 1) Reward = new LootData(fields, start + 1);
    }
}

/// <summary>From which depth on rewards are multiplied.</summary>
public sealed class MiningDepthEntity(DB_MiningDepth row)
{
    public int Depth { get; } = row.Depth;
    public float Multiply { get; } = row.Multiply;
}

/// <summary>The mine.</summary>
public sealed class MiningTable : BaseDataBase
{
    public OrderedDictionary<MiningToolType, MiningToolEntity> Tool { get; } = [];
    public OrderedDictionary<MiningCellType, MiningCellTypeEntity> Cell { get; } = [];
    /// <summary>Pieces of ground, each a list of rows.</summary>
    public OrderedDictionary<int, List<List<MiningCellEntity>>> Pool { get; } = [];
    public List<MiningDepthEntity> Depth { get; } = [];

    public override void InitDatabase()
    {
        DB_MiningTool.ForEachEntity(row => Tool.Add(Read.Member<MiningToolType>(row.Type), new(row)));
        DB_MiningCell.ForEachEntity(row => Cell.Add(Read.Member<MiningCellType>(row.Type), new(row)));
        DB_MiningBoard.ForEachEntity(row => Pool.ListOf(row.Pool).Add(
            [new(row.Column0), new(row.Column1), new(row.Column2), new(row.Column3), new(row.Column4), new(row.Column5)]));
        DB_MiningDepth.ForEachEntity(row => Depth.Add(new(row)));
    }
}
