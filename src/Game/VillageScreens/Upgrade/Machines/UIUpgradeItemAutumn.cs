namespace Brindlemoor.Game;

/// <summary>How large a machine stands on its sheet: as the best buy, as one of the others, or as a mere line when it waits for something else.</summary>
enum MachineSize { Line, Row, Card }

/// <summary>A machine whose row tells what its next level brings, and what waits a few levels on.</summary>
public class UIUpgradeItemAutumn : UIUpgradeItemNormalBase
{
    const int Ten = 10;
    const float RestSeconds = 0.8f;
    /// <summary>While another machine's button is held, its levels come several times a second.</summary>
    const float FollowSeconds = 0.25f;

    Event<int> evtLevelUpHero = null!, evtStarUpHero = null!, evtUnlockHero = null!, _evtChangeSkin = null!;
    Event _evtUpgradeForge = null!;
    Event<int> _evtOtConstruction = null!;
    Event evtTimeState = null!;
    internal ProgressBar imgProgress = null!;
    internal SceneObject _objBonus = null!;
    internal Image _imgReward = null!;
    internal Label _txtReward = null!, txtBonus = null!;
    readonly InvokeKey _full = new(), _follow = new();
    StatData? _reward;
    /// <summary>Where a new place opens or work leaps ahead; none where each level is a step of its own.</summary>
    int? _step;
    /// <summary>What comes with the next level.</summary>
    StatData? _room;
    double? _share;
    /// <summary>Hears how much it has to say.</summary>
    internal Action<MachineSize>? _arrange;
    MachineSize? _size;
    string _gains = "";
    /// <summary>The same as what is made now and then, where there is room for it.</summary>
    string? _fromTo;
    (string Gains, string? FromTo, MachineSize? Size, bool IsNoted) _told;
    bool _isBarred, _wasBarred, _isLarge;
    /// <summary>What comes in a few levels is more than a larger number.</summary>
    bool _isNews;

    protected sealed override string Gain => Barrier ?? GainWords.Figure(_construction, _reward);

    protected override void ShowGained()
    {
        var isStep = _level + 1 == _step;
        if (_room is not null) GainToast.ShowGreat(_construction, GainWords.Of(_construction, _room, null), _imgMain.Sprite);
        else if (_reward is not null) GainToast.Add(_construction, _reward, _share, isStep ? _imgMain.Sprite : _imgReward.Sprite, isStep);
    }

    /// <summary>The same as its line has promised.</summary>
    protected override string? Goal => _room is { } room ? Localisation.Get("Machine/Reached", GainWords.Of(_construction, room, null)) : base.Goal;

    protected virtual float Progress => _level % Ten / (float)Ten;

    public override void SetIndex(int index)
    {
        base.SetIndex(index);
        (_reward, _step) = (null, null);
        Hear(_evtUpgradeForge, ShowGains);
        Hear(_evtOtConstruction, OnOvertime);
        Hear(evtTimeState, ShowNext);
        Hear<InviteConstructionData>(EventID.WorkerInvite, OnInvite);
        Hear<InviteConstructionData>(EventID.WorkerUnInvite, OnInvite);
        if (_construction.Data.Hero.HeroSave is null) return;
        Hear(evtLevelUpHero, OnChangeHero);
        Hear(evtStarUpHero, OnChangeHero);
        Hear(evtUnlockHero, OnChangeHero);
        Hear(_evtChangeSkin, OnChangeHero);
    }

    public override void SetUI()
    {
        base.SetUI();
        imgProgress.Arrive();
        _wasBarred = _isBarred;
        Fold();
    }

    protected override void UpdateUI()
    {
        base.UpdateUI();
        // Most levels bring the same as the one before.
        var (step, isBarred) = (_step, IsMax || IsRequireTier);
        _step = isBarred || _current.Progress < 2 ? null : NextStep();
        if (isBarred != _isBarred || !IsSame(_reward, _current.Reward) || step != _step) ShowGains();
        else ShowNext();
        // What is reached is seen for a moment.
        if (_level == step) _full.Register(ShowProgress, RestSeconds);
        ShowProgress();
        Fold();
    }

