/*
 * Shows a side button for as long as a stranger can be visited, driven by the events heard from
 * OnStarted on. His arrival stores the actor, fills label and picture and slides the face in; only
 * when that slide completes do taps count and the pulse begin. When he is no longer free, the
 * actor is forgotten, both timers stop and the button is hidden after sliding out.
 */
namespace Brindlemoor.Game;

/// <summary>Slides in while a stranger is in the village, leads to him, and says whether he is about to leave.</summary>
public sealed class UIButtonStranger : UIButtonItem
{
    const float Duration = 0.75f, DelayVibrate = 3, Outside = 260;
    static readonly TimeSpan Soon = TimeSpan.FromSeconds(30);

    Event<StrangerActor> _evtGoStranger = null!, _evtNotFreeStranger = null!;
    Event<int> _evtStrangerRewardTick = null!;
    SOStrangerRewardNormal _reward = null!;
    internal SceneObject _face = null!, _name = null!;
    internal Image _uiReward = null!;
    internal Label _txtLeft = null!;
    SOStrangerAutoLeave _patience = null!;
    readonly TickData _vibrate = new(Segment.Update, DelayVibrate), _count = new(Segment.RealtimeUpdate, 1);
    StrangerActor? _stranger;
    /// <summary>Off until it stands in its place.</summary>
    bool _enableClick;
    Tween? _tween;

    public static UIButtonItem Build()
    {
        var button = new UIButtonStranger();
        Kit.Side(button, "Sign/Gift", "Stranger/Button", "Red");
        button._name = button.Object.Children[1];
        button._face = button.Object.Children[0];
        button._face.With(Ui.Picture("Material/Wood", "Reward").Set<Image>(static good => (good.KeepsAspect, good.TakesTaps) = (true, false))
            .Size(48, 48).Keep(out button._uiReward).At(Align.UpperRight, 20, 14), Kit.TimeLeft(button._face, out button._txtLeft));
        return button;
    }

    public override void OnClick()
    {
        if (!_enableClick || _stranger == null) return;
        // The picture stays hidden after a tap until the next stranger comes, since OnTick changes
        // only the sprite.
        _uiReward.Object.Active = false;
        _stranger.Press();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Show(false);
        _vibrate.Action = Vibrate;
        _count.Action = Count;
        Hear(_evtGoStranger, OnGoStranger);
        Hear(_evtNotFreeStranger, OnNotFreeStranger);
        Hear(_evtStrangerRewardTick, OnTick);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Both timers are registered when a stranger arrives, so a button destroyed while he is
        // here must stop them itself.
        _vibrate.UnRegister();
        _count.UnRegister();
    }

    void OnGoStranger(StrangerActor stranger)
    {
        _stranger = stranger;
        Show(true);
        Count();
        _count.Register();
        _uiReward.Sprite = _reward.Shown;
        _uiReward.Object.Active = true;
        _face.Rect.AnchoredPosition = new(Outside, 0);
        // The slide moves the name only in its updates, so it is put outside beside the face
        // before the first one.
        FollowFace();
        Slide(0, () =>
        {
            _enableClick = true;
            Vibrate();
            _vibrate.Register();
        });
    }

    void OnNotFreeStranger(StrangerActor stranger)
    {
        _stranger = null;
        _vibrate.UnRegister();
        _count.UnRegister();
        _enableClick = false;
        Slide(Outside, () => Show(false));
    }

    void Slide(float to, Action done)
    {
        // He may go while the face still slides in; without ending that slide, two would pull at
        // the same position.
        _tween?.Kill();
        _tween = _face.Rect.TweenAnchoredX(to, Duration).SetEase(Ease.OutQuad).OnUpdate(_ => FollowFace()).OnComplete(done);
    }

    /// <summary>A name alone would be a button without a picture.</summary>
    void FollowFace() => _name.Rect.AnchoredPosition = _name.Rect.AnchoredPosition with { X = _face.Rect.AnchoredPosition.X };

    void Count()
    {
        // Looked at once a second: 31 seconds left still reads as here, 30 as leaving, and at zero
        // the label's parent is hidden.
        var left = _patience.Left;
        _txtLeft.Object.Parent!.Active = left > TimeSpan.Zero;
        // A clock would be read as the time until he comes.
        _txtLeft.Text = Localisation.Get(left > Soon ? "Stranger/Here" : "Stranger/Leaves");
    }

    /// <summary>
    /// Four passes of 0.15 seconds, up and down twice, end at the scale they began with.
    /// </summary>
    void Vibrate() => _uiReward.Transform.TweenScale(1.25f, 0.15f).SetLoops(4, yoyo: true);

    void OnTick(int index)
    {
        if (_stranger != null) _uiReward.Sprite = _reward.Shown;
    }
}
