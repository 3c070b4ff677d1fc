namespace Brindlemoor.Game;

/// <summary>A quiet line beside the village about something that waits to be taken: one tap leads to it.</summary>
public sealed class Reminder(Func<(Sprite? Icon, string Text)?> look) : MonoEntity
{
    /// <summary>Seconds for which nothing else has been said: between two pieces of news it would only flash up.</summary>
    const double Quiet = 2.5;
    /// <summary>Seconds after which a finger that came down has left again.</summary>
    const double Touch = 0.6;

    readonly TickData _tick = new(Segment.Update, 1);
    double _quietFrom;
    SceneObject _plate = null!;
    Image _icon = null!;
    Label _text = null!, _does = null!;

    /// <param name="look">What waits, if anything does.</param>
    public static SceneObject Build(string name, Action act, Func<(Sprite? Icon, string Text)?> look)
    {
        var line = new Reminder(look);
        return Notice.Build(line, "Green_Small", name, act, out line._plate, out line._icon, out line._text, out line._does, out _, isUrgent: false);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _tick.Action = Look;
        _tick.Register();
        Look();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    void Look()
    {
        // Nothing goes from under the finger that taps it.
        if (_plate.Active && Time.RealNow < Taps.Shared.TouchedAt + Touch) return;
        if (Notice.IsBehind(Object)) _quietFrom = Time.Now + Quiet;
        var waits = DataManager.Save.Tutorial.CurTut == 0 && DataManager.Live.Local.Mode == GameMode.Normal && Time.Now >= _quietFrom ? look() : null;
        Notice.Show(Object, _plate, waits is not null);
        if (waits is not var (icon, text)) return;
        (_icon.Sprite, _text.Text, _does.Text) = (icon, text, Localisation.Get("Go"));
    }
}
