namespace Brindlemoor.Game;

/// <summary>
/// Makes something at a place of work, piece by piece. What a piece needs is taken when it begins; the place remembers how far
/// it is, so that whoever comes next goes on with it.
/// </summary>
public sealed class WorkTask(string animation, bool isTiered = false) : BaseTask<WorkerActor>
{
    /// <summary>As good as nothing, but it tells that the work has begun.</summary>
    const double Begun = 1e-6;
    const double SecondsOfWork = 6, SecondsOfPause = 2;

    Variable<bool> _varBoost = null!;
    BaseConstruction _construction = null!;
    WorkPosition _workPosition = null!;
    string _animation = "";
    bool _isPaused;

    /// <summary>What he does meanwhile, where one movement isn't enough.</summary>
    public BaseTask? Task { get; init; }

    protected override void OnInit()
    {
        _construction = Role.Shared.GetShared<BaseConstruction>(SharedKey.WorkConstruction)!;
        _workPosition = Role.Shared.GetShared<WorkPosition>(SharedKey.WorkPosition)!;
        _animation = isTiered ? $"{animation}_0{(_construction.Save.Tier < _construction.Entity.Tier.Count ? 1 : 2)}" : animation;
        Role.WorkState.Calculator();
        _workPosition.Enter();
        Role.Movement.Face(Direction.Left);
        Role.WorkState.CheckConsume();
        _isPaused = false;
        if (!Constant.CanX2Boost(_construction.Entity.Type)) return;
        OnChangeBoost(_varBoost.Value);
        _varBoost.AddListener(OnChangeBoost);
    }

    protected override void OnExecute()
    {
        if (Role.WorkState.IsSupply) Work();
        else Supply();
    }

    protected override void OnExit()
    {
        Task?.Exit();
        _workPosition.Exit();
        _varBoost.RemoveListener(OnChangeBoost);
        SetTimeScale(1);
    }

    void Supply()
    {
        Role.WorkState.CheckCanWork();
        if (Role.WorkState.CanWork)
        {
            Role.WorkState.Consume();
            // From now on the place knows that everything is there, also if the power goes.
            _workPosition.Progress(Begun, 1, true);
            _isPaused = false;
            return;
        }
        if (_isPaused) return;
        _isPaused = true;
        Task?.Exit();
        _workPosition.Pause();
        Role.Rest();
    }

    void Work()
    {
        Move();
        var time = HurryOfLessons() ?? _construction.Data.GetStat(StatType.TimeWork);
        var done = _workPosition.Save.TimeWorking + _construction.Data.GetStat(StatType.SpeedWork) * Time.Delta;
        _workPosition.Progress(done, time, true);
        if (done < time) return;
        _workPosition.Done(true);
        Role.WorkState.Done();
        Role.WorkState.Calculator();
    }

    void Move()
    {
        if (Task is null)
        {
            Role.Rig.SetAnimation(IsRubbingHands ? WorkerActor.Shiver : _animation, true);
            return;
        }
        if (!Task.IsInit) Task.Init(Role);
        Task.Execute();
    }

    /// <summary>In bitter cold nobody works without a pause, though not all at once.</summary>
    bool IsRubbingHands => Role.Stat.IsFreezing && (Time.Now + Role.Save.Id * 1.3) % SecondsOfWork > SecondsOfWork - SecondsOfPause;

    /// <summary>The first wood and the first meals don't let the player wait.</summary>
    double? HurryOfLessons()
    {
        var had = DataManager.Save.Tutorial;
        return _construction.Entity.Type switch
        {
            ConstructionType.WoodCutter when !had.Has(Lesson.WatchSawyer) => DataManager.Live.Config.Tutorial_WoodCutterWork,
            ConstructionType.Canteen when !had.Has(Lesson.PotFills) => DataManager.Live.Config.Tutorial_FoodWork,
            _ => null,
        };
    }

    void OnChangeBoost(bool isOn) => SetTimeScale(isOn ? DataManager.Live.Config.Boost_AnimScale : 1);

    void SetTimeScale(float scale) => Role.Rig.TimeScale = _workPosition.Rig.TimeScale = scale;
}
