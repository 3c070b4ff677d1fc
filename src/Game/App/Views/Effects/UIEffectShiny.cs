namespace Brindlemoor.Game;

/// <summary>Lets a band of light run over a picture now and then.</summary>
public sealed class UIEffectShiny : MonoEntity
{
    const float SweepSeconds = 0.8f, PauseSeconds = 1.6f;

    internal bool _isEnableClear = true, _isDisableClear = true;
    internal Graphic _shiny = null!;
    Tween? _sweep;

    /// <summary>Where the light is on its way, 0 to 1.</summary>
    public float Progress => Math.Max(0, _shiny.Shine);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_isEnableClear) Clear();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_isDisableClear) Clear();
    }

    public UIEffectShiny Enter()
    {
        _sweep?.Kill();
        // The pause belongs to the way: at its end the light stands beyond the edge.
        _sweep = Tweens.Value(0f, 1 + PauseSeconds / SweepSeconds, SweepSeconds + PauseSeconds, share => _shiny.Shine = share <= 1 ? share : -1)
            .SetEase(Ease.Linear).SetLoops(-1).SetOwner(this);
        return this;
    }

    public UIEffectShiny Clear()
    {
        _sweep?.Kill();
        _shiny.Shine = -1;
        return this;
    }

    public UIEffectShiny SetProgress(float value)
    {
        _shiny.Shine = value;
        return this;
    }
}
