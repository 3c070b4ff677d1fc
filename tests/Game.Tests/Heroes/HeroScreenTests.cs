/*
 * Drives the hero windows as a player would and reads what they then show. Each test gets a
 * Village, fills the shared save through Collect, LevelUp or direct writes, opens a window through
 * Scene and lets game time pass with _village.Run before it looks at cards, labels and figures.
 * The save and the scene are static, so the tests belong to one collection, which xUnit doesn't
 * run in parallel, and the Village is disposed after each. Many tests change the save while a
 * window is open, to see that it follows without being opened again.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class HeroScreenTests : IDisposable
{
    /// <summary>
    /// Keys of the hero table, as Of and Collect take them. The order of the numbers matters too,
    /// since several expected lists are sorted by id.
    /// </summary>
    const int Mirren = 0, Juna = 1, Wim = 2, Osko = 3, Hedda = 4, Gusta = 7, Fenn = 8, Oru = 9, Lio = 11, Ayola = 13, Sorrel = 15, Knight = 21, Hrok = 24, Rimely = 48, Friend = 100;

    /// <summary>
    /// xUnit builds a new instance of the class for each test case, so each one, and each row of a
    /// theory, starts with its own village.
    /// </summary>
    readonly Village _village = new();

    public void Dispose() => _village.Dispose();

    static GameScene Scene => GameScene.Instance!;
    static Hero Of(int id) => Assets.Get<SOHero>().Get(id)!;

    /// <summary>
    /// One piece is enough to make a hero who isn't there yet. For one who is, the same call just
    /// adds a piece, which some tests rely on.
    /// </summary>
    static void Collect(params int[] heroes)
    {
        foreach (var id in heroes) SOCollectHero.Instance!.Collect(id, 1, Location.Reward, "Test");
    }

    /// <summary>
    /// Puts the price of the next level into the save first, so that the step can't fail for want
    /// of materials. The price is asked for anew at each call because it depends on the level
    /// reached so far.
    /// </summary>
    static void LevelUp(int hero)
    {
        foreach (var good in Of(hero).GetLevelUpMatsReq()) good.Saves.Increase(good);
        Assets.Get<SOLevelUpHeroNormal>().LevelUp(hero);
    }

    /// <summary>
    /// Keeps the order of the cards, so comparing the result also checks the sorting.
    /// </summary>
    static int[] Ids(UIClassifiedHeroCollection group) => [.. group.CachedCards.Select(card => card.Hero!.HeroEntity!.Id)];

    UIHeroCollectMainNormal OpenCollection()
    {
        Scene.Show<UIHeroCollectionNormal>();
        // The view is fetched only after half a second of game time, once the window has had
        // frames to build its cards.
        _village.Run.Run(0.5);
        return Scene.View<UIHeroCollectionNormal>()!.Navigation.GetView<UIHeroCollectMainNormal>(HeroCollectMainStatus.HeroNormal)!;
    }

    [Fact]
    public void The_best_stand_first_and_whoever_passes_another_moves_before_him()
    {
        // Gusta leads with one level more. Juna and Wim are level with each other and stand by id,
        // 1 before 2. Fenn is unlocked but has no piece, which puts him in the second group.
        Collect(Wim, Gusta, Juna, Friend);
        LevelUp(Gusta);
        Assets.Get<SOUnlockHeroNormal>().Unlock(Fenn);
        var page = OpenCollection();
        Assert.Equal([Gusta, Juna, Wim], Ids(page._collected));
        // Friends of the garden have a page of their own.
        Assert.Equal([Fenn], Ids(page._toBeCollected));
        var far = page._notUnlocked.CachedCards.Select(card => (card.Hero!.HeroEntity!.MapUnlock, card.Hero.HeroEntity.Id)).ToArray();
        // Tuples compare by their first item and then the second, so those still locked must be
        // sorted by map, and by id within one map.
        Assert.Equal(far.Order(), far);

        // Two levels take Wim from 0 to 2, past Gusta's 1; a single one would only draw even.
        LevelUp(Wim);
        LevelUp(Wim);
        Assert.Equal([Wim, Gusta, Juna], Ids(page._collected));
        // The cached list and the children of the container are separate orders, and the children
        // are what is laid out on the page. Both have to move.
        Assert.Equal([Wim, Gusta, Juna], page._collected.heroCardContainer.GetAllInChildren<UIHeroCard>().Select(card => card.Hero!.HeroEntity!.Id));

        Collect(Fenn);
        Assert.Contains(Fenn, Ids(page._collected));
        // Fenn was alone in his group, so the group has to vanish with him instead of leaving an
        // empty heading.
        Assert.False(page._toBeCollected.Object.Active);
    }

    /// <summary>Somebody else stands where he was tapped, and got the next level.</summary>
    [Fact]
    public void Whoever_was_raised_on_his_page_is_in_sight_when_it_closes()
    {
        // Thirty heroes make the list longer than the window, so that there is something to
        // scroll.
        Collect([.. Enumerable.Range(1, 30)]);
        var page = OpenCollection();
        // A vertical position of 0 is the foot of the list and 1 its top. Wim's level makes him
        // the first card, so closing his page must bring the list from 0 to nearly 1.
        page.heroCollectionScroll.Position = Vector2.Zero;
        Scene.Show<UIHeroDetailNormal>(Of(Wim));
        LevelUp(Wim);
        Scene.View<UIHeroDetailNormal>()!.Hide();
        Assert.Equal(Wim, Ids(page._collected)[0]);
        Assert.True(page.heroCollectionScroll.Position.Y > 0.9f);

        // Nothing moves for whom one sees already.
        int[] better = Ids(page._collected)[..12];
        // Two levels for each of the first twelve keep them ahead of the thirteenth, who gets only
        // one below. He stays at index 12, and his card doesn't move.
        foreach (var hero in (int[])[.. better, .. better]) LevelUp(hero);
        var next = Ids(page._collected)[12];
        page.heroCollectionScroll.ScrollTo(page.GetCardByHeroId(next)!.Object.Rect);
        // The small push takes the list off the exact place that ScrollTo picks. If closing the
        // page scrolled again, the position would differ from the one remembered here.
        var seen = page.heroCollectionScroll.VerticalPosition += 0.01f;
        Scene.Show<UIHeroDetailNormal>(Of(next));
        LevelUp(next);
        Scene.View<UIHeroDetailNormal>()!.Hide();
        Assert.Equal(seen, page.heroCollectionScroll.VerticalPosition, 0.001f);
    }

    [Fact]
    public void Whoever_can_rise_has_the_sign()
    {
        Collect(Wim, Gusta, Juna);
        // Two levels make Juna's next one dearer than a first level, so one set of goods can
        // separate her from the others.
        for (var i = 0; i < 2; i++) LevelUp(Juna);
        var page = OpenCollection();
        int[] Rising() => [.. page.CachedAllCards.Where(card => card.heroUpgradableNotify.Active).Select(card => card.Hero!.HeroEntity!.Id).Order()];
        Assert.Empty(Rising());
        // Enough for a first level, but not for her third.
        foreach (var good in Of(Wim).GetLevelUpMatsReq()) good.Saves.Increase(good);
        // The goods are common to all heroes: one set lights the sign for both Wim and Gusta, and
        // Wim's level uses it up, so Gusta loses hers as well. The page stays open meanwhile, so
        // the cards must follow the save by themselves.
        Assert.Equal([Wim, Gusta], Rising());
        Assets.Get<SOLevelUpHeroNormal>().LevelUp(Wim);
        Assert.Empty(Rising());
    }

    /// <summary>Two dozen at the first level all had the same green arrow.</summary>
    [Fact]
    public void Of_all_who_could_be_raised_one_is_called_best_for_the_team()
    {
        int[] team = [18, Gusta, Fenn, Osko, Mirren], home = [Wim, Hedda, Knight, Juna];
        Collect([.. team, .. home]);
        // Everybody gets the same stars, and then the team is lifted in level above those at home.
        // What is left to tell them apart is their level and what each would bring.
        foreach (var id in (int[])[.. team, .. home]) Of(id).HeroSave!.Star = 5;
        foreach (var id in team) Of(id).HeroSave!.Level = Of(id).HeroSave!.LevelCapacity(0) - 1;
        DataManager.Save.BattleLocation.Send(team);
        // Save hands out the entry that the game itself reads, so setting Value fills or empties
        // the purse at once.
        var elixir = new MaterialData { Type = MaterialType.YellowStar }.Save;
        elixir.Value = 1e7;
        var page = OpenCollection();
        // Either caption marks a hero as the pick, so both are gathered; a second card with the
        // other wording would fail the test too.
        int[] Best() => [.. page._collected.CachedCards.Where(static card => card._txtPost.Text is "Best for your team" or "Team: raise next").Select(static card => card.Hero!.HeroEntity!.Id)];
        Assert.Equal([Knight], Best());
        // On somebody's page all of it was spent.
        Scene.Show<UIHeroDetailNormal>(Of(Wim));
        elixir.Value = 0;
        Scene.View<UIHeroDetailNormal>()!.Hide();
        // The purse was emptied while another page lay on top, so the collection has to look again
        // when that page closes.
        Assert.Empty(Best());
    }

    [Fact]
    public void A_card_says_what_can_be_done_and_what_it_takes()
    {
        Collect(Wim);
        Assets.Get<SOUnlockHeroNormal>().Unlock(Fenn);
        var page = OpenCollection();
        // One card for each state: collected, unlocked but without a piece, and still locked.
        var (mine, near, far) = (page.GetCardByHeroId(Wim)!, page.GetCardByHeroId(Fenn)!, page.GetCardByHeroId(Ayola)!);
        Assert.Equal((false, "Level 1"), (mine.heroUpgradableNotify.Active, mine._next.Text));
        foreach (var good in Of(Wim).GetLevelUpMatsReq()) good.Saves.Increase(good);
        // The goods were added through the save with the page open, and no redraw is asked for
        // here.
        Assert.True(mine.heroUpgradableNotify.Active);
        // At his highest level only a star helps.
        (mine.Hero!.HeroSave!.Level, mine.Hero.HeroSave.Fragment) = (mine.Hero.HeroSave.LevelCapacity(0) - 1, 10);
        foreach (var good in mine.Hero.GetStarUpMatsReq()) good.Saves.Increase(good);
        // Level and Fragment were written directly on the save above, so the card is told to draw
        // itself again before it is read.
        mine.ShowInfo();
        Assert.Equal((true, "Level 10"), (mine.heroUpgradableNotify.Active, mine._next.Text));
        Assert.Equal("", Assets.Get<SOStarUpHero>().StarUp(Wim));
        // The star has made room for further levels. With the goods for one of them in hand the
        // sign is on again, this time for a level.
        foreach (var good in mine.Hero.GetLevelUpMatsReq()) good.Saves.Increase(good);
        Assert.Equal((true, 2), (mine.heroUpgradableNotify.Active, mine._stars.Count));
        Assert.Equal("In chests and battles", near._next.Text);
        // MapUnlock counts from 0 while the player reads villages from 1, so a value of 3 is shown
        // as village 4.
        Assert.Equal($"Opens in village {Of(Ayola).HeroEntity!.MapUnlock + 1}", far._next.Text);
        Assert.Equal([false, false, true], new[] { mine, near, far }.Select(card => card.lockedIcon.Active));
    }

    /// <summary>In a low window the last of them lies below the edge.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void The_garden_s_page_opens_at_the_friend_who_can_be_woken(bool isReady)
    {
        Screen.Window = new PlayArea(1280, 800).Window;
        DataManager.Save.UnlockFeature.UnlockData.Add(FeatureUnlockType.HeroGarden);
        // A Craft above 0 marks the friends of the garden. It is also the number of pieces that
        // wakes one of them, as the ready case below uses it.
        var friends = DataManager.Save.HeroNormal.Dictionary.Values.Where(static save => save.Entity.Craft > 0).ToArray();
        foreach (var save in friends) save.Fragment = 1;
        Scene.Show<UIHeroCollectionNormal>(HeroCollectMainStatus.HeroSuperManager);
        _village.Run.Run(0.5);
        // Which friend comes last is known only once the page is built, so it is opened once just
        // to find out. It has to be closed again, because the place to scroll to is chosen on
        // opening.
        var last = Page().CachedAllCards.Last().Hero!;
        Scene.Get<UIHeroCollectionNormal>()!.Hide();
        if (isReady) last.HeroSave!.Fragment = last.HeroEntity!.Craft;
        Scene.Show<UIHeroCollectionNormal>(HeroCollectMainStatus.HeroSuperManager);
        _village.Run.Run(0.5);
        // With nobody ready the list stays at its top, near 1. A friend who can be woken at the
        // very end pulls it down below 0.99.
        Assert.Equal(isReady, Page().heroCollectionScroll.Position.Y < 0.99f);

        static UIHeroCollectMainNormal Page() => Scene.View<UIHeroCollectionNormal>()!.Navigation.GetView<UIHeroCollectMainNormal>(HeroCollectMainStatus.HeroSuperManager)!;
    }

    [Fact]
    public void A_star_calls_only_for_who_fights_or_works_here()
    {
        int[] team = [18, Gusta, Fenn, Osko, Mirren];
        Collect([.. team, Wim]);
        DataManager.Save.BattleLocation.Send(team);
        var page = OpenCollection();
        var (sent, home) = (page.GetCardByHeroId(Gusta)!, page.GetCardByHeroId(Wim)!);
        Assert.StartsWith("Team", sent._txtPost.Text);
        // Wim can afford his star from here on, so the sign that stays dark below is dark because
        // he is at home, not because something is missing.
        foreach (var good in home.Hero!.GetStarUpMatsReq()) good.Saves.Increase(good);
        home.Hero.HeroSave!.Fragment = 100;
        Scene.Show<UIHeroDetailNormal>(home.Hero);
        _village.Run.Run(0.5);
        var panel = Scenes.Find<UILevelUpHero>()!;
        Assert.False(panel.levelUpNotifi.Active);
        // Wim takes Gusta's place: team[2..] is Fenn, Osko and Mirren, which makes five again with
        // 18 and Wim.
        DataManager.Save.BattleLocation.Send([18, Wim, .. team[2..]]);
        // The panel is filled again by hand after the change of team, whereas the two cards
        // checked below get no such call.
        panel.GenerateUI(home.Hero);
        Assert.True(panel.levelUpNotifi.Active);
        // A hidden label may keep its old words, so Gusta's counts as a team sign only if it is
        // active as well.
        Assert.Equal((true, false), (home._txtPost.Text.StartsWith("Team"), sent._post.Object.Active && sent._txtPost.Text.StartsWith("Team")));
    }

    [Fact]
    public void Main_windows_lie_on_one_another_and_close_one_at_a_time()
    {
        Collect(Wim);
        Scene.Show<UIHeroCollectionNormal>();
        Scene.Show<UIHeroDetailNormal>(Of(Wim));
        Scene.Show<UIMarket>();
        // Listed from the top down, in reverse order of opening. The index then equals the number
        // already closed, and 3 - closed windows must be left: 3, 2, 1.
        Type[] opened = [typeof(UIMarket), typeof(UIHeroDetailNormal), typeof(UIHeroCollectionNormal)];
        foreach (var (closed, window) in opened.Index())
        {
            // Time passes before each look, so that the closing of the previous window is over
            // when the next one is counted.
            _village.Run.Run(2);
            Assert.Equal((3 - closed, window), (Scene.CountPopup, Scene.TopPopup?.GetType()));
            _village.Run.Press(Key.Back);
        }
        // The campaign's road leads back to the ways to fight.
        Scene.Show<UISelectMap>()!.Hide();
        Assert.True(Scene.IsShow<UIGameMode>());
    }

    /// <summary>Everybody has a trade and fights, and both are called the same on every page.</summary>
    [Fact]
    public void A_card_says_what_a_hero_is_good_for()
    {
        Collect(Juna);
        var page = OpenCollection();
        Assert.Equal("<sprite name=HeroBattleRole/Damage> Guide", page.GetCardByHeroId(Juna)!._trade.Text);
        // Only Juna was collected, so these cards show that role and trade are named for heroes
        // who aren't there yet, too.
        Assert.Equal(["<sprite name=HeroBattleRole/Tank> Farmer", "<sprite name=HeroBattleRole/Support> Doctor"], new[] { Wim, Mirren }.Select(id => page.GetCardByHeroId(id)!._trade.Text));
        Assert.Equal("<sprite name=HeroBattleRole/Tank> Knight", page.GetCardByHeroId(Knight)!._trade.Text);
    }

    /// <summary>Elixir went to somebody who neither fights nor works here, because his star had been announced.</summary>
    [Fact]
    public void A_star_that_nobody_would_feel_can_be_seen_and_calls_nobody()
    {
        Collect(Wim);
        Collect(Mirren);
        DataManager.Save.BattleLocation.Send([Wim]);
        foreach (var good in Of(Mirren).GetStarUpMatsReq()) good.Saves.Increase(good);
        // Far more pieces than needed: the text stops at the required 15 and doesn't count on to
        // the hundred.
        SOCollectHero.Instance!.Collect(Mirren, 100, Location.Reward, "Test");
        Assert.EndsWith("15/15 pieces", PieceText.Short(Mirren));
        Scene.Show<UIHeroDetailNormal>(Of(Mirren));
        _village.Run.Run(0.5);
        var panel = Scenes.Find<UILevelUpHero>()!;
        // The star can be had and the panel says so, but Mirren isn't in the team that was sent,
        // so the sign that calls the player stays off.
        Assert.Equal((false, "Ready!"), (panel.levelUpNotifi.Active, panel._pieces.Text));
    }

    [Fact]
    public void Who_is_not_there_yet_has_no_gear()
    {
        Collect(Wim);
        (bool Gear, string Level) Look(int hero)
        {
            Scene.Show<UIHeroDetailNormal>(Of(hero));
            _village.Run.Run(0.5);
            // Several level labels may exist at once, and the last one found is taken as the one
            // of the page just opened. The page is hidden afterwards so that the next look starts
            // from a closed one.
            var seen = (Scenes.FindObject("Gear") is { IsActive: true }, Scenes.FindAll<UIHeroInfoLevel>()[^1]._text.Text);
            Scene.Hide<UIHeroDetailNormal>();
            return seen;
        }
        // The level line reads the same for both heroes; only the gear tells who is there.
        Assert.Equal((false, "Level 1 / 10"), Look(Ayola));
        Assert.Equal((true, "Level 1 / 10"), Look(Wim));
    }

    /// <summary>The one who leads a building stands among all who work there.</summary>
    [Fact]
    public void Whoever_joins_a_building_is_named_there_for_a_while()
    {
        SettledVillage.MoveTo(1);
        _village.Run.Run(1);
        // Settle is handed the clock, so it can let the village live on in steps of 0.05 seconds
        // while it sets things up.
        SettledVillage.Settle(2, seconds => _village.Run.Run(seconds, 0.05));
        // Looked up anew at each call, because the sign exists only for a while. Null means that
        // either Hedda's figure or the sign on it is missing.
        HeadSign? Sign() => Scenes.FindAll<HeroActor>().FirstOrDefault(static hero => hero.Id == Hedda)?.Object.GetInChildren<HeadSign>();
        Collect(Hedda);
        var news = Sign()!.Object.GetInChildren<Label>()!.Text;
        Assert.Contains("Hedda runs the Sawmill now", news, StringComparison.Ordinal);
        Assert.EndsWith("\n5% more Logs", news, StringComparison.Ordinal);
        _village.Run.Run(80, 0.05);
        Assert.Null(Sign());
    }

    [Fact]
    public void Whoever_is_met_while_his_page_lies_open_is_near_there_too()
    {
        Scene.Show<UIHeroDetailNormal>(Of(Fenn));
        _village.Run.Run(0.5);
        // Taken while Fenn is still locked and kept over the unlocking: the same panel has to
        // change under the open page.
        var foot = Scenes.FindAll<UIHeroUpgradeRenderer>()[^1];
        Assert.Equal((true, false), (foot.notUnlockedPanel.Active, foot.toBeCollectedPanel.Active));
        Assets.Get<SOUnlockHeroNormal>().Unlock(Fenn);
        Assert.Equal((false, true), (foot.notUnlockedPanel.Active, foot.toBeCollectedPanel.Active));
    }

    /// <summary>Closed, its first step is promised; then each next one, until there is none.</summary>
    [Fact]
    public void The_second_gift_of_a_friend_tells_its_next_step()
    {
        var friend = Of(Friend);
        var (row, save) = (friend.HeroEntity!, friend.HeroSave!);
        save.IsCollected = true;
        // Sets the level, opens the hint afresh and joins its labels, so that a phrase is found
        // whichever label holds it.
        string Tell(int level)
        {
            save.Level = level;
            Scene.View<UIHint>()!.ShowHintHeroPassive(Vector3.Zero, friend);
            return string.Join('\n', Scene.View<UIHint>()!.Object.GetAllInChildren<Label>().Select(static label => label.Text));
        }
        // He can't get there without a star.
        Assert.Contains($"Needs a star, then level {row.RequirePassive + 1}", Tell(0));
        save.Star++;
        Assert.Contains($"Needs Granny Dusk level {row.RequirePassive + 1}", Tell(0));
        Assert.Contains($"Needs Granny Dusk level {row.RequirePassive + 2}", Tell(row.RequirePassive));
        // At the last level no further step exists, so the whole sentence must be gone.
        Assert.DoesNotContain("Needs", Tell(save.MaxLevel));
    }

    [Theory]
    [InlineData(Wim)]
    [InlineData(Hedda)]
    [InlineData(Ayola)]
    [InlineData(Mirren)]
    [InlineData(Oru)]
    [InlineData(Lio)]
    [InlineData(Sorrel)]
    public void Whoever_joins_is_met_in_his_own_way_then_named_and_explained(int hero)
    {
        Scene.Show<UINewHero>(new List<int> { hero });
        _village.Run.Run(1.5);
        var reveal = Scene.View<UINewHero>()!;
        // Until the light comes nobody sees who he is.
        Assert.Equal((0f, 0f, 0f), (reveal._name.Alpha, reveal._words.Alpha, reveal._set.Figure.Color.A));
        // Stops as soon as the words are fully there, or after 12 seconds. If the time runs out,
        // the comparison below fails because they aren't.
        _village.Run.RunUntil(() => reveal._words.Alpha == 1, 12);
        Assert.Equal((1f, 1f, 1f, 0f, "Feat"),
            (reveal._name.Alpha, reveal._words.Alpha, reveal._set.Figure.Color.A, reveal._set.Figure.Effect.FlashAmount, reveal._set.Figure.Skeleton.CurrentAnimation));
        Assert.Empty(_village.Run.Errors);
    }

    /// <summary>From his play one goes on to his poster, and there is always something to be seen.</summary>
    [Theory]
    [InlineData(Wim)]
    [InlineData(Mirren)]
    public void Whoever_joins_never_leaves_the_screen_black(int hero)
    {
        var reveal = Scene.Show<UINewHero>(new List<int> { hero })!;
        // At most 200 steps of 0.05 seconds, ten seconds in all, each short enough to catch a dark
        // moment between two pictures.
        for (var i = 0; i < 200 && reveal._name.Alpha == 0; i++)
        {
            _village.Run.Run(0.05, 0.05);
            var cover = reveal._set.Flash.Color;
            // A cover more than half opaque with little red in it would look black. A bright flash
            // may be just as opaque.
            Assert.False(cover.A > 0.5f && cover.R < 0.3f);
        }
        // The loop ends at the first trace of the name, so this also demands that it appears at
        // full strength at once, and that the steps didn't simply run out.
        Assert.Equal(1f, reveal._name.Alpha);
    }

    /// <summary>Nobody asks who comes when he follows another at once, or waits through a second play.</summary>
    [Fact]
    public void Whoever_comes_next_is_no_riddle()
    {
        var reveal = Scene.Show<UINewHero>(new List<int> { Juna, Hedda })!;
        _village.Run.Run(1.5);
        Assert.True(reveal._set.IsSecret);
        // With somebody left in the list, Hide goes on to the next hero and doesn't close the
        // window.
        reveal.Hide();
        Assert.Equal("Hedda", reveal._txtName.Text);
        // He is seen among his friends before his name.
        var faces = 0;
        for (var i = 0; i < 120 && reveal._name.Alpha == 0; i++)
        {
            // The question of who it is stays unseen throughout, and the figure is either wholly
            // hidden or wholly shown, with no half-faded step between.
            Assert.Equal((0f, reveal._set.IsSecret ? 0f : 1f), (reveal._who.Alpha, reveal._set.Figure.Color.A));
            if (!reveal._set.IsSecret) faces++;
            _village.Run.Run(0.05, 0.05);
        }
        Assert.NotEqual(0, reveal._name.Alpha);
        // Counted in steps of 0.05 seconds: 14 to 22 of them mean that his face is seen for 0.7 to
        // 1.1 seconds before his name.
        Assert.InRange(faces, 14, 22);
    }

    /// <summary>On his way he begins anew, and when he is named his name stays in sight.</summary>
    [Theory]
    [InlineData(1.5)]
    [InlineData(9)]
    public void Whoever_joins_stays_in_a_window_that_changes_its_shape(double after)
    {
        Screen.Window = new PlayArea(1280, 720).Window;
        Scene.Show<UINewHero>(new List<int> { Lio });
        _village.Run.Run(after);
        Screen.Window = new PlayArea(540, 960).Window;
        // After 1.5 seconds he is still on his way, so the play gets 9 more to run again in the
        // new window. After 9 he has been named, and 0.1 must be enough to find the name still
        // there.
        _village.Run.Run(after > 5 ? 0.1 : 9);
        var reveal = Scene.View<UINewHero>()!;
        Assert.Equal((0f, 1f), (reveal._told.Rect.AnchoredPosition.X, reveal._name.Alpha));
        Assert.True(GameRun.PlaceOf(reveal._btnContinue) is not null);
        Assert.InRange(reveal._set.Figure.Transform.Position.X, 440, 700);
    }

    [Theory]
    [InlineData(Osko, 720, 1280)]
    [InlineData(Osko, 1280, 720)]
    [InlineData(Ayola, 720, 1280)]
    [InlineData(Ayola, 1000, 1000)]
    [InlineData(Hrok, 720, 1280)]
    public void Whoever_joins_is_seen_from_head_to_foot_with_what_he_holds(int hero, int width, int height)
    {
        Screen.Window = new PlayArea(width, height).Window;
        Scene.Show<UINewHero>(new List<int> { hero });
        _village.Run.Run(12);
        var (figure, window) = (Scene.View<UINewHero>()!._set.Figure, Screen.Window);
        // Two opposite corners bound the figure only while it stands upright, so its angle is
        // checked before they are used.
        Assert.Equal(0, Scene.View<UINewHero>()!._set.Actor.Transform.LocalAngle, 0.01);
        var area = figure.Skeleton.AreaIn(RevealSet.Feat);
        foreach (var corner in new[] { area.Min, area.Max })
        {
            // The area comes in the skeleton's own units and has to be scaled by RevealSet.Size
            // before it is turned into a place in the window.
            var seen = figure.Transform.ToWorld(corner * RevealSet.Size);
            Assert.InRange(seen.X, window.X, window.Right);
            Assert.InRange(seen.Y, window.Y, window.Top);
        }
    }

    [Fact]
    public void Nobody_stays_a_riddle_for_long()
    {
        Assert.All(Assets.Get<SOHero>().Values.Select(static hero => hero.HeroEntity!.Id).ToList(), hero =>
        {
            var reveal = Scene.Show<UINewHero>(new List<int> { hero })!;
            Assert.InRange(reveal._riddleEnds, 2, 5.4);
            reveal.ForceHide();
            reveal.Hide();
            // Whoever follows at once is none at all.
            _village.Run.Run(61, 0.5);
        });
    }

    /// <summary>A helper who only harms the others has no friends before him: nobody wants to be frozen.</summary>
    [Theory]
    [InlineData(Mirren, true)]
    [InlineData(Rimely, false)]
    public void Newcomers_show_friends_only_what_is_good_for_them(int hero, bool helps)
    {
        Screen.Window = new PlayArea(1280, 720).Window;
        var reveal = Scene.Show<UINewHero>(new List<int> { hero })!;
        _village.Run.RunUntil(() => reveal._name.Alpha == 1, 20);
        // The others appear only once the play of the poster is under way, so it runs on for a
        // while after the name.
        _village.Run.Run(1.9, 0.05);
        // Children without a figure give null, which OfType drops.
        var others = reveal._set.Fore.Children.Select(static one => one.Get<FigureGraphic>()).OfType<FigureGraphic>().ToList();
        Assert.NotEmpty(others);
        // Checked both ways: who helps has villagers before him and nobody else, and who harms has
        // not a single one.
        Assert.All(others, one => Assert.Equal(helps, one.Skeleton.Rig == Rigs.Find("Show/Villager")));
        // He does it as he stands there, not as his own mirror image.
        Assert.True(reveal._set.Actor.Transform.LocalScale.X > 0 && reveal._set.Actor.Rect.AnchoredPosition.X > 0);
    }

    /// <summary>Each comes after somebody who was sent on in the middle of the same play.</summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1080, 720)]
    [InlineData(720, 1280)]
    public void Everybody_ends_on_his_feet_and_inside_the_picture(int width, int height)
    {
        Screen.Window = new PlayArea(width, height).Window;
        // A wide window keeps a broader margin than a tall one: 90 on each side for 1280 by 720
        // and 1080 by 720, 40 for 720 by 1280.
        var frame = new Vector2(width > height ? 90 : 40);
        var window = Rect.Between(Screen.Window.Min + frame, Screen.Window.Max - frame);
        Assert.All(Assets.Get<SOHero>().Values.Select(static hero => hero.HeroEntity!.Id).ToList(), hero =>
        {
            var reveal = Scene.Show<UINewHero>(new List<int> { hero, hero })!;
            // The first play is cut short at a moment that depends on the id, from 1.2 to 4.2
            // seconds in. For id 24 the remainder is 3, which makes 2.7 seconds.
            _village.Run.Run(1.2 + hero % 7 * 0.5, 0.05);
            reveal.Hide();
            _village.Run.Run(11, 0.05);
            var (actor, figure) = (reveal._set.Actor, reveal._set.Figure);
            // A play that was broken off may leave a shift, a tilt or a changed speed behind.
            // After the second one has run out, all of these must be back at rest.
            Assert.Equal((1f, Vector2.Zero, 0f, 1f), (reveal._name.Alpha, actor.Rect.AnchoredPosition, actor.Transform.LocalAngle, figure.Skeleton.TimeScale));
            var area = figure.Skeleton.AreaIn(RevealSet.Feat);
            Assert.All([area.Min, area.Max], corner => Assert.True(window.Contains(figure.Transform.ToWorld(corner * RevealSet.Size))));
            reveal.Hide();
        });
    }

    [Fact]
    public void Quick_taps_lead_to_everybodys_poster_and_not_past_it()
    {
        Assert.All(Assets.Get<SOHero>().Values.Select(static hero => hero.HeroEntity!.Id).ToList(), hero =>
        {
            var reveal = Scene.Show<UINewHero>(new List<int> { hero })!;
            var (taps, named) = (0, 0);
            // Counts taps until the poster has been seen at twelve of them. taps - named is then
            // the number of steps before the name, at most 12, or 3 seconds at 0.25 each.
            for (; named < 12; taps++)
            {
                _village.Run.Run(0.25, 0.05);
                if (reveal._name.Alpha == 1) named++;
                // Three steps after the name first stood there he must have landed, even though
                // the taps hurried him.
                if (named == 4) Assert.Equal((Vector2.Zero, 0f), (reveal._set.Actor.Rect.AnchoredPosition, reveal._set.Actor.Transform.LocalAngle));
                reveal.OnTap();
            }
            // Whoever taps in haste still reads who it is.
            Assert.True(reveal.IsShow);
            // Only the first of so many in a row has a whole play.
            Assert.InRange(taps - named, 1, 12);
            for (var i = 0; i < 12 && reveal.IsShow; i++)
            {
                // Taps don't close the poster, but continuing does. Several tries are allowed, as
                // the first ones may come too early to count.
                reveal.OnContinue();
                _village.Run.Run(0.25, 0.05);
            }
            Assert.False(reveal.IsShow);
        });
        Assert.Empty(_village.Run.Errors);
    }

    [Fact]
    public void Whoever_is_sent_on_leaves_no_light_to_the_next()
    {
        Scene.Show<UINewHero>(new List<int> { Mirren, Mirren });
        var reveal = Scene.View<UINewHero>()!;
        // Waits for the moment when the rays are strong, since leftovers of the first play would
        // show most there.
        _village.Run.RunUntil(() => reveal._set.Rays.Color.A > 0.6f, 20);
        reveal.Hide();
        // Taken right after Hide, so this is the light the next play begins with. If the former
        // play still ran on, it would have changed the rays within the next 0.2 seconds.
        var light = reveal._set.Rays.Color;
        _village.Run.Run(0.2);
        Assert.Equal((light, 0f), (reveal._set.Rays.Color, reveal._set.Gloom.Color.A));
    }

    /// <summary>Each brings other things along.</summary>
    [Fact]
    public void Everybody_can_come()
    {
        var heroes = Assets.Get<SOHero>().Values.Select(static hero => hero.HeroEntity!.Id).ToList();
        Scene.Show<UINewHero>(heroes);
        for (var i = 0; i < heroes.Count; i++)
        {
            _village.Run.Run(6, 0.1);
            // One Hide for each hero: all but the last lead on to the next, and the last one
            // closes the window.
            Scene.View<UINewHero>()!.Hide();
        }
        Assert.False(Scene.IsShow<UINewHero>());
        Assert.Empty(_village.Run.Errors);
    }

    [Fact]
    public void Arrows_lead_round_the_heroes_who_are_there_and_back()
    {
        Collect(Wim, Gusta, Juna);
        Scene.Show<UIHeroDetailNormal>(Of(Juna));
        _village.Run.Run(0.5);
        var (detail, arrows) = (Scene.View<UIHeroDetailNormal>()!, Scene.View<UIHeroDetailNormal>()!.Get<UIShiftHero>()!);
        var seen = new List<int>();
        for (var i = 0; i < 3; i++)
        {
            arrows.OnClick_ShiftRight();
            seen.Add(detail.Hero.HeroEntity!.Id);
        }
        // Three heroes, so three steps to the right end where they began. The step to the left
        // afterwards undoes the last of them and leads back to Wim.
        Assert.Equal([Gusta, Wim, Juna], seen);
        arrows.OnClick_ShiftLeft();
        Assert.Equal(Wim, detail.Hero.HeroEntity!.Id);
        Assert.Equal("Wim", detail.GetInChildren<UIHeroName>()!._text.Text);
        Assert.True(Scene.IsShow<UIHeroInfoDetailItemNormal>());

        detail.Hide();
        Assert.False(Scene.IsShow<UIHeroInfoDetailItemNormal>());
        // The level is gained while the page is closed, so opening it again has to read the save
        // and not show what it drew before.
        LevelUp(Juna);
        Scene.Show<UIHeroDetailNormal>(Of(Juna));
        Assert.Equal(("Juna", "Level 2 / 20"), (detail.GetInChildren<UIHeroName>()!._text.Text, Scene.View<UIHeroInfoDetailItemNormal>()!.GetInChildren<UIHeroInfoLevel>()!._text.Text));
        detail.Hide();
        // An argument that is no hero must leave the page closed, not open it with the one shown
        // last.
        Scene.Show<UIHeroDetailNormal>("nobody");
        Assert.False(detail.IsShow);
    }

    /// <summary>What is left over from a draw is no piece yet.</summary>
    [Fact]
    public void Pieces_of_heroes_are_whole()
    {
        Collect(Wim);
        var save = Of(Wim).HeroSave!;
        (save.Level, save.Fragment) = (save.LevelCapacity(0) - 1, 5.84);
        Scene.Show<UIHeroDetailNormal>(Of(Wim));
        _village.Run.Run(0.5);
        var panel = Scene.View<UIHeroInfoDetailItemNormal>()!.GetInChildren<UILevelUpHero>()!;
        // 5.84 would round to 6, so a 5 in both the panel and the counter shows that the fraction
        // is cut off.
        Assert.Matches(@">5</color>/\d+$", panel._fragments.TxtContent.Text);
        Assert.Equal("5", Scene.View<UIMainFix>()!.GetAllInChildren<UIFixHeroFragment>().Single()._fragmentItem.txtAmount!.Text);
    }

    /// <summary>At the highest level of a star the page names what leads on, and so does each piece that is found.</summary>
    [Theory]
    [InlineData(2, 1000, "Next star: find 3 more pieces", "Next star: {0} pieces")]
    [InlineData(4, 1000, "Next star: find 1 more piece", "Next star: {0} pieces")]
    [InlineData(4, 2, "Next star: find 1 more piece and 3 Star Elixir", "Next star: {0} pieces")]
    [InlineData(5, 0, "Next star: find 5 Star Elixir", "Next star: get Star Elixir")]
    [InlineData(5, 1000, "The next star is ready!", "New star ready!")]
    public void Whoever_needs_a_star_is_told_what_is_missing(int pieces, int elixir, string told, string found)
    {
        Collect(Wim);
        var save = Of(Wim).HeroSave!;
        (save.Level, save.Fragment) = (save.LevelCapacity(0) - 1, Of(Wim).StarUpEntity.FragmentRequirement - 5 + pieces);
        // The number of pieces is given against a mark five below the need. With a need of 15, 2
        // stands for 12 owned and 3 missing, and 5 for all 15. Elixir is given as it is: 2 of the
        // 5 needed leave 3.
        new MaterialData { Type = MaterialType.RedStar }.Save.Value = elixir;
        Scene.Show<UIHeroDetailNormal>(Of(Wim));
        Assert.Equal(told, Scene.View<UIHeroInfoDetailItemNormal>()!.GetInChildren<UILevelUpHero>()!._due.Text);
        var trade = Localisation.Get(UIHeroJob.NameOf(Of(Wim).HeroEntity!.Job, Wim));
        // The line on a found piece begins with the hero's trade. Its template takes owned and
        // needed pieces, such as 12/15, and ignores them where it has no place for them.
        Assert.Equal($"{trade}\n{string.Format(found, $"{save.Fragment}/{Of(Wim).StarUpEntity.FragmentRequirement}")}", LootUse.Of(new HeroFragmentData { Hero = Wim, Value = 1 }));
    }

    [Fact]
    public void The_piece_that_was_missing_opens_the_way_to_the_star_at_once()
    {
        Collect(Wim);
        var save = Of(Wim).HeroSave!;
        (save.Level, save.Fragment) = (save.LevelCapacity(0) - 1, Of(Wim).StarUpEntity.FragmentRequirement - 1);
        new MaterialData { Type = MaterialType.RedStar }.Save.Value = 1000;
        Scene.Show<UIHeroDetailNormal>(Of(Wim));
        var panel = Scene.View<UIHeroInfoDetailItemNormal>()!.GetInChildren<UILevelUpHero>()!;
        Assert.Equal("Next star", panel.btnLevelUp._nameButton!.Text);
        // He is there already, so this is the one missing piece. The page stays open, and button
        // and count have to change on their own.
        Collect(Wim);
        Assert.Equal("New star", panel.btnLevelUp._nameButton.Text);
        // Owned and needed are now equal, so the same number stands on both sides.
        Assert.EndsWith($">{save.Fragment}</color>/{save.Fragment}", panel._fragments.TxtContent.Text);
    }

    [Fact]
    public void Who_gets_a_level_cheers_and_goes_on_with_what_he_did()
    {
        Collect(Wim);
        Scene.Show<UIHeroDetailNormal>(Of(Wim));
        _village.Run.Run(0.5);
        new MaterialData { Type = MaterialType.YellowStar }.Save.Value = 1e6;
        // Kept through the whole test, so the cheer must play on the figure already standing there
        // and not on a new one.
        var figure = Scenes.Find<UISkinHero>()!._figure.Figure.Skeleton;
        Assert.Equal(RevealSet.Feat, figure.CurrentAnimation);
        Assets.Get<SOLevelUpHeroNormal>().LevelUp(Wim);
        _village.Run.Run(0.3);
        Assert.Equal("Cheer", figure.CurrentAnimation);
        _village.Run.Run(1);
        Assert.Equal(RevealSet.Feat, figure.CurrentAnimation);
    }

    [Fact]
    public void A_tap_on_his_strength_shows_what_it_is_made_of()
    {
        Collect(Wim, Juna);
        Scene.Show<UIHeroDetailNormal>(Of(Wim));
        _village.Run.Run(0.5);
        // Inactive panels are searched as well, since the panel exists before it is opened. It
        // counts as told only if it has a place on the screen.
        bool IsTold() => GameRun.PlaceOf(Scene.View<UIHeroInfoDetailItemNormal>()!.GetAllInChildren<UIPhysicalStatHeroDetail>(inactive: true).Single().Object) is not null;
        Assert.False(IsTold());
        // He rises meanwhile.
        new MaterialData { Type = MaterialType.YellowStar }.Save.Value = 1e6;
        // The level changes before the panel is opened, so its numbers have to be worked out at
        // the tap and not when the page was built.
        Assets.Get<SOLevelUpHeroNormal>().LevelUp(Wim);
        _village.Run.Tap("Fight");
        Assert.True(IsTold());
        var save = Of(Wim).HeroSave!;
        Assert.Equal(Assets.Get<SOHeroFightStat>().Get(save, "MaxHp", 0), _village.Run.Find<UIPhysicalStatHeroDetail>()!._stats[1].Data!.Value);
        Scene.View<UIHeroDetailNormal>()!.Get<UIShiftHero>()!.OnClick_ShiftRight();
        // The details belong to one hero, so moving on to the next closes them.
        Assert.False(IsTold());
    }

    [Fact]
    public void Whoever_looks_at_gear_goes_on_to_the_next_who_can_wear_some()
    {
        Collect(Wim, Juna, Gusta);
        // Juna has no star and can't wear gear, so the arrows must pass her by. With only Wim and
        // Gusta left, a step either way leads to the other.
        foreach (var (hero, stars) in (ReadOnlySpan<(int, int)>)[(Wim, 3), (Juna, 0), (Gusta, 3)]) Of(hero).HeroSave!.Star = stars;
        Scene.Show<UIHeroDetailNormal>(Of(Wim));
        var (detail, arrows) = (Scene.View<UIHeroDetailNormal>()!, Scene.View<UIHeroDetailNormal>()!.Get<UIShiftHero>()!);
        detail.ShowView<UIHeroGear>();
        foreach (var (shift, next) in (ReadOnlySpan<(Action, int)>)[(arrows.OnClick_ShiftRight, Gusta), (arrows.OnClick_ShiftRight, Wim), (arrows.OnClick_ShiftLeft, Gusta)])
        {
            shift();
            Assert.Equal((true, next), (Scene.IsShow<UIHeroGear>(), detail.Hero.HeroEntity!.Id));
        }
    }

    [Fact]
    public void Who_stays_at_home_is_told_apart_from_the_team()
    {
        Collect(Wim, Juna);
        DataManager.Save.BattleLocation.Send([Wim]);
        Scene.Show<UIHeroDetailNormal>(Of(Juna));
        var told = Scene.View<UIHeroDetailNormal>()!.GetInChildren<UIHeroInTeam>()!;
        Assert.Equal("Not in your team yet", told._text.Text);
        // Send replaces the whole team, so Juna comes in as Wim goes out, and the open page has to
        // notice.
        DataManager.Save.BattleLocation.Send([Juna]);
        Assert.Equal("In your team", told._text.Text);
    }

    [Fact]
    public void An_outfit_is_tried_on_before_it_is_put_on()
    {
        Collect(Juna);
        Assets.Get<SOSkinHeroData>().UnlockSkin(Juna, 1);
        Scene.Show<UIHeroDetailNormal>(Of(Juna));
        var detail = Scene.View<UIHeroDetailNormal>()!;
        string Name() => detail.GetInChildren<UIHeroName>()!._text.Text;
        int Worn() => DataManager.Save.SkinHero.ListSkinHeros[Juna].CurrentSkinID;

        var outfits = detail.ShowView<UIHeroSkinNormal>()!;
        Assert.False(Scene.IsShow<UIHeroInfoDetailItemNormal>());
        // A tap only selects: the name on the page changes, while CurrentSkinID in the save waits
        // for OnEquip.
        void Tap(int skin) => outfits.GetAllInChildren<UIHeroSkinItem>().First(card => card.IDSkin == skin).OnSelectSkin();
        Tap(2);
        Assert.Equal(("Dragon Keeper Juna", 0), (Name(), Worn()));
        Assert.True(outfits._unlock.Object.Active);
        // Outfit 2 was not unlocked, so putting it on has no effect and the save keeps 0.
        outfits.OnEquip();
        Assert.Equal(0, Worn());
        Tap(1);
        outfits.OnEquip();
        Assert.Equal([1], outfits.GetAllInChildren<UIHeroSkinItem>().Where(static card => card._done.Active).Select(static card => card.IDSkin));
        Assert.Equal("Attack +5%", outfits.GetInChildren<UIBonusSkinHeroDetail>()!._description.Text);
        Assert.Contains("Output +5%", outfits._tips.Text);
        Tap(0);
        // Outfit 0 is only tried on when the view closes, so the name must return to outfit 1,
        // which is worn. Back leaves just the outfits here, and the hero's page stays.
        detail.Back();
        Assert.Equal(("Sailor Juna", 1), (Name(), Worn()));
        Assert.True(detail.IsShow && Scene.IsShow<UIHeroInfoDetailItemNormal>());
    }

    [Fact]
    public void Counters_of_a_screen_make_room_for_a_popup_and_come_back()
    {
        Collect(Juna);
        var strip = Scene.View<UIMainFix>()!;
        bool AreShown() => strip.Items[FixType.YellowStar].Object.Active;
        OpenCollection();
        Scene.Show<UIHeroDetailNormal>(Of(Juna));
        Assert.True(AreShown());
        Scene.Show<UIConfirm>();
        Assert.False(AreShown());
        Scene.Hide<UIConfirm>();
        Assert.True(AreShown());
        Scene.Hide<UIHeroDetailNormal>();
        // The collection below uses the same counter, so closing the hero's page alone must not
        // take it away.
        Assert.True(AreShown());
        Scene.Hide<UIHeroCollectionNormal>();
        Assert.False(AreShown());
    }

    [Fact]
    public void Pieces_that_were_spent_on_a_page_above_his_are_gone_from_the_counter()
    {
        Collect(Ayola);
        var hero = Of(Ayola);
        hero.HeroSave!.Fragment = 44;
        Scene.Show<UIHeroDetailNormal>(hero);
        _village.Run.Run(0.5);
        var above = Scene.Show<UIStarUpHero>(hero)!;
        _village.Run.Run(0.5);
        // Spends 20 of the 44 pieces directly on the save while another window covers his page.
        // The counter must show 24 once he is on top again.
        hero.HeroSave.StarUp(20);
        above.Hide();
        _village.Run.Run(0.5);
        Assert.Equal("24", Scene.View<UIMainFix>()!.Items[FixType.HeroFragment].Get<UIFixHeroFragment>()!._fragmentItem.txtAmount!.Text);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Who_has_all_his_stars_is_asked_for_no_more_pieces(bool hasAll)
    {
        Collect(Ayola);
        var hero = Of(Ayola);
        hero.HeroSave!.Star = hasAll ? hero.HeroSave.MaxStar : 0;
        Scene.Show<UIHeroDetailNormal>(hero);
        _village.Run.Run(0.5);
        Scene.View<UIMainFix>()!.Items[FixType.HeroFragment].Get<UIFixHeroFragment>()!.OnClick();
        // With stars still to win, a tap on the counter offers ways to get more pieces; with all
        // of them won, that window stays closed.
        Assert.Equal(hasAll, !Scene.IsShow<UIGetMore>());
    }
}
