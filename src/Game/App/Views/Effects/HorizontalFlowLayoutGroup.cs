namespace Brindlemoor.Game;

/// <summary>
/// Lines of things that wrap like words: rows from the top, or columns from the left. At the bottom or the right it is
/// stacked from there.
/// </summary>
public sealed class HorizontalFlowLayoutGroup : LayoutGroup
{
    readonly List<RectTransform> _itemList = [];
    float _spacingX, _spacingY, _total;
    bool _expandsSpacing, _expandsWidth, _expandsHeight, _invertOrder;
    Axis _startAxis = Axis.Horizontal;

    public float SpacingX { get => _spacingX; set => Set(ref _spacingX, value); }
    public float SpacingY { get => _spacingY; set => Set(ref _spacingY, value); }
    /// <summary>Room that a line doesn't need goes into its gaps.</summary>
    public bool ExpandHorizontalSpacing { get => _expandsSpacing; set => Set(ref _expandsSpacing, value); }
    /// <summary>In rows the children share the whole width, in columns they are as wide as the column.</summary>
    public bool ChildForceExpandWidth { get => _expandsWidth; set => Set(ref _expandsWidth, value); }
    public bool ChildForceExpandHeight { get => _expandsHeight; set => Set(ref _expandsHeight, value); }
    /// <summary>Where lines are stacked from the far side, the last child comes first.</summary>
    public bool invertOrder { get => _invertOrder; set => Set(ref _invertOrder, value); }
    /// <summary>Along which axis lines are filled.</summary>
    public Axis StartAxis { get => _startAxis; set => Set(ref _startAxis, value); }

    Axis Across => _startAxis == Axis.Horizontal ? Axis.Vertical : Axis.Horizontal;
    bool StacksFromFar => AlignAlong(Across) == 1;

    protected override LayoutSize MeasureItems(Axis axis)
    {
        if (axis == _startAxis) return new LayoutSize(Items.Select(item => item.Wish(axis).Min).Append(0).Max() + Padding.Both(axis));
        var total = Flow(axis, place: false);
        return new LayoutSize(total, total);
    }

    protected override void PlaceItems(Axis axis)
    {
        var total = Flow(axis, place: false);
        // Columns may need another width, now that their height is known.
        var isLate = _startAxis == Axis.Vertical && axis == Axis.Vertical && total != _total;
        _total = total;
        if (isLate) SettingsChanged();
        Flow(axis, place: true);
    }

    /// <summary>Breaks the children into lines and answers what these need across.</summary>
    float Flow(Axis axis, bool place)
    {
        var room = Along(Rect.Size, _startAxis) - Padding.Both(_startAxis);
        var (gap, lineGap) = _startAxis == Axis.Horizontal ? (_spacingX, _spacingY) : (_spacingY, _spacingX);
        var before = Padding.Before(Across);
        var after = Padding.Both(Across) - before;
        if (StacksFromFar) (before, after) = (after, before);
        float at = before, thickness = 0, length = 0;
        for (var i = 0; i < Items.Count; i++)
        {
            var child = Items[_invertOrder && StacksFromFar ? Items.Count - 1 - i : i];
            var along = Math.Min(Preferred(child, _startAxis), room);
            if (length + along > room)
            {
                if (place) PlaceLine(axis, room, length - gap, at, thickness, gap);
                _itemList.Clear();
                at += thickness + lineGap;
                thickness = length = 0;
            }
            _itemList.Add(child);
            length += along + gap;
            thickness = Math.Max(thickness, Preferred(child, Across));
        }
        if (place) PlaceLine(axis, room, length - gap, at, thickness, gap);
        _itemList.Clear();
        return after + at + thickness;
    }

    void PlaceLine(Axis axis, float room, float length, float at, float thickness, float gap)
    {
        if (_itemList.Count == 0) return;
        var free = room - length;
        if (axis == _startAxis) PlaceAlong(free, room, gap);
        else PlaceAcross(Along(Rect.Size, Across), at, thickness);
    }

    void PlaceAlong(float free, float room, float gap)
    {
        var share = Expands(_startAxis) ? free / _itemList.Count : 0;
        var spreads = share == 0 && _expandsSpacing && _itemList.Count > 1;
        var at = Padding.Before(_startAxis) + (spreads || Expands(_startAxis) ? 0 : free * AlignAlong(_startAxis));
        if (spreads) gap += free / (_itemList.Count - 1);
        for (var i = 0; i < _itemList.Count; i++)
        {
            var child = _itemList[StacksFromFar ? _itemList.Count - 1 - i : i];
            var size = Math.Min(share + Preferred(child, _startAxis), room);
            Put(child, _startAxis, at, size);
            at += size + gap;
        }
    }

    void PlaceAcross(float room, float at, float thickness)
    {
        var align = AlignAlong(Across);
        var line = align switch { 1 => room - at - thickness, 0 => at, _ => at + (room - _total) / 2 };
        foreach (var child in _itemList)
        {
            var size = Expands(Across) ? thickness : Preferred(child, Across);
            Put(child, Across, line + (thickness - size) * align, size);
        }
    }

    bool Expands(Axis axis) => axis == Axis.Horizontal ? _expandsWidth : _expandsHeight;

    /// <summary>What has no opinion keeps the size that it has.</summary>
    static float Preferred(RectTransform child, Axis axis) => child.Wish(axis) is var wish && wish == LayoutSize.None ? Along(child.Size, axis) : wish.Preferred;
}
