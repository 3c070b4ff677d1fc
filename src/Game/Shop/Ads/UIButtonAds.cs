namespace Brindlemoor.Game;

/// <summary>Leads to the offers without advertisements, as long as there are some.</summary>
public sealed class UIButtonAds : UIButtonItem
{
    const string Offer = "UIInfoRemoveAd";

    Calendar.Appointment? _back;

    /// <summary>Nobody can wish to skip what he has never seen.</summary>
    internal static bool IsOffered => Templates.Has("Views/" + Offer) && DataManager.Save is { MapNormal.Id: > 0, Ad.HasSeenScene: true };

    public static UIButtonItem Build(ButtonFace face) => face(new UIButtonAds(), "Sign/Ad", "Menu/ADS");

    public override void OnClick() => Open();
    internal static void Open() => GameScene.Instance?.Show(Offer);

    protected override void OnStarted()
    {
        base.OnStarted();
        Look();
        Lasting.Hear(EventID.GameChangeRemoveAd, Look);
        Lasting.Hear(EventID.GameShowAdRewardSuccess, Look);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _back?.Cancel();
    }

    /// <summary>It comes back when the time without advertisements ends.</summary>
    void Look()
    {
        _back?.Cancel();
        var isFree = DataManager.Save.Ad.TimeRemainRemoveAd > TimeSpan.Zero;
        Show(IsOffered && !isFree);
        if (isFree) _back = Calendar.AtMoment(DataManager.Save.Ad.LastTimeRemainRemoveAd, Look);
    }
}
