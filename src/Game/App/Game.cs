namespace Brindlemoor.Game;

/// <summary>Starts what serves the whole run, once and in this order, before the first scene.</summary>
public static class Game
{
    public static void Start()
    {
        // On a desktop every service is ready at once; one that isn't comes along later.
        _ = Architecture.Instance.Initialize();
        RemoteConfigManager.Instance.Init();
        DataManager.Init();
        RemoteConfigManager.Instance.Fetch();
    }
}
