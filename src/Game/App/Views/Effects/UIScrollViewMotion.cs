namespace Brindlemoor.Game;

/// <summary>Which way a list runs.</summary>
public enum ScrollRectDirection { Vertical = 0, Horizontal = 1 }

/// <summary>Brings an entry of a list into sight, at once or gliding.</summary>
public sealed class UIScrollViewMotion : MonoEntity
{
    internal bool _disableKill = true;
    internal ScrollView _scrollRect = null!;
    internal RectTransform _container = null!;
    internal ScrollRectDirection _direction = ScrollRectDirection.Vertical;
    internal float _duration = 0.5f;
    internal Ease _ease = Ease.Linear;
    /// <summary>Which part of the entry comes to the same part of the window: 0.5 puts it in the middle.</summary>
    internal float _percentScroll = 0.5f;
    Tween? _tween;

    public ScrollView ScrollRect => _scrollRect;

    public UIScrollViewMotion SetDuration(float seconds)
    {
        _duration = seconds;
        return this;
    }

    public UIScrollViewMotion SetEase(Ease value)
    {
        _ease = value;
        return this;
    }

    /// <summary>Entries that are hidden don't count.</summary>
    public UIScrollViewMotion MoveToIndex(int index)
    {
        _container.AnchoredPosition = PlaceOf(index);
        return this;
    }

    public UIScrollViewMotion SnapToIndex(int index, Action? complete = null, Action<float>? update = null)
    {
        _tween = _container.TweenAnchored(PlaceOf(index), _duration).SetEase(_ease);
        if (update is not null) _tween.OnUpdate(update);
        if (complete is not null) _tween.OnComplete(complete);
        return this;
    }

    public UIScrollViewMotion Kill()
    {
        _tween?.Kill();
        return this;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_disableKill) Kill();
    }

    bool IsUpright => _direction == ScrollRectDirection.Vertical;

    Vector2 PlaceOf(int index)
    {
        _container.LayOut();
        var offset = OffsetOf(index);
        // A list that runs to the right moves to the left.
        return IsUpright ? _container.AnchoredPosition with { Y = offset } : _container.AnchoredPosition with { X = -offset };
    }

    float OffsetOf(int index)
    {
        var window = Length(Object.Rect);
        // What fits into the window stays at its start.
        var range = Math.Max(0, Length(_container) - window);
        if (index < 0) return 0;
        SceneObject? first = null;
        foreach (var child in _container.Object.Children)
        {
            if (!child.Active) continue;
            first ??= child;
            if (index-- == 0) return Math.Clamp(Start(child.Rect) - Start(first.Rect) + _percentScroll * (Length(child.Rect) - window), 0, range);
        }
        return range;
    }

    /// <summary>Where it begins along the list, wherever the list puts it.</summary>
    float Start(RectTransform rect) => IsUpright ? -rect.LocalPosition.Y - rect.Rect.Top : rect.LocalPosition.X + rect.Rect.X;

    float Length(RectTransform rect) => IsUpright ? rect.Size.Y : rect.Size.X;
}
