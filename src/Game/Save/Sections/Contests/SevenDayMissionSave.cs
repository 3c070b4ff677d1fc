/// <summary>Missions of the rush of the first days.</summary>
public sealed partial class SevenDayMissionSave : BaseDataSave, IChangeMap, ISevenDay
{
    public List<SevenDayMissionItemSave> List = [];
    public int ClaimedProgress;

    public void Tracking(RequireType type, double value) { }
    public void Tracking(RequireType type, LootData tracking) { }
    public void SevenDayOpen() { }
    public void ChangeMap(int from, int to) { }
}

/// <summary>One mission of the rush.</summary>
public sealed partial class SevenDayMissionItemSave : MissionModel;
