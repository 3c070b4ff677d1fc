/*
 * Describes what the arena's POST calls carry and what some of them bring back. Each request gives
 * its method and path to the base class and fills its get-only properties once, while it is being
 * built. It is therefore a snapshot of the login and the line-up at that moment, and after a
 * change a new one must be made.
 */
namespace Brindlemoor.Game;

/// <summary>The arena's season as the server has it.</summary>
public sealed class ArenaSeasonData
{
    public int SeasonIndex { get; set; }
    public DateTime StartAt { get; set; }
    public DateTime EndAt { get; set; }
}

/// <summary>Where a player stood at the end of a day.</summary>
public sealed class ArenaInformationPlayerDailyData
{
    public int Id { get; set; }
    public string UId { get; set; } = "";
    public double Rank { get; set; }
    public int Medal { get; set; }
}

/// <summary>
/// GetTopEndDaily passes its stepCount as start.
/// </summary>
sealed class ArenaEndDailyRequest(int start) : ApiRequest<ListResponse<ArenaInformationPlayerDailyData>>(WebRequestMethod.Post, "/elo/read-cache-daily-rank")
{
    public string UId { get; } = Save.Login.Id;
    public int Start { get; } = start;
}

sealed class ArenaReadHistoryRequest(int start) : ApiRequest<ListResponse<ArenaBattleReportData>>(WebRequestMethod.Post, "/elo/read-history")
{
    public string UiD { get; } = Save.Login.Id;
    public int Start { get; } = start;
}

sealed class ArenaAttackTargetRequest(string targetID, bool isWin) : ApiRequest<ArenaAttackTargetResponse>(WebRequestMethod.Post, "/elo/attack-target")
{
    public string UId { get; } = Save.Login.Id;
    public string TargetID { get; } = targetID;
    public bool IsWin { get; } = isWin;
}

/// <summary>What a fight has changed.</summary>
public sealed class ArenaAttackTargetResponse : KeyResponse
{
    /// <summary>
    /// Stands behind Offset, whose setter rounds: 7.6 becomes 8. Math.Round takes halves to the
    /// even number, so 2.5 becomes 2 and 3.5 becomes 4. Point and TargetPoint keep their fractions.
    /// </summary>
    double _offset;

    protected override bool TakesAnyCode => true;

    [Needed] public double Point { get; set; }
    [Needed] public int Rank { get; set; }
    [Needed] public double Percent { get; set; }
    /// <summary>In whole points.</summary>
    [Needed] public double Offset { get => _offset; set => _offset = Math.Round(value); }
    /// <summary>
    /// Not marked Needed, unlike the numbers around it; it stays empty until something sets it.
    /// </summary>
    public string TargetName { get; set; } = "";
    [Needed] public double TargetPoint { get; set; }
    [Needed] public int Avatar { get; set; }
    [Needed] public int NewRank { get; set; }
    public string AppsflyerId { get; set; } = "";
    [Needed] public int MatchId { get; set; }
}

sealed class ArenaUpdateTeamAttackRequest(string teamAttack) : ApiRequest<EmptyResponse>(WebRequestMethod.Post, "/elo/update-team-attack")
{
    public string UId { get; } = Save.Login.Id;
    public string TeamAttack { get; } = teamAttack;
}

/// <summary>
/// Power belongs to the line-up in team, while strongest is reckoned apart from it, by
/// GetPowerStrongestFiveHero.
/// </summary>
sealed class ArenaUpdateFormationRequest(double power, string team, string gear, double strongest) : ApiRequest<EmptyResponse>(WebRequestMethod.Post, "/elo/update")
{
    public string UId { get; } = Save.Login.Id;
    public string Name { get; } = Save.Login.Name;
    public double Power { get; } = power;
    public string Team { get; } = team;
    public string Gear { get; } = gear;
    public double Strongest { get; } = strongest;
}
