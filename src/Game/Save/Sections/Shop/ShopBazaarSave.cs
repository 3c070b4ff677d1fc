/// <summary>The shop of the side village.</summary>
public sealed partial class ShopBazaarSave : BaseDataSave, IUniverse, IFixUniverse
{
    /// <summary>Purchases left of what is limited.</summary>
    public Dictionary<int, int> BazaarPurchaseTimeRemain = [];
    /// <summary>
    /// Clear sets the counters and both waits back together with the stock, so none of them
    /// outlives the goods it belongs to.
    /// </summary>
    public int NumberFreeMagicOrbClaimed;
    /// <summary>
    /// Holds the moment the next free orb is due, as OnClaimFreeMagicOrb stores now plus the
    /// interval. LastTimeClaimAdsMagicOrb works the same way.
    /// </summary>
    public DateTime LastTimeClaimFreeMagicOrb;
    public int NumberAdsMagicOrbClaimed;
    public DateTime LastTimeClaimAdsMagicOrb;
    public bool IsClaimedDailyAdsReset;
    /// <summary>The real day to which the counts belong.</summary>
    public int Day;

    /// <summary>
    /// The wait still left: with an interval of 600 seconds it is ten minutes right after a claim,
    /// and negative once the moment has passed or after Clear.
    /// </summary>
    public TimeSpan TimeFreeMagicOrb => LastTimeClaimFreeMagicOrb - DateTimeManager.NowUtc;
    public TimeSpan TimeAdsMagicOrb => LastTimeClaimAdsMagicOrb - DateTimeManager.NowUtc;

    public override void Clear()
    {
        base.Clear();
        BazaarPurchaseTimeRemain.Clear();
        NumberFreeMagicOrbClaimed = NumberAdsMagicOrbClaimed = 0;
        LastTimeClaimFreeMagicOrb = LastTimeClaimAdsMagicOrb = default;
        IsClaimedDailyAdsReset = false;
        Day = 0;
    }

    public void UniverseClear() => Clear();

    public void OnClaimFreeMagicOrb(int itemId)
    {
        // The id must have its entry already; the indexer throws for a missing key, before the
        // wait or the counter has changed.
        BazaarPurchaseTimeRemain[itemId]--;
        LastTimeClaimFreeMagicOrb = DateTimeManager.NowUtc.AddSeconds(DataManager.Live.Config.BazaarShop_FreeMagicOrbInterval);
        NumberFreeMagicOrbClaimed++;
        Dirty();
    }

    public void OnClaimAdsMagicOrb(int itemId)
    {
        BazaarPurchaseTimeRemain[itemId]--;
        LastTimeClaimAdsMagicOrb = DateTimeManager.NowUtc.AddSeconds(DataManager.Live.Config.BazaarShop_AdsMagicOrbInterval);
        NumberAdsMagicOrbClaimed++;
        Dirty();
    }

    public void OnClaimDailyAdsReset(int itemId)
    {
        BazaarPurchaseTimeRemain[itemId]--;
        IsClaimedDailyAdsReset = true;
        Dirty();
    }

    public void OnPurchase(int itemId)
    {
        // Unlike in the claims, an id without an entry is accepted here: nothing is counted and
        // the save isn't marked as changed.
        if (!BazaarPurchaseTimeRemain.ContainsKey(itemId)) return;
        BazaarPurchaseTimeRemain[itemId]--;
        Dirty();
    }
}
