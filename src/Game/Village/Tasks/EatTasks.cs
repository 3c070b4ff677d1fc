namespace Brindlemoor.Game;

/// <summary>A meal at the canteen. However it ends, his place in the line and at the table is free again.</summary>
public sealed class EatWorkerTask(Func<Actor, BaseTask> resource) : BaseActivityTask(StateType.Eat, resource)
{
    SOConstruction _construction = null!;

    protected override void OnInit()
    {
        Actor.Shared.SetShared(SharedKey.CanteenConstruction, _construction.GetOnly(ConstructionType.Canteen) as CanteenConstruction);
        // Where he stood on another day is no place to wait for a meal.
        Actor.Shared.Removed(SharedKey.SpawnTransform);
        base.OnInit();
    }

    protected override void OnExit()
    {
        base.OnExit();
        Actor.Shared.GetShared<CanteenConstruction>(SharedKey.CanteenConstruction)?.WaitLine.Leave((WorkerActor)Actor);
        Actor.Shared.GetShared<ChairCanteen>(SharedKey.ChairCanteen)?.Left();
        Actor.Shared.Removed(SharedKey.CanteenConstruction);
        Actor.Shared.Removed(SharedKey.ChairCanteen);
    }
}

/// <summary>Waits in company until his turn is near, queues, and moves up to the counter.</summary>
public sealed class MoveToOrderTask : BaseTask<WorkerActor>
{
    /// <summary>People step up briskly, by so many units a second.</summary>
    const float Haste = 1.7f;
    /// <summary>Farther than this he looks for a way round what stands there.</summary>
    const float Step = 2;
    /// <summary>So much longer than the straight line is his way round houses and fires.</summary>
    const float Detour = 1.4f;

    WaitLine _line = null!;
    int _place, _version, _next;
    bool _isCalled;
    Vector2 _target;

    protected override void OnInit()
    {
        _line = Role.Shared.GetShared<CanteenConstruction>(SharedKey.CanteenConstruction)!.WaitLine;
        // The sooner a cook has eaten, the sooner there is more for all.
        _line.Join(Role, isFirst: Role.GetWorkConstruction() is CanteenConstruction);
        (_version, _isCalled, _target) = (-1, false, Role.Position);
        Role.Movement.IncreaseSpeed(Haste);
    }

    protected override void OnExecute()
    {
        if (_version != _line.Version) MoveUp();
        if (_isCalled) _line.Overtake(Role, _place);
        if (Vector2.Distance(Role.Position, _target) > 0.02f)
        {
            Role.Rig.SetAnimation("Walk", true);
            Walk();
            return;
        }
        if (!_isCalled) Pastime.Share(Role);
        else if (_place > 0) Pastime.Queue(Role, _place, _line.Point(_place - 1), _place + 1 < Math.Min(_line.Count, WaitLine.Queue) ? _line.Point(_place + 1) : null);
        else
        {
            Role.Movement.LookAt(2 * _line.Point(0) - _line.Point(1));
            Role.Rest("Order");
            IsDone = _version == _line.Version;
        }
    }

    protected override void OnExit()
    {
        Role.Movement.IncreaseSpeed(-Haste);
        Role.Pathfinding.Cancel();
    }

    void MoveUp()
    {
        (_place, _version) = (_line.PlaceOf(Role), _line.Version);
        if (!_isCalled && IsNear())
        {
            _isCalled = true;
            Role.Shared.Removed(SharedKey.SpawnTransform);
        }
        var target = _isCalled ? _line.PointOf(Role, _place) : Places.Wait(Role, _line);
        if (target == _target) return;
        _target = target;
        Role.Pathfinding.Cancel();
        if (Vector2.Distance(Role.Position, target) <= Step) return;
        _next = 0;
        Role.Pathfinding.RequestPath(target);
    }

    /// <summary>Whether he reaches the queue when there is room for him: the farther he has to go, the sooner he sets out.</summary>
    bool IsNear() => _place < WaitLine.Queue - 1 + Vector2.Distance(Role.Position, _line.Point(0)) * Detour / (Role.Movement.Speed * DataManager.Live.Config.Activity_Eat_TimeOrder);

    void Walk()
    {
        var path = Role.Pathfinding.Path;
        if (!Role.Pathfinding.Search() && Vector2.Distance(Role.Position, _target) > Step) return;
        while (_next < path.Count && Vector2.Distance(Role.Position, path[_next]) <= MoveToPositionTask.Corner) _next++;
        Role.Movement.Move(_next < path.Count ? path[_next] : _target);
    }
}

