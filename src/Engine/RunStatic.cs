namespace Brindlemoor.Engine;

/// <summary>
/// A value that must be reachable from everywhere, yet belongs to one run of the game. The end of a run empties it and
/// disposes what can be disposed, so that one process can play many games one after another.
/// </summary>
public sealed class RunStatic<T>(Func<T>? make = null) : IRunStatic
{
    T _value = default!;
    bool _set;

    public T Value
    {
        get
        {
            if (_set) return _value;
            if (make is null) return default!;
            Value = make();
            return _value;
        }
        set
        {
            if (!_set) RunStatics.Register(this);
            _value = value;
            _set = true;
        }
    }

    public bool IsSet => _set;

    void IRunStatic.Empty()
    {
        var held = _value;
        _value = default!;
        _set = false;
        (held as IDisposable)?.Dispose();
    }

    public static implicit operator T(RunStatic<T> holder) => holder.Value;
}

/// <summary>Lets a static field keep what can change when a run ends, or a class be held by one, and says why no game notices.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class)]
public sealed class OutlivesRunsAttribute(string reason) : Attribute
{
    public string Reason { get; } = reason;
}

interface IRunStatic
{
    void Empty();
}

/// <summary>Knows every value that has been set during this run.</summary>
static class RunStatics
{
    [OutlivesRuns("The end of a run empties it.")]
    static readonly List<IRunStatic> Set = [];

    public static void Register(IRunStatic holder)
    {
        lock (Set) Set.Add(holder);
    }

    /// <summary>Forgets all values of the run that has ended, the latest first.</summary>
    public static void Empty()
    {
        IRunStatic[] held;
        lock (Set)
        {
            held = [.. Set];
            Set.Clear();
        }
        foreach (var holder in held.Reverse())
        {
            try
            {
                holder.Empty();
            }
            catch (Exception error)
            {
                Log.Exception(error, "[RunStatics] something of the run didn't end well");
            }
        }
    }
}
