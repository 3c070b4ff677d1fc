using Brindlemoor.Game;

/// <summary>
/// The whole road of the lamps, the first village at the bottom or on the left. Who moves on sees his own footprints go to the next
/// village, and is there when they arrive.
/// </summary>
public sealed partial class UIMapProgress : UIView
{
    const float _dsvScrollSpeed = 10000;

    internal GUIScaleAnimation _guiScaleAnimation = null!;
    internal RectTransform _panel = null!;
    internal SceneObject _objTitle = null!, _mask = null!;
    internal ListView _upwards = null!, _across = null!;
    readonly List<UIMapProgressItem> _disable = [];
    Action? _goToNextMapAction;

    public bool IsGoToNextMap => _goToNextMapAction is not null;

    static int Current => DataManager.Save.Map.Id;

    bool IsAcross => _across.Object.Active;
    ListView List => IsAcross ? _across : _upwards;
    /// <summary>The row with which the list begins while the player is here: across, the village behind him is in sight too.</summary>
    int FirstRow => IsAcross ? Current - 1 : RowOf(Current);

    IEnumerable<UIMapProgressItem> Rows => Enumerable.Range(0, List.Count).Select(List.RowAt<UIMapProgressItem>).OfType<UIMapProgressItem>();

    public override void Show(object? data)
    {
        base.Show(data);
        _goToNextMapAction = data as Action;
        Arrange();
        _objTitle.Active = !IsGoToNextMap;
        _mask.Active = true;
        List.Refresh(UIMapProgressItem.Maps + 1);
        foreach (var row in Rows)
        {
            row.SetObjDescription(false);
            row.SetFootPrints(false);
            _disable.Add(row);
        }
        if (IsGoToNextMap) List.ScrollTo(FirstRow);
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

    int RowOf(int map) => UIMapProgressItem.RowOf(map, IsAcross);

    /// <summary>Who is on his way finishes it on the road on which he set out.</summary>
    void Reshape()
    {
        if (!IsShow || IsGoToNextMap) return;
        Arrange();
        List.Refresh(UIMapProgressItem.Maps + 1);
        List.ScrollTo(FirstRow);
    }

    void ScrollToCurrent()
    {
        var list = List.Scroll.Content!;
        var from = list.AnchoredPosition;
        List.ScrollTo(FirstRow);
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
        if (List.RowAt<UIMapProgressItem>(RowOf(Current)) is not { } here)
        {
            GoOn();
            return;
        }
        here.Leave();
        var list = List.Scroll.Content!;
        if (IsAcross) List.ScrollTo(Current, here.TotalAnimFootPrintDelay);
        else list.TweenAnchoredY(list.AnchoredPosition.Y - List.RowLength, here.TotalAnimFootPrintDelay).SetOwner(this);
        here.AnimateUpperFootPrints(Enter);
    }

    void Enter()
    {
        // The list has made the next row by now, or is told to.
        var index = RowOf(Current + 1);
        if (List.RowAt<UIMapProgressItem>(index) is null) List.ScrollTo(index);
        if (List.RowAt<UIMapProgressItem>(index) is { } next) next.AnimateLowerFootPrint(next.Reveal, GoOn);
        else GoOn();
    }

    void GoOn()
    {
        _mask.Active = false;
        _goToNextMapAction?.Invoke();
    }
}