    /// <summary>
    /// What is finished has no more to say than its name.
    /// While the player is at it a row keeps its height, or all buttons above it would slip from under his finger.
    /// </summary>
    void Fold()
    {
        var size = _isBarred && _wasBarred ? MachineSize.Line : _isLarge ? MachineSize.Card : MachineSize.Row;
        // While the button is held that is asked with each level.
        if (size != _size) _arrange?.Invoke(size);
        _size = size;
        ShowReward();
        ShowAhead(_txtHint.Text == "");
        // Of all that a sheet promises the largest thing is green.
        _txtReward.Color = _isBarred ? PanelParts.Soft : _isLarge ? PanelParts.Better : Ui.Ink;
    }

    /// <summary>One thing on the sheet is larger than the others.</summary>
    internal void Enlarge(bool isLarge)
    {
        _isLarge = isLarge;
        Fold();
    }

    internal bool IsLarge => _isLarge;

    /// <summary>It can be had while the other one can't, or brings more for the same good.</summary>
    internal bool Outdoes(UIUpgradeItemAutumn other) => IsEnough && other.IsPriced && (!other.IsEnough || MaterialRequire!.Type == other.MaterialRequire!.Type && Worth > other.Worth);

    double Worth => _share.GetValueOrDefault() / MaterialRequire!.Value;

    /// <summary>It goes on listening, as it may be asked for at any moment.</summary>
    internal void PutAway(bool isAway)
    {
        Object.Get<LayoutElement>()!.Ignored = isAway;
        Transform.LocalScale = isAway ? new(0, 0, 1) : Vector3.One;
    }

    /// <summary>Whoever was sent here for it finds it large.</summary>
    public override void HighLight()
    {
        if (IsPriced) _main.Choose(this);
        _main.Unfold();
        base.HighLight();
    }

    protected void ShowGains()
    {
        (_reward, _isBarred) = (_current.Reward, IsMax || IsRequireTier);
        ShowNext();
        // A good beside it would say that this is made.
        ShowIcon(_imgReward, _isBarred ? null : _reward);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _full.UnRegister();
        _follow.UnRegister();
    }

    protected override void OnOtherUpgraded()
    {
        if (!_follow.IsRunning) _follow.Register(ShowNext, FollowSeconds);
    }

    void ShowProgress() => imgProgress.Value = _isBarred || _full.IsRunning ? 1 : Progress;

    void ShowNext()
    {
        (_room, _share) = _isBarred ? default : GainWords.Sum(_construction, _entity, _level, _level + 1);
        _gains = _isBarred && NextBed() is { } later ? Localisation.Get("Machine/Step", later, NextRoom.OneBed) : _isBarred || _reward is null ? Gain
            : _room is null ? GainWords.Added(_construction, _reward, _share, isSeen: true) : GainWords.Of(_construction, _room, null);
        _fromTo = _isBarred || _reward is null || _room is not null ? null : GainWords.FromTo(_construction, _reward, _share);
        // One thing at a time.
        var isNew = !_isBarred && HasNewGood && !IsFar;
        txtBonus.Color = isNew ? PanelParts.Worse : PanelParts.Better;
        if (isNew)
        {
            // Of a good that nobody makes yet one wants to know where it will come from.
            txtBonus.Text = MissingMaker is { } maker ? Localisation.Get("Machine/From", BuildText.Name(maker.Entity), MaterialRequire!.Type.ToNameText()) : NewPrice;
            _isNews = true;
            ShowAhead(_txtHint.Text == "");
            return;
        }
        if (BedAhead() is { } bed)
        {
            (txtBonus.Text, _isNews) = (bed, true);
            ShowAhead(_txtHint.Text == "");
            return;
        }
        // What the next level brings stands above.
        if (_step is not { } step || step - _level < 2 || _reward is null)
        {
            (txtBonus.Text, _isNews) = ("", false);
            ShowReward();
            return;
        }
        var (room, share) = GainWords.Sum(_construction, _entity, _level, step);
        // The tower's sheet tells its whole gain: whoever adds up his levels wants to find it.
        _isNews = room is not null || _reward.AddsToAll();
        txtBonus.Text = room is not null ? Ahead(step, GainWords.Of(_construction, room, null))
            : _isNews ? Localisation.Get("Machine/Ahead", step - _level, GainWords.Added(_construction, _reward, share)) : "";
        ShowAhead(_txtHint.Text == "");
    }

