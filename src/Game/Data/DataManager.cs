namespace Brindlemoor.Game;

/// <summary>The way to everything known about the game: saved state, tables, tuning.</summary>
public static class DataManager
{
    static readonly RunStatic<DatasaveManager?> SaveHolder = new();
    static readonly RunStatic<DatabaseManager?> BaseHolder = new();
    static readonly RunStatic<DataliveManager?> LiveHolder = new();
    static readonly RunStatic<bool> Done = new();

    public static DatasaveManager Save { get => SaveHolder.Value!; internal set => SaveHolder.Value = value; }
    public static DatabaseManager Base { get => BaseHolder.Value!; internal set => BaseHolder.Value = value; }
    public static DataliveManager Live { get => LiveHolder.Value!; internal set => LiveHolder.Value = value; }

    public static bool HasSave => SaveHolder.Value is not null;
    public static bool HasBase => BaseHolder.Value is not null;

    /// <summary>True from the moment when everything is loaded, repaired and up to date.</summary>
    public static bool IsInitialized => Done.Value;

    public static void Init()
    {
        new DataliveManager().Init();
        new DatasaveManager().Init();
        new DatabaseManager().Init();
        Save.Fix();
        Save.SaveDirty();
        Done.Value = true;
    }
}
