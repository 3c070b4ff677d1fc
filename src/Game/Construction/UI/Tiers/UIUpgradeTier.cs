/*
 * Shows what a building's next tier needs and begins the upgrade, with a shared base, a block that
 * can wait for another building, and one for the sky island. Set stores the building and calls
 * UpdateUI, which spawns the requirement lines and registers a tick. The tick runs Check, which
 * renews RequireMaterial and RequireBuild, and repaints the button from them. Upgrade runs Check
 * again and then either tells what stands in the way or pays. Clear takes back the lines and the
 * tick, and runs before each redraw and on Hide.
 */
namespace Brindlemoor.Game;

/// <summary>
/// What a building's next tier takes, and the button that begins it; while the work goes on, how long it still takes. The stock
/// is looked at again at the moment of paying.
/// </summary>
[CallbackBase]
public abstract class UIUpgradeTier : MonoEntity
{
    SOConstructionProgress manager = null!;
    SOConstructionWarningFurnace _soWarningFurnace = null!;
    [Asset("evtNotEnoughMaterialTier")] Event<int> _evtNotEnoughMaterial = null!;
    Event<bool> _evtShowUIUpgradeTierConstruction = null!;
    internal UIButtonGetMore _buttonGetMore = null!;
    internal Image _imgUpgrade = null!;
    internal Sprite? _spUpgradeActive, _spUpgradeInActive;
    internal SceneObject objUpgrade = null!;
    internal UIProgressUpgradeTier progress = null!;
    internal SceneObject posRequire = null!;
    internal Template requireMaterialPrefab = TierParts.Material, requireTimePrefab = TierParts.Time;
    internal UIHighLightFx? _highLightFx;
    /// <summary>The block's paper, which is green when it can be begun.</summary>
    internal Image _ground = null!;
    internal Sprite? _spGroundActive, _spGroundInActive;
    readonly TickData _tickRequire = new();
    readonly List<UIRequireMaterial> _mats = [];
    UIRequireTime? _time;
    Action? _callback;
    protected BaseConstruction _construction = null!;

    public BaseConstruction Construction => _construction;
    public UIButtonGetMore ButtonGetMore => _buttonGetMore;
    /// <summary>All goods are there.</summary>
    public bool RequireMaterial { get; private set; }
    /// <summary>The other building that has to come first is there.</summary>
    public bool RequireBuild { get; private set; }
    public bool IsUpgrade => RequireBuild && RequireMaterial;

    protected UpgradeTierConstruction Tier => _construction.UpgradeTier!;

    public virtual void Set(BaseConstruction construction, Action callback)
    {
        (_construction, _callback) = (construction, callback);
        ClearHighLight();
        UpdateUI();
        _evtShowUIUpgradeTierConstruction.Raise(true);
    }

    public void Hide()
    {
        // A second call stops here, so the block isn't despawned twice and the callback runs once
        // for each showing.
        if (!Object.Active) return;
        Clear();
        Pool.Shared.Despawn(Object);
        _callback?.Invoke();
        _evtShowUIUpgradeTierConstruction.Raise(false);
    }

    public void HighLight()
    {
        if (_highLightFx is { } effect) effect.HighLight();
    }

    public void ClearHighLight()
    {
        if (_highLightFx is { } effect) effect.Clear();
    }

    /// <summary>The player wants it.</summary>
    public virtual void Upgrade()
    {
        if (_construction.Save.IsUpgrading) return;
        // The flags date from the last tick, so they are worked out again before the choice below.
        Check();
        // Only the first obstacle in this order is told. Payment is reached when none applies, or
        // later through the furnace question.
        if (manager.IsMaxProgress) GameScene.Instance?.Show<UIInfoProgressConstruction>();
        else if (!RequireMaterial) TellMissing();
        else if (!RequireBuild) GameScene.Instance?.View<UIToast>()?.Show(BuildText.Need(Tier.Entity!.Build!), ToastType.Normal);
        else if (_soWarningFurnace.IsWarning([.. Tier.MaterialRequire])) AskAboutFurnace();
        else UpgradeSuccess(_construction);
    }

    protected virtual void UpdateUI()
    {
        var isRunning = _construction.Save.IsInUpgrade;
        progress.Object.Active = isRunning;
        // The price is hidden while work goes on and also when there is no entity for a next tier;
        // then no lines are spawned and no tick runs.
        objUpgrade.Active = !isRunning && Tier.Entity is not null;
        if (isRunning) progress.Set(_construction);
        // Has to come before SetRequire, or the lines of the last drawing would stay beside the
        // new ones.
        Clear();
        if (objUpgrade.Active) SetRequire();
    }

