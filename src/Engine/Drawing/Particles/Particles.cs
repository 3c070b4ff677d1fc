using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>An effect of many small pictures in the world. It plays when it is enabled, on game time.</summary>
public sealed class Particles : WorldGraphic
{
    Vector2 _last;
    Cloud _cloud = new(Emitters.Smoke);

    public Emitter Emitter
    {
        get => _cloud.Emitter;
        set => _cloud = new Cloud(value);
    }

    public bool PlaysAtOnce { get; set; } = true;
    /// <summary>What fills the view falls in front of everything of its order.</summary>
    public override float Depth => Emitter.FillsView ? float.MinValue : base.Depth;

    /// <summary>Still throwing, or with particles in the air.</summary>
    public bool IsPlaying => _cloud.IsPlaying;
    public int Count => _cloud.Count;

    public float Duration => Emitter.Duration;

    public void Play()
    {
        Follow();
        _last = Transform.Position.XY();
        _cloud.Play();
    }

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
        Follow();
        if (Emitter.StaysBehind || Emitter.FillsView) StayBehind();
        _cloud.Advance(Time.Delta);
    }

    protected override Rect Reach => _cloud.Reach;
    protected override void Draw(Painter painter) => _cloud.Draw(painter);

    void StayBehind()
    {
        var at = Transform.Position.XY();
        if (at == _last) return;
        _cloud.LeaveBehind((Transform.ToLocal(at) - Transform.ToLocal(_last)) * Sprite.PixelsPerUnit);
        _last = at;
    }

    /// <summary>Keeps what fills the view in front of the camera; it looks the same however near that is.</summary>
    void Follow()
    {
        if (!Emitter.FillsView || Camera.Main is not { } camera) return;
        var scale = camera.Size * 2 * Sprite.PixelsPerUnit / Painter.Height;
        Transform.Position = camera.Transform.Position;
        Transform.LocalScale = new Vector3(scale, scale, 1);
        _cloud.Fill(new Vector2(Painter.Width, Painter.Height) * 1.1f);
    }
}
