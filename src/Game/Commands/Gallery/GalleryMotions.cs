/*
 * Builds two gallery scenes, one of interface motions in a grid of captioned wells and one of
 * effects on sprites in the world. The small builders make a picture, attach a motion component to
 * it and point that component at the picture's own rect, image or label. What has to be set going
 * goes through RunsAtOnce, which calls its delegate when the component starts; Again builds on it
 * to register a repeating tick. The tab classes at the end give the folder strip its own status
 * type, and GalleryTabs.Open brings it to its first page.
 */
namespace Brindlemoor.Game;

/// <summary>Everything that moves by itself or answers a finger, each on a ground of its own.</summary>
static partial class GalleryWidgets
{
    /// <summary>
    /// The name after "Gallery." has to match the entry in Pages, because Turner puts the scene
    /// name together from that entry.
    /// </summary>
    [Scene("Gallery.Motions")]
    static IEnumerable<SceneObject> Motions()
    {
        var folders = new GalleryTabs();
        // Sixteen wells in four columns make four rows, 4 x 206 + 3 x 12 = 860 wide and 4 x 208 +
        // 3 x 12 = 868 high. The inset of 250 at the bottom keeps the grid clear of the tab strip,
        // which is 230 high.
        return Page("Motions", new SceneObject("Motions").With(new GridLayout { Cell = new(206, 208), Spacing = new(12, 12), Columns = 4, Align = Align.UpperCenter }).With(
            Show("Pulse", Gift().With(new ScaleMotion { check = CheckType.Forever, start = new Vector3(0.85f), finish = new Vector3(1.1f), duration = 0.4f })),
            Show("Shine", Shining()),
            Show("Wiggle", Gift().With(new ClockWiseLoopAnimation { delayVibrate = 1 })),
            Show("Swing", Repeated(new ClockWiseMotion { _delayPerTurn = 0.8f })),
            Show("Hop", Repeated(new JumpButtonMotion { _delayPerTurn = 0.6f })),
            Show("Turn", Ui.Picture("Kit/Shine").Size(150, 150).With(new AutoRotateObject { speed = 0.2f })),
            Show("Spring", Springing()),
            Show("Press", Ui.Picture("Kit/Button_Blue").Size(180, 96).With(new ButtonScale())),
            Show("Progress", Running()),
            Show("Sequence", Sequence()),
            Show("Flow", Flow()),
            Show("Stat", Counting()),
            Show("Width", Widening()),
            Show("Touch", Touched()),
            Show("Notice", Noticed()),
            Show("Colour", Coloured())).Fill(0, 250, 0, 10),
            Tabbed(folders).At(Align.LowerCenter, 0, -10).Size(860, 230));
    }

    /// <summary>
    /// The name serves as object name and as caption; the thing sits 16 above the middle to leave
    /// room for that caption.
    /// </summary>
    static SceneObject Show(string name, SceneObject thing) =>
        Ui.Picture("Kit/Well", name).With(thing.At(Align.MiddleCenter, 0, 16), Ui.Text(name, 24, ink: true).At(Align.LowerCenter, 0, 4));

    /// <summary>
    /// Builds a new picture at each call, so one motion never moves the picture of another.
    /// </summary>
    static SceneObject Gift() => Ui.Picture("Chest/Common").Set<Image>(image => image.KeepsAspect = true).Size(120, 120);

    static SceneObject Shining()
    {
        // The gift is built first because the effect needs its image. The delegate then finds the
        // effect again through the object it is handed.
        var gift = Gift();
        return gift.With(new UIEffectShiny { _shiny = gift.Get<Image>()!, _isEnableClear = false }, new RunsAtOnce { Run = o => o.Get<UIEffectShiny>()!.Enter() });
    }

    static SceneObject Repeated(RepeatedMotion motion)
    {
        var gift = Gift();
        // The target has to be set before Play, which runs only when the component starts.
        motion._content = gift.Rect;
        return gift.With(motion, new RunsAtOnce { Run = _ => motion.Play() });
    }

    static SceneObject Springing()
    {
        var gift = Gift();
        var motion = new GUIScaleAnimation { target = gift.Rect };
        // Open hands Close over as its callback, and Close hands Open back, so the two keep each
        // other going. The loop lasts only as long as both call back.
        void Open() => motion.Open(() => motion.Close(Open));
        return gift.With(motion, new RunsAtOnce { Run = _ => Open() });
    }

