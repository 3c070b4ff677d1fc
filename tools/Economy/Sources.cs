namespace Brindlemoor.Economy;

/// <summary>Which panels the upgrade screen shows for a kind of building.</summary>
static class Sources
{
    /// <summary>What side villages show in their own way: figures, rows of machines and the block about the next tier, by map.</summary>
    static readonly Dictionary<string, (string Panel, string Item, string Tier)> OfMap = new()
    {
        ["100"] = ("Normal", "Autumn", "Normal"), ["200"] = ("Autumn", "Forge", "Normal"), ["300"] = ("SkyIsland", "SkyIsland", "SkyIsland"), ["400"] = ("Autumn", "Autumn", "Normal"),
        ["500"] = ("Normal", "Autumn", "Normal"), ["600"] = ("Normal", "Autumn", "Normal"), ["700"] = ("None", "None", "Normal"),
    };

    /// <summary>A row for every building that stands in any village.</summary>
    public static void Write(Sheets sheets)
    {
        var types = sheets.Column("Construction", "Type");
        var sources = sheets.Column("Construction", "Source").Zip(types, (source, type) => source == "" ? type : source);
        foreach (var (source, map) in sources.Zip(sheets.Column("Construction", "MapId")).DistinctBy(row => row.First))
        {
            var (panel, item, tier) = OfMap.GetValueOrDefault(map, ("Normal", "Normal", "Normal"));
            var isOwn = source is "Furnace" or "Generator" or "Canteen" or "Hospital" or "Tower" || source.StartsWith("Market");
            sheets.Add("SourceConstruction", source, isOwn ? source : panel, item, source == "Furnace" ? "Furnace" : tier);
        }
    }
}
