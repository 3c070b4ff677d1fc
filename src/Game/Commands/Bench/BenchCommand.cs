using System.Globalization;

namespace Brindlemoor.Game;

/// <summary>A measured promise: a ratio to a baseline of the same run, or a count. It holds up to the limit.</summary>
readonly record struct Measured(string Name, double Value, double Limit)
{
    public bool Holds => Value <= Limit;
}

/// <summary>Measures what the game promises and prints a line for each figure.</summary>
static class BenchCommand
{
    /// <summary>The longest first, or the others would wait for them.</summary>
    static readonly (string Name, Func<IEnumerable<Measured>> Measure)[] All =
    [
        ("windows", OpeningsBench.Measure),
        ("boot", BootBench.Measure),
        ("panels", PanelsBench.Measure),
        ("fights", FightsBench.Measure),
        ("campaign", CampaignBench.Measure),
        ("heroes", HeroesBench.Measure),
        ("server", ServerBench.Measure),
        ("villagers", VillagersBench.Measure),
        ("copies", CopyBench.Measure),
        ("weather", WeatherBench.Measure),
        ("saves", SaveBench.Measure),
        ("tables", TablesBench.Measure),
        ("village", VillageBench.Measure),
        ("drawing", DrawingBench.Measure),
        ("raid", RaidBench.Measure),
        ("badges", BadgesBench.Measure),
        ("views", ViewsBench.Measure),
        ("figures", FiguresBench.Measure),
        ("ads", AdsBench.Measure),
        ("offers", OffersBench.Measure),
        ("chests", ChestsBench.Measure),
        ("lessons", LessonsBench.Measure),
    ];

    public static int Run(string[] args)
    {
        if (args is [BootBench.EmptyProbe or BootBench.TitleProbe or BootBench.GameProbe or BootBench.OnlineProbe or BootBench.OfflineProbe or OpeningsBench.Probe, ..])
            return BootBench.RunProbe(args[0], args[1..]);
        if (args.FirstOrDefault(name => All.All(bench => bench.Name != name)) is { } unknown)
        {
            Console.Error.WriteLine($"There is no bench \"{unknown}\". There are: {string.Join(", ", All.Select(bench => bench.Name))}.");
            return 2;
        }
        if (args.Length != 1) return MeasureApart([.. All.Select(bench => bench.Name).Where(name => args.Length == 0 || args.Contains(name))]);
        // What the measured games log would stand between the figures.
        var lines = Console.Out;
        Console.SetOut(TextWriter.Null);
        var holds = true;
        foreach (var figure in All.First(bench => bench.Name == args[0]).Measure())
        {
            lines.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{figure.Name,-44} {figure.Value,10:0.##} {figure.Limit,8:0.##} {(figure.Holds ? "ok" : "over")}"));
            holds &= figure.Holds;
        }
        return holds ? 0 : 1;
    }

    /// <summary>Each in a process of its own, some side by side. They disturb each other: who seems too slow is measured again alone.</summary>
    static int MeasureApart(string[] names)
    {
        var measured = new (int Code, string[] Lines)[names.Length];
        var next = -1;
        Parallel.For(0, Math.Max(1, Environment.ProcessorCount / 2), _ =>
        {
            for (int i; (i = Interlocked.Increment(ref next)) < names.Length;) measured[i] = BootBench.Ask(names[i]);
        });
        var holds = true;
        for (var i = 0; i < names.Length; i++)
        {
            if (measured[i].Code != 0) measured[i] = BootBench.Ask(names[i]);
            foreach (var line in measured[i].Lines) Console.WriteLine(line);
            holds &= measured[i].Code == 0;
        }
        return holds ? 0 : 1;
    }
}
