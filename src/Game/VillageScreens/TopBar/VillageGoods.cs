namespace Brindlemoor.Game;

/// <summary>What the furnace burns, how much of it there is, and how long that lasts.</summary>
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
    bool _isWorry;

    public override void Set()
    {
        if (Furnace is { } furnace) type = furnace.Data.GetSupply(1)[0].Type;
        base.Set();
        if (_isWorry) txtValue.Text = $"<color={Alarm}>{txtValue.Text}</color>";
    }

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
        UIMainFix.Stand(this);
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
        var isShort = minutes <= DataManager.Live.Config.Furnace_WarningMinutes;
        txtSupply.Text = isShort ? Localisation.Get("Fuel/Low") : type.ToNameText();
        // Beside it wood for building may be counted, which looks much the same.
        if (txtName is { } name) name.Text = isShort || type == MaterialType.Wood ? txtSupply.Text : Localisation.Get("Fuel/Of", txtSupply.Text);
        // Once it was short it stays a worry until there is a stock again, however much is promised to come in.
        var isWorry = isShort || _isWorry && fire?.Supply() is { } burnt && burnt.Save.Value < burnt.Value * Stock;
        if (isWorry == _isWorry) return;
        _isWorry = isWorry;
        Set();
    }

    BaseConstruction? Furnace => manager.GetOnly(ConstructionType.Furnace);

    void OnFurnace() => SetLeft();

    void OnWarning(bool isShort) => SetLeft();

    void OnUpgrade(int id)
    {
        // A higher furnace may burn something else.
        if (Furnace?.Save.Id != id) return;
        UIMainFix.Stand(this);
        Set();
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
