/// <summary>
/// Presents what joined the village, one after another. At first there is only a shape in the dark; then the light comes on.
/// Each can be looked at for a moment before a tap goes on.
/// </summary>
[CallbackBase]
public abstract class UINewReveal<T> : UIView
{
    const float TapAfter = 1, LightAt = 0.1f, SeenAt = 0.8f, FlashSeconds = 0.35f;
    /// <summary>Where the feet are, from the middle of the screen.</summary>
    protected const float Ground = -60;
    /// <summary>From the first burst of paper to the second.</summary>
    const float Encore = 0.7f;
    static readonly Color Dark = Color.Hex("#0B0D22"), DarkSnow = Color.Hex("#343A6B");

    internal SceneObject _btnContinue = null!;
    internal FigureGraphic _figure = null!;
    /// <summary>What grows or stands where the newcomer comes from.</summary>
    internal SceneObject _around = null!;
    internal SceneObject _halo = null!;
    internal Image _light = null!, _stage = null!, _ribbon = null!;
    internal Label _txtName = null!, _title = null!;
    internal CanvasGroup _words = null!;
    /// <summary>What is read when the first joy is over.</summary>
    internal CanvasGroup? _details;
    internal ParticleGraphic _confetti = null!;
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

    /// <summary>Somebody rare: golden light stands behind him, and they cheer twice.</summary>
    protected bool IsGrand { get; set; }

    /// <summary>Whoever is led elsewhere has seen enough.</summary>
    public override void ForceHide()
    {
        _data.Clear();
        _btnContinue.Active = true;
    }

    /// <summary>How the newcomer comes into the light, and what he does there.</summary>
    protected virtual (string First, string Then) Moves => ("Cheer", "Cheer");

    /// <summary>Dresses the figure and writes who it is.</summary>
    protected abstract void Render(T shown);

    protected void Wear(string rig, string skin)
    {
        var scale = _figure.Skeleton.Scale;
        _figure.Load(rig);
        _figure.Skeleton.Scale = scale;
        if (skin.Length > 0) _figure.Skin = skin;
    }

    /// <param name="words">What is told below the name once the light is on.</param>
    protected static SceneObject Build(UINewReveal<T> view, string title, params ReadOnlySpan<SceneObject> words)
    {
        view.Mask = MaskType.None;
        view._figure = new FigureGraphic("Worker/0") { TakesTaps = false, IsRealTime = true };
        view._figure.Skeleton.Scale = new Vector2(4.75f);
        return Kit.View(view,
            Kit.Night(new Button { Clicked = view.Hide, Feedback = Feedback.None }),
            Ui.Picture("Kit/Shine").Size(1700, 1700).With(new Turning { DegreesPerSecond = 8 }).Keep(out view._light).At(Align.MiddleCenter, 0, Ground + 270).Set<Image>(static light => light.TakesTaps = false),
            Ui.Picture("Kit/Shine", "Halo").Size(1900, 1900).With(new Turning { DegreesPerSecond = -14 }).Keep(out view._halo).At(Align.MiddleCenter, 0, Ground + 270).Set<Image>(static halo => halo.TakesTaps = false),
            new SceneObject("Confetti").Size(10, 10).With(new ParticleGraphic { Emitter = Emitters.Confetti, PlaysAtOnce = false }).Keep(out view._confetti).At(Align.MiddleCenter, 0, Ground + 120),
            Ui.Picture("Kit/Stage").Size(1040, 300).Keep(out view._stage).Set<Image>(static stage => stage.TakesTaps = false).At(Align.MiddleCenter, 0, Ground + 10),
            new SceneObject("Around").Size(10, 10).Keep(out view._around).At(Align.MiddleCenter, 0, Ground),
            new SceneObject("Figure").Size(10, 10).With(view._figure).At(Align.MiddleCenter, 0, Ground),
            Ui.Box("Words", new CanvasGroup { BlocksTaps = false }).Keep(out view._words).With(
                Ui.Picture("Kit/Ribbon_Green").Keep(out view._ribbon).Size(620, 112).With(Ui.Term(title, 50).Keep(out view._title).Fill(80, 28, 80, 10)).At(Align.MiddleCenter, 0, 870),
                Ui.Text("", 92).Keep(out view._txtName).At(Align.MiddleCenter, 0, Ground - 192).Size(960, 116).Set<Label>(static name => name.MinSize = 40)).With(words),
            Ui.Term("Tap to continue", 42).Keep(out view._btnContinue).At(Align.LowerCenter, 0, 60).Size(800, 60));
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
        var light = _light.Transform;
        // A shape before the light, in the pose in which he will be seen: one can guess.
        _around.Active = _halo.Active = false;
        _figure.Skeleton.Play(0, Moves.First, false, 0);
        _figure.Skeleton.Queue(0, Moves.Then, true);
        _figure.Effect = Effect.None with { Flash = Dark, FlashAmount = 1 };
        if (_details is { } details) details.Alpha = 0;
        (_stage.Color, _words.Alpha, light.LocalScale) = (DarkSnow, 0, new Vector3(0.6f, 0.6f, 1));
        _appearing = Tweens.Sequence(this)
            .Insert(LightAt, light.TweenScale(new Vector3(0.8f, 0.8f, 1), SeenAt - LightAt).SetEase(Ease.InCubic))
            .InsertCall(SeenAt, StepIntoLight)
            .InsertCall(SeenAt + Encore, () =>
            {
                if (IsGrand) _confetti.Play();
            })
            .Insert(SeenAt, light.TweenScale(Vector3.One, FlashSeconds).SetEase(Ease.OutBack))
            .Insert(SeenAt, Tweens.Value(1f, 0f, FlashSeconds, amount => _figure.Effect = Effect.None with { FlashAmount = amount }))
            .Insert(SeenAt, _words.TweenAlpha(1, FlashSeconds))
            .Insert(SeenAt + Encore, (_details ?? _words).TweenAlpha(1, FlashSeconds))
            .SetRealTime();
    }

    void StepIntoLight()
    {
        _stage.Color = Color.White;
        _around.Active = true;
        _halo.Active = IsGrand;
        _confetti.Play();
        Sound.Play("Hero_New");
    }

    void Close()
    {
        _appearing?.Kill();
        _invokeContinue.UnRegister();
        base.Hide();
    }
}
