namespace Brindlemoor.Game;

/// <summary>Opens the block about the next tier, and says with a dot when that can be paid.</summary>
public sealed class UIButtonUpgradeConstruction : MonoEngine<UIUpgradeConstruction>
{
    readonly TickData _tickRequire = new();
    Event<int> evtUpgradeConstruction = null!;
    internal Image image = null!;
    internal Sprite? spActive, spInActive;
    /// <summary>It stands out only when a tap gets the player further at once.</summary>
    internal Sprite? _spReady;
    /// <summary>Something has to come first, and a tap leads there.</summary>
    internal Sprite? _spGo;
    internal SceneObject objNoti = null!;
    /// <summary>Where the line tells the whole price, a button of its own leads to what is missing.</summary>
    internal bool _getsMore;
    internal UIHighLightFx? _highLightFx;
    /// <summary>Beside the line once the level is reached; until then a tap on the line says what is missing. Hears also what the tap is called where it leads elsewhere.</summary>
    internal Action<bool, string?> _shape = null!;
    UIUpgradeConstruction main = null!;
    bool _requireLevel, _requireTierLimit;
    string? _elsewhere;

    BaseConstruction Construction => main.Construction;
    bool IsMax => Construction.Save.Tier >= Construction.Entity.Tier.Count;
    /// <summary>The building that the line names as what has to come first.</summary>
    UpgradeConstructionData? First => IsMax || Construction.Save.IsUpgrading ? null : Construction.Barrier;

    /// <summary>Only goods are missing, and there are ways to them.</summary>
    bool Lacks => _requireLevel && !Construction.Save.IsUpgrading && DataManager.Live.Local.Mode == GameMode.Normal && DataManager.Save is { Tutorial.CurTut: 0, Map.Id: > 0 } && !Construction.UpgradeTier!.CanPay;

    public override void Init(UIUpgradeConstruction data) => main = data;

    /// <summary>Shows the whole price and what the building will look like.</summary>
    public void Open() => main.GetEngine<UIUpgradeConstructionMain>()!.UpgradeTier(false);

    public override void Enter()
    {
        ClearEffect();
        Object.Active = !IsMax;
        TutorialManager.Instance.RegisterNext(Lesson.HigherGently, 1, Point);
        if (IsMax) return;
        Hear(evtUpgradeConstruction, OnUpgradeConstruction);
        _tickRequire.Action = TickRequire;
        if (Construction.Save.IsInUpgrade) ShowBusy();
        else _tickRequire.Register();
    }

    public override void Exit()
    {
        base.Exit();
        _tickRequire.UnRegister();
        ClearEffect();
    }

    public void OnClick()
    {
        var save = Construction.Save;
        if (IsMax) GameScene.Instance?.View<UIToast>()?.ShowI2("MAX TIER");
        else if (First is { } first) Way.To(new RequireData(RequireType.UpgradeTier, first))();
        else if (Lacks) GetMore.Open(Construction.UpgradeTier!.MaterialRequire.ToLootData());
        else if (save.IsUpgrading || save.IsRequireLevel())
        {
            var isRead = !save.IsUpgrading && DataManager.Save.Tutorial.CurTut == 0 && (Construction is FurnaceConstruction || UIProgressUpgradeConstruction.IsPriced(Construction));
            Open();
            // Beside the button stands all that it takes, and a second one would lie elsewhere.
            if (isRead) main.GetEngine<UIUpgradeConstructionMain>()!.Tier!.Upgrade();
            TutorialManager.Instance.Next(Lesson.HigherGently, 2);
        }
        else
        {
            GameScene.Instance?.View<UIToast>()?.Show(BuildText.NeedMachine(Construction), ToastType.Normal);
            main.GetEngine<UIUpgradeConstructionBaseConstruction>()?.GetEngine<IUpgradeConstruction2LightMachine>()?.HighLight(0);
        }
    }

    /// <summary>Draws the eye to the next tier: to the button, or to the block that has taken its place.</summary>
    public void HighLight()
    {
        var page = main.GetEngine<UIUpgradeConstructionMain>()!;
        if (!Construction.Save.IsRequireLevel()) page.Unfold();
        // The furnace's line tells the whole price, and its button always does the same.
        if (!Object.IsActive || Construction.Save.IsRequireLevel() && Construction is not FurnaceConstruction) page.UpgradeTier(true);
        else if (_highLightFx is { } effect) effect.HighLight();
    }

    public void ClearEffect()
    {
        if (_highLightFx is { } effect) effect.Clear();
    }

    void TickRequire()
    {
        (_requireLevel, _requireTierLimit) = (Construction.Save.IsRequireLevel(), Construction.Save.IsLimitTier());
        var isReady = _requireLevel && _requireTierLimit && Construction.UpgradeTier!.IsOffered;
        Show(_requireLevel || !_requireTierLimit, isReady);
    }

    void ShowBusy() => Show(true, false);

    void Show(bool isActive, bool isReady)
    {
        var elsewhere = _requireLevel && First is not null ? Localisation.Get("Go") : _getsMore && Lacks ? GetMore.Name(GetMore.FirstMissing(Construction.UpgradeTier!.MaterialRequire)) : null;
        // Waiting is a way, too: whoever wants more at once taps the line.
        isActive &= elsewhere is not null || !Lacks;
        var look = elsewhere is not null ? _spGo : isReady ? _spReady : isActive ? spActive : spInActive;
        if (image.Sprite != look || elsewhere != _elsewhere)
        {
            (image.Sprite, _elsewhere) = (look, elsewhere);
            _shape(isActive, elsewhere);
        }
        if (objNoti.Active == isReady) return;
        objNoti.Active = isReady;
        main.GetEngine<UIUpgradeConstructionMain>()!.LightOne();
    }

