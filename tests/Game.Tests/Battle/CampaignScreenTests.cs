/*
 * Plays the campaign in a running game and checks what screens and save say afterwards. Most tests
 * call OpenLineup, write straight into Save, call Again so that the battle scene is built from
 * those values, then Pick or Fight, and end with assertions on views, tickets, elixir and map
 * position. Lose and Fall lead to a defeat's advice, the former without a fight, the latter with a
 * fight whose end is forced. The helpers share _run, which has to be set by Open or by the village
 * test before anything is tapped. Tapping alone shows little: time has to be run on before windows
 * have come or gone.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>The campaign as its player taps through it, and as somebody does who taps what he shouldn't.</summary>
[Collection("Game")]
public sealed class CampaignScreenTests : IDisposable
{
    /// <summary>
    /// Ids of heroes as keys of the save's hero dictionary, except Haymoor, which is the number of
    /// a map. Mirren has id 0, so a test for a hero has to be "at least 0", not "more than 0".
    /// </summary>
    const int Haymoor = 1, Osko = 3, Mirren = 0, Gusta = 7, Hob = 44, Oru = 9, Kavi = 5, Ixox = 30, Wim = 2, Anselm = 38, Gorm = 10;

    /// <summary>
    /// xUnit builds a new object for each test case, so each case has its own folder and its own
    /// run. Within one test a second Open uses the same folder again, and the power cut depends on
    /// that.
    /// </summary>
    readonly TempFolder _folder = new();
    /// <summary>
    /// Null until Open has run or the village test has taken over its village's run; the helpers
    /// that tap or wait need it before that.
    /// </summary>
    GameRun _run = null!;

    /// <summary>
    /// Asked anew at each use, so after a change of scene it gives the new one. A view that was
    /// kept in a variable before Again or a load belongs to the old scene and has to be fetched
    /// again.
    /// </summary>
    static GameScene Scene => GameScene.Instance!;
    static DatasaveManager Save => DataManager.Save;
    static double Tickets => Save.BattleCollect.Ticket[BattleType.Campaign].Value;
    /// <summary>
    /// What the windows call elixir is stored as YellowStar. It is read live, so "wanted - Elixir"
    /// is the difference that brings the stock to an exact amount when it is passed to Increase.
    /// </summary>
    static double Elixir => Save.MaterialCollect(MaterialType.YellowStar).GetMaterial(MaterialType.YellowStar).Value;

    public void Dispose()
    {
        // The run goes before the folder that it was started on. In the village test the village
        // has been disposed by now, so disposing its run has to work after that too.
        _run.Dispose();
        _folder.Dispose();
    }

    void Open(string scene)
    {
        // Begins a whole new run on the test's folder, unlike Again, which loads the scene anew
        // within the same run. Whatever an earlier run left in the folder is what this one starts
        // from.
        _run = GameRun.Start(_folder.Path, scene: scene);
        _run.Run(0.5);
    }

    /// <summary>At the line-up, with two heroes who are no match for anybody below this level.</summary>
    void OpenLineup(int level = 10)
    {
        Open(SceneNames.Battle);
        // These lessons are entered as done before the line-up is loaded again below, so that the
        // tests meet a player who has them behind him.
        Save.Tutorial.Complete.AddRange([Lesson.FirstBattle, Lesson.BailiffsHat, Lesson.SwapHeroes, Lesson.AutoSkill, Lesson.FolkTogether, Lesson.BattleSpeed]);
        foreach (var id in (ReadOnlySpan<int>)[Osko, Mirren])
        {
            var hero = Save.HeroNormal.Dictionary[id];
            (hero.IsUnlocked, hero.IsCollected, hero.Fragment, hero.Level) = (true, true, 0, level);
        }
        // Has to come last: the line-up that Open brought was built before the two heroes were
        // owned and the lessons were done.
        Again();
    }

    /// <summary>
    /// Loads the battle scene anew while the save stays as it is in memory. Call it after writing
    /// to Save, for views that are already built needn't notice such a write. It leads to the
    /// line-up and starts no fight.
    /// </summary>
    void Again()
    {
        GameManager.Instance.KillAll();
        MonoScene.Instance.Load(SceneNames.Battle);
        _run.Run(2);
    }

    /// <summary>
    /// Lets the game choose the team. Without somebody picked, "Fight" leaves the player at the
    /// line-up, as the test of the hasty fingers shows.
    /// </summary>
    void Pick()
    {
        _run.Tap("Strongest");
        _run.Run(1);
    }

    /// <summary>
    /// Closes what lies above the victory, one window a second, and stops when the victory itself
    /// or nothing is on top. The limit of ten rounds keeps a window that won't close from holding
    /// the test forever; the caller's assertions then find it.
    /// </summary>
    void LookAtAllAbove(UIBattleWin won)
    {
        for (var i = 0; i < 10 && Scene.GetEngine<FinalViewEngine>()?.Final is { } above && above != won; i++)
        {
            above.Hide();
            _run.Run(1);
        }
    }

    /// <summary>
    /// Fights from the line-up to a result, whichever it is: it returns at a victory as well as at
    /// a defeat, so a caller who needs one of them has to check. Windows above the result are left
    /// open.
    /// </summary>
    void Fight()
    {
        Pick();
        _run.Tap("Fight");
        _run.RunUntil(static () => Scene.IsShow<UIBattleWin>() || Scene.IsShow<UIBattleLose>(), 200);
    }

    [Fact]
    public void From_the_village_a_fight_is_found_won_and_followed_by_the_next()
    {
        // This test comes by way of the village instead of Open, so its run belongs to the village
        // and is good only within this block.
        using (var village = new Village(map: Haymoor))
        {
            _run = village.Run;
            _run.Run(4);
            // Whatever the village has to say comes first.
            for (var i = 0; i < 10 && Scene.CountPopup > 0; i++)
            {
                _run.Press(Key.Back);
                _run.Run(2);
            }
            _run.Tap("UIButtonBattleMode");
            _run.Run(0.5);
            _run.Tap("Menu/CAMPAIGN");
            // Both taps arrive together, yet there may be one journey to the battle scene.
            _run.Run(0.5);
            // A second tap on the way does nothing.
            _run.TapTogether("Fight", "Fight");
            _run.RunUntil(Arrived<BattleScene>);
            _run.Run(1);
            // Taken after the arrival and before the fight, so the ticket and the reward that are
            // compared below belong to this one fight.
            var (tickets, elixir) = (Tickets, Elixir);
            // Whoever is drawn for it is somebody new.
            Save.HeroNormal.HeroFragmentGuaranteeCounter[Rarity.Common] = 99;
            Fight();
            Assert.True(Scene.IsShow<UIBattleWin>());
            // Map and level count from 0. The first fight is (0, 0); won, it leaves (0, 1), which
            // the line-up below writes as "1-2". One ticket is gone.
            Assert.Equal((0, 1, tickets - 1), (Save.BattleMap.Map, Save.BattleMap.Level, Tickets));
            Assert.True(Elixir > elixir);
            // Whoever joins comes first.
            Assert.True(Scene.IsShow<UINewHero>());
            // Several may join after one fight, so this goes on until no such window follows. Each
            // is given two seconds before it is hidden.
            while (Scene.IsShow<UINewHero>())
            {
                _run.Run(2);
                Scene.Hide<UINewHero>();
            }
            _run.Run(1.3);
            Assert.Contains(Scenes.FindAll<UIHeroFragmentItem>(), static tile => tile.txtName!.Text.EndsWith(" joins you", StringComparison.Ordinal));
            _run.Tap("Forward");
            _run.Run(1);
            Assert.True(Scene.IsShow<UIMainPreBattle>());
            Assert.Equal("1-2", Scene.View<UIMainBattleFix>()!._nameBattleNormal.Text);
            _run.Tap("Home");
            // "Home" leads to the village and there to the choice of fights, not just to the bare
            // village.
            _run.RunUntil(Arrived<NormalScene>);
            _run.RunUntil(static () => Scene.IsShow<UIGameMode>());
        }
    }

    /// <summary>
    /// Handed to RunUntil as a condition. It works across a load because Scene is looked up at each
    /// call.
    /// </summary>
    static bool Arrived<S>() where S : GameScene => Scene is S;

    [Fact]
    public void Hasty_fingers_pay_once_and_are_paid_once()
    {
        OpenLineup();
        // Else the first piece of him would bring him here.
        Assets.Get<SOCollectHeroNormal>().Collect(Wim, 1);
        // Nobody has been picked yet, so this tap must not start anything; the same button does
        // start the fight after Pick.
        _run.Tap("Fight");
        Assert.True(Scene.IsShow<UIMainPreBattle>(), "nobody was picked");
        Pick();
        // Four taps at once, the last of them on the way home. The first one counts: the ticket is
        // paid once, from 10 to 9, and the fight is on in spite of "Home".
        _run.TapTogether("Fight", "Fight", "Strongest", "Home");
        _run.Run(0.5);
        Assert.Equal((9, true), (Tickets, Scene.IsShow<UIBattle>()));

        _run.RunUntil(static () => Scene.IsShow<UIBattleWin>(), 200);
        _run.Run(1.3);
        var elixir = Elixir;
        // After 1.3 seconds Back doesn't leave the victory yet, while "Forward" already works just
        // below. A test that wants to go home with Back has to wait longer, as the one after a
        // defeat does with 3 seconds.
        foreach (var back in new[] { 1, 2 }) _run.Press(Key.Back);
        Assert.True(Scene.IsShow<UIBattleWin>(), "whoever pressed that early meant the fight");
        _run.TapTogether("Forward", "Forward");
        _run.Run(1);
        // Two taps on "Forward" give one step: the level is 1 and not 2, the elixir is what it was
        // at the victory, and the next ticket isn't touched by coming to the line-up.
        Assert.Equal((1, elixir, 9, true), (Save.BattleMap.Level, Elixir, Tickets, Scene.IsShow<UIMainPreBattle>()));
    }

    [Fact]
    public void A_beaten_boss_sulks_until_his_boxes_are_open_and_then_the_next_road_waits_for_the_player()
    {
        OpenLineup();
        (Save.BattleMap.Level, Save.BattleMap.IsAutoBattle) = (19, true);
        Again();
        Pick();
        _run.Tap("Fight");
        _run.Run(1);
        // Team 1 is the enemy's, team 0 the player's. The list is copied first because whoever
        // dies may leave it while the loop is still running.
        foreach (var enemy in BaseGameScene.Instance!.TeamManager.GetTeam(1).Allies.ToArray()) enemy.HealthEngine.Damage(float.MaxValue, DamageType.Raw);
        _run.RunUntil(static () => Scene.IsShow<UIBattleWin>());
        var won = Scene.View<UIBattleWin>()!;
        // While something lies above the victory the beaten boss is shown and the won part is
        // invisible, with an alpha of 0. When the last window above has gone, the two change over.
        Assert.Equal(("Ulm is beaten!", true, 0), (won._headline.Text, won._boss.Object.Active, won._won.Alpha));

        LookAtAllAbove(won);
        Assert.Equal((false, 1), (won._boss.Object.Active, won._won.Alpha));
        Assert.Contains("Bailiff's Bridge", won._road._txtWhere.Text, StringComparison.Ordinal);
        // The series is switched on, and in 12 seconds it would long have gone on after an
        // ordinary fight. At the end of a land it waits for the player, but its tick stays set.
        _run.Run(12);
        Assert.Equal((true, true, true), (Scene.IsShow<UIBattleWin>(), won._objectTick.Active, Save.BattleMap.IsAutoBattle));
    }

    [Fact]
    public void Whoever_comes_onto_a_wide_field_is_never_seen_on_top_of_another()
    {
        OpenLineup();
        Screen.Window = new PlayArea(1600, 1000).Window;
        Pick();
        var place = LocationManager.Instance!.Players.First(static one => one.HumanAgent is not null);
        var hero = place.LocationItemSave.HeroId;
        // Sent away and picked again, the hero gets a new figure that has to find its place in the
        // wide window. That figure comes a little later, hence the wait for HumanAgent.
        place.UnselectHero();
        place.SelectHero(hero);
        _run.RunUntil(() => place.HumanAgent is not null);
        var stands = place.HumanAgent!.Transform.Position.XY();
        // Proves that this window really shifts the spot where he stands. If it didn't, the
        // comparison below would hold without showing that the shift is taken into account.
        Assert.NotEqual(stands, WaitingField.Seen(stands));
        Assert.Equal(WaitingField.Seen(stands), ElbowRoom.PlaceOf(place.HumanAgent).XY());
    }

    [Fact]
    public void Back_leads_home_from_a_result_that_has_been_seen()
    {
        OpenLineup();
        Pick();
        _run.Tap("Fight");
        _run.Run(1);
        // The enemies can't be hurt from here on, so the fight can't be won by a last blow while
        // the heroes fall.
        foreach (var enemy in BaseGameScene.Instance!.TeamManager.GetTeam(1).Allies) enemy.HealthEngine.Invincible = true;
        foreach (var hero in BaseGameScene.Instance!.TeamManager.GetTeam(0).Allies.ToArray()) hero.HealthEngine.Damage(float.MaxValue, DamageType.Raw);
        _run.RunUntil(static () => Scene.IsShow<UIBattleLose>());
        _run.Run(3);
        _run.Press(Key.Back);
        _run.RunUntil(Arrived<NormalScene>);
    }

    [Fact]
    public void A_fight_that_is_decided_on_the_way_home_shows_nothing_in_the_village()
    {
        OpenLineup();
        Pick();
        _run.Tap("Fight");
        _run.Run(1);
        foreach (var enemy in BaseGameScene.Instance!.TeamManager.GetTeam(1).Allies.ToArray()) enemy.HealthEngine.Damage(float.MaxValue, DamageType.Raw);
        // Catches the short time in which the fight is decided but the victory isn't shown yet;
        // the next line makes sure of it. Leaving just then must not let the window come up later
        // in the village.
        _run.RunUntil(static () => BaseGameScene.Instance is BattleGameScene { IsBattle: false }, 1);
        Assert.False(Scene.IsShow<UIBattleWin>());
        MonoScene.Instance.Load(SceneNames.Normal);
        _run.RunUntil(Arrived<NormalScene>);
        _run.Run(4);
        Assert.False(Scene.IsShow<UIBattleWin>());
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void A_power_cut_at_the_result_keeps_the_reward_and_the_way_together()
    {
        OpenLineup();
        var before = Elixir;
        Fight();
        _run.Run(0.5);
        var elixir = Elixir;
        // Ends the run where it stands, half a second after the result. The run opened next on the
        // same folder knows what had reached it by then, so level, elixir and ticket have to have
        // been kept together.
        _run.Kill();
        Open(SceneNames.Battle);
        Assert.Equal((1, elixir, 9), (Save.BattleMap.Level, Elixir, Tickets));
        // Without this the test would also pass for a victory that pays nothing.
        Assert.True(elixir > before);
    }

    [Fact]
    public void A_lost_fight_leads_back_to_the_heroes_and_without_a_ticket_nowhere()
    {
        // Heroes of level 0 against the boss, who is fight 19 when counted from 0: this is meant
        // to be lost.
        OpenLineup(level: 0);
        Save.BattleMap.Level = 19;
        Again();
        Fight();
        Assert.True(Scene.IsShow<UIBattleLose>());
        Assert.Equal(1, Save.BattleMap.Defeats);
        _run.Run(1.3);
        // Takes as many tickets as there are, so "Forward" has nothing to go on with and gives the
        // reason instead of leaving the defeat.
        Save.BattleCollect.Subtract(new BattleTicketData { Type = BattleType.Campaign, Value = Tickets });
        _run.Tap("Forward");
        Assert.True(Scene.IsShow<UIBattleLose>());
        var reason = Scene.View<UIBattleLose>()!._txtTicket;
        Assert.True(reason.Object.Active);
        // The rest of the sentence is the time that is left and changes while the test runs, so
        // just its beginning is compared.
        Assert.StartsWith("No tickets left. The next one comes in 0", reason.Text, StringComparison.Ordinal);
        Save.BattleCollect.Increase(new BattleTicketData { Type = BattleType.Campaign, Value = 1 });
        _run.Tap("Forward");
        _run.Run(1);
        // The ticket that was just given is still there: going back to the line-up is free, and
        // the fight itself is what costs one. The level stays at 19 because nothing was won, and
        // the two heroes are still picked.
        Assert.Equal((true, 19, 1), (Scene.IsShow<UIMainPreBattle>(), Save.BattleMap.Level, Tickets));
        Assert.Equal(2, Save.BattleLocation.GetAllSelect.Count);
    }

    /// <summary>Five fight from afar or near; whoever stays at home is as strong as told.</summary>
    [Theory]
    [InlineData("There was room for one more hero. Send somebody along!", 0, 0, 40, Oru, Hob, Kavi, Ixox)]
    [InlineData("You have a stronger team: choose \"Strongest\"!", 0, 0, 60, Oru, Hob, Kavi, Ixox, Mirren)]
    [InlineData("Kavi had to stand in front. Hob does more there: let them change places.", 0, 0, 10, Oru, Kavi, Hob, Ixox, Mirren)]
    [InlineData("Anselm had to stand in front. Hob does more there: let them change places.", 0, 0, 10, Oru, Anselm, Hob, Ixox, Mirren)]
    [InlineData("Too many guards, too little punch. Take Osko instead of Hob!", 0, 0, 42, Gusta, Hob, Gorm, Ixox, Mirren)]
    [InlineData("Hob can be raised now. That makes your team stronger.", 0, 1e9, 10, Oru, Hob, Kavi, Ixox, Mirren)]
    [InlineData("Hob needs 180 more elixir for the next level. ", 7, 0, 10, Oru, Hob, Kavi, Ixox, Mirren)]
    public void A_defeat_tells_what_can_be_done_better(string tip, int land, double elixir, int atHome, params int[] sent)
    {
        // Those who are sent have level 40, and Osko, who stays at home, has level atHome. At 60
        // he makes a stronger team possible; at 10 he is no help, and the advice turns to the
        // order of places or to raising somebody.
        var told = Lose(land, elixir, atHome, sent);
        Assert.StartsWith(tip, told._text.Text, StringComparison.Ordinal);
        // The button below the advice is there just in the rows with elixir to spend or with land
        // 7. Advice about the line-up itself comes without it.
        Assert.Equal(elixir > 0 || land > 0, told._way.Active);
    }

    /// <summary>He did as he was told, and read that his team had lost power by it.</summary>
    [Fact]
    public void Who_comes_for_a_spare_guard_keeps_the_bonus_of_a_folk()
    {
        const int tam = 46;
        // Osko has level 42 against the others' 40, yet mustn't be advised: he is stronger taken
        // alone, but the team would lose by the change.
        var told = Lose(0, 0, 42, Gusta, Hob, Wim, Kavi, Mirren);
        Assert.DoesNotContain("Osko", told._text.Text, StringComparison.Ordinal);
        var hero = Save.HeroNormal.Dictionary[tam];
        (hero.IsUnlocked, hero.IsCollected, hero.Fragment, hero.Star, hero.Level) = (true, true, 0, 5, 0);
        // The other is a little stronger, but a stranger to them.
        var team = Assets.Get<SOBattleQuickDeploy>();
        while (team.Power(tam) < team.Power(Osko)) hero.Level++;
        // The loop stops at the first level at which Tam is no weaker than Osko; one step back
        // makes him the strongest he can be while still below him. This needs a Tam who is weaker
        // at level 0, or else the step would lead to -1.
        hero.Level--;
        // Works the advice out again from the save as it is now, without another defeat.
        told.Tell();
        Assert.Contains("Take Tam instead of ", told._text.Text, StringComparison.Ordinal);
    }

    /// <summary>There he was ready many levels later.</summary>
    [Fact]
    public void Whom_a_defeat_advises_is_ready_on_his_page_too()
    {
        // The defeat and the hero's own page have to agree: whom the one advises, the other must
        // offer for the same place, here Hob's.
        Assert.Contains("Take Osko", Lose(0, 0, 42, Gusta, Hob, Gorm, Ixox, Mirren)._text.Text, StringComparison.Ordinal);
        Scene.Show<UIHeroDetailNormal>(Assets.Get<SOHero>().Get(Osko));
        _run.Run(0.5);
        Assert.StartsWith("Instead of Hob: ", Scenes.Find<UIHeroInTeam>()!._text.Text, StringComparison.Ordinal);
        _run.Tap("Join");
        _run.Run(0.5);
        // "Join" is an exchange: Osko comes in, Hob goes out, and the page's words change with it.
        Assert.Equal((true, false, "In your team"), (Save.BattleLocation.IsSelectHero(Osko), Save.BattleLocation.IsSelectHero(Hob), Scenes.Find<UIHeroInTeam>()!._text.Text));
    }

    [Fact]
    public void Whoever_has_raised_somebody_after_a_defeat_isn_t_sent_for_the_team_that_he_has()
    {
        var told = Lose(0, 1e9, 10, Oru, Hob, Kavi, Ixox, Mirren);
        Scene.Show<UIHeroDetailNormal>(Assets.Get<SOHero>().Get(Hob));
        // With five stars, which Lose gives to everyone it touches, nobody rises above 59 without
        // a new star. Hob is thus done, and Oru is the next who can be raised.
        Save.HeroNormal.Dictionary[Hob].Level = 59;
        Scene.View<UIHeroDetailNormal>()!.Hide();
        // Tell isn't called here on purpose: the advice has to renew itself when the hero's page
        // closes.
        _run.Run(0.5);
        Assert.Equal("Oru can be raised now. That makes your team stronger.", told._text.Text);
    }

    /// <summary>The first who could be raised cost three times as much for twice the strength.</summary>
    [Fact]
    public void A_defeat_names_who_gains_most_for_his_elixir()
    {
        var told = Lose(0, 1e9, 1, Oru, Hob, Kavi, Ixox, Mirren);
        // With elixir for everybody, the others at 40 and Kavi at 5, his next level is the best
        // bargain. Hob, who is named when all have the same level, must not be named here.
        Save.HeroNormal.Dictionary[Kavi].Level = 5;
        told.Tell();
        Assert.Equal("Kavi can be raised now. That makes your team stronger.", told._text.Text);
    }

    /// <summary>Thousands lay there while a fight was lost again and again for want of them.</summary>
    [Fact]
    public void A_defeat_leads_to_the_jar_that_holds_enough_for_a_level()
    {
        Lose(0, 0, 10, Oru, Hob, Kavi, Ixox, Mirren);
        Save.IdleElixir.CacheProduct(3600, 4850);
        // Showing the defeat again has the advice worked out anew, now with 4850 in the jar while
        // the player himself has none.
        var told = Scene.Show<UIBattleLose>()!._tip;
        Assert.Equal("Your Elixir Jar holds 4850 elixir. That is enough to raise Hob!", told._text.Text);
        _run.Run(1);
        _run.Tap("Elixir Jar");
        _run.Run(0.5);
        Scene.View<UIIdleElixir>()!.Claim();
        _run.Run(2);
        // Lose left a stock of 0, so all of this comes from the jar. The range leaves room for the
        // little that may drip in while the windows open.
        Assert.InRange(Elixir, 4850, 4900);
        Scene.Hide<UIIdleElixir>();
        // The advice changes by itself once the jar's window is gone: what had to be fetched is
        // now in hand.
        Assert.Equal("Hob can be raised now. That makes your team stronger.", told._text.Text);
        _run.Tap("Raise");
        _run.Run(0.5);
        Assert.Equal(Hob, Scene.View<UIHeroDetailNormal>()!.Hero.HeroEntity!.Id);
        Assert.Empty(_run.Errors);
    }

    /// <summary>He had fought six times with bare hands while a saw lay in the bag.</summary>
    [Fact]
    public void A_defeat_leads_to_gear_that_nobody_wears()
    {
        Lose(0, 0, 10, Oru, Hob, Kavi, Ixox, Mirren);
        // Takes the first kind of gear that fits Hob's role, so that somebody in this team can
        // surely wear it.
        Save.Gear.CollectGear(new GearData { Id = DataManager.Base.Gear.Gear.Values.First(static kind => kind.Role == DataManager.Base.HeroBattle.Dictionary[Hob].Role).GearId, Value = 1 });
        var told = Scene.Show<UIBattleLose>()!._tip;
        Assert.StartsWith("Better gear for ", told._text.Text, StringComparison.Ordinal);
        _run.Run(1);
        // The button has the same name whatever the advice is, but goes where the advice points:
        // here to the gear, in other tests to a hero's page.
        _run.Tap("Raise");
        _run.Run(0.5);
        Assert.True(Scene.IsShow<UIHeroGear>());
        Assert.Empty(_run.Errors);
    }

    /// <summary>What would come as a tip after the defeat was in nobody's mind before it.</summary>
    [Fact]
    public void Below_poor_odds_one_reads_what_the_team_could_do_better()
    {
        // Land 7 is far too hard for a team of level 40, which gives the poor odds that the hint
        // needs. Again then leaves the defeat for the line-up, with the same team and the same
        // land.
        Lose(7, 0, 10, Oru, Hob, Kavi, Ixox, Mirren);
        Save.Gear.CollectGear(new GearData { Id = DataManager.Base.Gear.Gear.Values.First(static kind => kind.Role == HeroBattleRole.Tank).GearId, Value = 1 });
        Again();
        Assert.Contains(Scenes.FindAll<LocalisedLabel>(), static line => line.Object.IsActive && line.Text == "Better gear for Hob lies in your bag!");
        Assets.Get<SOWardrobe>().DressTeam();
        // Once the team wears what lay in the bag, the hint has to be gone from the line-up.
        // Labels that aren't active are passed over, since they are found too.
        Again();
        Assert.DoesNotContain(Scenes.FindAll<LocalisedLabel>(), static line => line.Object.IsActive && line.Text.StartsWith("Better gear", StringComparison.Ordinal));
    }

    /// <summary>Beaten with the strongest team, then by hand with another, he was sent back to the first.</summary>
    [Fact]
    public void A_defeat_never_sends_back_to_a_team_that_was_beaten()
    {
        // Osko is among the sent and has level 60, so this is the strongest team there is, and it
        // has now been beaten. The team deployed next is weaker, but "Strongest" would lead
        // straight back to the defeat.
        Lose(0, 0, 60, Oru, Hob, Kavi, Ixox, Osko);
        LocationManager.Instance!.Deploy([Oru, Hob, Kavi, Ixox, Mirren]);
        var told = Scene.Show<UIBattleLose>()!._tip;
        Assert.DoesNotContain("Strongest", told._text.Text, StringComparison.Ordinal);
        // At level 80 the strongest team is stronger than the one that was beaten, so it may be
        // advised again.
        Save.HeroNormal.Dictionary[Osko].Level = 80;
        told.Tell();
        Assert.Contains("Strongest", told._text.Text, StringComparison.Ordinal);
    }

    /// <summary>He read that he lacked the elixir of four raids, changed two places by himself, and won.</summary>
    [Fact]
    public void After_an_even_fight_two_change_places_before_anybody_gathers_elixir()
    {
        var told = Lose(0, 0, 10, Oru, Hob, Wim, Ixox, Mirren);
        // Goes through the fights of the lands in order and stops at the first one that is even
        // for this team. The condition writes each fight into the save before it asks, because the
        // odds are worked out for the current fight. First throws if no fight is even.
        var lands = DataManager.Base.BattleMap.Dictionary;
        (Save.BattleMap.Map, Save.BattleMap.Level) = lands.SelectMany(static land => land.Value.List.Select((_, level) => (land.Key, level))).First(fight =>
        {
            (Save.BattleMap.Map, Save.BattleMap.Level) = fight;
            return FightOdds.WordFor(HeroRise.WeightOfTeam(), UIMainBattleEnemy.Even) == "Battle/Even";
        });
        told.Tell();
        // The sentence is used as a pattern, so it leaves open which two are to change places.
        Assert.Matches("Let .* and .* change places, and try again.", told._text.Text);
    }

    /// <summary>When all is tried, it says what is missing and where that comes from.</summary>
    [Theory]
    [InlineData("Hob needs 180 more elixir for the next level. It drips into your jar in [1-9].*[ms].", 40, false)]
    [InlineData("Hob needs 180 more elixir for the next level. The boss raid pays 240!", 40, true)]
    [InlineData("Oru needs a star for new levels. Missing pieces: 100. Chests and battles bring them.", 59, false)]
    public void Whoever_has_tried_all_reads_what_is_missing(string tip, int level, bool isRaidOpen)
    {
        Lose(7, 0, 10, Oru, Hob, Kavi, Ixox, Mirren);
        // With six stars there is room above level 40, so elixir is what's missing. With five
        // stars level 59 is the end, so a star is missing. All five are equal, which leaves no
        // better exchange to advise.
        foreach (var id in (int[])[Oru, Hob, Kavi, Ixox, Mirren]) (Save.HeroNormal.Dictionary[id].Level, Save.HeroNormal.Dictionary[id].Star) = (level, level == 59 ? 5 : 6);
        if (isRaidOpen) Save.UnlockFeature.UnlockData.Add(FeatureUnlockType.BossRaid);
        // Matches takes the tip as a pattern, which the row about the jar needs for its waiting
        // time. Once the boss raid is open, it is named instead of the jar.
        Assert.Matches(tip, Scene.Show<UIBattleLose>()!._tip._text.Text);
    }

    /// <summary>
    /// Shows a defeat without a fight and returns its advice. The order of sent is the order of
    /// places: Oru, Hob, Kavi stand well, while Oru, Kavi, Hob brings the advice to let two change
    /// places.
    /// </summary>
    DefeatTip Lose(int land, double elixir, int atHome, params int[] sent)
    {
        OpenLineup();
        // Osko is appended so that he is owned even when he isn't sent. When he is sent as well he
        // is simply set twice, both times to atHome.
        foreach (var id in sent.Append(Osko))
        {
            var hero = Save.HeroNormal.Dictionary[id];
            (hero.IsUnlocked, hero.IsCollected, hero.Fragment, hero.Star, hero.Level) = (true, true, 0, 5, id == Osko ? atHome : 40);
        }
        Save.BattleMap.Map = land;
        // Increases by the difference, which may be negative: with 100 in stock and 0 wanted it
        // adds -100.
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.YellowStar, Value = elixir - Elixir });
        // After the writes and before Deploy, for the places that Deploy fills belong to the newly
        // loaded scene.
        Again();
        LocationManager.Instance!.Deploy([.. sent]);
        return Scene.Show<UIBattleLose>()!._tip;
    }

    /// <summary>Whoever was told to use the skills himself lost by more.</summary>
    [Theory]
    [InlineData(0.2f, false, "So close! Let your heroes use their skills by themselves")]
    [InlineData(0.2f, true, "Bad luck! Such fights are won nine times in ten.")]
    [InlineData(0.8f, true, "Mirren needs a star for new levels.")]
    public void Whoever_nearly_won_tries_again_with_skills_that_are_used_in_time(float theirsLeft, bool isAuto, string advice)
    {
        OpenLineup(level: 30);
        Save.BattleMap.IsAutoActiveSkill = isAuto;
        var tip = Fall(theirsLeft);
        Assert.StartsWith(advice, tip._text.Text, StringComparison.Ordinal);
        // Where the skills are already used by themselves there is nothing to switch on, and the
        // way on from the advice needn't be tried.
        if (isAuto) return;
        _run.Run(1);
        _run.Tap("Raise");
        // Here the button "Raise" raises nobody but switches the skills to automatic, and the
        // advice goes on to what holds when they are.
        Assert.True(Save.BattleMap.IsAutoActiveSkill);
        Assert.StartsWith("Bad luck! Such fights are won nine times in ten.", tip._text.Text, StringComparison.Ordinal);
    }

    /// <summary>Mirren first, then all others.</summary>
    DefeatTip Fall(float theirsLeft)
    {
        Pick();
        _run.Tap("Fight");
        _run.Run(1);
        // The enemies keep exactly the given share of their health, since they can't be hurt any
        // more. That share decides how close the fight was: 0.2 counts as nearly won, 0.8 doesn't.
        foreach (var enemy in BaseGameScene.Instance!.TeamManager.GetTeam(1).Allies)
        {
            enemy.HealthEngine.CurrentHealth = enemy.HealthEngine.MaxHealth * theirsLeft;
            enemy.HealthEngine.Invincible = true;
        }
        // True sorts above false, so the descending order puts Mirren first. The copy keeps the
        // loop safe from changes to the team while its members die.
        foreach (var hero in BaseGameScene.Instance!.TeamManager.GetTeam(0).Allies.OrderByDescending(static one => one.Identifier.Id == Mirren).ToArray())
        {
            hero.HealthEngine.Kill();
            hero.IsDead = true;
        }
        _run.RunUntil(static () => Scene.IsShow<UIBattleLose>());
        return Scene.View<UIBattleLose>()!._tip;
    }

    /// <summary>A lost fight went on for a quarter of a minute while followers threw their spears.</summary>
    [Theory]
    [InlineData(0.8f, true), InlineData(0.05f, false)]
    public void Followers_without_heroes_are_beaten_quickly_unless_they_may_win(float theirsLeft, bool isQuick)
    {
        OpenLineup(level: 30);
        Pick();
        _run.Tap("Fight");
        _run.Run(1);
        // Measured while the heroes still stand, so it can be compared with the speed right after
        // their fall.
        var speed = Time.Scale;
        foreach (var enemy in BaseGameScene.Instance!.TeamManager.GetTeam(1).Allies)
        {
            enemy.HealthEngine.CurrentHealth = enemy.HealthEngine.MaxHealth * theirsLeft;
            enemy.HealthEngine.Invincible = true;
        }
        // Those with the tag Troop are spared. They keep the fight going, which the assertion
        // checks together with the speed: with 0.8 of the enemies' health left it is hurried to
        // its end, with 0.05 the followers may still win and it isn't.
        foreach (var hero in BaseGameScene.Instance!.TeamManager.GetTeam(0).Allies.Where(static one => !one.HasTag(Tagger.Troop)).ToArray())
        {
            hero.HealthEngine.Kill();
            hero.IsDead = true;
        }
        _run.Run(0.1);
        Assert.Equal((true, isQuick), (((BattleGameScene)BaseGameScene.Instance).IsBattle, Time.Scale > speed));
    }

    [Fact]
    public void The_comparison_follows_those_who_are_picked()
    {
        OpenLineup(level: 20);
        Pick();
        // ConvertAll makes a list of its own, so sent keeps its ids and its count when somebody is
        // unselected below.
        var (sent, compared) = (Save.BattleLocation.GetAllSelect.ConvertAll(static place => place.HeroId), Scene.Show<UITeamBattle>()!);
        _run.Run(1);
        // A row without a hero has a negative id. Mirren's 0 counts as a hero.
        int Seen() => compared.Heroes.Count(static row => row.IdHero >= 0);
        Assert.Equal(sent.Count, Seen());
        Assert.Equal(DataManager.Base.BattleMap.Level.ListCompetitor.Count, compared.Enemies.Count(static row => row.IdHero >= 0));
        Assets.Get<Event<int>>("eventUnselectHero").Raise(sent[0]);
        Assert.Equal(sent.Count - 1, Seen());
    }

    [Fact]
    public void Before_a_fight_a_hero_s_page_counts_whole_elixir_as_it_is_spent()
    {
        OpenLineup(level: 0);
        var hero = Assets.Get<SOHero>().Get(Osko)!;
        // Sets the stock to the price of one level and 1.75 more. After the level is bought 1.75
        // is left, which has to be shown as 1 and not as 1.75 or 2.
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.YellowStar, Value = hero.GetLevelUpMatsReq()[0].Value + 1.75 - Elixir });
        var page = Scene.Show<UIHeroDetailNormal>(hero)!;
        _run.Run(1);
        _run.Tap("LevelUp");
        _run.Run(1);
        Assert.Equal("1", page.Object.GetAllInChildren<UIMaterial>().Single(static good => good.Type == MaterialType.YellowStar).TxtValue.Text);
        Assert.Contains(">1</color>/", Scene.View<UIHeroInfoDetailItemNormal>()!.Object.GetInChildren<UIRequireMaterial>()!.TxtContent.Text);
    }

    [Fact]
    public void The_strongest_stands_first_among_the_cards_whoever_is_sent()
    {
        OpenLineup();
        int[] Shown() => [.. Scene.View<UIMainPreBattle>()!.Object.GetAllInChildren<UIInfoHeroCardItem>().Select(static card => card.Row!.HeroId)];
        var before = Shown();
        // The last card is the weakest hero. Sending him must not move his card to the front.
        LocationManager.Instance!.Deploy([before[^1]]);
        Assert.Equal(before, Shown());
        var gusta = Save.HeroNormal.Dictionary[Gusta];
        (gusta.IsUnlocked, gusta.IsCollected, gusta.Fragment, gusta.Level) = (true, true, 0, 90);
        // The cards are already on the screen and learn of the new hero by this event, without the
        // scene being loaded again.
        Assets.Get<Event>("evtNewHero").Raise();
        _run.Run(0.5);
        // Gusta at level 90 comes before the others at 10, and they keep their order among
        // themselves.
        Assert.Equal([Gusta, .. before], Shown());
    }

    [Theory]
    [InlineData(0, false), InlineData(1, true)]
    public void Without_a_ticket_the_road_stays_closed(int tickets, bool isOpen)
    {
        Open(SceneNames.Normal);
        Save.BattleCollect.Ticket[BattleType.Campaign].Value = tickets;
        Scene.Show<UIGameMode>();
        _run.Run(1);
        _run.Tap("Menu/CAMPAIGN");
        _run.Run(1);
        // With a ticket the map opens, but looking at it doesn't spend the ticket.
        Assert.Equal((isOpen, tickets), (Scene.IsShow<UISelectMap>(), Tickets));
    }

    [Fact]
    public void A_team_has_the_same_strength_before_every_fight()
    {
        OpenLineup();
        Pick();
        // Reads the view at each call, since Again replaces the view in the middle of this test.
        string Ours() => Scene.View<UIMainBattleFix>()!._uiMainBattlePlayer._powerText.Text;
        string Theirs() => Scene.View<UIMainBattleFix>()!._uiMainBattleEnemy._powerText.Text;
        _run.Run(2);
        var (ours, theirs) = (Ours(), Theirs());
        // Five fights further on the enemies have another strength, which the last line checks,
        // while the same team has to show the same number as before.
        Save.BattleMap.Level += 5;
        Again();
        Pick();
        _run.Run(2);
        Assert.Equal(ours, Ours());
        Assert.NotEqual(theirs, Theirs());
    }

    [Fact]
    public void The_button_above_a_hero_leads_to_his_page()
    {
        OpenLineup();
        Pick();
        _run.Tap("Upgrade");
        _run.Run(0.5);
        Assert.True(Scene.IsShow<UIHeroDetailNormal>());
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void Back_leads_from_the_line_up_to_the_choice_of_fights()
    {
        OpenLineup();
        _run.Press(Key.Back);
        // Back leaves the line-up without asking, as no fight has begun, and ends at the choice of
        // fights instead of the village alone.
        _run.RunUntil(static () => Scene is NormalScene && Scene.IsShow<UIGameMode>(), 20);
        Assert.False(Scene.IsShow<UIConfirm>());
        // A cross that is seen can be tapped.
        _run.RunUntil(static () => Scene.View<UIGameMode>()!.Content.Get<CanvasGroup>()!.Alpha > 0, 1);
        _run.Tap("Close");
        _run.Run(1);
        Assert.False(Scene.IsShow<UIGameMode>());
    }

    [Fact]
    public void After_a_boss_the_line_up_stands_in_the_next_land()
    {
        OpenLineup(level: 60);
        Save.BattleMap.Level = 19;
        Again();
        Fight();
        // What the victory brought is looked at first.
        for (var seen = 0; seen < 30 && !Scene.IsShow<UIMainPreBattle>(); seen++)
        {
            _run.Run(1.3);
            if (Scene.GetEngine<FinalViewEngine>()?.Final is { } above and not UIBattleWin)
            {
                above.ForceHide();
                above.Hide();
            }
            else _run.Tap("Forward");
        }
        // From (0, 19) the victory leads to map 1. The scenery has to show the same land as the
        // save.
        Assert.Equal((SceneNames.Battle, 1, 1), (Scenes.Active.Name, Save.BattleMap.Map, Scenes.Find<LandAround>()!.Number));
    }

    /// <summary>What is open there needn't be waited for any longer.</summary>
    [Fact]
    public void Fights_go_faster_from_the_fight_on_that_the_locked_button_names()
    {
        OpenLineup();
        Scene.Show<UIBattleSpeedUpRequire>(UIBattleSpeedUpRequire.Level);
        (Save.BattleMap.Map, Save.BattleMap.Level) = DataManager.Live.Config.Battle_RequireSpeedUp;
        // The save stands exactly at the fight that the setting names, so that fight itself
        // already counts as open. Map and level are written with 1 added because both count from
        // 0.
        Assert.True(Assets.Get<SOBattleSettingSpeedUp>().IsUnlock());
        Assert.Equal($"Opens in battle {Save.BattleMap.Map + 1}-{Save.BattleMap.Level + 1}", Scene.View<UIBattleSpeedUpRequire>()!._textRequire0.Text);
    }

    [Fact]
    public void The_fight_waits_under_the_offer_of_more_speed_and_the_next_click_makes_it_slow()
    {
        OpenLineup();
        (Save.BattleMap.Map, Save.BattleMap.Level) = DataManager.Live.Config.Battle_RequireSpeedUp;
        float fast = DataManager.Live.Config.Battle_SpeedUp[0];
        Save.BattleMap.SetSpeed(fast);
        Again();
        Pick();
        _run.Tap("Fight");
        _run.Run(1);
        var speed = Scenes.Find<UIButtonSpeedUpBattle>()!;
        speed.OnClick();
        // The window stops the time altogether. The second click on the same button closes it
        // again and goes down to a slower speed, which is above 0 but below the fast one.
        Assert.Equal((true, 0), (Scene.IsShow<UIBattleSpeedUpRequire>(), Time.Scale));
        speed.OnClick();
        Assert.False(Scene.IsShow<UIBattleSpeedUpRequire>());
        Assert.InRange(Time.Scale, 0.01f, fast - 0.1f);
    }

    [Fact]
    public void Skills_wait_come_ready_and_are_cast_by_a_tap_or_by_themselves()
    {
        OpenLineup(level: 0);
        Save.BattleMap.Level = 19;
        Again();
        Pick();
        var casts = new List<int>();
        // Collects the id of each hero whose skill is really cast, so taps that do nothing leave
        // no trace in the list.
        Assets.Get<Event<int>>("evtActiveSkill").AddListener(casts.Add);
        _run.Tap("Fight");
        _run.Run(0.5);
        // They outlast the wait.
        Assets.Get<Event>("eventInvinsibaleHero").Raise();
        var card = Scene.View<UIBattle>()!.Content.GetAllInChildren<UIBattleCardItem>()[0];
        card.ActiveSkill();
        Assert.Empty(casts);
        _run.RunUntil(() => card._ready.Active, 20);
        card.ActiveSkill();
        // The first tap has used up the skill, so the second finds it not ready and casts nothing.
        card.ActiveSkill();
        Assert.Equal([card.HeroId], casts);

        _run.RunUntil(static () => Scenes.Find<HitText>() != null, 20);
        _run.Press(Key.Back);
        // The numbers of the hits have a canvas of their own. Its order has to be lower than the
        // scene's, or they would be drawn across the pause window.
        Assert.True(Scenes.Find<HitText>()!.Object.GetInChildren<Canvas>()!.Order < Scene.Object.Get<Canvas>()!.Order, "A hit is written on the window");
        Assert.Equal((true, 0f), (Scene.IsShow<UIBattlePause>(), Time.Scale));
        _run.Press(Key.Back);
        _run.Run(0.5);
        // Going on brings back the speed from the save, not simply 1.
        Assert.Equal((false, Save.BattleMap.Speed), (Scene.IsShow<UIBattlePause>(), Time.Scale));

        _run.Press(Key.Back);
        _run.Run(0.5);
        _run.Tap("Leave");
        _run.Run(0.5);
        _run.Tap("Yes");
        _run.RunUntil(static () => !Scene.IsShow<UIBattlePause>() && !Scene.IsShow<UIBattle>(), 20);
    }

    /// <summary>A fight pays with a box or somebody's first pieces, a boss with boxes: all lies above the victory, and the next fight waits for it.</summary>
    [Fact]
    public void Boxes_are_opened_above_the_victory_which_lists_what_was_in_them()
    {
        OpenLineup(level: 60);
        (Save.BattleMap.Level, Save.BattleMap.IsAutoBattle) = (19, true);
        Again();
        Fight();
        Assert.Equal((true, true), (Scene.IsShow<UIBattleWin>(), Scene.IsShow<UIOpenChest>()));
        // With the series on, ten seconds would be enough for the next fight to begin. Nobody
        // opens the boxes here, so it has to wait.
        _run.Run(10);
        Assert.False(Scene.IsShow<UIBattle>());
        Assert.Contains(Scene.View<UIBattleWin>()!._reward.ListItems, static item => item.Type == LootType.Gear);
    }

    [Fact]
    public void Whoever_joins_together_with_a_box_arrives_where_he_was_won()
    {
        // Fights count from 0, so the fifth is 4.
        const int fifth = 4, hob = 44;
        OpenLineup(level: 30);
        Save.BattleMap.Level = fifth;
        Again();
        Fight();
        Assert.Contains(hob, Save.HeroNormal.Unseen);
        // Remembers over the whole loop whether the list of loot was ever shown; looking once at
        // the end would miss it. Back is pressed just as long as the new hero isn't there, since
        // it might close that window too.
        var isListed = false;
        for (var i = 0; i < 20 && !Scene.IsShow<UINewHero>(); i++)
        {
            _run.Run(1.5);
            isListed |= Scene.IsShow<UILoot>();
            if (!Scene.IsShow<UINewHero>()) _run.Press(Key.Back);
        }
        // The page behind the box tells all that was in it: nobody reads it twice.
        Assert.Equal((true, true, false), (Scene.IsShow<UINewHero>(), Scene.IsShow<UIBattleWin>(), isListed));
        // Being shown is what takes him off the list of the unseen.
        Assert.DoesNotContain(hob, Save.HeroNormal.Unseen);
    }

    /// <summary>Whoever joined is looked at, then the next fight begins by itself.</summary>
    void WinAndGoOn()
    {
        // Callers switch IsAutoBattle on first, as nothing here taps "Forward"; the wait at the
        // end relies on the series leaving the victory by itself.
        Again();
        Fight();
        while (Scene.IsShow<UINewHero>())
        {
            _run.Run(2);
            Scene.Hide<UINewHero>();
        }
        _run.RunUntil(static () => !Scene.IsShow<UIBattleWin>(), 20);
    }

    [Fact]
    public void One_victory_follows_the_other_until_the_tickets_are_spent()
    {
        OpenLineup(level: 45);
        (Save.BattleMap.Level, Save.BattleMap.IsAutoBattle) = (6, true);
        Save.BattleCollect.Ticket[BattleType.Campaign].Value = 2;
        WinAndGoOn();
        // Pressed on the way from the victory to the next fight. It must neither stop the series
        // nor open a window above the fight.
        _run.Press(Key.Back);
        _run.Run(1.5);
        Assert.Equal((true, 0), (Scene.IsShow<UIBattle>(), Scene.CountPopup));
        _run.RunUntil(static () => Scene.IsShow<UIBattleWin>(), 200);
        _run.Run(8);
        // Two tickets gave two victories, from level 6 to 8. Then the series stays at the victory
        // with its tick still set, because there is no ticket for a third.
        Assert.Equal((8, 0, true, true), (Save.BattleMap.Level, Tickets, Scene.IsShow<UIBattleWin>(), Save.BattleMap.IsAutoBattle));
    }

    /// <summary>A beginner beside five old hands made the series wait for a player who had asked for none.</summary>
    [Theory]
    [InlineData(true), InlineData(false, Gusta, Oru, Kavi)]
    public void A_series_pauses_at_the_line_up_when_somebody_has_joined_whom_the_team_could_use(bool pauses, params int[] others)
    {
        const int fifth = 4;
        OpenLineup(level: 45);
        // Without others the player has two heroes, so there is room for the one who joins. With
        // three more of level 45 the five places are filled by stronger ones, and the series has
        // no reason to pause.
        foreach (var id in others)
        {
            var hero = Save.HeroNormal.Dictionary[id];
            (hero.IsUnlocked, hero.IsCollected, hero.Fragment, hero.Level) = (true, true, 0, 45);
        }
        (Save.BattleMap.Level, Save.BattleMap.IsAutoBattle) = (fifth, true);
        Again();
        Fight();
        var (tickets, told) = (Tickets, "");
        // Keeps the last announcement that the victory showed while it was on top, and closes
        // whatever lies above it. It ends when the victory has gone, or after 60 rounds.
        for (var i = 0; i < 60 && Scene.IsShow<UIBattleWin>(); i++)
        {
            if (Scene.GetEngine<FinalViewEngine>()?.Final is UIBattleWin win) told = win._textNextBattle.Text;
            else _run.Press(Key.Back);
            _run.Run(0.8);
        }
        _run.Run(3);
        Assert.StartsWith(pauses ? "Line-up in " : "Next in ", told, StringComparison.Ordinal);
        // At the pause the ticket is still there; where the series went on, the next fight has
        // already taken one.
        Assert.Equal((pauses, !pauses, true, pauses ? tickets : tickets - 1), (Scene.IsShow<UIMainPreBattle>(), Scene.IsShow<UIBattle>(), Save.BattleMap.IsAutoBattle, Tickets));
    }

    /// <summary>It ran into bosses while stars and a thousand elixir lay unspent. With nothing to spend luck may decide.</summary>
    [Theory]
    [InlineData(1e6, true), InlineData(0, false)]
    public void A_series_stops_at_the_line_up_before_stronger_enemies_while_heroes_could_be_raised(double elixir, bool stops)
    {
        const int hardLand = 6;
        OpenLineup(level: 45);
        // With seven stars there is room above level 45, so elixir is what decides whether these
        // two could be raised.
        foreach (var id in (ReadOnlySpan<int>)[Osko, Mirren]) Save.HeroNormal.Dictionary[id].Star = 7;
        (Save.BattleMap.Level, Save.BattleMap.IsAutoBattle) = (6, false);
        Again();
        Fight();
        _run.Run(1);
        // The series was off during the first fight, so the victory holds still while the next
        // fight is moved to a hard land and the stock is set. The tap on "Auto" then starts it
        // under these conditions.
        Save.BattleMap.Map = hardLand;
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.YellowStar, Value = elixir - Elixir });
        _run.Tap("Auto");
        _run.Run(8);
        Assert.Equal((stops, !stops), (Scene.IsShow<UIMainPreBattle>(), Scene.IsShow<UIBattle>()));
    }

    /// <summary>It ran into a boss without a question.</summary>
    [Theory]
    [InlineData(EnemyType.Boss, "Battle/Easy", true), InlineData(EnemyType.Normal, "Battle/Even", false)]
    public void A_series_asks_before_a_boss(EnemyType next, string odds, bool asks)
    {
        OpenLineup(level: 45);
        (Save.BattleMap.Level, Save.BattleMap.IsAutoBattle) = (6, false);
        Again();
        Fight();
        _run.Run(1);
        // Without elixir nobody can be raised, so that can't be the reason for a stop here.
        Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.YellowStar, Value = -Elixir });
        (Save.BattleMap.Map, Save.BattleMap.Level) = (3, DataManager.Base.BattleMap.Dictionary[3].List.FindIndex(level => level.EnemyType == next));
        var team = Save.BattleLocation.GetAllSelect.ConvertAll(static place => Save.HeroNormal.Dictionary[place.HeroId]);
        // From level 1 the whole team rises together until the odds have the wanted word. The loop
        // ends at nothing else, so the word has to be one that this fight can give. An easy boss
        // stops the series and an even ordinary fight doesn't: the kind of enemy decides.
        team.ForEach(static hero => hero.Level = 1);
        while (FightOdds.WordFor(HeroRise.WeightOfTeam(), UIMainBattleEnemy.Even) != odds) team.ForEach(static hero => hero.Level++);
        _run.Tap("Auto");
        _run.Run(8);
        Assert.Equal((asks, !asks), (Scene.IsShow<UIMainPreBattle>(), Scene.IsShow<UIBattle>()));
    }

    /// <summary>The next fight began while he reached for somebody's new star.</summary>
    [Fact]
    public void A_series_waits_while_the_mouse_is_on_its_way()
    {
        OpenLineup(level: 95);
        (Save.BattleMap.Level, Save.BattleMap.IsAutoBattle) = (6, true);
        Again();
        Fight();
        // The mouse moves every half second for 15 seconds, more than twice the 6 seconds of rest
        // after which the next fight is found running.
        for (var i = 0; i < 30; i++)
        {
            Input.Push(InputEvent.Move(new(100 + 10 * i, 400)));
            _run.Run(0.5);
        }
        Assert.True(Scene.IsShow<UIBattleWin>());
        _run.Run(6);
        Assert.True(Scene.IsShow<UIBattle>());
    }

    [Fact]
    public void Whoever_hands_the_skills_back_has_his_speed_back()
    {
        OpenLineup(level: 95);
        var (auto, fast) = (Assets.Get<SOBattleSettingAuto>(), DataManager.Live.Config.Battle_SpeedUp[0]);
        (Save.BattleMap.IsAutoActiveSkill, Save.BattleMap.Speed) = (true, fast);
        auto.Toggle();
        Assert.True(Save.BattleMap.Speed < fast);
        // The speed was fast before the skills were taken over by hand and slower during it.
        // Switching back has to restore the old speed, not keep the slower one.
        auto.Toggle();
        Assert.Equal(fast, Save.BattleMap.Speed);
    }

    /// <summary>Whatever comes next, and whatever he has used in the fight.</summary>
    [Fact]
    public void Only_who_unticks_it_ends_the_series()
    {
        OpenLineup(level: 95);
        (Save.BattleMap.Level, Save.BattleMap.IsAutoBattle) = (18, true);
        Again();
        Pick();
        _run.Tap("Fight");
        _run.RunUntil(static () => Scene.IsShow<UIBattle>());
        var isAuto = Save.BattleMap.IsAutoActiveSkill;
        // "Auto" means two things: in a fight it switches the skills and leaves the series alone,
        // at the victory it switches the series. The test taps it in both places.
        _run.Tap("Auto");
        Assert.Equal((!isAuto, true), (Save.BattleMap.IsAutoActiveSkill, Save.BattleMap.IsAutoBattle));
        _run.RunUntil(static () => Scene.IsShow<UIBattleWin>(), 200);
        // After fight 18 the next is the boss at 19, which is why "Forward" below stops at the
        // line-up although the series is on.
        Seen();
        // He can't wait, and sees his team before a boss.
        _run.Tap("Forward");
        _run.Run(1.5);
        Assert.Equal((true, true), (Scene.IsShow<UIMainPreBattle>(), Save.BattleMap.IsAutoBattle));
        Assert.Equal(EnemyType.Boss, DataManager.Base.BattleMap.Level.EnemyType);
        _run.Tap("Fight");
        _run.RunUntil(static () => Scene.IsShow<UIBattleWin>(), 200);
        Seen();
        _run.Tap("Auto");
        _run.Tap("Forward");
        _run.Run(1);
        Assert.Equal((false, true), (Save.BattleMap.IsAutoBattle, Scene.IsShow<UIMainPreBattle>()));

        void Seen()
        {
            // Waits also while nothing is on top, since the victory may still be on its way. What
            // is on top is asked again after the second, for it may have changed. The pause at the
            // end lets "Forward" be tapped.
            for (var i = 0; i < 20 && Scene.GetEngine<FinalViewEngine>()?.Final is not UIBattleWin; i++)
            {
                _run.Run(1);
                if (Scene.GetEngine<FinalViewEngine>()?.Final is not { } above || above is UIBattleWin) continue;
                above.ForceHide();
                above.Hide();
            }
            _run.Run(1.3);
        }
    }

    [Fact]
    public void Cards_that_have_the_whole_sheet_keep_it_in_a_window_of_another_size()
    {
        OpenLineup();
        var cards = Scenes.Find<UIMainPreSelectHero>()!._contentCard;
        var size = cards.Transform.LocalScale;
        Screen.Window = new PlayArea(1080, 2100).Window;
        Assert.Equal(size, cards.Transform.LocalScale);
    }

    /// <summary>With fifteen heroes, of whom one sees five in a wide window.</summary>
    void OpenLongLineup()
    {
        OpenLineup(level: 9);
        // Levels fall from 19 for id 0 to 5 for id 14, so no two are alike. This also overwrites
        // the level 9 of Osko and Mirren.
        foreach (var id in Enumerable.Range(0, 15))
        {
            var hero = Save.HeroNormal.Dictionary[id];
            (hero.IsUnlocked, hero.IsCollected, hero.Fragment, hero.Level) = (true, true, 0, 19 - id);
        }
        Screen.Window = new PlayArea(1280, 800).Window;
        // The window is narrowed to its new shape before the load, so the line-up is built for it
        // from the beginning.
        Again();
    }

    /// <summary>Somebody stood on the field, and in his place among the cards was one who stayed at home.</summary>
    [Fact]
    public void Whose_card_is_not_in_sight_looks_out_beside_the_way_to_it()
    {
        OpenLongLineup();
        var cards = Scenes.Find<UIInfoHeroCard>()!;
        int[] sorted = [.. cards.Object.GetAllInChildren<UIInfoHeroCardItem>().Select(static card => card.Row!.HeroId)];
        IEnumerable<Sprite?> Faces() => cards._below.Where(static face => face.Object.IsActive).Select(static face => face.Sprite);
        IEnumerable<int> Whole() => cards._whole.GetAllInChildren<UIInfoHeroCardItem>().Select(static card => card.Row!.HeroId);
        // Of those sent, the one at index 6 is out of sight, as five cards are seen. A single one
        // like that is shown with a whole card; two of them, further down, just with their faces,
        // and "More" makes those unnecessary.
        LocationManager.Instance!.Deploy([sorted[0], sorted[6], sorted[1]]);
        _run.Run(0.5);
        Assert.Equal([sorted[6]], Whole());
        Assert.Empty(Faces());
        LocationManager.Instance!.Deploy([sorted[0], sorted[6], sorted[7]]);
        _run.Run(0.5);
        Assert.Empty(Whole());
        Assert.Equal(new[] { sorted[6], sorted[7] }.Select(static hero => Sprites.Find("BattleHeroAvatar", $"{hero}")), Faces());
        _run.Tap("More");
        _run.Run(0.5);
        Assert.Empty(Faces());
    }

    [Fact]
    public void Whoever_is_sent_home_makes_room_for_others_who_are_in_sight()
    {
        OpenLongLineup();
        Pick();
        var cards = Scenes.Find<UIInfoHeroCard>()!;
        var sent = Save.BattleLocation.GetAllSelect[0].HeroId;
        Assert.Equal("Battle/TapToGoHome", cards._txtHow.Key);
        cards.Object.GetAllInChildren<UIMainPreSelectHeroItem>().First(card => card.Row?.HeroId == sent).OnClickItem();
        _run.Run(1);
        Assert.Equal("Battle/TapToSend", cards._txtHow.Key);
        // Looks for at least one card of somebody else who isn't picked and whose card overlaps
        // the visible part of the list, so the player sees whom he could send.
        Assert.Contains(cards.Object.GetAllInChildren<UIMainPreSelectHeroItem>(),
            card => card.Row!.HeroId != sent && !card.IsSelectedHero() && LessonRoom.Seen(card.Object).Overlaps(LessonRoom.Seen(cards._scrollRect.Object)));
    }

    [Fact]
    public void Whoever_opens_another_window_on_his_way_to_a_fight_gets_there()
    {
        Open(SceneNames.Normal);
        App.IsOnline = true;
        Scene.Show<UIGameMode>();
        _run.Run(1);
        MonoScene.Instance.Leave(SceneNames.Battle);
        // The journey has begun but isn't over when the other window opens; it has to end in the
        // battle scene all the same.
        _run.Run(0.2);
        Scene.Show<UISelectMap>();
        _run.RunUntil(static () => Scenes.Active.Name == SceneNames.Battle);
    }

    [Theory]
    [InlineData(8, "Win battle 9: Hero pieces")]
    [InlineData(9, "Win battle 10: Old Mull joins you")]
    public void The_road_names_a_hero_only_where_he_joins(int level, string promised)
    {
        Open(SceneNames.Normal);
        (Save.BattleMap.Map, Save.BattleMap.Level) = (5, level);
        Scene.Show<UISelectMap>();
        _run.Run(1);
        // The level counts from 0 and the words from 1: level 8 is battle 9. That one promises
        // mere pieces, and the hero's name comes with battle 10.
        Assert.Contains(Scenes.FindAll<Label>(), label => label.Object.IsActive && label.Text.Contains(promised, StringComparison.Ordinal));
    }

    [Fact]
    public void Whoever_uses_no_skill_is_shown_how_once()
    {
        OpenLineup(level: 14);
        Save.BattleMap.Level = 8;
        Again();
        Screen.Window = new PlayArea(1280, 800).Window;
        Pick();
        _run.Tap("Fight");
        // Waits until the hint is given and then checks that it is gone again five seconds later,
        // though no skill has been used.
        _run.RunUntil(static () => Manager.UI!.IsSaid("Do_Skill"), 60);
        _run.Run(5);
        Assert.False(Manager.UI!.IsSaid("Do_Skill"));
    }

    [Fact]
    public void Who_has_got_his_last_piece_can_be_woken_from_the_victory()
    {
        OpenLineup(level: 30);
        Save.UnlockFeature.UnlockData.Add(FeatureUnlockType.HeroGarden);
        // The first hero whose pieces this fight pays and who is crafted from a number of them. A
        // hero missing from the save comes as null, which fails the comparison and is passed over.
        static HeroSave? Friend(BattleLevelEntity fight) => fight.Rewards.Select(static reward => reward.Data).OfType<HeroFragmentData>()
            .Select(static piece => Save.HeroNormal.Dictionary.GetValueOrDefault(piece.Hero)).FirstOrDefault(static hero => hero?.Entity.Craft > 0);
        var fight = DataManager.Base.BattleMap.Map.List.First(static fight => Friend(fight) is not null);
        var friend = Friend(fight)!;
        (friend.IsUnlocked, friend.Fragment, Save.BattleMap.Level) = (true, friend.Entity.Craft - 1, fight.Level);
        // The hero lacks one single piece and the save stands at the fight that pays it, so this
        // victory completes him.
        Again();
        Fight();
        _run.Run(1);
        var victory = Scene.View<UIBattleWin>()!;
        var where = LessonRoom.Words(victory._road._txtWhere);
        // Heights grow upwards here: the middle of each prize's name has to lie more than 20 above
        // the top of the words about the road. Empty and hidden labels are left out.
        Assert.All(victory._prizes.GetAllInChildren<Label>().Where(static name => name.Object.IsActive && name.Text.Length > 0),
            name => Assert.True(LessonRoom.Words(name).Y > where.Top + 20, $"{name.Text} stands on the words below it"));
        _run.Tap("Wake");
        _run.Run(1);
        Assert.Equal(friend.Id, Scene.View<UIHeroDetailNormal>()!.Hero.HeroEntity!.Id);
        _run.Tap("Wake Up");
        _run.RunUntil(() => friend.IsCollected, 10);
        // Once he is awake the victory has to take back its offer by itself.
        Assert.False(Scene.View<UIBattleWin>()!._wake.Active);
        Assert.Empty(_run.Errors);
    }

    /// <summary>Whoever sees no skill in his first fights never learns that he can use one.</summary>
    [Theory]
    [InlineData(1), InlineData(2)]
    public void In_a_fight_that_is_soon_won_a_skill_is_ready_while_the_enemy_still_stands_well(int level)
    {
        OpenLineup();
        (Save.BattleMap.Level, Save.BattleMap.IsAutoActiveSkill) = (level, false);
        Again();
        Pick();
        _run.Tap("Fight");
        // Stops at a victory too. In that case no enemy is left with more than half his health,
        // and the assertion says that the skill came too late.
        _run.RunUntil(static () => Scenes.FindAll<UIBattleCardItem>().Exists(static card => card._ready.Active) || Scene.IsShow<UIBattleWin>(), 20);
        Assert.Contains(BaseGameScene.Instance!.TeamManager.GetTeam(1).Allies, static enemy => !enemy.HasTag(Tagger.Troop) && enemy.HealthEngine.HealthPercentage > 0.5f);
    }

    [Fact]
    public void Whose_next_star_is_ready_is_found_from_the_victory()
    {
        OpenLineup(level: 30);
        static HeroSave? Fighter(BattleLevelEntity fight) => fight.Rewards.Select(static reward => reward.Data).OfType<HeroFragmentData>()
            .Select(static piece => Save.HeroNormal.Dictionary.GetValueOrDefault(piece.Hero))
            .FirstOrDefault(static hero => hero is { Entity.Craft: 0 } && DataManager.Base.HeroBattle.Dictionary.ContainsKey(hero.Id));
        // A box lies above the victory until it has been opened.
        var fight = DataManager.Base.BattleMap.Map.List.First(static fight => Fighter(fight) is not null && fight.Rewards.Exists(static reward => reward.Data is GearBoxData));
        var hero = Fighter(fight)!;
        (hero.IsUnlocked, hero.IsCollected, hero.Fragment, hero.Level, Save.BattleMap.Level) = (true, true, 1e4, 30, fight.Level);
        // Red stars and pieces are given in plenty, so the next star surely fails for neither of
        // them.
        new MaterialData { Type = MaterialType.RedStar }.Save.Value = 1e4;
        Again();
        Fight();
        _run.Run(1);
        var victory = Scene.View<UIBattleWin>()!;
        // First comes what he got.
        Assert.False(victory._wake.Active);
        LookAtAllAbove(victory);
        Assert.Equal((true, $"New star for {Localisation.Get($"Hero_Name/{hero.Id}")}"), (victory._wake.Active, victory._txtWake.Text));
        victory.Wake();
        _run.Run(1);
        Assert.Equal(hero.Id, Scene.View<UIHeroDetailNormal>()!.Hero.HeroEntity!.Id);
        // Cut down from ten thousand, so that no further star is ready after this one and the
        // offer at the victory has to go.
        hero.Fragment = 10;
        Assets.Get<SOStarUpHero>().StarUp(hero.Id);
        Assert.False(victory._wake.Active);
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void Whoever_leaves_between_two_fights_finds_his_village()
    {
        OpenLineup(level: 30);
        (Save.BattleMap.Level, Save.BattleMap.IsAutoBattle) = (6, true);
        // Leaves the game just after the victory has closed by itself, with the series on its way
        // to the next fight. Nothing of it may follow the player into the village.
        WinAndGoOn();
        Scenes.Load(SceneNames.Normal);
        _run.Run(3);
        Assert.Equal((false, 0), (Scene.IsShow<UIMainPreBattle>(), Scene.CountPopup));
        Assert.Empty(_run.Errors);
    }

    [Theory]
    [InlineData(8, 0)]
    [InlineData(99, 3)]
    public void After_the_last_land_nothing_is_promised(int map, int level)
    {
        OpenLineup();
        (Save.BattleMap.Map, Save.BattleMap.Level) = (map, level);
        Again();
        Pick();
        _run.Tap("Fight");
        _run.Run(1);
        // Beyond the last land there is nobody to fight, so the tap takes none of the ten tickets.
        // The second row goes far beyond it, not just one step.
        Assert.Equal((10, false), (Tickets, Scene.IsShow<UIBattle>()));
        Scene.Show<UISelectMap>();
        Assert.Null(Scene.View<UISelectMap>()!._collect.Current);
        Assert.Empty(_run.Errors);
    }

    /// <summary>On the way to what a hero lacks the shop clears the screen; without the defeat below it nothing would lead out of the fight.</summary>
    [Fact]
    public void Whoever_shops_after_a_defeat_comes_back_to_it()
    {
        OpenLineup();
        Scene.Show<UIBattleLose>();
        Scene.Show<UIHeroCollectionNormal>();
        _run.Run(1);
        // The shop isn't open, so nothing on the screen ends this clearing early. The collection
        // goes, and the defeat has to stay.
        Scene.GetEngine<HideViewEngine>()!.HideUntil<UIMarket>();
        _run.Run(1);
        Assert.False(Scene.IsShow<UIHeroCollectionNormal>());
        Assert.True(Scene.IsShow<UIBattleLose>());
    }

    /// <summary>"For Sawmill": did she work there already?</summary>
    [Fact]
    public void Before_a_fight_one_reads_where_somebody_works_at_home()
    {
        OpenLineup();
        Save.MapNormal.Id = 1;
        // Looks for somebody who has a post in this land and can fight at all, but of whom Fights
        // says no. The land is set before, as the question is whether the post is here.
        var keeper = Save.HeroNormal.Dictionary.Keys.First(static id => HeroPlace.Of(id) is { IsHere: true } && DataManager.Base.HeroBattle.Dictionary.ContainsKey(id)
            && !HeroQuestions.Fights(Hero.Own(id)));
        var building = HeroPlace.Of(keeper)!.Value.Building;
        (Save.HeroNormal.Dictionary[keeper].IsUnlocked, Save.HeroNormal.Dictionary[keeper].IsCollected) = (true, true);
        string Post(bool isBuilt)
        {
            // Replaces the building's entry, locked or not, and has the collection shown anew so
            // that the card's words come from it. While the building is locked they begin with
            // "Later: ".
            Save.Construction.Dictionary[building.Id] = new() { Id = building.Id, Lock = !isBuilt };
            Scene.ShowAgain<UIHeroCollectionNormal>();
            _run.Run(1);
            return Scene.View<UIHeroCollectionNormal>()!.Navigation.GetView<UIHeroCollectMainNormal>(HeroCollectMainStatus.HeroNormal)!.GetCardByHeroId(keeper)!._txtPost.Text;
        }
        Assert.Equal($"Later: {BuildText.Name(building)}", Post(isBuilt: false));
        Scene.Hide<UIHeroCollectionNormal>();
        Assert.Equal(BuildText.Name(building), Post(isBuilt: true));
    }
}
