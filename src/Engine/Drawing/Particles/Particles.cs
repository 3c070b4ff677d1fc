using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>An effect of many small pictures in the world. It plays when it is enabled, on game time.</summary>
public sealed class Particles : WorldGraphic
{
    /// <summary>A little more than the play area.</summary>
    static readonly Vector2 Sky = new Vector2(Painter.Width, Painter.Height) * 1.1f;

    /// <summary>So far below the picture nothing is seen any more of what rises there, in units of the screen.</summary>
    const float Fading = 30;

    Vector2 _last;
    Cloud _cloud = new(Emitters.Smoke);

    public Emitter Emitter
    {
        get => _cloud.Emitter;
        set => _cloud = new Cloud(value);
    }

    public bool PlaysAtOnce { get; set; } = true;
    /// <summary>So far behind its place it is drawn: nobody who stands there is a ghost.</summary>
    public float Behind { get; init; }
    /// <summary>What fills the view falls in front of everything of its order.</summary>
    public override float Depth => Emitter.FillsView ? float.MinValue : base.Depth + Behind;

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

    protected override Rect Reach => Emitter.FillsView ? new Rect(-1e6f, -1e6f, 2e6f, 2e6f) : _cloud.Reach;

    protected override void Draw(Painter painter)
    {
        if (!Emitter.FillsView)
        {
            if (Emitter.HasSource) painter.Tint *= Color.White.WithAlpha(Math.Clamp(1 + (painter.Transform.Translation.Y - painter.Clip.Y) / Fading, 0, 1));
            _cloud.Draw(painter);
            return;
        }
        // What leaves on one side comes back on the other, so that beside it the same sky goes on without a seam.
        var (sky, seen) = (painter.Transform, painter.Clip);
        // Who is large still reaches into the picture when his middle is gone.
        var reach = Emitter.Size.Most / 2;
        var (left, right) = (Side(seen.X - reach - Painter.Width / 2, Sky.X), Side(seen.Right + reach - Painter.Width / 2, Sky.X));
        var (low, high) = (Side(seen.Y - reach - Painter.Height / 2, Sky.Y), Side(seen.Top + reach - Painter.Height / 2, Sky.Y));
        for (var y = low; y <= high; y++)
            for (var x = left; x <= right; x++)
            {
                painter.Transform = Matrix3x2.CreateTranslation(new Vector2(x, y) * Sky) * sky;
                _cloud.Draw(painter);
            }
    }

    /// <summary>How many skies lie between the middle and a place.</summary>
    static int Side(float at, float size) => (int)MathF.Round(at / size);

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
        _cloud.Fill(Sky);
    }
}