    /// <summary>What is made now and then stands in the line below the gain, unless something else has to be said there.</summary>
    void ShowReward()
    {
        var isNoted = _txtHint.Text.Length > 0 || _objBonus.Active && txtBonus.Text.Length > 0;
        // Each level asks several times.
        if ((_gains, _fromTo, _size, isNoted) == _told) return;
        _told = (_gains, _fromTo, _size, isNoted);
        if (_size == MachineSize.Card && _fromTo is { } figures && !isNoted)
        {
            _txtReward.Text = $"{GainWords.Large(_gains)}\n<size=70%>{figures}</size>";
            return;
        }
        var gains = _fromTo is null ? _gains : GainWords.ByDay(_construction, _gains);
        _txtReward.Text = _size == MachineSize.Card ? GainWords.Large(gains) : gains;
    }

    protected override void ShowAhead(bool isShown)
    {
        (_objBonus.Active, _txtReward.Object.Parent!.Active) = (isShown && _isNews && _size == MachineSize.Card, isShown || _size != MachineSize.Row);
        ShowReward();
    }

    /// <summary>Beds are what a home is raised for, and they come with few of its levels. Above it stands what the next tier brings.</summary>
    int? NextBed() => _construction.Entity.Type == ConstructionType.Generator && NextRoom.Of(_construction) is { } next && next.Machine == _index
        && next.Tier <= _construction.Save.Tier ? next.Level : null;

    /// <summary>Whoever pays for levels that only bring better sleep knows how far the bed still is; what the next one brings stands above.</summary>
    string? BedAhead()
    {
        if (_isBarred || _construction.Entity.Type != ConstructionType.Generator || NextRoom.Of(_construction) is not { } next) return null;
        // What the very next tier brings stands in its own row.
        if (next.Tier == _construction.Save.Tier + 1) return null;
        if (next.Tier > _construction.Save.Tier) return Localisation.Get("Machine/NextBed", next.Tier + 1, next.Level);
        return next.Machine == _index && next.Level - _level > 1 ? Ahead(next.Level, NextRoom.OneBed) : null;
    }

    /// <summary>Where levels soon become much dearer, whoever begins with the cheap ones reads what all of them take.</summary>
    string Ahead(int level, string gain)
    {
        var (levels, now) = (_entity[_level..level], MaterialRequire!);
        var isSteady = levels[^1].Loot.Value < HoldLimit.Dearer * levels[0].Loot.Value;
        if (isSteady || levels.Exists(other => other.Loot.Data is not MaterialData { Type: var good } || good != now.Type)) return Localisation.Get("Machine/Ahead", level - _level, gain);
        var whole = levels.Sum(static other => other.Loot.Value) * now.Value / levels[0].Loot.Value;
        return Localisation.Get("Machine/AheadFor", gain, $"{whole.Show()} <sprite name=Material/{now.Type.ToIcon()}>");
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

    /// <summary>The level that fills the bar, or one before it that brings something besides.</summary>
    int NextStep()
    {
        var end = Math.Min(_level - _current.Fill + _current.Progress, _entity.Count);
        for (var level = _level; level < end; level++)
            if (_entity[level].Bonus.Count > 0) return level + 1;
        return end;
    }

    void ShowIcon(Image image, StatData? stat)
    {
        image.Object.Active = stat is not null;
        if (stat is not null) image.Sprite = IconOf(stat);
    }

    Sprite? IconOf(StatData stat) => stat.Type switch
    {
        _ when _construction.Entity.Product is { } product && GainWords.IsInGoods(_construction, stat) => Sprites.Find("Material", product.Type.ToIcon()),
        StatType.Slot or StatType.SlotTable => Sprites.Find("Stat", $"{_construction.Entity.Type}_{stat.Type}"),
        _ => Sprites.Find("Stat", stat.Type.ToString()),
    };

    void OnChangeHero(int id)
    {
        if (_construction.Data.IsContainHero(id)) ShowGains();
    }
}
