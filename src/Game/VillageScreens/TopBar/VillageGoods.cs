namespace Brindlemoor.Game;

/// <summary>What the furnace burns, how much of it there is, and how long that lasts.</summary>
public sealed class UIFixFurnace : UIMaterial
{
    SOConstruction manager = null!;
    Event<int> evtUpgradeDoneConstruction = null!;
    Event<bool> _evtWarningFurnaceConstruction = null!;
    Event _evtFuelChange = null!;
    internal Label txtSupply = null!;
    readonly TickData _tick = new(Segment.Update, 1);
    bool _isShort;

    public override void Set()
    {
        if (Furnace is { } furnace) type = furnace.Data.GetSupply(1)[0].Type;
        base.Set();
        if (_isShort) txtValue.Text = $"<color={Alarm}>{txtValue.Text}</color>";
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
        var minutes = Furnace is FurnaceConstruction furnace && DataManager.Save.Furnace.State != FurnaceType.Off ? furnace.Minutes() : double.PositiveInfinity;
        var isShort = minutes <= DataManager.Live.Config.Furnace_WarningMinutes;
        txtSupply.Text = isShort ? Localisation.Get("Fuel/Low") : type.ToNameText();
        // Beside it wood for building may be counted, which looks much the same.
        if (txtName is { } name) name.Text = isShort || type == MaterialType.Wood ? txtSupply.Text : Localisation.Get("Fuel/Of", txtSupply.Text);
    }

    BaseConstruction? Furnace => manager.GetOnly(ConstructionType.Furnace);

    void OnFurnace() => SetLeft();

    void OnWarning(bool isShort)
    {
        _isShort = isShort;
        Set();
    }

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
