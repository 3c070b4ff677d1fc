/*
 * Checks how settings fetched from a server are laid over the game's defaults, kept for the next
 * run and handed to those who wait. The first tests use a RemoteConfigService with a server of
 * their own, whose answer they set before Fetch. The later ones go through RemoteConfigManager
 * after Start; where they need values, they write them first to the file that LocalConfigProvider
 * reads from the data folder, then fetch and wait for success.
 */
using System.Text.Json;
using Brindlemoor.Platform;

namespace Brindlemoor.Game.Tests;

/// <summary>
/// Tests of one collection don't run side by side, which these need because they share static state
/// such as DataManager and App.
/// </summary>
[Collection("Game")]
public sealed class RemoteConfigTests : IDisposable
{
    const string Defaults = """{ "number": 1, "share": 0.5, "word": "a", "on": false, "schedule": { "Events": [] } }""";

    readonly SavedGame _game = new();
    readonly Server _server = new();

    public void Dispose() => _game.Dispose();

    /// <summary>Answers what the test puts in; nothing is no answer.</summary>
    sealed class Server : IConfigProvider
    {
        public string? Answer;
        /// <summary>
        /// Without an answer the exception comes from the call itself, before there is a task. An
        /// answer comes as a finished task, so the tests can read values right after Fetch without
        /// waiting.
        /// </summary>
        public Task<IReadOnlyDictionary<string, JsonElement>> Fetch() => Answer is null
            ? throw new IOException("no network")
            : Task.FromResult<IReadOnlyDictionary<string, JsonElement>>(LocalConfigProvider.Read(Answer));
    }

    /// <summary>
    /// Each call makes a service that knows nothing of the one before, so older values can reach it
    /// only through what was saved.
    /// </summary>
    RemoteConfigService Service(string defaults = Defaults)
    {
        var service = new RemoteConfigService { Provider = _server };
        service.Load(defaults);
        return service;
    }

    [Fact]
    public void Fetched_values_outlive_the_run()
    {
        var service = Service();
        _server.Answer = """{ "number": 2.9, "word": "b", "on": true, "unknown": "x" }""";
        service.Fetch();
        // 2.9 read as a whole number is cut to 2, not rounded. The share wasn't in the answer and
        // keeps its default, and a key without a default is taken over all the same.
        Assert.Equal((2, "b", true, 0.5f, "x"),
            (service.GetValue("number").Int, service.GetValue("word").String, service.GetValue("on").Boolean, service.GetValue("share").Float,
                service.GetValue("unknown").String));

        _game.Restart();
        _server.Answer = null;
        service = Service();
        service.Fetch();
        Assert.Equal((2, "b", true), (service.GetValue("number").Int, service.GetValue("word").String, service.GetValue("on").Boolean));
    }

    /// <summary>The server has said nothing of the schedule, so that of a newer game counts; of the word it has.</summary>
    [Fact]
    public void A_newer_game_brings_its_defaults()
    {
        _server.Answer = """{ "word": "b" }""";
        Service().Fetch();
        _game.Restart();
        var service = Service("""{ "number": 7, "word": "new", "on": true, "schedule": { "Events": [1] } }""");
        // Only the word was ever fetched, so "b" stands against the new default, while the other
        // three come from the new defaults. An object is given back as its JSON text.
        Assert.Equal((7, "b", true, """{ "Events": [1] }"""), (service.GetValue("number").Int, service.GetValue("word").String, service.GetValue("on").Boolean, service.GetValue("schedule").String));
    }

    /// <summary>
    /// The default decides what a value must be: "many" would do for a word but not for a number.
    /// The last case is a text whose JSON breaks off. The value before stays, and the log has to
    /// name the key.
    /// </summary>
    [Theory]
    [InlineData("""{ "number": "many" }""", "number", "1")]
    [InlineData("""{ "number": "NaN" }""", "number", "1")]
    [InlineData("""{ "on": "perhaps" }""", "on", "False")]
    [InlineData("""{ "schedule": "{ \"Events\": [" }""", "schedule", """{ "Events": [] }""")]
    public void A_broken_value_keeps_the_one_before(string answer, string key, string kept)
    {
        var lines = new List<string>();
        using var log = Log.Listen(line => lines.Add(line.Text));
        var service = Service();
        _server.Answer = answer;
        service.Fetch();
        Assert.Equal(kept, service.GetValue(key).String);
        Assert.Contains(lines, line => line.Contains(key));
    }

