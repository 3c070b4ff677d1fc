using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// Shows a part of something larger, which a finger drags and lets glide on, or the wheel moves. Its rectangle is the window;
/// a <see cref="Mask"/> beside it hides the rest.
/// </summary>
public sealed class ScrollView : Component, IDraggable, IScrollable
{
    /// <summary>Units for one notch of the wheel.</summary>
    const float Notch = 160;
    /// <summary>How much of the speed is left after a second of gliding.</summary>
    const float Glide = 0.135f;
    /// <summary>How fast an edge that was pulled too far comes back, and the wheel's way is made: parts a second.</summary>
    const float Pull = 14;
    const float Slowest = 12;

    Vector2 _velocity, _wheel, _grip, _from, _pulled, _reported = new(float.NaN);
    bool _dragged;
    Tween? _tween;

    public RectTransform? Content { get; set; }
    public bool Vertical { get; set; } = true;
    public bool Horizontal { get; set; }
    /// <summary>The content can be pulled beyond its edges and springs back.</summary>
    public bool IsElastic { get; set; } = true;
    /// <summary>A thin handle that shows what part is seen; it moves inside its parent.</summary>
    public RectTransform? Handle { get; set; }

    /// <summary>Told the position at each change: 1 is the top and the right.</summary>
    public Action<Vector2>? Scrolled { get; set; }

    /// <summary>What can be seen of the content, as a share of the way: 0 at the bottom and left, 1 at the top and right.</summary>
    public Vector2 Position
    {
        get
        {
            var (low, range) = Way();
            return new Vector2(range.X > 0.01f ? -low.X / range.X : 0, range.Y > 0.01f ? -low.Y / range.Y : 1);
        }
        set
        {
            Stop();
            // Rows that were added a moment ago count already.
            LayoutQueue.Shared.Run();
            var (low, range) = Way();
            Move(-Vector2.Clamp(value, Vector2.Zero, Vector2.One) * range - low);
            // What is smaller than the window has one place only.
            Move(-Excess(Vector2.Zero));
        }
    }

    public float VerticalPosition { get => Position.Y; set => Position = Position with { Y = value }; }

    /// <summary>Ends all movement where it is.</summary>
    public void Stop()
    {
        (_velocity, _wheel) = (Vector2.Zero, Vector2.Zero);
        _tween?.Kill();
    }

    /// <summary>Whether all of something inside the content can be seen.</summary>
    public bool Shows(RectTransform item)
    {
        LayoutQueue.Shared.Run();
        var (view, there) = (Object.Rect.Rect.Through(Object.Rect.Matrix), item.Rect.Through(item.Matrix));
        return view.Contains(there.Min) && view.Contains(there.Max);
    }

    /// <summary>Brings something inside the content to the middle, as far as the edges allow.</summary>
    public void ScrollTo(RectTransform item, float seconds = 0)
    {
        Stop();
        LayoutQueue.Shared.Run();
        if (Content is not { } content) return;
        var view = Object.Rect;
        var (there, here) = (view.Rect.Center, item.Rect.Center);
        // What is longer than the view is read from its beginning.
        if (item.Rect.Height > view.Rect.Height) (there.Y, here.Y) = (view.Rect.Top, item.Rect.Top);
        var way = there - view.ToLocal(item.ToWorld(here));
        way = new Vector2(Horizontal ? way.X : 0, Vertical ? way.Y : 0);
        way -= Excess(way);
        if (seconds <= 0) Move(way);
        else _tween = content.TweenAnchored(content.AnchoredPosition + way, seconds);
    }

    protected internal override bool NeedsRect => true;
    protected internal override void OnDisabled()
    {
        Stop();
        _dragged = false;
    }

    protected internal override void OnLateFrame()
    {
        var seconds = Time.SmoothDelta;
        if (_dragged)
        {
            _velocity = Vector2.Lerp(_velocity, _pulled / Math.Max(seconds, 1e-3f), Math.Min(1, seconds * 20));
            _pulled = Vector2.Zero;
        }
        else if (Content is not null) Settle(seconds);
        Report();
    }

    void Settle(float seconds)
    {
        var excess = Excess(Vector2.Zero);
        if (excess != Vector2.Zero)
        {
            // The edge comes back, whatever speed there was.
            (_velocity, _wheel) = (Vector2.Zero, Vector2.Zero);
            var back = excess * (1 - MathF.Exp(-Pull * seconds));
            Move(excess.Length() < 0.5f || !IsElastic ? -excess : -back);
            return;
        }
        if (_wheel != Vector2.Zero)
        {
            var step = _wheel.Length() < 0.5f ? _wheel : _wheel * (1 - MathF.Exp(-Pull * seconds));
            _wheel -= step;
            Move(step - Excess(step));
        }
        if (_velocity == Vector2.Zero) return;
        _velocity *= MathF.Pow(Glide, seconds);
        if (_velocity.Length() < Slowest) _velocity = Vector2.Zero;
        var way = _velocity * seconds;
        Move(IsElastic ? way : way - Excess(way));
    }

