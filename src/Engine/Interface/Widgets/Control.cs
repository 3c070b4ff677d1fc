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

    bool _interactable = true, _pressed, _hovered;
    (bool Pressed, bool Enabled, bool Hovered) _shown = (false, true, false);
    Color _color;
    // The picture that shows a state now, and the usual one that it hides.
    Sprite? _special, _usual;
    Vector3 _size = Vector3.One, _setSize;
    Tween? _sizing;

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

    /// <summary>It lies behind a window, and a click there only closes that: the mouse stays an arrow.</summary>
    public bool IsBehind { get; init; }
    public bool Answers => IsInteractable && !IsBehind;

    /// <summary>What changes its look; by default the first graphic of the object.</summary>
    public Graphic? Target { get; set; }
    public Feedback Feedback { get; set; } = Feedback.Scale;
    /// <summary>Looks for <see cref="Feedback.Sprite"/>; without one the picture stays, greyed where it is switched off.</summary>
    public Sprite? PressedSprite { get; set; }
    public Sprite? DisabledSprite { get; set; }

    /// <summary>What lies on the control and goes down with it when it is pressed.</summary>
    public RectTransform? Content { get; set; }
    public float ContentDrop { get; set; } = 6;

    /// <summary>Told each tap on something that works, so that a game can let all of it click.</summary>
    public static RunStatic<Event<Control>> Tapped { get; } = new(() => new Event<Control>());

    protected internal override bool NeedsRect => true;
    protected internal override void OnCreated() => Target = Target == null ? GetInChildren<Graphic>(true) : Target;
    protected internal override void OnEnabled() => Refresh();

    protected internal override void OnDisabled()
    {
        (_pressed, _hovered) = (false, false);
        Show(pressed: false, _shown.Enabled, hovered: false);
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
        Show(_pressed && enabled, enabled, _hovered && enabled && !_pressed);
    }

    /// <summary>Touches only what belongs to a change: the rest of the look is the game's.</summary>
    void Show(bool pressed, bool enabled, bool hovered)
    {
        var former = _shown;
        _shown = (pressed, enabled, hovered);
        if (pressed != former.Pressed) ShowPressed(pressed);
        if (Target is not { } target) return;
        if (hovered != former.Hovered) target.Effect = target.Effect with { Flash = Color.White, FlashAmount = hovered ? HoverLight : 0 };
        if (enabled != former.Enabled && DisabledSprite is null) target.IsGrey = !enabled;
        if (pressed != former.Pressed || enabled != former.Enabled) ShowSprite(target as Image, pressed, enabled);
    }

    void ShowPressed(bool pressed)
    {
        switch (Feedback)
        {
            case Feedback.Sprite when Content is { } content:
                content.AnchoredPosition += new Vector2(0, pressed ? -ContentDrop : ContentDrop);
                break;
            case Feedback.Tint when Target is { } target:
                if (pressed) _color = target.Color;
                target.Color = pressed ? _color * PressedTint : _color;
                break;
            case Feedback.Scale:
                ShowSize(pressed);
                break;
        }
    }

    void ShowSize(bool pressed)
    {
        if (pressed && _sizing is not { IsRunning: true }) _size = _setSize = Transform.LocalScale;
        _sizing?.Kill();
        var (from, to) = (_size.X == 0 ? 1 : Transform.LocalScale.X / _size.X, pressed ? PressedScale : 1);
        if (IsLive) _sizing = Tweens.Value(from, to, ScaleSeconds, SetSize).SetOwner(this).SetRealTime();
        else SetSize(to);
    }

    void SetSize(float share)
    {
        // A button that its own click has hidden or enlarged stays so.
        if (Transform.LocalScale != _setSize) return;
        _setSize = new Vector3(_size.X * share, _size.Y * share, _size.Z);
        Transform.LocalScale = _setSize;
    }

    void ShowSprite(Image? image, bool pressed, bool enabled)
    {
        if (image is null) return;
        // One that the game has set meanwhile stays.
        if (_special is not null && image.Sprite == _special) image.Sprite = _usual;
        _special = !enabled ? DisabledSprite : pressed && Feedback == Feedback.Sprite ? PressedSprite : null;
        if (_special is not null) (_usual, image.Sprite) = (image.Sprite, _special);
    }
}
