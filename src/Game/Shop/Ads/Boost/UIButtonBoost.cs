/*
 * Offers two side buttons that open the boost window and show the time left. UIButtonBoost stays
 * hidden until the boost has been introduced, then slides in and ticks. UIButtonBoostRuns looks at
 * varBoost and at SOBoostDuration.IsReady to decide whether it shows at all. The two meet in
 * varBoost: the first has it taken down when the time is up, the second listens to it.
 */
namespace Brindlemoor.Game;

/// <summary>Leads to the boost, and counts down while one runs. It comes with the first stranger who has gone.</summary>
public sealed class UIButtonBoost : UIButtonItem
{
    const float Duration = 0.75f, Outside = 260;

    Event _evtAddDurationBoost = null!;
    Event<StrangerActor> _evtNotFreeStranger = null!;
    SOBoostDuration _duration = null!;
    internal SceneObject _face = null!, _highlight = null!;
    internal Label _txtTime = null!;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);
    Tween? _tween;

    static BoostSave Save => DataManager.Save.Boost;
    static bool IsRunning => Save.TimeDuration > TimeSpan.Zero;

    public static UIButtonItem Build()
    {
        var button = new UIButtonBoost();
        Kit.Side(button, "ExtraIcon/Speed", "Boost/Button", "Purple");
        button.Object.Badged(Badges.Boost);
        // Kit.Side has made the children by now. The face moves in SlideIn, so the time and the
        // sign are hung on it to move along.
        button._face = button.Object.Children[0];
        button._face.With(Kit.TimeLeft(button._face, out button._txtTime),
            Ui.Picture("Kit/Badge_Blue", "Highlight").Size(46, 46).With(Ui.Picture("Sign/Ad").Fill(9, 9, 9, 9)).Keep(out button._highlight).At(Align.UpperRight, 10, 8));
        return button;
    }

    public override void OnClick() => GameScene.Instance?.Show<UIBoost>();

    protected override void OnStarted()
    {
        base.OnStarted();
        foreach (var about in GetAllInChildren<LocalisedLabel>())
            if (about.Key == "Drawer/UIButtonBoost") about.Arguments = [SOBoostDuration.Rules.MaxDuration];
        Show(false);
        // Leaves the button hidden, with nothing heard and no tick, during an event or before the
        // map where boosts begin.
        if (DataManager.Live.Local.Event != RemoteEventType.None || DataManager.Save.Map.Id < DataManager.Live.Config.Boost_MapId) return;
        _tick.Action = Count;
        Hear(_evtAddDurationBoost, Run);
        // A default end means that this save has not met the boost yet. The side village's save
        // returns to it with each Clear.
        if (Save.Duration == default) Hear(_evtNotFreeStranger, Introduce);
        else SlideIn();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _tween?.Kill();
        _tick.UnRegister();
    }

    void Introduce()
    {
        // The event may come again. Init would then set the end to now and cut off a boost that
        // runs.
        if (Save.Duration != default) return;
        Save.Init();
        SlideIn();
    }

    void SlideIn()
    {
        Show(true);
        Run();
        // The resting place has to be read before the face is moved out, as it is where the tween
        // ends.
        var place = _face.Rect.AnchoredPosition.X;
        _face.Rect.AnchoredPosition = _face.Rect.AnchoredPosition with { X = Outside };
        _tween = _face.Rect.TweenAnchoredX(place, Duration).SetEase(Ease.OutQuad);
    }

    void Run()
    {
        ShowState();
        if (!_tick.IsRunning) _tick.Register();
    }

    void Count()
    {
        // Time runs out without an event, so the tick has to notice it. SetBoost writes varBoost
        // just when it changes, so asking again at later ticks does nothing.
        if (!IsRunning) _duration.SetBoost();
        ShowState();
    }

    void ShowState()
    {
        _txtTime.Object.Parent!.Active = IsRunning;
        _highlight.Active = SOBoostDuration.IsReady && DataManager.Save.Ad.IsShowReward;
        if (IsRunning) _txtTime.Text = Save.TimeDuration.Show();
    }
}

/// <summary>Beside the village it says how long goods are still doubled, or that they could be.</summary>
public sealed class UIButtonBoostRuns : UIButtonItem
{
    const string Ready = "Boost/Ready";

    Variable<bool> varBoost = null!;
    SceneObject _play = null!;
    LocalisedLabel _name = null!;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);

    public override void OnClick() => GameScene.Instance?.Show<UIBoost>();

    protected override void OnStarted()
    {
        base.OnStarted();
        Hear(varBoost, _ => Look());
        Look();
        // Many things make it ready: a new day, the first stranger, the end of the last one.
        _tick.Action = Look;
        // Goes on while the button is hidden too, for it is Look that brings it back.
        _tick.Register();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _tick.UnRegister();
    }

    void Look()
    {
        // IsReady is false for a default end, so nothing shows before the boost was introduced,
        // nor when the day's claims are used up and none runs.
        Show(varBoost.Value || SOBoostDuration.IsReady);
        _play.Active = !varBoost.Value && DataManager.Save.Ad.IsShowReward;
        if (varBoost.Value) _name.Text = DataManager.Save.Boost.TimeDuration.Show();
        else if (IsShow == true) _name.Text = Localisation.Get(Ready);
    }

    public static UIButtonItem Build()
    {
        var button = new UIButtonBoostRuns();
        Kit.Side(button, "CommonIcon/Goods", Ready, "Purple");
        // Look writes the countdown and the ready text straight into this label of Kit.Side, in
        // place of the text of its key.
        button._name = button.Object.Children[1].Get<LocalisedLabel>()!;
        button.Object.Children[0].With(
            Ui.Picture("Kit/Badge_Green", "Factor").Size(58, 44).At(Align.UpperRight, 12, 8).With(Ui.Text($"X{DataManager.Live.Config.Boost_XValue}", 28).Fill(2, 2, 2, 0)),
            Ui.Picture("Kit/Badge_Blue", "Play").Size(46, 46).With(Ui.Picture("Sign/Ad").Fill(9, 9, 9, 9)).Keep(out button._play).At(Align.LowerRight, 8, -4));
        return button;
    }
}
