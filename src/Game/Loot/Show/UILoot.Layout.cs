partial class UILoot
{
    /// <summary>Seconds between two things.</summary>
    const float Beat = 0.16f;
    const float CellWidth = 325, Narrow = 300, Between = 8;
    /// <summary>From the lower edge of the page to the top of the table. Where things need the height there is none.</summary>
    const float Table = 400;
    /// <summary>Few things stand on the table, of which so much is above their names.</summary>
    const float Thing = 238, Largest = 1.8f, Upright = 1.45f, Shining = 300;
    /// <summary>Below the name of a thing.</summary>
    const float Free = 72;

    internal SceneObject _ribbon = null!, _guests = null!, _crowd = null!, _table = null!;

    const int WithGuests = 3;
    /// <summary>So many things stand upright as large as they are drawn, and so high.</summary>
    const int Roomy = 9;
    const float Highest = 3 * (CellHeight + Gap) - Gap;

    /// <summary>So many rows are seen at a time, of so many things each. A few more are smaller: the first of them would roll out of sight.</summary>
    (int Rows, int Columns) Seen => WidePage.IsWide ? (2, 7) : _result.Count > Roomy ? (4, 4) : (3, 3);
    int RowsSeen => Seen.Rows;

    [Template("Views/UILoot")]
    static SceneObject Build()
    {
        var view = new UILoot { Mask = MaskType.None };
        var grid = new SceneObject("Things").With(new GridLayout { Cell = new(CellWidth, CellHeight), Spacing = new(Between, Gap), Align = Align.UpperLeft,
            CentresLastRow = true }).Keep(out view._grid);
        view._container = grid.Rect;
        view._reward = new UIReward { lootContent = grid, lstLootItem = LootIcons.Large, motion = Beat };
        return Kit.View(view, Feast.QuietSquare("#5A60C8"), Feast.Light(), WidePage.Build(_ => view.Reshape(),
            Ui.Box("Banquet").With(Feast.Guests(Table).Keep(out view._guests), Ui.Still("Room/Banquet").Keep(out view._table)),
            Feast.Crowd(1.1f).Keep(out view._crowd), Feast.Ribbon(Ui.Term("Reward/Title", 72)).Keep(out view._ribbon),
            Ui.Scroll(grid.With(view._reward)).Keep(out view._scroll),
            Ui.Button("Green_Large", "Continue", view.HideAnimated, 420).Keep(out view._btnContinue),
            Ui.Button("Blue_Small", "Skip", view.OnSkip, 240).Keep(out view._btnSkip)));
    }

    /// <summary>The fewer things there are, the larger they stand.</summary>
    void Arrange()
    {
        var (isWide, (seen, most)) = (WidePage.IsWide, Seen);
        _row = Math.Max(1, (_result.Count + most - 1) / most);
        _grid.Columns = Math.Clamp((_result.Count + _row - 1) / _row, 1, most);
        var rows = Math.Min(_row, seen);
        _container.SizeDelta = _container.SizeDelta with { Y = _row * (CellHeight + Gap) - Gap };
        var isOneRow = rows == 1;
        _grid.Cell = new(isWide && !isOneRow ? Narrow : CellWidth, CellHeight);
        var width = _grid.Columns * (_grid.Cell.X + Between) - Between;
        // A long row needs the room of those who would stand beside it.
        var hasGuests = isOneRow && (!isWide || _grid.Columns <= WithGuests);
        var size = Math.Min(isOneRow ? Largest : isWide ? 0.98f : rows == 2 ? Upright : 1, (isWide ? hasGuests ? 1480 : isOneRow ? 1900 : 2120 : 1040) / width);
        var high = rows * (CellHeight + Gap) - Gap;
        if (!isWide) size = Math.Min(size, Highest / high);
        // Names lie on the cloth, below what stands on the table. Upright, the guests need that place.
        if (isOneRow && isWide) _scroll.Object.At(Align.LowerCenter, 0, Table - (CellHeight - Thing) * size);
        else _scroll.Object.At(Align.MiddleCenter, 0, isWide ? -30 : rows == 2 ? -40 : 60);
        _scroll.Object.Size(width, high).Transform.LocalScale = new Vector3(size);
        // Only what is longer than its place is cut, between two rows, where no light reaches.
        _scroll.Object.Set<Mask>(mask => mask.Padding = _row > seen ? new Edges(-80, -Gap - Free, -80, Free / 2) : new Edges(-Shining));
        (_table.Active, _crowd.Active) = (isOneRow, !isOneRow && isWide);
        _ribbon.At(Align.MiddleCenter, 0, isWide ? isOneRow ? 468 : 500 : 806);
        _table.At(Align.LowerCenter, 0, -8).Size(_table.Parent!.Rect.Size.X + 40, Table + 8);
        _guests.Active = hasGuests;
        var foot = isWide ? isOneRow ? 22 : 70 : 60;
        _btnContinue.At(Align.LowerCenter, 0, foot);
        _btnSkip.At(Align.LowerCenter, 0, foot + 20);
    }
}
