/*
 * Checks the way to a raid from a running village: when the mode opens, what its info page offers,
 * how tickets are earned and spent, and how the raid scene shows its team, rules and clock. A test
 * writes into the shared save first, then shows a view or loads the scene, because the page is
 * expected to reflect the save as it stands at that moment. The village's run then moves the
 * game's time on, and the test reads the save or the widgets back. Dispose ends the village after
 * each case.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>The way into the raids and out of them.</summary>
[Collection("Game")]
public sealed class RaidScreenTests : IDisposable
{
    readonly Village _village = new(map: 2);

    /// <summary>
    /// Looked up anew at each use, so a test that loads the raid scene gets that scene afterwards
    /// and not the one it started in.
    /// </summary>
    static GameScene Scene => GameScene.Instance!;
    static BossRaidSave Save => DataManager.Save.BossRaid;
    static BattleTicketData Tickets => DataManager.Save.BattleCollect.Ticket[BattleType.BossRaid];

    public void Dispose() => _village.Dispose();

    /// <summary>Whoever fights faster than he travels would be led to a closed door, and nowhere else.</summary>
    [Theory]
    [InlineData(1, 1, 9, false)]
    [InlineData(2, 1, 6, false)]
    [InlineData(2, 1, 7, true)]
    [InlineData(3, 2, 0, true)]
    public void Raids_are_announced_and_taught_when_they_are_open(int village, int land, int fight, bool isOpen)
    {
        // The rows mark the border: in village 2 on land 1, fight 6 is too early and fight 7 is
        // enough. Village 1 stays closed even at fight 9, and in village 3 on land 2 fight 0 will
        // do, so the fight number counts only together with the land and the village.
        var save = DataManager.Save;
        save.MapNormal.ChangeMap(village);
        Settle(5);
        (save.BattleMap.Map, save.BattleMap.Level) = (land, fight);
        save.Tutorial.Know(Lesson.BailiffsHat);
        UIButtonBattleMode.Instance!.CheckUnlock();
        _village.Run.Run(3);
        // The unlock mark and the permission to teach must agree; a lesson allowed before the mode
        // is open would point at a closed door.
        Assert.Equal((isOpen, isOpen), (save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.BossRaid), LessonOrder.Allows(Lesson.RaidOpens)));
        Assert.Equal(isOpen, SOBossRaidConditionUnlock.Instance!.ConditionUnlock());
    }

    [Fact]
    public void Nobody_is_led_to_a_new_fight_while_his_new_village_needs_him()
    {
        var save = DataManager.Save;
        (save.BattleMap.Map, save.BattleMap.Level) = (2, 0);
        save.Tutorial.Know(Lesson.BailiffsHat);
        // Four settled tasks aren't enough and the fifth is. The second look is set off by the
        // mission event rather than by CheckUnlock, so both ways to the announcement are tried.
        Settle(4);
        UIButtonBattleMode.Instance!.CheckUnlock();
        _village.Run.Run(3);
        Assert.DoesNotContain(FeatureUnlockType.BossRaid, save.UnlockFeature.UnlockData);
        Settle(1);
        Assets.Get<Event<int>>("evtMissionReceived").Raise(0);
        _village.Run.Run(3);
        Assert.Contains(FeatureUnlockType.BossRaid, save.UnlockFeature.UnlockData);
    }

    static void Settle(int tasks)
    {
        var save = DataManager.Save.Mission;
        // Top[0] is read afresh in each round, so whatever stands first after the last one was
        // received comes next. Top must hold an entry in each round; with zero tasks nothing
        // happens.
        for (; tasks > 0; tasks--) save.Received(save.Top[0]);
    }

    /// <summary>What the player can do: take the last one again, watch for a ticket, fight, or nothing.</summary>
    [Theory]
    [InlineData(0, -1, 1, 0, "fight")]
    [InlineData(3, 2, 1, 0, "again fight")]
    [InlineData(3, 2, 0, 1, "watch")]
    [InlineData(3, 2, 0, 2, "closed")]
    [InlineData(20, 19, 1, 0, "again closed")]
    [InlineData(20, 19, 0, 0, "closed")]
    public void A_raid_offers_what_can_be_had(int map, int cleared, int tickets, int watched, string offers)
    {
        (Save.Map, Save.MapSuccess, Save.NumberAdsTicketShow, Tickets.Value) = (map, cleared, watched, tickets);
        // MapSuccess is -1 while nothing is cleared, which is why the first row has no "again".
        // Without a ticket one watched scene still leaves "watch", two leave "closed". At map 20 a
        // ticket serves for repeating but not for a new fight.
        var view = Scene.Show<UIBossRaidGameModeInfo>()!;
        // The order of these pairs is the order of the words in the expected text: "again fight",
        // never "fight again".
        var shown = new[] { (view._btnSweep, "again"), (view._btnAds, "watch"), (view._btnBattle, "fight"), (view._btnLock, "closed") };
        Assert.Equal(offers, string.Join(' ', shown.Where(button => button.Item1.Active).Select(button => button.Item2)));
    }

    [Theory]
    [InlineData(1, "Play")]
    [InlineData(0, "See raid")]
    public void A_raid_without_tickets_is_only_looked_at(int tickets, string says)
    {
        Tickets.Value = tickets;
        Scene.Show<UIGameMode>();
        Assert.Equal(says, Scenes.Find<UIGameModeItemBossRaid>()!.Object.Find("Play")!.GetInChildren<Label>(inactive: true)!.Text);
    }

    /// <summary>From then on each day begins with an empty field.</summary>
    [Theory]
    [InlineData(false, new[] { 9, 2 }), InlineData(true, new int[0])]
    public void Only_the_first_raid_begins_with_the_campaigns_team(bool hasRaided, int[] sent)
    {
        var save = DataManager.Save;
        // Index counts from 0 and the campaign's places from 1, so hero 9 goes to place 1 and hero
        // 2 to place 2. That gives the expected order 9, 2 by slot.
        foreach (var (place, hero) in new[] { 9, 2 }.Index())
        {
            (save.HeroNormal.Dictionary[hero].IsUnlocked, save.HeroNormal.Dictionary[hero].Fragment) = (true, 0);
            save.BattleLocation.Location[place + 1].HeroId = hero;
        }
        // Knowing this lesson is what tells a returning raider from a new one. It has to be
        // settled before the scene loads, since the team is taken over while loading.
        if (hasRaided) save.Tutorial.Know(Lesson.RaidStart);
        else save.Tutorial.Complete.Remove(Lesson.RaidStart);
        MonoScene.Instance.Load(SceneNames.BossRaid);
        _village.Run.Run(1);
        Assert.Equal(sent, Save.HeroSelecting.Values.OrderBy(static hero => hero.Slot).Select(static hero => hero.Id));
        // With nobody there the way into the fight is pale, and no team can be looked at, until somebody is sent.
        var bar = Scene.View<UIBossRaidMain>()!._bar;
        var fight = bar._buttonStart.Get<Image>()!;
        Assert.Equal((hasRaided, !hasRaided), (fight.IsGrey, bar._buttonTeam.Active));
        _village.Run.Tap(hasRaided ? "Send" : "Battle/Best");
        _village.Run.Run(0.5);
        Assert.False(fight.IsGrey);
    }

    [Fact]
    public void Who_has_no_ticket_earns_one_with_a_scene_and_twice_a_day_at_most()
    {
        (Save.Map, Save.MapSuccess, Tickets.Value) = (1, 0, 0);
        var view = Scene.Show<UIBossRaidGameModeInfo>()!;
        for (var scene = 1; scene <= 3; scene++)
        {
            _village.Run.Run(0.5);
            // Called twice like a hasty double tap: one scene may pay one ticket. In the third
            // round both calls must do nothing, so there may be no screen to close.
            view.OnAds();
            view.OnAds();
            _village.Run.Run(5.5);
            Scenes.Find<AdScreen>()?.Close();
            _village.Run.Run(0.5);
            Assert.Equal((scene <= 2 ? 1 : 0, Math.Min(scene, 2)), (Tickets.Value, Save.NumberAdsTicketShow));
            Assert.Equal(scene <= 2, view._btnBattle.Active);
            // Spends the ticket just earned, as the next scene is offered only to a player with
            // none. The rounds therefore end with (1, 1), (1, 2) and (0, 2) for tickets and scenes
            // watched.
            if (scene <= 2) DataManager.Save.BattleCollect.Subtract(new BattleTicketData { Type = BattleType.BossRaid, Value = 1 });
        }
    }

    [Fact]
    public void What_was_cleared_is_taken_again_for_one_ticket_each()
    {
        (Save.Map, Save.MapSuccess, Tickets.Value) = (3, 2, 1);
        var stock = DataManager.Save.MaterialCollect(MaterialType.YellowStar).GetMaterial(MaterialType.YellowStar);
        var before = stock.Value;
        var view = Scene.Show<UIBossRaidGameModeInfo>()!;
        _village.Run.Run(0.5);
        // The second call finds no ticket left and must pay nothing. The reward is that of raid 2,
        // the last one cleared, while Map stays at 3.
        view.OnSweep();
        view.OnSweep();
        var paid = DataManager.Base.BossRaid.Dictionary[2].Rewards.Single(reward => reward.Data is MaterialData { Type: MaterialType.YellowStar }).Value;
        Assert.Equal((0, 3, before + paid), (Tickets.Value, Save.Map, stock.Value));
        // Raids are counted from 0 in the data and from 1 on the page, so index 2 is told as raid
        // 3.
        Assert.Contains("Raid 3 has paid", view._txtPays.Text);
    }

    [Theory]
    [InlineData(2, "Rewards (raid 5: Grand Gear Box)"), InlineData(4, "Rewards"), InlineData(5, "Rewards (raid 10: Grand Gear Box)")]
    public void A_better_box_is_told_before(int map, string says)
    {
        // Map 4 is raid 5 itself, whose box is no longer announced as something to come; from map
        // 5 on the next one told is raid 10.
        Save.Map = map;
        Assert.Equal(says, Scene.Show<UIBossRaidGameModeInfo>()!._txtPays.Text);
    }

    [Fact]
    public void The_list_of_heroes_goes_down_and_up_again()
    {
        foreach (var hero in DataManager.Save.HeroNormal.Dictionary.Values.Take(12)) (hero.IsUnlocked, hero.Fragment) = (true, 0);
        MonoScene.Instance.Load(SceneNames.BossRaid);
        _village.Run.Run(1);
        var list = Scenes.Find<UIBossRaidMainHeroCards>()!;
        // Runs a frame first, so that the buttons have followed the last tap. "Back" is hidden on
        // the first page and "More" on the last; twelve heroes fill three pages.
        void Shows(bool isFirst, bool isLast)
        {
            _village.Run.Frame();
            Assert.Equal((!isFirst, !isLast), (list._back.Active, list._more.Active));
        }
        Shows(isFirst: true, isLast: false);
        _village.Run.Tap("More");
        Shows(isFirst: false, isLast: false);
        _village.Run.Tap("More");
        Shows(isFirst: false, isLast: true);
        _village.Run.Tap("Back");
        _village.Run.Tap("Back");
        Shows(isFirst: true, isLast: false);
    }

    [Fact]
    public void The_rules_of_each_raid_can_be_read_to_their_end()
    {
        MonoScene.Instance.Load(SceneNames.BossRaid);
        _village.Run.Run(1);
        var rows = GameScene.Instance!.View<UIBossRaidMainBattle>()!.GetEngine<UIBossRaidBattleChangeProperty>()!._rows;
        foreach (var raid in DataManager.Base.BossRaid.Dictionary.Keys)
        {
            Save.Map = raid;
            // Takes no raid as an argument, so Save.Map must be set before it is asked.
            var rules = DataManager.Base.BossRaid.GetMapBuffEntities();
            Assert.NotEmpty(rules);
            // Rows beyond the last rule get the default instead of a rule and must vanish, or the
            // count of visible labels below would exceed the count of rules.
            foreach (var (place, row) in rows.Index()) RaidRules.Show(row, rules.ElementAtOrDefault(place));
            _village.Run.Frame();
            var words = Scenes.FindAll<Label>().Where(static label => label.Object is { IsActive: true, Parent.Name: "Rule" }).ToArray();
            Assert.Equal(rules.Count, words.Length);
            Assert.All(words, static rule => Assert.False(rule.Layout.IsCut, rule.Text));
        }
    }

    [Fact]
    public void The_clock_of_a_raid_runs_while_they_fight_and_ends_it_once()
    {
        var ends = 0;
        Assets.Get<Event>("eventBossRaidTimeUp").AddListener(() => ends++);
        Scene.Show<UIBossRaidMainBattle>();
        var clock = Scene.View<UIBossRaidMainBattle>()!.GetEngine<UIBossRaidMainBattleTimeProgress>()!;
        _village.Run.Run(3);
        Assert.Equal("01:30", clock._timeText.Text);
        Assets.Get<Event>("evtBattleStart").Raise();
        Time.Scale = 4;
        _village.Run.Run(0.7);
        var left = Left();
        _village.Run.Run(10);
        // Ten seconds of the run take ten from the clock although Time.Scale is 4: fighting faster
        // doesn't cost the player his time.
        Assert.Equal(left - 10, Left());
        Assets.Get<Event>("eventBossRaidPause").Raise();
        _village.Run.Run(5);
        Assert.Equal(left - 10, Left());
        Assets.Get<Event>("evtBattleStart").Raise();
        // Longer than the 80 seconds or so that are left, so the clock has time to signal its end
        // twice if it went on at zero.
        _village.Run.Run(100);
        Assert.Equal(("00:00", 1), (clock._timeText.Text, ends));

        // Turns "01:30" into 1 * 60 + 30 = 90; the colon at index 2 is skipped.
        int Left() => int.Parse(clock._timeText.Text[..2]) * 60 + int.Parse(clock._timeText.Text[3..]);
    }
}
