partial class UILoot
{
    /// <summary>Below a thing stands so much about it.</summary>
    const float Words = 150;
    /// <summary>Seconds between two things.</summary>
    const float Beat = 0.16f;
    const float CellWidth = 325, Between = 8;
    /// <summary>Of more than a glance takes in, the best stand before the others in a wide window, and larger.</summary>
    const int Glance = 4, Best = 3;
    const float Large = 1.3f, Small = 0.74f;
    /// <summary>From the lower edge of the page to the top of the table; it is lower where things need the height: the little ones lie on it then, a bit nearer.</summary>
    const float Table = 432, Low = 340, Nearer = 44;
    /// <summary>Of a button.</summary>
    const float Wide = 420;
    /// <summary>So many little things leave room for chests at their sides.</summary>
    const int Beside = 5;

    internal SceneObject _ribbon = null!, _banquet = null!, _guests = null!, _table = null!;
    internal OpenedChest[] _chests = [];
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
        view._best = [.. Enumerable.Range(0, Best).Select(static i => new SceneObject("Best").Size(10, 10).At(Align.MiddleCenter, (i - 1) * 430, 66).Set<SceneObject>(static place => place.Transform.LocalScale = new Vector3(Large)))];
        SceneObject[] chests = [OpenedChest.Build(), OpenedChest.Build()];
        view._chests = [.. chests.Select(static chest => chest.Get<OpenedChest>()!)];
        return Kit.View(view, Feast.QuietSquare(), Feast.Light(), WidePage.Build(_ => view.Reshape(),
            Ui.Box("Banquet").Keep(out view._banquet).With(Feast.Guests(Table).Keep(out view._guests), Ui.Still("Room/Banquet").Keep(out view._table)).With(chests),
            Feast.Ribbon(Ui.Text("", 72).Keep(out view._title)).With(Ui.Text("", 50).Keep(out view._word).At(Align.LowerCenter, 0, -56).Size(960, 70)).Keep(out view._ribbon),
            new SceneObject("Confetti").With(new ParticleGraphic { Emitter = Emitters.Confetti, PlaysAtOnce = false }).Keep(out view._confetti).At(Align.MiddleCenter, 0, 200),
            Ui.Box("Best").With(view._best),
            Ui.Scroll(grid.With(view._reward)).Keep(out view._scroll).Set<Mask>(static mask => mask.Padding = new Edges(-80, -80)),
            Ui.Button("Green_Large", "Continue", view.HideAnimated, Wide).Keep(out view._btnContinue),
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
        var size = Math.Min(lead > 0 ? Small : rows > 1 ? 1 : 1.5f, (isWide ? lead > 0 ? 1900 : 1190 : 1040) / width);
        // What is little stands on the table itself, with its name on the cloth.
        var table = isWide && lead == 0 ? Table : Low;
        _scroll.Object.At(isWide ? Align.LowerCenter : Align.MiddleCenter, 0, isWide ? table - Words * size - (lead > 0 ? Nearer : 0) : rows == RowsSeen ? 2 : 60).Size(width, rows * (CellHeight + Gap) - Gap);
        _scroll.Transform.LocalScale = new Vector3(size);
        _ribbon.At(Align.MiddleCenter, 0, lead > 0 || isWide ? 518 : rows == RowsSeen ? 806 : 680);
        _table.At(Align.LowerCenter, 0, -8).Size(_table.Parent!.Rect.Size.X + 40, table + 8);
        _guests.Fill(0, table - Table, 0, Table - table).Active = isWide || rows < RowsSeen;
        for (var i = 0; i < _chests.Length; i++)
        {
            // Many little things would hide it.
            var isThere = i < Opened.Count && (isWide && (lead == 0 || rest <= Beside) || i == 0 && rows < RowsSeen);
            _chests[i].Object.Active = isThere;
            _chests[i].Object.At(Align.LowerCenter, isWide ? (i == 0 ? -1 : 1) * 750 : 0, table - 26);
            // Nobody stands behind it.
            _guests.Children[2 * i + 1].Active = !isWide || !isThere;
        }
        _btnContinue.At(Align.LowerCenter, 0, isWide ? 22 : 130);
        _btnSkip.At(Align.LowerCenter, 0, isWide ? 42 : 150);
    }
}

/// <summary>A chest that has just sprung open, and how many of its kind there were.</summary>
public sealed class OpenedChest : MonoEntity
{
    internal FigureGraphic _rig = null!;
    internal Label _txtCount = null!;

    internal static SceneObject Build()
    {
        var chest = new OpenedChest { _rig = new FigureGraphic("Chest") { TakesTaps = false, IsRealTime = true } };
        return new SceneObject("Chest").Size(10, 10).With(chest).With(
            Ui.Still("Effect/Glow", "Light").Set<Image>(static light => light.Color = Color.Hex("#FFD24AE0")).Size(620, 560).At(Align.MiddleCenter, 0, 150), new SceneObject("Figure").Size(10, 10).With(chest._rig).At(Align.MiddleCenter),
            Ui.Text("", 64).Keep(out chest._txtCount).At(Align.MiddleCenter, 96, 76).Size(150, 80));
    }

    internal void Show(OpenedBox box)
    {
        _rig.Load(box.Rig);
        _rig.Skin = box.Skin;
        _rig.Skeleton.SetAnimation("Attack", false, force: true);
        _txtCount.Text = box.Count > 1 ? $"x{box.Count:0}" : "";
    }
}

/// <summary>So many chests, or boxes of gear, that look like this.</summary>
readonly record struct OpenedBox(string Rig, string Skin, double Count)
{
    /// <summary>The finest first; gear stands beside the chests.</summary>
    public static IReadOnlyList<OpenedBox> Of(List<LootData> boxes) =>
    [
        .. boxes.Select(static loot => loot.Data).OfType<ChestData>().GroupBy(static chest => chest.Type).OrderByDescending(static kind => kind.Key).Select(static kind => new OpenedBox("Chest", $"{kind.Key}", kind.Sum(static chest => chest.Value))),
        .. boxes.Select(static loot => loot.Data).OfType<GearBoxData>().GroupBy(static box => box.Rarity).OrderByDescending(static kind => kind.Key).Select(static kind => new OpenedBox("GearBox", $"{kind.Key}", kind.Sum(static box => box.Value))),
    ];
}
