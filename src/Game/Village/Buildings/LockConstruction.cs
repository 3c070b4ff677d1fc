namespace Brindlemoor.Game;

/// <summary>
/// A plot on which nothing stands yet. When the building that has to come first is there, it shows what could be built, and a
/// sign that lights up as soon as that can be begun.
/// </summary>
public sealed class LockConstruction : MonoEntity
{
    Event<int> evtBuildDoneConstruction = null!, evtBuildConstruction = null!, evtUpgradeDoneConstruction = null!;
    /// <summary>The staked plot, and the building site.</summary>
    internal SceneObject objFrame = null!, objUnder = null!;
    /// <summary>What grows there before anybody thinks of building, and the trodden ground that takes its place.</summary>
    internal SceneObject objWild = null!, objYard = null!;
    internal SceneObject posReview = null!;
    internal Template<LockReview>? reviewPrb;
    BaseConstruction _construction = null!;
    LockReview? _review;
    bool _isCleared;

    /// <summary>A tap has something to show: what could be built, or how long that still takes.</summary>
    public bool CanShowBuild => objFrame.Active || _construction.Save.IsBuilding;

    UpgradeConstructionData? Require => _construction.Entity.Build.Build;

    public void Set(BaseConstruction construction)
    {
        _construction = construction;
        if (!construction.Save.Lock) return;
        objUnder.Active = false;
        Object.With(objWild = MapLayout.Wilderness(construction.Save.Id, construction.Entity.Build.Position.XY()));
        Hear(evtBuildConstruction, OnBuildConstruction);
        Hear(EventID.FurnaceChangeState, OnFire);
        CheckRequireBuild();
        if (CanShowBuild) return;
        Hear(evtUpgradeDoneConstruction, OnChangeOther);
        Hear(evtBuildDoneConstruction, OnChangeOther);
    }

    /// <summary>Shows the price sign or takes it away.</summary>
    public void ShowReview(bool isReview)
    {
        if (isReview && !_construction.Save.IsBuilding)
        {
            if (_review != null || !IsMet() || reviewPrb is null || !DataManager.Save.Furnace.IsLivedIn) return;
            _review = Pool.Shared.Spawn(reviewPrb, posReview).Get<LockReview>();
            _review!.Set(_construction);
            return;
        }
        if (_review != null) Pool.Shared.Despawn(_review!.Object);
        _review = null;
    }

    /// <summary>Makes room for a look at what could stand here, or puts back what was there.</summary>
    public void Clear(bool isCleared)
    {
        _isCleared = isCleared;
        if (_construction.Save is { Lock: true, IsBuilding: false }) ShowPlot(IsMet());
    }

    void OnBuildConstruction(int id)
    {
        if (id != _construction.Save.Id) return;
        StopHearing(evtBuildConstruction, OnBuildConstruction);
        StopWaiting();
        ShowReview(false);
        (objFrame.Active, objUnder.Active) = (false, true);
    }

    /// <summary>Where there has been no fire yet, only the furnace calls.</summary>
    void OnFire()
    {
        if (objFrame.Active) ShowReview(true);
    }

    void OnChangeOther(int id)
    {
        if (id == Require?.Construction) CheckRequireBuild();
    }

    void CheckRequireBuild()
    {
        var met = IsMet();
        ShowPlot(met);
        if (!met) return;
        StopWaiting();
        ShowReview(true);
    }

    void ShowPlot(bool isMet) => (objFrame.Active, objYard.Active, objWild.Active) = (isMet && !_isCleared, isMet || _isCleared, !isMet && !_isCleared);

    void StopWaiting()
    {
        StopHearing(evtUpgradeDoneConstruction, OnChangeOther);
        StopHearing(evtBuildDoneConstruction, OnChangeOther);
    }

    bool IsMet() => Require is not { } need
        || DataManager.Save.Construction.Dictionary.TryGetValue(need.Construction, out var other) && !other.Lock && other.Tier >= need.Tier;
}

/// <summary>
/// The sign on a plot that lights up when the player owns the price and somebody is free to build. Before that it shows the good that is still missing, to whoever
/// stands near enough to be interested.
/// </summary>
public sealed class LockReview : MonoEntity
{
    internal SceneObject objNotice = null!, _waits = null!;
    internal SpriteRenderer _lacks = null!;
    SOCamera _soCamera = null!;
    SOConstructionProgress _works = null!;
    Event _evtChangeStateCamera = null!;
    Variable<int> varProgressConstruction = null!, varMaxProgressConstruction = null!;
    BaseConstruction _construction = null!;

    public void Set(BaseConstruction construction)
    {
        _construction = construction;
        Check();
        Hear<MaterialType>(EventID.MaterialChange, OnMaterialChange);
        Hear(_evtChangeStateCamera, Check);
        Hear(varProgressConstruction, OnWorks);
        Hear(varMaxProgressConstruction, OnWorks);
    }

    void OnWorks(int _) => Check();

    void OnMaterialChange(MaterialType type)
    {
        if (_construction.Build!.MaterialRequire.Any(price => price.Type == type)) Check();
    }

    void Check()
    {
        var missing = _construction.Build!.MaterialRequire.FirstOrDefault(static price => !price.IsEnough());
        objNotice.Active = missing is null && !_works.IsMaxProgress;
        _waits.Active = missing is not null && _soCamera.State != ZoomState.Out;
        Get<BoxCollider>()!.Enabled = objNotice.Active || _waits.Active;
        if (missing is not null) _lacks.Sprite = Sprites.Find("Material/" + missing.Type.ToIcon());
    }
}

/// <summary>Shows a building that isn't there yet as if through mist, while the player decides about it.</summary>
public sealed class ReviewConstruction : MonoEngine<BaseConstruction>
{
    internal SceneObject _content = null!;
    readonly List<WorldGraphic> _graphics = [];
    BaseConstruction _construction = null!;
    bool _isReview;

    public override void Init(BaseConstruction data) => _construction = data;

    public void Show(bool isReview)
    {
        if (isReview == _isReview) return;
        _isReview = isReview;
        if (_construction.Lock != null)
        {
            _construction.Lock!.ShowReview(!isReview);
            _construction.Lock!.Clear(isReview);
        }
        var alpha = isReview ? DataManager.Live.Config.Construction_ReviewBuild : 1;
        _graphics.Clear();
        _content.Collect(_graphics, inactive: true);
        foreach (var graphic in _graphics) graphic.Color = graphic.Color.WithAlpha(alpha);
        if (_construction.Save.Lock) _content.Active = isReview;
        foreach (var household in _content.GetAllInChildren<Household>()) household.Show();
    }
}

/// <summary>Lets the building answer to taps.</summary>
public sealed class PressConstruction : BaseEvent, IEntity<BaseConstruction>, IClickable
{
    BaseConstruction _construction = null!;
    bool _isEnable = true;

    public void Init(BaseConstruction data)
    {
        _construction = data;
        Callback.Remove(data.Click);
        Callback.Add(data.Click);
    }

    public void Enter() { }
    public void Exit() { }

    public void SetEnable(bool value) => _isEnable = value;

    public void Click()
    {
        if (_isEnable) Invoke();
    }

    public void ProActive()
    {
        if (_isEnable) _construction.ProActive();
    }

    bool IClickable.Answers => _isEnable;

    void IClickable.OnClick(Pointer pointer)
    {
        if (!_construction.IsSlidingPast && !(_isEnable && _construction.Answer())) Click();
    }
}
