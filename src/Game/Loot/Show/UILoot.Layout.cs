partial class UILoot
{
    /// <summary>Seconds between two things.</summary>
    const float Beat = 0.16f;
    const float CellWidth = 325, Between = 8;
    /// <summary>How large two rows stand between the ribbon and the button of a wide window.</summary>
    const float Full = 0.94f;

    internal SceneObject _ribbon = null!, _crowd = null!;

    /// <summary>A wide window draws many things together before it hides any.</summary>
    int Columns => WidePage.IsWide ? Math.Clamp((_piles.Count + 1) / 2, 6, 9) : 3;
    /// <summary>So many rows are seen at a time.</summary>
    static int RowsSeen => WidePage.IsWide ? 2 : 3;

    [Template("Views/UILoot")]
    static SceneObject Build()
    {
        var view = new UILoot { Mask = MaskType.None };
        var grid = new SceneObject("Things").With(new GridLayout { Cell = new(CellWidth, CellHeight), Spacing = new(Between, Gap), Align = Align.UpperLeft, CentresLastRow = true }).Keep(out view._grid);
        view._container = grid.Rect;
        view._reward = new UIReward { lootContent = grid, lstLootItem = LootIcons.Large, motion = Beat };
        return Kit.View(view, Kit.Night(), Feast.Light(), WidePage.Build(_ => view.Reshape(),
            Feast.Crowd().Keep(out view._crowd),
            Feast.Ribbon(Ui.Text("", 72).Keep(out view._title)).With(Ui.Text("", 50).Keep(out view._word).At(Align.LowerCenter, 0, -64).Size(960, 70)).Keep(out view._ribbon),
            new SceneObject("Confetti").With(new ParticleGraphic { Emitter = Emitters.Confetti, PlaysAtOnce = false }).Keep(out view._confetti).At(Align.MiddleCenter, 0, 200),
            Ui.Scroll(grid.With(view._reward)).Keep(out view._scroll).Set<Mask>(static mask => mask.Padding = new Edges(-80, -80)),
            Ui.Button("Green_Large", "Continue", view.HideAnimated, 420).Keep(out view._btnContinue),
            Ui.Button("Blue_Small", "Skip", view.OnSkip, 240).Keep(out view._btnSkip)));
    }

    /// <summary>The fewer things there are, the larger they stand. A whole row has its place, whoever of it has come already.</summary>
    void Arrange()
    {
        var isWide = WidePage.IsWide;
        _row = Math.Max(1, (_piles.Count + Columns - 1) / Columns);
        var columns = Math.Max(1, (_piles.Count + _row - 1) / _row);
        var (rows, width) = (Math.Min(_row, RowsSeen), columns * (CellWidth + Between) - Between);
        _grid.Columns = columns;
        _container.SizeDelta = _container.SizeDelta with { Y = _row * (CellHeight + Gap) - Gap };
        // Two rows fill a wide window from the ribbon to the button.
        var isFull = isWide && rows > 1;
        _scroll.Object.At(Align.MiddleCenter, 0, isFull ? 4 : isWide ? -20 : 20).Size(width, rows * (CellHeight + Gap) - Gap);
        _scroll.Transform.LocalScale = new Vector3(Math.Min(isFull ? Full : rows > 1 ? 1 : 1.6f, (isWide ? 2000 : 1040) / width));
        _ribbon.At(Align.MiddleCenter, 0, isFull ? 510 : isWide ? 460 : rows == RowsSeen ? 770 : 620);
        _crowd.Active = rows < RowsSeen;
        _btnContinue.At(Align.LowerCenter, 0, isFull ? 40 : isWide ? 70 : 130);
        _btnSkip.At(Align.LowerCenter, 0, isWide ? 90 : 150);
    }
}
