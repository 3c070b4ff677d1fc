/// <summary>Since when the village has been alone.</summary>
public class OfflineSave : BaseDataSave, INextDay
{
    public DateTime LastTimeOffline;
    /// <summary>When the advertisement for more gains may come again.</summary>
    public DateTime LastTimeAd;
    /// <summary>How many of them were claimed today.</summary>
    public int Limit;

    public TimeSpan TimeOffline => DateTimeManager.NowUtc - LastTimeOffline;
    public TimeSpan TimeAd => LastTimeAd - DateTimeManager.NowUtc;
    public bool IsReward => TimeOffline.TotalMinutes >= DataManager.Live.Config.Offline_MinMinutesShow;

    /// <summary>There is enough to be shown; who was away for minutes gets it without a word.</summary>
    public bool IsWelcome => IsReward && TimeOffline.TotalMinutes > DataManager.Live.Config.Offline_UndergroundCommunity;

    public override void Fix()
    {
        base.Fix();
        if (LastTimeOffline == default) ForceSetLastTimeOffline();
        if (LastTimeAd == default) SetLastTimeAd(0);
    }

    public override void Clear()
    {
        base.Clear();
        LastTimeOffline = LastTimeAd = default;
    }

    /// <summary>Follows the running game, but stands still once a reward waits to be claimed.</summary>
    public void SetLastTimeOffline()
    {
        if (!IsReward) ForceSetLastTimeOffline();
    }

    public void ForceSetLastTimeOffline()
    {
        LastTimeOffline = DateTimeManager.NowUtc;
        Dirty();
    }

    /// <summary>For so long the village wasn't alone, though the player wasn't there.</summary>
    public void Postpone(double seconds)
    {
        LastTimeOffline = LastTimeOffline.AddSeconds(seconds);
        Dirty();
    }

    public void Claim(bool isCheckReward)
    {
        if (!isCheckReward || IsReward) ForceSetLastTimeOffline();
    }

    public void SetLastTimeAd(double hours)
    {
        LastTimeAd = DateTimeManager.NowUtc.AddHours(hours);
        Dirty();
    }

    public void ClaimAds()
    {
        Limit++;
        Dirty();
    }

    public void NextDay()
    {
        Limit = 0;
        Dirty();
    }
}

/// <summary>The same for the side village.</summary>
public sealed class OfflineSaveUniverse : OfflineSave, IUniverse, IFixUniverse
{
    public void UniverseClear() => Clear();
}
