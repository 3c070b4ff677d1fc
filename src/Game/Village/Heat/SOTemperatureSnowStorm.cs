namespace Brindlemoor.Game;

/// <summary>
/// The minutes of everybody's work that a warmer fire would save, and whether it is bitter for long enough that somebody may faint. At its
/// worst the storm takes such a share of the work from those who do any: as it is, and with the warmer fire. In all cold hands lose so many seconds of it.
/// </summary>
public readonly record struct StormHarm(double Minutes, double Worst, double WorstWarmed, bool IsBitter, double Lost)
{
    /// <summary>Seconds of work that nobody misses.</summary>
    const double Little = 30;
    /// <summary>A share of the work that nobody is alarmed to lose when he sees it in the counter.</summary>
    const double Slight = 0.2;

    /// <summary>What the counter above the village will show at the worst, and with the warmer fire: the frost of the night too, in which nobody may be at work.</summary>
    public double Shown { get; init; }
    public double ShownWarmed { get; init; }

    /// <summary>Neither what it takes nor what the counter shows meanwhile is worth a worry.</summary>
    public bool IsMild => Lost < Little && Worst <= Slight && !IsBitter;
}

/// <summary>
/// Snow storms. They come by the real clock, also while nobody plays, but rage only while somebody does. A storm gets worse and
/// better in phases.
/// </summary>
public sealed class SOTemperatureSnowStorm : SOTemperatureShare
{
    readonly TickData _tickPhase = new(Segment.Update, 1);
    Event _evtTemperatureSnowStormFirstActive = null!, _evtTemperatureSnowStormChangeStatus = null!, _evtTemperatureSnowStormChangePhase = null!;
    SOConstruction _buildings = null!;
    SOTimeManager _clock = null!;
    SOTimeModel _soTimeModel = null!;
    SOTemperatureTime _night = null!;
    int _countEnable;
    Calendar.Appointment? _opening;

    /// <summary>-1 while the sky is clear.</summary>
    public int Phase { get; private set; }

    /// <summary>What the storm that rages or comes will still do to people, against those who have it so many degrees warmer.</summary>
    /// <param name="change">What the fire does to the warmth before the storm is here.</param>
    public StormHarm Threat(double warmer, double change = 0)
    {
        var duration = Config.Temperature_SnowStorm_TimeDurationSeconds;
        var calm = CalmIn(Comes.Until) + change;
        var (saved, lost, worst, warmed, shown, shownWarmed, bitter) = (0.0, 0.0, 0.0, 0.0, 0.0, 0.0, 0);
        var isHere = Save.SnowStormStatus == TemperatureSnowStormStatus.Doing;
        var (first, wait) = isHere ? (duration - Save.ExecuteSecondsSnowStorm, 0) : (0, Math.Max(0, Save.TimeOpenSnowStorm.TotalSeconds));
        for (var second = first; second < duration; second++)
        {
            // The frost of the night costs only those who work in it.
            var isWork = IsWorkIn(wait + second - first);
            var (storm, frost) = (calm + ColdAt(second), SOTemperatureTime.At(MinuteIn(wait + second - first)));
            var cold = storm + (isWork ? frost : 0);
            var (loses, stillLoses) = (LostAt(cold), LostAt(cold + warmer));
            (worst, warmed) = (Math.Max(worst, loses), Math.Max(warmed, stillLoses));
            (shown, shownWarmed) = (Math.Max(shown, LostAt(storm + frost)), Math.Max(shownWarmed, LostAt(storm + frost + warmer)));
            if (isWork) (saved, lost) = (saved + loses - stillLoses, lost + loses);
            if (isWork && cold <= Config.Temperature_Exhausted_Milestone && cold + warmer > Config.Temperature_Exhausted_Milestone) bitter++;
        }
        return new(saved / 60, worst, warmed, DataManager.Save.Tutorial.Has(Lesson.CarryHim) && bitter > Config.Temperature_Exhausted[1].Seconds, lost) { Shown = shown, ShownWarmed = shownWarmed };
    }

    /// <summary>The share of the work that any storm takes by day at its worst, with all who are about to come.</summary>
    /// <param name="change">What else does to the warmth by then.</param>
    public double AtWorst(double change) => LostAt(CalmIn(double.MaxValue) + change + Enumerable.Range(0, (int)Config.Temperature_SnowStorm_TimeDurationSeconds).Min(static second => ColdAt(second)));

    /// <summary>How warm it is by day without a storm when those have come who move in within so many seconds.</summary>
    double CalmIn(double seconds) => _data.GetStat(StatType.Temperature) - Share - _night.Share + SOTemperatureWorker.OfOne * Newcomers(seconds);

    /// <summary>Who moves in within so many seconds: into free beds, and into homes that are being built.</summary>
    internal int Newcomers(double seconds) => _buildings.Get(ConstructionType.Generator).Sum(home =>
        !home.Save.Lock ? Math.Max(0, home.Save.Positions.Count(static bed => !bed.Lock) - home.Actors.Count) : home.Save.IsBuilding && home.Save.Remaining.TotalSeconds < seconds ? home.Entity.Build.StartSlot : 0);