    protected virtual void SetRequire()
    {
        foreach (var material in Tier.MaterialRequire)
        {
            var line = Pool.Shared.Spawn(requireMaterialPrefab, posRequire).Get<UIRequireMaterial>()!;
            line.Set(material);
            _mats.Add(line);
        }
        // A tier that takes no time gets no time line, and _time stays null, which Clear allows
        // for.
        if (Tier.TimeRequire > TimeSpan.Zero)
        {
            _time = Pool.Shared.Spawn(requireTimePrefab, posRequire).Get<UIRequireTime>()!;
            _time.Set(Tier.TimeRequire);
        }
        _tickRequire.Action = TickRequire;
        _tickRequire.Register();
    }

    /// <summary>
    /// Decides only how the button and the paper look. Upgrade makes its own tests, so a subclass
    /// that narrows this must refuse the tap there as well.
    /// </summary>
    protected virtual bool LooksReady => IsUpgrade;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Stops only the tick; the spawned lines stay until Clear runs.
        _tickRequire.UnRegister();
    }

    void Clear()
    {
        _tickRequire.UnRegister();
        foreach (var line in _mats) Pool.Shared.Despawn(line.Object);
        _mats.Clear();
        if (_time != null) Pool.Shared.Despawn(_time.Object);
        _time = null;
    }

    void TickRequire()
    {
        Check();
        var isReady = LooksReady;
        _imgUpgrade.Sprite = isReady ? _spUpgradeActive : _spUpgradeInActive;
        _ground.Sprite = isReady ? _spGroundActive : _spGroundInActive;
        if (!RequireMaterial) _evtNotEnoughMaterial.Raise(_construction.Save.Id);
        // The offer to get more shows only when goods are the one thing missing. Goods wouldn't
        // help while the other building isn't there.
        if (!RequireMaterial && RequireBuild)
        {
            if (!_buttonGetMore.Object.Active) _buttonGetMore.Show(Tier.MaterialRequire.ToLootData());
        }
        else if (DataManager.Save.Tutorial.CurTut != UIUpgradeItemNormalBase.LessonOfGetMore) _buttonGetMore.Hide();
    }

    void Check()
    {
        RequireMaterial = true;
        // The &= doesn't cut short, so UpdateUI runs on each line and all of them are redrawn even
        // after one has failed. With no lines the result stays true.
        foreach (var line in _mats) RequireMaterial &= line.UpdateUI();
        RequireBuild = UtilityHelper.IsBuild(Tier.Entity?.Build);
    }

    void TellMissing()
    {
        GameScene.Instance?.View<UIToast>()?.ShowI2("Not Enough Materials");
        // Asks each line again and moves only those that still lack goods.
        foreach (var line in _mats)
            if (!line.UpdateUI()) line.MotionNotEnough();
    }

    /// <summary>When the player agrees, this block may long show another building.</summary>
    void AskAboutFurnace()
    {
        // Both are kept from the moment of asking. If the question came up at tier 2 and the
        // building is at tier 3 when the player agrees, nothing is paid.
        var (construction, tier) = (_construction, _construction.Save.Tier);
        GameScene.Instance?.Show<UIWarningFurnace>((Action)(() =>
        {
            if (construction.Save.Tier == tier && !construction.Save.IsUpgrading) UpgradeSuccess(construction);
        }));
    }

    /// <summary>Takes the price of this tier, and only then begins: a tier without work is done at once and names the next price.</summary>
    void UpgradeSuccess(BaseConstruction construction)
    {
        var step = construction.UpgradeTier!;
        // The price and the source text are read before step.Upgrade, because that call can change
        // the tier they depend on.
        var (materials, fragments, source) = (step.MaterialRequire.Clone(), step.FragmentRequire, $"{DataManager.Live.Local.Location}{construction.Save.Tier}");
        // Goods and fragments are both tested before either is taken, so a lack of fragments costs
        // no goods. As && binds tighter than ||, a tier without fragments depends on the goods
        // alone.
        if (!materials.IsEnough() || fragments is { } cards && !cards.IsEnough()) return;
        foreach (var material in materials) material.Consume(Location.UpgradeTier, source);
        if (fragments is not null)
        {
            DataManager.Save.ConstructionFragment.Subtract(Location.UpgradeTier, source, fragments);
            DataManager.Save.ConstructionFragment.SaveDirty();
        }
        step.Upgrade();
        // The block may be closed or show another building by now, and then there is nothing to
        // redraw.
        if (Object.Active && construction == _construction) UpdateUI();
    }
}

/// <summary>The block of most buildings. Where another building has to come first, it says which, and leads there.</summary>
public class UIUpgradeTierNormal : UIUpgradeTier
{
    Event<int> evtBuildDoneConstruction = null!, evtUpgradeDoneConstruction = null!;
    SODirectionManager direction = null!;
    internal SceneObject objRequire = null!;
    internal Label txtRequire = null!;

