namespace Brindlemoor.Game;

/// <summary>One hand that points at something or shows how it is dragged.</summary>
public sealed class UIHandTutorial : TutorialPart
{
    internal Template<HandItem> uiHand = null!, objHand = null!;
    const float Edge = 900, Foot = 190;
    /// <summary>So far the fingertip reaches over the edge of what it points at, whose words are to be read.</summary>
    const float Touch = 8, Room = 40;
    /// <summary>A window that has just opened is on its way.</summary>
    const float Settled = 0.3f;

    readonly InvokeKey _settle = new();
    HandItem? _hand;

    public bool IsShown => _hand != null && _hand.Object.IsActive;

    /// <summary>Low on the screen it points downwards, or one would see but its tip.</summary>
    public static bool IsFromAbove(Rect target) => target.Center.Y < Foot;

    /// <summary>Tells when it has come to rest.</summary>
    public SceneObject Set(SceneObject parent, Vector3 offset, Action settled)
    {
        var hand = CreateHand(HandType.Click, parent);
        var middle = hand.Transform.LocalPosition;
        Place(hand, parent, middle, offset);
        _settle.Register(() =>
        {
            if (parent == null || _hand != hand) return;
            Place(hand, parent, middle, offset);
            settled();
        }, Settled, Segment.RealtimeUpdate);
        return hand.Object;
    }

    public SceneObject Set(SceneObject parent, Vector3 start, Vector3 end)
    {
        var hand = CreateHand(HandType.Move, parent);
        hand.Move(start, end, isLoop: true);
        return hand.Object;
    }

    public void SetSpeed(float speed) => _hand!.SetSpeed(speed);

    public override void Clear()
    {
        _settle.UnRegister();
        if (_hand != null) Pool.Shared.Despawn(_hand!.Object);
        _hand = null;
    }

    HandItem CreateHand(HandType type, SceneObject parent)
    {
        Clear();
        var hand = Pool.Shared.Spawn(parent.IsRect ? uiHand : objHand, parent).Get<HandItem>()!;
        hand.Transform.LocalScale = Vector3.One;
        hand.Get<IFigure>()!.Skeleton.SetAnimation(Constant.HandType2Anim[type], true);
        return _hand = hand;
    }

    /// <summary>The fingertip touches the lower edge of what is on the screen, or the upper one.</summary>
    static void Place(HandItem hand, SceneObject parent, Vector3 middle, Vector3 offset)
    {
        if (parent.IsRect)
        {
            var at = parent.Rect.Rect.Through(parent.Rect.Matrix);
            var (aside, up) = (at.Center.X > Edge ? -1 : 1, IsFromAbove(at) ? -1 : 1);
            hand.Transform.LocalScale = Vector3.Abs(hand.Transform.LocalScale) * new Vector3(aside, up, 1);
            offset.Y = up * (Touch - parent.Rect.Size.Y / 2);
            // Above a wide button there is its price: the hand comes to its end.
            if (up < 0) offset.X = aside * Math.Max(0, parent.Rect.Size.X / 2 - Touch - Room);
        }
        hand.Transform.LocalPosition = middle + offset;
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
