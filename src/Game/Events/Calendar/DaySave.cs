/// <summary>The real day: when it ends and how many have passed.</summary>
public sealed class DaySave : BaseDataSave, INextDay
{
    /// <summary>The last second of the day in UTC.</summary>
    [Calendar] public DateTime NextTime;
    public int Day;
    /// <summary>When the game was first played.</summary>
    public DateTime InitTime;
    /// <summary>Today's gift can still be claimed.</summary>
    public bool IsBenefit = true;

    public TimeSpan Next => NextTime - DateTimeManager.NowUtc;
    public TimeSpan LifeTime => DateTimeManager.NowUtc - InitTime;

    public override void Fix()
    {
        base.Fix();
        // A wrong clock can have set it far away.
        if (NextTime == default || NextTime > EndOfDay) SetTime();
        if (InitTime != default) return;
        InitTime = DateTimeManager.NowUtc;
        Dirty();
    }

    public void SetTime()
    {
        NextTime = EndOfDay;
        Dirty();
    }

    static DateTime EndOfDay => new(DateOnly.FromDateTime(DateTimeManager.NowUtc), new TimeOnly(23, 59, 59));

    public void NextDay()
    {
        IsBenefit = true;
        Day++;
        SetTime();
    }

    public void ClaimBenefit()
    {
        IsBenefit = false;
        Dirty();
    }
}
