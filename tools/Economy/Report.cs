/*
 * Plays each town through with simulated players, ordinary and careless, and prints how long
 * everything took, followed by the faults; a single fault makes the result 1 instead of 0. Finish
 * runs one Play second by second, and the helpers then read its Log and News, where times are
 * seconds on the play's clock. Range turns such a measure into the lowest, middle and highest over
 * the players. Visits and Recovery start plays of their own, as they need another rhythm or
 * another beginning.
 */
namespace Brindlemoor.Economy;

static class Report
{
    public static int Print(List<Town> towns, int players)
    {
        var faults = towns.SelectMany(Check.Faults).ToList();
        foreach (var town in towns)
        {
            // Each later map gets half as many players, but at least one: 20 become 20, 10, 5 and
            // 2 on maps 0 to 3. AsOrdered keeps seed 1 in front, and plays[0] is the one whose
            // pauses and news are printed.
            var plays = Enumerable.Range(1, Math.Max(1, players >> town.Plan.Id)).AsParallel().AsOrdered().Select(seed => Finish(town, seed)).ToList();
            var careless = Enumerable.Range(1, 8).AsParallel().AsOrdered().Select(seed => Finish(town, seed, isCareless: true)).ToList();
            if (careless.Count(play => !play.Finished) is > 0 and var stuck) faults.Add($"Map {town.Plan.Id}: {stuck} of {careless.Count} careless hands never get on");
            var steps = town.Buildings.SelectMany(b => b.Tiers.Append(b.Build)).Max(s => s.Seconds);
            var (start, middle) = town.Plan.Id == 0 ? (900, 3600) : (1800, 10800);
            Console.WriteLine($"""

                Map {town.Plan.Id}, planned {town.Plan.Minutes.Sum() / 60:0.0} h, {Village.At(town,
                    town.Plan.Last + 0.99).Villagers} villagers, {town.Missions.Count} missions, longest timer {steps / 60.0:0} min
                  all at the top after         {Range(plays, p => p.Clock / 3600)} h (best, middle and worst of {plays.Count} players)
                  the road is open after       {Range(plays, p => Opened(p) / 3600)} h
                  first upgrade after          {Range(plays, p => p.Log.First(e => e.What.Contains("machine")).At)} s
                  longest pause, 15 minutes    {Range(plays, p => Pause(p, 0, 900))} s
                  longest pause, first hour    {Range(plays, p => Pause(p, 900, 3600))} s
                  longest pause, later         {Range(plays, p => Pause(p, 3600, Opened(p)))} s
                  nothing new, {start / 60} minutes      {Range(plays, p => Wait(p, 0, start) / 60)} min
                  nothing new, up to {middle / 3600} h        {Range(plays, p => Wait(p, start, middle) / 60)} min
                  nothing new, later           {Range(plays, p => Wait(p, middle, Opened(p)) / 60)} min
                  no building or furnace tier  {Range(plays, p => Wait(p, 0, Opened(p), big: true) / 60)} min
                  two of these within          {Range(plays, Crowd)} s
                  the last of these after      {Range(plays, p => 100 * p.News.Last(n => n.Big).At / p.Clock)} % of the map
                  pauses of 3 minutes          {Range(plays, Long)} an hour: {string.Join("; ", Pauses(plays[0]))}
                  hungriest, most tired        {plays.Min(p => p.LowestMeal):P0}, {plays.Min(p => p.LowestRest):P0}
                  tasks done when they appear  {Range(plays, p => 100.0 * p.Ready / town.Missions.Count)} %
                  three short visits a day     {Visits(town, static play => play.Finished):0.0} days, {Visits(town, static play => play.Topped && play.Finished):0.0} for all
                  a careless hand
                    all at the top after       {Range(careless, p => p.Clock / 3600)} h
                    longest pause, first hour  {Range(careless, p => Pause(p, 0, 3600))} s
                    longest pause, later       {Range(careless, p => Pause(p, 3600, Opened(p)))} s
                    pauses of 3 minutes        {Range(careless, Long)} an hour: {string.Join("; ", Pauses(careless[0]))}
                    a good worth nothing for   {Range(careless, p => p.Useless.Seconds / 60)} min ({string.Join(", ",
                        careless.Select(p => $"{p.Useless.Good} until {100 * p.Useless.Until / p.Clock:0} %").Distinct())})
                  empty and cold, up again in  {Recovery(town):0} s
                """);
            foreach (var (at, what, big) in plays[0].News)
                Console.WriteLine($"  {at / 60,7:0.0} {(big ? "*" : " ")} {what}");
        }
        faults.ForEach(Console.WriteLine);
        return faults.Count > 0 ? 1 : 0;
    }

