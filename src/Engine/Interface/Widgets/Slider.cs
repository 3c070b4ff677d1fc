using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>A value between two others that the player sets by dragging a knob; with no knob and switched off, a gauge.</summary>
public class Slider : Control, IDraggable
{
    float _value, _min, _max = 1;
    bool _whole;

    public float Min { get => _min; set { _min = value; SetSilently(_value); } }
    public float Max { get => _max; set { _max = value; SetSilently(_value); } }
    public Slider() => Feedback = Feedback.None;

    /// <summary>Only whole numbers.</summary>
    public bool IsWhole { get => _whole; set { _whole = value; SetSilently(_value); } }
    /// <summary>Runs from the bottom to the top.</summary>
    public bool IsUpright { get; set; }

    public float Value
    {
        get => _value;
        set
        {
            var former = _value;
            SetSilently(value);
            if (_value != former) Changed?.Invoke(_value);
        }
    }

    public Action<float>? Changed { get; set; }
    /// <summary>The finger that moved it has gone.</summary>
    public Action<float>? Settled { get; set; }

    /// <summary>Shows the share that is reached.</summary>
    public Image? Fill { get; set; }
    /// <summary>Stands at the value, inside its parent.</summary>
    public RectTransform? Knob { get; set; }

    /// <summary>The value as a share of the range.</summary>
    public float Share => _max > _min ? Math.Clamp((_value - _min) / (_max - _min), 0, 1) : 0;

    public void SetSilently(float value)
    {
        value = Math.Clamp(value, _min, Math.Max(_min, _max));
        _value = _whole ? MathF.Round(value) : value;
        ShowValue();
    }

    protected internal override void OnCreated()
    {
        base.OnCreated();
        ShowValue();
    }

    public override void OnPress(Pointer pointer)
    {
        base.OnPress(pointer);
        Follow(pointer);
    }

    public override void OnRelease(Pointer pointer)
    {
        base.OnRelease(pointer);
        if (IsInteractable) Settled?.Invoke(_value);
    }

    public bool WantsDrag(Vector2 way) => IsInteractable && MathF.Abs(IsUpright ? way.Y : way.X) >= MathF.Abs(IsUpright ? way.X : way.Y);
    public void OnDragStart(Pointer pointer) => Follow(pointer);
    public void OnDrag(Pointer pointer) => Follow(pointer);
    public void OnDragEnd(Pointer pointer) => Follow(pointer);

    void Follow(Pointer pointer)
    {
        if (!IsInteractable) return;
        var way = Knob?.Parent as RectTransform ?? Object.Rect;
        var share = (way.ToLocal(pointer.Position) - way.Rect.Min) / way.Size;
        Value = _min + (_max - _min) * Math.Clamp(IsUpright ? share.Y : share.X, 0, 1);
    }

    void ShowValue()
    {
        if (Fill is { } fill) fill.FillAmount = Share;
        if (Knob is not { } knob) return;
        var at = IsUpright ? new Vector2(0.5f, Share) : new Vector2(Share, 0.5f);
        (knob.AnchorMin, knob.AnchorMax, knob.AnchoredPosition) = (at, at, Vector2.Zero);
    }
}

/// <summary>Shows how far something is. The fill glides to each new share.</summary>
public sealed class ProgressBar : Component
{
    float _share;
    Tween? _glide;

    public Image? Fill { get; set; }
    public float Seconds { get; set; } = 0.3f;

    public float Value
    {
        get => _share;
        set => SetValue(value, false);
    }

    public void SetValue(float share, bool instant)
    {
        share = Math.Clamp(share, 0, 1);
        if (share == _share && (_glide is { IsRunning: true } || Fill?.FillAmount == share)) return;
        _share = share;
        _glide?.Kill();
        if (Fill is not { } fill) return;
        if (instant || !IsLive) fill.FillAmount = share;
        else _glide = fill.TweenFill(share, Seconds);
    }

    protected internal override void OnCreated()
    {
        if (Fill is { } fill) fill.FillAmount = _share;
    }

    /// <summary>Doesn't glide there: it has just come to stand for something else.</summary>
    public void Arrive() => _glide?.Kill(complete: true);

    /// <summary>A bar that is hidden on its way shows the end when it comes back.</summary>
    protected internal override void OnDisabled() => Arrive();
}
