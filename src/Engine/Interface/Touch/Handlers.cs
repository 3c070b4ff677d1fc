using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// A finger, or the mouse with its button held, as widgets see it. What it hits first decides who hears of it: the nearest
/// object upwards with a component that wants to.
/// </summary>
public sealed class Pointer
{
    internal Pointer(Finger finger) => Finger = finger;

    public Finger Finger { get; }
    public Vector2 Position => Finger.Position;
    /// <summary>How far it moved since the last notice.</summary>
    public Vector2 Delta { get; internal set; }
    /// <summary>The topmost thing under it now.</summary>
    public SceneObject? Over { get; internal set; }
    /// <summary>What is being dragged.</summary>
    public SceneObject? Dragged { get; internal set; }
    public bool IsDragging => Dragged != null;

    internal Vector2 Last;
    internal SceneObject? Start, Pressed, Clicked, Held;
    internal bool IsInside, WasHeld;
}

/// <summary>Hears when a finger presses it and lets go.</summary>
public interface IPressable
{
    void OnPress(Pointer pointer);
    /// <summary>The press is over, wherever the finger is, also when something else took the finger away.</summary>
    void OnRelease(Pointer pointer);
    /// <summary>The finger left the object, or came back, while it presses.</summary>
    void OnCross(Pointer pointer, bool inside) { }
}

/// <summary>Hears of a press that ended on it.</summary>
public interface IClickable
{
    void OnClick(Pointer pointer);
    /// <summary>Whether a click does something now; only then the mouse shows a hand.</summary>
    bool Answers => true;
}

/// <summary>Hears when a finger has rested on it for half a second. No click follows.</summary>
public interface IHoldable
{
    void OnHold(Pointer pointer);
}

/// <summary>Follows a finger that has moved a little way.</summary>
public interface IDraggable
{
    /// <summary>A finger came down on it or inside it. True: it only stops what was moving, and clicks nothing.</summary>
    bool OnTouch(Pointer pointer) => false;
    /// <summary>Whether it wants a finger that moved this way; otherwise the next one upwards is asked.</summary>
    bool WantsDrag(Vector2 way) => true;
    void OnDragStart(Pointer pointer);
    void OnDrag(Pointer pointer);
    void OnDragEnd(Pointer pointer);
}

/// <summary>Hears what was dropped on it.</summary>
public interface IDropTarget
{
    void OnDrop(Pointer pointer, SceneObject dropped);
}

/// <summary>Hears the wheel, in notches; away from the player is positive. False: the next one upwards may have it.</summary>
public interface IScrollable
{
    bool OnScroll(float notches);
}

/// <summary>Hears when the mouse, without a button held, is over it.</summary>
public interface IHoverable
{
    void OnHover(bool over);
}

/// <summary>Gets keys and text from the moment it is tapped until something else is.</summary>
public interface IFocusable
{
    void OnFocusChanged(bool focused);
    /// <summary>True: the key or text was for it.</summary>
    bool OnInput(in InputEvent input);
}
