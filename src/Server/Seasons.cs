namespace Brindlemoor.Server;

/// <summary>
/// The ladder's life without players: its people fight one another several times a day, each night places are noted, each
/// Sunday night the best of a medal move up and the last move down. It is made up for when somebody asks.
/// </summary>
static class Seasons
{
    public const double StartPoint = 1000;
    /// <summary>People of one medal. Who is too many leaves for where somebody is missing.</summary>
    public const int Fewest = 120, Most = 200;

    /// <summary>By medal: how many from the top move up, and how many from the end are below the line. Of the last medal that is a share, in percent.</summary>
    static readonly IReadOnlyList<int> Up = [30, 30, 20, 20, 0], Down = [0, 10, 30, 80, 30];

    const double FightHours = 6, Stake = 32, FarAhead = 400;
    const int Reach = 10;
    /// <summary>After a longer silence only so much is told; nobody remembers what was before.</summary>
    static readonly TimeSpan Longest = TimeSpan.FromDays(70);
    static readonly TimeSpan ClockSlip = TimeSpan.FromDays(1);
    /// <summary>A Monday, from which seasons count.</summary>
    static readonly DateTime First = new(2025, 1, 6, 0, 0, 0, DateTimeKind.Utc);

    static int Medals => Up.Count;

    public static DateTime StartOf(DateTime moment) => moment.Date.AddDays(-(((int)moment.DayOfWeek + 6) % 7));
    public static int NumberOf(DateTime moment) => (int)Math.Max(0, (StartOf(moment) - First).TotalDays / 7) + 1;

    /// <summary>What the attacker wins or loses, in whole points: the more, the less it was to be expected.</summary>
    public static double Change(double attacker, double defender, bool isWin)
    {
        var expected = 1 / (1 + Math.Pow(10, (defender - attacker) / FarAhead));
        return isWin ? Math.Max(1, Math.Round(Stake * (1 - expected))) : Math.Min(-1, -Math.Round(Stake * expected));
    }

    /// <summary>A battle in the books of those who play.</summary>
    public static void Record(Database data, string? attackerAccount, string? defenderAccount, string attacker, string defender, double change, DateTime at)
    {
        const string add = "insert into battles (account, target, point, isActive, at) values ($0, $1, $2, $3, $4)";
        if (attackerAccount is not null) data.Run(add, attackerAccount, defender, change, 1, at);
        if (defenderAccount is not null) data.Run(add, defenderAccount, attacker, -change, 0, at);
    }

    /// <summary>Lets everything happen that was due by now.</summary>
    public static void CatchUp(Database data, Rows rows, DateTime now)
    {
        var settled = data.One("select settled from ladder", row => row.Moment(0));
        if (settled == default)
        {
            Settle(data, rows);
            settled = StartOf(now);
            data.Run("insert into ladder (settled) values ($0)", settled);
        }
        // The clock stood far ahead and was put right; the ladder doesn't wait until then.
        if (settled - now > ClockSlip) settled = now.Date;
        if (now - settled > Longest) settled = StartOf(now - Longest);
        if (now < settled.AddHours(FightHours)) return;
        var people = data.All($"select {Contestant.Columns} from people order by id", row => new Figure(Contestant.Read(row)));
        while (now >= settled.AddHours(FightHours))
        {
            settled = settled.AddHours(FightHours);
            LetFight(data, people, settled);
            if (settled.TimeOfDay == TimeSpan.Zero) NoteDay(data, people, settled);
            if (settled == StartOf(settled)) EndSeason(data, people);
        }
        foreach (var person in people) data.Run("update people set medal = $1, point = $2 where id = $0", person.Who.Id, person.Medal, person.Point);
        data.Run("update ladder set settled = $0", settled);
        data.Run("delete from battles where at < $0", settled.AddDays(-14));
        data.Run("delete from days where at < $0", settled.AddDays(-30));
    }

