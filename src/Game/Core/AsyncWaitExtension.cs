namespace Brindlemoor.Game;

/// <summary>Waits that the end of a scene cancels all at once, so that nothing of it goes on in the next one.</summary>
public static class AsyncWaitExtension
{
    static readonly RunStatic<List<CancellationTokenSource>> Active = new(() => []);

    public static Task Register(this CancellationTokenSource cancel, int frames) => Waits.Frames(frames, Remember(cancel));
    public static Task Register(this CancellationTokenSource cancel, double seconds) => Waits.Seconds(seconds, Remember(cancel));

    /// <summary>Waits for a condition; without a source it doesn't wait at all.</summary>
    public static Task Register(this CancellationTokenSource? cancel, Func<bool> predicate) =>
        cancel is null ? Task.CompletedTask : Waits.Until(predicate, Remember(cancel));

    public static void UnRegister(this CancellationTokenSource? cancel)
    {
        if (cancel is null) return;
        cancel.Cancel();
        Active.Value.Remove(cancel);
    }

    public static void Clear()
    {
        var active = Active.Value.ToArray();
        foreach (var cancel in active) cancel.Cancel();
        Active.Value.Clear();
    }

    static CancellationToken Remember(CancellationTokenSource cancel)
    {
        if (!Active.Value.Contains(cancel)) Active.Value.Add(cancel);
        return cancel.Token;
    }
}
