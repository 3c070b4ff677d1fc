using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// Where an object is: position, turn and size relative to its parent. The picture is flat: z only orders taps, and a turn
/// of 180 degrees about the upright axis mirrors. World values are worked out when asked for and kept until something moves.
/// </summary>
public class Transform
{
    Vector3 _position, _euler, _scale = Vector3.One;
    Matrix3x2 _matrix;
    float _z;
    bool _stale = true;

    internal Transform(SceneObject owner) => Object = owner;

    public SceneObject Object { get; }
    public Transform? Parent => Object.Parent?.Transform;
    /// <summary>Counts up whenever the world placement may have changed.</summary>
    public int Version { get; private set; }

    public virtual Vector3 LocalPosition
    {
        get => _position;
        set { if (_position != value) { _position = value; Touch(); } }
    }

    /// <summary>Degrees; z turns counter-clockwise in the picture.</summary>
    public Vector3 LocalEuler
    {
        get => _euler;
        set { if (_euler != value) { _euler = value; Touch(); } }
    }

    public Vector3 LocalScale
    {
        get => _scale;
        set { if (_scale != value) { _scale = value; Touch(); } }
    }

    /// <summary>Turn in the picture, in degrees, relative to the parent.</summary>
    public float LocalAngle
    {
        get => _euler.Z;
        set => LocalEuler = _euler with { Z = value };
    }

    /// <summary>For what turns without end: the angle stays small, or it would grow coarse within a day.</summary>
    public void TurnOn(float degrees) => LocalAngle = (LocalAngle + degrees) % 360;

    /// <summary>From this object's own space into the world.</summary>
    public Matrix3x2 Matrix
    {
        get { Refresh(); return _matrix; }
    }

    public Vector3 Position
    {
        get { Refresh(); return new Vector3(_matrix.M31, _matrix.M32, _z); }
        set
        {
            if (Parent is not { } parent) { LocalPosition = value; return; }
            var local = parent.ToLocal(value.XY());
            LocalPosition = new Vector3(local, value.Z - parent.Position.Z);
        }
    }

    /// <summary>World turn in the picture, in degrees.</summary>
    public float Angle
    {
        get { Refresh(); return MathF.Atan2(_matrix.M12, _matrix.M11) * (180 / MathF.PI); }
        set => LocalAngle = _euler.Z + value - Angle;
    }

    /// <summary>Size in the world along both axes, mirrored sides included only in <see cref="Matrix"/>.</summary>
    public Vector2 WorldScale
    {
        get { Refresh(); return new Vector2(new Vector2(_matrix.M11, _matrix.M12).Length(), new Vector2(_matrix.M21, _matrix.M22).Length()); }
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, Matrix);

    public Vector2 ToLocal(Vector2 world) =>
        Matrix3x2.Invert(Matrix, out var inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;

    /// <summary>What this object adds to its parent's space; interface rectangles add their anchors here.</summary>
    protected virtual Vector2 Origin => new(_position.X, _position.Y);

    /// <summary>Marks the placement of this object and all below it as changed.</summary>
    protected internal void Touch()
    {
        Version++;
        // Everything below an object that is stale already is stale as well.
        if (_stale) return;
        _stale = true;
        for (int i = 0; i < Object.Children.Count; i++) Object.Children[i].Transform.Touch();
    }

    /// <summary>The object has another parent, or the first one.</summary>
    protected internal virtual void ParentChanged()
    {
        Touch();
        if (Object.IsBorn) SortingGroup.Regroup(Object);
    }

    /// <summary>A child came, went, was switched on or off, or changed its place in the order.</summary>
    protected internal virtual void ChildrenChanged() => SortingGroup.ContentChanged(this);

    void Refresh()
    {
        if (!_stale) return;
        var origin = Origin;
        var turn = _euler.Z * (MathF.PI / 180);
        var (sin, cos) = _euler.Z == 0 ? (0f, 1f) : MathF.SinCos(turn);
        var sx = _scale.X * (_euler.Y == 0 ? 1 : MathF.Cos(_euler.Y * (MathF.PI / 180)));
        var sy = _scale.Y * (_euler.X == 0 ? 1 : MathF.Cos(_euler.X * (MathF.PI / 180)));
        var local = new Matrix3x2(cos * sx, sin * sx, -sin * sy, cos * sy, origin.X, origin.Y);
        if (Parent is { } parent)
        {
            _matrix = local * parent.Matrix;
            _z = parent._z + _position.Z;
        }
        else
        {
            _matrix = local;
            _z = _position.Z;
        }
        _stale = false;
    }
}

/// <summary>Small conversions between the flat picture and positions that carry a depth.</summary>
public static class VectorExtensions
{
    public static Vector2 XY(this Vector3 v) => new(v.X, v.Y);
    public static Vector3 At(this Vector2 v, float z) => new(v, z);
}
