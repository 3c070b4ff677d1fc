namespace Brindlemoor.Game;

/// <summary>The goods on which the village lives, a row each; which ones these are stands with the map.</summary>
public sealed class UIPrimaryGoodsStatistic : MonoEntity, IEntity<UIResourceStatisticTabView>
{
    internal SceneObject _content = null!;
    internal Dictionary<PrimaryGoodsType, Template<UIPrimaryGoodsStatisticItem>> _itemsCatalogue = [];
    readonly List<UIPrimaryGoodsStatisticItem> _items = [];

    public IReadOnlyList<UIPrimaryGoodsStatisticItem> Items => _items;

    public void Init(UIResourceStatisticTabView data) { }

    public void Enter()
    {
        Exit();
        foreach (var type in DataManager.Base.Map.Data.PrimaryGoods)
        {
            if (!_itemsCatalogue.TryGetValue(type, out var template)) continue;
            var row = Pool.Shared.Spawn(template, _content).Get<UIPrimaryGoodsStatisticItem>()!;
            row.Show();
            _items.Add(row);
        }
    }

    public void Exit()
    {
        foreach (var row in _items) Pool.Shared.Despawn(row.Object);
        _items.Clear();
    }
}

/// <summary>A good of which the village needs enough. A tap explains it and leads to where it is made.</summary>
[CallbackBase]
public abstract class UIPrimaryGoodsStatisticItem : MonoEntity
{
    protected SOConstruction _sOConstruction = null!;
    internal PrimaryGoodsType _type;
    /// <summary>What stands on a shelf below needs no second picture.</summary>
    internal Image? _goodsIcon;
    internal Label _txtName = null!;
    internal SceneObject posHint = null!;

    public PrimaryGoodsType Type => _type;
    public MaterialType Goods { get; protected set; }

    protected static UIHint? Hint => GameScene.Instance?.View<UIHint>();

    public virtual void Show()
    {
        Init();
        ShowIcon();
        _txtName.Text = Heading;
    }

    protected virtual string Heading => Localisation.Get(_type.ToString());

    public abstract void OnClick();

    /// <summary>Looks up what the figures are made of, at each showing.</summary>
    protected virtual void Init() { }

    void ShowIcon()
    {
        if (_goodsIcon is { } icon) icon.Sprite = Sprites.Find("Material", Goods.ToIcon());
    }
}

/// <summary>A row that says how much comes in a minute.</summary>
[CallbackBase]
public abstract class UIPrimaryGoodsStatisticItem_Speed : UIPrimaryGoodsStatisticItem
{
    internal Label _speedText = null!;

    public override void Show()
    {
        base.Show();
        ShowSpeed();
    }

    public override void OnClick() => Hint?.ShowConstructionStatistic(posHint.Transform.Position, Goods, null);

    protected abstract double GetProduceSpeed();

    protected void ShowSpeed() => _speedText.Text = GetProduceSpeed().ShowInt() + Localisation.Get("PerMinute");
}

/// <summary>Money and bottles: what the whole village earns.</summary>
public sealed class UICurrencyStatisticItem : UIPrimaryGoodsStatisticItem_Speed
{
    public override void Show()
    {
        base.Show();
        Hear(EventID.WorkerUnInvite, OnWorkers);
    }

    protected override void Init() => Goods = _type switch
    {
        PrimaryGoodsType.BonusProduct => MaterialType.OrangeElixir,
        PrimaryGoodsType.Dollar => MaterialType.Dollar,
        _ => MaterialType.Cash,
    };

    protected override double GetProduceSpeed() => new MaterialMinuteData { Type = Goods, Value = 1 }.PerMinute(1, false) ?? 0;

    void OnWorkers() => ShowSpeed();
}

/// <summary>What the wheel of a side village gives.</summary>
public sealed class UISlotMachineStatisticItem : UIPrimaryGoodsStatisticItem_Speed
{
    BaseConstruction? Wheel => _sOConstruction.GetOnly(ConstructionType.SlotMachine);
    MaterialData? Product => Wheel is { } wheel ? wheel.Data.GetProduct(1) : null;

    public override void OnClick() => Hint?.ShowConstructionStatistic(posHint.Transform.Position, Goods, Wheel);

    protected override void Init()
    {
        if (Product is { } product) Goods = product.Type;
    }

    protected override double GetProduceSpeed() => Product?.Value ?? 0;
}
