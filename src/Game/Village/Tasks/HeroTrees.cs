namespace Brindlemoor.Game;

/// <summary>What heroes do at their buildings.</summary>
static class HeroTrees
{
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

    /// <summary>A spot at the building from where he hides nobody who works there, as long as there is one.</summary>
    static Vector2 Lookout(Actor actor)
    {
        var (spots, ground) = (((HeroActor)actor).Construction.Random, Assets.Get<SOPathGrid>());
        if (spots.Count == 0) return actor.Position;
        var first = MathExtension.Random(0, spots.Count - 1);
        for (var i = 0; i < spots.Count; i++)
            if (spots[(first + i) % spots.Count].Position.XY() is var spot && ground.IsFirm(spot) && !IsBefore(spot)) return spot;
        return spots[first].Position.XY();
    }

    static bool IsBefore(Vector2 spot)
    {
        const float aside = 0.9f, deep = 1.3f;
        var villagers = Assets.Get<SOWorker>().All;
        for (var i = 0; i < villagers.Count; i++)
            if (villagers[i].Position - spot is var way && MathF.Abs(way.X) < aside && MathF.Abs(way.Y) < deep) return true;
        return false;
    }

    /// <summary>Friends of the garden keep to their places. Now and then one of them greets, but for those who are only there to be seen.</summary>
    static BaseTask Stay() => new SequenceTask(
        new SetAnimationTask(true, "Idle"), new WaitTask(3, 8),
        new BaseConditionTask(static actor => MathExtension.Random(0f, 1) < Liveliness(actor), new SequenceTask(new SetAnimationTask(true, "Wave", "Look", "Cheer"), new WaitTask(1.5f, 2.5f)))) { IsLoop = true };

    /// <summary>Fetches somebody who lies in the snow.</summary>
    static BaseTask Carry() => new SequenceTask(new MoveToPositionTask(static actor => Patient(actor).Position) { AnimMove = "Run", Hurry = static _ => 1 }, new CarryingTask());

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
