namespace Brindlemoor.Game;

/// <summary>All goods that the village makes: of what, how much comes and goes in a minute, and what is in stock.</summary>
public sealed class UISecondaryGoodsStatistic : MonoEngine<UIResourceStatisticTabView>
{
    SOConstructionTrackingProduction _sOProduction = null!;
    internal SceneObject _content = null!;
    internal Template<UISecondaryGoodsStatisticItem> _item = null!;
    readonly TickData _tick = new(Segment.Update, 1);
    readonly List<UISecondaryGoodsStatisticItem> _items = [];

    public IReadOnlyList<UISecondaryGoodsStatisticItem> Items => _items;

    public override void Init(UIResourceStatisticTabView data) => _tick.Action = Refresh;

    public override void Enter()
    {
        Exit();
        foreach (var type in _sOProduction.Production.Keys)
        {
            var row = Pool.Shared.Spawn(_item, _content).Get<UISecondaryGoodsStatisticItem>()!;
            row.Set(type);
            _items.Add(row);
        }
        _tick.Register();
        Refresh();
    }

    public override void Exit()
    {
        base.Exit();
        _tick.UnRegister();
        foreach (var row in _items) Pool.Shared.Despawn(row.Object);
        _items.Clear();
    }

    void Refresh() => _items.ForEach(static row => row.Refresh());
}

/// <summary>A good with its rates. Where more is used than made, it says how long the stock lasts.</summary>
public sealed class UISecondaryGoodsStatisticItem : MonoEntity
{
    static readonly Color Enough = Color.Hex("#2C6A91"), Short = Color.Hex("#FF0102");

    SOConstructionTrackingProduction _sOProduction = null!;
    SOConstructionTrackingConsumption _sOConsumption = null!;
    internal Image _icon = null!, _source = null!;
    internal SceneObject objLock = null!, objContent = null!, objSource = null!, posHint = null!;
    internal Label _name = null!, txtIn = null!, txtOut = null!, txtInstock = null!;

    public MaterialType Type { get; private set; }

    public void Set(MaterialType good)
    {
        Type = good;
        _icon.Sprite = Sprites.Find("Material", good.ToIcon());
        _name.Text = good.ToNameText();
        var source = DataManager.Base.Material.Get(good).Source;
        objSource.Active = source.Count > 0;
        if (source.Count > 0) _source.Sprite = Sprites.Find("Material", source[0].Type.ToIcon());
    }

    public void Refresh()
    {
        var isLock = _sOProduction.Production[Type].TrueForAll(static maker => maker.Save.Lock);
        (objLock.Active, objContent.Active) = (isLock, !isLock);
        if (isLock) return;
        var (made, used) = (_sOProduction.GetProduction(Type), _sOConsumption.GetConsumption(Type));
        var stock = DataManager.Save.MaterialProduct.GetMaterial(Type).Value;
        var isEnough = made >= used;
        var minute = Localisation.Get("PerMinute");
        txtIn.Text = $"+{made.Show()}{minute}";
        txtOut.Text = used > 0 ? $"-{used.Show()}{minute}" : "";
        txtInstock.Text = stock.Show();
        txtOut.Color = isEnough ? Enough : Short;
    }

    public void OnClick() => GameScene.Instance?.View<UIHint>()?.ShowMaterial(posHint.Transform.Position, new MaterialData { Type = Type }, true);
}
