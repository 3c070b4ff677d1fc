namespace Brindlemoor.Game;

/// <summary>Closes its view when another one opens. Warnings lie above it: what they ask belongs to it.</summary>
public sealed class UIHideViewWhenShowPopup : MonoEntity, IEntity<UIView>
{
    Event<UIView> _evtShowView = null!;
    UIView _view = null!;

    public void Init(UIView data) => _view = data;
    public void Enter() => _evtShowView.AddListener(OnShowView);
    public void Exit() => _evtShowView.RemoveListener(OnShowView);

    void OnShowView(UIView view)
    {
        if (view != _view && view is { IsPopup: true } and not UIWarning) _view.Hide();
    }
}
