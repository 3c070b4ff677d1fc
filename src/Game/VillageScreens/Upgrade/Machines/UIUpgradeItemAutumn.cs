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
    /// <summary>What there is now and what there will be.</summary>
    internal Label _txtNow = null!, _txtReward = null!;
    internal Label txtBonus = null!;
    internal SceneObject _becomes = null!;
    StatData? _reward, _bonus;
    /// <summary>Leaves one line of it while it waits for the building's next tier.</summary>
    internal Action<bool>? _fold;
    bool _isBarred;

    protected sealed override string Gain => Barrier ?? StatText(_reward);
    protected virtual float Progress => _level % Step / (float)Step;

    public override void SetIndex(int index)
    {
        base.SetIndex(index);
        _reward = _bonus = null;
        Hear(_evtUpgradeForge, ShowGains);
        Hear<InviteConstructionData>(EventID.WorkerInvite, OnInvite);
        Hear<InviteConstructionData>(EventID.WorkerUnInvite, OnInvite);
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
        else ShowNext();
        imgProgress.Value = isBarred ? 1 : Progress;
        _fold?.Invoke(IsRequireTier);
    }

    protected void ShowGains()
    {
        (_reward, _bonus, _isBarred) = (_current.Reward, NextBonus(), IsMax || IsRequireTier);
        ShowNext();
        ShowIcon(_imgReward, _reward);
        _objBonus.Active = _bonus is not null;
        // A bar that leads to nothing would only puzzle.
        imgProgress.Object.Active = _bonus is not null || IsMax;
        if (_bonus is null) return;
        txtBonus.Text = StatText(_bonus);
        ShowIcon(_imgBonus, _bonus);
    }

    /// <summary>As the figures above: what all who work here make in a round, or how long one takes.</summary>
    void ShowNext()
    {
        double? now = _isBarred ? null : _reward?.Type switch
        {
            StatType.Profit => _construction.Data.GetProduct(Makers)?.Value,
            StatType.TimeWork => _construction.Data.GetStat(StatType.TimeWork),
            _ => null,
        };
        _txtNow.Object.Active = _becomes.Active = now is not null;
        if (now is not { } before)
        {
            _txtReward.Text = Gain;
            return;
        }
        var unit = _reward!.Type == StatType.TimeWork ? "s" : "";
        var after = before + UtilityHelper.Calculator(_reward, BaseOf(_reward.Type)) * (unit.Length > 0 ? 1 : Makers);
        (_txtNow.Text, _txtReward.Text) = (Exact(before, after) + unit, Exact(after, before) + unit);
    }

    int Makers => Math.Max(1, _construction.Actors.Count);

    /// <summary>So many digits that it differs from the other.</summary>
    static string Exact(double value, double other) => value.Show() is var text && text != other.Show() || value is < 0.1 or >= 10_000 ? text : $"{value:0.##}";

    void OnInvite(InviteConstructionData invited)
    {
        if (invited.IdConstruction == _construction.Save.Id) ShowNext();
    }

    static bool IsSame(StatData? a, StatData? b) => ReferenceEquals(a, b) || a is not null && b is not null && a.Same(b) && a.Value == b.Value;

    /// <summary>What comes besides before the bar is full.</summary>
    StatData? NextBonus()
    {
        for (var level = _level; level < Math.Min(_level + _current.Progress, _entity.Count); level++)
            if (_entity[level].Bonus is { Count: > 0 } bonus) return bonus.Select(static loot => loot.Data).OfType<StatData>().FirstOrDefault();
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
