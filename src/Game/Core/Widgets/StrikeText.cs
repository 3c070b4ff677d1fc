namespace Brindlemoor.Game;

/// <summary>Crosses out a text, such as a former price, from corner to corner.</summary>
public sealed class StrikeText : MonoEntity
{
    /// <summary>How far the line keeps from the corners, in all.</summary>
    const float Inset = 10;

    internal SceneObject strikeObject = null!;
    internal float _widthStrike = 8;

    public void OnExecute()
    {
        strikeObject.Active = true;
        var size = Object.Rect.Size;
        strikeObject.Rect.Size = new Vector2(size.Length() - Inset, _widthStrike);
        if (size.X > 0) strikeObject.Transform.LocalAngle = float.RadiansToDegrees(MathF.Atan(size.Y / size.X));
    }

    public void Disable() => strikeObject.Active = false;
}