    /// <summary>
    /// Read anew from the tier each time, and null when the next tier names no building.
    /// </summary>
    UpgradeConstructionData? Need => Tier.Entity?.Build;

    public override void Set(BaseConstruction construction, Action callback)
    {
        base.Set(construction, callback);
        // Relies on base.Set having run UpdateUI, since it reads objUpgrade.Active.
        UIRequire();
        // The block listens only while another building is awaited; otherwise the events don't
        // concern it.
        if (!objRequire.Active) return;
        evtBuildDoneConstruction.AddListener(OnBuildDoneConstruction);
        evtUpgradeDoneConstruction.AddListener(OnUpgradeDoneConstruction);
    }

    /// <summary>Leads to the building that has to come first.</summary>
    public void Require()
    {
        // The way is worked out while the block still shows this building, and followed only after
        // Hide has put the block away.
        var way = direction.Go(new RequireData(RequireType.UpgradeTier, Need));
        Hide();
        way.Success?.Invoke();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopWaiting();
    }

    void UIRequire()
    {
        // Nothing is asked for while the price itself is hidden, that is, during work or without a
        // next tier.
        objRequire.Active = objUpgrade.Active && !UtilityHelper.IsBuild(Need);
        // The upgrade button and the note about the other building take turns; they are never both
        // on.
        _imgUpgrade.Object.Active = !objRequire.Active;
        if (Need is { } need && objRequire.Active) txtRequire.Text = BuildText.Need(need);
    }

    void OnBuildDoneConstruction(int id)
    {
        // The events tell of any building by id. When nothing is needed, Need is null and no id
        // matches.
        if (id != Need?.Construction) return;
        UIRequire();
        if (!objRequire.Active) StopWaiting();
    }

    void OnUpgradeDoneConstruction(int id)
    {
        // Unlike a finished construction, which only redraws the note, a finished upgrade of the
        // awaited building closes the block.
        if (id == Need?.Construction) Hide();
    }

    /// <summary>
    /// Runs from OnDisabled too, so it can be called when no listener was added or when they are
    /// already gone.
    /// </summary>
    void StopWaiting()
    {
        evtBuildDoneConstruction.RemoveListener(OnBuildDoneConstruction);
        evtUpgradeDoneConstruction.RemoveListener(OnUpgradeDoneConstruction);
    }
}

/// <summary>
/// The block on the island in the sky. There the main machine must have its level first, and the island's engine decides how far a
/// building can grow.
/// </summary>
public sealed class UIUpgradeTierNormalSkyIsland : UIUpgradeTierNormal
{
    const int LessonOfEvolution = 30011;

    SOConstruction _all = null!;
    internal Image _btnBaseDuring = null!;
    internal Sprite? spBaseDuringActive, spBaseDuringInActive;

    static bool KnowsEvolution => TutorialManager.Instance.Save.Complete.Contains(LessonOfEvolution);

    /// <summary>
    /// Adds the two island conditions that Upgrade tests before it hands over to the base.
    /// </summary>
    protected override bool LooksReady => base.LooksReady && _construction.Save.IsRequireLevel() && _construction.Save.IsLimitTier();

    public override void Upgrade()
    {
        // The machine's level is asked first and the engine's limit second, so with both unmet the
        // player hears only of the machine.
        var save = _construction.Save;
        if (!save.IsRequireLevel()) GameScene.Instance?.View<UIToast>()?.Show(BuildText.NeedMachine(_construction), ToastType.Normal);
        else if (!save.IsLimitTier()) GameScene.Instance?.Show<UITierConstructionLockedNotifi>(_construction);
        else base.Upgrade();
    }

    /// <summary>Leads to the engine.</summary>
    public void GoToBaseDuring()
    {
        if (KnowsEvolution) Evolution.Go(_all);
        else GameScene.Instance?.View<UIToast>()?.Show(Localisation.Get("Build Construction Unlock Feature", Localisation.Get($"Name_Construction/{ConstructionType.BaseDuring}")), ToastType.Normal);
    }

    protected override void UpdateUI()
    {
        base.UpdateUI();
        // The way to the engine shows in just the case where Upgrade would open the locked notice:
        // the level is reached and the limit isn't met.
        _btnBaseDuring.Object.Active = _construction.Save.IsRequireLevel() && !_construction.Save.IsLimitTier();
        // Changes only the picture. A tap is still taken before the lesson is done, and
        // GoToBaseDuring then answers with a toast.
        _btnBaseDuring.Sprite = KnowsEvolution ? spBaseDuringActive : spBaseDuringInActive;
    }
}
