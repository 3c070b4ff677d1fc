/*
 * Runs the arena's server calls against a handler inside the process. Listener takes the place of
 * the network, notes the body sent to each path and gives fixed answers, so the tests can compare
 * both the request and what ends up in the save. Wait keeps the game running until a call has
 * finished.
 */
using System.Net;
using System.Text.Json;

namespace Brindlemoor.Game.Tests;

/// <summary>What the game tells the server about the arena, and what it keeps of the answers.</summary>
[Collection("Game")]
public sealed class ArenaCallTests : IDisposable
{
    sealed class Listener : HttpMessageHandler
    {
        public Dictionary<string, string> Sent { get; } = [];

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            var path = request.RequestUri!.AbsolutePath["/api/v1".Length..];
            var body = request.Content is { } content ? await content.ReadAsStringAsync(cancel) : "";
            // Requests may come from several threads at once, hence the lock. A second request to
            // the same path replaces the first.
            lock (Sent) Sent[path] = body;
            // Only a read of the standing gets real values; other paths are answered with an empty
            // object.
            return new(HttpStatusCode.OK) { Content = new StringContent(path.StartsWith("/elo/read/") ? """{"UId":"A","Point":1016,"Rank":3,"Medal":2}""" : "{}") };
        }
    }

    readonly Listener _server = new();
    readonly Village _village;

    public ArenaCallTests()
    {
        // Set before the Village is made, so that requests sent while it starts already go to the
        // listener.
        WebRequestService.Between.Value = _ => _server;
        _village = new Village(isOnline: true);
        Village.Save.Login.Id = "A";
    }

    public void Dispose() => _village.Dispose();

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Whoever_has_placed_no_defenders_is_defended_by_his_campaigns_team_as_strong_as_it_is(bool hasDefenders)
    {
        var save = Village.Save;
        foreach (var hero in new[] { 2, 9 }) (save.HeroNormal.Dictionary[hero].IsUnlocked, save.HeroNormal.Dictionary[hero].Level) = (true, 20);
        save.BattleLocation.Location[0].HeroId = 2;
        if (hasDefenders) save.Arena.DefenderLineup[1].Id = 9;
        Wait(Assets.Get<SOAPIUpdateFormationArena>().UpdateFormation());

        var sent = JsonDocument.Parse(_server.Sent["/elo/update"]).RootElement;
        // With a defender placed, hero 9 stands in the second place of the line-up; without one,
        // hero 2 is taken from the first place of the campaign's team. The places in Team are
        // separated by a bar.
        var (hero0, place) = hasDefenders ? (9, 1) : (2, 0);
        Assert.StartsWith($"{hero0};", sent.GetProperty("Team").GetString()!.Split('|')[place]);
        // The power is worked out from the hero's id alone, so the value sent must rest on the
        // hero's real strength in the save.
        Assert.Equal(Assets.Get<SOArenaPlayerData>().GetPowerFormation([new LocationItemSave { HeroId = hero0 }]), sent.GetProperty("Power").GetDouble());
        Assert.False(save.Arena.ConditionUpdateFormation);
    }

    [Theory]
    [InlineData(false, 0), InlineData(true, 1)]
    public void The_medal_of_the_last_season_is_kept_until_its_change_was_shown(bool isNewSeason, int kept)
    {
        var arena = Village.Save.Arena;
        (arena.Medal, arena.ChangeRankRequest) = (1, isNewSeason);
        Wait(Assets.Get<SOAPIArenaReadInformation>().ReadInformation());
        // The answer brings medal 2 in place of the 1 held so far. With a change of rank still to
        // be shown the old 1 is kept as the last season's medal, otherwise that stays 0.
        Assert.Equal((2, kept, 3, 1016), (arena.Medal, arena.MedalLastSeason, arena.Rank, arena.Point));
    }

    void Wait(Task<bool> call)
    {
        // The game has to go on while the call is open. Result is read only after the end, since
        // reading it earlier would block this thread.
        _village.Run.RunUntil(() => call.IsCompleted);
        Assert.True(call.Result);
    }
}
