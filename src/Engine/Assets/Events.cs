namespace Brindlemoor.Engine;

/// <summary>
/// Something shared by all scenes that exists once a run and keeps its state and listeners. Fields of its type are filled by
/// the engine.
/// </summary>
public abstract class Asset
{
    public string Name { get; internal set; } = "";
    public override string ToString() => Name.Length == 0 ? GetType().Name : Name;
}

/// <summary>An asset of which there can be several of one type, told apart by the name of the field that holds it.</summary>
public abstract class NamedAsset : Asset;

/// <summary>
/// Callbacks in the order in which they were added. Adding one again moves it to the end. A raise reaches those who were
/// there when it began, whatever they add or remove meanwhile; components that have ended are passed over and forgotten.
/// </summary>
sealed class Listeners<T> where T : Delegate
{
    T[] _items = new T[4];
    int _count;
    // While a raise walks over the array, changes go into a copy.
    bool _walked;

    public int Count => _count;

    public void Add(T listener)
    {
        Remove(listener);
        if (_count == _items.Length) Forget();
        if (_walked || _count == _items.Length) Copy(_count == _items.Length ? _count * 2 : _items.Length);
        _items[_count++] = listener;
    }

    public void Remove(T listener)
    {
        var at = Array.IndexOf(_items, listener, 0, _count);
        if (at < 0) return;
        if (_walked) Copy(_items.Length);
        Array.Copy(_items, at + 1, _items, at, --_count - at);
        _items[_count] = null!;
    }

    public void Clear()
    {
        _items = new T[4];
        _count = 0;
        _walked = false;
    }

    /// <summary>Calls everybody; the caller says how, so that no closure is made.</summary>
    public void Call<TState>(TState state, Action<T, TState> call)
    {
        if (_count == 0) return;
        var items = _items;
        var count = _count;
        var outer = _walked;
        _walked = true;
        try
        {
            for (var i = 0; i < count; i++)
                if (!IsGone(items[i])) call(items[i], state);
        }
        finally
        {
            // A copy made meanwhile is nobody's but ours, unless an outer raise walks over it.
            if (!outer) _walked = false;
        }
    }

    static bool IsGone(T listener) => listener.Target is EngineObject { IsDestroyed: true };

    void Forget()
    {
        var kept = 0;
        var items = _walked ? new T[_items.Length] : _items;
        for (var i = 0; i < _count; i++)
            if (!IsGone(_items[i])) items[kept++] = _items[i];
        Array.Clear(items, kept, items.Length - kept);
        (_items, _count) = (items, kept);
    }

    void Copy(int size)
    {
        var copy = new T[size];
        Array.Copy(_items, copy, _count);
        _items = copy;
    }
}

/// <summary>An asset that others listen to.</summary>
public interface IHeard
{
    /// <summary>Forgets every listener.</summary>
    void RemoveAll();
}

/// <summary>Tells that something happened.</summary>
public interface ISignal
{
    void AddListener(Action listener);
    void RemoveListener(Action listener);
}

/// <summary>Tells what happened.</summary>
public interface ISignal<T>
{
    void AddListener(Action<T> listener);
    void RemoveListener(Action<T> listener);
}

/// <summary>A typed event without payload: raised by one, heard by many, at once and in order.</summary>
public class Event : NamedAsset, IHeard, ISignal
{
    readonly Listeners<Action> _listeners = new();

    public int ListenerCount => _listeners.Count;

    public void AddListener(Action listener) => _listeners.Add(listener);
    public void RemoveListener(Action listener) => _listeners.Remove(listener);
    public void RemoveAll() => _listeners.Clear();

    public void Raise() => _listeners.Call(0, static (listener, _) => listener());
}

/// <summary>A typed event. Who only wants to know that it happened can listen without the payload and is told first.</summary>
public class Event<T> : NamedAsset, IHeard, ISignal, ISignal<T>
{
    readonly Listeners<Action> _plain = new();
    readonly Listeners<Action<T>> _listeners = new();

    public int ListenerCount => _plain.Count + _listeners.Count;

    public void AddListener(Action listener) => _plain.Add(listener);
    public void RemoveListener(Action listener) => _plain.Remove(listener);
    public void AddListener(Action<T> listener) => _listeners.Add(listener);
    public void RemoveListener(Action<T> listener) => _listeners.Remove(listener);

    public void RemoveAll()
    {
        _plain.Clear();
        _listeners.Clear();
    }

    public void Raise(T payload)
    {
        _plain.Call(0, static (listener, _) => listener());
        _listeners.Call(payload, static (listener, value) => listener(value));
    }
}

/// <summary>A shared value that tells of every setting, also to an equal value.</summary>
public class Variable<T> : NamedAsset, IHeard, ISignal<T>
{
    readonly Listeners<Action<T>> _listeners = new();
    T _value = default!;

    public T Value
    {
        get => _value;
        set
        {
            _value = value;
            _listeners.Call(value, static (listener, set) => listener(set));
        }
    }

    /// <summary>Sets without telling anybody.</summary>
    public void SetSilently(T value) => _value = value;
    public void AddListener(Action<T> listener) => _listeners.Add(listener);
    public void RemoveListener(Action<T> listener) => _listeners.Remove(listener);
    public void RemoveAll() => _listeners.Clear();
}

/// <summary>A shared list without duplicates, in the order of adding.</summary>
public class ListAsset<T> : NamedAsset, IEnumerable<T>
{
    readonly List<T> _items = [];

    public int Count => _items.Count;
    public T this[int index] => _items[index];

    public void Add(T item)
    {
        if (!_items.Contains(item)) _items.Add(item);
    }

    public bool Remove(T item) => _items.Remove(item);
    public bool Contains(T item) => _items.Contains(item);
    public void Clear() => _items.Clear();

    public List<T>.Enumerator GetEnumerator() => _items.GetEnumerator();
    IEnumerator<T> IEnumerable<T>.GetEnumerator() => _items.GetEnumerator();
    System.Collections.IEnumerator System.Collections.IEnumerable.GetEnumerator() => _items.GetEnumerator();
}
