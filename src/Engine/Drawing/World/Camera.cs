using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// Looks straight at the flat world. Points on the screen are in units of the play area: 1080 x 1920, origin in the lower left
/// corner.
/// </summary>
public sealed class Camera : Component
{
    static readonly RunStatic<List<Camera>> Looking = new(() => []);
    static readonly Vector2 Middle = new(Painter.Width / 2, Painter.Height / 2);

    /// <summary>The camera that shows the world: the one that has been enabled longest.</summary>
    public static Camera? Main => Looking.Value is [var first, ..] ? first : null;

    /// <summary>Half the height of the view in world units: a larger size shows more.</summary>
    public float Size { get; set; } = 12;
    /// <summary>What is seen where the world has nothing.</summary>
    public Color Background { get; set; } = Color.Hex("#C4DAF1");
    /// <summary>Shows the world beside the play area too, as far as the window goes: for land that has no end.</summary>
    public bool FillsWindow { get; set; }

    public static float Aspect => Painter.Width / Painter.Height;

    /// <summary>From the world into the play area.</summary>
    public Matrix3x2 View => ViewFrom(Transform.Position.XY(), Size);

    /// <summary>Without a camera the world is seen from its origin, in the size in which it was drawn.</summary>
    internal static Matrix3x2 MainView => Main?.View ?? ViewFrom(Vector2.Zero, 12);

    /// <summary>What can be seen of the world.</summary>
    public Rect VisibleArea
    {
        get
        {
            var seen = FillsWindow ? Screen.Window : Painter.Area;
            return Rect.Between(ScreenToWorld(seen.Min), ScreenToWorld(seen.Max));
        }
    }

    public bool Sees(Rect area) => VisibleArea.Overlaps(area);

    public Vector2 WorldToScreen(Vector2 point) => Vector2.Transform(point, View);
    public Vector2 ScreenToWorld(Vector2 point) => Transform.Position.XY() + (point - Middle) * (Size / Middle.Y);

    /// <summary>The point as shares of the play area.</summary>
    public Vector2 WorldToViewport(Vector2 point) => WorldToScreen(point) / (Middle * 2);

    protected internal override void OnEnabled() => Looking.Value.Add(this);
    protected internal override void OnDisabled() => Looking.Value.Remove(this);

    static Matrix3x2 ViewFrom(Vector2 at, float size)
    {
        var scale = Middle.Y / MathF.Max(size, 0.001f);
        return new Matrix3x2(scale, 0, 0, scale, Middle.X - at.X * scale, Middle.Y - at.Y * scale);
    }
}
