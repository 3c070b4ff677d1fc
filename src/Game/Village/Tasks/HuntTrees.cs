namespace Brindlemoor.Game;

/// <summary>
/// A hunter's day. In the morning and in the afternoon he goes out with his spear, hunts as long as there is time, and is back
/// with his prey before the next meal. Where animals are tame, he sees to them instead.
/// </summary>
static class HuntTrees
{
    /// <summary>From each hour until the other one, in the village's minutes.</summary>
    static readonly (int From, int To)[] Hours = [(6 * 60, 11 * 60), (15 * 60, 20 * 60)];

    /// <summary>What hunters of a land do with its animals.</summary>
    /// <param name="Near">How near they want to be.</param>
    /// <param name="Thrown">The picture of what they throw; none if they do it by hand.</param>
    internal sealed record Custom(string Walk, string Ready, string Act, string Load, float Near, string? Thrown)
    {
        static readonly Custom Spear = new("Walk_Spear", "Idle_Spear", "PhiGiao", "Carry_Meat", 8, "Material/Spear"),
            Shears = new("Walk_Crook", "Idle_Crook", "Shear", "Carry_Sack", 0.25f, null),
            Fodder = new("Carry_Sack", "Idle", "Fodder", "Carry_Bucket", 8, "Material/Wheat");
        const int Sheep = 2, Reindeer = 4;

        /// <summary>Whether the animals are glad to see them.</summary>
        public bool IsFeeding => this == Fodder;

        /// <summary>Nobody raises a spear against a sheep, or against a reindeer for which somebody has knitted a scarf.</summary>
        public static Custom Here => DataManager.Base.Map.Data.GroundHunting?.Monster switch { Sheep => Shears, Reindeer => Fodder, _ => Spear };
    }

    public static BaseTask Hunt() => Hunt(Custom.Here);

    static BaseTask Hunt(Custom custom) => new SequenceTask(
        new MoveToPositionTask(Places.Work) { AnimIdle = custom.Ready },
        new BaseConditionTask(static _ => Window() is not null, new SequenceTask(
            State(HuntingState.GoHuntingGround),
            new MoveToPositionTask(static actor => Ground(actor).Stand(((WorkerActor)actor).Save.WorkPosition)) { AnimMove = custom.Walk, AnimIdle = custom.Ready },
            State(HuntingState.Attack),
            new HuntingTask(new SequenceTask(new BaseExecuteConditionTask(HasMonster, new SetAnimationTask(true, custom.Ready)), new AttackMonsterTask()) { IsLoop = true }),
            State(HuntingState.BringFood),
            new BaseConditionTask(HasPrey, Return(custom.Load), Return(custom.Walk)),
            new DoTask(static actor => Deliver((WorkerActor)actor))),
            // He was on his way home when the player left.
            new DoTask(static actor => Deliver((WorkerActor)actor))),
        new WaitTask(1)) { IsLoop = true };

    /// <summary>Throws at beasts that come near the place of work, and gathers what they lose.</summary>
    public static BaseTask Fend() => new SequenceTask(new BaseExecuteConditionTask(HasMonster, new SetAnimationTask(true, "Idle_Spear")), new AttackMonsterTask()) { IsLoop = true };

    /// <summary>Credits the prey that a hunter carries, and lets him begin anew.</summary>
    public static void Deliver(WorkerActor hunter)
    {
        var (hunt, id) = (DataManager.Save.Hunting, hunter.Save.Id);
        if (hunt.Attack.Contains(id) && hunter.GetWorkConstruction() is { } lodge && lodge.Data.GetProduct(1) is { } product)
        {
            if (lodge.Ot is { } overtime) product.Multiply(overtime.GetProfit());
            hunter.UI.WorkDone(lodge, product, lodge.Data.GetProductBonus(1));
        }
        hunt.RemoveState(id);
        hunt.RemoveAttack(id);
    }

    /// <summary>The hunt that is on, or none.</summary>
    internal static (int From, int To)? Window()
    {
        var now = DataManager.Save.TimeModel.Model!.TotalMinutes;
        foreach (var hours in Hours)
            if (now >= hours.From && now < hours.To) return hours;
        return null;
    }

    /// <summary>When the next hunt begins, in the village's minutes.</summary>
    internal static int Next()
    {
        var now = DataManager.Save.TimeModel.Model!.TotalMinutes;
        foreach (var (from, _) in Hours)
            if (now < from) return from;
        return Hours[0].From;
    }

    static BaseTask Return(string anim) => new MoveToPositionTask(Places.Work) { AnimMove = anim, AnimIdle = "Idle" };
    static BaseTask State(HuntingState state) => new DoTask(actor => DataManager.Save.Hunting.SetState(((WorkerActor)actor).Save.Id, state));
    static GroundMonster Ground(Actor actor) => actor.Shared.GetShared<GroundMonster>(SharedKey.GroundMonster)!;
    static bool HasPrey(Actor actor) => DataManager.Save.Hunting.Attack.Contains(((WorkerActor)actor).Save.Id);

