namespace Brindlemoor.Game;

/// <summary>Something that the platform does for the whole run. The lower its priority, the earlier it is made ready.</summary>
public interface IService
{
    int Priority { get; }
    bool Initialized { get; set; }
    Task OnInitialize(IArchitecture architecture);
}

/// <summary>A service that lives on an object of its own and so has all callbacks of the engine.</summary>
public abstract class Service : MonoEntity, IService
{
    public virtual int Priority => 0;
    public bool Initialized { get; set; }
    public virtual Task OnInitialize(IArchitecture architecture) => Task.CompletedTask;
}

/// <summary>Where services are found by their contract.</summary>
public interface IArchitecture
{
    bool IsInitialized { get; }
    IInjector Injector { get; }
    IManagerInstaller ManagerInstaller { get; }

    bool HasService<T>() where T : class, IService;
    T? GetService<T>() where T : class, IService;
    void RegisterService<T>(T service) where T : class, IService;
    void UnregisterService<T>() where T : class, IService;
}

/// <summary>Makes all services at the start and has them ready one after another.</summary>
public sealed class Architecture : LiveSingleton<Architecture>, IArchitecture
{
    readonly OrderedDictionary<Type, IService> _services = [];
    readonly Injector _injector = new();

    public bool IsInitialized { get; private set; }
    public IInjector Injector => _injector;
    public IManagerInstaller ManagerInstaller { get; }

    public Architecture() => ManagerInstaller = new ManagerInstaller(_injector);

    public bool HasService<T>() where T : class, IService => _services.ContainsKey(typeof(T));
    public T? GetService<T>() where T : class, IService => _services.GetValueOrDefault(typeof(T)) as T;
    public void UnregisterService<T>() where T : class, IService => _services.Remove(typeof(T));

    public void RegisterService<T>(T service) where T : class, IService
    {
        _services.Add(typeof(T), service);
        // A service can be given those that were registered before it.
        _injector.Resolve(service);
        _injector.AddSingleton(service, typeof(T));
    }

    /// <summary>Ends when every service is ready. One that fails is left out, so that the game starts all the same.</summary>
    public async Task Initialize()
    {
        Services.Register(this);
        foreach (var service in _services.Values.OrderBy(s => s.Priority).ToArray())
        {
            try
            {
                await service.OnInitialize(this);
                service.Initialized = true;
            }
            catch (Exception error)
            {
                Log.Exception(error, $"[Architecture] {service.GetType().Name} doesn't work in this run");
            }
        }
        IsInitialized = true;
    }

    /// <summary>Makes a service on an object below this one.</summary>
    internal void Create<T, TService>() where T : class, IService where TService : Service, T, new()
    {
        var service = new TService();
        Object.Children.Add(new SceneObject(typeof(TService).Name) { Components = { service } });
        RegisterService<T>(service);
    }

    protected override void OnInit()
    {
        base.OnInit();
        Object.Name = "[Architecture] Game";
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _services.Clear();
        _injector.Dispose();
    }
}
