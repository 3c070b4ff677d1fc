/*
 * Plays rewarded scenes in a running village and checks when the reward comes, when the screen may
 * be left, and that pause and time scale are set back. A request goes through
 * AdManager.RewardVideo.Show, frames carry the AdScreen forward, and the callback brings the
 * answer. The tests on drawing scenes, on waiting and on the network's layers need no village and
 * use a SavedGame with its own clock. For the network, the classes at the end stand in and say
 * what the test tells them to.
 */
using Brindlemoor.Platform;

namespace Brindlemoor.Game.Tests;

/// <summary>Short scenes of the village that earn something.</summary>
[Collection("Game")]
public class AdvertisementTests
{
    static AdSave Save => DataManager.Save.Ad;
    /// <summary>
    /// Looked up anew at each use, so null means that no scene is on the screen now.
    /// </summary>
    static AdScreen? Screen => Scenes.Find<AdScreen>();

    [Fact]
    public void A_scene_is_earned_after_five_seconds_and_once_however_often_it_is_tapped()
    {
        using var village = new Village();
        List<bool> answers = [], pauses = [];
        var witness = new PauseWitness(pauses);
        Scenes.Active.Add(new SceneObject("Witness") { Components = { witness } });
        village.Run.Run(0.1);
        AdManager.RewardVideo.Show(AdLocation.R_Gem, answers.Add);
        // Asked for while the first is still running, this one must bring neither a second scene
        // nor a second answer.
        AdManager.RewardVideo.Show(AdLocation.R_Gem, answers.Add);
        village.Run.Run(4.8);
        Assert.Empty(answers);
        // Before the five seconds are over, closing has no effect: the screen is still there in
        // the next line.
        Screen!.Close();
        Assert.False(Screen.CanClose);
        // Game time stands still during a scene, so the scene's own seconds can't be counted in
        // scaled time.
        Assert.Equal(0, Time.Scale);

        village.Run.Run(0.4);
        // The reward comes when the time is up, without waiting for the screen to be closed.
        // Closing afterwards must not give it again.
        Assert.Equal([true], answers);
        Assert.Equal(1, Save.Dictionary[AdType.Reward].Count);
        Screen.Close();
        village.Run.Run(0.2);
        Assert.Null(Screen);
        Assert.Equal([true], answers);
        // Components hear of a pause when the scene begins and of its end when the screen goes.
        Assert.Equal([true, false], pauses);
        Assert.Equal(1, Time.Scale);

        AdManager.RewardVideo.Show(AdLocation.R_Gem, answers.Add);
        village.Run.Run(5.2);
        Assert.Equal([true, true], answers);
        // Who only watches isn't left with a picture in which nothing happens any more.
        village.Run.Run(13);
        // Nobody has called Close this time; about 18 seconds after its start the scene has left
        // by itself and set the time going again.
        Assert.Null(Screen);
        Assert.Equal(1, Time.Scale);
    }

    /// <summary>
    /// A usual wide window, a very wide one, a square and a tall one.
    /// </summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(2560, 720)]
    [InlineData(800, 800)]
    [InlineData(450, 1000)]
    public void A_scene_has_the_whole_window_and_its_stage_reaches_both_edges(int width, int height)
    {
        using var village = new Village();
        var window = Engine.Screen.Window = new PlayArea(width, height).Window;
        // Lays a pure green sheet over the village but below the scene. Any green left in the
        // picture is a place that the scene doesn't cover.
        Scenes.Active.Add(Ui.Box("Below", new Canvas { OverridesOrder = true, Order = 1500 }).With(Ui.Box("Green", new Image { Color = Color.Hex("#00FF00") }).FillWindow()));
        AdManager.RewardVideo.Show(AdLocation.R_Gem, null);
        village.Run.Run(2);
        using var painter = new SkiaPainter(135, window);
        Engine.Screen.Draw(painter);
        var picture = painter.Picture;
        Assert.DoesNotContain(picture.Pixels, static pixel => pixel is { Red: 0, Green: 255, Blue: 0 });
        // Snow is light, the night behind it dark; the open curtain hangs at both sides.
        Assert.InRange(picture.GetPixel(picture.Width / 2, picture.Height - 2).Red, 160, 255);
        // Looks one pixel in from each side, close to the bottom. Cloth is told from the night by
        // having clearly more red than blue.
        Assert.All([1, picture.Width - 2], x => Assert.True(picture.GetPixel(x, picture.Height - 2) is var cloth && cloth.Red > cloth.Blue + 40));
        // Taps near both edges must land on the scene too, or they would reach the village behind
        // it.
        Assert.All([window.X + 5, window.Right - 5], x => Assert.Same(Screen, Taps.At(new(x, window.Y + 5))!.GetInParent<AdScreen>()));
    }

