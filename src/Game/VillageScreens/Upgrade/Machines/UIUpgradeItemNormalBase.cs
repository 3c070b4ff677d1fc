namespace Brindlemoor.Game;

/// <summary>
/// A machine of the building, with a button that raises it level by level while it is held. Each step looks at the live stock
/// and pays for itself; the saves are written when the player lets go.
/// </summary>
[CallbackBase]
public abstract class UIUpgradeItemNormalBase : UIUpgradeItem
{
    const float Pulse = 1.3f, PulseSeconds = 0.25f;
    /// <summary>A step is a larger leap for the machine, too.</summary>
    const float Leap = 1.7f, LeapSeconds = 0.5f;
    const float AboveButton = 26;
    const float HintSeconds = 4, PaidSeconds = 1.5f;
    /// <summary>How large the plate above the finger is for what was paid, and for why the hold has ended.</summary>
    static readonly Vector2 Sum = new(190, 54), Reason = new(390, 120);
    /// <summary>What is wider reaches to the left: on the right the sheet ends.</summary>
    const float Broadest = 300;
    /// <summary>What a mark leaves of the line for the machine's name.</summary>
    const float BesideMark = 256;
    /// <summary>Seconds, more than there are between two levels.</summary>
    const float Longer = 0.5f;
    /// <summary>Behind the machine, for every twenty levels another: whoever comes back sees how far it has come.</summary>
    static readonly Color[] Ranks = [Color.Hex("#9CC0EC"), Color.Hex("#8FDCC0"), Color.Hex("#C6A8F4"), Color.Hex("#FFB98A"), Color.Hex("#FFDD74")];
    const int Rank = 20;
    /// <summary>What one has stands back behind the price.</summary>
    static readonly Color Owned = Color.Hex("#CFE0F5");
    /// <summary>Seconds in which a price in another good is seen, whoever goes on tapping.</summary>
    const double Look = 0.6;

    Event<UpgradeMachineData> _evtUpgradeMachineConstruction = null!;
    Event<int> evtBuildDoneConstruction = null!, evtUpgradeDoneConstruction = null!;
    [Asset("evtNotEnoughMaterialItem")] Event<int> _evtNotEnoughMaterial = null!;
    internal Image _frame = null!, _imgMain = null!, _imgExtra = null!;
    internal Label _txtLevel = null!, _txtTitle = null!, _txtMat = null!;
    internal Label _txtHint = null!;
    internal ButtonLongPressListener _btnUpgrade = null!;
    internal UIMaterialItem _materialItem = null!;
    internal UIButtonGetMore? _buttonGetMore;
    internal SceneObject _face = null!;
    /// <summary>Above the finger: what all levels of this hold have cost together.</summary>
    internal SceneObject _paid = null!;
    internal Label _txtPaid = null!;
    /// <summary>Stands in the button's place until the price is there.</summary>
    internal SceneObject _saving = null!;
    internal ProgressBar _saved = null!;
    internal Image _savedIcon = null!;
    internal Label _txtSaved = null!;
    /// <summary>The dead button, or which workshop is missing that makes what it costs, or what opens that.</summary>
    internal SceneObject _later = null!;
    internal Label _txtLater = null!;
    /// <summary>Where there is no price beside it, it has that place, too.</summary>
    internal Action _placeLater = null!;
    /// <summary>How far it hangs out below.</summary>
    internal float _below = 12;
    /// <summary>Beside the name of the machine that a task asks for, or that leads to the next tier.</summary>
    internal SceneObject _first = null!;
    /// <summary>Its paper, which is green when it helps most now.</summary>
    internal Image _ground = null!;
    internal UIUpgradeConstructionMain _main = null!;
    protected List<MachineConstructionEntity> _entity = null!;
    protected MachineConstructionEntity _current = null!;
    protected int _index, _level;
    readonly InvokeKey _hint = new(), _paidOff = new();
    /// <summary>What is said below the gain for a while.</summary>
    string _said = "";
    int _levelCache;
    HoldLimit _limit = new();
    double _spent, _newUntil;
    TimeSpan _paysBack;
    /// <summary>Until then the next press is meant for the level that could be bought a moment ago.</summary>
    double _meantUntil;
    bool _isPaying, _isAsked;
    /// <summary>He has just reached what he waited for and is asked whether to go on, or has pressed again to say so.</summary>
    bool _isAsking, _goesOn;
    /// <summary>This hold has ended by itself, and said why.</summary>
    bool _isEnded;

