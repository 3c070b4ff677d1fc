using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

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
            case 1: return _scout.Follow(painter, keeps: _wasUp);
            case 2 when !_wasUp: return null;
        }
        if (_step < MostSteps && _scout.BringSome(painter, PixelsAFrame)) return null;
        (_isUp, _wasUp, IsDown) = (true, true, false);
        var isShown = _scout.Show(painter);
        _scout.Forget();
        return isShown ? null : painter;
    }
}

/// <summary>Draws nothing, but finds out which pictures a drawing needs. When all are there it can hand the drawing on as it is.</summary>
sealed class Scout : Painter
{
    readonly HashSet<Texture> _known = [];
    readonly Queue<Texture> _coming = [];
    readonly List<Part> _drawing = [];
    bool _keeps;

    [InlineArray(16)]
    struct Corners
    {
        Vector4 _first;
    }

    struct Part
    {
        public required Texture Texture;
        public Corners Corners;
        public int Count;
        public Color Color;
        public Vector3 Shine;
        public Effect Effect;
    }

    /// <summary>Stands where the other one does.</summary>
    public Scout Follow(Painter other, bool keeps)
    {
        _keeps = keeps;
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
        // By the next frame everything may have moved.
        _keeps = false;
        return true;
    }

    /// <summary>Draws with another painter what was drawn with this one in the same frame, if it was kept.</summary>
    public bool Show(Painter painter)
    {
        if (!_keeps) return false;
        foreach (ref var part in CollectionsMarshal.AsSpan(_drawing))
        {
            painter.Effect = part.Effect;
            painter.Add(part.Texture, part.Corners[..part.Count], part.Color, part.Shine);
        }
        painter.Effect = Effect.None;
        return true;
    }

    public void Forget()
    {
        _drawing.Clear();
        _known.Clear();
        _coming.Clear();
    }

    public override void BeginLights(Color ambient) { }
    public override void EndLights() { }

    protected internal override void Add(Texture texture, ReadOnlySpan<Vector4> corners, Color color, Vector3 shine)
    {
        if (_keeps)
        {
            var part = new Part { Texture = texture, Count = corners.Length, Color = color, Shine = shine, Effect = Effect };
            corners.CopyTo(part.Corners);
            _drawing.Add(part);
        }
        if (!texture.IsFromFile || texture.Place is { Page.Texture.IsDisposed: false } || !_known.Add(texture)) return;
        texture.FetchAhead();
        _coming.Enqueue(texture);
    }
}
