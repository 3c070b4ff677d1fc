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

    /// <summary>One of each herd prefers to lie. Sheep stay on their feet: they may be shorn any moment.</summary>
    static bool IsLazy(Actor actor) => ((MonsterActor)actor).Index % 4 == 1 && DataManager.Base.Map.Data.MapId != 1;

    /// <summary>Grazes here and there. Neighbours look different ways, or a herd would be one animal drawn four times.</summary>
    static BaseTask Free() => new SequenceTask(
        new MoveToPositionTask(Graze) { AnimRun = "Walk" },
        new BaseConditionTask(static actor => actor is MonsterActor { Ground: GroundHunting }, new SequenceTask(
            new DoTask(static actor => actor.Movement.Face(((MonsterActor)actor).Index % 2 == 0 ? Direction.Left : Direction.Right)),
            new SetAnimationTask(true, "Idle", "Eat"), new BaseConditionTask(IsLazy, new SequenceTask(new SetAnimationTask(true, "Rest"), new WaitTask(8, 20))))),
        new WaitTask(1, 4)) { IsLoop = true };

    static bool IsFed(Actor actor) => ((MonsterActor)actor).IsFed;

    /// <summary>Notices that it is hunted, and dodges; or that it is fed, and eats.</summary>
    static BaseTask Work() => new BaseConditionTask(IsFed,
        new SequenceTask(new SetAnimationTask(true, "Eat"), new WaitTask(1.5f, 3)) { IsLoop = true },
        new SequenceTask(
            new SetAnimationTask(true, "Idle"), new WaitTask(1.5f, 3),
            new MoveToPositionTask(Graze) { AnimMove = "Run", Hurry = static _ => 1 }) { IsLoop = true });

    /// <summary>Another one comes in its place. Whoever has been fed only lies down for as long.</summary>
    static BaseTask Die() => new BaseConditionTask(IsFed,
        new SequenceTask(new SetAnimationTask(true, "Rest"), new WaitTask(20),
            new DoTask(static actor => ((MonsterActor)actor).SpawnComplete()), new SetStateTask(StateType.Free)),
        new SequenceTask(new SetAnimationTask(false, "Dead"), new WaitTask(1), new DoTask(static actor =>
        {
            var monster = (MonsterActor)actor;
            monster.Ground.Remove(monster);
            monster.Ground.Respawn(monster);
            Pool.Shared.Despawn(monster.Object);
        })));
}
