namespace Brindlemoor.Game.Battle;

/// <summary>A streak of light behind a plain shot, in the colour of whoever shot: one sees who strikes whom from afar.</summary>
sealed class ShotTail : WorldGraphic
{
    /// <summary>In units of sprites.</summary>
    const float Longest = 210, Wide = 30, Light = 10, Rim = 10;
    static readonly Color Ink = Color.Hex("#2B2448");

    internal Bullet2D _bullet = null!;

    protected override Rect Reach => new(-4000, -4000, 8000, 8000);

    protected override void Draw(Painter painter)
    {
        if (_bullet.Owner is not { } owner || owner == null || Sprites.Find("Kit/Disc") is not { } round) return;
        // The shot's own size doesn't matter. It begins at his hand.
        painter.Transform = Matrix3x2.CreateScale(1 / Math.Abs(Transform.Parent!.LocalScale.Y)) * painter.Transform;
        var length = Math.Min(Longest, Vector3.Distance(_bullet.Transform.Position, _bullet.StartingPosition) * Sprite.PixelsPerUnit);
        var middle = (round.Uv.X + round.Uv.Z) / 2;
        var across = new Vector4(middle, round.Uv.Y, middle, round.Uv.W);
        var end = new Vector2(length, 0);
        // Shots look to the left.
        void Streak(float wide, Color color) => painter.Quad(round.Texture, end, new(0, -wide / 2), new(0, wide / 2), end, across, color);
        Streak(Wide + Rim, Ink);
        Streak(Wide, FighterLooks.ColorOf(owner));
        Streak(Light, Color.White);
    }
}
