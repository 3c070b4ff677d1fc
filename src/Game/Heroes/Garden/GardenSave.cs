/// <summary>Gifts that heroes of the garden prepare.</summary>
public sealed class GardenSave : BaseDataSave
{
    public Dictionary<StatType, GardenOffline> Offline = [];
    /// <summary>Gifts that are ready.</summary>
    public List<StatType> Reward = [];

    public override void Fix()
    {
        base.Fix();
        Offline ??= [];
        Reward ??= [];
        FixVersion(1, PickUpFragments);
    }

    /// <summary>Friends have left fragments at fights that the player may have won before there were any.</summary>
    static void PickUpFragments()
    {
        var (won, friends) = (DataManager.Save.BattleMap, DataManager.Save.HeroNormal.Dictionary);
        foreach (var fight in DataManager.Base.BattleMap.Dictionary.Values.SelectMany(static land => land.List))
            if (fight.MapId < won.Map || fight.MapId == won.Map && fight.Level < won.Level)
                foreach (var reward in fight.Rewards)
                    if (reward.Data is HeroFragmentData { IsRandom: false } part && friends[part.Hero] is { Entity.Job: Job.Garden } friend) friend.Collect(part.Value);
    }

    public void AddOffline(StatType type, double seconds)
    {
        Offline[type] = new GardenOffline { Date = DateTimeManager.NowUtc.AddSeconds(seconds), Seconds = seconds };
        Dirty();
    }

    /// <summary>Gives the running wait another length, counted from its own beginning.</summary>
    public void UpdateOffline(StatType type, double seconds)
    {
        if (!Offline.TryGetValue(type, out var running))
        {
            AddOffline(type, seconds);
            return;
        }
        if (running.Seconds == 0) return;
        running.Date = running.Date.AddSeconds(seconds - running.Seconds);
        running.Seconds = seconds;
        Dirty();
    }

    public void RewardOffline(StatType type)
    {
        Offline.Remove(type);
        Reward.Add(type);
        Dirty();
    }

    public void ClaimReward(StatType type)
    {
        Reward.Remove(type);
        Dirty();
    }
}

/// <summary>The wait for a gift.</summary>
public sealed class GardenOffline
{
    public DateTime Date;
    public double Seconds;

    public TimeSpan Time => Date - DateTimeManager.NowUtc;
}
