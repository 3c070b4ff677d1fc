namespace Brindlemoor.Engine;

/// <summary>
/// Children of one width in as many columns as there is room for. Each goes where the least stands above it, so that in a
/// narrow space they lie one below the other. Whoever wishes to be wider has a row for himself.
/// </summary>
public sealed class ShelfLayout : LayoutGroup
{
    readonly List<float> _filled = [];
    readonly Dictionary<RectTransform, int> _places = [];
    float _column = 100, _spacing, _first;
    bool _keepsColumns;

    /// <summary>How wide each child is.</summary>
    public float Column { get => _column; set => Set(ref _column, value); }
    public float Spacing { get => _spacing; set => Set(ref _spacing, value); }
    /// <summary>What the first child of each column has at least: the second row begins below that. So does what follows a child with a row for itself.</summary>
    public float First { get => _first; set => Set(ref _first, value); }
    /// <summary>Children stay in the columns that they have, however high the others grow.</summary>
    public bool KeepsColumns { get => _keepsColumns; set => Set(ref _keepsColumns, value); }

    protected override LayoutSize MeasureItems(Axis axis)
    {
        var size = Padding.Both(axis) + (axis == Axis.Horizontal ? _column : Stack(static (_, _, _, _, _) => { }));
        return new LayoutSize(size, size, 0);
    }

    /// <summary>Which column a child has follows from the heights, so both its places are found with them.</summary>
    protected override void PlaceItems(Axis axis)
    {
        if (axis == Axis.Horizontal) return;
        Stack((item, left, top, width, height) =>
        {
            Put(item, Axis.Horizontal, left, width);
            Put(item, Axis.Vertical, top, height);
        });
    }

    /// <summary>Returns the height of the fullest column.</summary>
    float Stack(Action<RectTransform, float, float, float, float> place)
    {
        var room = Rect.Size.X - Padding.Both(Axis.Horizontal);
        var columns = Math.Clamp((int)((room + _spacing) / (_column + _spacing)), 1, Math.Max(1, Items.Count));
        if (!KeepsColumns || columns != _filled.Count) _places.Clear();
        var start = Padding.Left + (room - columns * (_column + _spacing) + _spacing) * AlignAlong(Axis.Horizontal);
        _filled.Clear();
        for (var i = 0; i < columns; i++) _filled.Add(0);
        foreach (var item in Items)
        {
            var height = item.Wish(Axis.Vertical).Preferred;
            if (columns > 1 && item.Wish(Axis.Horizontal).Preferred > _column)
            {
                // Whoever scrolls to it sees nothing of what ends above, as at the top.
                var above = _filled.Max();
                var top = above > 0 ? above + Math.Max(0, Padding.Top - _spacing) : 0;
                place(item, start, Padding.Top + top, columns * (_column + _spacing) - _spacing, height);
                for (var i = 0; i < columns; i++) _filled[i] = top + Math.Max(height + _spacing, _first);
                continue;
            }
            if (!_places.TryGetValue(item, out var column)) _places[item] = column = _filled.IndexOf(_filled.Min());
            place(item, start + column * (_column + _spacing), Padding.Top + _filled[column], _column, height);
            _filled[column] = Math.Max(_filled[column] + height + _spacing, _first);
        }
        return Math.Max(0, _filled.Max() - _spacing);
    }
}
