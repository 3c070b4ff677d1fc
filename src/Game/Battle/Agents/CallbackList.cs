namespace Brindlemoor.Game.Battle;

/// <summary>Callbacks in their order. Anybody may come or leave while they are being called; who has left isn't called any more.</summary>
sealed class CallbackList<T> where T : Delegate
{
    readonly List<T?> _items = [];
    int _walks;

    public void Add(T callback) => _items.Add(callback);

    public void Remove(T callback)
    {
        var at = _items.IndexOf(callback);
        if (at < 0) return;
        if (_walks > 0) _items[at] = null;
        else _items.RemoveAt(at);
    }

    /// <summary>The caller says how, so that no closure is made.</summary>
    public void Call<TState>(TState state, Action<T, TState> call)
    {
        _walks++;
        try
        {
            var count = _items.Count;
            for (var i = 0; i < count; i++)
                if (_items[i] is { } callback) call(callback, state);
        }
        finally
        {
            if (--_walks == 0) _items.RemoveAll(static callback => callback is null);
        }
    }
}
