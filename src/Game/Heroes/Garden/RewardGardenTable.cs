namespace Brindlemoor.Game;

/// <summary>What the garden gives from time to time, by the stat whose clock runs.</summary>
public sealed class RewardGardenTable : BaseDataBase
{
    readonly Dictionary<StatType, List<LootData>> _withoutPuzzle = [];

    public OrderedDictionary<StatType, List<LootData>> Reward { get; } = [];

    /// <summary>The gift as it is worth having today: pieces of a picture are for days on which there is one.</summary>
    public List<LootData> GetReward(StatType type) =>
        _withoutPuzzle.TryGetValue(type, out var other) && !DataManager.Save.RemotePuzzleEvent.IsReward ? other : Reward[type];

    public override void InitDatabase() => DB_RewardGarden.ForEachEntity(row =>
    {
        var stat = Read.Member<StatType>(row.Stat);
        Reward.Add(stat, row.Reward.Loots());
        if (row.RewardWithoutPuzzle.Length > 0) _withoutPuzzle.Add(stat, row.RewardWithoutPuzzle.Loots());
    });
}
