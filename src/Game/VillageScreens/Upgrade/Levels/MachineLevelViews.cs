/*
 * Fills the level strip of a building and raises its level while the button is held. Each view
 * redraws its part in UpdateUI, reading the level and price from a calculator they share and the
 * stats from the building. The button's view also listens for changes in stock, so that it can be
 * pressed as soon as the price is met. Paying happens step by step during the hold, while the
 * saves are written at its end and only if the level has changed.
 */
namespace Brindlemoor.Game;

/// <summary>The level.</summary>
public sealed class UIUpgradeConstructionLevel : MachineLevelView
{
    internal Label txtLevel = null!;

    public override void UpdateUI() => txtLevel.Text = Localisation.Get("Event_Dragon/Level ???", _calculator.Level);
}

/// <summary>What one piece of work makes with the villagers who are there.</summary>
public sealed class UIUpgradeConstructionProduct : MachineLevelView
{
    SOConstruction _constructions = null!;
    internal UIMaterialItem _product = null!;

    public override void UpdateUI()
    {
        var product = _constructions.GetProduct(_construction, 1, 1, max: false);
        _product.Object.Active = product is not null;
        if (product is null) return;
        // The work time is in seconds, so the division turns it into minutes: 120 seconds double
        // the amount. This must follow the null check.
        product.Multiply(_construction.Data.GetStat(StatType.TimeWork) / 60);
        _product.Set(product);
    }
}

/// <summary>How long it takes.</summary>
public sealed class UIUpgradeConstructionTimeWork : MachineLevelView
{
    internal Label _time = null!;

    public override void UpdateUI() => _time.Text = TimeSpan.FromSeconds(_construction.Data.GetStat(StatType.TimeWork)).Show(isMilliseconds: true);
}

/// <summary>How far it is to the next bonus.</summary>
public sealed class UIUpgradeConstructionProgress : MachineLevelView
{
    internal ProgressBar _imgFill = null!;

    /// <summary>
    /// At the maximum the bar is simply full and the current step isn't read. Below it, the cast
    /// comes before the division and keeps the fraction: 3 of 12 gives 0.25.
    /// </summary>
    public override void UpdateUI() => _imgFill.Value = _calculator.IsMax ? 1 : (float)_calculator.Current.Fill / _calculator.Current.Progress;
}

/// <summary>What the next bonus is; after the last one that one stays.</summary>
public sealed class UIUpgradeConstructionRewardBonus : MachineLevelView
{
    internal UIReward _bonus = null!;

    public override void UpdateUI()
    {
        var level = _calculator.NextLevelBonus;
        // With no bonus ahead, the last row that has one is taken. If no row has any, the index
        // stays at -1 and an empty list is shown.
        if (level < 0) level = _calculator.Entity.FindLastIndex(static row => row.Bonus.Count > 0);
        _bonus.Set(level < 0 ? [] : _calculator.Entity[level].Bonus);
    }
}

/// <summary>By how much the next bonus multiplies the building's goods, and at which level.</summary>
public sealed class UIUpgradeConstructionNextBonus : MachineLevelView
{
    internal Label _txtNextLevel = null!, _txtNextBonus = null!;

    public override void UpdateUI()
    {
        var next = _calculator.NextLevelBonusStat;
        // Past the last bonus, the factor is that of the final row, so the row still shows what
        // has been reached.
        var factor = Preview(next < 0 ? _calculator.Entity.Count - 1 : GetNextLevelBonus());
        // Rows count from zero and levels from one, so row 9 is shown as level 10.
        _txtNextLevel.Text = next < 0 ? Localisation.Get("Event_Dragon/Max Level") : Localisation.Get("Event_Dragon/Level ???", next + 1);
        _txtNextBonus.Text = $"x{factor}";
        // A factor of 1 changes nothing, so the whole row is hidden.
        Object.Active = factor > 1;
    }

    int GetNextLevelBonus()
    {
        // The search begins at the row whose index is the present level, which is the next one to
        // reach: at level 5 that is row 5, shown as level 6. Rows whose bonus leaves the factor at
        // 1 are passed over.
        for (var level = _calculator.Level; level < _calculator.Entity.Count; level++)
            if (_calculator.Entity[level].Bonus.Count > 0 && Preview(level) > 1) return level;
        return -1;
    }

    double Preview(int level)
    {
        // Starts from 1, so a level without rewards of this type gives 1, which the callers take
        // as no bonus.
        var sum = new StatData(StatType.Dragon, 1);
        foreach (var reward in _construction.Data.GetRewardMachineEntity(UIUpgradeConstructionCalculator.Index, level))
            if (reward.Type == sum.Type) sum.Apply(reward);
        return sum.Value;
    }
}

/// <summary>The one button that raises the machine while it is held. The live stock counts for each level.</summary>
public sealed class UIUpgradeConstructionLevelUp : MachineLevelView, IUpgradeConstruction2LightMachine
{
    internal ButtonLongPressListener btnUpgrade = null!;
    internal SceneObject objMax = null!;
    internal UIMaterialItem _materialItem = null!;
    internal UIHighLightFx? _highLightFx;
    /// <summary>
    /// The level last noted, against which UpgradeExit tells whether the hold has raised anything.
    /// </summary>
    int _levelCache;

    public override void Init(BaseConstruction data)
    {
        base.Init(data);
        btnUpgrade.Set(Upgrade, ConditionUpgrade, () => _levelCache = _calculator.Level, UpgradeExit);
    }

    public override void Enter()
    {
        base.Enter();
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
    }

    public override void Exit()
    {
        base.Exit();
        if (_highLightFx is { } effect) effect.Clear();
    }

    public override void UpdateUI()
    {
        (btnUpgrade.Object.Active, objMax.Active) = (!_calculator.IsMax, _calculator.IsMax);
        // Without a price there is nothing to show or compare, so the item and the button's state
        // stay as they were.
        if (_calculator.MaterialRequire is not { } price) return;
        _materialItem.Set(price);
        btnUpgrade.SetActive(price.IsEnough());
    }

    public void HighLight(int index)
    {
        if (index == UIUpgradeConstructionCalculator.Index && _highLightFx is { } effect) effect.HighLight();
    }

    bool ConditionUpgrade()
    {
        // Also tells the player why it refuses. The maximum is named before the lack of materials,
        // and without a scene the answer is still no, only silent.
        if (!_calculator.IsMax && _calculator.IsMaterialRequire()) return true;
        GameScene.Instance?.View<UIToast>()?.ShowI2(_calculator.IsMax ? "Maximum upgrade" : "Not Enough Materials");
        return false;
    }

    /// <summary>
    /// Needs a price that isn't null; ConditionUpgrade, handed to the listener along with it, is
    /// what checks for that.
    /// </summary>
    void Upgrade() => UIUpgradeItemNormalBase.Pay(_construction, UIUpgradeConstructionCalculator.Index, _calculator.MaterialRequire!);

    void UpgradeExit()
    {
        if (_levelCache == _calculator.Level) return;
        // Noted before writing, so a second call at the same level writes nothing.
        _levelCache = _calculator.Level;
        UIUpgradeItemNormalBase.WriteSaves();
    }

    void OnMaterialChange(MaterialType type)
    {
        // Only the material of the price matters; changes to others leave the button alone.
        if (_calculator.MaterialRequire is { } price && type == price.Type) btnUpgrade.SetActive(price.IsEnough());
    }
}