    [Fact]
    public void The_key_that_closes_a_scene_does_nothing_else()
    {
        using var village = new Village();
        AdManager.RewardVideo.Show(AdLocation.R_Gem, null);
        village.Run.Run(5.2);
        village.Run.Press(Key.Back);
        village.Run.Run(0.5);
        Assert.Null(Screen);
        // The same key would otherwise go on to the village and open its question there.
        Assert.False(GameScene.Instance!.IsShow<UIConfirm>());
    }

    [Fact]
    public void Whoever_got_rid_of_them_is_given_at_once()
    {
        using var village = new Village();
        Save.SetLastTimeRemainRemoveAd(7);
        var answer = false;
        AdManager.RewardVideo.Show(AdLocation.R_Gem, earned => answer = earned);
        // The answer comes within Show itself: no frame has run since the request, and no screen
        // is made. It is still counted as a reward.
        Assert.True(answer);
        Assert.Null(Screen);
        Assert.Equal(1, Save.Dictionary[AdType.Reward].Count);
    }

    [Fact]
    public void A_scene_that_cant_be_drawn_keeps_nobody_from_his_reward()
    {
        using var village = new Village();
        int earned = 0, closed = 0;
        List<bool> pauses = [];
        Scenes.Active.Add(new SceneObject("Witness") { Components = { new PauseWitness(pauses) } });
        // Fails while the scene is being built, so both callbacks have run before Play returns.
        AdScreen.Play(new AdScene("Mitten", static _ => throw new InvalidOperationException("no such mitten")), "Sign/Gift", () => earned++, () => closed++);
        Assert.Equal((1, 1), (earned, closed));
        // The game has announced one, and would take the player's next absence for it.
        Assert.Equal([true, false], pauses);
        // This one can be built and breaks one second in, during a frame. Three seconds are enough
        // to see that the failure ends it with its reward, without the full five.
        AdScreen.Play(new AdScene("Mitten", static show => show.At(1, static () => throw new InvalidOperationException("torn"))), "Sign/Gift", () => earned++, () => closed++);
        village.Run.Run(3);
        Assert.Equal((2, 2), (earned, closed));
        Assert.Equal(1, Time.Scale);
        Assert.Null(Screen);
    }

    [Fact]
    public void After_one_that_ended_with_its_village_there_are_others()
    {
        using var village = new Village();
        var answers = new List<bool>();
        AdManager.RewardVideo.Show(AdLocation.R_Gem, answers.Add);
        village.Run.Run(1);
        // Ends the village one second into the scene. Nothing was earned yet, so the callback must
        // stay silent.
        GameManager.Instance.Restart();
        village.Run.RunUntil(static () => Screen == null && GameScene.Instance != null, 20);
        village.Run.Run(1);
        Assert.Empty(answers);
        Assert.Equal(1, Time.Scale);
        // Would get no answer if the scene that was cut off still counted as running.
        AdManager.RewardVideo.Show(AdLocation.R_Gem, answers.Add);
        village.Run.Run(5.2);
        Assert.Equal([true], answers);
        Assert.Empty(village.Run.Errors);
    }

