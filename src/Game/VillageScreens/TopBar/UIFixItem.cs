namespace Brindlemoor.Game;

/// <summary>An entry of the strip of counters: where it stands, what it is, and where gains fly to.</summary>
public class UIFixItem : MonoEntity
{
    internal SceneObject _content = null!;
    internal SceneObject _transLoot = null!;
    internal Canvas _canvas = null!;
    internal UIHighLightFx? _highLightFx;
    /// <summary>Seen only where the board of all counters doesn't lie behind it.</summary>
    internal Image _ground = null!;
    /// <summary>Its slot in the strip, from the left.</summary>
    internal int _index;
    /// <summary>Its place from the right among the counters of a page; -1 in the village's own strip.</summary>
    internal int _fromRight = -1, _beside;
    internal FixType Type = FixType.Empty;
    internal const float OnBoard = -2;
    const float InBox = 7, Large = 60, Small = 53;
    int _originIndex, _sortingOrder;
    bool _isSorting;

    public SceneObject Content => _content;
    public SceneObject TranLoot => _transLoot;
    public int Index => _index;
    public bool IsSorting => _canvas.OverridesOrder;

    public virtual void Init()
    {
        _originIndex = _index;
        (_isSorting, _sortingOrder) = (_canvas.OverridesOrder, _canvas.Order);
    }

    /// <summary>Draws it above popups of a lower order; -1 puts it back.</summary>
    public void Sort(int order)
    {
        (_canvas.OverridesOrder, _canvas.Order) = order == -1 ? (_isSorting, _sortingOrder) : (true, order);
        _ground.Color = order == -1 ? Color.Clear : Color.White;
        // Only on the board there is no edge that it could stand on.
        if (_ground.Object.Find("Icon") is not { } icon) return;
        icon.Rect.AnchoredPosition = icon.Rect.AnchoredPosition with { X = order == -1 ? OnBoard : InBox };
        icon.Rect.Size = new(order == -1 ? Large : Small);
    }

    public void ToggleSort() => _canvas.OverridesOrder = !_canvas.OverridesOrder;

    /// <summary>Moves it to another slot from the next change of the strip on; true when it is another one.</summary>
    public bool SetIndex(int index)
    {
        if (_index == index) return false;
        _index = index;
        return true;
    }

    public void ResetIndex() => _index = _originIndex;
    public void Active(bool isActive) => _content.Active = isActive;
    public void HighLight() => _highLightFx?.HighLight();
}

/// <summary>A part of the strip that stands otherwise where counters have room for their names: in the one row of a wide window, and on pages of their own.</summary>
sealed class ShapedByWindow(Action<bool> shape) : Component
{
    protected override void OnEnabled()
    {
        Hear(Screen.WindowChanged, Fit);
        Fit();
    }

    internal void Fit() => shape(UIMainFix.IsRow || Object.GetInParent<UIFixItem>(inactive: true) is { _fromRight: >= 0 });
}

/// <summary>Draws the eye to something: an effect around it and a pulse.</summary>
public class UIHighLightFx : MonoEntity
{
    internal Template<AutoDestroyObject>? _eff;
    internal SceneObject _posEff = null!;
    internal ScaleMotion? _motion;
    internal bool _playMotion = true;
    internal bool _resetOnClear, _resetOnHighLight;
    /// <summary>The effect lies above everything beside it.</summary>
    internal bool _isLastSibling = true;
    AutoDestroyObject? _effHighLight;

    public SceneObject PosEff => _posEff;

    public virtual void HighLight()
    {
        if (_resetOnHighLight) Clear();
        if (_playMotion) _motion?.Enter();
        if (_eff is not { } template) return;
        _effHighLight = Pool.Shared.Spawn(template, _posEff).Get<AutoDestroyObject>();
        if (!_isLastSibling) _effHighLight!.Object.SiblingIndex = 0;
    }

    public virtual void Clear()
    {
        if (_effHighLight != null && _effHighLight.IsExist) Pool.Shared.Despawn(_effHighLight.Object);
        _effHighLight = null;
        if (_playMotion) _motion?.Clear();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_resetOnClear) Clear();
    }
}
