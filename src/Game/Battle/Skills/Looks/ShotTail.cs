namespace Brindlemoor.Game.Battle;

/// <summary>A streak of light behind a plain shot, in the colour of whoever shot: one sees who strikes whom from afar.</summary>
sealed class ShotTail : WorldGraphic
{
    /// <summary>In units of sprites.</summary>
    const float Longest = 230, Wide = 52, Core = 22;

    internal Bullet2D _bullet = null!;

    protected override Rect Reach => new(-4000, -4000, 8000, 8000);

    protected override void Draw(Painter painter)
    {
        if (_bullet.Owner is not { } owner || owner == null || Sprites.Find("Effect/Swoosh") is not { } stroke) return;
        // The shot's own size doesn't matter. It begins at his hand, and like all shots it looks to the left.
        painter.Transform = Matrix3x2.CreateScale(1 / Math.Abs(Transform.Parent!.LocalScale.Y)) * painter.Transform;
        var length = Math.Min(Longest, Vector3.Distance(_bullet.Transform.Position, _bullet.StartingPosition) * Sprite.PixelsPerUnit);
        painter.Quad(stroke.Texture, new Rect(0, -Wide / 2, length, Wide), stroke.Uv, FighterLooks.ColorOf(owner));
        painter.Quad(stroke.Texture, new Rect(0, -Core / 2, length * 0.7f, Core), stroke.Uv, Color.White);
    }
}
