namespace Brindlemoor.Game;

/// <summary>
/// Does something at a moment of the real calendar, and again at the next one. However long the game stays open, whatever the
/// machine slept through, no boundary is missed.
/// </summary>
public abstract class SORealTimeNext : SOEntity
{
    /// <summary>A boundary counts as passed a little later, by whatever clock one looks.</summary>
    static readonly TimeSpan Margin = TimeSpan.FromSeconds(2);

    Calendar.Appointment? _next;

    /// <summary>None while there is nothing to wait for.</summary>
    protected abstract DateTime? Moment { get; }

    public override void Init()
    {
        base.Init();
        Schedule();
    }

    public override void Exit()
    {
        _next?.Cancel();
        base.Exit();
    }

    protected void Schedule()
    {
        _next?.Cancel();
        _next = Moment is { } moment ? Calendar.AtMoment(moment + Margin, Next) : null;
    }

    protected abstract void Pass();

    void Next()
    {
        Pass();
        // A boundary that stays where it is would pass again and again.
        if (Moment is { } moment && moment <= DateTimeManager.NowUtc) Log.Error($"[{GetType().Name}] there is no boundary after {moment:u}");
        else Schedule();
    }
}

/// <summary>Begins a new day for whatever has daily limits.</summary>
public sealed class SORealTimeNextDay : SORealTimeNext
{
    Event _evtNextDay = null!;

    protected override DateTime? Moment => DataManager.Save.Day.NextTime;

    protected override void Pass()
    {
        DataManager.Save.NextDay();
        _evtNextDay.Raise();
    }
}

/// <summary>Begins a new week.</summary>
public sealed class SORealTimeNextWeek : SORealTimeNext
{
    Event _evtNextWeek = null!;

    protected override DateTime? Moment => DataManager.Save.Week.NextTime;

    protected override void Pass()
    {
        DataManager.Save.NextWeek();
        _evtNextWeek.Raise();
    }
}

/// <summary>Opens the tasks of the season's next week.</summary>
public sealed class SORealTimeNextWeeklyBattlePass : SORealTimeNext
{
    Event _evtNextWeeklyBattlePass = null!;
    Event<RemoteBattlePassEventStatus> _evtChangeRemoteBattlePassEventStatus = null!;

    protected override DateTime? Moment => Weekly is { IsEnable: true, IsLastWeek: false } ? DateTimeManager.NowUtc + Weekly.Time : null;

    static BattlePassTaskWeeklySave Weekly => DataManager.Save.BattlePassModel.Weekly;

    public override void Init()
    {
        base.Init();
        Hear(_evtChangeRemoteBattlePassEventStatus, Schedule);
    }

    protected override void Pass()
    {
        Weekly.NextWeek();
        _evtNextWeeklyBattlePass.Raise();
    }
}

/// <summary>Groups what follows the real calendar.</summary>
public sealed class SORealTimeManager : SOManager;
