/// <summary>The contest of the week.</summary>
public sealed class WeeklySave : BaseDataSave, IWeekly, INextWeek, INextDay
{
    const int Running = -2, Ended = -1;

    public bool IsUnlock;
    /// <summary>It may still open by itself today.</summary>
    public bool IsShowInDay = true;
    /// <summary>-1 when a week has ended and its reward is due, else -2.</summary>
    public int EndRank = Running;

    public MaterialData Point => DataManager.Save.MaterialInventory.GetMaterial(MaterialType.WeeklyPoint);

    public void WeeklyOpen()
    {
        IsUnlock = true;
        Dirty();
    }

    public void WeeklyClear() => Clear();

    public override void Clear()
    {
        base.Clear();
        if (Point.Value != 0)
        {
            Point.Value = 0;
            DataManager.Save.MaterialInventory.Dirty();
        }
        EndRank = Running;
    }

    public void NextWeek()
    {
        if (!IsUnlock) return;
        EndRank = Ended;
        Dirty();
    }

    public void NextDay()
    {
        if (!IsUnlock) return;
        IsShowInDay = true;
        Dirty();
    }

    public void ShowInDay()
    {
        if (!IsShowInDay) return;
        IsShowInDay = false;
        Dirty();
    }
}

/// <summary>The board of the weekly contest.</summary>
public sealed class WeeklyLeaderBoardSave : LeaderBoardSave, INextDay, IWeekly
{
    /// <summary>The contest ends an hour before the last day does.</summary>
    public void NextDay()
    {
        if (Users.Count > 1) DrawTracking(DateTimeManager.NowUtc.DayOfWeek == DayOfWeek.Sunday ? 1380 : 1440);
    }

    public void WeeklyOpen() { }
    public void WeeklyClear() => Clear();
}
