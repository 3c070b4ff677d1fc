namespace Brindlemoor.Game;

/// <summary>One hand that points at something or shows how it is dragged.</summary>
public sealed class UIHandTutorial : TutorialPart
{
    internal Template<HandItem> uiHand = null!, objHand = null!;
    /// <summary>Above all that a lesson lifts.</summary>
    const int Order = 499;
    /// <summary>So far the hand reaches from its fingertip.</summary>
    const float Reach = 160;
    /// <summary>Of that it is so long and so broad where it lies level, and so long is its fingertip, which hides nothing.</summary>
    const float Length = 1.6f, Breadth = 0.6f, Tip = 0.2f;
    /// <summary>So far the fingertip reaches over the edge of what it points at: all else of it is to be seen.</summary>
    const float Touch = 12;
    /// <summary>Of what can be tapped of a house, as its corners are empty: it is broadest at its foot.</summary>
    const float Eaves = 0.8f, Foot = 0.4f;
    /// <summary>The words beside a switch say what it is: they are worth so many others.</summary>
    const float Named = 10;
    /// <summary>A hand without its wrist looks broken: that too counts for more than a word that it covers.</summary>
    const float Whole = 4;
    /// <summary>By so much it is turned to point to the left.</summary>
    const float Level = 45;
    /// <summary>A window that has just opened is on its way.</summary>
    const float Settled = 0.3f;
    /// <summary>So much larger it begins to jump.</summary>
    const float Large = 2.2f, JumpSeconds = 0.7f;

    readonly InvokeKey _settle = new();
    HandItem? _hand;
    Rect? _area;
    bool _points;

    public bool IsShown => _hand != null && _hand.Object.IsActive;

    /// <summary>Where it reaches from its fingertip: to the right or to the left, and down, level or up.</summary>
    readonly record struct Pose(int Side, int Up);

    /// <summary>The first is taken where it hides no more than the others.</summary>
    static readonly Pose[] Poses = [new(1, -1), new(-1, -1), new(1, 0), new(-1, 0), new(1, 1), new(-1, 1)], BesideFirst = [new(1, 0), new(-1, 0), new(1, -1), new(-1, -1), new(1, 1), new(-1, 1)];

    Pose _pose;
    /// <summary>Where its thing stood when that was chosen.</summary>
    Vector2? _chosenAt;

    /// <summary>What it hides on the screen.</summary>
    public Rect? Area => IsShown ? _area : null;

    public SceneObject? Pointed => _hand != null && _hand.Object.Parent is { IsActive: true } thing ? thing : null;

    /// <summary>Low on the screen it comes from the side, or one would see but its tip.</summary>
    public static bool IsFromAbove(Rect target) => target.Y - Reach * LessonRoom.Scale < Screen.Window.Y;

