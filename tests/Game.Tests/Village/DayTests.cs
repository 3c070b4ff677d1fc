/*
 * Lets villages live through evenings, nights and a whole week, and checks where people go, what
 * they do there and what is counted of it. Tests bring the clock to an hour with RunTo or let
 * seconds pass with Run, and then read state, animation and position of the workers. A single look
 * may catch somebody on his way, so several tests look again and again and count what they saw.
 * Watch does this for the week: Look is called after each short run, remembers every worker's last
 * place and state, and collects complaints, of which the test expects none.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>What a whole village does in days on end.</summary>
[Collection("Game")]
public class DayTests
{
    const int Day = 24 * 60;

    [Fact]
    public void A_fed_and_warm_village_lives_through_a_week_without_anybody_getting_stuck()
    {
        using var village = new LivingVillage(25);
        SettledVillage.Staff();
        // He is still looked after at night, when the clock would else hurry past what is to be seen.
        LivingVillage.Save.Tutorial.Complete.Remove(Lesson.FirstOvertime);
        // The array keeps the people of the first minute, so that anybody lost or added by the end
        // is noticed.
        var (people, watch) = (LivingVillage.Villagers.ToArray(), new Watch());

        // A turn stands for a minute of the village, which takes half a second of play: 7 * 1440 =
        // 10080 looks.
        for (var minute = 0; minute < 7 * Day; minute++)
        {
            village.Run.Run(0.5, 0.05);
            watch.Look(people);
        }

        Assert.Equal(people, LivingVillage.Villagers);
        Assert.All(people, worker => Assert.True(worker.Save.Alive));
        Assert.Empty(watch.Complaints);
        Assert.Empty(village.Run.Errors);
    }

    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void Who_has_time_sits_at_the_fire_in_the_evening_and_leaves_the_seats_to_those_who_eat(int map)
    {
        using var village = new LivingVillage(5, map);
        var kitchen = LivingVillage.Get<CanteenConstruction>(ConstructionType.Canteen);
        // Both must hold: a sitting animation and a place on one of the fireside's seats, so who
        // sits elsewhere doesn't count.
        bool Sits(WorkerActor worker) => worker.Rig.CurrentAnimation.StartsWith("Sit", StringComparison.Ordinal)
            && kitchen.fireside.Spots.Any(seat => Vector2.Distance(seat.Position, worker.Position) < 0.01f);

        village.RunTo(16, 50);
        Assert.DoesNotContain(LivingVillage.Villagers, Sits);
        village.RunTo(19);
        Assert.True(LivingVillage.Villagers.Count(Sits) >= 3);
        village.RunTo(21, 10);
        Assert.DoesNotContain(LivingVillage.Villagers, Sits);
    }

    [Fact]
    public void A_workshop_is_dark_while_nobody_has_work_there()
    {
        using var village = new LivingVillage(3);
        var mill = LivingVillage.Buildings.GetConstructionProduce(MaterialType.Wood)!;
        // Dark means that the part named Panes is active under some Household of the mill. It has
        // to change within InviteActor and RemoveActor, since no time passes before the checks.
        bool IsDark() => mill.Object.GetAllInChildren<Household>().Any(static look => look.Object.Children.Any(static part => part is { Name: "Panes", Active: true }));

        Assert.True(IsDark());
        mill.InviteActor(LivingVillage.Villagers[0], -1);
        Assert.False(IsDark());
        mill.RemoveActor(LivingVillage.Villagers[0]);
        Assert.True(IsDark());
    }

    [Fact]
    public void A_cook_who_has_had_dinner_goes_on_for_those_who_wait()
    {
        using var village = new LivingVillage(7);
        var cook = LivingVillage.Villagers[0];
        LivingVillage.Get<CanteenConstruction>(ConstructionType.Canteen).InviteActor(cook, 0);
        village.RunTo(21);
        LivingVillage.Save.MaterialProduct.GetMaterial(MaterialType.Food).Value = 0;
        // The cook counts as fed and the store is empty, so the meals of those who eat from now on
        // have to be cooked first.
        LivingVillage.Save.Canteen.Eated.Add(cook.Save.Id);

        village.RunTo(23, 58);

        Assert.InRange(LivingVillage.Save.Canteen.Eated.Count, 5, LivingVillage.Villagers.Count);
    }

    [Fact]
    public void Whoever_is_served_a_meal_counts_for_the_season()
    {
        using var village = new LivingVillage(7);
        DeedTests.OpenSeason();
        var tasks = LivingVillage.Save.BattlePassModel.Daily;
        var served = tasks.List[tasks.Table.Data.First(static task => task.Mission.Type == RequireType.Serve).Index];
        village.RunTo(21);
        village.RunTo(23, 58);
        Assert.InRange(served.Process, 5, LivingVillage.Villagers.Count);
    }

    [Fact]
    public void Whoever_opens_the_game_first_sees_two_men_and_two_women_around_a_fire()
    {
        using var village = new Village();
        // The pattern doesn't match while Instance is null, so this waits for the camera's motion
        // to exist and then to end.
        village.Run.RunUntil(static () => SOCameraFirstGame.Instance is { IsMotion: false });
        var people = LivingVillage.Villagers;
        // Sorted, because the order of the villagers doesn't matter here, only that both kinds of
        // clothes occur twice.
        Assert.Equal(["0", "0", "1", "1"], people.Select(static worker => worker.Save.Clothes).Order());
        Assert.All(people, static worker => Assert.True(Camera.Main!.Sees(new Rect(worker.Position.X, worker.Position.Y, 1, 1)), $"{worker.Name} is at {worker.Position}."));
    }

    [Fact]
    public void Who_has_time_after_supper_hides_nobody()
    {
        using var village = new LivingVillage(12);
        for (var evening = 0; evening < 6; evening++)
        {
            village.RunTo(21);
            // Who is marked as fed has no meal to wait for, so everybody has time.
            foreach (var worker in LivingVillage.Villagers) LivingVillage.Save.Canteen.Eated.Add(worker.Save.Id);
            village.RunTo(23, 30);

            static WorkerActor[] Resting() => [.. LivingVillage.Villagers.Where(static worker => worker.State.Type == StateType.Free && worker.Rig.CurrentAnimation != "Walk")];
            // Many may be on their way to somebody else just then.
            village.Run.RunUntil(static () => Resting().Length >= 4, 10);
            var resting = Resting();
            // Each is measured against his nearest neighbour. Min throws if there is no other, so
            // a single resting worker would fail here; 100 is only the upper end that InRange
            // needs.
            Assert.All(resting, worker => Assert.InRange(resting.Where(other => other != worker).Min(other => Vector2.Distance(other.Position, worker.Position)), 0.8, 100));
        }
    }

    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void Whoever_stands_about_at_night_does_so_with_others_and_each_in_his_own_way(int map)
    {
        using var village = new LivingVillage(18, map);
        village.RunTo(21, 50);
        // These count sightings, not people: who stands there at all ten looks counts ten times.
        var (standing, alone, moves) = (0, 0, new HashSet<string>());
        for (var look = 0; look < 10; look++)
        {
            village.Run.Run(2, 0.05);
            // Who has taken a spot but is still on his way to it is left out.
            foreach (var worker in LivingVillage.Villagers.Where(static worker => Spot.Of(worker) is { } spot && Vector2.Distance(spot.Position, worker.Position) < 0.1f))
            {
                standing++;
                if (Spot.Of(worker)!.Company.OthersThan(worker) == 0) alone++;
                moves.Add(worker.Rig.CurrentAnimation);
            }
        }
        Assert.InRange(standing, 20, 200);
        // A fifth at most, rounded down: of 47 sightings, 9 may be of somebody alone.
        Assert.InRange(alone, 0, standing / 5);
        Assert.Superset(new HashSet<string> { "Talk", "Listen", "Warm" }, moves);
    }

    [Fact]
    public void Two_who_wait_for_their_meal_turn_to_each_other_and_talk()
    {
        using var village = new LivingVillage(18);
        village.RunTo(21, 50);
        var line = LivingVillage.Get<CanteenConstruction>(ConstructionType.Canteen).WaitLine;
        var talks = 0;
        for (var look = 0; look < 30; look++)
        {
            village.Run.Run(1, 0.05);
            var two = LivingVillage.Villagers.Where(worker => line.PlaceOf(worker) is 1 or 2 && Pastime.IsStanding(worker.Rig.CurrentAnimation))
                .OrderBy(line.PlaceOf).ToArray();
            // Sorted by place, two[0] is nearer to the front. Standing at X 5 with the other at X
            // 4, he must look left and the other right, so that they face each other.
            if (two.Length == 2 && two[0].Position.X > two[1].Position.X && two[0].Movement.Direction == Direction.Left && two[1].Movement.Direction == Direction.Right
                && two.Any(static worker => worker.Rig.CurrentAnimation == "Talk")) talks++;
        }
        Assert.InRange(talks, 4, 30);
    }

    [Fact]
    public void Who_sits_down_to_eat_keeps_his_pack_on()
    {
        using var village = new LivingVillage(18);
        village.RunTo(21, 10);
        LivingVillage.Save.MaterialProduct.GetMaterial(MaterialType.Food).Value = 50;
        // Only who has been seen in this state with his pack on is watched while he eats; others
        // may have come without one.
        var (laden, meals) = (new HashSet<WorkerActor>(), 0);
        for (var look = 0; look < 60; look++)
        {
            village.Run.Run(2, 0.05);
            foreach (var worker in LivingVillage.Villagers.Where(static worker => worker.State.Type == StateType.Eat))
                if (worker.Rig.CurrentAnimation is not ("Eat" or "Eat_Blow"))
                {
                    if (worker.Rig.Shown("Pack") == "Backpack") laden.Add(worker);
                }
                else if (laden.Contains(worker))
                {
                    meals++;
                    Assert.Equal("Backpack", worker.Rig.Shown("Pack"));
                }
        }
        // If nobody laden had been seen eating, the loop would have checked nothing.
        Assert.NotEqual(0, meals);
    }

    /// <summary>Midway between two places to meet, one of them a little closer to him and to the furnace.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void Who_has_time_goes_a_little_farther_to_join_somebody(bool isSomebodyThere)
    {
        using var village = new LivingVillage(4);
        village.RunTo(21);
        var people = LivingVillage.Villagers;
        foreach (var worker in people)
        {
            worker.Shared.Removed(SharedKey.SpawnTransform);
            worker.State.Set(StateType.Free);
        }
        var ground = Assets.Get<SOPathGrid>();
        // where a house hides people nobody stands
        var seen = Assets.Get<SOMap>().Data!.Companies.Where(company => company.Spots.All(spot => ground.IsGood(spot.Position))).ToArray();
        // The strict comparison keeps a place from being paired with itself and gives each pair
        // once, with here as the one closer to the origin. MinBy then takes the two that lie
        // closest together.
        var (here, there) = (from one in seen from other in seen where one.Position.Length() < other.Position.Length() select (one,
            other)).MinBy(static pair => Vector2.Distance(pair.one.Position, pair.other.Position));
        if (isSomebodyThere) there.Spots[0].Take(people[1]);
        // At 0.45 he is nearer to here: with the two places 10 apart it is 4.5 to here and 5.5 to
        // there.
        people[0].Object.Transform.Position = Vector2.Lerp(here.Position, there.Position, 0.45f).At(0);
        var goes = Places.Wait(people[0], LivingVillage.Get<CanteenConstruction>(ConstructionType.Canteen).WaitLine);
        Assert.Contains(goes, (isSomebodyThere ? there : here).Spots.Select(static spot => spot.Position));
    }

    /// <summary>Notes who does nothing for ten minutes of the village's clock although he has something to do, and who can't be seen.</summary>
    sealed class Watch
    {
        /// <summary>
        /// Counted in calls of Look, which are minutes as long as it is called once a minute.
        /// </summary>
        const int Patience = 10, PatienceWithStrollers = 100;

        readonly Dictionary<WorkerActor, (Vector2 At, StateType Doing, int Minutes)> _idle = [];

        public List<string> Complaints { get; } = [];

        public void Look(IEnumerable<WorkerActor> people)
        {
            foreach (var worker in people)
            {
                // whoever sleeps lies behind his window, and all others are seen
                if (worker.Get<Figure>()!.IsHidden != (worker.Rig.CurrentAnimation == "Sleep" && worker.GetGeneratorConstruction() != null))
                    Complaints.Add($"{LivingVillage.Save.TimeModel.Model} {worker.Name} {worker.State.Type} {worker.Rig.CurrentAnimation} is {(worker.Get<Figure>()!.IsHidden ? "unseen" : "outside")}");
                // A worker not seen before gets the default entry, with no minutes to his name.
                var (at, doing, minutes) = _idle.GetValueOrDefault(worker);
                // Who stood about and is called to his meal sets out only now.
                minutes = IsBusy(worker) || worker.Position != at || worker.State.Type != doing ? 0 : minutes + 1;
                _idle[worker] = (worker.Position, worker.State.Type, minutes);
                // Equality, not more-than, gives one complaint for each standstill: who is stuck
                // for 25 minutes at work is noted at the tenth and not again.
                if (minutes == (worker.State.Type == StateType.Free ? PatienceWithStrollers : Patience))
                    Complaints.Add($"{LivingVillage.Save.TimeModel.Day} {LivingVillage.Save.TimeModel.Model} {worker.Name} {worker.State.Type} {worker.Rig.CurrentAnimation} at {at}");
            }
        }

        /// <summary>
        /// Tells who may stand still without being stuck. A worker at his place who can't work
        /// counts as busy too. In states not listed nobody is busy, so only moving or a change of
        /// state sets the count back.
        /// </summary>
        static bool IsBusy(WorkerActor worker) => worker.State.Type switch
        {
            StateType.Work => IsAtWork(worker) && (!worker.WorkState.CanWork || worker.Rig.CurrentAnimation is not ("Idle" or "Walk" or "Run")),
            StateType.Sleep => worker.Rig.CurrentAnimation == "Sleep",
            // In the line one waits for his turn.
            StateType.Eat => worker.Rig.CurrentAnimation is "Eat" or "Eat_Blow" || Pastime.IsStanding(worker.Rig.CurrentAnimation),
            // In the evening one sits at the fire until the others come to eat.
            StateType.Free => worker.Rig.CurrentAnimation.StartsWith("Sit", StringComparison.Ordinal) && LivingVillage.Save.TimeModel.Model is { Hour: >= 17 and < 21 },
            _ => false,
        };

        /// <summary>
        /// A hunter counts as at work wherever he is, and his WorkPosition is not looked up.
        /// </summary>
        static bool IsAtWork(WorkerActor worker) =>
            worker.GetWorkConstruction() is HuntingConstruction || Vector2.Distance(worker.Shared.GetShared<WorkPosition>(SharedKey.WorkPosition)!.TranWork.Position.XY(), worker.Position) < 0.05;
    }
}
