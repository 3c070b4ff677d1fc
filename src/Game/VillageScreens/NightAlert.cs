namespace Brindlemoor.Game;

/// <summary>Before the night, and as long as it lasts, it names those who would faint of working through it: one tap sends them to bed.</summary>
public sealed class NightAlert : MonoEntity
{
    /// <summary>Minutes before bedtime when most have had their supper.</summary>
    const long Evening = 90;

    SOTimeModel _clock = null!;
    readonly TickData _tick = new(Segment.Update, 1);
    SceneObject _plate = null!;
    Label _text = null!, _does = null!;

    internal static SceneObject Build()
    {
        var alert = new NightAlert();
        var notice = Notice.Build(alert, "Blue_Small", "NightAct", alert.OnClick, out alert._plate, out var icon, out alert._text, out alert._does, out _);
        icon.Sprite = Sprites.Find("Emoji", $"{StatType.Physical}");
        return notice;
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

    /// <summary>Nobody faints before he has learnt what helps.</summary>
    bool IsTime => DataManager.Save is { TimeModel.Model: { } now, Tutorial: { CurTut: 0 } lessons } && lessons.Has(Lesson.CarryHim) && DataManager.Live.Local.Mode == GameMode.Normal
        && (now.State == StateType.Sleep || _clock.Until(StateType.Sleep, now) <= Evening) && !Notice.IsBehind(Object);

    void Look()
    {
        var places = IsTime ? NightWork.TooLong : [];
        Notice.Show(Object, _plate, places.Count > 0);
        if (places.Count == 0) return;
        _text.Text = Localisation.Get("Care/Weary", Faces.NamesOf([.. places.SelectMany(NightWork.Worn)]));
        _does.Text = Localisation.Get("Care/ToBed");
    }

    void OnClick()
    {
        NightWork.LetSleep(NightWork.TooLong);
        Look();
    }
}
