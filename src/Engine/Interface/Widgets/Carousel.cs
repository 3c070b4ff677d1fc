using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// Shows its children one at a time, side by side; a drag ends at the nearest one. The children are counted when it is
/// enabled and by <see cref="Collect"/>.
/// </summary>
public sealed class Carousel : Component, IDraggable
{
    /// <summary>Parts of the way that are made in a second.</summary>
    const float Pull = 12;
    /// <summary>A quick flick goes on by one, however short it was.</summary>
    const float Flick = 600;

    readonly List<SceneObject> _elements = [];
    float _at, _speed;
    int _to;
    bool _dragged;

    /// <summary>Gap between neighbours.</summary>
    public float Spacing { get; set; } = 40;
    public bool IsDraggable { get; set; } = true;
    public Action? DragStarted { get; set; }
    public Action? DragEnded { get; set; }
    /// <summary>Told which child comes to the middle.</summary>
    public Action<int>? Changed { get; set; }

    public int Count => _elements.Count;
    public int Index => _to;
    public SceneObject? Centered => _to < _elements.Count ? _elements[_to] : null;

    /// <summary>Looks at its active children again and stays at the same place in their order.</summary>
    public void Collect()
    {
        _elements.Clear();
        foreach (var child in Object.Children)
            if (child.Active) _elements.Add(child);
        _to = Math.Clamp(_to, 0, Math.Max(0, _elements.Count - 1));
        _at = _to;
        Place();
    }

    public void ScrollTo(int index, bool instant = false)
    {
        if (_elements.Count == 0) return;
        var former = _to;
        _to = Math.Clamp(index, 0, _elements.Count - 1);
        if (instant)
        {
            _at = _to;
            Place();
        }
        if (_to != former) Changed?.Invoke(_to);
    }

    /// <summary>Goes on to the next child, after the last one to the first.</summary>
    public void Next() => ScrollTo(_to + 1 < _elements.Count ? _to + 1 : 0);
    public void Previous() => ScrollTo(_to > 0 ? _to - 1 : _elements.Count - 1);

    protected internal override bool NeedsRect => true;
    protected internal override void OnEnabled() => Collect();
    protected internal override void OnDisabled() => _dragged = false;

    protected internal override void OnLateFrame()
    {
        if (_dragged || _at == _to) return;
        var rest = _to - _at;
        _at = MathF.Abs(rest) < 0.001f ? _to : _at + rest * (1 - MathF.Exp(-Pull * Time.SmoothDelta));
        Place();
    }

    bool IDraggable.WantsDrag(Vector2 way) => IsDraggable && _elements.Count > 1 && MathF.Abs(way.X) > MathF.Abs(way.Y);

    void IDraggable.OnDragStart(Pointer pointer)
    {
        (_dragged, _speed) = (true, 0);
        DragStarted?.Invoke();
    }

    void IDraggable.OnDrag(Pointer pointer)
    {
        var way = pointer.Delta.X / Pitch;
        // The first and last child resist being pulled away.
        if (_at - way < 0 || _at - way > _elements.Count - 1) way *= 0.35f;
        _at -= way;
        _speed = pointer.Delta.X / Math.Max(Time.RealDelta, 1e-3f);
        Place();
    }

    void IDraggable.OnDragEnd(Pointer pointer)
    {
        _dragged = false;
        var flick = MathF.Abs(_speed) > Flick ? -MathF.Sign(_speed) * 0.5f : 0;
        ScrollTo((int)MathF.Round(_at + flick));
        DragEnded?.Invoke();
    }

    /// <summary>All children are as wide as the first.</summary>
    float Pitch => (_elements.Count > 0 ? _elements[0].Rect.Size.X : Object.Rect.Size.X) + Spacing;

    void Place()
    {
        for (var i = 0; i < _elements.Count; i++)
        {
            var rect = _elements[i].Rect;
            rect.AnchoredPosition = rect.AnchoredPosition with { X = (i - _at) * Pitch };
        }
    }
}
