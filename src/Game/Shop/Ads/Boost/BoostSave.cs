/// <summary>Boosts of production.</summary>
public abstract class BoostSave : BaseDataSave, INextDay
{
    public DateTime Duration;
    /// <summary>How many were claimed today.</summary>
    public int Count;
    public bool HasReward;

    public TimeSpan TimeDuration => Duration - DateTimeManager.NowUtc;

    public void Init()
    {
        Duration = DateTimeManager.NowUtc;
        Dirty();
    }

    /// <summary>Lengthens the running boost, or begins one now.</summary>
    public void AddDuration(double minutes)
    {
        if (TimeDuration < TimeSpan.Zero) Init();
        Duration = Duration.AddMinutes(minutes);
        Dirty();
    }

    public void SetDuration(DateTime end)
    {
        Duration = end;
        Dirty();
    }

    public void Claim()
    {
        Count++;
        Dirty();
    }

    public void EnableReward() => SetReward(true);
    public void ReceiveReward() => SetReward(false);

    public override void Clear()
    {
        base.Clear();
        Count = 0;
        HasReward = false;
    }

    public void NextDay() => Clear();

    void SetReward(bool value)
    {
        HasReward = value;
        Dirty();
    }
}

/// <summary>Boosts of the main village run on over midnight.</summary>
public sealed class BoostNormalSave : BoostSave;

/// <summary>Boosts of the side village end with the day.</summary>
public sealed class BoostUniverseSave : BoostSave, IUniverse
{
    public override void Clear()
    {
        base.Clear();
        Duration = default;
    }

    public void UniverseClear() => Clear();
}
