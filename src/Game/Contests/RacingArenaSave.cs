/// <summary>The field of the race. The player is the first of it.</summary>
public sealed class RacingArenaSave : BaseDataSave, IUniverse, IFixUniverse, IRacing
{
    public List<RacingArenaUserData> Users = [];
    /// <summary>Who runs on which lane.</summary>
    public List<int> Index = [];
    /// <summary>Points gathered while nobody watched.</summary>
    public double IncreasePlayerScore;
    public DateTime LastTimeChangeFrameAvatar;

    /// <summary>
    /// Null while the field is empty, so callers must be ready for that; RacingSave.Open then
    /// reckons with rank 99.
    /// </summary>
    public RacingArenaUserData? Player => Users.FirstOrDefault();
    public TimeSpan TimeChangeFrameAvatar => LastTimeChangeFrameAvatar - DateTimeManager.NowUtc;

    public override void Fix()
    {
        base.Fix();
        Users ??= [];
        Index ??= [];
    }

    public override void Clear()
    {
        base.Clear();
        Users.Clear();
        Index.Clear();
    }

    public void UniverseClear() => Clear();

    /// <summary>
    /// Zeroes the scores but keeps runners, lanes and ranks. RacingSave.Open picks its rules by the
    /// player's Rank, which stays here as the last Sort set it.
    /// </summary>
    public void RacingClear()
    {
        foreach (var user in Users) user.Clear();
        Dirty();
    }

    public void Shuffle()
    {
        // Holds each position in Users once, so the lanes have to be drawn again when the number
        // of runners changes.
        Index = [.. Enumerable.Range(0, Users.Count)];
        Index.Shuffle();
        Dirty();
    }

    /// <summary>Ranks by score. Who shows the same whole number as the one in front shares the place.</summary>
    public void Sort()
    {
        // Sorts a copy, because Users must keep the player first. The sort is stable, so on equal
        // scores the earlier row stays in front.
        var order = Users.OrderByDescending(u => u.Score).ToArray();
        // Scores of 10.4, 9.8 and 7 round to 10, 10 and 7 and give the ranks 0, 0 and 2: a shared
        // place uses up the one after it.
        for (var i = 0; i < order.Length; i++)
            order[i].Rank = i > 0 && Math.Round(order[i].Score) == Math.Round(order[i - 1].Score) ? order[i - 1].Rank : i;
        Dirty();
    }

    public void CacheIncreasePlayerScore(double value)
    {
        IncreasePlayerScore += value;
        Dirty();
    }

    public void LootIncreasePlayerScore()
    {
        // Without a player the points stay gathered for a later call.
        if (IncreasePlayerScore <= 0 || Player is not { } player) return;
        player.IncreaseScore(IncreasePlayerScore);
        // Emptied once paid in, or the next call would add the same points again.
        IncreasePlayerScore = 0;
        Dirty();
    }

    public void UpdateInfoUser()
    {
        if (Player is not { } player) return;
        var login = DataManager.Save.Login;
        if (player.Name == login.Name && player.Avatar == login.Avatar && player.Frame == login.Frame) return;
        (player.Name, player.Avatar, player.Frame) = (login.Name, login.Avatar, login.Frame);
        Dirty();
    }

    public void ChangeFrame() => SetFrameTime(DateTimeManager.NowUtc.AddDays(2));
    public void ResetTime() => SetFrameTime(default);

    void SetFrameTime(DateTime time)
    {
        LastTimeChangeFrameAvatar = time;
        Dirty();
    }
}

/// <summary>One runner.</summary>
public sealed class RacingArenaUserData
{
    public string Name = "";
    public int Avatar;
    public int Frame;
    public double Score;
    /// <summary>Where a competitor's pace comes from.</summary>
    public int Pool;
    public int Index;
    public int Rank;
    public int StartScore;

    /// <summary>
    /// Leaves Score and Rank alone, so a runner set up anew keeps both until Clear and Sort.
    /// </summary>
    public void Setup(string name, int avatar, int pool, int index, int startScore, int frame) =>
        (Name, Avatar, Pool, Index, StartScore, Frame) = (name, avatar, pool, index, startScore, frame);

    public void Clear() => Score = 0;
    public void SetScore(double score) => Score = score;
    public void IncreaseScore(double score) => Score += score;
}
