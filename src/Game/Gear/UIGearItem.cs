namespace Brindlemoor.Game;

/// <summary>A piece of gear on the ground of its rarity, with its tier and, where there are several, their number.</summary>
public sealed class UIGearItem : MonoEntity
{
    internal const float Size = 144;
    /// <summary>How much of it the face of whoever wears it takes.</summary>
    const float Face = 0.42f;

    internal Image _ground = null!, _icon = null!;
    internal SceneObject _objTier = null!;
    /// <summary>Who is dressed in it, and a frame around what was chosen. Only few pieces ever show them.</summary>
    SceneObject? _objWorn, _objChosen, _objBetter;
    internal Label _txtTier = null!, _txtCount = null!;
    /// <summary>What an empty place looks like.</summary>
    string _hollow = "Kit/Well_Deep";

    public GearData? Gear { get; private set; }
    internal Action? Clicked { get; set; }

    /// <summary>With nothing it is an empty place.</summary>
    public void Set(GearData? gear, string empty = "")
    {
        Gear = gear;
        _ground.Sprite = Sprites.Find(gear is null ? _hollow : "Frame/" + UIGearLootItem.Ground(gear.Rarity));
        _icon.Sprite = gear is not null ? Sprites.Find("Gear", $"{gear.Id}") : empty.Length > 0 ? Sprites.Find(empty) : null;
        (_icon.Enabled, _icon.Color) = (_icon.Sprite is not null, gear is null ? Color.White with { A = 0.45f } : Color.White);
        _objTier.Active = gear is { Tier: > 0 };
        _txtTier.Text = $"+{gear?.Tier}";
        _txtCount.Text = gear is { Value: > 1 } ? "x" + gear.Value.ShowInt() : "";
        Mark(null, false, true);
        MarkBetter(false);
    }

    /// <summary>A place in wood, with the shape of what could lie there.</summary>
    public void Await(GearData? gear)
    {
        _hollow = "Kit/Well_Wood";
        Set(null, gear is null ? "" : $"Gear/{gear.Id}");
        _icon.Color = Color.White with { A = 0.5f };
    }

    /// <summary>What matters where pieces are chosen: who is dressed in it, and whether a tap leads anywhere.</summary>
    public void Mark(int? wearer, bool isChosen, bool isOfUse)
    {
        Show(ref _objWorn, wearer is not null, () => Ui.Still("Hero/0", "Worn").Size(Face * Object.Rect.Size.X, Face * Object.Rect.Size.X).At(Align.LowerLeft));
        if (wearer is { } hero) _objWorn!.Get<Image>()!.Sprite = Sprites.Find($"Hero/{hero}");
        Show(ref _objChosen, isChosen, static () => Ui.Still("Kit/Frame", "Chosen").Fill());
        _ground.Color = isOfUse ? Color.White : Color.White with { A = 0.5f };
        if (Gear is not null) _icon.Color = _ground.Color;
    }

    /// <summary>It is worth more than what he wears.</summary>
    public void MarkBetter(bool isBetter) =>
        Show(ref _objBetter, isBetter, static () => Ui.Picture("Kit/Badge_Green", "Better").Size(52, 52).With(Ui.Picture("Sign/Up").Fill(11, 12, 11, 11)).At(Align.UpperLeft, -4, 4));

    void Show(ref SceneObject? mark, bool isOn, Func<SceneObject> build)
    {
        if (mark == null && isOn) Object.With(mark = build());
        if (mark != null) mark!.Active = isOn;
    }

    internal static SceneObject Build(out UIGearItem item, float size = Size)
    {
        var made = item = new UIGearItem();
        return Ui.Picture("Kit/Well_Deep", "Gear").Size(size, size).Keep(out made._ground).Room(size).With(made, new Button { Clicked = () => made.Clicked?.Invoke(), Feedback = Feedback.Scale }).With(
            Ui.Picture("Gear/0", "Icon").Set<Image>(static icon => (icon.KeepsAspect, icon.TakesTaps) = (true, false)).Keep(out made._icon)
                .Fill(size * 0.14f, size * 0.14f, size * 0.14f, size * 0.14f),
            Ui.Picture("Kit/Badge_Blue", "Tier").Size(64, 44).With(Ui.Text("", 30).Keep(out made._txtTier).Fill(4, 2, 4, 2)).Keep(out made._objTier).At(Align.UpperRight, 4, 0),
            Ui.Text("", 36).Keep(out made._txtCount).At(Align.LowerRight, -10, 4).Size(size - 20, 46).Set<Label>(static text => text.Align = TextAlign.Right));
    }
}

/// <summary>Pieces of gear in rows; only those in sight are made.</summary>
public sealed class UIGearGrid : MonoEntity
{
    internal const int Columns = 6;
    internal const float Gap = 14;
    /// <summary>The marks of the first row reach over its edge.</summary>
    const float Above = 12;

    static readonly Template Row = new("UI/Gear/Row", static () => UIGearGridRow.Build(Columns, UIGearItem.Size));
    static readonly Template Board = new("UI/Gear/Board", UIGearGridRow.BuildBoard);

