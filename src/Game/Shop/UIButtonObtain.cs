namespace Brindlemoor.Game;

/// <summary>Takes something that is there for the taking. It says beforehand whether that can be now, or how long it takes.</summary>
public sealed class UIButtonObtain : MonoEntity
{
    /// <summary>Seconds until the goods are at their counters. A second tap is no second wish before that.</summary>
    const double Landing = 2;
    /// <summary>Seconds before it hears taps. One that comes sooner was meant for what stood here before.</summary>
    const double Unseen = 0.4;

    internal Label _text = null!;
    internal Image _ground = null!;
    /// <summary>Says that a scene comes first.</summary>
    internal SceneObject _scene = null!;
    /// <summary>Stands beside it as long as one does, and leads to days without any.</summary>
    internal SceneObject? _skip;
    internal Sprite? _spActive, _spInActive, _spScene;
    /// <summary>On paper a time to wait is a note: several grey buttons would be a wall.</summary>
    internal bool _isQuiet;
    internal (float Outline, float Drop) _rim;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);
    Func<TimeSpan>? _wait;
    Func<bool> _take = static () => false;
    double _readyAt, _shownAt;

    /// <summary>What stands on it when it can be had.</summary>
    public string Term { get; set; } = "Shop/Take";
    /// <summary>Whether a scene has to be watched for it.</summary>
    public Func<bool>? HasScene { get; set; }
    /// <summary>How long until it can be had.</summary>
    public TimeSpan Wait => _wait?.Invoke() ?? Store.Never;
    /// <summary>Told after the goods were given.</summary>
    public Action? Taken { get; set; }

    /// <summary>A product of the store.</summary>
    public void Set(string productId) => Set(() => Store.Wait(productId), () => Store.Take(productId));

    /// <summary>Anything else: how long until it can be had, and what gives it. The latter answers whether it did.</summary>
    public void Set(Func<TimeSpan> wait, Func<bool> take)
    {
        (_wait, _take) = (wait, take);
        Refresh();
    }

    public void OnClick()
    {
        if (_wait is null || Time.RealNow < Math.Max(_readyAt, _shownAt + Unseen) || !_take()) return;
        _readyAt = Time.RealNow + Landing;
        Refresh();
        Taken?.Invoke();
    }

    public void Refresh()
    {
        if (_wait is null) return;
        var wait = _wait();
        var isReady = wait <= TimeSpan.Zero;
        _scene.Active = isReady && HasScene?.Invoke() == true;
        _text.Object.Fill(_scene.Active ? 64 : 16, 14, 16, 6);
        if (_skip is { } skip) skip.Active = _scene.Active && UIButtonAds.IsOffered;
        _ground.Sprite = !isReady || Time.RealNow < _readyAt ? _spInActive : _scene.Active ? _spScene : _spActive;
        if (_isQuiet) Quieten(!isReady);
        _text.Text = wait == Store.Never ? Localisation.Get("Shop/Taken")
            : isReady ? Localisation.Get(Term)
            : Localisation.Get("Shop/Wait", wait.Show());
    }

    void Quieten(bool isNote)
    {
        _ground.Color = isNote ? Color.Clear : Color.White;
        (_text.Color, _text.Outline, _text.Drop) = isNote ? (PanelParts.Soft, 0, 0) : (Color.White, _rim.Outline, _rim.Drop);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        (_shownAt, _readyAt) = (Time.RealNow, 0);
        _tick.Action = Refresh;
        _tick.Register();
        Refresh();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }
}

// Buttons that give.
static partial class Kit
{
    /// <summary>What is given at once is green. Where a scene has to be watched for it the button is blue, so that nobody taps it from habit.</summary>
    public static Sprite? Gives(bool hasScene, string size = "") => Sprites.Find($"Kit/Button_{(hasScene ? "Blue" : "Green")}{size}");

    /// <summary>A button that gives something; the view sets what.</summary>
    public static SceneObject Obtain(out UIButtonObtain button, float width = 260, string color = "Green", bool isQuiet = false)
    {
        var size = color.IndexOf('_') is var cut and >= 0 ? color[cut..] : "";
        var taker = button = new UIButtonObtain { _isQuiet = isQuiet, _spActive = Sprites.Find($"Kit/Button_{color}"), _spScene = Gives(true, size),
            _spInActive = Sprites.Find("Kit/Button_Disabled" + size) };
        var face = Ui.Box("Face").With(
            Ui.Text("", size switch { "_Small" => 30, "_Large" => 46, _ => 38 }).Keep(out taker._text)
                .Set<Label>(label => (label.MinSize, taker._rim) = (20, (label.Outline, label.Drop))).Fill(16, 14, 16, 6),
            Ui.Picture("Sign/Ad").Keep(out taker._scene).At(Align.MiddleLeft, 18, 5).Size(44, 44));
        return Ui.Button(color, face, taker.OnClick, width).Set<Image>(image => taker._ground = image).With(taker);
    }

    /// <summary>Beside a button for which a scene has to be watched: leads to days without any.</summary>
    public static SceneObject Skip(UIButtonObtain button)
    {
        var words = Ui.Term("Ads/Quiet", 32).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).Fill(12, 6, 12, 10);
        return button._skip = Ui.Button("Blue", words, UIButtonAds.Open, 170).Named("Skip");
    }
}
