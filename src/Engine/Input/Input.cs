using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// What the player does: fingers, wheel and keys. A window pushes events, and so does a test; each frame begins by working
/// through them in order, the interface first. Components can listen (<see cref="FingerDown"/> ...) or look each frame
/// (<see cref="Fingers"/>, <see cref="Pinch"/>, <see cref="WasPressed"/>).
/// </summary>
public static class Input
{
    /// <summary>One notch of the wheel brings the picture this much closer.</summary>
    const float Notch = 1.12f;

    sealed class State
    {
        public readonly Queue<InputEvent> Waiting = new();
        public readonly List<Finger> Fingers = [];
        public readonly List<Key> Pressed = [];
        public readonly Event<Finger> Down = new(), Moved = new(), Up = new();
        public readonly Event<Key> Key = new();
        public IInputReceiver? Receiver;
        public Vector2 Pointer = new(-1, -1);
        public double MovedAt = double.NegativeInfinity;
        public float Pinch = 1;
        public Vector2 PinchCenter;
        public Rect? TextArea;
    }

    static readonly RunStatic<State> Current = new(() => new State());

    /// <summary>Everything that touches, in the order of coming, those too that left in this frame.</summary>
    public static IReadOnlyList<Finger> Fingers => Current.Value.Fingers;
    /// <summary>Where the mouse, or the latest finger, is or was.</summary>
    public static Vector2 Pointer => Current.Value.Pointer;
    /// <summary>When it came there, in real time.</summary>
    public static double MovedAt => Current.Value.MovedAt;

    /// <summary>How many times closer two fingers or the wheel brought the picture in this frame; 1 when they rest.</summary>
    public static float Pinch => Current.Value.Pinch;
    public static Vector2 PinchCenter => Current.Value.PinchCenter;

    public static Event<Finger> FingerDown => Current.Value.Down;
    public static Event<Finger> FingerMoved => Current.Value.Moved;
    /// <summary>The finger that leaves is still among <see cref="Fingers"/>.</summary>
    public static Event<Finger> FingerUp => Current.Value.Up;
    public static Event<Key> KeyPressed => Current.Value.Key;

    /// <summary>Whether the key went down in this frame and the interface had no use for it.</summary>
    public static bool WasPressed(Key key) => Current.Value.Pressed.Contains(key);

    /// <summary>Whoever hears of a key and has a use for it keeps it from those who ask later in the frame.</summary>
    public static void Use(Key key) => Current.Value.Pressed.Remove(key);

    /// <summary>The interface, which is told first.</summary>
    internal static IInputReceiver? Receiver
    {
        get => Current.Value.Receiver;
        set => Current.Value.Receiver = value;
    }

    /// <summary>While an input field is edited: where it is. Only then does the system send text.</summary>
    public static Rect? TextArea
    {
        get => Current.Value.TextArea;
        set => Current.Value.TextArea = value;
    }

    /// <summary>Hands over something that the player did; the next frame begins with it.</summary>
    public static void Push(in InputEvent input) => Current.Value.Waiting.Enqueue(input);

    /// <summary>Works through what was pushed since the last frame.</summary>
    internal static void RunFrame()
    {
        var state = Current.Value;
        BeginFrame(state);
        // What a listener pushes meanwhile belongs to the next frame.
        for (var count = state.Waiting.Count; count > 0; count--)
        {
            var input = state.Waiting.Dequeue();
            try
            {
                Handle(state, input);
            }
            catch (Exception error)
            {
                Log.Exception(error, $"[Input] {input.Kind}");
            }
        }
    }

    static void BeginFrame(State state)
    {
        state.Fingers.RemoveAll(static f => f.WentUp);
        foreach (var finger in state.Fingers)
        {
            finger.WentDown = false;
            finger.Delta = Vector2.Zero;
        }
        state.Pressed.Clear();
        state.Pinch = 1;
    }

