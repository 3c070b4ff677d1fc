/// <summary>How long the player is VIP.</summary>
public sealed class VipSave : BaseDataSave
{
    public DateTime LastTimeVip;

    public TimeSpan TimeRemainVip => LastTimeVip - DateTimeManager.NowUtc;
    public bool IsVip => TimeRemainVip > TimeSpan.Zero;

    /// <summary>Lengthens running VIP time, or begins it now.</summary>
    public void SetLastTimeVip(double day)
    {
        LastTimeVip = (IsVip ? LastTimeVip : DateTimeManager.NowUtc).AddDays(day);
        Save();
        this.PostEvent(EventID.GameChangeVip, IsVip);
    }
}