    /// <summary>One of the open tasks wants more levels here.</summary>
    internal bool IsAsked => _isAsked;
    /// <summary>One of them wants the good spent that the next level costs.</summary>
    internal bool PaysForTask => IsPriced && MaterialRequire is { } price && DataManager.Save.Mission.IsToSpend(price.Type);

    public int Index => _index;
    public bool IsMax { get; private set; }
    /// <summary>The next level wants a higher tier of the building.</summary>
    public bool IsRequireTier { get; private set; }
    public bool IsEnough { get; private set; }
    /// <summary>The price of the next level; none at the highest.</summary>
    public MaterialData? MaterialRequire { get; private set; }
    public UIButtonGetMore? ButtonGetMore => _buttonGetMore;

    internal bool IsPriced => !IsMax && !IsRequireTier;

    public virtual void SetIndex(int index)
    {
        _index = index;
        _entity = _construction.Entity.Machine[index];
        Hear(_evtUpgradeMachineConstruction, OnUpgradeMachine);
        // Perhaps it makes what this machine waited for, or lets somebody build what does.
        Hear(evtBuildDoneConstruction, _ => UpdateUI());
        Hear(evtUpgradeDoneConstruction, _ => UpdateUI());
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
    }

    public override void SetUI()
    {
        base.SetUI();
        var type = _construction.Entity.Type;
        _imgMain.Sprite = Sprites.Find("Upgrade", $"{type}_{_index}");
        _txtTitle.Text = Localisation.Get($"Name_Machine/{type}_{_index}");
        HidePaid();
        (_limit, _meantUntil) = (new(), 0);
        _buttonGetMore?.ClearAction();
        UpdateUI();
        _btnUpgrade.Set(Step, ConditionUpgrade, UpgradeEnter, UpgradeExit);
    }

    protected virtual void UpdateUI()
    {
        _level = _construction.Save.Machines[_index];
        IsMax = _level >= _entity.Count;
        _current = _entity[Math.Min(_level, _entity.Count - 1)];
        IsRequireTier = _construction.Save.WaitsForTier(_index);
        _isAsked = FindTask();
        (_txtLevel.Text, _frame.Color) = (LevelText, Ranks[Math.Min(_level / Rank, Ranks.Length - 1)]);
        _imgExtra.Object.Active = _current.Icon.Length > 0;
        if (_current.Icon.Length > 0) _imgExtra.Sprite = Sprites.Find("ExtraIcon", _current.Icon);
        SetLoot();
        // A tap on a machine that waits for the building leads there.
        var caption = IsMax ? "MAX" : "Upgrade";
        if (_btnUpgrade._nameButtonKey != caption) _btnUpgrade.SetKeyButton(caption);
    }

    protected virtual string LevelText => $"Lv {_level}";

    /// <summary>What the next level brings, as the player reads it.</summary>
    protected virtual string Gain => "";

    /// <summary>What stands in place of a gain that can't be had yet.</summary>
    protected string? Barrier => IsMax ? Localisation.Get("Machine/Best")
        : IsRequireTier ? Localisation.Get("Machine/Waits", _current.Tier + 1, BuildText.Name(_construction.Entity)) : null;

    /// <summary>The price can't be paid: whoever knows how to help says so.</summary>
    protected virtual void HelpWithMaterial() => Say("Not Enough Materials");

    protected static void Say(string key) => GameScene.Instance?.View<UIToast>()?.ShowI2(key);

