/*
 * Plays villages through an absence and checks what the player is paid, told and offered when he
 * returns. Many tests start in `Away`, which staffs a sawmill and restarts the game after a given
 * time; they then wait for `UIOfflineNormal`, read its `Gains`, press its buttons and compare them
 * with the stock in `Wood`. Others leave for a battle, move the clock or ask `OfflineGains`
 * directly. They work on static game state such as `DataManager.Save` and
 * `SOConstruction.Instance`, so a village is disposed at the end of its test, and objects are
 * looked up again after a restart.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>
/// xUnit runs the tests of one collection one after another. They need that, since they change the
/// same static instances and save.
/// </summary>
[Collection("Game")]
public class OfflineTests
{
    /// <summary>A sawmill works, and perhaps a woodshed that takes some of its wood, and the player is gone for so long.</summary>
    static Village Away(TimeSpan away, bool isWoodUsed = false, int map = 0)
    {
        // The order matters: build, staff, let the village run, and only then restart, so that the
        // workshops are manned when the absence begins. A default `away` restarts with no time
        // gone.
        var village = new Village(map: map);
        foreach (var type in isWoodUsed ? new[] { ConstructionType.WoodCutter, ConstructionType.ChopWood } : [ConstructionType.WoodCutter])
        {
            var workshop = SOConstruction.Instance!.GetOnly(type)!;
            // Workers are invited until the workshop has no free place or nobody is idle. The
            // sawmill comes first in the list, so it is staffed before the woodshed when people
            // are scarce.
            workshop.Build!.BuildSuccess();
            while (workshop.FindAvailable() >= 0 && Assets.Get<SOWorker>().GetFree() is { } free) workshop.InviteActor(free, -1);
        }
        village.Run.Run(3);
        village.Restart(away);
        return village;
    }

    /// <summary>
    /// Read from the current save at each use, so a test that wants a difference has to keep the
    /// earlier value in a local.
    /// </summary>
    static double Wood => DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value;

    [Theory]
    [InlineData("Reward/Claim")]
    [InlineData("")]
    public void What_the_village_made_is_the_players_once_however_the_popup_ends(string button)
    {
        // `button` is only tested for its length: it chooses between claiming and going back, and
        // both have to pay out the same.
        using var village = Away(TimeSpan.FromHours(3));
        village.Run.RunUntil(() => GameScene.Instance!.IsShow<UIOfflineNormal>());
        village.Run.Run(0.5);
        var view = village.Run.Find<UIOfflineNormal>()!;
        var wood = view.Gains.Single(gain => gain.Data is MaterialData { Type: MaterialType.Wood }).Value;
        Assert.True(wood > 0);
        var before = Wood;

        // Twice, as an impatient finger does.
        for (var i = 0; i < 2; i++)
        {
            if (button.Length > 0) view.Claim();
            else view.Back();
        }
        if (button.Length > 0)
        {
            // The popup is on its way out: nobody pays for more of what is claimed.
            DataManager.Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value = 1000;
            // The purse was filled just before, so an unchanged 1000 shows that the click was
            // refused and not merely too dear.
            view._btnX3.OnClick();
            Assert.Equal(1000, DataManager.Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value);
        }
        village.Run.Run(1);
        Assert.False(view.IsShow);
        // The upper bound leaves room for what the sawmill makes in the second that runs. A double
        // payment would still be caught once the gain exceeds 25: for 100 logs at most 140 are
        // allowed, and twice would be 200.
        Assert.InRange(Wood - before, wood - 1e-6, wood * 1.2 + 20);
        Assert.False(DataManager.Save.OfflineNormal.IsReward);
    }

    /// <summary>A fight takes a minute and a half; of the night and day through which somebody sleeps over it, eight hours count, at a low rate, in the first village three fifths of that.</summary>
    [Theory]
    [InlineData(1.5, 0.5), InlineData(16 * 60, 0.015)]
    public void The_village_works_on_while_the_player_fights(double minutes, double share)
    {
        using var village = Away(default);
        // The yardstick is what the sawmill would make in these minutes at full pace, taken before
        // the village scene is left. The share 0.015 is 8 of 16 hours (0.5), times three fifths
        // (0.3), times a rate of 0.05.
        var atWork = SOConstruction.Instance!.GetProducts(minutes, 1, false).Single(static made => made.Type == MaterialType.Wood).Value.ToDouble() * SOConstruction.Instance.CalmPace;
        DataManager.Live.Local.SetSceneName("GameMode");
        MonoScene.Instance.Leave(SceneNames.Battle);
        village.Run.RunUntil(static () => GameManager.Instance is BattleGame);
        village.Run.Run(1);
        // Only the clock moves, the battle isn't played for that long. `before` is read while
        // still in the battle, so the difference is what the return itself pays.
        village.Run.UtcNow = village.Run.UtcNow.AddMinutes(minutes);
        var before = Wood;
        village.Run.Tap("Home");
        village.Run.RunUntil(static () => GameScene.Instance!.IsShow<UIGameMode>());
        Assert.InRange(Wood - before, atWork * share * 0.95, atWork * share * 1.2);
        // The goods went straight into the stores, so no reward may be left waiting for a popup.
        Assert.False(DataManager.Save.OfflineNormal.IsReward);
    }

    [Fact]
    public void A_fire_that_is_finished_during_a_fight_is_told_afterwards()
    {
        using var village = new LivingVillage(8);
        village.Run.Run(8);
        var fire = LivingVillage.Buildings.GetOnly(ConstructionType.Furnace)!;
        var tier = fire.Save.Tier;
        // The upgrade begins before the battle and the clock then jumps three minutes, so it comes
        // to its end while the village scene is gone.
        fire.Save.Upgrade(60);
        MonoScene.Instance.Leave(SceneNames.Battle);
        village.Run.RunUntil(static () => GameManager.Instance is BattleGame);
        village.Run.UtcNow = village.Run.UtcNow.AddMinutes(3);
        MonoScene.Instance.Leave(SceneNames.Normal);
        village.Run.RunUntil(static () => GameManager.Instance is MainGame);
        // The furnace is fetched anew because the main scene was left and entered again; `fire`
        // belongs to the earlier one. `tier` was copied before the upgrade for the same
        // comparison.
        Assert.Equal(tier + 1, SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!.Save.Tier);
        // Both have to be true at the same moment: the feast is still going on and a toast is on
        // the screen.
        village.Run.RunUntil(static () => SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!.FeastUntil > Time.Now
            && Scenes.FindAll<GainToast>().Exists(static toast => toast.Object.IsActive), 20);
    }

    [Theory]
    [InlineData(22, StateType.Eat), InlineData(2, StateType.Sleep)]
    public void Who_leaves_before_a_night_shift_and_comes_back_hours_later_has_what_it_made(int hour, StateType state)
    {
        using var village = Away(default);
        var save = DataManager.Save;
        save.Tutorial.Complete.Add(Lesson.FirstOvertime);
        var sawmill = SOConstruction.Instance!.GetOnly(ConstructionType.WoodCutter)!;
        save.TimeModel.SetTime(hour, 0);
        village.Run.Run(2);
        Assert.Equal(state, save.TimeModel.Model!.State);
        // `Toggle` would switch overtime off again if it was already chosen, hence the question
        // first.
        if (!sawmill.Ot!.Choose) sawmill.Ot.Toggle();
        village.Run.Run(2);

        village.Restart(TimeSpan.FromHours(2));
        village.Run.RunUntil(static () => GameScene.Instance!.IsShow<UIOfflineNormal>());

        var view = village.Run.Find<UIOfflineNormal>()!;
        var made = view.Gains.Single(static gain => gain.Data is MaterialData { Type: MaterialType.Wood }).Value;
        // What the same two hours bring without overtime, with the offline rate and the first
        // map's share already taken off. The quotient below therefore shows only what the night
        // shift adds: 130 to 160 logs for each 100.
        var byDay = SOConstruction.Instance!.GetProducts(2 * 60, DataManager.Live.Config.Offline_Rate * DataManager.Live.Config.Offline_ShareMap0, false)
            .Single(static good => good.Type == MaterialType.Wood).Value.ToDouble() * SOConstruction.Instance.CalmPace;
        Assert.InRange(made / byDay, 1.3, 1.6);
    }

    [Fact]
    public void Who_comes_back_hears_once_what_was_finished_and_of_the_next_storm()
    {
        using var village = Away(default);
        var home = SOConstruction.Instance!.Get(ConstructionType.Generator).First(static place => place.Save.Lock);
        // The expected sentence is put together before the building is finished and the game
        // restarted, while `home` is still at hand.
        var news = Localisation.Get("Offline/BuiltHome", BuildText.Name(home.Entity));
        home.Build!.Build();
        village.Run.Run(1);
        // Three returns in a row: the first tells of the building, the second has nothing new and
        // falls back to the clock, the third warns of the storm. Each popup is claimed before the
        // next restart.
        Assert.Equal(news, Return());
        village.Run.Find<UIOfflineNormal>()!.Claim();
        village.Run.Run(3);
        Assert.Equal(Localisation.Get("Offline/Clock"), Return());
        village.Run.Find<UIOfflineNormal>()!.Claim();
        village.Run.Run(3);
        DataManager.Save.Temperature.OpenSnowStorm(100);
        village.Run.Run(1);
        // This absence lasts as long as the configured pause between storms, not the usual three
        // hours.
        Assert.Equal(Localisation.Get("Offline/Storm"), Return(DataManager.Live.Config.Temperature_SnowStorm_CDTimeHours));

        // Restarts after so many hours and gives back the headline, leaving the popup open for the
        // caller to claim.
        string Return(double hours = 3)
        {
            village.Restart(TimeSpan.FromHours(hours));
            village.Run.RunUntil(static () => GameScene.Instance!.IsShow<UIOfflineNormal>());
            return village.Run.Find<UIOfflineNormal>()!._txtBuilt.Text;
        }
    }

    [Theory]
    [InlineData(1280, 720), InlineData(720, 1280)]
    public void What_was_made_lies_between_the_headline_and_the_buttons_however_much_it_is(int width, int height)
    {
        using var village = new Village(map: 3);
        SettledVillage.Settle(40, seconds => village.Run.Run(seconds));
        SettledVillage.Staff();
        village.Run.Run(3);
        village.Restart(TimeSpan.FromHours(3));
        // The window gets its size before the popup is awaited, so the popup is laid out for it,
        // once wide and once upright.
        Screen.Window = new PlayArea(width, height).Window;
        village.Run.RunUntil(static () => GameScene.Instance!.IsShow<UIOfflineNormal>());
        village.Run.Run(0.5);
        var view = village.Run.Find<UIOfflineNormal>()!;
        // Guards the test itself: with only a few goods the list would fit anywhere and the layout
        // below would prove nothing.
        Assert.True(view.Gains.Count > 8);
        var (stall, worked, claim) = (Of(view._stall), Of(view.progress.Object), Of(view._btnClaim));
        // Y grows upwards, so from the bottom it reads: window edge, claim button, goods,
        // progress. Touching edges are allowed, overlaps aren't.
        Assert.True(claim.Y >= Screen.Window.Min.Y && claim.Top <= stall.Y && stall.Top <= worked.Y, $"{claim}, {stall}, {worked}");

        // Takes the rectangle through the part's own matrix, so that parts with different parents
        // can be compared.
        static Rect Of(SceneObject part) => part.Rect.Rect.Through(part.Rect.Matrix);
    }

    [Fact]
    public void Who_was_away_for_longer_than_counts_reads_that_the_stores_are_full()
    {
        using var village = Away(default);
        var most = TimeSpan.FromHours(DataManager.Live.Config.Offline_MaxHoursNormal);
        // Three times what counts, so the popup has to show the limit and a full bar instead of
        // the real time away.
        village.Restart(3 * most);
        village.Run.RunUntil(static () => GameScene.Instance!.IsShow<UIOfflineNormal>());
        var view = village.Run.Find<UIOfflineNormal>()!;
        Assert.Equal(Localisation.Get("Offline/Rested"), view.txtTime.Text);
        Assert.Equal((1, most.Show(), Localisation.Get("Offline/Full")), (view.progress._bar.Value, view.progress.txtProcess.Text, view.progress.txtMax.Text));
    }

    [Fact]
    public void More_hours_are_offered_until_he_has_them()
    {
        using var village = Away(TimeSpan.FromDays(30), map: 1);
        Assert.True(IsOffered());
        village.Restart(TimeSpan.FromHours(5));
        Assert.True(IsOffered());
        // The only thing changed between the second and the third return, so it must be what makes
        // the offer vanish.
        DataManager.Save.Vip.SetLastTimeVip(30);
        village.Run.Run(0.5);
        village.Restart(TimeSpan.FromHours(5));
        Assert.False(IsOffered());

        // Asking also claims the popup, so each further question needs a restart before it.
        bool IsOffered()
        {
            village.Run.RunUntil(static () => GameScene.Instance!.IsShow<UIOfflineNormal>());
            village.Run.Run(0.5);
            var isOffered = village.Run.Find<UIVipOffline>()!._content.IsActive;
            village.Run.Find<UIOfflineNormal>()!.Claim();
            village.Run.Run(1);
            return isOffered;
        }
    }

    [Theory]
    [InlineData(0), InlineData(1)]
    public void Nothing_is_sold_to_who_comes_back_before_there_is_a_shop(int map)
    {
        using var village = Away(default, map: map);
        DataManager.Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.Gem, Value = 1000 });
        village.Run.Run(1);
        village.Restart(TimeSpan.FromDays(30));
        village.Run.RunUntil(static () => GameScene.Instance!.IsShow<UIOfflineNormal>());
        village.Run.Run(0.5);
        var view = village.Run.Find<UIOfflineNormal>()!;
        Assert.True(view._btnClaim.IsActive && view._btnAds.Object.IsActive);
        // Claiming and the ad are there in both villages, while the gem button and the longer
        // hours appear only from map 1 on. The 1000 gems and the 30 days rule out a missing purse
        // or too short an absence as the reason.
        Assert.Equal((map > 0, map > 0), (view._btnX3.Object.IsActive, village.Run.Find<UIVipOffline>()!._content.IsActive));
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void For_gems_he_gets_so_many_times_what_he_has_read(bool isWoodUsed)
    {
        using var village = Away(TimeSpan.FromHours(2), isWoodUsed);
        village.Run.RunUntil(() => GameScene.Instance!.IsShow<UIOfflineNormal>());
        var view = village.Run.Find<UIOfflineNormal>()!;
        var (buildings, config) = (SOConstruction.Instance!, DataManager.Live.Config);
        // Makes sure the case is what it says: wood is used up exactly when the woodshed was
        // staffed.
        Assert.Equal(isWoodUsed, buildings.GetConsumption(1, 1, 1, false).Exists(static part => part is { Type: MaterialType.Wood, Value: > 0 }));
        var (plain, before) = (view.Gains.Single(gain => gain.Data is MaterialData { Type: MaterialType.Wood }).Value, Wood);
        // The multiple is the whole payment, not an extra on top: at a factor of 3, 100 logs read
        // would become 300, not 400.
        var more = config.Offline_GemClaimMul * plain;
        DataManager.Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value = 1000;
        view._btnX3.OnClick();
        view._btnX3.OnClick();
        // Two clicks, but the price is taken once. No time runs between the clicks and the reading
        // of `Wood`, so nothing sawn meanwhile blurs the sum.
        Assert.Equal(1000 - view._btnX3.Data!.Value, DataManager.Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value);
        var gained = Wood - before;
        Assert.Equal(more, gained, 0.01 * more);
        // How much it has become can be read, and he needn't claim it once more.
        village.Run.Run(4);
        Assert.True(view.IsShow);
        Assert.Contains(view.reward.ListItems, icon => icon.Shown is MaterialData { Type: MaterialType.Wood } wood && Math.Abs(wood.Value - gained) < 1);
        // After a purchase the popup closes by itself: still open after four seconds, gone by the
        // sixth.
        village.Run.Run(2);
        Assert.False(view.IsShow);
    }

    /// <summary>Forty people, and everybody at work.</summary>
    static Village Staffed()
    {
        // Unlike `Away` this doesn't restart; its tests ask `OfflineGains` for the result
        // directly.
        var village = new Village();
        SettledVillage.Settle(40, seconds => village.Run.Run(seconds));
        SettledVillage.Staff();
        village.Run.Run(3);
        return village;
    }

    /// <summary>Somebody once found 1,605 logs after eight hours: his woodshed had taken the others.</summary>
    [Fact]
    public void Workshops_leave_most_of_the_wood_to_whoever_comes_back()
    {
        using var village = Staffed();
        var buildings = SOConstruction.Instance!;
        var sawn = WoodIn(buildings.GetProducts(1, 1, false));
        Assert.InRange(WoodIn(buildings.GetConsumption(1, 1, 1, false)) / sawn, 0.3, 2);
        var brought = OfflineGains.OfVillage(8 * 60).Select(static gain => gain.Data).OfType<MaterialData>().Single(static good => good.Type == MaterialType.Wood).Value;
        // Divided by a minute's sawing, the gain is counted in minutes at full pace: 480 minutes
        // away have to be worth 10 to 20 of them, even with the workshops drawing on the wood.
        Assert.InRange(brought / sawn / buildings.CalmPace, 10, 20);

        static double WoodIn(List<MaterialData> goods) => goods.Where(static good => good.Type == MaterialType.Wood).Sum(static good => good.Value).ToDouble();
    }

    /// <summary>His wood was no number any more, for ever.</summary>
    [Fact]
    public void Whoever_fights_while_nobody_saws_loses_only_what_his_workshops_took()
    {
        using var village = Staffed();
        var mill = (BaseWorkingConstruction)LivingVillage.Buildings.GetConstructionProduce(MaterialType.Wood)!;
        while (mill.Actors.Count > 0) mill.RemoveWorker();
        var wood = OfflineGains.OfVillageAtWork(10).Select(static gain => gain.Data).OfType<MaterialData>().Single(static good => good.Type == MaterialType.Wood);
        // With the mill empty the gain is negative. It may take the whole stock but no more, so
        // the wood can't fall below zero.
        Assert.InRange(wood.Value, -wood.Save.Value, -1);
    }

    [Fact]
    public void What_a_scene_made_of_it_is_seen_when_the_scene_has_ended()
    {
        using var village = Away(TimeSpan.FromHours(3));
        village.Run.RunUntil(static () => GameScene.Instance!.IsShow<UIOfflineNormal>());
        village.Run.Run(0.5);
        var view = village.Run.Find<UIOfflineNormal>()!;
        village.Run.Tap("ClaimAds");
        village.Run.RunUntil(static () => Scenes.Find<AdScreen>() is { CanClose: true });
        village.Run.Run(2);
        Scenes.Find<AdScreen>()!.Close();
        // There is time to read it.
        village.Run.Run(4);
        // After an ad the popup stays open until Continue is tapped, unlike after a purchase with
        // gems.
        Assert.Equal((true, true), (view.IsShow, view._worth.Object.Active));
        village.Run.Tap(Localisation.Get("Continue"));
        village.Run.Run(0.5);
        Assert.False(view.IsShow);
    }

    /// <summary>He has earned the goods of these hours already, and whoever is still taught would read that he was away.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void Hours_that_are_played_are_not_paid_for_once_more(bool isTaught)
    {
        using var village = Away(TimeSpan.FromSeconds(100));
        if (isTaught) DataManager.Save.Tutorial.Complete.Remove(Lesson.Tasks);
        // Five rounds of 115 seconds, 575 in all. The recorded absence has to stay within 31
        // seconds at each look, far below one round, so played time doesn't pile up as time away.
        for (var minutes = 0; minutes < 10; minutes += 2)
        {
            village.Run.Run(115, 0.05);
            Assert.InRange(DataManager.Save.OfflineNormal.TimeOffline.TotalSeconds, 0, 31);
        }
    }

    [Fact]
    public void A_machine_that_slept_with_the_game_open_counts_as_away()
    {
        using var village = Away(TimeSpan.Zero);
        village.Run.Run(5);
        // The clock jumps without a restart, and the running game has to notice the gap by itself.
        village.Run.UtcNow += TimeSpan.FromHours(3);
        village.Run.RunUntil(static () => GameScene.Instance!.IsShow<UIOfflineNormal>());
        village.Run.Run(0.5);
        village.Run.Find<UIOfflineNormal>()!.Claim();
        // A further minute of play shows that the same gap isn't paid a second time.
        village.Run.Run(60, 0.05);
        Assert.False(GameScene.Instance!.IsShow<UIOfflineNormal>());
        Assert.False(DataManager.Save.OfflineNormal.IsReward);
    }

    [Fact]
    public void Who_comes_back_sees_it_before_anything_else_can_be_tapped_and_his_first_tap_counts()
    {
        using var village = Away(TimeSpan.FromHours(3));
        var buttons = village.Run.Find<UIMainGame>()!.cgDirection;
        // Waits for whichever comes first, the main buttons taking taps or the popup. The next
        // line then demands that it was the popup.
        village.Run.RunUntil(() => buttons.BlocksTaps || GameScene.Instance!.IsShow<UIOfflineNormal>(), 8);
        Assert.True(GameScene.Instance!.IsShow<UIOfflineNormal>());
        village.Run.Tap(Localisation.Get("Reward/Claim"));
        village.Run.Run(0.5);
        Assert.False(GameScene.Instance.IsShow<UIOfflineNormal>());
        Assert.True(buttons.BlocksTaps);
    }

    [Fact]
    public void Who_was_away_for_a_moment_is_not_held_up()
    {
        using var village = Away(TimeSpan.FromMinutes(5));
        var before = Wood;
        village.Run.Run(12);
        Assert.False(GameScene.Instance!.IsShow<UIOfflineNormal>());
        // Five minutes are paid without a popup: the wood has grown and no reward is left to
        // claim.
        Assert.True(Wood > before);
        Assert.False(DataManager.Save.OfflineNormal.IsReward);
    }

    /// <summary>He would leave it behind with the next village.</summary>
    [Theory]
    [InlineData(RequireType.LevelUpAnyHero, false), InlineData(RequireType.Build, true)]
    public void More_is_offered_first_while_some_task_takes_goods(RequireType left, bool isOffered)
    {
        using var village = Away(TimeSpan.FromHours(3), map: 1);
        var tasks = DataManager.Save.MissionNormal;
        // All tasks but the last one of this kind are marked as received, so that one alone
        // decides whether goods are still needed. `InitProcess` has to follow, once the list has
        // changed.
        var last = tasks.Table!.Data.FindLastIndex(task => task.Mission.Type == left);
        foreach (var (i, task) in tasks.List.Index())
            if (i != last) task.Received();
        tasks.InitProcess();
        DataManager.Save.Ad.Dictionary[AdType.Reward].Value = false;
        village.Run.RunUntil(() => GameScene.Instance!.IsShow<UIOfflineNormal>());
        Assert.Equal(isOffered, village.Run.Find<UIOfflineNormal>()!._btnAds.Object.Active);
        // The label is the counterpart of the ad button: where more isn't offered, the popup says
        // that he has enough.
        Assert.Equal(!isOffered, village.Run.Find<UIOfflineNormal>()!._worth.Object.GetAllInChildren<Label>().Any(static label => label.Text == Localisation.Get("Offline/Enough")));
    }

    [Theory]
    [InlineData(120, 91)]
    [InlineData(0, 0)]
    [InlineData(180, 115)]
    [InlineData(250, 125)]
    [InlineData(1440, 125)]
    public void Each_further_minute_costs_a_little_less(double minutes, int gems)
    {
        using var scene = new OpenScene(withData: true);
        // From 120 to 180 minutes the price rises by 24 gems, over the next 70 by only 10, and
        // 1440 minutes cost the same 125 as 250.
        Assert.Equal(gems, UIOffline.Price(minutes));
    }
}
