namespace Brindlemoor.Engine;

/// <summary>The same effects within the interface: confetti over a reward, sparkles on a button.</summary>
public sealed class ParticleGraphic : Graphic
{
    Cloud _cloud = new(Emitters.Sparks);

    public ParticleGraphic() => TakesTaps = false;

    public Emitter Emitter
    {
        get => _cloud.Emitter;
        set => _cloud = new Cloud(value);
    }

    public bool PlaysAtOnce { get; set; } = true;
    /// <summary>It goes on where the game stands still.</summary>
    public bool IsRealTime { get; set; }
    /// <summary>Still throwing, or with particles in the air.</summary>
    public bool IsPlaying => _cloud.IsPlaying;
    public int Count => _cloud.Count;
    public float Duration => Emitter.Duration;

    public void Play() => _cloud.Play();
    public void Stop() => _cloud.Stop();
    public void Clear() => _cloud.Clear();

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        if (PlaysAtOnce) Play();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        _cloud.Stop();
        _cloud.Clear();
    }

    protected internal override void OnLateFrame()
    {
        if (!IsPlaying) return;
        _cloud.Advance(IsRealTime ? Time.RealDelta : Time.Delta);
        ReachChanged();
    }

    protected override Rect Reach => _cloud.Reach;
    protected internal override void Draw(Painter painter) => _cloud.Draw(painter);
}
