/// <summary>The shop of the side village.</summary>
public sealed class ShopBazaarSave : BaseDataSave, IUniverse, IFixUniverse
{
    /// <summary>Purchases left of what is limited.</summary>
    public Dictionary<int, int> BazaarPurchaseTimeRemain = [];
    /// <summary>
    /// Claims since the last NextDay or Clear; they count up to MaxNumberFreeMagicOrb, while
    /// BazaarPurchaseTimeRemain counts down.
    /// </summary>
    public int NumberFreeMagicOrbClaimed;
    /// <summary>
    /// Holds when the next claim opens, not when the last one was made: OnClaimFreeMagicOrb stores
    /// now plus the interval. The default value lies far in the past, so nothing has to be waited
    /// for.
    /// </summary>
    public DateTime LastTimeClaimFreeMagicOrb;
    public int NumberAdsMagicOrbClaimed;
    public DateTime LastTimeClaimAdsMagicOrb;
    public bool IsClaimedDailyAdsReset;
    /// <summary>The real day to which the counts belong.</summary>
    public int Day;

    static IReadOnlyDictionary<int, BazaarShopItemEntity> Rows => DataManager.Base.Map.DataUniverse.BazaarShop;

    public bool IsValid => Rows.Count > 0;
    /// <summary>Half of the first row's limit is for nothing, half for advertisements.</summary>
    public int MaxNumberFreeMagicOrb => Rows[0].LimitData.LimitedTime / 2;
    /// <summary>
    /// Whole division drops a remainder: a limit of 10 gives 5 and 5, a limit of 7 gives 3 and 3.
    /// </summary>
    public int MaxNumberAdsMagicOrb => MaxNumberFreeMagicOrb;
    public bool IsClaimedAllFreeMagicOrb => NumberFreeMagicOrbClaimed >= MaxNumberFreeMagicOrb;
    public bool IsClaimedAllAdsMagicOrb => NumberAdsMagicOrbClaimed >= MaxNumberAdsMagicOrb;
    /// <summary>
    /// CanGet and IsWait exclude each other, and both are false once the day's claims are used up.
    /// </summary>
    public bool CanGetFreeMagicOrb => !IsClaimedAllFreeMagicOrb && TimeFreeMagicOrb <= TimeSpan.Zero;
    public bool CanGetAdsMagicOrb => !IsClaimedAllAdsMagicOrb && TimeAdsMagicOrb <= TimeSpan.Zero;
    public bool IsWaitForFreeMagicOrb => !IsClaimedAllFreeMagicOrb && TimeFreeMagicOrb > TimeSpan.Zero;
    public bool IsWaitForAdsMagicOrb => !IsClaimedAllAdsMagicOrb && TimeAdsMagicOrb > TimeSpan.Zero;
    /// <summary>
    /// Positive while the wait lasts, zero or negative once it is over.
    /// </summary>
    public TimeSpan TimeFreeMagicOrb => LastTimeClaimFreeMagicOrb - DateTimeManager.NowUtc;
    public TimeSpan TimeAdsMagicOrb => LastTimeClaimAdsMagicOrb - DateTimeManager.NowUtc;

    public override void Fix()
    {
        base.Fix();
        BazaarPurchaseTimeRemain ??= [];
        if (!IsValid) return;
        CheckBazaarPurchaseTimeRemain();
        // Runs after missing entries were added, and compares for any difference, so a day that
        // moved backwards also starts the counts afresh.
        if (Day != DataManager.Save.Day.Day) NextDay();
    }

    public void CheckBazaarPurchaseTimeRemain()
    {
        // TryAdd leaves counts that are already there alone, so only a row without an entry starts
        // at its full limit. Unlimited rows get no entry, which OnPurchase relies on.
        foreach (var (id, row) in Rows)
            if (row.LimitData.LimitedType != LimitedType.Unlimited && BazaarPurchaseTimeRemain.TryAdd(id, row.LimitData.LimitedTime)) Dirty();
    }

    public void NextDay()
    {
        // Only daily rows are refilled; those limited by event keep what is left of them.
        foreach (var (id, row) in Rows)
            if (row.LimitData.LimitedType == LimitedType.Daily) BazaarPurchaseTimeRemain[id] = row.LimitData.LimitedTime;
        NumberFreeMagicOrbClaimed = NumberAdsMagicOrbClaimed = 0;
        LastTimeClaimFreeMagicOrb = LastTimeClaimAdsMagicOrb = default;
        IsClaimedDailyAdsReset = false;
        Day = DataManager.Save.Day.Day;
        Dirty();
    }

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

    /// <summary>
    /// The item needs an entry in BazaarPurchaseTimeRemain, because reading a missing key throws.
    /// The claim lowers that count as well as raising its own.
    /// </summary>
    public void OnClaimFreeMagicOrb(int itemId)
    {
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
        // No entry means that the item is unlimited, so there is nothing to count.
        if (!BazaarPurchaseTimeRemain.ContainsKey(itemId)) return;
        BazaarPurchaseTimeRemain[itemId]--;
        Dirty();
    }
}
