/*
 * Pushes input events and checks the state that Input offers after a frame: fingers, pinch,
 * pressed keys and who received them. Events wait until Frame runs the loop; a finger that goes up
 * stays listed to the end of that frame and is dropped in the next, which is why several tests run
 * an empty frame before looking again.
 */
using System.Numerics;

namespace Brindlemoor.Engine.Tests.Drawing;

[Collection("Game")]
public sealed class InputTests : IDisposable
{
    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    void Frame(params InputEvent[] events)
    {
        foreach (var input in events) Input.Push(input);
        _loop.Frame(1 / 60.0);
    }

    [Fact]
    public void A_tap_within_one_frame_comes_and_leaves_and_is_gone_in_the_next()
    {
        var listedAtItsEnd = false;
        // Looks from inside the callback, because listeners rely on finding the finger in the list
        // while they are told of its end.
        Input.FingerUp.AddListener(f => listedAtItsEnd = Input.Fingers.Contains(f));
        Frame(InputEvent.Down(new(100, 200)), InputEvent.Up(new(103, 200)));
        var finger = Assert.Single(Input.Fingers);
        Assert.True(finger is { WentDown: true, WentUp: true } && listedAtItsEnd);
        Assert.Equal(new Vector2(3, 0), finger.Delta);
        Frame();
        Assert.Empty(Input.Fingers);
    }

    [Fact]
    public void Two_fingers_that_part_bring_the_world_closer_as_the_wheel_does()
    {
        Frame(InputEvent.Down(new(500, 900), 1), InputEvent.Down(new(600, 900), 2));
        Assert.Equal(1, Input.Pinch);
        // Pinch is a ratio for this frame: the fingers go from 100 to 200 apart, which gives 2,
        // around the middle of 450 and 650. With nothing happening it is 1, not 0.
        Frame(InputEvent.Move(new(450, 900), 1), InputEvent.Move(new(650, 900), 2));
        Assert.Equal(2, Input.Pinch, 3);
        Assert.Equal(new Vector2(550, 900), Input.PinchCenter);
        Frame(InputEvent.Up(new(450, 900), 1), InputEvent.Up(new(650, 900), 2), InputEvent.Wheel(new(1, 2), -1));
        Assert.InRange(Input.Pinch, 0.8f, 0.95f);
        Frame();
        Assert.Equal(1, Input.Pinch);
    }

    [Fact]
    public void What_the_interface_takes_never_reaches_the_game()
    {
        Input.Receiver = new Greedy();
        // The receiver covers x below 540, so it claims the wheel and the finger at 10 but not the
        // finger at 900. Claimed fingers are still listed and are told apart by
        // StartedOverInterface.
        Frame(InputEvent.Press(Key.Back), InputEvent.Wheel(new(10, 10), 3), InputEvent.Down(new(10, 10)), InputEvent.Down(new(900, 10), 1));
        Assert.False(Input.WasPressed(Key.Back));
        Assert.Equal(1, Input.Pinch);
        Assert.Equal([true, false], Input.Fingers.Select(f => f.StartedOverInterface));
        Input.Receiver = null;
        Frame(InputEvent.Press(Key.Back));
        Assert.True(Input.WasPressed(Key.Back));
    }

    [Fact]
    public void A_touch_whose_end_got_lost_ends_when_its_finger_comes_again()
    {
        var ends = 0;
        Input.FingerUp.AddListener(_ => ends++);
        Frame(InputEvent.Down(new(5, 5)));
        // The same finger goes down twice with no end between. The second touch must first end the
        // old one, or listeners would wait for it for ever.
        Frame(InputEvent.Down(new(9, 9)));
        Assert.Equal(1, ends);
        Frame();
        Assert.Equal(new Vector2(9, 9), Assert.Single(Input.Fingers).StartPosition);
    }

    [Fact]
    public void A_listener_that_fails_keeps_nobody_from_the_next_event()
    {
        var heard = 0;
        // The exception must neither leave Frame nor stop the second key from being heard.
        Input.KeyPressed.AddListener(_ => { heard++; throw new InvalidOperationException("meant"); });
        Frame(InputEvent.Press(Key.Enter), InputEvent.Press(Key.Tab));
        Assert.Equal(2, heard);
    }

    /// <summary>An interface on the left half that takes whatever it is offered.</summary>
    sealed class Greedy : IInputReceiver
    {
        public bool Covers(Vector2 point) => point.X < Painter.Width / 2;
        public bool Take(in InputEvent input, Finger? finger) => true;
    }
}
