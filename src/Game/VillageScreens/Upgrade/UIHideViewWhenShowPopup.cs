namespace Brindlemoor.Game;

/// <summary>Closes its view when another one opens. Warnings and the ways to what is missing lie above it: both belong to what the player was about to do.</summary>
public sealed class UIHideViewWhenShowPopup : MonoEngine<UIView>
{
    Event<UIView> _evtShowView = null!;
    UIView _view = null!;

    public override void Init(UIView data) => _view = data;
    public override void Enter() => Hear(_evtShowView, OnShowView);

    void OnShowView(UIView view)
    {
        if (view != _view && view is { IsPopup: true } and not (UIWarning or UIGetMoreBase)) _view.Hide();
    }
}
