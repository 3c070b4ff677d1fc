namespace Brindlemoor.Game;

/// <summary>The state of this run. It is never stored: each run begins in the main village with everything yet to happen.</summary>
public sealed partial class GameLocal
{
    public bool IsFirstLoading { get; private set; } = true;
    public bool IsFirstAutoInterstitialAds { get; private set; } = true;
    public bool IsFirstAutoInterstitialAdsEvent { get; private set; } = true;
    public GameMode Mode { get; private set; } = GameMode.Normal;
    /// <summary>"Main", or the name of the side village's theme.</summary>
    public string Location { get; private set; } = "Main";
    public RemoteEventType Event { get; private set; }
    /// <summary>When the player may store to the cloud again.</summary>
    public DateTime TimeSave { get; private set; }
    /// <summary>When the player may load from the cloud again.</summary>
    public DateTime TimeLoad { get; private set; }
    public bool IsFirstNotification { get; private set; } = true;
    public bool IsFirstNotificationClick { get; private set; } = true;
    public bool IsFirstStartGame { get; private set; } = true;
    /// <summary>The view to open again after a battle.</summary>
    public string SceneName { get; private set; } = "";
    public bool IsCheckForceUpdate { get; private set; } = true;
    /// <summary>Whether the side village may still announce itself.</summary>
    public bool CanShowEvent { get; private set; } = true;
    public bool IsShowInterAds { get; private set; }
    public string InterAdsPlacement { get; private set; } = "I_Minimize_App";
    public bool IsLoadAssetBundleComplete { get; private set; }
    /// <summary>When the player last entered a side village, and how long they stayed since the last advertisement there.</summary>
    public DateTime TimeAdEvent { get; set; }
    public TimeSpan LifeTimeAdsEvent { get; set; }

    public void SetFirstLoading(bool value) => IsFirstLoading = value;
    public void SetFirstAutoInterstitialAds(bool value) => IsFirstAutoInterstitialAds = value;
    public void SetFirstAutoInterstitialAdsEvent(bool value) => IsFirstAutoInterstitialAdsEvent = value;
    public void SetFirstNotification(bool value) => IsFirstNotification = value;
    public void SetFirstNotificationClick(bool value) => IsFirstNotificationClick = value;
    public void SetFirstStartGame(bool value) => IsFirstStartGame = value;
    public void SetCheckForceUpdate(bool value) => IsCheckForceUpdate = value;
    public void SetCanShowEvent(bool value) => CanShowEvent = value;
    public void SetLoadAssetBundleComplete(bool value) => IsLoadAssetBundleComplete = value;
    public void SetSceneName(string value) => SceneName = value;

    public void SetShowInterAds(bool value, string placement) => (IsShowInterAds, InterAdsPlacement) = (value, placement);

    public void SetTimeSave() => TimeSave = DateTimeManager.NowUtc.AddSeconds(DataManager.Live.Config.Cloud_CDTimeSaveSeconds);
    public void SetTimeLoad() => TimeLoad = DateTimeManager.NowUtc.AddSeconds(DataManager.Live.Config.Cloud_CDTimeLoadSeconds);

    /// <summary>A restart has to follow, and <see cref="DatasaveManager.UpdateGameMode"/> before it.</summary>
    public void SetGameMode(GameMode value)
    {
        if (value == Mode) return;
        Mode = value;
        Event = value == GameMode.Universe ? DataManager.Save.Theme : RemoteEventType.None;
        Location = Event == RemoteEventType.None ? "Main" : Event.ToString();
    }
}
