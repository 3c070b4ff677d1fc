using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>The saved state alone, without a scene, in runs one after another on the same folder.</summary>
sealed class SavedGame : IDisposable
{
    readonly TempFolder _folder = new();

    public SavedGame() => Start();

    public GameRun Game { get; private set; } = null!;

    public void Run(double seconds) => Game.Run(seconds);

    public void Start(DateTime? utcNow = null)
    {
        Game = GameRun.Bare(_folder.Path, utcNow);
        DataManager.Init();
    }

    /// <summary>Quits and starts again, right away or after a while.</summary>
    public void Restart(TimeSpan after = default)
    {
        var now = Game.UtcNow + after;
        Game.Dispose();
        Start(now);
    }

    public void Dispose()
    {
        Game.Dispose();
        _folder.Dispose();
    }
}
