/*
 * Shrinks controls under a finger in two ways. UIMotionClick starts a tween on press, release or
 * leaving, with targets worked out from the size stored at creation. ButtonScale only notes the
 * press and moves its scale a step nearer each late frame, so it rests at 1, whatever scale it was
 * given.
 */
namespace Brindlemoor.Game;

/// <summary>Shrinks something while a finger presses its object.</summary>
public sealed class UIMotionClick : MonoEntity, IPressable
{
    internal Transform _content = null!;
    internal float _ratioScale = 0.8f, _timeScale = 0.2f;
    Vector3 _localScale;

    void IPressable.OnPress(Pointer pointer) => Scale(_localScale * _ratioScale);
    void IPressable.OnRelease(Pointer pointer) => Scale(_localScale);

    void IPressable.OnCross(Pointer pointer, bool inside)
    {
        // Coming back inside with the finger still down doesn't shrink it again.
        if (!inside) Scale(_localScale);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Presses multiply this stored size, not the current one, so quick taps don't add up.
        _localScale = _content.LocalScale;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // A tween still under way would write over the size set next.
        Tweens.Kill(_content);
        _content.LocalScale = _localScale;
    }

    void Scale(Vector3 to) => _content.TweenScale(to, _timeScale).SetEase(Ease.Linear);
}

/// <summary>A button that gives way softly under the finger.</summary>
public sealed class ButtonScale : Button
{
    static readonly RunStatic<Action<string>?> Clicks = new();

    internal float _zoomInScale = 0.9f, _zoomSpeed = 0.5f;
    bool _isPressed;

    public ButtonScale() => Feedback = Feedback.None;

    /// <summary>Told the name of every such button that is clicked, also of those that are switched off.</summary>
    public static Action<string>? OnClickButtonCallback { get => Clicks.Value; set => Clicks.Value = value; }
    public Action? OnPointerDownCallback { get; set; }

    public override void OnClick(Pointer pointer)
    {
        base.OnClick(pointer);
        OnClickButtonCallback?.Invoke(Name);
    }

    public override void OnPress(Pointer pointer)
    {
        base.OnPress(pointer);
        if (!Interactable) return;
        OnPointerDownCallback?.Invoke();
        _isPressed = true;
    }

    public override void OnRelease(Pointer pointer)
    {
        base.OnRelease(pointer);
        // Cleared without asking Interactable, so a button disabled while held still grows back.
        _isPressed = false;
    }

    protected override void OnLateFrame()
    {
        var scaled = Feedback == Feedback.Tint && Target is { } target ? target.Transform : Transform;
        var size = new Vector3(_isPressed ? _zoomInScale : 1);
        // Closes a share of the gap per frame: at 0.5 a press goes from 1 to 0.95, then 0.925,
        // towards 0.9.
        if (scaled.LocalScale != size) scaled.LocalScale = Vector3.Lerp(scaled.LocalScale, size, Math.Clamp(_zoomSpeed, 0, 1));
    }
}
