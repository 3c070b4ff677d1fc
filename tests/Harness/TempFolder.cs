namespace Brindlemoor.Harness;

/// <summary>A folder that goes with the test.</summary>
public sealed class TempFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("brindlemoor-").FullName;

    public void Dispose() => Directory.Delete(Path, true);
}
