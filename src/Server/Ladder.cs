/*
 * Answers questions about the arena from the tables of people, battles, days and results. Most
 * methods start with Me, which checks the id, brings the seasons up to date and makes the player's
 * row if he has none. Of then loads the ladder of one medal, best first, so that a place is simply
 * an index in that list. Attack moves the points of both sides, while UpdateAttackers and
 * UpdateDefenders store what the client says about the teams. Contestant holds the columns, the
 * order and the reader that these queries share.
 */
namespace Brindlemoor.Server;

/// <summary>
/// The arena as players ask for it: their ladder, opponents, reports and results. Each medal is a ladder of its own; places
/// count from 0.
/// </summary>
static class Ladder
{
    const int Opponents = 5, Near = 25, MostReports = 100, MostLetters = 2000;

    /// <summary>The people whom the game itself makes up for the first fights.</summary>
    static readonly IReadOnlyList<string> Strangers = ["rival-", "Test"];

    public static Reply Season(Visit visit)
    {
        _ = visit.Computer;
        var start = Seasons.StartOf(visit.Now);
        // The end is the last second of the week, not the start of the next: from the 1st at 00:00
        // it is the 7th at 23:59:59.
        return Json.Object(("SeasonIndex", Seasons.NumberOf(visit.Now)), ("StartAt", start), ("EndAt", start.AddDays(7).AddSeconds(-1)));
    }

    public static Reply Top(Visit visit)
    {
        var me = Me(visit, visit.Argument);
        var ladder = Of(visit, me.Medal);
        return Json.List(ladder.Select((person, rank) => Describe(person, rank, ladder.Count)));
    }

    public static Reply Read(Visit visit)
    {
        var me = Me(visit, visit.Argument);
        var ladder = Of(visit, me.Medal);
        return Json.Object(Describe(me, RankOf(ladder, me.Id), ladder.Count));
    }

    public static Reply Days(Visit visit)
    {
        _ = Me(visit, visit.Fields.Text("UId"));
        // Start is included, so the next page begins at the last Id received plus one.
        return Json.List(visit.Data.All("select id, rank, medal from days where account = $0 and id >= $1 order by id limit $2",
            row => new (string, object?)[] { ("Id", row.Int(0)), ("UId", visit.Account), ("Rank", row.Int(1)), ("Medal", row.Int(2)) }, visit.Account, visit.Fields.Int("Start"), MostReports));
    }

    /// <summary>How the last season ended. Nobody who wasn't there has a place.</summary>
    public static Reply End(Visit visit)
    {
        var me = Me(visit, visit.Argument);
        var result = visit.Data.One("select rank, medal, point, percent from results where account = $0",
            row => (Rank: row.Int(0), Medal: row.Int(1), Point: row.Double(2), Percent: row.Double(3), IsThere: true), me.Id);
        // Without a row the tuple is all defaults and IsThere is false. The 100.0 has to stay a
        // double: a plain 100 would choose the overload that takes a count, and give a percent of
        // -1.
        return Json.Object(result.IsThere ? Describe(me with { Medal = result.Medal, Point = result.Point }, result.Rank, result.Percent) : Describe(me, -2, 100.0));
    }

    public static Reply Received(Visit visit)
    {
        visit.MustBeOwn(visit.Argument);
        // Until this row is gone End repeats the same result, so an answer that got lost can be
        // asked for again.
        visit.Data.Run("delete from results where account = $0", visit.Account);
        return Json.Object();
    }

