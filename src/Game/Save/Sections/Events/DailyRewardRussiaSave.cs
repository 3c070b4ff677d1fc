/// <summary>A list of small rewards that begins anew every day and is taken in order.</summary>
public sealed partial class DailyRewardRussiaSave : BaseDataSave, INextDay
{
    /// <summary>The next one.</summary>
    public int IDRewardClaim;
    public bool IsClaimDone;

    public void NextDay()
    {
        IDRewardClaim = 0;
        IsClaimDone = false;
        Dirty();
    }
}
