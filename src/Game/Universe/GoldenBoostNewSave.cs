/// <summary>The golden boosts that were bought for this side village.</summary>
public sealed class GoldenBoostNewSave : BaseDataSave, IUniverse, IFixUniverse
{
    /// <summary>The highest that may be bought; -1 for none.</summary>
    public int TierUnlock = -1;
    public List<int> IndexPurchase = [];

    public override void Fix()
    {
        base.Fix();
        IndexPurchase ??= [];
        FixVersion(1, MoveOldBoosts);
        FixVersion(2, () => Forget(type => type == PackageType.GoldenBoostDragon));
    }

    static List<GoldenBoostRewardEntity> Rewards => DataManager.Base.Map.Data.GoldenBoostNew?.Rewards ?? [];

    /// <summary>The first boost that isn't bought; 0 once all are.</summary>
    public int GetCurrentIndex() => Enumerable.Range(0, Rewards.Count).Except(IndexPurchase).DefaultIfEmpty(0).First();

    /// <summary>Each side village had a boost of its own once. Who bought one has the first of these.</summary>
    void MoveOldBoosts()
    {
        var offers = DataManager.Save.PackageUniverse;
        if (offers.Dictionary.Any(o => IsBoost(o.Key) && o.Value.Count >= 1) && Rewards.FindIndex(r => r.RequireReward?.Type == RequireType.Purchase) is var index and >= 0)
        {
            Buy(index);
            if (offers.Dictionary.TryGetValue(PackageType.GoldenBoostNew, out var offer)) offer.Count = 1;
        }
        Forget(type => IsBoost(type) && type != PackageType.GoldenBoostNew);
    }

    static void Forget(Func<PackageType, bool> isOld)
    {
        var offers = DataManager.Save.PackageUniverse;
        foreach (var type in offers.Dictionary.Keys.Where(isOld).ToArray()) offers.Dictionary.Remove(type);
        offers.Dirty();
    }

    static bool IsBoost(PackageType type) => type.ToString().StartsWith("GoldenBoost", StringComparison.Ordinal);

    public override void Clear()
    {
        base.Clear();
        TierUnlock = -1;
        IndexPurchase.Clear();
    }

    public void UniverseClear() => Clear();

    public void UpdateTier(int tier)
    {
        if (TierUnlock >= tier) return;
        TierUnlock = tier;
        Dirty();
    }

    public void Buy(int index)
    {
        if (IndexPurchase.Contains(index)) return;
        IndexPurchase.Add(index);
        Dirty();
    }
}
