namespace Brindlemoor.Game.Tests;

/// <summary>The way into the raids and out of them.</summary>
[Collection("Game")]
public sealed class RaidScreenTests : IDisposable
{
    readonly Village _village = new(map: 2);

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
        var save = DataManager.Save;
        save.MapNormal.ChangeMap(village);
        (save.BattleMap.Map, save.BattleMap.Level) = (land, fight);
        save.Tutorial.Know(Lesson.BailiffsHat);
        UIButtonBattleMode.Instance!.CheckUnlock();
        _village.Run.Run(3);
        // A village that has just been reached is set up first.
        Assert.DoesNotContain(FeatureUnlockType.BossRaid, save.UnlockFeature.UnlockData);
        for (var task = 0; task < 3; task++)
        {
            save.Mission.Received(task);
            Assets.Get<Event<int>>("evtMissionReceived").Raise(task);
        }
        _village.Run.Run(3);
        Assert.Equal((isOpen, isOpen), (save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.BossRaid), LessonOrder.Allows(Lesson.RaidOpens)));
        Assert.Equal(isOpen, SOBossRaidConditionUnlock.Instance!.ConditionUnlock());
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
        var view = Scene.Show<UIBossRaidGameModeInfo>()!;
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

    /// <summary>Whoever comes late, or stays away for a week, would spend his tickets on people who fall at once.</summary>
    [Theory]
    [InlineData(1, 15, 0, -1, 0, -1)]
    [InlineData(4, 0, 0, -1, 6, -1)]
    [InlineData(4, 0, 2, 1, 6, 5)]
    [InlineData(4, 0, 9, 8, 9, 8)]
    [InlineData(8, 0, 3, 2, 18, 17)]
    [InlineData(8, 0, 20, 19, 20, 19)]
    public void Raids_that_are_no_match_are_passed_over(int land, int fight, int map, int cleared, int next, int prize)
    {
        (DataManager.Save.BattleMap.Map, DataManager.Save.BattleMap.Level) = (land, fight);
        (Save.Map, Save.MapSuccess) = (map, cleared);
        Scene.Show<UIGameMode>();
        Assert.Equal((next, prize), (Save.Map, Save.MapSuccess));
    }

    /// <summary>A number that rises by itself looks as if somebody else had fought.</summary>
    [Fact]
    public void The_raid_that_was_seen_stays_until_it_is_won()
    {
        var fights = DataManager.Save.BattleMap;
        int Seen(int land)
        {
            fights.Map = land;
            Scene.Show<UIGameMode>();
            Scene.Hide<UIGameMode>();
            return Save.Map;
        }
        Assert.Equal(3, Seen(3));
        DataManager.Save.UnlockFeature.UnlockData.Add(FeatureUnlockType.BossRaid);
        Assert.Equal((6, 6), (Seen(4), Seen(5)));
        Save.MapDone();
        Save.NextMap();
        Assert.Equal(9, Seen(5));
    }

    [Fact]
    public void Who_has_no_ticket_earns_one_with_a_scene_and_twice_a_day_at_most()
    {
        (Save.Map, Save.MapSuccess, Tickets.Value) = (1, 0, 0);
        var view = Scene.Show<UIBossRaidGameModeInfo>()!;
        for (var scene = 1; scene <= 3; scene++)
        {
            _village.Run.Run(0.5);
            view.OnAds();
            view.OnAds();
            _village.Run.Run(5.5);
            Scenes.Find<AdScreen>()?.Close();
            _village.Run.Run(0.5);
            Assert.Equal((scene <= 2 ? 1 : 0, Math.Min(scene, 2)), (Tickets.Value, Save.NumberAdsTicketShow));
            Assert.Equal(scene <= 2, view._btnBattle.Active);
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
        view.OnSweep();
        view.OnSweep();
        var paid = DataManager.Base.BossRaid.Dictionary[2].Rewards.Single(reward => reward.Data is MaterialData { Type: MaterialType.YellowStar }).Value;
        Assert.Equal((0, 3, before + paid), (Tickets.Value, Save.Map, stock.Value));
        Assert.Contains("Raid 3 has paid", view._txtPays.Text);
    }

    [Theory]
    [InlineData(2, "Rewards (raid 5: Grand Gear Box)"), InlineData(4, "Rewards"), InlineData(5, "Rewards (raid 10: Grand Gear Box)")]
    public void A_better_box_is_told_before(int map, string says)
    {
        Save.Map = map;
        Assert.Equal(says, Scene.Show<UIBossRaidGameModeInfo>()!._txtPays.Text);
    }

    /// <summary>He has seen the fourth raid long ago, and those after it are no match for him any more.</summary>
    [Fact]
    public void No_prize_is_promised_for_a_raid_that_will_be_passed_over()
    {
        (Save.Map, DataManager.Save.BattleMap.Map) = (3, 7);
        Save.Meet();
        var pays = Scene.Show<UIBossRaidGameModeInfo>()!._txtPays.Text;
        Save.MapDone();
        Save.NextMap();
        var next = DataManager.Base.BossRaid.Fitting;
        Assert.True(next > 5);
        Assert.Equal($"So strong! You skip ahead to raid {next + 1}", Scene.Show<UIBossRaidWin>()!._textLevel.Text);
        Assert.True(!pays.Contains("raid", StringComparison.Ordinal) || int.Parse(pays.Split("raid ")[1].Split(':')[0]) > next, pays);
    }

    [Fact]
    public void The_list_of_heroes_goes_down_and_up_again()
    {
        foreach (var hero in DataManager.Save.HeroNormal.Dictionary.Values.Take(12)) (hero.IsUnlocked, hero.Fragment) = (true, 0);
        MonoScene.Instance.Load(SceneNames.BossRaid);
        _village.Run.Run(1);
        var list = Scenes.Find<UIBossRaidMainHeroCards>()!;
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
        foreach (var raid in DataManager.Base.BossRaid.Dictionary.Keys)
        {
            Save.Map = raid;
            Assets.Get<Event>("eventBossRaidNextMap").Raise();
            _village.Run.Frame();
            var rules = Scenes.FindAll<Label>().Where(static label => label.Object is { IsActive: true, Parent.Name: "Rule" }).ToArray();
            Assert.NotEmpty(rules);
            Assert.All(rules, static rule => Assert.False(rule.Layout.IsCut, rule.Text));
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
        Assert.Equal(left - 10, Left());
        Assets.Get<Event>("eventBossRaidPause").Raise();
        _village.Run.Run(5);
        Assert.Equal(left - 10, Left());
        Assets.Get<Event>("evtBattleStart").Raise();
        _village.Run.Run(100);
        Assert.Equal(("00:00", 1), (clock._timeText.Text, ends));

        int Left() => int.Parse(clock._timeText.Text[..2]) * 60 + int.Parse(clock._timeText.Text[3..]);
    }
}
