/*
 * Listens for views being shown and hides the view given to Init, unless the newcomer is that same
 * view or no popup.
 */
namespace Brindlemoor.Game;

/// <summary>Closes its view when another one opens.</summary>
public sealed class UIHideViewWhenShowPopup : MonoEngine<UIView>
{
    Event<UIView> _evtShowView = null!;
    UIView _view = null!;

    public override void Init(UIView data) => _view = data;
    public override void Enter() => Hear(_evtShowView, OnShowView);

    void OnShowView(UIView view)
    {
        if (view != _view && view.IsPopup) _view.Hide();
    }
}
