/// <summary>When chests may be opened for nothing or for an advertisement.</summary>
public partial class ChestsSave : BaseDataSave
{
    public DateTime LastFreeOpenTime;
    /// <summary>Openings for advertisements that are left until the next free one.</summary>
    public int AdsAvailable;

    public TimeSpan FreeOpenTime => LastFreeOpenTime - DateTimeManager.NowUtc;
    public bool FreeAvailable => FreeOpenTime <= TimeSpan.Zero;
}

/// <summary>Chests of side villages to which heroes come by themselves.</summary>
public sealed partial class ChestsUniverseSave : ChestsSave, IUniverse, IFixUniverse
{
    public void UniverseClear()
    {
        AdsAvailable = 0;
        LastFreeOpenTime = default;
        Dirty();
    }
}

/// <summary>How a chest is paid.</summary>
public enum ChestOpenOption
{
    Free = 0, Ads = 1, Purchase = 2,
}
