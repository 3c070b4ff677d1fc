/// <summary>The village's day on a dial: what it does when, and what time it is. Noon is at the top, where the sun stands then.</summary>
public sealed partial class UIClock : UIView
{
    const float DegreesPerHour = -15;
    const int Day = 24 * 60, Noon = Day / 2;
    static readonly Color Sunny = Color.Hex("#F7912F"), Moonlit = Color.Hex("#3F4FA8");

    SOTimeModel _soTimeModel = null!;
    Event evtTimeChange = null!;
    internal Label digitalClock = null!, txtNightTimeTempMod = null!, _now = null!, _until = null!, _next = null!, _nextFrom = null!;
    /// <summary>Tells how long such a day lasts for whoever plays: all other waits are in his time.</summary>
    internal LocalisedLabel _title = null!;
    internal SceneObject timeStages = null!, _hand = null!, _night = null!;
    /// <summary>What lies in gold around the part of the day that it is now.</summary>
    internal SceneObject _present = null!, _end = null!;
    /// <summary>The way to those who work on at night.</summary>
    internal SceneObject _overtime = null!;
    internal Image timeStageHighlight = null!, _heart = null!, _nowSky = null!, _nextSky = null!, _dialSky = null!, _nextThing = null!, _fire = null!, _sun = null!, _sunSign = null!;
    internal readonly Dweller _nextWho = new();
    internal readonly Dweller[] _people = [new(), new(), new()];
    readonly List<(long Start, long Length, StateType State)> _models = [];
    readonly List<TimeStage> _stages = [];

    public override void Show(object? data)
    {
        base.Show(data);
        _night.Active = DataManager.Live.Local.Mode == GameMode.Normal;
        _title.Arguments = [Math.Round(Day * DataManager.Live.Config.Time_SecondsGameMinutesInGame / 60)];
        BuildDial();
        UpdateUI();
        var furnace = SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) as FurnaceConstruction;
        if (furnace != null) _fire.Sprite = ConstructionLayout.LookOf(furnace);
        var config = DataManager.Live.Config;
        txtNightTimeTempMod.Text = $"{UtilityHelper.GetShownTemperatureMod(config.Temperature_Night * config.Temperature_Rate):0.#} {UtilityHelper.GetShownTemperatureUnit()}";
        Hear(evtTimeChange, UpdateUI);
    }

    public override void Hide()
    {
        base.Hide();
        foreach (var stage in _stages) Pool.Shared.Despawn(stage.Object);
        _stages.Clear();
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
            var stage = Pool.Shared.Spawn(Stage, timeStages).Get<TimeStage>()!;
            stage.Set(AngleOf(start), (float)length / Day, schedule[i]);
            _stages.Add(stage);
        }
    }

    void UpdateUI()
    {
        var time = DataManager.Save.TimeModel.Model!;
        TurnHand(time.TotalMinutes);
        digitalClock.Text = time.ToString();
        var (start, length, state) = _models.Find(model => (time.TotalMinutes - model.Start + Day) % Day < model.Length);
        _present.Transform.LocalAngle = AngleOf(start);
        _end.Transform.LocalAngle = AngleOf(length + Noon);
        timeStageHighlight.Transform.LocalAngle = AngleOf(start);
        timeStageHighlight.FillAmount = _heart.FillAmount = (float)length / Day;
        _now.Text = Localisation.Get($"UIClock/{state}");
        var next = After(start + length);
        var awake = state == StateType.Sleep ? NightWork.People : 0;
        _until.Text = Localisation.Get(awake > 0 ? "UIClock/Awake" : "UIClock/Until", new TimeModel(next.Start), awake);
        _overtime.Active = awake > 0;
        // Of the night a picture of its own tells.
        if (_night.Active && next.State == StateType.Sleep) next = After(next.Start + next.Length);
        var begin = new TimeModel(next.Start);
        (_next.Text, _nextFrom.Text) = (Localisation.Get($"UIClock/{next.State}"), Localisation.Get("UIClock/From", begin));
        (_nowSky.Sprite, _nextSky.Sprite) = (Sprites.Find(TimeStage.SkyOf(state)), Sprites.Find(TimeStage.SkyOf(next.State)));
        _dialSky.Sprite = _nowSky.Sprite;
        // Somebody else than those who stand in the picture of now.
        _nextWho.Show(Kit.Visitor(_people.Length + 2 + begin.Hour / 12), next.State);
        _nextThing.Object.Active = next.State != StateType.Sleep;
        if (_nextThing.Object.Active)
        {
            var thing = _nextThing.Sprite = Sprites.Find(next.State == StateType.Work ? "Act/Woodpile" : "Act/Cauldron")!;
            _nextThing.Object.Size(thing.Size.X, thing.Size.Y);
        }
        foreach (var (i, person) in _people.Index()) person.Show(Kit.Visitor(i + 2), state, i);
        // A bed needs room for two, and so does whoever swings an axe.
        _people[1].Place.Active = state == StateType.Eat;
    }

    (long Start, long Length, StateType State) After(long end) => _models.Find(model => model.Start == end % Day && model.Length > 0);

    void TurnHand(long minutes)
    {
        var angle = _hand.Transform.LocalAngle = AngleOf(minutes);
        var isNight = SOTemperatureTime.IsNight(minutes);
        (_sun.Color, _sunSign.Sprite) = (isNight ? Moonlit : Sunny, Sprites.Find(isNight ? "Sign/Moon" : "Sign/Sun"));
        _sunSign.Transform.LocalAngle = -angle;
    }

    static float AngleOf(double minutes) => (float)((minutes - Noon) / 60) * DegreesPerHour;
}

