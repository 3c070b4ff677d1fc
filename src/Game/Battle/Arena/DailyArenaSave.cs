/// <summary>Whether the arena owes the player rewards of past days.</summary>
public sealed class DailyArenaSave : BaseDataSave, INextDay
{
    /// <summary>There may be results to fetch.</summary>
    public bool IsReward;
    public List<RewardDailyArena> Rewards = [];
    /// <summary>The next result to ask for.</summary>
    public int CountStack;

    public override void Fix()
    {
        base.Fix();
        Rewards ??= [];
    }

    public void NextDay()
    {
        if (DataManager.Save.Arena.IsUnlock) NewDay();
    }

    public void NewDay() => SetIsReward(true);

    public void AddReward(IEnumerable<RewardDailyArena> list)
    {
        Rewards.AddRange(list);
        Dirty();
    }

    public void ClaimReward()
    {
        Rewards.Clear();
        Dirty();
    }

    public void GetReward(int stack)
    {
        CountStack = stack + 1;
        Dirty();
    }

    public void SetIsReward(bool value)
    {
        IsReward = value;
        Dirty();
    }
}

/// <summary>Where the player stood at the end of a day.</summary>
public sealed class RewardDailyArena
{
    public int Medal;
    public double Rank;
}
