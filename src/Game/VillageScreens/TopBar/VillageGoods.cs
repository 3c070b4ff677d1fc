namespace Brindlemoor.Game;

/// <summary>Wood, which pays for nearly everything. What the furnace burns, if that is something else, is counted beside it.</summary>
public sealed class UIFixFurnace : UIMaterial
{
    /// <summary>Seconds for which the fire can burn from what lies in store, before nobody worries any longer.</summary>
    const double Stock = 5 * 60;

    SOConstruction manager = null!;
    Event<int> evtUpgradeDoneConstruction = null!;
    Event<bool> _evtWarningFurnaceConstruction = null!;
    Event _evtFuelChange = null!;
    internal Label txtSupply = null!;
    readonly TickData _tick = new(Segment.Update, 1);
    bool _isShort, _isWorry;
    /// <summary>What it burnt when it was last told.</summary>
    MaterialType _fuel;

    MaterialType Fuel => Furnace?.Data.GetSupply(1)[0].Type ?? type;

    public override void Set()
    {
        base.Set();
        if (_isWorry && Fuel == type) txtValue.Text = $"<color={Alarm}>{txtValue.Text}</color>";
        TellFuel();
    }

    protected override bool Counts(MaterialType good) => base.Counts(good) || good == _fuel;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(EventID.FurnaceChangeState, OnFurnace);
        Hear(_evtFuelChange, SetLeft);
        Hear(evtUpgradeDoneConstruction, OnUpgrade);
        Hear(_evtWarningFurnaceConstruction, OnWarning);
        // It looks a day ahead: too much for each log that comes in.
        _tick.Action = SetLeft;
        _tick.Register();
        SetLeft();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    /// <summary>That it runs low is said as soon as that is a worry; for how long it still burns tells the furnace.</summary>
    protected override void SetName() { }

    void SetLeft()
    {
        var fire = DataManager.Save.Furnace.State != FurnaceType.Off ? Furnace as FurnaceConstruction : null;
        var minutes = fire?.Minutes() ?? double.PositiveInfinity;
        _isShort = minutes <= DataManager.Live.Config.Furnace_WarningMinutes;
        // Once it was short it stays a worry until there is a stock again, or more comes in than burns: the furnace calls that enough.
        _isWorry = _isShort || _isWorry && double.IsFinite(minutes) && fire?.Supply() is { } burnt && burnt.Save.Value < burnt.Value * Stock;
        Set();
    }

    void TellFuel()
    {
        var fuel = _fuel = Fuel;
        var isWood = fuel == type;
        var words = _isShort ? Localisation.Get("Fuel/Low") : isWood ? fuel.ToNameText() : Save.GetMaterial(fuel).Value.ShowInt();
        txtSupply.Text = isWood ? words : $"<sprite name=Material/{fuel.ToIcon()}> {words}";
        txtSupply.Color = _isWorry && !isWood ? Color.Hex(Alarm) : Color.White;
        if (txtName is { } row) (row.Text, row.Color) = (txtSupply.Text, txtSupply.Color);
    }

    BaseConstruction? Furnace => manager.GetOnly(ConstructionType.Furnace);

    void OnFurnace() => SetLeft();

    void OnWarning(bool isShort) => SetLeft();

    void OnUpgrade(int id)
    {
        // A higher furnace may burn something else.
        if (Furnace?.Save.Id == id) Set();
    }
}

/// <summary>The most advanced good that the village makes, beside what the furnace burns.</summary>
public sealed class UIFixMaxMaterial : UIMaterial
{
    SOConstruction _soConstruction = null!;
    Event<int> _evtBuildDoneConstruction = null!, _evtUpgradeDoneConstruction = null!;
    /// <summary>What they make has a counter of its own.</summary>
    internal ConstructionType[] _cantProduct = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        Choose();
        Hear(_evtBuildDoneConstruction, OnBuild);
        Hear(_evtUpgradeDoneConstruction, OnBuild);
    }

    void OnBuild(int id)
    {
        Choose();
        Set();
    }

    void Choose()
    {
        type = MaterialType.Cash;
        var fuel = _soConstruction.GetOnly(ConstructionType.Furnace)?.Data.GetSupply(1)[0].Type;
        foreach (var construction in _soConstruction.Values)
        {
            if (_cantProduct.Contains(construction.Entity.Type) || construction.Save.Lock) continue;
            if (construction.Data.GetBaseProduct() is { Value: not 0 } product && product.Type != fuel) type = product.Type;
        }
        // Until something is made there is nothing to count.
        Get<UIFixItem>()!.Active(type != MaterialType.Cash);
    }
}
