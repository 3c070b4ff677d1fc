/// <summary>Advertisements that pay elixir.</summary>
public sealed class AdsIdleElixirSave : BaseDataSave, INextDay
{
    public DateTime LastTimeReceiveRewardElixirAds;
    public int AdCount;

    public bool IsLimit => AdCount >= DataManager.Live.Config.IdleElixir_AdLimit;

    /// <summary>Until the next one; past the limit that is tomorrow.</summary>
    public TimeSpan TimeReceiveReward => (IsLimit ? DataManager.Save.Day.NextTime : LastTimeReceiveRewardElixirAds) - DateTimeManager.NowUtc;

    public void Claim(double hour)
    {
        LastTimeReceiveRewardElixirAds = DateTimeManager.NowUtc.AddHours(hour);
        AdCount++;
        Dirty();
    }

    public void NextDay()
    {
        AdCount = 0;
        Dirty();
    }
}
