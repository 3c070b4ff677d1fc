namespace Brindlemoor.Game;

/// <summary>What the furnace burns, how much of it there is, and how fast it goes.</summary>
public sealed class UIFixFurnace : UIMaterial
{
    SOConstruction manager = null!;
    Event<int> evtUpgradeDoneConstruction = null!;
    internal Label txtSupply = null!;

    public override void Set()
    {
        if (Furnace is { } furnace) type = furnace.Data.GetSupply(1)[0].Type;
        base.Set();
        SetSupply();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        this.Listener(EventID.FurnaceChangeState, OnFurnace);
        evtUpgradeDoneConstruction.AddListener(OnUpgrade);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        this.UnListener(EventID.FurnaceChangeState, OnFurnace);
        evtUpgradeDoneConstruction.RemoveListener(OnUpgrade);
    }

    BaseConstruction? Furnace => manager.GetOnly(ConstructionType.Furnace);

    void SetSupply()
    {
        if (Furnace is not { } furnace) return;
        var supply = furnace.Data.GetSupply((int)DataManager.Save.Furnace.State)[0].Value;
        txtSupply.Text = supply > 0 ? $"-{supply.Show()}/m" : "";
    }

    void OnFurnace(object? _) => SetSupply();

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
        _evtBuildDoneConstruction.AddListener(OnBuild);
        _evtUpgradeDoneConstruction.AddListener(OnBuild);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _evtBuildDoneConstruction.RemoveListener(OnBuild);
        _evtUpgradeDoneConstruction.RemoveListener(OnBuild);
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
