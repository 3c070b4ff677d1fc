namespace Brindlemoor.Game;

/// <summary>What the furnace burns in a minute at one of its tiers.</summary>
public sealed class FurnaceSupplyEntity(DB_FurnaceSupply row)
{
    public MaterialData Material { get; } = new(row.Material);
}
