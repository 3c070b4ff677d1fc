namespace Brindlemoor.Game;

/// <summary>Makes the cold seen: below a temperature ice grows in from the edges and snow falls thickly.</summary>
public sealed class UIIce : MonoEntity
{
    const float Seconds = 2.5f;

    SOTemperature temperature = null!;
    Event<StatData> evtChangeTemperature = null!;
    internal CanvasGroup _mask = null!;
    internal Particles _snow = null!;
    bool _isFrozen;

    protected override void OnStarted()
    {
        base.OnStarted();
        _mask.Alpha = 0;
        UpdateUI();
        Lasting.Hear(evtChangeTemperature, OnChangeTemperature);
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
    internal CanvasGroup _mask = null!;
    /// <summary>One for each phase, and how much of the village they hide.</summary>
    internal (Particles Snow, float Veil)[] _snowStorms = [];
    int _phase = -1;

    protected override void OnStarted()
    {
        base.OnStarted();
        _mask.Alpha = 0;
        CheckSnowStorm();
        Lasting.Hear(_evtTemperatureSnowStormChangePhase, CheckSnowStorm);
        Lasting.Hear(_evtTemperatureSnowStormChangeStatus, CheckSnowStorm);
    }

    void CheckSnowStorm()
    {
        var phase = Math.Min(_temperatureSnowStorm.Phase, _snowStorms.Length - 1);
        if (phase == _phase) return;
        if (_phase >= 0) _snowStorms[_phase].Snow.Stop();
        _phase = phase;
        if (phase >= 0) _snowStorms[phase].Snow.Play();
        _mask.TweenAlpha(phase >= 0 ? _snowStorms[phase].Veil : 0, Seconds);
    }
}

/// <summary>The sky over a village with winter: it lies over the land and under the interface.</summary>
static class WeatherLayout
{
    static readonly Emitter Rising = Emitters.SnowStorm with { Burst = 90, Rate = 25, Speed = new(450, 800), Most = 140 };

    internal static SceneObject[] Build()
    {
        var ice = new UIIce { _snow = Snow(Emitters.Snow), _mask = new CanvasGroup() };
        var storm = new UISnowStorm { _snowStorms = [(Snow(Rising), 0.15f), (Snow(Emitters.SnowStorm), 0.32f), (Snow(Rising), 0.15f)], _mask = new CanvasGroup() };
        return
        [
            new("Weather") { Components = { ice, storm }, Children = { Grains(ice._snow), storm._snowStorms.Select(phase => Grains(phase.Snow)) } },
            Ui.Box("Sky", new Canvas { TakesTaps = false }).With(Ui.Picture("Effect/Frost", "Frost").Fill().With(ice._mask), Veil("#E8F1FF", storm._mask)),
        ];
    }

    static Particles Snow(Emitter emitter) => new() { Emitter = emitter, PlaysAtOnce = false };
    static SceneObject Grains(Particles grains) => new("Snow") { Components = { grains } };
    static SceneObject Veil(string color, CanvasGroup group) => Ui.Box("Veil", new Image { Color = Color.Hex(color), TakesTaps = false }, group);
}
