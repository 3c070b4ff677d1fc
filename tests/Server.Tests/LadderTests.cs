/*
 * Tests the ladder by moving the clock of a Home and asking as its players. Ladder fetches the
 * list in the server's order, and the tests compare such lists, season numbers, results and points
 * across days, weeks and more than a year. Time passes only when a test sets Now, and the server
 * is asked afterwards to show what it made of the change. No test waits for real time.
 */
namespace Brindlemoor.Server.Tests;

public class LadderTests
{
    static async Task<(string Id, int Medal, double Point)[]> Ladder(Player player) =>
        [.. (await player.Get($"/elo/top/{player.Id}")).Json.EnumerateArray()
            .Select(person => (person.GetProperty("UId").GetString()!, person.GetProperty("Medal").GetInt32(), person.GetProperty("Point").GetDouble()))];

    [Fact]
    public async Task Seasons_go_on_while_nobody_plays()
    {
        using var home = new Home();
        var a = await home.Join("A");
        var before = await Ladder(a);
        // Only one player has joined, so nearly all of these are the server's own people.
        Assert.InRange(before.Length, 120, 200);
        Assert.Contains(before, person => person.Id == "A");
        var season = (await a.Get("/elo/get-final-season")).Number("SeasonIndex");

        // The restart comes before the jump, so a freshly opened server has to catch up on all 30
        // days from what the folder holds.
        home.Restart();
        home.Now += TimeSpan.FromDays(30);
        var after = await Ladder(a);
        // With seasons of a week, 28 days bring four new ones, and the two days left over must not
        // bring a fifth.
        Assert.Equal(season + 4, (await a.Get("/elo/get-final-season")).Number("SeasonIndex"));
        Assert.InRange(after.Length, 120, 200);
        // Some have moved up, others have come, and whoever stayed has other points.
        Assert.InRange(before.Select(person => person.Id).Except(after.Select(person => person.Id)).Count(), 30, 140);
        Assert.True(after.Count(person => person.Point != 1000) > 100);
        Assert.NotEqual(before.Select(person => person.Id), after.Select(person => person.Id));
        var result = await a.Get("/elo/end/A");
        Assert.InRange(result.Number("Rank"), 0, 200);
        Assert.Equal(200, (await a.Delete("/elo/received/A")).Status);
        // A result can be read until it is received; after that the rank is -2, which the range
        // from 0 to 200 above tells apart from a real one.
        Assert.Equal(-2, (await a.Get("/elo/end/A")).Number("Rank"));
    }

    [Fact]
    public async Task Seasons_go_on_after_the_clock_stood_ahead()
    {
        using var home = new Home();
        var a = await home.Join("A");
        var now = home.Now;
        home.Now += TimeSpan.FromDays(400);
        // The list itself is dropped here. The question is asked so that the server meets the new
        // time, and the result is then received so that it can't be mistaken for a later one.
        await Ladder(a);
        await a.Delete("/elo/received/A");

        // The clock is now 400 days behind what the server has already seen. A week later a season
        // must end all the same, with a real rank and not -2.
        home.Now = now;
        await Ladder(a);
        home.Now += TimeSpan.FromDays(7);
        await Ladder(a);
        Assert.InRange((await a.Get("/elo/end/A")).Number("Rank"), 0, 200);
    }

    [Fact]
    public async Task Each_medal_keeps_enough_people_for_years()
    {
        using var home = new Home();
        var players = new Player[5];
        for (var i = 0; i < players.Length; i++) players[i] = await home.Join("A" + i);
        for (var week = 0; week < 60; week++)
        {
            // The slice below takes one player in the first week and all five in the fifth, then
            // starts over. So A0 fights every week, and A4 only in one of five.
            home.Now += TimeSpan.FromDays(7);
            // Who always wins climbs; who stops falls again.
            foreach (var player in players[..(week % 5 + 1)])
                for (var fight = 0; fight < 25; fight++)
                {
                    // Asks anew before each fight and takes the first one offered; an empty list
                    // would throw here.
                    var target = (await player.Get($"/elo/find-target/{player.Id}")).Json[0].GetProperty("UId").GetString();
                    Assert.Equal(200, (await player.Post("/elo/attack-target", new { UId = player.Id, TargetID = target, IsWin = true })).Status);
                }
            var ladder = await Ladder(players[0]);
            Assert.InRange(ladder.Length, 120, 200);
            // Passes as soon as the first on A0's ladder has medal 4. The size is checked before
            // that, so the last week counts too.
            if (ladder[0].Medal == 4) return;
        }
        Assert.Fail("Nobody can reach the highest medal.");
    }

    [Fact]
    public async Task A_fight_moves_both_and_is_in_the_other_s_book()
    {
        using var home = new Home();
        var (a, b) = (await home.Join("A"), await home.Join("B"));
        await a.Get("/elo/read/A");
        await b.Post("/elo/update", new { UId = "B", Name = "Bea", Power = 900.0, Team = "2;0;4;0", Gear = "", Strongest = 1000.0 });
        // Both stand at 1000. The win moves 16 points, to 1016 for A and 984 for B, and the answer
        // gives the target's points from before the fight. The mark names this fight, so that the
        // same question can be known again.
        var won = await a.Post("/elo/attack-target", new { UId = "A", TargetID = "B", IsWin = true }, mark: "fight 1");
        Assert.Equal((1016, 16, "Bea", 1000), (won.Number("Point"), won.Number("Offset"), won.Text("TargetName"), won.Number("TargetPoint")));
        // The answer was lost, and the game asks again.
        Assert.Equal(1016, (await a.Post("/elo/attack-target", new { UId = "A", TargetID = "B", IsWin = true }, mark: "fight 1")).Number("Point"));
        // A single report proves that the repeated question wasn't fought again. It is told from
        // B's side: points lost, not the attacker, and A as the other one.
        var report = Assert.Single((await b.Post("/elo/read-history", new { UiD = "B" })).Json.EnumerateArray());
        Assert.Equal((-16, false, "A"), (report.GetProperty("Point").GetDouble(), report.GetProperty("Actively").GetBoolean(), report.GetProperty("Target").GetString()));
        // A second fight would have taken B below 984.
        Assert.Equal(984, (await b.Get("/elo/read/B")).Number("Point"));
        // IsWin is left out here, and the fight still counts as a valid question; only an unknown
        // target gives 404.
        Assert.Equal(200, (await a.Post("/elo/attack-target", new { UId = "A", TargetID = "rival-1" })).Status);
        Assert.Equal(404, (await a.Post("/elo/attack-target", new { UId = "A", TargetID = "nobody" })).Status);
    }

    [Fact]
    public async Task Each_night_the_places_of_players_are_noted()
    {
        using var home = new Home();
        var a = await home.Join("A");
        await a.Get("/elo/read/A");
        home.Now += TimeSpan.FromDays(3);
        async Task<int[]> Days(int start) => [.. (await a.Post("/elo/read-cache-daily-rank", new { UId = "A", Start = start })).Json.EnumerateArray().Select(day => day.GetProperty("Id").GetInt32())];
        var days = await Days(0);
        // Three days give three notes. Start is included: asking from the last Id gives that one
        // day, and from the Id after it none.
        Assert.Equal((3, 1), (days.Length, (await Days(days[^1])).Length));
        Assert.Empty(await Days(days[^1] + 1));
    }
}
