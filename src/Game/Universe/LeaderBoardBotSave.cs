/// <summary>Competitors of the side village's board.</summary>
public sealed class LeaderBoardBotSave : BaseDataSave, IUniverse, IFixUniverse
{
    public List<LeaderBoardBotItemSave> Bot = [];
    public DateTime LastTimeChangeFrameAvatar;

    public TimeSpan TimeChangeFrameAvatar => LastTimeChangeFrameAvatar - DateTimeManager.NowUtc;

    public override void Fix()
    {
        base.Fix();
        Bot ??= [];
    }

    public override void Clear()
    {
        base.Clear();
        Bot.Clear();
    }

    public void UniverseClear() => Clear();

    public void AddBot(LeaderBoardBotItemSave item)
    {
        Bot.Add(item);
        Dirty();
    }

    public void ChangeFrame() => SetFrameTime(DateTimeManager.NowUtc.AddDays(2));
    public void ResetTime() => SetFrameTime(default);

    void SetFrameTime(DateTime time)
    {
        LastTimeChangeFrameAvatar = time;
        Dirty();
    }
}

/// <summary>One competitor of the side village's board.</summary>
public sealed class LeaderBoardBotItemSave
{
    public int Pool;
    public string Name = "";
    public int Avatar;
    /// <summary>How far along the milestones it will come.</summary>
    public float Milestone;
    /// <summary>Minutes before it begins.</summary>
    public int Delay;
    public int Frame;
}
