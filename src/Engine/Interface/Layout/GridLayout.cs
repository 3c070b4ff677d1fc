using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>Children in cells of one size, row by row. Without a number of columns as many as the width holds.</summary>
public sealed class GridLayout : LayoutGroup
{
    Vector2 _cell = new(100, 100), _spacing;
    int _columns;
    bool _centresLastRow, _fillsLastRow;

    public Vector2 Cell { get => _cell; set => Set(ref _cell, value); }
    public Vector2 Spacing { get => _spacing; set => Set(ref _spacing, value); }
    /// <summary>Cells in a row; 0: it follows from the width.</summary>
    public int Columns { get => _columns; set => Set(ref _columns, value); }
    /// <summary>A last row that isn't full stands in the middle.</summary>
    public bool CentresLastRow { get => _centresLastRow; set => Set(ref _centresLastRow, value); }
    /// <summary>The cells of a last row that isn't full are so much wider that they fill it.</summary>
    public bool FillsLastRow { get => _fillsLastRow; set => Set(ref _fillsLastRow, value); }

    /// <summary>Cells in a row as the width is now.</summary>
    public int ColumnsNow =>
        _columns > 0 ? _columns : Math.Max(1, (int)MathF.Floor((Rect.Size.X - Padding.Both(Axis.Horizontal) + _spacing.X + 0.01f) / Math.Max(1, _cell.X + _spacing.X)));

    protected override LayoutSize MeasureItems(Axis axis)
    {
        if (axis == Axis.Horizontal)
        {
            var least = Span(_columns > 0 ? _columns : 1, axis);
            return new LayoutSize(least, _columns > 0 ? least : Span((int)MathF.Ceiling(MathF.Sqrt(Items.Count)), axis), -1);
        }
        var height = Span(RowCount, axis);
        return new LayoutSize(height, height, -1);
    }

    protected override void PlaceItems(Axis axis)
    {
        var columns = ColumnsNow;
        var rows = RowCount;
        var cells = axis == Axis.Vertical ? rows : _fillsLastRow ? columns : Math.Min(columns, Items.Count);
        var size = Along(_cell, axis);
        var start = Padding.Before(axis) + (Along(Rect.Size, axis) - Span(cells, axis)) * AlignAlong(axis);
        var aside = _centresLastRow && rows > 1 ? (columns * rows - Items.Count) / 2f : 0;
        for (var i = 0; i < Items.Count; i++)
        {
            var (column, row) = (i % columns, i / columns);
            if (_fillsLastRow && axis == Axis.Horizontal && row == rows - 1)
            {
                var wide = (Span(cells, axis) - Padding.Both(axis) + _spacing.X) / (Items.Count - row * columns);
                Put(Items[i], axis, start + column * wide, wide - _spacing.X);
                continue;
            }
            Put(Items[i], axis, start + (axis == Axis.Vertical ? row : row == rows - 1 ? column + aside : column) * (size + Along(_spacing, axis)), size);
        }
    }

    int RowCount => (Items.Count + ColumnsNow - 1) / ColumnsNow;

    float Span(int cells, Axis axis) =>
        Padding.Both(axis) + cells * Along(_cell, axis) + Math.Max(0, cells - 1) * Along(_spacing, axis);
}
