/// <summary>How the furnace is set.</summary>
public sealed class FurnaceSave : BaseDataSave, IChangeMap, INextDay
{
    public FurnaceType State;
    /// <summary>Not again today.</summary>
    public bool DontShowWarningAgain;
    /// <summary>Nobody put it out: it had nothing left to burn.</summary>
    public bool WentOut;
    public bool HasBurnt;
    /// <summary>How long it is to burn hot.</summary>
    public HotFire Until;
    /// <summary>He wants it hot whenever it is too cold to work well. While there is fuel for that nobody asks again, until he turns the fire down.</summary>
    public bool StaysHot;
    /// <summary>He has read that it then lights itself.</summary>
    public bool IsKnown;
    /// <summary>What the player wants when a storm is here. He is asked once in each village.</summary>
    public StormHabit InStorm;

    /// <summary>The village has had its first fire. Until then its houses are dark and cold. Villages from before this was written down tell it by their furnace.</summary>
    public bool IsLivedIn => HasBurnt || State != FurnaceType.Off || WentOut;

    public void SetState(FurnaceType state)
    {
        if (State == state) return;
        State = state;
        WentOut = false;
        Until = HotFire.Further;
        HasBurnt = true;
        Dirty();
        this.PostEvent(EventID.FurnaceChangeState, state);
    }

    /// <summary>Burns hot, and as before when the time is over.</summary>
    public void BurnHot(HotFire until)
    {
        SetState(FurnaceType.Boost);
        Until = until;
        Dirty();
    }

    /// <summary>The player wants a plain fire, and to be asked again.</summary>
    public void TurnDown() => Want(false);

    /// <summary>A plain fire, which may be hot in the cold.</summary>
    public void Want(bool hotInTheCold)
    {
        var isNews = State == FurnaceType.Normal && StaysHot != hotInTheCold;
        (StaysHot, IsKnown) = (hotInTheCold, IsKnown && hotInTheCold);
        SetState(FurnaceType.Normal);
        if (!isNews) return;
        Dirty();
        this.PostEvent(EventID.FurnaceChangeState, State);
    }

    /// <summary>Answers whether that is news to the player.</summary>
    public bool Learn()
    {
        if (IsKnown) return false;
        IsKnown = true;
        Dirty();
        return true;
    }

    public void Settle(StormHabit habit)
    {
        InStorm = habit;
        Dirty();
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

    /// <summary>A hot fire that was once left burning day and night looks after itself like any other.</summary>
    public override void Fix()
    {
        base.Fix();
        if (this is { State: FurnaceType.Boost, Until: HotFire.Further, StaysHot: false }) (StaysHot, Until) = (true, HotFire.Cold);
    }

    public override void Clear()
    {
        base.Clear();
        (State, WentOut, Until, HasBurnt, StaysHot, IsKnown, InStorm) = (FurnaceType.Off, false, HotFire.Further, false, false, false, StormHabit.Ask);
    }

    public void ChangeMap(int from, int to) => Clear();

    public void NextDay() => SetDontShowWarningAgain(false);
}

/// <summary>When the great fire ends by itself: never, after the storm, when nobody works in the cold any more, or when it is no longer cold.</summary>
public enum HotFire
{
    Further = 0, Storm = 1, Night = 2, Cold = 3,
}

/// <summary>Whether the great fire is lit in a storm: by the player's word, always, or never.</summary>
public enum StormHabit
{
    Ask = 0, Hot = 1, Plain = 2,
}

/// <summary>What a hot fire brings: nothing that is needed, less cold that nobody feels in the work, nobody who faints, or more work.</summary>
public enum HotGain
{
    None, TooLittle, Health, Work,
}

/// <summary>How hard the furnace burns.</summary>
public enum FurnaceType
{
    Off = 0, Normal = 1, Boost = 2,
}
