namespace Brindlemoor.Game;

/// <summary>An id that came to a set or left it.</summary>
public readonly record struct ChangeIntData(bool Add, int Id);

/// <summary>Keeps which buildings something is under way at, and tells of each change.</summary>
public abstract class SOConstructionWorks : SOEntity
{
    protected abstract ListAsset<int> Running { get; }
    protected abstract Event<int> Started { get; }
    protected abstract Event<int> Done { get; }
    protected abstract Event<ChangeIntData> Changed { get; }

    public override void Init()
    {
        base.Init();
        Running.Clear();
        Hear(Started, Add);
        Hear(Done, Remove);
    }

    void Add(int id)
    {
        if (Running.Contains(id)) return;
        Running.Add(id);
        Changed.Raise(new(true, id));
    }

    void Remove(int id)
    {
        if (Running.Remove(id)) Changed.Raise(new(false, id));
    }
}

/// <summary>What is being built.</summary>
public sealed class SOConstructionBuild : SOConstructionWorks
{
    ListAsset<int> soBuild = null!;
    Event<int> evtBuildConstruction = null!, evtBuildDoneConstruction = null!;
    Event<ChangeIntData> evtChangeBuild = null!;

    protected override ListAsset<int> Running => soBuild;
    protected override Event<int> Started => evtBuildConstruction;
    protected override Event<int> Done => evtBuildDoneConstruction;
    protected override Event<ChangeIntData> Changed => evtChangeBuild;
}

/// <summary>What is being raised to its next tier.</summary>
public sealed class SOConstructionUpgrade : SOConstructionWorks
{
    ListAsset<int> soUpgrade = null!;
    Event<int> evtUpgradeConstruction = null!, evtUpgradeDoneConstruction = null!;
    Event<ChangeIntData> evtChangeUpgrade = null!;

    protected override ListAsset<int> Running => soUpgrade;
    protected override Event<int> Started => evtUpgradeConstruction;
    protected override Event<int> Done => evtUpgradeDoneConstruction;
    protected override Event<ChangeIntData> Changed => evtChangeUpgrade;
}

/// <summary>How many works go on at once, and how many may.</summary>
public sealed class SOConstructionProgress : SOEntity
{
    ListAsset<int> soBuild = null!, soUpgrade = null!;
    Event<ChangeIntData> evtChangeBuild = null!, evtChangeUpgrade = null!;
    Variable<int> varProgressConstruction = null!, varMaxProgressConstruction = null!;

    /// <summary>Nothing more can be begun.</summary>
    public bool IsMaxProgress => Free <= 0;
    /// <summary>How much can be begun at once.</summary>
    public int Free => varMaxProgressConstruction.Value - varProgressConstruction.Value;

    /// <summary>How long the work takes that is done first.</summary>
    public static TimeSpan UntilFree
    {
        get
        {
            var least = TimeSpan.MaxValue;
            foreach (var save in DataManager.Save.Construction.Dictionary.Values)
                if ((save.IsInBuild || save.IsInUpgrade) && save.Remaining < least) least = save.Remaining;
            return least == TimeSpan.MaxValue ? TimeSpan.Zero : least;
        }
    }

    public override void Init()
    {
        base.Init();
        SetMaxProgressConstruction();
        Count();
        Hear(evtChangeBuild, Count);
        Hear(evtChangeUpgrade, Count);
        Hear(EventID.GameChangeVip, OnChangeVip);
    }

    public void SetMaxProgressConstruction()
    {
        var config = DataManager.Live.Config;
        varMaxProgressConstruction.Value = config.Construction_MaxProgress + (DataManager.Save.Vip.IsVip ? config.Vip_MaxProgressConstruction : 0);
    }

    void Count() => varProgressConstruction.Value = soBuild.Count + soUpgrade.Count;
    void OnChangeVip() => SetMaxProgressConstruction();
}