    /// <summary>From when until when the next one rages, or the present one, in seconds from now; both 0 while none is in sight.</summary>
    public (double From, double Until) Comes
    {
        get
        {
            var duration = Config.Temperature_SnowStorm_TimeDurationSeconds;
            var from = Save.SnowStormStatus == TemperatureSnowStormStatus.Doing ? Save.ExecuteSecondsSnowStorm - duration : Save.TimeOpenSnowStorm.TotalSeconds;
            return Save.SnowStormStatus == TemperatureSnowStormStatus.Doing || from > 0 && from < FurnaceConstruction.Day * Config.Time_SecondsGameMinutesInGame ? (from, from + duration) : default;
        }
    }

    /// <summary>It will be here in a moment, and the village has been told.</summary>
    internal static bool IsAnnounced => Save is { SnowStormStatus: TemperatureSnowStormStatus.Finish, TimeOpenSnowStorm: var left } && left > TimeSpan.Zero && left.TotalSeconds <= Config.Temperature_SnowStorm_TimePreviewSeconds;

    /// <summary>How cold it makes the village so many seconds after it began.</summary>
    internal static double ColdAt(double second) => ColdOf(Config.GetTemperatureSnowStorm(0, (int)second));

    static double ColdOf(int phase) => Config.Temperature_SnowStorm_Phase[phase].Temperature;

    /// <summary>Who sleeps or eats then has no work to lose.</summary>
    bool IsWorkIn(double seconds) => _soTimeModel.GetActivity(MinuteIn(seconds)) == StateType.Work;

    static long MinuteIn(double seconds) => (DataManager.Save.TimeModel.Model!.TotalMinutes + (long)(seconds / Config.Time_SecondsGameMinutesInGame)) % FurnaceConstruction.Day;

    static double LostAt(double temperature) => Math.Max(0, -Config.GetTemperatureProfit(temperature).Profit);

    static TemperatureSave Save => DataManager.Save.Temperature;
    static bool IsCrowded(int villagers) => DataManager.Save.Worker.Alive.Count >= villagers;

    public override void Init()
    {
        base.Init();
        _countEnable = DataManager.Base.Map.Data.SnowStorm;
        Phase = -1;
        _tickPhase.Action = TickPhase;
    }

    public override void Enter()
    {
        base.Enter();
        if (_countEnable <= 0) return;
        // One that rages goes on, also when it has cost the village somebody.
        if (!IsCrowded(_countEnable) && Save.SnowStormStatus == TemperatureSnowStormStatus.Finish)
        {
            Hear(EventID.WorkerSpawn, OnWorkerSpawn);
            return;
        }
        if (Save.LastTimeOpenSnowStorm == default) FirstActive();
        Resume();
    }

    public override void Exit()
    {
        _opening?.Cancel();
        _tickPhase.UnRegister();
        base.Exit();
    }

    void OnWorkerSpawn()
    {
        if (!IsCrowded(_countEnable)) return;
        StopHearing(EventID.WorkerSpawn, OnWorkerSpawn);
        FirstActive();
        Resume();
    }

    void FirstActive()
    {
        Save.CloseSnowStorm(Config.Temperature_SnowStorm_TimePreviewSeconds);
        _evtTemperatureSnowStormFirstActive.Raise();
    }

    void Resume()
    {
        if (Save.SnowStormStatus == TemperatureSnowStormStatus.Finish) WaitForNext();
        else if (Save.ExecuteSecondsSnowStorm < 1) Close();
        else _tickPhase.Register();
    }

    void WaitForNext()
    {
        _opening?.Cancel();
        _opening = Calendar.AtMoment(Save.LastTimeOpenSnowStorm, Come);
    }

    void Come()
    {
        if (_clock.IsHeld) _opening = Calendar.AtMoment(DateTimeManager.NowUtc.AddSeconds(1), Come);
        else Open();
    }

    void Open()
    {
        Save.OpenSnowStorm(Config.Temperature_SnowStorm_TimeDurationSeconds);
        _tickPhase.Register();
        _evtTemperatureSnowStormChangeStatus.Raise();
    }

    void TickPhase()
    {
        if (_clock.IsHeld) return;
        if (Save.ExecuteSecondsSnowStorm < 1)
        {
            _tickPhase.UnRegister();
            Close();
            return;
        }
        CheckPhase();
        Save.TickExecuteSecondsSnowStorm();
    }

    void CheckPhase()
    {
        var phase = Config.GetTemperatureSnowStorm(Phase, Config.Temperature_SnowStorm_TimeDurationSeconds - Save.ExecuteSecondsSnowStorm);
        var isNew = phase != Phase;
        Phase = phase;
        Set(ColdOf(phase));
        if (isNew) _evtTemperatureSnowStormChangePhase.Raise();
    }

    void Close()
    {
        Phase = -1;
        Set(0);
        Save.CloseSnowStorm(Config.Temperature_SnowStorm_CDTimeHours * 3600);
        _evtTemperatureSnowStormChangeStatus.Raise();
        WaitForNext();
    }
}
