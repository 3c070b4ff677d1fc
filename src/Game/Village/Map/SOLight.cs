namespace Brindlemoor.Game;

/// <summary>Tells how strongly some of the village's lights shine at this hour, and sets them.</summary>
public abstract class SOLightTime : SOEntity, ITick
{
    readonly List<BaseLight> _data = [];
    BaseLight[] _pass = [];

    /// <summary>The lights that shine now and follow this object.</summary>
    public ICollection<BaseLight> Data => _data;
    public float Percent { get; set; }

    SOFirstMorning _firstMorning = null!;
    protected float MinuteOfDay => _firstMorning.Seen(DataManager.Save.TimeModel.Model!.TotalMinutes);

    public abstract void UpdatePercent();

    public override void Init()
    {
        base.Init();
        Percent = 0;
        _data.Clear();
    }

    public override void Enter()
    {
        base.Enter();
        UpdatePercent();
        SetAll();
    }

    public void Tick()
    {
        UpdatePercent();
        SetAll();
    }

    public override void Exit()
    {
        base.Exit();
        foreach (var light in _data.ToArray()) light.Object.Active = false;
        Percent = 0;
    }

    /// <summary>A light that goes out meanwhile takes itself off the list.</summary>
    void SetAll()
    {
        if (_pass.Length < _data.Count) _pass = new BaseLight[_data.Count * 2];
        var count = _data.Count;
        _data.CopyTo(_pass);
        for (var i = 0; i < count; i++) _pass[i].Set(Percent);
        Array.Clear(_pass, 0, count);
    }
}

/// <summary>Daylight: from one midnight to the next.</summary>
public sealed class SOLightGlobal : SOLightTime
{
    public override void UpdatePercent() => Percent = MinuteOfDay / (24 * 60);
}

/// <summary>Lights of the dark: they come on from 16:00, are brightest at midnight and out at 8:00.</summary>
public abstract class SOLightNight : SOLightTime
{
    const float Dawn = 8 * 60, Dusk = 16 * 60;

    public override void UpdatePercent() => Percent = MathF.Max(1 - MinuteOfDay / Dawn, MathF.Max((MinuteOfDay - Dusk) / Dawn, 0));
}

/// <summary>Lights that only fade.</summary>
public sealed class SOLightFree : SOLightNight;

/// <summary>Lamps, which also reach farther the darker it is.</summary>
public sealed class SOLightSpot : SOLightNight;

/// <summary>Sets all lights at each minute of the village's clock.</summary>
public sealed class SOLightManager : SOManager
{
    Event evtTimeChange = null!, _evtTemperatureSnowStormChangeStatus = null!;
    SOFirstMorning _firstMorning = null!;
    SOStormDusk _stormDusk = null!;
    List<ITick> _ticks = [];

    public override void Init()
    {
        base.Init();
        _ticks = GetTypes<ITick>();
    }

    public override void Enter()
    {
        _firstMorning.Enter();
        _stormDusk.Enter();
        base.Enter();
        Hear(evtTimeChange, OnChangeTime);
        Hear(_evtTemperatureSnowStormChangeStatus, () => _stormDusk.Follow(OnChangeTime));
        Hear<FurnaceType>(EventID.FurnaceChangeState, _ => _firstMorning.Begin(OnChangeTime));
    }

    public override void Exit()
    {
        base.Exit();
        _firstMorning.Exit();
        _stormDusk.Exit();
    }

    void OnChangeTime()
    {
        foreach (var tick in _ticks) tick.Tick();
    }
}
