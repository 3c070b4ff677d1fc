/// <summary>The real week: when it ends and how many have passed.</summary>
public sealed class WeekSave : BaseDataSave, INextWeek
{
    /// <summary>The last second of a Sunday in UTC.</summary>
    public DateTime NextTime;
    public int Week;

    public TimeSpan Next => NextTime - DateTimeManager.NowUtc;

    public override void Fix()
    {
        base.Fix();
        if (NextTime == default) SetTime();
    }

    public void SetTime()
    {
        var now = DateTimeManager.NowUtc;
        var sunday = DateOnly.FromDateTime(now).AddDays((7 - (int)now.DayOfWeek) % 7);
        NextTime = new DateTime(sunday, new TimeOnly(23, 59, 59));
        Dirty();
    }

    public void NextWeek()
    {
        Week++;
        SetTime();
    }

    /// <summary>A minute into the Monday on which the week began.</summary>
    public DateTime GetStartTime() => NextTime - new TimeSpan(6, 23, 59, 0);
}
