/*
 * Plays work in a running village and checks its account: what is taken from the stock, what is
 * brought in, and what signs and bars say meanwhile. A test opens a LivingVillage, invites a free
 * worker to a building, sets stocks by hand and lets time pass with RunTo, up to an hour of the
 * day, or RunUntil, up to a condition. Stocks are set or noted just before the step under test,
 * because villagers may change them as time runs. After village.Restart the workers are looked up
 * anew or by id, as the saved state is what must have survived.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>Work and what comes of it.</summary>
[Collection("Game")]
public class WorkTests
{
    /// <summary>
    /// Reads the stock afresh at each call, so it can be used inside the conditions of RunUntil.
    /// </summary>
    static double Stock(MaterialType type) => LivingVillage.Save.MaterialProduct.GetMaterial(type).Value;

    [Fact]
    public void A_piece_of_work_takes_what_it_needs_once_also_when_the_power_goes()
    {
        using var village = new LivingVillage(6);
        var canteen = LivingVillage.Get<CanteenConstruction>(ConstructionType.Canteen);
        var cook = Assets.Get<SOWorker>().GetFree()!;
        canteen.InviteActor(cook, 0);
        // Without any meals in stock the cook has a reason to start.
        LivingVillage.Save.MaterialProduct.GetMaterial(MaterialType.Food).Value = 0;
        var meat = Stock(canteen.Supply);

        // IsSupply turns true when the goods for the piece have been taken, so the difference to
        // meat is what one piece costs.
        village.Run.RunUntil(() => cook.WorkState.IsSupply);
        village.Run.Run(0.2);
        var taken = meat - Stock(canteen.Supply);
        Assert.True(taken > 0);
        village.Restart();

        // The goods taken before the restart stay taken; they are not given back.
        Assert.Equal(meat - taken, Stock(canteen.Supply));
        village.Run.RunUntil(() => Stock(MaterialType.Food) == 1);
        // The first meal is finished with the goods already paid for. A second withdrawal after
        // the restart would leave the stock lower.
        Assert.Equal(meat - taken, Stock(canteen.Supply));
    }

    /// <summary>
    /// At 10 o'clock the full need is taken, at 2 in the night half of it: a need of 4 would leave
    /// 996 or 998 of the 1000.
    /// </summary>
    [Theory, InlineData(10, 1), InlineData(2, 0.5)]
    public void Who_makes_less_by_night_uses_up_less(int hour, double share)
    {
        using var village = new LivingVillage(6);
        var (shed, worker) = (LivingVillage.Get<BaseConstruction>(ConstructionType.ChopWood), Assets.Get<SOWorker>().GetFree()!);
        LivingVillage.Save.OT.Toggle(shed.Save.Id);
        village.RunTo(hour);
        var need = shed.Data.GetSupply(1)[0];
        // Set only after the clock has run, so that nothing used on the way to the hour disturbs
        // the sum.
        need.Save.Value = 1000;
        shed.InviteActor(worker, 0);
        village.Run.RunUntil(() => worker.WorkState.IsSupply);
        Assert.Equal(1000 - share * need.Value, need.Save.Value, 6);
    }

    [Fact]
    public void Meals_that_were_given_meanwhile_dont_vanish_when_the_cook_is_done()
    {
        using var village = new LivingVillage(6);
        var canteen = LivingVillage.Get<CanteenConstruction>(ConstructionType.Canteen);
        var cook = Assets.Get<SOWorker>().GetFree()!;
        LivingVillage.Save.MaterialProduct.GetMaterial(MaterialType.Food).Value = 0;
        canteen.InviteActor(cook, 0);
        village.Run.RunUntil(() => cook.WorkState.IsSupply);

        // The 100 meals arrive while the cook is in the middle of his piece, which he began at a
        // stock of 0.
        LivingVillage.Save.MaterialProduct.GetMaterial(MaterialType.Food).Value = 100;
        village.Run.RunUntil(() => !cook.WorkState.IsSupply, 60);

        // Exactly 100 means that the cook neither sets the stock back to what he saw at the start
        // nor adds a meal nobody needs any more.
        Assert.Equal(100, Stock(MaterialType.Food));
    }

    /// <summary>
    /// Half of the work is done in both rows. For 2 seconds the bar is half as wide as a full one;
    /// for 0.1 seconds it is full at once, since it would otherwise jump about.
    /// </summary>
    [Theory]
    [InlineData(2, 0.5), InlineData(0.1, 1)]
    public void A_bar_shows_how_far_the_work_is_but_doesnt_flicker(double seconds, double share)
    {
        using var village = new LivingVillage(6);
        var pot = LivingVillage.Get<CanteenConstruction>(ConstructionType.Canteen).Positions[0];
        // Until then one looks at the last house that was built.
        village.Run.Run(1);
        // The camera is moved to the pot and its zoom fixed, and time runs on a little, before the
        // bar is measured.
        Assets.Get<SOCameraFingerDrag>().FixMove(pot.Transform.Position);
        Assets.Get<SOCameraFingerZoom>().FixZoom(DataManager.Live.Config.Camera_ZoomClamp.X);
        village.Run.Run(0.5);
        float Width() => pot.GetInChildren<WorldBar>()!.Object.Children[0].Get<SpriteRenderer>()!.Size!.Value.X;
        // The width of a finished bar is the measure for the share, so the test depends on no size
        // in pixels or units.
        pot.Progress(1, 1, false);
        var whole = Width();
        pot.Progress(seconds / 2, seconds, false);
        Assert.Equal(share, Width() / whole, 0.01);
    }

    [Fact]
    public void Two_cooks_dont_cook_the_last_meal_twice()
    {
        using var village = new LivingVillage(6);
        var canteen = LivingVillage.Get<CanteenConstruction>(ConstructionType.Canteen);
        // The second cook is put at position 1, which has to be unlocked before he is invited.
        canteen.Positions[1].Unlock();
        var cooks = new List<WorkerActor>();
        var all = LivingVillage.Save.Worker.Dictionary.Count;
        for (var pot = 0; pot < 2; pot++)
        {
            cooks.Add(Assets.Get<SOWorker>().GetFree()!);
            canteen.InviteActor(cooks[pot], pot);
        }
        // With one meal for each person there is nothing to cook, so both cooks come to rest and
        // raw is noted while neither holds goods.
        LivingVillage.Save.MaterialProduct.GetMaterial(MaterialType.Food).Value = all;
        village.Run.RunUntil(() => cooks.TrueForAll(static cook => !cook.WorkState.CanWork), 60);
        var raw = Stock(canteen.Supply);

        // Now exactly one meal is missing, and both cooks are free to take it up.
        LivingVillage.Save.MaterialProduct.GetMaterial(MaterialType.Food).Value = all - 1;
        village.Run.RunUntil(() => Stock(MaterialType.Food) == all, 60);

        // Only one portion may be gone. If both had started, two would have been taken for a
        // single missing meal.
        Assert.Equal(raw - canteen.Data.GetSupply(1)[0].Value, Stock(canteen.Supply));
    }

    [Fact]
    public void Above_a_place_stands_the_good_that_is_missing_now()
    {
        using var village = new LivingVillage(6, 1);
        // Two different goods are needed, so that the sign can change from one to the other.
        var workshop = LivingVillage.Buildings.Pick.First(static building => building.Data.GetSupply(1).Count > 1);
        var goods = workshop.Data.GetSupply(1).Select(static good => good.Type).ToArray();
        village.RunTo(9);
        LivingVillage.Save.MaterialProduct.GetMaterial(goods[0]).Value = 0;
        var worker = Assets.Get<SOWorker>().GetFree()!;
        workshop.InviteActor(worker, 0);
        village.Run.RunUntil(() => Shown() == goods[0].ToIcon());

        // The shortage is swapped: the second good runs out and the first gets 100, so a sign that
        // kept its first picture would now be wrong.
        LivingVillage.Save.MaterialProduct.GetMaterial(goods[1]).Value = 0;
        LivingVillage.Save.MaterialProduct.Increase(new MaterialData { Type = goods[0], Value = 100 });
        village.Run.Run(1);
        Assert.Equal(goods[1].ToIcon(), Shown());
        // The sign above the roof says the same.
        Assert.Equal("Material/" + goods[1].ToIcon(), workshop.Object.GetAllInChildren<UIBubbleConstruction>(false).Single()._imageIcon.Sprite!.Name);

        // Gives the icon name without its folder, or null as long as no Emoji hangs at the place,
        // so that RunUntil can wait for it.
        string? Shown() => workshop.Positions[0].Object.Find("Emoji")?.Get<SpriteRenderer>()!.Sprite!.Name["Material/".Length..];
    }

    [Fact]
    public void A_workshop_that_makes_more_misses_its_goods_sooner()
    {
        using var village = new LivingVillage(6, 1);
        var workshop = LivingVillage.Get<BaseWorkingConstruction>(ConstructionType.RopeMaking);
        var sign = workshop.Ui!.notifications.OfType<UINotificationNotEnoughResourceConstruction>().Single();
        workshop.InviteActor(Assets.Get<SOWorker>().GetFree()!, 0);
        var need = workshop.Data.GetSupply(1)[0];
        // The stock is exactly one portion, just enough for the workshop as it is now, so the sign
        // is off.
        LivingVillage.Save.MaterialProduct.GetMaterial(need.Type).Value = need.Value;
        Assert.False(sign.IsNotification);

        // The extra profit raises what a piece needs, and the same stock is no longer enough.
        workshop.Data.ApplyExtra(new StatData(StatType.Profit, 1));

        village.RunTo(9);
        village.Run.RunUntil(() => sign.IsNotification, 60);
        // Nothing was taken, so the sign came from the larger need and not from an emptied store.
        Assert.Equal(need.Value, need.Save.Value);
    }

    [Fact]
    public void Who_works_with_the_last_goods_misses_none()
    {
        using var village = new LivingVillage(6, 1);
        var workshop = LivingVillage.Get<BaseWorkingConstruction>(ConstructionType.RopeMaking);
        var sign = workshop.Ui!.notifications.OfType<UINotificationNotEnoughResourceConstruction>().Single();
        var need = workshop.Data.GetSupply(1)[0];
        // Exactly one portion: the worker can do one piece, after which the store is empty.
        need.Save.Value = need.Value;
        village.RunTo(9);
        workshop.InviteActor(Assets.Get<SOWorker>().GetFree()!, 0);
        village.Run.RunUntil(() => need.Save.Value == 0, 60);
        village.Run.Run(0.2);
        // The store is at 0, yet the goods are in the worker's hands, so nothing is missing while
        // he works.
        Assert.False(sign.IsNotification);

        // Only when he is done and wants the next portion does the sign appear; one more portion
        // puts it out again.
        village.Run.RunUntil(() => sign.IsNotification, 60);
        need.Saves.Increase(need);
        village.Run.Run(0.2);
        Assert.False(sign.IsNotification);
    }

    [Fact]
    public void All_who_hunted_an_animal_share_it()
    {
        using var village = new LivingVillage(4, 1);
        var prey = LivingVillage.Get<HuntingGroundConstruction>(ConstructionType.HuntingGround).Ground;
        village.Run.RunUntil(() => prey.GetCanAttack() != null, 60);
        var animal = prey.GetCanAttack()!;
        // ToArray runs Hunt for both hunters at once. Left lazy, the query would register them
        // only in the loop below, after the animal has fallen.
        var hunters = LivingVillage.Villagers.Take(2).Select(hunter => (hunter.Save.Id, Task: Hunt(hunter))).ToArray();
        while (animal.IsExist) animal.Hit();
        foreach (var (id, task) in hunters)
        {
            // The animal is already dead here, and still each hunter must be entered in Attack, no
            // matter who struck the last blow.
            task.Execute();
            Assert.Contains(id, LivingVillage.Save.Hunting.Attack);
            task.Exit();
        }

        // Init is given only the hunter, so the animal has to be in his shared values before the
        // task is set up.
        AttackMonsterTask Hunt(WorkerActor hunter)
        {
            hunter.Save.InviteWork(LivingVillage.Get<HuntingConstruction>(ConstructionType.Hunting).Save.Id, hunter.Save.Id);
            animal.Register(hunter);
            hunter.Shared.SetShared(SharedKey.TargetMonster, animal);
            var task = new AttackMonsterTask();
            task.Init(hunter);
            return task;
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Whoever_goes_to_the_animals_has_something_to_bring_home(int map)
    {
        using var village = new LivingVillage(4, map);
        village.RunTo(6);
        LivingVillage.Get<HuntingConstruction>(ConstructionType.Hunting).InviteActor(Assets.Get<SOWorker>().GetFree()!, 0);

        // There is no assertion of its own: the test rests on RunUntil seeing an entry in Attack
        // within 240 seconds.
        village.Run.RunUntil(() => LivingVillage.Save.Hunting.Attack.Count > 0, 240);
    }

    [Fact]
    public void A_reindeer_that_has_been_fed_rests_and_stands_up_again()
    {
        using var village = new LivingVillage(4, 2);
        var herd = LivingVillage.Get<HuntingGroundConstruction>(ConstructionType.HuntingGround).Ground;
        village.Run.RunUntil(() => herd.GetCanAttack() != null, 60);
        var reindeer = herd.GetCanAttack()!;
        while (reindeer.IsExist) reindeer.Hit();

        // The same object must exist again within 40 seconds and still belong to the herd, so it
        // isn't replaced by a new animal.
        village.Run.RunUntil(() => reindeer.IsExist, 40);

        Assert.Contains(reindeer, herd.Monsters);
    }

    [Fact]
    public void An_animal_that_falls_before_its_next_hunter_begins_still_makes_room_for_another()
    {
        using var village = new LivingVillage(4, 1);
        var prey = LivingVillage.Get<HuntingGroundConstruction>(ConstructionType.HuntingGround).Ground;
        village.Run.RunUntil(() => prey.GetCanAttack() != null, 60);
        var (animal, hunter) = (prey.GetCanAttack()!, LivingVillage.Villagers[0]);
        animal.Register(hunter);
        hunter.Shared.SetShared(SharedKey.TargetMonster, animal);
        while (animal.IsExist) animal.Hit();

        // Init comes only after the animal's death and Execute is left out, so the hunter's task
        // ends without a blow.
        var task = new AttackMonsterTask();
        task.Init(hunter);
        task.Exit();

        // The dead animal has to leave the list even so. Were it kept waiting for its registered
        // hunter, it would hold its place in the herd.
        village.Run.RunUntil(() => !prey.Monsters.Contains(animal), 10);
    }

    [Fact]
    public void Who_ran_out_of_wood_strikes_logs_again_when_there_is_more()
    {
        using var village = new LivingVillage(4);
        village.RunTo(8);
        var yard = LivingVillage.Get<BaseWorkingConstruction>(ConstructionType.ChopWood);
        yard.InviteActor(Assets.Get<SOWorker>().GetFree()!, 0);
        var block = yard.Positions[0].Rig;
        village.Run.RunUntil(() => block.CurrentAnimation == "Attack_2", 60);

        // The test pauses the place directly instead of emptying the store; the block must then go
        // back from Attack_2 to Attack_1.
        yard.Positions[0].Pause();

        village.Run.RunUntil(() => block.CurrentAnimation == "Attack_1", 20);
    }

    [Fact]
    public void A_spear_takes_four_times_as_long_for_twice_the_way()
    {
        using var village = new LivingVillage(4);
        // Measures the game time from the throw until the callback reports the landing, to within
        // a frame.
        double Flight(float way)
        {
            var (landed, thrown) = (false, Time.Now);
            Bullet.Throw("Material/Spear", GameScene.Instance!.Object, Vector2.Zero, new(way, 0), () => landed = true);
            village.Run.RunUntil(() => landed);
            return Time.Now - thrown;
        }
        // The time grows with the square of the way: 8 is twice 4, so the flight takes 2 * 2 = 4
        // times as long, give or take 0.3.
        Assert.Equal(4, Flight(8) / Flight(4), 0.3);
    }

    [Fact]
    public void Of_people_who_are_equally_well_the_one_who_came_last_is_called_off()
    {
        using var village = new LivingVillage(6);
        var yard = LivingVillage.Get<BaseWorkingConstruction>(ConstructionType.ChopWood);
        var people = LivingVillage.Villagers.Take(3).ToArray();
        foreach (var worker in people)
        {
            // A slot is added before each invitation, so that all three find room in the yard.
            yard.AddNewSlot();
            yard.InviteActor(worker, -1);
            worker.Stat.SetStat(StatType.Hungry, 1);
            worker.Stat.SetStat(StatType.Physical, 1);
        }
        yard.RemoveWorker();
        // All needs are equal at 1, so the order of arrival decides and the third one goes.
        Assert.Equal(people[..2], yard.Actors);
        // Now the first is worse off than the second, and this outweighs his having come earlier:
        // he is the one to go.
        people[0].Stat.SetStat(StatType.Physical, 0.6);
        yard.RemoveWorker();
        Assert.Equal([people[1]], yard.Actors);
    }

    [Fact]
    public void Who_fended_off_beasts_brings_no_prey_to_the_lodge()
    {
        using var village = new LivingVillage(8, 2);
        village.RunTo(8);
        var (nests, lodge) = (LivingVillage.Get<FlyingDinosaurConstruction>(ConstructionType.FlyingDinosaur), LivingVillage.Get<HuntingConstruction>(ConstructionType.Hunting));
        var guard = LivingVillage.Villagers[0];
        nests.InviteActor(guard, -1);
        var fallen = 0;
        // Counts the monsters that die while he is on guard. Without at least one the rest of the
        // test would prove nothing.
        Assets.Get<Event<Actor>>("evtChangeState").AddListener(actor => fallen += actor is MonsterActor { State.Type: StateType.Die } ? 1 : 0);
        village.RunTo(11);
        Assert.NotEqual(0, fallen);

        var meat = Stock(MaterialType.Meat);
        nests.RemoveActor(guard);
        lodge.InviteActor(guard, -1);
        // He joins the lodge at 11 and is watched until 15, when the next hunt begins, so any meat
        // brought in before then could only come from the beasts he fought.
        village.RunTo(15);
        Assert.Equal(meat, Stock(MaterialType.Meat));
    }

    [Fact]
    public void A_hunter_brings_home_one_catch_by_noon_and_another_one_by_night()
    {
        using var village = new LivingVillage(4);
        var lodge = LivingVillage.Get<HuntingConstruction>(ConstructionType.Hunting);
        // He joins at 3, well before the hunters go out at 6, so he takes part in the whole
        // morning hunt.
        village.RunTo(3);
        lodge.InviteActor(Assets.Get<SOWorker>().GetFree()!, 0);
        var meat = Stock(MaterialType.Meat);

        village.RunTo(12);
        Assert.Equal(meat + lodge.Data.GetProduct(1)!.Value, Stock(MaterialType.Meat));
        // The measure is taken anew at noon, so that the second catch is counted by itself: none
        // by 20, one by 21.
        meat = Stock(MaterialType.Meat);
        village.RunTo(20);
        Assert.Equal(meat, Stock(MaterialType.Meat));
        village.RunTo(21);
        Assert.Equal(meat + lodge.Data.GetProduct(1)!.Value, Stock(MaterialType.Meat));
    }

    [Fact]
    public void Above_the_lodge_stands_when_waiting_hunters_go_out_and_their_prey_leads_there()
    {
        using var village = new LivingVillage(4);
        var lodge = LivingVillage.Get<HuntingConstruction>(ConstructionType.Hunting);
        lodge.InviteActor(Assets.Get<SOWorker>().GetFree()!, 0);
        // Looks for the whole localised sentence with the time in it, among the labels found below
        // the lodge.
        bool Says(string time) => lodge.Object.GetAllInChildren<Label>(false).Exists(label => label.Text == Localisation.Get("Next hunt", time));

        // At 13 the next hunt is at 15:00; at 16 that one is under way and the text is gone; at 22
        // the next is at 06:00.
        village.RunTo(13);
        Assert.True(Says("15:00"));
        village.RunTo(16);
        Assert.False(Says("15:00"));
        village.RunTo(22);
        Assert.True(Says("06:00"));

        // The ground has no view of its own here: a click on it opens the upgrade view of the
        // lodge.
        LivingVillage.Get<HuntingGroundConstruction>(ConstructionType.HuntingGround).Press!.Click();
        village.Run.Run(1);
        Assert.Same(lodge, GameScene.Instance!.View<UIUpgradeConstruction>()!.Construction);
    }

    [Fact]
    public void A_hunter_who_is_called_away_on_his_way_home_hands_over_his_catch()
    {
        using var village = new LivingVillage(4);
        var lodge = LivingVillage.Get<HuntingConstruction>(ConstructionType.Hunting);
        village.RunTo(3);
        var hunter = Assets.Get<SOWorker>().GetFree()!;
        lodge.InviteActor(hunter, 0);
        // Waits until he is on his way with the prey; meat is noted after that, while the catch
        // isn't in the stock yet.
        village.Run.RunUntil(() => LivingVillage.Save.Hunting.GetState(hunter.Save.Id) == HuntingState.BringFood, 400);
        var meat = Stock(MaterialType.Meat);

        lodge.RemoveActor(hunter);

        var withPrey = meat + lodge.Data.GetProduct(1)!.Value;
        // No frame runs after RemoveActor, so the catch must be booked within that call.
        Assert.Equal(withPrey, Stock(MaterialType.Meat));
        // Runs on to 11:55 to show that the same catch isn't handed over a second time at the
        // lodge.
        village.RunTo(11, 55);
        Assert.Equal(withPrey, Stock(MaterialType.Meat));
    }

    [Theory]
    [InlineData(HuntingState.BringFood)]
    [InlineData(HuntingState.Attack)]
    public void A_hunter_with_prey_hands_it_over_once_also_when_the_power_goes(HuntingState state)
    {
        using var village = new LivingVillage(4);
        var lodge = LivingVillage.Get<HuntingConstruction>(ConstructionType.Hunting);
        village.RunTo(3);
        var worker = Assets.Get<SOWorker>().GetFree()!;
        // The id is kept because the actor belongs to the village before the restart, while the
        // saved state is found by id after it.
        var hunter = worker.Save.Id;
        lodge.InviteActor(worker, 0);
        // Being listed in Attack means that he has prey. In the Attack state this picks the moment
        // after the kill, before he turns home.
        village.Run.RunUntil(() => LivingVillage.Save.Hunting.GetState(hunter) == state && LivingVillage.Save.Hunting.Attack.Contains(hunter), 400);
        var withPrey = Stock(MaterialType.Meat) + lodge.Data.GetProduct(1)!.Value;
        village.Run.Run(0.3);

        village.Restart();
        village.RunTo(11, 55);

        // One product more, no less and no more: the catch outlives the restart and is paid once.
        Assert.Equal(withPrey, Stock(MaterialType.Meat));
        // With the catch handed over, no state may be left that could pay it again later.
        Assert.DoesNotContain(hunter, LivingVillage.Save.Hunting.States.Keys);
    }

    [Fact]
    public void Nobody_is_awaited_where_nobody_was_called()
    {
        using var village = new LivingVillage(4);
        // An empty list is a valid call: after the usual waiting time and 3 seconds more, no error
        // may have come up.
        SOWorkerSpawn.Instance!.Spawn([]);
        village.Run.Run(DataManager.Live.Config.Worker_SpawnSeconds + 3);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void What_a_save_names_and_the_tables_lack_doesnt_keep_the_village_closed()
    {
        using var village = new LivingVillage(4);
        var (worker, homeless) = (LivingVillage.Villagers[0].Save, LivingVillage.Villagers[1].Save);
        (worker.WorkConstruction, worker.WorkPosition, worker.Clothes) = (9999, 3, "no such outfit");
        var people = LivingVillage.Villagers.Count;
        (homeless.GeneratorConstruction, homeless.GeneratorPosition, homeless.Skin) = (0, 77, 55);
        // A third unknown id goes to the list of people still to come, beside the worker with a
        // false job and outfit and the one with a false home and skin.
        LivingVillage.Save.WorkerSpawn.Register(9999);
        LivingVillage.Save.Worker.Save();
        village.Run.Frame();

        village.Restart();
        Assert.Equal(people, LivingVillage.Villagers.Count);
        // A job at a building that doesn't exist is reset to -1, which stands for no work.
        Assert.Equal(-1, LivingVillage.Save.Worker.Dictionary[worker.Id].WorkConstruction);
        // Passing 3 and then 9 takes the village through a night and a morning, so that the one
        // whose home was unknown has to manage both.
        village.RunTo(3);
        village.RunTo(9);
        Assert.All(LivingVillage.Villagers, villager => Assert.Equal(StateType.Free, villager.State.Type));
        Assert.All(LivingVillage.Villagers, villager => Assert.False(villager.Rig.Rig.IsEmpty));
        // He wears what everybody wears.
        Assert.All(LivingVillage.Villagers, villager => Assert.DoesNotContain("no such outfit", villager.Rig.SkinName));
        Assert.Empty(village.Run.Errors);
    }
}
