/*
 * Feeds finger and wheel events to a camera that carries drag, pinch and limit components, and
 * checks where the camera ends up and how much it shows. Frame pushes its events into Input and
 * then runs one step of a sixtieth of a second; GameHost.Run lets time pass without input, so that
 * glides and zooms can finish.
 */
using System.Numerics;

namespace Brindlemoor.Engine.Tests.Drawing;

[Collection("Game")]
public sealed class CameraGesturesTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Camera _camera = new() { Size = 12 };
    readonly DragCamera _drag = new();
    readonly PinchCamera _pinch = new() { Least = 8, Most = 20 };

    public CameraGesturesTests() =>
        Scenes.Active.Add(new SceneObject("Camera") { Components = { _camera, _drag, _pinch, new AxisLimit { Least = -3, Most = 3 } } });

    public void Dispose() => _loop.Dispose();

    void Frame(params InputEvent[] events)
    {
        foreach (var input in events) Input.Push(input);
        _loop.Frame(1 / 60.0);
    }

    Vector2 At => _camera.Transform.Position.XY();

    [Fact]
    public void The_world_sticks_to_the_finger_and_glides_on_when_it_leaves()
    {
        var held = _camera.ScreenToWorld(new Vector2(500, 900));
        Frame(InputEvent.Down(new(500, 900)));
        // Five units are too few to count as a drag, so the camera stays exactly where it was.
        Frame(InputEvent.Move(new(500, 905)));
        Assert.Equal(Vector2.Zero, At);
        Frame(InputEvent.Move(new(500, 945)));
        Frame(InputEvent.Move(new(500, 985)));
        Assert.InRange(Vector2.Distance(held, _camera.ScreenToWorld(new Vector2(500, 985))), 0, 0.1f);
        Frame(InputEvent.Up(new(500, 985)));
        var left = At;
        GameHost.Run(_loop, 3);
        var rest = At;
        // The finger went up, so the camera went down to keep the world under it, and the glide
        // carries on in that direction. After three seconds it must have come fully to rest.
        Assert.True(rest.Y < left.Y - 0.2f);
        GameHost.Run(_loop, 1);
        Assert.Equal(rest, At);
    }

    [Fact]
    public void It_does_not_leap_when_the_game_was_held_up_while_it_glides()
    {
        Frame(InputEvent.Down(new(500, 900)));
        Frame(InputEvent.Move(new(500, 950)));
        Frame(InputEvent.Up(new(500, 1000)));
        var left = At;
        // A single frame of a whole minute; gliding for all of it at the finger's speed would
        // throw the camera far away.
        _loop.Frame(60);
        Assert.InRange(Vector2.Distance(left, At), 0.1f, 3);
    }

    [Fact]
    public void Nothing_brings_it_past_its_limits()
    {
        Frame(InputEvent.Down(new(900, 900)));
        Frame(InputEvent.Move(new(100, 900)));
        Assert.Equal(3, At.X);
        _drag.Place(new Vector3(-50, 1, 0));
        Frame();
        Assert.Equal(new Vector2(-3, 1), At);
    }

    [Fact]
    public void The_wheel_brings_closer_what_it_points_at_as_far_as_allowed()
    {
        var pointer = new Vector2(540, 1500);
        var there = _camera.ScreenToWorld(pointer);
        Frame(InputEvent.Wheel(pointer, 2));
        Assert.InRange(_camera.Size, 8.1f, 11.9f);
        GameHost.Run(_loop, 1);
        // One step of the wheel divides the size by 1.12, so two steps bring 12 to about 9.57. The
        // zoom takes several frames, which is why the size was still in between after the first
        // one.
        Assert.Equal(12 / (1.12f * 1.12f), _camera.Size, 3);
        Assert.InRange(Vector2.Distance(there, _camera.ScreenToWorld(pointer)), 0, 0.01f);
        Frame(InputEvent.Wheel(pointer, -40));
        GameHost.Run(_loop, 2);
        Assert.Equal(20, _camera.Size);
    }

    [Fact]
    public void Scripts_move_the_camera_while_the_gestures_rest()
    {
        _pinch.Enabled = false;
        _camera.Size = 9;
        Frame(InputEvent.Wheel(new(500, 500), 5));
        Assert.Equal(9, _camera.Size);
        _pinch.Enabled = true;
        // Switched on again, the gesture must take up the size that the script set and not return
        // to its earlier 12.
        Frame();
        Assert.Equal(9, _camera.Size);
        _pinch.Place(15);
        GameHost.Run(_loop, 0.5);
        Assert.Equal(15, _camera.Size);
    }
}
