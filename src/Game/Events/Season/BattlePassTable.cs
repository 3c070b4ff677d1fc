namespace Brindlemoor.Game;

/// <summary>What a level of the season pays on its three tracks.</summary>
public sealed class BattlePassRewardEntity
{
    /// <summary>Its place in the season, from 1.</summary>
    public int Id { get; }
    public int Level { get; }
    public OrderedDictionary<BattlePassRewardRankType, PriorityLootData> RewardPriority { get; } = [];

    public Dictionary<BattlePassRewardRankType, LootData> Reward => RewardPriority.ToDictionary(track => track.Key, track => track.Value.Data);

    public BattlePassRewardEntity(DB_BattlePassReward row, int id)
    {
        Id = id;
        Level = row.Level;
        RewardPriority.Add(BattlePassRewardRankType.Normal, new(row.RewardNormal));
        RewardPriority.Add(BattlePassRewardRankType.Premium, new(row.RewardPremium));
        RewardPriority.Add(BattlePassRewardRankType.Seniority, new(row.RewardSeniority));
    }

    /// <summary>The level before in the running season; the first is its own.</summary>
    public BattlePassRewardEntity PrevLevel()
    {
        var levels = DataManager.Base.BattlePass.Active.Reward;
        return levels.GetValueOrDefault(Id - 1) ?? levels[Id];
    }
}

/// <summary>A task that brings points for the season.</summary>
public sealed class BattlePassMissionEntity(DB_BattlePassTask row, int index) : MissionEntity(index, new(row.Mission), row.Reward.Loots(), row.Pool)
{
    /// <summary>It opens only with the weekly package.</summary>
    public bool Package { get; } = row.Package;
    /// <summary>A label, as the end of its text's key; empty for none.</summary>
    public string Tag { get; } = row.Tag;
}

/// <summary>The tasks of one kind. The pool of weekly ones is the week.</summary>
public sealed class BattlePassTaskEntity
{
    public List<BattlePassMissionEntity> Data { get; } = [];
    public int LastPool { get; private set; } = -1;

    public void AddMission(DB_BattlePassTask row)
    {
        Data.Add(new(row, Data.Count));
        LastPool = Math.Max(LastPool, row.Pool);
    }
}

/// <summary>A track that is bought.</summary>
public sealed class BattlePassRankProductionEntity(DB_BattlePassRankProduct row)
{
    public BattlePassType BattlePassType { get; } = Read.Member<BattlePassType>(row.BattlePassType);
    public string ProductId { get; } = ProductData.IdOf(row.ProductId);
}

/// <summary>What each level beyond the last one pays.</summary>
public sealed class BattlePassRewardExtraLevelEntity(DB_BattlePassRewardExtraLevel row)
{
    public LootData Reward { get; } = new(row.Reward);
}

/// <summary>A season.</summary>
public sealed class BattlePassEntity
{
    public OrderedDictionary<int, BattlePassRewardEntity> Reward { get; } = [];
    public OrderedDictionary<BattlePassTaskType, BattlePassTaskEntity> Task { get; } = [];
    public OrderedDictionary<BattlePassType, BattlePassRankProductionEntity> Production { get; } = [];
    public BattlePassRewardExtraLevelEntity? ExtraLevel { get; private set; }
    /// <summary>Everything that a bought track holds.</summary>
    public Dictionary<BattlePassType, List<LootData>> RewardBuyRankPreview { get; } = [];
    public int MaxLevel => Reward.Count;

    public void AddReward(DB_BattlePassReward row) => Reward.Add(Reward.Count + 1, new(row, Reward.Count + 1));

    public void AddTask(DB_BattlePassTask row)
    {
        var type = Read.Member<BattlePassTaskType>(row.Type);
        if (!Task.TryGetValue(type, out var tasks)) Task.Add(type, tasks = new());
        tasks.AddMission(row);
    }

    public void AddProduction(DB_BattlePassRankProduct row)
    {
        var track = new BattlePassRankProductionEntity(row);
        Production.TryAdd(track.BattlePassType, track);
    }

    public void AddExtraLevel(DB_BattlePassRewardExtraLevel row) => ExtraLevel = new(row);

    public void Init()
    {
        RewardBuyRankPreview[BattlePassType.Premium] = Preview(BattlePassRewardRankType.Premium);
        RewardBuyRankPreview[BattlePassType.Seriority] = Preview(BattlePassRewardRankType.Seniority);
    }

    List<LootData> Preview(BattlePassRewardRankType track) =>
        [.. Reward.Values.Select(level => level.RewardPriority[track]).Merge().OrderBy(reward => reward.GetPriority()).Select(reward => reward.Data)];
}

/// <summary>The seasons.</summary>
public sealed class BattlePassTable : BaseDataBase
{
    public OrderedDictionary<int, BattlePassEntity> Dictionary { get; } = [];
    public BattlePassEntity Active => Dictionary[DataManager.Save.RemoteBattlePass.Data.Id];

    public override void InitDatabase()
    {
        DB_BattlePassReward.ForEachEntity(row =>
        {
            if (!Dictionary.TryGetValue(row.BattlePassId, out var season)) Dictionary.Add(row.BattlePassId, season = new());
            season.AddReward(row);
        });
        DB_BattlePassTask.ForEachEntity(row => Season(row.BattlePassId).AddTask(row));
        DB_BattlePassRankProduct.ForEachEntity(row => Season(row.BattlePassId).AddProduction(row));
        DB_BattlePassRewardExtraLevel.ForEachEntity(row => Season(row.BattlePassId).AddExtraLevel(row));
        foreach (var season in Dictionary.Values) season.Init();
    }

    BattlePassEntity Season(int id) => Dictionary.GetValueOrDefault(id) ?? throw new FormatException($"there is no season {id}");
}

/// <summary>A task of the season that is complete.</summary>
public readonly record struct BattlePassMissionData(int Index, BattlePassTaskType Type);