    /// <summary>The village has worked on, whatever he looked at when he left.</summary>
    [Fact]
    public void Who_puts_the_window_away_during_a_scene_has_his_reward_and_was_away()
    {
        using var village = new Village();
        // The manager is kept to recognise below that the village was loaded anew.
        var (run, before, answers) = (village.Run, GameManager.Instance, new List<bool>());
        AdManager.RewardVideo.Show(AdLocation.R_Gem, answers.Add);
        run.Run(2);
        run.Pause(true);
        // The clock jumps while the game is paused, so three hours pass without a single frame.
        run.UtcNow += TimeSpan.FromHours(3);
        run.Pause(false);
        // Two seconds before the pause and four after it are more than five, so the reward is due.
        run.Run(4);
        Assert.Equal([true], answers);
        Screen!.Close();
        // With the scene closed the village is loaded again, which shows in a different
        // GameManager; the three hours then count as time offline.
        run.RunUntil(() => Scenes.Active.Name == SceneNames.Normal && GameManager.Instance != before, 20);
        Assert.InRange(DataManager.Save.OfflineNormal.TimeOffline.TotalHours, 2.9, 3.1);
        Assert.Equal([true], answers);
    }

    [Fact]
    public void Whoever_knows_a_scene_can_leave_it_at_once_with_his_gift()
    {
        using var village = new Village();
        // Marks all scenes as known, so it doesn't matter which one is drawn. It can be closed
        // after one second, and closing gives the reward early.
        Save.Known = [.. AdScenes.All.Select(static scene => scene.Ware)];
        List<bool> answers = [];
        AdManager.RewardVideo.Show(AdLocation.R_Gem, answers.Add);
        village.Run.Run(1);
        Assert.True(Screen!.CanClose);
        village.Run.Tap("CloseAd");
        village.Run.Run(0.2);
        Assert.Null(Screen);
        Assert.Equal([true], answers);
    }

    [Fact]
    public void None_comes_twice_before_all_were_seen()
    {
        // Needed for its seeded random numbers, which make the draws the same in each run.
        using var game = new SavedGame();
        List<string> seen = [], order = [];
        for (var i = 0; i < 3 * AdScenes.All.Length; i++) order.Add(AdScenes.Draw(seen).Ware);
        // The same list goes into each call and Draw itself keeps account in it. The first round
        // must therefore bring each scene once.
        Assert.Equal(AdScenes.All.Length, order.Take(AdScenes.All.Length).Distinct().Count());
        // Nor soon after that: somebody saw one twice in a morning.
        for (var i = 10; i < order.Count; i++) Assert.DoesNotContain(order[i], order[(i - 10)..i]);
        // A fixed order repeated for ever would pass the checks above, so the second round has to
        // differ from the first.
        Assert.NotEqual(order.Take(AdScenes.All.Length), order.Skip(AdScenes.All.Length).Take(AdScenes.All.Length));
    }

    /// <summary>
    /// The wait is the base raised to 1, 2, 3 and so on, but never beyond the highest exponent: 2,
    /// 4, 8 and again 8 for base 2 and most 3. With most 0 it stays at 7 to the power of 0, which
    /// is 1; base 0 gives no wait.
    /// </summary>
    [Theory]
    [InlineData(2, 3, new[] { 2, 4, 8, 8 })]
    [InlineData(7, 0, new[] { 1, 1 })]
    [InlineData(0, 3, new[] { 0, 0 })]
    public void After_a_failure_the_next_one_is_asked_for_later_and_later(int @base, int most, int[] seconds)
    {
        using var game = new SavedGame();
        var strategy = new ExponentialCooldown(most, @base);
        var asked = 0;
        strategy.OnRequest += () => asked++;
        foreach (var (i, wait) in seconds.Index())
        {
            strategy.Request();
            // A second request during the wait is swallowed and neither adds another nor is
            // answered at once.
            strategy.Request();
            Assert.Equal(i, asked);
            // SavedGame.Run goes in whole half seconds: 1.9 makes four frames, exactly 2 seconds,
            // and the 0.2 below makes one more. The request thus comes on the frame after the wait
            // is used up; with no wait it still needs a frame.
            if (wait > 0) game.Run(wait - 0.1);
            Assert.Equal(i, asked);
            game.Run(0.2);
            Assert.Equal(i + 1, asked);
        }
        strategy.Cancel();
        // Cancelling is final. Twenty seconds are longer than the longest wait of 8, so a request
        // still accepted would show.
        strategy.Request();
        game.Run(20);
        Assert.Equal(seconds.Length, asked);
    }

