using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests.Save;

/// <summary>Runs of the saved state alone, one after another on the same folder, with a clock of their own.</summary>
sealed class SavedGame : IDisposable
{
    readonly TempFolder _folder = new();
    GameLoop? _loop;

    public DateTime Now = new(2030, 5, 8, 10, 0, 0, DateTimeKind.Utc);

    public SavedGame() => Start();

    public void Start()
    {
        _loop = new GameLoop();
        App.DataFolder = _folder.Path;
        Clock.Source.Value = () => Now;
        RandomSource.Seed(7);
        DataManager.Init();
    }

    /// <summary>Lets time pass, a frame each half second.</summary>
    public void Run(double seconds)
    {
        for (; seconds > 0; seconds -= 0.5) Frame(0.5);
    }

    public void Frame(double seconds = 0.02)
    {
        Now = Now.AddSeconds(seconds);
        _loop!.Frame(seconds);
    }

    public void Quit()
    {
        _loop?.Dispose();
        _loop = null;
    }

    /// <summary>As if the power went.</summary>
    public void Kill()
    {
        _loop?.Abandon();
        _loop = null;
    }

    public void Restart()
    {
        Quit();
        Start();
    }

    public void Dispose()
    {
        Quit();
        _folder.Dispose();
    }
}
