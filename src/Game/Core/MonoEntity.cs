namespace Brindlemoor.Game;

/// <summary>A part with a three-step life: prepared, running, over.</summary>
public interface IEntity
{
    void Init();
    void Enter();
    void Exit();
}

/// <summary>An engine of a composed component; it is handed the owner's main object.</summary>
public interface IEntity<in T>
{
    void Init(T data);
    void Enter();
    void Exit();
}

/// <summary>Marks the shared configuration objects.</summary>
public interface ISOEntity : IEntity;

/// <summary>Base of every component of the game. Its callbacks are the engine's, empty and made to be chained to.</summary>
[CallbackBase]
public abstract class MonoEntity : Component
{
    /// <summary>Listens to the bus, as long as to any event.</summary>
    protected void Hear(EventID id, Action handler) => Ears.Hear(id, handler);
    protected void Hear<T>(EventID id, Action<T> handler) => Ears.Hear(id, handler);
}

/// <summary>A component that others enter and leave. It listens until <see cref="Exit"/>, whether it is seen meanwhile or not.</summary>
[CallbackBase]
public abstract class MonoEngine : MonoEntity
{
    protected sealed override Hearing Ears { get; } = new();

    public virtual void Enter() { }
    public virtual void Exit() => Ears.End();

    /// <summary>A scene can end while nobody has left it.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Ears.End();
    }
}

/// <summary>An engine of a composed component; it is handed the owner's main object.</summary>
[CallbackBase]
public abstract class MonoEngine<T> : MonoEngine, IEntity<T>
{
    public virtual void Init(T data) { }
}

/// <summary>
/// A component composed of engines: components on its own object and below it that take a T. It collects them at the first
/// <see cref="Init"/> and passes on every step.
/// </summary>
[CallbackBase]
public abstract class MonoEntity<T> : MonoEntity, IEntity
{
    /// <summary>Index the engines by their class; two of one class are then a mistake of the layout.</summary>
    protected internal bool _isUnique = true;
    /// <summary>Collect engines on inactive objects too.</summary>
    protected internal bool _isIncludeActive;
    /// <summary>Every entering after the first hands out the main object anew.</summary>
    protected internal bool _isEnterReloadData;

    EngineList<T>? _engines;
    bool _isEnter;

    public abstract T Main { get; }

    public virtual void Init()
    {
        _engines ??= new EngineList<T>(Object, _isIncludeActive, _isUnique);
        _engines.Init(Main);
    }

    public virtual void Enter()
    {
        if (_isEnter && _isEnterReloadData) _engines?.Init(Main);
        _engines?.Enter();
        _isEnter = _engines is not null;
    }

    public virtual void Exit() => _engines?.Exit();

    /// <summary>The engine of exactly that class, else the first that is a V; none when there is none.</summary>
    public V? GetEngine<V>() where V : class => _engines?.Get<V>();

    public List<V> GetEngines<V>() => _engines?.GetAll<V>() ?? [];

    /// <summary>Forgets the engines, so that the next <see cref="Init"/> looks for them again.</summary>
    protected void ClearItem() => _engines = null;
}

/// <summary>Hosts engines of a T and is itself an engine of a U.</summary>
[CallbackBase]
public abstract class MonoEntity<U, T> : MonoEntity<T>, IEntity<U>
{
    public virtual void Init(U data) => Init();
}

/// <summary>A component composed of parts that need no main object.</summary>
public abstract class MonoManager : MonoEntity, IEntity
{
    readonly OrderedDictionary<Type, IEntity> _engines = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var engine in Object.GetAllInChildren<IEntity>())
            if (!ReferenceEquals(engine, this)) _engines.Add(engine.GetType(), engine);
    }

    public virtual void Init()
    {
        foreach (var engine in _engines.Values.ToArray()) engine.Init();
    }

    public virtual void Enter()
    {
        foreach (var engine in _engines.Values.ToArray()) engine.Enter();
    }

    public virtual void Exit()
    {
        foreach (var engine in _engines.Values.ToArray()) engine.Exit();
    }

    public V? GetEngine<V>() where V : class => _engines.GetValueOrDefault(typeof(V)) as V;
}
