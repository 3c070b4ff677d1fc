/// <summary>Rewards for coming every day.</summary>
public sealed class DailyRewardSave : BaseDataSave, INextDay, INextWeek, IDailyReward
{
    /// <summary>How many were claimed this week.</summary>
    public int Checkin;
    /// <summary>How many were claimed in this calendar.</summary>
    public int Milestone;
    public int ReceivedMilestone;
    public bool IsReward = true;

    /// <summary>All milestones of the calendar were received.</summary>
    public bool FullMilestone => DataManager.Base.DailyReward.Active.MaxMilestone < ReceivedMilestone;
    public bool MaxMilestoneCanGet => DataManager.Base.DailyReward.Active.MaxMilestone < Milestone;

    public override void Clear()
    {
        base.Clear();
        ReceivedMilestone = Checkin = Milestone = 0;
        IsReward = true;
    }

    public void ClaimReward()
    {
        IsReward = false;
        Checkin++;
        Milestone++;
        Dirty();
    }

    public void ClaimMilestone(int milestone)
    {
        ReceivedMilestone = milestone;
        Dirty();
    }

    public void NextDay()
    {
        IsReward = true;
        Dirty();
    }

    public void NextWeek()
    {
        Checkin = 0;
        Dirty();
    }

    public void DailyRewardInit() { }
    public void DailyRewardClear() => Clear();
}
