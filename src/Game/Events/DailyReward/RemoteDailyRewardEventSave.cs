/// <summary>The calendar of daily rewards that runs or came last.</summary>
public sealed class RemoteDailyRewardEventSave : BaseDataSave
{
    public DailyRewardEventData Data = new();

    public override void Fix()
    {
        base.Fix();
        Data ??= new DailyRewardEventData();
    }

    public void SetData(DailyRewardEventData data)
    {
        Data = data;
        Dirty();
    }

    public void CheckStatus()
    {
        Data.CheckStatus();
        Dirty();
    }

    /// <summary>
    /// Reads the status as CheckStatus last stored it and not the clock, so the answer is only as
    /// fresh as the last CheckStatus or SetData.
    /// </summary>
    public bool Enable() => Data.Status == RemoteDailyRewardEventStatus.Go;
}