    /// <summary>
    /// An even number of plays gives the upper of the two in the middle: for 8 careless hands that
    /// is sorted[4], the fifth. An empty list would throw, so callers pass at least one play.
    /// </summary>
    static string Range(List<Play> plays, Func<Play, double> value)
    {
        var sorted = plays.Select(value).Order().ToList();
        return $"{sorted[0]:0.#}, {sorted[sorted.Count / 2]:0.#}, {sorted[^1]:0.#}";
    }

    static Play Finish(Town town, int seed, bool isCareless = false)
    {
        var play = new Play(new Village(town, isCareless), seed) { IsCareless = isCareless };
        // The limit of 100 hours ends a play that gets stuck, so whoever calls this has to look at
        // Finished before taking the play for a complete one.
        while (!(play.Topped && play.Finished) && play.Clock < 100 * 3600)
            play.Second();
        return play;
    }

    /// <summary>When the last task is done. Finer houses wait for whoever stays on, and nobody waits for them.</summary>
    static double Opened(Play play) => play.Log.Last(e => e.What.StartsWith("claim")).At;

    static double Pause(Play play, double from, double to)
    {
        // Both borders count as events, so a pause that reaches over one is cut there: entries at
        // 100, 400 and 950 in a window from 0 to 900 leave 100, 300 and 500, and the answer is
        // 500. The log must already be in order of time, as it is not sorted here.
        var times = play.Log.Select(e => e.At).Where(at => at > from && at < to).Prepend(from).Append(to).ToList();
        return times.Zip(times.Skip(1), (a, b) => b - a).Max();
    }

    /// <summary>Where such a player had to wait, the hour of the village's day, and what he did after it.</summary>
    static IEnumerable<string> Pauses(Play play) => Waits(play)
        .Select(x => $"{x.First.At / 60:0} to {x.Second.At / 60:0} min ({Play.HourAt(x.First.At)} h), {x.Second.What}");

    /// <summary>
    /// Six waits on a road of 10800 seconds make 6 * 3600 / 10800 = 2 an hour.
    /// </summary>
    static double Long(Play play) => Waits(play).Count() * 3600 / Opened(play);

    static IEnumerable<((double At, string What) First, (double At, string What) Second)> Waits(Play play) => play.Log.Zip(play.Log.Skip(1))
        .Where(x => x.Second.At <= Opened(play) && x.Second.At - x.First.At > 180);

    /// <summary>The longest time without anything new that touches this part of the game.</summary>
    static double Wait(Play play, double from, double to, bool big = false)
    {
        // Unlike in Pause, a stretch is not cut at the start of the window but counts in full.
        // News at 600 and 2000 with a window from 900 to 3600 leave 1400 and 1600, so 1600. The
        // end is sorted in, since news may come after it; a window that ends before it begins
        // gives 0.
        var times = play.News.Where(n => n.Big || !big).Select(n => n.At).Prepend(0).Append(to).Order().ToList();
        return times.Zip(times.Skip(1)).Where(x => x.Second > from && x.First < to).Select(x => x.Second - x.First).DefaultIfEmpty().Max();
    }

    /// <summary>The shortest time between two big things after the first two minutes.</summary>
    static double Crowd(Play play)
    {
        var times = play.News.Where(n => n.Big && n.At > 120).Select(n => n.At).ToList();
        // This needs two big items after that time, since Min throws on an empty row.
        return times.Zip(times.Skip(1), (a, b) => b - a).Min();
    }

    /// <summary>Ten minutes in the morning, at noon and in the evening.</summary>
    static double Visits(Town town, Func<Play, bool> isEnd)
    {
        var play = new Play(new Village(town), 11);
        for (var visit = 0; !isEnd(play) && visit < 300; visit++)
        {
            play.Visit();
            // The ten minutes of the visit are taken off, so three rounds fill a day: absences of
            // 5:50, 5:50 and 11:50 hours. The limit of 300 visits is thus 100 days.
            play.Away((visit % 3 == 2 ? 12 : 6) * 3600 - 600);
        }
        return play.Wall / 86400;
    }

    /// <summary>Empty stores and a cold furnace in the middle of each chapter: how long until something can be bought again?</summary>
    static double Recovery(Town town) => Enumerable.Range(0, town.Plan.Last + 1).Max(chapter =>
    {
        var play = new Play(Village.At(town, chapter + 0.5), 3, empty: true);
        // A chapter without any log entry about a machine stops after a day on the clock. Max then
        // lets the slowest chapter speak for the town.
        while (!play.Log.Any(e => e.What.Contains("machine")) && play.Clock < 86400)
            play.Second();
        return play.Clock;
    });
}
