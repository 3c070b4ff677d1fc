using System.Globalization;

namespace Brindlemoor.Engine;

/// <summary>
/// One run of a game, from its first scene to its end. A window drives it with real time, a test with its own. Parts of the
/// engine that live in frames (input, tweens, layout, drawing) add themselves to its phases.
/// </summary>
public sealed class GameLoop : IDisposable
{
    static readonly RunStatic<GameLoop?> Instance = new();

    readonly MainThread _thread = new();
    readonly SynchronizationContext? _before = SynchronizationContext.Current;
    /// <summary>What has been said already: a call that fails each frame is logged once.</summary>
    readonly HashSet<(System.Reflection.MethodInfo Call, Type Error)> _reported = [];
    bool _ended, _isMinimised, _isCovered;

    public GameLoop()
    {
        if (Instance.Value is not null) throw new InvalidOperationException("A game is running already in this process.");
        Instance.Value = this;
        SynchronizationContext.SetSynchronizationContext(_thread);
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.GetCultureInfo("en-US");
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.CurrentCulture;
        Engine.Input.Receiver = Taps.Shared;
    }

    public static GameLoop Current => Instance.Value ?? throw new InvalidOperationException("No game is running.");

    /// <summary>First in a frame: a window collects here what the player did; taps, drags and keys follow.</summary>
    public event Action? Input;
    /// <summary>After the frame callbacks: values that move by themselves.</summary>
    public event Action? Animate;
    /// <summary>After the late callbacks and the layout: the picture.</summary>
    public event Action? Present;
    /// <summary>After the callbacks of a fixed step: values that move by themselves in these steps.</summary>
    public event Action? AnimateFixed;
    /// <summary>Between two fixed steps: physics.</summary>
    public event Action? Physics;
    /// <summary>When everything of the frame is done, and once after the last scene; what changed is written here.</summary>
    public event Action? FrameEnded;

    /// <summary>Somebody asked for the end; the owner of the loop stops after this frame.</summary>
    public bool QuitAsked { get; private set; }
    public bool IsQuitting { get; private set; }

    public void AskToQuit() => QuitAsked = true;

    /// <summary>Lets one frame pass that took this many seconds of real time.</summary>
    public void Frame(double seconds)
    {
        // Whoever drives the loop may have a context of his own by now; the game's routines come back to the game.
        if (!ReferenceEquals(SynchronizationContext.Current, _thread)) SynchronizationContext.SetSynchronizationContext(_thread);
        Time.Advance(seconds);
        Guard("input", Input);
        Taps.Shared.RunFrame();
        Engine.Input.RunFrame();
        _thread.Run();
        Scenes.Apply();
        Lifecycle.RunStarts();
        while (Time.TakeFixedStep())
        {
            // Each step is whole in itself, so that it doesn't matter how many of them a frame has.
            Lifecycle.RunStarts();
            var ended = Lifecycle.DyingCount;
            Lifecycle.RunFixedSteps();
            Scheduler.Shared.RunFixed();
            Guard("fixed tweens", AnimateFixed);
            Guard("physics", Physics);
            Lifecycle.Bury(ended);
        }
        Lifecycle.RunFrames();
        Scheduler.Shared.RunFrame();
        Calendar.Run();
        Waits.Run();
        _thread.Run();
        Guard("tweens", Animate);
        _thread.Run();
        Lifecycle.RunLateFrames();
        Scheduler.Shared.RunLate();
        Lifecycle.Bury();
        LayoutQueue.Shared.Run();
        Guard("drawing", Present);
        Keep();
    }

    public void Focus(bool focused) => Lifecycle.Focus(focused);

    /// <summary>The window was minimised or restored.</summary>
    public void Pause(bool paused)
    {
        Audio.PauseShared(paused);
        Leave(ref _isMinimised, paused);
        // No frame follows that would write what this has changed.
        if (paused) Keep();
    }

    /// <summary>An advertisement covers the game, or has ended. For the game that is the same as a pause; the player goes on hearing.</summary>
    public void Cover(bool covered) => Leave(ref _isCovered, covered);

    /// <summary>Who is away for two reasons is back when both have ended.</summary>
    void Leave(ref bool reason, bool isAway)
    {
        var was = _isMinimised || _isCovered;
        reason = isAway;
        if ((_isMinimised || _isCovered) != was) Lifecycle.Pause(!was);
    }

    /// <summary>Ends the run in order: quit callbacks, scenes, shared state.</summary>
    public void Dispose()
    {
        if (_ended) return;
        IsQuitting = true;
        Lifecycle.Quit();
        Scenes.EndAll();
        Keep();
        Abandon();
    }

    /// <summary>Ends the run as a power cut would: nobody is told.</summary>
    public void Abandon()
    {
        if (_ended) return;
        _ended = true;
        SynchronizationContext.SetSynchronizationContext(_before);
        RunStatics.Empty();
    }

    /// <summary>All that one frame changed is stored together.</summary>
    void Keep()
    {
        Guard("end of the frame", FrameEnded);
        Preferences.CommitShared();
    }

    /// <summary>Calls everybody who joined a phase; one that fails keeps nobody else from it.</summary>
    void Guard(string phase, Action? joined)
    {
        foreach (var call in Delegate.EnumerateInvocationList(joined))
        {
            try
            {
                call();
            }
            catch (Exception error)
            {
                if (_reported.Add((call.Method, error.GetType()))) Log.Exception(error, $"[GameLoop] {phase}");
            }
        }
    }
}
