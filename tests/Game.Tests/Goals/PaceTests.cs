/*
 * Plays seeded villages with a scripted player and holds the pace of his early game against bands
 * of minutes. Each test gets a started run from Open, gives it to an AttentivePlayer whose
 * settings decide his temper, and lets him play until a limit in minutes or until the missions are
 * finished. It then checks what he recorded (Done, News, Complaints) together with the state in
 * DataManager.Save. That state is reached statically, so villages are played one after another,
 * each disposed before the next opens.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>How the first village keeps somebody busy who plays it with his eyes open.</summary>
[Collection("Game")]
public class PaceTests
{
    /// <summary>
    /// All figures are minutes. The two Early ones are the longest gaps within the first 15
    /// minutes, Pause and News those from then until the road opens.
    /// </summary>
    sealed record Pace(double FirstUpgrade, double FirstBuilding, double EarlyPause, double Pause, double EarlyNews, double News, double Road);

    /// <summary>While it took more than an hour, newcomers felt after a quarter of one that they were claiming coupons.</summary>
    [Fact]
    public void The_road_opens_within_half_an_hour_and_until_then_something_new_comes_soon()
    {
        // ToArray plays the thirteen villages once; left lazy, each figure below would play them
        // all again. With an odd number, index 13 / 2 = 6 is the true middle, six on either side.
        var villages = Enumerable.Range(1, 13).Select(PlayToTheRoad).ToArray();
        // Luck evens out: the middle player counts.
        double Middle(Func<Pace, double> figure) => villages.Select(figure).Order().ElementAt(villages.Length / 2);

        Assert.InRange(Middle(static pace => pace.Road), 20, 28);
        Assert.InRange(villages.Max(static pace => pace.Road), 20, 35);
        Assert.InRange(Middle(static pace => pace.FirstUpgrade), 0, 1);
        Assert.InRange(Middle(static pace => pace.FirstBuilding), 0, 3);
        Assert.InRange(Middle(static pace => pace.EarlyPause), 0, 1);
        Assert.InRange(Middle(static pace => pace.Pause), 0, 2);
        Assert.InRange(Middle(static pace => pace.EarlyNews), 0, 3);
        Assert.InRange(Middle(static pace => pace.News), 0, 3);
    }

    [Fact]
    public void A_village_with_empty_stores_and_a_cold_furnace_gets_up_again()
    {
        using var run = Open(5);
        var player = new AttentivePlayer(run);
        player.Play(25);
        foreach (var good in DataManager.Save.MaterialProduct.Materials.Values) good.Value = 0;
        DataManager.Save.Furnace.SetState(FurnaceType.Off);
        // Both counts are taken before he plays on, so that Skip(done) leaves only what he did
        // after the stores were emptied.
        var people = DataManager.Save.Worker.Alive.Count;
        var done = player.Done.Count;
        player.Play(12);
        Assert.Contains(player.Done.Skip(done), static act => act.What.Contains(" to level "));
        Assert.Contains(player.Done.Skip(done), static act => act.What == "light the fire");
        Assert.InRange(DataManager.Save.Worker.Alive.Count, people, 99);
    }

    [Fact]
    public void Who_follows_no_advice_gets_on_all_the_same()
    {
        using var run = Open(3);
        // He doesn't want to hear of the fire either.
        DataManager.Save.Furnace.SetDontShowWarningAgain(true);
        var player = new AttentivePlayer(run) { IsHeadstrong = true };
        player.Play(60);
        Assert.InRange(SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!.Save.Tier, 3, 7);
        Assert.InRange(DataManager.Save.Worker.Alive.Count, 9, 99);
        Assert.Empty(player.Complaints);
        Assert.Empty(run.Errors);
    }

    /// <summary>Newcomers who followed the tasks had 16,000 logs after a quarter of an hour, and nothing to decide.</summary>
    [Fact]
    public void Who_does_only_what_is_asked_seldom_has_more_wood_than_the_dearest_thing_costs()
    {
        var (minutes, rich, easy) = (0, 0, 0);
        for (var seed = 1; seed <= 3; seed++)
        {
            using var run = Open(seed);
            var player = new AttentivePlayer(run) { IsObedient = true, Breath = 6 };
            // Samples start at minute 5 and come at most once a minute, however often the callback
            // is asked: at 5.2 one is taken and next becomes 6, at 5.7 none, at 6.1 another.
            var next = 5.0;
            player.Play(40, () =>
            {
                if (player.Minutes >= next)
                {
                    next++;
                    minutes++;
                    if (DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value > DearestWood()) rich++;
                    // Houses, each of which he could have at once, are nothing to choose from.
                    if (AttentivePlayer.Works().All(static work => work.Price.IsEnough())) easy++;
                }
                return DataManager.Save.Mission.IsFinishAllMissions;
            });
            Assert.InRange(player.Minutes, 15, 35);
            Assert.Empty(run.Errors);
        }
        // Shares are taken over the three villages together. With 63 samples, 12 rich minutes
        // would pass and 13 fail. The cast keeps the division from being cut to whole numbers.
        Assert.InRange(rich / (double)minutes, 0, 0.2);
        Assert.InRange(easy / (double)minutes, 0, 0.12);
    }

    /// <summary>Woodcutters became so quick that they ate each log as it was sawn, and a better saw cost more than ever lay there.</summary>
    [Fact]
    public void Who_takes_his_time_gets_on()
    {
        using var run = Open(2);
        var player = new AttentivePlayer(run) { Breath = 10 };
        player.Play(45, static () => DataManager.Save.Mission.IsFinishAllMissions);
        Assert.InRange(player.Minutes, 20, 42);
    }

    /// <summary>
    /// Compares single wood costs, not sums. Where nothing costs wood, DefaultIfEmpty supplies 0,
    /// since Max would throw on an empty sequence.
    /// </summary>
    static double DearestWood() => AttentivePlayer.Works().Select(static work => work.Price).Concat(AttentivePlayer.Runs).SelectMany(static price => price)
        .Where(static cost => cost.Type == MaterialType.Wood).Select(static cost => cost.Value.ToDouble()).DefaultIfEmpty().Max();

    static Pace PlayToTheRoad(int seed)
    {
        using var run = Open(seed);
        var player = new AttentivePlayer(run);
        player.Play(60, static () => DataManager.Save.Mission.IsFinishAllMissions);
        Assert.Empty(player.Complaints);
        Assert.Empty(run.Errors);
        var (done, news) = (player.Done.ConvertAll(static act => act.At), player.News.ConvertAll(static found => found.At));
        // Lessons are stamped in seconds, hence the division by 60; the other moments are in
        // minutes already.
        return new(player.Led.Had.Find(static had => had.Lesson == Lesson.FirstWorkers).At / 60, player.News.Find(static found => found.IsBig).At,
            LongestGap(done, 0, 15), LongestGap(done, 15, player.Minutes), LongestGap(news, 0, 15), LongestGap(news, 15, player.Minutes), player.Minutes);
    }

    /// <summary>
    /// The caller owns the run and must dispose it. Half a second passes before any player acts.
    /// </summary>
    static GameRun Open(int seed)
    {
        var run = GameRun.Start(scene: SceneNames.Normal, seed: seed, withLessons: true);
        run.Run(0.5);
        return run;
    }

    /// <summary>
    /// Moments must be in ascending order. Appending the end counts the silence after the last one
    /// too: 2, 5 and 11 between 0 and 15 leave gaps of 2, 3, 6 and 4, so 6. Without any moment the
    /// whole span is the gap.
    /// </summary>
    static double LongestGap(IEnumerable<double> moments, double from, double to)
    {
        var (longest, last) = (0.0, from);
        foreach (var moment in moments.Where(moment => moment > from && moment < to).Append(to)) (longest, last) = (Math.Max(longest, moment - last), moment);
        return longest;
    }
}
