/*
 * Shows the time left from a function it is given, and asks that function again on each tick while
 * it is enabled. Set starts it; once nothing is left it hides itself, which ends the ticking, and
 * tells whoever asked to know.
 */
namespace Brindlemoor.Game;

/// <summary>Counts down, and hides when there is nothing left.</summary>
public sealed class UITimeRemaining : MonoEntity
{
    internal Label _text = null!;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);
    /// <summary>What stands around it, with a place for the time.</summary>
    internal string _term = "";
    /// <summary>
    /// Until Set is called nothing is left, so the first tick would hide it.
    /// </summary>
    Func<TimeSpan> _left = static () => TimeSpan.Zero;
    Action? _ended;

    public void Set(Func<TimeSpan> left, Action? ended = null)
    {
        (_left, _ended) = (left, ended);
        // Hiding comes before Show, which then returns early. So Set itself does not report an
        // end, and a caller may pass the very method that calls Set without going round in
        // circles.
        Object.Active = left() > TimeSpan.Zero;
        Show();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _tick.Action = Show;
        _tick.Register();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    void Show()
    {
        var left = _left();
        _text.Text = _term.Length > 0 ? Localisation.Get(_term, left.Show()) : left.Show();
        if (left > TimeSpan.Zero || !Object.Active) return;
        // Hidden first, then told: the listener may read Active, or call Set and bring it back.
        Object.Active = false;
        _ended?.Invoke();
    }

    /// <summary>The same as a sign that something runs.</summary>
    internal static SceneObject BuildSign(out UITimeRemaining time, string term, float width, float size = 34)
    {
        // With a width of 262 and a size of 34 the text may take 262 - 37.4 - 44 = 180.6.
        time = new UITimeRemaining { _term = term };
        return Ui.Still("Kit/Badge_Green", "Runs").Size(width, size * 1.9f).With(time).With(Ui.Row(8, Ui.Picture("Sign/Clock").Room(size * 1.1f),
            Ui.Text("", size).Keep(out time._text).Set<Label>(static text => text.MinSize = 22).With(new LayoutElement { MaxWidth = width - size * 1.1f - 44 })).At(Align.MiddleCenter, 0, 1));
    }

    /// <summary>A clock with the time beside it.</summary>
    public static SceneObject Build(out UITimeRemaining time, bool ink = true, float size = 32)
    {
        // Without a term the bare time is shown; a caller may set one afterwards.
        time = new UITimeRemaining();
        return Ui.Row(8, Ui.Picture("Sign/Clock").Set<Image>(image => image.Color = ink ? Ui.Ink : Color.White).Room(size * 1.2f),
            Ui.Text("", size, ink).Keep(out time._text)).Named("Time").With(time);
    }
}
