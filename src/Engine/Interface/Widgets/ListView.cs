using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>A row of a <see cref="ListView"/>, which shows now this entry, now that one.</summary>
public interface IListRow
{
    int GetIndex();
    void OnUpdateItem(int index);
}

/// <summary>
/// A list of any length that makes only as many rows as can be seen and uses them again. It fills the content of a
/// <see cref="ScrollView"/> on the same object.
/// </summary>
public sealed class ListView : Component
{
    readonly List<(int Index, SceneObject Row)> _rows = [];
    readonly Stack<SceneObject> _free = new();
    ScrollView? _scroll;
    float _rowLength, _seenOffset, _seenWindow;
    Edges _padding;

    /// <summary>Makes a row; a component of it is an <see cref="IListRow"/>.</summary>
    public Template? Row { get; set; }
    public float Spacing { get; set; }
    /// <summary>Room before the first row and after the last; it may change while the list is shown.</summary>
    public Edges Padding
    {
        get => _padding;
        set
        {
            if (_padding == value) return;
            _padding = value;
            if (IsBuilt) Refresh(Count);
        }
    }

    public int Count { get; private set; }
    public bool IsBuilt { get; private set; }

    /// <summary>Length of a row along the list.</summary>
    public float RowLength => _rowLength;

    public ScrollView Scroll => _scroll != null ? _scroll : _scroll = Get<ScrollView>() ?? throw new InvalidOperationException($"The list \"{Name}\" has no scroll view.");

    /// <summary>Shows this many entries for the first time, then says so.</summary>
    public void Build(int count, Action? built = null)
    {
        if (Row is not { } row) throw new InvalidOperationException($"The list \"{Name}\" has no row.");
        var size = row.Sample.Rect.Size;
        _rowLength = IsUpright ? size.Y : size.X;
        IsBuilt = true;
        Refresh(count);
        built?.Invoke();
    }

    /// <summary>Shows this many entries and fills all rows anew; the list stays where it was scrolled to.</summary>
    public void Refresh(int count)
    {
        if (!IsBuilt)
        {
            Build(count);
            return;
        }
        Count = count;
        LayoutQueue.Shared.Run();
        var length = Before + After + count * _rowLength + Math.Max(0, count - 1) * Spacing;
        var content = Content;
        content.Size = IsUpright ? content.Size with { Y = length } : content.Size with { X = length };
        for (var i = _rows.Count - 1; i >= 0; i--)
            if (_rows[i].Index >= count) Free(i);
        var kept = _rows.Count;
        ShowSeen();
        for (var i = 0; i < Math.Min(kept, _rows.Count); i++)
        {
            Place(_rows[i].Row.Rect, _rows[i].Index);
            Fill(_rows[i].Row, _rows[i].Index);
        }
    }

    /// <summary>Brings an entry to the start of the window, as far as the end allows.</summary>
    public void ScrollTo(int index, float seconds = 0)
    {
        Scroll.Stop();
        var range = Math.Max(0, LengthOf(Content.Size) - LengthOf(Scroll.Object.Rect.Size));
        var at = Math.Clamp(Before + Math.Clamp(index, 0, Math.Max(0, Count - 1)) * Pitch, 0, range);
        var content = Content;
        var to = IsUpright ? content.AnchoredPosition with { Y = at } : content.AnchoredPosition with { X = -at };
        if (seconds > 0)
        {
            content.TweenAnchored(to, seconds).SetOwner(this);
            return;
        }
        content.AnchoredPosition = to;
        ShowSeen();
    }

    /// <summary>The row that shows an entry now, or none while the entry is out of sight.</summary>
    public SceneObject? RowAt(int index)
    {
        foreach (var (shown, row) in _rows)
            if (shown == index) return row;
        return null;
    }

    public T? RowAt<T>(int index) where T : class => RowAt(index)?.Get<T>();

    protected internal override void OnLateFrame()
    {
        if (IsBuilt && (Offset != _seenOffset || LengthOf(Scroll.Object.Rect.Size) != _seenWindow)) ShowSeen();
    }

    bool IsUpright => Scroll.Vertical;
    float Before => IsUpright ? _padding.Top : _padding.Left;
    float After => IsUpright ? _padding.Bottom : _padding.Right;
    float Pitch => _rowLength + Spacing;
    float Offset => IsUpright ? Content.AnchoredPosition.Y : -Content.AnchoredPosition.X;
    float LengthOf(Vector2 size) => IsUpright ? size.Y : size.X;

    RectTransform Content => Scroll.Content ?? throw new InvalidOperationException($"The list \"{Name}\" has no content.");

    /// <summary>Gives rows to all entries in sight and to one more at each end.</summary>
    void ShowSeen()
    {
        var window = LengthOf(Scroll.Object.Rect.Size);
        (_seenOffset, _seenWindow) = (Offset, window);
        var first = Math.Clamp((int)MathF.Floor((Offset - Before) / Pitch) - 1, 0, Math.Max(0, Count - 1));
        var last = Math.Min(Count - 1, (int)MathF.Floor((Offset - Before + window) / Pitch) + 1);
        for (var i = _rows.Count - 1; i >= 0; i--)
            if (_rows[i].Index < first || _rows[i].Index > last) Free(i);
        for (var index = first; index <= last; index++)
            if (RowAt(index) is null) Take(index);
    }

    void Take(int index)
    {
        if (!_free.TryPop(out var row) || row.IsDestroyed) row = Row!.Spawn(Content.Object);
        _rows.Add((index, row));
        Place(row.Rect, index);
        row.Active = true;
        Fill(row, index);
    }

    void Free(int at)
    {
        var row = _rows[at].Row;
        _rows.RemoveAt(at);
        row.Active = false;
        _free.Push(row);
    }

    void Place(RectTransform row, int index)
    {
        var at = Before + index * Pitch;
        if (IsUpright)
        {
            row.AnchorMin = row.AnchorMin with { Y = 1 };
            row.AnchorMax = row.AnchorMax with { Y = 1 };
            row.AnchoredPosition = row.AnchoredPosition with { Y = -at - _rowLength * (1 - row.Pivot.Y) };
        }
        else
        {
            row.AnchorMin = row.AnchorMin with { X = 0 };
            row.AnchorMax = row.AnchorMax with { X = 0 };
            row.AnchoredPosition = row.AnchoredPosition with { X = at + _rowLength * row.Pivot.X };
        }
    }

    void Fill(SceneObject row, int index)
    {
        try
        {
            row.Get<IListRow>()?.OnUpdateItem(index);
        }
        catch (Exception error)
        {
            Log.Exception(error, $"[ListView] row {index} of \"{Name}\"");
        }
    }
}
