/// <summary>The offer of the week from which one thing is picked.</summary>
public sealed class PickOneSave : BaseDataSave, INextWeek
{
    public int CurrentTier = -1;
    public DateTime LastTime;
    public PickOneStatusSave PickOneStatus = new();

    public TimeSpan Time => LastTime - DateTimeManager.NowUtc;
    public bool IsEnable => Time > TimeSpan.Zero;

    public override void Fix()
    {
        base.Fix();
        PickOneStatus ??= new PickOneStatusSave();
    }

    public void NextWeek()
    {
        // Only the status starts anew. LastTime and CurrentTier stay, so an offer that is still
        // open runs on, and the next opening goes on to the following tier.
        PickOneStatus.NextWeek();
        Dirty();
    }

    public void OpenPackage()
    {
        LastTime = DateTimeManager.NowUtc.AddHours(DataManager.Live.Config.PickOne_TimeDurationHours);
        PickOneStatus.Active();
        // The highest tier counts as well: with PickOne_MaxTier 2, the openings bring 0, 1, 2 and
        // then 0 again.
        CurrentTier = CurrentTier + 1 > DataManager.Live.Config.PickOne_MaxTier ? 0 : CurrentTier + 1;
        Dirty();
        // Comes last, so that who hears it finds the new end and tier.
        this.PostEvent(EventID.ActivePickOne);
    }

    public void PurchaseSuccess()
    {
        PickOneStatus.PurchaseSuccess();
        Dirty();
    }
}

/// <summary>How far this week's offer is.</summary>
public sealed class PickOneStatusSave
{
    public bool IsUnlock;
    /// <summary>Puzzle boxes opened while it was locked.</summary>
    public int NumberPuzzleOpen;
    public bool IsTrigger;
    public bool IsPurchase;
    public bool FirstShowPopup;

    public void NextWeek() => IsTrigger = IsPurchase = FirstShowPopup = false;
    public void PurchaseSuccess() => IsPurchase = true;
    /// <summary>
    /// FirstShowPopup stays as it is, so a second opening in the same week doesn't reset it.
    /// </summary>
    public void Active() => (IsTrigger, IsPurchase) = (true, false);
}
