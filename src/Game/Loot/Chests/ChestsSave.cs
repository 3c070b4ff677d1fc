/// <summary>When chests may be opened for nothing or for an advertisement.</summary>
public class ChestsSave : BaseDataSave
{
    public DateTime LastFreeOpenTime;
    /// <summary>Openings for advertisements that are left until the next free one.</summary>
    public int AdsAvailable;
    /// <summary>Large ones that the player has seen open.</summary>
    public int LargeSeen;

    public TimeSpan FreeOpenTime => LastFreeOpenTime - DateTimeManager.NowUtc;
    public bool FreeAvailable => FreeOpenTime <= TimeSpan.Zero;

    protected virtual int AdsPerReset => DataManager.Live.Config.NumberAdsChestPerReset;
    protected virtual Location Reason => Location.Chest;
    protected virtual string Source(ChestType type) => type.ToString();

    public void SeeLarge()
    {
        LargeSeen++;
        Dirty();
    }

    /// <summary>Pays for a chest; its contents are granted elsewhere.</summary>
    public void Open(ChestOpenOption option, ChestType type)
    {
        var requires = DataManager.Base.Chest.Dictionary[type].Requires;
        if (option == ChestOpenOption.Purchase)
        {
            foreach (var price in requires.Where(r => r.Type is RequireType.Loot or RequireType.Consume))
                (price.Data as LootData)?.ToBaseData<MaterialData>()?.Consume(Reason, Source(type));
        }
        else if (option == ChestOpenOption.Ads) AdsAvailable--;
        else
        {
            if (requires.Find(r => r.Type == RequireType.Ads)?.Data is int seconds) LastFreeOpenTime = DateTimeManager.NowUtc.AddSeconds(seconds);
            AdsAvailable = AdsPerReset;
        }
        Save();
        this.PostEvent(EventID.ChestOpened, type);
    }
}

/// <summary>Chests of side villages to which heroes come by themselves.</summary>
public sealed class ChestsUniverseSave : ChestsSave, IUniverse, IFixUniverse
{
    protected override int AdsPerReset => DataManager.Live.Config.NumberAdsChestAutomatePerReset;
    protected override Location Reason => Location.ChestAutomate;
    protected override string Source(ChestType type) => $"{DataManager.Live.Local.Location}{type}";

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
