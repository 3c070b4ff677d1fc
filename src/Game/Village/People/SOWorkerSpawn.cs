namespace Brindlemoor.Game;

/// <summary>A bed that waits for somebody.</summary>
public readonly record struct SpawnRequest(int GeneratorConstruction, int GeneratorPosition);

/// <summary>
/// Brings villagers into the village: those who live there when it opens, each at the place where the hour wants him, and
/// newcomers for each free bed.
/// </summary>
public abstract class SOWorkerSpawn : SOManager
{
    static readonly RunStatic<SOWorkerSpawn?> Current = new();

    SOMap _map = null!;
    SOWorker _data = null!;
    SOConstruction _construction = null!;
    SOWorkerSkin _soWorkerSkin = null!;

    /// <summary>Of the running scene.</summary>
    public static SOWorkerSpawn? Instance => Current.Value;
    protected static WorkersSave WorkersSave => DataManager.Save.Worker;

    public override void Init()
    {
        base.Init();
        Current.Value = this;
        _data.Clear();
        foreach (var save in WorkersSave.Exist)
        {
            // One whom nobody can show must not keep the others away.
            try
            {
                StartSpawn(save);
            }
            catch (Exception error)
            {
                Log.Exception(error, $"[SOWorkerSpawn] villager {save.Id} can't come");
            }
        }
    }

    public override void Enter()
    {
        base.Enter();
        foreach (var worker in _data.All.ToArray())
        {
            try
            {
                worker.Enter();
            }
            catch (Exception error)
            {
                Log.Exception(error, $"[SOWorkerSpawn] villager {worker.Save.Id} can't begin");
            }
        }
        // The tasks of a new village were opened before its first people came.
        Goals.Done(RequireType.Worker);
    }

    public override void Exit()
    {
        base.Exit();
        Current.Value = null;
    }

    /// <summary>Somebody new for each of these beds.</summary>
    public virtual void Spawn(IEnumerable<SpawnRequest> requests)
    {
        foreach (var request in requests) RegisterSpawn().InviteGenerator(request.GeneratorConstruction, request.GeneratorPosition);
    }

    /// <summary>Somebody new for the bed of one who is gone.</summary>
    public abstract void Respawn(int id);

    /// <summary>Who lived here when the player left.</summary>
    protected virtual void StartSpawn(WorkerSave save) => Spawn(save);

    protected virtual WorkerSave RegisterSpawn()
    {
        var save = new WorkerSave { Id = WorkersSave.NextId };
        WorkersSave.Add(save);
        return save;
    }

    /// <summary>Brings a villager to his place. Whoever asks lets him begin.</summary>
    protected WorkerActor Spawn(WorkerSave save)
    {
        var worker = Pool.Shared.Spawn(WorkerActor.Template).Get<WorkerActor>()!;
        worker.Place(_map.Data!.TranStart.Position.XY());
        if (!save.New && save.Skin is < (int)Gender.Male or > (int)Gender.Female)
        {
            Log.Warning($"[SOWorkerSpawn] villager {save.Id}: there is no skin {save.Skin}");
            save.SetSkin(MathExtension.Random(0, 1));
        }
        worker.SetActorSave(save);
        worker.Init();
        Invite(worker);
        if (!save.New && PlaceOf(worker) is { } place) worker.Place(place);
        if (save.New)
        {
            save.Init();
            // Whoever has walked along with the player is the same as before.
            if (DataManager.Save.Map.Id > 0 && save.Id < Faces.Walking && save.Before == 0) save.SetSkin(save.Id % 2);
            save.SetClothes(_soWorkerSkin.AnimNewWorker(save.Skin));
        }
        else save.Init();
        _data.Add(worker);
        return worker;
    }

    protected WorkerActor Arrive(WorkerSave save)
    {
        var newcomer = Spawn(save);
        newcomer.Enter();
        this.PostEvent(EventID.WorkerSpawn);
        Goals.Done(RequireType.Worker);
        return newcomer;
    }

    /// <summary>Gives him his bed and his work. What the village hasn't got any more is forgotten.</summary>
    void Invite(WorkerActor worker)
    {
        var save = worker.Save;
        if (save.GeneratorConstruction != -1 && !Invite(worker, save.GeneratorConstruction, save.GeneratorPosition, isHome: true)) save.InviteGenerator(-1, -1);
        if ((save.WorkConstruction, save.WorkPosition) != (-1, -1) && !Invite(worker, save.WorkConstruction, save.WorkPosition, isHome: false)) save.UnInviteWork();
    }