    static void Settle(Database data, Rows rows)
    {
        foreach (var person in rows.People)
            data.Run("insert or ignore into people (id, isReal, name, avatar, frame, power, team, gear, medal, point) values ($0, 0, $1, $2, $3, $4, $5, $6, $7, $8)",
                person.Id, person.Name, person.Avatar, person.Frame, person.Power, person.Team, person.Gear, person.Medal, StartPoint);
    }

    /// <summary>Everybody who isn't played by somebody attacks one of his neighbours. The same moment always goes the same way.</summary>
    static void LetFight(Database data, List<Figure> people, DateTime moment)
    {
        var chance = new Random(HashCodeOf(moment));
        for (var medal = 0; medal < Medals; medal++)
        {
            var ladder = Of(people, medal);
            for (var rank = 0; rank < ladder.Count; rank++)
            {
                var other = rank + chance.Next(1, Reach + 1) * (chance.Next(2) == 0 ? -1 : 1);
                if (other < 0 || other >= ladder.Count || ladder[rank].Who.IsReal || ladder[other].Who.Team.Length == 0) continue;
                var (attacker, defender) = (ladder[rank], ladder[other]);
                var change = Change(attacker.Point, defender.Point, Fight.Wins(attacker.Who.Power, defender.Who.Power, chance));
                attacker.Point = Math.Max(0, attacker.Point + change);
                defender.Point = Math.Max(0, defender.Point - change);
                if (defender.Who.IsReal) Record(data, null, defender.Who.Id, attacker.Who.Id, defender.Who.Id, change, moment);
            }
        }
    }

    static void NoteDay(Database data, List<Figure> people, DateTime moment)
    {
        for (var medal = 0; medal < Medals; medal++)
            foreach (var (rank, person) in Of(people, medal).Index())
                if (person.Who.IsReal) data.Run("insert into days (account, rank, medal, at) values ($0, $1, $2, $3)", person.Who.Id, rank, medal, moment);
    }

    static void EndSeason(Database data, List<Figure> people)
    {
        var ladders = Enumerable.Range(0, Medals).Select(medal => Of(people, medal)).ToArray();
        foreach (var (medal, ladder) in ladders.Index())
            foreach (var (rank, person) in ladder.Index())
            {
                if (person.Who.IsReal)
                    data.Run("insert or replace into results (account, rank, medal, point, percent) values ($0, $1, $2, $3, $4)", person.Who.Id, rank, medal,
                        person.Point, 100.0 * (rank + 1) / ladder.Count);
                if (rank < Up[medal]) person.Medal++;
                else if (rank > ladder.Count - Below(medal, ladder.Count)) person.Medal--;
            }
        foreach (var person in people) person.Point = StartPoint;
        Balance(people);
    }

    static int Below(int medal, int count) => medal == Medals - 1 ? Down[medal] * count / 100 : Down[medal];

    /// <summary>Where too few are left, made-up people come from where most are: those whose strength fits best.</summary>
    static void Balance(List<Figure> people)
    {
        while (true)
        {
            var counts = Enumerable.Range(0, Medals).Select(medal => people.Count(person => person.Medal == medal)).ToArray();
            var (fewest, most) = (Array.IndexOf(counts, counts.Min()), Array.IndexOf(counts, counts.Max()));
            if (counts[fewest] >= Fewest && counts[most] <= Most || counts[most] - counts[fewest] < 2) return;
            var free = people.Where(person => person.Medal == most && !person.Who.IsReal);
            if ((fewest > most ? free.MaxBy(person => person.Who.Power) : free.MinBy(person => person.Who.Power)) is not { } moving) return;
            moving.Medal = fewest;
        }
    }

    static List<Figure> Of(List<Figure> people, int medal) =>
        [.. people.Where(person => person.Medal == medal).OrderByDescending(person => person.Point).ThenByDescending(person => person.Who.Power)
            .ThenBy(person => person.Who.Id, StringComparer.Ordinal)];

    static int HashCodeOf(DateTime moment) => (int)(moment.Ticks / TimeSpan.TicksPerHour) * 7919;

    sealed class Figure(Contestant who)
    {
        public Contestant Who => who;
        public int Medal = who.Medal;
        public double Point = who.Point;
    }
}
