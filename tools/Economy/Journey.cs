using Brindlemoor.Game;

namespace Brindlemoor.Economy;

/// <summary>
/// Players of half an hour a day who fight their way through the campaign, with the heroes that they have on that day. The game
/// itself reckons each fight.
/// </summary>
static class Journey
{
    /// <summary>Fights for which a visit has time.</summary>
    const int TriesAtOnce = 10;
    /// <summary>So often he loses on a visit before he has had enough.</summary>
    const int Defeats = 3;
    const int Days = 120;
    public const int Team = 5;
    /// <summary>Nobody who raises his heroes stands before one fight for longer than two visits, in days.</summary>
    const double Longest = 2.0 / Collection.Visits, Moment = 0.01;
    /// <summary>Levels that the Court loses for each day more, and where somebody never won.</summary>
    const double Relief = 3;
    const int Mercy = 6;

    /// <summary>When a fight was won, how often it had been lost, and for how many days it stood in the way.</summary>
    /// <param name="NeedsMore">An elite or a boss beats those who have raised nobody since the last one.</param>
    record Stage(double Day, int Lost, double Stopped, string Turned, bool? NeedsMore, (double Stars, double Levels) Idle);

    public static int Print(List<Town> towns, Sheets sheets, int players)
    {
        // The first one builds the game, if need be.
        new Arbiter().Dispose();
        var journeys = new List<Stage>[players];
        Parallel.For(0, players, new ParallelOptions { MaxDegreeOfParallelism = 8 }, seed => journeys[seed] = Travel(towns, sheets, seed + 1));
        Console.WriteLine($"{players} players; the middle one, in brackets the slowest");
        for (var land = 0; land < Land.All.Length; land++)
        {
            var done = journeys.Where(journey => journey.Count >= (land + 1) * Campaign.Fights).ToList();
            if (done.Count == 0)
            {
                Console.WriteLine($"{Land.All[land].Name}: nobody has come through in {Days} days");
                Correct(journeys);
                return 1;
            }
            List<Stage> Here(List<Stage> journey) => journey.GetRange(land * Campaign.Fights, Campaign.Fights);
            double[] lengths = [.. done.Select(journey => Length(journey, land)).Order()], stops = [.. done.Select(journey => Here(journey).Max(stage => stage.Stopped)).Order()];
            var elites = done.SelectMany(Here).Where(stage => stage.NeedsMore is not null).ToList();
            var turned = done.SelectMany(Here).Where(stage => stage.Lost > 0).CountBy(stage => stage.Turned).OrderByDescending(turn => turn.Value);
            Console.WriteLine($"{Land.All[land].Name,-24} {lengths[lengths.Length / 2],5:0.0} days ({lengths[^1]:0.0}), stopped for {stops[stops.Length / 2]:0.0} at most ({stops[^1]:0.0}, by fight {Hardest(done.Select(Here))}), {done.Average(journey => Here(journey).Sum(stage => stage.Lost)):0} lost, {elites.Count(stage => stage.NeedsMore == true)} of {elites.Count} elites and bosses by who had raised nobody; turned by {string.Join(", ", turned.Select(turn => $"{turn.Key} {turn.Value}"))}; at its end {done.Average(journey => Here(journey)[^1].Idle.Stars):0} for stars and {done.Average(journey => Here(journey)[^1].Idle.Levels):0} for levels lie there");
        }
        foreach (var stuck in journeys.Where(journey => journey.Count < Land.All.Length * Campaign.Fights))
            Console.WriteLine($"Somebody never came past fight {stuck.Count % Campaign.Fights + 1} of {Land.All[stuck.Count / Campaign.Fights].Name}.");
        Console.WriteLine($"Everything is won after {journeys.Max(journey => journey[^1].Day):0} days at most.");
        Correct(journeys);
        return 0;
    }

