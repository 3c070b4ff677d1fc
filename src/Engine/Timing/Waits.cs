namespace Brindlemoor.Engine;

/// <summary>What asynchronous code of the game can await: frames, seconds of game time, a condition.</summary>
public static class Waits
{
    sealed class Pending(Func<bool> isOver, CancellationToken cancel)
    {
        public readonly TaskCompletionSource Source = new();
        public bool Check()
        {
            if (cancel.IsCancellationRequested) return Source.TrySetCanceled(cancel);
            try
            {
                return isOver() && Source.TrySetResult();
            }
            catch (Exception error)
            {
                return Source.TrySetException(error);
            }
        }
    }

    static readonly RunStatic<List<Pending>> Open = new(() => []);

    public static Task Frames(int count, CancellationToken cancel = default)
    {
        var end = Time.Frame + count;
        return Until(() => Time.Frame >= end, cancel);
    }

    public static Task Seconds(double seconds, CancellationToken cancel = default)
    {
        var end = Time.Now + seconds;
        return Until(() => Time.Now >= end, cancel);
    }

    public static Task RealSeconds(double seconds, CancellationToken cancel = default)
    {
        var end = Time.RealNow + seconds;
        return Until(() => Time.RealNow >= end, cancel);
    }

    /// <summary>Looks once a frame; done at once when the condition holds already.</summary>
    public static Task Until(Func<bool> condition, CancellationToken cancel = default)
    {
        var pending = new Pending(condition, cancel);
        if (!pending.Check()) Open.Value.Add(pending);
        return pending.Source.Task;
    }

    internal static void Run()
    {
        var open = Open.Value;
        var count = open.Count;
        var ended = 0;
        for (var i = 0; i < count; i++)
            if (open[i].Source.Task.IsCompleted || open[i].Check()) ended++;
        if (ended > 0) open.RemoveAll(static p => p.Source.Task.IsCompleted);
    }
}

/// <summary>
/// Waits for moments of the calendar, however far away. The clock is read anew each frame, so sleep of the machine and a
/// changed date do no harm.
/// </summary>
public static class Calendar
{
    public sealed class Appointment
    {
        internal Action? Action;
        public bool IsPending => Action is not null;

        /// <summary>It leaves the book too: its moment may be weeks away, and others are booked and cancelled all the time.</summary>
        public void Cancel()
        {
            if (!IsPending) return;
            Action = null;
            Current.Value.Book.Remove(this, out _, out _);
        }
    }

    sealed class State
    {
        // Of equal moments the one that was booked first comes first.
        public readonly PriorityQueue<Appointment, (DateTime Moment, long Booked)> Book = new();
        public long Booked;
    }

    static readonly RunStatic<State> Current = new(() => new State());

    /// <summary>How many appointments are still to come.</summary>
    internal static int Count => Current.Value.Book.Count;

    /// <summary>Runs the action on the game's thread in the first frame at or after that moment.</summary>
    public static Appointment AtMoment(DateTime utc, Action action)
    {
        var appointment = new Appointment { Action = action };
        Current.Value.Book.Enqueue(appointment, (utc, Current.Value.Booked++));
        return appointment;
    }

    internal static void Run()
    {
        var book = Current.Value.Book;
        if (book.Count == 0) return;
        var now = Clock.UtcNow;
        while (book.TryPeek(out var next, out var place) && place.Moment <= now)
        {
            book.Dequeue();
            var action = next.Action;
            next.Action = null;
            try
            {
                action?.Invoke();
            }
            catch (Exception error)
            {
                Log.Exception(error, "[Calendar] an appointment failed");
            }
        }
    }
}
