/*
 * Acts at random on the running game as a player's hand would, and returns in words what was done.
 * Most acts ask Choose for something that can be reached, or take a point from Somewhere, and then
 * push input events or drive _run. Choose relies on PlaceOf to find where a thing can be touched.
 * The choices are drawn from _random, so an added or reordered draw changes all that follows for
 * the same seed.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

// What the hand does to the screen. Each act says what it was.
partial class Monkey
{
    /// <summary>Where windows end and no button stands.</summary>
    static readonly Vector2 Beside = new(540, 220);

    /// <summary>Upright, as it opens, very wide, and two shapes between those that layouts were drawn for.</summary>
    static readonly PlayArea[] Shapes = [new(1080, 1920), new(1920, 1080), new(3440, 1440), new(1200, 900), new(900, 900)];

    /// <summary>
    /// The point is fixed when the target is chosen and doesn't follow a thing that moves or closes
    /// later.
    /// </summary>
    sealed record Target(string Name, Vector2 At);

    string Tap()
    {
        if (Choose() is not { } target) return TapAnywhere();
        Touch(target.At);
        return $"taps {target.Name}";
    }

    string TapSeveral()
    {
        // Asks for two or three targets. Misses are dropped and repeats are kept, so fewer may
        // remain, even none.
        var targets = Enumerable.Range(0, _random.Next(2, 4)).Select(_ => Choose()).OfType<Target>().ToArray();
        var isOneHand = _random.Next(2) == 0;
        for (var i = 0; i < targets.Length; i++)
        {
            // One hand presses and releases pointer 0 at each target in turn; several fingers are
            // all down, with their own numbers, before the first is lifted. Either way a single
            // frame gets all the events.
            Input.Push(InputEvent.Down(targets[i].At, isOneHand ? 0 : i));
            if (isOneHand) Input.Push(InputEvent.Up(targets[i].At));
        }
        if (!isOneHand)
            for (var i = 0; i < targets.Length; i++) Input.Push(InputEvent.Up(targets[i].At, i));
        _run.Frame();
        return $"taps {string.Join(" and ", targets.Select(static target => target.Name))} {(isOneHand ? "within a frame" : "with several fingers")}";
    }

    string TapAgain()
    {
        if (Choose() is not { } target) return TapAnywhere();
        var times = _random.Next(2, 5);
        // Each press is held for no frame or one. The taps go to the same point even if the first
        // has closed what stood there.
        for (var i = 0; i < times; i++) Touch(target.At, _random.Next(2));
        return $"taps {target.Name} {times} times";
    }

    string TapAnywhere()
    {
        var at = Somewhere();
        Touch(at);
        return $"taps {at}";
    }

    string Hold()
    {
        if (Choose() is not { } target) return TapAnywhere();
        var seconds = _random.NextDouble() * 3;
        _run.Hold(target.At, seconds);
        return $"holds {target.Name} for {seconds:0.0} s";
    }

    string Drag()
    {
        var (from, to) = (_random.Next(2) == 0 && Choose() is { } target ? target.At : Somewhere(), Somewhere());
        _run.Drag(from, to);
        return $"drags {from} to {to}";
    }

    string Wheel()
    {
        var notches = _random.Next(-5, 6);
        // No frame is run here, so the event waits for the next one.
        Input.Push(InputEvent.Wheel(Somewhere(), notches));
        return $"turns the wheel by {notches}";
    }

    string Reshape()
    {
        var shape = Shapes[_random.Next(Shapes.Length)];
        Screen.Window = shape.Window;
        return $"pulls the window to {shape.Width} x {shape.Height}";
    }

    string Back()
    {
        _run.Press(Key.Back);
        return "presses Esc";
    }

    /// <summary>Whatever is open stays open meanwhile: a night may fall, a storm come or a fire go out behind it.</summary>
    string Watch()
    {
        var seconds = _random.Next(300);
        _run.Run(seconds, Frame);
        return $"looks on for {seconds} s";
    }

    string Minimise()
    {
        var away = Away();
        _run.Pause(true);
        // The clock jumps between the two calls of Pause, so the game meets the whole absence on
        // its return. _opened moves along, which keeps the time away out of a span measured from
        // it.
        _run.UtcNow += away;
        _opened += away;
        _run.Pause(false);
        return $"minimises the game for {away.TotalMinutes:0.0} min";
    }

    /// <summary>
    /// With no frames the press and the release fall into the same frame. The last frame lets the
    /// game handle the release before the act is reported.
    /// </summary>
    void Touch(Vector2 at, int frames = 0)
    {
        Input.Push(InputEvent.Down(at));
        for (; frames > 0; frames--) _run.Frame();
        Input.Push(InputEvent.Up(at));
        _run.Frame();
    }

    Vector2 Somewhere() => Screen.Window.Min + Screen.Window.Size * new Vector2(_random.NextSingle(), _random.NextSingle());

    /// <summary>Something that takes taps and isn't covered.</summary>
    Target? Choose()
    {
        // The pattern takes in both types, so the test for being active applies to buttons and
        // constructions alike.
        var all = Scenes.FindAll<Component>().Where(static c => c is Button or PressConstruction && c.Object.IsActive).ToArray();
        // Draws up to 30 times and may draw the same thing again, so null can also mean bad luck;
        // callers then tap anywhere.
        for (var tries = 0; tries < 30 && all.Length > 0; tries++)
        {
            var chosen = all[_random.Next(all.Length)];
            if (PlaceOf(chosen.Object) is { } at) return new(NameOf(chosen.Object), at);
        }
        return null;
    }

    static string NameOf(SceneObject thing)
    {
        var text = thing.GetInChildren<Label>() is { } label ? $" \"{label.Text}\"" : "";
        return thing.GetInParent<UIView>() is { } view ? $"{view.GetType().Name}/{thing.Name}{text}" : thing.Name + text;
    }

    static Vector2? PlaceOf(SceneObject thing)
    {
        if (thing.Transform is not RectTransform rect)
        {
            if (Camera.Main is not { } camera) return null;
            var place = camera.WorldToScreen(thing.Transform.Position.XY());
            // A thing in the world can be reached if its place is within the window and nothing on
            // the screen takes taps there.
            return Screen.Window.Contains(place) && Taps.At(place) is null ? place : null;
        }
        var at = rect.Rect.Through(rect.Matrix).Center;
        // Climbs from what a tap at the centre would hit. A hit on a child still leads up to the
        // button; a hit on something that covers it doesn't.
        for (var hit = Taps.At(at); hit is not null; hit = hit.Parent)
            if (ReferenceEquals(hit, thing)) return at;
        return null;
    }
}
