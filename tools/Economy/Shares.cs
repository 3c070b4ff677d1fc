/*
 * Plays towns through at several rhythms and prints to the console how much of each good is made,
 * spent and left over. PrintNeeds and PrintWood play nothing: they reckon from a Village set to
 * the middle of a chapter. Live plays a fresh Play visit by visit and hands its final state and a
 * snapshot from each visit to the last Print as a Life. PrintVisits runs a Play of its own and
 * writes a row for each visit. Each run builds its own Village, so the runs have just the town in
 * common.
 */
namespace Brindlemoor.Economy;

/// <summary>What becomes of all that a village makes: whether anything in it is scarce.</summary>
static class Shares
{
    /// <summary>
    /// Visit is in seconds, Longest in visits. The cap ends a run whose village never gets
    /// finished: 200 visits are about 67 days at three a day, or 33 hours without a break.
    /// </summary>
    const int Visit = 600, Longest = 200;

    public static int Print(List<Town> towns)
    {
        foreach (var town in towns)
        {
            PrintNeeds(town);
            PrintWood(town);
            Print(town, "without a break", Live(town, isCareless: false, away: 0));
            // The visit itself is taken off the eight hours, so visits begin 28,800 seconds apart
            // and make three a day.
            Print(town, "3 x 10 minutes a day", Live(town, isCareless: false, away: 8 * 3600 - Visit));
            Print(town, "the same with a careless hand", Live(town, isCareless: true, away: 8 * 3600 - Visit));
            PrintVisits(town);
        }
        return 0;
    }

    /// <summary>How warm the two fires keep the village by day, what the plain one burns, and what people eat, of all there is of it.</summary>
    static void PrintNeeds(Town town)
    {
        Console.WriteLine($"\nMap {town.Plan.Id}\n  chapter  villagers, places  plain, hot     storm     fuel a minute              meals");
        for (var chapter = 0; chapter <= town.Plan.Last; chapter++)
        {
            // The half puts the village between two whole chapter numbers, so chapter 2 is looked
            // at as 2.5.
            var village = Village.At(town, chapter + 0.5);
            // The meal is the first ingredient of the kitchen's recipe; further ingredients are
            // not counted.
            var (fuel, meal) = (town.Fuel[village.Fire.Tier], village.Kitchen.Site.Recipe.First());
            // Made is per second, so 60 turns it into a minute's output. Despite its name, wood
            // holds whatever good the fire burns at its present tier.
            var (wood, food) = (village.Made(fuel.Good) * 60, village.Made(meal.Good) * 60);
            // Fuel.Amount is already per minute, but meals are reckoned per day, two for each
            // villager, and are scaled by 60 / Day.Length. With 10 villagers, an amount of 1 and a
            // day of 600 seconds that would be 2 a minute.
            Console.WriteLine($"  {chapter,7}{village.Villagers,11}{village.Posts.Where(post => post.Built && (post.Site.Works || post.Site.Kitchen))
                .Sum(post => post.Slots),8}{village.Temperature(true),7:0}{village.Temperature(true) + Play.Hot,5:0}{Storm(town,
                    village),12}{fuel.Amount,12:0} of {wood,-9:0}{fuel.Amount / wood,5:P0}{village.Villagers * 2 * meal.Amount * 60 / Day.Length,10:0} of {food,-7:0}{village.Villagers * 2 * meal.Amount * 60 / Day.Length / food,5:P0}");
        }
    }

