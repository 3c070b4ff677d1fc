namespace Brindlemoor.Game;

/// <summary>All goods that the village makes or uses: what is in stock, and whether it grows.</summary>
public sealed class UISecondaryGoodsStatistic : MonoEngine<UIResourceStatisticTabView>
{
    Event<int> _evtBuildDoneConstruction = null!;
    internal SceneObject _content = null!;
    internal ScrollView _trackingView = null!;
    internal Template<UISecondaryGoodsStatisticItem> _item = null!;
    /// <summary>Shelves that wait for the village's next goods.</summary>
    internal SceneObject[] _free = [];
    /// <summary>On empty places: the shapes of what will stand there.</summary>
    internal Image[] _coming = [];
    /// <summary>Below them: what that is, and where it will be made.</summary>
    internal (SceneObject Tag, Label Name, Label Place)[] _signs = [];
    readonly TickData _tick = new(Segment.Update, 1);
    UIPrimaryGoodsStatistic? _primary;
    readonly OrderedDictionary<MaterialType, UISecondaryGoodsStatisticItem> _items = [];

    public IReadOnlyList<UISecondaryGoodsStatisticItem> Items => _items.Values;

    public override void Init(UIResourceStatisticTabView data) => (_tick.Action, _primary) = (Refresh, Get<UIPrimaryGoodsStatistic>());

    public override void Enter()
    {
        Exit();
        Spawn();
        Hear(_evtBuildDoneConstruction, _ => Spawn());
        _tick.Register();
        _trackingView.VerticalPosition = 1;
    }

    public override void Exit()
    {
        base.Exit();
        _tick.UnRegister();
        Clear();
    }

    void Spawn()
    {
        Clear();
        foreach (var type in StockedGoods.All)
        {
            var row = Pool.Shared.Spawn(_item, _content).Get<UISecondaryGoodsStatisticItem>()!;
            row.Set(type);
            _items.Add(type, row);
        }
        Refresh();
        // What runs out comes first. Later nothing moves under the finger.
        foreach (var (place, row) in _items.Values.Where(static row => row.IsEnding).Index()) row.Object.SiblingIndex = place;
        Shelve();
    }

    /// <summary>Where few goods stand on a shelf, they have more room, unless they stand in columns.</summary>
    internal void Shelve()
    {
        var (shelves, least, size, near) = GoodsRows.Share(_items.Count);
        _content.Set<LayoutElement>(room => (room.PreferredWidth, room.PreferredHeight) = (size.X, Math.Max(least, shelves) * size.Y));
        foreach (var (place, shelf) in _free.Index())
            (shelf.Active, shelf.Rect.AnchoredPosition, shelf.Transform.LocalScale) = (shelves + place < least, new(0, near * GoodsRows.Board - (shelves + place + 1) * size.Y), new(1, near, 1));
        var columns = GoodsRows.Columns(_items.Count);
        var goods = new Queue<UISecondaryGoodsStatisticItem>(_items.Values.OrderBy(static row => row.Object.SiblingIndex));
        for (var shelf = 0; shelf < shelves; shelf++)
        {
            var count = columns > 0 ? Math.Min(columns, goods.Count) : (goods.Count + shelves - shelf - 1) / (shelves - shelf);
            var width = size.X / Math.Max(count, columns);
            for (var place = 0; place < count; place++) goods.Dequeue().Place(new(place * width, -shelf * size.Y), new(width, size.Y), near);
        }
        var across = columns > 0 ? columns : WidePage.IsWide ? 4 : 3;
        Outline(columns > 0 ? _items.Count : shelves * across, Math.Max(least, shelves) * across, across, size, near);
        // The board of a last shelf that isn't full goes on to its end.
        if (shelves * columns > _items.Count) (_free[0].Active, _free[0].Rect.AnchoredPosition) = (true, new(0, GoodsRows.Board - shelves * size.Y));
        Refresh();
    }