    /// <summary>Chooses one, if there is any that others leave to him.</summary>
    static bool HasMonster(Actor actor)
    {
        if (Ground(actor).GetCanAttack() is not { } monster) return false;
        monster.Register(actor);
        actor.Shared.SetShared(SharedKey.TargetMonster, monster);
        return true;
    }
}

/// <summary>Hunts until it is time to go home. The bar above his head shows how much of it is left.</summary>
public sealed class HuntingTask(BaseTask task) : BaseTask<WorkerActor>
{
    protected override void OnInit() => task.Init(Actor);

    protected override void OnExecute()
    {
        if (HuntTrees.Window() is not { } hours)
        {
            IsDone = true;
            return;
        }
        task.Execute();
        Role.UI.Progress(DataManager.Save.TimeModel.Model!.TotalMinutes - hours.From, hours.To - hours.From);
    }

    protected override void OnExit()
    {
        task.Exit();
        Role.UI.DoneProgress();
    }
}

/// <summary>Throws spears at an animal until it falls, or shears it, or feeds it until it has had enough.</summary>
public sealed class AttackMonsterTask : BaseTask
{
    /// <summary>Seconds between two throws.</summary>
    const float Pause = 1;
    const float Beside = 0.95f;

    static readonly Vector2 Hand = new(0.5f, 0.8f), Body = new(0, 0.4f);
    /// <summary>From the middle of a beast to that of the spear whose tip has met its hide: before its belly one would take it for something that it wears.</summary>
    const float Hide = 0.8f;

    HuntTrees.Custom _custom = null!;
    MonsterActor _monster = null!;
    Skeleton _rig = null!;
    float _pause;

    protected override void OnInit()
    {
        _custom = HuntTrees.Custom.Here;
        _monster = Actor.Shared.GetShared<MonsterActor>(SharedKey.TargetMonster)!;
        // Another hunter's spear may have felled it since he chose it: whatever falls must go, or no other comes.
        if (_monster.IsExist) _monster.State.Set(StateType.Work);
        _rig = Actor.Rig;
        _rig.Signalled += OnSignal;
        _rig.Completed += OnCompleted;
        _pause = 0;
    }

    protected override void OnExecute()
    {
        if (_monster == null || !_monster.IsExist)
        {
            // All who hunted it share it, whoever threw last.
            if (_monster != null) Credit(Actor);
            IsDone = true;
            return;
        }
        if (_rig.CurrentAnimation == _custom.Act) return;
        var goal = _custom.Thrown is not null ? _monster.Position : NextTo(_monster.Position);
        if (Vector2.Distance(Actor.Position, goal) > _custom.Near)
        {
            _rig.SetAnimation(_custom.Walk, true);
            Actor.Movement.Move(goal);
            return;
        }
        Actor.Movement.LookAt(_monster.Position);
        _pause -= Time.Delta;
        _rig.SetAnimation(_pause > 0 ? _custom.Ready : _custom.Act, _pause > 0);
    }

    protected override void OnExit()
    {
        _rig.Signalled -= OnSignal;
        _rig.Completed -= OnCompleted;
        _rig.SetAnimation(_custom.Ready, true);
        Actor.Shared.Removed(SharedKey.TargetMonster);
        if (_monster != null) _monster.Remove(Actor);
    }

    /// <summary>Whoever works by hand stands beside it, so that it doesn't hide him, and the next one on its other side, or before it if the manger is there.</summary>
    Vector2 NextTo(Vector2 animal)
    {
        var beside = new Vector2(((WorkerActor)Actor).Save.WorkPosition % 2 == 0 ? -Beside : Beside, -0.05f);
        return animal + (Assets.Get<SOPathGrid>().IsOpen(animal + beside) ? beside : new(beside.X / 3, -0.75f));
    }

    void OnSignal(Playing playing, string moment)
    {
        if (playing.Name != _custom.Act || moment != "attack") return;
        var (hunter, monster) = (Actor, _monster);
        if (_custom.Thrown is not { } thrown)
        {
            Land(hunter, monster);
            return;
        }
        var (hand, body) = (hunter.Position + Hand with { X = Hand.X * (int)hunter.Movement.Direction }, monster.Position + Body);
        Bullet.Throw(thrown, monster.Ground.Object, hand, Vector2.Lerp(body, hand, MathF.Min(1, Hide / Vector2.Distance(hand, body))), () => Land(hunter, monster));
    }

    void OnCompleted(Playing ended)
    {
        if (ended.Name != _custom.Act) return;
        _pause = Pause;
        _rig.SetAnimation(_custom.Ready, true);
    }

    static void Land(Actor hunter, MonsterActor monster)
    {
        if (monster == null || !monster.IsExist) return;
        monster.Hit();
        if (!monster.IsExist) Credit(hunter);
    }

    /// <summary>Only hunters carry prey home: who fends off beasts, or has found other work while his spear flew, has none.</summary>
    static void Credit(Actor hunter)
    {
        if (hunter is WorkerActor worker && worker.GetWorkConstruction() is HuntingConstruction) DataManager.Save.Hunting.AddAttack(worker.Save.Id);
    }
}
