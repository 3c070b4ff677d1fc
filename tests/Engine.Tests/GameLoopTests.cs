/*
 * Drives a GameLoop by hand to check what outlasts a failure or a pause: handlers that throw, a
 * routine that never ends, a log that can't be written and a value set while pausing. xUnit makes
 * a new instance for each test, so each has a loop of its own, which Dispose ends.
 */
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
        // Has to return although the routine still waits for a condition that stays false.
        GameHost.Run(_loop, 0.5);
        Assert.True(routine.Began);
    }

    [Fact]
    public void One_that_fails_in_a_phase_keeps_nobody_from_it()
    {
        var calls = 0;
        // Subscribed first, so that it throws before the counter's turn. A plain call of the event
        // would stop here and leave calls at 0.
        _loop.FrameEnded += () => throw new InvalidOperationException("On purpose.");
        _loop.FrameEnded += () => calls++;
        _loop.Frame(0);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void What_fails_each_frame_is_logged_once()
    {
        var said = 0;
        using var listening = Log.Listen(_ => said++);
        _loop.Present += () => throw new InvalidOperationException("On purpose.");
        GameHost.Run(_loop, 0.5);
        Assert.Equal(1, said);
    }

    /// <summary>While a window is minimised no frame ends.</summary>
    [Fact]
    public void What_a_pause_changes_is_kept_at_once()
    {
        using var folder = new TempFolder();
        App.DataFolder = folder.Path;
        Scenes.Active.Add(new SceneObject("Result") { Components = { new Hurried() } });
        _loop.Frame(0);
        _loop.Pause(true);
        _loop.Abandon();
        // No frame has run since the pause, so a value read back from the folder was stored by the
        // pause or by Abandon.
        using var kept = new Preferences(folder.Path);
        Assert.Equal(1, kept.GetInt("Won"));
    }

    sealed class Hurried : Component
    {
        protected internal override void OnPause(bool paused) => Preferences.Shared.SetInt("Won", 1);
    }

    [Fact]
    public void A_log_that_nobody_can_write_ends_nothing()
    {
        var console = Console.Error;
        // Standard error belongs to the whole process, so the old writer is put back even when
        // Frame throws.
        Console.SetError(new Broken());
        try
        {
            _loop.Input += () => throw new InvalidOperationException("On purpose.");
            _loop.Frame(0);
        }
        finally
        {
            Console.SetError(console);
        }
    }

    sealed class Broken : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("No space left on device");
    }

    sealed class Waiting : Component
    {
        public bool Began;

        /// <summary>
        /// An async void method hands no task to its caller; it reports its start and end to the
        /// current synchronization context, which is where a routine could be counted.
        /// </summary>
        protected internal override async void OnStarted()
        {
            await Waits.Frames(3);
            Began = true;
            await Waits.Until(() => false);
        }
    }
}