    /// <param name="from">The first empty place, counted along the shelves.</param>
    void Outline(int from, int to, int across, Vector2 size, float near)
    {
        var goods = from < to ? StockedGoods.Next.Take(to - from).ToArray() : [];
        foreach (var (place, shape) in _coming.Index())
        {
            var sign = _signs[place];
            shape.Object.Active = sign.Tag.Active = place < goods.Length;
            if (!shape.Object.Active) continue;
            shape.Sprite = Sprites.Find("Material", goods[place].ToIcon());
            var (shelf, column) = Math.DivRem(from + place, across);
            shape.Object.Size(GoodsRows.Good * near, GoodsRows.Good * near).At(Align.UpperLeft, (column + 0.5f) * size.X / across - GoodsRows.Good * near / 2,
                near * (GoodsRows.Board - 14 + GoodsRows.Good) - (shelf + 1) * size.Y);
            (sign.Name.Text, sign.Place.Text) = (goods[place].ToNameText(), StockedGoods.OpensAt(goods[place]));
            sign.Tag.At(Align.UpperLeft, (column + 0.5f) * size.X / across - GoodsRows.Tag * near / 2, near * GoodsRows.UnderBoard - (shelf + 1) * size.Y)
                .Transform.LocalScale = new(near, near, 1);
        }
    }

    /// <summary>The tiles above call it so: then no card may warn of it.</summary>
    bool IsPlenty(MaterialType type) => _primary != null && _primary!.Items.OfType<UIPrimaryGoodsStatisticItem_Status>()
        .Any(tile => tile.Goods == type && tile.GetGoodsStatus() == PrimaryGoodsStatus.Good);

    void Clear()
    {
        foreach (var row in _items.Values) Pool.Shared.Despawn(row.Object);
        _items.Clear();
    }

    void Refresh()
    {
        foreach (var row in _items.Values) row.Refresh(IsPlenty(row.Type));
    }
}

/// <summary>A good and what a minute adds to it or takes from it. Of what runs out it says when.</summary>
public sealed class UISecondaryGoodsStatisticItem : MonoEntity
{
    SOConstructionTrackingProduction _sOProduction = null!;
    SOConstructionTrackingConsumption _sOConsumption = null!;
    internal Image _icon = null!;
    /// <summary>Behind it, where there is much of it, to both sides in turn.</summary>
    internal Image[] _more = [];
    internal SceneObject posHint = null!, _tag = null!;
    internal Label _name = null!, txtInstock = null!, txtNet = null!;
    /// <summary>The shelf while there is enough and when it runs out.</summary>
    internal Sprite? _enough, _short;
    internal Image _ground = null!;

    /// <summary>Minutes after which the end of a stock is news.</summary>
    const double Soon = 60;
    /// <summary>From so much on a second one stands there, and for each ten times as much two more, as long as the shelf has room for them.</summary>
    const double Much = 100;

    /// <summary>So narrow is a place where six share a shelf.</summary>
    const float Tight = 256;

    public MaterialType Type { get; private set; }
    /// <summary>Somebody has to do something about it.</summary>
    public bool IsEnding { get; private set; }

    /// <summary>On the average of day and night: that tells how long a stock lasts. Meals are cooked to be eaten.</summary>
    (double Made, double Used) Rates => _sOProduction.GetProduction(Type) is var made && Type == MaterialType.Food ? (made, made) : (made, _sOConsumption.GetConsumption(Type));

    public void Set(MaterialType good)
    {
        Type = good;
        foreach (var icon in _more.Append(_icon)) icon.Sprite = Sprites.Find("Material", good.ToIcon());
        _name.Text = good.ToNameText();
    }

    /// <summary>No two things in a heap are alike, and each good is heaped in its own way, always the same.</summary>
    float Chance(int place) => ((uint)((int)Type * 31 + place * 17 + 5) * 2654435761u >> 24) / 255f;

