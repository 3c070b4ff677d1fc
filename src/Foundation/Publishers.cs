/*
 * Keeps observers in a list and passes notifications on to them, one after another, in the
 * caller's own thread. A subclass of a Publisher calls Notify, which wraps the values in a lambda
 * and hands it to Each, which walks the list. The Publisher classes differ only in how many values
 * go along. An exception from an observer ends the round, and those after it are not told.
 */
namespace Brindlemoor.Foundation;

public interface IObserver { void OnNotify(); }
public interface IObserver<in T> { void OnNotify(T value); }
public interface IObserver<in T0, in T1> { void OnNotify(T0 value0, T1 value1); }
public interface IObserver<in T0, in T1, in T2> { void OnNotify(T0 value0, T1 value1, T2 value2); }

/// <summary>Who listens, in the order of coming; some may come twice.</summary>
public abstract class ObserverList<T>
{
    readonly List<T> _observers = [];

    public void AddObserver(T observer) => _observers.Add(observer);
    public void AddObservers(IEnumerable<T> observers) => _observers.AddRange(observers);
    /// <summary>
    /// Takes out only the first match, so an observer that was added twice is still told once.
    /// </summary>
    public void RemoveObserver(T observer) => _observers.Remove(observer);
    public void RemoveObservers(IEnumerable<T> observers) => ListExtensions.RemoveRange(_observers, observers);

    /// <summary>Looks at the list anew for each: who comes meanwhile is told too.</summary>
    protected void Each(Action<T> tell)
    {
        for (var i = 0; i < _observers.Count; i++) tell(_observers[i]);
    }
}

public abstract class Publisher : ObserverList<IObserver>
{
    protected void Notify() => Each(o => o.OnNotify());
}

public abstract class Publisher<T> : ObserverList<IObserver<T>>
{
    protected void Notify(T value) => Each(o => o.OnNotify(value));
}

public abstract class Publisher<T0, T1> : ObserverList<IObserver<T0, T1>>
{
    protected void Notify(T0 value0, T1 value1) => Each(o => o.OnNotify(value0, value1));
}

public abstract class Publisher<T0, T1, T2> : ObserverList<IObserver<T0, T1, T2>>
{
    protected void Notify(T0 value0, T1 value1, T2 value2) => Each(o => o.OnNotify(value0, value1, value2));
}
