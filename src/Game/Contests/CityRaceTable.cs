/*
 * Holds the settings of the city races, read from four tables: length and missions, rivals,
 * rewards by place and rewards by milestone. InitDatabase groups the rows by race type and has to
 * run before anything is looked up. The Current members then choose by the EventType in
 * CityRaceSave, so they follow the race that is running. Reward lists keep the order of their
 * rows, and that order gives places and milestones their index.
 */
namespace Brindlemoor.Game;

/// <summary>How long a race lasts and which deeds bring points.</summary>
public sealed class CityRaceConfigEntity(DB_CityRaceConfig row)
{
    public List<MissionStackData> RaceCityMissionDatas { get; } = [.. row.Mission.Select(text => new MissionStackData(text))];
    /// <summary>Hours.</summary>
    public int RemainTime { get; } = row.Remain;
}

/// <summary>A kind of rival.</summary>
public sealed class CityRaceBotEntity
{
    public int ScoreEnd { get; }
    public (int X, int Y) ScoreStart { get; }
    /// <summary>How likely a rival is of this kind.</summary>
    public int Rate { get; }

    public CityRaceBotEntity(DB_CityRaceBot row)
    {
        ScoreEnd = row.ScoreEnd;
        Rate = row.Rate;
        // "5-20" becomes (5, 20). Text without a dash, or with more than one, doesn't give two
        // pieces and throws.
        var ends = row.ScoreStart.Split('-');
        if (ends.Length != 2) throw new FormatException("the points at the start are written as in \"5-20\"");
        ScoreStart = (Read.Int(ends[0]), Read.Int(ends[1]));
    }
}

/// <summary>The rivals of a race.</summary>
public sealed class CityRaceMapEntity
{
    public CityRaceEventType EventType { get; init; }
    public List<CityRaceBotEntity> Bots { get; } = [];

    public void AddBot(DB_CityRaceBot row) => Bots.Add(new(row));
}

/// <summary>What a place pays.</summary>
public sealed class CityRaceLeaderBoardRewardEntity(DB_CityRaceLeaderBoardReward row)
{
    readonly List<LootData> _reward = row.Reward.Loots();
    readonly List<LootData> _rewardPuzzle = row.RewardPuzzle.Loots();

    /// <summary>
    /// Both lists are read when the entity is made, but the choice falls at each access, so a
    /// change of the puzzle event shows without loading the table again.
    /// </summary>
    public List<LootData> Reward => DataManager.Save.RemotePuzzleEvent.IsReward ? _rewardPuzzle : _reward;
}

/// <summary>What so many points pay.</summary>
public sealed class CityRaceMilestoneEntity(DB_CityRaceMilestone row)
{
    readonly List<LootData> _reward = row.Reward.Loots();
    readonly List<LootData> _rewardPuzzle = row.RewardPuzzle.Loots();

    public int Milestone { get; } = row.Milestone;
    /// <summary>
    /// Chosen at each access, like the reward for a place.
    /// </summary>
    public List<LootData> Reward => DataManager.Save.RemotePuzzleEvent.IsReward ? _rewardPuzzle : _reward;
}

/// <summary>The three races through the village.</summary>
public sealed class CityRaceTable : BaseDataBase
{
    public OrderedDictionary<CityRaceEventType, CityRaceConfigEntity> Config { get; } = [];
    public OrderedDictionary<CityRaceEventType, CityRaceMapEntity> Map { get; } = [];
    /// <summary>Entry i is for the place after i others.</summary>
    public OrderedDictionary<CityRaceEventType, List<CityRaceLeaderBoardRewardEntity>> LeaderBoardReward { get; } = [];
    public OrderedDictionary<CityRaceEventType, List<CityRaceMilestoneEntity>> RewardMilestone { get; } = [];

    static CityRaceSave Save => DataManager.Save.CityRace;

    /// <summary>
    /// Throws when the save's type has no row, which is so for None unless the table lists it.
    /// CurrentCityRaceMap gives null instead.
    /// </summary>
    public CityRaceConfigEntity CurrentCityRaceConfig => Config[Save.EventType];
    public List<MissionStackData> RaceCityMissionData => CurrentCityRaceConfig.RaceCityMissionDatas;
    public CityRaceMapEntity? CurrentCityRaceMap => Map.GetValueOrDefault(Save.EventType);
    public List<CityRaceMilestoneEntity> CurrentMilestones => RewardMilestone[Save.EventType];
    /// <summary>The milestone to be claimed next, or the last.</summary>
    public CityRaceMilestoneEntity CurrentMilestone => CurrentMilestones[Math.Min(Save.CurrentMilestone, CurrentMilestones.Count - 1)];

    public override void InitDatabase()
    {
        // The first row of a race counts; TryAdd drops later rows for the same type.
        DB_CityRaceConfig.ForEachEntity(row => Config.TryAdd(Read.Member<CityRaceEventType>(row.Race), new(row)));
        DB_CityRaceBot.ForEachEntity(row =>
        {
            var type = Read.Member<CityRaceEventType>(row.EventType);
            // The first rival of a type makes its map, and later rows join the same one.
            if (!Map.TryGetValue(type, out var rivals)) Map.Add(type, rivals = new() { EventType = type });
            rivals.AddBot(row);
        });
        // Rows aren't sorted, so they must stand in order of place, the winner's first.
        DB_CityRaceLeaderBoardReward.ForEachEntity(row => LeaderBoardReward.ListOf(Read.Member<CityRaceEventType>(row.EventType)).Add(new(row)));
        // These must stand in rising order too, as CurrentMilestone in the save counts through
        // them by index.
        DB_CityRaceMilestone.ForEachEntity(row => RewardMilestone.ListOf(Read.Member<CityRaceEventType>(row.EventType)).Add(new(row)));
    }

    /// <summary>
    /// Gives null when the current race has no mission of this kind.
    /// </summary>
    public MissionStackData? GetMissionStackData(MissionStackType kind) => RaceCityMissionData.Find(deed => deed.MissionStackType == kind);
    public CityRaceConfigEntity GetRaceCityConfigEntity(CityRaceEventType type) => Config[type];

    public List<LootData> GetRewardByRank(int rank, CityRaceEventType type)
    {
        var places = LeaderBoardReward[type];
        // Ranks count from 0, and places past the end get the last reward: with 3 entries, rank 7
        // takes entry 2. The list needs at least one entry, or the index becomes -1 and throws.
        return places[Math.Min(rank, places.Count - 1)].Reward;
    }

    /// <summary>The points of the milestone claimed last, 0 before the first.</summary>
    public int GetLastMilestoneValue() => Save.CurrentMilestone == 0 ? 0 : CurrentMilestones[Save.CurrentMilestone - 1].Milestone;
}
