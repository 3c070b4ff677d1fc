/*
 * Gives a test a bare scene root to show views on, with a temporary data folder and a game loop of
 * its own. The constructor points App.DataFolder at that folder before any data is loaded, then
 * builds the root, makes it active, initialises it and enters it. Press and Tap queue input and
 * run the loop for one offscreen frame. The small views below are built through their template
 * paths and differ in mask, back handling and what they listen to.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>A running scene with the root of an interface and nothing else.</summary>
sealed class OpenScene : IDisposable
{
    readonly TempFolder _folder = new();
    readonly GameLoop _loop = new();

    /// <summary>Tables and saves take a while: only who reads them asks for them.</summary>
    public OpenScene(bool withData = false, params Func<SceneObject>[] ground)
    {
        App.DataFolder = _folder.Path;
        if (withData) DataManager.Init();
        // The ground comes as functions, so it is built only now, when the data folder is set and
        // any requested tables are loaded.
        var root = GameScene.Build(new GameScene(), [.. ground.Select(build => build())]);
        Scenes.Active.Add(root);
        Root = root.Get<GameScene>()!;
        Root.Init();
        Root.Enter();
    }

    public GameScene Root { get; }

    public void Run(double seconds) => GameHost.Run(_loop, seconds);

    public void Press(Key key)
    {
        Input.Push(InputEvent.Press(key));
        Run(GameHost.OffscreenFrame);
    }

    public void Tap(Vector2 at)
    {
        Input.Push(InputEvent.Down(at));
        Input.Push(InputEvent.Up(at));
        Run(GameHost.OffscreenFrame);
    }

    public void Dispose()
    {
        _loop.Dispose();
        _folder.Dispose();
    }
}

// Views without anything in them, made by the scene root as all views are.
sealed class First : UIView
{
    [Template("Views/Brindlemoor.Game.Tests.First")]
    static SceneObject Build() => Kit.View(new First());
}

sealed class Second : UIView
{
    [Template("Views/Brindlemoor.Game.Tests.Second")]
    static SceneObject Build() => Kit.Moving(Kit.View(new Second { Mask = MaskType.Black }));
}

sealed class Third : UIView
{
    [Template("Views/Brindlemoor.Game.Tests.Third")]
    static SceneObject Build() => Kit.View(new Third { Mask = MaskType.None, IsBack = false });
}

sealed class Listening : UIView
{
    public int Heard { get; private set; }

    public override void Show(object? data)
    {
        base.Show(data);
        Hear(EventID.TimeTicketChange, () => Heard++);
    }

    [Template("Views/Brindlemoor.Game.Tests.Listening")]
    static SceneObject Build() => Kit.View(new Listening());
}

/// <summary>
/// Unlike the views above it declares no template.
/// </summary>
sealed class Missing : UIView;
