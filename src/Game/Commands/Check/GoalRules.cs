using System.Collections.Frozen;

namespace Brindlemoor.Game;

/// <summary>
/// Whatever a goal asks for, the game must tell somewhere when it happens: otherwise the goal stands still, and one that does
/// locks the way to the next map. Deeds of features still to come are counted.
/// </summary>
static class GoalRules
{
    static readonly Lazy<FrozenSet<RequireType>> Told = new(() => typeof(Goals).Assembly.GetTypes().SelectMany(FindTold).ToFrozenSet());

    public static void Check(IDictionary<Feature, int> later)
    {
        Ask((DB_Mission row) => NameRules.Of(row.MapId), row => row.Mission, later);
        Ask((DB_SideQuestMission _) => Feature.Missions, row => row.Mission, later);
        Ask((DB_SevenDayMission _) => Feature.SevenDay, row => row.Mission, later);
        Ask((DB_WeeklyMission _) => Feature.Weekly, row => row.Mission, later);
        Ask((DB_BattlePassTask _) => Feature.BattlePass, row => row.Mission, later);
    }

    /// <summary>The kinds of deeds that a class tells of. Each stands in the call itself.</summary>
    static IEnumerable<RequireType> FindTold(Type type) =>
        Instructions.MethodsOf(type).SelectMany(method => Instructions.FirstNumbers(method, typeof(Goals).GetMethod(nameof(Goals.Done))!)).OfType<int>().Select(number => (RequireType)number);

    static void Ask<T>(Func<T, Feature> feature, Func<T, string> mission, IDictionary<Feature, int> later) where T : TableRow<T>, ITableRow => Rows.Each((T row) =>
    {
        var of = feature(row);
        var type = new RequireData(mission(row)).Type;
        if (Told.Value.Contains(type)) return null;
        if (Features.IsBuilt(of)) return $"{type} is never counted";
        later[of] = later.TryGetValue(of, out var others) ? others + 1 : 1;
        return null;
    });
}
