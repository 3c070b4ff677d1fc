namespace Brindlemoor.Game;

/// <summary>Announces a new feature once, when the player has time for it: by its popup, from which its picture flies to the button.</summary>
/// <param name="feature">Remembered as announced; none for what opens by one deed that nobody can repeat.</param>
sealed class Announcement(UIButtonItem button, string title, FeatureUnlockType? feature = null)
{
    const string Popup = "UIFeature";

    readonly Hearing _ears = new();
    PriorityAction? _action;
    bool _isFound;

    static UnlockFeatureSave Features => DataManager.Save.UnlockFeature;

    /// <summary>It was announced.</summary>
    public bool IsKnown => feature is { } known && Features.UnlockData.Contains(known);

    /// <param name="then">Once the popup has closed.</param>
    public void Queue(Action? then = null, Priority priority = Priority.Default)
    {
        if (IsKnown || GameScene.Instance is not { } scene || scene.IsWaiting(_action)) return;
        _action = scene.AddAction(() => Show(then), priority);
    }

    /// <summary>The player has opened it by himself: nobody has to tell him where it is.</summary>
    public void Find() => _isFound = true;

    public void End() => _ears.End();

    void Show(Action? then)
    {
        if (feature is { } news) Features.Unlock(news);
        if (_isFound || !Templates.Has("Views/" + Popup) || GameScene.Instance?.Show(Popup, title) == null)
        {
            Finish(then);
            return;
        }
        _ears.Hear<UIView>(Assets.Get<Event<UIView>>("evtHideView"), view =>
        {
            if (view.GetType().Name != Popup) return;
            _ears.End();
            button.Show(true);
            GameScene.Instance?.Show("UIFeatureEffect", (title, UIDrawer.InSight(button.Object)));
            Finish(then);
        });
    }

    void Finish(Action? then)
    {
        button.Show(true);
        _action?.Done();
        then?.Invoke();
    }
}
