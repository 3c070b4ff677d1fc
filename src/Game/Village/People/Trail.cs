namespace Brindlemoor.Game;

/// <summary>The prints that somebody leaves who comes through the snow. New snow fills them.</summary>
sealed class Trail
{
    const float Step = 0.42f, Aside = 0.12f, Size = 1.4f, Seconds = 14;
    /// <summary>On the ground, below all that stands there.</summary>
    const int Ground = -150;

    static readonly Template<SpriteRenderer> Print = new("Actor/Print",
        static () => new SceneObject("Print") { Transform = { LocalScale = new(Size, Size, 1) },
            Components = { new SpriteRenderer { Sprite = Sprites.Find("Yard/Print"), Order = Ground } } });

    Vector2 _last;
    bool _isLeft;

    public void Begin(Vector2 at) => _last = at;

    public void Go(Vector2 at)
    {
        var way = at - _last;
        if (way.Length() >= Step) Leave(at, way);
    }

    /// <summary>Apart from <see cref="Go"/>, which is asked in each frame: what waits for the print's end takes memory.</summary>
    void Leave(Vector2 at, Vector2 way)
    {
        var print = Pool.Shared.Spawn(Print).Get<SpriteRenderer>()!;
        var side = new Vector2(-way.Y, way.X) / way.Length() * (_isLeft ? Aside : -Aside);
        (_last, _isLeft) = (at, !_isLeft);
        print.Transform.Position = (at + side).At(0);
        print.Color = Color.White;
        print.TweenAlpha(0, Seconds).SetEase(Ease.InQuad).OnComplete(() => Pool.Shared.Despawn(print.Object));
    }
}
