using Brindlemoor.Platform;

namespace Brindlemoor.Game;

/// <summary>The village praises its own wares: short scenes at the market's cart in place of a network's advertisements.</summary>
public sealed class VillageAds : IAdNetwork
{
    readonly Dictionary<AdFormat, PlayedFormat> _formats = [];

    public event Action<NetworkConfiguration>? Initialized;

    public string CountryCode => "";
    public bool NeedsConnection => false;

    public void Initialize() => Initialized?.Invoke(new(true, CountryCode, false, ConsentFlowUserGeography.Unknown, AppTrackingStatus.Unavailable));
    public INetworkFormat Of(AdFormat format) => _formats.TryGetValue(format, out var known) ? known : _formats[format] = new(format == AdFormat.RewardedVideo);
}

/// <summary>Scenes of one kind. They are always ready, and one plays at a time.</summary>
sealed class PlayedFormat(bool isRewarded) : INetworkFormat
{
    const string Studio = "Village", Gift = "Sign/Gift";

    /// <summary>What is seen to be earned, by the place that asks.</summary>
    static readonly (string Place, string Icon)[] Icons =
    [
        ("R_UnlockChest", "Chest/Common"), ("R_Gem", "Material/Gem"), ("R_MagicOrb", "Material/MagicOrb"), ("R_AdsElixir", "Material/YellowStar"), ("R_Boost", "ExtraIcon/Speed"),
        ("R_Offline", "Sign/Moon"), ("R_TicketBossRaid", "BattleTicket/BossRaid"), ("R_MiningTool", "MiningTool/Pickaxe"),
    ];

    bool _isShowing;

    public event Action<NetworkAd>? Loaded, Displayed, Hidden, Rewarded;
    public event Action<NetworkAd, NetworkError>? DisplayFailed;
    public event Action<string, NetworkError>? LoadFailed { add { } remove { } }
    /// <summary>Nobody pays for them.</summary>
    public event Action<NetworkAd>? RevenuePaid { add { } remove { } }
    public event Action<NetworkAd>? Clicked { add { } remove { } }

    public bool IsReady(string unitId) => !_isShowing;
    public void Load(string unitId)
    {
        Scheduler.Shared.Start(Rehearse());
        Loaded?.Invoke(new(unitId, Studio, ""));
    }

    /// <summary>Players learn their movements one at a time, long before the first scene, so that none begins with a hitch.</summary>
    static IEnumerator<Wait> Rehearse()
    {
        foreach (var player in Rigs.Paths.Where(static path => path.StartsWith("Show/", StringComparison.Ordinal)).ToArray())
        {
            Rigs.Find(player);
            yield return Wait.Step;
        }
    }

    public void Show(string unitId, string? placement = null)
    {
        var ad = new NetworkAd(unitId, Studio, placement ?? "");
        if (_isShowing)
        {
            DisplayFailed?.Invoke(ad, new((int)AdErrorCode.FullscreenAdAlreadyShowing));
            return;
        }
        _isShowing = true;
        Displayed?.Invoke(ad);
        var save = DataManager.Save.Ad;
        var scene = AdScenes.Draw(save.Seen);
        var isKnown = save.Known.Contains(scene.Ware);
        if (!isKnown) save.Known.Add(scene.Ware);
        save.Dirty();
        AdScreen.Play(scene, IconOf(ad.Placement), () => Earn(ad), () => Close(ad), isKnown);
    }

    void Earn(NetworkAd ad)
    {
        if (isRewarded) Rewarded?.Invoke(ad);
    }

    void Close(NetworkAd ad)
    {
        _isShowing = false;
        Hidden?.Invoke(ad);
    }

    static string IconOf(string placement) => Icons.FirstOrDefault(icon => placement.StartsWith(icon.Place, StringComparison.Ordinal)).Icon is { } icon && Sprites.Has(icon) ? icon : Gift;
}
