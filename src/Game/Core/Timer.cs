namespace Brindlemoor.Game;

/// <summary>Something done periodically. Its owner keeps it to end it later; segment and delay change only while it is off.</summary>
public sealed class TickData(Segment segment = Segment.Update, float delay = 0)
{
    public Segment Segment = segment;
    /// <summary>Seconds between two calls; 0 is every step of the segment.</summary>
    public float Delay = delay;
    public Action? Action;
    public bool IsRunning { get; internal set; }
}

/// <summary>Leads to one delayed call. Asking again under the same key replaces the earlier call.</summary>
public sealed class InvokeKey
{
    public int Key { get; internal set; } = -1;
    public bool IsRunning => Key != -1;
}

/// <summary>Periodic calls: all registrations of one segment and one delay share a loop and run in the order of registration.</summary>
public sealed class TickModule : MonoEntity
{
    sealed class TickHandle(Segment segment, float delay)
    {
        public readonly Segment Segment = segment;
        public readonly float Delay = delay;
        public readonly List<TickData> Data = [];
        public TaskHandle Handle;
        TickData[] _pass = [];

        public IEnumerator<Wait> Loop()
        {
            while (true)
            {
                yield return Wait.Every(Delay);
                // Whoever comes during a pass waits for the next one; whoever leaves is skipped.
                var count = Data.Count;
                if (_pass.Length < count) _pass = new TickData[count * 2];
                Data.CopyTo(_pass);
                for (var i = 0; i < count; i++)
                    if (_pass[i].IsRunning) TimerExtension.Invoke(_pass[i].Action);
                Array.Clear(_pass, 0, count);
            }
        }
    }

    readonly List<TickHandle> _handle = [];

    internal void Register(TickData data)
    {
        if (data.Action is null) return;
        UnRegister(data);
        var group = Find(data);
        if (group is null)
        {
            group = new TickHandle(data.Segment, data.Delay);
            _handle.Add(group);
            group.Handle = Scheduler.Shared.Start(group.Loop(), data.Segment);
        }
        group.Data.Add(data);
        data.IsRunning = true;
        if (data.Delay <= 1) TimerExtension.Invoke(data.Action);
    }

    internal void UnRegister(TickData data)
    {
        if (Find(data) is not { } group || !group.Data.Remove(data)) return;
        data.IsRunning = false;
        if (group.Data.Count > 0) return;
        group.Handle.Stop();
        _handle.Remove(group);
    }

    internal bool IsValid(TickData data) => data is { Action: not null, IsRunning: true } && Find(data)?.Data.Contains(data) == true;

    internal void Clear()
    {
        foreach (var group in _handle)
        {
            group.Handle.Stop();
            foreach (var data in group.Data) data.IsRunning = false;
        }
        _handle.Clear();
    }

    TickHandle? Find(TickData data)
    {
        foreach (var group in _handle)
            if (group.Segment == data.Segment && group.Delay == data.Delay) return group;
        return null;
    }
}

/// <summary>Delayed calls, each under the key of its owner.</summary>
public sealed class InvokeModule : MonoEntity
{
    readonly Dictionary<InvokeKey, TaskHandle> _invokes = [];
    int _idxInvoke;

    internal void Register(InvokeKey key, IEnumerator<Wait> wait, Segment segment)
    {
        UnRegister(key);
        key.Key = _idxInvoke++;
        _invokes[key] = Scheduler.Shared.Start(wait, segment);
    }

    internal void UnRegister(InvokeKey? key)
    {
        if (key is null || key.Key == -1) return;
        if (_invokes.Remove(key, out var task)) task.Stop();
        key.Key = -1;
    }

    internal IEnumerator<Wait> AfterSeconds(InvokeKey key, Action action, float delay)
    {
        yield return Wait.For(delay);
        Fire(key, action);
    }

    internal IEnumerator<Wait> AfterSteps(InvokeKey key, Action action, int steps)
    {
        for (var i = 0; i < steps; i++) yield return Wait.Step;
        Fire(key, action);
    }

    internal void Clear()
    {
        foreach (var (key, task) in _invokes)
        {
            task.Stop();
            key.Key = -1;
        }
        _invokes.Clear();
        _idxInvoke = 0;
    }

    // The key is free before the action runs, so that the action can use it again.
    void Fire(InvokeKey key, Action action)
    {
        _invokes.Remove(key);
        key.Key = -1;
        TimerExtension.Invoke(action);
    }
}

/// <summary>Owns all timers of the game and can drop them at once.</summary>
public sealed class TimerManager : LiveSingleton<TimerManager>
{
    public TickModule Tick { get; private set; } = null!;
    public InvokeModule Invoke { get; private set; } = null!;

    protected override void OnInit()
    {
        base.OnInit();
        Tick = Object.AddComponent<TickModule>();
        Invoke = Object.AddComponent<InvokeModule>();
    }

    protected override void OnQuit()
    {
        base.OnQuit();
        Clear();
    }

    /// <summary>Stops every task of the scheduler, also those that others started, and forgets all registrations.</summary>
    public void Clear()
    {
        Scheduler.Shared.StopAll();
        Tick.Clear();
        Invoke.Clear();
    }
}

/// <summary>How game code uses the timers.</summary>
public static class TimerExtension
{
    /// <summary>A delay of more than two days is dropped; what waits for a date uses <see cref="Calendar"/>.</summary>
    public const float LongestDelay = 172800;

    public static void Register(this TickData data) => TimerManager.Instance.Tick.Register(data);

    public static void UnRegister(this TickData data)
    {
        if (TimerManager.HasInstance) TimerManager.Instance.Tick.UnRegister(data);
        data.IsRunning = false;
    }

    public static bool IsValid(this TickData data) => TimerManager.HasInstance && TimerManager.Instance.Tick.IsValid(data);

    public static void Register(this InvokeKey key, Action action, float delay, Segment segment = Segment.Update)
    {
        if (delay > LongestDelay) return;
        if (delay <= 0)
        {
            Invoke(action);
            return;
        }
        var module = TimerManager.Instance.Invoke;
        module.Register(key, module.AfterSeconds(key, action, delay), segment);
    }

    public static void Register(this InvokeKey key, Action action, int frame, Segment segment = Segment.Update)
    {
        if (frame < 1)
        {
            action();
            return;
        }
        var module = TimerManager.Instance.Invoke;
        module.Register(key, module.AfterSteps(key, action, frame), segment);
    }

    public static void UnRegister(this InvokeKey? key)
    {
        if (TimerManager.HasInstance) TimerManager.Instance.Invoke.UnRegister(key);
    }

    /// <summary>Runs an action; its error is logged and goes no further.</summary>
    public static void Invoke(Action? action)
    {
        if (action is null) return;
        try
        {
            action();
        }
        catch (Exception error)
        {
            Log.Error($"[Timer]: {error.Message}\n{error.StackTrace}");
        }
    }
}