    /// <summary>A tap that comes too soon for what the button says now buys nothing; who goes on holding means it.</summary>
    void Step()
    {
        if (Time.Now >= _newUntil) Upgrade();
    }

    /// <summary>One step while the button is held. The price was enough a moment ago.</summary>
    protected virtual void Upgrade()
    {
        // The row is written anew with the next price, once.
        var (price, wasAsked, goal) = (MaterialRequire!, _isAsked, Goal);
        _isPaying = true;
        Pay(_construction, _index, price);
        _isPaying = false;
        ShowPaid(price);
        if (MaterialRequire?.Type != price.Type) _newUntil = Time.Now + Look;
        if (!IsEnough && DataManager.Save.Tutorial.CurTut == 0)
        {
            _meantUntil = Time.Now + HintSeconds;
            _buttonGetMore?.SetAction(GetMoreIfMeant);
        }
        if (!IsEnough || IsNeeded) _btnUpgrade.Kill();
        // Nobody pays with a good that he hasn't been asked for.
        else if (MaterialRequire!.Type != price.Type)
        {
            End(Localisation.Get("Machine/OtherHold", MaterialRequire.Type.ToNameText()));
            Show(_materialItem.Object);
        }
        else if (WhyEnough(wasAsked, goal) is { } why) End(why);
    }

    /// <summary>Why a hold ends though the next level could be paid, so that nobody pays for more than he wanted because he let go late.</summary>
    string? WhyEnough(bool wasAsked, string? goal)
    {
        if (_limit.IsDearer(MaterialRequire!)) return Localisation.Get("Machine/Dearer");
        if (wasAsked && !_isAsked) return SheetPlace.IsTaskBeside ? "" : Localisation.Get("Machine/TaskDone");
        // What a task or a lesson wants is worth all that there is.
        if (_isAsked || DataManager.Save.Tutorial.CurTut != 0) return null;
        if (goal is null || _goesOn) return _limit.Of(MaterialRequire!, _level - _levelCache, _paysBack);
        _isAsking = true;
        return goal;
    }

    /// <summary>What the player waits for, if the next level brings it.</summary>
    protected virtual string? Goal => _level + 1 == LevelForTier ? Localisation.Get("Machine/OpensTier", _construction.Save.Tier + 2) : null;

    int? LevelForTier => _index == 0 && _construction is { Barrier: null, Save.Tier: var tier } ? _construction.Entity.Tier.ElementAtOrDefault(tier)?.Level : null;

    void End(string why)
    {
        _isEnded = true;
        _btnUpgrade.Kill();
        if (why == "") return;
        // Whoever has been holding for a while looks at his finger.
        if (_paid.Active) SayAbove(why, Reason);
        Tell(why);
        Show(_txtHint.Object);
    }

    void SayAbove(string words, Vector2 size)
    {
        _txtPaid.Text = words;
        _paid.Size(size.X, size.Y).At(Align.UpperCenter, -Math.Max(0, size.X - Broadest) / 2, AboveButton + size.Y);
        _paidOff.Register(FadePaid, PaidSeconds);
    }

    void FadePaid()
    {
        if (_btnUpgrade.IsPressed)
        {
            _paidOff.Register(FadePaid, PaidSeconds);
            return;
        }
        HidePaid();
        SetTextMaterial();
    }

    /// <summary>What a single level costs was read on the button.</summary>
    void ShowPaid(MaterialData price)
    {
        _spent += price.Value;
        _paid.Active = _level > _levelCache + 1;
        SayAbove($"−{_spent.Show()} <sprite name=Material/{price.Type.ToIcon()}>", Sum);
        if (MaterialRequire is not { } next || next.Value == price.Value) return;
        Tweens.Kill(_txtMat.Object);
        _txtMat.Transform.LocalScale = new(Pulse, Pulse, 1);
        _txtMat.Transform.TweenScale(1, PulseSeconds);
    }

