namespace Brindlemoor.Game.Tests;

/// <summary>Tests of what sections do: the saved state with the real tables, without a scene.</summary>
public abstract class SectionTests : IDisposable
{
    private protected readonly SavedGame _game = new();

    protected static DatasaveManager Save => DataManager.Save;

    public void Dispose() => _game.Dispose();

    /// <summary>Lets an event run and goes to its village.</summary>
    protected static void GoTo(RemoteEventType type)
    {
        Save.RemoteEvent.SetData(new EventData { Type = type, Status = RemoteEventStatus.Go, Start = DateTimeManager.NowUtc.AddDays(-1), Ready = 1, Duration = 500, Season = 1 });
        DataManager.Live.Local.SetGameMode(GameMode.Universe);
        Save.UpdateGameMode();
    }

    protected static MaterialData Goods(MaterialType type, double value) => new() { Type = type, Value = value };

    /// <summary>How often something was told while this runs, and with what.</summary>
    protected static List<object?> Heard(EventID id, Action during)
    {
        var told = new List<object?>();
        void Hear(object? what) => told.Add(what);
        Observer.Instance.Listener(id, Hear);
        during();
        Observer.Instance.UnListener(id, Hear);
        return told;
    }
}
