namespace Brindlemoor.Game;

/// <summary>A machine whose row tells what the next level brings, and what comes with the next step of ten.</summary>
public class UIUpgradeItemAutumn : UIUpgradeItemNormalBase
{
    const int Step = 10;

    Event<int> evtLevelUpHero = null!, evtStarUpHero = null!, evtUnlockHero = null!;
    Event _evtUpgradeForge = null!;
    internal ProgressBar imgProgress = null!;
    internal SceneObject _objBonus = null!;
    internal Image _imgReward = null!, _imgBonus = null!;
    internal Label _txtReward = null!, txtBonus = null!;
    StatData? _reward, _bonus;
    bool _isBarred;

    protected sealed override string Gain => _txtReward.Text;
    protected virtual float Progress => _level % Step / (float)Step;

    public override void SetIndex(int index)
    {
        base.SetIndex(index);
        _reward = _bonus = null;
        Hear(_evtUpgradeForge, ShowGains);
        if (_construction.Data.Hero.HeroSave is null) return;
        Hear(evtLevelUpHero, OnChangeHero);
        Hear(evtStarUpHero, OnChangeHero);
        Hear(evtUnlockHero, OnChangeHero);
    }

    protected override void UpdateUI()
    {
        base.UpdateUI();
        // Most levels bring the same as the one before.
        var (bonus, isBarred) = (NextBonus(), IsMax || IsRequireTier);
        if (isBarred != _isBarred || !IsSame(_reward, _current.Reward) || !IsSame(_bonus, bonus)) ShowGains();
        imgProgress.Value = isBarred ? 1 : Progress;
    }

    protected void ShowGains()
    {
        (_reward, _bonus, _isBarred) = (_current.Reward, NextBonus(), IsMax || IsRequireTier);
        _txtReward.Text = Barrier ?? StatText(_reward);
        ShowIcon(_imgReward, _reward);
        _objBonus.Active = _bonus is not null;
        if (_bonus is null) return;
        txtBonus.Text = StatText(_bonus);
        ShowIcon(_imgBonus, _bonus);
    }

    static bool IsSame(StatData? a, StatData? b) => ReferenceEquals(a, b) || a is not null && b is not null && a.Same(b) && a.Value == b.Value;

    /// <summary>What comes besides before the bar is full.</summary>
    StatData? NextBonus()
    {
        for (var level = _level; level < Math.Min(_level + _current.Progress, _entity.Count); level++)
        {
            if (_entity[level].Bonus is not { Count: > 0 } bonus) continue;
            foreach (var loot in bonus)
                if (loot.Data is StatData stat) return stat;
            return null;
        }
        return null;
    }

    string StatText(StatData? stat)
    {
        if (stat is null) return "";
        var shown = UtilityHelper.Calculator(stat, BaseOf(stat.Type));
        return $"{(shown > 0 ? "+" : "")}{shown.Show()}{(stat.Type is StatType.TimeEat or StatType.TimeWork ? "s" : "")}";
    }

    /// <summary>Output is told as what it means for the goods that one villager makes.</summary>
    double BaseOf(StatType type)
    {
        var data = _construction.Data;
        if (type != StatType.Profit || data.Entity.Product is not { } product) return data.GetBaseStat(type);
        return product.Value * data.GetMulStat(StatType.Profit) * data.GetStat(StatType.Forge) * data.GetStat(StatType.SkillProfit) * data.GetStat(StatType.GoldenBoostProduct);
    }

    void ShowIcon(Image image, StatData? stat)
    {
        image.Object.Active = stat is not null;
        if (stat is not null) image.Sprite = IconOf(stat.Type);
    }

    Sprite? IconOf(StatType type) => type switch
    {
        StatType.Profit when _construction.Entity.Product is { } product => Sprites.Find("Material", product.Type.ToIcon()),
        StatType.Slot or StatType.SlotTable => Sprites.Find("Stat", $"{_construction.Entity.Type}_{type}"),
        _ => Sprites.Find("Stat", type.ToString()),
    };

    void OnChangeHero(int id)
    {
        if (_construction.Data.IsContainHero(id)) ShowGains();
    }
}