    static void Handle(State state, in InputEvent input)
    {
        switch (input.Kind)
        {
            case InputKind.Down: Down(state, input); break;
            case InputKind.Move: Move(state, input); break;
            case InputKind.Up: Up(state, input); break;
            case InputKind.Wheel:
                if (!Offer(state, input)) Zoom(state, MathF.Pow(Notch, input.Amount), input.Position);
                break;
            case InputKind.Key:
                if (Offer(state, input)) break;
                state.Pressed.Add(input.Key);
                state.Key.Raise(input.Key);
                break;
            default: Offer(state, input); break;
        }
    }

    static bool Offer(State state, in InputEvent input, Finger? finger = null) => state.Receiver?.Take(input, finger) ?? false;

    static void Down(State state, in InputEvent input)
    {
        // A system that loses the end of a touch must not leave a finger behind.
        if (Find(state, input.Finger) is { } lost) Lift(state, lost, InputEvent.Up(lost.Position, lost.Id) with { IsTakenBack = true });
        state.Pointer = input.Position;
        var finger = new Finger(input.Finger, input.Position, state.Receiver?.Covers(input.Position) ?? false);
        state.Fingers.Add(finger);
        Offer(state, input, finger);
        state.Down.Raise(finger);
    }

    static void Move(State state, in InputEvent input)
    {
        if (state.Pointer != input.Position) state.MovedAt = Time.RealNow;
        state.Pointer = input.Position;
        var finger = Find(state, input.Finger);
        if (finger is null)
        {
            Offer(state, input);
            return;
        }
        var before = Spread(state, out _);
        finger.Delta += input.Position - finger.Position;
        finger.Position = input.Position;
        var after = Spread(state, out var center);
        if (before > 1 && after > 1) Zoom(state, after / before, center);
        Offer(state, input, finger);
        state.Moved.Raise(finger);
    }

    static void Up(State state, in InputEvent input)
    {
        if (Find(state, input.Finger) is { } finger) Lift(state, finger, input);
    }

    static void Lift(State state, Finger finger, in InputEvent input)
    {
        finger.Delta += input.Position - finger.Position;
        finger.Position = input.Position;
        finger.WentUp = true;
        Offer(state, input, finger);
        state.Up.Raise(finger);
    }

    static Finger? Find(State state, int id)
    {
        foreach (var finger in state.Fingers)
            if (finger.Id == id && !finger.WentUp) return finger;
        return null;
    }

    static void Zoom(State state, float times, Vector2 center)
    {
        state.Pinch *= times;
        state.PinchCenter = center;
    }

    /// <summary>How far the first two fingers that play with the world are apart; 0 when there are fewer.</summary>
    static float Spread(State state, out Vector2 center)
    {
        Finger? first = null;
        foreach (var finger in state.Fingers)
        {
            if (finger.WentUp || finger.StartedOverInterface) continue;
            if (first is null)
            {
                first = finger;
                continue;
            }
            center = (first.Position + finger.Position) / 2;
            return Vector2.Distance(first.Position, finger.Position);
        }
        center = default;
        return 0;
    }
}

/// <summary>Pages on the web, in whatever the player reads those with. Without a window nothing opens.</summary>
public static class Browser
{
    internal static readonly RunStatic<Action<string>?> System = new();

    public static void Open(string page)
    {
        // Anything else could start a program.
        if (Uri.TryCreate(page, UriKind.Absolute, out var address) && address.Scheme is "https" or "http") System.Value?.Invoke(address.AbsoluteUri);
    }
}

/// <summary>Whether the game has the whole screen for itself. Without a window it only says so.</summary>
public static class FullScreen
{
    internal interface ISystem
    {
        bool IsOn { get; set; }
    }

    sealed class Own : ISystem
    {
        public bool IsOn { get; set; }
    }

    internal static readonly RunStatic<ISystem> System = new(() => new Own());

    public static bool IsOn
    {
        get => System.Value.IsOn;
        set => System.Value.IsOn = value;
    }
}

/// <summary>The system's clipboard. Without a window it is a place of the game's own.</summary>
public static class Clipboard
{
    internal interface ISystem
    {
        string Text { get; set; }
    }

    sealed class Own : ISystem
    {
        public string Text { get; set; } = "";
    }

    internal static readonly RunStatic<ISystem> System = new(() => new Own());

    public static string Text
    {
        get => System.Value.Text;
        set => System.Value.Text = value;
    }
}