    void OnUpgradeConstruction(int id)
    {
        if (id != Construction.Save.Id) return;
        _tickRequire.UnRegister();
        ShowBusy();
    }

    void Point() => Manager.UI?.HideDialog().ShowLock(LockType.Black).ShowRaycast(Object).ShowHand(Object, new(0, -30, 0));
}

/// <summary>Draws the eye to a machine, wherever the screen shows it.</summary>
public interface IUpgradeConstruction2LightMachine
{
    void HighLight(int index);
}

/// <summary>How far the main machine is on its way to the level that the next tier asks for.</summary>
public sealed class UIProgressUpgradeConstruction : MonoEngine<BaseConstruction>, IUpgradeConstruction2LightMachine
{
    Event<UpgradeMachineData> evtUpgradeMachineConstruction = null!;
    internal ProgressBar fill = null!;
    internal CanvasGroup _bar = null!;
    internal Label txtLevel = null!, _txtTier = null!, _txtMissing = null!;
    internal UIGrowth _growth = null!;
    BaseConstruction construction = null!;
    readonly TickData _tick = new(Segment.Update, 0.5f);

    public override void Init(BaseConstruction data) => construction = data;

    public override void Enter()
    {
        Object.Active = construction.Entity.Machine.Count > 0;
        if (!Object.Active) return;
        Hear(evtUpgradeMachineConstruction, OnUpgradeMachine);
        // The goods for the next tier come in meanwhile.
        _tick.Action = Set;
        _tick.Register();
        _growth.Show(construction);
        Set();
    }

    public override void Exit()
    {
        base.Exit();
        _tick.UnRegister();
    }

    public void Set()
    {
        var (level, levels, tiers, tier) = (construction.Save.Machines[0], construction.Entity.Machine[0].Count, construction.Entity.Tier, construction.Save.Tier);
        var target = tier >= tiers.Count ? levels : tiers[tier].Level;
        fill.Value = level >= Math.Min(target, levels) ? 1 : (float)level / target;
        var machine = Localisation.Get($"Name_Machine/{construction.Entity.Type}_0");
        var price = level >= target ? Lacking() : null;
        var missing = level < target || price is not null ? null : IsPriced(construction) ? Price : Missing();
        txtLevel.Text = level >= target ? Localisation.Get("Tier/Ready", machine) : BuildText.Levels(construction, level, target);
        if (price is not null)
        {
            fill.Value = (float)(price.Save.Value / price.Value);
            txtLevel.Text = $"{UtilityHelper.ShowPrice(price, txtLevel.Color)} {price.Type.ToNameText()}";
            if (Arrival.Say(construction.UpgradeTier!.MaterialRequire) is { } ready) txtLevel.Text += $" · {ready}";
        }
        // A full bar that names a price or what is missing looks like a button.
        (_bar.Alpha, _txtMissing.Text) = (missing is null ? 1 : 0, missing ?? "");
        // What can be had now is larger.
        _txtTier.Text = tier < tiers.Count && construction.UpgradeTier?.Entity?.Bonus?.Data is StatData gain ? GainWords.OfTier(construction, gain, target)
            : Localisation.Get("Tier/For", Math.Min(tier + 2, tiers.Count + 1));
        // Who raises it for the next tier wants to know of both.
        if (level < target && Missing() is { } besides) _txtTier.Text += $"\n<size=30><color={PanelParts.Soft}>{besides}</color></size>";
    }

    /// <summary>Which building has to come before the next tier.</summary>
    string? Missing() => !construction.Save.IsInUpgrade && construction.UpgradeTier?.Entity?.Build is { } first && !UtilityHelper.IsBuild(first) ? BuildText.Need(first) : null;

    string Price => $"<size=130%><color={Ui.Ink}>{string.Join("   ", construction.NextPrice.Select(static good => $"<sprite name=Material/{good.Type.ToIcon()}> {good.Value.Show()}"))}</color></size>";

    /// <summary>The line tells what the next tier takes, and the player needs to know no more to begin it.</summary>
    internal static bool IsPriced(BaseConstruction building) => building.Save.IsRequireLevel() && building.UpgradeTier is { IsOffered: true, StaysBehind: false } && !FuelWords.IsCrowded(building) && !building.NextPrice.Any(CanteenConstruction.IsLast);

    /// <summary>What there is too little of to pay it.</summary>
    MaterialData? Lacking() => construction.Save.IsInUpgrade || Missing() is not null ? null : construction.UpgradeTier?.MaterialRequire.FirstOrDefault(static good => !good.IsEnough());

    public void HighLight(int index)
    {
        if (GameScene.Instance?.View<UIUpgradeConstruction>()?.GetEngine<UIUpgradeConstructionMain>() is { } main && index < main.Items.Count) main.Items[index].HighLight();
    }

    void OnUpgradeMachine(UpgradeMachineData upgraded)
    {
        if (upgraded.Construction == construction.Save.Id) Set();
    }
}