    [Fact]
    public void Only_the_first_answer_counts_for_those_who_wait()
    {
        var manager = Start();
        var told = new List<string>();
        void Late() => told.Add("late");
        void Twice() => told.Add("twice");
        // Twice is registered two times but told once. The one that throws must not keep "after"
        // from being told, and Late is taken off again before the fetch.
        manager.RegisterFetchSuccess(Twice);
        manager.RegisterFetchSuccess(() => throw new InvalidOperationException("one who fails"));
        manager.RegisterFetchSuccess(Twice);
        manager.RegisterFetchSuccess(Late);
        manager.UnregisterFetchSuccess(Late);
        manager.RegisterFetchError(() => told.Add("failed"));
        manager.RegisterFetchSuccess(() => told.Add("after"));

        manager.Fetch();
        Assert.Equal(["twice", "after"], told);
        // Once the fetch has succeeded there is nothing to wait for, so whoever registers now is
        // told at once.
        manager.RegisterFetchSuccess(Late);
        Assert.Equal("late", told[^1]);
    }

    /// <summary>Offers go over to their other contents when the server asks for it, and not before.</summary>
    [Fact]
    public void The_server_turns_switches()
    {
        // The values come in forms a server may send: a switch as the text "1", and an index of
        // 99, far beyond the list, which has to end up as the last one.
        File.WriteAllText(Path.Combine(App.DataFolder, LocalConfigProvider.FileName), """
            { "ab_tier": 0, "ab_giftcode": "1", "ab_boost_2": 99, "ab_remote_advertising": { "type": "x", "block_configs": [{ "json_config": { "interstitial": { "enabled": 1, "interstitial_timer": 7 } } }] } }
            """);
        var offer = DataManager.Base.Package.Dictionary.Values.First();
        var product = offer.Product;
        var manager = Start();
        manager.Fetch();
        // Gives up after 200 rounds, about one second of real time and 100 seconds of game time,
        // so that a fetch that never succeeds fails the asserts instead of hanging.
        for (var i = 0; i < 200 && !manager.IsFetchSuccess; i++)
        {
            Thread.Sleep(5);
            _game.Run(0.5);
        }

        Assert.NotEqual(product, offer.Product);
        Assert.True(RemoteConfigManager.IsGiftCode);
        Assert.Equal(DataManager.Live.Config.Boost_Config.Count - 1, RemoteConfigManager.Boost2);
        Assert.Equal(7, RemoteConfigManager.Advertising.block_configs[0].json_config.interstitial.interstitial_timer);
    }

    /// <summary>What is no event falls out of a schedule, and rules that miss their lists leave those before.</summary>
    [Fact]
    public void Odd_values_of_the_server_do_no_harm()
    {
        File.WriteAllText(Path.Combine(App.DataFolder, LocalConfigProvider.FileName), """
            { "ab_remote_universe": { "Events": [7, null, "x", { "Type": 3 }, { "Type": {} }] }, "ab_remote_advertising": { "block_configs": null } }
            """);
        var manager = Start();
        manager.Fetch();
        for (var i = 0; i < 200 && !manager.IsFetchSuccess; i++)
        {
            Thread.Sleep(5);
            _game.Run(0.5);
        }
        Assert.True(manager.IsFetchSuccess);
        Assert.DoesNotContain("7", RemoteConfigManager.EventData);
        Assert.NotNull(RemoteConfigManager.Advertising.block_configs);
    }

    /// <summary>
    /// The architecture is waited for and the game set online before Init. The tables and the save
    /// come from the SavedGame that each test has as a field.
    /// </summary>
    static RemoteConfigManager Start()
    {
        Architecture.Instance.Initialize().GetAwaiter().GetResult();
        App.IsOnline = true;
        var manager = RemoteConfigManager.Instance;
        manager.Init();
        return manager;
    }
}
