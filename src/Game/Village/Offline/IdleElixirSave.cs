/// <summary>What the village brews while nobody looks.</summary>
public sealed class IdleElixirSave : BaseDataSave
{
    public DateTime LastTimeCounted;
    public double CachedProduction;
    public double Maximum;
    public double TotalSeconds;

    public TimeSpan TimeCounted => DateTimeManager.NowUtc - LastTimeCounted;
    /// <summary>
    /// FromSeconds throws on more than a TimeSpan can hold, so the sum is cut to half of that range
    /// first.
    /// </summary>
    public TimeSpan TotalTime => TimeSpan.FromSeconds(Math.Min(TotalSeconds, TimeSpan.MaxValue.TotalSeconds / 2));

    public override void Fix()
    {
        base.Fix();
        // A default time would make TimeCounted span some two thousand years; a time already set
        // is kept.
        if (LastTimeCounted != default) return;
        LastTimeCounted = DateTimeManager.NowUtc;
        Dirty();
    }

    public void CacheProduct(double seconds, double increase)
    {
        // Counting starts anew here, so the next TimeCounted leaves out the time before this call.
        LastTimeCounted = DateTimeManager.NowUtc;
        // Bounded by Most; Maximum isn't applied here.
        CachedProduction = Math.Min(CachedProduction + increase, BaseLootData.Most);
        TotalSeconds = Math.Min(TotalSeconds + seconds, BaseLootData.Most);
        Dirty();
    }

    public void Claim()
    {
        LastTimeCounted = DateTimeManager.NowUtc;
        CachedProduction = 0;
        TotalSeconds = 0;
        Dirty();
    }

    public void SetMaximum(double value)
    {
        Maximum = value;
        Dirty();
    }
}
