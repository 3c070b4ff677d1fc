using Brindlemoor.Platform;

namespace Brindlemoor.Game;

// Advertisements, races, side villages and picture puzzles.
partial class SOFirebaseTracking
{
    Event _eventStartRemainCityRaceEvent = null!, _evtBeforeClear = null!;
    Event<PuzzleImageData> _evtCompleteImage = null!;
    /// <summary>The race's milestone that was told last.</summary>
    int _raceMilestone;
    /// <summary>A side village that closed while this scene began, and the seconds that its clock ran.</summary>
    (int Seconds, EndEventData End)? _closed;

    static readonly RunStatic<SOFirebaseTracking?> Current = new();

    static double RaceScore => Save.CityRaceArena.Player?.Score ?? 0;
    static string Race => $"{Save.CityRace.EventType}";

    /// <summary>The race is over, and its places still stand.</summary>
    public static void TellRace() =>
        Current.Value?.LogEvent("city_race_board", ("milestone", Save.CityRace.CurrentMilestone), ("id", Race), ("rank", (Save.CityRaceArena.Player?.Rank ?? -1) + 1));

    /// <summary>Something offers a reward, for which whoever hasn't got rid of them watches an advertisement.</summary>
    public static void TellOffer(AdPlacement place) => Current.Value?.Watched("ads_icon", place);

    void Watched(string name, AdPlacement place)
    {
        if (Save.Ad.IsShowReward) Ad(name, place);
    }

    void HearContests()
    {
        Current.Value = this;
        _closed = null;
        Hear<AdPlacement>(EventID.GameShowAdReward, place => Ad("ads_click", place));
        Hear<AdPlacement>(EventID.GameShowAdRewardSuccess, place => Watched("ads_reward", place));
        Hear(_evtCompleteImage, picture => LogEvent("puzzle_complete", ("id", $"{picture.Collect}_{picture.Id}")));
        Hear(_eventStartRemainCityRaceEvent, () =>
        {
            _raceMilestone = 0;
            RaceMilestone(0);
        });
        Hear<double>(EventID.CityRacePointChange, _ => FollowRace());
        Hear(_evtBeforeClear, () =>
        {
            if (Save.RemoteEvent.End is { IsValid: true } end) _closed = ((int)(DataManager.Live.Config.Time_SecondsGameMinutesInGame * Save.TimeModelUniverse.Sum), end.Clone());
        });
    }

    void EnterContests()
    {
        _raceMilestone = Save.CityRace.IsRemainingEvent() && Save.CityRace.EventType != CityRaceEventType.None ? Reached() : 0;
        if (_closed is not var (seconds, end)) return;
        _closed = null;
        LogEvent("event_period", ("event_time", seconds), ("event_name", $"{end.Type}"), ("last_milestone", end.Milestone), ("event_season", end.Season));
        LogEvent("end_event", ("event_name", $"{end.Type}"), ("last_milestone", end.Milestone), ("event_season", end.Season), ("event_machine", end.Machine));
    }

    // Who has no advertisements gets the reward without having seen one.
    void Ad(string what, AdPlacement place)
    {
        if (Save.Ad.IsShowReward) LogEvent(what, ("source", place.Location), ("source_id", Local.Location));
    }

    void FollowRace()
    {
        if (!Save.CityRace.IsRemainingEvent()) return;
        for (var reached = Reached(); _raceMilestone < reached;) RaceMilestone(++_raceMilestone);
    }

    /// <summary>The first milestone that is still ahead; the last one when none is.</summary>
    static int Reached()
    {
        var milestones = DataManager.Base.CityRaceTable.CurrentMilestones;
        var ahead = milestones.FindIndex(static row => row.Milestone > RaceScore);
        return ahead < 0 ? milestones.Count - 1 : ahead;
    }

    void RaceMilestone(int index) => LogEvent("city_race_milestone", ("milestone", index), ("id", Race));
}
