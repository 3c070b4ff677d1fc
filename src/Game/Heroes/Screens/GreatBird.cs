namespace Brindlemoor.Game;

/// <summary>The storm bird comes out of the moon with somebody in its claws: both grow as one thing.</summary>
sealed class GreatBird
{
    /// <summary>How large both are as long as it is there, where they come from, and how small they are then.</summary>
    public const float Full = 0.84f;
    const float Sky = 640, Far = 0.1f;
    const float Shoulder = 48, ShoulderUp = 118, Neck = 138, Legs = 52;
    /// <summary>Where its neck is when it bites, on the side on which he holds nothing.</summary>
    static readonly Vector2 Bitten = new(6, 146);
    static readonly Color Unlit = Color.Hex("#3D479C"), Dim = Color.Hex("#B4A8D8");

    readonly RevealSet _set;
    readonly SceneObject _behind, _before;
    readonly SceneObject[] _moving;
    readonly Image _head, _left, _right;
    readonly Image[] _feathers;

    public GreatBird(RevealSet set)
    {
        _set = set;
        (_behind, _before) = (RevealSet.Point("Bird"), RevealSet.Point("Claws"));
        set.Behind.Children.Add(_behind);
        set.Front.Children.Add(_before);
        (_left, _right) = (Part(_behind, "Wing", -Shoulder, ShoulderUp), Part(_behind, "Wing", Shoulder, ShoulderUp));
        _feathers = [_left, _right, Part(_behind, "Body", 0, 0), _head = Part(_behind, "Head", 0, Neck)];
        foreach (var side in new[] { -1, 1 }) Part(_before, "Claw", side * 20, 60).Color = Dim;
        _moving = [_behind, _before, set.Actor];
        Flap(0);
        Near(0);
        Tint(0);
    }

    Image Part(SceneObject layer, string name, float x, float y) => _set.PutJoint(layer, "Place/Bird_" + name, x * RevealSet.Size, y * RevealSet.Size, RevealSet.Size);

    /// <summary>How much of the way they have come.</summary>
    public void Near(float way)
    {
        foreach (var one in _moving) (one.Rect.AnchoredPosition, one.Transform.LocalScale) = (new(0, Sky * (1 - way)), new Vector3(float.Lerp(Far, Full, way)));
        // Its feet are below it until it sets him down.
        var hangs = Legs * RevealSet.Size * _behind.Transform.LocalScale.X * MathF.Min(1, 4 * (1 - way));
        foreach (var one in _moving[1..]) one.Rect.AnchoredPosition -= new Vector2(0, hangs);
    }

    /// <summary>From the shape before the moon to its own colours.</summary>
    public void Tint(float light)
    {
        foreach (var part in _feathers) part.Color = Color.Lerp(Unlit, Color.White, light);
    }

    /// <summary>From -1, when its wings are down, to 1.</summary>
    public void Flap(float way) => Turn(way * 20, 1);

    /// <summary>Lays its wings around itself.</summary>
    public void Fold(float way) => Turn(float.Lerp(0, -100, way), float.Lerp(1, 0.62f, way));

    void Turn(float angle, float size)
    {
        foreach (var (wing, side) in new[] { (_left, -1), (_right, 1) }) (wing.Transform.LocalAngle, wing.Transform.LocalScale) = (side * angle, new Vector3(side * size, size, 1) * RevealSet.Size);
    }

    public void Feel(string mood) => _head.Sprite = Sprites.Find("Place/Bird_Head_" + mood);

    public void Release() => _before.Active = false;

    /// <summary>It bites him into whatever he has on his head. It only does so to people whom it likes.</summary>
    public void Bite(Sequence show, float at)
    {
        const float lifts = 0.25f, snaps = 0.1f;
        var up = Neck * RevealSet.Size;
        show.Insert(at - snaps - lifts, _head.Rect.TweenAnchoredY(up + 60, lifts).SetEase(Ease.OutQuad)).Insert(at - snaps - lifts, _head.Transform.TweenTurn(-9, lifts))
            .Insert(at - snaps, _head.Rect.TweenAnchored(Bitten * RevealSet.Size, snaps).SetEase(Ease.InQuad))
            .InsertCall(at, () =>
            {
                Feel("Kind");
                Sound.Play("Chirp");
            });
    }

    /// <summary>Wing beats, until it stands.</summary>
    public void Beat(Sequence show, float at, float seconds, int times) => show.Insert(at, Tweens.Value(0f, times, seconds, beats => Flap(MathF.Cos(beats * MathF.Tau))));
}
