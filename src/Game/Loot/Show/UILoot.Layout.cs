partial class UILoot
{
    /// <summary>Seconds between two things.</summary>
    const float Beat = 0.16f;
    const float CellWidth = 325, Between = 8;
    /// <summary>Of more than a glance takes in, the best stand before the others in a wide window, and larger.</summary>
    const int Glance = 4, Best = 3;
    const float Large = 1.15f, Small = 0.74f;

    internal SceneObject _ribbon = null!, _crowd = null!, _banquet = null!, _table = null!;
    internal SceneObject[] _best = [];

    int Lead => WidePage.IsWide && _piles.Count > Glance ? Best : 0;
    /// <summary>So many rows are seen at a time.</summary>
    static int RowsSeen => WidePage.IsWide ? 1 : 3;

    [Template("Views/UILoot")]
    static SceneObject Build()
    {
        var view = new UILoot { Mask = MaskType.None };
        var grid = new SceneObject("Things").With(new GridLayout { Cell = new(CellWidth, CellHeight), Spacing = new(Between, Gap), Align = Align.UpperLeft, CentresLastRow = true }).Keep(out view._grid);
        view._container = grid.Rect;
        view._reward = new UIReward { lootContent = grid, lstLootItem = LootIcons.Large, motion = Beat };
        view._best = [.. Enumerable.Range(0, Best).Select(static i => new SceneObject("Best").Size(10, 10).At(Align.MiddleCenter, (i - 1) * 430, 128).Set<SceneObject>(static place => place.Transform.LocalScale = new Vector3(Large)))];
        return Kit.View(view, Feast.QuietSquare(), Feast.Light(), WidePage.Build(_ => view.Reshape(),
            Feast.Crowd(near: 1.3f).Keep(out view._crowd),
            Ui.Box("Banquet").Keep(out view._banquet).With(Feast.Guests(250), Ui.Still("Room/Banquet").Keep(out view._table)),
            Feast.Ribbon(Ui.Text("", 72).Keep(out view._title)).With(Ui.Text("", 50).Keep(out view._word).At(Align.LowerCenter, 0, -56).Size(960, 70)).Keep(out view._ribbon),
            new SceneObject("Confetti").With(new ParticleGraphic { Emitter = Emitters.Confetti, PlaysAtOnce = false }).Keep(out view._confetti).At(Align.MiddleCenter, 0, 200),
            Ui.Box("Best").With(view._best),
            Ui.Scroll(grid.With(view._reward)).Keep(out view._scroll).Set<Mask>(static mask => mask.Padding = new Edges(-80, -80)),
            Ui.Button("Green_Large", "Continue", view.HideAnimated, 420).Keep(out view._btnContinue),
            Ui.Button("Blue_Small", "Skip", view.OnSkip, 240).Keep(out view._btnSkip)));
    }

    /// <summary>The fewer things there are, the larger they stand. A whole row has its place, whoever of it has come already.</summary>
    void Arrange()
    {
        var (isWide, lead, rest) = (WidePage.IsWide, Lead, _piles.Count - Lead);
        var most = isWide ? Math.Max(1, rest) : 3;
        _row = Math.Max(1, (rest + most - 1) / most);
        var columns = Math.Max(1, (rest + _row - 1) / _row);
        var (rows, width) = (Math.Min(_row, RowsSeen), columns * (CellWidth + Between) - Between);
        _grid.Columns = columns;
        _reward._positions = lead > 0 ? _best : [];
        _container.SizeDelta = _container.SizeDelta with { Y = _row * (CellHeight + Gap) - Gap };
        _scroll.Object.At(Align.MiddleCenter, 0, lead > 0 ? -346 : isWide ? -20 : 20).Size(width, rows * (CellHeight + Gap) - Gap);
        _scroll.Transform.LocalScale = new Vector3(Math.Min(lead > 0 ? Small : rows > 1 ? 1 : 1.6f, (isWide ? 2000 : 1040) / width));
        _ribbon.At(Align.MiddleCenter, 0, lead > 0 ? 518 : isWide ? 460 : rows == RowsSeen ? 770 : 620);
        _banquet.Active = lead > 0;
        _table.At(Align.LowerCenter, 0, -8).Size(_table.Parent!.Rect.Size.X + 40, 440);
        _crowd.Active = isWide ? lead == 0 : rows < RowsSeen;
        _btnContinue.At(Align.LowerCenter, 0, lead > 0 ? 22 : isWide ? 70 : 130);
        _btnSkip.At(Align.LowerCenter, 0, isWide ? 90 : 150);
    }
}
