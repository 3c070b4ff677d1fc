using System.Text.RegularExpressions;

namespace Brindlemoor.Economy;

/// <summary>Gems and time tickets of a player who buys time with them: builders first, then time machines.</summary>
sealed partial class Purse(Shelf shelf, bool takes)
{
    /// <summary>Minutes that a ticket takes off a building, and gems for each other one.</summary>
    public const double TicketMinutes = 5, BuilderGem = 5;

    public double Gems, Tickets, Earned, Found, Spent;
    double _machineAt;

    /// <summary>The player takes what the shop gives, and watches scenes.</summary>
    public bool Takes => takes;

    public void Gain(string rewards)
    {
        var gems = Sum(Gem(), rewards);
        var tickets = Sum(Ticket(), rewards);
        (Gems, Earned, Tickets, Found) = (Gems + gems, Earned + gems, Tickets + tickets, Found + tickets);
    }

    /// <summary>What a task pays, and the milestone that it may complete.</summary>
    public void Claim(Town town, Mission mission, int claimed)
    {
        Gain(string.Join('|', mission.Reward));
        if (shelf.Milestones.TryGetValue((town.Plan.Id, claimed), out var reward)) Gain(reward);
    }

    /// <summary>One machine a minute at most: a person also looks at what it brought.</summary>
    public bool Spend(Play play)
    {
        if (play.Waiting is { } post)
        {
            var minutes = Math.Ceiling((post.Ready - play.Wall) / 60);
            if (Tickets > 0)
            {
                Tickets--;
                post.Ready = Math.Max(play.Wall, post.Ready - TicketMinutes * 60);
                return true;
            }
            if (minutes * BuilderGem <= Gems)
            {
                Pay(minutes * BuilderGem);
                post.Ready = play.Wall;
                return true;
            }
        }
        // Each village has a clock of its own.
        if (_machineAt - play.Clock is > 0 and <= 60 || shelf.Machines.LastOrDefault(m => m.Gems <= Gems) is not { Gems: > 0 } machine) return false;
        _machineAt = play.Clock + 60;
        Pay(machine.Gems);
        play.Skip(machine.Minutes);
        return true;
    }

    void Pay(double gems) => (Gems, Spent) = (Gems - gems, Spent + gems);

    static double Sum(Regex kind, string rewards) => kind.Matches(rewards).Sum(match => double.Parse(match.Groups[1].Value));

    [GeneratedRegex(@"Material;Gem;(\d+)")] private static partial Regex Gem();
    [GeneratedRegex(@"TimeTicket;(\d+)")] private static partial Regex Ticket();
}

/// <summary>What the shop has, as the tables say.</summary>
sealed class Shelf
{
    const string Daily = "Material;Gem;15|Material;Gem;10"; // the day's gift and a scene

    public readonly record struct Machine(double Minutes, double Gems);

    public readonly List<Machine> Machines;
    public readonly Dictionary<(int Map, int Claimed), string> Milestones;
    readonly List<(string Reward, int First, int Every)> _packs;
    readonly List<(string Reward, int Map)> _offers;
    readonly int _ticketDays;
    readonly string _chest;
    readonly List<string> _calendar;

    public Shelf(Sheets sheets)
    {
        List<string> Of(string table, string column) => [.. sheets.Column(table, column)];
        Machines = [.. Of("TimeMachine", "Minutes").Zip(Of("TimeMachine", "Gem"), (minutes, gems) => new Machine(double.Parse(minutes), double.Parse(gems)))];
        Milestones = Of("MissionMilestone", "MapId").Zip(Of("MissionMilestone", "Milestone"), Of("MissionMilestone", "Reward"))
            .ToDictionary(row => (int.Parse(row.First), int.Parse(row.Second)), row => row.Third);
        var waits = Of("ShopWait", "Product").Zip(Of("ShopWait", "FirstDay"), Of("ShopWait", "Days")).ToDictionary(row => row.First, row => (int.Parse(row.Second), int.Parse(row.Third)));
        _packs = [.. Of("GemPack", "Product").Zip(Of("GemPack", "Amount"), (product, gems) => (gems, waits[product].Item1, waits[product].Item2))];
        _ticketDays = waits["timeticketgetmore*"].Item2;
        _chest = Of("ChestConfig", "GuaranteedRewards")[0];
        _calendar = Of("DailyReward", "Reward");
        _offers = [.. Offers(Of)];
    }

    /// <summary>Those that come once, with the village in which they do.</summary>
    static IEnumerable<(string Reward, int Map)> Offers(Func<string, string, List<string>> of)
    {
        var (events, requires, rewards, cooldowns, limits, pools) = (of("Package", "Event"), of("Package", "Require"), of("Package", "Reward"), of("Package", "Cooldown"),
            of("Package", "Limit"), of("Package", "Pool"));
        var maps = new Dictionary<string, int>();
        for (var i = 0; i < events.Count; i++)
        {
            if (events[i] != "None" || cooldowns[i] != "0" || limits[i] != "1" || requires[i].StartsWith("Puzzle")) continue;
            var map = requires[i].Split(';') is [not "CompleteTutorial", var first, _, ..] && int.TryParse(first, out var named) ? named : pools[i] != "-1" ? maps.GetValueOrDefault(pools[i]) : 0;
            maps.TryAdd(pools[i], map);
            yield return (rewards[i], map);
        }
    }

    /// <summary>What there is to take on the first visit of a day.</summary>
    public IEnumerable<string> Day(int day, int map)
    {
        yield return Daily;
        if (day % _ticketDays == 0) yield return "TimeTicket;1";
        if (day == 0) yield return "Material;Gem;20"; // on top of the first pack
        foreach (var (reward, first, every) in _packs)
            if (day >= first && (day - first) % every == 0) yield return reward;
        if (map > 0) yield return _calendar[day % _calendar.Count];
    }

    /// <summary>From the second village on, a wooden chest for nothing and one for a scene.</summary>
    public IEnumerable<string> Visit(int map) => map > 0 ? [_chest, _chest] : [];
    public IEnumerable<string> Arrival(int map) => _offers.Where(offer => offer.Map == map).Select(offer => offer.Reward);
}
