namespace Brindlemoor.Game;

/// <summary>One hand that points at something or shows how it is dragged.</summary>
public sealed class UIHandTutorial : TutorialPart
{
    internal Template<HandItem> uiHand = null!, objHand = null!;
    const float Edge = 900;

    HandItem? _hand;

    public SceneObject Set(SceneObject parent, Vector3 offset) => CreateHand(HandType.Click, parent, offset).Object;

    public SceneObject Set(SceneObject parent, Vector3 start, Vector3 end)
    {
        var hand = CreateHand(HandType.Move, parent, Vector3.Zero);
        hand.Move(start, end, isLoop: true);
        return hand.Object;
    }

    public void SetSpeed(float speed) => _hand!.SetSpeed(speed);

    public override void Clear()
    {
        if (_hand != null) Pool.Shared.Despawn(_hand!.Object);
        _hand = null;
    }

    HandItem CreateHand(HandType type, SceneObject parent, Vector3 offset)
    {
        Clear();
        var hand = Pool.Shared.Spawn(parent.IsRect ? uiHand : objHand, parent).Get<HandItem>()!;
        hand.Transform.LocalPosition += offset;
        // At the right edge it comes from the other side, or nobody would see it.
        if (parent.IsRect) hand.Transform.LocalScale = new(parent.Rect.Rect.Through(parent.Rect.Matrix).Center.X > Edge ? -1 : 1, 1, 1);
        hand.Get<IFigure>()!.Skeleton.SetAnimation(Constant.HandType2Anim[type], true);
        return _hand = hand;
    }
}

/// <summary>A hand that can travel.</summary>
public sealed class HandItem : MonoEntity
{
    const float Near = 0.001f;

    /// <summary>World units a second, counted in fixed steps.</summary>
    internal float _speed = 2;
    readonly TickData _tick = new();

    public void SetSpeed(float moveSpeed) => _speed = moveSpeed;

    public void Move(Vector3 end, Vector3 start, bool isLoop)
    {
        _tick.Action = () => Step(end, start, isLoop);
        _tick.Register();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    void Step(Vector3 end, Vector3 start, bool isLoop)
    {
        var way = end - Transform.Position;
        var step = _speed * Time.FixedDelta;
        Transform.Position = way.Length() <= step ? end : Transform.Position + Vector3.Normalize(way) * step;
        if (Vector2.DistanceSquared(Transform.Position.XY(), end.XY()) >= Near) return;
        if (isLoop) Transform.Position = start;
        else _tick.UnRegister();
    }
}
