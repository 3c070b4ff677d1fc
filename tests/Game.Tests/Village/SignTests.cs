/*
 * Checks when the signs over buildings, plots and villagers show, fade, call and answer a tap.
 * Each test that needs a village builds its own and then sets stocks, jobs or tasks by hand. Where
 * a value is written straight into a save, the matching event is often posted as well, so that the
 * interface hears of it. The notifications of a building can be asked at once, while signs in the
 * scene need a run in which they come, go and fade. Offering prepares the sign of a paid tier for
 * the two tests that tap one.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>What stands above buildings is little, and whole.</summary>
[Collection("Game")]
public sealed class SignTests
{
    /// <summary>
    /// A name and a button meet a bar differently: the name fades to 0, while the button stays at 1
    /// and moves until its room overlaps no bar.
    /// </summary>
    [Fact]
    public void A_sign_that_comes_under_a_bar_or_to_the_edge_fades_and_a_button_steps_out()
    {
        using var village = new LivingVillage(8);
        // While a new house is celebrated no sign calls.
        village.Run.Run(4);
        var (camera, window, bars) = (Camera.Main!, Screen.Window, Assets.Get<SOSignsClearOfBars>().Bars);
        // Takes x and y as shares of the window, so 0.5 and 0.5 is its middle and an x of 0 its
        // edge, and turns them into a place in the world. The run gives the sign time to notice
        // where it is and to fade.
        SignClearOfBars Put(SignClearOfBars sign, float x, float y)
        {
            sign.Transform.Position = camera.ScreenToWorld(new(window.X + window.Width * x, window.Y + window.Height * y)).At(0);
            village.Run.Run(0.2);
            return sign;
        }
        var signs = Scenes.FindAll<SignClearOfBars>().Where(static sign => sign._moved is not null).ToArray();
        var (name, button) = (signs.First(static sign => sign.IsName), signs.First(static sign => sign.IsButton));
        // Names wait for a pointer or a closer view. With this one marked as pointed at, its alpha
        // depends on its place alone.
        name._named!.Value.Building.Ui!.level.IsPointed = true;
        Assert.Equal(1, Put(name, 0.5f, 0.5f)._group.Alpha);
        Assert.Equal(0, Put(name, 0.5f, 0.95f)._group.Alpha);
        Assert.Equal(0, Put(name, 0.5f, 0.05f)._group.Alpha);
        Assert.Equal(0, Put(name, 0, 0.5f)._group.Alpha);
        foreach (var y in new[] { 0.5f, 0.95f, 0.05f })
        {
            Assert.Equal(1, Put(button, 0.5f, y)._group.Alpha);
            // A bar without an area is not on the screen to be overlapped, so it is passed over.
            Assert.DoesNotContain(bars, bar => bar.Area is { } area && area.Overlaps(button.Room));
        }
    }

    /// <summary>To the side the way is shorter; but from there only a long plate still points at its house.</summary>
    [Theory]
    [InlineData(60, 36, 0), InlineData(10, 0, -46)]
    public void A_sign_goes_no_farther_aside_than_it_can_point(float reach, float across, float upwards) =>
        Assert.Equal(new Vector2(across, upwards), SignBesideBars.Aside([new Rect(0, 100, 100, 50)], new(70, 80), new(130, 140), new Rect(0, 0, 500, 150), reach));

    [Fact]
    public void The_sign_of_a_plot_is_tapped_where_it_lies_over_the_place_of_another()
    {
        using var village = new LivingVillage(8, 1);
        // The view comes to the feast at the fire.
        village.Run.Run(4);
        var (plot, pen) = (LivingVillage.Buildings.GetOnly(ConstructionType.Hospital)!, LivingVillage.Buildings.GetOnly(ConstructionType.HuntingGround)!);
        // The sign hangs on a child of the plot that is moved to the middle of the pen. So it
        // belongs to one building and lies over the collider of another, and the tap has to choose
        // between them.
        var (camera, aside) = (Camera.Main!, new SceneObject("Aside"));
        // The camera keeps its own Z; only X and Y go to the pen, so that the point which is
        // tapped lies in view.
        camera.Transform.Position = pen.Get<BoxCollider>()!.Bounds.Center.At(camera.Transform.Position.Z);
        DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value = 0;
        plot.Object.With(aside);
        aside.Transform.Position = pen.Get<BoxCollider>()!.Bounds.Center.At(0);
        var sign = Pool.Shared.Spawn(Effects.Price, aside).Get<LockReview>()!;
        sign.Set(plot);
        village.Run.Run(0.2);
        // The object under the tap must be the sign itself and not the pen behind it.
        Assert.Same(sign.Object, Taps.Shared.WorldAt(camera.WorldToScreen(sign.Get<BoxCollider>()!.Bounds.Center)));
    }

    [Fact]
    public void Levels_that_cost_next_to_nothing_and_add_much_call_though_nobody_waits_for_a_job()
    {
        using var village = new LivingVillage(8);
        var sawmill = LivingVillage.Buildings.GetOnly(ConstructionType.WoodCutter)!;
        var sign = sawmill.Ui!.notifications.OfType<UINotificationNewWorkerConstruction>().Single();
        var price = (MaterialData)sawmill.UpgradeMachine!.GetConsume(0)!.Data!;
        // The stock begins at 0, so that the amounts brought below are the whole of it. The price
        // of one level raises no bubble; with a million times as much on top the level costs next
        // to nothing, and it does.
        price.Save.Value = 0;
        Bring(price.Value);
        Assert.False(sign.HasBubble);
        Bring(1e6 * price.Value);
        Assert.True(sign.HasBubble);
        // The word must promise a gain of at least two digits: "+10%" matches, "+5%" does not.
        Assert.Matches(@"\+\d\d+%", sign.Word);

        void Bring(double value) => DataManager.Save.MaterialProduct.Increase(new MaterialData { Type = price.Type, Value = value });
    }

    /// <summary>A sawmill with all its jobs said nothing for days, while clay for fifteen times the logs lay about.</summary>
    [Fact]
    public void With_all_jobs_open_levels_still_call_where_heaps_buy_what_is_scarce()
    {
        using var village = new LivingVillage(8);
        // Looks for an open workshop whose first level is paid with another good than the one it
        // makes. If both were the same good, one could not be plentiful while the other is scarce.
        var (workshop, price) = LivingVillage.Buildings.All.Where(static building => building is { Save.Lock: false, Entity.Product: not null, UpgradeMachine: not null })
            .Select(static building => (building, Price: building.UpgradeMachine!.GetConsume(0)?.Data as MaterialData)).First(static one => one.Price is { } good && good.Type != one.building.Entity.Product!.Type);
        var sign = workshop.Ui!.notifications.OfType<UINotificationCheapLevelsConstruction>().Single();
        // A heap of the price alone does not make the sign call. It calls once all places are
        // open, the product is down to 1 and a level has been bought.
        price!.Save.Value = 1e9;
        Assert.False(sign.IsNotification);
        foreach (var place in workshop.Save.Positions) place.Lock = false;
        workshop.Entity.Product!.Save.Value = 1;
        workshop.UpgradeMachine!.Upgrade(0);
        Assert.True(sign.IsNotification);
        // Now the product is no longer scarce: 1e10 of it lie beside a heap of 1e9, and there is
        // no reason left to trade one for the other.
        DataManager.Save.MaterialProduct.Increase(new MaterialData { Type = workshop.Entity.Product.Type, Value = 1e10 });
        Assert.False(sign.IsNotification);
    }

    [Fact]
    public void Names_wait_until_somebody_points_or_comes_closer_and_none_lies_on_another()
    {
        using var village = new LivingVillage(8);
        village.Run.Run(4);
        var (camera, mill) = (Camera.Main!, LivingVillage.Buildings.GetOnly(ConstructionType.WoodCutter)!);
        Look(MainCamera.StartSize);
        Assert.Empty(Named());

        // The pointer is moved to where the middle of the mill's collider lies on the screen, and
        // the run lets the name fade in.
        Input.Push(InputEvent.Move(camera.WorldToScreen(mill.Get<BoxCollider>()!.Bounds.Center)));
        village.Run.Run(0.5);
        Assert.Same(mill, Assert.Single(Named()));
        // A place outside the window takes the pointer off every building.
        Input.Push(InputEvent.Move(new(-50, -50)));
        village.Run.Run(0.5);
        Assert.Empty(Named());

        Look(MainCamera.StartSize * 0.85f);
        var named = Named();
        // With fewer than two names the check for overlaps would have nothing to compare.
        Assert.True(named.Length > 1);
        // The labels are brought through their matrices into one common space, since their own
        // rects cannot be compared. "is var label" always matches and merely gives the rect a
        // name.
        var labels = Array.ConvertAll(named, static building => building.Ui!.posLevel.Rect is var label ? label.Rect.Through(label.Matrix) : default);
        // Each label overlaps itself, so exactly one hit means that it touches no other.
        Assert.All(labels, label => Assert.Single(labels, label.Overlaps));

        // Sets the size of the view and centres it on the mill each time, so that only the
        // distance differs between the looks.
        void Look(float size)
        {
            camera.Size = size;
            camera.Transform.Position = mill.Transform.Position with { Z = camera.Transform.Position.Z };
            village.Run.Run(0.6);
        }

        // A name counts as seen only if it is active and neither its own group nor that of the
        // sign around it has faded to 0.
        static BaseConstruction[] Named() => [.. LivingVillage.Buildings.All.Where(static building =>
            building.Ui is { posLevel.IsActive: true, level.canvasGroup.Alpha: > 0 } sign && sign._sign.Get<SignClearOfBars>()!._group.Alpha > 0)];
    }

    [Fact]
    public void Of_many_offers_only_the_nearest_call()
    {
        using var village = new LivingVillage(8, map: 2);
        // Every building is marked as new, so that far more signs are there than may call.
        foreach (var building in LivingVillage.Buildings.All) building.Save.SetNew(true);
        SettledVillage.Raise(1);
        village.Run.Run(5);
        var signs = Scenes.FindAll<UIBubbleConstruction>().Where(static sign => sign.Object.IsActive).ToArray();
        // More than four signs must be active, or the upper limit below would hold without any of
        // them being held back.
        Assert.True(signs.Length > 4);
        Assert.InRange(signs.Count(static sign => sign._group.Alpha > 0), 1, 4);
    }

    /// <summary>One thing at a time calls him. Only for a greater fire all of the village works, whatever reward is left lying.</summary>
    [Fact]
    public void Whoever_can_claim_a_reward_is_offered_nothing_else_than_a_greater_fire()
    {
        using var village = new LivingVillage(8);
        village.Run.Run(3);
        Assert.NotEmpty(Offers());
        var (tasks, furnace) = (DataManager.Save.MissionNormal, LivingVillage.Buildings.GetOnly(ConstructionType.Furnace)!);
        // The state is written straight into the task, and the event tells the rest of the game
        // about it.
        tasks.List[tasks.Top[0]].State = MissionState.Complete;
        this.PostEvent(EventID.MissionComplete, tasks.Top[0]);
        village.Run.Run(2);
        // The furnace is the one exception, so its sign must be the only offer that is left.
        // Claiming the reward brings the others back.
        Assert.Equal([furnace.Ui], Offers());
        village.Run.Tap("Claim");
        village.Run.Run(3);
        Assert.NotEmpty(Offers());

        // An active sign may still be silent or ask for something else, so both IsCalling and the
        // skin of an offer are needed.
        static IEnumerable<UIConstruction?> Offers() => Scenes.FindAll<UIBubbleConstruction>()
            .Where(static sign => sign is { Object.IsActive: true, IsCalling: true } && sign._figure.Skin == $"{SignKind.Offer}")
            .Select(static sign => sign.Object.GetInParent<UIConstruction>());
    }

    /// <summary>A new one stood still for hours because a reward was left lying.</summary>
    [Fact]
    public void A_workshop_without_anybody_asks_for_who_is_free_whatever_reward_waits()
    {
        using var village = new LivingVillage(8);
        // The first worker is taken away until none is left. Walking through Actors with a foreach
        // would change the list while it is read.
        foreach (var building in LivingVillage.Buildings.Pick) while (building.Actors is [var worker, ..]) building.RemoveActor(worker);
        var tasks = DataManager.Save.MissionNormal;
        tasks.List[tasks.Top[0]].State = MissionState.Complete;
        this.PostEvent(EventID.MissionComplete, tasks.Top[0]);
        village.Run.Run(3);
        var asking = Scenes.FindAll<UIBubbleConstruction>()
            .Where(static sign => sign is { Object.IsActive: true, IsCalling: true, Shown: UINotificationAssignWorkerConstruction })
            .Select(static sign => sign.Shown!.Construction);
        // One sign alone may ask, and it must be that of the building which NextJob would fill
        // next.
        Assert.Same(NextJob.Free(LivingVillage.Buildings), Assert.Single(asking));
    }

    [Fact]
    public void A_sign_whose_building_lies_behind_a_bar_names_it()
    {
        using var village = new LivingVillage(8);
        village.Run.Run(3);
        var sign = Scenes.FindAll<UIBubbleConstruction>().First(static sign => sign is { Object.IsActive: true, IsCalling: true } && sign._figure.Skin == $"{SignKind.Offer}");
        var house = LivingVillage.Buildings.All.Single(house => house.Ui != null && house.Ui == sign.Object.GetInParent<UIConstruction>());
        var (word, place, camera) = (sign._textWord.Text, sign.Object.GetInParent<SignClearOfBars>()!, Camera.Main!);
        var roof = camera.WorldToScreen(house.Ui!._sign.Transform.Position.XY());
        // The bar is 600 wide with the roof in its middle and reaches 10 beyond it. With the roof
        // at (400, 300) it spans 100 to 700 across and 0 to 310 in height, so the roof is covered.
        place.Look(camera, [new Rect(roof.X - 300, 0, 600, roof.Y + 10)]);
        Assert.Equal($"{BuildText.Name(house.Entity)}: {word}", sign._textWord.Text);
        // Without any bar the house is in view again, and its name must go from the sign.
        place.Look(camera, []);
        Assert.Equal(word, sign._textWord.Text);
    }

    /// <summary>A workshop in the middle of the view whose next tier is paid for, and its sign.</summary>
    static (BaseConstruction House, UIBubbleConstruction Sign) Offering(LivingVillage village)
    {
        // The view comes to the feast at the fire.
        village.Run.Run(4);
        // The furnace is put at its last tier, and the workshop is then raised level by level
        // until it meets what its next tier requires.
        var (house, fire) = (LivingVillage.Buildings.GetOnly(ConstructionType.WoodCutter)!, LivingVillage.Buildings.GetOnly(ConstructionType.Furnace)!);
        fire.Save.Tier = fire.Entity.Tier.Count;
        while (!house.Save.IsRequireLevel()) house.UpgradeMachine!.Upgrade(0);
        foreach (var price in house.UpgradeTier!.MaterialRequire) price.Save.Value = 1e9;
        // Nobody is missing there.
        foreach (var villager in LivingVillage.Villagers)
        {
            // Below 0 there is no place left to fill. Each one leaves his old job before he is
            // invited, so that he is not on the lists of two buildings.
            if (house.FindAvailable() < 0) break;
            villager.GetWorkConstruction()?.RemoveActor(villager);
            house.InviteActor(villager, -1);
        }
        Camera.Main!.Transform.Position = house.Transform.Position with { Z = Camera.Main.Transform.Position.Z };
        // The stock was written straight into the save, so the event is posted by hand to have the
        // sign look at it. The 8 seconds then let the sign come.
        house.PostEvent(EventID.MaterialChange, house.UpgradeTier.MaterialRequire[0].Type);
        village.Run.Run(8);
        return (house, Scenes.FindAll<UIBubbleConstruction>().Single(sign => sign.Object.GetInParent<UIConstruction>() == house.Ui));
    }

    /// <summary>Three taps on a great green sign did nothing: it had been told to go while it came. Here it is told to come while it goes.</summary>
    [Fact]
    public void A_sign_that_is_seen_answers_a_tap()
    {
        using var village = new LivingVillage(8);
        var sign = Offering(village).Sign;
        var tasks = DataManager.Save.MissionNormal;
        Assert.True(sign.IsCalling);
        // The handler that was there before is kept and called first, so that the sign still does
        // what it does when it has calmed down.
        var (calmed, hasGone) = (sign.Calmed, false);
        sign.Calmed = () =>
        {
            calmed?.Invoke();
            // The handler acts once, and only after the sign has ceased to call. At that moment
            // the gift is withdrawn, so the sign is told to come back while it is still going.
            if (hasGone || sign.IsCalling) return;
            hasGone = true;
            SetGift(false);
        };
        SetGift(true);
        village.Run.RunUntil(() => hasGone, 10);
        village.Run.Run(0.4);
        // Seen and tappable must go together: at full alpha the group has to take taps again.
        Assert.Equal((true, 1f), (sign._group.BlocksTaps, sign._group.Alpha));

        // A waiting gift silences the offer and a withdrawn one lets it call again. The event
        // makes the signs look at the task, whose state alone was changed.
        void SetGift(bool waits)
        {
            tasks.List[tasks.Top[0]].State = waits ? MissionState.Complete : MissionState.Process;
            Assets.Get<Event>("evtShakeBubbleConstruction").Raise();
        }
    }

    [Fact]
    public void A_sign_stays_for_a_moment_when_something_else_calls_and_a_tap_where_it_has_just_gone_is_meant_for_it()
    {
        using var village = new LivingVillage(8);
        var (house, sign) = Offering(village);
        Assert.True(sign.IsCalling);
        var plate = sign._plate.Object.Rect;
        // The place on the screen is kept while the sign still stands there, since it is tapped
        // after the sign has gone.
        var place = Camera.Main!.WorldToScreen(plate.Rect.Through(plate.Matrix).Center);
        var tasks = DataManager.Save.MissionNormal;
        tasks.List[tasks.Top[0]].State = MissionState.Complete;
        this.PostEvent(EventID.MissionComplete, tasks.Top[0]);
        Assets.Get<Event>("evtShakeBubbleConstruction").Raise();
        village.Run.Run(3);
        Assert.True(sign.IsCalling);
        // After 3 seconds the sign must still call, and then it has at most 20 * 0.1 = 2 seconds
        // more to go. The loop stops as soon as it has gone, so that the tap below comes right
        // after.
        for (var wait = 0; sign.IsCalling && wait < 20; wait++) village.Run.Run(0.1);
        Assert.False(sign.IsCalling);
        village.Run.Tap(place);
        village.Run.Run(0.3);
        // The tap on the empty place must still open the window of the house whose sign was there.
        Assert.Same(house, GameScene.Instance!.Get<UIUpgradeConstruction>()?.Construction);

        // What remembers the sign lasts only a moment. A second later no trace may be active, or
        // it would go on catching taps.
        village.Run.Run(1);
        Assert.DoesNotContain(Scenes.FindAll<SignTrace>(), static trace => trace.Object.IsActive);
    }

    [Fact]
    public void Nobody_is_called_to_a_tier_while_all_builders_are_busy()
    {
        using var village = new LivingVillage(4);
        var furnace = LivingVillage.Buildings.GetOnly(ConstructionType.Furnace)!;
        foreach (var price in furnace.UpgradeTier!.MaterialRequire) price.Save.Value = 1e9;
        var wish = furnace.Ui!.notifications.OfType<UINotificationUpgradeConstruction>().Single();
        Assert.True(wish.IsNotification);
        // With no work allowed at a time there is no builder to be had, and the wish must end
        // although the price is still paid.
        Assets.Get<Variable<int>>("varMaxProgressConstruction").Value = 0;
        Assert.False(wish.IsNotification);
    }

    /// <summary>The same one that the list of villagers names.</summary>
    [Fact]
    public void One_workshop_at_a_time_asks_for_who_is_free()
    {
        using var village = new LivingVillage(8);
        // With every workshop empty all of them could ask, which makes it a real test that one
        // does.
        foreach (var building in LivingVillage.Buildings.Pick) while (building.Actors is [var worker, ..]) building.RemoveActor(worker);
        village.Run.Run(3);
        // A wish may be there without a bubble, so both are asked: what counts is what the player
        // sees.
        var asking = LivingVillage.Buildings.Pick.Where(static building => building.Ui is { } sign
            && sign.notifications.Any(static wish => wish is UINotificationAssignWorkerConstruction { IsNotification: true, HasBubble: true }));
        Assert.Same(NextJob.Free(LivingVillage.Buildings), Assert.Single(asking));
    }

    /// <summary>Whatever else the next task asks for.</summary>
    [Fact]
    public void A_kitchen_without_a_cook_calls_for_one_while_meals_are_missing()
    {
        using var village = new LivingVillage(8, 3);
        var canteen = LivingVillage.Get<CanteenConstruction>(ConstructionType.Canteen);
        foreach (var building in LivingVillage.Buildings.Pick) while (building.Actors is [var worker, ..]) building.RemoveActor(worker);
        // The next task points to the potatoes. The kitchen must come before it once there are no
        // meals.
        LivingVillage.Buildings.Asked = LivingVillage.Buildings.GetOnly(ConstructionType.GrowPotato);
        var (meals, wish) = (DataManager.Save.MaterialProduct.GetMaterial(canteen.Food), canteen.Ui!.notifications.OfType<UINotificationNoCookConstruction>().Single());
        // With 100 meals nobody is missed; with none the kitchen asks and is the next job to fill.
        // As soon as a cook is there the wish ends, although there are still no meals.
        SetMeals(100);
        Assert.False(wish.IsNotification);
        SetMeals(0);
        Assert.True(wish.IsNotification);
        Assert.Same(canteen, NextJob.Free(LivingVillage.Buildings));
        Assert.Equal(Localisation.Get("Meal/Waits"), Served());
        canteen.InviteActor(Assets.Get<SOWorker>().GetFree()!, -1);
        Assert.False(wish.IsNotification);
        Assert.Equal(Localisation.Get("Meal/Served"), Served());
        var ingredient = canteen.Data.GetSupply(1)[0];
        // The cook is still there, so now the menu must name the ingredient that is missing
        // instead of saying that the meal is served.
        ingredient.Save.Value = 0;
        Assert.Equal(Localisation.Get("Bubble/Missing", ingredient.Type.ToNameText()), Served());

        // Writes the stock and posts the change, so that whoever listens for the food hears of it.
        void SetMeals(double count)
        {
            meals.Value = count;
            DataManager.Save.MaterialProduct.PostEvent(EventID.MaterialChange, canteen.Food);
        }

        // Showing the menu fills its rows, so it can be hidden at once and the text still be read.
        // It is shown anew for each question, because the text must follow the state of the
        // kitchen.
        string Served()
        {
            var menu = GameScene.Instance!.Show<UIFoodMenu>(canteen)!;
            menu.Hide();
            return menu._meals.Single(meal => meal._type == canteen.ServedMeal)._txtServed.Text;
        }
    }

    [Fact]
    public void A_plot_shows_the_good_that_it_lacks_and_is_silent_from_afar()
    {
        using var village = new Village();
        Village.Save.Furnace.SetState(FurnaceType.Normal);
        // Two tiers of the furnace are passed, after which at least one plot must have a price to
        // show.
        for (var tier = 0; tier < 2; tier++) SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!.UpgradeTier!.UpgradeSuccess();
        village.Run.Run(1);
        var (sign, camera) = (Scenes.FindAll<LockReview>().First(static sign => PriceOf(sign).Count > 0), Assets.Get<SOCamera>());
        var missing = PriceOf(sign)[0];
        // With the first good of the price at 0 the sign has to show the icon of just that good.
        missing.Save.Value = 0;
        Village.Save.MaterialProduct.PostEvent(EventID.MaterialChange, missing.Type);
        camera.SetState(ZoomState.In);
        Assert.Equal((true, "Material/" + missing.Type.ToIcon()), (sign._waits.Active, sign._lacks.Sprite!.Name));
        camera.SetState(ZoomState.Out);
        Assert.False(sign._waits.Active);

        // All is there, and then everybody who could build is busy.
        foreach (var price in PriceOf(sign))
        {
            price.Save.Value = 1e9;
            Village.Save.MaterialProduct.PostEvent(EventID.MaterialChange, price.Type);
        }
        Assert.True(sign.objNotice.Active);
        // The stocks are still full here, so only the lack of builders can take the notice away.
        Assets.Get<Variable<int>>("varMaxProgressConstruction").Value = 0;
        Assert.False(sign.objNotice.Active);

        // The price is read from the building each time, as the sign itself only hangs below it.
        static IReadOnlyList<MaterialData> PriceOf(LockReview sign) => sign.GetInParent<BaseConstruction>()!.NextPrice;
    }

    [Theory, InlineData(0, false), InlineData(100, true)]
    public void A_kitchen_asks_for_one_more_only_while_there_is_something_to_cook(int meat, bool isAsking)
    {
        using var village = new LivingVillage(8);
        var kitchen = LivingVillage.Get<CanteenConstruction>(ConstructionType.Canteen);
        // All places elsewhere are locked, so that no other workshop can be chosen to ask instead
        // of the kitchen.
        foreach (var position in LivingVillage.Buildings.Pick.Where(place => place != kitchen).SelectMany(static place => place.Save.Positions)) position.Lock = true;
        // One slot more than before and one cook at work leave the kitchen with a place to fill.
        // Whether it asks then depends on the meat alone.
        kitchen.AddNewSlot();
        kitchen.InviteActor(LivingVillage.Villagers[0], -1);
        (Village.Save.MaterialProduct.GetMaterial(kitchen.Food).Value, Village.Save.MaterialProduct.GetMaterial(kitchen.Supply).Value) = (0, meat);
        village.Run.Run(3);
        Assert.Equal(isAsking, kitchen.Ui!.notifications.OfType<UINotificationAssignWorkerConstruction>().Any(static wish => wish is { IsNotification: true, HasBubble: true }));
    }

    [Fact]
    public void A_workshop_without_anybody_asks_for_one_of_those_who_are_busy_elsewhere()
    {
        using var village = new LivingVillage(8, 1);
        BaseConstruction[] places = [.. LivingVillage.Buildings.Pick.Where(static place => !place.Save.Lock)];
        // All open workshops are emptied first, so that the villagers can be handed out anew
        // below.
        foreach (var place in places) while (place.Actors is [var worker, ..]) place.RemoveActor(worker);
        // Without hay nobody can make ropes.
        var empty = LivingVillage.Buildings.GetOnly(ConstructionType.GrassCutter)!;
        DataManager.Save.MaterialProduct.GetMaterial(empty.Entity.Product!.Type).Value = 0;
        // Descending order puts true before false, so the rope maker comes first and has workers
        // before the free ones run out.
        BaseConstruction[] others = [.. places.Where(place => place != empty).OrderByDescending(static place => place.Entity.Type == ConstructionType.RopeMaking)];
        foreach (var position in others.SelectMany(static place => place.Save.Positions)) position.Lock = false;
        // A place is filled until it has no room or nobody is free. FindAvailable is asked first,
        // so nobody is picked for a place that cannot take him.
        foreach (var place in others) while (place.FindAvailable() >= 0 && Assets.Get<SOWorker>().GetFree() is { } free) place.InviteActor(free, -1);
        // This proves that everybody is busy; otherwise the sign could simply be asking for
        // someone who is free.
        Assert.Null(Assets.Get<SOWorker>().GetFree());
        var wish = empty.Ui!.notifications.OfType<UINotificationAssignWorkerConstruction>().Single();
        Assert.Equal((true, true), (wish.IsNotification, wish.HasBubble));
        // A tap on the sign is one on the building.
        Scenes.FindAll<UIBubbleConstruction>().Single(sign => sign.Object.GetInParent<UIConstruction>() == empty.Ui).OnClick();
        Assert.Equal(empty, GameScene.Instance!.View<UIUpgradeConstruction>()!.Construction);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void The_furnaces_sign_leads_to_the_tier_that_it_offers_and_a_tap_on_the_furnace_to_its_fire(bool isSign)
    {
        using var village = new LivingVillage(8, 1);
        SettledVillage.Staff();
        village.RunTo(8);
        var furnace = LivingVillage.Buildings.GetOnly(ConstructionType.Furnace)!;
        // A hundred times the price makes sure that the tier can be paid. The events follow in a
        // loop of their own, so that all stocks are full when the first one is heard.
        foreach (var good in furnace.UpgradeTier!.Entity!.Material) good.Save.Value = good.Value * 100;
        foreach (var good in furnace.UpgradeTier.Entity.Material) DataManager.Save.MaterialProduct.PostEvent(EventID.MaterialChange, good.Type);
        village.Run.Run(1);
        if (isSign) Scenes.FindAll<UIBubbleConstruction>().Single(sign => sign.Object.GetInParent<UIConstruction>() == furnace.Ui).OnClick();
        else furnace.Press!.Click();
        var page = GameScene.Instance!.View<UIUpgradeConstruction>()!;
        // Both ways open the page of the furnace, but only the sign brings a tier with it; a tap
        // on the building leaves Tier null.
        Assert.Equal((furnace, isSign), (page.Construction, page.GetEngine<UIUpgradeConstructionMain>()!.Tier != null));
    }

    /// <summary>The hospital is for those whom the cold has felled. Who needs sleep is helped where he works.</summary>
    [Fact]
    public void Who_fainted_at_work_is_told_of_once_and_a_tap_leads_to_what_cures_him()
    {
        using var village = new LivingVillage(8, 1);
        SettledVillage.Staff();
        village.RunTo(8);
        var (house, hospital) = (LivingVillage.Buildings.Pick.First(static building => building.Actors.Count > 0 && !building.Save.Lock), LivingVillage.Buildings.GetOnly(ConstructionType.Hospital)!);
        // The hospital must stand, or the test would not show that the tap leads past it.
        if (hospital.Save.Lock) hospital.Build!.BuildSuccess();
        var villager = (WorkerActor)house.Actors[0];
        // It has been looked at.
        GameScene.Instance!.Show<UIUpgradeConstruction>(house)!.Hide();
        villager.Place(house.Transform.Position.XY());
        villager.Exhausted(StatType.Physical);
        village.Run.Run(1);
        // The house tells of the sick one, so he himself must be silent: the same trouble is not
        // shown twice.
        Assert.Equal((UIActor.Sick, false), (house.Ui!.Told, villager.UI.IsTelling));
        Scenes.FindAll<UIBubbleConstruction>().First(sign => sign.Object.GetInParent<UIConstruction>() == house.Ui).OnClick();
        village.Run.Run(0.6);
        // The page that opens has to belong to the house where he works and not to the hospital.
        Assert.Contains(GameScene.Instance.Views, view => view is IConstructionScreen { Construction: var shown } && view.IsShow && shown == house);
    }

    [Fact]
    public void Only_who_is_in_trouble_shows_a_sign_and_one_speaks_for_his_neighbours()
    {
        using var village = new LivingVillage(4);
        var (first, second, third) = (LivingVillage.Villagers[0], LivingVillage.Villagers[1], LivingVillage.Villagers[2]);
        void Put(WorkerActor villager, float x) => villager.Place(new(x, 0));
        // The first two stand 1 apart and are neighbours. The third is 20 away and has to speak
        // for himself.
        Put(first, 0);
        Put(second, 1);
        Put(third, 20);
        Assert.All(LivingVillage.Villagers, static villager => Assert.False(villager.UI.IsTelling));

        foreach (var villager in new[] { first, second, third }) villager.Stat.SetStat(StatType.Hungry, 0.2);
        Assert.Equal((true, false, true), (first.UI.IsTelling, second.UI.IsTelling, third.UI.IsTelling));
        // He is hungry as well, but his neighbour already tells it. Being silent does not mean
        // having no trouble.
        Assert.Equal(nameof(StatType.Hungry), second.UI.Trouble);
        // The cold comes before hunger, even with both at 0.2. As his neighbour does not tell of
        // that, he now speaks himself.
        second.Stat.SetStat(StatType.Temperature, 0.2);
        Assert.Equal((nameof(StatType.Temperature), true), (second.UI.Trouble, second.UI.IsTelling));

        second.Stat.SetStat(StatType.Temperature, 1);
        second.Stat.SetStat(StatType.Hungry, 1);
        Assert.Null(second.UI.Trouble);
    }

    [Theory]
    [InlineData(StatType.Hungry)]
    [InlineData(StatType.Physical)]
    [InlineData(StatType.Temperature)]
    public void A_tap_on_somebody_s_trouble_tells_what_helps(StatType need)
    {
        using var village = new LivingVillage(4);
        Assets.Get<SOTemperature>().Flat(StatType.Temperature, 0, -60);
        var villager = LivingVillage.Villagers[0];
        // For 60 * 0.1 = 6 seconds he is put back into the middle of the view and his need back to
        // 0.1. Otherwise he could walk off or recover before his sign is there to be tapped.
        for (var i = 0; i < 60; i++)
        {
            villager.Place(Camera.Main!.Transform.Position.XY());
            villager.Stat.SetStat(need, 0.1);
            village.Run.Run(0.1);
        }
        village.Run.Tap("Trouble");
        village.Run.Run(0.5);
        // Exactly one piece of advice may be shown for the one need that is low.
        Assert.Single(GameScene.Instance!.View<UIVillagerSurvivorStatus>()!.Items, static item => item.Object.IsActive);
    }

    /// <summary>A plate in the colours of a button that does nothing is a riddle.</summary>
    [Fact]
    public void Every_sign_over_the_land_is_a_button()
    {
        using var village = new LivingVillage(8, 1);
        // New buildings, a hungry villager and the hero bring up signs of different kinds, so that
        // the check is not made on one kind alone.
        foreach (var building in LivingVillage.Buildings.All) building.Save.SetNew(true);
        LivingVillage.Villagers[0].Stat.SetStat(StatType.Hungry, 0.1);
        Scenes.Find<HeroActor>()!.Introduce();
        village.Run.Run(1);
        // The comparison with true also leaves out images without a sprite, for which the name is
        // null.
        var signs = Scenes.FindAll<Image>().Where(static image => image.Sprite?.Name.StartsWith("Kit/Sign_", StringComparison.Ordinal) == true).ToArray();
        Assert.True(signs.Length > 4);
        // A tap needs all three: the image takes it, a button sits on the same object, and the
        // canvas above lets it through.
        Assert.All(signs, static sign => Assert.True(sign.TakesTaps && sign.Object.Get<Button>() != null && sign.Object.GetInParent<Canvas>()!.TakesTaps));
    }

    /// <summary>Then his neighbour speaks for both.</summary>
    [Fact]
    public void Who_is_cold_tells_it_where_no_button_stands()
    {
        using var village = new LivingVillage(4);
        foreach (var building in LivingVillage.Buildings.All) building.Save.SetNew(true);
        village.Run.Run(2);
        var button = Scenes.FindAll<UIBubbleConstruction>().First(static sign => sign.Object.IsActive && sign._group.Alpha > 0);
        // The camera is centred on a button that can be seen, and the two villagers are placed by
        // its position.
        var at = button.Transform.Position.XY();
        Camera.Main!.Transform.Position = at.At(Camera.Main.Transform.Position.Z);
        var (first, second) = (LivingVillage.Villagers[0], LivingVillage.Villagers[1]);
        Stand();
        foreach (var villager in new[] { first, second }) villager.Stat.SetStat(StatType.Hungry, 0.2);
        // At first nearness alone decides: the first one speaks for both, and the second is
        // silent.
        Assert.Equal((true, false), (first.UI.IsTelling, second.UI.IsTelling));
        for (var i = 0; i < 60; i++)
        {
            Stand();
            village.Run.Run(0.1);
        }
        // After 6 seconds the button has been found in the way of the first one's sign. Then it
        // cannot be read, and the second one's can.
        Assert.Equal((false, true), (first.UI.IsRead, second.UI.IsRead));

        // The first stands 1.75 below the button, so that his sign would come to lie on it, and
        // the second 5 below, clear of it. They are put back at each step, since the village would
        // let them walk away.
        void Stand()
        {
            first.Place(at - new Vector2(0, 1.75f));
            second.Place(at - new Vector2(0, 5));
        }
    }
}
