namespace Brindlemoor.Game;

/// <summary>
/// Somebody who walks about in the village. Each of his states has a tree of tasks, which runs from frame to frame; what the
/// tasks of different owners have to tell each other lies in <see cref="Shared"/>.
/// </summary>
public abstract class Actor : MonoEntity<Actor>
{
    Figure? _figure;
    Skeleton? _nullRig;
    bool _isInit, _isInside, _isQuit;

    protected Actor()
    {
        State = new(this);
        Movement = new(this);
        Pathfinding = new(this);
    }

    public override Actor Main => this;
    public abstract ActorType Type { get; }
    /// <summary>Never none: without a figure it is an empty one that does nothing.</summary>
    public Skeleton Rig => _figure != null ? _figure.Skeleton : _nullRig ??= new(Engine.Rig.Empty);
    public SharedValueEngine Shared { get; } = new();
    public StateEngine State { get; }
    public MoveEngine Movement { get; }
    public PathfindingEngine Pathfinding { get; }
    public Vector2 Position => Transform.Position.XY();

    /// <summary>A share of the usual speed, and what the whole village adds to it.</summary>
    internal virtual double SpeedMove => 1;
    internal virtual double Haste => 1;
    /// <summary>Where he goes next on his way to a place, round whoever comes towards him.</summary>
    internal virtual Vector2 Round(Vector2 target) => target;

    protected override void OnCreated()
    {
        base.OnCreated();
        _figure = Get<Figure>();
    }

    protected override void OnFrame() => State.Execute();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_isInside && !_isQuit) Exit();
    }

    protected override void OnQuit()
    {
        base.OnQuit();
        _isQuit = true;
    }

    /// <summary>Once in a life, however often he comes and goes.</summary>
    public override void Init()
    {
        if (_isInit) return;
        base.Init();
        _isInit = true;
    }

    public override void Enter()
    {
        _isInside = true;
        Movement.Enter();
        base.Enter();
    }

    public override void Exit()
    {
        _isInside = false;
        State.Exit();
        Pathfinding.Cancel();
        base.Exit();
    }

    /// <summary>Shows another figure. Nobody listens to it yet.</summary>
    protected void Load(string rig)
    {
        if (_figure == null) return;
        _figure!.Load(rig);
        Movement.Face(Movement.Direction);
    }

    public void Place(Vector2 at) => Transform.Position = at.At(Transform.Position.Z);
}

/// <summary>Stands for somebody whom nobody sees.</summary>
public sealed class NullActor : Actor
{
    public override ActorType Type => ActorType.None;
}
