namespace Brindlemoor.Game;

/// <summary>Keeps the weekends on which gem packs bring more out of the first village.</summary>
public sealed class SOBonusGemManager : SOManager
{
    const int MapIdRequire = 1;

    protected override void InitData()
    {
        base.InitData();
        if (DataManager.Save.MapNormal.Id < MapIdRequire) Entities = [];
    }
}

/// <summary>Opens and closes these weekends by the calendar: the same days of every third week.</summary>
public sealed class SOBonusGemStatus : SOEntity
{
    static readonly TimeSpan Margin = TimeSpan.FromSeconds(1);

    Event<BonusGemStatus> _evtBonusGemStatus = null!;
    Calendar.Appointment? _next;

    static BonusGemSave Save => DataManager.Save.BonusGem;
    static GameConfig Config => DataManager.Live.Config;

    public override void Init()
    {
        base.Init();
        CheckStatus();
    }

    public override void Exit()
    {
        _next?.Cancel();
        base.Exit();
    }

    void CheckStatus()
    {
        var now = DateTimeManager.NowUtc;
        var (start, end) = Window(now);
        var isOpen = start <= now && now <= end;
        // One that ended unseen is over, and everybody has his bonus again.
        if (isOpen && Save.Status == BonusGemStatus.Go && Save.Milestone != end) Set(BonusGemStatus.Finish);
        if (isOpen && Save.Milestone != end)
        {
            Save.Milestone = end;
            Save.Dirty();
        }
        Set(isOpen ? BonusGemStatus.Go : BonusGemStatus.Finish);
        _next?.Cancel();
        _next = Calendar.AtMoment((isOpen ? end : start) + Margin, CheckStatus);
    }

    void Set(BonusGemStatus status)
    {
        if (Save.Status == status) return;
        Save.Status = status;
        Save.SetBonus(status == BonusGemStatus.Go);
        Save.Dirty();
        _evtBonusGemStatus.Raise(status);
    }

    /// <summary>The running one, or the next. It may reach past Sunday into the days after it.</summary>
    static (DateTime Start, DateTime End) Window(DateTime now)
    {
        var first = DateTime.SpecifyKind(DateTime.Parse(Config.BonusGem_StartDate, System.Globalization.CultureInfo.InvariantCulture), DateTimeKind.Utc);
        var every = Math.Max(1, Config.BonusGem_Week) * 7;
        var from = Config.BonusGem_Start.ToInt();
        var last = DaysAfter(from, Config.BonusGem_End);
        for (var day = now.Date < first ? first : first.AddDays(Math.Floor((now.Date - first).TotalDays / every) * every); ; day = day.AddDays(every))
            for (var i = 0; i < 7; i++)
            {
                var start = day.AddDays(i);
                var nth = DaysAfter(from, start.DayOfWeek);
                if (nth > last) continue;
                var end = start.AddDays(Math.Min(last - nth, 6 - i) + 1).AddSeconds(-1);
                if (end >= now) return (start, end);
            }

        static int DaysAfter(int from, DayOfWeek day) => (day.ToInt() - from + 7) % 7;
    }
}
