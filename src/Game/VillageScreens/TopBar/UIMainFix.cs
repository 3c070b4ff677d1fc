/// <summary>
/// The strip of counters above every screen. Popups that want other counters push theirs when they open and take them back
/// when they close; the latest are shown.
/// </summary>
public sealed partial class UIMainFix : UIView
{
    /// <summary>Where the strip of the village hangs.</summary>
    internal SceneObject _posTopBar = null!;
    readonly List<ShownCounters> _shown = [];
    readonly List<UIFixItem> _empty = [];
    /// <summary>The board and what always stands on it: pale behind a page's own counters they would look like a fault.</summary>
    CanvasGroup[] _behind = [];
    readonly Dictionary<FixType, UIFixItem> _items = [], _top = [];

    /// <summary>All counters by what they count.</summary>
    public IReadOnlyDictionary<FixType, UIFixItem> Items => _items;

    /// <summary>The strip of this scene. Fights have none: made for a page there, it would lie above it and keep it from closing.</summary>
    public static UIMainFix? Current => GameScene.Instance is { } scene && scene.IsShow<UIMainFix>() ? scene.View<UIMainFix>() : null;

    protected override void OnCreated()
    {
        base.OnCreated();
        _behind = [.. _posTopBar.GetAllInChildren<CanvasGroup>(inactive: true).Where(static group => group.Object.Name is "Board" or "Stores")];
        var shown = new List<FixType>();
        foreach (var item in _posTopBar.GetAllInChildren<UIFixItem>(inactive: true))
        {
            item.Init();
            if (item.Type == FixType.Empty)
            {
                _empty.Add(item);
                continue;
            }
            _items.Add(item.Type, item);
            if (item.Object.Parent?.Parent != _posTopBar) continue;
            _top.Add(item.Type, item);
            if (item.Object.Active) shown.Add(item.Type);
        }
        Show(-1, shown.ToArray());
    }

    /// <summary>
    /// Shows these counters and no others, lifted above popups of a lower order, until <see cref="Clear"/>. The answer is for
    /// those who may not be the last when they close.
    /// </summary>
    public ShownCounters Show(int order, params FixType[] types)
    {
        var counters = new ShownCounters(order, types);
        _shown.Add(counters);
        Set(order, types);
        return counters;
    }

    /// <summary>Takes these back, or the latest; the village's own counters always stay.</summary>
    public void Clear(ShownCounters? counters = null)
    {
        counters ??= _shown[^1];
        if (counters != _shown[0]) _shown.Remove(counters);
        Set(_shown[^1].Order, _shown[^1].Types);
    }

    public void Set(int order, params FixType[] types)
    {
        foreach (var item in _top.Values) Switch(item, false);
        foreach (var group in _behind) group.Alpha = order == -1 ? 1 : 0;
        var taken = new HashSet<int>();
        foreach (var type in types)
        {
            if (!_top.TryGetValue(type, out var item))
            {
                Log.Warning($"[UIMainFix] This village has no counter for {type}.");
                continue;
            }
            Switch(item, true);
            item.Sort(order);
            (item._fromRight, item._beside) = (order == -1 ? -1 : types.Count(other => _top.TryGetValue(other, out var beside) && beside.Index > item.Index), types.Length);
            foreach (var part in item.Object.GetAllInChildren<ShapedByWindow>(inactive: true)) part.Fit();
            taken.Add(item.Index);
        }
        for (var i = 0; i < _empty.Count; i++) Switch(_empty[i], !taken.Contains(i));
    }

    /// <summary>Draws the eye to a counter, as when there is too little of something.</summary>
    public void HighLight(FixType type)
    {
        if (_top.TryGetValue(type, out var item)) item.HighLight();
    }

    static void Switch(UIFixItem item, bool isActive)
    {
        item.Object.Active = isActive;
        item.Active(isActive);
    }
}

/// <summary>Counters that a view has asked for.</summary>
public sealed class ShownCounters(int order, FixType[] types)
{
    public int Order => order;
    public FixType[] Types => types;
}

/// <summary>Shows a view's own counters for as long as it is open and no other popup covers it.</summary>
public sealed class ViewCounters : MonoEntity
{
    /// <summary>Above the view and below what covers the whole screen.</summary>
    const int Order = 101;

    internal FixType[] _types = [];
    readonly List<UIView> _above = [];
    Event<UIView> _evtShowView = null!, _evtHideView = null!;
    UIView _view = null!;
    ShownCounters? _shown;

    protected override void OnCreated()
    {
        base.OnCreated();
        _view = GetInParent<UIView>(inactive: true)!;
        Hear(_evtShowView, OnShow);
        Hear(_evtHideView, OnHide);
    }

    void OnShow(UIView view)
    {
        if (view == _view) _above.Clear();
        else if (view.IsPopup && view is not IViewComponent && _view.IsShow && !_above.Contains(view)) _above.Add(view);
        Look();
    }

    void OnHide(UIView view)
    {
        _above.Remove(view);
        Look();
    }

    void Look()
    {
        var isOnTop = _view.IsShow && _above.Count == 0;
        if (isOnTop == _shown is not null || UIMainFix.Current is not { } strip) return;
        if (isOnTop) _shown = strip.Show(Order, _types);
        else
        {
            strip.Clear(_shown);
            _shown = null;
        }
    }
}
