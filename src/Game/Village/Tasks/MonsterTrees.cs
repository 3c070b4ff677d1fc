namespace Brindlemoor.Game;

/// <summary>What animals of the hunting grounds do.</summary>
static class MonsterTrees
{
    public static BaseTask[] States()
    {
        var (spawn, free, work, die) = (Spawn(), Free(), Work(), Die());
        return
        [
            new BaseActivityTask(StateType.Spawn, _ => spawn), new BaseActivityTask(StateType.Free, _ => free),
            new BaseActivityTask(StateType.Work, _ => work), new BaseActivityTask(StateType.Die, _ => die),
        ];
    }

    static BaseTask Spawn() => new SequenceTask(new SetAnimationTask(false, "Spawn"), new DoTask(static actor => ((MonsterActor)actor).SpawnComplete()), new SetStateTask(StateType.Free));

    static Vector2 Graze(Actor actor) => actor is MonsterActor monster ? monster.Ground.RandomPosition(monster.Index) : actor.Position;

    /// <summary>Grazes here and there.</summary>
    static BaseTask Free() => new SequenceTask(
        new MoveToPositionTask(Graze) { AnimRun = "Walk" },
        new WaitTask(1, 4)) { IsLoop = true };

    /// <summary>Notices that it is hunted, and dodges.</summary>
    static BaseTask Work() => new SequenceTask(
        new SetAnimationTask(true, "Idle"), new WaitTask(1.5f, 3),
        new MoveToPositionTask(Graze) { AnimMove = "Run", Hurry = static _ => 1 }) { IsLoop = true };

    static BaseTask Die() => new SequenceTask(new SetAnimationTask(false, "Dead"), new WaitTask(1), new DoTask(static actor =>
    {
        var monster = (MonsterActor)actor;
        monster.Ground.Remove(monster);
        monster.Ground.Respawn(monster);
        Pool.Shared.Despawn(monster.Object);
    }));
}
