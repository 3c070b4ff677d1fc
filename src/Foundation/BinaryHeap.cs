namespace Brindlemoor.Foundation;

public enum BinaryHeapSortMode { Min, Max }

/// <summary>How many elements at once are put in order.</summary>
public enum BinaryHeapBuildMode { NLog = 1, N = 2 }

/// <summary>An element with a score, which learns where it stands, to be moved or taken out from there.</summary>
public interface IBinaryHeapElement
{
    float SortScore { get; }
    int HeapIndex { set; }
    void RebuildHeap<T>(BinaryHeap<T> heap) where T : IBinaryHeapElement;
}

/// <summary>Gives the element with the best score first. Equal ones never pass each other.</summary>
public sealed class BinaryHeap<T> where T : IBinaryHeapElement
{
    const float GrowthFactor = 1.6f;
    const int LeastSize = 16, LeastGrowth = 4, MostSlots = 1 << 20;

    // The first slot stays empty: so the children of i are 2i and 2i + 1.
    T?[] _array;
    int _lastChildIndex;
    BinaryHeapSortMode _sortMode;

    public BinaryHeap(int minSize, BinaryHeapSortMode sortMode) => (_array, _sortMode) = (new T?[minSize], sortMode);

    public BinaryHeap(T[] dataArray, BinaryHeapSortMode sortMode) : this(dataArray is null ? LeastSize : dataArray.Length + 1, sortMode) =>
        Insert(dataArray!, BinaryHeapBuildMode.N);

    public int Count => _lastChildIndex;
    public bool HasValue() => Count > 0;
    public T? Top() => GetElement(1);
    public T? GetElement(int index) => index < 0 || index > Count ? default : _array[index];

    public void Clear() => (_array, _lastChildIndex) = (new T?[LeastSize], 0);

    public void Insert(T element)
    {
        Demand(element);
        if (Count + 1 == _array.Length) Resize(Math.Max((int)MathF.Round(_array.Length * GrowthFactor), _array.Length + LeastGrowth));
        _array[++_lastChildIndex] = element;
        PercolateUp(Count);
    }

    public void Insert(T[] dataArray, BinaryHeapBuildMode buildMode)
    {
        Demand(dataArray);
        if (_array.Length < Count + dataArray.Length + 1) Resize(Count + dataArray.Length + 1);
        if (buildMode == BinaryHeapBuildMode.NLog)
        {
            foreach (var element in dataArray) Insert(element);
            return;
        }
        dataArray.CopyTo(_array!, Count + 1);
        _lastChildIndex += dataArray.Length;
        SortAsCurrentMode();
    }

    public T? Pop()
    {
        if (Count < 1) return default;
        var top = _array[1];
        TakeLast(1);
        if (Count > 0) PercolateDown(1);
        return top;
    }

    public void Sort(BinaryHeapSortMode sortMode)
    {
        if (sortMode == _sortMode) return;
        _sortMode = sortMode;
        SortAsCurrentMode();
    }

    /// <summary>Puts an element in its place after its score has changed.</summary>
    public void RebuildAtIndex(int index)
    {
        if (index < 1 || index > Count) return;
        if (index >= 2 && IsBetter(index, index / 2)) PercolateUp(index);
        else PercolateDown(index);
    }

    public void RemoveAt(int index)
    {
        if (index < 1 || index > Count) return;
        TakeLast(index);
        if (index > Count) return;
        _array[index]!.HeapIndex = index;
        RebuildAtIndex(index);
    }

    static void Demand(object? given)
    {
        if (given is null) throw new NullReferenceException("BinaryHeap Not Support Insert Null Object");
    }

    /// <summary>The last element fills the gap.</summary>
    void TakeLast(int gap)
    {
        _array[gap] = _array[Count];
        _array[_lastChildIndex--] = default;
    }

    void SortAsCurrentMode()
    {
        for (var i = Count / 2; i >= 1; i--) PercolateDown(i);
    }

    void Resize(int size)
    {
        if (size > MostSlots)
            throw new InvalidOperationException("Binary Heap Size too large (2^20). A heap size this large is probably the cause of pathfinding running in an infinite loop. \n"
                + "Remove this check (in BinaryHeap) if you are sure that it is not caused by a bug");
        Array.Resize(ref _array, size);
    }

    void PercolateUp(int i)
    {
        for (; i > 1 && IsBetter(i, i / 2); i /= 2) Swap(i, i / 2);
        _array[i]!.HeapIndex = i;
    }

    void PercolateDown(int i)
    {
        while (2 * i <= Count)
        {
            var child = 2 * i;
            if (child < Count && IsBetter(child + 1, child)) child++;
            if (!IsBetter(child, i)) break;
            Swap(i, child);
            i = child;
        }
        _array[i]!.HeapIndex = i;
    }

    /// <summary>Only the passed element learns its place at once; the other one is still on its way.</summary>
    void Swap(int moving, int passed)
    {
        (_array[moving], _array[passed]) = (_array[passed], _array[moving]);
        _array[moving]!.HeapIndex = moving;
    }

    bool IsBetter(int a, int b) => _sortMode == BinaryHeapSortMode.Min
        ? _array[a]!.SortScore < _array[b]!.SortScore
        : _array[a]!.SortScore > _array[b]!.SortScore;
}
