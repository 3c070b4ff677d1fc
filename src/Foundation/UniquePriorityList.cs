using System.Collections;

namespace Brindlemoor.Foundation;

/// <summary>Each item once, the lowest priority first, those of equal priority in the order in which they came.</summary>
public sealed class UniquePriorityList<T> : ICollection, IEnumerable<T>
{
    readonly HashSet<T> _unique = [];
    readonly List<(T Item, int Priority)> _nodes = [];

    public int Count => _nodes.Count;
    bool ICollection.IsSynchronized => false;
    object ICollection.SyncRoot => _nodes;

    /// <summary>An item that is there already keeps its place.</summary>
    public void Add(T item, int priority)
    {
        if (!_unique.Add(item)) return;
        var after = _nodes.FindIndex(node => node.Priority > priority);
        _nodes.Insert(after < 0 ? Count : after, (item, priority));
    }

    public bool Remove(T item)
    {
        if (!_unique.Remove(item)) return false;
        _nodes.RemoveAt(_nodes.FindIndex(node => EqualityComparer<T>.Default.Equals(node.Item, item)));
        return true;
    }

    public void Clear()
    {
        _nodes.Clear();
        _unique.Clear();
    }

    public void CopyTo(Array array, int index) => ((ICollection)this.ToArray()).CopyTo(array, index);

    public IEnumerator<T> GetEnumerator()
    {
        foreach (var (item, _) in _nodes) yield return item;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
