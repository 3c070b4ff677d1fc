namespace Brindlemoor.Game;

/// <summary>Reading the tables and making the game's data of them, against merely splitting the same files into cells.</summary>
static class TablesBench
{
    const int Rounds = 120, Reads = 100_000;

    public static IEnumerable<Measured> Measure()
    {
        using var loop = new GameLoop();
        using var folder = new PassingFolder();
        App.DataFolder = folder.Path;
        DataManager.Init();
        var (split, build) = Best();
        yield return new Measured("tables: read and built, against split files", build / split, 3);
        yield return new Measured("tables: bytes allocated by reading cells", Bytes(), 0);
    }

    /// <summary>
    /// The best rounds: whatever else the machine does only ever adds. Both take turns, so that it disturbs them alike, and for so long
    /// that the runtime has translated both for good: it begins with that after thirty rounds, and again after as many more.
    /// </summary>
    static (double Split, double Build) Best()
    {
        var (split, build) = (double.MaxValue, double.MaxValue);
        for (var i = 0; i < Rounds; i++)
        {
            split = Math.Min(split, Clean(Split));
            build = Math.Min(build, Clean(Build));
        }
        return (split, build);
    }

    /// <summary>Begins with a clean heap, as the game does.</summary>
    static double Clean(Action work)
    {
        GC.Collect();
        return DrawingBench.Seconds(work);
    }

    static void Split()
    {
        foreach (var file in Directory.EnumerateFiles(TableDatabase.Folder, "*.csv"))
        {
            var cells = new CsvReader(File.ReadAllText(file));
            while (cells.Read()) { }
        }
    }

    static void Build()
    {
        TableDatabase.ReadFiles();
        // What was built before must not live on because it still waits for the server.
        RemoteConfigManager.Instance.UnregisterFetchSuccess(DataManager.Base.Package.CheckTier);
        new DatabaseManager().Init();
    }

    static double Bytes()
    {
        var rows = DB_MachineConstruction.FindEntities();
        var sum = 0.0;
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Reads; i++)
        {
            var row = rows[i % rows.Count];
            sum += row.MapId + row.LootRequire.Length + row.Bonus.Length;
        }
        return GC.GetAllocatedBytesForCurrentThread() - before + (sum < 0 ? 1 : 0);
    }
}
