namespace Brindlemoor.Game;

/// <summary>
/// A place where somebody works, sleeps or gets well. It shows what happens there; who is there tells it how far the work is.
/// </summary>
public class WorkPosition : MonoEntity
{
    /// <summary>Where one stands at the work.</summary>
    [Authored] internal Transform _tranWork = null!;
    internal SceneObject? objLock, objContent;
    /// <summary>The look at each tier of the building; the last one stays.</summary>
    internal int[] skins = [1];
    internal UIWorkPosition? _ui;
    internal Template? _effSpawnPosition;
    IFigure? _rig;
    Skeleton? _nullRig;

    /// <summary>What moves here while somebody works; never none.</summary>
    public Skeleton Rig => _rig.Exists() ? _rig.Skeleton : _nullRig ??= new(Engine.Rig.Empty);
    public Transform TranWork => _tranWork;
    public SceneObject? ObjContent => objContent;
    public BaseConstruction Construction { get; private set; } = null!;
    public WorkPositionSave Save { get; private set; } = null!;
    /// <summary>Who came last; also after leaving.</summary>
    public Actor? Actor { get; private set; }
    public int Skin { get; private set; }
    /// <summary>A piece of work is under way.</summary>
    public bool IsRunning { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        _rig = GetInChildren<IFigure>(true);
    }

    /// <summary>Binds the place to its building and its saved state.</summary>
    public virtual void Set(BaseConstruction construction, int id)
    {
        (Construction, Save) = (construction, construction.Save.Positions[id]);
        UpdateUI();
        SetUp();
        if (_ui != null) _ui.Init(this);
    }

    /// <summary>After it was bound or opened.</summary>
    public virtual void SetUp() { }

    public virtual void UpdateUI()
    {
        Show(Save.Lock);
        CalculatorSkin();
    }

    /// <param name="value">How much of the work is done, of a whole that takes so much time.</param>
    /// <param name="isSave">Whether the place remembers it. What works by itself remembers it elsewhere.</param>
    public virtual void Progress(double value, double time, bool isSave)
    {
        if (_ui != null) _ui.Progress(value, time);
        IsRunning = true;
        if (!isSave) return;
        Save.TimeWorking = value;
        DataManager.Save.Construction.Dirty();
    }

    /// <summary>Somebody is here and begins.</summary>
    public virtual void Enter() => IsRunning = false;

    /// <summary>Somebody is here but doesn't work.</summary>
    public virtual void Pause()
    {
        // A bar that stands still would lie under those that tell how he is.
        if (_ui != null) _ui.ClearProgress();
        IsRunning = false;
    }

    /// <summary>Nobody is here any more.</summary>
    public virtual void Exit()
    {
        if (_ui != null) _ui.ClearProgress();
        IsRunning = false;
    }

    /// <summary>A piece of work is complete.</summary>
    public void Done(bool isSave)
    {
        if (!isSave) return;
        Save.TimeWorking = 0;
        DataManager.Save.Construction.Dirty();
    }

    public void ActorJoin(Actor actor, bool isSave)
    {
        Actor = actor;
        if (isSave) Save.SetJoin(true);
        if (_ui != null) _ui.ActorJoin();
    }

    public void ActorLeft()
    {
        Save.SetJoin(false);
        if (_ui != null) _ui.ActorLeft();
    }

    /// <summary>Opens the place for good.</summary>
    public void Unlock()
    {
        Save.Unlock();
        UpdateUI();
        SetUp();
        if (_ui != null) _ui.Unlock();
        if (_effSpawnPosition is not null) Pool.Shared.Spawn(_effSpawnPosition, Object);
    }

    /// <summary>Looks closed, whatever is saved: the building has no such place.</summary>
    public void ForceLock() => Show(true);

    /// <summary>Draws the player's eye here.</summary>
    public void Highlight()
    {
        if (_ui != null) _ui.HighLight();
    }

    void Show(bool isLocked)
    {
        if (objLock != null) objLock!.Active = isLocked;
        if (objContent != null) objContent!.Active = !isLocked;
    }

    void CalculatorSkin()
    {
        if (skins.Length > 0) Skin = skins[Math.Min(Construction.Save.Tier, skins.Length - 1)];
    }
}
