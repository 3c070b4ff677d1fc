using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// Hides what lies below its object for the few frames in which that is made ready, so that something new never holds the
/// game up: laid out in the first, its letters drawn in the second, its pictures read on another thread and then brought to
/// the card a few at a time. Only a window waits; a single picture of the game shows all at once.
/// </summary>
public sealed class Curtain : Component
{
    /// <summary>What isn't there by then is waited for.</summary>
    const int MostSteps = 15;
    const int PixelsAFrame = 300_000;

    readonly Scout _scout = new();
    bool _isUp, _wasUp;
    int _step;

    internal bool IsDown { get; private set; }
    protected internal override bool NeedsRect => true;

    protected internal override void OnEnabled()
    {
        Object.Rect.Curtain = this;
        Canvas.ContentChanged(Object.Rect);
        // What was shown before has its letters and most pictures.
        (_isUp, _step) = (false, _wasUp ? 1 : 0);
    }

    protected internal override void OnDisabled()
    {
        if (ReferenceEquals(Object.Rect.Curtain, this)) Object.Rect.Curtain = null;
        Canvas.ContentChanged(Object.Rect);
        IsDown = false;
    }

    /// <summary>
    /// The painter that what lies below is to be drawn with now; it is asked again until that is the given one, or none: then
    /// the frame has done enough.
    /// </summary>
    internal Painter? Choose(Painter painter)
    {
        if (_isUp || !painter.IsPatient) return painter;
        IsDown = true;
        switch (_step++)
        {
            case 0: return null;
            case 1: return _scout.Follow(painter);
            case 2 when !_wasUp: return null;
        }
        if (_step < MostSteps && _scout.BringSome(painter, PixelsAFrame)) return null;
        _scout.Forget();
        (_isUp, _wasUp, IsDown) = (true, true, false);
        return painter;
    }
}

/// <summary>Draws nothing, but finds out which pictures a drawing needs.</summary>
sealed class Scout : Painter
{
    readonly HashSet<Texture> _known = [];
    readonly Queue<Texture> _coming = [];

    /// <summary>Stands where the other one does.</summary>
    public Scout Follow(Painter other)
    {
        (Density, Window) = (other.Density, other.Window);
        Restore(other.Transform, other.Clip);
        return this;
    }

    /// <summary>Hands over pictures that were read meanwhile. False when none is left.</summary>
    public bool BringSome(Painter painter, int pixels)
    {
        if (_coming.Count == 0) return false;
        while (pixels > 0 && _coming.TryPeek(out var next) && next.IsRead)
        {
            pixels -= next.Width * next.Height;
            if (painter.Bring(next)) _coming.Dequeue();
        }
        return true;
    }

    public void Forget()
    {
        _known.Clear();
        _coming.Clear();
    }

    public override void BeginLights(Color ambient) { }
    public override void EndLights() { }

    protected override void Add(Texture texture, ReadOnlySpan<Vector4> corners, Color color, Vector3 shine)
    {
        if (!texture.IsFromFile || texture.Place is { Page.Texture.IsDisposed: false } || !_known.Add(texture)) return;
        texture.FetchAhead();
        _coming.Enqueue(texture);
    }
}
