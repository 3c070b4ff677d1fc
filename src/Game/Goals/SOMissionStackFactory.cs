namespace Brindlemoor.Game;

/// <summary>Turns what the player does anywhere into points of the races that are on: the one through the city, and the climb of a side village.</summary>
public sealed class SOMissionStackFactory : SOEntity
{
    Event _eventMissionStackComplete = null!;

    public override void Enter()
    {
        base.Enter();
        Hear<MissionStackEventData>(EventID.StackMission, OnDeed);
    }

    /// <summary>Counts a deed as often as it was done. Its kind decides which race gets the points.</summary>
    public void Stack(MissionStackData deed, double times = 1)
    {
        if (deed.MissionStackType == MissionStackType.SkipTime) times *= DataManager.Live.Config.MissionStack_MultiplierTimeTicket;
        var points = Math.Truncate(deed.PointValue * times);
        if (deed.IsClimb) Climb(deed, points);
        else if (DataManager.Save.CityRaceArena is { Player: { } player } race)
        {
            player.IncreaseScore(points);
            race.Save();
        }
        _eventMissionStackComplete.Raise();
    }

    void OnDeed(MissionStackEventData done)
    {
        // Each gem counts.
        var times = done.Data is MaterialData { Type: MaterialType.Gem } gems ? gems.Value : 1;
        if (DataManager.Save.CityRace.EventType != CityRaceEventType.None && DataManager.Base.CityRaceTable.GetMissionStackData(done.MissionStackType) is { } race) Stack(race, times);
        if (DataManager.Base.Map.Data.SoarToNewHeight?.GetMissionStackData(done.MissionStackType) is { } climb) Stack(climb, times);
    }

    static void Climb(MissionStackData deed, double points)
    {
        DataManager.Save.SoarToNewHeight.DoneTask(points);
        var (location, source) = deed.MissionStackType == MissionStackType.SpendGem ? (Location.SoarToTheNewHeight, "SpendGem") : (Location.CompleteTaskUniverse, "");
        SOLootShow.Instance?.LootCumulative([new SoarNewHeightData { Value = points }.ToLootData()], location, source);
    }
}
