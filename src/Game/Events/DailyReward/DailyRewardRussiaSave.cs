/// <summary>A list of small rewards that begins anew every day and is taken in order.</summary>
public sealed class DailyRewardRussiaSave : BaseDataSave, INextDay
{
    /// <summary>The next one.</summary>
    public int IDRewardClaim;
    public bool IsClaimDone;

    public override void Fix()
    {
        base.Fix();
        // Once there were more gifts in a day.
        IsClaimDone |= IDRewardClaim >= DataManager.Base.DailyRewardRussia.List.Count;
    }

    public bool OnClaim(int id)
    {
        if (IsClaimDone || id != IDRewardClaim) return false;
        IDRewardClaim++;
        IsClaimDone = IDRewardClaim >= DataManager.Base.DailyRewardRussia.List.Count;
        Save();
        return true;
    }

    public void NextDay()
    {
        IDRewardClaim = 0;
        IsClaimDone = false;
        Dirty();
    }
}
