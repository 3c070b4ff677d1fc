/// <summary>Missions of the rush of the first days.</summary>
public sealed class SevenDayMissionSave : MissionContestSave<SevenDayMissionItemSave>, ISevenDay
{
    public override IReadOnlyList<MissionEntity> Table => DataManager.Base.SevenDay.Mission;
    public override bool IsTracking => DataManager.Save.SevenDay.IsEnable && DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.SevenDay);
    protected override EventID Updated => EventID.SevenDayMissionUpdate;

    public void SevenDayOpen() => Open();

    /// <summary>Every fight won is a battle here, not only those of the campaign.</summary>
    public override void Count(RequireType type, object? what, double value) => base.Count(type, type == RequireType.WinBattle ? null : what, value);
}

/// <summary>One mission of the rush.</summary>
public sealed class SevenDayMissionItemSave : MissionModel<MissionEntity>
{
    public override IReadOnlyList<MissionEntity> Data => DataManager.Base.SevenDay.Mission;
    public override BaseDataSave Save => DataManager.Save.SevenDayMission;

    protected override void OnComplete() => this.PostEvent(EventID.SevenDayMissionComplete, Index);
}
