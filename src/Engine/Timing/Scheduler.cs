namespace Brindlemoor.Engine;

/// <summary>When in a frame a task runs, and on which clock it waits.</summary>
public enum Segment
{
    /// <summary>Once a frame, on game time: at scale 0 steps go on and seconds stand still.</summary>
    Update,
    /// <summary>Once a fixed step, on game time.</summary>
    FixedUpdate,
    /// <summary>Once a frame after all frame callbacks, on game time.</summary>
    LateUpdate,
    /// <summary>Ten times a second of game time.</summary>
    SlowUpdate,
    /// <summary>Once a frame, on real time: it goes on while the game stands still.</summary>
    RealtimeUpdate,
}

/// <summary>What a task waits for: the next step of its segment, or a number of seconds on the segment's clock.</summary>
public readonly record struct Wait(float Seconds)
{
    internal bool KeepsPace { get; init; }

    public static Wait Step => default;
    public static Wait For(float seconds) => new(seconds);
    /// <summary>For what repeats: counted from the moment for which the last wait was meant, not from the frame that came after it.</summary>
    public static Wait Every(float seconds) => new(seconds) { KeepsPace = true };
}

/// <summary>Leads to a running task. A stopped or finished one reads as not running.</summary>
public readonly struct TaskHandle : IEquatable<TaskHandle>
{
    internal readonly ScheduledTask? Task;
    readonly int _life;

    internal TaskHandle(ScheduledTask task)
    {
        Task = task;
        _life = task.Life;
    }

    public bool IsRunning => Task is not null && Task.Life == _life;
    public void Stop()
    {
        if (IsRunning) Task!.End();
    }

    public bool Equals(TaskHandle other) => ReferenceEquals(Task, other.Task) && _life == other._life;
    public override bool Equals(object? other) => other is TaskHandle handle && Equals(handle);
    public override int GetHashCode() => HashCode.Combine(Task, _life);
}

sealed class ScheduledTask
{
    public IEnumerator<Wait>? Steps;
    public int Life;
    public double Due;

    public void End()
    {
        Life++;
        Steps = null;
    }
}

/// <summary>
/// Runs cooperative tasks: routines that give back control and say how long they wait. Tasks of a segment run in the order
/// in which they were started; an error ends only its own task.
/// </summary>
public sealed class Scheduler
{
    const float SlowStep = 0.1f;
    /// <summary>Ten steps of 0.1 s are one second.</summary>
    const double Tolerance = 1e-5;

    static readonly RunStatic<Scheduler> Instance = new(() => new Scheduler());
    readonly List<ScheduledTask>[] _segments = [[], [], [], [], []];
    readonly double[] _clocks = new double[5];
    float _slowRest;

    public static Scheduler Shared => Instance.Value;

    /// <summary>Starts a task; its first step runs inside this call.</summary>
    public TaskHandle Start(IEnumerator<Wait> steps, Segment segment = Segment.Update)
    {
        var now = _clocks[(int)segment];
        var task = new ScheduledTask { Steps = steps, Due = now };
        var handle = new TaskHandle(task);
        Advance(task, now);
        if (handle.IsRunning) _segments[(int)segment].Add(task);
        return handle;
    }

    /// <summary>Stops every task of every segment.</summary>
    public void StopAll()
    {
        foreach (var tasks in _segments)
            foreach (var task in tasks)
                if (task.Steps is not null) task.End();
    }

    internal void RunFrame()
    {
        Run(Segment.Update, Time.Delta);
        Run(Segment.RealtimeUpdate, Time.RealDelta);
        _slowRest += Time.Delta;
        while (_slowRest >= SlowStep)
        {
            _slowRest -= SlowStep;
            Run(Segment.SlowUpdate, SlowStep);
        }
    }

    internal void RunFixed() => Run(Segment.FixedUpdate, Time.FixedDelta);
    internal void RunLate() => Run(Segment.LateUpdate, Time.Delta);

    void Run(Segment segment, float seconds)
    {
        var tasks = _segments[(int)segment];
        var now = _clocks[(int)segment] += seconds;
        var count = tasks.Count;
        var ended = 0;
        for (var i = 0; i < count; i++)
        {
            var task = tasks[i];
            if (task.Steps is not null && task.Due <= now + Tolerance) Advance(task, now);
            if (task.Steps is null) ended++;
        }
        if (ended > 0) tasks.RemoveAll(static t => t.Steps is null);
    }

    static void Advance(ScheduledTask task, double now)
    {
        var steps = task.Steps!;
        try
        {
            if (steps.MoveNext())
            {
                var wait = steps.Current;
                // After a long frame the missed steps are not made up for.
                var from = wait.KeepsPace && now - task.Due < wait.Seconds ? task.Due : now;
                task.Due = from + wait.Seconds;
                return;
            }
        }
        catch (Exception error)
        {
            Log.Exception(error, "[Scheduler] a task ended");
        }
        if (task.Steps is not null) task.End();
    }
}
