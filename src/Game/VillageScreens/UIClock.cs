/// <summary>The village's day on a dial: what it does when, and what time it is. Midnight is at the top.</summary>
public sealed partial class UIClock : UIView
{
    const float DegreesPerHour = -15;
    const int Day = 24 * 60;

    SOTimeModel _soTimeModel = null!;
    SOTemperature temperature = null!;
    Event evtTimeChange = null!;
    internal Label digitalClock = null!, txtNightTimeTempMod = null!, _tonight = null!, _now = null!, _until = null!;
    internal SceneObject clockHand = null!, timeStages = null!, dayTimeStage = null!, nightTimeStage = null!, _sky = null!, _plan = null!;
    internal Image timeStageHighlight = null!;
    readonly List<(long Start, long Length, StateType State)> _models = [];
    readonly List<SceneObject> _stages = [];
    readonly List<(long Start, TimeLine Line)> _lines = [];

    public override void Show(object? data)
    {
        base.Show(data);
        BuildDial();
        UpdateUI();
        txtNightTimeTempMod.Object.Active = DataManager.Live.Local.Mode == GameMode.Normal;
        var config = DataManager.Live.Config;
        var (colder, unit) = (config.Temperature_Night * config.Temperature_Rate, UtilityHelper.GetShownTemperatureUnit());
        txtNightTimeTempMod.Text = $"{UtilityHelper.GetShownTemperatureMod(colder):0.#} {unit}";
        var tonight = temperature.GetStat(StatType.Temperature) + (SOTemperatureTime.IsNight(DataManager.Save.TimeModel.Model!.TotalMinutes) ? 0 : colder);
        // Rounded as the counter of the day is, so that both go together.
        _tonight.Text = $"{Math.Floor(UtilityHelper.GetShownClimate(tonight)):0} {unit}";
        Hear(evtTimeChange, UpdateUI);
    }

    public override void Hide()
    {
        base.Hide();
        foreach (var stage in _stages) Pool.Shared.Despawn(stage);
        _stages.Clear();
        foreach (var (_, line) in _lines) Pool.Shared.Despawn(line.Object);
        _lines.Clear();
    }

    void BuildDial()
    {
        _models.Clear();
        var schedule = _soTimeModel.Model;
        for (var i = 0; i < schedule.Count; i++)
        {
            var start = schedule[i].TotalMinutes;
            var length = schedule[(i + 1) % schedule.Count].TotalMinutes - start;
            if (length < 0) length += Day;
            _models.Add((start, length, schedule[i].State));
            if (length == 0) continue;
            var stage = Pool.Shared.Spawn(Stage, timeStages);
            stage.Get<TimeStage>()!.Set(AngleOf(start), (float)length / Day, schedule[i]);
            _stages.Add(stage);
            var line = Pool.Shared.Spawn(PlanLine, _plan).Get<TimeLine>()!;
            line.Set(schedule[i], schedule[(i + 1) % schedule.Count]);
            _lines.Add((start, line));
        }
    }

    void UpdateUI()
    {
        var time = DataManager.Save.TimeModel.Model!;
        clockHand.Transform.LocalAngle = AngleOf(time.TotalMinutes);
        _sky.Transform.LocalAngle = -clockHand.Transform.LocalAngle;
        digitalClock.Text = time.ToString();
        dayTimeStage.Active = time.Hour is >= 6 and < 18;
        nightTimeStage.Active = !dayTimeStage.Active;
        var (start, length, state) = _models.Find(model => (time.TotalMinutes - model.Start + Day) % Day < model.Length);
        timeStageHighlight.Transform.LocalAngle = AngleOf(start);
        timeStageHighlight.FillAmount = (float)length / Day;
        foreach (var (begin, line) in _lines) line.SetNow(begin == start);
        _now.Text = Localisation.Get($"UIClock/{state}");
        _until.Text = Localisation.Get("UIClock/Until", new TimeModel((start + length) % Day));
    }

    static float AngleOf(double minutes) => (float)(minutes / 60) * DegreesPerHour;
}

/// <summary>One part of the day in words.</summary>
sealed class TimeLine : MonoEntity
{
    internal Image _ground = null!, _disc = null!, _icon = null!;
    internal Label _name = null!, _hours = null!;
    internal SceneObject _now = null!;
    /// <summary>One of those who do it.</summary>
    internal FigureGraphic _who = null!;

    public void Set(TimeModel begin, TimeModel end)
    {
        var (land, does) = begin.State switch { StateType.Sleep => ("Sleep", "Sleep"), StateType.Eat => ("Eat", "Eat"), _ => ("Work", "Hammer") };
        _ground.Sprite = Sprites.Find($"Kit/Hour_{land}");
        (_who.Skin, _who.Animation) = (Kit.Visitor(begin.Hour), does);
        (_disc.Color, _icon.Sprite) = (TimeStage.ColorOf(begin.State), Sprites.Find($"StateIcon/{begin.State}"));
        (_name.Text, _hours.Text) = (Localisation.Get($"UIClock/{begin.State}"), $"{begin} – {end}");
    }

    public void SetNow(bool isNow) => _now.Active = isNow;
}

/// <summary>One part of the day: a slice in its colour with a picture of what is done.</summary>
public sealed class TimeStage : MonoEntity
{
    internal Image slice = null!, icon = null!;
    internal Label hour = null!;
    internal SceneObject arm = null!, stars = null!;

    /// <summary>From an angle on, a share of the whole day long.</summary>
    public void Set(float angle, float share, TimeModel begin)
    {
        var state = begin.State;
        hour.Text = $"{begin.Hour}";
        hour.Transform.LocalAngle = -angle;
        Transform.LocalAngle = angle;
        slice.FillAmount = share;
        slice.Color = ColorOf(state);
        var middle = -share * 180;
        arm.Transform.LocalAngle = middle;
        stars.Active = state == StateType.Sleep;
        icon.Sprite = Sprites.Find($"StateIcon/{state}");
        icon.Transform.LocalAngle = -angle - middle;
    }

    internal static Color ColorOf(StateType state) => state switch
    {
        StateType.Sleep => Color.Hex("#7C86DE"),
        StateType.Eat => Color.Hex("#8FD06A"),
        _ => Color.Hex("#FFC65A"),
    };
}