    /// <summary>
    /// A line of fights before one of which somebody stands for too long gets easier. One whose last fight most win without having raised anybody gets
    /// harder. Small steps keep luck out.
    /// </summary>
    static void Correct(List<Stage>[] journeys)
    {
        var measured = Measured.Reached.Read();
        for (var line = Campaign.Together / Campaign.Stretch; line < measured.Length; line++)
            measured[line] = (int)(measured[line] * Math.Pow(Battles.Growth, Enumerable.Range(line * Campaign.Stretch, Campaign.Stretch).Select(step => Change(journeys, step)).Order().First()));
        Measured.Reached.Write(measured);
    }

    /// <summary>In levels of the Court.</summary>
    static int Change(List<Stage>[] journeys, int step)
    {
        // Whoever never came through has stood there ever since.
        if (journeys.Any(journey => journey.Count == step)) return -Mercy;
        List<Stage> here = [.. journeys.Where(journey => journey.Count > step).Select(journey => journey[step])];
        var tooLong = here.Select(static stage => stage.Stopped - Longest).DefaultIfEmpty().Max();
        return tooLong > Moment ? -Math.Min(Mercy, (int)Math.Ceiling(Relief * tooLong)) : !Campaign.IsGreat(step) || here.Count(static stage => stage.NeedsMore == false) > here.Count / 2 ? 1 : 0;
    }

    /// <summary>How many days a land took somebody.</summary>
    static double Length(List<Stage> journey, int land) => journey[(land + 1) * Campaign.Fights - 1].Day - (land == 0 ? journey[0].Day : journey[land * Campaign.Fights - 1].Day);

    static int Hardest(IEnumerable<List<Stage>> journeys) =>
        journeys.SelectMany(stages => stages.Index()).GroupBy(stage => stage.Index).MaxBy(fight => fight.Sum(stage => stage.Item.Stopped))!.Key + 1;

    static List<Stage> Travel(List<Town> towns, Sheets sheets, int seed)
    {
        using var game = new Arbiter();
        var (stages, random) = (new List<Stage>(), new Random(seed));
        var (lost, since, tries, visit) = (0, -1.0, 0, -1.0);
        Raised[] before = [], last = [];
        bool? needsMore = null;
        new Collection(sheets, seed, player =>
        {
            if (visit != player.Now) (visit, tries) = (player.Now, TriesAtOnce);
            if (tries > 0 && since < 0) needsMore = last.Length > 0 && Campaign.IsGreat(player.Won) ? !game.Fight(random.Next(), player.Won, game.Lineup(last)).Won : null;
            var team = game.Lineup(player.Owned);
            for (var defeat = 0; defeat < Defeats; defeat++)
            {
                if (tries-- <= 0) return false;
                if (game.Fight(random.Next(), player.Won, team).Won)
                {
                    stages.Add(new(player.Now, lost, since < 0 ? 0 : player.Now - since, Turn(before, team), needsMore, player.Idle));
                    if (Campaign.IsGreat(player.Won)) last = [.. player.Owned];
                    (lost, since, before) = (0, -1, []);
                    return true;
                }
                if (before.Length == 0) before = team;
                if (since < 0) since = player.Now;
                lost++;
            }
            return false;
        }).Play(towns, Days);
        return stages;
    }

    static string Turn(Raised[] before, Raised[] now)
    {
        if (now.Any(hero => before.All(old => old.Id != hero.Id))) return "a new hero";
        if (now.Any(hero => before.Any(old => old.Id == hero.Id && old.Star < hero.Star))) return "a star";
        return now.Sum(hero => hero.Level) > before.Sum(hero => hero.Level) ? "levels" : "luck";
    }

    static readonly Dictionary<int, Fighter> Fighters = Roster.Fighters.ToDictionary(hero => hero.Id);

    public static double Power(Raised hero)
    {
        return Battles.Body(Fighters[hero.Id]).Power * (Math.Pow(Battles.Growth, hero.Level) + Battles.StarShare * hero.Star);
    }

    /// <summary>Two who stand in front, then the others.</summary>
    public static Raised[] Place(IEnumerable<Raised> team)
    {
        Raised[] all = [.. team.OrderByDescending(Power)];
        Raised[] front = [.. all.Where(hero => Fighters[hero.Id] is { Attack: "Melee" } or { Role: HeroBattleRole.Tank }).Take(2)];
        return [.. front, .. all.Except(front)];
    }
}
