/// <summary>Gems for advertisements.</summary>
public sealed class ShopSave : BaseDataSave, INextDay
{
    /// <summary>Left today; -1 before the first count.</summary>
    public int NumberAdsGemRemaining = -1;
    /// <summary>When the next may be claimed.</summary>
    public DateTime LastTimeClaimAdsGem;
    /// <summary>The first pack of gems brings more.</summary>
    public bool IsFirstPurchaseGem = true;

    /// <summary>
    /// Negative once the moment has passed: with 10:05 stored it is two minutes at 10:03. The
    /// default date lies far back and means no wait.
    /// </summary>
    public TimeSpan TimeAdsGem => LastTimeClaimAdsGem - DateTimeManager.NowUtc;
    public bool IsAdsGemAvailable => NumberAdsGemRemaining >= 1 && TimeAdsGem <= TimeSpan.Zero;
    public bool IsWaitForAdsGem => NumberAdsGemRemaining >= 1 && TimeAdsGem > TimeSpan.Zero;

    public override void Fix()
    {
        base.Fix();
        // Only -1 is filled up; a 0 is a day used up and must survive loading.
        if (NumberAdsGemRemaining != -1) return;
        NumberAdsGemRemaining = DataManager.Live.Config.NumberAdsGemPerReset;
        Dirty();
    }

    public void NextDay()
    {
        LastTimeClaimAdsGem = default;
        NumberAdsGemRemaining = DataManager.Live.Config.NumberAdsGemPerReset;
        Dirty();
    }

    /// <summary>
    /// Call it only while IsAdsGemAvailable holds: a count that fell from 0 to -1 would look to Fix
    /// like one never made.
    /// </summary>
    public void OnClaimAdsGem()
    {
        LastTimeClaimAdsGem = DateTimeManager.NowUtc.AddSeconds(DataManager.Live.Config.AdsGemPackCooldown);
        NumberAdsGemRemaining--;
        Dirty();
    }

    public void CollectFirstPurchaseGem()
    {
        IsFirstPurchaseGem = false;
        Dirty();
    }
}
