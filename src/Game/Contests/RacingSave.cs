/// <summary>The running race of the side village and its result.</summary>
public sealed class RacingSave : BaseDataSave, IUniverse, IFixUniverse
{
    public DateTime CurrentTime;
    public bool IsShowStart;
    public RacingStatus Status = RacingStatus.Finish;
    /// <summary>Races of this event, from 0.</summary>
    public int Index = -1;
    /// <summary>The rules of this race.</summary>
    public int Id;
    /// <summary>The rules of the race whose reward is due.</summary>
    public int PreviousId;
    /// <summary>The place whose reward is due, from 0.</summary>
    public int End = -1;
    public bool IsCheckin;
    public int Day = -1;
    public bool IsPlayFirstEvent;
    public bool IsCheckFirstEvent;

    public TimeSpan Time => CurrentTime - DateTimeManager.NowUtc;
    public bool IsReward => End != -1;

    public override void Clear()
    {
        base.Clear();
        CurrentTime = default;
        IsShowStart = false;
        End = Day = Index = -1;
        Status = RacingStatus.Finish;
        Id = PreviousId = 0;
        IsCheckin = false;
    }

    public void UniverseClear()
    {
        IsPlayFirstEvent = IsCheckFirstEvent = false;
        Clear();
    }

    /// <summary>A new race. Its rules follow what the player has reached.</summary>
    public void Open()
    {
        Status = RacingStatus.Doing;
        Index++;
        var races = DataManager.Base.Map.DataUniverse.Racing!;
        var orbs = DataManager.Save.MaterialProductUniverse.GetMaterial(MaterialType.MagicOrb).Value;
        Id = races.CalculatorId(Index, DataManager.Save.RacingArena.Player?.Rank ?? 99, (int)Math.Min(orbs, int.MaxValue));
        CurrentTime = DateTimeManager.NowUtc.AddHours(races.CurrentConfig.Duration);
        IsShowStart = false;
        Dirty();
    }

    /// <summary>Only who takes part gets a place.</summary>
    public void SetEnd(int value)
    {
        if (!IsCheckin) return;
        PreviousId = Id;
        End = value;
        Dirty();
        if (value >= 0) Goals.Done(RequireType.CompleteEventRacingRank, End + 1);
    }

    public void Close()
    {
        Status = RacingStatus.Finish;
        Dirty();
    }

    public void ShowStartComplete()
    {
        if (IsShowStart) return;
        IsShowStart = true;
        Dirty();
    }

    public void Checkin()
    {
        if (IsCheckin) return;
        IsCheckin = true;
        Dirty();
    }

    public void OnClaimReward()
    {
        End = -1;
        Dirty();
    }

    public void UpdateDay()
    {
        if (Day == DataManager.Save.Day.Day) return;
        Day = DataManager.Save.Day.Day;
        Dirty();
    }
}

/// <summary>Whether a race is going on.</summary>
public enum RacingStatus
{
    Doing = 0, Finish = 1,
}
