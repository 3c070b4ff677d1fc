using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>The game in its first village, with everything that lives there.</summary>
sealed class Village : IDisposable
{
    readonly TempFolder _folder = new();

    public Village(DateTime? utcNow = null) => Open(utcNow);

    public GameRun Run { get; private set; } = null!;
    public static DatasaveManager Save => DataManager.Save;

    /// <summary>Ends the game, as if the power went, and starts it again.</summary>
    public void Restart(TimeSpan after = default)
    {
        var now = Run.UtcNow + after;
        Run.Kill();
        Open(now);
    }

    public void Dispose()
    {
        Run.Dispose();
        _folder.Dispose();
    }

    void Open(DateTime? utcNow)
    {
        Run = GameRun.Start(_folder.Path, utcNow, scene: SceneNames.Normal);
        Run.Run(0.5);
    }
}