    public static Reply Reports(Visit visit)
    {
        _ = Me(visit, visit.Fields.Text("UiD"));
        // The left join keeps battles whose target has no row in people, such as a made-up
        // stranger; the coalesce calls then give 0 and empty texts.
        return Json.List(visit.Data.All("""
            select b.id, b.target, b.point, b.isActive, coalesce(p.avatar, 0), coalesce(p.frame, 0), coalesce(p.team, ''), coalesce(p.name, ''), coalesce(p.gear, ''), coalesce(p.power, 0)
            from battles b left join people p on p.id = b.target where b.account = $0 and b.id >= $1 order by b.id limit $2
            """, row => new (string, object?)[]
            {
                ("Id", row.Int(0)), ("Target", row.Text(1)), ("Point", row.Double(2)), ("Actively", row.Bool(3)), ("Avatar", row.Int(4)), ("Frame", row.Int(5)),
                ("Team", row.Text(6)), ("Name", row.Text(7)), ("Gear", row.Text(8)), ("Power", row.Double(9)),
            }, visit.Account, visit.Fields.Int("Start"), MostReports));
    }

    /// <summary>Some of those who are about as strong.</summary>
    public static Reply FindTargets(Visit visit)
    {
        var me = Me(visit, visit.Argument);
        var strength = Math.Max(me.Strongest, me.Power);
        var ladder = Of(visit, me.Medal);
        // Whoever has no team yet can't be offered. The 25 nearest in power are shuffled and 5 of
        // them taken, so asking again can bring other opponents.
        var near = ladder.Where(person => person.Id != me.Id && person.Team.Length > 0).OrderBy(person => Math.Abs(person.Power - strength)).Take(Near).ToArray();
        Random.Shared.Shuffle(near);
        // The place is looked up in the whole ladder, since the index in the shuffled array says
        // nothing about it.
        return Json.List(near.Take(Opponents).Select(person => Describe(person, RankOf(ladder, person.Id), ladder.Count)));
    }

    /// <summary>The player has fought; both move.</summary>
    public static Reply Attack(Visit visit)
    {
        var (me, targetId, isWin) = (Me(visit, visit.Fields.Text("UId")), visit.Fields.Text("TargetID"), visit.Fields.Bool("IsWin"));
        var isStranger = Strangers.Any(name => targetId.StartsWith(name, StringComparison.Ordinal));
        if (Find(visit, targetId) is not { } target)
        {
            if (!isStranger) throw new Refusal(Refusal.Unknown);
            // A stranger without a row gets the player's own power, medal and points, so Change
            // compares two equal scores. Move later finds no row for him and changes nothing.
            target = new Contestant(targetId, false, "", 0, 0, me.Power, 0, "", "", "", me.Medal, me.Point);
        }
        if (target.Id == me.Id) throw new Refusal(Refusal.NotYours);
        // This is the place before the fight, so it has to be taken before Move runs.
        var rank = RankOf(Of(visit, me.Medal), me.Id);
        var change = Seasons.Change(me.Point, target.Point, isWin);
        // A side that isn't real goes in as a null account, while its id is still given as an
        // opponent.
        Seasons.Record(visit.Data, me.IsReal ? me.Id : null, target.IsReal ? target.Id : null, me.Id, target.Id, change, visit.Now);
        Move(visit, me, change);
        Move(visit, target, -change);
        // Records and lists are snapshots, so the ladder is read again to find the new place.
        var ladder = Of(visit, me.Medal);
        var newRank = RankOf(ladder, me.Id);
        // The record still has the points from before the fight, so this repeats the sum and the
        // floor of 0 that Move stored. TargetPoint likewise is the score before the fight.
        return Json.Object(("Point", Math.Max(0, me.Point + change)), ("Rank", rank), ("Percent", 100.0 * (newRank + 1) / ladder.Count), ("Offset", change),
            ("TargetName", target.Name), ("TargetPoint", target.Point),
            ("Avatar", target.Avatar), ("NewRank", newRank), ("AppsflyerId", ""), ("MatchId", visit.Data.One("select max(id) from battles where account = $0", row => row.Int(0), me.Id)));
    }

    public static Reply UpdateAttackers(Visit visit)
    {
        var me = Me(visit, visit.Fields.Text("UId"));
        visit.Data.Run("update people set teamAttack = $1 where id = $0", me.Id, visit.Fields.Text("TeamAttack", MostLetters));
        return Json.Object();
    }

