namespace Brindlemoor.Game;

// How views move.
static partial class Constant
{
    /// <summary>A closing view first rises by X, then drops by Y.</summary>
    public static readonly Vector2 AnchorPositionDisableAnimation = new(10, -60);
    /// <summary>When it does so, in seconds after the beginning; X is also how long the drop takes.</summary>
    public static readonly Vector2 TimeDisableAnimation = new(0.05f, 0.15f);
}
