/*
 * Finds ids in the texts of all tables that point to nothing. Check walks through every cell,
 * TextsOf picks out those that hold text, and Missing runs each pattern of All over them. The
 * numbers that a pattern captures go to the Exists of its entry, which looks them up in
 * DataManager.Base, so the data must be loaded before.
 */
using System.Text.RegularExpressions;

namespace Brindlemoor.Game;

/// <summary>Rewards, prices and goals name heroes, outfits and devices by their id, in every table and however deep in a text.</summary>
static partial class References
{
    /// <summary>
    /// Exists gets the captured numbers in the order of the groups, so a pattern needs as many
    /// groups as its lambda reads.
    /// </summary>
    sealed record Reference(Regex Pattern, string What, Func<int[], bool> Exists);

    static DatabaseManager Base => DataManager.Base;

    static readonly Reference[] All =
    [
        new(HeroFragment(), "main village hero", id => Base.Hero.Data[RemoteEventType.None].ContainsKey(id[0])),
        new(AutoHeroFragment(), "side village hero", id => Base.Hero.Data.Any(theme => theme.Key != RemoteEventType.None && theme.Value.ContainsKey(id[0]))),
        new(SkinHero(), "outfit", id => Base.SkinHero.GetSkinHero(id[0], id[1], out _)),
        new(SkinVillager(), "villagers' outfit", id => Base.SkinVillager.HaveSkin(id[0])),
        new(FrameAvatar(), "frame", id => Base.FrameAvatar.Dictionary.ContainsKey(id[0])),
        new(Building(), "building", id => Base.Map.Dictionary.GetValueOrDefault(id[0])?.Construction.ContainsKey(id[1]) == true),
        new(TimeMachine(), "time machine", id => Base.TimeMachine.Dictionary.ContainsKey(id[0])),
        new(Gear(), "gear", id => id[0] == -1 || Base.Gear.Gear.ContainsKey(id[0])),
    ];

    /// <summary>
    /// \b keeps this from matching inside AutoHeroFragment, where a letter stands before the H;
    /// those ids are looked up among the side villages instead.
    /// </summary>
    [GeneratedRegex(@"\bHeroFragment;(\d+);")] private static partial Regex HeroFragment();
    [GeneratedRegex(@"\bAutoHeroFragment;(\d+);")] private static partial Regex AutoHeroFragment();
    [GeneratedRegex(@"\bSkinHero;(\d+);(\d+)")] private static partial Regex SkinHero();
    [GeneratedRegex(@"\bSkinVillager;(\d+)")] private static partial Regex SkinVillager();
    [GeneratedRegex(@"\bFrameAvatar;(\d+)")] private static partial Regex FrameAvatar();
    /// <summary>
    /// Captures map and building, with any ending of the name: "UpgradeConstructionDone;3;12" asks
    /// for building 12 on map 3.
    /// </summary>
    [GeneratedRegex(@"\b(?:UpgradeTierMap|UpgradeConstruction\w*|BuildConstruction\w*|UpgradeMachineConstruction\w*);(\d+);(\d+)")] private static partial Regex Building();
    [GeneratedRegex(@"\bTimeMachine;(\d+)")] private static partial Regex TimeMachine();
    [GeneratedRegex(@"\bGear;\w+;(-?\d+)")] private static partial Regex Gear();

    public static void Check()
    {
        foreach (var table in TableDatabase.Tables)
            foreach (var column in table.Columns)
                foreach (var row in table.Rows)
                    foreach (var text in TextsOf(column, row))
                        if (Missing(text) is { } problem)
                        {
                            // Set by hand, because a fault names the column in LastRead and no
                            // rule has read one here.
                            table.LastRead = column;
                            TableDatabase.Report([table.FaultAt(row, problem)]);
                        }
    }

    static string? Missing(string text)
    {
        // Every pattern contains a semicolon, so a text without one can skip them all.
        if (!text.Contains(';')) return null;
        // Stops at the first missing id, so a text yields one fault at most. Skip(1) drops group
        // 0, which is the whole match and not a number.
        foreach (var reference in All)
            foreach (Match match in reference.Pattern.Matches(text))
                if (!reference.Exists([.. match.Groups.Values.Skip(1).Select(id => int.Parse(id.Value))])) return $"there is no {reference.What} {match.Value}";
        return null;
    }

    static string[] TextsOf(TableColumn column, TableRow row) => column switch
    {
        TableColumn<string> text => [text[row.RowIndex]],
        TableColumn<string[]> list => list[row.RowIndex],
        _ => [],
    };
}
