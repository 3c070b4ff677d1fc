using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>Keys by what they do; the window translates them from those of the system.</summary>
public enum Key { None, Back, Enter, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, SelectAll, Copy, Cut, Paste }

/// <summary>What kind of thing the player did.</summary>
public enum InputKind { Down, Move, Up, Wheel, Key, Text, Compose }

/// <summary>
/// One thing that the player did, in units of the play area. The mouse is finger 0. Amount: notches of the wheel, away from
/// the player positive. Text: what was typed, or what an input method is composing.
/// </summary>
public readonly record struct InputEvent(InputKind Kind)
{
    public Vector2 Position { get; init; }
    public int Finger { get; init; }
    /// <summary>The finger has gone, but it was no touch: the system took it for a gesture of its own, or for a palm.</summary>
    public bool IsTakenBack { get; init; }
    public float Amount { get; init; }
    public Key Key { get; init; }
    public bool Shift { get; init; }
    public string Text { get; init; } = "";

    public static InputEvent Down(Vector2 at, int finger = 0) => new(InputKind.Down) { Position = at, Finger = finger };
    public static InputEvent Move(Vector2 to, int finger = 0) => new(InputKind.Move) { Position = to, Finger = finger };
    public static InputEvent Up(Vector2 at, int finger = 0) => new(InputKind.Up) { Position = at, Finger = finger };
    public static InputEvent Wheel(Vector2 at, float notches) => new(InputKind.Wheel) { Position = at, Amount = notches };
    public static InputEvent Press(Key key, bool shift = false) => new(InputKind.Key) { Key = key, Shift = shift };
    public static InputEvent Type(string text) => new(InputKind.Text) { Text = text };
    public static InputEvent Compose(string text) => new(InputKind.Compose) { Text = text };
}

/// <summary>A finger on the screen, or the mouse with its button held. It is listed to the end of the frame in which it left.</summary>
public sealed class Finger
{
    internal Finger(int id, Vector2 at, bool overInterface)
    {
        Id = id;
        StartPosition = Position = at;
        StartedOverInterface = overInterface;
        WentDown = true;
        StartedAt = Time.RealNow;
    }

    public int Id { get; }
    /// <summary>In units of the play area, as all positions here.</summary>
    public Vector2 Position { get; internal set; }
    public Vector2 StartPosition { get; }
    /// <summary>How far it moved in this frame.</summary>
    public Vector2 Delta { get; internal set; }
    /// <summary>Real time of its touch.</summary>
    public double StartedAt { get; }
    /// <summary>It came, or left, in this frame; a short tap does both in one.</summary>
    public bool WentDown { get; internal set; }
    public bool WentUp { get; internal set; }
    public bool StartedOverInterface { get; }
}

/// <summary>Is told everything before the game is: the interface.</summary>
interface IInputReceiver
{
    /// <summary>Whether something that takes taps lies at this point.</summary>
    bool Covers(Vector2 point);

    /// <summary>
    /// Handles one event; finger is set for those of a finger. A wheel, key or text that was taken is kept from the game. The
    /// game hears of fingers in any case and asks them whether they are over the interface.
    /// </summary>
    bool Take(in InputEvent input, Finger? finger);
}
