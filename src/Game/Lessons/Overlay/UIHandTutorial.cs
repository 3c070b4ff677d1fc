namespace Brindlemoor.Game;

/// <summary>One hand that points at something or shows how it is dragged.</summary>
public sealed class UIHandTutorial : TutorialPart
{
    internal Template<HandItem> uiHand = null!, objHand = null!;
    /// <summary>Above all that a lesson lifts.</summary>
    const int Order = 499;
    /// <summary>So far the hand reaches from its fingertip.</summary>
    const float Reach = 150;
    /// <summary>So far the fingertip reaches over the edge of what it points at, whose words are to be read: on a wide button as far as they leave room.</summary>
    const float Touch = 44, Room = 40, MostTouch = 104, Beside = 0.22f;
    /// <summary>Of a small button the fingertip touches the corner, or its sign would lie below the hand.</summary>
    const float Small = 0.2f;
    /// <summary>Where it comes from above, it ends in the lower third: prices and times stand above buttons.</summary>
    const float Low = 1 / 3f, MostLow = 60;
    /// <summary>It only touches the edge of a picture or a switch: whoever is in it, and how it stands, is to be seen.</summary>
    const float Aside = 0.46f;
    /// <summary>By so much it is turned to point to the left.</summary>
    const float Level = 45;
    /// <summary>A window that has just opened is on its way.</summary>
    const float Settled = 0.3f;
    /// <summary>So much larger it begins to jump.</summary>
    const float Large = 2.2f, JumpSeconds = 0.7f;

    readonly InvokeKey _settle = new();
    HandItem? _hand;
    bool _points, _isPicture;

    public bool IsShown => _hand != null && _hand.Object.IsActive;

    public SceneObject? Pointed => IsShown ? _hand!.Object.Parent : null;

    /// <summary>Low on the screen it points downwards, or one would see but its tip.</summary>
    public static bool IsFromAbove(Rect target) => target.Y - Reach * LessonRoom.Scale < Screen.Window.Y;

    /// <summary>Tells when it has come to rest.</summary>
    public SceneObject Set(SceneObject parent, Vector3 offset, Action settled, bool isPicture)
    {
        var hand = CreateHand(HandType.Click, parent);
        (_points, _isPicture) = (true, isPicture);
        if (parent.IsRect) Place(hand, parent);
        else hand.Transform.LocalPosition += offset;
        _settle.Register(() =>
        {
            if (parent != null && _hand == hand) settled();
        }, Settled, Segment.RealtimeUpdate);
        return hand.Object;
    }

    public SceneObject Set(SceneObject parent, Vector3 start, Vector3 end)
    {
        var hand = CreateHand(HandType.Move, parent);
        hand.Move(start, end, isLoop: true);
        return hand.Object;
    }

    /// <summary>Stays at its thing and above that thing's neighbours, unless another window has come between.</summary>
    internal void Follow(bool isCovered)
    {
        if (Pointed is not { IsRect: true } parent) return;
        var canvas = _hand!.Get<Canvas>()!;
        (canvas.OverridesOrder, canvas.Order) = (!isCovered, Math.Max(Order, OrderOf(parent) + 1));
        if (_points) Place(_hand, parent);
    }

    internal void Jump()
    {
        if (!IsShown) return;
        var hand = _hand!;
        Tweens.Value(Large, 1, JumpSeconds, size => hand.Transform.LocalScale = new(size, size, 1)).SetEase(Ease.OutBounce).SetOwner(hand).SetRealTime();
    }

    static int OrderOf(SceneObject? o)
    {
        for (; o != null; o = o.Parent)
            if (o.Get<Canvas>() is { OverridesOrder: true } canvas) return canvas.Order;
        return 0;
    }

    public void SetSpeed(float speed) => _hand!.SetSpeed(speed);

    public override void Clear()
    {
        _settle.UnRegister();
        if (_hand != null) Pool.Shared.Despawn(_hand!.Object);
        (_hand, _points) = (null, false);
    }

    HandItem CreateHand(HandType type, SceneObject parent)
    {
        Clear();
        var hand = Pool.Shared.Spawn(parent.IsRect ? uiHand : objHand, parent).Get<HandItem>()!;
        hand.Transform.LocalScale = Vector3.One;
        hand.Get<IFigure>()!.Skeleton.SetAnimation(Constant.HandType2Anim[type], true);
        return _hand = hand;
    }

    /// <summary>The fingertip touches the lower end of what is on the screen, beside its words: from there the hand covers neither them nor what stands above.</summary>
    void Place(HandItem hand, SceneObject parent)
    {
        hand.Transform.LocalAngle = 0;
        if (_isPicture)
        {
            // Numbers stand above it and its words below.
            (hand.Transform.LocalScale, hand.Transform.LocalAngle) = (Vector3.Abs(hand.Transform.LocalScale), Level);
            hand.Object.At(Align.MiddleCenter, parent.Rect.Size.X * Aside, 0);
            return;
        }
        var at = LessonRoom.Seen(parent);
        var up = IsFromAbove(at) ? -1 : 1;
        // It comes from the right, where there is room for it before the window ends.
        var size = parent.Rect.Size;
        if (up < 0 && at.Right + (Reach - Touch) * LessonRoom.Scale <= Screen.Window.Right)
        {
            // Beside the button it hides neither its word nor the price above.
            (hand.Transform.LocalScale, hand.Transform.LocalAngle) = (Vector3.Abs(hand.Transform.LocalScale), Level);
            hand.Object.At(Align.MiddleCenter, (size.X - Touch) / 2, 0);
            return;
        }
        var end = Vector2.Max(Small * size, size / 2 - new Vector2(Math.Clamp(size.X * Beside, Touch, MostTouch), Room));
        var free = (Screen.Window.Right - (Reach - Room) * LessonRoom.Scale - at.Center.X) * size.X / Math.Max(1, at.Width);
        var aside = free < 0 ? -1 : 1;
        hand.Transform.LocalScale = Vector3.Abs(hand.Transform.LocalScale) * new Vector3(aside, up, 1);
        hand.Object.At(Align.MiddleCenter, free < 0 ? -end.X : Math.Min(free, end.X), up < 0 ? Math.Min(size.Y * Low, MostLow) - size.Y / 2 : -end.Y);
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
