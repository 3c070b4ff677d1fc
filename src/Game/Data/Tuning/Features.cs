/*
 * Tells which features are open, from a file read once at the first question. GameConfig asks
 * while it is made, to set its locks.
 */
namespace Brindlemoor.Game;

/// <summary>Features that are still to come stay closed.</summary>
public enum Feature
{
    Village, Construction, Missions, Heroes, Skins, Achievements, Garden, Gear, Shop, Offers, Campaign, BossRaid, Arena, Adventure, Mining, Puzzle,
    BattlePass, DailyReward, SpecialEvent, CityRace, SevenDay, Weekly, Autumn, Forge, SkyIsland, Sea, Forest, Wish, Dragon,
}

/// <summary>Knows from "content/features.csv" what is built.</summary>
public static class Features
{
    /// <summary>
    /// Lazy keeps a failure too: after a faulty file, each later question throws the same
    /// exception.
    /// </summary>
    static readonly Lazy<IReadOnlySet<Feature>> Built = new(Load);

    public static bool IsBuilt(Feature feature) => Built.Value.Contains(feature);

    static HashSet<Feature> Load()
    {
        var rows = new CsvReader(File.ReadAllText(ContentFolder.Path("features.csv")));
        var built = new HashSet<Feature>();
        // Passes over the header, so that it isn't taken for a feature. A name listed twice does
        // no harm in a set.
        rows.Read();
        while (rows.Read())
            built.Add(Read.TryMember<Feature>(rows[0], out var feature) ? feature : throw new TableException([new("features.csv", rows.Line, "feature", $"\"{rows[0]}\" is no feature")]));
        return built;
    }
}
