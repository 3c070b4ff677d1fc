/// <summary>
/// Presents what joined the village, one after another. At first there is only a shape in its light, and one can guess; then the
/// light comes on, he shows what he can, and only then is it said who he is. Each can be looked at for a moment before a tap goes on.
/// </summary>
[CallbackBase]
public abstract class UINewReveal<T> : UIView
{
    const float TapAfter = 1, FlashSeconds = 0.4f;
    /// <summary>From the light to the blow of his movement, and to his name.</summary>
    protected const float Strike = 0.62f, Named = 1.25f;
    const float Figure = 4.75f, Rim = 1.035f;
    /// <summary>Where the feet are, from the middle of the screen, and his middle above them.</summary>
    protected const float Ground = -60, Chest = 300;
    /// <summary>As long as nothing is to be read he has the screen for himself.</summary>
    const float Alone = -40, Larger = 1.22f, AsideSeconds = 0.45f;
    static readonly Color Dark = Color.Hex("#0B0D22"), Dusk = Color.Hex("#5A5F8C"), DuskGround = Color.Hex("#4A4170");

    internal SceneObject _btnContinue = null!;
    internal FigureGraphic _figure = null!, _rim = null!;
    /// <summary>What comes closer and steps back: all but the words.</summary>
    internal SceneObject _scene = null!;
    /// <summary>What grows or stands where the newcomer comes from, and what he has brought.</summary>
    internal SceneObject _around = null!, _beside = null!;
    internal Image _sky = null!, _hills = null!, _beam = null!, _light = null!, _wheel = null!, _stage = null!, _flash = null!, _ribbon = null!, _plate = null!;
    internal Label _txtName = null!, _title = null!;
    internal CanvasGroup _words = null!, _name = null!, _hint = null!, _crowd = null!;
    internal ParticleGraphic _confetti = null!, _motes = null!;
    readonly InvokeKey _invokeContinue = new();
    List<T> _data = [];
    Tween? _appearing;

    public override void Show(object? data)
    {
        base.Show(data);
        _data = [.. (IEnumerable<T>?)data ?? []];
        if (!Next()) Close();
    }

    /// <summary>Also the tap that goes on to the next.</summary>
    public override void Hide()
    {
        if (!_btnContinue.Active || Next()) return;
        Close();
    }

    /// <summary>Whoever is led elsewhere has seen enough.</summary>
    public override void ForceHide()
    {
        _data.Clear();
        _btnContinue.Active = true;
    }

    protected RevealStage Stage { get; set; } = RevealStage.Common;

    /// <summary>What he does as soon as he is seen, and from then on.</summary>
    protected virtual (string First, string Then) Moves => ("Cheer", "Cheer");

    /// <summary>Dresses the figure and writes who it is.</summary>
    protected abstract void Render(T shown);

    /// <summary>The blow of his first movement.</summary>
    protected virtual void Perform() { }

    /// <summary>What else is told, from the moment on at which his name stands there.</summary>
    protected virtual void Tell(Sequence show, float at) { }

    protected void Wear(string rig, string skin)
    {
        foreach (var figure in new[] { _rim, _figure })
        {
            var scale = figure.Skeleton.Scale;
            figure.Load(rig);
            figure.Skeleton.Scale = scale;
            if (skin.Length > 0) figure.Skin = skin;
        }
    }

    static SceneObject Person(out FigureGraphic figure, float size)
    {
        figure = new FigureGraphic("Worker/0") { TakesTaps = false, IsRealTime = true };
        figure.Skeleton.Scale = new Vector2(size);
        return new SceneObject("Figure").Size(10, 10).With(figure).At(Align.MiddleCenter, 0, -Chest);
    }

    static SceneObject Seen(string sprite, float width, float height, out Image image) =>
        Ui.Picture(sprite).Size(width, height).Keep(out image).Set<Image>(static picture => picture.TakesTaps = false);

