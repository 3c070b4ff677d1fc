namespace Brindlemoor.Game;

/// <summary>
/// A configuration object: game logic that scenes share. Its fields belong to the running scene, so <see cref="Exit"/> puts
/// back what <see cref="Init"/> and <see cref="Enter"/> set.
/// </summary>
public abstract class SOEntity : Asset, ISOEntity
{
    readonly Hearing _hearing = new();

    protected bool IsInit { get; private protected set; }
    protected bool IsEnter { get; private protected set; }

    public virtual void Init() => IsInit = true;
    public virtual void Enter() => IsEnter = true;

    public virtual void Exit()
    {
        _hearing.End();
        IsInit = false;
        IsEnter = false;
    }

    /// <summary>Listens until <see cref="Exit"/>.</summary>
    protected void Hear(ISignal source, Action handler) => _hearing.Hear(source, handler);
    protected void Hear<T>(ISignal<T> source, Action<T> handler) => _hearing.Hear(source, handler);
    protected void Hear(EventID id, Action handler) => _hearing.Hear(id, handler);
    protected void Hear<T>(EventID id, Action<T> handler) => _hearing.Hear(id, handler);
    /// <summary>Stops listening before its time.</summary>
    protected void StopHearing(object source, Delegate handler) => _hearing.End(source, handler);
}

/// <summary>A configuration object made of others. One that fails is logged and skipped.</summary>
public abstract class SOManager : SOEntity
{
    /// <summary>The parts as the scene lists them.</summary>
    [Authored] protected internal List<SOEntity?> entities = [];
    List<SOEntity?> _entities = [];

    /// <summary>The parts that take part in the running scene.</summary>
    protected List<SOEntity?> Entities
    {
        get => _entities;
        set => _entities = value;
    }

    public override void Init()
    {
        base.Init();
        InitData();
        ForEach("Init", static e => e.Init());
    }

    public override void Enter()
    {
        base.Enter();
        ForEach("Enter", static e => e.Enter());
    }

    public override void Exit()
    {
        ForEach("Exit", static e => e.Exit());
        base.Exit();
    }

    /// <summary>Makes the working list; subclasses filter or extend it.</summary>
    protected virtual void InitData() => _entities = [.. entities];

    protected List<T> GetTypes<T>() => [.. _entities.OfType<T>()];
    protected T? GetType<T>() where T : class => _entities.OfType<T>().FirstOrDefault();

    void ForEach(string step, Action<SOEntity> call)
    {
        foreach (var entity in _entities.ToArray())
        {
            if (entity is null) continue;
            try
            {
                call(entity);
            }
            catch (Exception error)
            {
                Log.Error($"[SOManager] {step}: Error: {entity.GetType().Name} - {error.Message}\n{error.StackTrace}");
            }
        }
    }
}

/// <summary>A shared registry: what scene components and configuration objects look up by key.</summary>
public abstract class SODictionary<T1, T2> : Asset where T1 : notnull
{
    protected readonly OrderedDictionary<T1, T2> data = [];

    public int Count => data.Count;
    public List<T1> Keys => [.. data.Keys];
    public List<T2> Values => [.. data.Values];

    public virtual void Clear() => data.Clear();
    public virtual void Add(T1 key, T2 value) => data[key] = value;
    public virtual void Remove(T1 key) => data.Remove(key);
    public virtual T2? Get(T1 key) => data.TryGetValue(key, out var value) ? value : default;
    public virtual bool ContainKey(T1 key) => data.ContainsKey(key);
}
