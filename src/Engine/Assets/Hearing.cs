namespace Brindlemoor.Engine;

/// <summary>
/// What somebody listens to for a time: the end of that time ends all of it. Hearing the same again moves it to the end, as
/// events do.
/// </summary>
public sealed class Hearing
{
    readonly List<(object Source, Delegate Handler, Action End)> _heard = [];

    public void Hear(ISignal source, Action handler) =>
        Begin(source, handler, () => source.AddListener(handler), () => source.RemoveListener(handler));

    public void Hear<T>(ISignal<T> source, Action<T> handler) =>
        Begin(source, handler, () => source.AddListener(handler), () => source.RemoveListener(handler));

    /// <summary>For sources of other kinds, which say themselves how listening begins and ends.</summary>
    public void Begin(object source, Delegate handler, Action begin, Action end)
    {
        End(source, handler);
        begin();
        _heard.Add((source, handler, end));
    }

    /// <summary>Ends one before its time.</summary>
    public void End(object source, Delegate handler)
    {
        var at = _heard.FindIndex(heard => heard.Source.Equals(source) && heard.Handler == handler);
        if (at < 0) return;
        _heard[at].End();
        _heard.RemoveAt(at);
    }

    public void End()
    {
        foreach (var (_, _, end) in _heard) end();
        _heard.Clear();
    }
}
