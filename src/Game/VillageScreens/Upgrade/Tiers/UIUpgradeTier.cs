namespace Brindlemoor.Game;

/// <summary>
/// What a building's next tier takes, and the button that begins it; or which other building has to come first, and the way there;
/// or, while the work goes on, how long it still takes. The stock is looked at again at the moment of paying.
/// </summary>
public class UIUpgradeTier : MonoEntity
{
    SOConstructionProgress manager = null!;
    SOConstructionWarningFurnace _soWarningFurnace = null!;
    SODirectionManager direction = null!;
    [Asset("evtNotEnoughMaterialTier")] Event<int> _evtNotEnoughMaterial = null!;
    Event<int> evtBuildDoneConstruction = null!, evtUpgradeDoneConstruction = null!;
    Event<UpgradeMachineData> evtUpgradeMachineConstruction = null!;
    Event<bool> _evtShowUIUpgradeTierConstruction = null!;
    internal UIRequireList _price = null!;
    internal UIProgressUpgradeTier progress = null!;
    internal UIButtonGetMore _buttonGetMore = null!;
    /// <summary>Price and button; within them, what has to come first.</summary>
    internal SceneObject objUpgrade = null!, objRequire = null!;
    internal Label txtRequire = null!, _txtWait = null!;
    internal Label? _txtGives;
    internal UIGrowth _growth = null!;
    /// <summary>Makes room for the picture of what the building will look like, if that changes or is being built.</summary>
    internal Action<bool> _arrange = null!;
    internal Image _imgUpgrade = null!;
    internal Sprite? _spUpgradeActive, _spUpgradeInActive;
    /// <summary>The block's paper, which is green when it can be begun.</summary>
    internal Image _ground = null!;
    /// <summary>Says that the price is no mistake.</summary>
    internal SceneObject? _dream;
    internal Sprite? _spGroundActive, _spGroundInActive;
    internal UIHighLightFx _highLightFx = null!;
    protected BaseConstruction _construction = null!;
    readonly TickData _tickRequire = new();
    readonly NextBuilder _builder;
    Action? _callback;

    public UIUpgradeTier() => _builder = new(Upgrade);

    public BaseConstruction Construction => _construction;
    public UIButtonGetMore ButtonGetMore => _buttonGetMore;
    /// <summary>All goods are there.</summary>
    public bool RequireMaterial { get; private set; }
    /// <summary>The other building that has to come first is there.</summary>
    public bool RequireBuild { get; private set; }
    public bool IsUpgrade => RequireBuild && RequireMaterial;

    protected virtual bool LooksReady => IsUpgrade && !manager.IsMaxProgress;

    UpgradeTierConstruction Tier => _construction.UpgradeTier!;
    UpgradeConstructionData? Need => Tier.Entity?.Build;

    public virtual void Set(BaseConstruction construction, Action callback)
    {
        (_construction, _callback) = (construction, callback);
        _highLightFx.Clear();
        UpdateUI();
        Hear(evtBuildDoneConstruction, OnChangeOther);
        Hear(evtUpgradeDoneConstruction, OnChangeOther);
        Hear(evtUpgradeMachineConstruction, OnUpgradeMachine);
        _evtShowUIUpgradeTierConstruction.Raise(true);
    }

    public void Hide()
    {
        if (!Object.Active) return;
        Pool.Shared.Despawn(Object);
        _callback?.Invoke();
        _evtShowUIUpgradeTierConstruction.Raise(false);
    }

    public void HighLight() => _highLightFx.HighLight();

    /// <summary>The player wants it.</summary>
    public virtual void Upgrade()
    {
        if (_construction.Save.IsUpgrading || Tier.Entity is null) return;
        Check();
        if (manager.IsMaxProgress) _builder.Call(IsUpgrade);
        else if (!RequireMaterial) _price.TellMissing();
        else if (!RequireBuild) GameScene.Instance?.View<UIToast>()?.Show(BuildText.Need(Need!), ToastType.Normal);
        else if (_soWarningFurnace.IsWarning(Tier.MaterialRequire, _construction is FurnaceConstruction)) AskAboutFurnace();
        else UpgradeSuccess(_construction);
    }

    /// <summary>Leads to the building that has to come first.</summary>
    public void Require()
    {
        var way = direction.Go(new RequireData(RequireType.UpgradeTier, Need));
        Hide();
        way.Success?.Invoke();
    }

    protected virtual void UpdateUI()
    {
        var isRunning = _construction.Save.IsInUpgrade;
        (progress.Object.Active, objUpgrade.Active) = (isRunning, !isRunning && Tier.Entity is not null);
        _tickRequire.UnRegister();
        _builder.Forget();
        _price.Clear();
        ShowGain();
        if (isRunning) progress.Set(_construction);
        if (_dream is { } dream) dream.Active = false;
        if (!objUpgrade.Active) return;
        _price.Set(Tier.MaterialRequire, Tier.TimeRequire);
        ShowNeed();
        _tickRequire.Action = TickRequire;
        _tickRequire.Register();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tickRequire.UnRegister();
        _builder.Forget();
        _price.Clear();
    }

