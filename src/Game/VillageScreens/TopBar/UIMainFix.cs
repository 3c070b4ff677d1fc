/// <summary>
/// The strip of counters above every screen. Popups that want other counters push theirs when they open and take them back
/// when they close; the latest are shown.
/// </summary>
public sealed partial class UIMainFix : UIView
{
    /// <summary>Where the strip of the village hangs.</summary>
    internal SceneObject _posTopBar = null!;
    readonly Stack<(int Order, FixType[] Types)> _stack = new();
    readonly List<UIFixItem> _empty = [];
    readonly Dictionary<FixType, UIFixItem> _items = [], _top = [];

    /// <summary>All counters by what they count.</summary>
    public IReadOnlyDictionary<FixType, UIFixItem> Items => _items;

    protected override void OnCreated()
    {
        base.OnCreated();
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

    /// <summary>Shows these counters and no others, lifted above popups of a lower order, until <see cref="Clear"/>.</summary>
    public void Show(int order, params FixType[] types)
    {
        _stack.Push((order, types));
        Set(order, types);
    }

    /// <summary>Brings back what was shown before; the village's own counters always stay.</summary>
    public void Clear()
    {
        if (_stack.Count > 1) _stack.Pop();
        var (order, types) = _stack.Peek();
        Set(order, types);
    }

    public void Set(int order, params FixType[] types)
    {
        foreach (var item in _top.Values) Switch(item, false);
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
            item.Object.Rect.AnchoredPosition = PlaceOf(item.Index);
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
