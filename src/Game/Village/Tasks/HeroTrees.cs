namespace Brindlemoor.Game;

/// <summary>What heroes do at their buildings.</summary>
static class HeroTrees
{
    public static BaseTask[] States()
    {
        var (idle, carry, tend) = (Idle(), Carry(), Tend());
        return
        [
            new BaseActivityTask(StateType.Idle, _ => idle),
            new BaseActivityTask(StateType.Work, actor => IsNurse(actor) ? carry : tend),
        ];
    }

    /// <summary>Looks after the building from all sides.</summary>
    static BaseTask Idle() => new SequenceTask(
        new MoveToPositionTask(static actor => ((HeroActor)actor).Construction.Random.Random()?.Position.XY() ?? actor.Position),
        new WaitTask(3, 9)) { IsLoop = true };

    /// <summary>Fetches somebody who lies in the snow.</summary>
    static BaseTask Carry() => new SequenceTask(new MoveToPositionTask(static actor => Patient(actor).Position) { AnimMove = "Run", Hurry = static _ => 1 }, new CarryingTask());

    static BaseTask Tend() => new SequenceTask(new MoveToPositionTask(static actor => Places.Work(actor) + new Vector2(0.7f, -0.1f)), new CuredTask());

    static bool IsNurse(Actor actor) => ((HeroActor)actor).Construction is HospitalConstruction hospital && actor == hospital.Nurse;
    static WorkerActor Patient(Actor actor) => actor.Shared.GetShared<WorkerActor>(SharedKey.TargetActor)!;
}