    /// <summary>Something is new: also whoever looks at his finger notices it.</summary>
    static void Show(SceneObject news)
    {
        Tweens.Kill(news);
        news.Transform.LocalScale = new(Leap, Leap, 1);
        news.Transform.TweenScale(1, LeapSeconds).SetEase(Ease.OutBack);
    }

    /// <summary>The level before was paid with something else.</summary>
    protected bool HasNewGood => _level > 0 && MaterialRequire is { Type: var good } && _entity[_level - 1].Loot.Data is MaterialData { Type: var paid } && paid != good;

    /// <summary>Why a chopping block is paid with arrows.</summary>
    protected string NewPrice => Localisation.Get("Machine/Other", MaterialRequire!.Type.ToNameText());

    void HidePaid() => _paid.Active = false;

    /// <summary>Somebody else waits for what the next level costs. A hold ends there; a tap still buys it.</summary>
    internal virtual bool IsNeeded => false;

    /// <summary>Levels of a home that bring nothing but a little more sleep can be had, and such as pay for themselves only after hours; nobody is advised to.</summary>
    internal bool LeadsOn => _isAsked || (_construction.Entity.Type == ConstructionType.Generator ? NextRoom.IsNear(_construction) : !HoldLimit.IsSlow(_paysBack));

    /// <summary>When a level that takes what is made here has made as much itself; at once where it takes something else.</summary>
    TimeSpan FindPaysBack() => IsPriced && MaterialRequire is { } price && price.Type == _construction.Entity.Product?.Type && _current.Reward is { } gain
        && GainWords.More(_construction, gain, GainWords.ShareOf(_construction, gain)) is > 0 and var more ? TimeSpan.FromMinutes(price.Value / more) : default;

    /// <summary>What waits further on gives way to what is said now.</summary>
    protected virtual void ShowAhead(bool isShown) { }

    void Tell(string what)
    {
        _said = what;
        _hint.Register(Fade, HintSeconds);
        SetTextMaterial();
    }

    /// <summary>Not before the finger is up: until then one wonders.</summary>
    void Fade()
    {
        if (_btnUpgrade.IsPressed) _hint.Register(Fade, HintSeconds);
        else SetTextMaterial();
    }

    /// <summary>Takes the price and raises the machine.</summary>
    internal static void Pay(BaseConstruction construction, int machine, MaterialData price)
    {
        DataManager.Save.Postpone(Longer);
        DataManager.Save.MaterialCollect(price.Type).Subtract(Location.UpgradeMachine, construction.Entity.Type.ToString(), price);
        construction.UpgradeMachine!.Upgrade(machine);
    }

    string TierText => $"{Localisation.Get("Require Tier")} {_current.Tier + 1}";

    void SetLoot()
    {
        MaterialRequire = _construction.UpgradeMachine!.GetConsume(_index)?.Data as MaterialData;
        _paysBack = FindPaysBack();
        _materialItem.Object.Active = _txtMat.Object.Active = MaterialRequire is not null && IsPriced;
        if (MaterialRequire is { } price && _materialItem.Data?.Type != price.Type) _materialItem.Set(price);
        SetTextMaterial();
    }

    void SetTextMaterial()
    {
        IsEnough = IsPriced && MaterialRequire?.IsEnough() == true;
        _btnUpgrade.SetActive(IsEnough);
        _main.LightOne();
        _txtMat.Text = IsEnough ? $"<size=60%><color={Owned}>{UtilityHelper.Show(MaterialRequire!.Save, Owned)} / </color></size>{MaterialRequire.Value.Show()}" : "";
        var isNeeded = IsEnough && IsNeeded;
        var isSaid = IsEnough && _hint.IsRunning;
        _txtHint.Text = isNeeded ? Localisation.Get("Machine/Meals", MaterialRequire!.Type.ToNameText()) : isSaid ? _said : "";
        ShowAhead(_txtHint.Text == "");
        // While it stands above the finger nobody has to read it twice.
        var isAbove = isSaid && _paid.Active && _txtPaid.Text == _said;
        _txtHint.Color = isAbove ? Color.Clear : isNeeded || HasNewGood ? PanelParts.Worse : PanelParts.Better;
        var isSaving = !IsEnough && IsPriced && MaterialRequire is not null;
        (_saving.Active, _face.Active, _btnUpgrade.image!.Color) = (isSaving, IsPriced && !isSaving, isSaving || !IsPriced ? Color.Clear : Color.White);
        if (_buttonGetMore is { } more)
        {
            if (isSaving) more.Show([MaterialRequire!]);
            else if (!IsPriced || DataManager.Save.Tutorial.CurTut != Lesson.GetMore) more.Hide();
        }
        if (isSaving) ShowSaving(MaterialRequire!);
    }

