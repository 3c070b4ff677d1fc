namespace Brindlemoor.Game;

/// <summary>What a storm has taken so far: fuel, and a share of all work.</summary>
public readonly record struct StormToll(MaterialData Fuel, double LostWork);

/// <summary>
/// Snow storms. They come by the real clock, also while nobody plays, but rage only while somebody does. A storm gets worse and
/// better in phases.
/// </summary>
public sealed class SOTemperatureSnowStorm : SOTemperatureShare
{
    readonly TickData _tickPhase = new(Segment.Update, 1);
    Event _evtTemperatureSnowStormFirstActive = null!, _evtTemperatureSnowStormChangeStatus = null!, _evtTemperatureSnowStormChangePhase = null!;
    SOTemperatureProfit _profit = null!;
    SOConstruction _buildings = null!;
    int _countEnable, _seconds;
    double _burnt, _lost;
    Calendar.Appointment? _opening;

    /// <summary>-1 while the sky is clear.</summary>
    public int Phase { get; private set; }

    /// <summary>Of the storm that rages, or the last one that was seen.</summary>
    public StormToll Toll => new(new MaterialData { Type = Furnace?.Supply().Type ?? default, Value = _burnt }, _seconds > 0 ? _lost / _seconds : 0);

    FurnaceConstruction? Furnace => _buildings.GetOnly(ConstructionType.Furnace) as FurnaceConstruction;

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
        if (!IsCrowded(_countEnable))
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
        _opening = Calendar.AtMoment(Save.LastTimeOpenSnowStorm, Open);
    }

    void Open()
    {
        (_seconds, _burnt, _lost) = (0, 0, 0);
        Save.OpenSnowStorm(Config.Temperature_SnowStorm_TimeDurationSeconds);
        _tickPhase.Register();
        _evtTemperatureSnowStormChangeStatus.Raise();
    }

    void TickPhase()
    {
        if (Save.ExecuteSecondsSnowStorm < 1)
        {
            _tickPhase.UnRegister();
            Close();
            return;
        }
        CheckPhase();
        Count();
        Save.TickExecuteSecondsSnowStorm();
    }

    void Count()
    {
        _seconds++;
        _burnt += Furnace?.Supply().Value ?? 0;
        _lost += Math.Max(0, -_profit.Profit.Profit);
    }

    void CheckPhase()
    {
        var phase = Config.GetTemperatureSnowStorm(Phase, Config.Temperature_SnowStorm_TimeDurationSeconds - Save.ExecuteSecondsSnowStorm);
        if (phase == Phase) return;
        Phase = phase;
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