    static SceneObject Running()
    {
        var bar = Ui.Bar("Green", 220).Keep(out ProgressBar track);
        var text = Ui.Text("", 26).Fill();
        var progress = new UIProgressMotion { image = track.Fill!, text = text.Get<Label>()!, time = 2 };
        // The maximum goes in before the current value, so that 1200 is measured against 1500 and
        // the bar heads for four fifths.
        return bar.With(text).With(progress, new RunsAtOnce { Run = _ => progress.SetMax(1500).SetPercent(0).Fix().SetCurrent(1200).Fill() });
    }

    static SceneObject Sequence()
    {
        var (gift, label) = (Gift(), Ui.Text("Yours", 40));
        var grow = new UIAnimationSequencerActionScaleObject { _containMotion = gift.Rect, _hideOnInit = true, _motionEase = Ease.OutBack, _duration = 0.4f };
        var fade = new UIAnimationSequencerActionFade { _graphic = label.Get<Label>()!, _endFadeValue = 1, _duration = 0.5f, _hideOnInit = true };
        var wait = new UIAnimationSequencerActionWait { _waitTime = 0.6f };
        // The array sets the order: grow, wait, then fade. The same instances also sit on the
        // objects, grow on the gift, fade on the label and wait on the box, so a new step has to
        // be added in both places.
        return Ui.Box("Steps", wait, new UIAnimationSequencer { _isEnable = true, _sequencerActions = [grow, wait, fade] }).With(gift.With(grow), label.With(fade)).Size(200, 140);
    }

    /// <summary>
    /// The widths run 44, 66, 88 and start over. Three badges with their gaps take 210 of the 240,
    /// and a fourth would need 260, so eight badges need three rows, 3 x 44 + 2 x 6 = 144 of the
    /// 150 in height.
    /// </summary>
    static SceneObject Flow() => new SceneObject("Flow").Size(240, 150).With(new HorizontalFlowLayoutGroup { SpacingX = 6, SpacingY = 6, Align = Align.MiddleCenter })
        .With([.. Icons.Take(8).Select((icon, i) => Ui.Picture("Kit/Badge_Blue").Size(44 + i % 3 * 22, 44))]);

    static SceneObject Counting()
    {
        var (icon, value) = (Ui.Picture("Stat/Profit").Size(70, 70), Ui.Text("", 40, ink: true));
        var stat = new UIStat { _imgIcon = icon.Get<Image>(), _txtCurrentValue = value.Get<Label>(), _befValue = "+", _aftValue = "%" };
        return Ui.Row(8, icon, value).With(stat, new RunsAtOnce { Run = _ => Count(stat) });
    }

    /// <summary>
    /// The data is set before the motion is asked for, so ShowMotion finds a stat that already has
    /// its type and value.
    /// </summary>
    static void Count(UIStat stat)
    {
        stat.Set(new StatData(StatType.Profit, 250));
        stat.ShowMotion(100);
    }

    static SceneObject Widening()
    {
        var track = Ui.Picture("Kit/Bar").Size(180, 44);
        var bar = Ui.Picture("Kit/Bar_Orange");
        // With the pivot on the left edge the bar grows to the right only; a centred pivot would
        // move both ends.
        bar.Rect.Pivot = new Vector2(0, 0.5f);
        var fill = new UIImageFill { _image = bar.Rect };
        return track.With(bar.Fill()).With(fill, Again(1, () => fill.SetFillAmount(MathExtension.Random(0.2f, 1f))));
    }

    static SceneObject Touched()
    {
        var gift = Gift();
        return gift.With(new UIMotionClick { _content = gift.Rect });
    }

    static SceneObject Noticed()
    {
        var gift = Gift();
        // The pulse is created switched off, since it should move when the notice sets it off and
        // not by itself.
        var pulse = new ScaleMotion { enable = false, start = Vector3.One, finish = new Vector3(1.15f), count = 2, duration = 0.15f };
        var notice = new UIHighLightFx { _posEff = gift, _motion = pulse, _eff = UIMainFix.Flash };
        return gift.With(pulse, notice, Again(1.5f, notice.HighLight));
    }

