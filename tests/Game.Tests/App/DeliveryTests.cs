/*
 * Checks how the first scene waits for an asset pack and then has the resources loaded. The nested
 * store is both the shop and the running request, so a test changes its properties, lets half a
 * second pass and looks at the progress and at the resource manager. Begin has to set the store
 * before Init, which starts the delivery.
 */
using Brindlemoor.Harness;
using Brindlemoor.Platform;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class DeliveryTests : IDisposable
{
    /// <summary>A store whose one pack comes as the test says.</summary>
    sealed class Store : IAssetPacks, IAssetPackRequest
    {
        /// <summary>
        /// Answers are used up in order, and a question beyond the planned ones throws.
        /// </summary>
        public readonly Queue<bool> Answers = [];
        public bool IsKnown { get; init; } = true;
        public bool IsWaitingForWifi { get; set; }
        public float DownloadProgress { get; set; }
        public bool IsDone { get; set; }
        public string? Error { get; set; }
        public bool IsHere { get; set; }

        public IAssetPackRequest? Request(string pack) => IsKnown ? this : null;
        public bool IsDownloaded(string pack) => IsHere;

        public Task<bool> AskForCellularData()
        {
            var allowed = Answers.Dequeue();
            // Only a yes ends the waiting for Wi-Fi. After a no the request still waits, which
            // leads to the next question.
            if (allowed) IsWaitingForWifi = false;
            return Task.FromResult(allowed);
        }
    }

    readonly GameRun _game = GameRun.Bare();
    readonly SOLoadingAssetDeliveryOnDemand _delivery = new();

    static bool IsLoaded => ResourceManager.Instance.IsLoadAssetDone;

    public DeliveryTests() => DataManager.Init();
    public void Dispose() => _game.Dispose();

    Store Begin(Store store)
    {
        AssetPackSettings.Store = store;
        _delivery.Init();
        _game.Run(0.5);
        return store;
    }

    [Fact]
    public void Nothing_is_loaded_before_the_pack_is_there()
    {
        var store = Begin(new Store { DownloadProgress = 0.4f });
        Assert.Equal((false, 0.4f, false), (_delivery.IsLoadAssetDone, _delivery.Progress, IsLoaded));

        // All bytes are here, but the store still unpacks them.
        store.DownloadProgress = 1;
        _game.Run(0.5);
        Assert.False(IsLoaded);

        store.IsHere = true;
        _game.Run(0.5);
        Assert.Equal((true, 1f, true), (_delivery.IsLoadAssetDone, _delivery.Progress, IsLoaded));
    }

    [Fact]
    public void A_mobile_connection_is_used_only_when_the_player_agrees()
    {
        var store = new Store { IsWaitingForWifi = true };
        store.Answers.Enqueue(false);
        store.Answers.Enqueue(true);
        Begin(store);
        // Both answers are gone after half a second, so a refusal was followed by a second
        // question. Agreeing only lets the download go on and loads nothing yet.
        Assert.Empty(store.Answers);
        Assert.False(IsLoaded);

        store.IsDone = true;
        _game.Run(0.5);
        Assert.True(IsLoaded);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_pack_that_will_not_come_holds_nobody_up(bool isKnown)
    {
        // An unknown pack yields no request at all, a known one a request with an error. Either
        // way loading goes on without the pack.
        Begin(new Store { IsKnown = isKnown, DownloadProgress = 0.3f, Error = "NetworkError" });

        Assert.True(_delivery.IsLoadAssetDone && IsLoaded);
    }

    [Fact]
    public void The_next_first_scene_goes_on_where_this_one_ended()
    {
        var store = Begin(new Store { DownloadProgress = 0.4f });
        // After Exit nobody watches the request, so its end goes unnoticed until Init is called
        // again on the same object.
        _delivery.Exit();
        store.IsDone = true;
        _game.Run(0.5);
        Assert.False(IsLoaded);

        _delivery.Init();
        _game.Run(0.5);
        Assert.True(IsLoaded);
    }
}
