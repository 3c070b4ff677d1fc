namespace Brindlemoor.Game;

/// <summary>What heroes do at their buildings.</summary>
static class HeroTrees
{
    /// <summary>Rather near to others than where something hides him, and still rather there than in somebody.</summary>
    const float HalfSeen = 0.01f;

    public static BaseTask[] States()
    {
        var (idle, carry, tend, stay) = (Idle(), Carry(), Tend(), Stay());
        return
        [
            new BaseActivityTask(StateType.Idle, actor => ((HeroActor)actor).Construction is GardenConstruction ? stay : idle),
            new BaseActivityTask(StateType.Work, actor => IsNurse(actor) ? carry : tend),
        ];
    }

    /// <summary>Looks after the building from all sides.</summary>
    static BaseTask Idle() => new SequenceTask(
        new MoveToPositionTask(Lookout),
        new WaitTask(3, 9)) { IsLoop = true };

    /// <summary>A spot at the building where he hides nobody and nothing hides him; where there is none, the one with most room.</summary>
    static Vector2 Lookout(Actor actor)
    {
        var (hero, ground) = ((HeroActor)actor, Assets.Get<SOPathGrid>());
        var spots = hero.Construction.Random;
        if (spots.Count == 0) return actor.Position;
        var (first, best, most) = (MathExtension.Random(0, spots.Count - 1), -1, 0f);
        for (var i = 0; i < spots.Count; i++)
        {
            var spot = (first + i) % spots.Count;
            var at = spots[spot].Position.XY();
            var room = MathF.Min(1, Neighbours.RoomAt(at, hero.Construction, hero.Object)) * (ground.IsGood(at) ? 1 : ground.IsFirm(at) ? HalfSeen : HalfSeen * HalfSeen);
            if (room > most) (best, most) = (spot, room);
            if (most >= 1) break;
        }
        return hero.Lookout = spots[best < 0 ? first : best].Position.XY();
    }

    /// <summary>Friends of the garden keep to their places. Now and then one of them greets, but for those who are only there to be seen.</summary>
    static BaseTask Stay() => new SequenceTask(
        new SetAnimationTask(true, "Idle"), new WaitTask(3, 8),
        new BaseConditionTask(static actor => MathExtension.Random(0f, 1) < Liveliness(actor),
            new SequenceTask(new SetAnimationTask(true, "Wave", "Look", "Cheer"), new WaitTask(1.5f, 2.5f)))) { IsLoop = true };

    /// <summary>The player looks on when somebody is fetched for the first time, and the clock stands until he is in bed.</summary>
    static double FirstCall => DataManager.Save.Tutorial.Has(Lesson.CarryHim) ? 0 : 5;

    /// <summary>Fetches somebody who lies in the snow.</summary>
    static BaseTask Carry() => new SequenceTask(new MoveToPositionTask(static actor => Patient(actor).Position) { AnimMove = "Run", Hurry = static _ => 1 + FirstCall }, new CarryingTask { Hurry = static _ => FirstCall });

    static BaseTask Tend() => new SequenceTask(new MoveToPositionTask(Bedside), new CuredTask());

    /// <summary>Before the house: the beds are behind its wall.</summary>
    static Vector2 Bedside(Actor actor)
    {
        const float before = -1.45f, beside = 0.5f;
        var (bed, house) = (Places.Work(actor), ((HeroActor)actor).Construction.Transform.Position);
        return new(bed.X - beside, MathF.Min(bed.Y - 0.1f, house.Y + before));
    }

    static float Liveliness(Actor actor) => actor.Shared.ContainsKey(SharedKey.Float) ? actor.Shared.GetShared<float>(SharedKey.Float) : 0.6f;
    static bool IsNurse(Actor actor) => ((HeroActor)actor).Construction is HospitalConstruction hospital && actor == hospital.Nurse;
    static WorkerActor Patient(Actor actor) => actor.Shared.GetShared<WorkerActor>(SharedKey.TargetActor)!;
}
