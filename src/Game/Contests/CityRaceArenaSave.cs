/// <summary>The field of the race through the city. The player is the first of it.</summary>
public sealed class CityRaceArenaSave : BaseDataSave
{
    public List<CityRaceArenaUserData> Users = [];
    /// <summary>The place that the player last saw.</summary>
    public int LastRankPLayer;

    public CityRaceArenaUserData? Player => Users.FirstOrDefault();
    public bool HasRank => Player is { } player && player.Score >= DataManager.Live.Config.CityRace_ScoreActiveLeaderBoard;

    public override void Fix()
    {
        base.Fix();
        Users ??= [];
    }

    public override void Clear()
    {
        base.Clear();
        Users.Clear();
        LastRankPLayer = 0;
    }

    /// <summary>The field by points; the player wins a tie.</summary>
    public List<CityRaceArenaUserData> Sort()
    {
        var order = Users.OrderByDescending(u => u.Score).ToList();
        for (var i = 0; i < order.Count; i++)
        {
            order[i].SetRealRank(i);
            order[i].ReplaceCurrentRank();
        }
        Dirty();
        return order;
    }

    /// <summary>A field that was never ranked shows the player at its end.</summary>
    public void UpdateLastRankPlayer()
    {
        var rank = Users.All(u => u.Rank == 0) ? Users.Count - 1 : Users[0].Rank;
        if (rank == LastRankPLayer) return;
        LastRankPLayer = rank;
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
}

/// <summary>One runner through the city.</summary>
public sealed class CityRaceArenaUserData
{
    public string Name = "";
    public int Avatar;
    public int Frame;
    public double Score;
    /// <summary>A competitor's class.</summary>
    public int Index;
    /// <summary>The place on show; it follows the real one while the board moves.</summary>
    public int Rank;
    public int StartScore;
    public int RealRank { get; private set; }

    public void IncreaseScore(double value)
    {
        Score += value;
        DataManager.Save.CityRaceArena.Dirty();
        this.PostEvent(EventID.CityRacePointChange, value);
    }

    public void SetScore(double value) => Score = value;
    public bool ConstantUser(CityRaceArenaUserData other) => Name == other.Name && Score == Math.Round(other.Score);
    public void SetRealRank(int rank) => RealRank = rank;
    public void ReplaceCurrentRank() => Rank = RealRank;
    public CityRaceArenaUserData Clone() => (CityRaceArenaUserData)MemberwiseClone();
}
