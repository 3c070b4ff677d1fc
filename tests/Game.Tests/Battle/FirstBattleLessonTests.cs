/*
 * Plays through the lessons around the first fights, the hospital and the raids, on a save in a
 * temporary folder. Each test first opens a game without lessons, brings the save to the wanted
 * point with ComeTo or ComeToHaymoor, and closes it; a second game on the same folder then runs
 * with lessons. There LedPlayer does what the lessons ask until a condition holds or its time is
 * up. Its Diary goes into the messages of failed checks, and GivenUp must stay empty where it is
 * checked.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class FirstBattleLessonTests
{
    /// <summary>
    /// Read anew at each use, so it belongs to the game that is open now and not to one that has
    /// been closed.
    /// </summary>
    static TutorialSave Lessons => DataManager.Save.Tutorial;

    [Theory]
    [InlineData(1080, 1920, true), InlineData(1280, 720, false)]
    public void A_newcomer_is_led_into_his_first_fight_and_changes_his_team_before_the_second(int width, int height, bool byHand)
    {
        var window = new PlayArea(width, height).Window;
        using var folder = new TempFolder();
        // This game is closed at the end of the statement, before the next one opens the same
        // folder.
        using (GameRun.Start(folder.Path, scene: SceneNames.Normal)) ComeToHaymoor();
        using var game = GameRun.Start(folder.Path, scene: SceneNames.Normal, withLessons: true);
        Screen.Window = window;
        App.IsOnline = true;
        game.Run(0.5);
        var player = new LedPlayer(game);
        Assert.True(player.Play(240, () => Lessons.Has(Lesson.BailiffsHat)), string.Join('\n', player.Diary));
        // ComeToHaymoor leaves the first battle ahead, so the save holds no wins until the led
        // player has won this one: map 0, level 1.
        Assert.Equal((0, 1), (DataManager.Save.BattleMap.Map, DataManager.Save.BattleMap.Level));

        // Here the led player stops and the test takes over, since the lesson may be answered in
        // two ways.
        Assert.True(player.Play(60, () => SwapLesson.IsDragging), string.Join('\n', player.Diary));
        game.RunUntil(() => LocationManager.Instance!.IsReady);
        game.Run(0.5);
        Assert.Contains(Scenes.FindAll<UISuggestTutorial>(), static hint => hint.IsShown);
        var (first, goal) = (LocationManager.Instance!.Players[0], LocationManager.Instance.Players[2]);
        var hero = first.LocationItemSave.HeroId;
        // The tall window drags the hero from the first place to the third, the wide one taps
        // "Strongest". Either must count as having had the lesson.
        if (byHand)
        {
            game.Drag(OnScreen(first), OnScreen(goal));
            Assert.Equal(hero, goal.LocationItemSave.HeroId);
        }
        else game.Tap("Strongest");
        Assert.True(Lessons.Has(Lesson.SwapHeroes));
        Assert.Empty(player.GivenUp);
        Assert.Empty(game.Errors);
    }

    /// <summary>A hero who is silenced before his first skill learns nothing.</summary>
    [Fact]
    public void In_the_first_fight_nobody_of_the_Court_uses_his_skill_before_the_player_has()
    {
        using var folder = new TempFolder();
        using (GameRun.Start(folder.Path, scene: SceneNames.Normal)) ComeToHaymoor();
        using var game = GameRun.Start(folder.Path, scene: SceneNames.Normal, withLessons: true);
        game.Run(0.5);
        var player = new LedPlayer(game);
        Assert.True(player.Play(120, static () => BaseGameScene.Instance is BattleGameScene));
        List<float> waits = [];
        // The waits are read at the very moment when the battle starts, so the listener has to be
        // there as soon as the battle scene is. Team 1 is the enemy's, and its followers are left
        // out.
        Assets.Get<Event>("evtBattleStart").AddListener(() => waits.AddRange(BaseGameScene.Instance!.TeamManager.GetTeam(1).Allies
            .Where(static enemy => !enemy.HasTag(Tagger.Troop)).Select(static enemy => enemy.SkillCaster.GetSkillById(0)!.RemainingCooldownTime)));
        Assert.True(player.Play(60, () => waits.Count > 0));
        // More than seven seconds must be left to each enemy, which gives the player time to use
        // his skill first.
        Assert.All(waits, static wait => Assert.True(wait > 7, $"{wait}"));
    }

    [Fact]
    public void Doctor_and_nurse_are_seen_arriving_once_when_their_hospital_stands()
    {
        // Without a scene the comparison with true gives false, so it can be asked while the game
        // is still loading.
        static bool Arrives() => GameScene.Instance?.IsShow<UINewHero>() == true;
        using var folder = new TempFolder();
        using (GameRun.Start(folder.Path, scene: SceneNames.Normal)) ComeTo(1);
        using (var game = GameRun.Start(folder.Path, scene: SceneNames.Normal, withLessons: true))
        {
            // The hospital is still locked, so ten seconds must pass without an arrival.
            game.Run(10);
            Assert.False(Arrives());
            // Unlocked and saved while this game is open; the arrival is expected only from the
            // next start.
            SOConstruction.Instance!.GetOnly(ConstructionType.Hospital)!.Save.Lock = false;
            DataManager.Save.ConstructionNormal.Save();
        }
        using (var game = GameRun.Start(folder.Path, scene: SceneNames.Normal, withLessons: true))
        {
            game.Run(0.5);
            Assert.True(new LedPlayer(game).Play(30, Arrives));
            var reveal = GameScene.Instance!.View<UINewHero>()!;
            Assert.Equal("Mirren", reveal._txtName.Text);
            game.Run(1.5);
            // Hiding the view for the first arrival brings up the second in the same view.
            reveal.Hide();
            Assert.Equal("Osko", reveal._txtName.Text);
        }
        using var later = GameRun.Start(folder.Path, scene: SceneNames.Normal, withLessons: true);
        later.Run(0.5);
        // Third start: thirty seconds without an arrival show that the first one was remembered in
        // the save.
        Assert.False(new LedPlayer(later).Play(30, Arrives));
    }

    [Fact]
    public void Whoever_may_enter_the_raids_is_led_into_the_first_one()
    {
        using var folder = new TempFolder();
        // The order matters: the lessons that the player has had are compared with this list one
        // by one.
        int[] ahead = [Lesson.RaidOpens, Lesson.LargeOnes, Lesson.ToTheRaid, Lesson.RaidPage, Lesson.RaidBegin, Lesson.VeryTall, Lesson.RaidStart];
        using (GameRun.Start(folder.Path, scene: SceneNames.Normal)) ComeTo(1, ahead);
        // The fights are won, but the village that leads there isn't reached: nobody sends him before a closed door.
        using (var early = GameRun.Start(folder.Path, scene: SceneNames.Normal, withLessons: true))
        {
            early.Run(1);
            // CurTut is 0 while no lesson runs. Play must give up after 20 seconds, which shows
            // that won fights alone don't open the lessons on raids.
            Assert.False(new LedPlayer(early).Play(20, static () => Lessons.CurTut != 0));
            // The same lessons are left ahead, but now in the second village and with its first
            // five tasks received.
            ComeTo(2, ahead);
            for (var task = 0; task < 5; task++) DataManager.Save.Mission.Received(task);
            DataManager.Save.Save();
        }
        using var game = GameRun.Start(folder.Path, scene: SceneNames.Normal, withLessons: true);
        var player = new LedPlayer(game);
        game.Run(1);
        Assert.True(player.Play(90, () => Lessons.Has(Lesson.RaidStart)), string.Join('\n', player.Diary));
        Assert.Equal(ahead, player.Had.Select(static had => had.Lesson));
        Assert.IsType<BossRaidScene>(GameScene.Instance);
        Assert.Empty(player.GivenUp);
    }

    [Fact]
    public void Who_skips_the_first_word_about_raids_hears_no_other()
    {
        using var folder = new TempFolder();
        int[] ahead = [Lesson.RaidOpens, Lesson.LargeOnes, Lesson.ToTheRaid, Lesson.RaidPage, Lesson.RaidBegin, Lesson.VeryTall, Lesson.RaidStart];
        using (GameRun.Start(folder.Path, scene: SceneNames.Normal))
        {
            ComeTo(2, ahead);
            for (var task = 0; task < 5; task++) DataManager.Save.Mission.Received(task);
            DataManager.Save.Save();
        }
        using var game = GameRun.Start(folder.Path, scene: SceneNames.Normal, withLessons: true);
        game.Run(1);
        Assert.True(new LedPlayer(game).Play(30, static () => Lessons.CurTut == Lesson.RaidOpens));
        // One skip has to complete all seven lessons, though only the first was begun.
        TutorialManager.Instance.Skip();
        Assert.All(ahead, static lesson => Assert.True(Lessons.Has(lesson)));
    }

    [Fact]
    public void A_button_of_the_fight_is_shown_for_a_moment_only()
    {
        using var folder = new TempFolder();
        using (GameRun.Start(folder.Path, scene: SceneNames.Normal))
        {
            // Only the lesson on this button is ahead, so no other hint can be mistaken for it. As
            // the first battle isn't ahead, eight fights count as won.
            ComeTo(1, Lesson.AutoSkill);
            var hero = DataManager.Save.HeroNormal.Dictionary[2];
            (hero.IsUnlocked, hero.IsCollected, hero.Fragment) = (true, true, 0);
            // The first place gets a hero, or there would be nobody to fight with.
            DataManager.Save.BattleLocation.Location[0].SetHero(hero.Id);
            DataManager.Save.Save();
        }
        using var game = GameRun.Start(folder.Path, scene: SceneNames.Battle, withLessons: true);
        game.Run(2);
        game.Tap("Fight");
        // Said means both: a hint is shown and something is pointed at.
        static bool IsSaid() => Scenes.FindAll<UISuggestTutorial>().Exists(static hint => hint.IsShown) && LedPlayer.Pointed is not null;
        game.Run(1);
        Assert.True(IsSaid());
        // Seen one second after the start of the fight, the hint must be gone four seconds later.
        game.Run(4);
        Assert.False(IsSaid());
    }

    /// <summary>
    /// Takes the spawn point to where WaitingField shows it, and 0.6 higher, so that the finger
    /// meets the hero's body and not the ground at his feet.
    /// </summary>
    static System.Numerics.Vector2 OnScreen(BaseLocation place) => Camera.Main!.WorldToScreen(WaitingField.Seen(place.HumanSpawnPoint.Position.XY()) + new System.Numerics.Vector2(0, 0.6f));

    /// <summary>He has had every lesson up to the button for fights, and those who fight first are there.</summary>
    static void ComeToHaymoor()
    {
        ComeTo(1, Lesson.FirstBattle, Lesson.BailiffsHat, Lesson.BattleEndNext, Lesson.SwapHeroes, Lesson.AutoSkill, Lesson.BattleSpeed, Lesson.FolkTogether, Lesson.LampSweats, Lesson.ElixirTalk);
        foreach (var hero in (ReadOnlySpan<int>)[0, 2, 3])
        {
            DataManager.Save.HeroNormal.Dictionary[hero].Unlock();
            DataManager.Save.HeroNormal.Dictionary[hero].Collect(1);
        }
        DataManager.Save.Save();
    }

    /// <param name="ahead">The lessons that he hasn't had. Without the first battle among them he has won eight.</param>
    static void ComeTo(int map, params int[] ahead)
    {
        // Besides the map itself, the check-in, the starting reward, the buildings and the furnace
        // are settled, so that the save looks like that of a player who got there by himself.
        var save = DataManager.Save;
        save.MapNormal.ChangeMap(map);
        save.MapNormal.OnCheckin();
        save.MapNormal.ReceiveRewardStartMap();
        save.ConstructionNormal.ChangeMap(0, map);
        save.Furnace.HasBurnt = true;
        if (!ahead.Contains(Lesson.FirstBattle)) (save.BattleMap.Map, save.BattleMap.Level) = (1, 8);
        // Cleared first, because a save that has been through here before would otherwise still
        // know lessons that should be ahead. Then all that have a rule and aren't named are marked
        // as known, so that they can't begin.
        save.Tutorial.Complete.Clear();
        save.Tutorial.Know([.. LessonOrder.Rules.Keys.Except(ahead)]);
        save.Save();
    }
}
