/// <summary>Advertisements that pay elixir where the side village works by itself.</summary>
public sealed class AutomateAdsElixirSave : BaseDataSave, IUniverse, IFixUniverse
{
    public int Level;
    /// <summary>How many were claimed at this level.</summary>
    public int Progress;
    public DateTime LastOpenTime;

    public TimeSpan FreeOpenTime => LastOpenTime - DateTimeManager.NowUtc;
    public bool IsFree => FreeOpenTime <= TimeSpan.Zero;

    public void OnClaimReward()
    {
        LastOpenTime = DateTimeManager.NowUtc.AddSeconds(DataManager.Live.Config.AutomateAdsElixir_CooldownSeconds);
        Progress++;
        Dirty();
    }

    public void UpLevel()
    {
        Level++;
        Progress = 0;
        Dirty();
    }

    public override void Clear()
    {
        base.Clear();
        Level = 0;
        Progress = 0;
    }

    public void UniverseClear() => Clear();
}
