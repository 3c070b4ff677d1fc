/// <summary>
/// Explains what the player taps. There is one hint at a time; the next touch, the back key or a popup that comes or goes ends
/// it. A second one can stay until its owner takes it away.
/// </summary>
public sealed partial class UIHint : UIView, IViewComponent
{
    internal Template<UIHintItem> _template = null!;
    Event<UIView> _evtShowView = null!, _evtHideView = null!;
    UIHintItem? _item, _itemAlwaysShow;

    /// <summary>What is shown now, if anything.</summary>
    public UIHintItem? Item => _item;

    protected override void OnCreated()
    {
        base.OnCreated();
        Hear(_evtShowView, OnPopup);
        Hear(_evtHideView, OnPopup);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        StopListening();
    }

    public UIHintItem Show(Vector3 position, HintContent content)
    {
        Clear();
        Input.FingerDown.AddListener(OnTouch);
        Input.KeyPressed.AddListener(OnKey);
        return _item = Spawn(position, content);
    }

    /// <summary>One that stays until <see cref="ClearHintAlways"/>.</summary>
    public UIHintItem ShowAlways(Vector3 position, HintContent content)
    {
        ClearHintAlways();
        return _itemAlwaysShow = Spawn(position, content);
    }

    public void Clear()
    {
        StopListening();
        End(ref _item);
    }

    public void ClearHintAlways() => End(ref _itemAlwaysShow);

    UIHintItem Spawn(Vector3 position, HintContent content)
    {
        var item = Pool.Shared.Spawn(_template, Content).Get<UIHintItem>()!;
        item.Set(content, position);
        return item;
    }

    void StopListening()
    {
        Input.FingerDown.RemoveListener(OnTouch);
        Input.KeyPressed.RemoveListener(OnKey);
    }

    /// <summary>A finger on the hint's own button lets the button act.</summary>
    void OnTouch(Finger finger)
    {
        if (_item == null || _item!.IsGo(finger.Position)) return;
        if (_item!.Spares is { } spares && Taps.At(finger.Position) is { } hit && spares(hit)) Taps.Shared.Spend(finger);
        Clear();
    }

    void OnKey(Key key)
    {
        if (key != Key.Back) return;
        // What lies on top closes first, and the window below stays.
        Input.Use(key);
        Clear();
    }

    void OnPopup(UIView view)
    {
        if (view.IsPopup) Clear();
    }

    static void End(ref UIHintItem? item)
    {
        if (item != null)
        {
            item._reward.Clear();
            item._rewardSpecial.Clear();
            Pool.Shared.Despawn(item.Object);
        }
        item = null;
    }
}