    public static Reply UpdateDefenders(Visit visit)
    {
        var me = Me(visit, visit.Fields.Text("UId"));
        var fields = visit.Fields;
        // All five columns are overwritten: a field left out of the question is stored as an empty
        // text or 0, not kept as it was.
        visit.Data.Run("update people set name = $1, power = $2, team = $3, gear = $4, strongest = $5 where id = $0",
            me.Id, fields.Text("Name"), fields.Double("Power"), fields.Text("Team", MostLetters), fields.Text("Gear", MostLetters), fields.Double("Strongest"));
        return Json.Object();
    }

    /// <summary>The player's own place, after everything that happened without him. Whoever is new begins at the bottom.</summary>
    static Contestant Me(Visit visit, string id)
    {
        visit.MustBeOwn(id);
        // This has to come before the player is read, or the medal and points returned could be
        // those from before a season was settled.
        Seasons.CatchUp(visit.Data, visit.Rows, visit.Now);
        if (Find(visit, visit.Account) is { } known) return known;
        // Name, avatar and frame are copied from the account. The empty team keeps a newcomer out
        // of FindTargets until UpdateDefenders stores one.
        visit.Data.Run(
            "insert into people (id, isReal, name, avatar, frame, power, team, gear, medal, point) select id, 1, name, avatar, frame, 0, '', '', 0, $1 from accounts where id = $0", visit.Account, Seasons.StartPoint);
        return Find(visit, visit.Account)!;
    }

    static Contestant? Find(Visit visit, string id) => visit.Data.One($"select {Contestant.Columns} from people where id = $0", Contestant.Read, id);
    static List<Contestant> Of(Visit visit, int medal) => visit.Data.All($"select {Contestant.Columns} from people where medal = $0 order by {Contestant.Order}", Contestant.Read, medal);
    /// <summary>
    /// Gives -1 if the id isn't in this list.
    /// </summary>
    static int RankOf(List<Contestant> ladder, string id) => ladder.FindIndex(person => person.Id == id);
    /// <summary>
    /// 10 points with a change of -15 become 0, so one side can lose less than the other wins.
    /// </summary>
    static void Move(Visit visit, Contestant person, double change) => visit.Data.Run("update people set point = max(0, point + $1) where id = $0", person.Id, change);

    /// <summary>
    /// Percent is the share of the ladder down to and including this place: of 50 people, place 0
    /// gives 2 and place 49 gives 100.
    /// </summary>
    static (string, object?)[] Describe(Contestant person, int rank, int count) => Describe(person, rank, 100.0 * (rank + 1) / count);

    static (string, object?)[] Describe(Contestant person, int rank, double percent) =>
    [
        ("UId", person.Id), ("Name", person.Name), ("Power", person.Power), ("Avatar", person.Avatar), ("Frame", person.Frame), ("Team", person.Team), ("Point", person.Point),
        ("Rank", rank), ("Percent", percent), ("Gear", person.Gear), ("Pool", person.Medal), ("Medal", person.Medal), ("TeamAttack", person.TeamAttack),
    ];
}

/// <summary>Somebody on the ladder.</summary>
sealed record Contestant(string Id, bool IsReal, string Name, int Avatar, int Frame, double Power, double Strongest, string Team, string Gear, string TeamAttack, int Medal, double Point)
{
    /// <summary>
    /// Read takes columns by position, so a change here needs the same change there. The id at the
    /// end of the order settles ties, so equals keep their places from one query to the next.
    /// </summary>
    public const string Columns = "id, isReal, name, avatar, frame, power, strongest, team, gear, teamAttack, medal, point", Order = "point desc, power desc, id";

    public static Contestant Read(Row row) =>
        new(row.Text(0), row.Bool(1), row.Text(2), row.Int(3), row.Int(4), row.Double(5), row.Double(6), row.Text(7), row.Text(8), row.Text(9), row.Int(10), row.Double(11));
}