    /// <summary>Minutes of all sawyers' work that the fire, what is new and finer houses of each chapter cost.</summary>
    static void PrintWood(Town town)
    {
        Console.WriteLine("  chapter  wood a minute  minutes of it: the next fire, new houses, finer homes, finer workshops");
        for (var chapter = 0; chapter <= town.Plan.Last; chapter++)
        {
            var made = Village.At(town, chapter + 0.5).Made("Wood") * 60;
            // Lists each wood cost of the chapter as a number of its own instead of a sum, so one
            // dear step stands out. A cost of 120 where 40 are made a minute shows as 3.
            string Of(Func<Building, IEnumerable<Step>> steps) =>
                string.Join(' ', town.Buildings.SelectMany(steps).SelectMany(step => step.Costs).Where(cost => cost.Good == "Wood" && (int)cost.Stage == chapter)
                    .Select(cost => $"{cost.Amount / made:0.#}"));
            Console.WriteLine($"  {chapter,7}{made,13:0}    {Of(static b => b.Site.Fire ? b.Tiers : [])}; {Of(static b => [b.Build])}; {Of(static b => b.Site.Home
                ? b.Tiers : [])}; {Of(static b => b.Site.Home || b.Site.Fire ? [] : b.Tiers)}");
        }
    }

    /// <summary>Seconds of all work that a hot fire saves in a storm, and for how many seconds of the sawyers' work.</summary>
    static string Storm(Town town, Village village)
    {
        var (plain, fuel) = (village.Temperature(true), town.Fuel[village.Fire.Tier]);
        // Adds up, second by second, the warmth gained by the hot fire under the same snow. If
        // warmth rose from 0.6 to 1 for 100 seconds, that would save 40 seconds of work.
        var saved = Enumerable.Range(0, (int)Play.Storm).Sum(second => Play.WarmthAt(plain + Play.Hot + Play.Snow(second)) - Play.WarmthAt(plain + Play.Snow(second)));
        // A hot fire burns double, for Storm / 60 minutes. Dividing by what is made per second
        // gives seconds of work: 30 a minute through 120 seconds is 120 of fuel, or 60 seconds at
        // 2 a second.
        return $"{saved:0} for {fuel.Amount * 2 * Play.Storm / 60 / village.Made(fuel.Good):0}";
    }

    /// <summary>
    /// Left and Prices get one entry per visit in the same order, while Play is the state after the
    /// last one.
    /// </summary>
    sealed record Life(Play Play, List<Dictionary<string, double>> Left, List<Dictionary<string, double>> Prices);

    /// <summary>
    /// An away of zero means playing on without a break; anything above it is the number of seconds
    /// between two visits.
    /// </summary>
    static Life Live(Town town, bool isCareless, double away)
    {
        var play = new Play(new Village(town, isCareless), 7) { IsCareless = isCareless };
        var (left, prices) = (new List<Dictionary<string, double>>(), new List<Dictionary<string, double>>());
        // Both conditions must hold before a run ends early; otherwise it goes on up to Longest.
        for (var visit = 0; !(play.Topped && play.Finished) && visit < Longest; visit++)
        {
            if (away > 0) play.Visit();
            else for (var second = 0; second < Visit; second++) play.Second();
            // Both snapshots are taken before Away, so they show what lies there on leaving and
            // not what gathers in the absence.
            left.Add(Stores(play));
            // Measures the stock against the highest single cost of that good: 300 in store and
            // 120 asked give 2.5. A good that nothing on offer asks for gets no entry, and Print
            // later leaves that visit out.
            prices.Add(play.Offers.GroupBy(cost => cost.Good).ToDictionary(costs => costs.Key, costs => play.Stock.GetValueOrDefault(costs.Key) / costs.Max(cost => cost.Amount)));
            if (away > 0) play.Away(away);
        }
        return new(play, left, prices);
    }

    /// <summary>What players find of the fuel when they come and what they leave behind, in the price of the dearest thing on offer and in what a hot fire takes through a storm.</summary>
    static void PrintVisits(Town town)
    {
        var play = new Play(new Village(town), 7) { IsDoubled = true };
        Console.WriteLine($"\nMap {town.Plan.Id}, three visits a day\n  day   tier  villagers   dearest      found      left     storm      found      left   buildings, levels that can be had      when leaving");
        for (var visit = 0; !(play.Topped && play.Finished) && visit < Longest; visit++)
        {
            var fuel = town.Fuel[play.Village.Fire.Tier];
            // Wall is divided by the seconds of a day and starts at day 1. The storm figure is the
            // fuel a hot fire burns at the tier found on arrival, and it stays the measure for the
            // whole row.
            var (day, tier, people, storm) = (play.Wall / 86400 + 1, play.Village.Fire.Tier, play.Village.Villagers, fuel.Amount * 2 * Play.Storm / 60);
            // These have to be read before Visit changes the stock and the offers. The row below
            // asks for them again afterwards, so the wood left is measured against the dearest
            // offer at that time.
            var (dearest, found) = (Dearest(play), play.Stock.GetValueOrDefault("Wood"));
            var (fuelFound, choice) = (play.Stock.GetValueOrDefault(fuel.Good), Choice(play));
            play.Visit();
            Console.WriteLine($"  {day,4:0.0}{tier,6}{people,11}{dearest,10:0}{found / dearest,10:0.0} x{play.Stock.GetValueOrDefault("Wood") / Dearest(play),8:0.0} x{storm,10:0}{fuelFound / storm,9:0.0} x{play.Stock.GetValueOrDefault(fuel.Good) / storm,8:0.0} x{choice,32}{Choice(play),30}{(play.Finished ? "   the road is open" : "")}");
            // The gaps of 5, 7 and 12 hours add up to one day. As above, they run from the start
            // of one visit to the start of the next.
            play.Away((visit % 3) switch { 0 => 5, 1 => 7, _ => 12 } * 3600 - Visit);
        }
    }

    /// <summary>How much of what is on offer can be paid: if it is all, there is nothing to decide.</summary>
    static string Choice(Play play) => $"{Paid(play, [.. play.Works().Select(work => work.Step.Costs)])}, {Paid(play, [.. play.Runs()])}";

    /// <summary>
    /// Compares what can be paid together with what could be paid if each were the sole purchase.
    /// With 100 in stock and prices of 60 and 70 it reads 1 of 2 (2 alone).
    /// </summary>
    static string Paid(Play play, Cost[][] prices) =>
        $"{CanPay(play, prices)} of {prices.Length} ({prices.Count(price => price.All(cost => play.Stock.GetValueOrDefault(cost.Good) >= cost.Amount))} alone)";

    /// <summary>How many of them, the cheapest first, until there is no more.</summary>
    public static int CanPay(Play play, Cost[][] prices)
    {
        // Paying happens on a copy, so asking does not spend the stock of the running play.
        var left = new Dictionary<string, double>(play.Stock);
        var paid = 0;
        // Cheap means a small share of the stock, summed over the goods, because amounts of
        // different goods can't be compared. The tiny floor avoids a division by zero and sends
        // prices in missing goods to the end.
        foreach (var price in prices.OrderBy(price => price.Sum(cost => cost.Amount / Math.Max(1e-9, play.Stock.GetValueOrDefault(cost.Good)))))
        {
            // Goes on instead of stopping, since a later price may ask for goods that are still
            // there.
            if (price.Any(cost => left.GetValueOrDefault(cost.Good) < cost.Amount)) continue;
            foreach (var cost in price) left[cost.Good] -= cost.Amount;
            paid++;
        }
        return paid;
    }

    /// <summary>
    /// Without wood on offer this is NaN, which then shows in the table, where Max alone would
    /// throw on an empty list.
    /// </summary>
    static double Dearest(Play play) => play.Offers.Where(cost => cost.Good == "Wood").Select(cost => cost.Amount).DefaultIfEmpty(double.NaN).Max();

    /// <summary>Minutes of the village's work that lie in store of each good.</summary>
    static Dictionary<string, double> Stores(Play play) => play.Village.Posts.Where(post => post is { Built: true, Site.Works: true }).Select(post => post.Site.Good).Distinct()
        .ToDictionary(good => good, good => play.Stock.GetValueOrDefault(good) / Math.Max(1e-9, play.Village.Made(good) * 60));

    static void Print(Town town, string how, Life life)
    {
        var play = life.Play;
        Console.WriteLine($"\nMap {town.Plan.Id}, {how}: {life.Left.Count} x 10 minutes\n  {"",-14}{string.Join("", Enum.GetNames<Use>()
            .Select(use => $"{use,11}"))}       left   in store after a visit (middle, most; minutes of work)   the dearest thing on offer so many times (middle, most)");
        foreach (var good in town.Plan.Sites.Where(site => site.Works).Select(site => site.Good).Distinct())
        {
            // Drops visits in which the good had no entry and sorts the rest for the middle and
            // the most. If nothing remains, a single 0 keeps the indexing below valid.
            List<double> Of(List<Dictionary<string, double>> visits) => [.. visits.Select(visit => visit.GetValueOrDefault(good, double.NaN)).Where(double.IsFinite).DefaultIfEmpty().Order()];
            var (stores, times) = (Of(life.Left), Of(life.Prices));
            // Uses and the final stock are shares of all that was made in the run. The columns
            // follow the order of the Use values, as the heading does. For an even count the
            // middle is the upper of the two, the third of four.
            Console.WriteLine($"  {good,-14}{string.Join("", Enum.GetValues<Use>()
                .Select(use => $"{play.Used.GetValueOrDefault((good,
                    use)) / play.Made(good),11:P0}"))}{play.Stock.GetValueOrDefault(good) / play.Made(good),11:P0}{stores[stores.Count / 2],10:0.0}{stores[^1],10:0.0}{times[times.Count / 2],14:0.0}{times[^1],8:0.0}");
        }
    }
}