    [Fact]
    public void What_a_network_says_reaches_the_game_through_all_layers()
    {
        using var game = new SavedGame();
        var network = new SaidNetwork();
        IAdNetwork.Current = network;
        // From the outside in: the layer that asks for the next one after a second's wait, the
        // adapter that translates, and the network.
        IRewardVideoAdapter ads = new AutoRequestRewardVideo(new FixedCooldown(1), new MaxApplovinRewardVideo(network, "unit"));
        List<AdError> errors = [];
        AdPlacement? rewarded = null;
        ads.OnShowFailed += errors.Add;
        ads.OnLoadFailed += errors.Add;
        ads.OnRewarded += placement => rewarded = placement;
        ads.Show(AdLocation.R_Boost);
        network.Ads.Reward();
        // The network only says the text "R_Boost"; the game must get its own placement object
        // back.
        Assert.Same(AdLocation.R_Boost, rewarded);
        // The first code is one the game doesn't know and becomes Unspecified with a general
        // message; the second is recognised as a missing network.
        network.Ads.Fail(-25);
        network.Ads.FailToLoad(-1009);
        Assert.Equal([AdErrorCode.Unspecified, AdErrorCode.NoNetwork], errors.Select(error => error.ErrorCode));
        Assert.Equal("Unknown reason.", errors[0].Message);
        // A failed load names no placement, so R_Boost must have been remembered from the Show
        // above.
        Assert.Equal("Impression Data: Max no line unit RewardedVideo R_Boost 0 USD ", errors[1].ImpressionData!.ToString());
        // A failed show asks for the next one at once, a failed load some time later.
        Assert.Equal(1, network.Ads.Loads);
        // Makes three frames, 1.5 seconds, which is past the wait of one second.
        game.Run(1.1);
        Assert.Equal(2, network.Ads.Loads);
    }

    /// <summary>
    /// Keeps each call in order, so a pause announced twice or never ended shows in the list.
    /// </summary>
    sealed class PauseWitness(List<bool> heard) : Component
    {
        protected override void OnPause(bool paused) => heard.Add(paused);
    }

    sealed class SaidNetwork : IAdNetwork
    {
        public SaidFormat Ads { get; } = new();
        /// <summary>
        /// The interface demands this event, but the network never raises it, so listeners are not
        /// kept.
        /// </summary>
        public event Action<NetworkConfiguration>? Initialized { add { } remove { } }
        public string CountryCode => "";
        public bool NeedsConnection => true;
        public void Initialize() { }
        public INetworkFormat Of(AdFormat format) => Ads;
    }

    /// <summary>
    /// Answers nothing by itself: Show does nothing, Load only counts. The test raises the answers
    /// through Reward, Fail and FailToLoad, so only their three events keep listeners.
    /// </summary>
    sealed class SaidFormat : INetworkFormat
    {
        static readonly NetworkAd Ad = new("unit", "somebody", "R_Boost");

        public int Loads { get; private set; }
        public event Action<NetworkAd>? Rewarded;
        public event Action<string, NetworkError>? LoadFailed;
        public event Action<NetworkAd, NetworkError>? DisplayFailed;
        public event Action<NetworkAd>? Loaded { add { } remove { } }
        public event Action<NetworkAd>? Displayed { add { } remove { } }
        public event Action<NetworkAd>? Clicked { add { } remove { } }
        public event Action<NetworkAd>? Hidden { add { } remove { } }
        public event Action<NetworkAd>? RevenuePaid { add { } remove { } }

        /// <summary>
        /// Ready from the start, so Show can be tried without a load before it.
        /// </summary>
        public bool IsReady(string unitId) => true;
        public void Load(string unitId) => Loads++;
        public void Show(string unitId, string? placement = null) { }
        public void Reward() => Rewarded?.Invoke(Ad);
        public void Fail(int code) => DisplayFailed?.Invoke(Ad, new(code));
        public void FailToLoad(int code) => LoadFailed?.Invoke("unit", new(code, "no line"));
    }
}