/// <summary>Keeps which buildings stand.</summary>
public sealed class SOConstructionUnLock : SOEntity
{
    ListAsset<int> buildUnLock = null!;
    Event<int> evtBuildDoneConstruction = null!;

    public override void Init()
    {
        base.Init();
        buildUnLock.Clear();
        foreach (var (id, save) in DataManager.Save.Construction.Dictionary)
            if (!save.Lock) buildUnLock.Add(id);
        Hear(evtBuildDoneConstruction, buildUnLock.Add);
    }
}

/// <summary>Keeps which of them make something.</summary>
public sealed class SOConstructionProductUnLock : SOEntity
{
    ListAsset<int> buildProductUnLock = null!;
    Event<int> evtBuildDoneConstruction = null!;

    public override void Init()
    {
        base.Init();
        buildProductUnLock.Clear();
        foreach (var (id, save) in DataManager.Save.Construction.Dictionary)
            if (!save.Lock) Add(id);
        Hear(evtBuildDoneConstruction, Add);
    }

    void Add(int id)
    {
        if (DataManager.Base.Map.Data.Construction.TryGetValue(id, out var row) && row.Product is not null) buildProductUnLock.Add(id);
    }
}

/// <summary>Lets the bubbles above buildings shake now and then.</summary>
public sealed class SOConstructionShakeBubble : SOEntity
{
    readonly TickData _tickShake = new();
    Event _evtShakeBubbleConstruction = null!;

    public override void Enter()
    {
        base.Enter();
        _tickShake.Delay = DataManager.Live.Config.Construction_ShakeCdtimeSeconds;
        _tickShake.Action = _evtShakeBubbleConstruction.Raise;
        _tickShake.Register();
    }

    public override void Exit()
    {
        base.Exit();
        _tickShake.UnRegister();
    }
}

/// <summary>Names the building at which the player points, and from near all of them while he looks around, and a moment longer.</summary>
public sealed class SOConstructionShowLevel : SOEntity
{
    const float Seconds = 1.25f, Step = 0.1f;

    readonly TickData _tick = new(Segment.FixedUpdate), _look = new(Segment.Update, Step);
    Event<bool> evtShowLevelConstruction = null!;
    Event evtChangeMoveCamera = null!, _evtChangeZoomCamera = null!;
    SOCamera _soCamera = null!;
    Vector2 _pointer;
    UILevelConstruction? _named;
    double _until;

    public override void Init()
    {
        base.Init();
        _tick.Action = CheckEnd;
        _look.Action = LookAtPointer;
        _look.Register();
        Hear(evtChangeMoveCamera, OnChangeView);
        Hear(_evtChangeZoomCamera, OnChangeView);
    }

    public override void Exit()
    {
        base.Exit();
        _tick.UnRegister();
        _look.UnRegister();
    }

    /// <summary>Comes each frame while the camera moves, so it only notes the time.</summary>
    void OnChangeView()
    {
        // What stands below the pointer is another building now.
        _pointer = default;
        _until = _soCamera.IsNear ? Time.Now + Seconds : 0;
        if (!_soCamera.IsNear || _tick.IsRunning) return;
        evtShowLevelConstruction.Raise(true);
        _tick.Register();
    }

    void CheckEnd()
    {
        if (Time.Now < _until) return;
        _tick.UnRegister();
        evtShowLevelConstruction.Raise(false);
    }

    void LookAtPointer()
    {
        if (Input.Pointer == _pointer) return;
        _pointer = Input.Pointer;
        var named = Taps.Shared.Covers(_pointer) ? null : Taps.Shared.WorldAt(_pointer)?.GetInParent<BaseConstruction>() is { Ui: { } sign } ? sign.level : null;
        if (named == _named) return;
        if (_named != null) _named.IsPointed = false;
        _named = named;
        if (named != null) named.IsPointed = true;
    }
}

/// <summary>Holds all that keeps an eye on the buildings together.</summary>
public sealed class SOConstructionManager : SOManager;
