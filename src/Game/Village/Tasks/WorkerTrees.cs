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

    /// <summary>Joins others where there is light, passes the time with them, and strolls on.</summary>
    static BaseTask Free() => new SequenceTask(new MoveToPositionTask(static actor => Places.Company((WorkerActor)actor)), new StayTask()) { IsLoop = true };

    static BaseTask Rest() => new DoTask(static actor => ((WorkerActor)actor).Rest());

    static BaseTask Hope() => new DoTask(static actor => ((WorkerActor)actor).Rest("Order"));

    static BaseTask Work(ConstructionType type) => type switch
    {
        ConstructionType.Hunting => HuntTrees.Hunt(),
        ConstructionType.Hospital => Recuperate(),
        ConstructionType.FlyingDinosaur or ConstructionType.DragonScaleHarvesting => new SequenceTask(new MoveToPositionTask(Places.Work), new WorkTask("Idle_Spear") { Task = HuntTrees.Fend() }),
        _ => new SequenceTask(new MoveToPositionTask(Places.Work), new WorkTask(Trades.Of(type), type == ConstructionType.WineBarrelMaking)),
    };

    /// <summary>Lines up, orders when there is something to eat, looks for a seat, eats and makes room.</summary>
    static BaseTask Eat() => new SequenceTask(
        new MoveToPositionTask(Places.Line) { Hurry = HurryOfHunger, IsThere = Places.IsAtLine },
        new MoveToOrderTask(),
        new BaseConditionTask(HasNotOrdered, new SequenceTask(new BaseExecuteConditionTask(IsFoodThere, Hope()), new OrderFoodTask())),
        new FindChairCanteenTask(),
        new MoveToPositionTask(static actor => actor.Shared.GetShared<ChairCanteen>(SharedKey.ChairCanteen)!.Transform.Position.XY()),
        new EatTask());

    static BaseTask Sleep() => new SequenceTask(new MoveToPositionTask(Places.Bed), new SleepTask());

    static BaseTask Exhausted() => new SequenceTask(
        new BaseConditionTask(static actor => Hospital(actor) is null, Fallen()),
        new BaseExecuteConditionTask(static actor => Hospital(actor) is { } hospital && hospital.IsCured((WorkerActor)actor)),
        Recuperate());

    /// <summary>Whoever is well again jumps up and thanks them before he goes.</summary>
    static BaseTask Recuperate() => new SequenceTask(new RecuperateTask(), new SetAnimationTask(false, "Cheer"), new SetAnimationTask(false, "Cheer"),
        new SetAnimationTask(false, "Wave"), new SetStateTask(StateType.Idle));

    /// <summary>Falls and stays there until he can get up, or until the hospital has a bed for him. The fall is part of that time.</summary>
    static BaseTask Fallen() => new SequenceTask(
        new DoTask(static actor =>
        {
            // Who is frozen sits and shivers: lying still he would be taken for dead.
            var (falls, then) = ((WorkerActor)actor).IsFrozen ? ("Sink", WorkerActor.Huddle) : ("Collapse", "Faint");
            actor.Rig.SetAnimation(falls, false, force: true);
            actor.Rig.Queue(0, then, true);
        }),
        new BaseExecuteConditionTask(static actor => ((WorkerActor)actor).Save.ExhaustedProcess.Time <= 0 || IsFetched((WorkerActor)actor), new RecoverTask()));

    static BaseTask Die() => new SequenceTask(new SetAnimationTask(false, "Collapse"), new WaitTask(2), new DestroyWorkerTask());

    static double HurryOfHunger(Actor actor) =>
        ((WorkerActor)actor).Save.GetStat(StatType.Hungry) <= DataManager.Base.Stat.Entities[StatType.Hungry].Emoji ? DataManager.Live.Config.Activity_Eat_MulSpeedUpWhenHungry : 0;

    static bool HasNotOrdered(Actor actor) => !DataManager.Save.Canteen.Ordered.Contains(((WorkerActor)actor).Save.Id);
    static bool IsFoodThere(Actor actor) => DataManager.Save.MaterialProduct.GetMaterial(Places.Canteen(actor).Food).Value >= 1;

    static HospitalConstruction? Hospital(Actor actor) => ((WorkerActor)actor).GetWorkConstruction() as HospitalConstruction;

    static bool IsFetched(WorkerActor worker)
    {
        if (worker.Save.ExhaustedProcess.Type != StatType.Temperature
            || SOConstruction.Instance!.GetOnly(ConstructionType.Hospital) is not HospitalConstruction { Save.Lock: false, Nurse: not null } hospital) return false;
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

    /// <summary>Where he goes to eat: into the queue behind all who have a shorter way, a cook right behind the one who is served, and into company when the queue is full.</summary>
    public static Vector2 Line(Actor actor)
    {
        var (canteen, eaten) = (Canteen(actor), DataManager.Save.Canteen.Eated);
        var line = canteen.WaitLine;
        if (((WorkerActor)actor).GetWorkConstruction() is CanteenConstruction) return line.Count > 0 ? line.Point(1) : line.End;
        var (place, way) = (line.Count, Vector2.Distance(actor.Position, line.Point(0)));
        var all = Assets.Get<SOWorker>().All;
        for (var i = 0; i < all.Count; i++)
            if (all[i] is var other && other != actor && other.State.Type is StateType.Eat && line.PlaceOf(other) < 0 && !other.Shared.ContainsKey(SharedKey.ChairCanteen)
                && !eaten.Contains(other.Save.Id) && Vector2.Distance(other.Position, line.Point(0)) < way) place++;
        return place < WaitLine.Queue ? line.Point(place) : Wait((WorkerActor)actor, line);
    }

    /// <summary>From there he sees which place is his. Who was about to wait in company comes over when there is room in the queue.</summary>
    public static bool IsAtLine(Actor actor)
    {
        var line = Canteen(actor).WaitLine;
        return Vector2.Distance(actor.Position, line.End) < (line.Count < WaitLine.Queue && Spot.Of((WorkerActor)actor) != null ? 8 : 1.2f);
    }

    /// <summary>His place in company, close to where he comes from: who waits long needn't stand around the kitchen.</summary>
    public static Vector2 Wait(WorkerActor worker, WaitLine line) =>
        Spot.Of(worker) is { } spot && spot.Company != Hearth && spot.Company.OthersThan(worker) > 0 ? spot.Position : Join(worker, worker.Position, 0, isRestless: false) ?? line.End;

    /// <summary>His own; who has none lies down at the fire.</summary>
    public static Vector2 Bed(Actor actor) =>
        (actor.Shared.GetShared<WorkPosition>(SharedKey.SleepPosition)?.TranWork ?? SOConstruction.Instance!.GetMainConstruction()?.PosStart)?.Position.XY() ?? actor.Position;

    /// <summary>A free place with others who have time, not too far from his home. After a while he wants to see somebody else.</summary>
    public static Vector2 Company(WorkerActor worker)
    {
        // while the first ones are led to their work, they stay close at hand
        var isLed = !DataManager.Save.Tutorial.Has(Lesson.Tasks);
        var near = isLed ? worker.Position : worker.GetGeneratorConstruction()?.PosStart.Position.XY() ?? worker.Position;
        // whoever is new stays at his home until he has been seen: on a whim he would turn round at the edge of the land
        return Join(worker, near, isLed || worker.IsNew ? 0 : Whim, isRestless: true) ?? worker.Position;
    }

    /// <param name="isRestless">He doesn't want to stay where he is.</param>
    static Vector2? Join(WorkerActor worker, Vector2 near, float whim, bool isRestless)
    {
        var (held, fireside, ground) = (Spot.Of(worker), Fireside, Assets.Get<SOPathGrid>());
        // there one stays, as long as one may
        if (held != null && held!.Company == fireside) return held!.Position;
        var (best, least) = (held, float.MaxValue);
        // Three hundred people ask this all day long: here nothing is allocated.
        var companies = Assets.Get<SOMap>().Data!.Companies;
        for (var i = fireside is null ? 0 : -1; i < companies.Count; i++)
        {
            var company = i < 0 ? fireside! : companies[i];
            var isHere = held != null && held!.Company == company;
            if (isHere && isRestless) continue;
            var wish = Vector2.Distance(near, company.Position) + Outside * company.Position.Length() - (i < 0 ? Warmth : company.Appeal(worker)) + MathExtension.Random(0f, whim);
            if (wish < least && (isHere ? held : company.Room(i < 0 ? null : ground)) is { } spot) (best, least) = (spot, wish);
        }
        best?.Take(worker);
        return best?.Position;
    }

    const int Evening = 17;
    /// <summary>How much farther, in units of the world, he goes for a seat at the fire, on a whim, and to be a unit nearer to the furnace.</summary>
    const float Warmth = 18, Whim = 5, Outside = 0.5f;

    static Company? Hearth => SOConstruction.Instance!.GetOnly(ConstructionType.Canteen) is CanteenConstruction { Save.Lock: false } canteen ? canteen.fireside : null;
    /// <summary>The seats around the fire, in the evening before people come there to eat.</summary>
    static Company? Fireside => DataManager.Save.TimeModel.Model is { State: StateType.Work, Hour: >= Evening } ? Hearth : null;

    /// <summary>Somebody could sit down at the fire.</summary>
    public static bool IsSeatFree => Fireside?.Room(null) != null;

    public static bool IsAtFireside(WorkerActor worker) => Spot.Of(worker) is { } spot && spot.Company == Fireside && Vector2.Distance(worker.Position, spot.Position) < Spot.Reach;
}
