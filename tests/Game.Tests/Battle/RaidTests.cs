/*
 * Plays raids in a running game and checks what comes of them: waves, tickets, victory and defeat,
 * taps and drags, speed, and the team in the field. The constructor starts a run on a temporary
 * folder, sends heroes 2, 9 and 1 by event and waits until they have arrived. From there most
 * tests raise evtBattleStart, move time on with the run, let the fight go on or force its end by
 * killing enemies or raising the time-up event, and then read Save and Raid. Both lead into static
 * state that the current run owns.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>
/// xUnit makes a new instance for each case, so the constructor and Dispose frame each row of a
/// theory as well. Tests of one collection don't run side by side, which the static game state
/// requires.
/// </summary>
[Collection("Game")]
public sealed class RaidTests : IDisposable
{
    readonly TempFolder _folder = new();
    /// <summary>
    /// Not readonly, because the power cut test puts a second run in its place; Dispose then ends
    /// that one.
    /// </summary>
    GameRun _run;

    static DatasaveManager Save => DataManager.Save;
    /// <summary>
    /// The cast throws outside the raid scene, so it may be used only as long as that scene is the
    /// current one.
    /// </summary>
    static BossRaidGameScene Raid => (BossRaidGameScene)BaseGameScene.Instance!;
    static double Tickets => Save.BattleCollect.Ticket[BattleType.BossRaid].Value;

    public RaidTests()
    {
        _run = GameRun.Start(_folder.Path, scene: SceneNames.BossRaid);
        _run.Run(0.5);
        // The order matters: the heroes take slots 0, 1 and 2 as they are sent, and the test that
        // carries them about counts on it.
        foreach (var hero in new[] { 2, 9, 1 })
        {
            var save = Save.HeroNormal.Dictionary[hero];
            (save.IsUnlocked, save.IsCollected, save.Fragment, save.Level) = (true, true, 0, 60);
            // Raised after the save is filled, so that the hero is already unlocked and at level
            // 60 when he is sent.
            Assets.Get<Event<int>>("eventSelectHero").Raise(hero);
        }
        _run.RunUntil(static () => Raid.Arrivals.AreOver);
    }

    public void Dispose()
    {
        // The run goes before the folder it was started on, so that the folder isn't taken from
        // under a running game.
        _run.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void The_same_heroes_fight_wave_after_wave_and_pay_a_ticket_at_the_end()
    {
        var (hero, tickets) = (Raid.TeamManager.GetTeam(0).Allies[0], Tickets);
        // What still flies of a raid that was given up doesn't hurt the next one's people.
        Assert.All(Raid.TeamManager.GetTeam(1).Allies, static enemy => Assert.True(enemy.HealthEngine.Invincible));
        Assets.Get<Event>("evtBattleStart").Raise();
        // Wave rises as soon as the first wave is beaten, while IsBattle stays false until the
        // next one can be fought. The test needs both waits to see the gap between them.
        _run.RunUntil(static () => Save.BossRaid.Wave == 1, 60);
        Assert.False(Raid.IsBattle);
        _run.RunUntil(static () => Raid.IsBattle, 20);
        Assert.False(hero == null);
        _run.RunUntil(static () => GameScene.Instance!.IsShow<UIBossRaidWin>(), 120);
        // Victory moves Map from 0 to 1, marks raid 0 as cleared and sets Wave back to 0. Only now
        // is the ticket paid.
        Assert.Equal((1, 0, 0, tickets - 1), (Save.BossRaid.Map, Save.BossRaid.MapSuccess, Save.BossRaid.Wave, Tickets));
        // The box that the boss leaves is the player's at once, and opened before his eyes.
        Assert.NotEmpty(Save.Gear.GearCollect);
        Assert.True(GameScene.Instance!.IsShow<UIOpenGearBox>());
        _run.Run(2);
        Assert.Contains(GameScene.Instance.View<UIBossRaidWin>()!._reward.ListItems, static item => item.Shown is GearData);
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void A_tap_on_a_hero_in_the_field_sends_him_home()
    {
        var hero = Raid.TeamManager.GetTeam(0).Allies[0];
        // Half a unit above the hero's position, so that the tap lands on his body and not at his
        // feet.
        _run.Tap(Camera.Main!.WorldToScreen(hero.Transform.Position.XY() + new Vector2(0, 0.5f)));
        _run.Run(0.5);
        Assert.Equal((2, false), (Save.BossRaid.HeroSelecting.Count, Save.BossRaid.HeroSelecting.ContainsKey(hero.Identifier.Id)));
    }

    /// <summary>The first raid's Woodfolk hit softer.</summary>
    [Fact]
    public void Whom_the_rules_weaken_isnt_sent_before_others_as_strong()
    {
        var (quick, saves) = (Assets.Get<SOBattleQuickDeploy>(), Save.HeroNormal.Dictionary);
        // The measure by which the test compares heroes before the raid's rules come into play.
        float Worth(int hero) => quick.Power(hero) * FightOdds.Worth(hero);
        var rows = DataManager.Base.HeroBattle.Dictionary.Values;
        int[] others = [.. rows.Where(static row => row.Faction != HeroBattleFaction.Jungle).Take(5).Select(static row => row.HeroId)];
        var weakened = rows.First(static row => row.Faction == HeroBattleFaction.Jungle).HeroId;
        // Leaves six heroes for five places, so exactly one must stay at home.
        foreach (var (id, hero) in saves) (hero.IsUnlocked, hero.Fragment, hero.Level) = (id == weakened || others.Contains(id), 0, 60);
        // Raises him level by level until he is worth just more than the weakest of the others.
        // Without the raid's rules he would take that one's place, so only their weakening can
        // explain that he is left out.
        saves[weakened].Level = 1;
        while (Worth(weakened) <= others.Min(Worth)) saves[weakened].Level++;
        // Both sides are sorted, as it matters who is chosen and not in which order.
        Assert.Equal(others.Order(), quick.GetFiveForRaid().Order());
    }

    /// <summary>In the first raid Hillfolk hit harder and Woodfolk softer. Whoever swapped a strong one for a weak one because of that would lose.</summary>
    [Theory]
    [InlineData(1, 60, 0)]
    [InlineData(60, 60, 1)]
    [InlineData(60, 1, 2)]
    public void Rules_of_a_raid_are_told_only_where_the_strongest_team_follows_them(int hillfolk, int woodfolk, int told)
    {
        var (rows, saves) = (DataManager.Base.HeroBattle.Dictionary, Save.HeroNormal.Dictionary);
        // Hillfolk are Mountain and Woodfolk are Jungle in the data. Five of each are taken, so
        // either folk could fill a team alone.
        var (hill, wood) = (Of(HeroBattleFaction.Mountain), Of(HeroBattleFaction.Jungle));
        foreach (var (id, hero) in saves)
            (hero.IsUnlocked, hero.Fragment, hero.Level) = (hill.Contains(id) || wood.Contains(id), 0, hill.Contains(id) ? hillfolk : woodfolk);
        // With Hillfolk at level 1 the strongest team is made of Woodfolk against both rules, and
        // none is told. At equal levels one is told, and with Woodfolk at level 1 both are.
        Assert.Equal(told, Assets.Get<SOBattleQuickDeploy>().RulesToFollow.Count);

        int[] Of(HeroBattleFaction folk) => [.. rows.Values.Where(row => row.Faction == folk).Take(5).Select(static row => row.HeroId)];
    }

    [Fact]
    public void A_tap_that_was_meant_for_the_fight_does_nothing_on_the_page_that_comes_after_it()
    {
        Assets.Get<Event>("evtBattleStart").Raise();
        _run.Run(1);
        Assets.Get<Event>("eventBossRaidTimeUp").Raise();
        // Inactive buttons are searched too, because the page has only just come up and may not
        // show this one yet.
        var again = GameScene.Instance!.View<UIBossRaidLose>()!.Content.GetAllInChildren<Button>(true).Find(static button => button.Name == "Forward")!.Object;
        _run.Run(1);
        // PlaceOf gives null as long as a tap can't reach the button. One second after the defeat
        // it is still out of reach, and 3.2 seconds after it can be tapped.
        Assert.Null(GameRun.PlaceOf(again));
        _run.Run(2.2);
        Assert.NotNull(GameRun.PlaceOf(again));
    }

    [Fact]
    public void A_tap_sends_a_hero_whose_skill_is_ready_and_nobody_waits_for_it_forever()
    {
        Assets.Get<Event>("evtBattleStart").Raise();
        // Nobody can be hurt on either side, so the fight lasts until a skill is ready.
        Raid.TeamManager.GetTeam(0).Allies.Concat(Raid.TeamManager.GetTeam(1).Allies).ToList().ForEach(static one => one.HealthEngine.Invincible = true);
        var heroes = Raid.TeamManager.GetTeam(0).Allies.FindAll(static one => one.HasTag(Tagger.Hero));
        var skills = heroes.ConvertAll(static hero => hero.SkillCaster.GetSkillById(0)!);
        _run.RunUntil(() => skills.Exists(static skill => skill.CanCast), 30);
        var ready = skills.FindIndex(static skill => skill.CanCast);
        // The buttons stand in the same order as the heroes, so one index serves for both lists.
        Scenes.Find<SideLeaders>()!.Object.GetAllInChildren<Button>()[ready].Click();
        _run.Run(0.5);
        Assert.False(skills[ready].CanCast);
        // The skill gets ready a second time and is then left alone. That it is spent again within
        // ten seconds shows that a hero casts it himself when no tap comes.
        _run.RunUntil(() => skills[ready].CanCast, 40);
        _run.RunUntil(() => !skills[ready].CanCast, 10);
    }

    /// <summary>She read it after three defeats.</summary>
    [Theory, InlineData(-1, true), InlineData(0, false)]
    public void Until_a_raid_is_won_its_first_wave_shows_how_skills_are_used(int won, bool isShown)
    {
        // -1 means that no raid has been won and 0 that the first one has, which is enough to end
        // the hint.
        Save.BossRaid.MapSuccess = won;
        GameScene.Instance!.Hide<UIBossRaidMain>();
        Assets.Get<Event>("evtBattleStart").Raise();
        Raid.TeamManager.GetTeam(0).Allies.Concat(Raid.TeamManager.GetTeam(1).Allies).ToList().ForEach(static one => one.HealthEngine.Invincible = true);
        var heroes = Raid.TeamManager.GetTeam(0).Allies.FindAll(static one => one.HasTag(Tagger.Hero));
        _run.RunUntil(() => heroes.Exists(static hero => hero.SkillCaster.GetSkillById(0)!.CanCast), 30);
        _run.Run(0.3);
        // Wave must still be 0, or the hint would have been seen in a later wave than the first.
        Assert.Equal((isShown, 0), (Manager.UI!.IsSaid("Do_Skill"), Save.BossRaid.Wave));
        var ready = heroes.FindIndex(static hero => hero.SkillCaster.GetSkillById(0)!.CanCast);
        // A real tap at the button's place instead of Click: it would fail if the hint covered the
        // very button it speaks of.
        _run.Tap(GameRun.PlaceOf(Scenes.Find<SideLeaders>()!.Object.GetAllInChildren<Button>()[ready].Object)!.Value);
        _run.Frame();
        Assert.False(Manager.UI.IsSaid("Do_Skill"));
    }

    [Fact]
    public void The_gate_is_open_only_while_a_wave_walks_in()
    {
        Assert.True(IsShut());
        Assets.Get<Event>("evtBattleStart").Raise();
        _run.RunUntil(static () => Scenes.Find<BREnemyAgentTeamPlacement>()!.MoveToDefaultPosition, 60);
        // Gives the bars time to move after the wave has set out.
        _run.Run(0.6);
        Assert.False(IsShut());
        _run.RunUntil(static () => Raid.IsBattle, 20);
        Assert.True(IsShut());

        // Judged by the height of the bars: above nine tenths of their full scale the gate counts
        // as shut.
        static bool IsShut() => Scenes.Find<RaidGate>()!._bars.Transform.LocalScale.Y > 0.9f;
    }

    [Fact]
    public void Whose_time_is_up_begins_anew_and_has_paid_nothing()
    {
        var tickets = Tickets;
        Assets.Get<Event>("evtBattleStart").Raise();
        // Waits until the second wave is fought, not merely counted. Two of three waves are left
        // then, 2 / 3 = 0.667, which is why 0.67 is the upper bound below; blows already struck
        // may lower it.
        _run.RunUntil(static () => Save.BossRaid.Wave == 1 && Raid.IsBattle, 60);
        Assets.Get<Event>("eventBossRaidTimeUp").Raise();
        Assert.True(GameScene.Instance!.IsShow<UIBossRaidLose>());
        // Of three waves the first was beaten.
        Assert.InRange(Raid.TheirsLeft, 0.5f, 0.67f);
        Assert.NotEqual("", GameScene.Instance!.View<UIBossRaidLose>()!._tip._text.Text);
        Assert.Equal((0, 0, tickets), (Save.BossRaid.Map, Save.BossRaid.Wave, Tickets));
        // Trying again brings the three heroes back but doesn't start the fight, which waits for
        // the player.
        Assets.Get<Event>("eventBossRaidRetry").Raise();
        _run.RunUntil(static () => Raid.Arrivals.AreOver);
        Assert.Equal((3, false), (Raid.TeamManager.GetTeam(0).Allies.Count, Raid.IsBattle));
    }

    /// <summary>The taps that hurried his gifts along spent his ticket on the next raid.</summary>
    [Fact]
    public void Whoever_taps_his_gifts_away_sees_what_he_has_won_before_a_button_takes_his_taps()
    {
        Assets.Get<Event>("evtBattleStart").Raise();
        // MapSuccess leaves -1 with the last wave, so the loop goes through the waves however many
        // there are. Each round copies the list, since a death may change it while it is walked.
        while (Save.BossRaid.MapSuccess < 0)
        {
            foreach (var enemy in Raid.TeamManager.GetTeam(1).Allies.ToArray()) enemy.HealthEngine.Kill();
            _run.Run(0.1);
        }
        _run.Run(5);
        var home = GameScene.Instance!.View<UIBossRaidWin>()!.Content.GetAllInChildren<Button>().Find(static button => button.Name == "Home")!.Object;
        // Closes whatever lies above the victory page, one at a time. The limit of 20 keeps a page
        // that won't go from holding the test forever.
        for (var i = 0; i < 20 && GameScene.Instance.GetEngine<FinalViewEngine>()!.Final is { } above and not UIBossRaidWin; i++)
        {
            above.Hide();
            _run.Run(0.4);
        }
        // Straight after the last gift is gone Home must still be out of reach, so that a tap too
        // many hits nothing. A second later it takes taps.
        Assert.Null(GameRun.PlaceOf(home));
        _run.Run(1);
        Assert.NotNull(GameRun.PlaceOf(home));
    }

    [Theory, InlineData(1080, 1920), InlineData(1920, 1080)]
    public void Skip_lies_below_the_heroes_of_whom_is_spoken_before_a_raid(int width, int height)
    {
        // The window is set before the dialog opens, so that it is laid out for this size, once
        // upright and once lying.
        Screen.Window = new PlayArea(width, height).Window;
        Manager.UI!.ShowLock(LockType.Black).ShowDialog(2, "400301_0", Direction.Right).ShowNextStep();
        _run.Run(1);
        var talk = Manager.UI.GetInChildren<UIDialogTutorial>()!;
        var (skip, goOn) = (LessonRoom.Seen(talk.objSkip), LessonRoom.Seen(talk._goOn.GetInChildren<Label>()!.Object));
        // The middle of the words that lead on lies between the lower and the upper edge of Skip,
        // so both stand in one line.
        Assert.InRange(goOn.Center.Y, skip.Y, skip.Top);
        Assert.False(skip.Overlaps(LessonRoom.Seen(LessonRoom.SheetOnGround!)));
    }

    /// <summary>Tapping one face after the other opened his gifts, and then the next raid.</summary>
    [Fact]
    public void Whoever_taps_skills_on_after_the_last_blow_stays_on_the_page_that_tells_of_his_victory()
    {
        GameScene.Instance!.Hide<UIBossRaidMain>();
        Assets.Get<Event>("evtBattleStart").Raise();
        _run.Run(1);
        // Places are taken while the faces can be tapped. Later the taps go to the same points of
        // the screen, whatever lies there by then.
        var faces = Scenes.Find<SideLeaders>()!.Object.GetAllInChildren<Button>().ConvertAll(static face => GameRun.PlaceOf(face.Object)!.Value);
        while (Save.BossRaid.MapSuccess < 0)
        {
            foreach (var enemy in Raid.TeamManager.GetTeam(1).Allies.ToArray()) enemy.HealthEngine.Kill();
            _run.Run(0.1);
        }
        for (var i = 0; i < 18; i++)
        {
            _run.Tap(faces[i % faces.Count]);
            // A long pause follows the taps 4, 9 and 14 and a short one the other fifteen: 3 * 1 +
            // 15 * 0.4 = 9 seconds. The taps thus reach well into the time when the page's buttons
            // have come alive.
            _run.Run(i % 5 == 4 ? 1 : 0.4);
        }
        Assert.True(GameScene.Instance!.IsShow<UIBossRaidWin>());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Back_leads_home_from_a_raid_that_is_over(bool isWon)
    {
        Assets.Get<Event>("evtBattleStart").Raise();
        // Skipped altogether when the raid is to be lost; the time-up event ends it then.
        while (isWon && Save.BossRaid.MapSuccess < 0)
        {
            foreach (var enemy in Raid.TeamManager.GetTeam(1).Allies.ToArray()) enemy.HealthEngine.Kill();
            _run.Run(0.1);
        }
        if (!isWon) Assets.Get<Event>("eventBossRaidTimeUp").Raise();
        _run.Run(0.3);
        Assert.Equal((isWon, !isWon), (GameScene.Instance!.IsShow<UIBossRaidWin>(), GameScene.Instance.IsShow<UIBossRaidLose>()));
        _run.Run(5);
        // His box is opened above it.
        for (var i = 0; i < 20 && GameScene.Instance.CountPopup > 1; i++)
        {
            _run.Press(Key.Back);
            _run.Run(1.5);
        }
        // One popup is left, the page of victory or defeat itself, and the next Back must leave
        // the raid for the village.
        _run.Press(Key.Back);
        _run.RunUntil(static () => GameScene.Instance is NormalScene);
        Assert.Empty(_run.Errors);
    }

    /// <summary>What flies when the player begins anew would strike those who have just come.</summary>
    [Fact]
    public void Nothing_of_a_raid_that_is_given_up_flies_on()
    {
        Assets.Get<Event>("evtBattleStart").Raise();
        // There has to be something in the air first, or the test would pass without proving
        // anything.
        _run.RunUntil(static () => Scenes.FindAll<Bullet2D>().Exists(static arrow => arrow.IsExist), 30);
        Scenes.Find<UIBossRaidMainBattle>()!.Pause();
        _run.Run(0.3);
        GameScene.Instance!.View<UIBossRaidBattlePause>()!.Retry();
        // No time is run after Retry: the arrows must be gone at once, before a frame could let
        // them strike.
        Assert.DoesNotContain(Scenes.FindAll<Bullet2D>(), static arrow => arrow.IsExist);
        Assert.Equal((1, false), (Time.Scale, Raid.IsBattle));
    }

    /// <summary>Time holds its breath for a moment when a leader falls.</summary>
    [Fact]
    public void Whoever_chooses_another_speed_in_a_slow_moment_has_it_at_once()
    {
        Assets.Get<Event>("evtBattleStart").Raise();
        _run.Run(0.2);
        Raid.TeamManager.GetTeam(0).Allies[0].HealthEngine.Kill();
        _run.RunUntil(static () => Time.Scale < 1, 2);
        // Clicked while time is still slowed. When the slow moment ends it must not bring back the
        // speed from before it, so a second later the chosen speed has to stand.
        Scenes.Find<UIBossRaidMainBattleSpeedUp>()!.OnClick();
        _run.Run(1);
        Assert.Equal(Assets.Get<SOBossRaidSettingSpeedUp>().GetSpeed(), Time.Scale);
    }

    /// <summary>Who hurries through a raid would be startled by the next fight.</summary>
    [Fact]
    public void The_speed_of_a_raid_is_not_that_of_the_campaign()
    {
        var (speed, raid) = (Save.BattleMap.Speed, Assets.Get<SOBossRaidSettingSpeedUp>());
        raid.SpeedUp();
        Assert.Equal((speed, 2), (Save.BattleMap.Speed, raid.GetSpeed()));
        // Entering a raid again keeps the speed once chosen for raids and doesn't take over the
        // campaign's.
        raid.Enter();
        Assert.Equal(2, raid.GetSpeed());
    }

    [Fact]
    public void A_raid_begins_as_fast_as_the_player_has_chosen_for_fights()
    {
        // Here only the campaign's speed is changed. As long as the player has chosen none for
        // raids, they follow it.
        Assets.Get<SOBattleSettingSpeedUp>().SetSpeed();
        Assert.Equal(Save.BattleMap.Speed, Assets.Get<SOBossRaidSettingSpeedUp>().GetSpeed());
    }

    /// <summary>What may happen between two waves, and whether the raid is still the same one afterwards.</summary>
    [Theory]
    [InlineData("midnight", true)]
    [InlineData("back", true)]
    [InlineData("drag", true)]
    [InlineData("a late death", true)]
    [InlineData("time", true)]
    [InlineData("retry", false)]
    public void Whatever_happens_while_a_wave_changes_no_raid_gets_stuck(string what, bool goesOn)
    {
        var tickets = Tickets;
        Assets.Get<Event>("evtBattleStart").Raise();
        _run.RunUntil(static () => Save.BossRaid.Wave == 1, 60);
        // Shortly after the first wave has fallen and before the second is fought: the gap in
        // which each of the events below has to strike.
        _run.Run(0.3);
        // Held across the retry, whose check counts this same list; the team has to refill it and
        // not replace it.
        var heroes = Raid.TeamManager.GetTeam(0).Allies;
        switch (what)
        {
            case "midnight":
                // A tenth of a second before midnight, so that the second run next crosses into a
                // new day in the middle of the raid.
                _run.UtcNow = _run.UtcNow.Date.AddDays(1).AddSeconds(-0.1);
                _run.Run(1);
                break;
            case "back":
                for (var i = 0; i < 4; i++) _run.Press(Key.Back);
                // Four presses may leave the pause page open or shut. If it is open it is closed
                // here, or the raid would stand still until the wait below fails.
                if (GameScene.Instance!.IsShow<UIBossRaidBattlePause>()) GameScene.Instance.Hide<UIBossRaidBattlePause>();
                break;
            case "drag":
                _run.Drag(Camera.Main!.WorldToScreen(heroes[0].Transform.Position.XY()), Camera.Main.WorldToScreen(new(-4, 0)));
                break;
            case "a late death":
                // Health is set to zero directly, without Kill, so the hero falls between two
                // fights.
                heroes[0].HealthEngine.CurrentHealth = 0;
                break;
            case "time":
                Assets.Get<Event>("eventBossRaidTimeUp").Raise();
                break;
            case "retry":
                Assets.Get<Event>("eventBossRaidRetry").Raise();
                _run.RunUntil(static () => Raid.Arrivals.AreOver);
                // Eight seconds are long enough for the abandoned change of waves to show itself.
                // It must not bring on a fight, a wave or a payment.
                _run.Run(8);
                Assert.Equal((3, false, 0, tickets), (heroes.Count, Raid.IsBattle, Save.BossRaid.Wave, Tickets));
                Assets.Get<Event>("evtBattleStart").Raise();
                break;
        }
        // Even the time-up event counts for nothing between two waves: the raid is still at its
        // second wave and not lost.
        if (goesOn) Assert.Equal((1, false), (Save.BossRaid.Wave, GameScene.Instance!.IsShow<UIBossRaidLose>()));
        _run.RunUntil(static () => GameScene.Instance!.IsShow<UIBossRaidWin>(), 150);
        Assert.Equal((1, 0, tickets - 1), (Save.BossRaid.Map, Save.BossRaid.MapSuccess, Tickets));
        // The clock may run out with the last blow.
        Assets.Get<Event>("eventBossRaidTimeUp").Raise();
        Assert.False(GameScene.Instance!.IsShow<UIBossRaidLose>());
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void A_power_cut_between_two_waves_costs_nothing_and_the_raid_begins_anew()
    {
        var tickets = Tickets;
        Assets.Get<Event>("evtBattleStart").Raise();
        _run.RunUntil(static () => Save.BossRaid.Wave == 1, 60);
        _run.Kill();
        // The same folder, so the new game knows only what the first had written down. The team
        // and the ticket must be there, while the beaten wave is forgotten.
        _run = GameRun.Start(_folder.Path, scene: SceneNames.BossRaid);
        _run.Run(1);
        Assert.Equal((0, 0, -1, tickets, 3),
            (Save.BossRaid.Wave, Save.BossRaid.Map, Save.BossRaid.MapSuccess, Tickets, Raid.TeamManager.GetTeam(0).Allies.Count(static one => one.HasTag(Tagger.Hero))));
    }

    [Fact]
    public void Nobody_is_sent_alone_and_the_last_raid_is_cleared_like_any_other()
    {
        // The keys are copied first, because sending a hero home takes him out of the dictionary
        // being walked.
        foreach (var hero in Save.BossRaid.HeroSelecting.Keys.ToArray()) Assets.Get<Event<int>>("eventUnselectHero").Raise(hero);
        _run.Run(1);
        _run.Tap("Fight");
        Assert.False(Raid.IsBattle);

        // Raids are counted from 0, so the last one is Count - 1.
        Save.BossRaid.Map = DataManager.Base.BossRaid.Dictionary.Count - 1;
        var (last, tickets) = (Save.BossRaid.Map, Tickets);
        Assets.Get<Event<int>>("eventSelectHero").Raise(2);
        Assets.Get<Event>("evtBossRaidNext").Raise();
        _run.RunUntil(static () => Raid.Arrivals.AreOver);
        _run.Run(5);
        _run.Tap("Fight");
        while (!GameScene.Instance!.IsShow<UIBossRaidWin>())
        {
            // Waits for the next wave to be ready or for victory, since between two waves neither
            // has come yet.
            _run.RunUntil(static () => Raid.IsBattle || GameScene.Instance!.IsShow<UIBossRaidWin>(), 30);
            Raid.TeamManager.GetTeam(0).Allies.ForEach(static hero => hero.HealthEngine.Invincible = true);
            foreach (var enemy in Raid.TeamManager.GetTeam(1).Allies.ToArray())
            {
                // Enemies can't be hurt while they walk in, so that protection is lifted before
                // the blow.
                enemy.HealthEngine.Invincible = false;
                enemy.HealthEngine.Kill();
            }
            _run.Run(0.1);
        }
        // Map now stands one past the last raid, where there is nothing to fight. The button to
        // the next raid is therefore locked.
        Assert.Equal((last + 1, last, tickets - 1), (Save.BossRaid.Map, Save.BossRaid.MapSuccess, Tickets));
        Assert.True(GameScene.Instance.View<UIBossRaidWin>()!._btnNextLock.Active);
    }

    /// <summary>Whoever is in a hurry can't begin against people who still walk in and can't be hurt.</summary>
    [Fact]
    public void The_next_raid_begins_when_its_first_wave_stands()
    {
        Save.BossRaid.NextMap();
        Assets.Get<Event>("evtBossRaidNext").Raise();
        // The heroes are in their places while the enemies still walk, which is the moment when a
        // hasty player taps.
        _run.RunUntil(static () => Scenes.Find<BREnemyAgentTeamPlacement>()!.MoveToDefaultPosition && Raid.Arrivals.AreOver);
        _run.Run(0.3);
        _run.Tap("Fight");
        _run.Run(0.1);
        Assert.False(Raid.IsBattle);
        // No second tap is made: the early one is remembered and starts the fight once the wave
        // stands.
        _run.RunUntil(static () => Raid.IsBattle, 10);
        _run.Run(0.1);
        Assert.All(Raid.TeamManager.GetTeam(1).Allies, static enemy => Assert.False(enemy.HealthEngine.Invincible));
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void Whoever_is_raised_before_a_raid_fights_as_strong_as_he_is_now()
    {
        var before = Health();
        GameScene.Instance!.Show<UIHeroDetailNormal>(Assets.Get<SOHero>().Get(2));
        _run.Run(0.5);
        // The save alone doesn't reach the hero in the field; the event after it tells the raid to
        // make him as strong as his new level.
        Save.HeroNormal.Dictionary[2].Level += 10;
        Assets.Get<Event<int>>("evtLevelUpHero").Raise(2);
        GameScene.Instance.Hide<UIHeroDetailNormal>();
        _run.Run(0.5);
        Assert.Equal(3, Raid.TeamManager.GetTeam(0).Allies.Count);
        Assert.True(Health() > before);

        // Looks him up by his id each time, because raising him may put a new object in his place.
        static float Health() => Raid.TeamManager.GetTeam(0).Allies.Find(static hero => hero.Identifier.Id == 2)!.HealthEngine.CurrentHealth;
    }

    /// <summary>Each day begins with an empty field.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void The_strongest_are_sent_into_a_raid_with_one_tap(bool isEmpty)
    {
        if (isEmpty)
            foreach (var hero in Save.BossRaid.HeroSelecting.Keys.ToArray()) Assets.Get<Event<int>>("eventUnselectHero").Raise(hero);
        _run.Run(0.2);
        // Picked after the field may have been emptied, so he is somebody not sent at this moment,
        // with a row for battle. At level 60 he has to be among those chosen.
        var strongest = Save.HeroNormal.Dictionary.Values.First(static hero => !Save.BossRaid.ContainHeroSave(hero.Id) && DataManager.Base.HeroBattle.GetHeroById(hero.Id) is not null);
        (strongest.IsUnlocked, strongest.IsCollected, strongest.Fragment, strongest.Level) = (true, true, 0, 60);
        // An empty field offers another button than one with heroes in it, and both must lead to
        // the same choice.
        _run.Tap(isEmpty ? "Send" : "Battle/Best");
        _run.RunUntil(static () => Raid.Arrivals.AreOver);
        Assert.Contains(strongest.Id, Save.BossRaid.HeroSelecting.Keys);
        Assert.Equal(Save.BossRaid.HeroSelecting.Count, Raid.TeamManager.GetTeam(0).Allies.Count);
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void Heroes_are_carried_to_other_places_before_a_raid_and_let_go_anywhere_else_they_return()
    {
        var places = Scenes.Find<BRPlayerAgentTeamPlacement>()!.AgentLocations;
        Assert.Equal([0, 1, 2], new[] { 2, 9, 1 }.Select(SlotOf));
        // Place 1 is held by hero 9, so the two change places: 2 goes to slot 1 and 9 to slot 0.
        Carry(2, places[1]);
        Assert.Equal([1, 0, 2], new[] { 2, 9, 1 }.Select(SlotOf));
        // Place 4 is free, so hero 2 just moves there. That leaves places 1 and 3 empty, the two
        // whose background shows.
        Carry(2, places[4]);
        Assert.Equal([4, 0, 2], new[] { 2, 9, 1 }.Select(SlotOf));
        Assert.Equal([false, true, false, true, false], places.Select(static place => place._background.Enabled));
        // Let go where there is no place: hero 2 must keep slot 4, and stand exactly on his spawn
        // point again.
        _run.Drag(Camera.Main!.WorldToScreen(places[4].Transform.Position.XY() + new Vector2(0, 0.5f)), Camera.Main.WorldToScreen(new(0.5f, 1)));
        Assert.Equal((4, 3), (SlotOf(2), Save.BossRaid.HeroSelecting.Count));
        Assert.All(places.Where(static place => !place.IsEmpty), static place => Assert.Equal(place.HumanSpawnPoint.Position, place.HumanAgent!.Transform.Position));

        static int SlotOf(int hero) => Save.BossRaid.HeroSelecting[hero].Slot;
        void Carry(int hero, LocationPlayerBossRaid to)
        {
            // Starts from the slot the hero has now, not from where he stood at first, so that one
            // carry can follow another.
            _run.Drag(Camera.Main!.WorldToScreen(places[SlotOf(hero)].Transform.Position.XY() + new Vector2(0, 0.5f)), Camera.Main.WorldToScreen(to.Transform.Position.XY() + new Vector2(0, 0.5f)));
            _run.Run(0.1);
        }
    }

    /// <summary>Folks help each other in the campaign only.</summary>
    [Fact]
    public void The_line_up_of_a_raid_shows_everybody_as_strong_as_he_fights()
    {
        // Five of one folk make the team in which a bonus for fellowship would show most. Each
        // card must still give the power reckoned without one.
        int[] folk = [.. DataManager.Base.HeroBattle.Dictionary.Values.GroupBy(static hero => hero.Faction).First(static folk => folk.Count() >= 5).Take(5).Select(static hero => hero.HeroId)];
        foreach (var hero in Save.BossRaid.HeroSelecting.Keys.ToArray()) Assets.Get<Event<int>>("eventUnselectHero").Raise(hero);
        foreach (var hero in folk) Assets.Get<Event<int>>("eventSelectHero").Raise(hero);
        GameScene.Instance!.Show<UIBossRaidInfoTeamBattle>();
        foreach (var card in GameScene.Instance.View<UIBossRaidInfoTeamBattle>()!.Content.GetAllInChildren<UIInfoTeamCardItem>())
            Assert.Equal(Assets.Get<SOBattlePlayerStat>().GetPower(new PlayerStatData(Save.HeroNormal.Dictionary[card.Row!.HeroId]), 0, 0), card.Power);
    }

    [Fact]
    public void Midnight_takes_the_marks_from_the_cards_of_those_whom_it_sends_home_and_the_line_up_shows_nobody()
    {
        Assets.Get<Event>("evtNewHero").Raise();
        // Stays open over midnight, so the test sees an open view follow the save and not one
        // freshly built.
        var lineup = GameScene.Instance!.Show<UIBossRaidInfoTeamBattle>()!;
        Assert.Equal((3, 3), (Marked(), Shown()));
        _run.UtcNow = _run.UtcNow.Date.AddDays(1).AddSeconds(-0.1);
        _run.Run(2);
        Assert.Equal((0, 0, 0), (Save.BossRaid.HeroSelecting.Count, Marked(), Shown()));

        // Counts cards that are active and have a hero, as a card may remain in the list without
        // one.
        int Shown() => lineup.Content.GetAllInChildren<UIInfoTeamCardItem>().Count(static card => card.Row is not null && card.Object.IsActive);
        static int Marked() => Scenes.FindAll<UIBossRaidMainPreSelectHeroItem>().Count(static card => card._boxDone.Active);
    }
}
