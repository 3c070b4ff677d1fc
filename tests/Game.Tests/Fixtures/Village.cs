using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>The game in its first village, with everything that lives there.</summary>
sealed class Village : IDisposable
{
    readonly TempFolder _folder = new();
    readonly bool _isOnline;

    /// <param name="map">How far along the road.</param>
    /// <param name="isOnline">With a game server.</param>
    public Village(DateTime? utcNow = null, int map = 0, bool isOnline = false)
    {
        _isOnline = isOnline;
        if (map > 0)
            using (GameRun.Start(_folder.Path, utcNow, scene: SceneNames.Normal)) MoveTo(map);
        Open(utcNow);
    }

    public GameRun Run { get; private set; } = null!;
    public string Folder => _folder.Path;
    public static DatasaveManager Save => DataManager.Save;

    /// <summary>Ends the game, as if the power went, and starts it again. Who wants to hear how it begins listens in between.</summary>
    public void Restart(TimeSpan after = default, Action? listen = null)
    {
        var now = Run.UtcNow + after;
        Run.Kill();
        Open(now, listen);
    }

    /// <summary>A fire that lasts: while it is cold or short of wood nothing else is told.</summary>
    public static void Light()
    {
        Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value = 1e6;
        Save.Furnace.SetState(FurnaceType.Normal);
    }

    public void Dispose()
    {
        Run.Dispose();
        _folder.Dispose();
    }

    static void MoveTo(int map)
    {
        Save.MapNormal.ChangeMap(map);
        // He arrived long ago and has been welcomed.
        Save.MapNormal.OnCheckin();
        Save.MapNormal.ReceiveRewardStartMap();
        Save.ConstructionNormal.ChangeMap(0, map);
        Save.Save();
    }

    void Open(DateTime? utcNow, Action? listen = null)
    {
        Run = GameRun.Start(_folder.Path, utcNow, scene: SceneNames.Normal, isOnline: _isOnline);
        listen?.Invoke();
        Run.Run(0.5);
    }
}
