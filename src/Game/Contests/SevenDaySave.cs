/// <summary>The rush of a player's first days.</summary>
public sealed class SevenDaySave : BaseDataSave, ISevenDay
{
    const int LastDay = 6;

    public DateTime LastTime;
    /// <summary>-2: the end is still to be seen to; -1: it ended without a board; else the rank, from 0.</summary>
    public int EndRank = -2;

    public TimeSpan Time => LastTime - DateTimeManager.NowUtc;
    public bool IsUnlock => LastTime != default;
    public bool IsEnable => Time > TimeSpan.Zero;
    public bool IsEnd => IsUnlock && !IsEnable;
    public MaterialData Point => DataManager.Save.MaterialInventory.GetMaterial(MaterialType.SevenDay);

    /// <summary>Days since the beginning, up to the last that has missions of its own.</summary>
    public int GetCurrentDay() => (int)Math.Clamp(DataManager.Live.Config.SevenDay_SevenDayTime - Time.TotalDays, 0, LastDay);

    public void SevenDayOpen()
    {
        LastTime = DateTimeManager.NowUtc.AddDays(DataManager.Live.Config.SevenDay_SevenDayTime);
        Dirty();
    }

    public void End(int value)
    {
        EndRank = value;
        Dirty();
    }

    public override void Clear()
    {
        base.Clear();
        if (Point.Value == 0) return;
        Point.Value = 0;
        DataManager.Save.MaterialInventory.Dirty();
    }
}

/// <summary>The board of the rush.</summary>
public sealed class SevenDayLeaderBoardSave : LeaderBoardSave, INextDay, ISevenDay
{
    public bool IsUnlock => DataManager.Save.SevenDay.IsEnable;

    /// <summary>The rush ends an hour before the last day does.</summary>
    public void NextDay()
    {
        if (IsUnlock && Users.Count > 1) DrawTracking(DataManager.Save.SevenDay.Time.TotalDays < 1 ? 1380 : 1440);
    }

    public void SevenDayOpen() { }
}
