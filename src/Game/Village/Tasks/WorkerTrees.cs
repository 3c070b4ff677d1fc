namespace Brindlemoor.Game;

/// <summary>What villagers do, state by state.</summary>
static class WorkerTrees
{
    /// <summary>All states of one villager. Trees that he needs are made once and kept.</summary>
    public static BaseTask[] States() =>
    [
        new BaseActivityTask(StateType.Idle, Kept(Rest)),
        new BaseActivityTask(StateType.Free, Kept(Free)),
        new BaseActivityTask(StateType.Work, Kept(static worker => worker.GetWorkConstruction()!.Entity.Type, Work)),
        new EatWorkerTask(Kept(Eat)),
        new BaseActivityTask(StateType.Sleep, Kept(Sleep)),
        new ExhaustedWorkerTask(Kept(Exhausted)),
        new BaseActivityTask(StateType.Die, Kept(Die)),
    ];

    /// <summary>Looks about and warms his hands, strolls on, and stops again.</summary>
    static BaseTask Free() => new SequenceTask(
        new BaseConditionTask(static actor => !((WorkerActor)actor).Stat.IsFreezing && MathExtension.RandomInRange(0.6f), new SetAnimationTask(false, "Look", "Stretch", "Wave", "Snowball", "Warm")),
        Rest(),
        new WaitTask(1, 4),
        new MoveToPositionTask(static actor => Places.Stroll((WorkerActor)actor))) { IsLoop = true };

    static BaseTask Rest() => new DoTask(static actor => ((WorkerActor)actor).Rest());

    static BaseTask Work(ConstructionType type) => type switch
    {
        ConstructionType.Hunting => HuntTrees.Hunt(),
        ConstructionType.Hospital => new SequenceTask(new RecuperateTask()),
        ConstructionType.FlyingDinosaur or ConstructionType.DragonScaleHarvesting => new SequenceTask(new MoveToPositionTask(Places.Work), new WorkTask("Idle_Spear") { Task = HuntTrees.Fend() }),
        _ => new SequenceTask(new MoveToPositionTask(Places.Work), new WorkTask(Trades.Of(type), type == ConstructionType.WineBarrelMaking)),
    };

    /// <summary>Lines up, orders when there is something to eat, looks for a seat, eats and makes room.</summary>
    static BaseTask Eat() => new SequenceTask(
        new MoveToPositionTask(Places.Line) { Hurry = HurryOfHunger },
        new MoveToOrderTask(),
        new BaseConditionTask(HasNotOrdered, new SequenceTask(new BaseExecuteConditionTask(IsFoodThere, Rest()), new OrderFoodTask())),
        new FindChairCanteenTask(),
        new MoveToPositionTask(static actor => actor.Shared.GetShared<ChairCanteen>(SharedKey.ChairCanteen)!.Transform.Position.XY()),
        new EatTask());

    static BaseTask Sleep() => new SequenceTask(new MoveToPositionTask(Places.Bed), new SleepTask());

    static BaseTask Exhausted() => new SequenceTask(
        new BaseConditionTask(static actor => Hospital(actor) is null, Fallen()),
        new BaseExecuteConditionTask(static actor => Hospital(actor) is { } hospital && hospital.IsCured((WorkerActor)actor)),
        new RecuperateTask());

    /// <summary>Falls and lies there until he can get up, or until the hospital has a bed for him. The fall is part of that time.</summary>
    static BaseTask Fallen() => new SequenceTask(
        new DoTask(static actor => actor.Rig.SetAnimation("Collapse", false, force: true)),
        new BaseExecuteConditionTask(static actor => ((WorkerActor)actor).Save.ExhaustedProcess.Time <= 0 || IsFetched((WorkerActor)actor), new RecoverTask()));

    static BaseTask Die() => new SequenceTask(new SetAnimationTask(false, "Collapse"), new WaitTask(2), new DestroyWorkerTask());

    static double HurryOfHunger(Actor actor) =>
        ((WorkerActor)actor).Save.GetStat(StatType.Hungry) <= DataManager.Base.Stat.Entities[StatType.Hungry].Emoji ? DataManager.Live.Config.Activity_Eat_MulSpeedUpWhenHungry : 0;

    static bool HasNotOrdered(Actor actor) => !DataManager.Save.Canteen.Ordered.Contains(((WorkerActor)actor).Save.Id);
    static bool IsFoodThere(Actor actor) => DataManager.Save.MaterialProduct.GetMaterial(Places.Canteen(actor).Food).Value >= 1;

