namespace Brindlemoor.Game;

/// <summary>What the player gets for one product. Players take it through <see cref="Store"/>.</summary>
public abstract class PurchaseReward(string offerKey)
{
    public virtual string OfferKey => offerKey;
    /// <summary>Nothing of it is left.</summary>
    public virtual bool IsUsedUp => false;
    /// <summary>For what lasts some days: how long until it can be had again.</summary>
    public virtual TimeSpan StillRuns => TimeSpan.Zero;

    public void Collect() => OnCollect();
    protected abstract void OnCollect();

    protected void Give(IEnumerable<LootData> loots) => SOLootShow.Instance?.Loot(loots, Location.Purchase, OfferKey);
    protected void Give(LootData loot) => Give([loot]);
}

/// <summary>Finds what belongs to a product.</summary>
public static class PurchaseRewardFactory
{
    static readonly RunStatic<Dictionary<string, PurchaseReward>> Rewards = new(static () => PurchaseRewards.All().ToDictionary(reward => reward.OfferKey));

    public static void AddReward(PurchaseReward reward) => Rewards.Value.Add(reward.OfferKey, reward);
    public static bool IsContains(string key) => Rewards.Value.ContainsKey(key);

    /// <summary>None, with a line in the log, when nothing belongs to it.</summary>
    public static PurchaseReward? GetReward(string? key)
    {
        if (string.IsNullOrEmpty(key)) Log.Error("[PurchaseRewardFactory]: Product id is empty.");
        else if (Rewards.Value.TryGetValue(key, out var reward)) return reward;
        else Log.Error($"[PurchaseRewardFactory]: Reward not found: {key}");
        return null;
    }
}
