/// <summary>How the furnace is set.</summary>
public sealed class FurnaceSave : BaseDataSave, IChangeMap, INextDay
{
    public FurnaceType State;
    /// <summary>Not again today.</summary>
    public bool DontShowWarningAgain;
    /// <summary>Nobody put it out: it had nothing left to burn.</summary>
    public bool WentOut;
    public bool HasBurnt;

    /// <summary>The village has had its first fire. Until then its houses are dark and cold. Villages from before this was written down tell it by their furnace.</summary>
    public bool IsLivedIn => HasBurnt || State != FurnaceType.Off || WentOut;

    public void SetState(FurnaceType state)
    {
        if (State == state) return;
        State = state;
        WentOut = false;
        HasBurnt = true;
        Dirty();
        this.PostEvent(EventID.FurnaceChangeState, state);
    }

    /// <summary>There is nothing left to burn.</summary>
    public void GoOut()
    {
        SetState(FurnaceType.Off);
        WentOut = true;
        Dirty();
    }

    public void SetDontShowWarningAgain(bool value)
    {
        if (DontShowWarningAgain == value) return;
        DontShowWarningAgain = value;
        Dirty();
    }

    public override void Clear()
    {
        base.Clear();
        (State, WentOut, HasBurnt) = (FurnaceType.Off, false, false);
    }

    public void ChangeMap(int from, int to) => Clear();

    public void NextDay() => SetDontShowWarningAgain(false);
}

/// <summary>How hard the furnace burns.</summary>
public enum FurnaceType
{
    Off = 0, Normal = 1, Boost = 2,
}
