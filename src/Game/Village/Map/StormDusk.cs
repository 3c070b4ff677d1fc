namespace Brindlemoor.Game;

/// <summary>A storm takes the daylight: the snow turns blue, and lamps and windows glow through it.</summary>
public sealed class SOStormDusk : Asset
{
    /// <summary>In the village's minutes. A storm in the morning hides a sun that hasn't risen far.</summary>
    const float Dusk = 18.6f * 60, Sunrise = 8 * 60, Day = 9.5f * 60;
    const float Seconds = 5;

    /// <summary>From 0 for a clear sky to 1.</summary>
    float _dark;
    Tween? _change;

    static float Now => DataManager.Live.Local.Mode == GameMode.Normal && DataManager.Save.Temperature.SnowStormStatus == TemperatureSnowStormStatus.Doing ? 1 : 0;

    /// <summary>The hour in whose light one sees the village.</summary>
    public float Seen(float minute) => minute is > Sunrise and < Dusk ? float.Lerp(minute, Dusk, _dark * MathF.Min(1, (minute - Sunrise) / (Day - Sunrise))) : minute;

    public void Enter() => _dark = Now;
    public void Exit() => _change?.Kill();

    /// <param name="light">Shows the village in the light of the hour.</param>
    public void Follow(Action light)
    {
        _change?.Kill();
        _change = Tweens.Value(_dark, Now, Seconds, dark =>
        {
            _dark = dark;
            light();
        }).SetEase(Ease.InOutSine);
    }
}
