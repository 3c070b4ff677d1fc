namespace Brindlemoor.Game;

/// <summary>One level of the elixir for watched advertisements.</summary>
public sealed class AutomateAdsElixirLevelEntity(DB_AutomateAdsElixir row)
{
    public LootData Reward { get; } = new(row.Reward);
    public int Require { get; } = row.Require;
}

/// <summary>The elixir that grows with watched advertisements.</summary>
public sealed class AutomateAdsElixirEntity(DB_AutomateAdsElixirCondition row)
{
    public RequireData Condition { get; } = new(row.Condition);
    public List<AutomateAdsElixirLevelEntity> Levels { get; } = [];

    public void AddLevel(DB_AutomateAdsElixir row) => Levels.Add(new(row));
}
