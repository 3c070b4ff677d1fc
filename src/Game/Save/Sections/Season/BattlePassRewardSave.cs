/// <summary>The season's rewards: levels reached, tracks owned, what was claimed.</summary>
public sealed partial class BattlePassRewardSave : BaseDataSave, IBattlePass
{
    public Dictionary<int, BattlePassRewardItemSave> Reward = [];
    /// <summary>
    /// A missing entry counts as not bought.
    /// </summary>
    public Dictionary<BattlePassType, bool> RankPurchase = [];
    public int CurrentLevel = 1;
    /// <summary>Levels past the last reward that are still to be paid.</summary>
    public int BonusExtraLevel;
    /// <summary>Points and level that the player last saw.</summary>
    public double AnimPoint;
    /// <summary>
    /// Trails CurrentLevel until the level-up animation has caught up.
    /// </summary>
    public int AnimLevel = 1;

    public bool IsEnable => DataManager.Save.RemoteBattlePass.Data.Status == RemoteBattlePassEventStatus.Go;

    public override void Fix()
    {
        base.Fix();
        Reward ??= [];
        RankPurchase ??= [];
    }

    public override void Clear()
    {
        base.Clear();
        Reward.Clear();
        RankPurchase.Clear();
        AnimPoint = 0;
        // Both go back to 1 together, so no level is left to animate.
        AnimLevel = CurrentLevel = 1;
        BonusExtraLevel = 0;
    }

    public void BattlePassClear() => Clear();

    /// <summary>
    /// Takes the number of levels gained, not the level reached: LevelUp(2) at level 3 gives 5, and
    /// the event carries the 2.
    /// </summary>
    public void LevelUp(int level)
    {
        CurrentLevel += level;
        Dirty();
        this.PostEvent(EventID.BattlePassLevelChange, level);
    }

    public void BattlePassInit() { }

    public void ClaimExtraBonusLevel()
    {
        BonusExtraLevel = 0;
        Dirty();
    }

    /// <summary>
    /// A level counts if it is reached and its entry for the track exists and is false. At level 3,
    /// with level 1 claimed and 2 to 4 open, the answer is 2 and 3.
    /// </summary>
    public List<int> RewardsCanClaim(BattlePassRewardRankType type) =>
        [.. Reward.Values.Where(r => r.Level <= CurrentLevel && r.RewardClaimed.TryGetValue(type, out var claimed) && !claimed).Select(r => r.Level)];

    /// <summary>
    /// Answers an empty list unless the given pass was bought.
    /// </summary>
    public List<int> RewardsCanClaim(BattlePassRewardRankType type, BattlePassType battlePassType) =>
        RankPurchase.GetValueOrDefault(battlePassType) ? RewardsCanClaim(type) : [];

    /// <summary>What is still for sale.</summary>
    public BattlePassType GetBattlePassBoth() => (RankPurchase.GetValueOrDefault(BattlePassType.Premium), RankPurchase.GetValueOrDefault(BattlePassType.Seriority)) switch
    {
        (true, false) => BattlePassType.Seriority,
        (false, true) => BattlePassType.Premium,
        _ => BattlePassType.Both,
    };

    /// <summary>
    /// True at levels 5, 10, 15 and so on.
    /// </summary>
    public bool CanTriggerBuyRank() => CurrentLevel % 5 == 0;

    public void UpdateProcess()
    {
        var point = DataManager.Save.BattlePassMain.Point.Value;
        // Unchanged points return early, so the section isn't marked dirty for nothing.
        if (AnimPoint == point) return;
        AnimPoint = point;
        Dirty();
    }

    /// <summary>
    /// Moves one level per call, so going from 2 to 5 takes three calls; LastCompleteAnimLevel
    /// jumps there at once.
    /// </summary>
    public void CompleteAnimLevel()
    {
        if (AnimLevel >= CurrentLevel) return;
        AnimLevel++;
        Dirty();
    }

    public void LastCompleteAnimLevel()
    {
        AnimLevel = CurrentLevel;
        Dirty();
    }
}

/// <summary>The rewards of one level.</summary>
public sealed class BattlePassRewardItemSave
{
    public int Level;
    public Dictionary<BattlePassRewardRankType, bool> RewardClaimed = [];

    public BattlePassRewardItemSave() { }
    public BattlePassRewardItemSave(int level) => Level = level;

    /// <summary>
    /// A new record has no entries, so this must run before IsClaimed, whose indexer throws on a
    /// missing row.
    /// </summary>
    public void AddRewardSave() => Clear();

    public void Clear()
    {
        // Gives each row of the enum an explicit false, which RewardsCanClaim needs, since it
        // passes over rows without an entry.
        foreach (var type in Enum.GetValues<BattlePassRewardRankType>()) RewardClaimed[type] = false;
    }

    public void ClaimReward(BattlePassRewardRankType type)
    {
        RewardClaimed[type] = true;
        Dirty();
    }

    public bool IsClaimed(BattlePassRewardRankType type) => RewardClaimed[type];

    /// <summary>
    /// The record has no save state of its own and hands this to the section.
    /// </summary>
    public void Dirty() => DataManager.Save.BattlePassMilestone.Dirty();
    public void SaveDirty() => DataManager.Save.BattlePassMilestone.SaveDirty();
    public void Save() => DataManager.Save.BattlePassMilestone.Save();
}

/// <summary>Rows of rewards.</summary>
public enum BattlePassRewardRankType
{
    Normal = 0, Premium = 1, Seniority = 2,
}
