namespace Brindlemoor.Game;

/// <summary>A machine whose row tells what the next level brings, and what comes with the next step of ten.</summary>
public class UIUpgradeItemAutumn : UIUpgradeItemNormalBase
{
    const int Step = 10;

    Event<int> evtLevelUpHero = null!, evtStarUpHero = null!, evtUnlockHero = null!;
    Event _evtUpgradeForge = null!;
    Event<int> _evtOtConstruction = null!;
    internal ProgressBar imgProgress = null!;
    internal SceneObject _objBonus = null!;
    internal Image _imgReward = null!, _imgBonus = null!;
    internal Label _txtReward = null!, txtBonus = null!;
    StatData? _reward, _bonus;
    int _bonusLevel;
    string _bonusWords = "";
    double? _share;
    /// <summary>Hears whether only one line of it is left, and whether more comes with a level further on.</summary>
    internal Action<bool, bool>? _arrange;
    bool _isBarred;

    protected sealed override string Gain => Barrier ?? GainWords.Figure(_construction, _reward);

    protected override void ShowGained()
    {
        if (_bonus is not null && _level + 1 == _bonusLevel) GainToast.ShowGreat(_construction, _bonusWords, _imgBonus.Sprite);
        else if (_reward is not null) GainToast.Add(_construction, _reward, _share, _imgReward.Sprite);
    }

    protected virtual float Progress => _level % Step / (float)Step;

    public override void SetIndex(int index)
    {
        base.SetIndex(index);
        _reward = _bonus = null;
        Hear(_evtUpgradeForge, ShowGains);
        Hear(_evtOtConstruction, OnOvertime);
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
        Fold();
    }

    /// <summary>Beside the building's next tier there is room for its name and price, and what is finished has no more to say.</summary>
    public void Fold()
    {
        _arrange?.Invoke(_isBarred || _main.IsTierFirst, _bonus is not null);
        if (_isBarred) _txtReward.Color = PanelParts.Soft;
    }

    protected void ShowGains()
    {
        (_reward, _bonus, _isBarred) = (_current.Reward, NextBonus(), IsMax || IsRequireTier);
        ShowNext();
        // A good beside it would say that this is made.
        ShowIcon(_imgReward, _isBarred ? null : _reward);
        if (_bonus is null) return;
        ShowIcon(_imgBonus, _bonus);
    }

    void ShowNext()
    {
        _share = _reward is null ? null : GainWords.ShareOf(_construction, _reward);
        _txtReward.Text = _isBarred || _reward is null ? Gain : GainWords.Of(_construction, _reward, _share);
        if (_bonus is null) return;
        _bonusWords = GainWords.Of(_construction, _bonus);
        txtBonus.Text = Localisation.Get("Machine/Bonus", _bonusWords, _bonusLevel - _level);
    }

    void OnInvite(InviteConstructionData invited)
    {
        if (invited.IdConstruction == _construction.Save.Id) ShowNext();
    }

    void OnOvertime(int id)
    {
        if (id == _construction.Save.Id) ShowNext();
    }

    static bool IsSame(StatData? a, StatData? b) => ReferenceEquals(a, b) || a is not null && b is not null && a.Same(b) && a.Value == b.Value;

    /// <summary>What comes besides before the bar is full.</summary>
    StatData? NextBonus()
    {
        for (var level = _level; level < Math.Min(_level + _current.Progress, _entity.Count); level++)
        {
            if (_entity[level].Bonus is not { Count: > 0 } bonus) continue;
            _bonusLevel = level + 1;
            return bonus.Select(static loot => loot.Data).OfType<StatData>().FirstOrDefault();
        }
        return null;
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