    /// <summary>Tells when it has come to rest.</summary>
    public SceneObject Set(SceneObject parent, Vector3 offset, Action settled)
    {
        var hand = CreateHand(HandType.Click, parent);
        _points = true;
        if (parent.IsRect) Place(hand, parent);
        else PlaceBeside(hand, parent, offset);
        _settle.Register(() =>
        {
            if (parent == null || _hand != hand) return;
            // By now all stands where it will be, and it looks anew for a place where it hides nothing.
            _chosenAt = null;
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
        if (_hand == null) return;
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
        (_hand, _area, _chosenAt, _points) = (null, null, null, false);
    }

    HandItem CreateHand(HandType type, SceneObject parent)
    {
        Clear();
        var hand = Pool.Shared.Spawn(parent.IsRect ? uiHand : objHand, parent).Get<HandItem>()!;
        (hand.Object.Active, hand.Transform.LocalScale, hand.Transform.LocalAngle) = (true, Vector3.One, 0);
        hand.Get<IFigure>()!.Skeleton.SetAnimation(Constant.HandType2Anim[type], true);
        return _hand = hand;
    }

    /// <summary>A house has its sign above and its words below, so the hand comes from the right.</summary>
    static void PlaceBeside(HandItem hand, SceneObject thing, Vector3 offset)
    {
        if (thing.Get<BoxCollider>() is { } body) offset = new(body.Offset.X + body.Size.X / 2 * Eaves, body.Offset.Y * Foot, 0);
        (hand.Transform.LocalPosition, hand.Transform.LocalAngle) = (hand.Transform.LocalPosition + offset, Level);
    }

    /// <summary>It comes from where it hides no words: neither those of what it points at nor its neighbours'.</summary>
    void Place(HandItem hand, SceneObject parent)
    {
        var at = Aim(parent);
        var edge = new Vector2(parent.Rect.Size.X * at.Width / LessonRoom.Seen(parent).Width, parent.Rect.Size.Y) / 2 - new Vector2(Touch);
        if (_chosenAt is not { } chosen || Vector2.Distance(chosen, at.Center) > Touch) (_pose, _chosenAt) = (Choose(parent, at), at.Center);
        var (side, up) = _pose;
        hand.Transform.LocalScale = Vector3.Abs(hand.Transform.LocalScale) * new Vector3(side, up > 0 ? -1 : 1, 1);
        hand.Transform.LocalAngle = up == 0 ? side * Level : 0;
        hand.Object.At(Align.MiddleCenter, up == 0 ? side * edge.X : 0, up * edge.Y);
        _area = AreaOf(_pose, at);
    }

    /// <summary>On a button that is long enough it lies beside the word, where nothing else is written.</summary>
    static Rect Aim(SceneObject thing)
    {
        var whole = LessonRoom.Seen(thing);
        if (thing.Get<Button>() is null || thing.GetAllInChildren<Label>() is not [var word]) return whole;
        var half = LessonRoom.Words(word).Width / 2 + 3 * Touch;
        return half + (Length + Tip) * Reach * LessonRoom.Scale > whole.Width / 2 ? whole : Rect.Between(new(whole.Center.X - half, whole.Y), new(whole.Center.X + half, whole.Top));
    }

    static Rect AreaOf(Pose pose, Rect target)
    {
        var reach = Reach * LessonRoom.Scale;
        if (pose.Up == 0)
        {
            var (hand, away) = (new Vector2((Length - Tip) * reach, Breadth * reach), target.Width / 2 + (Length + Tip) / 2 * reach);
            return Rect.Between(target.Center + new Vector2(pose.Side * away, 0) - hand / 2, target.Center + new Vector2(pose.Side * away, 0) + hand / 2);
        }
        return new(pose.Side > 0 ? target.Center.X : target.Center.X - reach, pose.Up > 0 ? target.Top : target.Y - reach, reach, reach);
    }

    Pose Choose(SceneObject parent, Rect target)
    {
        var view = parent.GetInParent<UIView>();
        var names = parent.GetInChildren<Label>() == null && parent.Parent != null ? parent.Parent.GetAllInChildren<Label>() : [];
        var words = (view is { IsPopup: true }
            ? view.GetAllInChildren<Label>()
            : Scenes.FindAll<Label>()).Where(label => label.Object is { IsActive: true, IsRect: true } && label.Text.Length > 0 && !IsOwn(label))
            .Select(label => (Place: LessonRoom.Words(label), Weight: names.Contains(label) ? Named : 1)).ToList();
        // Nor does it lie on the next place of a row.
        words.AddRange(Neighbours(parent).Select(static other => (LessonRoom.Seen(other), 1f)));
        // Hints hang above all hands.
        words.AddRange(Scenes.FindAll<UIHintItem>().Where(static hint => hint.Object.IsActive).Select(static hint => (LessonRoom.Seen(hint.Box.Object), Whole)));
        // Below a button of many lies the next one.
        return (parent.GetInParent<UIButtonItem>() is null ? Poses : BesideFirst).MinBy(pose => AreaOf(pose, target) is var area && !Screen.Window.Contains(area.Center) ? float.MaxValue
            : Whole * (SizeOf(area) - SizeOf(area.Overlap(Screen.Window))) + words.Sum(word => word.Weight * SizeOf(area.Overlap(word.Place))));

        static float SizeOf(Rect area) => area.Width * area.Height;
    }

    /// <summary>What stands beside it and is of its kind, or of that of what it lies in.</summary>
    static IEnumerable<SceneObject> Neighbours(SceneObject thing) =>
        new[] { thing, thing.Parent, thing.Parent?.Parent }.OfType<SceneObject>().Where(static one => one.Parent != null)
            .SelectMany(static one => one.Parent!.Children.Where(other => other != one && other.Name == one.Name && other is { IsActive: true, IsRect: true }));

    /// <summary>What the lesson says itself makes room for the hand.</summary>
    bool IsOwn(Label label) => label.GetInParent<UITutorial>() != null;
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
