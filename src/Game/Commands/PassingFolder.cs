namespace Brindlemoor.Game;

/// <summary>A folder for the save of a game that nobody plays on. It goes when the game is over.</summary>
sealed class PassingFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("brindlemoor-").FullName;

    public void Dispose() => Directory.Delete(Path, true);
}
