namespace Brindlemoor.Game;

/// <summary>Slides in while a stranger is in the village, and leads to him.</summary>
public sealed class UIButtonStranger : UIButtonItem
{
    const float Duration = 0.75f, DelayVibrate = 3, Outside = 260;

    Event<StrangerActor> _evtGoStranger = null!, _evtNotFreeStranger = null!;
    Event<int> _evtStrangerRewardTick = null!;
    SOStrangerRewardNormal _reward = null!;
    SOStrangerAutoLeave _patience = null!;
    internal SceneObject _face = null!;
    internal Image _uiReward = null!;
    internal LocalisedLabel _name = null!;
    readonly TickData _vibrate = new(Segment.Update, DelayVibrate), _count = new(Segment.Update, 1);
    StrangerActor? _stranger;
    Tween? _tween;

    public static UIButtonItem Build()
    {
        var button = new UIButtonStranger();
        Kit.Side(button, "Sign/Gift", "Stranger/Button", "Red");
        button._name = button.Object.Children[1].Get<LocalisedLabel>()!;
        // Who taps where it is about to stand means it.
        button.Object.With(new Image { Color = Color.Clear }, new Button { Clicked = button.OnClick, Feedback = Feedback.None });
        button._face = button.Object.Children[0].With(Ui.Picture("Material/Wood", "Reward").Set<Image>(static good => (good.KeepsAspect, good.TakesTaps) = (true, false)).Size(56, 56).Keep(out button._uiReward).At(Align.UpperRight, 14, 8));
        return button;
    }

    public override void OnClick()
    {
        if (_stranger != null) _stranger.Press();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Show(false);
        (_vibrate.Action, _count.Action) = (Vibrate, ShowTime);
        Hear(_evtGoStranger, OnGoStranger);
        Hear(_evtNotFreeStranger, OnNotFreeStranger);
        Hear(_evtStrangerRewardTick, OnTick);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _vibrate.UnRegister();
        _count.UnRegister();
    }

    void OnGoStranger(StrangerActor stranger)
    {
        _stranger = stranger;
        Show(true);
        _uiReward.Sprite = _reward.Shown;
        ShowTime();
        _count.Register();
        _face.Rect.AnchoredPosition = new(Outside, 0);
        Slide(0, () =>
        {
            _vibrate.Action!();
            _vibrate.Register();
        });
    }

    void OnNotFreeStranger(StrangerActor stranger)
    {
        _stranger = null;
        _vibrate.UnRegister();
        _count.UnRegister();
        (_name.Key, _name.Text) = ("", "");
        Slide(Outside, () => Show(false));
    }

    void Slide(float to, Action done)
    {
        _tween?.Kill();
        _tween = _face.Rect.TweenAnchoredX(to, Duration).SetEase(Ease.OutQuad).OnComplete(done);
    }

    /// <summary>Nobody should miss him without having known that he goes, and nobody is hurried before: only his last minute is counted in place of his name.</summary>
    void ShowTime()
    {
        var last = _patience.Left is { TotalMinutes: < 1 } left ? left : (TimeSpan?)null;
        _name.Key = last is null ? "Stranger/Button" : "";
        if (last is { } time) _name.Text = Localisation.Get("Stranger/Leaves", time.Show());
    }

    void Vibrate() => _uiReward.Transform.TweenScale(1.25f, 0.15f).SetLoops(4, yoyo: true);

    void OnTick(int index)
    {
        if (_stranger != null) _uiReward.Sprite = _reward.Shown;
    }
}
