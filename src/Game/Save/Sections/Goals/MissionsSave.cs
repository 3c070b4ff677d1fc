/// <summary>The missions of the map.</summary>
public abstract partial class MissionsSave : BaseDataSave
{
    public List<MissionSave> List = [];

    /// <summary>The missions on offer, as places in the list.</summary>
    public List<int> Top { get; } = [];

    public void Tracking(RequireType type, double value) { }
    public void Tracking(RequireType type, LootData tracking) { }
    public void Tracking(RequireType type, GameModeRequireData tracking) { }
}

/// <summary>Missions of the main village.</summary>
public sealed partial class MissionsNormalSave : MissionsSave, IChangeMap
{
    public bool IsHaveAutoClaimReward;

    public void ChangeMap(int from, int to) { }
}

/// <summary>Missions of the side village.</summary>
public sealed partial class MissionsUniverseSave : MissionsSave, IUniverse, IFixUniverse
{
    public void UniverseClear() => Clear();
}

/// <summary>One mission.</summary>
public sealed partial class MissionSave : MissionModel;
