namespace Brindlemoor.Game;

/// <summary>A spear in the air, or some hay. It flies straight and tells when it lands.</summary>
public sealed class Bullet : MonoEntity
{
    static readonly Template<Bullet> Template = new("Actor/Bullet",
        () => new SceneObject("Thrown") { Components = { new Bullet(), new SpriteRenderer { Size = new(0.6f), Glows = true } } });
    /// <summary>The square of the way that it flies in a second: what is near is hit hard, and far throws lose their force.</summary>
    const float Speed = 36;
    /// <summary>The picture points up to the left.</summary>
    const float PictureAngle = 132;

    public static void Throw(string picture, SceneObject parent, Vector2 from, Vector2 to, Action complete)
    {
        var spear = Pool.Shared.Spawn(Template, parent);
        spear.Get<SpriteRenderer>()!.Sprite = Sprites.Find(picture);
        (spear.Transform.Position, spear.Transform.Angle) = (from.At(0), MathF.Atan2(to.Y - from.Y, to.X - from.X) * (180 / MathF.PI) - PictureAngle);
        spear.Transform.TweenPosition(to, Vector2.DistanceSquared(from, to) / Speed).SetEase(Ease.Linear).OnComplete(() =>
        {
            Pool.Shared.Despawn(spear);
            complete();
        });
    }
}