    /// <summary>Its tag is no wider than its words need.</summary>
    internal void Place(Vector2 at, Vector2 size, float near)
    {
        const float widest = 540, rim = 8;
        size /= near;
        Object.At(Align.UpperLeft, at.X, at.Y).Size(size.X, size.Y);
        Transform.LocalScale = new(near, near, 1);
        _tag.Rect.SizeDelta = _tag.Rect.SizeDelta with { X = Math.Min(-2 * rim, widest - size.X) };
        // All figures of a full shelf are as small as the longest needs.
        txtNet.Size = size.X < Tight ? 27 : 32;
        // Under a high shelf the goods are larger, and those behind stand closer.
        var large = Math.Clamp((size.Y - GoodsRows.Board - 12) / 162, 1, 1.3f);
        _icon.Object.Size(GoodsRows.Good * large, GoodsRows.Good * large);
        foreach (var (place, more) in _more.Index())
        {
            var (side, chance) = (place % 2 == 0 ? 1 : -1, Chance(place));
            var width = GoodsRows.Behind * large * (0.78f + 0.26f * chance);
            var aside = (place / 2 + 1) * Math.Min(width, size.X - width) / 2;
            more.Object.Size(width, width).Rect.AnchoredPosition = more.Object.Rect.AnchoredPosition with { X = side * aside };
            // They lean on the first one. Soup would run out.
            more.Transform.LocalAngle = Type == MaterialType.Food ? 0 : side * (3 + 11 * (1 - chance));
        }
    }

    public void Refresh(bool isPlenty)
    {
        var (made, used) = Rates;
        var stock = DataManager.Save.MaterialProduct.GetMaterial(Type).Value;
        txtInstock.Text = stock.ShowInt();
        _icon.Color = Color.White.WithAlpha(stock < 1 ? 0.4f : 1);
        foreach (var (place, another) in _more.Index())
            another.Object.Active = stock >= Much * Math.Pow(10, place / 2.0) && Math.Abs(another.Object.Rect.AnchoredPosition.X) + another.Object.Rect.Size.X / 2 <= Object.Rect.Size.X / 2;
        var left = made < used ? UIProductionChainItem.TimeLeft(stock, used - made) : TimeSpan.MaxValue;
        IsEnding = left.TotalMinutes < Soon && !isPlenty;
        _ground.Sprite = IsEnding ? _short : _enough;
        txtNet.Text = Pace();
    }

    /// <summary>While people work, as the recipes and the buildings tell it.</summary>
    (double Made, double Used) AtWork => (_sOProduction.GetProductionAtWork(Type), _sOConsumption.GetConsumptionsAtWork(Type).Values.Sum());

    /// <summary>The fire, if this is its fuel: by day nobody sees what it takes in the evening and in storms.</summary>
    FurnaceConstruction? Burns => SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) is FurnaceConstruction fire && fire.Supply().Type == Type ? fire : null;

    /// <summary>While people rest less comes in than by day, or nothing.</summary>
    bool IsAtRest => _sOProduction.GetProduction(Type, DataManager.Save.TimeModel.Model!.State) < _sOProduction.GetProduction(Type, StateType.Work);

    /// <summary>What a minute leaves of what is made once some of it is used, red where the stock shrinks: at every hour as by day, like the workshops tell it.</summary>
    string Pace()
    {
        var (made, used) = AtWork;
        var unit = IsAtRest ? Localisation.Get(GoodsPace.AtRest(DataManager.Save.TimeModel.Model!.State), GoodsPace.Unit) : GoodsPace.Unit;
        var pace = GoodsPace.Show(Math.Round(Math.Abs(made - used), 1));
        var net = pace == "0" ? pace : made > used ? $"<color={PanelParts.Better}>+{pace}</color>" : $"<color={Constant.NotEnough}>-{pace}</color>";
        return $"{net}<size=80%>{unit}</size>";
    }

    /// <summary>Of what runs out it offers more, of the rest it tells where it is made.</summary>
    public void OnClick()
    {
        var anHour = new MaterialData { Type = Type, Value = DataManager.Save.MaterialProduct.GetMaterial(Type).Value + Rates.Used * Soon };
        if (!IsEnding || !GetMore.Open(new DataGetMore(TypeGetMore.NotBuildConstruction, new List<LootData> { anHour.ToLootData() }))) Explain();
    }

    void Explain() => GameScene.Instance?.View<UIHint>()?.ShowStock(posHint, Type, GoodsUse.Of(Type), Burns is null ? "" : Localisation.Get("Statistic/Evenings"));
}
