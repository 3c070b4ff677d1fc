namespace Brindlemoor.Game;

/// <summary>A storm hides the sun: by day the snow lies grey and blue until the sky is clear again.</summary>
public sealed class SOStormDusk : Asset
{
    /// <summary>Shares of the day, from midnight to midnight, and how long the sun takes to come and go.</summary>
    const float Sunrise = 0.25f, Sunset = 0.8f, Twilight = 0.1f;
    const float Seconds = 5;
    /// <summary>Of the night's curve.</summary>
    const float Lit = 0.34f;

    /// <summary>From 0 for a clear sky to 1.</summary>
    float _dark;
    Tween? _change;

    static float Now => DataManager.Live.Local.Mode == GameMode.Normal && DataManager.Save.Temperature.SnowStormStatus == TemperatureSnowStormStatus.Doing ? 1 : 0;

    /// <summary>People light their lamps in it, as at dusk.</summary>
    public float Lamps => Lit * _dark;

    /// <summary>How much of the sun it takes at this time. The night has none to lose.</summary>
    public float At(float percent) => _dark * Math.Clamp(MathF.Min(percent - Sunrise, Sunset - percent) / Twilight, 0, 1);

    /// <summary>How far a tree at such a place bows before the wind, which comes from the right in gusts.</summary>
    public float Bow(float across) => _dark == 0 ? 0 : -_dark * (float)(0.15 + 0.05 * Math.Sin(2.3 * Time.Now + 0.25 * across) + 0.02 * Math.Sin(7 * Time.Now + across));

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

/// <summary>Trees bow before a storm.</summary>
sealed class BowsToStorm : Component
{
    SOStormDusk _stormDusk = null!;
    SpriteRenderer _trees = null!;

    protected override void OnCreated() => _trees = Get<SpriteRenderer>()!;
    protected override void OnFrame() => _trees.Lean = _stormDusk.Bow(Transform.Position.X);
}