    bool IDraggable.OnTouch(Pointer pointer)
    {
        var glided = _velocity.Length() > Slowest * 10;
        Stop();
        return glided;
    }

    bool IDraggable.WantsDrag(Vector2 way)
    {
        var (_, range) = Way();
        var across = MathF.Abs(way.X) > MathF.Abs(way.Y);
        return across ? Horizontal && range.X > 0 : Vertical && range.Y > 0;
    }

    void IDraggable.OnDragStart(Pointer pointer)
    {
        _dragged = true;
        (_grip, _from) = (Local(pointer), Content?.AnchoredPosition ?? default);
    }

    void IDraggable.OnDrag(Pointer pointer)
    {
        if (!_dragged || Content is not { } content) return;
        var way = _from + Local(pointer) - _grip - content.AnchoredPosition;
        way = new Vector2(Horizontal ? way.X : 0, Vertical ? way.Y : 0);
        var excess = Excess(way);
        way -= IsElastic ? excess - Stretch(excess, Object.Rect.Size) : excess;
        Move(way);
        _pulled += way;
    }

    void IDraggable.OnDragEnd(Pointer pointer) => _dragged = false;

    bool IScrollable.OnScroll(float notches)
    {
        // A row of things inside a list leaves the wheel to the list.
        if (!Vertical && Object.Parent?.GetInParent<ScrollView>() is { Vertical: true }) return false;
        _velocity = Vector2.Zero;
        _wheel += Vertical ? new Vector2(0, -notches * Notch) : new Vector2(notches * Notch, 0);
        _wheel -= Excess(_wheel);
        return true;
    }

    void Move(Vector2 way)
    {
        if (Content is { } content) content.AnchoredPosition += way;
    }

    Vector2 Local(Pointer pointer) => Object.Rect.ToLocal(pointer.Position);

    /// <summary>Beyond the edge the content follows less and less.</summary>
    static Vector2 Stretch(Vector2 excess, Vector2 window) => excess * 0.55f / (Vector2.One + Vector2.Abs(excess) * 0.55f / Vector2.Max(Vector2.One, window));

    /// <summary>Where the content's lower left corner lies in the window, and how far it can go from there to the left and down.</summary>
    (Vector2 Low, Vector2 Range) Way()
    {
        if (Content is not { } content) return default;
        var (view, size) = (Object.Rect.Rect, content.Size * content.LocalScale.XY());
        var low = content.LocalPosition.XY() - content.Pivot * size - view.Min;
        return (low, Vector2.Max(Vector2.Zero, size - view.Size));
    }

    /// <summary>How far the content would stand beyond its edges after a move. Content smaller than the window stays at the top left.</summary>
    Vector2 Excess(Vector2 way)
    {
        if (Content is not { } content) return default;
        var (low, range) = Way();
        var (view, size) = (Object.Rect.Size, content.Size * content.LocalScale.XY());
        var at = low + way;
        var x = Horizontal ? size.X < view.X ? at.X : at.X - Math.Clamp(at.X, -range.X, 0) : 0;
        var y = Vertical ? size.Y < view.Y ? at.Y - (view.Y - size.Y) : at.Y - Math.Clamp(at.Y, -range.Y, 0) : 0;
        return new Vector2(MathF.Abs(x) < 0.01f ? 0 : x, MathF.Abs(y) < 0.01f ? 0 : y);
    }

    void Report()
    {
        var now = Position;
        if (now == _reported) return;
        _reported = now;
        ShowHandle(now);
        Scrolled?.Invoke(now);
    }

    void ShowHandle(Vector2 now)
    {
        if (Handle is not { } handle || Content is not { } content) return;
        var seen = Vector2.Clamp(Object.Rect.Size / Vector2.Max(Vector2.One, content.Size), new Vector2(0.08f), Vector2.One);
        handle.Object.Active = Vertical ? seen.Y < 1 : seen.X < 1;
        var start = Vector2.Clamp(now, Vector2.Zero, Vector2.One) * (Vector2.One - seen);
        if (Vertical) (handle.AnchorMin, handle.AnchorMax) = (new Vector2(0, start.Y), new Vector2(1, start.Y + seen.Y));
        else (handle.AnchorMin, handle.AnchorMax) = (new Vector2(start.X, 0), new Vector2(start.X + seen.X, 1));
    }
}
