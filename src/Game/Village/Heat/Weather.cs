namespace Brindlemoor.Game;

/// <summary>Makes the cold seen: below a temperature ice grows in from the edges and snow falls thickly. Now and then a gust passes.</summary>
public sealed class UIIce : MonoEntity
{
    const float Seconds = 2.5f;

    readonly TickData _tick = new();
    SOTemperature temperature = null!;
    Event<StatData> evtChangeTemperature = null!;
    internal Haze _mask = null!;
    internal Particles _snow = null!, _gust = null!;
    bool _isFrozen;

    protected override void OnStarted()
    {
        base.OnStarted();
        _mask.Alpha = 0;
        UpdateUI();
        Lasting.Hear(evtChangeTemperature, OnChangeTemperature);
        (_tick.Delay, _tick.Action) = (DataManager.Live.Config.Temperature_LoopSnowSeconds, _gust.Play);
        _tick.Register();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _tick.UnRegister();
    }

    void OnChangeTemperature(StatData stat)
    {
        if (stat.Type == StatType.Temperature) UpdateUI();
    }

    void UpdateUI()
    {
        var isFrozen = temperature.ContainKey(StatType.Temperature) && temperature.GetStat(StatType.Temperature) <= DataManager.Live.Config.Temperature_Ice;
        if (isFrozen == _isFrozen) return;
        _isFrozen = isFrozen;
        _mask.TweenAlpha(isFrozen ? 1 : 0, Seconds);
        if (isFrozen) _snow.Play();
        else _snow.Stop();
    }
}

/// <summary>Shows the storm as its phase is: it rises, rages and calms down.</summary>
public sealed class UISnowStorm : MonoEntity
{
    const float Seconds = 2;

    Event _evtTemperatureSnowStormChangePhase = null!, _evtTemperatureSnowStormChangeStatus = null!;
    SOTemperatureSnowStorm _temperatureSnowStorm = null!;
    /// <summary>Frost at the edge of the window.</summary>
    internal Haze _mask = null!, _frost = null!;
    /// <summary>One for each phase, and how much of the village they hide.</summary>
    internal (Particles Snow, float Veil)[] _snowStorms = [];
    /// <summary>The same in all of them.</summary>
    internal Particles _wind = null!;
    int _phase = -1;

    protected override void OnStarted()
    {
        base.OnStarted();
        _mask.Alpha = _frost.Alpha = 0;
        CheckSnowStorm();
        Lasting.Hear(_evtTemperatureSnowStormChangePhase, CheckSnowStorm);
        Lasting.Hear(_evtTemperatureSnowStormChangeStatus, CheckSnowStorm);
    }

    void CheckSnowStorm()
    {
        var phase = Math.Min(_temperatureSnowStorm.Phase, _snowStorms.Length - 1);
        if (phase == _phase) return;
        if (_phase >= 0) _snowStorms[_phase].Snow.Stop();
        if (phase < 0) _wind.Stop();
        else if (_phase < 0) _wind.Play();
        _phase = phase;
        if (phase >= 0) _snowStorms[phase].Snow.Play();
        _mask.TweenAlpha(phase >= 0 ? _snowStorms[phase].Veil : 0, Seconds);
        _frost.TweenAlpha(phase >= 0 ? 1 : 0, Seconds);
    }
}

/// <summary>Something that lies over all that is seen of the land, and under the signs of the buildings.</summary>
/// <param name="isFrame">The picture leaves the middle free.</param>
sealed class Haze(Sprite? picture, bool isFrame = true) : Component, IDrawItem, IFaded
{
    public int Order => 0;
    public DrawBand Band => DrawBand.WorldLabels;
    /// <summary>Farther away than any sign.</summary>
    public float Depth => float.MaxValue;
    public float Alpha { get; set; }
    public Color Tint { get; set; } = Color.White;

    protected override void OnEnabled() => DrawList.Shared.Add(this);
    protected override void OnDisabled() => DrawList.Shared.Remove(this);

    public void Draw(Painter painter)
    {
        painter.Transform = Matrix3x2.Identity;
        if (picture != null) painter.DrawSliced(picture, painter.Clip, Tint.WithAlpha(Alpha), centre: !isFrame);
    }
}

/// <summary>The haze beside it is seen by daylight alone: the night has its own depth.</summary>
sealed class DayAir : BaseLight
{
    SOLightFree manager = null!;

    protected override SOLightTime Manager => manager;
    public override void Set(float percent) => Get<Haze>()!.Alpha = MathF.Max(0, 1 - 4 * percent);
}

/// <summary>The haze beside it comes with the evening; by day a breath of it is left.</summary>
sealed class NightAir : BaseLight
{
    const float ByDay = 0.25f;

    SOLightFree manager = null!;
    SOStormDusk _stormDusk = null!;

    protected override SOLightTime Manager => manager;
    public override void Set(float percent) => Get<Haze>()!.Alpha = float.Lerp(ByDay, 1, MathF.Min(1, 4 * MathF.Max(percent, _stormDusk.Lamps)));
}

/// <summary>Ice at the edge of the window is as blue as the night behind it.</summary>
sealed class NightIce : BaseLight
{
    static readonly Color Moonlit = Color.Hex("#7C9CF8");

    SOLightFree manager = null!;

    protected override SOLightTime Manager => manager;
    public override void Set(float percent) => Get<Haze>()!.Tint = Color.Lerp(Color.White, Moonlit, MathF.Min(1, 4 * percent));
}

/// <summary>The sky over a village with winter.</summary>
static class WeatherLayout
{
    static readonly Emitter Rising = Emitters.SnowStorm with { Burst = 90, Rate = 28, Speed = new(450, 800), Most = 130 };
    /// <summary>The village stays readable at its worst.</summary>
    static readonly Emitter Raging = Emitters.SnowStorm with { Burst = 120, Rate = 32, Most = 160 };
    /// <summary>Windows glow through blue air; white air would wash them out.</summary>
    static readonly Color Dusky = Color.Hex("#7F95EE");
    static readonly Emitter Gust = Emitters.SnowStorm with { Burst = 0, Rate = 45, Lasts = 4, Most = 180 };

    internal static SceneObject[] Build()
    {
        var ice = new UIIce { _snow = Snow(Emitters.Snow), _gust = Snow(Gust), _mask = new Haze(Sprites.Find("Effect/Frost")) };
        var storm = new UISnowStorm { _snowStorms = [(Snow(Rising), 0.12f), (Snow(Raging), 0.16f), (Snow(Rising), 0.12f)], _wind = Snow(Emitters.SnowDrift),
            _mask = new Haze(Sprites.Find("Effect/Veil"), isFrame: false) { Tint = Dusky }, _frost = new Haze(Sprites.Find("Effect/Frost")) };
        return
        [
            new("Weather") { Components = { ice, storm }, Children = { Grains(ice._snow), Grains(ice._gust), Grains(storm._wind), storm._snowStorms.Select(phase => Grains(phase.Snow)) } },
            new("Air") { Components = { new Haze(Sprites.Find("Effect/Air"), isFrame: false), new DayAir() } },
            new("Depth") { Components = { new Haze(Sprites.Find("Effect/Depth"), isFrame: false), new NightAir() } },
            new("Frost") { Components = { ice._mask, new NightIce() } }, new("Veil") { Components = { storm._mask } }, new("StormFrost") { Components = { storm._frost, new NightIce() } },
        ];
    }

    static Particles Snow(Emitter emitter) => new() { Emitter = emitter, PlaysAtOnce = false };
    static SceneObject Grains(Particles grains) => new("Snow") { Components = { grains } };
}
