/*
 * Puts villagers into a chosen hour, phase and condition, lets the village run and checks what
 * they do then. xUnit makes a new instance for each case, so each has a fresh _village, which
 * Dispose ends. Hire gives somebody a job at the wood cutter, and Begin then sets clock and phase;
 * a short run after it stays within the minute that was set. The tests of collapse wait with
 * RunUntil for a state or a head count instead of a fixed time.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>What one villager does at which hour.</summary>
[Collection("Game")]
public class ScheduleTests : IDisposable
{
    // On the first map nobody collapses yet.
    readonly LivingVillage _village = new(4, map: 1);

    public void Dispose() => _village.Dispose();

    /// <summary>
    /// A meal or a night that is already behind him overrules the phase. Who has eaten goes back to
    /// work at 13 and at 18 although the phase is still Eat, but at 19 he is free.
    /// </summary>
    [Theory]
    [InlineData(10, StateType.Work, false, false, StateType.Work)]
    [InlineData(13, StateType.Eat, false, false, StateType.Eat)]
    [InlineData(13, StateType.Eat, true, false, StateType.Work)]
    [InlineData(18, StateType.Eat, true, false, StateType.Work)]
    [InlineData(19, StateType.Eat, true, false, StateType.Free)]
    [InlineData(2, StateType.Sleep, false, false, StateType.Sleep)]
    [InlineData(2, StateType.Sleep, false, true, StateType.Work)]
    public void The_day_leads_a_villager_with_work(int hour, StateType phase, bool hasEaten, bool hasSlept, StateType expected)
    {
        var worker = Hire();
        Begin(hour, phase);
        if (hasEaten) LivingVillage.Save.Canteen.Eat(worker.Save.Id);
        if (hasSlept) LivingVillage.Save.Generator.AddWakeUp(worker.Save.Id);

        // 0.3 seconds are less than the half second for which Begin's hour holds, so the clock has
        // not moved on when the state is read.
        _village.Run.Run(0.3);

        Assert.Equal(expected, worker.State.Type);
    }

    /// <summary>A lesson or a window can hold the clock for longer than a night lasts.</summary>
    [Fact]
    public void Nobody_has_slept_his_fill_while_the_clock_stands()
    {
        var worker = Hire();
        Begin(0, StateType.Sleep);
        // Each change of the time puts the clock back to 0:03. The 200 seconds below would
        // otherwise be about 400 minutes, more than six hours.
        Assets.Get<Event>("evtTimeChange").AddListener(static () => DataManager.Save.TimeModel.SetTime(0, 3));

        _village.Run.Run(200, 0.05);

        Assert.Equal((StateType.Sleep, false), (worker.State.Type, LivingVillage.Save.Generator.WakeUps.Contains(worker.Save.Id)));
    }

    [Fact]
    public void Overtime_keeps_people_at_work_through_the_night()
    {
        var worker = Hire();
        Begin(2, StateType.Sleep);
        // Overtime is switched for a workplace and not for a person, so he must have been hired
        // before.
        LivingVillage.Save.OT.Toggle(worker.Save.WorkConstruction);

        _village.Run.Run(0.3);

        Assert.Equal(StateType.Work, worker.State.Type);
    }

    [Fact]
    public void Whoever_is_best_fed_and_then_best_rested_is_sent_to_work_first_if_he_is_on_his_feet()
    {
        var (people, sawmill) = (LivingVillage.Villagers, LivingVillage.Get<BaseConstruction>(ConstructionType.WoodCutter).Save.Id);
        // Everybody after the first four gets work, so that GetFree has just these four to choose
        // from.
        foreach (var other in people.Skip(4)) other.Save.InviteWork(sawmill, 0);
        var (tired, hungry, fit, fainted) = (people[0], people[1], people[2], people[3]);
        foreach (var villager in people)
            foreach (var need in new[] { StatType.Hungry, StatType.Physical }) villager.Save.SetStat(need, 0.8);
        tired.Save.SetStat(StatType.Physical, 0.5);
        hungry.Save.SetStat(StatType.Hungry, 0.5);
        fainted.Save.SetStat(StatType.Hungry, 1);
        // He is the best fed of all, with 1 against 0.8, and would come first if his collapse did
        // not put him last. Of the others hunger decides before tiredness: 0.8 and 0.8, then 0.8
        // and 0.5, then 0.5 and 0.8.
        fainted.Save.ExhaustedProcess.SetTime(10);

        List<WorkerActor> sent = [];
        while (Assets.Get<SOWorker>().GetFree() is { } next)
        {
            sent.Add(next);
            // Giving him work takes him out of the choice; otherwise the loop would be handed the
            // same one again and not end.
            next.Save.InviteWork(sawmill, 0);
        }
        Assert.Equal([fit, tired, hungry, fainted], sent);
    }

    [Fact]
    public void Whoever_is_too_tired_collapses_and_gets_up_again_but_not_for_ever()
    {
        var worker = Hire();
        Begin(8, StateType.Work);
        worker.Save.SetStat(StatType.Physical, 0.05);
        var people = LivingVillage.Villagers.Count;

        _village.Run.RunUntil(() => worker.State.Type == StateType.Exhausted);
        _village.Run.RunUntil(() => worker.State.Type == StateType.Work);
        Assert.True(worker.Save.GetStat(StatType.Physical) > 0.05);

        // With this count at 0 the next collapse is his last: he leaves the village, and both his
        // save and his workplace must let go of him.
        worker.Save.Exhausteds[StatType.Physical] = 0;
        worker.Save.SetStat(StatType.Physical, 0.01);
        _village.Run.RunUntil(() => LivingVillage.Villagers.Count == people - 1);
        Assert.False(worker.Save.Exist);
        Assert.DoesNotContain(worker, LivingVillage.Get<BaseConstruction>(ConstructionType.WoodCutter).Actors);
        // Somebody else comes for the bed.
        _village.Run.RunUntil(() => LivingVillage.Villagers.Count == people, 120);
        Assert.All(LivingVillage.Villagers, one => Assert.True(one.Save.GetStat(StatType.Physical) > 0.5));
        Assert.Empty(_village.Run.Errors);
    }

    [Fact]
    public void The_time_to_get_up_again_begins_with_the_fall()
    {
        var worker = Hire();
        Begin(8, StateType.Work);
        worker.Save.SetStat(StatType.Physical, 0.05);
        _village.Run.RunUntil(() => worker.State.Type == StateType.Exhausted);
        var whole = DataManager.Base.Stat.Entities[StatType.Physical].TimeRecovery;

        _village.Run.Run(0.5);

        // The time left has gone down by the half second that was run, give or take 0.1. A
        // countdown that began later than the fall would still be above this range.
        Assert.InRange(worker.Save.ExhaustedProcess.Time, whole - 0.6, whole - 0.4);
    }

    [Fact]
    public void A_collapse_that_a_meal_ends_troubles_nobody_afterwards()
    {
        var worker = Hire();
        var wishes = worker.GetWorkConstruction()!.Ui!.notifications;
        // The collapse is told in two places, by the sign of his workplace and by the player's
        // badge. Both must speak while he lies there, and both must be silent once he eats.
        bool IsMissed() => Array.Exists(wishes, static wish => wish is UINotificationSickWorkerConstruction { IsNotification: true });
        static bool IsPlayerCalled() => Badges.Fainted.Question(null);
        Begin(8, StateType.Work);
        worker.Save.SetStat(StatType.Physical, 0.05);
        _village.Run.RunUntil(() => worker.State.Type == StateType.Exhausted);
        Assert.True(IsMissed() && IsPlayerCalled());
        Begin(13, StateType.Eat);
        _village.Run.RunUntil(() => worker.State.Type == StateType.Eat);
        Assert.False(IsMissed() || IsPlayerCalled());

        // Now he collapses for good, and the one who takes his place must not inherit the
        // collapse.
        worker.Save.Exhausteds[StatType.Physical] = 0;
        worker.Save.SetStat(StatType.Physical, 0.01);
        var people = LivingVillage.Villagers.Count;
        Begin(16, StateType.Work);
        _village.Run.RunUntil(() => LivingVillage.Villagers.Count == people - 1);
        // Who comes for his bed is in good health.
        _village.Run.RunUntil(() => LivingVillage.Villagers.Count == people, 120);
        Assert.DoesNotContain(LivingVillage.Villagers, static villager => villager.State.Type == StateType.Exhausted);
    }

    /// <summary>
    /// There must still be somebody without work, since the result of GetFree is used unchecked.
    /// </summary>
    static WorkerActor Hire()
    {
        var worker = Assets.Get<SOWorker>().GetFree()!;
        LivingVillage.Get<BaseConstruction>(ConstructionType.WoodCutter).InviteActor(worker, -1);
        return worker;
    }

    /// <summary>Sets the hour and what is done then. It holds for half a second, when the clock's next minute comes.</summary>
    void Begin(int hour, StateType phase)
    {
        // Waiting for a minute to change first gives the new hour its full half second; set just
        // before a change, it would be gone almost at once. The phase is set after the time, so
        // that it is what stands in the end.
        var minute = LivingVillage.Save.TimeModel.Model!.Minute;
        _village.Run.RunUntil(() => LivingVillage.Save.TimeModel.Model!.Minute != minute);
        LivingVillage.Save.TimeModel.SetTime(hour, 0);
        LivingVillage.Save.TimeModel.SetState(phase);
    }
}
