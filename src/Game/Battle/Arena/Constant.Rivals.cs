namespace Brindlemoor.Game;

// Rivals: places that lead up and down, opponents and frames that the game makes up.
static partial class Constant
{
    // By medal: how many places from the top lead up, how many from the end lead down. Of the highest a share falls, in percent.
    static readonly int[] EloUpRank = [30, 30, 20, 20, -1], EloDownRank = [0, 10, 30, 80, 30];

    const string NoGear = "Common;-1;0;0|Common;-1;0;0|Common;-1;0;0|Common;-1;0;0";

    /// <summary>Who can be fought while the arena finds nobody else. A place of a team is hero, outfit, level and star.</summary>
    public static IReadOnlyList<ArenaInformationPlayerData> FakeTarget =>
    [
        Fake("rival-1", "Hedda", 1326, 350, "2;0;4;0|4;0;3;0|-1;-1;0;0|-1;-1;0;0|-1;-1;0;0"),
        Fake("rival-2", "Torvald", 9999, 520, "5;0;6;0|2;0;5;0|7;0;4;0|-1;-1;0;0|-1;-1;0;0"),
        Fake("rival-3", "Old Marn", 9999, 705, "8;0;9;0|4;0;8;0|1;0;7;0|-1;-1;0;0|-1;-1;0;0"),
        Fake("rival-4", "Sunniva", 9999, 940, "10;0;12;1|5;0;10;1|2;0;9;0|7;0;9;0|-1;-1;0;0"),
        Fake("rival-5", "Brann", 9999, 1182, "6;0;15;1|8;0;13;1|4;0;12;1|10;0;11;1|1;0;10;0"),
    ];

    public static int CountRankUp(ArenaInformationPlayerData data) => EloUpRank.ElementAtOrDefault(data.Medal);
    public static bool CanRankUp(ArenaInformationPlayerData data) => data.Rank < CountRankUp(data);

    /// <summary>The last place on a ladder of so many that doesn't lead down.</summary>
    public static int CountRankDown(ArenaInformationPlayerData data, int maxCount)
    {
        var value = EloDownRank.ElementAtOrDefault(data.Medal);
        return maxCount - (data.Medal == EloDownRank.Length - 1 ? (int)(value * maxCount / 100f) : value);
    }

    public static bool CanRankDown(ArenaInformationPlayerData data, int maxCount) => data.Rank > CountRankDown(data, maxCount);

    /// <summary>A frame that a player could have by now.</summary>
    public static int RandomFrameAvatarUser()
    {
        List<int> frames = [.. FrameAvatarUserAvailable];
        var season = DataManager.Save.RemoteBattlePass;
        if (season.Opened && season.Data.Status == RemoteBattlePassEventStatus.Go) frames.Add(FrameAvatarBattlePass);

        var puzzle = DataManager.Save.RemotePuzzleEvent.Data;
        foreach (var (id, collection) in DataManager.Base.Puzzle.Collect)
        {
            var age = id == puzzle.Id && puzzle.Status == RemotePuzzleEventStatus.Go ? DateTimeManager.Now - puzzle.Start : TimeSpan.Zero;
            if (id < puzzle.Id || age.TotalDays >= 14) frames.AddRange(FramesOf(collection, royal: false));
            if (id < puzzle.Id || age.TotalDays >= 28) frames.AddRange(FramesOf(collection, royal: true));
        }
        return frames.Random();
    }

    static IEnumerable<int> FramesOf(PuzzleCollectEntity collection, bool royal) =>
        collection.Image.Select(image => royal ? image.RewardRoyal : image.Reward)
            .Concat(collection.Milestone.SelectMany(milestone => royal ? milestone.RewardRoyal : milestone.Reward))
            .Select(reward => reward.Data).OfType<FrameAvatarData>().Select(frame => frame.FrameIndex);

    static ArenaInformationPlayerData Fake(string id, string name, int rank, double power, string team) => new()
    {
        UId = id, Name = name, Point = 1000, Rank = rank, Power = power, Team = team, Gear = string.Join('#', Enumerable.Repeat(NoGear, 5)),
    };
}
