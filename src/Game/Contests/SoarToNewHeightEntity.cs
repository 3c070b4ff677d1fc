namespace Brindlemoor.Game;

/// <summary>The contest that a deed feeds.</summary>
public enum EventMission
{
    RaceCity = 0, SoarToTheNewHeight = 1,
}

/// <summary>A deed that brings points in a contest: "WinBattle;20", or "SpendGem;RaceCity;2" for two points a gem.</summary>
public sealed partial class MissionStackData : BaseCommonData
{
    public MissionStackType MissionStackType { get; private set; }
    public EventMission EventMission { get; private set; }
    public int PointValue { get; private set; }
    /// <summary>It helps to climb; all others run through the city.</summary>
    public bool IsClimb => MissionStackType == MissionStackType.CompleteTaskUniverse || MissionStackType == MissionStackType.SpendGem && EventMission == EventMission.SoarToTheNewHeight;

    public MissionStackData(string? text, int start = 0) => Parse(text, start);

    public override void Set(string[] fields, int start)
    {
        MissionStackType = Read.Member<MissionStackType>(Field(fields, start));
        var named = MissionStackType == MissionStackType.SpendGem;
        if (named) EventMission = Read.Member<EventMission>(Field(fields, start + 1));
        PointValue = Read.Int(Field(fields, start + (named ? 2 : 1)));
    }

    public int GetPointValue() => PointValue;
}

/// <summary>What brings points in the climb.</summary>
public sealed class SoarNewHeightTaskEntity(DB_SoarNewHeightTask row)
{
    public int MapId { get; } = row.MapId;
    public List<MissionStackData> MissionStack { get; } = [.. row.Mission.Select(text => new MissionStackData(text))];
}

/// <summary>The climb of a side village.</summary>
public sealed class SoarToNewHeightEntity
{
    public SoarNewHeightTaskEntity Task { get; private set; } = null!;
    public List<MilestoneEntity> Milestones { get; } = [];

    public void AddTask(DB_SoarNewHeightTask row) => Task = new(row);
    public void AddMilestone(DB_SoarNewHeightMilestone row) => Milestones.Add(new(Milestones.Count, row.Milestone, row.Reward.Loots()));
    public MissionStackData? GetMissionStackData(MissionStackType missionType) => Task.MissionStack.Find(deed => deed.MissionStackType == missionType);
}