    bool Invite(WorkerActor worker, int construction, int position, bool isHome)
    {
        if (position >= 0 && _construction.Get(construction) is { Save.Lock: false } building && building is GeneratorConstruction == isHome
            && building.InviteActor(worker, position) >= 0) return true;
        Log.Warning($"[SOWorkerSpawn] villager {worker.Save.Id}: there is no place {position} at construction {construction}");
        return false;
    }

    /// <summary>Where he would be by now if the village had gone on. None: at the entrance.</summary>
    Vector2? PlaceOf(WorkerActor worker)
    {
        var save = worker.Save;
        if (save.ExhaustedProcess.Time > 0) return save.Position.XY();
        if (IsAtWork(save) && worker.Shared.GetShared<WorkPosition>(SharedKey.WorkPosition) is { } work) return work.TranWork.Position.XY();
        return worker.GetGeneratorConstruction()?.PosStart.Position.XY();
    }

    static bool IsAtWork(WorkerSave worker)
    {
        if (worker.WorkConstruction == -1) return false;
        var save = DataManager.Save;
        return save.TimeModel.Model! switch
        {
            { State: StateType.Eat, Hour: >= 18 } => !save.Canteen.Eated.Contains(worker.Id),
            { State: StateType.Sleep } => save.OT.GetOT(worker.WorkConstruction),
            _ => true,
        };
    }
}

/// <summary>On the road people come one after the other, and hesitate where somebody was lost.</summary>
public sealed class SOWorkerSpawnNormal : SOWorkerSpawn
{
    Event _evtRegisterSpawnWorker = null!;
    readonly TickData _tick = new(Segment.Update, 1);

    static WorkerSpawnSave WorkerSpawnSave => DataManager.Save.WorkerSpawn;

    public override void Init()
    {
        base.Init();
        _tick.Action = TickSpawn;
        Hear(EventID.WorkerDead, OnDead);
    }

    public override void Enter()
    {
        base.Enter();
        // For each who is gone somebody comes, also when it was forgotten that he was expected.
        foreach (var (id, save) in WorkersSave.Dictionary)
            if (!save.Exist) WorkerSpawnSave.Register(id);
        if (WorkerSpawnSave.Stack.Count == 0) return;
        WorkerSpawnSave.CurrentTime = Math.Max(WorkerSpawnSave.CurrentTime, 1);
        _tick.Register();
    }

    public override void Exit()
    {
        base.Exit();
        _tick.UnRegister();
    }

    public override void Spawn(IEnumerable<SpawnRequest> requests)
    {
        base.Spawn(requests);
        Await();
    }

    public override void Respawn(int id)
    {
        WorkerSpawnSave.Register(id);
        Await();
    }

    protected override WorkerSave RegisterSpawn()
    {
        var save = base.RegisterSpawn();
        WorkerSpawnSave.Register(save.Id);
        return save;
    }

    /// <summary>Who is still on his way comes in his turn.</summary>
    protected override void StartSpawn(WorkerSave save)
    {
        if (!WorkerSpawnSave.Stack.Contains(save.Id)) base.StartSpawn(save);
    }

    void Await()
    {
        if (WorkerSpawnSave.Stack.Count > 0 && !_tick.IsRunning)
        {
            WorkerSpawnSave.NextSpawn(1);
            _tick.Register();
        }
        _evtRegisterSpawnWorker.Raise();
    }

    void TickSpawn()
    {
        WorkerSpawnSave.TickSpawn();
        if (WorkerSpawnSave.CurrentTime <= 0)
        {
            var next = WorkerSpawnSave.Stack[0];
            WorkerSpawnSave.Confirm(next);
            WorkerSpawnSave.NextSpawn(2);
            if (WorkerSpawnSave.Stack.Count == 0) _tick.UnRegister();
            if (WorkersSave.Dictionary.TryGetValue(next, out var newcomer)) Arrive(newcomer).ComeIntoSight();
            else Log.Warning($"[SOWorkerSpawn] nobody is called villager {next}");
        }
    }

    void OnDead()
    {
        WorkerSpawnSave.AddDelay(DataManager.Live.Config.Worker_DelaySeconds);
        WorkerSpawnSave.SetDayInGame(0);
    }
}

/// <summary>To a side village they come all together.</summary>
public sealed class SOWorkerSpawnUniverse : SOWorkerSpawn
{
    readonly List<WorkerSave> _register = [];

    public override void Spawn(IEnumerable<SpawnRequest> requests)
    {
        base.Spawn(requests);
        foreach (var save in _register) Arrive(save);
        _register.Clear();
    }

    public override void Respawn(int id) => Arrive(WorkersSave.Dictionary[id]);

    protected override WorkerSave RegisterSpawn()
    {
        var save = base.RegisterSpawn();
        _register.Add(save);
        return save;
    }
}
