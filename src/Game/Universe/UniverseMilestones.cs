namespace Brindlemoor.Game;

/// <summary>A kind of rival on the board of a side village.</summary>
public sealed class LeaderBoardBotEntity(DB_LeaderBoardBot row)
{
    /// <summary>How far such a rival gets, in milestones of the side village.</summary>
    public Vector2 Milestone { get; } = row.Milestone;
    /// <summary>How many there are; the first kind fills up the board.</summary>
    public (int X, int Y) Count { get; } = row.Count.Whole();
    /// <summary>Minutes until the rival wakes up.</summary>
    public (int X, int Y) Delay { get; } = row.Delay.Whole();
    /// <summary>The bend of the rival's curve: a share of the time, a share of the points.</summary>
    public Vector2 Scale { get; } = row.Scale;
}

/// <summary>The rivals of side villages.</summary>
public sealed class LeaderBoardTable : BaseDataBase
{
    public List<LeaderBoardBotEntity> Bot { get; } = [];

    public override void InitDatabase() => DB_LeaderBoardBot.ForEachEntity(row => Bot.Add(new(row)));
}

/// <summary>What places on the board of a side village pay.</summary>
public sealed class LeaderboardMilestoneEntity(DB_LeaderboardMilestone row)
{
    readonly List<LootData> _rewards = row.Rewards.Loots();
    readonly List<LootData> _rewardPuzzles = row.RewardPuzzles.Loots();

    /// <summary>The first place of the bracket, counted from 0.</summary>
    public int Position { get; } = row.Position;
    public List<LootData> Rewards => DataManager.Save.RemotePuzzleEvent.IsReward ? _rewardPuzzles : _rewards;
}

/// <summary>What so much of a side village's currency pays.</summary>
public sealed class CurrencyMilestoneEntity(DB_CurrencyMilestone row)
{
    readonly PriorityLootData _reward = new(row.Reward);
    readonly PriorityLootData _rewardPuzzle = new(row.RewardPuzzle);
    readonly PriorityLootData _rewardPremium = new(row.RewardPremium);
    readonly PriorityLootData _rewardPremiumPuzzle = new(row.RewardPremiumPuzzle);

    public MaterialData MaterialRequire { get; } = new(row.MaterialRequire);
    public PriorityLootData RewardPriority => IsPuzzle ? _rewardPuzzle : _reward;
    public PriorityLootData RewardPremiumPriority => IsPuzzle ? _rewardPremiumPuzzle : _rewardPremium;
    public LootData Reward => RewardPriority.Data;
    public LootData RewardPremium => RewardPremiumPriority.Data;

    static bool IsPuzzle => DataManager.Save.RemotePuzzleEvent.IsReward;
}
