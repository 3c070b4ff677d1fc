namespace Brindlemoor.Game;

/// <summary>
/// Works out how the main machine stands, for screens that show a building by its level alone. It stands before the views that read
/// it, so that it knows of each new level first.
/// </summary>
public sealed class UIUpgradeConstructionCalculator : MonoEngine<BaseConstruction>
{
    /// <summary>The main machine.</summary>
    public const int Index = 0;

    Event<UpgradeMachineData> evtUpgradeMachineConstruction = null!;
    BaseConstruction construction = null!;

    public List<MachineConstructionEntity> Entity { get; private set; } = [];
    /// <summary>The next level; the last one when there is none.</summary>
    public MachineConstructionEntity Current { get; private set; } = null!;
    public int Level { get; private set; }
    public bool IsMax { get; private set; }
    /// <summary>The first level of the present group that brings something besides; -1 for none.</summary>
    public int NextLevelBonus { get; private set; } = -1;
    /// <summary>The next level that brings a stat besides; -1 for none.</summary>
    public int NextLevelBonusStat { get; private set; } = -1;
    /// <summary>The price of the next level; none at the highest.</summary>
    public MaterialData? MaterialRequire { get; private set; }

    public bool IsMaterialRequire() => MaterialRequire is { } price && price.IsEnough();

    public override void Init(BaseConstruction data)
    {
        construction = data;
        Entity = data.Entity.Machine[Index];
    }

    public override void Enter()
    {
        Calculator();
        if (!IsMax) Hear(evtUpgradeMachineConstruction, OnUpgradeMachine);
    }

    public void Calculator()
    {
        Level = construction.Save.Machines[Index];
        IsMax = Level >= Entity.Count;
        Current = Entity[Math.Min(Level, Entity.Count - 1)];
        MaterialRequire = construction.UpgradeMachine!.GetConsume(Index)?.Data as MaterialData;
        NextLevelBonus = Find(Math.Min(Level + Current.Progress, Entity.Count), static row => row.Bonus.Count > 0);
        NextLevelBonusStat = Find(Entity.Count, static row => row.Bonus.Exists(static loot => loot.Type == LootType.Stat));
    }

    int Find(int end, Predicate<MachineConstructionEntity> fits) => Level < end ? Entity.FindIndex(Level, end - Level, fits) : -1;

    void OnUpgradeMachine(UpgradeMachineData upgraded)
    {
        if (upgraded.Construction != construction.Save.Id || upgraded.Machine != Index) return;
        Calculator();
        if (IsMax) Exit();
    }
}

/// <summary>Follows the main machine's level, until it is the highest.</summary>
[CallbackBase]
public abstract class MachineLevelView : MonoEngine<BaseConstruction>
{
    Event<UpgradeMachineData> _evtUpgradeMachineConstruction = null!;
    internal UIUpgradeConstructionCalculator _calculator = null!;
    protected BaseConstruction _construction = null!;

    public override void Init(BaseConstruction data) => _construction = data;

    public override void Enter()
    {
        UpdateUI();
        if (!_calculator.IsMax) Hear(_evtUpgradeMachineConstruction, OnUpgradeMachine);
    }

    public abstract void UpdateUI();

    void OnUpgradeMachine(UpgradeMachineData upgraded)
    {
        if (upgraded.Construction != _construction.Save.Id || upgraded.Machine != UIUpgradeConstructionCalculator.Index) return;
        UpdateUI();
        if (_calculator.IsMax) StopHearing(_evtUpgradeMachineConstruction, OnUpgradeMachine);
    }
}