    void ShowGain()
    {
        _growth.Show(_construction);
        _arrange(Tier.HasNewLook || _construction.Save.IsInUpgrade);
        if (_txtGives is { } gives) gives.Text = Tier.Entity?.Bonus?.Data is StatData gain
            ? GainWords.Large(GainWords.OfTier(_construction, gain, Tier.Entity.Level)) : Localisation.Get("Tier/Needs");
    }

    void ShowNeed()
    {
        objRequire.Active = !UtilityHelper.IsBuild(Need);
        if (objRequire.Active) txtRequire.Text = BuildText.NeedInColumn(Need!);
        _price.Announce(objRequire.Active);
    }

    void TickRequire()
    {
        Check();
        var isReady = LooksReady;
        _imgUpgrade.Sprite = isReady ? _spUpgradeActive : _spUpgradeInActive;
        _txtWait.Object.Active = IsUpgrade && manager.IsMaxProgress;
        if (_txtWait.Object.Active) _txtWait.Text = _builder.Text;
        _ground.Sprite = isReady ? _spGroundActive : _spGroundInActive;
        if (_dream is { } dream) dream.Active = Tier.IsDream && !RequireMaterial;
        if (!RequireMaterial) _evtNotEnoughMaterial.Raise(_construction.Save.Id);
        if (!RequireMaterial && RequireBuild)
        {
            if (!_buttonGetMore.Object.Active) _buttonGetMore.Show(Tier.MaterialRequire);
        }
        else if (DataManager.Save.Tutorial.CurTut != Lesson.GetMore) _buttonGetMore.Hide();
        // Of two buttons one would be dead.
        _imgUpgrade.Object.Active = !objRequire.Active && (RequireMaterial || !_buttonGetMore.Object.Active);
        _builder.Look(!manager.IsMaxProgress);
    }

    void Check() => (RequireMaterial, RequireBuild) = (_price.Check(), UtilityHelper.IsBuild(Need));

    /// <summary>When the player agrees, this block may long show another building.</summary>
    void AskAboutFurnace()
    {
        var (construction, tier) = (_construction, _construction.Save.Tier);
        GameScene.Instance?.Show<UIWarningFurnace>(() =>
        {
            if (construction.Save.Tier == tier && !construction.Save.IsUpgrading) UpgradeSuccess(construction);
        });
    }

    void UpgradeSuccess(BaseConstruction construction)
    {
        Begin(construction, construction == _construction ? () => _price.CarryTo(construction) : null);
        if (Object.Active && construction == _construction) UpdateUI();
        // Where the button was there is one that costs gems now.
        Taps.Shared.Ignore(UIButtonNextMission.Glance);
    }

    /// <summary>Takes the price of the next tier, and only then begins: a tier without work is done at once and names the next price.</summary>
    internal static void Begin(BaseConstruction construction, Action? paid = null)
    {
        var step = construction.UpgradeTier!;
        var (materials, fragments, source) = (step.MaterialRequire.Clone(), step.FragmentRequire, $"{DataManager.Live.Local.Location}{construction.Save.Tier}");
        if (!materials.IsEnough() || fragments is { } cards && !cards.IsEnough()) return;
        foreach (var material in materials) material.Consume(Location.UpgradeTier, source);
        if (fragments is not null) DataManager.Save.ConstructionFragment.Subtract(Location.UpgradeTier, source, fragments);
        paid?.Invoke();
        step.Upgrade();
    }

    /// <summary>Of what the building makes with better machines the tier adds a smaller share.</summary>
    void OnUpgradeMachine(UpgradeMachineData machine)
    {
        if (machine.Construction == _construction.Save.Id) ShowGain();
    }

    /// <summary>Each finished building may open the next step to what is needed.</summary>
    void OnChangeOther(int id)
    {
        if (objUpgrade.Active && id != _construction.Save.Id) ShowNeed();
    }
}

/// <summary>
/// The block on the island in the sky. There the main machine must have its level first, and the island's engine decides how far a
/// building can grow.
/// </summary>
public sealed class UIUpgradeTierNormalSkyIsland : UIUpgradeTier
{
    SOConstruction _all = null!;
    internal Image _btnBaseDuring = null!;
    internal Sprite? spBaseDuringActive, spBaseDuringInActive;

    static bool KnowsEvolution => TutorialManager.Instance.Save.Has(Lesson.WindTheEngine);

    protected override bool LooksReady => base.LooksReady && _construction.Save.IsRequireLevel() && _construction.Save.IsLimitTier();

    public override void Upgrade()
    {
        var save = _construction.Save;
        if (!save.IsRequireLevel()) GameScene.Instance?.View<UIToast>()?.Show(BuildText.NeedMachine(_construction), ToastType.Normal);
        else if (!save.IsLimitTier()) GameScene.Instance?.Show<UITierConstructionLockedNotifi>();
        else base.Upgrade();
    }

    /// <summary>Leads to the engine.</summary>
    public void GoToBaseDuring()
    {
        if (KnowsEvolution) Evolution.Go(_all);
        else GameScene.Instance?.View<UIToast>()?.Show(BuildText.First(ConstructionType.BaseDuring), ToastType.Normal);
    }

    protected override void UpdateUI()
    {
        base.UpdateUI();
        _btnBaseDuring.Object.Active = _construction.Save.IsRequireLevel() && !_construction.Save.IsLimitTier();
        _btnBaseDuring.Sprite = KnowsEvolution ? spBaseDuringActive : spBaseDuringInActive;
    }
}
