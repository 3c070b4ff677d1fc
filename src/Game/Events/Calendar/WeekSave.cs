/// <summary>The real week: when it ends and how many have passed.</summary>
public sealed class WeekSave : BaseDataSave, INextWeek
{
    /// <summary>The last second of a Sunday in UTC.</summary>
    [Calendar] public DateTime NextTime;
    public int Week;

    public TimeSpan Next => NextTime - DateTimeManager.NowUtc;

    public override void Fix()
    {
        base.Fix();
        // A wrong clock can have set it far away.
        if (NextTime == default || NextTime > EndOfWeek) SetTime();
    }

    public void SetTime()
    {
        NextTime = EndOfWeek;
        Dirty();
    }

    static DateTime EndOfWeek
    {
        get
        {
            var now = DateTimeManager.NowUtc;
            return new DateTime(DateOnly.FromDateTime(now).AddDays((7 - (int)now.DayOfWeek) % 7), new TimeOnly(23, 59, 59));
        }
    }

    public void NextWeek()
    {
        Week++;
        SetTime();
    }

    /// <summary>A minute into the Monday on which the week began.</summary>
    public DateTime GetStartTime() => NextTime - new TimeSpan(6, 23, 59, 0);
}
