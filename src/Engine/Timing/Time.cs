namespace Brindlemoor.Engine;

/// <summary>How time passes in the running frame. Game time follows the scale and stands still at 0; real time does not.</summary>
public static class Time
{
    /// <summary>Seconds of game time between two fixed steps.</summary>
    public const float FixedDelta = 0.02f;
    /// <summary>A longer frame counts as this long, before the scale.</summary>
    public const float LongestFrame = 0.05f;

    sealed class State
    {
        public float Scale = 1, Delta, RealDelta;
        public double Now, RealNow;
        public long Frame;
        public double FixedRest;
        public long FixedSteps;
    }

    static readonly RunStatic<State> Current = new(() => new State());

    public static float Scale
    {
        get => Current.Value.Scale;
        set => Current.Value.Scale = Math.Max(0, value);
    }

    /// <summary>Game time of this frame.</summary>
    public static float Delta => Current.Value.Delta;
    /// <summary>Real time of this frame, counted in full.</summary>
    public static float RealDelta => Current.Value.RealDelta;
    /// <summary>Real time of this frame for what glides: it doesn't leap when the game was held up.</summary>
    public static float SmoothDelta => Math.Min(Current.Value.RealDelta, LongestFrame);
    /// <summary>Game time since the start.</summary>
    public static double Now => Current.Value.Now;
    public static double RealNow => Current.Value.RealNow;
    /// <summary>Game time of the fixed steps: the same at the same step, however long the frames are.</summary>
    public static double FixedNow => Current.Value.FixedSteps * (double)FixedDelta;
    /// <summary>How much of the next fixed step has gone by already, 0 to 1.</summary>
    public static float StepShare => (float)(Current.Value.FixedRest / FixedDelta);
    public static long Frame => Current.Value.Frame;

    internal static void Advance(double seconds)
    {
        var t = Current.Value;
        t.RealDelta = (float)seconds;
        t.RealNow += seconds;
        t.Delta = (float)Math.Min(seconds, LongestFrame) * t.Scale;
        t.Now += t.Delta;
        t.FixedRest += t.Delta;
        t.Frame++;
    }

    /// <summary>Takes one fixed step out of the game time that has passed, as long as there is one.</summary>
    internal static bool TakeFixedStep()
    {
        var t = Current.Value;
        if (t.FixedRest < FixedDelta) return false;
        t.FixedRest -= FixedDelta;
        t.FixedSteps++;
        return true;
    }
}

/// <summary>The one clock behind every "now" of the calendar. Tests set another.</summary>
public static class Clock
{
    /// <summary>Where the moment comes from; by default the system's clock.</summary>
    public static RunStatic<Func<DateTime>?> Source { get; } = new();

    /// <summary>Stands still before the end of the calendar: no clock is right there, and no day could follow.</summary>
    public static DateTime UtcNow
    {
        get
        {
            var now = Source.Value?.Invoke() ?? DateTime.UtcNow;
            return now < Latest ? now : Latest;
        }
    }

    static DateTime Latest => new(9000, 1, 1, 12, 0, 0, DateTimeKind.Utc);
}
