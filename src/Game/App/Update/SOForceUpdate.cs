namespace Brindlemoor.Game;

/// <summary>Leads the question for a newer version through the life of a scene.</summary>
public sealed class SOForceUpdateManager : SOManager;

/// <summary>Asks once a run whether the game is too old for its server.</summary>
public sealed class SOForceUpdateRequire : SOEntity
{
    public override async void Init()
    {
        await Waits.Until(static () => DataManager.IsInitialized);
        base.Init();
        if (!DataManager.Live.Local.IsCheckForceUpdate) return;
        DataManager.Live.Local.SetCheckForceUpdate(false);
        Require();
    }

    /// <summary>Without an answer from the server nobody is sent away.</summary>
    public async void Require()
    {
        await Waits.Until(static () => RemoteConfigManager.Instance.IsFetchSuccess);
        if (!IsOlder(DeviceManager.AppVersion, RemoteConfigManager.ForceUpdate)) return;
        // A restart doesn't lead past it.
        DataManager.Live.Local.SetCheckForceUpdate(true);
        GameScene.Instance?.Show<UIForceUpdate>();
    }

    /// <summary>Compares versions part by part; a part that is missing counts as 0.</summary>
    internal static bool IsOlder(string version, string required)
    {
        var (mine, least) = (Parts(version), Parts(required));
        if (mine is null || least is null)
        {
            Log.Error($"[SOForceUpdateRequire] \"{version}\" and \"{required}\" can't be compared.");
            return false;
        }
        for (var i = 0; i < least.Length; i++)
        {
            var own = i < mine.Length ? mine[i] : 0;
            if (own != least[i]) return own < least[i];
        }
        return false;
    }

    static int[]? Parts(string version)
    {
        var parts = version.Split('.');
        var numbers = new int[parts.Length];
        for (var i = 0; i < parts.Length; i++)
            if (!int.TryParse(parts[i], out numbers[i])) return null;
        return numbers;
    }
}
