/// <summary>Missions of the weekly contest.</summary>
public sealed class WeeklyMissionSave : MissionContestSave<WeeklyMissionItemSave>, IWeekly
{
    public override IReadOnlyList<MissionEntity> Table => DataManager.Base.Weekly.Mission;
    public override bool IsTracking => DataManager.Save.Weekly.IsUnlock && DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.Weekly);
    protected override EventID Updated => EventID.WeeklyMissionUpdate;

    public void WeeklyOpen() => Open();

    public void WeeklyClear()
    {
        Clear();
        UpdateProcess();
    }

    /// <summary>There were other missions once. Those that are still asked keep their progress.</summary>
    protected override void Repair() => FixVersion(2, () =>
    {
        // Only a list longer than the table is taken for one of the old missions; a shorter or
        // equal one stays as it is.
        if (List.Count <= Table.Count) return;
        var old = List;
        List = [];
        AddMission();
        for (var i = 0; i < Table.Count; i++)
        {
            // An old record sits at the position of its row in MissionOld, and the content links
            // that row to the new one. A mission now in row 2 and formerly in row 5 takes old[5];
            // one without a saved record starts fresh.
            var before = DataManager.Base.Weekly.MissionOld.FindIndex(row => row.Mission.Content == Table[i].Mission.Content);
            if (before >= 0 && before < old.Count) List[i].CopyFrom(old[before]);
        }
        var points = DataManager.Save.Weekly.Point.Value;
        // Milestones already reached count as claimed: 50 points against 20, 40 and 60 give 2.
        // Counting stops at the first out of reach, so the rows must ascend.
        ClaimedProgress = DataManager.Base.Weekly.Milestone.TakeWhile(m => points >= m.Milestone).Count();
    });
}

/// <summary>One mission of the weekly contest.</summary>
public sealed class WeeklyMissionItemSave : MissionModel<MissionEntity>
{
    public override IReadOnlyList<MissionEntity> Data => DataManager.Base.Weekly.Mission;
    public override BaseDataSave Save => DataManager.Save.WeeklyMission;

    protected override void OnComplete() => this.PostEvent(EventID.WeeklyMissionComplete, Index);
}
