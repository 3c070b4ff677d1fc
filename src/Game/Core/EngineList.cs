namespace Brindlemoor.Game;

/// <summary>
/// The engines of a composed component or view: what takes a T on its object and below it, in the order of the hierarchy.
/// One that fails is logged, and the others have their turn.
/// </summary>
sealed class EngineList<T>
{
    readonly List<IEntity<T>> _items;
    readonly Dictionary<Type, IEntity<T>> _byType = [];

    /// <summary>Indexed by class, two engines of one class are a mistake of the layout.</summary>
    public EngineList(SceneObject owner, bool inactive, bool indexed)
    {
        _items = owner.GetAllInChildren<IEntity<T>>(inactive);
        if (!indexed) return;
        foreach (var engine in _items) _byType.Add(engine.GetType(), engine);
    }

    public void Init(T main) => ForEach("Init", main, static (engine, main) => engine.Init(main));
    public void Enter() => ForEach("Enter", 0, static (engine, _) => engine.Enter());
    public void Exit() => ForEach("Exit", 0, static (engine, _) => engine.Exit());

    /// <summary>The engine of exactly that class, else the first that is a V; none when there is none.</summary>
    public V? Get<V>() where V : class
    {
        if (_byType.TryGetValue(typeof(V), out var exact)) return exact as V;
        foreach (var engine in _items)
            if (engine is V found) return found;
        return null;
    }

    public List<V> GetAll<V>() => [.. _items.OfType<V>()];

    void ForEach<D>(string step, D data, Action<IEntity<T>, D> call)
    {
        foreach (var engine in _items)
        {
            try
            {
                call(engine, data);
            }
            catch (Exception error)
            {
                Log.Exception(error, $"[{engine.GetType().Name}] {step}");
            }
        }
    }
}
