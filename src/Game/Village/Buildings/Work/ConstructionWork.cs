namespace Brindlemoor.Game;

/// <summary>
/// Something that is under way at a building until a moment of the real clock. Who comes back later finds it done. Its price
/// is paid by the screen that starts it.
/// </summary>
public abstract class ConstructionWork : MonoEngine<BaseConstruction>
{
    /// <summary>Names the panel of the screen that starts it.</summary>
    internal string _resource = "Normal";
    internal Template? _effRunning, _effDone;
    /// <summary>What springs up when it is done.</summary>
    internal SceneObject? _body;
    readonly TickData _tick = new();
    SceneObject? _effect;

    protected BaseConstruction Construction { get; private set; } = null!;
    protected ConstructionSave Save => Construction.Save;

    public string Resource => _resource;
    public abstract IReadOnlyList<MaterialData> MaterialRequire { get; }

    /// <summary>Whether the save still says so: a screen may have called it off.</summary>
    protected abstract bool IsUnderWay { get; }
    protected abstract void Success();

    public override void Init(BaseConstruction data)
    {
        Construction = data;
        _tick.Action = Check;
    }

    public override void Exit()
    {
        base.Exit();
        _tick.UnRegister();
    }

    /// <summary>Shows that it is going on, and watches for its end from now on.</summary>
    protected void Run(double seconds, Event<int> started)
    {
        _effect = SpawnEffect(_effRunning);
        if (Construction.Ui != null) Construction.Ui!.ShowProgress(seconds);
        started.Raise(Save.Id);
    }

    /// <summary>Its end may lie in the past: then it is over within this call.</summary>
    protected void Watch() => _tick.Register();

    protected void End()
    {
        _tick.UnRegister();
        Pool.Shared.Despawn(_effect);
        _effect = null;
        SpawnEffect(_effDone);
        Effects.Rise(_body);
    }

    /// <summary>Opens a screen about the building. Without one the camera stays with the player.</summary>
    protected bool ShowView(string name)
    {
        if (GameScene.Instance?.Show(name, Construction) is null) return false;
        Construction.Focus();
        return true;
    }

    void Check()
    {
        if (!IsUnderWay) _tick.UnRegister();
        else if (Save.Time <= DateTimeManager.NowUtc) Success();
    }

    SceneObject? SpawnEffect(Template? effect) => effect is null ? null : Pool.Shared.Spawn(effect, Construction.Object);
}
