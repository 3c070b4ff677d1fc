using Brindlemoor.Game;

/// <summary>
/// The whole road of the lamps, the first village at the bottom. Who moves on sees his own footprints go up to the next
/// village, and is there when they arrive.
/// </summary>
public sealed partial class UIMapProgress : UIView
{
    const float _dsvScrollSpeed = 10000;

    internal GUIScaleAnimation _guiScaleAnimation = null!;
    internal RectTransform _panel = null!;
    internal SceneObject _objTitle = null!, _mask = null!;
    internal ListView _dsv = null!;
    readonly List<UIMapProgressItem> _disable = [];
    Action? _goToNextMapAction;

    public bool IsGoToNextMap => _goToNextMapAction is not null;

    static int Current => DataManager.Save.Map.Id;

    IEnumerable<UIMapProgressItem> Rows => Enumerable.Range(0, _dsv.Count).Select(_dsv.RowAt<UIMapProgressItem>).OfType<UIMapProgressItem>();

    public override void Show(object? data)
    {
        base.Show(data);
        _goToNextMapAction = data as Action;
        _objTitle.Active = !IsGoToNextMap;
        _mask.Active = true;
        _dsv.Refresh(UIMapProgressItem.Maps + 1);
        foreach (var row in Rows)
        {
            row.SetObjDescription(false);
            row.SetFootPrints(false);
            _disable.Add(row);
        }
        if (IsGoToNextMap) _dsv.ScrollTo(UIMapProgressItem.RowOf(Current));
        _guiScaleAnimation.Open(ScrollToCurrent);
    }

    /// <summary>Not while it opens, and not while the player walks.</summary>
    public override void Hide()
    {
        if (_panel.LocalScale.Y == 1 && !_mask.Active) base.Hide();
    }

    /// <summary>Whoever is led elsewhere doesn't wait until the road has opened.</summary>
    public override void ForceHide()
    {
        if (IsGoToNextMap) return;
        _panel.LocalScale = Vector3.One;
        _mask.Active = false;
    }

    void ScrollToCurrent()
    {
        var list = _dsv.Scroll.Content!;
        var from = list.AnchoredPosition;
        _dsv.ScrollTo(UIMapProgressItem.RowOf(Current));
        var to = list.AnchoredPosition;
        list.AnchoredPosition = from;
        list.TweenAnchored(to, Vector2.Distance(from, to) / _dsvScrollSpeed).SetOwner(this).OnComplete(Arrive);
    }

    void Arrive()
    {
        _mask.Active = IsGoToNextMap;
        foreach (var row in _disable) row.SetObjDescription(true);
        _disable.Clear();
        foreach (var row in Rows) row.ShowAll();
        if (IsGoToNextMap) Walk();
    }

    /// <summary>The village that the player leaves stands in the middle, the next one comes into view while he walks.</summary>
    void Walk()
    {
        foreach (var row in Rows.Where(static row => row.MapIndex > Current)) row.SetFootPrints(false);
        if (_dsv.RowAt<UIMapProgressItem>(UIMapProgressItem.RowOf(Current)) is not { } here)
        {
            GoOn();
            return;
        }
        here.Leave();
        var list = _dsv.Scroll.Content!;
        list.TweenAnchoredY(list.AnchoredPosition.Y - _dsv.RowLength, here.TotalAnimFootPrintDelay).SetOwner(this);
        here.AnimateUpperFootPrints(Enter);
    }

    void Enter()
    {
        // The list has made the next row by now, or is told to.
        var index = UIMapProgressItem.RowOf(Current + 1);
        if (_dsv.RowAt<UIMapProgressItem>(index) is null) _dsv.ScrollTo(index);
        if (_dsv.RowAt<UIMapProgressItem>(index) is { } next) next.AnimateLowerFootPrint(next.Reveal, GoOn);
        else GoOn();
    }

    void GoOn()
    {
        _mask.Active = false;
        _goToNextMapAction?.Invoke();
    }
}
