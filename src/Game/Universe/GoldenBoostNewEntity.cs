namespace Brindlemoor.Game;

/// <summary>One gift of the golden statue.</summary>
public sealed class GoldenBoostRewardEntity(DB_GoldenBoostNew row)
{
    public LootData Reward { get; } = new(row.Reward);
    /// <summary>What the gift costs; none when it is free.</summary>
    public RequireData? RequireReward { get; } = row.RequireReward.RequireOrNone();
    /// <summary>What opens it.</summary>
    public RequireData Require { get; } = new(row.Require);
}

/// <summary>The gifts of the golden statue in the order in which they are taken.</summary>
public sealed class GoldenBoostNewEntity
{
    public List<GoldenBoostRewardEntity> Rewards { get; } = [];

    public void AddReward(DB_GoldenBoostNew row) => Rewards.Add(new(row));
}
