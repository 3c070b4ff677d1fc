namespace Brindlemoor.Game;

/// <summary>
/// Snow storms. They come by the real clock, also while nobody plays, but rage only while somebody does. A storm gets worse and
/// better in phases.
/// </summary>
public sealed class SOTemperatureSnowStorm : SOTemperatureShare
{
    readonly TickData _tickPhase = new(Segment.Update, 1);
    Event _evtTemperatureSnowStormFirstActive = null!, _evtTemperatureSnowStormChangeStatus = null!, _evtTemperatureSnowStormChangePhase = null!;
    SOTimeManager _clock = null!;
    SOTemperatureTime _night = null!;
    SOTimeModel _soTimeModel = null!;
    int _countEnable;
    Calendar.Appointment? _opening;

    /// <summary>-1 while the sky is clear.</summary>
    public int Phase { get; private set; }

    /// <summary>It will be here in a moment, and the village has been told.</summary>
    internal static bool IsAnnounced => Save is { SnowStormStatus: TemperatureSnowStormStatus.Finish,
        TimeOpenSnowStorm: var left } && left > TimeSpan.Zero && left.TotalSeconds <= Config.Temperature_SnowStorm_TimePreviewSeconds;

    /// <summary>It rages, or will in a moment.</summary>
    internal static bool IsNear => IsAnnounced || Save.SnowStormStatus == TemperatureSnowStormStatus.Doing;

    /// <summary>
    /// Each second that is left of this storm, or of the one that was announced: by how much it changes the warmth of now, as also the night may fall, and
    /// what people do then.
    /// </summary>
    internal IEnumerable<(double Change, StateType Activity)> Ahead
    {
        get
        {
            var length = Config.Temperature_SnowStorm_TimeDurationSeconds;
            var begun = Phase < 0 ? -Save.TimeOpenSnowStorm.TotalSeconds : length - Save.ExecuteSecondsSnowStorm;
            for (var second = Math.Max(0, begun); second < length; second++)
            {
                var minute = MinuteIn(second - begun);
                var cold = Config.Temperature_SnowStorm_Phase[Config.GetTemperatureSnowStorm(0, second)].Temperature + SOTemperatureTime.At(minute);
                yield return (cold - Share - _night.Share, _soTimeModel.GetActivity(minute));
            }
        }
    }

    /// <summary>How much colder than now it gets before it is over.</summary>
    internal double Worsening => Ahead.Select(static second => second.Change).DefaultIfEmpty().Min();

    /// <summary>Of the village's day, after so many seconds.</summary>
    static long MinuteIn(double seconds) =>
        (DataManager.Save.TimeModel.Model!.TotalMinutes + (long)(seconds / Config.Time_SecondsGameMinutesInGame)) % SOTimeModel.MinutesOfDay;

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
        if (!isNew) return;
        Set(Config.Temperature_SnowStorm_Phase[phase].Temperature);
        _evtTemperatureSnowStormChangePhase.Raise();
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
