namespace Brindlemoor.Game;

/// <summary>Shows on the upgrade screen what the building makes and how well, and follows every change of it.</summary>
[CallbackBase]
public abstract class UIUpgradePanel : MonoEntity
{
    Event<UpgradeMachineData> evtUpgradeMachineConstruction = null!;
    Event<int> evtLevelUpHero = null!, evtStarUpHero = null!, evtUnlockHero = null!;
    Event<StatData> evtChangeTemperature = null!;
    /// <summary>The stat of the village that changes what it shows.</summary>
    internal StatType StatType = StatType.Profit;
    protected BaseConstruction construction = null!;

    public BaseConstruction Construction => construction;

    public virtual void Set(BaseConstruction construction)
    {
        this.construction = construction;
        Init();
        Set();
        this.Listener(EventID.WorkerInvite, OnInvite);
        this.Listener(EventID.WorkerUnInvite, OnInvite);
        evtUpgradeMachineConstruction.AddListener(OnUpgradeMachine);
        evtChangeTemperature.AddListener(OnChangeTemperature);
        if (construction.Data.Hero.HeroSave is null) return;
        evtLevelUpHero.AddListener(OnChangeHero);
        evtStarUpHero.AddListener(OnChangeHero);
        evtUnlockHero.AddListener(OnChangeHero);
    }

    /// <summary>Makes what is shown of this building.</summary>
    protected abstract void Init();
    /// <summary>Writes the present figures.</summary>
    protected abstract void Set();
    /// <summary>Somebody came to work here or left.</summary>
    protected virtual void OnWorkersChange() { }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        this.UnListener(EventID.WorkerInvite, OnInvite);
        this.UnListener(EventID.WorkerUnInvite, OnInvite);
        evtUpgradeMachineConstruction.RemoveListener(OnUpgradeMachine);
        evtChangeTemperature.RemoveListener(OnChangeTemperature);
        evtLevelUpHero.RemoveListener(OnChangeHero);
        evtStarUpHero.RemoveListener(OnChangeHero);
        evtUnlockHero.RemoveListener(OnChangeHero);
    }

    void OnInvite(object? data)
    {
        if (data is InviteConstructionData invited && invited.IdConstruction == construction.Save.Id) OnWorkersChange();
    }

    void OnUpgradeMachine(UpgradeMachineData upgraded)
    {
        if (upgraded.Construction == construction.Save.Id) Set();
    }

    void OnChangeHero(int id)
    {
        if (construction.Data.IsContainHero(id)) Set();
    }

    void OnChangeTemperature(StatData stat)
    {
        if (stat.Type == StatType) Set();
    }
}
