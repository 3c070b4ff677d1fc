/// <summary>The season's rewards: levels reached, tracks owned, what was claimed.</summary>
public sealed class BattlePassRewardSave : BaseDataSave, IBattlePass
{
    public Dictionary<int, BattlePassRewardItemSave> Reward = [];
    /// <summary>
    /// BattlePassInit gives an entry, false at first, to the tracks the season sells, but none to
    /// Both. PurchaseBattlePass relies on that missing entry.
    /// </summary>
    public Dictionary<BattlePassType, bool> RankPurchase = [];
    public int CurrentLevel = 1;
    /// <summary>Levels past the last reward that are still to be paid.</summary>
    public int BonusExtraLevel;
    /// <summary>Points and level that the player last saw.</summary>
    public double AnimPoint;
    public int AnimLevel = 1;

    /// <summary>
    /// MaxLevel is the number of reward rows: with 30 rows, level 30 is already the maximum.
    /// CurrentLevel may still grow past it.
    /// </summary>
    public bool IsMaxLevel => CurrentLevel >= Table.MaxLevel;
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
        AnimLevel = CurrentLevel = 1;
        BonusExtraLevel = 0;
    }

    public void BattlePassClear() => Clear();

    public void BattlePassInit()
    {
        foreach (var (key, row) in Table.Reward)
        {
            // Levels that have an entry are left alone, so a repeated call keeps what was claimed
            // and adds only missing levels.
            if (Reward.ContainsKey(key)) continue;
            Reward[key] = new BattlePassRewardItemSave(row.Level);
            Reward[key].AddRewardSave();
            Dirty();
        }
        foreach (var track in Table.Production.Keys)
            if (track != BattlePassType.Both && RankPurchase.TryAdd(track, false)) Dirty();
    }

    /// <summary>Reaching the last reward counts as an extra level, and so does every level after it.</summary>
    public void LevelUp(int level)
    {
        // Must run before CurrentLevel is raised. With MaxLevel 30, going from 28 by 3 gives 28 +
        // 3 - 30 + 1 = 2, for levels 30 and 31. The clamp gives 0 while the end is not reached,
        // and never more than the levels gained now.
        BonusExtraLevel += Math.Clamp(CurrentLevel + level - Table.MaxLevel + 1, 0, level);
        CurrentLevel += level;
        Dirty();
        this.PostEvent(EventID.BattlePassLevelChange, level);
    }

    public void PurchaseBattlePass(BattlePassType type)
    {
        // A single track has its own entry and only that one is set. Both has none, so it falls to
        // the branch that marks the two tracks.
        if (RankPurchase.ContainsKey(type)) RankPurchase[type] = true;
        else RankPurchase[BattlePassType.Premium] = RankPurchase[BattlePassType.Seriority] = true;
        Dirty();
        // Weekly tasks that need a track are held at their goal until one is owned. RankPurchase
        // has to be set first, because this second look reads it.
        DataManager.Save.BattlePassModel.Weekly.UpdateProcess();
        this.PostEvent(EventID.BattlePassRankChange, type);
    }

    /// <summary>The frame that came with a track goes with the season.</summary>
    public void ClearRentedReward()
    {
        // Has to run before Clear, which empties RankPurchase and would make this return early
        // with the frame still there.
        if (!RankPurchase.ContainsValue(true)) return;
        var login = DataManager.Save.Login;
        if (login.Frame == Constant.FrameAvatarBattlePass)
        {
            login.SetFrame(0);
            this.PostEvent(EventID.RemoveAvatarBattlePass, Constant.FrameAvatarBattlePass);
        }
        DataManager.Save.Setting.RemoveFrame(Constant.FrameAvatarBattlePass);
    }

    /// <summary>
    /// Looked up anew on each use by the id in RemoteBattlePass.Data, so it follows a change of
    /// season at once. An id without a table throws.
    /// </summary>
    static BattlePassEntity Table => DataManager.Base.BattlePass.Active;

    public void ClaimExtraBonusLevel()
    {
        BonusExtraLevel = 0;
        Dirty();
    }

    /// <summary>
    /// Gives level numbers, not keys of Reward. A level counts once it is reached and its entry for
    /// this row is false; a row without an entry is passed over. Whether the track is owned is not
    /// asked here.
    /// </summary>
    public List<int> RewardsCanClaim(BattlePassRewardRankType type) =>
        [.. Reward.Values.Where(r => r.Level <= CurrentLevel && r.RewardClaimed.TryGetValue(type, out var claimed) && !claimed).Select(r => r.Level)];

    public List<int> RewardsCanClaim(BattlePassRewardRankType type, BattlePassType battlePassType) =>
        RankPurchase.GetValueOrDefault(battlePassType) ? RewardsCanClaim(type) : [];

    /// <summary>What is still for sale.</summary>
    public BattlePassType GetBattlePassBoth() => (RankPurchase.GetValueOrDefault(BattlePassType.Premium), RankPurchase.GetValueOrDefault(BattlePassType.Seriority)) switch
    {
        (true, false) => BattlePassType.Seriority,
        (false, true) => BattlePassType.Premium,
        _ => BattlePassType.Both,
    };

    public bool CanTriggerBuyRank() => CurrentLevel % 5 == 0;

    public void UpdateProcess()
    {
        var point = DataManager.Save.BattlePassMain.Point.Value;
        // An unchanged value returns early, so the save is not marked for nothing.
        if (AnimPoint == point) return;
        AnimPoint = point;
        Dirty();
    }

    public void CompleteAnimLevel()
    {
        // Moves the shown level one step per call: from 3 to a CurrentLevel of 5 takes two calls,
        // and further ones do nothing. LastCompleteAnimLevel makes the same way in one jump.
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

    public void AddRewardSave() => Clear();

    public void Clear()
    {
        // Writes an entry for each row, which IsClaimed needs, as its indexer throws on a missing
        // key.
        foreach (var type in Enum.GetValues<BattlePassRewardRankType>()) RewardClaimed[type] = false;
    }

    public void ClaimReward(BattlePassRewardRankType type)
    {
        RewardClaimed[type] = true;
        Dirty();
    }

    public bool IsClaimed(BattlePassRewardRankType type) => RewardClaimed[type];

    /// <summary>
    /// The item is stored inside BattlePassRewardSave, so marking and saving go to that owner.
    /// </summary>
    public void Dirty() => DataManager.Save.BattlePassMilestone.Dirty();
    public void SaveDirty() => DataManager.Save.BattlePassMilestone.SaveDirty();
    public void Save() => DataManager.Save.BattlePassMilestone.Save();
}

/// <summary>Rows of rewards.</summary>
public enum BattlePassRewardRankType
{
    /// <summary>
    /// The numbers differ from BattlePassType, where Premium is 0 and Seriority 1. A cast between
    /// the two would pick the wrong row; pair them by name, as BattlePassEntity.Init does.
    /// </summary>
    Normal = 0, Premium = 1, Seniority = 2,
}