/// <summary>One part of the day: its own sky, and what all do then.</summary>
public sealed class TimeStage : MonoEntity
{
    internal SceneSlice slice = null!;
    internal SceneObject from = null!;

    /// <summary>From an angle on, a share of the whole day long.</summary>
    public void Set(float angle, float share, TimeModel begin)
    {
        from.Transform.LocalAngle = angle;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(share * 180 - angle));
        var middle = new Vector2(sin, cos) * (UIClock.Planet + UIClock.Dial) / 4;
        (slice.From, slice.Turn, slice.Middle, slice.Scene) = (-angle, share * 360, middle, Sprites.Find("Dial", NameOf(begin.State)));
    }

    internal static string SkyOf(StateType state) => $"Kit/Sky_{NameOf(state)}";

    static string NameOf(StateType state) => state switch { StateType.Sleep => "Sleep", StateType.Eat => "Eat", _ => "Work" };
}

/// <summary>A slice of a round window, clockwise from the top. What is seen through it stands upright.</summary>
sealed class SceneSlice : Graphic
{
    /// <summary>So many corners in a row look round, and one shape has room for so many steps.</summary>
    const float Step = 7.5f;
    const int Steps = 6;

    internal Sprite? Scene;
    internal float Radius, From, Turn;
    /// <summary>Where the middle of the picture lies.</summary>
    internal Vector2 Middle;

    protected override void Draw(Painter painter)
    {
        if (Scene is not { } scene) return;
        Span<Vector2> corners = stackalloc Vector2[Steps + 2], places = stackalloc Vector2[Steps + 2];
        for (var done = 0f; done < Turn; done += Step * Steps)
        {
            corners[0] = default;
            for (var i = 0; i <= Steps; i++)
            {
                var (sin, cos) = MathF.SinCos(float.DegreesToRadians(From + MathF.Min(Turn, done + i * Step)));
                corners[i + 1] = new Vector2(sin, cos) * Radius;
            }
            for (var i = 0; i < corners.Length; i++)
            {
                var share = Vector2.Clamp((corners[i] - Middle) / scene.Size + new Vector2(0.5f), default, Vector2.One);
                places[i] = new(float.Lerp(scene.Uv.X, scene.Uv.Z, share.X), float.Lerp(scene.Uv.W, scene.Uv.Y, share.Y));
            }
            painter.Shape(scene.Texture, corners, places, Color);
        }
    }
}

/// <summary>Somebody in a picture who does what all do at an hour: he works, sits over his bowl or lies in bed.</summary>
sealed class Dweller
{
    /// <summary>How large people are for whom the block was drawn.</summary>
    const float Drawn = 1.9f;
    const string Splits = "BoCui";
    /// <summary>The last one stands before the furnace.</summary>
    static readonly string[] Meals = ["Eat", "Eat_Blow", "Eat"], Works = [Splits, Splits, "Dig"];

    FigureGraphic _who = null!;
    SceneObject _seat = null!, _bed = null!, _block = null!;
    Image _head = null!;

    public SceneObject Place { get; private set; } = null!;

    /// <summary>The object's place is where he stands.</summary>
    /// <param name="side">Below 0 he looks the other way.</param>
    public SceneObject Build(float size, int side = 1)
    {
        _who = new FigureGraphic("Worker/0") { TakesTaps = false, IsRealTime = true, Skeleton = { Scale = new(side * size, size) } };
        _bed = WorkerRows.Bed(out _head).At(Align.LowerCenter);
        _bed.Transform.LocalScale = new Vector3(size);
        Place = new SceneObject("Dweller").Size(10, 10)
            .With(PanelParts.Icon("Kit/Seat", 88 * size).Set<Image>(static seat => seat.TakesTaps = false).Keep(out _seat).At(Align.LowerCenter, 0, -32 * size),
            _bed, Ui.Still("Act/Block").Keep(out _block).At(Align.LowerCenter, -72 * side * size, -16 * size), new SceneObject("Who").Size(10, 10).With(_who).At(Align.LowerCenter));
        _block.Transform.LocalScale = new Vector3(size / Drawn);
        return Place;
    }

    /// <param name="place">Not all hold their spoons alike, nor do the same work.</param>
    public void Show(string skin, StateType state, int place = 0)
    {
        var does = (state == StateType.Eat ? Meals : Works)[place];
        var isAwake = state != StateType.Sleep;
        (_seat.Active, _bed.Active, _block.Active, _who.Object.Active) = (state == StateType.Eat, !isAwake, isAwake && does == Splits, isAwake);
        _who.Skin = skin;
        if (_who.Animation != does)
        {
            _who.Animation = does;
            _who.Skeleton.Advance(0.37f * place);
        }
        _head.Sprite = Sprites.Find("Asleep", skin);
    }
}
