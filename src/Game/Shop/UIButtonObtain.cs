namespace Brindlemoor.Game;

/// <summary>Takes a product from the store. It says beforehand whether that can be now, or how long it takes.</summary>
public sealed class UIButtonObtain : MonoEntity
{
    /// <summary>Seconds until the goods are at their counters. A second tap is no second wish before that.</summary>
    const double Landing = 2;

    internal Label _text = null!;
    internal Image _ground = null!;
    internal Sprite? _spActive, _spInActive;
    /// <summary>What stands on it when it can be had.</summary>
    internal string _term = "Shop/Take";
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);
    string _productId = "";
    double _readyAt;

    /// <summary>Told after the goods were given.</summary>
    public Action? Taken { get; set; }
    public string ProductId => _productId;

    public void Set(string productId)
    {
        _productId = productId;
        Refresh();
    }

    public void OnClick()
    {
        if (_productId.Length == 0 || Time.RealNow < _readyAt) return;
        if (!Store.Take(_productId)) return;
        _readyAt = Time.RealNow + Landing;
        Refresh();
        Taken?.Invoke();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _tick.Action = Refresh;
        _tick.Register();
        Refresh();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    void Refresh()
    {
        if (_productId.Length == 0) return;
        var wait = Store.Wait(_productId);
        _ground.Sprite = wait > TimeSpan.Zero || Time.RealNow < _readyAt ? _spInActive : _spActive;
        _text.Text = wait == Store.Never ? Localisation.Get("Shop/Taken")
            : wait > TimeSpan.Zero ? string.Format(Localisation.Get("Shop/Wait"), wait.Show())
            : Localisation.Get(_term);
    }
}

// Buttons that give.
static partial class Kit
{
    /// <summary>A button that takes a product from the store; the view sets which.</summary>
    public static SceneObject Obtain(out UIButtonObtain button, float width = 260, string color = "Green")
    {
        var size = color.IndexOf('_') is var cut and >= 0 ? color[cut..] : "";
        var taker = button = new UIButtonObtain { _spActive = Sprites.Find($"Kit/Button_{color}"), _spInActive = Sprites.Find("Kit/Button_Disabled" + size) };
        var text = Ui.Text("", size switch { "_Small" => 30, "_Large" => 46, _ => 38 }).Fill(16, 14, 16, 6).Set<Label>(label => (label.MinSize, label.Align, taker._text) = (20, TextAlign.Center, label));
        return Ui.Button(color, text, taker.OnClick, width).Set<Image>(image => taker._ground = image).With(taker);
    }
}
