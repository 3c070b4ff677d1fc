namespace Brindlemoor.Game;

/// <summary>So many points, and what they pay.</summary>
public class MilestoneEntity(int index, int milestone, List<LootData> reward)
{
    public int Index { get; } = index;
    public int Milestone { get; } = milestone;
    public List<LootData> Reward { get; } = reward;
}

/// <summary>A kind of rival whom the game makes up. Each range is drawn from for every rival.</summary>
public sealed class LeaderboardBotEntity(Vector2 start, Vector2 score, Vector2 count, Vector2 delay, float scale)
{
    /// <summary>Points at the beginning and at the end.</summary>
    public (int X, int Y) Start { get; } = start.Whole();
    public (int X, int Y) Score { get; } = score.Whole();
    /// <summary>How many there are; the first kind fills up the board.</summary>
    public (int X, int Y) Count { get; } = count.Whole();
    /// <summary>Minutes until the rival wakes up.</summary>
    public (int X, int Y) Delay { get; } = delay.Whole();
    /// <summary>The share of the points that comes evenly; the rest comes in steps.</summary>
    public float Scale { get; } = scale;
}

/// <summary>What a place pays.</summary>
public sealed class LeaderboardRewardEntity(List<LootData> reward)
{
    public List<LootData> Reward { get; } = reward;
}

/// <summary>A contest of missions: their chains, the milestones, the rivals and the places.</summary>
public abstract class MissionContestTable : BaseDataBase
{
    readonly MissionPools _missions = new();

    public List<MissionEntity> Mission => _missions.Data;
    public OrderedDictionary<int, List<int>> Pool => _missions.Pool;
    public List<MilestoneEntity> Milestone { get; } = [];
    public List<LeaderboardBotEntity> Bot { get; } = [];
    /// <summary>Entry i is for the place after i others.</summary>
    public List<LeaderboardRewardEntity> Reward { get; } = [];

    public List<LootData> GetRewardByRank(int rank) => Reward[Math.Min(rank, Reward.Count - 1)].Reward;

    protected void AddMission(RequireData mission, List<LootData> reward, int pool) =>
        _missions.Add(new(Mission.Count, mission, reward, pool) { Order = _missions.Length(pool) });
}

/// <summary>The contest of each week.</summary>
public sealed class WeeklyTable : MissionContestTable
{
    /// <summary>The missions of an older version, for saves that still have them.</summary>
    public List<MissionEntity> MissionOld { get; } = [];

    public override void InitDatabase()
    {
        DB_WeeklyMission.ForEachEntity(row => AddMission(new(row.Mission), row.Reward.Loots(), row.Pool));
        DB_WeeklyMilestone.ForEachEntity(row => Milestone.Add(new(Milestone.Count, row.Milestone, row.Reward.Loots())));
        DB_WeeklyArenaBot.ForEachEntity(row => Bot.Add(new(row.Start, row.Score, row.Count, row.Delay, row.Scale)));
        DB_WeeklyArenaReward.ForEachEntity(row => Reward.Add(new(row.Reward.Loots())));
        DB_WeeklyMissionOld.ForEachEntity(row => MissionOld.Add(new(MissionOld.Count, new(row.Mission), row.Reward.Loots(), row.Pool)));
    }
}

/// <summary>The contest of the first days. The pool of a mission is its day.</summary>
public sealed class SevenDayTable : MissionContestTable
{
    public override void InitDatabase()
    {
        DB_SevenDayMission.ForEachEntity(row => AddMission(new(row.Mission), row.Reward.Loots(), row.Pool));
        DB_SevenDayMilestone.ForEachEntity(row => Milestone.Add(new(Milestone.Count, row.Milestone, row.Reward.Loots())));
        DB_SevenDayArenaBot.ForEachEntity(row => Bot.Add(new(row.Start, row.Score, row.Count, row.Delay, row.Scale)));
        DB_SevenDayArenaReward.ForEachEntity(row => Reward.Add(new(row.Reward.Loots())));
    }
}
