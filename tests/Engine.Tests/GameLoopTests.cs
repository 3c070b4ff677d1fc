namespace Brindlemoor.Engine.Tests;

[Collection("Game")]
public sealed class GameLoopTests : IDisposable
{
    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// A test brings a context of its own, and so may other code around the game; were routines counted there, this test
    /// would wait for this one for ever.
    /// </summary>
    [Fact]
    public void Routines_that_never_end_belong_to_the_game_alone()
    {
        var routine = new Waiting();
        Scenes.Active.Add(new SceneObject("Routine") { Components = { routine } });
        GameHost.Run(_loop, 0.5);
        Assert.True(routine.Began);
    }

    sealed class Waiting : Component
    {
        public bool Began;

        protected internal override async void OnStarted()
        {
            await Waits.Frames(3);
            Began = true;
            await Waits.Until(() => false);
        }
    }
}
