namespace Brindlemoor.Game;

/// <summary>What lies over the village and would cut its signs in half.</summary>
public sealed class CoversSigns : MonoEntity
{
    SOSignsClearOfBars _all = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _all.Bars.Add(Object.Rect);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _all.Bars.Remove(Object.Rect);
    }
}

/// <summary>While it is open, no sign calls the player elsewhere or covers what he looks at.</summary>
public sealed class HushesSigns : MonoEntity
{
    SOSignsClearOfBars _all = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _all.Hushed++;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _all.Hushed--;
    }
}

/// <summary>A sign above a building that fades where a bar or the edge of the window would cut it.</summary>
public sealed class SignClearOfBars : MonoEntity
{
    /// <summary>So far under a bar nothing is left of it, in interface units.</summary>
    const float Depth = 30;
    const float FadeTime = 0.15f;
    /// <summary>The room that a sign takes around its place.</summary>
    static readonly Vector2 Least = new(-1.3f, 0), Most = new(1.3f, 1);

    SOSignsClearOfBars _all = null!;
    internal CanvasGroup _group = null!;
    /// <summary>What may be wider than that room, and how large it is drawn.</summary>
    internal RectTransform? _plate;
    internal float _size = 1;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _all.Signs.Add(this);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _all.Signs.Remove(this);
    }

    internal void Look(Camera camera, List<Rect> bars)
    {
        var (at, scale) = (Transform.Position.XY(), Transform.LocalScale.X);
        var aside = new Vector2(_plate is { } plate ? MathF.Max(0, plate.Size.X * _size / (2 * Sprite.PixelsPerUnit) - Most.X) : 0, 0);
        var (min, max) = (camera.WorldToScreen(at + (Least - aside) * scale), camera.WorldToScreen(at + (Most + aside) * scale));
        var window = Screen.Window;
        var free = MathF.Min(1, 1 + MathF.Min(MathF.Min(min.X - window.X, window.Right - max.X), MathF.Min(min.Y - window.Y, window.Top - max.Y)) / Depth);
        foreach (var bar in bars)
        {
            var gap = MathF.Max(MathF.Max(bar.X - max.X, min.X - bar.Right), MathF.Max(bar.Y - max.Y, min.Y - bar.Top));
            free = MathF.Min(free, 1 + gap / Depth);
        }
        if (_all.Hushed > 0) free = 0;
        // Half a sign that stays would look like dirt on the bar.
        var step = Time.Delta / FadeTime;
        _group.Alpha = Math.Clamp(_group.Alpha + (free > 0.5f ? step : -step), 0, 1);
        _group.BlocksTaps = free > 0.5f;
    }
}

/// <summary>Keeps the signs of the village from looking out behind the bars of the interface.</summary>
public sealed class SOSignsClearOfBars : SOEntity, ITick
{
    readonly List<Rect> _seen = [];

    internal List<RectTransform> Bars { get; } = [];
    internal List<SignClearOfBars> Signs { get; } = [];
    internal int Hushed { get; set; }

    public void Tick()
    {
        if (Camera.Main is not { } camera) return;
        _seen.Clear();
        foreach (var bar in Bars)
            if (bar.Rect is { Width: > 0, Height: > 0 } rect) _seen.Add(rect.Through(bar.Matrix));
        foreach (var sign in Signs) sign.Look(camera, _seen);
    }
}
