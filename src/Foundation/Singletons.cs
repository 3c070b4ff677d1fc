namespace Brindlemoor.Foundation;

/// <summary>The one T of the run, made when it is first asked for.</summary>
public static class Singleton<T> where T : class, new()
{
    static readonly RunStatic<T> Only = new(() => new T());
    public static T Instance => Only.Value;
}

/// <summary>A configuration object that is reached by its class.</summary>
public abstract class AssetSingleton<T> : Asset where T : Asset
{
    public static T Instance => Assets.Get<T>();
}

/// <summary>A component that is found in the scene, or made there when it is first asked for.</summary>
public abstract class SceneSingleton<T> : Component where T : SceneSingleton<T>, new()
{
    static readonly RunStatic<T?> Only = new();

    public static T Instance => Only.Value != null ? Only.Value : Only.Value = SceneSingletons.FindOrMake<T>(isKept: false);
    public static bool IsCreated => Only.Value != null;
}

/// <summary>The same; one that had to be made outlives its scene.</summary>
public abstract class PersistentSceneSingleton<T> : Component where T : PersistentSceneSingleton<T>, new()
{
    static readonly RunStatic<T?> Only = new();

    public static T Instance => Only.Value != null ? Only.Value : Only.Value = SceneSingletons.FindOrMake<T>(isKept: true);
    public static bool IsCreated => Only.Value != null;
}

static class SceneSingletons
{
    public static T FindOrMake<T>(bool isKept) where T : Component, new()
    {
        if (Scenes.Find<T>(inactive: true) is { } found) return found;
        var host = new SceneObject(typeof(T).Name);
        if (isKept) Scenes.Keep(host);
        else Scenes.Active.Add(host);
        return host.AddComponent<T>();
    }
}