    static SceneObject Coloured()
    {
        var badge = Ui.Picture("Kit/Round").Size(120, 60);
        var (colour, isOn) = (new ActiveColorImage { _image = badge.Get<Image>()!, _colorNormal = Color.Hex("#9AA2C0"), _colorActive = Color.Hex("#5FB548") }, false);
        // The flag is flipped inside the call and kept by the closure. It starts false, so the
        // first tick shows the active colour.
        return badge.With(colour, Again(0.6f, () => colour.ActiveColor(isOn = !isOn)));
    }

    /// <summary>
    /// The tick is created inside Run, so time is counted from the start of the component and not
    /// from the building of the page.
    /// </summary>
    static RunsAtOnce Again(float seconds, Action action) => new() { Run = _ => new TickData(Segment.Update, seconds) { Action = action }.Register() };

    /// <summary>What happens to things of the world: each on the snow, again and again.</summary>
    [Scene("Gallery.Hits")]
    static IEnumerable<SceneObject> Hits()
    {
        // The effects are held in variables because the same instance has to be attached to a
        // barrel and called from its tick.
        var (flash, tremble, blur, flight, leader) = (new FlashSprite(), new VibrateObject(), new BlurSprites(), new TweenMoveObject(), Barrel(-3, -3));
        var (isFaint, followed) = (false, new AutoFollowTarget());
        var (faint, follower) = (Barrel(2, 3), Barrel(-4, -3));
        // The blur works on a list of renderers, so it gets the barrel's own once that barrel
        // exists.
        blur.srs = [faint.Get<SpriteRenderer>()!];
        return
        [
            Ground(), Ui.Box("Interface", new Canvas()).With(Turner("Hits")), Barrel(-3, 3).With(flash, Again(0.7f, flash.Flash)), Barrel(-0.5f, 3).With(tremble, Again(0.7f, tremble.Vibrate)),
            faint.With(blur, Again(0.7f, () => Fade(blur, isFaint = !isFaint))),
            Barrel(0, 0).With(flight, Again(1.5f, () => flight.Set(new Vector3(-4, 0, 0), new Vector3(4, 0.5f, 0), 6, true))),
            leader.With(new MoveForwardObject { speed = 1.2f }), follower.With(followed, new RunsAtOnce { Run = _ => followed.Follow(leader) }),
        ];
    }

    static void Fade(BlurSprites blur, bool isFaint)
    {
        if (isFaint) blur.OnBlur();
        else blur.OffBlur();
    }

    /// <summary>
    /// Stands in the world and is therefore placed by its Transform, not by a Rect as the interface
    /// pictures are.
    /// </summary>
    static SceneObject Barrel(float x, float y) => new("Chest") { Transform = { LocalPosition = new(x, y, 0) }, Components = { new SpriteRenderer { Sprite = Sprites.Find("Chest/Common") } } };

    /// <summary>
    /// A tab and its button belong together by carrying the same status, so a third page needs a
    /// new GalleryStatus value given to both.
    /// </summary>
    static SceneObject Tabbed(GalleryTabs navigation) => Kit.Tabs(navigation,
        (new GalleryTab { _status = GalleryStatus.First }, new GalleryTabButton { _status = GalleryStatus.First }, "Gallery/Pictures", Gift().At(Align.MiddleCenter)),
        (new GalleryTab { _status = GalleryStatus.Second }, new GalleryTabButton { _status = GalleryStatus.Second }, "Gallery/Texts", Ui.Text("Another page", 40, ink: true).At(Align.MiddleCenter)))
        .With(new RunsAtOnce { Run = _ => navigation.Open() });
}

/// <summary>Starts something once everything is there.</summary>
sealed class RunsAtOnce : Component
{
    /// <summary>
    /// Has to be set by whoever creates the component; left null, the call in OnStarted throws.
    /// </summary>
    internal Action<SceneObject> Run = null!;

    protected override void OnStarted() => Run(Object);
}

/// <summary>
/// None is the default value, so a tab without a status matches neither page.
/// </summary>
enum GalleryStatus { None, First, Second }

sealed class GalleryTab : TabView<GalleryStatus>;
sealed class GalleryTabButton : TabDirection<GalleryStatus>;

sealed class GalleryTabs : TabNavigation<GalleryStatus, GalleryTab, TabViewData<GalleryTab, GalleryTabButton>, GalleryTabButton>
{
    /// <summary>
    /// Init and Enter come before the status is chosen, so the navigation is set up by the time it
    /// has to show the first page.
    /// </summary>
    public void Open()
    {
        Init();
        Enter();
        SetStatus(GalleryStatus.First);
    }
}
