namespace Brindlemoor.Game;

/// <summary>How far one of the balloon's gifts is.</summary>
public enum StatusRussiaReward { Done = 0, Claim = 1, Wait = 2 }

/// <summary>Which of the day's gifts were taken, and which is next.</summary>
public sealed class SODailyRewardRussiaCondition : SOEntity
{
    static DailyRewardRussiaSave Save => DataManager.Save.DailyRewardRussia;

    public StatusRussiaReward GetStatus(int id) =>
        Save.IsClaimDone || id < Save.IDRewardClaim ? StatusRussiaReward.Done : id == Save.IDRewardClaim ? StatusRussiaReward.Claim : StatusRussiaReward.Wait;

    public bool EndReward() => Save.IsClaimDone;
}

/// <summary>The day's gifts from the balloon, one after the other.</summary>
public sealed class SODailyRewardRussiaData : SOEntity
{
    Event _evtNextDay = null!, _changeReward = null!, _endReward = null!;

    static List<DailyRewardRussiaEntity> Rows => DataManager.Base.DailyRewardRussia.List;

    public override void Enter()
    {
        base.Enter();
        Hear(_evtNextDay, _changeReward.Raise);
    }

    public int CountReward() => Rows.Count;
    public List<LootData> GetReward(int id) => id < Rows.Count ? Rows[id].Reward : [];

    /// <summary>Pays the next gift. Any other is refused and changes nothing.</summary>
    public bool Claim(int id)
    {
        if (!DataManager.Save.DailyRewardRussia.OnClaim(id)) return false;
        SOLootShow.Instance?.Loot(GetReward(id).Clone(), Location.DailyRussia, "Reward", isMask: true);
        _changeReward.Raise();
        if (DataManager.Save.DailyRewardRussia.IsClaimDone) _endReward.Raise();
        return true;
    }
}
