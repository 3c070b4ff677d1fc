/// <summary>A player of the arena as the server describes them.</summary>
public sealed class ArenaInformationPlayerData
{
    public string UId { get; set; } = "";
    public string Name { get; set; } = "";
    /// <summary>How strong the line-up is.</summary>
    public double Power { get; set; }
    public double Avatar { get; set; }
    public int Frame { get; set; }
    /// <summary>The line-up that others fight against.</summary>
    public string Team { get; set; } = "";
    public double Point { get; set; }
    /// <summary>The place within the medal, from 0.</summary>
    public double Rank { get; set; }
    /// <summary>The place among all, in hundredths from the top.</summary>
    public double Percent { get; set; }
    public string Gear { get; set; } = "";
    public int Pool { get; set; }
    public int Medal { get; set; }
    public string TeamAttack { get; set; } = "";

    public ArenaInformationPlayerData Clone() => (ArenaInformationPlayerData)MemberwiseClone();

    /// <summary>Without a user id there is no player.</summary>
    public void Clear()
    {
        UId = Name = Team = Gear = "";
        Power = Avatar = Rank = Percent = Point = 0;
        Frame = Pool = Medal = 0;
    }
}

/// <summary>A battle as the server reports it.</summary>
public sealed class ArenaBattleReportData
{
    /// <summary>Later battles have higher ids.</summary>
    public int Id { get; set; }
    /// <summary>The other player.</summary>
    public string Target { get; set; } = "";
    /// <summary>What the player won or lost.</summary>
    public double Point { get; set; }
    /// <summary>The player attacked.</summary>
    public bool Actively { get; set; }
    public int Avatar { get; set; }
    public int Frame { get; set; }
    public string Team { get; set; } = "";
    public string Name { get; set; } = "";
    public string Gear { get; set; } = "";
    public double Power { get; set; }

    /// <summary>The other player as an opponent.</summary>
    public ArenaInformationPlayerData ToArenaInformationPlayerData() =>
        new() { UId = Target, Name = Name, Team = Team, Point = Point, Power = Power, Avatar = Avatar, Frame = Frame, Gear = Gear };
}

/// <summary>A battle of the player's history.</summary>
public sealed class ArenaBattleReportSave
{
    public ArenaBattleReportData ReportData = new();
    public bool CanRevenge;
}