/// <summary>Takes a meal at the counter. The first one of each mealtime settles what all of them get.</summary>
public sealed class OrderFoodTask : BaseTask<WorkerActor>
{
    /// <summary>The player looks on when the first bowl of all is filled.</summary>
    const float FirstHaste = 4;

    float _time;

    static GameConfig Config => DataManager.Live.Config;
    CanteenConstruction Canteen => Role.Shared.GetShared<CanteenConstruction>(SharedKey.CanteenConstruction)!;

    protected override void OnInit()
    {
        _time = 0;
        if (DataManager.Save.Canteen.EatProcess.Time == -1) SetUpMeal();
    }

    protected override void OnExecute()
    {
        _time += DataManager.Save.Tutorial.CurTut == Lesson.FirstMeal ? FirstHaste * Time.Delta : Time.Delta;
        Role.UI.Progress(_time, Config.Activity_Eat_TimeOrder);
        if (_time <= Config.Activity_Eat_TimeOrder) return;
        var save = DataManager.Save;
        // First, or his own bowl would seem to be missing.
        save.Canteen.Order(Role.Save.Id);
        save.MaterialProduct.Subtract(new MaterialData { Type = Canteen.Food, Value = 1 });
        Goals.Done(RequireType.Serve);
        IsDone = true;
    }

    protected override void OnExit() => Role.UI.DoneProgress();

    void SetUpMeal()
    {
        var data = Canteen.Data;
        var time = data.GetStat(StatType.TimeEat);
        double EachMinute(StatType stat) => data.GetStat(stat) * Config.Time_SecondsGameMinutesInGame / (time * 100);
        DataManager.Save.Canteen.SetEatProcess(new EatProcess { Time = time, Hungry = EachMinute(StatType.Hungry), Physical = EachMinute(StatType.Physical) });
    }
}

/// <summary>Waits at the counter until there is a seat, and lets the next one come.</summary>
public sealed class FindChairCanteenTask : BaseTask<WorkerActor>
{
    protected override void OnExecute()
    {
        var canteen = Role.Shared.GetShared<CanteenConstruction>(SharedKey.CanteenConstruction)!;
        if (canteen.FindChairCanteen() is not { } chair) return;
        canteen.WaitLine.Leave(Role);
        chair.Join();
        Role.Shared.SetShared(SharedKey.ChairCanteen, chair);
        IsDone = true;
    }
}

/// <summary>Sits and eats.</summary>
public sealed class EatTask : BaseTask<WorkerActor>
{
    static readonly StatType[] Gains = [StatType.Hungry, StatType.Physical];
    const float ToastDelay = 0.5f;
    /// <summary>So much faster the first bowl of all is emptied, while the player looks on.</summary>
    const int FirstAppetite = 4;

    Event evtTimeChange = null!;
    double _timer;

    protected override void OnInit()
    {
        _timer = 0;
        var chair = Role.Shared.GetShared<ChairCanteen>(SharedKey.ChairCanteen)!;
        Role.Place(chair.Transform.Position.XY());
        Role.Movement.Face(chair.Direction);
        foreach (var stat in Gains) Role.Stat.ForceShowBar(stat);
        evtTimeChange.AddListener(OnChangeTime);
    }

    protected override void OnExecute() => Pastime.Eat(Role);

    protected override void OnExit()
    {
        evtTimeChange.RemoveListener(OnChangeTime);
        var (ui, canteen, delay) = (Role.UI, Role.Shared.GetShared<CanteenConstruction>(SharedKey.CanteenConstruction)!, 0f);
        foreach (var stat in Gains)
        {
            Role.Stat.KillForceShowBar(stat);
            if (!IsDone || canteen.Data.GetStat(stat) is not (> 0 and var gain)) continue;
            new InvokeKey().Register(() => ui.Toast(stat, gain), delay += ToastDelay, Segment.RealtimeUpdate);
        }
    }

    void OnChangeTime()
    {
        for (var spoons = DataManager.Save.Tutorial.CurTut == Lesson.FirstMeal ? FirstAppetite : 1; spoons > 0 && !IsDone; spoons--) Eat();
    }

    void Eat()
    {
        var save = DataManager.Save.Canteen;
        _timer += DataManager.Live.Config.Time_SecondsGameMinutesInGame;
        Role.Stat.ChangeStat(StatType.Hungry, save.EatProcess.Hungry);
        Role.Stat.ChangeStat(StatType.Physical, save.EatProcess.Physical);
        save.Eating(Role.Save.Id, _timer);
        if (_timer < save.EatProcess.Time) return;
        save.Eat(Role.Save.Id);
        IsDone = true;
    }
}
