namespace Brindlemoor.Game;

/// <summary>What villagers do at which hour. Heroes of the garden shorten the night.</summary>
public sealed class SOTimeModel : SOEntity
{
    internal List<TimeModel> _config =
    [
        new() { Hour = 0, State = StateType.Sleep }, new() { Hour = 6, State = StateType.Work }, new() { Hour = 12, State = StateType.Eat },
        new() { Hour = 15, State = StateType.Work }, new() { Hour = 21, State = StateType.Eat },
    ];

    public const int MinutesOfDay = 24 * 60;
    /// <summary>Minutes that people take from bed or table to their work, and back.</summary>
    const int Way = 30;

    readonly List<TimeModel> _model = [];
    SOGardenStat _soGardenStat = null!;
    Event<StatData> _evtChangeStatGarden = null!;

    /// <summary>The day as it is now, each part from its beginning to the next one's.</summary>
    public IReadOnlyList<TimeModel> Model => _model;

    public override void Init()
    {
        base.Init();
        foreach (var part in _config) part.Convert();
        Calculator();
        Hear(_evtChangeStatGarden, OnChangeStatGarden);
    }

    public override void Enter()
    {
        base.Enter();
        Calculator();
    }

    /// <summary>What the village does at that time of day. Side villages always work.</summary>
    /// <param name="minutes">Since midnight.</param>
    public StateType GetActivity(long minutes)
    {
        if (DataManager.Live.Local.Mode == GameMode.Universe) return StateType.Work;
        var activity = _model[0].State;
        foreach (var part in _model)
            if (part.TotalMinutes <= minutes) activity = part.State;
        return activity;
    }

    /// <summary>Everybody has come to where he works, eats or sleeps at that time of day.</summary>
    public bool IsUnderWay(long minutes) => GetActivity(minutes) == GetActivity((minutes - Way + MinutesOfDay) % MinutesOfDay);

    /// <summary>Minutes after midnight at which that activity begins next.</summary>
    public long Next(StateType activity)
    {
        var (now, next) = (DataManager.Save.TimeModel.Model!.TotalMinutes, long.MaxValue);
        foreach (var part in _model)
            if (part.State == activity) next = Math.Min(next, part.TotalMinutes > now ? part.TotalMinutes : part.TotalMinutes + MinutesOfDay);
        return next % MinutesOfDay;
    }

    public long Until(StateType activity, TimeModel now) => (Next(activity) - now.TotalMinutes + MinutesOfDay) % MinutesOfDay;

    /// <summary>When so much of the night is over.</summary>
    public TimeModel InTheNight(double share)
    {
        var bedtime = _model.Find(static part => part.State == StateType.Sleep)!.TotalMinutes;
        return new((bedtime + (long)((Morning - bedtime + MinutesOfDay) % MinutesOfDay * share)) % MinutesOfDay);
    }

    /// <summary>Morning is nearer than it was at that time of the night.</summary>
    public bool IsOver(TimeModel moment) => DataManager.Save.TimeModel.Model is { State: StateType.Sleep } now && ToMorning(now) < ToMorning(moment);

    long ToMorning(TimeModel from) => (Morning - from.TotalMinutes + MinutesOfDay) % MinutesOfDay;

    /// <summary>What people do in the day that begins now, and for how long in the player's minutes.</summary>
    public List<(StateType Activity, double Minutes)> DayFrom(TimeModel now)
    {
        var ahead = _model.OrderBy(part => In(part, now)).ToArray();
        var (day, activity, from) = (new List<(StateType, double)>(), GetActivity(now.TotalMinutes), 0L);
        foreach (var part in ahead)
        {
            Add(In(part, now));
            activity = part.State;
        }
        Add(MinutesOfDay);
        return day;

        void Add(long until)
        {
            day.Add((activity, (until - from) * (double)DataManager.Live.Config.Time_SecondsGameMinutesInGame / 60));
            from = until;
        }
    }

    static long In(TimeModel part, TimeModel now) => (part.TotalMinutes - now.TotalMinutes + MinutesOfDay) % MinutesOfDay;

    /// <summary>Minutes after midnight at which people get up.</summary>
    public long Morning
    {
        get
        {
            var bedtime = _model.FindIndex(static part => part.State == StateType.Sleep);
            return _model[(bedtime + 1) % _model.Count].TotalMinutes;
        }
    }

    void OnChangeStatGarden(StatData stat)
    {
        if (stat.Type == StatType.TimeSleep) Calculator();
    }

    void Calculator()
    {
        var sleep = DataManager.Live.Local.Mode == GameMode.Normal ? Math.Clamp(_soGardenStat.GetStatValue(StatType.TimeSleep), 0, 1) : 1;
        _model.Clear();
        foreach (var part in _config) _model.Add(part.Clone());
        for (var i = 0; i < _model.Count - 1; i++)
        {
            if (_model[i].State != StateType.Sleep || sleep == 1) continue;
            var (from, next) = (_model[i].TotalMinutes, _model[i + 1]);
            next.TotalMinutes = from + (long)(sleep * (next.TotalMinutes - from));
            next.Calculator();
        }
    }
}
