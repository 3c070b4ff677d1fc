/*
 * Drives a simulated village through a stranger's visit: his arrival, the gift window, the ad
 * scene, the claim and his departure, with the timers and reward sets behind them. Many tests
 * start with Meet, which returns a stranger who has had time to walk in; others ask
 * SOStrangerRewardNormal for gifts directly. What was handed out is read from the evtBeforeLoot
 * event, and how many visits counted from Save.Receive. Saves, assets and the scene are reached
 * through statics, so each test creates its village first, and the shared xUnit collection keeps
 * tests from running side by side on that state.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>Strangers come by, give something and go.</summary>
[Collection("Game")]
public class StrangerTests
{
    /// <summary>
    /// Looked up on each use, so a test that restarts the village or changes the scene doesn't hold
    /// on to an earlier object.
    /// </summary>
    static StrangerNormalSave Save => DataManager.Save.StrangerNormal;
    static GameScene Scene => GameScene.Instance!;

    [Fact]
    public void A_stranger_waits_at_the_fire_and_gives_one_thing_once()
    {
        using var village = new LivingVillage(6, 2);
        var stranger = Meet(village);
        // Kept without a copy on purpose of the check further down: this is the live list, and the
        // claim has to empty it.
        var gifts = Assets.Get<SOStrangerRewardNormal>().GetRewards();
        Assert.Equal(3, gifts.Count);
        Assert.Equal(Sprites.Find("Kit/Button_Red"), Scenes.Find<UIButtonStranger>()!._face.Get<Image>()!.Sprite);

        stranger.Press();
        village.Run.Run(0.5);
        var popup = Scene.View<UIStranger>()!;
        List<EventLootData> given = [];
        Assets.Get<Event<EventLootData>>("evtBeforeLoot").AddListener(given.Add);
        // The first claim starts the ad scene and the second comes while it is up. Neither may
        // hand out anything yet.
        popup.Choices[2].Claim();
        popup.Choices[0].Claim();
        Assert.Empty(given);
        village.Run.Run(5.1);
        Scenes.Find<AdScreen>()!.Close();
        // Only what the scene was for is left, and it waits for a tap.
        Assert.Empty(given);
        Assert.False(Assert.Single(popup.Choices)._objAds.Active);
        // The choices have shrunk to the earned one, so index 0 no longer means the gift it meant
        // in the second claim above.
        popup.Choices[0].Claim();
        // Back after a claim must not pay again, which the single entry in given shows.
        village.Run.Press(Key.Back);
        village.Run.Run(1);
        Assert.False(popup.IsShow);
        Assert.Empty(gifts);
        var gift = Assert.Single(given);
        Assert.Equal(Location.Stranger, gift.Location);
        Assert.Single(gift.Result);
        Assert.Equal(1, Save.Receive);

        // He is on his way: nothing more is to be had.
        stranger.Press();
        village.Run.Run(0.2);
        Assert.False(popup.IsShow);
        village.Run.RunUntil(() => Scenes.Find<StrangerActor>() == null, 120);
        // The wait for the next visit is 25 to about 33 minutes; other tests here rely on its
        // length.
        Assert.InRange(Save.TimeRespawn.TotalSeconds, 1500, 2000);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void He_tells_one_story_a_visit_and_others_on_the_next()
    {
        using var village = new LivingVillage(6, 2);
        var stranger = Meet(village);
        HashSet<int> told = [stranger.Story];
        // Story must not change during a visit, so the second Add finds the number already there
        // and returns false.
        Assert.False(told.Add(stranger.Story));
        village.Run.Run(1);
        // He goes on where he ended, also when the game was started anew.
        village.Restart();
        // One story is known already, so four more visits follow. A repeated story fails at Add,
        // which also keeps the loop from running on.
        while (told.Count < 5)
        {
            var next = Pool.Shared.Spawn(StrangerActor.Template).Get<StrangerActor>()!;
            next.Arrive();
            // It has to be the same person, or a new story would only show that somebody else
            // came.
            Assert.Equal(stranger.Id, next.Id);
            Assert.True(told.Add(next.Story));
        }
    }

    [Fact]
    public void He_answers_a_tap_while_a_building_is_open()
    {
        using var village = new LivingVillage(6, 2);
        var stranger = Meet(village);
        SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!.Press!.Click();
        village.Run.Run(1.5);
        Assert.True(Scene.IsShow<UIUpgradeConstruction>());
        // One unit above his feet lies on his body; the test of the sign aims 2.1 units up
        // instead.
        village.Run.Tap(Camera.Main!.WorldToScreen(stranger.Position + new Vector2(0, 1)));
        village.Run.Run(0.5);
        // The tap has to do both: open his window and close the one of the building.
        Assert.Equal((true, false), (Scene.IsShow<UIStranger>(), Scene.IsShow<UIUpgradeConstruction>()));
    }

    /// <summary>A finger that comes late was meant for the scene's button, and for nothing else.</summary>
    [Fact]
    public void What_was_earned_is_taken_with_the_first_tap_after_a_scene_that_ended_by_itself()
    {
        using var village = new LivingVillage(6, 2);
        Meet(village).Press();
        village.Run.Run(0.5);
        var popup = Scene.View<UIStranger>()!;
        popup.Choices[0].Claim();
        village.Run.RunUntil(static () => Scenes.Find<AdScreen>() is { CanClose: true }, 10);
        // The button's place must be taken while the ad scene exists, because the tap comes only
        // after the scene has ended and the button is gone.
        var button = Harness.GameRun.PlaceOf(Scenes.Find<AdScreen>()!._closeButton)!.Value;
        village.Run.RunUntil(static () => Scenes.Find<AdScreen>() == null, 30);
        village.Run.Tap(button);
        // The late tap lands on the gift window where the button used to be, and must neither
        // close it nor take anything by accident.
        Assert.True(popup.IsShow);
        village.Run.Tap(Localisation.Get("Stranger/Take"));
        village.Run.Run(0.2);
        Assert.Equal((false, 1), (popup.IsShow, Save.Receive));
    }

    [Fact]
    public void His_logs_are_for_the_next_tier_of_the_fire_that_isnt_paid_yet()
    {
        using var village = new LivingVillage(6, 2);
        var fire = LivingVillage.Buildings.GetOnly(ConstructionType.Furnace)!;
        // Asks for the text about a single unit of the first material that the given tier entry
        // costs.
        string Told(int tier) => LootUse.Of(new MaterialData { Type = fire.Entity.Tier[tier].Material[0].Type, Value = 1 });
        var tier = fire.Save.Tier;
        // With the save at tier 0, entry 0 is still to be paid and the text names tier 2. Once
        // IsUpgrading is set that entry counts as paid, so the material of entry 1 has to name
        // tier 3.
        Assert.Contains(Localisation.Get("Tier/Name", tier + 2), Told(tier));
        fire.Save.IsUpgrading = true;
        Assert.Contains(Localisation.Get("Tier/Name", tier + 3), Told(tier + 1));
    }

    [Fact]
    public void His_button_and_the_sign_above_him_lead_to_him()
    {
        using var village = new LivingVillage(6, 2);
        var stranger = Meet(village);
        village.Run.Tap(Camera.Main!.WorldToScreen(stranger.Position + new Vector2(0, 2.1f)));
        village.Run.Run(0.3);
        Assert.True(Scene.IsShow<UIStranger>());
        stranger.Leave();
        village.Run.RunUntil(static () => Scenes.Find<StrangerActor>() == null, 120);
        // ToArray settles the selection before the first Hide, since the filter reads IsShow and
        // Hide changes it.
        foreach (var view in Scene.Views.Where(static view => view.IsShow && view.IsPopup).ToArray()) view.Hide();

        Pool.Shared.Spawn(StrangerActor.Template).Get<StrangerActor>()!.Arrive();
        village.Run.Run(0.2);
        // It is still on its way.
        Scenes.Find<UIButtonStranger>()!.OnClick();
        Assert.False(Scene.IsShow<UIStranger>());
        // With this second he has had 1.2 seconds since Arrive, and the same click must now open
        // the window.
        village.Run.Run(1);
        Scenes.Find<UIButtonStranger>()!.OnClick();
        Assert.True(Scene.IsShow<UIStranger>());
    }

    [Fact]
    public void He_waits_through_a_fight_with_the_same_gifts_and_nobody_else_comes_before_his_time()
    {
        using var village = new LivingVillage(6, 2);
        var stranger = Meet(village);
        // Copied with ToArray, because GetRewards returns a live list and comparing that with
        // itself later would prove nothing.
        var (who, gifts) = (stranger.Id, Assets.Get<SOStrangerRewardNormal>().GetRewards().ToArray());
        Fight(village);
        stranger = Meet(village);
        Assert.Equal(who, stranger.Id);
        Assert.Equal(gifts, Assets.Get<SOStrangerRewardNormal>().GetRewards());

        stranger.Leave();
        Fight(village);
        // Leaving begins a wait of at least 25 minutes, so neither two scene changes nor these 20
        // seconds may bring anyone.
        village.Run.Run(20);
        Assert.Null(Scenes.Find<StrangerActor>());
    }

    [Fact]
    public void A_friend_in_the_garden_lets_strangers_give_more()
    {
        // Key of a hero whose passive raises ProfitAds; the check of the factor below fails if the
        // game data no longer gives him that.
        const int generous = 103;
        using var village = new LivingVillage(6, 2);
        var friend = DataManager.Save.HeroNormal.Dictionary[generous];
        friend.CraftHero();
        friend.Level = 20;
        // Level was set directly, so the event is raised by hand to let the garden work out its
        // values from level 20.
        Assets.Get<Event<int>>("evtLevelUpHero").Raise(generous);
        var garden = Assets.Get<SOGardenStat>();
        var factor = garden.GetStatValue(StatType.ProfitAds);
        Assert.True(factor >= 1.1);
        var reward = Assets.Get<SOStrangerRewardNormal>();
        // Ends the current set of gifts, so that the next GetRewards builds one with the new
        // factor.
        reward.OnStrangerLeave();

        // A gift carries its amount twice, as Value and inside Data, and both must hold the raised
        // amount. For the stats checked next the base is 10, so a factor of 1.25 would give 12.5,
        // rounded down to 12.
        Assert.All(reward.GetRewards(), gift => Assert.Equal(gift.Value, gift.Data!.Value));
        // Rest and food come as tenths.
        Assert.All(reward.GetRewards().Where(static gift => gift.Type == LootType.Stat), gift => Assert.Equal(Math.Floor(10 * factor), gift.Data!.Value));
    }

    [Fact]
    public void His_meat_is_what_hunters_bring_home_at_once()
    {
        using var village = new LivingVillage(6, 2);
        var reward = Assets.Get<SOStrangerRewardNormal>();
        // He brings what is short.
        new MaterialData { Type = MaterialType.Meat }.Save.Value = 0;
        MaterialData? meat = null;
        // The goods differ from guest to guest, so up to 50 sets are drawn until one holds meat.
        // If none does, meat stays null and the last line fails.
        for (var guest = 0; meat is null && guest < 50; guest++)
        {
            reward.OnStrangerLeave();
            meat = reward.GetRewards().Select(static gift => gift.Data).OfType<MaterialData>().FirstOrDefault(static good => good.Type == MaterialType.Meat);
        }
        var lodge = LivingVillage.Buildings.GetOnly(ConstructionType.Hunting)!;
        // The expected amount is what the lodge yields with its full number of actors, not a fixed
        // number, so it follows the balance data. Math.Round takes halves to the even number: 12.5
        // becomes 12.
        Assert.Equal(Math.Round(lodge.Data.GetProduct(lodge.MaxActor())!.Value), meat!.Value);
    }

    [Fact]
    public void He_offers_nothing_that_hardly_fills_a_store_beside_what_fills_another()
    {
        using var village = new LivingVillage(6, 2);
        MaterialType[] made = [MaterialType.Meat, MaterialType.Hide, MaterialType.Stone];
        // Locks the workshops for other goods, so that only meat, hide and stone are still made. A
        // building without a product doesn't match the pattern and stays as it is.
        foreach (var workshop in LivingVillage.Buildings.All)
            if (workshop.Entity.Product is { Type: var type } && !made.Contains(type)) workshop.Save.Lock = true;
        // Meat starts at 10000 and the other two at 0, so a gift of meat would add little beside
        // what hide or stone would.
        foreach (var good in made) new MaterialData { Type = good }.Save.Value = good == MaterialType.Meat ? 1e4 : 0;
        var reward = Assets.Get<SOStrangerRewardNormal>();
        // A single set could lack meat by chance, so 20 are drawn.
        for (var guest = 0; guest < 20; guest++)
        {
            reward.OnStrangerLeave();
            Assert.DoesNotContain(reward.GetRewards(), static gift => gift.Data is MaterialData { Type: MaterialType.Meat });
        }
    }

    [Fact]
    public void Whoever_is_left_alone_goes_and_counts_for_nothing()
    {
        using var village = new LivingVillage(6, 2);
        var stranger = Meet(village);
        village.Run.Run(30);
        var left = Scenes.Find<UIButtonStranger>()!._txtLeft;
        Assert.True(left.Object.IsActive);
        Assert.Equal(Localisation.Get("Stranger/Here"), left.Text);
        Assert.InRange(Assets.Get<SOStrangerAutoLeave>().Left.TotalSeconds, 60, 121);
        // The text changes somewhere between the two readings: it still says Here with at least 60
        // seconds left, and must say Leaves just under 25.
        village.Run.RunUntil(static () => Assets.Get<SOStrangerAutoLeave>().Left.TotalSeconds < 25, 121);
        Assert.Equal(Localisation.Get("Stranger/Leaves"), left.Text);
        village.Run.RunUntil(() => stranger.IsLeaving, 30);
        Assert.Equal(0, Save.Receive);
        Assert.Equal(0, Scene.CountPopup);
    }

    [Fact]
    public void Whoever_was_due_while_the_machine_slept_comes_at_once()
    {
        using var village = new LivingVillage(6, 2);
        Meet(village).Leave();
        village.Run.RunUntil(static () => Scenes.Find<StrangerActor>() == null, 120);
        village.Run.Run(5);
        Assert.Null(Scenes.Find<StrangerActor>());
        // Moves the clock without running the game. An hour is 3600 seconds, well over the longest
        // wait of about 2000, so he has to appear almost at once.
        village.Run.UtcNow += TimeSpan.FromHours(1);
        village.Run.RunUntil(static () => Scenes.Find<StrangerActor>() != null, 3);
    }

    [Fact]
    public void Who_watches_nothing_with_him_gets_nothing_but_can_come_back_while_he_waits()
    {
        using var village = new LivingVillage(6, 2);
        var stranger = Meet(village);
        stranger.Press();
        village.Run.Run(0.5);
        Assert.All(Scene.View<UIStranger>()!.Choices, static gift => Assert.True(gift._objAds.Active));
        Scene.View<UIStranger>()!.Choices[0].Claim();
        village.Run.Run(2);
        // Destroying the screen after two seconds ends the scene without Close, so it doesn't
        // count as watched and the gift stays unearned.
        Scenes.Find<AdScreen>()!.Object.Destroy();
        village.Run.Run(0.1);
        Assert.False(stranger.IsLeaving);
        Scene.Hide<UIStranger>();
        Assert.Equal((0, false), (Save.Receive, stranger.IsLeaving));
        // A scene that was cut short must not leave the game's time slowed or stopped.
        Assert.Equal(1, Time.Scale);
        stranger.Press();
        village.Run.Run(0.5);
        Assert.NotEmpty(Scene.View<UIStranger>()!.Choices);
        Scene.Hide<UIStranger>();
        // Coming back to him without a claim doesn't keep him for good: he still leaves by
        // himself, and the visit isn't counted.
        village.Run.RunUntil(() => stranger.IsLeaving, 200);
        Assert.Equal(0, Save.Receive);
    }

    /// <summary>It counts like a scene that was watched.</summary>
    [Theory]
    [InlineData(-1), InlineData(2)]
    public void Without_scenes_he_gives_what_was_chosen_or_else_the_first_thing(int chosen)
    {
        using var village = new LivingVillage(6, 2);
        // Removes ads for 24 hours, so a claim pays without an ad scene in between.
        DataManager.Save.Ad.SetLastTimeRemainRemoveAdHour(24);
        var stranger = Meet(village);
        // The expected gift is picked before the window opens, because a claim empties this list.
        // A chosen of -1 means leaving with Back, which gives the first entry; 2 means the third
        // in the window's order, where the stable OrderBy keeps gifts of equal rank as they were.
        var gifts = Assets.Get<SOStrangerRewardNormal>().GetRewards();
        // the window shows goods in their own order, and all else after them
        var gift = chosen < 0 ? gifts[0] : gifts.OrderBy(static gift => gift.Data is MaterialData good ? (int)good.Type : int.MaxValue).ElementAt(chosen);
        List<EventLootData> received = [];
        Assets.Get<Event<EventLootData>>("evtBeforeLoot").AddListener(received.Add);
        stranger.Press();
        village.Run.Run(0.5);
        var seen = 0;
        // No scene is shown, yet the success event must come once, so that its listeners count
        // this gift like a watched one.
        village.Run.Listener(EventID.GameShowAdRewardSuccess, _ => seen++);
        if (chosen < 0) village.Run.Press(Key.Back);
        else Scene.View<UIStranger>()!.Choices[chosen].Claim();
        village.Run.Run(1);
        Assert.Equal((1, 1, false, true), (Save.Receive, seen, Scene.IsShow<UIStranger>(), stranger.IsLeaving));
        Assert.True(gift.Same(Assert.Single(Assert.Single(received).Result)));
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void Who_was_in_a_window_for_all_of_his_time_still_has_a_moment_for_him()
    {
        using var village = new LivingVillage(6, 2);
        var stranger = Meet(village);
        Scene.Show<UIMarket>();
        // 200 seconds is longer than he waits when left alone, so his time runs out behind the
        // open window.
        village.Run.Run(200);
        Scene.Hide<UIMarket>();
        // Closing the window leaves him between 25 and 35 seconds more: he must still be there now
        // and go within the next 10.
        village.Run.Run(25);
        Assert.False(stranger.IsLeaving);
        village.Run.RunUntil(() => stranger.IsLeaving, 10);
    }

    [Fact]
    public void The_fifth_of_a_day_keeps_his_word_when_the_day_turns_over_meanwhile()
    {
        using var village = new LivingVillage(6, 2);
        // The clock may jump by nearly a day below, so 48 hours keep ads removed beyond midnight
        // and let Claim pay at once.
        DataManager.Save.Ad.SetLastTimeRemainRemoveAdHour(48);
        var stranger = Meet(village);
        while (Save.Receive < 4) Save.Received();
        // Ten seconds before midnight UTC. The window opens on the old day, and the 20 seconds
        // that follow carry it into the new one.
        village.Run.UtcNow = village.Run.UtcNow.Date.AddDays(1).AddSeconds(-10);
        stranger.Press();
        village.Run.Run(20);
        Assert.Equal(0, Save.Receive);
        List<EventLootData> given = [];
        Assets.Get<Event<EventLootData>>("evtBeforeLoot").AddListener(given.Add);
        Scene.View<UIStranger>()!.Choices[0].Claim();
        // Four visits were counted, so this is the fifth, which gives two things. Receive is back
        // at 0 by the time of the claim, so the second thing must come from what held when the
        // window opened.
        Assert.Equal(2, Assert.Single(given).Result.Count);
    }

    [Fact]
    public void The_first_village_is_helped_when_it_lacks_something()
    {
        using var village = new Village();
        foreach (var good in new[] { MaterialType.Wood, MaterialType.Meat }) DataManager.Save.MaterialProduct.GetMaterial(good).Value = 0;
        // With both stores empty, opening and closing the build window of a locked generator must
        // be followed by a visit within 5 seconds. He then brings one gift instead of three, and
        // it is wood although meat is lacking too.
        var plot = SOConstruction.Instance!.Get(ConstructionType.Generator).Find(static house => house.Save.Lock)!;
        plot.Build!.Show();
        village.Run.Run(1);
        Scene.Hide<UIBuildConstruction>();
        village.Run.RunUntil(static () => Scenes.Find<StrangerActor>() != null, 5);
        var gift = Assert.IsType<MaterialData>(Assert.Single(Assets.Get<SOStrangerRewardNormal>().GetRewards()).Data);
        Assert.Equal((MaterialType.Wood, 500), (gift.Type, gift.Value));
    }

    [Fact]
    public void A_friend_of_the_garden_makes_his_gifts_larger()
    {
        using var village = new LivingVillage(6, 2);
        var gifts = Assets.Get<SOStrangerRewardNormal>();
        foreach (var row in DataManager.Base.Hero.Data[RemoteEventType.None].Values.Where(static hero => hero.PassiveSkill.Type == StatType.ProfitAds))
        {
            DataManager.Save.HeroNormal.Dictionary[row.Id].CraftHero();
            // Each of these heroes gets just the level his passive requires, so the bonus is
            // tested at its lowest step.
            DataManager.Save.HeroNormal.Dictionary[row.Id].Level = row.RequirePassive;
        }
        // No event is raised here, so the bonus is worked out by a direct call before it is read.
        Assets.Get<SOGardenStat>().CalculatorBonus();
        var factor = Assets.Get<SOGardenStat>().GetStatValue(StatType.ProfitAds);
        Assert.True(factor > 1);
        List<LootData> seen = [];
        // Gems aren't in every set, so 50 are gathered; First throws if none of them had any.
        for (var i = 0; i < 50; i++)
        {
            gifts.OnStrangerLeave();
            seen.AddRange(gifts.GetRewards());
        }
        Assert.All(seen, static gift => Assert.Equal(gift.Data!.Value, gift.Value));
        var gems = seen.Select(static gift => gift.Data).OfType<MaterialData>().First(static gift => gift.Type == MaterialType.Gem);
        // The base amount comes from the last reward entry of map 0 and is rounded down after the
        // factor: 5 times 1.5 would give 7.
        Assert.Equal(Math.Floor(((MaterialData)DataManager.Base.Map.Dictionary[0].StrangerRewardConfig[^1].Reward[0].Data!).Value * factor), gems.Value);
    }

    /// <summary>
    /// Goes to the battle scene and back to the normal one, with a second in each after it becomes
    /// active. Actors found before must be fetched again afterwards.
    /// </summary>
    static void Fight(LivingVillage village)
    {
        foreach (var scene in new[] { SceneNames.Battle, SceneNames.Normal })
        {
            MonoScene.Instance.Leave(scene);
            village.Run.RunUntil(() => Scenes.Active.Name == scene);
            village.Run.Run(1);
        }
    }

    /// <summary>
    /// Returns a stranger who came by himself or, failing that, one who comes after a restart. It
    /// uses up at least 2 + 7 + 25 = 34 seconds of game time, which matters to tests that measure
    /// his patience, and the restart can make objects fetched earlier stale.
    /// </summary>
    static StrangerActor Meet(LivingVillage village)
    {
        village.Run.Run(2);
        foreach (var view in Scene.Views.Where(static view => view.IsShow && view.IsPopup).ToArray()) view.Hide();
        village.Run.Run(7);
        if (Scenes.Find<StrangerActor>() == null)
        {
            // Must be cleared before Restart, so that the game starts anew with no wait left to
            // run.
            Save.LastTimeRespawn = default;
            village.Restart();
        }
        village.Run.RunUntil(static () => Scenes.Find<StrangerActor>() != null, 30);
        // Gives him time to reach his place, since a click on his button does nothing while he is
        // still arriving.
        village.Run.Run(25);
        return Scenes.Find<StrangerActor>()!;
    }
}
