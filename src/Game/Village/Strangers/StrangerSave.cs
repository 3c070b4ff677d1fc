/// <summary>Strangers who come by.</summary>
public abstract class StrangerSave : BaseDataSave, INextDay
{
    /// <summary>How many were received today.</summary>
    public int Receive;
    /// <summary>
    /// The UTC moment at which the next stranger is due, usually still ahead; the default value
    /// counts as long overdue.
    /// </summary>
    public DateTime LastTimeRespawn;
    /// <summary>Analytics still count them.</summary>
    public bool IsTracking = true;

    /// <summary>
    /// Negative once that moment has passed; SOStrangerRespawnNormal.Plan then waits one second
    /// instead.
    /// </summary>
    public TimeSpan TimeRespawn => LastTimeRespawn - DateTimeManager.NowUtc;

    /// <summary>
    /// Runs when a stranger turns to go and again once he is gone, so the cooldown counts from the
    /// later call.
    /// </summary>
    public void SetLastTimeRespawn(double seconds)
    {
        LastTimeRespawn = DateTimeManager.NowUtc.AddSeconds(seconds);
        Dirty();
    }

    public virtual void Received()
    {
        Receive++;
        Dirty();
    }

    public void SetTracking(bool value)
    {
        IsTracking = value;
        Dirty();
    }

    public void NextDay()
    {
        // A day without gifts leaves nothing to reset, so the save isn't marked dirty.
        if (Receive == 0) return;
        Receive = 0;
        Dirty();
    }

    public override void Clear()
    {
        base.Clear();
        LastTimeRespawn = default;
        Receive = 0;
    }

    public void GetTimeDuration() => Log.Info($"[StrangerSave] TimeRespawn: {TimeRespawn.TotalSeconds} seconds, LastTimeRespawn: {LastTimeRespawn}");
}

/// <summary>Strangers of the main village.</summary>
public sealed class StrangerNormalSave : StrangerSave
{
    /// <summary>Nobody has come yet.</summary>
    public bool IsFirstTime = true;

    public override void Received()
    {
        base.Received();
        // NextDay resets the count but not this, so a new day brings no second first time.
        IsFirstTime = false;
    }
}

/// <summary>Strangers of the side village.</summary>
public sealed class StrangerUniverseSave : StrangerSave;
