namespace Brindlemoor.Game;

/// <summary>
/// The bus of app-wide changes: an event and a payload, delivered at once and in the order of subscription. Handlers that
/// come or go during a post count from the next one.
/// </summary>
public sealed class Observer : LiveSingleton<Observer>
{
    readonly Dictionary<EventID, Action<object?>?> _listeners = [];

    public void Listener(EventID eventID, Action<object?>? callback)
    {
        _listeners.TryGetValue(eventID, out var held);
        _listeners[eventID] = callback is null ? held : held - callback + callback;
    }

    public void UnListener(EventID eventID, Action<object?>? callback)
    {
        if (callback is not null && _listeners.TryGetValue(eventID, out var held)) _listeners[eventID] = held - callback;
    }

    public void Post(EventID eventID, object? param = null)
    {
        if (!_listeners.TryGetValue(eventID, out var held)) return;
        if (held is null) _listeners.Remove(eventID);
        else held(param);
    }

    public void ClearAllListener() => _listeners.Clear();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ClearAllListener();
    }
}

/// <summary>How components and configuration objects reach the bus.</summary>
public static class ObserverExtension
{
    public static void Listener(this object listener, EventID eventID, Action<object?> callback) => Observer.Instance.Listener(eventID, callback);

    public static void UnListener(this object listener, EventID eventID, Action<object?> callback)
    {
        if (Observer.HasInstance) Observer.Instance.UnListener(eventID, callback);
    }

    /// <summary>Listens to a change, whatever it brings along.</summary>
    public static void Hear(this Hearing hearing, EventID id, Action handler) => hearing.Hear(id, handler, _ => handler());

    /// <summary>Listens to a change that brings a T along; others are passed over.</summary>
    public static void Hear<T>(this Hearing hearing, EventID id, Action<T> handler) => hearing.Hear(id, handler, param =>
    {
        if (param is T value) handler(value);
    });

    static void Hear(this Hearing hearing, EventID id, Delegate handler, Action<object?> callback) =>
        hearing.Begin(id, handler, () => hearing.Listener(id, callback), () => hearing.UnListener(id, callback));

    public static void PostEvent(this object sender, EventID eventID, object? param = null)
    {
        if (Observer.HasInstance) Observer.Instance.Post(eventID, param);
    }
}
