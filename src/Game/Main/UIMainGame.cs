/// <summary>The village's own screen: always open, with the buttons of all features. They make room for every popup.</summary>
public sealed partial class UIMainGame : UIView
{
    Event<UIView> _evtShowView = null!, _evtHideView = null!;
    Event _evtCompleteEnterCamera = null!;
    internal CanvasGroup cgDirection = null!;
    /// <summary>Popups that leave the buttons alone, by the full names of their classes.</summary>
    internal string[] _ignoreViews = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        Hear(_evtShowView, OnShowView);
        Hear(_evtHideView, OnHideView);
        Hear(_evtCompleteEnterCamera, Reveal);
        Reveal();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        AudioManager.Instance?.PlayMusic(ResourceManager.Instance.LoadMusic(DataManager.Base.Map.Data.Music));
    }

    void OnShowView(UIView view)
    {
        if (Matters(view)) Reveal(false);
    }

    void OnHideView(UIView view)
    {
        if (Matters(view)) Reveal();
    }

    /// <summary>Buttons are there when they can be used: not while the camera is on its way into the village.</summary>
    void Reveal() => Reveal(GameScene.Instance is null or { CountPopup: 0 } && SOCameraFirstGame.Instance is null or { IsMotion: false });

    void Reveal(bool isSeen) => (cgDirection.Alpha, cgDirection.BlocksTaps) = (isSeen ? 1 : 0, isSeen);
    bool Matters(UIView view) => view.IsPopup && !_ignoreViews.Contains(view.GetType().FullName);
}
