/*
 * Plays the way from the splash scene to the village and back again: the first visit, a return,
 * restarts, absences, other scenes and a forced update. All runs of one test share a temporary
 * folder, so a later run finds what an earlier one saved. An absence is made by pausing, moving
 * the clock and resuming. Most tests then wait with RunUntil for a scene or window, so the wait
 * itself is often the check and nothing need be asserted after it.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class BootTests : IDisposable
{
    readonly TempFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    static string Scene => Scenes.Active.Name;

    GameRun Start(bool online = true)
    {
        var game = GameRun.Start(_folder.Path);
        // The flag is static, so each start sets it and none inherits it from the run before.
        App.IsOnline = online;
        return game;
    }

    /// <summary>A player who has seen the beginning and stands in the village, for the second time.</summary>
    GameRun Returning()
    {
        // The first run has to be over before the second starts on the same folder. Having reached
        // the village once is what brings up the title with its play button the next time.
        using (var first = Start()) first.RunUntil(() => Scene == SceneNames.Normal);
        var game = Start();
        // The view is there before its button is active, so both are waited for.
        game.RunUntil(() => game.Find<UILoadingFirst>() is { btnTap2Play.IsActive: true });
        game.Tap("Play");
        game.RunUntil(() => Scene == SceneNames.Normal);
        return game;
    }

    [Fact]
    public void A_new_player_sees_the_beginning_once_and_arrives_without_a_network()
    {
        using (var game = Start(online: false))
        {
            // The bar waits for an answer. One is enough, and who looks for a network in vain may still give it.
            game.RunUntil(() => GameScene.Instance?.IsShow<UICheckInternet>() == true);
            game.Tap("Try Again");
            game.Run(30);
            Assert.False(GameScene.Instance!.IsShow<UILoadingNewUser>());
            game.Tap("Play Offline");
            game.RunUntil(() => Scene == SceneNames.Normal);
            // The power goes the moment he arrives.
            game.Kill();
        }
        using var second = Start();
        second.Run(1);
        // The flag is true as long as the story is still to be told. It must have been saved on
        // arrival, since the run was killed right after.
        Assert.False(DataManager.Save.NewUser.ShowCutScene);
    }

    /// <summary>His village may come from somewhere where nobody told it.</summary>
    [Fact]
    public void Who_comes_back_to_a_village_in_which_he_has_done_something_hears_no_story_of_the_beginning()
    {
        using (var first = Start())
        {
            first.RunUntil(() => Scene == SceneNames.Normal);
            // The save contradicts itself on purpose: the story is still due, yet a mission has
            // been received. The mission has to win, and the wait for the play button below shows
            // that it does.
            DataManager.Save.NewUser.ShowCutScene = true;
            DataManager.Save.MissionNormal.List[0].State = MissionState.Received;
            DataManager.Save.Save();
        }
        using var game = Start();
        game.RunUntil(() => game.Find<UILoadingFirst>() is { btnTap2Play.IsActive: true });
        game.Tap("Play");
        game.RunUntil(() => Scene == SceneNames.Normal);
    }

    [Fact]
    public void Who_was_away_for_minutes_is_back_within_a_second_at_the_place_where_he_looked()
    {
        using var game = Returning();
        game.Run(6);
        var camera = Assets.Get<SOCamera>();
        camera.Camera!.Pinch.Place(14);
        camera.Camera.Drag.Place(new(2, -1, 0));
        game.Run(0.2);
        // The old village is kept to tell it from the new one, because the scene has the same name
        // before and after.
        var (village, place) = (GameManager.Instance, camera.Position);
        game.Pause(true);
        game.UtcNow += TimeSpan.FromMinutes(3);
        game.Pause(false);
        // The last number is the limit in seconds. Comparing the managers makes sure that the
        // village was really built again.
        game.RunUntil(() => Scene == SceneNames.Normal && GameManager.Instance != village, 1);
        game.Run(0.3);
        Assert.Equal((place, 14), (camera.Position, camera.Zoom));
        // The camera is already where he looked, so the motion that opens a first visit may not
        // play.
        Assert.False(SOCameraFirstGame.Instance!.IsMotion);
    }

    [Fact]
    public void Until_his_village_is_there_again_he_sees_it_as_he_left_it_unless_something_is_to_be_said()
    {
        using var game = Returning();
        game.Pause(true);
        game.UtcNow += TimeSpan.FromMinutes(3);
        game.Pause(false);
        // While the village is loaded again, the last picture is held on the screen.
        game.RunUntil(static () => Screen.IsHeld, 1);
        GameScene.Instance!.Show<UICheckInternet>();
        // One frame is all the held picture gets to give way, or the window would be open without
        // being seen.
        game.Run(GameHost.OffscreenFrame);
        Assert.False(Screen.IsHeld);
        GameScene.Instance.Hide<UICheckInternet>();
        game.RunUntil(static () => Scene == SceneNames.Normal);
        Assert.False(Screen.IsHeld);
    }

    /// <summary>Nobody finds himself in a village of which he hasn't heard how it began.</summary>
    [Fact]
    public void Who_is_away_before_he_has_come_in_finds_the_title_and_the_story_again()
    {
        using var game = Start();
        // The absence begins while the loading view is still up, before the village has been
        // reached.
        game.RunUntil(static () => GameScene.Instance?.IsShow<UILoading2025>() == true);
        game.Pause(true);
        game.UtcNow += TimeSpan.FromMinutes(3);
        game.Pause(false);
        game.RunUntil(static () => GameScene.Instance?.IsShow<UILoadingNewUser>() == true);
        game.RunUntil(static () => Scene == SceneNames.Normal);
        Assert.False(DataManager.Save.NewUser.ShowCutScene);
    }

    [Fact]
    public void Who_comes_back_taps_to_play_and_after_a_restart_is_let_in()
    {
        using var game = Returning();
        GameManager.Instance.Restart();
        game.RunUntil(() => Scene == SceneNames.Splash);
        // Nobody taps here. After a restart the way leads through the splash scene straight into
        // the village.
        game.RunUntil(() => Scene == SceneNames.Normal);
        Assert.Equal(1, Time.Scale);
    }

    /// <summary>
    /// The limit is 60 seconds and belongs to the absence: 59 keep the village, 60 replace it.
    /// After an advert or a page opened by the game even 300 seconds do nothing, while
    /// NotMinimizeApp doesn't prevent the restart.
    /// </summary>
    [Theory]
    [InlineData(59, null, false), InlineData(60, null, true)]
    [InlineData(300, EventID.GameShowAd, false), InlineData(300, EventID.GameOpenOutside, false), InlineData(120, EventID.NotMinimizeApp, true)]
    public void A_minute_away_begins_the_game_anew(double seconds, EventID? cause, bool restarts)
    {
        using var game = Returning();
        var village = GameManager.Instance;
        if (cause is { } reason) game.PostEvent(reason);
        game.Pause(true);
        game.UtcNow = game.UtcNow.AddSeconds(seconds);
        game.Pause(false);
        game.Run(0.1);
        Assert.Equal(restarts, GameManager.Instance != village);
        // What the game causes itself is no absence, and nobody hears of it.
        Assert.Equal(restarts && cause is null, DataManager.Live.Local.IsShowInterAds);
    }

    /// <summary>The village has worked all night, and the player hears of it.</summary>
    [Fact]
    public void A_machine_that_slept_was_away_although_it_tells_so_only_when_it_wakes()
    {
        using var game = Returning();
        game.Run(6);
        var village = GameManager.Instance;
        // The clock jumps before the pause is told, so no time lies between pause and resume. The
        // eight hours can only be found by comparing with a moment before them.
        game.UtcNow += TimeSpan.FromHours(8);
        game.Pause(true);
        game.Pause(false);
        game.RunUntil(() => Scene == SceneNames.Normal && GameManager.Instance != village);
        Assert.InRange(DataManager.Save.OfflineNormal.TimeOffline.TotalHours, 7.9, 8.1);
    }

    [Fact]
    public void Every_scene_can_be_entered_and_left()
    {
        using var game = Returning();
        foreach (var scene in new[] { "Battle", "BossRaid", "Arena", "Adventure", "Autumn", "Forge", "SkyIsland", "Sea", "Forest", "Wish", "Dragon" })
        {
            MonoScene.Instance.Leave(scene);
            // Time stands still from the moment of leaving until the next scene has begun, and has
            // to run again there.
            Assert.Equal(0, Time.Scale);
            game.RunUntil(() => Scene == scene);
            game.Run(1);
            Assert.Equal(1, Time.Scale);
            // The two battle scenes are left by another button than the rest.
            game.Tap(scene is SceneNames.Battle or SceneNames.BossRaid ? "Home" : "Back");
            game.RunUntil(() => Scene == SceneNames.Normal);
            game.Run(1);
        }
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Who_was_in_a_battle_is_paid_for_that_time_at_once()
    {
        using var game = GameRun.Start(_folder.Path, scene: SceneNames.Normal);
        App.IsOnline = true;
        game.Run(5);
        DataManager.Save.Tutorial.Complete.Add(Lesson.Tasks);
        DataManager.Live.Local.SetSceneName("GameMode");
        MonoScene.Instance.Leave(SceneNames.Battle);
        game.RunUntil(() => Scene == SceneNames.Battle);
        game.Run(1);
        // The clock moves on without a pause, so these hours count as spent in the battle. Back
        // home no reward may be left open, and the noted scene name has to be gone.
        game.UtcNow = game.UtcNow.AddHours(20);
        game.Tap("Home");
        game.RunUntil(() => Scene == SceneNames.Normal);
        game.Run(1);
        Assert.False(DataManager.Save.OfflineNormal.IsReward);
        Assert.Equal("", DataManager.Live.Local.SceneName);
    }

    [Fact]
    public void Whoever_is_sent_nowhere_or_where_he_is_comes_home()
    {
        using var game = Returning();
        foreach (var scene in new[] { "Nowhere", SceneNames.Normal })
        {
            var village = GameManager.Instance;
            MonoScene.Instance.Leave(scene);
            // The variable is never reassigned, so this becomes true only because a destroyed
            // object compares equal to null. A test with "is null" would wait in vain.
            game.RunUntil(() => village == null);
            game.Run(1);
            Assert.Equal((SceneNames.Normal, 1f), (Scene, Time.Scale));
        }
    }

    [Fact]
    public void Without_a_loading_view_or_a_story_the_player_still_comes_home()
    {
        using (var game = GameRun.Start(_folder.Path, scene: "Boot.Bare")) game.RunUntil(() => Scene == SceneNames.Normal);

        using var other = Start();
        // The bare start reached the village without telling the story, so it is still due.
        Assert.True(DataManager.Save.NewUser.ShowCutScene);
        // An Intro with nothing in it can't be played, yet arriving has to mark the story as told.
        Rigs.Add(new RigData("Intro", [], [], [], []));
        other.RunUntil(() => Scene == SceneNames.Normal);
        Assert.False(DataManager.Save.NewUser.ShowCutScene);
    }

    /// <summary>The first scene as if nothing could be shown.</summary>
    [Scene("Boot.Bare")]
    static IEnumerable<SceneObject> Bare() =>
        [SceneList.Controller(new SplashGame(), [SceneList.Of<SOSceneManager>(SceneList.Of<SOSceneLoading>(), SceneList.Of<SOSceneLoadingFirst>())])];

    [Fact]
    public void A_restart_drops_the_scene_that_was_on_its_way()
    {
        using var game = Returning();
        MonoScene.Instance.LoadAsync("Battle");
        game.Run(1);
        // Battle is still on its way at this point. If it weren't dropped, it could open after the
        // splash scene and the player would not end up in the village.
        GameManager.Instance.Restart();
        game.RunUntil(() => Scene == SceneNames.Splash);
        game.RunUntil(() => Scene == SceneNames.Normal);
    }

    /// <summary>The story doesn't lead past it, nor does a pause.</summary>
    [Fact]
    public void A_game_that_is_too_old_for_its_server_lets_nobody_play()
    {
        // Written before the run starts, so that it is there whenever the run reads it.
        File.WriteAllText(Path.Combine(_folder.Path, "remote-config.json"), """{ "force_update": "999" }""");
        using var game = GameRun.Start(_folder.Path, isOnline: true);
        // Used before and after an absence of three minutes, which in the village would begin the
        // game anew and here may not open a way in.
        void Wait()
        {
            game.Run(30);
            Assert.Equal((SceneNames.Splash, true), (Scene, GameScene.Instance!.IsShow<UIForceUpdate>()));
        }
        Wait();
        game.Pause(true);
        game.UtcNow += TimeSpan.FromMinutes(3);
        game.Pause(false);
        Wait();
    }

    /// <summary>
    /// Parts are compared as numbers from the left and a missing part counts as zero, so 1.2.0 is
    /// no newer than 1.2 but 1.2.1 is. A required version that is empty or unreadable asks for
    /// nothing. The data names the required version first, while IsOlder takes it second.
    /// </summary>
    [Theory]
    [InlineData("1.2.3", "1.2.3", false), InlineData("1.3", "1.2.9", true), InlineData("1.2.9", "1.3", false), InlineData("1.2.1", "1.2", true)]
    [InlineData("1.2.0", "1.2", false), InlineData("2", "1.9.9", true), InlineData("1", "1.0.5", false), InlineData("", "1.0", false), InlineData("x", "1.0", false)]
    public void Only_a_newer_version_is_asked_for(string required, string mine, bool asks) => Assert.Equal(asks, SOForceUpdateRequire.IsOlder(mine, required));
}