    /// <param name="words">What is told below the name once the light is on.</param>
    protected static SceneObject Build(UINewReveal<T> view, string title, params ReadOnlySpan<SceneObject> words)
    {
        view.Mask = MaskType.None;
        var night = Kit.Night(new Button { Clicked = view.Hide, Feedback = Feedback.None }).Keep(out view._sky);
        view._hills = night.Find("Hills")!.Get<Image>()!;
        return Kit.View(view,
            night,
            new SceneObject("Scene").Size(10, 10).Keep(out view._scene).At(Align.MiddleCenter, 0, Ground + Chest).With(
                Seen("Kit/Shine", 1800, 1800, out view._light).With(new Turning { DegreesPerSecond = 8 }).At(Align.MiddleCenter),
                Seen("Kit/Wheel_Epic", 1060, 1060, out view._wheel).With(new Turning { DegreesPerSecond = -9 }).At(Align.MiddleCenter, 0, 30),
                new SceneObject("Confetti").Size(10, 10).With(new ParticleGraphic { Emitter = Emitters.Confetti, PlaysAtOnce = false }).Keep(out view._confetti).At(Align.MiddleCenter, 0, -150),
                Seen("Kit/Stage_Common", 1040, 420, out view._stage).At(Align.MiddleCenter, 0, -40 - Chest),
                Seen("Kit/Beam", 900, 1300, out view._beam).At(Align.LowerCenter, 0, -Chest - 78),
                new SceneObject("Around").Size(10, 10).Keep(out view._around).At(Align.MiddleCenter, 0, -Chest),
                new SceneObject("Beside").Size(10, 10).Keep(out view._beside).At(Align.MiddleCenter),
                Person(out view._rim, Figure * Rim), Person(out view._figure, Figure),
                new SceneObject("Motes").Size(10, 10).With(new ParticleGraphic { PlaysAtOnce = false }).Keep(out view._motes).At(Align.MiddleCenter, 0, 60 - Chest)),
            Ui.Box("Crowd", new CanvasGroup { BlocksTaps = false }).Keep(out view._crowd),
            Ui.Picture("Kit/White", "Flash").FillWindow().Keep(out view._flash).Set<Image>(static flash => flash.TakesTaps = false),
            Ui.Box("Words", new CanvasGroup { BlocksTaps = false }).Keep(out view._words).With(
                Ui.Picture("Kit/Ribbon_Green").Keep(out view._ribbon).Size(620, 112).With(Ui.Term(title, 50).Keep(out view._title).Fill(80, 28, 80, 10)).At(Align.MiddleCenter, 0, 870)).With(words),
            new SceneObject("Name").Size(10, 10).With(new CanvasGroup { BlocksTaps = false }).Keep(out view._name).At(Align.MiddleCenter, 0, Ground - 192).With(
                Seen("Kit/Plate_Epic", 980, 190, out view._plate).At(Align.MiddleCenter),
                Ui.Text("", 92).Keep(out view._txtName).At(Align.MiddleCenter).Size(700, 130).Set<Label>(static name => name.MinSize = 40)),
            Ui.Term("Tap to continue", 42).With(new CanvasGroup { BlocksTaps = false }).Keep(out view._hint).Keep(out view._btnContinue).At(Align.LowerCenter, 0, 60).Size(800, 60));
    }

    bool Next()
    {
        if (_data.Count == 0) return false;
        var shown = _data[0];
        _data.RemoveAt(0);
        Render(shown);
        Appear();
        _btnContinue.Active = false;
        _invokeContinue.Register(() => _btnContinue.Active = true, TapAfter, Segment.RealtimeUpdate);
        return true;
    }

