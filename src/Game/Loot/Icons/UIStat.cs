/*
 * Puts a stat on screen as icon, title and value, and skips whatever part the layout leaves out.
 * Set stores the stat and writes its value at once; ShowMotion then replays the number from an
 * older one and flashes the difference, so it needs a Set before it. The two tweens are kept in
 * fields so that a new run or disabling can end the former one.
 */
namespace Brindlemoor.Game;

/// <summary>A stat with its icon, name and value, which can count up or down to it.</summary>
public sealed class UIStat : MonoEntity
{
    const float CountSeconds = 0.4f, GainSeconds = 2.5f;

    internal Image? _imgIcon;
    internal Label? _txtTitle, _txtCurrentValue;
    /// <summary>For a moment, what a change has brought.</summary>
    internal Label? _txtGain;
    /// <summary>The atlas of the icons.</summary>
    internal string _rsIcon = "Stat";
    /// <summary>Written around the value.</summary>
    internal string _befValue = "", _aftValue = "";
    Tween? _tween, _gain;

    public StatData? Data { get; private set; }
    public StatType Type => Data?.Type ?? StatType.None;

    public void Set(StatData data)
    {
        // A count that still runs would write its old numbers over the new value.
        _tween?.Kill();
        Data = data;
        SetIcon(data.Type);
        SetTitle(data.Type);
        SetCurrentValue(data.Value);
    }

    public void Set(StatData data, Color title, Color value)
    {
        if (_txtTitle != null) _txtTitle.Color = title;
        if (_txtCurrentValue != null) _txtCurrentValue.Color = value;
        Set(data);
    }

    /// <summary>Counts from there to the value.</summary>
    public void ShowMotion(double from)
    {
        _tween?.Kill();
        _tween = Tweens.Value(from, Data!.Value, CountSeconds, SetCurrentValue).SetEase(Ease.Linear).SetOwner(this);
        // Both ends are rounded before they are subtracted: from 10.4 to 12.6 gives 13 - 10, a
        // gain of 3.
        if (_txtGain is { } text) ShowGain(text, Math.Round(Data.Value) - Math.Round(from));
    }

    void ShowGain(Label text, double gain)
    {
        text.Text = gain == 0 ? "" : $"{(gain > 0 ? "+" : "")}{gain.ShowCount()}";
        var color = gain > 0 ? PanelParts.Better : Color.Hex("#B23142");
        _gain?.Kill();
        // Here left falls from 2.5 to 0 and alpha is capped at 1, so the text stays solid for 2
        // seconds and fades in the last half second.
        _gain = Tweens.Value(GainSeconds, 0f, GainSeconds, left => text.Color = color.WithAlpha(Math.Min(1, left * 2))).SetEase(Ease.Linear).SetOwner(this);
    }

    public void SetIcon(StatType type) => SetIcon($"{type}");

    public void SetIcon(string name)
    {
        if (_imgIcon != null) _imgIcon.Sprite = Sprites.Find(_rsIcon, name);
    }

    public void SetTitle(StatType type) => SetTitle(Localisation.Get($"{type}"));

    public void SetTitle(string text)
    {
        if (_txtTitle != null) _txtTitle.Text = text;
    }

    public void SetCurrentValue(double value) => SetCurrentValue(value.ShowCount());

    public void SetCurrentValue(string text)
    {
        if (_txtCurrentValue != null) _txtCurrentValue.Text = _befValue + text + _aftValue;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tween?.Kill();
        _gain?.Kill();
        // Ending the fade midway leaves the text half visible, so it is emptied for the next
        // showing.
        if (_txtGain is { } text) text.Text = "";
    }
}
