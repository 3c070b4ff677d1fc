namespace Brindlemoor.Game;

/// <summary>How often an offer can be taken.</summary>
public sealed class LimitedData
{
    public LimitedType LimitedType { get; init; }
    public int LimitedTime { get; init; }
}

/// <summary>An offer of the shop of a side village.</summary>
public sealed class BazaarShopItemEntity(DB_BazaarShopItem row, int index)
{
    public int Index { get; } = index;
    /// <summary>None where it is free.</summary>
    public MaterialData? Price { get; } = row.Price.MaterialOrNone();
    public LootData Reward { get; } = new(row.Reward);
    public LimitedData LimitData { get; } = new() { LimitedType = Read.Member<LimitedType>(row.LimitedType), LimitedTime = row.LimitedTime };
    public string Icon { get; } = row.Icon;
}
