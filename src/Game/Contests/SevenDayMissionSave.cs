/// <summary>Missions of the rush of the first days.</summary>
public sealed class SevenDayMissionSave : MissionContestSave<SevenDayMissionItemSave>, ISevenDay
{
    public override IReadOnlyList<MissionEntity> Table => DataManager.Base.SevenDay.Mission;
    public override bool IsTracking => DataManager.Save.SevenDay.IsEnable && DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.SevenDay);
    protected override EventID Updated => EventID.SevenDayMissionUpdate;

    public void SevenDayOpen() => Open();

    public void Tracking(RequireType type, LootData tracking) => Track(type, goal => type switch
    {
        RequireType.Loot or RequireType.Consume => GoalReports.IsMaterial(goal, tracking),
        RequireType.OpenChest => GoalReports.IsChest(goal, tracking),
        RequireType.OpenPuzzleBoxFixed => GoalReports.IsBox(goal, tracking),
        _ => false,
    }, tracking.Value);
}

/// <summary>One mission of the rush.</summary>
public sealed class SevenDayMissionItemSave : MissionModel<MissionEntity>
{
    public override IReadOnlyList<MissionEntity> Data => DataManager.Base.SevenDay.Mission;
    public override BaseDataSave Save => DataManager.Save.SevenDayMission;

    protected override void OnComplete() => this.PostEvent(EventID.SevenDayMissionComplete, Index);
}