    void Appear()
    {
        _appearing?.Kill();
        Darken();
        var (seen, named) = (Stage.Dark, Stage.Dark + Named + Stage.Awe);
        var show = Tweens.Sequence(this)
            .Insert(0, _beam.TweenAlpha(1, seen).SetEase(Ease.OutQuad))
            .Insert(0, _scene.Transform.TweenScale(Stage.Near, seen).SetEase(Ease.InOutSine))
            .InsertCall(seen, StepIntoLight)
            .Insert(seen, _scene.Transform.TweenScale(Larger, 0.5f).SetEase(Ease.OutBack))
            .Insert(named - AsideSeconds / 2, _scene.Transform.TweenScale(1, AsideSeconds).SetEase(Ease.InOutSine))
            .Insert(named - AsideSeconds / 2, _scene.Rect.TweenAnchoredY(Ground + Chest, AsideSeconds).SetEase(Ease.InOutSine))
            .Insert(seen, Tweens.Value(0.85f, 0, FlashSeconds, amount => _flash.Color = Color.White.WithAlpha(amount)))
            .Insert(seen, Tweens.Value(1f, 0f, FlashSeconds, amount => _figure.Effect = Effect.None with { Flash = Color.White, FlashAmount = amount }))
            .Insert(seen, _wheel.Transform.TweenScale(1, 0.8f).SetEase(Ease.OutBack))
            .InsertCall(seen + Strike, Perform)
            .Insert(named - AsideSeconds, _crowd.TweenAlpha(0, AsideSeconds))
            .Insert(named, _name.TweenAlpha(1, 0.1f))
            .Insert(named, _name.Transform.TweenScale(1, 0.35f).SetEase(Ease.OutBack))
            .Insert(named, _words.TweenAlpha(1, FlashSeconds));
        if (Stage.Wheel is not null) show.InsertCall(named, _confetti.Play);
        Tell(show, named + 0.25f);
        _appearing = show.Insert(named + FlashSeconds, _hint.TweenAlpha(1, FlashSeconds)).SetRealTime();
        Sound.Play("Hero_Secret");
    }

    void Darken()
    {
        _around.Active = _wheel.Object.Active = false;
        _rim.Object.Active = true;
        foreach (var (figure, color) in new[] { (_rim, Color.Hex(Stage.Light)), (_figure, Dark) })
        {
            figure.Skeleton.Play(0, "Idle", true, 0);
            figure.Effect = Effect.None with { Flash = color, FlashAmount = 1 };
        }
        (_sky.Sprite, _sky.Color, _hills.Color) = (Sprites.Find(Stage.Sky), Dusk, Color.Hex("#4A3045"));
        (_stage.Sprite, _stage.Color) = (Sprites.Find(Stage.Ground), DuskGround);
        (_beam.Color, _light.Color, _flash.Color) = (Color.Hex(Stage.Light).WithAlpha(0), Color.Clear, Color.Clear);
        _ribbon.Sprite = Sprites.Find($"Kit/Ribbon_{Stage.Ribbon}");
        _plate.Sprite = Sprites.Find(Stage.Plate);
        (_txtName.Size, _txtName.Color) = (Stage.Letters, Color.Hex(Stage.Name));
        _motes.Clear();
        _crowd.Alpha = 0;
        _scene.Rect.AnchoredPosition = new(0, Alone);
        _words.Alpha = _name.Alpha = _hint.Alpha = 0;
        (_scene.Transform.LocalScale, _name.Transform.LocalScale, _wheel.Transform.LocalScale) = (Vector3.One, new(1.9f, 1.9f, 1), new(0.4f, 0.4f, 1));
    }

    void StepIntoLight()
    {
        _rim.Object.Active = false;
        _around.Active = true;
        (_sky.Color, _stage.Color, _hills.Color) = (Color.White, Color.White, Color.Hex(Stage.Hills));
        (_light.Color, _beam.Color) = (Color.Hex(Stage.Light), Color.Hex(Stage.Light).WithAlpha(0.35f));
        _crowd.Alpha = 1;
        _wheel.Object.Active = Stage.Wheel is not null;
        if (Stage.Wheel is { } wheel) _wheel.Sprite = Sprites.Find(wheel);
        _figure.Skeleton.Play(0, Moves.First, false, 0);
        _figure.Skeleton.Queue(0, Moves.Then, true);
        _confetti.Play();
        if (Stage.Motes is { } motes)
        {
            _motes.Emitter = motes;
            _motes.Play();
        }
        Sound.Play(Stage.Sound);
    }

    void Close()
    {
        _appearing?.Kill();
        _invokeContinue.UnRegister();
        base.Hide();
    }
}
