/*
 * Binds managers to an injector and remembers them by contract in the order of binding. Binding
 * registers an instance, fills it and lists it; Clear undoes all of this in the same order.
 * Initialising them is left to whoever reads Managers.
 */
namespace Brindlemoor.Game;

/// <summary>A part of the game that others ask the container for.</summary>
public interface IManager : IDisposable
{
    int Priority { get; }
    bool IsInitialized { get; }
    Task Initialize();
}

public interface IManagerInstaller
{
    IEnumerable<IManager> Managers { get; }
    IManagerInstaller Binding<T>(T instance) where T : class, IManager;
    IManagerInstaller Binding<T>(Type type, T instance) where T : class, IManager;
    T? GetManager<T>() where T : class;
    void Clear();
}

/// <summary>Puts managers into the container, in order, each under one contract.</summary>
public sealed class ManagerInstaller(IInjector injector) : IManagerInstaller
{
    readonly OrderedDictionary<Type, IManager> _managers = [];

    public IEnumerable<IManager> Managers => _managers.Values;

    /// <summary>
    /// The contract is the static type: a variable declared as an interface binds under that
    /// interface, not under its class.
    /// </summary>
    public IManagerInstaller Binding<T>(T instance) where T : class, IManager => Binding(typeof(T), instance);

    public IManagerInstaller Binding<T>(Type type, T instance) where T : class, IManager
    {
        injector.AddSingleton(instance, type);
        // The manager gets only what is registered by now, so bind those it needs before it.
        injector.Resolve(instance);
        _managers.Add(type, instance);
        return this;
    }

    public T? GetManager<T>() where T : class => _managers.Values.OfType<T>().FirstOrDefault();

    public void Clear()
    {
        foreach (var (type, manager) in _managers)
        {
            manager.Dispose();
            // Without this the injector would dispose the manager a second time.
            injector.Remove(type);
        }
        _managers.Clear();
    }
}
