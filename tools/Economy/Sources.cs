namespace Brindlemoor.Economy;

/// <summary>Which panels the upgrade screen shows for a kind of building.</summary>
static class Sources
{
    /// <summary>A row for every building that stands in any village.</summary>
    public static void Write(Sheets sheets)
    {
        foreach (var source in sheets.Column("Construction", "Source").Zip(sheets.Column("Construction", "Type"), (source, type) => source == "" ? type : source).Distinct())
            sheets.Add("SourceConstruction", source, Panel(source), "Normal", source == "Furnace" ? "Furnace" : "Normal");
    }

    static string Panel(string source) => source is "Furnace" or "Generator" or "Canteen" or "Hospital" or "Tower" || source.StartsWith("Market") ? source : "Normal";
}
