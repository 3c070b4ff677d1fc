/// <summary>The card that pays gems every day of a month.</summary>
public sealed class GemMonthSave : BaseDataSave, INextDay
{
    public DateTime LastTime;
    /// <summary>Today's gems are still there.</summary>
    public bool IsDaily = true;

    public TimeSpan TimeRemain => LastTime - DateTimeManager.NowUtc;
    public bool IsEnable => TimeRemain > TimeSpan.Zero;

    /// <summary>Lengthens a running card, or begins one now.</summary>
    public void SetLastTime(double day)
    {
        LastTime = (IsEnable ? LastTime : DateTimeManager.NowUtc).AddDays(day);
        IsDaily = true;
        Dirty();
        this.PostEvent(EventID.ChangeGemMonth);
    }

    public void NextDay()
    {
        IsDaily = true;
        Dirty();
    }

    public void ClaimDaily()
    {
        IsDaily = false;
        Dirty();
    }
}
