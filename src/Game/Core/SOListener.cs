namespace Brindlemoor.Game;

/// <summary>Ends with the scene, as the last: nobody of it is to hear what happens in the next one.</summary>
public sealed class SOEventManager : SOManager
{
    public override void Exit()
    {
        base.Exit();
        foreach (var asset in Assets.All.OfType<IHeard>()) asset.RemoveAll();
    }
}

/// <summary>A component that answers with calls which the layout lists, in order.</summary>
public class BaseEvent : MonoEntity
{
    /// <summary>What to do; layouts and code add and remove calls.</summary>
    public List<Action> Callback { get; init; } = [];

    public virtual void Invoke()
    {
        foreach (var call in Callback.ToArray()) call();
    }
}

/// <summary>
/// Forwards raises of an event to listed calls. Count -1 or 1 answers for ever, 0 once, n from 2 on n times; enabling starts
/// the count anew.
/// </summary>
public abstract class SOListenerBase<T> : BaseEvent where T : Asset
{
    [Authored] protected internal T? _evt;
    protected internal int _count = -1;
    int _currentCount;

    protected T? Evt => _evt;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _currentCount = 0;
        AddHandler();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        RemoveHandler();
    }

    protected abstract void AddHandler();
    protected abstract void RemoveHandler();

    protected void Handle()
    {
        if (_count >= 2) _currentCount++;
        Invoke();
        if (_currentCount == _count && _count != -1) RemoveHandler();
    }
}

/// <summary>Listens to an event without payload.</summary>
public class SOListener : SOListenerBase<Event>
{
    protected override void AddHandler() => Evt?.AddListener(Handle);
    protected override void RemoveHandler() => Evt?.RemoveListener(Handle);
}

/// <summary>Listens to a typed event and answers only when a condition on its payload holds.</summary>
public abstract class SOListenerCondition<T> : SOListenerBase<Event<T>>
{
    protected abstract Func<bool> GetCondition(T value);

    protected override void AddHandler() => Evt?.AddListener(Answer);
    protected override void RemoveHandler() => Evt?.RemoveListener(Answer);

    void Answer(T value)
    {
        if (GetCondition(value)()) Handle();
    }
}
