namespace Brindlemoor.Economy;

/// <summary>Seven days of somebody who looks in a few times a day, in whatever village he has reached.</summary>
sealed class Week
{
    const int Days = 7, Players = 8;
    /// <summary>Who takes everything may get on so much faster than who takes nothing, and no more.</summary>
    const double Most = 2;

    static readonly (int Visits, int Minutes)[] Habits = [(3, 10), (3, 20), (1, 10), (2, 30)];

    /// <summary>
    /// A gem and a ticket are to be thought about. So a usual day brings gems for one wish, and for two who takes everything: a Rare Chest is 100,
    /// ten minutes of the village 50, a building at once some 20. Fights and side tasks add 40. A ticket finishes one building.
    /// </summary>
    static readonly (int Visits, int Minutes) Usual = (3, 10);
    static readonly (double Least, double Most) DayOfPlay = (50, 110), DayOfAll = (120, 220);
    const double MostTickets = 2.5;

    static bool IsWithin(double value, (double Least, double Most) bounds) => value >= bounds.Least && value <= bounds.Most;

    readonly double[] _tasks = new double[Days];
    double _gems, _left, _tickets;

    public static int Print(List<Town> towns, Sheets sheets)
    {
        var shelf = new Shelf(sheets);
        var faults = 0;
        Console.WriteLine("tasks after seven days      takes nothing   spends what play gives   takes and spends all   highest ratio   gems earned, left   a day's gems, tickets: played, taken too");
        foreach (var (visits, minutes) in Habits)
        {
            var ways = new Func<Purse?>[] { () => null, () => new Purse(shelf, takes: false), () => new Purse(shelf, takes: true) }
                .Select(purse => Average(Enumerable.Range(1, Players).AsParallel().Select(seed => Live(towns, shelf, purse(), visits, minutes, seed)).ToList())).ToList();
            var ratio = Enumerable.Range(0, Days).Max(day => ways[2]._tasks[day] / ways[0]._tasks[day]);
            var isFair = ways[2]._tasks[^1] <= ways[0]._tasks[^1] * Most && ways[2]._left < ways[2]._gems / Days;
            if ((visits, minutes) == Usual) isFair &= IsWithin(ways[1]._gems / Days, DayOfPlay) && IsWithin(ways[2]._gems / Days, DayOfAll) && ways[2]._tickets / Days <= MostTickets;
            if (!isFair) faults++;
            Console.WriteLine($"{visits} x {minutes} minutes a day {ways[0]._tasks[^1],15:0} {ways[1]._tasks[^1],24:0} {ways[2]._tasks[^1],22:0} {ratio,15:0.0} {ways[2]._gems,14:0}, {ways[2]._left:0}   {ways[1]._gems / Days:0}, {ways[1]._tickets / Days:0.0}; {ways[2]._gems / Days:0}, {ways[2]._tickets / Days:0.0}{(isFair ? "" : "   too much")}");
        }
        return faults > 0 ? 1 : 0;
    }

    static Week Live(List<Town> towns, Shelf shelf, Purse? purse, int visits, int minutes, int seed)
    {
        var week = new Week();
        var (map, before, play) = (0, 0, Arrive(towns[0], purse, seed));
        if (purse is { Takes: true }) Take(purse, shelf.Arrival(0));
        for (var visit = 0; visit < Days * visits; visit++)
        {
            var day = visit / visits;
            if (purse is { Takes: true })
            {
                if (visit % visits == 0) Take(purse, shelf.Day(day, map));
                Take(purse, shelf.Visit(map));
            }
            for (var second = 0; second < minutes * 60; second++)
            {
                play.Second();
                if (!play.Finished || map == towns.Count - 1) continue;
                before += play.Claimed;
                play = Arrive(towns[++map], purse, seed);
                if (purse is { Takes: true }) Take(purse, shelf.Arrival(map));
            }
            week._tasks[day] = before + play.Claimed;
            play.Away(24 * 3600 / visits - minutes * 60);
        }
        (week._gems, week._left, week._tickets) = (purse?.Earned ?? 0, purse?.Gems ?? 0, purse?.Found ?? 0);
        return week;
    }

    static Play Arrive(Town town, Purse? purse, int seed) => new(new Village(town), seed) { Purse = purse, Held = 30, Patience = 600 };

    static void Take(Purse purse, IEnumerable<string> rewards)
    {
        foreach (var reward in rewards) purse.Gain(reward);
    }

    static Week Average(List<Week> weeks)
    {
        var mean = new Week { _gems = weeks.Average(w => w._gems), _left = weeks.Average(w => w._left), _tickets = weeks.Average(w => w._tickets) };
        for (var day = 0; day < Days; day++) mean._tasks[day] = weeks.Average(w => w._tasks[day]);
        return mean;
    }
}
