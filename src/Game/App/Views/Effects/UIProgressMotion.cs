namespace Brindlemoor.Game;

/// <summary>A bar between 0 and a maximum that jumps or glides to its value and can write it as "30/100".</summary>
public sealed class UIProgressMotion : MonoEntity
{
    internal float time = 1;
    internal Ease ease = Ease.Linear;
    internal Image image = null!;
    /// <summary>Writes 12.3k for large numbers.</summary>
    internal bool bigNumber = true;
    internal Label? text;
    /// <summary>On the way only whole numbers are shown.</summary>
    internal bool isRound = true;
    internal bool isTxtMax = true;
    float _percent = 1;
    double _current = 1, _max = 1;
    Action? _complete;
    Action<double>? _update;
    Tween? _tween;

    public bool IsRunning => _tween is { IsRunning: true };
    public bool IsMax => _current >= _max;
    /// <summary>What the player sees now, which lags behind while it glides.</summary>
    public float FillAmount => image.FillAmount;
    public double Max => _max;
    public float Time => time;
    public Ease Ease => ease;

    /// <summary>To be set before the value, which isn't worked out anew.</summary>
    public UIProgressMotion SetMax(double value)
    {
        _max = value;
        return this;
    }

    public UIProgressMotion SetCurrent(double value)
    {
        _current = Math.Clamp(value, 0, Math.Max(0, _max));
        _percent = _max > 0 ? (float)(_current / _max) : 0;
        return this;
    }

    public UIProgressMotion SetPercent(float value)
    {
        _percent = value;
        _current = _max * value;
        return this;
    }

    public UIProgressMotion SetTime(float seconds)
    {
        time = seconds;
        return this;
    }

    public UIProgressMotion SetEase(Ease value)
    {
        ease = value;
        return this;
    }

    /// <summary>Called at each arrival until it is replaced.</summary>
    public UIProgressMotion SetComplete(Action? callback)
    {
        _complete = callback;
        return this;
    }

    public UIProgressMotion SetUpdate(Action<double>? callback)
    {
        _update = callback;
        return this;
    }

    /// <summary>Glides to the value; a bar that shows it already does nothing.</summary>
    public UIProgressMotion Fill()
    {
        if (!IsRunning && image.FillAmount == _percent) return this;
        _percent = Math.Clamp(_percent, 0, 1);
        Kill();
        _tween = image.TweenFill(_percent, time).SetEase(ease).OnUpdate(Show).OnComplete(Arrive);
        return this;
    }

    /// <summary>Shows the value at once.</summary>
    public UIProgressMotion Fix()
    {
        Kill();
        Arrive();
        return this;
    }

    /// <summary>Stops it where it is, without a word.</summary>
    public UIProgressMotion Kill()
    {
        _tween?.Kill();
        return this;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Kill();
    }

    void Show(float share)
    {
        // The end has its own, exact text.
        if (share >= 1) return;
        var shown = _max * image.FillAmount;
        if (isRound) shown = Math.Round(shown);
        Write(shown);
        _update?.Invoke(shown);
    }

    void Arrive()
    {
        image.FillAmount = _percent;
        Write(_current);
        _complete?.Invoke();
    }

    void Write(double value)
    {
        if (text == null) return;
        text!.Text = isTxtMax ? $"{Number(value)}/{Number(_max)}" : Number(value);
    }

    string Number(double value) => bigNumber ? value.Show() : $"{value}";
}