    /// <summary>Green is what lies at hand; what can be had besides is blue. What each brings stands beside it, and the player judges.</summary>
    internal void Light(bool isFirst)
    {
        // Until a finished task is claimed the player reads that one.
        _first.Active = _isAsked && !DataManager.Save.Mission.HasReward;
        // Both have to fit before the button.
        _txtTitle.Object.Get<LayoutElement>()!.MaxWidth = _first.Active ? BesideMark : float.PositiveInfinity;
        _ground.Sprite = Sprites.Find(isFirst ? "Kit/Well_On" : "Kit/Well");
        _btnUpgrade.spActive = Sprites.Find(isFirst ? "Kit/Button_Green_Large" : "Kit/Button_Blue_Large");
        if (IsEnough) _btnUpgrade.image!.Sprite = _btnUpgrade.spActive;
    }

    bool FindTask()
    {
        var tasks = DataManager.Save.Mission;
        if (tasks.Table is not { } table) return false;
        foreach (var index in tasks.Top)
            if (table.Data[index].Mission.Data is UpgradeMachineData goal && goal.Construction == _construction.Save.Id && goal.Machine == _index && goal.Level > _level) return true;
        return false;
    }

    void ShowSaving(MaterialData price)
    {
        _savedIcon.Sprite = Sprites.Find("Material", price.Type.ToIcon());
        // The button below it names the good, too.
        _txtSaved.Text = UtilityHelper.ShowPrice(price, _txtSaved.Color) + (_buttonGetMore is { Object.Active: true } ? "" : $"<size=72%> {price.Type.ToNameText()}</size>");
        _saved.SetValue((float)(price.Save.Value / price.Value), instant: true);
        _later.Active = _buttonGetMore is not { Object.Active: true };
        // For what can't even be made yet nobody can work: until then only the way there is told.
        var isFar = IsFar;
        _saved.Object.Active = !isFar;
        _placeLater();
        // It leads to the workshop that is missing.
        (_txtLater.Text, var look) = MissingMaker is { } maker
            ? (maker.Barrier is { } first ? BuildText.Need(first) : Localisation.Get("Machine/Maker", BuildText.Name(maker.Entity)), "Blue")
            : DesertedMaker != null ? (Localisation.Get("Machine/Deserted"), "Blue") : (Localisation.Get("Upgrade"), "Disabled");
        _later.Get<Image>()!.Sprite = Sprites.Find($"Kit/Button_{look}{(isFar ? "" : "_Small")}");
        _evtNotEnoughMaterial.Raise(_construction.Save.Id);
    }

    /// <summary>Names the good and leads to where it is made.</summary>
    internal void ExplainPrice()
    {
        if (MaterialRequire is { } price) GameScene.Instance?.View<UIHint>()?.ShowMaterial(_saved.Transform.Position, price, isDirection: true);
    }

    /// <summary>The workshop for it stands, but nobody works there.</summary>
    protected BaseConstruction? DesertedMaker
    {
        get
        {
            var makers = SOConstruction.Instance!.GetConstructionsProduce(MaterialRequire!.Type);
            return makers.TrueForAll(maker => maker != _construction && maker.Actors.Count == 0) ? makers.Find(NextJob.HasRoom) : null;
        }
    }

