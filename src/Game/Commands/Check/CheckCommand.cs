namespace Brindlemoor.Game;

/// <summary>
/// Loads everything that the game is made of and prints a line for each fault: file, line, column and what is wrong. What belongs
/// to features that aren't built yet is only counted.
/// </summary>
static class CheckCommand
{
    public static int Run()
    {
        using var folder = new PassingFolder();
        var (faults, later) = FindFaults(folder.Path);
        foreach (var fault in faults) Console.WriteLine(fault);
        var lessons = LessonRules.FindLost(later).ToList();
        if (later.Count > 0) Console.WriteLine($"Still to come: {string.Join(", ", later.Select(feature => $"{feature.Value} names, goals and lessons of {feature.Key}"))}.");
        if (EventRules.FindUnraised().ToList() is { Count: > 0 } events) Console.WriteLine($"Heard but never raised: {string.Join(", ", events)}.");
        foreach (var lesson in lessons) Console.WriteLine($"Still to come: {lesson}.");
        Console.WriteLine(faults.Count == 0 ? "Everything is in order." : $"{faults.Count} faults.");
        return faults.Count == 0 ? 0 : 1;
    }

    /// <summary>All faults, and how many names, counted goals and lessons each feature that isn't built yet still lacks.</summary>
    public static (List<string> Faults, SortedDictionary<Feature, int> Later) FindFaults(string folder, bool onlyRows = false)
    {
        using var loop = new GameLoop();
        App.DataFolder = folder;
        List<TableFault> faults = [];
        TableDatabase.Gathered.Value = faults;
        var later = new SortedDictionary<Feature, int>();
        try
        {
            DataManager.Init();
            // Rules look into what the tables became, so they need whole ones.
            if (faults.Count == 0) later = CheckRules();
        }
        catch (Exception error) when (TableException.Behind(error) is { } found)
        {
            faults.AddRange(found.Faults);
        }
        IEnumerable<string> others = onlyRows ? [] : Localisation.FindFaults().Concat(TemplateRules.FindFaults()).Concat(FightRules.FindFaults()).Concat(CodeRules.FindFaults());
        return ([.. faults.Distinct().Select(fault => fault.ToString()), .. others], later);
    }

    static SortedDictionary<Feature, int> CheckRules()
    {
        VillageRules.Check();
        ProgressRules.Check();
        HeroRules.Check();
        ShopRules.Check();
        ContestRules.Check();
        References.Check();
        MinimumRows.Check();
        var later = NameRules.Check();
        GoalRules.Check(later);
        return later;
    }
}
