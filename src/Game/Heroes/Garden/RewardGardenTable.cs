namespace Brindlemoor.Game;

/// <summary>What the garden gives from time to time, by the stat whose clock runs.</summary>
public sealed class RewardGardenTable : BaseDataBase
{
    public OrderedDictionary<StatType, List<LootData>> Reward { get; } = [];

    public override void InitDatabase() =>
        DB_RewardGarden.ForEachEntity(row => Reward.Add(Read.Member<StatType>(row.Stat), row.Reward.Loots()));
}
