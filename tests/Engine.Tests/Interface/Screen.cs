/*
 * Gives interface tests a game loop, a scene with one root canvas, and shorthands for input. A
 * test adds boxes to Root, then calls Tap, Drag or Do, which push events and run frames of 1/60
 * second. Disposing the test ends the game.
 */
using System.Numerics;

namespace Brindlemoor.Engine.Tests.Interface;

/// <summary>A running game with one canvas and a finger. Places are counted from the lower left corner of the play area.</summary>
public abstract class Screen : IDisposable
{
    protected readonly GameLoop Game = new();
    protected readonly SceneObject Root = new("Root") { Components = { new Canvas() } };

    protected Screen() => Scenes.Active.Add(Root);
    public void Dispose() => Game.Dispose();

    protected static SceneObject Box(float x, float y, float width, float height, params Component[] components)
    {
        var box = new SceneObject { Rect = { Anchor = Vector2.Zero, Pivot = Vector2.Zero, AnchoredPosition = new(x, y), Size = new(width, height) } };
        foreach (var component in components) box.Components.Add(component);
        return box;
    }

    protected void Frames(int count = 1)
    {
        for (var i = 0; i < count; i++) Game.Frame(1 / 60.0);
    }

    protected void Do(params InputEvent[] events)
    {
        foreach (var input in events) Input.Push(input);
        // Everything pushed waits for this one frame, so a Tap is pressed and released within it.
        Frames();
    }

    protected void Tap(float x, float y) => Do(InputEvent.Down(new(x, y)), InputEvent.Up(new(x, y)));

    protected void Drag(Vector2 from, Vector2 to, int frames = 6)
    {
        Do(InputEvent.Down(from));
        // With 6 frames the last move has 6 / 6 = 1.
        for (var i = 1; i <= frames; i++) Do(InputEvent.Move(Vector2.Lerp(from, to, i / (float)frames)));
        Do(InputEvent.Up(to));
    }
}