    internal ListView _list = null!;
    internal SceneObject _empty = null!;
    int _columns = Columns;

    public IReadOnlyList<GearData> Gears { get; private set; } = [];
    internal Action<GearData>? Chosen { get; set; }
    /// <summary>What else a piece shows here.</summary>
    internal Action<UIGearItem, GearData>? Marking { get; set; }

    /// <summary>At least so many rows are there, even if nothing lies on them.</summary>
    internal int Least
    {
        private get;
        set
        {
            field = value;
            if (_list.IsBuilt) Refresh();
        }
    }

    public void Refresh() => Set(Gears);

    public void Set(IReadOnlyList<GearData> gears)
    {
        Gears = gears;
        _empty.Active = gears.Count == 0;
        var rows = gears.Count == 0 ? 0 : Math.Max(Least, (gears.Count + _columns - 1) / _columns);
        if (_list.IsBuilt) _list.Refresh(rows);
        else _list.Build(rows);
    }

    internal static SceneObject Build(out UIGearGrid grid)
    {
        var made = grid = new UIGearGrid();
        return Ui.Box("Grid", made).With(Ui.List(Row, Gap).Keep(out made._list).Set<ListView>(static list => list.Padding = new(0, Above, 0, 0)).Fill(0, 0, 0, -Above),
            Ui.Term("Gear/Empty", 34, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).Keep(out made._empty).At(Align.MiddleCenter).Size(800, 120));
    }

    /// <summary>The same with large pieces on the boards of a wardrobe.</summary>
    internal static SceneObject BuildBoards(out UIGearGrid grid)
    {
        var made = Build(out grid);
        (grid._columns, grid._list.Row) = (UIGearGridRow.OnBoard, Board);
        return made;
    }

    /// <summary>A row of the grid.</summary>
    public sealed class UIGearGridRow : MonoEntity, IListRow
    {
        internal const int OnBoard = 4;
        const float Large = 231;

        int _index;
        /// <summary>What else stands on a board where gear leaves it room.</summary>
        SceneObject? _coats, _boots;
        SceneObject _hats = null!;

        /// <summary>What lies on a board has its name below it.</summary>
        readonly List<Label> _names = [];

        internal List<UIGearItem> Items { get; } = [];

        internal static SceneObject Build(int columns, float size)
        {
            var row = new UIGearGridRow();
            var items = Ui.Row(Gap);
            for (var i = 0; i < columns; i++)
            {
                items.With(UIGearItem.Build(out var item, size));
                row.Items.Add(item);
            }
            return new SceneObject("Row").Size(columns * size + (columns - 1) * Gap, size).With(row).With(items.At(Align.MiddleLeft));
        }

        internal static SceneObject BuildBoard()
        {
            var made = Build(OnBoard, Large);
            made.Children[0].At(Align.UpperLeft);
            var board = UIHeroGear.Board(out var clothes);
            var row = made.Get<UIGearGridRow>()!;
            foreach (var item in row.Items)
            {
                item.Object.With(Ui.Text("", 32).Keep(out Label name).Set<Label>(static name => name.MinSize = 22)
                    .At(Align.LowerCenter, 0, 10 - UIHeroGear.OnShelf).Size(Large - 6, 44));
                row._names.Add(name);
            }
            (row._coats, row._boots) = (clothes.Find("Coats"), clothes.Find("Boots"));
            clothes.With(Ui.Still("Room/Hats").Keep(out row._hats).At(Align.LowerRight, -16, UIHeroGear.OnShelf - 2));
            made.With(board).Size(made.Rect.Size.X, UIHeroGear.OnShelf + Large);
            board.SiblingIndex = 0;
            return made;
        }

        public int GetIndex() => _index;

        public void OnUpdateItem(int index)
        {
            _index = index;
            var grid = GetInParent<UIGearGrid>(inactive: true)!;
            // What doesn't fill a row lies in its middle, unless other things stand beside it.
            if (_boots == null) Items[0].Object.Parent!.At(grid.Gears.Count < Items.Count ? Align.MiddleCenter : Align.MiddleLeft);
            else ShowOthers(grid.Gears.Count - index * Items.Count);
            for (var i = 0; i < Items.Count; i++)
            {
                var gear = grid.Gears.ElementAtOrDefault(index * Items.Count + i);
                Items[i].Object.Active = gear is not null;
                if (gear is null) continue;
                Items[i].Set(gear);
                if (_names.Count > i) _names[i].Text = GearText.Name(gear);
                grid.Marking?.Invoke(Items[i], gear);
                Items[i].Clicked = () => grid.Chosen?.Invoke(gear);
            }
        }

        /// <summary>Two boards below one another don't look alike, and coats hang only over the first empty one.</summary>
        void ShowOthers(int pieces)
        {
            var hasRoom = pieces <= OnBoard / 2;
            (_coats!.Active, _hats.Active, _boots!.Active) = (pieces is <= 0 and > -OnBoard, hasRoom && _index % 2 == 0, hasRoom && _index % 2 == 1);
        }
    }
}
