namespace Brindlemoor.Game;

/// <summary>What a day of the calendar gives.</summary>
public sealed class DailyRewardItemEntity(DB_DailyReward row)
{
    public int Day { get; } = row.Day;
    public LootData Reward { get; } = new(row.Reward);
}

/// <summary>A calendar of seven days, and what many visits give.</summary>
public sealed class DailyRewardEntity
{
    public List<DailyRewardItemEntity> DailyReward { get; } = [];
    public List<MilestoneEntity> Milestone { get; } = [];
    public int MaxMilestone => Milestone[^1].Milestone;

    public void AddItem(DB_DailyReward row) => DailyReward.Add(new(row));
    public void AddMilestone(DB_DailyRewardMilestone row) => Milestone.Add(new(Milestone.Count, row.Milestone, row.Reward.Loots()));

    public List<LootData> GetCurrentDailyReward() => [DailyReward[DataManager.Save.DailyReward.Checkin].Reward];

    /// <summary>The first milestone that is reached and not yet claimed.</summary>
    public MilestoneEntity? GetMilestoneCanGet()
    {
        var save = DataManager.Save.DailyReward;
        return Milestone.Find(milestone => milestone.Milestone > save.ReceivedMilestone && milestone.Milestone <= save.Milestone);
    }
}

/// <summary>The calendars.</summary>
public sealed class DailyRewardTable : BaseDataBase
{
    public OrderedDictionary<int, DailyRewardEntity> Dictionary { get; } = [];
    public DailyRewardEntity Active => Dictionary[DataManager.Save.RemoteDailyRewardEvent.Data.Id];

    public override void InitDatabase()
    {
        DB_DailyReward.ForEachEntity(row =>
        {
            if (!Dictionary.TryGetValue(row.DailyId, out var calendar)) Dictionary.Add(row.DailyId, calendar = new());
            calendar.AddItem(row);
        });
        DB_DailyRewardMilestone.ForEachEntity(row =>
            (Dictionary.GetValueOrDefault(row.DailyId) ?? throw new FormatException($"there is no calendar {row.DailyId}")).AddMilestone(row));
    }
}

/// <summary>One of the gifts that are claimed one after another on the same day.</summary>
public sealed class DailyRewardRussiaEntity(DB_DailyRewardRussia row)
{
    public List<LootData> Reward { get; } = row.Reward.Loots();
}

/// <summary>The gifts that are claimed one after another on the same day.</summary>
public sealed class DailyRewardRussiaTable : BaseDataBase
{
    public List<DailyRewardRussiaEntity> List { get; } = [];

    public override void InitDatabase() => DB_DailyRewardRussia.ForEachEntity(row => AddEntity(new(row)));
    public void AddEntity(DailyRewardRussiaEntity entity) => List.Add(entity);
}
