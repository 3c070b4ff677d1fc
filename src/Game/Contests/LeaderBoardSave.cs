/// <summary>A board on which the player stands among simulated competitors. The player is its first row.</summary>
public abstract class LeaderBoardSave : BaseDataSave
{
    public List<LeaderBoardUserData> Users = [];
    /// <summary>The rank that the player last saw.</summary>
    public int Motion;
    public DateTime LastTimeChangeFrameAvatar;

    public LeaderBoardUserData Player => Users[0];
    public TimeSpan TimeChangeFrameAvatar => LastTimeChangeFrameAvatar - DateTimeManager.NowUtc;

    public override void Fix()
    {
        base.Fix();
        Users ??= [];
    }

    public override void Clear()
    {
        base.Clear();
        if (Users.Count == 0) return;
        Users.RemoveRange(1, Users.Count - 1);
        Player.Score = Player.Rank = 0;
    }

    /// <summary>The rows by score; who comes first in the list, so the player, wins a tie.</summary>
    public List<LeaderBoardUserData> Sort() => Sort(Users);

    public static List<LeaderBoardUserData> Sort(IEnumerable<LeaderBoardUserData> users)
    {
        var order = users.OrderByDescending(u => u.Score).ToList();
        for (var i = 0; i < order.Count; i++) order[i].Rank = i;
        return order;
    }

    public void UpdateInfoUser()
    {
        var login = DataManager.Save.Login;
        (Player.Name, Player.Avatar, Player.Frame) = (login.Name, login.Avatar, login.Frame);
        Dirty();
    }

    public void SetMotion(int motion)
    {
        Motion = motion;
        Dirty();
    }

    public void ChangeFrame() => SetFrameTime(DateTimeManager.NowUtc.AddDays(2));
    public void ResetTime() => SetFrameTime(default);

    /// <summary>Each competitor takes the day's step at a minute of its own.</summary>
    protected void DrawTracking(int minutes)
    {
        foreach (var user in Users.Skip(1)) user.Tracking = RandomSource.Range(0, minutes);
        Dirty();
    }

    void SetFrameTime(DateTime time)
    {
        LastTimeChangeFrameAvatar = time;
        Dirty();
    }
}

/// <summary>One row of a board.</summary>
public sealed class LeaderBoardUserData
{
    /// <summary>0 is the player.</summary>
    public int Index;
    public int Pool;
    public string Name = "";
    public int Avatar;
    public int Frame;
    public double MaxScore;
    public int Start;
    /// <summary>Minutes before a competitor begins.</summary>
    public int Delay;
    public double Score;
    public int Rank;
    /// <summary>The minute of the day at which a competitor gets its points.</summary>
    public int Tracking;

    public void Clear() => (Score, Rank) = (0, -1);
    public void SetScore(double score) => Score = score;
    public void IncreaseScore(double score) => Score += score;
    public void SetTracking(int tracking) => Tracking = tracking;
    public LeaderBoardUserData Clone() => (LeaderBoardUserData)MemberwiseClone();
}
