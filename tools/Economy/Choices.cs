namespace Brindlemoor.Economy;

/// <summary>
/// What a player finds on offer when he comes: some things that he wants, of which he can have a few now, and one to save up for. While all could be had at
/// once, nothing was scarce, and nothing was to be decided.
/// </summary>
static class Choices
{
    const int Visit = 600, Longest = 60;
    /// <summary>Minutes after which somebody new to the game has been shown around.</summary>
    const int Shown = 5;

    /// <summary>Of what is on offer can be paid at once, in each third of a village.</summary>
    const double MostPaid = 0.65;
    /// <summary>Things to choose from, and how often one of them is dearer than what is there.</summary>
    const double LeastOpen = 3, LeastGoals = 0.6;

    static readonly string[] Thirds = ["early", "in the middle", "late"];

    /// <param name="Open">Buildings, fires and finer houses that only wait for goods.</param>
    /// <param name="Paid">How many of them can be had one after the other, the cheapest first.</param>
    /// <param name="Levels">The same of runs of levels.</param>
    /// <param name="Wood">What each of them costs, in the wood that is there: F is the fire, B what is new, the others are finer houses.</param>
    sealed record Moment(double At, int Tier, int Open, int Paid, string Levels, double Dearest, string Wood);

    public static int Print(List<Town> towns)
    {
        foreach (var town in towns)
        {
            Console.WriteLine($"\nMap {town.Plan.Id}\n{(town.Plan.Id == 0 ? "minute" : "   day")}  tier  can have    levels    each in the wood that is there");
            foreach (var moment in Moments(town))
                Console.WriteLine($"{moment.At,6:0.0}{moment.Tier,6}{moment.Paid,5} of {moment.Open,-3}{moment.Levels,9}    {moment.Wood}");
        }
        var faults = towns.SelectMany(Faults).ToList();
        faults.ForEach(Console.WriteLine);
        return faults.Count > 0 ? 1 : 0;
    }

    public static IEnumerable<string> Faults(Town town)
    {
        // PaceTests play the first village for real, with a finger that is slower than this hand.
        if (town.Plan.Id == 0) yield break;
        Moment[] all = [.. Moments(town)];
        foreach (var (third, when) in Thirds.Index())
        {
            var part = all[(all.Length * third / Thirds.Length)..(all.Length * (third + 1) / Thirds.Length)];
            var open = part.Average(static moment => moment.Open);
            var paid = part.Sum(static moment => moment.Paid) / (part.Length * open);
            var goals = part.Count(static moment => moment.Dearest > 1) / (double)part.Length;
            if (open < LeastOpen) yield return $"map {town.Plan.Id}, {when}: only {open:0.0} things are on offer";
            if (paid > MostPaid) yield return $"map {town.Plan.Id}, {when}: {paid:P0} of what is on offer can be had at once";
            if (goals < LeastGoals) yield return $"map {town.Plan.Id}, {when}: there is something to save up for only {goals:P0} of the time";
        }
    }

    /// <summary>Three visits a day until the road is open; the first village is over in one, so there each minute counts.</summary>
    static IEnumerable<Moment> Moments(Town town)
    {
        var play = new Play(new Village(town), 7) { IsDoubled = true };
        if (town.Plan.Id == 0)
        {
            for (var minute = 1; !play.Finished; minute++)
            {
                for (var second = 0; second < 60; second++) play.Second();
                if (minute >= Shown) yield return Look(play, minute);
            }
            yield break;
        }
        for (var visit = 0; !play.Finished && visit < Longest; visit++)
        {
            if (visit > 0) yield return Look(play, play.Wall / 86400 + 1);
            play.Visit();
            play.Away((visit % 3) switch { 0 => 5, 1 => 7, _ => 12 } * 3600 - Visit);
        }
    }

    static Moment Look(Play play, double at)
    {
        var works = play.Works().ToList();
        double Has(string good) => Math.Max(1, play.Stock.GetValueOrDefault(good));
        static string Kind(Post post) => post.Site.Fire ? "F" : post.Built ? "" : "B";
        Cost[][] runs = [.. play.Runs()];
        var paid = Shares.CanPay(play, [.. works.Select(static work => work.Step.Costs)]);
        return new(at, play.Village.Fire.Tier, works.Count, paid, $"{Shares.CanPay(play, runs)} of {runs.Length}",
            works.SelectMany(static work => work.Step.Costs).Select(cost => cost.Amount / Has(cost.Good)).DefaultIfEmpty().Max(),
            string.Join(' ', works.Select(work => $"{Kind(work.Post)}{Wood(work.Step) / Has("Wood"):0.0#}")));
    }

    static double Wood(Step step) => step.Costs.Where(static cost => cost.Good == "Wood").Sum(static cost => cost.Amount);
}
