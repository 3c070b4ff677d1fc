namespace Brindlemoor.Game;

/// <summary>What the furnace burns, and how much of it in a minute.</summary>
public sealed class UIFixFurnace : UIMaterial
{
    SOConstruction manager = null!;
    Event<int> evtUpgradeDoneConstruction = null!;
    internal Label txtSupply = null!;

    FurnaceConstruction? Furnace => manager.GetOnly(ConstructionType.Furnace) as FurnaceConstruction;

    public override void Set()
    {
        type = Furnace?.Supply(FurnaceType.Normal).Type ?? type;
        base.Set();
        SetSupply();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(EventID.FurnaceChangeState, SetSupply);
        Hear(evtUpgradeDoneConstruction, OnUpgrade);
    }

    /// <summary>In a row the rate stands where others have their name.</summary>
    protected override void SetName() { }

    void SetSupply()
    {
        // A minus would say that there is less and less, while people bring more than that.
        var burns = Furnace is { FurnaceSave.State: var state } furnace ? Localisation.Get("Fire/Burns", furnace.BurntInAMinute(state).Value.Show()) : "";
        // Beside the number there is room for two short lines.
        txtSupply.Text = burns.Replace(' ', '\n');
        if (txtName is { } row) row.Text = burns;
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
