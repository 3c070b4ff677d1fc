namespace Brindlemoor.Game;

/// <summary>Shows on the upgrade screen what the building makes and how well, and follows every change of it.</summary>
[CallbackBase]
public abstract class UIUpgradePanel : MonoEntity
{
    Event<UpgradeMachineData> evtUpgradeMachineConstruction = null!;
    Event<int> evtLevelUpHero = null!, evtStarUpHero = null!, evtUnlockHero = null!, _evtChangeSkin = null!;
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
        Hear<InviteConstructionData>(EventID.WorkerInvite, OnInvite);
        Hear<InviteConstructionData>(EventID.WorkerUnInvite, OnInvite);
        Hear(evtUpgradeMachineConstruction, OnUpgradeMachine);
        Hear(evtChangeTemperature, OnChangeTemperature);
        if (construction.Data.Hero.HeroSave is null) return;
        Hear(evtLevelUpHero, OnChangeHero);
        Hear(evtStarUpHero, OnChangeHero);
        Hear(evtUnlockHero, OnChangeHero);
        Hear(_evtChangeSkin, OnChangeHero);
    }

    /// <summary>Makes what is shown of this building.</summary>
    protected abstract void Init();
    /// <summary>Writes the present figures.</summary>
    protected abstract void Set();
    /// <summary>Somebody came to work here or left.</summary>
    protected virtual void OnWorkersChange() { }

    void OnInvite(InviteConstructionData invited)
    {
        if (invited.IdConstruction == construction.Save.Id) OnWorkersChange();
    }

    void OnUpgradeMachine(UpgradeMachineData upgraded)
    {
        if (upgraded.Construction != construction.Save.Id) return;
        Set();
        OnBetter();
    }

    /// <summary>A machine has just gained a level, and the figures tell it.</summary>
    protected virtual void OnBetter() { }

    void OnChangeHero(int id)
    {
        if (construction.Data.IsContainHero(id)) Set();
    }

    void OnChangeTemperature(StatData stat)
    {
        if (stat.Type == StatType) Set();
    }
}
