namespace Brindlemoor.Game;

/// <summary>The Landlord's toll keeper: it comes up the Lamp Road, puts the lamps out, and meets somebody who doesn't pay.</summary>
sealed class Colossus
{
    const float Size = 2.05f, Foot = 95, Falls = 0.6f, Slides = 0.55f, Lands = Slides + Falls, Reach = -156, Longer = 1.45f;
    const int Pieces = 2;
    /// <summary>Where its head lies in the end, and how large what is left of it is.</summary>
    static readonly Vector2 Rest = new(-365, 95);
    const float Left = 0.75f;
    static readonly Vector2 Shoulder = new(192, 320);
    static readonly Color Unlit = Color.Hex("#4C5AA8"), Moonlit = Color.Hex("#B9C8FF"), Embers = Color.Hex("#FF9A3C");

    static readonly Emitter Snow = new()
    {
        Pictures = ["Effect/Smoke"], Burst = 30, Life = new(0.8f, 1.5f), Area = new(1700, 160), Direction = new(20, 160), Speed = new(500, 1900), Pull = new(0, -1700),
        Size = new(30, 110), Spin = new(-300, 300),
        Colors = new((0, Color.White), (0.8f, Color.White), (1, Color.Clear)), Most = 100,
    };

    readonly RevealSet _set;
    readonly Image _arm, _whole, _eyes, _fire;
    Image? _cuts;

    public Colossus(RevealSet set)
    {
        _set = set;
        _fire = set.PutLight(set.Behind, 0, 0, 1500, Embers.WithAlpha(0.55f));
        (_arm, _whole, _eyes) = (Part("_Arm"), Part(""), Part("_Eyes"));
        Near(0);
    }

    Image Part(string name) => _set.PutJoint(_set.Behind, "Place/Colossus" + name, 0, Foot, Size);

    /// <summary>How much of its way it has come.</summary>
    public void Near(float way)
    {
        var (size, foot) = (Size * float.Lerp(0.16f, 1, way), float.Lerp(185, Foot, way));
        foreach (var part in new[] { _whole, _eyes }) (part.Transform.LocalScale, part.Rect.AnchoredPosition) = (new(size, size, 1), new(0, foot));
        (_arm.Transform.LocalScale, _arm.Rect.AnchoredPosition) = (new(size, size, 1), new(Shoulder.X * size, foot + Shoulder.Y * size));
        _fire.Rect.AnchoredPosition = new(0, foot + 215 * size);
        _fire.Rect.Size = new(700 * size);
        _arm.Color = _whole.Color = Color.Lerp(Unlit, Moonlit, way);
    }

    /// <summary>Its fist comes down on whoever stands there, and goes up again.</summary>
    public void Strike(Sequence show, float at)
    {
        const float falls = 0.16f, rises = 0.4f;
        var full = new Vector3(Size, Size * Longer, 1);
        show.Insert(at - falls, _arm.Transform.TweenTurn(Reach, falls).SetEase(Ease.InQuad)).Insert(at - falls, _arm.Transform.TweenScale(full, falls)).InsertCall(at, () =>
        {
            _set.Throw(Snow with { Burst = 30, Area = new(300, 60) }, y: 20, x: 440);
            Sound.Play("Stomp");
        }).Insert(at + 0.35f, _arm.Transform.TweenTurn(0, rises).SetEase(Ease.InOutSine)).Insert(at + 0.35f, _arm.Transform.TweenScale(new Vector3(Size, Size, 1), rises));
        _set.Shake(show, at, 50, 0.3f);
    }

    /// <summary>Its fire shines through its cracks; it doesn't know yet.</summary>
    public void Crack() => _cuts = Part("_Cuts");

    /// <summary>The upper half slides off the lower one; its fire is free.</summary>
    public void Fall()
    {
        foreach (var gone in new[] { _arm, _whole, _eyes, _fire, _cuts }) gone?.Object.Active = false;
        for (var i = 0; i < Pieces; i++)
        {
            var piece = Part($"{i}");
            if (piece.Sprite is not { } sprite) continue;
            // Each turns around its own middle.
            var middle = (new Vector2(0.5f) - sprite.Pivot) * sprite.Size * Size + new Vector2(0, Foot);
            (piece.Rect.Pivot, piece.Rect.AnchoredPosition) = (new(0.5f), middle);
            var isUpper = middle.Y > 500;
            var slid = middle + (isUpper ? new(330, -110) : new(-30, 0));
            Tweens.Sequence(piece).Insert(0, piece.Rect.TweenAnchored(slid, Slides).SetEase(Ease.InOutSine))
                .Insert(Slides, piece.Rect.TweenAnchored(isUpper ? new(slid.X + 260, 40) : new(slid.X, -260), Falls).SetEase(Ease.InQuad))
                .Insert(Slides, piece.Transform.TweenTurnBy(isUpper ? -75 : 12, Falls).SetEase(Ease.InQuad))
                .Insert(Lands, piece.Transform.TweenScale(Vector3.Zero, 0.12f)).SetRealTime();
            // In a narrow window there is no room for what is left of it.
            if (isUpper && _set.IsWide)
                Tweens.Sequence(piece).InsertCall(Lands + 0.15f, () => (piece.Rect.AnchoredPosition, piece.Transform.LocalAngle) = (Rest, 52))
                    .Insert(Lands + 0.15f, piece.Transform.TweenScale(Left, 0.2f)).SetRealTime();
        }
        // What it had stolen goes up, and there it is the sun.
        var free = _set.Put(_set.Behind, "Place/Fire", 0, 480);
        free.Transform.LocalScale = Vector3.One;
        Tweens.Sequence(free).Insert(Slides, free.Rect.TweenAnchored(new(260, 1050), 0.6f).SetEase(Ease.OutQuad))
            .Insert(Slides, free.Transform.TweenScale(2.2f, 0.5f).SetEase(Ease.OutBack)).Insert(Slides + 0.6f, free.TweenAlpha(0, 0.3f)).SetRealTime();
        Sound.Play("Ice");
        Tweens.Sequence(_whole).InsertCall(Lands, () =>
        {
            // Whoever broke it may have gone on.
            if (!_set.Behind.Active) return;
            _set.ThrowFar(Snow, 0);
            Sound.Play("Stone");
        }).SetRealTime();
    }
}
