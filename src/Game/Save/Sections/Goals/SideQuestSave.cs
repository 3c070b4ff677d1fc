/// <summary>Side quests.</summary>
public sealed partial class SideQuestSave : BaseDataSave, IChangeMap
{
    /// <summary>
    /// Starts empty rather than null, so it can be walked at once; state and progress of each entry
    /// live in MissionModel.
    /// </summary>
    public List<SideQuestMissionSave> List = [];

    public void Tracking(RequireType type, double value) { }
    public void Tracking(RequireType type, LootData tracking) { }
    public void ChangeMap(int from, int to) { }
}

/// <summary>One side quest.</summary>
public sealed partial class SideQuestMissionSave : MissionModel;
