namespace Brindlemoor.Game;

/// <summary>Opens the block about the next tier, and says with a dot when that can be paid.</summary>
public sealed class UIButtonUpgradeConstruction : MonoEngine<UIUpgradeConstruction>
{
    readonly TickData _tickRequire = new();
    Event<int> evtUpgradeConstruction = null!;
    internal Image image = null!;
    internal Sprite? spActive, spInActive;
    internal SceneObject objNoti = null!;
    internal UIHighLightFx? _highLightFx;
    /// <summary>Beside the line once the level is reached; until then a tap on the line says what is missing.</summary>
    internal Action<bool> _shape = null!;
    UIUpgradeConstruction main = null!;
    bool _requireLevel, _requireTierLimit;

    BaseConstruction Construction => main.Construction;
    bool IsMax => Construction.Save.Tier >= Construction.Entity.Tier.Count;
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
        if (IsMax) GameScene.Instance?.View<UIToast>()?.ShowI2("MAX TIER");
        else if (Construction.Save.IsRequireLevel())
        {
            Open();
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
        if (!Object.IsActive || Construction.Save.IsRequireLevel()) page.UpgradeTier(true);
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
        var look = isActive ? spActive : spInActive;
        if (image.Sprite != look)
        {
            image.Sprite = look;
            _shape(isActive);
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
        // At its last tier there is no way left to tell of.
        Object.Active = construction.Entity.Machine.Count > 0 && construction.Save.Tier < construction.Entity.Tier.Count;
        if (!Object.Active) return;
        Hear(evtUpgradeMachineConstruction, OnUpgradeMachine);
        // The goods for the next tier come in meanwhile.
        _tick.Action = Set;
        _tick.Register();
        _growth.Show(construction);
        Set();
        fill.Arrive();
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
        var isReached = level >= Math.Min(target, levels);
        fill.Value = isReached ? 1 : (float)level / target;
        txtLevel.Text = BuildText.Levels(construction, level, target);
        // A full bar that names a price or what is missing looks like a button.
        (_bar.Alpha, _txtMissing.Text) = (isReached ? 0 : 1, isReached ? Missing() ?? Price : "");
        // What can be had now is larger.
        _txtTier.Text = TellTier(tier, target, isReached);
    }

    string TellTier(int tier, int target, bool isReached)
    {
        var tiers = construction.Entity.Tier.Count;
        var gain = tier < tiers && construction.UpgradeTier?.Entity?.Bonus?.Data is StatData stat ? GainWords.OfTier(construction, stat, target) : null;
        var told = gain ?? Localisation.Get("Tier/For", Math.Min(tier + 2, tiers + 1));
        // Who raises it for the next tier wants to know of both.
        return !isReached && Missing() is { } besides ? $"{told}\n<size=30><color={PanelParts.Soft}>{besides}</color></size>"
            : gain is null ? told : $"{Localisation.Get("Tier/Ahead", tier + 2)}\n<size=80%>{gain}</size>";
    }

    /// <summary>Which building has to come before the next tier.</summary>
    string? Missing() => !construction.Save.IsInUpgrade && construction.UpgradeTier?.Entity?.Build is { } first && !UtilityHelper.IsBuild(first) ? BuildText.Need(first) : null;

    /// <summary>There is room for two goods: of more than that only those are told that are missing.</summary>
    IEnumerable<MaterialData> Told => construction.NextPrice.ToArray() is { Length: > 2 } all && all.Where(static good => !good.IsEnough())
        .ToArray() is { Length: > 0 } missing ? missing : construction.NextPrice;

    /// <summary>Two stand there large, and more of them still in one line.</summary>
    string Price
    {
        get
        {
            var goods = Told.ToArray();
            var (size, gap) = goods.Length > 2 ? (100, "  ") : (130, "   ");
            return $"<size={size}%><color={Ui.Ink}>{string.Join(gap, goods.Select(Tell))}</color></size>";
        }
    }

    static string Tell(MaterialData good) =>
        $"<sprite name=Material/{good.Type.ToIcon()}> <color={(good.IsEnough() ? Ui.Ink : Constant.NotEnough)}>{good.Value.Show()}</color>";

    public void HighLight(int index)
    {
        if (GameScene.Instance?.View<UIUpgradeConstruction>()?.GetEngine<UIUpgradeConstructionMain>() is { } main && index < main.Items.Count) main.Items[index].HighLight();
    }

    void OnUpgradeMachine(UpgradeMachineData upgraded)
    {
        if (upgraded.Construction == construction.Save.Id) Set();
    }
}