    static HospitalConstruction? Hospital(Actor actor) => ((WorkerActor)actor).GetWorkConstruction() as HospitalConstruction;

    static bool IsFetched(WorkerActor worker)
    {
        if (worker.Save.ExhaustedProcess.Type != StatType.Temperature || SOConstruction.Instance!.GetOnly(ConstructionType.Hospital) is not HospitalConstruction { Save.Lock: false, Nurse: not null } hospital) return false;
        if (hospital.FindAvailable() is not (>= 0 and var bed)) return false;
        hospital.Carrying(worker, bed);
        return true;
    }

    static Func<Actor, BaseTask> Kept(Func<BaseTask> make)
    {
        BaseTask? tree = null;
        return _ => tree ??= make();
    }

    static Func<Actor, BaseTask> Kept<TKey>(Func<WorkerActor, TKey> key, Func<TKey, BaseTask> make) where TKey : struct
    {
        var trees = new Dictionary<TKey, BaseTask>();
        return actor =>
        {
            var kind = key((WorkerActor)actor);
            if (!trees.TryGetValue(kind, out var tree)) trees[kind] = tree = make(kind);
            return tree;
        };
    }
}

/// <summary>Where villagers go.</summary>
static class Places
{
    public static Vector2 Work(Actor actor) => actor.Shared.GetShared<WorkPosition>(SharedKey.WorkPosition)!.TranWork.Position.XY();
    public static CanteenConstruction Canteen(Actor actor) => actor.Shared.GetShared<CanteenConstruction>(SharedKey.CanteenConstruction)!;

    /// <summary>Where he joins the line: at its end, but a cook right behind the one who is served.</summary>
    public static Vector2 Line(Actor actor)
    {
        var line = Canteen(actor).WaitLine;
        return ((WorkerActor)actor).GetWorkConstruction() is CanteenConstruction && line.Count > 0 ? line.Point(1) : line.End;
    }

    /// <summary>His own; who has none lies down at the fire.</summary>
    public static Vector2 Bed(Actor actor) =>
        (actor.Shared.GetShared<WorkPosition>(SharedKey.SleepPosition)?.TranWork ?? SOConstruction.Instance!.GetMainConstruction()?.PosStart)?.Position.XY() ?? actor.Position;

    /// <summary>Somewhere near home, on the streets, or at the fire.</summary>
    public static Vector2 Stroll(WorkerActor worker)
    {
        var home = worker.GetGeneratorConstruction();
        IReadOnlyList<Transform> spots = MathExtension.Random(0, 2) switch
        {
            0 when home is not null => home.Random,
            1 when SOConstruction.Instance!.GetMainConstruction() is { } fire => fire.Random,
            _ => Assets.Get<SOMap>().Data!.Randoms,
        };
        var last = worker.Shared.GetShared<Transform>(SharedKey.SpawnTransform);
        var next = spots[spots.RandomIndex()];
        if (next == last) next = spots[(spots.RandomIndex() + 1) % spots.Count];
        worker.Shared.SetShared(SharedKey.SpawnTransform, next);
        // Nobody climbs on what stands there, or hides another.
        var (best, most) = (next.Position.XY(), 0f);
        for (var tries = 0; tries < 9 && most < 1; tries++)
        {
            var spot = next.Position.XY() + RandomSource.InCircle() * new Vector2(1.8f, 0.9f);
            if (!Assets.Get<SOPathGrid>().IsOpen(spot) || IsBeforeFire(spot)) continue;
            var room = Room(worker, spot);
            if (room > most) (best, most) = (spot, room);
        }
        return best;
    }

    /// <summary>The furnace stands in the middle of the land, and everybody wants to see it burn.</summary>
    static bool IsBeforeFire(Vector2 spot) => MathF.Abs(spot.X) < 1.2f && spot.Y is > -2.9f and < 0;

    /// <summary>From 0 upon another's feet to 1 where nobody is covered.</summary>
    static float Room(WorkerActor worker, Vector2 spot)
    {
        var (figure, room) = (new Vector2(1.3f, 1.7f), 1f);
        foreach (var other in Assets.Get<SOWorker>().All)
            if (other != worker) room = MathF.Min(room, ((other.Position - spot) / figure).LengthSquared());
        return room;
    }
}
