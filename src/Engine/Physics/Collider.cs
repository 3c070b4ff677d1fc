using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// A shape that can be found and that notices what touches it. It moves with its object; nothing is pushed. Who listens to it
/// is told on the fixed steps.
/// </summary>
public abstract class Collider : Component
{
    static readonly Vector2 Edge = new(0.0005f);

    Vector2[] _points = [];
    float _radius;
    Rect _bounds;
    int _version = -1;

    /// <summary>Something touches it that didn't at the last step, also when it appeared there.</summary>
    public event Action<Collider>? Entered;
    public event Action<Collider>? Stayed;
    /// <summary>Something touches it no more, or has gone.</summary>
    public event Action<Collider>? Exited;

    /// <summary>Layers of what it notices, a bit each.</summary>
    public int Notices { get; set; } = Layers.All;

    /// <summary>Also meets what lay on its way since the last step: an arrow may fly past a man between two frames.</summary>
    public bool IsFast { get; set; }

    public Vector2 Offset
    {
        get;
        set
        {
            field = value;
            ShapeChanged();
        }
    }

    /// <summary>The shape's extent in the world, with a hair of room for what lies on its edge.</summary>
    public Rect Bounds
    {
        get
        {
            Refresh();
            return _bounds;
        }
    }

    public bool Contains(Vector2 point) => Bounds.Contains(point) && Outline.Contains(point);
    public bool Touches(Collider other) => Bounds.Overlaps(other.Bounds) && Outline.Touches(other.Outline);

    internal Outline Outline
    {
        get
        {
            Refresh();
            return new Outline(_points, _radius);
        }
    }

    internal bool HasListeners => Entered is not null || Stayed is not null || Exited is not null;
    internal bool IsOn(int mask) => (1 << Object.Layer & mask) != 0;

    /// <summary>What touches it, and room for the next step's.</summary>
    internal List<Collider> Touching = [], TouchingNext = [];
    /// <summary>Where it was at the last step; none at its first.</summary>
    internal Vector2? Before;

    internal void TellEntered(Collider other) => Entered?.Invoke(other);
    internal void TellStayed(Collider other) => Stayed?.Invoke(other);
    internal void TellExited(Collider other) => Exited?.Invoke(other);

    /// <summary>The points of the shape around the offset, and the radius around them, in the object's space.</summary>
    protected abstract (Vector2[] Points, float Radius) Shape { get; }

    protected void ShapeChanged() => _version = -1;

    protected internal override void OnEnabled()
    {
        Physics.Add(this);
        Before = null;
    }

    protected internal override void OnDisabled()
    {
        Physics.Remove(this);
        // Both lists: it may happen while its contacts are being told.
        Touching.Clear();
        TouchingNext.Clear();
    }

    void Refresh()
    {
        var matrix = Transform.Matrix;
        if (_version == Transform.Version) return;
        _version = Transform.Version;
        var (points, radius) = Shape;
        if (_points.Length != points.Length) _points = new Vector2[points.Length];
        for (var i = 0; i < points.Length; i++) _points[i] = Vector2.Transform(points[i] + Offset, matrix);
        var scale = Transform.WorldScale;
        _radius = radius * MathF.Max(scale.X, scale.Y);
        var area = new Outline(_points, _radius).Bounds;
        _bounds = Rect.Between(area.Min - Edge, area.Max + Edge);
    }
}

public sealed class BoxCollider : Collider
{
    readonly Vector2[] _corners = new Vector2[4];

    public Vector2 Size
    {
        get;
        set
        {
            field = value;
            ShapeChanged();
        }
    } = Vector2.One;

    protected override (Vector2[], float) Shape
    {
        get
        {
            var half = Size / 2;
            (_corners[0], _corners[1], _corners[2], _corners[3]) = (-half, half with { Y = -half.Y }, half, half with { X = -half.X });
            return (_corners, 0);
        }
    }
}

public sealed class CircleCollider : Collider
{
    static readonly Vector2[] Middle = [Vector2.Zero];

    public float Radius
    {
        get;
        set
        {
            field = value;
            ShapeChanged();
        }
    } = 0.5f;

    protected override (Vector2[], float) Shape => (Middle, Radius);
}

/// <summary>A box with round ends, upright or lying as its size is.</summary>
public sealed class CapsuleCollider : Collider
{
    readonly Vector2[] _ends = new Vector2[2];

    public Vector2 Size
    {
        get;
        set
        {
            field = value;
            ShapeChanged();
        }
    } = new(1, 2);

    protected override (Vector2[], float) Shape
    {
        get
        {
            var radius = MathF.Min(Size.X, Size.Y) / 2;
            _ends[0] = Size / 2 - new Vector2(radius);
            _ends[1] = -_ends[0];
            return (_ends, radius);
        }
    }
}
