using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>How a control shows that it is pressed or switched off.</summary>
public enum Feedback { Tint, Sprite, Scale, None }

/// <summary>Something that the player works with a finger. It can be switched off, by itself or by a group above it.</summary>
public abstract class Control : Component, IPressable, IHoverable
{
    static readonly Color PressedTint = Color.Hex("#C8C8D8");
    const float PressedScale = 0.92f, ScaleSeconds = 0.08f;
    /// <summary>A mouse over it makes it a little lighter.</summary>
    const float HoverLight = 0.1f;

    bool _interactable = true, _pressed, _hovered, _shownPressed, _shownEnabled = true;
    Color _color;
    Sprite? _sprite;

    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value) return;
            _interactable = value;
            Refresh();
        }
    }

    /// <summary>Whether it acts now: its own switch and those of all groups above.</summary>
    public bool IsInteractable => _interactable && IsLive && CanvasGroup.Allows(Object.Rect);

    /// <summary>What changes its look; by default the first graphic of the object.</summary>
    public Graphic? Target { get; set; }
    public Feedback Feedback { get; set; } = Feedback.Scale;
    /// <summary>Looks for <see cref="Feedback.Sprite"/>; without one the picture stays, greyed where it is switched off.</summary>
    public Sprite? PressedSprite { get; set; }
    public Sprite? DisabledSprite { get; set; }

    /// <summary>What lies on the control and goes down with it when it is pressed.</summary>
    public RectTransform? Content { get; set; }
    public float ContentDrop { get; set; } = 6;

    /// <summary>A finger holds it down and is still over it.</summary>
    public bool IsPressed => _pressed;

    protected internal override bool NeedsRect => true;
    protected internal override void OnCreated() => Target = Target == null ? GetInChildren<Graphic>(true) : Target;
    protected internal override void OnEnabled() => Refresh();

    protected internal override void OnDisabled()
    {
        (_pressed, _hovered) = (false, false);
        Show(pressed: false, enabled: _shownEnabled);
    }

    public virtual void OnPress(Pointer pointer)
    {
        if (!IsInteractable) return;
        _pressed = true;
        Refresh();
    }

    public virtual void OnRelease(Pointer pointer)
    {
        _pressed = false;
        Refresh();
    }

    public virtual void OnCross(Pointer pointer, bool inside)
    {
        _pressed = inside && IsInteractable;
        Refresh();
    }

    void IHoverable.OnHover(bool over)
    {
        _hovered = over;
        Refresh();
    }

    /// <summary>Brings the look in line with the state; groups call it when they change.</summary>
    internal void Refresh()
    {
        if (!IsLive) return;
        var enabled = IsInteractable;
        Show(_pressed && enabled, enabled);
        if (Target is { } target) target.Effect = target.Effect with { Flash = Color.White, FlashAmount = _hovered && enabled && !_pressed ? HoverLight : 0 };
    }

    void Show(bool pressed, bool enabled)
    {
        if (pressed != _shownPressed) ShowPressed(pressed);
        if (pressed != _shownPressed || enabled != _shownEnabled) ShowSprite(pressed, enabled);
        (_shownPressed, _shownEnabled) = (pressed, enabled);
    }

    void ShowPressed(bool pressed)
    {
        if (Content is { } content && Feedback == Feedback.Sprite) content.AnchoredPosition += new Vector2(0, pressed ? -ContentDrop : ContentDrop);
        if (Feedback == Feedback.Scale) Tweens.Value(Transform.LocalScale.X, pressed ? PressedScale : 1, ScaleSeconds, ScaleTo).SetOwner(this).SetRealTime();
        if (Feedback != Feedback.Tint || Target is not { } target) return;
        if (pressed) _color = target.Color;
        target.Color = pressed ? _color * PressedTint : _color;
    }

    void ScaleTo(float scale) => Transform.LocalScale = new Vector3(scale, scale, 1);

    void ShowSprite(bool pressed, bool enabled)
    {
        if (Target is not Image image) return;
        var other = !enabled ? DisabledSprite : pressed && Feedback == Feedback.Sprite ? PressedSprite : null;
        if (other is not null)
        {
            _sprite ??= image.Sprite;
            image.Sprite = other;
        }
        else if (_sprite is not null) (image.Sprite, _sprite) = (_sprite, null);
        image.Effect = image.Effect with { Grey = enabled || DisabledSprite is not null ? 0 : 1 };
    }
}
