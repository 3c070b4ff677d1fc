namespace Brindlemoor.Game;

/// <summary>Starts what serves the whole run, once and in this order, before the first scene.</summary>
public static class Game
{
    public static async Task Start()
    {
        // A mistake in the server's address is told now; later it would only look as if nobody answered.
        _ = GameServerSettings.Instance;
        await Architecture.Instance.Initialize();
        DeviceConsole.Instance.Init();
        RemoteConfigManager.Instance.Init();
        DataManager.Init();
        RemoteConfigManager.Instance.Fetch();
    }
}
