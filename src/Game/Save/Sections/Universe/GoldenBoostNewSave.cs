/// <summary>The golden boosts that were bought for this side village.</summary>
public sealed partial class GoldenBoostNewSave : BaseDataSave, IUniverse, IFixUniverse
{
    /// <summary>The highest that may be bought; -1 for none.</summary>
    public int TierUnlock = -1;
    public List<int> IndexPurchase = [];

    public override void Fix()
    {
        base.Fix();
        IndexPurchase ??= [];
    }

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