    /// <summary>The workshop that makes what the next level costs can't be built yet.</summary>
    protected bool IsFar => _buttonGetMore is not { Object.Active: true } && MissingMaker is { Barrier: not null };

    protected BaseConstruction? MissingMaker => SOConstruction.Instance!.MissingMaker(new UpgradeMachineData { Construction = _construction.Save.Id, Machine = _index });

    bool ConditionUpgrade()
    {
        if (IsMax)
        {
            Say("Maximum upgrade");
            return false;
        }
        if (IsRequireTier)
        {
            GameScene.Instance?.View<UIToast>()?.Show(TierText, ToastType.Normal);
            if (!IsStillMeant()) _main.UpgradeTier(true);
            return false;
        }
        if (MaterialRequire!.IsEnough()) return true;
        if (!SaysWhatIsMissing()) HelpWithMaterial();
        return false;
    }

    /// <summary>Who goes on tapping isn't led away by a button that has just changed: the first press on it only says what is missing now.</summary>
    bool SaysWhatIsMissing()
    {
        Tweens.Kill(_txtSaved.Object);
        _txtSaved.Transform.LocalScale = Vector3.One;
        _txtSaved.Transform.TweenScale(Pulse, PulseSeconds).SetEase(Ease.Linear).SetLoops(2, yoyo: true);
        if (!IsStillMeant()) return false;
        GetMore.Toast(MaterialRequire!.Type.ToNameText());
        return true;
    }

    void GetMoreIfMeant()
    {
        _buttonGetMore!.ClearAction();
        if (!SaysWhatIsMissing()) _buttonGetMore.OnClick();
    }

    bool IsStillMeant()
    {
        var isMeant = Time.Now < _meantUntil;
        _meantUntil = 0;
        return isMeant;
    }

    void UpgradeEnter()
    {
        (_levelCache, _spent) = (_level, 0);
        (_goesOn, _isAsking) = (_hint.IsRunning && (_isAsking || _goesOn), false);
        _isEnded = false;
        _limit.Begin(MaterialRequire, _entity.Skip(_level).TakeWhile(level => level.Tier <= _construction.Save.Tier), LevelForTier - _level);
    }

    void UpgradeExit()
    {
        if (_levelCache == _level) return;
        // Who taps for each level learns that he needn't.
        if (!_isEnded && _level == _levelCache + 1 && IsEnough && _current.Fill > 0 && !IsNeeded && LeadsOn) Tell(Localisation.Get("Machine/Hold"));
        _levelCache = _level;
        // Beside what is finished the others must not stay hidden.
        if (!IsPriced) _main.Unfold();
        WriteSaves();
    }

    /// <summary>The finger has let go: nothing has to wait any longer.</summary>
    internal static void WriteSaves() => DataManager.Save.Postpone(0);

    void OnUpgradeMachine(UpgradeMachineData upgraded)
    {
        if (upgraded.Construction != _construction.Save.Id) return;
        if (upgraded.Machine != _index)
        {
            OnOtherUpgraded();
            return;
        }
        ShowGained();
        UpdateUI();
        // Where the finger is something happens, too.
        Tweens.Kill(_imgMain.Object);
        var (size, seconds) = IsMax || _current.Fill == 0 ? (Leap, LeapSeconds) : (Pulse, PulseSeconds);
        _imgMain.Transform.LocalScale = new(size, size, 1);
        _imgMain.Transform.TweenScale(1, seconds).SetEase(Ease.OutBack);
    }

    /// <summary>Another machine of the building does more now, and this one adds to that.</summary>
    protected virtual void OnOtherUpgraded() { }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _hint.UnRegister();
        _paidOff.UnRegister();
    }

    /// <summary>A level was reached, and the row still tells what it was to bring.</summary>
    protected virtual void ShowGained() => LevelToast.Spawn(_imgMain.Object, Gain);

    void OnMaterialChange(MaterialType type)
    {
        if (!_isPaying && IsPriced && MaterialRequire is { } price && type == price.Type) SetTextMaterial();
    }
}
