namespace Brindlemoor.Economy;

/// <summary>Which panels the upgrade screen shows for a kind of building.</summary>
static class Sources
{
    /// <summary>A row for every building that stands in any village.</summary>
    public static void Write(Sheets sheets)
    {
        var types = sheets.Column("Construction", "Type");
        var sources = sheets.Column("Construction", "Source").Zip(types, (source, type) => source == "" ? type : source);
        foreach (var source in sources.Distinct())
            sheets.Add("SourceConstruction", source, Panel(source), "Normal", source == "Furnace" ? "Furnace" : "Normal");
    }

    static string Panel(string source)
    {
        var isOwn = source is "Furnace" or "Generator" or "Canteen" or "Hospital" or "Tower" || source.StartsWith("Market");
        return isOwn ? source : "Normal";
    }
}
